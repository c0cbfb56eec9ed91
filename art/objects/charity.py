"""Fourteen good works, each told by the things that were bought for them."""

from beasts import *
from jades import tassel
from lacquerware import black
from paperwork import card
from relics import gold_


def pet(at, look, s, coat, dark, cat=True):
    """A small animal that nobody has taken in yet, sitting up."""

    def f(p):
        q = p.copy()
        q[:, 0] = np.abs(q[:, 0])
        d = J(B.ball(p, (0, 0.10, 0.24), (0.20, 0.22, 0.23)), B.ball(p, (0, -0.02, 0.42), (0.15, 0.14, 0.18)), 0.08)
        d = J(d, lock(q, [(0.07, -0.10, 0.38), (0.075, -0.16, 0.18), (0.075, -0.18, 0.04)], [0.070, 0.052, 0.050]), 0.03)
        d = J(d, B.ball(q, (0.075, -0.22, 0.035), (0.058, 0.078, 0.036)), 0.015)
        d = J(d, B.ball(q, (0.17, 0.06, 0.11), (0.10, 0.17, 0.12)), 0.04)
        d = J(
            d,
            lock(
                p,
                [(0.12, 0.26, 0.08), (0.34, 0.22, 0.05), (0.38, 0.02, 0.05)] if cat else [(0, 0.30, 0.20), (0.04, 0.40, 0.36), (0.0, 0.34, 0.48)],
                [0.05, 0.05, 0.03],
            ),
            0.02,
        )
        d = J(d, B.ball(p, (0, -0.10, 0.68), (0.165, 0.150, 0.145)), 0.05)
        d = J(d, B.ball(p, (0, -0.225 if cat else -0.25, 0.645), (0.075, 0.060 if cat else 0.10, 0.055)), 0.035)
        e = (
            lock(q, [(0.085, -0.08, 0.78), (0.125, -0.07, 0.86), (0.135, -0.06, 0.94)], [0.062, 0.042, 0.005])
            if cat
            else lock(q, [(0.13, -0.08, 0.76), (0.20, -0.08, 0.70), (0.205, -0.09, 0.56)], [0.045, 0.060, 0.050])
        )
        d = J(d, e, 0.015)
        return d + 0.0035 * np.sin(p[:, 0] * 70 + 4 * np.sin(p[:, 2] * 30)) * np.sin(p[:, 2] * 60 + 3 * np.sin(p[:, 1] * 40))

    m = Mat('fur', rough=0.95, spec=0.1, sheen=0.8)
    m.set(base=m.ramp(m.noise(2.1, 3, 0.5), [(0.46, coat), (0.54, dark)]))
    m.bump(m.noise(60, 4, 0.8), 0.6, 0.012)
    place(skin(f, (-0.46, -0.46, -0.02), (0.46, 0.50, 0.98), 0.0085, m), at, look, s=s)
    v = np.array(look, float) / np.linalg.norm(look)
    r = np.cross(v, (0, 0, 1))
    eye, nose = plain((0.014, 0.010, 0.008), 0.03, coat=1.0), plain((0.10, 0.04, 0.035), 0.2, coat=0.6)
    for k in (-1, 1):
        lathe(
            [(max(0.001, 0.030 * math.cos(t)), 0.030 * math.sin(t)) for t in np.linspace(-1.57, 1.57, 14)],
            eye,
            20,
            at=tuple(np.array(at) + s * (v * 0.228 + r * k * 0.066 + (0, 0, 0.705))),
        )
    lathe(
        [(max(0.001, 0.020 * math.cos(t)), 0.016 * math.sin(t)) for t in np.linspace(-1.57, 1.57, 12)],
        nose,
        16,
        at=tuple(np.array(at) + s * (v * (0.285 if cat else 0.35) + (0, 0, 0.668))),
    )


def strays():
    lathe(
        spline([(0.001, 0), (1.0, 0.0), (1.12, 0.08), (1.02, 0.17), (0.8, 0.15), (0.001, 0.12)], 8),
        silk(None, (0.20, 0.045, 0.04), 200),
        120,
        shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.74) ** 2),
    )
    pet((-0.42, -0.02, 0.12), (0.20, -1, 0), 1.25, (0.74, 0.42, 0.17), (0.88, 0.80, 0.68))
    pet((0.42, 0.08, 0.12), (-0.25, -1, 0), 1.35, (0.40, 0.24, 0.13), (0.80, 0.70, 0.56), False)
    g = rng(2)
    bowl = porcelain(None, (0.62, 0.70, 0.70))
    lathe(spline([(0.14, 0), (0.22, 0.03), (0.25, 0.12), (0.23, 0.12), (0.19, 0.05), (0.001, 0.04)], 8), bowl, 60, at=(0.02, -0.74, 0.05))
    return dict(pitch=10, spin=0)


def book(w, d, h, at, rz, col):
    c = plain(col, 0.5, coat=0.2)
    x, y, z = at
    box((w, d, h), (x, y, z + h / 2), c, 0.012, (0, 0, rz))
    box((w - 0.03, d - 0.05, h * 0.74), (x - 0.02 * math.cos(rz), y - 0.02 * math.sin(rz), z + h / 2), plain((0.82, 0.76, 0.62), 0.9), 0.005, (0, 0, rz))


