"""杂项: everything that fits no other shelf."""
from paperwork import *
import creatures as cr


def teapot():
    W, H = 2400, 900
    c = Canvas(W, H, 0.)
    for k, x in enumerate((70, -70)):
        c.text('明月松间照清泉石上流'[k * 5:k * 5 + 5], W / 2 + 120 + x, 150, 104, 'running', 1., down=True, step=96)
    for x0 in (W / 2 - 190,):
        for i in range(3):
            b = [(x0 - i * 80 + q * (9 - i * 8), 840 - q * (118 - 10 * i)) for q in range(6)]
            c.brush(b, 16, 1., 1, (.02, .6))
            for q in range(1, 6):
                for a in (-.9, -.3, 2.7, 3.4):
                    o, _ = leafshape(b[q][0], b[q][1], a + .5, 92, 9, .3); c.fill(o, 1.)
    cut = nd.gaussian_filter(c.grey(), 1.2)
    def clay(tex=None):
        m = Mat('clay', rough=.40, spec=.42, coat=.18, coatr=.3)
        k = m.ramp(m.noise(3, 5), [(.3, (.17, .054, .028)), (.7, (.27, .092, .047))])
        k = m.mix(m.math('MULTIPLY', m.ramp(m.noise(110, 2, .6), [(.62, 0.), (.74, 1.)]), .5), k, (.42, .22, .11))    # sand grains
        n = m.bump(m.noise(70, 3, .7), .12, .006)
        if tex is not None:
            t = m.tex(tex, True)
            k = m.mix(t, k, (.045, .014, .009))
            m.bump(m.math('SUBTRACT', 1., t), .9, .02, n)
        m.set(base=k)
        return m
    m, body = clay(), clay(cut)
    lathe(spline([(.50, 0), (.56, .02), (.58, .06), (.80, .22), (.95, .50), (.90, .82), (.66, 1.04), (.50, 1.09)], 16), body, seg=200)
    lathe(spline([(.53, 1.07), (.545, 1.10), (.54, 1.13), (.50, 1.145), (.36, 1.20), (.16, 1.245), (.06, 1.25), (.055, 1.30), (.12, 1.37), (.125, 1.43), (.07, 1.48), (.001, 1.49)], 12), m, seg=120)
    tube(spline([(-.72, 0, .38), (-.98, 0, .48), (-1.16, 0, .72), (-1.28, 0, .98), (-1.40, 0, 1.10)], 12), np.interp(np.linspace(0, 1, 49), [0, .12, .45, 1], [.26, .19, .115, .075]), m, 40, caps=False)
    tube(spline([(-1.35, 0, 1.05), (-1.40, 0, 1.10)], 4), [.05] * 5, plain((.004, .002, .001), .9), 24)
    tube(spline([(.66, 0, .97), (.92, 0, 1.10), (1.26, 0, 1.02), (1.38, 0, .74), (1.22, 0, .44), (.88, 0, .30)], 12), np.interp(np.linspace(0, 1, 61), [0, .1, .5, .9, 1], [.11, .075, .068, .06, .09]), m, 32)
    return dict(pitch=14)


def radio():
    W, H = 1400, 860
    cream, teal, ink = (.90, .84, .70), (.10, .27, .29), (.09, .07, .06)
    c = Canvas(W, H, cream)
    c.rect(36, 36, 800, 788, teal)
    for j in range(25):
        for i in range(26):
            c.disc(66 + i * 29.5, 70 + j * 29.5, 8.5, (.012, .016, .018))
    c.rect(868, 36, 496, 430, (.96, .93, .84))
    for i, f in enumerate(('5.5', '6', '7', '8', '10', '12', '14', '16')):
        c.line([(900 + i * 62, 150), (900 + i * 62, 190)], 4, ink); c.text(f, 900 + i * 62, 118, 34, 'hei', (.70, .10, .06))
        c.line([(931 + i * 60, 168), (931 + i * 60, 190)], 3, ink)
    c.line([(890, 192), (1345, 192)], 4, ink)
    for i in range(8):
        c.line([(900 + i * 62, 290), (900 + i * 62, 325)], 4, ink); c.text(str(535 + i * 150 if i else 535)[:4], 900 + i * 62, 362, 27, 'hei', ink)
    c.line([(890, 288), (1345, 288)], 4, ink)
    c.rect(1112, 60, 9, 370, (.86, .08, .04))
    c.text('晓月', 1116, 526, 96, 'brush', (.68, .07, .05), step=120)
    c.text('七管两波段', 1116, 600, 32, 'hei', ink, step=46)
    t = c.array()
    body = plain((.58, .47, .30), .30, coat=.4, spec=.5)
    box((2.2, .56, 1.36), (0, 0, .72), body, .07, seg=5)
    front = Mat('front', rough=.28, spec=.5, coat=.5)
    tx = front.tex(t); front.set(base=tx)
    front.bump(tx, .35, .02)
    slab(2.06, 1.24, front, n=4, thick=.012, at=(0, -.285, .10))
    ch = metal((.82, .80, .76), .16, .3)
    for x, z, w, h in ((0, 1.345, 2.09, .02), (0, .095, 2.09, .02), (-1.04, .72, .02, 1.26), (1.04, .72, .02, 1.26), (.215, .72, .016, 1.24)):
        box((w, .03, h), (x, -.292, z), ch, .006)
    for x in (.42, .80):
        o = lathe([(.001, .13), (.08, .13), (.115, .12), (.125, .08), (.13, 0), (.15, -.005)], ch, 60, shape=lambda a, z: 1 + .018 * np.sign(np.sin(a * 30)) * (z < .11))
        move(o, (x, -.292, .26), (math.pi / 2, 0, 0))
        box((.012, .02, .07), (x, -.425, .30), plain((.5, .03, .02)), .003)
    strap = plain((.085, .030, .014), .5)
    tube(spline([(-.92, 0, 1.36), (-.95, 0, 1.56), (-.70, 0, 1.72), (0, 0, 1.76), (.70, 0, 1.72), (.95, 0, 1.56), (.92, 0, 1.36)], 14), 1.0 * np.ones(85), strap, section=np.array([(.022 * math.cos(a), .085 * math.sin(a)) for a in np.linspace(0, 6.28, 20, endpoint=False)]), up=(0, 0, 1))
    for s in (-1, 1):
        move(lathe([(.001, .05), (.05, .04), (.06, 0), (.06, -.02)], ch, 32), (s * .92, -.10, 1.44), (math.pi / 2, 0, 0))
    p0, d = np.array([.98, .16, 1.38]), np.array([.34, .1, .90])
    for k, r in enumerate((.026, .020, .014)):
        tube([p0 + d * (k * .26 + q) for q in (0, .27)], r, ch, 14)
    move(lathe([(.001, -.03), (.03, -.02), (.03, .02), (.001, .03)], ch, 16), tuple(p0 + d * .80))
    return dict(pitch=11, spin=-18)


def phone():
    dark = plain((.034, .034, .037), .38, spec=.5, coat=.25)
    grey = plain((.075, .075, .080), .45)
    box((.66, .46, 1.72), (0, 0, .88), dark, .06, seg=5)
    box((.60, .10, .78), (0, -.235, .50), grey, .04)
    c = Canvas(560, 260, (.055, .012, .010))
    c.text('139 0108', 280, 130, 104, 'hei', (1., .22, .10), step=62)
    s = Mat('led', rough=.12, spec=.6, coat=.8)
    tx = s.tex(c.array()); s.set(base=tx, emit=tx, power=1.3)
    box((.56, .05, .28), (0, -.222, 1.18), plain((.006, .006, .007), .15), .02)
    slab(.50, .22, s, n=4, thick=0, at=(0, -.250, 1.07))
    key = lambda col: plain(col, .45, coat=.3)
    k0, k1, k2 = key((.50, .49, .46)), key((.10, .28, .12)), key((.42, .05, .04))
    for j in range(6):
        for i in range(3):
            x, z = (i - 1) * .175, .80 - j * .118
            box((.145, .06, .085), (x, -.292, z), (k1, k0, k2)[i] if j == 5 else k0, .018)
            if j < 4:
                q = Canvas(96, 64, (.74, .73, .70)); q.text('123456789*0#'[j * 3 + i], 48, 32, 58, 'hei', (.02, .02, .02))
                mm = Mat('k', rough=.45); mm.set(base=mm.tex(q.array()))
                slab(.105, .062, mm, n=3, thick=0, at=(x, -.3235, z - .031))
    for i in range(5):
        box((.26 - abs(i - 2) * .05, .03, .018), (0, -.228, 1.46 + i * .042), plain((.002, .002, .002), .8), .004)
    box((.30, .02, .05), (0, -.228, 1.375), metal((.8, .78, .74), .25), .006)
    lathe(spline([(.085, 1.70), (.085, 1.80), (.070, 1.83), (.066, 2.0), (.062, 2.30), (.045, 2.36), (.001, 2.37)], 8), plain((.014, .014, .015), .55), 40, at=(-.20, .06, 0))
    lathe(spline([(.06, 1.70), (.06, 1.78), (.02, 1.79), (.001, 1.79)], 8), grey, 40, at=(.20, .06, 0), shape=lambda a, z: 1 + .04 * np.sign(np.sin(a * 16)))
    return dict(pitch=10, spin=27)




