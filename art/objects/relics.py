"""What lies in the great tombs: legends more than objects, each the only one of its kind."""

from jades import *
from figures import B, J, face, folds, horse, mirror, robed, turn
from bronzes import tarnished
import creatures as cr
from lying import leopard
from beasts import copies, dragon_foot, dragon_head, draped, flame, hand, lock, make_up, place, serpent, visage


def case(w, d, col=(0.40, 0.02, 0.025), h=0.22):
    """An open tray lined with silk."""
    wd, wx = wood(), wood(axis=0)
    box((w, d, 0.08), (0, 0, 0.04), silk(None, col, 200), 0.02)
    for s in (-1, 1):
        box((w + 0.12, 0.08, h), (0, s * d / 2, h / 2), wx, 0.02)
        box((0.08, d, h), (s * (w / 2 + 0.02), 0, h / 2), wd, 0.02)


def goujian():
    """The king of Yue's own sword on red silk: lozenges, turquoise, bird script in gold."""
    from bronzes import sword

    n0 = set(bpy.data.objects)
    sword('spring')
    ps = [o for o in bpy.data.objects if o not in n0]
    e = bpy.data.objects.new('e', None)
    bpy.context.scene.collection.objects.link(e)
    for o in ps:
        o.parent = e
    e.location, e.rotation_euler = (-1.42, 0, 0.16), (math.pi / 2, 0, math.pi / 2)
    bpy.context.view_layer.update()
    for o in ps:
        M = o.matrix_world.copy()
        o.parent = None
        o.matrix_world = M
    t = plain((0.02, 0.34, 0.36), 0.15, coat=0.8)
    for x in (-0.86, -0.76):
        box((0.05, 0.36, 0.06), (x, 0, 0.22), t, 0.015)
    case(3.1, 0.86)
    return dict(pitch=52, spin=32)


def bamboo_book():
    """青囊书: bamboo slips bound with silk cord, half unrolled, a blue bag beside them."""
    bam, cordm = plain((0.50, 0.33, 0.13), 0.45, coat=0.2), plain((0.30, 0.04, 0.03), 0.8)
    txt = '阴阳调和则百病不生气血通畅则形神俱安春宜疏肝夏宜养心秋宜润肺冬宜固肾'
    for i in range(24):
        x = -1.1 + i * 0.092
        c = Canvas(80, 900, (0.66, 0.47, 0.22))
        for j in range(10):
            c.glyph(txt[(i * 10 + j) % len(txt)], 40, 70 + j * 84, 70, 'kai', (0.08, 0.05, 0.04))
        box((0.084, 1.3, 0.03), (x, 0, 0.03), bam, 0.01)
        flat(0.078, 1.26, np.clip(c.array() * (0.8 + 0.3 * fbm(900, 80, 80, 4, 0.6, i))[..., None], 0, 1), at=(x, 0, 0.0465))
    for k in range(34):
        a = k * 0.42
        r = 0.12 + 0.008 * k
        x, z = 1.30 + r * math.cos(a - 1.57), 0.36 + r * math.sin(a - 1.57)
        box((0.084, 1.3, 0.026), (x, 0, z), bam, 0.008, (0, -a, 0))
    for y in (-0.42, 0, 0.42):
        tube([(x, y, 0.055 + 0.008 * math.sin(x * 34)) for x in np.linspace(-1.15, 1.1, 120)], 0.012, cordm, 6)
    b = silk(None, (0.05, 0.14, 0.22), 200)
    lathe(
        spline([(0.001, 0), (0.26, 0.02), (0.34, 0.16), (0.22, 0.34), (0.08, 0.42), (0.15, 0.54), (0.13, 0.55)], 8),
        b,
        60,
        at=(-0.75, -1.0, 0),
        shape=lambda a, z: 1 + 0.05 * np.sin(a * 8),
    )
    ring(0.085, 0.02, cordm, (-0.75, -1.0, 0.42))
    return dict(pitch=44, spin=10)


def marquis_bells():
    """The marquis's bells: three tiers about a corner, the small ones on top."""
    from bronzes import chime

    m = bronze(0.30, (0.44, 0.27, 0.10))
    w = plain((0.055, 0.012, 0.010), 0.3, coat=0.5)
    *bell, first, nub = chime(1, m, (0, 0, 0))

    def hang(x, y, z, s, turn):
        c, d = math.cos(turn) * s, math.sin(turn) * s
        for q in bell:
            move(again(q), (x, y, z - 1.36 * s), (0, 0, turn), s)
        for a, b, h in nub:
            move(again(first), (x + a * c - b * d, y + a * d + b * c, z + (h - 1.36) * s), (0, 0, turn), s)

    tiers = (2.42, 0.26, 8, 5), (1.90, 0.42, 7, 4), (1.14, 0.66, 4, 2)  # height, size, how many on either side
    for z, s, along, aside in tiers:
        for i in range(along):
            hang(-1.22 + (i + 0.5) * 2.66 / along, 0, z, s, 0)
        for i in range(aside):
            hang(-1.42, -0.16 - (i + 0.5) * 1.44 / aside, z, s, math.pi / 2)
        box((3.1, 0.13, 0.13), (0.07, 0, z + 0.05), w, 0.02)
        box((0.13, 1.8, 0.13), (-1.42, -0.84, z + 0.05), w, 0.02)
        box((0.16, 0.18, 0.18), (1.58, 0, z + 0.05), m, 0.03)
        box((0.18, 0.16, 0.18), (-1.42, -1.70, z + 0.05), m, 0.03)
    for x, y in ((1.50, 0), (-1.42, 0), (-1.42, -1.64)):
        lathe(spline([(0.22, 0), (0.26, 0.05), (0.17, 0.14), (0.07, 0.20), (0.055, 0.6), (0.055, 2.45)], 8), m, 40, at=(x, y, 0))
    for q in (*bell, first):
        bpy.data.objects.remove(q)
    return dict(pitch=9, spin=-34)


def folded_gauze():
    """The ounce-light gown, hung up: a hand shows through all its layers."""
    from textiles import gauze_over_hand

    return gauze_over_hand()


def orchid_preface():
    """Twenty-eight lines written half drunk; emperors added their seals."""
    from scrolls import handscroll

    w, h = 2200, 1000
    t = aged(h, w, (0.88, 0.78, 0.58), 71, 0.7, 0.3)
    c = Canvas(w, h, (1, 1, 1))
    L = (
        '永和九年岁在癸丑',
        '暮春之初会于会稽',
        '山阴之兰亭修禊事',
        '也群贤毕至少长咸',
        '集此地有崇山峻岭',
        '茂林修竹又有清流',
        '激湍映带左右引以',
        '为流觞曲水列坐其',
        '次虽无丝竹管弦之',
        '盛一觞一咏亦足以',
        '畅叙幽情是日也天',
        '朗气清惠风和畅仰',
    )
    for i, s in enumerate(L):
        c.text(s, w - 150 - i * 160, 70 + 8 * (i % 3), 106, 'running', INK, down=True, step=106)
    for s, x, y, z in (('永寶', 2110, 900, 90), ('文石', 90, 120, 100), ('長樂', 90, 860, 90), ('永昌', 1165, 930, 74), ('吉祥', 480, 60, 70)):
        seal(c, s, x, y, z, (0.74, 0.10, 0.07), z > 90)
    return handscroll(t * c.array(), silk_=(0.46, 0.30, 0.10), spin=-12)


