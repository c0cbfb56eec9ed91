"""漆器: carved, inlaid, painted in gold."""
from paperwork import *
import creatures as cr

BLACK = dict(rough=.16, spec=.5, coat=.9, coatr=.04)
SHELL = ((.50, .78, .80), (.84, .66, .86), (.62, .86, .66), (.92, .90, .84))


def black(col=(.010, .007, .007)):
    return Mat('black', base=col, **BLACK)


def scenery(W, H, seed, strong=2.6):
    """The painters' mountains as thin inlay; a wide field shows them more than once, turned over."""
    n = max(1, round(W / H / 1.1)); w = -(-W // n)
    a = np.concatenate([landscape(w, H, seed + 3 * i, False)[:, ::1 if i % 2 == 0 else -1] for i in range(n)], 1)[:, :W]
    return np.clip((1 - a.mean(2) - .13) * strong, 0, 1).astype(np.float32)


def shells(draw, W, H, ground=(.012, .008, .009), seed=1, scene=None):
    """Mother-of-pearl: the drawn parts shimmer, each flake in its own colour. scene: heights or drawings laid under them."""
    c = Canvas(W, H, 0.); draw(c); k = c.grey()
    if scene is not None: k = np.maximum(k, scene)
    n = fbm(H, W, 46, 3, .5, seed) * 3.2 + fbm(H, W, 300, 2, .5, seed + 1) * 2
    t = np.zeros((H, W, 3), np.float32); f = n % 1.; i = np.floor(n).astype(int) % 4
    C = np.array(SHELL, np.float32); t = C[i] * (1 - f[..., None]) + C[(i + 1) % 4] * f[..., None]
    m = Mat('pearl', **BLACK)
    img = np.array(ground) * (1 - k[..., None]) + t * k[..., None]
    m.set(base=m.tex(img), metal=m.math('MULTIPLY', m.tex(k, True), .35))
    return m


def golden(draw, W, H, ground=(.012, .008, .008), raise_=0., scene=None):
    """Gold painted or raised on lacquer."""
    c = Canvas(W, H, 0.); draw(c); k = c.grey(); k = nd.gaussian_filter(k if scene is None else np.maximum(k, scene), .6)
    m = Mat('gold', **BLACK); a = m.tex(k, True)
    tone = m.ramp(m.noise(5, 5), [(.3, (.72, .42, .14)), (.7, (.98, .68, .28))])
    m.set(base=m.mix(a, ground, tone), metal=m.math('MULTIPLY', a, .85), rough=m.math('ADD', m.math('MULTIPLY', a, .16), .14))
    if raise_: m.bump(a, raise_, .02)
    return m


def panel(w, h, mat, at, rot=(0, 0, 0)):
    return slab(w, h, mat, n=4, thick=0, at=at, rot=rot)


def lid_flat(w, d, mat, z, at=(0, 0)):
    o = grid(np.array([[(x, y, 0) for y in (-d / 2, d / 2)] for x in (-w / 2, w / 2)]), mat)
    return move(o, (*at, z))


def cinnabar_box():
    n = 1200
    c = Canvas(n, n, 0.)
    for i in range(30):                                        # diaper ground
        for j in range(30):
            c.frame(i * 40 + 5, j * 40 + 5, 30, 30, 6, .30)
    ground = nd.gaussian_filter(c.grey(), 1.5)
    c = Canvas(n, n, 0.)
    for i in range(5):
        a = i * 2 * math.pi / 5 - math.pi / 2 + math.pi / 5
        x, y = n / 2 + n * .33 * math.cos(a), n / 2 + n * .33 * math.sin(a)
        for d, L in ((-1.3, .15), (-.75, .17), (0, .13), (.75, .17), (1.3, .15), (2.4, .15), (-2.4, .15)):
            o, m = leafshape(x, y, a + d, n * L, n * .034, .7 if d > 0 else -.7)
            c.fill(o, 1., 1, 0., 8); c.line(m[:11], 7, 0.)
    for i in range(5):
        a = i * 2 * math.pi / 5 - math.pi / 2
        peony(c, n / 2 + n * .335 * math.cos(a), n / 2 + n * .335 * math.sin(a), n * .112, 0., ((1.,) * 3, (1.,) * 3), i, 7)
    peony(c, n / 2, n / 2, n * .20, 0., ((1.,) * 3, (1.,) * 3), 9, 8)
    top = c.grey()
    h = np.where(nd.binary_dilation(top > .4, iterations=7), emboss(top > .5, 15), ground)
    yy, xx = np.mgrid[-1:1:n * 1j, -1:1:n * 1j]
    rr = np.hypot(xx, yy)
    h = np.where(rr > .955, np.where(rr > .965, 1., 0.), h)
    m = lacquer()
    carve((rr < .995).astype(np.float32), nd.gaussian_filter(h, .8), 2.08, .14, .055, 640, .05, m, dome=.06, at=(0, -1.04, .90), rot=(math.radians(-90), 0, 0))
    def band(h0, f):
        c = Canvas(2400, h0, 0.)
        c.line([(0, 14), (2400, 14)], 16, 1.); c.line([(0, h0 - 14), (2400, h0 - 14)], 16, 1.)
        f(c)
        return nd.gaussian_filter(emboss(c.grey() > .5, 8), .8)
    lathe(spline([(.98, .93), (1.06, .90), (1.13, .82), (1.16, .72), (1.16, .56)], 20), m, seg=1100, n=200, relief=band(330, lambda c: fret(c, 90, 160, 40, 1., 13))[::-1], amp=.035)
    lathe([(1.17, .565), (1.13, .555), (1.13, .54), (1.17, .53)], metal((.7, .48, .2)), 120)
    lathe(spline([(.82, 0), (.84, .07), (.96, .11), (1.10, .21), (1.165, .34), (1.165, .53)], 20), m, seg=1100, n=260,
          relief=band(460, lambda c: lotus_scroll(c, 230, 330, 14, 88, 0., 1., lw=5)), amp=.035)
    return dict(pitch=36)


def ear_cup():
    """The sign of the category: Han ear cups, black outside and red within, painted clouds."""
    W, H = 2000, 500
    c = Canvas(W, H, (.012, .008, .008))
    for i in range(16):
        x = i * 125 + 60; s = 1 if i % 2 else -1
        c.line(spiral(x, 250 + s * 40, 56, 1.6, 0, s), 13, (.50, .035, .018)); c.brush([(x, 250), (x + 60, 250 - s * 90), (x + 120, 250 - s * 110)], 22, (.50, .035, .018), 1, (.05, .7))
    for y in (40, 460): c.line([(0, y), (W, y)], 12, (.50, .035, .018))
    out = Mat('cup', **BLACK); out.set(base=out.tex(c.array())); red = Mat('in', **BLACK); red.set(base=(.34, .014, .008)); blk = black()
    ov = lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .66) ** 2)
    def cup(at, rz=0, tilt=0):
        o = [lathe(spline([(.001, .02), (.50, .02), (.56, .05), (.80, .24), (1.0, .52)], 12), out, 160, shape=ov), lathe(spline([(1.0, .52), (.985, .535), (.96, .52), (.76, .26), (.5, .09), (.001, .08)], 12), red, 160, shape=ov)]
        for s in (-1, 1):
            q = smooth([(-.52, 0), (-.44, .15), (-.2, .22), (.2, .22), (.44, .15), (.52, 0), (.3, -.05), (-.3, -.05)], 7, True)
            o.append(prism([(a, s * b) for a, b in q][::s], .05, blk, .015, (0, s * .62, .535)))
        e = bpy.data.objects.new('e', None); bpy.context.scene.collection.objects.link(e)
        for q in o: q.parent = e
        e.location, e.rotation_euler = at, (tilt, 0, rz); bpy.context.view_layer.update()
        for q in o: M = q.matrix_world.copy(); q.parent = None; q.matrix_world = M
    cup((-.30, .32, 0), .25); cup((.62, -.72, .0), -.30)
    return dict(pitch=32)


