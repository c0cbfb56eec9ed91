"""青铜: cast vessels, weapons, weights and fittings."""

from paperwork import *


def bronze_band(w=2400, h=620, masks=3, lw=6):
    """Height map for a vessel: masks on thunder ground between cord lines."""
    c = Canvas(w, h, 0.0)
    thunder(c, 0, 20, w, h - 40, 52, 0.42, 9)
    g = nd.gaussian_filter(c.grey(), 2.2)
    c = Canvas(w, h, 0.0)
    for i in range(masks):
        taotie(c, (i + 0.5) * w / masks, h * 0.06, w / masks * 0.90, h * 0.88, 1.0, 0.75, 0.0, 9)
    m = c.grey()
    cov = nd.binary_dilation(m > 0.05, iterations=9)
    return np.where(cov, emboss(m > 0.3, 13) * (0.55 + 0.45 * m), g)


def ding():
    b = bronze_band(2400, 560, 3)
    H = np.zeros((1000, 2400), np.float32)
    H[90 : 90 + 560] = b
    for y in (66, 670):
        H[y : y + 16] = 0.7
    H = nd.gaussian_filter(H, 1.2)
    m = bronze(0.55, height=None)
    prof = spline([(0.02, 0.66), (0.48, 0.70), (0.82, 0.84), (0.945, 1.12), (0.95, 1.50), (0.93, 1.82)], 30)
    lathe(prof, m, seg=900, n=420, relief=H, amp=0.055, vspan=(0.72, 1.80))
    lathe(spline([(0.93, 1.81), (1.03, 1.83), (1.035, 1.93), (0.96, 1.94), (0.86, 1.86), (0.85, 1.3), (0.6, 0.95), (0.02, 0.85)], 8), m, seg=160)
    for i in range(3):
        a = math.radians(-90 + 60 + 120 * i)
        x, y = 0.60 * math.cos(a), 0.60 * math.sin(a)
        lathe(spline([(0.02, 0), (0.15, 0), (0.155, 0.05), (0.12, 0.25), (0.125, 0.5), (0.19, 0.78), (0.24, 0.95), (0.1, 1.1)], 10), m, seg=64, at=(x, y, 0))
    for i in range(6):  # flanges between the masks
        a = math.radians(-90 + 60 * i)
        for k in range(4):
            box((0.07, 0.05, 0.13), (0.985 * math.cos(a), 0.985 * math.sin(a), 1.17 + k * 0.155), m, 0.012, (0, 0, a))
    for s in (-1, 1):
        ring = [
            (-0.24, 0),
            (-0.25, 0.38),
            (-0.18, 0.50),
            (0.18, 0.50),
            (0.25, 0.38),
            (0.24, 0),
            (0.13, 0),
            (0.13, 0.33),
            (0.09, 0.38),
            (-0.09, 0.38),
            (-0.13, 0.33),
            (-0.13, 0),
        ]
        prism(ring, 0.13, m, 0.022, (s * 0.955, 0, 1.88), (math.pi / 2, 0, math.pi / 2))
    return dict(pitch=15, spin=14)


def tarnished(patina=0.75, metal_=(0.34, 0.19, 0.07)):
    return bronze(patina, metal_)


def ears(x, z, mat, s=1.0, t=0.13, at_y=0):
    ring_ = [
        (-0.24, 0),
        (-0.25, 0.38),
        (-0.18, 0.50),
        (0.18, 0.50),
        (0.25, 0.38),
        (0.24, 0),
        (0.13, 0),
        (0.13, 0.33),
        (0.09, 0.38),
        (-0.09, 0.38),
        (-0.13, 0.33),
        (-0.13, 0),
    ]
    for k in (-1, 1):
        prism([(a * s, b * s) for a, b in ring_], t, mat, 0.022, (k * x, at_y, z), (math.pi / 2, 0, math.pi / 2))


def square_ding():
    """Four legs, four walls with masks on thunder ground, flanges at every edge."""
    m = tarnished(0.6)

    def wall(W, H):
        c = Canvas(W, H, 0.0)
        thunder(c, 20, 20, W - 40, H - 40, 60, 0.42, 8)
        g = nd.gaussian_filter(c.grey(), 2.0)
        c = Canvas(W, H, 0.0)
        taotie(c, W / 2, H * 0.10, W * 0.84, H * 0.78, 1.0, 0.75, 0.0, 9)
        for i in range(2):
            for j in range(9):
                c.disc(W * (0.045 + 0.91 * i), H * (0.06 + 0.11 * j), 17, 1.0)
        for j in range(11):
            c.disc(W * (0.08 + 0.084 * j), H * 0.945, 17, 1.0)
        k = c.grey()
        return nd.gaussian_filter(np.where(nd.binary_dilation(k > 0.05, iterations=8), emboss(k > 0.3, 13) * (0.55 + 0.45 * k), g), 1.0)

    a, b = wall(1400, 860), wall(1000, 860)
    W, D, z, H = 1.9, 1.36, 0.80, 1.14
    for s in (-1, 1):
        slab(W, H, m, relief=a, amp=0.055, n=720, thick=0.08, at=(0, s * D / 2, z), rot=(0, 0, 0 if s < 0 else math.pi))
        slab(D, H, m, relief=b, amp=0.055, n=560, thick=0.08, at=(s * W / 2, 0, z), rot=(0, 0, s * math.pi / 2))
        for y in (-1, 1):
            lathe(
                spline([(0.14, 0), (0.16, 0.04), (0.12, 0.24), (0.13, 0.50), (0.17, 0.74), (0.17, 0.84)], 10),
                m,
                60,
                at=(s * (W / 2 - 0.17), y * (D / 2 - 0.17), 0),
            )
            for k in range(6):
                box((0.09, 0.09, 0.15), (s * (W / 2 + 0.03), y * (D / 2 + 0.03), z + 0.10 + k * 0.185), m, 0.015, (0, 0, math.pi / 4))
    box((W, D, 0.10), (0, 0, z + 0.05), m, 0.03)
    rim = [(-W / 2 - 0.08, -D / 2 - 0.08), (W / 2 + 0.08, -D / 2 - 0.08), (W / 2 + 0.08, D / 2 + 0.08), (-W / 2 - 0.08, D / 2 + 0.08)]
    prism(rim, 0.12, m, 0.025, (0, 0, z + H + 0.03), (0, 0, 0), [[(a * 0.86, b * 0.80) for a, b in rim]])
    ears(W / 2 - 0.04, z + H + 0.06, m, 1.0, 0.12)
    return dict(pitch=17, spin=26)


