"""Twelve homes, from a rented bed behind the station to a castle; somebody has left the light on in all of them."""

import math
import random

import bpy
import kit
from kit import area, box, lantern, lathe, lion, mat, point, rod, tube

SIZE = (720, 480)


def glowing(i=0):
    colour, power = (("#ffb45a", 1.3), ("#ff9a48", 1.0), ("#ffd08a", 1.5), ("#b8d0e0", 0.5))[i % 4]
    return mat(f"pane{i % 4}", "#2a1a10", 0.5, 0.2, emit=colour, es=power)


def window(s, x, z, w, h, y=0.0, frame=None, bars=2, lit=0, sill=True):
    frame = frame or mat("white frame", "#d8d0bc", 0.6, 0.3)
    box(x - w / 2, x + w / 2, y - 0.02, y + 0.02, z, z + h, glowing(lit), 0)
    for k in range(bars + 1):
        q = x - w / 2 + w * k / bars
        rod((q, y - 0.03, z), (q, y - 0.03, z + h), 0.022, frame)
    for q in (z, z + h * 0.62, z + h):
        rod((x - w / 2, y - 0.03, q), (x + w / 2, y - 0.03, q), 0.022, frame)
    if sill:
        box(x - w / 2 - 0.08, x + w / 2 + 0.08, y - 0.12, y, z - 0.07, z - 0.01, frame, 0.01)


def gable(x0, x1, y0, y1, z, rise, m, over=0.25, along="x"):
    """two slopes over a block"""
    if along == "x":
        v = [
            (x0 - over, y0 - over, z),
            (x1 + over, y0 - over, z),
            (x1 + over, (y0 + y1) / 2, z + rise),
            (x0 - over, (y0 + y1) / 2, z + rise),
            (x0 - over, y1 + over, z),
            (x1 + over, y1 + over, z),
        ]
        f = [(0, 1, 2, 3), (3, 2, 5, 4), (0, 3, 4), (1, 5, 2)]
    else:
        v = [
            (x0 - over, y0 - over, z),
            (x0 - over, y1 + over, z),
            ((x0 + x1) / 2, y1 + over, z + rise),
            ((x0 + x1) / 2, y0 - over, z + rise),
            (x1 + over, y0 - over, z),
            (x1 + over, y1 + over, z),
        ]
        f = [(0, 3, 2, 1), (3, 4, 5, 2), (0, 4, 3), (1, 2, 5)]
    mesh = bpy.data.meshes.new("roof")
    mesh.from_pydata(v, [], f)
    o = kit.link(bpy.data.objects.new("roof", mesh), m)
    o.modifiers.new("t", "SOLIDIFY").thickness = 0.10


def bush(s, x, y, z, r, m=None):
    for k in range(5):
        a = k * 1.26
        lathe(
            [(0, -r * 0.5), (r * 0.52, -r * 0.3), (r * 0.62, 0), (r * 0.46, r * 0.4), (0, r * 0.55)],
            (x + r * 0.45 * math.cos(a), y + r * 0.45 * math.sin(a), z + r * 0.5 + 0.12 * r * (k % 2)),
            m or s.leaf,
            seg=14,
        )


def round_tree(s, x, y, h, r, z=0):
    rod((x, y, z), (x, y, z + h), 0.07 * r + 0.03, s.bark)
    for k in range(9):
        a = k * 2.4
        q = r * (0.2 + 0.5 * (k % 3) / 2)
        bush(s, x + q * math.cos(a), y + q * math.sin(a) * 0.7, z + h - r * 0.4 + 0.25 * r * (k % 4), r * 0.55)


def cypress(s, x, y, h, z=0):
    lathe([(0, 0), (h * 0.10, h * 0.08), (h * 0.12, h * 0.35), (h * 0.06, h * 0.8), (0, h)], (x, y, z), s.leaf, seg=14)


def hills(colours=("#27324a", "#344260", "#4c5a78"), near=14):
    for i, colour in enumerate(colours):
        y, h = near + i * 8, 3.2 + i * 2.2
        v = [(-40, y, -2)] + [(-40 + k * 2, y, h * (0.55 + 0.45 * math.sin(k * 0.53 + i * 2) * math.cos(k * 0.21 + i))) for k in range(41)] + [(40, y, -2)]
        mesh = bpy.data.meshes.new("hill")
        mesh.from_pydata(v, [], [tuple(range(len(v)))])
        kit.link(bpy.data.objects.new("hill", mesh), mat(f"hill{i}{colour}", colour, 1, 0))


def lawn(s, y0=-12, y1=14):
    box(-30, 30, y0, y1, -0.12, 0, mat("lawn", "#3a4f2c", 0.95, 0.1, noise=(5, "#2a3c20", 0.4)), 0)


