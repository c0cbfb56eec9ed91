"""造像 that smile, stroke a beard or hold a scroll: figures with real hands, each from its own workshop."""
from beasts import *
from figures import arm, crown, folds, horse, horse_gear, lotus_legs, mane, mirror, paint_, stone_, torso, turn
from jades import beads


def hairline(h, hair, at=.090):
    """Hair only above the brow and behind the ears."""
    return np.maximum(hair, -(h[:, 2] - at + .9 * np.clip(h[:, 1] + .085, 0, .3)))


def cap_of_hair(h, bun=.07):
    d = B.ball(h, (0, .022, .050), (.137, .144, .142))
    if bun: d = J(d, B.ball(h, (0, .02, .205), (bun, bun, bun * .95)), .03)
    return d + .003 * np.sin(np.arctan2(h[:, 0], -h[:, 1]) * 30)


def long_beard(h, L=.34, w=.045, n=5):
    """Locks that fall from the chin side by side."""
    d = None
    for i in range(n):
        x = (i - (n - 1) / 2) / max(1, (n - 1) / 2)
        l = L * (1 - .28 * x * x)
        e = lock(h, [(x * w * .8, -.110 + .02 * x * x, -.135), (x * w * 1.25, -.135, -.135 - l * .45), (x * w * .8 + .008 * (-1) ** i, -.118, -.135 - l)], [w * .46, w * .44, .003])
        d = e if d is None else J(d, e, .010)
    return d + .0022 * np.sin(h[:, 0] * 260)


def moustache(h, L=.10):
    return lock(mirror(h), [(.008, -.163, -.050), (.036, -.156, -.058), (.064, -.138, -.085), (.070, -.130, -.085 - L)], [.007, .0105, .009, .002])


def coloured(items, lo, hi, step=.0085, at=(0, 0, 0)):
    """Several skins of different colour that share one space."""
    for f, m in items: move(skin(f, lo, hi, step, m), at)


def sleeves(p, q, r=.12, drop=.0, a=.018):
    """A wide sleeve along the arm q, hanging down by drop at the wrist."""
    d = lock(p, q, [r, r * 1.05, r * .92])
    if drop:
        x, y, z = q[-1]
        d = J(d, lock(p, [(x, y + .04, z - .02), (x * 1.04, y + .08, z - drop * .55), (x * 1.02, y + .10, z - drop)], [r * .85, r * .80, r * .25]), .05)
    return d - folds(p, 13, a)


# ------------------------------------------------------------------ gilt and wood
def laughing_monk():
    """The sign of the category: the fat monk with his sack laughs at everybody who believes he can outwit him."""
    g = gilt(wear=.30, rough=.27)
    def f(p):
        x, y, z = p.T; q = mirror(p)
        belly = J(B.ball(p, (0, -.12, .42), (.43, .38, .35)), B.ball(p, (0, .02, .78), (.33, .23, .21)), .10); d = J(belly, B.ball(q, (.155, -.155, .76), (.135, .095, .085)), .05)
        d = B.cut(d, B.ball(p, (0, -.505, .40), (.030, .03, .024)), .02); d = J(d, lock(p, [(-.30, -.36, .62), (0, -.47, .60), (.30, -.36, .62)], [.012, .016, .012]), .03)
        back = J(J(B.ball(p, (0, .14, .52), (.46, .26, .48)), B.ball(q, (.30, .04, .82), (.15, .15, .13)), .08), B.ball(p, (0, -.06, .10), (.62, .44, .12)), .10)
        open_ = np.abs(x) - .20 - .22 * np.clip(np.sin(np.clip((z - .16) / .78, 0, 1) * math.pi), 0, 1) ** .7
        robe = np.where(y < .05, np.maximum(J(back, belly - .035, .05), -open_), back) - folds(p, 13, .026) * (z > .14)
        hem = np.where((y < .10) & (z > .14) & (z < .92), J(robe, np.maximum(np.abs(open_) - .026, belly - .058), .012), robe); d = J(d, hem, .012)
        d = J(d, lock(p, [(-.22, -.14, .16), (-.54, -.34, .50), (-.42, -.50, .10)], [.16, .145, .09]) - folds(p, 14, .014), .05)
        d = J(d, J(B.ball(p, (-.40, -.60, .055), (.070, .135, .050)), B.ball(p, (-.43, -.72, .050), (.052, .045, .036)), .02), .02)
        d = J(d, lock(p, [(.20, -.20, .14), (.56, -.32, .15), (.30, -.52, .12)], [.15, .135, .08]) - folds(p, 14, .012), .05); d = J(d, B.ball(p, (.14, -.60, .08), (.135, .065, .050)), .02)
        d = J(d, lock(p, [(-.33, .03, .86), (-.56, -.10, .74), (-.55, -.34, .66)], [.135, .135, .105]) - folds(p, 14, .014), .04)
        d = J(d, lock(p, [(.33, .03, .86), (.60, -.02, .62), (.60, -.22, .52)], [.135, .140, .105]) - folds(p, 14, .014), .04)
        sack = J(B.ball(p, (.62, .08, .24), (.27, .27, .26)), lock(p, [(.62, .06, .42), (.63, -.04, .54), (.66, -.10, .62)], [.12, .050, .085]), .06); d = J(d, sack + .012 * np.sin(np.arctan2(y - .08, x - .62) * 11) * np.clip((z - .10) * 3, 0, 1), .02)
        h = turn(p, (0, -.05, 1.175), bow=-.08, s=1.62); e = J(visage(h, laugh=1, full=1.9, ears=1.15), B.ball(h, (0, -.02, -.175), (.100, .075, .045)), .02); return J(d, e * 1.62, .02)
    skin(f, (-.80, -.86, -.03), (.98, .48, 1.56), .0085, g)
    place(hand(g, 'rest', .0055), (-.55, -.42, .655), (-.1, .15, -1), (0, -1, .05), 1.55); place(hand(g, 'hold', .0055, -1), (.62, -.22, .51), (-.2, -1, 0), (.15, -.1, 1), 1.5)
    beads([(-.60 + .13 * math.cos(t), -.60 - .03 * math.sin(t), .50 + .15 * math.sin(t)) for t in np.linspace(1.9, 7.2, 40)], 18, .027, g, seg=16)
    lathe(spline([(.001, -.16), (.80, -.16), (.84, -.10), (.72, -.05), (.75, 0), (.001, 0)], 8), wood(), 120, at=(.06, -.08, 0)); return dict(pitch=7, spin=6)


