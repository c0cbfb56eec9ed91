"""Fourteen good works, each told by the things that were bought for them."""
from beasts import *
from jades import tassel
from lacquerware import black
from paperwork import card
from relics import gold_


def pet(at, look, s, coat, dark, cat=True):
    """A small animal that nobody has taken in yet, sitting up."""
    def f(p):
        q = p.copy(); q[:, 0] = np.abs(q[:, 0])
        d = J(B.ball(p, (0, .10, .24), (.20, .22, .23)), B.ball(p, (0, -.02, .42), (.15, .14, .18)), .08)
        d = J(d, lock(q, [(.07, -.10, .38), (.075, -.16, .18), (.075, -.18, .04)], [.070, .052, .050]), .03); d = J(d, B.ball(q, (.075, -.22, .035), (.058, .078, .036)), .015); d = J(d, B.ball(q, (.17, .06, .11), (.10, .17, .12)), .04)
        d = J(d, lock(p, [(.12, .26, .08), (.34, .22, .05), (.38, .02, .05)] if cat else [(0, .30, .20), (.04, .40, .36), (.0, .34, .48)], [.05, .05, .03]), .02)
        d = J(d, B.ball(p, (0, -.10, .68), (.165, .150, .145)), .05); d = J(d, B.ball(p, (0, -.225 if cat else -.25, .645), (.075, .060 if cat else .10, .055)), .035)
        e = lock(q, [(.085, -.08, .78), (.125, -.07, .86), (.135, -.06, .94)], [.062, .042, .005]) if cat else lock(q, [(.13, -.08, .76), (.20, -.08, .70), (.205, -.09, .56)], [.045, .060, .050])
        d = J(d, e, .015); return d + .0035 * np.sin(p[:, 0] * 70 + 4 * np.sin(p[:, 2] * 30)) * np.sin(p[:, 2] * 60 + 3 * np.sin(p[:, 1] * 40))
    m = Mat('fur', rough=.95, spec=.1, sheen=.8); m.set(base=m.ramp(m.noise(2.1, 3, .5), [(.46, coat), (.54, dark)])); m.bump(m.noise(60, 4, .8), .6, .012)
    place(skin(f, (-.46, -.46, -.02), (.46, .50, .98), .0085, m), at, look, s=s)
    v = np.array(look, float) / np.linalg.norm(look); r = np.cross(v, (0, 0, 1)); eye, nose = plain((.014, .010, .008), .03, coat=1.), plain((.10, .04, .035), .2, coat=.6)
    for k in (-1, 1): lathe([(max(.001, .030 * math.cos(t)), .030 * math.sin(t)) for t in np.linspace(-1.57, 1.57, 14)], eye, 20, at=tuple(np.array(at) + s * (v * .228 + r * k * .066 + (0, 0, .705))))
    lathe([(max(.001, .020 * math.cos(t)), .016 * math.sin(t)) for t in np.linspace(-1.57, 1.57, 12)], nose, 16, at=tuple(np.array(at) + s * (v * (.285 if cat else .35) + (0, 0, .668))))


def strays():
    lathe(spline([(.001, 0), (1.0, .0), (1.12, .08), (1.02, .17), (.8, .15), (.001, .12)], 8), silk(None, (.20, .045, .04), 200), 120, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .74) ** 2))
    pet((-.42, -.02, .12), (.20, -1, 0), 1.25, (.74, .42, .17), (.88, .80, .68)); pet((.42, .08, .12), (-.25, -1, 0), 1.35, (.40, .24, .13), (.80, .70, .56), False)
    g = rng(2); bowl = porcelain(None, (.62, .70, .70)); lathe(spline([(.14, 0), (.22, .03), (.25, .12), (.23, .12), (.19, .05), (.001, .04)], 8), bowl, 60, at=(.02, -.74, .05)); return dict(pitch=10, spin=0)


