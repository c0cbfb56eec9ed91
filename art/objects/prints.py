"""Printed matter: stamps, banknotes, labels, photographs. Each function returns an RGB picture or draws on a Canvas."""

import functools
import math
import cairo
import numpy as np
from scipy import ndimage as nd
import creatures as cr
import dragons
from drawing import *
from motifs import *

PAPER = (0.95, 0.92, 0.84)
TWO = lambda w, h, a=(1, 1, 1): Canvas(w, h, a)


def mixed(a, b, t):
    a, b = ((v,) * 3 if np.ndim(v) == 0 else v for v in (a, b))
    return tuple(x * (1 - t) + y * t for x, y in zip(a, b))


def guilloche(c, x, y, r, col, n=12, lw=2, k=0.35, a=0.9):
    """Engine-turned rosette."""
    t = np.linspace(0, 2 * math.pi, 900)
    for i in range(6):
        p = r * (1 - k * 0.5 + k * 0.5 * np.cos(n * t + i * math.pi / 3))
        c.line(np.stack([x + p * np.cos(t), y + p * np.sin(t)], 1), lw, col, a, True)


def lathework(c, x, y, w, h, col, lw=1.5, a=0.6):
    """Waves between two lines: the ground of notes and frames."""
    t = np.linspace(0, 1, 400)
    for i in range(7):
        c.line(np.stack([x + w * t, y + h * (0.5 + 0.46 * np.sin(t * w / h * 2.2 + i * 0.9))], 1), lw, col, a)


@functools.lru_cache(None)
def engraving(ink, pale):
    from airbrush import engrave, founder

    return engrave(founder(), ink, pale, 5.6)


def gentleman(c, x, y, s, ink, pale, lw=2):
    """The engraved bust of the founder. y: chin height."""
    from drawing import put

    put(c, engraving(tuple(ink), tuple(pale)), x, y - s * 1.98, s * 3.1)


def palace(c, x, y, s, ink, wall, roof, lw=2, rays=None):
    """The gate tower: double roof, columns, red wall with arches; y: foot, width 2 s."""
    L = lw / s
    with c.at(x, y, 0, s):
        c.fill([(-1, 0), (-0.96, -0.36), (0.96, -0.36), (1, 0)], wall, 1, ink, L)
        for k, w in ((0, 0.11), (-0.34, 0.08), (0.34, 0.08), (-0.64, 0.07), (0.64, 0.07)):
            c.fill([(k - w, 0), (k - w, -0.14)] + [(k + w * math.cos(a), -0.14 - w * math.sin(a)) for a in np.linspace(math.pi, 0, 12)] + [(k + w, 0)], ink)
        c.rect(-0.92, -0.42, 1.84, 0.06, mixed(wall, (1, 1, 1), 0.6))
        c.rect(-0.66, -0.62, 1.32, 0.20, mixed(wall, (1, 1, 1), 0.15))
        for i in range(10):
            c.line([(-0.63 + i * 0.14, -0.62), (-0.63 + i * 0.14, -0.42)], L * 2.2, ink)
        for yy, w, h in ((-0.60, 0.86, 0.16), (-0.82, 0.66, 0.20)):
            c.fill(
                smooth([(-w, yy), (-w * 0.94, yy - 0.02), (-w * 0.74, yy - h)], 6).tolist()
                + smooth([(w * 0.74, yy - h), (w * 0.94, yy - 0.02), (w, yy)], 6).tolist(),
                roof,
                1,
                ink,
                L,
            )
            for i in range(19):
                t = -1 + i / 9
                c.line([(t * w * 0.74, yy - h), (t * w * 0.95, yy - 0.01)], L * 0.7, ink, 0.7)
        c.rect(-0.46, -0.84, 0.92, 0.08, mixed(wall, (1, 1, 1), 0.15))
        c.line([(-0.50, -1.03), (0.50, -1.03)], L * 3, ink)


def rays(c, x, y, r0, r1, n, col, a0=math.pi, a1=2 * math.pi, a=1.0):
    for i in range(n):
        t, d = a0 + (a1 - a0) * (i + 0.5) / n, (a1 - a0) / n * 0.27
        c.fill(
            [
                (x + r0 * math.cos(t - d), y + r0 * math.sin(t - d)),
                (x + r1 * math.cos(t - d), y + r1 * math.sin(t - d)),
                (x + r1 * math.cos(t + d), y + r1 * math.sin(t + d)),
                (x + r0 * math.cos(t + d), y + r0 * math.sin(t + d)),
            ],
            col,
            a,
        )


def star(c, x, y, r, col, line=None, lw=2, rot=0):
    c.fill(
        [
            (x + (r if i % 2 == 0 else r * 0.382) * math.sin(rot + i * math.pi / 5), y - (r if i % 2 == 0 else r * 0.382) * math.cos(rot + i * math.pi / 5))
            for i in range(10)
        ],
        col,
        1,
        line,
        lw,
    )


def worker(c, x, y, s, col, skin, cap, book=(0.85, 0.08, 0.05), line=(0.2, 0.05, 0.05), up=1, lw=2):
    """A marcher with a little red book held high; y: waist."""
    L = lw / s
    with c.at(x, y, 0, s * up, s):
        c.fill(smooth([(-0.42, 0.1), (-0.40, -0.42), (-0.16, -0.56), (0.16, -0.56), (0.40, -0.42), (0.42, 0.1)], 7), col, 1, line, L)
        c.line([(0.30, -0.42), (0.52, -0.78), (0.50, -1.10)], 0.15, col)
        c.disc(0.50, -1.14, 0.08, skin)
        c.rect(0.42, -1.42, 0.19, 0.25, book)
        c.disc(0, -0.78, 0.21, skin)
        c.disc(0, -0.78, 0.21, line, 1, L)
        c.fill(smooth([(-0.24, -0.82), (-0.20, -1.02), (0.18, -1.04), (0.26, -0.84)], 7), cap)
        c.line([(-0.02, -0.83), (0.32, -0.82)], L * 3, cap)
        for k in (-0.02, 0.12):
            c.disc(k, -0.76, 0.022, line)


def wall_of_stone(c, w, h, sky, hills, stone, ink):
    """The Great Wall running over ridges."""
    a = landscape(w, h, 17)
    ground = np.clip(1 - a.mean(2), 0, 1)
    t = np.array(sky) * (1 - ground[..., None] * (1 - np.array(hills)) * 1.2)
    k = Canvas(w, h, (1, 1, 1))
    m = Canvas(w, h, 0.0)
    p = smooth(
        [
            (w * 0.02, h * 0.95),
            (w * 0.30, h * 0.80),
            (w * 0.52, h * 0.84),
            (w * 0.66, h * 0.66),
            (w * 0.50, h * 0.56),
            (w * 0.40, h * 0.46),
            (w * 0.62, h * 0.38),
            (w * 0.80, h * 0.30),
        ],
        14,
    )
    n = len(p)
    for i in range(n - 1):
        t0 = 1 - i / n
        for cc, col in ((k, stone), (m, 1.0)):
            cc.fill([p[i], p[i + 1], p[i + 1] - (0, h * 0.085 * t0 + 4), p[i] - (0, h * 0.085 * t0 + 4)], col)
        if i % 2 == 0:
            for cc, col in ((k, stone), (m, 1.0)):
                cc.rect(p[i][0] - 3 * t0 - 1, p[i][1] - h * 0.105 * t0 - 5, 7 * t0 + 2, h * 0.03 * t0 + 2, col)
        k.line([p[i], p[i + 1]], 2, ink)
    for f in (0.14, 0.45, 0.72, 0.98):
        q = p[int(f * (n - 1))]
        s = h * 0.17 * (1.05 - f * 0.8)
        for cc, col in ((k, stone), (m, 1.0)):
            cc.rect(q[0] - s * 0.4, q[1] - s * 1.05, s * 0.8, s * 1.05, col)
            for d in (-0.4, -0.1, 0.2):
                cc.rect(q[0] + d * s, q[1] - s * 1.2, s * 0.2, s * 0.16, col)
        for d in (-0.18, 0.08):
            k.rect(q[0] + d * s, q[1] - s * 0.75, s * 0.12, s * 0.2, ink)
    return mixc(t, 0.0, m.grey()) + k.array() * m.grey()[..., None]


