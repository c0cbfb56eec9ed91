"""Ornament: what painters, carvers and embroiderers put on things. Everything draws on a Canvas."""
import math
import cairo
import numpy as np
from drawing import *


INK, COB, COBL = (.07, .07, .08), (.06, .13, .42), (.33, .45, .76)


def leafshape(x, y, a, L, W, bend=0., n=14, tip=1.):
    """A pointed petal or leaf whose middle rib curls by bend (radians)."""
    t = np.linspace(0, 1, n)
    th = a + bend * t ** 1.5
    s = L / (n - 1)
    mx = x + np.concatenate([[0], np.cumsum(np.cos(th[:-1]) * s)])
    my = y + np.concatenate([[0], np.cumsum(np.sin(th[:-1]) * s)])
    w = W * np.sin(np.pi * t ** .8) ** .8 * (1 - .25 * t) * tip
    nx, ny = -np.sin(th), np.cos(th)
    return np.concatenate([np.stack([mx + nx * w, my + ny * w], 1), np.stack([mx - nx * w, my - ny * w], 1)[::-1]]), np.stack([mx, my], 1)


def petal(c, x, y, a, L, W, bend, line=COB, wash=COBL, lw=3, rib=True):
    o, m = leafshape(x, y, a, L, W, bend)
    c.fill(o, wash, 1, line, lw)
    if rib:
        k = len(m)
        c.line(m[2:int(k * .75)], lw * .7, line, .8)


def lotus(c, x, y, r, a0=-math.pi / 2, line=COB, wash=COBL, heart=None, lw=3):
    """Ming scrolling lotus seen from the side: broad outer petals that curl back, a closed heart, small sepals."""
    pale = tuple(.45 * a + .55 * b for a, b in zip(wash, (.93, .95, .94))) if np.ndim(wash) else wash
    for s in (-1, 1):
        for a, L, W, b in ((2.75, .62, .13, 1.3), (2.25, .80, .16, 1.5)):
            petal(c, x, y, a0 + s * a, r * L, r * W, s * b, line, wash, lw, False)
    for a, L, W, b, f in ((1.62, 1.12, .30, .95, pale), (1.0, 1.10, .31, .70, wash), (.45, 1.08, .30, .35, pale)):
        for s in (-1, 1):
            petal(c, x, y, a0 + s * a, r * L, r * W, s * b, line, f, lw)
    petal(c, x, y, a0, r * 1.12, r * .34, 0, line, wash, lw, False)
    for s in (-1, 1):
        q = spiral(x + s * r * .13 * math.cos(a0 + math.pi / 2), y + r * .38 * math.sin(a0) + s * r * .13 * math.sin(a0 + math.pi / 2), r * .12, 1.3, a0, s)
        c.line(q, lw, line)
    c.disc(x, y, r * .15, heart or pale)
    c.disc(x, y, r * .15, line, 1, lw)


def lotus_scroll(c, y, h, n, r=None, line=COB, wash=COBL, leaf=None, flowers=None, lw=3):
    """Endless vine over the whole width; it swings round every flower, curled leaves fill the rest."""
    W = c.w
    st = W / n
    r = r or min(h * .30, st * .34)
    leaf = leaf or wash
    amp = h * .36
    yy = lambda x: y + amp * np.cos(math.pi * x / st)
    x = np.linspace(-st, W + st, 900)
    c.line(np.stack([x, yy(x)], 1), lw * 2.4, line)
    for i in range(-1, n + 1):
        s = 1 if i % 2 == 0 else -1                          # the vine runs below (s = 1) or above at the left of a flower
        cx = (i + .5) * st
        for k in range(8):                                   # leaves along the vine, alternately
            q = i * st + st * (k + .5) / 8
            sl = math.atan2(yy(q + 2) - yy(q - 2), 4)
            side = 1 if k % 2 else -1
            o, m = leafshape(q, yy(q), sl + side * .9, h * (.15, .20, .17)[k % 3], h * .042, -side * 1.9)
            c.fill(o, leaf, 1, line, lw * .8)
        px, e = i * st, (1 if i % 2 == 0 else -1)            # spray with a bud in the hollow under every crest
        y0 = yy(px)
        c.brush([(px, y0), (px + st * .05, y0 - e * h * .18), (px - st * .02, y0 - e * h * .36)], lw * 2.6, line, 1, (.02, .9))
        for t, sd in ((.14, 1), (.20, -1), (.29, 1), (.34, -1)):
            o, q_ = leafshape(px + st * .03, y0 - e * h * t, -e * math.pi / 2 + sd * 1.15, h * .17, h * .040, -sd * 1.5)
            c.fill(o, leaf, 1, line, lw * .8)
        for a in (-.55, .55, 0):
            petal(c, px - st * .02, y0 - e * h * .36, -e * math.pi / 2 + a, h * .15, h * .040, a * .5, line, wash, lw * .8, False)
        for e in (-1, 1):                                    # free tendrils above and below the flower
            ty = y - s * e * h * .40
            o = spiral(cx + e * st * .30, ty, h * .075, 1.25, math.pi / 2, e)
            c.line(o, lw * 1.4, line)
            for a in (.4, 2.4, 4.4):
                o, m = leafshape(cx + e * st * .30 + h * .07 * math.cos(a), ty + h * .07 * math.sin(a), a, h * .11, h * .03, 1.2 * e)
                c.fill(o, leaf, 1, line, lw * .7)
        fl = flowers[i % len(flowers)] if flowers else wash
        lotus(c, cx, y + s * h * .03, r, -math.pi / 2 if s > 0 else math.pi / 2, line, fl, lw=lw)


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
        c.line([(x + a * k + k * .3, y + b * u) for a, b in p], lw, col)
        c.c.set_line_cap(cairo.LINE_CAP_ROUND)
        c.c.set_line_join(cairo.LINE_JOIN_ROUND)


