"""青铜: cast vessels, weapons, weights and fittings."""
from paperwork import *


def bronze_band(w=2400, h=620, masks=3, lw=6):
    """Height map for a vessel: masks on thunder ground between cord lines."""
    c = Canvas(w, h, 0.)
    thunder(c, 0, 20, w, h - 40, 52, .42, 9)
    g = nd.gaussian_filter(c.grey(), 2.2)
    c = Canvas(w, h, 0.)
    for i in range(masks):
        taotie(c, (i + .5) * w / masks, h * .06, w / masks * .90, h * .88, 1., .75, .0, 9)
    m = c.grey()
    cov = nd.binary_dilation(m > .05, iterations=9)
    return np.where(cov, emboss(m > .3, 13) * (.55 + .45 * m), g)


def ding():
    b = bronze_band(2400, 560, 3)
    H = np.zeros((1000, 2400), np.float32)
    H[90:90 + 560] = b
    for y in (66, 670):
        H[y:y + 16] = .7
    H = nd.gaussian_filter(H, 1.2)
    m = bronze(.55, height=None)
    prof = spline([(.02, .66), (.48, .70), (.82, .84), (.945, 1.12), (.95, 1.50), (.93, 1.82)], 30)
    lathe(prof, m, seg=900, n=420, relief=H, amp=.055, vspan=(.72, 1.80))
    lathe(spline([(.93, 1.81), (1.03, 1.83), (1.035, 1.93), (.96, 1.94), (.86, 1.86), (.85, 1.3), (.6, .95), (.02, .85)], 8), m, seg=160)
    for i in range(3):
        a = math.radians(-90 + 60 + 120 * i)
        x, y = .60 * math.cos(a), .60 * math.sin(a)
        lathe(spline([(.02, 0), (.15, 0), (.155, .05), (.12, .25), (.125, .5), (.19, .78), (.24, .95), (.1, 1.1)], 10), m, seg=64, at=(x, y, 0))
    for i in range(6):                                         # flanges between the masks
        a = math.radians(-90 + 60 * i)
        for k in range(4):
            box((.07, .05, .13), (.985 * math.cos(a), .985 * math.sin(a), 1.17 + k * .155), m, .012, (0, 0, a))
    for s in (-1, 1):
        ring = [(-.24, 0), (-.25, .38), (-.18, .50), (.18, .50), (.25, .38), (.24, 0), (.13, 0), (.13, .33), (.09, .38), (-.09, .38), (-.13, .33), (-.13, 0)]
        prism(ring, .13, m, .022, (s * .955, 0, 1.88), (math.pi / 2, 0, math.pi / 2))
    return dict(pitch=15, spin=14)


def tarnished(patina=.75, metal_=(.34, .19, .07)):
    return bronze(patina, metal_)


def ears(x, z, mat, s=1., t=.13, at_y=0):
    ring_ = [(-.24, 0), (-.25, .38), (-.18, .50), (.18, .50), (.25, .38), (.24, 0), (.13, 0), (.13, .33), (.09, .38), (-.09, .38), (-.13, .33), (-.13, 0)]
    for k in (-1, 1): prism([(a * s, b * s) for a, b in ring_], t, mat, .022, (k * x, at_y, z), (math.pi / 2, 0, math.pi / 2))


def square_ding():
    """Four legs, four walls with masks on thunder ground, flanges at every edge."""
    m = tarnished(.6)
    def wall(W, H):
        c = Canvas(W, H, 0.); thunder(c, 20, 20, W - 40, H - 40, 60, .42, 8); g = nd.gaussian_filter(c.grey(), 2.)
        c = Canvas(W, H, 0.); taotie(c, W / 2, H * .10, W * .84, H * .78, 1., .75, 0., 9)
        for i in range(2):
            for j in range(9): c.disc(W * (.045 + .91 * i), H * (.06 + .11 * j), 17, 1.)
        for j in range(11): c.disc(W * (.08 + .084 * j), H * .945, 17, 1.)
        k = c.grey(); return nd.gaussian_filter(np.where(nd.binary_dilation(k > .05, iterations=8), emboss(k > .3, 13) * (.55 + .45 * k), g), 1.)
    a, b = wall(1400, 860), wall(1000, 860)
    W, D, z, H = 1.9, 1.36, .80, 1.14
    for s in (-1, 1):
        slab(W, H, m, relief=a, amp=.055, n=720, thick=.08, at=(0, s * D / 2, z), rot=(0, 0, 0 if s < 0 else math.pi)); slab(D, H, m, relief=b, amp=.055, n=560, thick=.08, at=(s * W / 2, 0, z), rot=(0, 0, s * math.pi / 2))
        for y in (-1, 1):
            lathe(spline([(.14, 0), (.16, .04), (.12, .24), (.13, .50), (.17, .74), (.17, .84)], 10), m, 60, at=(s * (W / 2 - .17), y * (D / 2 - .17), 0))
            for k in range(6): box((.09, .09, .15), (s * (W / 2 + .03), y * (D / 2 + .03), z + .10 + k * .185), m, .015, (0, 0, math.pi / 4))
    box((W, D, .10), (0, 0, z + .05), m, .03)
    rim = [(-W / 2 - .08, -D / 2 - .08), (W / 2 + .08, -D / 2 - .08), (W / 2 + .08, D / 2 + .08), (-W / 2 - .08, D / 2 + .08)]
    prism(rim, .12, m, .025, (0, 0, z + H + .03), (0, 0, 0), [[(a * .86, b * .80) for a, b in rim]])
    ears(W / 2 - .04, z + H + .06, m, 1.0, .12)
    return dict(pitch=17, spin=26)


