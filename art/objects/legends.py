"""What only a code brings into the shop: fifteen things out of the oldest stories, one of each and no second."""

from jades import *
from beasts import *
from figures import arm, folds, mirror, stone_, torso, turn
from lacquerware import golden
from relics import gold_
from seals import impression


def fox_hairpin():
    """青丘: a fox of clear jade sits on the pin's head, her nine tails open like a fan."""
    m, g = jadeite('晴水', 0.62, 1.1), gold_()

    def f(p):
        q = mirror(p)
        d = J(B.ball(p, (0, 0.04, 0.27), (0.15, 0.17, 0.25)), B.ball(p, (0, -0.06, 0.40), (0.115, 0.115, 0.17)), 0.06)
        d = J(d, B.ball(q, (0.125, 0.03, 0.13), (0.095, 0.17, 0.125)), 0.03)
        d = J(d, lock(q, [(0.065, -0.13, 0.42), (0.068, -0.165, 0.22), (0.060, -0.185, 0.04)], [0.058, 0.042, 0.034]), 0.02)
        d = J(d, B.ball(q, (0.060, -0.215, 0.028), (0.038, 0.058, 0.028)), 0.012)
        d = J(d, B.ball(q, (0.130, -0.130, 0.028), (0.045, 0.085, 0.030)), 0.012)
        d = J(d, B.limb(p, (0, -0.05, 0.52), (0, -0.11, 0.66), 0.085, 0.080), 0.04)
        d = J(d, B.ball(p, (0, -0.14, 0.73), (0.118, 0.115, 0.098)), 0.03)
        d = J(d, lock(p, [(0, -0.20, 0.715), (0, -0.29, 0.690), (0, -0.355, 0.680)], [0.070, 0.040, 0.022]), 0.022)
        d = J(d, B.ball(p, (0, -0.372, 0.688), 0.017), 0.004)
        d = J(d, lock(q, [(0.085, -0.15, 0.70), (0.145, -0.13, 0.675), (0.175, -0.10, 0.640)], [0.045, 0.028, 0.004]), 0.015)
        e = lock(q, [(0.060, -0.12, 0.790), (0.090, -0.105, 0.880), (0.098, -0.100, 0.965)], [0.046, 0.034, 0.004])
        d = J(d, B.cut(e, lock(q, [(0.066, -0.160, 0.800), (0.092, -0.140, 0.870), (0.098, -0.125, 0.930)], [0.026, 0.018, 0.003]), 0.008), 0.012)
        d = B.cut(d, lock(q, [(0.030, -0.258, 0.745), (0.060, -0.242, 0.757), (0.088, -0.205, 0.772)], [0.004, 0.007, 0.002]), 0.004)
        d = B.cut(d, lock(q, [(0, -0.352, 0.662), (0.022, -0.310, 0.662), (0.045, -0.262, 0.672)], [0.0035, 0.0035, 0.002]), 0.004)
        for i in range(9):
            a = (i - 4) * 0.335
            c, s = math.sin(a), math.cos(a)
            k = 1 if i % 2 else 0.93
            w_ = 0.07 * (np.sign(a) or 0.6)
            P = [
                (0, 0.14, 0.12),
                (c * 0.26, 0.22, 0.14 + s * 0.30),
                (c * 0.58 * k - s * w_, 0.25 + 0.04 * (i % 2), 0.16 + s * 0.66 * k + c * w_),
                (c * 0.92 * k, 0.24, 0.18 + s * 1.02 * k),
                (c * 1.10 * k + s * w_, 0.20, 0.18 + s * 1.22 * k - c * w_),
            ]
            t = lock(p, P, [0.040, 0.062, 0.092, 0.080, 0.003])
            d = J(d, t + 0.006 * np.sin(60 * np.arctan2(p[:, 0], p[:, 2] - 0.1)), 0.008)
        return d

    move(skin(f, (-1.2, -0.45, -0.02), (1.2, 0.50, 1.55), 0.0088, m), (0, 0, 1.02))
    for s in (-1, 1):
        lathe([(0.001, -0.014), (0.013, 0), (0.001, 0.014)], plain((0.5, 0.01, 0.01), 0.1, coat=1.0), 16, at=(s * 0.060, -0.244, 1.02 + 0.752))
    lathe(
        spline([(0.001, -0.10), (0.10, -0.08), (0.17, -0.02), (0.20, 0.02), (0.16, 0.04), (0.001, 0.05)], 8),
        g,
        60,
        at=(0, 0, 1.0),
        shape=lambda a, z: 1 + 0.06 * np.cos(a * 8),
    )
    lathe(spline([(0.022, 0), (0.052, 0.30), (0.062, 0.70), (0.070, 0.92)], 8), m, 40, at=(0, 0, 0.06))
    for z in (0.84, 0.90):
        ring(0.076, 0.014, g, (0, 0, z))
    lathe(
        spline([(0.001, 0), (0.44, 0), (0.47, 0.05), (0.40, 0.10), (0.16, 0.14), (0.10, 0.24), (0.07, 0.26)], 8),
        wood((0.02, 0.008, 0.005), (0.12, 0.04, 0.02)),
        120,
    )
    return dict(pitch=5, spin=14)


def wings(at, mat, s=1.0, lift=0.5, back=0.0, n=9, tip=None):
    """Both wings of a bird that looks along -y; lift: radians above the horizon."""
    big, mid, small = feather(0.92, 0.17, mat, 0.07), feather(0.52, 0.15, tip or mat, 0.05), feather(0.28, 0.12, mat, 0.04)
    first = [True, True, True]
    for side in (-1, 1):
        c, z = math.cos(lift), math.sin(lift)
        elbow, wrist = np.array((side * 0.30 * c, 0.06 + back, 0.30 * z)), np.array((side * 0.56 * c, -0.02 + back, 0.56 * z + 0.04))
        for row, (f, N, long) in enumerate(((big, n + 5, 1.0), (mid, n + 2, 1.0), (small, n, 1.0))):
            for i in range(N):
                t = i / (N - 1)
                at_ = elbow * (1 - t) * 0.6 + wrist * t if t < 0.5 else elbow * (1 - t) * 0.6 + wrist * min(1, t * 1.02)
                a = lift * 0.9 - (1 - t) ** 1.1 * 1.75 + 0.12
                d = np.array((side * math.cos(a), 0.16 + 0.05 * row, math.sin(a)))
                o = f if first[row] else again(f)
                first[row] = False
                k = (0.62 + 0.38 * t) if row == 0 else 0.8 + 0.2 * t
                place(o, np.array(at) + s * (at_ + (0, -0.030 * row - 0.004 * i, 0)), (0, -1, -0.12), d, s * k)
        m = lambda p, e=elbow, w=wrist: lock(
            p,
            [(side * 0.05, back * 0.5, 0), tuple(e + (0, -0.02, 0)), tuple(w + (0, -0.03, 0.01)), tuple(w * 1.14 + (0, -0.02, 0))],
            [0.075, 0.062, 0.045, 0.01],
        )
        move(skin(m, (-0.85, -0.2, -0.3), (0.85, 0.3, 0.8), 0.011, mat), at, scale=s)


def crow(mat, at, s=1.0, legs=2, lift=0.5, eye=None, tail=7, fork=False, bow=0.0, beak=None, wing=None):
    """A bird with its wings open: the black bird of Shang and the crow that lives in the sun."""

    def f(p):
        q = mirror(p)
        d = J(B.ball(p, (0, 0.02, 0), (0.135, 0.235, 0.150)), B.ball(p, (0, -0.13, 0.07), (0.105, 0.13, 0.12)), 0.05)
        d = J(d, B.limb(p, (0, -0.17, 0.12), (0, -0.24, 0.24 - bow), 0.075, 0.068), 0.04)
        d = J(d, B.ball(p, (0, -0.265, 0.275 - bow), (0.075, 0.090, 0.072)), 0.02)
        sc = 0.005 * np.abs(np.sin(p[:, 0] * 62)) * np.abs(np.sin(p[:, 2] * 50 + p[:, 1] * 50))
        d = d - sc
        d = J(d, lock(p, [(0, -0.33, 0.285 - bow), (0, -0.41, 0.275 - bow), (0, -0.47, 0.245 - bow)], [0.034, 0.022, 0.003]), 0.008)
        d = B.cut(d, lock(q, [(0, -0.45, 0.245 - bow), (0.02, -0.39, 0.262 - bow), (0.04, -0.33, 0.266 - bow)], [0.0025, 0.003, 0.002]), 0.003)
        for i in range(legs):
            x = 0 if legs == 1 else (i - (legs - 1) / 2) * (0.17 if legs == 2 else 0.13)
            y = -0.03 - (0.05 if legs == 3 and i == 1 else 0)
            d = J(d, lock(p, [(x, 0.03, -0.10), (x, 0.06 + y, -0.20), (x, y, -0.37)], [0.060, 0.034, 0.017]), 0.012)
            for a in (-0.55, 0, 0.55, 3.14):
                d = J(
                    d,
                    lock(
                        p,
                        [(x, y, -0.365), (x + 0.07 * math.sin(a), y - 0.07 * math.cos(a), -0.360), (x + 0.115 * math.sin(a), y - 0.115 * math.cos(a), -0.395)],
                        [0.017, 0.016, 0.004],
                    ),
                    0.005,
                )
        return J(d, lock(p, [(0, 0.16, 0.0), (0, 0.30, -0.03)], [0.09, 0.03]), 0.04)

    move(skin(f, (-0.26, -0.52, -0.44), (0.26, 0.36, 0.40), 0.0075, mat), at, scale=s)
    wings(np.array(at) + np.array((0, -0.02, 0.08)) * s, wing or mat, s, lift)
    t = feather(0.62, 0.13, mat, 0.02)
    for i in range(tail):
        a = (i - (tail - 1) / 2) * (0.16 if not fork else 0.20)
        k = 1 if not fork else 0.62 + 0.16 * abs(i - (tail - 1) / 2)
        place(
            t if i == 0 else again(t),
            np.array(at) + np.array((0, 0.17 + 0.006 * i, -0.02 - 0.004 * abs(i - tail / 2))) * s,
            (0, -0.35, 1),
            (math.sin(a), 0.9, -0.36 * math.cos(a)),
            s * k * 1.15,
        )
    for k in (-1, 1):
        lathe(
            [(0.001, -0.013), (0.013, 0), (0.001, 0.013)],
            eye or plain((0.9, 0.5, 0.05), 0.1, coat=1.0),
            16,
            at=tuple(np.array(at) + np.array((k * 0.062, -0.295, 0.290 - bow)) * s),
        )


