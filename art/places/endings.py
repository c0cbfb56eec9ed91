"""The last page of a game: the sealed shop with its cart packed, or the great house on the day of its feast."""
import copy
import math
import random

import bpy
from kit import aerial, area, bicycle, box, column, lantern, lathe, link, mat, rod, roof, shelves, table, tree, tube
from mathutils import Matrix
from rooms import BAND, sphere
from shops import Place, bay, level9, steps, street, wall


def write(text, middle, size, m, turn=0.0, step=1.1, bold=0.05):
    """a column of brush writing on an upright face, turned about its middle"""
    from drawing import Canvas
    from materials import image

    where = Matrix.Translation(middle) @ Matrix.Rotation(turn, 4, "Y")
    for i, sign in enumerate(text):
        c = Canvas(256, 256, 0)
        c.glyph(sign, 128, 128, 256, "kai", 1)
        c.glyph(sign, 128, 128, 256, "kai", 1, lw=256 * bold)  # a full brush, to be read on a phone
        ink = m.copy()
        nodes = ink.node_tree.nodes
        picture = nodes.new("ShaderNodeTexImage")
        picture.image = image(c.array(), True)
        ink.node_tree.links.new(picture.outputs[0], nodes["Principled BSDF"].inputs["Alpha"])
        sheet = bpy.data.meshes.new("sign")
        half = size / 2
        sheet.from_pydata([(-half, 0, -half), (half, 0, -half), (half, 0, half), (-half, 0, half)], [], [(0, 1, 2, 3)])
        sheet.uv_layers.new().data.foreach_set("uv", (0, 0, 1, 0, 1, 1, 0, 1))
        o = link(bpy.data.objects.new("sign", sheet), ink)
        o.matrix_world = where @ Matrix.Translation((0, 0, ((len(text) - 1) / 2 - i) * size * step))


def plank(middle, length, width, m, turn=0.0, thick=0.03):
    o = box(-width / 2, width / 2, -thick / 2, thick / 2, -length / 2, length / 2, m, 0.004)
    o.matrix_world = Matrix.Translation(middle) @ Matrix.Rotation(turn, 4, "Y") @ Matrix.Translation(o.location)
    return o


def cart(s, x, y):
    """a handcart with the curio shelves, a bundle and the signboard in its quilt"""
    r, bed = 0.36, 0.62
    for side in (-0.46, 0.46):
        ring = [2 * math.pi * i / 48 for i in range(48)]
        tube([(x + r * math.cos(a), y + side, r + r * math.sin(a)) for a in ring], 0.028, s.rubber, True)
        for a in ring[::4]:
            rod((x, y + side, r), (x + r * math.cos(a), y + side, r + r * math.sin(a)), 0.007, s.chrome)
        tube([(x + 1.0, y + side * 0.8, bed), (x - 1.0, y + side * 0.8, bed), (x - 1.75, y + side * 0.75, bed + 0.10)], 0.032, s.wood)
        rod((x - 0.85, y + side * 0.8, bed), (x - 0.90, y + side * 0.8, 0), 0.025, s.wood)
    rod((x, y - 0.46, r), (x, y + 0.46, r), 0.02, s.iron)
    for i in range(7):
        box(x - 1.0 + i * 0.286, x - 0.73 + i * 0.286, y - 0.42, y + 0.42, bed + 0.03, bed + 0.06, s.wood, 0.006)
    shelves(s, x - 0.12, x + 0.92, y + 0.12, bed + 0.08, bed + 0.98, 2, 3)
    for side in (x - 0.14, x + 0.94):
        box(side - 0.02, side + 0.02, y - 0.09, y + 0.33, bed + 0.06, bed + 1.02, s.dark, 0.005)
    quilt = mat("quilt", "#8a3a3a", 0.95, 0.1, noise=(9, "#c8b490", 0.2))
    board = box(-0.82, 0.82, -0.06, 0.06, -0.19, 0.19, quilt, 0.05)
    board.matrix_world = Matrix.Translation((x - 0.06, y - 0.30, bed + 0.27)) @ Matrix.Rotation(-0.05, 4, "Y") @ Matrix.Translation(board.location)
    rope = mat("rope", "#b89a64", 0.9, 0.1)
    for at in (-0.5, 0.4):
        ring = [(x + at + a, y - 0.30 + b, bed + 0.27 + c) for a, b, c in ((0, -0.075, -0.21), (0, -0.075, 0.21), (0, 0.075, 0.21), (0, 0.075, -0.21))]
        tube(ring, 0.012, rope, True)
    tube([(x - 0.95, y - 0.1, bed + 0.05), (x - 0.16, y + 0.0, bed + 1.04), (x + 0.95, y + 0.0, bed + 1.04), (x + 1.0, y, bed + 0.05)], 0.012, rope)
    sphere((x - 0.56, y + 0.08, bed + 0.32), (0.34, 0.28, 0.28), s.canvas, 0.12)