# ------------------------------------------------------------------ stamps
def perforate(h, w, pitch):
    c = Canvas(w, h, 1.0)
    for n, L, ax in ((round(w / pitch), w, 0), (round(h / pitch), h, 1)):
        for i in range(n + 1):
            p = i * L / n
            for e in (0, h if ax == 0 else w):
                c.disc(*((p, e) if ax == 0 else (e, p)), pitch * 0.29, 0.0)
    return c.grey()


def bordered(t, b=0.075, paper=PAPER):
    """A white margin round the printed part."""
    h, w, _ = t.shape
    b = int(min(w, h) * b)
    f = np.ones((h + 2 * b, w + 2 * b, 3), np.float32) * np.array(paper, np.float32)
    f[b:-b, b:-b] = t
    return f


def values(c, w, h, top, value, fg, face='song', size=0.050):
    c.text(top, w * 0.34, h * 0.065, h * size, face, fg, step=h * size * 1.1)
    c.text(value, w * 0.86, h * 0.075, h * 0.080, 'song', fg)


def s_dragon(w=840, h=1120, value='8', bg=(0.74, 0.07, 0.045)):
    """The dragon of the zodiac, gold on red."""
    gold, dark = (0.96, 0.76, 0.30), (0.36, 0.03, 0.02)
    c = Canvas(w, h, bg)
    for x, y, k in ((0.13, 0.20, 1), (0.86, 0.24, -1), (0.12, 0.44, -1), (0.88, 0.50, 1), (0.14, 0.72, 1), (0.84, 0.74, -1), (0.50, 0.16, 1), (0.50, 0.77, -1)):
        cloud(c, w * x, h * y, w * 0.085, gold, (0.80, 0.16, 0.07), 4, k)
    dragons.great_dragon(c, w * 0.5, h * 0.455, w * 0.385, dragons.colours(dark, gold, (0.99, 0.92, 0.66), (0.93, 0.52, 0.20), (0.99, 0.92, 0.66), (1, 0.97, 0.86), (0.86, 0.20, 0.10)), 3.5, head=0.82)
    waves(c, h * 0.84, h * 0.10, 3, 9, gold, bg, 3)
    values(c, w, h, '中国人民邮政', value, (0.98, 0.88, 0.58), size=0.042)
    return c.array()


def s_monkey(w=840, h=1120):
    from drawing import put
    from sitters import gold_monkey

    red = (0.80, 0.05, 0.045)
    c = Canvas(w, h, red)
    put(c, gold_monkey(red), w * 0.53, h * 0.155, w * 0.90)
    c.text('中国人民邮政', w * 0.36, h * 0.93, h * 0.050, 'song', (0.95, 0.76, 0.38), step=h * 0.058)
    c.text('8', w * 0.86, h * 0.085, h * 0.095, 'song', (0.95, 0.76, 0.38))
    c.text('庚申年', w * 0.14, h * 0.05, h * 0.050, 'kai', (0.95, 0.76, 0.38), down=True, step=h * 0.054)
    return c.array()


def in_one_ink(col, pale):
    """A dragon engraved in one colour."""
    dark, deep, mid = (mixed(col, (0, 0, 0), 0.45), mixed(col, pale, 0.12), mixed(col, pale, 0.42))
    return dragons.colours(dark, mid, pale, deep, pale, pale, deep, deep, pale)


def engraved_sky(c, x, y, w, h, col, pale, n=60, lw=2, a=0.5):
    """Ruled lines, as every engraver fills a sky."""
    for i in range(n):
        c.line([(x, y + h * (i + 0.5) / n), (x + w, y + h * (i + 0.5) / n)], lw, col, a)


def s_coiled(w=860, h=980, col=(0.85, 0.45, 0.08), value='伍', latin='5', seed=0):
    """大龙: the first stamps of the country. He looks at you over the waves, clouds all round, a pearl below his chin."""
    pale = mixed(col, PAPER, 0.90)
    dark = mixed(col, (0, 0, 0), 0.25)
    c = Canvas(w, h, pale)
    c.frame(w * 0.012, h * 0.010, w * 0.976, h * 0.980, w * 0.010, dark)
    c.frame(w * 0.028, h * 0.024, w * 0.944, h * 0.952, w * 0.005, dark)
    X0, Y0, X1, Y1 = w * 0.145, h * 0.125, w * 0.855, h * 0.875
    c.rect(X0, Y0, X1 - X0, Y1 - Y0, mixed(col, pale, 0.62))
    engraved_sky(c, X0, Y0, X1 - X0, Y1 - Y0, col, pale, 70, 2, 0.45)
    c.c.save()
    c.c.rectangle(X0, Y0, X1 - X0, Y1 - Y0)
    c.c.clip()
    for x, y, s, f in (
        *((0.20, 0.17, 0.050, 1), (0.50, 0.155, 0.045, -1), (0.81, 0.18, 0.050, -1), (0.19, 0.34, 0.040, 1), (0.82, 0.40, 0.040, -1), (0.185, 0.55, 0.042, 1)),
        *((0.82, 0.60, 0.042, -1), (0.34, 0.55, 0.034, 1), (0.66, 0.55, 0.034, -1), (0.21, 0.72, 0.040, -1), (0.80, 0.74, 0.040, 1)),
    ):
        cloud(c, w * x, h * y, w * s * 1.5, dark, pale, 3, f)
    waves(c, h * 0.795, h * 0.09, 3, 11, dark, pale, 3)
    for k in (-1, 0, 1):
        c.fill(smooth([(w * (0.5 + 0.13 * k - 0.07), Y1), (w * (0.5 + 0.13 * k - 0.035), h * 0.82), (w * (0.5 + 0.13 * k), h * (0.765 if k == 0 else 0.80)), (w * (0.5 + 0.13 * k + 0.035), h * 0.82), (w * (0.5 + 0.13 * k + 0.07), Y1)], 6), mixed(col, pale, 0.3), 1, dark, 4)
    c.c.restore()
    dragons.great_dragon(c, w * 0.5, h * 0.455, w * 0.322, in_one_ink(col, pale), 3.4, thick=0.235, head=0.82)
    c.frame(X0, Y0, X1 - X0, Y1 - Y0, w * 0.008, dark)
    c.text('CHINA', w / 2, h * 0.078, h * 0.066, 'song', dark, step=w * 0.088)
    for x, y, ch in ((0.905, 0.078, '大'), (0.095, 0.078, '清')):
        c.glyph(ch, w * x, h * y, w * 0.088, 'kai', dark)
    c.text('郵政局', w * 0.926, h * 0.235, w * 0.098, 'kai', dark, down=True, step=h * 0.180)
    c.text(value + '分銀', w * 0.074, h * 0.235, w * 0.098, 'kai', dark, down=True, step=h * 0.180)
    c.text('CANDARIN' + ('S' if latin != '1' else ''), w / 2, h * 0.928, h * 0.050, 'song', dark, step=w * 0.056)
    for x in (0.09, 0.91):
        c.text(latin, w * x, h * 0.926, h * 0.075, 'song', dark)
    return c.array()


