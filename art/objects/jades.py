"""玉器: a drawn figure, a stone, a carver."""

from paperwork import *

STONES = {
    '白玉': dict(col=(0.95, 0.90, 0.77), vein=(0.84, 0.80, 0.64), skin=(0.46, 0.17, 0.045), glow=1.6, cloud=1.2),
    '青白玉': dict(col=(0.74, 0.78, 0.66), vein=(0.52, 0.58, 0.46), skin=(0.36, 0.15, 0.05), glow=1.4, cloud=1.3),
    '青玉': dict(col=(0.52, 0.58, 0.44), vein=(0.26, 0.33, 0.24), skin=(0.30, 0.13, 0.05), cloud=1.3),
    '碧玉': dict(col=(0.10, 0.26, 0.12), vein=(0.025, 0.09, 0.045), glow=1.4, cloud=2.2),
    '黄绿': dict(col=(0.60, 0.62, 0.28), vein=(0.34, 0.38, 0.13), skin=(0.34, 0.14, 0.04), glow=1.2, cloud=1.4),
    '鸡骨白': dict(col=(0.80, 0.73, 0.56), vein=(0.52, 0.42, 0.27), skin=(0.34, 0.20, 0.09), glow=0.7, cloud=1.7),
    '翡翠': dict(col=(0.62, 0.76, 0.58), vein=(0.02, 0.36, 0.10), glow=1.8, cloud=1.5),
    '阳绿': dict(col=(0.16, 0.60, 0.24), vein=(0.015, 0.30, 0.07), glow=2.0, cloud=1.2),
    '玛瑙': dict(col=(0.80, 0.34, 0.12), vein=(0.46, 0.06, 0.015), glow=1.8, cloud=1.6),
    '南红': dict(col=(0.62, 0.055, 0.022), vein=(0.34, 0.016, 0.010), glow=1.3, cloud=1.5),
}


def jade_of(name, **kw):
    return jade(**{**STONES[name], **kw})


def beads(path, n, r, mats, knots=None, seg=32, squash=1.0):
    """A string of beads along a path; mats is one material or a list used in turn."""
    first = {}
    for i, q in enumerate(even(path, n)):
        m = mats(i) if callable(mats) else mats[i % len(mats)] if isinstance(mats, list) else mats
        k = id(m)
        if k not in first:
            first[k] = o = lathe([(max(0.0005, r * math.cos(a)), r * squash * math.sin(a)) for a in np.linspace(-1.57, 1.57, 18)], m, seg)
        else:
            o = again(first[k])
        move(o, tuple(q), (i * 1.3, i * 0.7, i))


def tassel(at, L=0.5, col=(0.42, 0.012, 0.012), r=0.05):
    t = silk(None, col, 300)
    x, y, z = at
    lathe(spline([(0.001, 0.02), (r * 0.6, 0.0), (r * 0.8, -0.05), (r * 0.6, -0.10), (r, -0.16), (r * 1.25, -L), (0.001, -L)], 8), t, 36, at=at)
    lathe([(r * 0.72, -0.075), (r * 0.80, -0.09), (r * 0.72, -0.105)], metal((0.95, 0.66, 0.28)), 30, at=at)


def loop(rx, ry, z, n=120, a0=0, cx=0, cy=0):
    return np.array([(cx + rx * math.cos(a), cy + ry * math.sin(a), z) for a in np.linspace(a0, a0 + 2 * math.pi, n)])


def gourd(c, f, l):
    c.fill(
        smooth(
            [
                (500, 420),
                (640, 470),
                (680, 600),
                (610, 700),
                (740, 790),
                (800, 970),
                (700, 1150),
                (500, 1210),
                (300, 1150),
                (200, 970),
                (260, 790),
                (390, 700),
                (320, 600),
                (360, 470),
            ],
            8,
            True,
        ),
        f,
        1,
        l,
        9,
    )
    c.brush([(500, 430), (480, 330), (560, 230), (660, 200)], 60, f, 1, (0.02, 0.4))
    for x, y, a in ((480, 330, 2.7), (600, 260, 0.5), (520, 360, 0.9)):
        o, m = leafshape(x, y, a, 270, 74, 0.6)
        c.fill(o, f, 1, l, 9)
        c.line(m[:11], 8, l)
    c.line(spiral(330, 860, 70, 1.5, 0, 1), 9, l)
    bat(c, 520, 960, 150, l, f, 0, 9)
    c.disc(500, 120, 62, f)
    c.disc(500, 120, 24, 0.0)
    c.rect(484, 170, 32, 190, f)


def pendant(figure, stone, W=1000, H=1300, w=1.5, amp=0.05, dome=0.15, hole=(0, 130), thick=0.15, soft=40, cut=0.55, spin=10, cord_=True):
    """Anything drawn with draw(canvas, fill, line), carved and hung on a red cord."""
    c = Canvas(W, H, 0.0)
    figure(c, 1.0, 1.0)
    carve(
        c.grey(),
        nd.gaussian_filter(chiselled(W, H, figure, soft, cut).astype(np.float32), 1.2),
        w,
        thick,
        amp,
        640,
        0.05,
        jade_of(stone) if isinstance(stone, str) else stone,
        dome=dome,
    )
    if cord_:
        cord(hole[0] * w / W, w * (H - hole[1]) / W - 0.02, -0.04)
    return dict(pitch=7, spin=spin)


def green_gourd():
    return pendant(gourd, jadeite('翠绿', 0.48))


