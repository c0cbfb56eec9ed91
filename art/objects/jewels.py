"""首饰: gold, silver, feathers, stones."""

from jades import *
import creatures as cr

GOLD, SILVER = dict(col=(0.98, 0.68, 0.28), rough=0.2), dict(col=(0.90, 0.89, 0.86), rough=0.22, dirt=0.9, dark=(0.05, 0.045, 0.04))


def gold():
    return metal(**GOLD)


def silver():
    return metal(**SILVER)


def kingfisher():
    """Feather inlay: a blue that changes as it turns."""
    m = Mat('feather', rough=0.35, spec=0.5, sheen=0.6)
    f = m.noise(40, 3, 0.6, stretch=(1, 1, 0.12))
    k = m.ramp(f, [(0.35, (0.005, 0.10, 0.38)), (0.6, (0.02, 0.30, 0.62)), (0.75, (0.05, 0.48, 0.66))])
    m.set(base=m.mix(m.facing(0.4), k, (0.03, 0.12, 0.50)), emit=k, power=0.06)
    return m


def inlaid(draw, W, H, w, mat_fill, rimmat=None, amp=0.03, dome=0.05, at=(0, 0, 0), rot=(0, 0, 0), thick=0.05, wires=(0.98, 0.68, 0.28)):
    """A drawn shape in metal cells: raised wire round every drawn part, feathers or enamel between."""
    c = Canvas(W, H, 0.0)
    draw(c, 1.0, 1.0)
    mask = c.grey()
    b = Canvas(W, H, 0.0)
    draw(b, 1.0, 0.0)
    wire = nd.gaussian_filter(((mask > 0.5) & (b.grey() < 0.5)).astype(np.float32), 1.2)
    edge = nd.distance_transform_edt(mask > 0.5)
    wire = np.maximum(wire, (edge < 9) * 1.0)
    m = mat_fill
    base = m.b.inputs['Base Color'].links[0].from_socket
    t = m.tex(np.clip(wire * 1.4, 0, 1).astype(np.float32), True)
    m.set(base=m.mix(t, base, wires), metal=t)
    return carve(mask, nd.gaussian_filter(np.clip(wire, 0, 1), 1.0).astype(np.float32), w, thick, amp, 560, 0.02, m, dome=dome, at=at, rot=rot)


def phoenix(c, f, l):
    for i in range(5):
        a = -0.35 + i * 0.30
        o, m = leafshape(640, 520, a, 520 - 40 * abs(i - 2), 54, -0.5)
        c.fill(o, f, 1, l, 8)
        c.disc(m[11][0], m[11][1], 22, l, 1, 7)
    for i in range(7):
        o, m = leafshape(560, 430, -2.2 + i * 0.24, 330 - 14 * i, 40, 0.4)
        c.fill(o, f, 1, l, 8)
        c.line(m[2:11], 6, l)
    c.fill(
        smooth(
            [(400, 520), (360, 400), (300, 330), (250, 250), (290, 190), (370, 190), (420, 270), (470, 380), (640, 440), (680, 540), (560, 620), (450, 600)],
            9,
            True,
        ),
        f,
        1,
        l,
        8,
    )
    for j in range(3):
        for i in range(4):
            c.c.new_path()
            c.c.arc(450 + i * 52, 470 + j * 40, 26, 0.2, 2.9)
            c.col(l)
            c.c.set_line_width(7)
            c.c.stroke()
    c.fill([(262, 230), (150, 290), (270, 282)], f, 1, l, 7)
    c.disc(318, 236, 15, l)
    for k in range(3):
        c.brush([(330, 195), (330 + 40 * k, 120 - 10 * k), (290 + 60 * k, 50)], 26, f, 1, (0.02, 0.4))


def headpiece():
    """The sign of the category: a bride's kingfisher headdress, butterflies on springs, strings of pearl."""
    w = wood()
    g = gold()
    prl = porcelain(None, (0.86, 0.83, 0.76), rough=0.18)
    r = rng(3)
    lathe(
        spline([(0.001, -0.30), (0.50, -0.30), (0.54, -0.24), (0.30, -0.16), (0.16, 0), (0.30, 0.3), (0.50, 0.55), (0.42, 0.8), (0.001, 0.9)], 10),
        w,
        80,
        at=(0, 0.1, 0),
    )

    def flower(c, f, l):
        for k in range(6):
            a = k * 1.047
            o, m = leafshape(300, 300, a, 270, 84, 0.2)
            c.fill(o, f, 1, l, 9)
            c.line(m[2:11], 7, l)
        c.disc(300, 300, 60, f, 1)
        c.disc(300, 300, 60, l, 1, 9)

    def fly(c, f, l):
        for s in (-1, 1):
            c.fill(smooth([(300, 300), (300 + s * 120, 110), (300 + s * 270, 130), (300 + s * 230, 300), (300 + s * 90, 330)], 8, True), f, 1, l, 9)
            c.fill(smooth([(300, 320), (300 + s * 140, 360), (300 + s * 180, 490), (300 + s * 70, 480)], 8, True), f, 1, l, 9)
            c.line(spiral(300 + s * 180, 210, 40, 1.3, 0, s), 7, l)
        c.fill(smooth([(300, 210), (324, 330), (300, 470), (276, 330)], 6, True), f, 1, l, 7)

    spots = [
        (a, z, k)
        for k, (a, z) in enumerate(
            [
                (-1.25, 0.62),
                (-0.85, 0.80),
                (-0.42, 0.70),
                (0, 0.86),
                (0.42, 0.70),
                (0.85, 0.80),
                (1.25, 0.62),
                (-0.65, 1.12),
                (-0.2, 1.18),
                (0.25, 1.18),
                (0.66, 1.12),
                (0, 1.46),
                (-1.0, 1.05),
                (1.02, 1.05),
            ]
        )
    ]
    base = [inlaid(f, 600, 600, 0.46, kingfisher(), at=(0, 0, -0.23)) for f in (flower, fly)]
    for a, z, k in spots:
        o = again(base[1 if k in (3, 7, 10, 11) else 0])
        R = 0.60 + 0.10 * (k % 3) - 0.10 * max(0, z - 1)
        s = 1.25 if k in (3, 11) else 1.0
        d = np.array((R * math.sin(a), -R * math.cos(a) * 0.62))
        move(o, (d[0], d[1], z), (r.uniform(-0.15, 0.15), r.uniform(-0.2, 0.2), a * 0.55), s)
        tube(spline([(d[0] * 0.5, d[1] * 0.4 + 0.1, z - 0.12), (d[0] * 0.8, d[1] * 0.8, z - 0.10), (d[0], d[1] + 0.02, z)], 6), 0.008, g, 6)
        lathe(
            spline([(0.001, -0.05), (0.05, 0), (0.001, 0.05)], 6),
            (prl, plain((0.55, 0.03, 0.04), 0.1, coat=0.9))[k % 2],
            16,
            at=(d[0] * 1.06, d[1] * 1.06 - 0.03, z),
        )
    for o in base:
        bpy.data.objects.remove(o)
    for x in (-0.78, -0.66, -0.54, 0.54, 0.66, 0.78):
        beads(
            np.array([(x * 1.02, -0.34, 0.62 - t * 0.72) for t in np.linspace(0, 1, 30)]), 12, 0.026, [prl, prl, prl, plain((0.55, 0.03, 0.04), 0.1, coat=0.9)]
        )
        lathe(spline([(0.001, -0.10), (0.04, -0.05), (0.001, 0.03)], 6), jade(), 14, at=(x * 1.02, -0.34, -0.14))
    return dict(pitch=8, spin=8)


