"""What a camera saw: views for postcards, with the grain, the haze and the fading of their decade."""

import math
import numpy as np
from scipy import ndimage as nd
from drawing import *
from motifs import leafshape


def film(t, grain=0.05, blur=0.9, black=(0.10, 0.07, 0.09), white=(0.96, 0.93, 0.86), edge=0.25, seed=1):
    """Lens, emulsion and thirty years in a drawer."""
    h, w = t.shape[:2]
    g = np.random.default_rng(seed)
    t = np.dstack([nd.gaussian_filter(t[..., k], blur) for k in range(3)])
    t = t + 0.12 * np.dstack([nd.gaussian_filter(np.clip(t[..., k] - 0.7, 0, 1), 14) for k in range(3)])  # light spills
    n = nd.gaussian_filter(g.normal(0, 1, (h, w)), 0.8)
    t = t + (n / n.std() * grain)[..., None] * (0.4 + 0.6 * t)
    y, x = np.mgrid[-1 : 1 : h * 1j, -1 : 1 : w * 1j]
    t = t * (1 - edge * np.clip(x * x + y * y - 0.5, 0, 2))[..., None]
    t = np.clip(t, 0, 1)
    return np.array(black) + t * (np.array(white) - np.array(black))


def sky(w, h, top, low, clouds=0.6, seed=3):
    y = np.linspace(0, 1, h)[:, None, None]
    t = np.ones((h, w, 1)) * (np.array(top) * (1 - y) + np.array(low) * y)
    n = fbm(h, w, w / 4, 6, 0.58, seed)
    k = np.clip((n - 0.50 + 0.10 * (1 - y[..., 0])) * 4.5, 0, 1) * clouds
    lit = 0.86 + 0.6 * (n - np.roll(n, 14, 0))
    return t * (1 - k[..., None]) + (k * np.clip(lit, 0, 1.05))[..., None] * (0.5 * np.array((1.0, 0.99, 0.97)) + 0.5 * np.clip(np.array(low) * 1.15, 0, 1))


def mirrored(t, y0, tint, dark=0.80, wave=7, seed=5):
    """Everything above y0 once more in the water below it."""
    h, w = t.shape[:2]
    n = h - y0
    yy, xx = np.mgrid[0:n, 0:w].astype(np.float32)
    d = yy / n
    rip = fbm(n, w, 60, 4, 0.6, seed) - 0.5 + 0.25 * np.sin(yy * (1.4 - 0.9 * d))
    src = [np.clip(y0 - 1 - yy * 0.92 + rip * wave * (1 + 3 * d), 0, y0 - 1), np.clip(xx + rip * wave * 0.8, 0, w - 1)]
    r = np.dstack([nd.gaussian_filter(nd.map_coordinates(t[..., k], src, order=1), (2.2, 0.8)) for k in range(3)])
    glint = np.clip((fbm(n, w, 24, 3, 0.6, seed + 1) + 0.22 * np.sin(yy * (1.1 - 0.7 * d)) - 0.72) * 5, 0, 1)
    t[y0:] = mixc(r * dark + np.array(tint) * (1 - dark), (0.92, 0.94, 0.94), glint * 0.35 * d)
    return t


def ridge(w, peaks, seed, rough=0.06):
    x = np.arange(w) / w
    r = np.zeros(w)
    for cx, wide, high, power in peaks:
        r = np.maximum(r, high * np.exp(-(np.abs((x - cx) / wide) ** power)))
    return r + rough * (fbm(2, w, w / 14, 6, 0.62, seed)[0] - 0.5) * np.clip(r * 6, 0, 1)


