"""The stone workshop's bench at night: a torch whose beam goes where the stone lies, a bowl of water, a few drops. One unit is ten centimetres."""

import math
import random

from kit import area, box, lathe, mat, rod, tube

SIZE = (1140, 760)


def torch(s):
    """tin, with a ribbed grip; it lies on its side and looks to the right"""
    tin = mat("tin", "#cfc8b6", 0.32, 0.7, 0.9)
    body = [(0, 0), (0.30, 0), (0.31, 0.05), (0.31, 1.9), (0.335, 1.92), (0.335, 1.98), (0.30, 2.0)]
    for k in range(9):
        body += [(0.30, 2.02 + k * 0.075), (0.325, 2.045 + k * 0.075), (0.30, 2.07 + k * 0.075)]
    body += [(0.30, 2.78), (0.31, 2.92), (0.44, 3.16), (0.47, 3.24), (0.47, 3.42), (0.44, 3.44), (0.41, 3.40), (0.16, 3.22), (0, 3.20)]
    o = lathe(body, (-4.70, -0.20, 0.40), tin, 1, 96)
    o.rotation_euler = (0, math.radians(88), math.radians(9))
    glass = lathe(
        [(0, 0), (0.40, 0), (0, 0.02)],
        (-4.70 + 3.40 * math.cos(math.radians(9)), -0.20 + 3.40 * math.sin(math.radians(9)), 0.52),
        mat("lens", "#fff2d0", 0.1, 0.5, emit="#ffe6b0", es=5),
        1,
        48,
    )
    glass.rotation_euler = (0, math.radians(88), math.radians(9))


def build(_, s):
    random.seed(4)
    plank = mat("bench", "#5c3622", 0.34, 0.5, noise=(1.3, "#341c10", 0.06, (0.30, 5, 1)), coat=0.25)
    for i in range(5):
        box(-9, 9, -1.6 + i * 0.96, -0.652 + i * 0.96, -0.28, 0, plank, 0.014)
    box(-9, 9, 6.0, 6.2, -4, 9, mat("wall", "#2a160c", 0.95, 0.1, noise=(0.6, "#1c0e08", 0.05)), 0)
    torch(s)
    porcelain = mat("bowl", "#e2dcc8", 0.16, 0.5, coat=0.7)
    lathe([(0, 0), (0.42, 0), (0.44, 0.05), (0.80, 0.50), (0.93, 0.60), (0.90, 0.615), (0.76, 0.52), (0.40, 0.09), (0, 0.07)], (2.1, 1.75, 0), porcelain, 1, 96)
    lathe([(0, 0.43), (0.70, 0.43), (0.70, 0.425), (0, 0.42)], (2.1, 1.75, 0), mat("water", "#10140f", 0.02, 0.7, coat=1), 1, 64)
    drop = mat("drop", "#3a1a0c", 0.03, 0.8, coat=1)
    for x, y, r in ((1.55, -0.35, 0.05), (1.95, 0.02, 0.042), (1.1, -0.62, 0.05), (2.35, -0.25, 0.034), (2.55, 0.12, 0.030)):
        lathe([(0, 0), (r, 0), (r * 0.8, r * 0.35), (0, r * 0.55)], (x, y, 0), drop, 1, 24)
    tube([(3.4, 0.9, 0.03), (3.9, 0.6, 0.03), (4.4, 0.8, 0.03), (4.9, 0.5, 0.03)], 0.03, mat("string", "#8a1c12", 0.9, 0.1))
    rod((3.1, -0.5, 0.06), (4.5, -0.85, 0.06), 0.045, mat("brush", "#2a1a10", 0.4, 0.4, coat=0.4))
    area((0.4, 0.6, 7.0), (0.0, 0.5, 0), 1.2, 1.2, 760, (1, 0.80, 0.56), False)
    area((-3.2, -1.6, 5.0), (-3.0, 0, 0.4), 4.0, 0.7, 230, (1, 0.88, 0.70))  # a strip that the tin can mirror
    area((-4.5, -6, 1.6), (-3, 0, 0.4), 4.0, 0.4, 90, (1, 0.80, 0.58))

    class View:
        width, height, eye, distance, low = 7.7, 7.7 * SIZE[1] / SIZE[0], 4.1, 11.0, -1.02
        sky = (["#140c08", "#080504"], 0.0, 0.3, 0.08)

    return View, SIZE