def child_lock():
    """长命锁: silver for a hundred days' feast, laid down with its chain around it, little bells below."""
    W, H = 1300, 1000
    half = [(650, 150), (760, 96), (880, 130), (980, 110), (1130, 170), (1230, 330), (1240, 520), (1130, 690), (960, 740), (880, 860), (760, 880), (650, 950)]
    out = smooth(half + [(1300 - x, y) for x, y in half[-2:0:-1]], 8, True)
    c = Canvas(W, H, 0.0)
    c.fill(out, 1.0)
    mask = c.grey()
    c = Canvas(W, H, 0.0)
    c.line(out, 60, 1.0, closed=True)
    for q in even((np.array(out) - (650, 500)) * 0.885 + (650, 500), 80):
        c.disc(q[0], q[1], 9, 1.0)
    for s in (-1, 1):
        c.line(spiral(650 + s * 450, 420, 92, 1.7, 0, s), 22, 1.0)
        c.line(spiral(650 + s * 330, 690, 56, 1.4, 0, s), 18, 1.0)
    characters(c, '長命百歲', [(775, 320), (775, 560), (525, 320), (525, 560)], 205, 7)
    bat(c, 650, 790, 92, 0.0, 1.0, 0, 9)
    rel = nd.gaussian_filter(emboss(c.grey() > 0.5, 12), 1)
    m = metal((0.88, 0.87, 0.84), 0.20, 0.9, dark=(0.05, 0.045, 0.04))
    deep = np.clip((nd.gaussian_filter(rel, 13) - rel) * 2.2, 0, 0.85)  # black where no thumb ever rubbed
    m.set(base=m.mix(m.tex(deep.astype(np.float32), True), m.b.inputs['Base Color'].links[0].from_socket, (0.055, 0.050, 0.046)))
    carve(mask, rel, 2.1, 0.14, 0.050, 700, 0.05, m, dome=0.13)
    P = [
        (-0.76, 0.0, 1.36),
        (-1.00, 0.02, 1.52),
        (-1.08, 0.03, 1.78),
        (-0.84, 0.03, 1.96),
        (-0.46, 0.03, 1.86),
        (-0.16, 0.03, 1.72),
        (0.14, 0.03, 1.80),
        (0.46, 0.03, 1.98),
        (0.86, 0.03, 1.96),
        (1.08, 0.03, 1.76),
        (1.00, 0.02, 1.52),
        (0.76, 0.0, 1.36),
    ]
    chain(spline(P, 16), 50, 0.062, 0.017, m)
    for x, z, dx in ((-0.52, 0.28, -0.10), (0, 0.12, 0.03), (0.52, 0.28, 0.12)):
        chain([(x, 0.02, z), (x + dx, 0.03, z - 0.20)], 4, 0.046, 0.013, m)
        lathe(spline([(0.001, -0.10), (0.066, -0.078), (0.100, 0), (0.07, 0.072), (0.024, 0.10), (0.001, 0.104)], 8), m, 40, at=(x + 1.5 * dx, 0.0, z - 0.33))
    lay_down(90)
    return dict(pitch=58, spin=24, fill=0.86)


def child_on_qilin(p):
    """The unicorn brings a son: scales, flames at its shoulders, a boy with two knots of hair and a lotus; 1.2 wide, looks along -x."""
    from beasts import J, lock

    B = Blob
    x, y, z = p.T
    d = B.chain(p, [(-0.27, 0, 0.46), (0.03, 0, 0.42), (0.30, 0, 0.46)], [0.150, 0.130, 0.150], 0.05)
    sc = np.abs(np.sin(x * 46 + (np.floor(z * 30) % 2) * 1.57)) * np.abs(np.sin(z * 94))
    d = d - 0.010 * sc
    for q in (
        [(-0.30, -0.05, 0.36), (-0.42, -0.06, 0.24), (-0.56, -0.06, 0.26), (-0.60, -0.06, 0.17)],
        [(-0.22, 0.02, 0.34), (-0.25, 0.02, 0.18), (-0.19, 0.02, 0.05), (-0.24, 0.02, 0.01)],
        [(0.30, -0.05, 0.38), (0.42, -0.06, 0.24), (0.34, -0.06, 0.10), (0.29, -0.06, 0.01)],
        [(0.36, 0.02, 0.38), (0.54, 0.02, 0.24), (0.52, 0.02, 0.10), (0.47, 0.02, 0.01)],
    ):
        d = J(d, lock(p, q, [0.095, 0.050, 0.034, 0.046]), 0.02)
    d = J(d, lock(p, [(-0.32, 0, 0.54), (-0.45, 0, 0.66), (-0.50, 0, 0.80)], [0.115, 0.090, 0.075]), 0.04)
    e = J(B.ball(p, (-0.545, -0.01, 0.850), (0.105, 0.085, 0.080)), B.ball(p, (-0.660, -0.01, 0.815), (0.070, 0.065, 0.048)), 0.03)
    e = J(e, B.ball(p, (-0.715, -0.02, 0.845), (0.030, 0.040, 0.026)), 0.01)
    e = B.cut(e, lock(p, [(-0.75, -0.04, 0.795), (-0.66, -0.08, 0.785), (-0.59, -0.09, 0.800)], [0.010, 0.012, 0.006]), 0.006)
    e = J(e, lock(p, [(-0.63, -0.06, 0.895), (-0.56, -0.085, 0.915), (-0.49, -0.08, 0.900)], [0.016, 0.022, 0.010]), 0.006)
    e = J(e, B.ball(p, (-0.585, -0.085, 0.870), 0.024), 0.002)
    e = J(e, lock(p, [(-0.53, 0, 0.92), (-0.47, 0, 1.01), (-0.36, 0, 1.07), (-0.30, 0, 1.13)], [0.028, 0.024, 0.018, 0.004]), 0.008)
    e = J(e, lock(p, [(-0.64, 0, 0.78), (-0.66, 0, 0.70), (-0.60, 0, 0.64)], [0.028, 0.022, 0.004]), 0.01)
    d = J(d, e, 0.02)
    for i in range(5):  # mane and tail are flames
        a = (-0.44 + 0.055 * i, 0, 0.88 - 0.085 * i)
        d = J(d, lock(p, [a, (a[0] + 0.12, 0, a[2] + 0.03), (a[0] + 0.20, 0, a[2] + 0.13)], [0.046, 0.036, 0.004]), 0.008)
        t = (0.44 + 0.03 * i, 0, 0.54 + 0.03 * i)
        d = J(
            d,
            lock(
                p,
                [t, (0.58 + 0.05 * i, 0, 0.58 + 0.09 * i), (0.54 + 0.02 * i, 0, 0.74 + 0.10 * i), (0.64 - 0.01 * i, 0, 0.86 + 0.09 * i)],
                [0.044, 0.050, 0.036, 0.004],
            ),
            0.006,
        )
    b = J(
        B.ball(p, (0.02, -0.07, 0.685), (0.105, 0.075, 0.130)),
        lock(p, [(0.02, -0.09, 0.60), (-0.08, -0.15, 0.50), (-0.03, -0.15, 0.36)], [0.075, 0.058, 0.040]),
        0.03,
    )
    b = J(b, lock(p, [(0.10, -0.09, 0.76), (0.20, -0.12, 0.68), (0.16, -0.13, 0.60)], [0.046, 0.040, 0.032]), 0.02)
    b = J(b, lock(p, [(-0.06, -0.10, 0.76), (-0.17, -0.12, 0.78), (-0.21, -0.12, 0.90)], [0.046, 0.038, 0.028]), 0.02)
    b = J(b, B.ball(p, (0.01, -0.09, 0.915), (0.095, 0.085, 0.092)), 0.015)
    for s in (-1, 1):
        b = J(b, B.ball(p, (0.01 + s * 0.070, -0.08, 1.010), 0.036), 0.008)
        b = B.cut(b, B.ball(p, (0.01 + s * 0.034, -0.178, 0.925), 0.011), 0.003)
    b = B.cut(b, lock(p, [(-0.020, -0.172, 0.882), (0.01, -0.178, 0.874), (0.040, -0.172, 0.882)], [0.006, 0.007, 0.006]), 0.003)
    for k in (-1, 0, 1):
        b = J(b, lock(p, [(-0.21, -0.12, 0.93), (-0.21 + 0.06 * k, -0.12, 1.00), (-0.21 + 0.05 * k, -0.12, 1.075)], [0.022, 0.036, 0.004]), 0.006)
    return J(d, b, 0.006)


