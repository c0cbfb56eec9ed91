"""The dragon that looks at you: coiled, five claws, a burning pearl. Drawn flat, for stamps, coins and robes."""

import math
import numpy as np
from drawing import *
from motifs import leafshape, spiral

# how he winds, for a circle of one; he begins behind his own head
COILS = dict(
    ring=[(0.10, -0.28), (0.34, -0.60), (0.70, -0.50), (0.84, -0.06), (0.66, 0.48), (0.16, 0.76), (-0.38, 0.70), (-0.76, 0.32), (-0.84, -0.18), (-0.62, -0.62), (-0.24, -0.86), (0.12, -0.96)],
    flying=[(-0.04, -0.22), (0.16, -0.52), (0.50, -0.60), (0.78, -0.30), (0.66, 0.14), (0.16, 0.30), (-0.38, 0.26), (-0.66, 0.50), (-0.40, 0.84), (0.12, 0.84), (0.56, 0.66), (0.82, 0.74)],
)


def colours(line, body, belly=None, mane=None, horn=None, white=None, red=None, spine=None, claw=None):
    """What a dragon is painted with; whatever isn't told is like the body."""
    pick = lambda v, other: other if v is None else v
    belly = pick(belly, body)
    return dict(
        line=line,
        body=body,
        belly=belly,
        mane=pick(mane, belly),
        horn=pick(horn, belly),
        white=pick(white, belly),
        red=pick(red, line),
        spine=pick(spine, pick(mane, belly)),
        claw=pick(claw, pick(white, belly)),
    )


def flame(c, x, y, a, n, w, bend, col, line, lw):
    """A lock of hair or fire that curls at its tip."""
    o, m = leafshape(x, y, a, n, w, bend, 16)
    c.fill(o, col, 1, line, lw)


def trunk(c, p, W, k, lw, scales=True):
    """Skin over a path: belly plates on its inner side, scales, a crest of fins outside."""
    d = np.gradient(p, axis=0)
    d /= np.linalg.norm(d, axis=1)[:, None] + 1e-9
    n = np.stack([-d[:, 1], d[:, 0]], 1)
    n = n * np.sign(np.mean(np.sum(n * (p.mean(0) - p), 1)))  # towards the middle of the coil
    s = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(p, axis=0), axis=1))])
    along = lambda u: [np.interp(u, s, v) for v in (*p.T, *n.T, *d.T, W)]
    big = W.max()
    u = s[-1] * 0.02
    while u < s[-1] * 0.985:  # fins
        x, y, nx, ny, dx, dy, w = along(u)
        flame(c, x - nx * w * 0.44, y - ny * w * 0.44, math.atan2(-ny + dy * 0.9, -nx + dx * 0.9), w * 0.46 + big * 0.05, w * 0.15 + big * 0.01, -0.5 * np.sign(nx * dy - ny * dx), k['spine'], k['line'], lw * 0.7)
        u += w * 0.26 + big * 0.04
    c.fill(np.concatenate([p + n * W[:, None] / 2, (p - n * W[:, None] / 2)[::-1]]), k['body'], 1, k['line'], lw * 1.3)
    if scales:
        u, row = s[-1] * 0.99, 0
        while u > s[-1] * 0.01:
            x, y, nx, ny, dx, dy, w = along(u)
            for j in range(4):
                q = -0.40 + 0.19 * j + (0.095 if row % 2 else 0)
                a0 = math.atan2(dy, dx)
                c.line([(x + nx * w * q + w * 0.115 * math.cos(a0 + t), y + ny * w * q + w * 0.115 * math.sin(a0 + t)) for t in np.linspace(-1.45, 1.45, 9)], lw * 0.55, k['line'], 0.9)
            u -= max(w * 0.125, lw * 1.5)
            row += 1
    inner = np.concatenate([p + n * W[:, None] * 0.49, (p + n * W[:, None] * 0.25)[::-1]])
    c.fill(inner, k['belly'], 1, k['line'], lw * 0.7)
    u = s[-1] * 0.01
    while u < s[-1] * 0.99:
        x, y, nx, ny, dx, dy, w = along(u)
        c.line([(x + nx * w * 0.27, y + ny * w * 0.27), (x + nx * w * 0.47 - dx * w * 0.07, y + ny * w * 0.47 - dy * w * 0.07)], lw * 0.55, k['line'])
        u += max(w * 0.16, lw * 2.2)


