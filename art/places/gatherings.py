"""Where the rich meet to outbid each other: a hall, a ship, a night train, a roof, a garden, a table, a warehouse. What is for sale stands under red silk."""

import math
import random

import bpy
import kit
from curves import spline
from endings import basket, write
from folk import Folk
from happenings import View
from homes import water
from kit import area, box, column, lantern, lathe, link, mat, point, rod, roof, table, tube
from rooms import sphere


def sheet(points, faces, m, smooth=True):
    mesh = bpy.data.meshes.new("sheet")
    mesh.from_pydata(points, [], faces)
    return link(bpy.data.objects.new("sheet", mesh), m, smooth)


def under_silk(x, y, z, size=1.0):
    """a case under a cloth: it falls in folds, lowest from the four corners"""
    silk, hem = mat("veil", "#c0281c", 0.40, 0.5, noise=(4, "#8e1610", 0.1)), mat("hem", "#e0aa48", 0.5, 0.4, 0.2)
    outline = [(0.10, 0.90), (0.22, 0.895), (0.265, 0.87), (0.28, 0.80), (0.285, 0.62), (0.30, 0.42), (0.325, 0.24), (0.35, 0.10), (0.362, 0.035), (0.366, 0.0)]
    turns, points = 240, []
    for r, h in outline:
        low = (1 - h / 0.9) ** 1.5
        for k in range(turns):
            a = 2 * math.pi * k / turns
            corner = max(0, math.cos(4 * a)) ** 2
            fold = math.cos(16 * a + 0.8 * math.sin(3 * a)) * (0.35 + 0.65 * corner)
            q = r * (0.94 + 0.12 * corner + low * (0.30 * corner + 0.13 * fold))
            up = 0.13 * low * (1 - corner) + 0.02 * low * math.sin(5 * a)
            points.append((x + size * q * math.cos(a + 0.52), y + size * q * math.sin(a + 0.52), z + size * (h + up)))
    rows = len(outline)
    for a, b, m in ((0, rows - 2, silk), (rows - 2, rows - 1, hem)):
        faces = [
            (j * turns + k, (j + 1) * turns + k, (j + 1) * turns + (k + 1) % turns, j * turns + (k + 1) % turns) for j in range(a, b) for k in range(turns)
        ]
        sheet([*points, (x, y, z + size * 0.90)], [*faces, *((rows * turns, k, (k + 1) % turns) for k in range(turns) if not a)], m)


def stand(s, x, y, z=0.0, high=0.85, wide=1.1):
    """a small table under a gold-edged cloth, and the piece"""
    cloth = mat("velvet", "#1f3557", 0.9, 0.2, noise=(8, "#182a46", 0.1))
    box(x - wide / 2, x + wide / 2, y - 0.36, y + 0.36, z, z + high, cloth, 0.03)
    for a, b in ((z + 0.03, z + 0.07), (z + high - 0.09, z + high - 0.05)):
        box(x - wide / 2 - 0.006, x + wide / 2 + 0.006, y - 0.37, y - 0.355, a, b, s.gold, 0.004)
    under_silk(x, y, z + high, 0.92)


def curtain(x0, x1, y, z0, z1, m, fold=0.17, narrow=0.0, side=0):
    """hangs in folds; narrow: how far it is drawn aside at its waist"""
    count, rows, points = max(8, round((x1 - x0) / fold) * 10), 12, []
    for j in range(rows):
        t = j / (rows - 1)
        pull = narrow * math.exp(-(((t - 0.38) / 0.26) ** 2)) + narrow * 0.55 * (t < 0.38)
        for i in range(count + 1):
            u = i / count
            w = (x1 - x0) * (1 - pull)
            left = x0 if side <= 0 else x1 - w
            points.append((left + w * u, y - 0.07 * math.sin(2 * math.pi * u * (x1 - x0) / fold + 0.6 * math.sin(9 * u)), z0 + (z1 - z0) * t))
    faces = [
        (j * (count + 1) + i, j * (count + 1) + i + 1, (j + 1) * (count + 1) + i + 1, (j + 1) * (count + 1) + i) for j in range(rows - 1) for i in range(count)
    ]
    sheet(points, faces, m)


def far_city(x0, x1, y, base, low, high, wide=0.9, dense=0.45):
    """towers with lit windows beyond the river"""
    lit = [
        mat(f"cityglow{i}", "#181418", 0.8, 0.1, emit=c, es=e)
        for i, (c, e) in enumerate((("#ffb45a", 1.6), ("#ff9048", 1.3), ("#a8c8e8", 1.0), ("#ffe0a0", 1.8)))
    ]
    wall, x = mat("tower", "#141b2c", 0.9, 0.1), x0
    while x < x1:
        w, h = wide * random.uniform(0.7, 1.5), random.uniform(low, high)
        box(x, x + w, y, y + 0.6, base, base + h, wall, 0)
        n, floors = max(2, round(w / 0.24)), round(h / 0.30)
        for a in range(n):
            for b in range(floors):
                if random.random() < dense:
                    q = x + w * (a + 0.5) / n
                    box(q - 0.055, q + 0.055, y - 0.02, y, base + (b + 0.35) * 0.30, base + (b + 0.80) * 0.30, random.choice(lit), 0)
        x += w + random.choice((0.0, 0.12, 0.4))


