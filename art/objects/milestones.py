"""What the shop gives its keeper: five pieces that can't be bought, each for something he has done."""
from beasts import *
from figures import arm, crown, folds, mirror, throne, torso, turn
from jades import beads, jade_of, tassel
from relics import gold_


def thin_glass(tint=(.90, .95, .93), core=.06, edge=.80):
    """Blown glass as the eye sees it: clear in the middle, bright where one looks along the wall."""
    m = Mat('thin', rough=.02, spec=.6, coat=1., coatr=.0, base=tint)
    e = m.ramp(m.facing(.30), [(.0, core), (.45, core * 1.6), (.80, .42 * edge), (1., edge)])
    m.set(alpha=e, emit=tint, power=m.math('MULTIPLY', e, .10))
    return m


def jewel_pillar():
    """宝幢: gold like millet, a dragon at the foot, pearls under every roof, a crystal where the heart is."""
    g, lac, pe = gilt(wear=.12, rough=.26), plain((.045, .010, .010), .2, coat=.8), plain((.86, .82, .74), .14, coat=.9)
    co, lap = plain((.62, .045, .02), .25, coat=.7), plain((.02, .06, .24), .25, coat=.6)
    for z, r, h in ((0, 1.0, .12), (.12, .90, .10)): lathe([(.001, z), (r, z), (r, z + h), (.001, z + h)], lac, 8); lathe([(r - .01, z + h * .82), (r + .012, z + h * .86), (r - .01, z + h)], g, 8)
    throne(g, .20, 1.0)
    lathe(spline([(.30, .66), (.22, .74), (.15, .84), (.13, 1.0), (.13, 1.62), (.22, 1.70)], 8), lap, 60)
    P = [((.20 + .02 * math.sin(t)) * math.cos(t * 1.5), (.20 + .02 * math.sin(t)) * math.sin(t * 1.5), .74 + .125 * t) for t in np.linspace(0, 6.1, 26)]
    x, y, z = P[-1]; P += [(x + .06, y - .16, z + .10), (x + .02, y - .30, z + .06)]
    serpent(spline(P[::-1], 6), (.050, .062, .068, .066, .060, .050, .034, .008), g, 1100, 64, .05, .5); place(dragon_head(g, .008), np.array(P[-1]) + (0, 0, .01), (-.2, -1, -.15), s=.42)
    def roof(z, r, drops, L):
        lathe(spline([(r * .55, z + .20), (r * .80, z + .11), (r, z + .055), (r * 1.07, z + .075)], 8), g, 8); lathe([(r * 1.07, z + .075), (r * 1.05, z + .03), (r * .9, z), (.001, z)], lac, 8)
        for i in range(8):
            a = i * math.pi / 4; tube(spline([(r * .55 * math.cos(a), r * .55 * math.sin(a), z + .20), (r * .8 * math.cos(a), r * .8 * math.sin(a), z + .12), (r * 1.08 * math.cos(a), r * 1.08 * math.sin(a), z + .075), (r * 1.20 * math.cos(a), r * 1.20 * math.sin(a), z + .15)], 6), np.linspace(.022, .012, 19), g, 8)
            q = (r * 1.17 * math.cos(a), r * 1.17 * math.sin(a)); beads([(*q, z + .10), (*q, z + .10 - L)], 7, .021, [pe, pe, co, pe, lap])
            lathe(spline([(.001, .0), (.030, -.01), (.040, -.06), (.001, -.065)], 6), g, 14, at=(*q, z + .07 - L))
        for i in range(drops):
            a = (i + .5) * 2 * math.pi / drops; k = math.cos(math.pi / 8) / math.cos((a % (math.pi / 4)) - math.pi / 8); q = (r * .98 * k * math.cos(a), r * .98 * k * math.sin(a)); beads([(*q, z), (*q, z - L * .62)], 5, .019, [pe, pe, co])
    roof(1.78, .62, 24, .30)
    for i in range(8): a = (i + .5) * math.pi / 4; lathe(spline([(.030, 2.0), (.020, 2.04), (.020, 2.36), (.032, 2.40)], 6), g, 12, at=(.34 * math.cos(a), .34 * math.sin(a), 0))
    lathe([(.001, 1.98), (.42, 1.98), (.42, 2.03), (.001, 2.03)], g, 8)
    c = Mat('heart', rough=.03, coat=1.); c.set(base=(.55, .74, .80), emit=(.75, .90, .95), power=c.math('ADD', .25, c.math('MULTIPLY', c.facing(.4), .9))); lathe([(max(.001, .150 * math.cos(a)), 2.20 + .150 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 40)], c, 60)
    roof(2.40, .46, 16, .22)
    lathe(spline([(.20, 2.60), (.10, 2.66), (.13, 2.74), (.06, 2.82), (.10, 2.90), (.001, 2.92)], 8), g, 50)
    lathe([(max(.001, .085 * math.cos(a)), 3.0 + .085 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 30)], co, 40)
    for i in range(7): a = (i - 3) * .42; flame([(.09 * math.sin(a), .02, 2.98 + .07 * math.cos(a)), (.17 * math.sin(a), .02, 3.0 + .17 * math.cos(a)), (.20 * math.sin(a) + .02, .02, 3.04 + .28 * math.cos(a))], .034, g, (0, 1, 0))
    return dict(pitch=6, spin=12)


