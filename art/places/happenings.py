"""What can be seen through the shop's own door: a fire, rain, road works, a feast; and the night market.

The picture is drawn on the ground line. Above it there is only sky, so the door may be of any height.
"""
import math
import random
from types import SimpleNamespace

from endings import basket, crackers, silk, write
from folk import Folk, scroll
from kit import area, bicycle, box, column, lantern, lathe, lit_window, mat, point, rod, roof, signboard, table, tube, wares, wires
from rooms import sphere
from shops import bay, doorway, steps, street, wall

PIXELS = (780, 860)


def front(s, name, wood, board, lit=True):
    """the shop across the street"""
    street(s)
    wall(s, -16, -2.35, 3.1, s.brick)
    wall(s, 2.35, 16, 3.1, s.brick)
    floor = steps(s, -0.95, 0.95, 1)
    for x in (-2.3, -1.0, 1.0, 2.3):
        column(s, x, -0.1, 0, 3.0, 0.09, wood)
    box(-2.4, 2.4, -0.18, 0.06, 2.45, 3.05, wood)
    bay(s, -2.22, -1.08, 0.1, 2.45, wood, s.dark)
    bay(s, 1.08, 2.22, 0.1, 2.45, wood, s.dark)
    if lit:
        doorway(s, -0.95, 0.95, floor, 2.45, wood)
    y, z = roof(s, -9, 9, -0.95, 3.12, 1.5, s.tile, 29)
    signboard(s, 0, -0.30, 2.745, 1.86, 0.60, board, s.dark, 0.045, 6)
    ink = mat("brushink", "#120c08", 0.9, 0.1)
    for i, sign in enumerate(name):
        write(sign, ((i - (len(name) - 1) / 2) * 0.57, -0.40, 2.74), 0.52, ink)
    return floor


def fire(s):
    glow = s.glow.node_tree.nodes
    for node in glow:
        if node.type == "VALTORGB":
            for stop, colour in zip(node.color_ramp.elements, ("#c03808", "#ff7a18", "#ffc83c")):
                from kit import lin

                stop.color = lin(colour)
    glow["Principled BSDF"].inputs["Emission Strength"].default_value = 2.2
    tongues = [mat(f"flame{i}", "#000000", 1, 0, emit=colour, es=power) for i, (colour, power) in enumerate((("#ff3c08", 2.6), ("#ff8a14", 4.2), ("#ffd866", 6.5)))]

    def flame(x, y, z, high, wide):
        lean = random.uniform(0.02, 0.22)
        for m, k, closer in zip(tongues, (1, 0.70, 0.42), (0, 0.05, 0.10)):
            swing, n = random.uniform(0, 6), 14
            dots = [(x + lean * high * (i / n) ** 2 + 0.10 * wide * math.sin(swing + i / n * 7) * i / n * 2.2, y - closer, z + high * k * i / n) for i in range(n + 1)]
            o = tube(dots, 1.0, m)
            o.data.bevel_resolution = 5
            for i, dot in enumerate(o.data.splines[0].points):
                t = i / n
                dot.radius = wide * k * 0.5 * max(0.004, (math.sin(math.pi * min(1, t * 0.86 + 0.14))) ** 0.9 * (1 - t) ** 0.45)

    floor = front(s, "裱画铺", s.lacquer, s.pale, lit=False)
    box(-1.0, 1.0, 1.5, 1.6, 0, 2.6, mat("furnace", "#200800", 1, 0, emit="#ff6a10", es=2.6, noise=(2, "#000000", 0)), 0)
    for x in (-1.06, 0.98):
        box(x, x + 0.08, 0, 1.5, 0, 2.6, s.dark, 0)
    for i in range(11):
        flame(-0.85 + i * 0.17, 0.9 + random.uniform(-0.3, 0.3), floor, random.uniform(1.1, 2.2), 0.42)
    for x0 in (-2.2, 1.1):
        for i in range(3):
            flame(x0 + 0.2 + i * 0.35, -0.20, 2.35 + random.uniform(-0.3, 0.1), random.uniform(0.6, 1.2), 0.30)
    for _ in range(46):
        up, a, x = random.uniform(0.1, 1.45), math.radians(29), random.gauss(0.25, 0.95)
        flame(x, -1.0 + up * math.cos(a), 3.10 + up * math.sin(a), random.uniform(0.45, 1.55) * math.exp(-(((x - 0.25) / 1.15) ** 2)) + 0.18, random.uniform(0.20, 0.40))
    spark = mat("spark", "#000000", 1, 0, emit="#ffb040", es=16)
    for _ in range(150):
        t = random.random()
        x, z = 0.3 + random.gauss(0, 0.5 + 1.5 * t), 3.4 + t * 4.2
        rod((x, -1.6, z), (x + random.uniform(0, 0.03), -1.6, z + random.uniform(0.01, 0.05)), random.uniform(0.006, 0.013), spark)
    folk = Folk(s)
    folk.person(-1.75, -2.0, 1, 0.16, "white", "blue", 0.50, "basin")
    folk.person(1.95, -1.9, -1, 0.14, "red", "grey", 0.46, "bucket")
    folk.person(1.05, -1.7, -1, 0.12, "army", "army", 0.40, "basin", 0.96)
    folk.person(-0.35, -2.5, -1, 0.10, "grey", "blue", 0.30, "scrolls")
    for i in range(6):
        x, a = -0.5 + random.uniform(-0.35, 0.5), random.uniform(-0.5, 0.5)
        rod((x, -3.5 - random.random() * 0.5, 0.04), (x + 0.75 * math.cos(a), -3.7 + 0.5 * math.sin(a), 0.04), 0.036, scroll(i))
    area((0, -1.25, 1.6), (0, -6, 0), 2.0, 2.0, 420, (1, 0.42, 0.12), False)
    area((0, -1.5, 4.1), (0, -5, 0), 4, 1, 260, (1, 0.36, 0.10), False)
    area((0, 0.2, 1.4), (0, -3, 0.2), 1.8, 2, 330, (1, 0.46, 0.14), False)
    area((-6, -9, 7), (0, 0, 1.5), 5, 5, 230, (0.36, 0.48, 1))
    point((0, -0.6, 4.8), 260, (1, 0.38, 0.1), 0.6)
    return ["#7a3418", "#4a2420", "#241a2c", "#0f1424", "#0a0e1c"]


