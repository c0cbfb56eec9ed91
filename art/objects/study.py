"""文房: the four treasures of the study and their company."""

from paperwork import *


def slate(a, b, fleck=None, rough=0.50):
    a, b = (tuple(0.72 * x for x in c) for c in (a, b))
    m = Mat('slate', rough=rough, spec=0.35, coat=0.06, coatr=0.3)
    k = m.ramp(m.noise(2.5, 6, 0.6), [(0.3, a), (0.7, b)])
    if fleck:
        k = m.mix(m.ramp(m.noise(60, 3, 0.7), [(0.66, 0.0), (0.72, 1.0)]), k, fleck)
    m.set(base=k)
    m.bump(m.noise(40, 4, 0.7), 0.08, 0.006)
    return m


def inkstone(shape, mat, draw=None, eyes=(), W=1200, H=860, w=1.75, pool=(300, 430, 165, 265), h=0.27, amp=0.19, box_=None, spin=12, pitch=42):
    """A slab with its grinding field, pool and carving."""
    c = Canvas(W, H, 0.80)
    c.fill(shape, 0.52)
    flat_ = nd.gaussian_filter(c.grey(), 6)
    yy, xx = np.mgrid[0:H, 0:W]
    px, py, a, b = pool
    q = np.sqrt(((xx - px) / a) ** 2 + ((yy - py) / b) ** 2)
    p = np.clip(1 - q**2, 0, 1) ** 1.1  # a shallow bed that slopes down to the water
    r = flat_ - 0.26 * p + 0.10 * np.exp(-(((q - 1.08) / 0.055) ** 2))
    if draw:
        cl = chiselled(W, H, draw, 26, 0.5)
        r = np.where((cl > 0) & (p < 0.02), np.maximum(r, 0.74 + 0.26 * cl), r)
    o = stone(w, w * H / W, h, nd.gaussian_filter(r, 1.2), amp, mat, n=620)
    X = lambda x, y: ((x / W - 0.5) * w, (0.5 - y / H) * w * H / W)
    g = np.linspace(0, 2 * math.pi, 60)
    cx, cy = X(px, py)
    wet = Mat('water', rough=0.0, base=(0.012, 0.010, 0.012), spec=0.6, coat=1.0)
    grid(
        np.array(
            [[(cx + t * a * 0.80 / W * w * math.cos(k), cy + t * b * 0.80 / W * w * math.sin(k), h - amp + amp * 0.345) for t in (1, 0.5, 0.01)] for k in g]
        ),
        wet,
    )
    if eyes:  # they lie in the stone, a soft ring within a ring
        t, k = Canvas(W, H, (0.20, 0.19, 0.09)), Canvas(W, H, 0.0)
        for x, y in eyes:
            k.disc(x, y, 24, 1.0)
            for rr, col in ((24, (0.24, 0.23, 0.11)), (17, (0.42, 0.40, 0.20)), (11, (0.26, 0.25, 0.12)), (4, (0.05, 0.05, 0.03))):
                t.disc(x, y, rr, col)
        base = mat.b.inputs['Base Color'].links[0].from_socket
        mat.set(
            base=mat.mix(
                mat.tex(nd.gaussian_filter(k.grey(), 3) * 0.85, True), base, mat.tex(np.dstack([nd.gaussian_filter(t.array()[..., i], 1.5) for i in range(3)]))
            )
        )
    if box_:
        d = w * H / W
        wd = wood(axis=0)
        box((w + 0.14, d + 0.14, 0.16), (0, 0, 0.03), wd, 0.03)
        box((w + 0.14, d + 0.14, 0.10), (w * 0.72, d * 0.62, 0.30), wd, 0.04, (math.radians(10), math.radians(-24), 0.5))
    return dict(pitch=pitch, spin=spin)


