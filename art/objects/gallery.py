"""What the stone workshop makes of its jade: eighteen crafts, each in every water and colour the stone can have."""
from deities import hairline
from figures import folds, lotus_legs, mirror, torso, turn
from jades import *
from beasts import *

WATER = (.10, .46, .74, .95)                                   # bean stone, ice, glass, and the stone nobody believes
OLDER = ('晴水', '翠绿', '紫罗兰', '帝王绿')
MIDDLE = (('晴水', '翠绿', '琉璃金'), ('晴水', '翠绿', '红翡', '紫罗兰'), tuple(TONES), tuple(TONES))
INDEX = ('晴水', '翠绿', '紫罗兰', '帝王绿', '飘蓝花', '琉璃金', '红翡', '墨翠')


def tone_of(craft, band, slot):
    if craft in ('vase', 'censer', 'necklace', 'seal', 'screen', 'vista'):
        return INDEX[slot] if band > 1 else MIDDLE[band][slot]
    return MIDDLE[1][slot] if craft in ('maitreya', 'qilin', 'dragon') else OLDER[slot]


def piece(craft, band, slot, variant=1):
    m = jadeite(tone_of(craft, band, slot), WATER[band], 1.2)
    return globals()[craft + '_' if craft == 'dragon' else craft](m, variant)


dark = lambda axis=2: wood((.018, .007, .005), (.11, .036, .020), axis=axis)


def rest(w=.7, d=.5, h=.13):
    """A low dark stand with a waist, top at z = 0."""
    return lathe(spline([(.001, -h), (.94, -h), (1., -h * .8), (.90, -h * .45), (.97, -h * .08), (.90, 0), (.001, 0)], 8), dark(), 140, shape=lambda a, z: 1 / np.sqrt((np.cos(a) / w) ** 2 + (np.sin(a) / d) ** 2))


def string(x, z, y=-.03):
    """A red cord with a jade-sized knot."""
    red = silk(None, (.46, .014, .012), 400)
    for s in (-1, 1): tube(spline([(x, y - .05, z), (x + s * .03, y - .02, z + .12), (x + s * .02, .0, z + .26), (x + s * .05, .0, z + .44), (x, .0, z + .56)], 10), .015, red, 10)
    lathe([(.001, -.045), (.036, -.03), (.045, 0), (.036, .03), (.001, .045)], red, 24, at=(x, 0, z + .26))


# ------------------------------------------------------------------ worn
def disc(m, variant):
    n = 900; c = Canvas(n, n, 0.); c.disc(n / 2, n / 2, n * .49, 1.); c.disc(n / 2, n / 2, n * .115, 0.)
    carve(c.grey(), np.zeros((n, n)), 1.6, .17, 0., 560, .06, m, dome=.17)
    red = silk(None, (.46, .014, .012), 400)
    for s in (-1, 1): tube(spline([(s * .03, -.22, .80), (s * .05, -.33, 1.0), (s * .07, -.22, 1.5), (s * .05, -.02, 1.72), (s * .02, 0, 1.86)], 10), .022, red, 12)
    for z, r in ((1.90, .062), (1.99, .052)): lathe([(.001, -r), (r * .9, -r * .6), (r, 0), (r * .9, r * .6), (.001, r)], red, 24, at=(0, 0, z))
    tube(spline([(0, 0, 2.02), (.13, 0, 2.22), (.09, 0, 2.42), (0, 0, 2.50), (-.09, 0, 2.42), (-.13, 0, 2.22), (0, 0, 2.02)], 10), .019, red, 12); return dict(pitch=7, spin=-16 if variant == 1 else 16)


