"""Views over which the screens set their headings, and the two pictures that open stories.

A strip is five metres wide and one high, seen straight on; its left third lies in the dark under the lettering.
"""
import math
import random

import bpy
from kit import (
    BOWL,
    GOURD,
    JAR,
    VASE,
    area,
    bicycle,
    box,
    column,
    lamp,
    lantern,
    lathe,
    lit_window,
    mat,
    rod,
    roof,
    shelves,
    signboard,
    table,
    tree,
    tube,
    wares,
    wires,
)

STRIP, BAND = (1170, 240), (1080, 540)


def back(s, m, depth=0.55):
    box(-4, 4, depth, depth + 0.1, -0.5, 2.5, m, 0)


def top(s, z=0.16, m=None):
    """the edge of a counter along the whole strip"""
    box(-4, 4, -0.75, 0.55, z - 0.08, z, m or s.lacquer, 0.02)


def warm(x=0.8, power=60):
    area((x, -1.2, 1.9), (x, 0.2, 0.3), 2.2, 0.4, power, (1, 0.76, 0.46), False)


def sphere(place, scale, m, rough=0.0):
    bpy.ops.mesh.primitive_uv_sphere_add(radius=1, location=place, segments=48, ring_count=32)
    o = bpy.context.object
    o.scale = scale
    o.data.materials.append(m)
    o.data.polygons.foreach_set("use_smooth", [True] * len(o.data.polygons))
    if rough:
        cloud = bpy.data.textures.new("rough", "CLOUDS")
        cloud.noise_scale = 0.55
        bumps = o.modifiers.new("rough", "DISPLACE")
        bumps.texture, bumps.strength = cloud, rough
        o.rotation_euler = (random.random() * 3, random.random() * 3, random.random() * 3)
    return o


def volume(s, x, y, z, length, cover, label=True):
    """a stitched book lying flat, its cut towards the viewer"""
    box(x, x + length, y, y + 0.26, z, z + 0.052, mat("leaves", "#d8ccaa", 0.9, 0.1), 0.003)
    for edge in (z, z + 0.048):
        box(x - 0.004, x + length + 0.004, y - 0.006, y + 0.262, edge, edge + 0.008, cover, 0.002)
    if label:
        box(x + length * 0.3, x + length * 0.42, y - 0.008, y - 0.004, z + 0.012, z + 0.044, mat("slip", "#f0e8d0", 0.9, 0.1), 0)


def warehouse(s):
    back(s, s.inside)
    shelves(s, -2.8, 2.8, 0.3, 0.02, 1.06, 2, 15)
    warm(0.6, 210)


def gamble(s):
    back(s, s.dark)
    top(s)
    skin = [
        mat(f"skin{i}", a, 0.85, 0.2, noise=(5, b, 0.5))
        for i, (a, b) in enumerate((("#8a6a44", "#5a4228"), ("#7a7468", "#4a463e"), ("#a88a5c", "#6a5030"), ("#4a4038", "#2a2420")))
    ]
    jade = mat("jade", "#3aa05a", 0.15, 0.5, noise=(3, "#8ad0a0", 0.02), coat=0.7, emit="#1f7a3c", es=0.25)
    for i in range(13):
        x = -2.5 + i * 0.42 + random.uniform(-0.05, 0.05)
        size = random.uniform(0.13, 0.23)
        sphere((x, random.uniform(-0.2, 0.15), 0.16 + size * 0.75), (size * 1.25, size, size * 0.9), skin[i % 4], 0.16)
        if i % 3 == 1:
            sphere((x + 0.03, -0.22 - size * 0.55, 0.20 + size * 0.7), (size * 0.52, 0.05, size * 0.40), jade)
    lamp(s, 0.9, -0.45, 0.86, 2.0, 26)
    lamp(s, 2.1, -0.45, 0.90, 2.0, 20)
    warm(0.8, 40)


