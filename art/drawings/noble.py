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
    c = Canvas(w, h, 0.)
    u = w / 100
    for j in range(26):                                                  # brocade: small clouds in offset rows
        for i in range(13):
            cloud(c, (i + .5 * (j % 2)) * w / 12, (j + .5) * h / 25, 2.1 * u, .16, .06, 3, 1 if (i + j) % 2 else -1)
    for s in (-1, 1):
        with c.at(w / 2, 0, 0, s, 1):
            body = [(41, 93), (36, 84), (42, 74), (36, 64), (42, 54), (37, 44), (42, 34), (34, 27), (25, 24)]
            dragon(c, [(x * u, y * u * h / w * .72) for x, y in body], 9.5 * u, .30, .78, None, .62, 5, 5)
    x, y = w / 2, 16.5 * u * h / w
    for i in range(14):
        o, m = leafshape(x, y, i * .4488, 10.5 * u, 1.7 * u, .7)
        c.fill(o, .30, 1, .80, 4)
    c.disc(x, y, 4.6 * u, .20)
    c.disc(x, y, 4.6 * u, .95, 1, 7)
    c.line(spiral(x, y, 3.3 * u, 1.6), 6, .85)
    waves(c, h - 17 * u, 17 * u, 4, 9, .55, .10, 4)
    for q, t in ((2.2, 6), (3.4, 3)):
        c.frame(q * u, q * u, w - 2 * q * u, h - 2 * q * u, t, .95)
    g = c.grey()
    yy, xx = np.mgrid[-1:1:h * 1j, -1:1:w * 1j]
    calm = np.clip((np.hypot(xx / .80, (yy - .10) / .72) - .45) * 1.9, .16, 1)   # where the words stand the gold sinks into the dark
    n = fbm(h, w, w / 3, 6, .6, 4)
    base = np.array((.085, .034, .028)) * (.75 + .6 * n)[..., None] * (1.12 - .55 * np.clip(np.hypot(xx, yy) - .35, 0, 1))[..., None]
    rub = np.clip(.55 + .9 * fbm(h, w, w / 14, 5, .6, 9), 0, 1)
    a = (g * calm * rub * .72)[..., None]
    t = base * (1 - a) + np.array((.86, .62, .28)) * (.62 + .55 * n)[..., None] * a
    Image.fromarray((np.clip(t, 0, 1) * 255 + .5).astype(np.uint8)).resize((W, H), Image.LANCZOS).save(path)
