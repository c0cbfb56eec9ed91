"""What a tour needs: crates with straw, a tin lorry, a tin airliner."""

from base import *
from studio import _link, area


def crate():
    """Open, from above."""
    planks = [wood((0.10, 0.040, 0.015), (0.40, 0.20, 0.080), 1.2, axis, 0.55) for axis in (0, 1)]
    r, nail = rng(3), metal((0.6, 0.55, 0.5), 0.4)
    box((2, 2, 0.04), (0, 0, 0), planks[0], 0)
    straw = plain((0.62, 0.40, 0.13), 0.6), plain((0.42, 0.25, 0.07), 0.7)
    keep = lambda v: max(-0.9, min(0.9, v))
    for i in range(560):
        x, y = r.uniform(-0.86, 0.86, 2)
        a, n, z, k = r.uniform(0, 6.3), r.uniform(0.12, 0.3), r.uniform(0.04, 0.26) + 0.16 * max(abs(x), abs(y)) ** 3, r.normal(0, 0.05)
        bend = [(x - n * math.cos(a), y - n * math.sin(a), z), (x - k * math.sin(a), y + k * math.cos(a), z + 0.03), (x + n * math.cos(a), y + n * math.sin(a), z - 0.02)]
        tube(spline([(keep(u), keep(v), w) for u, v, w in bend], 4), 0.011, straw[i % 3 == 0], 5)
    for s in (-1, 1):
        box((2.0, 0.125, 0.62), (0, s * 0.9375, 0.31), planks[0], 0.014)
        box((0.125, 1.75, 0.60), (s * 0.9375, 0, 0.30), planks[1], 0.014)
        for t in (-1, 1):
            for q in (0.0, 0.055):
                lathe([(0.001, 0), (0.018, 0), (0.014, 0.01), (0.001, 0.012)], nail, 12, at=(s * (0.93 - q * 0.3), t * (0.915 + q * 0.6), 0.615))
    area((-3.6, 2.8, 4.4), 1.4, 300, (1, 0.90, 0.74), look=(0, 0, 0))
    area((2, -3, 5), 3, 40, (1, 0.9, 0.8), look=(0, 0, 0))
    return dict(across=(2, 2), back='above', mirrored=(0.10, 0.08, 0.06))


def tin(colour, rough=0.28):
    return Mat('tin', base=colour, rough=rough, spec=0.5, coat=0.7, coatr=0.08)


def on_the_map(turn, middle):
    """Turned a little, lit from the upper left, without a ground."""
    root = _link(bpy.data.objects.new('root', None))
    for o in list(bpy.context.scene.objects):
        if o is not root and o.parent is None:
            o.parent = root
    root.rotation_euler = (0, 0, math.radians(turn))
    area((-3.2, -3.6, 4.8), 2.0, 420, (1, 0.93, 0.83), look=(0, 0, 0.4))
    area((3.4, -2.6, 2.4), 2, 90, (0.85, 0.9, 1), look=(0, 0, 0.4))
    area((0, 3, 4), 1.4, 160, (1, 0.86, 0.66), look=(0, 0, 0.5))
    return dict(across=(3.0, 2.3), middle=middle, tilt=34, mirrored=(0.42, 0.36, 0.30), cutout=True, spp=64, gamma=1.12)


