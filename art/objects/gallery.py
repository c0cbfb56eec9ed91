"""What the stone workshop makes of its jade: eighteen crafts, each in every water and colour the stone can have."""

from deities import veiled_lady, white_guanyin
from figures import mirror
from jades import *
from beasts import *
import scenery

setting = 1


def model(m, craft, worth, variant=1):
    global setting
    setting = worth
    return globals()[craft + '_' if craft == 'dragon' else craft](m, variant)


def dark(axis=2):
    if setting == 0:
        return wood((0.055, 0.026, 0.012), (0.21, 0.115, 0.052), axis=axis, gloss=0.55)
    return wood((0.018, 0.007, 0.005), (0.11, 0.036, 0.020), axis=axis)


thread = lambda weave=400: silk(None, ((0.17, 0.10, 0.045), (0.46, 0.014, 0.012), (0.46, 0.014, 0.012))[setting], weave, gloss=0.7 if setting == 0 else 0.42)
cushion = lambda: silk(None, ((0.045, 0.060, 0.085), (0.15, 0.012, 0.022), (0.012, 0.014, 0.040))[setting], 200)
gold = lambda: metal((0.95, 0.66, 0.28), 0.16) if setting else metal((0.42, 0.30, 0.17), 0.42)


def rest(w=0.7, d=0.5, h=0.13):
    """A low stand with a waist, top at z = 0."""
    oval = lambda a, z: 1 / np.sqrt((np.cos(a) / w) ** 2 + (np.sin(a) / d) ** 2)
    if setting == 0:
        return lathe([(0.001, -h * 0.6), (0.97, -h * 0.6), (1.0, -h * 0.5), (1.0, -h * 0.08), (0.97, 0), (0.001, 0)], dark(), 140, shape=oval)
    if setting == 2:
        for r, z in ((0.985, -h * 0.10), (1.005, -h * 0.84)):
            tube([(r * w * math.cos(a), r * d * math.sin(a), z) for a in np.linspace(0, 2 * math.pi, 121)], 0.011, gold(), 10, caps=False)
    return lathe(spline([(0.001, -h), (0.94, -h), (1.0, -h * 0.8), (0.90, -h * 0.45), (0.97, -h * 0.08), (0.90, 0), (0.001, 0)], 8), dark(), 140, shape=oval)


def string(x, z, y=-0.03):
    """A red cord with a jade-sized knot."""
    red = thread()
    for s in (-1, 1):
        tube(
            spline(
                [(x, y - 0.05, z), (x + s * 0.03, y - 0.02, z + 0.12), (x + s * 0.02, 0.0, z + 0.26), (x + s * 0.05, 0.0, z + 0.44), (x, 0.0, z + 0.56)], 10
            ),
            0.015,
            red,
            10,
        )
    lathe([(0.001, -0.045), (0.036, -0.03), (0.045, 0), (0.036, 0.03), (0.001, 0.045)], red, 24, at=(x, 0, z + 0.26))


def hung(figure, m, W=1000, H=1300, w=1.5, hole=(0, 130), **kw):
    view = pendant(figure, m, W, H, w, hole=hole, cord_=False, **kw)
    string(hole[0] * w / W, w * (H - hole[1]) / W - 0.02, -0.04)
    return view


# ------------------------------------------------------------------ worn
def disc(m, variant):
    n = 900
    c = Canvas(n, n, 0.0)
    c.disc(n / 2, n / 2, n * 0.49, 1.0)
    c.disc(n / 2, n / 2, n * 0.115, 0.0)
    o = carve(c.grey(), np.zeros((n, n)), 1.6, 0.17, 0.0, 560, 0.06, m, dome=0.17)
    red = thread()
    if variant == 2:  # laid down, its cord run out over the cloth
        lathe(spline([(0.001, 0), (1.10, 0), (1.16, 0.06), (1.06, 0.15), (0.66, 0.20), (0.001, 0.21)], 8), cushion(), 120)
        move(o, (0.05, -0.74, 0.37), (math.radians(-80), 0, 0))
        for s in (-1, 1):
            way = [(0.05 + s * 0.02, 0.02, 0.44), (0.03 + s * 0.03, -0.13, 0.70), (-0.04 + s * 0.04, -0.50, 0.665), (-0.14 + s * 0.04, -0.90, 0.50)]
            way += [(-0.20 + s * 0.04, -1.14, 0.22), (-0.08 + s * 0.06, -1.36, 0.04), (0.30, -1.50 + s * 0.05, 0.03), (0.74, -1.42 + s * 0.06, 0.03)]
            tube(spline(way, 10), 0.024, red, 12)
        lathe([(0.001, -0.06), (0.055, -0.04), (0.065, 0), (0.055, 0.04), (0.001, 0.06)], gold(), 24, at=(-0.13, -0.88, 0.52))
        return dict(pitch=42, spin=-8)
    for s in (-1, 1):
        tube(
            spline([(s * 0.03, -0.22, 0.80), (s * 0.05, -0.33, 1.0), (s * 0.07, -0.22, 1.5), (s * 0.05, -0.02, 1.72), (s * 0.02, 0, 1.86)], 10), 0.022, red, 12
        )
    for z, r in ((1.90, 0.062), (1.99, 0.052)):
        lathe([(0.001, -r), (r * 0.9, -r * 0.6), (r, 0), (r * 0.9, r * 0.6), (0.001, r)], red, 24, at=(0, 0, z))
    tube(spline([(0, 0, 2.02), (0.13, 0, 2.22), (0.09, 0, 2.42), (0, 0, 2.50), (-0.09, 0, 2.42), (-0.13, 0, 2.22), (0, 0, 2.02)], 10), 0.019, red, 12)
    return dict(pitch=7, spin=-16)


