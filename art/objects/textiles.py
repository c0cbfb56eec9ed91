"""织绣: embroidered, woven, printed."""
from paperwork import *
import creatures as cr
from sight import put
from sitters import gold_lion, silk_cat


def stitched(t, ground, gloss=.40, bump=.75, dirs=.55, freq=.95):
    """A drawing turned into thread: raised where it differs from the ground, with the lie of the stitches."""
    H, W, _ = t.shape
    thread = np.abs(t - np.array(ground)).sum(2) > .12
    yy, xx = np.mgrid[0:H, 0:W]
    st = .5 + .5 * np.sin((xx + yy * dirs + 20 * fbm(H, W, 120, 3, .5, 4)) * freq)
    hgt = nd.gaussian_filter(emboss(thread, 8), 1) * (.75 + .25 * st)
    t = t * np.where(thread, .78 + .28 * st, .9 + .15 * fbm(H, W, 300, 4, .5, 6))[..., None]
    return silk(np.clip(t, 0, 1), gloss=gloss, height=hgt, bump=bump)


def rod(w, z, mat=None, knobs=True, r=.036):
    m = mat or wood(axis=0)
    tube([(-w / 2, .0, z), (w / 2, .0, z)], r, m, 24)
    if knobs:
        for s in (-1, 1): move(lathe(spline([(.001, 0), (.05, .01), (.065, .05), (.04, .09), (.001, .10)], 8), metal(), 32), (s * (w / 2 - .01), 0, z), (0, s * math.pi / 2, 0))


def hang(m, w, h, at=(0, 0, .1), fold=1., thick=.02):
    return slab(w, h, m, n=260, thick=thick, bend=lambda x, z: fold * (.055 * np.sin(x * 5.2 + .5) + .03 * np.sin(x * 11 + z * 1.5)) * (1.12 - .5 * z / h), at=at)


def framed(m, w, h, wood_=None, mat=(.82, .74, .56), border=.12, spin=-12, stand_=True, pitch=6):
    """Behind glass in a wooden frame on a small stand."""
    wd, wx = wood_ or wood(), wood(axis=0)
    z = .16
    slab(w + 2 * border, h + 2 * border, silk(None, mat, 200), n=4, thick=.03, at=(0, 0, z)); slab(w, h, m, n=90, thick=.004, at=(0, -.008, z + border))
    W, H = w + 2 * border, h + 2 * border
    for s in (-1, 1): box((.10, .09, H + .18), (s * (W / 2 + .04), 0, z + H / 2), wd, .02); box((W + .18, .09, .10), (0, 0, z + H / 2 + s * (H / 2 + .04)), wx, .02)
    if stand_:
        for s in (-1, 1): prism(smooth([(-.30, 0), (.30, 0), (.24, .08), (.09, .12), (.07, .40), (-.07, .40), (-.09, .12), (-.24, .08)], 6, True), .07, wd, .015, (s * W * .32, 0, -.02), (math.pi / 2, 0, math.pi / 2))
        box((W * .64, .08, .06), (0, 0, .04), wx, .015)
    return dict(pitch=pitch, spin=spin)


def sea_border(c, W, H, hue=0):
    for i in range(26):
        f = ((.13, .24, .50), (.24, .44, .66), (.52, .70, .78), (.86, .84, .72))[i % 4]
        for s in (-1, 1): c.line([(W / 2 + s * (i * 30), H - 60), (W / 2 + s * (i * 30 + 180), H - 240)], 20, f)
    waves(c, H - 290, 110, 2, 12, (.93, .88, .72), (.16, .34, .56), 7)