def schoolbag():
    m, st = silk(None, (0.13, 0.20, 0.10), 240, gloss=0.8), metal((0.86, 0.62, 0.28), 0.3)
    skin(
        lambda p: (
            J(B.brick(p, (0, 0, 0.62), (0.66, 0.24, 0.58), 0.12), B.ball(p, (0, -0.16, 0.46), (0.56, 0.18, 0.36)), 0.10)
            + 0.010 * np.sin(p[:, 0] * 9) * np.sin(p[:, 2] * 8)
        ),
        (-0.85, -0.52, -0.02),
        (0.85, 0.36, 1.34),
        0.0105,
        m,
    )
    slab(1.24, 0.80, m, n=60, thick=0.03, bend=lambda x, z: -0.02 - 0.10 * np.clip(0.5 - np.abs(z - 0.42), 0, 1), at=(0, -0.30, 0.48))
    for x in (-0.36, 0.36):
        box((0.09, 0.03, 0.86), (x, -0.395, 0.72), plain((0.18, 0.09, 0.04), 0.5), 0.01)
        box((0.13, 0.035, 0.10), (x, -0.42, 0.40), st, 0.01)
    c = Canvas(300, 300, (0.13, 0.20, 0.10))
    c.text('为学', 150, 150, 120, 'running', (0.90, 0.80, 0.55))
    flat_ = slab(0.34, 0.34, paper(c.array()), n=4, thick=0.004, at=(0, -0.425, 0.70))
    tube(spline([(-0.5, 0.12, 1.14), (-0.42, 0.16, 1.52), (0, 0.18, 1.66), (0.42, 0.16, 1.52), (0.5, 0.12, 1.14)], 10), 0.035, m, 10)
    for i, (col, a) in enumerate((((0.55, 0.06, 0.04), 0.12), ((0.07, 0.17, 0.32), -0.10), ((0.62, 0.42, 0.12), 0.05))):
        book(0.74, 0.54, 0.085, (1.02, -0.10, 0.09 * i), a, col)
    ap = Mat('apple', rough=0.2, coat=0.7)
    ap.set(base=ap.ramp(ap.noise(2, 4), [(0.4, (0.60, 0.03, 0.02)), (0.65, (0.70, 0.34, 0.06))]))
    lathe(spline([(0.001, 0.04), (0.09, 0.0), (0.17, 0.08), (0.18, 0.19), (0.11, 0.28), (0.03, 0.24), (0.001, 0.22)], 10), ap, 60, at=(1.0, -0.10, 0.27))
    tube([(1.0, -0.10, 0.49), (1.03, -0.10, 0.58)], 0.010, wood(), 8)
    for i, col in enumerate(((0.75, 0.50, 0.05), (0.05, 0.22, 0.40), (0.50, 0.04, 0.03))):
        o = tube([(0, 0, 0), (0, 0.62, 0)], 0.020, plain(col, 0.3, coat=0.5), 6)
        move(o, (0.46 + 0.07 * i, -0.98 + 0.03 * i, 0.02), (0, 0, -0.5 - 0.2 * i))
    return dict(pitch=15, spin=-14)


def school_bell():
    br, w = metal((0.86, 0.60, 0.26), 0.22), wood(axis=0)
    lathe(spline([(0.60, 0.10), (0.56, 0.16), (0.44, 0.44), (0.36, 0.80), (0.26, 1.02), (0.10, 1.10), (0.001, 1.11)], 12), br, 120, at=(-0.55, -0.1, 0))
    lathe([(0.60, 0.10), (0.63, 0.12), (0.62, 0.20), (0.57, 0.22)], br, 120, at=(-0.55, -0.1, 0))
    lathe(spline([(0.05, 1.10), (0.07, 1.16), (0.085, 1.40), (0.10, 1.66), (0.05, 1.76), (0.001, 1.77)], 8), wood(), 40, at=(-0.55, -0.1, 0))
    W, H = 1100, 800
    c = Canvas(W, H, (0.055, 0.105, 0.085))
    t = (0.86, 0.86, 0.80)
    c.text('开学第一课', W / 2, 200, 130, 'kai', t, step=160)
    for i, ch in enumerate('人口手山水'):
        c.text(ch, 170 + i * 190, 460, 130, 'kai', t, 0.9)
        c.frame(90 + i * 190, 380, 160, 160, 4, t, 0.5)
    c.line(smooth([(120, 660), (500, 640), (980, 668)], 8), 7, t, 0.8)
    a = c.array() * (0.85 + 0.3 * fbm(H, W, 200, 6, 0.6, 3))[..., None]
    slab(1.65, 1.2, printed(np.clip(a, 0, 1), 0.8), n=4, thick=0.03, at=(0.50, 0.40, 0.10), rot=(math.radians(-10), 0, -0.10))
    for s in (-1, 1):
        box((0.07, 0.07, 1.36), (0.50 + s * 0.85 * math.cos(0.1), 0.44 - s * 0.85 * math.sin(0.1), 0.74), wood(), 0.01, (math.radians(-10), 0, -0.10))
    for z in (0.10, 1.34):
        box((1.76, 0.07, 0.07), (0.50, 0.41 + 0.175 * (z - 0.1), z), w, 0.01, (0, 0, -0.10))
    for i in range(4):
        o = tube([(0, 0, 0), (0.16, 0, 0)], 0.022, plain(((0.88, 0.86, 0.80), (0.86, 0.55, 0.50), (0.56, 0.70, 0.80), (0.86, 0.80, 0.45))[i], 0.9), 10)
        move(o, (0.20 + 0.2 * i, -0.55 + 0.05 * (i % 2), 0.02), (0, 0, 0.5 * i))
    return dict(pitch=9, spin=6)