def god_of_long_life():
    """寿星: boxwood the colour of honey; the great forehead, a staff with a gourd, the peach, and his deer."""
    m = Mat('boxwood', rough=.30, spec=.45, coat=.45, coatr=.12); k = m.ramp(m.noise(1.2, 7, .6, stretch=(8, 8, .7)), [(.3, (.36, .17, .045)), (.65, (.64, .39, .135))]); m.set(base=m.mix(m.ramp(m.curve(), [(.42, 1.), (.50, 0.)]), k, (.16, .06, .018)))
    def f(p):
        d = J(draped(p, 1.05, .23, .34, 12, .020), B.ball(p, (0, .02, 1.12), (.26, .18, .28)), .10)
        d = J(d, sleeves(p, [(-.22, .02, 1.28), (-.40, -.12, 1.04), (-.38, -.34, 1.12)], .115, .42), .04); d = J(d, sleeves(p, [(.22, .02, 1.28), (.38, -.12, .98), (.16, -.36, 1.00)], .115, .40), .04)
        d = J(d, lock(mirror(p), [(.10, -.12, 1.42), (.05, -.21, 1.26), (-.02, -.25, 1.08)], [.026, .026, .024]), .012)
        h = turn(p, (0, -.05, 1.60), bow=.05, s=1.28); e = J(visage(h, smile=1., old=1., ears=1.1), J(B.ball(h, (0, -.025, .15), (.118, .125, .13)), B.ball(h, (0, -.03, .245), (.085, .090, .085)), .05), .035)
        e = J(J(e, long_beard(h, .36, .050), .008), moustache(h, .13), .004); e = J(e, lock(mirror(h), [(.04, -.158, .056), (.088, -.140, .050), (.112, -.126, -.02)], [.009, .011, .002]), .004)
        return J(d, J(e * 1.28, B.limb(p, (0, .01, 1.36), (0, -.02, 1.52), .085, .08), .02), .012)
    skin(f, (-.62, -.62, -.02), (.60, .42, 2.14), .0080, m)
    place(hand(m, 'hold', .0055), (-.395, -.40, 1.12), (.8, -1, 0), (-.1, -.4, 1), 1.25); place(hand(m, 'rest', .0055, -1), (.12, -.42, .985), (0, -.3, 1), (-.75, -.6, .1), 1.25)
    tube(spline([(-.46, -.46, .02), (-.43, -.47, .7), (-.45, -.48, 1.4), (-.42, -.47, 1.95), (-.30, -.47, 2.16), (-.17, -.47, 2.10), (-.20, -.47, 1.97), (-.28, -.47, 2.0)], 12), np.interp(np.linspace(0, 1, 85), [0, .7, 1], [.026, .030, .020]), m, 12)
    def fruit(p): d = J(B.ball(p, (-.46, -.53, 1.66), (.060, .055, .062)), B.ball(p, (-.46, -.53, 1.755), .040), .02); g = J(B.ball(p, (.02, -.50, 1.085), (.092, .085, .085)), lock(p, [(.02, -.50, 1.13), (.03, -.50, 1.20)], [.05, .003]), .03); g = B.cut(g, np.maximum(np.abs(p[:, 0] - .02) - .004, .52 + p[:, 1]), .012); return np.minimum(d, g)
    skin(fruit, (-.60, -.66, .95), (.20, -.36, 1.85), .0065, m)
    def deer(p):
        q = p.copy(); q[:, 0] = np.abs(q[:, 0]); x, y, z = p.T
        d = J(B.ball(p, (0, .16, .42), (.105, .22, .115)), B.ball(p, (0, -.06, .44), (.105, .14, .125)), .06); d = J(d, lock(p, [(0, -.12, .50), (0, -.22, .68), (0, -.24, .80)], [.085, .058, .050]), .03)
        d = J(d, lock(p, [(0, -.22, .84), (0, -.33, .82), (0, -.42, .78)], [.062, .045, .028]), .02); d = B.cut(d, B.ball(q, (.050, -.30, .845), .009), .004)
        d = J(d, lock(q, [(.045, -.18, .88), (.12, -.15, .92), (.17, -.13, .91)], [.020, .026, .004]), .008)
        for P, r in (([(.028, -.20, .90), (.07, -.16, 1.02), (.13, -.12, 1.12), (.12, -.13, 1.24)], (.020, .017, .013, .004)), ([(.075, -.16, 1.03), (.07, -.24, 1.09), (.08, -.26, 1.15)], (.014, .011, .003)), ([(.125, -.12, 1.12), (.18, -.16, 1.17), (.19, -.17, 1.23)], (.012, .010, .003))): d = J(d, lock(q, P, r), .006)
        for y0, b in ((-.08, -.03), (.30, .05)): d = J(d, lock(q, [(.060, y0, .36), (.068, y0 + b, .20), (.066, y0 + b * .4, .03)], [.055, .026, .021]), .02); d = J(d, B.ball(q, (.066, y0 + b * .4 - .012, .016), (.024, .034, .018)), .006)
        return J(d, lock(p, [(0, .36, .46), (0, .43, .42), (0, .44, .34)], [.040, .032, .005]), .015)
    place(skin(deer, (-.24, -.48, -.02), (.24, .50, 1.30), .0070, m), (.56, -.26, 0), (-.95, -.42, 0), s=.86)
    lathe(spline([(.001, -.16), (.80, -.16), (.84, -.10), (.72, -.05), (.74, 0), (.001, 0)], 8), wood(), 120, at=(.08, -.12, 0), shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .78) ** 2)); return dict(pitch=5, spin=8)


