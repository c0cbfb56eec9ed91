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
        band(-2.8, 2.8, R, lambda t: np.interp(np.abs(t), [0, .8, 2.8], [.20, .17, .10]), .17, m)
        g = glaze(leaf)
        for s in (-1, 1): band(s * .55, s * 1.55, R + .018, lambda t: .115 * np.sin(np.clip((np.abs(t) - .55) / 1., 0, 1) * math.pi) ** .6 + .002, .22, g, 50)
        def fl(c, f, l):
            for k in range(5 + i): a = k * 6.283 / (5 + i) - 1.57; o, q = leafshape(300, 300, a, 285, 108, .12); c.fill(o, f, 1, l, 13); c.line(q[3:9], 9, l)
            c.disc(300, 300, 66, f); c.disc(300, 300, 66, l, 1, 12)
        q = inlaid(fl, 600, 600, .62, glaze(col), dome=.08, wires=(.96, .95, .92)); q.data.transform(Matrix.Translation((0, 0, 2 * R + .08)) @ Matrix.Rotation(-math.pi / 2, 4, 'X') @ Matrix.Translation((0, 0, -.31))); new.append(q)
        new.append(lathe([(.001, .05), (.05, .045), (.075, .02), (.08, -.02)], m, 32, at=(0, 0, 2 * R + .20)))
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
        def fl(c, f, l):
            for x, y, r in ((360, 420, 190), (700, 360, 230), (1000, 460, 170)):
                for k in range(6): o, m = leafshape(x, y, k * 1.047 + x, r, r * .32, .2); c.fill(o, f, 1, l, 8); c.line(m[2:10], 6, l)
                c.disc(x, y, r * .22, f); c.disc(x, y, r * .22, l, 1, 8)
            for x, y, a in ((200, 560, 2.6), (520, 600, 1.9), (860, 610, 1.2), (1140, 600, .5), (540, 180, -1.9), (900, 170, -1.1)): o, m = leafshape(x, y, a, 170, 44, .4); c.fill(o, f, 1, l, 8); c.line(m[2:11], 6, l)
            c.rect(300, 470, 760, 90, f)
        inlaid(fl, 1340, 800, 1.7, kingfisher(), at=(0, -.04, 1.30), dome=.06)
        for x, z in ((-.39, 1.78), (.04, 1.86), (.42, 1.73)): lathe(spline([(.001, -.07), (.07, 0), (.001, .07)], 8), prl, 24, at=(x, -.16, z))
        for x in (-.6, -.45, -.3): beads(np.array([(x, -.08, 1.50 - t * .42) for t in np.linspace(0, 1, 20)]), 9, .022, prl); lathe(spline([(.001, -.09), (.035, -.04), (.001, .03)], 6), plain((.50, .02, .03), .08, coat=1.), 14, at=(x, -.08, 1.02))
    return dict(pitch=6, spin=12 if kind == 'gold' else -10)


def earrings():
    """Gold hooks, gourds of white jade, on a small velvet stand."""
    g = gold(); j = jade_of('白玉', skin=None); w = wood()
    lathe(spline([(.001, 0), (.62, 0), (.66, .05), (.40, .10), (.07, .16), (.05, .3)], 8), w, 80); tube([(0, 0, .2), (0, 0, 2.2)], .035, w, 16); tube(spline([(-.72, 0, 2.06), (-.4, 0, 2.18), (0, 0, 2.2), (.4, 0, 2.18), (.72, 0, 2.06)], 8), .032, w, 14)
    for s in (-1, 1):
        x = s * .58; tube(spline([(x, -.08, 1.72), (x, -.20, 1.92), (x, -.06, 2.18), (x, .10, 2.06), (x, .12, 1.82)], 10), .018, g, 10)
        lathe(spline([(.001, .0), (.12, .01), (.17, .05), (.10, .10), (.02, .13), (.02, .16)], 8), g, 40, at=(x, -.08, 1.56), shape=lambda a, z: 1 + .12 * np.cos(a * 6))
        lathe(spline([(.001, 0), (.16, .03), (.24, .20), (.17, .38), (.10, .44), (.15, .56), (.10, .68), (.001, .70)], 12), j, 60, at=(x, -.08, .88))
        lathe([(.105, .43), (.13, .44), (.105, .455)], g, 40, at=(x, -.08, .88)); lathe(spline([(.001, -.10), (.08, -.04), (.17, .06), (.15, .08), (.05, .03)], 8), g, 40, at=(x, -.08, .90), shape=lambda a, z: 1 + .16 * np.cos(a * 5)); lathe(spline([(.001, -.06), (.05, 0), (.001, .06)], 6), plain((.50, .02, .03), .08, coat=1.), 16, at=(x, -.08, .74))
    return dict(pitch=8, spin=10)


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


