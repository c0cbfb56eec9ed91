"""Mountains, water and mist as a carver cuts them: every range stands out at its crest and sinks into the polished ground."""

import numpy as np
from scipy import ndimage as nd
from drawing import Canvas, fbm, smooth


def ease(x, a, b):
    t = np.clip((x - a) / (b - a), 0, 1)
    return t * t * (3 - 2 * t)


class Relief:
    """Heights 0..1, first row on top. Measures are shares of the width."""

    def __init__(self, w, h, seed=1):
        self.w, self.h = w, h
        self.x, self.y = np.meshgrid((np.arange(w) + 0.5) / w, (np.arange(h) + 0.5) / w)
        self.z = np.zeros((h, w), np.float32)
        self.g = np.random.default_rng(seed)
        self.n = fbm(h, w, w // 7, 6, 0.5, seed) - 0.5
        self.n2 = fbm(h, w, w // 16, 4, 0.5, seed + 1) - 0.5

    def put(self, mask, height):
        """Something in front of what is there."""
        self.z = self.z * (1 - mask) + np.maximum(height, 0) * mask
        return self

    def range_(self, peaks, level, mist, steep=1.0, folds=9, rock=1.0):
        """peaks: (x, y of the summit, half width). level: how far it stands out; mist: how far below the crest it dissolves."""
        x, y = self.x + 0.030 * self.n2, self.y
        crest = np.full_like(x, 9.0)
        fold = np.zeros_like(x)
        for px, py, r in peaks:
            d = np.abs(x - px) / r
            top = py + r * steep * (d**1.25 * 1.15 + 0.10 * np.sin(d * 9 + px * 20) * d) + 0.055 * r / 0.2 * self.n
            a = (x - px) / (0.30 * r + np.maximum(y - top, 0) * 0.8 + 0.35 * r * d)  # ribs run down from the summit and spread
            rib = 1 - np.abs(np.sin(folds * a + 3 * self.n + px * 31)) ** 0.75
            rib = rib * 0.65 + 0.35 * (1 - np.abs(np.sin(folds * 2.3 * a + 7 * self.n2 + 2)))
            near = top < crest
            crest, fold = np.where(near, top, crest), np.where(near, rib, fold)
        below = y - crest
        px = 1.4 / self.w
        mask = ease(below, -px, px)
        body = ease(below, 0.0, 0.020) ** 0.6
        fade = 1 - ease(below + 0.05 * self.n, mist * 0.25, mist)
        h = level * fade * body * (0.50 + 0.50 * rock * fold + 0.20 * self.n2) + level * 0.10 * (1 - body)
        return self.put(mask, h)

    def drawn(self, draw, level, soft=5, blur=0.8):
        """draw(canvas) in white on black, with 1.0 for the body and 0.0 for cuts; in pixels"""
        c = Canvas(self.w, self.h, 0.0)
        draw(c)
        m = c.grey() > 0.5
        d = np.clip(nd.distance_transform_edt(m) / soft, 0, 1)
        edge = nd.gaussian_filter(m.astype(np.float32), blur)
        return self.put(edge, level * (0.45 + 0.55 * np.sin(d * np.pi / 2)))

    def pine(self, x, y, s, level=1.0, lean=0.25):
        """x, y: the foot; s: its height"""
        W = self.w

        def trunk(c):
            p = smooth(
                [
                    (x * W, y * W),
                    ((x + lean * s * 0.5) * W, (y - 0.35 * s) * W),
                    ((x + lean * s * 0.35) * W, (y - 0.7 * s) * W),
                    ((x + lean * s) * W, (y - s) * W),
                ],
                10,
            )
            for i in range(len(p) - 1):
                c.line(p[i : i + 2], W * s * 0.075 * (1.1 - i / len(p)), 1.0)
            for t, k, L in ((0.45, 1, 0.45), (0.62, -1, 0.42), (0.80, 1, 0.34)):
                q = p[int(t * (len(p) - 1))]
                c.line([q, (q[0] + k * L * s * W, q[1] - 0.06 * s * W)], W * s * 0.035, 1.0)

        self.drawn(trunk, level * 0.85, 4)
        for dx, dy, r in (
            (lean + 0.02, -1.02, 0.34),
            (lean * 0.4 + 0.42, -0.52, 0.30),
            (lean * 0.4 - 0.40, -0.70, 0.30),
            (lean * 0.6 + 0.36, -0.84, 0.24),
            (lean * 0.6 - 0.22, -0.94, 0.22),
        ):
            cx, cy = x + dx * s, y + dy * s
            d = np.hypot((self.x - cx) / (r * s), (self.y - cy) / (r * 0.36 * s))
            a = np.arctan2(self.y - cy - 0.30 * r * s, self.x - cx)
            pad = ease(1 - d + 0.10 * np.cos(a * 22), 0, 0.10)
            self.put(pad, level * (0.72 + 0.28 * np.sqrt(np.clip(1 - d * d, 0, 1))) * (0.80 + 0.20 * np.abs(np.sin(a * 15))))
        return self

    def water(self, top, bottom, level=0.20, lines=15):
        """Still water: a polished ground with a few long ripples that stop and begin again."""
        t = np.clip((self.y - top) / (bottom - top), 0, 1)
        wave = np.abs(np.sin(np.pi * lines * t**0.8 + 0.8 * np.sin(self.x * 9 + t * 5)))
        line = np.exp(-((wave / 0.22) ** 2)) * (self.n2 + 0.5 * np.sin(self.x * 17 + 40 * t) > 0.08)
        self.z += level * nd.gaussian_filter((line * (t > 0) * (t < 1) * (self.z < 0.06)).astype(np.float32), 1.2)
        return self

    def boat(self, x, y, s, level=0.9):
        W = self.w

        def d(c):
            p = lambda *q: [((x + a * s) * W, (y + b * s) * W) for a, b in q]
            c.fill(smooth(p((-0.55, -0.10), (-0.30, 0.02), (0.25, 0.02), (0.60, -0.14), (0.38, 0.13), (-0.32, 0.13)), 8, True), 1.0)
            c.fill(smooth(p((-0.22, 0.0), (-0.20, -0.20), (0.0, -0.27), (0.18, -0.20), (0.20, 0.0)), 8, True), 1.0)
            c.line(p((0.36, 0.0), (0.36, -0.20)), W * s * 0.085, 1.0)
            c.disc((x + 0.36 * s) * W, (y - 0.27 * s) * W, W * s * 0.055, 1.0)
            c.line(p((0.30, -0.34), (0.70, 0.22)), W * s * 0.022, 1.0)

        return self.drawn(d, level, 4)

    def pavilion(self, x, y, s, level=1.0):
        W = self.w

        def d(c):
            p = lambda *q: [((x + a * s) * W, (y + b * s) * W) for a, b in q]
            for a in (-0.32, -0.11, 0.11, 0.32):
                c.line(p((a, 0), (a, -0.42)), W * s * 0.06, 1.0)
            c.line(p((-0.44, 0.0), (0.44, 0.0)), W * s * 0.09, 1.0)
            c.line(p((-0.34, -0.13), (0.34, -0.13)), W * s * 0.035, 1.0)
            c.fill(smooth(p((-0.66, -0.44), (-0.30, -0.60), (0.0, -0.92), (0.30, -0.60), (0.66, -0.44), (0.30, -0.42), (-0.30, -0.42)), 6, True), 1.0)
            c.disc(x * W, (y - 0.95 * s) * W, W * s * 0.05, 1.0)

        return self.drawn(d, level, 4)

    def mist(self, x, y, s):
        """The rock dissolves in it: polished ground with a soft, uneven edge."""
        d = np.hypot((self.x - x) / (1.5 * s), (self.y - y + 0.05 * s * np.sin(self.x * 16 + 50 * x)) / (0.26 * s)) + 0.5 * self.n
        self.z *= ease(d, 0.55, 1.15)
        return self


def river(w, h):
    """A near cliff with its pine, a boat on wide water, ranges that end in mist."""
    r = Relief(w, h, 11)
    H = h / w
    r.range_([(0.22, 0.20 * H, 0.13), (0.40, 0.14 * H, 0.17), (0.60, 0.23 * H, 0.12)], 0.34, 0.22, 1.25, 6, 0.7)
    r.range_([(0.80, 0.26 * H, 0.18), (0.62, 0.36 * H, 0.12), (0.95, 0.30 * H, 0.14)], 0.58, 0.30, 1.35, 7)
    r.mist(0.30, 0.42 * H, 0.30)
    r.mist(0.72, 0.53 * H, 0.26)
    r.water(0.585 * H, 0.93 * H, 0.22)
    r.boat(0.60, 0.70 * H, 0.20)
    r.range_([(0.10, 0.50 * H, 0.16), (0.26, 0.66 * H, 0.14)], 0.95, 0.62, 1.5, 7)
    r.range_([(0.86, 0.865 * H, 0.16), (0.60, 0.93 * H, 0.13)], 0.85, 0.5, 0.8, 6)
    r.pine(0.17, 0.545 * H, 0.24, 1.0, 0.35)
    r.pine(0.84, 0.885 * H, 0.15, 0.95, -0.2)
    return r.z


def fall(w, h):
    """One great peak, a waterfall in its cleft, a pavilion over the torrent."""
    r = Relief(w, h, 23)
    H = h / w
    r.range_([(0.16, 0.26 * H, 0.12), (0.88, 0.22 * H, 0.12)], 0.32, 0.24, 1.4, 6, 0.7)
    r.range_([(0.50, 0.10 * H, 0.23), (0.30, 0.25 * H, 0.13), (0.72, 0.27 * H, 0.13)], 0.70, 0.62, 1.8, 8)
    t = np.clip((r.y - 0.30 * H) / (0.34 * H), 0, 1)  # the fall: a smooth fan with hair-fine threads
    mid = 0.565 + 0.02 * np.sin(t * 5)
    wide = 0.018 + 0.030 * t
    on = ease(wide - np.abs(r.x - mid), 0, 0.006) * ease(r.y, 0.30 * H, 0.31 * H) * (1 - ease(r.y, 0.60 * H, 0.66 * H))
    r.put(on, 0.16 + 0.12 * np.abs(np.sin((r.x - mid) / wide * 7)))
    r.mist(0.40, 0.645 * H, 0.30)
    r.mist(0.80, 0.60 * H, 0.24)
    r.water(0.70 * H, 0.95 * H, 0.22, 11)
    r.range_([(0.12, 0.56 * H, 0.15), (0.28, 0.72 * H, 0.13)], 0.92, 0.6, 1.3, 7)
    r.range_([(0.90, 0.68 * H, 0.17), (0.70, 0.86 * H, 0.14)], 0.95, 0.6, 1.2, 7)
    r.pavilion(0.20, 0.635 * H, 0.19)
    r.pine(0.86, 0.715 * H, 0.21, 1.0, -0.35)
    return r.z


def wide(w, h):
    """For a screen: the river comes out of the mountains and fills half the picture."""
    r = Relief(w, h, 37)
    H = h / w
    r.range_([(0.46, 0.22 * H, 0.10), (0.58, 0.15 * H, 0.13), (0.72, 0.24 * H, 0.10), (0.34, 0.30 * H, 0.09)], 0.30, 0.17, 1.2, 6, 0.7)
    r.range_([(0.86, 0.13 * H, 0.16), (0.98, 0.22 * H, 0.12), (0.72, 0.40 * H, 0.08)], 0.60, 0.33, 1.35, 7)
    r.mist(0.46, 0.46 * H, 0.20)
    r.mist(0.78, 0.60 * H, 0.19)
    r.water(0.56 * H, 0.97 * H, 0.20, 12)
    r.boat(0.52, 0.70 * H, 0.13)
    r.range_([(0.12, 0.14 * H, 0.14), (0.25, 0.40 * H, 0.10), (0.02, 0.30 * H, 0.12)], 0.92, 0.62, 1.6, 8)
    r.range_([(0.10, 0.80 * H, 0.14), (0.30, 0.90 * H, 0.12)], 0.92, 0.4, 0.8, 6)
    r.range_([(0.92, 0.80 * H, 0.12), (0.74, 0.92 * H, 0.10)], 0.92, 0.4, 0.8, 6)
    r.pavilion(0.90, 0.815 * H, 0.125)
    r.pine(0.12, 0.83 * H, 0.17, 1.0, 0.35)
    r.pine(0.22, 0.88 * H, 0.12, 0.95, -0.1)
    return r.z