def black_bird():
    """玄鸟: it carries the first letter ever sent; below it the bamboo case that waited three thousand years."""
    g = gold_()
    b = Mat('raven', rough=0.22, spec=0.5, coat=0.7, coatr=0.1)
    b.set(base=b.ramp(b.facing(0.45), [(0.1, (0.012, 0.014, 0.022)), (0.55, (0.016, 0.050, 0.085)), (0.95, (0.10, 0.20, 0.26))]))
    crow(b, (0, 0, 1.52), 1.15, 2, 0.72, plain((0.85, 0.30, 0.02), 0.1, coat=1.0), 6, True)
    bam = wood((0.15, 0.075, 0.025), (0.46, 0.29, 0.11), axis=0)
    for z, r in ((0.80, 1.0),):
        x = np.linspace(-1, 1, 70)
        tube([(a, 0, z) for a in x], [0.27 + (0.020 if abs(abs(a) - 0.50) < 0.03 or abs(a) < 0.02 else 0) for a in x], bam, 48)
        for a in (-1.0, 1.0, -0.72, 0.72):
            tube([(a - 0.045, 0, z), (a - 0.03, 0, z), (a + 0.03, 0, z), (a + 0.045, 0, z)], [0.272, 0.300, 0.300, 0.272], g, 60)
        for s in (-1, 1):
            o = lathe(spline([(0.28, 0), (0.24, 0.05), (0.10, 0.07), (0.07, 0.12), (0.001, 0.15)], 8), g, 60)
            move(o, (s * 1.03, 0, z), (0, s * math.pi / 2, 0))
    red = silk(None, (0.45, 0.012, 0.012), 300)
    for a in (-0.25, 0.25):
        tube([(a, 0.285 * math.cos(t), 0.80 + 0.285 * math.sin(t)) for t in np.linspace(0, 6.283, 60)], 0.020, red, 8)
    c = Canvas(420, 300, (0.86, 0.76, 0.54))
    c.text('天命玄鸟', 210, 150, 88, 'kai', (0.15, 0.08, 0.05))
    c.frame(14, 14, 392, 272, 6, (0.6, 0.1, 0.06))
    move(
        grid(
            np.array(
                [
                    [(0.30 * math.sin(t) * 0 + u, -0.283 * math.cos(t), 0.80 + 0.283 * math.sin(t)) for t in np.linspace(-0.42, 0.42, 12)]
                    for u in np.linspace(-0.20, 0.20, 4)
                ]
            ),
            paper(c.array()),
        ),
        (0, -0.006, 0),
    )
    roll = paper(None, (0.84, 0.74, 0.52))
    o = tube([(-0.17, 0, 0), (0.17, 0, 0)], 0.036, roll, 24)
    move(o, (0, -0.47, 1.795))
    tube([(0, -0.47 + 0.040 * math.cos(t), 1.795 + 0.040 * math.sin(t)) for t in np.linspace(0, 6.283, 30)], 0.010, red, 8)
    w = wood((0.02, 0.008, 0.005), (0.12, 0.04, 0.02), axis=0)
    for s in (-1, 1):
        prism(
            smooth(
                [
                    (-0.42, 0),
                    (0.42, 0),
                    (0.38, 0.10),
                    (0.26, 0.16),
                    (0.30, 0.46),
                    (0.20, 0.50),
                    (0, 0.36),
                    (-0.20, 0.50),
                    (-0.30, 0.46),
                    (-0.26, 0.16),
                    (-0.38, 0.10),
                ],
                6,
                True,
            ),
            0.12,
            w,
            0.02,
            (s * 0.58, 0, 0.10),
            (math.pi / 2, 0, math.pi / 2),
        )
    box((1.7, 0.80, 0.10), (0, 0, 0.06), w, 0.03)
    box((1.5, 0.10, 0.10), (0, 0, 0.18), w, 0.02)
    return dict(pitch=7, spin=24)


def cloud_table():
    """瑶台: a slab in which the mountains of the immortals drew themselves, carried by clouds of white jade."""
    W, H = 1800, 900
    n, f2 = fbm(H, W, 620, 8, 0.58, 4), fbm(H, W, 300, 7, 0.6, 9)
    y, x = np.mgrid[0 : 1 : H * 1j, 0 : 1 : W * 1j]
    ridge = lambda b, a, s: b - a * np.abs(fbm(2, W, W / 4, 8, 0.6, s)[0] - 0.2)[None]
    t = np.ones((H, W, 3), np.float32) * np.array((0.90, 0.91, 0.87), np.float32)
    for b, a, s, c in ((0.56, 0.62, 3, (0.50, 0.62, 0.60)), (0.76, 0.66, 7, (0.24, 0.40, 0.38)), (0.98, 0.70, 11, (0.07, 0.17, 0.17))):
        d = y - ridge(b, a, s) + 0.05 * (f2 - 0.5)
        t = mixc(t, c, np.clip(d * 26, 0, 1) * np.exp(-np.clip(d, 0, 1) / 0.16) * (0.55 + 0.6 * n))
    t = mixc(t, (0.86, 0.70, 0.42), np.clip((np.abs(f2 - 0.5) < 0.006) * 0.6, 0, 1)) * (0.9 + 0.2 * f2)[..., None]
    m = Mat('marble', rough=0.10, spec=0.5, coat=0.8, coatr=0.03)
    m.set(base=m.tex(np.clip(t, 0, 1)))
    z, j, g = wood((0.016, 0.006, 0.005), (0.10, 0.032, 0.020), axis=0, gloss=0.22), jade_of('白玉', skin=None, glow=1.0), gold_()
    flat(2.5, 1.15, None, m, (0, 0, 1.365))
    for s in (-1, 1):
        box((2.72, 0.14, 0.16), (0, s * 0.63, 1.30), z, 0.03)
        box((0.14, 1.40, 0.16), (s * 1.31, 0, 1.30), z, 0.03)
        box((2.52, 0.016, 0.012), (0, s * 0.568, 1.378), g, 0.003)
        box((0.016, 1.15, 0.012), (s * 1.248, 0, 1.378), g, 0.003)
    box((2.5, 1.15, 0.10), (0, 0, 1.30), z, 0.02)

    def clouds(c, f, l):
        c.rect(0, 0, c.w, 70, f)
        for i in range(9):
            cloud(c, 150 + i * 212, 128 + 34 * (i % 2), 128, l, f, 10, 1 if i < 5 else -1)
        for s in (-1, 1):
            for k, (x, y) in enumerate(((170, 235), (390, 215), (180, 330))):
                cloud(c, c.w / 2 + s * (c.w / 2 - x), y, 118, l, f, 10, -s)

    for q, (w, wd, at) in enumerate(((1950, 2.5, (0, -0.60, 0.76)), (1950, 2.5, (0, 0.60, 0.76)))):
        c = Canvas(w, 410, 0.0)
        clouds(c, 1.0, 1.0)
        carve(c.grey(), chiselled(w, 410, clouds, 22, 0.55), wd, 0.07, 0.04, 640, 0.02, j, back=True, at=at)
    leg = spline([(0, 0, 1.22), (0.10, -0.03, 1.0), (0.02, 0, 0.62), (-0.06, 0.02, 0.34), (0.06, -0.02, 0.12), (0.16, -0.05, 0.05)], 14)
    t_ = np.linspace(0, 1, len(leg))
    for sx in (-1, 1):
        for sy in (-1, 1):
            P = leg * (sx, -sy * 1.0, 1) + (sx * 1.14, sy * 0.52, 0)
            tube(P, np.interp(t_, [0, 0.2, 0.6, 0.85, 1], [0.15, 0.14, 0.105, 0.115, 0.08]), z, 24)
            lathe(spline([(0.001, 0), (0.13, 0), (0.15, 0.04), (0.11, 0.09), (0.001, 0.10)], 6), j, 30, at=(sx * 1.29, sy * 0.57, -0.02))
    for sy in (-1, 1):
        box((2.1, 0.07, 0.07), (0, sy * 0.50, 0.26), z, 0.02)
    return dict(pitch=27, spin=-24)


