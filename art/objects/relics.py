"""What lies in the great tombs: legends more than objects, each the only one of its kind."""
from jades import *
from figures import B, J, face, folds, horse, mirror, robed, turn
from bronzes import tarnished
import creatures as cr


def case(w, d, col=(.40, .02, .025), h=.22):
    """An open tray lined with silk."""
    wd, wx = wood(), wood(axis=0)
    box((w, d, .08), (0, 0, .04), silk(None, col, 200), .02)
    for s in (-1, 1):
        box((w + .12, .08, h), (0, s * d / 2, h / 2), wx, .02); box((.08, d, h), (s * (w / 2 + .02), 0, h / 2), wd, .02)


def goujian():
    """The king of Yue's own sword on red silk: lozenges, turquoise, bird script in gold."""
    from bronzes import sword
    n0 = set(bpy.data.objects); sword('spring')
    ps = [o for o in bpy.data.objects if o not in n0]; e = bpy.data.objects.new('e', None); bpy.context.scene.collection.objects.link(e)
    for o in ps: o.parent = e
    e.location, e.rotation_euler = (-1.42, 0, .16), (math.pi / 2, 0, math.pi / 2); bpy.context.view_layer.update()
    for o in ps: M = o.matrix_world.copy(); o.parent = None; o.matrix_world = M
    t = plain((.02, .34, .36), .15, coat=.8)
    for x in (-.86, -.76): box((.05, .36, .06), (x, 0, .22), t, .015)
    case(3.1, .86); return dict(pitch=52, spin=32)


def bamboo_book():
    """青囊书: bamboo slips bound with silk cord, half unrolled, a blue bag beside them."""
    bam, cordm = plain((.50, .33, .13), .45, coat=.2), plain((.30, .04, .03), .8)
    txt = '阴阳调和则百病不生气血通畅则形神俱安春宜疏肝夏宜养心秋宜润肺冬宜固肾'
    for i in range(24):
        x = -1.1 + i * .092; c = Canvas(80, 900, (.66, .47, .22))
        for j in range(10): c.glyph(txt[(i * 10 + j) % len(txt)], 40, 70 + j * 84, 70, 'kai', (.08, .05, .04))
        box((.084, 1.3, .03), (x, 0, .03), bam, .01); flat(.078, 1.26, np.clip(c.array() * (.8 + .3 * fbm(900, 80, 80, 4, .6, i))[..., None], 0, 1), at=(x, 0, .0465))
    for k in range(34):
        a = k * .42; r = .12 + .008 * k; x, z = 1.30 + r * math.cos(a - 1.57), .36 + r * math.sin(a - 1.57); box((.084, 1.3, .026), (x, 0, z), bam, .008, (0, -a, 0))
    for y in (-.42, 0, .42): tube([(x, y, .055 + .008 * math.sin(x * 34)) for x in np.linspace(-1.15, 1.1, 120)], .012, cordm, 6)
    b = silk(None, (.05, .14, .22), 200); lathe(spline([(.001, 0), (.26, .02), (.34, .16), (.22, .34), (.08, .42), (.15, .54), (.13, .55)], 8), b, 60, at=(-.75, -1.0, 0), shape=lambda a, z: 1 + .05 * np.sin(a * 8)); ring(.085, .02, cordm, (-.75, -1.0, .42))
    return dict(pitch=44, spin=10)


def great_bell():
    """The largest bell of the marquis's set, its voice in two notes."""
    from bronzes import chime
    m = bronze(.30, (.44, .27, .10)); o, t, n, first, nub = chime(1, m, (0, 0, 0))
    for a in nub: move(again(first), a)
    bpy.data.objects.remove(first); bpy.data.objects.remove(n)
    lathe(spline([(.12, 1.0), (.10, 1.08), (.13, 1.14), (.09, 1.20), (.075, 1.50), (.10, 1.56), (.001, 1.58)], 8), m, 48); tube([(.09 * math.cos(a) + .15, 0, 1.18 + .09 * math.sin(a)) for a in np.linspace(0, 6.283, 40)], .026, m, caps=False)
    w = plain((.055, .012, .010), .3, coat=.5); box((1.7, .16, .16), (0, .0, 1.74), w, .03)
    for s in (-1, 1): box((.14, .14, 1.94), (s * .78, 0, .78), w, .02); lathe(spline([(.24, -.22), (.28, -.16), (.14, -.04)], 6), m, 48, at=(s * .78, 0, 0)); box((.16, .20, .20), (s * .90, 0, 1.74), m, .04)
    tube([(0, 0, 1.5), (0, 0, 1.68)], .03, m, 12); return dict(pitch=7, spin=-15)


def folded_gauze():
    """The ounce-light gown folded into its lacquer box: one can read the pattern through seven layers."""
    from lacquerware import golden
    def d(c):
        for i in range(14): cloud(c, c.w * (i + .5) / 14, c.h * .5, c.h * .2, 0., 1., 5, 1 if i % 2 else -1)
    s = golden(d, 2400, 400, (.020, .007, .006)); b = plain((.30, .014, .008), .2, coat=.8)
    lathe([(.001, 0), (1.10, 0), (1.12, .03), (1.12, .46)], s, 200); lathe([(1.12, .46), (1.06, .46), (1.05, .06), (.001, .05)], b, 160)
    m = silk(None, (.62, .46, .28), 300, gloss=.6); e = silk(None, (.26, .08, .04), 200)
    for i in range(6):
        z, w = .30 + i * .055, 1.42 - .04 * i; u = np.linspace(0, 2 * math.pi, 80); X = np.sign(np.cos(u)) * np.abs(np.cos(u)) ** .3; Z = np.sin(u)
        P = np.array([[(w / 2 * a, y + .02 * math.sin(a * 3 + i), z + .035 * b + .02 * math.sin(a * 4 + y * 5 + i)) for y in np.linspace(-.5 + .01 * i, .5 - .01 * i, 30)] for a, b in zip(X, Z)]); grid(P, m if i % 3 != 2 else e, flip=True)
    return dict(pitch=36, spin=-10)