def water(y0, y1, z=-0.05):
    box(-40, 40, y0, y1, z - 0.05, z, mat("lake", "#16283a", 0.06, 0.6, noise=(1.2, "#0f1e2e", 0.10, (1, 3, 1))), 0)


def evening(warm=700, cool=500):
    area((-7, -9, 8), (0, 0, 2), 5, 5, cool, (0.62, 0.70, 1))
    area((7, -8, 3), (0, 0, 1.5), 4, 2, warm, (1, 0.68, 0.42))


# ------------------------------------------------------------------ rooms
def room(s, w, h, paint, floor):
    box(-w, w, 2.2, 2.3, 0, h, mat("wall " + paint, paint, 0.95, 0.1, noise=(2, paint, 0.05)), 0)
    box(-w - 0.1, -w, -3, 2.3, 0, h, mat("wall " + paint, paint), 0)
    box(w, w + 0.1, -3, 2.3, 0, h, mat("wall " + paint, paint), 0)
    box(-w, w, -4, 2.3, -0.1, 0, floor, 0)
    box(-w, w, -4, 2.3, h, h + 0.1, mat("ceiling", "#b0a890", 0.95, 0.1), 0)
    box(-w, w, 2.16, 2.2, 0, 0.12, s.wood, 0.005)


def rented(s):
    room(s, 2.2, 2.9, "#9a927c", s.earth)
    window(s, 0.55, 1.05, 1.0, 1.0, 2.18, s.green, 2, 3)
    box(-2.0, -0.55, 0.9, 2.1, 0.32, 0.50, s.wood, 0.02)
    box(-1.98, -0.57, 0.92, 2.08, 0.50, 0.62, mat("sheet", "#c8c0ac", 0.95, 0.1), 0.05)
    box(-1.98, -0.57, 0.92, 1.55, 0.60, 0.70, mat("quilt", "#a83a34", 0.95, 0.1, noise=(9, "#d8b060", 0.2)), 0.05)
    box(-1.9, -1.2, 1.72, 2.05, 0.62, 0.74, mat("pillow", "#e0dccc", 0.95, 0.1), 0.05)
    kit.table(s, 0.62, 1.55, 1.1, 0.6, 0.72, s.wood)
    lathe([(0, 0), (0.10, 0), (0.10, 0.30), (0.05, 0.36), (0.05, 0.42), (0, 0.42)], (1.02, 1.62, 0.72), mat("thermos", "#b8302a", 0.3, 0.5, coat=0.5))
    lathe([(0, 0), (0.05, 0), (0.055, 0.09), (0.045, 0.09), (0.04, 0.02), (0, 0.02)], (0.78, 1.45, 0.72), s.marble)
    box(0.20, 0.48, 1.40, 1.62, 0.72, 0.80, s.parcel, 0.005)
    for i, c in enumerate(("#34506e", "#c8b890", "#8a3a34")):
        box(1.55 + i * 0.16, 1.66 + i * 0.16, 2.08, 2.15, 1.1, 1.85, mat(f"shirt{i}", c, 0.95, 0.1), 0.02)
    rod((1.48, 2.1, 1.88), (2.1, 2.1, 1.88), 0.012, s.iron)
    kit.lamp(s, 0.0, 0.9, 2.05, 2.9, 60)
    area((-1, -3, 2.6), (0, 1.5, 0.8), 1, 1, 40, (1, 0.75, 0.5), False)


def one_room(s):
    room(s, 2.6, 2.8, "#b8a888", mat("boards", "#7a5230", 0.35, 0.4, noise=(2, "#5a3a20", 0.1, (0.5, 6, 3)), coat=0.3))
    window(s, 0.0, 0.95, 1.5, 1.25, 2.18, None, 3, 3)
    for side in (-1, 1):
        for k in range(5):
            lathe([(0, 0), (0.07, 0), (0.05, 1.7), (0, 1.7)], (side * (0.82 + 0.09 * k), 2.06, 0.65), mat("curtain", "#a85a3c", 0.9, 0.1), seg=12)
    sofa = mat("sofa", "#3f5a54", 0.95, 0.1, noise=(8, "#2f4640", 0.2))
    box(-2.3, -0.6, 1.2, 1.95, 0.14, 0.46, sofa, 0.10)
    box(-2.3, -0.6, 1.82, 2.08, 0.40, 0.92, sofa, 0.10)
    for x in (-2.38, -0.52):
        box(x - 0.10, x + 0.10, 1.2, 2.05, 0.14, 0.64, sofa, 0.08)
    box(-1.2, -0.85, 1.62, 1.80, 0.48, 0.80, mat("cushion", "#d8a850", 0.95, 0.1), 0.08)
    box(0.95, 2.2, 1.55, 2.05, 0, 0.52, s.dark, 0.03)
    box(1.2, 1.95, 1.62, 2.0, 0.52, 1.06, s.iron, 0.05)
    box(1.27, 1.76, 1.60, 1.63, 0.60, 0.99, mat("screen", "#203040", 0.1, 0.5, emit="#7ab0d8", es=1.2), 0.03)
    for k in (-1, 1):
        rod((1.56, 1.8, 1.06), (1.56 + k * 0.25, 1.8, 1.46), 0.008, s.chrome)
    lathe([(0, 0), (0.11, 0), (0.14, 0.22), (0, 0.22)], (2.3, 1.2, 0), s.lacquer)
    bush(s, 2.3, 1.2, 0.25, 0.34)
    kit.table(s, -0.9, 0.45, 0.9, 0.5, 0.40, s.wood)
    lathe(kit.BOWL, (-0.9, 0.45, 0.40), s.glazes[0], 0.24)
    lantern(s, 0.0, 0.9, 2.25, 0.7, 2.8, 90)
    area((-1, -3, 2.6), (0, 1.5, 0.8), 1, 1, 60, (1, 0.8, 0.6), False)