# ------------------------------------------------------------------ painted clay
def chair(m, g, at, w=.98, back=1.3):
    x, y, z = at
    box((w, .80, .10), (x, y, z), m, .02)
    for sx in (-1, 1):
        for sy in (-1, 1): box((.10, .10, .60), (x + sx * (w / 2 - .06), y + sy * .33, z - .32), m, .02)
        box((.08, .08, back), (x + sx * (w / 2 - .05), y + .34, z + back / 2), m, .02); tube(spline([(x + sx * (w / 2 - .05), y + .34, z + .46), (x + sx * (w / 2 + .02), y - .05, z + .46), (x + sx * (w / 2 + .04), y - .36, z + .38)], 8), .042, m, 12)
        lathe(spline([(.001, -.05), (.055, -.02), (.045, .05), (.001, .07)], 6), g, 20, at=(x + sx * (w / 2 + .04), y - .38, z + .39)); lathe(spline([(.05, 0), (.07, .04), (.001, .12)], 6), g, 20, at=(x + sx * (w / 2 - .05), y + .34, z + back))
    box((w - .1, .05, back * .92), (x, y + .34, z + back * .48), m, .02); box((w * .9, .10, .09), (x, y + .34, z + back), m, .02)


def god_of_wealth():
    """财神 on his chair: clay and bright colours from a village fair, a gold ingot in his lap, the widest smile of the street."""
    red, sk, blk, au, blu = paint_((.56, .030, .020), .10, .35), paint_((.66, .34, .20), .03, .42), paint_((.014, .012, .014), 0, .3), gilt(wear=.05, rough=.24), paint_((.025, .12, .34), .06, .35)
    lac = paint_((.20, .012, .010), .10, .2)
    def body(p): q = mirror(p); d = J(torso(p, 1.10), B.ball(p, (0, -.10, .40), (.27, .20, .26)), .08); d = J(d, lock(q, [(.14, 0, .14), (.27, -.40, .17), (.27, -.46, -.02), (.25, -.47, -.40)], [.18, .165, .155, .175]), .07); return J(d, B.ball(p, (0, -.40, -.08), (.25, .10, .36)), .06)
    def robe(p): d = body(p) - .030 - folds(p, 11, .022); q = mirror(p); return J(d, sleeves(q, [(.24, .03, .70), (.44, -.10, .46), (.22, -.42, .44)], .125, .34), .04)
    H = lambda p: turn(p, (0, -.03, 1.10), s=1.42)
    def flesh(p): return J(visage(H(p), laugh=1, full=1.5, ears=1.1) * 1.42, B.limb(p, (0, .0, .78), (0, -.02, .96), .09, .09), .02)
    def hair(p): h = H(p); return np.minimum(np.minimum(long_beard(h, .17, .034), moustache(h, .05)), lock(mirror(h), [(.018, -.158, .056), (.052, -.154, .078), (.100, -.112, .056)], [.006, .009, .003])) * 1.42
    def hat(p): h = H(p); d = np.maximum(B.ball(h, (0, .015, .07), (.152, .158, .12)), .086 - h[:, 2]); d = J(d, B.brick(h, (0, .05, .205), (.110, .080, .085), .03), .025); return np.minimum(d, lock(mirror(h), [(.13, .06, .150), (.24, .06, .170), (.36, .06, .155), (.42, .06, .135)], [.012, .024, .036, .020])) * 1.42
    def trim(p):                                                   # belt, cuffs, hems and the hat's band in gold
        h = H(p); d = np.maximum(np.abs(p[:, 2] - .30) - .040, np.abs(body(p) - .048) - .020); d = np.where(p[:, 1] < .2, d, 9.)
        d = np.minimum(d, np.maximum(np.abs(body(p) - .050) - .012, np.abs(p[:, 2] + .40) - .035)); e = np.maximum(np.abs(h[:, 2] - .098) - .012, B.ball(h, (0, .015, .07), (.158, .164, .13))); e = np.minimum(e, B.ball(h, (0, -.148, .118), (.024, .016, .028)))
        v = np.abs(np.abs(p[:, 0]) - .55 * (.86 - p[:, 2])); return np.minimum(np.minimum(d, e * 1.42), np.where((p[:, 2] > .55) & (p[:, 2] < .86) & (p[:, 1] < 0), np.maximum(v * .8 - .024, np.abs(body(p) - .045) - .014), 9.))
    def boots(p): return J(B.ball(mirror(p), (.25, -.66, -.50), (.090, .16, .070)), B.ball(mirror(p), (.25, -.56, -.45), (.10, .10, .09)), .03)
    coloured(((robe, red), (flesh, sk), (hair, blk), (hat, blk), (trim, au), (boots, blk)), (-.72, -.86, -.60), (.72, .45, 1.62), .0085, (0, 0, .60))
    place(hand(sk, 'rest', .0055), (-.20, -.47, 1.05), (.2, .3, -1), (.75, -.55, -.05), 1.35, True); place(hand(sk, 'rest', .0055), (.20, -.47, 1.05), (-.2, .3, -1), (-.75, -.55, -.05), 1.35)
    o = lathe(spline([(.001, -.02), (.13, -.02), (.17, .02), (.25, .13), (.21, .12), (.001, .07)], 8), au, 90, shape=lambda a, z: (.78 + .42 * np.abs(np.cos(a)) ** 3)); move(o, (0, -.58, 1.08), scale=1.15); lathe(spline([(.001, 0), (.10, .02), (.105, .08), (.001, .15)], 8), au, 40, at=(0, -.58, 1.13))
    c = Canvas(360, 360, (.025, .12, .34)); waves(c, 230, 120, 3, 5, (.95, .72, .30), (.03, .20, .42), 5); cloud(c, 150, 150, 80, (.95, .72, .30), (.86, .30, .20), 5); c.disc(270, 90, 34, (.86, .10, .05)); c.frame(8, 8, 344, 344, 14, (.95, .72, .30))
    slab(.34, .34, printed(c.array(), .5), n=30, thick=.012, bend=lambda x, z: .9 * x * x - .04 * np.sin(z * 9), at=(0, -.292, .985), rot=(math.radians(8), 0, 0))
    chair(lac, au, (0, .06, .62), back=1.02); box((1.36, 1.36, .10), (0, -.10, -.03), blu, .02); box((1.38, 1.38, .024), (0, -.10, -.01), au, .006); return dict(pitch=7, spin=10)


