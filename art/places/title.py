"""The title page: the shop at dusk with a wide street before it. The word mark is laid over its signboard."""
import random

from kit import GOURD, JAR, VASE, aerial, area, bicycle, box, column, frieze, lantern, lathe, mat, roof, signboard, table, tree, wires
from shops import STREET, Place, bay, doorway, light, steps, street, wall

PIXELS = (1440, 1688)
SIGN = (50.6, 39.9, 50.6, 13.2)


class Street(Place):
    """closer than a front, with the pavement in the picture and the last light over the roof"""

    sky = (["#eda062", "#b0706a", "#46527e", "#16233f"], 0.245, 0.43)

    def __init__(self):
        super().__init__(9.0, PIXELS, SIGN, 1.75)
        self.distance, self.low = 12.0, -2.43


def build(_, s):
    random.seed(5)
    place = Street()
    street(s)
    wall(s, -16, -2.62, 3.62, s.brick)
    wall(s, 2.62, 16, 3.62, s.brick)
    floor = steps(s, -2.2, 2.2, 2, 0.40, 0.16, -0.55)
    for x in (-2.40, -0.98, 0.98, 2.40):
        column(s, x, -0.10, floor, 3.3, 0.115, s.lacquer, s.stone)
    box(-2.62, 2.62, -0.22, 0.08, 2.92, 3.18, s.lacquer)
    for z in (2.965, 3.115):
        box(-2.62, 2.62, -0.235, -0.2, z, z + 0.02, s.gold, 0.004)
    frieze(s, -2.62, 2.62, -0.16, 3.18, 3.62, 14, s.dark, s.lacquer)
    bay(s, -2.29, -1.09, floor, 2.92, s.lacquer, s.dark)
    bay(s, 1.09, 2.29, floor, 2.92, s.lacquer, s.dark)
    doorway(s, -0.87, 0.87, floor, 2.92, s.lacquer, power=280)
    box(-0.04, 0.04, -0.11, 0.08, 2.40, 2.92, s.lacquer)
    y, z = roof(s, -9, 9, -0.95, 3.70, 3.2, s.tile, 27)
    sx, sz, w, h = place.board(-1.3)
    board = mat("plaque", "#170e0a", 0.75, 0.15)
    signboard(s, sx, -1.3, sz, w, h, board, s.gold, 0.17, 5)
    signboard(s, sx, -1.31, sz, w - 0.44, h - 0.44, board, s.gold, 0.016, 5)
    for side in (-1, 1):
        lantern(s, side * 1.86, -0.62, 2.72, 1.12, 3.6)
    aerial(s, -1.55, y, z)
    tree(s, (3.1, y + 1.6, 3.6), (-0.12, 0, 1), 3.5, 0.085)
    wires(s, y + 0.9, 7.05)
    table(s, -2.1, -1.30, 1.05, 0.5, 0.66)
    for shape, x, glaze, size in ((VASE, -2.42, "#2f4f8f", 0.34), (JAR, -2.04, "#e6e8e4", 0.28), (GOURD, -1.74, "#7a1a14", 0.24)):
        lathe(shape, (x, -1.3, 0.66), mat(glaze, glaze, 0.2, 0.5, coat=0.6), size)
    lathe(STREET["JAR"], (-2.95, -1.0, 0), mat("crock", "#5a3a22", 0.3, 0.5, noise=(4, "#2f1c10", 0.1)), 0.72)
    bicycle(s, 1.12, -1.38)
    light(4.1, 5.0)
    area((0, -3.0, 4.7), (0, -1.3, 3.9), 3.6, 0.3, 70, (1, 0.80, 0.52), False)
    return place, PIXELS
