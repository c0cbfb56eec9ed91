"""What stands behind a sitter: small painted views, out of focus and in the dark, that tell the surroundings.

A view is drawn on a 256 px canvas in screen colours; x runs right and y down, both from 0 to 1. The head
covers the middle, so whatever tells the place stands at the sides and in the upper corners.
"""
import numpy as np

N = 256
Y, X = (np.mgrid[0:N, 0:N] + 0.5) / N


def rgb(colour):
    colour = colour.lstrip("#")
    return np.array([int(colour[i : i + 2], 16) / 255 for i in (0, 2, 4)])


class View:
    def __init__(self, seed):
        self.random = np.random.RandomState(seed)
        self.pixels = np.zeros((N, N, 3))

    def lay(self, mask, colour, strength=1.0):
        mask = np.clip(mask, 0, 1)[..., None] * strength
        self.pixels = self.pixels * (1 - mask) + rgb(colour) * mask

    def sky(self, *colours):
        """vertical wash through the colours, from the top"""
        at = np.linspace(0, 1, len(colours))
        rows = np.array([rgb(c) for c in colours])
        self.pixels = np.stack([np.interp(Y, at, rows[:, i]) for i in range(3)], -1)

    def box(self, x0, y0, x1, y1, colour, strength=1.0):
        self.lay(np.minimum(np.minimum(X - x0, x1 - X), np.minimum(Y - y0, y1 - Y)) * N + 0.5, colour, strength)

    def disc(self, x, y, rx, colour, ry=None, strength=1.0):
        ry = ry or rx
        self.lay((1 - np.hypot((X - x) / rx, (Y - y) / ry)) * min(rx, ry) * N + 0.5, colour, strength)

    def line(self, points, width, colour, strength=1.0):
        for (x0, y0), (x1, y1) in zip(points, points[1:]):
            dx, dy = x1 - x0, y1 - y0
            t = np.clip(((X - x0) * dx + (Y - y0) * dy) / (dx * dx + dy * dy + 1e-9), 0, 1)
            self.lay((width / 2 - np.hypot(X - x0 - t * dx, Y - y0 - t * dy)) * N + 0.5, colour, strength)

    def glow(self, x, y, size, colour, strength=0.5):
        light = np.exp(-(((X - x) ** 2 + (Y - y) ** 2) / size**2))[..., None] * strength
        self.pixels = 1 - (1 - self.pixels) * (1 - rgb(colour) * light)

    def soften(self, size):
        for _ in range(3):
            for axis in (0, 1):
                padded = np.pad(self.pixels, [(size + 1, size) if a == axis else (0, 0) for a in range(3)], mode="edge")
                total = padded.cumsum(axis)
                ahead, behind = np.arange(2 * size + 1, 2 * size + 1 + N), np.arange(N)
                self.pixels = (np.take(total, ahead, axis) - np.take(total, behind, axis)) / (2 * size + 1)

    # ---- things that many places have
    def shelves(self, rows, per_row, colours, board="#4a2d1a", tall=0.8, thin=False):
        step = 1.0 / rows
        for row in range(rows):
            floor = (row + 0.92) * step
            for i in range(per_row):
                x = (i + 0.5 + self.random.uniform(-0.12, 0.12)) / per_row
                wide = (0.46 if thin else 0.34) / per_row
                high = step * tall * self.random.uniform(0.6, 1.0)
                colour = colours[self.random.randint(len(colours))]
                if thin:
                    self.box(x - wide, floor - high, x + wide, floor, colour)
                else:
                    self.disc(x, floor - high * 0.42, wide, colour, high * 0.45)
                    self.box(x - wide * 0.4, floor - high, x + wide * 0.4, floor - high * 0.5, colour)
            self.box(0, floor, 1, floor + 0.022, board)

    def window(self, x0, y0, x1, y1, light, frame="#3a2416", across=2, down=3):
        self.box(x0, y0, x1, y1, light)
        for i in range(across + 1):
            x = x0 + (x1 - x0) * i / across
            self.box(x - 0.008, y0, x + 0.008, y1, frame)
        for i in range(down + 1):
            y = y0 + (y1 - y0) * i / down
            self.box(x0, y - 0.008, x1, y + 0.008, frame)

    def lantern(self, x, y, size, colour="#d8341c"):
        self.line([(x, 0), (x, y)], 0.006, "#2a1a10")
        self.disc(x, y, size, colour, size * 0.85)
        self.glow(x, y, size * 2.2, "#ff7a3a", 0.35)

    def lamp(self, x, y, size=0.22, colour="#ffd08a", strength=0.7):
        self.glow(x, y, size, colour, strength)
        self.disc(x, y, 0.022, "#fff0cc")

    def leaves(self, centre, spread, colours, count=60, size=0.03):
        for _ in range(count):
            x, y = self.random.normal(centre, spread)
            self.disc(x, y, size * self.random.uniform(0.5, 1.3), colours[self.random.randint(len(colours))], strength=0.8)

    def lights(self, count, colours, top=0.0, bottom=0.6, size=0.03):
        for _ in range(count):
            x, y = self.random.uniform(0, 1), self.random.uniform(top, bottom)
            self.disc(x, y, size * self.random.uniform(0.6, 1.3), colours[self.random.randint(len(colours))], strength=0.55)

    def bricks(self, colour, joint, high=0.06, wide=0.15):
        self.box(0, 0, 1, 1, colour)
        for row in range(int(1 / high) + 1):
            self.box(0, row * high, 1, row * high + 0.007, joint)
            for i in range(int(1 / wide) + 2):
                x = i * wide + (row % 2) * wide / 2
                self.box(x, row * high, x + 0.007, (row + 1) * high, joint)


VASES = ["#d8dcd8", "#7f9c86", "#2f5590", "#8c2c20", "#b08a4a", "#a8b8a0"]
BOOKS = ["#6a2a20", "#2c4a5a", "#8a7a4a", "#3a4a34", "#a08a68", "#5a4a5c", "#c0b090"]
GOODS = ["#b03a24", "#d8b040", "#3a6a8a", "#5a8a4a", "#c8c0a8", "#7a3a5a", "#d07a2c"]
GREENS = ["#3f5a2c", "#5a7a3a", "#2c4424", "#7a8c48"]


def alley(v):
    v.sky("#141a2a", "#20202c", "#16120f")
    v.box(0, 0.1, 0.30, 1, "#2a2420")
    v.box(0.72, 0.0, 1, 1, "#231e1c")
    v.window(0.78, 0.30, 0.94, 0.50, "#c8803a")
    v.lamp(0.22, 0.20, 0.26, "#ffb860", 0.8)


def lane(v):
    v.bricks("#6a665e", "#4a4640")
    v.box(0, 0, 1, 0.15, "#3a3c40")
    v.box(0.74, 0.32, 1, 1, "#6a2418")
    v.leaves((0.08, 0.12), (0.13, 0.10), GREENS, 50)