def s_coiling(w=760, h=900, col=(0.30, 0.50, 0.20), value='壹分'):
    """蟠龙: a dragon coiled in a ring on lined ground."""
    pale = mixed(col, PAPER, 0.90)
    c = Canvas(w, h, pale)
    c.rect(0, 0, w, h, col)
    X, Y, W, H = w * 0.115, h * 0.125, w * 0.77, h * 0.745
    c.rect(X, Y, W, H, pale)
    engraved_sky(c, X, Y, W, H, col, pale, 48, 2, 0.55)
    for x, y, s, f in ((0.185, 0.19, 0.045, 1), (0.815, 0.19, 0.045, -1), (0.185, 0.81, 0.045, 1), (0.815, 0.81, 0.045, -1), (0.5, 0.165, 0.04, 1), (0.5, 0.84, 0.04, -1)):
        cloud(c, w * x, h * y, w * s, mixed(col, (0, 0, 0), 0.35), pale, 3, f)
    dragons.great_dragon(c, w * 0.5, h * 0.50, w * 0.335, in_one_ink(col, pale), 3.4, thick=0.245, head=0.80, flip=-1)
    c.frame(X, Y, W, H, w * 0.008, mixed(col, (0, 0, 0), 0.35))
    c.text('政郵國清大', w / 2, h * 0.065, h * 0.074, 'kai', pale, step=w * 0.15)
    c.text('CHINESE IMPERIAL POST', w / 2, h * 0.935, h * 0.046, 'song', pale)
    for x in (0.058, 0.942):
        c.text(value, w * x, h * 0.38, w * 0.082, 'kai', pale, down=True, step=h * 0.12)
    return c.array()


def s_wanshou(i, w=760, h=920):
    """Jubilee of the empress dowager: longevity sign, carp, dragon and peony."""
    col = [(0.72, 0.20, 0.10), (0.24, 0.42, 0.24), (0.80, 0.46, 0.12), (0.42, 0.22, 0.42)][i]
    pale = mixed(col, PAPER, 0.88)
    c = Canvas(w, h, pale)
    c.frame(w * 0.03, h * 0.025, w * 0.94, h * 0.95, w * 0.03, col)
    c.frame(w * 0.08, h * 0.07, w * 0.84, h * 0.86, w * 0.01, col)
    if i == 0:
        c.glyph('壽', w / 2, h * 0.48, w * 0.44, 'kai', col, fit=True)
        c.disc(w / 2, h * 0.48, w * 0.31, col, 1, w * 0.02)
        for k in range(8):
            bat(c, w / 2 + w * 0.37 * math.cos(k * 0.785 + 0.39), h * 0.48 + w * 0.37 * math.sin(k * 0.785 + 0.39), w * 0.05, col, pale, 0, 3)
    elif i == 1:
        cr.goldfish(c, w * 0.5, h * 0.46, w * 0.34, mixed(col, pale, 0.3), pale, col, -1, 0.5, 4, False)
        waves(c, h * 0.70, h * 0.13, 3, 7, col, pale, 4)
    elif i == 2:
        for x, y, k in ((0.24, 0.24, 1), (0.76, 0.24, -1), (0.24, 0.74, 1), (0.76, 0.74, -1)):
            cloud(c, w * x, h * y, w * 0.05, col, pale, 3, k)
        dragons.great_dragon(c, w * 0.5, h * 0.48, w * 0.325, in_one_ink(col, pale), 3, thick=0.245, head=0.80)
    else:
        peony(c, w / 2, h * 0.46, w * 0.24, col, (mixed(col, pale, 0.3), pale), 2, 4)
        for a in (0.3, 1.2, 2, 2.8, 4, 5.2):
            o, _ = leafshape(w / 2 + w * 0.22 * math.cos(a), h * 0.46 + w * 0.22 * math.sin(a), a, w * 0.18, w * 0.045, 0.4)
            c.fill(o, mixed(col, pale, 0.4), 1, col, 3)
    c.text('政郵清大', w / 2, h * 0.125, h * 0.060, 'kai', col, step=w * 0.13)
    c.text('CHINA', w / 2, h * 0.90, h * 0.050, 'song', col, step=w * 0.05)
    c.text('壹叁伍玖'[i] + '分銀', w * 0.15, h * 0.28, w * 0.075, 'kai', col, down=True, step=h * 0.09)
    return c.array()


def s_revenue(over, w=760, h=1000, small=False):
    """The red revenue stamp with its black surcharge."""
    red, pale = (0.74, 0.13, 0.09), (0.94, 0.80, 0.72)
    c = Canvas(w, h, red)
    c.rect(w * 0.05, h * 0.04, w * 0.90, h * 0.92, pale)
    for k in range(26):
        c.line([(w * 0.05, h * (0.04 + 0.92 * k / 26)), (w * 0.95, h * (0.04 + 0.92 * k / 26))], 4, red, 0.45)
    for x, y in ((0.16, 0.13), (0.84, 0.13), (0.16, 0.87), (0.84, 0.87)):
        c.disc(w * x, h * y, w * 0.12, red)
        guilloche(c, w * x, h * y, w * 0.105, pale, 8, 2)
        c.text('3', w * x, h * y, h * 0.08, 'song', pale)
    c.disc(w * 0.5, h * 0.44, w * 0.33, red)
    guilloche(c, w * 0.5, h * 0.44, w * 0.315, pale, 18, 2.5, 0.2)
    c.disc(w * 0.5, h * 0.44, w * 0.22, pale)
    dragon(
        c,
        [(w * 0.40, h * 0.53), (w * 0.56, h * 0.54), (w * 0.60, h * 0.45), (w * 0.44, h * 0.42), (w * 0.46, h * 0.34), (w * 0.56, h * 0.34)],
        w * 0.055,
        pale,
        red,
        None,
        red,
        3,
        4,
    )
    c.text('CHINA', w * 0.5, h * 0.105, h * 0.068, 'song', red, step=w * 0.085)
    c.text('REVENUE', w * 0.5, h * 0.80, h * 0.056, 'song', red, step=w * 0.07)
    k = 0.058 if small else 0.105
    ink = (0.035, 0.03, 0.04)
    for i, s in enumerate(('當壹圓', '大清郵政')):
        c.text(s, w * ((0.56, 0.44) if small else (0.62, 0.36))[1 - i], h * (0.34 if small else 0.17), h * k, 'kai', ink, down=True, step=h * k * 1.12)
    c.text('1 dollar.', w * 0.5, h * (0.66 if small else 0.68), h * k * (0.95 if small else 0.86), 'song', ink)
    return c.array()


