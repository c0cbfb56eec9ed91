"""What waits between the rooms. Everything is seen by the visitor's own lamp, which stands front left."""

from beasts import lion_face
from brick import *
from figures import figure, folds, stone_

OLD_WOOD = ((0.060, 0.030, 0.014), (0.210, 0.120, 0.060))


def timber(scale=1.0, axis=2):
    return wood(*OLD_WOOD, scale, axis, 0.45)


def post(a, b, r, m):
    tube(np.array([a, b], float), r, m, 16)


def candle(x, y, z=0.0, high=0.16, power=5):
    lathe([(0.0, 0), (0.030, 0), (0.028, high), (0.0, high)], Mat('wax', rough=0.5, base=(0.62, 0.50, 0.32)), seg=24, at=(x, y, z))
    if power:
        lathe(spline([(0.001, 0), (0.014, 0.02), (0.001, 0.07)], 6), Mat('flame', emit=(1, 0.62, 0.20), power=14.0), seg=16, at=(x, y, z + high + 0.012))
        point((x, y, z + high + 0.07), power, size=0.02)


def heap(x, y, w, d, high, m, seed=1, n=150):
    """Loose earth."""
    u = np.linspace(-1, 1, n)
    U, V = np.meshgrid(u, u, indexing='ij')
    z = np.maximum(1 - np.hypot(U, V), 0) ** 0.9 * high + 0.10 * (fbm(n, n, 26, 5, 0.6, seed) - 0.5) * (np.hypot(U, V) < 0.96)
    grid(np.stack([x + U * w, y + V * d, z - 0.02], 2), m, np.stack([U, V], 2))


def soil(tone=1.0):
    m = Mat('soil', rough=0.95, spec=0.1)
    m.set(base=m.ramp(m.noise(9, 8, 0.7), [(0.3, tuple(tone * c for c in (0.050, 0.034, 0.020))), (0.7, tuple(tone * c for c in (0.150, 0.104, 0.062)))]))
    m.bump(m.noise(40, 6, 0.75), 0.9, 0.03)
    return m


def bundle(at, r, m, knot=True):
    """Something tied up in a cloth."""
    o = lathe(spline([(0.02, 0), (r, 0.02), (r * 1.12, r * 0.55), (r * 0.7, r * 1.05), (r * 0.16, r * 1.22), (r * 0.30, r * 1.62), (0.02, r * 1.5)], 10), m, seg=90, at=at)
    if knot:
        ring(r * 0.18, r * 0.05, m, (at[0], at[1], at[2] + r * 1.25))
    return o


def daodong(png, width, samples):
    """An older robbers' hole at the foot of the wall, with what they left."""
    night()
    wall, m, w = bricks(), soil(), timber()
    paving(bricks((0.10, 0.088, 0.074), (0.060, 0.053, 0.046), w=0.86, h=0.62, wet=0.42))
    facing([(0.35, 1.25, 0.50)], 11, 4.6, 1.4, wall)
    tunnel(0.35, 1.30, 0.50, 1.38, 4.4, m, 0.9)
    box((3, 0.2, 3), (1.4, 4.6, 1), Mat('dark', rough=1.0, base=(0.002, 0.002, 0.002)), 0)
    rng = np.random.default_rng(3)
    for i in range(34):  # the edge is broken out, not built
        a = rng.uniform(0.05, math.pi - 0.05)
        r = 0.66 + rng.uniform(-0.02, 0.10)
        box((0.30, 0.15, 0.09), (0.35 - r * math.cos(a), 1.36, 0.50 + r * math.sin(a)), wall, 0.01, tuple(rng.uniform(-0.35, 0.35, 3)))
    for x, lean in ((-0.22, 0.06), (0.92, -0.05)):
        post((x, 1.22, 0), (x + lean, 1.24, 1.18), 0.055, w)
    post((-0.36, 1.20, 1.20), (1.08, 1.22, 1.14), 0.062, w)
    ring(0.036, 0.014, metal((0.90, 0.62, 0.24), 0.28), (0.40, 1.13, 1.17), (math.pi / 2, 0, 0))
    heap(-0.9, 0.55, 1.0, 0.7, 0.34, m, 2)
    heap(0.5, 0.9, 1.1, 0.5, 0.16, m, 5)
    shoe = skin(
        lambda p: np.maximum(
            np.sqrt((p[:, 0] / 0.26) ** 2 + (p[:, 1] / 0.10) ** 2 + ((p[:, 2] - 0.02) / 0.10) ** 2) - 1,
            -(np.sqrt(((p[:, 0] - 0.07) / 0.17) ** 2 + (p[:, 1] / 0.075) ** 2 + ((p[:, 2] - 0.11) / 0.09) ** 2) - 1),
        )
        * 0.1,
        (-0.32, -0.16, -0.01),
        (0.32, 0.16, 0.16),
        0.008,
        silk(None, (0.030, 0.040, 0.070)),
    )
    move(shoe, (1.05, -0.05, 0.01), (0, 0, 0.7))
    candle(1.55, 0.35, high=0.12, power=0)
    point((-1.5, -2.0, 1.5), 90)
    area((1, -5, 5), 3, 50, (0.45, 0.60, 0.85), look=(0, 0, 1))
    camera((-0.2, -4.4, 1.7), (0.2, 0.6, 0.72), 50)
    shot(png, width, samples)