def high_flat(s):
    random.seed(11)
    wall, trim = mat("tilewall", "#a39a86", 0.7, 0.3, noise=(3, "#8b826f", 0.05)), mat("trim", "#c9c0aa", 0.8, 0.2)
    steel, dark = mat("steel frame", "#3f4a44", 0.5, 0.4), mat("dark pane", "#141c28", 0.1, 0.6)
    cloth = [mat(f"washing{i}", c, 0.95, 0.1) for i, c in enumerate(("#a83a2c", "#e6ddc8", "#34506e", "#d8a850", "#5f8a6a"))]
    box(-9, 9, 0, 0.6, -3, 20, wall, 0)
    for f in range(-1, 5):
        z = f * 1.42
        box(-9, 9, -0.06, 0.02, z - 0.12, z - 0.04, trim, 0.01)
        for k in range(-3, 4):
            x, mine = k * 1.72, f == 2 and k == 0
            lit = mine or random.random() < 0.55
            box(x - 0.52, x + 0.52, -0.02, 0.01, z + 0.30, z + 1.16, glowing(2 if mine else random.randrange(4)) if lit else dark, 0)
            for q in (-0.54, -0.18, 0.18, 0.54):
                box(x + q - 0.02, x + q + 0.02, -0.05, 0, z + 0.28, z + 1.18, steel, 0.004)
            if lit:
                box(x - 0.50, x - 0.30, -0.03, -0.02, z + 0.32, z + 1.14, random.choice(cloth), 0)
            if (k + f) % 2 == 0:  # balconies with the washing
                box(x - 0.74, x + 0.74, -0.72, 0, z, z + 0.07, trim, 0.01)
                for q in range(13):
                    rod((x - 0.72 + q * 0.12, -0.70, z + 0.07), (x - 0.72 + q * 0.12, -0.70, z + 0.46), 0.012, steel)
                rod((x - 0.74, -0.70, z + 0.47), (x + 0.74, -0.70, z + 0.47), 0.022, steel)
                for q in range(random.randint(1, 4)):
                    box(x - 0.6 + q * 0.33, x - 0.36 + q * 0.33, -0.51, -0.49, z + 0.62 + random.uniform(-0.05, 0.1), z + 1.11, random.choice(cloth), 0.004)
                if mine or random.random() < 0.5:
                    lathe([(0, 0), (0.08, 0), (0.11, 0.16), (0, 0.15)], (x + 0.5, -0.55, z + 0.07), s.lacquer)
                    bush(s, x + 0.5, -0.55, z + 0.20, 0.14)
            if mine:
                point((x, -0.9, z + 1.0), 30, (1, 0.72, 0.40), 0.2)
    evening(420, 900)


# ------------------------------------------------------------------ houses
def yard(s):
    box(-9, 9, -9, 4, -0.1, 0, s.slab, 0)
    box(-4.2, 4.2, 0.5, 2.5, 0, 2.1, s.brick, 0.01)
    kit.roof(s, -4.6, 4.6, 0.25, 2.15, 1.9, s.tile, slope=30)
    for x, w in ((-2.9, 1.5), (2.9, 1.5), (-1.25, 0.9), (1.25, 0.9)):
        window(s, x, 0.75, w, 1.05, 0.49, s.green, 3, 0)
    box(-0.48, 0.48, 0.44, 0.5, 0, 1.95, s.lacquer, 0.01)
    for side in (-1, 1):
        box(side * 0.62 - 0.08, side * 0.62 + 0.08, 0.42, 0.47, 0.5, 1.85, mat("couplet", "#b8241a", 0.95, 0.1), 0.004)
        lantern(s, side * 1.9, 0.1, 1.75, 0.55, 2.15, 18)
    kit.tree(s, (-3.3, -0.9, 0), (0.06, 0, 1), 2.8, 0.10)
    kit.table(s, 2.1, -1.2, 0.8, 0.8, 0.62, s.stone)
    for x in (1.35, 2.85):
        lathe([(0, 0), (0.18, 0), (0.21, 0.20), (0.18, 0.40), (0, 0.40)], (x, -1.2, 0), s.stone)
    lathe([(0, 0), (0.38, 0), (0.52, 0.30), (0.50, 0.55), (0.44, 0.55), (0.42, 0.40), (0, 0.40)], (-1.5, -1.3, 0), s.glazes[1])
    kit.bicycle(s, 3.2, 0.15)
    evening(800, 520)