def contacts(s):
    for i in range(5):
        lit_window(s, -2.6 + i * 1.06, -1.62 + i * 1.06, 0.30, 1.25, s.dark, figures=False)
    box(-4, 4, 0.07, 0.10, -0.5, 0.30, s.dark, 0)
    top(s, 0.15, s.dark)
    clay = mat("clay", "#7a3c22", 0.45, 0.4, noise=(8, "#5a2a18", 0.05))
    for x in (-0.4, 1.35):
        lathe([(0, 0), (0.10, 0), (0.17, 0.07), (0.17, 0.13), (0.10, 0.20), (0.05, 0.215), (0.03, 0.24), (0.03, 0.27), (0, 0.28)], (x, -0.35, 0.15), clay)
        tube([(x + 0.15, -0.35, 0.23), (x + 0.24, -0.35, 0.28), (x + 0.30, -0.35, 0.37)], 0.022, clay)
        tube([(x - 0.15, -0.35, 0.31), (x - 0.26, -0.35, 0.30), (x - 0.25, -0.35, 0.22), (x - 0.16, -0.35, 0.20)], 0.014, clay)
    for x in (-0.9, 0.15, 0.45, 0.85, 1.85, 2.15):
        lathe([(0, 0), (0.04, 0), (0.075, 0.05), (0.09, 0.11), (0.08, 0.11), (0.05, 0.04), (0, 0.03)], (x, -0.5, 0.15), s.glazes[0])
    warm(0.8, 60)


def goals(s):
    back(s, s.lacquer, 0.3)
    for i, x in enumerate((-2.1, -1.0, 0.15, 1.3, 2.35)):
        if i % 2:
            signboard(s, x, 0.2, 0.62, 0.95, 0.42, s.black, s.gold, 0.05, 4)
        else:
            pennant = mat("silk", "#c83424", 0.5, 0.4, noise=(2, "#a8281c", 0.05))
            box(x - 0.26, x + 0.26, 0.16, 0.18, 0.18, 0.95, pennant, 0.01)
            rod((x - 0.32, 0.15, 0.95), (x + 0.32, 0.15, 0.95), 0.02, s.gold)
            for k in range(14):
                rod((x - 0.25 + k * 0.0385, 0.16, 0.18), (x - 0.25 + k * 0.0385, 0.16, 0.09), 0.008, s.gold)
            lathe([(0, 0), (0.13, 0), (0.13, 0.015), (0, 0.03)], (x, 0.15, 0.60), s.gold).rotation_euler = (math.pi / 2, 0, 0)
    warm(0.6, 120)


def ledger(s):
    back(s, s.dark)
    top(s)
    cover = mat("bluecover", "#2c4468", 0.85, 0.2, noise=(6, "#22365a", 0.1))
    for x, count in ((-1.7, 5), (0.35, 7), (0.95, 4), (2.3, 6)):
        for k in range(count):
            volume(s, x + random.uniform(-0.03, 0.03), -0.3, 0.16 + k * 0.06, 0.44, cover)
    x0, z0 = 1.5, 0.20
    beads = mat("beads", "#a83a24", 0.3, 0.5, coat=0.4)
    for a, b, c, d in ((0, 0.72, 0, 0.03), (0, 0.72, 0.47, 0.50), (0, 0.03, 0, 0.5), (0.69, 0.72, 0, 0.5), (0, 0.72, 0.32, 0.34)):
        box(x0 + a, x0 + b, -0.36, -0.30, z0 + c, z0 + d, s.wood, 0.004)
    for i in range(9):
        x = x0 + 0.075 + i * 0.071
        rod((x, -0.33, z0), (x, -0.33, z0 + 0.5), 0.005, s.iron)
        for z in [0.36 + 0.04 * (i % 2)] + [0.055 + 0.048 * k for k in range(4)]:
            lathe([(0, -0.02), (0.018, -0.018), (0.033, 0), (0.018, 0.018), (0, 0.02)], (x, -0.33, z0 + z), beads)
    lamp(s, 0.0, -0.4, 0.84, 2.0, 24)
    warm(1.4, 130)


def bazaar(s):
    back(s, s.brick)
    top(s, 0.20, s.cloth)
    wares(s, -2.5, 2.6, -0.15, 0.20, 13, 0.27)
    wares(s, -2.3, 2.5, -0.5, 0.20, 9, 0.18)
    for i in range(5):
        lamp(s, -2.0 + i * 1.05, -0.35, 0.80 + 0.05 * (i % 2), 2.0, 13)
    lantern(s, 1.75, 0.1, 0.86, 0.6, 2.0, 8)