def village_books():
    g = rng(3)
    z = 0
    for i in range(9):
        h = g.uniform(0.07, 0.13)
        book(
            g.uniform(0.92, 1.12),
            0.72,
            h,
            (-0.30 + g.normal(0, 0.03), g.normal(0, 0.03), z),
            g.normal(0, 0.10),
            [(0.50, 0.05, 0.04), (0.06, 0.16, 0.30), (0.12, 0.24, 0.13), (0.56, 0.36, 0.10), (0.30, 0.10, 0.20), (0.10, 0.10, 0.11)][i % 6],
        )
        z += h + 0.004
    for i in range(7):
        o = box(
            (0.10 + 0.03 * (i % 3), 0.62, 0.86 + 0.05 * (i % 2)),
            (0.62 + i * 0.155, 0.10, 0.45),
            plain([(0.07, 0.18, 0.30), (0.56, 0.10, 0.06), (0.58, 0.40, 0.14), (0.14, 0.27, 0.16)][i % 4], 0.5, coat=0.2),
            0.012,
            (0, -0.03 * i if i > 4 else 0, 0),
        )
    br = metal((0.84, 0.60, 0.28), 0.25)
    lathe(spline([(0.001, z), (0.20, z), (0.19, z + 0.04), (0.03, z + 0.06), (0.022, z + 0.42)], 8), br, 40, at=(-0.30, 0, 0))
    sh = Mat('shade', rough=0.3, coat=0.5)
    sh.set(base=(0.05, 0.24, 0.13), emit=(0.10, 0.46, 0.20), power=0.5)
    lathe(spline([(0.34, z + 0.36), (0.30, z + 0.46), (0.16, z + 0.56), (0.04, z + 0.58)], 8), sh, 60, at=(-0.30, 0, 0))
    l = bpy.data.lights.new('lamp', 'POINT')
    l.energy, l.color, l.shadow_soft_size = 16, (1, 0.74, 0.42), 0.06
    o = bpy.data.objects.new('lamp', l)
    bpy.context.scene.collection.objects.link(o)
    o.location = (-0.30, -0.05, z + 0.40)
    return dict(pitch=11, spin=12)


