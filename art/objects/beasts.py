"""Living forms in the round: dragons with scales, birds with feathers, hands with fingers.

Heads, feet and hands are grown once at the origin, looking along -y, and then placed; bodies are swept with their scales on them."""
from base import *

B, J = Blob, Blob.join


def lock(p, pts, rs, k=.008, fine=4):
    """A limb that bends smoothly: hair, horns, whiskers, tails."""
    q = spline(pts, fine)
    return B.chain(p, q, list(np.interp(np.linspace(0, 1, len(q)), np.linspace(0, 1, len(rs)), rs)), k)


def place(o, at, look=(0, -1, 0), up=(0, 0, 1), s=1., flip=False):
    """Put a thing that looks along -y with its crown up at `at`, looking along `look`."""
    from mathutils import Matrix
    f = -np.asarray(look, float) / np.linalg.norm(look)
    u = np.asarray(up, float) - f * (f @ np.asarray(up, float))
    u /= np.linalg.norm(u)
    r = np.cross(f, u) * (-1 if flip else 1)
    M = Matrix([[r[i] * s, f[i] * s, u[i] * s, at[i]] for i in range(3)] + [[0, 0, 0, 1]])
    o.matrix_world = M
    return o


def along(path, up=(0, 0, 1)):
    """Tangent, back and side of every point of a path; the back stays up as far as it can."""
    p = np.asarray(path, float)
    t = np.gradient(p, axis=0)
    t /= np.linalg.norm(t, axis=1, keepdims=True) + 1e-12
    N, v = np.empty_like(p), np.array(up, float)
    for i in range(len(p)):
        v = v - t[i] * (v @ t[i])
        v /= np.linalg.norm(v) + 1e-9
        N[i] = v
    return t, N, np.cross(t, N)


def serpent(path, r, mat, n=620, seg=84, scale=.085, fin=.55, up=(0, 0, 1), deep=.10, around=None):
    """A scaled body from neck to tail: belly plates below, a crest of spines on the back. r: radii at equal steps."""
    p = even(spline(path, 24) if len(path) < 40 else path, n)
    t, N, S = along(p, up)
    s = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(p, axis=0), axis=1))])
    R = np.interp(np.linspace(0, 1, n), np.linspace(0, 1, len(r)), r)
    a = np.linspace(-math.pi, math.pi, seg + 1)
    A, U = np.meshgrid(a, np.cumsum(np.gradient(s) / (scale * R / max(r) + scale * .25)), indexing='ij')
    m = around or 14
    h = np.zeros_like(A)
    for k in (0, 1):                                           # two rows of scales, each covering the next one's root
        x, y = (U * .5 + .5 * k) % 1, (A / (2 * math.pi) * m + .5 * k) % 1 - .5
        inside = (y * 1.9) ** 2 + np.clip(x - .55, 0, 1) ** 2 * 5 < .92
        h = np.maximum(h, np.where(inside, .25 + .75 * np.clip(x, 0, 1), 0))
    belly = np.abs(A) > 2.35
    h = np.where(belly, .25 + .65 * ((U * .5) % 1), h)
    k = R[None] * (1 + deep * (h - .5))
    spine = 1 - np.abs((U * .5) % 1 - .45) / .5
    k = k + R[None] * fin * np.clip(spine, 0, 1) * np.exp(-(A / .11) ** 2)
    P = p[None] + k[..., None] * (np.cos(A)[..., None] * N[None] + np.sin(A)[..., None] * S[None])
    P[:, 0], P[:, -1] = p[0], p[-1]
    return grid(P, mat, flip=True)


