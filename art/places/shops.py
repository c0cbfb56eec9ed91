"""The nine fronts of the shop, from one bay on the street to the great house. Each builds itself round its signboard.

A front knows the width and height of its picture in metres, measured at y = 0, and where the signboard has to appear.
"""
import random

from kit import (
    area,
    aerial,
    bicycle,
    box,
    column,
    frieze,
    lamp,
    lantern,
    lattice,
    lathe,
    lion,
    lit_window,
    mat,
    rod,
    roof,
    room,
    signboard,
    table,
    tree,
    wares,
    wires,
)

STREET = dict(JAR=[(0, 0), (0.28, 0), (0.42, 0.2), (0.50, 0.6), (0.46, 0.9), (0.42, 0.92), (0.40, 0.88), (0.4, 0.5), (0, 0.2)])


def street(s, ground=None, back=None, behind=0.4):
    box(-16, 16, -16, 14, -0.3, 0, ground or s.slab, 0)
    if back:
        box(-16, 16, behind, behind + 0.3, 0, 9, back, 0)


def steps(s, x0, x1, count, depth=0.42, rise=0.15, front=-0.9, m=None):
    for i in range(count):
        box(x0 - 0.25 * (count - i), x1 + 0.25 * (count - i), front - depth * (count - 1 - i), 0.4, i * rise, (i + 1) * rise, m or s.stone, 0.02)
    return count * rise


def wall(s, x0, x1, z1, m, foot=True, y=0.0):
    box(x0, x1, y, y + 0.35, 0, z1, m, 0)
    if foot:
        box(x0, x1, y - 0.06, y, 0, 0.5, s.stone, 0.02)


def bay(s, x0, x1, floor, lintel, wood, panel, sill=0.78, parts=2):
    """one bay of lattice windows over wooden panels"""
    box(x0, x1, -0.08, 0.02, floor, floor + sill, wood)
    wide = (x1 - x0) / parts
    for i in range(parts):
        a, b = x0 + i * wide + 0.04, x0 + (i + 1) * wide - 0.04
        box(a, b, -0.105, -0.07, floor + 0.10, floor + sill - 0.08, panel, 0.012)
        lit_window(s, a, b, floor + sill + 0.08, lintel - 0.62, wood)
        lit_window(s, a, b, lintel - 0.52, lintel - 0.06, wood, figures=False, rings=1)


def doorway(s, x0, x1, floor, lintel, wood, fan=True, power=190):
    """open leaves, a lit room with shelves of wares"""
    high = lintel - (0.55 if fan else 0.06)
    if fan:
        middle = (x0 + x1) / 2
        lit_window(s, x0, middle, high + 0.06, lintel - 0.05, wood, figures=False, rings=1)
        lit_window(s, middle, x1, high + 0.06, lintel - 0.05, wood, figures=False, rings=1)
    box(x0, x1, -0.12, 0.12, floor, floor + 0.12, wood)
    for side, x in ((-1, x0), (1, x1)):
        leaf = box(-0.36, 0.36, -0.02, 0.02, -(high - floor) / 2 + 0.06, (high - floor) / 2 - 0.03, wood)
        leaf.location = (x - side * 0.06, 0.40, (high + floor) / 2 + 0.04)
        leaf.rotation_euler = (0, 0, side * 1.36)
    room(s, x0, x1, floor, high, power=power)


