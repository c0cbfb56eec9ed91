"""家具: joints, aprons, splats."""

from paperwork import *


def rosewood(axis=2):
    return wood((0.05, 0.014, 0.006), (0.27, 0.088, 0.034), scale=1.3, axis=axis)


def yellow(axis=2):
    return wood((0.17, 0.062, 0.018), (0.55, 0.26, 0.085), scale=1.2, axis=axis)


def elm(axis=2):
    return wood((0.13, 0.055, 0.020), (0.42, 0.22, 0.095), scale=1.7, axis=axis, gloss=0.42)


def zitan(axis=2):
    return wood((0.018, 0.006, 0.005), (0.115, 0.036, 0.022), scale=1.5, axis=axis, gloss=0.24)


def beech(axis=2):
    return wood((0.20, 0.085, 0.03), (0.52, 0.28, 0.12), scale=1.8, axis=axis, gloss=0.40)


def camphor(axis=0):
    return wood((0.16, 0.055, 0.018), (0.44, 0.20, 0.075), scale=1.1, axis=axis, gloss=0.38)


def nanmu(axis=0):
    return wood((0.14, 0.060, 0.020), (0.40, 0.22, 0.085), scale=0.9, axis=axis, gloss=0.34)


def relief_board(w, h, mat, draw, n=900, amp=0.03, at=(0, 0, 0), rot=(0, 0, 0), thick=0.04, soft=10):
    """A carved panel, standing at at (foot in the middle)."""
    H = int(n * h / w)
    c = Canvas(n, H, 0.0)
    draw(c, n, H)
    return slab(w, h, mat, relief=nd.gaussian_filter(emboss(c.grey() > 0.5, soft), 1), amp=amp, n=560, thick=thick, at=at, rot=rot)


def curls(c, w, h):
    """Grass-dragon scrolls from both sides to a middle flower."""
    for s in (-1, 1):
        with c.at(w / 2, h / 2, 0, s, 1):
            for i in range(3):
                x = w * (0.13 + 0.13 * i)
                r = h * 0.27
                c.line(spiral(x, 0, r, 1.6, math.pi / 2 * (1 if i % 2 else -1), 1 if i % 2 else -1), h * 0.085, 1.0)
                o, _ = leafshape(x + r * 0.8, -r * 0.6 if i % 2 else r * 0.6, 0.3, w * 0.10, h * 0.07, 0.6)
                c.fill(o, 1.0)
    lotus(c, w / 2, h * 0.56, h * 0.26, -math.pi / 2, 0.0, 1.0, lw=3)


def legs4(w, d, h, r, mat, splay=0.0, section=None, foot=None):
    for x in (-1, 1):
        for y in (-1, 1):
            if section == 'round':
                tube([(x * (w / 2 + splay), y * (d / 2 + splay), 0), (x * w / 2, y * d / 2, h)], r, mat, 24)
            else:
                box((2 * r, 2 * r, h), (x * w / 2, y * d / 2, h / 2), mat, 0.014)
            if foot:
                foot(x * w / 2, y * d / 2, x, y)


def armchair(kind='hat'):
    """官帽椅: upright back with a yoke, arms that curve forward."""
    w, wx = yellow(), yellow(0)
    r, sx, sy, z = 0.036, 0.60, 0.46, 1.02
    for s in (-1, 1):
        tube(spline([(s * (sx + 0.05), -sy - 0.03, 0), (s * sx, -sy, z), (s * (sx + 0.03), -sy + 0.03, 1.20), (s * (sx + 0.01), -sy + 0.05, 1.42)], 14), r, w)
        tube(spline([(s * (sx + 0.04), sy + 0.05, 0), (s * sx, sy, z), (s * (sx - 0.01), sy + 0.03, 1.5), (s * (sx - 0.03), sy + 0.12, 2.16)], 14), r, w)
        tube(
            spline(
                [(s * (sx - 0.01), sy + 0.05, 1.56), (s * (sx + 0.06), 0.05, 1.50), (s * (sx + 0.05), -sy + 0.02, 1.43), (s * (sx + 0.03), -sy - 0.10, 1.46)],
                12,
            ),
            0.032,
            w,
        )
        tube(spline([(s * sx, 0.0, z), (s * (sx + 0.09), 0, 1.25), (s * (sx + 0.06), 0.03, 1.49)], 12), 0.022, w)
        tube([(s * (sx + 0.03), -sy - 0.02, 0.26), (s * (sx + 0.03), sy + 0.03, 0.26)], 0.026, w)
        prism(
            smooth([(-0.40, 0), (0.40, 0), (0.40, -0.22), (0.35, -0.20), (0.30, -0.09), (0, -0.05), (-0.30, -0.09), (-0.35, -0.20), (-0.40, -0.22)], 6),
            0.03,
            w,
            0.006,
            (s * sx, 0, z - 0.05),
            (math.pi / 2, 0, math.pi / 2),
        )
    tube(
        spline(
            [
                (-0.80, sy + 0.08, 2.13),
                (-0.66, sy + 0.10, 2.19),
                (-0.34, sy + 0.16, 2.17),
                (0, sy + 0.19, 2.26),
                (0.34, sy + 0.16, 2.17),
                (0.66, sy + 0.10, 2.19),
                (0.80, sy + 0.08, 2.13),
            ],
            12,
        ),
        np.interp(np.linspace(0, 1, 73), [0, 0.1, 0.5, 0.9, 1], [0.030, 0.042, 0.054, 0.042, 0.030]),
        wx,
        24,
    )
    slab(0.36, 1.16, w, n=40, thick=0.03, bend=lambda x, z: sy + 0.05 + 0.07 * z + 0.07 * np.sin((z - 0.1) * 4.4) * (z > -1), at=(0, 0, z + 0.02))
    box((2 * sx + 0.16, 2 * sy + 0.16, 0.075), (0, 0, z), wx, 0.028, seg=4)
    c = Canvas(800, 600, (0.66, 0.50, 0.27))
    for i in range(80):
        c.line([(i * 10, 0), (i * 10, 600)], 3, (0.36, 0.24, 0.10))
        c.line([(0, i * 10), (800, i * 10)], 3, (0.62, 0.46, 0.24))
    flat(2 * sx - 0.06, 2 * sy - 0.06, c.array(), at=(0, 0, z + 0.040))
    for y in (-sy - 0.03, sy + 0.04):
        tube([(-sx - 0.05, y, 0.16 if y < 0 else 0.34), (sx + 0.05, y, 0.16 if y < 0 else 0.34)], 0.028, wx)
    prism(
        smooth(
            [
                (-0.56, 0),
                (0.56, 0),
                (0.56, -0.30),
                (0.50, -0.27),
                (0.44, -0.12),
                (0.16, -0.08),
                (0, -0.13),
                (-0.16, -0.08),
                (-0.44, -0.12),
                (-0.50, -0.27),
                (-0.56, -0.30),
            ],
            6,
        ),
        0.03,
        w,
        0.006,
        (0, -sy, z - 0.04),
        (math.pi / 2, 0, 0),
    )
    return dict(pitch=13, spin=26)


