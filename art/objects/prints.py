"""Printed matter: stamps, banknotes, labels, photographs. Each function returns an RGB picture or draws on a Canvas."""
import functools
import math
import cairo
import numpy as np
from scipy import ndimage as nd
import creatures as cr
from drawing import *
from motifs import *

PAPER = (.95, .92, .84)
TWO = lambda w, h, a=(1, 1, 1): Canvas(w, h, a)


def mixed(a, b, t):
    a, b = ((v,) * 3 if np.ndim(v) == 0 else v for v in (a, b))
    return tuple(x * (1 - t) + y * t for x, y in zip(a, b))


def guilloche(c, x, y, r, col, n=12, lw=2, k=.35, a=.9):
    """Engine-turned rosette."""
    t = np.linspace(0, 2 * math.pi, 900)
    for i in range(6):
        p = r * (1 - k * .5 + k * .5 * np.cos(n * t + i * math.pi / 3))
        c.line(np.stack([x + p * np.cos(t), y + p * np.sin(t)], 1), lw, col, a, True)


def lathework(c, x, y, w, h, col, lw=1.5, a=.6):
    """Waves between two lines: the ground of notes and frames."""
    t = np.linspace(0, 1, 400)
    for i in range(7):
        c.line(np.stack([x + w * t, y + h * (.5 + .46 * np.sin(t * w / h * 2.2 + i * .9))], 1), lw, col, a)


@functools.lru_cache(None)
def engraving(ink, pale):
    from sitters import statesman
    return statesman(ink, pale)


def gentleman(c, x, y, s, ink, pale, lw=2):
    """Engraved bust: moustache, high collar. y: chin height."""
    from sight import put
    put(c, engraving(tuple(ink), tuple(pale)), x, y - s * 1.62, s * 2.9)


def palace(c, x, y, s, ink, wall, roof, lw=2, rays=None):
    """The gate tower: double roof, columns, red wall with arches; y: foot, width 2 s."""
    L = lw / s
    with c.at(x, y, 0, s):
        c.fill([(-1, 0), (-.96, -.36), (.96, -.36), (1, 0)], wall, 1, ink, L)
        for k, w in ((0, .11), (-.34, .08), (.34, .08), (-.64, .07), (.64, .07)):
            c.fill([(k - w, 0), (k - w, -.14)] + [(k + w * math.cos(a), -.14 - w * math.sin(a)) for a in np.linspace(math.pi, 0, 12)] + [(k + w, 0)], ink)
        c.rect(-.92, -.42, 1.84, .06, mixed(wall, (1, 1, 1), .6))
        c.rect(-.66, -.62, 1.32, .20, mixed(wall, (1, 1, 1), .15))
        for i in range(10):
            c.line([(-.63 + i * .14, -.62), (-.63 + i * .14, -.42)], L * 2.2, ink)
        for yy, w, h in ((-.60, .86, .16), (-.82, .66, .20)):
            c.fill(smooth([(-w, yy), (-w * .94, yy - .02), (-w * .74, yy - h)], 6).tolist() + smooth([(w * .74, yy - h), (w * .94, yy - .02), (w, yy)], 6).tolist(), roof, 1, ink, L)
            for i in range(19):
                t = -1 + i / 9
                c.line([(t * w * .74, yy - h), (t * w * .95, yy - .01)], L * .7, ink, .7)
        c.rect(-.46, -.84, .92, .08, mixed(wall, (1, 1, 1), .15))
        c.line([(-.50, -1.03), (.50, -1.03)], L * 3, ink)


def rays(c, x, y, r0, r1, n, col, a0=math.pi, a1=2 * math.pi, a=1.):
    for i in range(n):
        t, d = a0 + (a1 - a0) * (i + .5) / n, (a1 - a0) / n * .27
        c.fill([(x + r0 * math.cos(t - d), y + r0 * math.sin(t - d)), (x + r1 * math.cos(t - d), y + r1 * math.sin(t - d)), (x + r1 * math.cos(t + d), y + r1 * math.sin(t + d)), (x + r0 * math.cos(t + d), y + r0 * math.sin(t + d))], col, a)


def star(c, x, y, r, col, line=None, lw=2, rot=0):
    c.fill([(x + (r if i % 2 == 0 else r * .382) * math.sin(rot + i * math.pi / 5), y - (r if i % 2 == 0 else r * .382) * math.cos(rot + i * math.pi / 5)) for i in range(10)], col, 1, line, lw)


def worker(c, x, y, s, col, skin, cap, book=(.85, .08, .05), line=(.2, .05, .05), up=1, lw=2):
    """A marcher with a little red book held high; y: waist."""
    L = lw / s
    with c.at(x, y, 0, s * up, s):
        c.fill(smooth([(-.42, .1), (-.40, -.42), (-.16, -.56), (.16, -.56), (.40, -.42), (.42, .1)], 7), col, 1, line, L)
        c.line([(.30, -.42), (.52, -.78), (.50, -1.10)], .15, col); c.disc(.50, -1.14, .08, skin); c.rect(.42, -1.42, .19, .25, book)
        c.disc(0, -.78, .21, skin); c.disc(0, -.78, .21, line, 1, L)
        c.fill(smooth([(-.24, -.82), (-.20, -1.02), (.18, -1.04), (.26, -.84)], 7), cap); c.line([(-.02, -.83), (.32, -.82)], L * 3, cap)
        for k in (-.02, .12):
            c.disc(k, -.76, .022, line)


