"""钟表: clocks with pendulums, watches with straps."""

from paperwork import *
import creatures as cr

ROMAN = ('XII', 'I', 'II', 'III', 'IIII', 'V', 'VI', 'VII', 'VIII', 'IX', 'X', 'XI')


def dial(n=1000, roman=True, face=(0.93, 0.91, 0.84), ink=(0.03, 0.03, 0.05), rim=True, text=(), size=None, extra=None, bars=False, r=0.355, arabic=False):
    """An enamelled or printed dial."""
    c = Canvas(n, n, face)
    for i in range(12):
        a = i * math.pi / 6
        x, y = n / 2 + n * r * math.sin(a), n / 2 - n * r * math.cos(a)
        if bars:
            with c.at(x, y, a):
                c.rect(-n * 0.013, -n * 0.055, n * 0.026, n * 0.11, ink)
                if i == 0:
                    c.rect(n * 0.026, -n * 0.055, n * 0.020, n * 0.11, ink)
        elif roman:
            with c.at(x, y, a):
                c.text(ROMAN[i], 0, 0, n * (size or 0.104), 'song', ink, sx=0.78)
        else:
            c.text(str(i or 12), x, y, n * (size or 0.105), 'hei' if arabic else 'song', ink)
    for i in range(60):
        a = i * math.pi / 30
        c.line([(n / 2 + n * q * math.sin(a), n / 2 - n * q * math.cos(a)) for q in (0.448, 0.472)], n * (0.010 if i % 5 == 0 else 0.004), ink)
    if rim:
        c.disc(n / 2, n / 2, n * 0.474, ink, 1, n * 0.004)
        c.disc(n / 2, n / 2, n * 0.448, ink, 1, n * 0.003)
    for s, y, z, f, col in text:
        c.text(s, n / 2, n * y, n * z, f, col)
    if extra:
        extra(c, n)
    return c.array()


def face_plate(img, r, at, dome=0.03, coat=True):
    """The dial as a shallow standing dome of radius r; at is its centre."""
    n = img.shape[0]
    yy, xx = np.mgrid[-1:1:200j, -1:1:200j]
    m = enamel(img) if coat else printed(img, 0.4, 0.3)
    return carve((np.hypot(xx, yy) < 0.99).astype(np.float32), np.zeros((200, 200)), 2 * r, 0.03, 0, 260, 0.02, m, dome=dome, at=(at[0], at[1], at[2] - r))


def bezel(r, mat, at, w=0.10):
    o = lathe(spline([(r - w * 0.2, 0), (r, w * 0.5), (r + w * 0.5, w * 0.7), (r + w * 0.9, w * 0.3), (r + w, 0)], 8), mat, 120)
    return move(o, at, (math.pi / 2, 0, 0))


def hands(at, L, mat, h=10, m=10, style='spade', sec=None):
    """Hands at a given time, long one L."""
    x, y, z = at
    for a, l, w, d in (((h % 12 + m / 60) * math.pi / 6, L * 0.66, L * 0.085, 0), (m * math.pi / 30, L, L * 0.06, 0.010)):
        q = (
            [
                (-w * 0.3, -L * 0.14),
                (w * 0.3, -L * 0.14),
                (w * 0.35, l * 0.45),
                (w, l * 0.60),
                (w * 0.3, l * 0.78),
                (0, l),
                (-w * 0.3, l * 0.78),
                (-w, l * 0.60),
                (-w * 0.35, l * 0.45),
            ]
            if style == 'spade'
            else [(-w * 0.4, -L * 0.14), (w * 0.4, -L * 0.14), (w * 0.62, l * 0.5), (w * 0.34, l), (-w * 0.34, l), (-w * 0.62, l * 0.5)]
        )
        prism(q, 0.012, mat, min(0.003, L * 0.005), (x, y - d, z), (math.pi / 2, a, 0))
    if sec is not None:
        prism(
            [(-L * 0.008, -L * 0.2), (L * 0.008, -L * 0.2), (L * 0.008, L * 0.98), (-L * 0.008, L * 0.98)],
            0.006,
            plain((0.6, 0.03, 0.02), 0.3),
            0.001,
            (x, y - 0.02, z),
            (math.pi / 2, sec, 0),
        )
    move(lathe([(0.001, 0.030), (L * 0.06, 0.024), (L * 0.075, 0)], mat, 24), (x, y, z), (math.pi / 2, 0, 0))