def tlv_mirror():
    """The back of a Han mirror: knob, square, the marks of a game board, beasts and a ring of words."""
    n = 1300
    c = Canvas(n, n, 0.0)
    c.disc(n / 2, n / 2, n * 0.495, 1.0)
    mask = c.grey()
    c = Canvas(n, n, 0.0)
    o = n / 2
    for r, w in ((0.475, 0.045), (0.405, 0.012), (0.36, 0.010), (0.30, 0.008)):
        c.disc(o, o, n * r, 1.0, 1, n * w)
    for i in range(96):
        a = i * math.pi / 48
        c.fill([(o + n * r * math.cos(a + d), o + n * r * math.sin(a + d)) for r, d in ((0.385, -0.02), (0.42, 0), (0.385, 0.02))], 1.0)
    s = n * 0.125
    c.frame(o - s, o - s, 2 * s, 2 * s, n * 0.014, 1.0)
    c.frame(o - s * 0.72, o - s * 0.72, 1.44 * s, 1.44 * s, n * 0.007, 1.0)
    for k in range(4):
        with c.at(o, o, k * math.pi / 2):
            c.line([(0, -s - n * 0.012), (0, -s - n * 0.055)], n * 0.014, 1.0)
            c.line([(-n * 0.035, -s - n * 0.062), (n * 0.035, -s - n * 0.062)], n * 0.014, 1.0)
            c.line([(-n * 0.035, -n * 0.285), (n * 0.02, -n * 0.285), (n * 0.02, -n * 0.245)], n * 0.013, 1.0)
            with c.at(0, 0, math.pi / 4):
                c.line([(-n * 0.04, -n * 0.288), (0, -n * 0.245), (n * 0.04, -n * 0.288)], n * 0.013, 1.0)
            for q in (-1, 1):
                c.disc(q * n * 0.085, -n * 0.205, n * 0.016, 1.0)
                cloud(c, q * n * 0.145, -n * 0.235, n * 0.030, 0.0, 1.0, 3, q)
    for i, ch in enumerate('尚方作竟真大巧上有仙人不知老渴饮玉泉饥食枣'):
        a = i * 2 * math.pi / 22
        c.glyph(ch, o + n * 0.332 * math.sin(a), o - n * 0.332 * math.cos(a), n * 0.040, 'song', 1.0, rot=a)
    m = tarnished(0.55, (0.30, 0.22, 0.13))
    h = nd.gaussian_filter(emboss(c.grey() > 0.45, 7), 0.8)
    carve(mask, h, 2.1, 0.07, 0.05, 700, 0.02, m, at=(0, -0.02, 0.16), rot=(math.radians(-7), 0, 0))
    k = lathe(spline([(0.001, 0.13), (0.08, 0.11), (0.13, 0.04), (0.14, -0.02)], 8), m, 60)
    move(k, (0, -0.15, 1.20), (math.pi / 2, 0, 0))
    red = silk(None, (0.42, 0.012, 0.012))
    tube(spline([(-0.13, -0.20, 1.20), (-0.24, -0.24, 0.98), (-0.20, -0.26, 0.62), (-0.26, -0.27, 0.38)], 8), 0.022, red, 10)
    tube(spline([(0.13, -0.20, 1.20), (-0.05, -0.27, 1.02), (-0.12, -0.27, 0.70), (-0.08, -0.28, 0.44)], 8), 0.022, red, 10)
    w = wood()
    box((1.1, 0.5, 0.08), (0, 0.05, 0.02), w, 0.02)
    for q in (-1, 1):
        prism(
            smooth(
                [(-0.2, 0), (0.34, 0), (0.30, 0.10), (0.16, 0.12), (0.22, 0.66), (0.15, 0.68), (0.04, 0.16), (-0.06, 0.10), (-0.12, 0.22), (-0.2, 0.2)], 6, True
            ),
            0.07,
            w,
            0.012,
            (q * 0.42, 0.02, 0.03),
            (math.pi / 2, 0, math.pi / 2),
        )
    return dict(pitch=8, spin=14)


def censer(kind='xuande'):
    """A plain, heavy censer whose skin is its whole beauty."""
    m = Mat('xuande', metal=1.0, rough=0.30)
    k = m.ramp(
        m.noise(1.7, 7, 0.62, warp=0.6), [(0.32, (0.13, 0.040, 0.014)), (0.50, (0.32, 0.125, 0.040)), (0.62, (0.50, 0.24, 0.075)), (0.74, (0.86, 0.56, 0.20))]
    )
    m.set(base=m.mix(m.ramp(m.curve(), [(0.50, 0.0), (0.58, 1.0)]), k, (0.70, 0.40, 0.15)))
    m.bump(m.noise(20, 4, 0.7), 0.05, 0.01)
    lathe(
        spline(
            [
                (0.001, 0.16),
                (0.50, 0.17),
                (0.86, 0.34),
                (0.98, 0.62),
                (0.88, 0.88),
                (0.72, 0.98),
                (0.74, 1.04),
                (0.82, 1.08),
                (0.82, 1.12),
                (0.74, 1.12),
                (0.66, 1.02),
                (0.80, 0.84),
                (0.8, 0.5),
                (0.3, 0.26),
                (0.001, 0.26),
            ],
            14,
        ),
        m,
        200,
    )
    for a in (-90, 30, 150):
        a = math.radians(a)
        lathe(spline([(0.001, 0), (0.06, 0.0), (0.085, 0.06), (0.14, 0.20), (0.16, 0.32)], 8), m, 40, at=(0.56 * math.cos(a), 0.56 * math.sin(a), 0))
    for s in (-1, 1):
        tube(
            spline([(s * 0.74, 0, 1.06), (s * 0.92, 0, 1.16), (s * 1.12, 0, 1.06), (s * 1.10, 0, 0.84), (s * 0.94, 0, 0.74)], 12),
            np.interp(np.linspace(0, 1, 49), [0, 0.4, 1], [0.060, 0.052, 0.070]),
            m,
            20,
        )
    stand(0.86, 0.20)
    lathe([(0.70, 1.0), (0.001, 1.02)], plain((0.45, 0.42, 0.38), 0.95), 60)
    for x, y, h in ((-0.07, 0.0, 0.95), (0.04, 0.05, 1.08), (0.07, -0.06, 0.86)):
        tube([(x, y, 1.0), (x * 1.3, y, 1.0 + h * 0.62)], 0.011, plain((0.20, 0.07, 0.03), 0.8), 8)
        lathe([(0.012, 0), (0.012, 0.03)], Mat('ember', emit=(1, 0.25, 0.05), power=3.0, base=(0.3, 0.05, 0.02)), 8, at=(x * 1.3, y, 1.0 + h * 0.62))
    return dict(pitch=13, spin=14)