def galloping_stone():
    """One of the six: a knotted tail, a mane in three tufts, arrows in the chest, still running."""
    from figures import stone_

    m = stone_((0.33, 0.27, 0.19), (0.64, 0.55, 0.41), 1.4)
    B, J = Blob, Blob.join

    def f(p):
        p = p * np.array((-1, 1, 1), np.float32)
        x, y, z = p.T
        at = lambda *q: [(a, 0, b) for a, b in q]
        d = J(B.ball(p, (0, 0, 1.02), (0.50, 0.17, 0.215)), B.ball(p, (0.38, 0, 1.04), (0.23, 0.19, 0.24)), 0.10)
        d = J(d, B.ball(p, (-0.42, 0, 1.06), (0.27, 0.19, 0.24)), 0.10)
        d = J(d, B.chain(p, at((0.46, 1.12), (0.64, 1.36), (0.78, 1.50)), [0.19, 0.130, 0.095], 0.06), 0.08)
        d = J(d, B.chain(p, at((0.78, 1.51), (0.95, 1.35), (1.04, 1.25)), [0.098, 0.066, 0.052], 0.03), 0.03)
        for q, r in (
            (((0.44, 0.92), (0.72, 0.76), (0.92, 0.82), (1.04, 0.70)), (0.125, 0.070, 0.042, 0.050)),
            (((0.36, 0.88), (0.60, 0.58), (0.82, 0.54), (0.92, 0.42)), (0.125, 0.070, 0.042, 0.050)),
            (((-0.48, 0.98), (-0.74, 0.78), (-0.94, 0.82), (-1.10, 0.66)), (0.175, 0.080, 0.045, 0.050)),
            (((-0.42, 0.92), (-0.60, 0.62), (-0.84, 0.58), (-0.98, 0.42)), (0.165, 0.080, 0.045, 0.050)),
        ):
            d = J(d, B.chain(p, at(*q), r, 0.04), 0.05)
        d = J(d, B.chain(p, at((0.76, 1.58), (0.75, 1.70)), [0.034, 0.012]), 0.02)
        body = d
        cloth = np.maximum(body - 0.024, B.brick(p, (-0.04, 0, 1.08), (0.22, 0.6, 0.20), 0.06))
        seat = np.maximum(body - 0.048, B.brick(p, (-0.04, 0, 1.18), (0.15, 0.6, 0.10), 0.04))
        strap = np.maximum(
            body - 0.016,
            np.minimum(
                np.abs(x - 0.255 + 0.15 * (z - 1.0)) - 0.018,
                np.where(
                    (x > 0.2) & (x < 0.62),
                    np.abs(z - 1.02 - 0.30 * (x - 0.4)) - 0.018,
                    np.where((x < -0.2) & (z > 0.9), np.abs(z - 1.06 + 0.12 * (x + 0.4)) - 0.018, 9.0),
                ),
            ),
        )
        d = np.minimum(np.minimum(d, cloth), np.minimum(seat, strap))
        for a, b in ((0.41, 1.37), (0.52, 1.49), (0.63, 1.61)):
            d = J(d, B.limb(p, (a + 0.09, 0, b - 0.08), (a, 0, b), 0.060, 0.050), 0.012)
        d = J(d, B.chain(p, at((-0.64, 1.14), (-0.82, 1.24), (-0.90, 1.16)), [0.06, 0.050, 0.07], 0.03), 0.02)
        d = J(d, B.limb(p, (-0.90, 0, 1.13), (-1.02, 0, 0.98), 0.055, 0.02), 0.015)
        d = np.minimum(d, B.ball(p, (0.825, -0.085, 1.485), 0.020))
        for a, b in ((0.50, 1.10), (0.40, 0.92), (-0.40, 1.12)):
            d = np.minimum(d, B.limb(p, (a, -0.17, b), (a + 0.15, -0.20, b + 0.13), 0.013))
        wall = B.brick(p, (0, 0.15, 0.98), (1.30, 0.15, 0.88), 0.03)
        rim = np.maximum(B.brick(p, (0, 0.08, 0.98), (1.30, 0.15, 0.88), 0.03), -B.brick(p, (0, 0, 0.98), (1.19, 0.6, 0.77), 0.03))
        d = J(np.minimum(wall, rim), d, 0.018)
        worn = 0.006 * np.sin(x * 17 + 3 * np.sin(z * 9)) * np.sin(z * 21 + 2 * np.sin(x * 7))
        return np.maximum(d, -np.minimum(B.ball(p, (1.36, 0, 1.92), (0.34, 0.6, 0.22)), B.ball(p, (-1.36, 0, 0.62), (0.14, 0.6, 0.30)))) + worn

    skin(f, (-1.36, -0.34, 0.04), (1.36, 0.36, 1.92), 0.0085, m)
    box((2.8, 0.66, 0.16), (0, 0.14, 0.04), stone_((0.10, 0.095, 0.09), (0.22, 0.21, 0.20)), 0.03)
    return dict(pitch=6, spin=14)


def sacred_tree():
    """Three tiers of branches, a bird on every blossom, a dragon climbing down the trunk."""
    m = bronze(0.85, (0.34, 0.22, 0.10))
    tube(spline([(0, 0, 0.34), (0.02, 0, 1.2), (-0.01, 0, 2.2), (0, 0, 3.0)], 12), np.interp(np.linspace(0, 1, 37), [0, 1], [0.075, 0.035]), m, 16)
    for a in range(3):
        a = a * 2.094 + 0.5
        tube(spline([(0, 0, 0.52), (0.26 * math.cos(a), 0.26 * math.sin(a), 0.42), (0.50 * math.cos(a), 0.50 * math.sin(a), 0.0)], 8), 0.05, m, 12)
    ring(0.52, 0.05, m, (0, 0, 0.04))
    bird = None

    def b(p):
        q = p.copy()
        q[:, 1] = np.abs(q[:, 1])
        d = B.ball(p, (0, 0, 0.10), (0.11, 0.05, 0.06))
        d = J(d, B.chain(p, [(0.08, 0, 0.12), (0.12, 0, 0.21), (0.19, 0, 0.20)], [0.035, 0.035, 0.010], 0.02), 0.02)
        d = J(d, B.chain(p, [(-0.08, 0, 0.10), (-0.20, 0, 0.18), (-0.24, 0, 0.28)], [0.03, 0.03, 0.012], 0.02), 0.02)
        return J(d, B.chain(q, [(0, 0.03, 0.14), (-0.05, 0.08, 0.26)], [0.03, 0.012], 0.01), 0.02)

    bird = skin(b, (-0.32, -0.14, 0.02), (0.26, 0.14, 0.34), 0.0085, m)
    for t, z in enumerate((1.05, 1.75, 2.45)):
        for k in range(3):
            a = k * 2.094 + 0.4 * t
            R = 0.72 - 0.10 * t
            q = lambda r, h: (r * math.cos(a), r * math.sin(a), z + h)
            tube(spline([q(0.02, 0), q(R * 0.45, 0.26), q(R * 0.9, 0.10), q(R, -0.24)], 10), np.linspace(0.036, 0.022, 31), m, 12)
            lathe(spline([(0.001, -0.12), (0.06, -0.08), (0.075, 0), (0.03, 0.05)], 6), m, 20, at=q(R, -0.28))
            move(again(bird), q(R * 0.50, 0.24), (0, 0, a), 0.95)
            o = lathe(spline([(0.02, 0), (0.07, 0.03), (0.09, 0.09)], 6), m, 20)
            move(o, q(R * 0.50, 0.22))
    move(again(bird), (0, 0, 2.98), (0, 0, 0.4), 1.2)
    bpy.data.objects.remove(bird)
    t = np.linspace(0, 1, 60)
    tube(
        np.stack([(0.10 + 0.05 * t) * np.cos(t * 11), (0.10 + 0.05 * t) * np.sin(t * 11), 2.1 - 1.6 * t], 1),
        np.interp(t, [0, 0.5, 0.9, 1], [0.012, 0.035, 0.045, 0.06]),
        m,
        12,
    )
    return dict(pitch=7, spin=0)