def wall_of_stone(c, w, h, sky, hills, stone, ink):
    """The Great Wall running over ridges."""
    a = landscape(w, h, 17)
    ground = np.clip(1 - a.mean(2), 0, 1)
    t = np.array(sky) * (1 - ground[..., None] * (1 - np.array(hills)) * 1.2)
    k = Canvas(w, h, (1, 1, 1)); m = Canvas(w, h, 0.)
    p = smooth([(w * .02, h * .95), (w * .30, h * .80), (w * .52, h * .84), (w * .66, h * .66), (w * .50, h * .56), (w * .40, h * .46), (w * .62, h * .38), (w * .80, h * .30)], 14)
    n = len(p)
    for i in range(n - 1):
        t0 = 1 - i / n
        for cc, col in ((k, stone), (m, 1.)):
            cc.fill([p[i], p[i + 1], p[i + 1] - (0, h * .085 * t0 + 4), p[i] - (0, h * .085 * t0 + 4)], col)
        if i % 2 == 0:
            for cc, col in ((k, stone), (m, 1.)):
                cc.rect(p[i][0] - 3 * t0 - 1, p[i][1] - h * .105 * t0 - 5, 7 * t0 + 2, h * .03 * t0 + 2, col)
        k.line([p[i], p[i + 1]], 2, ink)
    for f in (.14, .45, .72, .98):
        q = p[int(f * (n - 1))]; s = h * .17 * (1.05 - f * .8)
        for cc, col in ((k, stone), (m, 1.)):
            cc.rect(q[0] - s * .4, q[1] - s * 1.05, s * .8, s * 1.05, col)
            for d in (-.4, -.1, .2):
                cc.rect(q[0] + d * s, q[1] - s * 1.2, s * .2, s * .16, col)
        for d in (-.18, .08):
            k.rect(q[0] + d * s, q[1] - s * .75, s * .12, s * .2, ink)
    return mixc(t, 0., m.grey()) + k.array() * m.grey()[..., None]


# ------------------------------------------------------------------ stamps
def perforate(h, w, pitch):
    c = Canvas(w, h, 1.)
    for n, L, ax in ((round(w / pitch), w, 0), (round(h / pitch), h, 1)):
        for i in range(n + 1):
            p = i * L / n
            for e in (0, h if ax == 0 else w):
                c.disc(*((p, e) if ax == 0 else (e, p)), pitch * .29, 0.)
    return c.grey()


def bordered(t, b=.075, paper=PAPER):
    """A white margin round the printed part."""
    h, w, _ = t.shape
    b = int(min(w, h) * b)
    f = np.ones((h + 2 * b, w + 2 * b, 3), np.float32) * np.array(paper, np.float32)
    f[b:-b, b:-b] = t
    return f


def values(c, w, h, top, value, fg, face='song', size=.050):
    c.text(top, w * .34, h * .065, h * size, face, fg, step=h * size * 1.1)
    c.text(value, w * .86, h * .075, h * .080, 'song', fg)


def s_dragon(w=840, h=1120, value='8', bg=(.74, .07, .045)):
    c = Canvas(w, h, bg)
    for i in range(3):
        cloud(c, w * (.22, .80, .25)[i], h * (.30, .55, .80)[i], w * .11, (.95, .72, .28), (.80, .16, .07), 4, (1, -1, 1)[i])
    dragon(c, [(w * .20, h * .60), (w * .34, h * .74), (w * .56, h * .68), (w * .62, h * .54), (w * .42, h * .47), (w * .34, h * .34), (w * .50, h * .24), (w * .64, h * .26)], w * .125, (.96, .76, .30), (.42, .03, .02), None, (.98, .90, .62), 3.5, 4)
    c.disc(w * .84, h * .20, w * .055, (1, .94, .75)); c.disc(w * .84, h * .20, w * .055, (.42, .03, .02), 1, 4)
    waves(c, h * .84, h * .10, 3, 9, (.96, .76, .30), bg, 3)
    values(c, w, h, '中国人民邮政', value, (.98, .88, .58), size=.042)
    return c.array()


def s_monkey(w=840, h=1120):
    c = Canvas(w, h, (.80, .05, .045))
    cr.monkey(c, w / 2, h * .50, w * .42, lw=3)
    c.text('中国人民邮政', w * .36, h * .93, h * .050, 'song', (.95, .76, .38), step=h * .058)
    c.text('8', w * .86, h * .085, h * .095, 'song', (.95, .76, .38)); c.text('庚申年', w * .14, h * .05, h * .050, 'kai', (.95, .76, .38), down=True, step=h * .054)
    return c.array()


def s_coiled(w=840, h=1000, col=(.85, .45, .08), value='伍', latin='5 CANDARINS', seed=0):
    """The dragon of the customs post: one colour on thin paper, frame with characters."""
    pale = mixed(col, PAPER, .88)
    c = Canvas(w, h, pale)
    c.frame(w * .02, h * .02, w * .96, h * .96, w * .016, col); c.frame(w * .14, h * .13, w * .72, h * .74, w * .012, col)
    for i in range(60):
        c.line([(w * .15, h * (.14 + .72 * i / 60)), (w * .85, h * (.14 + .72 * i / 60))], 2, col, .45)
    dragon(c, [(w * .28, h * .74), (w * .50, h * .80), (w * .72, h * .68), (w * .68, h * .50), (w * .44, h * .56), (w * .30, h * .44), (w * .40, h * .27), (w * .60, h * .30)], w * .125, mixed(col, pale, .50), mixed(col, (0, 0, 0), .25), None, col, 4, 5)
    c.disc(w * .74, h * .40, w * .045, pale); c.disc(w * .74, h * .40, w * .045, col, 1, 5)
    waves(c, h * .79, h * .07, 2, 12, col, pale, 3)
    c.rect(w * .02, h * .02, w * .96, h * .10, col); c.rect(w * .02, h * .88, w * .96, h * .10, col)
    c.text('CHINA', w / 2, h * .068, h * .075, 'song', pale, step=w * .10); c.text(latin, w / 2, h * .928, h * .060, 'song', pale)
    c.text('大清郵政局', w * .08, h * .17, w * .105, 'kai', col, down=True, step=h * .138); c.text(value + '分銀', w * .92, h * .24, w * .105, 'kai', col, down=True, step=h * .20)
    return c.array()