def book_turtle():
    """神龟负书: out of the river Luo it came with the first book on its back, and the casket that held it."""
    g = gold_()
    k = Mat('shell', rough=0.16, spec=0.5, coat=0.9, coatr=0.04)
    k.set(
        base=k.ramp(k.curve(), [(0.46, (0.90, 0.58, 0.20)), (0.49, (0.020, 0.012, 0.010)), (0.60, (0.030, 0.016, 0.012))]),
        metal=k.ramp(k.curve(), [(0.46, 1.0), (0.49, 0.0)]),
    )
    W = 1200
    c = Canvas(W, W, 0.0)
    pts = (
        [(0, 0)]
        + [(math.cos(a) * 0.40, math.sin(a) * 0.40) for a in np.arange(6) * 1.0472 + 0.52]
        + [(math.cos(a) * 0.78, math.sin(a) * 0.78) for a in np.arange(12) * 0.5236]
    )
    yy, xx = np.mgrid[-1 : 1 : W * 1j, -1 : 1 : W * 1j]
    D = np.sort(np.stack([np.hypot(xx - a, yy - b) for a, b in pts]), 0)
    edge = D[1] - D[0]
    rel = np.clip(edge / 0.07, 0, 1) ** 0.6 * (0.8 + 0.2 * np.abs(np.sin(np.clip(edge, 0, 0.5) * 52)))
    P = spline([(1.02, 0.0), (1.06, 0.05), (1.0, 0.12), (0.86, 0.30), (0.56, 0.46), (0.001, 0.53)], 14)
    lathe(
        P,
        k,
        700,
        n=260,
        relief=to_polar(rel.astype(np.float32), 1600, 700),
        amp=0.035,
        at=(0, 0.05, 0.36),
        shape=lambda a, z: 1 / np.sqrt((np.cos(a) / 0.92) ** 2 + (np.sin(a) / 1.10) ** 2),
    )
    sk = bronze(0.18, (0.52, 0.33, 0.12))

    def f(p):
        q = mirror(p)
        d = B.ball(p, (0, 0.05, 0.36), (0.86, 1.02, 0.17))
        for y, a in ((-0.62, 1), (0.70, -1)):
            d = J(d, lock(q, [(0.55, y, 0.34), (0.84, y - 0.10 * a, 0.26), (0.92, y - 0.16 * a, 0.08)], [0.19, 0.15, 0.13]), 0.05)
            for i in (-1, 0, 1):
                d = J(
                    d,
                    lock(
                        q,
                        [
                            (0.92 + 0.03 * i, y - 0.20 * a + 0.08 * i, 0.08),
                            (0.98 + 0.03 * i, y - 0.30 * a + 0.08 * i, 0.04),
                            (1.0, y - 0.38 * a + 0.09 * i, 0.03),
                        ],
                        [0.05, 0.04, 0.004],
                    ),
                    0.01,
                )
        d = J(d, lock(p, [(0, -0.85, 0.38), (0, -1.15, 0.44), (0, -1.30, 0.66)], [0.20, 0.165, 0.14]), 0.06)
        d = d + 0.006 * np.abs(np.sin(p[:, 0] * 30)) * np.abs(np.sin(p[:, 2] * 30 + p[:, 1] * 20))
        return J(d, lock(p, [(0, 1.0, 0.32), (0.05, 1.25, 0.22), (0.16, 1.40, 0.20)], [0.10, 0.06, 0.005]), 0.03)

    skin(f, (-1.2, -1.6, -0.03), (1.2, 1.5, 0.95), 0.0135, sk)
    place(dragon_head(sk, 0.0085), (0, -1.32, 0.78), (0, -1, 0.12), s=0.95)
    r_ = (0.36, 0.012, 0.010)

    def river(c):
        w, h = c.w, c.h
        for i in range(12):
            cloud(c, w * (i + 0.5) / 12, h * (0.2 if i % 2 else 0.84), h * 0.10, 0.0, 1.0, 4, 1 if i % 2 else -1)
        for sx in (0.125, 0.375, 0.625, 0.875):
            for j, (a, b) in enumerate(((0, 0), (1, 1), (-1, 1), (1, -1), (-1, -1), (0, 1), (0, -1), (1, 0), (-1, 0))):
                n = (5, 6, 8, 2, 4, 1, 9, 7, 3)[j]
                X, Y = w * sx + a * h * 0.22, h * 0.5 + b * h * 0.22
                for q in range(n):
                    c.disc(X + (q - (n - 1) / 2) * h * 0.040, Y, h * 0.019, 1.0)
                c.line([(X - (n - 1) * h * 0.015, Y), (X + (n - 1) * h * 0.015, Y)], 2, 1.0)

    s = golden(river, 2400, 600, r_)
    b = plain(r_, 0.18, coat=0.9)
    x, y, z, w, d, h = 0, 0.08, 0.86, 1.02, 1.02, 0.50
    for a in range(4):
        o = panel_(w, h, s, a * 0.25, (a + 1) * 0.25)
        move(o, (x + (w / 2) * math.sin(a * math.pi / 2), y - (w / 2) * math.cos(a * math.pi / 2), z), (0, 0, a * math.pi / 2))
    box((w * 0.995, d * 0.995, h), (x, y, z + h / 2), b, 0.02)
    box((w + 0.05, d + 0.05, 0.10), (x, y, z + h + 0.03), b, 0.03)
    box((w + 0.06, d + 0.06, 0.022), (x, y, z + h - 0.03), g, 0.006)
    top = golden(
        lambda c: (
            shou(c, c.w / 2, c.h / 2, c.h * 0.2, 1.0, 9),
            c.disc(c.w / 2, c.h / 2, c.h * 0.34, 1.0, 1, 6),
            c.frame(40, 40, c.w - 80, c.h - 80, 7, 1.0),
            [cloud(c, c.w * u, c.h * v, c.h * 0.09, 0.0, 1.0, 4) for u in (0.18, 0.82) for v in (0.18, 0.82)],
        ),
        900,
        900,
        r_,
    )
    flat(w, d, None, top, (x, y, z + h + 0.0815))
    for sx in (-1, 1):
        for sy in (-1, 1):
            box((0.13, 0.13, 0.16), (x + sx * (w / 2 - 0.04), y + sy * (d / 2 - 0.04), z + h + 0.02), g, 0.02)
            box((0.11, 0.11, 0.12), (x + sx * (w / 2 - 0.035), y + sy * (d / 2 - 0.035), z + 0.06), g, 0.02)
    lathe(spline([(0.001, 0), (0.13, 0), (0.10, 0.05), (0.04, 0.08), (0.09, 0.15), (0.05, 0.21), (0.001, 0.22)], 8), g, 40, at=(x, y, z + h + 0.08))
    return dict(pitch=17, spin=38)


def panel_(w, h, mat, u0, u1):
    """A standing front that shows the part u0..u1 of a drawn band."""
    P = np.array([[(x, -0.003, z) for z in (0, h)] for x in (-w / 2, w / 2)])
    return grid(P, mat, np.array([[(u, v) for v in (0, 1)] for u in (u0, u1)]))


def fuxi():
    """伏羲: the first king, man above and serpent below, holding the square with which he measured the world."""
    m, g = bronze(0.34, (0.46, 0.28, 0.10)), gold_()

    def f(p):
        x, y, z = p.T
        q = mirror(p)
        t = torso(p, 0.92)
        robe = t - 0.030 - folds(p, 15, 0.018)
        v = np.abs(x) - 0.26 * (z - 0.48)
        robe = np.where(y < 0.02, np.maximum(robe, -v + 0.0), robe)
        d = J(np.minimum(robe, t), np.where(y < 0, np.maximum(np.abs(v) - 0.018, t - 0.046), 9.0), 0.006)
        d = J(d, arm(p, [(-0.245, 0.03, 0.69), (-0.44, -0.06, 0.50), (-0.40, -0.34, 0.62)]) - 0.03 - folds(p, 15, 0.014), 0.04)
        d = J(d, arm(p, [(0.235, 0.03, 0.69), (0.42, -0.04, 0.44), (0.22, -0.34, 0.42)]) - 0.03 - folds(p, 15, 0.014), 0.04)
        for s in (-1, 1):  # wide sleeves that hang from the wrists
            e = lock(
                p, [(s * 0.40, -0.22, 0.52 if s < 0 else 0.40), (s * 0.42, -0.20, 0.30 if s < 0 else 0.20), (s * 0.46, -0.16, 0.10)], [0.10, 0.10, 0.04]
            ) - folds(p, 13, 0.014)
            d = J(d, e, 0.05)
        d = J(d, np.maximum(np.abs(z - 0.30) - 0.045, t - 0.058), 0.01)
        for i in range(11):  # a collar of leaves
            a = (i - 5) * 0.36
            d = J(
                d,
                lock(
                    p,
                    [
                        (0.19 * math.sin(a), -0.02 - 0.17 * math.cos(a), 0.80),
                        (0.28 * math.sin(a), -0.02 - 0.24 * math.cos(a), 0.72),
                        (0.33 * math.sin(a), -0.02 - 0.27 * math.cos(a), 0.62),
                    ],
                    [0.03, 0.046, 0.004],
                ),
                0.008,
            )
        h = turn(p, (0, -0.02, 1.055), s=1.30)
        e = visage(h, smile=0.1, awake=1, ears=0.8)
        hair = J(B.ball(h, (0, 0.024, 0.052), (0.138, 0.142, 0.140)), B.ball(h, (0, 0.02, 0.215), (0.062, 0.062, 0.055)), 0.03) + 0.004 * np.sin(
            np.arctan2(h[:, 0], -h[:, 1]) * 26
        )
        e = np.minimum(e, np.maximum(hair, -(h[:, 2] - 0.098 + 0.9 * np.clip(h[:, 1] + 0.085, 0, 0.3))))
        e = J(e, lock(mirror(h), [(0.125, 0.05, 0.02), (0.135, 0.06, -0.12), (0.13, 0.04, -0.24)], [0.04, 0.04, 0.02]) + 0.003 * np.sin(h[:, 0] * 160), 0.015)
        e = J(e, lock(mirror(h), [(0.060, -0.07, 0.15), (0.080, -0.08, 0.20), (0.078, -0.05, 0.245)], [0.026, 0.018, 0.004]), 0.01)
        e = J(e, lock(h, [(0, -0.095, -0.150), (0, -0.105, -0.21), (0, -0.085, -0.33)], [0.030, 0.028, 0.004]) + 0.003 * np.sin(h[:, 0] * 190), 0.012)
        return J(d, e * 1.3, 0.012)

    move(skin(f, (-0.70, -0.62, 0.0), (0.70, 0.34, 1.56), 0.0072, m), (0, 0, 0.92))
    place(hand(m, 'hold', thumb=-1), (-0.395, -0.34, 1.53), (0, -1, 0.1), (0, -0.1, 1), s=1.25)
    place(hand(m, 'bless'), (0.22, -0.37, 1.36), (0, -1, 0.1), (-0.1, -0.1, 1), s=1.25)
    box((0.050, 0.030, 0.78), (-0.42, -0.42, 1.86), g, 0.008)
    box((0.50, 0.030, 0.050), (-0.20, -0.42, 2.23), g, 0.008)
    a = np.linspace(0, 1, 60)
    P = [(0, 0.02, 1.28), (0.02, 0.05, 1.05), (0.18, 0.05, 0.84), (0.50, -0.10, 0.64)]
    P += [
        ((0.64 + 0.05 * t) * math.cos(-0.4 - t * 6.5), (0.58 + 0.05 * t) * math.sin(-0.4 - t * 6.5), max(0.235, 0.60 - 0.62 * t))
        for t in np.linspace(0.04, 1, 22)
    ]
    P += [(0.98, -0.10, 0.16), (1.10, 0.12, 0.30), (1.04, 0.22, 0.56), (1.16, 0.20, 0.74)]
    serpent(spline(P, 8), (0.25, 0.25, 0.24, 0.235, 0.23, 0.23, 0.225, 0.22, 0.20, 0.17, 0.12, 0.07, 0.01), m, 1500, 90, 0.085, 0.30, up=(0, 1, 0))
    lathe(
        spline([(0.001, -0.16), (1.02, -0.16), (1.08, -0.10), (1.0, -0.02), (0.001, -0.02)], 8),
        stone_((0.10, 0.09, 0.08), (0.26, 0.23, 0.19)),
        160,
        shape=lambda a, z: 1 + 0.02 * np.sin(a * 9),
    )
    return dict(pitch=7, spin=18)