def tlv_mirror():
    """The back of a Han mirror: knob, square, the marks of a game board, beasts and a ring of words."""
    n = 1300
    c = Canvas(n, n, 0.); c.disc(n / 2, n / 2, n * .495, 1.); mask = c.grey()
    c = Canvas(n, n, 0.); o = n / 2
    for r, w in ((.475, .045), (.405, .012), (.36, .010), (.30, .008)): c.disc(o, o, n * r, 1., 1, n * w)
    for i in range(96): a = i * math.pi / 48; c.fill([(o + n * r * math.cos(a + d), o + n * r * math.sin(a + d)) for r, d in ((.385, -.02), (.42, 0), (.385, .02))], 1.)
    s = n * .125; c.frame(o - s, o - s, 2 * s, 2 * s, n * .014, 1.); c.frame(o - s * .72, o - s * .72, 1.44 * s, 1.44 * s, n * .007, 1.)
    for k in range(4):
        with c.at(o, o, k * math.pi / 2):
            c.line([(0, -s - n * .012), (0, -s - n * .055)], n * .014, 1.); c.line([(-n * .035, -s - n * .062), (n * .035, -s - n * .062)], n * .014, 1.)
            c.line([(-n * .035, -n * .285), (n * .02, -n * .285), (n * .02, -n * .245)], n * .013, 1.)
            with c.at(0, 0, math.pi / 4): c.line([(-n * .04, -n * .288), (0, -n * .245), (n * .04, -n * .288)], n * .013, 1.)
            for q in (-1, 1): c.disc(q * n * .085, -n * .205, n * .016, 1.); cloud(c, q * n * .145, -n * .235, n * .030, 0., 1., 3, q)
    for i, ch in enumerate('尚方作竟真大巧上有仙人不知老渴饮玉泉饥食枣'): a = i * 2 * math.pi / 22; c.glyph(ch, o + n * .332 * math.sin(a), o - n * .332 * math.cos(a), n * .040, 'song', 1., rot=a)
    m = tarnished(.55, (.30, .22, .13)); h = nd.gaussian_filter(emboss(c.grey() > .45, 7), .8)
    carve(mask, h, 2.1, .07, .05, 700, .02, m, at=(0, -.02, .16), rot=(math.radians(-7), 0, 0))
    k = lathe(spline([(.001, .13), (.08, .11), (.13, .04), (.14, -.02)], 8), m, 60); move(k, (0, -.15, 1.20), (math.pi / 2, 0, 0))
    red = silk(None, (.42, .012, .012)); tube(spline([(-.13, -.20, 1.20), (-.24, -.24, .98), (-.20, -.26, .62), (-.26, -.27, .38)], 8), .022, red, 10); tube(spline([(.13, -.20, 1.20), (-.05, -.27, 1.02), (-.12, -.27, .70), (-.08, -.28, .44)], 8), .022, red, 10)
    w = wood(); box((1.1, .5, .08), (0, .05, .02), w, .02)
    for q in (-1, 1): prism(smooth([(-.2, 0), (.34, 0), (.30, .10), (.16, .12), (.22, .66), (.15, .68), (.04, .16), (-.06, .10), (-.12, .22), (-.2, .2)], 6, True), .07, w, .012, (q * .42, .02, .03), (math.pi / 2, 0, math.pi / 2))
    return dict(pitch=8, spin=14)


def censer(kind='xuande'):
    """A plain, heavy censer whose skin is its whole beauty."""
    m = Mat('xuande', metal=1., rough=.30)
    k = m.ramp(m.noise(1.7, 7, .62, warp=.6), [(.32, (.13, .040, .014)), (.50, (.32, .125, .040)), (.62, (.50, .24, .075)), (.74, (.86, .56, .20))])
    m.set(base=m.mix(m.ramp(m.curve(), [(.50, 0.), (.58, 1.)]), k, (.70, .40, .15))); m.bump(m.noise(20, 4, .7), .05, .01)
    lathe(spline([(.001, .16), (.50, .17), (.86, .34), (.98, .62), (.88, .88), (.72, .98), (.74, 1.04), (.82, 1.08), (.82, 1.12), (.74, 1.12), (.66, 1.02), (.80, .84), (.8, .5), (.3, .26), (.001, .26)], 14), m, 200)
    for a in (-90, 30, 150): a = math.radians(a); lathe(spline([(.001, 0), (.06, .0), (.085, .06), (.14, .20), (.16, .32)], 8), m, 40, at=(.56 * math.cos(a), .56 * math.sin(a), 0))
    for s in (-1, 1): tube(spline([(s * .74, 0, 1.06), (s * .92, 0, 1.16), (s * 1.12, 0, 1.06), (s * 1.10, 0, .84), (s * .94, 0, .74)], 12), np.interp(np.linspace(0, 1, 49), [0, .4, 1], [.060, .052, .070]), m, 20)
    stand(.86, .20); lathe([(.70, 1.0), (.001, 1.02)], plain((.45, .42, .38), .95), 60)
    for x, y, h in ((-.07, .0, .95), (.04, .05, 1.08), (.07, -.06, .86)): tube([(x, y, 1.0), (x * 1.3, y, 1.0 + h * .62)], .011, plain((.20, .07, .03), .8), 8); lathe([(.012, 0), (.012, .03)], Mat('ember', emit=(1, .25, .05), power=3., base=(.3, .05, .02)), 8, at=(x * 1.3, y, 1.0 + h * .62))
    return dict(pitch=13, spin=14)


