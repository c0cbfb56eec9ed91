"""家具: joints, aprons, splats."""
from paperwork import *


def rosewood(axis=2): return wood((.05, .014, .006), (.27, .088, .034), scale=1.3, axis=axis)
def yellow(axis=2): return wood((.17, .062, .018), (.55, .26, .085), scale=1.2, axis=axis)
def elm(axis=2): return wood((.13, .055, .020), (.42, .22, .095), scale=1.7, axis=axis, gloss=.42)
def zitan(axis=2): return wood((.018, .006, .005), (.115, .036, .022), scale=1.5, axis=axis, gloss=.24)
def beech(axis=2): return wood((.20, .085, .03), (.52, .28, .12), scale=1.8, axis=axis, gloss=.40)
def camphor(axis=0): return wood((.16, .055, .018), (.44, .20, .075), scale=1.1, axis=axis, gloss=.38)
def nanmu(axis=0): return wood((.14, .060, .020), (.40, .22, .085), scale=.9, axis=axis, gloss=.34)


def relief_board(w, h, mat, draw, n=900, amp=.03, at=(0, 0, 0), rot=(0, 0, 0), thick=.04, soft=10):
    """A carved panel, standing at at (foot in the middle)."""
    H = int(n * h / w)
    c = Canvas(n, H, 0.)
    draw(c, n, H)
    return slab(w, h, mat, relief=nd.gaussian_filter(emboss(c.grey() > .5, soft), 1), amp=amp, n=560, thick=thick, at=at, rot=rot)


def curls(c, w, h):
    """Grass-dragon scrolls from both sides to a middle flower."""
    for s in (-1, 1):
        with c.at(w / 2, h / 2, 0, s, 1):
            for i in range(3):
                x = w * (.13 + .13 * i); r = h * .27
                c.line(spiral(x, 0, r, 1.6, math.pi / 2 * (1 if i % 2 else -1), 1 if i % 2 else -1), h * .085, 1.)
                o, _ = leafshape(x + r * .8, -r * .6 if i % 2 else r * .6, .3, w * .10, h * .07, .6); c.fill(o, 1.)
    lotus(c, w / 2, h * .56, h * .26, -math.pi / 2, 0., 1., lw=3)


def legs4(w, d, h, r, mat, splay=0., section=None, foot=None):
    for x in (-1, 1):
        for y in (-1, 1):
            if section == 'round':
                tube([(x * (w / 2 + splay), y * (d / 2 + splay), 0), (x * w / 2, y * d / 2, h)], r, mat, 24)
            else:
                box((2 * r, 2 * r, h), (x * w / 2, y * d / 2, h / 2), mat, .014)
            if foot:
                foot(x * w / 2, y * d / 2, x, y)


def armchair(kind='hat'):
    """官帽椅: upright back with a yoke, arms that curve forward."""
    w, wx = yellow(), yellow(0)
    r, sx, sy, z = .036, .60, .46, 1.02
    for s in (-1, 1):
        tube(spline([(s * (sx + .05), -sy - .03, 0), (s * sx, -sy, z), (s * (sx + .03), -sy + .03, 1.20), (s * (sx + .01), -sy + .05, 1.42)], 14), r, w)
        tube(spline([(s * (sx + .04), sy + .05, 0), (s * sx, sy, z), (s * (sx - .01), sy + .03, 1.5), (s * (sx - .03), sy + .12, 2.16)], 14), r, w)
        tube(spline([(s * (sx - .01), sy + .05, 1.56), (s * (sx + .06), .05, 1.50), (s * (sx + .05), -sy + .02, 1.43), (s * (sx + .03), -sy - .10, 1.46)], 12), .032, w)
        tube(spline([(s * sx, .0, z), (s * (sx + .09), 0, 1.25), (s * (sx + .06), .03, 1.49)], 12), .022, w)
        tube([(s * (sx + .03), -sy - .02, .26), (s * (sx + .03), sy + .03, .26)], .026, w)
        prism(smooth([(-.40, 0), (.40, 0), (.40, -.22), (.35, -.20), (.30, -.09), (0, -.05), (-.30, -.09), (-.35, -.20), (-.40, -.22)], 6), .03, w, .006, (s * sx, 0, z - .05), (math.pi / 2, 0, math.pi / 2))
    tube(spline([(-.80, sy + .08, 2.13), (-.66, sy + .10, 2.19), (-.34, sy + .16, 2.17), (0, sy + .19, 2.26), (.34, sy + .16, 2.17), (.66, sy + .10, 2.19), (.80, sy + .08, 2.13)], 12), np.interp(np.linspace(0, 1, 73), [0, .1, .5, .9, 1], [.030, .042, .054, .042, .030]), wx, 24)
    slab(.36, 1.16, w, n=40, thick=.03, bend=lambda x, z: sy + .05 + .07 * z + .07 * np.sin((z - .1) * 4.4) * (z > -1), at=(0, 0, z + .02))
    box((2 * sx + .16, 2 * sy + .16, .075), (0, 0, z), wx, .028, seg=4)
    c = Canvas(800, 600, (.66, .50, .27))
    for i in range(80): c.line([(i * 10, 0), (i * 10, 600)], 3, (.36, .24, .10)); c.line([(0, i * 10), (800, i * 10)], 3, (.62, .46, .24))
    flat(2 * sx - .06, 2 * sy - .06, c.array(), at=(0, 0, z + .040))
    for y in (-sy - .03, sy + .04): tube([(-sx - .05, y, .16 if y < 0 else .34), (sx + .05, y, .16 if y < 0 else .34)], .028, wx)
    prism(smooth([(-.56, 0), (.56, 0), (.56, -.30), (.50, -.27), (.44, -.12), (.16, -.08), (0, -.13), (-.16, -.08), (-.44, -.12), (-.50, -.27), (-.56, -.30)], 6), .03, w, .006, (0, -sy, z - .04), (math.pi / 2, 0, 0))
    return dict(pitch=13, spin=26)


