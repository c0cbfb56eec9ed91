"""杂项: everything that fits no other shelf."""

from paperwork import *
import creatures as cr


def teapot():
    W, H = 2400, 900
    c = Canvas(W, H, 0.0)
    for k, x in enumerate((70, -70)):
        c.text('明月松间照清泉石上流'[k * 5 : k * 5 + 5], W / 2 + 120 + x, 150, 104, 'running', 1.0, down=True, step=96)
    for x0 in (W / 2 - 190,):
        for i in range(3):
            b = [(x0 - i * 80 + q * (9 - i * 8), 840 - q * (118 - 10 * i)) for q in range(6)]
            c.brush(b, 16, 1.0, 1, (0.02, 0.6))
            for q in range(1, 6):
                for a in (-0.9, -0.3, 2.7, 3.4):
                    o, _ = leafshape(b[q][0], b[q][1], a + 0.5, 92, 9, 0.3)
                    c.fill(o, 1.0)
    cut = nd.gaussian_filter(c.grey(), 1.2)

    def clay(tex=None):
        m = Mat('clay', rough=0.40, spec=0.42, coat=0.18, coatr=0.3)
        k = m.ramp(m.noise(3, 5), [(0.3, (0.17, 0.054, 0.028)), (0.7, (0.27, 0.092, 0.047))])
        k = m.mix(m.math('MULTIPLY', m.ramp(m.noise(110, 2, 0.6), [(0.62, 0.0), (0.74, 1.0)]), 0.5), k, (0.42, 0.22, 0.11))  # sand grains
        n = m.bump(m.noise(70, 3, 0.7), 0.12, 0.006)
        if tex is not None:
            t = m.tex(tex, True)
            k = m.mix(t, k, (0.045, 0.014, 0.009))
            m.bump(m.math('SUBTRACT', 1.0, t), 0.9, 0.02, n)
        m.set(base=k)
        return m

    m, body = clay(), clay(cut)
    lathe(spline([(0.50, 0), (0.56, 0.02), (0.58, 0.06), (0.80, 0.22), (0.95, 0.50), (0.90, 0.82), (0.66, 1.04), (0.50, 1.09)], 16), body, seg=200)
    lathe(
        spline(
            [
                (0.53, 1.07),
                (0.545, 1.10),
                (0.54, 1.13),
                (0.50, 1.145),
                (0.36, 1.20),
                (0.16, 1.245),
                (0.06, 1.25),
                (0.055, 1.30),
                (0.12, 1.37),
                (0.125, 1.43),
                (0.07, 1.48),
                (0.001, 1.49),
            ],
            12,
        ),
        m,
        seg=120,
    )
    tube(
        spline([(-0.72, 0, 0.38), (-0.98, 0, 0.48), (-1.16, 0, 0.72), (-1.28, 0, 0.98), (-1.40, 0, 1.10)], 12),
        np.interp(np.linspace(0, 1, 49), [0, 0.12, 0.45, 1], [0.26, 0.19, 0.115, 0.075]),
        m,
        40,
        caps=False,
    )
    tube(spline([(-1.35, 0, 1.05), (-1.40, 0, 1.10)], 4), [0.05] * 5, plain((0.004, 0.002, 0.001), 0.9), 24)
    tube(
        spline([(0.66, 0, 0.97), (0.92, 0, 1.10), (1.26, 0, 1.02), (1.38, 0, 0.74), (1.22, 0, 0.44), (0.88, 0, 0.30)], 12),
        np.interp(np.linspace(0, 1, 61), [0, 0.1, 0.5, 0.9, 1], [0.11, 0.075, 0.068, 0.06, 0.09]),
        m,
        32,
    )
    return dict(pitch=14)


def radio():
    W, H = 1400, 860
    cream, teal, ink = (0.90, 0.84, 0.70), (0.10, 0.27, 0.29), (0.09, 0.07, 0.06)
    c = Canvas(W, H, cream)
    c.rect(36, 36, 800, 788, teal)
    for j in range(25):
        for i in range(26):
            c.disc(66 + i * 29.5, 70 + j * 29.5, 8.5, (0.012, 0.016, 0.018))
    c.rect(868, 36, 496, 430, (0.96, 0.93, 0.84))
    for i, f in enumerate(('5.5', '6', '7', '8', '10', '12', '14', '16')):
        c.line([(900 + i * 62, 150), (900 + i * 62, 190)], 4, ink)
        c.text(f, 900 + i * 62, 118, 34, 'hei', (0.70, 0.10, 0.06))
        c.line([(931 + i * 60, 168), (931 + i * 60, 190)], 3, ink)
    c.line([(890, 192), (1345, 192)], 4, ink)
    for i in range(8):
        c.line([(900 + i * 62, 290), (900 + i * 62, 325)], 4, ink)
        c.text(str(535 + i * 150 if i else 535)[:4], 900 + i * 62, 362, 27, 'hei', ink)
    c.line([(890, 288), (1345, 288)], 4, ink)
    c.rect(1112, 60, 9, 370, (0.86, 0.08, 0.04))
    c.text('晓月', 1116, 526, 96, 'brush', (0.68, 0.07, 0.05), step=120)
    c.text('七管两波段', 1116, 600, 32, 'hei', ink, step=46)
    t = c.array()
    body = plain((0.58, 0.47, 0.30), 0.30, coat=0.4, spec=0.5)
    box((2.2, 0.56, 1.36), (0, 0, 0.72), body, 0.07, seg=5)
    front = Mat('front', rough=0.28, spec=0.5, coat=0.5)
    tx = front.tex(t)
    front.set(base=tx)
    front.bump(tx, 0.35, 0.02)
    slab(2.06, 1.24, front, n=4, thick=0.012, at=(0, -0.285, 0.10))
    ch = metal((0.82, 0.80, 0.76), 0.16, 0.3)
    for x, z, w, h in ((0, 1.345, 2.09, 0.02), (0, 0.095, 2.09, 0.02), (-1.04, 0.72, 0.02, 1.26), (1.04, 0.72, 0.02, 1.26), (0.215, 0.72, 0.016, 1.24)):
        box((w, 0.03, h), (x, -0.292, z), ch, 0.006)
    for x in (0.42, 0.80):
        o = lathe(
            [(0.001, 0.13), (0.08, 0.13), (0.115, 0.12), (0.125, 0.08), (0.13, 0), (0.15, -0.005)],
            ch,
            60,
            shape=lambda a, z: 1 + 0.018 * np.sign(np.sin(a * 30)) * (z < 0.11),
        )
        move(o, (x, -0.292, 0.26), (math.pi / 2, 0, 0))
        box((0.012, 0.02, 0.07), (x, -0.425, 0.30), plain((0.5, 0.03, 0.02)), 0.003)
    strap = plain((0.085, 0.030, 0.014), 0.5)
    tube(
        spline([(-0.92, 0, 1.36), (-0.95, 0, 1.56), (-0.70, 0, 1.72), (0, 0, 1.76), (0.70, 0, 1.72), (0.95, 0, 1.56), (0.92, 0, 1.36)], 14),
        1.0 * np.ones(85),
        strap,
        section=np.array([(0.022 * math.cos(a), 0.085 * math.sin(a)) for a in np.linspace(0, 6.28, 20, endpoint=False)]),
        up=(0, 0, 1),
    )
    for s in (-1, 1):
        move(lathe([(0.001, 0.05), (0.05, 0.04), (0.06, 0), (0.06, -0.02)], ch, 32), (s * 0.92, -0.10, 1.44), (math.pi / 2, 0, 0))
    p0, d = np.array([0.98, 0.16, 1.38]), np.array([0.34, 0.1, 0.90])
    for k, r in enumerate((0.026, 0.020, 0.014)):
        tube([p0 + d * (k * 0.26 + q) for q in (0, 0.27)], r, ch, 14)
    move(lathe([(0.001, -0.03), (0.03, -0.02), (0.03, 0.02), (0.001, 0.03)], ch, 16), tuple(p0 + d * 0.80))
    return dict(pitch=11, spin=-18)


