"""钟表: clocks with pendulums, watches with straps."""
from paperwork import *
import creatures as cr

ROMAN = ('XII', 'I', 'II', 'III', 'IIII', 'V', 'VI', 'VII', 'VIII', 'IX', 'X', 'XI')


def dial(n=1000, roman=True, face=(.93, .91, .84), ink=(.03, .03, .05), rim=True, text=(), size=None, extra=None, bars=False, r=.355, arabic=False):
    """An enamelled or printed dial."""
    c = Canvas(n, n, face)
    for i in range(12):
        a = i * math.pi / 6
        x, y = n / 2 + n * r * math.sin(a), n / 2 - n * r * math.cos(a)
        if bars:
            with c.at(x, y, a):
                c.rect(-n * .013, -n * .055, n * .026, n * .11, ink)
                if i == 0: c.rect(n * .026, -n * .055, n * .020, n * .11, ink)
        elif roman:
            with c.at(x, y, a):
                c.text(ROMAN[i], 0, 0, n * (size or .104), 'song', ink, sx=.78)
        else:
            c.text(str(i or 12), x, y, n * (size or .105), 'hei' if arabic else 'song', ink)
    for i in range(60):
        a = i * math.pi / 30
        c.line([(n / 2 + n * q * math.sin(a), n / 2 - n * q * math.cos(a)) for q in (.448, .472)], n * (.010 if i % 5 == 0 else .004), ink)
    if rim:
        c.disc(n / 2, n / 2, n * .474, ink, 1, n * .004); c.disc(n / 2, n / 2, n * .448, ink, 1, n * .003)
    for s, y, z, f, col in text:
        c.text(s, n / 2, n * y, n * z, f, col)
    if extra:
        extra(c, n)
    return c.array()


def face_plate(img, r, at, dome=.03, coat=True):
    """The dial as a shallow standing dome of radius r; at is its centre."""
    n = img.shape[0]
    yy, xx = np.mgrid[-1:1:200j, -1:1:200j]
    m = enamel(img) if coat else printed(img, .4, .3)
    return carve((np.hypot(xx, yy) < .99).astype(np.float32), np.zeros((200, 200)), 2 * r, .03, 0, 260, .02, m, dome=dome, at=(at[0], at[1], at[2] - r))


def bezel(r, mat, at, w=.10):
    o = lathe(spline([(r - w * .2, 0), (r, w * .5), (r + w * .5, w * .7), (r + w * .9, w * .3), (r + w, 0)], 8), mat, 120)
    return move(o, at, (math.pi / 2, 0, 0))


def hands(at, L, mat, h=10, m=10, style='spade', sec=None):
    """Hands at a given time, long one L."""
    x, y, z = at
    for a, l, w, d in (((h % 12 + m / 60) * math.pi / 6, L * .66, L * .085, 0), (m * math.pi / 30, L, L * .06, .010)):
        q = [(-w * .3, -L * .14), (w * .3, -L * .14), (w * .35, l * .45), (w, l * .60), (w * .3, l * .78), (0, l), (-w * .3, l * .78), (-w, l * .60), (-w * .35, l * .45)] if style == 'spade' else \
            [(-w * .4, -L * .14), (w * .4, -L * .14), (w * .62, l * .5), (w * .34, l), (-w * .34, l), (-w * .62, l * .5)]
        prism(q, .012, mat, min(.003, L * .005), (x, y - d, z), (math.pi / 2, a, 0))
    if sec is not None:
        prism([(-L * .008, -L * .2), (L * .008, -L * .2), (L * .008, L * .98), (-L * .008, L * .98)], .006, plain((.6, .03, .02), .3), .001, (x, y - .02, z), (math.pi / 2, sec, 0))
    move(lathe([(.001, .030), (L * .06, .024), (L * .075, 0)], mat, 24), (x, y, z), (math.pi / 2, 0, 0))