def book(w, d, h, at, rz, col):
    c = plain(col, .5, coat=.2); x, y, z = at; box((w, d, h), (x, y, z + h / 2), c, .012, (0, 0, rz)); box((w - .03, d - .05, h * .74), (x - .02 * math.cos(rz), y - .02 * math.sin(rz), z + h / 2), plain((.82, .76, .62), .9), .005, (0, 0, rz))


def schoolbag():
    m, st = silk(None, (.13, .20, .10), 240, gloss=.8), metal((.86, .62, .28), .3)
    skin(lambda p: J(B.brick(p, (0, 0, .62), (.66, .24, .58), .12), B.ball(p, (0, -.16, .46), (.56, .18, .36)), .10) + .010 * np.sin(p[:, 0] * 9) * np.sin(p[:, 2] * 8), (-.85, -.52, -.02), (.85, .36, 1.34), .0105, m)
    slab(1.24, .80, m, n=60, thick=.03, bend=lambda x, z: -.02 - .10 * np.clip(.5 - np.abs(z - .42), 0, 1), at=(0, -.30, .48))
    for x in (-.36, .36): box((.09, .03, .86), (x, -.395, .72), plain((.18, .09, .04), .5), .01); box((.13, .035, .10), (x, -.42, .40), st, .01)
    c = Canvas(300, 300, (.13, .20, .10)); c.text('为学', 150, 150, 120, 'running', (.90, .80, .55)); flat_ = slab(.34, .34, paper(c.array()), n=4, thick=.004, at=(0, -.425, .70))
    tube(spline([(-.5, .12, 1.14), (-.42, .16, 1.52), (0, .18, 1.66), (.42, .16, 1.52), (.5, .12, 1.14)], 10), .035, m, 10)
    for i, (col, a) in enumerate((((.55, .06, .04), .12), ((.07, .17, .32), -.10), ((.62, .42, .12), .05))): book(.74, .54, .085, (1.02, -.10, .09 * i), a, col)
    ap = Mat('apple', rough=.2, coat=.7); ap.set(base=ap.ramp(ap.noise(2, 4), [(.4, (.60, .03, .02)), (.65, (.70, .34, .06))])); lathe(spline([(.001, .04), (.09, .0), (.17, .08), (.18, .19), (.11, .28), (.03, .24), (.001, .22)], 10), ap, 60, at=(1.0, -.10, .27)); tube([(1.0, -.10, .49), (1.03, -.10, .58)], .010, wood(), 8)
    for i, col in enumerate(((.75, .50, .05), (.05, .22, .40), (.50, .04, .03))): o = tube([(0, 0, 0), (0, .62, 0)], .020, plain(col, .3, coat=.5), 6); move(o, (.46 + .07 * i, -.98 + .03 * i, .02), (0, 0, -.5 - .2 * i))
    return dict(pitch=15, spin=-14)


def school_bell():
    br, w = metal((.86, .60, .26), .22), wood(axis=0)
    lathe(spline([(.60, .10), (.56, .16), (.44, .44), (.36, .80), (.26, 1.02), (.10, 1.10), (.001, 1.11)], 12), br, 120, at=(-.55, -.1, 0)); lathe([(.60, .10), (.63, .12), (.62, .20), (.57, .22)], br, 120, at=(-.55, -.1, 0)); lathe(spline([(.05, 1.10), (.07, 1.16), (.085, 1.40), (.10, 1.66), (.05, 1.76), (.001, 1.77)], 8), wood(), 40, at=(-.55, -.1, 0))
    W, H = 1100, 800; c = Canvas(W, H, (.055, .105, .085)); t = (.86, .86, .80); c.text('开学第一课', W / 2, 200, 130, 'kai', t, step=160)
    for i, ch in enumerate('人口手山水'): c.text(ch, 170 + i * 190, 460, 130, 'kai', t, .9); c.frame(90 + i * 190, 380, 160, 160, 4, t, .5)
    c.line(smooth([(120, 660), (500, 640), (980, 668)], 8), 7, t, .8); a = c.array() * (.85 + .3 * fbm(H, W, 200, 6, .6, 3))[..., None]
    slab(1.65, 1.2, printed(np.clip(a, 0, 1), .8), n=4, thick=.03, at=(.50, .40, .10), rot=(math.radians(-10), 0, -.10))
    for s in (-1, 1): box((.07, .07, 1.36), (.50 + s * .85 * math.cos(.1), .44 - s * .85 * math.sin(.1), .74), wood(), .01, (math.radians(-10), 0, -.10))
    for z in (.10, 1.34): box((1.76, .07, .07), (.50, .41 + .175 * (z - .1), z), w, .01, (0, 0, -.10))
    for i in range(4): o = tube([(0, 0, 0), (.16, 0, 0)], .022, plain(((.88, .86, .80), (.86, .55, .50), (.56, .70, .80), (.86, .80, .45))[i], .9), 10); move(o, (.20 + .2 * i, -.55 + .05 * (i % 2), .02), (0, 0, .5 * i))
    return dict(pitch=9, spin=6)


