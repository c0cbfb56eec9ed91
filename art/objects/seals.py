"""印章: a stone, a knob, a text, and the red impression beside it."""

from beasts import lock
from figures import mirror
from jades import *
from lying import curl, head_of, tiger_face
from shapes import sample

B, J = Blob, Blob.join


def lion(p, o=(0, 0, 0), s=1.0):
    """Recumbent lion, head turned to the viewer; about .8 long."""
    p = (p - np.array(o, np.float32)) / s
    B, J = Blob, Blob.join
    d = J(B.ball(p, (0.05, 0, 0.20), (0.27, 0.17, 0.165)), B.ball(p, (-0.14, -0.01, 0.25), 0.165), 0.08)
    q = p.copy()
    q[:, 1] = np.abs(q[:, 1])
    d = J(d, B.ball(q, (0.20, 0.12, 0.15), (0.13, 0.075, 0.14)), 0.05)
    d = J(d, B.limb(q, (0.20, 0.17, 0.05), (0.04, 0.19, 0.035), 0.045, 0.04), 0.03)
    d = J(d, B.limb(q, (-0.18, 0.11, 0.16), (-0.33, 0.13, 0.045), 0.06, 0.045), 0.04)
    d = J(d, B.ball(q, (-0.35, 0.13, 0.038), (0.06, 0.05, 0.038)), 0.02)
    h = (p - np.array((-0.19, -0.05, 0.48), np.float32)) / 1.18  # head, turned to the viewer
    a = 1.15
    h = np.stack([h[:, 0] * math.cos(a) + h[:, 1] * math.sin(a), -h[:, 0] * math.sin(a) + h[:, 1] * math.cos(a), h[:, 2]], 1)  # looks along -x
    k = h.copy()
    k[:, 1] = np.abs(k[:, 1])
    e = J(B.ball(h, (0, 0, 0), (0.135, 0.135, 0.13)), B.ball(h, (-0.12, 0, -0.035), (0.075, 0.085, 0.06)), 0.04)
    e = J(e, B.ball(k, (-0.10, 0.062, 0.055), (0.04, 0.045, 0.025)), 0.02)  # brows
    e = J(e, B.ball(h, (-0.19, 0, 0.0), (0.028, 0.04, 0.024)), 0.012)  # nose
    e = np.maximum(e, -B.ball(h, (-0.20, 0, -0.055), (0.055, 0.075, 0.013)))  # mouth
    e = J(e, B.ball(k, (-0.128, 0.056, 0.022), 0.019), 0.004)  # eyes
    e = J(e, B.ball(k, (0.0, 0.12, 0.10), (0.035, 0.03, 0.05)), 0.015)  # ears
    for r, z, n, R in ((0.118, 0.085, 9, 0.030), (0.135, 0.03, 11, 0.032), (0.138, -0.03, 12, 0.034), (0.128, -0.09, 11, 0.036), (0.075, 0.125, 6, 0.030)):
        for i in range(n):  # mane of curls
            t = -1.85 + 3.7 * i / (n - 1)
            e = J(e, B.ball(h, (r * math.cos(t) * 0.95 + 0.01, r * math.sin(t), z), R), 0.012)
    d = J(d, e * 1.18, 0.03)
    d = J(d, B.chain(p, [(0.29, 0, 0.20), (0.34, 0, 0.33), (0.27, 0.0, 0.43), (0.20, 0, 0.40)], [0.05, 0.055, 0.05, 0.035], 0.03), 0.03)
    for i in range(5):
        d = J(d, B.ball(p, (-0.02 + i * 0.065, 0, 0.37 - 0.012 * i * i * 0.4), 0.026), 0.012)  # spine
    return d * s


def impression(text, at, rz, white=False, size=0.82, n=900):
    c = Canvas(n, n, (1, 1, 1))
    seal(c, text, n / 2, n / 2, n * 0.70, (0.80, 0.06, 0.03), white)
    t = aged(n, n, (0.93, 0.88, 0.76), 3, 0.3, 0.1)
    k = fbm(n, n, 26, 4, 0.6, 8)
    ink = 1 - (1 - c.array()) * np.clip(1.5 - np.clip(k - 0.50, 0, 1) * 7, 0.25, 1)[..., None]
    P = np.array(
        [[((u - 0.5) * size, (v - 0.5) * size, 0.012 + 0.05 * max(0, u + v - 1.62) ** 2) for v in np.linspace(0, 1, 20)] for u in np.linspace(0, 1, 20)]
    )
    move(grid(P, paper(t * ink, rough=0.8)), (*at, 0), (0, 0, rz))