def wine_cup():
    """爵: spout and tail, two posts, three blade legs, a handle with a beast's head."""
    m = tarnished(0.7)
    W, H = 2400, 420
    c = Canvas(W, H, 0.0)
    thunder(c, 0, 60, W, H - 120, 60, 0.45, 8)
    for i in range(3):
        taotie(c, (i + 0.5) * W / 3, 60, W / 3 * 0.88, H - 120, 1.0, 0.75, 0.0, 8)
    c.rect(0, 20, W, 14, 0.8)
    c.rect(0, H - 34, W, 14, 0.8)
    u = np.linspace(0, 2 * math.pi, 361)
    z = np.linspace(0, 1, 120)
    A, Z = np.meshgrid(u, z, indexing='ij')
    r = 0.40 + 0.10 * Z**2 - 0.10 * np.clip(0.22 - Z, 0, 1) * 4
    top = np.clip((Z - 0.72) / 0.28, 0, 1) ** 1.6
    X = r * np.cos(A) * (1 + top * (1.30 * np.clip(np.cos(A), 0, 1) ** 3 + 0.95 * np.clip(-np.cos(A), 0, 1) ** 3))
    Y = r * np.sin(A) * (1 - top * 0.22 * np.abs(np.cos(A)) ** 0.8)
    Zz = 0.86 + 1.02 * Z + top * (0.30 * np.clip(np.cos(A), 0, 1) ** 2 + 0.34 * np.clip(-np.cos(A), 0, 1) ** 2)
    P = np.stack([X, Y, Zz], 2)
    uv = np.stack([(A / (2 * math.pi) + 0.25) % 1.0001, np.clip((Z - 0.22) / 0.48, 0, 1)], 2)
    o = grid(P, m, uv, relief=nd.gaussian_filter(c.grey(), 1.4), amp=0.035, flip=False)
    s = o.modifiers.new('s', 'SOLIDIFY')
    s.thickness, s.offset = 0.05, -1
    lathe(spline([(0.001, 0.80), (0.20, 0.82), (0.37, 0.93)], 8), m, 80)
    for k in range(3):
        a = math.radians((90, 210, 330)[k])
        c0 = np.array((math.cos(a), math.sin(a), 0))
        tube(
            [tuple(c0 * 0.26 + (0, 0, 0.98)), tuple(c0 * 0.36 + (0, 0, 0.5)), tuple(c0 * 0.54)],
            [0.12, 0.085, 0.035],
            m,
            3,
            section=np.array([(1, 0), (-0.5, 0.8), (-0.5, -0.8)]),
        )
    for s in (-1, 1):
        tube([(0.34, s * 0.30, 1.86), (0.34, s * 0.32, 2.22)], 0.030, m, 12)
        lathe(spline([(0.10, 0), (0.11, 0.03), (0.07, 0.12), (0.02, 0.18), (0.001, 0.19)], 8), m, 32, at=(0.34, s * 0.32, 2.20))
    tube(spline([(0, -0.42, 1.62), (0, -0.68, 1.60), (0, -0.72, 1.30), (0, -0.44, 1.12)], 10), 0.050, m, 14)
    box((0.16, 0.14, 0.14), (0, -0.50, 1.64), m, 0.04)
    return dict(pitch=11, spin=18)


def sword(kind='warring'):
    """Two blades a few centuries apart: one with ringed hilt and gilded guard, one with a net of lozenges and inlaid signs."""
    m = tarnished(0.62 if kind == 'warring' else 0.25, (0.34, 0.20, 0.08) if kind == 'warring' else (0.46, 0.32, 0.14))
    W, H = 260, 1600
    c = Canvas(W, H, 0.0)
    if kind != 'warring':
        for j in range(-2, 40):
            for s in (-1, 1):
                c.line([(0, j * 46), (W, j * 46 + s * W * 0.8)], 6, 1.0)
        for i, ch in enumerate('越王用劍'):
            c.rect(W * 0.18, 60 + i * 120, W * 0.64, 120, 0.0)
            c.glyph(ch, W / 2, 120 + i * 120, 100, 'song', 0.999)
    t = nd.gaussian_filter(c.grey(), 0.8)
    if kind != 'warring':
        b = m.b.inputs['Base Color'].links[0].from_socket
        m.set(base=m.mix(m.math('MULTIPLY', m.tex(t, True), 0.85), b, (0.05, 0.035, 0.025)))
    L, w = 2.2, 0.165
    z = np.linspace(0, 1, 200)
    x = np.linspace(-1, 1, 33)
    width = w * np.where(z < 0.62, 1 - 0.10 * z, np.interp(z, [0.62, 0.80, 0.95, 1], [0.94, 0.86, 0.50, 0.0]))
    for s in (-1, 1):
        P = np.array(
            [[(q * a, -s * (0.034 * (1 - abs(q)) + 0.010 * (abs(q) < 0.28)) * min(1, a / w * 1.3), 0.62 + L * b) for a, b in zip(width, z)] for q in x]
        )
        grid(P, m, flip=s < 0)
    g = gilt() if kind == 'warring' else bronze(0.4, (0.30, 0.20, 0.10))
    box((0.50, 0.15, 0.10), (0, 0, 0.60), g, 0.03)
    prism([(-0.25, 0), (0.25, 0), (0.16, 0.10), (0, 0.05), (-0.16, 0.10)], 0.13, g, 0.01, (0, 0, 0.63), (math.pi / 2, 0, 0))
    lathe(spline([(0.066, 0.12), (0.058, 0.34), (0.062, 0.56)], 8), m if kind == 'warring' else silk(None, (0.10, 0.05, 0.03)), 40)
    for q in (0.26, 0.43):
        lathe(spline([(0.066, q - 0.03), (0.095, q - 0.02), (0.095, q + 0.02), (0.066, q + 0.03)], 6), m, 40)
    lathe(spline([(0.001, 0), (0.13, 0.0), (0.15, 0.03), (0.07, 0.10), (0.06, 0.14)], 8), m, 60)
    return m


def ringed_sword():
    sword()
    w = wood()
    parts = [o for o in bpy.context.scene.objects if o.type == 'MESH' and not o.get('set')]
    e = bpy.data.objects.new('e', None)
    bpy.context.scene.collection.objects.link(e)
    for o in parts:
        o.parent = e
    e.location, e.rotation_euler = (-1.42, 0, 0.52), (0, math.radians(90), 0)
    bpy.context.view_layer.update()
    for o in parts:
        M = o.matrix_world.copy()
        o.parent = None
        o.matrix_world = M
    for x in (-0.70, 0.72):
        prism(
            smooth(
                [
                    (-0.26, 0),
                    (0.26, 0),
                    (0.20, 0.08),
                    (0.09, 0.12),
                    (0.08, 0.30),
                    (0.12, 0.42),
                    (0.09, 0.50),
                    (0.04, 0.42),
                    (-0.04, 0.42),
                    (-0.09, 0.50),
                    (-0.12, 0.42),
                    (-0.08, 0.30),
                    (-0.09, 0.12),
                    (-0.20, 0.08),
                ],
                6,
                True,
            ),
            0.10,
            w,
            0.015,
            (x, 0, 0),
            (math.pi / 2, 0, math.pi / 2),
        )
    box((1.7, 0.12, 0.08), (0, 0, 0.06), w, 0.02)
    return dict(pitch=22, spin=-24)


def king_sword():
    """A king's blade lies beside the lacquered sheath that kept it sharp for twenty-five centuries."""
    sword('spring')
    lac = plain((0.020, 0.012, 0.010), 0.16, coat=0.9)
    red, br = plain((0.30, 0.022, 0.012), 0.22, coat=0.8), bronze(0.35, (0.44, 0.29, 0.12))
    prism(
        smooth([(-0.215, 0.0), (0.215, 0.0), (0.225, 0.5), (0.200, 1.4), (0.165, 2.13), (-0.165, 2.13), (-0.200, 1.4), (-0.225, 0.5)], 8, True),
        0.125,
        lac,
        0.055,
        (0.56, 0.085, 0.70),
        (math.pi / 2, 0, 0),
    )
    for z, h, w, m in (
        (0.74, 0.09, 0.235, br),
        (1.02, 0.045, 0.232, red),
        (1.10, 0.025, 0.232, red),
        (1.72, 0.045, 0.222, red),
        (1.80, 0.025, 0.220, red),
        (2.76, 0.17, 0.190, br),
    ):
        box((2 * w, 0.155, h), (0.56, 0.022, z), m, 0.035)
    prism(
        smooth([(-0.13, 0), (0.13, 0), (0.17, 0.16), (0.06, 0.28), (-0.06, 0.28), (-0.17, 0.16)], 8, True),
        0.10,
        jade((0.60, 0.62, 0.45), (0.36, 0.40, 0.26), (0.34, 0.16, 0.06), 0.8),
        0.025,
        (0.56, -0.02, 1.24),
        (math.pi / 2, 0, 0),
    )  # the jade slide for his belt
    for s in (-1, 1):
        tube(
            spline([(0.56 + s * 0.05, -0.06, 1.36), (0.56 + s * 0.30, -0.02, 1.30), (0.56 + s * 0.36, 0.05, 1.04), (0.56 + s * 0.27, 0.06, 0.80)], 10),
            0.014,
            silk(None, (0.28, 0.03, 0.02), 300),
            8,
        )
    lay_down(90)
    return dict(pitch=66, spin=43, fill=0.90)