def mi_fu():
    """紫金砚: worn smooth like a tile, open at the foot, a poem cut in its edge."""
    m = slate((0.115, 0.045, 0.035), (0.24, 0.11, 0.075), (0.70, 0.50, 0.22), 0.38)
    W, H = 900, 1250
    out = smooth([(200, 60), (450, 40), (700, 60), (770, 420), (850, 1180), (800, 1215), (450, 1225), (100, 1215), (50, 1180), (130, 420)], 7, True)
    c = Canvas(W, H, 0.0)
    c.fill(out, 1.0)
    mask = c.grey()
    yy = np.mgrid[0:H, 0:W][0] / H
    d = nd.distance_transform_edt(mask > 0.5)
    rim = np.clip(1 - np.abs(d - 24) / 26, 0, 1) ** 0.6
    inner = np.clip((d - 46) / 30, 0, 1)
    h = 1.0 - inner * (0.42 + 0.5 * np.clip((0.42 - yy) / 0.34, 0, 1) ** 0.7)
    carve(mask, nd.gaussian_filter(h.astype(np.float32), 3), 1.36, 0.30, 0.20, 620, 0.05, m, at=(0, -0.94, 0.26), rot=(math.radians(-84), 0, 0))
    P = np.array([[(r * 0.36 * math.cos(a), 0.62 + r * 0.20 * math.sin(a), 0.285 + 0.0) for r in (1, 0.5, 0.01)] for a in np.linspace(0, 6.283, 60)])
    grid(P, Mat('ink', rough=0.02, base=(0.002, 0.002, 0.003), spec=0.8, coat=1.0))
    w = wood()
    box((1.7, 2.1, 0.10), (0, 0.0, 0.0), w, 0.03)
    c = Canvas(900, 300, (0.86, 0.76, 0.54))
    c.text('紫金研帖', 450, 150, 170, 'running', INK, step=190)
    flat(0.9, 0.30, c.array(), at=(1.05, -0.95, 0.005), rot=(0, 0, 0.25))
    return dict(pitch=44, spin=-16)


def ink_face(w, h, draw, gold=(0.90, 0.66, 0.26), base=(0.020, 0.019, 0.022)):
    c = Canvas(w, h, base)
    draw(c, gold)
    m = Mat('inkstick', rough=0.36, spec=0.45)
    m.set(base=m.tex(c.array()))
    return m


def big_ink():
    """One large old stick, a gilt dragon round its name, crackled with age, in an open case."""
    W, H = 700, 1700

    def f(c, gold, rel=False):
        c.frame(26, 26, W - 52, H - 52, 12, gold)
        c.frame(56, 56, W - 112, H - 112, 5, gold)
        dragon(c, [(200, 1500), (420, 1420), (520, 1220), (300, 1120), (180, 1340)], 86, gold, (0.02, 0.02, 0.02) if not rel else 0.0, None, gold, 4, 5)
        waves(c, 1540, 80, 2, 8, gold, None, 6)
        for i, ch in enumerate('千秋光'):
            c.glyph(ch, W / 2, 260 + i * 250, 220, 'kai', gold)
            c.glyph(ch, W / 2, 260 + i * 250, 220, 'kai', gold, lw=7)

    m = ink_face(W, H, f)
    c = Canvas(W, H, 0.0)
    f(c, 1.0, True)
    out = Canvas(W, H, 0.0)
    out.fill(smooth([(60, 10), (350, 0), (640, 10), (695, 80), (695, 1620), (640, 1690), (350, 1700), (60, 1690), (5, 1620), (5, 80)], 5, True), 1.0)
    carve(out.grey(), raised(c, 8), 0.98, 0.22, 0.03, 620, 0.05, m, at=(0, -0.05, 0.14), rot=(math.radians(-9), 0, 0))
    red = silk(None, (0.10, 0.14, 0.32), 300)
    w = wood()
    box((1.3, 0.56, 0.10), (0, 0.04, 0.06), w, 0.02)
    box((1.12, 0.40, 0.08), (0, 0.02, 0.13), w, 0.02)
    return dict(pitch=9, spin=-16)