def dragon_head(mat, step=.0068, open_=1., mane=True):
    """About .9 long, the neck joins at (0, .10, -.02) with radius .12."""
    def f(p):
        q = p.copy()
        q[:, 0] = np.abs(q[:, 0])
        d = B.ball(q, (0, .0, .02), (.125, .17, .110))
        d = J(d, B.limb(q, (0, .0, .0), (0, .20, -.05), .115, .12), .05)
        d = J(d, B.limb(q, (0, -.10, .022), (0, -.33, .012), .088, .066), .05)                  # upper jaw
        d = J(d, B.ball(q, (0, -.375, .042), (.080, .052, .048)), .025)
        d = J(d, B.ball(q, (.048, -.390, .060), (.030, .030, .028)), .012)
        d = B.cut(d, B.ball(q, (.050, -.418, .060), (.012, .020, .011)), .008)
        d = J(d, B.chain(q, [(0, -.13, .105), (0, -.24, .080), (0, -.34, .082)], [.022, .018, .024], .01), .02)
        low = J(B.limb(q, (0, .0, -.085), (0, -.22, -.115 - .05 * open_), .066, .046), B.ball(q, (0, -.275, -.115 - .058 * open_), (.046, .040, .026)), .02)
        d = J(d, low, .018)
        d = B.cut(d, B.ball(q, (0, -.24, -.050 - .018 * open_), (.060, .190, .020 + .020 * open_)), .010)
        for y in (-.37, -.335, -.29, -.245, -.20):                                             # teeth
            b = .030 if y == -.335 else .018
            d = J(d, B.limb(q, (.050 if y < -.3 else .060, y, -.018), (.048 if y < -.3 else .056, y - .004, -.030 - b * open_), .012, .003), .004)
        d = J(d, B.limb(q, (.030, -.270, -.100 - .045 * open_), (.032, -.285, -.045 - .03 * open_), .010, .003), .004)
        d = J(d, B.chain(q, [(0, -.02, -.085), (0, -.16, -.09 - .02 * open_), (0, -.26, -.07 - .02 * open_)], [.03, .03, .012], .01), .006)      # tongue
        d = J(d, lock(q, [(.020, -.175, .090), (.075, -.165, .128), (.135, -.10, .118), (.165, .0, .135)], [.018, .034, .030, .010], .01), .014)   # brow
        d = J(d, B.ball(q, (.083, -.150, .072), (.034, .036, .034)), .005)
        d = B.cut(d, B.ball(q, (.097, -.184, .074), (.010, .012, .012)), .004)
        d = J(d, B.chain(q, [(.115, -.13, .005), (.14, -.06, .0), (.13, .02, .02)], [.018, .030, .026], .01), .016)
        d = J(d, B.chain(q, [(.125, .035, .085), (.205, .075, .125), (.235, .145, .125)], [.020, .034, .006], .01), .01)                          # ear
        d = J(d, lock(q, [(.060, .030, .115), (.085, .140, .185), (.080, .270, .205), (.120, .380, .250), (.110, .450, .300)], [.032, .030, .024, .017, .006], .02), .014)
        d = J(d, lock(q, [(.082, .250, .205), (.130, .300, .285), (.125, .330, .345)], [.020, .014, .005], .01), .01)                          # horn and its branch
        w = lock(q, [(.070, -.385, .040), (.150, -.450, .020), (.205, -.400, .090), (.240, -.300, .070), (.290, -.260, .120)], [.016, .015, .013, .010, .005], .01)
        d = J(d, w, .008)
        if mane:
            for i, (z, y, l) in enumerate(((.05, .05, .26), (-.02, .06, .30), (-.08, .05, .28), (-.13, .0, .22), (-.15, -.07, .16))):
                x0 = .115 - .012 * i
                d = J(d, lock(q, [(x0, y - .02, z), (x0 + .07, y + l * .42, z + .03 - .035 * i), (x0 + .05, y + l * .75, z - .02 - .03 * i), (x0 + .11, y + l, z + .03 - .02 * i)], [.030, .030, .020, .005], .01), .008)
        d = J(d, lock(q, [(0, -.25, -.14 - .055 * open_), (0, -.24, -.21 - .05 * open_), (0, -.30, -.29 - .05 * open_)], [.022, .020, .004], .01), .01)
        return J(d, lock(q, [(.028, -.20, -.13 - .05 * open_), (.050, -.17, -.20 - .05 * open_), (.035, -.20, -.27 - .05 * open_)], [.020, .016, .004], .01), .01)
    return skin(f, (-.36, -.50, -.42), (.36, .50, .40), step, mat)