def gold_plate():
    """金锁片: a cloud-shaped lock, beaten hollow from thin old gold; a unicorn brings a son."""
    W, H = 1300, 1060
    half = [
        (650, 90),
        (720, 40),
        (820, 50),
        (890, 110),
        (1010, 84),
        (1150, 130),
        (1246, 270),
        (1250, 450),
        (1200, 600),
        (1090, 690),
        (1050, 800),
        (940, 890),
        (800, 890),
        (720, 960),
        (650, 1000),
    ]
    out = smooth(half + [(1300 - x, y) for x, y in half[-2:0:-1]], 9, True)
    c = Canvas(W, H, 0.0)
    c.fill(out, 1.0)
    mask = c.grey()
    c = Canvas(W, H, 0.0)
    c.line(out, 62, 1.0, closed=True)
    rim = emboss(c.grey() > 0.5, 14)
    c = Canvas(W, H, 0.0)
    mid = np.array([650, 500])
    for i, q in enumerate(even((np.array(out) - mid) * 0.900 + mid, 96)):
        c.disc(q[0], q[1], 9, 1.0)
    for s in (-1, 1):
        c.line(spiral(650 + s * 478, 400, 74, 1.6, math.pi / 2, s), 17, 1.0)
        cloud(c, 650 + s * 150, 905, 56, 0.0, 1.0, 7, s)
    g = metal((1.0, 0.66, 0.22), 0.20, 0.75, dark=(0.30, 0.12, 0.025))
    w = 1.9
    carve(mask, np.maximum(rim, 0.7 * emboss(c.grey() > 0.5, 8)).astype(np.float32), w, 0.22, 0.040, 700, 0.11, g, dome=0.13, back=False)
    o = skin(child_on_qilin, (-0.85, -0.30, -0.08), (0.82, 0.14, 1.30), 0.0075, g)
    move(o, (0.02, -0.235, 0.40), (0, 0, 0), (0.74, 0.42, 0.74))
    red, j = silk(None, (0.42, 0.012, 0.012), 300), jade()
    for s in (-1, 1):
        ring(0.060, 0.016, g, (s * 0.33, -0.02, 1.475), (math.pi / 2, 0, 0.5))
        tube(spline([(s * 0.33, -0.02, 1.51), (s * 0.44, 0.00, 1.62), (s * 0.62, 0.02, 1.78), (s * 0.44, 0.03, 1.98), (0, 0.04, 2.03)], 12), 0.026, red, 12)
        lathe(spline([(0.001, -0.06), (0.062, 0), (0.001, 0.06)], 8), j, 20, at=(s * 0.60, 0.02, 1.76))
    for x, z in ((-0.44, 0.23), (0.0, 0.04), (0.44, 0.23)):  # bells, so that one hears where the child is
        chain([(x, -0.02, z), (x, -0.02, z - 0.10)], 3, 0.030, 0.009, g)
        lathe(spline([(0.001, -0.075), (0.050, -0.058), (0.074, 0), (0.05, 0.055), (0.001, 0.078)], 8), g, 40, at=(x, -0.02, z - 0.20))
        box((0.11, 0.02, 0.014), (x, -0.082, z - 0.222), plain((0.01, 0.01, 0.01)), 0.004)
    return dict(pitch=6, spin=-12)


def twisted_bangles():
    """绞丝镯: two thick silver wires wound round each other, worn smooth."""
    m = silver()

    def bangle(at, rot, R=0.72, n=2, w=0.055, turns=22):
        o = []
        for k in range(n):
            t = np.linspace(0, 2 * math.pi, 900)
            a = turns * t + k * 2 * math.pi / n
            r = R + w * 0.95 * np.cos(a)
            o.append(tube(np.stack([r * np.cos(t), r * np.sin(t), w * 0.95 * np.sin(a)], 1), w, m, 12, caps=False))
        for q in o:
            move(q, at, rot)

    bangle((-0.42, 0.08, 0.10), (0, 0, 0))
    bangle((0.48, -0.10, 0.24), (math.radians(14), math.radians(-9), 0.4), 0.72, 3, 0.046, 16)
    return dict(pitch=38, spin=8)


def enamel_face(paint, W, H, w, at, tilt=0.0):
    """A small enamelled plate: paint(colours, wires) fills cells between silver wires; the rim is beaded."""
    c, l = Canvas(W, H, (0.01, 0.08, 0.42)), Canvas(W, H, 0.0)
    m = Canvas(W, H, 0.0)
    o = [(W / 2 + 0.49 * W * math.cos(a), H / 2 + 0.49 * H * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 200)]
    m.fill(o, 1.0)
    paint(c, l)
    l.line(o, 54, 1.0, closed=True)
    wire = nd.gaussian_filter(l.grey(), 1.0)
    e = Mat('enamel', rough=0.07, spec=0.5, coat=1.0, coatr=0.02)
    t = e.tex(np.clip(wire * 1.5, 0, 1).astype(np.float32), True)
    k = e.tex(nd.gaussian_filter(c.array(), (1, 1, 0)))
    k = e.mix(1.0, k, e.ramp(e.noise(9, 4), [(0.3, 0.72), (0.7, 1.15)]), 'MULTIPLY')
    e.set(
        base=e.mix(t, k, (0.92, 0.91, 0.88)),
        metal=t,
        emit=k,
        power=e.math('MULTIPLY', e.math('SUBTRACT', 1.0, t), 0.14),
        rough=e.math('ADD', e.math('MULTIPLY', t, 0.14), 0.06),
    )
    bead = 0.30 * (0.5 + 0.5 * np.cos(np.arctan2(*np.mgrid[-1 : 1 : H * 1j, -1 : 1 : W * 1j]) * 46))
    r = np.hypot(*np.mgrid[-1 : 1 : H * 1j, -1 : 1 : W * 1j])
    q = carve(m.grey(), (wire * (1 + bead * (r > 0.88))).astype(np.float32), w, 0.05, 0.018, 420, 0.025, e, dome=0.050)
    h = w * H / W
    a = math.radians(tilt)
    return move(q, (at[0], at[1] - math.sin(a) * h / 2, at[2] - math.cos(a) * h / 2), (-a, 0, 0))