def stone_bridge():
    from figures import stone_

    m = stone_((0.30, 0.28, 0.24), (0.56, 0.52, 0.45), 2.4)
    wa = Mat('water', rough=0.03, spec=0.6, coat=1.0, base=(0.020, 0.065, 0.060))
    wa.bump(wa.noise(5, 4, stretch=(1, 3, 1)), 0.25, 0.02)

    def f(p):
        x, y, z = p.T
        top = 0.92 * np.exp(-((x / 0.95) ** 2)) + 0.16
        d = np.maximum(np.abs(y) - 0.30, z - top)
        d = np.maximum(d, -z)
        arch = np.hypot(x, (z - 0.02) * 1.05) - 0.62
        d = B.cut(d, arch, 0.012)
        d = np.minimum(d, np.maximum(np.maximum(np.abs(arch - 0.045) - 0.040, np.abs(y) - 0.325), 0.0 - z))
        rail = np.maximum(np.maximum(np.abs(np.abs(y) - 0.27) - 0.030, z - top - 0.15), top - 0.03 - z)
        d = np.minimum(d, np.maximum(rail, np.abs(x) - 1.62))
        post = np.maximum(np.maximum(np.abs(np.abs(y) - 0.27) - 0.042, np.abs((x + 0.135) % 0.27 - 0.135) - 0.034), np.maximum(z - top - 0.23, top - z))
        d = np.minimum(d, np.maximum(post, np.abs(x) - 1.62))
        b = np.abs(((z * 11) % 1) - 0.5) > 0.46
        return d * 0.8 + 0.006 * b

    skin(f, (-1.75, -0.42, -0.02), (1.75, 0.42, 1.36), 0.0115, m)
    lathe(
        [(0.001, 0), (1.86, 0), (1.88, -0.05), (0.001, -0.06)],
        wa,
        120,
        at=(0, 0, 0.01),
        shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.60) ** 2),
    )
    bank = plain((0.10, 0.17, 0.055), 0.95)
    [
        skin(
            lambda p, s=s: np.maximum(B.ball(p, (s * 1.50, 0, -0.05), (0.52, 0.74, 0.25)) + 0.02 * np.sin(p[:, 0] * 11) * np.sin(p[:, 1] * 9), -p[:, 2]),
            (s * 1.5 - 0.6, -0.8, -0.02),
            (s * 1.5 + 0.6, 0.8, 0.28),
            0.016,
            bank,
        )
        for s in (-1, 1)
    ]
    leaf, bark = plain((0.13, 0.24, 0.055), 0.8, sheen=0.4), plain((0.085, 0.060, 0.038), 0.9)
    for i, (x, y, h) in enumerate(((-1.60, 0.34, 1.25), (1.58, 0.40, 1.15), (1.70, -0.28, 0.95))):  # willows, as at every village bridge
        g, lean = rng(i + 3), -0.16 if x < 0 else 0.14
        head = np.array((x + lean * 0.6, y, 0.15 + 0.52 * h))
        tube(spline([(x, y, 0.12), (x + lean * 0.15, y, 0.15 + 0.28 * h), tuple(head)], 8), np.linspace(0.062, 0.042, 17), bark, 10)
        for k in range(11):
            a, r = k * 2.4, 0.16 + 0.22 * ((k * 7) % 11) / 11
            top = head + (r * math.cos(a), r * math.sin(a), h * (0.40 - 0.5 * r))
            tube(
                spline([tuple(head), tuple(head + (0.35 * r * math.cos(a), 0.35 * r * math.sin(a), h * 0.24)), tuple(top)], 6),
                np.linspace(0.028, 0.009, 13),
                bark,
                6,
            )
            for _ in range(15):  # each bough lets its hair fall
                b, q = a + g.normal(0, 0.55), r * g.uniform(0.55, 1.25)
                s = head + (q * math.cos(b), q * math.sin(b), h * (0.44 - 0.55 * q) + g.normal(0, 0.03))
                out, low = g.uniform(0.03, 0.10), max(0.14, s[2] - h * g.uniform(0.30, 0.62))
                way = [
                    tuple(s),
                    (s[0] + out * math.cos(b), s[1] + out * math.sin(b), s[2] - 0.03),
                    (s[0] + 1.3 * out * math.cos(b), s[1] + 1.3 * out * math.sin(b), low),
                ]
                P = spline(way, 12)
                tube(P, 0.0085 + 0.0075 * np.abs(np.sin(np.arange(len(P)) * 1.35)) * np.linspace(1, 0.5, len(P)), leaf, 5)
    return dict(pitch=14, spin=20)


def scholarship():
    red = silk(None, (0.54, 0.018, 0.014), 260)
    g = gold_()
    for i in range(5):
        c = Canvas(420, 760, (0.70, 0.035, 0.022))
        c.frame(22, 22, 376, 716, 8, (0.95, 0.72, 0.30))
        c.text('助学', 210, 170, 190, 'kai', (0.97, 0.78, 0.36), down=True, step=210)
        lotus(c, 210, 660, 66, -1.57, (0.95, 0.72, 0.30), (0.80, 0.16, 0.08), lw=4)
        o = slab(0.62, 1.12, paper(c.array(), rough=0.6), n=4, thick=0.02)
        move(o, (-0.30 + (i - 2) * 0.10, 0.12 - 0.035 * i, 0.10), (math.radians(-9), math.radians((i - 2) * 13), 0))
    easel(1.7)
    W, H = 1300, 900
    c = Canvas(W, H, (0.96, 0.92, 0.80))
    c.frame(36, 36, W - 72, H - 72, 12, (0.70, 0.10, 0.08))
    c.frame(60, 60, W - 120, H - 120, 3, (0.70, 0.10, 0.08))
    c.text('录取通知书', W / 2, 210, 120, 'kai', (0.66, 0.08, 0.06), step=150)
    [c.line([(190, 370 + k * 92), (W - 190 - 200 * (k == 3), 370 + k * 92)], 6, (0.30, 0.26, 0.24), 0.6) for k in range(4)]
    seal(c, '文昌', W - 270, 700, 190)
    move(card(aged(H, W, (1, 1, 1), 3, 0.2, 0.1) * c.array(), 1.15), (0.82, -0.66, 0.012), (math.radians(-90), 0, -0.25))
    tube([(-0.35, -0.95, 0.05), (0.20, -0.70, 0.05)], np.array([0.045, 0.045]), plain((0.02, 0.02, 0.025), 0.12, coat=1.0), 20)
    tube([(0.02, -0.782, 0.05), (0.06, -0.764, 0.05)], 0.050, g, 20)
    return dict(pitch=24, spin=0)


