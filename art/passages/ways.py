"""The passages: the floor under the compass, and the fork with its two mouths."""

from brick import *


def ground(png, width, samples):
    night((0.012, 0.010, 0.009))
    X, Y = np.meshgrid(np.linspace(-3, 3, 260), np.linspace(-3, 3, 260), indexing='ij')
    m = bricks((0.150, 0.135, 0.118), (0.095, 0.086, 0.076), w=1.62, h=1.04, wet=0.30)
    grid(np.stack([X, Y, 0 * X], 2), m, np.stack([X + 0.3, Y + 0.2], 2))
    point((-1.7, 2.1, 0.95), 95, (1, 0.60, 0.28))
    area((2, -2, 5), 3, 16, (0.5, 0.65, 0.9), look=(0, 0, 0))
    camera((0, 0, 9), (0, 0, 0), 36 * 9 / 4.2).rotation_euler = (0, 0, 0)
    take(png, width, samples, exposure=1.5, vignette=0.0)


def fork(png, width, samples, lamp=0):
    """lamp: where the light stands, left (-1), between the ways (0) or right (1)."""
    night()
    wall, cut = bricks(), ashlar(1.15)
    paving(bricks((0.10, 0.088, 0.074), (0.060, 0.053, 0.046), w=0.86, h=0.62, wet=0.42), 4.2, -6, 9)
    mouths = [(-1.02, 1.42, 1.18), (1.02, 1.42, 1.18)]
    facing(mouths, 9, 4.4, 0, wall)
    for side, (x, w, spring) in zip((-1, 1), mouths):
        voussoirs(x, w, spring, 0, cut)
        tunnel(x, w, spring, -0.02, 9, wall, 1.1 * side)
        box((w * 1.02, 0.30, 0.07), (x, -0.10, 0.035), cut, 0.02)
        box((3, 0.2, 3), (x + 1.6 * side, 9.2, 1.2), Mat('dark', rough=1.0, base=(0.002, 0.002, 0.002)), 0)
    box((0.62, 0.22, 0.20), (0, -0.06, 0.10), cut, 0.03)
    box((0.50, 0.14, 0.10), (0, -0.04, 1.20), cut, 0.02)
    if lamp:
        for at, power, size in (((1.02, -0.75, 0.75), 22, 0.10), ((1.05, 1.5, 0.9), 34, 0.12), ((1.5, 4.6, 0.9), 30, 0.2)):
            point((at[0] * lamp, *at[1:]), power, size=size)
    else:
        for at, power, size in (((0, -1.25, 0.70), 40, 0.10), ((-1.25, 2.4, 0.9), 4, 0.3), ((1.25, 2.4, 0.9), 4, 0.3)):
            point(at, power, size=size)
    area((0, -5, 5), 3, 26, (0.45, 0.60, 0.85), look=(0, 0, 1))
    camera((0, -5.6, 1.42), (0, 0, 1.42), 49)
    take(png, width, samples, (0, 0.05, 1, 0.97), exposure=2.0, vignette=0.10)
