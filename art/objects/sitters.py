"""Those who sat for posters, stamps, notes and coins."""
from deities import cap_of_hair, hairline, moustache
from figures import arm, folds, mirror, torso, turn
from sight import *


def flowers(ground, petals, heart, n=8.):
    """A printed dress: blossoms in offset rows."""
    def paint(p):
        u, v = p[:, 0] * n, p[:, 2] * n
        u = u + .5 * (np.floor(v) % 2)
        a, b = u % 1 - .5, v % 1 - .5
        r, t = np.hypot(a, b), np.arctan2(b, a)
        m = np.clip((.30 + .07 * np.cos(5 * t) - r) * 30, 0, 1)[:, None]
        k = np.clip((.09 - r) * 40, 0, 1)[:, None]
        c = np.array(ground, np.float32) * (1 - m) + np.array(petals, np.float32) * m
        return c * (1 - k) + np.array(heart, np.float32) * k
    return paint


def calendar_girl():
    """Finger waves, a jade bangle, one hand at her cheek: the face that sold every cigarette of the thirties."""
    H = lambda p: turn(p, (.02, -.05, 1.10), yaw=.30, roll=-.10, s=1.12)
    def flesh(p):
        d = J(B.limb(p, (0, .01, .74), (.01, -.01, .98), .060, .056), visage(H(p), smile=.8, awake=2, ears=.62, full=1.1) * 1.12, .015); q = p.copy()
        d = np.minimum(d, lock(p, [(-.235, .02, .70), (-.32, -.06, .44), (-.20, -.26, .24), (-.02, -.30, .20)], [.062, .052, .040, .030]))
        return np.minimum(d, lock(p, [(.235, .02, .70), (.38, -.10, .50), (.33, -.22, .74), (.215, -.20, .93)], [.062, .052, .040, .028]))
    def palm(p): q = turn(p, (.185, -.19, 1.00), roll=.5); return np.minimum(lock(p, [(.215, -.20, .93), (.185, -.19, 1.0), (.15, -.17, 1.06)], [.028, .034, .016]), np.minimum(lock(p, [(.205, -.20, .99), (.20, -.18, 1.06), (.185, -.15, 1.11)], [.014, .012, .009]), lock(p, [(-.02, -.30, .20), (.05, -.31, .19), (.13, -.29, .16)], [.030, .032, .010])))
    def dress(p):
        x, y, z = p.T; w = np.interp(z, [-.9, -.35, .08, .38, .62, .80], [.27, .29, .275, .185, .215, .10]); d = (np.hypot(x, y * 1.35) - w) * .75; d = J(np.maximum(d, z - .78), B.ball(mirror(p), (.085, -.115, .575), (.095, .075, .090)), .06); d = J(d, B.limb(mirror(p), (0, .01, .765), (.20, .02, .705), .062, .066), .04)
        d = J(d, np.maximum(np.hypot(x, y) - .070, np.abs(z - .825) - .042), .012); return d - .006 * np.sin(z * 30 + x * 14) * np.clip(.45 - z, 0, 1)
    def hair(p):
        h = H(p); w = .006 * np.sin(h[:, 2] * 75 + 2.2 * np.sin(h[:, 0] * 14)); d = hairline(h, J(B.ball(h, (0, .022, .048), (.146, .152, .146)), B.ball(h, (0, .06, -.05), (.145, .10, .10)), .04), .070 + .02 * np.sign(h[:, 0] + .04) * 0) - w
        for s in (-1, 1):
            for k in range(3): d = J(d, B.ball(h, (s * (.140 - .012 * k), -.02 + .01 * k, .01 - .052 * k), (.034, .042, .032)), .010)
        return J(d, lock(h, [(.09, -.095, .125), (-.02, -.135, .118), (-.115, -.085, .070), (-.14, -.04, .0)], [.020, .026, .026, .018]), .012) * 1.12
    def jade_(p): h = H(p); d = np.abs(np.hypot(p[:, 0] + .10, p[:, 2] - .22) * 0 + B.limb(p, (-.135, -.285, .222), (-.115, -.289, .216), .050)) - .004; return np.minimum(np.minimum(B.ball(h, (-.135, -.02, -.115), .014), B.ball(h, (.135, -.02, -.115), .014)) * 1.12, B.limb(p, (-.135, -.285, .222), (-.112, -.290, .215), .047))
    s = Sight([flesh, dress, hair, jade_, palm], 820, (-.62, .62), (-.78, 1.36))
    sk = (.97, .80, .69); face_ = lambda p: np.where((p[:, 2] > .93)[:, None], eyes_open(H(p), sk, (.13, .07, .06), (.80, .09, .12), .42, 1.2, .62, .10), np.array(sk, np.float32))
    return s.painted([face_, flowers((.74, .14, .19), (.98, .84, .62), (.92, .55, .25), 7.), (.085, .055, .055), (.30, .66, .46), sk], (.74, .50, .50), .9)


