"""首饰: gold, silver, feathers, stones."""
from jades import *
import creatures as cr

GOLD, SILVER = dict(col=(.98, .68, .28), rough=.2), dict(col=(.90, .89, .86), rough=.22, dirt=.9, dark=(.05, .045, .04))


def gold(): return metal(**GOLD)
def silver(): return metal(**SILVER)


def kingfisher():
    """Feather inlay: a blue that changes as it turns."""
    m = Mat('feather', rough=.35, spec=.5, sheen=.6); f = m.noise(40, 3, .6, stretch=(1, 1, .12)); k = m.ramp(f, [(.35, (.005, .10, .38)), (.6, (.02, .30, .62)), (.75, (.05, .48, .66))]); m.set(base=m.mix(m.facing(.4), k, (.03, .12, .50)), emit=k, power=.06); return m


def inlaid(draw, W, H, w, mat_fill, rimmat=None, amp=.03, dome=.05, at=(0, 0, 0), rot=(0, 0, 0), thick=.05, wires=(.98, .68, .28)):
    """A drawn shape in metal cells: raised wire round every drawn part, feathers or enamel between."""
    c = Canvas(W, H, 0.); draw(c, 1., 1.); mask = c.grey()
    b = Canvas(W, H, 0.); draw(b, 1., 0.); wire = nd.gaussian_filter(((mask > .5) & (b.grey() < .5)).astype(np.float32), 1.2); edge = nd.distance_transform_edt(mask > .5); wire = np.maximum(wire, (edge < 9) * 1.)
    m = mat_fill; base = m.b.inputs['Base Color'].links[0].from_socket; t = m.tex(np.clip(wire * 1.4, 0, 1).astype(np.float32), True); m.set(base=m.mix(t, base, wires), metal=t)
    return carve(mask, nd.gaussian_filter(np.clip(wire, 0, 1), 1.).astype(np.float32), w, thick, amp, 560, .02, m, dome=dome, at=at, rot=rot)


def phoenix(c, f, l):
    for i in range(5):
        a = -.35 + i * .30; o, m = leafshape(640, 520, a, 520 - 40 * abs(i - 2), 54, -.5); c.fill(o, f, 1, l, 8); c.disc(m[11][0], m[11][1], 22, l, 1, 7)
    for i in range(7): o, m = leafshape(560, 430, -2.2 + i * .24, 330 - 14 * i, 40, .4); c.fill(o, f, 1, l, 8); c.line(m[2:11], 6, l)
    c.fill(smooth([(400, 520), (360, 400), (300, 330), (250, 250), (290, 190), (370, 190), (420, 270), (470, 380), (640, 440), (680, 540), (560, 620), (450, 600)], 9, True), f, 1, l, 8)
    for j in range(3):
        for i in range(4): c.c.new_path(); c.c.arc(450 + i * 52, 470 + j * 40, 26, .2, 2.9); c.col(l); c.c.set_line_width(7); c.c.stroke()
    c.fill([(262, 230), (150, 290), (270, 282)], f, 1, l, 7); c.disc(318, 236, 15, l)
    for k in range(3): c.brush([(330, 195), (330 + 40 * k, 120 - 10 * k), (290 + 60 * k, 50)], 26, f, 1, (.02, .4))


def headpiece():
    """The sign of the category: a bride's kingfisher headdress, butterflies on springs, strings of pearl."""
    w = wood(); g = gold(); prl = porcelain(None, (.86, .83, .76), rough=.18); r = rng(3)
    lathe(spline([(.001, -.30), (.50, -.30), (.54, -.24), (.30, -.16), (.16, 0), (.30, .3), (.50, .55), (.42, .8), (.001, .9)], 10), w, 80, at=(0, .1, 0))
    def flower(c, f, l):
        for k in range(6): a = k * 1.047; o, m = leafshape(300, 300, a, 270, 84, .2); c.fill(o, f, 1, l, 9); c.line(m[2:11], 7, l)
        c.disc(300, 300, 60, f, 1); c.disc(300, 300, 60, l, 1, 9)
    def fly(c, f, l):
        for s in (-1, 1): c.fill(smooth([(300, 300), (300 + s * 120, 110), (300 + s * 270, 130), (300 + s * 230, 300), (300 + s * 90, 330)], 8, True), f, 1, l, 9); c.fill(smooth([(300, 320), (300 + s * 140, 360), (300 + s * 180, 490), (300 + s * 70, 480)], 8, True), f, 1, l, 9); c.line(spiral(300 + s * 180, 210, 40, 1.3, 0, s), 7, l)
        c.fill(smooth([(300, 210), (324, 330), (300, 470), (276, 330)], 6, True), f, 1, l, 7)
    spots = [(a, z, k) for k, (a, z) in enumerate([(-1.25, .62), (-.85, .80), (-.42, .70), (0, .86), (.42, .70), (.85, .80), (1.25, .62), (-.65, 1.12), (-.2, 1.18), (.25, 1.18), (.66, 1.12), (0, 1.46), (-1.0, 1.05), (1.02, 1.05)])]
    base = [inlaid(f, 600, 600, .46, kingfisher(), at=(0, 0, -.23)) for f in (flower, fly)]
    for a, z, k in spots:
        o = again(base[1 if k in (3, 7, 10, 11) else 0]); R = .60 + .10 * (k % 3) - .10 * max(0, z - 1); s = 1.25 if k in (3, 11) else 1.
        d = np.array((R * math.sin(a), -R * math.cos(a) * .62))
        move(o, (d[0], d[1], z), (r.uniform(-.15, .15), r.uniform(-.2, .2), a * .55), s)
        tube(spline([(d[0] * .5, d[1] * .4 + .1, z - .12), (d[0] * .8, d[1] * .8, z - .10), (d[0], d[1] + .02, z)], 6), .008, g, 6)
        lathe(spline([(.001, -.05), (.05, 0), (.001, .05)], 6), (prl, plain((.55, .03, .04), .1, coat=.9))[k % 2], 16, at=(d[0] * 1.06, d[1] * 1.06 - .03, z))
    for o in base: bpy.data.objects.remove(o)
    for x in (-.78, -.66, -.54, .54, .66, .78):
        beads(np.array([(x * 1.02, -.34, .62 - t * .72) for t in np.linspace(0, 1, 30)]), 12, .026, [prl, prl, prl, plain((.55, .03, .04), .1, coat=.9)]); lathe(spline([(.001, -.10), (.04, -.05), (.001, .03)], 6), jade(), 14, at=(x * 1.02, -.34, -.14))
    return dict(pitch=8, spin=8)