def great_chair():
    """太师椅: heavy rosewood, stepped arms, marble in the back."""
    w, wx = rosewood(), rosewood(0)
    sx, sy, z = 0.66, 0.52, 0.88
    legs4(2 * sx, 2 * sy, z, 0.042, w)
    box((2 * sx + 0.20, 2 * sy + 0.20, 0.075), (0, 0, z), wx, 0.03)
    for s in (-1, 1):
        prism(
            smooth([(0, 0), (0.26, 0), (0.20, -0.045), (0.075, -0.06), (0.055, -0.22), (0, -0.26)], 6, True) * (-s, 1),
            0.035,
            w,
            0.01,
            (s * (sx - 0.03), -sy, z - 0.04),
            (math.pi / 2, 0, 0),
        )  # small brackets, no apron
    for s in (-1, 1):
        box((0.06, 2 * sy, 0.07), (s * sx, 0, 0.20), w, 0.012)
    box((2 * sx, 0.06, 0.07), (0, -sy, 0.20), wx, 0.012)
    box((2 * sx, 0.06, 0.07), (0, sy, 0.20), wx, 0.012)
    out = smooth(
        [
            (-0.74, 0),
            (0.74, 0),
            (0.74, 0.52),
            (0.60, 0.62),
            (0.60, 0.92),
            (0.40, 1.0),
            (0.30, 1.14),
            (0, 1.20),
            (-0.30, 1.14),
            (-0.40, 1.0),
            (-0.60, 0.92),
            (-0.60, 0.62),
            (-0.74, 0.52),
        ],
        5,
        True,
    )
    ring_ = [(0.40 * math.cos(a), 0.60 + 0.36 * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 50)[:-1]]
    holes = [[(s * 0.56 + 0.10 * math.cos(a), 0.24 + 0.14 * math.sin(a)) for a in np.linspace(0, 6.28, 20)[:-1]] for s in (-1, 1)]
    prism(out, 0.09, w, 0.02, (0, sy - 0.01, z + 0.05), (math.pi / 2, 0, 0), holes)
    m = Mat('marble', rough=0.15, spec=0.5, coat=0.6)
    m.set(base=m.ramp(m.noise(1.6, 8, 0.66, warp=1.6), [(0.38, (0.10, 0.13, 0.13)), (0.50, (0.50, 0.52, 0.50)), (0.60, (0.78, 0.78, 0.74))]))
    prism(ring_, 0.04, m, 0.008, (0, sy - 0.06, z + 0.05), (math.pi / 2, 0, 0))
    tube([(a * 1.04, sy - 0.08, z + 0.05 + 0.60 + (b - 0.60) * 1.04) for a, b in ring_ + ring_[:1]], 0.022, w, 12, caps=False)
    arm = [(-0.50, 0), (0.54, 0), (0.54, 0.50), (0.36, 0.46), (0.30, 0.32), (0.10, 0.30), (0.02, 0.20), (-0.34, 0.20), (-0.50, 0.16)]
    for s in (-1, 1):
        prism(
            smooth(arm, 4, True),
            0.08,
            w,
            0.018,
            (s * 0.74, 0.0, z + 0.05),
            (math.pi / 2, 0, math.pi / 2),
            [smooth([(-0.30, 0.05), (0.40, 0.05), (0.40, 0.26), (0.16, 0.20), (0.05, 0.12), (-0.30, 0.12)], 4, True)],
        )
    return dict(pitch=12, spin=-24)


