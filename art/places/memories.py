"""The family's house in its album, before the storm and after it, and the wall of a cell at night."""

import math
import random

import bpy
import kit
from endings import write
from kit import area, box, column, lathe, link, mat, rod, roof, signboard, tree, tube
from mathutils import Matrix, Vector
from rooms import old_street
from shops import bay, steps, street, wall

SLOPE = math.radians(30)


def on_the_roof(x, up, above):
    """A place on the tiles, measured from the eaves."""
    return (x, -0.95 + up * math.cos(SLOPE) - above * math.sin(SLOPE), 3.05 + up * math.sin(SLOPE) + above * math.cos(SLOPE))


def storm_damage(s):
    """Tiles gone over one bay, bare laths, a ladder, a heap of new tiles."""
    edge = [(1.0, 0.35), (1.35, 0.2), (1.9, 0.3), (2.35, 0.25), (2.6, 0.7), (2.45, 1.2), (2.0, 1.45), (1.5, 1.35), (1.15, 1.0), (0.9, 0.7)]
    hole = bpy.data.meshes.new("hole")
    hole.from_pydata([on_the_roof(x, t, 0.13) for x, t in edge], [], [tuple(range(len(edge)))])
    link(bpy.data.objects.new("hole", hole), mat("hole", "#14100c", 1, 0))
    for i in range(5):
        rod(on_the_roof(1.05 + i * 0.34, 0.28, 0.15), on_the_roof(1.05 + i * 0.34, 1.3, 0.15), 0.028, s.wood)
    for t in (0.45, 0.8, 1.12):
        rod(on_the_roof(1.0, t, 0.17), on_the_roof(2.5, t, 0.17), 0.016, s.wood)
    for x in (1.45, 1.95):
        rod((x, -2.0, 0), (x, -0.85, 3.75), 0.035, s.wood)
    for i in range(10):
        t = (i + 0.7) / 10.5
        rod((1.45, -2.0 + 1.15 * t, 3.75 * t), (1.95, -2.0 + 1.15 * t, 3.75 * t), 0.02, s.wood)
    for row in range(4):
        for i in range(9 - row):
            x, z = -2.5 + i * 0.17 + row * 0.08, 0.07 + row * 0.12
            tube([(x, -1.9, z), (x, -1.45, z)], 0.062, s.tile)


def persimmon(s):
    red = mat("fruit", "#b8341c", 0.5, 0.4)
    for _ in range(26):
        turn, r = random.uniform(0, 6.28), random.uniform(0.2, 0.75)
        at = (-2.1 + r * math.cos(turn), -2.3 + random.uniform(-0.3, 0.3), 2.0 + r * 0.8 * math.sin(turn))
        bpy.ops.mesh.primitive_uv_sphere_add(radius=0.085, location=at, segments=16, ring_count=10)
        bpy.context.object.data.materials.append(red)
    tree(s, (-2.05, -2.25, 0), (0.05, 0, 1), 2.1, 0.07, 4)


def house(s, pixels, whole):
    random.seed(11)
    s.glow = mat("blindpaper", "#b8b0a0", 0.95, 0.1, noise=(2, "#6c685e", 0.1))
    street(s, s.earth)
    wall(s, -16, -3.0, 2.9, s.brick)
    wall(s, 3.0, 16, 2.9, s.brick)
    floor = steps(s, -0.8, 0.8, 2)
    for x in (-2.95, -1.0, 1.0, 2.95):
        column(s, x, -0.1, 0, 2.95, 0.10, s.wood, s.stone)
    box(-3.05, 3.05, -0.18, 0.06, 2.45, 2.98, s.wood)
    bay(s, -2.85, -1.12, 0.1, 2.45, s.wood, s.grey)
    bay(s, 1.12, 2.85, 0.1, 2.45, s.wood, s.grey)
    box(-0.95, 0.95, 0.3, 0.35, 0, 2.45, mat("void", "#0c0a08", 1, 0), 0)
    for x, turn in ((-0.9, 0.5), (0.9, -0.9)):
        leaf = box(-0.03, 0.03, -0.42, 0.42, floor, 2.42, s.wood)
        leaf.location.x, leaf.location.y, leaf.rotation_euler = x, -0.1, (0, 0, turn)
    y, z = roof(s, -9, 9, -0.95, 3.05, 2.0, s.tile, 30)
    persimmon(s) if whole else storm_damage(s)
    tree(s, (-3.9, y + 1.5, z - 1.6), (0.12, 0, 1), 3.4, 0.12)
    signboard(s, 0, -0.32, 2.72, 1.5, 0.40, s.black, s.gold, 0.05, 6)
    gilt = mat("gl", "#e8c070", 0.4, 0.4, 0.3, emit="#d8a850", es=0.3)
    for i, ch in enumerate("齋古聚"):
        write(ch, (-0.45 + i * 0.45, -0.40, 2.715), 0.32, gilt)
    area((-6, -8, 7), (0, 0, 1.5), 4, 4, 1900, (1, 0.93, 0.82))
    area((7, -7, 3), (0, 0, 1.5), 5, 5, 420, (0.8, 0.88, 1))

    class View:
        width, low = (6.6, -0.75) if whole else (8.2, -0.35)
        height = width * pixels[1] / pixels[0]
        eye, distance = 1.6, 13.0
        sky = (["#e8dcc8", "#cfc8bc", "#b8b8b8"], 0.1, 0.5, 1.0)

    return View, pixels