def s_coiling(w=760, h=900, col=(.30, .50, .20), value='壹分'):
    """蟠龙: a dragon coiled in a ring on lined ground."""
    pale = mixed(col, PAPER, .90)
    c = Canvas(w, h, pale)
    c.rect(0, 0, w, h, col); c.rect(w * .10, h * .13, w * .80, h * .74, pale)
    for i in range(46):
        c.line([(w * .10, h * (.14 + .72 * i / 46)), (w * .90, h * (.14 + .72 * i / 46))], 2, col, .5)
    a = np.linspace(2.2, 2.2 + 5.2, 9)
    dragon(c, [(w * .5 + w * (.30 - .006 * i) * math.cos(t), h * .5 + w * (.30 - .006 * i) * math.sin(t)) for i, t in enumerate(a)] + [(w * .46, h * .46)], w * .12, mixed(col, pale, .45), mixed(col, (0, 0, 0), .35), None, col, 4, 5)
    c.text('大清國郵政', w / 2, h * .065, h * .070, 'kai', pale, step=w * .15); c.text('CHINESE IMPERIAL POST', w / 2, h * .93, h * .046, 'song', pale)
    for x in (.05, .95):
        c.text(value, w * x, h * .38, w * .080, 'kai', pale, down=True, step=h * .12)
    return c.array()


def s_wanshou(i, w=760, h=920):
    """Jubilee of the empress dowager: longevity sign, carp, dragon and peony."""
    col = [(.72, .20, .10), (.24, .42, .24), (.80, .46, .12), (.42, .22, .42)][i]
    pale = mixed(col, PAPER, .88)
    c = Canvas(w, h, pale)
    c.frame(w * .03, h * .025, w * .94, h * .95, w * .03, col); c.frame(w * .08, h * .07, w * .84, h * .86, w * .01, col)
    if i == 0:
        c.glyph('壽', w / 2, h * .48, w * .44, 'kai', col, fit=True); c.disc(w / 2, h * .48, w * .31, col, 1, w * .02)
        for k in range(8):
            bat(c, w / 2 + w * .37 * math.cos(k * .785 + .39), h * .48 + w * .37 * math.sin(k * .785 + .39), w * .05, col, pale, 0, 3)
    elif i == 1:
        cr.goldfish(c, w * .5, h * .46, w * .34, mixed(col, pale, .3), pale, col, -1, .5, 4, False); waves(c, h * .70, h * .13, 3, 7, col, pale, 4)
    elif i == 2:
        dragon(c, [(w * .24, h * .68), (w * .48, h * .76), (w * .72, h * .60), (w * .48, h * .50), (w * .30, h * .38), (w * .48, h * .26), (w * .64, h * .30)], w * .115, pale, col, None, pale, 4, 5)
    else:
        peony(c, w / 2, h * .46, w * .24, col, (mixed(col, pale, .3), pale), 2, 4)
        for a in (.3, 1.2, 2, 2.8, 4, 5.2):
            o, _ = leafshape(w / 2 + w * .22 * math.cos(a), h * .46 + w * .22 * math.sin(a), a, w * .18, w * .045, .4); c.fill(o, mixed(col, pale, .4), 1, col, 3)
    c.text('大清郵政', w / 2, h * .125, h * .060, 'kai', col, step=w * .13); c.text('CHINA', w / 2, h * .90, h * .050, 'song', col, step=w * .05)
    c.text('壹叁伍玖'[i] + '分銀', w * .15, h * .28, w * .075, 'kai', col, down=True, step=h * .09)
    return c.array()


def s_revenue(over, w=760, h=1000, small=False):
    """The red revenue stamp with its black surcharge."""
    red, pale = (.74, .13, .09), (.94, .80, .72)
    c = Canvas(w, h, red)
    c.rect(w * .05, h * .04, w * .90, h * .92, pale)
    for k in range(26):
        c.line([(w * .05, h * (.04 + .92 * k / 26)), (w * .95, h * (.04 + .92 * k / 26))], 4, red, .45)
    for x, y in ((.16, .13), (.84, .13), (.16, .87), (.84, .87)):
        c.disc(w * x, h * y, w * .12, red); guilloche(c, w * x, h * y, w * .105, pale, 8, 2); c.text('3', w * x, h * y, h * .08, 'song', pale)
    c.disc(w * .5, h * .44, w * .33, red); guilloche(c, w * .5, h * .44, w * .315, pale, 18, 2.5, .2)
    c.disc(w * .5, h * .44, w * .22, pale); dragon(c, [(w * .40, h * .53), (w * .56, h * .54), (w * .60, h * .45), (w * .44, h * .42), (w * .46, h * .34), (w * .56, h * .34)], w * .055, pale, red, None, red, 3, 4)
    c.text('CHINA', w * .5, h * .105, h * .068, 'song', red, step=w * .085); c.text('REVENUE', w * .5, h * .80, h * .056, 'song', red, step=w * .07)
    k = .058 if small else .105
    ink = (.035, .03, .04)
    for i, s in enumerate(('當壹圓', '大清郵政')):
        c.text(s, w * ((.56, .44) if small else (.62, .36))[1 - i], h * (.34 if small else .17), h * k, 'kai', ink, down=True, step=h * k * 1.12)
    c.text('1 dollar.', w * .5, h * (.66 if small else .68), h * k * (.95 if small else .86), 'song', ink)
    return c.array()


