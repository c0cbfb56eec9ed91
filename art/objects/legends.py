"""What only a code brings into the shop: fifteen things out of the oldest stories, one of each and no second."""
from jades import *
from beasts import *
from figures import arm, folds, mirror, stone_, torso, turn
from lacquerware import golden
from relics import gold_
from seals import impression


def fox_hairpin():
    """青丘: a fox of clear jade sits on the pin's head, her nine tails open like a fan."""
    m, g = jadeite('晴水', .62, 1.1), gold_()
    def f(p):
        q = mirror(p)
        d = J(B.ball(p, (0, .04, .27), (.15, .17, .25)), B.ball(p, (0, -.06, .40), (.115, .115, .17)), .06)
        d = J(d, B.ball(q, (.125, .03, .13), (.095, .17, .125)), .03)
        d = J(d, lock(q, [(.065, -.13, .42), (.068, -.165, .22), (.060, -.185, .04)], [.058, .042, .034]), .02)
        d = J(d, B.ball(q, (.060, -.215, .028), (.038, .058, .028)), .012)
        d = J(d, B.ball(q, (.130, -.130, .028), (.045, .085, .030)), .012)
        d = J(d, B.limb(p, (0, -.05, .52), (0, -.11, .66), .085, .080), .04)
        d = J(d, B.ball(p, (0, -.14, .73), (.118, .115, .098)), .03)
        d = J(d, lock(p, [(0, -.20, .715), (0, -.29, .690), (0, -.355, .680)], [.070, .040, .022]), .022)
        d = J(d, B.ball(p, (0, -.372, .688), .017), .004)
        d = J(d, lock(q, [(.085, -.15, .70), (.145, -.13, .675), (.175, -.10, .640)], [.045, .028, .004]), .015)
        e = lock(q, [(.060, -.12, .790), (.090, -.105, .880), (.098, -.100, .965)], [.046, .034, .004])
        d = J(d, B.cut(e, lock(q, [(.066, -.160, .800), (.092, -.140, .870), (.098, -.125, .930)], [.026, .018, .003]), .008), .012)
        d = B.cut(d, lock(q, [(.030, -.258, .745), (.060, -.242, .757), (.088, -.205, .772)], [.004, .007, .002]), .004)
        d = B.cut(d, lock(q, [(0, -.352, .662), (.022, -.310, .662), (.045, -.262, .672)], [.0035, .0035, .002]), .004)
        for i in range(9):
            a = (i - 4) * .335
            c, s = math.sin(a), math.cos(a)
            k = 1 if i % 2 else .93
            w_ = .07 * (np.sign(a) or .6)
            P = [(0, .14, .12), (c * .26, .22, .14 + s * .30), (c * .58 * k - s * w_, .25 + .04 * (i % 2), .16 + s * .66 * k + c * w_), (c * .92 * k, .24, .18 + s * 1.02 * k), (c * 1.10 * k + s * w_, .20, .18 + s * 1.22 * k - c * w_)]
            t = lock(p, P, [.040, .062, .092, .080, .003])
            d = J(d, t + .006 * np.sin(60 * np.arctan2(p[:, 0], p[:, 2] - .1)), .008)
        return d
    move(skin(f, (-1.2, -.45, -.02), (1.2, .50, 1.55), .0088, m), (0, 0, 1.02))
    for s in (-1, 1): lathe([(.001, -.014), (.013, 0), (.001, .014)], plain((.5, .01, .01), .1, coat=1.), 16, at=(s * .060, -.244, 1.02 + .752))
    lathe(spline([(.001, -.10), (.10, -.08), (.17, -.02), (.20, .02), (.16, .04), (.001, .05)], 8), g, 60, at=(0, 0, 1.0), shape=lambda a, z: 1 + .06 * np.cos(a * 8))
    lathe(spline([(.022, 0), (.052, .30), (.062, .70), (.070, .92)], 8), m, 40, at=(0, 0, .06))
    for z in (.84, .90): ring(.076, .014, g, (0, 0, z))
    lathe(spline([(.001, 0), (.44, 0), (.47, .05), (.40, .10), (.16, .14), (.10, .24), (.07, .26)], 8), wood((.02, .008, .005), (.12, .04, .02)), 120)
    return dict(pitch=5, spin=14)


def wings(at, mat, s=1., lift=.5, back=0., n=9, tip=None):
    """Both wings of a bird that looks along -y; lift: radians above the horizon."""
    big, mid, small = feather(.92, .17, mat, .07), feather(.52, .15, tip or mat, .05), feather(.28, .12, mat, .04)
    first = [True, True, True]
    for side in (-1, 1):
        c, z = math.cos(lift), math.sin(lift)
        elbow, wrist = np.array((side * .30 * c, .06 + back, .30 * z)), np.array((side * .56 * c, -.02 + back, .56 * z + .04))
        for row, (f, N, long) in enumerate(((big, n + 5, 1.), (mid, n + 2, 1.), (small, n, 1.))):
            for i in range(N):
                t = i / (N - 1)
                at_ = elbow * (1 - t) * .6 + wrist * t if t < .5 else elbow * (1 - t) * .6 + wrist * min(1, t * 1.02)
                a = lift * .9 - (1 - t) ** 1.1 * 1.75 + .12
                d = np.array((side * math.cos(a), .16 + .05 * row, math.sin(a)))
                o = f if first[row] else again(f)
                first[row] = False
                k = (.62 + .38 * t) if row == 0 else .8 + .2 * t
                place(o, np.array(at) + s * (at_ + (0, -.030 * row - .004 * i, 0)), (0, -1, -.12), d, s * k)
        m = lambda p, e=elbow, w=wrist: lock(p, [(side * .05, back * .5, 0), tuple(e + (0, -.02, 0)), tuple(w + (0, -.03, .01)), tuple(w * 1.14 + (0, -.02, 0))], [.075, .062, .045, .01])
        move(skin(m, (-.85, -.2, -.3), (.85, .3, .8), .011, mat), at, scale=s)


def crow(mat, at, s=1., legs=2, lift=.5, eye=None, tail=7, fork=False, bow=0., beak=None, wing=None):
    """A bird with its wings open: the black bird of Shang and the crow that lives in the sun."""
    def f(p):
        q = mirror(p)
        d = J(B.ball(p, (0, .02, 0), (.135, .235, .150)), B.ball(p, (0, -.13, .07), (.105, .13, .12)), .05)
        d = J(d, B.limb(p, (0, -.17, .12), (0, -.24, .24 - bow), .075, .068), .04)
        d = J(d, B.ball(p, (0, -.265, .275 - bow), (.075, .090, .072)), .02)
        sc = .005 * np.abs(np.sin(p[:, 0] * 62)) * np.abs(np.sin(p[:, 2] * 50 + p[:, 1] * 50))
        d = d - sc
        d = J(d, lock(p, [(0, -.33, .285 - bow), (0, -.41, .275 - bow), (0, -.47, .245 - bow)], [.034, .022, .003]), .008)
        d = B.cut(d, lock(q, [(0, -.45, .245 - bow), (.02, -.39, .262 - bow), (.04, -.33, .266 - bow)], [.0025, .003, .002]), .003)
        for i in range(legs):
            x = 0 if legs == 1 else (i - (legs - 1) / 2) * (.17 if legs == 2 else .13)
            y = -.03 - (.05 if legs == 3 and i == 1 else 0)
            d = J(d, lock(p, [(x, .03, -.10), (x, .06 + y, -.20), (x, y, -.37)], [.060, .034, .017]), .012)
            for a in (-.55, 0, .55, 3.14):
                d = J(d, lock(p, [(x, y, -.365), (x + .07 * math.sin(a), y - .07 * math.cos(a), -.360), (x + .115 * math.sin(a), y - .115 * math.cos(a), -.395)], [.017, .016, .004]), .005)
        return J(d, lock(p, [(0, .16, .0), (0, .30, -.03)], [.09, .03]), .04)
    move(skin(f, (-.26, -.52, -.44), (.26, .36, .40), .0075, mat), at, scale=s)
    wings(np.array(at) + np.array((0, -.02, .08)) * s, wing or mat, s, lift)
    t = feather(.62, .13, mat, .02)
    for i in range(tail):
        a = (i - (tail - 1) / 2) * (.16 if not fork else .20)
        k = 1 if not fork else .62 + .16 * abs(i - (tail - 1) / 2)
        place(t if i == 0 else again(t), np.array(at) + np.array((0, .17 + .006 * i, -.02 - .004 * abs(i - tail / 2))) * s, (0, -.35, 1), (math.sin(a), .9, -.36 * math.cos(a)), s * k * 1.15)
    for k in (-1, 1): lathe([(.001, -.013), (.013, 0), (.001, .013)], eye or plain((.9, .5, .05), .1, coat=1.), 16, at=tuple(np.array(at) + np.array((k * .062, -.295, .290 - bow)) * s))