def pearl_tray():
    """Square tray with notched corners: mountains, pines and a boat under the moon, all in shell."""
    W = H = 1400
    def d(c):
        c.frame(70, 70, W - 140, H - 140, 10, 1.); c.frame(110, 110, W - 220, H - 220, 4, 1.)
        for i in range(14):
            for q in range(4):
                with c.at(W / 2, H / 2, q * math.pi / 2): lotus(c, -560 + i * 86, -645, 22, -1.57, 0., 1., lw=2)
        c.disc(1050, 330, 80, 1.)
        for x, y in ((800, 300), (920, 460)): cr.crane(c, x, y, 70, 0., 1., 1, 3)
        for x, y in ((1060, 560), (640, 360)): cloud(c, x, y, 66, 0., 1., 5)
    k = np.zeros((H, W), np.float32); k[130:-130, 130:-130] = scenery(W - 260, H - 260, 8)
    m = shells(d, W, H, scene=k)
    lid_flat(1.9, 1.9, m, .06); b = black()
    box((1.92, 1.92, .07), (0, 0, .02), b, .02)
    for k in range(4): a = k * math.pi / 2; box((1.98, .07, .20), (.97 * math.cos(a + math.pi / 2), .97 * math.sin(a + math.pi / 2), .12), b, .02, (0, 0, a))
    return dict(pitch=52, spin=-14)