def hills(t, y0, r, col, haze, far, seed, scale=18, below=0):
    """Slopes with trees on them, lit from the left, paler with distance."""
    h, w = t.shape[:2]
    yy = np.arange(h)[:, None]
    m = nd.gaussian_filter(((yy > y0 - r[None] * h) & (yy <= y0 + below)).astype(np.float32), 0.8)
    n = fbm(h, w, scale * 3, 6, 0.68, seed)
    slope = nd.gaussian_filter(n, 1.2) - np.roll(nd.gaussian_filter(n, 1.2), 5, 1)
    side = np.gradient(nd.gaussian_filter1d(r, w / 90)) * w / 5
    lit = np.clip(0.62 + slope * 5.0 + 0.30 * side[None], 0.12, 1.25)
    c = np.array(col) * lit[..., None] * (0.8 + 0.5 * n)[..., None]
    c = c * (1 - far) + np.array(haze) * far
    low = np.clip((yy - (y0 - h * 0.10)) / (h * 0.10), 0, 1) * 0.45 * (1 - far)
    c = mixc(c, haze, low * np.ones((1, w)))
    return t * (1 - m[..., None]) + c * m[..., None]


def karst(w=1000, h=700):
    """The Li river: peaks like teeth, a raft, a man with two cormorants."""
    haze, y0 = (0.80, 0.84, 0.84), int(h * 0.66)
    t = sky(w, h, (0.60, 0.74, 0.86), (0.93, 0.90, 0.82), 0.55)
    for i, (far, pk) in enumerate(
        (
            (0.72, ((0.08, 0.06, 0.24, 2.6), (0.30, 0.05, 0.32, 2.4), (0.44, 0.06, 0.22, 2.6), (0.62, 0.05, 0.30, 2.5), (0.86, 0.07, 0.26, 2.5))),
            (0.44, ((0.02, 0.08, 0.36, 2.8), (0.20, 0.055, 0.30, 2.7), (0.72, 0.060, 0.40, 2.7), (0.82, 0.05, 0.28, 2.6), (0.97, 0.06, 0.34, 2.6))),
            (0.12, ((-0.02, 0.12, 0.20, 2.0), (0.12, 0.06, 0.13, 2.2), (0.90, 0.085, 0.46, 3.0), (1.02, 0.10, 0.30, 2.4))),
        )
    ):
        t = hills(t, y0, ridge(w, pk, 3 + i), (0.22, 0.38, 0.20), haze, far, 11 + i)
    t = mirrored(t, y0, (0.40, 0.52, 0.50))
    c = Canvas(w, h, 0.0)
    x, y = w * 0.40, h * 0.86
    c.fill(smooth([(x - 130, y - 6), (x, y + 9), (x + 150, y - 12), (x + 150, y - 4), (x, y + 19), (x - 130, y + 4)], 6, True), 1.0)
    c.brush([(x + 10, y + 6), (x + 8, y - 44), (x + 14, y - 92)], 26, 1.0, 1, (0.05, 0.2))
    c.disc(x + 15, y - 100, 11, 1.0)
    c.fill([(x - 16, y - 100), (x + 15, y - 124), (x + 46, y - 100)], 1.0)
    c.line([(x + 44, y - 150), (x + 6, y + 40)], 4, 1.0)
    for k in (-92, 96):
        c.brush([(x + k, y), (x + k + 6, y - 24), (x + k + 2, y - 44)], 13, 1.0, 1, (0.1, 0.5))
        c.line([(x + k + 2, y - 42), (x + k + 16, y - 46)], 4, 1.0)
    return film(mixc(t, (0.10, 0.11, 0.11), c.grey()), 0.035, 0.8, (0.13, 0.09, 0.12), (0.98, 0.92, 0.84))