def lord_guan():
    """关公: the red face, one hand down the longest beard of the Three Kingdoms, the other on the crescent blade."""
    green, red, blk, au = paint_((.018, .13, .055), .18), paint_((.56, .085, .042), .05, .40), paint_((.016, .012, .012), .02, .3), gilt(wear=.35, rough=.28)
    def gown(p): return J(draped(p, 1.06, .26, .40, 12, .022), B.ball(p, (0, .02, 1.14), (.30, .20, .29)), .10)
    A, Z = [(-.26, .02, 1.32), (-.48, -.08, 1.12), (-.52, -.32, 1.22)], [(.26, .02, 1.32), (.46, -.12, 1.02), (.17, -.37, 1.13)]
    def robe(p): return J(J(gown(p), sleeves(p, A, .125, .46), .04), sleeves(p, Z, .125, .44), .04)
    def plate(p):
        x, y, z = p.T; b = gown(p); k = (np.abs(np.sin(z * 30)) * np.abs(np.sin(x * 30 + 1.57 * (np.floor(z * 30 / math.pi) % 2)))) ** .6
        a = np.maximum(np.maximum(b - .030 - .014 * k, np.abs(x) - .18 - .10 * np.clip(1.2 - z, 0, 1)), np.abs(z - 1.02) - .42); a = np.where(y < 0, a, 9.)
        a = np.minimum(a, np.maximum(np.abs(z - 1.02) - .050, b - .062)); s = np.maximum(B.ball(mirror(p), (.30, .0, 1.33), (.185, .185, .155)) - .010 * k, 1.24 - z); a = np.minimum(a, s)
        return np.minimum(a, np.where(y < 0, B.ball(p, (0, -.27, 1.02), (.075, .05, .065)), 9.))
    H = lambda p: turn(p, (0, -.04, 1.68), yaw=.10, s=1.28)
    def flesh(p): return J(visage(H(p), smile=0, awake=1, ears=.8) * 1.28, B.limb(p, (0, .0, 1.38), (0, -.02, 1.56), .09, .085), .02)
    def hair(p): h = H(p); return np.minimum(np.minimum(long_beard(h, .50, .050, 7), moustache(h, .24)), lock(mirror(h), [(.016, -.160, .040), (.052, -.155, .068), (.112, -.112, .092)], [.008, .0120, .004])) * 1.28
    def cap(p): h = H(p); d = hairline(h, B.ball(h, (0, .02, .06), (.150, .156, .150)), .085); d = J(d, J(B.ball(h, (0, .07, .20), (.095, .085, .075)), B.ball(h, (0, .14, .13), (.10, .08, .09)), .03), .03) + .003 * np.sin(h[:, 0] * 90); return J(d, lock(mirror(h), [(.12, .10, .08), (.17, .13, -.08), (.19, .12, -.26)], [.032, .036, .008]), .02) * 1.28
    def jewel(p): h = H(p); return np.minimum(np.maximum(np.abs(h[:, 2] - .100) - .013, hairline(h, B.ball(h, (0, .02, .06), (.156, .162, .156)), .060)), B.ball(h, (0, -.150, .125), (.026, .018, .036))) * 1.28
    coloured(((robe, green), (plate, au), (flesh, red), (hair, blk), (cap, green), (jewel, au)), (-.74, -.64, -.02), (.70, .45, 2.16), .0085)
    for k in (-1, 1): o = skin(lambda p: J(B.ball(p, (0, -.10, .05), (.085, .17, .06)), B.ball(p, (0, .0, .07), (.09, .10, .08)), .03), (-.12, -.30, -.02), (.12, .14, .18), .010, blk); move(o, (k * .15, -.34, 0))
    place(hand(red, 'hold', .0055), (-.535, -.36, 1.20), (.6, -1, 0), (-.05, -.3, 1), 1.25); place(hand(red, 'pinch', .0055, -1), (.14, -.42, 1.135), (-.4, .6, .3), (-.75, -.35, .25), 1.25)
    x, y = -.555, -.46; tube([(x, y, .0), (x, y, 1.80)], .024, blk, 14)
    for z in (.62, 1.42, 1.70): ring(.027, .012, au, (x, y, z))
    blade = prism(smooth([(-.02, 0), (.07, .02), (.17, .12), (.27, .34), (.25, .60), (.14, .84), (.155, .60), (.07, .50), (.115, .40), (.03, .32), (-.03, .22)], 9, True), .034, metal((.78, .78, .76), .16), .012, (x, y, 1.76), (math.pi / 2, 0, 0)); lathe(spline([(.03, 0), (.06, .04), (.05, .10), (.02, .13)], 6), au, 24, at=(x, y, 1.70))
    tube(spline([(x, y, 1.74), (x - .06, y, 1.66), (x - .05, y - .02, 1.54)], 6), np.linspace(.030, .010, 13), paint_((.60, .03, .02)), 8)
    box((1.45, 1.15, .16), (-.04, -.08, -.08), paint_((.24, .02, .015), .3), .02); box((1.47, 1.17, .03), (-.04, -.08, -.03), au, .006); return dict(pitch=4, spin=6)