def s_gate(w=820, h=1040):
    """Green frame; the gate inside stands on its head."""
    gr, pale, ink = (.16, .38, .22), (.90, .92, .82), (.10, .11, .12)
    c = Canvas(w, h, gr)
    c.frame(w * .03, h * .025, w * .94, h * .95, w * .012, pale)
    lathework(c, w * .04, h * .03, w * .92, h * .10, pale, 2); lathework(c, w * .04, h * .87, w * .92, h * .10, pale, 2)
    for x in (.07, .93):
        for i in range(9):
            lotus(c, w * x, h * (.20 + .075 * i), w * .035, -math.pi / 2, pale, gr, lw=2)
    arch = [(w * .14, h * .84), (w * .14, h * .34)] + [(w * .5 + w * .36 * math.cos(a), h * .34 + h * .17 * math.sin(a)) for a in np.linspace(math.pi, 2 * math.pi, 30)] + [(w * .86, h * .84)]
    c.fill(arch, pale, 1, pale, 6)
    with c.at(w * .5, h * .52, math.pi):                         # upside down: the printer turned the sheet
        palace(c, 0, h * .20, w * .31, ink, (.45, .46, .46), (.28, .29, .30), 3)
        for k in (-1, 1):
            c.brush([(k * w * .30, h * .20), (k * w * .28, h * .05), (k * w * .31, -h * .06)], 12, ink, .8)
            for i in range(5):
                c.disc(k * w * (.30 - .02 * (i % 2)), -h * (.02 + .03 * i) + h * .05, w * .045, (.35, .36, .36))
        c.line([(-w * .34, h * .205), (w * .34, h * .205)], 5, ink)
    c.text('中華民國郵政', w * .5, h * .10, h * .058, 'kai', pale, step=w * .125); c.text('貳圓', w * .5, h * .905, h * .070, 'kai', pale, step=w * .13)
    for x in (.13, .87):
        c.disc(w * x, h * .905, w * .07, pale); c.text('2', w * x, h * .905, h * .085, 'song', gr)
    return c.array()


def s_army(w=800, h=1000):
    blue, pale = (.10, .26, .56), (.86, .90, .92)
    c = Canvas(w, h, blue)
    c.rect(w * .06, h * .05, w * .88, h * .90, pale)
    rays(c, w * .5, h * .44, w * .05, w * .80, 44, mixed(blue, pale, .55), 0, 2 * math.pi)
    c.rect(0, h * .76, w, h * .24, blue); c.rect(0, 0, w, h * .14, blue)
    star(c, w * .5, h * .44, w * .34, blue, pale, 8); star(c, w * .5, h * .44, w * .27, mixed(blue, pale, .25), pale, 4)
    c.text('八一', w * .5, h * .45, h * .13, 'song', pale, step=w * .15)
    c.text('中国人民邮政', w * .5, h * .075, h * .062, 'song', pale, step=w * .125); c.text('军人贴用', w * .5, h * .835, h * .085, 'song', pale, step=w * .18); c.text('800圆', w * .5, h * .935, h * .058, 'song', pale)
    return c.array()


def s_allred(w=1000, h=800):
    red = (.84, .08, .06)
    c = Canvas(w, h, (.97, .90, .70))
    rays(c, w * .5, h * .50, 0, w * .8, 44, (.97, .72, .42), 0, 2 * math.pi)
    for x, y, z, k in ((.13, .30, .070, 1), (.87, .28, .070, -1), (.22, .14, .050, -1), (.78, .13, .050, 1)): cloud(c, w * x, h * y, w * z, red, (.99, .95, .84), 4, k)
    for i, (y, col) in enumerate(((.60, (.93, .52, .30)), (.68, (.90, .32, .18)), (.77, red))):                # mountains and rivers, all red
        c.fill(smooth([(0, h), (0, h * (y + .06))] + [(w * (k + .5) / 9, h * (y + .055 * math.sin(k * 2.1 + i * 1.7) - .03 * (k % 2))) for k in range(9)] + [(w, h * (y + .05)), (w, h)], 8), col)
    c.disc(w * .5, h * .36, w * .215, red); c.disc(w * .5, h * .36, w * .228, (.97, .72, .30), 1, 7)
    c.text('全国山河一片红', w * .5, h * .36, h * .076, 'brush', (.98, .90, .56), step=w * .058)
    for x, t in ((.07, .56), (.15, .50), (.24, .58), (.76, .58), (.85, .50), (.93, .56)):                         # silk banners over the crowd
        c.line([(w * x, h * .90), (w * x, h * t)], 5, (.52, .28, .10)); f = 1 if x < .5 else -1
        c.fill(smooth([(w * x, h * t), (w * (x + f * .035), h * (t - .015)), (w * (x + f * .072), h * (t + .010)), (w * (x + f * .066), h * (t + .13)), (w * (x + f * .032), h * (t + .105)), (w * x, h * (t + .12))], 6, True), red, 1, (.60, .05, .04), 2)
    for i, (x, s, col) in enumerate(((.20, .13, (.22, .34, .52)), (.34, .15, (.28, .42, .26)), (.50, .17, (.25, .32, .46)), (.66, .15, (.48, .34, .22)), (.80, .13, (.28, .42, .26)))):
        worker(c, w * x, h * .90, w * s * .75, col, (.93, .72, .55), col, up=1 if i < 3 else -1, lw=3)
    c.rect(0, h * .90, w, h * .10, (.84, .08, .06)); c.text('中国人民邮政', w * .30, h * .95, h * .060, 'song', (.98, .90, .6), step=w * .062); c.text('8分', w * .88, h * .95, h * .075, 'song', (.98, .90, .6))
    return c.array()