def ink_set():
    """Hu Kaiwen's set: eight little sticks of different outline in a brocade case."""
    c = Canvas(1400, 900, (0.10, 0.16, 0.34))
    for i in range(24):
        for j in range(15):
            cloud(c, i * 62 + 31 * (j % 2), j * 62, 17, (0.72, 0.56, 0.26), (0.16, 0.24, 0.44), 2)
    br = silk(c.array())
    ye = silk(None, (0.66, 0.46, 0.14), 300)
    box((2.3, 1.5, 0.24), (0, 0, 0.12), br, 0.03)
    lid_ = box((2.14, 1.34, 0.05), (0, 0, 0.235), ye, 0.02)
    names, k = ('胡开文', '苍珮室', '五百斤油', '地球墨', '八宝奇珍', '大富贵', '龙门', '圭璧光'), 0
    for j in range(2):
        for i in range(4):
            W, H = 400, 1000

            def f(c, gold):
                c.frame(18, 18, W - 36, H - 36, 9, gold)
                c.text(names[k], W / 2, H / 2 - len(names[k]) * 95, 180, 'kai', gold, down=True, step=190)

            base = (
                (0.020, 0.019, 0.022),
                (0.34, 0.03, 0.02),
                (0.020, 0.019, 0.022),
                (0.05, 0.16, 0.12),
                (0.02, 0.05, 0.16),
                (0.020, 0.019, 0.022),
                (0.42, 0.28, 0.06),
                (0.020, 0.019, 0.022),
            )[k]
            m = ink_face(W, H, f, base=base)
            x, y = -0.78 + i * 0.52, 0.33 - j * 0.66
            outline = [
                smooth([(-0.15, -0.27), (0.15, -0.27), (0.15, 0.27), (-0.15, 0.27)], 1, True),
                [(0.18 * math.cos(a), 0.27 * math.sin(a)) for a in np.linspace(0, 6.283, 40)[:-1]],
                smooth([(-0.16, -0.27), (0.16, -0.27), (0.16, 0.14), (0, 0.28), (-0.16, 0.14)], 1, True),
                smooth([(-0.12, -0.27), (0.12, -0.27), (0.17, 0), (0.12, 0.27), (-0.12, 0.27), (-0.17, 0)], 1, True),
            ][(i + j) % 4]
            prism(outline, 0.08, plain(base, 0.35), 0.015, (x, y, 0.30))
            flat(0.26, 0.44, None, m, (x, y, 0.3415)) if (i + j) % 4 != 1 else flat(0.20, 0.36, None, m, (x, y, 0.3415))
            k += 1
    box((2.3, 0.08, 1.5), (0, 0.98, 0.80), br, 0.03, (math.radians(-22), 0, 0))
    c = Canvas(500, 1100, (0.93, 0.88, 0.74))
    c.frame(20, 20, 460, 1060, 8, (0.6, 0.1, 0.08))
    c.text('胡开文墨', 250, 120, 200, 'kai', INK, down=True, step=215)
    o = slab(0.36, 0.79, printed(c.array(), 0.7), n=3, thick=0)
    move(o, (0, 0.79, 0.45), (math.radians(-22), 0, 0))
    return dict(pitch=37, spin=-10)


def brush(p0, p1, r, stem, hair, cap=None, L=0.42):
    """p0: end of the stem, p1: where the hair begins."""
    p0, p1 = np.array(p0, float), np.array(p1, float)
    d = (p1 - p0) / np.linalg.norm(p1 - p0)
    tube([p0, p1], r, stem, 20)
    tube([p1 - d * 0.02, p1 + d * 0.06], r * 1.16, cap or plain((0.02, 0.014, 0.01), 0.3), 20)
    tube([p0 - d * 0.05, p0 + d * 0.01], r * 1.14, cap or plain((0.02, 0.014, 0.01), 0.3), 20)
    q = np.linspace(0, 1, 22)
    tube([p1 + d * (0.06 + L * k) for k in q], 0.003 + r * 1.25 * np.sin(np.pi * np.clip(0.30 + q * 0.70, 0, 1)) ** 0.85, hair, 20)


HAIR = [(0.80, 0.74, 0.62), (0.62, 0.50, 0.34), (0.20, 0.11, 0.06), (0.46, 0.30, 0.16)]


def hanging_brushes():
    """Six Huzhou brushes on their rack, tips down."""
    w = wood(axis=0)
    wz = wood()
    tube(spline([(-1.05, 0, 2.05), (-0.9, 0, 2.16), (0, 0, 2.22), (0.9, 0, 2.16), (1.05, 0, 2.05)], 10), 0.05, w, 16)
    for s in (-1, 1):
        lathe(spline([(0.06, 0.08), (0.05, 0.2), (0.045, 1.2), (0.06, 2.0), (0.075, 2.1), (0.04, 2.2), (0.001, 2.24)], 8), wz, 30, at=(s * 0.92, 0, 0))
        box((0.16, 0.66, 0.09), (s * 0.92, 0, 0.05), wz, 0.03)
    box((1.8, 0.10, 0.08), (0, 0, 0.14), w, 0.02)
    for i in range(6):
        x, L, r = -0.65 + i * 0.26, (1.25, 1.05, 1.15, 0.95, 1.1, 1.2)[i], (0.050, 0.036, 0.044, 0.030, 0.040, 0.052)[i]
        z = 2.20 - 0.06 * abs(i - 2.5) * 0.4
        tube([(x, -0.02, z), (x, -0.05, z - 0.14)], 0.008, silk(None, (0.42, 0.012, 0.012)), 8)
        brush(
            (x, -0.05, z - 0.18),
            (x, -0.05, z - 0.18 - L),
            r,
            plain([(0.56, 0.34, 0.12), (0.68, 0.50, 0.24), (0.12, 0.04, 0.02)][i % 3], 0.32, coat=0.4),
            plain(HAIR[i % 4], 0.75, sheen=0.5),
            plain((0.80, 0.74, 0.58), 0.3) if i % 2 else None,
            0.34,
        )
    return dict(pitch=7, spin=-15)


