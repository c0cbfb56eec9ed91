"""Twelve ways to arrive: from the heavy bicycle of every father to a car that was built once."""

import math

import bpy
import kit
import numpy as np
from kit import area, bicycle, box, lantern, lathe, mat, rod, tube

SIZE = (720, 480)
W_, J_, B_ = None, None, None


def sdf():
    global J_, B_, W_
    from beasts import B, J, lock

    J_, B_, W_ = J, B, lock


def smax(a, b, k=0.06):
    return -J_(-a, -b, k)


class Car:
    """outline: (x, height) from tail to nose; the glass lies between belt and roof; x of wheels and pillars."""

    def __init__(self, outline, wide, belt, cabin, wheels, radius, pillars=(), low=0.30, tumble=0.20, round_=0.07, nose=0.10, doors=None, open_=None):
        from curves import spline

        self.top = spline(outline, 10)
        self.wide, self.belt, self.cabin, self.wheels, self.radius, self.pillars = wide, belt, cabin, wheels, radius, pillars
        self.low, self.tumble, self.round, self.nose = low, tumble, round_, nose
        self.x0, self.x1 = outline[0][0], outline[-1][0]
        self.doors, self.open = pillars[1:-1] if doors is None else doors, open_

    def hull(self, p, out=0.0):
        x, y, z = p.T
        top = np.interp(x, self.top[:, 0], self.top[:, 1])
        end = np.clip(np.abs((x - (self.x0 + self.x1) / 2) / ((self.x1 - self.x0) / 2)), 0, 1) ** 5
        half = self.wide / 2 * (1 - self.nose * end) - self.tumble * np.clip(z - self.belt, 0, 1) - 0.05 * np.clip(self.belt - 0.22 - z, 0, 1)
        d = smax(np.abs(y) - half, (z - top) * 0.80, self.round)
        d = smax(d, self.low - z, self.round)
        d = smax(d, np.maximum(self.x0 - x, x - self.x1), self.round * 1.4)
        return d - out

    def body(self, p):
        d = self.hull(p)
        x, y, z = p.T
        for w in self.wheels:
            arch = np.maximum(np.hypot(x - w, z - self.radius) - self.radius - 0.055, self.wide / 2 - 0.34 - np.abs(y))
            d = smax(d, -arch, 0.02)
            lip = np.maximum(np.abs(np.hypot(x - w, z - self.radius) - self.radius - 0.075) - 0.016, np.abs(np.abs(y) - self.wide / 2 + 0.01) - 0.022)
            d = J_(d, np.maximum(lip, self.low - z), 0.015)
        seam = np.min([np.abs(x - a) for a in self.doors] + [9 + 0 * x], 0)
        if self.open:  # no roof: two seats under the sky
            a, b = self.open
            d = smax(d, -B_.brick(p, ((a + b) / 2, 0, 1.0), ((b - a) / 2, self.wide / 2 - 0.17, 0.52), 0.10), 0.03)
        return np.maximum(d, -np.maximum(seam - 0.006, np.maximum(0.38 - z, z - self.belt)) * 1.0 - 0.012)

    def glass(self, p):
        x, y, z = p.T
        d = smax(self.hull(p, 0.006), self.belt + 0.03 - z, 0.01)
        top = np.interp(x, self.top[:, 0], self.top[:, 1])
        roof = np.max(self.top[:, 1]) - 0.065
        d = np.maximum(d, z - np.minimum(roof, np.where((x > self.cabin[0] + 0.3) & (x < self.cabin[1] - 0.3), roof, top + 1)))
        lean = (z - self.belt) * 0.42
        for a, way in zip(self.pillars, [1] + [0] * (len(self.pillars) - 2) + [-1]):
            d = np.maximum(d, 0.036 - np.abs(x - a - way * lean))
        side = np.abs(y) - (self.wide / 2 - self.tumble * np.clip(z - self.belt, 0, 1)) + 0.10
        pane = (x > self.pillars[0]) & (x < self.pillars[-1]) if self.pillars else x > -99
        return np.where(pane | (side < 0), d, np.maximum(d, 0.02))