def arched_clock():
    w = wood((.045, .012, .005), (.24, .074, .028))
    br = metal((.90, .62, .26), .22, .7)
    def mould(W, D, z, h):
        box((W, D, h), (0, 0, z + h / 2), w, h * .35, seg=4)
    mould(1.62, .80, 0, .10); mould(1.50, .72, .10, .07); mould(1.40, .66, .17, .05)
    arch = [(-.60, 0), (.60, 0), (.60, 1.42)] + [(.60 * math.cos(a), 1.42 + .52 * math.sin(a)) for a in np.linspace(.05, math.pi - .05, 40)] + [(-.60, 1.42)]
    prism(arch, .52, w, .02, (0, 0, .22), (math.pi / 2, 0, 0))
    cap = [(.74 * math.cos(a), 1.42 + .62 * math.sin(a)) for a in np.linspace(0, math.pi, 50)] + [(.60 * math.cos(a), 1.42 + .52 * math.sin(a)) for a in np.linspace(math.pi, 0, 50)]
    prism(cap, .66, w, .03, (0, 0, .22), (math.pi / 2, 0, 0))
    def lotus_mark(c, n):
        lotus(c, n / 2, n * .60, 62, -math.pi / 2, (.45, .25, .08), (.86, .68, .36), lw=3)
    face_plate(dial(extra=lotus_mark), .45, (0, -.275, 1.62))
    cz = 1.62
    o = lathe(spline([(.43, 0), (.45, .05), (.50, .07), (.53, .03), (.535, 0)], 8), br, 120); move(o, (0, -.262, cz), (math.pi / 2, 0, 0))
    hands((0, -.345, cz), .36, metal((.05, .06, .10), .25, .2))
    box((.86, .03, .66), (0, -.262, .66), plain((.006, .004, .003), .2, coat=.6), .01)                 # pendulum window
    for x, z, W, H in ((0, 1.0, .92, .04), (0, .33, .92, .04), (-.44, .66, .04, .70), (.44, .66, .04, .70)):
        box((W, .05, H), (x, -.275, z), br, .012)
    tube([(.03, -.29, .98), (.09, -.29, .62)], .011, br, 10)
    o = lathe(spline([(.001, .03), (.09, .025), (.135, .012), (.145, 0)], 8), br, 60); move(o, (.095, -.285, .56), (math.pi / 2, 0, 0))
    for s in (-1, 1):
        lathe(spline([(.055, .22), (.075, .24), (.075, .28), (.05, .31), (.047, .8), (.047, 1.32), (.05, 1.56), (.075, 1.59), (.075, 1.63), (.05, 1.64)], 8), w, 40, at=(s * .655, -.22, 0))
    lathe(spline([(.13, 2.24), (.12, 2.28), (.05, 2.31), (.05, 2.34), (.09, 2.40), (.08, 2.47), (.02, 2.53), (.001, 2.56)], 8), br, 40)
    return dict(pitch=8, spin=-17)


def blued():
    return metal((.05, .06, .12), .25, .2)


def screen_clock():
    """插屏钟: a movement behind a carved board, standing like a table screen."""
    w, br = wood((.05, .014, .006), (.25, .078, .03)), metal((.90, .62, .26), .22, .7)
    W, H = 1000, 1400
    c = Canvas(W, H, 0.)
    for s in (-1, 1):
        with c.at(500, 0, 0, s, 1):
            for y in (1120,):
                o = [(60, y), (160, y - 90), (300, y - 40), (420, y - 120)]; c.brush(o, 40, 1., 1, (.05, .6))
            for a, b, r in ((330, 1120, 74), (150, 1210, 60), (390, 240, 70)): c.line(spiral(a, b, r, 1.6, 0, 1), 22, 1.)
    peony(c, 500, 1190, 110, 0., ((1.,) * 3, (1.,) * 3), 2, 8); bat(c, 500, 190, 150, 0., 1., 0, 9)
    c.frame(30, 30, W - 60, H - 60, 26, 1.)
    slab(1.34, 1.86, w, relief=nd.gaussian_filter(emboss(c.grey() > .5, 11), 1), amp=.035, n=620, thick=.16, at=(0, -.05, .42))
    face_plate(dial(text=(('文華齋', .66, .055, 'kai', (.5, .1, .08)),)), .48, (0, -.10, 1.42)); bezel(.47, br, (0, -.085, 1.42)); hands((0, -.17, 1.42), .38, blued(), 8, 21)
    for s in (-1, 1):
        box((.12, .20, 2.02), (s * .73, .0, 1.36), w, .03)
        prism(smooth([(-.46, 0), (.46, 0), (.40, .12), (.20, .16), (.13, .30), (.10, .62), (-.10, .62), (-.13, .30), (-.20, .16), (-.40, .12)], 7, True), .13, w, .02, (s * .73, 0, 0), (math.pi / 2, 0, math.pi / 2))
    wx = wood((.05, .014, .006), (.25, .078, .03), axis=0)
    for z, h in ((.36, .12), (2.34, .12)): box((1.58, .20, h), (0, 0, z), wx, .03)
    prism(smooth([(-.68, 0), (.68, 0), (.66, -.20), (.40, -.14), (.20, -.22), (0, -.16), (-.20, -.22), (-.40, -.14), (-.66, -.20)], 7, True), .08, w, .012, (0, -.02, .32), (math.pi / 2, 0, 0))
    prism(smooth([(-.60, 0), (.60, 0), (.52, .10), (.24, .12), (.10, .24), (0, .28), (-.10, .24), (-.24, .12), (-.52, .10)], 7, True), .10, w, .015, (0, .05, 2.38), (math.pi / 2, 0, 0))
    return dict(pitch=8, spin=14)