def phone():
    dark = plain((0.034, 0.034, 0.037), 0.38, spec=0.5, coat=0.25)
    grey = plain((0.075, 0.075, 0.080), 0.45)
    box((0.66, 0.46, 1.72), (0, 0, 0.88), dark, 0.06, seg=5)
    box((0.60, 0.10, 0.78), (0, -0.235, 0.50), grey, 0.04)
    c = Canvas(560, 260, (0.055, 0.012, 0.010))
    c.text('139 0108', 280, 130, 104, 'hei', (1.0, 0.22, 0.10), step=62)
    s = Mat('led', rough=0.12, spec=0.6, coat=0.8)
    tx = s.tex(c.array())
    s.set(base=tx, emit=tx, power=1.3)
    box((0.56, 0.05, 0.28), (0, -0.222, 1.18), plain((0.006, 0.006, 0.007), 0.15), 0.02)
    slab(0.50, 0.22, s, n=4, thick=0, at=(0, -0.250, 1.07))
    key = lambda col: plain(col, 0.45, coat=0.3)
    k0, k1, k2 = key((0.50, 0.49, 0.46)), key((0.10, 0.28, 0.12)), key((0.42, 0.05, 0.04))
    for j in range(6):
        for i in range(3):
            x, z = (i - 1) * 0.175, 0.80 - j * 0.118
            box((0.145, 0.06, 0.085), (x, -0.292, z), (k1, k0, k2)[i] if j == 5 else k0, 0.018)
            if j < 4:
                q = Canvas(96, 64, (0.74, 0.73, 0.70))
                q.text('123456789*0#'[j * 3 + i], 48, 32, 58, 'hei', (0.02, 0.02, 0.02))
                mm = Mat('k', rough=0.45)
                mm.set(base=mm.tex(q.array()))
                slab(0.105, 0.062, mm, n=3, thick=0, at=(x, -0.3235, z - 0.031))
    for i in range(5):
        box((0.26 - abs(i - 2) * 0.05, 0.03, 0.018), (0, -0.228, 1.46 + i * 0.042), plain((0.002, 0.002, 0.002), 0.8), 0.004)
    box((0.30, 0.02, 0.05), (0, -0.228, 1.375), metal((0.8, 0.78, 0.74), 0.25), 0.006)
    lathe(
        spline([(0.085, 1.70), (0.085, 1.80), (0.070, 1.83), (0.066, 2.0), (0.062, 2.30), (0.045, 2.36), (0.001, 2.37)], 8),
        plain((0.014, 0.014, 0.015), 0.55),
        40,
        at=(-0.20, 0.06, 0),
    )
    lathe(
        spline([(0.06, 1.70), (0.06, 1.78), (0.02, 1.79), (0.001, 1.79)], 8),
        grey,
        40,
        at=(0.20, 0.06, 0),
        shape=lambda a, z: 1 + 0.04 * np.sign(np.sin(a * 16)),
    )
    return dict(pitch=10, spin=27)


def crickets_gourd():
    """The sign of the category: a cricket gourd with its pierced lid, and two walnuts polished by a lifetime's hands."""
    m = Mat('gourd', rough=0.25, spec=0.45, coat=0.5, coatr=0.15)
    k = m.ramp(m.noise(2.2, 6, 0.6), [(0.3, (0.30, 0.10, 0.03)), (0.7, (0.56, 0.25, 0.08))])
    c = Canvas(2400, 1100, 0.0)
    for q in range(3):
        x = (q + 0.5) * 800
        for i in range(5):
            c.brush([(x - 200 + i * 30, 900), (x - 60 + i * 30, 600 - i * 40), (x + 150, 380 - i * 50)], 9, 1.0)
            o, _ = leafshape(x + 60, 600 - i * 60, -0.6 + (-1) ** i * 0.7, 190, 20, 0.4)
            c.fill(o, 1.0)
        c.fill(smooth([(x + 90, 420), (x + 200, 400), (x + 300, 450), (x + 200, 480)], 6, True), 1.0)
        c.line(smooth([(x + 290, 440), (x + 380, 330), (x + 430, 340)], 6), 7, 1.0)
        c.line(smooth([(x + 150, 420), (x + 130, 330), (x + 70, 480)], 6), 9, 1.0)
    t = m.tex(nd.gaussian_filter(c.grey(), 1.0), True)
    m.set(base=m.mix(t, k, (0.09, 0.028, 0.010)))
    m.bump(m.math('SUBTRACT', 1.0, t), 0.6, 0.02)
    lathe(
        spline([(0.001, 0), (0.20, 0.01), (0.42, 0.10), (0.56, 0.36), (0.53, 0.66), (0.36, 0.92), (0.30, 1.10), (0.33, 1.36), (0.38, 1.50)], 14),
        m,
        200,
        at=(-0.30, 0.1, 0),
    )
    dark = wood()
    lathe([(0.38, 1.48), (0.42, 1.50), (0.42, 1.58), (0.36, 1.60), (0.30, 1.60)], plain((0.74, 0.66, 0.48), 0.35, coat=0.4), 100, at=(-0.30, 0.1, 0))
    n = 500
    c = Canvas(n, n, 0.0)
    c.disc(250, 250, 245, 1.0)
    for r, q in ((90, 6), (165, 12)):
        for i in range(q):
            c.disc(250 + r * math.cos(i * 6.283 / q), 250 + r * math.sin(i * 6.283 / q), 24 if q > 6 else 28, 0.0)
    c.disc(250, 250, 30, 0.0)
    carve(c.grey(), np.zeros((n, n)), 0.64, 0.06, 0, 260, 0.02, dark, dome=0.10, at=(-0.30, -0.22, 1.62), rot=(math.radians(-90), 0, 0))
    nut = Mat('walnut', rough=0.22, spec=0.5, coat=0.7, coatr=0.1)
    nut.set(base=nut.ramp(nut.curve(), [(0.40, (0.05, 0.012, 0.005)), (0.50, (0.22, 0.060, 0.018)), (0.60, (0.46, 0.17, 0.055))]))
    g = fbm(500, 1000, 90, 4, 0.62, 4)
    rid = 1 - np.abs(g - 0.5) * 5
    for x, y, r, a in ((0.46, -0.25, 0.33, 0.4), (0.98, 0.12, 0.32, 1.5)):
        o = lathe(
            spline([(0.001, 0), (0.20, 0.035), (0.31, 0.16), (0.34, 0.32), (0.27, 0.50), (0.12, 0.62), (0.001, 0.68)], 16),
            nut,
            420,
            n=260,
            relief=nd.gaussian_filter(np.clip(rid, 0, 1), 3),
            amp=0.055,
            shape=lambda b, z: 1 + 0.05 * np.exp(-((np.sin(b) / 0.12) ** 2)),
        )
        move(o, (x, y, 0), (0.12, 0, a))
    return dict(pitch=18)


def snuff_bottle():
    """Glass painted from the inside, coral stopper."""
    W, H = 1600, 900
    t = np.ones((H, W, 3)) * np.array((0.86, 0.84, 0.74))
    a = landscape(560, 620, 8, True)
    for x in (520,):
        t[150:770, x : x + 560] *= np.clip(a, 0, 1) ** 1.4
    c = Canvas(W, H, (1, 1, 1))
    c.text('京口唐五', 1000, 190, 44, 'running', (0.1, 0.1, 0.1), down=True, step=46)
    seal(c, '文石', 1000, 420, 40, (0.75, 0.1, 0.08), True)
    cr.bird(c, 720, 330, 44, (0.25, 0.28, 0.32), (0.8, 0.5, 0.3), lw=2)
    for k in (0, 1350):
        peony(c, 130 + k, 480, 120, (0.5, 0.2, 0.25), ((0.9, 0.4, 0.5), (0.98, 0.85, 0.85)), 3, 2)
    m = porcelain(np.clip(t * c.array(), 0, 1), rough=0.05)
    oval = lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.56) ** 2)
    lathe(
        spline([(0.30, 0), (0.34, 0.02), (0.36, 0.07), (0.58, 0.24), (0.74, 0.62), (0.72, 1.02), (0.52, 1.34), (0.24, 1.48), (0.20, 1.58), (0.21, 1.70)], 14),
        m,
        220,
        shape=oval,
    )
    lathe([(0.21, 1.69), (0.235, 1.70), (0.235, 1.73), (0.1, 1.735)], metal((0.95, 0.66, 0.28)), 60)
    lathe(spline([(0.20, 1.73), (0.22, 1.78), (0.19, 1.90), (0.10, 1.97), (0.001, 1.98)], 10), plain((0.62, 0.06, 0.03), 0.15, coat=0.9), 80)
    stand(0.34, 0.18)
    return dict(pitch=8, spin=12)


def cloisonne():
    """Gold wires on turquoise enamel."""
    gold = (0.93, 0.70, 0.30)
    c = Canvas(2400, 1300, (0.05, 0.42, 0.50))
    for y, h, col in ((0, 60, (0.08, 0.14, 0.42)), (1240, 60, (0.08, 0.14, 0.42)), (300, 34, gold), (980, 30, gold)):
        c.rect(0, y, 2400, h, col)
    for i in range(120):
        for y in (100, 200, 1080, 1180):
            c.line(spiral(i * 20 + (y % 40), y, 9, 1.1), 2.5, gold)
    ruyi(c, 334, 110, 14, gold, (0.62, 0.10, 0.08), 5)
    panels(c, 1010, 220, 18, gold, (0.10, 0.20, 0.54), lw=5)
    fl = [(0.78, 0.16, 0.12), (0.95, 0.80, 0.34), (0.92, 0.90, 0.84), (0.12, 0.20, 0.58)]
    lotus_scroll(c, 700, 500, 8, 140, gold, (0.78, 0.16, 0.12), (0.10, 0.46, 0.20), fl, 5)
    panels(c, 70, 220, 12, gold, (0.62, 0.10, 0.08), lw=5)
    t = c.array()
    m = Mat('cloisonne', rough=0.22, spec=0.5, coat=0.5, coatr=0.1)
    k = (np.abs(t - np.array(gold)).sum(2) < 0.25).astype(np.float32)
    m.set(base=m.tex(t), metal=m.tex(k, True))
    m.bump(m.tex(k, True), 0.25, 0.01)
    prof = [
        (0.46, 0),
        (0.52, 0.04),
        (0.50, 0.12),
        (0.60, 0.34),
        (0.86, 0.80),
        (0.90, 1.16),
        (0.70, 1.50),
        (0.36, 1.74),
        (0.28, 1.94),
        (0.30, 2.30),
        (0.46, 2.56),
    ]
    lathe(spline(prof, 14), m, 220)
    g = metal((0.95, 0.66, 0.28), 0.22)
    lathe([(0.46, 2.55), (0.485, 2.57), (0.48, 2.60), (0.43, 2.60), (0.30, 2.30)], g, 120)
    ring(0.50, 0.035, g, (0, 0, 0.03))
    for s in (-1, 1):
        tube(
            spline([(s * 0.30, 0, 2.22), (s * 0.50, 0, 2.34), (s * 0.62, 0, 2.20), (s * 0.56, 0, 1.96), (s * 0.40, 0, 1.80), (s * 0.50, 0, 1.70)], 10),
            np.interp(np.linspace(0, 1, 51), [0, 0.4, 1], [0.05, 0.045, 0.025]),
            g,
            16,
        )
    stand(0.54)
    return dict(pitch=9)