def bronze_giant():
    """One of the twelve men cast from the weapons of six kingdoms; his hands rest on the last sword."""
    m = bronze(0.42, (0.36, 0.23, 0.10))
    g = gold_()

    def f(p):
        x, y, z = p.T
        q = mirror(p)
        d = J(draped(p, 1.16, 0.27, 0.36, 14, 0.022), B.ball(p, (0, 0.03, 1.22), (0.33, 0.21, 0.34)), 0.08)
        d = J(d, B.limb(q, (0, 0.03, 1.50), (0.30, 0.03, 1.46), 0.10, 0.13), 0.06)
        plate = np.abs(np.sin(z * 24)) * 0.5 + np.abs(np.sin(x * 24 + np.pi * 0.5 * np.floor(z * 24 / np.pi))) * 0.5
        d = d - 0.016 * np.clip(plate * 1.6 - 0.3, 0, 1) * ((z > 1.02) & (z < 1.50))
        d = J(d, np.maximum(np.abs(z - 1.0) - 0.05, d - 0.035), 0.01)
        s = lock(q, [(0.36, 0.02, 1.44), (0.52, -0.10, 1.14), (0.30, -0.36, 1.00), (0.10, -0.43, 1.00)], [0.135, 0.130, 0.115, 0.090])
        s = J(s, lock(q, [(0.42, -0.16, 1.02), (0.38, -0.22, 0.74), (0.36, -0.18, 0.52)], [0.12, 0.11, 0.03]), 0.06) - folds(p, 13, 0.016)
        d = J(d, s, 0.03)
        d = J(d, B.limb(p, (0, 0.01, 1.56), (0, -0.01, 1.74), 0.105, 0.095), 0.03)
        for k in (-1, 1):
            d = J(d, B.ball(p, (k * 0.15, -0.30, 0.05), (0.11, 0.19, 0.07)), 0.03)
        h = turn(p, (0, -0.04, 1.87), s=1.38)
        e = visage(h, smile=0, awake=1, ears=0.8)
        e = J(e, lock(mirror(h), [(0.010, -0.160, -0.052), (0.050, -0.150, -0.062), (0.085, -0.120, -0.095)], [0.009, 0.012, 0.003]), 0.006)
        e = J(e, lock(h, [(0, -0.10, -0.14), (0, -0.11, -0.20), (0, -0.09, -0.30)], [0.036, 0.034, 0.005]) + 0.003 * np.sin(h[:, 0] * 170), 0.012)
        cap = J(
            np.maximum(B.ball(h, (0, 0.018, 0.055), (0.146, 0.152, 0.140)), -(h[:, 2] - 0.095 + 0.9 * np.clip(h[:, 1] + 0.085, 0, 0.3))),
            J(B.brick(h, (0, 0.03, 0.225), (0.105, 0.060, 0.055), 0.02), B.brick(h, (0, 0.0, 0.29), (0.060, 0.12, 0.014), 0.01), 0.02),
            0.02,
        )
        return J(d, np.minimum(e, cap) * 1.38, 0.015)

    skin(f, (-0.72, -0.62, -0.02), (0.72, 0.42, 2.40), 0.0092, m)
    o = hand(m, 'hold', 0.0065)
    place(o, (0.11, -0.47, 1.02), (-1, -0.15, -0.2), (-0.75, -0.1, -0.25), 1.35)
    place(hand(m, 'hold', 0.0065, -1), (-0.11, -0.47, 0.94), (1, -0.15, -0.2), (0.75, -0.1, -0.25), 1.35)
    y = -0.56
    prism([(-0.055, 0.10), (0.055, 0.10), (0.050, 0.80), (-0.050, 0.80)], 0.030, m, 0.012, (0, y, 0), (math.pi / 2, 0, 0))
    prism([(-0.055, 0.10), (0, 0), (0.055, 0.10)], 0.026, m, 0.006, (0, y, 0.005), (math.pi / 2, 0, 0))
    box((0.20, 0.075, 0.055), (0, y, 0.82), g, 0.015)
    tube([(0, y, 0.82), (0, y, 1.12)], 0.034, m, 16)
    lathe([(0.001, 0), (0.055, 0.005), (0.06, 0.03), (0.001, 0.045)], g, 24, at=(0, y, 1.11))
    for z, w, d in ((-0.10, 1.15, 1.25), (-0.24, 1.35, 1.45)):
        box((w, d, 0.15), (0, -0.08, z), m, 0.02)
    return dict(pitch=4, spin=12)


def grand_ding():
    """The heaviest of them all, cast for a mother."""
    from bronzes import ears

    m = bronze(0.40, (0.32, 0.21, 0.10), (0.11, 0.22, 0.17))

    def wall(W, H):
        c = Canvas(W, H, 0.0)
        for x, y, w, h in ((0, 0, W, H * 0.20), (0, H * 0.80, W, H * 0.20), (0, 0, W * 0.17, H), (W * 0.83, 0, W * 0.17, H)):
            thunder(c, x, y, w, h, 54, 0.5, 8)
        taotie(c, W / 2, H * 0.01, W * 0.5, H * 0.19, 1.0, 0.8, 0.0, 6)
        taotie(c, W / 2, H * 0.80, W * 0.5, H * 0.19, 1.0, 0.8, 0.0, 6)
        return nd.gaussian_filter(c.grey(), 1.5)

    W, D, z, H = 2.1, 1.5, 0.72, 1.02
    a, b = wall(1500, 760), wall(1070, 760)
    for s in (-1, 1):
        slab(W, H, m, relief=a, amp=0.05, n=640, thick=0.08, at=(0, s * D / 2, z), rot=(0, 0, 0 if s < 0 else math.pi))
        slab(D, H, m, relief=b, amp=0.05, n=520, thick=0.08, at=(s * W / 2, 0, z), rot=(0, 0, s * math.pi / 2))
        for y in (-1, 1):
            lathe(
                spline([(0.17, 0), (0.18, 0.05), (0.15, 0.3), (0.16, 0.34), (0.15, 0.38), (0.17, 0.78)], 8), m, 60, at=(s * (W / 2 - 0.2), y * (D / 2 - 0.2), 0)
            )
            box((0.09, 0.09, H), (s * W / 2, y * D / 2, z + H / 2), m, 0.02)
    box((W, D, 0.10), (0, 0, z + 0.05), m, 0.03)
    rim = [(-W / 2 - 0.07, -D / 2 - 0.07), (W / 2 + 0.07, -D / 2 - 0.07), (W / 2 + 0.07, D / 2 + 0.07), (-W / 2 - 0.07, D / 2 + 0.07)]
    prism(rim, 0.11, m, 0.025, (0, 0, z + H + 0.03), (0, 0, 0), [[(q * 0.88, r * 0.83) for q, r in rim]])
    ears(W / 2 - 0.04, z + H + 0.06, m, 1.25, 0.16)
    return dict(pitch=14, spin=-28)