def mantel_clock():
    """A heavy German clock: dark oak, columns, silvered dial, broken gable."""
    w, br = wood((.022, .010, .006), (.12, .055, .026), scale=1.2), metal((.88, .66, .32), .25, .7)
    box((1.86, .86, .12), (0, 0, .06), w, .035); box((1.74, .78, .10), (0, 0, .17), w, .03); box((1.46, .62, 1.50), (0, 0, .96), w, .02)
    box((1.80, .80, .09), (0, 0, 1.74), w, .03); box((1.66, .72, .07), (0, 0, 1.82), w, .025)
    prism(smooth([(-.80, 0), (.80, 0), (.74, .10), (.44, .22), (.20, .38), (.12, .30), (.10, .16), (-.10, .16), (-.12, .30), (-.20, .38), (-.44, .22), (-.74, .10)], 5, True), .34, w, .02, (0, 0, 1.85), (math.pi / 2, 0, 0))
    lathe(spline([(.10, 0), (.07, .05), (.12, .14), (.09, .24), (.02, .32), (.001, .34)], 8), br, 40, at=(0, 0, 2.0))
    for s in (-1, 1):
        lathe(spline([(.10, .22), (.10, .28), (.07, .32), (.075, .9), (.065, 1.56), (.10, 1.62), (.10, 1.70)], 10), w, 60, at=(s * .80, -.30, 0))
        for z in (.30, 1.60): ring(.078, .018, br, (s * .80, -.30, z))
        lathe(spline([(.05, 0), (.07, .06), (.04, .14), (.001, .16)], 8), br, 30, at=(s * .72, -.22, 1.85))
    c = Canvas(900, 1000, 0.)
    for s in (-1, 1):
        for y in (90, 910):
            c.line(spiral(450 + s * 330, y, 74, 1.6, 0, s), 18, 1.); o, _ = leafshape(450 + s * 250, y, 0 if s < 0 else math.pi, 150, 30, .3 * s); c.fill(o, 1.)
    slab(1.16, 1.30, br, relief=emboss(c.grey() > .5, 8), amp=.03, n=420, thick=.02, at=(0, -.315, .34))
    face_plate(dial(face=(.80, .80, .77), text=(('JUNGFRAU', .62, .040, 'song', (.1, .1, .12)),)), .46, (0, -.33, 1.04)); bezel(.45, br, (0, -.32, 1.04)); hands((0, -.40, 1.04), .36, blued(), 2, 47)
    return dict(pitch=9, spin=18)


def carriage_clock():
    """Brass and glass, the works to be seen, a handle on top."""
    br = metal((.93, .67, .28), .18, .6)
    gl = Mat('pane', rough=.02, spec=.6, base=(.02, .018, .015), coat=1.)
    for z, k, h in ((0, 1.0, .12), (.12, .92, .07), (1.98, .92, .07), (2.05, 1.0, .10)): box((1.44 * k, 1.20 * k, h), (0, 0, z + h / 2), br, .03)
    for x in (-1, 1):
        for y in (-1, 1): lathe(spline([(.085, .19), (.085, .26), (.06, .30), (.058, 1.80), (.085, 1.86), (.085, 1.98)], 8), br, 40, at=(x * .58, y * .46, 0))
    box((1.10, .86, 1.78), (0, .02, 1.08), gl, .01)
    for i, (x, z, r) in enumerate(((-.22, .52, .20), (.20, .46, .15), (.02, .76, .12), (.30, .74, .10))):
        o = lathe([(.02, .02), (r, .02), (r, 0)], br, 90, shape=lambda a, z: 1 + .04 * np.sign(np.sin(a * 24))); move(o, (x, -.42, z), (math.pi / 2, 0, 0))
    c = Canvas(900, 900, 0.)
    for k in range(4):
        a = k * math.pi / 2 + .785
        c.line(spiral(450 + 500 * math.cos(a), 450 + 500 * math.sin(a), 100, 1.6, a, 1), 20, 1.)
    slab(.98, .98, br, relief=emboss(c.grey() > .5, 8), amp=.025, n=360, thick=.02, at=(0, -.43, .96))
    face_plate(dial(text=(('乾豐', .64, .06, 'kai', (.4, .1, .08)),)), .41, (0, -.45, 1.45)); bezel(.40, br, (0, -.445, 1.45), .08); hands((0, -.52, 1.45), .32, blued(), 9, 12)
    tube(spline([(-.46, 0, 2.14), (-.46, 0, 2.34), (-.30, 0, 2.50), (.30, 0, 2.50), (.46, 0, 2.34), (.46, 0, 2.14)], 10), .045, br, 20)
    for s in (-1, 1): lathe([(.07, 2.12), (.08, 2.16), (.05, 2.20)], br, 24, at=(s * .46, 0, 0))
    return dict(pitch=12, spin=-24)