def actor():
    """Opera paint: a white face, rose round the eyes, brows that fly."""
    H = lambda p: turn(p, (0, 0, 0), yaw=.22, roll=-.06)
    f = lambda p: J(visage(H(p), smile=.15, awake=2, ears=.6, full=1.1), B.limb(p, (0, .02, -.08), (0, .04, -.30), .060, .066), .02)
    s = Sight([f], 520, (-.19, .19), (-.26, .22))
    return s.painted([lambda p: eyes_open(H(p), (.98, .91, .86), (.05, .03, .04), (.78, .04, .07), .55, 2., 1.25, .34, shadow=(.93, .36, .38))], (.80, .62, .64), .9)


def statesman(ink, pale, pitch=5., w=460):
    """Side parting, moustache, high collar: engraved in lines."""
    H = lambda p: turn(p, (0, 0, 0), yaw=.20)
    head = lambda p: J(visage(H(p), smile=0, awake=3, ears=.8, full=.9), B.limb(p, (0, .02, -.08), (0, .05, -.26), .064, .070), .02)
    def hair(p): h = H(p); return np.maximum(B.ball(h, (.004, .020, .050), (.139, .148, .143)), -(h[:, 2] - .112 + .020 * np.cos(h[:, 0] * 40 + .6) + .9 * np.clip(h[:, 1] + .085, 0, .3)))
    def coat(p): x, y, z = p.T; d = J(B.ball(p, (0, .06, -.50), (.36, .17, .25)), np.maximum(np.hypot(x, y - .04) - .096, np.abs(z + .235) - .045), .03); return d - .006 * np.exp(-(x / .010) ** 2) * (y < 0)
    def ink_on(p):
        h = H(p); x, z = np.abs(h[:, 0]), h[:, 2]; t = 1.05 - eyes_open(h * (1, 1, 1.12), (1, 1, 1), (0, 0, 0), None, thin=1.35, lash=1.2, tilt=-.03).mean(1)
        m = np.clip((.0088 * np.clip(1.1 - (x / .042) ** 2, 0, 1) ** .5 - np.abs(z + .053 + .012 * (x / .042) ** 2)) * 500 + .5, 0, 1) * (x < .044) * (x > .002) * (h[:, 1] < 0); m = np.maximum(m, .9 * np.clip((.0016 - np.abs(z + .0755)) * 600 + .5, 0, 1) * (x < .030) * (h[:, 1] < 0)); return np.clip(np.maximum(t - .06, m), 0, 1)
    s = Sight([head, hair, coat], w, (-.34, .34), (-.52, .21))
    return s.engraved(ink, pale, pitch, (ink_on, .95, .62))