def dragon_panel():
    W = H = 1500
    navy, gold = (.045, .055, .17), (.90, .66, .24)
    c = Canvas(W, H, navy)
    for x, y, s, k, f in ((230, 300, 120, 1, (.25, .50, .62)), (1270, 250, 110, -1, (.80, .42, .40)), (200, 700, 120, 1, (.80, .42, .40)), (1300, 640, 120, -1, (.25, .50, .62)), (250, 1080, 110, 1, (.50, .64, .36)), (1230, 1070, 116, -1, (.86, .70, .44)), (760, 780, 76, 1, (.50, .64, .36))):
        cloud(c, x, y, s, (.93, .88, .72), f, 6, k)
    for i in range(26):                                        # standing water, then rock and surf
        f = ((.13, .24, .50), (.24, .44, .66), (.52, .70, .78), (.86, .84, .72))[i % 4]
        for s in (-1, 1):
            c.line([(W / 2 + s * (i * 30), H - 60), (W / 2 + s * (i * 30 + 180), H - 240)], 20, f)
    waves(c, 1210, 110, 2, 12, (.93, .88, .72), (.16, .34, .56), 7)
    c.fill(smooth([(560, 1350), (600, 1210), (640, 1190), (680, 1260), (715, 1120), (750, 1070), (785, 1120), (820, 1260), (860, 1190), (900, 1210), (940, 1350)], 8), (.24, .46, .40), 1, gold, 8)
    dragon(c, [(400, 900), (620, 985), (900, 930), (1050, 780), (920, 640), (640, 670), (450, 560), (490, 360), (700, 280), (870, 350)], 150, gold, (.36, .10, .03), (.96, .86, .58), (.82, .26, .16), 6, 5)
    c.disc(1110, 420, 62, (.95, .92, .84)); c.disc(1110, 420, 62, (.80, .18, .12), 1, 10)
    for a in (-1.9, -1.3, -.7):
        o, _ = leafshape(1110, 420, a, 150, 22, .8); c.fill(o, (.82, .2, .12))
    c.disc(1110, 420, 52, (.95, .92, .84))
    for k, col in ((26, gold), (62, (.62, .10, .08)), (84, gold)):
        c.frame(k, k, W - 2 * k, H - 2 * k, 18, col)
    t = c.array()
    thread = np.abs(t - np.array(navy)).sum(2) > .12
    yy, xx = np.mgrid[0:H, 0:W]
    st = .5 + .5 * np.sin((xx + yy * .55 + 20 * fbm(H, W, 120, 3, .5, 4)) * .95)
    hgt = nd.gaussian_filter(emboss(thread, 8), 1) * (.75 + .25 * st)
    t = t * np.where(thread, .78 + .28 * st, .9 + .15 * fbm(H, W, 300, 4, .5, 6))[..., None]
    m = silk(np.clip(t, 0, 1), gloss=.40, height=hgt, bump=.75)
    bend = lambda x, z: (.055 * np.sin(x * 5.2 + .5) + .03 * np.sin(x * 11 + z * 1.5)) * (1.12 - z / 2.0)
    slab(1.9, 1.9, m, n=260, thick=.02, bend=bend, at=(0, 0, .22))
    g = rng(1)
    fr = silk(None, (.62, .38, .10), 100)
    for x in np.linspace(-.94, .94, 62):
        y = float(bend(np.array(x), np.array(0.)))
        tube([(x, y, .235), (x + g.normal(0, .006), y + .01, .13), (x + g.normal(0, .014), y + g.normal(0, .01), .03)], .0125, fr, 6)
    w = wood(axis=0)
    tube([(-1.08, .0, 2.13), (1.08, .0, 2.13)], .036, w, 24)
    for s in (-1, 1):
        move(lathe(spline([(.001, 0), (.05, .01), (.065, .05), (.04, .09), (.001, .10)], 8), metal(), 32), (s * 1.07, 0, 2.13), (0, s * math.pi / 2, 0))
    return dict(pitch=6, spin=9, lift=.02)


def rank_badge(kind='crane'):
    """补子: a civil official's crane among clouds; or a military lion couched in gold thread."""
    W = H = 1400
    if kind == 'crane':
        g = (.035, .040, .095); c = Canvas(W, H, g)
        for x, y, s, k, f in ((200, 260, 100, 1, (.80, .42, .40)), (1200, 220, 96, -1, (.50, .64, .36)), (170, 640, 100, 1, (.30, .52, .66)), (1240, 640, 100, -1, (.86, .70, .44)), (560, 170, 80, 1, (.30, .52, .66)), (960, 900, 80, -1, (.80, .42, .40)), (300, 900, 90, 1, (.86, .70, .44))): cloud(c, x, y, s, (.95, .90, .76), f, 6, k)
        sea_border(c, W, H); c.fill(smooth([(500, 1300), (560, 1080), (700, 960), (820, 1080), (900, 1300)], 8), (.26, .46, .42), 1, (.92, .74, .36), 8)
        cr.crane(c, 680, 640, 520, (.16, .16, .2), (.97, .96, .92), 1, 7); c.disc(1180, 250, 66, (.86, .16, .1)); c.disc(1180, 250, 66, (.95, .8, .4), 1, 8)
    else:
        g = (.30, .022, .022); gold = (.93, .70, .26); c = Canvas(W, H, g)
        for x, y, s, k in ((200, 240, 110, 1), (1200, 230, 110, -1), (190, 720, 104, 1), (1210, 700, 104, -1), (700, 170, 90, 1), (330, 470, 70, 1), (1060, 480, 70, -1)): cloud(c, x, y, s, g, gold, 7, k)
        for x, y, s, k in ((480, 330, 64, -1), (920, 320, 64, 1), (180, 960, 72, 1), (1230, 950, 72, -1)): cloud(c, x, y, s, g, (.30, .52, .46), 6, k)
        sea_border(c, W, H); c.fill(smooth([(330, 1300), (400, 1120), (560, 1060), (700, 1100), (860, 1050), (1010, 1110), (1080, 1300)], 8), (.24, .44, .40), 1, gold, 8)
        put(c, gold_lion(g), 700, 330, 1130)
    gold = (.90, .66, .24)
    for k, w, col in ((22, 16, gold), (54, 22, (.24, .36, .52) if kind == 'crane' else (.10, .22, .18)), (80, 14, gold)): c.frame(k, k, W - 2 * k, H - 2 * k, w, col)
    m = stitched(c.array(), g, .30 if kind != 'crane' else .4, .9)
    if kind != 'crane': m.set(metal=.35)
    if kind == 'crane':
        slab(1.9, 1.9, m, n=200, thick=.03, bend=lambda x, z: .014 * np.sin(x * 4) + .012 * np.sin(z * 5), at=(0, -.08, .05), rot=(math.radians(-10), 0, 0)); easel(1.8)
        return dict(pitch=8, spin=12)
    slab(1.7, 1.7, m, n=200, thick=.03, bend=lambda x, z: .010 * np.sin(x * 5), at=(-.42, -.16, .05), rot=(math.radians(-11), 0, 0)); slab(1.7, 1.7, m, n=120, thick=.03, bend=lambda x, z: .016 * np.sin(x * 3), at=(.46, .10, .14), rot=(math.radians(-11), math.radians(6), 0)); easel(2.2)
    return dict(pitch=9, spin=-14)