def black_bird():
    """玄鸟: it carries the first letter ever sent; below it the bamboo case that waited three thousand years."""
    g = gold_()
    b = Mat('raven', rough=.22, spec=.5, coat=.7, coatr=.1)
    b.set(base=b.ramp(b.facing(.45), [(.1, (.012, .014, .022)), (.55, (.016, .050, .085)), (.95, (.10, .20, .26))]))
    crow(b, (0, 0, 1.52), 1.15, 2, .72, plain((.85, .30, .02), .1, coat=1.), 6, True)
    bam = wood((.15, .075, .025), (.46, .29, .11), axis=0)
    for z, r in ((.80, 1.),):
        x = np.linspace(-1, 1, 70)
        tube([(a, 0, z) for a in x], [.27 + (.020 if abs(abs(a) - .50) < .03 or abs(a) < .02 else 0) for a in x], bam, 48)
        for a in (-1.0, 1.0, -.72, .72): tube([(a - .045, 0, z), (a - .03, 0, z), (a + .03, 0, z), (a + .045, 0, z)], [.272, .300, .300, .272], g, 60)
        for s in (-1, 1): o = lathe(spline([(.28, 0), (.24, .05), (.10, .07), (.07, .12), (.001, .15)], 8), g, 60); move(o, (s * 1.03, 0, z), (0, s * math.pi / 2, 0))
    red = silk(None, (.45, .012, .012), 300)
    for a in (-.25, .25): tube([(a, .285 * math.cos(t), .80 + .285 * math.sin(t)) for t in np.linspace(0, 6.283, 60)], .020, red, 8)
    c = Canvas(420, 300, (.86, .76, .54)); c.text('天命玄鸟', 210, 150, 88, 'kai', (.15, .08, .05)); c.frame(14, 14, 392, 272, 6, (.6, .1, .06))
    move(grid(np.array([[(.30 * math.sin(t) * 0 + u, -.283 * math.cos(t), .80 + .283 * math.sin(t)) for t in np.linspace(-.42, .42, 12)] for u in np.linspace(-.20, .20, 4)]), paper(c.array())), (0, -.006, 0))
    roll = paper(None, (.84, .74, .52)); o = tube([(-.17, 0, 0), (.17, 0, 0)], .036, roll, 24); move(o, (0, -.47, 1.795)); tube([(0, -.47 + .040 * math.cos(t), 1.795 + .040 * math.sin(t)) for t in np.linspace(0, 6.283, 30)], .010, red, 8)
    w = wood((.02, .008, .005), (.12, .04, .02), axis=0)
    for s in (-1, 1): prism(smooth([(-.42, 0), (.42, 0), (.38, .10), (.26, .16), (.30, .46), (.20, .50), (0, .36), (-.20, .50), (-.30, .46), (-.26, .16), (-.38, .10)], 6, True), .12, w, .02, (s * .58, 0, .10), (math.pi / 2, 0, math.pi / 2))
    box((1.7, .80, .10), (0, 0, .06), w, .03); box((1.5, .10, .10), (0, 0, .18), w, .02)
    return dict(pitch=7, spin=24)


def cloud_table():
    """瑶台: a slab in which the mountains of the immortals drew themselves, carried by clouds of white jade."""
    W, H = 1800, 900
    n, f2 = fbm(H, W, 620, 8, .58, 4), fbm(H, W, 300, 7, .6, 9)
    y, x = np.mgrid[0:1:H * 1j, 0:1:W * 1j]
    ridge = lambda b, a, s: b - a * np.abs(fbm(2, W, W / 4, 8, .6, s)[0] - .2)[None]
    t = np.ones((H, W, 3), np.float32) * np.array((.90, .91, .87), np.float32)
    for b, a, s, c in ((.56, .62, 3, (.50, .62, .60)), (.76, .66, 7, (.24, .40, .38)), (.98, .70, 11, (.07, .17, .17))):
        d = y - ridge(b, a, s) + .05 * (f2 - .5)
        t = mixc(t, c, np.clip(d * 26, 0, 1) * np.exp(-np.clip(d, 0, 1) / .16) * (.55 + .6 * n))
    t = mixc(t, (.86, .70, .42), np.clip((np.abs(f2 - .5) < .006) * .6, 0, 1)) * (.9 + .2 * f2)[..., None]
    m = Mat('marble', rough=.10, spec=.5, coat=.8, coatr=.03); m.set(base=m.tex(np.clip(t, 0, 1)))
    z, j, g = wood((.016, .006, .005), (.10, .032, .020), axis=0, gloss=.22), jade_of('白玉', skin=None, glow=1.), gold_()
    flat(2.5, 1.15, None, m, (0, 0, 1.365))
    for s in (-1, 1): box((2.72, .14, .16), (0, s * .63, 1.30), z, .03); box((.14, 1.40, .16), (s * 1.31, 0, 1.30), z, .03); box((2.52, .016, .012), (0, s * .568, 1.378), g, .003); box((.016, 1.15, .012), (s * 1.248, 0, 1.378), g, .003)
    box((2.5, 1.15, .10), (0, 0, 1.30), z, .02)
    def clouds(c, f, l):
        c.rect(0, 0, c.w, 70, f)
        for i in range(9): cloud(c, 150 + i * 212, 128 + 34 * (i % 2), 128, l, f, 10, 1 if i < 5 else -1)
        for s in (-1, 1):
            for k, (x, y) in enumerate(((170, 235), (390, 215), (180, 330))): cloud(c, c.w / 2 + s * (c.w / 2 - x), y, 118, l, f, 10, -s)
    for q, (w, wd, at) in enumerate(((1950, 2.5, (0, -.60, .76)), (1950, 2.5, (0, .60, .76)))):
        c = Canvas(w, 410, 0.); clouds(c, 1., 1.); carve(c.grey(), chiselled(w, 410, clouds, 22, .55), wd, .07, .04, 640, .02, j, back=True, at=at)
    leg = spline([(0, 0, 1.22), (.10, -.03, 1.0), (.02, 0, .62), (-.06, .02, .34), (.06, -.02, .12), (.16, -.05, .05)], 14)
    t_ = np.linspace(0, 1, len(leg))
    for sx in (-1, 1):
        for sy in (-1, 1):
            P = leg * (sx, -sy * 1., 1) + (sx * 1.14, sy * .52, 0); tube(P, np.interp(t_, [0, .2, .6, .85, 1], [.15, .14, .105, .115, .08]), z, 24)
            lathe(spline([(.001, 0), (.13, 0), (.15, .04), (.11, .09), (.001, .10)], 6), j, 30, at=(sx * 1.29, sy * .57, -.02))
    for sy in (-1, 1): box((2.1, .07, .07), (0, sy * .50, .26), z, .02)
    return dict(pitch=27, spin=-24)