def village_books():
    g = rng(3); z = 0
    for i in range(9): h = g.uniform(.07, .13); book(g.uniform(.92, 1.12), .72, h, (-.30 + g.normal(0, .03), g.normal(0, .03), z), g.normal(0, .10), [(.50, .05, .04), (.06, .16, .30), (.12, .24, .13), (.56, .36, .10), (.30, .10, .20), (.10, .10, .11)][i % 6]); z += h + .004
    for i in range(7): o = box((.10 + .03 * (i % 3), .62, .86 + .05 * (i % 2)), (.62 + i * .155, .10, .45), plain([(.07, .18, .30), (.56, .10, .06), (.58, .40, .14), (.14, .27, .16)][i % 4], .5, coat=.2), .012, (0, -.03 * i if i > 4 else 0, 0))
    br = metal((.84, .60, .28), .25); lathe(spline([(.001, z), (.20, z), (.19, z + .04), (.03, z + .06), (.022, z + .42)], 8), br, 40, at=(-.30, 0, 0)); sh = Mat('shade', rough=.3, coat=.5); sh.set(base=(.05, .24, .13), emit=(.10, .46, .20), power=.5); lathe(spline([(.34, z + .36), (.30, z + .46), (.16, z + .56), (.04, z + .58)], 8), sh, 60, at=(-.30, 0, 0))
    l = bpy.data.lights.new('lamp', 'POINT'); l.energy, l.color, l.shadow_soft_size = 16, (1, .74, .42), .06; o = bpy.data.objects.new('lamp', l); bpy.context.scene.collection.objects.link(o); o.location = (-.30, -.05, z + .40); return dict(pitch=11, spin=12)


def stone_bridge():
    from figures import stone_
    m = stone_((.30, .28, .24), (.56, .52, .45), 2.4); wa = Mat('water', rough=.03, spec=.6, coat=1., base=(.020, .065, .060)); wa.bump(wa.noise(5, 4, stretch=(1, 3, 1)), .25, .02)
    def f(p):
        x, y, z = p.T; top = .92 * np.exp(-(x / .95) ** 2) + .16; d = np.maximum(np.abs(y) - .30, z - top); d = np.maximum(d, -z); arch = np.hypot(x, (z - .02) * 1.05) - .62; d = B.cut(d, arch, .012)
        d = np.minimum(d, np.maximum(np.maximum(np.abs(arch - .045) - .040, np.abs(y) - .325), .0 - z)); rail = np.maximum(np.maximum(np.abs(np.abs(y) - .27) - .030, z - top - .15), top - .03 - z); d = np.minimum(d, np.maximum(rail, np.abs(x) - 1.62))
        post = np.maximum(np.maximum(np.abs(np.abs(y) - .27) - .042, np.abs((x + .135) % .27 - .135) - .034), np.maximum(z - top - .23, top - z)); d = np.minimum(d, np.maximum(post, np.abs(x) - 1.62)); b = np.abs(((z * 11) % 1) - .5) > .46; return d * .8 + .006 * b
    skin(f, (-1.75, -.42, -.02), (1.75, .42, 1.36), .0115, m); lathe([(.001, 0), (1.86, 0), (1.88, -.05), (.001, -.06)], wa, 120, at=(0, 0, .01), shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .60) ** 2))
    bank = plain((.10, .17, .055), .95); [skin(lambda p, s=s: np.maximum(B.ball(p, (s * 1.50, 0, -.05), (.52, .74, .25)) + .02 * np.sin(p[:, 0] * 11) * np.sin(p[:, 1] * 9), -p[:, 2]), (s * 1.5 - .6, -.8, -.02), (s * 1.5 + .6, .8, .28), .016, bank) for s in (-1, 1)]
    lf = plain((.09, .22, .07), .8, sheen=.4)
    for x, y in ((-1.62, .34), (1.56, .36), (1.72, -.20)):
        tube(spline([(x, y, .15), (x + .05, y, .6), (x - .02, y, 1.0)], 6), .032, wood(), 8)
        for k in range(16): a = k * 2.4; r = .16 + .14 * (k % 3) / 2; tube(spline([(x, y, .98), (x + r * math.cos(a), y + r * math.sin(a), 1.10), (x + r * 1.4 * math.cos(a), y + r * 1.4 * math.sin(a), .62 + .02 * k)], 6), np.linspace(.028, .008, 13), lf, 6)
    return dict(pitch=14, spin=20)