def lake(w=1000, h=700):
    """West Lake at sundown: a pagoda on its hill, willow, a boat going home."""
    y0 = int(h * 0.60)
    t = sky(w, h, (0.62, 0.48, 0.52), (1.0, 0.74, 0.42), 0.6, 8)
    y, x = np.mgrid[0:h, 0:w]
    d = np.hypot(x - w * 0.62, y - h * 0.42)
    t = np.clip(t + np.exp(-((d / 90) ** 2))[..., None] * np.array((0.5, 0.32, 0.14)), 0, 1)
    t = mixc(t, (1.0, 0.95, 0.78), np.clip((31 - d) * 0.6, 0, 1))
    t = hills(t, y0, ridge(w, ((0.10, 0.20, 0.14, 1.8), (0.50, 0.22, 0.11, 1.8), (0.90, 0.18, 0.15, 1.8)), 4, 0.03), (0.42, 0.28, 0.26), (0.90, 0.66, 0.48), 0.62, 6)
    t = hills(t, y0, ridge(w, ((0.26, 0.15, 0.15, 1.9), (0.02, 0.12, 0.10, 1.9)), 5, 0.04), (0.24, 0.17, 0.14), (0.80, 0.54, 0.40), 0.20, 7)
    c = Canvas(w, h, 0.0)
    px, py = w * 0.27, h * 0.47
    for i in range(7):
        s = 1 - i * 0.09
        b = py - i * 25
        c.rect(px - 18 * s, b - 20, 36 * s, 21, 1.0)
        c.fill([(px - 29 * s, b - 16), (px - 19 * s, b - 23), (px + 19 * s, b - 23), (px + 29 * s, b - 16)], 1.0)
    c.line([(px, py - 170), (px, py - 216)], 4, 1.0)
    t = mixc(t, (0.20, 0.11, 0.10), c.grey())
    t = mirrored(t, y0, (0.55, 0.34, 0.24), 0.84, 6, 9)
    c = Canvas(w, h, 0.0)
    bx, by = w * 0.62, h * 0.78
    c.fill(smooth([(bx - 90, by - 12), (bx - 40, by + 10), (bx + 50, by + 10), (bx + 104, by - 16), (bx + 40, by - 2), (bx - 40, by - 2)], 6, True), 1.0)
    c.fill(smooth([(bx - 44, by - 4), (bx - 34, by - 34), (bx + 30, by - 34), (bx + 40, by - 4)], 5), 1.0)
    c.brush([(bx + 70, by - 4), (bx + 68, by - 34), (bx + 72, by - 56)], 14, 1.0, 1, (0.1, 0.2))
    c.line([(bx + 54, by - 66), (bx + 110, by + 30)], 3.5, 1.0)
    g = np.random.default_rng(4)
    for _ in range(44):  # willow in the foreground
        a, L = w * g.uniform(0.66, 1.02), h * g.uniform(0.10, 0.48)
        q = smooth([(a, -10), (a - 10, L * 0.5), (a - g.uniform(0, 34), L)], 9)
        c.line(q, 2.2, 1.0)
        for p in q[2::2]:
            c.fill(leafshape(p[0], p[1], 1.4 + g.normal(0, 0.45), 24, 3.2)[0], 1.0)
    return film(mixc(t, (0.13, 0.08, 0.08), c.grey()), 0.035, 0.8, (0.14, 0.08, 0.11), (0.98, 0.90, 0.78))