def orchid_preface():
    """Twenty-eight lines written half drunk; emperors added their seals."""
    from scrolls import handscroll
    w, h = 2200, 1000; t = aged(h, w, (.88, .78, .58), 71, .7, .3); c = Canvas(w, h, (1, 1, 1)); L = ('永和九年岁在癸丑', '暮春之初会于会稽', '山阴之兰亭修禊事', '也群贤毕至少长咸', '集此地有崇山峻岭', '茂林修竹又有清流', '激湍映带左右引以', '为流觞曲水列坐其', '次虽无丝竹管弦之', '盛一觞一咏亦足以', '畅叙幽情是日也天', '朗气清惠风和畅仰')
    for i, s in enumerate(L): c.text(s, w - 150 - i * 160, 70 + 8 * (i % 3), 106, 'running', INK, down=True, step=106)
    for s, x, y, z in (('大宝', 2110, 900, 90), ('文石', 90, 120, 100), ('古中', 90, 860, 90), ('永昌', 1165, 930, 74), ('吉祥', 480, 60, 70)): seal(c, s, x, y, z, (.74, .10, .07), z > 90)
    return handscroll(t * c.array(), silk_=(.46, .30, .10), spin=-12)


def galloping_stone():
    """One of the six: a knotted tail, a mane in three tufts, arrows in the chest, still running."""
    from figures import stone_
    m = stone_((.33, .27, .19), (.64, .55, .41), 1.4); B, J = Blob, Blob.join
    def f(p):
        p = p * np.array((-1, 1, 1), np.float32); x, y, z = p.T; at = lambda *q: [(a, 0, b) for a, b in q]
        d = J(B.ball(p, (0, 0, 1.02), (.50, .17, .215)), B.ball(p, (.38, 0, 1.04), (.23, .19, .24)), .10); d = J(d, B.ball(p, (-.42, 0, 1.06), (.27, .19, .24)), .10)
        d = J(d, B.chain(p, at((.46, 1.12), (.64, 1.36), (.78, 1.50)), [.19, .130, .095], .06), .08)
        d = J(d, B.chain(p, at((.78, 1.51), (.95, 1.35), (1.04, 1.25)), [.098, .066, .052], .03), .03)
        for q, r in (((.44, .92), (.72, .76), (.92, .82), (1.04, .70)), (.125, .070, .042, .050)), (((.36, .88), (.60, .58), (.82, .54), (.92, .42)), (.125, .070, .042, .050)), (((-.48, .98), (-.74, .78), (-.94, .82), (-1.10, .66)), (.175, .080, .045, .050)), (((-.42, .92), (-.60, .62), (-.84, .58), (-.98, .42)), (.165, .080, .045, .050)):
            d = J(d, B.chain(p, at(*q), r, .04), .05)
        d = J(d, B.chain(p, at((.76, 1.58), (.75, 1.70)), [.034, .012]), .02)
        body = d
        cloth = np.maximum(body - .024, B.brick(p, (-.04, 0, 1.08), (.22, .6, .20), .06)); seat = np.maximum(body - .048, B.brick(p, (-.04, 0, 1.18), (.15, .6, .10), .04))
        strap = np.maximum(body - .016, np.minimum(np.abs(x - .255 + .15 * (z - 1.)) - .018, np.where((x > .2) & (x < .62), np.abs(z - 1.02 - .30 * (x - .4)) - .018, np.where((x < -.2) & (z > .9), np.abs(z - 1.06 + .12 * (x + .4)) - .018, 9.))))
        d = np.minimum(np.minimum(d, cloth), np.minimum(seat, strap))
        for a, b in ((.41, 1.37), (.52, 1.49), (.63, 1.61)): d = J(d, B.limb(p, (a + .09, 0, b - .08), (a, 0, b), .060, .050), .012)
        d = J(d, B.chain(p, at((-.64, 1.14), (-.82, 1.24), (-.90, 1.16)), [.06, .050, .07], .03), .02); d = J(d, B.limb(p, (-.90, 0, 1.13), (-1.02, 0, .98), .055, .02), .015)
        d = np.minimum(d, B.ball(p, (.825, -.085, 1.485), .020))
        for a, b in ((.50, 1.10), (.40, .92), (-.40, 1.12)): d = np.minimum(d, B.limb(p, (a, -.17, b), (a + .15, -.20, b + .13), .013))
        wall = B.brick(p, (0, .15, .98), (1.30, .15, .88), .03); rim = np.maximum(B.brick(p, (0, .08, .98), (1.30, .15, .88), .03), -B.brick(p, (0, 0, .98), (1.19, .6, .77), .03))
        d = J(np.minimum(wall, rim), d, .018); worn = .006 * np.sin(x * 17 + 3 * np.sin(z * 9)) * np.sin(z * 21 + 2 * np.sin(x * 7))
        return np.maximum(d, -np.minimum(B.ball(p, (1.36, 0, 1.92), (.34, .6, .22)), B.ball(p, (-1.36, 0, .62), (.14, .6, .30)))) + worn
    skin(f, (-1.36, -.34, .04), (1.36, .36, 1.92), .0085, m); box((2.8, .66, .16), (0, .14, .04), stone_((.10, .095, .09), (.22, .21, .20)), .03); return dict(pitch=6, spin=14)