def bulbs(s, a, b, sag, count, power=9):
    """a string of lamps between two points"""
    at = lambda t: tuple(p + (q - p) * t - (sag * 4 * t * (1 - t) if i == 2 else 0) for i, (p, q) in enumerate(zip(a, b)))
    tube([at(i / 24) for i in range(25)], 0.008, s.iron)
    for i in range(count):
        x, y, z = at((i + 0.5) / count)
        sphere((x, y, z - 0.06), (0.045, 0.045, 0.055), s.bulb)
        if i % 2:
            point((x, y - 0.1, z - 0.10), power, (1, 0.72, 0.40), 0.1)


def great_bridge(y, z):
    """two decks of girders across the river, lamps along the upper one"""
    steel, glow = mat("girder", "#5a6684", 0.6, 0.3, emit="#3a4668", es=0.25), mat("roadlamp", "#000000", 1, 0, emit="#ffc878", es=5)
    for up, r in ((0, 0.05), (0.9, 0.05), (1.15, 0.03)):
        rod((-9, y, z + up), (9, y, z + up), r, steel)
    for i in range(-9, 9):
        rod((i, y, z), (i + 0.5, y, z + 0.9), 0.03, steel)
        rod((i + 0.5, y, z + 0.9), (i + 1, y, z), 0.03, steel)
        rod((i, y, z + 0.9), (i, y, z + 1.5), 0.015, steel)
        sphere((i, y, z + 1.5), (0.06, 0.06, 0.06), glow)
    for x in (-4.5, 0.5, 5.5):
        box(x - 0.35, x + 0.35, y, y + 1, -2, z, mat("pier", "#3a3c48", 0.9, 0.1), 0.02)


def pagoda(s, x, y, z):
    """seven storeys in the moonlight, a lamp in every window"""
    body, eave = mat("pagoda", "#4a4450", 0.9, 0.1), mat("pagodaroof", "#22283a", 0.9, 0.1)
    pane = mat("pagodalamp", "#000000", 1, 0, emit="#ffb45a", es=1.6)
    for i in range(7):
        r, h = 1.05 * 0.90**i, 1.25 * 0.93**i
        lathe([(0, 0), (r, 0), (r * 0.96, h), (0, h)], (x, y, z), body, 1, 8)
        for k in (-0.45, 0, 0.45):
            box(x + k * r - 0.09 * r, x + k * r + 0.09 * r, y - r - 0.05, y - r, z + h * 0.25, z + h * 0.65, pane, 0)
        z += h
        lathe([(0, 0.34), (r * 0.95, 0.30), (r * 1.25, 0.08), (r * 1.52, 0.03), (r * 1.50, -0.02), (0, -0.02)], (x, y, z - 0.12), eave, 1, 8)
    lathe([(0, 0), (0.16, 0), (0.10, 0.3), (0.16, 0.5), (0.04, 0.8), (0, 1.6)], (x, y, z), s.gold)


def moon(x, y, z, r):
    sphere((x, y, z), (r, 0.02, r), mat("moon", "#000000", 1, 0, emit="#fff0cc", es=1.5))