def paste_pot(at, col=(0.70, 0.78, 0.80)):
    pot = porcelain(None, col)
    lathe(spline([(0.20, 0), (0.29, 0.04), (0.31, 0.12), (0.29, 0.17), (0.26, 0.17), (0.26, 0.11), (0.1, 0.10), (0.001, 0.10)], 8), pot, 80, at=(*at, 0))
    lathe(spline([(0.262, 0.12), (0.2, 0.15), (0.08, 0.165), (0.001, 0.16)], 8), plain((0.55, 0.03, 0.012), 0.5), 60, at=(*at, 0))


def blood(spots=0.5, base=(0.62, 0.56, 0.44), red=(0.42, 0.010, 0.008), scale=1.6):
    """Cinnabar veins in pale stone."""
    m = Mat('blood', rough=0.16, spec=0.5, coat=0.8, coatr=0.06)
    k = m.ramp(m.noise(2, 6, 0.6), [(0.35, tuple(x * 0.62 for x in base)), (0.6, base)])
    n = m.noise(scale, 8, 0.68, warp=1.6)
    m.set(
        base=m.mix(
            m.ramp(n, [(0.62 - 0.24 * spots, 0.0), (0.67 - 0.20 * spots, 1.0)]), k, m.ramp(m.noise(9, 5, 0.7), [(0.3, tuple(x * 0.5 for x in red)), (0.7, red)])
        )
    )
    return m


STONE = dict(
    田黄=lambda: jade((0.78, 0.47, 0.13), (0.52, 0.23, 0.05), (0.40, 0.07, 0.02), 1.3, 1.6, 0.15),
    鸡血=lambda: blood(0.55),
    昌化=lambda: blood(0.95, (0.16, 0.14, 0.125), (0.46, 0.012, 0.010), 1.2),
    灯光冻=lambda: jade((0.74, 0.66, 0.34), (0.58, 0.46, 0.17), None, 2.2, 1.1, 0.14),
    芙蓉=lambda: jade((0.86, 0.55, 0.50), (0.78, 0.70, 0.62), (0.62, 0.16, 0.12), 1.5, 1.2, 0.16),
    象牙=lambda: ivory(),
    水晶=lambda: clear_stone((0.97, 0.985, 1.0), depth=0.10),
    犀角=lambda: horn(),
    木化石=lambda: petrified(),
    旧玉=lambda: jade((0.66, 0.62, 0.46), (0.38, 0.32, 0.20), (0.26, 0.10, 0.04), 0.9, 1.8, 0.18),
    白玉=lambda: jade_of('白玉', skin=(0.50, 0.24, 0.08)),
)


def ivory():
    m = Mat('ivory', rough=0.22, spec=0.45, coat=0.5, coatr=0.1)
    m.set(base=m.ramp(m.noise(1.2, 6, 0.6, stretch=(7, 7, 1)), [(0.3, (0.70, 0.545, 0.32)), (0.65, (0.84, 0.74, 0.54))]))
    return m


def horn():
    m = Mat('horn', rough=0.22, spec=0.5, coat=0.6, coatr=0.08)
    k = m.ramp(m.noise(1.6, 7, 0.65, stretch=(7, 7, 0.6)), [(0.32, (0.040, 0.012, 0.005)), (0.52, (0.20, 0.070, 0.020)), (0.70, (0.46, 0.21, 0.065))])
    m.set(base=k, emit=k, power=0.06)
    return m


def petrified():
    m = Mat('fossil', rough=0.28, spec=0.45, coat=0.5, coatr=0.12)
    a = m.noise(1.5, 8, 0.7, stretch=(6, 6, 0.5), warp=0.6)
    m.set(
        base=m.ramp(
            a,
            [
                (0.30, (0.09, 0.045, 0.025)),
                (0.42, (0.40, 0.22, 0.11)),
                (0.50, (0.16, 0.08, 0.045)),
                (0.58, (0.56, 0.40, 0.24)),
                (0.68, (0.30, 0.19, 0.12)),
                (0.76, (0.62, 0.52, 0.38)),
            ],
        )
    )
    return m