def sacred_tree():
    """Three tiers of branches, a bird on every blossom, a dragon climbing down the trunk."""
    m = bronze(.85, (.34, .22, .10)); tube(spline([(0, 0, .34), (.02, 0, 1.2), (-.01, 0, 2.2), (0, 0, 3.0)], 12), np.interp(np.linspace(0, 1, 37), [0, 1], [.075, .035]), m, 16)
    for a in range(3): a = a * 2.094 + .5; tube(spline([(0, 0, .52), (.26 * math.cos(a), .26 * math.sin(a), .42), (.50 * math.cos(a), .50 * math.sin(a), .0)], 8), .05, m, 12)
    ring(.52, .05, m, (0, 0, .04)); bird = None
    def b(p): q = p.copy(); q[:, 1] = np.abs(q[:, 1]); d = B.ball(p, (0, 0, .10), (.11, .05, .06)); d = J(d, B.chain(p, [(.08, 0, .12), (.12, 0, .21), (.19, 0, .20)], [.035, .035, .010], .02), .02); d = J(d, B.chain(p, [(-.08, 0, .10), (-.20, 0, .18), (-.24, 0, .28)], [.03, .03, .012], .02), .02); return J(d, B.chain(q, [(0, .03, .14), (-.05, .08, .26)], [.03, .012], .01), .02)
    bird = skin(b, (-.32, -.14, .02), (.26, .14, .34), .0085, m)
    for t, z in enumerate((1.05, 1.75, 2.45)):
        for k in range(3):
            a = k * 2.094 + .4 * t; R = .72 - .10 * t; q = lambda r, h: (r * math.cos(a), r * math.sin(a), z + h)
            tube(spline([q(.02, 0), q(R * .45, .26), q(R * .9, .10), q(R, -.24)], 10), np.linspace(.036, .022, 31), m, 12); lathe(spline([(.001, -.12), (.06, -.08), (.075, 0), (.03, .05)], 6), m, 20, at=q(R, -.28)); move(again(bird), q(R * .50, .24), (0, 0, a), .95); o = lathe(spline([(.02, 0), (.07, .03), (.09, .09)], 6), m, 20); move(o, q(R * .50, .22))
    move(again(bird), (0, 0, 2.98), (0, 0, .4), 1.2); bpy.data.objects.remove(bird)
    t = np.linspace(0, 1, 60); tube(np.stack([(.10 + .05 * t) * np.cos(t * 11), (.10 + .05 * t) * np.sin(t * 11), 2.1 - 1.6 * t], 1), np.interp(t, [0, .5, .9, 1], [.012, .035, .045, .06]), m, 12); return dict(pitch=7, spin=0)


def bronze_giant():
    """One of the twelve men cast from the weapons of six kingdoms."""
    m = bronze(.5, (.32, .20, .09))
    def f(p):
        d = robed(p, 1.40, .30, 12, 0, .33); d = J(d, B.ball(p, (0, .02, 1.34), (.37, .22, .22)), .10); q = mirror(p); d = J(d, B.chain(q, [(.32, .02, 1.42), (.46, -.06, 1.08), (.12, -.34, 1.06)], [.13, .13, .10], .07), .05); d = np.minimum(d, np.maximum(np.abs(robed(p, 1.40, .30, 12, 0, .33)) - .035, np.abs(p[:, 2] - .92) - .05))
        h = turn(p, (0, -.03, 1.80), s=1.35); hair = np.maximum(J(B.ball(h, (0, .015, .05), (.142, .148, .145)), B.brick(h, (0, .02, .21), (.10, .07, .045), .02), .03), -(h[:, 2] - .085 + .9 * np.clip(h[:, 1] + .085, 0, .2))); e = np.minimum(np.minimum(face(h, .7, .8, .3), hair), B.chain(h, [(0, -.11, -.11), (0, -.14, -.22)], [.05, .02], .02)); return J(d, e * 1.35, .02) - folds(p, 12, .010)
    skin(f, (-.66, -.52, -.02), (.66, .42, 2.26), .0095, m); box((1.0, .8, .20), (0, 0, -.09), m, .03); box((.06, .10, 1.7), (0, -.43, .98), m, .01); return dict(pitch=4, spin=14)