def plaque(m, variant):
    W, H = 900, 1300
    c = Canvas(W, H, 0.0)
    out = smooth(
        [
            (450, 6),
            (560, 60),
            (700, 56),
            (790, 90),
            (850, 200),
            (856, 500),
            (856, 1000),
            (840, 1210),
            (740, 1284),
            (450, 1294),
            (160, 1284),
            (60, 1210),
            (44, 1000),
            (44, 500),
            (50, 200),
            (110, 90),
            (200, 56),
            (340, 60),
        ],
        8,
        True,
    )
    c.fill(out, 1.0)
    c.disc(450, 92, 22, 0.0)
    mask = c.grey()
    view = scenery.river(W, H) if variant == 1 else scenery.fall(W, H)  # never a frame without its empty sky: there the stone shows itself
    c = Canvas(W, H, 0.0)
    c.fill((out - (450, 650)) * 0.885 + (450, 650), 1.0)
    inner = nd.gaussian_filter(c.grey().astype(np.float32), 2)
    c = Canvas(W, H, 0.0)
    c.line((out - (450, 650)) * 0.93 + (450, 650), 26, 1.0, closed=True)
    h = np.maximum(emboss(c.grey(), 12) * 0.55, view * inner)
    carve(mask, nd.gaussian_filter(h.astype(np.float32), 1.3), 1.5, 0.14, 0.125, 900, 0.04, m)
    string(0, 1.5 * (H - 92) / W - 0.03)
    return dict(pitch=7, spin=12)


def bangle(m, variant):
    r = 0.165 if variant == 1 else 0.125
    o = tube([(math.cos(a), math.sin(a), 0) for a in np.linspace(0, 2 * math.pi, 241)], r, m, 48, caps=False)
    if variant == 1:
        move(o, (0, 0, 1 + r), (math.radians(81), 0, 0))
        for k in (-1, 1):  # two low cheeks hold it upright
            tube(
                spline([(-0.46, k * 0.235, -0.02), (-0.30, k * 0.225, 0.10), (0, k * 0.215, 0.145), (0.30, k * 0.225, 0.10), (0.46, k * 0.235, -0.02)], 10),
                0.05,
                dark(0),
                16,
            )
        lathe(
            spline([(0.001, -0.12), (0.98, -0.12), (1.0, -0.08), (0.94, -0.01), (0.001, 0.0)], 8),
            dark(),
            120,
            shape=lambda a, z: 1 / np.sqrt((np.cos(a) / 0.62) ** 2 + (np.sin(a) / 0.34) ** 2),
        )
        return dict(pitch=8, spin=-24)
    move(o, (0, 0.0, 0.34), (math.radians(16), 0, 0))
    lathe(spline([(0.001, 0), (1.02, 0), (1.08, 0.06), (0.98, 0.14), (0.60, 0.20), (0.001, 0.21)], 8), cushion(), 120)
    return dict(pitch=32, spin=0)


def beads_on(m, P, r, gap=2.03):
    """Beads of changing size along a path, each touching the next."""
    s = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(P, axis=0), axis=1))])
    f = lathe([(max(0.0005, math.cos(a)), math.sin(a)) for a in np.linspace(-1.57, 1.57, 22)], m, 36)
    at, i = 0.0, 0
    while at < s[-1]:
        q = r(at / s[-1])
        move(f if i == 0 else again(f), tuple(np.interp(min(at + q, s[-1]), s, P[:, k]) for k in range(3)), (i * 1.3, i * 0.7, i), q)
        at += gap * q
        i += 1


def beads(m, variant):
    if variant == 2:  # a strand of a hundred and eight, laid down in three turns
        a = np.linspace(0.2, 0.2 + 6 * math.pi, 900)
        R = np.linspace(0.50, 1.08, 900) + 0.03 * np.sin(a * 1.7)
        P = np.stack([R * np.cos(a), 0.90 * R * np.sin(a), 0.075 + 0 * a], 1)
        beads_on(m, P, lambda t: 0.0745, 2.02)
        lathe([(0.001, -0.11), (0.10, -0.07), (0.125, 0), (0.10, 0.07), (0.001, 0.11)], gold(), 32, at=tuple(P[-1] + (0.0, -0.14, 0.03)))
        drop = lathe(spline([(0.001, -0.24), (0.09, -0.18), (0.125, -0.06), (0.06, 0.07), (0.001, 0.10)], 10), m, 40)
        move(drop, tuple(P[-1] + (0.10, -0.42, 0.05)), (math.radians(84), 0, 0.3))
        return dict(pitch=52, spin=-30)
    a = np.linspace(-1.40, 4.54, 240)
    R = 1.0
    P = np.stack([R * np.cos(a), 0.86 * R * np.sin(a), 0.165 + 0 * a], 1)
    beads_on(m, P, lambda t: 0.165)
    red, g = thread(300), gold()
    lathe([(0.001, -0.12), (0.09, -0.08), (0.115, 0), (0.09, 0.08), (0.001, 0.12)], g, 32, at=(0, -0.90, 0.165))
    tube([(0, -0.96, 0.14), (0.01, -1.08, 0.09), (0.02, -1.16, 0.08)], 0.030, red, 14)
    lathe([(0.001, -0.06), (0.055, -0.045), (0.068, 0), (0.055, 0.045), (0.001, 0.06)], red, 24, at=(0.02, -1.20, 0.075))
    g = rng(5)
    for i in range(46):  # a tassel
        a, k = g.uniform(0, 6.28), math.sqrt(g.uniform())
        x, z, L = 0.10 * k * math.cos(a), max(0.012, 0.060 + 0.05 * k * math.sin(a)), 0.52 + 0.03 * g.normal()
        tube(spline([(0.02 + x * 0.3, -1.22, 0.07), (0.03 + x, -1.36, z + 0.01), (0.05 + x * 1.2, -1.22 - L, max(0.012, z - 0.03))], 6), 0.0115, red, 6)
    return dict(pitch=38 if variant == 1 else 56, spin=10 if variant == 1 else -20)