def incense_box():
    """Small lobed box of three layers: one camellia on a diaper ground."""
    n = 1000
    c = Canvas(n, n, 0.)
    for i in range(26):
        for j in range(26): c.disc(i * 40 + 20 * (j % 2), j * 38, 12, .35, 1, 5)
    g = nd.gaussian_filter(c.grey(), 1.4)
    lob = [(500 + (440 + 40 * math.cos(4 * a)) * math.cos(a), 500 + (440 + 40 * math.cos(4 * a)) * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 240)]
    c = Canvas(n, n, 0.); c.fill(lob, 1.); mask = c.grey()
    c = Canvas(n, n, 0.); c.line(lob, 60, 1., closed=True)
    c.brush([(200, 800), (380, 690), (520, 560), (760, 300)], 36, 1.)
    for x, y, a in ((300, 720, -2.2), (420, 660, .6), (640, 440, -.2), (720, 330, -2.4), (360, 560, -2.8), (700, 620, .6), (620, 740, 1.2), (380, 330, -2.2), (560, 270, -1.4)): o, m = leafshape(x, y, a, 190, 46, .4); c.fill(o, 1., 1, 0., 8); c.line(m[:11], 7, 0.)
    peony(c, 510, 500, 170, 0., ((1.,) * 3, (1.,) * 3), 4, 9)
    t = c.grey(); h = np.where(nd.binary_dilation(t > .4, iterations=7), emboss(t > .5, 14), g)
    m = lacquer((.44, .028, .02)); sh = lambda a, z: 1 + .09 * np.cos(4 * a)
    carve(mask, nd.gaussian_filter(h, .8), 1.66, .12, .06, 560, .05, m, dome=.05, at=(0, -.83, .98), rot=(math.radians(-90), 0, 0))
    def ringband(f):
        c = Canvas(2400, 420, 0.); f(c); return nd.gaussian_filter(emboss(c.grey() > .5, 8), .8)
    lathe(spline([(.76, 1.0), (.82, .95), (.84, .62)], 16), m, 800, n=130, relief=ringband(lambda c: fret(c, 80, 250, 26, 1., 17)), amp=.035, shape=sh); lathe([(.83, .615), (.80, .605), (.80, .59), (.83, .58)], black(), 120, shape=sh)
    lathe(spline([(.60, 0), (.62, .08), (.78, .20), (.84, .34), (.84, .58)], 16), m, 800, n=170, relief=ringband(lambda c: lotus_scroll(c, 210, 330, 12, 84, 0., 1., lw=5)), amp=.035, shape=sh)
    return dict(pitch=30, spin=10)


