"""漆器: carved, inlaid, painted in gold."""

from paperwork import *
import creatures as cr

BLACK = dict(rough=0.16, spec=0.5, coat=0.9, coatr=0.04)
SHELL = ((0.50, 0.78, 0.80), (0.84, 0.66, 0.86), (0.62, 0.86, 0.66), (0.92, 0.90, 0.84))


def black(col=(0.010, 0.007, 0.007)):
    return Mat('black', base=col, **BLACK)


def scenery(W, H, seed, strong=2.6):
    """The painters' mountains as thin inlay; a wide field shows them more than once, turned over."""
    n = max(1, round(W / H / 1.1))
    w = -(-W // n)
    a = np.concatenate([landscape(w, H, seed + 3 * i, False)[:, :: 1 if i % 2 == 0 else -1] for i in range(n)], 1)[:, :W]
    return np.clip((1 - a.mean(2) - 0.13) * strong, 0, 1).astype(np.float32)


def shells(draw, W, H, ground=(0.012, 0.008, 0.009), seed=1, scene=None):
    """Mother-of-pearl: the drawn parts shimmer, each flake in its own colour. scene: heights or drawings laid under them."""
    c = Canvas(W, H, 0.0)
    draw(c)
    k = c.grey()
    if scene is not None:
        k = np.maximum(k, scene)
    n = fbm(H, W, 46, 3, 0.5, seed) * 3.2 + fbm(H, W, 300, 2, 0.5, seed + 1) * 2
    t = np.zeros((H, W, 3), np.float32)
    f = n % 1.0
    i = np.floor(n).astype(int) % 4
    C = np.array(SHELL, np.float32)
    t = C[i] * (1 - f[..., None]) + C[(i + 1) % 4] * f[..., None]
    m = Mat('pearl', **BLACK)
    img = np.array(ground) * (1 - k[..., None]) + t * k[..., None]
    m.set(base=m.tex(img), metal=m.math('MULTIPLY', m.tex(k, True), 0.35))
    return m


def golden(draw, W, H, ground=(0.012, 0.008, 0.008), raise_=0.0, scene=None):
    """Gold painted or raised on lacquer."""
    c = Canvas(W, H, 0.0)
    draw(c)
    k = c.grey()
    k = nd.gaussian_filter(k if scene is None else np.maximum(k, scene), 0.6)
    m = Mat('gold', **BLACK)
    a = m.tex(k, True)
    tone = m.ramp(m.noise(5, 5), [(0.3, (0.72, 0.42, 0.14)), (0.7, (0.98, 0.68, 0.28))])
    m.set(base=m.mix(a, ground, tone), metal=m.math('MULTIPLY', a, 0.85), rough=m.math('ADD', m.math('MULTIPLY', a, 0.16), 0.14))
    if raise_:
        m.bump(a, raise_, 0.02)
    return m


def panel(w, h, mat, at, rot=(0, 0, 0)):
    return slab(w, h, mat, n=4, thick=0, at=at, rot=rot)


def lid_flat(w, d, mat, z, at=(0, 0)):
    o = grid(np.array([[(x, y, 0) for y in (-d / 2, d / 2)] for x in (-w / 2, w / 2)]), mat)
    return move(o, (*at, z))


def cinnabar_box():
    n = 1200
    c = Canvas(n, n, 0.0)
    for i in range(30):  # diaper ground
        for j in range(30):
            c.frame(i * 40 + 5, j * 40 + 5, 30, 30, 6, 0.30)
    ground = nd.gaussian_filter(c.grey(), 1.5)
    c = Canvas(n, n, 0.0)
    for i in range(5):
        a = i * 2 * math.pi / 5 - math.pi / 2 + math.pi / 5
        x, y = n / 2 + n * 0.33 * math.cos(a), n / 2 + n * 0.33 * math.sin(a)
        for d, L in ((-1.3, 0.15), (-0.75, 0.17), (0, 0.13), (0.75, 0.17), (1.3, 0.15), (2.4, 0.15), (-2.4, 0.15)):
            o, m = leafshape(x, y, a + d, n * L, n * 0.034, 0.7 if d > 0 else -0.7)
            c.fill(o, 1.0, 1, 0.0, 8)
            c.line(m[:11], 7, 0.0)
    for i in range(5):
        a = i * 2 * math.pi / 5 - math.pi / 2
        peony(c, n / 2 + n * 0.335 * math.cos(a), n / 2 + n * 0.335 * math.sin(a), n * 0.112, 0.0, ((1.0,) * 3, (1.0,) * 3), i, 7)
    peony(c, n / 2, n / 2, n * 0.20, 0.0, ((1.0,) * 3, (1.0,) * 3), 9, 8)
    top = c.grey()
    h = np.where(nd.binary_dilation(top > 0.4, iterations=7), emboss(top > 0.5, 15), ground)
    yy, xx = np.mgrid[-1 : 1 : n * 1j, -1 : 1 : n * 1j]
    rr = np.hypot(xx, yy)
    h = np.where(rr > 0.955, np.where(rr > 0.965, 1.0, 0.0), h)
    m = lacquer()
    carve(
        (rr < 0.995).astype(np.float32),
        nd.gaussian_filter(h, 0.8),
        2.08,
        0.14,
        0.055,
        640,
        0.05,
        m,
        dome=0.06,
        at=(0, -1.04, 0.90),
        rot=(math.radians(-90), 0, 0),
    )

    def band(h0, f):
        c = Canvas(2400, h0, 0.0)
        c.line([(0, 14), (2400, 14)], 16, 1.0)
        c.line([(0, h0 - 14), (2400, h0 - 14)], 16, 1.0)
        f(c)
        return nd.gaussian_filter(emboss(c.grey() > 0.5, 8), 0.8)

    lathe(
        spline([(0.98, 0.93), (1.06, 0.90), (1.13, 0.82), (1.16, 0.72), (1.16, 0.56)], 20),
        m,
        seg=1100,
        n=200,
        relief=band(330, lambda c: fret(c, 90, 160, 40, 1.0, 13))[::-1],
        amp=0.035,
    )
    lathe([(1.17, 0.565), (1.13, 0.555), (1.13, 0.54), (1.17, 0.53)], metal((0.7, 0.48, 0.2)), 120)
    lathe(
        spline([(0.82, 0), (0.84, 0.07), (0.96, 0.11), (1.10, 0.21), (1.165, 0.34), (1.165, 0.53)], 20),
        m,
        seg=1100,
        n=260,
        relief=band(460, lambda c: lotus_scroll(c, 230, 330, 14, 88, 0.0, 1.0, lw=5)),
        amp=0.035,
    )
    return dict(pitch=36)


def ear_cup():
    """The sign of the category: Han ear cups, black outside and red within, painted clouds."""
    W, H = 2000, 500
    c = Canvas(W, H, (0.012, 0.008, 0.008))
    for i in range(16):
        x = i * 125 + 60
        s = 1 if i % 2 else -1
        c.line(spiral(x, 250 + s * 40, 56, 1.6, 0, s), 13, (0.50, 0.035, 0.018))
        c.brush([(x, 250), (x + 60, 250 - s * 90), (x + 120, 250 - s * 110)], 22, (0.50, 0.035, 0.018), 1, (0.05, 0.7))
    for y in (40, 460):
        c.line([(0, y), (W, y)], 12, (0.50, 0.035, 0.018))
    out = Mat('cup', **BLACK)
    out.set(base=out.tex(c.array()))
    red = Mat('in', **BLACK)
    red.set(base=(0.34, 0.014, 0.008))
    blk = black()
    ov = lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.66) ** 2)

    def cup(at, rz=0, tilt=0):
        o = [
            lathe(spline([(0.001, 0.02), (0.50, 0.02), (0.56, 0.05), (0.80, 0.24), (1.0, 0.52)], 12), out, 160, shape=ov),
            lathe(spline([(1.0, 0.52), (0.985, 0.535), (0.96, 0.52), (0.76, 0.26), (0.5, 0.09), (0.001, 0.08)], 12), red, 160, shape=ov),
        ]
        for s in (-1, 1):
            q = smooth([(-0.52, 0), (-0.44, 0.15), (-0.2, 0.22), (0.2, 0.22), (0.44, 0.15), (0.52, 0), (0.3, -0.05), (-0.3, -0.05)], 7, True)
            o.append(prism([(a, s * b) for a, b in q][::s], 0.05, blk, 0.015, (0, s * 0.62, 0.535)))
        e = bpy.data.objects.new('e', None)
        bpy.context.scene.collection.objects.link(e)
        for q in o:
            q.parent = e
        e.location, e.rotation_euler = at, (tilt, 0, rz)
        bpy.context.view_layer.update()
        for q in o:
            M = q.matrix_world.copy()
            q.parent = None
            q.matrix_world = M

    cup((-0.30, 0.32, 0), 0.25)
    cup((0.62, -0.72, 0.0), -0.30)
    return dict(pitch=32)


