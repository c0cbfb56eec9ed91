"""What the dearest purchases are told on: dark lacquer with two dragons in old gold, quiet enough for text."""

import math
import os
import sys

import numpy as np
from PIL import Image

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', 'objects'))


def ground(path, W=720, H=1000):
    from drawing import Canvas, fbm
    from motifs import cloud, dragon, leafshape, spiral, waves

    k = 2
    w, h = W * k, H * k
    c = Canvas(w, h, 0.0)
    u = w / 100
    for j in range(26):  # brocade: small clouds in offset rows
        for i in range(13):
            cloud(c, (i + 0.5 * (j % 2)) * w / 12, (j + 0.5) * h / 25, 2.1 * u, 0.16, 0.06, 3, 1 if (i + j) % 2 else -1)
    for s in (-1, 1):
        with c.at(w / 2, 0, 0, s, 1):
            body = [(41, 93), (36, 84), (42, 74), (36, 64), (42, 54), (37, 44), (42, 34), (34, 27), (25, 24)]
            dragon(c, [(x * u, y * u * h / w * 0.72) for x, y in body], 9.5 * u, 0.30, 0.78, None, 0.62, 5, 5)
    x, y = w / 2, 16.5 * u * h / w
    for i in range(14):
        o, m = leafshape(x, y, i * 0.4488, 10.5 * u, 1.7 * u, 0.7)
        c.fill(o, 0.30, 1, 0.80, 4)
    c.disc(x, y, 4.6 * u, 0.20)
    c.disc(x, y, 4.6 * u, 0.95, 1, 7)
    c.line(spiral(x, y, 3.3 * u, 1.6), 6, 0.85)
    waves(c, h - 17 * u, 17 * u, 4, 9, 0.55, 0.10, 4)
    for q, t in ((2.2, 6), (3.4, 3)):
        c.frame(q * u, q * u, w - 2 * q * u, h - 2 * q * u, t, 0.95)
    g = c.grey()
    yy, xx = np.mgrid[-1 : 1 : h * 1j, -1 : 1 : w * 1j]
    calm = np.clip((np.hypot(xx / 0.80, (yy - 0.10) / 0.72) - 0.45) * 1.9, 0.16, 1)  # where the words stand the gold sinks into the dark
    n = fbm(h, w, w / 3, 6, 0.6, 4)
    base = np.array((0.085, 0.034, 0.028)) * (0.75 + 0.6 * n)[..., None] * (1.12 - 0.55 * np.clip(np.hypot(xx, yy) - 0.35, 0, 1))[..., None]
    rub = np.clip(0.55 + 0.9 * fbm(h, w, w / 14, 5, 0.6, 9), 0, 1)
    a = (g * calm * rub * 0.72)[..., None]
    t = base * (1 - a) + np.array((0.86, 0.62, 0.28)) * (0.62 + 0.55 * n)[..., None] * a
    Image.fromarray((np.clip(t, 0, 1) * 255 + 0.5).astype(np.uint8)).resize((W, H), Image.LANCZOS).save(path)