def old_crafts():
    """A dancing lion's head, paper flowers and a drum: three trades that one man in the town still knows."""
    r, w, y = plain((0.56, 0.035, 0.02), 0.45, coat=0.4), plain((0.86, 0.80, 0.66), 0.9, sheen=0.8), gilt(wear=0.1)
    place(lion_head(r, 0.0085, horns=1), (-0.20, -0.08, 0.66), (0.15, -1, 0), s=2.1)
    fu = Mat('fleece', rough=1.0, sheen=1.0)
    fu.set(base=(0.86, 0.78, 0.60))
    fu.bump(fu.noise(40, 5, 0.8), 0.9, 0.03)
    for k in range(26):
        a = math.pi * (0.02 + k / 25 * 0.96)
        q = rng(k).uniform(0.9, 1.1)
        lathe(
            [(max(0.001, 0.10 * math.cos(t)), 0.10 * math.sin(t)) for t in np.linspace(-1.57, 1.57, 12)],
            fu,
            14,
            at=(-0.20 + 0.48 * q * math.cos(a), 0.22, 0.62 + 0.50 * q * math.sin(a)),
        )
    d = plain((0.50, 0.02, 0.015), 0.25, coat=0.7)
    lathe(spline([(0.34, 0), (0.46, 0.12), (0.48, 0.26), (0.46, 0.40), (0.34, 0.52)], 10), d, 90, at=(0.82, -0.12, 0))
    lathe([(0.35, 0.515), (0.001, 0.52)], paper(None, (0.84, 0.74, 0.52)), 60, at=(0.82, -0.12, 0))
    [
        lathe([(0.001, -0.022), (0.022, 0), (0.001, 0.022)], y, 10, at=(0.82 + 0.365 * math.cos(k * 0.3307), -0.12 + 0.365 * math.sin(k * 0.3307), 0.49))
        for k in range(19)
    ]
    for s in (-1, 1):
        tube([(0.62, -0.42 + s * 0.06, 0.56), (1.02, 0.10 + s * 0.12, 0.58)], np.array([0.024, 0.018]), wood(), 12)
    return dict(pitch=9, spin=4)


def country_hospital():
    en, blue, gl = enamel(None, (0.86, 0.87, 0.84)), enamel(None, (0.05, 0.10, 0.30)), plain((0.20, 0.075, 0.02), 0.05, coat=1.0)
    lathe(
        spline([(0.001, 0), (0.92, 0), (1.06, 0.10), (1.10, 0.16), (1.06, 0.165), (0.90, 0.05), (0.001, 0.04)], 10),
        en,
        160,
        shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.66) ** 2),
    )
    lathe([(1.085, 0.15), (1.11, 0.165), (1.08, 0.172)], blue, 160, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.66) ** 2))
    for i, (x, y, s) in enumerate(((-0.52, 0.22, 1.0), (-0.20, 0.34, 0.85), (0.10, 0.24, 0.72))):
        lathe(
            [(a * s, b * s) for a, b in spline([(0.001, 0.05), (0.15, 0.05), (0.16, 0.08), (0.16, 0.42), (0.07, 0.52), (0.065, 0.62)], 8)], gl, 60, at=(x, y, 0)
        )
        lathe([(a * s, b * s) for a, b in ((0.001, 0.72), (0.08, 0.71), (0.08, 0.61), (0.06, 0.60))], plain((0.80, 0.78, 0.70), 0.4), 40, at=(x, y, 0))
        c = Canvas(300, 240, (0.93, 0.90, 0.80))
        c.text(('当归', '甘草', '银花')[i], 150, 120, 100, 'kai', (0.1, 0.1, 0.1))
        P = np.array([[(x + 0.1625 * s * math.sin(t), y - 0.1625 * s * math.cos(t), z * s) for z in (0.15, 0.36)] for t in np.linspace(-0.85, 0.85, 14)])
        grid(P, paper(c.array()))
    st, tu = metal((0.86, 0.86, 0.84), 0.15), plain((0.025, 0.026, 0.03), 0.35, coat=0.4)
    tube(
        spline(
            [(0.20, -0.20, 0.08), (0.55, -0.50, 0.06), (0.95, -0.30, 0.20), (0.86, 0.12, 0.20), (0.52, 0.22, 0.09), (0.36, 0.02, 0.08), (0.20, 0.02, 0.14)], 14
        ),
        0.030,
        tu,
        12,
    )
    lathe(spline([(0.001, 0.0), (0.13, 0.0), (0.135, 0.035), (0.05, 0.06), (0.001, 0.07)], 8), st, 50, at=(0.16, -0.24, 0.05))
    for s in (-1, 1):
        tube(spline([(0.20, 0.02, 0.14), (0.08, 0.02 + s * 0.12, 0.16), (-0.16, 0.02 + s * 0.16, 0.14), (-0.30, 0.02 + s * 0.09, 0.10)], 8), 0.018, st, 10)
    return dict(pitch=24, spin=10)