def porcelain(v):
    v.box(0, 0, 1, 1, "#8a5a30")
    v.shelves(4, 7, VASES, "#3a2012", 0.72)
    v.glow(0.5, 0.3, 0.5, "#ffc070", 0.3)


def study(v):
    v.box(0, 0, 1, 1, "#6a4a30")
    v.box(0.04, 0.06, 0.26, 0.80, "#d8ccae")
    v.line([(0.10, 0.60), (0.14, 0.34), (0.20, 0.22)], 0.02, "#3a3a34")
    v.disc(0.15, 0.30, 0.05, "#4a4a40", 0.03)
    v.box(0.74, 0, 1, 1, "#3a2214")
    for row in range(5):
        for i in range(6):
            v.box(0.75 + i * 0.042, 0.03 + row * 0.2, 0.785 + i * 0.042, 0.19 + row * 0.2, BOOKS[v.random.randint(7)])


def station(v):
    v.sky("#4a5a64", "#5a6264", "#3a3a3a")
    v.box(0, 0.08, 1, 0.20, "#1c3a5a")
    for i in range(7):
        v.box(0.04 + i * 0.14, 0.11, 0.13 + i * 0.14, 0.17, "#d8d8c8")
    v.disc(0.86, 0.36, 0.09, "#e0dccc")
    v.line([(0.86, 0.36), (0.86, 0.29)], 0.012, "#2a2a2a")
    v.line([(0.86, 0.36), (0.91, 0.38)], 0.012, "#2a2a2a")
    for i in range(9):
        v.disc(0.04 + i * 0.12, 0.72 + 0.04 * (i % 2), 0.05, ["#3a4a5a", "#5a4a3a", "#4a5a44"][i % 3])


def dusk(v):
    v.sky("#3a4668", "#8a5a62", "#d8884a", "#7a4a30")
    v.disc(0.84, 0.50, 0.09, "#ffc870")
    v.glow(0.84, 0.50, 0.25, "#ff9a4a", 0.6)
    for i in range(8):
        high = v.random.uniform(0.08, 0.22)
        v.box(i * 0.13, 0.74 - high, i * 0.13 + 0.12, 1, "#2c2a38")


def planks(v):
    v.box(0, 0, 1, 1, "#7a5230")
    for i in range(16):
        x = i * 0.065
        v.box(x, v.random.uniform(0, 0.25), x + 0.055, 1, ["#a87a48", "#8a6038", "#c09258", "#6f4a2a"][v.random.randint(4)])
    v.lamp(0.14, 0.10, 0.3)


def library(v):
    v.box(0, 0, 1, 1, "#4a3320")
    v.shelves(5, 17, BOOKS, "#5a3a20", 0.82, thin=True)


def rain(v):
    v.sky("#3c4a58", "#54626c", "#3a444c")
    v.lights(16, ["#ffb85a", "#e05a3a", "#9ac0d0"], 0.15, 0.7, 0.035)
    for _ in range(46):
        x, y = v.random.uniform(0, 1), v.random.uniform(0, 1)
        v.line([(x, y), (x - 0.02, y + 0.12)], 0.005, "#b8c8d0", 0.5)


def guild(v):
    v.box(0, 0, 1, 1, "#4a2416")
    v.box(0.28, 0.04, 0.72, 0.18, "#1a100c")
    v.box(0.30, 0.06, 0.70, 0.16, "#b08838")
    for x in (0.10, 0.90):
        v.box(x - 0.06, 0, x + 0.06, 1, "#8c2418")
        v.box(x - 0.035, 0, x - 0.015, 1, "#b84a34")
    v.lantern(0.24, 0.28, 0.07)
    v.lantern(0.77, 0.28, 0.07)


def gym(v):
    v.sky("#5a6468", "#4a5254", "#3a3a38")
    for x in (0.12, 0.88):
        v.line([(x - 0.12, 0.46), (x + 0.12, 0.46)], 0.014, "#c8ccd0")
        v.disc(x - 0.09, 0.46, 0.028, "#1a1c20", 0.10)
        v.disc(x + 0.09, 0.46, 0.028, "#1a1c20", 0.10)
    v.box(0, 0.04, 1, 0.14, "#a83024")
    v.window(0.02, 0.18, 0.24, 0.32, "#b8c8cc")


def fields(v):
    v.sky("#7a98a8", "#b8b898", "#8a9a48", "#5a7a30", "#3f5a24")
    v.disc(0.12, 0.36, 0.18, "#5a7450", 0.08)
    v.disc(0.88, 0.37, 0.22, "#4a6648", 0.09)
    for i in range(7):
        v.line([(0, 0.52 + i * 0.07), (1, 0.50 + i * 0.075)], 0.012, "#c0b050", 0.7)


def rooftop(v):
    v.sky("#6a90a8", "#a8b4ac", "#8a8478")
    for i in range(9):
        high = v.random.uniform(0.1, 0.30)
        v.box(i * 0.115, 0.70 - high, i * 0.115 + 0.10, 1, ["#6a625a", "#7a6e60", "#585660"][i % 3])
    for x in (0.10, 0.90):
        v.line([(x, 0.52), (x, 0.14)], 0.010, "#2a2c30")
        for k in range(4):
            v.line([(x - 0.08 + k * 0.01, 0.16 + k * 0.05), (x + 0.08 - k * 0.01, 0.16 + k * 0.05)], 0.007, "#2a2c30")


def arcade(v):
    v.sky("#1a1430", "#2a1a3a", "#140f1c")
    for x, colour in ((0.10, "#3ad0c0"), (0.88, "#e050a0")):
        v.box(x - 0.13, 0.18, x + 0.13, 0.95, "#2c2040")
        v.box(x - 0.09, 0.28, x + 0.09, 0.46, colour)
        v.glow(x, 0.37, 0.22, colour, 0.5)
        v.disc(x - 0.04, 0.58, 0.02, "#ff5a3a")
        v.disc(x + 0.04, 0.58, 0.02, "#ffd040")


def office(v):
    v.box(0, 0, 1, 1, "#8a8a7a")
    v.window(0.02, 0.08, 0.30, 0.56, "#b8c8c8", "#d8d4c4", 2, 6)
    v.box(0.74, 0.34, 0.98, 0.56, "#c8c0a4")
    v.box(0.77, 0.37, 0.95, 0.53, "#1a4a40")
    v.box(0.70, 0.62, 1, 0.68, "#6a4a2c")
    v.box(0.76, 0.08, 0.94, 0.24, "#d8ccae")


def workshop(v):
    v.box(0, 0, 1, 1, "#6a5a44")
    for i in range(9):
        x = 0.05 + i * 0.11
        v.line([(x, 0.10), (x, 0.30)], 0.014, "#a8824a")
        v.box(x - 0.028, 0.28, x + 0.028, 0.36, "#8a9098")
    v.box(0, 0.56, 1, 0.62, "#8a5a30")
    v.lamp(0.85, 0.14, 0.3)