def wheel(x, y, r, side, s, white=False, spokes=5):
    turn = (-side * math.pi / 2, 0, 0)
    tyre = lathe([(0, 0), (r * 0.96, 0), (r, 0.04), (r, 0.17), (r * 0.96, 0.21), (0, 0.21)], (x, y, r), s.rubber)
    rim = lathe(
        [(0, 0.0), (r * 0.62, 0), (r * 0.68, 0.02), (r * 0.60, 0.03), (r * 0.56, 0.0), (r * 0.2, 0.012), (r * 0.16, 0.05), (0, 0.055)],
        (x, y + side * 0.205, r),
        s.chrome,
    )
    parts = [tyre, rim]
    if white:
        parts.append(
            lathe([(r * 0.70, 0), (r * 0.88, 0), (r * 0.88, 0.008), (r * 0.70, 0.01)], (x, y + side * 0.208, r), mat("whitewall", "#d8d0bc", 0.6, 0.3))
        )
    for o in parts:
        o.rotation_euler = turn
    for k in range(spokes):
        a = 2 * math.pi * k / spokes
        rod((x, y + side * 0.225, r), (x + r * 0.58 * math.cos(a), y + side * 0.215, r + r * 0.58 * math.sin(a)), r * 0.06, s.chrome)


def finish(s, c, paint, lamps=((0.62, 0.66, 0.11),), grille=None, white=False, spokes=5, trim="chrome", turn=-32, at=(0, 0), bumper=None):
    """the car with its glass, wheels and lamps, turned towards us"""
    from shapes import skin

    before = set(kit.scene.objects)
    lo, hi = (c.x0 - 0.1, -c.wide / 2 - 0.1, c.low - 0.06), (c.x1 + 0.1, c.wide / 2 + 0.1, max(z for _, z in c.top) + 0.1)
    for shape, m in ((c.body, paint), (c.glass, mat("carglass", "#0b0d10", 0.04, 0.8, coat=1)))[: 1 if c.open else 2]:
        skin(shape, lo, hi, 0.020).data.materials.append(m)
    metal = s.gold if trim == "gold" else s.chrome
    glow = mat("headlamp", "#fff2d0", 0.2, 0.5, emit="#ffe2a0", es=9)
    tail = mat("tail", "#8a1010", 0.25, 0.5, emit="#ff2410", es=2.5)
    for side in (-1, 1):
        for w in c.wheels:
            wheel(w, side * (c.wide / 2 - 0.235), c.radius, side, s, white, spokes)
        for y, z, r in lamps:
            if isinstance(r, tuple):  # square glass in a frame
                box(c.x1 - 0.06, c.x1 + 0.015, *sorted((side * (y - r[0] - 0.02), side * (y + r[0] + 0.02))), z - r[1] - 0.02, z + r[1] + 0.02, metal, 0.012)
                box(c.x1 - 0.05, c.x1 + 0.030, *sorted((side * (y - r[0]), side * (y + r[0]))), z - r[1], z + r[1], glow, 0.010)
                continue
            for r_, m, out in ((r * 1.2, metal, 0.0), (r, glow, 0.018)):
                lamp = lathe([(0, 0), (r_, 0), (r_ * 0.94, 0.035), (r_ * 0.6, 0.055), (0, 0.06)], (c.x1 - 0.035 + out, side * y, z), m)
                lamp.rotation_euler = (0, math.pi / 2, 0)
        if c.nose < 0.25:
            box(c.x0 - 0.02, c.x0 + 0.04, *sorted((side * 0.45, side * 0.74)), 0.58, 0.74, tail, 0.015)
        rod(
            (c.wheels[0] + c.radius + 0.10, side * (c.wide / 2 + 0.002), 0.50), (c.wheels[1] - c.radius - 0.10, side * (c.wide / 2 + 0.002), 0.50), 0.014, metal
        )
        for a in c.pillars[:-1] if c.doors == c.pillars[1:-1] else c.doors[:1]:
            rod((a + 0.16, side * (c.wide / 2 + 0.012), c.belt - 0.09), (a + 0.34, side * (c.wide / 2 + 0.012), c.belt - 0.09), 0.013, metal)
        mirror = lathe([(0, 0), (0.07, 0.01), (0.085, 0.06), (0.04, 0.11), (0, 0.12)], (c.cabin[1] - 0.24, side * (c.wide / 2 + 0.05), c.belt + 0.04), paint)
        mirror.rotation_euler = (0, -math.pi / 2, 0)
    for x, k in ((c.x1, 1), (c.x0, -1)):
        tube(
            [
                (x - k * 0.16, -c.wide / 2 * 0.93, c.low + 0.13),
                (x + k * 0.01, -c.wide / 2 * 0.78, c.low + 0.13),
                (x + k * 0.055, 0, c.low + 0.13),
                (x + k * 0.01, c.wide / 2 * 0.78, c.low + 0.13),
                (x - k * 0.16, c.wide / 2 * 0.93, c.low + 0.13),
            ],
            0.045 if bumper is None else 0.060,
            bumper or metal,
        )
    if grille:
        half, z0, z1, bars = grille
        box(c.x1 - 0.05, c.x1 + 0.03, -half, half, z0, z1, s.iron, 0.02)
        for i in range(bars):
            y = -half + (i + 0.5) * 2 * half / bars
            rod((c.x1 + 0.035, y, z0 + 0.01), (c.x1 + 0.035, y, z1 - 0.01), half * 0.42 / bars, metal)
        for z in (z0, z1):
            rod((c.x1 + 0.03, -half, z), (c.x1 + 0.03, half, z), 0.018, metal)
    place(set(kit.scene.objects) - before, turn, at)