def dragon_lamp():
    """烛龙: when it opens its eyes there is day. It carries the candle in its mouth, in celadon the colour of dawn."""
    m = celadon((0.30, 0.46, 0.37), 14.0)
    w = wood((0.02, 0.008, 0.005), (0.12, 0.04, 0.02))
    c = Canvas(2400, 500, 0.0)
    panels(c, 40, 420, 20, 1.0, 0.0, True, 9)
    lathe(spline([(0.30, 0.05), (0.80, 0.10), (1.0, 0.24), (1.05, 0.34)], 10), m, 700, n=160, relief=nd.gaussian_filter(c.grey(), 2.5), amp=0.02)
    lathe(spline([(1.05, 0.34), (1.08, 0.36), (1.04, 0.37), (0.90, 0.26), (0.50, 0.18), (0.26, 0.22), (0.20, 0.34)], 8), m, 160)
    lathe(
        spline(
            [
                (0.24, 0.20),
                (0.17, 0.50),
                (0.20, 0.62),
                (0.15, 0.78),
                (0.145, 1.50),
                (0.19, 1.62),
                (0.16, 1.70),
                (0.30, 1.78),
                (0.34, 1.86),
                (0.31, 1.87),
                (0.24, 1.80),
                (0.001, 1.79),
            ],
            8,
        ),
        m,
        120,
    )
    P = [(0.84 * math.cos(a), 0.84 * math.sin(a), 0.40 + 0.02 * a) for a in np.linspace(0.9, 2.8, 6)]
    P += [((0.60 - 0.05 * t) * math.cos(3.2 + t * 1.45), (0.60 - 0.05 * t) * math.sin(3.2 + t * 1.45), 0.46 + 0.17 * t) for t in np.linspace(0, 6.2, 26)]
    x, y, z = P[-1]
    P += [(x + 0.14, y - 0.10, z + 0.26), (x + 0.10, y - 0.24, z + 0.48), (x - 0.02, y - 0.44, z + 0.55)]
    P = P[::-1]
    serpent(spline(P, 8), (0.118, 0.14, 0.16, 0.165, 0.165, 0.16, 0.15, 0.14, 0.12, 0.10, 0.07, 0.04, 0.006), m, 1500, 84, 0.07, 0.40, up=(0, 0, 1))
    H = np.array(P[0])
    look = np.array((-0.35, -1, 0.22))
    place(dragon_head(m, 0.0062, 1.25), H + (-0.01, -0.06, 0.02), look, s=1.12)
    ft = dragon_foot(m)
    copies(
        ft,
        [
            ((0.52, -0.12, 1.0), (0.5, -1, 0), (0, 0, 1), 0.95),
            ((-0.55, 0.05, 1.22), (-0.9, -0.6, 0), (0, 0, 1), 0.95),
            ((0.20, -0.56, 0.72), (0.9, -0.5, 0), (0, 0, 1), 0.9),
        ],
    )
    wax = Mat('wax', rough=0.4, spec=0.4)
    wax.set(base=(0.75, 0.07, 0.03), emit=(0.8, 0.12, 0.03), power=0.12)
    k = H + look / np.linalg.norm(look) * 0.48 + (0, 0, -0.02)
    lathe(spline([(0.001, 0), (0.062, 0), (0.062, 0.44), (0.050, 0.45), (0.001, 0.435)], 6), wax, 40, at=tuple(k - (0, 0, 0.10)))
    fl = Mat('flame', rough=1.0)
    fl.set(base=(0, 0, 0), emit=fl.ramp(fl.facing(0.5), [(0, (1.0, 0.80, 0.36)), (0.8, (1.0, 0.34, 0.04))]), power=7.0)
    lathe(spline([(0.001, 0), (0.045, 0.05), (0.050, 0.11), (0.025, 0.22), (0.001, 0.33)], 10), fl, 30, at=tuple(k + (0, 0, 0.36)))
    l = bpy.data.lights.new('fire', 'POINT')
    l.energy, l.color, l.shadow_soft_size = 26, (1, 0.62, 0.26), 0.08
    o = bpy.data.objects.new('fire', l)
    bpy.context.scene.collection.objects.link(o)
    o.location = tuple(k + (-0.02, -0.12, 0.56))
    lathe(spline([(0.001, -0.14), (0.62, -0.14), (0.66, -0.08), (0.52, 0.02), (0.42, 0.06), (0.001, 0.06)], 8), w, 120)
    return dict(pitch=8, spin=10)


def war_banner():
    """蚩尤玄旗: the war god's horned face in gold and blood on black silk, torn by the wind of Zhuolu."""
    W, H = 1300, 1500
    bk, gd, rd = (0.030, 0.022, 0.030), (0.88, 0.62, 0.22), (0.62, 0.05, 0.03)
    c = Canvas(W, H, bk)
    g = rng(3)
    for i in range(26):
        x, y = g.uniform(60, W - 60), g.uniform(60, H - 60)
        cloud(c, x, y, g.uniform(50, 80), (0.20, 0.13, 0.09), (0.060, 0.042, 0.050), 4, 1 if i % 2 else -1)
    X, Y = W / 2, 640
    for s in (-1, 1):
        with c.at(X, Y, 0, s, 1):
            for i in range(9):  # hair like flames
                o, m = leafshape(230 + 12 * i, 120 - 44 * i, -0.35 - 0.13 * i + 0.9, 330 - 12 * i, 44, -0.9)
                c.fill(o, rd, 1, gd, 6)
                c.line(m[2:11], 4, gd)
            c.fill(
                smooth([(70, -220), (210, -330), (420, -360), (540, -500), (560, -640), (500, -520), (380, -470), (220, -460), (60, -360)], 12, True),
                gd,
                1,
                (0.30, 0.14, 0.05),
                7,
            )
            for k in range(6):
                t = k / 6
                c.line(smooth([(150 + 330 * t, -300 - 90 * t), (158 + 330 * t, -370 - 100 * t), (150 + 340 * t, -420 - 100 * t)], 5), 6, (0.42, 0.22, 0.07))
    c.fill(
        smooth(
            [
                (-270, -180),
                (-120, -280),
                (0, -290),
                (120, -280),
                (270, -180),
                (330, 20),
                (290, 230),
                (180, 400),
                (0, 470),
                (-180, 400),
                (-290, 230),
                (-330, 20),
            ],
            12,
            True,
        )
        + (X, Y),
        (0.10, 0.28, 0.26),
        1,
        gd,
        10,
    )
    for s in (-1, 1):
        with c.at(X, Y, 0, s, 1):
            c.fill(smooth([(10, -40), (110, -150), (250, -230), (370, -250), (300, -130), (170, -112), (60, -30)], 9, True), rd, 1, gd, 7)
            c.fill(smooth([(50, 10), (120, -80), (230, -100), (296, -60), (220, 30), (120, 40)], 10, True), (0.90, 0.66, 0.24), 1, (0.30, 0.14, 0.05), 8)
            c.disc(170, -30, 46, rd)
            c.fill(smooth([(170, -74), (182, -30), (170, 14), (158, -30)], 6, True), (0, 0, 0))
            c.line(spiral(262, 150, 62, 1.5, 0, 1), 11, gd)
            c.fill(smooth([(0, -10), (40, 60), (84, 120), (60, 160), (0, 150)], 8, True), (0.07, 0.20, 0.19), 1, gd, 7)
            c.disc(48, 132, 11, gd)
            c.fill([(206, 250), (250, 60), (140, 272)], (0.96, 0.90, 0.74), 1, gd, 5)
            c.fill([(120, 288), (92, 440), (54, 292)], (0.96, 0.90, 0.74), 1, gd, 5)
            c.fill(smooth([(-60, -300), (0, -420), (60, -300), (0, -250)], 8, True), gd, 1, (0.3, 0.14, 0.05), 6)
    c.fill(smooth([(-210, 240), (0, 280), (210, 240), (120, 330), (0, 350), (-120, 330)], 9, True) + (X, Y), (0.03, 0.01, 0.01), 1, gd, 7)
    for i in range(-4, 5):
        c.fill([(X + i * 38 - 17, Y + 262 - abs(i) * 5), (X + i * 38, Y + 312 - abs(i) * 8), (X + i * 38 + 17, Y + 262 - abs(i) * 5)], (0.96, 0.90, 0.74))
    for y in (40, H - 250):
        fret_(c, 40, y, W - 80, 60, gd)
    t = c.array() * (0.82 + 0.3 * fbm(H, W, 200, 6, 0.6, 5))[..., None]
    a = Canvas(W, H, 1.0)
    e = fbm(2, W, W / 5, 7, 0.66, 12)[0]
    low = H - 60 - 300 * np.clip(e - 0.35, 0, 1)
    for i in range(6):
        x = (i + 0.5) * W / 6
        low = np.minimum(low, H - 200 + 190 * np.clip(np.abs(np.arange(W) - x) / (W / 12), 0, 1) ** 0.8 + 0 * low)
    A = (np.arange(H)[:, None] < low[None]).astype(np.float32)
    for x, y, r in ((180, 1210, 46), (1120, 980, 34), (980, 1260, 26)):
        yy, xx = np.mgrid[0:H, 0:W]
        A[np.hypot((xx - x) / 1.0, (yy - y) / 1.7) + 34 * (fbm(H, W, 60, 4, 0.6, 2) - 0.5) < r] = 0
    m = silk(np.clip(t, 0, 1), height=nd.gaussian_filter(t.mean(2), 1), bump=0.6)
    m.set(alpha=m.tex(A, True))
    w, h = 1.56, 1.8
    bend = lambda x, z: 0.075 * np.sin(x * 5 + z * 1.2 + 0.6) * (1.3 - z / h) + 0.10 * (1 - z / h) ** 2 * np.sin(x * 2.4 + 1)
    slab(w, h, m, n=260, thick=0, bend=bend, at=(0, 0, 0.52))
    wd, g_ = plain((0.055, 0.010, 0.008), 0.25, coat=0.7), gold_()
    tube([(-0.98, 0, 2.34), (0.98, 0, 2.34)], 0.040, wd, 20)
    tube([(0, 0, 2.34), (0, 0.30, 2.34)], 0.05, gold_(), 16)
    tube([(0, 0.30, 0.0), (0, 0.30, 2.66)], 0.046, wd, 20)
    for s in (-1, 1):
        o = lathe(spline([(0.05, 0), (0.07, 0.03), (0.05, 0.08), (0.075, 0.13), (0.001, 0.24)], 8), g_, 24)
        move(o, (s * 0.98, 0, 2.34), (0, s * math.pi / 2, 0))
        tassel((s * 0.94, 0, 2.30), 0.50, (0.50, 0.015, 0.012), 0.055)
    prism(
        smooth([(0, 0.56), (0.10, 0.22), (0.06, 0.08), (0.05, 0), (-0.05, 0), (-0.06, 0.08), (-0.10, 0.22)], 8, True),
        0.035,
        metal((0.72, 0.70, 0.66), 0.2),
        0.012,
        (0, 0.30, 2.72),
        (math.pi / 2, 0, 0),
    )
    lathe(spline([(0.05, 0), (0.09, 0.04), (0.05, 0.10)], 8), g_, 32, at=(0, 0.30, 2.62))
    for i in range(22):
        a = i * 0.2856
        tube(
            spline(
                [
                    (0.05 * math.cos(a), 0.30 + 0.05 * math.sin(a), 2.66),
                    (0.13 * math.cos(a), 0.30 + 0.13 * math.sin(a), 2.56),
                    (0.15 * math.cos(a), 0.30 + 0.15 * math.sin(a), 2.42),
                ],
                6,
            ),
            np.linspace(0.022, 0.006, 13),
            plain((0.42, 0.015, 0.010), 0.8),
            6,
        )
    lathe(spline([(0.001, 0), (0.40, 0), (0.42, 0.05), (0.30, 0.12), (0.12, 0.16), (0.07, 0.30)], 8), bronze(0.4), 60, at=(0, 0.30, 0))
    return dict(pitch=5, spin=-14)