def terrace(s):
    lawn(s)
    box(-30, 30, -12, -2.2, -0.06, 0.02, s.slab, 0)
    for i, colour in enumerate(("#a8543c", "#c8b088", "#8a9a90", "#b86a4a")):
        x = -4.6 + i * 3.05
        m = mat(f"row{i}", colour, 0.9, 0.2, noise=(4, colour, 0.1))
        box(x - 1.5, x + 1.5, 0, 3, 0, 3.3, m, 0.01)
        gable(x - 1.5, x + 1.5, 0, 3, 3.3, 1.25, mat("slate roof", "#3a3f46", 0.7, 0.3), 0.12, "y")
        window(s, x - 0.62, 1.95, 0.8, 0.9, -0.01, None, 2, i)
        window(s, x + 0.62, 1.95, 0.8, 0.9, -0.01, None, 2, i + 1)
        window(s, x - 0.62, 0.6, 0.95, 0.95, -0.01, None, 2, i + 2)
        lathe([(0, 0), (0.24, 0), (0.24, 0.02), (0, 0.02)], (x, -0.02, 3.75), glowing(i)).rotation_euler = (math.pi / 2, 0, 0)
        box(x + 0.30, x + 0.95, -0.05, 0.02, 0, 1.5, (s.green, s.lacquer)[i % 2], 0.01)
        box(x + 0.15, x + 1.1, -0.6, 0.05, 1.62, 1.72, mat("white frame", "#d8d0bc"), 0.01)
        for k in range(8):
            box(x - 1.42 + k * 0.2, x - 1.32 + k * 0.2, -1.62, -1.58, 0, 0.55, mat("white frame", "#d8d0bc"), 0.01)
        bush(s, x - 1.0, -1.0, 0, 0.42)
    evening(900, 620)


def villa(s):
    lawn(s)
    hills()
    white, roof = mat("stucco", "#d8cdb4", 0.9, 0.2, noise=(3, "#c4b89c", 0.06)), mat("clay roof", "#8a3f2a", 0.7, 0.3, noise=(9, "#6a2c1c", 0.3))
    box(-3.2, 1.6, 0, 3.6, 0, 4.35, white, 0.02)
    gable(-3.2, 1.6, 0, 3.6, 4.35, 1.05, roof)
    for z in (1.96, 3.22):  # a band under each of the upper storeys
        box(-3.24, 1.64, -0.04, 0.02, z - 0.04, z + 0.03, mat("white frame", "#d8d0bc"), 0.01)
    box(1.6, 4.2, 0.4, 3.4, 0, 2.0, white, 0.02)
    gable(1.6, 4.2, 0.4, 3.4, 2.0, 0.9, roof)
    for x in (-2.35, -0.80, 0.80):
        window(s, x, 2.14, 0.85, 0.90, -0.01, None, 2, 0 if x < 0 else 2)
        window(s, x, 3.36, 0.80, 0.74, -0.01, None, 2, 2 if x < -1 else 0)
    window(s, -2.35, 0.55, 1.0, 1.15, -0.01, None, 2, 2)
    window(s, 0.85, 0.55, 1.0, 1.15, -0.01, None, 2, 0)
    box(-1.25, -0.35, -0.04, 0.02, 0, 1.75, s.dark, 0.02)
    for x in (-1.5, -0.1):
        kit.column(s, x, -0.75, 0, 1.95, 0.085, mat("white frame", "#d8d0bc"))
    box(-1.75, 0.15, -1.0, 0.02, 1.95, 2.08, mat("white frame", "#d8d0bc"), 0.02)
    for k in range(10):
        rod((-1.7 + k * 0.2, -0.95, 2.08), (-1.7 + k * 0.2, -0.95, 2.5), 0.018, s.iron)
    rod((-1.72, -0.95, 2.5), (0.12, -0.95, 2.5), 0.026, s.iron)
    box(2.1, 3.7, 0.36, 0.42, 0, 1.5, mat("garage", "#8a8478", 0.6, 0.3), 0.01)
    for k in range(5):
        rod((2.1, 0.34, 0.25 + k * 0.28), (3.7, 0.34, 0.25 + k * 0.28), 0.010, s.iron)
    box(-1.3, -0.3, -9, -0.1, 0, 0.015, s.stone, 0)
    for x in (-2.9, -2.1, 0.4, 1.2):
        bush(s, x, -0.6, 0, 0.42)
    round_tree(s, -4.6, 0.8, 2.6, 1.1)
    for k in range(4):
        x = -1.55 if k % 2 else -0.05
        point((x, -1.6 - k * 0.9, 0.45), 7, (1, 0.72, 0.42), 0.05)
        lathe([(0, 0), (0.03, 0), (0.03, 0.35), (0.07, 0.38), (0.07, 0.5), (0, 0.54)], (x, -1.6 - k * 0.9, 0), s.iron)
    evening(900, 620)