def scholarship():
    red = silk(None, (.54, .018, .014), 260); g = gold_()
    for i in range(5):
        c = Canvas(420, 760, (.70, .035, .022)); c.frame(22, 22, 376, 716, 8, (.95, .72, .30)); c.text('助学', 210, 170, 190, 'kai', (.97, .78, .36), down=True, step=210); lotus(c, 210, 660, 66, -1.57, (.95, .72, .30), (.80, .16, .08), lw=4); o = slab(.62, 1.12, paper(c.array(), rough=.6), n=4, thick=.02); move(o, (-.30 + (i - 2) * .10, .12 - .035 * i, .10), (math.radians(-9), math.radians((i - 2) * 13), 0))
    easel(1.7); W, H = 1300, 900; c = Canvas(W, H, (.96, .92, .80)); c.frame(36, 36, W - 72, H - 72, 12, (.70, .10, .08)); c.frame(60, 60, W - 120, H - 120, 3, (.70, .10, .08)); c.text('录取通知书', W / 2, 210, 120, 'kai', (.66, .08, .06), step=150); [c.line([(190, 370 + k * 92), (W - 190 - 200 * (k == 3), 370 + k * 92)], 6, (.30, .26, .24), .6) for k in range(4)]; seal(c, '文昌', W - 270, 700, 190); move(card(aged(H, W, (1, 1, 1), 3, .2, .1) * c.array(), 1.15), (.82, -.66, .012), (math.radians(-90), 0, -.25)); tube([(-.35, -.95, .05), (.20, -.70, .05)], np.array([.045, .045]), plain((.02, .02, .025), .12, coat=1.), 20); tube([(.02, -.782, .05), (.06, -.764, .05)], .050, g, 20); return dict(pitch=24, spin=0)


def old_crafts():
    """A dancing lion's head, paper flowers and a drum: three trades that one man in the town still knows."""
    r, w, y = plain((.56, .035, .02), .45, coat=.4), plain((.86, .80, .66), .9, sheen=.8), gilt(wear=.1)
    place(lion_head(r, .0085, horns=1), (-.20, -.08, .66), (.15, -1, 0), s=2.1)
    fu = Mat('fleece', rough=1., sheen=1.); fu.set(base=(.86, .78, .60)); fu.bump(fu.noise(40, 5, .8), .9, .03)
    for k in range(26): a = math.pi * (.02 + k / 25 * .96); q = rng(k).uniform(.9, 1.1); lathe([(max(.001, .10 * math.cos(t)), .10 * math.sin(t)) for t in np.linspace(-1.57, 1.57, 12)], fu, 14, at=(-.20 + .48 * q * math.cos(a), .22, .62 + .50 * q * math.sin(a)))
    d = plain((.50, .02, .015), .25, coat=.7); lathe(spline([(.34, 0), (.46, .12), (.48, .26), (.46, .40), (.34, .52)], 10), d, 90, at=(.82, -.12, 0)); lathe([(.35, .515), (.001, .52)], paper(None, (.84, .74, .52)), 60, at=(.82, -.12, 0)); [lathe([(.001, -.022), (.022, 0), (.001, .022)], y, 10, at=(.82 + .365 * math.cos(k * .3307), -.12 + .365 * math.sin(k * .3307), .49)) for k in range(19)]
    for s in (-1, 1): tube([(.62, -.42 + s * .06, .56), (1.02, .10 + s * .12, .58)], np.array([.024, .018]), wood(), 12)
    return dict(pitch=9, spin=4)