def hall(s):
    """drapes between panelled walls, the auctioneer at his desk, bidders on both sides"""
    panel = mat("panelling", "#8a5a34", 0.5, 0.4, noise=(2, "#6c4426", 0.05, (3, 3, 0.5)))
    drape = mat("drape", "#7c1a1a", 0.75, 0.2, noise=(2, "#5c1012", 0.05, (3, 3, 0.3)))
    boards = mat("boards", "#6a3c1e", 0.3, 0.5, noise=(1.6, "#4c2812", 0.05, (0.4, 6, 1)), coat=0.3)
    box(-5, 5, -6, 1.7, -0.1, 0, boards, 0)
    box(-5, 5, 1.5, 1.6, 0, 7, panel, 0)
    for side in (-1, 1):
        for z0, z1 in ((0.25, 1.15), (1.4, 3.9)):
            a, b = sorted((side * 1.95, side * 2.95))
            box(a, b, 1.44, 1.5, z0, z1, s.dark, 0.02)
            box(a + 0.07, b - 0.07, 1.41, 1.46, z0 + 0.07, z1 - 0.07, panel, 0.015)
        column(s, side * 1.72, 1.25, 0, 4.3, 0.11, s.gold)
        sphere((side * 2.45, 1.28, 2.75), (0.10, 0.10, 0.14), s.bulb)
        lathe([(0, 0), (0.05, 0), (0.12, 0.10), (0, 0.08)], (side * 2.45, 1.28, 2.52), s.gold)
        point((side * 2.45, 1.0, 2.8), 40, (1, 0.72, 0.42), 0.15)
    curtain(-1.62, 1.62, 1.32, 0.3, 4.1, drape)
    for i in range(5):
        x = -1.32 + i * 0.66
        tube([(x - 0.33 + 0.66 * t, 1.14, 4.05 - 0.36 * math.sin(math.pi * t)) for t in [k / 12 for k in range(13)]], 0.045, s.gold)
    box(-5, 5, 1.15, 1.5, 4.05, 4.45, s.lacquer, 0.02)
    box(-5, 5, 1.12, 1.15, 4.08, 4.14, s.gold, 0.004)
    box(-2.0, 2.0, -0.75, 1.3, 0, 0.26, s.dark, 0.02)
    box(-2.0, 2.0, -0.77, -0.74, 0.19, 0.26, s.gold, 0.005)
    stand(s, 0, 0.1, 0.26)
    folk = Folk(s)
    folk.person(1.20, 0.35, -1, 0.05, "suit", "suit", 0.12, "show", 1.0, z=0.26)
    folk.person(-1.62, -1.8, 1, 0.05, "blue", "suit", 0.14, "bid", 1.0)
    folk.person(-0.92, -2.5, 1, 0.03, "red", None, 0, "stand", 0.88)
    folk.person(1.62, -2.1, -1, 0.04, "grey", "grey", 0.14, "bid", 1.0)
    for a in range(14):  # the chandelier
        t = 2 * math.pi * a / 14
        x, y = 0.62 * math.cos(t), -0.3 + 0.62 * math.sin(t)
        tube([(0, -0.3, 4.35), (x * 0.6, -0.3 + (y + 0.3) * 0.6, 4.08), (x, y, 4.25)], 0.014, s.gold)
        sphere((x, y, 4.33), (0.045, 0.045, 0.07), s.bulb)
    rod((0, -0.3, 4.3), (0, -0.3, 7), 0.02, s.gold)
    point((0, -0.5, 4.1), 170, (1, 0.76, 0.48), 0.5)
    area((0, -1.8, 4.4), (-0.1, 0.1, 1.4), 0.7, 0.7, 200, (1, 0.86, 0.64), False)
    area((-4, -8, 5), (0, 0, 1.4), 4, 3, 620, (1, 0.76, 0.54))
    return ["#2a1410", "#1a0c0a"]


def ship(s):
    """the open deck at night: the city glides past behind the rail"""
    random.seed(5)
    water(3, 40, -0.9)
    far_city(-9, 9, 24, -0.9, 1.6, 4.6, 1.1)
    for i in range(70):  # its lights on the water
        x, y = random.uniform(-7, 7), random.uniform(6, 20)
        box(
            x,
            x + random.uniform(0.2, 0.7),
            y,
            y + 0.10,
            -0.90,
            -0.885,
            mat(f"gleam{i % 3}", "#0a0a0a", 1, 0, emit=("#ffb45a", "#ff8a3c", "#8ab0d8")[i % 3], es=0.8),
            0,
        )
    great_bridge(15, 1.7)
    planks = mat("deck", "#9a6a3e", 0.45, 0.4, brick=((0, 0, math.pi / 2), 2.6, 0.16, 0.008, "#8a5c34", "#2c1a0e"))
    white = mat("hull", "#d8d4c8", 0.5, 0.4, coat=0.2)
    box(-6, 6, -6, 1.2, -0.1, 0, planks, 0)
    for z, r in ((1.08, 0.035), (0.76, 0.016), (0.46, 0.016), (0.16, 0.016)):
        rod((-6, 1.1, z), (6, 1.1, z), r, s.wood if r > 0.03 else white)
    for i in range(-4, 5):
        rod((i * 0.9, 1.1, 0), (i * 0.9, 1.1, 1.08), 0.022, white)
    ring = [2 * math.pi * i / 40 for i in range(40)]
    for x in (-1.75, 0.72, 1.9):  # lifebuoys on the rail
        tube([(x + 0.25 * math.cos(a), 1.0, 0.66 + 0.25 * math.sin(a)) for a in ring], 0.072, white, True)
        for q in range(4):
            a = math.pi / 4 + q * math.pi / 2
            tube([(x + 0.25 * math.cos(b), 1.0, 0.66 + 0.25 * math.sin(b)) for b in (a - 0.2, a, a + 0.2)], 0.078, s.lacquer)
    for x in (-2.35, 2.35):
        rod((x, 0.9, 0), (x, 0.9, 3.9), 0.05, white)
    box(-6, 6, -1.5, 1.1, 3.75, 3.9, white, 0.02)
    bulbs(s, (-2.9, -1.2, 3.75), (2.9, -1.2, 3.75), 0.28, 13, 22)
    box(-1.3, 1.3, -5, 0.7, 0, 0.012, mat("carpet", "#9c1c18", 0.95, 0.1, noise=(14, "#7c120f", 0.2)), 0)
    stand(s, 0, 0.05)
    folk = Folk(s)
    folk.person(-1.05, 0.1, 1, 0.05, "white", "suit", 0.12, "show", 1.0, folk.cloth["white"])
    folk.person(-1.60, -2.0, 1, 0.06, "suit", "suit", 0.16, "bid", 1.0)
    folk.person(1.08, -0.5, -1, 0.04, "red", None, 0, "toast", 0.95)
    folk.person(1.62, -2.1, -1, 0.04, "grey", "suit", 0.14, "stand", 1.0)
    moon(0.75, 30, 8.2, 0.7)
    area((-6, -9, 7), (0, 0, 1.5), 5, 5, 420, (0.50, 0.62, 1))
    area((2, -7, 4), (0, 0, 1.0), 3, 2, 360, (1, 0.74, 0.46), False)
    area((0, -0.8, 3.6), (0, 0.1, 1.2), 0.8, 0.5, 90, (1, 0.82, 0.58), False)
    return ["#4a3a58", "#2a2c4a", "#141c38", "#0a1026"]