def model_worker_mug():
    """White enamel, blue rim, chipped where it was knocked; a prize for a good year."""
    W, H = 2400, 1150
    red = (0.80, 0.08, 0.05)
    c = Canvas(W, H, (0.93, 0.93, 0.90))
    x = W / 2
    star(c, x, 210, 74, red)
    c.text('劳动模范', x, 420, 158, 'brush', red, step=146)
    c.text('奖', x, 620, 230, 'brush', red)
    c.text('红旗机床厂', x, 810, 78, 'song', red, step=92)
    c.text('一九五八年', x, 905, 60, 'song', red, step=78)
    for s in (-1, 1):
        for i in range(9):
            a = s * (0.35 + i * 0.18)
            o, _ = leafshape(x + s * (300 + 34 * math.sin(i * 0.38)), 800 - i * 60, -1.57 + s * 0.6, 74, 14, 0)
            c.fill(o, red)
    g = rng(9)
    t = c.array()
    chips = Canvas(W, H, 0.0)
    for a, b, r in ((980, 40, 30), (1560, 1090, 44), (900, 1110, 30), (1640, 30, 20)):
        chips.fill(
            smooth([(a + r * g.uniform(0.5, 1.4) * math.cos(q), b + r * g.uniform(0.5, 1.2) * math.sin(q)) for q in np.linspace(0, 5.6, 8)], 5, True), 1.0
        )
    c2 = chips.grey()
    t = mixc(mixc(t, (0.30, 0.14, 0.07), np.clip(nd.gaussian_filter(c2, 6) * 1.6, 0, 1) * 0.6), (0.06, 0.045, 0.04), c2)
    m = enamel(t)
    blue = enamel(None, (0.03, 0.07, 0.28))
    white = enamel(None)
    lathe([(0.001, 0.0), (0.60, 0), (0.66, 0.02), (0.68, 0.07), (0.68, 1.32)], m, 200)
    lathe([(0.68, 1.31), (0.705, 1.33), (0.70, 1.37), (0.66, 1.36)], blue, 120)
    lathe([(0.66, 1.36), (0.65, 0.1), (0.001, 0.08)], white, 100)
    tube(
        spline([(0.66, 0, 1.10), (0.96, 0, 1.12), (1.08, 0, 0.84), (1.0, 0, 0.46), (0.66, 0, 0.36)], 12),
        0.9 + 0 * np.arange(49),
        blue,
        section=np.array([(0.030 * math.cos(a), 0.085 * math.sin(a)) for a in np.linspace(0, 6.28, 20, endpoint=False)]),
    )
    lid = [
        lathe(spline([(0.70, 0), (0.705, 0.03), (0.66, 0.05), (0.3, 0.12), (0.001, 0.14)], 8), white, 140),
        lathe([(0.70, -0.01), (0.72, 0), (0.715, 0.035), (0.70, 0.035)], blue, 120),
        lathe(spline([(0.04, 0.13), (0.05, 0.20), (0.10, 0.24), (0.08, 0.30), (0.001, 0.31)], 8), blue, 40),
    ]
    for o in lid:
        move(o, (-0.88, -0.20, 0.70), (math.radians(14), math.radians(-72), 0))
    return dict(pitch=12, spin=-4)


def ration(i, w=560, h=360):
    """Grain coupons: every province printed its own."""
    col = [(0.62, 0.16, 0.12), (0.16, 0.40, 0.30), (0.16, 0.28, 0.52), (0.56, 0.36, 0.10), (0.40, 0.20, 0.42), (0.20, 0.44, 0.48)][i % 6]
    pale = mixed(col, (0.95, 0.91, 0.80), 0.84)
    c = Canvas(w, h, pale)
    for k in range(6):
        lathework(c, 0, h * k / 6, w, h / 4, mixed(col, pale, 0.5), 2, 0.6)
    c.frame(14, 14, w - 28, h - 28, 8, col)
    guilloche(c, w * 0.24, h * 0.55, h * 0.25, col, 14, 2)
    c.text(('伍市斤', '壹市斤', '半市斤', '拾市斤', '贰市两', '叁市斤')[i % 6], w * 0.63, h * 0.56, h * 0.25, 'kai', mixed(col, (0, 0, 0), 0.3), step=h * 0.29)
    c.text(
        ('全国通用粮票', '上海市粮票', '江苏省粮票', '北京市面票', '四川省粮票', '军用价购粮票')[i % 6],
        w * 0.5,
        h * 0.19,
        h * 0.115,
        'song',
        col,
        step=h * 0.155,
    )
    c.text(('一九六六年', '一九七二年', '一九八〇年')[i % 3], w * 0.62, h * 0.84, h * 0.085, 'song', col, step=h * 0.10)
    c.disc(w * 0.24, h * 0.55, h * 0.13, pale)
    c.text('粮', w * 0.24, h * 0.55, h * 0.18, 'song', col)
    return c.array()


def coupon_album():
    from stamps import album_page

    r = [ration(i) for i in range(12)]
    return album(
        album_page(r[:10], 2, 5, '粮票', 11, 380, 0, paperpage=True, jitter=1.5),
        album_page(r[5:] + r[:5], 2, 5, '一九五五至一九八三', 12, 380, 0, paperpage=True, jitter=1.5),
        (0.14, 0.20, 0.13),
    )


def matchbox(i, w=520, h=360):
    bgs = [(0.86, 0.20, 0.12), (0.96, 0.82, 0.40), (0.30, 0.56, 0.66), (0.90, 0.88, 0.78), (0.24, 0.44, 0.28), (0.93, 0.58, 0.26)]
    c = Canvas(w, h, bgs[i % 6])
    ink = (0.98, 0.94, 0.82) if i % 6 in (0, 2, 4) else (0.62, 0.10, 0.08)
    k = i % 8
    if k == 0:
        cr.rooster(c, w * 0.5, h * 0.52, h * 0.27, (ink, bgs[0], ink, ink, (0.9, 0.3, 0.2)), lw=2)
    elif k == 1:
        cr.horse(c, w * 0.5, h * 0.50, h * 0.30, ink, 1, 1, brushy=False, line=bgs[1])
    elif k == 2:
        cr.crane(c, w * 0.5, h * 0.50, h * 0.30, (0.1, 0.2, 0.3), ink)
    elif k == 3:
        palace(c, w * 0.5, h * 0.66, w * 0.28, (0.4, 0.06, 0.04), (0.78, 0.14, 0.1), (0.9, 0.66, 0.2), 2)
    elif k == 4:
        peony(c, w * 0.5, h * 0.46, h * 0.26, (0.5, 0.1, 0.15), ((0.9, 0.3, 0.4), (0.99, 0.86, 0.86)), 1, 2)
    elif k == 5:
        cr.goldfish(c, w * 0.5, h * 0.46, h * 0.26)
    elif k == 6:
        rays(c, w * 0.5, h * 0.60, 30, w * 0.6, 24, ink, math.pi, 2 * math.pi)
        c.disc(w * 0.5, h * 0.60, 50, (0.85, 0.15, 0.1))
    else:
        cr.monkey(c, w * 0.5, h * 0.44, h * 0.27, ink, bgs[i % 6], ink, 1)
    c.frame(10, 10, w - 20, h - 20, 6, ink)
    c.text(('雄鸡', '奔马', '白鹤', '天安门', '牡丹', '金鱼', '朝阳', '金猴')[k] + '牌火柴', w * 0.5, h * 0.86, h * 0.115, 'song', ink, step=h * 0.14)
    return c.array()


def cigarette(i, w=400, h=560):
    col = [(0.70, 0.10, 0.08), (0.10, 0.24, 0.44), (0.90, 0.80, 0.56), (0.14, 0.36, 0.24), (0.84, 0.52, 0.16), (0.34, 0.12, 0.30)][i % 6]
    ink = (0.96, 0.86, 0.58) if i % 6 != 2 else (0.60, 0.12, 0.08)
    c = Canvas(w, h, col)
    c.frame(14, 14, w - 28, h - 28, 5, ink)
    c.text(
        ('大前门', '飞马', '哈德门', '牡丹', '恒大', '红梅')[i % 6] if i % 6 not in (2,) else '老城门',
        w * 0.5,
        h * 0.18,
        h * 0.11,
        'brush',
        ink,
        step=h * 0.125,
    )
    if i % 6 in (0, 2):
        palace(c, w * 0.5, h * 0.66, w * 0.34, (0.2, 0.1, 0.08), mixed(col, (1, 1, 1), 0.35), ink, 2)
    elif i % 6 == 1:
        cr.horse(c, w * 0.5, h * 0.56, w * 0.28, ink, 1, 1, brushy=False, line=col)
    else:
        peony(c, w * 0.5, h * 0.52, w * 0.24, col, (ink, (0.98, 0.95, 0.88)), i, 2)
    c.text('香烟 20支', w * 0.5, h * 0.90, h * 0.06, 'song', ink, step=h * 0.07)
    return c.array()