def arched_clock():
    w = wood((0.045, 0.012, 0.005), (0.24, 0.074, 0.028))
    br = metal((0.90, 0.62, 0.26), 0.22, 0.7)

    def mould(W, D, z, h):
        box((W, D, h), (0, 0, z + h / 2), w, h * 0.35, seg=4)

    mould(1.62, 0.80, 0, 0.10)
    mould(1.50, 0.72, 0.10, 0.07)
    mould(1.40, 0.66, 0.17, 0.05)
    arch = (
        [(-0.60, 0), (0.60, 0), (0.60, 1.42)]
        + [(0.60 * math.cos(a), 1.42 + 0.52 * math.sin(a)) for a in np.linspace(0.05, math.pi - 0.05, 40)]
        + [(-0.60, 1.42)]
    )
    prism(arch, 0.52, w, 0.02, (0, 0, 0.22), (math.pi / 2, 0, 0))
    cap = [(0.74 * math.cos(a), 1.42 + 0.62 * math.sin(a)) for a in np.linspace(0, math.pi, 50)] + [
        (0.60 * math.cos(a), 1.42 + 0.52 * math.sin(a)) for a in np.linspace(math.pi, 0, 50)
    ]
    prism(cap, 0.66, w, 0.03, (0, 0, 0.22), (math.pi / 2, 0, 0))

    def lotus_mark(c, n):
        lotus(c, n / 2, n * 0.60, 62, -math.pi / 2, (0.45, 0.25, 0.08), (0.86, 0.68, 0.36), lw=3)

    face_plate(dial(extra=lotus_mark), 0.45, (0, -0.275, 1.62))
    cz = 1.62
    o = lathe(spline([(0.43, 0), (0.45, 0.05), (0.50, 0.07), (0.53, 0.03), (0.535, 0)], 8), br, 120)
    move(o, (0, -0.262, cz), (math.pi / 2, 0, 0))
    hands((0, -0.345, cz), 0.36, metal((0.05, 0.06, 0.10), 0.25, 0.2))
    box((0.86, 0.03, 0.66), (0, -0.262, 0.66), plain((0.006, 0.004, 0.003), 0.2, coat=0.6), 0.01)  # pendulum window
    for x, z, W, H in ((0, 1.0, 0.92, 0.04), (0, 0.33, 0.92, 0.04), (-0.44, 0.66, 0.04, 0.70), (0.44, 0.66, 0.04, 0.70)):
        box((W, 0.05, H), (x, -0.275, z), br, 0.012)
    tube([(0.03, -0.29, 0.98), (0.09, -0.29, 0.62)], 0.011, br, 10)
    o = lathe(spline([(0.001, 0.03), (0.09, 0.025), (0.135, 0.012), (0.145, 0)], 8), br, 60)
    move(o, (0.095, -0.285, 0.56), (math.pi / 2, 0, 0))
    for s in (-1, 1):
        lathe(
            spline(
                [
                    (0.055, 0.22),
                    (0.075, 0.24),
                    (0.075, 0.28),
                    (0.05, 0.31),
                    (0.047, 0.8),
                    (0.047, 1.32),
                    (0.05, 1.56),
                    (0.075, 1.59),
                    (0.075, 1.63),
                    (0.05, 1.64),
                ],
                8,
            ),
            w,
            40,
            at=(s * 0.655, -0.22, 0),
        )
    lathe(spline([(0.13, 2.24), (0.12, 2.28), (0.05, 2.31), (0.05, 2.34), (0.09, 2.40), (0.08, 2.47), (0.02, 2.53), (0.001, 2.56)], 8), br, 40)
    return dict(pitch=8, spin=-17)


def blued():
    return metal((0.05, 0.06, 0.12), 0.25, 0.2)


def screen_clock():
    """插屏钟: a movement behind a carved board, standing like a table screen."""
    w, br = wood((0.05, 0.014, 0.006), (0.25, 0.078, 0.03)), metal((0.90, 0.62, 0.26), 0.22, 0.7)
    W, H = 1000, 1400
    c = Canvas(W, H, 0.0)
    for s in (-1, 1):
        with c.at(500, 0, 0, s, 1):
            for y in (1120,):
                o = [(60, y), (160, y - 90), (300, y - 40), (420, y - 120)]
                c.brush(o, 40, 1.0, 1, (0.05, 0.6))
            for a, b, r in ((330, 1120, 74), (150, 1210, 60), (390, 240, 70)):
                c.line(spiral(a, b, r, 1.6, 0, 1), 22, 1.0)
    peony(c, 500, 1190, 110, 0.0, ((1.0,) * 3, (1.0,) * 3), 2, 8)
    bat(c, 500, 190, 150, 0.0, 1.0, 0, 9)
    c.frame(30, 30, W - 60, H - 60, 26, 1.0)
    slab(1.34, 1.86, w, relief=nd.gaussian_filter(emboss(c.grey() > 0.5, 11), 1), amp=0.035, n=620, thick=0.16, at=(0, -0.05, 0.42))
    face_plate(dial(text=(('文華齋', 0.66, 0.055, 'kai', (0.5, 0.1, 0.08)),)), 0.48, (0, -0.10, 1.42))
    bezel(0.47, br, (0, -0.085, 1.42))
    hands((0, -0.17, 1.42), 0.38, blued(), 8, 21)
    for s in (-1, 1):
        box((0.12, 0.20, 2.02), (s * 0.73, 0.0, 1.36), w, 0.03)
        prism(
            smooth(
                [(-0.46, 0), (0.46, 0), (0.40, 0.12), (0.20, 0.16), (0.13, 0.30), (0.10, 0.62), (-0.10, 0.62), (-0.13, 0.30), (-0.20, 0.16), (-0.40, 0.12)],
                7,
                True,
            ),
            0.13,
            w,
            0.02,
            (s * 0.73, 0, 0),
            (math.pi / 2, 0, math.pi / 2),
        )
    wx = wood((0.05, 0.014, 0.006), (0.25, 0.078, 0.03), axis=0)
    for z, h in ((0.36, 0.12), (2.34, 0.12)):
        box((1.58, 0.20, h), (0, 0, z), wx, 0.03)
    prism(
        smooth([(-0.68, 0), (0.68, 0), (0.66, -0.20), (0.40, -0.14), (0.20, -0.22), (0, -0.16), (-0.20, -0.22), (-0.40, -0.14), (-0.66, -0.20)], 7, True),
        0.08,
        w,
        0.012,
        (0, -0.02, 0.32),
        (math.pi / 2, 0, 0),
    )
    prism(
        smooth([(-0.60, 0), (0.60, 0), (0.52, 0.10), (0.24, 0.12), (0.10, 0.24), (0, 0.28), (-0.10, 0.24), (-0.24, 0.12), (-0.52, 0.10)], 7, True),
        0.10,
        w,
        0.015,
        (0, 0.05, 2.38),
        (math.pi / 2, 0, 0),
    )
    return dict(pitch=8, spin=14)


