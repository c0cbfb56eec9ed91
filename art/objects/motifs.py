"""Ornament: what painters, carvers and embroiderers put on things. Everything draws on a Canvas."""

import math
import cairo
import numpy as np
from drawing import *


INK, COB, COBL = (0.07, 0.07, 0.08), (0.06, 0.13, 0.42), (0.33, 0.45, 0.76)


def leafshape(x, y, a, L, W, bend=0.0, n=14, tip=1.0):
    """A pointed petal or leaf whose middle rib curls by bend (radians)."""
    t = np.linspace(0, 1, n)
    th = a + bend * t**1.5
    s = L / (n - 1)
    mx = x + np.concatenate([[0], np.cumsum(np.cos(th[:-1]) * s)])
    my = y + np.concatenate([[0], np.cumsum(np.sin(th[:-1]) * s)])
    w = W * np.sin(np.pi * t**0.8) ** 0.8 * (1 - 0.25 * t) * tip
    nx, ny = -np.sin(th), np.cos(th)
    return np.concatenate([np.stack([mx + nx * w, my + ny * w], 1), np.stack([mx - nx * w, my - ny * w], 1)[::-1]]), np.stack([mx, my], 1)


def petal(c, x, y, a, L, W, bend, line=COB, wash=COBL, lw=3, rib=True):
    o, m = leafshape(x, y, a, L, W, bend)
    c.fill(o, wash, 1, line, lw)
    if rib:
        k = len(m)
        c.line(m[2 : int(k * 0.75)], lw * 0.7, line, 0.8)


def lotus(c, x, y, r, a0=-math.pi / 2, line=COB, wash=COBL, heart=None, lw=3):
    """Ming scrolling lotus seen from the side: broad outer petals that curl back, a closed heart, small sepals."""
    pale = tuple(0.45 * a + 0.55 * b for a, b in zip(wash, (0.93, 0.95, 0.94))) if np.ndim(wash) else wash
    for s in (-1, 1):
        for a, L, W, b in ((2.75, 0.62, 0.13, 1.3), (2.25, 0.80, 0.16, 1.5)):
            petal(c, x, y, a0 + s * a, r * L, r * W, s * b, line, wash, lw, False)
    for a, L, W, b, f in ((1.62, 1.12, 0.30, 0.95, pale), (1.0, 1.10, 0.31, 0.70, wash), (0.45, 1.08, 0.30, 0.35, pale)):
        for s in (-1, 1):
            petal(c, x, y, a0 + s * a, r * L, r * W, s * b, line, f, lw)
    petal(c, x, y, a0, r * 1.12, r * 0.34, 0, line, wash, lw, False)
    for s in (-1, 1):
        q = spiral(x + s * r * 0.13 * math.cos(a0 + math.pi / 2), y + r * 0.38 * math.sin(a0) + s * r * 0.13 * math.sin(a0 + math.pi / 2), r * 0.12, 1.3, a0, s)
        c.line(q, lw, line)
    c.disc(x, y, r * 0.15, heart or pale)
    c.disc(x, y, r * 0.15, line, 1, lw)


def lotus_scroll(c, y, h, n, r=None, line=COB, wash=COBL, leaf=None, flowers=None, lw=3):
    """Endless vine over the whole width; it swings round every flower, curled leaves fill the rest."""
    W = c.w
    st = W / n
    r = r or min(h * 0.30, st * 0.34)
    leaf = leaf or wash
    amp = h * 0.36
    yy = lambda x: y + amp * np.cos(math.pi * x / st)
    x = np.linspace(-st, W + st, 900)
    c.line(np.stack([x, yy(x)], 1), lw * 2.4, line)
    for i in range(-1, n + 1):
        s = 1 if i % 2 == 0 else -1  # the vine runs below (s = 1) or above at the left of a flower
        cx = (i + 0.5) * st
        for k in range(8):  # leaves along the vine, alternately
            q = i * st + st * (k + 0.5) / 8
            sl = math.atan2(yy(q + 2) - yy(q - 2), 4)
            side = 1 if k % 2 else -1
            o, m = leafshape(q, yy(q), sl + side * 0.9, h * (0.15, 0.20, 0.17)[k % 3], h * 0.042, -side * 1.9)
            c.fill(o, leaf, 1, line, lw * 0.8)
        px, e = i * st, (1 if i % 2 == 0 else -1)  # spray with a bud in the hollow under every crest
        y0 = yy(px)
        c.brush([(px, y0), (px + st * 0.05, y0 - e * h * 0.18), (px - st * 0.02, y0 - e * h * 0.36)], lw * 2.6, line, 1, (0.02, 0.9))
        for t, sd in ((0.14, 1), (0.20, -1), (0.29, 1), (0.34, -1)):
            o, q_ = leafshape(px + st * 0.03, y0 - e * h * t, -e * math.pi / 2 + sd * 1.15, h * 0.17, h * 0.040, -sd * 1.5)
            c.fill(o, leaf, 1, line, lw * 0.8)
        for a in (-0.55, 0.55, 0):
            petal(c, px - st * 0.02, y0 - e * h * 0.36, -e * math.pi / 2 + a, h * 0.15, h * 0.040, a * 0.5, line, wash, lw * 0.8, False)
        for e in (-1, 1):  # free tendrils above and below the flower
            ty = y - s * e * h * 0.40
            o = spiral(cx + e * st * 0.30, ty, h * 0.075, 1.25, math.pi / 2, e)
            c.line(o, lw * 1.4, line)
            for a in (0.4, 2.4, 4.4):
                o, m = leafshape(cx + e * st * 0.30 + h * 0.07 * math.cos(a), ty + h * 0.07 * math.sin(a), a, h * 0.11, h * 0.03, 1.2 * e)
                c.fill(o, leaf, 1, line, lw * 0.7)
        fl = flowers[i % len(flowers)] if flowers else wash
        lotus(c, cx, y + s * h * 0.03, r, -math.pi / 2 if s > 0 else math.pi / 2, line, fl, lw=lw)


