"""Cloths and rays: drawn, not photographed."""

import math
import os
import sys

import numpy as np
from PIL import Image
from scipy import ndimage as nd

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', 'objects'))


def store(a, path):
    Image.fromarray((np.clip(a, 0, 1) * 255 + 0.5).astype(np.uint8)).save(path)


def baize(path, n=256):
    """Green wool, a tile without a seam: short hairs that lie in two directions."""
    g = np.random.default_rng(7)
    soft = lambda sy, sx: nd.gaussian_filter(g.normal(size=(n, n)), (sy, sx), mode='wrap')
    unit = lambda a: a / a.std()
    nap = unit(soft(0.5, 2.6)) + unit(soft(2.6, 0.5)) + 0.7 * unit(soft(9, 9))
    store(np.array((0.118, 0.306, 0.224)) * (1 + 0.020 * nap[..., None]), path)


def rays(path):
    """Light behind a verdict: narrow wedges from the middle."""
    wedge = []
    for k in range(26):
        a, b = (math.radians(360 / 26 * k + d) for d in (-3.2, 3.2))
        wedge.append('M200 200' + ''.join(f'L{200 + 290 * math.cos(t):.0f} {200 + 290 * math.sin(t):.0f}' for t in (a, b)) + 'z')
    with open(path, 'w') as f:
        f.write(f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400"><path d="{"".join(wedge)}" fill="#e3c47c" opacity=".42"/></svg>\n')


def sackcloth(path, w=780, h=1000):
    """Coarse sacking under one lamp, seen from a stool: threads of unequal width, folds that nobody smoothed."""
    from drawing import fbm

    y, x = np.mgrid[0:h, 0:w].astype(np.float32)
    depth = 1 / (0.62 + 0.62 * y / h)  # further away at the top
    u, v = (x - w / 2) * depth / 7.2, 62 * np.log(0.62 + 0.62 * y / h) * 2.35
    wide = fbm(h, w, 260, 4, 0.5, 3) - 0.5
    folds = fbm(h, w, 300, 3, 0.45, 12)
    crease = np.exp(-(((folds - 0.50) / 0.012) ** 2)) * np.clip((fbm(h, w, 240, 3, 0.5, 5) - 0.50) * 7, 0, 1)
    lift = nd.gaussian_filter(folds * 60 + 5 * nd.gaussian_filter(crease, 5), 3)
    u, v = u + wide * 1.6, v + (folds - 0.5) * 2.2
    g = np.random.default_rng(2)
    warp, weft = g.normal(size=400), g.normal(size=400)
    i, j = np.floor(u).astype(int), np.floor(v).astype(int)
    over = (i + j) % 2 == 0
    a, b = np.abs(u - i - 0.5) * 2, np.abs(v - j - 0.5) * 2
    thread = np.where(over, np.sqrt(np.clip(1 - a**2.6, 0, 1)) * (1 - 0.35 * b**2), np.sqrt(np.clip(1 - b**2.6, 0, 1)) * (1 - 0.35 * a**2))
    tone = 1 + 0.13 * np.where(over, warp[i % 400], weft[j % 400]) + 0.5 * (fbm(h, w, 9, 3, 0.6, 9) - 0.5)
    gy, gx = np.gradient(lift)
    slope = np.clip(1 - 0.95 * gx - 0.75 * gy, 0.12, 1.9)
    lamp = np.exp(-(((x - 0.42 * w) / (0.42 * w)) ** 2 + ((y - 0.46 * h) / (0.35 * h)) ** 2) * 0.9)
    light = (0.035 + 0.90 * lamp) * slope * (0.25 + 0.75 * thread) * tone
    store(np.array((0.62, 0.43, 0.22)) * light[..., None] ** 0.95, path)