def crickets_gourd():
    """The sign of the category: a cricket gourd with its pierced lid, and two walnuts polished by a lifetime's hands."""
    m = Mat('gourd', rough=.25, spec=.45, coat=.5, coatr=.15)
    k = m.ramp(m.noise(2.2, 6, .6), [(.3, (.30, .10, .03)), (.7, (.56, .25, .08))])
    c = Canvas(2400, 1100, 0.)
    for q in range(3):
        x = (q + .5) * 800
        for i in range(5):
            c.brush([(x - 200 + i * 30, 900), (x - 60 + i * 30, 600 - i * 40), (x + 150, 380 - i * 50)], 9, 1.)
            o, _ = leafshape(x + 60, 600 - i * 60, -.6 + (-1) ** i * .7, 190, 20, .4); c.fill(o, 1.)
        c.fill(smooth([(x + 90, 420), (x + 200, 400), (x + 300, 450), (x + 200, 480)], 6, True), 1.)
        c.line(smooth([(x + 290, 440), (x + 380, 330), (x + 430, 340)], 6), 7, 1.); c.line(smooth([(x + 150, 420), (x + 130, 330), (x + 70, 480)], 6), 9, 1.)
    t = m.tex(nd.gaussian_filter(c.grey(), 1.), True)
    m.set(base=m.mix(t, k, (.09, .028, .010)))
    m.bump(m.math('SUBTRACT', 1., t), .6, .02)
    lathe(spline([(.001, 0), (.20, .01), (.42, .10), (.56, .36), (.53, .66), (.36, .92), (.30, 1.10), (.33, 1.36), (.38, 1.50)], 14), m, 200, at=(-.30, .1, 0))
    dark = wood()
    lathe([(.38, 1.48), (.42, 1.50), (.42, 1.58), (.36, 1.60), (.30, 1.60)], plain((.74, .66, .48), .35, coat=.4), 100, at=(-.30, .1, 0))
    n = 500
    c = Canvas(n, n, 0.); c.disc(250, 250, 245, 1.)
    for r, q in ((90, 6), (165, 12)):
        for i in range(q):
            c.disc(250 + r * math.cos(i * 6.283 / q), 250 + r * math.sin(i * 6.283 / q), 24 if q > 6 else 28, 0.)
    c.disc(250, 250, 30, 0.)
    carve(c.grey(), np.zeros((n, n)), .64, .06, 0, 260, .02, dark, dome=.10, at=(-.30, -.22, 1.62), rot=(math.radians(-90), 0, 0))
    nut = Mat('walnut', rough=.22, spec=.5, coat=.7, coatr=.1)
    nut.set(base=nut.ramp(nut.curve(), [(.40, (.05, .012, .005)), (.50, (.22, .060, .018)), (.60, (.46, .17, .055))]))
    g = fbm(500, 1000, 90, 4, .62, 4)
    rid = 1 - np.abs(g - .5) * 5
    for x, y, r, a in ((.46, -.25, .33, .4), (.98, .12, .32, 1.5)):
        o = lathe(spline([(.001, 0), (.20, .035), (.31, .16), (.34, .32), (.27, .50), (.12, .62), (.001, .68)], 16), nut, 420, n=260, relief=nd.gaussian_filter(np.clip(rid, 0, 1), 3), amp=.055, shape=lambda b, z: 1 + .05 * np.exp(-(np.sin(b) / .12) ** 2))
        move(o, (x, y, 0), (.12, 0, a))
    return dict(pitch=18)


def snuff_bottle():
    """Glass painted from the inside, coral stopper."""
    W, H = 1600, 900
    t = np.ones((H, W, 3)) * np.array((.86, .84, .74))
    a = landscape(560, 620, 8, True)
    for x in (520,):
        t[150:770, x:x + 560] *= np.clip(a, 0, 1) ** 1.4
    c = Canvas(W, H, (1, 1, 1)); c.text('京口唐五', 1000, 190, 44, 'running', (.1, .1, .1), down=True, step=46); seal(c, '文古', 1000, 420, 40, (.75, .1, .08), True)
    cr.bird(c, 720, 330, 44, (.25, .28, .32), (.8, .5, .3), lw=2)
    for k in (0, 1350):
        peony(c, 130 + k, 480, 120, (.5, .2, .25), ((.9, .4, .5), (.98, .85, .85)), 3, 2)
    m = porcelain(np.clip(t * c.array(), 0, 1), rough=.05)
    oval = lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .56) ** 2)
    lathe(spline([(.30, 0), (.34, .02), (.36, .07), (.58, .24), (.74, .62), (.72, 1.02), (.52, 1.34), (.24, 1.48), (.20, 1.58), (.21, 1.70)], 14), m, 220, shape=oval)
    lathe([(.21, 1.69), (.235, 1.70), (.235, 1.73), (.1, 1.735)], metal((.95, .66, .28)), 60)
    lathe(spline([(.20, 1.73), (.22, 1.78), (.19, 1.90), (.10, 1.97), (.001, 1.98)], 10), plain((.62, .06, .03), .15, coat=.9), 80)
    stand(.34, .18)
    return dict(pitch=8, spin=12)


def cloisonne():
    """Gold wires on turquoise enamel."""
    gold = (.93, .70, .30)
    c = Canvas(2400, 1300, (.05, .42, .50))
    for y, h, col in ((0, 60, (.08, .14, .42)), (1240, 60, (.08, .14, .42)), (300, 34, gold), (980, 30, gold)):
        c.rect(0, y, 2400, h, col)
    for i in range(120):
        for y in (100, 200, 1080, 1180):
            c.line(spiral(i * 20 + (y % 40), y, 9, 1.1), 2.5, gold)
    ruyi(c, 334, 110, 14, gold, (.62, .10, .08), 5); panels(c, 1010, 220, 18, gold, (.10, .20, .54), lw=5)
    fl = [(.78, .16, .12), (.95, .80, .34), (.92, .90, .84), (.12, .20, .58)]
    lotus_scroll(c, 700, 500, 8, 140, gold, (.78, .16, .12), (.10, .46, .20), fl, 5)
    panels(c, 70, 220, 12, gold, (.62, .10, .08), lw=5)
    t = c.array()
    m = Mat('cloisonne', rough=.22, spec=.5, coat=.5, coatr=.1)
    k = (np.abs(t - np.array(gold)).sum(2) < .25).astype(np.float32)
    m.set(base=m.tex(t), metal=m.tex(k, True))
    m.bump(m.tex(k, True), .25, .01)
    prof = [(.46, 0), (.52, .04), (.50, .12), (.60, .34), (.86, .80), (.90, 1.16), (.70, 1.50), (.36, 1.74), (.28, 1.94), (.30, 2.30), (.46, 2.56)]
    lathe(spline(prof, 14), m, 220)
    g = metal((.95, .66, .28), .22)
    lathe([(.46, 2.55), (.485, 2.57), (.48, 2.60), (.43, 2.60), (.30, 2.30)], g, 120); ring(.50, .035, g, (0, 0, .03))
    for s in (-1, 1):
        tube(spline([(s * .30, 0, 2.22), (s * .50, 0, 2.34), (s * .62, 0, 2.20), (s * .56, 0, 1.96), (s * .40, 0, 1.80), (s * .50, 0, 1.70)], 10), np.interp(np.linspace(0, 1, 51), [0, .4, 1], [.05, .045, .025]), g, 16)
    stand(.54)
    return dict(pitch=9)