def s_gate(w=820, h=1040):
    """Green frame; the gate inside stands on its head."""
    gr, pale, ink = (0.16, 0.38, 0.22), (0.90, 0.92, 0.82), (0.10, 0.11, 0.12)
    c = Canvas(w, h, gr)
    c.frame(w * 0.03, h * 0.025, w * 0.94, h * 0.95, w * 0.012, pale)
    lathework(c, w * 0.04, h * 0.03, w * 0.92, h * 0.10, pale, 2)
    lathework(c, w * 0.04, h * 0.87, w * 0.92, h * 0.10, pale, 2)
    for x in (0.07, 0.93):
        for i in range(9):
            lotus(c, w * x, h * (0.20 + 0.075 * i), w * 0.035, -math.pi / 2, pale, gr, lw=2)
    arch = (
        [(w * 0.14, h * 0.84), (w * 0.14, h * 0.34)]
        + [(w * 0.5 + w * 0.36 * math.cos(a), h * 0.34 + h * 0.17 * math.sin(a)) for a in np.linspace(math.pi, 2 * math.pi, 30)]
        + [(w * 0.86, h * 0.84)]
    )
    c.fill(arch, pale, 1, pale, 6)
    with c.at(w * 0.5, h * 0.52, math.pi):  # upside down: the printer turned the sheet
        palace(c, 0, h * 0.20, w * 0.31, ink, (0.45, 0.46, 0.46), (0.28, 0.29, 0.30), 3)
        for k in (-1, 1):
            c.brush([(k * w * 0.30, h * 0.20), (k * w * 0.28, h * 0.05), (k * w * 0.31, -h * 0.06)], 12, ink, 0.8)
            for i in range(5):
                c.disc(k * w * (0.30 - 0.02 * (i % 2)), -h * (0.02 + 0.03 * i) + h * 0.05, w * 0.045, (0.35, 0.36, 0.36))
        c.line([(-w * 0.34, h * 0.205), (w * 0.34, h * 0.205)], 5, ink)
    c.text('政郵國民華中', w * 0.5, h * 0.10, h * 0.058, 'kai', pale, step=w * 0.125)
    c.text('圓貳', w * 0.5, h * 0.905, h * 0.070, 'kai', pale, step=w * 0.13)
    for x in (0.13, 0.87):
        c.disc(w * x, h * 0.905, w * 0.07, pale)
        c.text('2', w * x, h * 0.905, h * 0.085, 'song', gr)
    return c.array()


def s_army(w=800, h=1000):
    """蓝军邮: the army's star with its two characters, in rays; below them a wreath of wheat."""
    blue, pale = (0.10, 0.26, 0.56), (0.88, 0.91, 0.92)
    deep = mixed(blue, (0, 0, 0), 0.35)
    c = Canvas(w, h, blue)
    c.rect(w * 0.05, h * 0.04, w * 0.90, h * 0.92, pale)
    x, y, R = w * 0.5, h * 0.43, w * 0.25
    rays(c, x, y, w * 0.05, w * 0.85, 52, mixed(blue, pale, 0.62), 0, 2 * math.pi)
    c.disc(x, y, R * 1.34, pale)
    c.disc(x, y, R * 1.34, blue, 1, 6)
    c.disc(x, y, R * 1.28, blue, 1, 2)
    for k in (-1, 1):  # ears of wheat
        for i in range(12):
            a = math.pi / 2 + k * (0.28 + 0.155 * i)
            px, py = x + R * 1.14 * math.cos(a), y + R * 1.14 * math.sin(a)
            for d in (-0.5, 0.5):
                o, m = leafshape(px, py, a + k * math.pi / 2 + d, R * 0.24, R * 0.050, 0.1)
                c.fill(o, mixed(blue, pale, 0.25), 1, deep, 2)
    c.fill(smooth([(x - 44, y + R * 1.02), (x, y + R * 1.12), (x + 44, y + R * 1.02), (x + 34, y + R * 1.26), (x, y + R * 1.20), (x - 34, y + R * 1.26)], 6, True), blue, 1, deep, 3)
    star(c, x, y + R * 0.04, R * 0.98, blue, deep, 5)
    for i in range(5):  # every point folded, one side in the light
        a = -math.pi / 2 + i * 2 * math.pi / 5
        b = a + math.pi / 5
        q = (x, y + R * 0.04)
        c.fill([q, (q[0] + R * 0.98 * math.cos(a), q[1] + R * 0.98 * math.sin(a)), (q[0] + R * 0.374 * math.cos(b), q[1] + R * 0.374 * math.sin(b))], mixed(blue, pale, 0.34))
    for ch, dx in (('八', -0.17), ('一', 0.17)):
        for lw in (16, 0):
            c.glyph(ch, x + dx * R, y + R * 0.06, R * 0.42, 'song', pale if lw == 0 else deep, lw=lw)
    c.rect(0, h * 0.755, w, h * 0.245, blue)
    c.rect(0, 0, w, h * 0.135, blue)
    c.frame(w * 0.02, h * 0.016, w * 0.96, h * 0.968, 4, pale)
    c.text('中国人民邮政', w * 0.5, h * 0.075, h * 0.062, 'song', pale, step=w * 0.125)
    c.text('军人贴用', w * 0.5, h * 0.835, h * 0.085, 'song', pale, step=w * 0.18)
    c.text('800圆', w * 0.5, h * 0.930, h * 0.058, 'song', pale)
    return c.array()


def s_allred(w=1000, h=800):
    red = (0.84, 0.08, 0.06)
    c = Canvas(w, h, (0.97, 0.90, 0.70))
    rays(c, w * 0.5, h * 0.50, 0, w * 0.8, 44, (0.97, 0.72, 0.42), 0, 2 * math.pi)
    for x, y, z, k in ((0.13, 0.30, 0.070, 1), (0.87, 0.28, 0.070, -1), (0.22, 0.14, 0.050, -1), (0.78, 0.13, 0.050, 1)):
        cloud(c, w * x, h * y, w * z, red, (0.99, 0.95, 0.84), 4, k)
    for i, (y, col) in enumerate(((0.60, (0.93, 0.52, 0.30)), (0.68, (0.90, 0.32, 0.18)), (0.77, red))):  # mountains and rivers, all red
        c.fill(
            smooth(
                [(0, h), (0, h * (y + 0.06))]
                + [(w * (k + 0.5) / 9, h * (y + 0.055 * math.sin(k * 2.1 + i * 1.7) - 0.03 * (k % 2))) for k in range(9)]
                + [(w, h * (y + 0.05)), (w, h)],
                8,
            ),
            col,
        )
    c.disc(w * 0.5, h * 0.36, w * 0.215, red)
    c.disc(w * 0.5, h * 0.36, w * 0.228, (0.97, 0.72, 0.30), 1, 7)
    c.text('全国山河一片红', w * 0.5, h * 0.36, h * 0.076, 'brush', (0.98, 0.90, 0.56), step=w * 0.058)
    for x, t in ((0.07, 0.56), (0.15, 0.50), (0.24, 0.58), (0.76, 0.58), (0.85, 0.50), (0.93, 0.56)):  # silk banners over the crowd
        c.line([(w * x, h * 0.90), (w * x, h * t)], 5, (0.52, 0.28, 0.10))
        f = 1 if x < 0.5 else -1
        c.fill(
            smooth(
                [
                    (w * x, h * t),
                    (w * (x + f * 0.035), h * (t - 0.015)),
                    (w * (x + f * 0.072), h * (t + 0.010)),
                    (w * (x + f * 0.066), h * (t + 0.13)),
                    (w * (x + f * 0.032), h * (t + 0.105)),
                    (w * x, h * (t + 0.12)),
                ],
                6,
                True,
            ),
            red,
            1,
            (0.60, 0.05, 0.04),
            2,
        )
    for i, (x, s, col) in enumerate(
        (
            (0.20, 0.13, (0.22, 0.34, 0.52)),
            (0.34, 0.15, (0.28, 0.42, 0.26)),
            (0.50, 0.17, (0.25, 0.32, 0.46)),
            (0.66, 0.15, (0.48, 0.34, 0.22)),
            (0.80, 0.13, (0.28, 0.42, 0.26)),
        )
    ):
        worker(c, w * x, h * 0.90, w * s * 0.75, col, (0.93, 0.72, 0.55), col, up=1 if i < 3 else -1, lw=3)
    c.rect(0, h * 0.90, w, h * 0.10, (0.84, 0.08, 0.06))
    c.text('中国人民邮政', w * 0.30, h * 0.95, h * 0.060, 'song', (0.98, 0.90, 0.6), step=w * 0.062)
    c.text('8分', w * 0.88, h * 0.95, h * 0.075, 'song', (0.98, 0.90, 0.6))
    return c.array()