def pearl_tray():
    """Square tray with notched corners: mountains, pines and a boat under the moon, all in shell."""
    W = H = 1400

    def d(c):
        c.frame(70, 70, W - 140, H - 140, 10, 1.0)
        c.frame(110, 110, W - 220, H - 220, 4, 1.0)
        for i in range(14):
            for q in range(4):
                with c.at(W / 2, H / 2, q * math.pi / 2):
                    lotus(c, -560 + i * 86, -645, 22, -1.57, 0.0, 1.0, lw=2)
        c.disc(1050, 330, 80, 1.0)
        for x, y in ((800, 300), (920, 460)):
            cr.crane(c, x, y, 70, 0.0, 1.0, 1, 3)
        for x, y in ((1060, 560), (640, 360)):
            cloud(c, x, y, 66, 0.0, 1.0, 5)

    k = np.zeros((H, W), np.float32)
    k[130:-130, 130:-130] = scenery(W - 260, H - 260, 8)
    m = shells(d, W, H, scene=k)
    lid_flat(1.9, 1.9, m, 0.06)
    b = black()
    box((1.92, 1.92, 0.07), (0, 0, 0.02), b, 0.02)
    for k in range(4):
        a = k * math.pi / 2
        box((1.98, 0.07, 0.20), (0.97 * math.cos(a + math.pi / 2), 0.97 * math.sin(a + math.pi / 2), 0.12), b, 0.02, (0, 0, a))
    return dict(pitch=52, spin=-14)


