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


def tassel(at, L=0.5, col=(0.42, 0.012, 0.012), r=0.05):
    t = silk(None, col, 300)
    x, y, z = at
    lathe(spline([(0.001, 0.02), (r * 0.6, 0.0), (r * 0.8, -0.05), (r * 0.6, -0.10), (r, -0.16), (r * 1.25, -L), (0.001, -L)], 8), t, 36, at=at)
    lathe([(r * 0.72, -0.075), (r * 0.80, -0.09), (r * 0.72, -0.105)], metal((0.95, 0.66, 0.28)), 30, at=at)


def loop(rx, ry, z, n=120, a0=0, cx=0, cy=0):
    return np.array([(cx + rx * math.cos(a), cy + ry * math.sin(a), z) for a in np.linspace(a0, a0 + 2 * math.pi, n)])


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
    """A river pebble that fits the palm, carved into a horse at rest; the carver kept its russet rind for mane, tail and ground."""
    from lying import horse_hair, lying_horse

    m = jade_of('白玉', col=(0.90, 0.83, 0.67), vein=(0.74, 0.69, 0.51), cloud=1.1, skin=None, glow=0.9, rough=0.30)
    sep = m.nt.nodes.new('ShaderNodeSeparateXYZ')
    m.nt.links.new(m.coord('UV'), sep.inputs[0])
    russet = m.ramp(m.math('ADD', sep.outputs[0], m.math('MULTIPLY', m.noise(2.6, 6, 0.65), 0.9)), [(0.92, 0.0), (1.12, 0.94)])
    base = m.b.inputs['Base Color'].links[0].from_socket
    k = m.mix(russet, base, m.ramp(m.noise(5, 5), [(0.3, (0.32, 0.09, 0.020)), (0.7, (0.58, 0.24, 0.065))]))
    k = m.mix(m.ramp(m.curve(), [(0.42, 0.85), (0.488, 0.0)]), k, m.mix(1.0, k, (0.42, 0.28, 0.14), 'MULTIPLY'))  # what hands left in the cuts
    m.set(base=k, emit=k, coatr=0.10)

    def rind(V):  # how near a point lies to what was the outside of the pebble
        u = np.maximum(0.70 - horse_hair(V) * 5, 0.66 - 3.5 * np.maximum(V[:, 2] - 0.10, 0))
        return np.stack([np.clip(u, 0, 1)] * 2, 1)

    charted(skin(lying_horse, (-1.45, -0.72, -0.02), (1.22, 0.72, 1.62), 0.0085, m), rind)
    return dict(pitch=12, spin=-8)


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


def sawn(strokes, n, extra=None):
    """Limbs that pass over and under each other in a thin slice of stone. strokes: (points, widths, hair lines), lowest first,
    in thousandths; returns outline, relief and the fine cuts. extra(put) may lay more relief on top."""
    from scipy.spatial import cKDTree

    mask, rel, cut = np.zeros((n, n), bool), np.zeros((n, n), np.float32), np.zeros((n, n), np.float32)
    yy, xx = np.mgrid[0:n, 0:n]
    for pts, ws, lines in strokes:
        p = even(smooth(pts, 24), 900)
        w = np.interp(np.linspace(0, 1, 900), np.linspace(0, 1, len(ws)), ws) / 2
        (x0, y0), (x1, y1) = (np.clip(q * n / 1000, 0, n).astype(int) for q in (p.min(0) - max(w) * 1.4, p.max(0) + max(w) * 1.4))
        part = np.s_[y0:y1, x0:x1]
        dist, i = cKDTree(p).query(np.stack([xx[part], yy[part]], 2) * 1000.0 / n, distance_upper_bound=max(w) * 1.4)
        s, wide = np.full((n, n), 9.0), np.ones((n, n))
        wide[part] = w[np.minimum(i, 899)]
        s[part] = np.where(np.isfinite(dist), dist / wide[part], 9.0)
        on, near = s < 1, (s >= 1) & (s < 1.22)
        rel = np.where(near & mask, rel * np.clip((s - 1) / 0.22, 0.25, 1), rel)
        rel = np.where(on, 0.30 + 0.62 * np.clip((1 - s) / 0.34, 0, 1) + 0.08 * np.sqrt(np.clip(1 - s**2, 0, 1)), rel)  # flat, its edges cut slantwise
        cut = np.where(on, 0, cut)
        for a in lines:
            cut = np.where(on, np.maximum(cut, np.exp(-(((s - a) * wide / 1.5) ** 2))), cut)
        mask |= on
    if extra:
        mask, rel, cut = extra(mask, rel, cut, xx * 1000.0 / n, yy * 1000.0 / n)
    return mask.astype(np.float32), rel, cut