# ------------------------------------------------------------------ kiln
def glazed_sage():
    """石湾罗汉: bare brown clay for face and hands, a robe in thick running blue, a tiger's cub that fears nobody."""
    clay = plain((.34, .155, .080), .52, coat=.12); gl = Mat('flambe', rough=.12, spec=.5, coat=1., coatr=.03)
    gl.set(base=gl.mix(gl.ramp(gl.curve(), [(.51, 0.), (.58, 1.)]), gl.ramp(gl.noise(2.6, 7, .68, stretch=(1, 1, .4), warp=.6), [(.34, (.010, .04, .12)), (.5, (.03, .17, .28)), (.64, (.30, .46, .50))]), (.26, .16, .08)))
    def robe(p):
        x, y, z = p.T; t = torso(p, 1.04) - .035; v = np.abs(x + .02) - .24 * (z - .40); t = np.where((y < 0) & (z > .40), np.maximum(t, -v), t)
        d = J(t, lotus_legs(p) - .03, .10); d = J(d, lock(p, [(-.12, 0, .14), (-.44, -.26, .54), (-.38, -.40, .08)], [.15, .14, .10]), .08) - folds(p, 13, .030)
        d = J(d, sleeves(p, [(.24, .03, .70), (.43, -.08, .44), (.30, -.32, .40)], .12, .22, .022), .04); d = J(d, sleeves(p, [(-.24, .03, .70), (-.46, -.08, .66), (-.42, -.34, .66)], .12, .20, .022), .04)
        return np.where((y < 0) & (z > .40), J(d, np.maximum(np.abs(v) - .020, np.abs(torso(p, 1.04) - .035) - .018), .008), d)
    H = lambda p: turn(p, (0, -.05, 1.07), yaw=-.18, bow=.04, s=1.40)
    def flesh(p):
        h = H(p); e = visage(h, smile=.9, awake=1, old=1.5, ears=1.1); e = J(e, lock(mirror(h), [(.012, -.158, .056), (.056, -.158, .072), (.110, -.120, .050)], [.012, .018, .006]), .008); e = J(e, lock(mirror(h), [(.09, -.07, -.07), (.085, -.085, -.12)], [.012, .008]), .02)
        return J(J(e * 1.40, B.limb(p, (0, .0, .78), (0, -.02, .96), .085, .08), .03), torso(p, 1.02) - .008 + .010 * np.abs(np.sin(p[:, 2] * 42 - np.abs(p[:, 0]) * 14)) * (p[:, 2] > .5), .02)
    ti = Mat('cub', rough=.2, coat=.6); ti.set(base=ti.ramp(ti.noise(3, 3, .5, stretch=(1, 1, 5)), [(.46, (.55, .28, .06)), (.52, (.03, .02, .012)), (.57, (.62, .36, .10))]))
    coloured(((robe, gl), (flesh, clay)), (-.75, -.70, -.06), (.75, .42, 1.56), .0082, (0, 0, .16))
    def cub(p): d = J(B.ball(p, (0, .10, .16), (.13, .20, .14)), lock(mirror(p), [(.07, -.06, .16), (.08, -.13, .03)], [.060, .044]), .04); d = J(d, lock(p, [(0, .28, .12), (.14, .30, .06), (.22, .18, .04)], [.035, .030, .020]), .02); return J(d, B.ball(mirror(p), (.08, -.17, .030), (.042, .055, .030)), .01)
    place(skin(cub, (-.28, -.28, -.02), (.30, .40, .36), .0080, ti), (.26, -.50, .20), (.35, -1, 0), s=1.05); place(lion_head(ti, .0095, 0, False, .5), (.22, -.66, .50), (.30, -1, -.1), s=.62)
    place(hand(clay, 'open', .0055), (-.42, -.42, .86), (-.1, -1, .1), (-.1, -.25, 1), 1.35); place(hand(clay, 'rest', .0055, -1), (.30, -.40, .57), (0, .2, -1), (-.2, -1, .05), 1.35)
    skin(lambda p: B.brick(p, (0, -.10, .07), (.72, .56, .12), .07) + .04 * np.sin(p[:, 0] * 9) * np.sin(p[:, 1] * 8 + 1), (-.90, -.85, -.08), (.90, .6, .28), .014, clay); return dict(pitch=8, spin=10)