def panels(c, y, h, n, line=COB, wash=COBL, up=True, lw=4):
    """Upright lotus-petal panels with a hanging jewel inside."""
    w = c.w / n
    f = (lambda t: y + h * (1 - t)) if up else (lambda t: y + h * t)
    for i in range(n):
        x = i * w + w / 2
        def arch(k, top, b=0.):
            q = smooth([(-.5, b), (-.5, .45), (-.42, .72), (-.16, .90), (0, top), (.16, .90), (.42, .72), (.5, .45), (.5, b)], 8)
            return [(x + a * w * k, f(min(v, top) if abs(a) < .2 else v * (top if top < 1 else 1))) for a, v in q]
        c.fill(arch(.94, 1.), (.91, .935, .93) if np.ndim(line) else wash, 1, line, lw)
        c.line(arch(.72, .88, .0), lw * .6, line)
        c.fill([(x + a * w * .3, f(b)) for a, b in smooth([(0, .70), (.55, .50), (.25, .32), (0, .16), (-.25, .32), (-.55, .50)], 8, True)], wash, 1, line, lw * .6)
        c.disc(x, f(.10), w * .06, line)


def ruyi(c, y, h, n, line=COB, wash=COBL, lw=4):
    """Cloud-collar lappets hanging from the shoulder."""
    w = c.w / n
    for i in range(n):
        x = i * w + w / 2
        q = smooth([(-.5, 0), (-.47, .28), (-.30, .42), (-.34, .62), (-.16, .72), (0, .97), (.16, .72), (.34, .62), (.30, .42), (.47, .28), (.5, 0)], 8)
        c.fill([(x + a * w, y + b * h) for a, b in q], wash, 1, line, lw)
        for s in (-1, 1):
            t = np.linspace(0, 1.7 * 2 * math.pi * .62, 26)
            rr = w * .13 * (1 - t / t[-1] * .82)
            c.line(np.stack([x + s * (w * .2 - rr * np.cos(t)), y + h * .30 - rr * np.sin(t)], 1), lw * .8, line)
        c.line([(x, y + h * .34), (x, y + h * .72)], lw * .8, line)


def waves(c, y, h, rows, n, line=COB, bg=None, lw=2.5):
    """Sea of overlapping ring scales."""
    w = c.w / n
    for j in range(rows):
        yy = y + h * (j + 1) / rows
        for i in range(-1, n + 1):
            x = (i + .5 * (j % 2) + .5) * w
            for k, rr in enumerate((.56, .42, .28, .14)):
                c.c.new_path()
                c.c.arc(x, yy, w * rr, math.pi, 2 * math.pi)
                if k == 0 and bg is not None:
                    c.col(bg); c.c.fill_preserve()
                c.col(line); c.c.set_line_width(lw); c.c.stroke()


def spiral(x, y, r, turns=1.6, a0=0, s=1, end=.12, n=36):
    t = np.linspace(0, 1, n)
    rr = r * (1 - t * (1 - end))
    a = a0 + s * turns * 2 * math.pi * t
    return np.stack([x + rr * np.cos(a), y + rr * np.sin(a)], 1)


def cloud(c, x, y, s, line, fill, lw=3, tail=1):
    """Ruyi cloud: three curled heads and a trailing tail."""
    with c.at(x, y, 0, s * tail, s):
        q = smooth([(-.55, .16), (-.62, -.10), (-.36, -.24), (-.28, -.50), (.04, -.52), (.16, -.30), (.42, -.30), (.52, -.06),
                    (.44, .08), (.85, .06), (1.45, .16), (.9, .22), (.3, .24), (-.2, .26)], 8, True)
        c.fill(q, fill, 1, line, lw / s)
        for px, py, r, d in ((-.36, -.02, .15, 1), (-.06, -.26, .16, 1), (.28, -.06, .14, -1)):
            c.line(spiral(px, py, r, 1.3, math.pi * .5, d), lw / s, line)