def s_tiananmen(w=1060, h=780, glow=True):
    red = (.72, .10, .07)
    c = Canvas(w, h, (.95, .84, .55))
    rays(c, w * .5, h * .66, 0, w * .8, 34, (.90, .52, .22), math.pi, 2 * math.pi)
    c.rect(0, h * .72, w, h * .30, mixed(red, (.95, .84, .55), .25))
    palace(c, w * .5, h * .76, w * .30, (.32, .05, .04), red, (.90, .66, .22), 3)
    for x in (.10, .90):
        c.rect(w * x - 9, h * .42, 18, h * .34, (.97, .93, .84)); cloud(c, w * x, h * .50, w * .05, red, (.97, .93, .84), 3)
    c.rect(0, h * .86, w, h * .14, red); c.text('中国人民邮政', w * .33, h * .93, h * .072, 'song', (.98, .90, .62), step=w * .070); c.text('800圆', w * .85, h * .93, h * .080, 'song', (.98, .90, .62))
    return c.array()


def s_opera(w=1000, h=1180):
    """The drunken concubine: phoenix crown, water sleeves, fan."""
    from sight import put
    from sitters import actor
    c = Canvas(w, h, (.88, .90, .82))
    for i in range(30):
        c.line([(0, h * i / 30), (w, h * i / 30)], 2, (.80, .83, .74))
    with c.at(w * .5, h * .94, 0, w * .40):
        ln, L = (.25, .10, .10), .008
        c.fill(smooth([(-.55, -1.05), (-.85, -.45), (-.95, 0), (.95, 0), (.85, -.45), (.55, -1.05)], 8, True), (.90, .30, .26), 1, ln, L)
        for i in range(9):
            c.fill(smooth([(-.42 + i * .105, -1.0), (-.55 + i * .14, -.4), (-.52 + i * .14, -.05), (-.44 + i * .13, -.4)], 6, True), [(.94, .78, .34), (.28, .52, .60), (.95, .90, .84)][i % 3], 1, ln, L)
        for k in (-1, 1):
            c.fill(smooth([(k * .30, -1.42), (k * .80, -1.20), (k * 1.05, -.80), (k * .75, -.62), (k * .52, -.98)], 8, True), (.92, .38, .32), 1, ln, L)
            c.fill(smooth([(k * .98, -.84), (k * 1.16, -.60), (k * 1.08, -.22), (k * .88, -.26), (k * .80, -.64)], 8, True), (.98, .97, .93), 1, ln, L)
            peony(c, k * .70, -1.0, .10, ln, ((.95, .8, .4), (.99, .93, .8)), 3, L)
        for i in range(9):                                            # cloud collar
            a = math.pi * (i + .5) / 9
            c.fill(smooth([(0, -1.36), (.45 * math.cos(a - .16), -1.36 + .30 * math.sin(a - .16)), (.52 * math.cos(a), -1.36 + .38 * math.sin(a)), (.45 * math.cos(a + .16), -1.36 + .30 * math.sin(a + .16))], 5, True), [(.28, .52, .60), (.94, .78, .34)][i % 2], 1, ln, L)
        put(c, actor(), 0, -2.10, .62)
        for k in (-1, 1):
            c.fill(smooth([(k * .20, -1.50), (k * .235, -1.74), (k * .17, -1.96), (k * .33, -1.92), (k * .33, -1.56)], 6, True), (.07, .05, .06))
            for i in range(5):
                c.line([(k * (.36 + i * .045), -1.88 + i * .03), (k * (.38 + i * .05), -1.34 + i * .05)], .018, (.94, .80, .42)); c.disc(k * (.38 + i * .05), -1.32 + i * .05, .025, (.85, .2, .2))
        c.fill(smooth([(-.34, -1.88), (-.40, -2.06), (-.20, -2.22), (0, -2.28), (.20, -2.22), (.40, -2.06), (.34, -1.88), (0, -1.98)], 8, True), (.28, .58, .70), 1, ln, L)
        for i in range(11):
            a = math.pi * (1.06 + .088 * i)
            c.disc(.38 * math.cos(a), -1.90 + .36 * math.sin(a), .05, [(.95, .80, .35), (.9, .3, .3), (.98, .97, .93)][i % 3]); c.disc(.38 * math.cos(a), -1.90 + .36 * math.sin(a), .05, ln, 1, L)
        for i in range(9):                                            # the folding fan at her breast
            a = math.pi * (1.12 + .095 * i)
            c.fill([(.30, -.78), (.30 + .46 * math.cos(a - .14), -.78 + .46 * math.sin(a - .14)), (.30 + .46 * math.cos(a + .14), -.78 + .46 * math.sin(a + .14))], (.96, .84, .52), 1, ln, L)
            c.disc(.30 + .34 * math.cos(a), -.78 + .34 * math.sin(a), .035, (.85, .3, .3))
        c.disc(.30, -.76, .05, (.98, .90, .82))
    return c.array()