def gold_inlaid_knife():
    """一刀平五千: Wang Mang's knife money lies as it was found, the gold of 一刀 as bright as on its first day."""
    from coins import knife

    knife('xin', '', True)
    lay_down(90)
    return dict(pitch=66, spin=44, fill=0.90)


def belt_hook():
    """Gold and silver cloud scrolls inlaid on a curving body, a dragon's head for the hook."""
    W, H = 2000, 520
    c, g = Canvas(W, H, 0.0), Canvas(W, H, 0.0)
    for i in range(7):
        x = 260 + i * 230
        s = 1 if i % 2 else -1
        c.line(spiral(x, H / 2 + s * 66, 96, 1.7, 0, s), 17, 1.0)
        g.line(spiral(x + 110, H / 2 - s * 72, 70, 1.6, 2, -s), 15, 1.0)
        c.brush([(x, H / 2 + s * 60), (x + 90, H / 2 - s * 20), (x + 200, H / 2 - s * 100)], 26, 1.0, 1, (0.05, 0.6))
    c.rect(140, 70, 24, H - 140, 1.0)
    c.rect(W - 150, 70, 24, H - 140, 1.0)
    m = bronze(0.35, (0.16, 0.11, 0.06))
    b = m.b.inputs['Base Color'].links[0].from_socket
    r = m.b.inputs['Metallic'].links[0].from_socket
    a, s = m.tex(c.grey(), True), m.tex(g.grey(), True)
    m.set(base=m.mix(s, m.mix(a, b, (0.98, 0.66, 0.24)), (0.88, 0.87, 0.84)), metal=m.math('MAXIMUM', r, m.math('MAXIMUM', a, s)))
    t = np.linspace(0, 1, 220)
    u = np.linspace(-1, 1, 50)
    w = np.interp(t, [0, 0.06, 0.5, 0.82, 0.92, 1], [0.10, 0.28, 0.34, 0.17, 0.10, 0.085])
    x, z = -1.3 + 2.6 * t, 0.30 + 0.52 * np.sin(t * math.pi) ** 1.2
    P = np.array([[(a, q * b, c_ + 0.13 * math.sqrt(max(0, 1 - q * q)) * (0.4 + b)) for a, b, c_ in zip(x, w, z)] for q in u])
    uv = np.array([[(k, 0.5 + q * 0.5) for k in t] for q in u])
    o = grid(P, m, uv, flip=True)
    q = o.modifiers.new('s', 'SOLIDIFY')
    q.thickness = 0.05
    mm = bronze(0.35, (0.30, 0.20, 0.10))
    B = Blob

    def f(p):
        q = p.copy()
        q[:, 1] = np.abs(q[:, 1])
        d = B.chain(p, [(1.26, 0, 0.34), (1.46, 0, 0.36), (1.56, 0, 0.58), (1.40, 0, 0.78), (1.16, 0, 0.78)], [0.10, 0.10, 0.10, 0.13, 0.08], 0.04)
        d = B.join(d, B.ball(q, (1.38, 0.10, 0.86), (0.05, 0.045, 0.045)), 0.02)
        return B.join(d, B.chain(q, [(1.46, 0.06, 0.88), (1.62, 0.11, 0.94), (1.74, 0.13, 0.88)], [0.04, 0.03, 0.015], 0.02), 0.02)

    skin(f, (1.1, -0.3, 0.2), (1.85, 0.3, 1.1), 0.011, mm)
    lathe(spline([(0.14, 0), (0.15, 0.03), (0.06, 0.08), (0.05, 0.5)], 6), mm, 40, at=(-0.1, 0, 0.30))
    w = wood()
    box((2.1, 0.62, 0.10), (0, 0, 0.0), w, 0.03)
    lathe([(0.07, 0.05), (0.05, 0.32)], w, 24, at=(-0.1, 0, 0))
    lathe([(0.05, 0.05), (0.035, 0.42)], w, 24, at=(0.9, 0, 0))
    return dict(pitch=36, spin=14)


def turtle_seal():
    """A magistrate's bronze seal, turtle on top, its red impression beside it."""
    B, J = Blob, Blob.join

    def f(p):
        q = p.copy()
        q[:, 1] = np.abs(q[:, 1])
        d = B.brick(p, (0, 0, 0.20), (0.44, 0.44, 0.20), 0.025)
        t = np.maximum(B.ball(p, (0, 0, 0.50), (0.38, 0.31, 0.25)), 0.44 - p[:, 2]) + 0.010 * (
            np.abs(np.sin(p[:, 0] * 13)) * np.abs(np.sin(p[:, 1] * 13)) < 0.12
        )
        t = J(t, B.brick(p, (0, 0, 0.475), (0.38, 0.30, 0.035), 0.03), 0.02)
        t = J(t, B.chain(p, [(-0.32, 0, 0.52), (-0.46, 0, 0.62), (-0.54, 0, 0.62)], [0.08, 0.075, 0.07], 0.04), 0.03)
        for x in (-0.24, 0.24):
            t = J(t, B.limb(q, (x, 0.20, 0.48), (x * 1.3, 0.34, 0.43), 0.065, 0.05), 0.03)
        t = np.maximum(t, -(np.sqrt(p[:, 0] ** 2 + (p[:, 2] - 0.47) ** 2) - 0.085))
        return np.minimum(d, t)

    o = skin(f, (-0.7, -0.55, -0.04), (0.6, 0.55, 0.85), 0.0095, tarnished(0.6))
    move(o, (-0.30, 0.12, 0), (0, 0, 0.3))
    c = Canvas(900, 900, (1, 1, 1))
    seal(c, '军司马印'.replace('军', '軍').replace('马', '馬'), 450, 450, 620, (0.74, 0.07, 0.04), True)
    t = aged(900, 900, (0.90, 0.84, 0.68), 3, 0.3, 0.2)
    move(
        grid(
            np.array(
                [[((u - 0.5) * 0.9, (v - 0.5) * 0.9, 0.012 + 0.05 * max(0, u + v - 1.62) ** 2) for v in np.linspace(0, 1, 20)] for u in np.linspace(0, 1, 20)]
            ),
            paper(t * c.array(), rough=0.8),
        ),
        (0.48, -0.46, 0),
        (0, 0, -0.16),
    )
    return dict(pitch=30, spin=-8)


