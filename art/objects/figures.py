"""造像: gods, sages and horses, grown from signed distances.

A figure is a set of joints; limbs, robe and folds grow round them. Heads share one face and differ in hair, crown and beard."""
from paperwork import *

B, J = Blob, Blob.join


def mirror(p):
    q = p.copy()
    q[:, 0] = np.abs(q[:, 0])
    return q


def turn(p, at, yaw=0., bow=0., roll=0., s=1.):
    """World points to the head's own coordinates."""
    h = (p - np.array(at, np.float32)) / s
    a, b, c = yaw, bow, roll
    h = np.stack([h[:, 0] * math.cos(a) + h[:, 1] * math.sin(a), -h[:, 0] * math.sin(a) + h[:, 1] * math.cos(a), h[:, 2]], 1)
    h = np.stack([h[:, 0], h[:, 1] * math.cos(b) - h[:, 2] * math.sin(b), h[:, 1] * math.sin(b) + h[:, 2] * math.cos(b)], 1)
    return np.stack([h[:, 0] * math.cos(c) + h[:, 2] * math.sin(c), h[:, 1], -h[:, 0] * math.sin(c) + h[:, 2] * math.cos(c)], 1).astype(np.float32)


def face(h, ears=1., brow=0., old=0., mouth=0.):
    """Looks along -y; about .3 high."""
    k = mirror(h)
    e = J(B.ball(h, (0, 0, .02), (.126, .140, .150)), B.ball(h, (0, -.028, -.072), (.094, .100, .080)), .05)
    e = J(e, B.ball(k, (.055, -.085, -.045), (.045, .042, .045)), .03)
    e = J(e, B.chain(k, [(.014, -.146 - .01 * brow, .034), (.05, -.143 - .012 * brow, .050 + .014 * brow), (.098, -.106, .028 + .010 * brow)], [.006 + .006 * brow, .008 + .006 * brow, .005], .01), .008)
    e = J(e, B.chain(h, [(0, -.143, .035), (0, -.158, -.012), (0, -.164, -.032)], [.011, .014, .019 + .004 * old], .01), .012)
    e = J(e, B.ball(k, (.050, -.126, .010), (.034, .017, .016)), .006)
    e = np.maximum(e, -B.ball(k, (.050, -.146, .002), (.032, .008, .0045 + .002 * brow)))
    e = J(e, B.ball(h, (0, -.140, -.070), (.034 + .012 * mouth, .014, .010)), .005)
    e = J(e, B.ball(h, (0, -.136, -.089), (.026 + .010 * mouth, .014, .010)), .004)
    if mouth: e = np.maximum(e, -B.ball(h, (0, -.152, -.079), (.036, .012, .005)))
    if old: e = e + .004 * old * np.exp(-((np.abs(np.sin(h[:, 2] * 60)) / .25) ** 2)) * (h[:, 2] > .06)
    return J(e, B.ball(k, (.132, .0, -.050 if ears > .9 else -.02), (.020, .034, .105 * ears)), .012)


def curls(h):
    az, el = np.arctan2(h[:, 0], -h[:, 1]), np.arctan2(h[:, 2] - .03, np.hypot(h[:, 0], h[:, 1]))
    c = .011 * np.abs(np.sin(az * 10) * np.sin(el * 11)) ** .6
    d = J(B.ball(h, (0, .014, .040), (.140, .146, .142)), B.ball(h, (0, .014, .185), (.066, .066, .060)), .05) - c
    return np.maximum(d, -(h[:, 2] - .082 + .9 * np.clip(h[:, 1] + .085, 0, .2)))


def crown(h, tall=1.):
    """Swept-up hair in a bun, a diadem of five leaves."""
    k = mirror(h); az = np.arctan2(h[:, 0], -h[:, 1])
    d = J(B.ball(h, (0, .02, .05), (.140, .146, .138)), B.chain(h, [(0, .02, .18), (0, .01, .18 + .11 * tall)], [.07, .05], .03), .03) + .004 * np.sin(az * 22)
    d = np.maximum(d, -(h[:, 2] - .085 + .9 * np.clip(h[:, 1] + .085, 0, .2)))
    r = np.hypot(h[:, 0], h[:, 1] - .01)
    leaf = .125 + .085 * tall * np.abs(np.cos(az * 2.5)) ** .7 * (np.abs(az) < 1.7)
    t = np.maximum(np.maximum(np.abs(r - .150 - .12 * (h[:, 2] - .10)) - .011, h[:, 2] - leaf), .085 - h[:, 2])
    return np.minimum(d, J(t, B.ball(k, (.155, -.02, .08), .026), .01))


def hood(h):
    """A cloth over the bun, falling to the shoulders."""
    d = J(B.ball(h, (0, .03, .06), (.160, .160, .160)), B.ball(h, (0, .02, .21), (.085, .085, .10)), .06)
    d = J(d, B.chain(mirror(h), [(.13, .05, .0), (.17, .06, -.20), (.24, .08, -.34)], [.075, .075, .06], .06), .06)
    return np.maximum(d, -B.ball(h, (0, -.16, -.02), (.120, .14, .155)))


def beard(h, L=.3, w=.06, split=0):
    d = B.chain(h, [(0, -.115, -.105), (0, -.145, -.16), (0, -.150, -.105 - L)], [w * .9, w, w * .25], .03) + .006 * np.sin(h[:, 0] * 190)
    return J(d, B.chain(mirror(h), [(.016, -.158, -.052), (.060, -.142, -.075), (.080, -.135, -.075 - L * .45)], [.010, .013, .005], .01), .01)


def folds(p, n=17, a=.022, c=None):
    """Ridges of cloth that hang from the shoulders."""
    x, y, z = p.T
    t = n * (np.abs(x) * .9 + z * .55) + 2.5 * y if c is None else n * np.hypot(x - c[0], z - c[1])
    return a * (1 - np.abs(np.sin(t))) ** 2


def torso(p, slim=1.):
    d = J(B.ball(p, (0, .03, .38), (.215 * slim, .160, .26)), B.ball(p, (0, .02, .64), (.225, .140, .18)), .10)
    d = J(d, B.limb(mirror(p), (0, .03, .755), (.20, .03, .70), .075, .085), .06)
    return J(d, B.limb(p, (0, .01, .76), (0, 0, .92), .085, .075), .04)


def arm(p, pts, r=(.085, .075, .048), hand=True):
    d = B.chain(p, pts, list(r), .05)
    if hand: d = J(d, B.ball(p, pts[-1], (.060, .055, .055)), .02)
    return d


def lotus_legs(p):
    q = mirror(p)
    d = J(B.limb(q, (.12, .02, .12), (.47, -.14, .11), .13, .112), B.limb(q, (.47, -.17, .095), (.06, -.37, .08), .10, .075), .06)
    d = J(d, B.ball(p, (0, -.08, .08), (.46, .32, .10)), .06)
    return J(d, B.ball(q, (.19, -.31, .195), (.12, .07, .034)), .02)