def s_tiananmen(w=1060, h=780, glow=True):
    red = (0.72, 0.10, 0.07)
    c = Canvas(w, h, (0.95, 0.84, 0.55))
    rays(c, w * 0.5, h * 0.66, 0, w * 0.8, 34, (0.90, 0.52, 0.22), math.pi, 2 * math.pi)
    c.rect(0, h * 0.72, w, h * 0.30, mixed(red, (0.95, 0.84, 0.55), 0.25))
    palace(c, w * 0.5, h * 0.76, w * 0.30, (0.32, 0.05, 0.04), red, (0.90, 0.66, 0.22), 3)
    for x in (0.10, 0.90):
        c.rect(w * x - 9, h * 0.42, 18, h * 0.34, (0.97, 0.93, 0.84))
        cloud(c, w * x, h * 0.50, w * 0.05, red, (0.97, 0.93, 0.84), 3)
    c.rect(0, h * 0.86, w, h * 0.14, red)
    c.text('中国人民邮政', w * 0.33, h * 0.93, h * 0.072, 'song', (0.98, 0.90, 0.62), step=w * 0.070)
    c.text('800圆', w * 0.85, h * 0.93, h * 0.080, 'song', (0.98, 0.90, 0.62))
    return c.array()


def s_opera(w=1000, h=1180):
    """The drunken concubine: pearl crown, water sleeves, a glance."""
    from airbrush import concubine
    from drawing import put

    c = Canvas(w, h, (0.90, 0.91, 0.84))
    g = cairo.RadialGradient(w * 0.5, h * 0.42, 40, w * 0.5, h * 0.45, w * 0.75)
    g.add_color_stop_rgb(0, 0.97, 0.95, 0.87)
    g.add_color_stop_rgb(1, 0.74, 0.82, 0.78)
    c.c.set_source(g)
    c.c.paint()
    ln, red, deep, gold, teal, white = (0.34, 0.08, 0.08), (0.86, 0.22, 0.20), (0.62, 0.10, 0.11), (0.95, 0.78, 0.36), (0.20, 0.50, 0.60), (0.985, 0.98, 0.955)

    def cloth(pts, top, low, y0, y1, lw=3, line=ln):
        q = cairo.LinearGradient(0, y0, w * 0.12, y1)
        q.add_color_stop_rgb(0, *top)
        q.add_color_stop_rgb(1, *low)
        c.path(smooth(pts, 10, True), True)
        c.c.set_source(q)
        c.c.fill_preserve()
        c.col(line)
        c.c.set_line_width(lw)
        c.c.stroke()

    P = lambda *q: [(w * a, h * b) for a, b in q]
    cloth(P((0.43, 0.555), (0.29, 0.625), (0.20, 0.76), (0.17, 1.06), (0.86, 1.06), (0.80, 0.76), (0.71, 0.625), (0.57, 0.555)), red, deep, h * 0.6, h)
    for k, col in enumerate((gold, teal, gold)):  # a band of embroidery down the front
        c.line(smooth(P((0.475 - 0.02 * k, 0.72), (0.455 - 0.03 * k, 0.86), (0.47 - 0.03 * k, 1.04)), 8), 9 if k != 1 else 20, col)
    for x, y, r in ((0.30, 0.90, 62), (0.64, 0.90, 70)):
        peony(c, w * x, h * y, r, deep, (gold, (0.99, 0.92, 0.72)), 3, 2)
        for a in (0.5, 2.6, 4.2):
            c.fill(leafshape(w * x + r * math.cos(a), h * y + r * math.sin(a), a, r * 0.9, r * 0.2, 0.5)[0], teal, 1, gold, 2)
    for i in range(9):  # cloud collar with its beads
        a = math.pi * (0.02 + 0.96 * (i + 0.5) / 9)
        x, y = w * 0.497, h * 0.562
        r = lambda k, d: (x + w * 0.215 * k * math.cos(a + d), y + h * 0.135 * k * math.sin(a + d))
        c.fill(smooth([r(0.3, -0.2), r(0.85, -0.17), r(1.0, -0.10), r(1.10, 0), r(1.0, 0.10), r(0.85, 0.17), r(0.3, 0.2)], 7, True), (teal, (0.30, 0.60, 0.46))[i % 2], 1, gold, 5)
        c.disc(*r(0.80, 0), 9, (0.95, 0.5, 0.5))
        for j in range(4):
            c.disc(r(1.10, 0)[0], r(1.10, 0)[1] + 9 + 9 * j, 4.6, white if j < 3 else red)
            c.disc(r(1.10, 0)[0], r(1.10, 0)[1] + 9 + 9 * j, 4.6, ln, 0.6, 1)
    cloth(P((0.425, 0.545), (0.500, 0.625), (0.580, 0.540), (0.600, 0.575), (0.505, 0.675), (0.405, 0.580)), white, (0.86, 0.88, 0.90), h * 0.55, h * 0.66, 2, (0.5, 0.5, 0.56))
    # her left sleeve hangs, the right one is lifted to her cheek
    cloth(P((0.27, 0.645), (0.13, 0.77), (0.05, 0.92), (0.13, 0.985), (0.27, 0.90), (0.34, 0.75)), red, deep, h * 0.66, h)
    cloth(P((0.055, 0.895), (0.14, 0.965), (0.26, 0.905), (0.30, 0.99), (0.26, 1.08), (-0.02, 1.08)), white, (0.80, 0.84, 0.88), h * 0.9, h * 1.05, 2, (0.5, 0.5, 0.56))
    cloth(P((0.74, 0.645), (0.92, 0.74), (0.985, 0.70), (0.955, 0.565), (0.865, 0.475), (0.775, 0.50), (0.79, 0.58)), red, deep, h * 0.5, h * 0.75)
    c.line(smooth(P((0.775, 0.505), (0.84, 0.545), (0.95, 0.575)), 8), 13, gold)
    cloth(
        P((0.765, 0.505), (0.725, 0.435), (0.745, 0.375), (0.815, 0.365), (0.885, 0.405), (0.955, 0.50), (0.985, 0.66), (0.955, 0.84), (0.985, 0.97), (0.90, 0.985), (0.86, 0.86), (0.885, 0.70), (0.865, 0.575)),
        white,
        (0.78, 0.83, 0.88),
        h * 0.36,
        h * 0.98,
        2,
        (0.5, 0.5, 0.56),
    )
    for q in (((0.775, 0.40), (0.86, 0.47), (0.915, 0.60), (0.905, 0.78), (0.925, 0.95)), ((0.805, 0.385), (0.905, 0.48), (0.95, 0.64), (0.925, 0.82), (0.955, 0.96)), ((0.75, 0.43), (0.82, 0.50), (0.88, 0.60))):
        c.brush(P(*q), 5, (0.56, 0.62, 0.70), 0.8)
    put(c, concubine(620, 760), w * 0.50, h * 0.115, w * 0.50)
    # the crown: kingfisher blue, pearls that tremble, a phoenix over the brow
    x, y, R = w * 0.508, h * 0.322, w * 0.158
    for i in range(19):
        a = math.pi * (1.0 + (i + 0.5) / 19)
        for rr, s, col in ((1.52, 15, (white, (0.95, 0.45, 0.45), (0.98, 0.80, 0.40))[i % 3]),):
            px, py = x + R * rr * math.cos(a), y + R * rr * 0.92 * math.sin(a)
            c.line([(x + R * math.cos(a), y + R * math.sin(a) * 0.9), (px, py)], 3, gold)
            c.disc(px, py, s, col)
            c.disc(px, py, s, ln, 0.7, 1.5)
            c.disc(px - s * 0.3, py - s * 0.3, s * 0.28, (1, 1, 1))
    c.fill(smooth([(x - R * 1.18, y + 4), (x - R * 1.12, y - R * 0.66), (x - R * 0.55, y - R * 1.12), (x, y - R * 1.24), (x + R * 0.55, y - R * 1.12), (x + R * 1.12, y - R * 0.66), (x + R * 1.18, y + 4), (x + R * 0.6, y - R * 0.26), (x, y - R * 0.36), (x - R * 0.6, y - R * 0.26)], 8, True), (0.12, 0.42, 0.62), 1, gold, 6)
    for k, (r, n, s) in enumerate(((1.04, 15, 9), (0.80, 13, 11), (0.56, 9, 8))):
        for i in range(n):
            a = math.pi * (1.07 + 0.86 * (i + 0.5) / n)
            px, py = x + R * r * 1.02 * math.cos(a), y + R * r * 1.06 * math.sin(a)
            if k == 1:
                for j in range(5):
                    c.disc(px + 8 * math.cos(j * 1.257), py + 8 * math.sin(j * 1.257), 6.5, (0.46, 0.76, 0.90))
            c.disc(px, py, s, white if k != 1 else (0.95, 0.42, 0.36))
            c.disc(px, py, s, ln, 0.6, 1.5)
    for k in (-1, 1):  # phoenix
        for i in range(5):
            o, m = leafshape(x, y - R * 0.62, -math.pi / 2 + k * (0.35 + 0.30 * i), R * (0.80 - 0.07 * i), R * 0.085, 0.4 * k)
            c.fill(o, gold, 1, ln, 2)
    c.fill(smooth([(x - 13, y - R * 0.44), (x - 17, y - R * 0.70), (x, y - R * 0.95), (x + 17, y - R * 0.70), (x + 13, y - R * 0.44)], 7, True), (0.97, 0.60, 0.30), 1, ln, 2)
    c.disc(x, y - R * 0.90, 11, gold)
    c.line([(x, y - R * 0.46), (x, y - R * 0.30)], 3, gold)
    for j in range(4):
        c.disc(x, y - R * 0.30 + j * 11, 5.5, white)
        c.disc(x, y - R * 0.30 + j * 11, 5.5, ln, 0.6, 1.2)
    for k in (-1, 1):  # strings of pearls beside the face
        for i in range(4):
            px = x + k * (R * 1.20 + i * 13)
            for j in range(17 - i):
                c.disc(px + k * 3 * math.sin(j * 0.5), y + 8 + i * 5 + j * 12.5, 5.4, white if j % 5 else (0.92, 0.35, 0.35))
                c.disc(px + k * 3 * math.sin(j * 0.5), y + 8 + i * 5 + j * 12.5, 5.4, ln, 0.45, 1.2)
            c.brush([(px, y + 216), (px + k * 2, y + 250), (px, y + 285)], 11, red, 1, (0.1, 0.1))
    return c.array()