def level1(s, place):
    """one bay on the street with its shutters taken down, an old board for a sign"""
    street(s)
    wall(s, -16, -1.5, 9, s.brick)
    wall(s, 1.5, 16, 9, s.brick)
    box(-1.6, 1.6, 0, 0.35, 2.9, 9, s.brick, 0)
    roof(s, -1.75, 1.75, -0.9, 2.98, 1.0, s.tile, 24)
    for x in (-1.45, 1.45):
        column(s, x, -0.12, 0.0, 2.95, 0.07, s.grey)
    box(-1.55, 1.55, -0.2, 0.0, 2.25, 2.95, s.grey)
    box(-1.45, 1.45, -0.14, 0.02, 0, 0.82, s.grey)
    for i in range(8):
        box(-1.38 + i * 0.35, -1.05 + i * 0.35, -0.17, -0.13, 0.04, 0.76, s.wood, 0.01)
    box(-1.55, 1.55, -0.42, 0.1, 0.82, 0.88, s.wood)
    wares(s, -1.35, 1.35, -0.24, 0.88, 7, 0.20)
    room(s, -1.3, 1.3, 0.85, 2.2, 1.9, 230)
    sx, sz, w, h = place.board(-0.45)
    signboard(s, sx, -0.45, sz, w, h, s.pale, s.wood, 0.035, 0)
    for i in range(5):
        board = box(-0.17, 0.17, -0.02, 0.02, -0.95, 0.95, s.grey, 0.01)
        board.location = (1.72 + i * 0.07, -0.10 - i * 0.05, 0.94)
        board.rotation_euler = (-0.12, 0.05, 0)
    lamp(s, -1.15, -0.6, 2.35, 2.9, 50)
    lamp(s, 1.15, -0.6, 2.35, 2.9, 50)
    bicycle(s, -2.95, -0.9)
    box(2.35, 2.85, -0.7, -0.3, 0, 0.5, s.wood)
    wares(s, 2.35, 2.85, -0.5, 0.5, 2, 0.25)
    wires(s, 0.2, 3.4)


def level2(s, place):
    """three bays in red lacquer, with lanterns"""
    street(s)
    wall(s, -16, -2.75, 2.95, s.brick)
    wall(s, 2.75, 16, 2.95, s.brick)
    floor = steps(s, -1.0, 1.0, 1)
    for x in (-2.7, -1.25, 1.25, 2.7):
        column(s, x, -0.1, 0, 2.9, 0.085, s.lacquer)
    box(-2.75, 2.75, -0.18, 0.06, 2.55, 2.92, s.lacquer)
    bay(s, -2.62, -1.33, 0.1, 2.55, s.lacquer, s.grey)
    bay(s, 1.33, 2.62, 0.1, 2.55, s.lacquer, s.grey)
    doorway(s, -1.17, 1.17, floor, 2.2, s.lacquer, fan=False, power=170)
    y, z = roof(s, -8, 8, -0.95, 3.02, 3.3, s.tile, 29)
    aerial(s, -2.4, y, z)
    sx, sz, w, h = place.board(-0.55)
    signboard(s, sx, -0.55, sz, w, h, s.pale, s.dark, 0.05, 5)
    lantern(s, -1.72, -0.75, 2.32, 0.62, 2.9, 16)
    lantern(s, 1.72, -0.75, 2.32, 0.62, 2.9, 16)
    table(s, -2.25, -1.25, 0.95, 0.45, 0.6)
    wares(s, -2.65, -1.85, -1.25, 0.6, 4, 0.24)
    bicycle(s, 1.7, -1.3)
    tree(s, (4.2, y + 1.2, 2.5), (-0.12, 0, 1), 3.0, 0.085)
    wires(s, y + 0.9, z + 1.0)


def gallery_house(s, wood, panel):
    """two storeys with a gallery between them"""
    street(s)
    wall(s, -16, -3.2, 4.6, s.brick)
    wall(s, 3.2, 16, 4.6, s.brick)
    floor = steps(s, -3.0, 3.0, 2)
    for x in (-3.0, -1.25, 1.25, 3.0):
        column(s, x, -0.1, floor, 4.85, 0.11, wood, s.stone)
    box(-3.2, 3.2, -0.30, 0.08, 2.62, 2.90, wood)
    frieze(s, -3.2, 3.2, -0.30, 2.74, 2.98, 16, s.dark, s.green)
    bay(s, -2.88, -1.37, floor, 2.62, wood, panel, 0.6)
    bay(s, 1.37, 2.88, floor, 2.62, wood, panel, 0.6)
    doorway(s, -1.13, 1.13, floor, 2.62, wood, fan=False)
    box(-3.25, 3.25, -0.75, 0.1, 2.98, 3.06, s.dark)
    for i in range(33):
        x = -3.2 + i * 0.2
        rod((x, -0.70, 3.06), (x, -0.70, 3.46), 0.016, wood)
    box(-3.25, 3.25, -0.74, -0.66, 3.46, 3.53, wood)
    for a, b in ((-2.88, -1.37), (-1.13, 1.13), (1.37, 2.88)):
        half = (a + b) / 2
        lit_window(s, a, half - 0.03, 3.10, 4.45, wood, figures=False)
        lit_window(s, half + 0.03, b, 3.10, 4.45, wood, figures=False)
    frieze(s, -3.2, 3.2, -0.16, 4.50, 4.88, 16, s.dark, s.green)
    roof(s, -4.2, 4.2, -1.2, 4.88, 2.4, s.tile, 27, 0.25)
    lantern(s, -2.2, -1.0, 2.35, 0.85, 2.95)
    lantern(s, 2.2, -1.0, 2.35, 0.85, 2.95)