def book_turtle():
    """神龟负书: out of the river Luo it came with the first book on its back, and the casket that held it."""
    g = gold_()
    k = Mat('shell', rough=.16, spec=.5, coat=.9, coatr=.04)
    k.set(base=k.ramp(k.curve(), [(.46, (.90, .58, .20)), (.49, (.020, .012, .010)), (.60, (.030, .016, .012))]), metal=k.ramp(k.curve(), [(.46, 1.), (.49, 0.)]))
    W = 1200; c = Canvas(W, W, 0.)
    pts = [(0, 0)] + [(math.cos(a) * .40, math.sin(a) * .40) for a in np.arange(6) * 1.0472 + .52] + [(math.cos(a) * .78, math.sin(a) * .78) for a in np.arange(12) * .5236]
    yy, xx = np.mgrid[-1:1:W * 1j, -1:1:W * 1j]
    D = np.sort(np.stack([np.hypot(xx - a, yy - b) for a, b in pts]), 0); edge = D[1] - D[0]
    rel = np.clip(edge / .07, 0, 1) ** .6 * (.8 + .2 * np.abs(np.sin(np.clip(edge, 0, .5) * 52)))
    P = spline([(1.02, .0), (1.06, .05), (1.0, .12), (.86, .30), (.56, .46), (.001, .53)], 14)
    lathe(P, k, 700, n=260, relief=to_polar(rel.astype(np.float32), 1600, 700), amp=.035, at=(0, .05, .36), shape=lambda a, z: 1 / np.sqrt((np.cos(a) / .92) ** 2 + (np.sin(a) / 1.10) ** 2))
    sk = bronze(.18, (.52, .33, .12))
    def f(p):
        q = mirror(p)
        d = B.ball(p, (0, .05, .36), (.86, 1.02, .17))
        for y, a in ((-.62, 1), (.70, -1)):
            d = J(d, lock(q, [(.55, y, .34), (.84, y - .10 * a, .26), (.92, y - .16 * a, .08)], [.19, .15, .13]), .05)
            for i in (-1, 0, 1): d = J(d, lock(q, [(.92 + .03 * i, y - .20 * a + .08 * i, .08), (.98 + .03 * i, y - .30 * a + .08 * i, .04), (1.0, y - .38 * a + .09 * i, .03)], [.05, .04, .004]), .01)
        d = J(d, lock(p, [(0, -.85, .38), (0, -1.15, .44), (0, -1.30, .66)], [.20, .165, .14]), .06)
        d = d + .006 * np.abs(np.sin(p[:, 0] * 30)) * np.abs(np.sin(p[:, 2] * 30 + p[:, 1] * 20))
        return J(d, lock(p, [(0, 1.0, .32), (.05, 1.25, .22), (.16, 1.40, .20)], [.10, .06, .005]), .03)
    skin(f, (-1.2, -1.6, -.03), (1.2, 1.5, .95), .0135, sk)
    place(dragon_head(sk, .0085), (0, -1.32, .78), (0, -1, .12), s=.95)
    r_ = (.36, .012, .010)
    def river(c):
        w, h = c.w, c.h
        for i in range(12): cloud(c, w * (i + .5) / 12, h * (.2 if i % 2 else .84), h * .10, 0., 1., 4, 1 if i % 2 else -1)
        for sx in (.125, .375, .625, .875):
            for j, (a, b) in enumerate(((0, 0), (1, 1), (-1, 1), (1, -1), (-1, -1), (0, 1), (0, -1), (1, 0), (-1, 0))):
                n = (5, 6, 8, 2, 4, 1, 9, 7, 3)[j]; X, Y = w * sx + a * h * .22, h * .5 + b * h * .22
                for q in range(n): c.disc(X + (q - (n - 1) / 2) * h * .040, Y, h * .019, 1.)
                c.line([(X - (n - 1) * h * .015, Y), (X + (n - 1) * h * .015, Y)], 2, 1.)
    s = golden(river, 2400, 600, r_); b = plain(r_, .18, coat=.9)
    x, y, z, w, d, h = 0, .08, .86, 1.02, 1.02, .50
    for a in range(4):
        o = panel_(w, h, s, a * .25, (a + 1) * .25); move(o, (x + (w / 2) * math.sin(a * math.pi / 2) , y - (w / 2) * math.cos(a * math.pi / 2), z), (0, 0, a * math.pi / 2))
    box((w * .995, d * .995, h), (x, y, z + h / 2), b, .02); box((w + .05, d + .05, .10), (x, y, z + h + .03), b, .03); box((w + .06, d + .06, .022), (x, y, z + h - .03), g, .006)
    top = golden(lambda c: (shou(c, c.w / 2, c.h / 2, c.h * .2, 1., 9), c.disc(c.w / 2, c.h / 2, c.h * .34, 1., 1, 6), c.frame(40, 40, c.w - 80, c.h - 80, 7, 1.), [cloud(c, c.w * u, c.h * v, c.h * .09, 0., 1., 4) for u in (.18, .82) for v in (.18, .82)]), 900, 900, r_)
    flat(w, d, None, top, (x, y, z + h + .0815))
    for sx in (-1, 1):
        for sy in (-1, 1): box((.13, .13, .16), (x + sx * (w / 2 - .04), y + sy * (d / 2 - .04), z + h + .02), g, .02); box((.11, .11, .12), (x + sx * (w / 2 - .035), y + sy * (d / 2 - .035), z + .06), g, .02)
    lathe(spline([(.001, 0), (.13, 0), (.10, .05), (.04, .08), (.09, .15), (.05, .21), (.001, .22)], 8), g, 40, at=(x, y, z + h + .08))
    return dict(pitch=17, spin=38)


def panel_(w, h, mat, u0, u1):
    """A standing front that shows the part u0..u1 of a drawn band."""
    P = np.array([[(x, -.003, z) for z in (0, h)] for x in (-w / 2, w / 2)])
    return grid(P, mat, np.array([[(u, v) for v in (0, 1)] for u in (u0, u1)]))


def fuxi():
    """伏羲: the first king, man above and serpent below, holding the square with which he measured the world."""
    m, g = bronze(.34, (.46, .28, .10)), gold_()
    def f(p):
        x, y, z = p.T; q = mirror(p)
        t = torso(p, .92)
        robe = t - .030 - folds(p, 15, .018)
        v = np.abs(x) - .26 * (z - .48)
        robe = np.where(y < .02, np.maximum(robe, -v + .0), robe)
        d = J(np.minimum(robe, t), np.where(y < 0, np.maximum(np.abs(v) - .018, t - .046), 9.), .006)
        d = J(d, arm(p, [(-.245, .03, .69), (-.44, -.06, .50), (-.40, -.34, .62)]) - .03 - folds(p, 15, .014), .04)
        d = J(d, arm(p, [(.235, .03, .69), (.42, -.04, .44), (.22, -.34, .42)]) - .03 - folds(p, 15, .014), .04)
        for s in (-1, 1):                                       # wide sleeves that hang from the wrists
            e = lock(p, [(s * .40, -.22, .52 if s < 0 else .40), (s * .42, -.20, .30 if s < 0 else .20), (s * .46, -.16, .10)], [.10, .10, .04]) - folds(p, 13, .014)
            d = J(d, e, .05)
        d = J(d, np.maximum(np.abs(z - .30) - .045, t - .058), .01)
        for i in range(11):                                     # a collar of leaves
            a = (i - 5) * .36; d = J(d, lock(p, [(.19 * math.sin(a), -.02 - .17 * math.cos(a), .80), (.28 * math.sin(a), -.02 - .24 * math.cos(a), .72), (.33 * math.sin(a), -.02 - .27 * math.cos(a), .62)], [.03, .046, .004]), .008)
        h = turn(p, (0, -.02, 1.055), s=1.30)
        e = visage(h, smile=.1, awake=1, ears=.8)
        hair = J(B.ball(h, (0, .024, .052), (.138, .142, .140)), B.ball(h, (0, .02, .215), (.062, .062, .055)), .03) + .004 * np.sin(np.arctan2(h[:, 0], -h[:, 1]) * 26)
        e = np.minimum(e, np.maximum(hair, -(h[:, 2] - .098 + .9 * np.clip(h[:, 1] + .085, 0, .3))))
        e = J(e, lock(mirror(h), [(.125, .05, .02), (.135, .06, -.12), (.13, .04, -.24)], [.04, .04, .02]) + .003 * np.sin(h[:, 0] * 160), .015)
        e = J(e, lock(mirror(h), [(.060, -.07, .15), (.080, -.08, .20), (.078, -.05, .245)], [.026, .018, .004]), .01)
        e = J(e, lock(h, [(0, -.095, -.150), (0, -.105, -.21), (0, -.085, -.33)], [.030, .028, .004]) + .003 * np.sin(h[:, 0] * 190), .012)
        return J(d, e * 1.3, .012)
    move(skin(f, (-.70, -.62, .0), (.70, .34, 1.56), .0072, m), (0, 0, .92))
    place(hand(m, 'hold', thumb=-1), (-.395, -.34, 1.53), (0, -1, .1), (0, -.1, 1), s=1.25); place(hand(m, 'bless'), (.22, -.37, 1.36), (0, -1, .1), (-.1, -.1, 1), s=1.25)
    box((.050, .030, .78), (-.42, -.42, 1.86), g, .008); box((.50, .030, .050), (-.20, -.42, 2.23), g, .008)
    a = np.linspace(0, 1, 60)
    P = [(0, .02, 1.28), (.02, .05, 1.05), (.18, .05, .84), (.50, -.10, .64)]
    P += [((.64 + .05 * t) * math.cos(-.4 - t * 6.5), (.58 + .05 * t) * math.sin(-.4 - t * 6.5), max(.235, .60 - .62 * t)) for t in np.linspace(.04, 1, 22)]
    P += [(.98, -.10, .16), (1.10, .12, .30), (1.04, .22, .56), (1.16, .20, .74)]
    serpent(spline(P, 8), (.25, .25, .24, .235, .23, .23, .225, .22, .20, .17, .12, .07, .01), m, 1500, 90, .085, .30, up=(0, 1, 0))
    lathe(spline([(.001, -.16), (1.02, -.16), (1.08, -.10), (1.0, -.02), (.001, -.02)], 8), stone_((.10, .09, .08), (.26, .23, .19)), 160, shape=lambda a, z: 1 + .02 * np.sin(a * 9))
    return dict(pitch=7, spin=18)


