"""Ink landscapes as the literati built them: fold upon fold of rock, light on its back, dark where the next one begins; mist; water that is paper."""

import math
import cairo
import numpy as np
from crags import crags
from drawing import *

INK = (0.11, 0.11, 0.12)
GOLD = (0.80, 0.62, 0.35)
OCHRE, TEAL, SKY = (0.93, 0.80, 0.64), (0.66, 0.80, 0.74), (0.70, 0.79, 0.84)


class Brush:
    """A sheet, its unit (a hundredth of the width), and one hand for the whole picture."""

    def __init__(self, w, h, seed, tint):
        self.w, self.h, self.u, self.g, self.tint = w, h, w / 100, np.random.default_rng(seed), tint
        self.c = Canvas(w, h, (1, 1, 1))

    def fade(self, pts, top, y0, low, y1):
        """An opaque shape, washed from one tone to another downwards."""
        c = self.c
        gr = cairo.LinearGradient(0, y0, 0, y1)
        gr.add_color_stop_rgb(0, *top)
        gr.add_color_stop_rgb(0.45, *(0.70 * a + 0.30 * b for a, b in zip(top, low)))
        gr.add_color_stop_rgb(1, *low)
        c.path(pts, True)
        c.c.set_source(gr)
        c.c.fill()

    def mist(self, y0, y1, a=1.0, col=(1, 1, 1)):
        """From nothing at y0 to paper at y1."""
        c = self.c.c
        gr = cairo.LinearGradient(0, y0, 0, y1)
        gr.add_color_stop_rgba(0, *col, 0)
        gr.add_color_stop_rgba(0.6, *col, a * 0.8)
        gr.add_color_stop_rgba(1, *col, a)
        c.set_source(gr)
        c.rectangle(0, y0, self.w, self.h - y0)
        c.fill()
        self.c.rect(0, y1, self.w, self.h - y1, col)

    def far_hills(self, y, hgt, tone, n=5):
        """Washes without a line, the further the paler."""
        g, w = self.g, self.w
        x = np.linspace(0, w, 160)
        r = sum(g.uniform(0.4, 1) * np.exp(-(np.abs((x - g.uniform(0, w)) / (w * g.uniform(0.06, 0.14))) ** 1.5)) for _ in range(n))
        r = r / max(r.max(), 1e-6) + 0.12 * (fbm(2, 160, 18, 4, 0.6, int(g.integers(99)))[0] - 0.5)
        p = [(a, y - hgt * b) for a, b in zip(x, r)]
        col = (SKY if self.tint else (0.62, 0.64, 0.66))
        self.fade([*p, (w, y + hgt * 0.5), (0, y + hgt * 0.5)], tuple(1 - (1 - k) * tone for k in col), y - hgt, (1, 1, 1), y + hgt * 0.25)

    def fold(self, x, y, w, h, tone=1.0, lean=0.0, snow=False, square=0.0):
        """One back of rock: x, y its crown."""
        g, c, u = self.g, self.c, self.u
        j = lambda s: g.normal(0, s)
        side = lambda s: [
            (s * (0.50 + j(0.02)), 1.0),
            (s * (0.47 + j(0.03)), 0.66 + j(0.03)),
            (s * (0.38 + 0.08 * square + j(0.03)), 0.33 - 0.12 * square + j(0.03)),
            (s * (0.21 + 0.16 * square + j(0.03)), 0.10 - 0.04 * square + j(0.02)),
        ]
        q = [*side(-1), (lean * 0.2, 0.0), *side(1)[::-1]]
        p = smooth([(x + (a + lean * (1 - b) * 0.35) * w, y + b * h) for a, b in q], 7)
        warm = 0.5 + 0.5 * math.sin(x / self.w * 7 + y / self.h * 9 + 1) + g.normal(0, 0.10)
        light = (1, 1, 1) if not self.tint or snow else tuple(a * warm + b * (1 - warm) for a, b in zip(OCHRE, TEAL))
        light = tuple(float(np.clip(1 - (1 - k) * 0.62 * tone, 0, 1)) for k in light)
        dark = tuple(1 - (1 - k * (0.36 if not snow else 0.70)) * tone * (0.95 if not snow else 0.75) for k in light)
        self.fade(p, light, y + (0.03 if not snow else 0.25) * h, dark, y + h)
        n = int(np.clip(w / u * 2.0, 9, 44))
        for i in range(n):  # the fibres of the rock
            t = (i + g.uniform(0.1, 0.9)) / n
            a = p[int(len(p) * (0.10 + 0.80 * t))]
            out = (t - 0.5) * 2
            start = g.uniform(0.02, 0.30) + (0.28 if snow else 0)
            L = h * g.uniform(0.22, 0.62)
            b = (a[0] - out * w * 0.05, a[1] + h * start)
            e = (b[0] + out * w * 0.10 + j(0.012) * w, b[1] + L)
            m = ((b[0] + e[0]) / 2 + j(0.02) * w, (b[1] + e[1]) / 2)
            c.brush([b, m, e], u * g.uniform(0.10, 0.30), INK, tone * g.uniform(0.25, 0.62) * (0.6 if snow else 1), (0.15, 0.6), 6)
        k = len(p)
        for a, b in ((0.04, 0.40), (0.33, 0.66), (0.60, 0.96)):  # the contour: three strokes that swell and break off
            s = p[int(k * a) : int(k * b)]
            c.brush(s[:: max(1, len(s) // 8)], u * g.uniform(0.26, 0.50), INK, tone * g.uniform(0.70, 0.95), (0.12, 0.45), 5)
        for _ in range(int(w / u * (0.30 if not snow else 0.12))):  # moss
            a = p[int(k * g.uniform(0.15, 0.85))]
            c.disc(a[0] + j(0.4) * u, a[1] + g.uniform(-0.3, 0.8) * u, u * g.uniform(0.16, 0.40), INK, tone * g.uniform(0.5, 0.95))

    def mountain(self, x, y, w, h, tone=1.0, snow=False, square=0.0, sway=0.10, n=None):
        """Folds from the summit down; every lower one lies before the upper."""
        g = self.g
        n = n or int(np.clip(h / w * 7, 5, 12))
        ph = g.uniform(0, 6)
        for i in range(n):
            t = i / (n - 1)
            wide = w * (0.26 + 0.74 * t**0.9)
            k = 1 + int(round((t + 0.12) * 3.2 * min(1.4, w / (h * 0.7)))) if i else 2
            mid = x + w * sway * math.sin(t * 4.6 + ph) * t
            order = sorted(range(k), key=lambda q: -abs(q - (k - 1) / 2))
            for q in order:
                off = 0 if k == 1 else (q / (k - 1) - 0.5) * wide * 0.80
                drop = abs(off) / wide * h / n * 1.6
                fw = wide / k * g.uniform(1.15, 1.55) + w * 0.05
                self.fold(mid + off + g.normal(0, 0.02) * w, y + t * h * 0.86 + drop, fw, h / n * g.uniform(2.1, 2.9) * (0.8 if i == 0 else 1), tone, g.uniform(-0.6, 0.6), snow, square)

    def pine(self, x, y, s, snow=False):
        """A bent trunk, and needles in flat clouds along its arms."""
        c, g = self.c, self.g
        lean = g.uniform(-0.22, 0.26)
        trunk = smooth([(x, y), (x + s * (lean * 0.2 + 0.06), y - s * 0.34), (x + s * (lean * 0.9 - 0.03), y - s * 0.66), (x + s * lean, y - s * 0.95)], 8)
        c.brush(trunk[::6], s * 0.085, INK, 0.95, (0.02, 0.9))
        green = (0.16, 0.27, 0.22) if self.tint else INK
        for i, f in enumerate((0.46, 0.58, 0.70, 0.82, 0.93, 1.0)):
            p = trunk[int(f * (len(trunk) - 1))]
            side = (1 if i % 2 else -1) * (0.42 - 0.30 * (f - 0.46) / 0.54) * g.uniform(0.8, 1.15) if f < 1 else 0
            q = (p[0] + side * s, p[1] - s * g.uniform(0.00, 0.07))
            c.brush([tuple(p), ((p[0] + q[0]) / 2, p[1] + s * 0.02), q], s * 0.030, INK, 0.95)
            wide = s * (0.25 - 0.07 * f) * g.uniform(0.9, 1.15)
            for _ in range(46):
                a, r = g.uniform(0, 2 * math.pi), math.sqrt(g.uniform(0, 1))
                e = (q[0] + wide * r * math.cos(a), q[1] - s * 0.03 + wide * 0.36 * r * math.sin(a))
                c.disc(*e, s * 0.020, green, 0.30)
                for t in (-2.3, -1.57, -0.84):
                    c.line([e, (e[0] + math.cos(t) * s * 0.050, e[1] + math.sin(t) * s * 0.050)], s * 0.010, green, 0.8)
            if snow:
                c.brush([(q[0] - wide, q[1] - s * 0.06), (q[0], q[1] - s * 0.12), (q[0] + wide, q[1] - s * 0.06)], s * 0.05, (1, 1, 1), 0.95, (0.2, 0.2), 4)

    def bare_tree(self, x, y, s, leaves=0.0):
        """Crab claws: every branch forks and turns down at its end."""
        c, g = self.c, self.g

        def grow(p, a, L, w, d):
            e = (p[0] + L * math.cos(a), p[1] + L * math.sin(a))
            m = ((p[0] + e[0]) / 2 + g.normal(0, 0.07) * L, (p[1] + e[1]) / 2)
            c.brush([p, m, e], w, INK, 0.92, (0.02, 1.2), 5)
            if d:
                for k in (-1, 1):
                    grow(e, a + k * g.uniform(0.30, 0.75) + 0.06 * (math.pi / 2 - a) * 0, L * g.uniform(0.58, 0.78), w * 0.62, d - 1)
            elif leaves:
                for _ in range(4):
                    c.disc(e[0] + g.normal(0, 0.06) * s, e[1] + g.normal(0, 0.05) * s, s * g.uniform(0.012, 0.024), (0.74, 0.30, 0.16) if self.tint else INK, leaves)

        grow((x, y), -math.pi / 2 + g.uniform(-0.25, 0.25), s * 0.34, s * 0.075, 4)

    def grove(self, x, y, w, s, n=7):
        """Far trees as a thicket of dots."""
        c, g = self.c, self.g
        for i in range(n):
            a, b = x + w * (i / max(1, n - 1) - 0.5) + g.normal(0, 0.2) * s, y + g.normal(0, 0.10) * s
            L = s * g.uniform(0.7, 1.15)
            c.brush([(a, b), (a + g.normal(0, 0.03) * s, b - L)], s * 0.05, INK, 0.85, (0.02, 0.8))
            for _ in range(26):
                r, t = g.uniform(0, 0.30) * s, g.uniform(0, 6.28)
                c.disc(a + r * math.cos(t), b - L * 0.78 + r * 1.25 * math.sin(t), s * g.uniform(0.025, 0.055), (0.24, 0.32, 0.28) if self.tint else INK, g.uniform(0.35, 0.8))

    def hut(self, x, y, s, snow=False, open_=True):
        c = self.c
        wall = (1, 1, 1)
        roof = (1, 1, 1) if snow else ((0.62, 0.50, 0.38) if self.tint else (0.48, 0.47, 0.46))
        c.fill([(x - 0.8 * s, y), (x - 0.8 * s, y - 0.75 * s), (x + 0.8 * s, y - 0.75 * s), (x + 0.8 * s, y)], wall, 1, INK, s * 0.05)
        for k in (-0.40, 0.0, 0.40):
            c.line([(x + k * s, y), (x + k * s, y - 0.75 * s)], s * 0.05, INK)
        c.fill([(x - 1.15 * s, y - 0.66 * s), (x - 0.62 * s, y - 1.25 * s), (x + 0.62 * s, y - 1.25 * s), (x + 1.15 * s, y - 0.66 * s)], roof, 1, INK, s * 0.07)
        if not snow:
            for k in np.linspace(-0.9, 0.9, 12):
                c.line([(x + k * 0.62 * s, y - 1.22 * s), (x + k * 1.08 * s, y - 0.69 * s)], s * 0.03, INK, 0.6)

    def kiosk(self, x, y, s):
        """Four posts and a pointed roof over the water."""
        c = self.c
        for k in (-0.7, -0.25, 0.25, 0.7):
            c.line([(x + k * s, y), (x + k * s, y - s)], s * 0.07, INK)
        c.line([(x - 0.85 * s, y - 0.28 * s), (x + 0.85 * s, y - 0.28 * s)], s * 0.05, INK)
        c.fill(smooth([(x - 1.2 * s, y - 0.92 * s), (x - 0.55 * s, y - 1.22 * s), (x, y - 1.85 * s), (x + 0.55 * s, y - 1.22 * s), (x + 1.2 * s, y - 0.92 * s), (x, y - 1.02 * s)], 5, True), (0.60, 0.48, 0.38) if self.tint else (0.45, 0.44, 0.43), 1, INK, s * 0.06)

    def boat(self, x, y, s, man=True, net=False):
        c = self.c
        c.fill([(x + p * s, y + q * s) for p, q in smooth([(-8, -1.3), (-4, -0.1), (0, 0.1), (4, -0.1), (8.5, -1.6), (7, 0.1), (4, 0.9), (0, 1.05), (-4, 0.9), (-6.6, 0.2)], 6, True)], (0.30, 0.26, 0.24))
        c.fill([(x + p * s, y + q * s) for p, q in smooth([(-3.4, 0), (-3.1, -1.9), (-0.9, -2.7), (1.2, -1.9), (1.5, 0)], 6)], (0.66, 0.58, 0.48), 1, INK, s * 0.18)
        if man:
            c.brush([(x + 4.6 * s, y - 0.2 * s), (x + 4.3 * s, y - 1.9 * s), (x + 4.7 * s, y - 3.0 * s)], s * 1.25, INK, 0.95, (0.05, 0.3))
            c.fill([(x + 3.2 * s, y - 2.8 * s), (x + 4.7 * s, y - 4.0 * s), (x + 6.2 * s, y - 2.8 * s)], (0.74, 0.62, 0.44) if self.tint else (0.5, 0.5, 0.5), 1, INK, s * 0.15)
            c.line([(x + 3.4 * s, y - 5.6 * s), (x + 7.8 * s, y + 2.4 * s)] if not net else [(x + 5.4 * s, y - 2.2 * s), (x + 12 * s, y - 5.4 * s), (x + 13 * s, y + 1.5 * s)], s * 0.15, INK, 0.9)

    def ripples(self, y0, y1, n=14):
        c, g, u = self.c, self.g, self.u
        for _ in range(n):
            y, x = g.uniform(y0, y1), g.uniform(0, 85) * u
            c.brush([(x, y), (x + g.uniform(3, 7) * u, y - 0.2 * u), (x + g.uniform(8, 16) * u, y)], u * 0.20, INK, 0.35)


def cliff(b, hgt):
    """A wall of rock at one side, a fall, a path to a hut under pines; far peaks beyond the mist."""
    w, u, H = b.w, b.u, b.h
    b.far_hills(H * 0.30, H * 0.15, 0.45)
    b.far_hills(H * 0.40, H * 0.13, 0.65)
    b.mist(H * 0.34, H * 0.44, 0.9)
    b.mountain(w * 0.20, H * 0.30, w * 0.42, H * 0.26, 0.55)
    b.mist(H * 0.47, H * 0.57)
    b.mountain(w * 0.70, H * 0.13, w * 0.56, H * 0.62, 0.95, square=0.9, sway=0.07, n=11)
    x = w * 0.585  # the fall
    p = smooth([(x, H * 0.36), (x - 1.0 * u, H * 0.46), (x + 0.6 * u, H * 0.54), (x - 0.4 * u, H * 0.66)], 10)
    b.c.line(p, 3.4 * u, (1, 1, 1))
    for k in (-1.5, -0.5, 0.5, 1.5):
        b.c.line(p + (k * u, 0), 0.16 * u, INK, 0.55)
    b.mist(H * 0.62, H * 0.74)
    b.mountain(w * 0.84, H * 0.70, w * 0.52, H * 0.26, 1.0, square=0.4)
    b.hut(w * 0.47, H * 0.925, 4.0 * u)
    for x, y, s in ((0.345, 0.905, 25), (0.27, 0.895, 19), (0.205, 0.87, 14)):
        b.pine(w * x, H * y, s * u)
    b.mountain(w * 0.12, H * 0.82, w * 0.46, H * 0.17, 1.0)
    b.mountain(w * 0.47, H * 0.915, w * 0.36, H * 0.09, 1.0, n=5)
    b.ripples(H * 0.93, H * 0.985, 9)


def river(b, hgt):
    """Wide water between two shores; low hills far off, a boat, an empty kiosk."""
    w, u, H = b.w, b.u, b.h
    b.far_hills(H * 0.24, H * 0.10, 0.40, 7)
    b.far_hills(H * 0.31, H * 0.09, 0.60, 6)
    b.mountain(w * 0.26, H * 0.17, w * 0.52, H * 0.24, 0.75, sway=0.05)
    b.mountain(w * 0.66, H * 0.26, w * 0.44, H * 0.15, 0.60, sway=0.05)
    b.mist(H * 0.38, H * 0.46)
    b.grove(w * 0.62, H * 0.455, w * 0.30, 4.0 * u, 9)
    b.ripples(H * 0.50, H * 0.68, 12)
    b.boat(w * 0.62, H * 0.585, 0.85 * u)
    b.boat(w * 0.30, H * 0.53, 0.45 * u, False)
    for x, y, s in ((0.335, 0.885, 30), (0.40, 0.915, 22)):
        b.bare_tree(w * x, H * y, s * u, 0.7 if b.tint else 0.5)
    b.pine(w * 0.245, H * 0.86, 24 * u)
    b.mountain(w * 0.14, H * 0.79, w * 0.62, H * 0.19, 1.0, sway=0.05)
    b.kiosk(w * 0.76, H * 0.895, 4.8 * u)
    b.mountain(w * 0.76, H * 0.88, w * 0.48, H * 0.10, 1.0, sway=0.05)


def snow(b, hgt):
    """The sky is darker than the mountains; one man fishes."""
    w, u, H = b.w, b.u, b.h
    t = (0.66, 0.68, 0.70) if not b.tint else (0.62, 0.67, 0.70)
    b.c.rect(0, 0, w, H, t)
    b.mountain(w * 0.24, H * 0.20, w * 0.46, H * 0.34, 0.7, True)
    b.mist(H * 0.42, H * 0.54, 0.75, tuple(0.9 * k + 0.1 for k in t))
    b.mountain(w * 0.66, H * 0.14, w * 0.60, H * 0.48, 1.0, True, 0.35)
    b.mist(H * 0.56, H * 0.70, 0.9, tuple(0.9 * k + 0.08 for k in t))
    for x, y, s in ((0.34, 0.89, 30), (0.27, 0.86, 24)):
        b.bare_tree(w * x, H * y, s * u)
    b.pine(w * 0.82, H * 0.87, 24 * u, True)
    b.hut(w * 0.43, H * 0.935, 4.0 * u, True)
    b.mountain(w * 0.14, H * 0.77, w * 0.56, H * 0.20, 1.0, True)
    b.mountain(w * 0.90, H * 0.84, w * 0.38, H * 0.14, 1.0, True)
    b.mountain(w * 0.44, H * 0.925, w * 0.26, H * 0.08, 1.0, True, n=5)
    b.boat(w * 0.64, H * 0.945, 0.9 * u, True, True)


VIEWS = (cliff, river, snow)


def pale_colour(up, light):
    """Blue-grey above, ochre below, as literati tinted their ink."""
    k = np.clip(1.3 * up + 0.25 * light, 0, 1)
    return mixc(np.array((0.95, 0.84, 0.68)), (0.72, 0.82, 0.82), k)


def far_blue(up, light):
    return mixc(np.array((0.70, 0.77, 0.82)), (0.78, 0.82, 0.84), 1 - up)


def one_peak(w, h):
    """One near peak out of the mist, a far ridge, two pines and a hut by the water."""
    b = Brush(w, h, 5, True)
    c, u = b.c, b.u
    crags(c, 0, h * 0.06, w, h * 0.46, [(0.10, 0.7, 0.52, 0.10), (0.66, 0.8, 0.45, 0.08), (0.90, 0.7, 0.34, 0.09)], 21, 0.30, far_blue, mist=(0.05, 0.6), dots=0, line=0.6)
    crags(c, 0, h * 0.05, w, h * 0.70, [(0.42, 0.62, 0.84, 0.24), (0.13, 0.5, 0.34, 0.13), (0.78, 0.5, 0.44, 0.13), (0.55, 0.25, 0.22, 0.11)], 3, 1.25, pale_colour, mist=(0.10, 0.36))
    b.ripples(h * 0.80, h * 0.95, 9)
    b.boat(w * 0.66, h * 0.865, 0.9 * u)
    crags(c, 0, h * 0.72, w, h * 0.28, [(0.10, 0.5, 0.80, 0.20), (0.36, 0.25, 0.22, 0.14), (1.0, 0.5, 0.42, 0.12)], 9, 1.2, pale_colour, 0.08, (0.02, 0.08))
    b.hut(w * 0.43, h * 0.955, 3.6 * u)
    b.pine(w * 0.30, h * 0.93, 30 * u)
    b.pine(w * 0.20, h * 0.90, 24 * u)
    return c.array()


def painted(w, h, view=0, seed=3, tint=True):
    """A picture on white: multiply it with a paper."""
    b = Brush(w, h, seed, tint)
    VIEWS[view](b, h)
    return b.c.array()


def poured(w, h):
    """A mountain that grows out of blue and green ink: the colour was poured, the summit and a hut were drawn."""
    b = Brush(w, h, 23, True)
    c, u = b.c, b.u
    deep, pool, wet = (fbm(h, w, w // n, 6, 0.55, seed) for n, seed in ((2, 5), (3, 12), (5, 31)))
    rows = int(h * 0.74)

    def ink_and_stone(up, light):
        a, p, q = (v[:rows] for v in (deep, pool, wet))
        col = mixc(np.array((0.10, 0.13, 0.17)), (0.08, 0.29, 0.54), np.clip((a - 0.42) * 7, 0, 1))
        col = mixc(col, (0.12, 0.50, 0.42), np.clip((p - 0.47) * 8, 0, 1))
        col = mixc(col, (0.62, 0.84, 0.70), np.clip((q - 0.60) * 7, 0, 1) * 0.8)
        return np.clip(col * (1.0 + 0.6 * np.clip(light, -0.5, 0.6))[..., None], 0, 1)

    crags(c, 0, h * 0.08, w, h * 0.40, [(0.10, 0.7, 0.45, 0.12), (0.90, 0.7, 0.62, 0.11)], 21, 0.35, far_blue, mist=(0.05, 0.6), dots=0, line=0.6)
    y, x = np.mgrid[0:h, 0:w] / np.array((h, w)).reshape(2, 1, 1)
    # what ran out beyond the rock, with the rim that a drying pool leaves
    mass = 1.05 - np.hypot((x - 0.46) / 0.52, (y - 0.55) / 0.23) + 1.5 * (deep - 0.5) + 0.5 * (wet - 0.5)
    run = np.clip(mass * 5, 0, 1)
    col = mixc(mixc(np.array((0.16, 0.42, 0.62)), (0.22, 0.62, 0.52), np.clip((pool - 0.46) * 8, 0, 1)), (0.09, 0.16, 0.22), np.exp(-(((mass - 0.06) / 0.045) ** 2)) * 0.6)
    put(c, np.dstack([col, run * (0.50 + 0.45 * np.clip((deep - 0.35) * 3, 0, 1))]), w / 2, 0, w)
    crags(c, 0, h * 0.03, w, rows, [(0.50, 0.62, 0.86, 0.20), (0.24, 0.5, 0.52, 0.15), (0.76, 0.5, 0.46, 0.14), (0.44, 0.25, 0.26, 0.14)], 14, 0.8, ink_and_stone, mist=(0.10, 0.34))
    b.ripples(h * 0.86, h * 0.96, 6)
    crags(c, 0, h * 0.76, w, h * 0.24, [(0.86, 0.5, 0.70, 0.20), (0.60, 0.3, 0.20, 0.14)], 9, 1.1, stone_colours, 0.08, (0.02, 0.10))
    b.hut(w * 0.62, h * 0.945, 4.6 * u)
    b.pine(w * 0.76, h * 0.93, 26 * u)
    return c.array()


def enamels(up, light):
    """Fresh green over apricot, as it is fired on white porcelain."""
    k = np.clip(1.5 * up + 0.30 * light, 0, 1)
    return mixc(np.array((0.99, 0.86, 0.72)), (0.50, 0.76, 0.56), k)


def maple_shore(w, h):
    """For porcelain: green hills on white, a red maple over a kiosk, a boat coming in."""
    b = Brush(w, h, 8, True)
    c, g, u = b.c, b.g, b.u
    crags(c, 0, h * 0.10, w, h * 0.36, [(0.26, 0.7, 0.42, 0.13), (0.46, 0.8, 0.34, 0.11), (0.62, 0.7, 0.40, 0.10)], 27, 0.30, far_blue, mist=(0.05, 0.6), dots=0, line=0.6)
    crags(c, 0, h * 0.10, w, h * 0.52, [(0.76, 0.62, 0.86, 0.19), (0.54, 0.5, 0.44, 0.13), (0.96, 0.4, 0.46, 0.13)], 36, 0.85, enamels, mist=(0.08, 0.32))
    b.ripples(h * 0.66, h * 0.90, 14)
    b.boat(w * 0.70, h * 0.775, 1.15 * u)
    crags(c, 0, h * 0.70, w, h * 0.30, [(0.16, 0.5, 0.62, 0.22), (0.44, 0.3, 0.22, 0.14), (1.0, 0.4, 0.34, 0.10)], 12, 0.95, enamels, 0.08, (0.02, 0.09))
    b.kiosk(w * 0.46, h * 0.93, 5.6 * u)
    for x, y, s in ((0.27, 0.91, 46), (0.13, 0.89, 32)):
        b.bare_tree(w * x, h * y, s * u)
        for _ in range(460):
            a, r = g.uniform(0, 2 * math.pi), math.sqrt(g.uniform(0, 1)) * s * u
            red = ((0.82, 0.20, 0.12), (0.92, 0.38, 0.16), (0.70, 0.12, 0.12))[int(g.integers(3))]
            c.disc(w * x + 0.46 * r * math.cos(a) + 0.10 * s * u * math.sin(3 * a), h * y - 0.74 * s * u + 0.30 * r * math.sin(a), g.uniform(0.35, 0.85) * u, red, 0.85)
    return c.array()


def stone_colours(up, light):
    """Azurite on the crowns, malachite on the flanks, bare gold where the hill meets the mist."""
    k = np.clip(up * 2.0 + 0.25 * light, 0, 1)
    low = mixc(np.array((0.84, 0.64, 0.34)), (0.16, 0.58, 0.46), np.clip(k * 3.2 - 0.35, 0, 1))
    return mixc(low, (0.08, 0.33, 0.62), np.clip(k * 2.4 - 1.25, 0, 1)) * (0.95 + 0.45 * np.clip(light, -0.4, 0.6))[..., None]


def thousand_miles(w, h):
    """A reach of the long blue and green scroll: ranges that rise and sink, and the river between them."""
    b = Brush(w, h, 12, True)
    b.u = u = w / 105
    c = b.c
    c.rect(0, 0, w, h, GOLD)
    for i in range(46):  # far water
        y = h * (0.42 + 0.0125 * i)
        c.line([(x, y + 3 * math.sin(x / 24 + i)) for x in range(0, w + 9, 9)], 1.8, (0.42, 0.36, 0.24), 0.42)
    crags(c, 0, h * 0.10, w, h * 0.36, [(0.08, 0.7, 0.42, 0.10), (0.52, 0.8, 0.36, 0.08), (0.63, 0.7, 0.50, 0.07), (0.95, 0.7, 0.60, 0.10)], 31, 0.5, stone_colours, mist=(0.04, 0.3), dots=0)
    crags(c, 0, h * 0.03, w, h * 0.60, [(0.30, 0.6, 0.80, 0.13), (0.16, 0.5, 0.50, 0.10), (0.43, 0.45, 0.46, 0.09), (0.78, 0.6, 0.62, 0.12), (0.90, 0.4, 0.40, 0.10), (0.67, 0.4, 0.30, 0.08)], 44, 0.75, stone_colours, mist=(0.03, 0.14))
    wall, roof, red = (0.97, 0.92, 0.80), (0.20, 0.18, 0.22), (0.52, 0.16, 0.10)

    def village(x, y, s, n):
        for i in range(n):
            a, e = x + (i - n / 2) * s * 2.0, y + (i % 2) * s * 0.8
            c.rect(a - s * 0.8, e - s * 0.8, s * 1.6, s * 0.8, wall)
            for k in (-0.75, -0.25, 0.25, 0.75):
                c.line([(a + k * s, e), (a + k * s, e - s * 0.8)], s * 0.12, red)
            c.fill([(a - s * 1.15, e - s * 0.70), (a - s * 0.6, e - s * 1.35), (a + s * 0.6, e - s * 1.35), (a + s * 1.15, e - s * 0.70)], roof)
        for _ in range(n * 6):
            c.disc(x + b.g.uniform(-1.3, 1.3) * n * s, y - s * b.g.uniform(0.8, 1.7), s * b.g.uniform(0.20, 0.45), (0.05, 0.28, 0.20), 0.9)

    village(w * 0.33, h * 0.605, 1.9 * u, 5)
    village(w * 0.80, h * 0.600, 1.8 * u, 4)
    x0, x1, y = w * 0.42, w * 0.71, h * 0.66  # the long bridge with its pavilion
    deck = smooth([(x0, y), ((x0 + x1) / 2, y - 2.6 * u), (x1, y)], 20)
    for p in deck[::3]:
        c.line([tuple(p), (p[0], y + 2.6 * u)], 0.36 * u, red)
    c.line(deck, 1.1 * u, red)
    c.line(deck - (0, 1.3 * u), 0.25 * u, red)
    b.kiosk((x0 + x1) / 2, y - 2.9 * u, 2.6 * u)
    for x, q, s in ((0.50, 0.79, 0.62), (0.63, 0.87, 0.80), (0.36, 0.74, 0.46)):
        b.boat(w * x, h * q, s * u)
    crags(c, 0, h * 0.62, w, h * 0.38, [(0.10, 0.5, 0.80, 0.14), (0.27, 0.3, 0.42, 0.10), (0.90, 0.5, 0.86, 0.13), (0.76, 0.3, 0.36, 0.08)], 52, 0.85, stone_colours, 0.12, (0.04, 0.12))
    for x, q, s in ((0.20, 0.90, 15), (0.25, 0.945, 12), (0.82, 0.91, 16)):
        b.pine(w * x, h * q, s * u)
    return c.array()


def long_river(w, h):
    """Hills in hemp strokes along a wide river, a hamlet, two anglers: a lifetime of walking."""
    b = Brush(w, h, 71, False)
    b.u = u = w / 105
    c = b.c
    crags(c, 0, h * 0.08, w, h * 0.40, [(0.52, 0.8, 0.34, 0.13), (0.72, 0.7, 0.46, 0.14), (0.94, 0.7, 0.36, 0.12)], 61, 0.38, mist=(0.03, 0.35), dots=0, line=0.6)
    crags(c, 0, h * 0.02, w, h * 0.62, [(0.22, 0.6, 0.62, 0.20), (0.05, 0.4, 0.40, 0.14), (0.42, 0.45, 0.32, 0.13), (0.30, 0.25, 0.24, 0.12)], 66, 1.05, mist=(0.03, 0.16), dots=2.0)
    b.grove(w * 0.47, h * 0.60, w * 0.16, 7 * u, 9)
    b.hut(w * 0.53, h * 0.61, 2.2 * u)
    b.hut(w * 0.58, h * 0.617, 1.9 * u)
    b.ripples(h * 0.66, h * 0.90, 20)
    b.boat(w * 0.63, h * 0.73, 0.72 * u, True, True)
    b.boat(w * 0.42, h * 0.82, 0.85 * u)
    crags(c, 0, h * 0.66, w, h * 0.34, [(0.92, 0.5, 0.88, 0.17), (0.74, 0.3, 0.34, 0.11), (0.05, 0.4, 0.50, 0.13)], 77, 1.1, None, 0.12, (0.03, 0.10), 2.0)
    for x, q, s in ((0.78, 0.91, 24), (0.85, 0.90, 19), (0.715, 0.955, 15)):
        b.pine(w * x, h * q, s * u)
    b.bare_tree(w * 0.13, h * 0.95, 20 * u)
    return c.array()


def river_town(w, h, seed=7):
    """Seen from above and a little from the side, as a scroll shows a city: one bridge, boats, shops with open fronts, people with hats and errands."""
    g = np.random.default_rng(seed)
    c = Canvas(w, h, (1, 1, 1))
    k = w / 1900
    ln = (0.25, 0.19, 0.15)
    thin = 2.2 * k
    cloths = ((0.62, 0.66, 0.68), (0.93, 0.90, 0.82), (0.80, 0.66, 0.54), (0.66, 0.70, 0.60), (0.52, 0.52, 0.54), (0.90, 0.80, 0.66))

    def man(x, y, s=1.0, load=None, face_=1):
        """Robe, sleeves, a head and what he wears on it; 46 high."""
        s *= k
        col = cloths[int(g.integers(len(cloths)))]
        for d in (-4, 4):
            c.line([(x + d * s, y - 10 * s), (x + d * 1.3 * s, y)], 3.6 * s, ln)
        c.fill(smooth([(x - 8 * s, y - 6 * s), (x - 10 * s, y - 24 * s), (x - 6 * s, y - 35 * s), (x + 6 * s, y - 35 * s), (x + 10 * s, y - 24 * s), (x + 8 * s, y - 6 * s)], 5, True), col, 1, ln, 1.7 * s)
        c.line([(x - 8 * s, y - 20 * s), (x + 8 * s, y - 20 * s)], 2.0 * s, ln)
        a = face_ * (9 + g.uniform(0, 5)) * s
        c.line([(x + face_ * 4 * s, y - 32 * s), (x + a, y - 24 * s), (x + a * 1.25, y - 19 * s)], 5.4 * s, ln)
        c.line([(x + face_ * 4 * s, y - 32 * s), (x + a, y - 24 * s), (x + a * 1.25, y - 19 * s)], 3.2 * s, col)
        c.disc(x, y - 40 * s, 5.8 * s, (0.95, 0.84, 0.72))
        c.disc(x, y - 40 * s, 5.8 * s, ln, 1, 1.3 * s)
        hat = int(g.integers(4))
        if hat == 0:  # straw
            c.fill([(x - 13 * s, y - 41 * s), (x, y - 52 * s), (x + 13 * s, y - 41 * s)], (0.88, 0.76, 0.54), 1, ln, 1.5 * s)
        elif hat == 1:  # a clerk's black cap with its wings
            c.fill(smooth([(x - 6.4 * s, y - 41 * s), (x - 6 * s, y - 50 * s), (x + 6 * s, y - 50 * s), (x + 6.4 * s, y - 41 * s)], 4, True), ln)
            c.line([(x - 12 * s, y - 42 * s), (x + 12 * s, y - 42 * s)], 1.9 * s, ln)
        else:
            c.fill(smooth([(x - 6 * s, y - 41 * s), (x - 5 * s, y - 47 * s), (x, y - 49 * s), (x + 5 * s, y - 47 * s), (x + 6 * s, y - 41 * s)], 4, True), ln)
            c.disc(x, y - 50 * s, 2.8 * s, ln)
        if load == 'pole':
            c.line([(x - 26 * s, y - 34 * s), (x, y - 38 * s), (x + 26 * s, y - 34 * s)], 2.4 * s, (0.45, 0.30, 0.18))
            for d in (-26, 26):
                c.line([(x + d * s, y - 34 * s), (x + d * s, y - 16 * s)], 1.2 * s, ln)
                c.fill([(x + (d - 8) * s, y - 16 * s), (x + (d + 8) * s, y - 16 * s), (x + (d + 6) * s, y - 4 * s), (x + (d - 6) * s, y - 4 * s)], (0.80, 0.64, 0.42), 1, ln, 1.4 * s)

    def house(x, y, s, front=2, upper=False, sign=None):
        """Front, gable and a tiled roof, all leaning the same way."""
        s *= k
        W, D, T = 74 * s * front, 62 * s, 82 * s
        sx, sy = D * 0.62, -D * 0.46  # the way back
        wall, wood_ = (0.95, 0.90, 0.80), (0.62, 0.47, 0.34)
        c.fill([(x + W, y), (x + W, y - T), (x + W + sx, y - T + sy), (x + W + sx, y + sy)], (0.82, 0.76, 0.66), 1, ln, thin)
        c.fill([(x, y), (x, y - T), (x + W, y - T), (x + W, y)], wall, 1, ln, thin)
        n = front * 3
        for i in range(n + 1):
            a = x + W * i / n
            c.line([(a, y), (a, y - T)], 4.0 * s, wood_)
            if i < n and i % 3 != 1:
                for j in range(5):
                    c.line([(a + 4 * s, y - T * (0.40 + 0.10 * j)), (a + W / n - 4 * s, y - T * (0.40 + 0.10 * j))], 1.2 * s, ln, 0.7)
                c.rect(a + 2 * s, y - T * 0.34, W / n - 4 * s, T * 0.34, (0.80, 0.66, 0.50))
        o, e = 13 * s, 15 * s
        ridge_y = y - T - 60 * s
        lean = sx * 0.5
        roof = [(x - o, y - T + 6 * s), (x + W + o, y - T + 6 * s), (x + W + o * 0.5 + lean, ridge_y), (x - o * 0.5 + lean, ridge_y)]
        c.fill([(x + W + o, y - T + 6 * s), (x + W + o * 0.5 + lean, ridge_y), (x + W + sx + o, y - T + sy + 6 * s)], (0.86, 0.80, 0.70), 1, ln, thin)
        c.fill(roof, (0.62, 0.62, 0.61), 1, ln, thin)
        m = int(W / (9 * s))
        for i in range(m + 1):
            a = i / m
            c.line([(roof[0][0] + (roof[1][0] - roof[0][0]) * a, roof[0][1]), (roof[3][0] + (roof[2][0] - roof[3][0]) * a, roof[3][1])], 1.5 * s, ln, 0.55)
        c.line([roof[3], roof[2]], 5.5 * s, ln)
        if upper:
            house((x + 8 * s) / 1.0, ridge_y + 22 * s, s / k * 0.82, front)
        if sign:
            a = x - 20 * s
            c.line([(a, y + 4 * s), (a, y - T - 66 * s)], 3.4 * s, wood_)
            c.fill([(a, y - T - 62 * s), (a + 30 * s, y - T - 58 * s), (a + 28 * s, y - T + 4 * s), (a, y - T)], (0.93, 0.92, 0.86), 1, ln, 1.5 * s)
            c.text(sign, a + 15 * s, y - T - 58 * s, 24 * s, 'kai', ln, down=True, step=28 * s)

    def awning(x, y, s):
        s *= k
        for d in (-34, 34):
            c.line([(x + d * s, y), (x + d * s, y - 52 * s)], 3 * s, (0.45, 0.30, 0.18))
        c.fill(smooth([(x - 46 * s, y - 46 * s), (x - 20 * s, y - 66 * s), (x + 30 * s, y - 66 * s), (x + 48 * s, y - 46 * s), (x, y - 50 * s)], 5, True), (0.93, 0.88, 0.74), 1, ln, 1.8 * s)
        c.fill([(x - 30 * s, y), (x - 30 * s, y - 18 * s), (x + 30 * s, y - 18 * s), (x + 30 * s, y)], (0.74, 0.58, 0.42), 1, ln, 1.6 * s)
        for i in range(6):
            c.disc(x + (i * 9 - 23) * s, y - 22 * s, 4.4 * s, ((0.86, 0.50, 0.34), (0.72, 0.74, 0.52))[i % 2])

    def willow(x, y, s):
        s *= k
        c.brush([(x, y), (x + 12 * s, y - 70 * s), (x - 8 * s, y - 150 * s)], 22 * s, (0.42, 0.36, 0.30), 0.95, (0.02, 0.6))
        for i in range(30):
            a = -math.pi + math.pi * (i + 0.5) / 30
            r = g.uniform(50, 92) * s
            q = smooth([(x - 4 * s, y - 130 * s), (x + r * math.cos(a) * 0.8, y - 150 * s + r * 0.8 * math.sin(a)), (x + r * math.cos(a) * 1.15, y - 120 * s + g.uniform(10, 60) * s)], 7)
            c.line(q, 1.5 * s, (0.42, 0.50, 0.36), 0.9)
            for p in q[6::2]:
                c.disc(*p, 3.0 * s, (0.52, 0.62, 0.44), 0.75)

    def junk(x, y, s, mast=False):
        s *= k
        c.fill(smooth([(x - 190 * s, y - 52 * s), (x - 130 * s, y + 12 * s), (x + 130 * s, y + 12 * s), (x + 208 * s, y - 62 * s), (x + 150 * s, y - 34 * s), (x - 140 * s, y - 30 * s)], 7, True), (0.76, 0.62, 0.46), 1, ln, 2.6 * s)
        for i in (0.25, 0.6):
            c.line(smooth([(x - 170 * s, y - (42 - 40 * i) * s), (x, y - (14 - 34 * i) * s), (x + 180 * s, y - (48 - 44 * i) * s)], 8), 1.6 * s, ln, 0.7)
        c.fill(smooth([(x - 92 * s, y - 28 * s), (x - 82 * s, y - 84 * s), (x + 66 * s, y - 84 * s), (x + 78 * s, y - 28 * s)], 3), (0.90, 0.80, 0.62), 1, ln, 2.2 * s)
        for i in range(9):
            c.line([(x + (i * 17 - 74) * s, y - 84 * s), (x + (i * 17 - 80) * s, y - 30 * s)], 1.5 * s, ln, 0.6)
        if mast:  # coming down
            c.line([(x + 30 * s, y - 80 * s), (x - 178 * s, y - 214 * s)], 7 * s, (0.50, 0.36, 0.24))
            c.line([(x - 178 * s, y - 214 * s), (x + 170 * s, y - 50 * s)], 1.5 * s, ln)
        for i in range(5):
            man(x + (i * 30 - 150 + (190 if i > 1 else 0)) * s, y - (30 if i > 1 else 32) * s, 0.85 * s / k, None, 1 if i % 2 else -1)

    def bank(y):
        """Where the river begins, from the horizon down to the bridge and past it."""
        return w * np.interp(y / h, (0.10, 0.30, 0.66, 1.0), (0.47, 0.39, 0.13, 0.02))

    ys = np.linspace(h * 0.10, h, 60)
    left, right = [(bank(y) + 9 * k * math.sin(y / 37 / k), y) for y in ys], [(w - bank(y) + 9 * k * math.sin(y / 31 / k + 2), y) for y in ys]
    c.rect(0, h * 0.12, w, h, (0.95, 0.90, 0.80))
    c.fill([*left, *right[::-1]], (0.80, 0.88, 0.85))
    for side in (left, right):
        c.line(side, 5 * k, (0.62, 0.54, 0.42))
    for _ in range(230):
        y = h * g.uniform(0.16, 0.99)
        near = 0.4 + 0.9 * y / h
        x = g.uniform(bank(y) + 20 * k, w - bank(y) - 70 * k * near)
        c.line(smooth([(x, y), (x + 16 * k * near, y - 6 * k * near), (x + 34 * k * near, y), (x + 50 * k * near, y - 5 * k * near)], 4), 1.7 * k, (0.40, 0.50, 0.48), 0.7)
    for i in range(260):  # woods at the edge of the town
        x = g.uniform(0, 0.45 * w)
        c.disc(x if i % 2 else w - x, h * 0.135 - abs(g.normal(0, 15)) * k, g.uniform(7, 17) * k, (0.66, 0.72, 0.62), 0.5)
    junk(w * 0.50, h * 0.235, 0.42)
    junk(w * 0.47, h * 0.335, 0.66)
    signs = iter('酒茶脚店药香正店米布')
    for row, (y, s) in enumerate(((0.185, 0.60), (0.245, 0.74), (0.320, 0.92), (0.415, 1.12), (0.545, 1.38))):  # the further back, the smaller and the closer together
        for side in (-1, 1):
            edge, x = bank(h * y) - 26 * k * s, 0.0
            while x < edge + 60 * k:
                n = int(g.integers(1, 4))
                wide = (74 * n + 44) * s * k
                at = edge - x - wide if side < 0 else w - edge + x
                if g.random() < 0.30:
                    willow(at + wide / 2, h * y - 30 * k * s, s * 0.95)
                house(at, h * y + g.normal(0, 9) * k * s, s, n, n == 2 and g.random() < 0.6, next(signs, None) if row > 1 and n > 1 and x == 0 else None)
                x += wide * g.uniform(0.98, 1.10)
            for i in range(9):
                at = g.uniform(-20 * k, edge)
                man(at if side < 0 else w - at, h * y + g.uniform(24, 40) * k * s, s * 0.86, 'pole' if i % 5 == 0 else None, 1 if i % 3 else -1)
    # the bridge: an arch of beams without a single pillar
    arch = smooth([(w * 0.10, h * 0.705), (w * 0.20, h * 0.575), (w * 0.34, h * 0.470), (w * 0.50, h * 0.435), (w * 0.66, h * 0.470), (w * 0.80, h * 0.575), (w * 0.90, h * 0.705)], 22)
    far = arch - (0, 104 * k)
    c.fill([*map(tuple, far), *map(tuple, arch[::-1])], (0.93, 0.87, 0.74), 1, ln, thin * 1.4)
    rail = (0.62, 0.22, 0.15)
    c.line(far - (0, 24 * k), 7 * k, rail)
    for p in far[::4]:
        c.line([tuple(p), (p[0], p[1] - 27 * k)], 5 * k, rail)
    for row, (dy, n) in enumerate(((78, 25), (48, 27), (20, 25))):
        for i in range(n):
            p = arch[int((0.03 + 0.94 * (i + g.uniform(0.1, 0.9)) / n) * (len(arch) - 1))]
            man(p[0], p[1] - dy * k, 1.36, 'pole' if i % 8 == 3 else None, 1 if (i + row) % 2 else -1)
        if row == 0:
            for i in (34, 66, 97):
                awning(arch[i][0], arch[i][1] - 66 * k, 1.35)
    c.line(arch - (0, 30 * k), 10 * k, ln)
    c.line(arch - (0, 30 * k), 7 * k, rail)
    for p in arch[::4]:
        c.line([tuple(p), (p[0], p[1] - 33 * k)], 6 * k, rail)
    low = arch + (0, 50 * k)
    c.fill([*map(tuple, arch), *map(tuple, low[::-1])], (0.74, 0.36, 0.24), 1, ln, thin * 1.4)
    for i in range(2, len(arch) - 6, 6):
        c.line([tuple(arch[i]), tuple(low[i + 5])], 3.4 * k, ln)
        c.line([tuple(low[i]), tuple(arch[i + 5])], 3.4 * k, ln)
    for d in (-1, 1):  # its stone feet: the quays, with a crowd on their way to it
        at = lambda x: w / 2 + d * w * x
        c.fill([(at(0.352), h * 0.672), (at(0.60), h * 0.655), (at(0.60), h * 0.83), (at(0.372), h * 0.80)], (0.80, 0.78, 0.73), 1, ln, thin * 1.4)
        for j in range(5):
            c.line([(at(0.358 + 0.003 * j), h * (0.695 + 0.022 * j)), (at(0.60), h * (0.685 + 0.028 * j))], 2.0 * k, ln, 0.7)
        for i in range(7):
            man(at(0.37 + 0.022 * i), h * 0.672 + g.uniform(-12, 10) * k, 1.40, 'pole' if i == 4 else None, -d if i % 3 else d)
    junk(w * 0.50, h * 0.735, 1.62, True)
    junk(w * 0.27, h * 0.925, 1.55)
    junk(w * 0.76, h * 0.950, 1.70)
    return c.array()


def autumn_colour(up, light):
    """Ochre at the foot, where maples and reeds have turned, cool green above."""
    warm = np.clip((0.46 - up) * 4, 0, 1)
    col = mixc(np.array((0.62, 0.74, 0.68)), (0.90, 0.72, 0.48), warm)
    return np.clip(col * (1.08 + 0.30 * np.clip(light, -0.5, 0.6))[..., None], 0, 1)


def autumn(w, h):
    """Mountains on both sides of a stream that comes down from far away; a pavilion where it slows."""
    b = Brush(w, h, 6, True)
    c, u = b.c, b.u
    crags(c, 0, h * 0.08, w, h * 0.44, [(0.22, 0.8, 0.60, 0.13), (0.52, 0.8, 0.34, 0.10)], 27, 0.32, far_blue, mist=(0.05, 0.6), dots=0, line=0.6)
    crags(c, 0, h * 0.09, w, h * 0.66, [(0.74, 0.62, 0.86, 0.21), (0.93, 0.5, 0.56, 0.15), (0.52, 0.45, 0.38, 0.13), (0.10, 0.4, 0.24, 0.12)], 12, 1.2, autumn_colour, mist=(0.10, 0.34))
    b.ripples(h * 0.80, h * 0.96, 9)
    b.boat(w * 0.40, h * 0.885, 0.8 * u)
    crags(c, 0, h * 0.70, w, h * 0.30, [(0.92, 0.5, 0.66, 0.18), (0.66, 0.3, 0.24, 0.13), (0.02, 0.5, 0.46, 0.13)], 9, 1.15, autumn_colour, 0.08, (0.02, 0.08))
    b.hut(w * 0.62, h * 0.95, 3.8 * u)
    b.bare_tree(w * 0.78, h * 0.91, 32 * u, 1.0)
    b.pine(w * 0.92, h * 0.87, 24 * u)
    return c.array()