def coming_home():
    """A crate from overseas, opened: what left a hundred years ago lies in the straw again."""
    from bronzes import wine_cup

    n0 = set(bpy.data.objects)
    wine_cup()
    cup = [o for o in bpy.data.objects if o not in n0]
    bpy.context.view_layer.update()
    from mathutils import Matrix

    T = Matrix.Translation((0.05, 0, 0.44)) @ Matrix.Rotation(0.16, 4, 'Y') @ Matrix.Scale(0.74, 4)
    for o in cup:
        o.matrix_world = T @ o.matrix_world
    w = wood((0.22, 0.12, 0.05), (0.52, 0.34, 0.16), axis=0, gloss=0.6)
    v = wood((0.22, 0.12, 0.05), (0.52, 0.34, 0.16), axis=1, gloss=0.6)
    for s in (-1, 1):
        for z in (0.14, 0.42):
            box((2.1, 0.06, 0.24), (0, s * 0.66, z), w, 0.01)
            box((0.06, 1.30, 0.24), (s * 1.02, 0, z), v, 0.01)
        for x in (-1, 1):
            box((0.10, 0.10, 0.62), (x * 0.98, s * 0.62, 0.31), w, 0.01)
    box((2.0, 1.3, 0.05), (0, 0, 0.03), w, 0.01)
    st, g = plain((0.58, 0.44, 0.20), 0.95), rng(4)
    for i in range(330):
        x, y, a = g.uniform(-0.94, 0.94), g.uniform(-0.58, 0.58), g.uniform(0, 3.14)
        z = 0.30 + 0.16 * g.random() + 0.10 * (abs(x) > 0.6)
        tube(
            [(x - 0.16 * math.cos(a), y - 0.10 * math.sin(a), z - 0.03), (x, y, z + 0.03), (x + 0.16 * math.cos(a), y + 0.10 * math.sin(a), z - 0.02)],
            0.0085,
            st,
            5,
        )
    c = Canvas(700, 260, (0.44, 0.28, 0.13))
    c.text('归', 120, 130, 190, 'kai', (0.50, 0.05, 0.03))
    c.text('小心轻放', 440, 130, 96, 'hei', (0.10, 0.06, 0.04), step=110)
    slab(0.95, 0.353, printed(c.array(), 0.9), n=4, thick=0.004, at=(-0.25, -0.694, 0.12))
    o = box((2.1, 1.3, 0.05), (0.30, 1.02, 0.62), w, 0.01)
    o.rotation_euler = (math.radians(74), 0, 0)
    return dict(pitch=24, spin=-18)


def new_museum():
    """One jar under a glass dome, a brass rail, a lamp: the first room of a museum."""
    from milestones import thin_glass
    from ceramics import yuan_jar

    n0 = set(bpy.data.objects)
    yuan_jar()
    j = [o for o in bpy.data.objects if o not in n0]
    bpy.context.view_layer.update()
    from mathutils import Matrix

    P = np.concatenate([np.array([o.matrix_world @ Vector(c) for c in o.bound_box]) for o in j])
    k = 1.05 / np.ptp(P[:, 2])
    T = Matrix.Translation((0, 0, 0.98)) @ Matrix.Scale(k, 4) @ Matrix.Translation((0, 0, -P[:, 2].min()))
    for o in j:
        o.matrix_world = T @ o.matrix_world
    b, g = black(), gold_()
    box((1.30, 1.30, 0.92), (0, 0, 0.48), b, 0.02)
    box((1.40, 1.40, 0.06), (0, 0, 0.95), wood(axis=0), 0.02)
    box((1.44, 1.44, 0.05), (0, 0, 0.03), b, 0.02)
    for s in (-1, 1):
        for t in (-1, 1):
            box((0.020, 0.020, 1.34), (s * 0.64, t * 0.64, 1.65), g, 0.004)
        box((1.30, 0.020, 0.020), (0, s * 0.64, 2.32), g, 0.004)
        box((0.020, 1.30, 0.020), (s * 0.64, 0, 2.32), g, 0.004)
    gl = thin_glass((0.90, 0.96, 0.95), 0.02, 0.5)
    [slab(1.26, 1.32, gl, n=4, thick=0, at=(0.64 * math.sin(a), -0.64 * math.cos(a), 0.99), rot=(0, 0, a)) for a in (0, math.pi / 2)]
    c = Canvas(600, 300, (0.80, 0.62, 0.30))
    c.text('元青花', 300, 105, 100, 'kai', (0.10, 0.06, 0.04), step=120)
    c.text('众人所赠', 300, 220, 60, 'kai', (0.10, 0.06, 0.04), step=70)
    slab(0.46, 0.23, printed(c.array(), 0.3), n=4, thick=0.01, at=(0, -0.665, 0.52))
    return dict(pitch=7, spin=-26, spp=40)