def level3(s, place):
    """two storeys: the wares below, the connoisseurs above, the sign between them"""
    gallery_house(s, s.lacquer, s.dark)
    sx, sz, w, h = place.board(-0.9)
    signboard(s, sx, -0.9, sz, w, h, s.pale, s.gold, 0.07, 5)
    bicycle(s, 2.1, -1.9)
    table(s, -2.5, -1.8, 1.05, 0.5, 0.66)
    wares(s, -2.95, -2.05, -1.8, 0.66, 4, 0.30)


def level4(s, place):
    """the gate of a deep house: red doors between gilt columns"""
    street(s)
    wall(s, -16, -3.35, 3.9, s.brick)
    wall(s, 3.35, 16, 3.9, s.brick)
    floor = steps(s, -3.2, 3.2, 1, front=-0.95) + 0.0
    floor = steps(s, -1.6, 1.6, 2)
    for x in (-3.2, -1.35, 1.35, 3.2):
        column(s, x, -0.1, 0.15, 3.85, 0.14, s.gold, s.marble)
    box(-3.35, 3.35, -0.22, 0.08, 3.0, 3.3, s.lacquer)
    frieze(s, -3.35, 3.35, -0.16, 3.3, 3.85, 14, s.dark, s.green)
    bay(s, -3.06, -1.49, 0.15, 3.0, s.lacquer, s.dark)
    bay(s, 1.49, 3.06, 0.15, 3.0, s.lacquer, s.dark)
    doorway(s, -1.2, 1.2, floor, 3.0, s.lacquer)
    roof(s, -8, 8, -1.05, 3.98, 3.2, s.tile, 27)
    sx, sz, w, h = place.board(-0.6)
    signboard(s, sx, -0.6, sz, w, h, s.pale, s.gold, 0.06, 6)
    lantern(s, -1.95, -0.85, 3.0, 0.85, 3.9)
    lantern(s, 1.95, -0.85, 3.0, 0.85, 3.9)
    lion(s, -2.1, -1.9, 0, 0.8, 1)
    lion(s, 2.1, -1.9, 0, 0.8, -1)


def level5(s, place):
    """a house of treasures in black and gold; the signboard hangs upright over the gallery"""
    gallery_house(s, s.black, s.gold)
    sx, sz, w, h = place.board(-0.9)
    signboard(s, sx, -0.9, sz, w, h, s.pale, s.gold, 0.08, 5)
    for side in (-1, 1):
        lion(s, side * 1.7, -2.0, 0, 0.8, -side)
        lathe(STREET["JAR"], (side * 3.6, -1.2, 0), s.glazes[2], 0.8)


def level6(s, place):
    """five bays of red lacquer under a broad roof, black signboard"""
    street(s)
    wall(s, -16, -4.6, 3.9, s.brick)
    wall(s, 4.6, 16, 3.9, s.brick)
    floor = steps(s, -4.4, 4.4, 2)
    for x in (-4.4, -2.75, -1.25, 1.25, 2.75, 4.4):
        column(s, x, -0.1, floor, 3.85, 0.13, s.lacquer, s.marble)
    box(-4.6, 4.6, -0.22, 0.08, 3.0, 3.28, s.lacquer)
    box(-4.6, 4.6, -0.235, -0.2, 3.04, 3.06, s.gold, 0.004)
    frieze(s, -4.6, 4.6, -0.16, 3.28, 3.85, 20, s.dark, s.green)
    for a, b in ((-4.25, -2.9), (-2.6, -1.4), (1.4, 2.6), (2.9, 4.25)):
        bay(s, a, b, floor, 3.0, s.lacquer, s.dark)
    doorway(s, -1.1, 1.1, floor, 3.0, s.lacquer)
    y, z = roof(s, -5.4, 5.4, -1.15, 3.98, 3.6, s.tile, 29, 0.5)
    sx, sz, w, h = place.board(-0.75)
    signboard(s, sx, -0.75, sz, w, h, s.black, s.gold, 0.07, 6)
    for x in (-3.55, -1.95, 1.95, 3.55):
        lantern(s, x, -0.9, 2.98, 0.9, 3.9)
    lion(s, -1.75, -2.0, 0, 0.8, 1)
    lion(s, 1.75, -2.0, 0, 0.8, -1)
    tree(s, (5.6, y + 1.0, 3.0), (-0.15, 0, 1), 3.4, 0.10)


