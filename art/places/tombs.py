"""Seven tombs, each seen by the light one brings along."""

import math
import random

import bpy
import kit
from homes import hills
from kit import area, box, lathe, mat, point, rod, tube

SIZE = (780, 1000)
UP = (math.pi / 2, 0, 0)


def earth():
    return mat("tomb earth", "#4a3826", 0.95, 0.1, noise=(4, "#2c2016", 0.6))


def masonry(name, colour, other, mortar, turn=UP, width=0.46, height=0.17):
    return mat(name, colour, 0.85, 0.2, brick=(turn, width, height, 0.014, other, mortar))


def chamber(wall, floor, half=1.5, spring=2.3, front=-3.4, back=3.2, end=None):
    """a barrel vault that leads away from us"""
    corners, faces, n = [], [], 26
    arch = (
        [(-half, 0), (-half, spring)]
        + [(-half * math.cos(math.pi * i / n), spring + half * math.sin(math.pi * i / n)) for i in range(1, n)]
        + [(half, spring), (half, 0)]
    )
    for y in (front, back):
        corners += [(x, y, z) for x, z in arch]
    k = len(arch)
    faces = [(i, i + 1, k + i + 1, k + i) for i in range(k - 1)]
    mesh = bpy.data.meshes.new("vault")
    mesh.from_pydata(corners, [], faces)
    kit.link(bpy.data.objects.new("vault", mesh), wall)
    for y in [front + 0.9 * i for i in range(1, int((back - front) / 0.9))]:  # ribs, so that the depth can be read
        tube([(x * 0.985, y, z * 0.995) for x, z in arch], 0.045, wall)
    box(-half - 0.3, half + 0.3, front, back + 0.2, -0.1, 0, floor, 0)
    box(-half - 0.3, half + 0.3, back, back + 0.2, 0, spring + half + 0.2, end or wall, 0)


def visitor(power=150, side=-1, colour=(1, 0.70, 0.38)):
    """the lantern in our own hand"""
    point((side * 0.9, -2.6, 1.5), power, colour, 0.16)


def slab_door(s, x, y, z, r, m, needle=None):
    """a round stone door with three rings"""
    lathe([(0, 0), (r, 0), (r, 0.12), (0, 0.12)], (x, y, z), m, 1, 64).rotation_euler = UP
    for k in (0.94, 0.66, 0.36):
        tube([(x + k * r * math.cos(t / 40 * math.pi), y - 0.13, z + k * r * math.sin(t / 40 * math.pi)) for t in range(80)], 0.022, s.gold, True)
    for i in range(24):
        a = i * math.pi / 12
        rod(
            (x + 0.70 * r * math.cos(a), y - 0.13, z + 0.70 * r * math.sin(a)),
            (x + 0.90 * r * math.cos(a), y - 0.13, z + 0.90 * r * math.sin(a)),
            0.010,
            s.gold,
        )
    if needle is not None:
        c, k = math.cos(needle), math.sin(needle)
        rod((x - c * r * 0.6, y - 0.19, z - k * r * 0.6), (x + c * r * 0.6, y - 0.19, z + k * r * 0.6), 0.020, s.gold)
        lathe([(0, 0), (0.07, 0), (0.05, 0.05), (0, 0.07)], (x, y - 0.15, z), s.gold).rotation_euler = UP


def chest(s, x, y, z, w=0.7, h=0.42, open_=False):
    box(x - w / 2, x + w / 2, y - 0.22, y + 0.22, z, z + h, s.wood, 0.015)
    for q in (-0.34, 0.34):
        box(x + q * w - 0.02, x + q * w + 0.02, y - 0.235, y + 0.235, z, z + h + 0.01, s.gold, 0.004)
    if not open_:
        box(x - w / 2 - 0.01, x + w / 2 + 0.01, y - 0.23, y + 0.23, z + h, z + h + 0.09, s.wood, 0.03)
    else:
        for _ in range(40):
            lathe(
                [(0, 0), (0.05, 0), (0.05, 0.014), (0, 0.014)],
                (x + random.uniform(-0.4, 0.4) * w, y + random.uniform(-0.17, 0.17), z + h + random.uniform(-0.02, 0.05)),
                s.gold,
                seg=12,
            ).rotation_euler = (
                random.uniform(-0.6, 0.6),
                random.uniform(-0.6, 0.6),
                0,
            )