def tafang(png, width, samples):
    """The vault has come down; a corner of a lacquered box looks out."""
    wall, cut = chamber()
    rng = np.random.default_rng(8)
    m = soil(1.2)
    heap(0.2, 1.6, 2.1, 1.7, 1.25, m, 4)
    for i in range(150):
        a, r = rng.uniform(0, 2 * math.pi), rng.uniform(0, 1) ** 0.6
        x, y = 0.2 + 2.0 * r * math.cos(a), 1.5 + 1.6 * r * math.sin(a) - 0.2
        box((0.34, 0.17, 0.09), (x, y, max(0.05, 1.22 * (1 - r) ** 0.9 + rng.uniform(-0.02, 0.07))), cut if i % 5 == 0 else wall, 0.012, tuple(rng.uniform(-0.8, 0.8, 3)))
    tilt = (0.45, 0.35, 0.6)
    box((0.60, 0.42, 0.30), (0.62, 0.42, 0.62), lacquer((0.13, 0.010, 0.007)), 0.02, tilt)
    for x in (-0.29, 0.29):  # its gilt edges
        box((0.03, 0.43, 0.31), (0.62 + x * 0.78, 0.42 + x * 0.50, 0.62 - x * 0.34), gilt(), 0.006, tilt)
    shot(png, width, samples)


def shouquan(png, width, samples):
    """A stone dog lies across the way; its chain is bright."""
    chamber()
    m = stone_((0.16, 0.14, 0.11), (0.40, 0.35, 0.27), 1.6)

    def dog(p):
        h = Blob.chain(p, [(0.0, 0.9, 0.34), (0.0, 0.4, 0.42), (0.0, -0.15, 0.46), (0.0, -0.42, 0.62)], [0.34, 0.36, 0.33, 0.24], 0.10)
        for s in (-1, 1):
            h = Blob.join(h, Blob.chain(p, [(0.24 * s, -0.1, 0.34), (0.26 * s, -0.38, 0.12), (0.24 * s, -0.92, 0.09)], [0.17, 0.12, 0.09], 0.05), 0.06)
            h = Blob.join(h, Blob.chain(p, [(0.30 * s, 0.75, 0.30), (0.42 * s, 0.42, 0.14), (0.36 * s, 0.12, 0.08)], [0.24, 0.14, 0.09], 0.05), 0.06)
            h = Blob.join(h, Blob.chain(p, [(0.15 * s, -0.44, 0.98), (0.22 * s, -0.38, 1.16)], [0.085, 0.022], 0.02), 0.03)
        h = Blob.join(h, Blob.chain(p, [(0, -0.46, 0.84), (0, -0.66, 0.80), (0, -0.90, 0.70)], [0.25, 0.20, 0.14], 0.04), 0.05)
        return Blob.join(h, Blob.chain(p, [(0, 1.2, 0.3), (0.3, 1.4, 0.2), (0.55, 1.2, 0.12)], [0.10, 0.08, 0.05], 0.03), 0.05)

    o = skin(dog, (-0.75, -1.2, -0.02), (0.85, 1.6, 1.25), 0.022, m)
    move(o, (0.25, 0.55, 0.0), (0, 0, -0.75))
    box((1.9, 2.6, 0.10), (0.25, 0.6, 0.0), ashlar(1.0), 0.02, (0, 0, -0.75))
    steel = metal((0.72, 0.70, 0.66), 0.22)
    chain(spline([(0.05, -0.05, 0.62), (-0.45, -0.55, 0.12), (-1.0, -0.75, 0.06), (-1.7, -0.4, 0.06), (-2.6, 0.5, 0.06)], 24), 62, 0.042, 0.010, steel)
    ring(0.27, 0.022, steel, (0.02, -0.02, 0.60), (0.9, 0.5, 0))
    rng = np.random.default_rng(6)
    clay = plain((0.30, 0.16, 0.09), 0.8)
    for _ in range(9):
        x, y = rng.uniform(-1.3, -0.1), rng.uniform(-1.25, -0.75)
        outline = [(0.11 * rng.uniform(0.6, 1.3) * math.cos(a), 0.11 * rng.uniform(0.6, 1.3) * math.sin(a)) for a in (0.2, 1.6, 2.9, 4.4)]
        prism(outline, 0.02, clay, 0.004, (x, y, 0.03), (rng.uniform(-0.3, 0.3), rng.uniform(-0.3, 0.3), 0))
    shot(png, width, samples)