def safety_ring():
    """平安扣: a plain ring, a few clouds of green, knotted cord."""
    n = 900
    c = Canvas(n, n, 0.0)
    c.disc(n / 2, n / 2, n * 0.49, 1.0)
    c.disc(n / 2, n / 2, n * 0.12, 0.0)
    carve(c.grey(), np.zeros((n, n)), 1.6, 0.17, 0.0, 560, 0.06, jadeite('飘蓝花', 0.62, 1.1), dome=0.16)
    red = silk(None, (0.42, 0.012, 0.012), 400)
    for s in (-1, 1):
        tube(
            spline([(s * 0.03, -0.22, 0.80), (s * 0.05, -0.32, 1.0), (s * 0.07, -0.22, 1.5), (s * 0.05, -0.02, 1.72), (s * 0.02, 0, 1.86)], 10), 0.024, red, 12
        )
        tube(spline([(s * 0.03, 0.20, 0.80), (s * 0.04, 0.26, 1.2), (s * 0.03, 0.1, 1.66), (s * 0.02, 0, 1.84)], 10), 0.024, red, 12)
    for z, r in ((1.90, 0.062), (1.99, 0.052)):
        lathe([(0.001, -r), (r * 0.9, -r * 0.6), (r, 0), (r * 0.9, r * 0.6), (0.001, r)], red, 24, at=(0, 0, z))
    tube(spline([(0, 0, 2.02), (0.14, 0, 2.26), (0.10, 0, 2.52), (0, 0, 2.62), (-0.10, 0, 2.52), (-0.14, 0, 2.26), (0, 0, 2.02)], 10), 0.020, red, 12)
    return dict(pitch=7, spin=-16)


def bangle():
    m = jade_of('碧玉')
    o = tube([(math.cos(a), math.sin(a), 0) for a in np.linspace(0, 2 * math.pi, 241)], 0.155, m, 48, caps=False)
    move(o, (0, 0, 1.155), (math.radians(84), 0, 0))
    prism(
        smooth([(-0.62, 0), (0.62, 0), (0.60, 0.10), (0.36, 0.14), (0.20, 0.22), (0, 0.16), (-0.20, 0.22), (-0.36, 0.14), (-0.60, 0.10)], 6, True),
        0.46,
        wood(),
        0.03,
        (0, 0, -0.06),
        (math.pi / 2, 0, 0),
    )
    return dict(pitch=8, spin=-24)


def cabbage():
    """White stalks, green frilled leaves, a katydid on top: cut from one stone of two colours."""
    m = Mat('jadeite', rough=0.16, spec=0.5, coat=0.9, coatr=0.04)
    z = m.nt.nodes.new('ShaderNodeSeparateXYZ')
    m.nt.links.new(m.coord('Object'), z.inputs[0])
    h = m.math('ADD', z.outputs[2], m.math('MULTIPLY', m.math('SUBTRACT', m.noise(2.2, 5, 0.6), 0.5), 0.8))
    k = m.ramp(m.math('MULTIPLY', h, 0.42), [(0.30, (0.86, 0.88, 0.78)), (0.46, (0.60, 0.76, 0.52)), (0.58, (0.12, 0.46, 0.16)), (0.9, (0.02, 0.24, 0.06))])
    m.set(base=k, emit=k, power=m.math('ADD', m.math('MULTIPLY', m.facing(0.35), 0.25), 0.08))
    g = rng(3)
    for i in range(9):  # leaves, inner ones first
        a, lay = i * 2.4, i / 8
        R, L = 0.20 + 0.28 * lay, 2.15 - 0.45 * lay
        u, v = np.meshgrid(np.linspace(-1, 1, 90), np.linspace(0, 1, 110), indexing='ij')
        w = (0.34 + 0.62 * np.sin(np.clip(v, 0, 1) ** 1.3 * 2.3)) * (0.62 + 0.3 * lay)
        r = R * (0.78 + 0.62 * np.sin(v * 2.4)) + 0.26 * lay * np.clip(v - 0.72, 0, 1) ** 1.4 * 4
        frill = np.clip(v - 0.48, 0, 1) * np.abs(u) ** 2 * 0.17 * np.sin(v * 42 + u * 9 + i) + 0.05 * np.clip(v - 0.8, 0, 1) * 5 * np.sin(u * 22 + i)
        t = a + u * w * 0.95 / np.maximum(r, 0.3) * 0.62
        rr = r + frill + 0.045 * (1 - np.abs(u)) ** 4 * (1 - v) + 0.012 * np.abs(np.sin(u * 12)) * (v > 0.1)
        P = np.stack([rr * np.cos(t), rr * np.sin(t) * 0.86, L * v * (1 - 0.10 * np.abs(u) ** 3)], 2)
        o = grid(P, m)
        s = o.modifiers.new('s', 'SOLIDIFY')
        s.thickness = 0.05
    lathe(spline([(0.001, 0), (0.34, 0.0), (0.42, 0.06), (0.44, 0.20), (0.3, 0.5)], 8), m, 60, shape=lambda a, z: 1 + 0.05 * np.sin(a * 5))
    bug = jade_of('阳绿')

    def f(p):
        d = Blob.chain(p, [(-0.18, -0.42, 2.02), (0, -0.46, 2.08), (0.15, -0.44, 2.06)], [0.045, 0.065, 0.05], 0.03)
        for s in (-1, 1):
            d = Blob.join(
                d,
                Blob.chain(p, [(-0.04, -0.46 + s * 0.05, 2.06), (-0.16, -0.46 + s * 0.12, 2.20), (-0.28, -0.44 + s * 0.12, 2.0)], [0.025, 0.018, 0.012], 0.01),
                0.01,
            )
        return d

    skin(f, (-0.4, -0.7, 1.9), (0.3, -0.25, 2.3), 0.010, bug)
    for s in (-1, 1):
        tube(spline([(0.18, -0.45 + s * 0.02, 2.09), (0.34, -0.50 + s * 0.08, 2.22), (0.46, -0.46 + s * 0.14, 2.20)], 8), 0.007, bug, 6)
    w = wood()
    lathe(spline([(0.50, -0.20), (0.66, -0.18), (0.60, -0.08), (0.50, 0), (0.40, 0.10), (0.02, 0.06)], 8), w, 120, shape=lambda a, z: 1 + 0.07 * np.sin(a * 6))
    return dict(pitch=8, spin=0)


def lingzhi(c, x, y, s, f, l, rot=0.0):
    """One cap of the fungus of long life, curled in at both ends."""
    cap = smooth(
        [
            (0, 0.34),
            (-0.28, 0.46),
            (-0.64, 0.50),
            (-0.95, 0.26),
            (-1.0, -0.12),
            (-0.74, -0.46),
            (-0.34, -0.62),
            (0, -0.56),
            (0.34, -0.62),
            (0.74, -0.46),
            (1.0, -0.12),
            (0.95, 0.26),
            (0.64, 0.50),
            (0.28, 0.46),
        ],
        9,
        True,
    )
    with c.at(x, y, rot, s):
        c.fill(cap, f, 1, l, 12 / s)
        c.line(cap[27:100] * (0.74, 0.70), 10 / s, l)
        for k in (-1, 1):
            c.line(spiral(k * 0.52, 0.12, 0.25, 1.4, math.pi / 2, -k), 11 / s, l)