def cat_mask(h):
    """The chi's face from above, looking along -y, .5 high: a cat's, broad at the brow, narrow at the muzzle."""
    from beasts import J, lock
    from figures import mirror

    B, k = Blob, mirror(h)
    d = J(B.ball(h, (0, 0.02, 0.045), (0.185, 0.120, 0.130)), B.ball(h, (0, -0.02, -0.085), (0.100, 0.115, 0.112)), 0.06)
    d = J(d, lock(k, [(0.115, 0.02, 0.105), (0.175, 0.01, 0.175), (0.205, 0.02, 0.235)], [0.070, 0.058, 0.012]), 0.012)  # ears
    d = B.cut(d, lock(k, [(0.135, -0.055, 0.130), (0.175, -0.050, 0.180), (0.196, -0.030, 0.214)], [0.020, 0.024, 0.006]), 0.008)
    d = J(d, lock(k, [(0.022, -0.130, -0.060), (0.030, -0.120, 0.045), (0.095, -0.105, 0.098), (0.172, -0.050, 0.085)], [0.018, 0.022, 0.024, 0.008]), 0.012)
    d = J(d, B.limb(h, (0, -0.115, 0.03), (0, -0.150, -0.095), 0.024, 0.036), 0.016)  # nose
    d = B.cut(d, lock(k, [(0.036, -0.125, -0.002), (0.085, -0.120, 0.040), (0.150, -0.070, 0.052)], [0.013, 0.030, 0.008]), 0.006)
    d = J(d, B.ball(k, (0.086, -0.088, 0.030), (0.027, 0.034, 0.021)), 0.003)
    d = J(d, B.ball(k, (0.046, -0.100, -0.130), (0.052, 0.050, 0.044)), 0.012)
    return B.cut(d, lock(k, [(0, -0.175, -0.152), (0.050, -0.150, -0.168), (0.100, -0.100, -0.140)], [0.009, 0.009, 0.004]), 0.005)