def general():
    """The stout general in profile, facing left, for a silver dollar: heights only."""
    H = lambda p: turn(p, (0, 0, 0), yaw=-1.5708)
    def head(p):
        h = H(p); e = J(visage(h, smile=0, awake=2, ears=.85, full=1.7), B.ball(h, (0, -.045, -.150), (.085, .080, .045)), .02); e = B.cut(e, lock(mirror(h), [(.022, -.150, .012), (.052, -.152, .020), (.085, -.128, .008)], [.003, .004, .002]), .004); e = J(J(e, B.ball(h, (0, -.120, .050), (.060, .030, .022)), .02), B.ball(h, (0, -.168, -.028), (.020, .020, .018)), .012); e = J(e, B.limb(h, (0, .045, -.06), (0, .060, -.26), .092, .105), .03); e = J(e, B.ball(h, (0, .09, -.12), (.08, .05, .06)), .03)
        e = J(e, lock(mirror(h), [(.004, -.166, -.047), (.030, -.160, -.056), (.066, -.130, -.074), (.088, -.098, -.060)], [.012, .018, .015, .003]) + .0022 * np.sin(h[:, 1] * 220), .006); return J(e, hairline(h, B.ball(h, (0, .020, .040), (.1335, .1465, .1495)), .080) - .0015 * np.sin(h[:, 1] * 190 + h[:, 2] * 60), .004)
    def coat(p):
        h = H(p); x, y, z = h.T; d = J(B.ball(h, (0, .08, -.43), (.32, .27, .17)), np.maximum(np.hypot(x, y - .055) - .128, np.abs(z + .235) - .040), .015)
        d = J(d, np.maximum(B.ball(h, (.22, .10, -.335), (.12, .10, .030)), -9.), .008); k = B.ball(h, (.26, .10, -.395), (.10, .13, .055)) + .006 * np.sin(y * 210); return J(d, k, .004)
    return Sight([head, coat], 760, (-.34, .34), (-.46, .22)).relief(.165)


def liberty():
    """A seated woman with a crown of rays, her hand on a bundle of rods: heights only."""
    H = lambda p: turn(p, (-.02, -.03, 1.06), yaw=.75, s=1.05)
    def body(p):
        t = torso(p, .86); d = J(t, lock(p, [(-.06, 0, .14), (-.34, -.16, .20), (-.36, -.18, -.18), (-.36, -.18, -.52)], [.17, .14, .12, .13]), .08); d = J(d, lock(p, [(.08, 0, .12), (-.22, -.26, .18), (-.20, -.28, -.20), (-.18, -.30, -.54)], [.17, .14, .12, .13]), .06); d = J(d, B.ball(p, (-.16, -.14, -.30), (.26, .14, .30)), .08) - folds(p, 14, .024)
        d = J(d, arm(p, [(-.22, .02, .70), (-.42, -.10, .48), (-.56, -.12, .66)], (.070, .056, .038)), .03); d = J(d, arm(p, [(.22, .02, .70), (.38, -.06, .46), (.48, -.12, .20)], (.070, .056, .038)), .03)
        h = H(p); e = np.minimum(visage(h, smile=0, awake=1, ears=.6), hairline(h, J(cap_of_hair(h, 0), B.ball(h, (0, .15, .02), (.06, .06, .05)), .03), .085)) * 1.05; d = J(J(d, B.limb(p, (0, .01, .76), (-.01, 0, .94), .066, .06), .02), e, .012)
        for i in range(7): a = (i - 3) * .36; d = np.minimum(d, lock(p, [(-.02 + .17 * math.sin(a), -.03, 1.08 + .17 * math.cos(a)), (-.02 + .34 * math.sin(a), -.03, 1.08 + .34 * math.cos(a))], [.020, .004]))
        return d
    def things(p):
        d = B.limb(p, (-.57, -.12, -.58), (-.57, -.12, 1.02), .022); d = np.minimum(d, B.ball(p, (-.57, -.12, 1.05), (.035, .03, .065))); d = np.minimum(d, B.brick(p, (.06, .12, -.26), (.30, .20, .32), .02)); d = np.minimum(d, B.brick(p, (.02, 0, -.62), (.72, .30, .045), .01))
        for k in range(3): d = np.minimum(d, B.limb(p, (.44 + .05 * k, -.10, -.56), (.46 + .05 * k, -.12, .22), .026))
        return d
    return Sight([body, things], 760, (-.80, .80), (-.70, 1.46), steps=80).relief(.46)