def hand_piece():
    """A river pebble that fits the palm; the carver kept its russet skin for the caps of the lingzhi."""
    W, H = 1360, 1000
    w = 1.9

    def stems(c, f, l):
        for q, b in (
            ([(560, 900), (700, 800), (660, 620), (520, 480)], 74),
            ([(690, 790), (860, 740), (960, 620)], 58),
            ([(640, 840), (470, 800), (360, 700)], 50),
        ):
            c.brush(q, b, f, 1, (0.05, 0.2))
        for x, y, a, n in ((760, 800, 0.25, 250), (560, 880, 3.3, 250)):
            o, q = leafshape(x, y, a, n, 46, -0.5)
            c.fill(o, f, 1, l, 10)
            c.line(q[1:11], 8, l)

    def caps(c, f, l):
        lingzhi(c, 980, 540, 170, f, l, 0.22)
        lingzhi(c, 330, 650, 128, f, l, -0.30)
        lingzhi(c, 560, 370, 258, f, l, -0.10)

    def both(c, f, l):
        stems(c, f, l)
        caps(c, f, l)

    c = Canvas(W, H, 0.0)
    c.fill(
        smooth(
            [(20, 560), (60, 300), (260, 90), (600, 16), (980, 50), (1250, 230), (1342, 500), (1280, 770), (1020, 950), (640, 988), (260, 920), (80, 760)],
            14,
            True,
        ),
        1.0,
    )
    mask = c.grey()
    c = Canvas(W, H, 0.0)
    caps(c, 1.0, 1.0)
    c.fill(smooth([(900, -40), (1060, 120), (1150, 330), (1300, 420), (1420, 520), (1420, -40)], 9, True), 1.0)
    m = jade_of('白玉', col=(0.86, 0.80, 0.66), cloud=1.1, skin=None, glow=0.7)
    russet = m.math('MULTIPLY', m.tex(nd.gaussian_filter(c.grey(), 9), True), m.ramp(m.noise(3.4, 6, 0.62), [(0.28, 0.50), (0.56, 0.95)]))
    base = m.b.inputs['Base Color'].links[0].from_socket
    k = m.mix(russet, base, m.ramp(m.noise(5, 5), [(0.3, (0.34, 0.10, 0.022)), (0.7, (0.60, 0.25, 0.07))]))
    m.set(base=k, emit=k)
    o = carve(mask, nd.gaussian_filter(chiselled(W, H, both, 40, 0.50), 1.6), w, 0.92, 0.085, 700, 0.62, m, dome=0.12, power=2.0)
    move(o, (0, 0, 0.06), (math.radians(-14), 0, 0))
    lathe(
        spline([(0.50, -0.16), (0.66, -0.14), (0.60, -0.07), (0.64, 0.0), (0.60, 0.07), (0.48, 0.09), (0.40, 0.05), (0.01, 0.03)], 8),
        wood(),
        140,
        shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.66) ** 2),
        at=(0, 0.08, 0),
    )
    return dict(pitch=16, spin=-20)


def grain_disc():
    n = 1100
    c = Canvas(n, n, 0.0)
    c.disc(n / 2, n / 2, n * 0.498, 1.0)
    c.disc(n / 2, n / 2, n * 0.155, 0.0)
    mask = c.grey()
    c = Canvas(n, n, 0.25)
    c.disc(n / 2, n / 2, n * 0.478, 0.0)
    c.disc(n / 2, n / 2, n * 0.185, 0.25)
    base = nd.gaussian_filter(c.grey(), 3)
    c = Canvas(n, n, 0.0)
    s = n * 0.047
    for j in range(-14, 15):
        for i in range(-14, 15):
            x, y = n / 2 + (i + 0.5 * (j % 2)) * s, n / 2 + j * s * 0.866
            if n * 0.205 < math.hypot(x - n / 2, y - n / 2) < n * 0.458:
                c.disc(x, y, s * 0.40, 1.0)
    o = carve(mask, np.maximum(base, emboss(c.grey() > 0.5, s * 0.4) * 0.9), 2.1, 0.13, 0.045, 620, 0.03, jade(skin=(0.36, 0.13, 0.035)))
    move(o, (0, 0, 0.14))
    w = wood()
    prof = smooth(
        [
            (-0.72, 0),
            (-0.70, 0.10),
            (-0.50, 0.14),
            (-0.42, 0.30),
            (-0.25, 0.30),
            (0, 0.22),
            (0.25, 0.30),
            (0.42, 0.30),
            (0.50, 0.14),
            (0.70, 0.10),
            (0.72, 0),
            (0.4, 0.03),
            (0, 0.05),
            (-0.4, 0.03),
        ],
        6,
        True,
    )
    for y in (-0.13, 0.13):
        prism(prof, 0.07, w, 0.015, (0, y + 0.0, 0.0), (math.pi / 2, 0, 0))
    box((1.25, 0.5, 0.07), (0, 0, 0.02), w, 0.02)
    return dict(pitch=9, spin=-16)