def steamer():
    """甗: a deep upper pot for the grain over a three-lobed boiler."""
    m = tarnished(0.72)
    c = Canvas(2400, 300, 0.0)
    thunder(c, 0, 40, 2400, 220, 70, 0.45, 9)
    for i in range(3):
        taotie(c, (i + 0.5) * 800, 40, 720, 220, 1.0, 0.75, 0.0, 8)
    H = np.zeros((1000, 2400), np.float32)
    H[80:380] = c.grey()
    H[60:74] = H[386:400] = 0.8
    lathe(
        spline([(0.42, 1.06), (0.48, 1.14), (0.66, 1.55), (0.78, 2.02), (0.84, 2.26), (0.92, 2.34)], 16),
        m,
        900,
        n=420,
        relief=nd.gaussian_filter(H, 1.4),
        amp=0.04,
    )
    lathe(spline([(0.92, 2.34), (0.94, 2.38), (0.86, 2.38), (0.76, 2.2), (0.40, 1.2), (0.001, 1.16)], 10), m, 120)
    ears(0.86, 2.34, m, 0.84, 0.10)
    lobe = lambda a, z: 1 + np.clip(1.0 - z, 0, 1) * 0.16 * np.cos(3 * a + math.pi / 2)
    lathe(spline([(0.001, 0.46), (0.36, 0.44), (0.66, 0.58), (0.70, 0.82), (0.52, 1.02), (0.42, 1.08)], 14), m, 200, shape=lobe)
    for a in (-90, 30, 150):
        a = math.radians(a)
        lathe(spline([(0.001, 0), (0.10, 0), (0.10, 0.1), (0.12, 0.3), (0.22, 0.56), (0.24, 0.7)], 8), m, 40, at=(0.46 * math.cos(a), 0.46 * math.sin(a), 0))
        for s in (-1, 1):
            lathe([(0.001, 0.05), (0.05, 0.03), (0.06, 0)], m, 20).location = (0.70 * math.cos(a + s * 0.26), 0.70 * math.sin(a + s * 0.26), 0.78)
    return dict(pitch=12, spin=12)


def weight():
    """Official steelyard weights, the year cast into their sides."""
    m = tarnished(0.45, (0.34, 0.20, 0.09))
    for x, y, s, txt in ((-0.42, 0, 1.0, '至元十二年'), (0.62, -0.30, 0.62, '官')):
        c = Canvas(2000, 900, 0.0)
        c.text(txt, 1000, 130 if len(txt) > 1 else 250, 120 if len(txt) > 1 else 320, 'kai', 1.0, down=True)
        o = lathe(
            spline([(0.001, 0), (0.50, 0), (0.52, 0.05), (0.40, 0.14), (0.36, 0.22), (0.50, 0.50), (0.50, 0.72), (0.34, 0.92), (0.22, 0.98), (0.20, 1.05)], 14),
            m,
            600,
            n=260,
            relief=raised(c, 8),
            amp=0.035,
            shape=lambda a, z: 1 + 0.035 * np.cos(6 * a),
        )
        move(o, (x, y, 0), (0, 0, 0), s)
        W = Canvas(400, 400, 0.0)
        W.fill(smooth([(60, 390), (60, 190), (120, 80), (200, 50), (280, 80), (340, 190), (340, 390)], 8, True), 1.0)
        W.disc(200, 205, 68, 0.0)
        carve(W.grey(), np.zeros((400, 400)), 0.46 * s, 0.16 * s, 0, 220, 0.05 * s, m, at=(x, y, 1.0 * s))
    tube(
        spline([(-0.42, 0.0, 1.22), (-0.30, -0.2, 1.34), (-0.06, -0.5, 0.9), (0.1, -0.76, 0.05), (0.5, -0.92, 0.04), (0.9, -0.85, 0.04)], 12),
        0.020,
        plain((0.30, 0.20, 0.10), 0.9),
        8,
    )
    return dict(pitch=14, spin=6)


def hill_censer():
    """博山炉: an island of peaks where the smoke comes out between beasts and trees."""
    m = bronze(0.5, (0.36, 0.22, 0.09))
    r = rng(5)
    B = Blob
    pk = [(r.uniform(0, 6.28), r.uniform(0.12, 0.56), r.uniform(0.18, 0.34)) for _ in range(34)]
    H = lambda rr: 1.18 + 0.60 * math.sqrt(1 - (rr / 0.62) ** 2)
    pts = [(q * math.cos(a), q * math.sin(a), H(q), s) for a, q, s in pk] + [(0, 0, 1.80, 0.42)]

    def f(p):
        d = B.ball(p, (0, 0, 1.16), (0.60, 0.60, 0.56))
        d = np.maximum(d, 1.12 - p[:, 2])
        for x, y, z, s in pts:
            d = B.join(
                d, B.chain(p, [(x * 0.8, y * 0.8, z - 0.26), (x * 1.02, y * 1.02, z), (x * 1.12, y * 1.12, z + s * 0.80)], [0.15, 0.095, 0.014], 0.02), 0.02
            )
        for x, y, z, s in pts[::4]:
            d = np.maximum(d, -B.ball(p, (x * 1.12, y * 1.12, z - 0.16), 0.055))
        return d

    skin(f, (-0.82, -0.82, 1.05), (0.82, 0.82, 2.25), 0.014, m)
    c = Canvas(2400, 400, 0.0)
    waves(c, 20, 340, 3, 18, 1.0, 0.0, 10)
    lathe(spline([(0.10, 0.62), (0.30, 0.68), (0.58, 0.86), (0.68, 1.06), (0.67, 1.14)], 14), m, 700, n=200, relief=nd.gaussian_filter(c.grey(), 2), amp=0.03)
    lathe(spline([(0.34, 0.10), (0.20, 0.20), (0.08, 0.32), (0.13, 0.44), (0.08, 0.56), (0.12, 0.66)], 10), m, 80)
    lathe(spline([(0.001, 0.02), (0.62, 0.02), (0.86, 0.08), (0.96, 0.20), (0.93, 0.22), (0.80, 0.12), (0.3, 0.10), (0.001, 0.10)], 10), m, 160)
    return dict(pitch=10, spin=10)


def chariot_fittings():
    """The bow-shaped fitting of the charioteer, on a stand; before it a bit and a bell from the yoke."""
    m = tarnished(0.72)
    c = Canvas(1800, 520, 0.0)  # the bow's back: a star between two grounds of thunder
    for s in (0, 1):
        with c.at(900, 260, s * math.pi):
            thunder(c, -850, -150, 560, 300, 100, 0.9, 14)
    c.disc(900, 260, 225, 1.0, 1, 22)
    for i in range(8):
        c.fill([(900 + r * math.cos(i * 0.785 + a), 260 + r * math.sin(i * 0.785 + a)) for r, a in ((56, -0.39), (190, 0), (56, 0.39))], 1.0)
    u, v = np.meshgrid(np.linspace(-1, 1, 360), np.linspace(-1, 1, 120), indexing='ij')
    wide = 0.100 + 0.140 * np.cos(u * 1.45) ** 0.8
    up = 0.66
    o = grid(np.stack([0.66 * u, wide * v, 0.18 * np.cos(u * 1.57) + 0.045 * (1 - v**2)], 2), m, relief=nd.gaussian_filter(c.grey(), 2.0), amp=0.022)
    o.modifiers.new('s', 'SOLIDIFY').thickness = 0.085
    move(o, (0, 0.42, up))
    for s in (-1, 1):
        arm = spline([(0.58, 0.00), (0.70, 0.14), (0.80, 0.36), (0.95, 0.47), (1.10, 0.36), (1.13, 0.14), (1.09, -0.02)], 10)
        tube([(s * x, 0.42, up + z) for x, z in arm], np.interp(np.linspace(0, 1, len(arm)), [0, 0.2, 1], [0.098, 0.084, 0.066]), m, 20)
        jingle((s * 1.085, 0.42, up - 0.17), 0.165, m)
    w = wood()
    prism([(-0.10, 0.02), (0.10, 0.02), (0.06, 0.16), (0.05, up + 0.10), (-0.05, up + 0.10), (-0.06, 0.16)], 0.10, w, 0.012, (0, 0.47, 0), (math.pi / 2, 0, 0))
    box((0.62, 0.34, 0.06), (0, 0.42, 0.03), w, 0.02)
    for x, y in ((-1.00, -0.52), (0.18, -0.36)):
        ring(0.225, 0.052, m, (x, y, 0.06))
    for a, b in (((-0.77, -0.49), (-0.44, -0.445)), ((-0.38, -0.435), (-0.05, -0.39))):
        tube([(*a, 0.08), (*b, 0.08)], 0.052, m, 14)
        for q in (a, b):
            ring(0.076, 0.032, m, (*q, 0.08), (math.pi / 2 if q == b else 0, 0, 0.15), 40)
    box((0.25, 0.18, 0.18), (0.80, -0.46, 0.09), m, 0.03)
    lathe(spline([(0.085, 0), (0.055, 0.04), (0.045, 0.08)], 8), m, 30, at=(0.80, -0.46, 0.17))
    ring(0.250, 0.036, m, (0.80, -0.46, 0.49), (math.pi / 2, 0, 0))
    jingle((0.80, -0.46, 0.49), 0.205, m)
    return dict(pitch=24, spin=-5)


