"""Birds, beasts and people as painters draw them: every function draws on a Canvas around x, y at size s."""

import math
import numpy as np
from drawing import *
from motifs import cloud, leafshape


def feathers(c, pts, n, L, W, a0, a1, col, line, lw):
    """A fan of feathers along pts, first to last angle."""
    p = smooth(pts, 8)
    for i in range(n):
        t = i / max(1, n - 1)
        q = p[int(t * (len(p) - 1))]
        o, m = leafshape(q[0], q[1], a0 + (a1 - a0) * t, L, W, 0.3)
        c.fill(o, col[i % len(col)] if isinstance(col, list) else col, 1, line, lw)


def bird(c, x, y, s, body=(0.36, 0.52, 0.66), breast=(0.90, 0.62, 0.40), line=(0.15, 0.12, 0.12), flip=1, lw=2, tail=1.0):
    """A perching songbird in profile, every feather laid over the next."""
    colour = np.ndim(line) > 0
    tint = lambda k: tuple(np.clip(np.array(body) * k + (1 - k) * np.array(breast) * 0.5 + 0.02, 0, 1)) if colour else body
    with c.at(x, y, -0.25 * flip, s * flip, s):
        L = lw / s

        def feather(px, py, a, l, w, col, bend=0.0, rib=True):
            o, m = leafshape(px, py, a, l, w, bend)
            c.fill(o, col, 1, line, L * 0.8)
            if rib:
                c.line(m[1:-2], L * 0.5, line)

        for i in range(5):
            feather(-0.44, 0.10, 2.62 + 0.10 * i, (1.02 - 0.05 * abs(i - 2)) * tail, 0.062, tint(1.0 - 0.12 * (i % 2)), 0.22)
        for k in (0.0, 0.15):
            foot = (0.04 + k, 0.60)
            c.line([(0.02 + k, 0.33), foot], L * 1.8, line)
            for a in (-0.2, 0.5, 2.7):
                c.line([foot, (foot[0] + 0.11 * math.cos(a), foot[1] + 0.05 + 0.05 * math.sin(a))], L * 1.5, line)
        back = [(-0.56, 0.08), (-0.34, -0.22), (0.06, -0.42), (0.28, -0.60), (0.50, -0.70), (0.70, -0.64), (0.80, -0.48)]
        front = [(0.76, -0.30), (0.70, -0.10), (0.52, 0.17), (0.18, 0.37), (-0.24, 0.33)]
        c.fill(smooth(back + front, 8, True), breast, 1, line, L)
        for r in range(4):  # down on the breast
            for i in range(5 - r):
                px, py = 0.24 + 0.085 * i + 0.03 * r, 0.18 - 0.10 * r
                if px + 0.8 * py < 0.62:
                    c.line([(px + 0.036 * math.cos(a), py + 0.036 * math.sin(a)) for a in np.linspace(0.3, 2.84, 6)], L * 0.6, line)
        c.fill(
            smooth([(-0.50, 0.02), (-0.30, -0.24), (0.08, -0.42), (0.30, -0.60), (0.34, -0.40), (0.26, -0.18), (-0.10, -0.02)], 8, True),
            tint(1.0),
            1,
            line,
            L * 0.8,
        )
        for i in range(7):  # wing
            t = i / 6
            feather(0.16, -0.12, 2.55 + 0.46 * t, 0.86 - 0.14 * t, 0.060, tint(0.95 - 0.10 * (i % 2)), 0.10)
        for R, k, q in ((0.44, 7, 1.0), (0.29, 6, 0.8)):
            for i in range(k):
                feather(0.20, -0.14, 2.30 + 1.0 * i / (k - 1), R, 0.056, tint(q) if R > 0.3 else breast, 0.1, False)
        cap = [(0.30, -0.52), (0.40, -0.68), (0.54, -0.72), (0.70, -0.65), (0.81, -0.49), (0.64, -0.46), (0.48, -0.40), (0.36, -0.36)]
        c.fill(smooth(cap, 8, True), tint(1.0), 1, line, L)
        c.fill([(0.79, -0.52), (1.01, -0.435), (0.80, -0.40)], (0.30, 0.22, 0.14) if colour else 1.0, 1, line, L)
        c.line([(0.80, -0.455), (0.99, -0.435)], L * 0.6, line)
        c.disc(0.655, -0.515, 0.056, (1, 1, 1) if colour else 0.0)
        c.disc(0.662, -0.515, 0.038, line)
        if colour:
            c.disc(0.674, -0.528, 0.012, (1, 1, 1))