def throne(mat, z=0., s=1., rows=2):
    """Double lotus on a moulded plinth, top at .44 s."""
    W, H = 2400, 760
    c = Canvas(W, H, 0.)
    for y0, up in ((30, True), (400, False)):
        for lay in (0, 1):
            n = 14
            for i in range(n + 1):
                x = (i + .5 * lay) * W / n; q = smooth([(-.47, 0), (-.50, .45), (-.34, .80), (0, 1.), (.34, .80), (.50, .45), (.47, 0)], 8); t = 1. if lay else .82
                yy = (lambda v: y0 + 330 * (1 - v * t)) if up else (lambda v: y0 + 330 * v * t)
                c.fill([(x + a * W / n * .98, yy(b)) for a, b in q], .5 + .5 * lay, 1, 0., 9); c.line([(x + a * W / n * .62, yy(b * .8)) for a, b in q], 7, .25)
    pet = c.grey(); hh = emboss(pet > .12, 26) * (.55 + .45 * pet)
    k = lambda P: [(a * s, b * s + z) for a, b in P]
    lathe(spline(k([(.58, .09), (.67, .12), (.67, .18), (.56, .24), (.545, .27), (.58, .30), (.70, .37), (.72, .44), (.67, .47)]), 16), mat, seg=900, n=300, relief=nd.gaussian_filter(hh, 2), amp=.05 * s)
    lathe(k([(.001, .0), (.72, 0), (.74, .03), (.74, .07), (.70, .10), (.58, .11), (.001, .11)]), mat, 160); lathe(k([(.69, .46), (.67, .475), (.001, .475)]), mat, 120)


