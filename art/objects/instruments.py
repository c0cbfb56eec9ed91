"""The dearest tool of each line: laboratory instruments of the nineties. Cut-outs without a ground."""

from paperwork import *

CASE = (0.50, 0.49, 0.43)
DARK = (0.035, 0.035, 0.040)
GLOW = (0.35, 1.0, 0.5)


def case(col=CASE):
    return plain(col, 0.4, coat=0.2)


def chrome():
    return metal((0.82, 0.82, 0.84), 0.16, 0.3)


def lit(canvas, power=0.5, rough=0.3):
    """A printed plate that shines by itself: a screen, a lit dial."""
    m = printed(canvas.array(), rough, 0.3)
    m.set(emit=m.b.inputs['Base Color'].links[0].from_socket, power=power)
    return m


def knob(x, y, z, r, mat):
    o = lathe([(r, 0), (r * 0.9, 0.11), (0.001, 0.12)], mat, 40, shape=lambda a, z: 1 + 0.03 * np.sign(np.sin(a * 14)))
    move(o, (x, y, z), (math.pi / 2, 0, 0))


def handle(w, y, z, mat):
    tube(spline([(-w, y, z), (-w, y, z + 0.18), (0, y, z + 0.24), (w, y, z + 0.18), (w, y, z)], 10), 0.045, mat, 14)


def spectra():
    """包浆: a camera that sees through a wheel of seven colours."""
    dk, ch = plain(DARK, 0.4), chrome()
    box((1.75, 1.1, 1.5), (0, 0.35, 0.95), case(), 0.07, seg=4)
    box((1.75, 0.06, 0.22), (0, -0.21, 0.34), dk, 0.01)
    for x in (-0.62, 0.62):
        box((0.3, 0.8, 0.2), (x, 0.3, 0.1), dk, 0.03)
    handle(0.6, 0.35, 1.70, dk)
    move(lathe([(0.001, 0), (0.78, 0), (0.80, 0.03), (0.80, 0.10), (0.76, 0.13), (0.001, 0.13)], dk, 120), (0, -0.20, 1.02), (math.pi / 2, 0, 0))
    for i, c in enumerate(((0.9, 0.05, 0.03), (1.0, 0.32, 0.02), (1.0, 0.80, 0.06), (0.10, 0.75, 0.14), (0.04, 0.62, 0.80), (0.05, 0.12, 0.90), (0.42, 0.06, 0.75))):
        a = math.pi / 2 - i * 2 * math.pi / 7
        at = (0.53 * math.cos(a), -0.345, 1.02 + 0.53 * math.sin(a))
        move(lathe([(0.175, 0), (0.10, 0.03), (0.001, 0.035)], Mat('filter', base=c, emit=c, power=0.9, rough=0.08, coat=1.0), 50), at, (math.pi / 2, 0, 0))
        ring(0.185, 0.022, ch, at, (math.pi / 2, 0, 0))
    move(lathe([(0.24, 0), (0.24, 0.26), (0.21, 0.30), (0.18, 0.27), (0.16, 0.20), (0.001, 0.18)], ch, 80), (0, -0.32, 1.02), (math.pi / 2, 0, 0))
    move(lathe([(0.17, 0), (0.10, 0.05), (0.001, 0.07)], plain((0.03, 0.02, 0.08), 0.03, coat=1.0), 60), (0, -0.52, 1.02), (math.pi / 2, 0, 0))
    return dict(pitch=10, spin=-24)


def mark(size, at, rot=(0, 0, 0)):
    """The foot of a bowl with its six characters."""
    c = Canvas(900, 900, (0.93, 0.94, 0.92))
    c.disc(450, 450, 400, (0.08, 0.15, 0.45), 1, 14)
    for i, s in enumerate(('大清康', '熙年製')):
        c.text(s, 580 - i * 260, 130, 205, 'kai', (0.08, 0.15, 0.45), down=True, step=215)
    P = np.array([[(r * math.cos(a) * size, r * math.sin(a) * size, 0.0) for r in (1.0, 0.5, 0.001)] for a in np.linspace(0, 6.2832, 80)])
    o = grid(P, printed(c.array(), 0.12, 0.8), np.stack([0.5 + P[..., 0] / (2 * size), 0.5 + P[..., 1] / (2 * size)], 2))
    move(o, at, rot)
    lathe([(size, -0.10), (size * 1.05, -0.02), (size, 0.003)], porcelain(), 90, at=at)