def openwork_dragon():
    """螭龙佩: a thin slice of white jade, sawn through; lean as a cat, the tail forked into two curls, lines as fine as hair."""
    n = 1300
    S = []
    a = np.linspace(0.4, 0.4 + 2 * math.pi, 60)
    S.append((np.stack([500 + 462 * np.cos(a), 500 + 462 * np.sin(a)], 1), [50], (0.0,)))
    # the tail forks: one branch along the rim, one back under the belly
    S.append(([(300, 730), (205, 715), (140, 620), (150, 500), (225, 450), (285, 500), (262, 562), (222, 548)], [58, 62, 58, 50, 44, 36, 26, 8], (0.0,)))
    S.append(([(300, 728), (312, 830), (395, 900), (505, 892), (562, 824), (516, 768), (454, 792), (474, 842)], [58, 64, 60, 54, 46, 38, 28, 8], (0.0,)))

    def leg(q, curl_):
        d = np.array(q[-1], float) - np.array(q[-2])
        d /= np.linalg.norm(d)
        t = np.array((-d[1], d[0]))
        for k in (-1, 1, 0):
            e = np.array(q[-1]) + t * 19 * k
            S.append(([tuple(e - d * 16), tuple(e + d * 18 + t * 7 * k), tuple(e + d * 52 + t * 3 * k)], [27, 27, 6], ()))
        S.append((curl_, [34, 26, 6], ()))  # hair at the elbow
        S.append((q, [84, 62, 40, 44], (0.0,)))

    leg([(520, 655), (610, 760), (745, 740), (800, 800)], [(640, 750), (650, 690), (700, 668)])
    leg([(625, 600), (745, 640), (800, 540), (868, 560)], [(780, 590), (730, 560), (735, 515)])
    leg([(500, 375), (420, 455), (325, 400), (205, 425)], [(385, 440), (400, 505), (350, 530)])
    leg([(575, 385), (690, 330), (760, 410), (868, 380)], [(735, 375), (715, 440), (760, 470)])
    S.append(([(425, 235), (500, 130), (625, 105), (715, 165), (700, 245), (632, 250), (634, 200)], [42, 54, 54, 46, 38, 28, 8], (0.0,)))  # mane
    S.append(([(360, 290), (470, 335), (575, 390), (632, 490), (600, 600), (490, 665), (385, 690), (290, 735)], [70, 92, 116, 84, 92, 124, 88, 56], (0.34,)))

    def head(mask, rel, cut, X, Y):
        r, s = 0.86, 1 / 600.0
        x, y = (X - 322) * s, (Y - 262) * s
        u, v = x * math.cos(r) + y * math.sin(r), x * math.sin(r) - y * math.cos(r)
        k = (np.hypot(u, v) < 0.42).nonzero()
        o = np.stack([u[k], np.full(len(k[0]), -0.40), v[k]], 1).astype(np.float32)
        for _ in range(18):
            o[:, 1] += np.clip(cat_mask(o), -0.02, 0.05) * 0.8
        hit = o[:, 1] < 0.05
        h, on = np.zeros_like(rel), np.zeros_like(mask)
        h[k], on[k] = np.where(hit, 0.55 + (0.05 - o[:, 1]) * 3.4, 0), hit
        smooth_ = nd.gaussian_filter(np.where(on, h, 0.5), 7)
        deep = np.clip((smooth_ - nd.gaussian_filter(np.where(on, h, 0.5), 1.5)) * 20, 0, 1)
        rim = nd.binary_dilation(on, iterations=9) & ~on
        rel = np.where(rim & mask, rel * 0.45, rel)
        return mask | on, np.where(on, h, rel), np.where(on, deep, cut)

    mask, rel, cut = sawn(S, n, head)
    m = jade_of('白玉', col=(0.86, 0.81, 0.66), vein=(0.66, 0.62, 0.46), skin=(0.40, 0.16, 0.045), glow=0.9, cloud=1.3)
    base = m.b.inputs['Base Color'].links[0].from_socket
    m.set(base=m.mix(m.math('MULTIPLY', m.tex(cut, True), 0.66), base, (0.30, 0.20, 0.09)))
    carve(mask, nd.gaussian_filter(rel * (1 - 0.20 * cut), 0.8), 2.0, 0.07, 0.075, 900, 0.012, m, power=1.4)
    cord(0, 1.94, -0.02)
    return dict(pitch=7, spin=-10)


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
    """玉猪龙 of Hongshan: broad ears laid flat, great rimmed eyes, a snout in wrinkles; the slit that almost closes it was sawn with string."""
    from beasts import lock

    B, J = Blob, Blob.join
    c, R = (0.0, 0.92), 0.54
    at = lambda deg, r=R, y=0.0: (c[0] + r * math.cos(math.radians(deg)), y, c[1] + r * math.sin(math.radians(deg)))

    def ear(q):  # a leaf, its hollow turned forward and out
        a, b = math.radians(26), 0.26
        e = q - np.array((0.02, 0.19, 1.60), np.float32)
        u, v = e[:, 0] * math.cos(a) + e[:, 1] * math.sin(a), -e[:, 0] * math.sin(a) + e[:, 1] * math.cos(a)
        u, w = u * math.cos(b) - e[:, 2] * math.sin(b), u * math.sin(b) + e[:, 2] * math.cos(b)
        k = np.stack([u, 2.6 * v + 0.9 * u**2, w], 1).astype(np.float32)
        d = lock(k, [(0, 0, -0.10), (0, 0, 0.18), (0, 0, 0.36), (0, 0, 0.54)], [0.17, 0.245, 0.205, 0.05]) * 0.42
        return B.cut(d, lock(k, [(0, -0.30, 0.02), (0, -0.30, 0.20), (0, -0.30, 0.40)], [0.11, 0.20, 0.05]) * 0.42, 0.02)

    def f(p):
        x, y, z = p.T
        q = p.copy()
        q[:, 1] = np.abs(q[:, 1])
        flat_ = p * np.array((1, 1.10, 1), np.float32)
        a = np.linspace(112, -162, 24)
        d = B.chain(flat_, [at(t) for t in a], list(np.interp(np.linspace(0, 1, 24), [0, 0.25, 0.7, 1], [0.36, 0.335, 0.320, 0.285])), 0.10)
        d = J(d, B.ball(p, at(118, 0.63), (0.42, 0.325, 0.36)), 0.07)
        d = J(d, lock(flat_, [at(126, 0.62), at(146, 0.68), at(163, 0.68)], [0.35, 0.325, 0.265]), 0.06)
        d = J(d, B.ball(p, at(160, 0.82), (0.175, 0.250, 0.175)), 0.07)  # the nose
        d = J(d, B.ball(p, (c[0], 0, c[1]), (0.36, 0.17, 0.36)), 0.06)
        r, t = np.hypot(x - c[0], z - c[1]), np.degrees(np.arctan2(z - c[1], x - c[0])) % 360
        for k in range(5):  # wrinkles run over it from cheek to cheek
            w = 137.5 + 5.4 * k - 16 * y**2
            d = d + 0.030 * np.exp(-(((t - w) / 1.05) ** 2)) * np.clip((r - 0.66) * 7, 0, 1)
        d = J(d, ear(q), 0.035)
        eye = at(129, 0.70)
        s = np.hypot(x - eye[0], z - eye[2]) - 0.10 * np.clip((x - eye[0]) * 0.8 + (z - eye[2]) * 0.3, 0, 1)
        far = np.clip((np.abs(y) - 0.10) * 12, 0, 1)
        d = d - far * (
            0.034 * np.exp(-(((s - 0.175) / 0.030) ** 2)) - 0.034 * np.exp(-(((s - 0.118) / 0.020) ** 2)) - 0.020 * np.exp(-(((s - 0.232) / 0.018) ** 2))
        )
        d = d - far * 0.034 * np.clip(1 - (s / 0.10) ** 2, 0, 1)
        d = d + 0.034 * np.exp(-(((t - 171.5 + 8 * (1.0 - r)) / 1.2) ** 2)) * np.clip((r - 0.60) * 8, 0, 1)  # mouth
        d = B.cut(d, B.ball(q, at(161, 1.000, 0.120), (0.050, 0.042, 0.036)), 0.012)
        d = B.cut(d, r - 0.150 - 0.10 * np.abs(y) ** 1.3, 0.04)
        d = B.cut(d, np.maximum(np.abs(z - c[1] + 0.030 - 0.10 * (x - c[0])) - 0.019, x - c[0] + 0.05), 0.016)  # the slit
        return B.cut(d, np.hypot(x - at(70, 0.72)[0], z - at(70, 0.72)[2]) - 0.036 - 0.12 * np.abs(y), 0.014)  # for a cord

    m = jade_of('黄绿', col=(0.50, 0.52, 0.25), vein=(0.28, 0.33, 0.13), skin=(0.30, 0.115, 0.035), glow=0.7, cloud=1.5, rough=0.26)
    skin(f, (-1.15, -0.52, -0.05), (1.05, 0.52, 2.35), 0.0105, m)
    prism(
        smooth([(-0.5, 0), (0.5, 0), (0.44, 0.08), (0.27, 0.11), (0.16, 0.19), (-0.16, 0.19), (-0.27, 0.11), (-0.44, 0.08)], 6, True),
        0.5,
        wood(),
        0.02,
        (0, 0.25, -0.08),
        (math.pi / 2, 0, 0),
    )
    return dict(pitch=8, spin=32)