def child_lock():
    """Silver longevity lock on its chain, little bells below."""
    W, H = 1300, 1000
    out = smooth([(650, 150), (760, 96), (880, 130), (980, 110), (1130, 170), (1230, 330), (1240, 520), (1130, 690), (960, 740), (880, 860), (760, 880), (650, 950), (540, 880), (420, 860), (340, 740), (170, 690), (60, 520), (70, 330), (170, 170), (320, 110), (420, 130), (540, 96)], 8, True)
    c = Canvas(W, H, 0.); c.fill(out, 1.); mask = c.grey(); c = Canvas(W, H, 0.); c.line(out, 60, 1., closed=True)
    for s in (-1, 1): c.line(spiral(650 + s * 465, 420, 105, 1.7, 0, s), 24, 1.); c.line(spiral(650 + s * 330, 690, 60, 1.4, 0, s), 20, 1.)
    characters(c, '长命百岁', [(780, 330), (780, 560), (520, 330), (520, 560)], 190, 7); bat(c, 650, 790, 92, 0., 1., 0, 9)
    m = silver(); carve(mask, nd.gaussian_filter(emboss(c.grey() > .5, 12), 1), 1.7, .10, .045, 620, .035, m, dome=.10, at=(0, 0, .42))
    for s in (-1, 1): chain(spline([(s * .62, 0, 1.60), (s * .72, 0, 1.85), (s * .62, .02, 2.15), (s * .30, .04, 2.38), (0, .05, 2.44)], 20), 17, .050, .0135, m)
    for x, z in ((-.42, .56), (0, .44), (.42, .56)):
        chain([(x, 0, z), (x, 0, z - .15)], 3, .040, .011, m); lathe(spline([(.001, -.085), (.055, -.065), (.085, 0), (.06, .06), (.02, .085), (.001, .09)], 8), m, 40, at=(x, 0, z - .30)); box((.13, .02, .018), (x, -.075, z - .325), plain((.01, .01, .01)), .004)
    return dict(pitch=6, spin=8)


def gold_plate():
    """金锁片: thin gold from an old silver house, a unicorn bringing a son, on red thread."""
    W, H = 1000, 1150
    out = smooth([(500, 60), (620, 130), (780, 110), (900, 220), (880, 420), (930, 620), (840, 860), (660, 960), (500, 1090), (340, 960), (160, 860), (70, 620), (120, 420), (100, 220), (220, 110), (380, 130)], 9, True)
    c = Canvas(W, H, 0.); c.fill(out, 1.); [c.disc(500 + s * 250, 190, 26, 0.) for s in (-1, 1)]; mask = c.grey(); c = Canvas(W, H, 0.); c.line(out, 54, 1., closed=True)
    characters(c, '麒麟送子', [(700, 360), (700, 560), (300, 360), (300, 560)], 150, 7); cr.horse(c, 500, 800, 130, 1., 1, 1, brushy=False, line=0.); c.disc(500, 640, 44, 1.); c.fill(smooth([(440, 760), (450, 690), (550, 690), (560, 760)], 5, True), 1.)
    g = gold(); carve(mask, nd.gaussian_filter(emboss(c.grey() > .5, 10), 1), 1.5, .05, .05, 620, .025, g, dome=.06, at=(0, -.02, 0), rot=(math.radians(-4), 0, 0))
    red = silk(None, (.42, .012, .012), 300)
    for s in (-1, 1): tube(spline([(s * .375, -.08, 1.42), (s * .44, -.04, 1.60), (s * .52, 0, 1.95), (s * .32, .04, 2.28), (0, .05, 2.40)], 12), .020, red, 10); lathe(spline([(.001, -.05), (.05, 0), (.001, .05)], 6), jade(), 16, at=(s * .50, 0, 1.80))
    return dict(pitch=7, spin=-14)