def great_chair():
    """太师椅: heavy rosewood, stepped arms, marble in the back."""
    w, wx = rosewood(), rosewood(0)
    sx, sy, z = .66, .52, .88
    legs4(2 * sx, 2 * sy, z, .042, w)
    box((2 * sx + .20, 2 * sy + .20, .075), (0, 0, z), wx, .03)
    for s in (-1, 1): prism(smooth([(0, 0), (.26, 0), (.20, -.045), (.075, -.06), (.055, -.22), (0, -.26)], 6, True) * (-s, 1), .035, w, .01, (s * (sx - .03), -sy, z - .04), (math.pi / 2, 0, 0))      # small brackets, no apron
    for s in (-1, 1): box((.06, 2 * sy, .07), (s * sx, 0, .20), w, .012)
    box((2 * sx, .06, .07), (0, -sy, .20), wx, .012); box((2 * sx, .06, .07), (0, sy, .20), wx, .012)
    out = smooth([(-.74, 0), (.74, 0), (.74, .52), (.60, .62), (.60, .92), (.40, 1.0), (.30, 1.14), (0, 1.20), (-.30, 1.14), (-.40, 1.0), (-.60, .92), (-.60, .62), (-.74, .52)], 5, True)
    ring_ = [(.40 * math.cos(a), .60 + .36 * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 50)[:-1]]
    holes = [[(s * .56 + .10 * math.cos(a), .24 + .14 * math.sin(a)) for a in np.linspace(0, 6.28, 20)[:-1]] for s in (-1, 1)]
    prism(out, .09, w, .02, (0, sy - .01, z + .05), (math.pi / 2, 0, 0), holes)
    m = Mat('marble', rough=.15, spec=.5, coat=.6); m.set(base=m.ramp(m.noise(1.6, 8, .66, warp=1.6), [(.38, (.10, .13, .13)), (.50, (.50, .52, .50)), (.60, (.78, .78, .74))]))
    prism(ring_, .04, m, .008, (0, sy - .06, z + .05), (math.pi / 2, 0, 0)); tube([(a * 1.04, sy - .08, z + .05 + .60 + (b - .60) * 1.04) for a, b in ring_ + ring_[:1]], .022, w, 12, caps=False)
    arm = [(-.50, 0), (.54, 0), (.54, .50), (.36, .46), (.30, .32), (.10, .30), (.02, .20), (-.34, .20), (-.50, .16)]
    for s in (-1, 1):
        prism(smooth(arm, 4, True), .08, w, .018, (s * .74, .0, z + .05), (math.pi / 2, 0, math.pi / 2), [smooth([(-.30, .05), (.40, .05), (.40, .26), (.16, .20), (.05, .12), (-.30, .12)], 4, True)])
    return dict(pitch=12, spin=-24)