def model_worker_mug():
    """White enamel, blue rim, chipped where it was knocked; a prize for a good year."""
    W, H = 2400, 1150
    red = (.80, .08, .05)
    c = Canvas(W, H, (.93, .93, .90))
    x = W / 2
    star(c, x, 210, 74, red)
    c.text('劳动模范', x, 420, 158, 'brush', red, step=146); c.text('奖', x, 620, 230, 'brush', red)
    c.text('红旗机床厂', x, 810, 78, 'song', red, step=92); c.text('一九五八年', x, 905, 60, 'song', red, step=78)
    for s in (-1, 1):
        for i in range(9):
            a = s * (.35 + i * .18)
            o, _ = leafshape(x + s * (300 + 34 * math.sin(i * .38)), 800 - i * 60, -1.57 + s * .6, 74, 14, 0); c.fill(o, red)
    g = rng(9)
    t = c.array()
    chips = Canvas(W, H, 0.)
    for a, b, r in ((980, 40, 30), (1560, 1090, 44), (900, 1110, 30), (1640, 30, 20)):
        chips.fill(smooth([(a + r * g.uniform(.5, 1.4) * math.cos(q), b + r * g.uniform(.5, 1.2) * math.sin(q)) for q in np.linspace(0, 5.6, 8)], 5, True), 1.)
    c2 = chips.grey()
    t = mixc(mixc(t, (.30, .14, .07), np.clip(nd.gaussian_filter(c2, 6) * 1.6, 0, 1) * .6), (.06, .045, .04), c2)
    m = enamel(t)
    blue = enamel(None, (.03, .07, .28)); white = enamel(None)
    lathe([(.001, .0), (.60, 0), (.66, .02), (.68, .07), (.68, 1.32)], m, 200)
    lathe([(.68, 1.31), (.705, 1.33), (.70, 1.37), (.66, 1.36)], blue, 120); lathe([(.66, 1.36), (.65, .1), (.001, .08)], white, 100)
    tube(spline([(.66, 0, 1.10), (.96, 0, 1.12), (1.08, 0, .84), (1.0, 0, .46), (.66, 0, .36)], 12), .9 + 0 * np.arange(49), blue, section=np.array([(.030 * math.cos(a), .085 * math.sin(a)) for a in np.linspace(0, 6.28, 20, endpoint=False)]))
    lid = [lathe(spline([(.70, 0), (.705, .03), (.66, .05), (.3, .12), (.001, .14)], 8), white, 140), lathe([(.70, -.01), (.72, 0), (.715, .035), (.70, .035)], blue, 120), lathe(spline([(.04, .13), (.05, .20), (.10, .24), (.08, .30), (.001, .31)], 8), blue, 40)]
    for o in lid:
        move(o, (-.88, -.20, .70), (math.radians(14), math.radians(-72), 0))
    return dict(pitch=12, spin=-4)


def ration(i, w=560, h=360):
    """Grain coupons: every province printed its own."""
    col = [(.62, .16, .12), (.16, .40, .30), (.16, .28, .52), (.56, .36, .10), (.40, .20, .42), (.20, .44, .48)][i % 6]
    pale = mixed(col, (.95, .91, .80), .84)
    c = Canvas(w, h, pale)
    for k in range(6):
        lathework(c, 0, h * k / 6, w, h / 4, mixed(col, pale, .5), 2, .6)
    c.frame(14, 14, w - 28, h - 28, 8, col); guilloche(c, w * .24, h * .55, h * .25, col, 14, 2)
    c.text(('伍市斤', '壹市斤', '半市斤', '拾市斤', '贰市两', '叁市斤')[i % 6], w * .63, h * .56, h * .25, 'kai', mixed(col, (0, 0, 0), .3), step=h * .29)
    c.text(('全国通用粮票', '上海市粮票', '江苏省粮票', '北京市面票', '四川省粮票', '军用价购粮票')[i % 6], w * .5, h * .19, h * .115, 'song', col, step=h * .155); c.text(('一九六六年', '一九七二年', '一九八〇年')[i % 3], w * .62, h * .84, h * .085, 'song', col, step=h * .10)
    c.disc(w * .24, h * .55, h * .13, pale); c.text('粮', w * .24, h * .55, h * .18, 'song', col)
    return c.array()


def coupon_album():
    from stamps import album_page
    r = [ration(i) for i in range(12)]
    return album(album_page(r[:10], 2, 5, '粮票', 11, 380, 0, paperpage=True, jitter=1.5), album_page(r[5:] + r[:5], 2, 5, '一九五五至一九八三', 12, 380, 0, paperpage=True, jitter=1.5), (.14, .20, .13))


def matchbox(i, w=520, h=360):
    bgs = [(.86, .20, .12), (.96, .82, .40), (.30, .56, .66), (.90, .88, .78), (.24, .44, .28), (.93, .58, .26)]
    c = Canvas(w, h, bgs[i % 6]); ink = (.98, .94, .82) if i % 6 in (0, 2, 4) else (.62, .10, .08)
    k = i % 8
    if k == 0: cr.rooster(c, w * .5, h * .52, h * .27, (ink, bgs[0], ink, ink, (.9, .3, .2)), lw=2)
    elif k == 1: cr.horse(c, w * .5, h * .50, h * .30, ink, 1, 1, brushy=False, line=bgs[1])
    elif k == 2: cr.crane(c, w * .5, h * .50, h * .30, (.1, .2, .3), ink)
    elif k == 3: palace(c, w * .5, h * .66, w * .28, (.4, .06, .04), (.78, .14, .1), (.9, .66, .2), 2)
    elif k == 4: peony(c, w * .5, h * .46, h * .26, (.5, .1, .15), ((.9, .3, .4), (.99, .86, .86)), 1, 2)
    elif k == 5: cr.goldfish(c, w * .5, h * .46, h * .26)
    elif k == 6: rays(c, w * .5, h * .60, 30, w * .6, 24, ink, math.pi, 2 * math.pi); c.disc(w * .5, h * .60, 50, (.85, .15, .1))
    else: cr.monkey(c, w * .5, h * .44, h * .27, ink, bgs[i % 6], ink, 1)
    c.frame(10, 10, w - 20, h - 20, 6, ink)
    c.text(('雄鸡', '奔马', '白鹤', '天安门', '牡丹', '金鱼', '朝阳', '金猴')[k] + '牌火柴', w * .5, h * .86, h * .115, 'song', ink, step=h * .14)
    return c.array()


def cigarette(i, w=400, h=560):
    col = [(.70, .10, .08), (.10, .24, .44), (.90, .80, .56), (.14, .36, .24), (.84, .52, .16), (.34, .12, .30)][i % 6]; ink = (.96, .86, .58) if i % 6 != 2 else (.60, .12, .08)
    c = Canvas(w, h, col); c.frame(14, 14, w - 28, h - 28, 5, ink)
    c.text(('大前门', '飞马', '哈德门', '牡丹', '恒大', '红梅')[i % 6] if i % 6 not in (2,) else '老城门', w * .5, h * .18, h * .11, 'brush', ink, step=h * .125)
    if i % 6 in (0, 2): palace(c, w * .5, h * .66, w * .34, (.2, .1, .08), mixed(col, (1, 1, 1), .35), ink, 2)
    elif i % 6 == 1: cr.horse(c, w * .5, h * .56, w * .28, ink, 1, 1, brushy=False, line=col)
    else: peony(c, w * .5, h * .52, w * .24, col, (ink, (.98, .95, .88)), i, 2)
    c.text('香烟 20支', w * .5, h * .90, h * .06, 'song', ink, step=h * .07)
    return c.array()


def label_album():
    from stamps import album_page
    return album(album_page([matchbox(i) for i in range(10)], 2, 5, '火花', 21, 370, 0, paperpage=True, jitter=1.), album_page([cigarette(i) for i in range(6)] + [cigarette(i + 2) for i in range(3)], 3, 3, '烟标', 22, 250, 0, paperpage=True, jitter=1.), (.50, .16, .05))