def sceptre():
    """如意: a great head like a cloud, long life and two bats on it; a vine of lingzhi climbs the stem; red silk at its end."""
    m = jade_of('白玉', col=(0.70, 0.695, 0.55), vein=(0.50, 0.52, 0.385), skin=(0.36, 0.15, 0.05), glow=1.0, cloud=1.1, rough=0.13)
    W, H = 700, 2500
    mid = lambda y: 350 + 62 * math.sin((y - 150) / H * 2 * math.pi)

    def stem(c, f, l):
        y = np.linspace(60, 2440, 60)
        w = np.interp(y, [60, 400, 900, 1180, 1450, 2000, 2300, 2440], [118, 105, 100, 150, 100, 112, 150, 96])
        x = np.array([mid(v) for v in y])
        c.fill(smooth(list(np.stack([x + w, y], 1)) + list(np.stack([x - w, y], 1)[::-1]), 4, True), f, 1, l, 9)
        for s in (-1, 1):
            c.line(np.stack([x + s * (w - 26), y], 1)[2:-2], 7, l)
        v = np.linspace(330, 960, 50)
        for a, b, k in ((330, 960, 3), (1440, 2160, 3)):
            v = np.linspace(a, b, 70)
            c.line(np.stack([[mid(q) + 40 * math.sin((q - a) / (b - a) * k * 2 * math.pi) for q in v], v], 1), 12, l)
            for i in range(2 * k):
                q = a + (i + 0.5) * (b - a) / (2 * k)
                s = 1 if i % 2 == 0 else -1
                lingzhi(c, mid(q) - s * 26, q, 46, f, l, s * 0.5)
        shou(c, mid(1180), 1180, 92, l, 11)
        lotus(c, mid(2300), 2310, 92, -1.57, l, f, lw=8)

    c = Canvas(W, H, 0.0)
    stem(c, 1.0, 1.0)
    carve(c.grey(), nd.gaussian_filter(chiselled(W, H, stem, 70, 0.62).astype(np.float32), 1.2), 0.80, 0.15, 0.085, 900, 0.055, m, dome=0.10)
    N = 1300

    def head(c, f, l):
        half = [
            (650, 130),
            (780, 90),
            (900, 170),
            (940, 300),
            (1080, 290),
            (1210, 400),
            (1200, 610),
            (1060, 720),
            (900, 700),
            (820, 860),
            (730, 980),
            (650, 1080),
        ]
        out = smooth(half + [(N - x, y) for x, y in half[-2:0:-1]], 9, True)
        c.fill(out, f, 1, l, 9)
        c.line((np.array(out) - (650, 540)) * 0.90 + (650, 540), 8, l, closed=True)
        for s in (-1, 1):
            bat(c, 650 + s * 345, 500, 150, l, f, s * 0.35, 9)
        lotus(c, 650, 870, 120, -1.57, l, f, lw=9)
        shou(c, 650, 480, 190, l, 17)

    c = Canvas(N, N, 0.0)
    head(c, 1.0, 1.0)
    carve(
        c.grey(),
        nd.gaussian_filter(chiselled(N, N, head, 90, 0.62).astype(np.float32), 1.2),
        1.34,
        0.15,
        0.095,
        760,
        0.06,
        m,
        dome=0.20,
        at=(0.0, -0.13, 2.02),
        rot=(math.radians(9), 0, 0),
    )
    red = silk(None, (0.42, 0.012, 0.012), 300)
    tube(spline([(-0.06, 0.0, 0.10), (-0.10, 0.02, -0.10), (0.08, 0.03, -0.22), (0.30, 0.03, -0.16)], 12), 0.022, red, 10)
    lathe(spline([(0.001, -0.07), (0.065, 0), (0.001, 0.07)], 8), jade_of('碧玉'), 24, at=(0.30, 0.0, -0.16))
    for i in range(26):  # the tassel lies in a fan
        a = 0.15 + 0.030 * i
        P = spline(
            [
                (0.33, 0.02, -0.15),
                (0.33 + 0.30 * math.cos(a), 0.02 - 0.03 * (i % 3), -0.15 + 0.30 * math.sin(a) * 0.9),
                (0.33 + 0.70 * math.cos(a * 0.9), 0.03 - 0.02 * (i % 3), -0.13 + 0.66 * math.sin(a * 0.9)),
            ],
            8,
        )
        tube(P, 0.014, red, 7)
    lay_down(90)
    return dict(pitch=62, spin=46, fill=0.88)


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
def plated(f, lo, hi, nu, nv, R=0.75):
    """Plates sewn over a body in rows: rays from the line lo..hi find its surface, and every row is divided evenly.
    Returns the corners of the net; tiles() and stitches() fill it."""
    lo, hi = np.array(lo, float), np.array(hi, float)
    ax = (hi - lo) / np.linalg.norm(hi - lo)
    e1 = np.array((0, 0, 1.0)) if abs(ax[2]) < 0.9 else np.array((0, -1.0, 0))
    e1 -= ax * (e1 @ ax)
    e1 /= np.linalg.norm(e1)
    e2 = np.cross(ax, e1)
    u, v = np.meshgrid(np.linspace(0, 2 * math.pi, 9 * nu + 1), np.linspace(0, 1, nv + 1), indexing='ij')
    o = (lo + (hi - lo) * v[..., None]).reshape(-1, 3)
    d = (np.cos(u)[..., None] * e1 + np.sin(u)[..., None] * e2).reshape(-1, 3)
    t = np.full(len(o), R)
    for _ in range(40):
        t = np.maximum(t - 0.8 * f((o + d * t[:, None]).astype(np.float32)), 0.01)
    P = (o + d * t[:, None]).reshape(9 * nu + 1, nv + 1, 3)
    return np.stack([even(P[:, j], nu + 1) for j in range(nv + 1)], 1)