def marbled_pot():
    """剔犀: deep V-cuts through red and black layers, sword-pommel scrolls."""
    W, H = 2400, 1400
    c = Canvas(W, H, 0.)
    for j in range(3):
        for i in range(8):
            x, y = (i + .5 * (j % 2) + .25) * 300, 240 + j * 460
            for s in (-1, 1):
                with c.at(x, y, 0, s, 1): c.line(smooth([(0, -200), (70, -150), (130, -50), (90, 40), (30, 10), (50, -50)], 10), 34, 1.); c.line(smooth([(0, 190), (60, 130), (140, 120), (146, 200)], 9), 30, 1.); c.line(smooth([(0, -90), (0, 60)], 4), 26, 1.)
    for y in (30, H - 30): c.line([(0, y), (W, y)], 34, 1.)
    d = nd.distance_transform_edt(c.grey() < .5); k = np.clip(d / 26, 0, 1); cut = 1 - nd.gaussian_filter((c.grey() > .5).astype(np.float32), 7)
    m = Mat('tixi', rough=.2, spec=.5, coat=.7, coatr=.08)
    t = m.tex(cut, True); m.set(base=m.ramp(t, [(.05, (.02, .006, .005)), (.22, (.42, .03, .018)), (.38, (.03, .010, .008)), (.52, (.46, .04, .02)), (.66, (.05, .012, .009)), (1., (.095, .018, .012))]))
    lathe(spline([(.60, 0), (.64, .04), (.64, .4), (.64, 1.1), (.64, 1.46), (.60, 1.50)], 12), m, 900, n=420, relief=cut, amp=.065)
    lathe([(.60, 1.50), (.55, 1.47), (.55, .1), (.001, .1)], black(), 100)
    return dict(pitch=16)


def jewel_box():
    """A bride's box: doors, little drawers, a folding mirror, flowers of shell on black."""
    b, br = black(), metal((.88, .64, .30), .24)
    def fl(W, H, s):
        def d(c):
            c.frame(20, 20, W - 40, H - 40, 6, 1.); g = rng(s)
            c.brush([(W * .1, H * .9), (W * .4, H * .55), (W * .85, H * .2)], H * .03, 1.)
            for k in range(16): t = g.uniform(0, 1); o, _ = leafshape(W * (.15 + .65 * t) + g.normal(0, W * .05), H * (.85 - .6 * t) + g.normal(0, H * .08), g.uniform(-3, 3), H * .16, H * .035, .3); c.fill(o, 1.)
            for x, y, r in ((.38, .50, .15), (.70, .34, .12), (.22, .72, .09)): peony(c, W * x, H * y, H * r, 0., ((.7,) * 3, (1.,) * 3), s, 3)
            if W > 700: cr.bird(c, W * .60, H * .66, H * .13, 1., .8, 0., 1, 2)
        return shells(d, W, H, seed=s)
    box((1.72, 1.16, .92), (0, 0, .56), b, .02); box((1.80, 1.24, .08), (0, 0, .06), b, .02)
    for s in (-1, 1):
        panel(.78, .50, fl(780, 500, 2 + s), (s * .41, -.586, .14)); panel(.78, .26, fl(780, 260, 5 + s), (s * .41, -.586, .70)); ring(.035, .008, br, (s * .06, -.60, .38), (math.pi / 2, 0, 0)); ring(.035, .008, br, (s * .41, -.60, .80), (math.pi / 2, 0, 0))
        panel(1.06, .80, fl(1060, 800, 9 + s), (s * .866, 0, .14), (0, 0, s * math.pi / 2))
    box((1.74, .07, 1.20), (0, .62, 1.58), b, .02, (math.radians(-12), 0, 0)); mir = Mat('mirror', metal=1., rough=.03, base=(.55, .55, .55)); panel(1.44, .96, mir, (0, .485, 1.12), (math.radians(-12), 0, 0))
    lid_flat(1.6, 1.04, plain((.30, .02, .03), .9, sheen=.6), 1.025)
    beads(np.array([(.30 + .30 * math.cos(a), -.2 + .16 * math.sin(a), 1.07) for a in np.linspace(0, 6.28, 60)]), 22, .042, porcelain(None, (.85, .82, .76)))
    tube([(-.60, -.28, 1.06), (-.05, .05, 1.06)], .018, metal((.96, .66, .28)), 10); lathe(spline([(.001, -.07), (.07, 0), (.001, .07)], 8), jade(), 20, at=(-.04, .06, 1.09))
    return dict(pitch=19, spin=-18)