def thunder(c, x, y, w, h, u, col, lw):
    """Leiwen: square spirals as ground."""
    nx, ny = max(1, round(w / u)), max(1, round(h / u))
    ux, uy = w / nx, h / ny
    for i in range(nx):
        for j in range(ny):
            k = [(-.4, .4), (-.4, -.4), (.4, -.4), (.4, .3), (-.18, .3), (-.18, -.16), (.18, -.16), (.18, .08), (0, .08)]
            m = 1 if (i + j) % 2 else -1
            c.line([(x + (i + .5 + m * a) * ux, y + (j + .5 + b) * uy) for a, b in k], lw, col)


def taotie(c, x, y, w, h, hi=1., mid=.62, lo=.0, lw=5):
    """Symmetrical beast mask for height maps, centre x, top y."""
    for s in (-1, 1):
        with c.at(x, y, 0, s * w / 2, h):
            L = lw / (w / 2)
            P = lambda pts, col=hi: c.fill(smooth(pts, 8, True), col)
            P([(.10, .30), (.16, .06), (.42, .02), (.62, .10), (.60, .27), (.46, .30), (.44, .18), (.30, .15), (.24, .30)])       # horn
            P([(.13, .36), (.34, .33), (.56, .38), (.60, .48), (.44, .60), (.22, .58), (.12, .48)], mid)                         # eye field
            P([(.12, .64), (.34, .66), (.50, .74), (.46, .92), (.34, .95), (.37, .80), (.24, .76), (.10, .78)])                  # jaw
            P([(.66, .42), (.82, .22), (.98, .20), (.96, .34), (.84, .40), (.80, .62), (.92, .78), (.80, .96), (.68, .80), (.70, .6)])  # body
            P([(.62, .02), (.80, .02), (.97, .08), (.94, .14), (.76, .12), (.66, .12)])
            c.c.save(); c.c.scale(1, w / 2 / h)
            yy = .47 * h / (w / 2)
            c.disc(.35, yy, .105, lo); c.disc(.35, yy, .085, 1.); c.disc(.35, yy, .03, .1)
            c.c.restore()
            for px, py, r in ((.46, .10, .05), (.86, .30, .05), (.79, .82, .05), (.42, .84, .04)):
                c.line(spiral(px, py, r, 1.4, 0, 1), L, lo)
    with c.at(x, y, 0, w / 2, h):
        c.fill(smooth([(0, .14), (.07, .22), (.05, .5), (.09, .64), (.05, .74), (0, .76), (-.05, .74), (-.09, .64), (-.05, .5), (-.07, .22)], 8, True), hi)