def mantel_clock():
    """A heavy German clock: dark oak, columns, silvered dial, broken gable."""
    w, br = wood((0.022, 0.010, 0.006), (0.12, 0.055, 0.026), scale=1.2), metal((0.88, 0.66, 0.32), 0.25, 0.7)
    box((1.86, 0.86, 0.12), (0, 0, 0.06), w, 0.035)
    box((1.74, 0.78, 0.10), (0, 0, 0.17), w, 0.03)
    box((1.46, 0.62, 1.50), (0, 0, 0.96), w, 0.02)
    box((1.80, 0.80, 0.09), (0, 0, 1.74), w, 0.03)
    box((1.66, 0.72, 0.07), (0, 0, 1.82), w, 0.025)
    prism(
        smooth(
            [
                (-0.80, 0),
                (0.80, 0),
                (0.74, 0.10),
                (0.44, 0.22),
                (0.20, 0.38),
                (0.12, 0.30),
                (0.10, 0.16),
                (-0.10, 0.16),
                (-0.12, 0.30),
                (-0.20, 0.38),
                (-0.44, 0.22),
                (-0.74, 0.10),
            ],
            5,
            True,
        ),
        0.34,
        w,
        0.02,
        (0, 0, 1.85),
        (math.pi / 2, 0, 0),
    )
    lathe(spline([(0.10, 0), (0.07, 0.05), (0.12, 0.14), (0.09, 0.24), (0.02, 0.32), (0.001, 0.34)], 8), br, 40, at=(0, 0, 2.0))
    for s in (-1, 1):
        lathe(spline([(0.10, 0.22), (0.10, 0.28), (0.07, 0.32), (0.075, 0.9), (0.065, 1.56), (0.10, 1.62), (0.10, 1.70)], 10), w, 60, at=(s * 0.80, -0.30, 0))
        for z in (0.30, 1.60):
            ring(0.078, 0.018, br, (s * 0.80, -0.30, z))
        lathe(spline([(0.05, 0), (0.07, 0.06), (0.04, 0.14), (0.001, 0.16)], 8), br, 30, at=(s * 0.72, -0.22, 1.85))
    c = Canvas(900, 1000, 0.0)
    for s in (-1, 1):
        for y in (90, 910):
            c.line(spiral(450 + s * 330, y, 74, 1.6, 0, s), 18, 1.0)
            o, _ = leafshape(450 + s * 250, y, 0 if s < 0 else math.pi, 150, 30, 0.3 * s)
            c.fill(o, 1.0)
    slab(1.16, 1.30, br, relief=emboss(c.grey() > 0.5, 8), amp=0.03, n=420, thick=0.02, at=(0, -0.315, 0.34))
    face_plate(dial(face=(0.80, 0.80, 0.77), text=(('JUNGFRAU', 0.62, 0.040, 'song', (0.1, 0.1, 0.12)),)), 0.46, (0, -0.33, 1.04))
    bezel(0.45, br, (0, -0.32, 1.04))
    hands((0, -0.40, 1.04), 0.36, blued(), 2, 47)
    return dict(pitch=9, spin=18)


def carriage_clock():
    """Brass and glass, the works to be seen, a handle on top."""
    br = metal((0.93, 0.67, 0.28), 0.18, 0.6)
    gl = Mat('pane', rough=0.02, spec=0.6, base=(0.02, 0.018, 0.015), coat=1.0)
    for z, k, h in ((0, 1.0, 0.12), (0.12, 0.92, 0.07), (1.98, 0.92, 0.07), (2.05, 1.0, 0.10)):
        box((1.44 * k, 1.20 * k, h), (0, 0, z + h / 2), br, 0.03)
    for x in (-1, 1):
        for y in (-1, 1):
            lathe(spline([(0.085, 0.19), (0.085, 0.26), (0.06, 0.30), (0.058, 1.80), (0.085, 1.86), (0.085, 1.98)], 8), br, 40, at=(x * 0.58, y * 0.46, 0))
    box((1.10, 0.86, 1.78), (0, 0.02, 1.08), gl, 0.01)
    for i, (x, z, r) in enumerate(((-0.22, 0.52, 0.20), (0.20, 0.46, 0.15), (0.02, 0.76, 0.12), (0.30, 0.74, 0.10))):
        o = lathe([(0.02, 0.02), (r, 0.02), (r, 0)], br, 90, shape=lambda a, z: 1 + 0.04 * np.sign(np.sin(a * 24)))
        move(o, (x, -0.42, z), (math.pi / 2, 0, 0))
    c = Canvas(900, 900, 0.0)
    for k in range(4):
        a = k * math.pi / 2 + 0.785
        c.line(spiral(450 + 500 * math.cos(a), 450 + 500 * math.sin(a), 100, 1.6, a, 1), 20, 1.0)
    slab(0.98, 0.98, br, relief=emboss(c.grey() > 0.5, 8), amp=0.025, n=360, thick=0.02, at=(0, -0.43, 0.96))
    face_plate(dial(text=(('乾豐', 0.64, 0.06, 'kai', (0.4, 0.1, 0.08)),)), 0.41, (0, -0.45, 1.45))
    bezel(0.40, br, (0, -0.445, 1.45), 0.08)
    hands((0, -0.52, 1.45), 0.32, blued(), 9, 12)
    tube(spline([(-0.46, 0, 2.14), (-0.46, 0, 2.34), (-0.30, 0, 2.50), (0.30, 0, 2.50), (0.46, 0, 2.34), (0.46, 0, 2.14)], 10), 0.045, br, 20)
    for s in (-1, 1):
        lathe([(0.07, 2.12), (0.08, 2.16), (0.05, 2.20)], br, 24, at=(s * 0.46, 0, 0))
    return dict(pitch=12, spin=-24)