def beads(*a, **k):
    from jades import beads as f
    return f(*a, **k)


def gold_line_bowl():
    """戗金: hair-fine lines cut into red lacquer and filled with gold."""
    def d(c):
        W, H = c.w, c.h
        for y in (30, 46, H - 40, H - 56): c.line([(0, y), (W, y)], 5, 1.)
        for k in (-1, 0, 1):
            x = (k + .40) * W / 2
            def P(a, b): return (x + a * W / 2, H * (b * .62 + .01))
            c2 = [(.12, .66), (.28, .78), (.44, .58), (.56, .32), (.68, .46), (.80, .62), (.92, .44)]
            p = smooth([P(*q) for q in c2], 20)
            w = 74 * np.clip(np.linspace(.2, 2.4, len(p)), 0, 1); dd = np.gradient(p, axis=0); n = np.stack([-dd[:, 1], dd[:, 0]], 1) / np.linalg.norm(dd, axis=1)[:, None]
            for s in (-1, 1): c.line(p + n * w[:, None] * s / 2, 10, 1.)
            for i in range(4, len(p) - 4, 3):
                for q in (-.3, 0, .3): a = p[i] + n[i] * w[i] * q; c.c.new_path(); c.c.arc(a[0], a[1], 10, 0, 3.1); c.col(1.); c.c.set_line_width(4.5); c.c.stroke()
            dragon(c, [P(.84, .60), P(.88, .52), P(.92, .44), P(.95, .38)], 78, 0., 1., None, 1., 8, 5)
            for a, b in ((.08, .3), (.34, .34), (.50, .80), (.76, .22), (.98, .80)): cloud(c, *P(a, b), 58, 1., 0., 7)
            for i in range(5): c.fill(leafshape(*P(.2 + i * .15, 1.0), -1.57, 80, 16, .3)[0], 1.)
    m = golden(d, 2400, 820, (.30, .018, .010))
    m.b.inputs['Metallic'].default_value = .5
    out = [(.42, 0), (.44, .12), (.50, .16), (.86, .36), (1.10, .74), (1.20, 1.08)]
    lathe(spline(out, 14), m, 220); lathe(spline([(1.20, 1.08), (1.185, 1.10), (1.16, 1.08), (1.05, .74), (.80, .40), (.3, .24), (.001, .22)], 12), black(), 200); ring(1.18, .016, metal((.96, .66, .28), .22), (0, 0, 1.09), seg=160)
    return dict(pitch=14)