def stereo():
    """款识: a binocular microscope bent over a mark."""
    b, dk, ch = case((0.62, 0.61, 0.56)), plain(DARK, 0.35, coat=0.3), chrome()
    box((1.5, 1.5, 0.16), (0, 0.1, 0.08), b, 0.06, seg=4)
    tube([(0, 0.62, 0.1), (0, 0.62, 1.75)], 0.10, ch, 40)
    box((0.36, 0.42, 0.42), (0, 0.55, 1.22), b, 0.06, seg=4)
    for x in (-0.24, 0.24):
        move(lathe([(0.12, 0), (0.12, 0.10), (0.001, 0.10)], dk, 40), (x, 0.55, 1.22), (0, math.copysign(math.pi / 2, x), 0))
    tube([(0, 0.02, 0.78), (0, 0.02, 1.08)], 0.20, dk, 50)
    ring(0.27, 0.055, Mat('ringlight', emit=(1.0, 0.96, 0.86), power=4.0, base=(1, 1, 1)), (0, 0.02, 0.78))
    box((0.62, 0.66, 0.46), (0, 0.10, 1.30), b, 0.12, seg=5)
    for x in (-0.17, 0.17):
        tube([(x, 0.0, 1.45), (x * 1.15, -0.42, 1.83)], 0.105, b, 40)
        tube([(x * 1.15, -0.40, 1.81), (x * 1.2, -0.56, 1.955)], 0.125, dk, 40)
        tube([(x * 1.2, -0.555, 1.95), (x * 1.2, -0.565, 1.96)], 0.085, plain((0.10, 0.16, 0.24), 0.04, coat=1.0), 40)
    mark(0.42, (0, 0.02, 0.28))
    return dict(pitch=14, spin=-30)


def field_scope():
    """料质: a traveller's microscope of brass, a slice of jade on its stage."""
    br, dk = metal((0.92, 0.66, 0.28), 0.18, 0.4), plain(DARK, 0.35, coat=0.4)
    prism(smooth([(-0.7, -0.5), (0.7, -0.5), (0.42, 0.1), (0.36, 0.72), (-0.36, 0.72), (-0.42, 0.1)], 6, True), 0.14, dk, 0.04)
    tube(spline([(0, 0.42, 0.1), (0, 0.50, 0.55), (0, 0.56, 1.05), (0, 0.42, 1.5), (0, 0.16, 1.62)], 14), 0.115, dk, 24)
    box((0.92, 0.78, 0.06), (0, 0.02, 0.72), dk, 0.02)
    box((0.72, 0.24, 0.02), (0, -0.04, 0.765), glass(), 0.004)
    lathe([(0.13, 0.0), (0.13, 0.035), (0.001, 0.035)], Mat('slice', base=(0.10, 0.75, 0.25), emit=(0.08, 0.8, 0.25), power=1.6, rough=0.1), 50, at=(0, -0.04, 0.775))
    move(lathe([(0.001, 0), (0.21, 0.02), (0.22, 0.05)], metal((0.95, 0.95, 0.95), 0.03), 60), (0, -0.04, 0.32), (0.5, 0, 0))
    ring(0.225, 0.025, br, (0, -0.04, 0.34), (0.5, 0, 0))
    lathe(
        [(0.05, 0.88), (0.08, 1.0), (0.11, 1.02), (0.11, 1.16), (0.18, 1.18), (0.18, 1.24), (0.14, 1.26), (0.14, 1.86), (0.17, 1.88), (0.17, 1.95), (0.125, 1.97), (0.125, 2.12), (0.16, 2.15), (0.16, 2.22), (0.001, 2.20)],
        br,
        80,
        at=(0, -0.04, 0),
    )
    for x in (-0.22, 0.22):
        move(lathe([(0.15, 0), (0.15, 0.07), (0.001, 0.07)], br, 50, shape=lambda a, z: 1 + 0.03 * np.sign(np.sin(a * 18))), (x, 0.44, 1.34), (0, math.copysign(math.pi / 2, x), 0))
    return dict(pitch=10, spin=-38)