def table(top, h, wood_, legs=.05, apron=.16, inset=.06, deep=False, stretch=None, hump=False, carve_=None, round_=False):
    """Square, long or low tables; top: width, depth, thickness."""
    W, D, T = top
    w, wx = wood_(), wood_(0)
    box((W, D, T), (0, 0, h - T / 2), wx, .022, seg=4)
    x, y = W - 2 * legs - 2 * inset, D - 2 * legs - 2 * inset * .6
    legs4(x, y, h - T, legs, w, section='round' if round_ else None, splay=.03 if round_ else 0)
    box((x, y, .07), (0, 0, h - T - .035), wx, .01)
    for s in (-1, 1):
        if carve_:
            relief_board(x - 2 * legs, apron, wx, carve_, at=(0, s * y / 2 - (.03 if s < 0 else -.03), h - T - .05 - apron), soft=8)
        else:
            a = apron; q = x / 2 - legs
            prism(smooth([(-q, 0), (q, 0), (q, -a), (q - .05, -a * .9), (q - .12, -a * .42), (0, -a * .36), (-q + .12, -a * .42), (-q + .05, -a * .9), (-q, -a)], 6), .035, wx, .006, (0, s * y / 2, h - T - .06), (math.pi / 2, 0, 0))
        a = apron; q = y / 2 - legs
        prism(smooth([(-q, 0), (q, 0), (q, -a), (q - .05, -a * .9), (q - .12, -a * .42), (0, -a * .36), (-q + .12, -a * .42), (-q + .05, -a * .9), (-q, -a)], 6), .035, w, .006, (s * x / 2, 0, h - T - .06), (math.pi / 2, 0, math.pi / 2))
        if hump:
            tube(spline([(-x / 2, s * y / 2, h - T - .34), (-x * .34, s * y / 2, h - T - .34), (-x * .28, s * y / 2, h - T - .24), (x * .28, s * y / 2, h - T - .24), (x * .34, s * y / 2, h - T - .34), (x / 2, s * y / 2, h - T - .34)], 10), .028, wx, 16)
            tube(spline([(s * x / 2, -y / 2, h - T - .34), (s * x / 2, -y * .34, h - T - .34), (s * x / 2, -y * .28, h - T - .24), (s * x / 2, y * .28, h - T - .24), (s * x / 2, y * .34, h - T - .34), (s * x / 2, y / 2, h - T - .34)], 10), .028, w, 16)
    return x, y


def eight_seats():
    """The square table of every elm-wood farmhouse; a blue bowl has been left on it."""
    table((1.72, 1.72, .09), 1.52, elm, .062, .15, hump=True)
    c = Canvas(1200, 400, WHITE); lotus_scroll(c, 200, 300, 6, 60, (.1, .15, .4), (.4, .5, .75), lw=5)
    lathe(spline([(.09, 1.52), (.10, 1.55), (.20, 1.62), (.25, 1.72)], 8), porcelain(c.array()), 80, at=(.30, -.2, 0)); lathe(spline([(.25, 1.72), (.19, 1.63), (.001, 1.57)], 8), porcelain(None), 60, at=(.30, -.2, 0))
    return dict(pitch=15, spin=24)


def altar_table():
    """Long and narrow, its ends turned up, panels between the legs."""
    w, wx = elm(), elm(0)
    box((2.9, .56, .09), (0, 0, 1.34), wx, .02)
    end = smooth([(0, 0), (.22, 0), (.30, .10), (.36, .16), (.30, .18), (.20, .12), (.0, .09)], 6, True)
    for s in (-1, 1):
        prism([(s * a, b) for a, b in end][::s], .56, wx, .012, (s * 1.36, 0, 1.30), (math.pi / 2, 0, 0))
        for y in (-1, 1): box((.10, .08, 1.30), (s * 1.08, y * .20, .65), w, .014)
        box((.16, .60, .09), (s * 1.08, 0, .05), w, .02)
        def d(c, W, H):
            c.frame(W * .06, H * .03, W * .88, H * .94, 22, 1.)
            for k in range(3): cloud(c, W * .5, H * (.22 + .28 * k), W * .22, 0., 1., 8, 1 if k % 2 else -1)
        relief_board(.34, 1.0, w, d, 400, .03, (s * 1.08, 0, .16), (0, 0, s * math.pi / 2))
    relief_board(2.06, .20, wx, curls, 1400, .028, (0, -.22, 1.08))
    for s in (-1, 1): prism(smooth([(0, 0), (.30, 0), (.26, -.08), (.14, -.12), (.08, -.30), (0, -.34)], 6, True), .04, wx, .008, (s * -1.04, -.22, 1.10), (math.pi / 2, 0, 0) if s > 0 else (math.pi / 2, math.pi, 0))
    return dict(pitch=11, spin=-20)


def desk():
    """Writing table of nanmu with three drawers; paper and brush on top."""
    table((2.4, 1.06, .08), 1.36, nanmu, .05, .10)
    w, br = nanmu(), metal((.80, .56, .24), .28)
    for i in (-1, 0, 1):
        box((.68, .05, .22), (i * .70, -.42, 1.14), w, .012); box((.60, .03, .15), (i * .70, -.445, 1.14), nanmu(), .02)
        move(lathe([(.055, 0), (.055, .012), (.001, .014)], br, 24), (i * .70, -.46, 1.16), (math.pi / 2, 0, 0)); ring(.034, .007, br, (i * .70, -.475, 1.12), (math.pi / 2, 0, 0))
    a = aged(500, 800, (.93, .88, .76), 3); c = Canvas(800, 500, (1, 1, 1))
    for i, s in enumerate(('宁静致远', '淡泊明志')): c.text(s, 560 - i * 220, 40, 100, 'running', INK, down=True, step=104)
    flat(.80, .50, a * c.array(), at=(-.25, -.05, 1.363))
    lathe(spline([(.09, 1.36), (.10, 1.38), (.10, 1.64), (.10, 1.66)], 6), rosewood(), 40, at=(.80, .18, 0)); lathe([(.095, 1.655), (.001, 1.64)], plain((.01, .01, .01)), 30, at=(.80, .18, 0))
    for k in range(4): tube([(.80 + .02 * k - .03, .18, 1.5), (.76 + .06 * k, .16 + .03 * k, 1.98 - .03 * k)], .011, plain((.5, .3, .1), .3), 8); lathe(spline([(.012, 0), (.022, .04), (.001, .13)], 6), plain((.5, .36, .2), .7), 12, at=(.757 + .062 * k, .16 + .03 * k, 1.97 - .03 * k))
    return dict(pitch=16, spin=18)