def gold_dish():
    """描金: a pavilion by the water painted in two golds, lobed rim."""
    n = 1400
    def d(c):
        c.disc(n / 2, n / 2, n * .46, 1., 1, 5); c.disc(n / 2, n / 2, n * .345, 1., 1, 6)
        for i in range(16): a = i * math.pi / 8; lotus(c, n / 2 + n * .402 * math.cos(a), n / 2 + n * .402 * math.sin(a), n * .028, a - math.pi, 0., 1., lw=2); b = a + math.pi / 16; c.line(spiral(n / 2 + n * .402 * math.cos(b), n / 2 + n * .402 * math.sin(b), n * .022, 1.4, b), 4, 1.)
    yy, xx = np.mgrid[0:n, 0:n]; k = np.zeros((n, n), np.float32); q = int(n * .69); o = (n - q) // 2; k[o:o + q, o:o + q] = scenery(q, q, 3, 2.2); k *= np.hypot(xx - n / 2, yy - n / 2) < n * .340
    m = golden(d, n, n, (.020, .007, .006), scene=k)
    sh = lambda a, z: 1 - .045 * np.abs(np.cos(a * 4)) ** 8 * np.clip(z * 6, 0, 1)
    q = np.linspace(-.5 * math.pi, 1.5 * math.pi, 361); r = np.linspace(1.16, .001, 60)      # the seam lies behind the stand; z = np.interp(r, [0, .80, .95, 1.16], [.06, .06, .12, .24]); k = sh(q, .3)
    P = np.stack([r[None] * np.cos(q)[:, None] * (1 - (1 - k[:, None]) * (r[None] > .85)), r[None] * np.sin(q)[:, None] * (1 - (1 - k[:, None]) * (r[None] > .85)), np.broadcast_to(z, (361, 60))], 2)
    o = grid(P, m, np.stack([.5 + P[..., 0] / 2.4, .5 + P[..., 1] / 2.4], 2)); s = o.modifiers.new('s', 'SOLIDIFY'); s.thickness = .04
    move(o, (0, 0, 1.16), (math.radians(76), 0, 0)); plate_stand(.9)
    return dict(pitch=8, spin=-12)


def pearl_casket():
    """Thin-shell inlay of the Yuan: pavilion, bridge and moon on a document box with tiers."""
    def side(W, H, seed):
        def d(c):
            c.frame(18, 18, W - 36, H - 36, 5, 1.); c.frame(32, 32, W - 64, H - 64, 2, 1.)
            for i in range(int(W / 46)): c.disc(25 + i * 46, 25, 5, 1.); c.disc(25 + i * 46, H - 25, 5, 1.)
            c.disc(W * .78, H * .24, H * .08, 1.)
        k = np.zeros((H, W), np.float32); k[40:-40, 40:-40] = scenery(W - 80, H - 80, 30 + seed)
        return shells(d, W, H, seed=seed, scene=k)
    b = black(); W, D = 1.9, 1.12
    z = .10
    for h, s in ((.50, 1), (.34, 2), (.34, 3)):
        box((W, D, h - .02), (0, 0, z + h / 2), b, .03); panel(W - .06, h - .07, side(1900, int(1900 * (h - .07) / (W - .06)), s), (0, -D / 2 - .002, z + .035)); panel(D - .06, h - .07, side(1100, int(1100 * (h - .07) / (D - .06)), s + 4), (W / 2 + .002, 0, z + .035), (0, 0, math.pi / 2)); panel(D - .06, h - .07, side(1100, int(1100 * (h - .07) / (D - .06)), s + 7), (-W / 2 - .002, 0, z + .035), (0, 0, -math.pi / 2)); z += h
    box((W, D, .14), (0, 0, z + .07), b, .05); lid_flat(W - .12, D - .12, side(1800, 1020, 11), z + .142); box((W + .08, D + .08, .10), (0, 0, .05), b, .02)
    return dict(pitch=24, spin=24)