def fret_(c, x, y, w, h, col):
    n = round(w / h)
    for i in range(n):
        u = w / n
        q = x + i * u
        c.line([(q + u * a, y + h * b) for a, b in ((0, 1), (0, 0), (0.82, 0), (0.82, 0.78), (0.3, 0.78), (0.3, 0.36), (0.56, 0.36))], 5, col)


def word_brush():
    """仓颉: the brush that made the first signs; Heaven rained grain, and ghosts wept in the night."""
    g, j = gold_(), jadeite('翠绿', 0.55)
    b = wood((0.020, 0.008, 0.006), (0.13, 0.045, 0.022), axis=2, gloss=0.18)
    W, H = 900, 1500
    c = Canvas(W, H, (0.62, 0.50, 0.30))
    ink = (0.10, 0.05, 0.03)

    def sun(x, y, r):
        c.disc(x, y, r, ink, 1, 9)
        c.disc(x, y, r * 0.22, ink)

    def moon(x, y, r):
        c.line(smooth([(x + r * 0.4, y - r), (x - r * 0.7, y - r * 0.2), (x - r * 0.3, y + r * 0.9), (x + r * 0.5, y + r)], 8), 9, ink)
        c.line(smooth([(x + r * 0.4, y - r), (x + r * 0.1, y), (x + r * 0.5, y + r)], 8), 9, ink)
        c.line([(x - r * 0.05, y - r * 0.2), (x - r * 0.05, y + r * 0.3)], 8, ink)

    def hill(x, y, r):
        c.line(
            [
                (x - r, y + r * 0.7),
                (x - r * 0.6, y - r * 0.2),
                (x - r * 0.3, y + r * 0.4),
                (x, y - r),
                (x + r * 0.3, y + r * 0.4),
                (x + r * 0.6, y - r * 0.2),
                (x + r, y + r * 0.7),
                (x - r, y + r * 0.7),
            ],
            9,
            ink,
        )

    def water(x, y, r):
        [
            c.line(
                smooth(
                    [(x + k * r * 0.5, y - r), (x + k * r * 0.5 + r * 0.2, y - r * 0.4), (x + k * r * 0.5 - r * 0.2, y + r * 0.3), (x + k * r * 0.5, y + r)], 8
                ),
                9,
                ink,
            )
            for k in (-1, 0, 1)
        ]

    def tree(x, y, r):
        c.line([(x, y - r), (x, y + r)], 9, ink)
        c.line(smooth([(x - r * 0.7, y - r * 0.8), (x - r * 0.4, y - r * 0.1), (x, y)], 6), 9, ink)
        c.line(smooth([(x + r * 0.7, y - r * 0.8), (x + r * 0.4, y - r * 0.1), (x, y)], 6), 9, ink)
        c.line(smooth([(x - r * 0.7, y + r), (x - r * 0.3, y + r * 0.4), (x, y + r * 0.2), (x + r * 0.3, y + r * 0.4), (x + r * 0.7, y + r)], 6), 9, ink)

    def eye(x, y, r):
        c.line(smooth([(x - r, y), (x - r * 0.3, y - r * 0.6), (x + r, y), (x - r * 0.3, y + r * 0.6)], 8, True), 9, ink)
        c.disc(x - r * 0.1, y, r * 0.3, ink, 1, 9)

    def foot(x, y, r):
        [c.line([(x, y + r * 0.4), (x + r * math.sin(a), y + r * 0.4 - r * 1.3 * math.cos(a))], 10, ink) for a in (-0.7, 0, 0.7)]
        c.line([(x, y + r * 0.4), (x, y + r)], 10, ink)

    def fish(x, y, r):
        c.line(smooth([(x, y - r), (x + r * 0.5, y - r * 0.2), (x, y + r * 0.6), (x - r * 0.5, y - r * 0.2)], 8, True), 9, ink)
        c.line([(x, y + r * 0.6), (x - r * 0.5, y + r)], 9, ink)
        c.line([(x, y + r * 0.6), (x + r * 0.5, y + r)], 9, ink)
        c.line([(x - r * 0.4, y - r * 0.1), (x + r * 0.4, y - r * 0.1)], 7, ink)

    fs = (sun, moon, hill, water, tree, eye, foot, fish)
    for i in range(4):
        for k in range(6):
            fs[(i * 3 + k) % 8](W - 140 - i * 208, 150 + k * 235, 70)
    t = c.array() * (0.8 + 0.35 * fbm(H, W, 260, 7, 0.62, 3))[..., None]
    k = Canvas(W, H, 0.0)
    k.fill(
        smooth(
            [(60, 60), (450, 25), (840, 60), (880, 400), (850, 750), (885, 1150), (840, 1440), (450, 1478), (60, 1440), (20, 1100), (48, 700), (18, 350)],
            12,
            True,
        ),
        1.0,
    )
    bone = printed(np.clip(t, 0, 1), 0.5, 0.3, 0.25)
    move(
        carve(k.grey(), nd.gaussian_filter(c.grey(), 2) * 0.5, 1.55, 0.14, 0.03, 620, 0.05, bone, dome=0.05), (-0.12, 1.05, 0.07), (math.radians(-88), 0, 0.16)
    )
    A, Z = np.array((-1.30, -0.72, 0.30)), np.array((1.22, 0.60, 0.62))
    D = Z - A
    q = lambda u: A + D * u
    u = np.linspace(0, 1, 200)
    tube([q(a) for a in np.linspace(0.30, 0.93, 120)], np.interp(np.linspace(0, 1, 120), [0, 0.5, 1], [0.118, 0.108, 0.100]), b, 48)
    tube([q(a) for a in np.linspace(0.235, 0.32, 24)], np.interp(np.linspace(0, 1, 24), [0, 0.2, 0.8, 1], [0.128, 0.150, 0.146, 0.122]), j, 48)
    for a in (0.236, 0.322, 0.50, 0.52, 0.72, 0.74, 0.925):
        tube([q(a - 0.006), q(a - 0.004), q(a + 0.004), q(a + 0.006)], (0.10, 0.152 if a < 0.33 else 0.122, 0.152 if a < 0.33 else 0.122, 0.10), g, 48)
    tube([q(a) for a in np.linspace(0.93, 1.0, 20)], 0.098 * np.sqrt(np.clip(1 - np.linspace(0, 0.998, 20) ** 2, 0, 1)) + 0.002, j, 40)
    hair = Mat('hair', rough=0.5, spec=0.3, sheen=0.3)
    s = hair.nt.nodes.new('ShaderNodeSeparateXYZ')
    hair.nt.links.new(hair.coord('UV'), s.inputs[0])
    hair.set(base=hair.ramp(s.outputs[1], [(0.0, (0.012, 0.012, 0.014)), (0.42, (0.020, 0.020, 0.024)), (0.62, (0.60, 0.52, 0.40)), (1.0, (0.78, 0.70, 0.56))]))
    hair.bump(hair.noise(30, 3, stretch=(1, 1, 1)), 0.1, 0.004)
    n = 60
    P = np.array([q(a) for a in np.linspace(-0.06, 0.238, n)])
    R = np.interp(np.linspace(0, 1, n), [0, 0.12, 0.35, 0.62, 1], [0.002, 0.040, 0.110, 0.142, 0.118])
    T, N, S = along(P)
    a = np.linspace(0, 2 * math.pi, 181)
    fr = 1 + 0.035 * np.sin(a * 30) + 0.02 * np.sin(a * 53)
    grid(P[None] + (R[None] * fr[:, None])[..., None] * (np.cos(a)[:, None, None] * N[None] + np.sin(a)[:, None, None] * S[None]), hair, flip=True)
    for k, w_ in ((0.61, 0.13), (0.615, 0.13)):  # four eyes on the handle: he saw twice as much as others
        for sgn in (-1, 1):
            p0 = q(k + sgn * 0.040)
            e = np.cross(D / np.linalg.norm(D), (0, 0, 1))
            nrm = np.cross(e, D / np.linalg.norm(D))
            nrm = -nrm if nrm[2] < 0 else nrm
            for side in (-0.35, 0.45):
                d_ = nrm * math.cos(side) - e * math.sin(side) * (1 if e[1] > 0 else -1)
                o = lathe(spline([(0.001, 0.018), (0.020, 0.014), (0.022, 0.004), (0.036, 0.006), (0.038, 0)], 6), g, 24)
                place(o, p0 + d_ * 0.102, (0, 0, 1), d_, 1.0) if abs(d_[2]) < 0.95 else place(o, p0 + d_ * 0.102, (0, 1, 0), d_, 1.0)
    for a in (0.36, 0.84):  # rest: two rosewood hills
        x, y, z = q(a)
        prism(
            smooth(
                [(-0.34, 0), (0.34, 0), (0.30, 0.07), (0.20, z - 0.08), (0.12, z - 0.03), (0, z - 0.115), (-0.12, z - 0.03), (-0.20, z - 0.08), (-0.30, 0.07)],
                8,
                True,
            ),
            0.13,
            wood(),
            0.02,
            (x, y, 0),
            (math.pi / 2, 0, math.atan2(D[1], D[0]) + math.pi / 2),
        )
    return dict(pitch=40, spin=0)