def jishui(png, width, samples):
    """Steps go down into black water; on the far side somebody has left an oilcloth parcel."""
    night()
    wall, cut = bricks(), ashlar(1.2)
    facing([(0, 2.3, 1.0)], 11, 4.6, 3.2, wall)
    voussoirs(0, 2.3, 1.0, 3.2, cut)
    tunnel(0, 2.3, 1.0, 3.18, 6.0, wall)
    box((4, 0.2, 4), (0, 6.0, 1.2), wall, 0)
    for s in (-1, 1):
        box((0.4, 9, 4.6), (2.7 * s, 0, 2.3), wall, 0)
    for i in range(6):
        box((5.4, 0.46, 0.2), (0, -2.9 + 0.46 * i, 0.42 - 0.17 * i), cut, 0.025)
    water = Mat('water', rough=0.02, spec=0.6, base=(0.006, 0.010, 0.009))
    water.bump(water.noise(3.4, 3, 0.5), 0.12, 0.02)
    X, Y = np.meshgrid(np.linspace(-2.6, 2.6, 40), np.linspace(-2.2, 6, 40), indexing='ij')
    grid(np.stack([X, Y, 0 * X + 0.12], 2), water, np.stack([X, Y], 2))
    box((1.5, 0.7, 0.42), (0.15, 2.5, 0.20), cut, 0.03)
    bundle((0.2, 2.4, 0.41), 0.26, plain((0.20, 0.13, 0.05), 0.30))
    tube(spline([(0.30, 2.25, 0.72), (0.62, 2.10, 0.46), (0.66, 2.05, 0.14)], 8), 0.016, plain((0.36, 0.26, 0.14), 0.9))
    rng = np.random.default_rng(2)
    for _ in range(7):
        prism([(-0.13, -0.05), (0.15, -0.03), (0.10, 0.06), (-0.09, 0.05)], 0.012, lacquer((0.30, 0.02, 0.012)), 0.002, (rng.uniform(-1.5, 1.5), rng.uniform(-0.9, 1.6), 0.125), (0, 0, rng.uniform(0, 6)))
    point((-1.5, -2.3, 1.9), 190)
    point((0.9, 2.9, 2.1), 26, size=0.02)
    area((1, -5, 5), 3, 45, (0.45, 0.60, 0.85), look=(0, 0, 1))
    camera((-0.3, -4.7, 2.3), (0, 1.2, 0.62), 46)
    shot(png, width, samples)


def coffin_wood(x, y, z, m, L=3.0, W=1.0, H=0.86):
    """The ends stand out, and the lid is higher at the head."""
    side = [(-W / 2, 0), (W / 2, 0), (W / 2 + 0.06, H * 0.62), (W / 2 - 0.05, H), (-W / 2 + 0.05, H), (-W / 2 - 0.06, H * 0.62)]
    prism(side, L, m, 0.03, (x, y, z), (math.pi / 2, 0, math.pi / 2))
    lid = [(-W / 2 - 0.12, 0), (W / 2 + 0.12, 0), (W / 2 + 0.02, 0.15), (0, 0.24), (-W / 2 - 0.02, 0.15)]
    prism(lid, L + 0.35, m, 0.03, (x, y, z + H + 0.02), (math.pi / 2, 0, math.pi / 2))