def twisted_bangles():
    """绞丝镯: two thick silver wires wound round each other, worn smooth."""
    m = silver()
    def bangle(at, rot, R=.72, n=2, w=.055, turns=22):
        o = []
        for k in range(n):
            t = np.linspace(0, 2 * math.pi, 900); a = turns * t + k * 2 * math.pi / n; r = R + w * .95 * np.cos(a); o.append(tube(np.stack([r * np.cos(t), r * np.sin(t), w * .95 * np.sin(a)], 1), w, m, 12, caps=False))
        for q in o: move(q, at, rot)
    bangle((-.42, .08, .10), (0, 0, 0)); bangle((.48, -.10, .24), (math.radians(14), math.radians(-9), .4), .72, 3, .046, 16)
    return dict(pitch=38, spin=8)


def enamel_rings():
    """烧蓝: three small adjustable rings of bright silver, flowers and leaves in blue and green enamel."""
    from mathutils import Matrix
    def glaze(col):
        e = Mat('blue', rough=.08, spec=.5, coat=1., coatr=.03); k = e.ramp(e.noise(5, 3), [(.3, col), (.7, tuple(min(1, a * 1.7 + .02) for a in col))]); e.set(base=k, emit=k, power=.22); return e
    for i, (x, y, rz, col, leaf) in enumerate(((-.62, .34, .42, (.006, .10, .62), (.0, .30, .26)), (.62, .42, -.42, (.0, .32, .34), (.01, .10, .55)), (.0, -.56, .06, (.03, .05, .60), (.0, .34, .30)))):
        m = metal((.97, .96, .93), .15, .5); R, new = .43, []
        def band(t0, t1, r, wide, thick, mat, n=90):
            t = np.linspace(t0, t1, n); P = np.stack([r * np.sin(t), 0 * t, R + r * np.cos(t)], 1)
            new.append(tube(P, wide(t), mat, section=np.array([(math.copysign(abs(math.cos(a)) ** .6, math.cos(a)), thick * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 32, endpoint=False)]), up=(0, 1, 0)))
        band(-2.8, 2.8, R, lambda t: np.interp(np.abs(t), [0, .8, 2.8], [.088, .070, .050]), .36, m)
        g = glaze(leaf)
        for s in (-1, 1): band(s * .55, s * 1.55, R + .018, lambda t: .046 * np.sin(np.clip((np.abs(t) - .55) / 1., 0, 1) * math.pi) ** .6 + .002, .42, g, 50)
        def fl(c, f, l):
            for k in range(5 + i): a = k * 6.283 / (5 + i) - 1.57; o, q = leafshape(300, 300, a, 285, 108, .12); c.fill(o, f, 1, l, 13); c.line(q[3:9], 9, l)
            c.disc(300, 300, 66, f); c.disc(300, 300, 66, l, 1, 12)
        q = inlaid(fl, 600, 600, .40, glaze(col), dome=.08, wires=(.96, .95, .92)); q.data.transform(Matrix.Translation((0, 0, 2 * R + .08)) @ Matrix.Rotation(-math.pi / 2, 4, 'X') @ Matrix.Translation((0, 0, -.20))); new.append(q)
        new.append(lathe([(.001, .035), (.034, .030), (.050, .012), (.054, -.02)], m, 32, at=(0, 0, 2 * R + .16)))
        for o in new: o.matrix_basis = Matrix.Translation((x, y, 0)) @ Matrix.Rotation(rz, 4, 'Z') @ Matrix.Rotation(math.radians(24), 4, 'X') @ o.matrix_basis
    return dict(pitch=29, spin=0)


def miao_collar():
    """Silver torque, embossed dragons, a fringe of bells and butterflies."""
    m = silver(); n = 1500
    def d(c, f, l):
        c.disc(750, 720, 560, f, 1, 250); c.disc(750, 720, 680, l, 1, 12); c.disc(750, 720, 440, l, 1, 12); c.fill([(420, 0), (1080, 0), (900, 420), (600, 420)], 0.)
        for s in (-1, 1):
            with c.at(750, 0, 0, s, 1): dragon(c, [(520, 560), (560, 800), (470, 1000), (300, 1150), (150, 1230)], 105, f, l, None, f, 7, 4)
        c.disc(750, 1285, 80, f); c.disc(750, 1285, 80, l, 1, 10); c.disc(750, 1285, 34, l)
        for k in range(40): a = -.9 + k * .127; c.disc(750 + 655 * math.cos(a + .0), 720 + 655 * math.sin(a), 12, l)
    c = Canvas(n, n, 0.); d(c, 1., 1.)
    carve(c.grey(), nd.gaussian_filter(chiselled(n, n, d, 30, .5), 1.), 1.9, .06, .07, 640, .03, m, dome=.05, at=(0, 0, .42))
    for k in range(11):
        a = math.pi * (1.18 + .064 * k); R = .86; x, z = R * math.cos(a), .42 + .99 + R * math.sin(a); L = 3 + (k % 2)
        chain([(x, -.02, z - .02), (x, -.02, z - .02 - .062 * L)], L, .030, .009, m); lathe(spline([(.001, -.10), (.035, -.085), (.060, -.02), (.02, .06), (.001, .07)], 8), m, 24, at=(x, -.02, z - .12 - .062 * L))
    for s in (-1, 1): tube(spline([(s * .36, 0, 2.12), (s * .27, .04, 2.27), (s * .12, .06, 2.30)], 8), .05, m, 12)
    return dict(pitch=6, spin=-9)


