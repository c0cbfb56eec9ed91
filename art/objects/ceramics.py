"""瓷器: thrown shapes, painted or glazed."""
from base import *
import creatures as cr

SHAPES = {
    '梅瓶': [(.50, 0), (.54, .03), (.56, .30), (.70, .85), (.93, 1.45), (1.06, 1.95), (1.00, 2.35), (.72, 2.62), (.37, 2.74), (.29, 2.84), (.30, 2.94), (.40, 3.01)],
    '玉壶春瓶': [(.42, 0), (.46, .03), (.46, .10), (.72, .36), (.84, .74), (.68, 1.16), (.38, 1.56), (.24, 1.95), (.22, 2.20), (.30, 2.44), (.44, 2.55)],
    '观音瓶': [(.44, 0), (.48, .03), (.46, .30), (.56, .9), (.72, 1.4), (.77, 1.74), (.62, 2.02), (.37, 2.18), (.32, 2.34), (.36, 2.50), (.50, 2.60)],
    '赏瓶': [(.46, 0), (.50, .04), (.54, .14), (.86, .48), (.93, .86), (.78, 1.20), (.44, 1.42), (.33, 1.60), (.30, 2.05), (.34, 2.42), (.46, 2.58)],
    '大罐': [(.62, 0), (.66, .03), (.68, .20), (.92, .62), (1.12, 1.10), (1.10, 1.48), (.86, 1.76), (.62, 1.84), (.58, 1.90), (.58, 2.04), (.64, 2.08)],
    '小罐': [(.50, 0), (.54, .04), (.62, .18), (.90, .56), (.98, .92), (.84, 1.24), (.58, 1.38), (.54, 1.44), (.60, 1.52)],
    '水盂': [(.40, 0), (.43, .04), (.62, .12), (.86, .38), (.88, .66), (.70, .90), (.46, .98), (.44, 1.04)],
}
PAL = {'青花': ((.05, .11, .38), (.25, .38, .74), None, None), '黑花': ((.055, .030, .022), (.10, .058, .040), None, None),
       '粉彩': ((.42, .20, .22), (.93, .62, .66), (.45, .66, .42), [(.93, .62, .66), (.96, .80, .45), (.70, .62, .86)])}


def cobalt(t, spots=1., seed=3):
    """Cobalt gathers in darker spots."""
    n = fbm(*t.shape[:2], 60, 5, .6, seed)
    d = np.clip((t.max(2) - t.min(2)) * 2.2, 0, 1)
    return np.clip(t * (1 - (d * np.clip(n - .42, 0, 1) * spots)[..., None] * np.array((.9, .8, .45))), 0, 1)


def glazed(deep, light, rough=.12, crackle=0, noise=3.):
    """One-colour glaze: pale where it runs thin over edges, deep where it pools in the cuts."""
    m = Mat('glaze', rough=rough, spec=.55, coat=1., coatr=.03)
    k = m.ramp(m.curve(), [(.44, deep), (.50, tuple(.45 * a + .55 * b for a, b in zip(deep, light))), (.56, light)])
    k = m.mix(1., k, m.ramp(m.noise(noise, 4), [(.3, .86), (.7, 1.08)]), 'MULTIPLY')
    if crackle:
        k = m.mix(m.math('MULTIPLY', m.math('SUBTRACT', 1., m.ramp(m.cells(crackle, jitter=.08), [(0., 0.), (.02, 1.)])), .4), k, tuple(x * .45 for x in deep))
    m.set(base=k)
    m.bump(m.noise(3, 2), .05, .05)
    return m


def height(m):
    z = m.nt.nodes.new('ShaderNodeSeparateXYZ')
    m.nt.links.new(m.coord('Generated'), z.inputs[0])
    return z.outputs[2]


def pot(prof, mat, inside=None, thick=.045, inner=None, relief=None, amp=.02, seg=220, shape=None, n=None):
    """Wall, rounded lip and inside of anything open; inner: how many profile points the inside follows."""
    p = spline(prof, 14)
    k = inner if inner is not None else len(p) * 2 // 3
    q = p[k:][::-1] - np.array((thick, 0))
    lip = np.array([p[-1] + (-.012, .014), p[-1] + (-thick * .75, .010)])
    lathe(p, mat, seg if relief is None else 900, n=n or (None if relief is None else 420), relief=relief, amp=amp, shape=shape)
    lathe(np.concatenate([p[-1:], lip, np.maximum(q, (.01, 0))]), inside or mat, 160, shape=shape)
    return p


def bowl(outer, inner, mat, inside, relief_in=None, amp=.02, shape=None, rim=None, seg=220):
    """outer: profile foot to rim; inner: rim to centre."""
    lathe(spline(outer, 14), mat, seg, shape=shape)
    lathe(spline(inner, 14), inside, seg if relief_in is None else 900, n=None if relief_in is None else 420, relief=relief_in, amp=amp, shape=shape)
    if rim:
        r, z = outer[-1]
        a = np.linspace(0, 2 * math.pi, 181)
        k = np.broadcast_to(shape(a, z) if shape else 1., a.shape)
        tube(np.stack([(r - .012) * k * np.cos(a), (r - .012) * k * np.sin(a), z + .006 + 0 * a], 1), .017, rim, caps=False, seg=10)


WAN = [(.40, 0), (.42, .12), (.46, .15), (.78, .30), (1.06, .62), (1.20, 1.0), (1.30, 1.20)]
WAN_IN = [(1.30, 1.20), (1.285, 1.215), (1.265, 1.20), (1.165, 1.0), (1.02, .64), (.74, .34), (.3, .22), (.01, .20)]