def wubei(png, width, samples):
    """A coffin of bare cypress. The nails at its corners stand out, from within."""
    chamber()
    m = wood((0.085, 0.046, 0.021), (0.300, 0.180, 0.090), 0.45, 0, 0.5)
    stone = ashlar(1.0)
    for x in (-0.95, 0.95):
        box((0.34, 1.2, 0.22), (x, 0.35, 0.11), stone, 0.02)
    coffin_wood(0, 0.35, 0.22, m)
    iron = metal((0.42, 0.36, 0.30), 0.45)
    for x in (-1.42, 1.42):
        for y in (-0.16, 0.86):
            lathe([(0.0, 0), (0.014, 0), (0.014, 0.10), (0.045, 0.105), (0.04, 0.125), (0.0, 0.125)], iron, seg=20, at=(x, y, 1.22))
    box((1.1, 0.42, 0.06), (-0.3, -1.15, 0.46), timber(), 0.012)
    for x in (-0.78, 0.18):
        box((0.07, 0.36, 0.44), (x, -1.15, 0.22), timber(), 0.01)
    lathe(spline([(0.02, 0), (0.12, 0), (0.16, 0.10), (0.15, 0.13), (0.13, 0.11), (0.02, 0.10)], 8), bronze(0.6), seg=70, at=(-0.3, -1.15, 0.49))
    for x in (-0.36, -0.30, -0.24):
        post((x, -1.15, 0.58), (x, -1.15, 0.92), 0.007, plain((0.30, 0.07, 0.04), 0.8))
    shot(png, width, samples)


def walker(p, tilt=0.0):
    """A man in a padded coat, as far as a shape against the light tells."""
    h = Blob.chain(p, [(0, 0, 0.80), (0, 0, 1.20), (0, 0, 1.42)], [0.20, 0.24, 0.20], 0.08)
    h = Blob.join(h, Blob.chain(p, [(0, -0.02, 1.66), (0, 0, 1.74)], [0.125, 0.12], 0.03), 0.05)
    for s in (-1, 1):
        h = Blob.join(h, Blob.chain(p, [(0.10 * s, 0, 0.80), (0.13 * s, 0.05 * s, 0.42), (0.14 * s, 0.12 * s, 0.05)], [0.13, 0.10, 0.075], 0.04), 0.06)
        h = Blob.join(h, Blob.chain(p, [(0.24 * s, 0, 1.40), (0.34 * s, -0.05, 1.12), (0.30 * s, -0.22, 0.92)], [0.10, 0.08, 0.06], 0.03), 0.05)
    return h


def tonghang(png, width, samples):
    """Light comes round the corner, and four men with it. A shovel stands in the ground."""
    night()
    wall, cut = bricks(), ashlar(1.2)
    paving(bricks((0.10, 0.088, 0.074), (0.060, 0.053, 0.046), w=0.86, h=0.62, wet=0.42), 6, -6, 8)
    facing([(0.5, 2.3, 1.35)], 11, 4.6, 1.9, wall)
    voussoirs(0.5, 2.3, 1.35, 1.9, cut)
    tunnel(0.5, 2.3, 1.35, 1.88, 8.0, wall, 1.0)
    cloth = plain((0.045, 0.040, 0.036), 0.9)
    for x, y, turn_ in ((0.05, 3.0, 0.2), (0.72, 3.7, -0.2), (0.40, 4.9, 0.1), (1.10, 5.4, 0.0)):
        o = skin(walker, (-0.6, -0.5, -0.02), (0.6, 0.5, 1.95), 0.026, cloth)
        move(o, (x, y, 0), (0, 0, turn_))
    point((0.75, 4.3, 1.15), 95, (1, 0.66, 0.32), 0.05)
    point((1.5, 6.4, 1.3), 80, (1, 0.66, 0.32), 0.1)
    post((-0.75, 0.35, 0), (-0.62, 0.42, 1.75), 0.026, timber())
    blade = [(0.085 * math.cos(a), 0.085 * math.sin(a)) for a in np.linspace(-0.2, math.pi + 0.2, 18)]
    blade += [(0.075 * math.cos(a), 0.075 * math.sin(a)) for a in np.linspace(math.pi + 0.2, -0.2, 18)]
    prism(blade, 0.34, metal((0.66, 0.62, 0.56), 0.28), 0.002, (-0.75, 0.35, 0.10))
    point((-1.9, -2.4, 1.5), 34)
    area((1, -5, 5), 3, 34, (0.45, 0.60, 0.85), look=(0, 0, 1))
    camera((-0.35, -4.9, 1.75), (0.22, 1.2, 1.02), 48)
    shot(png, width, samples)