def candle(x, y, z, power=9):
    wax = mat("wax", "#d8c8a0", 0.5, 0.3, emit="#c07830", es=0.25)
    lathe([(0, 0), (0.035, 0), (0.032, 0.20), (0, 0.21)], (x, y, z), wax, seg=14)
    lathe([(0, 0), (0.018, 0.03), (0.010, 0.08), (0, 0.12)], (x, y, z + 0.21), mat("flame", "#ffd080", emit="#ffb858", es=9), seg=10)
    point((x, y - 0.06, z + 0.36), power, (1, 0.66, 0.34), 0.05)


def fox(s):
    hills(("#1c3038", "#24404a", "#30525c"), 9)
    box(-14, 14, -9, 12, -0.1, 0, earth(), 0)
    lathe(
        [(0, 2.15), (0.9, 2.0), (1.9, 1.35), (2.5, 0.5), (2.75, 0)][::-1], (0.15, 2.4, 0), mat("barrow", "#46502e", 0.95, 0.1, noise=(5, "#27301c", 0.9)), 1, 60
    )
    grass = mat("dry grass", "#7a7444", 0.95, 0.1)
    for _ in range(420):
        a, r = random.uniform(math.pi, 2 * math.pi), random.uniform(0.6, 4.2)
        x, y = 0.15 + r * math.cos(a), 2.4 + r * math.sin(a)
        if abs(x - 0.15) < 0.75 and y < 1.2:
            continue
        z = max(0, 2.1 - 0.32 * r * r) if r < 2.6 else 0
        rod((x, y, z - 0.05), (x + random.uniform(-0.10, 0.10), y, z + random.uniform(0.12, 0.34)), 0.006, grass)
    stone = masonry("barrow stone", "#6a6a60", "#50524a", "#22221c")
    box(-0.75, 1.05, -0.25, 0.6, 0, 1.62, stone, 0.02)
    box(-0.92, 1.22, -0.36, 0.6, 1.62, 1.82, s.marble, 0.03)
    box(-0.28, 0.58, -0.30, -0.20, 0, 1.34, mat("pit", "#050505", 1, 0), 0)
    box(0.28, 0.72, -0.42, -0.32, 0, 1.30, s.marble, 0.02).rotation_euler = (0, 0.04, -0.5)
    stele = box(-1.62, -1.02, -1.15, -0.98, 0, 1.35, s.marble, 0.03)
    stele.rotation_euler = (0.05, -0.10, 0.2)
    broken = box(-1.75, -1.1, -1.75, -1.6, 0.02, 0.38, s.marble, 0.03)
    broken.rotation_euler = (1.2, 0.2, 0.5)
    kit.tree(s, (1.75, 0.9, 0), (-0.08, 0, 1), 3.0, 0.09)
    for x, y, z in ((-0.72, -1.2, 0.75), (0.9, -1.5, 0.55), (1.45, -0.5, 1.35), (-1.35, 0.5, 1.95), (0.12, -0.55, 0.62)):
        lathe([(0, 0), (0.05, 0.05), (0.035, 0.12), (0, 0.24)], (x, y, z), mat("foxfire", "#0c4030", emit="#1fc890", es=1.5), seg=12)
        point((x, y - 0.15, z + 0.1), 16, (0.34, 1, 0.78), 0.08)
    moon = mat("moon", "#fff4d8", emit="#f4e8c0", es=1.6)
    lathe([(0, 0), (0.55, 0), (0.55, 0.02), (0, 0.02)], (-1.5, 13, 6.0), moon, 1, 60).rotation_euler = UP
    area((-6, -6, 8), (0, 0, 1), 3, 3, 420, (0.52, 0.70, 1))
    visitor(110, 1)
    return dict(eye=1.7, low=-0.85, width=4.7, sky=(["#3c5a60", "#22404e", "#12263a", "#0a1626"], 0.0, 0.5, 0.6))


