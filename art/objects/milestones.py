"""What the shop gives its keeper: five pieces that can't be bought, each for something he has done."""

from beasts import *
from figures import arm, crown, folds, mirror, throne, torso, turn
from jades import beads, jade_of, tassel
from relics import gold_


def thin_glass(tint=(0.90, 0.95, 0.93), core=0.06, edge=0.80):
    """Blown glass as the eye sees it: clear in the middle, bright where one looks along the wall."""
    m = Mat('thin', rough=0.02, spec=0.6, coat=1.0, coatr=0.0, base=tint)
    e = m.ramp(m.facing(0.30), [(0.0, core), (0.45, core * 1.6), (0.80, 0.42 * edge), (1.0, edge)])
    m.set(alpha=e, emit=tint, power=m.math('MULTIPLY', e, 0.10))
    return m


def jewel_pillar():
    """宝幢: gold like millet, a dragon at the foot, pearls under every roof, a crystal where the heart is."""
    g, lac, pe = gilt(wear=0.12, rough=0.26), plain((0.045, 0.010, 0.010), 0.2, coat=0.8), plain((0.86, 0.82, 0.74), 0.14, coat=0.9)
    co, lap = plain((0.62, 0.045, 0.02), 0.25, coat=0.7), plain((0.02, 0.06, 0.24), 0.25, coat=0.6)
    for z, r, h in ((0, 1.0, 0.12), (0.12, 0.90, 0.10)):
        lathe([(0.001, z), (r, z), (r, z + h), (0.001, z + h)], lac, 8)
        lathe([(r - 0.01, z + h * 0.82), (r + 0.012, z + h * 0.86), (r - 0.01, z + h)], g, 8)
    throne(g, 0.20, 1.0)
    lathe(spline([(0.30, 0.66), (0.22, 0.74), (0.15, 0.84), (0.13, 1.0), (0.13, 1.62), (0.22, 1.70)], 8), lap, 60)
    P = [((0.20 + 0.02 * math.sin(t)) * math.cos(t * 1.5), (0.20 + 0.02 * math.sin(t)) * math.sin(t * 1.5), 0.74 + 0.125 * t) for t in np.linspace(0, 6.1, 26)]
    x, y, z = P[-1]
    P += [(x + 0.06, y - 0.16, z + 0.10), (x + 0.02, y - 0.30, z + 0.06)]
    serpent(spline(P[::-1], 6), (0.050, 0.062, 0.068, 0.066, 0.060, 0.050, 0.034, 0.008), g, 1100, 64, 0.05, 0.5)
    place(dragon_head(g, 0.008), np.array(P[-1]) + (0, 0, 0.01), (-0.2, -1, -0.15), s=0.42)

    def roof(z, r, drops, L):
        lathe(spline([(r * 0.55, z + 0.20), (r * 0.80, z + 0.11), (r, z + 0.055), (r * 1.07, z + 0.075)], 8), g, 8)
        lathe([(r * 1.07, z + 0.075), (r * 1.05, z + 0.03), (r * 0.9, z), (0.001, z)], lac, 8)
        for i in range(8):
            a = i * math.pi / 4
            tube(
                spline(
                    [
                        (r * 0.55 * math.cos(a), r * 0.55 * math.sin(a), z + 0.20),
                        (r * 0.8 * math.cos(a), r * 0.8 * math.sin(a), z + 0.12),
                        (r * 1.08 * math.cos(a), r * 1.08 * math.sin(a), z + 0.075),
                        (r * 1.20 * math.cos(a), r * 1.20 * math.sin(a), z + 0.15),
                    ],
                    6,
                ),
                np.linspace(0.022, 0.012, 19),
                g,
                8,
            )
            q = (r * 1.17 * math.cos(a), r * 1.17 * math.sin(a))
            beads([(*q, z + 0.10), (*q, z + 0.10 - L)], 7, 0.021, [pe, pe, co, pe, lap])
            lathe(spline([(0.001, 0.0), (0.030, -0.01), (0.040, -0.06), (0.001, -0.065)], 6), g, 14, at=(*q, z + 0.07 - L))
        for i in range(drops):
            a = (i + 0.5) * 2 * math.pi / drops
            k = math.cos(math.pi / 8) / math.cos((a % (math.pi / 4)) - math.pi / 8)
            q = (r * 0.98 * k * math.cos(a), r * 0.98 * k * math.sin(a))
            beads([(*q, z), (*q, z - L * 0.62)], 5, 0.019, [pe, pe, co])

    roof(1.78, 0.62, 24, 0.30)
    for i in range(8):
        a = (i + 0.5) * math.pi / 4
        lathe(spline([(0.030, 2.0), (0.020, 2.04), (0.020, 2.36), (0.032, 2.40)], 6), g, 12, at=(0.34 * math.cos(a), 0.34 * math.sin(a), 0))
    lathe([(0.001, 1.98), (0.42, 1.98), (0.42, 2.03), (0.001, 2.03)], g, 8)
    c = Mat('heart', rough=0.03, coat=1.0)
    c.set(base=(0.55, 0.74, 0.80), emit=(0.75, 0.90, 0.95), power=c.math('ADD', 0.25, c.math('MULTIPLY', c.facing(0.4), 0.9)))
    lathe([(max(0.001, 0.150 * math.cos(a)), 2.20 + 0.150 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 40)], c, 60)
    roof(2.40, 0.46, 16, 0.22)
    lathe(spline([(0.20, 2.60), (0.10, 2.66), (0.13, 2.74), (0.06, 2.82), (0.10, 2.90), (0.001, 2.92)], 8), g, 50)
    lathe([(max(0.001, 0.085 * math.cos(a)), 3.0 + 0.085 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 30)], co, 40)
    for i in range(7):
        a = (i - 3) * 0.42
        flame(
            [
                (0.09 * math.sin(a), 0.02, 2.98 + 0.07 * math.cos(a)),
                (0.17 * math.sin(a), 0.02, 3.0 + 0.17 * math.cos(a)),
                (0.20 * math.sin(a) + 0.02, 0.02, 3.04 + 0.28 * math.cos(a)),
            ],
            0.034,
            g,
            (0, 1, 0),
        )
    return dict(pitch=6, spin=12)