def hairpin(kind='gold'):
    """A pin for the bun: phoenix of gold filigree, or feather flowers with pearl drops."""
    g = gold() if kind == 'gold' else metal((.94, .76, .46), .24); prl = porcelain(None, (.86, .83, .76), rough=.18); st = wood()
    lathe(spline([(.001, -.10), (.36, -.10), (.40, -.05), (.20, 0), (.10, .10), (.001, .12)], 8), st, 60)
    tube(spline([(0, 0, .02), (0, 0, .9), (0, .0, 1.5)], 10), np.linspace(.014, .034, 21), g, 12)
    if kind == 'gold':
        c = Canvas(1200, 800, 0.); phoenix(c, 1., 1.); r = chiselled(1200, 800, phoenix, 20, .6); k = fbm(800, 1200, 10, 2, .5, 3); yy, xx = np.mgrid[0:800, 0:1200]; fil = .5 + .5 * np.sin(xx * .5) * np.sin(yy * .5)
        carve(c.grey(), nd.gaussian_filter((r * (.75 + .25 * fil)).astype(np.float32), .8), 1.7, .06, .07, 640, .02, g, dome=.04, at=(.10, -.04, 1.22))
        for x, z, q in ((-.58, 1.86, 5), (-.50, 1.78, 7)): chain([(x, -.05, z), (x, -.05, z - .05 * q)], q, .024, .007, g); lathe(spline([(.001, -.06), (.045, 0), (.001, .06)], 8), plain((.50, .02, .03), .08, coat=1.), 16, at=(x, -.05, z - .05 * q - .07))
    else:
        red = plain((.50, .02, .03), .08, coat=1.)
        def bloom(c, f, l):
            for k in range(6): o, m = leafshape(300, 300, k * 1.047, 280, 92, .15); c.fill(o, f, 1, l, 10); c.line(m[2:10], 7, l)
            c.disc(300, 300, 62, f); c.disc(300, 300, 62, l, 1, 10)
        def leaf(c, f, l):
            for a, L in ((-1.57, 560), (-2.25, 360), (-.89, 360)): o, m = leafshape(300, 590, a, L, 78, .15); c.fill(o, f, 1, l, 10); c.line(m[1:11], 7, l)
        inlaid(phoenix, 1200, 800, 1.45, kingfisher(), at=(.06, -.05, 1.34), dome=.05)
        for x, z, s in ((.42, 1.26, 1.), (-.02, 1.16, .82), (.72, 1.52, .70)):             # blossoms tremble on wires that start at the pin
            inlaid(bloom, 600, 600, .40 * s, kingfisher(), at=(x, -.20, z - .2 * s), dome=.05); lathe(spline([(.001, -.045), (.045, 0), (.001, .045)], 8), prl, 20, at=(x, -.27, z)); tube(spline([(0, 0, 1.02), (x * .5, -.10, 1.08 + (z - 1.1) * .4), (x, -.17, z)], 8), .010, g, 8)
        for x, z, a in ((-.34, 1.02, .7), (.30, .98, -.9), (.66, 1.16, -1.2)): inlaid(leaf, 600, 600, .40, kingfisher(), at=(x, -.12, z), rot=(0, -a * .7, 0), dome=.03); tube(spline([(0, 0, .96), (x * .6, -.05, z - .02), (x, -.10, z + .02)], 8), .010, g, 8)
        for i, n in ((0, 7), (1, 9), (2, 7)): x = -.47 + .075 * i; tube([(-.47 + .06, -.08, 1.795), (x, -.08, 1.76)], .007, g, 6); beads(np.array([(x, -.08, 1.74 - t * .056 * n) for t in np.linspace(0, 1, 20)]), n, .023, [prl, prl, red]); lathe(spline([(.001, -.085), (.034, -.035), (.001, .03)], 6), red, 14, at=(x, -.08, 1.70 - .056 * n))
    return dict(pitch=6, spin=12 if kind == 'gold' else 8)