def plaque(m, variant):
    W, H = 900, 1300; c = Canvas(W, H, 0.)
    out = smooth([(450, 6), (560, 60), (700, 56), (790, 90), (850, 200), (856, 500), (856, 1000), (840, 1210), (740, 1284), (450, 1294), (160, 1284), (60, 1210), (44, 1000), (44, 500), (50, 200), (110, 90), (200, 56), (340, 60)], 8, True); c.fill(out, 1.); c.disc(450, 92, 22, 0.); mask = c.grey()
    c = Canvas(W, H, 0.); c.line((out - (450, 650)) * .93 + (450, 650), 22, 1., closed=True)
    if variant == 1:
        def draw(c, f, l):
            for x, y, s, k in ((205, 300, 112, 1), (690, 640, 100, -1), (215, 800, 96, 1), (250, 1130, 112, 1), (690, 1120, 104, -1), (690, 220, 84, 1)): cloud(c, x, y, s, l, f, 9, k)
            dragon(c, [(190, 960), (380, 1060), (620, 960), (620, 770), (380, 680), (270, 500), (420, 370), (610, 410)], 158, f, l, None, f, 10, 4)
        h = np.maximum(emboss(c.grey(), 10) * .6, chiselled(W, H, draw, 34, .42))
    else:
        a = landscape(W - 180, H - 300, 12, False); k = np.zeros((H, W), np.float32); k[190:-110, 90:-90] = np.clip(1 - a.mean(2), 0, 1); h = np.maximum(emboss(c.grey(), 10) * .6, nd.gaussian_filter(k, 4) * .9)
    carve(mask, nd.gaussian_filter(h.astype(np.float32), 1.3), 1.5, .16, .07, 640, .04, m); string(0, 1.5 * (H - 92) / W - .03); return dict(pitch=7, spin=12)


def bangle(m, variant):
    r = .165 if variant == 1 else .125
    o = tube([(math.cos(a), math.sin(a), 0) for a in np.linspace(0, 2 * math.pi, 241)], r, m, 48, caps=False)
    if variant == 1: move(o, (0, 0, 1 + r), (math.radians(81), 0, 0)); prism(smooth([(-.62, 0), (.62, 0), (.60, .10), (.36, .14), (.20, .22), (0, .16), (-.20, .22), (-.36, .14), (-.60, .10)], 6, True), .46, dark(), .03, (0, 0, -.06), (math.pi / 2, 0, 0)); return dict(pitch=8, spin=-24)
    move(o, (0, .0, .34), (math.radians(16), 0, 0)); lathe(spline([(.001, 0), (1.02, 0), (1.08, .06), (.98, .14), (.60, .20), (.001, .21)], 8), silk(None, (.16, .02, .03), 200), 120); return dict(pitch=32, spin=0)


def beads_on(m, P, r, gap=2.03):
    """Beads of changing size along a path, each touching the next."""
    s = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(P, axis=0), axis=1))]); f = lathe([(max(.0005, math.cos(a)), math.sin(a)) for a in np.linspace(-1.57, 1.57, 22)], m, 36); at, i = 0., 0
    while at < s[-1]:
        q = r(at / s[-1]); move(f if i == 0 else again(f), tuple(np.interp(min(at + q, s[-1]), s, P[:, k]) for k in range(3)), (i * 1.3, i * .7, i), q); at += gap * q; i += 1


def beads(m, variant):
    a = np.linspace(-1.40, 4.54, 240); R = 1.0; P = np.stack([R * np.cos(a), .86 * R * np.sin(a), .165 + 0 * a], 1); beads_on(m, P, lambda t: .165)
    red, g = silk(None, (.46, .014, .012), 300), metal((.95, .66, .28)); lathe([(.001, -.12), (.09, -.08), (.115, 0), (.09, .08), (.001, .12)], g, 32, at=(0, -.90, .165))
    for k in (-.07, .07): tube(spline([(0, -.98, .12), (k, -1.14, .06), (k * 2.4, -1.36, .04), (k * 2.0, -1.60, .04)], 8), np.linspace(.020, .055, 25), red, 12)
    return dict(pitch=38 if variant == 1 else 56, spin=10 if variant == 1 else -20)