def palace_lady(turned=.35, colour=None):
    """A lady of the court, hands in her sleeves: brush lines and thin washes, no shadow."""
    H = lambda p: turn(p, (0, -.03, 1.62), yaw=turned, bow=.10, roll=-.05, s=.98)
    sway = lambda p: p - np.stack([.05 * np.sin(p[:, 2] * 2.3 + .5), 0 * p[:, 0], 0 * p[:, 0]], 1)
    def skirt(p): q = sway(p); return J(draped(q, 1.06, .175, .36, 15, .010), lock(q, [(.24, .06, .10), (.46, .08, .05), (.62, .08, .07)], [.16, .10, .01]), .10)
    def coat(p):
        q = sway(p); d = J(B.ball(q, (0, .02, 1.16), (.185, .125, .27)), B.limb(mirror(q), (0, .0, 1.38), (.16, .01, 1.32), .070, .075), .06)
        s_ = lock(mirror(q), [(.18, .0, 1.30), (.25, -.10, 1.06), (.05, -.26, 1.05)], [.085, .095, .10]); s_ = J(s_, lock(mirror(q), [(.14, -.20, 1.02), (.16, -.19, .78), (.13, -.16, .56)], [.12, .13, .03]), .05) - .010 * (.5 + .5 * np.sin(34 * np.hypot(q[:, 0], q[:, 2] - 1.4))) ** 2; return J(d, s_, .03)
    def flesh(p): return J(visage(H(p), smile=.3, awake=2, ears=.6, full=1.3) * .98, B.limb(p, (0, .01, 1.36), (0, -.01, 1.52), .052, .05), .015)
    def hair(p): h = H(p); d = hairline(h, B.ball(h, (0, .026, .048), (.142, .146, .142)), .088); d = J(d, lock(h, [(0, .02, .16), (.01, .02, .27), (.08, .04, .36), (.16, .05, .33)], [.075, .066, .070, .040]), .03); return J(d, lock(mirror(h), [(.12, .02, .06), (.145, .03, -.05), (.13, .05, -.12)], [.045, .042, .01]), .02) * .98
    def scarf(p): q = sway(p); return np.minimum(lock(mirror(q), [(.10, .06, 1.40), (.27, -.04, 1.20), (.31, -.06, .80), (.36, .0, .36), (.46, .04, .12)], [.016, .022, .030, .030, .012]), lock(H(p), [(.05, -.02, .34), (.16, -.05, .40), (.22, -.05, .38)], [.008, .008, .012]) * .98)
    s = Sight([skirt, coat, flesh, hair, scarf], 560, (-.66, .72), (-.04, 2.06))
    sk = (.98, .90, .80); face_ = lambda p: np.where((p[:, 2] > 1.46)[:, None], eyes_open(H(p), sk, (.14, .10, .09), (.72, .13, .10), .30, .9, .8, .06), np.array(sk, np.float32))
    cs = colour or ((.86, .79, .64), (.52, .62, .56), (.70, .26, .18))
    t = s.colours([cs[0], cs[1], face_, (.13, .11, .11), cs[2]])
    n = fbm(s.h, s.w, 90, 5, .6, 4)[..., None]; l = s.light(.9)[..., None]; t = t * (.86 + .14 * l) * (.93 + .14 * n)
    return s.cut(mixc(t, (.12, .09, .08), s.lines(1.5, crease=.26) * .92))