def mottled_brushes():
    """A pair of brushes of Xiang-concubine bamboo: the spots are tears, the story says."""
    m = Mat('bamboo', rough=0.28, spec=0.45, coat=0.5, coatr=0.12)
    a = m.cells(7.0, 'F1', stretch=(0.7, 1.2, 1.2), jitter=0.25)
    m.set(
        base=m.ramp(
            a, [(0.10, (0.13, 0.035, 0.015)), (0.20, (0.42, 0.17, 0.06)), (0.26, (0.20, 0.06, 0.02)), (0.36, (0.66, 0.44, 0.19)), (0.7, (0.74, 0.54, 0.26))]
        )
    )
    iv = plain((0.82, 0.76, 0.60), 0.25, coat=0.5)
    r = lathe(spline([(0.001, 0), (0.5, 0), (0.5, 0.05)], 4), iv, 8)
    bpy.data.objects.remove(r)
    W, H = 900, 330
    c = Canvas(W, H, 0.0)
    c.fill(
        smooth([(30, 320), (60, 200), (170, 90), (260, 190), (350, 150), (450, 30), (550, 150), (640, 190), (730, 90), (840, 200), (870, 320)], 8, True), 1.0
    )
    carve(c.grey(), np.zeros((H, W)), 1.0, 0.26, 0, 320, 0.08, porcelain(None, (0.30, 0.42, 0.60)), at=(0.75, 0, 0))
    brush((-1.2, 0.22, 0.05), (0.80, 0.10, 0.26), 0.075, m, plain(HAIR[1], 0.75, sheen=0.5), iv, 0.42)
    brush((-1.1, -0.40, 0.05), (0.78, -0.12, 0.24), 0.064, m, plain(HAIR[2], 0.75, sheen=0.5), iv, 0.36)
    return dict(pitch=38, spin=16)


def water_pot():
    """Blue-and-white: fishes and weed, a lid with a knob like a bud."""
    import creatures as cr
    from ceramics import cobalt, SHAPES

    c = Canvas(2400, 900, WHITE)
    l, w = (0.05, 0.12, 0.42), (0.30, 0.42, 0.76)
    for k in range(4):
        x = k * 600
        cr.carp(c, x - 20, 400 + 30 * (-1) ** k, 265, l, w, (0.80, 0.86, 0.94), 1 if k % 2 else -1, 0.16 * (-1) ** k, 4)
        for q in range(3):
            c.brush([(x + 268 + q * 38, 810), (x + 288 + q * 34, 560), (x + 256 + q * 46, 260)], 13, l, 0.9)
            for j in range(7):
                c.fill(leafshape(x + 278 + q * 36, 760 - j * 70, -1.57 + (-1) ** j * 0.9, 74, 11, 0.3)[0], w, 1, l, 2)
    waves(c, 130, 66, 2, 48, l, w, 3)
    for y in (122, 204, 850, 866):
        c.line([(0, y), (2400, y)], 5, l)
    lathe(spline(SHAPES['水盂'], 14), porcelain(cobalt(c.array(), 1.0)), 220)
    c = Canvas(2400, 1000, WHITE)
    c.rect(0, 0, 2400, 250, w)
    for i in range(8):  # the bud's sepals
        c.fill(leafshape(300 * i + 150, 262, -1.57, 170, 70)[0], w, 1, l, 12)
    for y in (330, 352, 846, 930):
        c.line([(0, y), (2400, y)], 11, l)
    for i in range(12):
        c.fill(leafshape(200 * i + 100, 372, 1.57, 440, 84)[0], w, 1, l, 9)
        c.line([(200 * i + 100, 420), (200 * i + 100, 720)], 9, l)
    lid = [(0.44, 1.03), (0.53, 1.03), (0.545, 1.06), (0.51, 1.10), (0.38, 1.19), (0.20, 1.25), (0.085, 1.27), (0.075, 1.30)]
    lathe(spline([*lid, (0.125, 1.37), (0.11, 1.45), (0.04, 1.52), (0.001, 1.54)], 12), porcelain(cobalt(c.array(), 1.0)), 200)
    stand(0.46, 0.16)
    return dict(pitch=14)