def earrings():
    """Gold hooks, little gourds of gold, and under each a drop of white jade no bigger than a melon seed."""
    g, j, w, r = gold(), jade_of('白玉', skin=None), wood(), plain((.50, .02, .03), .08, coat=1.)
    lathe(spline([(.001, 0), (.60, 0), (.64, .05), (.38, .10), (.07, .16), (.045, .3)], 8), w, 80); tube([(0, 0, .2), (0, 0, 1.86)], .032, w, 16); tube(spline([(-.62, 0, 1.72), (-.36, 0, 1.84), (0, 0, 1.86), (.36, 0, 1.84), (.62, 0, 1.72)], 8), .028, w, 14)
    for s in (-1, 1):
        x = s * .50; tube(spline([(x, -.06, 1.44), (x, -.17, 1.62), (x, -.05, 1.87), (x, .09, 1.76), (x, .10, 1.54)], 10), .016, g, 10)
        lathe(spline([(.001, 0), (.10, .01), (.155, .09), (.13, .19), (.055, .245), (.085, .30), (.095, .36), (.05, .43), (.018, .47), (.014, .52)], 12), g, 400, n=160, relief=nd.gaussian_filter(filigree(), 1.2), amp=.014, at=(x, -.06, .93))
        ring(.058, .012, g, (x, -.06, 1.175))
        for k in range(5): a = k * 1.2566; lathe([(.001, -.016), (.016, 0), (.001, .016)], r, 12, at=(x + .150 * math.cos(a), -.06 + .150 * math.sin(a), 1.03))
        chain([(x, -.06, .92), (x, -.06, .82)], 3, .020, .006, g); lathe(spline([(.001, .0), (.050, .01), (.060, .035), (.012, .055)], 8), g, 30, at=(x, -.06, .765), shape=lambda a, z: 1 + .12 * np.cos(a * 6))
        lathe(spline([(.001, 0), (.070, .03), (.098, .12), (.070, .22), (.022, .30), (.001, .31)], 12), j, 50, at=(x, -.06, .475))
    return dict(pitch=6, spin=12)


def filigree():
    c = Canvas(1000, 600, 0.)
    for i in range(10):
        for k in range(4): c.line(spiral(50 + i * 100, 90 + k * 140, 44, 1.5, i + k, 1 if i % 2 else -1), 11, 1.)
    return c.grey()


def court_beads(kind='amber'):
    """朝珠: 108 beads, four great ones, the back pendant and three counting strings, laid out in a circle."""
    if kind == 'amber':
        m = jade((.86, .50, .10), (.60, .24, .03), None, 1.4, 2.4, .1); big, pend, cordc = jade_of('翡翠'), plain((.05, .20, .55), .12, coat=.9), (.62, .40, .06)
    else:
        m = Mat('pearl', rough=.16, spec=.6, coat=.8, coatr=.06); m.set(base=m.ramp(m.facing(.5), [(.1, (.80, .76, .70)), (.5, (.78, .68, .68)), (.9, (.60, .68, .72))])); big, pend, cordc = plain((.58, .05, .025), .12, coat=.9), plain((.03, .12, .42), .12, coat=.9), (.80, .55, .08)
    t = np.linspace(0, 4 * math.pi, 600); k = 1 - .27 * t / t[-1]          # laid in two rounds
    P = np.stack([1.24 * k * np.cos(t - math.pi / 2), 1.06 * k * np.sin(t - math.pi / 2), .075 + 0 * t], 1)
    beads(P, 109, .061, lambda i: m, seg=20)
    for a in (0, .25, .5, .75): lathe(spline([(.001, -.11), (.08, -.08), (.115, 0), (.08, .08), (.001, .11)], 8), big, 28, at=tuple(P[int(a * 599)]))
    s = silk(None, cordc, 300)
    tube(spline([(0, -1.12, .06), (0, -1.30, .05), (.02, -1.52, .04)], 10), .022, s, 8); c = pend; lathe(spline([(.001, -.04), (.13, -.02), (.15, .02), (.001, .05)], 8), c, 40, at=(.02, -1.42, .05), shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 1.25) ** 2)); ring(.16, .014, gold(), (.02, -1.42, .05)); lathe(spline([(.001, -.05), (.06, -.02), (.06, .02), (.001, .05)], 8), big, 24, at=(.02, -1.72, .05))
    cl = plain((.06, .40, .40), .15, coat=.8) if kind == 'amber' else jade_of('翡翠')
    for a, d in ((2.5, (-.55, .12)), (2.2, (-.50, .28)), (.7, (.55, .2))):
        p = np.array((.98 * math.cos(a), .84 * math.sin(a), .05)); e = p * .40 + np.array((*d, 0)) * .1; beads(np.array([p * (1 - t) + e * t for t in np.linspace(.0, 1, 20)]), 10, .036, cl, seg=16); lathe(spline([(.001, -.06), (.05, -.02), (.001, .05)], 6), pend, 16, at=tuple(e * .9 + (0, 0, .01)))
    return dict(pitch=58, spin=0)