def dragon(c, pts, w, body, line, belly=None, mane=None, lw=2.5, claws=5):
    """Scaly dragon along pts (tail first, head last)."""
    p = smooth(pts, 26)
    s = np.concatenate([[0], np.cumsum(np.hypot(*np.diff(p, axis=0).T))])
    q = np.linspace(0, s[-1], int(s[-1] / (w * .16)))
    p = np.stack([np.interp(q, s, p[:, i]) for i in (0, 1)], 1)
    t = np.linspace(0, 1, len(p))
    W = w * np.clip(np.minimum(.12 + t * 2.2, 1.), 0, 1) * np.where(t > .86, 1 - (t - .86) * 1.8, 1)
    d = np.gradient(p, axis=0)
    d /= np.linalg.norm(d, axis=1)[:, None] + 1e-9
    n = np.stack([-d[:, 1], d[:, 0]], 1)
    mane = mane or line

    def leg(i, side, L):
        a = p[i] + n[i] * side * W[i] * .3
        k = a + n[i] * side * L * .55 + d[i] * L * .25
        f = k + d[i] * L * .55 + n[i] * side * L * .25
        c.brush([a, (a + k) / 2 + d[i] * L * .08, k, f], w * .52, line, 1, (.02, .5))
        c.brush([a, (a + k) / 2 + d[i] * L * .08, k, f], w * .40, body, 1, (.02, .5))
        g = math.atan2(*(f - k)[::-1])
        for j in range(claws):
            b = g + (j - (claws - 1) / 2) * .62
            e = f + np.array([math.cos(b), math.sin(b)]) * w * .55
            m = (f + e) / 2 + np.array([-math.sin(b), math.cos(b)]) * w * .1
            c.brush([f, m, e], w * .15, line, 1, (.05, .8))
    for fr, side in ((.28, 1), (.42, -1), (.66, 1), (.78, -1)):
        leg(int(fr * len(p)), side, w * 1.25)
    for i in range(3, len(p) - 6, 3):                       # a crest of flames on the back
        a = p[i] - n[i] * W[i] * .42
        o, _ = leafshape(a[0], a[1], math.atan2(*(-n[i] - d[i] * .75)[::-1]), W[i] * .62, w * .115, .5)
        c.fill(o, mane, 1, line, lw * .6)
    c.fill(np.concatenate([p + n * W[:, None] / 2, (p - n * W[:, None] / 2)[::-1]]), body, 1, line, lw)
    for i in range(len(p) - 4, 1, -1):                      # scales: every row half a scale aside, the next one over it
        for k in (-.32, -.10, .12, .34)[:3 if i % 2 else 4]:
            a = p[i] + n[i] * W[i] * (k + (.11 if i % 2 else 0) - .03)
            g = math.atan2(d[i][1], d[i][0]) + math.pi
            c.c.new_path(); c.c.arc(a[0], a[1], W[i] * .112, g - 1.45, g + 1.45)
            c.col(line, .85); c.c.set_line_width(lw * .5); c.c.stroke()
    if belly is not None:
        c.line(p[3:-3] + (n * W[:, None] * .40)[3:-3], w * .10, belly)
        for i in range(4, len(p) - 4): c.line([p[i] + n[i] * W[i] * .34, p[i] + n[i] * W[i] * .46], lw * .5, line)
    for fr in np.linspace(0, 1, 6):                         # tail tuft
        a = math.atan2(*(-d[0])[::-1]) + (fr - .5) * 1.5
        e = p[0] + np.array([math.cos(a), math.sin(a)]) * w * .95
        c.brush([p[0], (p[0] + e) / 2 + n[0] * w * .1, e], w * .2, mane, 1, (.1, .8))
    g = math.atan2(*d[-1][::-1])
    fl = 1 if math.cos(g) > 0 else -1
    white, red = ((.97, .95, .88), (.66, .09, .06)) if np.ndim(body) else (1., .25)
    with c.at(p[-1][0], p[-1][1], g, w * 1.06, w * 1.06 * fl):     # head: looks along +x; short in the jaw, high in the brow
        L = lw / w
        def lick(x, y, a, n, wide, bend, col):                       # a flame of hair
            o, _ = leafshape(x, y, a, n, wide, bend)
            c.fill(o, col, 1, line, L)
        for i, (x, y, a, n) in enumerate(((-.05, -.30, -2.55, 1.15), (-.15, -.12, -2.80, 1.40), (-.20, .08, 3.10, 1.50), (-.15, .26, 2.75, 1.35), (-.02, .42, 2.40, 1.10), (.14, .52, 2.05, .80))):
            lick(x, y, a, n, .135, (.75, -.7, .65, -.6, .6, -.5)[i], mane)
        for q in ([(.10, -.44), (-.16, -.74), (-.60, -.86), (-1.02, -1.12)], [(-.36, -.80), (-.56, -1.08), (-.80, -1.26)]):             # antler
            c.brush(q, .19, line, 1, (.03, .7))
            c.brush(q, .13, mixed_(body, white), 1, (.03, .7))
        c.fill(smooth([(-.05, .20), (.30, .36), (.62, .40), (.92, .36), (1.02, .46), (.86, .62), (.52, .72), (.16, .66), (-.14, .48)], 8, True), body, 1, line, L)              # lower jaw
        c.fill(smooth([(.18, .20), (.60, .18), (1.02, .20), (.90, .38), (.52, .46), (.26, .38)], 7, True), red, 1, line, L * .6)
        c.fill(smooth([(.44, .40), (.70, .28), (1.04, .32), (1.16, .22), (1.06, .42), (.74, .46)], 7, True), mixed_(red, white), 1, line, L * .6)                                    # tongue
        for x, n in ((.40, .13), (.56, .12), (.72, .12), (.92, .20)): c.fill([(x - .055, .17), (x, .17 + n), (x + .055, .17)], white, 1, line, L * .5)
        for x in (.50, .80): c.fill([(x - .05, .42), (x, .30), (x + .05, .42)], white, 1, line, L * .5)
        c.fill(smooth([(-.42, .16), (-.44, -.24), (-.18, -.46), (.10, -.48), (.34, -.34), (.58, -.20), (.80, -.22), (.92, -.40), (1.14, -.40), (1.24, -.20), (1.18, .04), (1.04, .20), (.74, .16), (.46, .14), (.18, .22), (-.12, .30)], 9, True), body, 1, line, L)
        c.line(spiral(1.06, -.14, .13, 1.2, 0, 1), L * 1.3, line)                                                            # nostril
        c.line(smooth([(.48, .06), (.70, .04), (.92, .08)], 6), L, line)
        for k in range(3): c.line(smooth([(.56 + k * .11, -.14), (.60 + k * .11, -.04), (.55 + k * .11, .04)], 5), L, line)
        lick(-.30, -.20, -2.2, .62, .12, -.5, mixed_(body, white))                                                          # ear
        c.disc(.20, -.18, .185, white); c.disc(.20, -.18, .185, line, 1, L * 1.4); c.disc(.255, -.17, .085, line)
        for i in range(4): lick(-.02 + i * .12, -.36 + .045 * i, -2.0 + i * .22, .36, .080, .6, mane)                          # brow
        for q in ([(1.16, -.02), (1.46, -.26), (1.66, .06), (1.96, -.10), (2.16, .10)], [(1.10, .10), (1.36, .36), (1.62, .30), (1.80, .56)]):
            c.brush(q, .085, line, 1, (.05, .8))
        for i in range(3): lick(.34 + i * .18, .68 - .03 * i, 1.75 - i * .16, .44, .070, .5 - .3 * i, mane)                    # beard