def white_guanyin():
    """德化: poured milk; a high chignon under the veil, a scroll in her hands, waves that carry her lotus."""
    m = porcelain(None, (.86, .83, .74), rough=.10); m.set(base=m.mix(m.ramp(m.ao(.16, 10), [(.15, 1.), (.9, 0.)]), (.86, .82, .73), (.62, .54, .42)))
    def f(p):
        x, y, z = p.T; q = mirror(p); t = torso(p, .86)
        robe = t - .024; v = np.abs(x) - .36 * (z - .50); robe = np.where((y < 0) & (z > .48), np.maximum(robe, -v), robe); d = np.minimum(robe, np.where(z > .45, t, 9.))
        d = np.where((y < 0) & (z > .46) & (z < .86), J(d, np.maximum(np.abs(v) - .018, t - .040), .008), d)
        legs = J(lotus_legs(p) - .02, B.ball(p, (0, -.16, .09), (.52, .30, .105)), .05); d = J(d, legs, .07) - folds(p, 14, .024) * np.clip((.60 - z) * 5, 0, 1)
        d = J(d, sleeves(q, [(.235, .03, .70), (.37, -.08, .46), (.13, -.34, .40)], .105, .26, .020), .035)
        neck = np.abs(np.hypot(x, (z - .82) * .95) - .155) - .009; d = np.where((y < 0) & (z > .60), J(d, np.maximum(neck, t - .016), .006), d)
        for i in range(7): a = (i - 3) * .32; d = J(d, B.ball(p, (.155 * math.sin(a), -.148 + .02 * abs(i - 3), .815 - .150 * math.cos(a)), .017 if i != 3 else .026), .004)
        h = turn(p, (0, -.02, 1.055), bow=.10, s=1.26); k = mirror(h); e = visage(h, smile=.35, ears=.95)
        hair = hairline(h, J(cap_of_hair(h, 0), J(B.ball(h, (0, -.01, .21), (.062, .060, .080)), B.ball(h, (0, -.01, .315), (.040, .040, .045)), .02), .03), .092); e = np.minimum(e, hair)
        e = J(e, J(B.ball(h, (0, -.105, .205), (.030, .020, .040)), B.ball(k, (.040, -.09, .185), (.022, .018, .030)), .008), .006)                        # a small crown
        veil = J(B.ball(h, (0, .05, .09), (.168, .150, .180)), B.ball(h, (0, .03, .30), (.078, .080, .105)), .07); veil = J(veil, lock(k, [(.135, .07, .02), (.175, .09, -.16), (.25, .08, -.30), (.30, .06, -.46)], [.060, .062, .060, .02]), .05)
        inner = np.minimum(B.ball(h, (0, -.10, .06), (.138, .19, .215)), B.ball(h, (0, -.10, .26), (.060, .10, .11))); veil = B.cut(veil, inner, .012) - .006 * np.abs(np.sin(np.arctan2(h[:, 0], h[:, 1] + .05) * 9 + h[:, 2] * 6))
        e = J(e, veil, .006); return J(J(d, B.limb(p, (0, .01, .76), (0, -.01, .94), .070, .064), .02), e * 1.26, .012)
    move(skin(f, (-.78, -.66, -.06), (.78, .45, 1.66), .0070, m), (0, 0, .46))
    place(hand(m, 'rest', .005), (-.10, -.40, .86), (.1, -.5, 1), (.8, -.45, 0), 1.12, True); place(hand(m, 'hold', .005), (.12, -.40, .88), (-.1, -.2, 1), (-.8, -.35, .1), 1.12)
    o = tube([(-.20, 0, 0), (.20, 0, 0)], .030, m, 20); move(o, (.01, -.475, .915), (0, .22, 0))
    W, H = 2400, 620; c = Canvas(W, H, 0.); waves(c, 330, 290, 4, 18, 1., None, 12)
    for i in range(16):
        for a in (-.42, .42, 0): o, q = leafshape((i + .5) * 150, 330, -math.pi / 2 + a, 300, 62, a * .4); c.fill(np.array(o), .8 if a else 1., 1, 0., 8)
    lathe(spline([(.70, .02), (.74, .08), (.70, .20), (.66, .28), (.72, .40), (.70, .47)], 12), m, 1100, n=260, relief=nd.gaussian_filter(c.grey(), 3), amp=.06, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .82) ** 2)); lathe([(.70, .46), (.5, .48), (.001, .48)], m, 100, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .82) ** 2))
    stand(.74, .16); return dict(pitch=6, spin=10)


