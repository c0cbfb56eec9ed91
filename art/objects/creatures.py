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
        o, m = leafshape(q[0], q[1], a0 + (a1 - a0) * t, L, W, .3)
        c.fill(o, col[i % len(col)] if isinstance(col, list) else col, 1, line, lw)


def bird(c, x, y, s, body=(.36, .52, .66), breast=(.90, .62, .40), line=(.15, .12, .12), flip=1, lw=2, tail=1.):
    """A perching songbird in profile."""
    with c.at(x, y, -.25 * flip, s * flip, s):
        L = lw / s
        for a, k in ((2.75, 1.), (2.95, .9), (2.6, .8)):
            o, m = leafshape(-.35, .12, a, 1.05 * k * tail, .085, .25)
            c.fill(o, body, 1, line, L)
        c.fill(smooth([(-.55, .10), (-.30, -.26), (.10, -.42), (.40, -.62), (.66, -.62), (.80, -.42), (.72, -.16), (.52, .16), (.16, .38), (-.25, .34)], 8, True), breast, 1, line, L)
        c.fill(smooth([(-.75, .20), (-.45, -.22), (.05, -.38), (.28, -.18), (.10, .14), (-.30, .24)], 8, True), body, 1, line, L)
        for k in range(4):
            c.line(smooth([(-.62 + k * .10, .17 - k * .01), (-.25 + k * .09, -.03 - k * .05), (.05 + k * .06, -.15 - k * .05)], 5), L, line)
        c.fill(smooth([(.30, -.40), (.42, -.66), (.66, -.66), (.80, -.46), (.62, -.36)], 8, True), body, 1, line, L)
        c.fill([(.78, -.50), (1.0, -.42), (.78, -.36)], (.30, .22, .14) if np.ndim(line) else 1., 1, line, L)
        c.disc(.64, -.47, .055, (1, 1, 1) if np.ndim(line) else 0.); c.disc(.65, -.47, .035, line)
        for k in (.0, .14):
            c.line([(.02 + k, .36), (.04 + k, .58)], L * 1.6, line)


def rooster(c, x, y, s, pal, flip=1, hen=False, lw=3):
    """pal: line, body, wing, tail, comb."""
    line, body, wing, tail, comb = pal
    with c.at(x, y, 0, s * flip, s):
        L = lw / s
        for i in range(4 if hen else 8):
            a, k = -2.0 - i * (.16 if hen else .15), (.55 if hen else 1.05 - .04 * i)
            o, m = leafshape(-.45, -.10, a, k, .07, -.9 if not hen else -.2)
            c.fill(o, tail, 1, line, L)
        c.fill(smooth([(-.62, -.06), (-.40, .28), (.05, .40), (.42, .24), (.58, -.12), (.60, -.52), (.66, -.74), (.46, -.86), (.30, -.66), (.14, -.30), (-.20, -.16)], 8, True), body, 1, line, L)
        for k in range(5):
            o, _ = leafshape(.40 + .03 * k, -.58, 1.9 + .16 * k - .3, .42, .05, 0)
            c.fill(o, wing, 1, line, L * .7)
        c.fill(smooth([(-.58, .06), (-.30, -.10), (.10, -.12), (.24, .06), (.05, .24), (-.28, .22)], 8, True), wing, 1, line, L)
        for k in range(3):
            c.line(smooth([(-.46 + k * .08, .08 + k * .03), (-.18 + k * .06, .02 + k * .05), (.10, .04 + k * .05)], 5), L, line)
        z = .6 if hen else 1.
        c.fill(smooth([(.40, -.82), (.36, -.82 - .20 * z), (.47, -.88 - .05 * z), (.50, -.86 - .24 * z), (.58, -.86 - .04 * z), (.66, -.84 - .18 * z), (.66, -.78)], 6, True), comb, 1, line, L * .7)
        c.fill([(.66, -.74), (.82, -.66), (.65, -.62)], (.85, .62, .2), 1, line, L * .7)
        c.fill(smooth([(.62, -.62), (.68, -.44), (.60, -.42), (.55, -.58)], 6, True), comb, 1, line, L * .6)
        c.disc(.58, -.72, .035, (1, 1, 1)); c.disc(.585, -.72, .022, line)
        for k in (-.05, .14):
            c.line([(k, .38), (k + .02, .66), (k + .15, .70)], L * 1.6, (.62, .38, .10)); c.line([(k + .02, .66), (k - .08, .70)], L * 1.6, (.62, .38, .10))