def table(top, h, wood_, legs=0.05, apron=0.16, inset=0.06, deep=False, stretch=None, hump=False, carve_=None, round_=False):
    """Square, long or low tables; top: width, depth, thickness."""
    W, D, T = top
    w, wx = wood_(), wood_(0)
    box((W, D, T), (0, 0, h - T / 2), wx, 0.022, seg=4)
    x, y = W - 2 * legs - 2 * inset, D - 2 * legs - 2 * inset * 0.6
    legs4(x, y, h - T, legs, w, section='round' if round_ else None, splay=0.03 if round_ else 0)
    box((x, y, 0.07), (0, 0, h - T - 0.035), wx, 0.01)
    for s in (-1, 1):
        if carve_:
            relief_board(x - 2 * legs, apron, wx, carve_, at=(0, s * y / 2 - (0.03 if s < 0 else -0.03), h - T - 0.05 - apron), soft=8)
        else:
            a = apron
            q = x / 2 - legs
            prism(
                smooth(
                    [
                        (-q, 0),
                        (q, 0),
                        (q, -a),
                        (q - 0.05, -a * 0.9),
                        (q - 0.12, -a * 0.42),
                        (0, -a * 0.36),
                        (-q + 0.12, -a * 0.42),
                        (-q + 0.05, -a * 0.9),
                        (-q, -a),
                    ],
                    6,
                ),
                0.035,
                wx,
                0.006,
                (0, s * y / 2, h - T - 0.06),
                (math.pi / 2, 0, 0),
            )
        a = apron
        q = y / 2 - legs
        prism(
            smooth(
                [
                    (-q, 0),
                    (q, 0),
                    (q, -a),
                    (q - 0.05, -a * 0.9),
                    (q - 0.12, -a * 0.42),
                    (0, -a * 0.36),
                    (-q + 0.12, -a * 0.42),
                    (-q + 0.05, -a * 0.9),
                    (-q, -a),
                ],
                6,
            ),
            0.035,
            w,
            0.006,
            (s * x / 2, 0, h - T - 0.06),
            (math.pi / 2, 0, math.pi / 2),
        )
        if hump:
            tube(
                spline(
                    [
                        (-x / 2, s * y / 2, h - T - 0.34),
                        (-x * 0.34, s * y / 2, h - T - 0.34),
                        (-x * 0.28, s * y / 2, h - T - 0.24),
                        (x * 0.28, s * y / 2, h - T - 0.24),
                        (x * 0.34, s * y / 2, h - T - 0.34),
                        (x / 2, s * y / 2, h - T - 0.34),
                    ],
                    10,
                ),
                0.028,
                wx,
                16,
            )
            tube(
                spline(
                    [
                        (s * x / 2, -y / 2, h - T - 0.34),
                        (s * x / 2, -y * 0.34, h - T - 0.34),
                        (s * x / 2, -y * 0.28, h - T - 0.24),
                        (s * x / 2, y * 0.28, h - T - 0.24),
                        (s * x / 2, y * 0.34, h - T - 0.34),
                        (s * x / 2, y / 2, h - T - 0.34),
                    ],
                    10,
                ),
                0.028,
                w,
                16,
            )
    return x, y


def eight_seats():
    """The square table of every elm-wood farmhouse; a blue bowl has been left on it."""
    table((1.72, 1.72, 0.09), 1.52, elm, 0.062, 0.15, hump=True)
    c = Canvas(1200, 400, WHITE)
    lotus_scroll(c, 200, 300, 6, 60, (0.1, 0.15, 0.4), (0.4, 0.5, 0.75), lw=5)
    lathe(spline([(0.09, 1.52), (0.10, 1.55), (0.20, 1.62), (0.25, 1.72)], 8), porcelain(c.array()), 80, at=(0.30, -0.2, 0))
    lathe(spline([(0.25, 1.72), (0.19, 1.63), (0.001, 1.57)], 8), porcelain(None), 60, at=(0.30, -0.2, 0))
    return dict(pitch=15, spin=24)


def altar_table():
    """Long and narrow, its ends turned up, panels between the legs."""
    w, wx = elm(), elm(0)
    box((2.9, 0.56, 0.09), (0, 0, 1.34), wx, 0.02)
    end = smooth([(0, 0), (0.22, 0), (0.30, 0.10), (0.36, 0.16), (0.30, 0.18), (0.20, 0.12), (0.0, 0.09)], 6, True)
    for s in (-1, 1):
        prism([(s * a, b) for a, b in end][::s], 0.56, wx, 0.012, (s * 1.36, 0, 1.30), (math.pi / 2, 0, 0))
        for y in (-1, 1):
            box((0.10, 0.08, 1.30), (s * 1.08, y * 0.20, 0.65), w, 0.014)
        box((0.16, 0.60, 0.09), (s * 1.08, 0, 0.05), w, 0.02)

        def d(c, W, H):
            c.frame(W * 0.06, H * 0.03, W * 0.88, H * 0.94, 22, 1.0)
            for k in range(3):
                cloud(c, W * 0.5, H * (0.22 + 0.28 * k), W * 0.22, 0.0, 1.0, 8, 1 if k % 2 else -1)

        relief_board(0.34, 1.0, w, d, 400, 0.03, (s * 1.08, 0, 0.16), (0, 0, s * math.pi / 2))
    relief_board(2.06, 0.20, wx, curls, 1400, 0.028, (0, -0.22, 1.08))
    for s in (-1, 1):
        prism(
            smooth([(0, 0), (0.30, 0), (0.26, -0.08), (0.14, -0.12), (0.08, -0.30), (0, -0.34)], 6, True),
            0.04,
            wx,
            0.008,
            (s * -1.04, -0.22, 1.10),
            (math.pi / 2, 0, 0) if s > 0 else (math.pi / 2, math.pi, 0),
        )
    return dict(pitch=11, spin=-20)


def desk():
    """Writing table of nanmu with three drawers; paper and brush on top."""
    table((2.4, 1.06, 0.08), 1.36, nanmu, 0.05, 0.10)
    w, br = nanmu(), metal((0.80, 0.56, 0.24), 0.28)
    for i in (-1, 0, 1):
        box((0.68, 0.05, 0.22), (i * 0.70, -0.42, 1.14), w, 0.012)
        box((0.60, 0.03, 0.15), (i * 0.70, -0.445, 1.14), nanmu(), 0.02)
        move(lathe([(0.055, 0), (0.055, 0.012), (0.001, 0.014)], br, 24), (i * 0.70, -0.46, 1.16), (math.pi / 2, 0, 0))
        ring(0.034, 0.007, br, (i * 0.70, -0.475, 1.12), (math.pi / 2, 0, 0))
    a = aged(500, 800, (0.93, 0.88, 0.76), 3)
    c = Canvas(800, 500, (1, 1, 1))
    for i, s in enumerate(('宁静致远', '淡泊明志')):
        c.text(s, 560 - i * 220, 40, 100, 'running', INK, down=True, step=104)
    flat(0.80, 0.50, a * c.array(), at=(-0.25, -0.05, 1.363))
    lathe(spline([(0.09, 1.36), (0.10, 1.38), (0.10, 1.64), (0.10, 1.66)], 6), rosewood(), 40, at=(0.80, 0.18, 0))
    lathe([(0.095, 1.655), (0.001, 1.64)], plain((0.01, 0.01, 0.01)), 30, at=(0.80, 0.18, 0))
    for k in range(4):
        tube([(0.80 + 0.02 * k - 0.03, 0.18, 1.5), (0.76 + 0.06 * k, 0.16 + 0.03 * k, 1.98 - 0.03 * k)], 0.011, plain((0.5, 0.3, 0.1), 0.3), 8)
        lathe(spline([(0.012, 0), (0.022, 0.04), (0.001, 0.13)], 6), plain((0.5, 0.36, 0.2), 0.7), 12, at=(0.757 + 0.062 * k, 0.16 + 0.03 * k, 1.97 - 0.03 * k))
    return dict(pitch=16, spin=18)