def train(s):
    """a saloon car on the great bridge: girders and the lamps of the far bank behind its windows"""
    random.seed(8)
    green = mat("carriage", "#2f5a48", 0.5, 0.4, noise=(2, "#24483a", 0.05, (3, 3, 0.5)))
    cream = mat("lining", "#cbb98e", 0.6, 0.3)
    gap, sill, lintel = 1.72, 1.05, 2.30
    blind = mat("blind", "#a8782c", 0.8, 0.2)
    box(-5, 5, 1.0, 1.1, 0, sill, green, 0)
    box(-5, 5, 0.97, 1.0, 0.12, 0.16, s.gold, 0)
    box(-5, 5, 1.0, 1.1, lintel, 3.0, cream, 0)
    for i in range(-2, 4):
        x = (i - 0.5) * gap
        box(x - 0.13, x + 0.13, 0.98, 1.1, sill, lintel, cream, 0.02)
        curtain(x + 0.11, x + 0.45, 0.93, sill + 0.02, lintel - 0.05, blind, 0.10, 0.5, -1)
        curtain(x + gap - 0.45, x + gap - 0.11, 0.93, sill + 0.02, lintel - 0.05, blind, 0.10, 0.5, 1)
        rod((x, 0.90, lintel - 0.03), (x + gap, 0.90, lintel - 0.03), 0.014, s.gold)
    box(-5, 5, 0.90, 1.0, sill - 0.06, sill, s.wood, 0.01)
    vault = [(-5 + 10 * i, 1.0 - 9.5 * t, 3.0 + 0.55 * math.sin(math.pi / 2 * min(1, t * 9))) for i in (0, 1) for t in [k / 40 for k in range(41)]]
    sheet(vault, [(k, k + 1, k + 42, k + 41) for k in range(40)], cream)
    for x in (-1.72, 0, 1.72):  # ribs and lamps of the ceiling
        for y in (-0.9, -2.7, -4.3):
            lathe([(0, 0), (0.10, 0.01), (0.17, 0.06), (0.19, 0.10), (0, 0.10)], (x, y, 3.45), mat("globe", "#e8d8b0", 0.4, 0.4, emit="#ffdc9c", es=2.0))
    for y in (-0.1, -1.8, -3.5, -5.1):
        box(-5, 5, y - 0.04, y + 0.04, 3.50, 3.58, s.wood, 0.01)
    for z in (2.62, 2.70):  # the luggage rack, with two cases
        rod((-5, 0.62, z), (5, 0.62, z), 0.016, s.gold)
    for x, m in ((-1.9, s.saddle), (1.35, s.lacquer)):
        box(x, x + 0.72, 0.50, 0.92, 2.72, 3.02, m, 0.04)
        tube([(x + 0.26, 0.49, 2.90), (x + 0.30, 0.46, 2.95), (x + 0.42, 0.46, 2.95), (x + 0.46, 0.49, 2.90)], 0.012, s.gold)
    steel = mat("girder", "#5a6684", 0.6, 0.3, emit="#3a4668", es=0.25)
    for i in range(-3, 4):
        rod((i * 2.1, 3.0, -1), (i * 2.1 + 2.1, 3.0, 5), 0.07, steel)
        rod((i * 2.1 + 2.1, 3.0, -1), (i * 2.1, 3.0, 5), 0.07, steel)
    water(5, 40, -1.5)
    far_city(-8, 8, 22, -1.5, 2.4, 4.4, 1.0, 0.5)
    box(-5, 5, -6, 1.1, -0.1, 0, mat("runner", "#8a1f1a", 0.95, 0.1, noise=(14, "#6c1411", 0.2)), 0)
    for x in (-2.1, 2.1):
        table(s, x, 0.55, 0.7, 0.6, 0.78, s.wood)
        lathe([(0, 0), (0.07, 0), (0.02, 0.03), (0.02, 0.20), (0, 0.20)], (x, 0.5, 0.78), s.gold)
        lathe([(0.05, 0.14), (0.14, 0), (0.13, 0), (0.04, 0.13)], (x, 0.5, 0.95), mat("lampshade", "#c87a34", 0.9, 0.1, emit="#ffa850", es=2.2))
        point((x, 0.30, 1.1), 26, (1, 0.66, 0.36), 0.1)
    stand(s, 0, 0.2, high=0.80)
    folk = Folk(s)
    folk.person(-1.05, 0.0, 1, 0.05, "suit", "suit", 0.12, "show", 0.98)
    folk.person(-1.62, -2.0, 1, 0.05, "grey", "grey", 0.16, "stand", 1.0)
    folk.person(1.08, -0.3, -1, 0.05, "red", None, 0, "toast", 0.94)
    folk.person(1.62, -2.1, -1, 0.04, "blue", "suit", 0.14, "bid", 1.0)
    area((0, -0.6, 3.5), (0, 0.1, 1.0), 5, 0.5, 240, (1, 0.80, 0.54), False)
    area((-2.5, -8.2, 2.3), (0, 0, 1.2), 3, 1.6, 420, (1, 0.80, 0.60))
    return ["#3a3450", "#242c48", "#141c34"]