def golden_beast():
    """A leopard of solid gold asleep with its chin on its paws, every spot struck with a ring punch."""
    g = gilt(wear=0.0, rough=0.24)
    skin(leopard, (-1.12, -0.62, -0.03), (1.00, 0.62, 1.08), 0.0085, g)
    ring(0.10, 0.025, g, (0.02, 0.0, 0.70), (math.pi / 2, 0, 0.4))
    lathe(
        spline([(0.001, -0.14), (1.10, -0.14), (1.14, -0.08), (1.04, 0), (0.001, 0)], 8),
        wood(),
        120,
        shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.72) ** 2),
    )
    return dict(pitch=20, spin=30)


def dragon_sabre():
    """九龙宝剑: shark skin and gold, nine dragons along the scabbard, a jewel in the pommel."""
    g, W, H = gold_(), 2600, 300
    c = Canvas(W, H, 0.0)
    for i in range(8):
        x = 160 + i * 300
        dragon(c, [(x, 190), (x + 60, 230), (x + 130, 150), (x + 190, 90), (x + 230, 130)], 44, 1.0, 0.0, None, 1.0, 3, 4)
    k = c.grey()
    m = Mat('sheath', rough=0.3, spec=0.5, coat=0.4)
    t = m.tex(k, True)
    m.set(base=m.mix(t, (0.03, 0.14, 0.09), (0.98, 0.66, 0.26)), metal=t)
    m.bump(t, 0.6, 0.02)
    slab(2.5, 0.29, m, n=300, thick=0.08, bend=lambda x, z: 0 * x, at=(0.30, 0, 0.52))
    for x, h in ((-0.95, 0.32), (0.3, 0.32), (1.5, 0.32)):
        box((0.09, 0.14, h), (x, 0.02, 0.665), g, 0.02)
    lathe_ = lathe(spline([(0.16, 0), (0.13, 0.08), (0.001, 0.12)], 6), g, 40, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.4) ** 2))
    move(lathe_, (1.54, 0.02, 0.665), (0, math.pi / 2, 0))
    box((0.07, 0.30, 0.46), (-1.03, 0.02, 0.665), g, 0.02)
    tube([(-1.05, 0.02, 0.665), (-1.62, 0.02, 0.665)], 0.075, plain((0.74, 0.64, 0.42), 0.4), 20)
    for i in range(9):
        ring(0.078, 0.010, g, (-1.10 - i * 0.057, 0.02, 0.665), (0, math.pi / 2, 0), 32, 8)
    lathe_ = lathe(spline([(0.09, 0), (0.12, 0.05), (0.08, 0.14), (0.001, 0.16)], 6), g, 32)
    move(lathe_, (-1.62, 0.02, 0.665), (0, -math.pi / 2, 0))
    tassel((-1.66, -0.10, 0.56), 0.36, (0.62, 0.40, 0.06), 0.05)
    w = wood()
    for x in (-0.7, 1.1):
        prism(
            smooth(
                [
                    (-0.26, 0),
                    (0.26, 0),
                    (0.20, 0.08),
                    (0.10, 0.12),
                    (0.09, 0.34),
                    (0.14, 0.54),
                    (0.08, 0.56),
                    (0.03, 0.48),
                    (-0.03, 0.48),
                    (-0.08, 0.56),
                    (-0.14, 0.54),
                    (-0.09, 0.34),
                    (-0.10, 0.12),
                    (-0.20, 0.08),
                ],
                6,
                True,
            ),
            0.09,
            w,
            0.015,
            (x, 0.02, 0),
            (math.pi / 2, 0, math.pi / 2),
        )
    box((1.9, 0.12, 0.08), (0.2, 0.02, 0.06), w, 0.02)
    return dict(pitch=14, spin=-20)


def gold_():
    return metal((0.98, 0.68, 0.28), 0.2)


def river_scroll():
    """The great bridge alone: a boat with its mast still up, everyone shouting."""
    from scrolls import handscroll

    w, h = 2200, 1100
    t = aged(h, w, (0.74, 0.58, 0.36), 23, 0.8, 0.35)
    c = Canvas(w, h, (1, 1, 1))
    ln, g = (0.20, 0.13, 0.08), rng(3)
    c.rect(0, 620, w, 480, (0.80, 0.84, 0.76))
    for _ in range(120):
        x, y = g.uniform(0, w), g.uniform(650, 1090)
        c.line(smooth([(x, y), (x + 60, y - 12), (x + 130, y)], 5), 3, (0.35, 0.42, 0.40), 0.7)
    a = smooth([(240, 720), (560, 470), (1100, 340), (1640, 470), (1960, 720)], 16)
    c.fill(np.concatenate([a, (a + (0, 90))[::-1]]), (0.62, 0.34, 0.20), 1, ln, 6)
    for i in range(0, len(a), 2):
        c.line([a[i], a[i] - (0, 70)], 5, ln)
    c.line(a - (0, 70), 9, (0.66, 0.30, 0.20))

    def man(x, y, s):
        c.fill(
            smooth([(x - 13 * s, y), (x - 15 * s, y - 40 * s), (x, y - 52 * s), (x + 15 * s, y - 40 * s), (x + 13 * s, y)], 5, True),
            [(0.30, 0.36, 0.44), (0.86, 0.78, 0.60), (0.62, 0.34, 0.24), (0.42, 0.46, 0.34)][int(x) % 4],
            1,
            ln,
            2,
        )
        c.disc(x, y - 62 * s, 11 * s, (0.95, 0.82, 0.66))
        c.disc(x, y - 68 * s, 10 * s, ln)
        c.line([(x + 10 * s, y - 44 * s), (x + 30 * s, y - 70 * s)], 6 * s, (0.95, 0.82, 0.66)) if int(x) % 3 == 0 else None

    for i in range(46):
        q = a[int(g.uniform(1, len(a) - 2))]
        man(q[0], q[1] - 8 - 10 * (i % 2), g.uniform(1.0, 1.25))
    for x, y, s in ((1080, 860, 2.6), (420, 990, 1.3), (1820, 980, 1.4)):
        c.fill(
            smooth(
                [
                    (x - 170 * s, y - 40 * s),
                    (x - 110 * s, y + 20 * s),
                    (x + 110 * s, y + 20 * s),
                    (x + 190 * s, y - 50 * s),
                    (x + 60 * s, y - 24 * s),
                    (x - 60 * s, y - 24 * s),
                ],
                7,
                True,
            ),
            (0.52, 0.38, 0.26),
            1,
            ln,
            5,
        )
        c.fill([(x - 80 * s, y - 24 * s), (x - 60 * s, y - 64 * s), (x + 50 * s, y - 64 * s), (x + 70 * s, y - 24 * s)], (0.78, 0.64, 0.42), 1, ln, 4)
        for k in range(5):
            man(x - 120 * s + 56 * s * k, y - 30 * s, 1.1)
    c.line([(1100, 800), (880, 560)], 14, ln)
    for x in (110, 2090):
        c.rect(x - 100, 430, 200, 190, (0.93, 0.84, 0.68))
        c.frame(x - 100, 430, 200, 190, 5, ln)
        c.fill([(x - 150, 440), (x - 90, 340), (x + 90, 340), (x + 150, 440)], (0.46, 0.38, 0.32), 1, ln, 5)
    return handscroll(t * c.array(), silk_=(0.34, 0.16, 0.10), spin=10)