def winged_guard():
    """辟邪: half lion, half cloud; it weighs down the paper and keeps liars out of the door."""
    m, g = bronze(.30, (.42, .25, .10)), gold_()
    def f(p):
        q = mirror(p)
        d = J(B.ball(p, (0, .36, .62), (.27, .42, .27)), B.ball(p, (0, -.22, .74), (.30, .34, .33)), .12)
        d = J(d, B.ball(p, (0, -.42, .62), (.22, .20, .30)), .08)
        d = J(d, lock(p, [(0, -.34, .90), (0, -.46, 1.10), (0, -.56, 1.20)], [.24, .19, .15]), .06)
        for s, y, fwd in ((1, -.34, -.22), (-1, -.30, .06)):
            l = lock(p, [(s * .20, y, .58), (s * .23, y + fwd * .3 - .04, .34), (s * .23, y + fwd, .09)], [.165, .110, .092]); d = J(d, l, .05)
            d = J(d, B.ball(p, (s * .23, y + fwd - .08, .065), (.115, .150, .065)), .03)
            for i in (-1, 0, 1): d = J(d, B.ball(p, (s * .23 + i * .064, y + fwd - .20, .050), (.036, .062, .046)), .010)
        for s, fwd in ((1, .10), (-1, -.12)):
            d = J(d, B.ball(p, (s * .18, .52, .54), (.15, .23, .25)), .05); d = J(d, lock(p, [(s * .22, .50 + fwd, .44), (s * .24, .70 + fwd, .26), (s * .24, .60 + fwd, .09)], [.145, .085, .080]), .04)
            d = J(d, B.ball(p, (s * .24, .50 + fwd, .060), (.105, .150, .060)), .03)
            for i in (-1, 0, 1): d = J(d, B.ball(p, (s * .24 + i * .060, .385 + fwd, .046), (.034, .058, .042)), .010)
        d = J(d, lock(p, [(0, .74, .66), (.02, .95, .80), (-.02, .98, 1.08), (.02, .80, 1.22), (.02, .70, 1.12)], [.08, .075, .085, .070, .010]) + .007 * np.sin(p[:, 2] * 60), .03)
        x, y, z = p.T
        return d + .006 * np.sin(z * 46 + 2 * np.sin(y * 9)) * (y < -.36) * (np.abs(x) < .16) * (z < .95)
    skin(f, (-.50, -.86, -.02), (.50, 1.16, 1.42), .0105, m)
    place(lion_head(m, .0080, horns=1), (0, -.60, 1.30), (0, -1, .06), s=1.28)
    for s in (-1, 1):
        for row, (n, L) in enumerate(((6, .62), (5, .44), (4, .28))):
            for i in range(n):
                a = .25 + i * .27; y0, z0 = -.20 + .035 * i, .80 + .03 * i - .02 * row
                flame([(s * (.27 + .022 * row), y0, z0), (s * (.345 + .022 * row), y0 + L * .55 * math.cos(a), z0 + L * .45 * math.sin(a)), (s * (.36 + .022 * row), y0 + L * math.cos(a * 1.25), z0 + L * math.sin(a * 1.25))], .062, m if (i + row) % 3 else g, (s, 0, 0))
        tube([(s * (.325 - .0 * t) , -.18 + (.13 - .012 * t) * math.cos(t), .74 + (.13 - .012 * t) * math.sin(t)) for t in np.linspace(0, 9, 60)], .016, g, 8)
    w = wood((.02, .008, .005), (.12, .04, .02), axis=1); box((.98, 2.05, .10), (0, .10, -.05), w, .03); box((1.06, 2.14, .05), (0, .10, -.11), w, .02); [box((.014, 2.06, .014), (s * .492, .10, -.02), g, .003) for s in (-1, 1)]
    return dict(pitch=10, spin=-34)