def country_hospital():
    en, blue, gl = enamel(None, (.86, .87, .84)), enamel(None, (.05, .10, .30)), plain((.20, .075, .02), .05, coat=1.)
    lathe(spline([(.001, 0), (.92, 0), (1.06, .10), (1.10, .16), (1.06, .165), (.90, .05), (.001, .04)], 10), en, 160, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .66) ** 2)); lathe([(1.085, .15), (1.11, .165), (1.08, .172)], blue, 160, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .66) ** 2))
    for i, (x, y, s) in enumerate(((-.52, .22, 1.), (-.20, .34, .85), (.10, .24, .72))):
        lathe([(a * s, b * s) for a, b in spline([(.001, .05), (.15, .05), (.16, .08), (.16, .42), (.07, .52), (.065, .62)], 8)], gl, 60, at=(x, y, 0)); lathe([(a * s, b * s) for a, b in ((.001, .72), (.08, .71), (.08, .61), (.06, .60))], plain((.80, .78, .70), .4), 40, at=(x, y, 0)); c = Canvas(300, 240, (.93, .90, .80)); c.text(('当归', '甘草', '银花')[i], 150, 120, 100, 'kai', (.1, .1, .1)); P = np.array([[(x + .1625 * s * math.sin(t), y - .1625 * s * math.cos(t), z * s) for z in (.15, .36)] for t in np.linspace(-.85, .85, 14)]); grid(P, paper(c.array()))
    st, tu = metal((.86, .86, .84), .15), plain((.025, .026, .03), .35, coat=.4); tube(spline([(.20, -.20, .08), (.55, -.50, .06), (.95, -.30, .20), (.86, .12, .20), (.52, .22, .09), (.36, .02, .08), (.20, .02, .14)], 14), .030, tu, 12); lathe(spline([(.001, .0), (.13, .0), (.135, .035), (.05, .06), (.001, .07)], 8), st, 50, at=(.16, -.24, .05))
    for s in (-1, 1): tube(spline([(.20, .02, .14), (.08, .02 + s * .12, .16), (-.16, .02 + s * .16, .14), (-.30, .02 + s * .09, .10)], 8), .018, st, 10)
    return dict(pitch=24, spin=10)