def place(things, turn, at):
    from mathutils import Matrix

    bpy.context.view_layer.update()
    move = Matrix.Translation((*at, 0)) @ Matrix.Rotation(math.radians(turn), 4, "Z")
    for o in things:
        if not o.parent:
            o.matrix_world = move @ o.matrix_world


def coat(name, colour, metal=0.0):
    return mat(name, colour, 0.20, 0.5, metal, coat=1)


def lane(s):
    """a wall at home, a lamp, wet stones"""
    box(-9, 9, 2.3, 2.5, 0, 5, s.brick, 0)
    box(-9, 9, -9, 2.4, -0.1, 0, s.slab, 0)
    kit.roof(s, -9, 9, 2.1, 2.9, 0.8, s.tile)
    lantern(s, -2.5, 1.95, 2.35, 1.0, 3.0, 50)
    box(0.7, 2.1, 2.26, 2.32, 0.95, 2.05, s.glow, 0.01)
    for x in (0.7, 1.17, 1.64, 2.1):
        rod((x, 2.25, 0.95), (x, 2.25, 2.05), 0.022, s.dark)
    area((-5, -6, 6), (0, 0, 0.6), 3, 3, 900, (1, 0.84, 0.62))
    area((5, -6, 3), (0, 0, 0.6), 3, 2, 260, (0.6, 0.72, 1))


def avenue(s):
    """the new boulevard after the rain: windows far behind, light on the ground"""
    import random

    random.seed(4)
    box(-14, 14, -9, 16, -0.1, 0, s.slab, 0)
    lit = [
        mat(f"far{i}", "#201820", 0.8, 0.1, emit=c, es=e) for i, (c, e) in enumerate((("#ffb45a", 1.3), ("#ff8a3c", 1.0), ("#9ac0e0", 0.8), ("#ffe0a0", 1.5)))
    ]
    for i in range(9):
        x, w, h = -11 + i * 2.7, random.uniform(1.6, 2.4), random.uniform(4, 9)
        box(x, x + w, 13, 15, 0, h, mat("tower", "#1a2030", 0.8, 0.2), 0)
        for a in range(int(w / 0.42)):
            for b in range(int(h / 0.6)):
                if random.random() < 0.55:
                    box(x + 0.1 + a * 0.42, x + 0.34 + a * 0.42, 12.96, 13, 0.3 + b * 0.6, 0.68 + b * 0.6, random.choice(lit), 0)
    for x in (-4.6, 0.2, 5.0):
        rod((x, 5, 0), (x, 5, 3.6), 0.05, s.iron)
        lathe([(0, 0), (0.20, 0.05), (0.24, 0.20), (0.14, 0.34), (0, 0.36)], (x, 5, 3.55), s.bulb)
    area((-5, -6, 5), (0, 0, 0.6), 4, 3, 1000, (1, 0.86, 0.66))
    area((6, -4, 3), (0, 0, 0.6), 3, 3, 420, (0.55, 0.68, 1))
    area((0, 4.5, 3.4), (0, 0, 0.7), 6, 0.6, 420, (1, 0.78, 0.5))


def velvet(s):
    """a hall where the car stands alone"""
    cloth = mat("velvet", "#5a1016", 0.85, 0.2, noise=(2, "#380a0e", 0.05, (3, 3, 0.3)))
    for i in range(60):
        lathe([(0, 0), (0.15, 0), (0.12, 6), (0, 6)], (-7 + i * 0.235, 3.0 + 0.08 * (i % 2), 0), cloth, seg=12)
    box(-9, 9, -9, 3.3, -0.12, -0.02, mat("parquet", "#3a2012", 0.18, 0.5, noise=(2, "#241208", 0.05, (0.5, 6, 3)), coat=0.6), 0)
    lathe([(0, -0.02), (3.3, -0.02), (3.3, 0.0), (0, 0.0)], (0, 0, 0), mat("dais", "#16100e", 0.12, 0.5, coat=0.8), 1, 128)
    tube([(3.3 * math.cos(k * math.pi / 60), 3.3 * math.sin(k * math.pi / 60), 0) for k in range(120)], 0.022, s.gold, True)
    for x in (-3.2, 3.2):
        for k in range(3):
            lathe([(0, 0), (0.13, 0), (0.03, 0.05), (0.022, 0.82), (0.045, 0.86), (0, 0.94)], (x * (1 - 0.10 * k), -2.6 + k * 1.7, 0), s.gold)
    area((-4, -5, 6), (0, 0, 0.6), 2.5, 2.5, 1500, (1, 0.88, 0.68))
    area((5, -5, 4), (0, 0, 0.6), 2, 3, 500, (1, 0.72, 0.5))
    area((0, 1.8, 4.6), (0, 0, 0.7), 5, 0.5, 700, (1, 0.84, 0.6))