def rooster(c, x, y, s, pal, flip=1, hen=False, lw=3):
    """pal: line, body, wing, tail, comb."""
    line, body, wing, tail, comb = pal
    with c.at(x, y, 0, s * flip, s):
        L = lw / s
        for i in range(4 if hen else 8):
            a, k = -2.0 - i * (0.16 if hen else 0.15), (0.55 if hen else 1.05 - 0.04 * i)
            o, m = leafshape(-0.45, -0.10, a, k, 0.07, -0.9 if not hen else -0.2)
            c.fill(o, tail, 1, line, L)
        c.fill(
            smooth(
                [
                    (-0.62, -0.06),
                    (-0.40, 0.28),
                    (0.05, 0.40),
                    (0.42, 0.24),
                    (0.58, -0.12),
                    (0.60, -0.52),
                    (0.66, -0.74),
                    (0.46, -0.86),
                    (0.30, -0.66),
                    (0.14, -0.30),
                    (-0.20, -0.16),
                ],
                8,
                True,
            ),
            body,
            1,
            line,
            L,
        )
        for k in range(5):
            o, _ = leafshape(0.40 + 0.03 * k, -0.58, 1.9 + 0.16 * k - 0.3, 0.42, 0.05, 0)
            c.fill(o, wing, 1, line, L * 0.7)
        c.fill(smooth([(-0.58, 0.06), (-0.30, -0.10), (0.10, -0.12), (0.24, 0.06), (0.05, 0.24), (-0.28, 0.22)], 8, True), wing, 1, line, L)
        for k in range(3):
            c.line(smooth([(-0.46 + k * 0.08, 0.08 + k * 0.03), (-0.18 + k * 0.06, 0.02 + k * 0.05), (0.10, 0.04 + k * 0.05)], 5), L, line)
        z = 0.6 if hen else 1.0
        c.fill(
            smooth(
                [
                    (0.40, -0.82),
                    (0.36, -0.82 - 0.20 * z),
                    (0.47, -0.88 - 0.05 * z),
                    (0.50, -0.86 - 0.24 * z),
                    (0.58, -0.86 - 0.04 * z),
                    (0.66, -0.84 - 0.18 * z),
                    (0.66, -0.78),
                ],
                6,
                True,
            ),
            comb,
            1,
            line,
            L * 0.7,
        )
        c.fill([(0.66, -0.74), (0.82, -0.66), (0.65, -0.62)], (0.85, 0.62, 0.2), 1, line, L * 0.7)
        c.fill(smooth([(0.62, -0.62), (0.68, -0.44), (0.60, -0.42), (0.55, -0.58)], 6, True), comb, 1, line, L * 0.6)
        c.disc(0.58, -0.72, 0.035, (1, 1, 1))
        c.disc(0.585, -0.72, 0.022, line)
        for k in (-0.05, 0.14):
            c.line([(k, 0.38), (k + 0.02, 0.66), (k + 0.15, 0.70)], L * 1.6, (0.62, 0.38, 0.10))
            c.line([(k + 0.02, 0.66), (k - 0.08, 0.70)], L * 1.6, (0.62, 0.38, 0.10))


def fowl(c, x, y, s, line, coat, flip=1, hen=False, lw=3):
    """A cock that has seen a worm, or his hen. coat: breast, hackle, wing, tail, comb."""
    breast, hackle, wing, tail, comb = coat
    leg = (0.86, 0.62, 0.26)
    with c.at(x, y, 0, s * flip, s):
        L = lw / s

        def feather(px, py, a, l, w, col, bend=0.0, rib=True):
            o, m = leafshape(px, py, a, l, w, bend)
            c.fill(o, col, 1, line, L * 0.8)
            if rib:
                c.line(m[1:-2], L * 0.5, line)

        for i in range(5 if hen else 10):  # the tail: sickles that rise and fall
            t = i / (4 if hen else 9)
            if hen:
                feather(-0.44, -0.02, -2.75 + 0.36 * t, 0.40 + 0.06 * t, 0.055, tail, -0.3)
            else:
                feather(
                    -0.42,
                    -0.06 - 0.05 * t,
                    -2.45 + 0.85 * t,
                    0.62 + 0.62 * math.sin(math.pi * (0.25 + 0.6 * t)),
                    0.058,
                    (tail, wing, tail)[i % 3],
                    -1.9 + 0.5 * t,
                )
        for k, (hx, hy) in enumerate(((-0.04, 0.34), (0.14, 0.34))):  # legs
            fx = hx + (0.10 if k else -0.06)
            c.line(smooth([(hx, hy - 0.06), (hx + 0.02, hy + 0.14), (fx, 0.74)], 5), L * 3.2, line)
            c.line(smooth([(hx, hy - 0.06), (hx + 0.02, hy + 0.14), (fx, 0.74)], 5), L * 1.7, leg)
            for a in (-0.15, 0.35, 0.85, 2.9):
                c.line([(fx, 0.74), (fx + 0.16 * math.cos(a), 0.74 + 0.07 * math.sin(a) + 0.02)], L * 1.9, leg)
            if not hen:
                c.line([((fx + hx) / 2 + 0.01, 0.52), ((fx + hx) / 2 - 0.08, 0.50)], L * 1.7, leg)
        n = lambda a, b: (a, b + (0.12 if hen else 0.0) * (b < -0.3))
        body = [(0.42, -0.16), (0.46, 0.06), (0.32, 0.28), (0.04, 0.40), (-0.26, 0.32), (-0.50, 0.06), (-0.48, -0.14), (-0.18, -0.18), (0.06, -0.30)]
        neck = [n(0.22, -0.58), n(0.32, -0.80), n(0.44, -0.88), n(0.54, -0.82), n(0.54, -0.68), n(0.50, -0.44)]
        c.fill(smooth(body + neck, 8, True), breast, 1, line, L)
        for r in range(4):  # breast feathers
            for i in range(4):
                px, py = 0.10 + 0.085 * i + 0.04 * (r % 2), -0.02 + 0.085 * r
                if px < 0.44 - 0.10 * r:
                    c.line([(px + 0.042 * math.cos(a), py + 0.042 * math.sin(a)) for a in np.linspace(0.2, 2.94, 7)], L * 0.6, line)
        for i in range(9):  # saddle
            feather(-0.20 - 0.02 * i, -0.17 + 0.012 * i, 2.75 - 0.13 * i, 0.34 + 0.02 * (i % 3), 0.026, hackle, 0.25, False)
        for i in range(8):  # wing
            t = i / 7
            feather(0.14, 0.02, 2.62 + 0.62 * t, 0.60 - 0.10 * t, 0.050, wing, 0.12)
        for r, (R, k) in enumerate(((0.30, 7), (0.19, 5))):
            for i in range(k):
                feather(0.16, 0.0, 2.35 + 1.05 * i / (k - 1), R, 0.044, (hackle, breast)[r], 0.1, False)
        for r in range(3):  # hackles fall over the shoulders, the upper over the lower
            for i in range(9 - r):
                t = i / (8 - r)
                a = n(0.40 - 0.03 * r, -0.52 - 0.13 * r)
                feather(a[0] - 0.10 + 0.16 * t, a[1] + 0.02 * math.sin(3.14 * t), 2.30 - 1.05 * t, 0.34 - 0.05 * r, 0.027, hackle, -0.1, False)
        hx, hy = n(0.455, -0.80)
        c.fill(
            smooth([(hx - 0.10, hy - 0.06), (hx, hy - 0.10), (hx + 0.10, hy - 0.04), (hx + 0.10, hy + 0.06), (hx, hy + 0.10), (hx - 0.09, hy + 0.05)], 7, True),
            comb,
            1,
            line,
            L * 0.8,
        )
        k = 0.35 if hen else 1.0
        top = [(hx - 0.13, hy - 0.03)]
        for i in range(5):
            u = hx - 0.12 + 0.055 * i
            top += [(u, hy - 0.08 - 0.17 * k * (0.75 + 0.25 * math.sin(i * 1.1))), (u + 0.030, hy - 0.09 - 0.045 * k)]
        c.fill(top + [(hx + 0.12, hy - 0.05), (hx, hy - 0.06)], comb, 1, line, L * 0.8)
        for dx in (0.0, 0.05):
            c.fill(
                smooth(
                    [
                        (hx + 0.05 + dx, hy + 0.05),
                        (hx + 0.10 + dx, hy + 0.10 + 0.09 * k),
                        (hx + 0.05 + dx, hy + 0.13 + 0.12 * k),
                        (hx + 0.01 + dx, hy + 0.10 + 0.08 * k),
                    ],
                    6,
                    True,
                ),
                comb,
                1,
                line,
                L * 0.7,
            )
        c.fill(np.array([(hx + 0.09, hy - 0.045), (hx + 0.24, hy + 0.015), (hx + 0.09, hy + 0.035)]), leg, 1, line, L * 0.8)
        c.disc(hx + 0.025, hy - 0.018, 0.030, (0.98, 0.86, 0.42))
        c.disc(hx + 0.030, hy - 0.018, 0.016, (0.08, 0.06, 0.08))