def wine_cup():
    """爵: spout and tail, two posts, three blade legs, a handle with a beast's head."""
    m = tarnished(.7)
    W, H = 2400, 420
    c = Canvas(W, H, 0.); thunder(c, 0, 60, W, H - 120, 60, .45, 8)
    for i in range(3): taotie(c, (i + .5) * W / 3, 60, W / 3 * .88, H - 120, 1., .75, 0., 8)
    c.rect(0, 20, W, 14, .8); c.rect(0, H - 34, W, 14, .8)
    u = np.linspace(0, 2 * math.pi, 361); z = np.linspace(0, 1, 120)
    A, Z = np.meshgrid(u, z, indexing='ij')
    r = .40 + .10 * Z ** 2 - .10 * np.clip(.22 - Z, 0, 1) * 4
    top = np.clip((Z - .72) / .28, 0, 1) ** 1.6
    X = r * np.cos(A) * (1 + top * (1.30 * np.clip(np.cos(A), 0, 1) ** 3 + .95 * np.clip(-np.cos(A), 0, 1) ** 3)); Y = r * np.sin(A) * (1 - top * .22 * np.abs(np.cos(A)) ** .8)
    Zz = .86 + 1.02 * Z + top * (.30 * np.clip(np.cos(A), 0, 1) ** 2 + .34 * np.clip(-np.cos(A), 0, 1) ** 2)
    P = np.stack([X, Y, Zz], 2)
    uv = np.stack([(A / (2 * math.pi) + .25) % 1.0001, np.clip((Z - .22) / .48, 0, 1)], 2)
    o = grid(P, m, uv, relief=nd.gaussian_filter(c.grey(), 1.4), amp=.035, flip=False); s = o.modifiers.new('s', 'SOLIDIFY'); s.thickness, s.offset = .05, -1
    lathe(spline([(.001, .80), (.20, .82), (.37, .93)], 8), m, 80)
    for k in range(3):
        a = math.radians((90, 210, 330)[k]); c0 = np.array((math.cos(a), math.sin(a), 0))
        tube([tuple(c0 * .26 + (0, 0, .98)), tuple(c0 * .36 + (0, 0, .5)), tuple(c0 * .54)], [.12, .085, .035], m, 3, section=np.array([(1, 0), (-.5, .8), (-.5, -.8)]))
    for s in (-1, 1): tube([(.34, s * .30, 1.86), (.34, s * .32, 2.22)], .030, m, 12); lathe(spline([(.10, 0), (.11, .03), (.07, .12), (.02, .18), (.001, .19)], 8), m, 32, at=(.34, s * .32, 2.20))
    tube(spline([(0, -.42, 1.62), (0, -.68, 1.60), (0, -.72, 1.30), (0, -.44, 1.12)], 10), .050, m, 14); box((.16, .14, .14), (0, -.50, 1.64), m, .04)
    return dict(pitch=11, spin=18)


def sword(kind='warring'):
    """Two blades a few centuries apart: one with ringed hilt and gilded guard, one with a net of lozenges and inlaid signs."""
    m = tarnished(.62 if kind == 'warring' else .25, (.34, .20, .08) if kind == 'warring' else (.46, .32, .14))
    W, H = 260, 1600
    c = Canvas(W, H, 0.)
    if kind != 'warring':
        for j in range(-2, 40):
            for s in (-1, 1): c.line([(0, j * 46), (W, j * 46 + s * W * .8)], 6, 1.)
        for i, ch in enumerate('越王用劍'): c.rect(W * .18, 60 + i * 120, W * .64, 120, 0.); c.glyph(ch, W / 2, 120 + i * 120, 100, 'song', .999)
    t = nd.gaussian_filter(c.grey(), .8)
    if kind != 'warring':
        b = m.b.inputs['Base Color'].links[0].from_socket; m.set(base=m.mix(m.math('MULTIPLY', m.tex(t, True), .85), b, (.05, .035, .025)))
    L, w = 2.2, .165
    z = np.linspace(0, 1, 200); x = np.linspace(-1, 1, 33)
    width = w * np.where(z < .62, 1 - .10 * z, np.interp(z, [.62, .80, .95, 1], [.94, .86, .50, .0]))
    for s in (-1, 1):
        P = np.array([[(q * a, -s * (.034 * (1 - abs(q)) + .010 * (abs(q) < .28)) * min(1, a / w * 1.3), .62 + L * b) for a, b in zip(width, z)] for q in x]); grid(P, m, flip=s < 0)
    g = gilt() if kind == 'warring' else bronze(.4, (.30, .20, .10))
    box((.50, .15, .10), (0, 0, .60), g, .03); prism([(-.25, 0), (.25, 0), (.16, .10), (0, .05), (-.16, .10)], .13, g, .01, (0, 0, .63), (math.pi / 2, 0, 0))
    lathe(spline([(.066, .12), (.058, .34), (.062, .56)], 8), m if kind == 'warring' else silk(None, (.10, .05, .03)), 40)
    for q in (.26, .43): lathe(spline([(.066, q - .03), (.095, q - .02), (.095, q + .02), (.066, q + .03)], 6), m, 40)
    lathe(spline([(.001, 0), (.13, .0), (.15, .03), (.07, .10), (.06, .14)], 8), m, 60)
    return m


def ringed_sword():
    sword(); w = wood()
    parts = [o for o in bpy.context.scene.objects if o.type == 'MESH' and not o.get('set')]
    e = bpy.data.objects.new('e', None); bpy.context.scene.collection.objects.link(e)
    for o in parts: o.parent = e
    e.location, e.rotation_euler = (-1.42, 0, .52), (0, math.radians(90), 0); bpy.context.view_layer.update()
    for o in parts: M = o.matrix_world.copy(); o.parent = None; o.matrix_world = M
    for x in (-.70, .72): prism(smooth([(-.26, 0), (.26, 0), (.20, .08), (.09, .12), (.08, .30), (.12, .42), (.09, .50), (.04, .42), (-.04, .42), (-.09, .50), (-.12, .42), (-.08, .30), (-.09, .12), (-.20, .08)], 6, True), .10, w, .015, (x, 0, 0), (math.pi / 2, 0, math.pi / 2))
    box((1.7, .12, .08), (0, 0, .06), w, .02)
    return dict(pitch=22, spin=-24)