def secret_cup():
    """秘色: the colour that only the palace was allowed to see, a lotus that holds water without water."""
    m = Mat('mise', rough=.11, spec=.55, coat=1., coatr=.02)
    k = m.ramp(m.curve(), [(.40, (.11, .20, .13)), (.50, (.29, .42, .30)), (.62, (.50, .62, .47))]); m.set(base=m.mix(1., k, m.ramp(m.noise(1.5, 4), [(.3, .92), (.7, 1.06)]), 'MULTIPLY')); m.bump(m.noise(2.4, 2), .04, .05)
    def petals(n, rows, W=2600, H=900, keel=1.):
        out = np.zeros((H, W), np.float32)
        x, y = np.meshgrid(np.arange(W) / W * n, np.linspace(1, 0, H))
        for r in range(rows):
            u = (x + .5 * (r % 2)) % 1 - .5; top = 1.02 - .24 * r; v = y / top
            w = .5 * np.clip(1 - np.clip((v - .35) / .65, 0, 1) ** 2.2, 0, 1) ** .5
            ins = (np.abs(u) < w) & (v < 1); e = np.clip((w - np.abs(u)) / .10, 0, 1)
            h = (.35 + .17 * r) + .18 * np.sqrt(e) + .10 * keel * np.exp(-(u / .035) ** 2) * (v < .92)
            out = np.where(ins, h, out)
        return nd.gaussian_filter(out, (3, 3), mode=('nearest', 'wrap'))
    wav = lambda n, a, z0, z1: (lambda t, z: 1 + a * np.clip((z - z0) / (z1 - z0), 0, 1) ** 2 * (np.abs(np.cos(t * n / 2)) ** .7 - .5))
    lathe(spline([(.20, .74), (.42, .80), (.68, 1.0), (.80, 1.30), (.86, 1.56)], 14), m, 1100, n=420, relief=petals(10, 3), amp=.085, shape=wav(10, .075, 1.2, 1.6))
    lathe(spline([(.885, 1.555), (.875, 1.585), (.845, 1.575), (.78, 1.30), (.64, 1.02), (.38, .86), (.001, .82)], 12), m, 260, shape=wav(10, .075, 1.2, 1.6))
    lathe(spline([(.20, .76), (.17, .70), (.22, .62), (.30, .56)], 8), m, 90)
    lathe(spline([(.28, .57), (.62, .50), (.98, .54), (1.10, .62)], 12), m, 900, n=200, relief=petals(12, 1), amp=.05, shape=wav(12, .07, .5, .62))
    lathe(spline([(1.12, .615), (1.11, .635), (1.07, .625), (.92, .55), (.60, .53), (.34, .58), (.28, .60)], 10), m, 260, shape=wav(12, .07, .5, .62))
    lathe(spline([(.60, .0), (.62, .05), (.50, .16), (.36, .30), (.32, .44), (.42, .53)], 12), m, 900, n=260, relief=petals(9, 2)[::-1], amp=.06)
    lathe([(.001, .0), (.60, 0)], m, 60)
    w = Mat('water', rough=.0, spec=.6, coat=1., base=(.20, .32, .24)); w.bump(w.noise(3, 2), .05, .01); lathe([(.001, 1.34), (.77, 1.34)], w, 160)
    return dict(pitch=22, spin=9)