def fret(c, y, h, n, col=COB, lw=4):
    """Key fret band."""
    w = c.w / n
    u = h / 6
    for i in range(n):
        x = i * w
        k = w / 8
        p = [(0, 6), (0, 0), (7, 0), (7, 5), (2.4, 5), (2.4, 2.2), (4.8, 2.2), (4.8, 3.4)]
        c.c.set_line_cap(cairo.LINE_CAP_SQUARE)
        c.c.set_line_join(cairo.LINE_JOIN_MITER)
        c.line([(x + a * k + k * 0.3, y + b * u) for a, b in p], lw, col)
        c.c.set_line_cap(cairo.LINE_CAP_ROUND)
        c.c.set_line_join(cairo.LINE_JOIN_ROUND)


def panels(c, y, h, n, line=COB, wash=COBL, up=True, lw=4):
    """Upright lotus-petal panels with a hanging jewel inside."""
    w = c.w / n
    f = (lambda t: y + h * (1 - t)) if up else (lambda t: y + h * t)
    for i in range(n):
        x = i * w + w / 2

        def arch(k, top, b=0.0):
            q = smooth([(-0.5, b), (-0.5, 0.45), (-0.42, 0.72), (-0.16, 0.90), (0, top), (0.16, 0.90), (0.42, 0.72), (0.5, 0.45), (0.5, b)], 8)
            return [(x + a * w * k, f(min(v, top) if abs(a) < 0.2 else v * (top if top < 1 else 1))) for a, v in q]

        c.fill(arch(0.94, 1.0), (0.91, 0.935, 0.93) if np.ndim(line) else wash, 1, line, lw)
        c.line(arch(0.72, 0.88, 0.0), lw * 0.6, line)
        c.fill(
            [(x + a * w * 0.3, f(b)) for a, b in smooth([(0, 0.70), (0.55, 0.50), (0.25, 0.32), (0, 0.16), (-0.25, 0.32), (-0.55, 0.50)], 8, True)],
            wash,
            1,
            line,
            lw * 0.6,
        )
        c.disc(x, f(0.10), w * 0.06, line)


def ruyi(c, y, h, n, line=COB, wash=COBL, lw=4):
    """Cloud-collar lappets hanging from the shoulder."""
    w = c.w / n
    for i in range(n):
        x = i * w + w / 2
        q = smooth(
            [
                (-0.5, 0),
                (-0.47, 0.28),
                (-0.30, 0.42),
                (-0.34, 0.62),
                (-0.16, 0.72),
                (0, 0.97),
                (0.16, 0.72),
                (0.34, 0.62),
                (0.30, 0.42),
                (0.47, 0.28),
                (0.5, 0),
            ],
            8,
        )
        c.fill([(x + a * w, y + b * h) for a, b in q], wash, 1, line, lw)
        for s in (-1, 1):
            t = np.linspace(0, 1.7 * 2 * math.pi * 0.62, 26)
            rr = w * 0.13 * (1 - t / t[-1] * 0.82)
            c.line(np.stack([x + s * (w * 0.2 - rr * np.cos(t)), y + h * 0.30 - rr * np.sin(t)], 1), lw * 0.8, line)
        c.line([(x, y + h * 0.34), (x, y + h * 0.72)], lw * 0.8, line)