def papers():
    """Sheets tinted and sprinkled with gold, painted with clouds and dragons for the emperor's brush."""
    cols = [(0.88, 0.52, 0.20), (0.92, 0.84, 0.62), (0.24, 0.44, 0.36), (0.72, 0.12, 0.09), (0.24, 0.32, 0.56)]

    def sheet(i, w=1300, h=800):
        b = cols[i % 5]
        c = Canvas(w, h, b)
        g = rng(i)
        for _ in range(700):
            x, y, s = g.uniform(0, w), g.uniform(0, h), g.uniform(1.5, 8)
            c.fill([(x, y), (x + s, y + s * 0.3), (x + s * 0.6, y + s)], (0.95, 0.76, 0.36))
        gold = (0.94, 0.72, 0.32)
        if i % 2:
            dragon(
                c,
                [(w * 0.2, h * 0.66), (w * 0.38, h * 0.80), (w * 0.56, h * 0.60), (w * 0.46, h * 0.40), (w * 0.62, h * 0.26), (w * 0.78, h * 0.36)],
                h * 0.17,
                gold,
                b,
                None,
                gold,
                3,
                5,
            )
        for x, y in ((0.12, 0.2), (0.88, 0.74), (0.30, 0.26), (0.72, 0.84), (0.9, 0.2)):
            cloud(c, w * x, h * y, h * 0.09, b, gold, 3)
        c.frame(24, 24, w - 48, h - 48, 6, gold)
        return c.array()

    for i in range(4):
        card(sheet(i), 1.55, (-0.5 + i * 0.34, 0.10 - 0.07 * i, 0.05 + 0.03 * (3 - i)), (math.radians(-12), math.radians(-9 + 6 * i), 0), 0.006, rough=0.6)
    m = paper(sheet(4), rough=0.6)
    for k, (x, a) in enumerate(((-0.85, 0.2), (0.72, -0.25))):
        o = tube([(-0.55, 0, 0), (0.55, 0, 0)], 0.085, m if k else paper(sheet(1), rough=0.6), 40)
        move(o, (x, -0.50 - 0.1 * k, 0.09), (0, 0, a))
        o = ring(0.088, 0.012, silk(None, (0.42, 0.012, 0.012)), (x, -0.50 - 0.1 * k, 0.09), (0, math.pi / 2, a))
    easel(2.0)
    return dict(pitch=14, spin=8)


def ivory_peaks():
    """Five peaks of ivory, yellowed, with a crab and reeds carved at their foot."""
    m = Mat('ivory', rough=0.24, spec=0.45, coat=0.5, coatr=0.1)
    k = m.ramp(m.noise(1.2, 6, 0.6, stretch=(1, 1, 7)), [(0.3, (0.62, 0.44, 0.22)), (0.6, (0.84, 0.74, 0.52))])
    m.set(base=m.mix(m.ramp(m.curve(), [(0.42, 1.0), (0.51, 0.0)]), k, (0.30, 0.15, 0.06)))
    W, H = 1500, 800
    out = smooth(
        [
            (30, 780),
            (60, 560),
            (180, 420),
            (270, 540),
            (350, 480),
            (450, 230),
            (560, 420),
            (640, 400),
            (750, 40),
            (860, 400),
            (940, 420),
            (1050, 230),
            (1150, 480),
            (1230, 540),
            (1320, 420),
            (1440, 560),
            (1470, 780),
        ],
        8,
        True,
    )

    def d(c, f, l):
        c.fill(out, f)
        for x, y in ((180, 430), (450, 250), (750, 70), (1050, 250), (1320, 430)):
            for q in (-2, -1, 0, 1, 2):
                c.line(smooth([(x + q * 12, y + 30 + abs(q) * 50), (x + q * 34, y + 170 + 20 * abs(q)), (x + q * 48, y + 280)], 7), 8, l)
        waves(c, 660, 120, 2, 13, l, f, 7)

    c = Canvas(W, H, 0.0)
    c.fill(out, 1.0)
    carve(c.grey(), nd.gaussian_filter(chiselled(W, H, d, 40, 0.7), 1.2), 2.0, 0.26, 0.08, 620, 0.08, m, back=True, dome=0.06)
    prism(
        smooth([(-1.02, 0), (1.02, 0), (0.98, 0.07), (0.8, 0.10), (-0.8, 0.10), (-0.98, 0.07)], 5, True),
        0.62,
        wood(axis=0),
        0.02,
        (0, 0, -0.08),
        (math.pi / 2, 0, 0),
    )
    brush((-1.2, -0.32, 0.36), (0.75, 0.30, 0.50), 0.036, plain((0.10, 0.03, 0.015), 0.3, coat=0.4), plain(HAIR[1], 0.75, sheen=0.5))
    return dict(pitch=13, spin=14)