def ring(m, variant):
    if variant == 2:  # a saddle of jade on a plain band
        saddle = lambda t: np.stack([0.80 * np.sin(t), 0 * t, 0.80 + 0.80 * np.cos(t)], 1)
        t = np.linspace(-1.12, 1.12, 90)
        o = tube(saddle(t), np.interp(np.abs(t), [0, 0.7, 1.0, 1.12], [0.185, 0.165, 0.11, 0.03]), m, 36)
        co = np.empty(len(o.data.vertices) * 3, np.float32)
        o.data.vertices.foreach_get('co', co)
        co = co.reshape(-1, 3)
        co[:, 1] *= 1.75
        o.data.vertices.foreach_set('co', co.ravel())
        o.data.update()
        g = gold()
        tube(saddle(np.linspace(1.0, 2 * math.pi - 1.0, 120)), 0.062, g, 20)
        for s in (-1, 1):
            tube(saddle(s * np.linspace(0.94, 1.16, 8)) * (1, 1, 1), np.linspace(0.15, 0.09, 8), g, 24)
        for q in list(pieces_()):
            move(q, (0, 0.02, 0.16), (math.radians(-16), 0, 0))
        v = cushion()
        box((1.7, 0.56, 0.36), (0, -0.32, 0.10), v, 0.13)
        box((1.7, 0.56, 0.36), (0, 0.36, 0.12), v, 0.13)
        box((1.9, 1.4, 0.14), (0, 0.02, -0.06), dark(0), 0.03)
        return dict(pitch=26, spin=-34)
    from jewels import faceted

    g = gold()
    d = Mat('diamond', rough=0.015, metal=1.0, base=(0.93, 0.96, 1.0))
    R = 0.62
    a = np.linspace(0, 2 * math.pi, 161)
    tube([(R * math.sin(t), 0, R + R * math.cos(t)) for t in a], np.interp(np.abs(a - math.pi), [0, 2.2, math.pi], [0.055, 0.062, 0.12]), g, 24, caps=False)
    o = lathe(
        spline([(0.001, -0.06), (0.33, -0.05), (0.40, 0.02), (0.375, 0.13), (0.25, 0.235), (0.001, 0.29)], 12),
        m,
        90,
        shape=lambda t, z: 1 / np.sqrt(np.cos(t) ** 2 + (np.sin(t) / (0.78 if variant == 1 else 1.0)) ** 2),
    )
    e = [o]
    f = None
    e.append(
        lathe(
            [(0.40, -0.10), (0.44, -0.04), (0.43, 0.03), (0.395, 0.045)],
            g,
            90,
            shape=lambda t, z: 1 / np.sqrt(np.cos(t) ** 2 + (np.sin(t) / (0.78 if variant == 1 else 1.0)) ** 2),
        )
    )
    for i in range(20):
        t = i * 0.31416
        k = 1 / math.sqrt(math.cos(t) ** 2 + (math.sin(t) / (0.78 if variant == 1 else 1.0)) ** 2)
        f = faceted(d) if f is None else again(f)
        f.scale = (0.058,) * 3
        f.location = (0.50 * k * math.cos(t), 0.50 * k * math.sin(t), 0.0)
        e.append(f)
    r_ = bpy.data.objects.new('head', None)
    bpy.context.scene.collection.objects.link(r_)
    for q in e:
        q.parent = r_
    r_.location, r_.rotation_euler = (0, 0, 2 * R + 0.10), (0, 0, 0)
    bpy.context.view_layer.update()
    for q in e:
        M = q.matrix_world.copy()
        q.parent = None
        q.matrix_world = M
    from mathutils import Matrix

    T = Matrix.Translation((0, 0.10, 0.16)) @ Matrix.Rotation(math.radians(38), 4, 'X')
    for q in list(pieces_()):
        q.matrix_basis = T @ q.matrix_basis
    v = cushion()
    box((1.7, 0.56, 0.34), (0, -0.02, 0.10), v, 0.12)
    box((1.7, 0.56, 0.34), (0, 0.56, 0.12), v, 0.12)
    box((1.9, 1.5, 0.16), (0, 0.25, -0.04), dark(0), 0.03)
    return dict(pitch=16, spin=-22)


def pieces_():
    return [o for o in bpy.context.scene.objects if o.type == 'MESH' and not o.get('set')]


def bat(c, f, l, x, y, s):
    """Luck, seen from the front: wings spread, their tips rolled."""
    half = [(0.07, -0.12), (0.20, -0.28), (0.44, -0.40), (0.72, -0.36), (0.98, -0.16), (1.08, 0.08)]
    low = [(1.02, 0.14), (0.90, 0.00), (0.76, 0.24), (0.62, 0.06), (0.47, 0.33), (0.33, 0.12), (0.18, 0.38), (0.07, 0.20)]
    for k in (-1, 1):
        P = [(x + k * a * s, y + b * s) for a, b in half]
        Q = [(x + k * a * s, y + b * s) for a, b in low]
        c.fill(np.concatenate([smooth(P, 8), smooth(Q, 4)]), f, 1, l, 0.02 * s)
        for a, b in ((0.88, 0.02), (0.61, 0.08), (0.33, 0.14)):
            c.line(smooth([(x + k * 0.42 * s, y - 0.36 * s), (x + k * (0.42 + a) / 2 * s, y - 0.17 * s), (x + k * a * s, y + b * s)], 6), 0.040 * s, l)
        c.disc(x + k * 1.02 * s, y + 0.06 * s, 0.10 * s, f)
        c.disc(x + k * 1.02 * s, y + 0.06 * s, 0.045 * s, l)
        c.fill([(x + k * 0.03 * s, y - 0.36 * s), (x + k * 0.15 * s, y - 0.54 * s), (x + k * 0.15 * s, y - 0.30 * s)], f)
    c.fill(
        smooth(
            [(x - 0.12 * s, y - 0.20 * s), (x + 0.12 * s, y - 0.20 * s), (x + 0.10 * s, y + 0.20 * s), (x, y + 0.44 * s), (x - 0.10 * s, y + 0.20 * s)], 8, True
        ),
        f,
        1,
        l,
        0.03 * s,
    )
    c.disc(x, y - 0.30 * s, 0.155 * s, f)
    for k in (-1, 1):
        c.disc(x + k * 0.06 * s, y - 0.33 * s, 0.026 * s, l)