def king_sword():
    sword('spring'); w = wood()
    lathe(spline([(.001, -.22), (.52, -.22), (.56, -.16), (.44, -.10), (.30, -.05), (.22, .02), (.16, .06), (.15, .0), (.001, -.02)], 10), w, 100)
    return dict(pitch=6, spin=14)


def belt_hook():
    """Gold and silver cloud scrolls inlaid on a curving body, a dragon's head for the hook."""
    W, H = 2000, 520
    c, g = Canvas(W, H, 0.), Canvas(W, H, 0.)
    for i in range(7):
        x = 260 + i * 230; s = 1 if i % 2 else -1
        c.line(spiral(x, H / 2 + s * 66, 96, 1.7, 0, s), 17, 1.); g.line(spiral(x + 110, H / 2 - s * 72, 70, 1.6, 2, -s), 15, 1.); c.brush([(x, H / 2 + s * 60), (x + 90, H / 2 - s * 20), (x + 200, H / 2 - s * 100)], 26, 1., 1, (.05, .6))
    c.rect(140, 70, 24, H - 140, 1.); c.rect(W - 150, 70, 24, H - 140, 1.)
    m = bronze(.35, (.16, .11, .06)); b = m.b.inputs['Base Color'].links[0].from_socket; r = m.b.inputs['Metallic'].links[0].from_socket
    a, s = m.tex(c.grey(), True), m.tex(g.grey(), True)
    m.set(base=m.mix(s, m.mix(a, b, (.98, .66, .24)), (.88, .87, .84)), metal=m.math('MAXIMUM', r, m.math('MAXIMUM', a, s)))
    t = np.linspace(0, 1, 220); u = np.linspace(-1, 1, 50)
    w = np.interp(t, [0, .06, .5, .82, .92, 1], [.10, .28, .34, .17, .10, .085])
    x, z = -1.3 + 2.6 * t, .30 + .52 * np.sin(t * math.pi) ** 1.2
    P = np.array([[(a, q * b, c_ + .13 * math.sqrt(max(0, 1 - q * q)) * (.4 + b)) for a, b, c_ in zip(x, w, z)] for q in u])
    uv = np.array([[(k, .5 + q * .5) for k in t] for q in u]); o = grid(P, m, uv, flip=True); q = o.modifiers.new('s', 'SOLIDIFY'); q.thickness = .05
    mm = bronze(.35, (.30, .20, .10)); B = Blob
    def f(p):
        q = p.copy(); q[:, 1] = np.abs(q[:, 1])
        d = B.chain(p, [(1.26, 0, .34), (1.46, 0, .36), (1.56, 0, .58), (1.40, 0, .78), (1.16, 0, .78)], [.10, .10, .10, .13, .08], .04)
        d = B.join(d, B.ball(q, (1.38, .10, .86), (.05, .045, .045)), .02); return B.join(d, B.chain(q, [(1.46, .06, .88), (1.62, .11, .94), (1.74, .13, .88)], [.04, .03, .015], .02), .02)
    skin(f, (1.1, -.3, .2), (1.85, .3, 1.1), .011, mm)
    lathe(spline([(.14, 0), (.15, .03), (.06, .08), (.05, .5)], 6), mm, 40, at=(-.1, 0, .30)); w = wood(); box((2.1, .62, .10), (0, 0, .0), w, .03); lathe([(.07, .05), (.05, .32)], w, 24, at=(-.1, 0, 0)); lathe([(.05, .05), (.035, .42)], w, 24, at=(.9, 0, 0))
    return dict(pitch=36, spin=14)


def turtle_seal():
    """A magistrate's bronze seal, turtle on top, its red impression beside it."""
    B, J = Blob, Blob.join
    def f(p):
        q = p.copy(); q[:, 1] = np.abs(q[:, 1])
        d = B.brick(p, (0, 0, .20), (.44, .44, .20), .025)
        t = np.maximum(B.ball(p, (0, 0, .50), (.38, .31, .25)), .44 - p[:, 2]) + .010 * (np.abs(np.sin(p[:, 0] * 13)) * np.abs(np.sin(p[:, 1] * 13)) < .12)
        t = J(t, B.brick(p, (0, 0, .475), (.38, .30, .035), .03), .02); t = J(t, B.chain(p, [(-.32, 0, .52), (-.46, 0, .62), (-.54, 0, .62)], [.08, .075, .07], .04), .03)
        for x in (-.24, .24): t = J(t, B.limb(q, (x, .20, .48), (x * 1.3, .34, .43), .065, .05), .03)
        t = np.maximum(t, -(np.sqrt(p[:, 0] ** 2 + (p[:, 2] - .47) ** 2) - .085)); return np.minimum(d, t)
    o = skin(f, (-.7, -.55, -.04), (.6, .55, .85), .0095, tarnished(.6)); move(o, (-.30, .12, 0), (0, 0, .3))
    c = Canvas(900, 900, (1, 1, 1)); seal(c, '军司马印'.replace('军', '軍').replace('马', '馬'), 450, 450, 620, (.74, .07, .04), True)
    t = aged(900, 900, (.90, .84, .68), 3, .3, .2); move(grid(np.array([[((u - .5) * .9, (v - .5) * .9, .012 + .05 * max(0, u + v - 1.62) ** 2) for v in np.linspace(0, 1, 20)] for u in np.linspace(0, 1, 20)]), paper(t * c.array(), rough=.8)), (.48, -.46, 0), (0, 0, -.16))
    return dict(pitch=30, spin=-8)


