"""What lies in the great tombs: legends more than objects, each the only one of its kind."""
from jades import *
from figures import B, J, face, folds, horse, mirror, robed, turn
from bronzes import tarnished
import creatures as cr
from beasts import copies, dragon_foot, dragon_head, draped, flame, hand, lock, make_up, place, serpent, visage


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
    """One of the twelve men cast from the weapons of six kingdoms; his hands rest on the last sword."""
    m = bronze(.42, (.36, .23, .10)); g = gold_()
    def f(p):
        x, y, z = p.T; q = mirror(p)
        d = J(draped(p, 1.16, .27, .36, 14, .022), B.ball(p, (0, .03, 1.22), (.33, .21, .34)), .08)
        d = J(d, B.limb(q, (0, .03, 1.50), (.30, .03, 1.46), .10, .13), .06)
        plate = np.abs(np.sin(z * 24)) * .5 + np.abs(np.sin(x * 24 + np.pi * .5 * np.floor(z * 24 / np.pi))) * .5; d = d - .016 * np.clip(plate * 1.6 - .3, 0, 1) * ((z > 1.02) & (z < 1.50))
        d = J(d, np.maximum(np.abs(z - 1.0) - .05, d - .035), .01)
        s = lock(q, [(.36, .02, 1.44), (.52, -.10, 1.14), (.30, -.36, 1.00), (.10, -.43, 1.00)], [.135, .130, .115, .090]); s = J(s, lock(q, [(.42, -.16, 1.02), (.38, -.22, .74), (.36, -.18, .52)], [.12, .11, .03]), .06) - folds(p, 13, .016)
        d = J(d, s, .03)
        d = J(d, B.limb(p, (0, .01, 1.56), (0, -.01, 1.74), .105, .095), .03)
        for k in (-1, 1): d = J(d, B.ball(p, (k * .15, -.30, .05), (.11, .19, .07)), .03)
        h = turn(p, (0, -.04, 1.87), s=1.38); e = visage(h, smile=0, awake=1, ears=.8)
        e = J(e, lock(mirror(h), [(.010, -.160, -.052), (.050, -.150, -.062), (.085, -.120, -.095)], [.009, .012, .003]), .006); e = J(e, lock(h, [(0, -.10, -.14), (0, -.11, -.20), (0, -.09, -.30)], [.036, .034, .005]) + .003 * np.sin(h[:, 0] * 170), .012)
        cap = J(np.maximum(B.ball(h, (0, .018, .055), (.146, .152, .140)), -(h[:, 2] - .095 + .9 * np.clip(h[:, 1] + .085, 0, .3))), J(B.brick(h, (0, .03, .225), (.105, .060, .055), .02), B.brick(h, (0, .0, .29), (.060, .12, .014), .01), .02), .02)
        return J(d, np.minimum(e, cap) * 1.38, .015)
    skin(f, (-.72, -.62, -.02), (.72, .42, 2.40), .0092, m)
    o = hand(m, 'hold', .0065); place(o, (.11, -.47, 1.02), (-1, -.15, -.2), (-.75, -.1, -.25), 1.35); place(hand(m, 'hold', .0065, -1), (-.11, -.47, .94), (1, -.15, -.2), (.75, -.1, -.25), 1.35)
    y = -.56; prism([(-.055, .10), (.055, .10), (.050, .80), (-.050, .80)], .030, m, .012, (0, y, 0), (math.pi / 2, 0, 0)); prism([(-.055, .10), (0, 0), (.055, .10)], .026, m, .006, (0, y, .005), (math.pi / 2, 0, 0)); box((.20, .075, .055), (0, y, .82), g, .015); tube([(0, y, .82), (0, y, 1.12)], .034, m, 16); lathe([(.001, 0), (.055, .005), (.06, .03), (.001, .045)], g, 24, at=(0, y, 1.11))
    for z, w, d in ((-.10, 1.15, 1.25), (-.24, 1.35, 1.45)): box((w, d, .15), (0, -.08, z), m, .02)
    return dict(pitch=4, spin=12)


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
    from milestones import thin_glass
    m = thin_glass((.96, .93, .84), .05, .85)
    out = spline([(.30, .02), (.40, .03), (.415, .10), (.38, .15), (.385, .30), (.44, .80), (.515, 1.36), (.525, 1.43)], 12)
    lathe(out, m, 200)
    lathe(spline([(.525, 1.43), (.512, 1.452), (.492, 1.44), (.42, .84), (.355, .36), (.30, .26), (.001, .235)], 12), m, 200)
    core = Mat('thick', rough=.0, spec=.6, coat=1.)            # the solid foot gathers the light
    k = core.ramp(core.facing(.45), [(0, (.80, .74, .58)), (.5, (.56, .48, .32)), (1., (.95, .93, .86))])
    core.set(base=(.10, .08, .05), emit=k, power=core.ramp(core.noise(2.4, 4, .6, warp=1.), [(.3, .16), (.7, .46)]), alpha=.62)
    lathe(spline([(.001, .03), (.38, .04), (.39, .10), (.35, .16), (.34, .23), (.001, .215)], 8), core, 120)
    w = wood((.012, .005, .004), (.07, .024, .014), gloss=.2)
    lathe(spline([(.001, -.20), (.62, -.20), (.67, -.13), (.52, -.06), (.50, .01), (.42, .03), (.001, .015)], 8), w, 120)
    return dict(pitch=11, spp=64)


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
    """From the Song ship: bowls with barnacles on a black plank, and gold that the sea could not touch."""
    g = gilt(wear=.05, rough=.20); w = wood((.010, .007, .006), (.070, .045, .030), scale=1.2, axis=0, gloss=.62)
    for i, y in enumerate((-.68, -.02, .64)): box((3.0 - .22 * (i % 2), .63, .20), (.08 * i, y, .10 + .02 * i), w, .03, (0, 0, .012 * (i - 1)))
    for x, y in ((-1.25, -.7), (-1.2, .0), (1.25, -.6), (1.22, .62)): lathe([(.001, 0), (.045, 0), (.04, .025), (.001, .03)], metal((.20, .11, .07), .6), 12, at=(x, y, .21))
    sand = plain((.50, .40, .26), .95); sand.bump(sand.noise(120, 3, .8), .9, .012)
    def drift(p): x, y, z = p.T; return (z - .19 - .10 * np.exp(-((x + .1) ** 2 / .9 + (y - .15) ** 2 / .24)) - .05 * np.exp(-((x - 1.0) ** 2 + (y + .6) ** 2) / .06) + .06 * np.clip(np.hypot(x * .62, y * .95) - .62, 0, 1)) * .8
    skin(lambda p: np.maximum(drift(p), .14 - p[:, 2]), (-1.4, -.95, .12), (1.4, .95, .42), .014, sand)
    ce = celadon((.42, .56, .46), 14.)
    def bowl(at, rot, r=1.):
        for pr in ([(.20, 0), (.22, .05), (.42, .18), (.55, .42), (.565, .46)], [(.565, .46), (.545, .465), (.42, .22), (.001, .08)]): move(lathe([(a * r, b * r) for a, b in spline(pr, 10)], ce, 120), at, rot)
    bowl((-.62, .34, .42), (-.62, .18, 0)); bowl((.62, .48, .27), (.05, -.05, 0), .92); bowl((.64, .49, .37), (-.02, .06, .5), .92)
    bar = plain((.74, .69, .60), .8); r = rng(12)
    for i in range(46):
        a, t = r.uniform(0, 6.28), r.uniform(.1, 1.); x, y, z = (-.62, .34, .42) if i < 26 else (.62, .48, .32); s = r.uniform(.020, .048); q = np.array((math.cos(a) * .50 * t, math.sin(a) * .34 * t - .12, .16 + .26 * t * r.random()))
        if i >= 26: q = np.array((math.cos(a) * .50, math.sin(a) * .50, .30 + .10 * r.random()))
        lathe([(s, 0), (s * .85, s * .6), (s * .45, s * 1.1), (s * .35, s * 1.0), (.001, s * .5)], bar, 9, at=tuple(np.array((x, y, z)) + q))
    for x, y, z, R, a in ((.06, -.36, .36, .235, (.42, .12, 0)), (.20, -.44, .33, .20, (-.30, .30, 0)), (-.20, -.56, .27, .13, (.1, 0, 0))): ring(R, R * .15, g, (x, y, z), a); ring(R, R * .05, g, (x, y, z + R * .15), a)
    chain(spline([(-1.15, -.30, .25), (-.80, -.66, .25), (-.30, -.80, .25), (.22, -.80, .25), (.58, -.62, .25), (.96, -.74, .25), (1.18, -.46, .25)], 14), 36, .064, .020, g)
    def clasp(c, f, l): c.fill(smooth([(300, 30), (560, 120), (570, 300), (300, 390), (30, 300), (40, 120)], 9, True), f, 1, l, 9); peony(c, 300, 210, 130, l, ((f,) * 3, (f,) * 3), 1, 8)
    c = Canvas(600, 420, 0.); clasp(c, 1., 1.); carve(c.grey(), chiselled(600, 420, clasp, 20, .5), .46, .06, .04, 300, .02, g, at=(-.80, -.66, .25), rot=(math.radians(-78), 0, .5))
    for i in range(34): a, q = r.uniform(0, 6.28), r.uniform(.05, .50); o = lathe([(.001, 0), (.062, 0), (.066, .006), (.062, .013), (.001, .013)], g, 20); move(o, (.72 + q * math.cos(a), -.36 + q * math.sin(a) * .5, .245 + .05 * r.random() * (1 - q)), (r.uniform(-.4, .4), r.uniform(-.4, .4), 0))
    return dict(pitch=31, spin=-12)