def lake_manor(s):
    water(-14, 0.2)
    box(-30, 30, 0.2, 30, -0.2, 0.12, mat("lawn", "#3a4f2c", 0.95, 0.1, noise=(5, "#2a3c20", 0.4)), 0)
    hills(("#2a3a4c", "#3c4c66", "#566684"), 16)
    wall, roof = mat("cream", "#cdbb98", 0.9, 0.2), mat("slate roof", "#3a3f46", 0.7, 0.3)
    for x0, x1, h, y in ((-4.2, -1.9, 2.3, 2.6), (-1.9, 1.9, 3.1, 2.2), (1.9, 4.2, 2.3, 2.6)):
        box(x0, x1, y, y + 2.6, 0.1, h, wall, 0.02)
        gable(x0, x1, y, y + 2.6, h, 1.1, roof, 0.15)
        n = round((x1 - x0) / 0.78)
        for k in range(n):
            x = x0 + (k + 0.5) * (x1 - x0) / n
            for z in (0.35, 1.45, 2.3)[: 3 if h > 3 else 2]:
                window(s, x, z, 0.42, 0.62, y - 0.01, None, 2, k, False)
    for x in (-3.6, -0.9, 0.9, 3.6):
        box(x - 0.12, x + 0.12, 3.4, 3.7, 3.2, 4.3, s.redbrick, 0.01)
    box(-0.5, 0.5, -2.2, 1.9, 0.08, 0.16, s.wood, 0.01)  # the landing stage and its boat
    for y in (-2.1, -1.0, 0.1):
        for x in (-0.5, 0.5):
            rod((x, y, -0.3), (x, y, 0.42), 0.045, s.dark)
    hull = lathe([(0, 0), (0.20, 0.03), (0.30, 0.16), (0.27, 0.17), (0, 0.08)], (1.35, -1.5, -0.04), s.wood)
    hull.scale = (2.4, 1, 1)
    for x, h in ((-5.6, 2.2), (-5.0, 2.8), (5.0, 2.7), (5.7, 2.1)):
        cypress(s, x, 2.4, h, 0.1)
    round_tree(s, -6.6, 1.4, 2.0, 1.0, 0.1)
    round_tree(s, 6.7, 1.6, 2.2, 1.1, 0.1)
    evening(700, 600)


def old_house(s):
    box(-12, 12, -9, 6, -0.1, 0, s.slab, 0)
    box(-9, 9, 0.6, 0.9, 0, 2.7, s.brick, 0)
    kit.roof(s, -9, -2.2, 0.4, 2.7, 0.7, s.tile)
    kit.roof(s, 2.2, 9, 0.4, 2.7, 0.7, s.tile)
    for i in range(3):
        box(-1.9 + i * 0.12, 1.9 - i * 0.12, -0.9 + i * 0.3, 0.9, i * 0.13, (i + 1) * 0.13, s.marble, 0.02)
    for x in (-1.75, -0.95, 0.95, 1.75):
        kit.column(s, x, 0.1, 0.39, 3.0, 0.11, s.lacquer, s.marble)
    kit.frieze(s, -1.95, 1.95, 0.0, 2.85, 3.2, 5, s.green, s.lacquer)
    kit.roof(s, -2.5, 2.5, -0.45, 3.25, 2.1, s.tile, slope=32, lift=0.22)
    for side in (-1, 1):
        box(*sorted((side * 0.02, side * 0.85)), 0.42, 0.50, 0.39, 2.7, s.lacquer, 0.01)
        for a in range(3):
            for b in range(6):
                lathe([(0, 0), (0.05, 0), (0.03, 0.03), (0, 0.04)], (side * (0.20 + a * 0.24), 0.42, 0.75 + b * 0.32), s.gold, seg=14).rotation_euler = (
                    math.pi / 2,
                    0,
                    0,
                )
        tube([(side * 0.14 + 0.07 * math.cos(t / 8), 0.37, 1.45 + 0.07 * math.sin(t / 8)) for t in range(51)], 0.012, s.gold)
        lantern(s, side * 1.35, -0.25, 2.45, 1.0, 3.2, 45)
        lion(s, side * 2.55, -0.7, 0, 0.85, -side)
        window(s, side * 5.0, 1.0, 0.9, 0.9, 0.58, s.green, 3, 0)
        round_tree(s, side * 6.2, 3.0, 3.6, 1.4)
    evening(900, 560)