def auction(s):
    back(s, s.lacquer, 0.5)
    paper = mat("mount", "#d8ccaa", 0.9, 0.1, noise=(2, "#c4b48c", 0.02))
    ink = mat("ink", "#4a4a44", 0.9, 0.1)
    for x in (-1.5, -0.9, 1.9, 2.45):
        box(x - 0.2, x + 0.2, 0.46, 0.48, 0.05, 1.1, paper, 0.003)
        lean = random.uniform(-0.06, 0.06)
        for stalk in (-0.05, 0.06):
            rod((x + stalk, 0.456, 0.12), (x + stalk + lean, 0.456, 1.0), 0.008, ink)
            for k in range(7):
                z = 0.42 + 0.075 * k
                leaf = sphere((x + stalk + lean * (z - 0.1) + random.choice((-0.045, 0.045)), 0.454, z), (0.05, 0.003, 0.010), ink)
                leaf.rotation_euler = (0, random.uniform(0.3, 0.9) * random.choice((-1, 1)), 0)
    box(0.1, 1.2, -0.2, 0.15, -0.3, 0.42, s.wood, 0.02)
    box(0.02, 1.28, -0.27, 0.2, 0.42, 0.47, s.dark, 0.01)
    hammer = s.dark
    rod((0.78, -0.1, 0.54), (1.12, -0.12, 0.60), 0.018, hammer)
    head = lathe([(0, -0.11), (0.055, -0.11), (0.06, -0.08), (0.045, -0.06), (0.045, 0.06), (0.06, 0.08), (0.055, 0.11), (0, 0.11)], (0.74, -0.1, 0.54), hammer)
    head.rotation_euler = (0.2, 0.1, 0)
    lathe(VASE, (0.38, -0.05, 0.47), s.glazes[2], 0.24)
    for i in range(11):
        x = -2.4 + i * 0.48
        box(x - 0.17, x + 0.17, -1.15, -1.11, -0.2, 0.20, s.black, 0.04)
    area((0.6, -1.0, 1.9), (0.6, 0.1, 0.4), 0.8, 0.4, 60, (1, 0.85, 0.6), False)
    warm(0.8, 50)


def television(s):
    cyan, rose = mat("cyan", "#1a4a6a", 0.5, 0.3, emit="#2a90d0", es=0.7), mat("rose", "#6a1a3a", 0.5, 0.3, emit="#e04a80", es=0.8)
    back(s, mat("stage", "#1c2444", 0.7, 0.2, emit="#1c2a5a", es=0.25), 0.8)
    for i in range(12):
        x = -2.6 + i * 0.48
        box(x, x + 0.06, 0.72, 0.78, -0.2, 1.3, cyan if i % 2 else rose, 0.01)
    top(s, 0.10, s.black)
    lathe([(0, 0), (0.34, 0), (0.34, 0.10), (0.30, 0.12), (0, 0.12)], (0.8, -0.25, 0.10), s.gold)
    lathe(VASE, (0.8, -0.25, 0.22), s.glazes[4], 0.40)
    for x, way in ((1.95, -1), (-0.55, 1)):
        box(x - 0.2, x + 0.2, -0.75, -0.5, 0.48, 0.74, s.black, 0.03)
        barrel = lathe([(0, 0), (0.07, 0), (0.085, 0.2), (0, 0.2)], (x + way * 0.2, -0.62, 0.62), s.iron)
        barrel.rotation_euler = (0, way * math.pi / 2, 0)
        rod((x, -0.62, 0.48), (x, -0.62, -0.3), 0.035, s.iron)
        sphere((x - way * 0.14, -0.77, 0.70), (0.018, 0.018, 0.018), s.red)
    area((0.8, -1.2, 2.2), (0.8, -0.2, 0.3), 0.5, 0.5, 90, (1, 0.95, 0.85), False)