def dragon_lamp():
    """烛龙: when it opens its eyes there is day. It carries the candle in its mouth, in celadon the colour of dawn."""
    m = celadon((.30, .46, .37), 14.)
    w = wood((.02, .008, .005), (.12, .04, .02))
    c = Canvas(2400, 500, 0.); panels(c, 40, 420, 20, 1., 0., True, 9)
    lathe(spline([(.30, .05), (.80, .10), (1.0, .24), (1.05, .34)], 10), m, 700, n=160, relief=nd.gaussian_filter(c.grey(), 2.5), amp=.02)
    lathe(spline([(1.05, .34), (1.08, .36), (1.04, .37), (.90, .26), (.50, .18), (.26, .22), (.20, .34)], 8), m, 160)
    lathe(spline([(.24, .20), (.17, .50), (.20, .62), (.15, .78), (.145, 1.50), (.19, 1.62), (.16, 1.70), (.30, 1.78), (.34, 1.86), (.31, 1.87), (.24, 1.80), (.001, 1.79)], 8), m, 120)
    P = [(.84 * math.cos(a), .84 * math.sin(a), .40 + .02 * a) for a in np.linspace(.9, 2.8, 6)]
    P += [((.60 - .05 * t) * math.cos(3.2 + t * 1.45), (.60 - .05 * t) * math.sin(3.2 + t * 1.45), .46 + .17 * t) for t in np.linspace(0, 6.2, 26)]
    x, y, z = P[-1]
    P += [(x + .14, y - .10, z + .26), (x + .10, y - .24, z + .48), (x - .02, y - .44, z + .55)]
    P = P[::-1]
    serpent(spline(P, 8), (.118, .14, .16, .165, .165, .16, .15, .14, .12, .10, .07, .04, .006), m, 1500, 84, .07, .40, up=(0, 0, 1))
    H = np.array(P[0]); look = np.array((-.35, -1, .22))
    place(dragon_head(m, .0062, 1.25), H + (-.01, -.06, .02), look, s=1.12)
    ft = dragon_foot(m)
    copies(ft, [((.52, -.12, 1.0), (.5, -1, 0), (0, 0, 1), .95), ((-.55, .05, 1.22), (-.9, -.6, 0), (0, 0, 1), .95), ((.20, -.56, .72), (.9, -.5, 0), (0, 0, 1), .9)])
    wax = Mat('wax', rough=.4, spec=.4); wax.set(base=(.75, .07, .03), emit=(.8, .12, .03), power=.12)
    k = H + look / np.linalg.norm(look) * .48 + (0, 0, -.02)
    lathe(spline([(.001, 0), (.062, 0), (.062, .44), (.050, .45), (.001, .435)], 6), wax, 40, at=tuple(k - (0, 0, .10)))
    fl = Mat('flame', rough=1.); fl.set(base=(0, 0, 0), emit=fl.ramp(fl.facing(.5), [(0, (1., .80, .36)), (.8, (1., .34, .04))]), power=7.)
    lathe(spline([(.001, 0), (.045, .05), (.050, .11), (.025, .22), (.001, .33)], 10), fl, 30, at=tuple(k + (0, 0, .36)))
    l = bpy.data.lights.new('fire', 'POINT'); l.energy, l.color, l.shadow_soft_size = 26, (1, .62, .26), .08
    o = bpy.data.objects.new('fire', l); bpy.context.scene.collection.objects.link(o); o.location = tuple(k + (-.02, -.12, .56))
    lathe(spline([(.001, -.14), (.62, -.14), (.66, -.08), (.52, .02), (.42, .06), (.001, .06)], 8), w, 120)
    return dict(pitch=8, spin=10)


def war_banner():
    """蚩尤玄旗: the war god's horned face in gold and blood on black silk, torn by the wind of Zhuolu."""
    W, H = 1300, 1500; bk, gd, rd = (.030, .022, .030), (.88, .62, .22), (.62, .05, .03); c = Canvas(W, H, bk)
    g = rng(3)
    for i in range(26): x, y = g.uniform(60, W - 60), g.uniform(60, H - 60); cloud(c, x, y, g.uniform(50, 80), (.20, .13, .09), (.060, .042, .050), 4, 1 if i % 2 else -1)
    X, Y = W / 2, 640
    for s in (-1, 1):
        with c.at(X, Y, 0, s, 1):
            for i in range(9):                                    # hair like flames
                o, m = leafshape(230 + 12 * i, 120 - 44 * i, -.35 - .13 * i + .9, 330 - 12 * i, 44, -.9); c.fill(o, rd, 1, gd, 6); c.line(m[2:11], 4, gd)
            c.fill(smooth([(70, -220), (210, -330), (420, -360), (540, -500), (560, -640), (500, -520), (380, -470), (220, -460), (60, -360)], 12, True), gd, 1, (.30, .14, .05), 7)
            for k in range(6): t = k / 6; c.line(smooth([(150 + 330 * t, -300 - 90 * t), (158 + 330 * t, -370 - 100 * t), (150 + 340 * t, -420 - 100 * t)], 5), 6, (.42, .22, .07))
    c.fill(smooth([(-270, -180), (-120, -280), (0, -290), (120, -280), (270, -180), (330, 20), (290, 230), (180, 400), (0, 470), (-180, 400), (-290, 230), (-330, 20)], 12, True) + (X, Y), (.10, .28, .26), 1, gd, 10)
    for s in (-1, 1):
        with c.at(X, Y, 0, s, 1):
            c.fill(smooth([(10, -40), (110, -150), (250, -230), (370, -250), (300, -130), (170, -112), (60, -30)], 9, True), rd, 1, gd, 7)
            c.fill(smooth([(50, 10), (120, -80), (230, -100), (296, -60), (220, 30), (120, 40)], 10, True), (.90, .66, .24), 1, (.30, .14, .05), 8); c.disc(170, -30, 46, rd); c.fill(smooth([(170, -74), (182, -30), (170, 14), (158, -30)], 6, True), (0, 0, 0))
            c.line(spiral(262, 150, 62, 1.5, 0, 1), 11, gd)
            c.fill(smooth([(0, -10), (40, 60), (84, 120), (60, 160), (0, 150)], 8, True), (.07, .20, .19), 1, gd, 7); c.disc(48, 132, 11, gd)
            c.fill([(206, 250), (250, 60), (140, 272)], (.96, .90, .74), 1, gd, 5); c.fill([(120, 288), (92, 440), (54, 292)], (.96, .90, .74), 1, gd, 5)
            c.fill(smooth([(-60, -300), (0, -420), (60, -300), (0, -250)], 8, True), gd, 1, (.3, .14, .05), 6)
    c.fill(smooth([(-210, 240), (0, 280), (210, 240), (120, 330), (0, 350), (-120, 330)], 9, True) + (X, Y), (.03, .01, .01), 1, gd, 7)
    for i in range(-4, 5): c.fill([(X + i * 38 - 17, Y + 262 - abs(i) * 5), (X + i * 38, Y + 312 - abs(i) * 8), (X + i * 38 + 17, Y + 262 - abs(i) * 5)], (.96, .90, .74))
    for y in (40, H - 250): fret_(c, 40, y, W - 80, 60, gd)
    t = c.array() * (.82 + .3 * fbm(H, W, 200, 6, .6, 5))[..., None]
    a = Canvas(W, H, 1.); e = fbm(2, W, W / 5, 7, .66, 12)[0]; low = H - 60 - 300 * np.clip(e - .35, 0, 1)
    for i in range(6): x = (i + .5) * W / 6; low = np.minimum(low, H - 200 + 190 * np.clip(np.abs(np.arange(W) - x) / (W / 12), 0, 1) ** .8 + 0 * low)
    A = (np.arange(H)[:, None] < low[None]).astype(np.float32)
    for x, y, r in ((180, 1210, 46), (1120, 980, 34), (980, 1260, 26)): yy, xx = np.mgrid[0:H, 0:W]; A[np.hypot((xx - x) / 1.0, (yy - y) / 1.7) + 34 * (fbm(H, W, 60, 4, .6, 2) - .5) < r] = 0
    m = silk(np.clip(t, 0, 1), height=nd.gaussian_filter(t.mean(2), 1), bump=.6); m.set(alpha=m.tex(A, True))
    w, h = 1.56, 1.8
    bend = lambda x, z: .075 * np.sin(x * 5 + z * 1.2 + .6) * (1.3 - z / h) + .10 * (1 - z / h) ** 2 * np.sin(x * 2.4 + 1)
    slab(w, h, m, n=260, thick=0, bend=bend, at=(0, 0, .52))
    wd, g_ = plain((.055, .010, .008), .25, coat=.7), gold_()
    tube([(-.98, 0, 2.34), (.98, 0, 2.34)], .040, wd, 20); tube([(0, 0, 2.34), (0, .30, 2.34)], .05, gold_(), 16); tube([(0, .30, .0), (0, .30, 2.66)], .046, wd, 20)
    for s in (-1, 1):
        o = lathe(spline([(.05, 0), (.07, .03), (.05, .08), (.075, .13), (.001, .24)], 8), g_, 24); move(o, (s * .98, 0, 2.34), (0, s * math.pi / 2, 0)); tassel((s * .94, 0, 2.30), .50, (.50, .015, .012), .055)
    prism(smooth([(0, .56), (.10, .22), (.06, .08), (.05, 0), (-.05, 0), (-.06, .08), (-.10, .22)], 8, True), .035, metal((.72, .70, .66), .2), .012, (0, .30, 2.72), (math.pi / 2, 0, 0))
    lathe(spline([(.05, 0), (.09, .04), (.05, .10)], 8), g_, 32, at=(0, .30, 2.62))
    for i in range(22): a = i * .2856; tube(spline([(.05 * math.cos(a), .30 + .05 * math.sin(a), 2.66), (.13 * math.cos(a), .30 + .13 * math.sin(a), 2.56), (.15 * math.cos(a), .30 + .15 * math.sin(a), 2.42)], 6), np.linspace(.022, .006, 13), plain((.42, .015, .010), .8), 6)
    lathe(spline([(.001, 0), (.40, 0), (.42, .05), (.30, .12), (.12, .16), (.07, .30)], 8), bronze(.4), 60, at=(0, .30, 0))
    return dict(pitch=5, spin=-14)