def aloes_bracelet():
    """Eighteen dark beads of fragrant wood inlaid with gold longevity signs, seed pearls, a tassel."""
    w = 900; c = Canvas(w, 500, 0.)
    for i in range(3): shou(c, 150 + i * 300, 250, 120, 1., 15)
    for y in (40, 460): [c.disc(30 + k * 30, y, 7, 1.) for k in range(30)]
    m = wood((.022, .009, .005), (.12, .045, .020), scale=2.2, gloss=.4); b = m.b.inputs['Base Color'].links[0].from_socket; t = m.tex(c.grey(), True); m.set(base=m.mix(t, b, (.98, .68, .28)), metal=t)
    P = loop(1.05, .92, .19, 300, -math.pi / 2); E = even(P, 19)[:-1]; f = lathe([(max(.001, .165 * math.cos(a)), .165 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 24)], m, 40)
    for i, q in enumerate(E): move(f if i == 0 else again(f), tuple(q), (math.radians(-35), 0, math.atan2(q[1], q[0]) + math.pi / 2 + i))
    prl = porcelain(None, (.86, .83, .76), rough=.18)
    for i in range(18): q = (E[i] + E[(i + 1) % 18]) / 2; lathe(spline([(.001, -.035), (.035, 0), (.001, .035)], 6), prl, 14, at=tuple(q * (1, 1, 1)))
    j = jade_of('翡翠'); lathe(spline([(.001, -.09), (.10, -.06), (.14, 0), (.10, .06), (.001, .09)], 8), j, 32, at=(0, -1.16, .12)); s = silk(None, (.62, .40, .06), 300)
    tube(spline([(0, -1.26, .08), (.08, -1.42, .05), (.14, -1.52, .05)], 8), .02, s, 10); lathe(spline([(.001, -.02), (.10, 0), (.11, .03), (.001, .05)], 8), plain((.58, .05, .025), .12, coat=.9), 32, at=(.16, -1.58, .04))
    for k in range(9): a = -1.75 + k * .13; tube(spline([(.18, -1.66, .05), (.18 + .14 * math.cos(a), -1.66 + .16 * math.sin(a), .04), (.18 + .36 * math.cos(a), -1.66 + .42 * math.sin(a), .02)], 6), .018, s, 8)
    return dict(pitch=45, spin=-12)


def emerald_ring():
    """A cabochon of imperial green between small diamonds, in an open box."""
    j = Mat('imperial', rough=.05, spec=.6, coat=1., coatr=.02); k = j.ramp(j.noise(1.4, 4), [(.3, (.004, .22, .05)), (.7, (.02, .46, .12))]); j.set(base=k, emit=k, power=.35)
    g = gold(); v = plain((.11, .012, .03), .9, sheen=.9); R = .66
    move(lathe(spline([(R * .93, -.10), (R, -.09), (R * 1.03, 0), (R, .09), (R * .93, .10), (R * .92, 0), (R * .93, -.10)], 6), g, 140), (0, 0, R + .12), (math.pi / 2, 0, 0))
    ov = lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 1.28) ** 2); T = R * 2 + .14
    lathe(spline([(.10, -.10), (.26, .0), (.335, .10), (.335, .16)], 8), g, 100, at=(0, 0, T), shape=ov); lathe(spline([(.315, .12), (.31, .20), (.22, .34), (.10, .40), (.001, .41)], 10), j, 100, at=(0, 0, T), shape=ov)
    d = Mat('diamond', trans=.5, rough=.02, ior=2.2, base=(.95, .96, .98), metal=.4); f = lathe([(.001, -.04), (.052, .02), (.036, .045), (.001, .046)], d, 8)
    for i in range(22): a = i * 2 * math.pi / 22; r = ov(a, 0) * .385; q = f if i == 0 else again(f); move(q, (r * math.cos(a), r * math.sin(a), T + .13), (.3 * math.sin(-a), .3 * math.cos(a), a))
    ring(.385, .03, g, (0, 0, T + .10)).scale = (1, 1.27, 1)
    box((1.7, 1.3, .50), (0, 0, .02), plain((.035, .05, .10), .5, coat=.2), .05); box((1.52, 1.12, .10), (0, 0, .27), v, .05); tube([(-.5, 0, .32), (.5, 0, .32)], .10, v, 20)
    box((1.7, .10, 1.2), (0, .72, .80), plain((.035, .05, .10), .5, coat=.2), .05, (math.radians(-16), 0, 0)); c = Canvas(900, 600, (.84, .80, .70)); c.text('宝成银楼', 450, 250, 110, 'kai', (.62, .42, .14), step=140); c.text('上海南京路', 450, 380, 60, 'kai', (.62, .42, .14), step=80); move(slab(1.46, .97, silk(c.array(), gloss=.4), n=4, thick=0), (0, .655, .34), (math.radians(-16), 0, 0))
    return dict(pitch=24, spin=-20)