def dragon_foot(mat, step=.006, toes=4):
    """A bent leg at the origin (shoulder) whose claws grip at (0, -.30, -.28)."""
    def f(p):
        d = B.chain(p, [(0, 0, 0), (0, .12, -.13), (0, -.10, -.23), (0, -.17, -.25)], [.085, .062, .042, .045], .04)
        for i in range(toes):
            a = (i - (toes - 1) / 2) * .52 if i < 3 or toes < 4 else 2.6
            c, s = math.cos(a), math.sin(a)
            g = lambda r, z: (s * r, -.17 - c * r, z)
            d = J(d, B.chain(p, [g(.02, -.25), g(.09, -.215), g(.15, -.26)], [.030, .028, .022], .015), .012)
            d = J(d, B.chain(p, [g(.15, -.255), g(.20, -.27), g(.215, -.325)], [.022, .015, .003], .006), .006)
        for k in range(3):                                      # hair at the elbow
            d = J(d, lock(p, [(0, .12, -.13), (0, .22 + .03 * k, -.11 + .04 * k), (0, .32, -.03 + .09 * k)], [.035, .022, .004], .01), .01)
        return d
    return skin(f, (-.30, -.45, -.40), (.30, .40, .22), step, mat)


def flame(path, r, mat, up=(0, 0, 1)):
    """A lick of hair or fire, flat and pointed."""
    p = spline(path, 10)
    t = np.linspace(0, 1, len(p))
    return tube(p, r * np.sin(np.clip(t * .94 + .06, 0, 1) ** .7 * math.pi) + .002, mat, section=np.array([(math.cos(a) * .45, math.sin(a)) for a in np.linspace(0, 6.283, 14, endpoint=False)]), up=up)


def feather(L, w, mat, bend=.10, rib=None, notch=0.):
    """A feather from the origin along -z... along +x it is wide, its face looks along -y."""
    n, m = 36, 9
    t = np.linspace(0, 1, n)
    half = w / 2 * np.clip(np.sin(np.clip(t * .93 + .05, 0, 1) ** .75 * math.pi), .05, 1) ** .7
    u = np.linspace(-1, 1, m)
    x = half[:, None] * u[None]
    z = t[:, None] * L - np.abs(u)[None] * half[:, None] * .35
    y = -bend * L * np.sin(t * 1.4)[:, None] + .10 * w * (1 - np.abs(u))[None] * -1 + .010 * w * np.sin(t * 150)[:, None] * np.abs(u)[None]
    o = grid(np.stack([x, y, z], 2), mat)
    s = o.modifiers.new('s', 'SOLIDIFY')
    s.thickness = max(.006, w * .05)
    return o


def copies(o, spots):
    """The same mesh at every (at, look, up, s); the first one moves."""
    out = []
    for i, (at, look, up, s) in enumerate(spots):
        q = o if i == 0 else again(o)
        out.append(place(q, at, look, up, s))
    return out


FINGERS = [(-.036, .0), (-.012, .010), (.012, .006), (.034, -.006)]


def hand(mat, pose='open', step=.0042, thumb=1):
    """Wrist at the origin, fingers towards +z, palm to -y; .26 long. A right hand seen from its palm has the thumb on the left (thumb=1)."""
    curl = {'open': (.15, .12, .12, .15), 'bless': (.12, .10, 1.9, 2.0), 'hold': (1.75, 1.8, 1.8, 1.75), 'rest': (.55, .60, .65, .70), 'pinch': (1.35, .45, .30, .20), 'point': (.1, 1.9, 2., 2.)}[pose]
    t = thumb
    def f(p):
        q = p.copy()
        q[:, 0] *= -t
        d = J(B.limb(q, (0, 0, -.10), (0, 0, .0), .034, .030), B.ball(q, (0, .0, .058), (.048, .021, .058)), .02)
        d = J(d, B.ball(q, (.030, -.012, .036), (.020, .018, .034)), .012)
        for i, (x, dz) in enumerate(FINGERS):
            x = -x                                              # first finger next to the thumb
            a, pt, L = .0, np.array((x, 0, .098 + dz)), (.046, .030, .022)
            pts, rs = [pt], [.0135]
            spread = x * (1.2 if pose == 'open' else .3)
            for k, l in enumerate(L):
                a += curl[i] * (.45 if k == 0 else .9) / 1.1
                pt = pt + np.array((spread * l / .05 * .6, -math.sin(a) * l, math.cos(a) * l))
                pts.append(pt)
                rs.append((.0130, .0115, .0085)[k])
            d = J(d, B.chain(q, pts, rs, .004), .006)
        th = {'hold': [(.030, -.012, .030), (.046, -.040, .058), (.020, -.062, .080)], 'pinch': [(.030, -.010, .030), (.056, -.036, .066), (.044, -.064, .094)]}.get(pose, [(.032, -.006, .028), (.062, -.020, .062), (.074, -.026, .100)])
        return J(d, B.chain(q, th, [.017, .0150, .0100], .006), .010)
    return skin(f, (-.11, -.12, -.13), (.11, .06, .23), step, mat)