def chick(c, x, y, s, col=(.93, .78, .30), line=(.3, .2, .1), flip=1, lw=2):
    with c.at(x, y, 0, s * flip, s):
        L = lw / s
        c.fill(smooth([(-.6, -.1), (-.2, -.3), (.1, -.5), (.4, -.6), (.62, -.4), (.5, -.1), (.3, .25), (-.2, .3)], 8, True), col, 1, line, L)
        c.fill([(.6, -.42), (.85, -.34), (.6, -.28)], (.75, .4, .1)); c.disc(.42, -.4, .05, line)
        for k in (-.05, .15):
            c.line([(k, .28), (k + .03, .55)], L, line)


def horse(c, x, y, s, col=(.12, .11, .12), a=1., flip=1, mane=None, seed=1, line=None, lw=3, brushy=True):
    """A galloping horse; brushy: in wet ink with flying mane and tail."""
    g = np.random.default_rng(seed)
    mane = mane or col
    with c.at(x, y, 0, s * flip, s):
        L = lw / s
        legs = [[(.46, .05), (.78, .16), (.98, .02), (1.16, .14)], [(.38, .10), (.60, .34), (.86, .34), (.98, .50)],
                [(-.50, .06), (-.74, .34), (-.98, .34), (-1.20, .56)], [(-.40, .12), (-.52, .44), (-.80, .52), (-.92, .76)]]
        for k, q in enumerate(legs):
            p = smooth(q, 9)
            w = np.interp(np.linspace(0, 1, len(p)), [0, .35, .60, .85, 1], [.26, .13, .075, .05, .085])
            d = np.gradient(p, axis=0); n = np.stack([-d[:, 1], d[:, 0]], 1) / (np.linalg.norm(d, axis=1)[:, None] + 1e-9)
            c.fill(np.concatenate([p + n * w[:, None] / 2, (p - n * w[:, None] / 2)[::-1]]), col, a * (.95 if k % 2 == 0 else .8), line, L)
        c.fill(smooth([(-.66, -.06), (-.52, -.27), (-.20, -.24), (.15, -.22), (.40, -.40), (.66, -.66), (.82, -.80), (.92, -.78), (1.10, -.60), (1.20, -.50), (1.14, -.42), (.96, -.46),
                       (.84, -.40), (.70, -.14), (.60, .10), (.34, .18), (-.10, .12), (-.42, .20), (-.62, .14)], 9, True), col, a, line, L)
        c.fill([(.80, -.78), (.80, -.95), (.90, -.80)], col, a, line, L)
        if brushy:
            for i in range(16):                                        # mane, blown back
                t = i / 15
                q = np.array((.80 - .48 * t, -.78 + .46 * t))
                c.brush([q, q + (-.20, -.10 - .05 * g.random()), q + (-.42 - .2 * g.random(), -.06 + .16 * g.random())], .055, mane, .9, (.02, .9))
            for i in range(13):
                e = np.array((-1.25 - .3 * g.random(), -.52 + .5 * i / 13))
                c.brush([(-.62, -.12), (-.88, -.36 + .02 * i), e], .07, mane, .85, (.02, .95))
        else:
            c.fill(smooth([(.82, -.84), (.60, -.72), (.36, -.46), (.26, -.30), (.40, -.34), (.62, -.58)], 7, True), mane, 1, line, L)
            c.fill(smooth([(-.60, -.16), (-.84, -.26), (-1.02, -.10), (-1.08, .22), (-.94, .12), (-.82, -.02), (-.64, -.02)], 7, True), mane, 1, line, L)
        c.disc(.94, -.66, .025, (1, 1, 1) if np.ndim(col) else 0., .9)