def incense_box():
    """Small lobed box of three layers: one camellia on a diaper ground."""
    n = 1000
    c = Canvas(n, n, 0.0)
    for i in range(26):
        for j in range(26):
            c.disc(i * 40 + 20 * (j % 2), j * 38, 12, 0.35, 1, 5)
    g = nd.gaussian_filter(c.grey(), 1.4)
    lob = [(500 + (440 + 40 * math.cos(4 * a)) * math.cos(a), 500 + (440 + 40 * math.cos(4 * a)) * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 240)]
    c = Canvas(n, n, 0.0)
    c.fill(lob, 1.0)
    mask = c.grey()
    c = Canvas(n, n, 0.0)
    c.line(lob, 60, 1.0, closed=True)
    c.brush([(200, 800), (380, 690), (520, 560), (760, 300)], 36, 1.0)
    for x, y, a in (
        (300, 720, -2.2),
        (420, 660, 0.6),
        (640, 440, -0.2),
        (720, 330, -2.4),
        (360, 560, -2.8),
        (700, 620, 0.6),
        (620, 740, 1.2),
        (380, 330, -2.2),
        (560, 270, -1.4),
    ):
        o, m = leafshape(x, y, a, 190, 46, 0.4)
        c.fill(o, 1.0, 1, 0.0, 8)
        c.line(m[:11], 7, 0.0)
    peony(c, 510, 500, 170, 0.0, ((1.0,) * 3, (1.0,) * 3), 4, 9)
    t = c.grey()
    h = np.where(nd.binary_dilation(t > 0.4, iterations=7), emboss(t > 0.5, 14), g)
    m = lacquer((0.44, 0.028, 0.02))
    sh = lambda a, z: 1 + 0.09 * np.cos(4 * a)
    carve(mask, nd.gaussian_filter(h, 0.8), 1.66, 0.12, 0.06, 560, 0.05, m, dome=0.05, at=(0, -0.83, 0.98), rot=(math.radians(-90), 0, 0))

    def ringband(f):
        c = Canvas(2400, 420, 0.0)
        f(c)
        return nd.gaussian_filter(emboss(c.grey() > 0.5, 8), 0.8)

    lathe(spline([(0.76, 1.0), (0.82, 0.95), (0.84, 0.62)], 16), m, 800, n=130, relief=ringband(lambda c: fret(c, 80, 250, 26, 1.0, 17)), amp=0.035, shape=sh)
    lathe([(0.83, 0.615), (0.80, 0.605), (0.80, 0.59), (0.83, 0.58)], black(), 120, shape=sh)
    lathe(
        spline([(0.60, 0), (0.62, 0.08), (0.78, 0.20), (0.84, 0.34), (0.84, 0.58)], 16),
        m,
        800,
        n=170,
        relief=ringband(lambda c: lotus_scroll(c, 210, 330, 12, 84, 0.0, 1.0, lw=5)),
        amp=0.035,
        shape=sh,
    )
    return dict(pitch=30, spin=10)


def marbled_pot():
    """剔犀: deep V-cuts through red and black layers, sword-pommel scrolls."""
    W, H = 2400, 1400
    c = Canvas(W, H, 0.0)
    for j in range(3):
        for i in range(8):
            x, y = (i + 0.5 * (j % 2) + 0.25) * 300, 240 + j * 460
            for s in (-1, 1):
                with c.at(x, y, 0, s, 1):
                    c.line(smooth([(0, -200), (70, -150), (130, -50), (90, 40), (30, 10), (50, -50)], 10), 34, 1.0)
                    c.line(smooth([(0, 190), (60, 130), (140, 120), (146, 200)], 9), 30, 1.0)
                    c.line(smooth([(0, -90), (0, 60)], 4), 26, 1.0)
    for y in (30, H - 30):
        c.line([(0, y), (W, y)], 34, 1.0)
    d = nd.distance_transform_edt(c.grey() < 0.5)
    k = np.clip(d / 26, 0, 1)
    cut = 1 - nd.gaussian_filter((c.grey() > 0.5).astype(np.float32), 7)
    m = Mat('tixi', rough=0.2, spec=0.5, coat=0.7, coatr=0.08)
    t = m.tex(cut, True)
    m.set(
        base=m.ramp(
            t,
            [
                (0.05, (0.02, 0.006, 0.005)),
                (0.22, (0.42, 0.03, 0.018)),
                (0.38, (0.03, 0.010, 0.008)),
                (0.52, (0.46, 0.04, 0.02)),
                (0.66, (0.05, 0.012, 0.009)),
                (1.0, (0.095, 0.018, 0.012)),
            ],
        )
    )
    lathe(spline([(0.60, 0), (0.64, 0.04), (0.64, 0.4), (0.64, 1.1), (0.64, 1.46), (0.60, 1.50)], 12), m, 900, n=420, relief=cut, amp=0.065)
    lathe([(0.60, 1.50), (0.55, 1.47), (0.55, 0.1), (0.001, 0.1)], black(), 100)
    return dict(pitch=16)