def wall_clock():
    """School clock: eight-sided case, drop box with a pendulum, Roman figures."""
    w, br = wood((.07, .020, .007), (.33, .11, .04)), metal((.90, .62, .26), .22, .7)
    oct_ = lambda r: [(r * math.cos(a), r * math.sin(a)) for a in np.arange(8) * math.pi / 4 + math.pi / 8]
    prism(oct_(1.02), .26, w, .05, (0, .02, 1.72), (math.pi / 2, 0, 0)); prism(oct_(.88), .32, w, .03, (0, .0, 1.72), (math.pi / 2, 0, 0))
    prism([(-.56, 1.1), (.56, 1.1), (.56, .28), (.34, .02), (-.34, .02), (-.56, .28)], .28, w, .03, (0, .04, 0), (math.pi / 2, 0, 0))
    face_plate(dial(text=(('烟台', .62, .06, 'kai', (.1, .08, .08)), ('三十日上弦', .69, .036, 'song', (.1, .08, .08))), size=.115), .70, (0, -.16, 1.72)); bezel(.70, br, (0, -.15, 1.72), .09); hands((0, -.25, 1.72), .54, blued(), 4, 38)
    prism([(-.40, .88), (.40, .88), (.40, .30), (.26, .14), (-.26, .14), (-.40, .30)], .05, plain((.008, .006, .005), .12, coat=.9), .01, (0, -.11, 0), (math.pi / 2, 0, 0))
    tube([(-.03, -.15, .90), (-.08, -.15, .52)], .011, br, 8); move(lathe(spline([(.001, .03), (.09, .025), (.14, .012), (.15, 0)], 8), br, 60), (-.085, -.145, .44), (math.pi / 2, 0, 0))
    for s in (-1, 1): prism(smooth([(0, 0), (.20, .10), (.22, .34), (.10, .40), (.02, .26)], 6, True), .10, w, .015, (s * .55, .02, .52), (math.pi / 2, 0, 0 if s > 0 else math.pi))
    return dict(pitch=5, spin=12)


# ------------------------------------------------------------------ pocket and wrist
def pocket_watch():
    """Silver case with its lid open, chain and key."""
    sil = metal((.84, .82, .78), .22, .8, dark=(.07, .065, .06))
    o = [lathe(spline([(.001, -.10), (.5, -.10), (.80, -.04), (.88, .04), (.86, .12), (.80, .14)], 10), sil, 160)]
    def sub(c, n):
        c.disc(n / 2, n * .70, n * .105, (.05, .05, .06), 1, n * .004)
        for i in range(12):
            a = i * math.pi / 6; c.line([(n / 2 + n * q * math.sin(a), n * .70 - n * q * math.cos(a)) for q in (.085, .10)], n * .006, (.05, .05, .06))
        c.line([(n / 2, n * .70), (n / 2 + n * .05, n * .64)], n * .008, (.1, .1, .3))
    root_z = .96
    for q in o: move(q, (0, -.02, root_z), (math.radians(78), 0, 0))
    d = face_plate(dial(size=.115, extra=sub), .78, (0, -.10, root_z), .02); d.rotation_euler = (math.radians(-12), 0, 0); d.location = (0, -.19, root_z - .763)
    hands((0, -.265, root_z), .56, blued(), 10, 9)
    tube([(0, .10, root_z + .86), (0, .14, root_z + 1.02)], .06, sil, 20); ring(.13, .024, sil, (0, .16, root_z + 1.13), (math.radians(80), 0, 0))
    c = Canvas(600, 600, 0.); peony(c, 300, 300, 120, 0., ((1.,) * 3, (1.,) * 3), 2, 7)
    for k in range(8): c.line(spiral(300 + 200 * math.cos(k * .785), 300 + 200 * math.sin(k * .785), 50, 1.4, k, 1), 12, 1.)
    c.disc(300, 300, 280, 1., 1, 14); yy, xx = np.mgrid[-1:1:600j, -1:1:600j]
    carve((np.hypot(xx, yy) < .985).astype(np.float32), raised(c, 8), 1.68, .05, .03, 460, .03, sil, dome=.06, at=(-1.50, .46, .12), rot=(math.radians(-8), 0, math.radians(-40)))
    chain(spline([(0, .14, root_z + 1.24), (.42, .2, root_z + .9), (.98, .05, .52), (1.22, -.2, .10), (.98, -.55, .05), (.60, -.62, .05)], 14), 30, .052, .014, sil)
    return dict(pitch=10, spin=0)