def raised_gold_box():
    """识文描金: hexagonal box, the pattern built up with lacquer paste before gilding."""
    b = (.22, .012, .008)
    hx = lambda r: [(r * math.cos(a), r * math.sin(a)) for a in np.arange(6) * math.pi / 3]
    def side(c):
        W, H = c.w, c.h; c.frame(20, 20, W - 40, H - 40, 10, 1.); lotus(c, W / 2, H * .55, H * .26, -1.57, 0., 1., lw=4)
        for s in (-1, 1): c.line(spiral(W / 2 + s * W * .30, H * .5, H * .20, 1.6, 0, s), 12, 1.); [c.fill(leafshape(W / 2 + s * W * .30, H * .5, a, H * .28, H * .05, .6)[0], 1.) for a in (.5, 2.1, 3.9)]
    m = golden(side, 800, 460, b, .8); red = Mat('red', **BLACK); red.set(base=b)
    R = 1.0; ap = R * math.cos(math.pi / 6)
    prism(hx(R), .78, red, .03, (0, 0, .47)); prism(hx(R * 1.06), .12, red, .02, (0, 0, .06)); prism(hx(R * 1.03), .10, red, .03, (0, 0, .90))
    for k in range(6): a = k * math.pi / 3 + math.pi / 6; panel(.86, .50, m, (ap * 1.004 * math.cos(a), ap * 1.004 * math.sin(a), .18), (0, 0, a + math.pi / 2))
    n = 1200
    def top(c):
        for k in range(6):
            with c.at(n / 2, n / 2, k * math.pi / 3): c.line([(n * .45, 0), (n * .225, n * .39)], 12, 1.)
        shou(c, n / 2, n / 2, n * .15, 1., 15)
        for k in range(5): a = k * 1.257 - 1.57; bat(c, n / 2 + n * .28 * math.cos(a), n / 2 + n * .28 * math.sin(a), n * .085, 0., 1., a + 1.57, 4)
    t = golden(top, n, n, b, .8); P = np.array([[(r * R * math.cos(a), r * R * math.sin(a), .952) for r in (.99, .5, .001)] for a in np.arange(7) * math.pi / 3]); grid(P, t, np.stack([.5 + P[..., 0] / 2.1, .5 + P[..., 1] / 2.1], 2), smooth=False)
    return dict(pitch=33, spin=8)


def plain_box():
    """一色漆: ten petals, three tiers, no ornament at all."""
    m = Mat('plain lacquer', rough=.22, spec=.5, coat=.6, coatr=.12); m.set(base=m.ramp(m.noise(1.6, 5), [(.3, (.055, .013, .007)), (.7, (.13, .032, .016))]))
    sh = lambda a, z: 1 - .060 * np.abs(np.cos(a * 5)) ** 5
    z = .0
    for h in (.42, .36, .36): lathe(spline([(.84, z), (.88, z + .02), (.89, z + h / 2), (.88, z + h - .02), (.84, z + h - .005)], 6), m, 360, shape=sh); z += h
    lathe(spline([(.88, z), (.89, z + .10), (.82, z + .22), (.60, z + .28), (.001, z + .29)], 10), m, 360, shape=sh); lathe([(.92, 0), (.94, .03), (.90, .08), (.86, .08)], m, 360, shape=sh); lathe([(.885, z - .01), (.90, z), (.885, z + .012)], metal((.62, .60, .56), .3), 360, shape=sh)
    return dict(pitch=24)