def seal_piece(material, text, knob='lion', w=0.36, h=0.42, white=False, pot=(0.70, 0.78, 0.80), spin=-14, pitch=24, flip=1):
    """A squared stone with its carved top, its impression, and a pot of paste."""
    m = STONE[material]()
    B, J = Blob, Blob.join
    if knob == 'none':
        if material == '水晶':
            crystal_block(text, m, w, h, (-0.34 * flip, 0.16, 0.004), 0.12)
        else:
            move(
                skin(lambda p: B.brick(p, (0, 0, h), (w, w * 0.96, h), 0.035), (-w - 0.1, -w - 0.1, -0.04), (w + 0.1, w + 0.1, 2 * h + 0.08), 0.0105, m),
                (-0.34 * flip, 0.16, 0),
                (0, 0, 0.12),
            )
    else:
        top = 2 * h

        def f(p):
            d = B.brick(p, (0, 0, h), (w, w * 0.93, h), 0.03)
            q = p.copy()
            q[:, 1] = np.abs(q[:, 1])
            if knob == 'lion':
                return J(d, lion(p, (0.03, 0.0, top - 0.02), w / 0.36), 0.02)
            if knob == 'tile':  # bent like a roof tile, and bored from side to side
                r = np.hypot(p[:, 0], (p[:, 2] - top) * 1.12)
                a = -J(w * 0.76 - r, w * 0.46 - np.abs(p[:, 1]), 0.035)
                a = np.maximum(a, top - 0.03 - p[:, 2])
                return B.cut(J(d, a, 0.022), np.maximum(r - w * 0.42, top + 0.004 - p[:, 2]), 0.012)
            if knob == 'hills':  # low relief landscape wrapped over the upper half
                z = np.clip((p[:, 2] - h * 0.9) * 3, 0, 1)
                r = 0.5 + 0.5 * np.sin(p[:, 0] * 10 + 3 * np.sin(p[:, 2] * 7) + p[:, 1] * 8)
                s = 0.5 + 0.5 * np.sin(p[:, 2] * 16 + 3 * np.sin(p[:, 0] * 6) + 2 * np.sin(p[:, 1] * 7))
                return J(d, B.ball(p, (0.03, 0, top - 0.04), (w * 0.94, w * 0.85, 0.26)), 0.06) + 0.034 * z * r * s
            if knob == 'gourd':
                return J(
                    J(d, B.ball(p, (0, 0, top + 0.12), (0.20, 0.18, 0.17)), 0.04),
                    J(
                        B.ball(p, (0, 0, top + 0.36), 0.125),
                        B.chain(p, [(0, 0, top + 0.46), (0.05, 0, top + 0.56), (0.13, 0, top + 0.58)], [0.03, 0.025, 0.02], 0.02),
                        0.03,
                    ),
                    0.05,
                )
            return d  # oval and natural tops

        move(
            skin(f, (-0.48 * w / 0.36, -0.44 * w / 0.36, -0.04), (0.48 * w / 0.36, 0.44 * w / 0.36, 2 * h + 0.78), 0.0080, m),
            (-0.34 * flip, 0.16, 0),
            (0, 0, 0.12 * flip),
        )
    impression(text, (0.30 * flip, -0.60), -0.10 * flip, white)
    if pot:
        paste_pot((0.50 * flip, 0.36), pot)
    return dict(pitch=pitch, spin=spin, **({'spp': 72} if material == '水晶' else {}))