def great_wall(w=1000, h=700):
    """Green ridges one behind the other; the wall climbs over all of them."""
    haze = (0.74, 0.82, 0.88)
    t = sky(w, h, (0.36, 0.58, 0.84), (0.80, 0.88, 0.92), 0.75, 12)
    rows = (
        (0.50, 0.66, ((0.15, 0.20, 0.16, 1.7), (0.60, 0.16, 0.22, 1.6), (0.95, 0.2, 0.15, 1.7))),
        (0.64, 0.40, ((0.05, 0.20, 0.18, 1.6), (0.46, 0.16, 0.20, 1.5), (0.80, 0.15, 0.30, 1.5))),
        (0.82, 0.18, ((0.22, 0.20, 0.30, 1.5), (0.66, 0.20, 0.22, 1.6), (1.0, 0.14, 0.24, 1.6))),
        (1.02, 0.0, ((0.0, 0.24, 0.34, 1.6), (0.52, 0.22, 0.20, 1.6), (0.94, 0.24, 0.28, 1.6))),
    )
    wall = []
    for i, (b, far, pk) in enumerate(rows):
        r = ridge(w, pk, 20 + i, 0.05)
        t = hills(t, int(b * h), r, (0.24, 0.36, 0.13), haze, far, 31 + i, 22, h)
        # along the crest: a grey band with battlements and a tower on every summit
        s = (0.30, 0.46, 0.72, 1.0)[i]
        x0, x1 = ((0.52, 0.86), (0.44, 0.88), (0.14, 0.70), (-0.02, 0.50))[i]
        c = Canvas(w, h, 0.0)
        d = Canvas(w, h, 0.0)
        xs = np.arange(int(max(0, x0) * w), int(x1 * w), 3)
        y = nd.gaussian_filter1d(b * h - r * h, 9)
        c.fill([*[(a, y[a] - 24 * s) for a in xs], *[(a, y[a] + 13 * s) for a in xs[::-1]]], 1.0)
        for a in np.arange(xs[0], xs[-1], 13 * s):
            c.rect(a, y[int(a)] - 33 * s, 7 * s, 11 * s, 1.0)
        d.fill([*[(a, y[a] - 4 * s) for a in xs], *[(a, y[a] + 13 * s) for a in xs[::-1]]], 1.0)
        for q, _, high, _ in pk:
            if x0 < q < x1 and 0 < q < 1:
                a = int(q * w)
                c.rect(a - 30 * s, y[a] - 74 * s, 60 * s, 80 * s, 1.0)
                for k in range(5):
                    c.rect(a - 30 * s + k * 13 * s, y[a] - 83 * s, 8 * s, 11 * s, 1.0)
                d.rect(a + 8 * s, y[a] - 74 * s, 22 * s, 80 * s, 1.0)
                for k in (-16, 0):
                    d.rect(a + k * s, y[a] - 54 * s, 8 * s, 18 * s, 1.0)
        n = 0.82 + 0.4 * fbm(h, w, 9, 3, 0.6, 5)[..., None]
        stone = np.array((0.76, 0.70, 0.60)) * n * (1 - far) + np.array(haze) * far
        k = nd.gaussian_filter(c.grey(), 0.6)[..., None]
        t = t * (1 - k) + stone * k
        k = nd.gaussian_filter(d.grey(), 0.6)[..., None] * (0.5 * (1 - far))
        t = t * (1 - k) + k * np.array((0.28, 0.25, 0.24))
    return film(t, 0.035, 0.7, (0.13, 0.09, 0.12), (0.98, 0.93, 0.85))


def city_gate(w=1000, h=700):
    """The square in the morning, with the first bicycles."""
    from prints import palace

    t = sky(w, h, (0.34, 0.55, 0.82), (0.82, 0.88, 0.92), 0.7, 15)
    c = Canvas(w, h, (1, 1, 1))
    m = Canvas(w, h, 0.0)
    for cc, one in ((c, False), (m, True)):
        col = lambda v: 1.0 if one else v
        for k in (-1, 1):
            for i in range(7):
                cc.disc(w * (0.5 + k * (0.40 + 0.035 * i)), h * (0.60 - 0.012 * (i % 3)), 34 + 7 * (i % 2), col((0.20, 0.30, 0.15)))
        palace(cc, w * 0.5, h * 0.72, w * 0.36, col((0.26, 0.08, 0.06)), col((0.66, 0.17, 0.11)), col((0.80, 0.58, 0.20)), 3)
        cc.rect(0, h * 0.715, w, h * 0.3, col((0.66, 0.63, 0.58)))
    k = (m.grey() > 0.02).astype(np.float32)
    a = c.array()
    y = np.mgrid[0:h, 0:w][0] / h
    a = a * (0.86 + 0.28 * fbm(h, w, 60, 5, 0.6, 3))[..., None] * np.where(y > 0.715, 0.80 + 0.9 * (y - 0.715), 1.0)[..., None]
    t = t * (1 - k[..., None]) + a * k[..., None]
    c = Canvas(w, h, 0.0)
    g = np.random.default_rng(8)
    for i in range(46):
        b = h * (0.735 + 0.22 * g.random() ** 1.6)
        s = 5 + (b / h - 0.72) * 130
        x = g.uniform(0, w)
        c.brush([(x, b), (x + 1, b - s), (x, b - 1.8 * s)], s * 0.62, 1.0, 0.9, (0.05, 0.25), 4)
        c.disc(x, b - 2.05 * s, s * 0.26, 1.0)
        if i % 3 == 0:
            for d in (-0.8, 0.8):
                c.disc(x + d * s, b, s * 0.48, 1.0, 0.9, s * 0.09)
    return film(mixc(t, (0.14, 0.15, 0.20), c.grey()), 0.035, 0.7, (0.13, 0.09, 0.12), (0.98, 0.93, 0.85))