def rain(s):
    s.slab = mat("wet", "#33353a", 0.06, 0.6, brick=((0, 0, 0), 0.95, 0.55, 0.012, "#2a2c30", "#16171a"), coat=1)
    front(s, "茶叶店", s.green, s.pale)
    drop = mat("drop", "#9fb4d0", 0.1, 0.5, emit="#8fa8d0", es=0.55)
    for _ in range(620):
        x, y, z, long = random.uniform(-4, 4), random.uniform(-4.6, -1.2), random.uniform(0, 6.4), random.uniform(0.18, 0.5)
        rod((x, y, z), (x + long * 0.22, y, z + long), 0.0035, drop)
    for _ in range(60):
        x, y = random.uniform(-3, 3), random.uniform(-4.5, -1.4)
        for a in range(3):
            rod((x, y, 0.01), (x + math.cos(a * 2.1) * 0.05, y, 0.06 + 0.03 * a), 0.004, drop)
    for x in (-1.6, 1.6):
        lantern(s, x, -0.75, 2.15, 0.7, 2.9, 30)
    folk = Folk(s)
    folk.person(-1.2, -2.3, 1, 0.16, "rain", "grey", 0.46, "umbrella")
    folk.person(1.5, -1.8, -1, 0.20, "blue", "blue", 0.56, "bucket", 0.95)
    area((-6, -9, 7), (0, 0, 1.5), 5, 5, 800, (0.44, 0.56, 1))
    area((3, -7, 2.5), (0, 0, 1.0), 3, 2, 120, (1, 0.70, 0.42), False)
    return ["#3a4252", "#2c3444", "#1d2433", "#131927", "#0c111d"]


def works(s):
    front(s, "副食店", s.grey, s.pale)
    earth = mat("dug", "#7a5a3a", 0.98, 0.1, noise=(7, "#4c3622", 0.5))
    box(-9, 9, -3.55, -2.75, -0.02, 0.012, mat("trench", "#20160e", 1, 0), 0)
    for i in range(34):
        size = random.uniform(0.10, 0.30)
        sphere((random.gauss(0.7, 1.0), random.uniform(-2.7, -2.25), size * 0.45), (size * 1.3, size, size * 0.8), earth, 0.05)
    red, white = mat("warnred", "#b82a1c", 0.6, 0.3), mat("warnwhite", "#e8e2d2", 0.6, 0.3)
    for x0 in (-2.7, 0.95):
        for leg in (0.1, 1.55):
            rod((x0 + leg, -3.9, 0), (x0 + leg, -3.9, 0.95), 0.025, s.wood)
        for i in range(8):
            box(x0 + i * 0.21, x0 + i * 0.21 + 0.205, -3.96, -3.92, 0.66, 0.86, white if i % 2 else red, 0.003)
    lathe([(0, 0), (0.42, 0), (0.42, 0.9), (0.38, 0.9), (0.38, 0.03), (0, 0.03)], (-1.7, -2.1, 0), s.stone)
    folk = Folk(s)
    folk.person(-0.7, -2.5, 1, 0.22, "blue", "army", 0.30, "shovel", hat=folk.helmet)
    folk.person(2.0, -1.9, -1, 0.05, "white", "grey", 0.16, "stand")
    area((-6, -9, 7), (0, 0, 1.5), 5, 5, 1500, (0.72, 0.80, 1))
    area((5, -8, 4), (0, 0, 1.2), 4, 3, 900, (1, 0.80, 0.58))
    return ["#f0c898", "#d8ac94", "#a08c9c", "#6c7a9c", "#4a6088"]