def crystal_cup():
    """Clear as a tumbler bought yesterday, and twenty-three centuries old. Cloudy threads lie in its thick foot."""
    m = clear_stone((1.0, 0.965, 0.88), depth=0.16)
    out = [(0.001, 0.045), (0.20, 0.035), (0.262, 0.0), (0.318, 0.0), (0.330, 0.022), (0.318, 0.060), (0.292, 0.110), (0.296, 0.160), (0.330, 0.240)]
    out += [(0.352, 0.40), (0.398, 0.90), (0.450, 1.45), (0.497, 1.93), (0.500, 1.972), (0.484, 1.990), (0.462, 1.972)]
    inn = [(0.416, 1.45), (0.364, 0.92), (0.316, 0.48), (0.280, 0.37), (0.20, 0.325), (0.001, 0.315)]
    lathe(spline(out + inn, 10), m, 260)
    cotton = Mat('cotton', rough=1.0, base=(0.85, 0.82, 0.74), emit=(0.85, 0.80, 0.68), power=0.10)
    g = rng(8)
    for i in range(26):  # what grew in the stone before anybody cut it
        a, r, z = g.uniform(0, 6.28), 0.20 * math.sqrt(g.random()), g.uniform(0.13, 0.26)
        P = np.cumsum(np.vstack([(r * math.cos(a), r * math.sin(a), z), g.normal(0, (0.024, 0.024, 0.010), (6, 3))]), 0)
        P[:, 2] = np.clip(P[:, 2], 0.12, 0.28)
        tube(spline(P, 5), 0.0012 + 0.0012 * g.random(), cotton, 5)
    glass_light()
    w = wood((0.012, 0.005, 0.004), (0.07, 0.024, 0.014), gloss=0.2)
    lathe(spline([(0.001, -0.17), (0.50, -0.17), (0.54, -0.12), (0.43, -0.06), (0.42, -0.015), (0.36, 0.0), (0.001, -0.002)], 8), w, 120)
    return dict(pitch=11, spp=160)


def skull(p):
    """Long and low, a ridge over the eyes, a bun behind."""
    q = mirror(p)
    x, y, z = p.T
    d = J(B.ball(p, (0, 0.16, 0.82), (0.50, 0.66, 0.38)), B.ball(p, (0, 0.60, 0.66), (0.34, 0.26, 0.26)), 0.12)
    d = J(d, B.ball(p, (0, 0.10, 0.60), (0.515, 0.52, 0.24)), 0.14)
    d = J(d, J(B.ball(p, (0, -0.34, 0.50), (0.33, 0.27, 0.28)), B.ball(p, (0, -0.42, 0.24), (0.235, 0.22, 0.16)), 0.12), 0.12)
    d = J(d, B.ball(q, (0.33, -0.40, 0.48), (0.095, 0.12, 0.10)), 0.12)
    brow = lock(
        q, [(0.0, -0.520, 0.735), (0.13, -0.560, 0.765), (0.28, -0.520, 0.765), (0.42, -0.36, 0.68), (0.42, -0.38, 0.52)], [0.060, 0.072, 0.070, 0.050, 0.040]
    )
    d = J(d, brow, 0.09)
    d = B.cut(d, B.ball(q, (0.50, -0.20, 0.64), (0.085, 0.17, 0.17)), 0.06)  # temples
    d = J(d, lock(q, [(0.40, -0.40, 0.47), (0.50, -0.26, 0.475), (0.545, -0.06, 0.49), (0.50, 0.12, 0.54)], [0.050, 0.036, 0.032, 0.045]), 0.045)
    d = B.cut(d, B.ball(q, (0.205, -0.62, 0.595), (0.128, 0.30, 0.100)), 0.030)
    d = B.cut(d, B.ball(q, (0.18, -0.42, 0.585), (0.080, 0.20, 0.060)), 0.05)
    d = B.cut(d, J(B.ball(p, (0, -0.66, 0.375), (0.082, 0.26, 0.070)), B.ball(p, (0, -0.64, 0.46), (0.046, 0.20, 0.090)), 0.03), 0.018)
    d = J(d, B.limb(p, (0, -0.535, 0.70), (0, -0.600, 0.560), 0.036, 0.024), 0.045)
    for i in range(7):
        t = (i + 0.5) * 0.215
        w = (0.036, 0.030, 0.036, 0.036, 0.038, 0.044, 0.042)[i]
        e = (0.205 * math.sin(t), -0.375 - 0.235 * math.cos(t), 0.105)
        r = J(B.ball(q, e, (w, w * 0.95, 0.062)), B.limb(q, (e[0], e[1] + 0.012, 0.14), (e[0] * 0.98, e[1] + 0.05, 0.26), w * 0.66, 0.02), 0.02)
        d = J(d, np.maximum(r, 0.052 + 0.008 * (i % 3) - z), 0.012)
    seam = np.abs(np.sin(x * 3.1 + 1.9 * np.sin(y * 2.3 + 0.6) + 0.12 * np.sin(y * 40) + 0.7 * np.sin(z * 9)))
    return d + 0.008 * np.clip(1 - seam * 30, 0, 1) * (z > 0.80)


def skull_cap():
    """The first of us: brow like a ridge, bone the colour of tea, on straw in an old crate."""
    m = stone_like((0.20, 0.115, 0.050), (0.52, 0.36, 0.195))
    move(skin(skull, (-0.64, -0.78, 0.03), (0.64, 0.92, 1.26), 0.0085, m), (0, -0.02, 0.075), (math.radians(-4), 0, 0))
    w = wood((0.10, 0.055, 0.026), (0.34, 0.22, 0.12), axis=0, gloss=0.7)
    for s in (-1, 1):
        for k in (0, 1):
            box((2.0, 0.05, 0.155), (0, s * 1.06, 0.04 + 0.17 * k), w, 0.012)
            box((0.05, 2.07, 0.155), (s * 1.0, 0, 0.04 + 0.17 * k), w, 0.012)
    box((2.0, 2.1, 0.04), (0, 0, -0.04), w, 0.01)
    st = plain((0.50, 0.38, 0.19), 0.95)
    g = rng(4)
    for i in range(420):
        x, y, b = g.uniform(-0.86, 0.86), g.uniform(-0.92, 0.92), g.uniform(0, 3.14)
        u, v, z = 0.22 * math.cos(b), 0.22 * math.sin(b), 0.04 + 0.16 * g.random()
        a, e = np.clip((x - u, x + u), -0.95, 0.95), np.clip((y - v, y + v), -1.0, 1.0)
        tube([(a[0], e[0], z - 0.02), (x, y, z + 0.05 * g.random()), (a[1], e[1], z - 0.02 + 0.05 * g.random())], 0.009, st, 5)
    return dict(pitch=17, spin=24)