def heirloom_seal():
    """受命于天: white jade, five dragons wound into each other for a knob, one corner mended with gold."""
    m, g = jade_of('白玉', col=(.80, .74, .58), vein=(.66, .62, .46), skin=None, glow=.55), gilt(wear=0.)
    W, H = 1200, 460
    def clouds(c):
        for i in range(6): cloud(c, 110 + i * 200, 150 + 150 * (i % 2), 84, 0., 1., 9, 1 if i % 2 else -1)
        c.line([(0, 40), (W, 40)], 14, 1.); c.line([(0, H - 40), (W, H - 40)], 14, 1.)
    c = Canvas(W, H, 0.); clouds(c); rel = nd.gaussian_filter(c.grey(), 2)
    skin(lambda p: J(B.brick(p, (0, 0, .36), (.765, .765, .36), .03), B.ball(p, (0, 0, .70), (.62, .62, .12)), .04), (-.85, -.85, -.02), (.85, .85, .90), .012, m)
    for k in range(4): a = k * math.pi / 2; slab(1.46, .56, m, relief=rel, amp=.022, n=420, thick=0, at=(.768 * math.sin(a), -.768 * math.cos(a), .06), rot=(0, 0, a))
    hd = ft = None
    for k in range(5):
        o = k * 1.2566 - 1.57
        e = lambda r, t, z: (r * math.cos(o + t), r * math.sin(o + t), z)
        P = [e(.60, -.02, 1.26), e(.44, -.02, 1.30), e(.26, .25, 1.22), e(.26, 1.0, 1.04), e(.44, 1.45, .92), e(.58, 1.95, .86), e(.50, 2.5, .84), e(.30, 2.9, .88), e(.16, 3.3, .98)]
        serpent(P, (.080, .098, .108, .108, .10, .090, .070, .045, .010), m, 700, 60, .058, .40, up=(0, 0, 1))
        hd = dragon_head(m, .0085) if hd is None else again(hd); place(hd, e(.64, -.02, 1.27), (math.cos(o), math.sin(o), -.10), s=.78)
        ft = dragon_foot(m, .009) if ft is None else again(ft); place(ft, e(.50, 1.30, .96), (math.cos(o + 1.2), math.sin(o + 1.2), 0), s=.66)
    box((.30, .30, .46), (-.640, -.640, .235), g, .03)
    from seals import impression
    impression('受命于天既壽永昌', (.72, -1.26), -.10, False, .92)
    return dict(pitch=23, spin=32)