def galloper():
    """A horse in full flight, looking left; only its lights and darks are wanted."""
    def body(p):
        q = p * np.array((1, 1.15, 1), np.float32)
        d = J(B.ball(q, (-.40, 0, .10), (.30, .24, .27)), B.ball(q, (.46, 0, .12), (.34, .25, .28)), .14); d = J(d, B.ball(q, (.04, 0, .06), (.44, .23, .22)), .10)
        d = J(d, lock(q, [(-.50, 0, .22), (-.78, 0, .50), (-.98, 0, .74)], [.22, .155, .110]), .08)
        h = lock(q, [(-.98, 0, .78), (-1.14, 0, .72), (-1.34, 0, .56), (-1.43, 0, .47)], [.110, .100, .070, .058]); d = J(d, h, .04); k = mirror(np.stack([q[:, 1], q[:, 0], q[:, 2]], 1)); k = np.stack([k[:, 1], k[:, 0], k[:, 2]], 1)
        d = J(d, lock(k, [(-.94, .05, .86), (-.92, .07, .95), (-.94, .06, 1.02)], [.032, .030, .004]), .01); d = J(d, B.ball(k, (-1.12, .085, .76), (.034, .02, .026)), .006); d = B.cut(d, B.ball(k, (-1.42, .05, .50), (.016, .02, .012)), .006)
        for P, r in (([(-.46, .12, -.02), (-.78, .13, -.06), (-1.12, .13, .04), (-1.22, .13, -.04)], [.130, .085, .050, .046]), ([(-.40, -.12, -.04), (-.64, -.13, -.30), (-.44, -.13, -.52), (-.34, -.13, -.48)], [.130, .080, .046, .044]),
                     ([(.56, .13, .02), (.72, .14, -.26), (1.04, .14, -.34), (1.34, .14, -.56), (1.42, .14, -.52)], [.190, .110, .064, .046, .050]), ([(.50, -.13, .00), (.60, -.14, -.30), (.96, -.14, -.50), (1.10, -.14, -.74), (1.18, -.14, -.72)], [.190, .110, .062, .046, .050])): d = J(d, lock(q, P, r), .05)
        return d * .87
    return Sight([body], 900, (-1.62, 1.62), (-.90, 1.16))


def ink_horse(w, h, x, y, width, seed=4):
    """Wet on wet: shadows flood, lights are left as paper, mane and tail are two strokes of a dry brush. Returns ink to multiply."""
    s = galloper(); l = s.light(.25); n = fbm(s.h, s.w, 130, 6, .62, seed); m = (s.part >= 0).astype(np.float32)
    k = nd.gaussian_filter(1 - l, 3) + .55 * (n - .5); tone = np.interp(k, [.12, .30, .42, .60, .80], [.03, .20, .58, .86, .97]) * nd.gaussian_filter(m, 1.3)
    tone = np.maximum(tone, s.lines(2.2, seed, .35, 1.4) * .85 * nd.gaussian_filter(m, 2))
    c = Canvas(w, h, (1, 1, 1)); put(c, np.dstack([np.ones_like(s.normal) * (.07, .07, .08), tone]), x, y, width)
    u = width / 3.24; at = lambda a, b: (x + a * u, y + (1.16 - b) * u); g = rng(seed)
    for i in range(46):
        t = g.random(); a = np.array((-.96 + .50 * t, .90 - .50 * t)); L = g.uniform(.30, .62); c.brush([at(*a), at(a[0] + L * .45, a[1] + .12 + .10 * g.random()), at(a[0] + L, a[1] + g.uniform(-.06, .16))], u * g.uniform(.014, .050), (.06, .06, .07), g.uniform(.55, .95), (.03, .95))
    for i in range(60):
        L = g.uniform(.6, 1.0); c.brush([at(.76, .26), at(.98, .46 + .10 * g.random()), at(1.0 + L * .35, .40 + g.normal(0, .10)), at(.86 + L, .24 + g.normal(0, .22))], u * g.uniform(.014, .055), (.06, .06, .07), g.uniform(.5, .95), (.03, .95))
    for a, b in ((-1.24, -.04), (-.32, -.49), (1.44, -.52), (1.20, -.73)): c.fill(smooth([at(a - .05, b + .03), at(a + .05, b + .03), at(a + .06, b - .06), at(a - .07, b - .06)], 5, True), (.05, .05, .06), .95)
    return c.array()