def banded(prof, kind, motif, line=None, wash=None, spots=.5, width=2400, frieze=True):
    """Divide the wall by its own shape: foot panels, body, shoulder lappets, neck."""
    p = spline(prof, 14)
    s = np.concatenate([[0], np.cumsum(np.hypot(*np.diff(p, axis=0).T))])
    v, r = s / s[-1], p[:, 0]
    W = width
    H = int(np.clip(W * s[-1] / (2 * math.pi * r.max()), 500, 1500))
    l, w, leaf, fl = PAL[kind]
    line, wash = line or l, wash or w
    bg = (.80, .74, .61) if kind == '黑花' else (.91, .93, .92)
    c = Canvas(W, H, bg)
    iw = int(np.argmax(r))
    after = [i for i in range(iw, len(r)) if r[i] < .70 * r.max()]
    v1 = v[after[0]] if after else .93
    v0 = .27 if after else .08
    Y = lambda a: H * (1 - a)
    for a in (v0, v0 + .012, v1, v1 - .012, .985, .03):
        c.line([(0, Y(a)), (W, Y(a))], 4, line)
    if after and frieze:
        panels(c, Y(v0 - .012), H * (v0 - .045), 18, line, wash, lw=4)
        if 1 - v1 > .16:
            ruyi(c, Y(v1 + .10), H * .095, 12, line, wash, 4)
            panels(c, Y(.975), H * (.975 - v1 - .115), 12, line, wash, lw=4)
    motif(c, Y(v1 - .02), H * (v1 - v0 - .04), line, wash)
    t = c.array()
    return cobalt(t, spots) if kind == '青花' else t


def scroll(c, y, h, line, wash):
    n = max(4, 2 * round(c.w / h / 1.5))
    lotus_scroll(c, y + h / 2, h * .98, n, min(h * .27, c.w / n * .36), line, wash, lw=4)


# ------------------------------------------------------------------ painted
def scroll_bowl():
    c = Canvas(2400, 900, WHITE)
    line, wash = (.07, .12, .34), (.34, .45, .72)
    for y, w in ((845, 5), (862, 5), (42, 5), (58, 5)):
        c.line([(0, y), (2400, y)], w, line)
    lotus_scroll(c, 320, 500, 8, 118, line, wash, lw=5)
    panels(c, 640, 180, 26, line, wash, lw=4)
    t = cobalt(c.array(), 1.1)
    i = Canvas(2400, 700, WHITE)
    i.rect(0, 26, 2400, 6, line); i.rect(0, 90, 2400, 5, line); fret(i, 42, 36, 60, line, 4); i.rect(0, 470, 2400, 6, line)
    bowl(WAN, WAN_IN, porcelain(t, rough=.14), porcelain(i.array(), rough=.14))
    return dict(pitch=17)


def yuan_jar():
    line, wash = (.03, .08, .33), (.18, .30, .68)
    def peonies(c, y, h, l, w):
        W = c.w
        for i in range(-1, 7):
            x = (i + .5) * W / 6
            s = 1 if i % 2 else -1
            c.brush([(x - W / 12, y + h * .5), (x - W / 24, y + h * (.5 + .34 * s)), (x, y + h * (.5 + .42 * s)), (x + W / 24, y + h * (.5 + .34 * s)), (x + W / 12, y + h * .5)], 14, l, 1, (.01, .01))
            for d in (-1, 1):                                  # leaves fill the hollow beyond the vine
                for a in (-.5, .1, .7):
                    o, m = leafshape(x + W / 12 + d * 8, y + h * (.5 - .16 * s), -s * 1.57 + d * (a + .3), h * .25, h * .05, d * .6); c.fill(o, w, 1, l, 5)
            g = rng(i + 5)
            for k in range(13):
                a = k * 2 * math.pi / 13 + .2
                o, m = leafshape(x + W * .056 * math.cos(a), y + h * .5 + h * .27 * math.sin(a), a + g.uniform(-.3, .3), h * .23, h * .055, g.uniform(-.9, .9))
                c.fill(o, w, 1, l, 5); c.line(m[:11], 4, l)
            peony(c, x, y + h * .5, h * .29, l, (w, (.80, .86, .93)), i + 5, 5)
    prof = SHAPES['大罐']
    pot(prof, porcelain(banded(prof, '青花', peonies, line, wash, 1.9), rough=.16), porcelain(None, (.72, .76, .74)))
    return dict(pitch=12)