def faceted(mat, sides=8):
    """A cut stone: flat facets, so that each turns its own way to the lamp."""
    a = np.arange(sides) * 2 * math.pi / sides; h = a + math.pi / sides
    V = [(math.cos(t), math.sin(t), 0) for t in h] + [(.78 * math.cos(t), .78 * math.sin(t), .30) for t in a] + [(.52 * math.cos(t), .52 * math.sin(t), .46) for t in h] + [(0, 0, .46), (0, 0, -.7)]
    n, F = sides, []
    for i in range(n):
        j = (i + 1) % n; F += [(i, j, n + j), (i, n + j, n + i), (n + i, n + j, 2 * n + i), (n + j, 2 * n + j, 2 * n + i), (2 * n + i, 2 * n + j, 3 * n), (j, i, 3 * n + 1)]
    return mesh(V, F, mat, smooth=False)


def brooch():
    """One spray of platinum: three flowers and their leaves on stems that meet in a bow, old-cut stones that catch every lamp."""
    p = metal((.86, .86, .88), .12, .3); d = Mat('diamond', rough=.015, metal=1., base=(.93, .96, 1.), spec=1.); d.set(emit=(.75, .85, 1.), power=d.math('MULTIPLY', d.facing(.5), .10)); r = rng(7)
    box((2.1, 2.1, .10), (0, 0, .05), plain((.012, .016, .05), .95, sheen=.9), .04); f = faceted(d); used = []
    def gem(x, y, z, s): o = f if not used else again(f); used.append(1); move(o, (x, y, z), (r.uniform(-.16, .16), r.uniform(-.16, .16), r.uniform(0, 6)), s); lathe([(s * .9, -.02), (s * 1.14, 0), (s * 1.08, .012)], p, 16, at=(x, y, z - .004))
    foot = np.array((-.34, -.62)); heads = (((.44, .44), .33), ((-.36, .50), .25), ((.52, -.26), .22))
    def leaf(q, a, L, wide):
        o, m = leafshape(0, 0, a, L, wide, .35); prism([(u, v) for u, v in o], .05, p, .012, (*q, .150))
        for t, s in ((4, .034), (7, .042), (10, .032)): gem(q[0] + m[t][0], q[1] + m[t][1], .190, s)
    for (h, R), bend in zip(heads, (.16, -.10, .24)):
        h = np.array(h); mid = (foot + h) / 2 + np.array((h[1] - foot[1], foot[0] - h[0])) * bend; q = spline([foot, mid, h], 24)
        tube([(x, y, .145 + .02 * math.sin(i / len(q) * 3)) for i, (x, y) in enumerate(q)], .022, p, 12)
        for x, y in even(q, 12)[1:-3]: gem(x, y, .178, .026)
        for i, s in ((14, 1), (22, -1), (30, 1)): t = q[min(i, len(q) - 2)]; dd = q[min(i + 1, len(q) - 1)] - t; leaf(t, math.atan2(dd[1], dd[0]) + s * .85, .30, .060)
        for k in range(6):
            a = k * 1.0472 + R; o, m = leafshape(0, 0, a, R, R * .34, .0); prism([(u, v) for u, v in o], .05, p, .014, (*h, .175)); [gem(h[0] + R * t * math.cos(a), h[1] + R * t * math.sin(a), .215, R * s) for t, s in ((.38, .105), (.62, .135), (.83, .085))]
        gem(*h, .235, R * .27)
        for k in range(8): a = k * .785; gem(h[0] + R * .30 * math.cos(a + .3), h[1] + R * .30 * math.sin(a + .3), .225, R * .058)
    for s in (-1, 1):                                         # the bow
        q = spline([foot, foot + (s * .16, .08), foot + (s * .27, -.02), foot + (s * .18, -.10), foot], 12); tube([(x, y, .17) for x, y in q], .020, p, 10); [gem(x, y, .200, .025) for x, y in even(q, 13)[1:-1]]
        q = spline([foot, foot + (s * .10, -.14), foot + (s * .13, -.30)], 10); tube([(x, y, .155) for x, y in q], .018, p, 10); [gem(x, y, .185, .024) for x, y in even(q, 7)[1:]]
    gem(*foot, .215, .062); return dict(pitch=62, spin=6)


def coral_necklace():
    """Graded red coral with a gold clasp, coiled on a stand."""
    m = plain((.56, .035, .018), .12, coat=.9); g = gold(); v = silk(None, (.09, .09, .10), 200)
    z = np.linspace(0, 1, 30); lathe(spline([(.72, 0), (.74, .04), (.66, .30), (.42, .82), (.30, 1.16), (.27, 1.52), (.28, 1.60), (.001, 1.62)], 12), v, 100, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .66) ** 2))
    t = np.linspace(0, 1, 260); a = -math.pi / 2 + (t - .5) * 2 * math.pi; drop = .78 * np.exp(-((t - .5) / .20) ** 2); zz = 1.30 - drop; R = np.interp(zz, [.30, .82, 1.16, 1.52], [.66, .42, .30, .27]) + .06; P = np.stack([R * np.cos(a), R * .66 * np.sin(a) - .02, zz], 1)
    g_, size = rng(9), lambda u: .036 + .046 * math.exp(-((u - .5) / .24) ** 2)
    s = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(P, axis=0), axis=1))]); E, r, at = [], [], 0.
    while at < s[-1]:                                      # bead touches bead, and no two are quite alike
        q = size(at / s[-1]) * g_.uniform(.95, 1.04); E.append([np.interp(at + q, s, P[:, k]) for k in range(3)]); r.append(q); at += 2.04 * q
    f = lathe([(max(.001, math.cos(q)), math.sin(q)) for q in np.linspace(-1.57, 1.57, 16)], m, 24)
    for i, q in enumerate(E): move(f if i == 0 else again(f), tuple(q), (i, i * .7, 0), (r[i], r[i], r[i] * .95))
    return dict(pitch=9, spin=10)