def rooftop(s):
    """the top of a new house: red carpet, a string of lamps, the city below"""
    random.seed(3)
    far_city(-9, 9, 16, -6, 6.4, 9.6, 1.3, 0.42)
    far_city(-12, 12, 24, -6, 8.0, 12.0, 1.6, 0.36)
    concrete = mat("concrete", "#77736b", 0.9, 0.1, noise=(3, "#5c5952", 0.2))
    box(-6, 6, -6, 1.3, -0.1, 0, concrete, 0)
    box(-6, 6, 1.1, 1.35, 0, 0.78, concrete, 0.02)
    box(-6, 6, 1.05, 1.40, 0.78, 0.86, s.stone, 0.02)
    for x in (-2.75, 2.75):
        rod((x, 0.95, 0), (x, 0.95, 3.6), 0.035, s.iron)
    bulbs(s, (-2.75, 0.95, 3.55), (2.75, 0.95, 3.55), 0.42, 13, 18)
    bulbs(s, (-3.2, -1.6, 4.1), (2.75, 0.95, 3.55), 0.35, 9, 12)
    kit.aerial(s, 2.2, 1.2, 0.8)
    box(-1.25, 1.25, -5, 0.8, 0, 0.012, mat("carpet", "#9c1c18", 0.95, 0.1, noise=(14, "#7c120f", 0.2)), 0)
    for x in (-2.15, 2.15):  # flower stands, as at every opening
        basket(s, x, 0.45)
    stand(s, 0, 0.1)
    folk = Folk(s)
    folk.person(1.05, 0.0, -1, 0.05, "white", "suit", 0.12, "show", 1.0, folk.helmet)
    folk.person(-1.62, -2.0, 1, 0.05, "suit", "suit", 0.16, "bid", 1.0)
    folk.person(-1.05, -0.4, 1, 0.04, "red", None, 0, "toast", 0.94)
    folk.person(1.62, -2.1, -1, 0.05, "army", "suit", 0.14, "stand", 1.0)
    moon(-1.6, 30, 9.6, 0.75)
    area((-6, -9, 7), (0, 0, 1.5), 5, 5, 520, (0.48, 0.60, 1))
    area((2, -7, 4), (0, 0, 1.0), 3, 2, 420, (1, 0.74, 0.46), False)
    area((0, -1.0, 3.6), (0, 0.1, 1.2), 0.8, 0.5, 90, (1, 0.82, 0.58), False)
    return ["#6a4a5c", "#3c3558", "#1c2444", "#0c1430"]