def dragon_plaque():
    W, H = 900, 1300
    c = Canvas(W, H, 0.0)
    out = smooth(
        [
            (450, 6),
            (560, 60),
            (700, 56),
            (790, 90),
            (850, 200),
            (856, 500),
            (856, 1000),
            (840, 1210),
            (740, 1284),
            (450, 1294),
            (160, 1284),
            (60, 1210),
            (44, 1000),
            (44, 500),
            (50, 200),
            (110, 90),
            (200, 56),
            (340, 60),
        ],
        8,
        True,
    )
    c.fill(out, 1.0)
    c.disc(450, 92, 22, 0.0)
    mask = c.grey()
    c = Canvas(W, H, 0.0)
    c.line(out, 70, 1.0, closed=True)

    def draw(c, f, l):
        for x, y, s, k in ((205, 300, 112, 1), (690, 640, 100, -1), (215, 800, 96, 1), (250, 1130, 112, 1), (690, 1120, 104, -1), (690, 220, 84, 1)):
            cloud(c, x, y, s, l, f, 9, k)
        dragon(c, [(190, 960), (380, 1060), (620, 960), (620, 770), (380, 680), (270, 500), (420, 370), (610, 410)], 158, f, l, None, f, 10, 4)

    h = np.maximum(emboss(c.grey(), 16) * 0.75, chiselled(W, H, draw, 34, 0.42))
    carve(mask, nd.gaussian_filter(h, 1.2), 1.5, 0.16, 0.075, 620, 0.04, jade((0.95, 0.90, 0.77), (0.84, 0.80, 0.64), (0.46, 0.17, 0.045), 1.7, 1.2, 0.16))
    top = 1.5 * (H - 92) / W
    cord(0, top - 0.03)
    lathe(
        [(0.001, -0.055), (0.045, -0.03), (0.055, 0), (0.045, 0.03), (0.001, 0.055)], jade((0.2, 0.42, 0.25), (0.1, 0.28, 0.16)), 32, at=(0, -0.03, top + 0.22)
    )
    return dict(pitch=7, spin=10)


def archers_ring():
    """A thumb ring with a hunting poem, standing in its little lacquered case."""
    c = Canvas(2400, 700, 0.0)
    for k in range(5):
        for i, s in enumerate(('弓开如满月', '箭去似流星')):
            c.text(s, 300 + k * 480 - i * 140, 90, 100, 'kai', 1.0, down=True, step=104)
    for y in (40, 660):
        c.line([(0, y), (2400, y)], 14, 1.0)
    m = jade_of('青白玉', cloud=1.8)
    t = m.tex(nd.gaussian_filter(c.grey(), 1), True)
    b = m.b.inputs['Base Color'].links[0].from_socket
    m.set(base=m.mix(m.math('MULTIPLY', t, 0.75), b, (0.20, 0.13, 0.07)))
    R, H = 0.62, 1.10
    lathe(
        spline([(R * 0.80, 0), (R * 0.95, 0.01), (R, 0.06), (R, H - 0.06), (R * 0.95, H - 0.01), (R * 0.80, H)], 8),
        m,
        900,
        n=360,
        relief=1 - nd.gaussian_filter(c.grey(), 2),
        amp=0.018,
        at=(0, 0, 0.1),
    )
    lathe([(R * 0.80, H), (R * 0.78, H * 0.9), (R * 0.78, 0.05), (R * 0.80, 0)], m, 120, at=(0, 0, 0.1))
    w = wood()
    lathe(spline([(0.001, 0.0), (0.80, 0), (0.86, 0.04), (0.82, 0.10), (0.001, 0.10)], 6), w, 120)
    lathe(spline([(0.40, 0.1), (0.42, 1.1), (0.30, 1.30), (0.001, 1.34)], 8), plain((0.30, 0.03, 0.02), 0.8, sheen=0.6), 60)
    return dict(pitch=20)


def agate_bracelet():
    """Eighteen beads, no two alike: red, smoke, honey, white and banded."""
    ms = [
        jade(a, b, glow=1.5, cloud=3.0, rough=0.1)
        for a, b in (
            ((0.72, 0.22, 0.07), (0.36, 0.04, 0.015)),
            ((0.80, 0.66, 0.48), (0.44, 0.16, 0.06)),
            ((0.34, 0.22, 0.16), (0.10, 0.055, 0.04)),
            ((0.86, 0.56, 0.20), (0.55, 0.20, 0.04)),
            ((0.62, 0.64, 0.60), (0.22, 0.24, 0.24)),
        )
    ]
    beads(loop(1.0, 0.86, 0.21), 19, 0.170, lambda i: ms[(i * 3) % 5])
    tassel((0.10, -1.16, 0.22), 0.01, r=0.01)
    lathe([(0.001, -0.11), (0.10, -0.07), (0.12, 0), (0.10, 0.07), (0.001, 0.11)], metal((0.95, 0.66, 0.28)), 32, at=(0.12, -1.10, 0.12))
    red = silk(None, (0.42, 0.012, 0.012), 300)
    for k in (-0.05, 0.05):
        tube(spline([(0.12, -1.16, 0.08), (0.16 + k, -1.36, 0.05), (0.24 + k * 3, -1.62, 0.03)], 8), 0.05, red, 14)
    return dict(pitch=40, spin=12)


def red_beads():
    """A long string of southern red agate with turquoise and silver between, laid in two rounds."""
    m, t, s = jade_of('南红', rough=0.12), plain((0.05, 0.42, 0.40), 0.3, coat=0.5), metal((0.84, 0.82, 0.78), 0.25)
    q = np.linspace(0, 4 * math.pi, 300)
    k = 1 - 0.36 * q / q[-1]
    P = np.stack([1.06 * k * np.cos(q), 0.90 * k * np.sin(q), 0.12 + 0.02 * np.sin(q * 3) + 0 * q], 1)
    beads(P, 64, 0.092, lambda i: t if i % 16 == 8 else s if i % 16 in (7, 9) else m, squash=0.92)
    lathe(spline([(0.001, -0.14), (0.10, -0.11), (0.14, 0), (0.10, 0.11), (0.001, 0.14)], 8), m, 32, at=(0, -0.08, 0.14))
    move(lathe([(0.001, 0), (0.07, 0.02), (0.001, 0.05)], s, 24), (0, -0.26, 0.12))
    for i in range(7):
        a = -1.9 + i * 0.12
        tube(
            spline([(0, -0.26, 0.10), (0.10 * math.cos(a), -0.36, 0.05), (0.24 * math.cos(a) * 1.5, -0.50 + 0.02 * i, 0.02)], 6),
            0.012,
            silk(None, (0.42, 0.012, 0.012)),
            8,
        )
    return dict(pitch=46)