def enamel_watch():
    """Made in pairs for the Chinese market: enamel flowers in a ring of pearls."""
    g, pearl = metal((.97, .68, .28), .2, .5), porcelain(None, (.86, .83, .76), rough=.18)
    n = 1100
    c = Canvas(n, n, (.16, .34, .58))
    for i in range(16): c.disc(n / 2, n / 2, n * (.5 - i * .03), (.16 + .035 * i, .34 + .030 * i, .58 + .018 * i))
    for x, y, r, a in ((.40, .56, .16, 0), (.62, .50, .12, 1), (.52, .70, .10, 2), (.36, .36, .08, 1)):
        for k in range(6):
            o, m = leafshape(n * x, n * y, k * 1.05, n * r * 1.5, n * r * .28, .4); c.fill(o, (.30, .56, .34), 1, (.85, .66, .3), 3)
        peony(c, n * x, n * y, n * r, (.55, .15, .25), [((.92, .35, .45), (.99, .88, .88)), ((.96, .70, .3), (.99, .95, .8)), ((.7, .45, .78), (.96, .9, .98))][a], a, 3)
    cr.bird(c, n * .60, n * .30, n * .12, (.80, .25, .18), (.98, .85, .5), lw=3)
    def disc(img, r, at, rot, back=False):
        o = [face_plate(img, r * .86, (0, -.05, r), .10)]
        q = lathe(spline([(r * .84, .06), (r * .92, .10), (r, .04), (r * .98, -.08), (.5 * r, -.14), (.001, -.14)], 10), g, 160); move(q, (0, -.02, r), (math.pi / 2, 0, 0)); o.append(q)
        first = None
        for i in range(44):
            a = i * 2 * math.pi / 44
            b = again(first) if first else lathe(spline([(.001, -.035), (.035, 0), (.001, .035)], 8), pearl, 16)
            first = first or b
            move(b, (r * .92 * math.cos(a), -.13, r + r * .92 * math.sin(a)), (0, 0, 0)); o.append(b)
        o.append(tube([(0, 0, 2 * r), (0, 0, 2 * r + .12)], .05, g, 16)); o.append(ring(.12, .022, g, (0, 0, 2 * r + .22), (math.pi / 2, 0, 0)))
        e = bpy.data.objects.new('watch', None); bpy.context.scene.collection.objects.link(e)
        for b in o: b.parent = e
        e.location, e.rotation_euler = at, rot
        bpy.context.view_layer.update()
        for b in o:
            M = b.matrix_world.copy(); b.parent = None; b.matrix_world = M
    disc(c.array(), .86, (-.46, -.05, .06), (math.radians(-9), 0, math.radians(7)))
    def sec(c, n): c.line([(n / 2, n / 2), (n * .72, n * .22)], n * .006, (.6, .1, .08)); c.line([(n / 2, n / 2), (n * .36, n * .30)], n * .018, (.08, .1, .3)); c.line([(n / 2, n / 2), (n * .62, n * .64)], n * .014, (.08, .1, .3))
    disc(dial(extra=sec, size=.09), .74, (.98, .26, .06), (math.radians(-9), 0, math.radians(-16)))
    easel(2.3, d=.6, props=False)
    return dict(pitch=9)


def wristwatch(img, case='steel', strap='leather', at=(10, 10), square=False, second=True, tint=(.10, .035, .015), style='baton', crown=True):
    """A watch round a velvet cushion, tilted to be read."""
    cm = {'steel': metal((.82, .82, .83), .16, .3), 'gold': metal((.96, .68, .30), .18, .3), 'chrome': metal((.78, .78, .80), .22, .5)}[case]
    R = .92
    T = math.radians(34)                                          # the dial leans back on the cushion
    cushion = plain((.16, .012, .016), .9, sheen=.8)
    o = lathe(spline([(.001, -.62), (.60, -.62), (.78, -.52), (.80, 0), (.78, .52), (.60, .62), (.001, .62)], 10), cushion, 100); move(o, (0, .1, .82), (0, math.pi / 2, 0))
    w = .36
    if strap == 'leather':
        m = plain(tint, .5, coat=.2)
        a = np.linspace(0, 2 * math.pi, 121)
        tube(np.stack([0 * a, .1 + .86 * np.cos(a), .82 + .86 * np.sin(a)], 1), 1. + 0 * a, m, caps=False, section=np.array([(.035, w), (-.035, w), (-.035, -w), (.035, -w)]), up=(0, 1, 0))
        for s in (-1, 1):
            for k in np.linspace(0, 2 * math.pi, 90)[:-1]:
                if math.cos(k + .2) < -.3: box((.012, .030, .008), (s * (w - .05), .1 + .90 * math.cos(k), .82 + .90 * math.sin(k)), plain((.6, .5, .36), .8), .002, (k + math.pi / 2, 0, 0))
    else:
        first = None
        for i in range(30):
            k = i * 2 * math.pi / 30
            for j, x in enumerate((-.23, 0, .23)):
                b = again(first) if first else box((.215, .165, .06), (0, 0, 0), cm, .02)
                first = first or b
                move(b, (x, .1 + .88 * math.cos(k + .1 * (j == 1)), .82 + .88 * math.sin(k + .1 * (j == 1))), (k + .1 * (j == 1) + math.pi / 2, 0, 0))
    e = bpy.data.objects.new('w', None); bpy.context.scene.collection.objects.link(e)
    r = .64
    parts = []
    if square:
        parts += [box((1.16, .20, 1.18), (0, 0, 0), cm, .10, seg=5), move(slab(.98, 1.0, printed(img, .25, .6), n=4, thick=0), (0, -.108, -.50))]
    else:
        parts += [move(lathe(spline([(.001, -.10), (r * .9, -.10), (r, -.04), (r * 1.02, .04), (r * .98, .12), (r * .90, .14), (r * .88, .10)], 8), cm, 160), (0, 0, 0), (math.pi / 2, 0, 0)), face_plate(img, r * .89, (0, -.095, 0), .01, False)]
        bm = metal((.50, .50, .50), .42) if case != 'gold' else metal((.60, .42, .18), .42)
        n0 = set(bpy.data.objects); hands((0, -.135, 0), .47, bm, *at, style, 3.6 if second else None); parts += [q for q in bpy.data.objects if q not in n0]
        for s in (-1, 1):
            for q in (-1, 1): parts.append(box((.13, .15, .40), (s * .43, .13, q * .60), cm, .04, (-q * .62, 0, 0)))
    if crown: parts.append(move(lathe([(.001, .12), (.07, .12), (.085, .10), (.085, 0)], cm, 48, shape=lambda a, z: 1 + .05 * np.sign(np.sin(a * 14))), (r * 1.0 if not square else .58, 0, 0), (0, math.pi / 2, 0)))
    for q in parts: q.parent = e
    e.location = (0, .1 - .95 * math.cos(T), .82 + .95 * math.sin(T)); e.rotation_euler = (-T, 0, 0)
    bpy.context.view_layer.update()
    for q in parts:
        M = q.matrix_world.copy(); q.parent = None; q.matrix_world = M
    return dict(pitch=24, spin=-16)