def leg(c, at, knee, foot, w, k, lw, toes=5, turn=0.0):
    """Shoulder, knee, wrist, and claws spread like the spokes of a wheel."""
    at, knee, foot = (np.array(v, float) for v in (at, knee, foot))
    g = math.atan2(*(foot - knee)[::-1]) + turn
    for j in range(3):  # fire at the elbow
        back = math.atan2(*(knee - at)[::-1]) + (j - 1) * 0.42
        flame(c, *knee, back, w * 1.25 * (1 - 0.18 * abs(j - 1)), w * 0.16, 0.7 * (1 if j < 1 else -1), k['mane'], k['line'], lw * 0.7)
    q = smooth([at, knee, foot], 12)
    d = np.gradient(q, axis=0)
    n = np.stack([-d[:, 1], d[:, 0]], 1) / (np.linalg.norm(d, axis=1)[:, None] + 1e-9)
    t = np.linspace(0, 1, len(q))
    ww = (w * np.interp(t, [0, 0.04, 0.10, 0.25, 0.5, 0.75, 1], [0.12, 0.44, 0.62, 0.66, 0.48, 0.36, 0.30]))[:, None]
    c.fill(np.concatenate([q + n * ww, (q - n * ww)[::-1]]), k['body'], 1, k['line'], lw * 1.1)
    for i in range(3, len(q) - 2, 2):  # scales again
        for j in (-0.55, -0.05, 0.45):
            o = q[i] + n[i] * ww[i] * (j + (0.25 if i % 4 == 1 else 0))
            g0 = math.atan2(d[i][1], d[i][0])
            c.line([(o[0] + ww[i][0] * 0.27 * math.cos(g0 + b), o[1] + ww[i][0] * 0.27 * math.sin(g0 + b)) for b in np.linspace(-1.4, 1.4, 7)], lw * 0.5, k['line'], 0.9)
    span = 4.4 if toes == 5 else 3.6
    for j in range(toes):
        a = g + (j - (toes - 1) / 2) * span / toes
        m = foot + np.array((math.cos(a), math.sin(a))) * w * 0.56
        c.line([foot, m], w * 0.38, k['line'])
        c.line([foot, m], w * 0.38 - lw * 1.8, k['body'])
        o, _ = leafshape(m[0], m[1], a - 0.25, w * 0.86, w * 0.150, 1.15)
        c.fill(o, k['claw'], 1, k['line'], lw * 0.7)
    c.disc(*foot, w * 0.34, k['body'])
    c.line([foot + np.array((math.cos(b), math.sin(b))) * w * 0.30 for b in np.linspace(g + 1.9, g + 4.4, 9)], lw * 0.7, k['line'])