def level7(s, place):
    """a garden house along the street: the gate with its signboard on the left, a long gallery to the right"""
    street(s)
    wall(s, -16, -6.65, 3.2, s.plaster)
    wall(s, 8.4, 16, 3.0, s.plaster)
    floor = steps(s, -6.2, -1.0, 2)
    for x in (-6.35, -4.95, -2.25, -0.85):
        column(s, x, -0.1, floor, 3.95, 0.14, s.lacquer, s.marble)
    box(-6.55, -0.65, -0.22, 0.08, 2.45, 2.66, s.lacquer)
    frieze(s, -6.55, -0.65, -0.16, 3.68, 4.0, 14, s.dark, s.green)
    box(-6.5, -0.7, -0.10, 0.05, 2.66, 3.7, s.dark)
    bay(s, -6.2, -5.1, floor, 2.45, s.lacquer, s.dark, 0.5, 1)
    bay(s, -2.1, -1.0, floor, 2.45, s.lacquer, s.dark, 0.5, 1)
    doorway(s, -4.78, -2.42, floor, 2.45, s.lacquer, fan=False, power=230)
    roof(s, -7.2, 0.0, -1.15, 4.10, 3.0, s.tile, 29, 0.45)
    sx, sz, w, h = place.board(-0.75)
    signboard(s, sx, -0.75, sz, w, h, s.gilt, s.dark, 0.08, 4)
    lantern(s, -5.65, -0.95, 2.12, 0.80, 2.6)
    lantern(s, -1.55, -0.95, 2.12, 0.80, 2.6)
    lion(s, -5.35, -2.0, 0, 0.75, 1)
    lion(s, -1.85, -2.0, 0, 0.75, -1)
    # the gallery: lower roof, lattice between slender posts
    box(-0.8, 8.3, -0.05, 0.3, 0, 0.85, s.brick, 0)
    box(-0.8, 8.3, -0.15, 0.35, 0.85, 0.95, s.stone, 0.02)
    for i in range(7):
        x = -0.35 + i * 1.42
        column(s, x, -0.05, 0.9, 2.75, 0.07, s.lacquer)
        if i < 6:
            lit_window(s, x + 0.12, x + 0.70, 1.05, 2.35, s.lacquer)
            lit_window(s, x + 0.74, x + 1.32, 1.05, 2.35, s.lacquer)
            if i % 2:
                lantern(s, x + 0.71, -0.75, 2.2, 0.6, 2.7, 14)
    box(-0.8, 8.4, -0.12, 0.08, 2.42, 2.75, s.lacquer)
    y, z = roof(s, -0.5, 8.9, -0.85, 2.86, 2.2, s.tile, 27, 0.2)
    tree(s, (5.0, y + 0.8, 2.0), (0.05, 0, 1), 3.2, 0.10)
    tree(s, (-7.7, 1.2, 2.0), (0.10, 0, 1), 3.2, 0.09)
    for i in range(3):
        lathe(STREET["JAR"], (2.0 + i * 2.3, -0.75, 0), s.glazes[(i * 2 + 2) % 5], 0.75)