def painting_table():
    """Zitan: a single board, legs that swell inward to a hoof, an apron carved with cloud heads."""
    w, wx = zitan(), zitan(0)
    W, D, h = 2.75, 1.05, 1.30
    box((W, D, 0.09), (0, 0, h - 0.045), wx, 0.02)
    box((W - 0.16, D - 0.14, 0.10), (0, 0, h - 0.14), wx, 0.03)
    for x in (-1, 1):
        for y in (-1, 1):
            p = spline(
                [
                    (x * (W / 2 - 0.16), y * (D / 2 - 0.12), h - 0.18),
                    (x * (W / 2 - 0.10), y * (D / 2 - 0.08), h - 0.40),
                    (x * (W / 2 - 0.17), y * (D / 2 - 0.13), 0.45),
                    (x * (W / 2 - 0.19), y * (D / 2 - 0.15), 0.16),
                    (x * (W / 2 - 0.26), y * (D / 2 - 0.21), 0.0),
                ],
                14,
            )
            tube(
                p,
                np.interp(np.linspace(0, 1, len(p)), [0, 0.2, 0.7, 0.92, 1], [0.115, 0.115, 0.070, 0.088, 0.095]),
                w,
                4,
                section=np.array([(1, 1), (-1, 1), (-1, -1), (1, -1)]) * 0.8,
            )

    def d(c, a, b):
        curls(c, a, b * 0.8)
        for s in (0.12, 0.88):
            c.line(spiral(a * s, b * 0.5, b * 0.3, 1.7), b * 0.09, 1.0)

    relief_board(W - 0.46, 0.24, wx, d, 1500, 0.035, (0, -D / 2 + 0.07, h - 0.42))
    relief_board(W - 0.46, 0.24, wx, d, 1500, 0.035, (0, D / 2 - 0.10, h - 0.42))
    for s in (-1, 1):
        relief_board(D - 0.36, 0.24, w, curls, 700, 0.03, (s * (W / 2 - 0.08), 0, h - 0.42), (0, 0, s * math.pi / 2))
    return dict(
        pitch=12,
        spin=-22,
    )


def stool():
    """Round stool of beech, legs bent like a drum's staves, a ring for a foot."""
    w = beech()
    lathe(spline([(0.001, 1.20), (0.50, 1.20), (0.60, 1.19), (0.64, 1.14), (0.60, 1.08), (0.50, 1.06)], 8), w, 140)
    lathe(spline([(0.56, 1.08), (0.60, 1.02), (0.58, 0.96), (0.50, 0.96)], 6), w, 140)
    for k in range(5):
        a = k * 1.257 + 0.3
        p = spline([(0.53, 0, 1.0), (0.68, 0, 0.84), (0.70, 0, 0.55), (0.62, 0, 0.24), (0.56, 0, 0.10)], 12)
        tube([(r * math.cos(a), r * math.sin(a), z) for r, _, z in p], np.interp(np.linspace(0, 1, len(p)), [0, 0.4, 1], [0.085, 0.060, 0.050]), w, 20)
        b = a + 0.628
        prism(
            smooth([(-0.27, 0), (0.27, 0), (0.25, -0.14), (0.12, -0.07), (0, -0.09), (-0.12, -0.07), (-0.25, -0.14)], 6),
            0.03,
            w,
            0.006,
            (0.54 * math.cos(b), 0.54 * math.sin(b), 0.98),
            (math.pi / 2, 0, b + math.pi / 2),
        )
    ring(0.57, 0.045, w, (0, 0, 0.10))
    for k in range(5):
        lathe([(0.05, 0), (0.045, 0.08), (0.001, 0.08)], w, 20, at=(0.57 * math.cos(k * 1.257 + 0.3), 0.57 * math.sin(k * 1.257 + 0.3), 0))
    return dict(pitch=17)


def camphor_chest():
    """A dowry chest: carved front with two cranes, brass lock and corners."""
    w, br = camphor(), metal((0.82, 0.57, 0.24), 0.3, 0.8)
    box((2.2, 1.15, 1.02), (0, 0, 0.62), w, 0.02)
    box((2.3, 1.25, 0.13), (0, 0, 0.07), w, 0.03)
    box((2.28, 1.22, 0.20), (0, 0, 1.23), w, 0.04)
    import creatures as cr

    def d(c, W, H):
        c.frame(24, 24, W - 48, H - 48, 18, 1.0)
        for s in (-1, 1):
            cr.crane(c, W / 2 + s * W * 0.30, H * 0.52, H * 0.27, 0.0, 1.0, -s, 7)
            for y in (0.2, 0.82):
                cloud(c, W / 2 + s * W * 0.17, H * y, H * 0.09, 0.0, 1.0, 6, s)
            for k in range(3):
                o, _ = leafshape(W / 2 + s * W * 0.44, H * 0.9, -1.57 + (k - 1) * 0.4, H * 0.5, H * 0.03, 0.2)
                c.fill(o, 1.0)
        shou(c, W / 2, H * 0.78, H * 0.12, 1.0, 7)

    relief_board(2.02, 0.80, w, d, 1500, 0.035, (0, -0.585, 0.20))
    lathe_ = [lathe([(0.22, 0), (0.22, 0.02), (0.19, 0.03), (0.001, 0.03)], br, 60)]
    for o in lathe_:
        move(o, (0, -0.62, 1.06), (math.pi / 2, 0, 0))
    box((0.15, 0.04, 0.26), (0, -0.665, 1.12), br, 0.02)
    tube([(-0.13, -0.70, 0.98), (0.13, -0.70, 0.98)], 0.035, br, 16)
    tube(spline([(-0.11, -0.70, 0.98), (-0.11, -0.72, 0.90), (0.11, -0.72, 0.90), (0.11, -0.70, 0.98)], 6), 0.014, br, 10)
    for x in (-1, 1):
        for z in (0.18, 1.24):
            box((0.20, 0.03, 0.16), (x * 1.03, -0.615, z), br, 0.01)
        move(ring(0.13, 0.018, br), (x * 1.13, 0, 0.80), (0, math.pi / 2, 0))
    return dict(pitch=15, spin=22)