def photograph(i, w=560, h=420):
    """Studio groups, a street, a bride, a schoolboy: all in brown tones."""
    c = Canvas(w, h, .62)
    for k in range(30):
        c.rect(0, h * k / 30, w, h / 28, .50 + .012 * k)
    g = rng(i)
    def person(x, y, s, robe, woman=False, cap=False):
        with c.at(x, y, 0, s):
            c.fill(smooth([(-.46, 1.6), (-.44, .50), (-.18, .26), (.18, .26), (.44, .50), (.46, 1.6)], 7), robe); c.line([(0, .3), (.0 if not woman else .16, 1.5)], .03, robe + .14)
            c.fill(smooth([(0, .28), (.19, .14), (.25, -.12), (.17, -.36), (0, -.42), (-.17, -.36), (-.25, -.12), (-.19, .14)], 7, True), .86)
            c.fill(smooth([(-.27, -.06), (-.27, -.40), (0, -.54), (.27, -.40), (.27, -.06), (.19, -.28), (-.19, -.28)], 7, True), .12)
            if woman:
                for q in (-1, 1): c.disc(q * .27, .0, .09, .12)
            if cap: c.fill([(-.30, -.26), (-.24, -.50), (.24, -.50), (.30, -.26)], .10)
            for q in (-.09, .09): c.disc(q, -.09, .025, .15)
            c.line([(-.05, .12), (.05, .12)], .02, .4)
    if i % 4 == 0:
        for k, x in enumerate((.2, .4, .6, .8)): person(w * x, h * .36, h * .17, .25 + .12 * (k % 2), k % 2)
        for k, x in enumerate((.3, .5, .7)): person(w * x, h * .62, h * .19, .45 if k == 1 else .20, k == 1)
    elif i % 4 == 1:
        person(w * .38, h * .42, h * .30, .12); person(w * .64, h * .46, h * .28, .90, True); c.disc(w * .64, h * .86, h * .09, .95)
    elif i % 4 == 2:
        person(w * .5, h * .42, h * .34, .18, False, True)
    else:
        palace(c, w * .5, h * .78, w * .34, .15, .40, .28, 2)
        for x in (.2, .3, .74): person(w * x, h * .74, h * .06, .15)
    return c.grey()


def photo_album():
    def p(seed, idx, title):
        t = np.ones((1360, 1000, 3), np.float32) * np.array((.085, .070, .060)) * (.85 + .3 * fbm(1360, 1000, 300, 4, .5, seed))[..., None]
        for i, (x, y, w, r) in enumerate(((90, 90, 800, -1.5), (70, 770, 420, 1.2), (530, 780, 400, -1.))):
            ph = photograph(idx + i, 560 if i == 0 else 420, 420 if i == 0 else 500)
            s = bordered(small(np.clip(sepia_tone(ph), 0, 1), w - 40), .05, (.90, .84, .70))
            paste(t, s, x, y, r)
        c = Canvas(1000, 1360, 0.); c.text(title, 500, 1320, 50, 'running', 1., step=58)
        return mixc(t, (.86, .82, .72), c.grey() * .9)
    o = album(p(1, 0, '民国廿三年 阖家留影'), p(2, 1, '北平 中山公园'), (.05, .035, .03))
    return o


def sepia_tone(g, ink=(.17, .10, .06), pale=(.90, .82, .66)):
    return np.array(ink) + (np.array(pale) - np.array(ink)) * np.clip(g, 0, 1)[..., None]


def bamboo_rest():
    """A length of bamboo root cut as a range of hills; a brush lies on it."""
    W, H = 1500, 620
    c = Canvas(W, H, 0.)
    out = smooth([(40, 600), (60, 430), (190, 330), (260, 180), (380, 250), (470, 330), (560, 230), (690, 40), (800, 150), (880, 290), (980, 330), (1090, 200), (1200, 160), (1300, 320), (1440, 430), (1470, 600)], 9, True)
    c.fill(out, 1.); mask = c.grey()
    def d(c, f, l):
        c.fill(out, f)
        for x, y, s in ((690, 90, 1), (1190, 220, 1), (270, 240, 1)):
            for k in range(7):
                c.line(smooth([(x + (k - 3) * 24, y + 10 + abs(k - 3) * 26), (x + (k - 3) * 50, y + 150 + 20 * (k % 2)), (x + (k - 3) * 74, y + 290)], 7), 9, l)
        for x in (420, 900):
            c.brush([(x, 590), (x + 20, 470), (x - 10, 350)], 30, f); c.line(smooth([(x + 18, 590), (x + 36, 470), (x + 8, 350)], 6), 7, l); c.line(smooth([(x - 18, 590), (x + 4, 470), (x - 26, 350)], 6), 7, l)
            for k in range(6):
                c.disc(x + (k - 2.5) * 44, 360 - 22 * (k % 2), 46, f); c.disc(x + (k - 2.5) * 44, 360 - 22 * (k % 2), 46, l, 1, 7)
                for q in range(5): c.line([(x + (k - 2.5) * 44, 360), (x + (k - 2.5) * 44 + 40 * math.cos(-q * .78), 360 + 40 * math.sin(-q * .78))], 4, l)
    m = Mat('bamboo', rough=.30, spec=.45, coat=.4, coatr=.15)
    k = m.ramp(m.noise(1.4, 7, .65, stretch=(1, 9, 9)), [(.3, (.26, .095, .025)), (.7, (.50, .23, .075))])
    m.set(base=m.mix(m.ramp(m.curve(), [(.44, 1.), (.51, 0.)]), k, (.07, .022, .008)))
    carve(mask, nd.gaussian_filter(chiselled(W, H, d, 34, .7), 1.2), 2.1, .30, .10, 620, .08, m, back=True, dome=.05)
    b = plain((.22, .07, .02), .3, coat=.4)
    p0, p1 = np.array((-.95, -.45, .56)), np.array((1.15, .52, .64))
    d = (p1 - p0) / np.linalg.norm(p1 - p0)
    tube([p0 + d * .42, p1], .036, b, 20); tube([p0 + d * .36, p0 + d * .44], .043, plain((.75, .68, .5), .3), 20)
    tt = np.linspace(0, 1, 24)
    tube([p0 + d * (.38 * q) for q in tt], .004 + .052 * np.sin(np.pi * np.clip(tt * .78, 0, 1)) ** .9, plain((.62, .50, .32), .7, sheen=.5), 20)
    return dict(pitch=13, spin=-10)


def meat_stone():
    """A stone that looks like a piece of braised pork, on its gilt wave stand."""
    n = 40
    def f(p):
        q = p - np.array((0, 0, .62), np.float32)
        d = Blob.brick(q, (0, 0, 0), (.62, .52, .40), .16)
        z = q[:, 2] + .06 * np.sin(q[:, 0] * 3.2) + .05 * np.sin(q[:, 1] * 4 + 1)
        d = d + .022 * np.abs(np.sin(z * 13)) ** 3 * (z < .22) - .03 * np.sin(q[:, 0] * 2.4 + 1) * np.sin(q[:, 1] * 3)
        pores = np.sin(q[:, 0] * 46) * np.sin(q[:, 1] * 46)
        return d + .006 * (pores > .72) * (q[:, 2] > .30)
    m = Mat('meat', rough=.22, spec=.5, coat=.8, coatr=.08)
    z = m.nt.nodes.new('ShaderNodeSeparateXYZ')
    w = m.nt.nodes.new('ShaderNodeVectorMath'); w.operation = 'ADD'
    m.nt.links.new(m.coord('Object'), z.inputs[0])
    h = m.math('ADD', z.outputs[2], m.math('MULTIPLY', m.math('SUBTRACT', m.noise(1.8, 4, .55), .5), .26))
    k = m.ramp(m.math('MULTIPLY', m.math('SUBTRACT', h, .20), 1.2), [(.02, (.34, .12, .045)), (.14, (.62, .34, .17)), (.24, (.38, .13, .05)), (.33, (.74, .48, .28)), (.45, (.52, .20, .085)), (.56, (.80, .56, .35)), (.68, (.66, .33, .15)), (.80, (.36, .11, .035)), (.92, (.24, .06, .018))])
    m.set(base=k, emit=k, power=.10)
    skin(f, (-.85, -.75, .1), (.85, .75, 1.2), .0125, m)
    g = gilt()
    c = Canvas(2400, 400, 0.); waves(c, 10, 380, 4, 22, 1., 0., 9)
    lathe(spline([(.90, 0), (.98, .03), (.92, .12), (.86, .20), (.80, .28), (.60, .29), (.01, .27)], 12), g, 700, n=160, relief=nd.gaussian_filter(c.grey(), 2), amp=.03, shape=lambda a, z: 1 / (np.abs(np.cos(a)) ** 5 + np.abs(np.sin(a) / .86) ** 5) ** .2)
    return dict(pitch=17, spin=-20)