def jewel_box():
    """A bride's box: doors, little drawers, a folding mirror, flowers of shell on black."""
    b, br = black(), metal((0.88, 0.64, 0.30), 0.24)

    def fl(W, H, s):
        def d(c):
            c.frame(20, 20, W - 40, H - 40, 6, 1.0)
            g = rng(s)
            c.brush([(W * 0.1, H * 0.9), (W * 0.4, H * 0.55), (W * 0.85, H * 0.2)], H * 0.03, 1.0)
            for k in range(16):
                t = g.uniform(0, 1)
                o, _ = leafshape(
                    W * (0.15 + 0.65 * t) + g.normal(0, W * 0.05), H * (0.85 - 0.6 * t) + g.normal(0, H * 0.08), g.uniform(-3, 3), H * 0.16, H * 0.035, 0.3
                )
                c.fill(o, 1.0)
            for x, y, r in ((0.38, 0.50, 0.15), (0.70, 0.34, 0.12), (0.22, 0.72, 0.09)):
                peony(c, W * x, H * y, H * r, 0.0, ((0.7,) * 3, (1.0,) * 3), s, 3)
            if W > 700:
                cr.bird(c, W * 0.60, H * 0.66, H * 0.13, 1.0, 0.8, 0.0, 1, 2)

        return shells(d, W, H, seed=s)

    box((1.72, 1.16, 0.92), (0, 0, 0.56), b, 0.02)
    box((1.80, 1.24, 0.08), (0, 0, 0.06), b, 0.02)
    for s in (-1, 1):
        panel(0.78, 0.50, fl(780, 500, 2 + s), (s * 0.41, -0.586, 0.14))
        panel(0.78, 0.26, fl(780, 260, 5 + s), (s * 0.41, -0.586, 0.70))
        ring(0.035, 0.008, br, (s * 0.06, -0.60, 0.38), (math.pi / 2, 0, 0))
        ring(0.035, 0.008, br, (s * 0.41, -0.60, 0.80), (math.pi / 2, 0, 0))
        panel(1.06, 0.80, fl(1060, 800, 9 + s), (s * 0.866, 0, 0.14), (0, 0, s * math.pi / 2))
    box((1.74, 0.07, 1.20), (0, 0.62, 1.58), b, 0.02, (math.radians(-12), 0, 0))
    mir = Mat('mirror', metal=1.0, rough=0.03, base=(0.55, 0.55, 0.55))
    panel(1.44, 0.96, mir, (0, 0.485, 1.12), (math.radians(-12), 0, 0))
    lid_flat(1.6, 1.04, plain((0.30, 0.02, 0.03), 0.9, sheen=0.6), 1.025)
    beads(
        np.array([(0.30 + 0.30 * math.cos(a), -0.2 + 0.16 * math.sin(a), 1.07) for a in np.linspace(0, 6.28, 60)]),
        22,
        0.042,
        porcelain(None, (0.85, 0.82, 0.76)),
    )
    tube([(-0.60, -0.28, 1.06), (-0.05, 0.05, 1.06)], 0.018, metal((0.96, 0.66, 0.28)), 10)
    lathe(spline([(0.001, -0.07), (0.07, 0), (0.001, 0.07)], 8), jade(), 20, at=(-0.04, 0.06, 1.09))
    return dict(pitch=19, spin=-18)


def gold_line_bowl():
    """戗金: hair-fine lines cut into red lacquer and filled with gold."""

    def d(c):
        W, H = c.w, c.h
        for y in (30, 46, H - 40, H - 56):
            c.line([(0, y), (W, y)], 5, 1.0)
        for k in (-1, 0, 1):
            x = (k + 0.40) * W / 2

            def P(a, b):
                return (x + a * W / 2, H * (b * 0.62 + 0.01))

            c2 = [(0.12, 0.66), (0.28, 0.78), (0.44, 0.58), (0.56, 0.32), (0.68, 0.46), (0.80, 0.62), (0.92, 0.44)]
            p = smooth([P(*q) for q in c2], 20)
            w = 74 * np.clip(np.linspace(0.2, 2.4, len(p)), 0, 1)
            dd = np.gradient(p, axis=0)
            n = np.stack([-dd[:, 1], dd[:, 0]], 1) / np.linalg.norm(dd, axis=1)[:, None]
            for s in (-1, 1):
                c.line(p + n * w[:, None] * s / 2, 10, 1.0)
            for i in range(4, len(p) - 4, 3):
                for q in (-0.3, 0, 0.3):
                    a = p[i] + n[i] * w[i] * q
                    c.c.new_path()
                    c.c.arc(a[0], a[1], 10, 0, 3.1)
                    c.col(1.0)
                    c.c.set_line_width(4.5)
                    c.c.stroke()
            dragon(c, [P(0.84, 0.60), P(0.88, 0.52), P(0.92, 0.44), P(0.95, 0.38)], 78, 0.0, 1.0, None, 1.0, 8, 5)
            for a, b in ((0.08, 0.3), (0.34, 0.34), (0.50, 0.80), (0.76, 0.22), (0.98, 0.80)):
                cloud(c, *P(a, b), 58, 1.0, 0.0, 7)
            for i in range(5):
                c.fill(leafshape(*P(0.2 + i * 0.15, 1.0), -1.57, 80, 16, 0.3)[0], 1.0)

    m = golden(d, 2400, 820, (0.30, 0.018, 0.010))
    m.b.inputs['Metallic'].default_value = 0.5
    out = [(0.42, 0), (0.44, 0.12), (0.50, 0.16), (0.86, 0.36), (1.10, 0.74), (1.20, 1.08)]
    lathe(spline(out, 14), m, 220)
    lathe(spline([(1.20, 1.08), (1.185, 1.10), (1.16, 1.08), (1.05, 0.74), (0.80, 0.40), (0.3, 0.24), (0.001, 0.22)], 12), black(), 200)
    ring(1.18, 0.016, metal((0.96, 0.66, 0.28), 0.22), (0, 0, 1.09), seg=160)
    return dict(pitch=14)