def enamel_rings():
    """烧蓝: three narrow silver rings in a jeweller's tray, each with a small face of blue and green enamel."""
    sv = metal((0.95, 0.94, 0.91), 0.16, 0.5)
    R, green, white, pink = 0.37, (0.02, 0.45, 0.36), (0.88, 0.90, 0.88), (0.86, 0.40, 0.46)

    def plum(c, l):
        for k in range(5):
            a = k * 1.2566 - 1.5708
            x, y = 300 + 92 * math.cos(a), 300 + 92 * math.sin(a)
            c.disc(x, y, 66, white)
            l.disc(x, y, 66, 1.0, 1, 13)
            o, q = leafshape(300, 300, a + 0.628, 250, 46, 0.0)
            c.fill(o, green)
            l.line(o, 11, 1.0, closed=True)
        c.disc(300, 300, 40, (0.92, 0.70, 0.16))
        l.disc(300, 300, 40, 1.0, 1, 12)

    def butterfly(c, l):
        c.rect(0, 0, c.w, c.h, (0.01, 0.30, 0.36))
        for s in (-1, 1):
            for o, f in (
                (smooth([(380, 270), (380 + s * 60, 130), (380 + s * 210, 90), (380 + s * 260, 190), (380 + s * 150, 290)], 8, True), (0.05, 0.20, 0.72)),
                (smooth([(380, 290), (380 + s * 140, 310), (380 + s * 190, 410), (380 + s * 90, 460)], 8, True), (0.80, 0.62, 0.14)),
            ):
                c.fill(o, f)
                l.line(o, 13, 1.0, closed=True)
            c.disc(380 + s * 165, 180, 30, pink)
            l.disc(380 + s * 165, 180, 30, 1.0, 1, 9)
            l.line(smooth([(380, 220), (380 + s * 20, 130), (380 + s * 70, 70)], 6), 8, 1.0)
        l.line([(380, 200), (380, 430)], 30, 1.0)

    def orchid(c, l):
        for a, L, w, f in ((-1.57, 260, 62, pink), (-0.4, 240, 56, pink), (0.75, 230, 52, white), (2.4, 230, 52, white), (3.54, 240, 56, pink)):
            o, q = leafshape(300, 310, a, L, w, 0.12)
            c.fill(o, f)
            l.line(o, 12, 1.0, closed=True)
            l.line(q[2:9], 7, 1.0)
        c.disc(300, 310, 36, (0.92, 0.70, 0.16))
        l.disc(300, 310, 36, 1.0, 1, 11)

    velvet = Mat('velvet', rough=0.9, spec=0.1, sheen=1.0, tint=0.7)
    velvet.set(base=velvet.ramp(velvet.noise(30, 3), [(0.3, (0.050, 0.006, 0.010)), (0.7, (0.095, 0.012, 0.018))]))
    w = wood((0.02, 0.008, 0.005), (0.13, 0.045, 0.022))

    def pad(p):
        x, y, z = p.T
        d = B_.brick(p, (0, 0, 0.02), (1.00, 0.72, 0.13), 0.06)
        for yy in (-0.34, 0.30):
            d = B_.cut(d, np.hypot((y - yy) * 1.0, z - 0.17) - 0.045, 0.05)
        return d

    B_ = Blob
    with support():
        skin(pad, (-1.1, -0.85, -0.15), (1.1, 0.85, 0.22), 0.013, velvet)
        for k in (-1, 1):
            box((2.20, 0.09, 0.26), (0, k * 0.77, 0.0), w, 0.025)
            box((0.09, 1.60, 0.26), (k * 1.06, 0, 0.0), w, 0.025)
    for x, y, rz, f, W, H, wd in (
        (-0.52, 0.30, 0.10, plum, 600, 600, 0.44),
        (0.50, 0.30, -0.10, orchid, 600, 600, 0.44),
        (0.0, -0.34, 0.0, butterfly, 760, 560, 0.54),
    ):
        a = np.linspace(0, 2 * math.pi, 140)
        up = 0.5 + 0.5 * np.sin(a)  # the band widens into its shoulders
        P = np.stack([R * np.cos(a), 0 * a, R + R * np.sin(a)], 1)
        sec = np.array([(math.copysign(abs(math.cos(b)) ** 0.7, math.cos(b)), 0.34 * math.sin(b)) for b in np.linspace(0, 2 * math.pi, 20, endpoint=False)])
        o = tube(P, 0.050 + 0.050 * up**8, sv, caps=False, section=sec, up=(0, 1, 0))
        q = enamel_face(f, W, H, wd, (0, 0, 0), 0)
        from mathutils import Matrix

        M = Matrix.Translation((x, y, 0.085)) @ Matrix.Rotation(rz, 4, 'Z') @ Matrix.Rotation(math.radians(24), 4, 'X')
        q.matrix_world = (
            M @ Matrix.Translation((0, 0, 2 * R + 0.035)) @ Matrix.Rotation(math.radians(-78), 4, 'X') @ Matrix.Translation((0, 0, -wd * H / W / 2))
        )
        o.matrix_world = M
    return dict(pitch=27, spin=0)


def miao_collar():
    """Silver torque, embossed dragons, a fringe of bells and butterflies."""
    m = silver()
    n = 1500

    def d(c, f, l):
        c.disc(750, 720, 560, f, 1, 250)
        c.disc(750, 720, 680, l, 1, 12)
        c.disc(750, 720, 440, l, 1, 12)
        c.fill([(420, 0), (1080, 0), (900, 420), (600, 420)], 0.0)
        for s in (-1, 1):
            with c.at(750, 0, 0, s, 1):
                dragon(c, [(520, 560), (560, 800), (470, 1000), (300, 1150), (150, 1230)], 105, f, l, None, f, 7, 4)
        c.disc(750, 1285, 80, f)
        c.disc(750, 1285, 80, l, 1, 10)
        c.disc(750, 1285, 34, l)
        for k in range(40):
            a = -0.9 + k * 0.127
            c.disc(750 + 655 * math.cos(a + 0.0), 720 + 655 * math.sin(a), 12, l)

    c = Canvas(n, n, 0.0)
    d(c, 1.0, 1.0)
    carve(c.grey(), nd.gaussian_filter(chiselled(n, n, d, 30, 0.5), 1.0), 1.9, 0.06, 0.07, 640, 0.03, m, dome=0.05, at=(0, 0, 0.42))
    for k in range(11):
        a = math.pi * (1.18 + 0.064 * k)
        R = 0.86
        x, z = R * math.cos(a), 0.42 + 0.99 + R * math.sin(a)
        L = 3 + (k % 2)
        chain([(x, -0.02, z - 0.02), (x, -0.02, z - 0.02 - 0.062 * L)], L, 0.030, 0.009, m)
        lathe(spline([(0.001, -0.10), (0.035, -0.085), (0.060, -0.02), (0.02, 0.06), (0.001, 0.07)], 8), m, 24, at=(x, -0.02, z - 0.12 - 0.062 * L))
    for s in (-1, 1):
        tube(spline([(s * 0.36, 0, 2.12), (s * 0.27, 0.04, 2.27), (s * 0.12, 0.06, 2.30)], 8), 0.05, m, 12)
    return dict(pitch=6, spin=-9)


def coil(p, q, mat, r=0.030, turns=9, w=0.0065):
    """A spring from p to q: what sits on it trembles with every step."""
    p, q = np.array(p, float), np.array(q, float)
    t = np.linspace(0, 1, turns * 14)
    d = (q - p) / np.linalg.norm(q - p)
    u = np.cross(d, (0.3, 0.5, 0.8))
    u /= np.linalg.norm(u)
    v = np.cross(d, u)
    a = t * turns * 2 * math.pi
    tube(p + (q - p) * t[:, None] + r * (np.cos(a)[:, None] * u + np.sin(a)[:, None] * v), w, mat, 6)