def sun_chaser():
    """夸父: he runs after the sun, and the sun is the dial; his staff throws the shadow that tells the hour."""
    m, g = bronze(0.30, (0.46, 0.27, 0.10)), gilt(wear=0.15)
    n = 1500
    c = Canvas(n, n, 0.0)
    r = n / 2
    for a in (0.985, 0.78, 0.52, 0.30):
        c.disc(r, r, r * a, 1.0, 1, 12)
    for i in range(12):
        a = i * math.pi / 6 - math.pi / 2
        c.glyph('子丑寅卯辰巳午未申酉戌亥'[i], r + r * 0.885 * math.cos(a), r + r * 0.885 * math.sin(a), 150, 'kai', 1.0, rot=a + math.pi / 2, fit=False, lw=5)
        c.glyph('子丑寅卯辰巳午未申酉戌亥'[i], r + r * 0.885 * math.cos(a), r + r * 0.885 * math.sin(a), 150, 'kai', 1.0, rot=a + math.pi / 2)
    for i in range(96):
        a = i * math.pi / 48
        L = 0.10 if i % 8 == 0 else 0.05
        c.line(
            [(r + r * 0.78 * math.cos(a), r + r * 0.78 * math.sin(a)), (r + r * (0.78 - L) * math.cos(a), r + r * (0.78 - L) * math.sin(a))],
            9 if i % 8 == 0 else 5,
            1.0,
        )
    for i in range(20):
        o, q = leafshape(r, r, i * 0.31416, r * 0.50, 34, 0.9)
        c.fill(np.array(o), 1.0, 1, 0.0, 7)
    c.disc(r, r, r * 0.20, 0.0)
    c.disc(r, r, r * 0.18, 1.0)
    k = Canvas(n, n, 0.0)
    k.disc(r, r, r * 0.995, 1.0)
    carve(k.grey(), nd.gaussian_filter(emboss(c.grey() > 0.5, 9), 1.5), 1.75, 0.10, 0.028, 900, 0.03, g, at=(0.26, 0.12, 0.98), rot=(math.radians(-14), 0, 0))
    for i in range(24):
        a = i * 0.2618
        R = 0.90
        x, z = 0.26 + R * math.cos(a), 1.855 + R * math.sin(a) * 0.97
        L = 0.20 if i % 2 else 0.13
        flame(
            [
                (x, 0.12 + (z - 0.98) * 0.25 - 0.0, z),
                (x + L * 0.6 * math.cos(a + 0.3), 0.12 + (z - 0.98) * 0.25, z + L * 0.6 * math.sin(a + 0.3)),
                (x + L * 1.2 * math.cos(a - 0.05), 0.12 + (z - 0.98) * 0.25, z + L * 1.2 * math.sin(a - 0.05)),
            ],
            0.060,
            g,
            (0, 1, 0),
        )

    def f(p):
        d = J(B.ball(p, (0, 0, 1.18), (0.15, 0.115, 0.22)), B.ball(p, (-0.06, 0, 1.38), (0.20, 0.13, 0.16)), 0.07)
        d = J(d, B.ball(p, (0.03, 0, 0.98), (0.145, 0.12, 0.12)), 0.05)
        d = J(
            d, lock(p, [(0.02, -0.07, 0.95), (-0.34, -0.10, 0.86), (-0.30, -0.10, 0.50), (-0.36, -0.10, 0.34)], [0.118, 0.100, 0.072, 0.045]), 0.04
        )  # striding leg
        d = J(d, lock(p, [(-0.36, -0.10, 0.32), (-0.47, -0.10, 0.28), (-0.54, -0.10, 0.29)], [0.048, 0.040, 0.024]), 0.015)
        d = J(d, lock(p, [(0.05, 0.07, 0.95), (0.30, 0.08, 0.68), (0.62, 0.08, 0.52), (0.80, 0.08, 0.40)], [0.118, 0.092, 0.070, 0.042]), 0.04)
        d = J(d, lock(p, [(0.80, 0.08, 0.40), (0.84, 0.08, 0.31), (0.78, 0.08, 0.22)], [0.045, 0.040, 0.024]), 0.015)
        d = J(d, lock(p, [(-0.16, -0.10, 1.46), (-0.34, -0.24, 1.28), (-0.58, -0.24, 1.36)], [0.078, 0.062, 0.042]), 0.03)
        d = J(d, lock(p, [(0.03, 0.10, 1.46), (0.30, 0.16, 1.36), (0.42, 0.10, 1.62)], [0.078, 0.062, 0.042]), 0.03)
        d = J(d, B.ball(p, (0.42, 0.09, 1.68), 0.055), 0.02)
        d = J(d, B.ball(p, (-0.62, -0.24, 1.37), 0.055), 0.02)
        k_ = np.clip(1.02 - p[:, 2], 0, 1)
        sk = J(
            B.ball(p, (0.05, 0, 0.93), (0.20, 0.17, 0.17)), lock(p, [(0.05, 0, 0.92), (0.30, 0.04, 0.80), (0.56, 0.06, 0.84)], [0.14, 0.10, 0.01]), 0.06
        ) - folds(p, 20, 0.012)
        d = J(d, sk, 0.02)
        d = J(d, B.limb(p, (-0.08, 0, 1.50), (-0.13, -0.02, 1.62), 0.07, 0.062), 0.03)
        h = turn(p, (-0.17, -0.03, 1.76), yaw=-1.0, bow=-0.28, s=0.92)
        e = visage(h, smile=0, awake=1, ears=0.75, laugh=0.0)
        hair = J(
            B.ball(h, (0, 0.03, 0.055), (0.142, 0.142, 0.135)),
            lock(h, [(0, 0.10, 0.12), (0.04, 0.26, 0.17), (0, 0.42, 0.10), (0.04, 0.58, 0.16)], [0.11, 0.10, 0.06, 0.005]),
            0.03,
        ) + 0.006 * np.sin(h[:, 0] * 90 + h[:, 2] * 60)
        e = np.minimum(e, np.maximum(hair, -(h[:, 2] - 0.098 + 0.9 * np.clip(h[:, 1] + 0.085, 0, 0.3))))
        e = J(e, lock(h, [(0, -0.11, -0.12), (0.02, -0.10, -0.22), (0.06, -0.02, -0.32)], [0.050, 0.046, 0.005]) + 0.004 * np.sin(h[:, 0] * 150), 0.015)
        return J(d, e * 0.92, 0.012)

    move(skin(f, (-0.85, -0.42, 0.18), (0.95, 0.34, 2.15), 0.0085, m), (-0.14, -0.38, 0))
    tube([(-1.02, -0.62, 1.06), (-0.40, -0.62, 1.66)], 0.024, wood(), 12)
    st = stone_((0.10, 0.085, 0.07), (0.30, 0.25, 0.19))
    S = rng(5)

    def rock(p):
        d = J(B.ball(p, (0, 0, -0.02), (1.12, 0.52, 0.26)), B.ball(p, (0.62, -0.28, 0.14), (0.30, 0.20, 0.14)), 0.12)
        d = J(d, B.ball(p, (-0.52, -0.44, 0.16), (0.28, 0.18, 0.14)), 0.10)
        d = J(d, B.ball(p, (0.24, 0.16, 0.36), (0.34, 0.20, 0.66)), 0.14)
        v = np.abs(np.sin(p[:, 0] * 7 + 2 * np.sin(p[:, 2] * 6))) * 0.05 + 0.02 * np.abs(np.sin(p[:, 0] * 19 + p[:, 1] * 13))
        return np.maximum(d + v, -p[:, 2] - 0.02)

    skin(rock, (-1.3, -0.8, -0.04), (1.3, 0.8, 1.2), 0.013, st)
    return dict(pitch=6, spin=8)