def steamer():
    """甗: a deep upper pot for the grain over a three-lobed boiler."""
    m = tarnished(.72)
    c = Canvas(2400, 300, 0.); thunder(c, 0, 40, 2400, 220, 70, .45, 9)
    for i in range(3): taotie(c, (i + .5) * 800, 40, 720, 220, 1., .75, 0., 8)
    H = np.zeros((1000, 2400), np.float32); H[80:380] = c.grey(); H[60:74] = H[386:400] = .8
    lathe(spline([(.42, 1.06), (.48, 1.14), (.66, 1.55), (.78, 2.02), (.84, 2.26), (.92, 2.34)], 16), m, 900, n=420, relief=nd.gaussian_filter(H, 1.4), amp=.04); lathe(spline([(.92, 2.34), (.94, 2.38), (.86, 2.38), (.76, 2.2), (.40, 1.2), (.001, 1.16)], 10), m, 120)
    ears(.86, 2.34, m, .84, .10)
    lobe = lambda a, z: 1 + np.clip(1.0 - z, 0, 1) * .16 * np.cos(3 * a + math.pi / 2)
    lathe(spline([(.001, .46), (.36, .44), (.66, .58), (.70, .82), (.52, 1.02), (.42, 1.08)], 14), m, 200, shape=lobe)
    for a in (-90, 30, 150):
        a = math.radians(a); lathe(spline([(.001, 0), (.10, 0), (.10, .1), (.12, .3), (.22, .56), (.24, .7)], 8), m, 40, at=(.46 * math.cos(a), .46 * math.sin(a), 0))
        for s in (-1, 1): lathe([(.001, .05), (.05, .03), (.06, 0)], m, 20).location = (.70 * math.cos(a + s * .26), .70 * math.sin(a + s * .26), .78)
    return dict(pitch=12, spin=12)


def weight():
    """Official steelyard weights, the year cast into their sides."""
    m = tarnished(.45, (.34, .20, .09))
    for x, y, s, txt in ((-.42, 0, 1., '至元十二年'), (.62, -.30, .62, '官')):
        c = Canvas(2000, 900, 0.); c.text(txt, 1000, 130 if len(txt) > 1 else 250, 120 if len(txt) > 1 else 320, 'kai', 1., down=True)
        o = lathe(spline([(.001, 0), (.50, 0), (.52, .05), (.40, .14), (.36, .22), (.50, .50), (.50, .72), (.34, .92), (.22, .98), (.20, 1.05)], 14), m, 600, n=260, relief=raised(c, 8), amp=.035, shape=lambda a, z: 1 + .035 * np.cos(6 * a)); move(o, (x, y, 0), (0, 0, 0), s)
        W = Canvas(400, 400, 0.); W.fill(smooth([(60, 390), (60, 190), (120, 80), (200, 50), (280, 80), (340, 190), (340, 390)], 8, True), 1.); W.disc(200, 205, 68, 0.)
        carve(W.grey(), np.zeros((400, 400)), .46 * s, .16 * s, 0, 220, .05 * s, m, at=(x, y, 1.0 * s))
    tube(spline([(-.42, .0, 1.22), (-.30, -.2, 1.34), (-.06, -.5, .9), (.1, -.76, .05), (.5, -.92, .04), (.9, -.85, .04)], 12), .020, plain((.30, .20, .10), .9), 8)
    return dict(pitch=14, spin=6)


def hill_censer():
    """博山炉: an island of peaks where the smoke comes out between beasts and trees."""
    m = bronze(.5, (.36, .22, .09)); r = rng(5)
    B = Blob
    pk = [(r.uniform(0, 6.28), r.uniform(.12, .56), r.uniform(.18, .34)) for _ in range(34)]
    H = lambda rr: 1.18 + .60 * math.sqrt(1 - (rr / .62) ** 2)
    pts = [(q * math.cos(a), q * math.sin(a), H(q), s) for a, q, s in pk] + [(0, 0, 1.80, .42)]
    def f(p):
        d = B.ball(p, (0, 0, 1.16), (.60, .60, .56)); d = np.maximum(d, 1.12 - p[:, 2])
        for x, y, z, s in pts: d = B.join(d, B.chain(p, [(x * .8, y * .8, z - .26), (x * 1.02, y * 1.02, z), (x * 1.12, y * 1.12, z + s * .80)], [.15, .095, .014], .02), .02)
        for x, y, z, s in pts[::4]: d = np.maximum(d, -B.ball(p, (x * 1.12, y * 1.12, z - .16), .055))
        return d
    skin(f, (-.82, -.82, 1.05), (.82, .82, 2.25), .014, m)
    c = Canvas(2400, 400, 0.); waves(c, 20, 340, 3, 18, 1., 0., 10)
    lathe(spline([(.10, .62), (.30, .68), (.58, .86), (.68, 1.06), (.67, 1.14)], 14), m, 700, n=200, relief=nd.gaussian_filter(c.grey(), 2), amp=.03)
    lathe(spline([(.34, .10), (.20, .20), (.08, .32), (.13, .44), (.08, .56), (.12, .66)], 10), m, 80); lathe(spline([(.001, .02), (.62, .02), (.86, .08), (.96, .20), (.93, .22), (.80, .12), (.3, .10), (.001, .10)], 10), m, 160)
    return dict(pitch=10, spin=10)