def tiles(P, mat, g, thick=0.016, gap=0.05):
    """One thin bevelled plate for each mesh of a net, each of its own shade and a little askew."""
    q = np.stack([P[:-1, :-1], P[1:, :-1], P[1:, 1:], P[:-1, 1:]], 2).reshape(-1, 4, 3)
    m = q.mean(1, keepdims=True)
    n = np.cross(q[:, 2] - q[:, 0], q[:, 3] - q[:, 1])
    n /= np.linalg.norm(n, axis=1, keepdims=True) + 1e-9
    n = (n * np.sign((n * (m[:, 0] - P.reshape(-1, 3).mean(0))).sum(1, keepdims=True)))[:, None]
    flat_ = q - n * ((q - m) * n).sum(2, keepdims=True)
    up = thick * (1 + 0.25 * g.normal(size=(len(q), 1, 1))) + 0.05 * thick * g.normal(size=(len(q), 4, 1))
    V = np.concatenate([m + (flat_ - m) * (1 - gap) - n * thick, m + (flat_ - m) * (1 - gap) + n * up * 0.75, m + (flat_ - m) * (1 - gap * 3.2) + n * up], 1)
    F = np.array([(0, 1, 5, 4), (1, 2, 6, 5), (2, 3, 7, 6), (3, 0, 4, 7), (4, 5, 9, 8), (5, 6, 10, 9), (6, 7, 11, 10), (7, 4, 8, 11), (8, 9, 10, 11)])
    uv = np.repeat(g.random((len(q), 1, 2)), 12, 1)
    return mesh(V.reshape(-1, 3), (F[None] + 12 * np.arange(len(q))[:, None, None]).reshape(-1, 4), mat, uv.reshape(-1, 2), smooth=False)


