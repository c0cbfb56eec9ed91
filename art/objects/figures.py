"""造像: gods, sages and horses, grown from signed distances.

A figure is a set of joints; limbs, robe and folds grow round them. Heads share one face and differ in hair, crown and beard."""
from beasts import lock, visage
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
    return visage(h, smile=.25 + .4 * mouth, awake=brow > .5, old=old, ears=ears)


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
    """Cloth that hangs: bows between the shoulders and over the knees, none as deep or as wide as the next."""
    x, y, z = p.T
    if c is not None:
        return a * (1 - np.abs(np.sin(n * np.hypot(x - c[0], z - c[1])))) ** 2
    sway = .030 * np.sin(5.3 * x + 1.1) + .022 * np.sin(9.1 * z + 3.7 * x + .4) + .020 * np.sin(6.1 * y + 2.)
    t = 2.6 * n * (z - 1.15 * (x - .05) ** 2 - .25 * y + sway)
    bow = (.5 + .5 * np.sin(t + .55 * np.sin(t))) ** 1.3                  # round crests, narrow hollows
    deep = .62 + .38 * np.sin(.41 * t + 2.9 * x)
    return 1.55 * a * bow * deep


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
        t = J(t, lock(p, [(-.17, -.10, .74), (-.05, -.175, .58), (.12, -.15, .44), (.20, -.06, .38)], [.040, .050, .050, .040]) - .006 * np.sin(x * 50 + z * 50), .008) if kind == 'tara' else t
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


def paint_(col, wear=.35, gloss=.45):
    m = Mat('paint', rough=gloss, spec=.4); n = m.ramp(m.noise(3.4, 8, .72), [(.60 - .1 * wear, 0.), (.66 - .1 * wear, 1.)]); e = m.ramp(m.curve(), [(.535, 0.), (.60, 1.)]); m.set(base=m.mix(m.math('MAXIMUM', m.math('MULTIPLY', n, wear * 1.6), m.math('MULTIPLY', e, .7)), m.mix(1., col, m.ramp(m.noise(5, 5), [(.3, .7), (.7, 1.)]), 'MULTIPLY'), (.20, .12, .065))); return m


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