def shanghai_watch():
    red = (.72, .08, .06)
    return wristwatch(dial(roman=False, face=(.90, .88, .80), bars=True, ink=(.55, .38, .14), text=(('上海', .32, .105, 'brush', (.08, .07, .07)), ('中国制造', .70, .036, 'song', (.1, .1, .1)), ('17钻 防震', .65, .040, 'song', red)), r=.37), 'chrome', at=(10, 9))


def black_dial_watch():
    def sub(c, n):
        c.disc(n / 2, n * .70, n * .10, (.75, .68, .5), 1, n * .004)
        for i in range(12): c.line([(n / 2 + n * q * math.sin(i * .5236), n * .70 - n * q * math.cos(i * .5236)) for q in (.08, .095)], n * .005, (.75, .68, .5))
    return wristwatch(dial(roman=False, face=(.022, .022, .026), ink=(.86, .76, .52), extra=sub, arabic=True, text=(('英纳格', .31, .066, 'kai', (.86, .76, .52)), ('SWISS', .88, .03, 'hei', (.86, .76, .52)))), 'gold', at=(1, 52), tint=(.030, .016, .010), second=False, style='spade')


def plum_watch():
    def plum(c, n):
        for i in range(5): c.disc(n / 2 + n * .036 * math.cos(i * 1.257 - 1.57), n * .30 + n * .036 * math.sin(i * 1.257 - 1.57), n * .028, (.72, .10, .12))
        c.disc(n / 2, n * .30, n * .014, (.95, .85, .5)); c.rect(n * .70, n * .46, n * .11, n * .08, (.97, .97, .95)); c.frame(n * .70, n * .46, n * .11, n * .08, n * .006, (.4, .4, .42)); c.text('18', n * .755, n * .50, n * .066, 'hei', (.05, .05, .05))
    return wristwatch(dial(roman=False, face=(.16, .25, .40), bars=True, ink=(.90, .90, .90), extra=plum, text=(('梅花', .385, .058, 'kai', (.92, .92, .92)), ('自动 25钻', .68, .040, 'song', (.92, .92, .92)))), 'steel', 'steel', (3, 41))


def calculator_watch():
    n = 900
    c = Canvas(n, n, (.045, .045, .05))
    c.rect(50, 40, 800, 300, (.58, .64, .54)); c.text('10:58', 400, 200, 210, 'hei', (.06, .08, .06)); c.text('32', 740, 222, 120, 'hei', (.06, .08, .06)); c.text('SU  8-16', 300, 80, 52, 'hei', (.06, .08, .06))
    c.text('ALARM CHRONO', 450, 372, 36, 'hei', (.80, .66, .3))
    for j in range(4):
        for i in range(4):
            x, y = 70 + i * 200, 410 + j * 120
            c.rect(x, y, 160, 88, (.30, .30, .32) if i < 3 else (.62, .30, .10)); c.rect(x, y, 160, 10, (.5, .5, .52)); c.text('789÷456×123-0.=+'[j * 4 + i], x + 80, y + 46, 76, 'hei', (.96, .96, .94))
    return wristwatch(c.array(), 'chrome', 'leather', square=True, tint=(.012, .012, .013), crown=False)