def ring(m, variant):
    from base import ring as hoop
    from jewels import faceted
    g = metal((.97, .67, .28), .14); d = Mat('diamond', rough=.015, metal=1., base=(.93, .96, 1.)); R = .62
    a = np.linspace(0, 2 * math.pi, 161); tube([(R * math.sin(t), 0, R + R * math.cos(t)) for t in a], np.interp(np.abs(a - math.pi), [0, 2.2, math.pi], [.055, .062, .12]), g, 24, caps=False)
    o = lathe(spline([(.001, -.06), (.33, -.05), (.40, .02), (.375, .13), (.25, .235), (.001, .29)], 12), m, 90, shape=lambda t, z: 1 / np.sqrt(np.cos(t) ** 2 + (np.sin(t) / (.78 if variant == 1 else 1.)) ** 2)); e = [o]; f = None
    e.append(lathe([(.40, -.10), (.44, -.04), (.43, .03), (.395, .045)], g, 90, shape=lambda t, z: 1 / np.sqrt(np.cos(t) ** 2 + (np.sin(t) / (.78 if variant == 1 else 1.)) ** 2)))
    for i in range(20): t = i * .31416; k = 1 / math.sqrt(math.cos(t) ** 2 + (math.sin(t) / (.78 if variant == 1 else 1.)) ** 2); f = faceted(d) if f is None else again(f); f.scale = (.058,) * 3; f.location = (.50 * k * math.cos(t), .50 * k * math.sin(t), .0); e.append(f)
    r_ = bpy.data.objects.new('head', None); bpy.context.scene.collection.objects.link(r_)
    for q in e: q.parent = r_
    r_.location, r_.rotation_euler = (0, 0, 2 * R + .10), (0, 0, 0); bpy.context.view_layer.update()
    for q in e: M = q.matrix_world.copy(); q.parent = None; q.matrix_world = M
    from mathutils import Matrix
    T = Matrix.Translation((0, .10, .16)) @ Matrix.Rotation(math.radians(38), 4, 'X')
    for q in list(pieces_()): q.matrix_basis = T @ q.matrix_basis
    v = silk(None, (.05, .012, .016), 200); box((1.7, .56, .34), (0, -.02, .10), v, .12); box((1.7, .56, .34), (0, .56, .12), v, .12); box((1.9, 1.5, .16), (0, .25, -.04), dark(0), .03); return dict(pitch=16, spin=-22)


def pieces_():
    return [o for o in bpy.context.scene.objects if o.type == 'MESH' and not o.get('set')]


def gourd(m, variant):
    from jades import gourd as shape
    return pendant(shape, m, spin=10 if variant == 1 else -16)


def leaf(m, variant):
    def d(c, f, l):
        o, q = leafshape(500, 1220, -math.pi / 2 + .12, 1010, 300, -.28); c.fill(o, f, 1, l, 9); c.line(q[:13], 15, l)
        for i in range(2, 12):
            for s in (-1, 1): a, L = -math.pi / 2 + s * .82, 300 * math.sin(math.pi * (i / 13) ** .8) ** .9 * (1 - .3 * i / 13); c.line(smooth([tuple(q[i]), (q[i][0] + L * .55 * math.cos(a), q[i][1] + L * .55 * math.sin(a)), (q[i][0] + L * math.cos(a - s * .1), q[i][1] + L * math.sin(a - s * .1))], 6), 8, l)
        c.disc(q[-1][0] + 4, q[-1][1] + 40, 44, f); c.disc(q[-1][0] + 4, q[-1][1] + 40, 16, 0.)
        if variant == 1: c.fill(smooth([(560, 800), (640, 740), (730, 770), (740, 850), (650, 890), (570, 870)], 8, True), f, 1, l, 9); c.line(smooth([(735, 800), (800, 720), (850, 730)], 6), 14, f); c.line(smooth([(600, 760), (660, 860)], 4), 8, l)
    o, q = leafshape(500, 1220, -math.pi / 2 + .12, 1010, 300, -.28)
    return pendant(d, m, W=1000, H=1300, w=1.5, amp=.045, dome=.17, hole=(q[-1][0] - 496, q[-1][1] + 40), thick=.12, soft=60, cut=.45, spin=-12 if variant == 1 else 14)


def ruyi(m, variant):
    def d(c, f, l):
        c.fill(smooth([(500, 120), (640, 160), (700, 290), (860, 290), (960, 430), (920, 640), (760, 720), (660, 690), (640, 860), (500, 1060), (360, 860), (340, 690), (240, 720), (80, 640), (40, 430), (140, 290), (300, 290), (360, 160)], 10, True), f, 1, l, 9)
        for s in (-1, 1): c.line(spiral(500 + s * 250, 500, 130, 1.6, math.pi / 2, -s), 17, l)
        c.line(smooth([(350, 250), (500, 215), (650, 250)], 8), 14, l); lotus(c, 500, 740, 120, -1.57, l, f, lw=9) if variant == 1 else shou(c, 500, 700, 110, l, 13)
        c.disc(500, 96, 56, f); c.disc(500, 96, 20, 0.)
    return pendant(d, m, W=1000, H=1120, w=1.7, amp=.05, dome=.18, hole=(0, 96), thick=.15, soft=46, cut=.5, spin=12)