def cat_screen():
    """Suzhou embroidery: a kitten and a ball of thread, every hair its own stitch."""
    W, H = 1200, 1200; g = (.90, .87, .78); c = Canvas(W, H, g); r = rng(5)
    put(c, silk_cat(), 640, 130, 900)
    c.disc(215, 1000, 92, (.66, .10, .10))
    for k in range(4):
        with c.at(215, 1000, k * .8): [c.line(smooth([(-88 * math.cos(j * .3), j * 26), (0, j * 26 + 20), (88 * math.cos(j * .3), j * 26)], 6), 7, [(.86, .20, .17), (.74, .13, .12)][j % 2], .9) for j in range(-2, 3)]
    c.brush([(290, 1050), (420, 1118), (700, 1096), (1020, 1120)], 9, (.82, .18, .16))
    for x, y in ((150, 260), (210, 160), (1010, 240), (930, 150)): peony(c, x, y, 64, (.6, .2, .3), ((.93, .45, .52), (.99, .88, .86)), x, 2)
    c.text('苏州刺绣', 1120, 420, 52, 'running', (.2, .15, .12), down=True, step=56)
    return framed(stitched(c.array(), g, .42, .35), 1.5, 1.5, spin=14)


def round_fan():
    """缂丝: tapestry silk, magnolia and a pair of birds, jade hung from a long handle."""
    n = 1400; g = (.86, .80, .62); c = Canvas(n, n, g)
    c.brush([(1250, 1180), (960, 900), (760, 640), (540, 420), (260, 330)], 44, (.34, .24, .17), 1, (.02, .9)); c.brush([(800, 700), (960, 520), (1120, 420)], 24, (.34, .24, .17), 1, (.02, .9))
    for x, y, r, a in ((470, 420, 150, -2.2), (1080, 420, 130, -1.2), (760, 560, 120, -.6), (300, 320, 90, -2.8)):
        for k in (-1.0, 1.0, -.55, .55, 0): o, m = leafshape(x, y, a + k, r * 1.25, r * .30, -.3 * k); c.fill(o, (.96, .93, .92), 1, (.62, .36, .46), 4); c.fill(leafshape(x, y, a + k, r * .6, r * .14, 0)[0], (.78, .46, .58), .7)
    for x, y, a in ((880, 820, .3), (980, 930, 2.2), (640, 540, 2.4), (1000, 560, .4)): o, m = leafshape(x, y, a, 180, 44, .4); c.fill(o, (.34, .52, .36), 1, (.16, .3, .2), 4)
    cr.bird(c, 700, 830, 150, (.16, .40, .56), (.92, .60, .34), lw=4); cr.bird(c, 480, 980, 130, (.56, .24, .20), (.94, .80, .52), flip=-1, lw=4)
    t = c.array(); yy, xx = np.mgrid[0:n, 0:n]; rr = np.hypot(xx - n / 2, yy - n / 2) / n * 2
    t = t * (.90 + .10 * np.sin(yy * 1.1))[..., None]
    carve((rr < .99).astype(np.float32), np.zeros((n, n)), 1.62, .02, 0, 300, .01, silk(np.clip(t, 0, 1), gloss=.5), at=(0, 0, .88))
    bl = plain((.016, .010, .010), .25, coat=.7); ring(.815, .030, bl, (0, 0, .88 + .81), (math.pi / 2, 0, 0))
    iv = plain((.82, .74, .56), .25, coat=.5); lathe(spline([(.001, -.02), (.05, 0), (.036, .08), (.042, .40), (.036, .70), (.050, .84), (.030, .90)], 8), wood(), 32); lathe([(.05, .78), (.065, .82), (.05, .90)], iv, 24)
    tube([(0, .02, .86), (0, .02, 2.48)], .016, bl, 12)
    tube(spline([(0, -.03, .04), (.12, -.10, -.06), (.26, -.14, .02), (.30, -.14, -.20)], 8), .012, silk(None, (.62, .40, .06)), 8)
    w = wood(); lathe(spline([(.001, -.34), (.42, -.34), (.46, -.28), (.30, -.22), (.12, -.12), (.085, .04), (.055, .04), (.05, -.1), (.001, -.1)], 10), w, 80)
    return dict(pitch=6, spin=-16)