def projector():
    """做工: a bench that throws a worked edge on a round screen, fifty times as large."""
    dk = plain(DARK, 0.4)
    c = Canvas(1000, 1000, (0.16, 0.40, 0.26))
    c.disc(500, 500, 470, (0.42, 0.86, 0.58), 1)
    edge = smooth([(30, 700), (210, 660), (300, 520), (430, 560), (520, 400), (640, 430), (720, 290), (860, 330), (980, 240), (980, 990), (30, 990)], 8, True)
    away = np.hypot(edge[:, 0] - 500, edge[:, 1] - 500)[:, None]
    c.fill(500 + (edge - 500) * np.minimum(1, 466 / away), (0.02, 0.07, 0.05))
    for a in np.linspace(0, 2 * math.pi, 73):
        c.line([(500 + r * math.cos(a), 500 + r * math.sin(a)) for r in (430, 468)], 5, (0.03, 0.12, 0.08))
    c.line([(40, 500), (960, 500)], 5, (0.75, 0.06, 0.04))
    c.line([(500, 40), (500, 960)], 5, (0.75, 0.06, 0.04))
    box((1.5, 0.9, 1.25), (0, 0.35, 1.45), case(), 0.12, seg=5)
    box((1.0, 0.8, 0.9), (0, 0.42, 0.45), case(), 0.06, seg=4)
    box((1.5, 1.5, 0.14), (0, 0.05, 0.07), case((0.36, 0.36, 0.33)), 0.04, seg=4)
    P = np.array([[(r * math.cos(a), r * math.sin(a), 0.0) for r in (0.56, 0.28, 0.001)] for a in np.linspace(0, 6.2832, 100)])
    move(grid(P, lit(c, 0.55), np.stack([0.5 + P[..., 0] / 1.12, 0.5 + P[..., 1] / 1.12], 2)), (0, -0.135, 1.45), (math.pi / 2, 0, 0))
    ring(0.58, 0.055, dk, (0, -0.12, 1.45), (math.pi / 2, 0, 0))
    box((1.0, 0.62, 0.10), (0, -0.32, 0.34), chrome(), 0.02)
    tube([(0, -0.3, 0.62), (0, -0.3, 0.86)], 0.12, dk, 40)
    lathe([(max(0.001, 0.15 * math.cos(a)), 0.15 + 0.15 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 30)], jade((0.30, 0.62, 0.32), (0.04, 0.32, 0.10), glow=1.6), 50, at=(0, -0.34, 0.39))
    for x in (-0.62, 0.62):
        knob(x, -0.62, 0.20, 0.10, dk)
    return dict(pitch=8, spin=-22)