def grand_ding():
    """The heaviest of them all, cast for a mother."""
    from bronzes import ears
    m = bronze(.40, (.32, .21, .10), (.11, .22, .17))
    def wall(W, H):
        c = Canvas(W, H, 0.)
        for x, y, w, h in ((0, 0, W, H * .20), (0, H * .80, W, H * .20), (0, 0, W * .17, H), (W * .83, 0, W * .17, H)): thunder(c, x, y, w, h, 54, .5, 8)
        taotie(c, W / 2, H * .01, W * .5, H * .19, 1., .8, 0., 6); taotie(c, W / 2, H * .80, W * .5, H * .19, 1., .8, 0., 6); return nd.gaussian_filter(c.grey(), 1.5)
    W, D, z, H = 2.1, 1.5, .72, 1.02; a, b = wall(1500, 760), wall(1070, 760)
    for s in (-1, 1):
        slab(W, H, m, relief=a, amp=.05, n=640, thick=.08, at=(0, s * D / 2, z), rot=(0, 0, 0 if s < 0 else math.pi)); slab(D, H, m, relief=b, amp=.05, n=520, thick=.08, at=(s * W / 2, 0, z), rot=(0, 0, s * math.pi / 2))
        for y in (-1, 1): lathe(spline([(.17, 0), (.18, .05), (.15, .3), (.16, .34), (.15, .38), (.17, .78)], 8), m, 60, at=(s * (W / 2 - .2), y * (D / 2 - .2), 0)); box((.09, .09, H), (s * W / 2, y * D / 2, z + H / 2), m, .02)
    box((W, D, .10), (0, 0, z + .05), m, .03); rim = [(-W / 2 - .07, -D / 2 - .07), (W / 2 + .07, -D / 2 - .07), (W / 2 + .07, D / 2 + .07), (-W / 2 - .07, D / 2 + .07)]; prism(rim, .11, m, .025, (0, 0, z + H + .03), (0, 0, 0), [[(q * .88, r * .83) for q, r in rim]]); ears(W / 2 - .04, z + H + .06, m, 1.25, .16); return dict(pitch=14, spin=-28)


def golden_beast():
    """A leopard of solid gold asleep with its chin on its paws, every spot struck with a ring punch."""
    g = gilt(wear=0., rough=.24)
    def f(p):
        x, y, z = p.T; d = B.ball(p, (.10, .05, .34), (.66, .48, .36)); d = J(d, B.ball(p, (.42, -.12, .28), (.36, .36, .28)), .10); d = J(d, B.ball(p, (-.48, -.30, .34), (.27, .25, .23)), .08); d = J(d, B.ball(p, (-.62, -.46, .24), (.15, .14, .11)), .05)
        for a, b in ((-.62, -.12), (-.32, -.46)): d = J(d, B.ball(p, (a, b, .56), (.085, .06, .08)), .03)
        for a, b in ((-.66, -.40), (-.50, -.53)): d = np.maximum(d, -(np.hypot(np.hypot(x - a, y - b), z - .38) - .030))
        d = J(d, B.chain(p, [(-.2, -.5, .08), (-.72, -.58, .07)], [.11, .09], .04), .04); d = J(d, B.chain(p, [(.70, .20, .14), (.72, -.42, .12), (.30, -.66, .10), (-.10, -.66, .09)], [.10, .09, .08, .06], .05), .03)
        k = np.abs(np.hypot((x * 7.5) % 1 - .5, ((z + y * .8) * 7.5) % 1 - .5) - .27) < .09; return np.maximum(d, -z) + .007 * k * (x > -.22)
    skin(f, (-1.0, -.85, -.03), (.95, .70, .82), .0088, g); ring(.10, .025, g, (.1, .05, .76), (math.pi / 2, 0, .4)); lathe(spline([(.001, -.14), (.98, -.14), (1.02, -.08), (.92, 0), (.001, 0)], 8), wood(), 120); return dict(pitch=22, spin=-14)


def dragon_sabre():
    """九龙宝剑: shark skin and gold, nine dragons along the scabbard, a jewel in the pommel."""
    g, W, H = gold_(), 2600, 300
    c = Canvas(W, H, 0.)
    for i in range(8): x = 160 + i * 300; dragon(c, [(x, 190), (x + 60, 230), (x + 130, 150), (x + 190, 90), (x + 230, 130)], 44, 1., 0., None, 1., 3, 4)
    k = c.grey(); m = Mat('sheath', rough=.3, spec=.5, coat=.4); t = m.tex(k, True); m.set(base=m.mix(t, (.03, .14, .09), (.98, .66, .26)), metal=t); m.bump(t, .6, .02); slab(2.5, .29, m, n=300, thick=.08, bend=lambda x, z: 0 * x, at=(.30, 0, .52)); 
    for x, h in ((-.95, .32), (.3, .32), (1.5, .32)): box((.09, .14, h), (x, .02, .665), g, .02)
    lathe_ = lathe(spline([(.16, 0), (.13, .08), (.001, .12)], 6), g, 40, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .4) ** 2)); move(lathe_, (1.54, .02, .665), (0, math.pi / 2, 0))
    box((.07, .30, .46), (-1.03, .02, .665), g, .02); tube([(-1.05, .02, .665), (-1.62, .02, .665)], .075, plain((.74, .64, .42), .4), 20)
    for i in range(9): ring(.078, .010, g, (-1.10 - i * .057, .02, .665), (0, math.pi / 2, 0), 32, 8)
    lathe_ = lathe(spline([(.09, 0), (.12, .05), (.08, .14), (.001, .16)], 6), g, 32); move(lathe_, (-1.62, .02, .665), (0, -math.pi / 2, 0)); tassel((-1.66, -.10, .56), .36, (.62, .40, .06), .05)
    w = wood()
    for x in (-.7, 1.1): prism(smooth([(-.26, 0), (.26, 0), (.20, .08), (.10, .12), (.09, .34), (.14, .54), (.08, .56), (.03, .48), (-.03, .48), (-.08, .56), (-.14, .54), (-.09, .34), (-.10, .12), (-.20, .08)], 6, True), .09, w, .015, (x, .02, 0), (math.pi / 2, 0, math.pi / 2))
    box((1.9, .12, .08), (.2, .02, .06), w, .02); return dict(pitch=14, spin=-20)


def gold_(): return metal((.98, .68, .28), .2)