def jingle(at, r, mat):
    """A round bell with four slits; the clapper is a pebble inside."""
    dark = plain((0.004, 0.004, 0.004))
    lathe([(max(0.001, r * math.cos(a)), r * math.sin(a)) for a in np.linspace(-1.57, 1.57, 24)], mat, 48, at=at)
    for k in range(4):
        a = np.linspace(-1.0, 1.0, 16)
        t = 0.785 + k * 1.571
        slit = np.stack([r * 0.985 * np.cos(a) * math.cos(t), r * 0.985 * np.cos(a) * math.sin(t), r * 0.985 * np.sin(a)], 1)
        tube(slit + np.array(at), r * 0.11 * np.cos(a * 1.4) + 0.001, dark, 10)


def grain_vessel():
    """簋: two beast handles on a swelling bowl, all on a square plinth."""
    m = tarnished(0.62)
    b = bronze_band(2400, 520, 2)
    H = np.zeros((900, 2400), np.float32)
    H[120:640] = np.roll(b, 600, 1)
    H[90:104] = H[660:674] = 0.7
    lathe(
        spline([(0.55, 0.80), (0.60, 0.88), (0.88, 1.06), (0.98, 1.32), (0.90, 1.60), (0.93, 1.74)], 20),
        m,
        900,
        n=420,
        relief=nd.gaussian_filter(H, 1.2),
        amp=0.05,
    )
    lathe(spline([(0.93, 1.74), (1.0, 1.80), (0.99, 1.85), (0.88, 1.80), (0.84, 1.5), (0.5, 1.0), (0.001, 0.96)], 10), m, 140)
    lathe(spline([(0.64, 0.66), (0.62, 0.76), (0.55, 0.82)], 6), m, 120)
    c = Canvas(1200, 420, 0.0)
    thunder(c, 30, 30, 1140, 360, 62, 0.45, 8)
    taotie(c, 600, 50, 900, 320, 1.0, 0.75, 0.0, 8)
    w = nd.gaussian_filter(c.grey(), 1.2)
    box((1.50, 1.50, 0.66), (0, 0, 0.33), m, 0.03)
    for k in range(4):
        slab(1.44, 0.56, m, relief=w, amp=0.04, n=420, thick=0.02, at=((0, 0.755, 0, -0.755)[k], (-0.755, 0, 0.755, 0)[k], 0.05), rot=(0, 0, k * math.pi / 2))
    for s in (-1, 1):
        tube(
            spline([(s * 0.90, 0, 1.62), (s * 1.20, 0, 1.74), (s * 1.36, 0, 1.44), (s * 1.22, 0, 1.12), (s * 0.94, 0, 1.06)], 12),
            np.interp(np.linspace(0, 1, 49), [0, 0.25, 1], [0.13, 0.10, 0.085]),
            m,
            16,
        )
        box((0.20, 0.26, 0.20), (s * 1.06, 0, 1.76), m, 0.05)
        box((0.13, 0.10, 0.32), (s * 1.22, 0, 0.94), m, 0.03)
        for y in (-1, 1):
            prism(
                smooth([(0, 0), (0.10, 0.06), (0.10, 0.22), (0.02, 0.26), (-0.03, 0.12)], 6, True),
                0.04,
                m,
                0.01,
                (s * 1.04, y * 0.12, 1.82),
                (math.pi / 2, 0, math.pi / 2 if y > 0 else -math.pi / 2),
            )
    return dict(pitch=13, spin=16)


def chime(s, m, at, txt=True):
    """One bell of a set, hung from its loop."""
    W, H = 1600, 900
    c = Canvas(W, H, 0.0)
    for cx in (0, W / 2, W):
        for q in (-1, 1):
            for j in range(3):
                thunder(c, cx + q * 230 - 170, 200 + j * 150, 340, 44, 44, 0.6, 7)
        taotie(c, cx, 640, 640, 220, 1.0, 0.7, 0.0, 8)
        c.rect(cx - 40, 60, 80, 520, 0.7)
    sh = lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.72) ** 2)
    z = np.linspace(0, 1.0, 120)
    o = lathe(np.stack([0.36 + 0.14 * (1 - z) ** 0.9, z], 1), m, 420, n=170, relief=nd.gaussian_filter(c.grey(), 1.4), amp=0.03, shape=sh)
    v = np.empty(len(o.data.vertices) * 3, np.float32)
    o.data.vertices.foreach_get('co', v)
    v = v.reshape(-1, 3)
    v[:, 2] += 0.12 * np.clip(1 - v[:, 2] / 0.5, 0, 1) * (1 - (v[:, 0] / 0.5) ** 2)
    o.data.vertices.foreach_set('co', v.ravel())
    o.data.update()
    t = lathe([(0.37, 1.0), (0.001, 1.01)], m, 60, shape=sh)
    n = tube(spline([(-0.10, 0, 1.0), (-0.11, 0, 1.26), (0, 0, 1.36), (0.11, 0, 1.26), (0.10, 0, 1.0)], 8), 0.038, m, 12)
    nub = []
    for q in (-1, 1):
        for j in range(3):
            for i in range(3):
                x = q * (0.10 + i * 0.085)
                zz = 0.88 - j * 0.16
                r = 0.36 + 0.14 * (1 - zz) ** 0.9
                y = -0.72 * math.sqrt(max(0.001, r * r - x * x))
                nub.append((x, y, zz))
    first = lathe([(0.030, 0), (0.022, 0.05), (0.001, 0.06)], m, 10)
    first.data.transform(__import__('mathutils').Matrix.Rotation(math.pi / 2, 4, 'X'))
    return o, t, n, first, nub