def label_album():
    from stamps import album_page

    return album(
        album_page([matchbox(i) for i in range(10)], 2, 5, '火花', 21, 370, 0, paperpage=True, jitter=1.0),
        album_page([cigarette(i) for i in range(6)] + [cigarette(i + 2) for i in range(3)], 3, 3, '烟标', 22, 250, 0, paperpage=True, jitter=1.0),
        (0.50, 0.16, 0.05),
    )


def photograph(i, w=560, h=420):
    """A family in the studio, a couple, a schoolboy, an outing to the palace: all in brown tones."""
    from drawing import put
    from sitters import likeness

    c = Canvas(w, h, 0.62)
    for k in range(30):
        c.rect(0, h * k / 30, w, h / 28, 0.50 + 0.012 * k)

    def person(x, y, s, kind):  # x, y: the chin
        put(c, likeness(kind), w * x, h * y - s * 0.50, s, 1 if (i + kind) % 2 else -1)

    if i % 4 == 0:
        for x, kind in ((0.20, 0), (0.40, 1), (0.60, 0), (0.80, 1)):
            person(x, 0.32, h * 0.42, kind)
        for x, kind in ((0.31, 3), (0.50, 2), (0.69, 4)):
            person(x, 0.66, h * 0.48, kind)
    elif i % 4 == 1:
        person(0.36, 0.40, h * 0.66, 0)
        person(0.66, 0.46, h * 0.62, 1)
    elif i % 4 == 2:
        person(0.5, 0.44, h * 0.78, 2)
    else:
        palace(c, w * 0.5, h * 0.66, w * 0.40, 0.15, 0.40, 0.28, 2)
        for x, kind in ((0.24, 0), (0.42, 1), (0.72, 2)):
            person(x, 0.72, h * 0.30, kind)
    return c.grey()


def photo_album():
    def p(seed, idx, title):
        t = np.ones((1360, 1000, 3), np.float32) * np.array((0.085, 0.070, 0.060)) * (0.85 + 0.3 * fbm(1360, 1000, 300, 4, 0.5, seed))[..., None]
        for i, (x, y, w, r) in enumerate(((90, 90, 800, -1.5), (70, 770, 420, 1.2), (530, 780, 400, -1.0))):
            ph = photograph(idx + i, 560 if i == 0 else 420, 420 if i == 0 else 500)
            s = bordered(small(np.clip(sepia_tone(ph), 0, 1), w - 40), 0.05, (0.90, 0.84, 0.70))
            paste(t, s, x, y, r)
        c = Canvas(1000, 1360, 0.0)
        c.text(title, 500, 1320, 50, 'running', 1.0, step=58)
        return mixc(t, (0.86, 0.82, 0.72), c.grey() * 0.9)

    o = album(p(1, 0, '民国廿三年 阖家留影'), p(2, 1, '北平 中山公园'), (0.05, 0.035, 0.03))
    return o


def sepia_tone(g, ink=(0.17, 0.10, 0.06), pale=(0.90, 0.82, 0.66)):
    return np.array(ink) + (np.array(pale) - np.array(ink)) * np.clip(g, 0, 1)[..., None]


def bamboo_rest():
    """A length of bamboo root cut as a range of hills; a brush lies on it."""
    W, H = 1500, 620
    c = Canvas(W, H, 0.0)
    out = smooth(
        [
            (40, 600),
            (60, 430),
            (190, 330),
            (260, 180),
            (380, 250),
            (470, 330),
            (560, 230),
            (690, 40),
            (800, 150),
            (880, 290),
            (980, 330),
            (1090, 200),
            (1200, 160),
            (1300, 320),
            (1440, 430),
            (1470, 600),
        ],
        9,
        True,
    )
    c.fill(out, 1.0)
    mask = c.grey()

    def d(c, f, l):
        c.fill(out, f)
        for x, y, s in ((690, 90, 1), (1190, 220, 1), (270, 240, 1)):
            for k in range(7):
                c.line(smooth([(x + (k - 3) * 24, y + 10 + abs(k - 3) * 26), (x + (k - 3) * 50, y + 150 + 20 * (k % 2)), (x + (k - 3) * 74, y + 290)], 7), 9, l)
        for x in (420, 900):
            c.brush([(x, 590), (x + 20, 470), (x - 10, 350)], 30, f)
            c.line(smooth([(x + 18, 590), (x + 36, 470), (x + 8, 350)], 6), 7, l)
            c.line(smooth([(x - 18, 590), (x + 4, 470), (x - 26, 350)], 6), 7, l)
            for k in range(6):
                c.disc(x + (k - 2.5) * 44, 360 - 22 * (k % 2), 46, f)
                c.disc(x + (k - 2.5) * 44, 360 - 22 * (k % 2), 46, l, 1, 7)
                for q in range(5):
                    c.line([(x + (k - 2.5) * 44, 360), (x + (k - 2.5) * 44 + 40 * math.cos(-q * 0.78), 360 + 40 * math.sin(-q * 0.78))], 4, l)

    m = Mat('bamboo', rough=0.30, spec=0.45, coat=0.4, coatr=0.15)
    k = m.ramp(m.noise(1.4, 7, 0.65, stretch=(1, 9, 9)), [(0.3, (0.26, 0.095, 0.025)), (0.7, (0.50, 0.23, 0.075))])
    m.set(base=m.mix(m.ramp(m.curve(), [(0.44, 1.0), (0.51, 0.0)]), k, (0.07, 0.022, 0.008)))
    carve(mask, nd.gaussian_filter(chiselled(W, H, d, 34, 0.7), 1.2), 2.1, 0.30, 0.10, 620, 0.08, m, back=True, dome=0.05)
    b = plain((0.22, 0.07, 0.02), 0.3, coat=0.4)
    p0, p1 = np.array((-0.95, -0.45, 0.56)), np.array((1.15, 0.52, 0.64))
    d = (p1 - p0) / np.linalg.norm(p1 - p0)
    tube([p0 + d * 0.42, p1], 0.036, b, 20)
    tube([p0 + d * 0.36, p0 + d * 0.44], 0.043, plain((0.75, 0.68, 0.5), 0.3), 20)
    tt = np.linspace(0, 1, 24)
    tube([p0 + d * (0.38 * q) for q in tt], 0.004 + 0.052 * np.sin(np.pi * np.clip(tt * 0.78, 0, 1)) ** 0.9, plain((0.62, 0.50, 0.32), 0.7, sheen=0.5), 20)
    return dict(pitch=13, spin=-10)


def meat_stone():
    """A stone that looks like a piece of braised pork, on its gilt wave stand."""
    n = 40

    def f(p):
        q = p - np.array((0, 0, 0.62), np.float32)
        d = Blob.brick(q, (0, 0, 0), (0.62, 0.52, 0.40), 0.16)
        z = q[:, 2] + 0.06 * np.sin(q[:, 0] * 3.2) + 0.05 * np.sin(q[:, 1] * 4 + 1)
        d = d + 0.022 * np.abs(np.sin(z * 13)) ** 3 * (z < 0.22) - 0.03 * np.sin(q[:, 0] * 2.4 + 1) * np.sin(q[:, 1] * 3)
        pores = np.sin(q[:, 0] * 46) * np.sin(q[:, 1] * 46)
        return d + 0.006 * (pores > 0.72) * (q[:, 2] > 0.30)

    m = Mat('meat', rough=0.22, spec=0.5, coat=0.8, coatr=0.08)
    z = m.nt.nodes.new('ShaderNodeSeparateXYZ')
    w = m.nt.nodes.new('ShaderNodeVectorMath')
    w.operation = 'ADD'
    m.nt.links.new(m.coord('Object'), z.inputs[0])
    h = m.math('ADD', z.outputs[2], m.math('MULTIPLY', m.math('SUBTRACT', m.noise(1.8, 4, 0.55), 0.5), 0.26))
    k = m.ramp(
        m.math('MULTIPLY', m.math('SUBTRACT', h, 0.20), 1.2),
        [
            (0.02, (0.34, 0.12, 0.045)),
            (0.14, (0.62, 0.34, 0.17)),
            (0.24, (0.38, 0.13, 0.05)),
            (0.33, (0.74, 0.48, 0.28)),
            (0.45, (0.52, 0.20, 0.085)),
            (0.56, (0.80, 0.56, 0.35)),
            (0.68, (0.66, 0.33, 0.15)),
            (0.80, (0.36, 0.11, 0.035)),
            (0.92, (0.24, 0.06, 0.018)),
        ],
    )
    m.set(base=k, emit=k, power=0.10)
    skin(f, (-0.85, -0.75, 0.1), (0.85, 0.75, 1.2), 0.0125, m)
    g = gilt()
    c = Canvas(2400, 400, 0.0)
    waves(c, 10, 380, 4, 22, 1.0, 0.0, 9)
    lathe(
        spline([(0.90, 0), (0.98, 0.03), (0.92, 0.12), (0.86, 0.20), (0.80, 0.28), (0.60, 0.29), (0.01, 0.27)], 12),
        g,
        700,
        n=160,
        relief=nd.gaussian_filter(c.grey(), 2),
        amp=0.03,
        shape=lambda a, z: 1 / (np.abs(np.cos(a)) ** 5 + np.abs(np.sin(a) / 0.86) ** 5) ** 0.2,
    )
    return dict(pitch=17, spin=-20)