def flat_back(f, k=.62):
    """Half sculpture: the depth is pressed, the back ground flat."""
    return lambda p: np.maximum(f(p * np.array((1, 1 / k, 1), np.float32)) * k, p[:, 1] - .07)


def guanyin(m, variant):
    """Seated in her veil, a vase in her hand, a leaf of light behind her."""
    def f(p):
        x, y, z = p.T; q = mirror(p); d = J(torso(p, .88) - .02, lotus_legs(p) - .01, .07) - folds(p, 14, .020) * np.clip((.70 - z) * 5, 0, 1); d = J(d, B.ball(p, (0, -.10, .06), (.56, .34, .10)), .05)
        d = J(d, lock(q, [(.235, .03, .70), (.37, -.08, .46), (.12, -.36, .38)], [.105, .110, .080]) - folds(p, 13, .014), .035); d = J(d, J(B.ball(p, (0, -.42, .42), (.055, .05, .07)), B.limb(p, (0, -.42, .47), (0, -.42, .60), .024, .034), .02), .015)
        h = turn(p, (0, -.02, 1.06), bow=.06, s=1.34); k = mirror(h); e = visage(h, smile=.35, ears=.9); e = np.minimum(e, hairline(h, J(B.ball(h, (0, .022, .05), (.138, .146, .142)), B.ball(h, (0, -.01, .215), (.064, .060, .080)), .03), .092)); e = J(e, B.ball(h, (0, -.108, .200), (.034, .022, .044)), .008)
        v = J(B.ball(h, (0, .05, .09), (.170, .150, .180)), B.ball(h, (0, .03, .30), (.080, .080, .100)), .07); v = J(v, lock(k, [(.135, .07, .02), (.18, .09, -.16), (.26, .08, -.32), (.30, .06, -.48)], [.060, .064, .060, .02]), .05); v = B.cut(v, np.minimum(B.ball(h, (0, -.10, .06), (.138, .19, .215)), B.ball(h, (0, -.10, .26), (.060, .10, .11))), .012); return J(J(d, B.limb(p, (0, .01, .76), (0, -.01, .94), .07, .065), .02), J(e, v, .006) * 1.34, .012)
    def halo_(p): x, y, z = p.T; r = B.ball(p, (0, .06, .80), (.62, .08, .86)); return r - .012 * np.abs(np.sin(np.arctan2(x, z - .9) * 12)) * (np.hypot(x / .62, (z - .80) / .86) > .80)
    lo = lambda p: J(B.ball(p, (0, -.10, -.03), (.62, .34, .075)), B.ball(p, (0, -.10, -.10), (.54, .30, .05)), .02) - .020 * np.abs(np.cos(np.arctan2(p[:, 0], -p[:, 1]) * 7))
    skin(lambda p: J(J(flat_back(f)(p), halo_(p), .012), flat_back(lo)(p), .01), (-.72, -.42, -.18), (.72, .20, 1.74), .0080, m); string(0, 1.64, .02) if variant == 1 else rest(.7, .4)
    return dict(pitch=5, spin=10 if variant == 1 else -14)


def maitreya(m, variant):
    """The laughing belly, a sack for all worries, a string of beads."""
    def f(p):
        x, y, z = p.T; q = mirror(p); d = J(J(B.ball(p, (0, -.12, .42), (.43, .38, .35)), B.ball(p, (0, .02, .78), (.33, .23, .21)), .10), B.ball(q, (.155, -.155, .76), (.135, .095, .085)), .05); d = B.cut(d, B.ball(p, (0, -.505, .40), (.030, .03, .024)), .02)
        back = J(J(B.ball(p, (0, .14, .52), (.48, .26, .48)), B.ball(q, (.30, .04, .82), (.16, .15, .13)), .08), B.ball(p, (0, -.06, .10), (.66, .46, .13)), .10); o = np.abs(x) - .20 - .22 * np.clip(np.sin(np.clip((z - .16) / .78, 0, 1) * math.pi), 0, 1) ** .7; r = np.where(y < .05, np.maximum(J(back, d - .035, .05), -o), back) - folds(p, 13, .026); d = J(d, r, .012)
        d = J(d, lock(q, [(.20, -.20, .14), (.58, -.32, .16), (.22, -.54, .12)], [.155, .140, .085]) - folds(p, 14, .012), .05); d = J(d, B.ball(q, (.14, -.60, .08), (.130, .065, .050)), .02)
        d = J(d, lock(q, [(.33, .03, .86), (.60, -.04, .64), (.44, -.36, .50)], [.135, .140, .095]) - folds(p, 14, .014), .04); d = J(d, J(B.ball(q, (.37, -.42, .49), (.085, .055, .055)), B.ball(q, (.29, -.45, .47), (.05, .035, .030)), .02), .015)
        for i in range(13): a = math.pi * (i + .5) / 13; d = J(d, B.ball(p, (.34 * math.cos(a), -.20 - .26 * math.sin(a), .80 - .20 * math.sin(a)), .034), .004)
        h = turn(p, (0, -.05, 1.175), bow=-.06, s=1.62); e = J(visage(h, laugh=1, full=1.9, ears=1.15), B.ball(h, (0, -.02, -.175), (.100, .075, .045)), .02); return J(d, e * 1.62, .02)
    skin(f, (-.84, -.78, -.04), (.84, .44, 1.56), .0088, m); rest(.80, .62); return dict(pitch=8, spin=10)


