"""印章: a stone, a knob, a text, and the red impression beside it."""

from jades import *
from lying import chi, curl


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


def crystal():
    """Rock crystal as the eye sees it: what lies behind, veils inside, edges full of light."""
    m = Mat('crystal', rough=0.015, spec=0.6, coat=1.0, coatr=0.0, base=(0.10, 0.10, 0.095))
    v = m.ramp(m.noise(2.2, 7, 0.66, warp=1.4), [(0.50, 0.0), (0.66, 1.0)])
    e = m.ramp(m.curve(), [(0.50, 0.0), (0.56, 1.0)])
    k = m.math('MAXIMUM', m.math('MULTIPLY', v, 0.50), m.math('MAXIMUM', e, m.math('MULTIPLY', m.facing(0.5), 0.55)))
    m.set(alpha=m.math('ADD', 0.20, m.math('MULTIPLY', k, 0.70)), emit=(0.86, 0.90, 0.90), power=m.math('MULTIPLY', k, 0.42))
    return m


STONE = dict(
    田黄=lambda: jade((0.78, 0.47, 0.13), (0.52, 0.23, 0.05), (0.40, 0.07, 0.02), 1.3, 1.6, 0.15),
    鸡血=lambda: blood(0.55),
    昌化=lambda: blood(0.95, (0.16, 0.14, 0.125), (0.46, 0.012, 0.010), 1.2),
    灯光冻=lambda: jade((0.74, 0.66, 0.34), (0.58, 0.46, 0.17), None, 2.2, 1.1, 0.14),
    芙蓉=lambda: jade((0.86, 0.55, 0.50), (0.78, 0.70, 0.62), (0.62, 0.16, 0.12), 1.5, 1.2, 0.16),
    象牙=lambda: ivory(),
    水晶=crystal,
    犀角=lambda: horn(),
    木化石=lambda: petrified(),
    旧玉=lambda: jade((0.66, 0.62, 0.46), (0.38, 0.32, 0.20), (0.26, 0.10, 0.04), 0.9, 1.8, 0.18),
    白玉=lambda: jade_of('白玉', skin=(0.50, 0.24, 0.08)),
)


def ivory():
    m = Mat('ivory', rough=0.22, spec=0.45, coat=0.5, coatr=0.1)
    m.set(base=m.ramp(m.noise(1.2, 6, 0.6, stretch=(7, 7, 1)), [(0.3, (0.60, 0.43, 0.22)), (0.6, (0.85, 0.75, 0.54))]))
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
            box((2 * w, 2 * w, 2 * h), (-0.34 * flip, 0.16, h), m, 0.035, (0, 0, 0.12), 4)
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
            if knob == 'tile':  # a plain arched bridge
                a = np.maximum(B.ball(p * np.array((1, 0.80, 1), np.float32), (0, 0, top + 0.0), 0.27), top - 0.03 - p[:, 2])
                return B.cut(J(d, a, 0.03), np.hypot(p[:, 0], p[:, 2] - top - 0.125) - 0.062, 0.014)
            if knob == 'hills':  # low relief landscape wrapped over the upper half
                z = np.clip((p[:, 2] - h * 0.9) * 3, 0, 1)
                r = 0.5 + 0.5 * np.sin(p[:, 0] * 10 + 3 * np.sin(p[:, 2] * 7) + p[:, 1] * 8)
                s = 0.5 + 0.5 * np.sin(p[:, 2] * 16 + 3 * np.sin(p[:, 0] * 6) + 2 * np.sin(p[:, 1] * 7))
                return J(d, B.ball(p, (0.03, 0, top - 0.04), (w * 0.94, w * 0.85, 0.26)), 0.06) + 0.034 * z * r * s
            if knob == 'chi':  # clouds on all four sides, the tiger-dragon on top
                for i in (-1.5, -0.5, 0.5, 1.5):
                    for u, v in ((p[:, 0], p[:, 1]), (p[:, 1], p[:, 0])):
                        d = d + curl(u, p[:, 2], (i * w * 0.48, h), 0.10, 0.014) * (np.abs(v) > w * 0.9)
                return J(d, chi((p - np.array((0.01, 0, top - 0.008), np.float32)) / 0.40) * 0.40, 0.01)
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
    return dict(pitch=pitch, spin=spin)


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


def empress_seal():
    """White jade, a chi-tiger on top, clouds cut into all four sides."""
    v = seal_piece('白玉', '皇后之玺'.replace('玺', '璽'), 'chi', 0.44, 0.17, True, None, 26, 22)
    return v