def wall_clock():
    """School clock: eight-sided case, drop box with a pendulum, Roman figures."""
    w, br = wood((0.07, 0.020, 0.007), (0.33, 0.11, 0.04)), metal((0.90, 0.62, 0.26), 0.22, 0.7)
    oct_ = lambda r: [(r * math.cos(a), r * math.sin(a)) for a in np.arange(8) * math.pi / 4 + math.pi / 8]
    prism(oct_(1.02), 0.26, w, 0.05, (0, 0.02, 1.72), (math.pi / 2, 0, 0))
    prism(oct_(0.88), 0.32, w, 0.03, (0, 0.0, 1.72), (math.pi / 2, 0, 0))
    prism([(-0.56, 1.1), (0.56, 1.1), (0.56, 0.28), (0.34, 0.02), (-0.34, 0.02), (-0.56, 0.28)], 0.28, w, 0.03, (0, 0.04, 0), (math.pi / 2, 0, 0))
    face_plate(
        dial(text=(('烟台', 0.62, 0.06, 'kai', (0.1, 0.08, 0.08)), ('三十日上弦', 0.69, 0.036, 'song', (0.1, 0.08, 0.08))), size=0.115), 0.70, (0, -0.16, 1.72)
    )
    bezel(0.70, br, (0, -0.15, 1.72), 0.09)
    hands((0, -0.25, 1.72), 0.54, blued(), 4, 38)
    prism(
        [(-0.40, 0.88), (0.40, 0.88), (0.40, 0.30), (0.26, 0.14), (-0.26, 0.14), (-0.40, 0.30)],
        0.05,
        plain((0.008, 0.006, 0.005), 0.12, coat=0.9),
        0.01,
        (0, -0.11, 0),
        (math.pi / 2, 0, 0),
    )
    tube([(-0.03, -0.15, 0.90), (-0.08, -0.15, 0.52)], 0.011, br, 8)
    move(lathe(spline([(0.001, 0.03), (0.09, 0.025), (0.14, 0.012), (0.15, 0)], 8), br, 60), (-0.085, -0.145, 0.44), (math.pi / 2, 0, 0))
    for s in (-1, 1):
        prism(
            smooth([(0, 0), (0.20, 0.10), (0.22, 0.34), (0.10, 0.40), (0.02, 0.26)], 6, True),
            0.10,
            w,
            0.015,
            (s * 0.55, 0.02, 0.52),
            (math.pi / 2, 0, 0 if s > 0 else math.pi),
        )
    return dict(pitch=5, spin=12)


# ------------------------------------------------------------------ pocket and wrist
def pocket_watch():
    """Silver case with its lid open, chain and key."""
    sil = metal((0.84, 0.82, 0.78), 0.22, 0.8, dark=(0.07, 0.065, 0.06))
    o = [lathe(spline([(0.001, -0.10), (0.5, -0.10), (0.80, -0.04), (0.88, 0.04), (0.86, 0.12), (0.80, 0.14)], 10), sil, 160)]

    def sub(c, n):
        c.disc(n / 2, n * 0.70, n * 0.105, (0.05, 0.05, 0.06), 1, n * 0.004)
        for i in range(12):
            a = i * math.pi / 6
            c.line([(n / 2 + n * q * math.sin(a), n * 0.70 - n * q * math.cos(a)) for q in (0.085, 0.10)], n * 0.006, (0.05, 0.05, 0.06))
        c.line([(n / 2, n * 0.70), (n / 2 + n * 0.05, n * 0.64)], n * 0.008, (0.1, 0.1, 0.3))

    root_z = 0.96
    for q in o:
        move(q, (0, -0.02, root_z), (math.radians(78), 0, 0))
    d = face_plate(dial(size=0.115, extra=sub), 0.78, (0, -0.10, root_z), 0.02)
    d.rotation_euler = (math.radians(-12), 0, 0)
    d.location = (0, -0.19, root_z - 0.763)
    hands((0, -0.265, root_z), 0.56, blued(), 10, 9)
    tube([(0, 0.10, root_z + 0.86), (0, 0.14, root_z + 1.02)], 0.06, sil, 20)
    ring(0.13, 0.024, sil, (0, 0.16, root_z + 1.13), (math.radians(80), 0, 0))
    c = Canvas(600, 600, 0.0)
    peony(c, 300, 300, 120, 0.0, ((1.0,) * 3, (1.0,) * 3), 2, 7)
    for k in range(8):
        c.line(spiral(300 + 200 * math.cos(k * 0.785), 300 + 200 * math.sin(k * 0.785), 50, 1.4, k, 1), 12, 1.0)
    c.disc(300, 300, 280, 1.0, 1, 14)
    yy, xx = np.mgrid[-1:1:600j, -1:1:600j]
    carve(
        (np.hypot(xx, yy) < 0.985).astype(np.float32),
        raised(c, 8),
        1.68,
        0.05,
        0.03,
        460,
        0.03,
        sil,
        dome=0.06,
        at=(-1.50, 0.46, 0.12),
        rot=(math.radians(-8), 0, math.radians(-40)),
    )
    chain(
        spline([(0, 0.14, root_z + 1.24), (0.42, 0.2, root_z + 0.9), (0.98, 0.05, 0.52), (1.22, -0.2, 0.10), (0.98, -0.55, 0.05), (0.60, -0.62, 0.05)], 14),
        30,
        0.052,
        0.014,
        sil,
    )
    return dict(pitch=10, spin=0)