def mixed_(a, b):
    return tuple(.62 * x + .38 * y for x, y in zip(a, b)) if np.ndim(a) else a


def bat(c, x, y, s, line, fill, rot=0, lw=2):
    with c.at(x, y, rot, s):
        for k in (-1, 1):
            with c.at(0, 0, 0, k, 1):
                c.fill(smooth([(0, .05), (.2, -.25), (.55, -.42), (.95, -.22), (.98, .12), (.78, .02), (.70, .26), (.50, .10), (.42, .36), (.24, .18), (.1, .4)], 7, True), fill, 1, line, lw / s)
                c.line(spiral(.62, -.14, .13, 1.2, 0, 1), lw / s, line)
        c.fill(smooth([(0, -.3), (.12, -.1), (.1, .3), (0, .5), (-.1, .3), (-.12, -.1)], 7, True), fill, 1, line, lw / s)


def shou(c, x, y, s, col, lw):
    """Round longevity medallion, drawn with straight and curved bars."""
    with c.at(x, y, 0, s):
        L = lw / s
        c.disc(0, 0, 1, col, 1, L)
        for k in (-1, 1):
            with c.at(0, 0, 0, k, 1):
                for p in ([(0, -.78), (0, .78)], [(0, -.56), (.42, -.56), (.42, -.36)], [(0, -.30), (.66, -.30), (.66, -.1)],
                          [(0, 0), (.72, 0)], [(.66, .12), (.66, .3), (.2, .3)], [(.42, .42), (.42, .58), (.16, .58)], [(.2, .3), (.2, .14)]):
                    c.line(p, L, col)


def peony(c, x, y, r, line, cols, seed=0, lw=2.5):
    """Full flower: rings of scalloped petals, pale at the rim."""
    g = np.random.default_rng(seed)
    for ring, (R, n) in enumerate(((1., 9), (.74, 7), (.48, 5), (.25, 3))):
        for i in range(n):
            a = i * 2 * math.pi / n + ring * .5 + g.normal(0, .08)
            L, W = r * R * g.uniform(.92, 1.08), r * R * 2.3 / n
            q = [(0, 0), (.45, -.75), (.82, -.95), (.96, -.55), (1.04, -.25), (.95, 0), (1.04, .25), (.96, .55), (.82, .95), (.45, .75)]
            P = smooth([(x + math.cos(a) * u * L - math.sin(a) * v * W, y + math.sin(a) * u * L + math.cos(a) * v * W) for u, v in q], 6, True)
            gr = cairo.RadialGradient(x, y, r * R * .2, x, y, r * R * 1.02)
            gr.add_color_stop_rgb(0, *cols[0]); gr.add_color_stop_rgb(1, *cols[1])
            c.path(P, True); c.c.set_source(gr); c.c.fill_preserve(); c.col(line); c.c.set_line_width(lw); c.c.stroke()
    for i in range(9):
        c.disc(x + r * .09 * math.cos(i * .7) * (1 + i % 2), y + r * .09 * math.sin(i * .7) * (1 + i % 2), r * .03, (.95, .75, .2) if np.ndim(line) else 1.)