def painting_table():
    """Zitan: a single board, legs that swell inward to a hoof, an apron carved with cloud heads."""
    w, wx = zitan(), zitan(0)
    W, D, h = 2.75, 1.05, 1.30
    box((W, D, .09), (0, 0, h - .045), wx, .02); box((W - .16, D - .14, .10), (0, 0, h - .14), wx, .03)
    for x in (-1, 1):
        for y in (-1, 1):
            p = spline([(x * (W / 2 - .16), y * (D / 2 - .12), h - .18), (x * (W / 2 - .10), y * (D / 2 - .08), h - .40), (x * (W / 2 - .17), y * (D / 2 - .13), .45), (x * (W / 2 - .19), y * (D / 2 - .15), .16), (x * (W / 2 - .26), y * (D / 2 - .21), .0)], 14)
            tube(p, np.interp(np.linspace(0, 1, len(p)), [0, .2, .7, .92, 1], [.115, .115, .070, .088, .095]), w, 4, section=np.array([(1, 1), (-1, 1), (-1, -1), (1, -1)]) * .8)
    def d(c, a, b):
        curls(c, a, b * .8)
        for s in (.12, .88): c.line(spiral(a * s, b * .5, b * .3, 1.7), b * .09, 1.)
    relief_board(W - .46, .24, wx, d, 1500, .035, (0, -D / 2 + .07, h - .42)); relief_board(W - .46, .24, wx, d, 1500, .035, (0, D / 2 - .10, h - .42))
    for s in (-1, 1): relief_board(D - .36, .24, w, curls, 700, .03, (s * (W / 2 - .08), 0, h - .42), (0, 0, s * math.pi / 2))
    return dict(pitch=12, spin=-22, )


def stool():
    """Round stool of beech, legs bent like a drum's staves, a ring for a foot."""
    w = beech()
    lathe(spline([(.001, 1.20), (.50, 1.20), (.60, 1.19), (.64, 1.14), (.60, 1.08), (.50, 1.06)], 8), w, 140); lathe(spline([(.56, 1.08), (.60, 1.02), (.58, .96), (.50, .96)], 6), w, 140)
    for k in range(5):
        a = k * 1.257 + .3
        p = spline([(.53, 0, 1.0), (.68, 0, .84), (.70, 0, .55), (.62, 0, .24), (.56, 0, .10)], 12)
        tube([(r * math.cos(a), r * math.sin(a), z) for r, _, z in p], np.interp(np.linspace(0, 1, len(p)), [0, .4, 1], [.085, .060, .050]), w, 20)
        b = a + .628
        prism(smooth([(-.27, 0), (.27, 0), (.25, -.14), (.12, -.07), (0, -.09), (-.12, -.07), (-.25, -.14)], 6), .03, w, .006, (.54 * math.cos(b), .54 * math.sin(b), .98), (math.pi / 2, 0, b + math.pi / 2))
    ring(.57, .045, w, (0, 0, .10))
    for k in range(5): lathe([(.05, 0), (.045, .08), (.001, .08)], w, 20, at=(.57 * math.cos(k * 1.257 + .3), .57 * math.sin(k * 1.257 + .3), 0))
    return dict(pitch=17)


def camphor_chest():
    """A dowry chest: carved front with two cranes, brass lock and corners."""
    w, br = camphor(), metal((.82, .57, .24), .3, .8)
    box((2.2, 1.15, 1.02), (0, 0, .62), w, .02); box((2.3, 1.25, .13), (0, 0, .07), w, .03); box((2.28, 1.22, .20), (0, 0, 1.23), w, .04)
    import creatures as cr
    def d(c, W, H):
        c.frame(24, 24, W - 48, H - 48, 18, 1.)
        for s in (-1, 1):
            cr.crane(c, W / 2 + s * W * .30, H * .52, H * .27, 0., 1., -s, 7)
            for y in (.2, .82): cloud(c, W / 2 + s * W * .17, H * y, H * .09, 0., 1., 6, s)
            for k in range(3): o, _ = leafshape(W / 2 + s * W * .44, H * .9, -1.57 + (k - 1) * .4, H * .5, H * .03, .2); c.fill(o, 1.)
        shou(c, W / 2, H * .78, H * .12, 1., 7)
    relief_board(2.02, .80, w, d, 1500, .035, (0, -.585, .20))
    lathe_ = [lathe([(.22, 0), (.22, .02), (.19, .03), (.001, .03)], br, 60)]
    for o in lathe_: move(o, (0, -.62, 1.06), (math.pi / 2, 0, 0))
    box((.15, .04, .26), (0, -.665, 1.12), br, .02); tube([(-.13, -.70, .98), (.13, -.70, .98)], .035, br, 16); tube(spline([(-.11, -.70, .98), (-.11, -.72, .90), (.11, -.72, .90), (.11, -.70, .98)], 6), .014, br, 10)
    for x in (-1, 1):
        for z in (.18, 1.24): box((.20, .03, .16), (x * 1.03, -.615, z), br, .01)
        move(ring(.13, .018, br), (x * 1.13, 0, .80), (0, math.pi / 2, 0))
    return dict(pitch=15, spin=22)