def stone_like(a, b):
    from figures import stone_

    return stone_(a, b, 2.2)


def cave_library():
    """A bundle from the sealed cave: rolled sutras in a hemp wrapper, one open at the Buddha's picture."""
    m = [plain(c, 0.8) for c in ((0.66, 0.47, 0.20), (0.58, 0.38, 0.16), (0.72, 0.55, 0.28), (0.48, 0.30, 0.14))]
    w = wood(axis=0)
    g = rng(6)
    k = 0
    for row, n in enumerate((5, 4, 3)):
        for i in range(n):
            x, z, r = (i - (n - 1) / 2) * 0.31, 0.16 + row * 0.265, 0.15
            L = 1.1 + g.uniform(-0.06, 0.06)
            o = tube([(0, -L / 2, 0), (0, L / 2, 0)], r, m[k % 4], 32)
            move(o, (x - 0.45, 0.35, z))
            c = Canvas(200, 200, (0.80, 0.62, 0.34))
            c.line(spiral(100, 100, 97, 6, 0, 1, 0.1, 220), 6, (0.34, 0.2, 0.1))
            q = np.array(
                [[(x - 0.45 + r * t * math.cos(a), 0.35 - L / 2 - 0.002, z + r * t * math.sin(a)) for t in (1, 0.5, 0.01)] for a in np.linspace(0, 6.283, 40)]
            )
            grid(q, paper(c.array()), np.stack([0.5 + (q[..., 0] - x + 0.45) / 0.31, 0.5 + (q[..., 2] - z) / 0.31], 2))
            tube([(x - 0.45, 0.35 - L / 2 - 0.06, z), (x - 0.45, 0.35 - L / 2 + 0.02, z)], 0.03, w, 10)
            k += 1
    W, H = 1500, 700
    t = aged(H, W, (0.84, 0.64, 0.32), 81, 1.0, 0.4)
    c = Canvas(W, H, (1, 1, 1))
    red, bl, ln = (0.70, 0.20, 0.12), (0.16, 0.36, 0.46), (0.14, 0.08, 0.06)
    c.disc(380, 330, 230, (0.90, 0.74, 0.40), 0.7)
    c.disc(380, 330, 230, red, 1, 7)
    c.disc(380, 210, 90, bl, 0.7)
    c.fill(smooth([(380, 280), (520, 360), (560, 560), (200, 560), (240, 360)], 9, True), red, 1, ln, 5)
    c.disc(380, 215, 58, (0.95, 0.80, 0.62))
    c.disc(380, 215, 58, ln, 1, 4)
    c.fill(smooth([(322, 205), (340, 150), (380, 126), (420, 150), (438, 205), (380, 176)], 8, True), bl)
    c.disc(380, 130, 20, bl)
    for s in (-1, 1):
        c.line([(380 + s * 12, 212), (380 + s * 32, 210)], 4, ln)
        cr.lady(c, 380 + s * 260, 600, 150, (0.30, 0.46, 0.36), (0.86, 0.70, 0.46), ln, s, 4, red, False)
    for i in range(9):
        c.text('如是我闻一时佛在祇园'[i % 3 : i % 3 + 8], W - 70 - i * 74, 80, 62, 'kai', ln, down=True, step=68)
    m2 = paper(np.clip(t * c.array(), 0, 1), rough=0.8)
    slab(1.7, 0.793, m2, n=100, thick=0.006, bend=lambda x, z: 0.03 * np.sin(x * 4), at=(0.36, -1.22, 0.04), rot=(math.radians(-84), 0, -0.12))
    return dict(pitch=32, spin=6)


def braid(path, r, mat, turns=9.0):
    """A fox-tail chain: two ropes of gold wire twisted against each other lie side by side."""
    p = even(path, max(60, int(len(path) * 5)))
    t = np.gradient(p, axis=0)
    t /= np.linalg.norm(t, axis=1, keepdims=True)
    side = np.cross(t, (0, 0, 1.0))
    side /= np.linalg.norm(side, axis=1, keepdims=True) + 1e-9
    up = np.cross(side, t)
    s = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(p, axis=0), axis=1))])
    for k in (-1, 1):
        for j in range(3):
            a = k * (s * turns / r / 10 + j * 2.094)
            c = p + side * (k * r * 0.62 + r * 0.40 * np.cos(a))[:, None] + up * (r * 0.40 * np.sin(a))[:, None]
            tube(c, r * 0.40, mat, 8)


def wreck_gold():
    """From the Song ship: a belt of woven gold as long as a man, bangles and a ring, in the green dish they were packed in."""
    g = metal((1.0, 0.66, 0.22), 0.20, 0.55, dark=(0.36, 0.15, 0.03))
    ce = porcelain(None, (0.27, 0.42, 0.32), 0.12)
    W = 1400
    c = Canvas(W, 400, 0.0)
    for i in range(44):
        c.rect((i + 0.06) * W / 44, 0, W / 44 * 0.88, 400, 1.0)
    flute = nd.gaussian_filter(c.grey(), 5)
    lathe(spline([(0.001, 0.04), (0.46, 0.04), (0.48, 0.0), (0.53, 0.0), (0.55, 0.06), (0.84, 0.16), (1.08, 0.34), (1.18, 0.385), (1.20, 0.40)], 10), ce, 200)
    lathe(spline([(1.20, 0.40), (1.19, 0.42), (1.07, 0.385), (0.98, 0.30)], 8), ce, 200)
    lathe(spline([(0.98, 0.30), (0.80, 0.195), (0.60, 0.13), (0.50, 0.115)], 10), ce, 700, n=90, relief=flute, amp=0.022)
    lathe(spline([(0.50, 0.115), (0.25, 0.105), (0.001, 0.105)], 6), ce, 100)
    a = np.linspace(0.2, 0.2 + 4.15 * math.pi, 90)
    k = np.linspace(0, 1, 90)
    R = 0.80 - 0.36 * k
    z = 0.27 - 0.10 * k + 0.05 * np.clip(k - 0.45, 0, 0.2) * 5 * np.sin(a) ** 2 + 0.03 * np.sin(a * 2.3)
    belt = np.stack([R * np.cos(a) * 1.03, R * np.sin(a) * 0.97, z], 1)
    tail = spline([(1.20, -0.62, 0.04), (1.24, -0.36, 0.12), (1.16, -0.10, 0.47), (0.98, 0.06, 0.40), tuple(belt[0])], 12)
    braid(np.concatenate([tail[:-1], belt]), 0.074, g)

    def buckle(c, f, l):
        c.fill(smooth([(300, 20), (470, 90), (580, 210), (470, 330), (300, 400), (130, 330), (20, 210), (130, 90)], 9, True), f, 1, l, 9)
        peony(c, 300, 212, 118, l, ((f,) * 3, (f,) * 3), 1, 9)
        for q in np.arange(0, 6.28, 0.42):
            c.disc(300 + 222 * math.cos(q), 210 + 150 * math.sin(q), 11, l)

    c = Canvas(600, 420, 0.0)
    buckle(c, 1.0, 1.0)
    carve(c.grey(), chiselled(600, 420, buckle, 22, 0.6), 0.46, 0.06, 0.045, 360, 0.02, g, at=(1.16, -0.86, 0.035), rot=(math.radians(-80), 0, 1.30))
    for x, y, z, R, rot in (
        (-0.16, -0.30, 0.43, 0.340, (0.50, -0.20, 0.3)),
        (0.16, 0.16, 0.42, 0.330, (-0.25, 0.30, 0.9)),
    ):  # bangles: ribbed, with a bud at each end
        n = 110
        t = np.linspace(0.16, 2 * math.pi - 0.16, n)
        o = tube([(R * math.cos(u), R * math.sin(u), 0) for u in t], 0.052 + 0.010 * np.abs(np.sin(t * 13)), g, 24)
        move(o, (x, y, z), rot)
        for e in (0.10, -0.10):
            b = lathe([(max(0.001, 0.078 * math.cos(u)), 0.078 * math.sin(u)) for u in np.linspace(-1.57, 1.57, 16)], g, 24)
            from mathutils import Euler, Vector

            q = Euler(rot).to_matrix() @ Vector((R * math.cos(e), R * math.sin(e), 0))
            b.location = (x + q[0], y + q[1], z + q[2])
    ring(0.125, 0.028, g, (-0.50, -1.16, 0.135), (math.radians(78), 0, 0.5))  # a ring with a stone from another sea
    st = Mat('ruby', rough=0.05, spec=0.6, coat=1.0, base=(0.30, 0.004, 0.02), emit=(0.6, 0.01, 0.03), power=0.25)
    lathe(spline([(0.078, -0.01), (0.086, 0.02), (0.066, 0.05), (0.001, 0.066)], 6), st, 30, at=(-0.50, -1.16, 0.275))
    lathe(spline([(0.050, -0.035), (0.094, -0.015), (0.098, 0.02), (0.084, 0.022)], 6), g, 30, at=(-0.50, -1.16, 0.275))
    r = rng(4)
    bar = plain((0.74, 0.69, 0.60), 0.8)
    for i in range(30):  # the sea left its mark on the rim
        u, s = 2.25 + r.normal(0, 0.17), r.uniform(0.018, 0.046)
        q = lathe([(s, 0), (s * 0.85, s * 0.6), (s * 0.45, s * 1.1), (s * 0.35, s * 1.0), (0.001, s * 0.5)], bar, 10)
        m_ = r.uniform(1.02, 1.20)
        move(q, (m_ * math.cos(u), m_ * math.sin(u), 0.375 + 0.04 * (m_ - 1.02) / 0.18), (r.uniform(-0.4, 0.4), r.uniform(-0.4, 0.4), 0))
    return dict(pitch=36, spin=-8)