def openwork_dragon():
    """A chi dragon that winds through its own ring."""
    W, H = 1150, 1150

    def d(c, f, l):
        c.disc(575, 610, 330, f, 1, 74)
        c.disc(575, 610, 295, l, 1, 8)
        c.disc(575, 610, 365, l, 1, 8)
        p = smooth([(930, 300), (1040, 560), (900, 800), (640, 760), (420, 600), (240, 700), (220, 940), (460, 1060), (700, 1010)], 12)
        w = np.interp(np.linspace(0, 1, len(p)), [0, 0.15, 0.7, 1], [120, 150, 110, 26])
        dd = np.gradient(p, axis=0)
        n = np.stack([-dd[:, 1], dd[:, 0]], 1) / np.linalg.norm(dd, axis=1)[:, None]
        c.fill(np.concatenate([p + n * w[:, None] / 2, (p - n * w[:, None] / 2)[::-1]]), f, 1, l, 9)
        c.line(p[6:-4], 7, l)
        for i, (q, s) in enumerate((((1000, 640), 1), ((880, 820), -1), ((330, 630), 1), ((230, 860), -1))):
            c.line(smooth([q, (q[0] + s * 80, q[1] - 70), (q[0] + s * 130, q[1] - 20)], 8), 52, f)
            c.line(spiral(q[0] + s * 130, q[1] - 30, 34, 1.3), 9, l)
        c.brush([(930, 190), (1040, 90), (1110, 150), (1090, 260)], 60, f, 1, (0.05, 0.6))
        c.line(smooth([(950, 180), (1040, 105), (1100, 160)], 8), 7, l)
        c.fill(
            smooth(
                [
                    (1010, 330),
                    (1000, 200),
                    (900, 130),
                    (790, 140),
                    (700, 190),
                    (620, 210),
                    (590, 270),
                    (640, 300),
                    (720, 296),
                    (700, 340),
                    (760, 372),
                    (860, 350),
                    (930, 400),
                ],
                9,
                True,
            ),
            f,
            1,
            l,
            9,
        )
        c.line(smooth([(600, 268), (690, 262), (780, 290)], 8), 10, l)
        c.fill(smooth([(790, 205), (850, 180), (900, 215), (845, 236)], 7, True), f, 1, l, 9)
        c.disc(846, 208, 10, l)
        c.disc(640, 236, 9, l)
        c.line(spiral(930, 290, 52, 1.5, 0, 1), 10, l)

    return pendant(d, '白玉', W, H, 1.9, 0.06, 0.05, (345, 100), 0.16, 34, 0.5, -10, False)


def cong():
    """Square outside, round within; three tiers of eyes at the corners."""
    m = jade_of('鸡骨白')
    n, H = 1600, 900
    c = Canvas(n, H, 0.0)
    for t in range(3):
        y = 60 + t * 270
        for k in range(4):
            x = n / 8 + k * n / 4
            for q in (0, 34):
                c.rect(x - 165, y + q, 330, 18, 1.0)
            c.rect(x - 40, y + 170, 80, 36, 1.0)
            for s in (-1, 1):
                c.disc(x + s * 95, y + 115, 36, 1.0, 1, 9)
                c.disc(x + s * 95, y + 115, 13, 1.0)
                c.line([(x + s * 40, y + 115), (x + s * 150, y + 115)], 6, 1.0)
        c.rect(0, y + 228, n, 26, 0.0)
    rel = nd.gaussian_filter(c.grey(), 1.5)
    z = np.linspace(0, 1, 420)
    a = np.linspace(0, 2 * math.pi, 641) + math.pi / 4 - math.pi
    k = 1 / np.maximum(np.abs(np.cos(a)), np.abs(np.sin(a)))
    t = np.clip(k - 1, 0, 0.36)
    tier_ = (np.abs(((z - 0.03) * 3.12) % 1 - 0.5) < 0.42) & (z > 0.05) & (z < 0.97)
    R = np.where(tier_[None], 0.70 * (1 + t[:, None] * 0.96), 0.70 * (1.04 + 0.0 * t[:, None]))
    R = nd.gaussian_filter(R, (0, 1.6))
    P = np.stack([R * np.cos(a)[:, None], R * np.sin(a)[:, None], np.broadcast_to(z * 1.45, R.shape)], 2)
    uv = np.stack(np.meshgrid(np.linspace(0, 1, len(a)), z, indexing='ij'), 2)
    grid(P, m, uv, relief=rel, amp=0.02, wrap_normals=True)
    lathe([(0.745, 1.45), (0.74, 1.47), (0.56, 1.47), (0.53, 1.44), (0.53, 0.02)], m, 160)
    return dict(pitch=25, spin=12)


def pig_dragon():
    """The curled creature of the north: snout, round eyes, a slit that almost closes the ring."""
    B, J = Blob, Blob.join

    def f(p):
        x, y, z = p.T
        a = np.linspace(-0.95, 4.25, 26)
        P = [(0.56 * math.cos(t + 1.57 - 0.25), 0, 0.86 + 0.56 * math.sin(t + 1.57 - 0.25)) for t in a]
        d = B.chain(p * np.array((1, 0.82, 1), np.float32), P, list(np.interp(np.linspace(0, 1, 26), [0, 0.1, 0.5, 1], [0.25, 0.29, 0.27, 0.20])), 0.10)
        h = np.array((0.02, 0, 1.50))
        q = p.copy()
        q[:, 1] = np.abs(q[:, 1])
        d = J(d, B.ball(q, (-0.12, 0.15, 1.72), (0.14, 0.08, 0.16)), 0.05)  # ears
        d = J(d, B.ball(q, (0.28, 0.20, 1.46), (0.13, 0.10, 0.12)), 0.03)  # eyes
        d = np.maximum(d, -(np.abs(np.sqrt((q[:, 0] - 0.28) ** 2 + (q[:, 2] - 1.46) ** 2) - 0.10) - 0.014 + np.clip(0.20 - q[:, 1], 0, 1)))
        for k in range(4):  # wrinkles on the snout
            r = np.sqrt((x - 0.0) ** 2 + (z - 0.86) ** 2)
            t = np.arctan2(z - 0.86, x)
            d = d + 0.018 * np.exp(-(((t - (0.62 - 0.13 * k)) / 0.022) ** 2)) * (r > 0.3)
        return d

    skin(f, (-1.0, -0.45, -0.05), (1.0, 0.45, 2.05), 0.012, jade_of('黄绿'))
    prism(
        smooth([(-0.5, 0), (0.5, 0), (0.44, 0.08), (0.25, 0.10), (0.14, 0.16), (-0.14, 0.16), (-0.25, 0.10), (-0.44, 0.08)], 6, True),
        0.5,
        wood(),
        0.02,
        (0, 0, -0.06),
        (math.pi / 2, 0, 0),
    )
    return dict(pitch=8, spin=10)