def scholars_rock():
    """Lingbi stone: black, folded, pierced, ringing when struck."""
    r = rng(4)
    holes = [((-.16, 0, 1.02), .20), ((.20, .05, 1.40), .15), ((.10, -.1, .62), .17), ((-.28, .1, 1.58), .11), ((.34, 0, .98), .12), ((-.02, 0, 1.75), .09)]
    def f(p):
        x, y, z = p.T
        d = Blob.chain(p, [(.0, 0, .18), (-.12, 0, .62), (.16, .02, 1.10), (-.14, 0, 1.52), (.24, 0, 1.92)], [.26, .36, .44, .36, .16], .12)
        d = Blob.join(d, Blob.chain(p, [(.1, 0, 1.1), (.56, -.05, 1.36), (.72, 0, 1.58)], [.22, .17, .07], .1), .08)
        d = Blob.join(d, Blob.chain(p, [(-.1, 0, .8), (-.52, 0, .92), (-.62, .05, 1.16)], [.20, .15, .06], .1), .08)
        for c, k in holes:
            d = Blob.cut(d, Blob.ball(p * np.array((1, .35, 1), np.float32), np.array(c) * (1, .35, 1), k), .06)
        w = np.sin(z * 11 + 3 * np.sin(x * 4) + y * 5) * .028 + np.sin(x * 17 + 4 * np.sin(z * 5)) * .016 + np.sin(y * 21 + z * 9) * .010 + .012 * np.sin(x * 39 + z * 27) * np.sin(y * 33)
        return d + w
    m = Mat('lingbi', rough=.33, spec=.5, coat=.4, coatr=.2)
    v = m.ramp(m.noise(2.6, 8, .7, warp=2.), [(.50, (.014, .014, .016)), (.56, (.035, .035, .038)), (.60, (.015, .015, .017))])
    m.set(base=m.mix(m.ramp(m.curve(), [(.50, 0.), (.60, 1.)]), v, (.11, .11, .115)))
    m.bump(m.noise(24, 5, .7), .3, .012)
    skin(f, (-.95, -.62, .02), (1.0, .62, 2.2), .0135, m)
    w = wood()
    lathe(spline([(.60, -.10), (.70, -.06), (.62, .04), (.56, .14), (.38, .20), (.02, .18)], 10), w, 160, shape=lambda a, z: 1 + .06 * np.sin(a * 5) + .2 * np.abs(np.cos(a)))
    for a in range(5):
        a = a * 1.257 + .3
        lathe(spline([(.001, -.22), (.08, -.21), (.11, -.14), (.08, -.05), (.001, 0)], 8), w, 32, at=(.66 * math.cos(a), .56 * math.sin(a), 0))
    return dict(pitch=8, spin=10, )


def compass():
    """Feng-shui compass: rings of stems, branches, trigrams and stars round the needle."""
    n = 1600
    wd, ink, red = (.86, .66, .34), (.07, .04, .03), (.74, .10, .06)
    c = Canvas(n, n, wd)
    rings = [('乾坎艮震巽离坤兑', .175, .062, red), ('子癸丑艮寅甲卯乙辰巽巳丙午丁未坤申庚酉辛戌乾亥壬', .245, .046, ink), ('贪巨禄文廉武破辅弼' * 3, .305, .036, ink), ('子癸丑艮寅甲卯乙辰巽巳丙午丁未坤申庚酉辛戌乾亥壬', .365, .048, red), ('甲乙丙丁戊己庚辛壬癸子丑寅卯辰巳午未申酉戌亥' * 2 + '甲乙丙丁', .422, .030, ink), ('角亢氐房心尾箕斗牛女虚危室壁奎娄胃昴毕觜参井鬼柳星张翼轸', .468, .036, ink)]
    for s, r, z, col in rings:
        for i, ch in enumerate(s):
            a = i * 2 * math.pi / len(s)
            c.glyph(ch, n / 2 + n * r * math.sin(a), n / 2 - n * r * math.cos(a), n * z, 'kai', col, rot=a)
            b = (i + .5) * 2 * math.pi / len(s)
            w = n * z * .62
            c.line([(n / 2 + (n * r - w) * math.sin(b), n / 2 - (n * r - w) * math.cos(b)), (n / 2 + (n * r + w) * math.sin(b), n / 2 - (n * r + w) * math.cos(b))], 2, ink, .7)
    for r in (.13, .21, .278, .335, .398, .446, .492):
        c.disc(n / 2, n / 2, n * r, ink, 1, 4)
    t = c.array() * (.86 + .22 * fbm(n, n, 300, 5, .6, 4))[..., None]
    m = printed(np.clip(t, 0, 1), .34, .5)
    w = wood((.05, .014, .006), (.30, .10, .04))
    box((2.3, 2.3, .16), (0, 0, .08), w, .05)
    lathe(spline([(.98, .15), (1.0, .22), (1.0, .28), (.97, .30)], 8), w, 160)
    q = np.linspace(0, 2 * math.pi, 121)
    P = np.array([[(r * math.cos(a), r * math.sin(a), .30 + .03 * (1 - r)) for r in np.linspace(.98, .001, 12)] for a in q])
    uv = np.stack([.5 + P[..., 0] / 1.96, .5 + P[..., 1] / 1.96], 2)
    grid(P, m, uv)
    br = metal((.85, .60, .26), .25)
    ring(.235, .022, br, (0, 0, .335)); lathe([(.22, .332), (.001, .332)], plain((.82, .80, .72), .4), 80)
    prism([(-.018, -.19), (.018, -.19), (.010, 0), (.022, .15), (0, .205), (-.022, .15), (-.010, 0)], .010, plain((.55, .03, .02), .3), .002, (0, 0, .35), (0, 0, math.radians(24)))
    move(lathe([(.001, .02), (.022, .012), (.026, 0)], br, 20), (0, 0, .35))
    for s in (0, 1):
        tube([(-1.15 * (1 - s), -1.15 * s, .345), (1.15 * (1 - s), 1.15 * s, .345)], .0045, plain((.6, .04, .03), .6), 8)
    return dict(pitch=50, spin=14)


def sabre():
    """Officer's sword crossed over its scabbard: bright blade, brass guard, yellow sword knot."""
    from mathutils import Matrix
    st, br, blk = metal((.93, .93, .92), .14, .2), metal((.92, .64, .27), .22), plain((.014, .012, .014), .22, coat=.7)
    P = lambda t, y=0., z=0.: np.array((-1.55 + 3.1 * t, -.30 * (2 * t - 1) ** 2 + y, z))
    oval = lambda thin: np.array([(thin * math.cos(a), math.sin(a)) for a in np.linspace(0, 2 * math.pi, 28, endpoint=False)])
    new = []
    def rod(t0, t1, r, m, thin=.6, n=60): t = np.linspace(t0, t1, n); o = tube([P(a) for a in t], r(t) if callable(r) else r, m, section=oval(thin)); new.append(o); return o
    def lay(angle, z):
        for o in new: o.matrix_basis = Matrix.Translation((0, 0, z)) @ Matrix.Rotation(angle, 4, 'Z') @ o.matrix_basis
        new.clear()
    rod(.14, .985, lambda t: np.interp(t, [.14, .985], [.092, .074]), blk)
    for t, h in ((.150, .016), (.30, .012), (.50, .012), (.955, .034)): rod(t - h, t + h, lambda q: np.interp(q, [.14, .985], [.104, .088]), br, .68, 8)
    for t in (.30, .50): new.append(ring(.062, .014, br, tuple(P(t, .155, .0))))
    lay(math.radians(-42), .07)
    t = np.linspace(.245, .995, 120); w = np.interp(t, [.245, .9], [.082, .068]) * np.clip((1 - t) / .075, 0, 1) ** .6 + .002
    o = tube([P(a, .012 * max(0, a - .9) * 10) for a in t], w, st, section=np.array([(0, -1.), (.15, -.35), (.10, .05), (.10, .45), (.20, .62), (.20, 1.), (-.20, 1.), (-.15, -.35)])); o.data.use_auto_smooth, o.data.auto_smooth_angle = True, math.radians(20); new.append(o)
    rod(.035, .225, lambda q: np.interp(q, [.035, .13, .225], [.078, .088, .074]), plain((.035, .022, .015), .5), .8)
    for i in range(13): rod(.047 + i * .0135, .051 + i * .0135, .089, br, .82, 4)
    rod(.005, .042, lambda q: np.interp(q, [.005, .015, .03, .042], [.05, .092, .100, .086]), br, .85, 16); rod(.226, .246, .125, br, .75, 8)
    new.append(tube(spline([P(.236, .06), P(.232, .24), P(.17, .33), P(.08, .27), P(.022, .06)], 14), .030, br, 16))
    tas = silk(None, (.72, .44, .07), 300)
    new.append(tube(spline([P(.03, .08, .02), P(.055, -.14, .04), P(.13, -.30, -.06), P(.20, -.33, -.12)], 12), .022, tas, 12))
    k = lathe(spline([(.02, 0), (.062, -.04), (.054, -.11), (.088, -.34), (.001, -.34)], 8), tas, 48); move(k, tuple(P(.20, -.33, -.12)), (0, -math.pi / 2, -.15)); new.append(k)
    lay(math.radians(42), .25)
    return dict(pitch=62, spin=0)