def waves(c, y, h, rows, n, line=COB, bg=None, lw=2.5):
    """Sea of overlapping ring scales."""
    w = c.w / n
    for j in range(rows):
        yy = y + h * (j + 1) / rows
        for i in range(-1, n + 1):
            x = (i + 0.5 * (j % 2) + 0.5) * w
            for k, rr in enumerate((0.56, 0.42, 0.28, 0.14)):
                c.c.new_path()
                c.c.arc(x, yy, w * rr, math.pi, 2 * math.pi)
                if k == 0 and bg is not None:
                    c.col(bg)
                    c.c.fill_preserve()
                c.col(line)
                c.c.set_line_width(lw)
                c.c.stroke()


def spiral(x, y, r, turns=1.6, a0=0, s=1, end=0.12, n=36):
    t = np.linspace(0, 1, n)
    rr = r * (1 - t * (1 - end))
    a = a0 + s * turns * 2 * math.pi * t
    return np.stack([x + rr * np.cos(a), y + rr * np.sin(a)], 1)


def cloud(c, x, y, s, line, fill, lw=3, tail=1):
    """Ruyi cloud: three curled heads and a trailing tail."""
    with c.at(x, y, 0, s * tail, s):
        q = smooth(
            [
                (-0.55, 0.16),
                (-0.62, -0.10),
                (-0.36, -0.24),
                (-0.28, -0.50),
                (0.04, -0.52),
                (0.16, -0.30),
                (0.42, -0.30),
                (0.52, -0.06),
                (0.44, 0.08),
                (0.85, 0.06),
                (1.45, 0.16),
                (0.9, 0.22),
                (0.3, 0.24),
                (-0.2, 0.26),
            ],
            8,
            True,
        )
        c.fill(q, fill, 1, line, lw / s)
        for px, py, r, d in ((-0.36, -0.02, 0.15, 1), (-0.06, -0.26, 0.16, 1), (0.28, -0.06, 0.14, -1)):
            c.line(spiral(px, py, r, 1.3, math.pi * 0.5, d), lw / s, line)


def thunder(c, x, y, w, h, u, col, lw):
    """Leiwen: square spirals as ground."""
    nx, ny = max(1, round(w / u)), max(1, round(h / u))
    ux, uy = w / nx, h / ny
    for i in range(nx):
        for j in range(ny):
            k = [(-0.4, 0.4), (-0.4, -0.4), (0.4, -0.4), (0.4, 0.3), (-0.18, 0.3), (-0.18, -0.16), (0.18, -0.16), (0.18, 0.08), (0, 0.08)]
            m = 1 if (i + j) % 2 else -1
            c.line([(x + (i + 0.5 + m * a) * ux, y + (j + 0.5 + b) * uy) for a, b in k], lw, col)


def taotie(c, x, y, w, h, hi=1.0, mid=0.62, lo=0.0, lw=5):
    """Symmetrical beast mask for height maps, centre x, top y."""
    for s in (-1, 1):
        with c.at(x, y, 0, s * w / 2, h):
            L = lw / (w / 2)
            P = lambda pts, col=hi: c.fill(smooth(pts, 8, True), col)
            P([(0.10, 0.30), (0.16, 0.06), (0.42, 0.02), (0.62, 0.10), (0.60, 0.27), (0.46, 0.30), (0.44, 0.18), (0.30, 0.15), (0.24, 0.30)])  # horn
            P([(0.13, 0.36), (0.34, 0.33), (0.56, 0.38), (0.60, 0.48), (0.44, 0.60), (0.22, 0.58), (0.12, 0.48)], mid)  # eye field
            P([(0.12, 0.64), (0.34, 0.66), (0.50, 0.74), (0.46, 0.92), (0.34, 0.95), (0.37, 0.80), (0.24, 0.76), (0.10, 0.78)])  # jaw
            P(
                [(0.66, 0.42), (0.82, 0.22), (0.98, 0.20), (0.96, 0.34), (0.84, 0.40), (0.80, 0.62), (0.92, 0.78), (0.80, 0.96), (0.68, 0.80), (0.70, 0.6)]
            )  # body
            P([(0.62, 0.02), (0.80, 0.02), (0.97, 0.08), (0.94, 0.14), (0.76, 0.12), (0.66, 0.12)])
            c.c.save()
            c.c.scale(1, w / 2 / h)
            yy = 0.47 * h / (w / 2)
            c.disc(0.35, yy, 0.105, lo)
            c.disc(0.35, yy, 0.085, 1.0)
            c.disc(0.35, yy, 0.03, 0.1)
            c.c.restore()
            for px, py, r in ((0.46, 0.10, 0.05), (0.86, 0.30, 0.05), (0.79, 0.82, 0.05), (0.42, 0.84, 0.04)):
                c.line(spiral(px, py, r, 1.4, 0, 1), L, lo)
    with c.at(x, y, 0, w / 2, h):
        c.fill(
            smooth(
                [(0, 0.14), (0.07, 0.22), (0.05, 0.5), (0.09, 0.64), (0.05, 0.74), (0, 0.76), (-0.05, 0.74), (-0.09, 0.64), (-0.05, 0.5), (-0.07, 0.22)],
                8,
                True,
            ),
            hi,
        )


