"""Stones of the study. 砚, on which ink is rubbed: a raised rim, a field, a shallow bed that slopes down under a film of water;
and the rock that does nothing but stand there."""

from paperwork import *


def rock(dark, light, rough=0.46, scale=2.4):
    """Slate, ground and polished by hand: it drinks light, only its edges shine."""
    m = Mat('inkstone', rough=rough, spec=0.24)
    k = m.ramp(m.noise(scale, 6, 0.6, warp=0.4), [(0.30, dark), (0.70, light)])
    k = m.mix(m.ramp(m.curve(), [(0.52, 0.0), (0.60, 0.8)]), k, tuple(min(1, x * 1.9 + 0.02) for x in light))
    m.set(base=k)
    m.bump(m.noise(46, 4, 0.7), 0.06, 0.006)
    m.wet = tuple(0.36 * (a + b) for a, b in zip(dark, light))
    return m


def paint_over(m, tex, mask):
    """What the stone carries in itself: mask tells where tex shows."""
    base = m.b.inputs['Base Color'].links[0].from_socket
    m.set(base=m.mix(m.tex(mask.astype(np.float32), True), base, m.tex(np.clip(tex, 0, 1).astype(np.float32))))


def slab_(mat, field, water, W=1300, H=900, w=1.9, h=0.30, amp=0.15, carving=None, level=0.40, ink=(0.020, 0.028, 0.038)):
    """field: outline of the sunk part; water: (x, y) of the deepest place and its reach; the bed falls towards it."""
    c = Canvas(W, H, 0.0)
    c.fill(field, 1.0)
    ins = c.grey() > 0.5
    d = nd.distance_transform_edt(ins)
    step = np.clip(d / 26, 0, 1)
    step = step * step * (3 - 2 * step)
    yy, xx = np.mgrid[0:H, 0:W]
    (px, py), (ra, rb) = water
    t = np.clip(1 - np.sqrt(((xx - px) / ra) ** 2 + ((yy - py) / rb) ** 2), 0, 1)
    bed = t * t * (3 - 2 * t)
    r = 0.92 - step * (0.20 + 0.62 * bed)
    lip = np.clip(1 - np.abs(nd.distance_transform_edt(~ins) - 12) / 9, 0, 1) * ~ins
    r = r + 0.05 * lip
    if carving is not None:
        r = np.where(ins, np.maximum(r, np.where(carving > 0.05, 0.62 + 0.38 * carving, 0)), np.maximum(r - 0.10 * (carving > 0), 0.78 + 0.22 * carving))
    o = stone(w, w * H / W, h, nd.gaussian_filter(r, 1.3), amp, mat, n=800, corner=0.10)
    z, D = h - amp + amp * level, w * H / W
    deep = nd.gaussian_filter(np.clip((level - r) / 0.30, 0, 1), 3) ** 0.8  # one sees the wet stone where the water is shallow
    brim = np.exp(-(((level - nd.gaussian_filter(r, 1.3)) / 0.016) ** 2))  # and light along its brim
    film = Mat('water', rough=0.05, spec=0.30)
    wet = film.mix(film.tex(deep.astype(np.float32), True), mat.wet, ink)
    film.set(base=film.mix(film.tex((0.55 * brim).astype(np.float32), True), wet, (0.42, 0.40, 0.38)))
    x, y = w / 2 - 0.03, D / 2 - 0.03
    u, v = 0.03 / w, 0.03 / D
    grid(np.array([[(a, b, z) for b in (-y, y)] for a in (-x, x)]), film, np.array([[(a, b) for b in (v, 1 - v)] for a in (u, 1 - u)]))
    return o


def rounded(x0, y0, x1, y1, r):
    q = []
    for cx, cy, a in ((x1 - r, y0 + r, -1.571), (x1 - r, y1 - r, 0.0), (x0 + r, y1 - r, 1.571), (x0 + r, y0 + r, 3.142)):
        q += [(cx + r * math.cos(a + t), cy + r * math.sin(a + t)) for t in np.linspace(0, 1.571, 12)]
    return q