def compass():
    """Feng-shui compass: rings of stems, branches, trigrams and stars round the needle."""
    n = 1600
    wd, ink, red = (0.86, 0.66, 0.34), (0.07, 0.04, 0.03), (0.74, 0.10, 0.06)
    c = Canvas(n, n, wd)
    rings = [
        ('乾坎艮震巽离坤兑', 0.175, 0.062, red),
        ('子癸丑艮寅甲卯乙辰巽巳丙午丁未坤申庚酉辛戌乾亥壬', 0.245, 0.046, ink),
        ('贪巨禄文廉武破辅弼' * 3, 0.305, 0.036, ink),
        ('子癸丑艮寅甲卯乙辰巽巳丙午丁未坤申庚酉辛戌乾亥壬', 0.365, 0.048, red),
        ('甲乙丙丁戊己庚辛壬癸子丑寅卯辰巳午未申酉戌亥' * 2 + '甲乙丙丁', 0.422, 0.030, ink),
        ('角亢氐房心尾箕斗牛女虚危室壁奎娄胃昴毕觜参井鬼柳星张翼轸', 0.468, 0.036, ink),
    ]
    for s, r, z, col in rings:
        for i, ch in enumerate(s):
            a = i * 2 * math.pi / len(s)
            c.glyph(ch, n / 2 + n * r * math.sin(a), n / 2 - n * r * math.cos(a), n * z, 'kai', col, rot=a)
            b = (i + 0.5) * 2 * math.pi / len(s)
            w = n * z * 0.62
            c.line(
                [
                    (n / 2 + (n * r - w) * math.sin(b), n / 2 - (n * r - w) * math.cos(b)),
                    (n / 2 + (n * r + w) * math.sin(b), n / 2 - (n * r + w) * math.cos(b)),
                ],
                2,
                ink,
                0.7,
            )
    for r in (0.13, 0.21, 0.278, 0.335, 0.398, 0.446, 0.492):
        c.disc(n / 2, n / 2, n * r, ink, 1, 4)
    t = c.array() * (0.86 + 0.22 * fbm(n, n, 300, 5, 0.6, 4))[..., None]
    m = printed(np.clip(t, 0, 1), 0.34, 0.5)
    w = wood((0.05, 0.014, 0.006), (0.30, 0.10, 0.04))
    box((2.3, 2.3, 0.16), (0, 0, 0.08), w, 0.05)
    lathe(spline([(0.98, 0.15), (1.0, 0.22), (1.0, 0.28), (0.97, 0.30)], 8), w, 160)
    q = np.linspace(0, 2 * math.pi, 121)
    P = np.array([[(r * math.cos(a), r * math.sin(a), 0.30 + 0.03 * (1 - r)) for r in np.linspace(0.98, 0.001, 12)] for a in q])
    uv = np.stack([0.5 + P[..., 0] / 1.96, 0.5 + P[..., 1] / 1.96], 2)
    grid(P, m, uv)
    br = metal((0.85, 0.60, 0.26), 0.25)
    ring(0.235, 0.022, br, (0, 0, 0.335))
    lathe([(0.22, 0.332), (0.001, 0.332)], plain((0.82, 0.80, 0.72), 0.4), 80)
    prism(
        [(-0.018, -0.19), (0.018, -0.19), (0.010, 0), (0.022, 0.15), (0, 0.205), (-0.022, 0.15), (-0.010, 0)],
        0.010,
        plain((0.55, 0.03, 0.02), 0.3),
        0.002,
        (0, 0, 0.35),
        (0, 0, math.radians(24)),
    )
    move(lathe([(0.001, 0.02), (0.022, 0.012), (0.026, 0)], br, 20), (0, 0, 0.35))
    for s in (0, 1):
        tube([(-1.15 * (1 - s), -1.15 * s, 0.345), (1.15 * (1 - s), 1.15 * s, 0.345)], 0.0045, plain((0.6, 0.04, 0.03), 0.6), 8)
    return dict(pitch=50, spin=14)


def sabre():
    """Officer's sword crossed over its scabbard: bright blade, brass guard, yellow sword knot."""
    from mathutils import Matrix

    st, br, blk = metal((0.93, 0.93, 0.92), 0.14, 0.2), metal((0.92, 0.64, 0.27), 0.22), plain((0.014, 0.012, 0.014), 0.22, coat=0.7)
    P = lambda t, y=0.0, z=0.0: np.array((-1.55 + 3.1 * t, -0.30 * (2 * t - 1) ** 2 + y, z))
    oval = lambda thin: np.array([(thin * math.cos(a), math.sin(a)) for a in np.linspace(0, 2 * math.pi, 28, endpoint=False)])
    new = []

    def rod(t0, t1, r, m, thin=0.6, n=60):
        t = np.linspace(t0, t1, n)
        o = tube([P(a) for a in t], r(t) if callable(r) else r, m, section=oval(thin))
        new.append(o)
        return o

    def lay(angle, z):
        for o in new:
            o.matrix_basis = Matrix.Translation((0, 0, z)) @ Matrix.Rotation(angle, 4, 'Z') @ o.matrix_basis
        new.clear()

    rod(0.14, 0.985, lambda t: np.interp(t, [0.14, 0.985], [0.092, 0.074]), blk)
    for t, h in ((0.150, 0.016), (0.30, 0.012), (0.50, 0.012), (0.955, 0.034)):
        rod(t - h, t + h, lambda q: np.interp(q, [0.14, 0.985], [0.104, 0.088]), br, 0.68, 8)
    for t in (0.30, 0.50):
        new.append(ring(0.062, 0.014, br, tuple(P(t, 0.155, 0.0))))
    lay(math.radians(-42), 0.07)
    t = np.linspace(0.245, 0.995, 120)
    w = np.interp(t, [0.245, 0.9], [0.082, 0.068]) * np.clip((1 - t) / 0.075, 0, 1) ** 0.6 + 0.002
    o = tube(
        [P(a, 0.012 * max(0, a - 0.9) * 10) for a in t],
        w,
        st,
        section=np.array([(0, -1.0), (0.15, -0.35), (0.10, 0.05), (0.10, 0.45), (0.20, 0.62), (0.20, 1.0), (-0.20, 1.0), (-0.15, -0.35)]),
    )
    o.data.use_auto_smooth, o.data.auto_smooth_angle = True, math.radians(20)
    new.append(o)
    rod(0.035, 0.225, lambda q: np.interp(q, [0.035, 0.13, 0.225], [0.078, 0.088, 0.074]), plain((0.035, 0.022, 0.015), 0.5), 0.8)
    for i in range(13):
        rod(0.047 + i * 0.0135, 0.051 + i * 0.0135, 0.089, br, 0.82, 4)
    rod(0.005, 0.042, lambda q: np.interp(q, [0.005, 0.015, 0.03, 0.042], [0.05, 0.092, 0.100, 0.086]), br, 0.85, 16)
    rod(0.226, 0.246, 0.125, br, 0.75, 8)
    new.append(tube(spline([P(0.236, 0.06), P(0.232, 0.24), P(0.17, 0.33), P(0.08, 0.27), P(0.022, 0.06)], 14), 0.030, br, 16))
    tas = silk(None, (0.72, 0.44, 0.07), 300)
    new.append(tube(spline([P(0.03, 0.08, 0.02), P(0.055, -0.14, 0.04), P(0.13, -0.30, -0.06), P(0.20, -0.33, -0.12)], 12), 0.022, tas, 12))
    k = lathe(spline([(0.02, 0), (0.062, -0.04), (0.054, -0.11), (0.088, -0.34), (0.001, -0.34)], 8), tas, 48)
    move(k, tuple(P(0.20, -0.33, -0.12)), (0, -math.pi / 2, -0.15))
    new.append(k)
    lay(math.radians(42), 0.25)
    return dict(pitch=62, spin=0)