def dragon(c, pts, w, body, line, belly=None, mane=None, lw=2.5, claws=5):
    """Scaly dragon along pts (tail first, head last)."""
    p = smooth(pts, 26)
    s = np.concatenate([[0], np.cumsum(np.hypot(*np.diff(p, axis=0).T))])
    q = np.linspace(0, s[-1], int(s[-1] / (w * 0.16)))
    p = np.stack([np.interp(q, s, p[:, i]) for i in (0, 1)], 1)
    t = np.linspace(0, 1, len(p))
    W = w * np.clip(np.minimum(0.12 + t * 2.2, 1.0), 0, 1) * np.where(t > 0.86, 1 - (t - 0.86) * 1.8, 1)
    d = np.gradient(p, axis=0)
    d /= np.linalg.norm(d, axis=1)[:, None] + 1e-9
    n = np.stack([-d[:, 1], d[:, 0]], 1)
    mane = mane or line

    def leg(i, side, L):
        a = p[i] + n[i] * side * W[i] * 0.3
        k = a + n[i] * side * L * 0.55 + d[i] * L * 0.25
        f = k + d[i] * L * 0.55 + n[i] * side * L * 0.25
        c.brush([a, (a + k) / 2 + d[i] * L * 0.08, k, f], w * 0.52, line, 1, (0.02, 0.5))
        c.brush([a, (a + k) / 2 + d[i] * L * 0.08, k, f], w * 0.40, body, 1, (0.02, 0.5))
        g = math.atan2(*(f - k)[::-1])
        for j in range(claws):
            b = g + (j - (claws - 1) / 2) * 0.62
            e = f + np.array([math.cos(b), math.sin(b)]) * w * 0.55
            m = (f + e) / 2 + np.array([-math.sin(b), math.cos(b)]) * w * 0.1
            c.brush([f, m, e], w * 0.15, line, 1, (0.05, 0.8))

    for fr, side in ((0.28, 1), (0.42, -1), (0.66, 1), (0.78, -1)):
        leg(int(fr * len(p)), side, w * 1.25)
    for i in range(3, len(p) - 6, 3):  # a crest of flames on the back
        a = p[i] - n[i] * W[i] * 0.42
        o, _ = leafshape(a[0], a[1], math.atan2(*(-n[i] - d[i] * 0.75)[::-1]), W[i] * 0.62, w * 0.115, 0.5)
        c.fill(o, mane, 1, line, lw * 0.6)
    c.fill(np.concatenate([p + n * W[:, None] / 2, (p - n * W[:, None] / 2)[::-1]]), body, 1, line, lw)
    for i in range(len(p) - 4, 1, -1):  # scales: every row half a scale aside, the next one over it
        for k in (-0.32, -0.10, 0.12, 0.34)[: 3 if i % 2 else 4]:
            a = p[i] + n[i] * W[i] * (k + (0.11 if i % 2 else 0) - 0.03)
            g = math.atan2(d[i][1], d[i][0]) + math.pi
            c.c.new_path()
            c.c.arc(a[0], a[1], W[i] * 0.112, g - 1.45, g + 1.45)
            c.col(line, 0.85)
            c.c.set_line_width(lw * 0.5)
            c.c.stroke()
    if belly is not None:
        c.line(p[3:-3] + (n * W[:, None] * 0.40)[3:-3], w * 0.10, belly)
        for i in range(4, len(p) - 4):
            c.line([p[i] + n[i] * W[i] * 0.34, p[i] + n[i] * W[i] * 0.46], lw * 0.5, line)
    for fr in np.linspace(0, 1, 6):  # tail tuft
        a = math.atan2(*(-d[0])[::-1]) + (fr - 0.5) * 1.5
        e = p[0] + np.array([math.cos(a), math.sin(a)]) * w * 0.95
        c.brush([p[0], (p[0] + e) / 2 + n[0] * w * 0.1, e], w * 0.2, mane, 1, (0.1, 0.8))
    g = math.atan2(*d[-1][::-1])
    fl = 1 if math.cos(g) > 0 else -1
    white, red = ((0.97, 0.95, 0.88), (0.66, 0.09, 0.06)) if np.ndim(body) else (1.0, 0.25)
    with c.at(p[-1][0], p[-1][1], g, w * 1.06, w * 1.06 * fl):  # head: looks along +x; short in the jaw, high in the brow
        L = lw / w

        def lick(x, y, a, n, wide, bend, col):  # a flame of hair
            o, _ = leafshape(x, y, a, n, wide, bend)
            c.fill(o, col, 1, line, L)

        for i, (x, y, a, n) in enumerate(
            (
                (-0.05, -0.30, -2.55, 1.15),
                (-0.15, -0.12, -2.80, 1.40),
                (-0.20, 0.08, 3.10, 1.50),
                (-0.15, 0.26, 2.75, 1.35),
                (-0.02, 0.42, 2.40, 1.10),
                (0.14, 0.52, 2.05, 0.80),
            )
        ):
            lick(x, y, a, n, 0.135, (0.75, -0.7, 0.65, -0.6, 0.6, -0.5)[i], mane)
        for q in ([(0.10, -0.44), (-0.16, -0.74), (-0.60, -0.86), (-1.02, -1.12)], [(-0.36, -0.80), (-0.56, -1.08), (-0.80, -1.26)]):  # antler
            c.brush(q, 0.19, line, 1, (0.03, 0.7))
            c.brush(q, 0.13, mixed_(body, white), 1, (0.03, 0.7))
        c.fill(
            smooth([(-0.05, 0.20), (0.30, 0.36), (0.62, 0.40), (0.92, 0.36), (1.02, 0.46), (0.86, 0.62), (0.52, 0.72), (0.16, 0.66), (-0.14, 0.48)], 8, True),
            body,
            1,
            line,
            L,
        )  # lower jaw
        c.fill(smooth([(0.18, 0.20), (0.60, 0.18), (1.02, 0.20), (0.90, 0.38), (0.52, 0.46), (0.26, 0.38)], 7, True), red, 1, line, L * 0.6)
        c.fill(
            smooth([(0.44, 0.40), (0.70, 0.28), (1.04, 0.32), (1.16, 0.22), (1.06, 0.42), (0.74, 0.46)], 7, True), mixed_(red, white), 1, line, L * 0.6
        )  # tongue
        for x, n in ((0.40, 0.13), (0.56, 0.12), (0.72, 0.12), (0.92, 0.20)):
            c.fill([(x - 0.055, 0.17), (x, 0.17 + n), (x + 0.055, 0.17)], white, 1, line, L * 0.5)
        for x in (0.50, 0.80):
            c.fill([(x - 0.05, 0.42), (x, 0.30), (x + 0.05, 0.42)], white, 1, line, L * 0.5)
        c.fill(
            smooth(
                [
                    (-0.42, 0.16),
                    (-0.44, -0.24),
                    (-0.18, -0.46),
                    (0.10, -0.48),
                    (0.34, -0.34),
                    (0.58, -0.20),
                    (0.80, -0.22),
                    (0.92, -0.40),
                    (1.14, -0.40),
                    (1.24, -0.20),
                    (1.18, 0.04),
                    (1.04, 0.20),
                    (0.74, 0.16),
                    (0.46, 0.14),
                    (0.18, 0.22),
                    (-0.12, 0.30),
                ],
                9,
                True,
            ),
            body,
            1,
            line,
            L,
        )
        c.line(spiral(1.06, -0.14, 0.13, 1.2, 0, 1), L * 1.3, line)  # nostril
        c.line(smooth([(0.48, 0.06), (0.70, 0.04), (0.92, 0.08)], 6), L, line)
        for k in range(3):
            c.line(smooth([(0.56 + k * 0.11, -0.14), (0.60 + k * 0.11, -0.04), (0.55 + k * 0.11, 0.04)], 5), L, line)
        lick(-0.30, -0.20, -2.2, 0.62, 0.12, -0.5, mixed_(body, white))  # ear
        c.disc(0.20, -0.18, 0.185, white)
        c.disc(0.20, -0.18, 0.185, line, 1, L * 1.4)
        c.disc(0.255, -0.17, 0.085, line)
        for i in range(4):
            lick(-0.02 + i * 0.12, -0.36 + 0.045 * i, -2.0 + i * 0.22, 0.36, 0.080, 0.6, mane)  # brow
        for q in ([(1.16, -0.02), (1.46, -0.26), (1.66, 0.06), (1.96, -0.10), (2.16, 0.10)], [(1.10, 0.10), (1.36, 0.36), (1.62, 0.30), (1.80, 0.56)]):
            c.brush(q, 0.085, line, 1, (0.05, 0.8))
        for i in range(3):
            lick(0.34 + i * 0.18, 0.68 - 0.03 * i, 1.75 - i * 0.16, 0.44, 0.070, 0.5 - 0.3 * i, mane)  # beard