def s_goldfish(i, w=560, h=760):
    bgs = [(.86, .90, .84), (.90, .86, .76), (.80, .88, .90), (.92, .88, .84)]
    cols = [((.88, .26, .10), (.98, .86, .72)), ((.14, .14, .18), (.50, .52, .60)), ((.93, .60, .12), (.99, .90, .66)), ((.95, .94, .90), (.95, .55, .40)), ((.36, .46, .62), (.80, .86, .92)), ((.62, .30, .16), (.93, .80, .62))]
    c = Canvas(w, h, bgs[i % 4])
    for k in range(4):
        x = w * (.12 + .26 * k)
        for j in range(7):
            o, _ = leafshape(x, h * (.86 - j * .05), -1.57 + (-1) ** j * .9, w * .12, w * .018, .4); c.fill(o, (.42, .60, .42), .75)
        c.brush([(x, h * .9), (x + 6, h * .7), (x - 4, h * .52)], 6, (.38, .56, .40), .8)
    a, b = cols[i % 6]
    cr.goldfish(c, w * .52, h * .46, w * .32, a, b, (.3, .12, .08), 1 if i % 2 else -1, (-.35, .2, .5)[i % 3], 3)
    c.text('中国人民邮政', w * .36, h * .93, h * .046, 'song', (.15, .15, .15), step=h * .052); c.text('4810'[i % 4] if i % 4 < 3 else '20', w * .86, h * .93, h * .07, 'song', (.7, .1, .06))
    return c.array()


def s_huangshan(i, w=720, h=520):
    a = landscape(w, h, 40 + i, True)
    tone = [(.80, .88, .90), (.93, .80, .66), (.78, .84, .72), (.86, .82, .90)][i % 4]
    ink = np.clip(1 - a.mean(2), 0, 1)
    t = np.array(tone) * (1 - np.clip(ink * 1.7, 0, 1)[..., None] * (1 - np.array([(.10, .26, .34), (.36, .16, .10), (.12, .30, .20), (.22, .18, .34)][i % 4])))
    k = Canvas(w, h, (1, 1, 1))
    g = rng(i)
    x, y = w * g.uniform(.15, .3), h * .92                    # one guest-greeting pine in front
    k.brush([(x, y), (x + w * .03, y - h * .2), (x - w * .01, y - h * .42)], 14, (.16, .12, .10))
    for j in range(5):
        for s in (-1, 1):
            o, _ = leafshape(x, y - h * (.18 + .06 * j), 0 if s > 0 else math.pi, w * (.20 - .02 * j), h * .022, .05 * s); k.fill(o, (.12, .24, .18))
    k.text('中国人民邮政', w * .76, h * .07, h * .062, 'song', (.12, .12, .12), step=h * .068); k.text(('4', '8', '10', '20', '22')[i % 5], w * .92, h * .18, h * .10, 'song', (.70, .10, .06))
    return np.clip(t * k.array(), 0, 1)


rng = np.random.default_rng


def s_horse(i=0, w=900, h=660):
    c = Canvas(w, h, (.93, .90, .80))
    for k in range(20):
        x = w * rng(i).uniform(0, 1, 20)[k]
        c.brush([(x, h * .95), (x + 8, h * .90), (x + 20, h * .86)], 5, (.35, .38, .34), .7)
    cr.horse(c, w * .48, h * .56, w * .33, (.13, .12, .13), .95, 1 if i % 2 == 0 else -1, seed=i + 2)
    c.text('中国人民邮政', w * .30, h * .08, h * .055, 'song', (.12, .12, .12), step=h * .062); c.text('8分', w * .90, h * .09, h * .085, 'song', (.7, .1, .06))
    return c.array()


def s_sun(w=700, h=900, col=(.70, .20, .14), value='5'):
    """The founder in an oval, engraved in one colour."""
    pale = mixed(col, PAPER, .88)
    c = Canvas(w, h, col)
    lathework(c, 0, 0, w, h * .16, pale, 2); lathework(c, 0, h * .82, w, h * .18, pale, 2)
    for i in range(60):
        c.line([(0, h * i / 60), (w, h * i / 60)], 2, pale, .45)
    with c.at(w / 2, h * .46, 0, w * .37, h * .345):
        c.disc(0, 0, 1.08, col); c.disc(0, 0, 1., pale)
        for i in range(40):
            q = -1 + i / 20
            e = math.sqrt(max(0, 1 - q * q)); c.line([(-e, q), (e, q)], .010, col, .35)
    c.c.save(); c.c.translate(w / 2, h * .46); c.c.scale(w * .37, h * .345); c.c.new_path(); c.c.arc(0, 0, 1, 0, 7); c.c.restore(); c.c.clip()
    gentleman(c, w / 2, h * .54, w * .27, mixed(col, (0, 0, 0), .25), pale, 3)
    c.c.reset_clip()
    c.rect(w * .08, h * .035, w * .84, h * .085, pale); c.text('中華民國郵政', w * .5, h * .078, h * .062, 'kai', col, step=w * .13)
    for x in (.15, .85):
        c.disc(w * x, h * .90, w * .11, pale); c.text(value, w * x, h * .90, h * .10, 'song', col)
    c.rect(w * .30, h * .865, w * .40, h * .07, pale); c.text('分', w * .5, h * .90, h * .062, 'kai', col)
    return c.array()