def crystal_block(text, m, w, h, at, turn_):
    """One sees through the stone down to its carved face, where red paste stayed in the cuts; a few threads hang in it."""
    box((2 * w, 2 * w, 2 * h), (at[0], at[1], at[2] + h), m, 0.030, (0, 0, turn_), 4)
    glass_light()
    n = 500
    c = Canvas(n, n, 0.0)
    seal(c, text, n / 2, n / 2, n * 0.92, (1.0, 1.0, 1.0), False)
    cut = c.grey() * np.clip(fbm(n, n, 60, 4, 0.6, 2) * 2.4 - 0.55, 0.10, 0.85)
    paste = Mat('paste', rough=0.7, base=(0.62, 0.035, 0.018), emit=(0.70, 0.04, 0.02), power=0.25)
    paste.set(alpha=paste.tex(cut, True))
    P = np.array([[((u - 0.5) * 1.84 * w, (v - 0.5) * 1.84 * w, 0.012) for v in (0, 1)] for u in (0, 1)])
    move(grid(P, paste), at, (0, 0, turn_))
    cotton = Mat('cotton', rough=1.0, base=(0.9, 0.9, 0.88), emit=(0.9, 0.92, 0.92), power=0.16)
    g = rng(5)
    for i in range(46):  # a drift of threads that rises from one corner
        t = g.random()
        q = (w * (-0.75 + 1.0 * t + g.normal(0, 0.07)), w * g.normal(0.1, 0.16), h * (0.30 + 0.95 * t**1.3 + g.normal(0, 0.05)))
        P = np.cumsum(np.vstack([q, g.normal((0.020, 0, 0.022), 0.009, (5, 3))]), 0)
        P[:, :2] = np.clip(P[:, :2], -0.9 * w, 0.9 * w)
        move(tube(spline(P, 4), 0.0007 + 0.0009 * g.random(), cotton, 4), at, (0, 0, turn_))


def chicken_blood():
    """A pair of tall square stones, flawless cut, as they were given to a wedding."""
    m = STONE['鸡血']()
    for x, y, r in ((-0.52, 0.10, 0.12), (0.10, 0.32, -0.1)):
        box((0.46, 0.46, 1.42), (x, y, 0.71), m, 0.02, (0, 0, r), 4)
    impression('吉祥', (0.60, -0.52), -0.16, False, 0.74)
    return dict(pitch=18, spin=-10)


def ancient_seals():
    """战国古玺: three small bronzes, tall-stemmed, no two the same size."""
    from bronzes import tarnished

    m = tarnished(0.85)
    for x, y, s, k in ((-0.52, 0.12, 1.0, 0), (0.40, 0.36, 0.74, 1), (0.08, -0.62, 0.60, 2)):
        o = [box((0.62 * s, 0.62 * s, 0.18 * s), (x, y, 0.09 * s), m, 0.02, (0, 0, 0.2 * k))]
        lathe(spline([(0.30 * s, 0.17 * s), (0.22 * s, 0.30 * s), (0.10 * s, 0.46 * s), (0.09 * s, 0.60 * s), (0.13 * s, 0.66 * s)], 10), m, 60, at=(x, y, 0))
        ring(0.13 * s, 0.045 * s, m, (x, y, 0.78 * s), (math.pi / 2, 0, 0.2 * k + 0.3))
    c = Canvas(800, 800, (1, 1, 1))
    c.disc(400, 400, 270, (0.76, 0.07, 0.04))
    c.glyph('王', 400, 400, 300, 'song', (0.93, 0.88, 0.76), fit=True)
    t = aged(800, 800, (0.90, 0.84, 0.68), 5, 0.3, 0.2)
    move(
        grid(np.array([[((u - 0.5) * 0.74, (v - 0.5) * 0.74, 0.012) for v in (0, 1)] for u in (0, 1)]), paper(t * c.array(), rough=0.8)),
        (0.72, -0.34, 0),
        (0, 0, -0.2),
    )
    return dict(pitch=31, spin=8)