def river_scroll():
    """The great bridge alone: a boat with its mast still up, everyone shouting."""
    from scrolls import handscroll
    w, h = 2200, 1100; t = aged(h, w, (.74, .58, .36), 23, .8, .35); c = Canvas(w, h, (1, 1, 1)); ln, g = (.20, .13, .08), rng(3)
    c.rect(0, 620, w, 480, (.80, .84, .76))
    for _ in range(120): x, y = g.uniform(0, w), g.uniform(650, 1090); c.line(smooth([(x, y), (x + 60, y - 12), (x + 130, y)], 5), 3, (.35, .42, .40), .7)
    a = smooth([(240, 720), (560, 470), (1100, 340), (1640, 470), (1960, 720)], 16); c.fill(np.concatenate([a, (a + (0, 90))[::-1]]), (.62, .34, .20), 1, ln, 6)
    for i in range(0, len(a), 2): c.line([a[i], a[i] - (0, 70)], 5, ln)
    c.line(a - (0, 70), 9, (.66, .30, .20))
    def man(x, y, s): c.fill(smooth([(x - 13 * s, y), (x - 15 * s, y - 40 * s), (x, y - 52 * s), (x + 15 * s, y - 40 * s), (x + 13 * s, y)], 5, True), [(.30, .36, .44), (.86, .78, .60), (.62, .34, .24), (.42, .46, .34)][int(x) % 4], 1, ln, 2); c.disc(x, y - 62 * s, 11 * s, (.95, .82, .66)); c.disc(x, y - 68 * s, 10 * s, ln); c.line([(x + 10 * s, y - 44 * s), (x + 30 * s, y - 70 * s)], 6 * s, (.95, .82, .66)) if int(x) % 3 == 0 else None
    for i in range(46): q = a[int(g.uniform(1, len(a) - 2))]; man(q[0], q[1] - 8 - 10 * (i % 2), g.uniform(1., 1.25))
    for x, y, s in ((1080, 860, 2.6), (420, 990, 1.3), (1820, 980, 1.4)):
        c.fill(smooth([(x - 170 * s, y - 40 * s), (x - 110 * s, y + 20 * s), (x + 110 * s, y + 20 * s), (x + 190 * s, y - 50 * s), (x + 60 * s, y - 24 * s), (x - 60 * s, y - 24 * s)], 7, True), (.52, .38, .26), 1, ln, 5); c.fill([(x - 80 * s, y - 24 * s), (x - 60 * s, y - 64 * s), (x + 50 * s, y - 64 * s), (x + 70 * s, y - 24 * s)], (.78, .64, .42), 1, ln, 4)
        for k in range(5): man(x - 120 * s + 56 * s * k, y - 30 * s, 1.1)
    c.line([(1100, 800), (880, 560)], 14, ln)
    for x in (110, 2090): c.rect(x - 100, 430, 200, 190, (.93, .84, .68)); c.frame(x - 100, 430, 200, 190, 5, ln); c.fill([(x - 150, 440), (x - 90, 340), (x + 90, 340), (x + 150, 440)], (.46, .38, .32), 1, ln, 5)
    return handscroll(t * c.array(), silk_=(.34, .16, .10), spin=10)


def crystal_cup():
    """Clear as a tumbler bought yesterday, and twenty-three centuries old."""
    m = Mat('crystal', trans=1., rough=.0, ior=1.48, base=(.97, .94, .88), spec=.6)
    lathe(spline([(.001, 0), (.36, 0), (.40, .03), (.40, .10), (.38, .14), (.42, .6), (.52, 1.35), (.53, 1.40), (.50, 1.41), (.47, 1.36), (.37, .5), (.33, .24), (.001, .20)], 10), m, 160)
    w = wood(); lathe(spline([(.001, -.16), (.60, -.16), (.64, -.10), (.50, -.04), (.48, 0), (.001, 0)], 8), w, 100); return dict(pitch=12)


def skull_cap():
    """The first of us: brow like a ridge, bone the colour of tea, in an old wooden crate."""
    m = stone_like((.30, .20, .105), (.60, .46, .29))
    def f(p):
        q = mirror(p); d = B.ball(p, (0, .10, .66), (.52, .68, .46)); d = J(d, B.ball(p, (0, -.30, .36), (.36, .34, .34)), .12); d = J(d, B.chain(q, [(.0, -.58, .68), (.22, -.60, .72), (.42, -.44, .64)], [.085, .10, .06], .05), .05)
        d = B.cut(d, B.ball(q, (.20, -.62, .48), (.145, .22, .125)), .03); d = B.cut(d, B.ball(p, (0, -.64, .28), (.075, .16, .10)), .03); d = J(d, B.chain(q, [(.34, -.46, .42), (.46, -.22, .38), (.47, .05, .40)], [.06, .05, .05], .04), .04); d = J(d, B.ball(p, (0, -.46, .10), (.26, .24, .10)), .05)
        t = np.abs(np.sin(p[:, 0] * 34)) * .03; d = d + np.where((p[:, 2] < .10) & (p[:, 1] < -.3), t, 0)
        return np.maximum(d, -p[:, 2])
    skin(f, (-.72, -.95, -.02), (.72, .90, 1.22), .0115, m); st = plain((.50, .40, .22), .95); g = rng(4)
    for i in range(120): a, r = g.uniform(0, 6.28), g.uniform(.5, 1.0); x, y = r * math.cos(a), r * math.sin(a) * .95; b = g.uniform(0, 3.14); tube([(x - .2 * math.cos(b), y - .2 * math.sin(b), .02), (x, y, .05 + .05 * g.random()), (x + .2 * math.cos(b), y + .2 * math.sin(b), .02)], .010, st, 5)
    return dict(pitch=14, spin=26)