def enamel_watch():
    """Made in pairs for the Chinese market: a lute player in enamel, in a ring of pearls."""
    from airbrush import lute_player

    g, pearl = metal((0.97, 0.68, 0.28), 0.2, 0.5), porcelain(None, (0.86, 0.83, 0.76), rough=0.18)
    n = 1100
    c = Canvas(n, n, (0.12, 0.30, 0.56))
    for i in range(24):  # lighter round her head
        c.disc(n * 0.47, n * 0.36, n * (0.72 - i * 0.028), (0.12 + 0.024 * i, 0.30 + 0.021 * i, 0.56 + 0.013 * i))
    for x, y, r, k in ((0.17, 0.30, 0.085, 0), (0.26, 0.17, 0.065, 1), (0.12, 0.44, 0.055, 1), (0.86, 0.40, 0.070, 1), (0.80, 0.23, 0.050, 0)):
        for j in range(6):
            c.fill(leafshape(n * x, n * y, j * 1.05, n * r * 1.6, n * r * 0.30, 0.4)[0], (0.24, 0.50, 0.34), 1, (0.85, 0.66, 0.3), 3)
        peony(c, n * x, n * y, n * r, (0.55, 0.15, 0.25), [((0.92, 0.45, 0.55), (0.99, 0.90, 0.90)), ((0.96, 0.74, 0.40), (0.99, 0.95, 0.82))][k], k, 3)
    lute_player(c, n * 0.485, n * 0.330, n * 0.148)

    def disc(img, r, at, rot):
        o = [face_plate(img, r * 0.86, (0, -0.05, r), 0.10)]
        q = lathe(spline([(r * 0.84, 0.06), (r * 0.92, 0.10), (r, 0.04), (r * 0.98, -0.08), (0.5 * r, -0.14), (0.001, -0.14)], 10), g, 160)
        move(q, (0, -0.02, r), (math.pi / 2, 0, 0))
        o.append(q)
        first = None
        for i in range(44):
            a = i * 2 * math.pi / 44
            b = again(first) if first else lathe([(0.035 * math.cos(a) + 0.0005, 0.035 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 12)], pearl, 16)
            first = first or b
            move(b, (r * 0.92 * math.cos(a), -0.13, r + r * 0.92 * math.sin(a)), (0, 0, 0))
            o.append(b)
        o.append(tube([(0, 0, 2 * r), (0, 0, 2 * r + 0.12)], 0.05, g, 16))
        o.append(ring(0.12, 0.022, g, (0, 0, 2 * r + 0.22), (math.pi / 2, 0, 0)))
        e = bpy.data.objects.new('watch', None)
        bpy.context.scene.collection.objects.link(e)
        for b in o:
            b.parent = e
        e.location, e.rotation_euler = at, rot
        bpy.context.view_layer.update()
        for b in o:
            M = b.matrix_world.copy()
            b.parent = None
            b.matrix_world = M

    disc(c.array(), 1.02, (-0.34, -0.12, 0.06), (math.radians(-9), 0, math.radians(5)))

    def sec(c, n):
        c.line([(n / 2, n / 2), (n * 0.72, n * 0.22)], n * 0.006, (0.6, 0.1, 0.08))
        c.line([(n / 2, n / 2), (n * 0.36, n * 0.30)], n * 0.018, (0.08, 0.1, 0.3))
        c.line([(n / 2, n / 2), (n * 0.62, n * 0.64)], n * 0.014, (0.08, 0.1, 0.3))

    disc(dial(extra=sec, size=0.09), 0.78, (1.02, 0.40, 0.06), (math.radians(-9), 0, math.radians(-14)))
    easel(2.5, d=0.9, props=False)
    return dict(pitch=9)


def wristwatch(img, case='steel', strap='leather', at=(10, 10), square=False, second=True, tint=(0.10, 0.035, 0.015), style='baton', crown=True):
    """A watch round a velvet cushion, tilted to be read."""
    cm = {'steel': metal((0.82, 0.82, 0.83), 0.16, 0.3), 'gold': metal((0.96, 0.68, 0.30), 0.18, 0.3), 'chrome': metal((0.78, 0.78, 0.80), 0.22, 0.5)}[case]
    R = 0.92
    T = math.radians(34)  # the dial leans back on the cushion
    cushion = plain((0.16, 0.012, 0.016), 0.9, sheen=0.8)
    with support():
        o = lathe(spline([(0.001, -0.62), (0.60, -0.62), (0.78, -0.52), (0.80, 0), (0.78, 0.52), (0.60, 0.62), (0.001, 0.62)], 10), cushion, 100)
    move(o, (0, 0.1, 0.82), (0, math.pi / 2, 0))
    w = 0.36
    if strap == 'leather':
        m = plain(tint, 0.5, coat=0.2)
        a = np.linspace(0, 2 * math.pi, 121)
        tube(
            np.stack([0 * a, 0.1 + 0.86 * np.cos(a), 0.82 + 0.86 * np.sin(a)], 1),
            1.0 + 0 * a,
            m,
            caps=False,
            section=np.array([(0.035, w), (-0.035, w), (-0.035, -w), (0.035, -w)]),
            up=(0, 1, 0),
        )
        for s in (-1, 1):
            for k in np.linspace(0, 2 * math.pi, 90)[:-1]:
                if math.cos(k + 0.2) < -0.3:
                    box(
                        (0.012, 0.030, 0.008),
                        (s * (w - 0.05), 0.1 + 0.90 * math.cos(k), 0.82 + 0.90 * math.sin(k)),
                        plain((0.6, 0.5, 0.36), 0.8),
                        0.002,
                        (k + math.pi / 2, 0, 0),
                    )
    else:
        first = None
        for i in range(30):
            k = i * 2 * math.pi / 30
            for j, x in enumerate((-0.23, 0, 0.23)):
                b = again(first) if first else box((0.215, 0.165, 0.06), (0, 0, 0), cm, 0.02)
                first = first or b
                move(b, (x, 0.1 + 0.88 * math.cos(k + 0.1 * (j == 1)), 0.82 + 0.88 * math.sin(k + 0.1 * (j == 1))), (k + 0.1 * (j == 1) + math.pi / 2, 0, 0))
    e = bpy.data.objects.new('w', None)
    bpy.context.scene.collection.objects.link(e)
    r = 0.64
    parts = []
    if square:
        parts += [box((1.16, 0.20, 1.18), (0, 0, 0), cm, 0.10, seg=5), move(slab(0.98, 1.0, printed(img, 0.25, 0.6), n=4, thick=0), (0, -0.108, -0.50))]
    else:
        parts += [
            move(
                lathe(
                    spline([(0.001, -0.10), (r * 0.9, -0.10), (r, -0.04), (r * 1.02, 0.04), (r * 0.98, 0.12), (r * 0.90, 0.14), (r * 0.88, 0.10)], 8), cm, 160
                ),
                (0, 0, 0),
                (math.pi / 2, 0, 0),
            ),
            face_plate(img, r * 0.89, (0, -0.095, 0), 0.01, False),
        ]
        bm = metal((0.50, 0.50, 0.50), 0.42) if case != 'gold' else metal((0.60, 0.42, 0.18), 0.42)
        n0 = set(bpy.data.objects)
        hands((0, -0.135, 0), 0.47, bm, *at, style, 3.6 if second else None)
        parts += [q for q in bpy.data.objects if q not in n0]
        for s in (-1, 1):
            for q in (-1, 1):
                parts.append(box((0.13, 0.15, 0.40), (s * 0.43, 0.13, q * 0.60), cm, 0.04, (-q * 0.62, 0, 0)))
    if crown:
        parts.append(
            move(
                lathe([(0.001, 0.12), (0.07, 0.12), (0.085, 0.10), (0.085, 0)], cm, 48, shape=lambda a, z: 1 + 0.05 * np.sign(np.sin(a * 14))),
                (r * 1.0 if not square else 0.58, 0, 0),
                (0, math.pi / 2, 0),
            )
        )
    for q in parts:
        q.parent = e
    e.location = (0, 0.1 - 0.95 * math.cos(T), 0.82 + 0.95 * math.sin(T))
    e.rotation_euler = (-T, 0, 0)
    bpy.context.view_layer.update()
    for q in parts:
        M = q.matrix_world.copy()
        q.parent = None
        q.matrix_world = M
    return dict(pitch=24, spin=-16)