def storey(s, x0, x1, y, z0, z1, bays, wood):
    """an upper floor: glowing windows behind a railing"""
    wide = (x1 - x0) / bays
    for i in range(bays + 1):
        column(s, x0 + i * wide, y - 0.1, z0, z1, 0.09, wood)
    for i in range(bays):
        a, b = x0 + i * wide + 0.12, x0 + (i + 1) * wide - 0.12
        half = (a + b) / 2
        box(a, b, y + 0.06, y + 0.075, z0 + 0.1, z1 - 0.1, s.glow, 0)
        for c, d in ((a, half), (half, b)):
            lattice(c + 0.02, d - 0.02, z0 + 0.12, z1 - 0.12, y - 0.04, wood, rings=1)
    box(x0, x1, y - 0.16, y + 0.06, z1 - 0.10, z1 + 0.08, wood)


def level8(s, place):
    """a house of two roofs, the signboard in gold between them"""
    street(s)
    wall(s, -16, -4.9, 3.6, s.brick)
    wall(s, 4.9, 16, 3.6, s.brick)
    floor = steps(s, -4.7, 4.7, 3, rise=0.14)
    for x in (-4.7, -3.1, -1.45, 1.45, 3.1, 4.7):
        column(s, x, -0.1, floor, 3.35, 0.14, s.lacquer, s.marble)
    box(-4.9, 4.9, -0.22, 0.08, 2.85, 3.05, s.lacquer)
    frieze(s, -4.9, 4.9, -0.16, 3.05, 3.40, 22, s.dark, s.green)
    for a, b in ((-4.52, -3.28), (-2.92, -1.63), (1.63, 2.92), (3.28, 4.52)):
        bay(s, a, b, floor, 2.85, s.lacquer, s.dark, 0.6)
    doorway(s, -1.27, 1.27, floor, 2.85, s.lacquer, fan=False, power=230)
    roof(s, -5.7, 5.7, -1.35, 3.50, 1.5, s.glazed, 24, 0.35)
    storey(s, -3.9, 3.9, 0.0, 4.05, 5.35, 6, s.lacquer)
    frieze(s, -4.0, 4.0, -0.16, 5.30, 5.58, 18, s.dark, s.green)
    roof(s, -5.0, 5.0, -1.15, 5.70, 2.8, s.glazed, 30, 0.45)
    sx, sz, w, h = place.board(-0.95)
    signboard(s, sx, -0.95, sz, w, h, s.gilt, s.lacquer, 0.08, 5)
    for x in (-3.9, -2.25, 2.25, 3.9):
        lantern(s, x, -1.0, 2.72, 0.9, 3.3)
    for x in (-2.9, 2.9):
        lantern(s, x, -0.75, 4.95, 0.62, 5.5, 14)
    lion(s, -2.0, -2.6, 0, 0.95, 1)
    lion(s, 2.0, -2.6, 0, 0.95, -1)