def gu_embroidery():
    """Half needle, half brush: a pheasant pair on a rock, ink outlines under pale silk."""
    W, H = 1000, 1700; g = (.80, .70, .50); c = Canvas(W, H, g)
    c.fill(smooth([(80, 1640), (110, 1340), (240, 1180), (330, 1010), (450, 1060), (480, 1240), (640, 1330), (700, 1640)], 9), (.50, .53, .50), 1, (.2, .2, .2), 5)
    for k in range(9): c.brush([(150 + k * 50, 1600), (170 + k * 46, 1420), (210 + k * 34, 1250 + 10 * k)], 9, (.25, .28, .28), .7)
    c.brush([(620, 1640), (700, 1260), (600, 900), (700, 560), (620, 250)], 40, (.33, .25, .18), 1, (.02, .9)); c.brush([(640, 960), (400, 800), (230, 760)], 20, (.33, .25, .18), 1, (.02, .9)); c.brush([(690, 620), (860, 480), (930, 360)], 18, (.33, .25, .18), 1, (.02, .9)); r = rng(6)
    for _ in range(60): y = r.uniform(240, 1000); o, m = leafshape(640 + r.normal(0, 150), y, r.uniform(-3, 3), r.uniform(70, 110), 20, r.uniform(-.5, .5)); c.fill(o, [(.40, .50, .34), (.52, .58, .38), (.28, .42, .36)][_ % 3], 1, (.2, .28, .2), 2)
    for x, y, q in ((330, 760, 74), (620, 420, 90), (830, 470, 66), (740, 800, 70), (560, 240, 56)): peony(c, x, y, q, (.56, .28, .30), ((.86, .52, .50), (.97, .90, .84)), q, 2)
    cr.bird(c, 360, 950, 200, (.24, .36, .46), (.80, .46, .26), (.12, .1, .1), 1, 4, 2.2); cr.bird(c, 640, 1210, 150, (.50, .40, .28), (.86, .74, .52), (.12, .1, .1), -1, 4, 1.3)
    c.text('露香园绣', 110, 120, 70, 'running', INK, down=True, step=78); seal(c, '古石', 110, 480, 66, (.74, .12, .08), True)
    art = stitched(c.array(), g, .45, .4)
    w, h = 1.14, 1.94
    slab(1.46, 2.58, silk(None, (.28, .34, .30), 200), n=120, thick=.01, bend=lambda x, z: .02 * np.sin(z * 2.1 + .4), at=(0, 0, .10)); slab(w, h, art, n=120, thick=.004, bend=lambda x, z: .02 * np.sin((z + .30) * 2.1 + .4), at=(0, -.012, .40))
    rod(1.50, 2.70, knobs=False, r=.028); rod(1.56, .09, r=.055)
    for s in (-1, 1): tube(spline([(s * .36, .0, 2.72), (s * .18, .0, 2.86), (0, .0, 2.96)], 8), .010, silk(None, (.5, .36, .15)), 8)
    return dict(pitch=5, spin=9, lift=.05)