def night_pearl():
    """A pearl that needs no lamp, on a wave of dark wood."""
    m = Mat('pearl', rough=.12, spec=.6, coat=.9, coatr=.05); k = m.ramp(m.noise(1.4, 5, .6, warp=.8), [(.3, (.34, .80, .58)), (.6, (.70, .95, .80)), (.75, (.92, .98, .86))]); m.set(base=k, emit=k, power=m.math('ADD', .55, m.math('MULTIPLY', m.facing(.4), 1.1)))
    lathe([(max(.001, .66 * math.cos(a)), 1.10 + .66 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 80)], m, 160); w = wood((.02, .008, .005), (.13, .045, .022)); r = rng(1)
    lathe(spline([(.001, 0), (.66, 0), (.72, .05), (.50, .14), (.30, .26), (.36, .40), (.001, .42)], 10), w, 140)
    for i in range(9):
        a = i * .698; tube(spline([(.50 * math.cos(a), .50 * math.sin(a), .08), (.66 * math.cos(a + .2), .66 * math.sin(a + .2), .36), (.58 * math.cos(a + .5), .58 * math.sin(a + .5), .66), (.74 * math.cos(a + .62), .74 * math.sin(a + .62), .78), (.78 * math.cos(a + .5), .78 * math.sin(a + .5), .68)], 10), np.interp(np.linspace(0, 1, 41), [0, .6, 1], [.085, .055, .025]), w, 12)
    a = bpy.data.lights.new('glow', 'POINT'); a.energy, a.color, a.shadow_soft_size = 14, (.55, 1., .75), .6; o = bpy.data.objects.new('glow', a); bpy.context.scene.collection.objects.link(o); o.location = (0, -.9, .5); return dict(pitch=10)