def tiger_dragon(p):
    """螭虎 of Han: crouched flat on its seal, all neck and shoulder, its head turned to whoever reaches for it; 2 wide."""
    whole, p = p, p * np.array((1, 1, 1.20), np.float32)
    x, y, z = p.T
    spine = [(0.52, 0.46, 0.40), (0.30, 0.34, 0.47), (0.02, 0.10, 0.42), (-0.22, -0.14, 0.47), (-0.30, -0.38, 0.52)]
    d = lock(p, spine, [0.30, 0.27, 0.245, 0.30, 0.25], 0.05)
    for a, r in (((0.62, 0.22, 0.36), (0.24, 0.30, 0.30)), ((0.22, 0.62, 0.36), (0.29, 0.22, 0.29))):  # haunches
        d = J(d, B.ball(p, a, r), 0.05)
    for a, r in (((-0.50, -0.06, 0.38), (0.22, 0.24, 0.30)), ((0.04, -0.28, 0.38), (0.22, 0.23, 0.30))):  # shoulders
        d = J(d, B.ball(p, a, r), 0.05)
    for q, r in (
        ([(-0.55, -0.08, 0.34), (-0.80, -0.18, 0.24), (-0.80, -0.52, 0.10), (-0.76, -0.74, 0.07)], [0.17, 0.135, 0.105, 0.10]),
        ([(0.08, -0.32, 0.34), (0.34, -0.42, 0.26), (0.30, -0.66, 0.11), (0.24, -0.84, 0.07)], [0.17, 0.135, 0.105, 0.10]),
        ([(0.66, 0.18, 0.30), (0.88, 0.02, 0.20), (0.76, -0.20, 0.09), (0.64, -0.36, 0.07)], [0.20, 0.13, 0.10, 0.10]),
        ([(0.20, 0.66, 0.30), (-0.02, 0.84, 0.20), (-0.26, 0.76, 0.09), (-0.42, 0.66, 0.07)], [0.20, 0.13, 0.10, 0.10]),
    ):
        d = J(d, lock(p, q, r, 0.03), 0.045)
        e, f = np.array(q[-1]), np.array(q[-1]) - np.array(q[-2])
        f = f / np.linalg.norm(f[:2])
        s = np.array((-f[1], f[0], 0))
        for j in (-1, 0, 1):  # three toes with their claws
            t = e + f * 0.055 + s * 0.070 * j
            d = J(d, B.limb(p, t, t + f * 0.085 + (0, 0, -0.015), 0.050, 0.036), 0.012)
    for k, (X, Y, R) in enumerate(((0.70, 0.16, 0.17), (-0.56, -0.10, 0.14), (0.08, -0.34, 0.14))):  # clouds grow on its joints
        d = d - curl((x - X) * 0.9 + (y - Y) * 0.3, z - 0.36, (0, 0), R, 0.020) * (np.hypot(x - X, y - Y) < 0.30)
    back = lock(p, [(a, b, c + r) for (a, b, c), r in zip(spine, (0.27, 0.25, 0.225, 0.27, 0.22))], [0.040, 0.045, 0.045, 0.050, 0.040])
    d = J(d, back + 0.012 * np.sin((x + y) * 46), 0.03)
    tail = lock(
        p,
        [(0.62, 0.56, 0.56), (0.74, 0.70, 0.80), (0.58, 0.62, 1.04), (0.34, 0.46, 1.02), (0.32, 0.40, 0.84), (0.46, 0.44, 0.80)],
        [0.125, 0.110, 0.105, 0.095, 0.075, 0.035],
    )
    d = J(d, tail + 0.006 * np.sin(z * 60), 0.03)
    d = J(d, lock(p, [(0.80, 0.80, 0.60), (0.92, 0.92, 0.36), (0.74, 1.00, 0.16), (0.54, 0.94, 0.10)], [0.080, 0.080, 0.065, 0.02]), 0.03)
    h = head_of(whole, (-0.34, -0.60, 0.46), (-0.24, -1, 0.02), 1.66)
    k = mirror(h)
    e = tiger_face(h)
    e = J(e, lock(k, [(0.17, 0.02, -0.02), (0.24, 0.10, -0.02), (0.25, 0.20, 0.06), (0.19, 0.25, 0.10)], [0.040, 0.050, 0.038, 0.008]), 0.012)  # mane
    e = J(
        e, lock(k, [(0.012, -0.205, 0.075), (0.070, -0.200, 0.098), (0.140, -0.150, 0.108), (0.200, -0.070, 0.140)], [0.024, 0.032, 0.030, 0.010]), 0.010
    )  # brows
    e = J(e, B.ball(k, (0.086, -0.172, 0.036), (0.038, 0.036, 0.034)), 0.003)
    e = B.cut(e, B.ball(k, (0.082, -0.210, 0.034), 0.012), 0.003)
    e = J(e, B.ball(h, (0, -0.232, -0.020), (0.056, 0.030, 0.034)), 0.010)
    e = J(e, B.brick(h, (0, -0.165, -0.085), (0.125, 0.085, 0.060), 0.045), 0.020)
    e = B.cut(e, lock(k, [(0, -0.262, -0.095), (0.075, -0.250, -0.090), (0.140, -0.180, -0.070)], [0.012, 0.013, 0.006]), 0.006)
    for j in (0.030, 0.085):
        e = J(e, B.limb(k, (j, -0.250, -0.088), (j, -0.250, -0.112), 0.013, 0.005), 0.003)
    return J(d, e * 1.66, 0.05)