def fret_(c, x, y, w, h, col):
    n = round(w / h)
    for i in range(n):
        u = w / n; q = x + i * u; c.line([(q + u * a, y + h * b) for a, b in ((0, 1), (0, 0), (.82, 0), (.82, .78), (.3, .78), (.3, .36), (.56, .36))], 5, col)


def word_brush():
    """仓颉: the brush that made the first signs; Heaven rained grain, and ghosts wept in the night."""
    g, j = gold_(), jadeite('翠绿', .55)
    b = wood((.020, .008, .006), (.13, .045, .022), axis=2, gloss=.18)
    W, H = 900, 1500; c = Canvas(W, H, (.62, .50, .30)); ink = (.10, .05, .03)
    def sun(x, y, r): c.disc(x, y, r, ink, 1, 9); c.disc(x, y, r * .22, ink)
    def moon(x, y, r): c.line(smooth([(x + r * .4, y - r), (x - r * .7, y - r * .2), (x - r * .3, y + r * .9), (x + r * .5, y + r)], 8), 9, ink); c.line(smooth([(x + r * .4, y - r), (x + r * .1, y), (x + r * .5, y + r)], 8), 9, ink); c.line([(x - r * .05, y - r * .2), (x - r * .05, y + r * .3)], 8, ink)
    def hill(x, y, r): c.line([(x - r, y + r * .7), (x - r * .6, y - r * .2), (x - r * .3, y + r * .4), (x, y - r), (x + r * .3, y + r * .4), (x + r * .6, y - r * .2), (x + r, y + r * .7), (x - r, y + r * .7)], 9, ink)
    def water(x, y, r): [c.line(smooth([(x + k * r * .5, y - r), (x + k * r * .5 + r * .2, y - r * .4), (x + k * r * .5 - r * .2, y + r * .3), (x + k * r * .5, y + r)], 8), 9, ink) for k in (-1, 0, 1)]
    def tree(x, y, r): c.line([(x, y - r), (x, y + r)], 9, ink); c.line(smooth([(x - r * .7, y - r * .8), (x - r * .4, y - r * .1), (x, y)], 6), 9, ink); c.line(smooth([(x + r * .7, y - r * .8), (x + r * .4, y - r * .1), (x, y)], 6), 9, ink); c.line(smooth([(x - r * .7, y + r), (x - r * .3, y + r * .4), (x, y + r * .2), (x + r * .3, y + r * .4), (x + r * .7, y + r)], 6), 9, ink)
    def eye(x, y, r): c.line(smooth([(x - r, y), (x - r * .3, y - r * .6), (x + r, y), (x - r * .3, y + r * .6)], 8, True), 9, ink); c.disc(x - r * .1, y, r * .3, ink, 1, 9)
    def foot(x, y, r): [c.line([(x, y + r * .4), (x + r * math.sin(a), y + r * .4 - r * 1.3 * math.cos(a))], 10, ink) for a in (-.7, 0, .7)]; c.line([(x, y + r * .4), (x, y + r)], 10, ink)
    def fish(x, y, r): c.line(smooth([(x, y - r), (x + r * .5, y - r * .2), (x, y + r * .6), (x - r * .5, y - r * .2)], 8, True), 9, ink); c.line([(x, y + r * .6), (x - r * .5, y + r)], 9, ink); c.line([(x, y + r * .6), (x + r * .5, y + r)], 9, ink); c.line([(x - r * .4, y - r * .1), (x + r * .4, y - r * .1)], 7, ink)
    fs = (sun, moon, hill, water, tree, eye, foot, fish)
    for i in range(4):
        for k in range(6): fs[(i * 3 + k) % 8](W - 140 - i * 208, 150 + k * 235, 70)
    t = c.array() * (.8 + .35 * fbm(H, W, 260, 7, .62, 3))[..., None]
    k = Canvas(W, H, 0.); k.fill(smooth([(60, 60), (450, 25), (840, 60), (880, 400), (850, 750), (885, 1150), (840, 1440), (450, 1478), (60, 1440), (20, 1100), (48, 700), (18, 350)], 12, True), 1.)
    bone = printed(np.clip(t, 0, 1), .5, .3, .25)
    move(carve(k.grey(), nd.gaussian_filter(c.grey(), 2) * .5, 1.55, .14, .03, 620, .05, bone, dome=.05), (-.12, 1.05, .07), (math.radians(-88), 0, .16))
    A, Z = np.array((-1.30, -.72, .30)), np.array((1.22, .60, .62)); D = Z - A; q = lambda u: A + D * u
    u = np.linspace(0, 1, 200)
    tube([q(a) for a in np.linspace(.30, .93, 120)], np.interp(np.linspace(0, 1, 120), [0, .5, 1], [.118, .108, .100]), b, 48)
    tube([q(a) for a in np.linspace(.235, .32, 24)], np.interp(np.linspace(0, 1, 24), [0, .2, .8, 1], [.128, .150, .146, .122]), j, 48)
    for a in (.236, .322, .50, .52, .72, .74, .925): tube([q(a - .006), q(a - .004), q(a + .004), q(a + .006)], (.10, .152 if a < .33 else .122, .152 if a < .33 else .122, .10), g, 48)
    tube([q(a) for a in np.linspace(.93, 1.0, 20)], .098 * np.sqrt(np.clip(1 - np.linspace(0, .998, 20) ** 2, 0, 1)) + .002, j, 40)
    hair = Mat('hair', rough=.5, spec=.3, sheen=.3); s = hair.nt.nodes.new('ShaderNodeSeparateXYZ'); hair.nt.links.new(hair.coord('UV'), s.inputs[0])
    hair.set(base=hair.ramp(s.outputs[1], [(.0, (.012, .012, .014)), (.42, (.020, .020, .024)), (.62, (.60, .52, .40)), (1., (.78, .70, .56))])); hair.bump(hair.noise(30, 3, stretch=(1, 1, 1)), .1, .004)
    n = 60; P = np.array([q(a) for a in np.linspace(-.06, .238, n)]); R = np.interp(np.linspace(0, 1, n), [0, .12, .35, .62, 1], [.002, .040, .110, .142, .118])
    T, N, S = along(P); a = np.linspace(0, 2 * math.pi, 181); fr = 1 + .035 * np.sin(a * 30) + .02 * np.sin(a * 53)
    grid(P[None] + (R[None] * fr[:, None])[..., None] * (np.cos(a)[:, None, None] * N[None] + np.sin(a)[:, None, None] * S[None]), hair, flip=True)
    for k, w_ in ((.61, .13), (.615, .13)):                       # four eyes on the handle: he saw twice as much as others
        for sgn in (-1, 1):
            p0 = q(k + sgn * .040); e = np.cross(D / np.linalg.norm(D), (0, 0, 1)); nrm = np.cross(e, D / np.linalg.norm(D)); nrm = -nrm if nrm[2] < 0 else nrm
            for side in (-.35, .45):
                d_ = nrm * math.cos(side) - e * math.sin(side) * (1 if e[1] > 0 else -1); o = lathe(spline([(.001, .018), (.020, .014), (.022, .004), (.036, .006), (.038, 0)], 6), g, 24); place(o, p0 + d_ * .102, (0, 0, 1), d_, 1.) if abs(d_[2]) < .95 else place(o, p0 + d_ * .102, (0, 1, 0), d_, 1.)
    for a in (.36, .84):                                           # rest: two rosewood hills
        x, y, z = q(a); prism(smooth([(-.34, 0), (.34, 0), (.30, .07), (.20, z - .08), (.12, z - .03), (0, z - .115), (-.12, z - .03), (-.20, z - .08), (-.30, .07)], 8, True), .13, wood(), .02, (x, y, 0), (math.pi / 2, 0, math.atan2(D[1], D[0]) + math.pi / 2))
    return dict(pitch=40, spin=0)