def gala():
    """Seven glasses, one gavel, and the name on the wall."""
    from milestones import thin_glass

    gl, wine, g = thin_glass((0.94, 0.95, 0.92), 0.05, 0.8), Mat('wine', rough=0.02, coat=1.0), gold_()
    wine.set(base=(0.78, 0.52, 0.16), emit=(0.95, 0.66, 0.22), power=0.35)

    def cup(x, y, z):
        lathe(
            spline([(0.17, 0), (0.16, 0.012), (0.03, 0.03), (0.022, 0.30), (0.05, 0.36), (0.20, 0.43), (0.235, 0.54), (0.232, 0.58)], 10), gl, 60, at=(x, y, z)
        )
        lathe([(0.001, 0.44), (0.195, 0.44), (0.222, 0.50), (0.225, 0.535), (0.001, 0.535)], wine, 50, at=(x, y, z))

    for x, y, z in ((-0.50, 0.12, 0), (0, 0.30, 0), (0.50, 0.12, 0), (-0.25, -0.26, 0), (0.25, -0.26, 0), (-0.02, 0.04, 0.58)):
        cup(x, y, z + 0.06)
    lathe(
        spline([(0.001, 0), (1.10, 0), (1.18, 0.03), (1.10, 0.06), (0.001, 0.055)], 6),
        g,
        140,
        shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.70) ** 2),
    )
    w = wood((0.06, 0.015, 0.006), (0.30, 0.085, 0.03), gloss=0.2)
    o = lathe(spline([(0.001, -0.22), (0.12, -0.22), (0.13, -0.16), (0.11, -0.13), (0.11, 0.13), (0.13, 0.16), (0.12, 0.22), (0.001, 0.22)], 8), w, 50)
    move(o, (0.98, -0.72, 0.14), (math.pi / 2, 0, 0.9))
    o = tube([(0, 0, 0), (0, 0.85, 0)], np.array([0.035, 0.045]), w, 20)
    move(o, (0.98, -0.72, 0.14), (0, 0, 2.47))
    return dict(pitch=15, spin=8, spp=40)


def relief():
    """What is loaded first when the water has come: rice, blankets, lamps."""
    from curios import burlap

    b, g = burlap(), rng(5)

    def sack(x, y, z, a, s=1.0):
        move(
            skin(
                lambda p: (
                    J(B.brick(p, (0, 0, 0.17), (0.50, 0.30, 0.17), 0.14), B.ball(p, (0, 0, 0.18), (0.46, 0.28, 0.20)), 0.05)
                    + 0.012 * np.sin(p[:, 0] * 13 + 2) * np.sin(p[:, 1] * 11)
                ),
                (-0.62, -0.42, -0.04),
                (0.62, 0.42, 0.44),
                0.013,
                b,
            ),
            (x, y, z),
            (0, 0, a),
            s,
        )

    for x, y, z, a in ((-0.60, 0.10, 0, 0.08), (0.46, 0.16, 0, -0.10), (-0.08, 0.14, 0.34, 0.04), (-0.62, 0.12, 0.34, -0.12)):
        sack(x, y, z, a)
    cols = ((0.10, 0.20, 0.15), (0.42, 0.06, 0.05), (0.08, 0.14, 0.28))
    for i in range(5):
        skin(
            lambda p: B.brick(p, (0, 0, 0.06), (0.40, 0.27, 0.062), 0.05) + 0.006 * np.sin(p[:, 0] * 30),
            (-0.46, -0.33, -0.02),
            (0.46, 0.33, 0.15),
            0.011,
            silk(None, cols[i % 3], 200),
        ).location = (0.98, -0.30 + 0.02 * (i % 2), 0.122 * i)
    m = metal((0.50, 0.10, 0.06), 0.35)
    lathe(spline([(0.001, 0), (0.17, 0), (0.18, 0.04), (0.16, 0.12), (0.12, 0.16)], 6), m, 50, at=(-0.20, -0.56, 0))
    gl = Mat('lamp glass', rough=0.03, coat=1.0)
    gl.set(base=(0.3, 0.2, 0.08), emit=(1.0, 0.66, 0.26), power=1.6)
    lathe(spline([(0.10, 0.16), (0.14, 0.26), (0.13, 0.38), (0.08, 0.48)], 8), gl, 40, at=(-0.20, -0.56, 0))
    lathe(spline([(0.14, 0.48), (0.12, 0.54), (0.05, 0.60), (0.001, 0.61)], 6), m, 40, at=(-0.20, -0.56, 0))
    tube(spline([(-0.36, -0.56, 0.16), (-0.38, -0.56, 0.60), (-0.20, -0.56, 0.82), (-0.02, -0.56, 0.60), (-0.04, -0.56, 0.16)], 10), 0.012, m, 8)
    return dict(pitch=15, spin=-8)