# ------------------------------------------------------------------ seal script, drawn by bars on a 0..8 grid
SEAL = dict(
    大=[[(4, 0), (4, 3)], [(1, 1.2), (1, 3), (7, 3), (7, 1.2)], [(4, 3), (2.8, 5), (1.2, 8)], [(4, 3), (5.2, 5), (6.8, 8)]],
    吉=[[(1, 1.2), (7, 1.2)], [(4, 0), (4, 3.4)], [(1.6, 3.4), (6.4, 3.4)], [(1.4, 5), (1.4, 8), (6.6, 8), (6.6, 5), (1.4, 5)]],
    祥=[[(.4, .4), (3, .4)], [(.2, 1.7), (3.4, 1.7)], [(1.8, 1.7), (1.8, 8)], [(.7, 3), (.5, 6)], [(2.9, 3), (3.1, 6)],
       [(4.6, 0), (5, 1.4)], [(7.4, 0), (7, 1.4)], [(4.4, 1.8), (7.8, 1.8)], [(4.6, 3.6), (7.6, 3.6)], [(4.2, 5.4), (8, 5.4)], [(6, 1.8), (6, 8)]],
    宝=[[(.6, 2.4), (.6, .9), (7.4, .9), (7.4, 2.4)], [(4, 0), (4, .9)], [(2, 2.6), (6, 2.6)], [(2, 4.2), (6, 4.2)], [(4, 2.6), (4, 5.8)], [(1.4, 5.8), (6.6, 5.8)],
       [(1.6, 7.6), (1.6, 6.9), (6.4, 6.9), (6.4, 7.8)]],
    山=[[(4, 0), (4, 7.4)], [(.8, 2.6), (.8, 7.4), (7.2, 7.4), (7.2, 2.6)]],
    石=[[(.8, .6), (7.4, .6)], [(3.2, .6), (2.6, 3.4), (.6, 7.8)], [(2.9, 3.8), (2.9, 7.6), (7, 7.6), (7, 3.8), (2.9, 3.8)]],
    永=[[(3, 0), (4.4, .8)], [(2, 2), (4, 2), (4, 8)], [(4, 3.2), (1, 3.4), (.4, 6.6)], [(7, 1.6), (4.4, 4)], [(4.2, 4), (6, 5.4), (7.6, 7.8)]],
    昌=[[(1.8, 0), (6.2, 0), (6.2, 3.2), (1.8, 3.2), (1.8, 0)], [(1.8, 1.6), (6.2, 1.6)], [(.8, 4.4), (7.2, 4.4), (7.2, 8), (.8, 8), (.8, 4.4)], [(.8, 6.2), (7.2, 6.2)]],
    王=[[(.8, .6), (7.2, .6)], [(.8, 3), (7.2, 3)], [(.6, 7.4), (7.4, 7.4)], [(4, .6), (4, 7.4)]],
    田=[[(.6, .6), (7.4, .6), (7.4, 7.4), (.6, 7.4), (.6, .6)], [(.6, 4), (7.4, 4)], [(4, .6), (4, 7.4)]],
    文=[[(4, 0), (4, 1.6)], [(.8, 1.8), (7.2, 1.8)], [(2, 2.2), (3.4, 5), (7, 8)], [(6, 2.2), (4.6, 5), (1, 8)]],
    古=[[(.8, 1.8), (7.2, 1.8)], [(4, 0), (4, 4)], [(1.4, 4), (1.4, 7.8), (6.6, 7.8), (6.6, 4), (1.4, 4)]],
    中=[[(4, 0), (4, 8)], [(1, 2.2), (7, 2.2), (7, 5.4), (1, 5.4), (1, 2.2)]])