def mixed_(a, b):
    return tuple(0.62 * x + 0.38 * y for x, y in zip(a, b)) if np.ndim(a) else a


def bat(c, x, y, s, line, fill, rot=0, lw=2):
    with c.at(x, y, rot, s):
        for k in (-1, 1):
            with c.at(0, 0, 0, k, 1):
                c.fill(
                    smooth(
                        [
                            (0, 0.05),
                            (0.2, -0.25),
                            (0.55, -0.42),
                            (0.95, -0.22),
                            (0.98, 0.12),
                            (0.78, 0.02),
                            (0.70, 0.26),
                            (0.50, 0.10),
                            (0.42, 0.36),
                            (0.24, 0.18),
                            (0.1, 0.4),
                        ],
                        7,
                        True,
                    ),
                    fill,
                    1,
                    line,
                    lw / s,
                )
                c.line(spiral(0.62, -0.14, 0.13, 1.2, 0, 1), lw / s, line)
        c.fill(smooth([(0, -0.3), (0.12, -0.1), (0.1, 0.3), (0, 0.5), (-0.1, 0.3), (-0.12, -0.1)], 7, True), fill, 1, line, lw / s)


def shou(c, x, y, s, col, lw):
    """Round longevity medallion, drawn with straight and curved bars."""
    with c.at(x, y, 0, s):
        L = lw / s
        c.disc(0, 0, 1, col, 1, L)
        for k in (-1, 1):
            with c.at(0, 0, 0, k, 1):
                for p in (
                    [(0, -0.78), (0, 0.78)],
                    [(0, -0.56), (0.42, -0.56), (0.42, -0.36)],
                    [(0, -0.30), (0.66, -0.30), (0.66, -0.1)],
                    [(0, 0), (0.72, 0)],
                    [(0.66, 0.12), (0.66, 0.3), (0.2, 0.3)],
                    [(0.42, 0.42), (0.42, 0.58), (0.16, 0.58)],
                    [(0.2, 0.3), (0.2, 0.14)],
                ):
                    c.line(p, L, col)