def halo(mat, w=1.36, at=(0, .33, .47), fire=25, W=1000, H=1300):
    out = smooth([(500, 8), (590, 150), (780, 320), (920, 560), (940, 820), (860, 1060), (720, 1290), (500, 1295), (280, 1290), (140, 1060), (60, 820), (80, 560), (220, 320), (410, 150)], 8, True)
    c = Canvas(W, H, 0.); c.fill(out, 1.); mask = c.grey(); c = Canvas(W, H, 0.); c.line(out, 26, 1., closed=True)
    c.disc(500, 470, 215, 1., 1, 22); c.disc(500, 470, 170, 1., 1, 10)
    for i in range(fire):
        a = -math.pi / 2 + (i - fire // 2) * 4.63 / fire; R = 300 + 40 * (abs(i - fire // 2) / (fire / 2)); s = 1 if i < fire // 2 else -1
        c.fill(leafshape(500 + R * .98 * math.cos(a), 620 + R * 1.16 * math.sin(a), a - s * .25, 150, 27, s * .9)[0], 1., 1, 0., 6)
    return carve(mask, nd.gaussian_filter(emboss(c.grey() > .5, 11), 1), w, .05, .045, 560, .025, mat, at=at, rot=(math.radians(2), 0, 0))


LO, HI = (-.70, -.60, -.06), (.70, .40, 1.56)


def figure(p):
    """Seated figure in a monk's robe, hands in the lap; 1.45 high."""
    q = p.copy(); q[:, 0] = np.abs(q[:, 0])
    x, y, z = p[:, 0], p[:, 1], p[:, 2]
    ax = q[:, 0]
    torso = J(B.ball(q, (0, .03, .38), (.215, .160, .26)), B.ball(q, (0, .02, .64), (.225, .140, .18)), .10)
    torso = J(torso, B.limb(q, (0, .03, .755), (.20, .03, .70), .075, .085), .06)
    arm = B.chain(q, [(.235, .03, .69), (.345, .0, .44), (.13, -.26, .275)], [.085, .080, .05], .05)
    sleeve = J(B.ball(q, (.345, -.02, .36), (.095, .15, .20)), B.ball(q, (.26, -.16, .26), (.15, .11, .08)), .08)
    legs = J(B.limb(q, (.12, .02, .12), (.47, -.14, .11), .13, .112), B.limb(q, (.47, -.17, .095), (.06, -.37, .08), .10, .075), .06)
    legs = J(legs, B.ball(p, (0, -.08, .08), (.46, .32, .10)), .06)
    robe = J(J(J(torso - .020, arm - .014, .05), sleeve, .05), legs, .06)
    ridge = lambda t: (1 - np.abs(np.sin(t))) ** 2
    up = np.clip((z - .24) * 9, 0, 1)
    robe = robe - .026 * up * ridge(17 * (ax * .9 + z * .55) + 2.5 * y) - .024 * (1 - up) * ridge(13 * np.hypot(x * .9, (z - .42) * 1.8))
    v = ax - .30 * (z - .36)                            # open collar down to the waist
    front = np.where(y < .02, v, 1.)
    robe = robe - .020 * np.exp(-(front / .020) ** 2)
    robe = np.maximum(robe, -front)
    d = J(np.minimum(robe, torso), np.where(z < .40, torso, 9.), .02)
    d = J(d, B.ball(p, (0, -.30, .255), (.150, .075, .034)), .012)           # hands in the lap
    d = J(d, B.ball(p, (.01, -.31, .288), (.115, .06, .028)), .006)
    d = J(d, B.limb(q, (.080, -.315, .30), (.0, -.33, .335), .018, .014), .01)
    d = J(d, B.ball(q, (.19, -.31, .195), (.12, .07, .034)), .02)            # soles
    d = J(d, B.limb(p, (0, .01, .76), (0, -.0, .92), .085, .075), .04)
    S = 1.30
    h = (p - np.array((0, -.02, 1.055), np.float32)) / S
    k = h.copy(); k[:, 0] = np.abs(k[:, 0])
    e = J(B.ball(h, (0, 0, .02), (.126, .140, .150)), B.ball(h, (0, -.028, -.072), (.094, .100, .080)), .05)
    e = J(e, B.ball(k, (.055, -.085, -.045), (.045, .042, .045)), .03)
    e = J(e, B.chain(k, [(.014, -.146, .034), (.05, -.143, .050), (.098, -.106, .028)], [.006, .008, .005], .01), .008)
    e = J(e, B.chain(h, [(0, -.143, .035), (0, -.158, -.012), (0, -.164, -.032)], [.011, .014, .019], .01), .012)
    e = J(e, B.ball(k, (.050, -.126, .010), (.034, .017, .016)), .006)
    e = np.maximum(e, -B.ball(k, (.050, -.146, .002), (.032, .008, .0045)))
    e = J(e, B.ball(h, (0, -.140, -.070), (.034, .014, .010)), .005)
    e = J(e, B.ball(h, (0, -.136, -.089), (.026, .014, .010)), .004)
    e = J(e, B.ball(h, (0, -.150, .075), .011), .004)
    e = J(e, B.ball(k, (.132, .0, -.050), (.020, .034, .105)), .012)         # long ears
    az, el = np.arctan2(h[:, 0], -h[:, 1]), np.arctan2(h[:, 2] - .03, np.hypot(h[:, 0], h[:, 1]))
    curl = .011 * np.abs(np.sin(az * 10) * np.sin(el * 11)) ** .6
    hair = J(B.ball(h, (0, .014, .040), (.140, .146, .142)), B.ball(h, (0, .014, .185), (.066, .066, .060)), .05) - curl
    line = h[:, 2] - .082 + .9 * np.clip(h[:, 1] + .085, 0, .2)              # hairline drops behind the ears
    e = np.minimum(e, np.maximum(hair, -line))
    return J(d, e * S, .012)


def old_lacquer(gold=.4):
    """Gilding worn down to red and black lacquer."""
    m = Mat('worn', rough=.34, spec=.5); n = m.noise(2.6, 8, .7); e = m.ramp(m.curve(), [(.46, 0.), (.54, 1.)])
    g = m.math('MULTIPLY', m.ramp(n, [(.52 - .2 * gold, 0.), (.60 - .2 * gold, 1.)]), m.math('SUBTRACT', 1., m.math('MULTIPLY', e, .5)))
    k = m.ramp(m.noise(4, 6, .65), [(.35, (.035, .012, .008)), (.55, (.22, .035, .018)), (.7, (.12, .05, .03))]); m.set(base=m.mix(g, k, (.80, .50, .20)), metal=m.math('MULTIPLY', g, .8)); return m


def stone_(a=(.30, .26, .20), b=(.58, .52, .42), scale=2.):
    m = Mat('stone', rough=.78, spec=.25); k = m.ramp(m.noise(scale, 8, .68), [(.32, a), (.68, b)]); m.set(base=m.mix(m.ramp(m.curve(), [(.44, 1.), (.51, 0.)]), k, tuple(x * .45 for x in a))); m.bump(m.noise(45, 5, .75), .4, .012); return m


def white_glaze(): return porcelain(None, (.86, .83, .74), rough=.10)


def seated(mat='gilt', back='fire', patina=.5):
    """The historical Buddha, hands in his lap; in gilding, bronze or lacquered cloth."""
    g = dict(gilt=lambda: gilt(), bronze=lambda: bronze(patina, (.30, .17, .07)), lacquer=lambda: old_lacquer(.5))[mat]()
    move(skin(figure, (-.66, -.52, -.06), (.66, .36, 1.48), .0072, g), (0, 0, .44)); throne(g)
    if back == 'fire': halo(g)
    return dict(pitch=7, spin=12 if mat == 'gilt' else -14)


def earth_touching():
    """释迦: one hand reaches down to call the earth as witness; thin robe over one shoulder."""
    g = gilt(wear=.3)
    def f(p):
        t = torso(p, .96); robe = np.where((p[:, 0] * .9 + p[:, 2] * .62 < .58) | (p[:, 1] > .06), t - .020 - folds(p, 15, .016), 9.)
        d = J(J(t, np.maximum(robe, -9.), .01), lotus_legs(p) - folds(p, 13, .012, (0, .42)), .05)
        d = J(d, arm(p, [(-.245, .03, .69), (-.38, -.02, .42), (-.36, -.26, .16)]), .03); d = J(d, B.limb(p, (-.36, -.27, .17), (-.35, -.33, .03), .036, .018), .02)
        d = J(d, arm(p, [(.235, .03, .69), (.36, .0, .43), (.08, -.30, .26)]) - .012, .03); d = J(d, B.ball(p, (.02, -.32, .255), (.13, .07, .03)), .012)
        h = turn(p, (0, -.02, 1.055), s=1.30); return J(d, np.minimum(face(h), curls(h)) * 1.3, .012)
    move(skin(f, LO, HI, .0072, g), (0, 0, .44)); throne(g)
    lathe([(.80, -.10), (.84, -.06), (.80, 0), (.001, 0)], wood(), 100); lathe([(.78, -.10), (.001, -.10)], wood(), 40)
    return dict(pitch=7, spin=-16)


def bodhisattva(kind='tara'):
    """鎏金度母 with one foot down and lotuses at her shoulders; 文殊 with his sword raised and the book beside him."""
    g = gilt(wear=.15)
    def f(p):
        x, y, z = p.T; t = torso(p, .84)
        t = J(t, B.ball(mirror(p), (.085, -.10, .61), (.075, .055, .07)), .03) if kind == 'tara' else t
        neck = np.abs(np.hypot(x, (z - .80) * .9) - .17) - .012; t = np.where((y < 0) & (z > .5), J(t, np.maximum(t - .016, neck), .008), t)
        if kind == 'tara':
            d = J(t, B.limb(p, (.12, .02, .12), (.47, -.14, .11), .12, .10), .05); d = J(d, B.limb(p, (.47, -.17, .10), (.08, -.36, .10), .09, .06), .05)
            d = J(d, B.chain(p, [(-.12, .0, .12), (-.44, -.18, .13), (-.30, -.46, -.08), (-.24, -.56, -.13)], [.12, .10, .065, .045], .05), .05); d = J(d, B.ball(p, (0, -.08, .07), (.40, .28, .10)), .06)
            d = J(d, arm(p, [(-.24, .03, .68), (-.37, -.05, .44), (-.40, -.34, .24)], (.07, .058, .036)), .03); d = J(d, arm(p, [(.24, .03, .68), (.37, -.04, .42), (.22, -.24, .56)], (.07, .058, .036)), .03)
        else:
            d = J(t, lotus_legs(p) - folds(p, 13, .010, (0, .42)), .05)
            d = J(d, arm(p, [(-.24, .03, .68), (-.44, .02, .62), (-.40, -.06, .98)], (.07, .058, .036)), .03); d = J(d, arm(p, [(.24, .03, .68), (.37, -.04, .42), (.16, -.26, .50)], (.07, .058, .036)), .03)
        q = mirror(p); d = np.minimum(d, B.chain(q, [(.17, -.02, .78), (.36, .08, .62), (.44, .08, .30), (.54, -.04, .10)], [.022, .030, .028, .018], .03))      # scarves
        h = turn(p, (0, -.02, 1.04), roll=.06 if kind == 'tara' else 0, s=1.22); return J(d, np.minimum(face(h), crown(h, 1.2)) * 1.22, .012)
    move(skin(f, (-.72, -.72, -.22), (.72, .40, 1.66), .0075, g), (0, 0, .44)); throne(g)
    for s in (-1, 1):
        if kind == 'wenshu' and s < 0: continue
        tube(spline([(s * .52, .05, .50), (s * .62, .04, .80), (s * .56, .02, 1.12), (s * .44, .0, 1.28)], 10), .018, g, 10)
        for k in range(7): a = k * .8976; tube(spline([(s * .44, -.02, 1.28), (s * .44 + .07 * math.cos(a), -.02 + .05 * math.sin(a), 1.33), (s * .44 + .09 * math.cos(a), -.02 + .07 * math.sin(a), 1.42)], 6), [.02, .026, .03, .034, .036, .034, .03, .026, .022, .016, .01, .006, .002], g, 8)
    if kind == 'wenshu':
        prism([(-.035, 0), (.035, 0), (.035, .52), (0, .62), (-.035, .52)], .02, g, .005, (-.44, -.09, 1.42), (math.pi / 2, .22, 0)); box((.20, .05, .035), (-.43, -.09, 1.42), g, .01, (0, .22, 0)); box((.20, .07, .11), (.44, -.02, 1.45), g, .01)
        halo(g, 1.44, (0, .36, .42), 21)
    else: lathe(spline([(.001, .0), (.09, .01), (.11, .05), (.06, .08)], 6), g, 24, at=(-.22, -.56, .26))
    return dict(pitch=7, spin=10 if kind == 'tara' else -12)


def white_guanyin():
    """Dehua white: hooded, one hand on a scroll, robe like poured milk."""
    m = white_glaze()
    def f(p):
        x, y, z = p.T; t = torso(p, .90); legs = J(B.limb(p, (.12, .02, .12), (.46, -.14, .11), .14, .12), B.limb(p, (.44, -.2, .10), (.0, -.38, .10), .11, .10), .08)
        legs = J(legs, B.chain(p, [(-.10, 0, .14), (-.36, -.22, .44), (-.34, -.34, .05)], [.14, .12, .09], .08), .08); legs = J(legs, B.ball(p, (0, -.08, .08), (.50, .34, .11)), .08)
        robe = J(t - .03, legs - .02, .10); robe = robe - folds(p, 12, .016); sl = J(arm(p, [(-.24, .03, .69), (-.40, -.08, .48), (-.36, -.34, .47)], (.10, .11, .09)), arm(p, [(.24, .03, .69), (.38, -.02, .40), (.14, -.32, .28)], (.10, .12, .10)), .02) - folds(p, 22, .010); d = J(robe, sl, .05)
        d = J(d, B.ball(p, (-.33, -.38, .50), (.06, .05, .035)), .02); d = J(d, B.ball(p, (.08, -.36, .30), (.09, .06, .035)), .02)
        h = turn(p, (0, -.02, 1.04), bow=.10, s=1.22); return J(d, J(face(h), hood(h), .008) * 1.22, .02)
    move(skin(f, (-.75, -.65, -.06), (.75, .45, 1.62), .0075, m), (0, 0, .26))
    def rock(p): x, y, z = p.T; return B.brick(p, (0, -.06, .14), (.62, .44, .15), .10) + .05 * np.sin(x * 7 + z * 9) * np.sin(y * 8) - .03 * np.sin(x * 13 + 2)
    skin(rock, (-.8, -.7, -.06), (.8, .6, .42), .014, m); lathe(spline([(.001, 0), (.05, 0), (.075, .08), (.03, .15), (.04, .20)], 8), m, 30, at=(.52, -.30, .28)); stand(.72, .16)
    return dict(pitch=8, spin=14)


def at_ease():
    """自在观音: carved wood with old colours; one knee up, an arm resting on it."""
    def f(p):
        x, y, z = p.T; t = torso(p, .88); t = np.where((y < 0) & (z > .5), J(t, np.maximum(t - .016, np.abs(np.hypot(x, (z - .80) * .9) - .17) - .012), .008), t)
        d = J(t, B.chain(p, [(.12, 0, .14), (.42, -.22, .58), (.34, -.34, .08)], [.13, .11, .08], .06), .06); d = J(d, B.chain(p, [(-.12, .0, .12), (-.46, -.18, .12), (-.26, -.48, -.20), (-.22, -.56, -.32)], [.13, .11, .08, .05], .06), .06); d = J(d, B.ball(p, (0, -.06, .08), (.44, .32, .12)), .07)
        low = np.clip((.5 - z) * 6, 0, 1); d = d - low * folds(p, 13, .024, (.1, .7))
        d = J(d, arm(p, [(.24, .03, .69), (.44, -.10, .66), (.46, -.42, .58)], (.075, .062, .040)), .03); d = J(d, B.limb(p, (.46, -.43, .57), (.46, -.47, .42), .034, .016), .02); d = J(d, arm(p, [(-.24, .03, .69), (-.40, .06, .40), (-.46, -.02, .09)], (.075, .062, .040)), .03)
        d = np.minimum(d, B.chain(mirror(p), [(.17, -.02, .78), (.34, .08, .60), (.40, .06, .26), (.56, -.10, .02)], [.026, .034, .032, .020], .03))
        h = turn(p, (0, -.02, 1.05), yaw=.12, bow=.08, s=1.24); return J(d, np.minimum(face(h), crown(h, 1.5)) * 1.24, .012)
    m = old_lacquer(.25); t = m.ramp(m.noise(1.7, 5, .6), [(.40, (.06, .20, .16)), (.5, (.30, .06, .035)), (.62, (.16, .10, .05))]); b = m.b.inputs['Base Color'].links[0].from_socket; m.set(base=m.mix(.42, b, t))
    move(skin(f, (-.72, -.72, -.42), (.72, .42, 1.74), .0078, m), (0, 0, .62))
    def rock(p): x, y, z = p.T; return B.brick(p, (0, .02, .30), (.60, .40, .30), .12) + .055 * np.sin(x * 7 + z * 6 + 1) * np.sin(y * 6 + z * 5) + .025 * np.sin(x * 15 + z * 11)
    skin(rock, (-.85, -.6, -.05), (.85, .65, .72), .015, wood((.05, .03, .018), (.22, .14, .08), scale=1.4)); return dict(pitch=7, spin=-14)


def pensive():
    """思惟菩萨: white marble, ankle on knee, fingers at the cheek, under twin trees."""
    m = stone_((.52, .47, .38), (.82, .78, .69), 1.6)
    def f(p):
        x, y, z = p.T; t = torso(p, .80)
        d = J(t, B.chain(p, [(.12, 0, .12), (.20, -.36, .14), (.20, -.34, -.42)], [.12, .10, .07], .05), .06); d = J(d, B.ball(p, (.20, -.44, -.46), (.07, .13, .04)), .03)
        d = J(d, B.chain(p, [(-.12, 0, .13), (-.40, -.30, .20), (.16, -.42, .24)], [.12, .10, .07], .05), .06); d = J(d, B.ball(p, (0, .0, .02), (.34, .26, .16)), .08); d = d - np.clip((.2 - z) * 5, 0, 1) * folds(p, 15, .018, (0, .9))
        d = J(d, arm(p, [(-.23, .03, .68), (-.34, -.22, .34), (-.12, -.22, .88)], (.066, .056, .034)), .03); d = J(d, B.limb(p, (-.12, -.22, .88), (-.08, -.20, 1.00), .022, .014), .015); d = J(d, arm(p, [(.23, .03, .68), (.34, -.06, .40), (.12, -.42, .32)], (.066, .056, .034)), .03)
        h = turn(p, (-.01, -.05, 1.05), bow=.22, roll=-.10, s=1.22); return J(d, np.minimum(face(h), crown(h, .9)) * 1.22, .012)
    move(skin(f, (-.62, -.62, -.56), (.62, .40, 1.64), .0078, m), (0, 0, .72)); lathe(spline([(.34, .10), (.26, .2), (.20, .45), (.30, .72), (.001, .74)], 8), m, 80, at=(0, .08, 0)); box((1.5, 1.0, .14), (0, 0, .06), m, .02)
    W, H = 1200, 1500
    def d(c, f, l):
        for s in (-1, 1):
            c.brush([(600 + s * 420, 1500), (600 + s * 400, 1000), (600 + s * 440, 600), (600 + s * 320, 340)], 74, f, 1, (.02, .02))
            for k in range(26): a = k * 2.4; r = 36 * math.sqrt(k); o, m_ = leafshape(600 + s * 300 + r * math.cos(a) * 1.3, 300 + r * math.sin(a), a, 150, 36, .3); c.fill(o, f, 1, l, 7)
        c.disc(600, 640, 230, f, 1, 34); [c.fill(leafshape(600 + 120 * math.cos(q * .5236), 640 + 120 * math.sin(q * .5236), q * .5236, 90, 24, 0)[0], f, 1, l, 5) for q in range(12)]
        c.disc(600, 640, 130, f); c.fill([(100, 1420), (1100, 1420), (1100, 1500), (100, 1500)], f)
    c = Canvas(W, H, 0.); d(c, 1., 1.); carve(c.grey(), nd.gaussian_filter(chiselled(W, H, d, 26, .5), 1), 1.9, .10, .06, 560, .04, m, at=(0, .40, .08)); return dict(pitch=7, spin=12)


def stone_head():
    """A Tang Buddha's head, broken at the neck, on a plain block."""
    def f(p):
        h = turn(p, (0, 0, 1.02), s=4.1); e = np.minimum(face(h), curls(h)); e = J(e, B.limb(h, (0, .02, -.10), (0, .03, -.235), .072, .078), .03) + .004 * np.exp(-(((h[:, 2] + .175) / .008) ** 2))
        cut = h[:, 2] + .215 + .012 * np.sin(h[:, 0] * 40) + .010 * np.sin(h[:, 1] * 55 + 1); e = np.maximum(e, -cut); e = np.maximum(e, -B.ball(h, (.150, -.02, -.13), .035)); return e * 4.1
    skin(f, (-.80, -.85, .05), (.80, .85, 2.15), .0115, stone_((.26, .22, .165), (.56, .49, .385), 1.8)); w = wood(); box((.95, .85, .16), (0, .08, .03), w, .02); lathe([(.10, .1), (.09, .4)], metal((.3, .3, .3)), 24, at=(0, .1, 0)); return dict(pitch=5, spin=18)


def robed(p, h=1.5, w=.36, n=9, sway=0., hem=.30):
    """A standing figure's gown from the shoulders to the ground."""
    x, y, z = p.T; t = np.clip(z / h, 0, 1); r = hem + (w - hem) * t - .07 * np.sin(t * math.pi) ** 2 + .02; x = x - sway * np.sin(t * math.pi); az = np.arctan2(y, x)
    d = (np.hypot(x, y / .72) - r - .022 * np.abs(np.sin(az * n / 2 + z * 1.4)) ** .8 * (1 - t * .6)) * .72; return np.maximum(np.maximum(d, z - h), -z)


def crossing_river():
    """达摩: hands wrapped in his sleeves, the wind in his robe, a reed under his feet, waves of white clay."""
    m = white_glaze(); m.set(base=m.mix(m.ramp(m.ao(.16, 12), [(.20, 1.), (.95, 0.)]), (.84, .80, .70), (.60, .50, .37)))
    ease = lambda a, b, v: (lambda t: t * t * (3 - 2 * t))(np.clip((v - a) / (b - a), 0, 1))
    def f(p):
        x, y, z = p.T; sway = .05 * np.sin((z - .3) * 2.4); az = np.arctan2(y, x - sway)
        r = np.interp(z, np.linspace(.26, 1.66, 40), spline([(.26, .40), (.50, .345), (.85, .315), (1.15, .345), (1.42, .335), (1.56, .25), (1.66, .13)], 20)[np.linspace(0, 120, 40).astype(int), 1])
        d = np.maximum((np.hypot(x - sway, y / .74) - r) * .72, .26 - z)
        d = d - .020 * np.sin(az * 9 + z * 3.2 + .8 * np.sin(z * 5)) * (1 - ease(.75, 1.05, z)) * ease(.2, .5, z + .25)      # the skirt
        d = J(np.maximum(d, z - 1.60), B.ball(p, (0, .02, 1.40), (.29, .19, .21)), .10); q = mirror(p)
        s = B.chain(q, [(.23, .03, 1.46), (.325, -.02, 1.16), (.02, -.31, 1.10)], [.120, .125, .105], .09)
        s = J(s, B.ball(p, (-.02, -.24, .93), (.27, .115, .31)), .10); s = J(s, B.ball(q, (.28, -.08, 1.00), (.10, .13, .20)), .10)              # sleeves hang
        s = s - .019 * np.sin(27 * np.hypot(x * .9 + .05, z - 1.50) + 2 * y) * ease(.58, .75, z) * (1 - ease(1.20, 1.34, z))
        d = J(d, s, .07)
        d = J(d, B.chain(p, [(.24, .04, .72), (.42, .08, .52), (.60, .10, .44), (.72, .10, .50)], [.12, .10, .07, .02], .08), .12)   # the wind
        for k in (-1, 1): d = J(d, B.chain(p, [(k * .17, -.10, 1.58), (k * .10, -.20, 1.42), (-k * .02, -.225, 1.24)], [.035, .032, .028], .03), .02)   # his collar
        h = turn(p, (0, -.07, 1.80), bow=-.10, s=1.36); e = np.minimum(face(h, 1., 1.2, .5), beard(h, .10, .080))
        return J(d, J(e, B.limb(h, (0, .03, -.05), (0, .06, -.22), .085, .10), .03) * 1.42, .025)
    skin(f, (-.68, -.58, .18), (.82, .45, 2.16), .0066, m)
    def sea(p):
        x, y, z = p.T; a = np.arctan2(y, x); r = np.hypot(x, y * 1.15)
        top = (z - .225 - .045 * np.sin(r * 13 - a * 5) * ease(.15, .45, r) - .014 * np.sin(r * 26 - a * 10 + 1) * ease(.15, .45, r)) * .6
        return -J(-top, .64 - r, .09)
    skin(sea, (-.85, -.75, -.02), (.85, .75, .42), .010, m); tube(spline([(-.60, -.20, .36), (0, -.26, .29), (.56, -.20, .38)], 8), .030, m, 16); stand(.66, .14); return dict(pitch=6, spin=-12)


def parts(items, lo, hi, step=.0085, at=(0, 0, 0)):
    """Several skins of different colour that share one space."""
    for f, m in items: move(skin(f, lo, hi, step, m), at)


def glazed_sage():
    """石湾罗汉: unglazed face and hands of brown clay, robe in thick blue-green, a tame tiger's cub under his arm."""
    clay = plain((.30, .13, .065), .55); gl = Mat('flambe', rough=.14, spec=.5, coat=.9, coatr=.05); gl.set(base=gl.mix(gl.ramp(gl.curve(), [(.50, 0.), (.58, 1.)]), gl.ramp(gl.noise(2.6, 7, .68, stretch=(1, 1, .4), warp=.6), [(.34, (.012, .05, .13)), (.5, (.05, .20, .28)), (.64, (.32, .46, .46))]), (.24, .14, .07)))
    def robe(p): x, y, z = p.T; d = J(torso(p, 1.04) - .035, lotus_legs(p) - .03, .10); d = J(d, B.chain(p, [(-.12, 0, .14), (-.40, -.24, .52), (-.36, -.36, .06)], [.14, .13, .10], .08), .08); d = J(d, J(B.chain(p, [(.24, .03, .69), (.42, -.06, .44), (.32, -.28, .38)], [.12, .13, .12], .06), B.chain(p, [(-.24, .03, .69), (-.42, -.12, .62), (-.42, -.36, .62)], [.12, .12, .10], .06), .02), .05) - folds(p, 13, .028); return d
    def flesh(p):
        h = turn(p, (0, -.05, 1.06), yaw=-.15, s=1.34); e = face(h, 1., 1.2, 1., .7); e = J(e, B.ball(h, (0, .01, .05), (.134, .145, .145)), .02) * 1.34; d = np.minimum(e, B.limb(p, (0, .0, .78), (0, -.02, .95), .085, .08)); d = np.minimum(d, B.ball(p, (-.42, -.46, .62), (.075, .07, .05))); d = np.minimum(d, B.ball(p, (.26, -.40, .36), (.08, .07, .05))); return np.minimum(d, np.maximum(torso(p, 1.04) - .040, (np.abs(p[:, 0]) - .30 * (p[:, 2] - .46)) + 10 * (p[:, 1] > 0)))
    def cub(p): d = B.ball(p, (.30, -.46, .14), (.20, .15, .13)); d = J(d, B.ball(p, (.17, -.56, .25), (.10, .10, .09)), .04); d = J(d, B.ball(p, (.11, -.63, .22), .045), .02); return J(d, B.ball(p, (.12, -.55, .34), (.03, .02, .03)), .01)
    ti = Mat('cub', rough=.2, coat=.6); ti.set(base=ti.ramp(ti.noise(3, 3, .5, stretch=(1, 1, 5)), [(.46, (.55, .28, .06)), (.52, (.03, .02, .012)), (.57, (.62, .36, .10))])); parts(((robe, gl), (flesh, clay), (cub, ti)), (-.75, -.78, -.06), (.75, .42, 1.56), .0085, (0, 0, .14))
    skin(lambda p: B.brick(p, (0, -.06, .07), (.66, .46, .10), .07) + .04 * np.sin(p[:, 0] * 9) * np.sin(p[:, 1] * 8 + 1), (-.85, -.75, -.08), (.85, .6, .28), .014, clay); return dict(pitch=9, spin=12)


def god_of_long_life():
    """寿星: boxwood the colour of honey; the great forehead, a staff taller than himself, the peach."""
    m = Mat('boxwood', rough=.30, spec=.45, coat=.45, coatr=.12); k = m.ramp(m.noise(1.2, 7, .6, stretch=(8, 8, .7)), [(.3, (.36, .17, .045)), (.65, (.64, .39, .135))]); m.set(base=m.mix(m.ramp(m.curve(), [(.42, 1.), (.50, 0.)]), k, (.16, .06, .018)))
    def f(p):
        d = robed(p, 1.30, .28, 10, .0, .31); d = J(d, B.ball(p, (0, .02, 1.20), (.29, .20, .22)), .14); d = J(d, B.chain(p, [(-.24, 0, 1.26), (-.38, -.12, .98), (-.34, -.32, 1.10)], [.12, .14, .09], .08), .06); d = J(d, B.chain(p, [(.24, 0, 1.26), (.36, -.14, .96), (.14, -.34, .98)], [.12, .14, .09], .08), .06) - folds(p, 13, .014)
        d = J(d, B.ball(p, (.10, -.42, 1.04), (.12, .10, .12)), .015); h = turn(p, (0, -.05, 1.60), bow=.04, s=1.25); e = J(face(h, 1., .3, .4, .6), B.ball(h, (0, -.02, .14), (.125, .140, .165)), .05); e = np.minimum(e, beard(h, .34, .062)); return J(d, e * 1.25, .02)
    skin(f, (-.62, -.66, -.02), (.62, .42, 2.12), .0085, m); tube(spline([(-.44, -.36, .02), (-.42, -.37, .7), (-.43, -.38, 1.4), (-.40, -.36, 1.95), (-.28, -.36, 2.14), (-.16, -.36, 2.06), (-.22, -.36, 1.96)], 12), np.interp(np.linspace(0, 1, 73), [0, .7, 1], [.028, .030, .024]), m, 12)
    lathe(spline([(.001, -.05), (.06, -.03), (.075, .04), (.03, .12), (.045, .18), (.02, .23), (.001, .24)], 8), m, 24, at=(-.46, -.38, 1.30))
    def deer(p): q = p.copy(); q[:, 1] = np.abs(q[:, 1] + .18); d = B.ball(p, (.42, -.18, .26), (.20, .10, .11)); d = J(d, B.chain(p, [(.52, -.18, .32), (.60, -.20, .48), (.68, -.24, .50)], [.06, .05, .035], .03), .03); d = J(d, B.limb(q, (.30, .05, .2), (.27, .06, 0), .035, .022), .02); return J(d, B.limb(q, (.54, .05, .2), (.55, .06, 0), .035, .022), .02)
    skin(deer, (.15, -.45, -.02), (.85, .1, .66), .0085, m); lathe(spline([(.001, -.16), (.62, -.16), (.66, -.10), (.54, -.05), (.56, 0), (.001, 0)], 8), wood(), 100, at=(.08, -.05, 0)); return dict(pitch=6, spin=12)


def paint_(col, wear=.35, gloss=.45):
    m = Mat('paint', rough=gloss, spec=.4); n = m.ramp(m.noise(3.4, 8, .72), [(.60 - .1 * wear, 0.), (.66 - .1 * wear, 1.)]); e = m.ramp(m.curve(), [(.535, 0.), (.60, 1.)]); m.set(base=m.mix(m.math('MAXIMUM', m.math('MULTIPLY', n, wear * 1.6), m.math('MULTIPLY', e, .7)), m.mix(1., col, m.ramp(m.noise(5, 5), [(.3, .7), (.7, 1.)]), 'MULTIPLY'), (.20, .12, .065))); return m


def lord_guan():
    """关公: green robe over armour, red face, the beard in one hand and the halberd in the other."""
    green, red, blk, au = paint_((.03, .16, .07)), paint_((.42, .045, .022), .2), paint_((.016, .012, .012), .1), gilt(wear=.8)
    def robe(p): d = robed(p, 1.30, .32, 10, 0, .36); d = J(d, B.ball(p, (0, .02, 1.22), (.35, .22, .22)), .12); d = J(d, B.chain(p, [(-.28, 0, 1.28), (-.50, -.08, 1.04), (-.50, -.28, 1.18)], [.13, .14, .08], .08), .05); return J(d, B.chain(p, [(.28, 0, 1.28), (.46, -.12, .98), (.16, -.34, 1.10)], [.13, .14, .08], .08), .05) - folds(p, 13, .018)
    def plate(p): x, y, z = p.T; d = np.maximum(J(robed(p, 1.30, .32, 10, 0, .36), B.ball(p, (0, .02, 1.22), (.35, .22, .22)), .12) - .030, np.abs(x) - .17); d = np.maximum(d, np.abs(z - .72) - .34) + .008 * np.abs(np.sin(z * 26)) * np.abs(np.sin(x * 24)); d = np.where(y < 0, d, 9.); return np.minimum(d, np.maximum(np.abs(robed(p, 1.30, .32, 10, 0, .36)) - .045, np.abs(z - 1.02) - .045))
    H = lambda p: turn(p, (0, -.05, 1.62), s=1.22)
    def skin_(p): h = H(p); d = face(h, .8, 1.2) * 1.22; d = np.minimum(d, B.ball(p, (-.50, -.36, 1.22), .065)); return np.minimum(d, B.ball(p, (.10, -.42, 1.14), (.07, .06, .06)))
    def hair(p): h = H(p); d = beard(h, .50, .060); q = mirror(h); return np.minimum(d, B.chain(q, [(.016, -.160, .045), (.06, -.152, .062), (.115, -.11, .078)], [.008, .010, .004], .01)) * 1.22
    def cap(p): h = H(p); d = np.maximum(B.ball(h, (0, .02, .06), (.150, .155, .165)), .075 - h[:, 2] - .6 * np.clip(h[:, 1], 0, .2)); d = J(d, B.ball(h, (0, .08, .20), (.10, .08, .07)), .04); d = J(d, B.chain(mirror(h), [(.12, .08, .08), (.18, .10, -.08), (.20, .10, -.22)], [.03, .035, .02], .02), .02); return d * 1.22
    parts(((robe, green), (plate, au), (skin_, red), (hair, blk), (cap, green)), (-.72, -.66, -.02), (.66, .45, 2.06), .0088)
    w = blk; tube([(-.56, -.38, .02), (-.50, -.40, 2.05)], .022, w, 12); prism(smooth([(-.02, 0), (.10, .02), (.26, .20), (.30, .44), (.22, .62), (.16, .44), (.06, .30), (-.02, .26)], 7, True), .03, metal((.72, .72, .72), .25), .008, (-.50, -.40, 1.98), (math.pi / 2, 0, 0)); ring(.045, .018, au, (-.50, -.40, 1.99)); box((1.35, .95, .16), (-.05, -.06, -.08), paint_((.30, .03, .02), .5), .02); return dict(pitch=6, spin=-14)


def god_of_wealth():
    """财神: clay and poster paint from a village fair; winged hat, golden ingot, the widest smile."""
    red, sk, blk, au, blu = paint_((.58, .035, .022), .15, .35), paint_((.86, .56, .40), .05, .4), paint_((.014, .012, .014), 0, .35), metal((.95, .66, .26), .3), paint_((.03, .14, .36), .1, .35)
    def robe(p): d = J(B.ball(p, (0, .03, .42), (.36, .30, .42)), B.ball(p, (0, -.04, .16), (.50, .42, .20)), .14); d = J(d, B.ball(p, (0, .02, .74), (.30, .22, .20)), .08); q = mirror(p); return J(d, B.chain(q, [(.28, .02, .82), (.42, -.10, .56), (.20, -.38, .58)], [.12, .15, .11], .08), .05) - folds(p, 11, .014)
    H = lambda p: turn(p, (0, -.05, 1.12), s=1.5)
    def skin_(p): h = H(p); k = mirror(h); d = J(face(h, .9, .1, 0, 1.2), B.ball(k, (.075, -.07, -.05), .060), .03) * 1.5; return np.minimum(d, B.ball(mirror(p), (.15, -.47, .60), (.075, .06, .055)))
    def hair(p): h = H(p); d = beard(h, .16, .030); return np.minimum(d, B.chain(mirror(h), [(.018, -.155, .046), (.05, -.152, .058), (.10, -.115, .046)], [.006, .008, .004], .01)) * 1.5
    def hat(p): h = H(p); d = np.maximum(B.ball(h, (0, .015, .07), (.150, .155, .13)), .080 - h[:, 2]); d = J(d, B.brick(h, (0, .05, .21), (.105, .08, .08), .03), .03); return np.minimum(d, B.chain(mirror(h), [(.14, .06, .15), (.26, .06, .16), (.36, .06, .15)], [.012, .026, .030], .01)) * 1.5
    parts(((robe, red), (skin_, sk), (hair, blk), (hat, blk)), (-.72, -.66, -.02), (.72, .45, 1.80), .0088)
    P = [(.001, -.02), (.16, -.02), (.19, .02), (.26, .11), (.22, .10), (.001, .07)]; o = lathe(spline(P, 8), au, 80, shape=lambda a, z: 1 + .35 * np.abs(np.cos(a)) ** 3 * (z > .02)); move(o, (0, -.52, .62)); lathe(spline([(.001, 0), (.10, .02), (.11, .08), (.001, .14)], 8), au, 40, at=(0, -.52, .68))
    c = Canvas(300, 700, (.95, .75, .25)); c.text('招财进宝', 150, 30, 150, 'kai', (.7, .05, .03), down=True, step=160); slab(.22, .50, printed(c.array(), .5), n=4, thick=.01, at=(0, -.48, .06), rot=(math.radians(-14), 0, 0))
    for s in (-1, 1): lathe(spline([(.001, -.05), (.03, -.02), (.02, .03)], 6), au, 16, at=(s * .54, -.02, 1.30))
    lathe([(.001, -.12), (.70, -.12), (.70, -.02), (.001, 0)], blu, 100, at=(0, -.04, 0)); lathe([(.705, -.09), (.715, -.07), (.705, -.05)], au, 100, at=(0, -.04, 0)); return dict(pitch=8, spin=8)


def laughing_monk():
    """The sign of the category: the fat monk with his sack, gilt and good-humoured."""
    g = gilt(wear=.4)
    def f(p):
        x, y, z = p.T; q = mirror(p); belly = B.ball(p, (0, -.10, .44), (.42, .38, .36)); d = J(belly, B.ball(p, (0, .04, .74), (.34, .24, .24)), .10); d = J(d, B.ball(q, (.15, -.17, .74), (.14, .11, .10)), .06); d = np.maximum(d, -B.ball(p, (0, -.49, .42), .028))
        cloth = J(J(B.chain(q, [(.28, .04, .86), (.46, -.02, .56), (.44, -.26, .34)], [.14, .15, .10], .08), B.ball(p, (0, .16, .56), (.44, .22, .44)), .08), B.ball(p, (0, -.08, .12), (.60, .42, .14)), .10) - folds(p, 13, .022); d = J(d, cloth, .02)
        d = J(d, B.chain(p, [(-.2, -.2, .12), (-.50, -.30, .30), (-.40, -.48, .06)], [.13, .12, .07], .06), .05); d = J(d, B.ball(p, (-.38, -.56, .05), (.07, .12, .05)), .03); d = J(d, B.ball(p, (-.48, -.36, .46), (.08, .07, .05)), .03); d = J(d, B.ball(p, (.40, -.36, .36), (.08, .07, .05)), .03); d = J(d, B.ball(p, (.52, .02, .24), (.28, .26, .26)), .03) - .01 * np.abs(np.sin(np.arctan2(p[:, 2] - .5, p[:, 0] - .52) * 6)) * (x > .4)
        h = turn(p, (0, -.04, 1.18), bow=-.06, s=1.52); k = mirror(h); e = J(face(h, 1.1, .1, 0, 1.4), B.ball(k, (.08, -.06, -.05), .066), .03); e = J(e, B.ball(h, (0, .0, .05), (.14, .145, .14)), .02); e = J(e, B.ball(h, (0, -.04, -.15), (.10, .08, .05)), .03); return J(d, e * 1.52, .03)
    skin(f, (-.78, -.74, -.04), (.84, .46, 1.52), .0085, g); lathe(spline([(.001, -.16), (.74, -.16), (.78, -.10), (.66, -.05), (.68, 0), (.001, 0)], 8), wood(), 100, at=(.02, -.06, 0)); return dict(pitch=8, spin=-8)


def taihe_buddha():
    """Northern Wei: archaic smile, ridged robe, a great leaf of flames, square four-legged base."""
    g = gilt(wear=.1, rough=.28)
    def f(p):
        x, y, z = p.T; t = torso(p, .92); d = J(t - .018, lotus_legs(p) - .012, .06); r = np.hypot(x + .10, (z - .86) * .9); d = d - .014 * (np.sin(r * 68) > .1) * (z < .74)
        d = J(d, arm(p, [(-.24, .03, .68), (-.36, -.06, .44), (-.26, -.34, .60)], (.08, .07, .042)) - .006, .03); d = J(d, B.brick(p, (-.26, -.38, .70), (.055, .022, .08), .02), .02); d = J(d, arm(p, [(.24, .03, .68), (.36, -.04, .42), (.22, -.38, .30)], (.08, .07, .042)) - .006, .03)
        h = turn(p, (0, -.02, 1.05), s=1.34); az = h[:, 0]; hair = np.maximum(J(B.ball(h, (0, .014, .04), (.138, .145, .142)), B.ball(h, (0, .014, .195), (.078, .078, .075)), .03) + .004 * np.sin(az * 130), -(h[:, 2] - .085 + .9 * np.clip(h[:, 1] + .085, 0, .2))); return J(d, np.minimum(face(h, 1., 0, 0, .2), hair) * 1.34, .012)
    move(skin(f, LO, HI, .0075, g), (0, 0, .72)); halo(g, 1.72, (0, .34, .62), 31); halo(g, 1.0, (0, .29, 1.02), 0)
    for z, w, h in ((.66, 1.24, .10), (.56, 1.08, .10), (.46, .96, .12), (.35, 1.10, .10), (.24, 1.30, .12)): box((w, w * .72, h), (0, 0, z), g, .012)
    for x in (-1, 1):
        for y in (-1, 1): box((.16, .14, .22), (x * .56, y * .38, .09), g, .015)
    return dict(pitch=6, spin=12)


# ------------------------------------------------------------------ horses
def horse(p, head=0.):
    """A Tang horse: deep chest, arched neck, small head; about 2 long, looks along -x."""
    q = p.copy(); q[:, 1] = np.abs(q[:, 1]); d = J(B.ball(p, (-.34, 0, 1.14), (.36, .27, .33)), B.ball(p, (.42, 0, 1.16), (.36, .285, .32)), .16); d = J(d, B.ball(p, (.05, 0, 1.08), (.42, .26, .27)), .10)
    n = B.chain(p * np.array((1, 1.25, 1), np.float32), [(-.46, 0, 1.32), (-.70, 0, 1.66), (-.74, 0, 1.94)], [.27, .20, .145], .12); d = J(d, n, .10)
    h = B.chain(p * np.array((1, 1.2, 1), np.float32), [(-.72, head, 1.98), (-.92, head, 1.90), (-1.10, head, 1.68)], [.135, .115, .075], .05); h = J(h, B.ball(q, (-.86, .085 + abs(head), 1.98), .036), .02); h = J(h, B.ball(q, (-1.13, .05, 1.66), .035), .02); h = J(h, B.chain(q, [(-.70, .075, 2.06), (-.70, .10, 2.20)], [.036, .012], .02), .02); d = J(d, h, .05)
    d = J(d, B.chain(q, [(-.42, .15, .98), (-.44, .17, .56), (-.43, .17, .14), (-.46, .17, .03)], [.155, .080, .056, .085], .05), .06); d = J(d, B.chain(q, [(.50, .16, 1.0), (.58, .17, .62), (.70, .17, .50), (.62, .17, .13), (.59, .17, .03)], [.20, .11, .075, .056, .085], .06), .06)
    return d


def horse_gear(p):
    """Saddle cloth, saddle and straps."""
    x, y, z = p.T; b = horse(p); s = np.maximum(b - .035, B.ball(p, (.02, 0, 1.28), (.30, .60, .36))); s = J(s, np.maximum(B.ball(p, (.02, 0, 1.48), (.27, .22, .16)), -B.ball(p, (.02, 0, 1.66), (.16, .3, .14))), .03)
    st = np.maximum(b - .020, np.abs(z - 1.20 - .12 * (x + .3)) - .028); st = np.where((x < -.25) | (x > .3), st, 9.); return np.minimum(s, st)


def mane(p):
    x, y, z = p.T; d = B.chain(p, [(-.36, 0, 1.56), (-.52, 0, 1.84), (-.62, 0, 2.06), (-.80, 0, 2.09)], [.06, .075, .07, .045], .04); d = J(d, B.chain(p, [(.74, 0, 1.32), (.92, 0, 1.24), (.96, 0, .96), (.90, 0, .80)], [.06, .075, .07, .03], .04), .02); return d + .010 * np.sin(z * 60 + x * 40)


def sancai_horse():
    """Amber, cream and green lead glaze, running where it wanted to."""
    def drip(stops, sc=1.6):
        m = Mat('sancai', rough=.14, spec=.5, coat=.9, coatr=.05); m.set(base=m.mix(m.ramp(m.curve(), [(.52, 0.), (.60, 1.)]), m.ramp(m.noise(sc, 6, .6, stretch=(1, 1, .34), warp=.5), stops), (.72, .56, .32))); return m
    body = drip([(.34, (.33, .12, .025)), (.52, (.50, .21, .045)), (.60, (.72, .58, .34)), (.68, (.46, .18, .04))]); gear = drip([(.38, (.03, .16, .06)), (.50, (.10, .28, .09)), (.58, (.70, .55, .28)), (.66, (.42, .16, .035))], 3.4); cream = drip([(.4, (.70, .58, .36)), (.6, (.78, .68, .46)), (.7, (.46, .24, .07))], 3.)
    parts(((horse, body), (horse_gear, gear), (mane, cream)), (-1.30, -.50, -.04), (1.12, .50, 2.30), .0125); box((1.75, .78, .09), (.06, 0, -.04), plain((.52, .40, .24), .7), .03); return dict(pitch=8, spin=18)


def stone_charger():
    """A general draws the arrow from the emperor's horse: one of the great stone reliefs."""
    m = stone_((.27, .235, .19), (.55, .49, .40), 1.4); W, H = 1900, 1500
    def d(c, f, l):
        c.fill(smooth([(520, 640), (700, 560), (1050, 580), (1280, 540), (1440, 380), (1540, 250), (1640, 240), (1760, 380), (1800, 450), (1750, 490), (1640, 440), (1570, 480), (1500, 680), (1400, 840), (1150, 880), (850, 870), (600, 880), (500, 780)], 10, True), f, 1, l, 11)
        for q in ([(1340, 820), (1380, 1020), (1350, 1200), (1400, 1340)], [(1220, 850), (1230, 1040), (1180, 1200), (1210, 1340)], [(640, 840), (560, 1010), (640, 1180), (600, 1340)], [(760, 860), (720, 1030), (800, 1180), (770, 1340)]):
            p = smooth(q, 12); w = np.interp(np.linspace(0, 1, len(p)), [0, .3, .8, 1], [150, 84, 52, 84]); dd = np.gradient(p, axis=0); n = np.stack([-dd[:, 1], dd[:, 0]], 1) / np.linalg.norm(dd, axis=1)[:, None]; c.fill(np.concatenate([p + n * w[:, None] / 2, (p - n * w[:, None] / 2)[::-1]]), f, 1, l, 8)
        c.fill(smooth([(520, 660), (400, 760), (390, 960), (440, 1090), (500, 930), (560, 800)], 8, True), f, 1, l, 8); [c.line(smooth([(500, 700 + k * 12), (430 + k * 14, 830), (430 + k * 12, 1000)], 6), 6, l) for k in range(5)]
        c.fill(smooth([(860, 560), (1130, 560), (1160, 800), (830, 810)], 6, True), f, 1, l, 10); c.fill(smooth([(890, 520), (980, 560), (1090, 500), (1110, 590), (880, 600)], 7, True), f, 1, l, 9)
        for k in range(6): c.fill(smooth([(1300 + k * 44, 540 - k * 52), (1256 + k * 44, 500 - k * 52), (1310 + k * 40, 470 - k * 52)], 5, True), f, 1, l, 7)
        c.disc(1650, 340, 15, l); c.line([(1480, 430), (1780, 420)], 11, l); c.line([(1400, 720), (1560, 500)], 11, l); c.line([(520, 740), (840, 720)], 12, l)
        with c.at(1600, 1350, 0, 270):                            # the general
            L = .03; c.fill(smooth([(-.34, 0), (-.40, -1.2), (-.30, -1.9), (.30, -1.9), (.46, -1.2), (.42, 0)], 8, True), f, 1, l, L); c.disc(0, -2.12, .25, f); c.disc(0, -2.12, .25, l, 1, L); c.fill(smooth([(-.30, -2.16), (-.22, -2.46), (.22, -2.46), (.30, -2.16)], 7, True), f, 1, l, L); c.line([(-.36, -1.3), (.42, -1.3)], .06, l); c.line(smooth([(-.2, -1.75), (-.75, -1.90), (-1.05, -2.1)], 7), .20, f); c.line(smooth([(-.2, -1.55), (-.7, -1.70), (-1.0, -1.9)], 7), .03, l); [c.line([(-.3 + .2 * k, -1.1), (-.3 + .2 * k, -.1)], .025, l) for k in range(4)]
    k = Canvas(W, H, 0.); k.frame(30, 30, W - 60, H - 60, 50, 1.); h = np.maximum(emboss(k.grey() > .5, 12) * .6, chiselled(W, H, d, 60, .42, 2.4)); e = fbm(H, W, 110, 6, .62, 7); cr_ = np.clip(np.abs(e - .5) * 60, 0, 1) ** .5
    slab(2.2, 1.737, m, relief=nd.gaussian_filter((h * (.86 + .14 * cr_)).astype(np.float32), 1.4), amp=.15, n=760, thick=.22, at=(0, 0, .10)); box((2.5, .55, .14), (0, .08, .03), stone_((.10, .095, .09), (.22, .21, .20)), .03); return dict(pitch=6, spin=-18)