def dragon_tail():
    """歙砚: blue-grey slate of Longwei hill, straight and plain; dark brows drift through it, and gold stars."""
    W, H = 1300, 900
    m = rock((0.050, 0.068, 0.090), (0.100, 0.128, 0.158), 0.38)
    g = rng(11)
    t, k = Canvas(W, H, (0.20, 0.25, 0.31)), Canvas(W, H, 0.0)
    for i in range(26):  # 眉纹: each brow thick in the middle, running out to both sides
        x, y, L = g.uniform(80, W - 80), g.uniform(60, H - 60), g.uniform(160, 360)
        q = [(x - L / 2, y + g.uniform(6, 20)), (x, y - g.uniform(0, 14)), (x + L / 2, y + g.uniform(2, 18))]
        for cv, col in ((t, (0.10, 0.125, 0.17)), (k, 0.85)):
            cv.brush(q, g.uniform(9, 17) if cv is t else 22, col, 1, (0.45, 0.45))
    tex, mask = t.array(), nd.gaussian_filter(k.grey(), 4) * 0.9
    stars = np.zeros((H, W), np.float32)
    for i in range(210):
        x, y = g.normal(760, 260), g.normal(400, 190)
        if 8 < x < W - 8 and 8 < y < H - 8:
            r = g.uniform(1.4, 4.2)
            yy, xx = np.mgrid[int(y) - 6 : int(y) + 7, int(x) - 6 : int(x) + 7]
            stars[int(y) - 6 : int(y) + 7, int(x) - 6 : int(x) + 7][:13, :13] += np.clip(r + 0.5 - np.hypot(xx - x, yy - y), 0, 1)[
                : min(13, H - int(y) + 6), : min(13, W - int(x) + 6)
            ]
    stars = np.clip(stars, 0, 1)
    tex = tex * (1 - stars[..., None]) + np.array((0.92, 0.70, 0.30)) * stars[..., None]
    paint_over(m, tex, np.maximum(mask, stars))
    m.set(metal=m.math('MULTIPLY', m.tex(stars, True), 0.8))
    slab_(m, rounded(78, 78, W - 78, H - 78, 60), ((120, 450), (270, 560)), W, H, 2.0, 0.34, 0.17)
    return dict(pitch=36, spin=17)


def duan():
    """老坑端砚: liver-purple; three round eyes look out of it, and the carver left them as moon and stars among his clouds."""
    W, H = 1300, 900
    m = rock((0.060, 0.026, 0.038), (0.128, 0.060, 0.078), 0.40)
    eyes = ((1010, 205, 34), (1110, 330, 22), (880, 150, 19))
    yy, xx = np.mgrid[0:H, 0:W]
    tex, mask = np.ones((H, W, 3)) * np.array((0.36, 0.36, 0.20)), np.zeros((H, W))
    for x, y, r in eyes:
        q = np.hypot(xx - x, (yy - y) * 1.06) / r
        ring_ = np.interp(q, [0, 0.12, 0.20, 0.40, 0.52, 0.66, 0.80, 1.0], [0.02, 0.05, 0.95, 0.70, 0.40, 0.85, 0.60, 0.45])
        on = q < 1.12
        tex = np.where(on[..., None], np.array((0.17, 0.18, 0.12)) + ring_[..., None] * np.array((0.34, 0.33, 0.17)), tex)
        mask = np.maximum(mask, np.clip((1.10 - q) * 7, 0, 0.95))
    haze = np.clip(fbm(H, W, 260, 5, 0.55, 4) * 2.6 - 1.2, 0, 1) * 0.40 * (mask < 0.02)  # 蕉叶白: paler than the rest
    tex = np.where((mask > 0.02)[..., None], tex, np.array((0.52, 0.42, 0.44)))
    paint_over(m, nd.gaussian_filter(tex, (1.2, 1.2, 0)), np.maximum(mask, haze))

    def clouds(c, f, l):
        for x, y, s, k in ((1195, 130, 118, -1), (1040, 92, 112, 1), (1215, 330, 112, -1), (1200, 520, 100, -1), (830, 80, 100, 1), (1120, 430, 84, 1)):
            cloud(c, x, y, s, l, f, 11, k)

    cl = chiselled(W, H, clouds, 30, 0.55)
    for x, y, r in eyes:
        cl = np.maximum(cl, 0.96 * (np.hypot(xx - x, yy - y) < r * 1.35))
    out = smooth([(86, 450), (110, 190), (330, 84), (640, 96), (800, 210), (980, 290), (1060, 480), (1010, 720), (800, 816), (380, 820), (120, 700)], 9, True)
    slab_(m, out, ((150, 450), (300, 520)), W, H, 1.95, 0.32, 0.16, nd.gaussian_filter(cl, 1), ink=(0.024, 0.010, 0.015))
    return dict(pitch=42, spin=-13)