def heirloom_seal():
    """受命于天: white jade, five dragons wound into each other for a knob, one corner mended with gold."""
    m, g = jade_of('白玉', col=(0.80, 0.74, 0.58), vein=(0.66, 0.62, 0.46), skin=None, glow=0.55), gilt(wear=0.0)
    W, H = 1200, 460

    def clouds(c):
        for i in range(6):
            cloud(c, 110 + i * 200, 150 + 150 * (i % 2), 84, 0.0, 1.0, 9, 1 if i % 2 else -1)
        c.line([(0, 40), (W, 40)], 14, 1.0)
        c.line([(0, H - 40), (W, H - 40)], 14, 1.0)

    c = Canvas(W, H, 0.0)
    clouds(c)
    rel = nd.gaussian_filter(c.grey(), 2)
    skin(
        lambda p: J(B.brick(p, (0, 0, 0.36), (0.765, 0.765, 0.36), 0.03), B.ball(p, (0, 0, 0.70), (0.62, 0.62, 0.12)), 0.04),
        (-0.85, -0.85, -0.02),
        (0.85, 0.85, 0.90),
        0.012,
        m,
    )
    for k in range(4):
        a = k * math.pi / 2
        slab(1.46, 0.56, m, relief=rel, amp=0.022, n=420, thick=0, at=(0.768 * math.sin(a), -0.768 * math.cos(a), 0.06), rot=(0, 0, a))
    hd = ft = None
    for k in range(5):
        o = k * 1.2566 - 1.57
        e = lambda r, t, z: (r * math.cos(o + t), r * math.sin(o + t), z)
        P = [
            e(0.60, -0.02, 1.26),
            e(0.44, -0.02, 1.30),
            e(0.26, 0.25, 1.22),
            e(0.26, 1.0, 1.04),
            e(0.44, 1.45, 0.92),
            e(0.58, 1.95, 0.86),
            e(0.50, 2.5, 0.84),
            e(0.30, 2.9, 0.88),
            e(0.16, 3.3, 0.98),
        ]
        serpent(P, (0.080, 0.098, 0.108, 0.108, 0.10, 0.090, 0.070, 0.045, 0.010), m, 700, 60, 0.058, 0.40, up=(0, 0, 1))
        hd = dragon_head(m, 0.0085) if hd is None else again(hd)
        place(hd, e(0.64, -0.02, 1.27), (math.cos(o), math.sin(o), -0.10), s=0.78)
        ft = dragon_foot(m, 0.009) if ft is None else again(ft)
        place(ft, e(0.50, 1.30, 0.96), (math.cos(o + 1.2), math.sin(o + 1.2), 0), s=0.66)
    box((0.30, 0.30, 0.46), (-0.640, -0.640, 0.235), g, 0.03)
    from seals import impression

    impression('受命于天既壽永昌', (0.72, -1.26), -0.10, False, 0.92)
    return dict(pitch=23, spin=32)


def night_pearl():
    """A pearl that needs no lamp, on a wave of dark wood."""
    m = Mat('pearl', rough=0.12, spec=0.6, coat=0.9, coatr=0.05)
    k = m.ramp(m.noise(1.4, 5, 0.6, warp=0.8), [(0.3, (0.34, 0.80, 0.58)), (0.6, (0.70, 0.95, 0.80)), (0.75, (0.92, 0.98, 0.86))])
    m.set(base=k, emit=k, power=m.math('ADD', 0.55, m.math('MULTIPLY', m.facing(0.4), 1.1)))
    lathe([(max(0.001, 0.66 * math.cos(a)), 1.10 + 0.66 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 80)], m, 160)
    w = wood((0.02, 0.008, 0.005), (0.13, 0.045, 0.022))
    r = rng(1)
    lathe(spline([(0.001, 0), (0.66, 0), (0.72, 0.05), (0.50, 0.14), (0.30, 0.26), (0.36, 0.40), (0.001, 0.42)], 10), w, 140)
    for i in range(9):
        a = i * 0.698
        tube(
            spline(
                [
                    (0.50 * math.cos(a), 0.50 * math.sin(a), 0.08),
                    (0.66 * math.cos(a + 0.2), 0.66 * math.sin(a + 0.2), 0.36),
                    (0.58 * math.cos(a + 0.5), 0.58 * math.sin(a + 0.5), 0.66),
                    (0.74 * math.cos(a + 0.62), 0.74 * math.sin(a + 0.62), 0.78),
                    (0.78 * math.cos(a + 0.5), 0.78 * math.sin(a + 0.5), 0.68),
                ],
                10,
            ),
            np.interp(np.linspace(0, 1, 41), [0, 0.6, 1], [0.085, 0.055, 0.025]),
            w,
            12,
        )
    a = bpy.data.lights.new('glow', 'POINT')
    a.energy, a.color, a.shadow_soft_size = 14, (0.55, 1.0, 0.75), 0.6
    o = bpy.data.objects.new('glow', a)
    bpy.context.scene.collection.objects.link(o)
    o.location = (0, -0.9, 0.5)
    return dict(pitch=10)