def two_wheels(s, engine=False):
    """a moped or a motorcycle, seen from its side"""
    red, r = coat("moped", "#b03024" if not engine else "#38483a"), 0.30 if not engine else 0.36
    long_ = 1.25 if not engine else 1.45
    from shapes import skin

    for x in (0, long_):
        ring = [2 * math.pi * i / 48 for i in range(48)]
        tube([(x + r * math.cos(a), 0, r + r * math.sin(a)) for a in ring], 0.055, s.rubber, True)
        tube([(x + (r - 0.06) * math.cos(a), 0, r + (r - 0.06) * math.sin(a)) for a in ring], 0.016, s.chrome, True)
        for i in range(16):
            a = i * math.pi / 8
            rod((x, 0.03 * (-1) ** i, r), (x + (r - 0.07) * math.cos(a), 0, r + (r - 0.07) * math.sin(a)), 0.004, s.chrome)
        lathe([(0, -0.06), (0.06, -0.05), (0.06, 0.05), (0, 0.06)], (x, 0, r), s.chrome).rotation_euler = (math.pi / 2, 0, 0)

    def shell(p):
        f = J_(
            W_(p, [(0, 0, 0.78), (0.30, 0, 0.80), (0.52, 0, 0.56), (0.78, 0, 0.42)], [0.10, 0.15, 0.11, 0.12]),
            W_(p, [(0.72, 0, 0.36), (1.0, 0, 0.46), (1.12, 0, 0.90)], [0.12, 0.08, 0.11]),
            0.08,
        )
        if engine:
            f = J_(
                W_(p, [(0.34, 0, 0.86), (0.66, 0, 0.94), (0.92, 0, 0.88)], [0.10, 0.155, 0.10]),
                W_(p, [(0.10, 0, 0.66), (0.60, 0, 0.50), (1.10, 0, 0.78)], [0.045, 0.05, 0.05]),
                0.05,
            )
        for x in (0, long_):  # mudguards
            x_, _, z_ = p.T
            g = np.maximum(np.maximum(np.abs(np.hypot(x_ - x, z_ - r) - r - 0.085) - 0.012, np.abs(p[:, 1]) - 0.085), r + 0.06 - z_)
            f = np.minimum(f, g)
        return f

    skin(shell, (-0.5, -0.25, 0.15), (long_ + 0.5, 0.25, 1.15), 0.013).data.materials.append(red)
    skin(
        lambda p: J_(
            B_.ball(p, (0.20 if not engine else 0.16, 0, 0.98 if not engine else 0.90), (0.30, 0.14, 0.065)),
            B_.ball(p, (-0.08, 0, 1.0 if not engine else 0.92), (0.12, 0.13, 0.075)),
            0.05,
        ),
        (-0.3, -0.2, 0.75),
        (0.6, 0.2, 1.15),
        0.013,
    ).data.materials.append(s.saddle)
    for y in (-0.07, 0.07):
        rod((long_, y, r), (long_ - 0.20, y, 1.02), 0.022, s.chrome)
    tube([(long_ - 0.34, -0.34, 1.10), (long_ - 0.20, -0.20, 1.14), (long_ - 0.20, 0.20, 1.14), (long_ - 0.34, 0.34, 1.10)], 0.017, s.chrome)
    lamp = lathe([(0, -0.06), (0.09, -0.03), (0.105, 0.03), (0, 0.04)], (long_ - 0.06, 0, 0.98), s.bulb)
    lamp.rotation_euler = (0, math.pi / 2, 0)
    if engine:
        for k in range(7):
            box(0.52, 0.80, -0.15, 0.15, 0.34 + k * 0.035, 0.355 + k * 0.035, s.chrome, 0.004)
        lathe([(0, -0.16), (0.14, -0.15), (0.15, 0.15), (0, 0.16)], (0.62, 0, 0.30), s.chrome).rotation_euler = (math.pi / 2, 0, 0)
        tube([(0.72, -0.16, 0.42), (0.60, -0.20, 0.24), (0.1, -0.20, 0.22), (-0.46, -0.20, 0.26)], 0.035, s.chrome)
        side = -0.78  # the third wheel and its boat
        skin(
            lambda p: np.maximum(
                J_(
                    W_(p, [(-0.30, side, 0.58), (0.50, side, 0.54), (1.20, side, 0.50)], [0.24, 0.28, 0.10]),
                    B_.ball(p, (0.1, side, 0.62), (0.42, 0.26, 0.26)),
                    0.10,
                ),
                -B_.ball(p, (0.20, side, 0.86), (0.32, 0.20, 0.26)),
            ),
            (-0.8, -1.2, 0.2),
            (1.5, -0.4, 1.0),
            0.015,
        ).data.materials.append(red)
        skin(lambda p: B_.ball(p, (0.06, side, 0.62), (0.26, 0.18, 0.06)), (-0.4, -1.0, 0.5), (0.5, -0.5, 0.75), 0.015).data.materials.append(s.saddle)
        tube([(0.2 + r * math.cos(a), side - 0.42, r + r * math.sin(a)) for a in [2 * math.pi * i / 48 for i in range(48)]], 0.055, s.rubber, True)
        lathe([(0, -0.02), (r * 0.75, -0.01), (r * 0.75, 0.01), (0, 0.03)], (0.2, side - 0.42, r), s.chrome).rotation_euler = (math.pi / 2, 0, 0)
        for x in (-0.1, 0.75):
            rod((x, 0, 0.40), (x, side, 0.40), 0.022, s.iron)