def vermilion(s):
    plaster = mat("cinnabar", "#8a3424", 0.8, 0.2, noise=(2.2, "#54201a", 0.35))
    chamber(plaster, masonry("red floor", "#5a3a30", "#48302a", "#1c0e0a", (0, 0, 0), 0.5, 0.5))
    stone = mat("coffin stone", "#c8988a", 0.6, 0.4, noise=(3, "#9c6458", 0.3))
    box(-0.95, 0.95, 0.1, 1.5, 0, 0.16, stone, 0.02)
    box(-0.82, 0.82, 0.2, 1.4, 0.16, 0.86, stone, 0.02)
    for i in range(5):
        x = -0.64 + i * 0.32
        tube([(x + 0.11 * math.cos(t / 12 * math.pi), 0.18, 0.51 + 0.16 * math.sin(t / 12 * math.pi)) for t in range(24)], 0.012, s.gold, True)
    lid = box(-0.90, 0.90, 0.12, 1.48, 0.87, 1.02, stone, 0.03)
    lid.rotation_euler = (0, 0, 0.09)
    cord, bead = mat("cord", "#e8301c", 0.8, 0.2, emit="#c02010", es=0.35), mat("bead", "#f0c050", 0.3, 0.6, 0.8)
    for a, b in (
        ((-1.5, 0.0, 2.7), (1.5, 0.9, 1.5)),
        ((1.5, 0.1, 2.8), (-1.5, 1.0, 1.6)),
        ((-1.5, 1.6, 2.1), (1.5, 1.8, 2.5)),
        ((-1.2, -0.7, 3.2), (1.5, -0.3, 2.0)),
    ):
        line = [tuple(p + (q - p) * t / 14 - (0.20 * math.sin(math.pi * t / 14) if i == 2 else 0) for i, (p, q) in enumerate(zip(a, b))) for t in range(15)]
        tube(line, 0.011, cord)
        for p in line[2:13:3]:
            rod(p, (p[0], p[1], p[2] - 0.14), 0.006, cord)
            lathe([(0, 0), (0.034, 0.005), (0.026, 0.05), (0, 0.07)], (p[0], p[1], p[2] - 0.20), bead, seg=12)
    letter = box(-0.24, 0.16, 0.32, 0.60, 1.03, 1.036, mat("letter", "#e8dcb8", 0.9, 0.1, noise=(6, "#c8b48a", 0.1)), 0)
    letter.rotation_euler = (0, 0, 0.3)
    box(-0.06, 0.06, 0.34, 0.40, 1.037, 1.042, cord, 0)
    for x in (-1.15, 1.15):
        box(x - 0.13, x + 0.13, 0.3, 0.56, 0, 0.62, stone, 0.015)
        candle(x, 0.43, 0.62, 14)
    point((0, 2.4, 2.2), 45, (1, 0.60, 0.36), 0.3)
    visitor(190)
    return {}