def coming_home():
    """A crate from overseas, opened: what left a hundred years ago lies in the straw again."""
    from bronzes import wine_cup
    n0 = set(bpy.data.objects); wine_cup(); cup = [o for o in bpy.data.objects if o not in n0]; bpy.context.view_layer.update()
    from mathutils import Matrix
    T = Matrix.Translation((.05, 0, .44)) @ Matrix.Rotation(.16, 4, 'Y') @ Matrix.Scale(.74, 4)
    for o in cup: o.matrix_world = T @ o.matrix_world
    w = wood((.22, .12, .05), (.52, .34, .16), axis=0, gloss=.6); v = wood((.22, .12, .05), (.52, .34, .16), axis=1, gloss=.6)
    for s in (-1, 1):
        for z in (.14, .42): box((2.1, .06, .24), (0, s * .66, z), w, .01); box((.06, 1.30, .24), (s * 1.02, 0, z), v, .01)
        for x in (-1, 1): box((.10, .10, .62), (x * .98, s * .62, .31), w, .01)
    box((2.0, 1.3, .05), (0, 0, .03), w, .01); st, g = plain((.58, .44, .20), .95), rng(4)
    for i in range(330): x, y, a = g.uniform(-.94, .94), g.uniform(-.58, .58), g.uniform(0, 3.14); z = .30 + .16 * g.random() + .10 * (abs(x) > .6); tube([(x - .16 * math.cos(a), y - .10 * math.sin(a), z - .03), (x, y, z + .03), (x + .16 * math.cos(a), y + .10 * math.sin(a), z - .02)], .0085, st, 5)
    c = Canvas(700, 260, (.44, .28, .13)); c.text('归', 120, 130, 190, 'kai', (.50, .05, .03)); c.text('小心轻放', 440, 130, 96, 'hei', (.10, .06, .04), step=110); slab(.95, .353, printed(c.array(), .9), n=4, thick=.004, at=(-.25, -.694, .12)); o = box((2.1, 1.3, .05), (.30, 1.02, .62), w, .01); o.rotation_euler = (math.radians(74), 0, 0); return dict(pitch=24, spin=-18)


def new_museum():
    """One jar under a glass dome, a brass rail, a lamp: the first room of a museum."""
    from milestones import thin_glass
    from ceramics import yuan_jar
    n0 = set(bpy.data.objects); yuan_jar(); j = [o for o in bpy.data.objects if o not in n0]; bpy.context.view_layer.update()
    from mathutils import Matrix
    P = np.concatenate([np.array([o.matrix_world @ Vector(c) for c in o.bound_box]) for o in j]); k = 1.05 / np.ptp(P[:, 2]); T = Matrix.Translation((0, 0, .98)) @ Matrix.Scale(k, 4) @ Matrix.Translation((0, 0, -P[:, 2].min()))
    for o in j: o.matrix_world = T @ o.matrix_world
    b, g = black(), gold_(); box((1.30, 1.30, .92), (0, 0, .48), b, .02); box((1.40, 1.40, .06), (0, 0, .95), wood(axis=0), .02); box((1.44, 1.44, .05), (0, 0, .03), b, .02)
    for s in (-1, 1):
        for t in (-1, 1): box((.020, .020, 1.34), (s * .64, t * .64, 1.65), g, .004)
        box((1.30, .020, .020), (0, s * .64, 2.32), g, .004); box((.020, 1.30, .020), (s * .64, 0, 2.32), g, .004)
    gl = thin_glass((.90, .96, .95), .02, .5); [slab(1.26, 1.32, gl, n=4, thick=0, at=(.64 * math.sin(a), -.64 * math.cos(a), .99), rot=(0, 0, a)) for a in (0, math.pi / 2)]
    c = Canvas(600, 300, (.80, .62, .30)); c.text('元青花', 300, 105, 100, 'kai', (.10, .06, .04), step=120); c.text('众人所赠', 300, 220, 60, 'kai', (.10, .06, .04), step=70); slab(.46, .23, printed(c.array(), .3), n=4, thick=.01, at=(0, -.665, .52)); return dict(pitch=7, spin=-26, spp=40)