def winged_guard():
    """辟邪: half lion, half cloud; it weighs down the paper and keeps liars out of the door."""
    m, g = bronze(0.30, (0.42, 0.25, 0.10)), gold_()

    def f(p):
        q = mirror(p)
        d = J(B.ball(p, (0, 0.36, 0.62), (0.27, 0.42, 0.27)), B.ball(p, (0, -0.22, 0.74), (0.30, 0.34, 0.33)), 0.12)
        d = J(d, B.ball(p, (0, -0.42, 0.62), (0.22, 0.20, 0.30)), 0.08)
        d = J(d, lock(p, [(0, -0.34, 0.90), (0, -0.46, 1.10), (0, -0.56, 1.20)], [0.24, 0.19, 0.15]), 0.06)
        for s, y, fwd in ((1, -0.34, -0.22), (-1, -0.30, 0.06)):
            l = lock(p, [(s * 0.20, y, 0.58), (s * 0.23, y + fwd * 0.3 - 0.04, 0.34), (s * 0.23, y + fwd, 0.09)], [0.165, 0.110, 0.092])
            d = J(d, l, 0.05)
            d = J(d, B.ball(p, (s * 0.23, y + fwd - 0.08, 0.065), (0.115, 0.150, 0.065)), 0.03)
            for i in (-1, 0, 1):
                d = J(d, B.ball(p, (s * 0.23 + i * 0.064, y + fwd - 0.20, 0.050), (0.036, 0.062, 0.046)), 0.010)
        for s, fwd in ((1, 0.10), (-1, -0.12)):
            d = J(d, B.ball(p, (s * 0.18, 0.52, 0.54), (0.15, 0.23, 0.25)), 0.05)
            d = J(d, lock(p, [(s * 0.22, 0.50 + fwd, 0.44), (s * 0.24, 0.70 + fwd, 0.26), (s * 0.24, 0.60 + fwd, 0.09)], [0.145, 0.085, 0.080]), 0.04)
            d = J(d, B.ball(p, (s * 0.24, 0.50 + fwd, 0.060), (0.105, 0.150, 0.060)), 0.03)
            for i in (-1, 0, 1):
                d = J(d, B.ball(p, (s * 0.24 + i * 0.060, 0.385 + fwd, 0.046), (0.034, 0.058, 0.042)), 0.010)
        d = J(
            d,
            lock(p, [(0, 0.74, 0.66), (0.02, 0.95, 0.80), (-0.02, 0.98, 1.08), (0.02, 0.80, 1.22), (0.02, 0.70, 1.12)], [0.08, 0.075, 0.085, 0.070, 0.010])
            + 0.007 * np.sin(p[:, 2] * 60),
            0.03,
        )
        x, y, z = p.T
        return d + 0.006 * np.sin(z * 46 + 2 * np.sin(y * 9)) * (y < -0.36) * (np.abs(x) < 0.16) * (z < 0.95)

    skin(f, (-0.50, -0.86, -0.02), (0.50, 1.16, 1.42), 0.0105, m)
    place(lion_head(m, 0.0080, horns=1), (0, -0.60, 1.30), (0, -1, 0.06), s=1.28)
    for s in (-1, 1):
        for row, (n, L) in enumerate(((6, 0.62), (5, 0.44), (4, 0.28))):
            for i in range(n):
                a = 0.25 + i * 0.27
                y0, z0 = -0.20 + 0.035 * i, 0.80 + 0.03 * i - 0.02 * row
                flame(
                    [
                        (s * (0.27 + 0.022 * row), y0, z0),
                        (s * (0.345 + 0.022 * row), y0 + L * 0.55 * math.cos(a), z0 + L * 0.45 * math.sin(a)),
                        (s * (0.36 + 0.022 * row), y0 + L * math.cos(a * 1.25), z0 + L * math.sin(a * 1.25)),
                    ],
                    0.062,
                    m if (i + row) % 3 else g,
                    (s, 0, 0),
                )
        tube(
            [(s * (0.325 - 0.0 * t), -0.18 + (0.13 - 0.012 * t) * math.cos(t), 0.74 + (0.13 - 0.012 * t) * math.sin(t)) for t in np.linspace(0, 9, 60)],
            0.016,
            g,
            8,
        )
    w = wood((0.02, 0.008, 0.005), (0.12, 0.04, 0.02), axis=1)
    box((0.98, 2.05, 0.10), (0, 0.10, -0.05), w, 0.03)
    box((1.06, 2.14, 0.05), (0, 0.10, -0.11), w, 0.02)
    [box((0.014, 2.06, 0.014), (s * 0.492, 0.10, -0.02), g, 0.003) for s in (-1, 1)]
    return dict(pitch=10, spin=-34)