def s_goldfish(i, w=560, h=760):
    bgs = [(0.86, 0.90, 0.84), (0.90, 0.86, 0.76), (0.80, 0.88, 0.90), (0.92, 0.88, 0.84)]
    cols = [
        ((0.88, 0.26, 0.10), (0.98, 0.86, 0.72)),
        ((0.14, 0.14, 0.18), (0.50, 0.52, 0.60)),
        ((0.93, 0.60, 0.12), (0.99, 0.90, 0.66)),
        ((0.95, 0.94, 0.90), (0.95, 0.55, 0.40)),
        ((0.36, 0.46, 0.62), (0.80, 0.86, 0.92)),
        ((0.62, 0.30, 0.16), (0.93, 0.80, 0.62)),
    ]
    c = Canvas(w, h, bgs[i % 4])
    for k in range(4):
        x = w * (0.12 + 0.26 * k)
        for j in range(7):
            o, _ = leafshape(x, h * (0.86 - j * 0.05), -1.57 + (-1) ** j * 0.9, w * 0.12, w * 0.018, 0.4)
            c.fill(o, (0.42, 0.60, 0.42), 0.75)
        c.brush([(x, h * 0.9), (x + 6, h * 0.7), (x - 4, h * 0.52)], 6, (0.38, 0.56, 0.40), 0.8)
    a, b = cols[i % 6]
    cr.goldfish(c, w * 0.52, h * 0.46, w * 0.32, a, b, (0.3, 0.12, 0.08), 1 if i % 2 else -1, (-0.35, 0.2, 0.5)[i % 3], 3)
    c.text('中国人民邮政', w * 0.36, h * 0.93, h * 0.046, 'song', (0.15, 0.15, 0.15), step=h * 0.052)
    c.text('4810'[i % 4] if i % 4 < 3 else '20', w * 0.86, h * 0.93, h * 0.07, 'song', (0.7, 0.1, 0.06))
    return c.array()


def s_huangshan(i, w=720, h=520):
    a = landscape(w, h, 40 + i, True)
    tone = [(0.80, 0.88, 0.90), (0.93, 0.80, 0.66), (0.78, 0.84, 0.72), (0.86, 0.82, 0.90)][i % 4]
    ink = np.clip(1 - a.mean(2), 0, 1)
    t = np.array(tone) * (
        1 - np.clip(ink * 1.7, 0, 1)[..., None] * (1 - np.array([(0.10, 0.26, 0.34), (0.36, 0.16, 0.10), (0.12, 0.30, 0.20), (0.22, 0.18, 0.34)][i % 4]))
    )
    k = Canvas(w, h, (1, 1, 1))
    g = rng(i)
    x, y = w * g.uniform(0.15, 0.3), h * 0.92  # one guest-greeting pine in front
    k.brush([(x, y), (x + w * 0.03, y - h * 0.2), (x - w * 0.01, y - h * 0.42)], 14, (0.16, 0.12, 0.10))
    for j in range(5):
        for s in (-1, 1):
            o, _ = leafshape(x, y - h * (0.18 + 0.06 * j), 0 if s > 0 else math.pi, w * (0.20 - 0.02 * j), h * 0.022, 0.05 * s)
            k.fill(o, (0.12, 0.24, 0.18))
    k.text('中国人民邮政', w * 0.76, h * 0.07, h * 0.062, 'song', (0.12, 0.12, 0.12), step=h * 0.068)
    k.text(('4', '8', '10', '20', '22')[i % 5], w * 0.92, h * 0.18, h * 0.10, 'song', (0.70, 0.10, 0.06))
    return np.clip(t * k.array(), 0, 1)


rng = np.random.default_rng


