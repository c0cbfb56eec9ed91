"""The appraiser's tools, one for each thing that can be read. Cut-outs without a ground."""

from paperwork import *

LENS = dict(trans=0.9, rough=0.0, ior=1.12, base=(0.90, 0.95, 0.97), spec=0.6)


def lens(r, mat, at=(0, 0, 0), rot=(0, 0, 0)):
    move(lathe(spline([(r, 0), (r * 0.6, 0.035), (0.001, 0.05)], 10), mat, 80), at, rot)


def laid(f, at, rot):
    """Build flat, then stand it up."""
    n0 = set(bpy.data.objects)
    f()
    ps = [o for o in bpy.data.objects if o not in n0]
    e = bpy.data.objects.new('e', None)
    bpy.context.scene.collection.objects.link(e)
    for o in ps:
        o.parent = e
    e.location, e.rotation_euler = at, rot
    bpy.context.view_layer.update()
    for o in ps:
        M = o.matrix_world.copy()
        o.parent = None
        o.matrix_world = M


def magnifier():
    """包浆: a brass magnifying glass with an ebony handle."""
    br, w = metal((0.92, 0.66, 0.28), 0.2), wood((0.03, 0.010, 0.006), (0.16, 0.05, 0.025), axis=0)

    def f():
        ring(0.70, 0.060, br, (0, 0, 0.08))
        lens(0.69, Mat('lens', rough=0.03, spec=0.6, coat=1.0, base=(0.66, 0.76, 0.80), alpha=0.42), (0, 0, 0.05))
        tube([(0.74, 0, 0.08), (1.0, 0, 0.08)], 0.045, br, 20)
        lathe_ = lathe(spline([(0.06, 0), (0.085, 0.06), (0.07, 0.3), (0.10, 0.75), (0.085, 0.95), (0.001, 1.0)], 10), w, 40)
        move(lathe_, (0.98, 0, 0.08), (0, math.pi / 2, 0))
        ring(0.075, 0.018, br, (1.0, 0, 0.08), (0, math.pi / 2, 0))

    laid(f, (0, 0, 1.1), (math.radians(90), math.radians(45), 0))
    return dict(pitch=4, spin=0)


def loupe():
    """款识: a folding loupe over a six-character mark."""
    ch = metal((0.84, 0.84, 0.86), 0.16, 0.3)
    c = Canvas(900, 900, (0.93, 0.94, 0.92))
    c.disc(450, 450, 400, (0.08, 0.15, 0.45), 1, 12)
    c.disc(450, 450, 372, (0.08, 0.15, 0.45), 1, 6)
    for i, s in enumerate(('大清康', '熙年製')):
        c.text(s, 580 - i * 260, 130, 205, 'kai', (0.08, 0.15, 0.45), down=True, step=215)

    def f():
        t = printed(c.array(), 0.12, 0.8)
        P = np.array([[(r * math.cos(a), r * math.sin(a), 0.0) for r in (0.92, 0.5, 0.001)] for a in np.linspace(0, 6.2832, 100)])
        grid(P, t, np.stack([0.5 + P[..., 0] / 1.86, 0.5 + P[..., 1] / 1.86], 2))
        lathe([(0.92, -0.10), (0.97, -0.02), (0.92, 0.01)], porcelain(), 120)
        lathe([(0.92, -0.10), (0.001, -0.10)], porcelain(), 40)
        ring(0.52, 0.065, ch, (0.32, -0.28, 0.40))
        lens(0.52, Mat('lens', rough=0.03, spec=0.6, coat=1.0, base=(0.40, 0.52, 0.56), alpha=0.30), (0.32, -0.28, 0.37))
        prism(
            smooth([(-0.16, 0), (0.16, 0), (0.26, -0.55), (0.20, -0.95), (-0.20, -0.95), (-0.26, -0.55)], 6, True),
            0.05,
            ch,
            0.015,
            (0.72, -0.66, 0.40),
            (0, 0, 0.75),
        )
        move(lathe([(0.06, 0.06), (0.001, 0.065)], ch, 24), (0.70, -0.64, 0.42))

    laid(f, (0, 0, 1.0), (math.radians(64), 0, 0))
    return dict(pitch=8, spin=0)