def chariot_fittings():
    """Axle cap with its linchpin, a horse bit, a small bell."""
    m = tarnished(.78)
    c = Canvas(1600, 700, 0.); thunder(c, 0, 60, 1600, 240, 76, .8, 9); panels(c, 330, 320, 8, 1., 0., lw=9)
    o = lathe(spline([(.30, 0), (.32, .04), (.30, .5), (.34, .54), (.34, .64), (.48, .66), (.50, .74), (.30, .76)], 12), m, 500, n=220, relief=nd.gaussian_filter(c.grey(), 1.4), amp=.022); move(o, (-.62, .10, .50), (0, math.radians(78), .3))
    o = lathe([(.31, 0), (.25, .0), (.25, -.05), (.001, -.05)], m, 60); move(o, (-.62, .10, .50), (0, math.radians(78), .3)); box((.12, 1.06, .10), (-.10, .25, .46), m, .02, (0, 0, .3)); box((.20, .16, .20), (.05, -.28, .46), m, .05, (0, 0, .3))
    for x, y in ((.28, -.98), (1.40, -.55)): ring(.24, .042, m, (x, y, .05), (0, 0, 0))
    for a, b in (((.50, -.90), (.86, -.76)), ((.84, -.76), (1.18, -.63))):
        tube([(*a, .07), (*b, .07)], .045, m, 14)
        for q in (a, b): ring(.065, .026, m, (*q, .07), (math.pi / 2 if q == b else 0, 0, .3), 40)
    B = Blob
    lathe(spline([(.05, 0), (.12, .03), (.06, .12), (.05, .34)], 8), m, 30, at=(.95, .42, 0))
    lathe(spline([(.001, .32), (.20, .40), (.29, .60), (.20, .82), (.001, .90)], 10), m, 60, at=(.95, .42, 0), shape=lambda a, z: 1 - .16 * (np.abs(np.sin(a * 3)) > .97))
    for k in range(6): a = k * 1.047; box((.03, .05, .40), (.95 + .285 * math.cos(a), .42 + .285 * math.sin(a), .61), plain((.004, .004, .004)), .01, (0, 0, a))
    return dict(pitch=30, spin=-8)


def grain_vessel():
    """簋: two beast handles on a swelling bowl, all on a square plinth."""
    m = tarnished(.62)
    b = bronze_band(2400, 520, 2)
    H = np.zeros((900, 2400), np.float32); H[120:640] = np.roll(b, 600, 1); H[90:104] = H[660:674] = .7
    lathe(spline([(.55, .80), (.60, .88), (.88, 1.06), (.98, 1.32), (.90, 1.60), (.93, 1.74)], 20), m, 900, n=420, relief=nd.gaussian_filter(H, 1.2), amp=.05); lathe(spline([(.93, 1.74), (1.0, 1.80), (.99, 1.85), (.88, 1.80), (.84, 1.5), (.5, 1.0), (.001, .96)], 10), m, 140)
    lathe(spline([(.64, .66), (.62, .76), (.55, .82)], 6), m, 120)
    c = Canvas(1200, 420, 0.); thunder(c, 30, 30, 1140, 360, 62, .45, 8); taotie(c, 600, 50, 900, 320, 1., .75, 0., 8); w = nd.gaussian_filter(c.grey(), 1.2)
    box((1.50, 1.50, .66), (0, 0, .33), m, .03)
    for k in range(4): slab(1.44, .56, m, relief=w, amp=.04, n=420, thick=.02, at=((0, .755, 0, -.755)[k], (-.755, 0, .755, 0)[k], .05), rot=(0, 0, k * math.pi / 2))
    for s in (-1, 1):
        tube(spline([(s * .90, 0, 1.62), (s * 1.20, 0, 1.74), (s * 1.36, 0, 1.44), (s * 1.22, 0, 1.12), (s * .94, 0, 1.06)], 12), np.interp(np.linspace(0, 1, 49), [0, .25, 1], [.13, .10, .085]), m, 16)
        box((.20, .26, .20), (s * 1.06, 0, 1.76), m, .05); box((.13, .10, .32), (s * 1.22, 0, .94), m, .03)
        for y in (-1, 1): prism(smooth([(0, 0), (.10, .06), (.10, .22), (.02, .26), (-.03, .12)], 6, True), .04, m, .01, (s * 1.04, y * .12, 1.82), (math.pi / 2, 0, math.pi / 2 if y > 0 else -math.pi / 2))
    return dict(pitch=13, spin=16)


def chime(s, m, at, txt=True):
    """One bell of a set, hung from its loop."""
    W, H = 1600, 900
    c = Canvas(W, H, 0.)
    for cx in (0, W / 2, W):
        for q in (-1, 1):
            for j in range(3): thunder(c, cx + q * 230 - 170, 200 + j * 150, 340, 44, 44, .6, 7)
        taotie(c, cx, 640, 640, 220, 1., .7, 0., 8); c.rect(cx - 40, 60, 80, 520, .7)
    sh = lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .72) ** 2)
    z = np.linspace(0, 1.0, 120)
    o = lathe(np.stack([.36 + .14 * (1 - z) ** .9, z], 1), m, 420, n=170, relief=nd.gaussian_filter(c.grey(), 1.4), amp=.03, shape=sh)
    v = np.empty(len(o.data.vertices) * 3, np.float32); o.data.vertices.foreach_get('co', v); v = v.reshape(-1, 3); v[:, 2] += .12 * np.clip(1 - v[:, 2] / .5, 0, 1) * (1 - (v[:, 0] / .5) ** 2); o.data.vertices.foreach_set('co', v.ravel()); o.data.update()
    t = lathe([(.37, 1.0), (.001, 1.01)], m, 60, shape=sh)
    n = tube(spline([(-.10, 0, 1.0), (-.11, 0, 1.26), (0, 0, 1.36), (.11, 0, 1.26), (.10, 0, 1.0)], 8), .038, m, 12)
    nub = []
    for q in (-1, 1):
        for j in range(3):
            for i in range(3): x = q * (.10 + i * .085); zz = .88 - j * .16; r = .36 + .14 * (1 - zz) ** .9; y = -.72 * math.sqrt(max(.001, r * r - x * x)); nub.append((x, y, zz))
    first = lathe([(.030, 0), (.022, .05), (.001, .06)], m, 10); first.data.transform(__import__('mathutils').Matrix.Rotation(math.pi / 2, 4, 'X'))
    return o, t, n, first, nub