def curio_shelf():
    """Uneven compartments, each with its small treasure."""
    w, wx = zitan(), zitan(0)
    W, H, D = 1.9, 2.3, 0.42
    v = lambda x, z0, z1: box((0.045, D, z1 - z0), (x, 0, (z0 + z1) / 2), w, 0.008)
    h = lambda z, x0, x1: box((x1 - x0, D, 0.045), ((x0 + x1) / 2, 0, z), wx, 0.008)
    for x in (-W / 2, W / 2):
        v(x, 0, H)
    for z in (0.20, 0.72, H):
        h(z, -W / 2, W / 2)
    v(0.10, 0.72, 1.28)
    h(1.28, -W / 2, 0.42)
    v(0.42, 1.28, 1.80)
    h(1.80, -0.30, W / 2)
    v(-0.30, 1.28, H)
    h(1.42, 0.42, W / 2)
    h(1.66, -W / 2, -0.30)
    box((W, 0.02, H - 0.2), (0, D / 2, H / 2 + 0.1), plain((0.035, 0.016, 0.012), 0.7), 0.004)
    for s in (-1, 1):
        relief_board(W / 2 - 0.08, 0.44, wx, curls, 600, 0.02, (s * W / 4, -D / 2 + 0.01, 0.24))
        lathe([(0.001, 0.02), (0.03, 0.015), (0.03, 0)], metal(), 16).location = (s * 0.06, -D / 2 - 0.03, 0.46)
    pots = [
        ('blue', -0.62, 0.745, 0.46),
        ('cel', -0.14, 0.745, 0.34),
        ('red', 0.55, 0.745, 0.52),
        ('gold', -0.62, 1.305, 0.26),
        ('jade', 0.06, 1.305, 0.38),
        ('white', 0.70, 1.445, 0.28),
        ('bronze', -0.62, 1.685, 0.42),
        ('teal', 0.10, 1.825, 0.36),
        ('wood', 0.62, 1.825, 0.34),
    ]
    for i, (k, x, z, s) in enumerate(pots):
        m = dict(
            blue=porcelain(None, (0.03, 0.07, 0.32)),
            cel=celadon((0.34, 0.46, 0.38), 9),
            red=porcelain(None, (0.40, 0.015, 0.01)),
            gold=gilt(),
            jade=jade(),
            white=porcelain(),
            bronze=bronze(0.7),
            teal=porcelain(None, (0.03, 0.30, 0.34)),
            wood=porcelain(None, (0.62, 0.42, 0.06)),
        )[k]
        P = [
            [(0.13, 0), (0.17, 0.04), (0.30, 0.45), (0.22, 0.74), (0.11, 0.86), (0.16, 1.0)],
            [(0.18, 0), (0.34, 0.35), (0.30, 0.65), (0.12, 0.80), (0.10, 0.95), (0.13, 1.0)],
            [(0.16, 0), (0.30, 0.28), (0.30, 0.48), (0.10, 0.66), (0.09, 0.92), (0.15, 1.0)],
            [(0.20, 0), (0.24, 0.15), (0.46, 0.50), (0.56, 0.85)],
        ][i % 4]
        lathe(spline([(a * s, b * s) for a, b in P], 8), m, 60, at=(x, -0.02, z))
    return dict(pitch=8, spin=-22)