def beetle(m):
    return lathe(spline([(0.001, -0.060), (0.030, -0.045), (0.040, 0.0), (0.028, 0.045), (0.001, 0.060)], 6), m, seg=16)


def duchong(png, width, samples):
    """A stone trough whose grain has come alive."""
    chamber()
    cut = ashlar(1.3)
    L, W, H, t = 2.9, 1.1, 0.62, 0.12
    box((L, W, 0.1), (0.1, 0.2, 0.10), cut, 0.02)
    for y in (-W / 2, W / 2):
        box((L + t, t, H), (0.1, 0.2 + y, H / 2), cut, 0.03)
    for x in (-L / 2, L / 2):
        box((t, W, H), (0.1 + x, 0.2, H / 2), cut, 0.03)
    n = 200
    X, Y = np.meshgrid(np.linspace(-L / 2, L / 2, n), np.linspace(-W / 2, W / 2, n), indexing='ij')
    grid(np.stack([X + 0.1, Y + 0.2, 0.46 + 0.13 * fbm(n, n, 40, 5, 0.6, 7)], 2), plain((0.030, 0.027, 0.024), 0.95), np.stack([X, Y], 2))
    shell = Mat('shell', rough=0.16, spec=0.7, base=(0.010, 0.007, 0.006))
    first = beetle(shell)
    rng = np.random.default_rng(5)
    for i in range(560):
        o = first if not i else again(first)
        if i < 400:
            at = (0.1 + rng.uniform(-1.4, 1.4), 0.2 + rng.uniform(-0.48, 0.48), 0.55 + rng.uniform(0, 0.05))
        elif i < 480:
            at = (0.1 + rng.uniform(-1.4, 1.4), 0.2 - W / 2 - 0.075, rng.uniform(0.05, 0.62))
        else:
            a, r = rng.uniform(math.pi, 2 * math.pi), rng.uniform(0.2, 1.5)
            at = (0.2 + 1.3 * r * math.cos(a), -0.5 + 0.9 * r * math.sin(a), 0.02)
        move(o, at, (math.pi / 2 + rng.uniform(-0.3, 0.3), 0, rng.uniform(0, 6.3)))
    post((2.05, 0.6, 0.0), (2.05, 0.6, 1.55), 0.04, timber())
    post((2.05, 0.6, 1.5), (1.50, 0.55, 1.5), 0.03, timber())
    tube(spline([(1.55, 0.55, 1.5), (1.55, 0.54, 1.3), (1.55, 0.53, 1.18)], 6), 0.010, plain((0.40, 0.28, 0.15), 0.9))
    box((0.34, 0.20, 0.26), (1.55, 0.53, 1.04), paper(None, (0.46, 0.34, 0.18)), 0.04, (0, 0.06, 0.3))
    shot(png, width, samples)


