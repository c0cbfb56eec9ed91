"""The back room of the private auction: panelled walls, a round table, one lamp."""

import math
import random

import bpy
import kit
from kit import area, box, lathe, mat, point, rod, tube

VASES = [
    [(0, 0), (0.16, 0), (0.20, 0.10), (0.30, 0.42), (0.22, 0.70), (0.09, 0.84), (0.12, 0.98), (0, 0.98)],
    [(0, 0), (0.20, 0), (0.34, 0.24), (0.34, 0.46), (0.20, 0.62), (0.22, 0.68), (0, 0.68)],
    [(0, 0), (0.12, 0), (0.24, 0.20), (0.13, 0.44), (0.07, 0.80), (0.12, 0.92), (0, 0.92)],
]


def shade(s, place):
    """pleated silk with the bulb inside"""
    silk = mat("shade", "#d8923c", 0.9, 0.1, emit="#ffab4a", es=1.5)
    x, y, z = place
    corners, faces, n = [], [], 88
    for i in range(n):
        a = 2 * math.pi * i / n
        k = 1 + 0.035 * (i % 2)
        corners += [(r * k * math.cos(a), r * k * math.sin(a), h) for r, h in ((0.12, 0.22), (0.34, 0.0))]
        j = (i + 1) % n
        faces.append((i * 2, j * 2, j * 2 + 1, i * 2 + 1))
    mesh = bpy.data.meshes.new("shade")
    mesh.from_pydata(corners, [], faces)
    kit.link(bpy.data.objects.new("shade", mesh), silk).location = place
    tube([(x + 0.35 * math.cos(t / 24 * math.pi), y + 0.35 * math.sin(t / 24 * math.pi), z) for t in range(48)], 0.010, s.gold, True)
    for i in range(44):
        a = 2 * math.pi * i / 44
        lathe([(0, -0.07), (0.010, -0.05), (0.007, 0), (0, 0)], (x + 0.35 * math.cos(a), y + 0.35 * math.sin(a), z), s.gold, seg=6)
    lathe([(0, 0), (0.12, 0), (0.125, 0.02), (0.03, 0.05), (0.02, 0.09), (0, 0.09)], (x, y, z + 0.22), s.gold)
    rod((x, y, z + 0.22), (x, y, 5), 0.009, s.gold)


def chair(s, x, y, turn):
    """only its horseshoe back shows over the table"""
    c, k = math.cos(turn), math.sin(turn)
    place = lambda u, v, z: (x + u * c - v * k, y + u * k + v * c, z)
    arc = [place(0.33 * math.cos(a), 0.28 * math.sin(a), 0.98 + 0.10 * math.sin(a)) for a in [math.pi * (i / 20) for i in range(21)]]
    tube(arc, 0.022, s.dark)
    for a in (0.35, 0.75, 2.39, 2.79):
        rod(place(0.30 * math.cos(a), 0.25 * math.sin(a), 0.5), place(0.33 * math.cos(a), 0.28 * math.sin(a), 0.98 + 0.10 * math.sin(a)), 0.014, s.dark)
    rod(place(0, 0.25, 0.5), place(0, 0.28, 1.07), 0.06, s.dark)


def build(size, s):
    random.seed(3)
    wood = mat("panel", "#4a2416", 0.42, 0.4, noise=(2.2, "#2c130b", 0.1, (3, 3, 0.5)), coat=0.2)
    box(-4, 4, 2.2, 2.4, 0, 5, wood, 0)
    for i in (-3, -2, 2, 3):
        x = i * 0.78
        box(x - 0.34, x + 0.34, 2.13, 2.2, 0.25, 1.15, s.dark, 0.02)
        box(x - 0.34, x + 0.34, 2.13, 2.2, 1.35, 3.4, s.dark, 0.02)
        box(x - 0.27, x + 0.27, 2.10, 2.14, 1.43, 3.3, wood, 0.015)
    box(-4, 4, 2.05, 2.2, 1.2, 1.27, wood, 0.02)
    # a round window into the next room, where the wares of other nights stand
    tube([(0.98 * math.cos(t / 40 * math.pi), 2.14, 2.12 + 0.98 * math.sin(t / 40 * math.pi)) for t in range(80)], 0.055, s.dark, True)
    tube([(0.91 * math.cos(t / 40 * math.pi), 2.10, 2.12 + 0.91 * math.sin(t / 40 * math.pi)) for t in range(80)], 0.012, s.gold, True)
    lathe([(0, 0), (0.95, 0), (0.95, 0.01), (0, 0.01)], (0, 2.185, 2.12), mat("niche", "#1c0e08", 0.9, 0.1, emit="#a04a18", es=0.10)).rotation_euler = (
        math.pi / 2,
        0,
        0,
    )
    for z, span in ((1.62, 0.78), (2.16, 0.90), (2.66, 0.72)):
        box(-span, span, 1.98, 2.18, z - 0.02, z, s.dark, 0.005)
        for i in range(4):
            x = (i - 1.5) * span * 0.48
            lathe(VASES[(i + int(z * 7)) % 3], (x, 2.06, z), s.glazes[(i * 2 + int(z * 5)) % 6], 0.36 + 0.06 * (i % 2))
    for x in (-0.05, 0.42):
        box(x - 0.008, x + 0.008, 1.98, 2.18, 1.5, 2.9, s.dark, 0.004)
    silk = mat("table silk", "#1b2c50", 0.8, 0.3, noise=(2.4, "#14213c", 0.05))
    lathe([(0, 0), (1.16, 0), (1.19, 0.012), (1.19, 0.04), (1.16, 0.055), (0, 0.055)], (0, 0, 0.72), s.lacquer, 1, 96)
    lathe([(0, 0), (1.06, 0), (1.06, 0.004), (0, 0.004)], (0, 0, 0.775), silk, 1, 96)
    for r in (1.045, 0.52):
        lathe([(r, 0), (r + 0.016, 0), (r + 0.016, 0.006), (r, 0.006)], (0, 0, 0.776), s.gold, 1, 96)
    for x, turn in ((-1.02, 0.55), (1.02, -0.55), (-0.42, 0.15), (0.42, -0.15)):
        chair(s, x, 1.15 + 0.28 * (abs(x) < 0.5), turn)
    box(-4, 4, -3, 2.4, -0.1, 0, s.dark, 0)
    shade(s, (0, 0.25, 2.72))
    lamp = bpy.data.lights.new("lamp", "SPOT")
    lamp.energy, lamp.color, lamp.spot_size, lamp.spot_blend, lamp.shadow_soft_size = 420, (1, 0.76, 0.46), math.radians(104), 0.5, 0.14
    hung = bpy.data.objects.new("lamp", lamp)
    hung.location = (0, 0, 2.66)
    kit.scene.collection.objects.link(hung)
    point((0, 1.1, 2.3), 30, (1, 0.62, 0.34), 0.3)
    area((0, 1.2, 3.3), (0, 2.2, 2.0), 0.6, 0.3, 26, (1, 0.70, 0.42), False)
    for side in (-1, 1):
        area((side * 2.6, 0.6, 2.9), (side * 1.2, 2.2, 1.9), 0.8, 0.8, 24, (1, 0.60, 0.34))

    class View:
        width, height, eye, distance, low = 2.62, 2.62 * size[1] / size[0], 1.92, 4.2, 0.02
        sky = (["#141018", "#08060a"], 0.0, 0.3, 0.1)

    return View, size