def gold_dish():
    """描金: a pavilion by the water painted in two golds, lobed rim."""
    n = 1400

    def d(c):
        c.disc(n / 2, n / 2, n * 0.46, 1.0, 1, 5)
        c.disc(n / 2, n / 2, n * 0.345, 1.0, 1, 6)
        for i in range(16):
            a = i * math.pi / 8
            lotus(c, n / 2 + n * 0.402 * math.cos(a), n / 2 + n * 0.402 * math.sin(a), n * 0.028, a - math.pi, 0.0, 1.0, lw=2)
            b = a + math.pi / 16
            c.line(spiral(n / 2 + n * 0.402 * math.cos(b), n / 2 + n * 0.402 * math.sin(b), n * 0.022, 1.4, b), 4, 1.0)

    yy, xx = np.mgrid[0:n, 0:n]
    k = np.zeros((n, n), np.float32)
    q = int(n * 0.69)
    o = (n - q) // 2
    k[o : o + q, o : o + q] = scenery(q, q, 3, 2.2)
    k *= np.hypot(xx - n / 2, yy - n / 2) < n * 0.340
    m = golden(d, n, n, (0.020, 0.007, 0.006), scene=k)
    sh = lambda a, z: 1 - 0.045 * np.abs(np.cos(a * 4)) ** 8 * np.clip(z * 6, 0, 1)
    q = np.linspace(-0.5 * math.pi, 1.5 * math.pi, 361)
    r = np.linspace(1.16, 0.001, 60)  # the seam lies behind the stand
    z = np.interp(r, [0, 0.80, 0.95, 1.16], [0.06, 0.06, 0.12, 0.24])
    k = sh(q, 0.3)
    P = np.stack(
        [
            r[None] * np.cos(q)[:, None] * (1 - (1 - k[:, None]) * (r[None] > 0.85)),
            r[None] * np.sin(q)[:, None] * (1 - (1 - k[:, None]) * (r[None] > 0.85)),
            np.broadcast_to(z, (361, 60)),
        ],
        2,
    )
    o = grid(P, m, np.stack([0.5 + P[..., 0] / 2.4, 0.5 + P[..., 1] / 2.4], 2))
    s = o.modifiers.new('s', 'SOLIDIFY')
    s.thickness = 0.04
    move(o, (0, 0, 1.16), (math.radians(76), 0, 0))
    plate_stand(0.9)
    return dict(pitch=8, spin=-12)


def pearl_casket():
    """Thin-shell inlay of the Yuan: pavilion, bridge and moon on a document box with tiers."""

    def side(W, H, seed):
        def d(c):
            c.frame(18, 18, W - 36, H - 36, 5, 1.0)
            c.frame(32, 32, W - 64, H - 64, 2, 1.0)
            for i in range(int(W / 46)):
                c.disc(25 + i * 46, 25, 5, 1.0)
                c.disc(25 + i * 46, H - 25, 5, 1.0)
            c.disc(W * 0.78, H * 0.24, H * 0.08, 1.0)

        k = np.zeros((H, W), np.float32)
        k[40:-40, 40:-40] = scenery(W - 80, H - 80, 30 + seed)
        return shells(d, W, H, seed=seed, scene=k)

    b = black()
    W, D = 1.9, 1.12
    z = 0.10
    for h, s in ((0.50, 1), (0.34, 2), (0.34, 3)):
        box((W, D, h - 0.02), (0, 0, z + h / 2), b, 0.03)
        panel(W - 0.06, h - 0.07, side(1900, int(1900 * (h - 0.07) / (W - 0.06)), s), (0, -D / 2 - 0.002, z + 0.035))
        panel(D - 0.06, h - 0.07, side(1100, int(1100 * (h - 0.07) / (D - 0.06)), s + 4), (W / 2 + 0.002, 0, z + 0.035), (0, 0, math.pi / 2))
        panel(D - 0.06, h - 0.07, side(1100, int(1100 * (h - 0.07) / (D - 0.06)), s + 7), (-W / 2 - 0.002, 0, z + 0.035), (0, 0, -math.pi / 2))
        z += h
    box((W, D, 0.14), (0, 0, z + 0.07), b, 0.05)
    lid_flat(W - 0.12, D - 0.12, side(1800, 1020, 11), z + 0.142)
    box((W + 0.08, D + 0.08, 0.10), (0, 0, 0.05), b, 0.02)
    return dict(pitch=24, spin=24)


def raised_gold_box():
    """识文描金: hexagonal box, the pattern built up with lacquer paste before gilding."""
    b = (0.22, 0.012, 0.008)
    hx = lambda r: [(r * math.cos(a), r * math.sin(a)) for a in np.arange(6) * math.pi / 3]

    def side(c):
        W, H = c.w, c.h
        c.frame(20, 20, W - 40, H - 40, 10, 1.0)
        lotus(c, W / 2, H * 0.55, H * 0.26, -1.57, 0.0, 1.0, lw=4)
        for s in (-1, 1):
            c.line(spiral(W / 2 + s * W * 0.30, H * 0.5, H * 0.20, 1.6, 0, s), 12, 1.0)
            [c.fill(leafshape(W / 2 + s * W * 0.30, H * 0.5, a, H * 0.28, H * 0.05, 0.6)[0], 1.0) for a in (0.5, 2.1, 3.9)]

    m = golden(side, 800, 460, b, 0.8)
    red = Mat('red', **BLACK)
    red.set(base=b)
    R = 1.0
    ap = R * math.cos(math.pi / 6)
    prism(hx(R), 0.78, red, 0.03, (0, 0, 0.47))
    prism(hx(R * 1.06), 0.12, red, 0.02, (0, 0, 0.06))
    prism(hx(R * 1.03), 0.10, red, 0.03, (0, 0, 0.90))
    for k in range(6):
        a = k * math.pi / 3 + math.pi / 6
        panel(0.86, 0.50, m, (ap * 1.004 * math.cos(a), ap * 1.004 * math.sin(a), 0.18), (0, 0, a + math.pi / 2))
    n = 1200

    def top(c):
        for k in range(6):
            with c.at(n / 2, n / 2, k * math.pi / 3):
                c.line([(n * 0.45, 0), (n * 0.225, n * 0.39)], 12, 1.0)
        shou(c, n / 2, n / 2, n * 0.15, 1.0, 15)
        for k in range(5):
            a = k * 1.257 - 1.57
            bat(c, n / 2 + n * 0.28 * math.cos(a), n / 2 + n * 0.28 * math.sin(a), n * 0.085, 0.0, 1.0, a + 1.57, 4)

    t = golden(top, n, n, b, 0.8)
    P = np.array([[(r * R * math.cos(a), r * R * math.sin(a), 0.952) for r in (0.99, 0.5, 0.001)] for a in np.arange(7) * math.pi / 3])
    grid(P, t, np.stack([0.5 + P[..., 0] / 2.1, 0.5 + P[..., 1] / 2.1], 2), smooth=False)
    return dict(pitch=33, spin=8)