def gala():
    """Seven glasses, one gavel, and the name on the wall."""
    from milestones import thin_glass
    gl, wine, g = thin_glass((.94, .95, .92), .05, .8), Mat('wine', rough=.02, coat=1.), gold_(); wine.set(base=(.78, .52, .16), emit=(.95, .66, .22), power=.35)
    def cup(x, y, z): lathe(spline([(.17, 0), (.16, .012), (.03, .03), (.022, .30), (.05, .36), (.20, .43), (.235, .54), (.232, .58)], 10), gl, 60, at=(x, y, z)); lathe([(.001, .44), (.195, .44), (.222, .50), (.225, .535), (.001, .535)], wine, 50, at=(x, y, z))
    for x, y, z in ((-.50, .12, 0), (0, .30, 0), (.50, .12, 0), (-.25, -.26, 0), (.25, -.26, 0), (-.02, .04, .58)): cup(x, y, z + .06)
    lathe(spline([(.001, 0), (1.10, 0), (1.18, .03), (1.10, .06), (.001, .055)], 6), g, 140, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .70) ** 2))
    w = wood((.06, .015, .006), (.30, .085, .03), gloss=.2); o = lathe(spline([(.001, -.22), (.12, -.22), (.13, -.16), (.11, -.13), (.11, .13), (.13, .16), (.12, .22), (.001, .22)], 8), w, 50); move(o, (.98, -.72, .14), (math.pi / 2, 0, .9)); o = tube([(0, 0, 0), (0, .85, 0)], np.array([.035, .045]), w, 20); move(o, (.98, -.72, .14), (0, 0, 2.47)); return dict(pitch=15, spin=8, spp=40)


def relief():
    """What is loaded first when the water has come: rice, blankets, lamps."""
    from curios import burlap
    b, g = burlap(), rng(5)
    def sack(x, y, z, a, s=1.): move(skin(lambda p: J(B.brick(p, (0, 0, .17), (.50, .30, .17), .14), B.ball(p, (0, 0, .18), (.46, .28, .20)), .05) + .012 * np.sin(p[:, 0] * 13 + 2) * np.sin(p[:, 1] * 11), (-.62, -.42, -.04), (.62, .42, .44), .013, b), (x, y, z), (0, 0, a), s)
    for x, y, z, a in ((-.60, .10, 0, .08), (.46, .16, 0, -.10), (-.08, .14, .34, .04), (-.62, .12, .34, -.12)): sack(x, y, z, a)
    cols = ((.10, .20, .15), (.42, .06, .05), (.08, .14, .28))
    for i in range(5): skin(lambda p: B.brick(p, (0, 0, .06), (.40, .27, .062), .05) + .006 * np.sin(p[:, 0] * 30), (-.46, -.33, -.02), (.46, .33, .15), .011, silk(None, cols[i % 3], 200)).location = (.98, -.30 + .02 * (i % 2), .122 * i)
    m = metal((.50, .10, .06), .35); lathe(spline([(.001, 0), (.17, 0), (.18, .04), (.16, .12), (.12, .16)], 6), m, 50, at=(-.20, -.56, 0)); gl = Mat('lamp glass', rough=.03, coat=1.); gl.set(base=(.3, .2, .08), emit=(1., .66, .26), power=1.6); lathe(spline([(.10, .16), (.14, .26), (.13, .38), (.08, .48)], 8), gl, 40, at=(-.20, -.56, 0)); lathe(spline([(.14, .48), (.12, .54), (.05, .60), (.001, .61)], 6), m, 40, at=(-.20, -.56, 0)); tube(spline([(-.36, -.56, .16), (-.38, -.56, .60), (-.20, -.56, .82), (-.02, -.56, .60), (-.04, -.56, .16)], 10), .012, m, 8); return dict(pitch=15, spin=-8)