def shrimp(c, x, y, s, ink=(.13, .13, .15), rot=0., flip=1):
    """Clear ink: a body one can see through, dark only in the head; feelers as long as itself."""
    with c.at(x, y, rot, s * flip, s):
        p = smooth([(.46, -.02), (.22, -.17), (-.05, -.21), (-.30, -.10), (-.47, .14), (-.50, .40)], 12)
        n = len(p) - 1
        d = np.gradient(p, axis=0)
        for i in range(6):                                                     # six joints, each wet edge darker than its middle
            a, b = p[int(n * i / 6)], p[int(n * min(1, (i + 1.25) / 6))]
            g = math.atan2(*(b - a)[::-1]); m = (a + b) / 2; L, r = np.hypot(*(b - a)) * .56, .128 * (1 - .095 * i)
            with c.at(m[0], m[1], g, 1):
                q = smooth([(-L, -r * .75), (0, -r * 1.02), (L, -r * .80), (L * .90, r * .55), (0, r * .80), (-L * .95, r * .60)], 7, True)
                c.fill(q, ink, .17); c.brush([(-L, -r * .78), (0, -r * 1.02), (L, -r * .82)], r * .20, ink, .55, (.2, .4)); c.brush([(L * .96, -r * .8), (L * 1.05, 0), (L * .86, r * .6)], r * .16, ink, .50, (.3, .3))
        c.fill(smooth([(.36, -.15), (.62, -.19), (.92, -.13), (1.10, -.07), (.96, .00), (.72, .11), (.42, .11)], 8, True), ink, .24)
        c.brush([(.40, -.14), (.66, -.185), (.96, -.12), (1.12, -.08)], .022, ink, .7, (.2, .4))
        c.fill(smooth([(.52, -.08), (.66, -.12), (.82, -.07), (.72, .01), (.56, .01)], 7, True), ink, .72)             # what it has eaten
        c.brush([(.86, -.14), (1.10, -.20), (1.36, -.27)], .026, ink, .85, (.02, .9))
        for q in ((.97, -.135), (.99, -.005)): c.line([(q[0] - .03, q[1]), (q[0] + .03, q[1])], .030, ink, .95)
        for b, e, f in (((1.45, -.46), (1.90, -.62), (2.30, -.48)), ((1.42, .14), (1.84, .42), (2.30, .40)), ((1.25, -.42), (1.00, -.86), (.40, -1.00)), ((1.30, .30), (1.20, .74), (.72, 1.00))): c.brush([(1.02, -.06), b, e, f], .0095, ink, .75, (.02, .3))
        for k in (-1, 1):                                                       # long arms with narrow pincers
            c.brush([(.74, .06), (.98, .17 + k * .11), (1.22, .16 + k * .17)], .020, ink, .75, (.05, .2)); c.brush([(1.21, .16 + k * .17), (1.42, .13 + k * .20), (1.62, .12 + k * .18)], .032, ink, .82, (.08, .2))
            for e in (-.045, .035): c.brush([(1.60, .12 + k * .18), (1.74, .12 + k * .18 + e * 1.2), (1.90, .12 + k * .18 + e * .5)], .017, ink, .85, (.05, .6))
        for i in range(5):                                                      # feet under the belly
            b = p[int(n * (.12 + .17 * i))]; c.brush([b + (0, .08), b + (.055, .20), b + (.01, .31)], .020, ink, .45, (.05, .7))
        for k in (-1, 0, 1): c.brush([p[-1], p[-1] + (.02 + k * .10, .10), p[-1] + (k * .19, .25)], .055, ink, .42 if k else .6, (.08, .4))