def sceptre():
    """如意: a cloud-shaped head on a curving stem, bats and peaches in low relief, silk tassels."""
    m = jade_of('白玉', skin=None)
    p = spline([(-1.35, 0, 0.42), (-0.9, 0, 0.56), (-0.4, 0, 0.56), (0.1, 0, 0.40), (0.6, 0, 0.34), (1.1, 0, 0.44), (1.42, 0, 0.58)], 16)
    t = np.linspace(0, 1, len(p))
    tube(
        p,
        np.interp(t, [0, 0.1, 0.5, 0.92, 1], [0.12, 0.13, 0.115, 0.16, 0.13]),
        m,
        4,
        section=np.array([(math.cos(a) * 0.62, math.sin(a) * 1.25) for a in np.linspace(0, 6.28, 28, endpoint=False)]),
        up=(0, 0, 1),
    )
    W, H = 1100, 900

    def head(c, f, l):
        c.fill(
            smooth(
                [
                    (550, 60),
                    (700, 90),
                    (760, 200),
                    (900, 190),
                    (1030, 300),
                    (1020, 500),
                    (880, 590),
                    (760, 560),
                    (700, 700),
                    (550, 830),
                    (400, 700),
                    (340, 560),
                    (220, 590),
                    (80, 500),
                    (70, 300),
                    (200, 190),
                    (340, 200),
                    (400, 90),
                ],
                9,
                True,
            ),
            f,
            1,
            l,
            8,
        )
        shou(c, 550, 400, 170, l, 16)
        for s in (-1, 1):
            bat(c, 550 + s * 320, 390, 120, l, f, s * 0.5, 9)

    c = Canvas(W, H, 0.0)
    head(c, 1.0, 1.0)
    carve(
        c.grey(),
        nd.gaussian_filter(chiselled(W, H, head, 34, 0.6).astype(np.float32), 1.2),
        1.05,
        0.12,
        0.05,
        520,
        0.05,
        m,
        dome=0.09,
        at=(-1.32, -0.44, 0.50),
        rot=(math.radians(-64), 0, math.radians(0)),
    )

    def small_(c, f, l):
        c.fill(smooth([(300, 60), (480, 150), (540, 330), (440, 500), (300, 560), (160, 500), (60, 330), (120, 150)], 8, True), f, 1, l, 8)
        lotus(c, 300, 330, 130, -1.57, l, f, lw=8)

    for x, z in ((0.02, 0.50),):
        c = Canvas(600, 620, 0.0)
        small_(c, 1.0, 1.0)
        carve(
            c.grey(),
            nd.gaussian_filter(chiselled(600, 620, small_, 30, 0.6).astype(np.float32), 1.2),
            0.50,
            0.08,
            0.05,
            360,
            0.04,
            m,
            dome=0.05,
            at=(x, -0.24, z),
            rot=(math.radians(-70), 0, 0),
        )
    for k in (0, 1):
        tassel((1.40 + 0.02 * k, -0.10 - 0.07 * k, 0.48 - 0.02 * k), 0.46, (0.62, 0.40, 0.06) if k else (0.42, 0.012, 0.012), 0.055)
    w = wood()
    for x in (-0.75, 0.85):
        prism(
            smooth(
                [(-0.26, 0), (0.26, 0), (0.20, 0.07), (0.10, 0.10), (0.12, 0.30), (0.06, 0.34), (-0.06, 0.34), (-0.12, 0.30), (-0.10, 0.10), (-0.20, 0.07)],
                6,
                True,
            ),
            0.09,
            w,
            0.015,
            (x, 0, -0.02),
            (math.pi / 2, 0, math.pi / 2),
        )
    box((1.9, 0.12, 0.07), (0.05, 0, 0.0), w, 0.02)
    return dict(pitch=40, spin=-34)


def pipe():
    """Old man's pipe, laid slantwise: a stout mouthpiece of green serpentine, bamboo stem, brass bowl, tobacco pouch."""
    j, br, w = (
        jade_of('翡翠', col=(0.42, 0.55, 0.28), vein=(0.20, 0.33, 0.13), cloud=2.0),
        metal((0.84, 0.58, 0.25), 0.25),
        wood((0.05, 0.015, 0.006), (0.30, 0.11, 0.04), axis=0),
    )
    a, b = np.array((-0.98, 0.98, 0.30)), np.array((1.0, -1.0, 0.17))
    d = b - a
    q = lambda t: a + d * t
    tube([q(0.08), q(0.58)], 0.068, w, 24)
    for t in (0.20, 0.32, 0.44):
        tube([q(t - 0.007), q(t), q(t + 0.007)], (0.074, 0.084, 0.074), w, 24)
    L = np.linspace(0.56, 1.0, 90)
    tube(
        [q(t) for t in L],
        np.interp(L, [0.56, 0.58, 0.62, 0.80, 0.92, 0.955, 0.98, 0.995, 1.0], [0.110, 0.128, 0.134, 0.112, 0.084, 0.098, 0.104, 0.080, 0.045]),
        j,
        48,
    )
    tube([q(0.535), q(0.545), q(0.575), q(0.585)], (0.118, 0.136, 0.136, 0.118), br, 40)
    tube([q(0.07), q(0.12)], 0.082, br, 32)
    tube(spline([q(0.10), q(0.03), q(-0.01) + (0, 0, 0.02), q(-0.03) + (0, 0, 0.15)], 8), np.linspace(0.070, 0.082, 25), br, 24)
    lathe(
        spline([(0.07, 0), (0.13, 0.04), (0.205, 0.15), (0.215, 0.26), (0.175, 0.27), (0.14, 0.18), (0.001, 0.14)], 8),
        br,
        64,
        at=tuple(q(-0.03) + (0, 0, 0.13)),
    )
    c = Canvas(500, 600, (0.05, 0.09, 0.24))
    peony(c, 250, 330, 130, (0.5, 0.2, 0.2), ((0.85, 0.3, 0.35), (0.97, 0.80, 0.78)), 1, 3)
    bag = smooth([(150, 20), (350, 20), (400, 150), (480, 360), (440, 540), (250, 590), (60, 540), (20, 360), (100, 150)], 10, True)
    c.line((bag - (250, 310)) * 0.84 + (250, 310), 9, (0.80, 0.60, 0.25), closed=True)
    k = Canvas(500, 600, 0.0)
    k.fill(bag, 1.0)
    move(carve(k.grey(), np.zeros((600, 500)), 0.98, 0.16, 0, 260, 0.12, silk(c.array()), dome=0.10), (-0.40, -1.08, 0.10), (math.radians(-84), 0, 0.28))
    red = silk(None, (0.50, 0.014, 0.012))
    tube(spline([q(0.42) + (0, -0.03, -0.06), q(0.40) + (-0.10, -0.20, -0.16), (-0.42, 0.16, 0.10), (-0.66, 0.02, 0.14)], 12), 0.020, red, 10)
    for s in (-0.012, 0.012):
        tube([q(0.42 + s - 0.010), q(0.42 + s), q(0.42 + s + 0.010)], (0.070, 0.088, 0.070), red, 24)
    return dict(pitch=56, spin=0)