def seven(s):
    slate = masonry("star brick", "#48543c", "#3a4632", "#141a12")
    chamber(slate, masonry("star floor", "#4c5440", "#3c4434", "#15180f", (0, 0, 0), 0.6, 0.6))
    slab_door(s, 0, 3.1, 1.72, 1.12, mat("door stone", "#5c6650", 0.7, 0.3, noise=(3, "#3e4636", 0.4)), 0.9)
    star, wire = mat("star", "#fff0b0", emit="#ffe290", es=12), mat("star wire", "#c8a050", 0.4, 0.5, 0.9, emit="#c89040", es=0.5)
    dipper = [(-0.98, 2.95), (-0.56, 3.22), (-0.20, 3.12), (0.14, 2.92), (0.30, 2.52), (0.84, 2.50), (0.92, 2.98)]
    sky_ = [(x, -0.1, z) for x, z in dipper]
    tube(sky_ + [sky_[3]], 0.007, wire)
    for x, y, z in sky_:
        lathe([(0, -0.055), (0.05, 0), (0, 0.055)], (x, y, z), star, seg=12)
        rod((x, y, z), (x, y, z + 0.9), 0.003, wire)
        point((x, y - 0.08, z - 0.02), 3.2, (1, 0.84, 0.5), 0.05)
    for side in (-1, 1):
        for y in (-0.9, 0.9, 2.4):
            box(*sorted((side * 1.14, side * 1.5)), y - 0.2, y + 0.2, 0, 0.5, s.marble, 0.02)
            lathe([(0, 0), (0.13, 0), (0.09, 0.06), (0.06, 0.22), (0.15, 0.34), (0.12, 0.34), (0, 0.26)], (side * 1.30, y, 0.5), s.gold)
    for i in range(9):  # the tiles that must not be trodden on
        x, y = ((i * 5) % 4 - 1.5) * 0.6, -1.8 + i * 0.5
        tube([(x + 0.13 * math.cos(t / 8 * math.pi), y + 0.13 * math.sin(t / 8 * math.pi), 0.004) for t in range(16)], 0.010, s.gold, True)
    point((0, 2.0, 2.6), 30, (0.72, 1, 0.62), 0.3)
    visitor(120)
    return {}


def salt(s):
    white = masonry("salt", "#d8ccb4", "#b8a888", "#6a5a44", UP, 0.40, 0.20)
    chamber(white, mat("wet floor", "#5a4630", 0.12, 0.6, noise=(1.4, "#3a2c1e", 0.15)))
    crystal = mat("crystal", "#f0e8d8", 0.25, 0.6, coat=0.4)
    for _ in range(120):
        side = random.choice((-1, 1))
        x, y, h = side * random.uniform(1.12, 1.5), random.uniform(-2.2, 3.0), random.uniform(0.04, 0.22)
        lathe([(0, 0), (h * 0.5, 0), (h * 0.42, h * 0.7), (0, h)], (x, y, 0), crystal, seg=5).rotation_euler = (
            random.uniform(-0.4, 0.4),
            random.uniform(-0.4, 0.4),
            random.uniform(0, 3),
        )
    chest(s, -0.62, 1.1, 0, 0.95, 0.5)
    chest(s, -0.55, 1.15, 0.60, 0.75, 0.36, True)
    chest(s, 0.62, 1.3, 0, 0.95, 0.5, True)
    cover = [mat("ledger" + c, c, 0.8, 0.2) for c in ("#26466a", "#5a2c22", "#3c4a34")]
    for i in range(7):
        book = box(0.62, 1.10, 0.10, 0.46, i * 0.062, i * 0.062 + 0.054, cover[i % 3], 0.004)
        book.rotation_euler = (0, 0, 0.12 * math.sin(i * 2))
    open_book = box(-0.34, 0.30, -0.35, 0.08, 0.0, 0.03, mat("page", "#e0d0a8", 0.9, 0.1, noise=(30, "#a89468", 0, (0.4, 6, 1))), 0.004)
    open_book.rotation_euler = (0, 0, -0.2)
    slab_door(s, 0, 3.1, 1.9, 0.9, mat("salt door", "#c8b894", 0.7, 0.3, noise=(3, "#a08a64", 0.4)))
    point((0, 2.0, 2.6), 34, (1, 0.80, 0.5), 0.3)
    visitor(90)
    return {}