def goldfish(c, x, y, s, col=(.86, .25, .10), pale=(.98, .86, .72), line=(.35, .08, .04), flip=1, rot=0., lw=2, eyes=True):
    """Veil tail and bulging eyes."""
    with c.at(x, y, rot, s * flip, s):
        L = lw / s
        for a, b, k in ((2.5, -.7, 1.), (2.85, -.3, 1.15), (3.3, .3, 1.15), (3.7, .7, 1.)):
            o, m = leafshape(-.42, 0, a, 1.0 * k, .20, b)
            c.fill(o, pale, .92, line, L); c.line(m[2:11], L * .7, col)
        for a in (-2.3, -2.0):
            o, m = leafshape(.1, -.26, a, .50, .12, -.3); c.fill(o, pale, .95, line, L)
        c.fill(smooth([(-.5, 0), (-.28, -.26), (.1, -.36), (.42, -.26), (.62, -.05), (.60, .10), (.40, .28), (.05, .36), (-.3, .22)], 8, True), col, 1, line, L)
        for j in range(3):
            for i in range(5):
                c.c.new_path(); c.c.arc(-.26 + i * .12, -.14 + j * .13, .07, -1.3, 1.3); c.col(pale); c.c.set_line_width(L); c.c.stroke()
        for a in (1.9, 1.4):
            o, m = leafshape(.05, .26, a, .36, .09, .4); c.fill(o, pale, .95, line, L)
        if eyes:
            c.disc(.48, -.14, .105, pale); c.disc(.48, -.14, .105, line, 1, L); c.disc(.50, -.14, .05, line)


def crane(c, x, y, s, line=(.15, .15, .18), white=(.97, .97, .95), flip=1, lw=2):
    """A crane in flight."""
    with c.at(x, y, 0, s * flip, s):
        L = lw / s
        for i in range(7):
            a = -2.0 - i * .17
            o, _ = leafshape(-.05 - i * .03, -.05, a, .95 - .05 * i, .07, .2)
            c.fill(o, white if i < 4 else line, 1, line, L)
        for i in range(7):
            a = -1.1 + i * .12
            o, _ = leafshape(.10, -.04, a, .85 - .05 * i, .065, -.2)
            c.fill(o, white if i < 4 else line, 1, line, L)
        c.fill(smooth([(-.45, .08), (-.1, -.10), (.3, -.08), (.6, -.12), (.95, -.30), (.98, -.24), (.62, -.02), (.3, .12), (-.1, .16)], 8, True), white, 1, line, L)
        c.disc(.96, -.30, .05, (.8, .15, .1) if np.ndim(line) else 1.); c.line([(.98, -.28), (1.25, -.34)], L * 1.8, line)
        for k in (0, .05):
            c.line([(-.4, .08 + k), (-1.05, .20 + k)], L * 1.5, line)


def lady(c, x, y, s, robe=(.74, .30, .26), skirt=(.86, .80, .66), line=(.12, .10, .10), flip=1, lw=2, sash=(.30, .42, .46), fan=True):
    """A court lady standing, robe trailing; about 2 s high, y at her feet."""
    with c.at(x, y, 0, s * flip, s):
        L = lw / s
        c.fill(smooth([(-.30, -1.05), (-.40, -.60), (-.52, -.15), (-.62, .0), (-.10, .03), (.36, .0), (.62, -.02), (.42, -.22), (.30, -.60), (.24, -1.05)], 8, True), skirt, 1, line, L)
        for k in (-.22, -.10, .03, .15):
            c.brush([(k, -1.0), (k * 1.5 - .02, -.5), (k * 2.0, -.03)], L * 2.4, line, .8, (.05, .5))
        c.fill(smooth([(-.14, -1.56), (-.36, -1.46), (-.44, -1.15), (-.50, -.72), (-.34, -.66), (-.22, -.95), (.10, -.92), (.34, -.84), (.40, -1.0), (.36, -1.32), (.22, -1.50), (.10, -1.57)], 8, True), robe, 1, line, L)
        c.fill(smooth([(-.24, -1.02), (.24, -1.0), (.25, -.90), (-.25, -.92)], 5, True), sash, 1, line, L)
        c.brush([(.02, -.95), (.08, -.6), (.0, -.25)], .06, sash, 1, (.05, .3))
        for k in ([(-.30, -1.40), (-.38, -1.05), (-.42, -.75)], [(.26, -1.40), (.30, -1.15), (.20, -.98)], [(-.08, -1.50), (.0, -1.25), (.10, -1.04)]):
            c.brush(k, L * 2.4, line, .85, (.05, .5))
        c.fill(smooth([(-.05, -1.52), (-.06, -1.62), (.08, -1.62), (.07, -1.52)], 5, True), (.96, .88, .78), 1)
        c.fill(smooth([(-.13, -1.86), (-.14, -1.72), (-.05, -1.60), (.06, -1.60), (.14, -1.70), (.14, -1.86), (.0, -1.95)], 8, True), (.97, .90, .81), 1, line, L)
        c.fill(smooth([(-.16, -1.70), (-.20, -1.90), (-.08, -2.04), (.08, -2.05), (.19, -1.92), (.17, -1.76), (.11, -1.88), (.0, -1.93), (-.10, -1.88)], 8, True), line, .95)
        for a, b in ((-.10, -2.12), (.08, -2.14)):
            c.fill(smooth([(a - .10, b + .05), (a, b - .10), (a + .10, b + .05), (a, b + .12)], 7, True), line, .95)
        for k in (-.055, .055):
            c.line([(k - .025, -1.765), (k + .025, -1.77)], L * 1.1, line)
        c.line([(-.015, -1.665), (.02, -1.665)], L * 2.2, (.75, .15, .12)); c.disc(.14, -2.02, .03, (.8, .2, .15))
        if fan:
            c.disc(.46, -1.32, .17, (.95, .92, .82), .95); c.disc(.46, -1.32, .17, line, 1, L); c.line([(.40, -1.16), (.34, -.92)], L * 2, line)