def truck():
    """Green, with crates on its bed."""
    green, cream, red, black = tin((0.025, 0.105, 0.050)), tin((0.70, 0.58, 0.36)), tin((0.42, 0.020, 0.012)), plain((0.012, 0.011, 0.010), 0.45)
    chrome, glass_ = metal((0.80, 0.78, 0.74), 0.18, 0.3), tin((0.05, 0.08, 0.10), 0.08)
    planks, laths = wood((0.10, 0.040, 0.015), (0.42, 0.22, 0.085), 1.2, 0, 0.55), wood((0.05, 0.02, 0.01), (0.20, 0.09, 0.035), 1, 0, 0.5)
    for size, at, mat, bevel in (
        ((2.5, 0.72, 0.10), (0, 0, 0.30), black, 0.02),
        ((0.50, 0.56, 0.34), (-1.02, 0, 0.55), green, 0.09),
        ((0.10, 0.50, 0.26), (-1.29, 0, 0.52), chrome, 0.03),
        ((0.62, 0.78, 0.40), (-0.50, 0, 0.56), green, 0.07),
        ((0.54, 0.70, 0.36), (-0.46, 0, 0.90), green, 0.10),
        ((0.03, 0.56, 0.22), (-0.735, 0, 0.93), glass_, 0.01),
        ((1.5, 0.8, 0.06), (0.5, 0, 0.40), planks, 0),
        *(((0.05, 0.84, 0.34), (x, 0, 0.56), planks, 0.01) for x in (-0.26, 1.26)),
    ):
        box(size, at, mat, bevel)
    for s in (-1, 1):
        box((0.30, 0.03, 0.20), (-0.46, s * 0.352, 0.93), glass_, 0.01)
        tube([(-1.36, s * 0.36, 0.36), (-1.24, s * 0.38, 0.56), (-1.0, s * 0.38, 0.63), (-0.76, s * 0.38, 0.52), (-0.66, s * 0.38, 0.34)], 0.075, green, 12)
        move(lathe([(0.001, 0), (0.075, 0), (0.085, 0.03), (0.05, 0.06), (0.001, 0.065)], cream, 24), (-1.33, s * 0.30, 0.66), (0, -math.pi / 2, 0))
        for x in (-1.0, 0.50, 0.92):
            tyre = [(0.001, 0), (0.10, 0), (0.11, 0.02), (0.20, 0.02), (0.235, 0.05), (0.235, 0.13), (0.20, 0.16), (0.001, 0.16)]
            move(lathe(tyre, black, 40), (x, s * 0.38 + 0.08, 0.235), (math.pi / 2, 0, 0))
            move(lathe([(0.001, 0), (0.11, 0), (0.09, 0.025), (0.03, 0.03), (0.001, 0.05)], red, 30), (x, s * 0.452, 0.235), (-s * math.pi / 2, 0, 0))
        box((1.56, 0.05, 0.34), (0.50, s * 0.41, 0.56), planks, 0.01)
        for x in (-0.26, 0.24, 0.74, 1.26):
            box((0.05, 0.07, 0.36), (x, s * 0.42, 0.56), green, 0.01)
    for x, y, w, d, h, q in ((0.02, 0, 0.46, 0.66, 0.56, 0.02), (0.55, 0.12, 0.50, 0.46, 0.70, -0.05), (0.55, -0.26, 0.46, 0.24, 0.36, 0), (1.0, 0, 0.36, 0.64, 0.48, 0.03)):
        box((w, d, h), (x, y, 0.44 + h / 2), planks, 0.015, (0, 0, q))
        for z in (0.2, 0.8):
            box((w + 0.02, d + 0.02, 0.05), (x, y, 0.44 + h * z), laths, 0.008, (0, 0, q))
    return on_the_map(24, 0.52)


def plane():
    """Cream and red, as they stood in every shop window."""
    cream, wing, red, glass_ = tin((0.80, 0.76, 0.66), 0.22), tin((0.78, 0.74, 0.64), 0.22), tin((0.42, 0.020, 0.012)), tin((0.05, 0.08, 0.10), 0.08)
    hull = [(0.001, 0), (0.10, 0.05), (0.18, 0.18), (0.215, 0.42), (0.22, 1.5), (0.20, 1.9), (0.12, 2.4), (0.05, 2.75), (0.001, 2.8)]
    move(lathe(spline(hull, 14), cream, 60), (-1.4, 0, 0.62), (0, math.pi / 2, 0))
    half = lambda q, s: [(x, s * y) for x, y in (q if s > 0 else q[::-1])]
    for s in (-1, 1):
        prism(half([(-0.28, 0), (0.12, 0), (0.62, 1.42), (0.42, 1.42)], s), 0.05, wing, 0.02, (0, s * 0.12, 0.56))
        prism(half([(-0.12, 0), (0.12, 0), (0.34, 0.52), (0.20, 0.52)], s), 0.04, red, 0.015, (1.05, s * 0.06, 0.70))
        move(lathe(spline([(0.001, 0), (0.07, 0.02), (0.085, 0.12), (0.07, 0.36), (0.001, 0.42)], 8), red, 30), (-0.22, s * 0.58, 0.46), (0, math.pi / 2, 0))
        for i in range(11):
            box((0.05, 0.012, 0.05), (-0.85 + i * 0.16, s * 0.212, 0.68), glass_, 0.01)
        box((1.9, 0.012, 0.035), (-0.05, s * 0.217, 0.60), red, 0.003)
    prism([(0, 0), (0.34, 0), (0.46, 0.52), (0.26, 0.52)], 0.045, red, 0.015, (0.98, 0.022, 0.76), (math.pi / 2, 0, 0))
    return on_the_map(28, 0.50)