def market(v):
    v.sky("#6a7a70", "#7a7058", "#5a4a34")
    for i in range(8):
        v.box(i * 0.13, 0, i * 0.13 + 0.065, 0.16, "#b03a28")
        v.box(i * 0.13 + 0.065, 0, i * 0.13 + 0.13, 0.16, "#d8ccb0")
    for _ in range(90):
        x, y = v.random.uniform(0, 1), v.random.uniform(0.52, 0.8)
        v.disc(x, y, 0.032, ["#c8402a", "#d8a030", "#5a8a38", "#e0d8c0", "#6a3a6a"][int(x * 5)])


def teahouse(v):
    v.box(0, 0, 1, 1, "#5a3520")
    v.window(0.02, 0.08, 0.28, 0.60, "#d8a458", "#2c170c", 3, 4)
    v.window(0.74, 0.08, 0.98, 0.60, "#d8a458", "#2c170c", 3, 4)
    v.lantern(0.35, 0.12, 0.05)
    v.glow(0.15, 0.80, 0.12, "#e8e0d0", 0.4)


def notices(v):
    v.bricks("#5a5650", "#3c3a36")
    for x0, y0, x1, y1 in ((0.03, 0.12, 0.22, 0.40), (0.05, 0.46, 0.20, 0.66), (0.78, 0.10, 0.97, 0.36), (0.76, 0.42, 0.94, 0.66)):
        v.box(x0, y0, x1, y1, "#c8bc98")
        v.disc((x0 + x1) / 2, y0 + 0.09, 0.035, "#5a4a3c", 0.045)
        for k in range(3):
            v.box(x0 + 0.03, y1 - 0.04 - k * 0.03, x1 - 0.03, y1 - 0.03 - k * 0.03, "#3a3028")


def cards(v):
    v.sky("#101a14", "#1c3a28", "#16241a")
    v.lamp(0.5, 0.02, 0.55, "#ffcf80", 0.55)
    for _ in range(16):
        x, y = v.random.choice([v.random.uniform(0, 0.26), v.random.uniform(0.74, 1)]), v.random.uniform(0.45, 0.8)
        v.box(x, y, x + 0.05, y + 0.07, "#e4dcc4")
        v.disc(x + 0.025, y + 0.035, 0.011, ["#b03020", "#2c6a4a"][v.random.randint(2)])


def scrolls(v):
    v.box(0, 0, 1, 1, "#7a6246")
    for x, ink in ((0.02, "#4a5a48"), (0.20, "#6a4a3a"), (0.70, "#3a4a5a"), (0.86, "#7a3a2c")):
        v.box(x, 0.03, x + 0.13, 0.86, "#a8946c")
        v.box(x + 0.02, 0.16, x + 0.11, 0.70, "#e4dcc0")
        v.disc(x + 0.06, 0.36, 0.035, ink, 0.09)
        v.line([(x + 0.04, 0.64), (x + 0.08, 0.44)], 0.012, ink)


def storytelling(v):
    v.box(0, 0, 1, 1, "#3a1a14")
    for i in range(12):
        v.box(i * 0.09, 0, i * 0.09 + 0.04, 0.9, "#7a241a")
    v.box(0, 0, 1, 0.10, "#b08838")
    v.lantern(0.12, 0.34, 0.07, "#e0a040")
    v.lantern(0.88, 0.34, 0.07, "#e0a040")


def hall(v):
    v.box(0, 0, 1, 1, "#4a3424")
    for x in (0.08, 0.78):
        v.box(x - 0.02, 0.12, x + 0.16, 0.42, "#1a120e")
        v.box(x, 0.14, x + 0.14, 0.40, "#a89c84")
        v.disc(x + 0.07, 0.25, 0.035, "#4a4038", 0.045)
        v.disc(x + 0.07, 0.37, 0.06, "#3a332c", 0.07)
    v.box(0, 0.62, 1, 0.70, "#6a2c1a")
    v.lamp(0.20, 0.56, 0.12, "#ffa040")
    v.lamp(0.82, 0.56, 0.12, "#ffa040")


def caskets(v):
    v.box(0, 0, 1, 1, "#5a4630")
    for row in range(5):
        for i in range(6):
            colour = ["#27406a", "#7a2430", "#8a6a30", "#2f5a4a"][v.random.randint(4)]
            v.box(i * 0.17, row * 0.2, i * 0.17 + 0.155, row * 0.2 + 0.17, colour)
            v.box(i * 0.17 + 0.06, row * 0.2 + 0.07, i * 0.17 + 0.095, row * 0.2 + 0.10, "#d8c488")


def kiln(v):
    v.bricks("#5a3a2a", "#3a2218", 0.08, 0.18)
    v.disc(0.14, 0.42, 0.13, "#ff8a2c", 0.18)
    v.disc(0.14, 0.44, 0.08, "#ffe08a", 0.11)
    v.glow(0.14, 0.42, 0.32, "#ff7a20", 0.6)
    for i in range(5):
        v.disc(0.78 + 0.045 * i, 0.62, 0.035, "#c8b89c", 0.07)


def mansion(v):
    v.box(0, 0, 1, 1, "#5a1a1c")
    for i in range(14):
        v.box(i * 0.075, 0, i * 0.075 + 0.03, 1, "#8a2c2c")
    v.box(0.68, 0.12, 0.96, 0.46, "#c89a40")
    v.box(0.71, 0.15, 0.93, 0.43, "#3a5a58")
    for i in range(5):
        v.lamp(0.06 + i * 0.05, 0.16 + 0.03 * (i % 2), 0.09, "#ffdca0", 0.6)


def scrap(v):
    v.sky("#7a8488", "#8a8070", "#4a4034")
    for _ in range(70):
        x, y = v.random.uniform(0, 1), v.random.uniform(0.34, 0.95)
        w, h = v.random.uniform(0.03, 0.10, 2)
        v.box(x, y, x + w, y + h, ["#7a4a2c", "#5a6468", "#8a7a58", "#3a4a50", "#9a4a30"][v.random.randint(5)])


def clocks(v):
    v.box(0, 0, 1, 1, "#5a3c26")
    for x, y, r in (
        (0.10, 0.14, 0.08),
        (0.11, 0.40, 0.07),
        (0.27, 0.08, 0.05),
        (0.88, 0.14, 0.085),
        (0.90, 0.42, 0.07),
        (0.74, 0.08, 0.05),
        (0.08, 0.62, 0.06),
    ):
        v.disc(x, y, r * 1.2, "#b08838")
        v.disc(x, y, r, "#ece4cc")
        v.line([(x, y), (x, y - r * 0.7)], 0.010, "#1a1410")
        v.line([(x, y), (x + r * 0.5, y + 0.01)], 0.010, "#1a1410")