def heritage():
    """A stone pagoda, seven storeys and a thousand years, behind its new scaffold."""
    from figures import stone_
    m = stone_((.34, .30, .24), (.62, .57, .47), 2.); z = .22; lathe([(.001, 0), (.86, 0), (.86, .12), (.76, .14), (.76, .22), (.001, .22)], m, 8)
    for i in range(7):
        r, h = .52 - .055 * i, .27 - .016 * i; lathe([(r, z), (r, z + h)], m, 8); lathe([(r, z + h - .02), (r + .17, z + h + .045), (r + .18, z + h + .075), (r + .02, z + h + .115), (.001, z + h + .12)], m, 8)
        for k in range(8): a = (k + .5) * math.pi / 4; q = r * math.cos(math.pi / 8); box((.10, .03, h * .62), (q * math.cos(a), q * math.sin(a), z + h * .40), plain((.035, .028, .022), .9), .012, (0, 0, a + math.pi / 2)); t = k * math.pi / 4; lathe([(.001, -.05), (.020, -.04), (.012, 0), (.001, .005)], metal((.60, .42, .18), .4), 10, at=((r + .17) * math.cos(t), (r + .17) * math.sin(t), z + h + .03))
        z += h + .115
    lathe(spline([(.12, z), (.14, z + .04), (.05, z + .10), (.09, z + .16), (.035, z + .24), (.06, z + .29), (.012, z + .42), (.001, z + .46)], 8), gilt(wear=.3), 40); bm = wood((.20, .12, .04), (.56, .40, .17))
    for x, y in ((-.80, -.80), (-.05, -.92), (-.95, -.05)): tube([(x, y, 0), (x + .02, y, 1.9)], .022, bm, 10)
    for h in (.55, 1.05, 1.55): tube([(-1.05, .10, h), (-.80, -.80, h + .01), (.12, -.95, h)], .018, bm, 8)
    box((.80, .24, .03), (-.42, -.78, 1.08), bm, .006, (0, 0, -.16)); return dict(pitch=7, spin=22)


def thousand_lights():
    """One lamp lights the next, and none of them loses anything."""
    pe = Mat('petal', rough=.45, spec=.3); pe.set(base=pe.ramp(pe.noise(3, 4), [(.3, (.80, .34, .36)), (.7, (.95, .72, .66))]), emit=(1., .46, .26), power=pe.math('ADD', .10, pe.math('MULTIPLY', pe.facing(.4), .25))); fl = Mat('flame', rough=1.); fl.set(base=(0, 0, 0), emit=fl.ramp(fl.facing(.5), [(0, (1., .82, .40)), (.8, (1., .36, .05))]), power=7.)
    u, v = np.meshgrid(np.linspace(-1, 1, 24), np.linspace(0, 1, 30), indexing='ij'); w = .24 * np.sin(np.clip(v * .94 + .04, 0, 1) ** .85 * math.pi) ** .7; P = np.stack([u * w, -.10 * (1 - u ** 2) * np.sin(v * 3), v * .95 - .04 * np.abs(u)], 2); f = grid(P, pe); f.modifiers.new('s', 'SOLIDIFY').thickness = .012; first = True
    for ring_, (n, lean, s, z) in enumerate(((6, .25, .72, .12), (8, .62, .86, .08), (10, 1.02, .96, .05))):
        for k in range(n): a = 2 * math.pi * (k + .5 * (ring_ % 2)) / n; d = np.array((math.cos(a), math.sin(a), 0)); up = d * math.sin(lean) + np.array((0, 0, math.cos(lean))); o = f if first else again(f); first = False; place(o, d * .10 + (0, 0, z), d * math.cos(lean) - np.array((0, 0, math.sin(lean))), up, s)
    lathe(spline([(.001, .10), (.12, .10), (.15, .22), (.13, .24), (.001, .20)], 8), gold_(), 50); lathe(spline([(.001, .20), (.055, .26), (.060, .34), (.030, .48), (.001, .62)], 10), fl, 30)
    l = bpy.data.lights.new('fire', 'POINT'); l.energy, l.color, l.shadow_soft_size = 22, (1, .60, .26), .08; o = bpy.data.objects.new('fire', l); bpy.context.scene.collection.objects.link(o); o.location = (0, 0, .52); cl, g = plain((.30, .10, .05), .5), rng(6); c0 = f0 = None
    for k in range(60):
        a, r = k * 2.39996, .86 + .115 * math.sqrt(k) * 1.25; q = (r * math.cos(a), r * math.sin(a), 0); c0 = lathe(spline([(.001, 0), (.060, 0), (.085, .045), (.075, .05), (.055, .025), (.001, .022)], 6), cl, 24) if c0 is None else again(c0); c0.location = q; f0 = lathe(spline([(.001, 0), (.017, .025), (.018, .05), (.001, .115)], 6), fl, 12) if f0 is None else again(f0); f0.location = (q[0], q[1], .035)
    return dict(pitch=26, spin=0)