def bell_rack():
    """Two rows of chime bells on a lacquered frame held by bronze figures."""
    m = tarnished(.5, (.40, .24, .09)); w = plain((.055, .012, .010), .3, coat=.5); red = plain((.36, .03, .02), .3, coat=.4)
    o, t, n, first, nub = chime(1, m, (0, 0, 0))
    def put(x, z, s):
        for q in (o, t, n): k = again(q); move(k, (x, 0, z - 1.36 * s), (0, 0, 0), s)
        for a in nub: k = again(first); move(k, (x + a[0] * s, a[1] * s, z - 1.36 * s + a[2] * s), (0, 0, 0), s)
    for i in range(7): put(-1.23 + i * .41, 2.28, .36)
    for i in range(5): put(-1.12 + i * .56, 1.36, .54 - .0 * i)
    for q in (o, t, n, first): bpy.data.objects.remove(q)
    for z in (2.36, 1.44): box((3.3, .16, .16), (0, 0, z), w, .02); [box((.24, .20, .20), (s * 1.56, 0, z), m, .03) for s in (-1, 1)]; box((2.8, .165, .04), (0, 0, z), red, .005)
    for s in (-1, 1):
        lathe(spline([(.10, .18), (.08, .3), (.09, 1.4), (.07, 1.6), (.07, 2.3)], 8), w, 32, at=(s * 1.46, 0, 0)); lathe(spline([(.30, 0), (.36, .05), (.24, .16), (.10, .22)], 8), m, 60, at=(s * 1.46, 0, 0))
        lathe(spline([(.16, 1.40), (.13, 1.60), (.15, 1.86), (.09, 1.96), (.10, 2.06), (.08, 2.18), (.001, 2.22)], 8), m, 32, at=(s * 1.46, -.02, .02))
    return dict(pitch=7, spin=-17)


# ------------------------------------------------------------------ treasures
def four_rams():
    """方尊: a ram looks out at every corner, their bodies are its walls, their legs its foot; a trumpet mouth above."""
    from beasts import J, lock, place, ram_head
    m = bronze(.40, (.40, .26, .12), (.12, .26, .19))
    sq = lambda a, z: 1 / (np.abs(np.cos(a)) ** 9 + np.abs(np.sin(a)) ** 9) ** (1 / 9)
    W, H = 2800, 1000
    def band(draw, h=H):
        c = Canvas(W, h, 0.); thunder(c, 0, 10, W, h - 20, 116, .40, 15); g = nd.gaussian_filter(c.grey(), 3)
        c = Canvas(W, h, 0.); draw(c); k = c.grey(); return np.where(nd.binary_dilation(k > .05, iterations=8), nd.gaussian_filter(emboss(k > .3, 16) * (.6 + .4 * k), 2), g).astype(np.float32)
    def body(c):
        for i in range(4):
            x = (i + .5) * W / 4
            for s in (-1, 1):                                     # flanks covered with scales, a curled dragon between two rams
                for j in range(5):
                    for k in range(3): c.c.new_path(); c.c.arc(x + s * (330 - k * 62 - 26 * (j % 2)), 230 + j * 140, 40, -1.6 + (0 if s > 0 else 3.14), 1.6 + (0 if s > 0 else 3.14)); c.col(1.); c.c.set_line_width(17); c.c.stroke()
                c.line(spiral(x + s * 92, 420, 78, 1.7, 0, s), 26, 1.)
                c.line(smooth([(x + s * 80, 520), (x + s * 130, 680), (x + s * 60, 820), (x + s * 20, 900)], 8), 30, 1.)
            c.disc(x, 250, 40, 1.); c.disc(x, 250, 16, 0.)
    lathe(spline([(.66, .50), (.79, .66), (.84, .96), (.78, 1.22), (.62, 1.38), (.50, 1.48)], 14), m, 1100, n=420, relief=band(body), amp=.045, shape=sq)
    def neck(c): c.rect(0, 0, W, 800, 0.); [c.fill(smooth([(x - 104, 790), (x - 104, 420), (x - 60, 170), (x, 20), (x + 60, 170), (x + 104, 420), (x + 104, 790)], 8), .55, 1, 1., 20) or c.line(smooth([(x - 50, 760), (x - 46, 420), (x, 210), (x + 46, 420), (x + 50, 760)], 8), 18, 1.) for x in (np.arange(12) + .5) * W / 12]
    lathe(spline([(.50, 1.47), (.47, 1.66), (.56, 1.94), (.78, 2.20), (1.0, 2.38)], 14), m, 1100, n=360, relief=band(neck, 800), amp=.022, shape=sq)
    lathe(spline([(1.0, 2.375), (1.015, 2.41), (.97, 2.42), (.70, 2.12), (.44, 1.72), (.44, 1.4), (.001, 1.3)], 8), m, 200, shape=sq)
    def foot(c): [taotie(c, (i + .5) * W / 4, 40, W / 4 * .62, 420, 1., .7, 0., 8) for i in range(4)]
    lathe(spline([(.70, .0), (.71, .05), (.64, .30), (.655, .52)], 10), m, 1100, n=200, relief=band(foot, 500), amp=.036, shape=sq)
    def leg(p): q = np.stack([p[:, 0], np.abs(p[:, 1]), p[:, 2]], 1); d = J(Blob.ball(q, (.93, 0, 1.0), (.24, .27, .36)), lock(q, [(.94, .13, .82), (.97, .15, .46), (.90, .15, .24), (.92, .15, .04)], [.15, .085, .062, .080]), .06); return d + .007 * np.sin(p[:, 2] * 52) * (p[:, 2] > .72)
    o = skin(leg, (.5, -.5, -.02), (1.32, .5, 1.45), .0115, m); hd = ram_head(m, .0085)
    for k in range(4):
        a = math.pi / 4 + k * math.pi / 2; move(o if k == 0 else again(o), (0, 0, 0), (0, 0, a))
        place(hd if k == 0 else again(hd), (1.10 * math.cos(a), 1.10 * math.sin(a), 1.28), (math.cos(a), math.sin(a), -.12), s=1.08)
        for i in range(6): z = 1.52 + i * .145; q = np.interp(z, [1.47, 1.66, 1.94, 2.20, 2.38], [.50, .47, .56, .78, 1.0]) * 1.30; box((.08, .045, .115), (q * math.cos(a), q * math.sin(a), z), m, .01, (0, 0, a))
        b = k * math.pi / 2
        for i in range(6): z = 1.52 + i * .145; q = np.interp(z, [1.47, 1.66, 1.94, 2.20, 2.38], [.50, .47, .56, .78, 1.0]) * 1.02; box((.08, .045, .115), (q * math.cos(b), q * math.sin(b), z), m, .01, (0, 0, b))
    return dict(pitch=13, spin=32)


