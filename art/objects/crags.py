"""Mountains in ink. A relief is made, looked at from the front, and drawn with strokes that run down its slopes; its foot dissolves in mist."""

import numpy as np
from scipy import ndimage as nd
from drawing import fbm, mixc, put

INK = np.array((0.10, 0.10, 0.115))


def relief(w, d, peaks, seed):
    """Heights over a ground w wide and d deep. A peak: across, back (both 0 to 1), its height in pixels, its radius as a part of w."""
    y, x = np.mgrid[0:d, 0:w].astype(np.float32)
    bend = [(fbm(d, w, max(8, w // 6), 5, 0.55, seed + i) - 0.5) * w * 0.09 for i in (0, 3)]
    rough = sum(0.55**i * np.clip(1 - np.abs(2 * fbm(d, w, max(4, w // (5 * 2**i)), 2, 0.5, seed + 11 + i) - 1) * 1.6, 0, 1) ** 2 for i in range(5)) / 2.1
    land = np.zeros((d, w), np.float32)
    for i, (px, py, high, wide) in enumerate(peaks):
        dx, dy = x + bend[0] - px * w, y + bend[1] - py * d
        q, a = np.hypot(dx, dy) / (wide * w), np.arctan2(dy, dx)
        fan = nd.map_coordinates(fbm(64, 1024, 128, 4, 0.55, seed + 31 + i), [np.clip(q * 14, 0, 60), (a / np.pi + 1) * 511], order=1)
        spur = 0.5 - np.abs(2 * fan - 1) * 2.2  # buttresses that spread from the summit
        k = high / (1 + (q * 1.2) ** 2.3) * (1 + 0.32 * spur * np.clip(q * 2.5, 0, 1) + 0.36 * (rough - 0.5) * np.clip(q * 4, 0.2, 1))
        land = np.maximum(land, k) + 0.10 * np.minimum(land, k)
    return land


def seen(land, tilt, rows):
    """For every pixel the depth of the ground that it shows, -1 for the sky. tilt: how far the ground rises on the sheet, a pixel of depth."""
    d, w = land.shape
    top = np.maximum.accumulate(land + np.arange(d)[:, None] * tilt, 0)
    want = np.arange(rows)[::-1].astype(np.float32)
    out = np.full((rows, w), -1.0, np.float32)
    for x in range(w):
        m = top[:, x]
        j = np.searchsorted(m, want)
        ok = j < d
        j = np.clip(j, 1, d - 1)
        out[ok, x] = (j - 1 + np.clip((want - m[j - 1]) / np.maximum(m[j] - m[j - 1], 1e-6), 0, 1))[ok]
    return out


def running_down(land, seed, long, thick):
    """Noise drawn out along the fall of the ground: the fibres of the rock."""
    d, w = land.shape
    gy, gx = np.gradient(nd.gaussian_filter(land, 2))
    n = np.hypot(gx, gy) + 1e-4
    way = [(gy / n).astype(np.float32), (gx / n).astype(np.float32)]
    grain = nd.gaussian_filter(np.random.default_rng(seed).standard_normal((d, w)).astype(np.float32), thick)
    out = grain.copy()
    for s in (1.7, -1.7):
        at = list(np.mgrid[0:d, 0:w].astype(np.float32))
        for _ in range(long):
            step = [nd.map_coordinates(v, at, order=1, mode='nearest') for v in way]
            at = [a + s * b for a, b in zip(at, step)]
            out += nd.map_coordinates(grain, at, order=1, mode='wrap')
    return out / out.std()


def crags(c, x, y, w, h, peaks, seed=1, tone=1.0, wash=None, tilt=0.28, mist=(0.05, 0.30), dots=1.0, line=1.0):
    """Paints peaks (across, back, height as a part of h, radius) into a part of a canvas. wash(up, light) gives their colours; mist: heights between
    which the foot appears; dots: trees and moss on the crests."""
    x, y, w, h = (round(v) for v in (x, y, w, h))
    u = w / 700
    land = relief(w, round(w * 0.75), [(a, b, k * h, r) for a, b, k, r in peaks], seed)
    land *= min(1, np.min((0.97 * h - tilt * np.arange(len(land))[:, None]) / np.maximum(land, 1)))  # the highest summit stays on the sheet
    depth = seen(land, tilt, h)
    sky = depth <= 0
    at = [np.clip(depth, 0, None), np.ones((h, 1)) * np.arange(w)[None]]
    look = lambda a: nd.map_coordinates(a.astype(np.float32), at, order=1)
    gy, gx = np.gradient(nd.gaussian_filter(land, 1.3 * u))
    light = look(gx / np.sqrt(1 + gx**2 + gy**2))  # from the left
    gully = look(np.clip((nd.gaussian_filter(land, 8 * u) - nd.gaussian_filter(land, 2 * u)) / (9 * u), -1, 1))
    fibre = look(running_down(land, seed, 15, 0.9 * u))
    up = look(land) / h
    shade = np.clip(0.30 - 0.62 * light + 0.28 * gully, 0, 1)
    ink = 0.62 * shade**1.3 + np.clip(fibre - 0.15, 0, 1.6) * (0.16 + 0.42 * shade)
    jump = np.maximum(np.abs(np.diff(depth, axis=0, prepend=depth[:1])), np.abs(np.diff(depth, axis=1, prepend=depth[:, :1])))
    edge = nd.gaussian_filter(nd.grey_dilation(np.clip((jump - 10 * u) / (30 * u), 0, 1), max(2, round(2.4 * u * line))), 0.6 * u)
    ink = np.maximum(ink, edge * np.clip(0.55 + 0.35 * fibre, 0.25, 1) * line)
    if dots:  # trees and moss, where a crest stands against what is behind it
        g = np.random.default_rng(seed + 5)
        crowd = fbm(h, w, max(8, w // 12), 3, 0.5, seed + 6)
        near = nd.grey_dilation(edge, max(3, round(7 * u)))
        for r in (1.3, 2.1, 2.9):
            spots = g.random((h, w)) < np.clip(crowd - 0.45, 0, 1) * 0.055 * dots / (u * r) ** 1.5 * (near > 0.35)
            ink = np.maximum(ink, nd.gaussian_filter(nd.grey_dilation(spots.astype(np.float32), footprint=disc(r * u)), 0.45 * u) * 0.88)
    ink = np.clip(ink * tone, 0, 0.95)
    colour = np.ones((h, w, 3)) if wash is None else wash(up, light)
    rgb = mixc(colour, INK, ink)
    cover = np.clip((up + 0.10 * (fbm(h, w, max(8, w // 3), 4, 0.5, seed + 8) - 0.5) - mist[0]) / (mist[1] - mist[0]), 0, 1) ** 1.2 * ~sky
    put(c, np.dstack([rgb, cover]), x + w / 2, y, w)


def disc(r):
    n = max(1, int(r))
    y, x = np.mgrid[-n : n + 1, -n : n + 1]
    return x * x + y * y <= r * r