def rose_vase():
    c = Canvas(2400, 1500, (.94, .945, .92))
    br = (.36, .26, .20)
    for k in range(2):
        x0 = 250 + k * 1200
        c.brush([(x0 - 60, 1330), (x0 + 90, 1060), (x0 + 260, 900), (x0 + 430, 640), (x0 + 600, 480), (x0 + 860, 400)], 40, br, 1, (.02, .8))
        c.brush([(x0 + 260, 900), (x0 + 520, 900), (x0 + 760, 990)], 20, br, 1, (.02, .9)); c.brush([(x0 + 430, 640), (x0 + 330, 480), (x0 + 380, 300)], 18, br, 1, (.02, .9))
        g = rng(k + 4)
        P = smooth([(x0 + 40, 1130), (x0 + 260, 900), (x0 + 430, 640), (x0 + 600, 480), (x0 + 860, 400)], 12)
        for _ in range(44):
            q = P[int(g.uniform(0, len(P) - 1))] + g.normal(0, 60, 2)
            o, m = leafshape(q[0], q[1], g.uniform(-3.1, 3.1), g.uniform(80, 130), 24, g.uniform(-.6, .6))
            c.fill(o, [(.42, .62, .38), (.58, .72, .42), (.30, .52, .44)][_ % 3], 1, (.18, .34, .22), 2.5); c.line(m[:10], 2, (.2, .36, .22), .6)
        for x, y, r, q in ((200, 960, 150, 0), (640, 930, 120, 1), (400, 370, 92, 2), (800, 400, 82, 0)):
            peony(c, x0 + x, y, r, (.62, .26, .34), [((.88, .30, .46), (.99, .84, .86)), ((.95, .66, .28), (.99, .93, .74)), ((.62, .40, .72), (.94, .86, .97))][q], k * 7 + q, 2.5)
        cr.bird(c, x0 + 560, 560, 150, (.22, .44, .66), (.95, .66, .38), (.12, .12, .16), 1, 3)
        cr.bird(c, x0 + 330, 700, 120, (.62, .30, .30), (.96, .84, .58), (.12, .12, .16), -1, 3)
        for bx, by in ((x0 + 120, 520), (x0 + 780, 740)):
            for s in (-1, 1):
                c.fill(smooth([(bx, by), (bx + s * 44, by - 52), (bx + s * 70, by - 16), (bx + s * 30, by + 10), (bx + s * 40, by + 46), (bx, by + 16)], 6, True), (.96, .74, .24), 1, (.5, .25, .1), 3)
    for y, w in ((1462, 8), (1440, 4), (30, 14)):
        c.line([(0, y), (2400, y)], w, (.72, .50, .18))
    prof = SHAPES['观音瓶']
    ruyi(c, 56, 90, 12, (.55, .20, .28), (.93, .62, .70), 4)
    pot(prof, porcelain(np.roll(c.array(), 480, 1)), porcelain(None, (.80, .82, .79)))
    stand(.50)
    return dict(pitch=8)


def jun_bowl():
    m = Mat('jun', rough=.14, spec=.55, coat=1., coatr=.05)
    z = height(m)
    k = m.ramp(m.noise(1.3, 5, .6, warp=.8), [(.34, (.16, .26, .42)), (.52, (.30, .42, .56)), (.70, (.44, .55, .64))])
    sp = m.ramp(m.noise(1.15, 4, .55, warp=1.1), [(.58, 0.), (.66, 1.)])
    k = m.mix(m.math('MULTIPLY', sp, .85), k, m.ramp(m.noise(7, 5, .7), [(.35, (.20, .035, .16)), (.65, (.42, .10, .24))]))
    k = m.mix(m.math('MULTIPLY', m.ramp(m.noise(22, 4, .7), [(.52, 0.), (.74, 1.)]), .35), k, (.56, .64, .72))
    k = m.mix(m.ramp(m.curve(), [(.53, 0.), (.60, 1.)]), k, (.30, .24, .13))
    k = m.mix(m.ramp(z, [(.05, 1.), (.10, 0.)]), k, (.085, .045, .025))
    m.set(base=k); m.bump(m.noise(3, 2), .06, .05)
    bowl([(.36, 0), (.38, .13), (.42, .16), (.78, .34), (1.02, .68), (1.10, 1.02), (1.07, 1.22)],
         [(1.07, 1.22), (1.05, 1.235), (1.03, 1.22), (1.045, 1.02), (.96, .70), (.70, .40), (.3, .26), (.01, .24)], m, m)
    return dict(pitch=22)


def ru_washer():
    m = celadon((.36, .50, .50), 3.2)
    bowl([(.86, .02), (.90, .06), (.98, .12), (1.02, .30), (1.10, .52)], [(1.10, .52), (1.085, .535), (1.06, .52), (.98, .30), (.93, .17), (.6, .13), (.01, .125)], m, m)
    for a in (-90, 30, 150):
        a = math.radians(a)
        lathe(spline([(.001, -.10), (.06, -.09), (.08, -.02), (.07, .08), (.001, .1)], 8), m, 32, at=(.72 * math.cos(a), .72 * math.sin(a), 0))
    return dict(pitch=30)


def chicken_cup():
    c = Canvas(2400, 900, (.945, .945, .915))
    c.c.translate(0, -300); c.c.scale(1.25, 1.25)
    ln = (.16, .20, .52)
    red, yel, grn, brown = (.82, .20, .14), (.94, .78, .32), (.36, .60, .40), (.52, .30, .16)
    for k in range(2):
        x0 = k * 1200
        c.fill(smooth([(x0 + 20, 800), (x0 + 60, 420), (x0 + 130, 380), (x0 + 170, 520), (x0 + 220, 440), (x0 + 280, 800)], 8), (.30, .44, .74), 1, ln, 6)
        for x, y, r in ((90, 300, 92), (250, 420, 66)):
            for a in range(6):
                o, m = leafshape(x0 + x + 50 * math.cos(a), y + 50 * math.sin(a), a * 1.05, 130, 26, .4); c.fill(o, grn, 1, ln, 4)
            peony(c, x0 + x, y, r, ln, (red, (.96, .70, .58)), k, 4)
        cr.rooster(c, x0 + 620, 560, 240, (ln, red, yel, (.22, .26, .34), (.86, .16, .10)), 1, lw=5)
        cr.rooster(c, x0 + 985, 600, 190, (ln, yel, brown, brown, red), -1, True, 5)
        for x, y, f in ((400, 712, 1), (800, 716, -1), (1100, 724, 1)):
            cr.chick(c, x0 + x, y, 62, yel, ln, f, 4)
        for x in (350, 480, 760, 850, 1130):
            for a in (-1.9, -1.5, -1.1):
                o, _ = leafshape(x0 + x, 830, a, 90, 10, .2); c.fill(o, grn, 1, ln, 3)
    c.c.identity_matrix()
    for y, w in ((700, 6), (36, 6), (50, 4)):
        c.line([(0, y), (2400, y)], w, ln)
    m = porcelain(np.roll(c.array(), 190, 1))
    bowl([(.62, 0), (.64, .06), (.70, .12), (.94, .34), (1.08, .72), (1.18, 1.02)], [(1.18, 1.02), (1.16, 1.035), (1.14, 1.02), (1.04, .72), (.90, .38), (.6, .18), (.01, .15)], m, porcelain(None, (.83, .83, .78)))
    return dict(pitch=12)