def bell_rack():
    """Two rows of chime bells on a lacquered frame held by bronze figures."""
    m = tarnished(0.5, (0.40, 0.24, 0.09))
    w = plain((0.055, 0.012, 0.010), 0.3, coat=0.5)
    red = plain((0.36, 0.03, 0.02), 0.3, coat=0.4)
    o, t, n, first, nub = chime(1, m, (0, 0, 0))

    def put(x, z, s):
        for q in (o, t, n):
            k = again(q)
            move(k, (x, 0, z - 1.36 * s), (0, 0, 0), s)
        for a in nub:
            k = again(first)
            move(k, (x + a[0] * s, a[1] * s, z - 1.36 * s + a[2] * s), (0, 0, 0), s)

    for i in range(7):
        put(-1.23 + i * 0.41, 2.28, 0.36)
    for i in range(5):
        put(-1.12 + i * 0.56, 1.36, 0.54 - 0.0 * i)
    for q in (o, t, n, first):
        bpy.data.objects.remove(q)
    for z in (2.36, 1.44):
        box((3.3, 0.16, 0.16), (0, 0, z), w, 0.02)
        [box((0.24, 0.20, 0.20), (s * 1.56, 0, z), m, 0.03) for s in (-1, 1)]
        box((2.8, 0.165, 0.04), (0, 0, z), red, 0.005)
    for s in (-1, 1):
        lathe(spline([(0.10, 0.18), (0.08, 0.3), (0.09, 1.4), (0.07, 1.6), (0.07, 2.3)], 8), w, 32, at=(s * 1.46, 0, 0))
        lathe(spline([(0.30, 0), (0.36, 0.05), (0.24, 0.16), (0.10, 0.22)], 8), m, 60, at=(s * 1.46, 0, 0))
        lathe(spline([(0.16, 1.40), (0.13, 1.60), (0.15, 1.86), (0.09, 1.96), (0.10, 2.06), (0.08, 2.18), (0.001, 2.22)], 8), m, 32, at=(s * 1.46, -0.02, 0.02))
    return dict(pitch=7, spin=-17)


# ------------------------------------------------------------------ treasures
def four_rams():
    """方尊: a ram looks out at every corner, their bodies are its walls, their legs its foot; a trumpet mouth above."""
    from beasts import J, lock, place, ram_head

    m = bronze(0.40, (0.40, 0.26, 0.12), (0.12, 0.26, 0.19))
    sq = lambda a, z: 1 / (np.abs(np.cos(a)) ** 9 + np.abs(np.sin(a)) ** 9) ** (1 / 9)
    W, H = 2800, 1000

    def band(draw, h=H):
        c = Canvas(W, h, 0.0)
        thunder(c, 0, 10, W, h - 20, 116, 0.40, 15)
        g = nd.gaussian_filter(c.grey(), 3)
        c = Canvas(W, h, 0.0)
        draw(c)
        k = c.grey()
        return np.where(nd.binary_dilation(k > 0.05, iterations=8), nd.gaussian_filter(emboss(k > 0.3, 16) * (0.6 + 0.4 * k), 2), g).astype(np.float32)

    def body(c):
        for i in range(4):
            x = (i + 0.5) * W / 4
            for s in (-1, 1):  # flanks covered with scales, a curled dragon between two rams
                for j in range(5):
                    for k in range(3):
                        c.c.new_path()
                        c.c.arc(x + s * (330 - k * 62 - 26 * (j % 2)), 230 + j * 140, 40, -1.6 + (0 if s > 0 else 3.14), 1.6 + (0 if s > 0 else 3.14))
                        c.col(1.0)
                        c.c.set_line_width(17)
                        c.c.stroke()
                c.line(spiral(x + s * 92, 420, 78, 1.7, 0, s), 26, 1.0)
                c.line(smooth([(x + s * 80, 520), (x + s * 130, 680), (x + s * 60, 820), (x + s * 20, 900)], 8), 30, 1.0)
            c.disc(x, 250, 40, 1.0)
            c.disc(x, 250, 16, 0.0)

    lathe(
        spline([(0.66, 0.50), (0.79, 0.66), (0.84, 0.96), (0.78, 1.22), (0.62, 1.38), (0.50, 1.48)], 14), m, 1100, n=420, relief=band(body), amp=0.045, shape=sq
    )

    def neck(c):
        c.rect(0, 0, W, 800, 0.0)
        [
            c.fill(smooth([(x - 104, 790), (x - 104, 420), (x - 60, 170), (x, 20), (x + 60, 170), (x + 104, 420), (x + 104, 790)], 8), 0.55, 1, 1.0, 20)
            or c.line(smooth([(x - 50, 760), (x - 46, 420), (x, 210), (x + 46, 420), (x + 50, 760)], 8), 18, 1.0)
            for x in (np.arange(12) + 0.5) * W / 12
        ]

    lathe(spline([(0.50, 1.47), (0.47, 1.66), (0.56, 1.94), (0.78, 2.20), (1.0, 2.38)], 14), m, 1100, n=360, relief=band(neck, 800), amp=0.022, shape=sq)
    lathe(spline([(1.0, 2.375), (1.015, 2.41), (0.97, 2.42), (0.70, 2.12), (0.44, 1.72), (0.44, 1.4), (0.001, 1.3)], 8), m, 200, shape=sq)

    def foot(c):
        [taotie(c, (i + 0.5) * W / 4, 40, W / 4 * 0.62, 420, 1.0, 0.7, 0.0, 8) for i in range(4)]

    lathe(spline([(0.70, 0.0), (0.71, 0.05), (0.64, 0.30), (0.655, 0.52)], 10), m, 1100, n=200, relief=band(foot, 500), amp=0.036, shape=sq)

    def leg(p):
        q = np.stack([p[:, 0], np.abs(p[:, 1]), p[:, 2]], 1)
        d = J(
            Blob.ball(q, (0.93, 0, 1.0), (0.24, 0.27, 0.36)),
            lock(q, [(0.94, 0.13, 0.82), (0.97, 0.15, 0.46), (0.90, 0.15, 0.24), (0.92, 0.15, 0.04)], [0.15, 0.085, 0.062, 0.080]),
            0.06,
        )
        return d + 0.007 * np.sin(p[:, 2] * 52) * (p[:, 2] > 0.72)

    o = skin(leg, (0.5, -0.5, -0.02), (1.32, 0.5, 1.45), 0.0115, m)
    hd = ram_head(m, 0.0085)
    for k in range(4):
        a = math.pi / 4 + k * math.pi / 2
        move(o if k == 0 else again(o), (0, 0, 0), (0, 0, a))
        place(hd if k == 0 else again(hd), (1.10 * math.cos(a), 1.10 * math.sin(a), 1.28), (math.cos(a), math.sin(a), -0.12), s=1.08)
        for i in range(6):
            z = 1.52 + i * 0.145
            q = np.interp(z, [1.47, 1.66, 1.94, 2.20, 2.38], [0.50, 0.47, 0.56, 0.78, 1.0]) * 1.30
            box((0.08, 0.045, 0.115), (q * math.cos(a), q * math.sin(a), z), m, 0.01, (0, 0, a))
        b = k * math.pi / 2
        for i in range(6):
            z = 1.52 + i * 0.145
            q = np.interp(z, [1.47, 1.66, 1.94, 2.20, 2.38], [0.50, 0.47, 0.56, 0.78, 1.0]) * 1.02
            box((0.08, 0.045, 0.115), (q * math.cos(b), q * math.sin(b), z), m, 0.01, (0, 0, b))
    return dict(pitch=13, spin=32)