def hillside(s):
    hills(("#1c2638", "#2a3650", "#3e4c6a"), 18)
    random.seed(8)
    for _ in range(420):  # the city below
        x, y = random.uniform(-18, 18), random.uniform(9, 17)
        box(x, x + 0.07, y, y + 0.05, -0.4 + 0.10 * (y - 9), -0.30 + 0.10 * (y - 9), glowing(random.randrange(4)), 0)
    white, glass = mat("render", "#d4ccba", 0.7, 0.3), mat("long pane", "#3a2412", 0.15, 0.6, emit="#ffb45a", es=0.75)
    lawn(s, -12, 8)
    for x0, x1, y, z, h in ((-3.8, 2.6, 1.6, 0.0, 1.55), (-2.2, 4.0, 2.2, 1.75, 1.45), (-1.0, 2.4, 2.8, 3.4, 1.3)):
        box(x0 - 0.35, x1 + 0.35, y - 0.9, y + 2.6, z + h, z + h + 0.20, white, 0.02)
        box(x0, x1, y, y + 2.2, z, z + h, glass, 0)
        for k in range(round((x1 - x0) / 0.8) + 1):
            q = x0 + k * 0.8
            rod((q, y - 0.02, z), (q, y - 0.02, z + h), 0.022, s.iron)
        for q in (x0 + 0.6, (x0 + x1) / 2, x1 - 0.8):
            box(q, q + 0.32, y + 0.5, y + 0.8, z, z + h * 0.5, random.choice((s.dark, s.cloth, s.wood)), 0.02)
    box(-3.6, 2.2, -1.6, 0.6, -0.02, 0.03, white, 0.02)
    box(-3.3, 1.9, -1.4, 0.4, 0.0, 0.045, mat("pool", "#1a6a80", 0.04, 0.6, emit="#2aa0b8", es=0.55), 0)
    for x in (-2.6, -1.4):
        box(x - 0.25, x + 0.25, 0.62, 1.4, 0.16, 0.24, s.wood, 0.03)
    cypress(s, -4.9, 1.2, 3.0)
    cypress(s, 4.9, 1.0, 3.4)
    round_tree(s, 5.8, 0.2, 1.8, 0.9)
    evening(500, 520)


def great_estate(s):
    lawn(s)
    hills()
    stone, roof = mat("limestone", "#cfc2a2", 0.85, 0.2, noise=(4, "#b8aa88", 0.08)), mat("lead roof", "#4a5560", 0.6, 0.4)
    for x0, x1, y, h in ((-6.0, -1.9, 2.4, 2.5), (-1.9, 1.9, 1.7, 3.2), (1.9, 6.0, 2.4, 2.5)):
        box(x0, x1, y, y + 3, 0, h, stone, 0.02)
        box(x0 - 0.10, x1 + 0.10, y - 0.12, y + 3, h - 0.12, h + 0.06, stone, 0.02)
        gable(x0, x1, y, y + 3, h + 0.05, 1.0, roof, 0.05)
        n = round((x1 - x0) / 0.82)
        for k in range(n):
            x = x0 + (k + 0.5) * (x1 - x0) / n
            for z in (0.35, 1.55):
                if x0 != -1.9 or z > 1 or abs(x) > 0.6:
                    window(s, x, z, 0.44, 0.78, y - 0.01, None, 2, k, False)
    for x in (-1.5, -0.9, -0.3, 0.3, 0.9, 1.5):
        kit.column(s, x, 1.05, 0.25, 2.85, 0.095, stone, stone)
    box(-1.8, 1.8, 0.85, 1.7, 2.85, 3.08, stone, 0.02)
    gable(-1.8, 1.8, 0.85, 1.75, 3.08, 0.75, stone, 0.02, "y")
    for i in range(3):
        box(-1.9 + i * 0.1, 1.9 - i * 0.1, 0.3 + i * 0.2, 1.7, i * 0.085, (i + 1) * 0.085, s.marble, 0.01)
    lathe([(0, 0), (1.15, 0), (1.2, 0.16), (1.05, 0.16), (1.02, 0.08), (0, 0.08)], (0, -2.1, 0), s.marble, 1, 80)
    lathe([(0, 0), (1.02, 0), (1.02, 0.01), (0, 0.01)], (0, -2.1, 0.11), mat("pool", "#1a6a80", 0.04, 0.6, emit="#2aa0b8", es=0.35), 1, 60)
    lathe(
        [(0, 0), (0.16, 0), (0.10, 0.25), (0.12, 0.5), (0.52, 0.66), (0.50, 0.70), (0.10, 0.62), (0.07, 0.95), (0.26, 1.05), (0, 1.08)],
        (0, -2.1, 0.05),
        s.marble,
        1,
        60,
    )
    spray = mat("spray", "#c8dce4", 0.2, 0.5, emit="#c8dce4", es=0.5)
    for k in range(14):
        a = k * math.pi / 7
        tube(
            [(0.25 * math.cos(a) * t * 2.4, -2.1 + 0.25 * math.sin(a) * t * 2.4, 1.10 + 0.9 * t - 1.9 * t * t) for t in [i / 10 for i in range(11)]],
            0.010,
            spray,
        )
    for k in range(3):
        for side in (-1, 1):
            cypress(s, side * (2.6 + k * 1.5), 0.6 - 0.5 * k, 2.1 + 0.3 * k)
            bush(s, side * (1.9 + k * 1.2), -1.6 - 0.3 * k, 0, 0.34)
    evening(900, 640)