def birdcages(v):
    v.sky("#a8b8a0", "#7a9068", "#4a5a38")
    v.leaves((0.5, 0.04), (0.35, 0.06), GREENS, 90, 0.04)
    for x in (0.13, 0.87):
        v.line([(x, 0.05), (x, 0.24)], 0.008, "#3a2a18")
        for i in range(-3, 4):
            v.line([(x + i * 0.006, 0.24), (x + i * 0.028, 0.32), (x + i * 0.028, 0.54)], 0.007, "#8a5a2c")
        v.line([(x - 0.09, 0.54), (x + 0.09, 0.54)], 0.016, "#6a3c1c")
        v.disc(x, 0.45, 0.026, "#3a3a34")


def park(v):
    v.sky("#b8c4b0", "#8aa070", "#5a7040", "#6a6a4a")
    for x in (0.10, 0.90):
        v.box(x - 0.018, 0.2, x + 0.018, 0.8, "#4a3824")
        v.leaves((x, 0.16), (0.10, 0.09), GREENS, 60, 0.04)
    v.line([(0.70, 0.66), (1, 0.66)], 0.02, "#a83a28")
    v.line([(0.0, 0.66), (0.3, 0.66)], 0.02, "#a83a28")


def gate(v):
    v.sky("#7a8890", "#8a8a80", "#5a5248")
    for i in range(16):
        v.line([(i * 0.065, 0.20), (i * 0.065, 0.9)], 0.014, "#2c4a3a")
    v.line([(0, 0.26), (1, 0.26)], 0.018, "#2c4a3a")
    v.box(0.80, 0.10, 1, 0.9, "#b8a888")
    v.box(0.83, 0.18, 0.93, 0.62, "#f0ece0")
    for k in range(5):
        v.disc(0.88, 0.23 + k * 0.08, 0.022, "#a82c20")


def radios(v):
    v.box(0, 0, 1, 1, "#6a5038")
    for x, y in ((0.02, 0.12), (0.02, 0.44), (0.74, 0.10), (0.74, 0.42)):
        v.box(x, y, x + 0.24, y + 0.19, "#8a4a24")
        v.box(x + 0.02, y + 0.03, x + 0.14, y + 0.16, "#d0b47c")
        v.disc(x + 0.19, y + 0.06, 0.024, "#ece0c0")
        v.disc(x + 0.19, y + 0.14, 0.016, "#2a1a10")
        v.box(x - 0.03, y + 0.19, x + 0.27, y + 0.215, "#3a2212")


def canteen(v):
    v.box(0, 0, 1, 0.5, "#c8ccbc")
    v.box(0, 0.5, 1, 1, "#5a8a74")
    v.window(0.70, 0.12, 0.98, 0.42, "#f0d8a0", "#e8e4d8", 2, 1)
    for i in range(4):
        v.disc(0.05 + i * 0.08, 0.34, 0.035, "#e8e4d4")
        v.disc(0.05 + i * 0.08, 0.34, 0.022, "#3a6a9a")
    v.glow(0.84, 0.30, 0.2, "#ffffff", 0.3)


def comics(v):
    v.box(0, 0, 1, 1, "#5a4a3a")
    for row in range(5):
        for i in range(9):
            v.box(i * 0.115, row * 0.2 + 0.01, i * 0.115 + 0.10, row * 0.2 + 0.16, GOODS[v.random.randint(7)])
            v.disc(i * 0.115 + 0.05, row * 0.2 + 0.08, 0.03, "#f0e4c8", strength=0.8)
        v.box(0, row * 0.2 + 0.17, 1, row * 0.2 + 0.19, "#3a2818")


def court(v):
    v.sky("#8ab0c0", "#a8b4a0", "#7a6a54")
    v.line([(0.86, 0.16), (0.86, 0.9)], 0.022, "#4a5a60")
    v.box(0.72, 0.10, 0.99, 0.32, "#ece8dc")
    v.box(0.80, 0.19, 0.91, 0.28, "#b83a28")
    v.line([(0.79, 0.33), (0.92, 0.33)], 0.014, "#d8562c")
    v.leaves((0.08, 0.30), (0.11, 0.10), GREENS, 60, 0.04)


def dorm(v):
    v.box(0, 0, 1, 1, "#98a090")
    for x in (0.0, 0.76):
        for y in (0.26, 0.66):
            v.box(x, y, x + 0.24, y + 0.03, "#2f5a6a")
            v.box(x, y - 0.07, x + 0.24, y, ["#c85a3a", "#4a7ab0", "#d8c060", "#7a9a5a"][v.random.randint(4)])
        v.line([(x + 0.235, 0), (x + 0.235, 1)], 0.018, "#2f5a6a")
    v.box(0.04, 0.03, 0.16, 0.16, "#d8c8a0")


def scaffold(v):
    v.sky("#a0b4bc", "#b8ac90", "#8a7a60")
    v.box(0.62, 0.2, 1, 1, "#8a7e70")
    for i in range(9):
        v.line([(i * 0.13, 0), (i * 0.13, 1)], 0.014, "#b08a4a")
        v.line([(0, i * 0.14 + 0.05), (1, i * 0.14 + 0.05)], 0.012, "#a07a3c")
    v.line([(0, 0.9), (0.26, 0.33)], 0.012, "#a07a3c")


def easel(v):
    v.box(0, 0, 1, 1, "#8a8070")
    v.box(0.70, 0.10, 0.98, 0.52, "#ece4d0")
    v.disc(0.84, 0.34, 0.09, "#c86a3a", 0.10)
    v.disc(0.80, 0.30, 0.05, "#4a7a8a")
    v.line([(0.74, 0.9), (0.84, 0.04), (0.94, 0.9)], 0.016, "#6a4424")
    v.window(0.0, 0.06, 0.22, 0.6, "#c8d8dc", "#5a5040", 2, 3)


def photo_studio(v):
    v.sky("#5a7a94", "#a8b8b4", "#6a8a5a", "#4a6a44")
    v.disc(0.14, 0.44, 0.16, "#5a7a5a", 0.08)
    v.box(0, 0, 0.06, 1, "#7a2a24")
    v.box(0.94, 0, 1, 1, "#7a2a24")
    v.lamp(0.12, 0.10, 0.28, "#fff4e0", 0.8)
    v.lamp(0.88, 0.10, 0.28, "#fff4e0", 0.8)


def counter(v):
    v.box(0, 0, 1, 1, "#7a6a50")
    v.shelves(4, 10, GOODS, "#b09a70", 0.62, thin=True)
    v.lamp(0.5, 0.0, 0.5, "#fff0c8", 0.35)


def taxi(v):
    v.sky("#8aa0ac", "#a8a898", "#5a5a58")
    v.box(0, 0.30, 0.28, 0.9, "#b83424")
    v.box(0.72, 0.30, 1, 0.9, "#b83424")
    v.box(0.03, 0.34, 0.25, 0.52, "#5a7078")
    v.box(0.76, 0.34, 0.98, 0.52, "#5a7078")
    v.box(0.08, 0.22, 0.20, 0.29, "#f4e4a0")
    for i in range(5):
        v.box(i * 0.22, 0.02, i * 0.22 + 0.14, 0.22, "#8a8a84")