def curio_shelf():
    """Uneven compartments, each with its small treasure."""
    w, wx = zitan(), zitan(0)
    W, H, D = 1.9, 2.3, .42
    v = lambda x, z0, z1: box((.045, D, z1 - z0), (x, 0, (z0 + z1) / 2), w, .008)
    h = lambda z, x0, x1: box((x1 - x0, D, .045), ((x0 + x1) / 2, 0, z), wx, .008)
    for x in (-W / 2, W / 2): v(x, 0, H)
    for z in (.20, .72, H): h(z, -W / 2, W / 2)
    v(.10, .72, 1.28); h(1.28, -W / 2, .42); v(.42, 1.28, 1.80); h(1.80, -.30, W / 2); v(-.30, 1.28, H); h(1.42, .42, W / 2); h(1.66, -W / 2, -.30)
    box((W, .02, H - .2), (0, D / 2, H / 2 + .1), plain((.035, .016, .012), .7), .004)
    for s in (-1, 1):
        relief_board(W / 2 - .08, .44, wx, curls, 600, .02, (s * W / 4, -D / 2 + .01, .24)); lathe([(.001, .02), (.03, .015), (.03, 0)], metal(), 16).location = (s * .06, -D / 2 - .03, .46)
    pots = [('blue', -.62, .745, .46), ('cel', -.14, .745, .34), ('red', .55, .745, .52), ('gold', -.62, 1.305, .26), ('jade', .06, 1.305, .38), ('white', .70, 1.445, .28), ('bronze', -.62, 1.685, .42), ('teal', .10, 1.825, .36), ('wood', .62, 1.825, .34)]
    for i, (k, x, z, s) in enumerate(pots):
        m = dict(blue=porcelain(None, (.03, .07, .32)), cel=celadon((.34, .46, .38), 9), red=porcelain(None, (.40, .015, .01)), gold=gilt(), jade=jade(), white=porcelain(), bronze=bronze(.7), teal=porcelain(None, (.03, .30, .34)), wood=porcelain(None, (.62, .42, .06)))[k]
        P = [[(.13, 0), (.17, .04), (.30, .45), (.22, .74), (.11, .86), (.16, 1.)], [(.18, 0), (.34, .35), (.30, .65), (.12, .80), (.10, .95), (.13, 1.)], [(.16, 0), (.30, .28), (.30, .48), (.10, .66), (.09, .92), (.15, 1.)], [(.20, 0), (.24, .15), (.46, .50), (.56, .85)]][i % 4]
        lathe(spline([(a * s, b * s) for a, b in P], 8), m, 60, at=(x, -.02, z))
    return dict(pitch=8, spin=-22)