def chick(c, x, y, s, col=(0.93, 0.78, 0.30), line=(0.3, 0.2, 0.1), flip=1, lw=2):
    with c.at(x, y, 0, s * flip, s):
        L = lw / s
        c.fill(smooth([(-0.6, -0.1), (-0.2, -0.3), (0.1, -0.5), (0.4, -0.6), (0.62, -0.4), (0.5, -0.1), (0.3, 0.25), (-0.2, 0.3)], 8, True), col, 1, line, L)
        c.fill([(0.6, -0.42), (0.85, -0.34), (0.6, -0.28)], (0.75, 0.4, 0.1))
        c.disc(0.42, -0.4, 0.05, line)
        for k in (-0.05, 0.15):
            c.line([(k, 0.28), (k + 0.03, 0.55)], L, line)


def horse(c, x, y, s, col=(0.12, 0.11, 0.12), a=1.0, flip=1, mane=None, seed=1, line=None, lw=3, brushy=True):
    """A galloping horse; brushy: in wet ink with flying mane and tail."""
    g = np.random.default_rng(seed)
    mane = mane or col
    with c.at(x, y, 0, s * flip, s):
        L = lw / s
        legs = [
            [(0.46, 0.05), (0.78, 0.16), (0.98, 0.02), (1.16, 0.14)],
            [(0.38, 0.10), (0.60, 0.34), (0.86, 0.34), (0.98, 0.50)],
            [(-0.50, 0.06), (-0.74, 0.34), (-0.98, 0.34), (-1.20, 0.56)],
            [(-0.40, 0.12), (-0.52, 0.44), (-0.80, 0.52), (-0.92, 0.76)],
        ]
        for k, q in enumerate(legs):
            p = smooth(q, 9)
            w = np.interp(np.linspace(0, 1, len(p)), [0, 0.35, 0.60, 0.85, 1], [0.26, 0.13, 0.075, 0.05, 0.085])
            d = np.gradient(p, axis=0)
            n = np.stack([-d[:, 1], d[:, 0]], 1) / (np.linalg.norm(d, axis=1)[:, None] + 1e-9)
            c.fill(np.concatenate([p + n * w[:, None] / 2, (p - n * w[:, None] / 2)[::-1]]), col, a * (0.95 if k % 2 == 0 else 0.8), line, L)
        c.fill(
            smooth(
                [
                    (-0.66, -0.06),
                    (-0.52, -0.27),
                    (-0.20, -0.24),
                    (0.15, -0.22),
                    (0.40, -0.40),
                    (0.66, -0.66),
                    (0.82, -0.80),
                    (0.92, -0.78),
                    (1.10, -0.60),
                    (1.20, -0.50),
                    (1.14, -0.42),
                    (0.96, -0.46),
                    (0.84, -0.40),
                    (0.70, -0.14),
                    (0.60, 0.10),
                    (0.34, 0.18),
                    (-0.10, 0.12),
                    (-0.42, 0.20),
                    (-0.62, 0.14),
                ],
                9,
                True,
            ),
            col,
            a,
            line,
            L,
        )
        c.fill([(0.80, -0.78), (0.80, -0.95), (0.90, -0.80)], col, a, line, L)
        if brushy:
            for i in range(16):  # mane, blown back
                t = i / 15
                q = np.array((0.80 - 0.48 * t, -0.78 + 0.46 * t))
                c.brush([q, q + (-0.20, -0.10 - 0.05 * g.random()), q + (-0.42 - 0.2 * g.random(), -0.06 + 0.16 * g.random())], 0.055, mane, 0.9, (0.02, 0.9))
            for i in range(13):
                e = np.array((-1.25 - 0.3 * g.random(), -0.52 + 0.5 * i / 13))
                c.brush([(-0.62, -0.12), (-0.88, -0.36 + 0.02 * i), e], 0.07, mane, 0.85, (0.02, 0.95))
        else:
            c.fill(smooth([(0.82, -0.84), (0.60, -0.72), (0.36, -0.46), (0.26, -0.30), (0.40, -0.34), (0.62, -0.58)], 7, True), mane, 1, line, L)
            c.fill(
                smooth([(-0.60, -0.16), (-0.84, -0.26), (-1.02, -0.10), (-1.08, 0.22), (-0.94, 0.12), (-0.82, -0.02), (-0.64, -0.02)], 7, True),
                mane,
                1,
                line,
                L,
            )
        c.disc(0.94, -0.66, 0.025, (1, 1, 1) if np.ndim(col) else 0.0, 0.9)