def train(v):
    v.box(0, 0, 1, 1, "#2c5a44")
    v.box(0, 0.60, 1, 0.64, "#d8b84a")
    for x in (0.02, 0.73):
        v.box(x, 0.10, x + 0.25, 0.50, "#d8d0b8")
        v.box(x + 0.02, 0.12, x + 0.23, 0.48, "#a8bcc0")
        v.disc(x + 0.12, 0.44, 0.08, "#5a7a4a", 0.05)


def kitchen(v):
    v.box(0, 0, 1, 1, "#b0a890")
    for i in range(12):
        v.box(0, i * 0.09, 1, i * 0.09 + 0.006, "#7a7460")
        v.box(i * 0.09, 0, i * 0.09 + 0.006, 1, "#7a7460")
    for i in range(4):
        v.line([(0.04 + i * 0.08, 0.08), (0.04 + i * 0.08, 0.24)], 0.010, "#3a3a3a")
        v.disc(0.04 + i * 0.08, 0.28, 0.034, "#4a4a4c")
    v.disc(0.86, 0.62, 0.13, "#2a2a2c", 0.06)
    v.glow(0.86, 0.46, 0.16, "#ffffff", 0.5)
    v.glow(0.86, 0.68, 0.10, "#ff7a2a", 0.6)


def boats(v):
    v.sky("#8a98a8", "#c8b498", "#5a7888", "#2f4a5a")
    v.line([(0.14, 0.10), (0.14, 0.56)], 0.014, "#4a3420")
    v.line([(0.14, 0.12), (0.27, 0.50)], 0.006, "#4a3420")
    v.disc(0.13, 0.60, 0.17, "#5a3a22", 0.05)
    v.disc(0.90, 0.58, 0.14, "#3a4a50", 0.04)
    for i in range(7):
        v.line([(0, 0.66 + i * 0.05), (1, 0.66 + i * 0.05)], 0.006, "#a8bcc0", 0.6)


def mine(v):
    v.sky("#14120f", "#2a2620", "#16130f")
    for x in (0.08, 0.92):
        v.box(x - 0.03, 0, x + 0.03, 1, "#5a4228")
    v.box(0, 0.04, 1, 0.10, "#5a4228")
    v.lamp(0.22, 0.20, 0.20, "#ffd890", 0.8)
    v.lamp(0.78, 0.26, 0.14, "#ffd890", 0.6)


def precinct(v):
    v.box(0, 0, 1, 0.5, "#c4c8bc")
    v.box(0, 0.5, 1, 1, "#4a6a80")
    v.box(0.74, 0.10, 0.97, 0.40, "#a82c22")
    v.box(0.77, 0.13, 0.94, 0.37, "#c43a2a")
    v.disc(0.855, 0.22, 0.04, "#e8c858")
    v.window(0.02, 0.08, 0.24, 0.44, "#a8bcc4", "#d8d4c8")


def blackboard(v):
    v.box(0, 0, 1, 1, "#a8a48c")
    v.box(0, 0.05, 1, 0.56, "#6a4424")
    v.box(0.01, 0.07, 0.99, 0.54, "#1f4034")
    for x, y, w in ((0.04, 0.14, 0.16), (0.04, 0.22, 0.20), (0.05, 0.30, 0.12), (0.76, 0.14, 0.18), (0.78, 0.23, 0.14), (0.76, 0.32, 0.18)):
        for k in range(int(w / 0.035)):
            v.box(x + k * 0.035, y, x + k * 0.035 + 0.022, y + 0.034, "#d8dcd0", 0.8)


def exchange(v):
    v.sky("#0f1a20", "#16242c", "#101418")
    for row in range(9):
        for i in range(12):
            colour = "#e04a30" if v.random.rand() < 0.6 else "#4ac070"
            v.box(i * 0.085 + 0.01, row * 0.075 + 0.04, i * 0.085 + 0.06, row * 0.075 + 0.07, colour, 0.9)


def truck(v):
    v.sky("#9aa8a8", "#b8a888", "#7a6a50")
    v.box(0, 0.22, 0.28, 0.86, "#3a5a44")
    v.box(0.03, 0.26, 0.25, 0.48, "#7a949c")
    v.box(0, 0.60, 0.28, 0.66, "#c8c8b8")
    v.disc(0.06, 0.72, 0.035, "#fff0b8")
    v.disc(0.22, 0.72, 0.035, "#fff0b8")
    v.box(0.76, 0.20, 1, 0.9, "#5a5a48")
    for i in range(5):
        v.line([(0.76, 0.24 + i * 0.13), (1, 0.24 + i * 0.13)], 0.010, "#8a8468")


def flowers(v):
    v.sky("#5a7a58", "#4a6a44", "#2f4a2c")
    for x in (0.12, 0.88):
        v.leaves((x, 0.4), (0.10, 0.20), GREENS, 60, 0.04)
        v.leaves((x, 0.36), (0.09, 0.18), ["#d85a7a", "#f0b0b8", "#e8c040", "#f4ece0", "#b03a5a"], 46, 0.034)


def blossoms(v):
    v.sky("#a8c0d0", "#c8d0cc", "#8aa080")
    v.line([(0, 0.3), (0.2, 0.18), (0.42, 0.04)], 0.024, "#4a3028")
    v.line([(1, 0.4), (0.84, 0.22), (0.66, 0.03)], 0.024, "#4a3028")
    v.leaves((0.14, 0.20), (0.13, 0.12), ["#f0b8c4", "#f8dce0", "#e090a4"], 80, 0.03)
    v.leaves((0.86, 0.22), (0.12, 0.13), ["#f0b8c4", "#f8dce0", "#e090a4"], 80, 0.03)


def cafe(v):
    v.box(0, 0, 1, 1, "#5a3c2a")
    v.window(0.0, 0.10, 0.28, 0.60, "#8aa8b0", "#3a2418", 1, 2)
    v.lights(7, ["#ffd890"], 0.10, 0.30, 0.035)
    v.box(0.74, 0.56, 1, 0.62, "#8a5a34")
    v.disc(0.86, 0.50, 0.05, "#ece4d4", 0.05)
    v.glow(0.86, 0.38, 0.09, "#ffffff", 0.35)


def seaside(v):
    v.sky("#6aa0c0", "#b0ccd0", "#3a7890", "#4a8a98", "#d0bc8c")
    v.disc(0.10, 0.42, 0.14, "#5a7a6a", 0.05)
    v.line([(0, 0.62), (0.3, 0.64), (0.6, 0.61), (1, 0.64)], 0.014, "#eef0e8")