def secret_cup():
    """秘色: the colour that only the palace was allowed to see, a lotus that holds water without water."""
    m = Mat('mise', rough=0.11, spec=0.55, coat=1.0, coatr=0.02)
    k = m.ramp(m.curve(), [(0.40, (0.11, 0.20, 0.13)), (0.50, (0.29, 0.42, 0.30)), (0.62, (0.50, 0.62, 0.47))])
    m.set(base=m.mix(1.0, k, m.ramp(m.noise(1.5, 4), [(0.3, 0.92), (0.7, 1.06)]), 'MULTIPLY'))
    m.bump(m.noise(2.4, 2), 0.04, 0.05)

    def petals(n, rows, W=2600, H=900, keel=1.0):
        out = np.zeros((H, W), np.float32)
        x, y = np.meshgrid(np.arange(W) / W * n, np.linspace(1, 0, H))
        for r in range(rows):
            u = (x + 0.5 * (r % 2)) % 1 - 0.5
            top = 1.02 - 0.24 * r
            v = y / top
            w = 0.5 * np.clip(1 - np.clip((v - 0.35) / 0.65, 0, 1) ** 2.2, 0, 1) ** 0.5
            ins = (np.abs(u) < w) & (v < 1)
            e = np.clip((w - np.abs(u)) / 0.10, 0, 1)
            h = (0.35 + 0.17 * r) + 0.18 * np.sqrt(e) + 0.10 * keel * np.exp(-((u / 0.035) ** 2)) * (v < 0.92)
            out = np.where(ins, h, out)
        return nd.gaussian_filter(out, (3, 3), mode=('nearest', 'wrap'))

    wav = lambda n, a, z0, z1: lambda t, z: 1 + a * np.clip((z - z0) / (z1 - z0), 0, 1) ** 2 * (np.abs(np.cos(t * n / 2)) ** 0.7 - 0.5)
    lathe(
        spline([(0.20, 0.74), (0.42, 0.80), (0.68, 1.0), (0.80, 1.30), (0.86, 1.56)], 14),
        m,
        1100,
        n=420,
        relief=petals(10, 3),
        amp=0.085,
        shape=wav(10, 0.075, 1.2, 1.6),
    )
    lathe(
        spline([(0.885, 1.555), (0.875, 1.585), (0.845, 1.575), (0.78, 1.30), (0.64, 1.02), (0.38, 0.86), (0.001, 0.82)], 12),
        m,
        260,
        shape=wav(10, 0.075, 1.2, 1.6),
    )
    lathe(spline([(0.20, 0.76), (0.17, 0.70), (0.22, 0.62), (0.30, 0.56)], 8), m, 90)
    lathe(spline([(0.28, 0.57), (0.62, 0.50), (0.98, 0.54), (1.10, 0.62)], 12), m, 900, n=200, relief=petals(12, 1), amp=0.05, shape=wav(12, 0.07, 0.5, 0.62))
    lathe(
        spline([(1.12, 0.615), (1.11, 0.635), (1.07, 0.625), (0.92, 0.55), (0.60, 0.53), (0.34, 0.58), (0.28, 0.60)], 10),
        m,
        260,
        shape=wav(12, 0.07, 0.5, 0.62),
    )
    lathe(spline([(0.60, 0.0), (0.62, 0.05), (0.50, 0.16), (0.36, 0.30), (0.32, 0.44), (0.42, 0.53)], 12), m, 900, n=260, relief=petals(9, 2)[::-1], amp=0.06)
    lathe([(0.001, 0.0), (0.60, 0)], m, 60)
    w = Mat('water', rough=0.0, spec=0.6, coat=1.0, base=(0.20, 0.32, 0.24))
    w.bump(w.noise(3, 2), 0.05, 0.01)
    lathe([(0.001, 1.34), (0.77, 1.34)], w, 160)
    return dict(pitch=22, spin=9)