def stone_like(a, b):
    from figures import stone_
    return stone_(a, b, 2.2)


def cave_library():
    """A bundle from the sealed cave: rolled sutras in a hemp wrapper, one open at the Buddha's picture."""
    m = [plain(c, .8) for c in ((.66, .47, .20), (.58, .38, .16), (.72, .55, .28), (.48, .30, .14))]; w = wood(axis=0); g = rng(6)
    k = 0
    for row, n in enumerate((5, 4, 3)):
        for i in range(n):
            x, z, r = (i - (n - 1) / 2) * .31, .16 + row * .265, .15; L = 1.1 + g.uniform(-.06, .06); o = tube([(0, -L / 2, 0), (0, L / 2, 0)], r, m[k % 4], 32); move(o, (x - .45, .35, z)); c = Canvas(200, 200, (.80, .62, .34)); c.line(spiral(100, 100, 97, 6, 0, 1, .1, 220), 6, (.34, .2, .1)); q = np.array([[(x - .45 + r * t * math.cos(a), .35 - L / 2 - .002, z + r * t * math.sin(a)) for t in (1, .5, .01)] for a in np.linspace(0, 6.283, 40)]); grid(q, paper(c.array()), np.stack([.5 + (q[..., 0] - x + .45) / .31, .5 + (q[..., 2] - z) / .31], 2)); tube([(x - .45, .35 - L / 2 - .06, z), (x - .45, .35 - L / 2 + .02, z)], .03, w, 10); k += 1
    W, H = 1500, 700; t = aged(H, W, (.84, .64, .32), 81, 1., .4); c = Canvas(W, H, (1, 1, 1)); red, bl, ln = (.70, .20, .12), (.16, .36, .46), (.14, .08, .06)
    c.disc(380, 330, 230, (.90, .74, .40), .7); c.disc(380, 330, 230, red, 1, 7); c.disc(380, 210, 90, bl, .7)
    c.fill(smooth([(380, 280), (520, 360), (560, 560), (200, 560), (240, 360)], 9, True), red, 1, ln, 5); c.disc(380, 215, 58, (.95, .80, .62)); c.disc(380, 215, 58, ln, 1, 4); c.fill(smooth([(322, 205), (340, 150), (380, 126), (420, 150), (438, 205), (380, 176)], 8, True), bl); c.disc(380, 130, 20, bl)
    for s in (-1, 1): c.line([(380 + s * 12, 212), (380 + s * 32, 210)], 4, ln); cr.lady(c, 380 + s * 260, 600, 150, (.30, .46, .36), (.86, .70, .46), ln, s, 4, red, False)
    for i in range(9): c.text('如是我闻一时佛在祇园'[i % 3:i % 3 + 8], W - 70 - i * 74, 80, 62, 'kai', ln, down=True, step=68)
    m2 = paper(np.clip(t * c.array(), 0, 1), rough=.8); slab(1.7, .793, m2, n=100, thick=.006, bend=lambda x, z: .03 * np.sin(x * 4), at=(.36, -1.22, .04), rot=(math.radians(-84), 0, -.12)); return dict(pitch=32, spin=6)


def wreck_gold():
    """From the Song ship: a gold belt, bangles and rings, coral grown over a porcelain bowl."""
    g = gold_(); sand = plain((.34, .24, .14), .95); lathe(spline([(.001, .10), (.7, .08), (1.2, .03), (1.4, .0)], 8), sand, 120, shape=lambda a, z: 1 + .08 * np.sin(a * 5))
    chain(spline([(-1.0, -.5, .16), (-.4, -.85, .16), (.3, -.75, .17), (.8, -.95, .14), (1.05, -.5, .14), (.6, -.30, .17)], 14), 34, .060, .020, g)
    for x, y, z, r, a in ((-.55, .05, .34, .30, (.5, .2, 0)), (-.42, -.10, .26, .27, (-.3, .4, 0)), (.10, -.32, .16, .12, (0, 0, 0)), (.34, -.45, .18, .10, (.4, 0, 0))): ring(r, r * .17, g, (x, y, z), a)
    o = [lathe(spline([(.20, 0), (.22, .06), (.44, .20), (.56, .46)], 10), porcelain(None, (.50, .60, .48)), 100), lathe(spline([(.56, .46), (.53, .46), (.42, .22), (.001, .10)], 10), porcelain(None, (.50, .60, .48)), 100)]
    for q in o: move(q, (.45, .42, .12), (.35, -.25, 0))
    co = plain((.72, .60, .46), .9); r = rng(7)
    def br(p, d, L, w, n):
        e = p + d * L; tube([p, (p + e) / 2 + r.normal(0, L * .08, 3), e], [w, w * .85, w * .7], co, 8)
        if n:
            for _ in range(2 + n % 2): v = d + r.normal(0, .55, 3); v[2] = abs(v[2]) + .2; br(e, v / np.linalg.norm(v), L * .72, w * .68, n - 1)
    for x, y in ((.88, .62), (.10, .55)): br(np.array((x, y, .25)), np.array((0, 0, 1.)), .30, .05, 3)
    for i in range(26): a, q = r.uniform(0, 6.28), r.uniform(.3, 1.1); lathe([(.001, 0), (.055, 0), (.055, .014), (.001, .014)], g, 16).location = (q * math.cos(a), q * math.sin(a) * .8 - .1, .10 - .03 * q + .02 * r.random())
    return dict(pitch=34, spin=0)