def garden(s):
    """a moon gate in a white wall, an old pine, lanterns in the night"""
    random.seed(6)
    lime = mat("limewash", "#d2ccbc", 0.95, 0.1, noise=(1.5, "#b4ad9c", 0.10))
    box(-9, 9, -9, 9, -0.1, 0, s.slab, 0)
    r, zc, n = 1.18, 1.30, 48  # the wall round the gate, as one sheet
    arc = [(r * math.cos(a), zc + r * math.sin(a)) for a in [-math.pi / 2 + 2 * math.pi * k / n for k in range(n + 1)]]
    rim = [
        (9 * math.copysign(min(1, abs(math.cos(a)) * 2), math.cos(a)) if abs(math.cos(a)) > 1e-6 else 0, 3.1 if math.sin(a) > 0 else 0)
        for a in [-math.pi / 2 + 2 * math.pi * k / n for k in range(n + 1)]
    ]
    sheet([(x, 1.0, z) for x, z in arc + rim], [(k, k + 1, n + 2 + k, n + 1 + k) for k in range(n)], lime, False)
    tube([(x, 0.97, z) for x, z in arc], 0.075, s.stone)
    roof(s, -9, 9, 0.62, 3.05, 0.5, s.tile, 34, rafters=False)
    box(-9, 9, 7.8, 8, 0, 2.2, mat("beyond", "#38444c", 1, 0), 0)
    lantern(s, 0.55, 3.2, 1.7, 0.8, 2.9, 30)
    cane, blade = mat("bamboo", "#6f9450", 0.5, 0.3), mat("bladeleaf", "#4f7a3e", 0.8, 0.2)
    for i in range(16):  # bamboo beyond the gate
        x, y = random.uniform(-1.5, 1.5), random.uniform(2.0, 3.0)
        rod((x, y, 0), (x + random.uniform(-0.15, 0.15), y, 3), 0.035, cane)
        for k in range(26):
            leaf = lathe([(0, 0), (0.030, 0.08), (0.024, 0.20), (0, 0.34)], (x + random.uniform(-0.2, 0.2), y - 0.05, random.uniform(0.9, 2.9)), blade, 1, 5)
            leaf.rotation_euler = (0, math.pi + random.uniform(-1.1, 1.1), 0)
    area((0, 1.6, 3.0), (0, 2.6, 1.0), 2, 0.5, 70, (1, 0.80, 0.50), False)
    pagoda(s, 3.5, 22, 3.4)
    trunk = spline([(-2.6, 0.3, 0), (-2.42, 0.2, 0.9), (-2.62, 0.2, 1.8), (-2.2, 0.1, 2.6), (-1.5, 0.1, 3.0), (-0.7, 0.0, 3.15)], 8)
    o = tube([tuple(p) for p in trunk], 0.12, s.bark)
    for i, dot in enumerate(o.data.splines[0].points):
        dot.radius = 1 - 0.7 * i / len(trunk)
    for x, z, wide in ((-2.5, 2.95, 0.8), (-1.55, 3.32, 0.75), (-0.65, 3.36, 0.62), (-2.2, 3.75, 0.55)):
        for k in range(7):
            a = k * 0.9
            sphere(
                (x + wide * 0.6 * math.cos(a), 0.05 + 0.2 * math.sin(a), z + 0.05 * math.sin(a * 2)),
                (wide * 0.42, 0.26, 0.13),
                mat("pine", "#3f6a48", 0.95, 0.1, noise=(9, "#27482f", 0.5)),
                0.06,
            )
    for x in (-1.32, 1.32):
        lantern(s, x, 0.35, 2.66, 0.72, 3.05, 34)
    lathe([(0, 0), (0.42, 0), (0.36, 0.1), (0.24, 0.3), (0.24, 0.5), (0.46, 0.66), (0.62, 0.70), (0.62, 0.78), (0, 0.78)], (0, 0.0, 0), s.stone, 1, 48)
    under_silk(0, 0, 0.78, 0.95)
    for x, y, size in ((2.55, 0.4, 0.55), (2.95, 0.1, 0.35)):
        sphere((x, y, size * 0.6), (size * 0.55, size * 0.4, size), s.stone, 0.18)
    folk = Folk(s)
    folk.person(1.05, 0.0, -1, 0.06, "grey", "grey", 0.12, "show", 0.97)
    folk.person(-1.62, -2.0, 1, 0.05, "blue", "suit", 0.16, "stand", 1.0)
    folk.person(-1.05, -0.4, 1, 0.04, "red", None, 0, "stand", 0.94)
    folk.person(1.62, -2.1, -1, 0.05, "suit", "suit", 0.14, "bid", 1.0)
    moon(-0.9, 40, 13.2, 1.2)
    area((-6, -9, 7), (0, 0, 1.5), 5, 5, 620, (0.50, 0.62, 1))
    area((2, -7, 3), (0, 0, 1.0), 3, 2, 300, (1, 0.72, 0.44), False)
    return ["#3c4468", "#262e54", "#161d3e", "#0b1028"]