def dresser():
    """A bride's dressing table: round mirror, two small drawers above, three below."""
    w, wx = wood((0.10, 0.028, 0.010), (0.38, 0.13, 0.045)), wood((0.10, 0.028, 0.010), (0.38, 0.13, 0.045), axis=0)
    br = metal((0.88, 0.64, 0.30), 0.24)
    box((1.60, 0.72, 0.07), (0, 0, 1.10), wx, 0.02)
    box((1.50, 0.64, 0.34), (0, 0, 0.90), w, 0.012)
    for x in (-1, 1):
        for y in (-1, 1):
            lathe(
                spline([(0.030, 0), (0.045, 0.05), (0.035, 0.12), (0.055, 0.34), (0.035, 0.60), (0.060, 0.70), (0.060, 0.76)], 8),
                w,
                30,
                at=(x * 0.68, y * 0.26, 0),
            )
    knob = lambda x, y, z: move(lathe(spline([(0.015, 0), (0.015, 0.02), (0.032, 0.04), (0.001, 0.06)], 6), br, 20), (x, y, z), (math.pi / 2, 0, 0))
    for i in (-1, 0, 1):
        box((0.46, 0.03, 0.25), (i * 0.49, -0.325, 0.90), w, 0.015)
        knob(i * 0.49, -0.34, 0.90)
    for s in (-1, 1):
        box((0.40, 0.40, 0.26), (s * 0.58, 0.12, 1.27), w, 0.015)
        box((0.33, 0.03, 0.19), (s * 0.58, -0.09, 1.27), wx, 0.014)
        knob(s * 0.58, -0.105, 1.27)
        box((0.44, 0.44, 0.03), (s * 0.58, 0.12, 1.41), wx, 0.01)
    mir = Mat('mirror', metal=1.0, rough=0.03, base=(0.62, 0.62, 0.62))
    o = lathe([(0.001, 0), (0.50, 0), (0.50, 0.02)], mir, 120)
    move(o, (0, 0.16, 1.86), (math.radians(84), 0, 0))
    for r, k in ((0.545, 0.045), (0.50, 0.016)):
        o = ring(r, k, w if k > 0.02 else br, (0, 0.16, 1.86), (math.radians(84), 0, 0))
    for s in (-1, 1):
        lathe(
            spline([(0.05, 1.12), (0.03, 1.2), (0.045, 1.5), (0.03, 1.8), (0.045, 1.95), (0.03, 2.02), (0.05, 2.08), (0.001, 2.14)], 8),
            w,
            24,
            at=(s * 0.62, 0.20, 0),
        )
        tube([(s * 0.62, 0.20, 1.86), (s * 0.53, 0.18, 1.86)], 0.018, br, 10)
    prism(
        smooth([(-0.24, 0), (0.24, 0), (0.20, 0.08), (0.08, 0.12), (0, 0.20), (-0.08, 0.12), (-0.20, 0.08)], 6, True),
        0.05,
        w,
        0.01,
        (0, 0.20, 2.41),
        (math.pi / 2, 0, 0),
    )
    prism(
        smooth([(-0.70, 0), (0.70, 0), (0.68, -0.16), (0.5, -0.06), (0.2, -0.05), (0, -0.11), (-0.2, -0.05), (-0.5, -0.06), (-0.68, -0.16)], 6),
        0.03,
        wx,
        0.006,
        (0, -0.30, 0.74),
        (math.pi / 2, 0, 0),
    )
    lathe(spline([(0.07, 1.14), (0.10, 1.18), (0.10, 1.24), (0.03, 1.29), (0.001, 1.31)], 8), porcelain(None, (0.75, 0.35, 0.36)), 40, at=(-0.12, -0.18, 0))
    box((0.24, 0.07, 0.02), (0.16, -0.20, 1.145), plain((0.55, 0.30, 0.08), 0.3), 0.008, (0, 0, 0.3))
    return dict(pitch=9, spin=16)


def wardrobe():
    """顶箱柜: two doors below, two above, great round plates of brass."""
    w, wx, br = yellow(), yellow(0), metal((0.88, 0.62, 0.27), 0.22, 0.5)
    W, D, H, T = 1.36, 0.66, 1.78, 2.42
    for z0, z1 in ((0.16, H), (H + 0.02, T)):
        box((W, D, z1 - z0), (0, 0, (z0 + z1) / 2), w, 0.015)
        for s in (-1, 1):
            hh = z1 - z0 - 0.10
            box((W / 2 - 0.05, 0.03, hh), (s * (W / 4 - 0.012), -D / 2 - 0.005, (z0 + z1) / 2), w, 0.012)
            slab(
                W / 2 - 0.17,
                hh - 0.12,
                wood((0.30, 0.125, 0.038), (0.55, 0.27, 0.09), scale=1.6, axis=2, gloss=0.45),
                n=3,
                thick=0.01,
                at=(s * (W / 4 - 0.012), -D / 2 - 0.024, z0 + 0.11),
            )
            for q in (0.18, 0.82):
                box((0.05, 0.03, 0.15), (s * (W / 2 - 0.035), -D / 2 - 0.015, z0 + (z1 - z0) * q), br, 0.006)
        zc = z0 + (z1 - z0) * 0.52
        r = 0.20 if z0 < 1 else 0.12
        move(lathe([(r, 0), (r, 0.012), (r * 0.94, 0.018), (0.001, 0.018)], br, 90), (0, -D / 2 - 0.022, zc), (math.pi / 2, 0, 0))
        box((0.006, 0.02, r * 2), (0, -D / 2 - 0.042, zc), plain((0.05, 0.03, 0.01)), 0.001)
        for s in (-1, 1):
            box((0.03, 0.05, 0.09), (s * 0.035, -D / 2 - 0.055, zc), br, 0.008)
            prism(
                smooth([(0, 0.05), (0.04, 0), (0.03, -0.08), (0, -0.12), (-0.03, -0.08), (-0.04, 0)], 6, True),
                0.012,
                br,
                0.003,
                (s * 0.085, -D / 2 - 0.05, zc - 0.02),
                (math.pi / 2, 0, 0),
            )
    for x in (-1, 1):
        for y in (-1, 1):
            box((0.10, 0.10, 0.20), (x * (W / 2 - 0.05), y * (D / 2 - 0.05), 0.10), w, 0.012)
    prism(
        smooth(
            [(-W / 2 + 0.1, 0), (W / 2 - 0.1, 0), (W / 2 - 0.12, -0.13), (W / 2 - 0.24, -0.05), (0, -0.04), (-W / 2 + 0.24, -0.05), (-W / 2 + 0.12, -0.13)], 6
        ),
        0.03,
        wx,
        0.006,
        (0, -D / 2 + 0.02, 0.17),
        (math.pi / 2, 0, 0),
    )
    return dict(pitch=7, spin=24)