def dark_chamber():
    """老化: a black cabinet in which a jar glows under violet light."""
    dk = plain(DARK, 0.4, coat=0.3)
    uv = Mat('uv', emit=(0.42, 0.10, 1.0), power=9.0, base=(0.1, 0.02, 0.3))
    w, d, h, t = 1.9, 1.2, 1.7, 0.10
    for size, at in (((w, d, t), (0, 0.2, t / 2)), ((w, d, t), (0, 0.2, h - t / 2)), ((t, d, h), (-w / 2 + t / 2, 0.2, h / 2)), ((t, d, h), (w / 2 - t / 2, 0.2, h / 2)), ((w, t, h), (0, d / 2 + 0.2, h / 2))):
        box(size, at, dk, 0.025)
    box((w - 0.2, 0.02, h - 0.2), (0, d / 2 + 0.13, h / 2), plain((0.16, 0.10, 0.30), 0.8), 0.002)
    tube([(-0.75, -0.22, h - 0.18), (0.75, -0.22, h - 0.18)], 0.05, uv, 24)
    for x in (-0.80, 0.80):
        tube([(x, 0.0, 0.2), (x, 0.0, h - 0.25)], 0.035, uv, 20)
    jar = spline([(0.001, 0.10), (0.22, 0.10), (0.24, 0.16), (0.42, 0.62), (0.44, 0.84), (0.30, 1.06), (0.17, 1.14), (0.16, 1.24), (0.22, 1.30)], 10)
    lathe(jar, Mat('fluor', base=(0.55, 0.80, 0.95), emit=(0.20, 0.42, 0.85), power=0.55, rough=0.15, coat=1.0), 100, at=(-0.05, 0.22, 0))
    tube([(0.10, -0.21, 1.00), (0.20, -0.20, 0.80), (0.15, -0.22, 0.66), (0.26, -0.17, 0.50)], 0.016, Mat('glue', emit=(1.0, 0.75, 0.10), power=3.0, base=(1, 0.7, 0.1)), 10)
    handle(0.5, 0.2, h - 0.02, chrome())
    return dict(pitch=8, spin=-20)


def scanner():
    """形制: a vase on a turntable, and a thread of red light that feels its outline."""
    dk, b = plain(DARK, 0.4, coat=0.3), case((0.62, 0.61, 0.56))
    box((2.1, 1.15, 0.20), (0.1, 0, 0.10), b, 0.06, seg=4)
    lathe([(0.001, 0.20), (0.52, 0.20), (0.52, 0.28), (0.50, 0.30), (0.001, 0.30)], chrome(), 100, at=(-0.32, 0, 0))
    prof = spline([(0.001, 0.30), (0.20, 0.30), (0.22, 0.36), (0.26, 0.62), (0.42, 1.12), (0.40, 1.34), (0.22, 1.48), (0.13, 1.56), (0.12, 1.70), (0.19, 1.80)], 12)
    lathe(prof, celadon(), 110, at=(-0.32, 0, 0))
    red = Mat('laser', emit=(1.0, 0.03, 0.02), power=12.0, base=(1, 0, 0))
    a = -0.95
    tube([(-0.32 + (r + 0.008) * math.cos(a), (r + 0.008) * math.sin(a), z) for r, z in prof if r > 0.1], 0.014, red, 8)
    tube([(0.90, 0.2, 0.1), (0.90, 0.2, 1.95)], 0.075, chrome(), 30)
    box((0.42, 0.46, 0.52), (0.88, 0.08, 1.25), dk, 0.05, seg=4)
    for z, m in ((1.36, plain((0.06, 0.05, 0.14), 0.03, coat=1.0)), (1.13, red)):
        move(lathe([(0.09, 0), (0.05, 0.03), (0.001, 0.035)], m, 40), (0.76, -0.16, z), (math.pi / 2, 0, -0.6))
        ring(0.10, 0.02, chrome(), (0.76, -0.165, z), (math.pi / 2, 0, -0.6))
    return dict(pitch=10, spin=-8)