def torch():
    """料质: a strong torch and its cone of light."""
    b, ch = plain((0.018, 0.018, 0.022), 0.35, coat=0.4), metal((0.80, 0.80, 0.82), 0.2, 0.3)

    def f():
        lathe(
            spline(
                [
                    (0.001, 0),
                    (0.20, 0.0),
                    (0.22, 0.04),
                    (0.22, 0.30),
                    (0.205, 0.34),
                    (0.205, 1.32),
                    (0.22, 1.38),
                    (0.34, 1.62),
                    (0.36, 1.70),
                    (0.36, 1.86),
                    (0.33, 1.88),
                ],
                6,
            ),
            b,
            120,
            shape=lambda a, z: 1 + 0.018 * np.sign(np.sin(a * 22)) * ((z > 0.42) & (z < 1.2)),
        )
        lathe([(0.33, 1.87), (0.30, 1.80), (0.001, 1.72)], Mat('lamp', emit=(1.0, 0.93, 0.76), power=5.0, base=(1, 1, 1)), 80)
        ring(0.345, 0.026, ch, (0, 0, 1.87))
        ring(0.215, 0.014, ch, (0, 0, 0.33))
        move(lathe([(0.05, 0.03), (0.001, 0.035)], plain((0.55, 0.05, 0.02), 0.3), 24), (0, -0.20, 1.05), (math.pi / 2, 0, 0))
        tube(spline([(0, 0, 0), (0.10, 0, -0.16), (-0.06, 0, -0.34), (-0.24, 0, -0.16), (-0.08, 0, -0.02)], 10), 0.022, plain((0.3, 0.03, 0.02), 0.7), 10)

    laid(f, (0, 0, 1.0), (math.radians(14), math.radians(52), 0))
    return dict(pitch=10, spin=0)


def macro_lens():
    """做工: a strong lens on a bent arm, over a jade on its foot."""
    ch, b, br = metal((0.80, 0.81, 0.83), 0.2, 0.3), plain((0.020, 0.020, 0.024), 0.32, coat=0.4), metal((0.92, 0.66, 0.28), 0.2)
    lathe(spline([(0.001, 0), (0.86, 0), (0.90, 0.05), (0.84, 0.11), (0.001, 0.13)], 8), b, 160)
    j = jade((0.30, 0.62, 0.32), (0.04, 0.32, 0.10), glow=1.6)
    lathe(spline([(0.12, 0.06), (0.16, 0), (0.36, 0), (0.41, 0.06), (0.36, 0.13), (0.16, 0.13), (0.12, 0.06)], 8), j, 120, at=(-0.14, -0.24, 0.13))
    tube(spline([(0.66, 0.30, 0.10), (0.78, 0.34, 0.8), (0.74, 0.30, 1.5), (0.56, 0.10, 1.70), (0.35, -0.06, 1.51)], 14), 0.045, ch, 24)
    lathe(spline([(0.11, 0), (0.11, 0.10), (0.06, 0.16)], 6), br, 40, at=(0.66, 0.30, 0.11))

    def f():
        ring(0.56, 0.075, b, (0, 0, 0))
        ring(0.56, 0.022, br, (0, 0, 0.075))
        lens(0.55, Mat('lens', rough=0.03, spec=0.6, coat=1.0, base=(0.66, 0.76, 0.80), alpha=0.42), (0, 0, -0.02))

    laid(f, (-0.14, -0.16, 1.22), (math.radians(62), 0, math.radians(-8)))
    return dict(pitch=16, spin=0)