def abacus():
    w = wood((0.16, 0.065, 0.018), (0.52, 0.25, 0.085), scale=1.4, axis=0)
    br, bead = metal((0.80, 0.56, 0.24), 0.3), wood((0.10, 0.032, 0.012), (0.36, 0.13, 0.045))
    W, H, n = 2.5, 1.12, 13
    for z in (0, H):
        box((W + 0.16, 0.17, 0.10), (0, 0, z + 0.05), w, 0.02)
    w2 = wood((0.16, 0.065, 0.018), (0.52, 0.25, 0.085), scale=1.4)
    for s in (-1, 1):
        box((0.10, 0.17, H + 0.10), (s * (W / 2 + 0.03), 0, H / 2 + 0.05), w2, 0.02)
    zb = H * 0.68
    box((W, 0.15, 0.055), (0, 0, zb), w, 0.012)
    for s in (-1, 1):
        for z in (0.05, H + 0.05):
            box((0.20, 0.185, 0.115), (s * (W / 2 + 0.0), 0, z), br, 0.01)
    g = rng(8)
    vals = [0, 1, 9, 9, 3, 0, 8, 5, 2, 0, 0, 6, 0]
    b = lathe(spline([(0.025, -0.046), (0.070, -0.036), (0.092, 0), (0.070, 0.036), (0.025, 0.046)], 8), bead, 40)
    first = True
    for i in range(n):
        x = -W / 2 + W * (i + 0.5) / n
        tube([(x, 0, 0.08), (x, 0, H + 0.02)], 0.013, br, 8)
        up, lo = vals[i] // 5, vals[i] % 5
        z = [H - 0.045 - 0.092 * k for k in range(2 - up)] + [zb + 0.075 + 0.092 * k for k in range(up)]
        z += [zb - 0.075 - 0.092 * k for k in range(lo)] + [0.145 + 0.092 * k for k in range(5 - lo)]
        for q in z:
            o = b if first else again(b)
            first = False
            move(o, (x, 0, q))
    for s in (-1, 1):
        box((0.5, 0.42, 0.05), (s * 0.8, 0.05, -0.02), wood(axis=0), 0.015)
    return dict(
        pitch=16,
        spin=-16,
    )


def lute():
    """Pear-shaped lute with four strings, ivory frets and a carved head."""
    body = wood((0.05, 0.014, 0.007), (0.25, 0.075, 0.030), scale=1.4)
    top = wood((0.34, 0.19, 0.08), (0.62, 0.40, 0.19), scale=1.6, gloss=0.4)
    W, H = 900, 1900
    c = Canvas(W, H, 0.0)
    out = smooth(
        [
            (450, 500),
            (500, 620),
            (560, 900),
            (720, 1180),
            (830, 1450),
            (800, 1700),
            (640, 1850),
            (450, 1880),
            (260, 1850),
            (100, 1700),
            (70, 1450),
            (180, 1180),
            (340, 900),
            (400, 620),
        ],
        10,
        True,
    )
    c.fill(out, 1.0)
    mask = c.grey()
    carve(mask, np.zeros((H, W)), 1.16, 0.10, 0, 420, 0.05, body, dome=0.0)
    o = carve(nd.binary_erosion(mask > 0.5, iterations=14).astype(np.float32), np.zeros((H, W)), 1.16, 0.06, 0, 420, 0.02, top, dome=0.03, at=(0, -0.06, 0))
    k = 1.16 / W
    Z = lambda y: (H - y) * k
    bone = plain((0.80, 0.74, 0.56), 0.25, coat=0.6)
    tube([(0, 0.02, Z(640)), (0, 0.02, Z(140))], 0.062, body, 24)
    tube(
        spline([(0, 0.02, Z(180)), (0, 0.04, Z(90)), (0, 0.14, Z(20)), (0, 0.24, Z(30))], 10),
        np.interp(np.linspace(0, 1, 31), [0, 0.6, 1], [0.062, 0.075, 0.055]),
        body,
        24,
    )
    box((0.15, 0.05, 0.10), (0, -0.04, Z(60)), plain((0.08, 0.40, 0.22), 0.2, coat=0.8), 0.03)
    for i in range(4):
        s = 1 if i % 2 else -1
        z = Z(150 + i * 62)
        o = lathe(spline([(0.022, 0), (0.026, 0.10), (0.045, 0.16), (0.050, 0.30), (0.030, 0.36), (0.001, 0.37)], 8), body, 24)
        move(o, (s * 0.04, 0.03, z), (0, s * math.pi / 2, 0))
        move(lathe([(0.001, 0.38), (0.026, 0.375), (0.030, 0.35)], bone, 16), (s * 0.04, 0.03, z), (0, s * math.pi / 2, 0))
    for i in range(6):
        box((0.13 + 0.012 * i, 0.06, 0.035), (0, -0.06, Z(390 + i * 62)), bone, 0.012)
    for i in range(15):
        box((0.17 + 0.012 * i, 0.045, 0.014), (0, -0.105, Z(800 + i * 44)), bone, 0.005)
    box((0.46, 0.07, 0.06), (0, -0.115, Z(1640)), body, 0.02)
    st = metal((0.85, 0.82, 0.74), 0.2)
    for i in range(4):
        x = (i - 1.5) * 0.075
        tube([(x * 1.5, -0.145, Z(1640)), (x * 0.5, -0.085, Z(370)), (x * 0.4, -0.02, Z(170 + i * 55))], 0.006, st, 6)
    for s in (-1, 1):
        prism(
            smooth([(-0.06, -0.11), (0.03, -0.06), (0.03, 0.06), (-0.06, 0.11), (-0.02, 0)], 6, True),
            0.012,
            plain((0.02, 0.012, 0.01), 0.4),
            0.002,
            (s * 0.20, -0.125, Z(1420)),
            (math.pi / 2, 0, 0),
        )
    w = wood()
    box((0.9, 0.5, 0.07), (0, 0.08, -0.03), w, 0.02)
    prism(
        smooth([(-0.24, 0), (0.30, 0), (0.24, 0.5), (0.16, 0.9), (0.10, 0.9), (0.12, 0.3), (-0.14, 0.10), (-0.18, 0.22), (-0.24, 0.2)], 6, True),
        0.34,
        w,
        0.015,
        (0, 0.12, -0.01),
        (math.pi / 2, 0, math.pi / 2),
    )
    return dict(pitch=6, spin=-20)


def calendar_poster():
    """Calendar girl of a Shanghai tobacco shop."""
    from airbrush import beauty
    from landscapes import Brush
    from drawing import put

    w, h = 900, 1400
    c = Canvas(w, h, (0.96, 0.91, 0.79))
    X, Y, W, H = 56, 150, w - 112, 1050
    b = Brush(W, H, 6, True)  # a lake at evening behind her, painted softly
    for i in range(40):
        b.c.rect(0, i * H / 40, W, H / 40 + 1, (0.70 + 0.006 * min(i, 20), 0.80 + 0.001 * i, 0.80 - 0.004 * i))
    b.far_hills(H * 0.44, H * 0.10, 0.9)
    b.grove(W * 0.16, H * 0.50, W * 0.30, 60, 6)
    b.kiosk(W * 0.86, H * 0.50, 46)
    t = nd.gaussian_filter(b.c.array(), (3, 3, 0))
    put(c, np.dstack([t, np.ones((H, W))]), X + W / 2, Y, W)
    c.c.rectangle(X, Y, W, H)
    c.c.clip()
    put(c, beauty(W, H), X + W / 2, Y, W)
    for x, y, r, k in ((90, 1190, 110, 3), (250, 1215, 120, 5), (430, 1180, 104, 2), (610, 1220, 126, 7), (790, 1185, 112, 4)):  # peonies at her feet
        for a in range(7):
            o, m = leafshape(x, y, a * 0.9 + k, r * 1.45, r * 0.27, 0.4)
            c.fill(o, ((0.30, 0.48, 0.34), (0.40, 0.58, 0.40))[a % 2], 1, (0.18, 0.32, 0.22), 2)
            c.line(m[1:11], 2, (0.20, 0.36, 0.25))
        peony(c, x, y, r, (0.70, 0.30, 0.38), (((0.93, 0.45, 0.52), (0.99, 0.90, 0.88)), ((0.97, 0.80, 0.62), (0.99, 0.95, 0.86)))[k % 2], k, 1.5)
    c.c.reset_clip()
    red = (0.70, 0.10, 0.08)
    c.text('司公草煙新福', w / 2, 92, 92, 'kai', red, step=122)
    c.rect(56, 1216, w - 112, 140, (0.98, 0.95, 0.86))
    c.text('曆陽年五十二國民', w / 2, 1242, 34, 'song', red, step=46)
    for i in range(12):
        c.text(f'{12 - i}月', 90 + i * 65.5, 1282, 20, 'song', (0.2, 0.2, 0.2))
        for k in range(4):
            c.line([(66 + i * 65.5, 1302 + k * 12), (114 + i * 65.5, 1302 + k * 12)], 3, (0.4, 0.4, 0.4), 0.7)
    gold = (0.66, 0.46, 0.18)
    c.frame(X, Y, W, H, 7, gold)
    c.frame(X + 10, Y + 10, W - 20, H - 20, 2, (0.95, 0.84, 0.55))
    for x, y in ((X, Y), (X + W, Y), (X, Y + H), (X + W, Y + H)):
        lotus(c, x, y, 40, -math.pi / 2, gold, (0.95, 0.82, 0.50), lw=2)
    c.frame(20, 20, w - 40, h - 40, 6, red)
    t = c.array() * (0.93 + 0.12 * fbm(h, w, 300, 5, 0.6, 4))[..., None] * aged(h, w, (0.99, 0.96, 0.89), 5, 0.4, 0.3)
    br = metal((0.70, 0.68, 0.62), 0.3)
    slab(
        1.44,
        2.24,
        paper(np.clip(t, 0, 1), rough=0.55),
        n=200,
        thick=0.006,
        bend=lambda x, z: 0.022 * np.sin(z * 2.6 + 0.4) + 0.016 * np.sin(x * 4 + z),
        at=(0, 0, 0.10),
    )
    for z in (0.09, 2.35):
        box((1.48, 0.035, 0.045), (0, 0, z), br, 0.01)
    ring(0.05, 0.008, br, (0, 0, 2.43), (math.pi / 2, 0, 0))
    return dict(pitch=5, spin=7, lift=0.05)