def heirloom_seal():
    """受命于天: white jade, five dragons for a knob, one corner mended with gold."""
    m = jade_of('白玉', skin=(.50, .24, .08)); g = gold_()
    def f(p):
        d = B.brick(p, (0, 0, .30), (.56, .56, .30), .03); d = J(d, B.ball(p, (0, 0, .62), (.50, .50, .10)), .03); a = np.arctan2(p[:, 1], p[:, 0])
        for k in range(5):
            t = np.linspace(0, 1, 12); o = k * 1.2566; P = [(.40 * (1 - .6 * q) * math.cos(o + 1.5 * q), .40 * (1 - .6 * q) * math.sin(o + 1.5 * q), .66 + .42 * math.sin(q * 2.3)) for q in t]; d = J(d, B.chain(p, P, list(np.linspace(.04, .095, 12)), .03), .015); h = P[-1]; d = J(d, B.ball(p, (h[0] * 1.5, h[1] * 1.5, h[2] + .06), (.10, .10, .08)), .03)
        return d + .006 * np.abs(np.sin(p[:, 0] * 38)) * np.abs(np.sin(p[:, 2] * 38)) * (p[:, 2] > .70)
    move(skin(f, (-.66, -.66, -.02), (.66, .66, 1.34), .0095, m), (-.30, .2, 0), (0, 0, .3)); c, s = math.cos(.3), math.sin(.3); x, y = -.50, -.50; box((.17, .17, .26), (-.30 + x * c - y * s, .2 + x * s + y * c, .13), g, .02, (0, 0, .3))
    from seals import impression
    impression('受命于天既壽永昌', (.62, -.66), -.14, False, .92); return dict(pitch=28, spin=-8)


def night_pearl():
    """A pearl that needs no lamp, on a wave of dark wood."""
    m = Mat('pearl', rough=.12, spec=.6, coat=.9, coatr=.05); k = m.ramp(m.noise(1.4, 5, .6, warp=.8), [(.3, (.34, .80, .58)), (.6, (.70, .95, .80)), (.75, (.92, .98, .86))]); m.set(base=k, emit=k, power=m.math('ADD', .55, m.math('MULTIPLY', m.facing(.4), 1.1)))
    lathe([(max(.001, .66 * math.cos(a)), 1.10 + .66 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 80)], m, 160); w = wood((.02, .008, .005), (.13, .045, .022)); r = rng(1)
    lathe(spline([(.001, 0), (.66, 0), (.72, .05), (.50, .14), (.30, .26), (.36, .40), (.001, .42)], 10), w, 140)
    for i in range(9):
        a = i * .698; tube(spline([(.50 * math.cos(a), .50 * math.sin(a), .08), (.66 * math.cos(a + .2), .66 * math.sin(a + .2), .36), (.58 * math.cos(a + .5), .58 * math.sin(a + .5), .66), (.74 * math.cos(a + .62), .74 * math.sin(a + .62), .78), (.78 * math.cos(a + .5), .78 * math.sin(a + .5), .68)], 10), np.interp(np.linspace(0, 1, 41), [0, .6, 1], [.085, .055, .025]), w, 12)
    a = bpy.data.lights.new('glow', 'POINT'); a.energy, a.color, a.shadow_soft_size = 14, (.55, 1., .75), .6; o = bpy.data.objects.new('glow', a); bpy.context.scene.collection.objects.link(o); o.location = (0, -.9, .5); return dict(pitch=10)