def shanghai_watch():
    red = (0.72, 0.08, 0.06)
    return wristwatch(
        dial(
            roman=False,
            face=(0.90, 0.88, 0.80),
            bars=True,
            ink=(0.55, 0.38, 0.14),
            text=(
                ('上海', 0.32, 0.105, 'brush', (0.08, 0.07, 0.07)),
                ('中国制造', 0.70, 0.036, 'song', (0.1, 0.1, 0.1)),
                ('17钻 防震', 0.65, 0.040, 'song', red),
            ),
            r=0.37,
        ),
        'chrome',
        at=(10, 9),
    )


def black_dial_watch():
    def sub(c, n):
        c.disc(n / 2, n * 0.70, n * 0.10, (0.75, 0.68, 0.5), 1, n * 0.004)
        for i in range(12):
            c.line([(n / 2 + n * q * math.sin(i * 0.5236), n * 0.70 - n * q * math.cos(i * 0.5236)) for q in (0.08, 0.095)], n * 0.005, (0.75, 0.68, 0.5))

    return wristwatch(
        dial(
            roman=False,
            face=(0.022, 0.022, 0.026),
            ink=(0.86, 0.76, 0.52),
            extra=sub,
            arabic=True,
            text=(('英纳格', 0.31, 0.066, 'kai', (0.86, 0.76, 0.52)), ('SWISS', 0.88, 0.03, 'hei', (0.86, 0.76, 0.52))),
        ),
        'gold',
        at=(1, 52),
        tint=(0.030, 0.016, 0.010),
        second=False,
        style='spade',
    )


def plum_watch():
    def plum(c, n):
        for i in range(5):
            c.disc(n / 2 + n * 0.036 * math.cos(i * 1.257 - 1.57), n * 0.30 + n * 0.036 * math.sin(i * 1.257 - 1.57), n * 0.028, (0.72, 0.10, 0.12))
        c.disc(n / 2, n * 0.30, n * 0.014, (0.95, 0.85, 0.5))
        c.rect(n * 0.70, n * 0.46, n * 0.11, n * 0.08, (0.97, 0.97, 0.95))
        c.frame(n * 0.70, n * 0.46, n * 0.11, n * 0.08, n * 0.006, (0.4, 0.4, 0.42))
        c.text('18', n * 0.755, n * 0.50, n * 0.066, 'hei', (0.05, 0.05, 0.05))

    return wristwatch(
        dial(
            roman=False,
            face=(0.16, 0.25, 0.40),
            bars=True,
            ink=(0.90, 0.90, 0.90),
            extra=plum,
            text=(('梅花', 0.385, 0.058, 'kai', (0.92, 0.92, 0.92)), ('自动 25钻', 0.68, 0.040, 'song', (0.92, 0.92, 0.92))),
        ),
        'steel',
        'steel',
        (3, 41),
    )


def calculator_watch():
    n = 900
    c = Canvas(n, n, (0.045, 0.045, 0.05))
    c.rect(50, 40, 800, 300, (0.58, 0.64, 0.54))
    c.text('10:58', 400, 200, 210, 'hei', (0.06, 0.08, 0.06))
    c.text('32', 740, 222, 120, 'hei', (0.06, 0.08, 0.06))
    c.text('SU  8-16', 300, 80, 52, 'hei', (0.06, 0.08, 0.06))
    c.text('ALARM CHRONO', 450, 372, 36, 'hei', (0.80, 0.66, 0.3))
    for j in range(4):
        for i in range(4):
            x, y = 70 + i * 200, 410 + j * 120
            c.rect(x, y, 160, 88, (0.30, 0.30, 0.32) if i < 3 else (0.62, 0.30, 0.10))
            c.rect(x, y, 160, 10, (0.5, 0.5, 0.52))
            c.text('789÷456×123-0.=+'[j * 4 + i], x + 80, y + 46, 76, 'hei', (0.96, 0.96, 0.94))
    return wristwatch(c.array(), 'chrome', 'leather', square=True, tint=(0.012, 0.012, 0.013), crown=False)