def gold_lion(ground, gold=(.96, .74, .30)):
    """The badge of a second-rank officer: he strides over the rocks and looks back at us."""
    H = lambda p: turn(p, (-.56, -.34, 1.12), yaw=-.30, s=1.22)
    def body(p):
        d = J(B.ball(p, (.36, 0, .66), (.36, .24, .25)), B.ball(p, (-.26, 0, .74), (.34, .26, .30)), .12); d = J(d, lock(p, [(-.36, -.04, .86), (-.50, -.20, 1.02)], [.25, .18]), .06)
        for P, r in (([(-.36, -.16, .60), (-.62, -.18, .44), (-.82, -.18, .26), (-.92, -.18, .24)], [.165, .105, .085, .070]), ([(-.24, .14, .58), (-.20, .16, .32), (-.26, .16, .09), (-.36, .16, .07)], [.155, .098, .080, .066]),
                     ([(.46, -.14, .58), (.66, -.16, .40), (.52, -.16, .20), (.54, -.16, .08), (.42, -.16, .06)], [.215, .125, .078, .080, .062]), ([(.50, .14, .60), (.86, .16, .44), (.94, .16, .22), (1.06, .16, .12), (.96, .16, .06)], [.210, .115, .074, .076, .060])): d = J(d, lock(p, P, r), .04)
        return d
    head = lambda p: lion_face(H(p), 0, True, 1.) * 1.22
    def hair(p):
        d = None
        for i in range(7): a = .2 + i * .22; e = lock(p, [(.66, .02, .80), (.86 + .06 * math.cos(a), .0, 1.0 + .05 * i * .5), (.92 + .34 * math.cos(a), -.02, 1.02 + .34 * math.sin(a)), (.86 + .46 * math.cos(a + .5), -.02, 1.04 + .46 * math.sin(a + .5))], [.055, .070, .060, .006]); d = e if d is None else J(d, e, .006)
        for x, z in ((-.66, .30), (-.20, .36), (.62, .30), (1.0, .34)): d = J(d, lock(p, [(x, -.24, z), (x + .12, -.24, z + .05), (x + .20, -.22, z + .16)], [.045, .045, .004]), .006)
        return d
    s = Sight([body, head, hair], 900, (-1.10, 1.50), (-.04, 1.66)); l = s.light(.45)[..., None]
    t = s.colours([gold, gold, (.20, .46, .40)]); u = fbm(s.h, s.w, 60, 4, .55, 3)[..., None]; t = t * (.46 + .66 * l) * (.90 + .2 * u)
    return s.cut(mixc(t, tuple(.7 * v for v in ground), s.lines(1.3, crease=.30) * .95))