def brush_pot():
    """Turned from one block of rosewood; brushes stand in it."""
    w = wood((0.045, 0.012, 0.005), (0.30, 0.095, 0.036), scale=0.8)
    lathe(spline([(0.001, 0), (0.58, 0), (0.62, 0.03), (0.62, 0.3), (0.60, 0.7), (0.62, 1.14), (0.64, 1.20), (0.62, 1.235), (0.55, 1.235)], 10), w, 160)
    lathe([(0.56, 1.235), (0.54, 1.1), (0.54, 0.1), (0.001, 0.1)], plain((0.05, 0.02, 0.012), 0.6), 120)
    b = [plain((0.52, 0.32, 0.12), 0.32, coat=0.4), plain((0.10, 0.03, 0.015), 0.3, coat=0.4), plain((0.70, 0.62, 0.44), 0.3, coat=0.4)]
    hair = [plain((0.62, 0.50, 0.34), 0.75, sheen=0.5), plain((0.25, 0.13, 0.06), 0.75, sheen=0.5)]
    for i, (a, t, L, r) in enumerate(
        ((0.2, 0.30, 1.75, 0.040), (1.5, 0.34, 1.95, 0.034), (2.6, 0.30, 1.65, 0.050), (3.8, 0.36, 2.0, 0.030), (5.0, 0.28, 1.85, 0.044))
    ):
        p0 = np.array((-0.30 * math.cos(a), -0.30 * math.sin(a), 0.12))
        d = np.array((math.cos(a) * t, math.sin(a) * t, 1.0))
        d /= np.linalg.norm(d)
        tube([p0, p0 + d * L], r, b[i % 3], 20)
        tube([p0 + d * (L - 0.02), p0 + d * (L + 0.05)], r * 1.2, plain((0.02, 0.014, 0.01), 0.3), 20)
        q = np.linspace(0, 1, 20)
        tube([p0 + d * (L + 0.05 + 0.42 * k) for k in q], 0.003 + r * 1.35 * np.sin(np.pi * np.clip(0.25 + q * 0.75, 0, 1)) ** 0.8, hair[i % 2], 18)
    return dict(pitch=14)


def shop_board():
    """A name board: gilt characters on black lacquer, carved and gilded frame."""
    blk, g, red = plain((0.012, 0.008, 0.007), 0.22, coat=0.8), gilt(), plain((0.36, 0.025, 0.012), 0.3, coat=0.5)
    W, H = 2000, 640
    c = Canvas(W, H, 0.0)
    for i, ch in enumerate('萃古齋'[::-1]):
        characters(c, ch, [(400 + i * 600, 330)], 400, 18, 'brush')
    m = Mat('board', rough=0.25, spec=0.5, coat=0.5)
    k = m.tex(nd.gaussian_filter(c.grey(), 1), True)
    m.set(base=m.mix(k, (0.010, 0.007, 0.006), (0.95, 0.62, 0.22)), metal=k)
    slab(2.5, 0.80, m, relief=raised(c, 14), amp=0.04, n=620, thick=0.06, at=(0, 0, 0.22))

    def d(c, a, b):
        curls(c, a, b)

    for z in (0.04, 1.02):
        relief_board(2.90, 0.18, g, d, 1800, 0.035, (0, -0.03, z), thick=0.07)
    for s in (-1, 1):

        def e(c, a, b):
            for k in range(5):
                c.line(spiral(a * 0.5, b * (0.1 + 0.2 * k), a * 0.34, 1.5, 0, 1 if k % 2 else -1), a * 0.12, 1.0)

        relief_board(0.19, 0.80, g, e, 240, 0.03, (s * 1.345, -0.03, 0.22), thick=0.07)
    for s in (-1, 1):
        prism(
            smooth([(-0.2, 0), (0.2, 0), (0.16, 0.07), (0.06, 0.10), (0.04, 0.26), (-0.04, 0.26), (-0.06, 0.10), (-0.16, 0.07)], 6, True),
            0.10,
            rosewood(),
            0.01,
            (s * 0.8, 0.02, -0.14),
            (math.pi / 2, 0, math.pi / 2),
        )
    return dict(pitch=8, spin=-13)


def throne():
    """Zitan, nine carved dragons among clouds, a yellow silk cushion."""
    w, wx = zitan(), zitan(0)
    z = 0.74

    def dr(p, k=1.0):
        def f(c, a, b):
            c.frame(16, 16, a - 32, b - 32, 20, 1.0)
            for x, y, s in ((0.10, 0.2, 1), (0.88, 0.25, -1), (0.12, 0.82, 1), (0.86, 0.8, -1), (0.5, 0.9, 1)):
                cloud(c, a * x, b * y, b * 0.09 * k, 0.0, 1.0, 6, s)
            dragon(c, [(a * x, b * y) for x, y in p], b * 0.15 * k, 1.0, 0.0, None, 1.0, 6, 5)
            c.disc(a * 0.5, b * 0.30, b * 0.05, 1.0)

        return f

    box((2.1, 1.25, 0.12), (0, 0, z), wx, 0.03)
    box((1.96, 1.12, 0.10), (0, 0, z - 0.10), wx, 0.02)
    relief_board(1.84, 0.24, wx, curls, 1400, 0.03, (0, -0.57, z - 0.38))
    for x in (-1, 1):
        for y in (-1, 1):
            p = spline([(x * 0.94, y * 0.50, z - 0.1), (x * 1.0, y * 0.55, 0.42), (x * 0.93, y * 0.49, 0.18), (x * 0.84, y * 0.42, 0.07)], 10)
            tube(p, np.interp(np.linspace(0, 1, len(p)), [0, 0.5, 1], [0.13, 0.09, 0.11]), w, 20)
    box((2.2, 1.35, 0.07), (0, 0, 0.035), wx, 0.02)
    out = smooth(
        [
            (-1.0, 0),
            (1.0, 0),
            (1.0, 0.80),
            (0.86, 0.94),
            (0.62, 0.96),
            (0.52, 1.14),
            (0.26, 1.20),
            (0, 1.32),
            (-0.26, 1.20),
            (-0.52, 1.14),
            (-0.62, 0.96),
            (-0.86, 0.94),
            (-1.0, 0.80),
        ],
        6,
        True,
    )
    prism(out, 0.10, w, 0.025, (0, 0.56, z + 0.05), (math.pi / 2, 0, 0))
    relief_board(
        1.34,
        0.94,
        w,
        dr([(0.20, 0.70), (0.36, 0.82), (0.58, 0.72), (0.66, 0.52), (0.48, 0.42), (0.34, 0.30), (0.46, 0.16), (0.60, 0.20)]),
        1300,
        0.05,
        (0, 0.50, z + 0.09),
    )
    for s in (-1, 1):
        prism(
            smooth([(-0.55, 0), (0.56, 0), (0.56, 0.62), (0.40, 0.66), (0.22, 0.56), (0.10, 0.42), (-0.30, 0.40), (-0.50, 0.34)], 5, True),
            0.10,
            w,
            0.02,
            (s * 1.0, 0, z + 0.05),
            (math.pi / 2, 0, math.pi / 2),
        )
        relief_board(
            0.80,
            0.32,
            w,
            dr([(0.10, 0.66), (0.30, 0.80), (0.50, 0.52), (0.68, 0.36), (0.84, 0.50)], 1.3),
            900,
            0.035,
            (s * 0.945, 0, z + 0.09),
            (0, 0, -s * math.pi / 2),
        )
    c = Canvas(900, 700, (0.82, 0.58, 0.12))
    for i in range(12):
        for j in range(9):
            cloud(c, i * 80 + 40 * (j % 2), j * 80 + 40, 18, (0.93, 0.76, 0.30), (0.88, 0.66, 0.18), 2)
    shou(c, 450, 350, 130, (0.70, 0.12, 0.06), 12)
    m = silk(c.array())
    box((1.74, 0.96, 0.14), (0, -0.04, z + 0.12), silk(None, (0.66, 0.42, 0.05)), 0.06, seg=5)
    flat(1.62, 0.84, None, m, (0, -0.04, z + 0.192))
    return dict(pitch=12, spin=14)