def landscape_cylinder():
    """Hat stand of late Qing and Republic: pale landscape in thin wash, pierced cloud windows."""
    W, H = 2400, 1350
    a = landscape(W // 2, H, 21, True)
    a = np.concatenate([a[:, W // 4:], a, a[:, :W // 4]], 1)
    tint = fbm(H, W, 500, 3, .5, 8)
    col = mixc(np.ones((H, W, 3)) * np.array((.72, .42, .30)), (.30, .52, .56), np.clip(tint * 2.4 - .7, 0, 1))
    ink = np.clip(1 - a.mean(2), 0, 1)
    ink = np.clip(ink * 1.7, 0, 1)
    t = np.array((.93, .935, .91)) * (1 - ink[..., None] * (1 - col * .62))
    c = Canvas(W, H, (1, 1, 1))
    c.text('光绪乙未秋月', W / 2 + 360, 100, 56, 'running', (.12, .1, .1), down=True, step=60); c.text('仿大痴老人笔法', W / 2 + 290, 100, 56, 'running', (.12, .1, .1), down=True, step=60)
    seal(c, '文石', W / 2 + 290, 560, 52, (.76, .14, .10), True)
    for y in (22, H - 22):
        c.line([(0, y), (W, y)], 18, (.66, .30, .20))
    t = t * c.array()
    prof = [(.53, 0), (.55, .02), (.55, .30), (.55, 1.2), (.55, 2.16), (.54, 2.19)]
    m = porcelain(np.clip(t, 0, 1))
    pot(prof, m, porcelain(None, (.80, .82, .79)), inner=30)
    dark = plain((.02, .018, .016), .8)
    for a in (-62, 62, 180):                                            # the air holes that give the piece its ears
        a = math.radians(a - 90)
        for z in (1.66,):
            hole = smooth([(0, .13), (.10, .07), (.10, -.07), (0, -.13), (-.10, -.07), (-.10, .07)], 6, True)
            prism(hole, .03, dark, .004, (.545 * math.cos(a), .545 * math.sin(a), z), (math.pi / 2, 0, a + math.pi / 2))
    return dict(pitch=11)


def cizhou_jar():
    def flowers(c, y, h, l, w):
        W = c.w
        for k in range(3):
            x = (k + .5) * W / 3
            for s, d in ((1, 0), (-1, 0), (1, 1), (-1, 1)):
                c.brush([(x, y + h * .86), (x + s * W * (.05 + .02 * d), y + h * (.75 - .25 * d)), (x + s * W * .12, y + h * (.62 - .30 * d))], 20, l, 1, (.02, .6))
                for i in range(6):
                    q = (x + s * W * (.035 + .018 * i), y + h * (.80 - .035 * i - .30 * d * i / 5))
                    o, m = leafshape(q[0], q[1], -.4 * s + (0 if s > 0 else math.pi) + (-1) ** i * .8, h * .24, h * .05, .6 * s); c.fill(o, l); c.line(m[1:10], 3, (.80, .74, .61))
            for i in range(11):
                a = i * 2 * math.pi / 11
                o, m = leafshape(x, y + h * .40, a, h * .34, h * .075, .25); c.fill(o, l, 1, (.80, .74, .61), 5)
            c.disc(x, y + h * .40, h * .09, (.80, .74, .61)); c.disc(x, y + h * .40, h * .055, l)
    prof = SHAPES['小罐']
    t = banded(prof, '黑花', flowers, frieze=False)
    H = t.shape[0]
    c = Canvas(2400, H, (1, 1, 1))
    c.rect(0, 0, 2400, H * .085, (.075, .045, .035)); c.rect(0, H * .87, 2400, H * .13, (.17, .105, .07))
    t = t * c.array() * (.88 + .2 * fbm(H, 2400, 200, 5, .6, 4))[..., None]
    m = porcelain(np.clip(t, 0, 1), rough=.24)
    pot(prof, m, plain((.03, .018, .012), .2, coat=.8))
    for s in (-1, 1):
        for d in (-.06, .06):
            tube(spline([(s * .56, d, 1.42), (s * .80, d, 1.46), (s * .88, d, 1.30), (s * .84, d, 1.18)], 8), .035, plain((.05, .03, .02), .2, coat=.8), 12)
    return dict(pitch=15)


def hares_fur():
    m = Mat('fur', rough=.12, spec=.55, coat=1., coatr=.03)
    k = m.ramp(m.noise(1, 4, .7, coord='UV', stretch=(110, 3.5, 1)), [(.40, (.008, .006, .006)), (.56, (.16, .055, .016)), (.70, (.44, .24, .09))])
    k = m.mix(m.ramp(height(m), [(.10, 1.), (.22, 0.)]), k, (.008, .006, .006))
    m.set(base=k); m.bump(m.noise(3, 2), .05, .05)
    clay = plain((.045, .030, .024), .8)
    bowl([(.30, .10), (.34, .12), (.66, .36), (.96, .70), (1.04, .86), (1.09, .98)], [(1.09, .98), (1.075, .995), (1.055, .98), (1.0, .84), (.90, .68), (.6, .38), (.25, .22), (.01, .20)], m, m, rim=metal((.62, .52, .36), .35))
    lathe([(.001, 0), (.29, 0), (.31, .02), (.32, .12), (.30, .13)], clay, 100)
    return dict(pitch=26)


# ------------------------------------------------------------------ carved under the glaze
def incised(draw, n=1400, seed=0):
    """A flat drawing for the inside of a bowl, as height map in turned coordinates (rim on top)."""
    c = Canvas(n, n, 0.)
    draw(c, n / 2, n / 2, n / 2)
    return to_polar(nd.gaussian_filter(c.grey(), 1.6), 2400, 700, .01, 1.)


def lotus_wreath(c, x, y, r):
    """A scroll that goes all round the wall; a single flower on the floor."""
    t = np.linspace(0, 2 * math.pi, 400); R = r * (.66 + .085 * np.cos(7 * t)); c.line(np.stack([x + R * np.cos(t), y + R * np.sin(t)], 1), r * .016, 1.)
    for i in range(14):
        a = i * math.pi / 7 + .11; q = r * (.66 + .085 * math.cos(7 * a))
        for s in (-1, 1): o, m = leafshape(x + q * math.cos(a), y + q * math.sin(a), a + (0 if s > 0 else math.pi) + s * .7, r * .17, r * .038, s * 1.1); c.fill(o, .55, 1, 1., r * .008); c.line(m[:10], r * .005, 1.)
    for i in range(7): a = (i + .5) * 2 * math.pi / 7; lotus(c, x + r * .67 * math.cos(a), y + r * .67 * math.sin(a), r * .135, a + math.pi, 1., .62, lw=r * .008)
    for q in (.93, .40): c.disc(x, y, r * q, 1., 1, r * .010)
    lotus(c, x, y + r * .06, r * .22, -math.pi / 2, 1., .6, lw=r * .010)


def peony_scroll(c, x, y, r):
    for k in range(3):
        a = k * 2 * math.pi / 3 - math.pi / 2
        for i in range(7):
            b = a + 1.05 + (i - 3) * .17
            o, m = leafshape(x + r * .52 * math.cos(b), y + r * .52 * math.sin(b), b + (-1) ** i * 1.1, r * .26, r * .055, .6); c.fill(o, .55, 1, 1., r * .012); c.line(m[:10], r * .008, 1.)
        peony(c, x + r * .54 * math.cos(a), y + r * .54 * math.sin(a), r * .27, 1., ((.35,) * 3, (.7,) * 3), k, r * .012)
    peony(c, x, y, r * .20, 1., ((.35,) * 3, (.7,) * 3), 9, r * .012)
    c.disc(x, y, r * .93, 1., 1, r * .015)


def longquan_bowl():
    """Lotus petals cut into the outside, thick green glaze."""
    W, H = 2400, 800
    c = Canvas(W, H, .0)
    for lay in (0, 1):
        for i in range(19):
            x = (i + .5 * lay) * W / 18
            q = smooth([(-.50, 1.02), (-.50, .50), (-.36, .18), (0, .02), (.36, .18), (.50, .50), (.50, 1.02)], 8)
            P = [(x + a * W / 18 * .98, H * (.06 + b * .94 + .12 * (1 - lay))) for a, b in q]
            c.fill(P, .45 + .35 * lay, 1, 0., 12); c.line([(x, H * .30), (x, H * .95)], 12, 1.)
    m = glazed((.13, .26, .17), (.36, .50, .37))
    out = spline([(.36, 0), (.38, .10), (.42, .13), (.80, .34), (1.08, .70), (1.24, 1.10)], 14)
    lathe(out, m, 900, n=420, relief=nd.gaussian_filter(c.grey(), 3), amp=.045)
    lathe(spline([(1.24, 1.10), (1.225, 1.118), (1.205, 1.10), (1.04, .70), (.76, .38), (.3, .22), (.01, .20)], 12), m, 220)
    return dict(pitch=10)


def ding_bowl():
    m = glazed((.56, .50, .38), (.82, .77, .65), .15)
    bowl([(.22, 0), (.24, .08), (.30, .10), (.85, .40), (1.32, .86)], [(1.32, .86), (1.31, .87), (1.295, .86), (.84, .43), (.34, .16), (.01, .13)], m, m,
         incised(lotus_wreath), .05, rim=metal((.62, .36, .17), .34))
    return dict(pitch=31)


def yaozhou_bowl():
    m = glazed((.075, .105, .035), (.30, .33, .16), .13)
    bowl([(.30, 0), (.32, .12), (.38, .15), (.86, .46), (1.14, .84), (1.26, 1.02)], [(1.26, 1.02), (1.25, 1.035), (1.23, 1.02), (1.10, .84), (.82, .50), (.32, .22), (.01, .20)], m, m,
         incised(peony_scroll), .034)
    return dict(pitch=34)


def ge_dish():
    """Six-lobed dish; black cracks and gold threads, iron rim."""
    m = celadon((.50, .47, .37), 5.2)
    k = lambda a, z: 1 - .070 * np.abs(np.cos(a * 3)) ** 10 * np.clip((z - .05) * 4, 0, 1)
    o = [(.62, 0), (.64, .07), (.72, .09), (1.02, .20), (1.22, .38), (1.36, .42)]
    i = [(1.36, .42), (1.355, .435), (1.34, .43), (1.20, .40), (.98, .23), (.70, .14), (.01, .13)]
    bowl(o, i, m, m, shape=k, rim=plain((.10, .060, .035), .35), seg=360)
    return dict(pitch=40, spin=10)


def oxblood_vase():
    m = Mat('oxblood', rough=.12, spec=.55, coat=1., coatr=.03)
    k = m.ramp(height(m), [(.0, (.13, .003, .003)), (.55, (.33, .008, .006)), (.88, (.46, .03, .018)), (.965, (.50, .20, .12)), (1., (.72, .66, .54))])
    k = m.mix(m.math('MULTIPLY', m.ramp(m.noise(6, 5, .6, stretch=(1, 1, .25)), [(.5, 0.), (.75, 1.)]), .4), k, (.12, .002, .002))
    m.set(base=k); m.bump(m.noise(3, 2), .05, .05)
    pot(SHAPES['赏瓶'], m, porcelain(None, (.72, .74, .68)))
    stand(.52)
    return dict(pitch=8)


def plaque_painting(w, h):
    """Snow at evening: grey hills left white, bare trees, a bridge, a man with an umbrella."""
    a = landscape(w, h, 34, True)
    sky = np.linspace(.62, .84, h)[:, None]
    ink = np.clip(1 - a.mean(2), 0, 1)
    t = (np.array((.88, .92, .95)) * sky[..., None]) * np.ones((h, w, 1))
    snow = np.clip(fbm(h, w, 240, 5, .6, 5) * 1.5 - .25, 0, 1) * np.clip(ink * 2, 0, 1) * .8
    t = t * (1 - np.clip(ink * 2.2, 0, 1)[..., None] * (1 - np.array((.20, .27, .36))))
    t = mixc(t, (.97, .98, .98), snow * .75)
    c = Canvas(w, h, (1, 1, 1))
    g = rng(6)
    for x, s in ((.12, 1.), (.20, .7), (.86, .8)):
        def twig(p, a, L, wd):
            e = (p[0] + L * math.cos(a), p[1] + L * math.sin(a))
            c.line([p, e], wd, (.20, .17, .16))
            if L > w * .014:
                for d in (-.5, .45):
                    twig(e, a + d * g.uniform(.6, 1.2), L * g.uniform(.62, .80), wd * .66)
        twig((x * w, h * .93), -1.5, h * .13 * s, w * .014 * s)
    c.text('灞桥风雪', w * .90, h * .07, w * .052, 'running', (.12, .12, .14), down=True, step=w * .056); c.text('珠山客次', w * .835, h * .08, w * .030, 'running', (.12, .12, .14), down=True, step=w * .034)
    seal(c, '文石', w * .90, h * .07 + w * .27, w * .045, (.78, .14, .10), True)
    return t * c.array()


def porcelain_plaque():
    t = np.clip(plaque_painting(1000, 1360), 0, 1)
    w = wood()
    slab(1.30, 1.768, porcelain(t, rough=.12), n=40, thick=.04, at=(0, 0, .22))
    for s in (-1, 1):
        box((.14, .10, 2.06), (s * .71, -.01, 1.11), w, .025); box((.02, .03, 1.80), (s * .645, -.055, 1.11), metal(), .006)
    wx = wood(axis=0)
    for z in (.15, 2.07):
        box((1.56, .10, .15), (0, -.01, z), wx, .025)
    box((1.02, .42, .09), (0, 0, .0), wx, .03)
    for s in (-1, 1):
        prism(smooth([(-.26, 0), (.26, 0), (.20, .08), (.08, .12), (.06, .34), (-.06, .34), (-.08, .12), (-.20, .08)], 6, True), .07, w, .015, (s * .46, 0, .03), (math.pi / 2, 0, math.pi / 2))
    return dict(pitch=6, spin=-12)


def tea_set():
    """New blue-and-white for the new state: lotus sprigs, gold rims, pot, cups and saucer."""
    gold, line, wash = metal((.95, .66, .28), .25), (.08, .16, .50), (.36, .50, .82)
    def sprig(w, h, n):
        c = Canvas(w, h, (.95, .96, .95))
        for i in range(n):
            x = (i + .5) * w / n
            for s in (-1, 1):
                c.line(spiral(x + s * h * .42, h * .60, h * .16, 1.2, 0, s), 7, line)
                for a in (.3, 1.2, 2.2):
                    o, m = leafshape(x + s * h * .30, h * .60, a * s - (math.pi if s < 0 else 0), h * .26, h * .05, .6 * s); c.fill(o, wash, 1, line, 4)
            lotus(c, x, h * .58, h * .23, -math.pi / 2, line, (.86, .34, .30), lw=5)
        c.line([(0, h * .93), (w, h * .93)], 6, line); c.line([(0, h * .10), (w, h * .10)], 6, line)
        return porcelain(c.array())
    body = sprig(2400, 900, 6)
    plainw = porcelain(None, (.84, .86, .84))
    lathe(spline([(.40, 0), (.44, .03), (.48, .08), (.72, .36), (.76, .70), (.62, 1.0), (.42, 1.12)], 14), body, 200, at=(-.30, .25, 0))
    lathe(spline([(.43, 1.11), (.44, 1.15), (.36, 1.22), (.14, 1.30), (.06, 1.31), (.06, 1.36), (.11, 1.42), (.08, 1.49), (.001, 1.51)], 12), plainw, 120, at=(-.30, .25, 0))
    ring(.435, .012, gold, (-.30, .25, 1.135))
    tube(spline([(-.92, .25, .42), (-1.16, .25, .52), (-1.28, .25, .80), (-1.46, .25, 1.06)], 12), np.interp(np.linspace(0, 1, 37), [0, .3, 1], [.17, .10, .055]), plainw, 32, caps=False)
    tube(spline([(.33, .25, .92), (.62, .25, 1.04), (.80, .25, .78), (.66, .25, .46), (.40, .25, .38)], 12), .045, plainw, 24)
    cup = sprig(1800, 700, 4)
    for x, y in ((.86, -.42), (.10, -.86)):
        lathe(spline([(.001, .02), (.20, .0), (.36, .05), (.46, .10)], 10), plainw, 100, at=(x, y, 0)); ring(.455, .010, gold, (x, y, .10))
        lathe(spline([(.15, .05), (.17, .08), (.27, .20), (.30, .40), (.33, .50)], 10), cup, 120, at=(x, y, 0)); ring(.325, .010, gold, (x, y, .50))
        lathe(spline([(.32, .50), (.285, .40), (.25, .22), (.001, .12)], 10), plainw, 80, at=(x, y, 0))
        lathe([(.285, .42), (.001, .42)], plain((.16, .06, .015), .05), 60, at=(x, y, 0))
        tube(spline([(x + .29, y, .42), (x + .44, y, .42), (x + .44, y, .26), (x + .25, y, .20)], 10), .022, plainw, 16)
    return dict(pitch=24)


# ------------------------------------------------------------------ treasures
def guiguzi_jar():
    line, wash = (.03, .07, .30), (.20, .32, .70)
    pale = (.82, .87, .94)
    def pine(c, x, y, s, l, w):
        c.brush([(x, y), (x + s * .16, y - s * .5), (x - s * .06, y - s * 1.0)], s * .15, l, 1, (.02, .7))
        for k in range(7):
            q = (x + s * (.30 * (-1) ** k * (1 - k * .08)), y - s * (.48 + .09 * k))
            c.line([(x + s * .04, q[1] + s * .06), q], s * .04, l)
            for a in range(11):
                t = math.pi + a * math.pi / 10
                c.line([q, (q[0] + s * .17 * math.cos(t), q[1] + s * .13 * math.sin(t))], s * .018, l)
            c.disc(*q, s * .05, w)
    def beast(c, x, y, s, l, spots):
        with c.at(x, y, 0, s):
            L = 4 / s
            for q in ((-.52, 0), (-.30, .04), (.42, 0), (.62, .04)): c.fill(smooth([(q[0] - .10, -.1), (q[0] + .12, -.1), (q[0] + .07, .42 + q[1]), (q[0] - .16, .44 + q[1])], 5, True), pale, 1, l, L)
            c.fill(smooth([(-.70, -.32), (-.30, -.50), (.20, -.44), (.66, -.46), (.86, -.20), (.74, .06), (.30, .10), (-.20, .08), (-.62, .04)], 9, True), pale, 1, l, L)
            c.line(smooth([(.82, -.30), (1.08, -.42), (1.12, -.74), (.98, -.84)], 7), .10, pale); c.line(smooth([(.82, -.30), (1.08, -.42), (1.12, -.74), (.98, -.84)], 7), L, l)
            c.fill(smooth([(-.62, -.62), (-.80, -.66), (-1.02, -.52), (-1.10, -.30), (-.98, -.12), (-.74, -.10), (-.58, -.30)], 8, True), pale, 1, l, L)
            c.disc(-.66, -.66, .07, pale); c.disc(-.66, -.66, .07, l, 1, L); c.disc(-.88, -.40, .04, l); c.line([(-1.06, -.24), (-.90, -.20)], L, l)
            for i in range(13):
                px, py = -.52 + (i * .37) % 1.25, -.36 + (i * .23) % .38
                c.disc(px, py, .035, l) if spots else c.line(smooth([(px, py - .08), (px + .04, py), (px, py + .08)], 4), L * 1.6, l)
    def scene(c, y, h, l, w):
        W = c.w
        for k in (0, 1):
            X = lambda a: W * (.24 + .5 * k) + a * h
            Y = lambda b: y + h * b
            for x, r, t in ((-1.30, .26, .52), (-.95, .16, .74), (1.20, .24, .56), (1.46, .18, .70)):
                c.fill(smooth([(X(x - r), Y(1)), (X(x - r * .8), Y(t + .14)), (X(x - r * .2), Y(t)), (X(x + r * .3), Y(t + .10)), (X(x + r * .9), Y(t + .26)), (X(x + r), Y(1))], 8), w, 1, l, 5)
                for q in range(3): c.line(smooth([(X(x - r * .5 + r * .4 * q), Y(1)), (X(x - r * .4 + r * .36 * q), Y(t + .30)), (X(x - r * .2 + r * .2 * q), Y(t + .12))], 6), 4, l)
            pine(c, X(-1.16), Y(.66), h * .50, l, w); pine(c, X(1.28), Y(.64), h * .52, l, w)
            c.line(smooth([(X(-1.5), Y(.95)), (X(-.4), Y(.97)), (X(.5), Y(.94)), (X(1.6), Y(.97))], 8), 5, l)
            for x in np.linspace(-.9, 1.1, 12): [c.fill(leafshape(X(x), Y(.97), -1.57 + a * .45, h * .07, h * .009, .2)[0], l) for a in (-1, 0, 1)]
            beast(c, X(-.62), Y(.68), h * .25, l, True); beast(c, X(-.44), Y(.78), h * .25, l, False)
            c.disc(X(.22), Y(.78), h * .165, l, 1, 9); c.disc(X(.22), Y(.78), h * .125, l, 1, 4)
            for a in range(10): c.line([(X(.22), Y(.78)), (X(.22) + h * .16 * math.cos(a * .628), Y(.78) + h * .16 * math.sin(a * .628))], 4, l)
            c.fill([(X(-.24), Y(.70)), (X(.56), Y(.70)), (X(.60), Y(.62)), (X(-.20), Y(.62))], w, 1, l, 5)
            with c.at(X(.20), Y(.63), 0, h * .36):                          # the master leans back in his robe
                L = 5 / (h * .36)
                c.fill(smooth([(-.72, .05), (-.60, -.34), (-.34, -.78), (-.06, -.96), (.26, -.90), (.52, -.56), (.74, .05)], 9, True), pale, 1, l, L)
                c.fill(smooth([(-.34, -.78), (-.66, -.50), (-.86, -.22), (-.64, -.10), (-.36, -.36)], 8, True), w, 1, l, L); c.fill(smooth([(.30, -.80), (.60, -.48), (.66, -.16), (.36, -.16), (.22, -.44)], 8, True), w, 1, l, L)
                for q in ([(-.10, -.92), (-.16, -.5), (-.34, .02)], [(.06, -.94), (.04, -.4), (-.02, .02)], [(.18, -.88), (.16, -.4), (.30, .02)]): c.line(smooth(q, 6), L, l)
                c.fill(smooth([(-.26, -1.04), (-.30, -1.22), (-.20, -1.40), (.0, -1.44), (.14, -1.32), (.15, -1.10), (.02, -.96), (-.14, -.94)], 9, True), (.93, .95, .97), 1, l, L)
                c.fill(smooth([(-.20, -1.36), (-.10, -1.56), (.06, -1.56), (.20, -1.36), (.18, -1.14), (.08, -1.32)], 8, True), l); c.brush([(-.18, -1.02), (-.26, -.84), (-.20, -.62)], .13, l, .95, (.05, .7))
                c.brush([(-.24, -1.25), (-.16, -1.28), (-.06, -1.25)], .035, l); c.disc(-.16, -1.20, .025, l); c.line([(-.22, -1.06), (-.12, -1.05)], L, l)
            cr.horse(c, X(.90), Y(.64), h * .24, pale, 1, -1, l, 1, l, 4, False)       # a general rides after him for help
            with c.at(X(.92), Y(.55), 0, h * .15):
                L = 4 / (h * .15); c.fill(smooth([(-.6, .35), (-.46, -.6), (0, -.9), (.46, -.6), (.7, .35)], 7, True), w, 1, l, L); c.disc(0, -1.15, .30, (.93, .95, .97)); c.disc(0, -1.15, .30, l, 1, L); c.fill([(-.38, -1.25), (-.1, -1.75), (.1, -1.75), (.40, -1.25)], l); c.line([(.3, -.4), (1.3, -1.9)], L * 1.6, l); c.fill([(1.3, -1.9), (1.9, -1.8), (1.4, -1.3)], w, 1, l, L)
            for x, b in ((-.50, .16), (.75, .12), (-.02, .02 + .08)): cloud(c, X(x), Y(b), h * .085, l, w, 4)
    prof = [(.66, 0), (.70, .03), (.72, .18), (.94, .56), (1.18, 1.02), (1.20, 1.36), (1.0, 1.66), (.74, 1.76), (.70, 1.82), (.70, 1.98), (.74, 2.02)]
    t = np.roll(banded(prof, '青花', scene, line, wash, 1.7, 3000), 800, 1)
    pot(prof, porcelain(t, rough=.13), porcelain(None, (.72, .76, .74)))
    return dict(pitch=9)


def oil_spot_bowl():
    """Stars in a night sky: dark spots in blue and violet halos."""
    n, W, H = 210, 2400, 800
    g = rng(12)
    t = np.ones((H, W, 3), np.float32) * np.array((.012, .012, .030))
    yy, xx = np.mgrid[0:H, 0:W]
    for _ in range(n):
        x, y, r = g.uniform(0, W), H * g.uniform(.0, .97) , g.uniform(10, 34)
        d = np.hypot((xx[max(0, int(y - 90)):int(y + 90)] - x + W / 2) % W - W / 2, (yy[max(0, int(y - 90)):int(y + 90)] - y) * 1.1) / r
        sl = np.s_[max(0, int(y - 90)):int(y + 90)]
        hue = np.array([(.10, .32, .95), (.30, .16, .80), (.06, .55, .80), (.55, .40, .85)][_ % 4])
        halo = np.exp(-((d - 1.35) / .42) ** 2)
        t[sl] += halo[..., None] * hue * .42
        t[sl] = np.where(d[..., None] < .95, np.array((.03, .03, .05)), t[sl])
    t = np.clip(t + fbm(H, W, 300, 4, .5, 3)[..., None] * np.array((.03, .05, .20)), 0, 1)
    m = porcelain(t, rough=.08)
    blk = porcelain(None, (.006, .006, .012), rough=.1)
    bowl([(.28, .10), (.34, .12), (.70, .36), (1.00, .72), (1.09, .90), (1.15, 1.02)], [(1.15, 1.02), (1.135, 1.035), (1.11, 1.02), (1.05, .88), (.94, .70), (.6, .36), (.25, .20), (.01, .18)], blk, m)
    lathe([(.001, 0), (.27, 0), (.29, .02), (.31, .12), (.29, .13)], plain((.05, .03, .022), .8), 100)
    return dict(pitch=40)


def meiping():
    """The sign of the whole category."""
    def f(c, y, h, l, w):
        scroll(c, y, h, l, w)
    prof = SHAPES['梅瓶']
    pot(prof, porcelain(banded(prof, '青花', f, spots=1.4)), porcelain(None, (.80, .82, .79)), inner=120)
    stand(.56, .24)
    return dict(pitch=9)