def feather_pin():
    """点翠簪: a long gilt pin; blossoms, leaves and a butterfly in kingfisher blue shiver on their springs, pearls and coral hang from it."""
    g = metal((0.98, 0.72, 0.32), 0.22, 0.7)
    prl, red = porcelain(None, (0.84, 0.80, 0.72), rough=0.16), plain((0.52, 0.035, 0.022), 0.10, coat=1.0)

    def bloom(n, deep=0.16):
        def draw(c, f, l):
            for k in range(n):
                a = k * 2 * math.pi / n - math.pi / 2
                u, v = np.array((math.cos(a), math.sin(a))), np.array((-math.sin(a), math.cos(a)))
                w = 1.9 / n
                P = smooth(
                    [
                        300 + u * 290 * s + v * 290 * w * q
                        for s, q in (
                            (0.12, -0.10),
                            (0.5, -0.52),
                            (0.86, -0.56),
                            (1.0, -0.20),
                            (0.92, 0.0),
                            (1.0, 0.20),
                            (0.86, 0.56),
                            (0.5, 0.52),
                            (0.12, 0.10),
                        )
                    ],
                    8,
                    True,
                )
                c.fill(P, f, 1, l, 13)
                for q in (-0.22, 0.22):
                    c.line([300 + u * 120, 300 + u * 215 + v * 290 * w * q], 7, l)
            c.disc(300, 300, 58, f)
            c.disc(300, 300, 58, l, 1, 13)

        return draw

    def leaf(c, f, l):
        o, m = leafshape(300, 590, -1.5708, 575, 125, 0.12)
        c.fill(o, f, 1, l, 13)
        c.line(m[:12], 10, l)
        for j in range(3, 11, 2):
            for s in (-1, 1):
                c.line([m[j], (m[j][0] + s * 62, m[j][1] - 66)], 6, l)

    def butterfly(c, f, l):
        for s in (-1, 1):
            for q in (
                [(400, 300), (400 + s * 60, 150), (400 + s * 220, 40), (400 + s * 360, 90), (400 + s * 330, 250), (400 + s * 170, 330)],
                [(400, 320), (400 + s * 160, 345), (400 + s * 280, 410), (400 + s * 270, 540), (400 + s * 190, 590), (400 + s * 150, 500), (400 + s * 60, 440)],
            ):
                c.fill(smooth(q, 9, True), f, 1, l, 13)
            c.disc(400 + s * 240, 170, 44, l, 1, 10)
            c.line(smooth([(400 + s * 20, 320), (400 + s * 120, 220), (400 + s * 170, 110)], 8), 7, l)
            c.line(smooth([(400 + s * 40, 350), (400 + s * 140, 420), (400 + s * 200, 510)], 8), 7, l)
            c.brush([(400, 230), (400 + s * 30, 110), (400 + s * 100, 40)], 26, l, 1, (0.02, 0.2))
        c.fill(smooth([(380, 230), (400, 200), (420, 230), (424, 400), (400, 520), (376, 400)], 8, True), f, 1, l, 12)

    def put(draw, W, H, w, at, turn_=0.0, dome=0.05):
        """Centred at `at`, turned in its own plane."""
        h = w * H / W
        a = turn_
        return inlaid(
            draw,
            W,
            H,
            w,
            kingfisher(),
            at=(at[0] - math.sin(a) * h / 2, at[1], at[2] - math.cos(a) * h / 2),
            rot=(0, a, 0),
            dome=dome,
            wires=(0.98, 0.72, 0.32),
        )

    def stone_at(x, y, z, r, m):
        lathe([(max(0.001, r * math.cos(a)), r * math.sin(a)) for a in np.linspace(-1.57, 1.57, 14)], m, 24, at=(x, y, z))

    tube(
        spline([(0.02, 0.02, 0.30), (0.0, 0.0, -0.10), (0.0, 0.0, -1.2), (0.0, 0.0, -2.05)], 20),
        np.interp(np.linspace(0, 1, 61), [0, 0.2, 0.9, 1], [0.036, 0.046, 0.026, 0.003]),
        g,
        16,
    )
    for z in (-0.36, -0.42, -0.48):
        lathe(spline([(0.040, -0.02), (0.062, 0), (0.040, 0.02)], 6), g, 24, at=(0, 0, z))
    for x, z, a, w in (
        (-0.55, -0.20, -2.05, 0.25),
        (0.52, -0.22, 2.0, 0.25),
        (-0.78, 0.22, -1.35, 0.27),
        (0.76, 0.20, 1.35, 0.27),
        (-0.62, 0.66, -0.75, 0.26),
        (0.66, 0.64, 0.75, 0.26),
    ):
        put(leaf, 600, 600, w * 2.0, (x, -0.04, z), a, 0.03)
        tube([(x * 0.2, 0, 0.1 + z * 0.2), (x * 0.72, -0.01, z * 0.75 + 0.05)], 0.012, g, 8)
    for x, z, w, n, y in (
        (0.0, 0.10, 0.86, 6, -0.20),
        (-0.46, 0.46, 0.46, 5, -0.15),
        (0.48, 0.42, 0.46, 5, -0.15),
        (0.36, -0.24, 0.34, 5, -0.22),
        (-0.38, -0.22, 0.34, 5, -0.22),
    ):
        coil((x * 0.7, 0.0, z * 0.8), (x, y + 0.03, z), g, 0.028, 6)
        put(bloom(n), 600, 600, w, (x, y, z), 0.3 * x)
        stone_at(x, y - 0.05 - 0.05 * w, z, 0.085 * w + 0.016, red if n == 6 else prl)
    coil((0.0, 0.0, 0.45), (0.02, -0.22, 0.86), g, 0.026, 12)
    put(butterfly, 800, 620, 0.74, (0.02, -0.25, 0.92), 0.16, 0.04)
    stone_at(0.02, -0.33, 0.94, 0.034, red)
    for i, (x, z, n) in enumerate(((-0.74, 0.06, 11), (-0.62, -0.10, 14), (-0.46, -0.34, 12))):  # drops lie as they fell
        P = spline([(x, 0.0, z), (x - 0.06 + 0.05 * i, 0.02, z - 0.36), (x - 0.02 + 0.09 * i, 0.02, z - 0.72), (x + 0.04 + 0.07 * i, 0.02, z - 0.076 * n)], 12)
        beads(P, n, 0.036, [prl, prl, prl, red])
        lathe(spline([(0.001, -0.13), (0.052, -0.07), (0.042, -0.01), (0.001, 0.045)], 8), red, 20, at=tuple(P[-1] + (0, 0, -0.07)))
    lay_down(90)
    return dict(pitch=64, spin=42, fill=0.84)


def hairpin():
    """A phoenix of gold filigree for the bun, a ruby in its beak."""
    g, st, low = gold(), wood(), 0.66
    with support():
        lathe(spline([(0.001, -0.10), (0.36, -0.10), (0.40, -0.05), (0.20, 0), (0.10, 0.10), (0.001, 0.12)], 8), st, 60, at=(0, 0, low))
    tube(spline([(0, 0, low + 0.02), (0, 0, 1.1), (0, 0.0, 1.5)], 10), np.linspace(0.014, 0.034, 21), g, 12)
    c = Canvas(1200, 800, 0.0)
    phoenix(c, 1.0, 1.0)
    r = chiselled(1200, 800, phoenix, 20, 0.6)
    k = fbm(800, 1200, 10, 2, 0.5, 3)
    yy, xx = np.mgrid[0:800, 0:1200]
    fil = 0.5 + 0.5 * np.sin(xx * 0.5) * np.sin(yy * 0.5)
    carve(c.grey(), nd.gaussian_filter((r * (0.75 + 0.25 * fil)).astype(np.float32), 0.8), 1.7, 0.06, 0.07, 640, 0.02, g, dome=0.04, at=(0.10, -0.04, 1.22))
    for x, z, q in ((-0.58, 1.86, 5), (-0.50, 1.78, 7)):
        chain([(x, -0.05, z), (x, -0.05, z - 0.05 * q)], q, 0.024, 0.007, g)
        lathe(spline([(0.001, -0.06), (0.045, 0), (0.001, 0.06)], 8), plain((0.50, 0.02, 0.03), 0.08, coat=1.0), 16, at=(x, -0.05, z - 0.05 * q - 0.07))
    return dict(pitch=6, spin=12)