def stitches(P, mat, r=0.0055, reach=0.24, lift=0.020):
    """Gold wire from hole to hole across every corner where four plates meet, and the dark holes it goes into."""
    A = P[1:-1, 1:-1]
    n = np.cross(P[2:, 1:-1] - P[:-2, 1:-1], P[1:-1, 2:] - P[1:-1, :-2])
    n /= np.linalg.norm(n, axis=2, keepdims=True) + 1e-9
    n = n * np.sign((n * (A - P.reshape(-1, 3).mean(0))).sum(2, keepdims=True))
    V, F = [], []
    a = np.linspace(0, 2 * math.pi, 6, endpoint=False)
    for p, q in (((0, 0), (2, 2)), ((2, 0), (0, 2))):
        sl = lambda k: P[slice(k[0], k[0] + P.shape[0] - 2), slice(k[1], k[1] + P.shape[1] - 2)]
        B_, C = A + (sl(p) - A) * reach, A + (sl(q) - A) * reach
        B_, C = B_.reshape(-1, 3), C.reshape(-1, 3)
        N = n.reshape(-1, 3)
        t = (C - B_) / (np.linalg.norm(C - B_, axis=1, keepdims=True) + 1e-9)
        s = np.cross(N, t)
        pts = [B_ + N * 0.004, B_ * 0.85 + C * 0.15 + N * lift, B_ * 0.5 + C * 0.5 + N * lift * 1.35, B_ * 0.15 + C * 0.85 + N * lift, C + N * 0.004]
        ring_ = np.stack([x[:, None] + r * (np.cos(a)[None, :, None] * N[:, None] + np.sin(a)[None, :, None] * s[:, None]) for x in pts], 1)
        base = sum(len(x) for x in V)
        V.append(ring_.reshape(-1, 3))
        i = np.arange(len(B_))[:, None, None] * 30 + np.arange(4)[None, :, None] * 6
        j, k = np.arange(6)[None, None], (np.arange(6)[None, None] + 1) % 6
        F.append(base + np.stack([i + j, i + k, i + 6 + k, i + 6 + j], 3).reshape(-1, 4))
    mesh(np.concatenate(V), np.concatenate(F), mat)