def flying_apsara():
    """A piece of cave wall: she flies on scarves longer than herself, in the blue and green that never fade."""
    W, H = 1600, 1240
    g_ = rng(5)
    gr, bl, rd, oc = (0.24, 0.46, 0.38), (0.12, 0.27, 0.46), (0.50, 0.19, 0.12), (0.80, 0.62, 0.40)
    c = Canvas(W, H, (0.80, 0.68, 0.50))
    for i in range(20):
        x, y = g_.uniform(60, W - 60), g_.uniform(60, H - 60)
        cloud(c, x, y, g_.uniform(46, 78), (0.36, 0.22, 0.15), (gr, bl, rd, oc)[i % 4], 3, 1 if i % 2 else -1)
    for i in range(34):  # flowers fall through the air
        x, y = g_.uniform(0, W), g_.uniform(0, H)
        [c.disc(x + 11 * math.cos(q), y + 11 * math.sin(q), 7, (gr, rd, oc)[i % 3], 0.85) for q in np.arange(6) * 1.047]
        c.disc(x, y, 6, oc)
    from airbrush import apsara

    apsara(c, 1030, 575, 93)
    e = fbm(H, W, 150, 7, 0.66, 5)
    clay = np.array((0.60, 0.47, 0.33)) * (0.75 + 0.5 * fbm(H, W, 30, 5, 0.6, 9))[..., None]
    yy, xx = np.mgrid[0:H, 0:W]
    spared = np.exp(-(((xx - 930) / 330) ** 2 + ((yy - 600) / 260) ** 2))  # time was kind to her
    gone = np.clip((e - 0.605 - 0.30 * spared) * 14, 0, 1)[..., None]
    t = (c.array() * (1 - gone) + clay * gone) * (0.84 + 0.30 * fbm(H, W, 300, 6, 0.65, 8))[..., None]
    cr_ = np.abs(fbm(H, W, 330, 6, 0.6, 12) - 0.5) < 0.0024 * (1 - spared)
    t[cr_] *= 0.45
    d = np.minimum.reduce([xx, W - xx, yy, H - yy]) / 80.0
    k = nd.binary_opening(d + (fbm(H, W, 160, 5, 0.6, 3) - 0.5) * 1.7 > 0.38, iterations=4)
    lab, n = nd.label(k)
    k = lab == (np.argmax(np.bincount(lab.ravel())[1:]) + 1)
    carve(
        k.astype(np.float32),
        nd.gaussian_filter((1 - cr_ * 1.0 - gone[..., 0] * 0.6).astype(np.float32), 1.5),
        2.3,
        0.20,
        0.022,
        620,
        0.03,
        printed(np.clip(t, 0, 1), 0.9, 0.15),
        at=(0, 0.02, 0.05),
        rot=(math.radians(-7), 0, 0),
    )
    easel(1.9, h=0.09)
    return dict(pitch=5, spin=-8)


def nine_cauldrons():
    """Nine provinces, nine vessels, one on the dais and eight around it."""
    m = bronze(0.5, (0.34, 0.22, 0.10))
    n0 = set(bpy.data.objects)
    c = Canvas(1600, 300, 0.0)
    thunder(c, 0, 30, 1600, 240, 64, 0.5, 8)
    [taotie(c, (i + 0.5) * 533, 30, 480, 240, 1.0, 0.75, 0.0, 7) for i in range(3)]
    lathe(
        spline([(0.001, 0.34), (0.30, 0.38), (0.50, 0.56), (0.52, 0.80), (0.50, 0.94)], 12), m, 360, n=120, relief=nd.gaussian_filter(c.grey(), 1.5), amp=0.03
    )
    lathe(spline([(0.50, 0.94), (0.56, 0.96), (0.55, 1.01), (0.46, 0.98), (0.44, 0.7), (0.001, 0.46)], 8), m, 80)
    for i in range(3):
        a = math.radians(-90 + 60 + 120 * i)
        lathe(spline([(0.08, 0), (0.065, 0.14), (0.07, 0.3), (0.13, 0.48)], 8), m, 24, at=(0.33 * math.cos(a), 0.33 * math.sin(a), 0))
    for s in (-1, 1):
        prism(
            [(-0.12, 0), (-0.12, 0.24), (0.12, 0.24), (0.12, 0), (0.065, 0), (0.065, 0.17), (-0.065, 0.17), (-0.065, 0)],
            0.07,
            m,
            0.012,
            (s * 0.51, 0, 0.99),
            (math.pi / 2, 0, math.pi / 2),
        )
    ps = [o for o in bpy.data.objects if o not in n0]

    def put(x, y, z, s, r):
        from mathutils import Matrix

        T = Matrix.Translation((x, y, z)) @ Matrix.Rotation(r, 4, 'Z') @ Matrix.Scale(s, 4)
        for o in ps:
            q = again(o)
            q.matrix_world = T @ o.matrix_world

    bpy.context.view_layer.update()
    for k in range(8):
        a = k * 0.785 + 0.39
        put(1.55 * math.cos(a), 1.15 * math.sin(a), 0.0, 0.82, a)
    put(0, 0.1, 0.42, 1.25, 0.2)
    for o in ps:
        bpy.data.objects.remove(o)
    st = stone_like((0.12, 0.11, 0.10), (0.26, 0.24, 0.21))
    lathe([(0.001, 0.42), (0.70, 0.42), (0.72, 0.38), (0.72, 0.22), (0.90, 0.20), (0.92, 0.16), (0.92, 0)], st, 8)
    return dict(pitch=24, spin=6)


def peerless_disc():
    """和氏璧: no ornament, no flaw, light from inside."""
    m = jade((0.86, 0.93, 0.80), (0.58, 0.78, 0.58), None, 3.2, 0.8, 0.10)
    n = 900
    c = Canvas(n, n, 0.0)
    c.disc(n / 2, n / 2, n * 0.495, 1.0)
    c.disc(n / 2, n / 2, n * 0.13, 0.0)
    carve(c.grey(), np.zeros((n, n)), 1.9, 0.15, 0, 560, 0.07, m, dome=0.02, at=(0, 0, 0.22))
    g = gold_()
    w = wood((0.02, 0.008, 0.005), (0.12, 0.04, 0.02))
    prism(
        smooth(
            [
                (-0.75, 0),
                (0.75, 0),
                (0.70, 0.12),
                (0.44, 0.16),
                (0.40, 0.40),
                (0.26, 0.42),
                (0.16, 0.30),
                (-0.16, 0.30),
                (-0.26, 0.42),
                (-0.40, 0.40),
                (-0.44, 0.16),
                (-0.70, 0.12),
            ],
            6,
            True,
        ),
        0.30,
        w,
        0.03,
        (0, 0, 0),
        (math.pi / 2, 0, 0),
    )
    box((1.7, 0.62, 0.09), (0, 0, -0.02), w, 0.03)
    [box((1.72, 0.02, 0.02), (0, s * 0.31, 0.0), g, 0.004) for s in (-1, 1)]
    return dict(pitch=8, spin=15)