def banquet(s):
    """a round table full of dishes, glasses raised across it"""
    random.seed(9)
    panel = mat("panelling", "#7a4a2a", 0.5, 0.4, noise=(2, "#5a341c", 0.05, (3, 3, 0.5)))
    box(-5, 5, 1.9, 2.0, 0, 7, panel, 0)
    box(-5, 5, -6, 2, -0.1, 0, mat("carpet", "#7a2a20", 0.95, 0.1, noise=(14, "#601e16", 0.2)), 0)
    for side in (-1, 1):
        x0, x1 = sorted((side * 1.32, side * 2.72))
        box(x0, x1, 1.86, 1.9, 1.0, 3.3, s.glow, 0)
        for k in range(2):
            kit.lattice(x0 + 0.72 * k, x0 + 0.68 + 0.72 * k, 1.03, 3.27, 1.78, s.lacquer, 0.022, 0.13)
        lantern(s, side * 1.25, 0.4, 3.35, 0.95, 6.5, 34)
    box(-5, 5, 1.75, 1.9, 3.5, 3.85, s.lacquer, 0.02)
    box(-5, 5, 1.73, 1.76, 3.53, 3.58, s.gold, 0.004)
    box(-0.88, 0.88, 1.80, 1.9, 1.45, 3.25, mat("blessing", "#9c1c16", 0.8, 0.2), 0.01)
    write("福", (0, 1.78, 2.42), 1.45, mat("goldleaf", "#e0b050", 0.4, 0.5, 0.4, emit="#c89030", es=0.25))
    cloth, n = mat("tablecloth", "#dcc48c", 0.8, 0.2), 264
    skirt = [(1.38 + 0.05 * math.sin(22 * a) * (1 - z / 0.8), a, z) for z in (0, 0.2, 0.4, 0.6, 0.78) for a in [2 * math.pi * k / n for k in range(n)]]
    sheet(
        [(r * math.cos(a), -0.9 + r * math.sin(a), z) for r, a, z in skirt],
        [(j * n + k, j * n + (k + 1) % n, (j + 1) * n + (k + 1) % n, (j + 1) * n + k) for j in range(4) for k in range(n)],
        cloth,
    )
    lathe([(0, 0), (1.40, 0), (1.40, -0.04)], (0, -0.9, 0.82), cloth, 1, 72)
    lathe([(1.405, 0), (1.405, 0.04)], (0, -0.9, 0.74), s.lacquer, 1, 72)
    lathe([(0, 0), (0.60, 0), (0.60, 0.06), (0, 0.06)], (0, -0.75, 0.81), s.lacquer, 1, 60)
    under_silk(0, -0.75, 0.87, 0.80)
    folk = Folk(s)
    served = [mat(f"dish{i}", c, 0.4, 0.4, coat=0.5) for i, c in enumerate(("#a8441c", "#5a8a3c", "#d8a040", "#c8603c"))]
    bottle = mat("bottle", "#e8e2d4", 0.3, 0.5, coat=0.5)
    for i in range(9):
        a = math.pi * (1.04 + 0.92 * i / 8)
        x, y = 1.12 * math.cos(a), -0.9 + 1.12 * math.sin(a)
        if i % 4 == 2:  # spirits, with their red ribbon
            lathe([(0, 0), (0.055, 0), (0.06, 0.17), (0.022, 0.22), (0.022, 0.28), (0, 0.28)], (x, y, 0.81), bottle)
            lathe([(0, 0), (0.030, 0), (0.030, 0.05), (0, 0.05)], (x, y, 1.06), s.lacquer)
            continue
        lathe([(0, 0), (0.07, 0), (0.075, 0.03), (0.19, 0.085), (0.185, 0.09), (0, 0.06)], (x, y, 0.81), folk.enamel)
        for k in range(12):
            b, r = k * 2.4, 0.13 * math.sqrt(k / 12)
            sphere((x + r * math.cos(b), y + r * math.sin(b), 0.90 + 0.07 * (1 - k / 12)), (0.05, 0.045, 0.04), served[(i + k // 9) % 4])
    folk.person(-0.98, 0.55, 1, 0.10, "suit", "suit", 0, "toast", 1.0, z=-0.14)
    folk.person(0.98, 0.55, -1, 0.10, "red", None, 0, "toast", 0.95, z=-0.10)
    folk.person(-1.66, -1.3, 1, 0.12, "grey", "grey", 0.14, "toast", 1.0)
    folk.person(1.68, -1.4, -1, 0.12, "blue", "suit", 0.14, "toast", 1.0)
    point((0, -1.5, 3.4), 130, (1, 0.78, 0.50), 0.5)
    area((0, -1.4, 4.2), (0, -0.6, 1.0), 0.9, 0.7, 180, (1, 0.86, 0.64), False)
    area((-4, -8, 5), (0, 0, 1.4), 4, 3, 560, (1, 0.78, 0.56))
    return ["#2a1410", "#1a0c0a"]


def depot(s):
    """a warehouse after hours: crates, a tin lamp, coats that keep out the cold"""
    random.seed(4)
    pine, tin = mat("crate", "#a87c4a", 0.8, 0.2, noise=(3, "#8a6236", 0.2, (5, 5, 0.6))), mat("tin", "#35564c", 0.4, 0.5, coat=0.3)
    box(-6, 6, 1.9, 2.0, 0, 7, s.brick, 0)
    box(-6, 6, -6, 2, -0.1, 0, mat("concrete", "#77736b", 0.9, 0.1, noise=(3, "#5c5952", 0.2)), 0)
    for x in (-2.9, 2.9):  # posts, and the beam with its hook
        box(x - 0.12, x + 0.12, 1.6, 1.85, 0, 7, s.iron, 0.01)
    box(-6, 6, 0.9, 1.15, 4.55, 4.85, mat("crane", "#c8902c", 0.5, 0.4), 0.01)
    rod((-1.35, 1.0, 4.55), (-1.35, 1.0, 3.72), 0.018, s.iron)
    tube([(-1.35, 1.0, 3.72), (-1.26, 1.0, 3.60), (-1.33, 1.0, 3.48), (-1.45, 1.0, 3.52)], 0.032, s.iron)
    box(-1.15, 1.15, 1.78, 1.9, 0, 2.9, tin, 0.01)  # the sliding door
    for k in range(5):
        box(-1.15, 1.15, 1.74, 1.78, 0.25 + k * 0.6, 0.31 + k * 0.6, tin, 0.01)
    rod((-2.4, 1.72, 2.98), (2.4, 1.72, 2.98), 0.03, s.iron)

    def crate(x, y, z, w, h):
        box(x, x + w, y, y + 0.8, z, z + h, pine, 0.01)
        for a in (x, x + w - 0.09):
            box(a, a + 0.09, y - 0.03, y, z, z + h, s.wood, 0.005)
        for b in (z, z + h - 0.09):
            box(x, x + w, y - 0.035, y, b, b + 0.09, s.wood, 0.005)
        rod((x + 0.09, y - 0.02, z + 0.09), (x + w - 0.09, y - 0.02, z + h - 0.09), 0.035, s.wood)

    for x, z, w, h in ((-2.75, 0, 1.25, 0.95), (-2.6, 0.95, 0.95, 0.8), (-2.5, 1.75, 0.7, 0.55), (1.45, 0, 1.3, 1.1), (1.75, 1.1, 0.95, 0.85)):
        crate(x, 0.85, z, w, h)
    straw = mat("straw", "#d0a850", 0.9, 0.1)
    for _ in range(170):
        x, y, a = random.gauss(0, 0.62), random.uniform(-0.9, 0.5), random.uniform(0, 3)
        rod((x, y, 0.015), (x + 0.16 * math.cos(a), y + 0.16 * math.sin(a), 0.02), 0.006, straw)
    crate(-0.62, -0.4, 0, 1.24, 0.78)
    under_silk(0, 0.0, 0.78, 0.95)
    rod((0, -0.1, 3.55), (0, -0.1, 7), 0.012, s.iron)
    lathe([(0.05, 0.30), (0.09, 0.28), (0.46, 0.02), (0.45, 0), (0.07, 0.25)], (0, -0.1, 3.25), tin)
    sphere((0, -0.1, 3.30), (0.10, 0.10, 0.12), s.bulb)
    point((0, -0.3, 3.15), 300, (1, 0.80, 0.52), 0.12)
    folk = Folk(s)
    folk.person(1.05, 0.0, -1, 0.05, "blue", "blue", 0.12, "show", 0.98, folk.cloth["blue"])
    folk.person(-1.62, -2.0, 1, 0.05, "army", "army", 0.16, "bid", 1.0)
    folk.person(-1.05, -0.4, 1, 0.04, "grey", "suit", 0.12, "stand", 0.97)
    folk.person(1.62, -2.1, -1, 0.05, "suit", "suit", 0.14, "stand", 1.02)
    area((-4, -8, 5), (0, 0, 1.4), 4, 3, 640, (0.80, 0.84, 1))
    area((3, -7, 2.5), (0, 0, 1.0), 3, 2, 200, (1, 0.78, 0.52), False)
    return ["#241c1a", "#14100f"]


GATHERINGS = {
    "event_hall": hall,
    "event_ship": ship,
    "event_train": train,
    "event_roof": rooftop,
    "event_garden": garden,
    "event_table": banquet,
    "event_depot": depot,
}


def build(name, s):
    random.seed(7)
    view = View(name, GATHERINGS[name](s))
    return view, view.pixels