def flying_apsara():
    """A piece of cave wall: a flying maiden with a pipa, her scarves longer than she is."""
    W, H = 1500, 1150; c = Canvas(W, H, (.62, .50, .36)); ln, g = (.20, .11, .08), rng(5); gr, bl, rd = (.22, .46, .40), (.16, .34, .52), (.58, .22, .14)
    for i, col in enumerate((gr, bl, rd, (.86, .76, .58), gr)): c.brush([(430 + i * 10, 560), (260 - i * 30, 330 + i * 60), (420 - i * 20, 150 + i * 90), (130 + i * 30, 80 + i * 170), (40, 260 + i * 150)], 46, col, .92, (.05, .4))
    for i, col in enumerate((bl, gr, rd)): c.brush([(880, 480), (1080, 300 + i * 90), (1240, 460 + i * 40), (1440, 250 + i * 190)], 44, col, .92, (.05, .4))
    c.fill(smooth([(880, 480), (760, 560), (560, 600), (330, 760), (190, 900), (330, 890), (600, 780), (860, 690), (980, 580)], 10, True), rd, 1, ln, 5); [c.line(smooth([(860 - k * 30, 560 + k * 20), (600 - k * 20, 650 + k * 22), (330, 800 + k * 16)], 8), 4, ln) for k in range(4)]
    c.fill(smooth([(860, 400), (1000, 380), (1040, 500), (960, 610), (850, 580)], 8, True), (.90, .72, .54), 1, ln, 5); c.disc(1000, 300, 82, (.92, .75, .57)); c.disc(1000, 300, 82, ln, 1, 5); c.fill(smooth([(915, 300), (930, 215), (1000, 150), (1030, 90), (1070, 150), (1090, 230), (1082, 290), (1040, 240), (960, 236)], 8, True), ln)
    for s in (-1, 1): c.line([(1000 + s * 14, 296), (1000 + s * 44, 290)], 5, ln)
    c.line([(986, 340), (1016, 340)], 6, rd); c.disc(1000, 300, 118, gr, .8, 9); c.line(smooth([(1010, 430), (1130, 500), (1080, 600)], 8), 34, (.90, .72, .54)); c.line(smooth([(880, 440), (930, 560), (1030, 600)], 8), 34, (.90, .72, .54))
    with c.at(1060, 560, .7, 120): c.fill(smooth([(0, -1.3), (.10, -.4), (.5, .2), (.42, .7), (0, .9), (-.42, .7), (-.5, .2), (-.10, -.4)], 8, True), (.66, .42, .20), 1, ln, .04); [c.line([(q, -1.1), (q * 1.5, .6)], .02, ln) for q in (-.08, 0, .08)]
    for _ in range(40): x, y = g.uniform(0, W), g.uniform(0, H); c.disc(x, y, 9, [gr, bl, (.90, .80, .62)][_ % 3], .8); [c.disc(x + 14 * math.cos(q), y + 14 * math.sin(q), 6, (.90, .80, .62), .7) for q in range(5)]
    t = c.array(); e = fbm(H, W, 130, 6, .64, 5); t = mixc(t, (.60, .50, .38), np.clip((e - .58) * 8, 0, 1)) * (.78 + .4 * fbm(H, W, 300, 6, .65, 8))[..., None]; cr_ = np.abs(fbm(H, W, 240, 6, .6, 12) - .5) < .006; t[cr_] *= .4
    yy, xx = np.mgrid[0:H, 0:W]; d = np.minimum.reduce([xx, W - xx, yy, H - yy]) / 80.; m = nd.binary_opening(d + (fbm(H, W, 160, 5, .6, 3) - .5) * 2. > .45, iterations=4); lab, n = nd.label(m); m = lab == (np.argmax(np.bincount(lab.ravel())[1:]) + 1)
    carve(m.astype(np.float32), nd.gaussian_filter((1 - cr_ * 1.).astype(np.float32), 1), 2.1, .16, .02, 640, .03, printed(np.clip(t, 0, 1), .9, .2), at=(0, -.06, .06), rot=(math.radians(-9), 0, 0)); easel(1.6, h=.09); return dict(pitch=7, spin=-12)


def nine_cauldrons():
    """Nine provinces, nine vessels, one on the dais and eight around it."""
    m = bronze(.5, (.34, .22, .10)); n0 = set(bpy.data.objects); c = Canvas(1600, 300, 0.); thunder(c, 0, 30, 1600, 240, 64, .5, 8); [taotie(c, (i + .5) * 533, 30, 480, 240, 1., .75, 0., 7) for i in range(3)]
    lathe(spline([(.001, .34), (.30, .38), (.50, .56), (.52, .80), (.50, .94)], 12), m, 360, n=120, relief=nd.gaussian_filter(c.grey(), 1.5), amp=.03); lathe(spline([(.50, .94), (.56, .96), (.55, 1.01), (.46, .98), (.44, .7), (.001, .46)], 8), m, 80)
    for i in range(3): a = math.radians(-90 + 60 + 120 * i); lathe(spline([(.08, 0), (.065, .14), (.07, .3), (.13, .48)], 8), m, 24, at=(.33 * math.cos(a), .33 * math.sin(a), 0))
    for s in (-1, 1): prism([(-.12, 0), (-.12, .24), (.12, .24), (.12, 0), (.065, 0), (.065, .17), (-.065, .17), (-.065, 0)], .07, m, .012, (s * .51, 0, .99), (math.pi / 2, 0, math.pi / 2))
    ps = [o for o in bpy.data.objects if o not in n0]
    def put(x, y, z, s, r):
        from mathutils import Matrix
        T = Matrix.Translation((x, y, z)) @ Matrix.Rotation(r, 4, 'Z') @ Matrix.Scale(s, 4)
        for o in ps: q = again(o); q.matrix_world = T @ o.matrix_world
    bpy.context.view_layer.update()
    for k in range(8): a = k * .785 + .39; put(1.55 * math.cos(a), 1.15 * math.sin(a), .0, .82, a)
    put(0, .1, .42, 1.25, .2)
    for o in ps: bpy.data.objects.remove(o)
    st = stone_like((.12, .11, .10), (.26, .24, .21)); lathe([(.001, .42), (.70, .42), (.72, .38), (.72, .22), (.90, .20), (.92, .16), (.92, 0)], st, 8); return dict(pitch=24, spin=6)


def peerless_disc():
    """和氏璧: no ornament, no flaw, light from inside."""
    m = jade((.86, .93, .80), (.58, .78, .58), None, 3.2, .8, .10); n = 900; c = Canvas(n, n, 0.); c.disc(n / 2, n / 2, n * .495, 1.); c.disc(n / 2, n / 2, n * .13, 0.)
    carve(c.grey(), np.zeros((n, n)), 1.9, .15, 0, 560, .07, m, dome=.02, at=(0, 0, .22)); g = gold_(); w = wood((.02, .008, .005), (.12, .04, .02))
    prism(smooth([(-.75, 0), (.75, 0), (.70, .12), (.44, .16), (.40, .40), (.26, .42), (.16, .30), (-.16, .30), (-.26, .42), (-.40, .40), (-.44, .16), (-.70, .12)], 6, True), .30, w, .03, (0, 0, 0), (math.pi / 2, 0, 0)); box((1.7, .62, .09), (0, 0, -.02), w, .03); [box((1.72, .02, .02), (0, s * .31, .0), g, .004) for s in (-1, 1)]
    return dict(pitch=8, spin=15)