def hundred_treasures():
    """百宝嵌: a fruiting branch in coral, jade, malachite, shell and amber, set in relief on a rosewood-brown box."""
    W, H = 1500, 1050; g = rng(4)
    base = (.085, .030, .016)
    c, k = Canvas(W, H, base), Canvas(W, H, 0.)
    def put(pts, col): c.fill(pts, col, 1, tuple(x * .6 for x in col), 3); k.fill(pts, 1.)
    t = smooth([(90, 960), (330, 780), (560, 700), (820, 470), (1130, 380), (1330, 200)], 14)
    d = np.gradient(t, axis=0); n = np.stack([-d[:, 1], d[:, 0]], 1) / np.linalg.norm(d, axis=1)[:, None]; w = np.linspace(34, 8, len(t))[:, None]
    put(np.concatenate([t + n * w / 2, (t - n * w / 2)[::-1]]), (.60, .42, .26))
    for i in range(26): q = t[int(g.uniform(4, len(t) - 3))] + g.normal(0, 46, 2); o, _ = leafshape(q[0], q[1], g.uniform(-3, 3), g.uniform(110, 160), 30, g.uniform(-.5, .5)); put(o, [(.10, .42, .26), (.36, .56, .36), (.06, .32, .30)][i % 3])
    for x, y, r, col in ((420, 560, 96, (.78, .16, .08)), (640, 820, 88, (.86, .52, .14)), (930, 600, 100, (.80, .20, .10)), (1150, 560, 76, (.90, .86, .76)), (760, 330, 84, (.90, .84, .72)), (1010, 230, 66, (.78, .30, .40))):
        put([(x + r * math.cos(a), y + r * .94 * math.sin(a)) for a in np.linspace(0, 6.28, 40)], col); c.disc(x - r * .3, y - r * .3, r * .2, tuple(min(1, v * 1.2 + .08) for v in col), .7)
    for x, y in ((300, 250), (1260, 820)):
        for s in (-1, 1): put(smooth([(x, y), (x + s * 74, y - 84), (x + s * 120, y - 26), (x + s * 50, y + 16), (x + s * 66, y + 80), (x, y + 26)], 7, True), (.56, .76, .86))
    t = c.array(); on = k.grey()[..., None] > .5; v = np.abs(fbm(H, W, 90, 5, .62, 7) - .5)[..., None]; t = np.where(on, t * (.70 + .50 * fbm(H, W, 46, 4, .6, 2))[..., None] * (1 - .35 * (v < .012)) + .10 * (v > .13), t)      # ground stones with their own veins
    m = Mat('inlay', rough=.12, spec=.5, coat=.8, coatr=.04); m.set(base=m.tex(np.clip(t, 0, 1)))
    body = wood((.030, .010, .006), (.14, .045, .022), scale=.9, axis=0)
    box((2.1, 1.5, .52), (0, 0, .34), body, .03); box((2.16, 1.56, .08), (0, 0, .05), body, .02); box((2.12, 1.52, .015), (0, 0, .44), metal((.9, .64, .3)), .002)
    o = stone(2.04, 1.44, .06, nd.gaussian_filter(emboss(k.grey() > .5, 5), 1.), .022, m, 620, .03); move(o, (0, 0, .60))
    return dict(pitch=42, spin=-12)


def painted_screen():
    """A board of the Northern Wei: virtuous ladies on red, names in yellow labels."""
    W, H = 1100, 1700
    c = Canvas(W, H, (.56, .085, .045)); ln = (.05, .025, .02)
    for r in range(4):
        y = 60 + r * 400
        c.line([(40, y - 14), (W - 40, y - 14)], 9, (.72, .46, .16))
        n = (3, 2, 3, 2)[r]
        for i in range(n):
            x = W * (i + .72) / (n + .3)
            cr.lady(c, x, y + 360, 155, [(.86, .62, .24), (.16, .30, .26), (.90, .84, .66)][(i + r) % 3], [(.90, .84, .66), (.82, .50, .18), (.12, .20, .26)][(i + r) % 3], ln, 1 if (i + r) % 2 else -1, 4, (.08, .05, .04), False)
            c.rect(x - 168, y + 20, 56, 210, (.88, .66, .26)); c.text(('有虞二妃', '周室三母', '鲁师春姜', '班姬辞辇')[r][i:i + 3], x - 140, y + 32, 44, 'kai', ln, down=True, step=60)
    for k in range(2): c.frame(16 + k * 12, 16 + k * 12, W - 32 - k * 24, H - 32 - k * 24, 6, (.72, .46, .16))
    t = c.array(); e = fbm(H, W, 130, 6, .62, 5); t = mixc(t, (.13, .055, .03), np.clip((e - .60) * 9, 0, 1)) * (.82 + .3 * fbm(H, W, 400, 5, .6, 8))[..., None]
    m = printed(np.clip(t, 0, 1), .35, .35)
    slab(1.36, 2.10, m, n=60, thick=.07, at=(0, 0, .34)); st = plain((.20, .19, .175), .8)
    for s in (-1, 1): lathe(spline([(.001, 0), (.28, 0), (.31, .05), (.26, .16), (.20, .26), (.08, .32), (.001, .32)], 10), st, 80, at=(s * .52, .02, 0)); lathe(spline([(.07, .30), (.05, .34)], 4), st, 30, at=(s * .52, .02, 0))
    b = black()
    for s in (-1, 1): box((.06, .11, 2.16), (s * .70, .03, 1.39), b, .012)
    for z in (.33, 2.46): box((1.46, .11, .06), (0, .03, z), b, .012)
    return dict(pitch=7, spin=13)