def alarm_clock():
    """Two bells, a hammer, a hen that pecks with every tick."""
    gr, ch = plain((.03, .20, .13), .25, coat=.7), metal((.84, .82, .78), .16, .4)
    def hen(c, n):
        c.disc(n / 2, n / 2, n * .25, (.98, .90, .62)); cr.rooster(c, n * .48, n * .52, n * .17, ((.2, .12, .1), (.95, .55, .18), (.98, .80, .35), (.5, .2, .12), (.85, .1, .08)), 1, True, 4)
        for k in range(3): cr.chick(c, n * (.38 + .11 * k), n * .66, n * .035)
        c.text('金鸡牌', n / 2, n * .80, n * .05, 'kai', (.7, .1, .08))
    r, z = .82, 1.06
    move(lathe(spline([(.001, .34), (r * .8, .34), (r, .26), (r * 1.02, 0), (r, -.24)], 8), gr, 160), (0, 0, z), (-math.pi / 2, 0, 0))
    face_plate(dial(roman=False, arabic=True, extra=hen, size=.10, r=.375, face=(.96, .94, .88)), r * .93, (0, -.24, z), .02); bezel(r * .90, ch, (0, -.22, z), .11); hands((0, -.31, z), .58, plain((.02, .02, .02), .3), 10, 9, 'baton')
    for s in (-1, 1):
        b = lathe(spline([(.36, 0), (.35, .06), (.28, .18), (.14, .25), (.001, .26)], 10), ch, 100); move(b, (s * .44, 0, z + r * .92 + .06), (0, s * .42, 0))
        move(lathe([(.001, .34), (.05, .33), (.055, .26), (.03, .24)], ch, 24), (s * .44, 0, z + r * .92 + .06), (0, s * .42, 0)); tube([(s * .36, 0, z + r * .80), (s * .45, 0, z + r * .96)], .03, ch, 12)
        tube([(s * .50, -.02, z - r * .72), (s * .74, -.06, .03)], [.055, .035], gr, 16); lathe(spline([(.001, 0), (.06, .01), (.05, .07), (.001, .08)], 6), ch, 20, at=(s * .74, -.06, 0))
    tube(spline([(0, 0, z + r), (0, 0, z + r + .24)], 4), .022, ch, 10); lathe(spline([(.001, -.05), (.05, -.03), (.05, .04), (.001, .06)], 6), ch, 20, at=(0, 0, z + r + .27))
    tube(spline([(-.30, 0, z + r + .34), (-.2, 0, z + r + .52), (.2, 0, z + r + .52), (.30, 0, z + r + .34)], 10), .03, ch, 14)
    return dict(pitch=8, spin=-16)


# ------------------------------------------------------------------ made for the court
def tier(z, w, d, h, mat, en=None, cols=4):
    """One storey: plinth, columns, enamel panels, projecting roof edge."""
    g = mat
    box((w * 1.10, d * 1.10, .07), (0, 0, z + .035), g, .02)
    box((w * .80, d * .80, h), (0, 0, z + h / 2 + .05), en or g, .01)
    for x in np.linspace(-1, 1, cols):
        for y in (-1, 1): lathe(spline([(.055, 0), (.055, .04), (.034, .07), (.034, h - .08), (.055, h - .04), (.055, h)], 6), g, 20, at=(x * w * .47, y * d * .47, z + .06))
    box((w * 1.16, d * 1.16, .06), (0, 0, z + h + .09), g, .02)


def roof(z, w, d, h, mat):
    """Upturned eaves."""
    a = np.linspace(0, 2 * math.pi, 161)
    k = 1 / np.maximum(np.abs(np.cos(a)), np.abs(np.sin(a)))
    t = np.linspace(0, 1, 24)
    corner = np.clip((k - 1) / .414, 0, 1) ** 4
    P = np.stack([np.stack([(w * (.5 + .16 * (1 - q) ** 2 * 1.0) * (1 - .72 * q)) * k * np.cos(a), (d * (.5 + .16 * (1 - q) ** 2) * (1 - .72 * q)) * k * np.sin(a), z + h * q ** .75 + .12 * corner * (1 - q) ** 3], 1) for q in t], 1)
    c = Canvas(1600, 300, 0.)
    for i in range(80): c.line([(i * 20 + 10, 0), (i * 20 + 10, 300)], 9, 1.)
    grid(P, mat, relief=nd.gaussian_filter(c.grey(), 2), amp=.018)
    for s in (-1, 1):
        for q in (-1, 1): lathe([(.001, -.10), (.035, -.08), (.045, -.01), (.012, .03), (.001, .04)], mat, 16, at=(s * w * .60, q * d * .60, z + .02))