def gourd(m, variant):
    """Luck and old age: with a bat on its belly and leaves at its stalk; the second time plain, in a cap of gold."""
    body = [(0.001, 0), (0.30, 0.015), (0.56, 0.18), (0.63, 0.46), (0.50, 0.76), (0.255, 0.96)]
    body += [(0.245, 1.02), (0.36, 1.16), (0.40, 1.36), (0.30, 1.56), (0.13, 1.70), (0.075, 1.80), (0.001, 1.83)]
    if variant == 1:
        W, H = 2400, 1500
        c = Canvas(W, H, 0.0)
        bat(c, 1.0, 1.0, W / 2, 975, 330)
        ground = nd.gaussian_filter(c.grey().astype(np.float32), 16) * (c.grey() < 0.5)  # cut away around it
        lift = 0.30 + 0.70 * chiselled(W, H, lambda c, f, l: bat(c, f, l, W / 2, 975, 330), 34, 0.62, 1.6) - 0.55 * ground
        flat = lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.80) ** 2)
        lathe(spline(body, 12), m, 1500, n=700, relief=nd.gaussian_filter(lift, 1.4), amp=0.085, shape=flat)

        def stalk(p):
            d = lock(p, [(0, 0, 1.70), (0.02, 0, 1.84), (0.0, 0, 1.94)], [0.085, 0.055, 0.050])
            for a, L, t in ((-0.5, 0.50, 0.2), (3.75, 0.46, 0.1), (4.9, 0.40, 0.0)):
                e = np.array((math.cos(a), math.sin(a), 0), np.float32)
                n = np.array((-math.sin(a), math.cos(a), 0), np.float32)
                q = p - np.array((0, 0, 1.80), np.float32)
                u, v, w = q @ e, q @ n, q[:, 2]
                s = np.clip(u / L, 0, 1)
                top = 0.10 * np.sin(s * 2.2) - 0.34 * s**2.2 + t * 0.2 * s  # it rises and bends over the shoulder
                wide = 0.150 * np.sin(np.pi * np.clip(s, 0.02, 1) ** 0.75) + 0.004
                vein = 0.010 * np.exp(-((v / 0.010) ** 2)) + 0.005 * np.abs(np.sin(u * 36 - np.abs(v) * 26))
                leaf = np.maximum(np.abs(w - top + 1.2 * v * v) - 0.026 + vein * (w > top), np.abs(v) - wide)
                d = J(d, np.maximum(np.maximum(leaf, u - L), -u) * 0.7, 0.012)
            r = np.hypot(np.hypot(p[:, 0], p[:, 2] - 2.03) - 0.085, p[:, 1]) - 0.034
            return J(d, r, 0.02)

        skin(stalk, (-0.62, -0.62, 1.40), (0.62, 0.50, 2.20), 0.0085, m)
        string(0, 2.08, 0.0)
        rest(0.42, 0.36, 0.10)
        return dict(pitch=9, spin=7)
    lathe(spline(body, 12), m, 160)
    g = gold()
    lathe([(0.001, 0.12), (0.05, 0.10), (0.085, 0.02), (0.125, -0.05), (0.10, -0.06)], g, 40, at=(0, 0, 1.80))
    string(0, 1.90, 0.04)
    rest(0.42, 0.42, 0.10)
    return dict(pitch=9, spin=20)


def sign():
    """The sign of the jade shelf"""
    from materials import jadeite

    return gourd(jadeite('翠绿', 0.55), 1)


def leaf(m, variant):
    if variant == 2:  # the tree under which one man understood: heart-shaped, with a long tip

        def heart(c, f, l):
            half = [(500, 250), (600, 190), (760, 220), (880, 360), (905, 540), (830, 740), (690, 900), (570, 1010), (522, 1130), (500, 1262)]
            c.fill(smooth(half + [(1000 - x, y) for x, y in half[-2:0:-1]], 10, True), f, 1, l, 9)
            c.line(smooth([(500, 240), (506, 600), (496, 900), (500, 1240)], 8), 14, l)
            for i, (y, L) in enumerate(((330, 300), (450, 360), (580, 350), (710, 290), (840, 200), (950, 120))):
                for k in (-1, 1):
                    c.line(smooth([(500, y), (500 + k * L * 0.5, y - 10 + 0.10 * L), (500 + k * L, y + 0.34 * L)], 8), 8, l)
            c.disc(500, 200, 62, f)
            c.disc(500, 190, 22, 0.0)

        return hung(heart, m, W=1000, H=1300, w=1.6, amp=0.045, dome=0.17, hole=(0, 190), thick=0.13, soft=60, cut=0.45, spin=16)

    def d(c, f, l):
        o, q = leafshape(500, 1220, -math.pi / 2 + 0.12, 1010, 300, -0.28)
        c.fill(o, f, 1, l, 9)
        c.line(q[:13], 15, l)
        for i in range(2, 12):
            for s in (-1, 1):
                a, L = -math.pi / 2 + s * 0.82, 300 * math.sin(math.pi * (i / 13) ** 0.8) ** 0.9 * (1 - 0.3 * i / 13)
                c.line(
                    smooth(
                        [
                            tuple(q[i]),
                            (q[i][0] + L * 0.55 * math.cos(a), q[i][1] + L * 0.55 * math.sin(a)),
                            (q[i][0] + L * math.cos(a - s * 0.1), q[i][1] + L * math.sin(a - s * 0.1)),
                        ],
                        6,
                    ),
                    8,
                    l,
                )
        c.disc(q[-1][0] + 4, q[-1][1] + 40, 44, f)
        c.disc(q[-1][0] + 4, q[-1][1] + 40, 16, 0.0)

    o, q = leafshape(500, 1220, -math.pi / 2 + 0.12, 1010, 300, -0.28)
    return hung(d, m, W=1000, H=1300, w=1.5, amp=0.045, dome=0.17, hole=(q[-1][0] - 496, q[-1][1] + 40), thick=0.12, soft=60, cut=0.45, spin=-12)