def palace(s):
    water(-14, 0.6)
    hills(("#3a4a6a", "#566a8c", "#7a8cac"), 22)
    white, gold = mat("white stone", "#e0d8c6", 0.7, 0.3), s.gold
    box(-7, 7, 0.6, 9, -0.3, 0.35, s.marble, 0.05)
    box(-5.2, 5.2, 2.2, 5, 0.3, 2.3, white, 0.02)
    box(-2.0, 2.0, 1.6, 5, 0.3, 3.2, white, 0.02)
    dome = [(0, 0), (1.0, 0), (1.12, 0.25), (1.02, 0.70), (0.62, 1.15), (0.20, 1.42), (0.06, 1.62), (0, 1.9)]
    for x, y, z, k in ((0, 3.0, 3.2, 1.25), (-3.6, 3.2, 2.3, 0.72), (3.6, 3.2, 2.3, 0.72), (-5.2, 2.6, 3.1, 0.40), (5.2, 2.6, 3.1, 0.40)):
        lathe([(0, 0), (1.02, 0), (1.02, 0.22), (0, 0.22)], (x, y, z), white, k, 48)
        lathe(dome, (x, y, z + 0.2 * k), gold, k, 48)
    for x in (-5.2, 5.2):
        lathe([(0, 0), (0.36, 0), (0.33, 2.8), (0.42, 2.85), (0, 2.85)], (x, 2.6, 0.3), white)
    for k in range(11):
        x = -4.6 + k * 0.92
        y = 1.55 if abs(x) < 2 else 2.15
        window(s, x, 0.75, 0.46, 0.95, y, gold, 2, k, False)
        lathe([(0, 0), (0.23, 0), (0.23, 0.03), (0, 0.03)], (x, y + 0.02, 1.70), glowing(k)).rotation_euler = (math.pi / 2, 0, 0)
    for x in (-1.4, -0.5, 0.5, 1.4):
        window(s, x, 2.25, 0.42, 0.62, 1.58, gold, 2, 2, False)
    for k in range(6):
        box(-1.5 + 0.05 * k, 1.5 - 0.05 * k, 0.2 + k * 0.2, 1.7, -0.1 + k * 0.08, -0.02 + k * 0.08, s.marble, 0.01)
    for x in (-6.2, -4.2, -2.6, 2.6, 4.2, 6.2):  # palms
        tube([(x, 1.2, 0.3), (x + 0.06, 1.2, 1.2), (x + 0.16, 1.2, 2.1)], 0.055, s.bark)
        for k in range(9):
            a = k * 0.7
            tube(
                [
                    (x + 0.16, 1.2, 2.1),
                    (x + 0.16 + 0.35 * math.cos(a), 1.2 + 0.35 * math.sin(a), 2.32),
                    (x + 0.16 + 0.72 * math.cos(a), 1.2 + 0.72 * math.sin(a), 2.0),
                ],
                0.035,
                s.leaf,
            )
    evening(1100, 620)