def seal(c, s, x, y, size, red=(.68, .07, .05), white=False, border=True, wear=True):
    """Two or four characters, right to left, in cinnabar. white: cut lines on a red field."""
    ink, ground = ((.93, .87, .74), red) if white else (red, None)
    if ground:
        c.rect(x - size / 2, y - size / 2, size, size, ground)
    if border and not white:
        c.frame(x - size * .47, y - size * .47, size * .94, size * .94, size * .055, ink)
    cols = 1 if len(s) == 1 else 2
    rows = math.ceil(len(s) / cols)
    W, H = size * .80 / cols, size * .80 / rows
    c.c.set_line_cap(cairo.LINE_CAP_SQUARE)
    for i, ch in enumerate(s):
        cx, cy = x + size * .40 - (i // rows + .5) * W, y - size * .40 + (i % rows + .5) * H
        if ch in SEAL:
            for st in SEAL[ch]:
                c.line([(cx + (a - 4) / 8 * W * .80, cy + (b - 4) / 8 * H * .84) for a, b in st], size * .052, ink)
        else:
            c.glyph(ch, cx, cy, H * .86, 'hei', ink, 1, W / H, fit=True)
    c.c.set_line_cap(cairo.LINE_CAP_ROUND)


# ------------------------------------------------------------------ painting and paper
def aged(h, w, base=(.80, .70, .52), seed=1, stains=.5, edge=.5):
    """Old paper or silk: clouds, foxing, browned edges."""
    g = np.random.default_rng(seed)
    a = np.ones((h, w, 3), np.float32) * np.array(base, np.float32)
    n = fbm(h, w, max(h, w) / 3, 6, .55, seed)
    a *= (.86 + .28 * n)[..., None]
    y, x = np.mgrid[0:h, 0:w]
    e = np.minimum.reduce([x / w, 1 - x / w, y / h * h / w, (1 - y / h) * h / w])
    a = mixc(a, np.array(base) * (.62, .52, .38), edge * np.clip(1 - e / .09 + (n - .5) * 1.4, 0, 1) * .75)
    sp = nd.gaussian_filter((g.random((h, w)) > 1 - .00010 * stains).astype(np.float32), 2.5) * 22
    return np.clip(mixc(a, (.45, .28, .13), np.clip(sp, 0, 1) * .5), 0, 1)


def landscape(w, h, seed=3, tint=True, top=.10):
    g = np.random.default_rng(seed)
    a = np.ones((h, w, 3), np.float32)
    yy, xx = np.mgrid[0:h, 0:w].astype(np.float32)
    Y, X = yy / h, xx / w
    ink = np.array((.13, .15, .17))
    asp = h / w
    tex = fbm(h, w, w / 4, 7, .62, seed + 50)
    layers = [(.24, .15, .26, 3), (.42, .19, .50, 3), (.62, .16, .74, 4), (.82, .10, .95, 4)]
    feet = []
    for k, (base, hgt, dens, n) in enumerate(layers):
        x = np.arange(w) / w
        r, off = np.zeros(w), np.zeros(w)
        peaks = [((.66, .28, .76, .16)[k], (.13, .15, .14, .20)[k], 1.35)] + [(g.uniform(-.05, 1.05), g.uniform(.08, .19), g.uniform(.35, 1.)) for _ in range(n)]
        for cx, wd, H in peaks:
            t = np.abs((x - cx) / wd)
            p = H * np.exp(-t ** 1.25) + .10 * H * np.exp(-np.abs((x - cx - wd * .55) / (wd * .22)) ** 1.4) + .13 * H * np.exp(-np.abs((x - cx + wd * .7) / (wd * .25)) ** 1.4)      # shoulders beside the summit
            off = np.where(p > r, cx, off); r = np.maximum(r, p)
        jag = fbm(2, w, w / 9, 7, .60, seed + k)[0] - .5
        r = nd.gaussian_filter1d(r, w / 260) + .16 * jag * 2
        ridge = base + hgt * .55 - hgt * 1.15 * r
        d = (Y - ridge[None]) * asp                          # depth below the ridge, in widths
        m = d > 0
        if k == 3: m &= Y < .900 - .025 * np.sin(X * 5 + 1) - .02 * (tex - .5)
        mist = np.clip(1.15 - np.clip(d, 0, 9) / (hgt * asp * (.62 + .5 * tex)), 0, 1) ** 1.1
        if k == 3: mist = np.maximum(mist, .45)
        hide = m * np.clip(mist * 1.6 + .25, 0, 1) * np.clip(d * 160, 0, 1)
        a = a * (1 - hide[..., None]) + hide[..., None]
        # bones: ridges that run down from the summit, bending outwards
        side = nd.gaussian_filter1d(np.clip((x - off) / .10, -1, 1), w / 60)[None]
        def flow(scale, stretch, bend, s):
            N = fbm(max(8, int(h / stretch)), int(w * 1.6), w / scale, 5, .55, s)
            return nd.map_coordinates(N, [np.clip(np.clip(d, 0, 2) * w / stretch, 0, N.shape[0] - 1), (xx + .3 * w - side * d * w * bend) % (N.shape[1] - 1)], order=1)
        big, thin = flow(9, 5, .50, seed + 7 * k + 1), flow(42, 9, .62, seed + 7 * k + 2)
        bone = 1 - np.clip(np.abs(big - .5) / .060, 0, 1)                     # a dark line in each valley
        face_ = np.clip((big - .44) * 4.2, 0, 1)                              # one side of every ridge in shade
        cun = 1 - np.clip(np.abs(thin - .5) / .055, 0, 1)                     # long fibres of the brush
        dry = np.clip(tex * 2.4 - .62, 0, 1)
        rim = np.exp(-np.clip(d, 0, 1) / .0035) * (.55 + .6 * np.clip(jag * 3 + .5, 0, 1))[None]
        s = np.clip(dens * m * (mist * (.16 + .42 * face_ * (.5 + .6 * tex) + .60 * bone * dry + .42 * cun * dry) + .8 * rim), 0, .94)
        a *= 1 - s[..., None] * (1 - ink)
        if tint:
            c = np.array((.60, .78, .76)) if k % 2 else np.array((.88, .70, .52))
            a *= 1 - (m * mist * .60 * np.clip(1 - face_ * .7, 0, 1))[..., None] * (1 - c)
        feet.append(ridge)
        c = Canvas(w, h, (1, 1, 1)); u = w / 100                              # moss
        for _ in range(int(90 + 60 * k)):
            i = g.integers(2, w - 2); q = g.exponential(.018) if g.random() < .7 else g.uniform(0, .10)
            y = (ridge[i] + q / asp) * h
            if k < 3 or y < .88 * h: c.brush([(i - .25 * u, y), (i + g.uniform(.1, .5) * u, y + g.uniform(-.2, .25) * u)], u * g.uniform(.25, .62), INK, dens * g.uniform(.45, 1.), (.3, .3), 3)
        a *= c.array()
    c = Canvas(w, h, (1, 1, 1)); u = w / 100
    at = lambda k, x: feet[k][min(w - 1, int(x * w))] * h
    def pine(x, y, s):
        lean = g.uniform(-.18, .22)
        c.brush([(x, y), (x + s * (lean + .06), y - s * .5), (x + s * lean, y - s)], s * .075, INK, .95, (.02, .9))
        for i in range(6):
            f = .45 + .58 * i / 5; b = (x + s * lean * f, y - s * f); L = s * (.50 - .30 * f) * (1 if i % 2 else -1)
            c.brush([b, (b[0] + L * .6, b[1] - s * .04), (b[0] + L, b[1] + s * .01)], s * .022, INK, .95)
            for t in np.linspace(.35, 1.05, 5):                                # flat fans of needles
                q = (b[0] + L * t, b[1] - s * .015)
                for n in np.linspace(-2.85, -.30, 9): c.line([q, (q[0] + math.cos(n) * s * .085, q[1] + math.sin(n) * s * .055)], s * .010, INK, .72)
    for x, s in ((.10, 17), (.175, 13), (.235, 10), (.04, 11)): pine(x * w, at(3, x) + u * 1.5, s * u)
    for x, s in ((.64, 7), (.70, 9), (.775, 6.5), (.85, 5)): pine(x * w, at(2, x) + u, s * u)
    px, py = .44 * w, at(3, .44) + u
    c.fill([(px - 6 * u, py - 5 * u), (px - 3.4 * u, py - 7.2 * u), (px, py - 9.2 * u), (px + 3.4 * u, py - 7.2 * u), (px + 6 * u, py - 5 * u), (px, py - 5.7 * u)], (.30, .26, .24)); 
    for k in (-3.6, -1.2, 1.2, 3.6): c.line([(px + k * u, py - 5.4 * u), (px + k * u, py)], u * .38, (.25, .2, .18))
    c.line([(px - 4.4 * u, py - 1.6 * u), (px + 4.4 * u, py - 1.6 * u)], u * .3, (.3, .25, .2))
    bx, by = .66 * w, .948 * h                                                 # a punt: long flat hull, mat roof, a man with a hat and a pole
    hull = smooth([(-8, -1.3), (-4, -.1), (0, .1), (4, -.1), (8.5, -1.6), (7, .1), (4, .9), (0, 1.05), (-4, .9), (-6.6, .2)], 6, True)
    c.fill([(bx + p * u, by + q * u) for p, q in hull], (.24, .21, .20))
    c.fill([(bx + p * u, by + q * u) for p, q in smooth([(-3.2, 0), (-2.9, -1.9), (-.8, -2.7), (1.4, -1.9), (1.7, 0)], 6)], (.45, .40, .34), 1, INK, u * .18)
    c.brush([(bx + 4.6 * u, by - .2 * u), (bx + 4.4 * u, by - 1.9 * u), (bx + 4.7 * u, by - 2.9 * u)], u * 1.15, INK, .95, (.05, .3)); c.fill([(bx + 3.5 * u, by - 2.8 * u), (bx + 4.7 * u, by - 3.7 * u), (bx + 5.9 * u, by - 2.8 * u)], INK)
    c.line([(bx + 3.2 * u, by - 5.2 * u), (bx + 7.6 * u, by + 2.2 * u)], u * .17, INK, .9)
    for _ in range(9):
        y = g.uniform(.925, .985) * h; x = g.uniform(.05, .85) * w; c.brush([(x, y), (x + g.uniform(3, 7) * u, y - .2 * u), (x + g.uniform(8, 16) * u, y)], u * .22, INK, .35)
    return a * c.array()


def postmark(c, x, y, r, top, date, col=(.08, .08, .10), rot=-.2, a=.8):
    with c.at(x, y, rot):
        c.disc(0, 0, r, col, a, r * .045)
        c.disc(0, 0, r * .62, col, a * .8, r * .03)
        for i, ch in enumerate(top):
            t = (i - (len(top) - 1) / 2) * .52
            c.glyph(ch, math.sin(t) * r * .80, -math.cos(t) * r * .80, r * .30, 'song', col, a, rot=t)
        c.text(date, 0, 0, r * .30, 'hei', col, a)
        for i in range(5):
            t = math.pi + (i - 2) * .3
            c.disc(math.sin(t) * r * .80, -math.cos(t) * r * .80, r * .05, col, a)