def ruyi(m, variant):
    """As you wish: the cloud-headed charm; the second time the whole sceptre, on its stand."""
    if variant == 2:
        t = np.linspace(0, 1, 90)
        spine = np.stack([-1.15 + 2.1 * t, 0 * t, 0.34 + 0.20 * np.sin(t * 6.6 + 0.5) + 0.26 * t], 1)
        tube([tuple(q) for q in spine], np.interp(t, [0, 0.06, 0.5, 0.94, 1], [0.05, 0.105, 0.085, 0.10, 0.08]), m, 28)

        def head(p):
            x, y, z = p.T
            q = mirror(p)
            d = J(B.ball(p, (0, 0.20, 0), (0.24, 0.24, 0.085)), B.ball(q, (0.25, -0.06, 0), (0.20, 0.19, 0.085)), 0.07)
            d = J(d, B.ball(p, (0, -0.05, 0.03), (0.20, 0.20, 0.085)), 0.05)
            r = np.hypot(q[:, 0] - 0.25, y + 0.05)
            a = np.arctan2(y + 0.05, q[:, 0] - 0.25)
            d = d + 0.016 * np.exp(-((np.sin((r * 34 - a) / 2) / 0.35) ** 2)) * (z > 0) * (r < 0.16)
            return d + 0.014 * np.exp(-(((np.hypot(x, y - 0.17) - 0.13) / 0.014) ** 2)) * (z > 0)

        move(skin(head, (-0.56, -0.34, -0.14), (0.56, 0.52, 0.18), 0.008, m), (1.06, 0, 0.80), (math.radians(38), math.radians(0), math.radians(-90)), 1.05)
        c = skin(
            lambda p: J(B.ball(p, (0, 0, 0), (0.20, 0.15, 0.075)), B.ball(mirror(p), (0.14, 0, -0.01), (0.11, 0.10, 0.06)), 0.04),
            (-0.3, -0.2, -0.12),
            (0.3, 0.2, 0.12),
            0.009,
            m,
        )
        move(c, (-0.10, 0, 0.56), (0, 0.2, 0))
        w = dark(0)
        for x, h in ((-0.62, 0.34), (0.42, 0.50)):
            prism(
                smooth([(-0.20, 0), (0.20, 0), (0.13, 0.10), (0.10, h * 0.7), (0.16, h), (0, h - 0.07), (-0.16, h), (-0.10, h * 0.7), (-0.13, 0.10)], 6, True),
                0.12,
                w,
                0.02,
                (x, 0.0, 0.02),
                (math.pi / 2, 0, math.pi / 2),
            )
        box((1.5, 0.34, 0.08), (-0.10, 0, 0.02), w, 0.03)
        return dict(pitch=34, spin=-14)

    W, H = 1000, 1060
    y, x = np.mgrid[0:H, 0:W].astype(np.float32)
    d = 0.0
    for X, Y, r in (
        (500, 410, 222),
        (255, 640, 186),
        (745, 640, 186),
        (500, 640, 190),
        (390, 760, 96),
        (610, 760, 96),
        (500, 850, 44),
    ):  # three lobes of a cloud
        d = d + np.exp(-(np.hypot(x - X, y - Y) - r) / 15)
    d = -15 * np.log(d)
    loop = np.hypot(x - 500, y - 134) - 62
    mask = ((np.minimum(d, loop) < 0) & (np.hypot(x - 500, y - 130) > 23)).astype(np.float32)
    mask = np.maximum(mask, ((np.abs(x - 500) < 34) & (y > 170) & (y < 230)).astype(np.float32))
    c = Canvas(W, H, 0.0)
    for k in (-1, 1):  # the rim rolls up in each side lobe
        roll = spiral(500 + k * 248, 640, 112, 1.05, math.pi / 2 + k * 0.9, -k)
        c.line(roll, 17, 1.0)
    lotus(c, 500, 520, 168, -1.57, 1.0, 0.0, lw=13)
    cuts = np.maximum(nd.gaussian_filter(c.grey().astype(np.float32), 3.5), 0.9 * np.exp(-(((d + 36) / 9) ** 2)))
    soft = np.sin(np.clip(-d / 120, 0, 1) * math.pi / 2)
    carve(mask, nd.gaussian_filter((soft * (1 - 0.50 * np.clip(cuts * 1.2, 0, 1))).astype(np.float32), 1.5), 1.7, 0.16, 0.115, 760, 0.06, m, dome=0.12)
    string(0, 1.7 * (H - 130) / W - 0.02, -0.04)
    return dict(pitch=7, spin=12)


def flat_back(f, k=0.62):
    """Half sculpture: the depth is pressed, the back ground flat."""
    return lambda p: np.maximum(f(p * np.array((1, 1 / k, 1), np.float32)) * k, p[:, 1] - 0.07)


def guanyin(m, variant):
    """In half relief before a leaf of light; the second time in the round, on the waves."""
    if variant == 2:
        white_guanyin(m)
        for o in pieces_():
            if o.data.materials[0] is not m.m:
                o.data.materials[0] = dark().m
        return dict(pitch=6, spin=12)

    def halo_(p):
        x, y, z = p.T
        r = np.hypot(x / 0.66, (z - 0.74) / 0.92) * (1 + 0.05 * np.clip(z - 1.2, 0, 1))
        rim = 0.022 * (0.5 + 0.5 * np.cos(np.arctan2(x, z - 0.80) * 22)) * np.clip((r - 0.84) * 12, 0, 1)
        return np.maximum((r - 1) * 0.62, np.abs(y - 0.05) - 0.050 - rim) - 0.012

    def lotus_(p):
        az = np.arctan2(p[:, 0], -p[:, 1] * 1.4)
        d = J(B.ball(p, (0, -0.10, -0.05), (0.64, 0.36, 0.10)), B.ball(p, (0, -0.08, -0.14), (0.54, 0.30, 0.06)), 0.02)
        return d - 0.026 * np.abs(np.cos(az * 6)) ** 0.6

    both = lambda p: J(J(flat_back(veiled_lady, 0.70)(p), halo_(p), 0.010), flat_back(lotus_, 0.70)(p), 0.010)
    skin(both, (-0.78, -0.50, -0.24), (0.78, 0.20, 1.78), 0.0072, m)
    lathe([(max(0.001, 0.05 * math.cos(q)), 0.05 * math.sin(q)) for q in np.linspace(-1.57, 1.57, 16)], m, 24, at=(0, 0.05, 1.69))
    string(0, 1.70, 0.03)
    return dict(pitch=5, spin=10)


def maitreya(m, variant):
    """The robe open over the laughing belly, a sack for all worries, a string of beads."""
    from deities import laughing_monk

    laughing_monk()
    for o in pieces_():
        if o.data.materials[0].name.startswith('gilt'):
            o.data.materials[0] = m.m
        else:
            bpy.data.objects.remove(o)
    for o in [rest(0.92, 0.74)]:
        o.location = (0.06, -0.10, 0)
    return dict(pitch=8, spin=6)