# ------------------------------------------------------------------ for the study
def vase(m, variant):
    """Flat sides, dragon rings that turn in their loops, a lid with a knob: all out of one stone."""
    W, H = 1600, 900; c = Canvas(W, H, 0.)
    for i in range(2): taotie(c, (i + .5) * W / 2 , 330, 620, 330, 1., .7, 0., 8)
    for y in (250, 700): c.line([(0, y), (W, y)], 12, 1.)
    for i in range(16): o, q = leafshape((i + .5) * 100, 880, -math.pi / 2, 170, 40, 0); c.fill(np.array(o), .7, 1, 1., 7); o, q = leafshape((i + .5) * 100, 40, math.pi / 2, 150, 40, 0); c.fill(np.array(o), .7, 1, 1., 7)
    sh = lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .64) ** 2)
    lathe(spline([(.34, 0), (.36, .05), (.30, .16), (.44, .40), (.60, .78), (.58, 1.10), (.36, 1.38), (.28, 1.60), (.34, 1.78)], 14), m, 900, n=460, relief=nd.gaussian_filter(c.grey(), 2.2), amp=.026, shape=sh); lathe([(.001, 0), (.34, 0)], m, 80, shape=sh)
    lathe(spline([(.345, 1.77), (.35, 1.82), (.30, 1.90), (.16, 1.98), (.07, 2.02), (.10, 2.10), (.08, 2.18), (.001, 2.21)], 10), m, 120, shape=sh)
    hd = dragon_head(m, .0085, .4, False)
    for i, s in enumerate((-1, 1)):
        place(hd if i == 0 else again(hd), (s * .40, 0, 1.42), (s, 0, .15), s=.50); tube([(s * (.60 + .0) + .13 * math.cos(t) * s * .9, .0 + .03 * math.sin(t), 1.20 + .15 * math.sin(t)) for t in np.linspace(0, 6.283, 50)], .024, m, 14)
    rest(.46, .36, .16); return dict(pitch=7, spin=-14)


def censer(m, variant):
    """Three lion masks for feet, two rings, a lion on the lid."""
    c = Canvas(1800, 420, 0.); lotus_scroll(c, 210, 330, 8, 74, 1., .6, .6, lw=7)
    lathe(spline([(.30, .40), (.62, .46), (.80, .66), (.76, .92), (.62, 1.06)], 14), m, 900, n=260, relief=nd.gaussian_filter(c.grey(), 2.4), amp=.034); lathe(spline([(.62, 1.05), (.70, 1.08), (.70, 1.13), (.60, 1.14)], 6), m, 120)
    lathe(spline([(.66, 1.14), (.64, 1.22), (.48, 1.34), (.20, 1.42), (.001, 1.43)], 12), m, 700, n=160, relief=nd.gaussian_filter(c.grey(), 2.4), amp=.03)
    hd = lion_head(m, .0095)
    for i in range(3):
        a = -math.pi / 2 + (i + .5) * 2.0944 * 1 + (0 if variant == 1 else .5); e = np.array((math.cos(a), math.sin(a), 0)); place(hd if i == 0 else again(hd), e * .56 + (0, 0, .44), tuple(e), s=.66); lathe(spline([(.11, 0), (.10, .10), (.13, .26), (.15, .38)], 8), m, 40, at=tuple(e * .54))
    def cub(p): q = mirror(p); d = J(B.ball(p, (0, .12, .13), (.13, .20, .12)), lock(q, [(.08, -.04, .14), (.09, -.12, .03)], [.062, .046]), .04); d = J(d, B.ball(q, (.11, .20, .10), (.08, .11, .10)), .03); return J(d, lock(p, [(0, .30, .16), (0, .36, .28), (0, .28, .36)], [.04, .05, .008]), .02)
    skin(cub, (-.26, -.24, -.02), (.26, .44, .42), .0085, m).location = (0, 0, 1.40); place(again(hd), (0, -.10, 1.68), (.25, -1, -.05), s=.56)
    for i, s in enumerate((-1, 1)): place(again(hd), (s * .74, 0, .90), (s, 0, .1), s=.40); tube([(s * .93 + .10 * math.cos(t) * s, .03 * math.sin(t), .72 + .14 * math.sin(t)) for t in np.linspace(0, 6.283, 50)], .022, m, 14)
    rest(.80, .80, .14); return dict(pitch=9, spin=10)