def glass_of_years():
    """岁月漏: gold runs where others have sand; two dragons hold what nobody can."""
    g, en = gilt(wear=0.10, rough=0.25), plain((0.015, 0.07, 0.26), 0.12, coat=1.0)
    for z, s in ((0, 1), (2.62, -1)):
        lathe(
            [
                (a, z + s * b)
                for a, b in spline([(0.001, 0), (0.86, 0), (0.92, 0.05), (0.86, 0.11), (0.78, 0.14), (0.80, 0.19), (0.68, 0.23), (0.001, 0.23)], 8)
            ],
            g,
            160,
        )
        lathe([(a, z + s * b) for a, b in ((0.862, 0.115), (0.832, 0.135), (0.792, 0.15))], en, 160)
        for i in range(20):
            a = i * 0.31416
            lathe(
                [(max(0.001, 0.028 * math.cos(t)), 0.028 * math.sin(t)) for t in np.linspace(-1.57, 1.57, 10)],
                plain((0.62, 0.03, 0.03), 0.1, coat=1.0) if i % 2 else en,
                12,
                at=(0.905 * math.cos(a), 0.905 * math.sin(a), z + s * 0.05),
            ) if i < 2 else None
    gl = thin_glass((0.92, 0.96, 0.95))
    B_ = spline(
        [
            (0.20, 0.24),
            (0.50, 0.34),
            (0.60, 0.62),
            (0.46, 0.98),
            (0.16, 1.22),
            (0.050, 1.31),
            (0.16, 1.40),
            (0.46, 1.64),
            (0.60, 2.0),
            (0.50, 2.28),
            (0.20, 2.38),
        ],
        14,
    )
    lathe(B_, gl, 160)
    sand = Mat('gold sand', rough=0.45, metal=0.75)
    sand.set(base=sand.ramp(sand.noise(60, 4, 0.8), [(0.3, (0.70, 0.40, 0.10)), (0.7, (1.0, 0.80, 0.40))]))
    sand.bump(sand.noise(90, 3, 0.8), 0.5, 0.01)
    lathe(spline([(0.19, 0.26), (0.47, 0.36), (0.555, 0.58), (0.56, 0.66)], 8).tolist() + [(0.42, 0.80), (0.22, 0.95), (0.06, 1.05), (0.001, 1.07)], sand, 120)
    lathe(
        [(0.001, 1.62)] + [(0.20, 1.66), (0.36, 1.72), (0.455, 1.74)] + spline([(0.43, 1.66), (0.16, 1.435), (0.040, 1.34)], 8).tolist() + [(0.001, 1.32)],
        sand,
        120,
    )
    tube([(0, 0, 1.34), (0.004, 0, 1.2), (0, 0, 1.04)], 0.014, sand, 8)
    lathe(spline([(0.052, 1.27), (0.085, 1.29), (0.085, 1.33), (0.052, 1.35)], 6), g, 40)
    hd = None
    for k in range(4):
        o = k * math.pi / 2 + math.pi / 4
        x, y = 0.74 * math.cos(o), 0.74 * math.sin(o)
        tube([(x, y, 0.2), (x, y, 2.42)], 0.036, g, 16)
        t = np.linspace(0, 1, 46)
        s = 1 if k % 2 else -1
        P = [(x + 0.085 * math.cos(s * a * 15 + o), y + 0.085 * math.sin(s * a * 15 + o), 0.30 + 1.72 * a) for a in t]
        e = np.array((math.cos(o), math.sin(o), 0))
        P += [tuple(np.array((x, y, 2.12)) + e * 0.13), tuple(np.array((x, y, 2.15)) + e * 0.24)]
        serpent(P[::-1], (0.034, 0.044, 0.046, 0.044, 0.040, 0.030, 0.006), g, 900, 40, 0.040, 0.5)
        h = dragon_head(g, 0.0085) if hd is None else again(hd)
        hd = h
        place(h, np.array((x, y, 2.16)) + e * 0.25, tuple(e + np.array((0, 0, -0.15))), s=0.33)
    return dict(pitch=7, spin=0)