def flying_apsara():
    """A piece of cave wall: she flies on scarves longer than herself, in the blue and green that never fade."""
    W, H = 1500, 1300; g_ = rng(5); gr, bl, rd, oc = (.24, .46, .38), (.12, .27, .46), (.50, .19, .12), (.80, .62, .40)
    c = Canvas(W, H, (.66, .54, .39))
    for i in range(16): x, y = g_.uniform(60, W - 60), g_.uniform(60, H - 60); cloud(c, x, y, g_.uniform(60, 100), (.36, .22, .15), (gr, bl, rd, oc)[i % 4], 4, 1 if i % 2 else -1)
    for i in range(26): x, y = g_.uniform(0, W), g_.uniform(0, H); [c.disc(x + 17 * math.cos(q), y + 17 * math.sin(q), 10, (gr, rd, oc)[i % 3], .8) for q in np.arange(6) * 1.047]; c.disc(x, y, 9, oc)
    e = fbm(H, W, 150, 6, .64, 5); t = mixc(c.array(), (.62, .52, .39), np.clip((e - .50) * 7, 0, 1)) * (.80 + .36 * fbm(H, W, 300, 6, .65, 8))[..., None]
    cr_ = np.abs(fbm(H, W, 300, 6, .6, 12) - .5) < .0045; t[cr_] *= .45
    yy, xx = np.mgrid[0:H, 0:W]; d = np.minimum.reduce([xx, W - xx, yy, H - yy]) / 80.; k = nd.binary_opening(d + (fbm(H, W, 160, 5, .6, 3) - .5) * 2. > .45, iterations=4); lab, n = nd.label(k); k = lab == (np.argmax(np.bincount(lab.ravel())[1:]) + 1)
    carve(k.astype(np.float32), nd.gaussian_filter((1 - cr_ * 1.).astype(np.float32), 1), 2.6, .20, .02, 560, .03, printed(np.clip(t, 0, 1), .9, .2), at=(0, .16, .02), rot=(math.radians(-5), 0, 0))
    flesh, blue, green, red, gold, hair = plain((.78, .58, .42), .6), plain((.030, .115, .34), .62), plain((.055, .30, .20), .62), plain((.42, .070, .035), .6), gilt(wear=.3), plain((.030, .022, .022), .5)
    def body(p):
        q = p
        d = lock(q, [(.10, -.10, 1.14), (.26, -.11, 1.24), (.44, -.12, 1.38)], [.125, .105, .135])
        d = J(d, lock(q, [(.44, -.12, 1.40), (.50, -.14, 1.50)], [.060, .052]), .03)
        d = J(d, lock(q, [(.54, -.12, 1.36), (.78, -.17, 1.30), (.92, -.22, 1.48)], [.058, .046, .030]), .03)
        d = J(d, lock(q, [(.32, -.16, 1.42), (.14, -.26, 1.56), (.28, -.30, 1.72)], [.056, .045, .030]), .03)
        d = J(d, lock(q, [(-.78, -.10, .62), (-.98, -.12, .56), (-1.10, -.14, .60)], [.050, .034, .016]), .02)
        return J(d, lock(q, [(-.72, -.08, .84), (-.96, -.08, .92), (-1.07, -.10, .98)], [.050, .034, .016]), .02)
    skin(body, (-1.2, -.45, .45), (1.05, .12, 1.85), .0088, flesh)
    def skirt(p):
        d = J(lock(p, [(.16, -.10, 1.18), (-.12, -.12, 1.02), (-.44, -.10, .74), (-.82, -.08, .60)], [.140, .175, .150, .125]), lock(p, [(.10, -.10, 1.14), (-.26, -.12, 1.02), (-.52, -.08, .88), (-.80, -.06, .84)], [.130, .150, .115, .110]), .05)
        x, y, z = p.T; u = (z - 1.1) * .83 - (x - .1) * .56; v = (x - .1) * .83 + (z - 1.1) * .56
        return d - .020 * (.5 + .5 * np.cos(u * 62 + 2.5 * np.sin(v * 5))) ** 2 * np.clip(-v * 3 + .2, 0, 1)
    skin(skirt, (-1.05, -.42, .36), (.40, .14, 1.42), .0088, red)
    skin(lambda p: np.maximum(np.abs(skirt(p) + .0) - .016, np.abs((p[:, 0] - .06) * .83 + (p[:, 2] - 1.08) * .56) - .055), (-.3, -.42, .8), (.45, .14, 1.45), .0088, green)
    def bodice(p): t = lock(p, [(.10, -.10, 1.14), (.26, -.11, 1.24), (.44, -.12, 1.38)], [.125, .105, .135]); v = (p[:, 0] - .06) * .60 + (p[:, 2] - 1.08) * .80; return np.maximum(np.maximum(t - .014 - .005 * np.sin(v * 80), .16 - v), v - .335 - .35 * np.abs((p[:, 0] - .40) * .80 - (p[:, 2] - 1.36) * .60))
    skin(bodice, (-.3, -.42, .9), (.75, .14, 1.65), .0075, green)
    hc, S = (.54, -.17, 1.62), .98
    hh = lambda p: turn(p, hc, yaw=-.30, roll=.25, s=S)
    skin(lambda p: visage(hh(p), smile=.4, ears=.7) * S, (.30, -.42, 1.35), (.78, .10, 1.86), .0062, flesh)
    def tress(p): h = hh(p); a = J(B.ball(h, (0, .024, .052), (.137, .142, .140)), J(B.ball(h, (0, .0, .215), (.070, .060, .075)), B.ball(h, (0, .0, .315), (.045, .045, .045)), .02), .03) + .003 * np.sin(np.arctan2(h[:, 0], -h[:, 1]) * 30); a = np.maximum(a, -(h[:, 2] - .088 + .9 * np.clip(h[:, 1] + .085, 0, .3))); return J(a, lock(mirror(h), [(.12, .02, .0), (.135, .03, -.12), (.15, .02, -.24), (.20, .0, -.32)], [.040, .034, .026, .004]), .01) * S
    skin(tress, (.25, -.42, 1.4), (.85, .10, 2.1), .0070, hair)
    skin(lambda p: make_up(hh(p), 'line') * S, (.30, -.42, 1.35), (.78, .10, 1.86), .0035, hair); skin(lambda p: make_up(hh(p), 'lips') * S, (.30, -.42, 1.35), (.78, .10, 1.86), .0040, plain((.50, .05, .04), .5))
    def jewels(p): h = hh(p); r = np.hypot(h[:, 0], h[:, 1] - .01); a = np.maximum(np.abs(r - .148) - .008, np.abs(h[:, 2] - .118) - .012); a = np.minimum(a, B.ball(h, (0, -.15, .145), (.030, .014, .040))); return a * S
    skin(jewels, (.25, -.45, 1.4), (.85, .12, 2.0), .0070, gold)
    for q, r in (((.455, -.135, 1.435), .105), ((.83, -.185, 1.35), .050), ((.17, -.25, 1.565), .050)): ring(r, .012, gold, q, (.35, .45, 0), 40, 8)
    place(hand(flesh, 'pinch', thumb=-1), (.925, -.22, 1.50), (-.3, -1, .1), (.35, 0, 1), .95); place(hand(flesh, 'open'), (.285, -.30, 1.735), (.2, -1, .2), (.45, 0, 1), .95)
    def scarf(P, r, m): tube(spline(P, 14), r * np.interp(np.linspace(0, 1, 14 * (len(P) - 1) + 1), [0, .12, .85, 1], [.4, 1, 1, .1]), m, section=np.array([(math.cos(a) * .16, math.sin(a)) for a in np.linspace(0, 6.283, 18, endpoint=False)]), up=(0, 1, 0))
    scarf([(.62, -.24, 1.34), (.98, -.26, 1.16), (1.12, -.20, 1.52), (.86, -.14, 1.92), (.46, -.10, 2.06), (.02, -.10, 1.96), (-.28, -.12, 2.10), (-.66, -.10, 2.02), (-.86, -.08, 2.16)], .075, blue)
    scarf([(.30, -.22, 1.46), (.02, -.24, 1.62), (-.30, -.18, 1.48), (-.62, -.14, 1.60), (-.92, -.12, 1.42), (-1.14, -.12, 1.56)], .070, green)
    scarf([(.02, -.26, 1.04), (.30, -.24, .82), (.10, -.22, .56), (-.28, -.20, .40), (-.62, -.18, .42), (-.90, -.16, .28)], .066, blue)
    scarf([(.10, -.26, 1.06), (.52, -.22, .92), (.86, -.18, .98), (1.08, -.16, .78)], .060, green)
    easel(1.9, h=.09); return dict(pitch=4, spin=-8)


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