def peony(c, x, y, r, line, cols, seed=0, lw=2.5):
    """Full flower: rings of scalloped petals, pale at the rim."""
    g = np.random.default_rng(seed)
    for ring, (R, n) in enumerate(((1.0, 9), (0.74, 7), (0.48, 5), (0.25, 3))):
        for i in range(n):
            a = i * 2 * math.pi / n + ring * 0.5 + g.normal(0, 0.08)
            L, W = r * R * g.uniform(0.92, 1.08), r * R * 2.3 / n
            q = [(0, 0), (0.45, -0.75), (0.82, -0.95), (0.96, -0.55), (1.04, -0.25), (0.95, 0), (1.04, 0.25), (0.96, 0.55), (0.82, 0.95), (0.45, 0.75)]
            P = smooth([(x + math.cos(a) * u * L - math.sin(a) * v * W, y + math.sin(a) * u * L + math.cos(a) * v * W) for u, v in q], 6, True)
            gr = cairo.RadialGradient(x, y, r * R * 0.2, x, y, r * R * 1.02)
            gr.add_color_stop_rgb(0, *cols[0])
            gr.add_color_stop_rgb(1, *cols[1])
            c.path(P, True)
            c.c.set_source(gr)
            c.c.fill_preserve()
            c.col(line)
            c.c.set_line_width(lw)
            c.c.stroke()
    for i in range(9):
        c.disc(
            x + r * 0.09 * math.cos(i * 0.7) * (1 + i % 2),
            y + r * 0.09 * math.sin(i * 0.7) * (1 + i % 2),
            r * 0.03,
            (0.95, 0.75, 0.2) if np.ndim(line) else 1.0,
        )