def dresser():
    """A bride's dressing table: round mirror, two small drawers above, three below."""
    w, wx = wood((.10, .028, .010), (.38, .13, .045)), wood((.10, .028, .010), (.38, .13, .045), axis=0)
    br = metal((.88, .64, .30), .24)
    box((1.60, .72, .07), (0, 0, 1.10), wx, .02); box((1.50, .64, .34), (0, 0, .90), w, .012)
    for x in (-1, 1):
        for y in (-1, 1): lathe(spline([(.030, 0), (.045, .05), (.035, .12), (.055, .34), (.035, .60), (.060, .70), (.060, .76)], 8), w, 30, at=(x * .68, y * .26, 0))
    knob = lambda x, y, z: move(lathe(spline([(.015, 0), (.015, .02), (.032, .04), (.001, .06)], 6), br, 20), (x, y, z), (math.pi / 2, 0, 0))
    for i in (-1, 0, 1): box((.46, .03, .25), (i * .49, -.325, .90), w, .015); knob(i * .49, -.34, .90)
    for s in (-1, 1): box((.40, .40, .26), (s * .58, .12, 1.27), w, .015); box((.33, .03, .19), (s * .58, -.09, 1.27), wx, .014); knob(s * .58, -.105, 1.27); box((.44, .44, .03), (s * .58, .12, 1.41), wx, .01)
    mir = Mat('mirror', metal=1., rough=.03, base=(.62, .62, .62))
    o = lathe([(.001, 0), (.50, 0), (.50, .02)], mir, 120); move(o, (0, .16, 1.86), (math.radians(84), 0, 0))
    for r, k in ((.545, .045), (.50, .016)): o = ring(r, k, w if k > .02 else br, (0, .16, 1.86), (math.radians(84), 0, 0))
    for s in (-1, 1): lathe(spline([(.05, 1.12), (.03, 1.2), (.045, 1.5), (.03, 1.8), (.045, 1.95), (.03, 2.02), (.05, 2.08), (.001, 2.14)], 8), w, 24, at=(s * .62, .20, 0)); tube([(s * .62, .20, 1.86), (s * .53, .18, 1.86)], .018, br, 10)
    prism(smooth([(-.24, 0), (.24, 0), (.20, .08), (.08, .12), (0, .20), (-.08, .12), (-.20, .08)], 6, True), .05, w, .01, (0, .20, 2.41), (math.pi / 2, 0, 0))
    prism(smooth([(-.70, 0), (.70, 0), (.68, -.16), (.5, -.06), (.2, -.05), (0, -.11), (-.2, -.05), (-.5, -.06), (-.68, -.16)], 6), .03, wx, .006, (0, -.30, .74), (math.pi / 2, 0, 0))
    lathe(spline([(.07, 1.14), (.10, 1.18), (.10, 1.24), (.03, 1.29), (.001, 1.31)], 8), porcelain(None, (.75, .35, .36)), 40, at=(-.12, -.18, 0))
    box((.24, .07, .02), (.16, -.20, 1.145), plain((.55, .30, .08), .3), .008, (0, 0, .3))
    return dict(pitch=9, spin=16)


def wardrobe():
    """顶箱柜: two doors below, two above, great round plates of brass."""
    w, wx, br = yellow(), yellow(0), metal((.88, .62, .27), .22, .5)
    W, D, H, T = 1.36, .66, 1.78, 2.42
    for z0, z1 in ((.16, H), (H + .02, T)):
        box((W, D, z1 - z0), (0, 0, (z0 + z1) / 2), w, .015)
        for s in (-1, 1):
            hh = z1 - z0 - .10
            box((W / 2 - .05, .03, hh), (s * (W / 4 - .012), -D / 2 - .005, (z0 + z1) / 2), w, .012)
            slab(W / 2 - .17, hh - .12, wood((.30, .125, .038), (.55, .27, .09), scale=1.6, axis=2, gloss=.45), n=3, thick=.01, at=(s * (W / 4 - .012), -D / 2 - .024, z0 + .11))
            for q in (.18, .82): box((.05, .03, .15), (s * (W / 2 - .035), -D / 2 - .015, z0 + (z1 - z0) * q), br, .006)
        zc = z0 + (z1 - z0) * .52
        r = .20 if z0 < 1 else .12
        move(lathe([(r, 0), (r, .012), (r * .94, .018), (.001, .018)], br, 90), (0, -D / 2 - .022, zc), (math.pi / 2, 0, 0)); box((.006, .02, r * 2), (0, -D / 2 - .042, zc), plain((.05, .03, .01)), .001)
        for s in (-1, 1): box((.03, .05, .09), (s * .035, -D / 2 - .055, zc), br, .008); prism(smooth([(0, .05), (.04, 0), (.03, -.08), (0, -.12), (-.03, -.08), (-.04, 0)], 6, True), .012, br, .003, (s * .085, -D / 2 - .05, zc - .02), (math.pi / 2, 0, 0))
    for x in (-1, 1):
        for y in (-1, 1): box((.10, .10, .20), (x * (W / 2 - .05), y * (D / 2 - .05), .10), w, .012)
    prism(smooth([(-W / 2 + .1, 0), (W / 2 - .1, 0), (W / 2 - .12, -.13), (W / 2 - .24, -.05), (0, -.04), (-W / 2 + .24, -.05), (-W / 2 + .12, -.13)], 6), .03, wx, .006, (0, -D / 2 + .02, .17), (math.pi / 2, 0, 0))
    return dict(pitch=7, spin=24)