def mirror(s):
    plum = mat("plum wall", "#4c3046", 0.85, 0.2, noise=(2.4, "#2c1a2a", 0.4))
    chamber(plum, masonry("plum floor", "#4a3a46", "#3a2c38", "#150e14", (0, 0, 0), 0.6, 0.6))
    glass = mat("mirror", "#d8d0d8", 0.16, 0.8, 1.0)

    def shards(x, y, z, r, face):
        """face: which way it looks, 0 at us, 1 and -1 from the side walls"""
        to = lambda u, v, d=0.0: (x + u, y - d, z + v) if not face else (x + face * d, y + u, z + v)
        ring = [to(r * 1.04 * math.cos(t / 24 * math.pi), r * 1.04 * math.sin(t / 24 * math.pi), 0.03) for t in range(48)]
        tube(ring, 0.045 * r + 0.012, s.gold, True)
        heart, cuts = (random.uniform(-0.3, 0.3) * r, random.uniform(-0.3, 0.3) * r), sorted(random.uniform(0, 2 * math.pi) for _ in range(9))
        for i, a in enumerate(cuts):
            b = cuts[(i + 1) % 9] + (2 * math.pi if i == 8 else 0)
            edge = [(r * math.cos(a + (b - a) * k / 6), r * math.sin(a + (b - a) * k / 6)) for k in range(7)]
            lean = random.uniform(0, 0.07)
            mesh = bpy.data.meshes.new("shard")
            mesh.from_pydata(
                [to(*heart, 0.02)] + [to(u * 0.985, v * 0.985, 0.02 + lean * (k % 6 == 0)) for k, (u, v) in enumerate(edge)],
                [],
                [(0, k + 1, k + 2) for k in range(6)],
            )
            if random.random() < 0.88:
                kit.link(bpy.data.objects.new("shard", mesh), glass)

    shards(0, 3.1, 2.15, 0.92, 0)
    for side in (-1, 1):
        for y, z, r in ((-0.5, 1.9, 0.42), (0.7, 2.25, 0.50), (1.9, 1.75, 0.44), (0.3, 1.15, 0.30), (1.4, 1.0, 0.26)):
            shards(side * 1.47, y, z, r, -side)
    box(-0.72, 0.72, 0.7, 1.25, 0.62, 0.70, s.dark, 0.01)
    for x in (-0.62, 0.62):
        box(x - 0.05, x + 0.05, 0.75, 1.2, 0, 0.62, s.dark, 0.01)
    silk = mat("silk book", "#d8c49a", 0.8, 0.2, noise=(24, "#7a5c3c", 0, (6, 0.5, 1)))
    box(-0.50, 0.42, 0.78, 1.12, 0.705, 0.715, silk, 0)
    for x in (-0.52, 0.44):
        rod((x, 0.74, 0.735), (x, 1.16, 0.735), 0.034, s.wood)
    for x in (-0.64, 0.62):
        candle(x, 1.0, 0.70, 12)
    slip = mat("name slip", "#c8b088", 0.9, 0.1)
    for _ in range(34):
        box(0, 0.05, 0, 0.26, 0, 0.008, slip, 0).location = (random.uniform(-1.2, 1.2), random.uniform(-1.6, 2.4), 0.008)
    point((0, 2.0, 3.0), 60, (0.92, 0.60, 1), 0.3)
    area((0.5, -6.4, 2.6), (0, 3, 2.1), 1.3, 2.6, 13, (1, 0.80, 0.62))  # what the mirrors have to show
    area((-1.2, -3.0, 3.2), (1.5, 1, 1.8), 0.5, 1.6, 26, (0.86, 0.70, 1))
    area((1.2, -3.0, 3.2), (-1.5, 1, 1.8), 0.5, 1.6, 26, (1, 0.72, 0.5))
    visitor(120)
    return {}