def codex(s):
    back(s, s.dark)
    covers = [
        mat(f"cover{i}", a, 0.85, 0.2, noise=(6, b, 0.1))
        for i, (a, b) in enumerate((("#2c4468", "#22365a"), ("#6a3024", "#54261c"), ("#5a5a34", "#464628"), ("#8a7440", "#6c5a30")))
    ]
    for z in (0.02, 0.56):
        box(-3, 3, -0.1, 0.5, z - 0.035, z, s.wood, 0.005)
        x = -2.7
        while x < 2.6:
            if random.random() < 0.18:
                lathe(random.choice([VASE, JAR, GOURD, BOWL]), (x + 0.2, 0.1, z), random.choice(s.glazes), 0.24)
            elif random.random() < 0.25:
                for k in range(5):
                    roll = lathe(
                        [(0, 0), (0.045, 0), (0.045, 0.42), (0, 0.42)],
                        (x + 0.08 + (k % 3) * 0.095, -0.06, z + 0.045 + (k // 3) * 0.085),
                        mat("roll", "#d0c090", 0.9, 0.1),
                    )
                    roll.rotation_euler = (-math.pi / 2, 0, 0)
            else:
                cover = random.choice(covers)
                for k in range(random.randint(4, 7)):
                    volume(s, x + random.uniform(-0.015, 0.015), -0.08, z + k * 0.062, 0.40, cover)
            x += 0.47
    warm(0.7, 110)


def shop_inside(s):
    """behind the counter: shelves to the ceiling, a lamp, the scales and the abacus"""
    box(-4, 4, 1.6, 1.7, -0.5, 3.5, s.inside, 0)
    shelves(s, -2.5, 2.5, 1.35, 0.85, 2.45, 3, 9)
    box(-4, 4, 1.0, 1.6, -0.5, 0.85, s.dark, 0)
    box(-2.6, 2.6, -0.6, 0.0, 0.62, 0.70, s.lacquer, 0.02)
    box(-2.5, 2.5, -0.5, -0.05, -0.5, 0.62, s.dark, 0.01)
    for i in range(6):
        box(-2.4 + i * 0.82, -1.68 + i * 0.82, -0.53, -0.49, 0.05, 0.55, s.lacquer, 0.02)
    lathe(VASE, (-1.5, -0.3, 0.70), s.glazes[2], 0.42)
    lathe(JAR, (-0.9, -0.3, 0.70), s.glazes[0], 0.30)
    lathe(GOURD, (1.7, -0.3, 0.70), s.glazes[4], 0.34)
    for k in range(4):
        volume(s, 0.7, -0.45, 0.70 + k * 0.06, 0.5, mat("bluecover", "#2c4468", 0.85, 0.2))
    lantern(s, -1.9, 0.2, 2.1, 0.8, 2.8, 14)
    lantern(s, 1.9, 0.2, 2.1, 0.8, 2.8, 14)
    lamp(s, 0.1, -0.1, 1.75, 2.8, 40)
    area((0, 0.3, 2.7), (0, 1.5, 1.4), 4, 0.5, 150, (1, 0.74, 0.44), False)
    area((-2, -5, 3), (0, 0, 1), 3, 3, 160, (1, 0.80, 0.6), False)


def old_street(s):
    """a row of small shops in the nineties, seen from across the lane"""
    box(-16, 16, -16, 14, -0.3, 0, s.slab, 0)
    box(-16, 16, 1.45, 1.55, 0, 2.9, s.inside, 0)
    boards = [s.pale, s.black, s.pale, s.gilt]
    woods = [s.wood, s.lacquer, s.green, s.grey]
    for i in range(4):
        x0, x1 = -5.4 + i * 2.7, -2.8 + i * 2.7
        wood = woods[i]
        for x in (x0, x1):
            column(s, x, -0.1, 0, 2.9, 0.08, wood, s.stone)
        box(x0, x1, -0.15, 0.05, 2.3, 2.9, wood)
        lit_window(s, x0 + 0.15, x0 + 0.95, 0.8, 2.2, wood)
        box(x0, x0 + 1.05, -0.08, 0.02, 0, 0.75, wood)
        shelves(s, x0 + 1.15, x1 - 0.1, 1.15, 0.25, 2.2, 4, 3)
        area(((x0 + x1) / 2 + 0.5, 0.5, 2.25), ((x0 + x1) / 2 + 0.5, 1.3, 0.8), 1.2, 0.4, 70, (1, 0.72, 0.4), False)
        signboard(s, (x0 + x1) / 2, -0.4, 2.62, 1.7, 0.46, boards[i], s.gold if i % 2 else s.dark, 0.045, 5)
        if i % 2:
            lantern(s, x0, -0.6, 2.25, 0.65, 2.9, 14)
    box(-16, 16, 0.1, 0.4, 2.9, 3.1, s.dark, 0)
    y, z = roof(s, -9, 9, -0.95, 3.05, 2.6, s.tile, 28)
    for x, m in ((-4.1, s.canvas), (1.2, s.cloth)):
        cloth = box(-0.95, 0.95, -0.55, 0.55, -0.012, 0.012, m, 0)
        cloth.location, cloth.rotation_euler = (x, -1.3, 2.05), (-0.28, 0, 0)
        for side in (-0.9, 0.9):
            rod((x + side, -1.75, 0), (x + side, -1.75, 1.95), 0.02, s.wood)
        table(s, x, -1.4, 1.6, 0.55, 0.7, s.wood)
        wares(s, x - 0.75, x + 0.75, -1.4, 0.7, 6, 0.26)
    bicycle(s, -2.2, -1.5)
    bicycle(s, 2.9, -1.3)
    tree(s, (4.6, -1.0, 0), (0.0, 0, 1), 3.6, 0.11, 3)
    wires(s, -0.8, 4.5)
    area((-6, -9, 6), (0, 0, 1.5), 5, 5, 1900, (0.66, 0.74, 1))
    area((6, -8, 3), (0, 0, 1.5), 4, 3, 1300, (1, 0.74, 0.5))


def live_stage(s):
    """the small stage of the live sale: drapes, a ring of bulbs, a table under the lamp"""
    drape = mat("drape", "#6a1a1c", 0.75, 0.2, noise=(2, "#4a1012", 0.05, (3, 3, 0.3)))
    for i in range(34):
        x = -3.4 + i * 0.2 + random.uniform(-0.02, 0.02)
        lathe([(0, 0), (0.13, 0), (0.10, 4.0), (0, 4.0)], (x, 1.2 + 0.06 * (i % 2), 0.3), drape, seg=16)
    box(-4, 4, 1.3, 1.4, 0, 6, drape, 0)
    box(-4, 4, -2.5, 1.4, 0.0, 0.30, s.dark, 0.02)
    box(-4, 4, -2.52, -2.46, 0.26, 0.31, s.gold, 0.005)
    box(-4, 4, 0.7, 1.3, 4.15, 4.75, s.lacquer, 0.02)
    box(-4, 4, 0.66, 0.72, 4.12, 4.20, s.gold, 0.01)
    for i in range(15):
        sphere((-2.1 + i * 0.3, 0.64, 4.40), (0.05, 0.05, 0.05), s.bulb)
    for side in (-1, 1):
        shelves(s, side * 1.55 - 0.38, side * 1.55 + 0.38, 0.9, 0.4, 2.8, 5, 2)
        lantern(s, side * 1.55, 0.3, 3.45, 0.95, 4.2, 20)
    box(-0.95, 0.95, -0.4, 0.3, 1.02, 1.09, s.lacquer, 0.02)
    box(-0.88, 0.88, -0.34, 0.24, 0.30, 1.02, s.dark, 0.01)
    box(-0.80, 0.80, -0.37, -0.33, 0.40, 0.94, s.lacquer, 0.02)
    lathe([(0, 0), (0.20, 0), (0.20, 0.05), (0.17, 0.07), (0, 0.07)], (0, -0.05, 1.09), s.gold)
    lathe(VASE, (0, -0.05, 1.16), s.glazes[0], 0.34)
    rod((0.55, -0.1, 1.09), (0.50, -0.18, 1.36), 0.012, s.iron)
    sphere((0.50, -0.19, 1.40), (0.035, 0.035, 0.045), s.chrome)
    area((0, -1.0, 4.0), (0, 0, 1.2), 0.6, 0.6, 260, (1, 0.88, 0.68), False)
    area((-2, -5, 4), (0, 1, 2), 3, 3, 420, (1, 0.76, 0.58), False)


def stall(s):
    """a pitch of the bazaar after dark: two bulbs, a red cloth, an empty board that the page letters"""
    box(-5, 5, 1.0, 1.1, -0.5, 4.5, s.brick, 0)
    box(-5, 5, -4, 1.1, -0.1, 0.0, s.dark, 0)
    beam = s.wood
    for x, y in ((-2.10, -0.55), (2.10, -0.55), (-1.72, 0.75), (1.72, 0.75)):
        box(x - 0.045, x + 0.045, y - 0.045, y + 0.045, 0, 3.05, beam, 0.01)
    box(-2.35, 2.35, -0.62, -0.52, 3.02, 3.12, beam, 0.01)
    board = mat("pitch", "#d8c490", 0.85, 0.1, noise=(2, "#c8b078", 0.02))
    box(-1.05, 1.05, 0.10, 0.14, 2.45, 2.88, s.dark, 0.02)
    box(-1.00, 1.00, 0.07, 0.11, 2.50, 2.83, board, 0.004)
    box(-1.32, 1.32, 0.35, 0.80, 0, 1.50, s.wood, 0.02)
    wares(s, -1.05, 1.15, 0.52, 1.50, 5, 0.42)
    for x in (-1.65, 1.65):
        for y in (-0.50, 0.20):
            rod((x, y, 0), (x, y, 0.95), 0.03, s.wood)
    box(-1.80, 1.80, -0.62, 0.30, 0.88, 0.98, s.cloth, 0.02)
    box(-1.80, 1.80, -0.63, -0.60, 0.46, 0.98, s.cloth, 0.01)
    wares(s, -1.45, 1.50, 0.02, 0.98, 7, 0.46)
    wares(s, -1.50, 1.45, -0.36, 0.98, 7, 0.24)
    for x in (-0.82, 1.18):
        lamp(s, x, -0.30, 2.25, 3.1, 60)
    bicycle(s, -3.05, 0.1)
    box(2.32, 2.78, -0.30, 0.10, 0.40, 0.45, s.wood, 0.01)
    for x in (2.36, 2.74):
        rod((x, -0.1, 0), (x, -0.1, 0.42), 0.025, s.wood)
    lathe([(0, 0), (0.10, 0), (0.105, 0.05), (0.105, 0.30), (0.07, 0.36), (0.07, 0.42), (0, 0.42)], (2.55, -0.1, 0.45), mat("thermos", "#b02018", 0.35, 0.5))
    area((0, -3.0, 3.2), (0, 0.2, 1.0), 2.4, 0.6, 90, (1, 0.80, 0.56), False)


# file name: (builder, metres across, pixels)
ROOMS = {
    "bg_wh.png": (warehouse, 5.0, STRIP),
    "bg_gamble.png": (gamble, 5.0, STRIP),
    "bg_contacts.png": (contacts, 5.0, STRIP),
    "bg_goals.png": (goals, 5.0, STRIP),
    "bg_log.png": (ledger, 5.0, STRIP),
    "bg_blackmarket.png": (bazaar, 5.0, STRIP),
    "bg_auction.png": (auction, 5.0, STRIP),
    "bg_show.png": (television, 5.0, STRIP),
    "bg_codex.png": (codex, 5.0, STRIP),
    "bg_shop.png": (shop_inside, 5.2, BAND),
    "rw_street.webp": (old_street, 9.0, BAND),
    "live_stage.webp": (live_stage, 4.0, (720, 844)),
    "hall.jpg": (auction, 5.0, STRIP),
    "studio.jpg": (television, 5.0, STRIP),
    "stall.jpg": (stall, 5.6, (960, 540)),
}


class View:
    low = 0.0

    def __init__(self, width, pixels):
        self.width, self.height = width, width * pixels[1] / pixels[0]
        self.eye, self.distance = (0.55 if self.height < 1.5 else 1.4), width * 1.6


def build(name, s):
    random.seed(name)
    make, width, pixels = ROOMS[name]
    make(s)
    return View(width, pixels), pixels