def abacus():
    w = wood((.16, .065, .018), (.52, .25, .085), scale=1.4, axis=0)
    br, bead = metal((.80, .56, .24), .3), wood((.10, .032, .012), (.36, .13, .045))
    W, H, n = 2.5, 1.12, 13
    for z in (0, H):
        box((W + .16, .17, .10), (0, 0, z + .05), w, .02)
    w2 = wood((.16, .065, .018), (.52, .25, .085), scale=1.4)
    for s in (-1, 1):
        box((.10, .17, H + .10), (s * (W / 2 + .03), 0, H / 2 + .05), w2, .02)
    zb = H * .68
    box((W, .15, .055), (0, 0, zb), w, .012)
    for s in (-1, 1):
        for z in (.05, H + .05):
            box((.20, .185, .115), (s * (W / 2 + .0), 0, z), br, .01)
    g = rng(8)
    vals = [0, 1, 9, 9, 3, 0, 8, 5, 2, 0, 0, 6, 0]
    b = lathe(spline([(.025, -.046), (.070, -.036), (.092, 0), (.070, .036), (.025, .046)], 8), bead, 40)
    first = True
    for i in range(n):
        x = -W / 2 + W * (i + .5) / n
        tube([(x, 0, .08), (x, 0, H + .02)], .013, br, 8)
        up, lo = vals[i] // 5, vals[i] % 5
        z = [H - .045 - .092 * k for k in range(2 - up)] + [zb + .075 + .092 * k for k in range(up)]
        z += [zb - .075 - .092 * k for k in range(lo)] + [.145 + .092 * k for k in range(5 - lo)]
        for q in z:
            o = b if first else again(b)
            first = False
            move(o, (x, 0, q))
    for s in (-1, 1):
        box((.5, .42, .05), (s * .8, .05, -.02), wood(axis=0), .015)
    return dict(pitch=16, spin=-16, )


def lute():
    """Pear-shaped lute with four strings, ivory frets and a carved head."""
    body = wood((.05, .014, .007), (.25, .075, .030), scale=1.4)
    top = wood((.34, .19, .08), (.62, .40, .19), scale=1.6, gloss=.4)
    W, H = 900, 1900
    c = Canvas(W, H, 0.)
    out = smooth([(450, 500), (500, 620), (560, 900), (720, 1180), (830, 1450), (800, 1700), (640, 1850), (450, 1880), (260, 1850), (100, 1700), (70, 1450), (180, 1180), (340, 900), (400, 620)], 10, True)
    c.fill(out, 1.); mask = c.grey()
    carve(mask, np.zeros((H, W)), 1.16, .10, 0, 420, .05, body, dome=.0)
    o = carve(nd.binary_erosion(mask > .5, iterations=14).astype(np.float32), np.zeros((H, W)), 1.16, .06, 0, 420, .02, top, dome=.03, at=(0, -.06, 0))
    k = 1.16 / W
    Z = lambda y: (H - y) * k
    bone = plain((.80, .74, .56), .25, coat=.6)
    tube([(0, .02, Z(640)), (0, .02, Z(140))], .062, body, 24)
    tube(spline([(0, .02, Z(180)), (0, .04, Z(90)), (0, .14, Z(20)), (0, .24, Z(30))], 10), np.interp(np.linspace(0, 1, 31), [0, .6, 1], [.062, .075, .055]), body, 24)
    box((.15, .05, .10), (0, -.04, Z(60)), plain((.08, .40, .22), .2, coat=.8), .03)
    for i in range(4):
        s = 1 if i % 2 else -1
        z = Z(150 + i * 62)
        o = lathe(spline([(.022, 0), (.026, .10), (.045, .16), (.050, .30), (.030, .36), (.001, .37)], 8), body, 24); move(o, (s * .04, .03, z), (0, s * math.pi / 2, 0))
        move(lathe([(.001, .38), (.026, .375), (.030, .35)], bone, 16), (s * .04, .03, z), (0, s * math.pi / 2, 0))
    for i in range(6):
        box((.13 + .012 * i, .06, .035), (0, -.06, Z(390 + i * 62)), bone, .012)
    for i in range(15):
        box((.17 + .012 * i, .045, .014), (0, -.105, Z(800 + i * 44)), bone, .005)
    box((.46, .07, .06), (0, -.115, Z(1640)), body, .02)
    st = metal((.85, .82, .74), .2)
    for i in range(4):
        x = (i - 1.5) * .075
        tube([(x * 1.5, -.145, Z(1640)), (x * .5, -.085, Z(370)), (x * .4, -.02, Z(170 + i * 55))], .006, st, 6)
    for s in (-1, 1):
        prism(smooth([(-.06, -.11), (.03, -.06), (.03, .06), (-.06, .11), (-.02, 0)], 6, True), .012, plain((.02, .012, .01), .4), .002, (s * .20, -.125, Z(1420)), (math.pi / 2, 0, 0))
    w = wood()
    box((.9, .5, .07), (0, .08, -.03), w, .02); prism(smooth([(-.24, 0), (.30, 0), (.24, .5), (.16, .9), (.10, .9), (.12, .3), (-.14, .10), (-.18, .22), (-.24, .2)], 6, True), .34, w, .015, (0, .12, -.01), (math.pi / 2, 0, math.pi / 2))
    return dict(pitch=6, spin=-20)


def calendar_poster():
    """Calendar girl of a Shanghai tobacco shop."""
    w, h = 900, 1500
    c = Canvas(w, h, (.95, .90, .78))
    c.rect(60, 150, 780, 1120, (.62, .74, .70))
    for k in range(30):
        c.rect(60, 150 + k * 38, 780, 39, (.58 + .010 * k, .72 + .004 * k, .72 - .006 * k))
    for x, r in ((140, 90), (760, 110), (700, 60), (200, 60)):
        for a in range(7):
            o, _ = leafshape(x, 560, a, r * 1.4, r * .25, .4); c.fill(o, (.36, .52, .36), 1, (.2, .35, .25), 2)
        peony(c, x, 560, r, (.6, .2, .3), ((.93, .45, .52), (.99, .88, .86)), r, 2)
    from sitters import calendar_girl
    from sight import put
    c.c.rectangle(60, 150, 780, 1120); c.c.clip(); put(c, calendar_girl(), 462, 186, 800); c.c.reset_clip()
    c.text('福新烟草公司', w / 2, 96, 84, 'kai', (.70, .10, .08), step=112)
    c.rect(60, 1290, 780, 160, (.98, .95, .86)); c.text('民国二十五年阳历', w / 2, 1320, 34, 'song', (.70, .10, .08), step=44)
    for i in range(12):
        for k in range(2): c.text(f'{i + 1}月', 110 + i * 62, 1364, 22, 'song', (.2, .2, .2))
        for k in range(5): c.line([(88 + i * 62, 1388 + k * 12), (134 + i * 62, 1388 + k * 12)], 3, (.4, .4, .4), .7)
    for x, y in ((60, 150), (840, 150), (60, 1270), (840, 1270)):
        lotus(c, x, y, 44, -math.pi / 2, (.6, .4, .15), (.93, .78, .42), lw=2)
    c.frame(60, 150, 780, 1120, 6, (.62, .42, .16)); c.frame(20, 20, w - 40, h - 40, 6, (.70, .10, .08))
    t = c.array() * (.90 + .14 * fbm(h, w, 300, 5, .6, 4))[..., None] * aged(h, w, (.98, .95, .88), 5, .4, .3)
    br = metal((.70, .68, .62), .3)
    slab(1.34, 2.23, paper(np.clip(t, 0, 1), rough=.55), n=200, thick=.006, bend=lambda x, z: .022 * np.sin(z * 2.6 + .4) + .016 * np.sin(x * 4 + z), at=(0, 0, .10))
    for z in (.09, 2.34):
        box((1.38, .035, .045), (0, 0, z), br, .01)
    ring(.05, .008, br, (0, 0, 2.42), (math.pi / 2, 0, 0))
    return dict(pitch=5, spin=9, lift=.05)