def river_charts():
    """河图洛书: the two drawings in which everything is written that will ever happen, in gold on the blue of the night."""
    from scrolls import handscroll

    W, H = 1800, 1150
    bl, gd, pl = (0.030, 0.055, 0.15), (0.93, 0.72, 0.34), (0.90, 0.88, 0.80)
    c = Canvas(W, H, bl)
    g = rng(8)
    for _ in range(420):
        c.disc(g.uniform(0, W), g.uniform(0, H), g.uniform(0.8, 2.6), gd, g.uniform(0.3, 0.9))
    for y in (58, H - 58):
        fret_(c, 30, y - 24, W - 60, 48, gd)
    for i in range(10):
        cloud(c, 90 + i * 185, 142 if i % 2 else H - 142, 50, gd, (0.06, 0.11, 0.26), 4, 1 if i % 2 else -1)

    def row(x, y, n, dark, up=False, st=34):
        P = [(x + (0 if up else (i - (n - 1) / 2) * st), y + ((i - (n - 1) / 2) * st if up else 0)) for i in range(n)]
        c.line(P, 4, gd)
        for a, b in P:
            c.disc(a, b, 13, bl if dark else pl)
            c.disc(a, b, 13, gd, 1, 4)

    X, Y = 460, H / 2
    c.disc(X, Y, 352, gd, 1, 5)
    c.disc(X, Y, 338, gd, 1, 2)
    for dx, dy, n, u in ((0, 1, 1, 0), (0, -1, 2, 0), (-1, 0, 3, 1), (1, 0, 4, 1)):
        row(X + dx * 178, Y + dy * 178, n, n % 2 == 0, u)
    for dx, dy, n, u in ((0, 1, 6, 0), (0, -1, 7, 0), (-1, 0, 8, 1), (1, 0, 9, 1)):
        row(X + dx * 262, Y + dy * 262, n, n % 2 == 0, u)
    row(X, Y - 100, 5, True)
    row(X, Y + 100, 5, True)
    row(X, Y, 3, False)
    row(X, Y - 36, 1, False)
    row(X, Y + 36, 1, False)
    X = W - 460
    c.disc(X, Y, 352, gd, 1, 5)
    c.disc(X, Y, 338, gd, 1, 2)
    for dx, dy, n in ((0, 1, 1), (1, -1, 2), (-1, 0, 3), (-1, -1, 4), (0, 0, 5), (1, 1, 6), (1, 0, 7), (-1, 1, 8), (0, -1, 9)):
        x, y = X + dx * 205, Y + dy * 205
        if n % 2:
            row(x, y, min(n, 9), False, dx != 0, 32)
        else:
            [row(x, y + (k - 0.5) * 36, n // 2, True, False, 34) for k in (0, 1)]
    c.disc(W / 2, Y, 82, bl)
    c.disc(W / 2, Y, 82, gd, 1, 4)
    a = np.linspace(0, math.pi, 40)
    c.fill(
        [(W / 2 + 70 * math.sin(t), Y - 70 * math.cos(t)) for t in a]
        + [(W / 2 + 35 * math.sin(t), Y + 35 + 35 * math.cos(t)) for t in a][::1]
        + [(W / 2 - 35 * math.sin(t), Y - 35 + 35 * math.cos(t)) for t in a],
        gd,
    )
    c.disc(W / 2, Y - 35, 11, gd)
    c.disc(W / 2, Y + 35, 11, bl)
    for k, s in ((-1, '河圖'), (1, '洛書')):
        c.text(s, W / 2, Y + k * 215 - 70, 76, 'kai', gd, down=True)
    t = np.clip(c.array() * (0.85 + 0.25 * fbm(H, W, 300, 6, 0.6, 5))[..., None], 0, 1)
    return handscroll(t, 1.18, 1.85, (0.36, 0.022, 0.018), True, 16, 54)


def world_axe():
    """盘古: the axe still stands in the egg of chaos, and light still comes out of the cut."""
    m = bronze(0.34, (0.44, 0.26, 0.10))
    g = gold_()
    W, H = 1500, 1250
    out = smooth(
        [
            (520, 40),
            (980, 40),
            (1010, 240),
            (1120, 470),
            (1440, 760),
            (1380, 960),
            (1120, 1130),
            (750, 1210),
            (380, 1130),
            (120, 960),
            (60, 760),
            (380, 470),
            (490, 240),
        ],
        14,
        True,
    )
    c = Canvas(W, H, 0.0)
    c.fill(out, 1.0)
    c.disc(750, 330, 62, 0.0)
    mask = c.grey()
    c = Canvas(W, H, 0.0)
    c.line((out - (750, 640)) * 0.90 + (750, 640), 16, 1.0, closed=True)
    thunder(c, 300, 470, 900, 480, 74, 0.45, 8)
    taotie(c, 750, 440, 860, 500, 1.0, 0.72, 0.0, 9)
    c.disc(750, 330, 96, 1.0, 1, 16)
    d = nd.distance_transform_edt(mask > 0.5)
    edge = np.clip(d / 120, 0, 1)
    o = carve(mask, nd.gaussian_filter(c.grey(), 2), 1.95, 0.17, 0.06, 860, 0.10, m, at=(0, 0, 0))
    bpy.context.view_layer.update()
    hd = wood((0.05, 0.014, 0.008), (0.25, 0.085, 0.035), axis=2, gloss=0.24)
    e = [o]
    e.append(tube([(0, 0, 1.30), (0, 0, 2.75)], 0.085, hd, 32))
    for z in (1.62, 1.70, 2.62, 2.70):
        e.append(ring(0.092, 0.022, g, (0, 0, z)))
    e.append(lathe(spline([(0.09, 0), (0.14, 0.05), (0.09, 0.12), (0.15, 0.20), (0.001, 0.30)], 8), g, 40, at=(0, 0, 2.73)))
    for s in (-1, 1):
        e.append(
            tube(
                spline([(s * 0.12, -0.10, 1.42), (s * 0.05, -0.12, 1.62), (-s * 0.08, -0.11, 1.80), (s * 0.07, -0.11, 1.98)], 8),
                0.020,
                silk(None, (0.46, 0.014, 0.012)),
                8,
            )
        )
    r = bpy.data.objects.new('e', None)
    bpy.context.scene.collection.objects.link(r)
    for q in e:
        q.parent = r
    r.location, r.rotation_euler = (0.05, 0, 0.62), (0, math.radians(-13), 0)
    bpy.context.view_layer.update()
    for q in e:
        M = q.matrix_world.copy()
        q.parent = None
        q.matrix_world = M
    st = stone_((0.055, 0.050, 0.055), (0.20, 0.18, 0.17), 3.0)
    cr = lambda p: (
        np.abs(p[:, 0] - 0.02 - 0.06 * np.sin(p[:, 1] * 8) - 0.10 * np.sin(p[:, 2] * 5) + 0.22 * (p[:, 2] - 0.4))
        - 0.030
        - 0.075 * np.clip(p[:, 2] - 0.10, 0, 1)
    )

    def egg(p):
        d = (
            B.ball(p, (0, 0, 0.36), (1.04, 0.80, 0.56))
            + 0.035 * np.abs(np.sin(p[:, 0] * 6 + 2 * np.sin(p[:, 2] * 5)))
            + 0.018 * np.abs(np.sin(p[:, 0] * 17 + p[:, 1] * 12 + p[:, 2] * 9))
        )
        return np.maximum(B.cut(d, cr(p), 0.015), -p[:, 2])

    skin(egg, (-1.2, -0.95, -0.03), (1.2, 0.95, 1.0), 0.012, st)
    fl = Mat('light', rough=1.0)
    fl.set(base=(0, 0, 0), emit=fl.ramp(fl.noise(3, 4), [(0.3, (1.0, 0.42, 0.08)), (0.65, (1.0, 0.85, 0.50))]), power=6.0)
    skin(lambda p: np.maximum(B.ball(p, (0, 0, 0.34), (0.90, 0.66, 0.44)), -p[:, 2]), (-1.0, -0.8, -0.03), (1.0, 0.8, 0.85), 0.02, fl)
    return dict(pitch=7, spin=14)


def sky_stone():
    """娲皇: of the stones that mended the sky, the one that was left over; five colours melted into each other."""
    m = Mat('five', rough=0.07, spec=0.5, coat=1.0, coatr=0.015)
    sep = m.nt.nodes.new('ShaderNodeSeparateXYZ')
    m.nt.links.new(m.coord('Object'), sep.inputs[0])
    h = m.math('ADD', m.math('MULTIPLY', sep.outputs[0], 0.36), m.math('MULTIPLY', sep.outputs[2], 0.22))
    h = m.math('ADD', h, m.math('MULTIPLY', m.noise(1.1, 6, 0.55, warp=1.4), 1.0))
    k = m.ramp(
        h,
        [
            (0.16, (0.012, 0.018, 0.030)),
            (0.32, (0.02, 0.12, 0.30)),
            (0.46, (0.02, 0.34, 0.20)),
            (0.58, (0.80, 0.60, 0.26)),
            (0.68, (0.66, 0.17, 0.04)),
            (0.80, (0.42, 0.025, 0.02)),
            (0.96, (0.86, 0.78, 0.66)),
        ],
        True,
    )
    vein = m.ramp(m.cells(1.9, jitter=0.30), [(0.012, 1.0), (0.024, 0.0)])
    b = m.mix(vein, m.mix(1.0, k, (0.80,) * 3, 'MULTIPLY'), (1.0, 0.70, 0.26))
    geo = m.nt.nodes.new('ShaderNodeNewGeometry')
    dt = m.nt.nodes.new('ShaderNodeVectorMath')
    dt.operation = 'DOT_PRODUCT'
    m.nt.links.new(geo.outputs['Normal'], dt.inputs[0])
    dt.inputs[1].default_value = (0.548, 0.604, -0.576)
    away = m.ramp(m.math('ADD', m.math('MULTIPLY', dt.outputs['Value'], 0.5), 0.5), [(0.2, 0.12), (0.5, 0.42), (0.85, 1.0)], True)
    m.set(base=b, emit=k, power=m.math('MULTIPLY', m.math('SUBTRACT', 1.0, vein), m.math('MULTIPLY', away, 0.42)), metal=vein)

    def f(p):
        d = J(B.ball(p, (0, 0, 1.16), (0.80, 0.52, 0.78)), B.ball(p, (0.26, 0.04, 1.52), (0.46, 0.38, 0.52)), 0.22)
        d = J(d, B.ball(p, (-0.40, -0.04, 0.86), (0.48, 0.42, 0.40)), 0.2)
        for n_, o in (((0.8, -0.5, 0.35), 0.80), ((-0.7, -0.6, 0.4), 0.96), ((0.1, -0.9, -0.4), 0.10), ((-0.2, -0.8, 0.55), 1.02), ((0.9, 0.1, -0.4), 0.22)):
            n_ = np.array(n_) / np.linalg.norm(n_)
            d = -J(-d, -(p @ n_.astype(np.float32) - o), 0.08)
        return d + 0.012 * np.sin(p[:, 0] * 5 + p[:, 2] * 4)

    skin(f, (-1.05, -0.70, 0.28), (1.05, 0.70, 2.20), 0.011, m)
    w, g = wood((0.02, 0.008, 0.005), (0.13, 0.045, 0.022)), gold_()

    def cl(p):
        d = J(B.ball(p, (0, 0, 0.14), (0.82, 0.56, 0.15)), B.ball(p, (0, 0, 0.40), (0.60, 0.42, 0.14)), 0.12)
        for i in range(9):  # curled heads of cloud
            a = i * 0.698
            x, y = 0.80 * math.cos(a), 0.55 * math.sin(a)
            q = np.linspace(0, 4.6, 9)
            tx, ty = -math.sin(a), math.cos(a)
            d = J(
                d,
                B.chain(
                    p,
                    [
                        (
                            x + tx * (0.16 - 0.026 * t) * math.cos(t),
                            y + ty * (0.16 - 0.026 * t) * math.cos(t),
                            0.24 + 0.05 * (i % 2) + (0.15 - 0.026 * t) * math.sin(t),
                        )
                        for t in q
                    ],
                    list(np.linspace(0.070, 0.040, 9)),
                    0.01,
                ),
                0.02,
            )
        return np.maximum(np.maximum(d, -p[:, 2]), -(f(p) - 0.0))

    skin(cl, (-1.05, -0.80, -0.02), (1.05, 0.80, 0.75), 0.011, w)
    lathe(
        [(0.001, 0), (0.98, 0), (1.0, 0.02), (1.0, 0.06), (0.96, 0.09), (0.001, 0.09)],
        w,
        140,
        at=(0, 0, -0.08),
        shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.74) ** 2),
    )
    return dict(pitch=9, spin=-10)