def earrings():
    """Gold hooks, little gourds of gold, and under each a drop of white jade no bigger than a melon seed."""
    g, j, w, r = gold(), jade_of('白玉', skin=None), wood(), plain((0.50, 0.02, 0.03), 0.08, coat=1.0)
    with support():
        lathe(spline([(0.001, 0), (0.60, 0), (0.64, 0.05), (0.38, 0.10), (0.07, 0.16), (0.045, 0.3)], 8), w, 80)
        tube([(0, 0, 0.2), (0, 0, 1.86)], 0.032, w, 16)
        tube(spline([(-0.62, 0, 1.72), (-0.36, 0, 1.84), (0, 0, 1.86), (0.36, 0, 1.84), (0.62, 0, 1.72)], 8), 0.028, w, 14)
    for s in (-1, 1):
        x = s * 0.50
        tube(spline([(x, -0.06, 1.44), (x, -0.17, 1.62), (x, -0.05, 1.87), (x, 0.09, 1.76), (x, 0.10, 1.54)], 10), 0.016, g, 10)
        lathe(
            spline(
                [
                    (0.001, 0),
                    (0.10, 0.01),
                    (0.155, 0.09),
                    (0.13, 0.19),
                    (0.055, 0.245),
                    (0.085, 0.30),
                    (0.095, 0.36),
                    (0.05, 0.43),
                    (0.018, 0.47),
                    (0.014, 0.52),
                ],
                12,
            ),
            g,
            400,
            n=160,
            relief=nd.gaussian_filter(filigree(), 1.2),
            amp=0.014,
            at=(x, -0.06, 0.93),
        )
        ring(0.058, 0.012, g, (x, -0.06, 1.175))
        for k in range(5):
            a = k * 1.2566
            lathe([(0.001, -0.016), (0.016, 0), (0.001, 0.016)], r, 12, at=(x + 0.150 * math.cos(a), -0.06 + 0.150 * math.sin(a), 1.03))
        chain([(x, -0.06, 0.92), (x, -0.06, 0.82)], 3, 0.020, 0.006, g)
        lathe(
            spline([(0.001, 0.0), (0.050, 0.01), (0.060, 0.035), (0.012, 0.055)], 8), g, 30, at=(x, -0.06, 0.765), shape=lambda a, z: 1 + 0.12 * np.cos(a * 6)
        )
        lathe(spline([(0.001, 0), (0.070, 0.03), (0.098, 0.12), (0.070, 0.22), (0.022, 0.30), (0.001, 0.31)], 12), j, 50, at=(x, -0.06, 0.475))
    return dict(pitch=6, spin=12)


def filigree():
    c = Canvas(1000, 600, 0.0)
    for i in range(10):
        for k in range(4):
            c.line(spiral(50 + i * 100, 90 + k * 140, 44, 1.5, i + k, 1 if i % 2 else -1), 11, 1.0)
    return c.grey()


def court_beads(kind='amber'):
    """朝珠: 108 beads, four great ones, the back pendant and three counting strings, laid out in a circle."""
    if kind == 'amber':
        m = jade((0.86, 0.50, 0.10), (0.60, 0.24, 0.03), None, 1.4, 2.4, 0.1)
        big, pend, cordc = jade_of('翡翠'), plain((0.05, 0.20, 0.55), 0.12, coat=0.9), (0.62, 0.40, 0.06)
    else:
        m = Mat('pearl', rough=0.16, spec=0.6, coat=0.8, coatr=0.06)
        m.set(base=m.ramp(m.facing(0.5), [(0.1, (0.80, 0.76, 0.70)), (0.5, (0.78, 0.68, 0.68)), (0.9, (0.60, 0.68, 0.72))]))
        big, pend, cordc = plain((0.58, 0.05, 0.025), 0.12, coat=0.9), plain((0.03, 0.12, 0.42), 0.12, coat=0.9), (0.80, 0.55, 0.08)
    t = np.linspace(0, 4 * math.pi, 600)
    k = 1 - 0.27 * t / t[-1]  # laid in two rounds
    P = np.stack([1.24 * k * np.cos(t - math.pi / 2), 1.06 * k * np.sin(t - math.pi / 2), 0.075 + 0 * t], 1)
    beads(P, 109, 0.061, lambda i: m, seg=20)
    for a in (0, 0.25, 0.5, 0.75):
        lathe(spline([(0.001, -0.11), (0.08, -0.08), (0.115, 0), (0.08, 0.08), (0.001, 0.11)], 8), big, 28, at=tuple(P[int(a * 599)]))
    s = silk(None, cordc, 300)
    tube(spline([(0, -1.12, 0.06), (0, -1.30, 0.05), (0.02, -1.52, 0.04)], 10), 0.022, s, 8)
    c = pend
    lathe(
        spline([(0.001, -0.04), (0.13, -0.02), (0.15, 0.02), (0.001, 0.05)], 8),
        c,
        40,
        at=(0.02, -1.42, 0.05),
        shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 1.25) ** 2),
    )
    ring(0.16, 0.014, gold(), (0.02, -1.42, 0.05))
    lathe(spline([(0.001, -0.05), (0.06, -0.02), (0.06, 0.02), (0.001, 0.05)], 8), big, 24, at=(0.02, -1.72, 0.05))
    cl = plain((0.06, 0.40, 0.40), 0.15, coat=0.8) if kind == 'amber' else jade_of('翡翠')
    for a, d in ((2.5, (-0.55, 0.12)), (2.2, (-0.50, 0.28)), (0.7, (0.55, 0.2))):
        p = np.array((0.98 * math.cos(a), 0.84 * math.sin(a), 0.05))
        e = p * 0.40 + np.array((*d, 0)) * 0.1
        beads(np.array([p * (1 - t) + e * t for t in np.linspace(0.0, 1, 20)]), 10, 0.036, cl, seg=16)
        lathe(spline([(0.001, -0.06), (0.05, -0.02), (0.001, 0.05)], 6), pend, 16, at=tuple(e * 0.9 + (0, 0, 0.01)))
    return dict(pitch=58, spin=0)


def aloes_bracelet():
    """Eighteen dark beads of fragrant wood inlaid with gold longevity signs, seed pearls, a tassel."""
    w = 900
    c = Canvas(w, 500, 0.0)
    for i in range(3):
        shou(c, 150 + i * 300, 250, 120, 1.0, 15)
    for y in (40, 460):
        [c.disc(30 + k * 30, y, 7, 1.0) for k in range(30)]
    m = wood((0.022, 0.009, 0.005), (0.12, 0.045, 0.020), scale=2.2, gloss=0.4)
    b = m.b.inputs['Base Color'].links[0].from_socket
    t = m.tex(c.grey(), True)
    m.set(base=m.mix(t, b, (0.98, 0.68, 0.28)), metal=t)
    P = loop(1.05, 0.92, 0.19, 300, -math.pi / 2)
    E = even(P, 19)[:-1]
    f = lathe([(max(0.001, 0.165 * math.cos(a)), 0.165 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 24)], m, 40)
    for i, q in enumerate(E):
        move(f if i == 0 else again(f), tuple(q), (math.radians(-35), 0, math.atan2(q[1], q[0]) + math.pi / 2 + i))
    prl = porcelain(None, (0.86, 0.83, 0.76), rough=0.18)
    for i in range(18):
        q = (E[i] + E[(i + 1) % 18]) / 2
        lathe(spline([(0.001, -0.035), (0.035, 0), (0.001, 0.035)], 6), prl, 14, at=tuple(q * (1, 1, 1)))
    j = jade_of('翡翠')
    lathe(spline([(0.001, -0.09), (0.10, -0.06), (0.14, 0), (0.10, 0.06), (0.001, 0.09)], 8), j, 32, at=(0, -1.16, 0.12))
    s = silk(None, (0.62, 0.40, 0.06), 300)
    tube(spline([(0, -1.26, 0.08), (0.08, -1.42, 0.05), (0.14, -1.52, 0.05)], 8), 0.02, s, 10)
    lathe(spline([(0.001, -0.02), (0.10, 0), (0.11, 0.03), (0.001, 0.05)], 8), plain((0.58, 0.05, 0.025), 0.12, coat=0.9), 32, at=(0.16, -1.58, 0.04))
    for k in range(9):
        a = -1.75 + k * 0.13
        tube(
            spline(
                [
                    (0.18, -1.66, 0.05),
                    (0.18 + 0.14 * math.cos(a), -1.66 + 0.16 * math.sin(a), 0.04),
                    (0.18 + 0.36 * math.cos(a), -1.66 + 0.42 * math.sin(a), 0.02),
                ],
                6,
            ),
            0.018,
            s,
            8,
        )
    return dict(pitch=45, spin=-12)