def level9(s, place):
    """the great house: marble terrace, three roofs of amber tiles, a black signboard in a gold frame"""
    street(s)
    wall(s, -16, -5.9, 3.8, s.lacquer, False)
    wall(s, 5.9, 16, 3.8, s.lacquer, False)
    roof(s, -16, -6.0, -0.5, 3.9, 0.8, s.amber, 30, rafters=False)
    roof(s, 6.0, 16, -0.5, 3.9, 0.8, s.amber, 30, rafters=False)
    floor = steps(s, -5.6, 5.6, 4, rise=0.13, m=s.marble)
    for x in (-5.6, -4.2, -2.9, -1.55, 1.55, 2.9, 4.2, 5.6):
        column(s, x, -0.1, floor, 3.85, 0.15, s.lacquer, s.marble)
    box(-5.8, 5.8, -0.22, 0.08, 3.25, 3.45, s.lacquer)
    box(-5.8, 5.8, -0.24, -0.2, 3.28, 3.31, s.gold, 0.004)
    frieze(s, -5.8, 5.8, -0.16, 3.45, 3.85, 26, s.dark, s.green)
    for a, b in ((-5.42, -4.38), (-4.02, -3.08), (-2.72, -1.73), (1.73, 2.72), (3.08, 4.02), (4.38, 5.42)):
        bay(s, a, b, floor, 3.25, s.lacquer, s.gold, 0.62)
    doorway(s, -1.37, 1.37, floor, 3.25, s.lacquer, power=270)
    roof(s, -6.7, 6.7, -1.45, 3.95, 1.45, s.amber, 24, 0.4)
    storey(s, -4.5, 4.5, 0.0, 4.45, 5.55, 7, s.lacquer)
    frieze(s, -4.6, 4.6, -0.16, 5.5, 5.74, 20, s.dark, s.green)
    roof(s, -5.6, 5.6, -1.15, 5.84, 1.3, s.amber, 26, 0.4)
    storey(s, -3.0, 3.0, 0.3, 6.35, 7.05, 5, s.lacquer)
    roof(s, -4.1, 4.1, -0.8, 7.15, 2.2, s.amber, 32, 0.5)
    sx, sz, w, h = place.board(-1.0)
    signboard(s, sx, -1.0, sz, w, h, s.black, s.gold, 0.08, 5)
    for x in (-4.9, -3.55, -2.3, 2.3, 3.55, 4.9):
        lantern(s, x, -1.05, 3.05, 0.85, 3.8, 22)
    for x in (-3.6, -2.3, 2.3, 3.6):
        lantern(s, x, -0.8, 5.2, 0.55, 5.6, 12)
    for side in (-1, 1):
        lion(s, side * 2.3, -2.9, 0, 1.05, -side)
        for i in range(7):
            x = side * (2.9 + i * 0.55)
            box(x - 0.05, x + 0.05, -2.55, -2.45, 0, 0.85, s.marble, 0.02)
            lathe([(0, 0), (0.06, 0), (0.07, 0.06), (0, 0.14)], (x, -2.5, 0.85), s.marble)
        a, b = sorted((side * 2.9, side * 6.2))
        box(a, b, -2.54, -2.46, 0.62, 0.70, s.marble, 0.01)
        box(a, b, -2.53, -2.47, 0.15, 0.52, s.marble, 0.01)


def light(width, height):
    """the last blue of the day from the left, lamplight from the street"""
    k = (width / 5.75) ** 2
    area((-width, -8, height * 1.5), (0, 0, height * 0.5), 5, 5, 620 * k, (0.56, 0.66, 1))
    area((width * 0.7, -7, height * 0.7), (0, 0, height * 0.45), 3, 3, 360 * k, (1, 0.68, 0.44))
    area((-width * 0.3, -9, 2.0), (0, 0, height * 0.4), 5, 3, 150 * k, (1, 0.78, 0.58), False)


# level: metres across the picture, pixels, and the signboard in percent of the picture: middle x, y, width, height
WIDE = (960, 540)
FRONTS = {
    1: (level1, 5.0, WIDE, (46.7, 14.5, 36.7, 14.9)),
    2: (level2, 6.2, WIDE, (49.2, 22.7, 24.1, 13.3)),
    3: (level3, 10.0, WIDE, (49.5, 50.8, 28.0, 12.5)),
    4: (level4, 8.6, WIDE, (49.4, 29.3, 27.3, 14.3)),
    5: (level5, 8.8, WIDE, (48.3, 17.2, 24.6, 20.3)),
    6: (level6, 10.5, WIDE, (49.7, 40.4, 21.9, 12.0)),
    7: (level7, 15.6, (1620, 540), (26.9, 39.1, 29.3, 18.2)),
    8: (level8, 12.0, WIDE, (49.5, 31.2, 21.0, 13.3)),
    9: (level9, 13.5, WIDE, (50.0, 35.5, 20.5, 10.5)),
}


class Place:
    """translates percent of the picture into metres at any depth"""

    low = 0.0  # the picture's lower edge, measured at y = 0

    def __init__(self, width, pixels, sign, eye=1.6):
        self.width, self.height = width, width * pixels[1] / pixels[0]
        self.sign, self.eye, self.distance = sign, eye, width * 2.0

    def board(self, y):
        x, top, w, h = (v / 100 for v in self.sign)
        grow = (self.distance + y) / self.distance
        return ((x - 0.5) * self.width * grow, self.eye + ((1 - top) * self.height + self.low - self.eye) * grow, w * self.width * grow, h * self.height * grow)


def build(level, s):
    random.seed(level)
    front, width, pixels, sign = FRONTS[level]
    place = Place(width, pixels, sign)
    front(s, place)
    light(place.width, place.height)
    return place, pixels