def glass_of_years():
    """岁月漏: gold runs where others have sand; two dragons hold what nobody can."""
    g, en = gilt(wear=.10, rough=.25), plain((.015, .07, .26), .12, coat=1.)
    for z, s in ((0, 1), (2.62, -1)):
        lathe([(a, z + s * b) for a, b in spline([(.001, 0), (.86, 0), (.92, .05), (.86, .11), (.78, .14), (.80, .19), (.68, .23), (.001, .23)], 8)], g, 160)
        lathe([(a, z + s * b) for a, b in ((.862, .115), (.832, .135), (.792, .15))], en, 160)
        for i in range(20): a = i * .31416; lathe([(max(.001, .028 * math.cos(t)), .028 * math.sin(t)) for t in np.linspace(-1.57, 1.57, 10)], plain((.62, .03, .03), .1, coat=1.) if i % 2 else en, 12, at=(.905 * math.cos(a), .905 * math.sin(a), z + s * .05)) if i < 2 else None
    gl = thin_glass((.92, .96, .95))
    B_ = spline([(.20, .24), (.50, .34), (.60, .62), (.46, .98), (.16, 1.22), (.050, 1.31), (.16, 1.40), (.46, 1.64), (.60, 2.0), (.50, 2.28), (.20, 2.38)], 14)
    lathe(B_, gl, 160)
    sand = Mat('gold sand', rough=.45, metal=.75); sand.set(base=sand.ramp(sand.noise(60, 4, .8), [(.3, (.70, .40, .10)), (.7, (1., .80, .40))])); sand.bump(sand.noise(90, 3, .8), .5, .01)
    lathe(spline([(.19, .26), (.47, .36), (.555, .58), (.56, .66)], 8) .tolist() + [(.42, .80), (.22, .95), (.06, 1.05), (.001, 1.07)], sand, 120)
    lathe([(.001, 1.62)] + [(.20, 1.66), (.36, 1.72), (.455, 1.74)] + spline([(.43, 1.66), (.16, 1.435), (.040, 1.34)], 8).tolist() + [(.001, 1.32)], sand, 120)
    tube([(0, 0, 1.34), (.004, 0, 1.2), (0, 0, 1.04)], .014, sand, 8)
    lathe(spline([(.052, 1.27), (.085, 1.29), (.085, 1.33), (.052, 1.35)], 6), g, 40)
    hd = None
    for k in range(4):
        o = k * math.pi / 2 + math.pi / 4; x, y = .74 * math.cos(o), .74 * math.sin(o); tube([(x, y, .2), (x, y, 2.42)], .036, g, 16)
        t = np.linspace(0, 1, 46); s = 1 if k % 2 else -1; P = [(x + .085 * math.cos(s * a * 15 + o), y + .085 * math.sin(s * a * 15 + o), .30 + 1.72 * a) for a in t]
        e = np.array((math.cos(o), math.sin(o), 0)); P += [tuple(np.array((x, y, 2.12)) + e * .13), tuple(np.array((x, y, 2.15)) + e * .24)]
        serpent(P[::-1], (.034, .044, .046, .044, .040, .030, .006), g, 900, 40, .040, .5)
        h = dragon_head(g, .0085) if hd is None else again(hd); hd = h; place(h, np.array((x, y, 2.16)) + e * .25, tuple(e + np.array((0, 0, -.15))), s=.33)
    return dict(pitch=7, spin=0)


def thousand_hands():
    """千手观音: a hand for everybody who ever asked, an eye in every palm."""
    g = gilt(wear=.22, rough=.27)
    def f(p):
        x, y, z = p.T; q = mirror(p)
        b = draped(p, 1.06, .185, .27, 12, .020)
        t = torso(p - np.array((0, 0, .78), np.float32), .82)
        d = J(b, np.where(z > .85, t, 9.), .05)
        neck = np.abs(np.hypot(x, (z - 1.58) * .9) - .17) - .013; d = np.where((y < 0) & (z > 1.28), J(d, np.maximum(t - .018, neck), .008), d)
        d = J(d, B.chain(q, [(.23, .02, 1.47), (.345, -.06, 1.20), (.055, -.25, 1.30)], [.072, .060, .040], .03), .03)
        d = np.minimum(d, lock(q, [(.19, -.05, 1.54), (.30, -.10, 1.25), (.31, -.06, .90), (.38, -.10, .50), (.33, -.05, .12)], [.026, .034, .034, .036, .020]))
        d = np.minimum(d, lock(q, [(.24, -.14, .98), (.14, -.24, .78), (0, -.27, .70)], [.022, .026, .026]))
        d = np.minimum(d, lock(q, [(.24, -.15, .78), (.14, -.27, .54), (0, -.30, .46)], [.020, .026, .026]))
        h = turn(p, (0, -.03, 1.84), s=1.18); e = J(np.minimum(visage(h, smile=.25), crown(h, .75)) * 1.18, B.limb(p, (0, 0, 1.54), (0, -.01, 1.72), .075, .07), .02)
        return J(d, e, .012)
    move(skin(f, (-.46, -.42, -.02), (.46, .34, 2.26), .0078, g), (0, 0, .46)); throne(g)
    def small(p): return np.minimum(visage(p, smile=.2), crown(p, .4))
    hd = skin(small, (-.20, -.22, -.22), (.20, .22, .34), .010, g); up = [((s * .10, -.08, 2.68), (s * .5, -1, 0), (0, 0, 1), .40) for s in (-1, 0, 1)] + [((s * .06, -.05, 2.80), (s * .4, -1, 0), (0, 0, 1), .34) for s in (-1, 1)] + [((0, -.03, 2.91), (0, -1, 0), (0, 0, 1), .34)]
    copies(hd, up)
    pr = hand(g, 'open', .0055); place(pr, (.020, -.27, 1.80), (1, 0, 0), (0, -.15, 1), .95); place(again(pr), (-.020, -.27, 1.80), (-1, 0, 0), (0, -.15, 1), .95, True)
    ha = {k: (hand(g, k, .0070), hand(g, k, .0070, -1)) for k in ('open', 'bless')}; used = set()
    C = np.array((0, .16, 1.86))
    for ring_, (n, R, s) in enumerate(((16, .60, .84), (22, .84, .84), (28, 1.08, .84), (34, 1.30, .80))):
        for i in range(n):
            a = (i + .5) / n * 4.9 - 2.45 + math.pi / 2; d = np.array((math.cos(a), 0, math.sin(a))); k = 'open' if (i + ring_) % 3 else 'bless'; o = ha[k][0 if d[0] < 0 else 1]
            q = o if id(o) not in used else again(o); used.add(id(o)); e = C + d * R + (0, .03 * ring_, 0)
            place(q, e, (0, -1, .12), d, s)
            if ring_ < 2 or True: tube([tuple(C + d * max(.18, R - .30) + (0, .03 * ring_ + .03, 0)), tuple(e - d * .07)], np.linspace(.036, .026, 2), g, 10)
            if ring_ == 3 or i % 2: ring(.032, .009, g, tuple(e - d * .05), (0, math.pi / 2 - a + math.pi / 2 * 0, 0), 16, 6) if i % 4 == 0 else None
    for k in ha.values():
        for o in k:
            if id(o) not in used: bpy.data.objects.remove(o)
    W = 1400; c = Canvas(W, W, 0.); c.disc(700, 700, 692, 1.); mask = c.grey(); c = Canvas(W, W, 0.); c.disc(700, 700, 676, 1., 1, 16); c.disc(700, 700, 600, 1., 1, 10); [c.fill(leafshape(700 + 612 * math.cos(i * .1745), 700 + 612 * math.sin(i * .1745), i * .1745 + .5, 66, 15, .5)[0], 1.) for i in range(36)]
    carve(mask, nd.gaussian_filter(c.grey(), 2), 3.20, .05, .03, 560, .02, plain((.060, .010, .012), .30, coat=.5), at=(0, .40, .30))
    return dict(pitch=4, spin=8)