def silk_cat():
    """A white kitten with ginger patches looks up from its play; every hair is a stitch."""
    H = lambda p: turn(p, (0, -.16, 1.00), yaw=.16, roll=-.12, s=1.28)
    def body(p):
        q = mirror(p); d = J(B.ball(p, (0, .06, .34), (.30, .30, .34)), B.ball(p, (0, -.06, .60), (.20, .19, .26)), .10); d = J(d, lock(q, [(.10, -.16, .56), (.11, -.25, .26), (.11, -.28, .06)], [.095, .075, .070]), .04)
        d = J(d, B.ball(q, (.11, -.33, .05), (.085, .11, .052)), .02); d = J(d, B.ball(q, (.26, -.02, .17), (.14, .24, .17)), .05); d = J(d, B.ball(q, (.27, -.24, .05), (.075, .12, .05)), .02)
        return J(d, lock(p, [(.22, .22, .08), (.52, .10, .06), (.60, -.14, .07), (.42, -.30, .06)], [.070, .072, .068, .045]), .03)
    def head(p):
        h = H(p); k = mirror(h); d = J(B.ball(h, (0, 0, 0), (.205, .175, .172)), B.ball(k, (.075, -.080, -.055), (.095, .085, .070)), .05); d = J(d, J(B.ball(k, (.034, -.165, -.052), (.044, .036, .034)), B.ball(h, (0, -.150, -.090), (.040, .035, .026)), .015), .02)
        d = J(d, B.ball(h, (0, -.196, -.024), (.020, .012, .013)), .005); e = lock(k, [(.105, .0, .12), (.150, .01, .21), (.168, .02, .290)], [.080, .052, .006]); e = B.cut(e, lock(k, [(.112, -.070, .13), (.150, -.045, .21), (.165, -.02, .260)], [.050, .034, .004]), .01); return J(d, e, .02) * 1.28
    s = Sight([body, head], 820, (-.62, .74), (-.02, 1.46))
    def coat(p): n = np.sin(p[:, 0] * 7 + 1.2) + np.sin(p[:, 2] * 6.2 + p[:, 0] * 3); m = np.clip((n - .62) * 5, 0, 1)[:, None]; return np.array((.97, .955, .92), np.float32) * (1 - m) + np.array((.88, .55, .24), np.float32) * m
    def face_(p):
        h = H(p); x, z = np.abs(h[:, 0]), h[:, 2]; t = coat(p); g = np.clip((h[:, 0] * 9 + z * 5 - .35) * 4, 0, 1)[:, None] * (z > -.03)[:, None]; t = np.array((.97, .955, .92), np.float32) * (1 - g) + np.array((.88, .55, .24), np.float32) * g
        lay = lambda m, c: t.__setitem__(slice(None), t * (1 - np.clip(m, 0, 1)[:, None]) + np.array(c, np.float32) * np.clip(m, 0, 1)[:, None]); soft = lambda d, w=.003: np.clip(.5 - d / w, 0, 1); f = h[:, 1] < -.02
        r = np.hypot((x - .082) / 1.0, (z - .018 - .10 * (x - .082)) / .92); lay(soft(r - .050) * f, (.13, .09, .07)); lay(soft(r - .0435) * f, (.42, .68, .62)); lay(soft(r - .0435) * np.clip((.03 - z) * 20, 0, .7) * f, (.74, .86, .56)); lay(soft(np.hypot((x - .080) * 1.25, z - .018) - .027) * f, (.02, .02, .03)); lay(soft(np.hypot(h[:, 0] - np.sign(h[:, 0]) * .080 + .014, z - .034) - .0105) * f, (1, 1, 1)); lay(soft(np.hypot(h[:, 0] - np.sign(h[:, 0]) * .080 - .016, z - .004) - .005) * f, (.9, .95, .95))
        lay(soft(np.hypot(h[:, 0] / 1.5, (z + .024)) - .012) * f, (.90, .50, .48)); lay(soft(np.abs(z + .066 + .25 * np.abs(x - .022) - .004) - .0022) * (x < .046) * f, (.55, .34, .28)); lay(soft(x - .0020) * (z < -.034) * (z > -.066) * f, (.55, .34, .28)); lay(np.clip((z - .15) * 9, 0, .8) * np.clip((.03 - np.abs(x - .148)) * 60, 0, 1) * f, (.95, .72, .66)); return t
    t = s.colours([coat, face_]) * (.66 + .40 * s.light(.6)[..., None]); r = rng(5); c = Canvas(s.w, s.h, (1, 1, 1)); put(c, s.cut(np.clip(t, 0, 1)), s.w / 2, 0, s.w)
    ys, xs = np.nonzero(s.part >= 0); eye = np.zeros((s.h, s.w), bool); hp = H(s.place.reshape(-1, 3)).reshape(s.place.shape); eye = (s.part == 1) & ((np.hypot(np.abs(hp[..., 0]) - .082, hp[..., 2] - .018) < .058) | (np.hypot(hp[..., 0] / 1.25, hp[..., 2] + .046) < .040)) & (hp[..., 1] < 0)
    for i in r.integers(0, len(xs), 24000):
        x, y = xs[i], ys[i]
        if eye[y, x]: continue
        n = s.normal[y, x]; a = math.atan2(-n[2] + (.9 if s.part[y, x] == 0 else .15), n[0] + 1e-4) + r.normal(0, .22); L = r.uniform(9, 22); v = r.uniform(.84, 1.10); c.line([(x, y), (x + L * math.cos(a), y + L * math.sin(a))], 1.25, tuple(np.clip(t[y, x] * v, 0, 1)), .75)
    for k in (-1, 1):
        for j in range(4): hx = s.w * (.5 - .04) + k * 34; hy = s.h * .385 + j * 7; c.line(smooth([(hx, hy), (hx + k * 95, hy - 16 + j * 12), (hx + k * 185, hy - 8 + j * 27)], 7), 1.6, (.99, .99, .98), .95)
    return np.dstack([c.array(), np.clip(nd.gaussian_filter((np.abs(c.array() - 1).sum(2) > .02).astype(np.float32), .8) * 1.3, 0, 1)])