def palace_lamp():
    """A kneeling maid of gilt bronze; the straight sleeve of her raised arm is the chimney of the lamp she holds."""
    from beasts import J, hand, lock, place, visage
    from figures import folds, mirror, turn
    B = Blob; g = gilt((.90, .56, .22), .9, rough=.34)
    def f(p):
        x, y, z = p.T; q = mirror(p)
        d = J(B.ball(p, (0, .10, .30), (.40, .46, .27)), B.ball(p, (0, -.16, .20), (.36, .40, .20)), .10)      # she sits on her heels
        d = J(d, lock(q, [(.16, -.50, .12), (.24, -.05, .14), (.22, .44, .12)], [.12, .15, .12]), .07)
        d = J(d, B.ball(p, (0, .06, .78), (.215, .165, .34)), .14); d = J(d, B.ball(p, (0, .05, 1.03), (.225, .145, .17)), .08)
        d = J(d, B.limb(q, (0, .05, 1.15), (.20, .05, 1.10), .075, .095), .05)
        d = d - folds(p, 15, .036) * np.clip((1.0 - z) * 4, 0, 1)
        v = np.abs(np.abs(x) - .10 * (1.22 - z) * 2.2) ; d = np.where((y < .0) & (z > .78) & (z < 1.2), J(d, np.maximum(v - .020, d - .016), .006), d)      # crossed collar
        d = J(d, np.maximum(np.abs(z - .72) - .035, d - .018), .008)
        d = J(d, lock(p, [(.22, .04, 1.08), (.44, -.10, .84), (.30, -.44, .74), (.02, -.56, .76)], [.105, .110, .100, .085]) - folds(p, 14, .012), .04)
        d = J(d, lock(p, [(-.22, .04, 1.10), (-.44, -.02, 1.36), (-.62, -.12, 1.66), (-.73, -.30, 1.82), (-.74, -.38, 1.66)], [.105, .118, .130, .140, .150]) - .016 * (.5 + .5 * np.sin(z * 26 + x * 22)) ** 2, .05)
        d = J(d, B.limb(p, (0, .05, 1.16), (0, .02, 1.32), .075, .070), .03)
        h = turn(p, (0, -.01, 1.47), yaw=.10, s=1.22); k = mirror(h)
        hair = np.maximum(B.ball(h, (0, .022, .048), (.140, .150, .146)), -(h[:, 2] - .088 - .30 * k[:, 0] + .9 * np.clip(h[:, 1] + .085, 0, .2))) + .003 * np.sin(k[:, 0] * 120)
        hair = J(hair, J(B.ball(h, (0, .15, -.02), (.075, .065, .085)), B.ball(h, (0, .20, -.11), (.050, .045, .055)), .03), .03); hair = J(hair, np.maximum(np.abs(h[:, 2] - .105) - .010, B.ball(h, (0, .02, .05), (.146, .156, .15))), .003)
        return J(d, np.minimum(visage(h, smile=.2, ears=.7), hair) * 1.22, .012)
    skin(f, (-1.0, -.85, -.02), (.70, .72, 2.12), .0095, g)
    place(hand(g, 'hold', .0055, -1), (-.05, -.58, .76), (0, -.2, 1), (-1, -.1, .05), 1.25)
    at = (-.74, -.38, 0)
    lathe(spline([(.27, .34), (.24, .40), (.08, .48), (.07, .62), (.10, .70), (.30, .78), (.35, .84), (.345, .98), (.355, 1.02)], 10), g, 110, at=at); lathe([(.355, 1.02), (.32, 1.02), (.31, .86), (.001, .86)], g, 80, at=at)
    lathe(spline([(.355, 1.42), (.365, 1.47), (.33, 1.58), (.20, 1.68), (.10, 1.71)], 10), g, 110, at=at)
    lathe([(.345, 1.40), (.365, 1.41), (.345, 1.43)], g, 80, at=at)
    for a, w in ((2.2, .95), (4.9, .42), (.35, .42)):              # the shutters slide; the lamp is half open towards us
        P = np.array([[(at[0] + .335 * math.cos(a + t), at[1] + .335 * math.sin(a + t), z) for z in (1.0, 1.42)] for t in np.linspace(-w, w, 24)]); o = grid(P, g); s = o.modifiers.new('s', 'SOLIDIFY'); s.thickness = .02
    tube([(at[0] - .34, at[1], .93), (at[0] - .62, at[1] - .06, .96)], np.array([.030, .022]), g, 12)
    fl = Mat('flame', rough=1.); fl.set(base=(0, 0, 0), emit=fl.ramp(fl.facing(.5), [(0, (1., .80, .36)), (.8, (1., .34, .04))]), power=7.); lathe(spline([(.001, .92), (.045, .98), (.040, 1.08), (.001, 1.26)], 8), fl, 24, at=at)
    l = bpy.data.lights.new('fire', 'POINT'); l.energy, l.color, l.shadow_soft_size = 12, (1, .60, .25), .06; o = bpy.data.objects.new('fire', l); bpy.context.scene.collection.objects.link(o); o.location = (at[0], at[1] - .05, 1.16)
    return dict(pitch=7, spin=6)