def s_liberated(w=760, h=980):
    """Rough lithography from the liberated areas: a soldier under the star."""
    red, pale = (.66, .14, .10), (.86, .80, .66)
    c = Canvas(w, h, pale)
    c.frame(w * .03, h * .025, w * .94, h * .95, w * .03, red)
    rays(c, w * .5, h * .30, w * .14, w * .7, 26, red, 0, 2 * math.pi, .35)
    star(c, w * .5, h * .25, w * .13, red)
    with c.at(w * .5, h * .78, 0, w * .36):
        c.fill(smooth([(-.50, 0), (-.46, -.60), (-.20, -.78), (.20, -.78), (.46, -.60), (.50, 0)], 7), red)
        c.disc(0, -1.00, .22, pale); c.disc(0, -1.0, .22, red, 1, .03)
        c.fill(smooth([(-.26, -1.02), (-.22, -1.26), (.22, -1.26), (.26, -1.02)], 7), red); star(c, 0, -1.15, .07, pale)
        for k in (-.08, .08):
            c.disc(k, -.98, .022, red)
        c.line([(.40, .0), (.62, -1.55)], .06, red); c.line([(.62, -1.55), (.65, -1.78)], .025, red); c.line([(-.34, -.66), (.30, -.04)], .05, pale); c.rect(-.30, -.14, .60, .08, pale)
    c.rect(w * .06, h * .78, w * .88, h * .17, red); c.text('华东人民邮政', w * .5, h * .83, h * .062, 'song', pale, step=w * .125); c.text('伍圆', w * .5, h * .91, h * .062, 'song', pale, step=w * .16)
    t = c.array()
    return np.clip(t + (fbm(h, w, 14, 3, .6, 4)[..., None] - .5) * .22, 0, 1)


def s_zodiac(ch, i, w=520, h=660):
    bg = [(.80, .12, .08), (.16, .36, .50), (.90, .70, .28), (.30, .46, .28), (.46, .24, .44), (.88, .50, .20)][i % 6]
    fg = (.99, .93, .78) if i % 6 != 2 else (.60, .10, .08)
    c = Canvas(w, h, bg)
    draw = {'猴': lambda: cr.monkey(c, w / 2, h * .46, w * .34, fur=fg, face=bg, line=fg, lw=2), '马': lambda: cr.horse(c, w * .48, h * .52, w * .33, fg, 1, 1, brushy=False, line=bg, lw=3),
            '鸡': lambda: cr.rooster(c, w * .48, h * .56, w * .36, (bg, fg, (.95, .75, .35), (.98, .85, .55), (.9, .2, .12)), 1, lw=3),
            '龙': lambda: dragon(c, [(w * .22, h * .60), (w * .44, h * .70), (w * .66, h * .58), (w * .44, h * .46), (w * .34, h * .32), (w * .54, h * .26)], w * .11, fg, bg, None, fg, 3, 4)}
    if ch in draw:
        draw[ch]()
    else:                                                     # the others as paper cuts: the sign in a ring of scrolls
        for k in range(10):
            a = k * math.pi / 5
            cloud(c, w / 2 + w * .36 * math.cos(a), h * .46 + w * .36 * math.sin(a), w * .055, fg, fg, 1, 1 if math.cos(a) > 0 else -1)
        c.disc(w / 2, h * .46, w * .29, fg); c.glyph(ch, w / 2, h * .46, w * .40, 'brush', bg)
    c.text('中国人民邮政', w * .40, h * .93, h * .050, 'song', fg, step=h * .056); c.text('8', w * .88, h * .93, h * .08, 'song', fg)
    return c.array()