def duanlong(png, width, samples):
    """The great slab has come down to a foot and a half from the floor. An iron bar holds it; behind it burns a lamp."""
    night()
    wall, cut = bricks(), ashlar(1.25)
    paving(bricks((0.10, 0.088, 0.074), (0.060, 0.053, 0.046), w=0.86, h=0.62, wet=0.42), 6, -6, 7)
    facing([(0, 2.5, 1.5)], 11, 4.6, 1.2, wall)
    voussoirs(0, 2.5, 1.5, 1.2, cut, 19, 0.2)
    tunnel(0, 2.5, 1.5, 1.18, 6.5, wall)
    box((4, 0.2, 4), (0, 6.5, 1.2), wall, 0)
    box((2.46, 0.34, 2.9), (0, 1.45, 0.47 + 1.45), ashlar(0.9, 0.6), 0.03)
    post((0.62, 1.30, 0.0), (0.70, 1.42, 0.50), 0.035, metal((0.45, 0.38, 0.32), 0.4))
    lathe(spline([(0.02, 0), (0.20, 0), (0.26, 0.16), (0.20, 0.24), (0.16, 0.22), (0.02, 0.20)], 8), plain((0.28, 0.15, 0.08), 0.8), seg=70, at=(-0.35, 2.7, 0))
    point((-0.35, 2.7, 0.34), 52, size=0.04)
    point((-1.8, -2.4, 1.7), 62)
    area((1, -5, 5), 3, 50, (0.45, 0.60, 0.85), look=(0, 0, 1))
    camera((-0.3, -4.6, 1.35), (0, 1.0, 0.95), 50)
    shot(png, width, samples)


def skull(p):
    h = Blob.chain(p, [(0, 0.02, 0.10), (0, 0.0, 0.13)], [0.115, 0.11], 0.03)
    h = Blob.join(h, Blob.chain(p, [(0, -0.06, 0.02), (0, -0.075, -0.04)], [0.062, 0.048], 0.02), 0.03)
    for s in (-1, 1):
        eye = np.sqrt(((p[:, 0] - 0.042 * s) / 0.030) ** 2 + ((p[:, 1] + 0.105) / 0.045) ** 2 + ((p[:, 2] - 0.065) / 0.027) ** 2) - 1
        h = np.maximum(h, -eye * 0.028)
    nose = np.sqrt((p[:, 0] / 0.013) ** 2 + ((p[:, 1] + 0.12) / 0.03) ** 2 + ((p[:, 2] - 0.018) / 0.022) ** 2) - 1
    return np.maximum(h, -nose * 0.013)


def daoshi(png, width, samples):
    """A robe sits in the corner, and bones in the robe; a wooden sword lies across its knees."""
    chamber(opening=False)

    def robe(p):
        h = Blob.chain(p, [(0, 0.10, 0.20), (0, 0.08, 0.66), (0, 0.06, 0.98)], [0.32, 0.23, 0.13], 0.10)
        for s in (-1, 1):
            h = Blob.join(h, Blob.chain(p, [(0.20 * s, 0, 0.12), (0.52 * s, -0.30, 0.11), (0.10 * s, -0.56, 0.08)], [0.15, 0.12, 0.085], 0.06), 0.10)
            h = Blob.join(h, Blob.chain(p, [(0.19 * s, 0.05, 0.92), (0.34 * s, -0.10, 0.62), (0.16 * s, -0.38, 0.42)], [0.10, 0.095, 0.11], 0.05), 0.07)
        return h + 0.020 * np.sin(np.arctan2(p[:, 0], -p[:, 1]) * 15 + 4 * p[:, 2]) * np.clip(1.1 - p[:, 2], 0, 1)

    o = skin(robe, (-0.85, -0.85, -0.01), (0.85, 0.55, 1.2), 0.014, silk(None, (0.075, 0.085, 0.115)))
    move(o, (0.15, 1.3, 0), (0, 0, 0.25), (1.25, 1.25, 1.25))
    bone = Mat('bone', rough=0.6, spec=0.3, base=(0.50, 0.42, 0.28))
    head = skin(skull, (-0.16, -0.18, -0.12), (0.16, 0.18, 0.28), 0.0055, bone)
    move(head, (0.13, 1.20, 1.42), (0.28, 0, 0.30), (1.35, 1.35, 1.35))
    lathe(spline([(0.02, 0), (0.10, 0), (0.085, 0.07), (0.05, 0.13), (0.02, 0.13)], 6), plain((0.03, 0.03, 0.035), 0.8), seg=50, at=(0.14, 1.26, 1.72))
    blade = [(-0.9, -0.035), (0.72, -0.030), (0.85, 0.0), (0.72, 0.030), (-0.9, 0.035)]
    peach = wood((0.120, 0.050, 0.024), (0.380, 0.180, 0.090), 1.2, 0, 0.45)
    prism(blade, 0.028, peach, 0.006, (0.20, 0.72, 0.66), (0.12, 0.08, 0.30))
    box((0.05, 0.24, 0.05), (-0.42, 0.53, 0.70), peach, 0.012, (0.12, 0.08, 0.30))
    bundle((1.25, 0.75, 0.0), 0.27, silk(None, (0.36, 0.24, 0.07)))
    lathe(spline([(0.02, 0), (0.10, 0), (0.13, 0.07), (0.11, 0.09), (0.02, 0.07)], 8), plain((0.30, 0.16, 0.09), 0.75), seg=60, at=(-0.85, 0.35, 0))
    candle(-0.80, 0.33, 0.05, 0.03, 7)
    shot(png, width, samples)