def violet_lamp():
    """老化: an ultraviolet lamp, its tube alight."""
    b = plain((0.030, 0.030, 0.036), 0.35, coat=0.4)
    uv = Mat('uv', emit=(0.42, 0.10, 1.0), power=9.0, base=(0.1, 0.02, 0.3))

    def f():
        box((2.2, 0.62, 0.34), (0, 0, 0.0), b, 0.10, seg=5)
        box((1.72, 0.40, 0.06), (-0.10, 0, 0.17), metal((0.6, 0.6, 0.65), 0.1), 0.02)
        tube([(-0.86, 0, 0.235), (0.66, 0, 0.235)], 0.075, uv, 24)
        for x in (-0.92, 0.72):
            box((0.14, 0.26, 0.16), (x, 0, 0.22), b, 0.02)
        box((0.14, 0.20, 0.05), (0.96, 0.0, 0.18), plain((0.55, 0.04, 0.02), 0.3), 0.02)
        tube(spline([(1.1, 0, 0), (1.35, 0.0, -0.02), (1.5, 0.2, -0.1), (1.42, 0.5, -0.14)], 8), 0.035, b, 12)
        c = Canvas(600, 120, (0.030, 0.030, 0.036))
        c.text('紫外 365', 300, 60, 84, 'hei', (0.85, 0.85, 0.88))
        flat(0.62, 0.124, c.array(), at=(-0.2, -0.255, 0.172))

    laid(f, (0, 0, 1.0), (math.radians(58), math.radians(24), 0))
    return dict(pitch=8, spin=0)


def volume(title, col, art, band=(0.93, 0.76, 0.36)):
    """A thick illustrated book, standing half open to the light."""
    W, H = 1000, 1400
    c = Canvas(W, H, col)
    c.frame(46, 46, W - 92, H - 92, 10, band)
    art(c, W, H)
    c.text(title, W / 2, 240, 170, 'kai', band, step=196)
    w, h, d = 1.34, 1.876, 0.34
    pg = plain((0.80, 0.73, 0.58), 0.8)
    cov = plain(col, 0.45, coat=0.3)
    box((w * 0.97, d * 0.86, h * 0.96), (0, 0, h / 2), pg, 0.01)
    slab(w, h, printed(c.array(), 0.4, 0.5), n=4, thick=0.035, at=(0, -d / 2, 0))
    box((w, 0.035, h), (0, d / 2, h / 2), cov, 0.008)
    box((0.045, d + 0.05, h), (-w / 2, 0, h / 2), cov, 0.015)
    tube(spline([(0.25, -0.05, 0.02), (0.27, -0.06, -0.10), (0.22, -0.10, -0.24)], 6), 0.022, silk(None, (0.55, 0.03, 0.02)), 8)
    return dict(pitch=12, spin=28)


def handbook():
    """形制: the museum's catalogue of shapes."""

    def a(c, W, H):
        g = (0.93, 0.76, 0.36)
        for x, y, s in ((300, 900, 200), (700, 900, 200)):
            P = smooth([(0.30, 1), (0.34, 0.6), (0.62, 0.1), (0.52, -0.4), (0.22, -0.7), (0.20, -0.95), (0.30, -1.05)], 10)
            c.line(np.concatenate([[(x + a_ * s, y + b * s) for a_, b in P], [(x - a_ * s, y + b * s) for a_, b in P[::-1]]]), 12, g, closed=True)
            c.line([(x, y - 280), (x, y + 260)], 4, g, 0.6)
            c.line([(x - 190, y + 250), (x + 190, y + 250)], 4, g, 0.6)

    return volume('器物图录', (0.06, 0.12, 0.26), a)


def motif_book():
    """纹饰: the pattern book, a dragon on its cover."""

    def a(c, W, H):
        g = (0.95, 0.80, 0.42)
        dragon(
            c, [(240, 1060), (430, 1180), (700, 1060), (700, 880), (430, 800), (350, 620), (520, 500), (690, 540)], 124, g, (0.30, 0.03, 0.02), None, g, 5, 5
        )
        for x, y, s in ((230, 520, 1), (800, 720, -1), (220, 830, 1), (790, 1220, -1)):
            cloud(c, x, y, 80, (0.30, 0.03, 0.02), g, 5, s)

    return volume('纹饰图典', (0.42, 0.035, 0.025), a)