def face(c, x, y, s, k, lw):
    """From the front: antlers, flaming brows, round eyes, a garlic nose, whiskers. s: its width without the mane."""
    ln = k['line']
    with c.at(x, y, 0, s):
        L = lw / s
        for m in (-1, 1):
            with c.at(0, 0, 0, m, 1):
                for i in range(7):  # mane
                    a = 0.95 - 0.36 * i
                    flame(c, 0.26 + 0.05 * math.cos(a), 0.02 + 0.24 * math.sin(a), a - 0.1, 0.62 - 0.03 * abs(i - 3), 0.075, -0.95 if i % 2 else -0.45, k['mane'], ln, L)
                for q, w in (([(0.15, -0.36), (0.22, -0.62), (0.40, -0.78), (0.44, -1.00)], 0.105), ([(0.27, -0.68), (0.22, -0.86), (0.26, -0.98)], 0.075)):
                    c.brush(q, w + L * 2, ln, 1, (0.02, 0.6))
                    c.brush(q, w, k['horn'], 1, (0.02, 0.6))
                c.fill(leafshape(0.30, -0.24, -0.62, 0.30, 0.085, 0.4)[0], k['body'], 1, ln, L)
                c.fill(leafshape(0.33, -0.255, -0.60, 0.21, 0.040, 0.4)[0], k['red'])
        for i in range(7):  # beard
            a = math.pi / 2 + (i - 3) * 0.30
            flame(c, 0.052 * (i - 3), 0.52, a, 0.40 - 0.045 * abs(i - 3), 0.048, 0.7 * (1 if i < 3 else -1), k['mane'], ln, L)
        both = lambda h: smooth([*h, *[(-a, b) for a, b in h[::-1] if a > 0]], 8, True)
        c.fill(both([(0.0, 0.60), (0.13, 0.585), (0.23, 0.50), (0.27, 0.36), (0.24, 0.26), (0.0, 0.24)]), k['body'], 1, ln, L * 1.2)
        c.fill(both([(0.0, 0.52), (0.11, 0.50), (0.20, 0.42), (0.225, 0.30), (0.0, 0.28)]), k['red'], 1, ln, L * 0.8)
        c.fill(both([(0.0, 0.50), (0.07, 0.485), (0.10, 0.42), (0.06, 0.375), (0.0, 0.385)]), mixed(k['red'], k['white']), 1, ln, L * 0.6)
        for m in (-1, 1):
            for a, n in ((0.185, 0.135), (0.115, 0.060), (0.045, 0.055)):
                c.fill([(m * (a - 0.030), 0.315), (m * (a + 0.004), 0.32 + n), (m * (a + 0.030), 0.305)], k['white'], 1, ln, L * 0.6)
        c.fill(
            both([(0.0, -0.41), (0.13, -0.42), (0.27, -0.34), (0.335, -0.16), (0.30, 0.0), (0.235, 0.09), (0.275, 0.19), (0.305, 0.27), (0.22, 0.335), (0.09, 0.345), (0.0, 0.325)]),
            k['body'],
            1,
            ln,
            L * 1.3,
        )
        for i in range(3):  # a frown, and the folds of the snout
            c.line(smooth([(-0.085 + 0.012 * i, 0.015 + 0.036 * i), (0, -0.005 + 0.036 * i), (0.085 - 0.012 * i, 0.015 + 0.036 * i)], 5), L * 0.8, ln)
        for m in (-1, 1):
            with c.at(0, 0, 0, m, 1):
                c.fill(smooth([(0.235, 0.10), (0.33, 0.13), (0.36, 0.04), (0.41, 0.11), (0.385, 0.20), (0.31, 0.24)], 6, True), k['belly'], 1, ln, L)
                c.disc(0.165, -0.075, 0.110, k['red'])
                c.disc(0.165, -0.075, 0.110, ln, 1, L * 1.2)
                c.disc(0.165, -0.070, 0.082, k['white'])
                c.disc(0.165, -0.070, 0.082, ln, 1, L * 0.8)
                c.disc(0.155, -0.075, 0.040, ln)
                c.fill(smooth([(0.030, -0.040), (0.075, -0.115), (0.16, -0.135), (0.25, -0.125), (0.30, -0.09), (0.27, -0.20), (0.12, -0.21), (0.02, -0.13)], 6, True), k['body'], 1, ln, L * 1.1)
                for i in range(5):  # brows of fire
                    flame(c, 0.055 + 0.052 * i, -0.185 - 0.012 * i + 0.010 * i * i, -1.25 + 0.26 * i, 0.235 - 0.010 * i, 0.050, 0.55, k['mane'], ln, L * 0.9)
                c.line(smooth([(0.028, -0.045), (0.08, -0.118), (0.16, -0.136), (0.25, -0.124), (0.31, -0.085)], 6), L * 2.2, ln)
        c.fill(both([(0, 0.10), (0.055, 0.125), (0.11, 0.135), (0.165, 0.19), (0.145, 0.255), (0.08, 0.265), (0.0, 0.285)]), k['belly'], 1, ln, L * 1.2)
        c.line(smooth([(-0.055, 0.25), (-0.05, 0.17), (0, 0.145), (0.05, 0.17), (0.055, 0.25)], 5), L * 0.9, ln)
        for m in (-1, 1):
            c.fill(smooth([(m * 0.085, 0.225), (m * 0.105, 0.185), (m * 0.135, 0.205), (m * 0.125, 0.235)], 5, True), ln)
            for q, w in (
                ([(m * 0.16, 0.215), (m * 0.42, 0.34), (m * 0.62, 0.18), (m * 0.86, 0.30), (m * 0.98, 0.14)], 0.040),
                ([(m * 0.17, 0.245), (m * 0.36, 0.48), (m * 0.56, 0.46), (m * 0.66, 0.62)], 0.032),
            ):
                c.brush(q, w + L * 1.6, ln, 1, (0.02, 0.8))
                c.brush(q, w, k['horn'], 1, (0.02, 0.8))
        c.disc(0, -0.30, 0.050, k['red'])
        c.disc(0, -0.30, 0.050, ln, 1, L)