# ------------------------------------------------------------------ for the study
def vase(m, variant):
    """Flat sides, dragon rings that turn in their loops, a lid with a knob: all out of one stone."""
    W, H = 1600, 900
    c = Canvas(W, H, 0.0)
    for i in range(2):
        taotie(c, (i + 0.5) * W / 2, 330, 620, 330, 1.0, 0.7, 0.0, 8)
    for y in (250, 700):
        c.line([(0, y), (W, y)], 12, 1.0)
    for i in range(16):
        o, q = leafshape((i + 0.5) * 100, 880, -math.pi / 2, 170, 40, 0)
        c.fill(np.array(o), 0.7, 1, 1.0, 7)
        o, q = leafshape((i + 0.5) * 100, 40, math.pi / 2, 150, 40, 0)
        c.fill(np.array(o), 0.7, 1, 1.0, 7)
    sh = lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.64) ** 2)
    lathe(
        spline([(0.34, 0), (0.36, 0.05), (0.30, 0.16), (0.44, 0.40), (0.60, 0.78), (0.58, 1.10), (0.36, 1.38), (0.28, 1.60), (0.34, 1.78)], 14),
        m,
        900,
        n=460,
        relief=nd.gaussian_filter(c.grey(), 2.2),
        amp=0.026,
        shape=sh,
    )
    lathe([(0.001, 0), (0.34, 0)], m, 80, shape=sh)
    lathe(spline([(0.345, 1.77), (0.35, 1.82), (0.30, 1.90), (0.16, 1.98), (0.07, 2.02), (0.10, 2.10), (0.08, 2.18), (0.001, 2.21)], 10), m, 120, shape=sh)
    hd = dragon_head(m, 0.0085, 0.4, False)
    for i, s in enumerate((-1, 1)):
        place(hd if i == 0 else again(hd), (s * 0.40, 0, 1.42), (s, 0, 0.15), s=0.50)
        tube(
            [(s * (0.60 + 0.0) + 0.13 * math.cos(t) * s * 0.9, 0.0 + 0.03 * math.sin(t), 1.20 + 0.15 * math.sin(t)) for t in np.linspace(0, 6.283, 50)],
            0.024,
            m,
            14,
        )
    rest(0.46, 0.36, 0.16)
    return dict(pitch=7, spin=-14)


def censer(m, variant):
    """Three lion masks for feet, two rings, a lion on the lid."""
    c = Canvas(1800, 420, 0.0)
    lotus_scroll(c, 210, 330, 8, 74, 1.0, 0.6, 0.6, lw=7)
    lathe(
        spline([(0.30, 0.40), (0.62, 0.46), (0.80, 0.66), (0.76, 0.92), (0.62, 1.06)], 14), m, 900, n=260, relief=nd.gaussian_filter(c.grey(), 2.4), amp=0.034
    )
    lathe(spline([(0.62, 1.05), (0.70, 1.08), (0.70, 1.13), (0.60, 1.14)], 6), m, 120)
    lathe(
        spline([(0.66, 1.14), (0.64, 1.22), (0.48, 1.34), (0.20, 1.42), (0.001, 1.43)], 12), m, 700, n=160, relief=nd.gaussian_filter(c.grey(), 2.4), amp=0.03
    )
    hd = lion_head(m, 0.0095)
    for i in range(3):
        a = -math.pi / 2 + (i + 0.5) * 2.0944 * 1 + (0 if variant == 1 else 0.5)
        e = np.array((math.cos(a), math.sin(a), 0))
        place(hd if i == 0 else again(hd), e * 0.56 + (0, 0, 0.44), tuple(e), s=0.66)
        lathe(spline([(0.11, 0), (0.10, 0.10), (0.13, 0.26), (0.15, 0.38)], 8), m, 40, at=tuple(e * 0.54))

    def cub(p):
        q = mirror(p)
        d = J(B.ball(p, (0, 0.12, 0.13), (0.13, 0.20, 0.12)), lock(q, [(0.08, -0.04, 0.14), (0.09, -0.12, 0.03)], [0.062, 0.046]), 0.04)
        d = J(d, B.ball(q, (0.11, 0.20, 0.10), (0.08, 0.11, 0.10)), 0.03)
        return J(d, lock(p, [(0, 0.30, 0.16), (0, 0.36, 0.28), (0, 0.28, 0.36)], [0.04, 0.05, 0.008]), 0.02)

    skin(cub, (-0.26, -0.24, -0.02), (0.26, 0.44, 0.42), 0.0085, m).location = (0, 0, 1.40)
    place(again(hd), (0, -0.10, 1.68), (0.25, -1, -0.05), s=0.56)
    for i, s in enumerate((-1, 1)):
        place(again(hd), (s * 0.74, 0, 0.90), (s, 0, 0.1), s=0.40)
        tube([(s * 0.93 + 0.10 * math.cos(t) * s, 0.03 * math.sin(t), 0.72 + 0.14 * math.sin(t)) for t in np.linspace(0, 6.283, 50)], 0.022, m, 14)
    rest(0.80, 0.80, 0.14)
    return dict(pitch=9, spin=10)


def necklace(m, variant):
    v = silk(None, (0.075, 0.070, 0.080), 200)
    lathe(
        spline([(0.72, 0), (0.74, 0.04), (0.66, 0.30), (0.42, 0.82), (0.30, 1.16), (0.27, 1.46), (0.28, 1.54), (0.001, 1.56)], 12),
        v,
        100,
        shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.66) ** 2),
    )
    t = np.linspace(0, 1, 260)
    a = -math.pi / 2 + (t - 0.5) * 2 * math.pi
    zz = 1.26 - 0.80 * np.exp(-(((t - 0.5) / 0.20) ** 2))
    R = np.interp(zz, [0.30, 0.82, 1.16, 1.52], [0.66, 0.42, 0.30, 0.27]) + 0.07
    P = np.stack([R * np.cos(a), R * 0.66 * np.sin(a) - 0.02, zz], 1)
    beads_on(m, P, lambda u: 0.042 + 0.058 * math.exp(-(((u - 0.5) / 0.24) ** 2)))
    g = gold()
    lathe(spline([(0.001, -0.26), (0.085, -0.20), (0.12, -0.08), (0.07, 0.03), (0.001, 0.06)], 10), m, 40, at=(0, -0.60, 0.30))
    lathe([(0.06, 0.02), (0.075, 0.04), (0.04, 0.07)], g, 30, at=(0, -0.60, 0.30))
    return dict(pitch=8, spin=10)


def seal(m, variant):
    from seals import impression

    skin(
        lambda p: (
            J(B.brick(p, (0, 0, 0.70), (0.50, 0.50, 0.34), 0.035), B.ball(p, (0, 0, 1.02), (0.42, 0.42, 0.08)), 0.04)
            + 0.012 * np.exp(-(((np.maximum(np.abs(p[:, 2] - 0.70) * 1.47, np.minimum(np.abs(p[:, 0]), np.abs(p[:, 1]))) - 0.41) / 0.012) ** 2))
        ),
        (-0.56, -0.56, 0.34),
        (0.56, 0.56, 1.14),
        0.011,
        m,
    )
    P = [
        (-0.30, 0.26, 1.16),
        (0.06, 0.38, 1.20),
        (0.34, 0.16, 1.18),
        (0.30, -0.18, 1.20),
        (-0.02, -0.30, 1.18),
        (-0.30, -0.14, 1.24),
        (-0.26, 0.10, 1.40),
        (-0.10, 0.02, 1.56),
        (-0.02, -0.14, 1.64),
    ]
    serpent(P[::-1], (0.085, 0.11, 0.118, 0.115, 0.11, 0.10, 0.08, 0.05, 0.008), m, 900, 70, 0.060, 0.42)
    place(dragon_head(m, 0.0075), (0, -0.20, 1.67), (0.15, -1, -0.05), s=0.82)
    copies(dragon_foot(m, 0.0085), [((0.26, -0.20, 1.20), (0.5, -1, 0), (0, 0, 1), 0.62), ((-0.30, -0.16, 1.20), (-0.5, -1, 0), (0, 0, 1), 0.62)])
    for o in pieces_():
        o.location.z -= 0.36
    impression('永昌大吉', (0.72, -0.86), -0.12, False, 0.80)
    return dict(pitch=18, spin=-24)