# ------------------------------------------------------------------ treasures
def jade_suit():
    """A prince's burial suit: small plates sewn with gold wire, the figure lying on its bier."""
    B, J = Blob, Blob.join

    def f(p):
        q = p.copy()
        q[:, 0] = np.abs(q[:, 0])
        d = J(B.ball(p, (0, 1.22, 0.34), (0.19, 0.25, 0.21)), B.brick(p, (0, 0.62, 0.28), (0.36, 0.42, 0.22), 0.16), 0.06)
        d = J(d, B.ball(p, (0, 1.17, 0.53), (0.045, 0.07, 0.06)), 0.05)
        d = J(d, B.chain(q, [(0.40, 0.86, 0.28), (0.54, 0.38, 0.27), (0.56, -0.08, 0.25)], [0.13, 0.115, 0.085], 0.05), 0.05)
        d = J(d, B.ball(q, (0.57, -0.22, 0.25), (0.075, 0.13, 0.075)), 0.04)
        d = J(d, B.chain(q, [(0.18, 0.12, 0.27), (0.21, -0.52, 0.26), (0.21, -1.14, 0.25)], [0.19, 0.155, 0.115], 0.05), 0.06)
        return J(d, B.chain(q, [(0.21, -1.20, 0.22), (0.23, -1.24, 0.46)], [0.10, 0.085], 0.05), 0.05)

    m = jade((0.62, 0.66, 0.44), (0.30, 0.36, 0.20), (0.42, 0.24, 0.10), 0.9, 2.4)
    sep = m.nt.nodes.new('ShaderNodeSeparateXYZ')
    m.nt.links.new(m.coord('Object'), sep.inputs[0])
    line = None
    for ax, k in ((0, 13.0), (1, 9.5), (2, 11.0)):
        t = m.math('PINGPONG', m.math('MULTIPLY', sep.outputs[ax], k), 0.5)
        t = m.ramp(t, [(0.030, 1.0), (0.055, 0.0)])
        nrm = m.nt.nodes.new('ShaderNodeSeparateXYZ')
        m.nt.links.new(m.nt.nodes.new('ShaderNodeNewGeometry').outputs['Normal'], nrm.inputs[0])
        t = m.math('MULTIPLY', t, m.ramp(m.math('ABSOLUTE', nrm.outputs[ax]), [(0.70, 1.0), (0.82, 0.0)]))
        line = t if line is None else m.math('MAXIMUM', line, t)
    cell = m.nt.nodes.new('ShaderNodeVectorMath')  # no two plates were cut from the same stone
    cell.operation = 'FLOOR'
    m.nt.links.new(m.coord('Object', (13.0, 9.5, 11.0)), cell.inputs[0])
    dice = m.nt.nodes.new('ShaderNodeTexWhiteNoise')
    m.nt.links.new(cell.outputs[0], dice.inputs['Vector'])
    b = m.b.inputs['Base Color'].links[0].from_socket
    b = m.mix(
        1.0,
        b,
        m.ramp(dice.outputs['Value'], [(0.0, (0.52, 0.60, 0.50)), (0.5, (0.92, 0.96, 0.86)), (0.86, (1.22, 1.20, 1.05)), (1.0, (0.80, 0.56, 0.36))]),
        'MULTIPLY',
    )
    m.set(base=m.mix(line, b, (0.95, 0.62, 0.22)), metal=line)
    m.bump(m.math('SUBTRACT', 1.0, line), 0.6, 0.02)
    skin(f, (-0.85, -1.45, 0.0), (0.85, 1.6, 0.72), 0.0125, m)
    w = plain((0.12, 0.012, 0.010), 0.4, coat=0.4)
    box((1.5, 3.2, 0.12), (0, 0.05, 0.02), w, 0.03)
    box((0.62, 0.34, 0.14), (0, 1.30, 0.13), bronze(0.5), 0.04)
    return dict(pitch=54, spin=30)