def weiqi():
    """Yunnan stones, black ones green against the light, two woven bowls, a game half played."""
    n = 1300
    c = Canvas(n, n, (0.80, 0.58, 0.28))
    for i in range(19):
        q = n * (0.06 + 0.88 * i / 18)
        c.line([(n * 0.06, q), (n * 0.94, q)], 3, (0.1, 0.06, 0.03))
        c.line([(q, n * 0.06), (q, n * 0.94)], 3, (0.1, 0.06, 0.03))
    for i in (3, 9, 15):
        for j in (3, 9, 15):
            c.disc(n * (0.06 + 0.88 * i / 18), n * (0.06 + 0.88 * j / 18), 9, (0.1, 0.06, 0.03))
    t = c.array() * (0.84 + 0.26 * nd.zoom(fbm(60, 1300, 30, 4, 0.6, 3), (n / 60, 1), order=1)[:n, :n])[..., None]
    box((2.2, 2.2, 0.20), (0, 0, 0.10), wood((0.22, 0.11, 0.035), (0.60, 0.36, 0.14), axis=0), 0.02)
    flat(2.18, 2.18, np.clip(t, 0, 1), at=(0, 0, 0.202), rough=0.4)
    wt, bk = porcelain(None, (0.82, 0.82, 0.70), rough=0.15), Mat('yunzi', rough=0.12, spec=0.5, coat=0.7, base=(0.006, 0.012, 0.010))
    f = {}
    g = rng(12)
    used = set()
    s = 2.18 * 0.88 / 18
    moves = [
        (3, 3),
        (15, 3),
        (3, 15),
        (15, 15),
        (2, 5),
        (5, 2),
        (13, 2),
        (16, 5),
        (9, 3),
        (3, 9),
        (15, 9),
        (9, 15),
        (4, 13),
        (13, 16),
        (10, 9),
        (9, 9),
        (10, 10),
        (9, 10),
        (8, 9),
        (10, 8),
        (11, 10),
        (8, 10),
        (11, 11),
        (9, 11),
        (5, 14),
        (2, 13),
        (14, 13),
        (16, 13),
        (6, 4),
        (12, 5),
        (6, 15),
        (12, 12),
        (5, 9),
        (7, 7),
        (12, 8),
        (13, 9),
    ]
    for i, (x, y) in enumerate(moves):
        m = (bk, wt)[i % 2]
        k = i % 2
        o = again(f[k]) if k in f else lathe(spline([(0.001, 0), (0.038, 0.004), (0.054, 0.016), (0.040, 0.030), (0.001, 0.036)], 8), m, 28)
        f.setdefault(k, o)
        move(o, ((x - 9) * s, (9 - y) * s, 0.203))
    w = wood((0.09, 0.03, 0.01), (0.34, 0.15, 0.05))
    for x, y, k in ((1.52, -0.75, 0), (1.42, 0.35, 1)):
        lathe(spline([(0.001, 0), (0.24, 0), (0.34, 0.10), (0.36, 0.24), (0.28, 0.36), (0.25, 0.36), (0.30, 0.22), (0.001, 0.20)], 10), w, 80, at=(x, y, 0))
        for q in range(16):
            a, r = q * 2.4, 0.05 * math.sqrt(q)
            o = again(f[k])
            move(o, (x + r * math.cos(a), y + r * math.sin(a), 0.25 + 0.012 * (q % 3)), (g.uniform(-0.4, 0.4), g.uniform(-0.4, 0.4), 0))
    return dict(pitch=40, spin=12)