def brush_pot():
    """Turned from one block of rosewood; brushes stand in it."""
    w = wood((.045, .012, .005), (.30, .095, .036), scale=.8)
    lathe(spline([(.001, 0), (.58, 0), (.62, .03), (.62, .3), (.60, .7), (.62, 1.14), (.64, 1.20), (.62, 1.235), (.55, 1.235)], 10), w, 160); lathe([(.56, 1.235), (.54, 1.1), (.54, .1), (.001, .1)], plain((.05, .02, .012), .6), 120)
    b = [plain((.52, .32, .12), .32, coat=.4), plain((.10, .03, .015), .3, coat=.4), plain((.70, .62, .44), .3, coat=.4)]
    hair = [plain((.62, .50, .34), .75, sheen=.5), plain((.25, .13, .06), .75, sheen=.5)]
    for i, (a, t, L, r) in enumerate(((.2, .30, 1.75, .040), (1.5, .34, 1.95, .034), (2.6, .30, 1.65, .050), (3.8, .36, 2.0, .030), (5.0, .28, 1.85, .044))):
        p0 = np.array((-.30 * math.cos(a), -.30 * math.sin(a), .12)); d = np.array((math.cos(a) * t, math.sin(a) * t, 1.)); d /= np.linalg.norm(d)
        tube([p0, p0 + d * L], r, b[i % 3], 20); tube([p0 + d * (L - .02), p0 + d * (L + .05)], r * 1.2, plain((.02, .014, .01), .3), 20)
        q = np.linspace(0, 1, 20); tube([p0 + d * (L + .05 + .42 * k) for k in q], .003 + r * 1.35 * np.sin(np.pi * np.clip(.25 + q * .75, 0, 1)) ** .8, hair[i % 2], 18)
    return dict(pitch=14)


def shop_board():
    """A name board: gilt characters on black lacquer, carved and gilded frame."""
    blk, g, red = plain((.012, .008, .007), .22, coat=.8), gilt(), plain((.36, .025, .012), .3, coat=.5)
    W, H = 2000, 640
    c = Canvas(W, H, 0.)
    for i, ch in enumerate('萃古齋'[::-1]): characters(c, ch, [(400 + i * 600, 330)], 400, 18, 'brush')
    m = Mat('board', rough=.25, spec=.5, coat=.5); k = m.tex(nd.gaussian_filter(c.grey(), 1), True); m.set(base=m.mix(k, (.010, .007, .006), (.95, .62, .22)), metal=k)
    slab(2.5, .80, m, relief=raised(c, 14), amp=.04, n=620, thick=.06, at=(0, 0, .22))
    def d(c, a, b): curls(c, a, b)
    for z in (.04, 1.02): relief_board(2.90, .18, g, d, 1800, .035, (0, -.03, z), thick=.07)
    for s in (-1, 1):
        def e(c, a, b):
            for k in range(5): c.line(spiral(a * .5, b * (.1 + .2 * k), a * .34, 1.5, 0, 1 if k % 2 else -1), a * .12, 1.)
        relief_board(.19, .80, g, e, 240, .03, (s * 1.345, -.03, .22), thick=.07)
    for s in (-1, 1): prism(smooth([(-.2, 0), (.2, 0), (.16, .07), (.06, .10), (.04, .26), (-.04, .26), (-.06, .10), (-.16, .07)], 6, True), .10, rosewood(), .01, (s * .8, .02, -.14), (math.pi / 2, 0, math.pi / 2))
    return dict(pitch=8, spin=-13)


def throne():
    """Zitan, nine carved dragons among clouds, a yellow silk cushion."""
    w, wx = zitan(), zitan(0)
    z = .74
    def dr(p, k=1.):
        def f(c, a, b):
            c.frame(16, 16, a - 32, b - 32, 20, 1.)
            for x, y, s in ((.10, .2, 1), (.88, .25, -1), (.12, .82, 1), (.86, .8, -1), (.5, .9, 1)): cloud(c, a * x, b * y, b * .09 * k, 0., 1., 6, s)
            dragon(c, [(a * x, b * y) for x, y in p], b * .15 * k, 1., 0., None, 1., 6, 5); c.disc(a * .5, b * .30, b * .05, 1.)
        return f
    box((2.1, 1.25, .12), (0, 0, z), wx, .03); box((1.96, 1.12, .10), (0, 0, z - .10), wx, .02)
    relief_board(1.84, .24, wx, curls, 1400, .03, (0, -.57, z - .38))
    for x in (-1, 1):
        for y in (-1, 1): p = spline([(x * .94, y * .50, z - .1), (x * 1.0, y * .55, .42), (x * .93, y * .49, .18), (x * .84, y * .42, .07)], 10); tube(p, np.interp(np.linspace(0, 1, len(p)), [0, .5, 1], [.13, .09, .11]), w, 20)
    box((2.2, 1.35, .07), (0, 0, .035), wx, .02)
    out = smooth([(-1.0, 0), (1.0, 0), (1.0, .80), (.86, .94), (.62, .96), (.52, 1.14), (.26, 1.20), (0, 1.32), (-.26, 1.20), (-.52, 1.14), (-.62, .96), (-.86, .94), (-1.0, .80)], 6, True)
    prism(out, .10, w, .025, (0, .56, z + .05), (math.pi / 2, 0, 0))
    relief_board(1.34, .94, w, dr([(.20, .70), (.36, .82), (.58, .72), (.66, .52), (.48, .42), (.34, .30), (.46, .16), (.60, .20)]), 1300, .05, (0, .50, z + .09))
    for s in (-1, 1):
        prism(smooth([(-.55, 0), (.56, 0), (.56, .62), (.40, .66), (.22, .56), (.10, .42), (-.30, .40), (-.50, .34)], 5, True), .10, w, .02, (s * 1.0, 0, z + .05), (math.pi / 2, 0, math.pi / 2))
        relief_board(.80, .32, w, dr([(.10, .66), (.30, .80), (.50, .52), (.68, .36), (.84, .50)], 1.3), 900, .035, (s * .945, 0, z + .09), (0, 0, -s * math.pi / 2))
    c = Canvas(900, 700, (.82, .58, .12))
    for i in range(12):
        for j in range(9): cloud(c, i * 80 + 40 * (j % 2), j * 80 + 40, 18, (.93, .76, .30), (.88, .66, .18), 2)
    shou(c, 450, 350, 130, (.70, .12, .06), 12)
    m = silk(c.array()); box((1.74, .96, .14), (0, -.04, z + .12), silk(None, (.66, .42, .05)), .06, seg=5); flat(1.62, .84, None, m, (0, -.04, z + .192))
    return dict(pitch=12, spin=14)