def shop(png, width, samples):
    """The trader's fire: a kettle on three bricks, his wares on a cloth."""
    wall, cut = chamber(power=58)
    for a in (0.4, 2.5, 4.6):
        box((0.30, 0.15, 0.16), (-0.95 + 0.24 * math.cos(a), 0.1 + 0.24 * math.sin(a), 0.08), wall, 0.012, (0, 0, a))
    ember = Mat('ember', rough=1.0, base=(0.02, 0.01, 0.008))
    ember.set(emit=ember.ramp(ember.noise(16, 5, 0.7), [(0.45, (0, 0, 0)), (0.62, (1, 0.22, 0.03))]), power=9.0)
    heap(-0.95, 0.1, 0.30, 0.30, 0.12, ember, 3, 90)
    tin = metal((0.50, 0.48, 0.45), 0.30, 0.8)
    lathe(spline([(0.02, 0), (0.25, 0), (0.27, 0.06), (0.22, 0.26), (0.13, 0.34), (0.13, 0.37), (0.02, 0.38)], 10), tin, seg=90, at=(-0.95, 0.1, 0.17))
    lathe(spline([(0.0, 0.0), (0.03, 0.0), (0.03, 0.04), (0.0, 0.05)], 5), tin, seg=20, at=(-0.95, 0.1, 0.54))
    tube(spline([(-0.72, 0.02, 0.26), (-0.58, -0.03, 0.38), (-0.54, -0.05, 0.50)], 8), 0.030, tin)
    tube(spline([(-1.14, 0.14, 0.40), (-1.02, 0.12, 0.74), (-0.82, 0.08, 0.72), (-0.76, 0.06, 0.42)], 10), 0.012, tin)
    point((-0.95, -0.12, 0.14), 16, (1, 0.30, 0.08), 0.1)
    cloth = silk(None, (0.050, 0.060, 0.100))
    n = 120
    X, Y = np.meshgrid(np.linspace(-1, 1, n), np.linspace(-0.6, 0.6, n), indexing='ij')
    grid(np.stack([X + 0.75, Y - 0.2, 0.02 + 0.045 * fbm(n, n, 34, 4, 0.5, 2)], 2), cloth, np.stack([X, Y], 2))
    glaze_ = celadon((0.20, 0.15, 0.07))
    for x, y, s in ((0.1, 0.0, 1.0), (0.36, 0.12, 0.8)):
        lathe(spline([(0.02, 0), (0.13 * s, 0), (0.18 * s, 0.14 * s), (0.10 * s, 0.29 * s), (0.11 * s, 0.33 * s), (0.02, 0.33 * s)], 10), glaze_, seg=80, at=(x, y, 0.04))
    for i in range(4):
        post((0.85 + 0.09 * i, -0.42, 0.07), (0.90 + 0.09 * i, -0.06, 0.07), 0.030, Mat('wax', rough=0.5, base=(0.60, 0.10, 0.06)))
    ring(0.17, 0.028, bronze(0.5), (1.40, -0.30, 0.07))
    lathe([(0.0, 0.05), (0.15, 0.05), (0.155, 0.035), (0.0, 0.03)], metal((0.8, 0.56, 0.26), 0.2), seg=80, at=(1.40, -0.30, 0.02))
    bundle((0.98, 0.35, 0.03), 0.20, silk(None, (0.30, 0.05, 0.03)))
    basket = timber(3.0)
    for i in range(9):
        ring(0.36 + 0.012 * i, 0.034, basket, (1.9, 0.85, 0.05 + 0.075 * i))
    shot(png, width, samples, 3.4)