def necklace(m, variant):
    v = silk(None, (.075, .070, .080), 200); lathe(spline([(.72, 0), (.74, .04), (.66, .30), (.42, .82), (.30, 1.16), (.27, 1.46), (.28, 1.54), (.001, 1.56)], 12), v, 100, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .66) ** 2))
    t = np.linspace(0, 1, 260); a = -math.pi / 2 + (t - .5) * 2 * math.pi; zz = 1.26 - .80 * np.exp(-((t - .5) / .20) ** 2); R = np.interp(zz, [.30, .82, 1.16, 1.52], [.66, .42, .30, .27]) + .07; P = np.stack([R * np.cos(a), R * .66 * np.sin(a) - .02, zz], 1)
    beads_on(m, P, lambda u: .042 + .058 * math.exp(-((u - .5) / .24) ** 2)); g = metal((.95, .66, .28), .2); lathe(spline([(.001, -.26), (.085, -.20), (.12, -.08), (.07, .03), (.001, .06)], 10), m, 40, at=(0, -.60, .30)); lathe([(.06, .02), (.075, .04), (.04, .07)], g, 30, at=(0, -.60, .30)); return dict(pitch=8, spin=10)


def seal(m, variant):
    from seals import impression
    skin(lambda p: J(B.brick(p, (0, 0, .52), (.50, .50, .52), .035), B.ball(p, (0, 0, 1.02), (.42, .42, .08)), .04), (-.56, -.56, -.02), (.56, .56, 1.14), .011, m)
    P = [(-.30, .26, 1.16), (.06, .38, 1.20), (.34, .16, 1.18), (.30, -.18, 1.20), (-.02, -.30, 1.18), (-.30, -.14, 1.24), (-.26, .10, 1.40), (-.10, .02, 1.56), (-.02, -.14, 1.64)]
    serpent(P[::-1], (.085, .11, .118, .115, .11, .10, .08, .05, .008), m, 900, 70, .060, .42); place(dragon_head(m, .0075), (0, -.20, 1.67), (.15, -1, -.05), s=.82); copies(dragon_foot(m, .0085), [((.26, -.20, 1.20), (.5, -1, 0), (0, 0, 1), .62), ((-.30, -.16, 1.20), (-.5, -1, 0), (0, 0, 1), .62)])
    impression('永昌大吉', (.72, -.86), -.12, False, .80); return dict(pitch=18, spin=-24)


def screen(m, variant):
    """A slice so thin that the lamp behind it draws the mountains."""
    W, H = 1400, 1000; a = landscape(W, H, 21, False, .06); k = np.clip(1 - a.mean(2), 0, 1); mask = np.zeros((H, W)); mask[6:-6, 6:-6] = 1
    carve(mask.astype(np.float32), nd.gaussian_filter(k ** .8, 3).astype(np.float32), 2.0, .08, .085, 860, .015, m, at=(0, 0, .42)); w, x = dark(), dark(0)
    for s in (-1, 1): box((.085, .13, 1.60), (s * 1.03, 0, 1.13), w, .02); box((2.14, .13, .085), (0, 0, 1.13 + s * .755), x, .02); prism(smooth([(-.40, 0), (.40, 0), (.36, .09), (.14, .14), (.10, .52), (0, .60), (-.10, .52), (-.14, .14), (-.36, .09)], 6, True), .10, w, .02, (s * .82, 0, 0), (math.pi / 2, 0, math.pi / 2))
    box((1.7, .08, .12), (0, 0, .22), x, .02); box((1.64, .05, .05), (0, 0, .12), x, .01); return dict(pitch=5, spin=-16)