def dancing_horse_flask():
    """Silver in the shape of a leather bag; a gilt horse kneels with a cup in its mouth."""
    sil, g = metal((.86, .84, .80), .26, .8, dark=(.08, .07, .06)), gilt(wear=.1)
    oval = lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .74) ** 2)
    lathe(spline([(.001, .10), (.40, .10), (.66, .20), (.84, .52), (.84, .90), (.68, 1.30), (.44, 1.56), (.30, 1.62)], 16), sil, 200, shape=oval)
    lathe(spline([(.46, 0), (.50, .02), (.46, .08), (.44, .13)], 8), sil, 120, shape=oval)
    lathe(spline([(.27, 0), (.29, .02), (.26, .10), (.10, .16), (.001, .17)], 8), g, 80, at=(-.26, 0, 1.62)); lathe([(.26, -.06), (.27, .0), (.26, .01)], sil, 80, at=(-.26, 0, 1.62))
    tube(spline([(-.62, 0, 1.36), (-.52, 0, 1.94), (0, 0, 2.16), (.46, 0, 1.92), (.62, 0, 1.30)], 14), .045, g, 20)
    chain(spline([(-.26, -.02, 1.80), (-.16, -.04, 1.98), (.02, -.02, 2.10)], 8), 9, .024, .007, sil)
    W, H = 1100, 900
    def d(c, f, l):
        c.fill(smooth([(330, 700), (300, 560), (350, 420), (480, 360), (640, 360), (720, 300), (770, 200), (850, 130), (900, 150), (960, 230), (940, 270), (880, 250), (850, 330), (820, 470), (760, 560), (700, 600), (560, 620), (470, 640), (440, 720), (360, 760)], 9, True), f, 1, l, 7)
        c.line(smooth([(740, 560), (860, 600), (880, 720), (980, 740)], 8), 52, f); c.line(smooth([(690, 590), (730, 690), (820, 740), (900, 790)], 8), 50, f)
        c.line(smooth([(400, 660), (460, 760), (380, 820), (520, 840)], 8), 60, f); c.line(smooth([(350, 680), (300, 780), (240, 800), (330, 840)], 8), 50, f)
        c.brush([(320, 500), (180, 420), (150, 560), (90, 680)], 70, f, 1, (.05, .6)); c.brush([(300, 520), (200, 480), (180, 600), (130, 690)], 8, l)
        c.fill([(840, 140), (830, 70), (880, 130)], f); c.fill(smooth([(930, 210), (1030, 190), (1020, 280), (950, 290)], 5, True), f, 1, l, 6); c.disc(880, 190, 12, l)
        for i in range(8): c.line(smooth([(830 - i * 16, 150 + i * 30), (790 - i * 14, 150 + i * 32), (770 - i * 12, 190 + i * 30)], 5), 9, l)
        for q in ([(740, 330), (640, 250), (560, 290), (470, 200)], [(750, 360), (660, 300), (560, 330)]): c.brush(q, 26, f, 1, (.05, .7))
        c.line(smooth([(470, 400), (500, 500), (480, 610)], 6), 8, l)
    c = Canvas(W, H, 0.); d(c, 1., 1.); mask = c.grey()
    o = carve(mask, nd.gaussian_filter(chiselled(W, H, d, 36, .5), 1.2), 1.16, .05, .09, 520, .04, g, dome=.04)
    v = np.empty(len(o.data.vertices) * 3, np.float32); o.data.vertices.foreach_get('co', v); v = v.reshape(-1, 3)
    z = v[:, 2] + .32
    R = np.interp(z, [.1, .2, .52, .9, 1.3, 1.5], [.40, .66, .85, .85, .69, .5])
    v[:, 1] += -.74 * np.sqrt(np.clip(R ** 2 - v[:, 0] ** 2, .01, 9))
    o.data.vertices.foreach_set('co', v.ravel()); o.data.update(); move(o, (0, 0, .32))
    return dict(pitch=8, spin=6)