def sun_chaser():
    """夸父: he runs after the sun, and the sun is the dial; his staff throws the shadow that tells the hour."""
    m, g = bronze(.30, (.46, .27, .10)), gilt(wear=.15)
    n = 1500; c = Canvas(n, n, 0.); r = n / 2
    for a in (.985, .78, .52, .30): c.disc(r, r, r * a, 1., 1, 12)
    for i in range(12): a = i * math.pi / 6 - math.pi / 2; c.glyph('子丑寅卯辰巳午未申酉戌亥'[i], r + r * .885 * math.cos(a), r + r * .885 * math.sin(a), 150, 'kai', 1., rot=a + math.pi / 2, fit=False, lw=5); c.glyph('子丑寅卯辰巳午未申酉戌亥'[i], r + r * .885 * math.cos(a), r + r * .885 * math.sin(a), 150, 'kai', 1., rot=a + math.pi / 2)
    for i in range(96): a = i * math.pi / 48; L = .10 if i % 8 == 0 else .05; c.line([(r + r * .78 * math.cos(a), r + r * .78 * math.sin(a)), (r + r * (.78 - L) * math.cos(a), r + r * (.78 - L) * math.sin(a))], 9 if i % 8 == 0 else 5, 1.)
    for i in range(20): o, q = leafshape(r, r, i * .31416, r * .50, 34, .9); c.fill(np.array(o), 1., 1, 0., 7)
    c.disc(r, r, r * .20, 0.); c.disc(r, r, r * .18, 1.)
    k = Canvas(n, n, 0.); k.disc(r, r, r * .995, 1.)
    carve(k.grey(), nd.gaussian_filter(emboss(c.grey() > .5, 9), 1.5), 1.75, .10, .028, 900, .03, g, at=(.26, .12, .98), rot=(math.radians(-14), 0, 0))
    for i in range(24):
        a = i * .2618; R = .90; x, z = .26 + R * math.cos(a), 1.855 + R * math.sin(a) * .97; L = .20 if i % 2 else .13
        flame([(x, .12 + (z - .98) * .25 - .0, z), (x + L * .6 * math.cos(a + .3), .12 + (z - .98) * .25, z + L * .6 * math.sin(a + .3)), (x + L * 1.2 * math.cos(a - .05), .12 + (z - .98) * .25, z + L * 1.2 * math.sin(a - .05))], .060, g, (0, 1, 0))
    def f(p):
        d = J(B.ball(p, (0, 0, 1.18), (.15, .115, .22)), B.ball(p, (-.06, 0, 1.38), (.20, .13, .16)), .07)
        d = J(d, B.ball(p, (.03, 0, .98), (.145, .12, .12)), .05)
        d = J(d, lock(p, [(.02, -.07, .95), (-.34, -.10, .86), (-.30, -.10, .50), (-.36, -.10, .34)], [.118, .100, .072, .045]), .04)      # striding leg
        d = J(d, lock(p, [(-.36, -.10, .32), (-.47, -.10, .28), (-.54, -.10, .29)], [.048, .040, .024]), .015)
        d = J(d, lock(p, [(.05, .07, .95), (.30, .08, .68), (.62, .08, .52), (.80, .08, .40)], [.118, .092, .070, .042]), .04)
        d = J(d, lock(p, [(.80, .08, .40), (.84, .08, .31), (.78, .08, .22)], [.045, .040, .024]), .015)
        d = J(d, lock(p, [(-.16, -.10, 1.46), (-.34, -.24, 1.28), (-.58, -.24, 1.36)], [.078, .062, .042]), .03)
        d = J(d, lock(p, [(.03, .10, 1.46), (.30, .16, 1.36), (.42, .10, 1.62)], [.078, .062, .042]), .03)
        d = J(d, B.ball(p, (.42, .09, 1.68), .055), .02); d = J(d, B.ball(p, (-.62, -.24, 1.37), .055), .02)
        k_ = np.clip(1.02 - p[:, 2], 0, 1); sk = J(B.ball(p, (.05, 0, .93), (.20, .17, .17)), lock(p, [(.05, 0, .92), (.30, .04, .80), (.56, .06, .84)], [.14, .10, .01]), .06) - folds(p, 20, .012)
        d = J(d, sk, .02)
        d = J(d, B.limb(p, (-.08, 0, 1.50), (-.13, -.02, 1.62), .07, .062), .03)
        h = turn(p, (-.17, -.03, 1.76), yaw=-1.0, bow=-.28, s=.92)
        e = visage(h, smile=0, awake=1, ears=.75, laugh=.0)
        hair = J(B.ball(h, (0, .03, .055), (.142, .142, .135)), lock(h, [(0, .10, .12), (.04, .26, .17), (0, .42, .10), (.04, .58, .16)], [.11, .10, .06, .005]), .03) + .006 * np.sin(h[:, 0] * 90 + h[:, 2] * 60)
        e = np.minimum(e, np.maximum(hair, -(h[:, 2] - .098 + .9 * np.clip(h[:, 1] + .085, 0, .3))))
        e = J(e, lock(h, [(0, -.11, -.12), (.02, -.10, -.22), (.06, -.02, -.32)], [.050, .046, .005]) + .004 * np.sin(h[:, 0] * 150), .015)
        return J(d, e * .92, .012)
    move(skin(f, (-.85, -.42, .18), (.95, .34, 2.15), .0085, m), (-.14, -.38, 0))
    tube([(-1.02, -.62, 1.06), (-.40, -.62, 1.66)], .024, wood(), 12)
    st = stone_((.10, .085, .07), (.30, .25, .19)); S = rng(5)
    def rock(p):
        d = J(B.ball(p, (0, 0, -.02), (1.12, .52, .26)), B.ball(p, (.62, -.28, .14), (.30, .20, .14)), .12); d = J(d, B.ball(p, (-.52, -.44, .16), (.28, .18, .14)), .10); d = J(d, B.ball(p, (.24, .16, .36), (.34, .20, .66)), .14)
        v = np.abs(np.sin(p[:, 0] * 7 + 2 * np.sin(p[:, 2] * 6))) * .05 + .02 * np.abs(np.sin(p[:, 0] * 19 + p[:, 1] * 13))
        return np.maximum(d + v, -p[:, 2] - .02)
    skin(rock, (-1.3, -.8, -.04), (1.3, .8, 1.2), .013, st)
    return dict(pitch=6, spin=8)