def plain_box():
    """一色漆: ten petals, three tiers, no ornament at all."""
    m = Mat('plain lacquer', rough=0.22, spec=0.5, coat=0.6, coatr=0.12)
    m.set(base=m.ramp(m.noise(1.6, 5), [(0.3, (0.055, 0.013, 0.007)), (0.7, (0.13, 0.032, 0.016))]))
    sh = lambda a, z: 1 - 0.060 * np.abs(np.cos(a * 5)) ** 5
    z = 0.0
    for h in (0.42, 0.36, 0.36):
        lathe(spline([(0.84, z), (0.88, z + 0.02), (0.89, z + h / 2), (0.88, z + h - 0.02), (0.84, z + h - 0.005)], 6), m, 360, shape=sh)
        z += h
    lathe(spline([(0.88, z), (0.89, z + 0.10), (0.82, z + 0.22), (0.60, z + 0.28), (0.001, z + 0.29)], 10), m, 360, shape=sh)
    lathe([(0.92, 0), (0.94, 0.03), (0.90, 0.08), (0.86, 0.08)], m, 360, shape=sh)
    lathe([(0.885, z - 0.01), (0.90, z), (0.885, z + 0.012)], metal((0.62, 0.60, 0.56), 0.3), 360, shape=sh)
    return dict(pitch=24)