def dating_set():
    """年代: a grey instrument of the nineties with a needle, a green trace and a probe."""
    b = plain((0.46, 0.45, 0.40), 0.4, coat=0.2)
    dk = plain((0.05, 0.05, 0.055), 0.4)
    c = Canvas(1500, 900, (0.60, 0.59, 0.53))
    c.rect(70, 80, 760, 560, (0.012, 0.07, 0.045))
    [c.line([(70, 80 + k * 70), (830, 80 + k * 70)], 2, (0.05, 0.25, 0.15)) for k in range(9)]
    [c.line([(70 + k * 76, 80), (70 + k * 76, 640)], 2, (0.05, 0.25, 0.15)) for k in range(11)]
    x = np.linspace(80, 820, 300)
    c.line(np.stack([x, 560 - 380 * np.exp(-(((x - 380) / 60) ** 2)) - 200 * np.exp(-(((x - 620) / 40) ** 2)) - 10 * np.sin(x * 0.2)], 1), 9, (0.35, 1.0, 0.5))
    c.text('年代测定仪', 450, 740, 96, 'hei', (0.10, 0.10, 0.12), step=120)
    c.rect(900, 80, 520, 330, (0.95, 0.93, 0.84))
    [c.line([(1160 + r * math.cos(a), 390 + r * math.sin(a)) for r in (230, 262)], 5, (0.1, 0.1, 0.1)) for a in np.linspace(-2.6, -0.54, 21)]
    c.line([(1160, 390), (1290, 190)], 9, (0.75, 0.08, 0.05))
    for i, s in enumerate(('宋', '元', '明', '清')):
        a = -2.5 + i * 0.62
        c.text(s, 1160 + 196 * math.cos(a), 390 + 196 * math.sin(a), 52, 'kai', (0.1, 0.1, 0.1))
    scr = printed(c.array(), 0.3, 0.3)
    tx = scr.b.inputs['Base Color'].links[0].from_socket
    scr.set(emit=tx, power=0.18)
    box((2.3, 1.3, 1.42), (0, 0.2, 0.74), b, 0.06, seg=4)
    slab(2.16, 1.296, scr, n=4, thick=0.01, at=(0, -0.456, 0.09))
    for x, z, r in ((0.52, 0.36, 0.12), (0.86, 0.36, 0.12), (0.52, 0.62, 0.07), (0.70, 0.62, 0.07), (0.88, 0.62, 0.07)):
        o = lathe([(r, 0), (r * 0.9, 0.11), (0.001, 0.12)], dk, 40, shape=lambda a, z: 1 + 0.03 * np.sign(np.sin(a * 14)))
        move(o, (x, -0.47, z), (math.pi / 2, 0, 0))
    tube(spline([(-0.7, 0.1, 1.45), (-0.7, 0.1, 1.64), (0, 0.1, 1.70), (0.7, 0.1, 1.64), (0.7, 0.1, 1.45)], 10), 0.045, dk, 14)
    tube(spline([(1.1, -0.46, 0.25), (1.3, -0.70, 0.14), (1.05, -0.95, 0.05), (0.5, -0.92, 0.06)], 12), 0.028, dk, 10)
    tube([(0.5, -0.92, 0.06), (-0.1, -0.95, 0.10)], 0.06, metal((0.8, 0.8, 0.82), 0.2), 20)
    return dict(pitch=13, spin=-20)


def ingot():
    """A boat of gold, for the rain of good fortune."""
    g = metal((1.0, 0.70, 0.24), 0.18, 0.4)
    u, v = np.meshgrid(np.linspace(0, 2 * math.pi, 161), np.linspace(0, 1, 60), indexing='ij')
    r = np.interp(v, [0, 0.30, 0.62, 0.80, 0.88, 1.0], [0.02, 0.46, 0.72, 0.92, 0.90, 0.60])
    z = np.interp(v, [0, 0.30, 0.62, 0.80, 0.88, 1.0], [0, 0.0, 0.34, 0.62, 0.66, 0.46])
    lift = np.abs(np.cos(u)) ** 2.6 * np.clip((v - 0.35) / 0.45, 0, 1)
    grid(nd.gaussian_filter(np.stack([r * np.cos(u) * (1 + 0.32 * lift), r * np.sin(u) * 0.66, z + 0.30 * lift], 2), (0, 1.2, 0)), g)
    lathe(
        spline([(0.001, 0.86), (0.26, 0.80), (0.44, 0.62), (0.48, 0.40)], 12), g, 90, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.78) ** 2)
    )
    return dict(pitch=17, spin=18, size=176)