def s_slogan(i, w=760, h=560):
    """Red seas of the late sixties."""
    red, gold = (.82, .08, .06), (.97, .80, .34)
    c = Canvas(w, h, [(.97, .90, .68), red, (.96, .86, .74)][i % 3])
    k = i % 3
    if k == 0:
        rays(c, w * .5, h * .36, w * .12, w * .8, 36, (.95, .60, .34), 0, 2 * math.pi, .8); c.disc(w * .5, h * .36, w * .11, red)
        for j, x in enumerate((.18, .34, .5, .66, .82)):
            worker(c, w * x, h * .90, w * .11, [(.28, .42, .26), (.22, .34, .52)][j % 2], (.93, .72, .55), [(.28, .42, .26), (.22, .34, .52)][j % 2], lw=2)
    elif k == 1:
        c.text(['为人民服务', '团结就是力量', '抓革命促生产', '备战备荒为人民'][i // 3 % 4], w * .5, h * .46, h * .17, 'brush', gold, step=w * .14); star(c, w * .5, h * .18, h * .09, gold)
    else:
        palace(c, w * .5, h * .74, w * .30, (.35, .05, .04), red, gold, 2)
        for x in (.16, .30, .72, .86):
            c.line([(w * x, h * .80), (w * x, h * .28)], 4, (.5, .3, .1)); c.fill(smooth([(w * x, h * .28), (w * x + w * .06, h * .26), (w * x + w * .12, h * .31), (w * x + w * .11, h * .46), (w * x, h * .44)], 5, True), red)
    c.rect(0, h * .88, w, h * .12, red if k != 1 else gold); c.text('中国人民邮政  8分', w * .5, h * .94, h * .066, 'song', gold if k != 1 else red, step=w * .07)
    return c.array()


def s_memorial(i, w=720, h=540):
    """Commemoratives of the fifties: steel, trains, wheat, doves, bridges."""
    col = [(.16, .34, .42), (.46, .20, .12), (.24, .36, .18), (.22, .22, .40), (.52, .34, .10), (.34, .16, .30)][i % 6]
    pale = mixed(col, PAPER, .86)
    c = Canvas(w, h, pale)
    for j in range(34):
        c.line([(0, h * j / 34), (w, h * j / 34)], 2, col, .28)
    k = i % 6
    if k == 0:                                                # a steam engine
        c.rect(w * .18, h * .42, w * .50, h * .17, col); c.rect(w * .66, h * .30, w * .16, h * .30, col); c.rect(w * .26, h * .30, w * .05, h * .14, col)
        for x in (.26, .38, .50, .62, .74):
            c.disc(w * x, h * .64, w * .05, col); c.disc(w * x, h * .64, w * .02, pale)
        for j in range(6):
            c.disc(w * (.28 + .07 * j), h * (.24 - .02 * j), w * (.025 + .012 * j), pale); c.disc(w * (.28 + .07 * j), h * (.24 - .02 * j), w * (.025 + .012 * j), col, 1, 3)
        c.line([(0, h * .70), (w, h * .70)], 6, col)
    elif k == 1:                                              # blast furnaces
        for x, s in ((.24, .5), (.42, .62), (.64, .46)):
            c.fill([(w * x - w * .07, h * .74), (w * x - w * .04, h * (.74 - s)), (w * x + w * .04, h * (.74 - s)), (w * x + w * .07, h * .74)], col); c.brush([(w * x, h * (.74 - s)), (w * x + 40, h * (.66 - s)), (w * x + 120, h * (.66 - s))], 24, col, .5, (.1, .8))
        c.rect(0, h * .72, w, h * .04, col)
    elif k == 2:                                              # sheaves
        for x in np.linspace(.12, .88, 9):
            c.brush([(w * .5 + (x - .5) * w * .3, h * .78), (w * x, h * .45), (w * (x + (x - .5) * .2), h * .22)], 6, col, 1, (.02, .2))
            for j in range(7):
                for s in (-1, 1):
                    o, _ = leafshape(w * (x + (x - .5) * .18), h * (.26 + j * .035), -1.57 + s * .5, h * .07, h * .012); c.fill(o, col)
    elif k == 3:                                              # doves
        for x, y, s, f in ((.32, .36, .16, 1), (.64, .50, .18, -1), (.60, .22, .10, 1)):
            cr.crane(c, w * x, h * y, w * s, col, pale, f, 3)
    elif k == 4:                                              # the bridge
        c.rect(0, h * .40, w, h * .05, col); c.rect(0, h * .52, w, h * .03, col)
        for j in range(13):
            c.line([(w * j / 12, h * .42), (w * (j + .5) / 12, h * .53)], 5, col); c.line([(w * (j + .5) / 12, h * .53), (w * (j + 1) / 12, h * .42)], 5, col)
        for x in (.2, .5, .8):
            c.rect(w * x - 16, h * .54, 32, h * .24, col)
        waves(c, h * .72, h * .08, 2, 14, col, pale, 2)
    else:
        star(c, w * .5, h * .42, h * .28, col); guilloche(c, w * .5, h * .42, h * .34, col, 20, 2, .2)
    c.rect(0, h * .82, w, h * .18, col); c.text('中国人民邮政', w * .36, h * .91, h * .085, 'song', pale, step=w * .085); c.text(('400', '8分', '800', '4分', '8分', '200')[k], w * .86, h * .91, h * .11, 'song', pale)
    return c.array()


def cancelled(t, where, date, seed=0, a=.85):
    h, w, _ = t.shape
    c = Canvas(w, h, (1, 1, 1))
    g = rng(seed)
    postmark(c, w * g.uniform(.1, .9), h * g.uniform(.1, .9), w * .38, where, date, rot=g.uniform(-.7, .7), a=a)
    return t * c.array()


def paste(t, s, x, y, rot=0, pitch=None, shadow=.5):
    """Stick a stamp or photo onto a page, perforated when pitch is given, with a thin shadow."""
    k = perforate(*s.shape[:2], pitch) if pitch else np.ones(s.shape[:2], np.float32)
    if rot:
        s = np.stack([nd.rotate(s[..., i], rot, order=1) for i in range(3)], 2); k = nd.rotate(k, rot, order=1)
    h, w = k.shape
    x, y = int(x), int(y)
    H, W = t.shape[:2]
    y1, x1 = min(H, y + h), min(W, x + w)
    k, s = k[:y1 - y, :x1 - x], s[:y1 - y, :x1 - x]
    sh = nd.gaussian_filter(np.pad(k, 8), 4)[8:, 8:][:k.shape[0], :k.shape[1]]
    r = t[y:y1, x:x1]
    t[y:y1, x:x1] = r * (1 - shadow * .6 * sh[..., None] * (1 - k[..., None])) * (1 - k[..., None]) + np.clip(s, 0, 1) * k[..., None]
    return t


def small(t, w):
    """A picture at another width."""
    from PIL import Image
    h = int(t.shape[0] * w / t.shape[1])
    im = Image.fromarray((np.clip(t, 0, 1) * 255).astype(np.uint8)).resize((int(w), h), Image.LANCZOS)
    return np.asarray(im).astype(np.float32) / 255