def sun_bow():
    """后羿: nine suns fell to this bow. The tenth arrow was never shot."""
    g, r = gold_(), plain((0.34, 0.012, 0.010), 0.16, coat=1.0)
    n = 1200
    c = Canvas(n, n, 0.0)
    for i in range(9):
        a = i * 0.698 - 1.57
        x, y = 600 + 390 * math.cos(a), 600 + 390 * math.sin(a)
        c.disc(x, y, 74, 1.0)
        c.disc(x, y, 50, 0.0, 1, 9)
        for k in range(12):
            b = k * 0.5236
            c.line([(x + 84 * math.cos(b), y + 84 * math.sin(b)), (x + 108 * math.cos(b), y + 108 * math.sin(b))], 10, 1.0)
    c.disc(600, 600, 210, 1.0, 1, 14)
    for i in range(16):
        o, q = leafshape(600, 600, i * 0.3927, 190, 26, 0.8)
        c.fill(o, 1.0, 1, 0.0, 6)
    k = Canvas(n, n, 0.0)
    k.disc(600, 600, 596, 1.0)
    carve(
        k.grey(),
        nd.gaussian_filter(emboss(c.grey() > 0.5, 10), 1.5),
        1.7,
        0.08,
        0.03,
        760,
        0.03,
        bronze(0.45, (0.44, 0.27, 0.10)),
        at=(0, 0.34, 0.62),
        rot=(math.radians(-8), 0, 0),
    )
    a = spline([(0.62, 1.20), (0.50, 1.10), (0.40, 0.88), (0.05, 0.52), (-0.16, 0.18), (-0.17, 0)], 16)
    P = np.concatenate([a, (a * (1, -1))[::-1][1:]])
    P = np.stack([P[:, 0], 0 * P[:, 0], P[:, 1]], 1)
    t = np.linspace(0, 1, len(P))
    th = math.radians(32)
    R = np.array([[math.cos(th), 0, math.sin(th)], [0, 1, 0], [-math.sin(th), 0, math.cos(th)]])
    at = np.array((0.05, -0.05, 1.42))
    W = lambda q: np.asarray(q) @ R.T + at
    tube(W(P), np.interp(t, [0, 0.06, 0.25, 0.44, 0.5, 0.56, 0.75, 0.94, 1], [0.030, 0.045, 0.062, 0.070, 0.085, 0.070, 0.062, 0.045, 0.030]), r, 24)
    for u in (0.16, 0.19, 0.40, 0.42, 0.58, 0.60, 0.81, 0.84):
        i = int(u * (len(P) - 1))
        tube(W(P[i - 2 : i + 3]), np.interp(range(5), [0, 1, 3, 4], [0.06, 0.078, 0.078, 0.06]), g, 24)
    i0, i1 = int(0.43 * len(P)), int(0.57 * len(P))
    tube(W(P[i0:i1]), 0.088, silk(None, (0.05, 0.08, 0.16), 300), 24)
    hd = dragon_head(g, 0.0078, 0.8)
    for q, s in ((P[0], 1), (P[-1], -1)):
        dr = W(q) - W(P[3 if s > 0 else -4])
        place(hd if s > 0 else again(hd), W(q), dr, R @ np.array((-1.0, 0, 0)), 0.48)
    s0, s1 = W((0.46, 0, 1.10)), W((0.46, 0, -1.10))
    tube([s0, s1], 0.0105, plain((0.86, 0.80, 0.66), 0.6), 8)
    ar = lambda x: W((x, -0.06, 0))
    tube([ar(-0.95), ar(0.46)], 0.020, plain((0.80, 0.74, 0.62), 0.4), 12)
    tip = prism([(0, 0), (0.075, 0.05), (0.035, 0.07), (0, 0.30), (-0.035, 0.07), (-0.075, 0.05)], 0.030, metal((0.95, 0.74, 0.34), 0.15), 0.008)
    tip.location = (0, 0, 0)
    place(tip, ar(-0.92), (0, -1, 0), ar(-1) - ar(0))
    tip.rotation_euler.rotate_axis('X', 0)
    ring(0.03, 0.012, g, tuple(ar(0.45)))
    f = feather(0.30, 0.10, plain((0.78, 0.05, 0.03), 0.6), 0.0)
    for i, y in enumerate((-1, 1)):
        place(f if i == 0 else again(f), ar(0.10) + R @ np.array((0, 0, 0.020 * y)), (0, -1, 0), R @ np.array((0.97, 0, 0.18 * y)), 1.0)
    w = wood((0.02, 0.008, 0.005), (0.12, 0.04, 0.02), axis=0)
    box((1.7, 0.74, 0.12), (0, 0.12, 0.06), w, 0.03)
    box((1.3, 0.40, 0.12), (0, 0.20, 0.17), w, 0.03)
    box((0.14, 0.10, 1.4), (0, 0.44, 0.8), w, 0.02)
    prism(
        smooth([(-0.30, 0), (0.30, 0), (0.26, 0.50), (0.14, 0.58), (0, 0.50), (-0.14, 0.58), (-0.26, 0.50)], 8, True),
        0.10,
        w,
        0.02,
        (0, 0.14, 0.2),
        (math.pi / 2, 0, 0),
    )
    return dict(pitch=5, spin=-6)


def sun_cowrie():
    """金乌负日: the first money was a shell; this one is gold, and the crow that lives in the sun guards it."""
    g = gilt(wear=0.1, rough=0.22)

    def f(p):
        x, y, z = p.T
        d = B.ball(p, (0, 0, 0.46), (0.98, 0.60, 0.46))
        s = np.abs(z - 0.50 - 0.05 * np.sin(x * 2.2)) - 0.050 * np.clip(1.1 - np.abs(x), 0, 1) ** 0.5
        d = B.cut(d, np.maximum(np.maximum(s, y + 0.22), np.abs(x) - 0.86), 0.03)
        lip = np.abs(np.abs(z - 0.50 - 0.05 * np.sin(x * 2.2)) - 0.115) < 0.085
        d = d - 0.030 * np.exp(-(((np.abs(z - 0.50 - 0.05 * np.sin(x * 2.2)) - 0.10) / 0.055) ** 2)) * (0.5 + 0.5 * np.cos(x * 44)) * (y < 0) * (
            np.abs(x) < 0.80
        )
        return d

    skin(f, (-1.1, -0.72, -0.03), (1.1, 0.72, 1.0), 0.0088, g)
    crow(
        bronze(0.05, (0.20, 0.11, 0.045), (0.05, 0.08, 0.07)),
        (0, -0.04, 1.335),
        1.06,
        3,
        0.60,
        plain((0.9, 0.12, 0.02), 0.1, coat=1.0),
        7,
        wing=gilt(wear=0.35),
    )
    n = 1000
    c = Canvas(n, n, 0.0)
    for i in range(28):
        o, q = leafshape(500, 500, i * 0.2244, 470, 44, 0.5)
        c.fill(o, 1.0)
    c.disc(500, 500, 330, 1.0)
    c.disc(500, 500, 215, 0.0)
    mask = c.grey()
    c = Canvas(n, n, 0.0)
    c.disc(500, 500, 318, 1.0, 1, 12)
    c.disc(500, 500, 232, 1.0, 1, 12)
    [
        c.line(
            [
                (500 + 330 * math.cos(i * 0.2244), 500 + 330 * math.sin(i * 0.2244)),
                (500 + 450 * math.cos(i * 0.2244 + 0.16), 500 + 450 * math.sin(i * 0.2244 + 0.16)),
            ],
            9,
            1.0,
        )
        for i in range(28)
    ]
    carve(mask, nd.gaussian_filter(c.grey(), 2), 1.95, 0.07, 0.03, 760, 0.02, gilt(wear=0.2), back=True, at=(0, 0.30, 0.82))
    w = wood((0.02, 0.008, 0.005), (0.12, 0.04, 0.02))
    lathe(
        spline([(0.001, -0.14), (0.80, -0.14), (0.86, -0.08), (0.74, -0.02), (0.70, 0.08), (0.52, 0.06), (0.001, 0.02)], 8),
        w,
        160,
        shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.70) ** 2),
    )
    return dict(pitch=7, spin=14)


def yellow_seal():
    """轩辕: the seal of the Yellow Emperor, cut from the green jade of Kongtong; a dragon lies over its peaks."""
    m = jade_of('碧玉', glow=1.1, cloud=1.6)
    j2 = jade_of('黄绿', col=(0.80, 0.62, 0.20), vein=(0.52, 0.34, 0.08), skin=None, glow=1.0)

    def f(p):
        d = B.brick(p, (0, 0, 0.36), (0.80, 0.80, 0.36), 0.04)
        g = np.maximum(np.abs(p[:, 2] - 0.62) - 0.012, -(d + 0.02))
        d = B.cut(d, g, 0.006)
        for x, y, h, r in ((-0.30, 0.30, 0.62, 0.30), (0.28, 0.34, 0.48, 0.28), (0.02, 0.10, 0.36, 0.34), (-0.46, -0.06, 0.26, 0.26), (0.46, 0.0, 0.30, 0.24)):
            d = J(d, lock(p, [(x, y, 0.62), (x * 0.96, y, 0.72 + h * 0.6), (x * 0.9, y * 0.96, 0.72 + h)], [r, r * 0.55, r * 0.10]), 0.05)
        v = np.abs(np.sin(p[:, 0] * 13 + 3 * np.sin(p[:, 2] * 7 + p[:, 1] * 4))) * 0.022 * (p[:, 2] > 0.74)
        return d + v

    skin(f, (-0.92, -0.92, -0.02), (0.92, 0.92, 1.45), 0.0115, m)
    P = [
        (-0.58, 0.42, 0.98),
        (-0.14, 0.62, 1.10),
        (0.40, 0.56, 1.02),
        (0.66, 0.20, 0.92),
        (0.40, -0.14, 1.04),
        (0.0, -0.20, 1.10),
        (-0.36, -0.22, 0.98),
        (-0.66, -0.40, 0.92),
        (-0.50, -0.62, 1.02),
        (-0.22, -0.66, 1.16),
    ]
    serpent(P[::-1], (0.125, 0.155, 0.165, 0.16, 0.15, 0.13, 0.10, 0.06, 0.008), j2, 1100, 84, 0.07, 0.42)
    place(dragon_head(j2, 0.0066), (-0.10, -0.68, 1.23), (0.75, -0.7, -0.10), s=1.05)
    copies(
        dragon_foot(j2),
        [
            ((-0.62, -0.42, 1.0), (-0.6, -1, 0), (0, 0, 1), 0.90),
            ((0.52, 0.0, 1.02), (0.9, -0.6, 0), (0, 0, 1), 0.90),
            ((0.05, -0.26, 1.10), (0.2, -1, 0), (0, 0, 1), 0.85),
            ((0.30, 0.64, 1.1), (0.2, 1, 0), (0, 0, 1), 0.85),
        ],
    )
    impression('軒轅黃帝', (0.92, -1.12), -0.10, False, 0.95)
    return dict(pitch=22, spin=-26)