def teardrop(s):
    """Built once, by hand, for a race that was never run: every line ends in the tail."""
    from shapes import skin

    outline = [
        (-2.75, 0.40),
        (-2.45, 0.66),
        (-1.8, 1.02),
        (-1.1, 1.30),
        (-0.45, 1.42),
        (0.05, 1.36),
        (0.50, 1.08),
        (1.2, 1.03),
        (1.95, 0.98),
        (2.25, 0.84),
        (2.34, 0.60),
    ]
    c = Car(outline, 1.22, 0.99, (-1.6, 0.5), (-1.50, 1.55), 0.42, (-0.98, -0.40, 0.34), 0.34, 0.26, 0.16, 0.30, doors=(-0.52, 0.40))
    pearl, blue = coat("pearl", "#efe8da"), mat("sapphire", "#0a1c4c", 0.12, 0.6, 0.3, coat=1)
    before = set(kit.scene.objects)
    finish(s, c, pearl, (), None, white=True, spokes=16, trim="gold", turn=0)

    def wings(p):
        q = p.copy()
        q[:, 1] = np.abs(q[:, 1])
        f = W_(
            q,
            [(2.30, 0.70, 0.48), (1.95, 0.76, 0.78), (1.50, 0.79, 0.92), (0.90, 0.78, 0.80), (0.10, 0.72, 0.56), (-0.60, 0.66, 0.42)],
            [0.10, 0.20, 0.23, 0.21, 0.14, 0.06],
        )
        r = W_(q, [(-0.62, 0.70, 0.50), (-1.05, 0.77, 0.70), (-1.50, 0.79, 0.72), (-2.10, 0.70, 0.60), (-2.85, 0.46, 0.36)], [0.08, 0.24, 0.29, 0.22, 0.04])
        r = J_(r, B_.brick(q, (-1.50, 0.93, 0.50), (0.60, 0.07, 0.26), 0.06), 0.12)  # the rear wheel runs behind a cover
        f = J_(f, r, 0.05)
        return smax(smax(f, -np.maximum(np.hypot(p[:, 0] - 1.55, p[:, 2] - c.radius) - c.radius - 0.05, 0.44 - q[:, 1]), 0.02), 0.26 - p[:, 2], 0.03)

    skin(wings, (-3.0, -1.2, 0.2), (2.6, 1.2, 1.3), 0.020).data.materials.append(blue)
    glow = mat("headlamp", "#fff2d0", 0.2, 0.5, emit="#ffe2a0", es=9)
    for side in (-1, 1):
        for r, m, x in ((0.125, s.gold, 2.02), (0.105, glow, 2.045)):
            lathe([(0, -0.10), (r * 0.8, -0.06), (r, 0.05), (r * 0.85, 0.085), (0, 0.10)], (x, side * 0.74, 0.84), m).rotation_euler = (0, math.pi / 2, 0)
        sweep = [
            (2.0, 0.965, 0.72),
            (1.4, 1.015, 0.66),
            (0.6, 0.965, 0.60),
            (-0.2, 0.86, 0.50),
            (-0.9, 0.955, 0.56),
            (-1.5, 1.075, 0.62),
            (-2.2, 0.90, 0.52),
            (-2.8, 0.50, 0.37),
        ]
        tube([(x, side * y, z) for x, y, z in sweep], 0.014, s.gold)
    shield = [(2.33 - 0.10 * t, 0.20 * math.sin(math.pi * min(1, 0.15 + t * 0.85)) ** 0.6, 0.42 + 0.52 * t) for t in [k / 12 for k in range(13)]]
    for k in (-1, 1):
        tube([(x + 0.03, k * y, z) for x, y, z in shield], 0.020, s.gold)
    for k in range(-3, 4):
        rod((2.36, k * 0.045, 0.50), (2.29, k * 0.045, 0.90), 0.009, s.gold)
    tube([(x, 0, z + 0.012) for x, z in c.top[4:-14]], 0.016, s.gold)  # the seam that runs over its back
    place(set(kit.scene.objects) - before, -32, (0.1, 0))
    return 6.3