def screen(m, variant):
    """A slice so thin that the lamp behind it draws the mountains."""
    W, H = 1400, 1000
    y, x = np.mgrid[0:H, 0:W]
    k = scenery.wide(W, H) * np.clip(np.minimum(np.minimum(x, W - x), np.minimum(y, H - y)) / 26, 0, 1) ** 0.5  # it stays behind its frame
    mask = np.zeros((H, W))
    mask[6:-6, 6:-6] = 1
    carve(mask.astype(np.float32), nd.gaussian_filter(k, 1.3).astype(np.float32), 2.0, 0.06, 0.080, 1100, 0.015, m, at=(0, 0.03, 0.42))
    w, x = dark(), dark(0)
    for s in (-1, 1):
        box((0.085, 0.13, 1.60), (s * 1.03, 0, 1.13), w, 0.02)
        box((2.14, 0.13, 0.085), (0, 0, 1.13 + s * 0.755), x, 0.02)
        prism(
            smooth([(-0.40, 0), (0.40, 0), (0.36, 0.09), (0.14, 0.14), (0.10, 0.52), (0, 0.60), (-0.10, 0.52), (-0.14, 0.14), (-0.36, 0.09)], 6, True),
            0.10,
            w,
            0.02,
            (s * 0.82, 0, 0),
            (math.pi / 2, 0, math.pi / 2),
        )
    box((1.7, 0.08, 0.12), (0, 0, 0.22), x, 0.02)
    box((1.64, 0.05, 0.05), (0, 0, 0.12), x, 0.01)
    return dict(pitch=5, spin=-16)


def vista(m, variant):
    """A mountain one can hold: a path, two old men, pines, a pavilion, all left standing in the stone."""

    def f(p):
        x, y, z = p.T
        d = J(B.ball(p, (-0.06, 0.06, 0.62), (0.66, 0.36, 0.74)), B.ball(p, (0.36, 0.02, 0.42), (0.46, 0.34, 0.46)), 0.16)
        d = J(d, B.ball(p, (-0.46, 0, 0.34), (0.34, 0.32, 0.36)), 0.14)
        d = J(d, B.ball(p, (-0.10, 0.06, 1.30), (0.26, 0.22, 0.42)), 0.14)
        w = x + 0.16 * np.sin(z * 3.1 + 2 * y) + 0.07 * np.sin(z * 8 + x * 5)
        ridge = 1 - np.abs(np.sin(w * 6.2 + 0.7 * np.sin(z * 2.2))) ** 0.7
        fine = 1 - np.abs(np.sin(w * 15 + 1.4 * np.sin(z * 5 + x * 3)))
        d = d + 0.045 - 0.105 * ridge * np.clip(1.5 - z * 0.55, 0.4, 1) - 0.026 * fine + 0.018 * np.abs(np.sin(z * 11 + 4 * w))
        way = lock(
            p,
            [(0.46, -0.40, 0.10), (0.10, -0.46, 0.26), (-0.24, -0.42, 0.42), (0.06, -0.40, 0.62), (0.30, -0.30, 0.80), (0.04, -0.30, 1.02)],
            [0.075, 0.070, 0.062, 0.058, 0.052, 0.045],
        )
        d = B.cut(d, way, 0.03)
        for X, Y, Z, s in ((0.02, -0.38, 0.205, 1.0), (0.15, -0.385, 0.185, 0.92)):
            d = J(d, J(B.ball(p, (X, Y, Z + 0.10 * s), (0.042, 0.036, 0.085)), B.ball(p, (X, Y - 0.01, Z + 0.205 * s), 0.030), 0.012), 0.006)
        for X, Y, Z in ((0.33, -0.30, 0.88),):  # pavilion
            q = p - np.array((X, Y, Z), np.float32)
            for a in (-1, 1):
                for b in (-1, 1):
                    d = np.minimum(d, B.limb(q, (a * 0.085, b * 0.07, -0.12), (a * 0.085, b * 0.07, 0.08), 0.014))
            r = np.maximum(np.abs(q[:, 0]), np.abs(q[:, 1]) * 1.15)
            roof = np.maximum(r + (q[:, 2] - 0.08) * 1.3 - 0.15 - 0.035 * (np.abs(q[:, 0]) * np.abs(q[:, 1]) * 60).clip(0, 1), 0.075 - q[:, 2]) * 0.6
            d = np.minimum(d, np.minimum(roof, B.ball(q, (0, 0, 0.215), 0.018)))
        for X, Y, Z, L in ((-0.40, -0.34, 0.52, 0.42), (-0.56, -0.28, 0.30, 0.34), (0.56, -0.30, 0.34, 0.36)):
            t = lock(p, [(X, Y, Z), (X + 0.05, Y - 0.05, Z + L * 0.5), (X - 0.03, Y - 0.05, Z + L)], [0.030, 0.024, 0.014])
            d = J(d, t, 0.01)
            for i, (dx, dz) in enumerate(((-0.09, 0.48), (0.10, 0.62), (-0.07, 0.80), (0.06, 0.96), (-0.01, 1.10))):
                d = J(d, B.ball(p, (X + dx, Y - 0.06, Z + L * dz), (0.105 - 0.010 * i, 0.055, 0.030)) + 0.006 * np.sin(x * 90) * np.sin(y * 80), 0.006)
        return np.maximum(d, -z)

    skin(f, (-1.0, -0.62, -0.02), (1.0, 0.50, 1.80), 0.0092, m)
    rest(0.92, 0.52, 0.18)
    return dict(pitch=9, spin=8)