def cloud_brocade():
    """A bolt of Nanjing brocade, gold lotus and coloured clouds, one end unrolled."""
    W, H = 1600, 1800; g = (.42, .025, .030); c = Canvas(W, H, g); gold = (.95, .74, .34)
    cols = [(.20, .46, .56), (.92, .82, .70), (.46, .62, .34), (.90, .52, .46), (.34, .34, .60)]
    for j in range(7):
        for i in range(5):
            x, y = (i + .5 * (j % 2)) * 400, j * 290 + 130; lotus(c, x, y, 96, -1.57, gold, cols[(i + j) % 5], lw=9)
            for s in (-1, 1): cloud(c, x + s * 190, y + 20, 56, gold, cols[(i + j + 2) % 5], 7, s); c.line(spiral(x + s * 120, y + 110, 46, 1.4, 0, s), 11, gold)
    t = c.array(); m = silk(t, gloss=.34, height=nd.gaussian_filter((np.abs(t - np.array(g)).sum(2) > .12).astype(np.float32), 2), bump=.5); k = (np.abs(t - np.array(gold)).sum(2) < .2).astype(np.float32); m.set(metal=m.math('MULTIPLY', m.tex(k, True), .7))
    u = np.linspace(-.95, .95, 60); a = np.linspace(0, 1, 240)
    def pt(t):                                                    # flat on the ground, then over and around the roll
        if t < .52: q = t / .52; return (-1.5 + 1.5 * q, .03 + .05 * math.sin(q * 9) * (1 - q) + .02)
        b = (t - .52) / .48 * 5.4 - math.pi / 2; return (.0 + .40 * math.cos(b), .43 + .40 * math.sin(b))
    P = np.array([[(x, pt(t)[0], pt(t)[1] + .012 * math.sin(x * 7 + t * 9) * (t < .5)) for t in a] for x in u])
    uv = np.array([[(x / 1.9 + .5, t) for t in a] for x in u]); o = grid(P, m, uv); s = o.modifiers.new('s', 'SOLIDIFY'); s.thickness = .015
    c = Canvas(600, 600, (.82, .60, .30)); c.line(spiral(300, 300, 290, 9, 0, 1, .08, 400), 12, g)
    for s in (-1, 1):
        P = np.array([[(s * .952, r * math.cos(b), .43 + r * math.sin(b)) for r in (.395, .2, .01)] for b in np.linspace(0, 6.283, 60)]); grid(P, paper(c.array()), np.stack([.5 + P[..., 1] / .8, .5 + (P[..., 2] - .43) / .8], 2), flip=s < 0)
    return dict(pitch=30, spin=-24)