def build(n, s):
    sdf()
    (lane if n <= 4 else avenue if n <= 8 else velvet)(s)
    across, eye, turn = 6.2, 1.25, -32
    if n == 1:
        bicycle(s, -0.54, -0.6)
        across = 2.9
    elif n in (2, 3):
        before = set(kit.scene.objects)
        two_wheels(s, n == 3)
        place(set(kit.scene.objects) - before, 20 if n == 2 else 24, (-0.6, -0.9))
        across = 3.0 if n == 2 else 3.6
    elif n == 4:  # a jeep that has seen the mountains
        c = Car(
            [(-1.85, 0.95), (-1.80, 1.62), (-1.0, 1.70), (0.20, 1.70), (0.42, 1.62), (0.62, 1.12), (1.0, 1.06), (1.75, 1.02), (1.85, 0.85)],
            1.62,
            1.06,
            (-1.8, 0.62),
            (-1.12, 1.15),
            0.38,
            (-1.74, -0.66, 0.02, 0.52),
            0.42,
            0.06,
            0.05,
            0.02,
        )
        finish(s, c, coat("field", "#4f5f3c"), ((0.54, 0.82, 0.10),), (0.36, 0.62, 0.98, 7), spokes=0)
        across = 5.4
    elif n == 5:  # the one every leader had: drawn with a ruler
        outline = [(-2.25, 0.74), (-2.23, 0.98), (-2.18, 1.02), (-1.50, 1.05), (-1.42, 1.07), (-1.10, 1.40), (-1.00, 1.44), (0.22, 1.44), (0.34, 1.41)]
        outline += [(0.86, 1.05), (0.96, 1.02), (2.10, 0.94), (2.20, 0.91), (2.25, 0.70)]
        c = Car(outline, 1.68, 0.99, (-1.45, 0.9), (-1.35, 1.38), 0.30, (-1.22, -0.38, 0.36, 0.78), 0.27, 0.16, 0.028, 0.02)
        finish(s, c, coat("wine", "#7a1c1e"), ((0.60, 0.74, (0.15, 0.075)),), (0.40, 0.68, 0.81, 3), spokes=0, bumper=s.rubber)
        across = 5.7
    elif n == 6:  # from over the sea: round, wide, its glass runs through
        outline = [(-2.5, 0.62), (-2.42, 0.92), (-1.9, 1.04), (-1.15, 1.32), (-0.35, 1.45), (0.35, 1.38), (1.15, 1.04), (1.9, 0.88), (2.36, 0.70), (2.46, 0.50)]
        c = Car(outline, 1.90, 0.94, (-1.9, 1.2), (-1.50, 1.52), 0.34, (-1.62, -0.42, 0.46, 1.10), 0.22, 0.34, 0.17, 0.16)
        finish(s, c, coat("sea", "#1d5f62", 0.45), ((0.60, 0.62, (0.16, 0.040)),), (0.22, 0.58, 0.66, 2), spokes=7)
        sill = mat("sill", "#b9b6a6", 0.3, 0.5, 0.5, coat=1)
        before = set(kit.scene.objects)
        for side in (-1, 1):
            rod((-1.08, side * 0.952, 0.36), (1.10, side * 0.952, 0.36), 0.055, sill)
        place(set(kit.scene.objects) - before, turn, (0, 0))
    elif n == 7:  # a black ship: an upright grille, a star over it, a roof for hats
        outline = [
            (-2.75, 0.72),
            (-2.70, 1.02),
            (-1.85, 1.10),
            (-1.72, 1.14),
            (-1.22, 1.50),
            (-1.0, 1.54),
            (0.46, 1.54),
            (0.62, 1.50),
            (1.16, 1.13),
            (1.30, 1.09),
        ]
        outline += [(2.55, 1.02), (2.66, 0.98), (2.70, 0.66)]
        c = Car(outline, 1.94, 1.06, (-1.75, 1.2), (-1.62, 1.68), 0.36, (-1.46, -0.42, 0.56, 1.02), 0.24, 0.22, 0.055, 0.03)
        finish(s, c, coat("night", "#08090d", 0.1), ((0.72, 0.74, (0.16, 0.095)),), (0.30, 0.50, 0.98, 13), spokes=10)
        before = set(kit.scene.objects)
        rod((2.60, 0, 1.02), (2.60, 0, 1.12), 0.012, s.chrome)
        for k in range(5):
            t = math.pi / 2 + k * 0.4 * math.pi
            rod((2.60, 0, 1.17), (2.60, 0.075 * math.cos(t), 1.17 + 0.075 * math.sin(t)), 0.012, s.chrome)
        for side in (-1, 1):  # bright lines along belt and windows
            rod((-2.6, side * 0.975, 0.80), (2.5, side * 0.975, 0.80), 0.012, s.chrome)
        place(set(kit.scene.objects) - before, turn, (0, 0))
        across = 6.5
    elif n == 8:  # two seats, no roof
        outline = [(-2.1, 0.56), (-2.04, 0.80), (-1.5, 0.93), (-0.8, 0.92), (0.0, 0.88), (0.9, 0.86), (1.7, 0.76), (2.1, 0.60), (2.2, 0.44)]
        c = Car(outline, 1.84, 0.90, (-0.8, 0.55), (-1.30, 1.36), 0.33, (-0.62, 0.42), 0.19, 0.20, 0.15, 0.16, doors=(-0.66, 0.36), open_=(-0.92, 0.36))
        finish(s, c, coat("cherry", "#b01414"), ((0.62, 0.60, 0.105),), (0.40, 0.34, 0.46, 2), spokes=8)
        before = set(kit.scene.objects)
        tan = mat("tan seats", "#b07a48", 0.55, 0.3)
        from shapes import skin

        def seats(p):
            q = p.copy()
            q[:, 1] = np.abs(q[:, 1])
            back = W_(q, [(-0.62, 0.34, 0.52), (-0.76, 0.34, 0.96)], [0.17, 0.13])
            return J_(J_(back, B_.brick(q, (-0.34, 0.34, 0.46), (0.30, 0.23, 0.09), 0.06), 0.05), B_.ball(q, (-0.80, 0.34, 1.10), (0.06, 0.12, 0.08)), 0.03)

        skin(seats, (-1.1, -0.7, 0.3), (0.1, 0.7, 1.25), 0.016).data.materials.append(tan)
        pane = [(0.42, -0.74, 0.86), (0.14, -0.62, 1.24), (0.10, 0, 1.27), (0.14, 0.62, 1.24), (0.42, 0.74, 0.86)]
        tube(pane, 0.020, s.chrome)
        glass = bpy.data.meshes.new("pane")
        glass.from_pydata([*pane, (0.46, 0, 0.88)], [], [(0, 1, 2, 5), (5, 2, 3, 4)])
        clear = mat("windscreen", "#26323a", 0.03, 0.8, coat=1)
        clear.node_tree.nodes["Principled BSDF"].inputs["Alpha"].default_value = 0.35
        kit.link(bpy.data.objects.new("pane", glass), clear)
        ring = [(0.02 + 0.05 * math.sin(a), 0.34 + 0.17 * math.cos(a), 0.84 + 0.16 * math.sin(a)) for a in [k * math.pi / 16 for k in range(32)]]
        tube(ring, 0.016, s.dark, True)
        place(set(kit.scene.objects) - before, turn, (0, 0))
        across = 5.4
    elif n == 9:  # a wedge: one door a side, the engine behind the seats
        outline = [(-2.2, 0.62), (-2.16, 0.90), (-1.5, 0.98), (-0.7, 1.09), (-0.1, 1.12), (0.35, 1.05), (1.1, 0.80), (1.7, 0.69), (2.1, 0.50), (2.3, 0.38)]
        c = Car(outline, 2.02, 0.78, (-0.5, 1.1), (-1.36, 1.36), 0.335, (-0.34, 0.94), 0.14, 0.46, 0.07, 0.16, doors=(-0.42, 0.98))
        finish(s, c, coat("signal", "#e0a010"), ((0.70, 0.42, (0.14, 0.030)),), (0.52, 0.20, 0.31, 2), spokes=5)
        wing = mat("wing", "#14110f", 0.25, 0.5, coat=0.5)
        before = set(kit.scene.objects)
        tube([(-2.10, -0.98, 1.02), (-2.16, -0.90, 1.24), (-2.16, 0, 1.27), (-2.16, 0.90, 1.24), (-2.10, 0.98, 1.02)], 0.045, wing)
        for k in range(5):  # slats over the engine, and the mouth through which it breathes
            box(-1.62 + k * 0.19, -1.50 + k * 0.19, -0.46, 0.46, 0.985 + k * 0.026, 1.010 + k * 0.026, wing, 0.006)
        for side in (-1, 1):
            for k in range(4):
                rod((-0.62 - k * 0.06, side * 1.012, 0.46 + k * 0.02), (-0.56 - k * 0.06, side * 0.985, 0.72), 0.020, wing)
        place(set(kit.scene.objects) - before, turn, (0, 0))
        across = 5.6
    elif n == 10:
        c = Car(
            [(-3.9, 0.74), (-3.84, 1.0), (-2.95, 1.06), (-2.3, 1.42), (-1.6, 1.49), (1.5, 1.49), (2.2, 1.07), (3.2, 0.99), (3.72, 0.90), (3.8, 0.66)],
            1.92,
            1.02,
            (-2.9, 2.2),
            (-2.8, 2.75),
            0.35,
            (-2.7, -1.7, -0.75, 0.2, 1.12, 2.1),
            0.25,
            0.26,
            0.085,
            0.05,
        )
        finish(s, c, coat("ivory", "#e8e2d4"), ((0.68, 0.70, 0.09), (0.48, 0.70, 0.08)), (0.28, 0.48, 0.92, 11), white=True, spokes=10, trim="gold", turn=-38)
        across = 8.6
    elif n == 12:
        across = teardrop(s)
    else:  # long bonnet, running boards, separate wings: all of it under gold leaf
        top = [(-2.3, 0.70), (-2.2, 0.98), (-1.7, 1.14), (-1.35, 1.58), (-0.7, 1.68), (0.10, 1.66), (0.42, 1.20), (1.2, 1.16), (2.05, 1.12), (2.15, 0.9)]
        c = Car(top, 1.24, 1.10, (-1.6, 0.45), (-1.45, 1.62), 0.42, (-1.48, -0.52, 0.34), 0.46, 0.10, 0.09, 0.10)
        paint = second = mat("goldcar", "#d89a30", 0.16, 0.6, 0.9, coat=1)
        from shapes import skin

        before = set(kit.scene.objects)
        finish(s, c, paint, (), (0.34, 0.56, 1.14, 13), white=True, spokes=12, trim="gold", turn=0)

        def wings(p):
            q = p.copy()
            q[:, 1] = np.abs(q[:, 1])
            f = W_(q, [(-2.45, 0.72, 0.42), (-1.95, 0.78, 0.92), (-1.40, 0.80, 0.98), (-0.92, 0.80, 0.52), (-0.70, 0.80, 0.40)], [0.10, 0.17, 0.18, 0.12, 0.06])
            f = np.minimum(
                f, W_(q, [(0.62, 0.80, 0.40), (0.90, 0.80, 0.56), (1.40, 0.80, 1.00), (1.95, 0.78, 0.90), (2.36, 0.74, 0.46)], [0.06, 0.12, 0.18, 0.17, 0.08])
            )
            f = J_(f, B_.brick(q, (0.0, 0.80, 0.40), (0.85, 0.17, 0.030), 0.02), 0.05)
            for w in c.wheels:
                f = smax(f, -np.maximum(np.hypot(p[:, 0] - w, p[:, 2] - c.radius) - c.radius - 0.05, 0.44 - q[:, 1]), 0.02)
            return f

        skin(wings, (-2.7, -1.1, 0.2), (2.6, 1.1, 1.3), 0.020).data.materials.append(second)
        glow = mat("headlamp", "#fff2d0", 0.2, 0.5, emit="#ffe2a0", es=9)
        for side in (-1, 1):
            for r, m, out in ((0.19, s.gold, 0.0), (0.155, glow, 0.10)):
                lamp = lathe(
                    [(0, -0.18 if m is s.gold else 0), (r * 0.7, -0.10 if m is s.gold else 0), (r, 0.06), (r * 0.9, 0.09), (0, 0.10)],
                    (1.98 + out * 0.4, side * 0.54, 1.06),
                    m,
                )
                lamp.rotation_euler = (0, math.pi / 2, 0)
        lathe([(0, 0), (0.03, 0), (0.012, 0.06), (0.05, 0.12), (0.02, 0.20), (0, 0.24)], (2.08, 0, 1.17), s.gold)
        place(set(kit.scene.objects) - before, -32, (0, 0))
        across = 6.4

    class View:
        width, height, distance, low = across, across * SIZE[1] / SIZE[0], 9.0, -0.06 * across - (0.35 if n > 3 else 0.30 if n > 1 else 0.12)
        sky = (["#4a3a52", "#2c3350", "#161c34", "#0a0e1c"], 0.0, 0.35, 0.45)

    View.eye = eye
    return View, SIZE
