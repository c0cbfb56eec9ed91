"""The evening at the great house: its gate under lanterns, and the stage of its hall before the first lot."""

import math
import random

from kit import area, box, lantern, lathe, mat, point
from shops import Place, level9


def gate(s):
    """cropped to the two lower roofs; the game letters the board"""
    pixels = (1600, 972)
    place = Place(8.0, pixels, (50.0, 36.4, 32.0, 14.6))
    place.low = 1.62
    level9(s, place)
    for x in (-3.0, 3.0):
        lantern(s, x, -0.8, 5.2, 0.55, 5.6, 12)
    area((-9, -10, 11), (0, 0, 4), 6, 6, 300, (0.45, 0.56, 1))  # a little moon
    area((0, -7.5, 0.9), (0, 0, 3.9), 7, 1.2, 620, (1, 0.66, 0.36), False)  # torches in the street
    for x in (-2.4, 2.4):
        point((x, -1.9, 4.2), 60, (1, 0.50, 0.26), 0.3)
    place.sky = (["#3a2a44", "#1c2038", "#0c1124", "#070a18"], 0.0, 0.30, 0.30)
    return place, pixels


def heads(black, y, z):
    """the first row, seen from behind: caps, buns, bare skulls"""
    skull = [(0, -0.34), (0.07, -0.33), (0.085, -0.20), (0.12, -0.14), (0.155, -0.02), (0.16, 0.10), (0.13, 0.20), (0.07, 0.255), (0, 0.27)]
    for i, x in enumerate((-0.82, -0.28, 0.31, 0.87)):
        lathe(skull, (x, y, z + 0.02 * (i % 2)), black, 1.0, 32)
        lathe([(0, -0.5), (0.34, -0.48), (0.30, -0.36), (0.10, -0.28), (0, -0.27)], (x, y, z), black, 1.0, 32)
        if i == 2:
            lathe([(0, 0), (0.06, 0.01), (0.075, 0.06), (0.04, 0.11), (0, 0.12)], (x, y, z + 0.24), black, 1.0, 24)
        if i == 0:
            lathe([(0, 0), (0.17, 0), (0.175, 0.05), (0.12, 0.10), (0, 0.11)], (x, y, z + 0.16), black, 1.0, 32)
            box(x + 0.05, x + 0.27, y - 0.06, y + 0.06, z + 0.155, z + 0.18, black, 0.01)


def hall(s):
    """a curtain, one lamp, and the round table on which everything will stand, a wide piece too"""
    import kit

    velvet = mat("velvet", "#8e231c", 0.75, 0.15, noise=(3.0, "#6c1512", 0.15, (5, 5, 0.4)))
    x, points = -2.2, []
    g = random.Random(5)
    while x < 2.2:  # folds of unequal width, deep between them
        wide = g.uniform(0.11, 0.21)
        points += [(x + wide * t, 1.3 - 0.10 * math.sin(math.pi * t) ** 0.7) for t in [k / 14 for k in range(14)]]
        x += wide
    import bpy

    corners = [(a, b, z) for a, b in points for z in (0.0, 4.2)]
    mesh = bpy.data.meshes.new("curtain")
    mesh.from_pydata(corners, [], [(2 * i, 2 * i + 2, 2 * i + 3, 2 * i + 1) for i in range(len(points) - 1)])
    kit.link(bpy.data.objects.new("curtain", mesh), velvet, True)
    boards = mat("boards", "#6a3016", 0.30, 0.5, noise=(1.6, "#43190b", 0.05, (0.4, 6, 1)), coat=0.3)
    box(-3, 3, -0.35, 1.6, -0.1, 0.0, boards, 0)
    box(-3, 3, -0.38, -0.35, -0.035, 0.004, s.gold, 0.002)
    box(-3, 3, -0.40, -0.38, -1.5, -0.03, mat("pit", "#050302", 0.9), 0)
    ebony = mat("ebony", "#140b08", 0.22, 0.5, coat=0.6)
    foot = [
        (0, 0),
        (0.58, 0),
        (0.59, 0.03),
        (0.55, 0.06),
        (0.53, 0.10),
        (0.52, 0.16),
        (0.52, 0.56),
        (0.55, 0.64),
        (0.68, 0.70),
        (0.735, 0.73),
        (0.735, 0.77),
        (0, 0.77),
    ]
    lathe(foot, (0, 0.35, 0), ebony, 1, 96)
    lathe([(0, 0), (0.71, 0), (0.71, 0.004), (0, 0.004)], (0, 0.35, 0.77), mat("felt", "#54443a", 0.9, 0.05), 1, 96)
    for z, r in ((0.062, 0.554), (0.165, 0.523), (0.755, 0.737), (0.768, 0.712), (0.768, 0.46)):
        lathe([(r - 0.004, 0), (r + 0.004, 0), (r + 0.004, 0.008), (r - 0.004, 0.008)], (0, 0.35, z), s.gold, 1, 96)
    heads(mat("guests", "#020101", 1.0, 0.0), -1.9, 0.50)
    lamp = bpy.data.lights.new("spot", "SPOT")
    lamp.energy, lamp.color, lamp.spot_size, lamp.spot_blend, lamp.shadow_soft_size = 1150, (1, 0.86, 0.68), math.radians(32), 0.34, 0.06
    o = bpy.data.objects.new("spot", lamp)
    o.location, o.rotation_euler = (0.0, -5.2, 4.6), (math.radians(56), 0, 0)
    kit.scene.collection.objects.link(o)
    area((0, -1.0, 0.1), (0, 1.3, 1.0), 3, 0.1, 22, (1, 0.55, 0.30), False)  # footlights

    class View:
        width, height, eye, distance, low = 2.6, 2.6 * 860 / 780, 2.2, 7.0, -0.21
        sky = (["#0a0506", "#060304"], 0.0, 0.3, 0.1)

    return View, (780, 860)


def build(name, s):
    random.seed(9)
    return dict(gate=gate, hall=hall)[name](s)