def heritage():
    """A stone pagoda, seven storeys and a thousand years, behind its new scaffold."""
    from figures import stone_

    m = stone_((0.34, 0.30, 0.24), (0.62, 0.57, 0.47), 2.0)
    z = 0.22
    lathe([(0.001, 0), (0.86, 0), (0.86, 0.12), (0.76, 0.14), (0.76, 0.22), (0.001, 0.22)], m, 8)
    for i in range(7):
        r, h = 0.52 - 0.055 * i, 0.27 - 0.016 * i
        lathe([(r, z), (r, z + h)], m, 8)
        lathe([(r, z + h - 0.02), (r + 0.17, z + h + 0.045), (r + 0.18, z + h + 0.075), (r + 0.02, z + h + 0.115), (0.001, z + h + 0.12)], m, 8)
        for k in range(8):
            a = (k + 0.5) * math.pi / 4
            q = r * math.cos(math.pi / 8)
            box((0.10, 0.03, h * 0.62), (q * math.cos(a), q * math.sin(a), z + h * 0.40), plain((0.035, 0.028, 0.022), 0.9), 0.012, (0, 0, a + math.pi / 2))
            t = k * math.pi / 4
            lathe(
                [(0.001, -0.05), (0.020, -0.04), (0.012, 0), (0.001, 0.005)],
                metal((0.60, 0.42, 0.18), 0.4),
                10,
                at=((r + 0.17) * math.cos(t), (r + 0.17) * math.sin(t), z + h + 0.03),
            )
        z += h + 0.115
    lathe(
        spline([(0.12, z), (0.14, z + 0.04), (0.05, z + 0.10), (0.09, z + 0.16), (0.035, z + 0.24), (0.06, z + 0.29), (0.012, z + 0.42), (0.001, z + 0.46)], 8),
        gilt(wear=0.3),
        40,
    )
    bm = wood((0.20, 0.12, 0.04), (0.56, 0.40, 0.17))
    for x, y in ((-0.80, -0.80), (-0.05, -0.92), (-0.95, -0.05)):
        tube([(x, y, 0), (x + 0.02, y, 1.9)], 0.022, bm, 10)
    for h in (0.55, 1.05, 1.55):
        tube([(-1.05, 0.10, h), (-0.80, -0.80, h + 0.01), (0.12, -0.95, h)], 0.018, bm, 8)
    box((0.80, 0.24, 0.03), (-0.42, -0.78, 1.08), bm, 0.006, (0, 0, -0.16))
    return dict(pitch=7, spin=22)


def thousand_lights():
    """One lamp lights the next, and none of them loses anything."""
    pe = Mat('petal', rough=0.45, spec=0.3)
    pe.set(
        base=pe.ramp(pe.noise(3, 4), [(0.3, (0.80, 0.34, 0.36)), (0.7, (0.95, 0.72, 0.66))]),
        emit=(1.0, 0.46, 0.26),
        power=pe.math('ADD', 0.10, pe.math('MULTIPLY', pe.facing(0.4), 0.25)),
    )
    fl = Mat('flame', rough=1.0)
    fl.set(base=(0, 0, 0), emit=fl.ramp(fl.facing(0.5), [(0, (1.0, 0.82, 0.40)), (0.8, (1.0, 0.36, 0.05))]), power=7.0)
    u, v = np.meshgrid(np.linspace(-1, 1, 24), np.linspace(0, 1, 30), indexing='ij')
    w = 0.24 * np.sin(np.clip(v * 0.94 + 0.04, 0, 1) ** 0.85 * math.pi) ** 0.7
    P = np.stack([u * w, -0.10 * (1 - u**2) * np.sin(v * 3), v * 0.95 - 0.04 * np.abs(u)], 2)
    f = grid(P, pe)
    f.modifiers.new('s', 'SOLIDIFY').thickness = 0.012
    first = True
    for ring_, (n, lean, s, z) in enumerate(((6, 0.25, 0.72, 0.12), (8, 0.62, 0.86, 0.08), (10, 1.02, 0.96, 0.05))):
        for k in range(n):
            a = 2 * math.pi * (k + 0.5 * (ring_ % 2)) / n
            d = np.array((math.cos(a), math.sin(a), 0))
            up = d * math.sin(lean) + np.array((0, 0, math.cos(lean)))
            o = f if first else again(f)
            first = False
            place(o, d * 0.10 + (0, 0, z), d * math.cos(lean) - np.array((0, 0, math.sin(lean))), up, s)
    lathe(spline([(0.001, 0.10), (0.12, 0.10), (0.15, 0.22), (0.13, 0.24), (0.001, 0.20)], 8), gold_(), 50)
    lathe(spline([(0.001, 0.20), (0.055, 0.26), (0.060, 0.34), (0.030, 0.48), (0.001, 0.62)], 10), fl, 30)
    l = bpy.data.lights.new('fire', 'POINT')
    l.energy, l.color, l.shadow_soft_size = 22, (1, 0.60, 0.26), 0.08
    o = bpy.data.objects.new('fire', l)
    bpy.context.scene.collection.objects.link(o)
    o.location = (0, 0, 0.52)
    cl, g = plain((0.30, 0.10, 0.05), 0.5), rng(6)
    c0 = f0 = None
    for k in range(60):
        a, r = k * 2.39996, 0.86 + 0.115 * math.sqrt(k) * 1.25
        q = (r * math.cos(a), r * math.sin(a), 0)
        c0 = lathe(spline([(0.001, 0), (0.060, 0), (0.085, 0.045), (0.075, 0.05), (0.055, 0.025), (0.001, 0.022)], 6), cl, 24) if c0 is None else again(c0)
        c0.location = q
        f0 = lathe(spline([(0.001, 0), (0.017, 0.025), (0.018, 0.05), (0.001, 0.115)], 6), fl, 12) if f0 is None else again(f0)
        f0.location = (q[0], q[1], 0.035)
    return dict(pitch=26, spin=0)