def alarm_clock():
    """Two bells, a hammer, a hen that pecks with every tick."""
    gr, ch = plain((0.03, 0.20, 0.13), 0.25, coat=0.7), metal((0.84, 0.82, 0.78), 0.16, 0.4)

    def hen(c, n):
        c.disc(n / 2, n / 2, n * 0.25, (0.98, 0.90, 0.62))
        cr.rooster(c, n * 0.48, n * 0.52, n * 0.17, ((0.2, 0.12, 0.1), (0.95, 0.55, 0.18), (0.98, 0.80, 0.35), (0.5, 0.2, 0.12), (0.85, 0.1, 0.08)), 1, True, 4)
        for k in range(3):
            cr.chick(c, n * (0.38 + 0.11 * k), n * 0.66, n * 0.035)
        c.text('金鸡牌', n / 2, n * 0.80, n * 0.05, 'kai', (0.7, 0.1, 0.08))

    r, z = 0.82, 1.06
    move(lathe(spline([(0.001, 0.34), (r * 0.8, 0.34), (r, 0.26), (r * 1.02, 0), (r, -0.24)], 8), gr, 160), (0, 0, z), (-math.pi / 2, 0, 0))
    face_plate(dial(roman=False, arabic=True, extra=hen, size=0.10, r=0.375, face=(0.96, 0.94, 0.88)), r * 0.93, (0, -0.24, z), 0.02)
    bezel(r * 0.90, ch, (0, -0.22, z), 0.11)
    hands((0, -0.31, z), 0.58, plain((0.02, 0.02, 0.02), 0.3), 10, 9, 'baton')
    for s in (-1, 1):
        b = lathe(spline([(0.36, 0), (0.35, 0.06), (0.28, 0.18), (0.14, 0.25), (0.001, 0.26)], 10), ch, 100)
        move(b, (s * 0.44, 0, z + r * 0.92 + 0.06), (0, s * 0.42, 0))
        move(lathe([(0.001, 0.34), (0.05, 0.33), (0.055, 0.26), (0.03, 0.24)], ch, 24), (s * 0.44, 0, z + r * 0.92 + 0.06), (0, s * 0.42, 0))
        tube([(s * 0.36, 0, z + r * 0.80), (s * 0.45, 0, z + r * 0.96)], 0.03, ch, 12)
        tube([(s * 0.50, -0.02, z - r * 0.72), (s * 0.74, -0.06, 0.03)], [0.055, 0.035], gr, 16)
        lathe(spline([(0.001, 0), (0.06, 0.01), (0.05, 0.07), (0.001, 0.08)], 6), ch, 20, at=(s * 0.74, -0.06, 0))
    tube(spline([(0, 0, z + r), (0, 0, z + r + 0.24)], 4), 0.022, ch, 10)
    lathe(spline([(0.001, -0.05), (0.05, -0.03), (0.05, 0.04), (0.001, 0.06)], 6), ch, 20, at=(0, 0, z + r + 0.27))
    tube(spline([(-0.30, 0, z + r + 0.34), (-0.2, 0, z + r + 0.52), (0.2, 0, z + r + 0.52), (0.30, 0, z + r + 0.34)], 10), 0.03, ch, 14)
    return dict(pitch=8, spin=-16)


# ------------------------------------------------------------------ made for the court
def tier(z, w, d, h, mat, en=None, cols=4):
    """One storey: plinth, columns, enamel panels, projecting roof edge."""
    g = mat
    box((w * 1.10, d * 1.10, 0.07), (0, 0, z + 0.035), g, 0.02)
    box((w * 0.80, d * 0.80, h), (0, 0, z + h / 2 + 0.05), en or g, 0.01)
    for x in np.linspace(-1, 1, cols):
        for y in (-1, 1):
            lathe(
                spline([(0.055, 0), (0.055, 0.04), (0.034, 0.07), (0.034, h - 0.08), (0.055, h - 0.04), (0.055, h)], 6),
                g,
                20,
                at=(x * w * 0.47, y * d * 0.47, z + 0.06),
            )
    box((w * 1.16, d * 1.16, 0.06), (0, 0, z + h + 0.09), g, 0.02)


def roof(z, w, d, h, mat):
    """Upturned eaves."""
    a = np.linspace(0, 2 * math.pi, 161)
    k = 1 / np.maximum(np.abs(np.cos(a)), np.abs(np.sin(a)))
    t = np.linspace(0, 1, 24)
    corner = np.clip((k - 1) / 0.414, 0, 1) ** 4
    P = np.stack(
        [
            np.stack(
                [
                    (w * (0.5 + 0.16 * (1 - q) ** 2 * 1.0) * (1 - 0.72 * q)) * k * np.cos(a),
                    (d * (0.5 + 0.16 * (1 - q) ** 2) * (1 - 0.72 * q)) * k * np.sin(a),
                    z + h * q**0.75 + 0.12 * corner * (1 - q) ** 3,
                ],
                1,
            )
            for q in t
        ],
        1,
    )
    c = Canvas(1600, 300, 0.0)
    for i in range(80):
        c.line([(i * 20 + 10, 0), (i * 20 + 10, 300)], 9, 1.0)
    grid(P, mat, relief=nd.gaussian_filter(c.grey(), 2), amp=0.018)
    for s in (-1, 1):
        for q in (-1, 1):
            lathe([(0.001, -0.10), (0.035, -0.08), (0.045, -0.01), (0.012, 0.03), (0.001, 0.04)], mat, 16, at=(s * w * 0.60, q * d * 0.60, z + 0.02))