def palace_lamp():
    """A kneeling maid of gilt bronze. Her right sleeve hangs over the lamp as its hood: the smoke rises through her arm into her body."""
    from beasts import J, hand, lock, place, visage
    from figures import mirror, turn

    B = Blob
    g = gilt((0.86, 0.53, 0.21), 0.75, (0.055, 0.040, 0.026), 0.33)
    lamp = np.array((-0.50, -0.44, -0.15))

    def pleats(u, deep):
        """Few and long, with sharp backs, as a knife draws them in wax."""
        return deep * (1 - np.abs(np.sin(u + 0.5 * np.sin(u)))) ** 1.6

    def f(p):
        x, y, z = p.T
        q = mirror(p)
        d = J(B.ball(p, (0.02, 0.16, 0.22), (0.40, 0.50, 0.27)), B.ball(p, (0.0, -0.20, 0.17), (0.37, 0.36, 0.19)), 0.14)  # she sits on her heels
        d = J(d, B.ball(p, (0.04, 0.56, 0.07), (0.46, 0.34, 0.10)), 0.16)  # the train of her robe
        az = np.arctan2(x, -y + 0.1)
        d = d - pleats(az * 5 + 4.0 * z + 1.5 * np.hypot(x, y), 0.034) * np.clip((0.52 - z) * 5, 0, 1)
        body = J(B.ball(p, (0, 0.06, 0.66), (0.185, 0.155, 0.34)), B.ball(p, (0, 0.05, 0.98), (0.215, 0.140, 0.18)), 0.10)
        body = J(body, B.limb(q, (0, 0.05, 1.13), (0.19, 0.05, 1.07), 0.070, 0.092), 0.06)
        d = J(d, body, 0.16)
        for k, w in ((1, 0.0), (-1, 0.012)):  # three collars, right over left
            for j in range(3):
                v = np.abs((x * k + 0.13 - 0.050 * j) - 0.42 * (z - 0.74) * 1.0 + 0.0) if k > 0 else np.abs(x + 0.19 - 0.05 * j - 0.42 * (1.20 - z) * 0.9)
                d = np.where((y < 0.02) & (z > 0.74) & (z < 1.16), np.minimum(d, np.maximum(v - 0.013, body - 0.016 - w)), d)
        d = J(d, np.maximum(np.abs(z - 0.66) - 0.040, body - 0.020), 0.012)
        left = lock(p, [(0.205, 0.04, 1.06), (0.33, -0.04, 0.80), (0.25, -0.30, 0.58), (-0.16, -0.50, 0.36)], [0.100, 0.118, 0.125, 0.090])
        left = J(left, lock(p, [(0.10, -0.42, 0.50), (0.08, -0.46, 0.30), (0.06, -0.47, 0.10)], [0.120, 0.105, 0.060]), 0.08)  # its wide cuff hangs
        d = J(d, left - pleats(13 * (0.9 * z - 0.7 * x) - 5 * y, 0.020), 0.05)
        right = lock(
            p,
            [(-0.18, 0.05, 1.06), (-0.38, 0.03, 1.20), (-0.54, -0.08, 1.37), (-0.59, -0.30, 1.38), (-0.51, -0.43, 1.22), (-0.50, -0.44, 1.10)],
            [0.100, 0.115, 0.125, 0.135, 0.160, 0.215],
        )
        right = right - pleats(15 * (x + 0.5 * z) + 6 * y, 0.020)
        d = J(d, right, 0.05)
        d = J(d, B.limb(p, (0, 0.05, 1.12), (0, 0.02, 1.28), 0.072, 0.066), 0.03)
        h = turn(p, (0.01, -0.01, 1.45), yaw=-0.10, bow=0.10, s=1.26)
        k = mirror(h)
        hair = np.maximum(B.ball(h, (0, 0.024, 0.046), (0.138, 0.150, 0.142)), -(h[:, 2] - 0.092 - 0.20 * k[:, 0] + 0.9 * np.clip(h[:, 1] + 0.085, 0, 0.2)))
        hair = hair + 0.0035 * np.sin(h[:, 0] * 150)
        scarf = J(B.ball(h, (0, 0.045, 0.100), (0.128, 0.128, 0.100)), B.ball(h, (0, 0.16, 0.03), (0.085, 0.070, 0.110)), 0.04)  # the maid's kerchief
        scarf = J(scarf, np.maximum(np.abs(h[:, 2] - 0.125 - 0.25 * h[:, 1]) - 0.011, B.ball(h, (0, 0.03, 0.06), (0.146, 0.160, 0.150))), 0.004)
        hair = J(hair, scarf, 0.008)
        return J(d, np.minimum(visage(h, smile=0.05, awake=1, ears=0.75), hair) * 1.26, 0.012)

    skin(f, (-0.95, -0.82, -0.02), (0.70, 1.02, 1.86), 0.0078, g)
    place(hand(g, 'hold', 0.0050, -1), (-0.28, -0.54, 0.29), (-0.2, -0.3, 1), (-1, 0.05, 0.0), 1.35)
    at = tuple(lamp)
    L = lambda P, s=120: lathe(spline(P, 8), g, s, at=at)
    L([(0.001, 0.17), (0.200, 0.17), (0.215, 0.19), (0.150, 0.27), (0.062, 0.34), (0.052, 0.42), (0.060, 0.50), (0.13, 0.57), (0.28, 0.615), (0.305, 0.64)])
    L([(0.305, 0.64), (0.318, 0.66), (0.318, 0.76), (0.305, 0.775), (0.290, 0.76), (0.285, 0.68), (0.001, 0.67)])
    for z in (0.685, 0.735):
        ring(0.319, 0.008, g, (at[0], at[1], at[2] + z))
    L([(0.300, 1.115), (0.318, 1.125), (0.318, 1.185), (0.296, 1.215), (0.240, 1.255), (0.20, 1.28)])
    tilt = math.atan2(-1.0, 0.16)  # the shutters stand half open towards us
    for a, w, R in ((tilt + 2.02, 1.12, 0.296), (tilt - 1.55, 0.78, 0.284)):
        P = np.array([[(at[0] + R * math.cos(a + t), at[1] + R * math.sin(a + t), z) for z in (0.59, 0.99)] for t in np.linspace(-w, w, 40)])
        s = grid(P, g).modifiers.new('s', 'SOLIDIFY')
        s.thickness = 0.014
    a = tilt + 2.02 - 1.12
    ring(0.030, 0.008, g, (at[0] + 0.315 * math.cos(a + 0.12), at[1] + 0.315 * math.sin(a + 0.12), 0.78), (math.pi / 2, 0, a))
    tube(spline([(at[0] - 0.29, at[1] - 0.02, 0.565), (at[0] - 0.40, at[1] - 0.10, 0.57), (at[0] - 0.50, at[1] - 0.18, 0.585)], 6), 0.024, g, 14)
    fl = Mat('flame', rough=1.0)
    fl.set(base=(0, 0, 0), emit=fl.ramp(fl.facing(0.5), [(0, (1.0, 0.80, 0.36)), (0.8, (1.0, 0.34, 0.04))]), power=7.0)
    lathe(spline([(0.001, 0.70), (0.040, 0.76), (0.036, 0.85), (0.001, 1.02)], 8), fl, 24, at=at)
    l = bpy.data.lights.new('fire', 'POINT')
    l.energy, l.color, l.shadow_soft_size = 9, (1, 0.60, 0.25), 0.06
    o = bpy.data.objects.new('fire', l)
    bpy.context.scene.collection.objects.link(o)
    o.location = (at[0], at[1] - 0.04, 0.77)
    return dict(pitch=8, spin=10)