# ------------------------------------------------------------------ seal script, drawn by bars on a 0..8 grid
SEAL = dict(
    大=[[(4, 0), (4, 4)], [(0.4, 3.0), (1.5, 2.3), (6.5, 2.3), (7.6, 3.0)], [(4, 3.6), (3.5, 5.2), (2.4, 6.7), (0.8, 8)], [(4, 3.6), (4.5, 5.2), (5.6, 6.7), (7.2, 8)]],
    吉=[[(0.6, 1.3), (7.4, 1.3)], [(4, 0), (4, 3.4)], [(1.6, 3.4), (6.4, 3.4)], [(1.2, 4.9), (1.2, 8), (6.8, 8), (6.8, 4.9), (1.2, 4.9)]],
    祥=[
        [(0.8, 0.3), (3, 0.3)],
        [(0.2, 1.6), (3.6, 1.6)],
        [(1.9, 1.6), (1.9, 8)],
        [(0.9, 2.9), (0.8, 4.6), (0.2, 6.6)],
        [(2.9, 2.9), (3, 4.6), (3.6, 6.6)],
        [(4.7, 0), (5.3, 1.7)],
        [(7.5, 0), (6.9, 1.7)],
        [(4.5, 1.7), (7.7, 1.7)],
        [(4.7, 3.4), (7.5, 3.4)],
        [(4.3, 5.2), (7.9, 5.2)],
        [(6.1, 1.7), (6.1, 8)],
    ],
    寶=[
        [(4, 0), (4, 0.8)],
        [(0.3, 2.1), (0.3, 0.8), (7.7, 0.8), (7.7, 2.1)],
        [(1.2, 1.8), (3.5, 1.8)],
        [(1.2, 2.8), (3.5, 2.8)],
        [(1.0, 3.8), (3.7, 3.8)],
        [(2.35, 1.8), (2.35, 3.8)],
        [(4.7, 1.8), (7.1, 1.8)],
        [(4.4, 2.7), (7.4, 2.7)],
        [(5.9, 1.6), (5.9, 3.8)],
        [(4.7, 3.1), (4.7, 3.8), (7.1, 3.8), (7.1, 3.1)],
        [(2, 4.7), (6, 4.7), (6, 7), (2, 7), (2, 4.7)],
        [(2, 5.45), (6, 5.45)],
        [(2, 6.25), (6, 6.25)],
        [(3.0, 7), (1.4, 8)],
        [(5.0, 7), (6.6, 8)],
    ],
    長=[
        [(2.2, 0.3), (6.9, 0.3)],
        [(2.2, 1.6), (6.4, 1.6)],
        [(2.2, 2.9), (6.4, 2.9)],
        [(2.2, 0.3), (2.2, 4.2)],
        [(0.4, 4.2), (7.6, 4.2)],
        [(2.2, 4.2), (2.2, 7.7), (3.9, 6.7)],
        [(3.7, 4.2), (4.9, 6.2), (7.7, 7.9)],
        [(6.9, 5.1), (5.1, 6.3)],
    ],
    樂=[
        [(4.2, 0), (3.8, 0.8)],
        [(2.9, 0.8), (5.1, 0.8), (5.1, 3.6), (2.9, 3.6), (2.9, 0.8)],
        [(2.9, 2.2), (5.1, 2.2)],
        [(1.5, 0.1), (0.5, 1.3), (1.7, 1.7), (0.4, 3.5), (2.0, 3.4)],
        [(6.9, 0.1), (5.9, 1.3), (7.2, 1.7), (5.9, 3.5), (7.6, 3.4)],
        [(0.3, 4.9), (7.7, 4.9)],
        [(4, 3.9), (4, 8)],
        [(3.7, 5.1), (2.6, 6.6), (0.7, 7.8)],
        [(4.3, 5.1), (5.4, 6.6), (7.3, 7.8)],
    ],
    未=[[(1.5, 1.6), (6.5, 1.6)], [(0.4, 3.6), (7.6, 3.6)], [(4, 0), (4, 8)], [(3.7, 3.9), (2.6, 5.8), (0.7, 7.3)], [(4.3, 3.9), (5.4, 5.8), (7.3, 7.3)]],
    央=[
        [(1.5, 4), (1.5, 1.4), (6.5, 1.4), (6.5, 4)],
        [(0.3, 4), (7.7, 4)],
        [(4, 0), (4, 4)],
        [(3.9, 4.1), (3.1, 6.2), (0.8, 8)],
        [(4.1, 4.1), (4.9, 6.2), (7.2, 8)],
    ],
    山=[[(4, 0), (4, 7.4)], [(0.8, 2.6), (0.8, 7.4), (7.2, 7.4), (7.2, 2.6)]],
    石=[[(0.8, 0.6), (7.4, 0.6)], [(3.2, 0.6), (2.6, 3.4), (0.6, 7.8)], [(2.9, 3.8), (2.9, 7.6), (7, 7.6), (7, 3.8), (2.9, 3.8)]],
    永=[
        [(3.1, 0), (4.6, 0.9)],
        [(2.5, 2), (4.3, 2), (4.3, 8), (3.2, 7.3)],
        [(0.5, 3.6), (2.9, 3.6), (2.3, 5.2), (0.5, 7)],
        [(7, 2.0), (4.5, 4)],
        [(4.5, 4), (5.7, 6), (7.7, 7.7)],
    ],
    昌=[
        [(1.8, 0), (6.2, 0), (6.2, 3.2), (1.8, 3.2), (1.8, 0)],
        [(1.8, 1.6), (6.2, 1.6)],
        [(0.8, 4.4), (7.2, 4.4), (7.2, 8), (0.8, 8), (0.8, 4.4)],
        [(0.8, 6.2), (7.2, 6.2)],
    ],
    文=[[(4, 0), (4, 1.6)], [(0.8, 1.8), (7.2, 1.8)], [(2, 2.2), (3.4, 5), (7, 8)], [(6, 2.2), (4.6, 5), (1, 8)]],
)