def comparator():
    """纹饰: a monitor that lays a dragon over its pattern."""
    dk = plain(DARK, 0.4)
    c = Canvas(1200, 880, (0.010, 0.035, 0.075))
    path = [(200, 660), (360, 760), (590, 660), (590, 500), (350, 430), (280, 270), (430, 160), (580, 200)]
    dragon(c, path, 100, (0.20, 0.52, 0.95), (0.010, 0.035, 0.075), None, (0.55, 0.80, 1.0), 5, 5)
    dragon(c, [(x + 430, y) for x, y in path], 100, (0.95, 0.36, 0.20), (0.010, 0.035, 0.075), None, (1.0, 0.70, 0.45), 5, 5)
    c.line([(608, 40), (608, 840)], 5, GLOW)
    c.frame(24, 24, 1152, 832, 5, GLOW)
    box((2.2, 0.24, 1.72), (0, 0, 1.18), case(), 0.08, seg=4)
    box((1.7, 0.9, 1.35), (0, 0.45, 1.20), case((0.42, 0.41, 0.36)), 0.18, seg=4)
    slab(1.86, 1.364, lit(c, 0.9), n=4, thick=0.01, at=(0, -0.135, 0.42))
    box((1.2, 0.8, 0.12), (0, 0.25, 0.26), case(), 0.03)
    box((2.2, 1.15, 0.20), (0, 0.1, 0.10), case((0.42, 0.41, 0.36)), 0.05, seg=4)
    for x in (0.60, 0.80):
        knob(x, -0.47, 0.10, 0.06, dk)
    for x in np.linspace(-0.8, 0.2, 6):
        box((0.12, 0.04, 0.07), (x, -0.48, 0.10), dk, 0.01)
    return dict(pitch=8, spin=-20)


def dating_lab():
    """年代: a tower with an oven that makes clay glow, and a pen that writes down how long ago it was fired."""
    dk, ch = plain(DARK, 0.4), chrome()
    box((1.0, 1.1, 2.15), (-0.58, 0.3, 1.08), case(), 0.06, seg=4)
    box((1.15, 1.1, 1.25), (0.52, 0.3, 0.63), case(), 0.06, seg=4)
    hot = Mat('oven', emit=(1.0, 0.32, 0.05), power=5.0, base=(1, 0.3, 0.05))
    move(lathe([(0.30, 0), (0.30, 0.02), (0.001, 0.02)], hot, 60), (-0.58, -0.255, 1.62), (math.pi / 2, 0, 0))
    ring(0.33, 0.06, ch, (-0.58, -0.27, 1.62), (math.pi / 2, 0, 0))
    box((0.26, 0.05, 0.18), (-0.58, -0.30, 1.56), plain((0.16, 0.06, 0.03), 0.8), 0.02)
    c = Canvas(800, 700, (0.012, 0.07, 0.045))
    [c.line([(0, k * 70), (800, k * 70)], 2, (0.05, 0.25, 0.15)) for k in range(11)]
    [c.line([(k * 80, 0), (k * 80, 700)], 2, (0.05, 0.25, 0.15)) for k in range(11)]
    x = np.linspace(20, 780, 300)
    c.line(np.stack([x, 610 - 470 * np.exp(-(((x - 420) / 90) ** 2)) - 160 * np.exp(-(((x - 640) / 50) ** 2))], 1), 16, GLOW)
    slab(0.80, 0.70, lit(c, 0.6), n=4, thick=0.01, at=(-0.58, -0.262, 0.42))
    for i in range(4):
        knob(-0.86 + 0.19 * i, -0.26, 0.24, 0.06, dk)
    t = Canvas(700, 900, (0.93, 0.91, 0.82))
    [t.line([(0, k * 60), (700, k * 60)], 2, (0.75, 0.55, 0.45)) for k in range(16)]
    y = np.linspace(0, 900, 400)
    t.line(np.stack([330 + 210 * np.exp(-(((y - 520) / 90) ** 2)) - 12 * np.sin(y * 0.1), y], 1), 12, (0.75, 0.06, 0.04))
    slab(0.86, 1.02, printed(t.array(), 0.8), n=30, thick=0.004, bend=lambda x, z: -0.10 * np.clip(0.35 - z, 0, 1) ** 2 * 6, at=(0.52, -0.275, 0.10))
    tube([(0.02, -0.32, 1.12), (1.02, -0.32, 1.12)], 0.07, dk, 30)
    tube([(0.52, -0.34, 1.06), (0.60, -0.33, 0.62)], 0.018, ch, 12)
    handle(0.3, 0.3, 2.13, dk)
    return dict(pitch=9, spin=-20)