def empress_seal():
    """皇后之璽: mutton-fat jade, a crouching tiger-dragon, hooked clouds cut round all four sides."""
    m = jade_of('白玉', col=(0.80, 0.745, 0.60), vein=(0.66, 0.61, 0.45), skin=None, glow=0.42, cloud=1.0)
    w, hh, n, H = 0.60, 0.44, 2400, 400
    c = Canvas(n, H, 1.0)
    for k in range(4):  # hooked clouds between two lines
        x0 = k * n / 4 + n / 8
        for i in range(-1, 2):
            X, s = x0 + i * 168, 1 if (i + k) % 2 else -1
            c.line(spiral(X - 36, H / 2 + s * 44, 46, 1.45, 0, s), 13, 0.0)
            c.line(spiral(X + 40, H / 2 - s * 44, 46, 1.45, math.pi, s), 13, 0.0)
            c.line(smooth([(X - 82, H / 2 + s * 30), (X - 30, H / 2 - s * 36), (X + 36, H / 2 + s * 36), (X + 86, H / 2 - s * 30)], 8), 13, 0.0)
        for y in (52, H - 52):
            c.line([(x0 - 256, y), (x0 + 256, y)], 11, 0.0)
        for x in (x0 - 256, x0 + 256):
            c.line([(x, 52), (x, H - 52)], 11, 0.0)
    a = np.linspace(0, 2 * math.pi, 1201) + math.pi / 4 - math.pi
    r = 1 / (np.abs(np.cos(a)) ** 26 + np.abs(np.sin(a)) ** 26) ** (1 / 26)
    prof = np.array(
        [(0.001, 0), (0.93, 0), (0.985, 0.012), (1.0, 0.03)]
        + [(1.0, t) for t in np.linspace(0.035, hh - 0.035, 150)]
        + [(1.0, hh - 0.03), (0.985, hh - 0.010), (0.95, hh), (0.001, hh)]
    )
    R = r[:, None] * prof[:, 0][None] * w
    P = np.stack([R * np.cos(a)[:, None], R * np.sin(a)[:, None], np.broadcast_to(prof[:, 1], R.shape)], 2)
    side_ = np.tan((a + math.pi / 4) % (math.pi / 2) - math.pi / 4)  # even steps along each side
    uv = np.stack(np.broadcast_arrays(((np.floor((a + math.pi / 4) / (math.pi / 2)) + 0.5 + 0.5 * side_) / 4)[:, None] % 1, (prof[:, 1] / hh)[None]), 2)
    rel = nd.gaussian_filter(c.grey(), 2.0) * 1.0
    rel[:30], rel[-30:] = 1.0, 1.0
    side_on = (prof[:, 0] > 0.999)[None, :, None]
    n_ = np.stack(
        [np.where(np.abs(np.cos(a)) > np.abs(np.sin(a)), np.sign(np.cos(a)), 0), np.where(np.abs(np.cos(a)) > np.abs(np.sin(a)), 0, np.sign(np.sin(a))), 0 * a],
        1,
    )
    cut = (sample(rel.astype(np.float32), uv[..., 0], uv[..., 1]) - 1) * 0.020
    P = P + n_[:, None] * cut[..., None] * side_on
    at, rz = (-0.12, 0.16, 0), -0.10
    move(grid(P, m), at, (0, 0, rz))
    move(skin(tiger_dragon, (-1.10, -1.16, -0.02), (1.10, 1.16, 1.20), 0.0135, m), (at[0], at[1], hh - 0.012), (0, 0, rz), 0.555)
    impression('皇后之璽', (0.56, -0.74), 0.10, True, 0.56)
    return dict(pitch=27, spin=10)