def dragon(s):
    sand = mat("sea sand", "#6a8478", 0.95, 0.1, noise=(3, "#3c5a58", 0.6, (1, 3, 1)))
    stone = mat("sea stone", "#4c7478", 0.8, 0.2, noise=(3, "#2a4c54", 0.5))
    box(-9, 9, -6, 9, -0.1, 0, sand, 0)
    for side in (-1, 1):
        for i, y in enumerate((0.2, 2.4, 4.6)):
            x = side * (1.45 + 0.1 * i)
            lathe([(0, 0), (0.36, 0), (0.36, 0.18), (0.24, 0.26), (0.22, 3.6), (0.34, 3.8), (0, 3.85)], (x, y, 0), stone)
            coil = [(x + 0.29 * math.cos(t / 7), y + 0.29 * math.sin(t / 7), 0.4 + t * 0.032) for t in range(96)]
            body = tube(coil, 0.065, s.gold if i == 0 else stone)
            for t, p in enumerate(body.data.splines[0].points):
                p.radius = min(1, t / 24 + 0.15)
    box(-2.3, 2.3, 4.3, 5.2, 3.8, 4.2, stone, 0.05)
    kit.roof(s, -2.6, 2.6, 4.1, 4.2, 1.2, mat("sea tile", "#2c5a5c", 0.6, 0.4, noise=(4, "#1c3c40", 0.3)), slope=30, lift=0.3)
    slab_door(s, 0, 5.0, 1.9, 1.25, stone)
    hull = mat("hull", "#4a4034", 0.9, 0.2, noise=(3, "#262824", 0.5, (0.4, 3, 3)))
    for k in range(9):  # the ribs and planks of a burial ship
        a = (k - 4) / 4.6
        w = 0.62 * math.cos(a * 1.3) ** 0.7
        rib = [(a * 1.35 + 0.1, 1.0 + w * math.cos(t / 12 * math.pi), 0.72 - 0.62 * math.sin(t / 12 * math.pi) + 0.35 * a * a) for t in range(13)]
        tube(rib, 0.028, hull)
    for t in range(1, 7):
        line = []
        for k in range(17):
            a = (k / 2 - 4) / 4.6
            w = 0.62 * math.cos(a * 1.3) ** 0.7
            line.append((a * 1.35 + 0.1, 1.0 - w * math.cos(t / 12 * math.pi), 0.72 - 0.62 * math.sin(t / 12 * math.pi) + 0.35 * a * a))
        tube(line, 0.045, hull)
    chest(s, 0.1, 1.0, 0.32, 0.7, 0.36, True)
    weed = mat("weed", "#2f6a4a", 0.8, 0.2)
    for _ in range(46):
        x, y = random.choice((-1, 1)) * random.uniform(0.8, 2.2), random.uniform(-1.6, 3.5)
        h, q = random.uniform(0.4, 1.3), random.uniform(0, 6)
        blade = tube([(x + 0.07 * math.sin(q + t * 0.9), y, h * t / 9) for t in range(10)], 0.022, weed)
        for t, p in enumerate(blade.data.splines[0].points):
            p.radius = 1.1 - t / 9
    bubble = mat("bubble", "#d8f4f4", 0.1, 0.8, emit="#90d8d8", es=0.7)
    for _ in range(44):
        r = random.uniform(0.008, 0.030)
        lathe([(0, -1), (0.7, -0.7), (1, 0), (0.7, 0.7), (0, 1)], (random.uniform(-1.6, 1.6), random.uniform(-1.5, 2), random.uniform(0.6, 4.2)), bubble, r, 10)
    area((0.6, 1.0, 9), (0, 1.6, 0), 1.6, 1.6, 1500, (0.50, 0.95, 1))
    area((-4, -6, 5), (0, 1, 1.5), 3, 3, 260, (0.40, 0.80, 1))
    point((0, 4.2, 2.2), 60, (1, 0.76, 0.40), 0.3)
    visitor(46)
    return dict(eye=1.6, low=-0.25, sky=(["#2c7078", "#1c5260", "#123a4a", "#0a2634"], 0.0, 0.5, 0.8))