def metro(v):
    v.box(0, 0, 1, 1, "#8a949a")
    v.box(0, 0.06, 1, 0.10, "#f4f4e8")
    for i in range(6):
        v.box(i * 0.18, 0.28, i * 0.18 + 0.13, 0.58, "#2a3a48")
    v.box(0, 0.64, 1, 0.68, "#b03a2c")
    for i in range(5):
        v.disc(0.05 + i * 0.23, 0.20, 0.035, "#d8d4c8")
        v.disc(0.05 + i * 0.23, 0.20, 0.020, "#8a949a")


def clinic(v):
    v.box(0, 0, 1, 0.55, "#ccd4c8")
    v.box(0, 0.55, 1, 1, "#7aa898")
    v.box(0.02, 0.10, 0.24, 0.60, "#ece8dc")
    v.shelves(1, 1, ["#ccd4c8"], "#ccd4c8", 0.01)
    for row in range(3):
        for i in range(4):
            v.box(0.04 + i * 0.05, 0.14 + row * 0.15, 0.07 + i * 0.05, 0.22 + row * 0.15, ["#6a3a1c", "#3a6a5a", "#c8b890"][v.random.randint(3)])
    v.box(0.84, 0.14, 0.89, 0.34, "#c0301f")
    v.box(0.765, 0.215, 0.965, 0.265, "#c0301f")


def courtyard(v):
    v.bricks("#7a766c", "#5a564e")
    v.box(0, 0, 1, 0.10, "#3a3e42")
    v.disc(0.12, 0.46, 0.10, "#3a2a20", 0.16)
    v.window(0.76, 0.20, 0.98, 0.56, "#c89a5c", "#7a2a1c", 3, 3)
    v.leaves((0.10, 0.24), (0.10, 0.08), ["#c84a2a", "#e07a3a"] + GREENS, 50, 0.03)


def bank(v):
    v.box(0, 0, 1, 1, "#8a7a5c")
    v.box(0, 0.10, 1, 0.56, "#a8b8b0")
    for i in range(14):
        v.line([(i * 0.075, 0.10), (i * 0.075, 0.56)], 0.010, "#c8a050")
    v.box(0, 0.56, 1, 0.64, "#5a3420")


def diner(v):
    v.box(0, 0, 1, 1, "#b89a6c")
    v.box(0, 0, 1, 0.10, "#a82c20")
    for x in (0.04, 0.78):
        v.box(x, 0.16, x + 0.18, 0.48, "#ece4cc")
        for k in range(5):
            v.box(x + 0.02, 0.20 + k * 0.055, x + 0.15, 0.225 + k * 0.055, "#a83424")
    v.glow(0.12, 0.66, 0.15, "#ffffff", 0.4)
    v.disc(0.88, 0.64, 0.10, "#d8c498", 0.05)


def factory(v):
    v.sky("#7a8a8c", "#8a8e84", "#5a5c54")
    for i in range(8):
        v.box(i * 0.13, 0.34, i * 0.13 + 0.09, 0.66, "#3a6a6c")
        v.disc(i * 0.13 + 0.045, 0.30, 0.028, ["#ece4d0", "#c85a4a", "#5a80a8"][i % 3], 0.05)
    for i in range(4):
        v.box(0.04 + i * 0.26, 0.05, 0.20 + i * 0.26, 0.07, "#f4f8f0")
        v.glow(0.12 + i * 0.26, 0.06, 0.10, "#e8f4f0", 0.4)


def mirrors(v):
    v.box(0, 0, 1, 1, "#c0a8a0")
    for x in (0.12, 0.88):
        v.disc(x, 0.34, 0.13, "#7a5a3a", 0.24)
        v.disc(x, 0.34, 0.11, "#b8ccd0", 0.22)
    for i in range(6):
        v.box(0.02 + i * 0.045, 0.62, 0.045 + i * 0.045, 0.70, ["#d85a6a", "#3a8a8a", "#e0b040"][i % 3])


def saplings(v):
    v.sky("#b8ccc4", "#98b088", "#5a7a44", "#4a5a30")
    for i in range(12):
        x = i * 0.09 + 0.03
        v.box(x - 0.018, 0.60, x + 0.018, 0.68, "#a85a34")
        v.leaves((x, 0.50), (0.018, 0.05), GREENS, 9, 0.026)
    for i in range(5):
        v.line([(i * 0.25, 0.0), (i * 0.25, 0.5)], 0.010, "#e8ece0")


def orchard(v):
    v.sky("#a8c0b8", "#6a8a50", "#4a6a34")
    for x in (0.08, 0.92, 0.28, 0.72):
        v.leaves((x, 0.18), (0.09, 0.13), GREENS, 60, 0.045)
        v.leaves((x, 0.24), (0.08, 0.13), ["#d84a24", "#e8842c"], 13, 0.024)


def wedding(v):
    v.box(0, 0, 1, 1, "#a02420")
    for x in (0.13, 0.87):
        v.disc(x, 0.32, 0.115, "#e0b850")
        v.disc(x, 0.32, 0.095, "#b82a22")
        for dx in (-0.035, 0.035):
            v.box(x + dx - 0.025, 0.27, x + dx + 0.025, 0.285, "#f0d070")
            v.box(x + dx - 0.005, 0.25, x + dx + 0.005, 0.39, "#f0d070")
            v.box(x + dx - 0.020, 0.31, x + dx + 0.020, 0.34, "#f0d070")
            v.box(x + dx - 0.020, 0.365, x + dx + 0.020, 0.39, "#f0d070")
    v.line([(0, 0.02), (0.25, 0.12), (0.5, 0.02), (0.75, 0.12), (1, 0.02)], 0.03, "#e8c050")


def letters(v):
    v.box(0, 0, 1, 1, "#5a4434")
    v.window(0.74, 0.08, 0.98, 0.52, "#3a4a6a", "#8a6a48")
    v.lamp(0.14, 0.30, 0.32, "#ffd890", 0.8)
    v.disc(0.14, 0.28, 0.08, "#3a7a58", 0.04)
    for i in range(5):
        v.box(0.02 + i * 0.045, 0.60 + 0.01 * (i % 2), 0.14 + i * 0.045, 0.66, "#e4d8b8")


def sewing(v):
    v.box(0, 0, 1, 1, "#8a7660")
    v.shelves(4, 8, ["#b04a4a", "#4a6a9a", "#d8b860", "#6a8a5a", "#e4dccc"], "#5a4028", 0.5, thin=True)
    v.lamp(0.88, 0.12, 0.26)


def stall(v):
    v.sky("#8a9494", "#9a8c74", "#6a5a44")
    v.line([(0.0, 0.14), (1, 0.08)], 0.05, "#3a6a8a")
    v.box(0, 0.58, 1, 0.9, "#7a2c28")
    for i in range(16):
        x = 0.02 + i * 0.064
        v.disc(x, 0.56, 0.022, VASES[v.random.randint(6)], 0.05)