def shrimp(c, x, y, s, ink=(0.12, 0.12, 0.13), flip=1, rot=0.0, curl=1.0, seed=0):
    """Wet ink on raw paper: a clear body in a few touches, one dark stroke in the head, claws thin as thread. s: length of the body; he swims to the right."""
    g = np.random.default_rng(seed)
    with c.at(x, y, rot, s * flip, s):
        pale = (0.58, 0.59, 0.60)

        def touch(pts, a=0.5, k=8):  # water carries the ink to the edge
            q = smooth(pts, k, True)
            c.fill(q, pale, a)
            m = q.mean(0)
            c.fill(m + (q - m) * 0.70, (0.90, 0.90, 0.89), 0.50)
            c.line(q, 0.007, ink, 0.42, True)

        mid = [(0.02, 0.0), (-0.10, -0.045 * curl), (-0.22, -0.060 * curl), (-0.335, -0.040 * curl), (-0.435, 0.015 * curl), (-0.515, 0.095 * curl), (-0.570, 0.195 * curl)]
        for i in range(6):
            a, b = np.array(mid[i]), np.array(mid[min(i + 1, 6)])
            d = (b - a) / (np.linalg.norm(b - a) + 1e-9)
            n = np.array((-d[1], d[0])) * np.sign(-d[0] if abs(d[0]) > 0.1 else 1)
            n = n if n[1] < 0 or i > 3 else -n
            w = (0.078, 0.082, 0.078, 0.070, 0.058, 0.046)[i]
            L = np.linalg.norm(b - a) * 0.92
            touch([tuple(a + n * w * 0.95 - d * L * 0.25), tuple(a + n * w * 1.05 + d * L * 0.7), tuple(a + n * w * 0.2 + d * L * 1.15), tuple(a - n * w * 0.95 + d * L * 0.85), tuple(a - n * w * 0.80 - d * L * 0.05), tuple(a - d * L * 0.05)], 0.60 - 0.03 * i)
            for k in (0, 1):  # the feet he rows with
                p = a - n * w * 0.85 + d * L * (0.2 + 0.4 * k)
                c.brush([tuple(p), tuple(p - n * 0.045 + d * 0.02), tuple(p - n * 0.075 + d * 0.055)], 0.016, ink, 0.50, (0.1, 0.8), 4)
        e, d = np.array(mid[-1]), np.array((-0.40, 0.92 * curl)) / math.hypot(0.40, 0.92 * curl)
        for a in (-0.75, -0.30, 0.20, 0.65):
            o, _ = leafshape(e[0], e[1], math.atan2(d[1], d[0]) + a, 0.145, 0.026, 0.2 * a)
            c.fill(o, pale, 0.62)
            c.line(o, 0.006, ink, 0.45)
        touch([(0.0, -0.085), (0.14, -0.100), (0.29, -0.078), (0.41, -0.030), (0.455, 0.0), (0.36, 0.042), (0.20, 0.082), (0.04, 0.078), (-0.02, 0.0)], 0.62)
        c.brush([(0.03, -0.010), (0.13, -0.035), (0.25, -0.020), (0.33, 0.004)], 0.055, ink, 0.88, (0.25, 0.5))
        c.brush([(0.30, -0.058), (0.42, -0.040), (0.53, -0.050)], 0.024, ink, 0.80, (0.1, 0.8))
        for k in (-1, 1):  # eyes stand out sideways
            c.brush([(0.335, k * 0.030 - 0.012), (0.375, k * 0.082 - 0.020), (0.392, k * 0.102 - 0.022)], 0.028, ink, 0.95, (0.2, 0.2), 5)
        for i in range(5):  # walking legs
            a = 0.06 + 0.055 * i
            c.brush([(a, 0.070), (a + 0.05, 0.135), (a + 0.015, 0.205), (a + 0.075, 0.250)], 0.014, ink, 0.60, (0.1, 0.8), 5)
        for k in (-1, 1):  # the two long arms, each bent three times, a narrow claw at the end
            j = lambda r: g.normal(0, r)
            p = [(0.28, 0.055 * k), (0.42, 0.150 * k + j(0.02)), (0.60, 0.170 * k + j(0.03)), (0.80 + j(0.03), (0.075 if k < 0 else 0.115) * k + j(0.03))]
            for a, b, w in zip(p, p[1:], (0.018, 0.022, 0.026)):
                c.brush([a, ((a[0] + b[0]) / 2, (a[1] + b[1]) / 2 + 0.006 * k), b], w, ink, 0.78, (0.25, 0.25), 5)
            h = math.atan2(p[3][1] - p[2][1], p[3][0] - p[2][0])
            for t in (-0.17, 0.17):
                c.brush([p[3], (p[3][0] + 0.07 * math.cos(h + t * 1.7), p[3][1] + 0.07 * math.sin(h + t * 1.7)), (p[3][0] + 0.17 * math.cos(h + t * 0.3), p[3][1] + 0.17 * math.sin(h + t * 0.3))], 0.024, ink, 0.85, (0.15, 0.6), 5)
        for i in range(6):  # feelers, each in one breath
            a = -0.75 + 0.30 * i + g.normal(0, 0.06)
            L = g.uniform(0.55, 0.95)
            c.line(smooth([(0.44, -0.01), (0.44 + L * 0.45 * math.cos(a * 0.6), L * 0.45 * math.sin(a * 0.6)), (0.44 + L * math.cos(a), L * math.sin(a) + 0.05)], 10), 0.0052, ink, 0.62)