def round_chair():
    w = wood((.05, .014, .006), (.27, .088, .034), scale=1.3)
    r = .036
    sx, sy, z = .58, .43, 1.02
    rail = spline([(-.67, -.50, 1.40), (-.70, -.36, 1.44), (-.70, -.05, 1.54), (-.58, .30, 1.74), (-.28, .50, 1.90), (0, .54, 1.93), (.28, .50, 1.90), (.58, .30, 1.74), (.70, -.05, 1.54), (.70, -.36, 1.44), (.67, -.50, 1.40)], 14)
    k = np.linspace(-1, 1, len(rail))
    tube(rail, .040 + .012 * np.abs(k) ** 4, w, 24)
    for s in (-1, 1):
        tube(spline([(s * (sx + .05), -sy - .03, 0), (s * sx, -sy, z), (s * (sx + .02), -sy + .01, 1.2), (s * .70, -.34, 1.43)], 14), r, w)        # front leg and goose neck
        tube(spline([(s * (sx + .04), sy + .05, 0), (s * sx, sy, z), (s * (sx - .02), sy + .02, 1.4), (s * .54, .36, 1.76)], 14), r, w)
        tube(spline([(s * sx, .0, z), (s * (sx + .09), 0, 1.25), (s * .705, -.03, 1.53)], 12), .024, w)
        tube([(s * (sx + .03), -sy - .02, .26), (s * (sx + .03), sy + .03, .26)], .026, w)
        o = prism(smooth([(-.40, 0), (.40, 0), (.40, -.22), (.35, -.20), (.30, -.09), (0, -.05), (-.30, -.09), (-.35, -.20), (-.40, -.22)], 6), .03, w, .006, (s * (sx + .0), 0, z - .05), (math.pi / 2, 0, math.pi / 2))
    box((2 * sx + .16, 2 * sy + .16, .075), (0, 0, z), w, .028, seg=4)
    c = Canvas(800, 600, (.66, .50, .27))
    for i in range(80):
        c.line([(i * 10, 0), (i * 10, 600)], 3, (.36, .24, .10)); c.line([(0, i * 10), (800, i * 10)], 3, (.62, .46, .24))
    cane = Mat('cane', rough=.55); cane.set(base=cane.tex(c.array()))
    grid(np.array([[(x, y, z + .040) for y in (-sy + .03, sy - .03)] for x in (-sx + .03, sx - .03)]), cane)
    for y in (-sy - .03, sy + .04):
        tube([(-sx - .05, y, .16 if y < 0 else .34), (sx + .05, y, .16 if y < 0 else .34)], .028, w)
    prism(smooth([(-.56, 0), (.56, 0), (.56, -.30), (.50, -.27), (.44, -.12), (.16, -.08), (0, -.13), (-.16, -.08), (-.44, -.12), (-.50, -.27), (-.56, -.30)], 6), .03, w, .006, (0, -sy, z - .04), (math.pi / 2, 0, 0))
    W, H = 420, 1200
    c = Canvas(W, H, 0.)
    c.disc(W / 2, 330, 120, 1., 1, 14)
    for s in (-1, 1):
        c.line(spiral(W / 2 + s * 52, 300, 46, 1.4, math.pi / 2, s), 14, 1.)
    c.line(smooth([(W / 2 - 70, 350), (W / 2, 410), (W / 2 + 70, 350)], 8), 14, 1.); c.disc(W / 2, 250, 18, 1.)
    slab(.34, .90, w, relief=emboss(c.grey() > .5, 8), amp=.022, n=420, thick=.03, bend=lambda x, z: .42 + .12 * z + .05 * np.sin((z - .1) * 5.0) - .10 * x * x, at=(0, 0, z + .02))
    return dict(pitch=13, spin=-28)