def treasure_map():
    """A map on goatskin: hills, a river, three graves and a red cross, folded until the folds wore through."""
    W, H = 1400, 1050
    t = aged(H, W, (.74, .52, .28), 61, 1.6, .9); c = Canvas(W, H, (1, 1, 1)); ink, red = (.16, .09, .05), (.66, .08, .05)
    g = rng(8)
    for x, y, s in ((220, 330, 1.), (360, 270, 1.3), (520, 340, .9), (980, 240, 1.2), (1130, 310, 1.), (860, 700, 1.1), (1010, 780, .9), (300, 760, 1.)):
        c.line(smooth([(x - 90 * s, y + 60 * s), (x - 40 * s, y - 30 * s), (x, y - 80 * s), (x + 46 * s, y - 20 * s), (x + 100 * s, y + 60 * s)], 7), 7, ink)
        for k in range(5): c.line([(x + (k - 1) * 18 * s, y - 50 * s + 16 * k), (x + (k + .4) * 20 * s, y + 30 * s)], 3, ink, .7)
    for d in (0, 26): c.line(smooth([(60, 560 + d), (300, 520 + d), (560, 600 + d), (760, 520 + d), (1000, 560 + d), (1340, 470 + d)], 12), 5, (.16, .24, .30), .8)
    p = smooth([(170, 900), (330, 640), (560, 470), (760, 420), (930, 560), (1130, 640)], 14)
    for i in range(0, len(p) - 3, 6): c.line([p[i], p[i + 3]], 8, red)
    for a in (-1, 1): c.line([(1130 - 44, 640 - 44 * a), (1130 + 44, 640 + 44 * a)], 18, red)
    for x, y in ((560, 800), (640, 850), (700, 790)): c.c.new_path(); c.c.arc(x, y, 30, math.pi, 0); c.col(ink); c.c.set_line_width(6); c.c.stroke()
    for s, x, y in (('老鹰嘴', 420, 150), ('断龙桥', 640, 655), ('三座坟', 560, 890), ('七步石', 1120, 740)): c.text(s, x, y, 54, 'running', ink, step=56)
    with c.at(1230, 170):
        c.disc(0, 0, 80, ink, 1, 5); c.fill([(0, -100), (18, 0), (0, 100), (-18, 0)], ink); c.text('北', 0, -126, 50, 'running', ink)
    t = t * c.array()
    for q in (W // 3, 2 * W // 3): t[:, q - 5:q + 5] *= .72
    t[H // 2 - 5:H // 2 + 5] *= .72
    e = fbm(H, W, 90, 5, .62, 7); yy, xx = np.mgrid[0:H, 0:W]; d = np.minimum.reduce([xx, W - xx, yy, H - yy]) / 70.
    m = d + (e - .5) * 2.2 > .42
    for x in (W // 3, 2 * W // 3): m &= np.hypot(xx - x, (yy - H // 2) * 1.4) > 13 + 26 * e
    lab, n = nd.label(nd.binary_opening(m, iterations=4)); m = lab == (np.argmax(np.bincount(lab.ravel())[1:]) + 1)
    f = np.abs((xx / (W / 3)) % 1 - .5) * 2
    carve(m.astype(np.float32), (f ** 6).astype(np.float32), 2.1, .014, .03, 620, .006, paper(np.clip(t, 0, 1), rough=.75), at=(0, -.80, .06), rot=(math.radians(-86), 0, 0))
    br = metal((.82, .57, .24), .3, .9); lathe([(.001, 0), (.20, 0), (.21, .05), (.18, .06), (.001, .05)], br, 60, at=(.92, -.72, .10)); prism([(-.014, -.13), (.014, -.13), (0, .15)], .012, plain((.5, .03, .02), .3), .002, (.92, -.72, .17), (0, 0, .6))
    return dict(pitch=48, spin=-10)


# ------------------------------------------------------------------ what comes in by the cartload
def burlap(tex=None, col=(.40, .27, .13)):
    m = Mat('burlap', rough=.95, spec=.1, sheen=.3)
    t = np.ones((900, 2400, 3)) * np.array(col) if tex is None else tex
    H, W, _ = t.shape; yy, xx = np.mgrid[0:H, 0:W]
    w = .5 + .25 * np.sin(xx * .62) * np.sign(np.sin(yy * .31)) + .25 * np.sin(yy * .62) * np.sign(np.cos(xx * .31))
    m.set(base=m.tex(np.clip(t * (.66 + .46 * w + .3 * (fbm(H, W, 200, 5, .6, 3) - .5))[..., None], 0, 1))); m.bump(m.tex(w.astype(np.float32), True), .5, .012); return m


def sacks():
    """Two grain sacks, stencilled by the county store; who knows what lies under the rice."""
    rope = plain((.55, .42, .24), .9)
    for x, y, s, r, txt in ((-.36, .18, 1., .1, '粮食'), (.52, -.30, .82, -.35, '收购')):
        c = Canvas(2400, 900, (.62, .47, .27)); c.text(txt, 1200, 400, 210, 'hei', (.12, .16, .34), step=230); c.text('净重一百公斤', 1200, 590, 74, 'hei', (.12, .16, .34), step=84); c.disc(1200, 210, 54, (.62, .14, .08), 1, 12)
        sh = lambda a, z: 1 + .05 * np.sin(a * 3 + z * 4 + r * 9) + .03 * np.sin(a * 7 + z * 9) + np.clip((z - 1.30) * 2.2, 0, 1) * .16 * np.sin(a * 9)
        o = lathe(spline([(.001, .0), (.50, .0), (.66, .10), (.72, .50), (.66, 1.0), (.42, 1.32), (.17, 1.44), (.20, 1.54), (.36, 1.70), (.34, 1.72), (.12, 1.56)], 14), burlap(c.array()), 260, shape=sh); move(o, (x, y, 0), (0, 0, r), s)
        for k in range(3): ring(.20 * s, .022 * s, rope, (x, y, (1.42 + .035 * k) * s), (.05 * k, .04, 0))
        tube(spline([(x + .18 * s, y - .1, 1.45 * s), (x + .34 * s, y - .34, 1.30 * s), (x + .38 * s, y - .48, 1.02 * s)], 8), .02 * s, rope, 8)
    return dict(pitch=12, spin=4)


def bricks():
    """A wicker basket of temple bricks, some with the kiln's seal."""
    wk = plain((.44, .27, .11), .7); W, H = 2400, 700
    yy, xx = np.mgrid[0:H, 0:W]; rel = .5 + .5 * np.sin(yy * 2 * math.pi / 46 + (np.floor(xx / 40) % 2) * math.pi) * np.abs(np.sin(xx * math.pi / 40)) ** .5
    lathe(spline([(.80, 0), (.86, .05), (.96, .40), (1.04, .76)], 10), wk, 700, n=240, relief=rel.astype(np.float32), amp=.045); lathe([(1.0, .74), (.90, .3), (.78, .04), (.001, .03)], plain((.16, .09, .04), .9), 80)
    for k in range(3): ring(1.03 + .012 * k, .038, wk, (0, 0, .75 + .03 * k))
    for s in (-1, 1): tube(spline([(s * 1.02, -.2, .78), (s * 1.14, -.12, 1.02), (s * 1.14, .12, 1.02), (s * 1.02, .2, .78)], 8), .035, wk, 10)
    g = rng(5)
    for i, (x, y, z, a, b) in enumerate(((-.34, -.28, .72, .2, .1), (.36, -.20, .70, -.3, -.12), (0, .42, .74, 1.4, .08), (-.1, .02, .98, .5, .15), (.44, .34, .90, -.8, -.2), (-.46, .30, .92, 1.0, .2), (.12, -.40, .96, -.1, -.1))):
        m = Mat('brick', rough=.92, spec=.15); c_ = [(.20, .20, .185), (.27, .265, .24), (.30, .17, .11)][i % 3]; m.set(base=m.ramp(m.noise(4, 7, .7), [(.3, tuple(v * .6 for v in c_)), (.7, tuple(v * 1.3 for v in c_))])); m.bump(m.noise(30, 6, .75), .5, .015)
        box((.82, .40, .20), (x, y, z), m, .03, (b, b * .6, a))
    c = Canvas(600, 300, (.25, .245, .225)); c.frame(30, 30, 540, 240, 10, (.12, .12, .11)); c.text('大清成造', 300, 150, 120, 'kai', (.10, .10, .095), step=126)
    m = printed(c.array(), .9); m.bump(m.tex(c.array()), .5, .02); flat(.60, .30, None, m, (-.1, .02, 1.0846), (.15, .09, .5))
    return dict(pitch=24, spin=8)


def blanket():
    """Sheep's wool from the north-west, woven in red and indigo, folded twice."""
    n = 1200; c = Canvas(n, n, (.46, .06, .04))
    for k, (w, col) in enumerate(((1100, (.08, .10, .26)), (1020, (.84, .70, .44)), (980, (.46, .06, .04)), (760, (.84, .70, .44)), (720, (.08, .10, .26)))): c.rect((n - w) / 2, (n - w) / 2, w, w, col)
    for x in range(3):
        for y in range(3):
            X, Y = n / 2 + (x - 1) * 210, n / 2 + (y - 1) * 210
            for r, col in ((90, (.84, .70, .44)), (66, (.46, .06, .04)), (40, (.20, .36, .26)), (18, (.93, .86, .70))): c.fill([(X, Y - r), (X + r, Y), (X, Y + r), (X - r, Y)], col)
    for i in range(22):
        q = 130 + i * 44
        for X, Y in ((q, 112), (q, n - 112), (112, q), (n - 112, q)): c.fill([(X, Y - 15), (X + 15, Y), (X, Y + 15), (X - 15, Y)], (.84, .70, .44) if i % 2 else (.46, .06, .04))
    t = c.array()[::6, ::6].repeat(6, 0).repeat(6, 1)[:n, :n]; m = burlap(t); fringe = plain((.72, .62, .42), .95, sheen=.5)
    g = rng(2)
    for i, (z, h, w) in enumerate(((0, .26, 2.0), (.25, .26, 1.96), (.50, .26, 1.98))):
        u = np.linspace(0, 2 * math.pi, 120); X = np.sign(np.cos(u)) * np.abs(np.cos(u)) ** .25; Z = np.sign(np.sin(u)) * np.abs(np.sin(u)) ** .8; y = np.linspace(-.68, .68, 40)
        P = np.array([[(w / 2 * a + .012 * math.sin(q * 6 + i), q, z + h / 2 + h / 2 * b + .016 * math.sin(a * 4 + q * 3 + i)) for q in y] for a, b in zip(X, Z)])
        uv = np.array([[(a * .48 + .5, q / 1.4 + .5) for q in y] for a in X]); grid(P, m, uv, flip=True)
        for s in (-1, 1): grid(np.array([[(w / 2 * a * k, s * .68, z + h / 2 + h / 2 * b * k) for k in (1, .5, .01)] for a, b in zip(X, Z)]), burlap(None, (.34, .05, .035)))
        for x in np.linspace(-.9, .9, 46): tube([(x, -.68, z + .20), (x + g.normal(0, .01), -.74, z + .13), (x + g.normal(0, .02), -.76, z + .03)], .014, fringe, 6)
    return dict(pitch=34, spin=-22)


def bamboo_blind():
    """A shop-front blind of split bamboo, a faded landscape still on it, half rolled up."""
    W, H = 1100, 1200; a = landscape(W, H, 9, True); t = np.ones((H, W, 3)) * np.array((.70, .52, .27)) * np.clip(.35 + .65 * a, 0, 1) * (.86 + .24 * fbm(H, W, 200, 5, .6, 3))[..., None]
    yy = np.mgrid[0:H, 0:W][0]; k = np.abs(np.sin(yy * math.pi / 16)) ** .45; t = t * (.30 + .70 * k)[..., None]
    for x in (180, 550, 920): t[:, x - 7:x + 7] = np.array((.36, .10, .06)) * (.7 + .3 * k[:, x - 7:x + 7, None])
    m = printed(np.clip(t, 0, 1), .6); m.bump(m.tex(k.astype(np.float32), True), .6, .02)
    slab(1.8, 1.96, m, n=60, thick=.02, bend=lambda x, z: .012 * np.sin(x * 4), at=(0, 0, .26)); b = plain((.44, .26, .09), .5)
    c = Canvas(300, 300, (.50, .33, .14)); c.line(spiral(150, 150, 146, 7, 0, 1, .1, 260), 11, (.20, .11, .04))
    tube([(x, -.05, .20) for x in np.linspace(-.90, .90, 8)], .17, plain((.56, .37, .16), .6), 40)
    for i in range(20): a_ = i * .314; tube([(-.905, -.05 + .165 * math.cos(a_), .20 + .165 * math.sin(a_)), (.905, -.05 + .165 * math.cos(a_), .20 + .165 * math.sin(a_))], .024, b, 8)
    wd = wood(axis=0); box((1.96, .09, .09), (0, 0, 2.25), wd, .02); red = silk(None, (.42, .03, .02), 200)
    for s in (-1, 1): tube(spline([(s * .6, -.04, 2.24), (s * .6, -.23, 1.2), (s * .6, -.24, .20), (s * .6, -.05, .0), (s * .6, .13, .2)], 10), .016, red, 8); ring(.06, .012, metal(), (s * .7, 0, 2.34), (math.pi / 2, 0, 0))
    return dict(pitch=6, spin=13)