def emerald_ring():
    """A cabochon of imperial green between small diamonds, in an open box."""
    j = Mat('imperial', rough=0.05, spec=0.6, coat=1.0, coatr=0.02)
    k = j.ramp(j.noise(1.4, 4), [(0.3, (0.004, 0.22, 0.05)), (0.7, (0.02, 0.46, 0.12))])
    j.set(base=k, emit=k, power=0.35)
    g = gold()
    v = plain((0.11, 0.012, 0.03), 0.9, sheen=0.9)
    R = 0.66
    move(
        lathe(spline([(R * 0.93, -0.10), (R, -0.09), (R * 1.03, 0), (R, 0.09), (R * 0.93, 0.10), (R * 0.92, 0), (R * 0.93, -0.10)], 6), g, 140),
        (0, 0, R + 0.12),
        (math.pi / 2, 0, 0),
    )
    ov = lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 1.28) ** 2)
    T = R * 2 + 0.14
    lathe(spline([(0.10, -0.10), (0.26, 0.0), (0.335, 0.10), (0.335, 0.16)], 8), g, 100, at=(0, 0, T), shape=ov)
    lathe(spline([(0.315, 0.12), (0.31, 0.20), (0.22, 0.34), (0.10, 0.40), (0.001, 0.41)], 10), j, 100, at=(0, 0, T), shape=ov)
    d = Mat('diamond', trans=0.5, rough=0.02, ior=2.2, base=(0.95, 0.96, 0.98), metal=0.4)
    f = lathe([(0.001, -0.04), (0.052, 0.02), (0.036, 0.045), (0.001, 0.046)], d, 8)
    for i in range(22):
        a = i * 2 * math.pi / 22
        r = ov(a, 0) * 0.385
        q = f if i == 0 else again(f)
        move(q, (r * math.cos(a), r * math.sin(a), T + 0.13), (0.3 * math.sin(-a), 0.3 * math.cos(a), a))
    ring(0.385, 0.03, g, (0, 0, T + 0.10)).scale = (1, 1.27, 1)
    with support():
        box((1.7, 1.3, 0.50), (0, 0, 0.02), plain((0.035, 0.05, 0.10), 0.5, coat=0.2), 0.05)
        box((1.52, 1.12, 0.10), (0, 0, 0.27), v, 0.05)
        tube([(-0.5, 0, 0.32), (0.5, 0, 0.32)], 0.10, v, 20)
        box((1.7, 0.10, 1.2), (0, 0.72, 0.80), plain((0.035, 0.05, 0.10), 0.5, coat=0.2), 0.05, (math.radians(-16), 0, 0))
        c = Canvas(900, 600, (0.84, 0.80, 0.70))
        c.text('宝成银楼', 450, 250, 110, 'kai', (0.62, 0.42, 0.14), step=140)
        c.text('上海南京路', 450, 380, 60, 'kai', (0.62, 0.42, 0.14), step=80)
        move(slab(1.46, 0.97, silk(c.array(), gloss=0.4), n=4, thick=0), (0, 0.655, 0.34), (math.radians(-16), 0, 0))
    return dict(pitch=24, spin=-20)


def faceted(mat, sides=8):
    """A cut stone: flat facets, so that each turns its own way to the lamp."""
    a = np.arange(sides) * 2 * math.pi / sides
    h = a + math.pi / sides
    V = (
        [(math.cos(t), math.sin(t), 0) for t in h]
        + [(0.78 * math.cos(t), 0.78 * math.sin(t), 0.30) for t in a]
        + [(0.52 * math.cos(t), 0.52 * math.sin(t), 0.46) for t in h]
        + [(0, 0, 0.46), (0, 0, -0.7)]
    )
    n, F = sides, []
    for i in range(n):
        j = (i + 1) % n
        F += [(i, j, n + j), (i, n + j, n + i), (n + i, n + j, 2 * n + i), (n + j, 2 * n + j, 2 * n + i), (2 * n + i, 2 * n + j, 3 * n), (j, i, 3 * n + 1)]
    return mesh(V, F, mat, smooth=False)


def brooch():
    """One spray of platinum: three flowers and their leaves on stems that meet in a bow, old-cut stones that catch every lamp."""
    p = metal((0.86, 0.86, 0.88), 0.12, 0.3)
    d = Mat('diamond', rough=0.015, metal=1.0, base=(0.93, 0.96, 1.0), spec=1.0)
    d.set(emit=(0.75, 0.85, 1.0), power=d.math('MULTIPLY', d.facing(0.5), 0.10))
    r = rng(7)
    with support():
        box((2.1, 2.1, 0.10), (0, 0, 0.05), plain((0.012, 0.016, 0.05), 0.95, sheen=0.9), 0.04)
    f = faceted(d)
    used = []

    def gem(x, y, z, s):
        o = f if not used else again(f)
        used.append(1)
        move(o, (x, y, z), (r.uniform(-0.16, 0.16), r.uniform(-0.16, 0.16), r.uniform(0, 6)), s)
        lathe([(s * 0.9, -0.02), (s * 1.14, 0), (s * 1.08, 0.012)], p, 16, at=(x, y, z - 0.004))

    foot = np.array((-0.34, -0.62))
    heads = (((0.44, 0.44), 0.33), ((-0.36, 0.50), 0.25), ((0.52, -0.26), 0.22))

    def leaf(q, a, L, wide):
        o, m = leafshape(0, 0, a, L, wide, 0.35)
        prism([(u, v) for u, v in o], 0.05, p, 0.012, (*q, 0.150))
        for t, s in ((4, 0.034), (7, 0.042), (10, 0.032)):
            gem(q[0] + m[t][0], q[1] + m[t][1], 0.190, s)

    for (h, R), bend in zip(heads, (0.16, -0.10, 0.24)):
        h = np.array(h)
        mid = (foot + h) / 2 + np.array((h[1] - foot[1], foot[0] - h[0])) * bend
        q = spline([foot, mid, h], 24)
        tube([(x, y, 0.145 + 0.02 * math.sin(i / len(q) * 3)) for i, (x, y) in enumerate(q)], 0.022, p, 12)
        for x, y in even(q, 12)[1:-3]:
            gem(x, y, 0.178, 0.026)
        for i, s in ((14, 1), (22, -1), (30, 1)):
            t = q[min(i, len(q) - 2)]
            dd = q[min(i + 1, len(q) - 1)] - t
            leaf(t, math.atan2(dd[1], dd[0]) + s * 0.85, 0.30, 0.060)
        for k in range(6):
            a = k * 1.0472 + R
            o, m = leafshape(0, 0, a, R, R * 0.34, 0.0)
            prism([(u, v) for u, v in o], 0.05, p, 0.014, (*h, 0.175))
            [gem(h[0] + R * t * math.cos(a), h[1] + R * t * math.sin(a), 0.215, R * s) for t, s in ((0.38, 0.105), (0.62, 0.135), (0.83, 0.085))]
        gem(*h, 0.235, R * 0.27)
        for k in range(8):
            a = k * 0.785
            gem(h[0] + R * 0.30 * math.cos(a + 0.3), h[1] + R * 0.30 * math.sin(a + 0.3), 0.225, R * 0.058)
    for s in (-1, 1):  # the bow
        q = spline([foot, foot + (s * 0.16, 0.08), foot + (s * 0.27, -0.02), foot + (s * 0.18, -0.10), foot], 12)
        tube([(x, y, 0.17) for x, y in q], 0.020, p, 10)
        [gem(x, y, 0.200, 0.025) for x, y in even(q, 13)[1:-1]]
        q = spline([foot, foot + (s * 0.10, -0.14), foot + (s * 0.13, -0.30)], 10)
        tube([(x, y, 0.155) for x, y in q], 0.018, p, 10)
        [gem(x, y, 0.185, 0.024) for x, y in even(q, 7)[1:]]
    gem(*foot, 0.215, 0.062)
    return dict(pitch=62, spin=6)