def monkey(c, x, y, s, fur=(.03, .03, .04), face=(.96, .78, .34), line=(.9, .66, .25), lw=2):
    """The seated monkey, front view, hair by hair."""
    g = np.random.default_rng(3)
    with c.at(x, y, 0, s):
        L = lw / s
        for q in ([(-.42, .78), (-.62, .52), (-.50, .28), (-.30, .30)], [(.42, .78), (.62, .52), (.50, .28), (.30, .30)]):
            c.line(smooth(q, 8), .22, fur)
        c.fill(smooth([(0, -.18), (.34, -.05), (.50, .30), (.44, .74), (.16, .90), (-.16, .90), (-.44, .74), (-.50, .30), (-.34, -.05)], 8, True), fur)
        c.fill(smooth([(0, -.86), (.26, -.80), (.42, -.54), (.36, -.24), (.18, -.08), (-.18, -.08), (-.36, -.24), (-.42, -.54), (-.26, -.80)], 8, True), fur)
        for k in (-1, 1):
            c.disc(k * .43, -.46, .10, fur); c.disc(k * .43, -.46, .055, face)
            c.line(smooth([(k * .32, .05), (k * .42, .34), (k * .12, .46)], 8), .15, fur)
            c.fill(smooth([(k * .10, .42), (k * .02, .52), (k * .14, .56)], 5, True), face)
            c.fill(smooth([(k * .36, .80), (k * .10, .86), (k * .30, .94)], 5, True), face)
        c.fill(smooth([(0, -.58), (.12, -.66), (.27, -.58), (.28, -.42), (.20, -.28), (.12, -.16), (0, -.13), (-.12, -.16), (-.20, -.28), (-.28, -.42), (-.27, -.58), (-.12, -.66)], 8, True), face)
        for k in (-1, 1):
            c.disc(k * .125, -.46, .075, (1, .96, .84)); c.disc(k * .125, -.46, .05, fur); c.disc(k * .11, -.475, .015, (1, 1, 1))
            c.disc(k * .03, -.30, .014, fur)
        c.line(smooth([(-.10, -.225), (0, -.20), (.10, -.225)], 6), L * 1.4, (.5, .2, .1))
        for _ in range(420):
            a, r = g.uniform(0, 2 * math.pi), g.uniform(.0, .5)
            px, py = r * .95 * math.cos(a), .40 + r * 1.0 * math.sin(a)
            if _ % 3 == 0:
                aa = g.uniform(0, 2 * math.pi); px, py = .38 * math.cos(aa), -.46 + .38 * math.sin(aa)
                if py > -.16: continue
            h = math.atan2(py + .1, px)
            c.line([(px, py), (px + .07 * math.cos(h), py + .07 * math.sin(h))], L * .55, line, .75)