def visage(h, smile=.3, laugh=0., old=0., awake=0., ears=1., full=1.):
    """A face looking along -y, .32 high. awake 0: eyes cast down in thought, 2: left to the painter, 3: the mouth too; laugh: open mouth, raised cheeks, eyes like crescents."""
    k = h.copy()
    k[:, 0] = np.abs(k[:, 0])
    c, up = 1 + .06 * (full - 1), .012 * smile + .020 * laugh
    e = J(B.ball(h, (0, .012, .035), (.126, .145, .145)), B.ball(h, (0, -.030, -.058), (.115 * c, .110, .112)), .05)
    e = J(e, B.ball(h, (0, -.086, -.134), (.054, .042, .036)), .04)
    e = J(e, B.ball(k, (.060, -.088, -.040 + .018 * laugh), (.044 * c, .042, .040)), .028)
    if full > 1.2:
        e = J(e, B.ball(h, (0, -.052, -.142), (.092, .070, .044)), .012)
    e = B.cut(e, B.ball(k, (.050, -.168 - .006 * (awake >= 2), .012), (.036, .030, .022)), .022)
    young = awake >= 2                                      # what the brush will add needs no ridge
    e = e if young else J(e, lock(k, [(.010, -.150, .004), (.018, -.150, .036), (.052, -.143, .060 + .010 * laugh), (.098, -.104, .036)], [.008, .0075, .0085, .004]), .010)
    n = .78 if young else 1.
    e = J(e, B.limb(h, (0, -.130, .045), (0, -.152 - .004 * n, -.020), .0115 * n, .013 * n), .014)
    e = J(J(e, B.ball(h, (0, -.160, -.030), (.0175 * n, .0165, .015 * n)), .010), B.ball(k, (.0175 * n, -.146, -.034), (.0125 * n, .014, .0115 * n)), .006)
    e = J(e, B.ball(k, (.050, -.126, .009), (.031, .020, .019)), .005)
    if laugh:
        e = B.cut(e, lock(k, [(.022, -.150, .000), (.050, -.153, .013), (.080, -.134, .000)], [.0035, .0045, .003]), .003)
    elif awake >= 2:
        pass
    elif awake:
        e = B.cut(e, lock(k, [(.022, -.146, .006), (.050, -.150, .0175), (.082, -.131, .006)], [.0025, .0032, .002]), .003)
        e = B.cut(e, lock(k, [(.026, -.147, .003), (.050, -.149, -.004), (.078, -.133, .003)], [.0015, .002, .0015]), .003)
        e = B.cut(e, B.ball(k, (.050, -.149, .009), (.0055, .007, .0055)), .002)
    else:
        e = B.cut(e, lock(k, [(.022, -.146, .004), (.050, -.150, -.0045), (.080, -.132, .004)], [.0025, .0035, .002]), .003)
    if not young:
        e = B.cut(e, lock(k, [(.020, -.146, .017), (.050, -.149, .0285), (.084, -.126, .015)], [.0015, .0028, .0015]), .004)
    if laugh:
        e = B.cut(e, lock(k, [(0, -.156, -.087), (.024, -.150, -.082), (.046, -.134, -.064)], [.0165, .0125, .003]), .005)
        e = J(e, B.ball(h, (0, -.128, -.074), (.034, .014, .0085)), .002)
    z, b = -.066 - .004 * laugh, .25 if awake == 3 else .7 if young else 1.
    e = J(e, lock(k, [(0, -.1515, z), (.013, -.1535, z + .004), (.030, -.144, z - .002 + up * .4), (.042, -.130, z - .004 + up)], [.0075 * b, .0082 * b, .006 * b, .002]), .005)
    e = J(e, lock(k, [(0, -.149, z - .0195 - .020 * laugh), (.018, -.146, z - .018 - .017 * laugh), (.038 + .008 * laugh, -.131, z - .006 + up)], [.0095 * b, .0085 * b, .002]), .005)
    if not laugh:
        e = B.cut(e, lock(k, [(0, -.162, z - .0085), (.016, -.1605, z - .0075), (.044, -.136, z - .006 + up)], [.0022, .0022, .0015]), .0025)
    if (smile or laugh) and not young:
        e = B.cut(e, lock(k, [(.034, -.146, -.036), (.056, -.136, -.056), (.062, -.118, -.082)], [.002, .0035 + .003 * laugh, .001]), .010)
    if old:
        for j in range(3):
            e = B.cut(e, lock(k, [(0, -.132 + .012 * j, .084 + .018 * j), (.035, -.126 + .012 * j, .088 + .018 * j), (.070, -.100 + .010 * j, .080 + .018 * j)], [.0028 * old, .0028 * old, .001]), .005)
        e = B.cut(e, lock(k, [(.030, -.140, -.012), (.052, -.138, -.018), (.078, -.120, -.008)], [.0015, .0025 * old, .0015]), .005)
    r = J(B.ball(k, (.132, .010, .0), (.015, .034, .042)), B.ball(k, (.131, .004, -.055 * ears), (.014, .021, .055 * ears)), .015)
    r = B.cut(r, B.ball(k, (.150, .002, .002), (.014, .018, .026)), .006)
    return J(e, r, .010)