def dancing_horse_flask():
    """Silver in the shape of a rider's leather bag; on each side a gilt horse dances, a cup in its teeth."""
    from figures import dancing_horse

    sil, g = metal((0.88, 0.87, 0.84), 0.24, 0.8, dark=(0.08, 0.07, 0.06)), gilt(wear=0.05, rough=0.25)
    R = [(0.001, 0.10), (0.44, 0.10), (0.74, 0.20), (0.93, 0.50), (0.93, 0.86), (0.78, 1.28), (0.54, 1.58), (0.26, 1.72), (0.001, 1.75)]
    wall = spline(R, 16)
    deep = 0.70
    oval = lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / deep) ** 2)
    lathe(wall, sil, 200, shape=oval)
    lathe(spline([(0.48, 0), (0.53, 0.02), (0.50, 0.07), (0.46, 0.13)], 8), g, 120, shape=oval)
    x = -0.34  # mouth and lid
    lathe(spline([(0.21, 1.50), (0.20, 1.80), (0.215, 1.86)], 8), sil, 80, at=(x, 0, 0))
    lathe(spline([(0.20, 1.84), (0.25, 1.85), (0.255, 1.89), (0.21, 1.95), (0.10, 2.00), (0.035, 2.02), (0.045, 2.07), (0.001, 2.10)], 8), g, 80, at=(x, 0, 0))
    bow = spline([(-0.72, 0, 1.34), (-0.74, 0, 1.80), (-0.52, 0, 2.24), (0.0, 0, 2.40), (0.50, 0, 2.22), (0.72, 0, 1.80), (0.70, 0, 1.36)], 14)
    tube(bow, 0.050, g, 20)
    chain(spline([(x, -0.02, 2.08), (-0.20, -0.05, 2.16), (-0.06, -0.04, 2.36)], 8), 9, 0.030, 0.009, sil)
    s, at, flat_ = 0.545, 0.36, 0.50

    def relief(p):
        x, z = p[:, 0], p[:, 2]
        y = -deep * np.sqrt(np.clip(np.interp(z, wall[:, 1], wall[:, 0]) ** 2 - x**2, 0.01, 9))
        return dancing_horse(np.stack([(x + 0.01) / s, (p[:, 1] - y + 0.055) / (s * flat_), (z - at) / s], 1).astype(np.float32)) * s * flat_

    reflector(11, 5, (0, -3.0, 0.03), (math.pi / 2, 0, 0), 0.46)  # or its belly would mirror nothing but the dark cloth
    skin(relief, (-0.76, -0.90, 0.34), (0.76, -0.24, 1.52), 0.0052, g)
    return dict(pitch=8, spin=6)