def feast(s):
    floor = front(s, "百货店", s.lacquer, s.gilt)
    for i in range(9):
        lantern(s, -2.6 + i * 0.65, -1.15, 2.50 + 0.10 * abs(i - 4), 0.55, 3.05, 16)
    crackers(s, -2.0, -1.2, 2.3, 26)
    crackers(s, 2.0, -1.2, 2.3, 26)
    silk(SimpleNamespace(board=lambda y: (0, 2.74, 1.62, 0.46)))
    for x in (-1.25, 1.25):
        basket(s, x, -1.25)
    scrap = [mat(f"scrap{i}", c, 0.8, 0.1) for i, c in enumerate(("#c8281c", "#e0a03a", "#e86a5a"))]
    for i in range(260):
        x, y, z = random.uniform(-2.9, 2.9), random.uniform(-4.4, -1.4), (random.uniform(0.3, 4.2) if i % 2 else 0.012)
        o = box(-0.03, 0.03, -0.002, 0.002, -0.018, 0.018, scrap[i % 3], 0)
        o.location, o.rotation_euler = (x, y, z), (random.random() * 3, random.random() * 3, 0)
    folk = Folk(s)
    folk.person(-1.75, -2.3, 1, 0.04, "red", "blue", 0.14, "cheer")
    folk.person(-0.65, -2.7, -1, 0.03, "blue", "grey", 0.14, "cheer", 0.92)
    folk.person(0.75, -2.5, 1, 0.05, "white", "army", 0.16, "cheer", 1.02)
    folk.person(1.9, -2.1, -1, 0.06, "army", "blue", 0.14, "stand", 0.97)
    area((-6, -9, 7), (0, 0, 1.5), 5, 5, 560, (0.50, 0.60, 1))
    area((0, -4.5, 3.2), (0, -0.5, 1.2), 3, 2, 260, (1, 0.62, 0.34), False)
    return ["#c87a5a", "#8a5a6a", "#4c4a70", "#2a3860", "#16233f"]


def night_market(s):
    """stalls under bulbs along the old street, as wide as a band"""
    street(s)
    wall(s, -16, 16, 3.1, s.plaster, y=1.3)
    roof(s, -9, 9, 0.3, 3.05, 1.8, s.tile, 28)
    for i in range(6):
        lit_window(s, -4.9 + i * 1.75, -3.9 + i * 1.75, 1.0, 2.7, s.lacquer, y=1.2)
        lantern(s, -3.5 + i * 1.75, 0.7, 2.6, 0.7, 3.0, 30)
    for i in range(5):
        x = -4.1 + i * 2.05
        cloth = box(-0.95, 0.95, -0.6, 0.6, -0.012, 0.012, (s.canvas, s.cloth, s.parcel)[i % 3], 0)
        cloth.location, cloth.rotation_euler = (x, -0.7, 2.35), (-0.24, 0, 0)
        for side in (-0.9, 0.9):
            rod((x + side, -1.15, 0), (x + side, -1.15, 2.2), 0.022, s.wood)
        table(s, x, -0.8, 1.65, 0.6, 0.75, s.wood)
        wares(s, x - 0.75, x + 0.75, -0.8, 0.75, 6, 0.28)
        rod((x, -0.9, 2.25), (x, -0.9, 1.95), 0.006, s.iron)
        sphere((x, -0.9, 1.90), (0.055, 0.055, 0.07), s.bulb)
        point((x, -1.25, 1.85), 95, (1, 0.74, 0.40), 0.10)
    folk = Folk(s)
    for x, y, way, top, does, h in ((-3.0, -2.0, 1, "blue", "stand", 1), (-1.1, -2.2, 1, "army", "stand", 1.02), (-0.2, -1.9, -1, "red", "stand", 0.94), (1.7, -2.1, 1, "white", "stand", 1), (3.3, -2.0, -1, "grey", "basin", 0.98)):
        folk.person(x, y, way, 0.05, top, "grey", 0.14, does, h)
    bicycle(s, 2.6, -2.6)
    wires(s, -0.4, 3.9)
    area((-6, -9, 6), (0, 0, 1.5), 5, 5, 900, (0.46, 0.56, 1))
    area((3, -8, 3), (0, 0, 1.2), 5, 2, 420, (1, 0.74, 0.46), False)
    return ["#3a3450", "#242c48", "#141c34", "#0c1226"]


HAPPENINGS = {"event_fire": fire, "event_rain": rain, "event_works": works, "event_feast": feast, "rw_night_market": night_market}


class View:
    def __init__(self, name, sky):
        band = name == "rw_night_market"
        self.pixels = (1080, 540) if band else PIXELS
        self.width = 9.0 if band else 5.5
        self.height = self.width * self.pixels[1] / self.pixels[0]
        self.low, self.eye, self.distance = (-0.55 if band else -0.80), 1.5, (14.0 if band else 11.0)
        self.sky = (sky, 0.10, 0.5, 0.5)


def build(name, s):
    random.seed(7)
    view = View(name, HAPPENINGS[name](s))
    return view, view.pixels