def flowers_panel(col):
    c = Canvas(900, 500, col)
    lotus_scroll(c, 250, 440, 4, 70, (0.95, 0.75, 0.32), (0.90, 0.50, 0.52), (0.40, 0.62, 0.42), lw=4)
    return enamel(c.array())


def canton_clock():
    """Gilt tower with enamel walls; a pineapple on top opens when it plays its eight tunes."""
    g = gilt(wear=0.05, rough=0.26)
    blue = flowers_panel((0.05, 0.20, 0.50))
    tier(0, 1.56, 1.20, 0.50, g, blue)
    tier(0.60, 1.28, 0.98, 0.82, g, flowers_panel((0.03, 0.36, 0.40)))
    for s in (-1, 1):
        lathe(spline([(0.05, 0.62), (0.10, 0.70), (0.05, 0.80), (0.11, 0.94), (0.04, 1.06), (0.001, 1.12)], 8), g, 30, at=(s * 0.76, -0.56, 0))
    face_plate(dial(size=0.11), 0.34, (0, -0.56, 1.06))
    bezel(0.33, g, (0, -0.54, 1.06), 0.08)
    hands((0, -0.62, 1.06), 0.26, blued(), 8, 8)
    roof(1.52, 1.30, 1.0, 0.30, g)
    tier(1.80, 0.62, 0.52, 0.34, g, blue, 3)
    roof(2.24, 0.62, 0.52, 0.18, g)
    c = Canvas(1600, 700, 0.0)
    for j in range(10):
        for i in range(21):
            x, y = (i + 0.5 * (j % 2)) * 80, j * 74 + 30
            c.fill([(x, y - 36), (x + 38, y), (x, y + 36), (x - 38, y)], 0.8, 1, 0.0, 8)
    lathe(spline([(0.10, 2.40), (0.19, 2.50), (0.20, 2.66), (0.13, 2.82), (0.05, 2.88)], 14), g, 400, n=160, relief=nd.gaussian_filter(c.grey(), 2), amp=0.03)
    for k in range(9):
        a = k * 0.698
        o = tube(
            spline(
                [
                    (0.02 * math.cos(a), 0.02 * math.sin(a), 2.86),
                    (0.10 * math.cos(a), 0.10 * math.sin(a), 2.98),
                    (0.19 * math.cos(a), 0.19 * math.sin(a), 3.02),
                ],
                8,
            ),
            np.linspace(0.028, 0.004, 17),
            g,
            10,
        )
    for x in (-0.7, 0, 0.7):
        tube(spline([(x * 0.9, -0.58, 0.0), (x, -0.66, -0.06), (x, -0.62, -0.16)], 6), [0.05] * 13, g, 12)
    return dict(pitch=9, spin=-18)


def writing_clock():
    """Four storeys; in the lowest one a small man writes with a brush."""
    g = gilt(wear=0.05, rough=0.24)
    tier(0, 2.0, 1.44, 0.82, g, plain((0.010, 0.008, 0.012), 0.2, coat=0.6), 2)
    red, skin_, white = plain((0.36, 0.03, 0.03), 0.4, coat=0.4), plain((0.80, 0.52, 0.38), 0.4), paper(None, (0.9, 0.88, 0.8))
    lathe(spline([(0.20, 0), (0.17, 0.12), (0.11, 0.24), (0.08, 0.30)], 8), red, 40, at=(-0.14, -0.66, 0.12))
    lathe(spline([(0.001, -0.075), (0.07, 0), (0.001, 0.085)], 8), skin_, 30, at=(-0.14, -0.68, 0.50))
    lathe(spline([(0.11, 0), (0.13, 0.02), (0.06, 0.06), (0.05, 0.12), (0.001, 0.13)], 6), plain((0.02, 0.02, 0.02), 0.4), 30, at=(-0.14, -0.68, 0.54))
    tube(spline([(-0.06, -0.70, 0.36), (0.06, -0.84, 0.30), (0.14, -0.86, 0.34)], 8), 0.032, red, 12)
    tube([(0.14, -0.87, 0.44), (0.17, -0.90, 0.22)], 0.010, g, 8)
    box((0.60, 0.30, 0.03), (0.10, -0.86, 0.20), g, 0.01)
    flat(0.42, 0.22, None, white, (0.12, -0.87, 0.219))
    box((0.50, 0.22, 0.14), (0.10, -0.84, 0.12), g, 0.01)
    roof(0.98, 1.94, 1.40, 0.24, g)
    tier(1.16, 1.30, 1.0, 0.64, g, flowers_panel((0.05, 0.20, 0.46)))
    face_plate(dial(size=0.11), 0.30, (0, -0.58, 1.54))
    bezel(0.29, g, (0, -0.56, 1.54), 0.07)
    hands((0, -0.63, 1.54), 0.23, blued(), 10, 10)
    roof(1.92, 1.26, 0.98, 0.22, g)
    tier(2.10, 0.80, 0.66, 0.40, g, plain((0.012, 0.01, 0.014), 0.2, coat=0.5), 3)
    for s in (-1, 1):  # two dancers hold a scroll on the third floor
        lathe(spline([(0.07, 0), (0.05, 0.10), (0.03, 0.18), (0.04, 0.22), (0.001, 0.28)], 8), red, 24, at=(s * 0.15, -0.30, 2.18))
    roof(2.62, 0.78, 0.64, 0.24, g)
    lathe(spline([(0.05, 2.84), (0.09, 2.90), (0.05, 2.96), (0.07, 3.02), (0.001, 3.14)], 8), g, 30)
    return dict(pitch=8, spin=16)