def agate_rhyton():
    """Banded agate cut as a bull's head that ends a drinking horn: two clear horns, wide eyes, gold on its muzzle."""
    from beasts import J, lock

    B = Blob
    g = gilt(wear=0.0, rough=0.2)
    P = spline([(1.10, 0, 1.72), (0.78, 0, 1.22), (0.40, 0, 0.84), (-0.06, 0, 0.68), (-0.46, 0, 0.62), (-0.84, 0, 0.50), (-1.10, 0, 0.42)], 12)
    R = np.interp(np.linspace(0, 1, len(P)), [0, 0.25, 0.48, 0.62, 0.74, 0.90, 1], [0.47, 0.38, 0.31, 0.30, 0.27, 0.185, 0.165])

    def head(p):
        q = p.copy()
        q[:, 1] = np.abs(q[:, 1])
        d = B.chain(p, [tuple(a) for a in P[::3]], list(R[::3]), 0.10)
        n = P[0] - P[3]
        n = n / np.linalg.norm(n)
        d = np.maximum(d, (p - (P[0] - n * 0.05).astype(np.float32)) @ n.astype(np.float32))
        hollow = B.chain(p, [tuple(P[0] + n * 0.2)] + [tuple(a) for a in P[:20:4]], [0.40, 0.40, 0.33, 0.26, 0.18, 0.10], 0.05)
        d = B.cut(d, hollow, 0.02)
        d = J(d, B.ball(q, (-0.50, 0.15, 0.82), (0.17, 0.11, 0.075)), 0.05)  # brow
        d = J(d, B.ball(q, (-0.54, 0.232, 0.735), (0.072, 0.045, 0.060)), 0.008)  # eye
        d = B.cut(d, np.maximum(np.abs(B.ball(q, (-0.54, 0.26, 0.735), (0.108, 0.06, 0.085))) - 0.006, 0.20 - q[:, 1]), 0.004)
        d = B.cut(d, B.ball(q, (-0.55, 0.285, 0.735), (0.020, 0.018, 0.020)), 0.003)
        d = J(d, lock(q, [(-0.30, 0.20, 0.84), (-0.22, 0.38, 0.90), (-0.14, 0.50, 0.88)], [0.060, 0.075, 0.010]), 0.02)  # ear
        d = B.cut(d, lock(q, [(-0.29, 0.25, 0.90), (-0.21, 0.38, 0.96), (-0.15, 0.47, 0.93)], [0.020, 0.032, 0.005]), 0.01)
        h = lock(
            q, [(-0.36, 0.12, 0.88), (-0.46, 0.26, 1.08), (-0.46, 0.38, 1.32), (-0.34, 0.38, 1.54), (-0.22, 0.30, 1.66)], [0.095, 0.088, 0.070, 0.046, 0.006]
        )
        d = J(d, h + 0.006 * np.sin(p[:, 2] * 52) * np.clip(1.3 - p[:, 2], 0, 1), 0.03)
        d = B.cut(d, lock(q, [(-1.02, 0.10, 0.34), (-0.86, 0.165, 0.38), (-0.72, 0.20, 0.42)], [0.012, 0.012, 0.004]), 0.008)
        return d

    m = Mat('banded', rough=0.11, spec=0.5, coat=1.0, coatr=0.02)
    o = skin(head, (-1.40, -0.62, 0.20), (1.60, 0.62, 2.05), 0.0115, m)
    V = np.empty(len(o.data.vertices) * 3, np.float32)
    o.data.vertices.foreach_get('co', V)
    V = V.reshape(-1, 3)
    s = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(P, axis=0), axis=1))])
    u = np.zeros(len(V))  # bands follow the horn, not the room
    for i in range(0, len(V), 20000):
        D = np.linalg.norm(V[i : i + 20000, None] - P[None], axis=2)
        w = np.exp(-(D - D.min(1, keepdims=True)) / 0.10)
        u[i : i + 20000] = (w * s[None]).sum(1) / w.sum(1)
    uv = np.stack([u / s[-1], np.arctan2(V[:, 1], V[:, 2] - 0.8) / 6.283 + 0.5], 1)
    l = o.data.uv_layers.new()
    k = np.empty(len(o.data.loops), np.int32)
    o.data.loops.foreach_get('vertex_index', k)
    l.data.foreach_set('uv', uv[k].astype(np.float32).ravel())
    W, H = 2048, 256
    x, y = np.meshgrid(np.linspace(0, 1, W), np.linspace(0, 1, H))
    n_ = fbm(H, W, 260, 5, 0.55, 3)
    t = x * 13 + 2.2 * (n_ - 0.5) + 0.35 * np.sin(y * 6.283)
    calm = np.clip((0.62 - x) * 5, 0.34, 1)
    b = 0.40 + calm * (0.34 * np.sin(t * 6.283 / 2.0) + 0.16 * np.sin(t * 6.283 * 0.8 + 1) + 0.05 * np.sin(t * 25))
    stops = np.array([0, 0.22, 0.40, 0.52, 0.62, 0.78, 1.0])
    cols = np.array(
        [(0.16, 0.035, 0.015), (0.46, 0.11, 0.035), (0.66, 0.25, 0.08), (0.92, 0.78, 0.58), (0.70, 0.34, 0.13), (0.40, 0.10, 0.035), (0.90, 0.74, 0.54)]
    )
    b = np.clip(b, 0, 1)
    tex = np.stack([np.interp(b, stops, cols[:, i]) for i in range(3)], 2)
    c_ = m.tex(np.clip(tex, 0, 1) ** (1 / 1.6))
    m.set(base=c_, emit=c_, power=m.math('ADD', 0.05, m.math('MULTIPLY', m.facing(0.35), 0.20)))
    skin(
        lambda p: np.maximum(
            np.maximum(
                B.chain(p, [tuple(a) for a in P[::3]], list(R[::3]), 0.10) - 0.014,
                p[:, 0] + 0.95 + 0.10 * np.abs(np.sin(np.arctan2(p[:, 1], p[:, 2] - 0.42) * 3)),
            ),
            -B.ball(np.stack([p[:, 0], np.abs(p[:, 1]), p[:, 2]], 1), (-1.275, 0.062, 0.47), 0.020),
        ),
        (-1.42, -0.30, 0.18),
        (-0.80, 0.30, 0.75),
        0.009,
        g,
    )
    lathe(spline([(0.001, 0), (0.030, 0.01), (0.034, 0.05), (0.001, 0.07)], 6), g, 20, at=(-1.30, 0, 0.42))
    for k in (-1, 1):
        move(
            lathe(
                [(max(0.001, 0.040 * math.cos(a)), 0.040 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 16)], plain((0.010, 0.006, 0.005), 0.05, coat=1.0), 24
            ),
            (-0.555, k * 0.248, 0.738),
        )
    w = wood((0.02, 0.008, 0.005), (0.12, 0.04, 0.02), axis=0)
    prism(
        smooth(
            [(-0.95, 0), (0.75, 0), (0.70, 0.10), (0.52, 0.22), (0.40, 0.46), (0.26, 0.40), (-0.20, 0.24), (-0.50, 0.28), (-0.62, 0.20), (-0.86, 0.10)], 8, True
        ),
        0.34,
        w,
        0.03,
        (0, 0, -0.04),
        (math.pi / 2, 0, 0),
    )
    box((1.9, 0.72, 0.08), (-0.08, 0, -0.06), w, 0.03)
    return dict(pitch=11, spin=38)