# ------------------------------------------------------------------ stone
def pensive():
    """思惟菩萨: white marble, ankle on knee, a finger at the cheek; two trees have grown into one roof of leaves."""
    m = stone_((.54, .49, .40), (.83, .79, .70), 1.6)
    def f(p):
        x, y, z = p.T; t = torso(p, .74); low = np.clip((.30 - z) * 5, 0, 1)
        d = J(t, lock(p, [(.12, 0, .12), (.20, -.36, .15), (.19, -.36, -.16), (.18, -.35, -.44)], [.115, .100, .080, .062]), .05); d = J(d, B.ball(p, (.18, -.44, -.49), (.055, .125, .038)), .02)
        d = J(d, lock(p, [(-.12, 0, .13), (-.38, -.30, .19), (-.08, -.42, .24), (.20, -.44, .25)], [.115, .095, .070, .048]), .05); d = J(d, J(B.ball(p, (0, .0, .02), (.32, .25, .16)), B.ball(p, (.02, -.14, -.20), (.27, .16, .30)), .08), .07) - low * folds(p, 15, .022)
        d = J(d, lock(p, [(-.205, .03, .69), (-.31, -.22, .36), (-.20, -.27, .60), (-.115, -.225, .82)], [.060, .050, .042, .030]), .02); d = J(d, lock(p, [(.205, .03, .69), (.32, -.08, .42), (.13, -.40, .33)], [.060, .050, .034]), .025)
        d = np.where((y < 0) & (z > .5), J(d, np.maximum(np.abs(np.hypot(x, (z - .82) * .95) - .145) - .010, t - .014), .006), d); d = np.minimum(d, lock(mirror(p), [(.16, .0, .78), (.27, .06, .55), (.29, .02, .22), (.33, -.10, -.06)], [.022, .028, .026, .012]))
        h = turn(p, (-.015, -.055, 1.045), bow=.20, roll=-.12, s=1.20); e = np.minimum(visage(h, smile=.5, ears=.95), crown(h, .8)) * 1.20; return J(J(d, B.limb(p, (0, .01, .76), (0, -.02, .92), .062, .058), .02), e, .012)
    move(skin(f, (-.56, -.62, -.56), (.56, .40, 1.64), .0074, m), (0, 0, .80)); place(hand(m, 'point', .0050), (-.110, -.235, 1.635), (.5, .5, .2), (.10, .05, 1), 1.0); place(hand(m, 'rest', .0050, -1), (.10, -.42, 1.12), (0, .2, -1), (-.9, -.3, 0), 1.0)
    lathe(spline([(.36, .06), (.28, .2), (.22, .45), (.32, .78), (.001, .84)], 8), m, 500, at=(0, .06, 0), shape=lambda a, z: 1 + .05 * np.cos(a * 12)); box((1.7, 1.10, .14), (0, 0, .05), m, .02); box((1.5, .95, .10), (0, 0, .15), m, .02)
    W, H = 1500, 1700
    def d(c, f, l):
        for s in (-1, 1): c.brush([(750 + s * 520, 1700), (750 + s * 500, 1250), (750 + s * 560, 850), (750 + s * 430, 520), (750 + s * 250, 330)], 92, f, 1, (.01, .3)); c.line(smooth([(750 + s * 530, 1640), (750 + s * 508, 1250), (750 + s * 566, 860)], 8), 9, l)
        c.fill(smooth([(750, 20), (1130, 90), (1400, 330), (1440, 620), (1230, 700), (1010, 560), (750, 500), (490, 560), (270, 700), (60, 620), (100, 330), (370, 90)], 12, True), f)
        g = rng(4); spots = [(x, y) for y in range(70, 700, 78) for x in range(70 + (y // 78 % 2) * 52, 1440, 104)]
        for x, y in spots:
            k = (x - 750) / 700
            if (k * k * .9 + ((y - 560) / 560) ** 2 < 1) and y < 470 + 260 * k * k:
                for a in (-.95, -.35, .35, .95): o, q = leafshape(x, y, math.pi / 2 + a + k * .5, 92, 21, .15); c.fill(o, f, 1, l, 7)
        c.disc(750, 760, 245, f, 1, 40); c.disc(750, 760, 214, l, 1, 8)
    c = Canvas(W, H, 0.); d(c, 1., 1.); carve(c.grey(), nd.gaussian_filter(chiselled(W, H, d, 26, .5), 1), 1.86, .13, .075, 760, .04, m, at=(0, .36, .18)); return dict(pitch=5, spin=10)


def stone_charger():
    """石雕战马: the groom draws an arrow from the horse's chest, and it stands still for him."""
    m = stone_((.27, .235, .19), (.56, .50, .41), 1.4); F = np.array((1, 1 / .52, 1), np.float32)
    def beast(p):
        q = p * F; q = q + np.array((0, .14, 0), np.float32); d = J(horse(q), horse_gear(q), .01); d = J(d, mane(q), .02); x, y, z = q.T
        d = J(d, np.maximum(np.maximum(horse(q) - .022, np.abs(z - 1.34 + .20 * (x + .2)) - .030), x + .10), .005); d = J(d, np.maximum(np.maximum(horse(q) - .022, np.abs(x - .62 - .2 * (z - 1)) - .030), -z + .6), .005); return d * .62
    def groom(p):
        q = (p - np.array((-1.02, -.14, 0), np.float32)) * np.array((1, 1 / .62, 1), np.float32); x, y, z = q.T
        d = J(draped(np.stack([x, y, (z - .42) * 1.0], 1), .80, .165, .235, 10, .014), B.ball(q, (0, .02, 1.24), (.20, .14, .20)), .07); d = J(d, lock(mirror(q), [(.09, 0, .44), (.095, .0, .22), (.095, -.03, .06)], [.075, .062, .070]), .03); d = J(d, B.ball(mirror(q), (.095, -.08, .04), (.060, .12, .045)), .02)
        d = J(d, np.maximum(np.abs(z - .98) - .035, d - .022), .005); d = J(d, lock(q, [(.17, -.02, 1.34), (.34, -.16, 1.20), (.56, -.18, 1.24)], [.080, .070, .046]), .03); d = J(d, lock(q, [(-.17, -.02, 1.34), (-.10, -.26, 1.12), (.20, -.28, 1.10), (.42, -.22, 1.16)], [.080, .070, .055, .040]), .03)
        d = J(d, B.ball(q, (.60, -.18, 1.245), (.050, .045, .042)), .01); d = J(d, B.ball(q, (.46, -.22, 1.165), (.048, .045, .042)), .01)
        h = turn(q, (.02, -.03, 1.56), yaw=.75, s=.92); e = np.minimum(visage(h, smile=0, awake=1, ears=.7), hairline(h, J(B.ball(h, (0, .02, .055), (.146, .152, .150)), B.ball(h, (0, .05, .20), (.10, .08, .06)), .04), .085)); e = J(J(e, moustache(h, .02), .004), long_beard(h, .10, .030, 3), .006); return J(J(d, B.limb(q, (0, 0, 1.38), (0, -.01, 1.48), .062, .06), .02), e * .92, .01) * .70
    def wall(p):
        x, y, z = p.T; crack = .020 * np.exp(-(np.abs(x - .30 - .10 * np.sin(z * 4)) / .012) ** 2) + .020 * np.exp(-(np.abs(z - 1.0 - .12 * np.sin(x * 3 + 1)) / .012) ** 2) * (x > .3)
        b = B.brick(p, (-.10, .14, 1.16), (1.42, .14, 1.20), .03); frame = np.maximum(B.brick(p, (-.10, .06, 1.16), (1.42, .15, 1.20), .03), -B.brick(p, (-.10, 0, 1.16), (1.30, .6, 1.08), .02)); return np.minimum(b, frame) + crack
    skin(lambda p: J(J(wall(p), beast(p), .02), groom(p), .012) + .0022 * np.sin(p[:, 0] * 23 + 5 * np.sin(p[:, 2] * 7)) * np.sin(p[:, 2] * 29 + 6 * np.sin(p[:, 0] * 5)), (-1.58, -.42, -.08), (1.38, .32, 2.42), .0115, m)
    tube([(-.50, -.26, 1.215), (-.36, -.20, 1.19)], .013, m, 8); box((3.1, .75, .14), (-.10, .06, -.10), stone_((.10, .095, .09), (.22, .21, .20)), .03); return dict(pitch=5, spin=-16)