def goldfish(c, x, y, s, col=(0.86, 0.25, 0.10), pale=(0.98, 0.86, 0.72), line=(0.35, 0.08, 0.04), flip=1, rot=0.0, lw=2, eyes=True):
    """Veil tail and bulging eyes."""
    with c.at(x, y, rot, s * flip, s):
        L = lw / s
        for a, b, k in ((2.5, -0.7, 1.0), (2.85, -0.3, 1.15), (3.3, 0.3, 1.15), (3.7, 0.7, 1.0)):
            o, m = leafshape(-0.42, 0, a, 1.0 * k, 0.20, b)
            c.fill(o, pale, 0.92, line, L)
            c.line(m[2:11], L * 0.7, col)
        for a in (-2.3, -2.0):
            o, m = leafshape(0.1, -0.26, a, 0.50, 0.12, -0.3)
            c.fill(o, pale, 0.95, line, L)
        c.fill(
            smooth([(-0.5, 0), (-0.28, -0.26), (0.1, -0.36), (0.42, -0.26), (0.62, -0.05), (0.60, 0.10), (0.40, 0.28), (0.05, 0.36), (-0.3, 0.22)], 8, True),
            col,
            1,
            line,
            L,
        )
        for j in range(3):
            for i in range(5):
                c.c.new_path()
                c.c.arc(-0.26 + i * 0.12, -0.14 + j * 0.13, 0.07, -1.3, 1.3)
                c.col(pale)
                c.c.set_line_width(L)
                c.c.stroke()
        for a in (1.9, 1.4):
            o, m = leafshape(0.05, 0.26, a, 0.36, 0.09, 0.4)
            c.fill(o, pale, 0.95, line, L)
        if eyes:
            c.disc(0.48, -0.14, 0.105, pale)
            c.disc(0.48, -0.14, 0.105, line, 1, L)
            c.disc(0.50, -0.14, 0.05, line)


def carp(c, x, y, s, line, body, pale, flip=1, rot=0.0, lw=3):
    """A carp that turns in the water: scales in rows, fins with all their rays, two pairs of whiskers."""
    with c.at(x, y, rot, s * flip, s):
        L = lw / s
        t = np.linspace(0, 1, 40)
        mid = np.stack([0.95 - 1.75 * t, 0.16 * np.sin(t * 3.6 + 0.3)], 1)
        d = np.gradient(mid, axis=0)
        n = np.stack([-d[:, 1], d[:, 0]], 1) / np.linalg.norm(d, axis=1)[:, None]
        half = np.interp(t, [0, 0.05, 0.18, 0.36, 0.62, 0.88, 1], [0.035, 0.12, 0.215, 0.255, 0.185, 0.070, 0.080])[:, None]

        def fin(u, side, a, l, spread, k):
            o = mid[int(u * 39)] + n[int(u * 39)] * half[int(u * 39)] * side * 0.9
            tips = [
                (o[0] + l * (1 - 0.25 * abs(j / (k - 1) - 0.35)) * math.cos(a + spread * j / (k - 1)), o[1] + l * math.sin(a + spread * j / (k - 1)))
                for j in range(k)
            ]
            c.fill(smooth([tuple(o)] + tips, 5, True), pale, 1, line, L)
            for q in tips:
                c.line(smooth([tuple(o), ((o[0] + q[0]) / 2 + 0.02, (o[1] + q[1]) / 2), q], 4), L * 0.6, line)

        e = mid[-1]
        for side in (-1, 1):  # the tail
            tips = [(e[0] - 0.50 * (1 - 0.10 * j) * math.cos(side * (0.16 + 0.15 * j)), e[1] + 0.58 * math.sin(side * (0.16 + 0.15 * j))) for j in range(6)]
            c.fill(smooth([tuple(e + (0.06, -0.05 * side))] + tips[::-1] + [tuple(e + (0.02, 0.0))], 5, True), pale, 1, line, L)
            for q in tips:
                c.line(smooth([tuple(e), ((e[0] + q[0]) / 2, (e[1] + q[1]) / 2 - 0.02 * side), q], 4), L * 0.6, line)
        fin(0.28, 1, -2.85, 0.36, 0.95, 10)
        fin(0.26, -1, 1.55, 0.32, 0.75, 6)
        fin(0.62, -1, 1.75, 0.24, 0.65, 5)
        c.fill(np.concatenate([mid + n * half, (mid - n * half)[::-1]]), body, 1, line, L * 1.3)
        c.fill(np.concatenate([(mid - n * half * 0.96)[9:38], (mid - n * half * 0.45)[9:38][::-1]]), pale, 0.8)
        for i in range(15):
            for j in range(-3, 4):
                u = 0.25 + 0.047 * i + (0.023 if j % 2 else 0)
                k = int(u * 39)
                if u > 0.94:
                    continue
                p = mid[k] + n[k] * half[k] * j * 0.27
                r = half[k][0] * 0.17
                c.line([(p[0] - r * math.cos(a), p[1] + r * math.sin(a)) for a in np.linspace(-1.3, 1.3, 7)], L * 0.7, line)
        k = 9
        c.line(smooth([tuple(mid[k] + n[k] * half[k] * 0.95), tuple(mid[k] + (-0.05, 0)), tuple(mid[k] - n[k] * half[k] * 0.95)], 6), L * 1.2, line)
        q = mid[5] + n[5] * half[5] * 0.30
        c.disc(q[0], q[1], 0.042, (1, 1, 1))
        c.disc(q[0], q[1], 0.042, line, 1, L)
        c.disc(q[0] + 0.006, q[1], 0.020, line)
        for a, l in ((0.5, 0.16), (1.1, 0.11)):
            c.line(smooth([(0.93, 0.07), (0.93 + l * 0.6 * math.cos(a), 0.07 + l * 0.7), (0.93 + l * math.cos(a), 0.07 + l * 1.2)], 4), L, line)