def lion_face(p, horns=0, curls_=True, open_=1.):
    """A guardian's head, .5 high: broad muzzle, bulging eyes, a mane of tight curls."""
    q = p.copy()
    q[:, 0] = np.abs(q[:, 0])
    d = J(B.ball(q, (0, .02, .02), (.155, .150, .140)), B.ball(q, (0, -.130, -.020), (.112, .100, .066)), .05)
    d = J(d, B.ball(q, (.062, -.185, -.012), (.058, .050, .046)), .015)
    d = J(d, B.ball(q, (0, -.225, .030), (.052, .034, .030)), .012)
    d = B.cut(d, B.ball(q, (.026, -.258, .022), (.013, .016, .010)), .005)
    d = J(d, B.limb(q, (0, -.20, .040), (0, -.11, .095), .030, .034), .015)
    d = J(d, J(B.ball(q, (0, -.120, -.115 - .02 * open_), (.088, .098, .032)), B.ball(q, (0, -.195, -.120 - .025 * open_), (.044, .030, .030)), .02), .02)
    d = B.cut(d, B.ball(q, (0, -.200, -.078), (.088, .100, .016 + .014 * open_)), .010)
    d = J(d, B.limb(q, (.066, -.222, -.045), (.064, -.226, -.092), .015, .003), .004)
    for x in (.018, .044):
        d = J(d, B.limb(q, (x, -.232, -.046), (x, -.234, -.066), .012, .006), .003)
    d = J(d, lock(q, [(.018, -.155, .098), (.068, -.165, .122), (.125, -.110, .108), (.160, -.05, .130)], [.020, .034, .030, .010]), .012)
    d = J(d, B.ball(q, (.070, -.142, .068), (.034, .032, .032)), .004)
    d = B.cut(d, B.ball(q, (.078, -.178, .066), (.010, .010, .010)), .004)
    d = J(d, lock(q, [(.125, .0, .10), (.185, .01, .15), (.190, .02, .20)], [.034, .030, .006]), .01)
    if curls_:
        for r, z, n, R in ((.140, .115, 4, .040), (.172, .045, 4, .044), (.178, -.035, 4, .046), (.165, -.115, 4, .046), (.120, -.175, 3, .042)):
            for i in range(n):
                t = .25 + i * (2.9 / n)
                c = np.array((r * math.sin(t * .9 + .62), .02 - r * math.cos(t * .9 + .62) * .95, z))
                e = B.ball(q, tuple(c), R)
                s = np.hypot(np.hypot(q[:, 0] - c[0] * 1.18, q[:, 1] - c[1] * 1.18), q[:, 2] - c[2])
                d = J(d, e - .004 * np.sin(s * 330), .006)
    for i in range(horns):
        x = 0 if horns == 1 else .055
        d = J(d, lock(q, [(x, -.06, .14), (x * 1.4, .04, .22), (x * 1.6, .20, .25), (x * 1.8, .28, .31)], [.034, .032, .022, .004]) + .003 * np.sin(q[:, 1] * 130), .012)
    for x, l in ((.0, .15), (.045, .12), (.085, .10)):
        d = J(d, lock(q, [(x, -.15, -.145), (x * 1.1, -.17, -.145 - l * .6), (x * 1.2, -.13, -.150 - l)], [.026, .022, .003]), .008)
    return d