def treasure_map():
    """A map on goatskin: hills, a river, three graves and a red cross, folded until the folds wore through."""
    W, H = 1400, 1050
    t = aged(H, W, (0.74, 0.52, 0.28), 61, 1.6, 0.9)
    c = Canvas(W, H, (1, 1, 1))
    ink, red = (0.16, 0.09, 0.05), (0.66, 0.08, 0.05)
    g = rng(8)
    for x, y, s in ((220, 330, 1.0), (360, 270, 1.3), (520, 340, 0.9), (980, 240, 1.2), (1130, 310, 1.0), (860, 700, 1.1), (1010, 780, 0.9), (300, 760, 1.0)):
        c.line(smooth([(x - 90 * s, y + 60 * s), (x - 40 * s, y - 30 * s), (x, y - 80 * s), (x + 46 * s, y - 20 * s), (x + 100 * s, y + 60 * s)], 7), 7, ink)
        for k in range(5):
            c.line([(x + (k - 1) * 18 * s, y - 50 * s + 16 * k), (x + (k + 0.4) * 20 * s, y + 30 * s)], 3, ink, 0.7)
    for d in (0, 26):
        c.line(smooth([(60, 560 + d), (300, 520 + d), (560, 600 + d), (760, 520 + d), (1000, 560 + d), (1340, 470 + d)], 12), 5, (0.16, 0.24, 0.30), 0.8)
    p = smooth([(170, 900), (330, 640), (560, 470), (760, 420), (930, 560), (1130, 640)], 14)
    for i in range(0, len(p) - 3, 6):
        c.line([p[i], p[i + 3]], 8, red)
    for a in (-1, 1):
        c.line([(1130 - 44, 640 - 44 * a), (1130 + 44, 640 + 44 * a)], 18, red)
    for x, y in ((560, 800), (640, 850), (700, 790)):
        c.c.new_path()
        c.c.arc(x, y, 30, math.pi, 0)
        c.col(ink)
        c.c.set_line_width(6)
        c.c.stroke()
    for s, x, y in (('老鹰嘴', 420, 150), ('断龙桥', 640, 655), ('三座坟', 560, 890), ('七步石', 1120, 740)):
        c.text(s, x, y, 54, 'running', ink, step=56)
    with c.at(1230, 170):
        c.disc(0, 0, 80, ink, 1, 5)
        c.fill([(0, -100), (18, 0), (0, 100), (-18, 0)], ink)
        c.text('北', 0, -126, 50, 'running', ink)
    t = t * c.array()
    for q in (W // 3, 2 * W // 3):
        t[:, q - 5 : q + 5] *= 0.72
    t[H // 2 - 5 : H // 2 + 5] *= 0.72
    e = fbm(H, W, 90, 5, 0.62, 7)
    yy, xx = np.mgrid[0:H, 0:W]
    d = np.minimum.reduce([xx, W - xx, yy, H - yy]) / 70.0
    m = d + (e - 0.5) * 2.2 > 0.42
    for x in (W // 3, 2 * W // 3):
        m &= np.hypot(xx - x, (yy - H // 2) * 1.4) > 13 + 26 * e
    lab, n = nd.label(nd.binary_opening(m, iterations=4))
    m = lab == (np.argmax(np.bincount(lab.ravel())[1:]) + 1)
    f = np.abs((xx / (W / 3)) % 1 - 0.5) * 2
    carve(
        m.astype(np.float32),
        (f**6).astype(np.float32),
        2.1,
        0.014,
        0.03,
        620,
        0.006,
        paper(np.clip(t, 0, 1), rough=0.75),
        at=(0, -0.80, 0.06),
        rot=(math.radians(-86), 0, 0),
    )
    br = metal((0.82, 0.57, 0.24), 0.3, 0.9)
    lathe([(0.001, 0), (0.20, 0), (0.21, 0.05), (0.18, 0.06), (0.001, 0.05)], br, 60, at=(0.92, -0.72, 0.10))
    prism([(-0.014, -0.13), (0.014, -0.13), (0, 0.15)], 0.012, plain((0.5, 0.03, 0.02), 0.3), 0.002, (0.92, -0.72, 0.17), (0, 0, 0.6))
    return dict(pitch=48, spin=-10)


# ------------------------------------------------------------------ what comes in by the cartload
def burlap(tex=None, col=(0.40, 0.27, 0.13)):
    m = Mat('burlap', rough=0.95, spec=0.1, sheen=0.3)
    t = np.ones((900, 2400, 3)) * np.array(col) if tex is None else tex
    H, W, _ = t.shape
    yy, xx = np.mgrid[0:H, 0:W]
    w = 0.5 + 0.25 * np.sin(xx * 0.62) * np.sign(np.sin(yy * 0.31)) + 0.25 * np.sin(yy * 0.62) * np.sign(np.cos(xx * 0.31))
    m.set(base=m.tex(np.clip(t * (0.66 + 0.46 * w + 0.3 * (fbm(H, W, 200, 5, 0.6, 3) - 0.5))[..., None], 0, 1)))
    m.bump(m.tex(w.astype(np.float32), True), 0.5, 0.012)
    return m


def sacks():
    """Two grain sacks, stencilled by the county store; who knows what lies under the rice."""
    rope = plain((0.55, 0.42, 0.24), 0.9)
    for x, y, s, r, txt in ((-0.36, 0.18, 1.0, 0.1, '粮食'), (0.52, -0.30, 0.82, -0.35, '收购')):
        c = Canvas(2400, 900, (0.62, 0.47, 0.27))
        c.text(txt, 1200, 400, 210, 'hei', (0.12, 0.16, 0.34), step=230)
        c.text('净重一百公斤', 1200, 590, 74, 'hei', (0.12, 0.16, 0.34), step=84)
        c.disc(1200, 210, 54, (0.62, 0.14, 0.08), 1, 12)
        sh = lambda a, z: 1 + 0.05 * np.sin(a * 3 + z * 4 + r * 9) + 0.03 * np.sin(a * 7 + z * 9) + np.clip((z - 1.30) * 2.2, 0, 1) * 0.16 * np.sin(a * 9)
        o = lathe(
            spline(
                [
                    (0.001, 0.0),
                    (0.50, 0.0),
                    (0.66, 0.10),
                    (0.72, 0.50),
                    (0.66, 1.0),
                    (0.42, 1.32),
                    (0.17, 1.44),
                    (0.20, 1.54),
                    (0.36, 1.70),
                    (0.34, 1.72),
                    (0.12, 1.56),
                ],
                14,
            ),
            burlap(c.array()),
            260,
            shape=sh,
        )
        move(o, (x, y, 0), (0, 0, r), s)
        for k in range(3):
            ring(0.20 * s, 0.022 * s, rope, (x, y, (1.42 + 0.035 * k) * s), (0.05 * k, 0.04, 0))
        tube(spline([(x + 0.18 * s, y - 0.1, 1.45 * s), (x + 0.34 * s, y - 0.34, 1.30 * s), (x + 0.38 * s, y - 0.48, 1.02 * s)], 8), 0.02 * s, rope, 8)
    return dict(pitch=12, spin=4)


def bricks():
    """A wicker basket of temple bricks, some with the kiln's seal."""
    wk = plain((0.44, 0.27, 0.11), 0.7)
    W, H = 2400, 700
    yy, xx = np.mgrid[0:H, 0:W]
    rel = 0.5 + 0.5 * np.sin(yy * 2 * math.pi / 46 + (np.floor(xx / 40) % 2) * math.pi) * np.abs(np.sin(xx * math.pi / 40)) ** 0.5
    lathe(spline([(0.80, 0), (0.86, 0.05), (0.96, 0.40), (1.04, 0.76)], 10), wk, 700, n=240, relief=rel.astype(np.float32), amp=0.045)
    lathe([(1.0, 0.74), (0.90, 0.3), (0.78, 0.04), (0.001, 0.03)], plain((0.16, 0.09, 0.04), 0.9), 80)
    for k in range(3):
        ring(1.03 + 0.012 * k, 0.038, wk, (0, 0, 0.75 + 0.03 * k))
    for s in (-1, 1):
        tube(spline([(s * 1.02, -0.2, 0.78), (s * 1.14, -0.12, 1.02), (s * 1.14, 0.12, 1.02), (s * 1.02, 0.2, 0.78)], 8), 0.035, wk, 10)
    g = rng(5)
    for i, (x, y, z, a, b) in enumerate(
        (
            (-0.34, -0.28, 0.72, 0.2, 0.1),
            (0.36, -0.20, 0.70, -0.3, -0.12),
            (0, 0.42, 0.74, 1.4, 0.08),
            (-0.1, 0.02, 0.98, 0.5, 0.15),
            (0.44, 0.34, 0.90, -0.8, -0.2),
            (-0.46, 0.30, 0.92, 1.0, 0.2),
            (0.12, -0.40, 0.96, -0.1, -0.1),
        )
    ):
        m = Mat('brick', rough=0.92, spec=0.15)
        c_ = [(0.20, 0.20, 0.185), (0.27, 0.265, 0.24), (0.30, 0.17, 0.11)][i % 3]
        m.set(base=m.ramp(m.noise(4, 7, 0.7), [(0.3, tuple(v * 0.6 for v in c_)), (0.7, tuple(v * 1.3 for v in c_))]))
        m.bump(m.noise(30, 6, 0.75), 0.5, 0.015)
        box((0.82, 0.40, 0.20), (x, y, z), m, 0.03, (b, b * 0.6, a))
    c = Canvas(600, 300, (0.25, 0.245, 0.225))
    c.frame(30, 30, 540, 240, 10, (0.12, 0.12, 0.11))
    c.text('大清成造', 300, 150, 120, 'kai', (0.10, 0.10, 0.095), step=126)
    m = printed(c.array(), 0.9)
    m.bump(m.tex(c.array()), 0.5, 0.02)
    flat(0.60, 0.30, None, m, (-0.1, 0.02, 1.0846), (0.15, 0.09, 0.5))
    return dict(pitch=24, spin=8)


def blanket():
    """Sheep's wool from the north-west, woven in red and indigo, folded twice."""
    n = 1200
    c = Canvas(n, n, (0.46, 0.06, 0.04))
    for k, (w, col) in enumerate(
        ((1100, (0.08, 0.10, 0.26)), (1020, (0.84, 0.70, 0.44)), (980, (0.46, 0.06, 0.04)), (760, (0.84, 0.70, 0.44)), (720, (0.08, 0.10, 0.26)))
    ):
        c.rect((n - w) / 2, (n - w) / 2, w, w, col)
    for x in range(3):
        for y in range(3):
            X, Y = n / 2 + (x - 1) * 210, n / 2 + (y - 1) * 210
            for r, col in ((90, (0.84, 0.70, 0.44)), (66, (0.46, 0.06, 0.04)), (40, (0.20, 0.36, 0.26)), (18, (0.93, 0.86, 0.70))):
                c.fill([(X, Y - r), (X + r, Y), (X, Y + r), (X - r, Y)], col)
    for i in range(22):
        q = 130 + i * 44
        for X, Y in ((q, 112), (q, n - 112), (112, q), (n - 112, q)):
            c.fill([(X, Y - 15), (X + 15, Y), (X, Y + 15), (X - 15, Y)], (0.84, 0.70, 0.44) if i % 2 else (0.46, 0.06, 0.04))
    t = c.array()[::6, ::6].repeat(6, 0).repeat(6, 1)[:n, :n]
    m = burlap(t)
    fringe = plain((0.72, 0.62, 0.42), 0.95, sheen=0.5)
    g = rng(2)
    for i, (z, h, w) in enumerate(((0, 0.26, 2.0), (0.25, 0.26, 1.96), (0.50, 0.26, 1.98))):
        u = np.linspace(0, 2 * math.pi, 120)
        X = np.sign(np.cos(u)) * np.abs(np.cos(u)) ** 0.25
        Z = np.sign(np.sin(u)) * np.abs(np.sin(u)) ** 0.8
        y = np.linspace(-0.68, 0.68, 40)
        P = np.array(
            [[(w / 2 * a + 0.012 * math.sin(q * 6 + i), q, z + h / 2 + h / 2 * b + 0.016 * math.sin(a * 4 + q * 3 + i)) for q in y] for a, b in zip(X, Z)]
        )
        uv = np.array([[(a * 0.48 + 0.5, q / 1.4 + 0.5) for q in y] for a in X])
        grid(P, m, uv, flip=True)
        for s in (-1, 1):
            grid(
                np.array([[(w / 2 * a * k, s * 0.68, z + h / 2 + h / 2 * b * k) for k in (1, 0.5, 0.01)] for a, b in zip(X, Z)]),
                burlap(None, (0.34, 0.05, 0.035)),
            )
        for x in np.linspace(-0.9, 0.9, 46):
            tube([(x, -0.68, z + 0.20), (x + g.normal(0, 0.01), -0.74, z + 0.13), (x + g.normal(0, 0.02), -0.76, z + 0.03)], 0.014, fringe, 6)
    return dict(pitch=34, spin=-22)


def bamboo_blind():
    """A shop-front blind of split bamboo, a faded landscape still on it, half rolled up."""
    W, H = 1100, 1200
    a = landscape(W, H, 9, True)
    t = np.ones((H, W, 3)) * np.array((0.70, 0.52, 0.27)) * np.clip(0.35 + 0.65 * a, 0, 1) * (0.86 + 0.24 * fbm(H, W, 200, 5, 0.6, 3))[..., None]
    yy = np.mgrid[0:H, 0:W][0]
    k = np.abs(np.sin(yy * math.pi / 16)) ** 0.45
    t = t * (0.30 + 0.70 * k)[..., None]
    for x in (180, 550, 920):
        t[:, x - 7 : x + 7] = np.array((0.36, 0.10, 0.06)) * (0.7 + 0.3 * k[:, x - 7 : x + 7, None])
    m = printed(np.clip(t, 0, 1), 0.6)
    m.bump(m.tex(k.astype(np.float32), True), 0.6, 0.02)
    slab(1.8, 1.96, m, n=60, thick=0.02, bend=lambda x, z: 0.012 * np.sin(x * 4), at=(0, 0, 0.26))
    b = plain((0.44, 0.26, 0.09), 0.5)
    c = Canvas(300, 300, (0.50, 0.33, 0.14))
    c.line(spiral(150, 150, 146, 7, 0, 1, 0.1, 260), 11, (0.20, 0.11, 0.04))
    tube([(x, -0.05, 0.20) for x in np.linspace(-0.90, 0.90, 8)], 0.17, plain((0.56, 0.37, 0.16), 0.6), 40)
    for i in range(20):
        a_ = i * 0.314
        tube(
            [(-0.905, -0.05 + 0.165 * math.cos(a_), 0.20 + 0.165 * math.sin(a_)), (0.905, -0.05 + 0.165 * math.cos(a_), 0.20 + 0.165 * math.sin(a_))],
            0.024,
            b,
            8,
        )
    wd = wood(axis=0)
    box((1.96, 0.09, 0.09), (0, 0, 2.25), wd, 0.02)
    red = silk(None, (0.42, 0.03, 0.02), 200)
    for s in (-1, 1):
        tube(spline([(s * 0.6, -0.04, 2.24), (s * 0.6, -0.23, 1.2), (s * 0.6, -0.24, 0.20), (s * 0.6, -0.05, 0.0), (s * 0.6, 0.13, 0.2)], 10), 0.016, red, 8)
        ring(0.06, 0.012, metal(), (s * 0.7, 0, 2.34), (math.pi / 2, 0, 0))
    return dict(pitch=6, spin=13)