def cell(s, pixels):
    """Moonlight through bars that stand outside the picture falls on old whitewash and a green dado."""
    random.seed(3)
    dado = 1.42
    # Below the bed the page has its button.
    bed = 0.72
    box(-4, 4, 0, 0.2, -1, 9, mat("whitewash", "#b9b8ae", 0.95, 0.1, noise=(2.4, "#8d8f8c", 0.55)), 0)
    box(-4, 4, -0.012, 0.0, -1, dado, mat("dado", "#3f5a4c", 0.42, 0.4, noise=(3.2, "#32493f", 0.35)), 0.004)
    box(-4, 4, -0.014, 0.0, dado, dado + 0.022, mat("line", "#26382f", 0.5, 0.3), 0.002)
    box(-4, 4, -0.85, -0.02, bed - 0.06, bed, mat("bed", "#5a4632", 0.7, 0.2, noise=(3, "#3c2e20", 0.3, (0.6, 5, 5))), 0.01)
    quilt = mat("quilt2", "#4a5a50", 0.95, 0.05, noise=(14, "#3c4a42", 0.2))
    for i in range(3):
        box(-1.05, -0.42, -0.52, -0.06, bed + 0.01 + i * 0.075, bed + 0.075 + i * 0.075, quilt, 0.03)
    enamel = mat("enamel", "#dcdcd2", 0.22, 0.5, coat=0.5)
    lathe([(0, 0), (0.055, 0), (0.06, 0.01), (0.062, 0.12), (0.066, 0.125), (0.058, 0.125), (0.054, 0.02), (0, 0.015)], (0.62, -0.35, bed + 0.005), enamel)
    lathe([(0.060, 0), (0.069, 0.002), (0.069, 0.012), (0.060, 0.014)], (0.62, -0.35, bed + 0.125), mat("rimb", "#27408a", 0.3, 0.5))
    tube([(0.68, -0.35, bed + 0.11), (0.73, -0.35, bed + 0.10), (0.735, -0.35, bed + 0.06), (0.69, -0.35, bed + 0.035)], 0.008, enamel)
    moon = bpy.data.lights.new("moon", "SUN")
    moon.energy, moon.angle, moon.color = 7.5, math.radians(0.9), (0.66, 0.80, 1)
    o = bpy.data.objects.new("moon", moon)
    kit.scene.collection.objects.link(o)
    way = Vector((0.62, 1.0, -0.66))
    o.rotation_euler = way.to_track_quat("-Z", "Y").to_euler()
    iron, far, w, h = mat("bar", "#101010", 0.8, 0.1), 4.2, 0.80, 0.66
    window = Matrix.Translation((-0.05 - way.x * far / way.y, -far, 3.70 - way.z * far / way.y)) @ Matrix.Rotation(math.radians(-38), 4, "Z")
    around = [(-9, 9, -0.02, 0.02, h, 9), (-9, 9, -0.02, 0.02, -9, -h), (-9, -w, -0.02, 0.02, -h, h), (w, 9, -0.02, 0.02, -h, h)]
    bars = [(x - 0.026, x + 0.026, -0.026, 0.026, -h, h) for x in (-w + (i + 0.5) * 2 * w / 5 for i in range(5))]
    for size in (*around, *bars, (-w, w, -0.018, 0.018, -0.02, 0.02)):
        o = box(*size, iron, 0)
        o.matrix_world = window @ Matrix.Translation(o.location)
        o.visible_camera = o.visible_glossy = o.visible_diffuse = False
    area((-1.2, -2.6, 4.4), (0, 0, 2.6), 3.4, 3.4, 46, (0.46, 0.60, 0.92), False)
    area((1.5, -1.5, 1.3), (0.2, 0, 0.8), 1.0, 1.0, 17, (1, 0.66, 0.36), False)

    class View:
        width, height = 2.5, 2.5 * pixels[1] / pixels[0]
        low, eye, distance = 0.0, 1.9, 9.0
        sky = (["#0a0e18", "#0a0e18"], 0.1, 0.5, 0.25)

    return View, pixels


def shopfronts(s, pixels):
    random.seed("rw_street.webp")
    old_street(s)

    class View:
        width, low, eye, distance = 4.6, 0.15, 1.4, 14.4
        height = width * pixels[1] / pixels[0]

    return View, pixels


def build(name, s):
    return dict(
        home=lambda: house(s, (640, 640), True),
        house=lambda: house(s, (640, 393), False),
        street=lambda: shopfronts(s, (360, 279)),
        cell=lambda: cell(s, (780, 1688)),
    )[name]()