def thousand_hands():
    """千手观音: a hand for everybody who ever asked, an eye in every palm."""
    g = gilt(wear=0.22, rough=0.27)

    def f(p):
        x, y, z = p.T
        q = mirror(p)
        b = draped(p, 1.06, 0.185, 0.27, 12, 0.020)
        t = torso(p - np.array((0, 0, 0.78), np.float32), 0.82)
        d = J(b, np.where(z > 0.85, t, 9.0), 0.05)
        neck = np.abs(np.hypot(x, (z - 1.58) * 0.9) - 0.17) - 0.013
        d = np.where((y < 0) & (z > 1.28), J(d, np.maximum(t - 0.018, neck), 0.008), d)
        d = J(d, B.chain(q, [(0.23, 0.02, 1.47), (0.345, -0.06, 1.20), (0.055, -0.25, 1.30)], [0.072, 0.060, 0.040], 0.03), 0.03)
        d = np.minimum(
            d,
            lock(
                q,
                [(0.19, -0.05, 1.54), (0.30, -0.10, 1.25), (0.31, -0.06, 0.90), (0.38, -0.10, 0.50), (0.33, -0.05, 0.12)],
                [0.026, 0.034, 0.034, 0.036, 0.020],
            ),
        )
        d = np.minimum(d, lock(q, [(0.24, -0.14, 0.98), (0.14, -0.24, 0.78), (0, -0.27, 0.70)], [0.022, 0.026, 0.026]))
        d = np.minimum(d, lock(q, [(0.24, -0.15, 0.78), (0.14, -0.27, 0.54), (0, -0.30, 0.46)], [0.020, 0.026, 0.026]))
        h = turn(p, (0, -0.03, 1.84), s=1.18)
        e = J(np.minimum(visage(h, smile=0.25), crown(h, 0.75)) * 1.18, B.limb(p, (0, 0, 1.54), (0, -0.01, 1.72), 0.075, 0.07), 0.02)
        return J(d, e, 0.012)

    move(skin(f, (-0.46, -0.42, -0.02), (0.46, 0.34, 2.26), 0.0078, g), (0, 0, 0.46))
    throne(g)

    def small(p):
        return np.minimum(visage(p, smile=0.2), crown(p, 0.4))

    hd = skin(small, (-0.20, -0.22, -0.22), (0.20, 0.22, 0.34), 0.010, g)
    up = (
        [((s * 0.10, -0.08, 2.68), (s * 0.5, -1, 0), (0, 0, 1), 0.40) for s in (-1, 0, 1)]
        + [((s * 0.06, -0.05, 2.80), (s * 0.4, -1, 0), (0, 0, 1), 0.34) for s in (-1, 1)]
        + [((0, -0.03, 2.91), (0, -1, 0), (0, 0, 1), 0.34)]
    )
    copies(hd, up)
    pr = hand(g, 'open', 0.0055)
    place(pr, (0.020, -0.27, 1.80), (1, 0, 0), (0, -0.15, 1), 0.95)
    place(again(pr), (-0.020, -0.27, 1.80), (-1, 0, 0), (0, -0.15, 1), 0.95, True)
    ha = {k: (hand(g, k, 0.0070), hand(g, k, 0.0070, -1)) for k in ('open', 'bless')}
    used = set()
    C = np.array((0, 0.16, 1.86))
    for ring_, (n, R, s) in enumerate(((16, 0.60, 0.84), (22, 0.84, 0.84), (28, 1.08, 0.84), (34, 1.30, 0.80))):
        for i in range(n):
            a = (i + 0.5) / n * 4.9 - 2.45 + math.pi / 2
            d = np.array((math.cos(a), 0, math.sin(a)))
            k = 'open' if (i + ring_) % 3 else 'bless'
            o = ha[k][0 if d[0] < 0 else 1]
            q = o if id(o) not in used else again(o)
            used.add(id(o))
            e = C + d * R + (0, 0.03 * ring_, 0)
            place(q, e, (0, -1, 0.12), d, s)
            if ring_ < 2 or True:
                tube([tuple(C + d * max(0.18, R - 0.30) + (0, 0.03 * ring_ + 0.03, 0)), tuple(e - d * 0.07)], np.linspace(0.036, 0.026, 2), g, 10)
            if ring_ == 3 or i % 2:
                ring(0.032, 0.009, g, tuple(e - d * 0.05), (0, math.pi / 2 - a + math.pi / 2 * 0, 0), 16, 6) if i % 4 == 0 else None
    for k in ha.values():
        for o in k:
            if id(o) not in used:
                bpy.data.objects.remove(o)
    W = 1400
    c = Canvas(W, W, 0.0)
    c.disc(700, 700, 692, 1.0)
    mask = c.grey()
    c = Canvas(W, W, 0.0)
    c.disc(700, 700, 676, 1.0, 1, 16)
    c.disc(700, 700, 600, 1.0, 1, 10)
    [c.fill(leafshape(700 + 612 * math.cos(i * 0.1745), 700 + 612 * math.sin(i * 0.1745), i * 0.1745 + 0.5, 66, 15, 0.5)[0], 1.0) for i in range(36)]
    carve(mask, nd.gaussian_filter(c.grey(), 2), 3.20, 0.05, 0.03, 560, 0.02, plain((0.060, 0.010, 0.012), 0.30, coat=0.5), at=(0, 0.40, 0.30))
    return dict(pitch=4, spin=8)