def s_horse(i=0, w=900, h=660):
    c = Canvas(w, h, (0.93, 0.90, 0.80))
    for k in range(20):
        x = w * rng(i).uniform(0, 1, 20)[k]
        c.brush([(x, h * 0.95), (x + 8, h * 0.90), (x + 20, h * 0.86)], 5, (0.35, 0.38, 0.34), 0.7)
    cr.horse(c, w * 0.48, h * 0.56, w * 0.33, (0.13, 0.12, 0.13), 0.95, 1 if i % 2 == 0 else -1, seed=i + 2)
    c.text('中国人民邮政', w * 0.30, h * 0.08, h * 0.055, 'song', (0.12, 0.12, 0.12), step=h * 0.062)
    c.text('8分', w * 0.90, h * 0.09, h * 0.085, 'song', (0.7, 0.1, 0.06))
    return c.array()


def s_sun(w=700, h=900, col=(0.70, 0.20, 0.14), value='5'):
    """The founder in an oval, engraved in one colour."""
    pale = mixed(col, PAPER, 0.88)
    c = Canvas(w, h, col)
    lathework(c, 0, 0, w, h * 0.16, pale, 2)
    lathework(c, 0, h * 0.82, w, h * 0.18, pale, 2)
    for i in range(60):
        c.line([(0, h * i / 60), (w, h * i / 60)], 2, pale, 0.45)
    with c.at(w / 2, h * 0.46, 0, w * 0.37, h * 0.345):
        c.disc(0, 0, 1.08, col)
        c.disc(0, 0, 1.0, pale)
        for i in range(40):
            q = -1 + i / 20
            e = math.sqrt(max(0, 1 - q * q))
            c.line([(-e, q), (e, q)], 0.010, col, 0.35)
    c.c.save()
    c.c.translate(w / 2, h * 0.46)
    c.c.scale(w * 0.37, h * 0.345)
    c.c.new_path()
    c.c.arc(0, 0, 1, 0, 7)
    c.c.restore()
    c.c.clip()
    gentleman(c, w / 2, h * 0.54, w * 0.27, mixed(col, (0, 0, 0), 0.25), pale, 3)
    c.c.reset_clip()
    c.rect(w * 0.08, h * 0.035, w * 0.84, h * 0.085, pale)
    c.text('政郵國民華中', w * 0.5, h * 0.078, h * 0.062, 'kai', col, step=w * 0.13)
    for x in (0.15, 0.85):
        c.disc(w * x, h * 0.90, w * 0.11, pale)
        c.text(value, w * x, h * 0.90, h * 0.10, 'song', col)
    c.rect(w * 0.30, h * 0.865, w * 0.40, h * 0.07, pale)
    c.text('分', w * 0.5, h * 0.90, h * 0.062, 'kai', col)
    return c.array()


def s_liberated(w=760, h=980):
    """Rough lithography from the liberated areas: a soldier under the star."""
    red, pale = (0.66, 0.14, 0.10), (0.86, 0.80, 0.66)
    c = Canvas(w, h, pale)
    c.frame(w * 0.03, h * 0.025, w * 0.94, h * 0.95, w * 0.03, red)
    rays(c, w * 0.5, h * 0.30, w * 0.14, w * 0.7, 26, red, 0, 2 * math.pi, 0.35)
    star(c, w * 0.5, h * 0.25, w * 0.13, red)
    with c.at(w * 0.5, h * 0.78, 0, w * 0.36):
        c.fill(smooth([(-0.50, 0), (-0.46, -0.60), (-0.20, -0.78), (0.20, -0.78), (0.46, -0.60), (0.50, 0)], 7), red)
        c.disc(0, -1.00, 0.22, pale)
        c.disc(0, -1.0, 0.22, red, 1, 0.03)
        c.fill(smooth([(-0.26, -1.02), (-0.22, -1.26), (0.22, -1.26), (0.26, -1.02)], 7), red)
        star(c, 0, -1.15, 0.07, pale)
        for k in (-0.08, 0.08):
            c.disc(k, -0.98, 0.022, red)
        c.line([(0.40, 0.0), (0.62, -1.55)], 0.06, red)
        c.line([(0.62, -1.55), (0.65, -1.78)], 0.025, red)
        c.line([(-0.34, -0.66), (0.30, -0.04)], 0.05, pale)
        c.rect(-0.30, -0.14, 0.60, 0.08, pale)
    c.rect(w * 0.06, h * 0.78, w * 0.88, h * 0.17, red)
    c.text('政郵民人東華', w * 0.5, h * 0.83, h * 0.062, 'song', pale, step=w * 0.125)
    c.text('圓伍', w * 0.5, h * 0.91, h * 0.062, 'song', pale, step=w * 0.16)
    t = c.array()
    return np.clip(t + (fbm(h, w, 14, 3, 0.6, 4)[..., None] - 0.5) * 0.22, 0, 1)


def s_zodiac(ch, i, w=520, h=660):
    bg = [(0.80, 0.12, 0.08), (0.16, 0.36, 0.50), (0.90, 0.70, 0.28), (0.30, 0.46, 0.28), (0.46, 0.24, 0.44), (0.88, 0.50, 0.20)][i % 6]
    fg = (0.99, 0.93, 0.78) if i % 6 != 2 else (0.60, 0.10, 0.08)
    c = Canvas(w, h, bg)
    draw = {
        '猴': lambda: cr.monkey(c, w / 2, h * 0.46, w * 0.34, fur=fg, face=bg, line=fg, lw=2),
        '马': lambda: cr.horse(c, w * 0.48, h * 0.52, w * 0.33, fg, 1, 1, brushy=False, line=bg, lw=3),
        '鸡': lambda: cr.rooster(c, w * 0.48, h * 0.56, w * 0.36, (bg, fg, (0.95, 0.75, 0.35), (0.98, 0.85, 0.55), (0.9, 0.2, 0.12)), 1, lw=3),
        '龙': lambda: dragon(
            c,
            [(w * 0.22, h * 0.60), (w * 0.44, h * 0.70), (w * 0.66, h * 0.58), (w * 0.44, h * 0.46), (w * 0.34, h * 0.32), (w * 0.54, h * 0.26)],
            w * 0.11,
            fg,
            bg,
            None,
            fg,
            3,
            4,
        ),
    }
    if ch in draw:
        draw[ch]()
    else:  # the others as paper cuts: the sign in a ring of scrolls
        for k in range(10):
            a = k * math.pi / 5
            cloud(c, w / 2 + w * 0.36 * math.cos(a), h * 0.46 + w * 0.36 * math.sin(a), w * 0.055, fg, fg, 1, 1 if math.cos(a) > 0 else -1)
        c.disc(w / 2, h * 0.46, w * 0.29, fg)
        c.glyph(ch, w / 2, h * 0.46, w * 0.40, 'brush', bg)
    c.text('中国人民邮政', w * 0.40, h * 0.93, h * 0.050, 'song', fg, step=h * 0.056)
    c.text('8', w * 0.88, h * 0.93, h * 0.08, 'song', fg)
    return c.array()