def temple(v):
    v.box(0, 0, 1, 1, "#8a3420")
    v.box(0, 0, 1, 0.08, "#2c5a58")
    for x in (0.13, 0.87):
        v.disc(x, 0.30, 0.10, "#c8963c", 0.16)
        v.disc(x, 0.12, 0.05, "#d8a850", 0.06)
    for i in range(8):
        x = [0.04, 0.10, 0.16, 0.22, 0.78, 0.84, 0.90, 0.96][i]
        v.line([(x, 0.48), (x, 0.66)], 0.007, "#c8a060")
        v.disc(x, 0.47, 0.008, "#ff6a30")
        v.line([(x, 0.46), (x + 0.03, 0.30), (x - 0.01, 0.12)], 0.02, "#d8d0c4", 0.3)


def bicycles(v):
    v.sky("#98b0b8", "#a8a898", "#7a7468")
    v.box(0.0, 0.10, 0.30, 0.6, "#a89c88")
    v.leaves((0.86, 0.10), (0.14, 0.09), GREENS, 60, 0.04)
    for x in (0.05, 0.20, 0.80, 0.95):
        for turn in range(24):
            a, b = turn * np.pi / 12, (turn + 1) * np.pi / 12
            v.line([(x + 0.075 * np.cos(a), 0.64 + 0.075 * np.sin(a)), (x + 0.075 * np.cos(b), 0.64 + 0.075 * np.sin(b))], 0.009, "#1c1c1e")
    v.line([(0.05, 0.64), (0.10, 0.53), (0.18, 0.53), (0.20, 0.64)], 0.010, "#2c4a3a")
    v.line([(0.80, 0.64), (0.85, 0.53), (0.93, 0.53), (0.95, 0.64)], 0.010, "#6a2420")


def noodles(v):
    v.sky("#2a2430", "#4a3428", "#3a2418")
    v.lamp(0.12, 0.12, 0.24, "#ffc070", 0.8)
    v.lamp(0.88, 0.12, 0.24, "#ffc070", 0.8)
    v.disc(0.88, 0.64, 0.14, "#8a8c8c", 0.08)
    v.glow(0.86, 0.44, 0.18, "#ffffff", 0.45)
    v.box(0, 0.60, 0.26, 0.66, "#8a5a34")
    for i in range(3):
        v.disc(0.05 + i * 0.08, 0.57, 0.036, "#ece4d4", 0.03)


def opera(v):
    v.box(0, 0, 1, 1, "#6a1c20")
    for i in range(13):
        v.box(i * 0.08, 0, i * 0.08 + 0.035, 1, "#a0302c")
    v.box(0, 0, 1, 0.08, "#d8b050")
    for i in range(10):
        v.disc(0.05 + i * 0.1, 0.10, 0.018, "#ffe4a0")
    for x, face in ((0.12, "#ece4d8"), (0.88, "#c83424")):
        v.disc(x, 0.38, 0.075, face, 0.10)
        v.disc(x - 0.028, 0.36, 0.022, "#1a1414", 0.014)
        v.disc(x + 0.028, 0.36, 0.022, "#1a1414", 0.014)


def archive(v):
    v.box(0, 0, 1, 1, "#6a5a44")
    for row in range(8):
        for i in range(8):
            v.box(i * 0.127, row * 0.127, i * 0.127 + 0.115, row * 0.127 + 0.112, "#9a7c50")
            v.box(i * 0.127 + 0.03, row * 0.127 + 0.03, i * 0.127 + 0.085, row * 0.127 + 0.055, "#e8dcc0")
            v.disc(i * 0.127 + 0.057, row * 0.127 + 0.08, 0.010, "#3a2818")


def bus(v):
    v.box(0, 0, 1, 1, "#c8bc9c")
    for x in (0.0, 0.72):
        v.box(x, 0.10, x + 0.28, 0.52, "#9ab4bc")
        v.box(x + 0.05, 0.34, x + 0.12, 0.52, "#6a7a78")
        v.box(x + 0.16, 0.28, x + 0.25, 0.52, "#7a8480")
    v.line([(0, 0.07), (1, 0.07)], 0.016, "#d8d8d4")
    v.box(0, 0.54, 1, 0.9, "#a83424")