def pick(png, width, samples):
    """Three things on a ledge, each under its own dust."""
    wall, cut = chamber(opening=False)
    box((4.6, 0.9, 0.62), (0, 0.9, 0.31), ashlar(1.2), 0.03)
    box((4.9, 1.05, 0.12), (0, 0.88, 0.68), cut, 0.03)
    z = 0.74
    old = bronze(0.62)
    mirror_ = lathe([(0.0, 0.03), (0.34, 0.03), (0.38, 0.05), (0.38, 0.0), (0.0, 0.0)], metal((0.62, 0.52, 0.36), 0.12), seg=120)
    move(mirror_, (-1.15, 0.85, z + 0.40), (math.radians(72), 0, 0.25))
    box((0.5, 0.25, 0.05), (-1.15, 0.98, z + 0.025), timber(), 0.01)
    lathe(spline([(0.02, 0.56), (0.10, 0.55), (0.17, 0.40), (0.22, 0.12), (0.28, 0.0), (0.25, 0.0), (0.18, 0.14), (0.02, 0.46)], 10), old, seg=120, at=(0.05, 0.8, z))
    ring(0.07, 0.020, old, (0.05, 0.8, z + 0.62), (math.pi / 2, 0, 0))
    box((0.62, 0.44, 0.26), (1.2, 0.82, z + 0.13), lacquer((0.30, 0.018, 0.010)), 0.02, (0, 0, -0.25))
    box((0.66, 0.48, 0.07), (1.2, 0.82, z + 0.30), lacquer((0.34, 0.020, 0.012)), 0.02, (0, 0, -0.25))
    box((0.10, 0.03, 0.12), (1.14, 0.57, z + 0.24), gilt(), 0.01, (0, 0, -0.25))
    shot(png, width, samples)


def pact(png, width, samples):
    """A paper on a stone, a thumb's mark on it, and a thing that lies under the paper's edge."""
    wall, cut = chamber(lamp=(-1.5, -1.8, 2.1), opening=False)
    box((2.6, 1.5, 0.66), (0, 0.3, 0.33), ashlar(1.15), 0.04)
    box((2.9, 1.7, 0.12), (0, 0.3, 0.72), cut, 0.04)
    W, H = 900, 640
    c = Canvas(W, H, (0.62, 0.50, 0.32))
    for i, line in enumerate(('立契人', '入墓取寶', '以諾相抵', '人鬼兩清')):
        for k, sign in enumerate(line):
            c.glyph(sign, W - 130 - 150 * i, 90 + 92 * k, 78, 'kai', (0.05, 0.03, 0.02), fit=True, lw=4)
    for r in range(7):
        c.disc(190, 470, 62 - 8 * r, (0.50, 0.05, 0.03) if r % 2 == 0 else (0.62, 0.50, 0.32))
    n = 90
    X, Y = np.meshgrid(np.linspace(-0.72, 0.72, n), np.linspace(-0.51, 0.51, n), indexing='ij')
    lift = 0.012 + 0.05 * np.clip(np.abs(X) - 0.45, 0, 1) + 0.012 * fbm(n, n, 30, 4, 0.5, 3)
    sheet = grid(np.stack([X, Y, lift], 2), paper(c.array()), np.stack([X / 1.44 + 0.5, Y / 1.02 + 0.5], 2))
    move(sheet, (-0.10, 0.12, 0.785), (0, 0, 0.10))
    dish = plain((0.48, 0.46, 0.40), 0.3)
    lathe(spline([(0.02, 0), (0.13, 0), (0.16, 0.05), (0.14, 0.05), (0.02, 0.03)], 8), dish, seg=70, at=(0.98, 0.02, 0.78))
    lathe([(0.0, 0.042), (0.135, 0.042)], plain((0.42, 0.03, 0.02), 0.7), seg=50, at=(0.98, 0.02, 0.78))
    bundle((0.95, 0.60, 0.78), 0.20, silk(None, (0.32, 0.05, 0.03)))
    candle(-1.12, 0.62, 0.78, 0.20, 6)
    camera((-0.25, -3.5, 2.9), (0, 0.30, 0.78), 52)
    shot(png, width, samples)