def river_charts():
    """河图洛书: the two drawings in which everything is written that will ever happen, in gold on the blue of the night."""
    from scrolls import handscroll
    W, H = 1800, 1150; bl, gd, pl = (.030, .055, .15), (.93, .72, .34), (.90, .88, .80); c = Canvas(W, H, bl); g = rng(8)
    for _ in range(420): c.disc(g.uniform(0, W), g.uniform(0, H), g.uniform(.8, 2.6), gd, g.uniform(.3, .9))
    for y in (58, H - 58): fret_(c, 30, y - 24, W - 60, 48, gd)
    for i in range(10): cloud(c, 90 + i * 185, 142 if i % 2 else H - 142, 50, gd, (.06, .11, .26), 4, 1 if i % 2 else -1)
    def row(x, y, n, dark, up=False, st=34):
        P = [(x + (0 if up else (i - (n - 1) / 2) * st), y + ((i - (n - 1) / 2) * st if up else 0)) for i in range(n)]
        c.line(P, 4, gd)
        for a, b in P: c.disc(a, b, 13, bl if dark else pl); c.disc(a, b, 13, gd, 1, 4)
    X, Y = 460, H / 2
    c.disc(X, Y, 352, gd, 1, 5); c.disc(X, Y, 338, gd, 1, 2)
    for dx, dy, n, u in ((0, 1, 1, 0), (0, -1, 2, 0), (-1, 0, 3, 1), (1, 0, 4, 1)): row(X + dx * 178, Y + dy * 178, n, n % 2 == 0, u)
    for dx, dy, n, u in ((0, 1, 6, 0), (0, -1, 7, 0), (-1, 0, 8, 1), (1, 0, 9, 1)): row(X + dx * 262, Y + dy * 262, n, n % 2 == 0, u)
    row(X, Y - 100, 5, True); row(X, Y + 100, 5, True); row(X, Y, 3, False); row(X, Y - 36, 1, False); row(X, Y + 36, 1, False)
    X = W - 460
    c.disc(X, Y, 352, gd, 1, 5); c.disc(X, Y, 338, gd, 1, 2)
    for dx, dy, n in ((0, 1, 1), (1, -1, 2), (-1, 0, 3), (-1, -1, 4), (0, 0, 5), (1, 1, 6), (1, 0, 7), (-1, 1, 8), (0, -1, 9)):
        x, y = X + dx * 205, Y + dy * 205
        if n % 2: row(x, y, min(n, 9), False, dx != 0, 32)
        else: [row(x, y + (k - .5) * 36, n // 2, True, False, 34) for k in (0, 1)]
    c.disc(W / 2, Y, 82, bl); c.disc(W / 2, Y, 82, gd, 1, 4)
    a = np.linspace(0, math.pi, 40); c.fill([(W / 2 + 70 * math.sin(t), Y - 70 * math.cos(t)) for t in a] + [(W / 2 + 35 * math.sin(t), Y + 35 + 35 * math.cos(t)) for t in a] [::1] + [(W / 2 - 35 * math.sin(t), Y - 35 + 35 * math.cos(t)) for t in a], gd)
    c.disc(W / 2, Y - 35, 11, gd); c.disc(W / 2, Y + 35, 11, bl)
    for k, s in ((-1, '河圖'), (1, '洛書')): c.text(s, W / 2, Y + k * 215 - 70, 76, 'kai', gd, down=True)
    t = np.clip(c.array() * (.85 + .25 * fbm(H, W, 300, 6, .6, 5))[..., None], 0, 1)
    return handscroll(t, 1.18, 1.85, (.36, .022, .018), True, 16, 54)


def world_axe():
    """盘古: the axe still stands in the egg of chaos, and light still comes out of the cut."""
    m = bronze(.34, (.44, .26, .10)); g = gold_()
    W, H = 1500, 1250; out = smooth([(520, 40), (980, 40), (1010, 240), (1120, 470), (1440, 760), (1380, 960), (1120, 1130), (750, 1210), (380, 1130), (120, 960), (60, 760), (380, 470), (490, 240)], 14, True)
    c = Canvas(W, H, 0.); c.fill(out, 1.); c.disc(750, 330, 62, 0.); mask = c.grey()
    c = Canvas(W, H, 0.); c.line((out - (750, 640)) * .90 + (750, 640), 16, 1., closed=True); thunder(c, 300, 470, 900, 480, 74, .45, 8); taotie(c, 750, 440, 860, 500, 1., .72, 0., 9); c.disc(750, 330, 96, 1., 1, 16)
    d = nd.distance_transform_edt(mask > .5); edge = np.clip(d / 120, 0, 1)
    o = carve(mask, nd.gaussian_filter(c.grey(), 2), 1.95, .17, .06, 860, .10, m, at=(0, 0, 0)); bpy.context.view_layer.update()
    hd = wood((.05, .014, .008), (.25, .085, .035), axis=2, gloss=.24)
    e = [o]
    e.append(tube([(0, 0, 1.30), (0, 0, 2.75)], .085, hd, 32))
    for z in (1.62, 1.70, 2.62, 2.70): e.append(ring(.092, .022, g, (0, 0, z)))
    e.append(lathe(spline([(.09, 0), (.14, .05), (.09, .12), (.15, .20), (.001, .30)], 8), g, 40, at=(0, 0, 2.73)))
    for s in (-1, 1):
        e.append(tube(spline([(s * .12, -.10, 1.42), (s * .05, -.12, 1.62), (-s * .08, -.11, 1.80), (s * .07, -.11, 1.98)], 8), .020, silk(None, (.46, .014, .012)), 8))
    r = bpy.data.objects.new('e', None); bpy.context.scene.collection.objects.link(r)
    for q in e: q.parent = r
    r.location, r.rotation_euler = (.05, 0, .62), (0, math.radians(-13), 0); bpy.context.view_layer.update()
    for q in e: M = q.matrix_world.copy(); q.parent = None; q.matrix_world = M
    st = stone_((.055, .050, .055), (.20, .18, .17), 3.)
    cr = lambda p: np.abs(p[:, 0] - .02 - .06 * np.sin(p[:, 1] * 8) - .10 * np.sin(p[:, 2] * 5) + .22 * (p[:, 2] - .4)) - .030 - .075 * np.clip(p[:, 2] - .10, 0, 1)
    def egg(p):
        d = B.ball(p, (0, 0, .36), (1.04, .80, .56)) + .035 * np.abs(np.sin(p[:, 0] * 6 + 2 * np.sin(p[:, 2] * 5))) + .018 * np.abs(np.sin(p[:, 0] * 17 + p[:, 1] * 12 + p[:, 2] * 9))
        return np.maximum(B.cut(d, cr(p), .015), -p[:, 2])
    skin(egg, (-1.2, -.95, -.03), (1.2, .95, 1.0), .012, st)
    fl = Mat('light', rough=1.); fl.set(base=(0, 0, 0), emit=fl.ramp(fl.noise(3, 4), [(.3, (1., .42, .08)), (.65, (1., .85, .50))]), power=6.)
    skin(lambda p: np.maximum(B.ball(p, (0, 0, .34), (.90, .66, .44)), -p[:, 2]), (-1., -.8, -.03), (1., .8, .85), .02, fl)
    return dict(pitch=7, spin=14)


def sky_stone():
    """娲皇: of the stones that mended the sky, the one that was left over; five colours melted into each other."""
    m = Mat('five', rough=.07, spec=.5, coat=1., coatr=.015)
    sep = m.nt.nodes.new('ShaderNodeSeparateXYZ'); m.nt.links.new(m.coord('Object'), sep.inputs[0])
    h = m.math('ADD', m.math('MULTIPLY', sep.outputs[0], .36), m.math('MULTIPLY', sep.outputs[2], .22)); h = m.math('ADD', h, m.math('MULTIPLY', m.noise(1.1, 6, .55, warp=1.4), 1.0))
    k = m.ramp(h, [(.16, (.012, .018, .030)), (.32, (.02, .12, .30)), (.46, (.02, .34, .20)), (.58, (.80, .60, .26)), (.68, (.66, .17, .04)), (.80, (.42, .025, .02)), (.96, (.86, .78, .66))], True)
    vein = m.ramp(m.cells(1.9, jitter=.30), [(.012, 1.), (.024, 0.)]); b = m.mix(vein, m.mix(1., k, (.80,) * 3, 'MULTIPLY'), (1., .70, .26))
    geo = m.nt.nodes.new('ShaderNodeNewGeometry'); dt = m.nt.nodes.new('ShaderNodeVectorMath'); dt.operation = 'DOT_PRODUCT'; m.nt.links.new(geo.outputs['Normal'], dt.inputs[0]); dt.inputs[1].default_value = (.548, .604, -.576)
    away = m.ramp(m.math('ADD', m.math('MULTIPLY', dt.outputs['Value'], .5), .5), [(.2, .12), (.5, .42), (.85, 1.)], True)
    m.set(base=b, emit=k, power=m.math('MULTIPLY', m.math('SUBTRACT', 1., vein), m.math('MULTIPLY', away, .42)), metal=vein)
    def f(p):
        d = J(B.ball(p, (0, 0, 1.16), (.80, .52, .78)), B.ball(p, (.26, .04, 1.52), (.46, .38, .52)), .22); d = J(d, B.ball(p, (-.40, -.04, .86), (.48, .42, .40)), .2)
        for n_, o in (((.8, -.5, .35), .80), ((-.7, -.6, .4), .96), ((.1, -.9, -.4), .10), ((-.2, -.8, .55), 1.02), ((.9, .1, -.4), .22)):
            n_ = np.array(n_) / np.linalg.norm(n_); d = -J(-d, -(p @ n_.astype(np.float32) - o), .08)
        return d + .012 * np.sin(p[:, 0] * 5 + p[:, 2] * 4)
    skin(f, (-1.05, -.70, .28), (1.05, .70, 2.20), .011, m)
    w, g = wood((.02, .008, .005), (.13, .045, .022)), gold_()
    def cl(p):
        d = J(B.ball(p, (0, 0, .14), (.82, .56, .15)), B.ball(p, (0, 0, .40), (.60, .42, .14)), .12)
        for i in range(9):                                      # curled heads of cloud
            a = i * .698; x, y = .80 * math.cos(a), .55 * math.sin(a); q = np.linspace(0, 4.6, 9); tx, ty = -math.sin(a), math.cos(a)
            d = J(d, B.chain(p, [(x + tx * (.16 - .026 * t) * math.cos(t), y + ty * (.16 - .026 * t) * math.cos(t), .24 + .05 * (i % 2) + (.15 - .026 * t) * math.sin(t)) for t in q], list(np.linspace(.070, .040, 9)), .01), .02)
        return np.maximum(np.maximum(d, -p[:, 2]), -(f(p) - .0))
    skin(cl, (-1.05, -.80, -.02), (1.05, .80, .75), .011, w); lathe([(.001, 0), (.98, 0), (1.0, .02), (1.0, .06), (.96, .09), (.001, .09)], w, 140, at=(0, 0, -.08), shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .74) ** 2))
    return dict(pitch=9, spin=-10)