def qilin(m, variant):
    """It walks without hurting the grass; it comes when a good man is born."""

    def f(p):
        x, y, z = p.T
        d = J(B.ball(p, (0, 0.38, 0.74), (0.25, 0.38, 0.24)), B.ball(p, (0, -0.20, 0.80), (0.27, 0.32, 0.29)), 0.12)
        sc = 0.011 * np.abs(np.sin(y * 26)) * np.abs(np.sin(np.arctan2(x, z - 0.74) * 9 + np.floor(y * 26 / math.pi) * 1.57))
        d = d - sc
        d = J(d, lock(p, [(0, -0.34, 0.94), (0, -0.50, 1.16), (0, -0.54, 1.34)], [0.21, 0.155, 0.125]), 0.06)
        for s, y0, P in (
            (1, 0, [(0.18, -0.26, 0.62), (0.20, -0.44, 0.44), (0.20, -0.56, 0.24), (0.20, -0.50, 0.06)]),
            (-1, 0, [(-0.18, -0.24, 0.60), (-0.20, -0.22, 0.34), (-0.20, -0.26, 0.06)]),
            (1, 0, [(0.17, 0.50, 0.62), (0.20, 0.66, 0.42), (0.20, 0.54, 0.24), (0.20, 0.58, 0.06)]),
            (-1, 0, [(-0.17, 0.48, 0.62), (-0.20, 0.76, 0.46), (-0.20, 0.74, 0.26), (-0.20, 0.82, 0.06)]),
        ):
            d = J(d, lock(p, P, np.interp(np.linspace(0, 1, len(P)), [0, 0.4, 1], [0.150, 0.082, 0.056])), 0.05)
            e = P[-1]
            d = J(d, np.maximum(B.ball(p, (e[0], e[1] - 0.02, 0.04), (0.085, 0.10, 0.075)), -z), 0.015)
            d = J(d, lock(p, [(e[0], e[1] + 0.05, 0.20), (e[0], e[1] + 0.17, 0.26), (e[0], e[1] + 0.24, 0.38)], [0.04, 0.04, 0.004]), 0.01)
        for i in range(7):
            d = J(
                d,
                lock(
                    p,
                    [(0, -0.40 + 0.15 * i, 1.02 - 0.035 * i), (0, -0.32 + 0.15 * i, 1.13 - 0.035 * i), (0, -0.24 + 0.15 * i, 1.19 - 0.035 * i)],
                    [0.045, 0.036, 0.003],
                ),
                0.012,
            )
        return J(
            d,
            lock(p, [(0, 0.72, 0.82), (0.02, 0.94, 0.98), (-0.03, 0.96, 1.24), (0.02, 0.78, 1.38), (0.02, 0.70, 1.28)], [0.07, 0.075, 0.095, 0.070, 0.006])
            + 0.007 * np.sin(z * 50),
            0.03,
        )

    skin(f, (-0.46, -0.86, -0.02), (0.46, 1.14, 1.52), 0.0095, m)
    place(dragon_head(m, 0.0078), (0, -0.58, 1.44), (0.12, -1, 0.02), s=1.10)
    lathe(
        spline([(0.001, -0.14), (0.96, -0.14), (1.0, -0.10), (0.92, -0.05), (0.98, 0), (0.001, 0)], 8),
        dark(),
        140,
        at=(0, 0.12, 0),
        shape=lambda a, z: 1 / np.sqrt((np.cos(a) / 0.52) ** 2 + np.sin(a) ** 2),
    )
    return dict(pitch=9, spin=-52)


def dragon_(m, variant):
    """Over its waves, after the pearl."""
    t = np.linspace(0, 1, 20)
    P = [(-0.78 + 1.5 * u, 0.10 + 0.26 * math.sin(u * 9.2), 0.58 + 0.34 * math.sin(u * 9.2 + 1.9) + 0.26 * u) for u in t]
    P = [(-1.02, 0.30, 0.92), (-0.94, 0.22, 0.66)] + P + [(0.80, -0.04, 1.34), (0.62, -0.16, 1.56), (0.36, -0.26, 1.58)]
    serpent(spline(P[::-1], 6), (0.125, 0.15, 0.175, 0.18, 0.175, 0.165, 0.15, 0.12, 0.085, 0.05, 0.008), m, 1500, 88, 0.070, 0.46)
    place(dragon_head(m, 0.0068, 1.2), (0.30, -0.30, 1.58), (-0.72, -0.80, -0.06), s=1.20)
    copies(
        dragon_foot(m, 0.0075),
        [
            ((0.62, -0.14, 1.02), (0.4, -1, 0), (0, 0, 1), 1.0),
            ((0.10, -0.16, 0.78), (-0.5, -1, 0), (0, 0, 1), 1.0),
            ((-0.46, -0.06, 0.66), (-0.6, -1, 0), (0, 0, 1), 0.9),
            ((-0.10, 0.44, 0.80), (0.2, 1, 0), (0, 0, 1), 0.9),
        ],
    )

    def sea(p):
        x, y, z = p.T
        d = B.ball(p, (0, 0.06, 0.02), (1.05, 0.52, 0.20))
        d = d - 0.030 * np.abs(np.sin(np.hypot(x * 1.1, y) * 15 - 1.2 * np.sin(x * 6))) * (z > 0.02)
        for X, Y, s in ((-0.74, -0.18, 1.0), (-0.20, -0.34, 0.9), (0.36, -0.32, 1.1), (0.82, -0.06, 0.9), (0.06, 0.36, 1.2), (-0.52, 0.34, 1.0)):
            w = lock(
                p,
                [(X, Y, 0.10), (X + 0.10 * s, Y, 0.34 * s), (X - 0.02, Y - 0.02, 0.46 * s), (X - 0.12, Y - 0.02, 0.38 * s), (X - 0.07, Y - 0.02, 0.31 * s)],
                [0.13, 0.085, 0.058, 0.040, 0.012],
            )
            d = J(d, w, 0.05)
        return np.maximum(d, -z)

    skin(sea, (-1.2, -0.70, -0.02), (1.2, 0.72, 0.66), 0.011, m)
    lathe([(max(0.001, 0.088 * math.cos(q)), 0.088 * math.sin(q)) for q in np.linspace(-1.57, 1.57, 20)], m, 36, at=(-0.20, -0.62, 1.30))
    rest(1.05, 0.60, 0.16)
    return dict(pitch=8, spin=8)