def kindergarten(v):
    v.box(0, 0, 1, 1, "#e0d4a8")
    for i in range(9):
        v.disc(0.06 + (i % 3) * 0.09, 0.12 + (i // 3) * 0.14, 0.036, GOODS[i % 7])
    v.disc(0.87, 0.20, 0.09, "#f0b030")
    v.disc(0.87, 0.44, 0.07, "#d84a3a")
    v.box(0.70, 0.58, 1, 0.62, "#4a8ab0")


def night_market(v):
    v.sky("#141428", "#2a1c24", "#1c1410")
    v.lights(34, ["#ffb850", "#ff6a3a", "#ffe0a0", "#5ac0b0"], 0.05, 0.55, 0.036)
    v.box(0, 0.60, 1, 0.7, "#5a3020")
    v.lantern(0.12, 0.22, 0.07)


def post(v):
    v.box(0, 0, 1, 1, "#b8ac88")
    v.box(0, 0, 1, 0.12, "#1f5a3c")
    v.box(0.78, 0.30, 0.97, 0.80, "#1f5a3c")
    v.box(0.81, 0.38, 0.94, 0.41, "#0f2a1c")
    v.disc(0.875, 0.50, 0.03, "#e8c850")
    for row in range(5):
        for i in range(4):
            v.box(0.02 + i * 0.06, 0.18 + row * 0.09, 0.07 + i * 0.06, 0.25 + row * 0.09, "#e8dcc0" if v.random.rand() < 0.7 else "#7a6a4c")


def stage_lights(v):
    v.sky("#1c1030", "#3a1a40", "#1a0f1c")
    for x, lean, colour in ((0.06, 0.22, "#ff5aa0"), (0.30, 0.06, "#5ab0ff"), (0.70, -0.06, "#ffd060"), (0.94, -0.22, "#ff5aa0")):
        for k in range(14):
            v.disc(x + lean * k / 14, k * 0.05, 0.02 + 0.006 * k, colour, strength=0.16)
        v.disc(x, 0.02, 0.03, "#fff4e8")


def cloth_bolts(v):
    v.box(0, 0, 1, 1, "#6a5040")
    for row in range(5):
        for i in range(5):
            colour = ["#8c2438", "#2f5a6a", "#c8a050", "#5a3a5c", "#3f6a4a", "#d8ccb4"][v.random.randint(6)]
            v.box(i * 0.21, row * 0.2 + 0.02, i * 0.21 + 0.19, row * 0.2 + 0.15, colour)
            v.disc(i * 0.21 + 0.185, row * 0.2 + 0.085, 0.03, "#ece4d4", 0.06)


def bronzes(v):
    v.box(0, 0, 1, 1, "#4a4a3c")
    v.shelves(3, 5, ["#5a7a5c", "#4a6450", "#7a8a5a", "#6a5a3a"], "#2a1c12", 0.78)
    v.lamp(0.12, 0.06, 0.3)


def lacquers(v):
    v.box(0, 0, 1, 1, "#3a1a14")
    v.shelves(4, 6, ["#a8241c", "#1c1416", "#c83a24", "#8c5a24"], "#1c100c", 0.62, thin=True)
    v.glow(0.5, 0.2, 0.5, "#ffb870", 0.25)


def silverware(v):
    v.box(0, 0, 1, 1, "#5a3a2c")
    v.shelves(4, 8, ["#d8dce0", "#b8bcc4", "#e0c070", "#c8ccd4"], "#3a1c14", 0.6)
    v.lamp(0.88, 0.08, 0.3, "#fff0d0")


def auction(v):
    v.box(0, 0, 1, 1, "#5a3424")
    v.box(0.72, 0.08, 0.98, 0.50, "#b08838")
    v.box(0.745, 0.11, 0.955, 0.47, "#d8d0b4")
    v.disc(0.85, 0.30, 0.06, "#3a5a50", 0.10)
    for i in range(5):
        v.line([(0.03 + i * 0.05, 0.66), (0.05 + i * 0.05, 0.44 + 0.03 * (i % 2))], 0.012, "#c8a080")
        v.box(0.02 + i * 0.05, 0.34 + 0.03 * (i % 2), 0.06 + i * 0.05, 0.44 + 0.03 * (i % 2), "#ece4d0")


def harbour(v):
    v.sky("#1c2a4a", "#4a4a6a", "#c87a50", "#1a2a3c")
    for i in range(16):
        high = v.random.uniform(0.15, 0.48)
        x = i * 0.064
        v.box(x, 0.66 - high, x + 0.052, 0.66, "#1a2030")
        for k in range(int(high / 0.05)):
            if v.random.rand() < 0.75:
                v.box(x + 0.012, 0.65 - k * 0.05 - 0.03, x + 0.040, 0.65 - k * 0.05 - 0.012, "#ffd890")


def newsroom(v):
    v.box(0, 0, 1, 1, "#8a8470")
    for i in range(5):
        x = [0.02, 0.12, 0.22, 0.74, 0.87][i]
        v.box(x, 0.08, x + 0.11, 0.40, "#e0dac4")
        v.box(x + 0.01, 0.10, x + 0.10, 0.14, "#a82c22")
        for k in range(5):
            v.box(x + 0.01, 0.17 + k * 0.045, x + 0.10, 0.185 + k * 0.045, "#4a463c")
    v.lamp(0.5, 0.0, 0.4, "#f4fff0", 0.4)


def showroom(v):
    v.sky("#c8ccc8", "#8a9498", "#5a6064")
    for x, colour in ((0.10, "#a82420"), (0.90, "#1c2430")):
        v.disc(x, 0.56, 0.19, colour, 0.09)
        v.disc(x, 0.47, 0.11, colour, 0.08)
        v.disc(x, 0.46, 0.09, "#b8ccd4", 0.055)
        v.disc(x - 0.10, 0.63, 0.04, "#141414")
        v.disc(x + 0.10, 0.63, 0.04, "#141414")
    for i in range(4):
        v.box(0.03 + i * 0.26, 0.05, 0.20 + i * 0.26, 0.08, "#ffffff")


def medicine(v):
    v.box(0, 0, 1, 1, "#5a3420")
    for row in range(7):
        for i in range(9):
            v.box(i * 0.113, row * 0.12, i * 0.113 + 0.102, row * 0.12 + 0.108, "#8a5630")
            v.box(i * 0.113 + 0.03, row * 0.12 + 0.03, i * 0.113 + 0.072, row * 0.12 + 0.065, "#d8c8a0")
    for i in range(5):
        v.disc(0.03 + i * 0.06, 0.90, 0.030, "#e0e4e0", 0.05)


def steppe(v):
    v.sky("#6a98b8", "#b0ccd0", "#a8b868", "#6a8a3c")
    v.disc(0.15, 0.52, 0.12, "#e8e4d8", 0.07)
    v.box(0.04, 0.52, 0.26, 0.60, "#d8d0bc")
    v.disc(0.88, 0.40, 0.20, "#7a9a5c", 0.06)


def mountains(v):
    v.sky("#c8d0c8", "#b8c4bc", "#98a898")
    for x, high, colour in ((0.06, 0.20, "#98a8a8"), (0.26, 0.34, "#8a9c9c"), (0.92, 0.16, "#8a9c98"), (0.72, 0.30, "#98a8a4")):
        for k in range(26):
            y = high + k * 0.022
            v.disc(x, y, 0.016 + 0.0075 * k, colour, 0.03, 0.5)
    v.line([(0.02, 0.9), (0.10, 0.55), (0.20, 0.46)], 0.022, "#3a3a30")
    v.leaves((0.18, 0.46), (0.07, 0.03), ["#3a5040", "#4a6048"], 40, 0.024)


def dyeworks(v):
    v.sky("#c8ccc0", "#a8a894", "#6a6454")
    for i in range(9):
        x = i * 0.118
        v.box(x, 0.0, x + 0.10, 0.70 + 0.05 * (i % 2), ["#26406a", "#3a5a8a", "#c8d0d4", "#2c4a78"][i % 4])
        for k in range(5):
            v.disc(x + 0.05, 0.10 + k * 0.13, 0.018, "#e0e8ec" if i % 4 != 2 else "#3a5a8a")


def plain(v):
    v.sky("#5c4632", "#5c4632")


GROUNDS = {name: thing for name, thing in list(globals().items()) if callable(thing) and name.islower() and name not in ("rgb",)}


def ground(name, seed, size, blur=3, bright=0.39):
    """the view as a dark picture: lighter behind the head, sinking into shadow at the edges"""
    view = View(seed)
    GROUNDS[name](view)
    view.soften(blur)
    picture = view.pixels
    grey = picture.mean(2, keepdims=True)
    picture = np.clip((grey + (picture - grey) * 1.14) * np.array([1.05, 1.0, 0.93]), 0, 1)  # lamplight
    picture = picture * (bright / max(picture.mean(), 0.05)) ** 0.78
    halo = np.exp(-(((X - 0.5) / 0.49) ** 2 + ((Y - 0.40) / 0.53) ** 2))[..., None]
    picture = picture * (0.24 + 0.92 * halo)
    at = (np.arange(size) + 0.5) * N / size - 0.5
    low = np.clip(np.floor(at).astype(int), 0, N - 2)
    part = np.clip(at - low, 0, 1)
    picture = picture[low] * (1 - part)[:, None, None] + picture[low + 1] * part[:, None, None]
    picture = picture[:, low] * (1 - part)[None, :, None] + picture[:, low + 1] * part[None, :, None]
    return np.clip(picture, 0, 1).astype(np.float32)