def suspend(s):
    rock = mat("black rock", "#3c3430", 0.85, 0.25, noise=(1.3, "#171312", 1.0, (1.6, 1, 0.5)))
    for i in range(46):
        x, z = -3.2 + (i % 8) * 0.9 + random.uniform(-0.2, 0.2), -0.6 + (i // 8) * 1.05
        block = box(x - 0.62, x + 0.62, 1.6 - random.uniform(0, 0.45), 3.0, z - 0.1, z + 1.15, rock, 0.10)
        block.rotation_euler = (random.uniform(-0.06, 0.06), random.uniform(-0.14, 0.14), random.uniform(-0.10, 0.10))
    for i in range(26):  # the plank path that climbs along the wall
        x = -2.0 + i * 0.165
        z = 0.50 + 0.10 * (x + 2)
        if i in (15, 16, 19):
            continue
        plank = box(x - 0.07, x + 0.07, 0.25, 1.35, z, z + 0.045, s.wood, 0.006)
        plank.rotation_euler = (random.uniform(-0.03, 0.03), -0.10, random.uniform(-0.05, 0.05))
        if i % 4 == 0:
            rod((x, 1.5, z - 0.55), (x, 0.35, z - 0.02), 0.035, s.wood)
            rod((x, 0.28, z), (x, 0.28, z + 0.62), 0.020, s.wood)
    tube([(-2.2 + k * 0.22, 0.28, 1.04 + 0.022 * k - 0.05 * math.sin(k * math.pi / 3) ** 2) for k in range(21)], 0.014, mat("old rope", "#a88a54", 0.9, 0.1))
    lacquer = mat("coffin", "#7a2a1c", 0.5, 0.4, noise=(3, "#3c140e", 0.3, (0.5, 3, 3)))
    for x, z, w in ((-0.95, 2.35, 1.25), (0.75, 1.95, 1.15), (0.20, 3.25, 1.3)):
        for q in (-0.36, 0.36):
            rod((x + q * w, 1.7, z - 0.05), (x + q * w, 0.45, z - 0.02), 0.045, s.wood)
        box(x - w / 2, x + w / 2, 0.62, 1.08, z, z + 0.30, lacquer, 0.02)
        box(x - w / 2 - 0.05, x + w / 2 + 0.05, 0.57, 1.13, z + 0.30, z + 0.40, lacquer, 0.04)
        for q in (-0.42, 0, 0.42):
            box(x + q * w - 0.025, x + q * w + 0.025, 0.56, 1.14, z - 0.005, z + 0.405, s.gold, 0.004)
    bell = [(0.40, 0), (0.36, 0.10), (0.31, 0.42), (0.25, 0.60), (0.10, 0.70), (0, 0.71)]
    lathe(bell, (-1.25, 0.55, 3.36), mat("bell bronze", "#5a6a4c", 0.5, 0.5, 0.7, noise=(5, "#3c4a3a", 0.4)))
    for d in (-0.05, 0.05):
        rod((-1.25 + d, 0.55, 4.05), (-1.25 + d * 4, 1.6, 5.0), 0.022, s.iron)
    kit.tree(s, (1.65, 1.5, 3.0), (-0.8, -0.2, 0.6), 1.6, 0.06, 3)
    area((-6, -5, 6), (0, 1, 2), 3, 3, 1700, (1, 0.58, 0.38))
    area((6, -4, 1), (0, 1, 2), 3, 3, 700, (0.55, 0.66, 1))
    kit.lantern(s, 1.05, 0.32, 1.55, 0.8, 1.95, 40)
    visitor(50)
    return dict(low=0.0)


TOMBS = dict(fox=fox, vermilion=vermilion, seven=seven, salt=salt, mirror=mirror, dragon=dragon, suspend=suspend)


def build(name, s):
    random.seed(name)
    how = TOMBS[name](s)

    class View:
        distance = 6.0
        width = how.get("width", 3.3)
        height = width * SIZE[1] / SIZE[0]
        eye, low = how.get("eye", 1.7), how.get("low", -0.12)
        sky = how.get("sky", (["#1a1210", "#0c0808"], 0.0, 0.4, 0.15))

    return View, SIZE