def s_slogan(i, w=760, h=560):
    """Red seas of the late sixties."""
    red, gold = (0.82, 0.08, 0.06), (0.97, 0.80, 0.34)
    c = Canvas(w, h, [(0.97, 0.90, 0.68), red, (0.96, 0.86, 0.74)][i % 3])
    k = i % 3
    if k == 0:
        rays(c, w * 0.5, h * 0.36, w * 0.12, w * 0.8, 36, (0.95, 0.60, 0.34), 0, 2 * math.pi, 0.8)
        c.disc(w * 0.5, h * 0.36, w * 0.11, red)
        for j, x in enumerate((0.18, 0.34, 0.5, 0.66, 0.82)):
            worker(
                c,
                w * x,
                h * 0.90,
                w * 0.11,
                [(0.28, 0.42, 0.26), (0.22, 0.34, 0.52)][j % 2],
                (0.93, 0.72, 0.55),
                [(0.28, 0.42, 0.26), (0.22, 0.34, 0.52)][j % 2],
                lw=2,
            )
    elif k == 1:
        c.text(['为人民服务', '团结就是力量', '抓革命促生产', '备战备荒为人民'][i // 3 % 4], w * 0.5, h * 0.46, h * 0.17, 'brush', gold, step=w * 0.14)
        star(c, w * 0.5, h * 0.18, h * 0.09, gold)
    else:
        palace(c, w * 0.5, h * 0.74, w * 0.30, (0.35, 0.05, 0.04), red, gold, 2)
        for x in (0.16, 0.30, 0.72, 0.86):
            c.line([(w * x, h * 0.80), (w * x, h * 0.28)], 4, (0.5, 0.3, 0.1))
            c.fill(
                smooth(
                    [(w * x, h * 0.28), (w * x + w * 0.06, h * 0.26), (w * x + w * 0.12, h * 0.31), (w * x + w * 0.11, h * 0.46), (w * x, h * 0.44)], 5, True
                ),
                red,
            )
    c.rect(0, h * 0.88, w, h * 0.12, red if k != 1 else gold)
    c.text('中国人民邮政  8分', w * 0.5, h * 0.94, h * 0.066, 'song', gold if k != 1 else red, step=w * 0.07)
    return c.array()


def s_memorial(i, w=720, h=540):
    """Commemoratives of the fifties: steel, trains, wheat, doves, bridges."""
    col = [(0.16, 0.34, 0.42), (0.46, 0.20, 0.12), (0.24, 0.36, 0.18), (0.22, 0.22, 0.40), (0.52, 0.34, 0.10), (0.34, 0.16, 0.30)][i % 6]
    pale = mixed(col, PAPER, 0.86)
    c = Canvas(w, h, pale)
    for j in range(34):
        c.line([(0, h * j / 34), (w, h * j / 34)], 2, col, 0.28)
    k = i % 6
    if k == 0:  # a steam engine
        c.rect(w * 0.18, h * 0.42, w * 0.50, h * 0.17, col)
        c.rect(w * 0.66, h * 0.30, w * 0.16, h * 0.30, col)
        c.rect(w * 0.26, h * 0.30, w * 0.05, h * 0.14, col)
        for x in (0.26, 0.38, 0.50, 0.62, 0.74):
            c.disc(w * x, h * 0.64, w * 0.05, col)
            c.disc(w * x, h * 0.64, w * 0.02, pale)
        for j in range(6):
            c.disc(w * (0.28 + 0.07 * j), h * (0.24 - 0.02 * j), w * (0.025 + 0.012 * j), pale)
            c.disc(w * (0.28 + 0.07 * j), h * (0.24 - 0.02 * j), w * (0.025 + 0.012 * j), col, 1, 3)
        c.line([(0, h * 0.70), (w, h * 0.70)], 6, col)
    elif k == 1:  # blast furnaces
        for x, s in ((0.24, 0.5), (0.42, 0.62), (0.64, 0.46)):
            c.fill([(w * x - w * 0.07, h * 0.74), (w * x - w * 0.04, h * (0.74 - s)), (w * x + w * 0.04, h * (0.74 - s)), (w * x + w * 0.07, h * 0.74)], col)
            c.brush([(w * x, h * (0.74 - s)), (w * x + 40, h * (0.66 - s)), (w * x + 120, h * (0.66 - s))], 24, col, 0.5, (0.1, 0.8))
        c.rect(0, h * 0.72, w, h * 0.04, col)
    elif k == 2:  # sheaves
        for x in np.linspace(0.12, 0.88, 9):
            c.brush([(w * 0.5 + (x - 0.5) * w * 0.3, h * 0.78), (w * x, h * 0.45), (w * (x + (x - 0.5) * 0.2), h * 0.22)], 6, col, 1, (0.02, 0.2))
            for j in range(7):
                for s in (-1, 1):
                    o, _ = leafshape(w * (x + (x - 0.5) * 0.18), h * (0.26 + j * 0.035), -1.57 + s * 0.5, h * 0.07, h * 0.012)
                    c.fill(o, col)
    elif k == 3:  # doves
        for x, y, s, f in ((0.32, 0.36, 0.16, 1), (0.64, 0.50, 0.18, -1), (0.60, 0.22, 0.10, 1)):
            cr.crane(c, w * x, h * y, w * s, col, pale, f, 3)
    elif k == 4:  # the bridge
        c.rect(0, h * 0.40, w, h * 0.05, col)
        c.rect(0, h * 0.52, w, h * 0.03, col)
        for j in range(13):
            c.line([(w * j / 12, h * 0.42), (w * (j + 0.5) / 12, h * 0.53)], 5, col)
            c.line([(w * (j + 0.5) / 12, h * 0.53), (w * (j + 1) / 12, h * 0.42)], 5, col)
        for x in (0.2, 0.5, 0.8):
            c.rect(w * x - 16, h * 0.54, 32, h * 0.24, col)
        waves(c, h * 0.72, h * 0.08, 2, 14, col, pale, 2)
    else:
        star(c, w * 0.5, h * 0.42, h * 0.28, col)
        guilloche(c, w * 0.5, h * 0.42, h * 0.34, col, 20, 2, 0.2)
    c.rect(0, h * 0.82, w, h * 0.18, col)
    c.text('中国人民邮政', w * 0.36, h * 0.91, h * 0.085, 'song', pale, step=w * 0.085)
    c.text(('400', '8分', '800', '4分', '8分', '200')[k], w * 0.86, h * 0.91, h * 0.11, 'song', pale)
    return c.array()


def cancelled(t, where, date, seed=0, a=0.85):
    h, w, _ = t.shape
    c = Canvas(w, h, (1, 1, 1))
    g = rng(seed)
    postmark(c, w * g.uniform(0.1, 0.9), h * g.uniform(0.1, 0.9), w * 0.38, where, date, rot=g.uniform(-0.7, 0.7), a=a)
    return t * c.array()


def paste(t, s, x, y, rot=0, pitch=None, shadow=0.5):
    """Stick a stamp or photo onto a page, perforated when pitch is given, with a thin shadow."""
    k = perforate(*s.shape[:2], pitch) if pitch else np.ones(s.shape[:2], np.float32)
    if rot:
        s = np.stack([nd.rotate(s[..., i], rot, order=1) for i in range(3)], 2)
        k = nd.rotate(k, rot, order=1)
    h, w = k.shape
    x, y = int(x), int(y)
    H, W = t.shape[:2]
    y1, x1 = min(H, y + h), min(W, x + w)
    k, s = k[: y1 - y, : x1 - x], s[: y1 - y, : x1 - x]
    sh = nd.gaussian_filter(np.pad(k, 8), 4)[8:, 8:][: k.shape[0], : k.shape[1]]
    r = t[y:y1, x:x1]
    t[y:y1, x:x1] = r * (1 - shadow * 0.6 * sh[..., None] * (1 - k[..., None])) * (1 - k[..., None]) + np.clip(s, 0, 1) * k[..., None]
    return t


def small(t, w):
    """A picture at another width."""
    from PIL import Image

    h = int(t.shape[0] * w / t.shape[1])
    im = Image.fromarray((np.clip(t, 0, 1) * 255).astype(np.uint8)).resize((int(w), h), Image.LANCZOS)
    return np.asarray(im).astype(np.float32) / 255