def crane(c, x, y, s, line=(0.15, 0.15, 0.18), white=(0.97, 0.97, 0.95), flip=1, lw=2):
    """A crane in flight."""
    with c.at(x, y, 0, s * flip, s):
        L = lw / s
        for i in range(7):
            a = -2.0 - i * 0.17
            o, _ = leafshape(-0.05 - i * 0.03, -0.05, a, 0.95 - 0.05 * i, 0.07, 0.2)
            c.fill(o, white if i < 4 else line, 1, line, L)
        for i in range(7):
            a = -1.1 + i * 0.12
            o, _ = leafshape(0.10, -0.04, a, 0.85 - 0.05 * i, 0.065, -0.2)
            c.fill(o, white if i < 4 else line, 1, line, L)
        c.fill(
            smooth([(-0.45, 0.08), (-0.1, -0.10), (0.3, -0.08), (0.6, -0.12), (0.95, -0.30), (0.98, -0.24), (0.62, -0.02), (0.3, 0.12), (-0.1, 0.16)], 8, True),
            white,
            1,
            line,
            L,
        )
        c.disc(0.96, -0.30, 0.05, (0.8, 0.15, 0.1) if np.ndim(line) else 1.0)
        c.line([(0.98, -0.28), (1.25, -0.34)], L * 1.8, line)
        for k in (0, 0.05):
            c.line([(-0.4, 0.08 + k), (-1.05, 0.20 + k)], L * 1.5, line)