def lose(s):
    """the lane at nightfall: shutters up, two strips of paper across them, no light in any window"""
    place = Place(9.2, BAND, None, 1.5)
    place.distance, place.low = 12.0, -0.42
    place.sky = (["#d08a5c", "#9a6468", "#4a4c74", "#1c2a4a"], 0.17, 0.25)
    dark = copy.copy(s)
    dark.red = mat("outlantern", "#7a2a20", 0.8, 0.2, noise=(4, "#4a1a14", 0.1))
    dark.glow = mat("blindpaper", "#6a6458", 0.95, 0.1, noise=(2, "#3c3a36", 0.1))
    street(s)
    wall(s, -16, -2.95, 2.95, s.brick)
    wall(s, 2.95, 16, 2.95, s.brick)
    floor = steps(s, -1.1, 1.1, 1)
    for x in (-2.9, -1.3, 1.3, 2.9):
        column(s, x, -0.1, 0, 2.9, 0.09, s.wood)
    box(-2.95, 2.95, -0.18, 0.06, 2.42, 2.92, s.wood)
    bay(dark, -2.80, -1.40, 0.1, 2.42, s.wood, s.grey)
    bay(dark, 1.40, 2.80, 0.1, 2.42, s.wood, s.grey)
    box(-1.2, 1.2, 0.0, 0.05, floor, 2.42, s.dark, 0)
    for i in range(8):
        x = -1.05 + i * 0.30
        plank((x, -0.06 - random.uniform(0, 0.015), (floor + 2.40) / 2), 2.40 - floor, 0.285, s.grey if i % 3 else s.wood, random.uniform(-0.004, 0.004))
    for z, turn in ((0.62, 1.60), (2.02, 1.53)):
        plank((0, -0.10, z), 2.36, 0.15, s.wood, turn)
    paper, ink = mat("strip", "#e6dcc0", 0.95, 0.1, noise=(3, "#cfc29e", 0.05)), mat("brushink", "#15110e", 0.9, 0.1)
    seal = mat("sealred", "#b8281a", 0.9, 0.1)
    for turn, text, y in ((0.82, "此铺已封", -0.135), (-0.82, "闲人勿动", -0.150)):
        plank((0, y, 1.32), 2.36, 0.30, paper, turn, 0.006)
        for end, part in ((0.69, text[:2]), (-0.69, text[2:])):
            write(part, (end * math.sin(turn), y - 0.006, 1.32 + end * math.cos(turn)), 0.29, ink, turn, 1.12, 0.015)
    plank((0, -0.158, 1.32), 0.29, 0.29, seal, 0.06, 0.004)
    write("封", (0, -0.163, 1.32), 0.25, paper, 0.06)
    # where the signboard hung the wood has kept its colour
    box(-1.0, 1.0, -0.20, -0.17, 2.50, 2.85, mat("unfaded", "#b07c48", 0.6, 0.3, noise=(3, "#946638", 0.1, (0.6, 5, 5))), 0.004)
    for x in (-0.85, 0.85):
        rod((x, -0.19, 2.80), (x, -0.27, 2.82), 0.012, s.iron)
    # to let
    plank((-2.42, -0.15, 1.36), 1.00, 0.56, mat("redpaper", "#a82c20", 0.9, 0.1, noise=(4, "#8a2018", 0.05)), 0.05, 0.006)
    write("招租", (-2.42, -0.157, 1.36), 0.44, ink, 0.05, 1.05)
    y, z = roof(s, -9, 9, -0.95, 3.02, 1.0, s.tile, 29)
    tree(s, (3.3, y + 1.2, z - 1.0), (-0.12, 0, 1), 2.6, 0.08)
    aerial(s, -2.6, y, z - 0.3)
    lantern(dark, -1.72, -0.75, 2.30, 0.85, 2.95, 0)
    rod((1.85, -0.75, 2.95), (1.87, -0.75, 2.72), 0.008, s.iron)
    cart(s, 2.62, -1.5)
    table(s, -2.35, -1.2, 0.42, 0.32, 0.46, s.wood)
    leaf = mat("leaf", "#9a6a2c", 0.9, 0.1)
    for _ in range(38):
        fallen = box(-0.035, 0.035, -0.022, 0.022, 0, 0.004, leaf, 0)
        fallen.location = (random.uniform(-3.4, 3.4), random.uniform(-3.6, -1.0), 0.004)
        fallen.rotation_euler = (random.uniform(-0.4, 0.4), 0, random.uniform(0, 3))
    area((-5, -8, 5.5), (0, 0, 1.3), 5, 5, 1250, (0.56, 0.68, 1))
    area((6.5, -5, 2.2), (0.4, 0, 1.1), 1.6, 1.6, 520, (1, 0.62, 0.36), False)
    return place


def bloom(place, size, m):
    lathe([(0, -0.7), (0.7, -0.55), (1, 0), (0.7, 0.55), (0, 0.7)], place, m, size, 12)