def flowers_panel(col):
    c = Canvas(900, 500, col)
    lotus_scroll(c, 250, 440, 4, 70, (.95, .75, .32), (.90, .50, .52), (.40, .62, .42), lw=4)
    return enamel(c.array())


def canton_clock():
    """Gilt tower with enamel walls; a pineapple on top opens when it plays its eight tunes."""
    g = gilt(wear=.05, rough=.26)
    blue = flowers_panel((.05, .20, .50))
    tier(0, 1.56, 1.20, .50, g, blue); tier(.60, 1.28, .98, .82, g, flowers_panel((.03, .36, .40)))
    for s in (-1, 1): lathe(spline([(.05, .62), (.10, .70), (.05, .80), (.11, .94), (.04, 1.06), (.001, 1.12)], 8), g, 30, at=(s * .76, -.56, 0))
    face_plate(dial(size=.11), .34, (0, -.56, 1.06)); bezel(.33, g, (0, -.54, 1.06), .08); hands((0, -.62, 1.06), .26, blued(), 8, 8)
    roof(1.52, 1.30, 1.0, .30, g); tier(1.80, .62, .52, .34, g, blue, 3); roof(2.24, .62, .52, .18, g)
    c = Canvas(1600, 700, 0.)
    for j in range(10):
        for i in range(21): x, y = (i + .5 * (j % 2)) * 80, j * 74 + 30; c.fill([(x, y - 36), (x + 38, y), (x, y + 36), (x - 38, y)], .8, 1, 0., 8)
    lathe(spline([(.10, 2.40), (.19, 2.50), (.20, 2.66), (.13, 2.82), (.05, 2.88)], 14), g, 400, n=160, relief=nd.gaussian_filter(c.grey(), 2), amp=.03)
    for k in range(9):
        a = k * .698; o = tube(spline([(.02 * math.cos(a), .02 * math.sin(a), 2.86), (.10 * math.cos(a), .10 * math.sin(a), 2.98), (.19 * math.cos(a), .19 * math.sin(a), 3.02)], 8), np.linspace(.028, .004, 17), g, 10)
    for x in (-.7, 0, .7): tube(spline([(x * .9, -.58, .0), (x, -.66, -.06), (x, -.62, -.16)], 6), [.05] * 13, g, 12)
    return dict(pitch=9, spin=-18)


def writing_clock():
    """Four storeys; in the lowest one a small man writes with a brush."""
    g = gilt(wear=.05, rough=.24)
    tier(0, 2.0, 1.44, .82, g, plain((.010, .008, .012), .2, coat=.6), 2)
    red, skin_, white = plain((.36, .03, .03), .4, coat=.4), plain((.80, .52, .38), .4), paper(None, (.9, .88, .8))
    lathe(spline([(.20, 0), (.17, .12), (.11, .24), (.08, .30)], 8), red, 40, at=(-.14, -.66, .12)); lathe(spline([(.001, -.075), (.07, 0), (.001, .085)], 8), skin_, 30, at=(-.14, -.68, .50))
    lathe(spline([(.11, 0), (.13, .02), (.06, .06), (.05, .12), (.001, .13)], 6), plain((.02, .02, .02), .4), 30, at=(-.14, -.68, .54))
    tube(spline([(-.06, -.70, .36), (.06, -.84, .30), (.14, -.86, .34)], 8), .032, red, 12); tube([(.14, -.87, .44), (.17, -.90, .22)], .010, g, 8)
    box((.60, .30, .03), (.10, -.86, .20), g, .01); flat(.42, .22, None, white, (.12, -.87, .219)); box((.50, .22, .14), (.10, -.84, .12), g, .01)
    roof(.98, 1.94, 1.40, .24, g); tier(1.16, 1.30, 1.0, .64, g, flowers_panel((.05, .20, .46)))
    face_plate(dial(size=.11), .30, (0, -.58, 1.54)); bezel(.29, g, (0, -.56, 1.54), .07); hands((0, -.63, 1.54), .23, blued(), 10, 10)
    roof(1.92, 1.26, .98, .22, g); tier(2.10, .80, .66, .40, g, plain((.012, .01, .014), .2, coat=.5), 3)
    for s in (-1, 1):                                             # two dancers hold a scroll on the third floor
        lathe(spline([(.07, 0), (.05, .10), (.03, .18), (.04, .22), (.001, .28)], 8), red, 24, at=(s * .15, -.30, 2.18))
    roof(2.62, .78, .64, .24, g)
    lathe(spline([(.05, 2.84), (.09, 2.90), (.05, 2.96), (.07, 3.02), (.001, 3.14)], 8), g, 30)
    return dict(pitch=8, spin=16)