def great_crane(c, x, y, s, flip=1):
    """Standing on one leg, wings raised, his eye on the sun; every feather is its own row of stitches. s: half his width."""
    white, edge, dark, gold = (0.96, 0.95, 0.92), (0.42, 0.52, 0.66), (0.07, 0.08, 0.13), (0.90, 0.68, 0.28)
    L = s * 0.011

    def feather(px, py, a, l, w, tip=0.0, bend=0.15):
        o, m = leafshape(px, py, a, l, w, bend)
        c.fill(o, white, 1, edge, L)
        if tip:
            k = int(len(m) * (1 - tip))
            q = leafshape(m[k][0], m[k][1], math.atan2(m[-1][1] - m[k][1], m[-1][0] - m[k][0]), l * tip * 1.02, w * 0.96, bend * tip)[0]
            c.fill(q, dark, 1, gold, L)
        c.line(m[1:-2], L * 0.7, edge)

    with c.at(x, y, 0, flip, 1):
        c.line(smooth([(-0.02 * s, 0.36 * s), (-0.05 * s, 0.66 * s), (-0.02 * s, 1.00 * s)], 6), L * 4.2, (0.30, 0.34, 0.40))
        c.line(smooth([(0.10 * s, 0.34 * s), (0.30 * s, 0.54 * s), (0.16 * s, 0.72 * s)], 4), L * 4.0, (0.30, 0.34, 0.40))
        for a in (-0.5, 0, 0.5, 2.9):
            c.line([(-0.02 * s, 1.0 * s), (-0.02 * s + 0.13 * s * math.cos(a), 1.0 * s + 0.05 * s * math.sin(a) + 0.02 * s)], L * 3, (0.30, 0.34, 0.40))
            c.line([(0.16 * s, 0.72 * s), (0.16 * s + 0.09 * s * math.cos(a + 1.9), 0.72 * s + 0.09 * s * math.sin(a + 1.9))], L * 2.6, (0.30, 0.34, 0.40))
        for i in range(7):
            o, m = leafshape(-0.16 * s, 0.24 * s, 2.05 + i * 0.13, (0.46 + 0.03 * (i % 3)) * s, 0.045 * s, -0.25)
            c.fill(o, dark, 1, gold, L)
        for k in (-1, 1):
            arm = smooth([(k * 0.10, -0.02), (k * 0.34, -0.26), (k * 0.62, -0.46), (k * 0.80, -0.66)], 10)
            n = len(arm)
            turn_ = lambda a: a if k > 0 else math.pi - a
            for i in range(9):  # the hand of the wing
                t = i / 8
                feather(
                    arm[-1 - int(3 * t)][0] * s,
                    arm[-1 - int(3 * t)][1] * s,
                    turn_(-1.62 + 1.55 * t),
                    (0.50 - 0.06 * abs(t - 0.4)) * s,
                    0.050 * s,
                    0.42,
                    0.12 * k,
                )
            for i in range(11):  # along the arm
                t = i / 10
                q = arm[int((n - 4) * (1 - t))]
                feather(q[0] * s, q[1] * s, turn_(0.10 + 0.95 * t), (0.47 - 0.10 * t) * s, 0.048 * s, 0.0, 0.12 * k)
            for r, (l, w) in enumerate(((0.27, 0.042), (0.16, 0.036))):
                for i in range(13 + r * 3):
                    t = i / (12 + r * 3)
                    q = arm[int((n - 1) * (1 - t))]
                    feather(q[0] * s, q[1] * s, turn_(-0.95 + 1.95 * t), l * s, w * s, 0.0, 0.10 * k)
            c.line(arm * s, L * 5.5, white)
            c.line(arm * s, L * 1.2, edge)
        neck = smooth([(0.03, -0.06), (0.10, -0.24), (0.00, -0.42), (-0.10, -0.58), (-0.04, -0.74), (0.07, -0.80)], 10) * s
        d = np.gradient(neck, axis=0)
        nn = np.stack([-d[:, 1], d[:, 0]], 1) / np.linalg.norm(d, axis=1)[:, None]
        w = np.interp(np.linspace(0, 1, len(neck)), [0, 0.3, 0.8, 1], [0.095, 0.060, 0.042, 0.050])[:, None] * s
        c.fill(np.concatenate([neck + nn * w, (neck - nn * w)[::-1]]), white, 1, edge, L)
        j = slice(int(len(neck) * 0.30), int(len(neck) * 0.92))
        c.fill(np.concatenate([(neck + nn * w * 0.98)[j], (neck + nn * w * 0.10)[j][::-1]]), dark, 1)
        body = smooth([(0.02, -0.16), (0.19, -0.04), (0.20, 0.16), (0.06, 0.36), (-0.12, 0.40), (-0.26, 0.34), (-0.20, 0.12), (-0.13, -0.06)], 8, True) * s
        c.fill(body, white, 1, edge, L * 1.3)
        for r in range(6):
            for i in range(5):
                px, py = (-0.10 + 0.062 * i - 0.02 * r + (0.03 if r % 2 else 0)) * s, (-0.02 + 0.062 * r) * s
                c.line([(px + 0.034 * s * math.cos(a), py + 0.034 * s * math.sin(a)) for a in np.linspace(0.3, 2.84, 8)], L * 0.9, edge)
        c.fill(smooth([(0.02, -0.845), (0.09, -0.868), (0.15, -0.83), (0.14, -0.775), (0.06, -0.745), (0.00, -0.78)], 8, True) * s, white, 1, edge, L)
        c.fill(smooth([(0.03, -0.852), (0.085, -0.880), (0.140, -0.846), (0.10, -0.832)], 6, True) * s, (0.86, 0.13, 0.09), 1, gold, L)
        c.fill(np.array([(0.140, -0.835), (0.36, -0.868), (0.142, -0.790)]) * s, (0.72, 0.60, 0.34), 1, gold, L)
        c.disc(0.095 * s, -0.818 * s, 0.014 * s, dark)