def basket(s, x, y):
    """a basket of flowers on its tall foot, as neighbours send them to a feast"""
    lathe([(0, 0), (0.20, 0), (0.05, 0.10), (0.04, 0.62), (0.20, 0.86), (0, 0.86)], (x, y, 0), mat("wicker", "#b08a4c", 0.8, 0.2))
    blooms = [mat(f"bloom{c}", c, 0.8, 0.2) for c in ("#d8302a", "#f0b030", "#e86a8a", "#f4e6d0")]
    leaf = mat("green", "#2f6a34", 0.8, 0.2)
    bloom((x, y, 1.06), 0.27, leaf)
    for i in range(90):
        a, up = random.uniform(0, 2 * math.pi), random.random()
        wide = 0.36 * math.sqrt(1 - (up * 0.95) ** 2)
        size = random.uniform(0.05, 0.085)
        bloom((x + wide * math.cos(a), y + wide * math.sin(a), 0.86 + up * 0.52), size, leaf if i % 4 == 0 else blooms[i % 3 if i % 5 else 3])


def silk(place):
    """the signboard wears red silk and a great bow"""
    x, z, w, h = place.board(-1.0)
    m = mat("silk", "#c8201a", 0.45, 0.5, noise=(3, "#9a140f", 0.1))
    for side in (-1, 1):
        for k in range(3):
            hang = [
                (x + side * t * (w / 2 + 0.05), -1.12 - 0.02 * k, z + h / 2 - 0.05 * k - (0.34 + 0.05 * k) * math.cos(t * math.pi / 2) ** 1.2)
                for t in [i / 14 for i in range(15)]
            ]
            tube(hang, 0.05, m)
        tail = [(x + side * (w / 2 + 0.03 + 0.03 * math.sin(i)), -1.12, z + h / 2 - i * 0.13) for i in range(10)]
        tube(tail, 0.06, m)
        tube([(x + side * (0.05 + 0.025 * i), -1.18, z + h / 2 - 0.40 - i * 0.10) for i in range(7)], 0.05, m)
    for count, wide, out in ((13, 0.27, 0.0), (9, 0.17, 0.07), (5, 0.08, 0.13)):
        for i in range(count):
            a = 2 * math.pi * i / count + out * 9
            bloom((x + wide * math.cos(a), -1.20 - out, z + h / 2 - 0.36 + wide * math.sin(a)), 0.085, m)


def crackers(s, x, y, top, count):
    m = mat("cracker", "#c8241a", 0.7, 0.2)
    rod((x, y, top + 0.2), (x, y, top - count * 0.055), 0.008, s.iron)
    for i in range(count):
        for side in (-1, 1):
            rod((x, y, top - i * 0.055), (x + side * 0.10, y - 0.03 * (i % 2), top - i * 0.055 - 0.07), 0.022, m)


def win(s):
    """the great house with every lamp lit, the red carpet down its steps and the guests' bicycles before it"""
    place = Place(15.0, BAND, (50.0, 20.0, 19.5, 11.5), 1.7)
    place.distance, place.low = 18.0, -1.05
    level9(s, place)
    red, edge = mat("carpet", "#b01c18", 0.95, 0.1, noise=(14, "#94140f", 0.2)), mat("carpetedge", "#d8a040", 0.8, 0.2)
    for a, b, m, up in ((-1.05, 1.05, red, 0.012), (-0.98, -0.90, edge, 0.016), (0.90, 0.98, edge, 0.016)):
        box(a, b, -13, -2.1, 0, up, m, 0)
        for i in range(4):
            front = -0.9 - 0.42 * (3 - i)
            box(a, b, front - up, 0.1 if i == 3 else front + 0.42, i * 0.13, (i + 1) * 0.13 + up, m, 0)
    silk(place)
    for side in (-1, 1):
        crackers(s, side * 1.86, -1.35, 3.3, 34)
        basket(s, side * 1.50, -3.5)
        basket(s, side * 3.35, -3.3)
        lantern(s, side * 1.55, -1.35, 3.05, 1.1, 3.8, 26)
    for x, y in ((-5.6, -3.6), (-4.75, -4.6), (4.2, -3.6), (3.35, -4.6)):
        bicycle(s, x, y)
    area((-13, -10, 9.5), (0, 0, 3.2), 5, 5, 3100, (0.56, 0.66, 1))
    area((4, -14, 5), (0, 0, 2.8), 5, 3, 2300, (1, 0.70, 0.46))
    area((0, 0.8, 3.2), (0, 2, 1.2), 2.4, 0.6, 260, (1, 0.74, 0.42), False)
    area((0, -9, 3.0), (0, -3.5, 0), 6, 2, 260, (1, 0.80, 0.55), False)
    return place


def build(name, s):
    random.seed(name)
    return {"lose": lose, "win": win}[name](s), BAND