def sun_bow():
    """后羿: nine suns fell to this bow. The tenth arrow was never shot."""
    g, r = gold_(), plain((.34, .012, .010), .16, coat=1.)
    n = 1200; c = Canvas(n, n, 0.)
    for i in range(9):
        a = i * .698 - 1.57; x, y = 600 + 390 * math.cos(a), 600 + 390 * math.sin(a); c.disc(x, y, 74, 1.); c.disc(x, y, 50, 0., 1, 9)
        for k in range(12): b = k * .5236; c.line([(x + 84 * math.cos(b), y + 84 * math.sin(b)), (x + 108 * math.cos(b), y + 108 * math.sin(b))], 10, 1.)
    c.disc(600, 600, 210, 1., 1, 14)
    for i in range(16): o, q = leafshape(600, 600, i * .3927, 190, 26, .8); c.fill(o, 1., 1, 0., 6)
    k = Canvas(n, n, 0.); k.disc(600, 600, 596, 1.)
    carve(k.grey(), nd.gaussian_filter(emboss(c.grey() > .5, 10), 1.5), 1.7, .08, .03, 760, .03, bronze(.45, (.44, .27, .10)), at=(0, .34, .62), rot=(math.radians(-8), 0, 0))
    a = spline([(.62, 1.20), (.50, 1.10), (.40, .88), (.05, .52), (-.16, .18), (-.17, 0)], 16); P = np.concatenate([a, (a * (1, -1))[::-1][1:]]); P = np.stack([P[:, 0], 0 * P[:, 0], P[:, 1]], 1)
    t = np.linspace(0, 1, len(P)); th = math.radians(32); R = np.array([[math.cos(th), 0, math.sin(th)], [0, 1, 0], [-math.sin(th), 0, math.cos(th)]]); at = np.array((.05, -.05, 1.42))
    W = lambda q: np.asarray(q) @ R.T + at
    tube(W(P), np.interp(t, [0, .06, .25, .44, .5, .56, .75, .94, 1], [.030, .045, .062, .070, .085, .070, .062, .045, .030]), r, 24)
    for u in (.16, .19, .40, .42, .58, .60, .81, .84): i = int(u * (len(P) - 1)); tube(W(P[i - 2:i + 3]), np.interp(range(5), [0, 1, 3, 4], [.06, .078, .078, .06]), g, 24)
    i0, i1 = int(.43 * len(P)), int(.57 * len(P)); tube(W(P[i0:i1]), .088, silk(None, (.05, .08, .16), 300), 24)
    hd = dragon_head(g, .0078, .8)
    for q, s in ((P[0], 1), (P[-1], -1)): dr = W(q) - W(P[3 if s > 0 else -4]); place(hd if s > 0 else again(hd), W(q), dr, R @ np.array((-1., 0, 0)), .48)
    s0, s1 = W((.46, 0, 1.10)), W((.46, 0, -1.10)); tube([s0, s1], .0105, plain((.86, .80, .66), .6), 8)
    ar = lambda x: W((x, -.06, 0)); tube([ar(-.95), ar(.46)], .020, plain((.80, .74, .62), .4), 12)
    tip = prism([(0, 0), (.075, .05), (.035, .07), (0, .30), (-.035, .07), (-.075, .05)], .030, metal((.95, .74, .34), .15), .008); tip.location = (0, 0, 0); place(tip, ar(-.92), (0, -1, 0), ar(-1) - ar(0)); tip.rotation_euler.rotate_axis('X', 0)
    ring(.03, .012, g, tuple(ar(.45))); f = feather(.30, .10, plain((.78, .05, .03), .6), .0)
    for i, y in enumerate((-1, 1)): place(f if i == 0 else again(f), ar(.10) + R @ np.array((0, 0, .020 * y)), (0, -1, 0), R @ np.array((.97, 0, .18 * y)), 1.)
    w = wood((.02, .008, .005), (.12, .04, .02), axis=0); box((1.7, .74, .12), (0, .12, .06), w, .03); box((1.3, .40, .12), (0, .20, .17), w, .03); box((.14, .10, 1.4), (0, .44, .8), w, .02)
    prism(smooth([(-.30, 0), (.30, 0), (.26, .50), (.14, .58), (0, .50), (-.14, .58), (-.26, .50)], 8, True), .10, w, .02, (0, .14, .2), (math.pi / 2, 0, 0))
    return dict(pitch=5, spin=-6)


def sun_cowrie():
    """金乌负日: the first money was a shell; this one is gold, and the crow that lives in the sun guards it."""
    g = gilt(wear=.1, rough=.22)
    def f(p):
        x, y, z = p.T
        d = B.ball(p, (0, 0, .46), (.98, .60, .46))
        s = np.abs(z - .50 - .05 * np.sin(x * 2.2)) - .050 * np.clip(1.1 - np.abs(x), 0, 1) ** .5
        d = B.cut(d, np.maximum(np.maximum(s, y + .22), np.abs(x) - .86), .03)
        lip = np.abs(np.abs(z - .50 - .05 * np.sin(x * 2.2)) - .115) < .085
        d = d - .030 * np.exp(-((np.abs(z - .50 - .05 * np.sin(x * 2.2)) - .10) / .055) ** 2) * (.5 + .5 * np.cos(x * 44)) * (y < 0) * (np.abs(x) < .80)
        return d
    skin(f, (-1.1, -.72, -.03), (1.1, .72, 1.0), .0088, g)
    crow(bronze(.05, (.20, .11, .045), (.05, .08, .07)), (0, -.04, 1.335), 1.06, 3, .60, plain((.9, .12, .02), .1, coat=1.), 7, wing=gilt(wear=.35))
    n = 1000; c = Canvas(n, n, 0.)
    for i in range(28): o, q = leafshape(500, 500, i * .2244, 470, 44, .5); c.fill(o, 1.)
    c.disc(500, 500, 330, 1.); c.disc(500, 500, 215, 0.); mask = c.grey()
    c = Canvas(n, n, 0.); c.disc(500, 500, 318, 1., 1, 12); c.disc(500, 500, 232, 1., 1, 12); [c.line([(500 + 330 * math.cos(i * .2244), 500 + 330 * math.sin(i * .2244)), (500 + 450 * math.cos(i * .2244 + .16), 500 + 450 * math.sin(i * .2244 + .16))], 9, 1.) for i in range(28)]
    carve(mask, nd.gaussian_filter(c.grey(), 2), 1.95, .07, .03, 760, .02, gilt(wear=.2), back=True, at=(0, .30, .82))
    w = wood((.02, .008, .005), (.12, .04, .02)); lathe(spline([(.001, -.14), (.80, -.14), (.86, -.08), (.74, -.02), (.70, .08), (.52, .06), (.001, .02)], 8), w, 160, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .70) ** 2))
    return dict(pitch=7, spin=14)


def yellow_seal():
    """轩辕: the seal of the Yellow Emperor, cut from the green jade of Kongtong; a dragon lies over its peaks."""
    m = jade_of('碧玉', glow=1.1, cloud=1.6); j2 = jade_of('黄绿', col=(.80, .62, .20), vein=(.52, .34, .08), skin=None, glow=1.)
    def f(p):
        d = B.brick(p, (0, 0, .36), (.80, .80, .36), .04); g = np.maximum(np.abs(p[:, 2] - .62) - .012, -(d + .02)); d = B.cut(d, g, .006)
        for x, y, h, r in ((-.30, .30, .62, .30), (.28, .34, .48, .28), (.02, .10, .36, .34), (-.46, -.06, .26, .26), (.46, .0, .30, .24)): d = J(d, lock(p, [(x, y, .62), (x * .96, y, .72 + h * .6), (x * .9, y * .96, .72 + h)], [r, r * .55, r * .10]), .05)
        v = np.abs(np.sin(p[:, 0] * 13 + 3 * np.sin(p[:, 2] * 7 + p[:, 1] * 4))) * .022 * (p[:, 2] > .74)
        return d + v
    skin(f, (-.92, -.92, -.02), (.92, .92, 1.45), .0115, m)
    P = [(-.58, .42, .98), (-.14, .62, 1.10), (.40, .56, 1.02), (.66, .20, .92), (.40, -.14, 1.04), (.0, -.20, 1.10), (-.36, -.22, .98), (-.66, -.40, .92), (-.50, -.62, 1.02), (-.22, -.66, 1.16)]
    serpent(P[::-1], (.125, .155, .165, .16, .15, .13, .10, .06, .008), j2, 1100, 84, .07, .42)
    place(dragon_head(j2, .0066), (-.10, -.68, 1.23), (.75, -.7, -.10), s=1.05)
    copies(dragon_foot(j2), [((-.62, -.42, 1.0), (-.6, -1, 0), (0, 0, 1), .90), ((.52, .0, 1.02), (.9, -.6, 0), (0, 0, 1), .90), ((.05, -.26, 1.10), (.2, -1, 0), (0, 0, 1), .85), ((.30, .64, 1.1), (.2, 1, 0), (0, 0, 1), .85)])
    impression('軒轅黃帝', (.92, -1.12), -.10, False, .95)
    return dict(pitch=22, spin=-26)