def brooch():
    """A spray of platinum and old-cut diamonds from a Shanghai jeweller of the thirties."""
    p = metal((.86, .86, .88), .14, .3); d = Mat('diamond', trans=.35, rough=.02, ior=2.2, base=(.95, .96, 1.), metal=.5)
    box((1.9, 1.9, .10), (0, .05, .05), plain((.012, .016, .05), .95, sheen=.9), .04); f = lathe([(.001, -.05), (.05, .0), (.036, .028), (.001, .030)], d, 9); first = [True]
    def gem(x, y, z, s=1.):
        o = f if first[0] else again(f); first[0] = False; move(o, (x, y, z), (rng(int(abs(x * 999) + abs(y * 99))).uniform(-.2, .2), rng(int(abs(y * 999))).uniform(-.2, .2), x * 9), s)
    for k in range(3):
        q = spline([(-.62 + .12 * k, -.70 + .05 * k, .13), (-.20 + .06 * k, -.20 + .10 * k, .15), (.10 - .30 * k + .2, .42 - .05 * k, .14), (.56 - .5 * k, .66 - .12 * k, .13)], 14); tube(q, .022, p, 10)
        for i, e in enumerate(even(q, 13)): gem(e[0], e[1], .175, .7)
    for x, y, r in ((.36, .36, .34), (-.28, .38, .25), (.30, -.26, .22)):
        for k in range(7):
            a = k * .8976; o = [leafshape(0, 0, a, r, r * .28, .2)[0]]; prism([(u, v) for u, v in o[0]], .05, p, .012, (x, y, .16)); [gem(x + r * t * math.cos(a), y + r * t * math.sin(a), .205, s) for t, s in ((.36, .9), (.58, 1.15), (.78, .85))]
        gem(x, y, .24, 2.1); [gem(x + r * .20 * math.cos(a), y + r * .20 * math.sin(a), .215, .7) for a in np.linspace(0, 6.283, 9)[:-1]]
    for x, y in ((-.52, -.36), (-.40, -.62), (.62, .82), (.72, .60), (-.66, .10)): prism([(u, v) for u, v in leafshape(0, 0, x * 3 + 1, .30, .075, .3)[0]], .04, p, .01, (x, y, .14)); [gem(x + .30 * t * math.cos(x * 3 + 1 + .15), y + .30 * t * math.sin(x * 3 + 1 + .15), .18, .75) for t in (.25, .5, .75)]
    return dict(pitch=60, spin=8)


def coral_necklace():
    """Graded red coral with a gold clasp, coiled on a stand."""
    m = plain((.56, .035, .018), .12, coat=.9); g = gold(); v = silk(None, (.09, .09, .10), 200)
    z = np.linspace(0, 1, 30); lathe(spline([(.72, 0), (.74, .04), (.66, .30), (.42, .82), (.30, 1.16), (.27, 1.52), (.28, 1.60), (.001, 1.62)], 12), v, 100, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .66) ** 2))
    t = np.linspace(0, 1, 260); a = -math.pi / 2 + (t - .5) * 2 * math.pi; drop = .78 * np.exp(-((t - .5) / .20) ** 2); zz = 1.30 - drop; R = np.interp(zz, [.30, .82, 1.16, 1.52], [.66, .42, .30, .27]) + .06; P = np.stack([R * np.cos(a), R * .66 * np.sin(a) - .02, zz], 1)
    E = even(P, 58); r = .030 + .052 * np.exp(-((np.linspace(0, 1, 58) - .5) / .26) ** 2); f = lathe([(max(.001, math.cos(q)), math.sin(q)) for q in np.linspace(-1.57, 1.57, 16)], m, 24)
    for i, q in enumerate(E): move(f if i == 0 else again(f), tuple(q), (i, i * .7, 0), float(r[i]))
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