def lady(c, x, y, s, robe=(0.74, 0.30, 0.26), skirt=(0.86, 0.80, 0.66), line=(0.12, 0.10, 0.10), flip=1, lw=2, sash=(0.30, 0.42, 0.46), fan=True):
    """A court lady standing, robe trailing; about 2 s high, y at her feet."""
    with c.at(x, y, 0, s * flip, s):
        L = lw / s
        c.fill(
            smooth(
                [
                    (-0.30, -1.05),
                    (-0.40, -0.60),
                    (-0.52, -0.15),
                    (-0.62, 0.0),
                    (-0.10, 0.03),
                    (0.36, 0.0),
                    (0.62, -0.02),
                    (0.42, -0.22),
                    (0.30, -0.60),
                    (0.24, -1.05),
                ],
                8,
                True,
            ),
            skirt,
            1,
            line,
            L,
        )
        for k in (-0.22, -0.10, 0.03, 0.15):
            c.brush([(k, -1.0), (k * 1.5 - 0.02, -0.5), (k * 2.0, -0.03)], L * 2.4, line, 0.8, (0.05, 0.5))
        c.fill(
            smooth(
                [
                    (-0.14, -1.56),
                    (-0.36, -1.46),
                    (-0.44, -1.15),
                    (-0.50, -0.72),
                    (-0.34, -0.66),
                    (-0.22, -0.95),
                    (0.10, -0.92),
                    (0.34, -0.84),
                    (0.40, -1.0),
                    (0.36, -1.32),
                    (0.22, -1.50),
                    (0.10, -1.57),
                ],
                8,
                True,
            ),
            robe,
            1,
            line,
            L,
        )
        c.fill(smooth([(-0.24, -1.02), (0.24, -1.0), (0.25, -0.90), (-0.25, -0.92)], 5, True), sash, 1, line, L)
        c.brush([(0.02, -0.95), (0.08, -0.6), (0.0, -0.25)], 0.06, sash, 1, (0.05, 0.3))
        for k in (
            [(-0.30, -1.40), (-0.38, -1.05), (-0.42, -0.75)],
            [(0.26, -1.40), (0.30, -1.15), (0.20, -0.98)],
            [(-0.08, -1.50), (0.0, -1.25), (0.10, -1.04)],
        ):
            c.brush(k, L * 2.4, line, 0.85, (0.05, 0.5))
        c.fill(smooth([(-0.05, -1.52), (-0.06, -1.62), (0.08, -1.62), (0.07, -1.52)], 5, True), (0.96, 0.88, 0.78), 1)
        c.fill(
            smooth([(-0.13, -1.86), (-0.14, -1.72), (-0.05, -1.60), (0.06, -1.60), (0.14, -1.70), (0.14, -1.86), (0.0, -1.95)], 8, True),
            (0.97, 0.90, 0.81),
            1,
            line,
            L,
        )
        c.fill(
            smooth(
                [(-0.16, -1.70), (-0.20, -1.90), (-0.08, -2.04), (0.08, -2.05), (0.19, -1.92), (0.17, -1.76), (0.11, -1.88), (0.0, -1.93), (-0.10, -1.88)],
                8,
                True,
            ),
            line,
            0.95,
        )
        for a, b in ((-0.10, -2.12), (0.08, -2.14)):
            c.fill(smooth([(a - 0.10, b + 0.05), (a, b - 0.10), (a + 0.10, b + 0.05), (a, b + 0.12)], 7, True), line, 0.95)
        for k in (-0.055, 0.055):
            c.line([(k - 0.025, -1.765), (k + 0.025, -1.77)], L * 1.1, line)
        c.line([(-0.015, -1.665), (0.02, -1.665)], L * 2.2, (0.75, 0.15, 0.12))
        c.disc(0.14, -2.02, 0.03, (0.8, 0.2, 0.15))
        if fan:
            c.disc(0.46, -1.32, 0.17, (0.95, 0.92, 0.82), 0.95)
            c.disc(0.46, -1.32, 0.17, line, 1, L)
            c.line([(0.40, -1.16), (0.34, -0.92)], L * 2, line)


def monkey(c, x, y, s, fur=(0.03, 0.03, 0.04), face=(0.96, 0.78, 0.34), line=(0.9, 0.66, 0.25), lw=2):
    """The seated monkey, front view, hair by hair."""
    g = np.random.default_rng(3)
    with c.at(x, y, 0, s):
        L = lw / s
        for q in ([(-0.42, 0.78), (-0.62, 0.52), (-0.50, 0.28), (-0.30, 0.30)], [(0.42, 0.78), (0.62, 0.52), (0.50, 0.28), (0.30, 0.30)]):
            c.line(smooth(q, 8), 0.22, fur)
        c.fill(
            smooth([(0, -0.18), (0.34, -0.05), (0.50, 0.30), (0.44, 0.74), (0.16, 0.90), (-0.16, 0.90), (-0.44, 0.74), (-0.50, 0.30), (-0.34, -0.05)], 8, True),
            fur,
        )
        c.fill(
            smooth(
                [(0, -0.86), (0.26, -0.80), (0.42, -0.54), (0.36, -0.24), (0.18, -0.08), (-0.18, -0.08), (-0.36, -0.24), (-0.42, -0.54), (-0.26, -0.80)],
                8,
                True,
            ),
            fur,
        )
        for k in (-1, 1):
            c.disc(k * 0.43, -0.46, 0.10, fur)
            c.disc(k * 0.43, -0.46, 0.055, face)
            c.line(smooth([(k * 0.32, 0.05), (k * 0.42, 0.34), (k * 0.12, 0.46)], 8), 0.15, fur)
            c.fill(smooth([(k * 0.10, 0.42), (k * 0.02, 0.52), (k * 0.14, 0.56)], 5, True), face)
            c.fill(smooth([(k * 0.36, 0.80), (k * 0.10, 0.86), (k * 0.30, 0.94)], 5, True), face)
        c.fill(
            smooth(
                [
                    (0, -0.58),
                    (0.12, -0.66),
                    (0.27, -0.58),
                    (0.28, -0.42),
                    (0.20, -0.28),
                    (0.12, -0.16),
                    (0, -0.13),
                    (-0.12, -0.16),
                    (-0.20, -0.28),
                    (-0.28, -0.42),
                    (-0.27, -0.58),
                    (-0.12, -0.66),
                ],
                8,
                True,
            ),
            face,
        )
        for k in (-1, 1):
            c.disc(k * 0.125, -0.46, 0.075, (1, 0.96, 0.84))
            c.disc(k * 0.125, -0.46, 0.05, fur)
            c.disc(k * 0.11, -0.475, 0.015, (1, 1, 1))
            c.disc(k * 0.03, -0.30, 0.014, fur)
        c.line(smooth([(-0.10, -0.225), (0, -0.20), (0.10, -0.225)], 6), L * 1.4, (0.5, 0.2, 0.1))
        for _ in range(420):
            a, r = g.uniform(0, 2 * math.pi), g.uniform(0.0, 0.5)
            px, py = r * 0.95 * math.cos(a), 0.40 + r * 1.0 * math.sin(a)
            if _ % 3 == 0:
                aa = g.uniform(0, 2 * math.pi)
                px, py = 0.38 * math.cos(aa), -0.46 + 0.38 * math.sin(aa)
                if py > -0.16:
                    continue
            h = math.atan2(py + 0.1, px)
            c.line([(px, py), (px + 0.07 * math.cos(h), py + 0.07 * math.sin(h))], L * 0.55, line, 0.75)