def mixed(a, b, t=0.45):
    return tuple(x * (1 - t) + y * t for x, y in zip(a, b)) if np.ndim(a) and np.ndim(b) else a


def pearl(c, x, y, r, k, lw, up=-math.pi / 2):
    """A burning pearl."""
    for i in range(7):
        a = up + (i - 3) * 0.52
        flame(c, x + r * 0.7 * math.cos(a), y + r * 0.7 * math.sin(a), a, r * (1.9 - 0.24 * abs(i - 3)), r * 0.24, 0.6 * (1 if i < 3 else -1), k['red'], k['line'], lw * 0.7)
    c.disc(x, y, r, k['white'])
    c.disc(x, y, r, k['line'], 1, lw * 1.2)
    c.line(spiral(x, y, r * 0.66, 1.3), lw, k['line'])


def great_dragon(c, x, y, R, k, lw=3, coil='ring', toes=5, thick=0.255, head=0.74, flip=1, with_pearl=True):
    """He fills a circle of radius R round (x, y)."""
    with c.at(x, y, 0, R * flip, R):
        L = lw / R
        p = smooth(COILS[coil], 26)
        t = np.linspace(0, 1, len(p))
        W = thick * np.interp(t, [0, 0.10, 0.30, 0.55, 0.80, 0.94, 1], [0.86, 0.92, 1.0, 0.94, 0.62, 0.30, 0.10])
        tail = p[-1]
        a = math.atan2(*(p[-1] - p[-6])[::-1])
        for i in range(7):
            flame(c, *tail, a + (i - 3) * 0.34, 0.30 - 0.035 * abs(i - 3), 0.040, 0.8 * (1 if i < 3 else -1), k['mane'], k['line'], L)
        at = lambda u: p[int(u * (len(p) - 1))]
        if coil == 'ring':
            legs = (((0.60), (-0.98, 0.62), (-0.72, 0.92)), ((0.40), (0.62, 0.86), (0.92, 0.66)))
            near = (((0.20), (0.98, -0.62), (0.72, -0.90)), ((0.76), (-0.50, -0.18), (-0.52, 0.16)))
        else:
            legs = (((0.50), (-0.62, 0.02), (-0.92, 0.16)), ((0.80), (0.30, 1.06), (0.62, 1.02)))
            near = (((0.24), (1.00, -0.06), (0.96, 0.30)), ((0.62), (-0.84, 0.72), (-0.86, 1.00)))
        for u, knee, foot in legs:
            leg(c, at(u), knee, foot, thick * 0.66, k, L, toes)
        trunk(c, p, W, k, L)
        for u, knee, foot in near:
            leg(c, at(u), knee, foot, thick * 0.66, k, L, toes)
        face(c, 0, -0.10, head, k, L)
        if with_pearl:
            pearl(c, 0.02, 0.46 if coil == 'ring' else 0.56, 0.075, k, L, math.pi / 2)