def coral_necklace():
    """Graded red coral with a gold clasp, coiled on a stand."""
    m = plain((0.56, 0.035, 0.018), 0.12, coat=0.9)
    g = gold()
    v = silk(None, (0.09, 0.09, 0.10), 200)
    z = np.linspace(0, 1, 30)
    with support():
        lathe(
            spline([(0.72, 0), (0.74, 0.04), (0.66, 0.30), (0.42, 0.82), (0.30, 1.16), (0.27, 1.52), (0.28, 1.60), (0.001, 1.62)], 12),
            v,
            100,
            shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / 0.66) ** 2),
        )
    t = np.linspace(0, 1, 260)
    a = -math.pi / 2 + (t - 0.5) * 2 * math.pi
    drop = 0.78 * np.exp(-(((t - 0.5) / 0.20) ** 2))
    zz = 1.30 - drop
    R = np.interp(zz, [0.30, 0.82, 1.16, 1.52], [0.66, 0.42, 0.30, 0.27]) + 0.06
    P = np.stack([R * np.cos(a), R * 0.66 * np.sin(a) - 0.02, zz], 1)
    g_, size = rng(9), lambda u: 0.036 + 0.046 * math.exp(-(((u - 0.5) / 0.24) ** 2))
    s = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(P, axis=0), axis=1))])
    E, r, at = [], [], 0.0
    while at < s[-1]:  # bead touches bead, and no two are quite alike
        q = size(at / s[-1]) * g_.uniform(0.95, 1.04)
        E.append([np.interp(at + q, s, P[:, k]) for k in range(3)])
        r.append(q)
        at += 2.04 * q
    f = lathe([(max(0.001, math.cos(q)), math.sin(q)) for q in np.linspace(-1.57, 1.57, 16)], m, 24)
    for i, q in enumerate(E):
        move(f if i == 0 else again(f), tuple(q), (i, i * 0.7, 0), (r[i], r[i], r[i] * 0.95))
    return dict(pitch=9, spin=10)


def phoenix_crown():
    """Nine gold dragons above nine kingfisher phoenixes, strings of pearls, wings at the back."""
    g = gold()
    prl = porcelain(None, (0.86, 0.83, 0.76), rough=0.18)
    red = plain((0.50, 0.02, 0.03), 0.06, coat=1.0)
    blu = plain((0.02, 0.06, 0.36), 0.06, coat=1.0)
    k = kingfisher()
    lathe(spline([(0.76, 0.20), (0.84, 0.50), (0.84, 0.90), (0.68, 1.28), (0.36, 1.52), (0.001, 1.58)], 14), k, 140)

    def cl(c, f, l):
        cloud(c, 260, 300, 190, l, f, 10)

    c0 = inlaid(cl, 640, 460, 0.40, kingfisher(), at=(0, 0, 0), dome=0.03)

    def put(o, a, z, R, tilt=0, s=1.0, first=False):
        q = again(o)
        move(q, (R * math.sin(a), -R * math.cos(a), z), (tilt, 0, a), s)
        return q

    for j, z in enumerate((0.30, 0.62, 0.94, 1.2)):
        for i in range(9 - j):
            put(c0, -1.5 + 3.0 * i / (8 - j), z, (0.83, 0.86, 0.80, 0.62)[j], -0.1 - 0.14 * j)
    bpy.data.objects.remove(c0)
    ph = inlaid(phoenix, 1200, 800, 0.52, kingfisher(), at=(0, 0, 0), dome=0.05)
    for i, a in enumerate((-1.35, -0.9, -0.45, 0, 0.45, 0.9, 1.35)):
        put(ph, a, 0.56 if i % 2 else 0.40, 0.93, -0.1)
    for a in (-0.6, 0.6):
        put(ph, a, 0.84, 0.90, -0.2)
    bpy.data.objects.remove(ph)

    def dr(c, f, l):
        dragon(c, [(180, 560), (330, 620), (480, 500), (420, 380), (520, 260), (680, 280)], 110, f, l, None, f, 7, 4)

    c = Canvas(1000, 760, 0.0)
    dr(c, 1.0, 1.0)
    d = carve(c.grey(), nd.gaussian_filter(chiselled(1000, 760, dr, 22, 0.5), 1.0), 0.74, 0.05, 0.06, 420, 0.02, g, dome=0.03)
    for i, (a, z, R) in enumerate(
        ((-1.15, 1.02, 0.80), (-0.70, 1.14, 0.76), (0, 1.16, 0.80), (0.70, 1.14, 0.76), (1.15, 1.02, 0.80), (-0.36, 1.44, 0.50), (0.36, 1.44, 0.50))
    ):
        put(d, a, z, R, -0.28, 1.15 if i == 2 else 0.95)
    bpy.data.objects.remove(d)
    f = lathe(spline([(0.001, -0.05), (0.05, 0), (0.001, 0.05)], 6), prl, 16)
    r = rng(2)
    for i in range(110):
        a, z = r.uniform(-1.6, 1.6), r.uniform(0.28, 1.46)
        R = float(np.interp(z, [0.2, 0.5, 0.9, 1.28, 1.52], [0.80, 0.88, 0.88, 0.74, 0.42])) + 0.06
        q = again(f)
        move(q, (R * math.sin(a), -R * math.cos(a), z), (0, 0, 0), r.uniform(0.5, 1.0))
    bpy.data.objects.remove(f)
    for i in range(15):
        a = -1.5 + i * 0.214
        lathe(
            spline([(0.001, -0.05), (0.07, -0.02), (0.07, 0.02), (0.001, 0.05)], 6), (red, blu)[i % 2], 20, at=(0.88 * math.sin(a), -0.88 * math.cos(a), 0.235)
        )
        ring(0.075, 0.014, g, (0.90 * math.sin(a), -0.90 * math.cos(a), 0.235), (math.pi / 2, 0, a), 24, 8)
    lathe([(0.80, 0.16), (0.88, 0.18), (0.88, 0.29), (0.80, 0.31)], g, 120)
    for s in (-1, 1):
        for q in range(3):
            beads(
                spline(
                    [
                        (s * (0.86 + 0.05 * q), -0.10 - 0.06 * q, 0.22),
                        (s * (1.02 + 0.07 * q), -0.16 - 0.06 * q, -0.10),
                        (s * (1.04 + 0.08 * q), -0.18 - 0.06 * q, -0.46),
                    ],
                    12,
                ),
                15,
                0.024,
                [prl, prl, prl, red],
            )
            lathe(spline([(0.001, -0.08), (0.035, -0.03), (0.001, 0.03)], 6), blu, 12, at=(s * (1.04 + 0.08 * q), -0.18 - 0.06 * q, -0.53))
        o = prism(
            smooth([(0, 0), (0.34, 0.10), (0.80, 0.02), (0.96, -0.20), (0.70, -0.16), (0.36, -0.10), (0, -0.12)], 7, True),
            0.05,
            g,
            0.012,
            (s * 0.60, 0.40, 0.46),
            (math.pi / 2, s * -0.2, 0 if s > 0 else math.pi),
        )
    lathe(spline([(0.001, -0.56), (0.50, -0.56), (0.54, -0.50), (0.28, -0.42), (0.16, -0.2), (0.30, 0.1), (0.66, 0.2), (0.001, 0.25)], 10), wood(), 80)
    return dict(pitch=8, spin=8)