def jade_suit():
    """A prince's burial suit, lying flat: hood, jacket, gloves, trousers, boots; plates drilled at their corners and sewn with gold wire."""
    from beasts import lock

    B, J = Blob, Blob.join
    g = rng(7)
    side_ = lambda p: np.stack([np.abs(p[:, 0]), p[:, 1], p[:, 2]], 1)

    def hood(p):
        d = J(B.brick(p, (0, 1.20, 0.30), (0.265, 0.370, 0.275), 0.19), B.ball(p, (0, 1.32, 0.31), (0.288, 0.277, 0.295)), 0.04)
        return J(d, B.limb(p, (0, 0.70, 0.24), (0, 1.00, 0.28), 0.185, 0.200), 0.06)

    jacket = lambda p: J(B.brick(p, (0, 0.12, 0.19), (0.55, 0.70, 0.19), 0.14), B.brick(p, (0, 0.56, 0.20), (0.66, 0.25, 0.18), 0.15), 0.14)
    sleeve = lambda s: lambda p: B.chain(p, [(s * 0.72, 0.60, 0.20), (s * 0.77, 0.10, 0.19), (s * 0.74, -0.36, 0.18)], [0.190, 0.170, 0.140], 0.06)
    glove = lambda s: lambda p: B.brick(p, (s * 0.735, -0.515, 0.175), (0.130, 0.150, 0.120), 0.095)
    trouser = lambda s: (
        lambda p: J(B.brick(p, (s * 0.285, -0.66, 0.175), (0.278, 0.56, 0.17), 0.15), B.brick(p, (s * 0.285, -1.26, 0.18), (0.235, 0.68, 0.17), 0.14), 0.14)
    )
    c_, s_, heel = math.cos(0.6), math.sin(0.6), np.array((0, -1.68, 0.15), np.float32)  # the feet have sunk forward

    def boot(s):
        def f(p):
            x, y, z = (p - heel).T
            q = np.stack([x, c_ * y + s_ * z, c_ * z - s_ * y], 1)
            return J(B.brick(q, (s * 0.30, -0.08, 0.21), (0.165, 0.135, 0.380), 0.09), B.ball(q, (s * 0.285, -0.02, 0.04), (0.200, 0.17, 0.19)), 0.06)

        return f

    foot = lambda s, z: tuple(heel + (s * 0.30, -0.08 * c_ - z * s_, -0.08 * s_ + z * c_))

    m = jade((0.56, 0.61, 0.44), (0.34, 0.42, 0.27), None, 0.6, 2.6, 0.24)
    shade = np.array([(1.0, 1.0, 0.94), (0.82, 0.92, 0.82), (1.18, 1.14, 1.00), (0.70, 0.82, 0.74), (1.18, 1.00, 0.74), (0.92, 1.0, 0.88), (0.90, 0.62, 0.40)])
    pick = g.choice(7, (24, 24), p=(0.26, 0.2, 0.18, 0.11, 0.12, 0.10, 0.03))
    b = m.b.inputs['Base Color'].links[0].from_socket
    k = m.mix(1.0, b, m.tex((shade[pick] / 1.3).astype(np.float32), True, 'Closest'), 'MULTIPLY')
    k = m.mix(1.0, k, (1.3, 1.3, 1.3), 'MULTIPLY')
    m.set(base=k, emit=k)
    au, dark, red = metal((1.0, 0.70, 0.26), 0.22, 0.3), plain((0.055, 0.040, 0.022), 0.8), silk(None, (0.30, 0.020, 0.016), 300)
    parts = [(hood, (0, 0.74, 0.27), (0, 1.55, 0.30), 18, 8, 0.6, 1), (jacket, (0, -0.36, 0.19), (0, 0.78, 0.19), 28, 10, 0.9, 0)]
    for s in (-1, 1):
        parts += [
            (sleeve(s), (s * 0.74, -0.38, 0.18), (s * 0.72, 0.74, 0.20), 11, 10, 0.4, 1),
            (glove(s), (s * 0.735, -0.645, 0.175), (s * 0.735, -0.40, 0.175), 9, 3, 0.3, -1),
            (trouser(s), (s * 0.285, -1.76, 0.18), (s * 0.285, -0.30, 0.18), 14, 12, 0.5, 0),
            (boot(s), foot(s, -0.10), foot(s, 0.565), 10, 7, 0.4, 1),
        ]
    for f, lo, hi, nu, nv, R, cap in parts:
        P = plated(f, lo, hi, nu, nv, R)
        tiles(P, m, g, 0.015)
        stitches(P, au, 0.0065, 0.24, 0.019)
        ends = np.array((lo, hi), np.float32)
        ax = (ends[1] - ends[0]) / np.linalg.norm(ends[1] - ends[0])
        room = ends.min(0) - R - 0.05, ends.max(0) + R + 0.05
        skin(lambda p, f=f, ax=ax, e=ends: np.maximum(np.maximum(f(p) + 0.012, (e[0] - p) @ ax), (p - e[1]) @ ax), *room, 0.02, dark)
        if cap:  # one plate closes the end
            skin(lambda p, f=f, n=cap * ax, at=ends[(cap + 1) // 2]: np.maximum(f(p) - 0.012, 0.008 - (p - at) @ n), *room, 0.012, m)
        if nv > 8:
            tube(np.concatenate([P[:, 0], P[1:2, 0]]), 0.018, red, 10)  # hems bound in silk
    for f in (  # eyes, nose and mouth are single plates
        lambda p: B.ball(side_(p), (0.118, 1.280, 0.592), (0.078, 0.038, 0.031)),
        lambda p: lock(p, [(0, 1.320, 0.575), (0, 1.200, 0.600), (0, 1.115, 0.595)], [0.016, 0.028, 0.044]),
        lambda p: B.ball(p, (0, 1.010, 0.585), (0.083, 0.029, 0.031)),
    ):
        skin(f, (-0.30, 0.90, 0.48), (0.30, 1.42, 0.70), 0.007, m)
        skin(lambda p, f=f: np.maximum(f(p) - 0.012, np.abs(p[:, 2] - 0.592) - 0.010), (-0.30, 0.90, 0.48), (0.30, 1.42, 0.70), 0.007, au)
    box((1.04, 0.40, 0.14), (0, 1.28, 0.03), gilt(wear=0.1), 0.04)  # the pillow
    return dict(pitch=66, spin=40)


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
    s = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(P, axis=0), axis=1))])

    def along_horn(V):  # bands follow the horn, not the room
        u = np.zeros(len(V))
        for i in range(0, len(V), 20000):
            D = np.linalg.norm(V[i : i + 20000, None] - P[None], axis=2)
            w = np.exp(-(D - D.min(1, keepdims=True)) / 0.10)
            u[i : i + 20000] = (w * s[None]).sum(1) / w.sum(1)
        return np.stack([u / s[-1], np.arctan2(V[:, 1], V[:, 2] - 0.8) / 6.283 + 0.5], 1)

    charted(o, along_horn)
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
