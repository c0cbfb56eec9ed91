"""The shop's counter from above, at night: lamplight, a lidded cup, the end of an abacus. One unit is ten centimetres."""
import math
import random

from kit import area, box, lathe, mat, painted
from mathutils import Matrix

PIXELS = (780, 1000)


def cup(x, y):
    porcelain = painted("cupporc", "#e6e6de", "#2c4a94", 5)
    tea = mat("tea", "#6a3208", 0.05, 0.5, coat=0.8)
    lathe([(0, 0), (0.35, 0), (0.74, 0.10), (0.80, 0.16), (0.76, 0.17), (0.36, 0.06), (0, 0.05)], (x, y, 0), porcelain)
    lathe([(0, 0.05), (0.24, 0.05), (0.27, 0.12), (0.44, 0.40), (0.52, 0.74), (0.50, 0.75), (0.42, 0.42), (0.24, 0.16), (0, 0.14)], (x, y, 0), porcelain)
    lathe([(0, 0.60), (0.475, 0.60), (0.475, 0.59), (0, 0.585)], (x, y, 0), tea, 1, 48)
    lathe([(0, 0), (0.44, 0), (0.46, 0.02), (0.36, 0.12), (0.14, 0.19), (0.13, 0.25), (0.17, 0.29), (0, 0.30)], (x - 1.05, y + 0.62, 0), porcelain)


def abacus(s, x, y):
    """only its end is seen"""
    lies = Matrix.Translation((x, y, 0)) @ Matrix.Rotation(math.radians(-13), 4, "Z")

    def put(o, at=None):
        o.matrix_world = lies @ Matrix.Translation(at or o.location) @ (Matrix.Rotation(math.radians(90), 4, "X") if at else Matrix())

    for y0, y1 in ((0, 0.18), (1.05, 1.17), (2.5, 2.68)):
        put(box(-3, 1.5, y0, y1, 0, 0.24, s.dark, 0.02))
    put(box(1.5, 1.68, 0, 2.68, 0, 0.24, s.dark, 0.02))
    wood = mat("bead", "#7a2c18", 0.28, 0.5, coat=0.5)
    for i in range(9):
        at = 1.22 - i * 0.44
        put(box(at - 0.02, at + 0.02, 0.1, 2.6, 0.11, 0.15, s.gold, 0))
        upper = [1.30 + 0.21 * k + (0.22 if i % 3 and k > 2 else 0) for k in range(5)]
        for height in (*upper, 0.32, 0.54 if i % 2 else 0.80):
            put(lathe([(0, -0.085), (0.06, -0.085), (0.185, 0), (0.06, 0.085), (0, 0.085)], (0, 0, 0), wood, 1, 24), (at, height, 0.14))


def build(size, s):
    random.seed(3)
    plank = mat("counter", "#54251a", 0.30, 0.5, coat=0.35, noise=(1.1, "#331309", 0.05, (0.35, 5, 1)))
    for i in range(5):
        box(-6, 6, -7.2 + i * 2.9, -4.315 + i * 2.9, -0.3, 0, plank, 0.012)
    cup(2.35, 4.15)
    abacus(s, -3.35, 3.2)
    area((-2.4, 3.6, 4.6), (0.2, 0.6, 0), 0.9, 0.9, 760, (1, 0.76, 0.46), False)
    area((5, -6, 7), (0, 0, 0), 5, 5, 130, (0.5, 0.6, 1), False)

    class View:
        width, distance, above = 6.4, 16, 5.3 - 3.2 * size[1] / size[0]
        sky = (["#332a24", "#332a24"], 0.0, 0.3, 1.2)

    return View, size