def seal(c, s, x, y, size, red=(0.68, 0.07, 0.05), white=False, border=True, wear=True):
    """Two or four characters, right to left, in cinnabar. white: cut lines on a red field."""
    ink, ground = ((0.93, 0.87, 0.74), red) if white else (red, None)
    if ground:
        c.rect(x - size / 2, y - size / 2, size, size, ground)
    if border and not white:
        c.frame(x - size * 0.47, y - size * 0.47, size * 0.94, size * 0.94, size * 0.055, ink)
    cols = 1 if len(s) == 1 else 2
    rows = math.ceil(len(s) / cols)
    field = size * (0.88 if white or not border else 0.82)
    W, H = field / cols, field / rows
    known = all(ch in SEAL for ch in s)  # never two hands in one seal
    full = max(len(SEAL[ch]) for ch in s) if known else 0
    line = size * (0.030 if full > 11 else 0.040 if full > 8 else 0.052) * (0.85 if rows > 1 else 1)  # one knife for all of them
    c.c.set_line_cap(cairo.LINE_CAP_SQUARE)
    for i, ch in enumerate(s):
        cx, cy = x + field / 2 - (i // rows + 0.5) * W, y - field / 2 + (i % rows + 0.5) * H
        if known:
            for st in SEAL[ch]:
                leans = len(st) > 2 and all(a != p and b != q for (a, b), (p, q) in zip(st, st[1:]))
                c.line([(cx + (a - 4) / 8 * W * 0.82, cy + (b - 4) / 8 * H * (0.80 if rows > 1 else 0.88)) for a, b in (smooth(st, 6) if leans else st)], line, ink)
        else:
            c.glyph(ch, cx, cy, H * 0.86, 'hei', ink, 1, W / H, fit=True)
    c.c.set_line_cap(cairo.LINE_CAP_ROUND)


# ------------------------------------------------------------------ painting and paper
def aged(h, w, base=(0.80, 0.70, 0.52), seed=1, stains=0.5, edge=0.5):
    """Old paper or silk: clouds, foxing, browned edges."""
    g = np.random.default_rng(seed)
    a = np.ones((h, w, 3), np.float32) * np.array(base, np.float32)
    n = fbm(h, w, max(h, w) / 3, 6, 0.55, seed)
    a *= (0.86 + 0.28 * n)[..., None]
    y, x = np.mgrid[0:h, 0:w]
    e = np.minimum.reduce([x / w, 1 - x / w, y / h * h / w, (1 - y / h) * h / w])
    a = mixc(a, np.array(base) * (0.62, 0.52, 0.38), edge * np.clip(1 - e / 0.09 + (n - 0.5) * 1.4, 0, 1) * 0.75)
    sp = nd.gaussian_filter((g.random((h, w)) > 1 - 0.00010 * stains).astype(np.float32), 2.5) * 22
    return np.clip(mixc(a, (0.45, 0.28, 0.13), np.clip(sp, 0, 1) * 0.5), 0, 1)


def landscape(w, h, seed=3, tint=True, view=None):
    """A picture on white, to be laid over paper, silk or glaze. view: 0 a cliff, 1 a wide river, 2 snow."""
    from landscapes import painted

    return painted(w, h, seed % 2 if view is None else view, seed, tint)


def postmark(c, x, y, r, top, date, col=(0.08, 0.08, 0.10), rot=-0.2, a=0.8):
    with c.at(x, y, rot):
        c.disc(0, 0, r, col, a, r * 0.045)
        c.disc(0, 0, r * 0.62, col, a * 0.8, r * 0.03)
        for i, ch in enumerate(top):
            t = (i - (len(top) - 1) / 2) * 0.52
            c.glyph(ch, math.sin(t) * r * 0.80, -math.cos(t) * r * 0.80, r * 0.30, 'song', col, a, rot=t)
        c.text(date, 0, 0, r * 0.30, 'hei', col, a)
        for i in range(5):
            t = math.pi + (i - 2) * 0.3
            c.disc(math.sin(t) * r * 0.80, -math.cos(t) * r * 0.80, r * 0.05, col, a)