def tao_river():
    """洮河石: green as the river that hides it, veined like water; a wave runs along its rim."""
    W, H = 1300, 900
    m = rock((0.032, 0.070, 0.052), (0.078, 0.142, 0.108), 0.38)
    v = np.abs(np.sin((np.mgrid[0:H, 0:W][0] / H * 7 + 5 * fbm(H, W, 420, 5, 0.55, 8) + 0.0012 * np.mgrid[0:H, 0:W][1]) * math.pi))
    paint_over(m, np.ones((H, W, 3)) * np.array((0.42, 0.54, 0.44)), np.clip(1 - v * 7, 0, 1) * 0.30)

    def sea(c, f, l):
        for i in range(9):
            x = 950 + (i % 3) * 130
            y = 130 + (i // 3) * 250 + 60 * (i % 2)
            for r in (92, 64, 36):
                c.disc(x, y, r, f)
                c.disc(x, y, r, l, 1, 9)
        for x, y, s in ((900, 780, 80), (1090, 110, 90)):
            cloud(c, x, y, s, l, f, 10, 1)

    c = Canvas(W, H, 0.0)
    out = smooth([(84, 450), (130, 180), (400, 86), (700, 92), (850, 200), (880, 420), (900, 640), (790, 800), (420, 822), (140, 720)], 9, True)
    c.fill(out, 1.0)
    free = nd.distance_transform_edt(c.grey() < 0.5) > 26
    cl = chiselled(W, H, sea, 18, 0.7) * free
    e = np.minimum.reduce([*np.mgrid[0:H, 0:W], H - np.mgrid[0:H, 0:W][0], W - np.mgrid[0:H, 0:W][1]])
    cl = cl * np.clip((e - 34) / 6, 0, 1)
    slab_(m, out, ((140, 450), (300, 520)), W, H, 1.9, 0.30, 0.15, nd.gaussian_filter(cl, 1), ink=(0.012, 0.032, 0.022))
    w, d = 1.9, 1.9 * H / W
    wd = wood(axis=0)
    box((w + 0.15, d + 0.15, 0.15), (0, 0, 0.02), wd, 0.03)
    return dict(pitch=43, spin=14)


def study_set():
    """The sign of the category: an inkstone just used, a gilt ink stick on its rim, a brush in front."""
    W, H = 1300, 900
    m = rock((0.048, 0.023, 0.031), (0.102, 0.054, 0.064), 0.40)

    def clouds(c, f, l):
        for x, y, s, k in ((1180, 150, 118, -1), (1000, 108, 112, 1), (1200, 380, 112, -1), (1190, 620, 108, -1), (1060, 790, 108, 1)):
            cloud(c, x, y, s, l, f, 11, k)

    out = smooth([(86, 450), (110, 170), (340, 84), (780, 92), (960, 230), (1010, 450), (960, 690), (780, 810), (340, 816), (110, 730)], 9, True)
    slab_(m, out, ((160, 450), (320, 540)), W, H, 1.75, 0.30, 0.15, nd.gaussian_filter(chiselled(W, H, clouds, 28, 0.55), 1), 0.44, (0.003, 0.003, 0.004))
    c = Canvas(900, 230, (0.022, 0.021, 0.023))
    c.frame(18, 18, 864, 194, 7, (0.80, 0.58, 0.22))
    for i, ch in enumerate('墨御香龍'):
        c.glyph(ch, 190 + i * 170, 115, 150, 'kai', (0.90, 0.66, 0.26))
    ink = Mat('inkstick', rough=0.38, spec=0.45)
    ink.set(base=ink.tex(c.array()))
    e, a = Vector((0.46, 0.06, 0.345)), math.radians(28)
    box((0.92, 0.235, 0.085), tuple(e), plain((0.012, 0.011, 0.013), 0.38), 0.018, (0, 0, a))
    move(grid(np.array([[(x, y, 0) for y in (-0.105, 0.105)] for x in (-0.44, 0.44)]), ink), (e.x, e.y, e.z + 0.0435), (0, 0, a))
    from study import brush

    brush(
        np.array([-0.98, -0.80, 0.065]),
        np.array([0.52, -0.76, 0.055]),
        0.048,
        plain((0.50, 0.30, 0.11), 0.32, coat=0.4),
        plain((0.30, 0.16, 0.07), 0.7, sheen=0.5),
    )
    return dict(pitch=42, spin=11)


def lingbi():
    """灵璧石: as hard as a bell, matt and black-grey, ridged like a range seen from the air, shot through with white veins and holes."""

    def ridges(p, f):
        """Folds with sharp backs."""
        x, y, z = (p * f).T
        return 1 - np.abs(np.sin(x + 1.6 * np.sin(0.8 * z + 0.5 * y) + 0.7 * np.sin(1.9 * y + 1.1 * z)) * np.cos(0.55 * z + 0.8 * np.sin(0.9 * x + 1.3)))

    holes = (((-0.22, 1.30), 0.185), ((0.20, 0.90), 0.135), ((0.36, 1.56), 0.115), ((-0.46, 0.84), 0.095), ((0.02, 1.72), 0.075), ((-0.10, 0.58), 0.080))

    def f(p):
        x, y, z = p.T
        d = Blob.chain(p, [(0.06, 0, 0.10), (-0.06, 0, 0.52), (0.04, 0.02, 1.00), (-0.12, 0, 1.42), (0.14, 0, 1.80)], [0.27, 0.36, 0.50, 0.46, 0.26], 0.14)
        d = Blob.join(d, Blob.chain(p, [(0.2, 0, 1.45), (0.56, -0.04, 1.66), (0.84, 0.02, 1.70)], [0.28, 0.20, 0.08], 0.1), 0.09)
        d = Blob.join(d, Blob.chain(p, [(-0.2, 0, 1.05), (-0.58, 0, 0.98), (-0.80, 0.04, 1.16)], [0.28, 0.19, 0.07], 0.1), 0.09)
        d = Blob.join(d, Blob.chain(p, [(0.05, 0, 1.8), (-0.10, 0.02, 2.08), (-0.04, 0, 2.26)], [0.22, 0.14, 0.05], 0.1), 0.08)
        d = Blob.join(d, Blob.chain(p, [(0.2, 0, 0.8), (0.52, 0.02, 0.74), (0.62, 0, 0.60)], [0.22, 0.13, 0.05], 0.1), 0.08)
        for (a, b), k in holes:
            w = (
                np.hypot((x - a) * (1 + 0.4 * np.sin(a * 9)), (z - b) * (1 - 0.25 * np.sin(b * 7)))
                - k
                - 0.10 * np.abs(y)
                + 0.03 * np.sin(5 * z + 7 * x + 3 * y)
            )
            d = Blob.cut(d, w, 0.07)
        d = d - 0.095 * (ridges(p, 6.2) ** 2 - 0.30) - 0.036 * (ridges(p[:, [2, 0, 1]], 14.0) ** 2 - 0.3) - 0.011 * (ridges(p[:, [1, 2, 0]], 33.0) - 0.5)
        return d * 0.62

    m = Mat('lingbi', rough=0.60, spec=0.32)
    k = m.ramp(m.noise(3.2, 8, 0.7, warp=0.6), [(0.30, (0.040, 0.042, 0.046)), (0.70, (0.098, 0.100, 0.104))])
    k = m.mix(m.ramp(m.curve(), [(0.51, 0.0), (0.60, 0.9)]), k, (0.20, 0.20, 0.20))
    v = m.math('ABSOLUTE', m.math('SUBTRACT', m.noise(1.25, 5, 0.55, warp=1.1, stretch=(1, 1, 1.7)), 0.5))
    k = m.mix(m.ramp(v, [(0.0022, 0.85), (0.0060, 0.0)]), k, (0.56, 0.545, 0.50))
    m.set(base=m.mix(m.ramp(m.ao(0.22, 6), [(0.15, 0.85), (0.75, 0.0)]), k, (0.010, 0.010, 0.011)))
    m.bump(m.noise(34, 6, 0.72), 0.35, 0.010)
    skin(f, (-1.05, -0.72, 0.0), (1.10, 0.72, 2.42), 0.0115, m)
    w = wood((0.025, 0.009, 0.005), (0.13, 0.042, 0.020))
    prof = spline([(0.001, -0.10), (0.60, -0.10), (0.70, -0.04), (0.66, 0.05), (0.58, 0.08), (0.62, 0.14), (0.52, 0.21), (0.36, 0.19), (0.001, 0.17)], 10)
    lathe(prof, w, 200, shape=lambda a, z: 1 + 0.05 * np.sin(a * 5 + 1) + 0.14 * np.abs(np.cos(a)))
    for a in range(5):
        a = a * 1.257 + 0.3
        lathe(spline([(0.001, -0.24), (0.09, -0.23), (0.12, -0.15), (0.09, -0.05), (0.001, 0)], 8), w, 32, at=(0.64 * math.cos(a), 0.54 * math.sin(a), 0))
    return dict(pitch=7, spin=8)