def vista(m, variant):
    """A mountain one can hold: a path, two old men, pines, a pavilion, all left standing in the stone."""
    def f(p):
        x, y, z = p.T; d = J(B.ball(p, (-.06, .06, .62), (.66, .36, .74)), B.ball(p, (.36, .02, .42), (.46, .34, .46)), .16); d = J(d, B.ball(p, (-.46, 0, .34), (.34, .32, .36)), .14); d = J(d, B.ball(p, (-.10, .06, 1.30), (.26, .22, .42)), .14)
        d = d + .060 * np.abs(np.sin(x * 5.5 + 1.1 * np.sin(z * 2.6 + x) + .5 * z)) ** .8 + .016 * np.sin(z * 9 + 3 * np.sin(x * 5)) - .03
        way = lock(p, [(.46, -.40, .10), (.10, -.46, .26), (-.24, -.42, .42), (.06, -.40, .62), (.30, -.30, .80), (.04, -.30, 1.02)], [.075, .070, .062, .058, .052, .045]); d = B.cut(d, way, .03)
        for X, Y, Z, s in ((.02, -.38, .205, 1.), (.15, -.385, .185, .92)): d = J(d, J(B.ball(p, (X, Y, Z + .10 * s), (.042, .036, .085)), B.ball(p, (X, Y - .01, Z + .205 * s), .030), .012), .006)
        for X, Y, Z in ((.33, -.30, .88),):                   # pavilion
            q = p - np.array((X, Y, Z), np.float32)
            for a in (-1, 1):
                for b in (-1, 1): d = np.minimum(d, B.limb(q, (a * .085, b * .07, -.12), (a * .085, b * .07, .08), .014))
            r = np.maximum(np.abs(q[:, 0]), np.abs(q[:, 1]) * 1.15); roof = np.maximum(r + (q[:, 2] - .08) * 1.3 - .15 - .035 * (np.abs(q[:, 0]) * np.abs(q[:, 1]) * 60).clip(0, 1), .075 - q[:, 2]) * .6; d = np.minimum(d, np.minimum(roof, B.ball(q, (0, 0, .215), .018)))
        for X, Y, Z, L in ((-.40, -.34, .52, .42), (-.56, -.28, .30, .34), (.56, -.30, .34, .36)):
            t = lock(p, [(X, Y, Z), (X + .05, Y - .05, Z + L * .5), (X - .03, Y - .05, Z + L)], [.030, .024, .014]); d = J(d, t, .01)
            for i, (dx, dz) in enumerate(((-.09, .48), (.10, .62), (-.07, .80), (.06, .96), (-.01, 1.10))): d = J(d, B.ball(p, (X + dx, Y - .06, Z + L * dz), (.105 - .010 * i, .055, .030)) + .006 * np.sin(x * 90) * np.sin(y * 80), .006)
        return np.maximum(d, -z)
    skin(f, (-1.0, -.62, -.02), (1.0, .50, 1.80), .0092, m); rest(.92, .52, .18); return dict(pitch=9, spin=8)


