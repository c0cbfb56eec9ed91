"""What lies on the tables of the side games: chips and the lamp of the duel, a sealed casket, the torch of the stall."""

from base import *

GREEN, GOLD, BLACK, RED = (0.012, 0.110, 0.050), (0.62, 0.36, 0.075), (0.014, 0.012, 0.012), (0.20, 0.014, 0.022)


def chip(col, at, tilt=(0, 0, 0)):
    """lacquered wood with a brass eye"""
    m = plain(col, 0.16, coat=1.0)
    brass = metal((0.95, 0.68, 0.30), 0.20)
    edge = spline([(0.001, 0), (0.44, 0), (0.485, 0.03), (0.50, 0.065), (0.485, 0.10), (0.44, 0.13), (0.24, 0.125), (0.22, 0.115), (0.001, 0.115)], 5)
    dish = [(0.275, 0.118), (0.265, 0.148), (0.20, 0.140), (0.12, 0.124), (0.001, 0.120)]
    for prof, mat in (
        (edge, m),
        (dish, brass),
        ([(0.492, 0.046), (0.507, 0.065), (0.492, 0.084)], brass),
        ([(0.425, 0.126), (0.432, 0.137), (0.445, 0.126)], brass),
    ):
        move(lathe(prof, mat, 72), at, tilt)
    move(box((0.095, 0.095, 0.02), (0, 0, 0), plain((0.02, 0.012, 0.008), 0.6), 0.004), (at[0], at[1], at[2] + 0.120), tilt)


def chips():
    """what one dares to lose, in piles"""
    g = rng(4)
    for x, y, n, col in ((0, 0.55, 9, GREEN), (1.04, 0.44, 8, GOLD), (-1.02, 0.40, 7, BLACK), (-0.42, -0.52, 5, RED), (0.66, -0.56, 4, GREEN)):
        for i in range(n):
            chip(col, (x + g.normal(0, 0.012), y + g.normal(0, 0.012), i * 0.134))
    for x, y, col, a in ((-1.50, -0.42, GOLD, 0.0), (-1.20, -1.12, GREEN, 0.0), (0.20, -1.60, GOLD, 0.0), (1.72, -0.62, BLACK, 0.0)):
        chip(col, (x, y, 0.0 if not a else 0.09), (a, -a, 0))
    return dict(pitch=31, spin=0, fill=0.97)


def lamp():
    """green enamel outside, white inside, on a brass rod"""
    out, inn = plain((0.012, 0.085, 0.050), 0.12, coat=1.0), Mat('inside', rough=0.5, base=(0.9, 0.84, 0.68), emit=(1.0, 0.80, 0.48), power=0.9)
    brass = metal((0.95, 0.68, 0.30), 0.18)
    bell = spline([(0.10, 1.02), (0.20, 0.98), (0.46, 0.80), (0.80, 0.46), (1.08, 0.16), (1.20, 0.0)], 12)
    lathe(bell, out, 160)
    lathe([(r - 0.015, z - 0.012) for r, z in bell], inn, 160)
    tube([(1.20 * math.cos(a), 1.20 * math.sin(a), 0.0) for a in np.linspace(0, 2 * math.pi, 161)], 0.020, brass, 12, caps=False)
    lathe(spline([(0.12, 0.99), (0.15, 1.03), (0.10, 1.10), (0.12, 1.16), (0.06, 1.22), (0.035, 1.30)], 8), brass, 60)
    tube([(0, 0, z) for z in np.linspace(1.26, 1.80, 12)], 0.032, metal((0.95, 0.74, 0.42), 0.42, 0.2), 16)
    bulb = Mat('bulb', rough=0.3, base=(1, 1, 1), emit=(1.0, 0.86, 0.60), power=7)
    lathe([(max(0.001, 0.17 * math.cos(a)), 0.10 + 0.17 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 24)], bulb, 40)
    return dict(pitch=-15, spin=0, fill=0.985)


def torch():
    """tin, two cells long, its head up and its switch worn red"""
    tin = metal((0.90, 0.84, 0.70), 0.36, 0.3)
    body = [(0.001, 0), (0.24, 0), (0.27, 0.03), (0.27, 0.10), (0.25, 0.12), (0.25, 0.42)]
    for k in range(6):
        body += [(0.25, 0.44 + k * 0.06), (0.268, 0.46 + k * 0.06), (0.25, 0.48 + k * 0.06)]
    body += [
        (0.25, 0.84),
        (0.25, 1.72),
        (0.265, 1.74),
        (0.265, 1.80),
        (0.25, 1.82),
        (0.27, 1.90),
        (0.40, 2.12),
        (0.44, 2.18),
        (0.44, 2.42),
        (0.45, 2.44),
        (0.45, 2.50),
        (0.42, 2.51),
    ]
    lathe(body, tin, 140)
    lathe([(0.42, 2.505), (0.001, 2.505)], Mat('glass', rough=0.05, base=(1, 1, 1), emit=(1.0, 0.88, 0.62), power=2.4), 80)
    box((0.10, 0.06, 0.36), (0.05, -0.25, 1.36), tin, 0.02)
    box((0.065, 0.07, 0.13), (0.05, -0.275, 1.42), plain((0.42, 0.020, 0.012), 0.35, coat=0.5), 0.02)
    return dict(pitch=6, spin=0, fill=0.985)


def sealed():
    """A casket with brass corners, closed by a band of white paper"""
    ebony, brass = wood((0.012, 0.006, 0.005), (0.050, 0.020, 0.014), gloss=0.18), metal((1.0, 0.72, 0.34), 0.30, 0.3)
    W, D, H, L = 1.90, 1.30, 1.02, 0.34
    box((W, D, H), (0, 0, 0.10 + H / 2), ebony, 0.025)
    box((W + 0.03, D + 0.03, L), (0, 0, 0.14 + H + L / 2), ebony, 0.045)
    box((W + 0.12, D + 0.10, 0.10), (0, 0, 0.05), ebony, 0.02)
    for z in (0.14 + H, 0.20):
        box((W + 0.035, D + 0.035, 0.022), (0, 0, z), brass, 0.006)
    for s in (-1, 1):
        for z, h in ((0.25, 0.24), (0.14 + H + L - 0.09, 0.20)):
            box((0.22, 0.03, h), (s * (W / 2 - 0.08), -D / 2 - 0.012, z), brass, 0.008)
            box((0.03, 0.22, h), (s * (W / 2 + 0.012), -D / 2 + 0.08, z), brass, 0.008)
        panel = [(s * 0.55 + a * 0.30, -D / 2 - 0.006, 0.64 + b * 0.31) for a, b in ((-1, -1), (1, -1), (1, 1), (-1, 1), (-1, -1))]
        for p, q in zip(panel, panel[1:]):
            tube([p, q], 0.0085, brass, 8)
    plate = lathe([(0.001, 0), (0.31, 0), (0.32, 0.012), (0.29, 0.022), (0.001, 0.026)], brass, 60)
    move(plate, (0, -D / 2 - 0.014, 1.10), (math.pi / 2, 0, 0))
    pale = paper(aged(700, 220, (0.93, 0.90, 0.80), 3, 0.14, 0.05), rough=0.8)
    slab(0.46, 1.28, pale, n=4, thick=0.006, at=(0, -D / 2 - 0.052, 0.24))
    box((0.46, D * 0.8, 0.008), (0, -D * 0.1 - 0.05, 0.14 + H + L + 0.006), pale, 0.001)
    return dict(pitch=12, spin=0)