def castle(s):
    box(-40, 40, -14, 30, -1.4, -1.25, mat("heath", "#2c3a26", 0.95, 0.1, noise=(3, "#1e2a1c", 0.4)), 0)
    hills(("#1e2636", "#2c3650", "#44506e"), 20)
    from beasts import B, J
    from shapes import skin
    import numpy as np

    def rock(p):
        x, y, z = p.T
        d = J(B.ball(p, (0, 3.2, -1.2), (5.4, 3.0, 2.5)), B.ball(p, (-3.4, 2.6, -1.0), (2.4, 1.8, 1.5)), 0.5)
        return d + 0.22 * np.abs(np.sin(x * 1.6 + 0.8 * np.sin(z * 2))) + 0.07 * np.sin(x * 5 + z * 4) * np.sin(y * 4)

    skin(rock, (-7, -0.4, -2.2), (7, 6.4, 1.6), 0.055).data.materials.append(mat("cliff", "#6a6358", 0.95, 0.1, noise=(3, "#4a453c", 0.5)))
    stone, roof = mat("old wall", "#8f8672", 0.95, 0.1, noise=(4, "#726a58", 0.3)), mat("blue slate", "#34455c", 0.6, 0.4)

    def tower(x, y, z, r, h, cone=True):
        lathe([(0, 0), (r * 1.06, 0), (r, 0.3), (r, h), (r * 1.16, h + 0.08), (r * 1.16, h + 0.26), (0, h + 0.26)], (x, y, z), stone, 1, 32)
        for k in range(10):
            a = k * 0.628
            box(
                x + r * 1.05 * math.cos(a) - 0.05,
                x + r * 1.05 * math.cos(a) + 0.05,
                y + r * 1.05 * math.sin(a) - 0.05,
                y + r * 1.05 * math.sin(a) + 0.05,
                z + h + 0.24,
                z + h + 0.40,
                stone,
                0.01,
            )
        if cone:
            lathe([(0, 0), (r * 1.10, 0), (r * 0.5, r * 1.5), (0.02, r * 2.9), (0, r * 2.9)], (x, y, z + h + 0.26), roof, 1, 32)
        for q in (0.35, 0.62, 0.86):
            box(x - 0.055, x + 0.055, y - r - 0.03, y - r + 0.03, z + h * q, z + h * q + 0.24, glowing(int(q * 9)), 0.01)

    box(-2.6, 2.6, 2.6, 4.6, 0.6, 3.0, stone, 0.02)
    gable(-2.6, 2.6, 2.6, 4.6, 3.0, 1.2, roof, 0.08)
    for k in range(7):
        window(s, -2.1 + k * 0.7, 1.9, 0.24, 0.55, 2.58, stone, 1, k, False)
    for x, y, z, r, h in (
        (-2.9, 2.5, 0.4, 0.55, 3.1),
        (2.9, 2.5, 0.4, 0.60, 3.6),
        (-1.1, 4.2, 1.0, 0.50, 4.4),
        (1.3, 4.4, 1.0, 0.62, 4.0),
        (-4.4, 2.3, 0.1, 0.42, 1.9),
        (4.5, 2.6, 0.0, 0.46, 2.1),
    ):
        tower(x, y, z, r, h)
    box(-4.4, -2.9, 2.2, 2.5, 0.1, 1.5, stone, 0.01)
    box(2.9, 4.5, 2.4, 2.7, 0.1, 1.6, stone, 0.01)
    box(-0.55, 0.55, 2.3, 2.7, 0.7, 2.0, stone, 0.02)
    box(-0.34, 0.34, 2.26, 2.32, 0.7, 1.5, s.dark, 0.01)
    tube([(0.0, 2.2, 0.70), (0.3, 1.2, 0.45), (-0.5, 0.3, 0.2), (0.6, -0.8, -0.2), (0.0, -2.4, -0.9)], 0.20, s.stone).scale = (1, 1, 0.6)
    for i, (x, y, z) in enumerate(((0.4, 1.4, 0.62), (-0.35, 0.5, 0.42), (0.55, -0.5, 0.12))):
        point((x, y, z + 0.3), 14, (1, 0.66, 0.34), 0.05)
    for x, y, h in ((-5.6, 1.0, 2.0), (-4.9, 0.4, 1.6), (5.4, 0.8, 2.1), (4.6, 0.2, 1.5), (6.1, 1.6, 2.4)):
        cypress(s, x, y, h, -1.2)
    evening(1000, 900)


HOMES = (
    (rented, 3.9, 1.35, 0.0),
    (one_room, 4.8, 1.30, 0.0),
    (high_flat, 6.0, 3.6, 1.9),
    (yard, 7.6, 1.5, -0.6),
    (terrace, 9.2, 1.6, -0.9),
    (villa, 9.6, 1.6, -0.75),
    (lake_manor, 11.5, 1.7, -1.6),
    (old_house, 8.4, 1.5, -0.7),
    (hillside, 10.5, 2.6, -0.9),
    (great_estate, 13.5, 1.9, -1.6),
    (palace, 13.5, 1.7, -1.5),
    (castle, 13.0, 1.8, -1.3),
)


def build(n, s):
    make, across, eye, low = HOMES[n - 1]
    make(s)

    class View:
        width, height, distance = across, across * SIZE[1] / SIZE[0], 4.6 if n < 3 else 13.0
        sky = (["#eda062", "#c88068", "#7a6484", "#3c4a72", "#1c2848"], 0.0, 0.42, 0.55)

    View.eye, View.low = eye, low
    return View, SIZE