def qilin(m, variant):
    """It walks without hurting the grass; it comes when a good man is born."""
    def f(p):
        x, y, z = p.T; q = mirror(p); d = J(B.ball(p, (0, .38, .74), (.25, .38, .24)), B.ball(p, (0, -.20, .80), (.27, .32, .29)), .12); sc = .011 * np.abs(np.sin(y * 26)) * np.abs(np.sin(np.arctan2(x, z - .74) * 9 + np.floor(y * 26 / math.pi) * 1.57)); d = d - sc
        d = J(d, lock(p, [(0, -.34, .94), (0, -.50, 1.16), (0, -.54, 1.34)], [.21, .155, .125]), .06)
        for s, y0, P in ((1, 0, [(.18, -.26, .62), (.20, -.44, .44), (.20, -.56, .24), (.20, -.50, .06)]), (-1, 0, [(-.18, -.24, .60), (-.20, -.22, .34), (-.20, -.26, .06)]), (1, 0, [(.17, .50, .62), (.20, .66, .42), (.20, .54, .24), (.20, .58, .06)]), (-1, 0, [(-.17, .48, .62), (-.20, .76, .46), (-.20, .74, .26), (-.20, .82, .06)])):
            d = J(d, lock(p, P, np.interp(np.linspace(0, 1, len(P)), [0, .4, 1], [.150, .082, .056])), .05); e = P[-1]; d = J(d, np.maximum(B.ball(p, (e[0], e[1] - .02, .04), (.085, .10, .075)), -z), .015); d = J(d, lock(p, [(e[0], e[1] + .05, .20), (e[0], e[1] + .17, .26), (e[0], e[1] + .24, .38)], [.04, .04, .004]), .01)
        for i in range(7): d = J(d, lock(p, [(0, -.40 + .15 * i, 1.02 - .035 * i), (0, -.32 + .15 * i, 1.13 - .035 * i), (0, -.24 + .15 * i, 1.19 - .035 * i)], [.045, .036, .003]), .012)
        return J(d, lock(p, [(0, .72, .82), (.02, .94, .98), (-.03, .96, 1.24), (.02, .78, 1.38), (.02, .70, 1.28)], [.07, .075, .095, .070, .006]) + .007 * np.sin(z * 50), .03)
    skin(f, (-.46, -.86, -.02), (.46, 1.14, 1.52), .0095, m); place(dragon_head(m, .0078), (0, -.58, 1.44), (.12, -1, .02), s=1.10); lathe(spline([(.001, -.14), (.96, -.14), (1., -.10), (.92, -.05), (.98, 0), (.001, 0)], 8), dark(), 140, at=(0, .12, 0), shape=lambda a, z: 1 / np.sqrt((np.cos(a) / .52) ** 2 + np.sin(a) ** 2)); return dict(pitch=9, spin=-52)


def dragon_(m, variant):
    """Over its waves, after the pearl."""
    t = np.linspace(0, 1, 20); P = [(-.78 + 1.5 * u, .10 + .26 * math.sin(u * 9.2), .58 + .34 * math.sin(u * 9.2 + 1.9) + .26 * u) for u in t]; P = [(-1.02, .30, .92), (-.94, .22, .66)] + P + [(.80, -.04, 1.34), (.62, -.16, 1.56), (.36, -.26, 1.58)]
    serpent(spline(P[::-1], 6), (.125, .15, .175, .18, .175, .165, .15, .12, .085, .05, .008), m, 1500, 88, .070, .46); place(dragon_head(m, .0068, 1.2), (.30, -.30, 1.58), (-.72, -.80, -.06), s=1.20)
    copies(dragon_foot(m, .0075), [((.62, -.14, 1.02), (.4, -1, 0), (0, 0, 1), 1.), ((.10, -.16, .78), (-.5, -1, 0), (0, 0, 1), 1.), ((-.46, -.06, .66), (-.6, -1, 0), (0, 0, 1), .9), ((-.10, .44, .80), (.2, 1, 0), (0, 0, 1), .9)])
    def sea(p):
        x, y, z = p.T; d = B.ball(p, (0, .06, .02), (1.05, .52, .20)); d = d - .030 * np.abs(np.sin(np.hypot(x * 1.1, y) * 15 - 1.2 * np.sin(x * 6))) * (z > .02)
        for X, Y, s in ((-.74, -.18, 1.), (-.20, -.34, .9), (.36, -.32, 1.1), (.82, -.06, .9), (.06, .36, 1.2), (-.52, .34, 1.)): w = lock(p, [(X, Y, .10), (X + .10 * s, Y, .34 * s), (X - .02, Y - .02, .46 * s), (X - .12, Y - .02, .38 * s), (X - .07, Y - .02, .31 * s)], [.13, .085, .058, .040, .012]); d = J(d, w, .05)
        return np.maximum(d, -z)
    skin(sea, (-1.2, -.70, -.02), (1.2, .72, .66), .011, m); lathe([(max(.001, .088 * math.cos(q)), .088 * math.sin(q)) for q in np.linspace(-1.57, 1.57, 20)], m, 36, at=(-.20, -.62, 1.30)); rest(1.05, .60, .16); return dict(pitch=8, spin=8)