def round_chair():
    w = wood((0.05, 0.014, 0.006), (0.27, 0.088, 0.034), scale=1.3)
    r = 0.036
    sx, sy, z = 0.58, 0.43, 1.02
    rail = spline(
        [
            (-0.67, -0.50, 1.40),
            (-0.70, -0.36, 1.44),
            (-0.70, -0.05, 1.54),
            (-0.58, 0.30, 1.74),
            (-0.28, 0.50, 1.90),
            (0, 0.54, 1.93),
            (0.28, 0.50, 1.90),
            (0.58, 0.30, 1.74),
            (0.70, -0.05, 1.54),
            (0.70, -0.36, 1.44),
            (0.67, -0.50, 1.40),
        ],
        14,
    )
    k = np.linspace(-1, 1, len(rail))
    tube(rail, 0.040 + 0.012 * np.abs(k) ** 4, w, 24)
    for s in (-1, 1):
        tube(
            spline([(s * (sx + 0.05), -sy - 0.03, 0), (s * sx, -sy, z), (s * (sx + 0.02), -sy + 0.01, 1.2), (s * 0.70, -0.34, 1.43)], 14), r, w
        )  # front leg and goose neck
        tube(spline([(s * (sx + 0.04), sy + 0.05, 0), (s * sx, sy, z), (s * (sx - 0.02), sy + 0.02, 1.4), (s * 0.54, 0.36, 1.76)], 14), r, w)
        tube(spline([(s * sx, 0.0, z), (s * (sx + 0.09), 0, 1.25), (s * 0.705, -0.03, 1.53)], 12), 0.024, w)
        tube([(s * (sx + 0.03), -sy - 0.02, 0.26), (s * (sx + 0.03), sy + 0.03, 0.26)], 0.026, w)
        o = prism(
            smooth([(-0.40, 0), (0.40, 0), (0.40, -0.22), (0.35, -0.20), (0.30, -0.09), (0, -0.05), (-0.30, -0.09), (-0.35, -0.20), (-0.40, -0.22)], 6),
            0.03,
            w,
            0.006,
            (s * (sx + 0.0), 0, z - 0.05),
            (math.pi / 2, 0, math.pi / 2),
        )
    box((2 * sx + 0.16, 2 * sy + 0.16, 0.075), (0, 0, z), w, 0.028, seg=4)
    c = Canvas(800, 600, (0.66, 0.50, 0.27))
    for i in range(80):
        c.line([(i * 10, 0), (i * 10, 600)], 3, (0.36, 0.24, 0.10))
        c.line([(0, i * 10), (800, i * 10)], 3, (0.62, 0.46, 0.24))
    cane = Mat('cane', rough=0.55)
    cane.set(base=cane.tex(c.array()))
    grid(np.array([[(x, y, z + 0.040) for y in (-sy + 0.03, sy - 0.03)] for x in (-sx + 0.03, sx - 0.03)]), cane)
    for y in (-sy - 0.03, sy + 0.04):
        tube([(-sx - 0.05, y, 0.16 if y < 0 else 0.34), (sx + 0.05, y, 0.16 if y < 0 else 0.34)], 0.028, w)
    prism(
        smooth(
            [
                (-0.56, 0),
                (0.56, 0),
                (0.56, -0.30),
                (0.50, -0.27),
                (0.44, -0.12),
                (0.16, -0.08),
                (0, -0.13),
                (-0.16, -0.08),
                (-0.44, -0.12),
                (-0.50, -0.27),
                (-0.56, -0.30),
            ],
            6,
        ),
        0.03,
        w,
        0.006,
        (0, -sy, z - 0.04),
        (math.pi / 2, 0, 0),
    )
    W, H = 420, 1200
    c = Canvas(W, H, 0.0)
    c.disc(W / 2, 330, 120, 1.0, 1, 14)
    for s in (-1, 1):
        c.line(spiral(W / 2 + s * 52, 300, 46, 1.4, math.pi / 2, s), 14, 1.0)
    c.line(smooth([(W / 2 - 70, 350), (W / 2, 410), (W / 2 + 70, 350)], 8), 14, 1.0)
    c.disc(W / 2, 250, 18, 1.0)
    slab(
        0.34,
        0.90,
        w,
        relief=emboss(c.grey() > 0.5, 8),
        amp=0.022,
        n=420,
        thick=0.03,
        bend=lambda x, z: 0.42 + 0.12 * z + 0.05 * np.sin((z - 0.1) * 5.0) - 0.10 * x * x,
        at=(0, 0, z + 0.02),
    )
    return dict(pitch=13, spin=-28)