def seed_stitch():
    """打籽绣: thousands of tiny knots; a pair of round mirror covers with tassels."""
    for x, y, ry, bg, k in ((-.52, -.10, 5, (.74, .13, .12), 0), (.56, .12, -7, (.10, .20, .38), 1)):
        n = 1000; c = Canvas(n, n, bg)
        if k: cr.goldfish(c, 500, 470, 220, (.93, .55, .25), (.98, .86, .66), (.5, .2, .1), 1, .3, 5); lotus(c, 300, 760, 120, -1.57, (.5, .2, .3), (.95, .66, .70), lw=5); [c.fill(leafshape(660 + q * 60, 800, -1.2 + q * .5, 160, 36, .3)[0], (.36, .60, .42)) for q in range(3)]
        else:
            for a in range(8): o, m = leafshape(500 + 150 * math.cos(a * .785), 480 + 150 * math.sin(a * .785), a * .785, 210, 44, .4); c.fill(o, (.34, .56, .40), 1, (.9, .8, .5), 4)
            peony(c, 500, 480, 220, (.62, .2, .3), ((.93, .45, .55), (.99, .90, .86)), 3, 5)
            for s in (-1, 1): bat(c, 500 + s * 300, 800, 100, (.9, .8, .5), (.28, .42, .62), 0, 4)
        c.disc(500, 500, 470, (.92, .72, .30), 1, 22); c.disc(500, 500, 430, (.16, .16, .2), 1, 10)
        t = c.array(); thread = np.abs(t - np.array(bg)).sum(2) > .12; yy, xx = np.mgrid[0:n, 0:n]
        s = 13; kn = np.clip(1 - np.hypot((xx + (yy // s % 2) * s / 2) % s - s / 2, yy % s - s / 2) / (s * .52), 0, 1) ** .5
        m = silk(np.clip(t * np.where(thread, .62 + .5 * kn, 1.)[..., None], 0, 1), gloss=.5, height=(kn * thread).astype(np.float32), bump=1.)
        rr = np.hypot(xx - n / 2, yy - n / 2) / n * 2
        carve((rr < .985).astype(np.float32), np.zeros((n, n)), 1.36, .09, 0, 300, .05, m, dome=.03, at=(x, y, .30 + .06 * k), rot=(math.radians(-9), math.radians(ry), 0))
        red = silk(None, (.62, .40, .06) if k else (.42, .012, .012), 300)
        tube(spline([(x, y - .04, .32), (x + .03, y - .10, .16), (x + .10, y - .14, .08)], 8), .03, red, 12); lathe(spline([(.05, .16), (.075, .05), (.09, 0), (.001, 0)], 6), red, 24, at=(x + .10, y - .16, -.02))
    easel(1.5, h=.16)
    return dict(pitch=8, spin=4)


def gauze():
    """纳纱: counted stitches on open gauze, light falls through the ground; in a bamboo hoop frame."""
    W, H = 78, 102; g = (.36, .50, .48); t = np.tile(np.array(g, np.float32), (H, W, 1))
    bloom, leaf = ('..a.a..', '.aabaa.', 'abbcbba', '.bccb..', 'abbcbba', '.aabaa.', '..a.a..'), ('...d...', '..ded..', '.de.ed.', 'de...ed', '.de.ed.', '..ded..', '...d...')
    tones = [dict(a=(.86, .40, .46), b=(.95, .66, .66), c=(.98, .88, .52)), dict(a=(.88, .60, .26), b=(.96, .80, .46), c=(.80, .24, .22)), dict(a=(.60, .40, .66), b=(.82, .66, .84), c=(.98, .88, .52)), dict(a=(.90, .84, .76), b=(.98, .95, .90), c=(.86, .46, .40))]
    for j in range(-1, H // 7 + 1):                          # counted: a flower, a trellis, a flower, down to the last thread
        for i in range(-1, W // 8 + 1):
            m = bloom if (i + j) % 2 else leaf; k = tones[(i + 2 * j) // 2 % 4]
            for y, row in enumerate(m):
                for x, ch in enumerate(row):
                    X, Y = i * 8 + x + 1, j * 7 + y
                    if ch != '.' and 0 <= X < W and 0 <= Y < H: t[Y, X] = k.get(ch, (.16, .34, .30) if ch == 'd' else (.30, .56, .44))
    for q in range(3): t[[q, -1 - q]] = t[:, [q, -1 - q]] = ((.80, .60, .26), (.14, .20, .34), (.80, .60, .26))[q]
    T = np.repeat(np.repeat(t, 22, 0), 22, 1); yy, xx = np.mgrid[0:H * 22, 0:W * 22]
    g = np.abs(T - np.array((.36, .50, .48))).sum(2) < .1
    grid_ = ((xx % 22 < 5) | (yy % 22 < 5)); st = .5 + .5 * np.sin((xx + yy) * .57)
    T = np.where(g[..., None], np.where(grid_[..., None], (.40, .54, .52), (.085, .105, .10)), T * (.74 + .34 * st[..., None]))
    m = silk(np.clip(T, 0, 1), gloss=.5, height=np.where(g, grid_ * .3, .6 + .4 * st).astype(np.float32), bump=.5)
    return framed(m, 1.30, 1.69, wood(BOX_WOOD[0], BOX_WOOD[1]), (.30, .06, .05), .08, -16)


def hair_script():
    """发绣: a Buddhist verse embroidered with the donor's own hair, black on ivory silk, folding screen."""
    wd, wx = wood(), wood(axis=0)
    for i, (s, x, y, a) in enumerate((('色即是空', -.98, .10, .34), ('空即是色', 0, -.06, -.0), ('观自在', .98, .10, -.34))):
        W, H = 620, 1600; g = (.90, .85, .72); c = Canvas(W, H, g); k = 330 if len(s) == 4 else 400
        c.text(s, W / 2, 110, k * .95, 'running', (.06, .045, .04), down=True, step=k)
        if i == 2: seal(c, '古文', W / 2, 1450, 110, (.72, .10, .07))
        m = stitched(c.array(), g, .40, .5, 1.4, 1.3)
        n0 = set(bpy.data.objects)
        slab(.80, 2.06, m, n=60, thick=.01, at=(0, 0, .26))
        for q in (-1, 1): box((.07, .07, 2.40), (q * .435, 0, 1.20), wd, .012); box((.90, .07, .08), (0, 0, 1.29 + q * 1.06), wx, .012)
        prism(smooth([(-.38, .2), (.38, .2), (.38, .02), (.3, .10), (0, .13), (-.3, .10), (-.38, .02)], 6, True), .04, wd, .006, (0, 0, .02), (math.pi / 2, 0, 0))
        e = bpy.data.objects.new('e', None); bpy.context.scene.collection.objects.link(e); ps = [o for o in bpy.data.objects if o not in n0 and o is not e]
        for o in ps: o.parent = e
        e.location, e.rotation_euler = (x * .92, y, 0), (0, 0, a); bpy.context.view_layer.update()
        for o in ps: M = o.matrix_world.copy(); o.parent = None; o.matrix_world = M
    return dict(pitch=8, spin=4)


def blue_calico():
    """Farmhouse cloth, white flowers left out of the indigo, folded in a pile."""
    W = H = 1500; g, w = (.035, .075, .235), (.84, .86, .86); c = Canvas(W, H, g); r = rng(2)
    for j in range(5):
        for i in range(5):
            x, y = (i + .5 * (j % 2)) * 320 + 60, j * 310 + 130
            if (i + j) % 2:
                for k in range(8): a = k * .785; c.fill(leafshape(x + 34 * math.cos(a), y + 34 * math.sin(a), a, 84, 26, 0)[0], w)
                c.disc(x, y, 22, w); [c.disc(x + 150 * math.cos(q * .524), y + 150 * math.sin(q * .524), 9, w) for q in range(12)]
            else:
                for s in (-1, 1): c.fill(smooth([(x, y), (x + s * 60, y - 70), (x + s * 100, y - 20), (x + s * 44, y + 14), (x + s * 54, y + 66), (x, y + 20)], 6, True), w)
                for q in range(5): c.fill(leafshape(x, y + 60, -2.6 + q * .52, 120, 13, .2)[0], w)
    t = c.array() * (.86 + .22 * fbm(H, W, 60, 5, .6, 4))[..., None]; t = mixc(t, g, np.clip(fbm(H, W, 12, 2, .5, 9) - .66, 0, 1) * 3)
    m = silk(np.clip(t, 0, 1), gloss=.85, bump=.2)
    def fold(z, w, d, h, rz, off=0):
        u = np.linspace(0, 2 * math.pi, 160); e = .22
        X = np.sign(np.cos(u)) * np.abs(np.cos(u)) ** e; Z = np.sign(np.sin(u)) * np.abs(np.sin(u)) ** .8
        y = np.linspace(-d / 2, d / 2, 30)
        P = np.array([[(w / 2 * a + .010 * math.sin(q * 7 + z * 9), q, z + h / 2 + h / 2 * b + .012 * math.sin(a * 5 + q * 4)) for q in y] for a, b in zip(X, Z)])
        uv = np.array([[((a * .36 + .5 + off) % 1, (q / d * .66 + .5 + off) % 1) for q in y] for a in X]); move(grid(P, m, uv, flip=True), (0, 0, 0), (0, 0, rz))
        for s in (-1, 1): grid(np.array([[(w / 2 * a * k, s * d / 2, z + h / 2 + h / 2 * b * k) for k in (1, .5, .01)] for a, b in zip(X, Z)]), silk(None, (.10, .16, .34), gloss=.9)).rotation_euler = (0, 0, rz)
    for i, (z, h, rz) in enumerate(((.0, .17, .02), (.17, .15, -.05), (.32, .17, .06), (.49, .15, .0))): fold(z, 1.9 - .03 * i, 1.34, h, rz, i * .23)
    return dict(pitch=33, spin=-20)


def robe_silk():
    """Uncut silk for a dragon robe: a front-facing dragon over mountains and sea on imperial yellow."""
    W, H = 1500, 2000; g = (.80, .55, .10); c = Canvas(W, H, g); ln = (.10, .14, .36)
    for x, y, s, k, f in ((220, 260, 110, 1, (.30, .52, .70)), (1260, 240, 110, -1, (.86, .36, .30)), (180, 800, 110, 1, (.36, .60, .40)), (1310, 820, 110, -1, (.30, .52, .70)), (260, 1280, 100, 1, (.86, .36, .30)), (1230, 1260, 100, -1, (.36, .60, .40)), (760, 180, 90, 1, (.93, .86, .72))): cloud(c, x, y, s, (.97, .93, .82), f, 7, k)
    dragon(c, [(360, 1260), (640, 1400), (1010, 1330), (1180, 1080), (1010, 860), (700, 900), (470, 740), (520, 500), (780, 420), (980, 530)], 170, (.26, .38, .62), (.05, .08, .26), (.93, .86, .66), (.82, .22, .16), 7, 5); c.disc(1180, 600, 74, (.97, .94, .88)); c.disc(1180, 600, 74, (.8, .2, .12), 1, 12)
    for i in range(34):
        f = ((.13, .24, .50), (.24, .44, .66), (.52, .70, .78), (.93, .90, .80), (.80, .34, .28))[i % 5]
        for s in (-1, 1): c.line([(W / 2 + s * (i * 30), H), (W / 2 + s * (i * 30 + 200), H - 250)], 20, f)
    waves(c, 1640, 140, 2, 11, (.97, .93, .82), (.16, .34, .56), 8); c.fill(smooth([(560, 1800), (620, 1620), (680, 1600), (710, 1680), (750, 1500), (790, 1680), (820, 1600), (880, 1620), (940, 1800)], 8), (.24, .46, .40), 1, (.95, .8, .4), 9)
    t = c.array(); t = t * (.92 + .08 * np.sin(np.arange(H) * 1.3))[:, None, None]
    hang(silk(t, gloss=.38), 1.72, 2.29, (0, 0, .08), 1.25); rod(2.0, 2.39)
    return dict(pitch=6, spin=-12)


def gauze_gown():
    """素纱单衣: a gown that weighs less than an ounce, spread on its stand like smoke."""
    m = Mat('gauze', rough=.6, spec=.2, sheen=.6); m.set(base=(.62, .50, .34)); lw = m.facing(.35)
    a = m.math('ADD', .50, m.math('MULTIPLY', lw, .45)); m.set(alpha=a)
    edge = silk(None, (.26, .10, .05), 200)
    wd = wood(axis=0); tube([(-1.62, 0, 2.0), (1.62, 0, 2.0)], .030, wd, 16); w2 = wood()
    for s in (-1, 1): box((.07, .07, 2.2), (s * 1.45, .10, 1.1), w2, .01); box((.10, .7, .08), (s * 1.45, .10, .04), w2, .02); tube([(s * 1.45, .10, 2.0), (s * 1.45, 0, 2.0)], .03, w2, 10)
    box((2.8, .06, .06), (0, .10, .36), wd, .01)
    f = lambda x, z: -.05 + .05 * math.sin(x * 9 + z) * (1.1 - z / 2.2) + .03 * math.sin(x * 17 + 2 * z)
    def cloth(out, n, mat, dy=0.):
        P = np.array([[(x0 + (x1 - x0) * t, f(x0 + (x1 - x0) * t, z) + dy, z) for t in np.linspace(0, 1, n)] for z, x0, x1 in out]); grid(P, mat)
    Z = np.linspace(0, 1, 60)
    for s, dy in ((-1, -.03), (1, 0), (0, .07)):                    # two fronts that cross, and the back
        cloth([(.16 + 1.84 * q, -.78 + .34 * q if s <= 0 else -.10 + .16 * q, .78 - .34 * q if s >= 0 else .22 - .10 * q) for q in Z], 70, m, dy)
    for s in (-1, 1): cloth([(1.42 + .60 * q, s * .42, s * 1.56) for q in Z[::2]], 70, m, .01)
    for s in (-1, 1):
        p = [(s * .16, -.12, 2.03), (s * .05, -.15, 1.72), (-s * .14, -.15, 1.34), (-s * .30, -.14, .95)]; q = spline(p, 12)
        grid(np.array([[(x + d, y, z) for x, y, z in q] for d in (-.045, .045)]), edge); grid(np.array([[(s * (1.56 + d), f(s * 1.56, z) - .01, z) for z in np.linspace(1.42, 2.02, 20)] for d in (-.05, .04)]), edge)
    cloth([(z, -.78, .78) for z in (.14, .24)], 70, edge, -.035)
    return dict(pitch=5, spin=-8)


def five_stars():
    """护臂: the arm guard that promises "五星出东方利中国", with its white ties."""
    W, H = 1700, 1150; g = (.05, .13, .30); c = Canvas(W, H, g); r = [(.86, .84, .74), (.80, .20, .13), (.90, .68, .22), (.24, .52, .34)]
    for k in range(5):
        x = 180 + k * 340
        c.line(smooth([(x - 170, 330 + 120 * (k % 2)), (x, 520 - 160 * (k % 2)), (x + 170, 450 - 120 * (k % 2))], 10), 44, r[3]); c.line(spiral(x, 760, 110, 1.6, k, 1 if k % 2 else -1), 36, r[2 if k % 2 else 1])
        if k % 2: cr.crane(c, x, 420, 96, r[1], r[0], 1, 5)
        else: c.fill(smooth([(x - 100, 330), (x - 20, 270), (x + 90, 300), (x + 110, 400), (x + 70, 440), (x + 40, 380), (x - 50, 380), (x - 70, 450), (x - 110, 430)], 7, True), r[2], 1, r[1], 6); [c.line([(x - 50 + q * 36, 300), (x - 40 + q * 36, 360)], 11, r[1]) for q in range(4)]
        c.disc(x + 150, 900, 38, r[k % 4]); c.disc(x - 90, 950, 26, r[(k + 1) % 4])
    for i, ch in enumerate('五星出東方利中國'): c.glyph(ch, 125 + i * 207, 620, 150, 'song', r[0], fit=True)
    for i in range(3): c.rect(0, 180 + i * 0, W, 0, r[0])
    t = c.array(); q = 6; t = t[::q, ::q].repeat(q, 0).repeat(q, 1)[:H, :W]; t = t * (.78 + .22 * np.sin(np.arange(W) * 2.1))[None, :, None] * (.84 + .24 * fbm(H, W, 260, 5, .6, 5))[..., None]
    m = silk(np.clip(t, 0, 1), gloss=.6, bump=.3); wh = silk(None, (.74, .68, .54), gloss=.8)
    slab(1.86, 1.26, m, n=160, thick=.035, bend=lambda x, z: .16 * x * x + .012 * np.sin(x * 9), at=(0, -.10, .16), rot=(math.radians(-14), 0, 0))
    for z in (.165, 1.36): slab(1.90, .06, wh, n=120, thick=.045, bend=lambda x, z_: .16 * x * x, at=(0, -.115 + (z - .165) * .25, z), rot=(math.radians(-14), 0, 0))
    for s in (-1, 1):
        for k in range(3):
            z = .40 + k * .36; tube(spline([(s * .90, .10 + .08 * k, z), (s * 1.10, .0, z - .06), (s * (1.22 + .05 * k), -.04, z - .30), (s * (1.16 + .09 * k), -.10, .04)], 10), 1. + 0 * np.arange(31), wh, section=np.array([(.034, .006), (-.034, .006), (-.034, -.006), (.034, -.006)]))
    easel(1.7, h=.12)
    return dict(pitch=13, spin=-8)