def crest():
    """Two dragons rise to one pearl: the sign over the dearest purchases."""
    g, r = gilt(wear=.05, rough=.24), plain((.56, .010, .016), .05, coat=1.); r.set(emit=(.8, .04, .03), power=.25); hd = ft = None
    for s in (-1, 1):
        P = [(s * .20, -.10, 1.34), (s * .38, -.04, 1.44), (s * .58, .04, 1.32), (s * .62, .08, 1.06), (s * .44, .04, .84), (s * .40, .0, .62), (s * .58, -.02, .42), (s * .54, .0, .18), (s * .30, .0, .08), (s * .10, .0, .16)]
        serpent(P, (.080, .105, .118, .115, .110, .100, .085, .060, .035, .006), g, 900, 70, .052, .5, up=(s, 0, .2)); hd = dragon_head(g, .0075) if hd is None else again(hd); place(hd, (s * .18, -.12, 1.33), (-s * .62, -.72, -.12), s=.74)
        for at, look in (((s * .52, -.08, 1.02), (-s * .9, -.5, 0)), ((s * .48, -.08, .56), (s * .5, -1, 0))): ft = dragon_foot(g, .0085) if ft is None else again(ft); place(ft, at, look, s=.62)
    lathe([(max(.001, .135 * math.cos(t)), .135 * math.sin(t)) for t in np.linspace(-1.57, 1.57, 30)], r, 50, at=(0, -.16, .86)); ring(.155, .018, g, (0, -.16, .86), (math.pi / 2, 0, 0))
    for i in range(9): a = (i - 4) * .40; flame([(.15 * math.sin(a), -.14, .86 + .15 * math.cos(a)), (.25 * math.sin(a), -.14, .88 + .25 * math.cos(a)), (.30 * math.sin(a) + .03 * a, -.14, .92 + .38 * math.cos(a))], .045, g, (0, 1, 0))
    for i in range(7):                                        # a lotus carries them
        a = (i - 3) * .42; o, m = leafshape(0, 0, math.pi / 2 - a, .46 - .03 * abs(i - 3), .105, 0); prism([(u, v) for u, v in o], .05, g, .018, (.05 * (i - 3), -.10 - .02 * (3 - abs(i - 3)), .02), (math.pi / 2, 0, 0))
    return dict(pitch=2, spin=0, size=384)