def bund(w=1300, h=840):
    """The waterfront of Shanghai in the thirties, looked at along its row of banks; sampans below. In grey."""
    t = sky(w, h, (0.66, 0.66, 0.66), (0.90, 0.90, 0.90), 0.55, 5)[..., 0]
    c = Canvas(w, h, 0.0)
    m = Canvas(w, h, 0.0)
    hz, vx = h * 0.60, w * 0.93  # horizon and vanishing point; the row comes towards us on the left
    P = lambda d, up: (vx - (vx + 60) / d, hz - (up - 0.55) * h * 0.205 / d)  # d: distance along the quay, up: metres / 10
    rows = (
        (1.00, 1.34, 3.1, 'dome'),
        (1.37, 1.62, 2.3, ''),
        (1.65, 1.98, 4.3, 'clock'),
        (2.02, 2.42, 4.9, 'roof'),
        (2.48, 2.90, 2.7, ''),
        (2.98, 3.55, 3.2, 'dome'),
        (3.65, 4.4, 2.6, ''),
        (4.5, 5.6, 3.0, ''),
        (5.8, 8.0, 2.6, ''),
        (8.2, 14.0, 2.5, ''),
    )
    for d0, d1, up, top in rows[::-1]:
        far = np.clip((d0 - 1) / 9, 0, 1) ** 0.6
        tone = lambda v: v * (1 - far) + 0.80 * far
        for cc, one in ((c, False), (m, True)):
            col = lambda v: 1.0 if one else tone(v)
            cc.fill([P(d0, 0), P(d0, up), P(d1, up), P(d1, 0)], col(0.60))
            a = P(d0, up)
            cc.fill([P(d0, 0), a, (a[0] - 130 / d0, a[1] + 3), (P(d0, 0)[0] - 130 / d0, P(d0, 0)[1])], col(0.34))
            mid = (P(d0, up)[0] + P(d1, up)[0]) / 2
            my = (P(d0, up)[1] + P(d1, up)[1]) / 2
            s = (P(d1, up)[0] - P(d0, up)[0]) * 0.5
            if top == 'dome':
                cc.rect(mid - s * 0.40, my - s * 0.26, s * 0.80, s * 0.40, col(0.56))
                cc.fill([(mid + s * 0.38 * math.cos(q), my - s * 0.22 - s * 0.46 * math.sin(q)) for q in np.linspace(0, math.pi, 24)], col(0.50))
                cc.line([(mid, my - s * 0.6), (mid, my - s * 0.95)], max(2, s * 0.05), col(0.42))
            if top == 'clock':
                cc.rect(mid - s * 0.26, my - s * 1.15, s * 0.52, s * 1.25, col(0.54))
                cc.rect(mid - s * 0.18, my - s * 1.50, s * 0.36, s * 0.40, col(0.50))
                cc.disc(mid, my - s * 0.82, s * 0.17, col(0.90))
                cc.line([(mid, my - s * 0.82), (mid, my - s * 0.94)], 3, col(0.2))
                cc.line([(mid, my - s * 0.82), (mid + s * 0.08, my - s * 0.80)], 3, col(0.2))
            if top == 'roof':
                cc.fill([(mid - s * 0.52, my + 4), (mid, my - s * 0.86), (mid + s * 0.52, my - 2)], col(0.36))
        n, f = max(3, int((d1 - d0) / d0 * 24)), max(4, int(up * 2.9))
        for i in range(n):
            q0, q1 = d0 + (d1 - d0) * (i + 0.28) / n, d0 + (d1 - d0) * (i + 0.72) / n
            for j in range(f):
                u0, u1 = up * (j + 0.25) / f, up * (j + 0.72) / f
                c.fill([P(q0, u0), P(q0, u1), P(q1, u1), P(q1, u0)], tone(0.28 if j else 0.18))
        for u in (0.96, 0.62, 0.20):
            c.line([P(d0, up * u), P(d1, up * u)], max(1.2, 5 / d0), tone(0.78))
    k = m.grey()
    t = t * (1 - k) + c.grey() * k * (0.86 + 0.26 * fbm(h, w, 90, 5, 0.6, 3))
    y0 = int(h * 0.66)
    c, m = Canvas(w, h, 0.0), Canvas(w, h, 0.0)
    for cc, one in ((c, False), (m, True)):  # quay with trees and lamps
        cc.fill([(-10, h * 0.655), (vx, hz - 2), (w + 10, hz + 2), (w + 10, hz + 10), (vx, hz + 10), (-10, h * 0.745)], 1.0 if one else 0.46)
        for i in range(26):
            d = 1.0 + 0.16 * i * (1 + 0.06 * i)
            x, y = P(d, 0)
            r = 30 / d
            cc.disc(x + 20 / d, y - 26 / d, r, 1.0 if one else 0.24 + 0.4 * min(1, i / 26))
            cc.line([(x + 20 / d, y), (x + 20 / d, y - 20 / d)], max(1, 6 / d), 1.0 if one else 0.2)
    k = m.grey()
    t = t * (1 - k) + c.grey() * k
    yy, xx = np.mgrid[0:h, 0:w]
    shore = np.interp(np.arange(w), [0, vx, w], [h * 0.742, hz + 8, hz + 8])
    water = (yy > shore[None]).astype(np.float32)
    n = fbm(h, w, 40, 4, 0.6, 8)
    d = np.clip((yy - hz) / (h - hz), 0, 1)
    flow = 0.62 + 0.16 * np.sin(yy * (1.5 - 1.2 * d) + n * 7) * (0.3 + d) + 0.18 * (n - 0.5)
    back = nd.map_coordinates(t, [np.clip(2 * shore[None] - yy, 0, h - 1), np.clip(xx + 8 * (n - 0.5), 0, w - 1)], order=1)
    t = t * (1 - water) + water * (0.62 * flow + 0.36 * nd.gaussian_filter(back, (5, 1)))
    c = Canvas(w, h, 0.0)
    l = Canvas(w, h, 0.0)
    for X, Y, s in ((0.30, 0.90, 1.25), (0.66, 0.78, 0.62), (0.84, 0.93, 1.0), (0.50, 0.75, 0.40), (0.78, 0.70, 0.26)):
        x, y = w * X, h * Y
        c.fill(smooth([(x - 120 * s, y - 26 * s), (x - 64 * s, y + 14 * s), (x + 66 * s, y + 14 * s), (x + 130 * s, y - 34 * s), (x + 40 * s, y - 6 * s), (x - 40 * s, y - 6 * s)], 6, True), 1.0)
        l.fill(smooth([(x - 6 * s, y - 18 * s), (x - 2 * s, y - 210 * s), (x + 60 * s, y - 196 * s), (x + 98 * s, y - 120 * s), (x + 92 * s, y - 26 * s)], 6, True), 1.0)
        for i in range(6):
            c.line([(x - 4 * s, y - (40 + 28 * i) * s), (x + (96 - 5 * i) * s, y - (34 + 27 * i) * s)], 2.4 * s, 1.0)
        c.line([(x - 4 * s, y + 4), (x - 2 * s, y - 220 * s)], 5 * s, 1.0)
        c.brush([(x - 70 * s, y - 10 * s), (x - 72 * s, y - 46 * s), (x - 68 * s, y - 66 * s)], 15 * s, 1.0, 1, (0.05, 0.3))
    t = t * (1 - l.grey() * 0.9) + 0.50 * l.grey() * 0.9
    t = t * (1 - c.grey()) + 0.13 * c.grey()
    return film(np.repeat(t[..., None], 3, 2), 0.05, 0.9, (0.04,) * 3, (0.96,) * 3, 0.35)[..., 0]