def crest():
    """Two dragons rise to one pearl: the sign over the dearest purchases."""
    g, r = gilt(wear=0.05, rough=0.24), plain((0.56, 0.010, 0.016), 0.05, coat=1.0)
    r.set(emit=(0.8, 0.04, 0.03), power=0.25)
    hd = ft = None
    for s in (-1, 1):
        P = [
            (s * 0.20, -0.10, 1.34),
            (s * 0.38, -0.04, 1.44),
            (s * 0.58, 0.04, 1.32),
            (s * 0.62, 0.08, 1.06),
            (s * 0.44, 0.04, 0.84),
            (s * 0.40, 0.0, 0.62),
            (s * 0.58, -0.02, 0.42),
            (s * 0.54, 0.0, 0.18),
            (s * 0.30, 0.0, 0.08),
            (s * 0.10, 0.0, 0.16),
        ]
        serpent(P, (0.080, 0.105, 0.118, 0.115, 0.110, 0.100, 0.085, 0.060, 0.035, 0.006), g, 900, 70, 0.052, 0.5, up=(s, 0, 0.2))
        hd = dragon_head(g, 0.0075) if hd is None else again(hd)
        place(hd, (s * 0.18, -0.12, 1.33), (-s * 0.62, -0.72, -0.12), s=0.74)
        for at, look in (((s * 0.52, -0.08, 1.02), (-s * 0.9, -0.5, 0)), ((s * 0.48, -0.08, 0.56), (s * 0.5, -1, 0))):
            ft = dragon_foot(g, 0.0085) if ft is None else again(ft)
            place(ft, at, look, s=0.62)
    lathe([(max(0.001, 0.135 * math.cos(t)), 0.135 * math.sin(t)) for t in np.linspace(-1.57, 1.57, 30)], r, 50, at=(0, -0.16, 0.86))
    ring(0.155, 0.018, g, (0, -0.16, 0.86), (math.pi / 2, 0, 0))
    for i in range(9):
        a = (i - 4) * 0.40
        flame(
            [
                (0.15 * math.sin(a), -0.14, 0.86 + 0.15 * math.cos(a)),
                (0.25 * math.sin(a), -0.14, 0.88 + 0.25 * math.cos(a)),
                (0.30 * math.sin(a) + 0.03 * a, -0.14, 0.92 + 0.38 * math.cos(a)),
            ],
            0.045,
            g,
            (0, 1, 0),
        )
    for i in range(7):  # a lotus carries them
        a = (i - 3) * 0.42
        o, m = leafshape(0, 0, math.pi / 2 - a, 0.46 - 0.03 * abs(i - 3), 0.105, 0)
        prism([(u, v) for u, v in o], 0.05, g, 0.018, (0.05 * (i - 3), -0.10 - 0.02 * (3 - abs(i - 3)), 0.02), (math.pi / 2, 0, 0))
    return dict(pitch=2, spin=0, size=384)