def hundred_treasures():
    """百宝嵌: coral, jade, lapis, malachite, shell and amber, each ground flat with its own veins and let into the wood: plum, magnolia, a bird."""
    W, H = 1900, 1340
    g = rng(4)
    yy, xx = np.mgrid[0:H, 0:W].astype(np.float32)
    n1, n2, n3 = fbm(H, W, 190, 6, 0.6, 2), fbm(H, W, 60, 5, 0.62, 7), fbm(H, W, 420, 5, 0.55, 12)
    vein = lambda n, k: np.clip(1 - np.abs(n - 0.5) * k, 0, 1)
    ramp = lambda v, stops: np.stack([np.interp(v, [a for a, _ in stops], [c[i] for _, c in stops]) for i in range(3)], 2)
    STONE = dict(
        coral=ramp(n2, [(0.3, (0.62, 0.10, 0.06)), (0.7, (0.80, 0.23, 0.15))]),
        rose=ramp(n1, [(0.3, (0.84, 0.50, 0.46)), (0.7, (0.93, 0.74, 0.68))]),
        jade=ramp(n1, [(0.35, (0.80, 0.82, 0.72)), (0.65, (0.90, 0.90, 0.82))]),
        green=ramp(n1, [(0.3, (0.10, 0.34, 0.16)), (0.6, (0.36, 0.58, 0.34)), (0.8, (0.60, 0.74, 0.54))]),
        malachite=ramp(0.5 + 0.5 * np.sin(n3 * 120), [(0.0, (0.02, 0.25, 0.17)), (0.5, (0.07, 0.42, 0.29)), (1.0, (0.32, 0.64, 0.48))]),
        lapis=ramp(n2, [(0.3, (0.05, 0.10, 0.36)), (0.7, (0.13, 0.23, 0.56))]) * (1 - (n1 > 0.66)[..., None] * 0.0)
        + (fbm(H, W, 9, 2, 0.5, 5) > 0.80)[..., None] * np.array((0.5, 0.38, 0.10)),
        turquoise=ramp(n2, [(0.3, (0.22, 0.56, 0.56)), (0.7, (0.42, 0.74, 0.70))]) * (1 - 0.75 * vein(n1, 26)[..., None]),
        shell=ramp((n3 * 3 + xx / W * 2) % 1, [(0, (0.86, 0.90, 0.84)), (0.3, (0.92, 0.78, 0.82)), (0.6, (0.70, 0.86, 0.86)), (1, (0.86, 0.90, 0.84))]),
        amber=ramp(n1, [(0.3, (0.60, 0.26, 0.04)), (0.7, (0.90, 0.56, 0.16))]),
        horn=ramp(n1, [(0.3, (0.30, 0.17, 0.09)), (0.7, (0.56, 0.38, 0.22))]),
    )
    ground = ramp(
        fbm(H, W, 60, 6, 0.6, 3) * 0.5 + 0.5 * np.repeat(fbm(H, 8, 14, 5, 0.6, 9), W // 8 + 1, 1)[:, :W],
        [(0.3, (0.100, 0.036, 0.020)), (0.7, (0.235, 0.098, 0.055))],
    )
    pic, on, cuts = ground, np.zeros((H, W), np.float32), Canvas(W, H, 0.0)

    def put(pts, stone_, shade=1.0):
        nonlocal pic, on
        c = Canvas(W, H, 0.0)
        c.fill(pts, 1.0)
        k = nd.gaussian_filter(c.grey(), 0.7)
        pic = pic * (1 - k[..., None]) + np.clip(STONE[stone_] * shade, 0, 1) * k[..., None]
        cuts.fill(pts, 0.0)
        cuts.line(pts, 4.5, 0.85, closed=True)
        on = np.maximum(on, k)

    t = smooth([(60, 1250), (330, 1010), (620, 900), (900, 640), (1300, 520), (1620, 250)], 16)
    d = np.gradient(t, axis=0)
    nn = np.stack([-d[:, 1], d[:, 0]], 1) / np.linalg.norm(d, axis=1)[:, None]
    w = (np.linspace(64, 13, len(t)) * (1 + 0.18 * np.sin(np.arange(len(t)) * 0.9)))[:, None]
    put(np.concatenate([t + nn * w / 2, (t - nn * w / 2)[::-1]]), 'horn')
    for q, w0 in (
        ([(620, 900), (700, 640), (640, 420), (720, 260)], 30),
        ([(1010, 600), (1180, 760), (1420, 800), (1560, 900)], 28),
        ([(330, 1010), (300, 800), (210, 640)], 26),
    ):
        b = smooth(q, 12)
        e = np.gradient(b, axis=0)
        m_ = np.stack([-e[:, 1], e[:, 0]], 1) / np.linalg.norm(e, axis=1)[:, None]
        u = np.linspace(w0, 8, len(b))[:, None]
        put(np.concatenate([b + m_ * u / 2, (b - m_ * u / 2)[::-1]]), 'horn', 0.92)
    for i, (x, y, a, L) in enumerate(
        (
            (760, 250, -0.5, 190),
            (610, 420, 3.5, 200),
            (900, 560, -2.2, 190),
            (1560, 900, 0.6, 200),
            (1430, 800, 1.9, 190),
            (1290, 780, -1.1, 170),
            (210, 640, -2.0, 190),
            (300, 800, 0.1, 190),
            (1500, 360, 0.5, 190),
            (480, 960, 1.5, 190),
        )
    ):
        o, q = leafshape(x, y, a, L, 40, 0.35)
        put(o, ('malachite', 'green', 'turquoise')[i % 3])
        cuts.line(q[1:12], 4, 0.8)
        for j in (4, 6, 8, 10):
            for s in (-1, 1):
                v = a + s * 0.8
                cuts.line([q[j], (q[j][0] + 30 * math.cos(v), q[j][1] + 30 * math.sin(v))], 3, 0.6)

    def bloom(x, y, r, n, stone_, heart, w=0.52, a0=0.0):
        for k in range(n):
            a = a0 + k * 6.283 / n
            u, v = np.array((math.cos(a), math.sin(a))), np.array((-math.sin(a), math.cos(a)))
            P = smooth(
                [
                    np.array((x, y)) + u * r * s + v * r * w * q
                    for s, q in ((0.10, -0.10), (0.45, -0.62), (0.86, -0.62), (1.0, -0.14), (0.95, 0.0), (1.0, 0.14), (0.86, 0.62), (0.45, 0.62), (0.10, 0.10))
                ],
                8,
                True,
            )
            put(P, stone_, 0.94 + 0.10 * (k % 2))
            for q in (-0.25, 0.0, 0.25):
                cuts.line([np.array((x, y)) + u * r * 0.30, np.array((x, y)) + u * r * 0.72 + v * r * w * q], 3, 0.55)
        put([(x + r * 0.20 * math.cos(a), y + r * 0.20 * math.sin(a)) for a in np.linspace(0, 6.28, 30)], heart)

    for x, y, r, n, st, he in (
        (980, 820, 170, 6, 'shell', 'amber'),
        (700, 640, 150, 5, 'coral', 'amber'),
        (1300, 500, 165, 6, 'jade', 'amber'),
        (1180, 980, 120, 5, 'coral', 'amber'),
        (330, 560, 120, 5, 'rose', 'amber'),
        (1620, 640, 120, 5, 'coral', 'amber'),
    ):
        bloom(x, y, r, n, st, he, 0.62 if n == 5 else 0.50, g.uniform(0, 1))
    for x, y, r in ((760, 150, 46), (1700, 190, 50), (190, 470, 42), (1690, 930, 46)):
        put([(x + r * math.cos(a), y + r * math.sin(a) * 1.1) for a in np.linspace(0, 6.28, 30)], 'coral')
    X, Y, k = 1130, 330, 1.0  # a blue bird looks back at its branch
    T = lambda q: [(X + a * k, Y + b * k) for a, b in q]
    for i, (a, L) in enumerate(((0.10, 330), (0.25, 300), (0.40, 260))):
        o, q = leafshape(X + 60, Y + 30, a, L, 25, 0.10)
        put(o, ('lapis', 'turquoise', 'lapis')[i])
    put(smooth(T([(90, 60), (40, -20), (-60, -50), (-140, -90), (-176, -60), (-160, 0), (-110, 70), (-20, 110), (60, 100)]), 9, True), 'lapis')
    put(smooth(T([(-110, 70), (-150, 10), (-120, -10), (-40, 40), (10, 104), (-50, 104)]), 8, True), 'amber')
    for i in range(3):
        put(
            smooth(T([(-70, -10 + 24 * i), (40, -22 + 26 * i), (150 - 20 * i, 40 + 24 * i), (40, 30 + 24 * i)]), 8, True),
            ('turquoise', 'lapis', 'malachite')[i],
        )
    put(T([(-172, -74), (-226, -52), (-168, -48)]), 'coral')
    put([(X - 140 + 13 * math.cos(a), Y - 56 + 13 * math.sin(a)) for a in np.linspace(0, 6.28, 20)], 'shell')
    cuts.disc(X - 140, Y - 56, 6, 1.0)
    t = pic * (1 - 0.72 * nd.gaussian_filter(cuts.grey(), 0.8))[..., None]
    m = Mat('inlay', rough=0.17, spec=0.5, coat=0.55, coatr=0.08)
    m.set(base=m.tex(np.clip(t, 0, 1).astype(np.float32)))
    body = wood((0.030, 0.010, 0.006), (0.14, 0.045, 0.022), scale=0.9, axis=0)
    br = metal((0.86, 0.60, 0.27), 0.3)
    box((2.1, 1.5, 0.50), (0, 0, 0.34), body, 0.03)
    box((2.16, 1.56, 0.08), (0, 0, 0.05), body, 0.02)
    box((2.12, 1.52, 0.012), (0, 0, 0.43), metal((0.9, 0.64, 0.3)), 0.002)
    lathe(spline([(0.15, -0.005), (0.15, 0.014), (0.001, 0.016)], 4), br, 60, at=(0, 0, 0))
    for o in bpy.context.scene.objects[-1:]:
        move(o, (0, -0.752, 0.43), (math.pi / 2, 0, 0))
    rel = 1 - 0.55 * nd.gaussian_filter(cuts.grey(), 1.0) - 0.10 * (1 - on)
    move(stone(2.04, 1.44, 0.05, rel.astype(np.float32), 0.010, m, 900, 0.03), (0, 0, 0.585))
    return dict(pitch=50, spin=-12)


def painted_screen():
    """A board of the Northern Wei: emperors, wise ladies and a litter on red, each story with its yellow label."""
    from court import courtier, litter
    from figures import stone_

    W, H = 1160, 1700
    red, gold = (0.72, 0.085, 0.045), (0.86, 0.62, 0.22)
    c = Canvas(W, H, red)
    ochre, green, white, blue, orange = (0.92, 0.68, 0.24), (0.13, 0.36, 0.30), (0.96, 0.91, 0.78), (0.12, 0.23, 0.36), (0.88, 0.47, 0.17)
    for y in (560, 1110):
        c.rect(40, y, W - 80, 14, gold)
    courtier(c, 230, 535, 52, blue, white, ochre, True, 1, 'sleeves', True)
    courtier(c, 620, 535, 49, ochre, green, white, False, -1, 'flower')
    courtier(c, 950, 535, 49, white, orange, green, False, -1)
    litter(c, 410, 1085, 43, (green, orange, blue, ochre))
    courtier(c, 960, 1085, 47, orange, white, blue, False, -1, 'fan')
    courtier(c, 260, 1655, 50, green, ochre, orange, False, 1, 'fan')
    courtier(c, 600, 1655, 50, white, blue, ochre, True, 1, 'tablet')
    courtier(c, 930, 1655, 50, orange, green, white, True, -1)
    for text, x, y in (('虞帝舜', 400, 60), ('班姬辞辇', 770, 615), ('孝子', 760, 1170)):
        c.rect(x - 32, y, 64, 66 * len(text) + 16, ochre)
        c.text(text, x, y + 8, 58, 'kai', (0.06, 0.03, 0.02), down=True, step=66)
    for k in range(2):
        c.frame(16 + k * 14, 16 + k * 14, W - 32 - k * 28, H - 32 - k * 28, 7, gold)
    y, x = np.mgrid[0:H, 0:W]
    rim = np.minimum.reduce([x, W - x, y, H - y]) / W
    worn = np.clip((fbm(H, W, 130, 6, 0.62, 5) - 0.56 - 1.9 * np.clip(rim, 0, 0.16)) * 12, 0, 1)  # the lacquer has gone from the edges
    t = mixc(c.array(), (0.13, 0.055, 0.03), worn) * (0.90 + 0.2 * fbm(H, W, 400, 5, 0.6, 8))[..., None]
    slab(1.43, 2.10, printed(np.clip(t, 0, 1), 0.25, 0.5), n=60, thick=0.07, at=(0, 0, 0.26))
    st = stone_((0.16, 0.14, 0.11), (0.34, 0.30, 0.25))
    a = np.linspace(0, 2 * math.pi, 241)
    drum = spline([(0.27, 0), (0.29, 0.03), (0.27, 0.08), (0.21, 0.12), (0.14, 0.14), (0.001, 0.145)], 8)
    for s in (-1, 1):  # square plinths with a drum of petals
        box((0.60, 0.46, 0.11), (s * 0.50, 0.02, 0.055), st, 0.02)
        petals = np.array([[(r * q * math.cos(b), 0.78 * r * q * math.sin(b), 0.10 + z) for b, q in zip(a, 0.93 + 0.08 * np.abs(np.sin(8 * a)) ** 0.5)] for r, z in drum])
        move(grid(petals, st), (s * 0.50, 0.02, 0))
    b = black()
    for s in (-1, 1):
        box((0.06, 0.11, 2.16), (s * 0.735, 0.03, 1.31), b, 0.012)
    for z in (0.25, 2.38):
        box((1.53, 0.11, 0.06), (0, 0.03, z), b, 0.012)
    return dict(pitch=7, spin=13)