def lion_head(mat, step=.0075, horns=0, curls_=True, open_=1.):
    return skin(lambda p: lion_face(p, horns, curls_, open_), (-.30, -.34, -.36), (.30, .36, .38), step, mat)


def ram_head(mat, step=.0075):
    """A ram looking along -y, .5 long; the horns curl once round the ears."""
    def f(p):
        q = p.copy()
        q[:, 0] = np.abs(q[:, 0])
        d = J(B.ball(q, (0, .04, .02), (.125, .16, .125)), B.limb(q, (0, -.04, .0), (0, -.27, -.075), .105, .062), .05)
        d = J(d, B.ball(q, (0, -.305, -.085), (.064, .044, .044)), .02)
        d = B.cut(d, lock(q, [(.018, -.345, -.066), (.042, -.330, -.062)], [.006, .005], .003), .004)
        d = B.cut(d, lock(q, [(0, -.350, -.100), (.040, -.315, -.105), (.066, -.25, -.095)], [.004, .004, .002]), .004)
        d = J(d, lock(q, [(.060, -.13, .075), (.105, -.085, .080), (.130, -.02, .060)], [.016, .020, .010]), .010)
        d = J(d, B.ball(q, (.100, -.100, .040), (.024, .030, .024)), .004)
        d = B.cut(d, B.ball(q, (.125, -.108, .040), (.008, .010, .008)), .003)
        d = J(d, lock(q, [(.12, .06, .0), (.21, .03, -.03), (.27, -.04, -.05)], [.030, .036, .004]), .008)
        t = np.linspace(0, 1, 26)
        a = 1.9 - t * 7.0
        R = .185 * (1 - .48 * t)
        P = np.stack([.085 + .165 * t, .07 - R * np.cos(a) - .02, .05 + R * np.sin(a)], 1)
        h = B.chain(q, [tuple(x) for x in P], list(np.interp(t, [0, .1, .6, 1], [.055, .066, .048, .010])), .008)
        u = np.arctan2(q[:, 2] - .05, -(q[:, 1] - .05))
        return J(d, h + .0045 * np.sin(u * 26), .010)
    return skin(f, (-.34, -.40, -.26), (.34, .40, .34), step, mat)


def draped(p, h=1.35, w=.24, hem=.30, n=13, bow=.020):
    """A standing gown from the waist to the ground: long folds below, bows of cloth between the knees."""
    x, y, z = p.T
    t = np.clip(z / h, 0, 1)
    r = hem * (1 - t) ** 1.6 + w * (1 - (1 - t) ** 1.6)
    a = np.arctan2(x, -y)
    low = np.clip(1 - t * 1.25, 0, 1)
    long = (.5 + .5 * np.cos(n * a + .9 * np.sin(a * 3) + 2.2 * np.sin(z * 2.2))) ** 1.8 * .050 * low ** .7
    swag = (.5 + .5 * np.sin(34 * (z - 1.3 * x ** 2 / (w + .1)) + 1.2 * np.sin(x * 6))) ** 2 * bow * np.clip((t - .25) * 4, 0, 1) * (y < 0)
    d = np.hypot(x, y * 1.28) - r - long - swag
    return np.maximum(np.maximum(d * .72, -z), z - h)


def make_up(h, what):
    """What a painter adds to a carved face, as thin solids of their own colour: 'line' for eyes and brows, 'lips'."""
    k = h.copy()
    k[:, 0] = np.abs(k[:, 0])
    if what == 'lips':
        return J(lock(k, [(0, -.1535, -.0665), (.014, -.1550, -.063), (.038, -.134, -.067)], [.0075, .0080, .002]), lock(k, [(0, -.1510, -.085), (.014, -.149, -.083), (.032, -.136, -.073)], [.0085, .0070, .002]), .003)
    d = lock(k, [(.018, -.1475, .004), (.050, -.1520, -.0035), (.090, -.126, .008)], [.0030, .0046, .0020], .002)
    return np.minimum(d, lock(k, [(.016, -.1560, .042), (.052, -.1520, .066), (.100, -.108, .042)], [.0030, .0044, .0015], .002))