def phoenix_crown():
    """Nine gold dragons above nine kingfisher phoenixes, strings of pearls, wings at the back."""
    g = gold(); prl = porcelain(None, (.86, .83, .76), rough=.18); red = plain((.50, .02, .03), .06, coat=1.); blu = plain((.02, .06, .36), .06, coat=1.); k = kingfisher()
    lathe(spline([(.76, .20), (.84, .50), (.84, .90), (.68, 1.28), (.36, 1.52), (.001, 1.58)], 14), k, 140)
    def cl(c, f, l): cloud(c, 260, 300, 190, l, f, 10)
    c0 = inlaid(cl, 640, 460, .40, kingfisher(), at=(0, 0, 0), dome=.03)
    def put(o, a, z, R, tilt=0, s=1., first=False): q = again(o); move(q, (R * math.sin(a), -R * math.cos(a), z), (tilt, 0, a), s); return q
    for j, z in enumerate((.30, .62, .94, 1.2)):
        for i in range(9 - j): put(c0, -1.5 + 3.0 * i / (8 - j), z, (.83, .86, .80, .62)[j], -.1 - .14 * j)
    bpy.data.objects.remove(c0); ph = inlaid(phoenix, 1200, 800, .52, kingfisher(), at=(0, 0, 0), dome=.05)
    for i, a in enumerate((-1.35, -.9, -.45, 0, .45, .9, 1.35)): put(ph, a, .56 if i % 2 else .40, .93, -.1)
    for a in (-.6, .6): put(ph, a, .84, .90, -.2)
    bpy.data.objects.remove(ph)
    def dr(c, f, l): dragon(c, [(180, 560), (330, 620), (480, 500), (420, 380), (520, 260), (680, 280)], 110, f, l, None, f, 7, 4)
    c = Canvas(1000, 760, 0.); dr(c, 1., 1.); d = carve(c.grey(), nd.gaussian_filter(chiselled(1000, 760, dr, 22, .5), 1.), .74, .05, .06, 420, .02, g, dome=.03)
    for i, (a, z, R) in enumerate(((-1.15, 1.02, .80), (-.70, 1.14, .76), (0, 1.16, .80), (.70, 1.14, .76), (1.15, 1.02, .80), (-.36, 1.44, .50), (.36, 1.44, .50))): put(d, a, z, R, -.28, 1.15 if i == 2 else .95)
    bpy.data.objects.remove(d)
    f = lathe(spline([(.001, -.05), (.05, 0), (.001, .05)], 6), prl, 16); r = rng(2)
    for i in range(110): a, z = r.uniform(-1.6, 1.6), r.uniform(.28, 1.46); R = float(np.interp(z, [.2, .5, .9, 1.28, 1.52], [.80, .88, .88, .74, .42])) + .06; q = again(f); move(q, (R * math.sin(a), -R * math.cos(a), z), (0, 0, 0), r.uniform(.5, 1.))
    bpy.data.objects.remove(f)
    for i in range(15): a = -1.5 + i * .214; lathe(spline([(.001, -.05), (.07, -.02), (.07, .02), (.001, .05)], 6), (red, blu)[i % 2], 20, at=(.88 * math.sin(a), -.88 * math.cos(a), .235)); ring(.075, .014, g, (.90 * math.sin(a), -.90 * math.cos(a), .235), (math.pi / 2, 0, a), 24, 8)
    lathe([(.80, .16), (.88, .18), (.88, .29), (.80, .31)], g, 120)
    for s in (-1, 1):
        for q in range(3): beads(spline([(s * (.86 + .05 * q), -.10 - .06 * q, .22), (s * (1.02 + .07 * q), -.16 - .06 * q, -.10), (s * (1.04 + .08 * q), -.18 - .06 * q, -.46)], 12), 15, .024, [prl, prl, prl, red]); lathe(spline([(.001, -.08), (.035, -.03), (.001, .03)], 6), blu, 12, at=(s * (1.04 + .08 * q), -.18 - .06 * q, -.53))
        o = prism(smooth([(0, 0), (.34, .10), (.80, .02), (.96, -.20), (.70, -.16), (.36, -.10), (0, -.12)], 7, True), .05, g, .012, (s * .60, .40, .46), (math.pi / 2, s * -.2, 0 if s > 0 else math.pi))
    lathe(spline([(.001, -.56), (.50, -.56), (.54, -.50), (.28, -.42), (.16, -.2), (.30, .1), (.66, .2), (.001, .25)], 10), wood(), 80)
    return dict(pitch=8, spin=8)
