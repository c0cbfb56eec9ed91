"""造像: gods, sages and horses, grown from signed distances.

A figure is a set of joints; limbs, robe and folds grow round them. Heads share one face and differ in hair, crown and beard."""

from base import *
from beasts import hand, lock, place, serene, snail_curls, visage

B, J = Blob, Blob.join


def mirror(p):
    q = p.copy()
    q[:, 0] = np.abs(q[:, 0])
    return q


def turn(p, at, yaw=0.0, bow=0.0, roll=0.0, s=1.0):
    """World points to the head's own coordinates."""
    h = (p - np.array(at, np.float32)) / s
    a, b, c = yaw, bow, roll
    h = np.stack([h[:, 0] * math.cos(a) + h[:, 1] * math.sin(a), -h[:, 0] * math.sin(a) + h[:, 1] * math.cos(a), h[:, 2]], 1)
    h = np.stack([h[:, 0], h[:, 1] * math.cos(b) - h[:, 2] * math.sin(b), h[:, 1] * math.sin(b) + h[:, 2] * math.cos(b)], 1)
    return np.stack([h[:, 0] * math.cos(c) + h[:, 2] * math.sin(c), h[:, 1], -h[:, 0] * math.sin(c) + h[:, 2] * math.cos(c)], 1).astype(np.float32)


def face(h, ears=1.0, brow=0.0, old=0.0, mouth=0.0):
    return visage(h, smile=0.25 + 0.4 * mouth, awake=brow > 0.5, old=old, ears=ears)


def crown(h, tall=1.0):
    """Swept-up hair in a bun, a diadem of five leaves."""
    k = mirror(h)
    az = np.arctan2(h[:, 0], -h[:, 1])
    d = J(
        B.ball(h, (0, 0.02, 0.05), (0.140, 0.146, 0.138)), B.chain(h, [(0, 0.02, 0.18), (0, 0.01, 0.18 + 0.11 * tall)], [0.07, 0.05], 0.03), 0.03
    ) + 0.004 * np.sin(az * 22)
    d = np.maximum(d, -(h[:, 2] - 0.085 + 0.9 * np.clip(h[:, 1] + 0.085, 0, 0.2)))
    r = np.hypot(h[:, 0], h[:, 1] - 0.01)
    leaf = 0.125 + 0.085 * tall * np.abs(np.cos(az * 2.5)) ** 0.7 * (np.abs(az) < 1.7)
    t = np.maximum(np.maximum(np.abs(r - 0.150 - 0.12 * (h[:, 2] - 0.10)) - 0.011, h[:, 2] - leaf), 0.085 - h[:, 2])
    return np.minimum(d, J(t, B.ball(k, (0.155, -0.02, 0.08), 0.026), 0.01))


def hood(h):
    """A cloth over the bun, falling to the shoulders."""
    d = J(B.ball(h, (0, 0.03, 0.06), (0.160, 0.160, 0.160)), B.ball(h, (0, 0.02, 0.21), (0.085, 0.085, 0.10)), 0.06)
    d = J(d, B.chain(mirror(h), [(0.13, 0.05, 0.0), (0.17, 0.06, -0.20), (0.24, 0.08, -0.34)], [0.075, 0.075, 0.06], 0.06), 0.06)
    return np.maximum(d, -B.ball(h, (0, -0.16, -0.02), (0.120, 0.14, 0.155)))


def beard(h, L=0.3, w=0.06, split=0):
    d = B.chain(h, [(0, -0.115, -0.105), (0, -0.145, -0.16), (0, -0.150, -0.105 - L)], [w * 0.9, w, w * 0.25], 0.03) + 0.006 * np.sin(h[:, 0] * 190)
    return J(d, B.chain(mirror(h), [(0.016, -0.158, -0.052), (0.060, -0.142, -0.075), (0.080, -0.135, -0.075 - L * 0.45)], [0.010, 0.013, 0.005], 0.01), 0.01)


def folds(p, n=17, a=0.022, c=None):
    """Cloth that hangs: bows between the shoulders and over the knees, none as deep or as wide as the next."""
    x, y, z = p.T
    if c is not None:
        return a * (1 - np.abs(np.sin(n * np.hypot(x - c[0], z - c[1])))) ** 2
    sway = 0.030 * np.sin(5.3 * x + 1.1) + 0.022 * np.sin(9.1 * z + 3.7 * x + 0.4) + 0.020 * np.sin(6.1 * y + 2.0)
    t = 2.6 * n * (z - 1.15 * (x - 0.05) ** 2 - 0.25 * y + sway)
    bow = (0.5 + 0.5 * np.sin(t + 0.55 * np.sin(t))) ** 1.3  # round crests, narrow hollows
    deep = 0.62 + 0.38 * np.sin(0.41 * t + 2.9 * x)
    return 1.55 * a * bow * deep


def torso(p, slim=1.0):
    d = J(B.ball(p, (0, 0.03, 0.38), (0.215 * slim, 0.160, 0.26)), B.ball(p, (0, 0.02, 0.64), (0.225, 0.140, 0.18)), 0.10)
    d = J(d, B.limb(mirror(p), (0, 0.03, 0.755), (0.20, 0.03, 0.70), 0.075, 0.085), 0.06)
    return J(d, B.limb(p, (0, 0.01, 0.76), (0, 0, 0.92), 0.085, 0.075), 0.04)


def arm(p, pts, r=(0.085, 0.075, 0.048), hand=True):
    d = B.chain(p, pts, list(r), 0.05)
    if hand:
        d = J(d, B.ball(p, pts[-1], (0.060, 0.055, 0.055)), 0.02)
    return d


def lotus_legs(p):
    q = mirror(p)
    d = J(B.limb(q, (0.12, 0.02, 0.12), (0.47, -0.14, 0.11), 0.13, 0.112), B.limb(q, (0.47, -0.17, 0.095), (0.06, -0.37, 0.08), 0.10, 0.075), 0.06)
    d = J(d, B.ball(p, (0, -0.08, 0.08), (0.46, 0.32, 0.10)), 0.06)
    return J(d, B.ball(q, (0.19, -0.31, 0.195), (0.12, 0.07, 0.034)), 0.02)


def throne(mat, z=0.0, s=1.0, rows=2):
    """Double lotus on a moulded plinth, top at .44 s."""
    W, H = 2400, 760
    c = Canvas(W, H, 0.0)
    for y0, up in ((30, True), (400, False)):
        for lay in (0, 1):
            n = 14
            for i in range(n + 1):
                x = (i + 0.5 * lay) * W / n
                q = smooth([(-0.47, 0), (-0.50, 0.45), (-0.34, 0.80), (0, 1.0), (0.34, 0.80), (0.50, 0.45), (0.47, 0)], 8)
                t = 1.0 if lay else 0.82
                yy = (lambda v: y0 + 330 * (1 - v * t)) if up else (lambda v: y0 + 330 * v * t)
                c.fill([(x + a * W / n * 0.98, yy(b)) for a, b in q], 0.5 + 0.5 * lay, 1, 0.0, 9)
                c.line([(x + a * W / n * 0.62, yy(b * 0.8)) for a, b in q], 7, 0.25)
    pet = c.grey()
    hh = emboss(pet > 0.12, 26) * (0.55 + 0.45 * pet)
    k = lambda P: [(a * s, b * s + z) for a, b in P]
    lathe(
        spline(k([(0.58, 0.09), (0.67, 0.12), (0.67, 0.18), (0.56, 0.24), (0.545, 0.27), (0.58, 0.30), (0.70, 0.37), (0.72, 0.44), (0.67, 0.47)]), 16),
        mat,
        seg=900,
        n=300,
        relief=nd.gaussian_filter(hh, 2),
        amp=0.05 * s,
    )
    lathe(k([(0.001, 0.0), (0.72, 0), (0.74, 0.03), (0.74, 0.07), (0.70, 0.10), (0.58, 0.11), (0.001, 0.11)]), mat, 160)
    lathe(k([(0.69, 0.46), (0.67, 0.475), (0.001, 0.475)]), mat, 120)


def halo(mat, w=1.36, at=(0, 0.33, 0.47), fire=25, W=1000, H=1300):
    out = smooth(
        [
            (500, 8),
            (590, 150),
            (780, 320),
            (920, 560),
            (940, 820),
            (860, 1060),
            (720, 1290),
            (500, 1295),
            (280, 1290),
            (140, 1060),
            (60, 820),
            (80, 560),
            (220, 320),
            (410, 150),
        ],
        8,
        True,
    )
    c = Canvas(W, H, 0.0)
    c.fill(out, 1.0)
    mask = c.grey()
    c = Canvas(W, H, 0.0)
    c.line(out, 26, 1.0, closed=True)
    c.disc(500, 470, 215, 1.0, 1, 22)
    c.disc(500, 470, 170, 1.0, 1, 10)
    for i in range(fire):
        a = -math.pi / 2 + (i - fire // 2) * 4.63 / fire
        R = 300 + 40 * (abs(i - fire // 2) / (fire / 2))
        s = 1 if i < fire // 2 else -1
        c.fill(leafshape(500 + R * 0.98 * math.cos(a), 620 + R * 1.16 * math.sin(a), a - s * 0.25, 150, 27, s * 0.9)[0], 1.0, 1, 0.0, 6)
    return carve(mask, nd.gaussian_filter(emboss(c.grey() > 0.5, 11), 1), w, 0.05, 0.045, 560, 0.025, mat, at=at, rot=(math.radians(2), 0, 0))


LO, HI = (-0.70, -0.60, -0.06), (0.70, 0.40, 1.56)


def figure(p):
    """Seated figure in a monk's robe, hands in the lap; 1.45 high."""
    q = p.copy()
    q[:, 0] = np.abs(q[:, 0])
    x, y, z = p[:, 0], p[:, 1], p[:, 2]
    ax = q[:, 0]
    torso = J(B.ball(q, (0, 0.03, 0.38), (0.215, 0.160, 0.26)), B.ball(q, (0, 0.02, 0.64), (0.225, 0.140, 0.18)), 0.10)
    torso = J(torso, B.limb(q, (0, 0.03, 0.755), (0.20, 0.03, 0.70), 0.075, 0.085), 0.06)
    arm = B.chain(q, [(0.235, 0.03, 0.69), (0.345, 0.0, 0.44), (0.13, -0.26, 0.275)], [0.085, 0.080, 0.05], 0.05)
    sleeve = J(B.ball(q, (0.345, -0.02, 0.36), (0.095, 0.15, 0.20)), B.ball(q, (0.26, -0.16, 0.26), (0.15, 0.11, 0.08)), 0.08)
    legs = J(B.limb(q, (0.12, 0.02, 0.12), (0.47, -0.14, 0.11), 0.13, 0.112), B.limb(q, (0.47, -0.17, 0.095), (0.06, -0.37, 0.08), 0.10, 0.075), 0.06)
    legs = J(legs, B.ball(p, (0, -0.08, 0.08), (0.46, 0.32, 0.10)), 0.06)
    robe = J(J(J(torso - 0.020, arm - 0.014, 0.05), sleeve, 0.05), legs, 0.06)
    ridge = lambda t: (1 - np.abs(np.sin(t))) ** 2
    up = np.clip((z - 0.24) * 9, 0, 1)
    robe = robe - 0.026 * up * ridge(17 * (ax * 0.9 + z * 0.55) + 2.5 * y) - 0.024 * (1 - up) * ridge(13 * np.hypot(x * 0.9, (z - 0.42) * 1.8))
    v = ax - 0.30 * (z - 0.36)  # open collar down to the waist
    front = np.where(y < 0.02, v, 1.0)
    robe = robe - 0.020 * np.exp(-((front / 0.020) ** 2))
    robe = np.maximum(robe, -front)
    d = J(np.minimum(robe, torso), np.where(z < 0.40, torso, 9.0), 0.02)
    d = J(d, B.ball(p, (0, -0.30, 0.255), (0.150, 0.075, 0.034)), 0.012)  # hands in the lap
    d = J(d, B.ball(p, (0.01, -0.31, 0.288), (0.115, 0.06, 0.028)), 0.006)
    d = J(d, B.limb(q, (0.080, -0.315, 0.30), (0.0, -0.33, 0.335), 0.018, 0.014), 0.01)
    d = J(d, B.ball(q, (0.19, -0.31, 0.195), (0.12, 0.07, 0.034)), 0.02)  # soles
    d = J(d, B.limb(p, (0, 0.01, 0.76), (0, -0.0, 0.92), 0.085, 0.075), 0.04)
    h = turn(p, (0, -0.02, 1.055), bow=0.08, s=1.30)
    e = J(J(serene(h, 0.0, 0.8, 1.05), snail_curls(h, 0.040, 0.015), 0.002), B.ball(h, (0, -0.150, 0.072), 0.008), 0.003)
    return J(d, e * 1.30, 0.012)


def old_lacquer(gold=0.4):
    """Gilding worn down to red and black lacquer."""
    m = Mat('worn', rough=0.34, spec=0.5)
    n = m.noise(2.6, 8, 0.7)
    e = m.ramp(m.curve(), [(0.46, 0.0), (0.54, 1.0)])
    g = m.math('MULTIPLY', m.ramp(n, [(0.52 - 0.2 * gold, 0.0), (0.60 - 0.2 * gold, 1.0)]), m.math('SUBTRACT', 1.0, m.math('MULTIPLY', e, 0.5)))
    k = m.ramp(m.noise(4, 6, 0.65), [(0.35, (0.035, 0.012, 0.008)), (0.55, (0.22, 0.035, 0.018)), (0.7, (0.12, 0.05, 0.03))])
    m.set(base=m.mix(g, k, (0.80, 0.50, 0.20)), metal=m.math('MULTIPLY', g, 0.8))
    return m


def stone_(a=(0.30, 0.26, 0.20), b=(0.58, 0.52, 0.42), scale=2.0):
    m = Mat('stone', rough=0.78, spec=0.25)
    k = m.ramp(m.noise(scale, 8, 0.68), [(0.32, a), (0.68, b)])
    m.set(base=m.mix(m.ramp(m.curve(), [(0.44, 1.0), (0.51, 0.0)]), k, tuple(x * 0.45 for x in a)))
    m.bump(m.noise(45, 5, 0.75), 0.4, 0.012)
    return m


def white_glaze():
    return porcelain(None, (0.86, 0.83, 0.74), rough=0.10)


def seated(mat='gilt', back='fire', patina=0.5):
    """The historical Buddha, hands in his lap; in gilding, bronze or lacquered cloth."""
    g = dict(gilt=lambda: gilt(), bronze=lambda: bronze(patina, (0.30, 0.17, 0.07)), lacquer=lambda: old_lacquer(0.5))[mat]()
    move(skin(figure, (-0.66, -0.52, -0.06), (0.66, 0.36, 1.48), 0.0072, g), (0, 0, 0.44))
    throne(g)
    if back == 'fire':
        halo(g)
    return dict(pitch=7, spin=12 if mat == 'gilt' else -14)


def earth_touching():
    """释迦: one hand reaches down to call the earth as witness; thin robe over one shoulder."""
    g = gilt(wear=0.3)

    def f(p):
        t = torso(p, 0.96)
        robe = np.where((p[:, 0] * 0.9 + p[:, 2] * 0.62 < 0.58) | (p[:, 1] > 0.06), t - 0.020 - folds(p, 15, 0.016), 9.0)
        d = J(J(t, np.maximum(robe, -9.0), 0.01), lotus_legs(p) - folds(p, 13, 0.012, (0, 0.42)), 0.05)
        d = J(d, arm(p, [(-0.245, 0.03, 0.69), (-0.38, -0.02, 0.42), (-0.36, -0.26, 0.16)]), 0.03)
        d = J(d, B.limb(p, (-0.36, -0.27, 0.17), (-0.35, -0.33, 0.03), 0.036, 0.018), 0.02)
        d = J(d, arm(p, [(0.235, 0.03, 0.69), (0.36, 0.0, 0.43), (0.08, -0.30, 0.26)]) - 0.012, 0.03)
        d = J(d, B.ball(p, (0.02, -0.32, 0.255), (0.13, 0.07, 0.03)), 0.012)
        h = turn(p, (0, -0.02, 1.055), s=1.30)
        return J(d, J(serene(h, 0.0, 0.9, 1.05), snail_curls(h, 0.040, 0.015), 0.002) * 1.3, 0.012)

    move(skin(f, LO, HI, 0.0072, g), (0, 0, 0.44))
    throne(g)
    lathe([(0.80, -0.10), (0.84, -0.06), (0.80, 0), (0.001, 0)], wood(), 100)
    lathe([(0.78, -0.10), (0.001, -0.10)], wood(), 40)
    return dict(pitch=7, spin=-16)


def wenshu():
    """文殊: the sword of insight raised, the book on a lotus beside him."""
    g = gilt(wear=0.15)

    def f(p):
        x, y, z = p.T
        t = torso(p, 0.84)
        for R, w in ((0.125, 0.011), (0.205, 0.009)):
            neck = np.abs(np.hypot(x, (z - 0.80) * 0.9) - R) - w
            t = np.where((y < 0) & (z > 0.5), J(t, np.maximum(t - 0.015, neck), 0.006), t)
        d = J(t, lotus_legs(p) - folds(p, 13, 0.010, (0, 0.42)), 0.05)
        d = J(d, np.maximum(np.abs(z - 0.245) - 0.020, t - 0.018), 0.006)
        A = [(-0.24, 0.03, 0.68), (-0.44, 0.02, 0.62), (-0.40, -0.06, 0.98)], [(0.24, 0.03, 0.68), (0.37, -0.04, 0.42), (0.16, -0.26, 0.50)]
        for a in A:
            d = J(d, B.chain(p, a, [0.068, 0.054, 0.034], 0.04), 0.03)
        for k in (-1, 1):
            c = lock(
                p,
                [
                    (k * 0.15, 0.07, 0.78),
                    (k * 0.36, 0.12, 0.68),
                    (k * 0.50, 0.08, 0.44),
                    (k * 0.43, 0.03, 0.26),
                    (k * 0.58, -0.03, 0.14),
                    (k * 0.68, -0.04, 0.28),
                ],
                [0.026, 0.031, 0.030, 0.028, 0.028, 0.006],
            )
            d = J(d, c, 0.008)
        h = turn(p, (0, -0.02, 1.04), s=1.22)
        return J(d, np.minimum(serene(h, 0.25, 0.5, 0.95), diadem(h, 1.05)) * 1.22, 0.012)

    o = 0.44
    move(skin(f, (-0.76, -0.60, -0.10), (0.76, 0.40, 1.62), 0.0070, g), (0, 0, o))
    place(hand(g, 'hold', 0.0050), (-0.40, -0.065, 1.00 + o), (0, -1, 0.1), (0, 0, 1), 1.15)
    place(hand(g, 'pinch', 0.0050, -1), (0.145, -0.270, 0.52 + o), (-0.15, -1, 0.0), (-0.15, -0.1, 1), 1.08)
    throne(g)
    tube(spline([(0.14, -0.30, 0.98), (0.34, -0.20, 0.86), (0.52, -0.05, 1.04), (0.45, -0.02, 1.34)], 10), 0.014, g, 10)
    for i in range(9):
        b = i * 2 * math.pi / 9
        u = lambda r, z: (0.45 + r * math.cos(b), -0.02 + r * math.sin(b), 1.34 + z)
        tube(spline([u(0.01, 0), u(0.07, 0.04), u(0.10, 0.11)], 8), np.interp(np.linspace(0, 1, 17), [0, 0.5, 1], [0.010, 0.028, 0.002]), g, 10)
    box((0.24, 0.09, 0.12), (0.45, -0.03, 1.49), g, 0.012)
    box((0.245, 0.095, 0.018), (0.45, -0.03, 1.49), metal((0.5, 0.3, 0.12), 0.4), 0.004)
    prism([(-0.040, 0), (0.040, 0), (0.040, 0.52), (0, 0.64), (-0.040, 0.52)], 0.024, g, 0.008, (-0.40, -0.105, 1.60), (math.pi / 2, 0.22, 0))
    box((0.20, 0.06, 0.040), (-0.40, -0.115, 1.60), g, 0.012, (0, 0.22, 0))
    halo(g, 1.44, (0, 0.36, 0.42), 21)
    return dict(pitch=7, spin=-12)


def diadem(h, tall=1.0, n=5, part='both'):
    """Five leaves on a band, each with its stone, and the hair drawn up behind them."""
    bun = J(
        B.ball(h, (0, 0.022, 0.050), (0.135, 0.143, 0.138)),
        lock(h, [(0, 0.030, 0.170), (0, 0.026, 0.170 + 0.085 * tall), (0, 0.022, 0.170 + 0.160 * tall)], [0.060, 0.056, 0.030]) + 0.004 * np.sin(h[:, 2] * 170),
        0.03,
    )
    bun = J(bun, B.ball(h, (0, 0.022, 0.205 + 0.165 * tall), (0.020, 0.020, 0.030)), 0.006)
    line = 0.092 - 0.9 * np.clip(h[:, 1] + 0.080, 0, 0.20)
    d = np.maximum(bun + 0.0028 * np.sin(np.arctan2(h[:, 0], -h[:, 1]) * 34), line - h[:, 2])
    if part == 'hair':
        return d
    r = np.hypot(h[:, 0], h[:, 1] - 0.012)
    band = np.maximum(np.abs(r - 0.141) - 0.010, np.abs(h[:, 2] - 0.104) - 0.012)
    d = band if part == 'crown' else np.minimum(d, band)
    for i in range(n):
        a = (i - (n - 1) / 2) * 0.56
        L = (0.105 - 0.014 * abs(i - (n - 1) / 2)) * tall
        o = lambda R, z: (R * math.sin(a), 0.012 - R * math.cos(a), z)
        leaf = lock(h, [o(0.148, 0.110), o(0.158, 0.112 + 0.45 * L), o(0.152, 0.112 + L)], [0.022, 0.032, 0.003])
        leaf = np.maximum(leaf, np.abs(r - 0.150 - 0.12 * (h[:, 2] - 0.11)) - 0.011)
        d = J(d, leaf, 0.004)
        d = J(d, B.ball(h, o(0.166, 0.112 + 0.40 * L), (0.012, 0.012, 0.016)), 0.003)
    return d


def tara():
    """绿度母: a slender woman at sixteen; one foot is already on its small lotus, to come when she is called."""
    g = gilt((0.94, 0.60, 0.24), 0.10, (0.12, 0.045, 0.018), 0.27)

    def f(p):
        x, y, z = p.T
        p = np.stack([x + 0.045 * np.sin(np.clip((z - 0.12) / 0.62, 0, 1) * math.pi), y, z], 1).astype(np.float32)  # she leans a little
        x, y, z = p.T
        q = mirror(p)
        t = J(B.ball(p, (0, 0.03, 0.17), (0.205, 0.150, 0.150)), B.ball(p, (0, 0.025, 0.39), (0.112, 0.088, 0.170)), 0.10)
        t = J(t, B.ball(p, (0, 0.020, 0.615), (0.158, 0.104, 0.130)), 0.08)
        t = J(t, B.limb(q, (0.04, 0.02, 0.715), (0.185, 0.02, 0.685), 0.045, 0.056), 0.05)
        t = J(t, B.ball(q, (0.074, -0.078, 0.590), (0.061, 0.056, 0.060)), 0.018)
        t = J(t, B.limb(p, (0, 0.015, 0.72), (0, 0.0, 0.92), 0.052, 0.048), 0.04)
        t = B.cut(t, B.ball(p, (0, -0.074, 0.345), 0.010), 0.008)
        legs = lock(p, [(0.11, 0.02, 0.13), (0.46, -0.15, 0.125), (0.40, -0.27, 0.095), (0.06, -0.36, 0.085)], [0.125, 0.098, 0.085, 0.052], 0.03)
        legs = J(
            legs, lock(p, [(-0.11, 0.01, 0.13), (-0.44, -0.24, 0.165), (-0.43, -0.40, 0.06), (-0.36, -0.60, -0.10)], [0.125, 0.096, 0.074, 0.044], 0.03), 0.05
        )
        legs = J(legs, lock(p, [(-0.36, -0.58, -0.115), (-0.355, -0.68, -0.135), (-0.35, -0.765, -0.150)], [0.042, 0.040, 0.026]), 0.03)
        legs = J(legs, lock(p, [(0.08, -0.36, 0.09), (-0.04, -0.37, 0.09), (-0.13, -0.36, 0.085)], [0.046, 0.042, 0.026]), 0.02)
        s = np.hypot(x - 0.02, (z - 0.30) * 1.1)
        legs = legs - 0.0055 * np.clip(np.sin(s * 74) * 2 + 0.6, 0, 1) * (z > -0.05)  # thin silk
        d = J(t, legs, 0.05)
        belt = np.maximum(np.abs(z - 0.235 - 0.25 * np.abs(x) * 0.4) - 0.017, t - 0.017)
        d = J(d, belt, 0.005)
        for i in range(7):  # a net of pearls hangs from it
            X = (i - 3) * 0.055
            d = J(d, lock(p, [(X, -0.135 + 0.9 * X * X, 0.225), (X * 1.08, -0.175 + 0.8 * X * X, 0.155)], [0.010, 0.013]), 0.004)
        for R, w, n in ((0.110, 0.010, 0), (0.205, 0.009, 0)):
            ring_ = np.abs(np.hypot(x, (z - 0.775) * (1.0 if R < 0.15 else 0.86)) - R) - w
            d = np.where((y < 0.0) & (z < 0.775), J(d, np.maximum(ring_, t - 0.013), 0.004), d)
        d = J(d, lock(p, [(0, -0.112, 0.655), (0, -0.126, 0.630), (0, -0.124, 0.600)], [0.016, 0.020, 0.008]), 0.004)
        R_, L_ = [(-0.205, 0.02, 0.685), (-0.315, -0.01, 0.44), (-0.405, -0.27, 0.315)], [(0.205, 0.02, 0.685), (0.330, -0.03, 0.45), (0.205, -0.235, 0.575)]
        for a in (R_, L_):
            d = J(d, B.chain(p, a, [0.054, 0.043, 0.029], 0.03), 0.022)
            for t0, w in ((0.42, 0.048), (1.86, 0.037)):  # armlet and bracelet
                i = int(t0)
                c = np.array(a[i]) + (np.array(a[i + 1]) - np.array(a[i])) * (t0 - i)
                n = (np.array(a[i + 1]) - np.array(a[i])) / np.linalg.norm(np.array(a[i + 1]) - np.array(a[i]))
                v = (p - c.astype(np.float32)) @ n.astype(np.float32)
                d = J(d, np.maximum(np.abs(v) - 0.011, np.linalg.norm(p - c.astype(np.float32), axis=1) - w - 0.008), 0.004)
        for k in (-1, 1):  # a scarf that floats
            c = lock(
                p,
                [
                    (k * 0.13, 0.08, 0.74),
                    (k * 0.33, 0.13, 0.66),
                    (k * 0.47, 0.10, 0.46),
                    (k * 0.40, 0.05, 0.28),
                    (k * 0.55, 0.0, 0.16),
                    (k * 0.66, -0.02, 0.30),
                ],
                [0.026, 0.030, 0.030, 0.028, 0.028, 0.006],
            )
            d = J(d, c, 0.008)
        h = turn(p, (0.012, -0.015, 1.030), roll=-0.10, bow=0.05, s=1.20)
        e = np.minimum(serene(h, 0.25, 0.2, 0.9), diadem(h, 1.15))
        k = mirror(h)
        e = J(e, B.ball(k, (0.142, -0.006, -0.105), (0.026, 0.012, 0.030)), 0.004)  # ear-rings
        return J(d, e * 1.20, 0.010)

    o = 0.44
    move(skin(f, (-0.74, -0.86, -0.24), (0.74, 0.34, 1.62), 0.0066, g), (0, 0, o))
    place(hand(g, 'open', 0.0050), (-0.452, -0.315, 0.265 + o), (-0.05, -1, 0.25), (-0.10, -0.25, -1), 1.08, True)
    place(hand(g, 'pinch', 0.0050, -1), (0.160, -0.250, 0.595 + o), (-0.15, -1, 0.0), (-0.15, -0.1, 1), 1.08)
    throne(g)
    lathe(
        spline([(0.001, 0.0), (0.15, 0.0), (0.17, 0.03), (0.12, 0.06), (0.13, 0.09), (0.17, 0.13), (0.15, 0.14), (0.001, 0.135)], 8),
        g,
        60,
        at=(-0.325, -0.755, 0.08),
        shape=lambda a, z: 1 + 0.05 * np.cos(a * 9),
    )
    tube(spline([(-0.325, -0.755, 0.09), (-0.32, -0.74, 0.02), (-0.28, -0.62, 0.05)], 8), 0.03, g, 12)
    for k in (-1, 1):  # night lotus: one open, one still shut
        a = (
            [(k * 0.30, -0.10, 0.60), (k * 0.52, -0.04, 0.82), (k * 0.50, 0.0, 1.06), (k * 0.42, -0.02, 1.22)]
            if k < 0
            else [(0.15, -0.28, 1.02), (0.34, -0.20, 0.92), (0.50, -0.06, 1.04), (0.42, -0.02, 1.24)]
        )
        tube(spline(a, 10), 0.012, g, 10)
        top = np.array(a[-1])
        for lay, (m, R, H) in enumerate(((8, 0.085, 0.15), (6, 0.050, 0.18))):
            for i in range(m):
                b = i * 2 * math.pi / m + lay * 0.4
                R2 = R * (1.0 if k < 0 else 0.55)
                u = lambda r, z: tuple(top + (r * math.cos(b), r * math.sin(b), z))
                tube(
                    spline([u(0.01, 0), u(R2 * 0.8, H * 0.35), u(R2, H * 0.7), u(R2 * (1.15 if k < 0 else 0.6), H)], 8),
                    np.interp(np.linspace(0, 1, 25), [0, 0.2, 0.6, 1], [0.010, 0.024, 0.028, 0.002]),
                    g,
                    10,
                )
    return dict(pitch=7, spin=8)


def at_ease():
    """自在观音: carved of one trunk under the Jin; flesh, skirt and scarf keep a breath of their colours, and she the calm of eight hundred years."""
    o = 0.64
    wood_ = (0.115, 0.060, 0.030)

    def old(col, keep=0.5, scale=4.6, rough=0.62):
        """Paint on gesso: worn to the white ground at its edges, and to wood where hands and smoke came."""
        m = Mat('old', rough=rough, spec=0.3)
        n = m.noise(scale, 9, 0.70, warp=0.3)
        e = m.ramp(m.curve(), [(0.515, 0.0), (0.575, 1.0)])
        tone = m.mix(1.0, col, m.ramp(m.noise(6, 6, 0.65), [(0.3, 0.62), (0.7, 1.0)]), 'MULTIPLY')
        ground = m.mix(m.ramp(n, [(0.50 + 0.12 * keep, 0.0), (0.53 + 0.12 * keep, 1.0)]), tone, (0.30, 0.225, 0.145))
        bare = m.math('MAXIMUM', m.ramp(n, [(0.56 + 0.12 * keep, 0.0), (0.59 + 0.12 * keep, 1.0)]), m.math('MULTIPLY', e, 0.75))
        k = m.mix(bare, ground, m.ramp(m.noise(1.4, 6, 0.6, stretch=(8, 8, 0.6)), [(0.3, wood_), (0.7, (0.27, 0.155, 0.075))]))
        m.set(base=m.mix(m.ramp(m.ao(0.12), [(0.2, 0.85), (0.8, 0.0)]), k, (0.045, 0.024, 0.014)))
        m.bump(n, 0.12, 0.01)
        return m

    def body(p):
        t = J(B.ball(p, (0, 0.03, 0.16), (0.215, 0.155, 0.15)), B.ball(p, (0, 0.02, 0.40), (0.155, 0.115, 0.18)), 0.10)
        t = J(t, B.ball(p, (0, 0.015, 0.62), (0.195, 0.125, 0.145)), 0.08)
        t = J(t, B.limb(mirror(p), (0.03, 0.02, 0.735), (0.205, 0.02, 0.690), 0.060, 0.072), 0.05)
        t = J(t, B.ball(mirror(p), (0.085, -0.070, 0.600), (0.075, 0.055, 0.062)), 0.03)
        return J(t, B.limb(p, (0, 0.015, 0.74), (0, 0.0, 0.92), 0.064, 0.058), 0.05)

    H = lambda p: turn(p, (0, -0.02, 1.055), yaw=0.10, bow=0.12, s=1.34)
    A = [[(0.215, 0.02, 0.695), (0.400, -0.10, 0.625), (0.430, -0.400, 0.640)], [(-0.215, 0.02, 0.695), (-0.375, 0.06, 0.41), (-0.455, -0.03, 0.115)]]

    def flesh(p):
        h = H(p)
        d = J(body(p), serene(h, 0.2, 1.1, 1.05) * 1.34, 0.014)
        for a in A:
            d = J(d, B.chain(p, a, [0.072, 0.060, 0.040], 0.035), 0.03)
        foot = lock(p, [(-0.235, -0.475, -0.33), (-0.24, -0.56, -0.40), (-0.245, -0.67, -0.425)], [0.050, 0.048, 0.030])
        foot = np.minimum(foot, lock(p, [(0.30, -0.42, 0.065), (0.28, -0.52, 0.050), (0.25, -0.62, 0.045)], [0.050, 0.046, 0.028]))
        return J(d, foot, 0.02)

    def skirt(p):
        x, y, z = p.T
        up = lock(p, [(0.12, 0.02, 0.13), (0.36, -0.22, 0.50), (0.33, -0.37, 0.24), (0.31, -0.41, 0.09)], [0.155, 0.128, 0.118, 0.118], 0.05)
        down = lock(p, [(-0.12, 0.0, 0.12), (-0.37, -0.26, 0.13), (-0.29, -0.43, -0.08), (-0.24, -0.48, -0.30)], [0.160, 0.132, 0.124, 0.126], 0.05)
        d = J(J(up, down, 0.07), B.ball(p, (0, -0.02, 0.10), (0.30, 0.25, 0.14)), 0.09)
        d = J(d, lock(p, [(0.03, -0.22, 0.10), (0.04, -0.33, 0.00), (0.04, -0.34, -0.16)], [0.130, 0.120, 0.090]), 0.12)  # cloth between the knees
        t = 26 * np.hypot(x - 0.05, z - 0.58) + 1.2 * np.sin(6 * x + 2 * y)
        d = d - 0.030 * (0.5 + 0.5 * np.sin(t + 0.8 * np.sin(t))) ** 1.5
        belt = np.maximum(body(p) - 0.022, np.abs(z - 0.265 + 0.10 * x) - 0.040)
        return J(d, belt, 0.02)

    def scarf(p):
        x, y, z = p.T
        d = lock(
            p,
            [
                (0.19, 0.07, 0.78),
                (0.27, -0.03, 0.66),
                (0.30, -0.02, 0.46),
                (0.42, -0.16, 0.46),
                (0.54, -0.20, 0.18),
                (0.52, -0.24, -0.16),
                (0.57, -0.22, -0.36),
            ],
            [0.036, 0.046, 0.040, 0.040, 0.042, 0.040, 0.012],
        )
        d = np.minimum(
            d,
            lock(
                p,
                [
                    (-0.19, 0.07, 0.78),
                    (-0.26, -0.04, 0.66),
                    (-0.30, -0.06, 0.42),
                    (-0.50, -0.06, 0.24),
                    (-0.56, -0.16, -0.06),
                    (-0.50, -0.22, -0.30),
                    (-0.55, -0.22, -0.46),
                ],
                [0.036, 0.046, 0.040, 0.038, 0.042, 0.040, 0.012],
            ),
        )
        sash = np.maximum(np.abs((x + 0.02) * 0.80 + (z - 0.52) * 0.62) - 0.050, body(p) - 0.018)
        d = np.minimum(d, np.where((z > 0.30) & (z < 0.80), sash, 9.0))
        return d + 0.006 * np.sin(55 * (x * 0.8 + z * 0.35))

    def gold(p):
        x, y, z = p.T
        b = body(p)
        h = H(p)
        d = diadem(h, 1.25, 5, 'crown') * 1.34
        r = np.hypot(x, (z - 0.80) * 0.92)
        d = np.minimum(d, np.where((y < 0.02) & (z < 0.80), np.maximum(np.abs(r - 0.150) - 0.013, b - 0.015), 9.0))
        for i in range(9):
            a = (i - 4) * 0.30
            X, Z = 0.165 * math.sin(a), 0.80 - 0.185 * math.cos(a)
            d = J(d, np.maximum(np.hypot(x - X, z - Z) - 0.015, np.where(y < 0.02, b - 0.022, 9.0)), 0.003)
        for a, t0 in ((A[0], 0.5), (A[0], 1.86), (A[1], 0.5), (A[1], 1.84)):
            i = int(t0)
            u, v = np.array(a[i]), np.array(a[i + 1])
            c, n = (u + (v - u) * (t0 - i)).astype(np.float32), ((v - u) / np.linalg.norm(v - u)).astype(np.float32)
            d = np.minimum(d, np.maximum(np.abs((p - c) @ n) - 0.014, np.linalg.norm(p - c, axis=1) - (0.082 if t0 < 1 else 0.060)))
        return d

    lo, hi = (-0.72, -0.76, -0.52), (0.72, 0.34, 1.80)
    for f, m, st in (
        (flesh, old((0.60, 0.43, 0.25), 0.75, 2.4), 0.0068),
        (skirt, old((0.27, 0.050, 0.026), 0.5), 0.0080),
        (lambda p: diadem(H(p), 0.85, 5, 'hair') * 1.34, old((0.030, 0.040, 0.060), 0.9), 0.0070),
        (scarf, old((0.060, 0.150, 0.100), 0.5), 0.0080),
        (gold, gilt((0.62, 0.38, 0.14), 1.0, (0.16, 0.055, 0.025), 0.42), 0.0068),
    ):
        move(skin(f, lo, hi, st, m), (0, 0, o))
    flesh_ = old((0.60, 0.43, 0.25), 0.75, 2.4)
    place(hand(flesh_, 'rest', 0.0052), (0.435, -0.43, 0.635 + o), (0, 0.55, -1), (-0.05, -0.75, -0.75), 1.25)
    place(hand(flesh_, 'rest', 0.0052, -1), (-0.465, -0.04, 0.085 + o), (0, 0.2, -1), (-0.35, -1, -0.1), 1.2)

    def rock(p):
        x, y, z = p.T
        d = B.brick(p, (0, 0.05, 0.31), (0.60, 0.36, 0.33), 0.14)
        return (
            d + 0.05 * np.sin(x * 7 + z * 6 + 1) * np.sin(y * 6 + z * 5) + 0.030 * np.abs(np.sin(x * 11 + 3 * np.sin(z * 7))) + 0.010 * np.sin(x * 31 + z * 23)
        ) * 0.8

    skin(rock, (-0.85, -0.6, -0.05), (0.85, 0.65, 0.76), 0.012, old((0.070, 0.115, 0.105), 0.35, 2.2))
    return dict(pitch=5, spin=-10)


def stone_head():
    """A Tang Buddha's head, broken at the neck, on a plain block: limestone, with a little of its gold and red left."""

    def f(p):
        h = turn(p, (0, 0, 1.02), bow=0.10, s=4.3)
        e = J(serene(h, 0.0, 1.3, 1.05), snail_curls(h), 0.0015)
        neck = B.limb(h, (0, 0.020, -0.10), (0, 0.035, -0.27), 0.078, 0.086)
        for z in (-0.165, -0.190, -0.214):  # three folds of good fortune
            neck = neck + 0.0045 * np.exp(-(((h[:, 2] - z - 0.14 * (h[:, 1] + 0.05)) / 0.0038) ** 2))
        e = J(e, neck, 0.016)
        cut = h[:, 2] + 0.225 + 0.014 * np.sin(h[:, 0] * 34) + 0.012 * np.sin(h[:, 1] * 45 + 1) + 0.005 * np.sin(h[:, 0] * 110 + h[:, 1] * 90)
        e = np.maximum(e, -cut)
        e = np.maximum(e, -(B.ball(h, (0.158, -0.01, -0.112), 0.030) + 0.004 * np.sin(h[:, 2] * 190)))  # one lobe is gone
        return e * 4.3 * 0.9

    m = stone_((0.30, 0.26, 0.195), (0.56, 0.50, 0.395), 1.4)
    base = m.b.inputs['Base Color'].links[0].from_socket
    left = m.ramp(m.noise(2.1, 8, 0.72, warp=0.5), [(0.60, 0.0), (0.66, 0.55)])
    m.set(base=m.mix(left, base, m.ramp(m.noise(1.1, 3), [(0.45, (0.50, 0.32, 0.12)), (0.55, (0.36, 0.12, 0.07))])))
    skin(f, (-0.80, -0.85, 0.00), (0.80, 0.85, 2.05), 0.0088, m)
    w = wood()
    box((0.92, 0.82, 0.16), (0, 0.08, -0.02), w, 0.02)
    lathe([(0.10, 0.0), (0.09, 0.4)], metal((0.3, 0.3, 0.3)), 24, at=(0, 0.1, 0))
    return dict(pitch=4, spin=20)


def robed(p, h=1.5, w=0.36, n=9, sway=0.0, hem=0.30):
    """A standing figure's gown from the shoulders to the ground."""
    x, y, z = p.T
    t = np.clip(z / h, 0, 1)
    r = hem + (w - hem) * t - 0.07 * np.sin(t * math.pi) ** 2 + 0.02
    x = x - sway * np.sin(t * math.pi)
    az = np.arctan2(y, x)
    d = (np.hypot(x, y / 0.72) - r - 0.022 * np.abs(np.sin(az * n / 2 + z * 1.4)) ** 0.8 * (1 - t * 0.6)) * 0.72
    return np.maximum(np.maximum(d, z - h), -z)


def crossing_river():
    """达摩: hands wrapped in his sleeves, the wind in his robe, a reed under his feet, waves of white clay."""
    m = white_glaze()
    m.set(base=m.mix(m.ramp(m.ao(0.16, 12), [(0.20, 1.0), (0.95, 0.0)]), (0.84, 0.80, 0.70), (0.60, 0.50, 0.37)))
    ease = lambda a, b, v: (lambda t: t * t * (3 - 2 * t))(np.clip((v - a) / (b - a), 0, 1))

    def f(p):
        x, y, z = p.T
        sway = 0.05 * np.sin((z - 0.3) * 2.4)
        az = np.arctan2(y, x - sway)
        r = np.interp(
            z,
            np.linspace(0.26, 1.66, 40),
            spline([(0.26, 0.40), (0.50, 0.345), (0.85, 0.315), (1.15, 0.345), (1.42, 0.335), (1.56, 0.25), (1.66, 0.13)], 20)[
                np.linspace(0, 120, 40).astype(int), 1
            ],
        )
        d = np.maximum((np.hypot(x - sway, y / 0.74) - r) * 0.72, 0.26 - z)
        d = d - 0.020 * np.sin(az * 9 + z * 3.2 + 0.8 * np.sin(z * 5)) * (1 - ease(0.75, 1.05, z)) * ease(0.2, 0.5, z + 0.25)  # the skirt
        d = J(np.maximum(d, z - 1.60), B.ball(p, (0, 0.02, 1.40), (0.29, 0.19, 0.21)), 0.10)
        q = mirror(p)
        s = B.chain(q, [(0.23, 0.03, 1.46), (0.325, -0.02, 1.16), (0.02, -0.31, 1.10)], [0.120, 0.125, 0.105], 0.09)
        s = J(s, B.ball(p, (-0.02, -0.24, 0.93), (0.27, 0.115, 0.31)), 0.10)
        s = J(s, B.ball(q, (0.28, -0.08, 1.00), (0.10, 0.13, 0.20)), 0.10)  # sleeves hang
        s = s - 0.019 * np.sin(27 * np.hypot(x * 0.9 + 0.05, z - 1.50) + 2 * y) * ease(0.58, 0.75, z) * (1 - ease(1.20, 1.34, z))
        d = J(d, s, 0.07)
        d = J(d, B.chain(p, [(0.24, 0.04, 0.72), (0.42, 0.08, 0.52), (0.60, 0.10, 0.44), (0.72, 0.10, 0.50)], [0.12, 0.10, 0.07, 0.02], 0.08), 0.12)  # the wind
        for k in (-1, 1):
            d = J(d, B.chain(p, [(k * 0.17, -0.10, 1.58), (k * 0.10, -0.20, 1.42), (-k * 0.02, -0.225, 1.24)], [0.035, 0.032, 0.028], 0.03), 0.02)  # his collar
        h = turn(p, (0, -0.07, 1.80), bow=-0.10, s=1.36)
        e = np.minimum(face(h, 1.0, 1.2, 0.5), beard(h, 0.10, 0.080))
        return J(d, J(e, B.limb(h, (0, 0.03, -0.05), (0, 0.06, -0.22), 0.085, 0.10), 0.03) * 1.42, 0.025)

    skin(f, (-0.68, -0.58, 0.18), (0.82, 0.45, 2.16), 0.0066, m)

    def sea(p):
        x, y, z = p.T
        a = np.arctan2(y, x)
        r = np.hypot(x, y * 1.15)
        top = (z - 0.225 - 0.045 * np.sin(r * 13 - a * 5) * ease(0.15, 0.45, r) - 0.014 * np.sin(r * 26 - a * 10 + 1) * ease(0.15, 0.45, r)) * 0.6
        return -J(-top, 0.64 - r, 0.09)

    skin(sea, (-0.85, -0.75, -0.02), (0.85, 0.75, 0.42), 0.010, m)
    tube(spline([(-0.60, -0.20, 0.36), (0, -0.26, 0.29), (0.56, -0.20, 0.38)], 8), 0.030, m, 16)
    stand(0.66, 0.14)
    return dict(pitch=6, spin=-12)


def paint_(col, wear=0.35, gloss=0.45):
    m = Mat('paint', rough=gloss, spec=0.4)
    n = m.ramp(m.noise(3.4, 8, 0.72), [(0.60 - 0.1 * wear, 0.0), (0.66 - 0.1 * wear, 1.0)])
    e = m.ramp(m.curve(), [(0.535, 0.0), (0.60, 1.0)])
    m.set(
        base=m.mix(
            m.math('MAXIMUM', m.math('MULTIPLY', n, wear * 1.6), m.math('MULTIPLY', e, 0.7)),
            m.mix(1.0, col, m.ramp(m.noise(5, 5), [(0.3, 0.7), (0.7, 1.0)]), 'MULTIPLY'),
            (0.20, 0.12, 0.065),
        )
    )
    return m


def taihe_buddha():
    """Northern Wei: archaic smile, ridged robe, a great leaf of flames, square four-legged base."""
    g = gilt(wear=0.1, rough=0.28)

    def f(p):
        x, y, z = p.T
        t = torso(p, 0.92)
        d = J(t - 0.018, lotus_legs(p) - 0.012, 0.06)
        r = np.hypot(x + 0.10, (z - 0.86) * 0.9)
        d = d - 0.014 * (np.sin(r * 68) > 0.1) * (z < 0.74)
        d = J(d, arm(p, [(-0.24, 0.03, 0.68), (-0.36, -0.06, 0.44), (-0.26, -0.34, 0.60)], (0.08, 0.07, 0.042)) - 0.006, 0.03)
        d = J(d, B.brick(p, (-0.26, -0.38, 0.70), (0.055, 0.022, 0.08), 0.02), 0.02)
        d = J(d, arm(p, [(0.24, 0.03, 0.68), (0.36, -0.04, 0.42), (0.22, -0.38, 0.30)], (0.08, 0.07, 0.042)) - 0.006, 0.03)
        h = turn(p, (0, -0.02, 1.05), s=1.34)
        az = h[:, 0]
        hair = np.maximum(
            J(B.ball(h, (0, 0.014, 0.04), (0.138, 0.145, 0.142)), B.ball(h, (0, 0.014, 0.195), (0.078, 0.078, 0.075)), 0.03) + 0.004 * np.sin(az * 130),
            -(h[:, 2] - 0.085 + 0.9 * np.clip(h[:, 1] + 0.085, 0, 0.2)),
        )
        return J(d, np.minimum(serene(h, 0.3, 0.2, 1.1), hair) * 1.34, 0.012)

    move(skin(f, LO, HI, 0.0075, g), (0, 0, 0.72))
    halo(g, 1.72, (0, 0.34, 0.62), 31)
    halo(g, 1.0, (0, 0.29, 1.02), 0)
    for z, w, h in ((0.66, 1.24, 0.10), (0.56, 1.08, 0.10), (0.46, 0.96, 0.12), (0.35, 1.10, 0.10), (0.24, 1.30, 0.12)):
        box((w, w * 0.72, h), (0, 0, z), g, 0.012)
    for x in (-1, 1):
        for y in (-1, 1):
            box((0.16, 0.14, 0.22), (x * 0.56, y * 0.38, 0.09), g, 0.015)
    return dict(pitch=6, spin=12)


# ------------------------------------------------------------------ horses
def horse_head(p, aside=0.0):
    """Dry, the chin drawn in."""
    q = p.copy()
    q[:, 1] = np.abs(q[:, 1])
    f = p * np.array((1, 1.25, 1), np.float32) - np.array((0, aside, 0), np.float32)
    h = lock(f, [(-0.72, 0, 2.04), (-0.84, 0, 1.97), (-0.95, 0, 1.80), (-1.01, 0, 1.64), (-1.03, 0, 1.57)], [0.118, 0.122, 0.092, 0.070, 0.066])
    h = J(h, B.ball(q, (-0.78, 0.060, 1.89), (0.105, 0.060, 0.125)), 0.03)  # jaw
    h = J(h, lock(q, [(-0.83, 0.080, 2.05), (-0.885, 0.088, 2.02), (-0.93, 0.076, 1.965)], [0.020, 0.030, 0.012]), 0.018)  # lid
    h = J(h, B.ball(q, (-0.885, 0.094, 1.995), 0.026), 0.004)
    h = J(h, B.ball(q, (-1.045, 0.042, 1.615), (0.034, 0.026, 0.036)), 0.012)
    h = B.cut(h, B.ball(q, (-1.078, 0.056, 1.610), (0.020, 0.018, 0.024)), 0.008)
    h = B.cut(h, lock(q, [(-1.09, 0.0, 1.535), (-1.03, 0.066, 1.550), (-0.96, 0.078, 1.60)], [0.007, 0.007, 0.004]), 0.006)
    h = J(h, lock(q, [(-0.715, 0.060, 2.10), (-0.70, 0.080, 2.19), (-0.735, 0.070, 2.30)], [0.034, 0.038, 0.004]), 0.012)
    return h


def horse_body(p):
    """Round chest and croup, fine legs."""
    x, y, z = p.T
    q = p.copy()
    q[:, 1] = np.abs(q[:, 1])
    d = J(B.ball(p, (-0.36, 0, 1.16), (0.30, 0.25, 0.32)), B.ball(p, (0.06, 0, 1.13), (0.46, 0.255, 0.265)), 0.12)
    d = J(d, B.ball(p, (0.46, 0, 1.22), (0.31, 0.25, 0.29)), 0.12)
    d = J(d, B.ball(q, (0.47, 0.13, 1.12), (0.25, 0.155, 0.29)), 0.05)  # thighs
    d = J(d, B.ball(q, (-0.40, 0.14, 1.10), (0.20, 0.125, 0.28)), 0.05)  # shoulders
    d = J(d, B.ball(q, (-0.56, 0.085, 1.14), (0.12, 0.095, 0.16)), 0.03)  # breast
    d = J(
        d,
        B.chain(
            q,
            [(-0.40, 0.155, 1.02), (-0.425, 0.165, 0.78), (-0.435, 0.165, 0.56), (-0.425, 0.165, 0.34), (-0.43, 0.165, 0.14)],
            [0.140, 0.088, 0.058, 0.040, 0.042],
            0.03,
        ),
        0.04,
    )
    d = J(d, B.ball(q, (-0.442, 0.165, 0.565), (0.062, 0.058, 0.072)), 0.02)
    d = J(
        d,
        B.chain(
            q,
            [(0.50, 0.160, 0.98), (0.50, 0.170, 0.78), (0.635, 0.170, 0.575), (0.60, 0.170, 0.34), (0.575, 0.170, 0.14)],
            [0.190, 0.118, 0.062, 0.042, 0.044],
            0.05,
        ),
        0.05,
    )
    d = J(d, B.ball(q, (0.655, 0.170, 0.585), (0.060, 0.050, 0.070)), 0.02)
    for X, Y in ((-0.43, 0.165), (0.575, 0.170)):
        d = J(d, B.ball(q, (X + 0.012, Y, 0.145), (0.055, 0.050, 0.045)), 0.015)
        r = np.hypot((q[:, 0] - X + 0.035) * 0.9, q[:, 1] - Y)
        d = J(d, np.maximum(np.maximum((r - 0.074 + 0.30 * (z - 0.02)) * 0.9, z - 0.105), -z), 0.012)
    return d


def horse(p, head=0.0):
    """A Tang horse, proud of its master: tight neck, dry head; looks along -x."""
    flat = p * np.array((1, 1.45, 1), np.float32)
    n = B.chain(flat, [(-0.40, 0, 1.28), (-0.61, 0, 1.56), (-0.68, 0, 1.84), (-0.73, 0, 2.04)], [0.30, 0.225, 0.165, 0.125], 0.14)
    return J(J(horse_body(p), n * 0.8, 0.10), horse_head(p, head), 0.035)


def head_of(p, at, look, s):
    """Points as a head sees them that stands at `at` and looks along `look`."""
    f = -np.array(look, float) / np.linalg.norm(look)
    u = np.array((0, 0, 1.0)) - f * f[2]
    u /= np.linalg.norm(u)
    r = np.cross(f, u)
    q = p - np.array(at, np.float32)
    return np.stack([q @ r, q @ f, q @ u], 1).astype(np.float32) / s


def horse_face(h):
    """Looks along -y, .75 long from ears to lips: round jaw, dry nose, wide nostrils."""
    k = mirror(h)
    d = J(B.ball(h, (0, 0.02, 0.03), (0.105, 0.150, 0.125)), B.ball(k, (0.050, -0.040, -0.050), (0.064, 0.130, 0.118)), 0.03)
    d = J(d, B.limb(h, (0, -0.08, 0.045), (0, -0.46, -0.015), 0.080, 0.056), 0.04)
    d = J(d, B.limb(h, (0, -0.10, -0.070), (0, -0.44, -0.080), 0.060, 0.044), 0.04)
    d = J(d, B.ball(h, (0, -0.50, -0.030), (0.070, 0.070, 0.064)), 0.025)
    d = J(d, B.ball(k, (0.046, -0.535, -0.002), (0.032, 0.038, 0.034)), 0.010)
    d = B.cut(d, B.ball(k, (0.068, -0.560, 0.000), (0.022, 0.026, 0.022)), 0.008)
    d = J(d, B.ball(h, (0, -0.500, -0.095), (0.040, 0.044, 0.030)), 0.012)
    d = B.cut(d, lock(k, [(0, -0.585, -0.062), (0.052, -0.545, -0.066), (0.075, -0.440, -0.052)], [0.010, 0.010, 0.004]), 0.006)
    d = J(d, lock(k, [(0.050, -0.090, 0.108), (0.094, -0.150, 0.100), (0.092, -0.225, 0.060)], [0.018, 0.028, 0.008]), 0.014)
    d = B.cut(d, B.ball(k, (0.116, -0.172, 0.054), (0.038, 0.064, 0.043)), 0.008)
    d = J(d, B.ball(k, (0.082, -0.170, 0.054), (0.034, 0.044, 0.029)), 0.003)
    d = J(d, lock(k, [(0.076, -0.215, 0.004), (0.056, -0.360, -0.012)], [0.014, 0.006]), 0.030)
    d = J(d, lock(k, [(0.054, 0.040, 0.110), (0.080, 0.035, 0.195), (0.060, 0.020, 0.285)], [0.036, 0.043, 0.004]), 0.010)
    return B.cut(d, lock(k, [(0.068, -0.006, 0.150), (0.086, -0.010, 0.200), (0.068, -0.004, 0.255)], [0.012, 0.020, 0.003]), 0.006)


def dancing_horse(p):
    """Sat down like a dog with a cup in its teeth: it drank to the emperor's long life, and a hundred others with it. Facing -x."""
    x, y, z = p.T
    q = p.copy()
    q[:, 1] = np.abs(q[:, 1])
    d = B.chain(p, [(0.44, 0, 0.60), (0.08, 0, 0.86), (-0.26, 0, 1.08)], [0.330, 0.265, 0.315], 0.12)
    d = J(d, B.ball(q, (0.34, 0.15, 0.48), (0.35, 0.19, 0.27)), 0.035)
    d = J(d, B.chain(q, [(0.24, 0.23, 0.34), (0.68, 0.24, 0.19), (0.34, 0.25, 0.075), (0.20, 0.25, 0.065)], [0.130, 0.072, 0.056, 0.080], 0.03), 0.03)
    d = J(d, B.ball(q, (-0.36, 0.13, 1.02), (0.21, 0.14, 0.28)), 0.04)
    d = J(d, B.chain(q, [(-0.40, 0.16, 0.92), (-0.54, 0.17, 0.60), (-0.66, 0.17, 0.22), (-0.74, 0.17, 0.07)], [0.150, 0.082, 0.052, 0.078], 0.03), 0.035)
    d = J(d, B.ball(q, (-0.545, 0.17, 0.56), (0.070, 0.062, 0.080)), 0.02)
    flat_ = p * np.array((1, 1.35, 1), np.float32)
    d = J(d, B.chain(flat_, [(-0.28, 0, 1.22), (-0.40, 0, 1.52), (-0.52, 0, 1.78)], [0.330, 0.265, 0.195], 0.12) * 0.8, 0.09)
    d = J(d, horse_face(head_of(p, (-0.60, 0, 1.88), (-0.86, 0, -0.50), 1.12)) * 1.12, 0.035)
    crest = lock(p, [(0.02, 0, 1.34), (-0.12, 0, 1.62), (-0.28, 0, 1.88), (-0.48, 0, 2.03), (-0.66, 0, 2.00)], [0.05, 0.115, 0.120, 0.100, 0.04])
    d = J(d, crest + 0.016 * np.sin(np.arctan2(z - 1.40, x + 0.75) * 34), 0.010)
    tail = lock(
        p, [(0.70, 0, 0.66), (0.94, 0, 0.74), (1.04, 0, 1.00), (0.98, 0, 1.28), (1.10, 0, 1.52), (1.26, 0, 1.58)], [0.060, 0.100, 0.130, 0.135, 0.095, 0.010]
    )
    d = J(d, tail + 0.012 * np.sin(44 * (x - 0.35 * z)), 0.015)
    for a in (0.0, -0.20):  # the ribbon at its neck flies
        band = lock(
            p,
            [(-0.16, -0.12, 1.44 + a), (0.14, -0.10, 1.62 + a), (0.38, -0.08, 1.46 + a), (0.66, -0.06, 1.60 + a), (0.82, -0.04, 1.52 + a)],
            [0.040, 0.056, 0.050, 0.050, 0.010],
        )
        d = J(d, band, 0.008)
    cup = np.maximum(np.abs(np.hypot(x + 1.13, y) - 0.125 - 0.34 * (z - 1.42)) - 0.020, np.abs(z - 1.44) - 0.095)
    return J(d, np.minimum(cup, B.ball(p, (-1.13, 0, 1.335), (0.090, 0.090, 0.030))), 0.006)


def horse_gear(p):
    """A gathered cloth, the saddle, straps hung with apricot leaves, a bridle."""
    x, y, z = p.T
    q = p.copy()
    q[:, 1] = np.abs(q[:, 1])
    b = horse(p)
    hang = 0.90 + 0.05 * np.cos(x * 16)  # the cloth is gathered and knotted
    cloth = np.maximum(np.maximum(b - 0.045 - 0.012 * np.sin(x * 34 + z * 5), np.abs(x - 0.04) - 0.27 - 0.06 * (z - 1.2)), hang - z)
    seat = J(
        B.ball(p, (0.04, 0, 1.44), (0.27, 0.17, 0.075)), lock(p, [(-0.19, -0.10, 1.46), (-0.205, 0, 1.56), (-0.19, 0.10, 1.46)], [0.035, 0.045, 0.035]), 0.04
    )
    seat = J(seat, lock(p, [(0.27, -0.13, 1.46), (0.30, 0, 1.55), (0.27, 0.13, 1.46)], [0.035, 0.045, 0.035]), 0.04)
    s = J(cloth, seat, 0.02)
    strap = np.maximum(b - 0.020, np.abs(z - 1.17 - 0.10 * (x + 0.3)) - 0.024)
    strap = np.where((x < -0.22) | (x > 0.30), strap, 9.0)
    s = np.minimum(s, strap)
    for X, Z, Y in ((-0.60, 1.02, 0.10), (-0.46, 1.03, 0.27), (-0.30, 1.04, 0.27), (0.40, 1.12, 0.27), (0.56, 1.13, 0.27), (0.70, 1.13, 0.20)):
        leaf = np.maximum(b - 0.034, B.ball(q, (X, Y, Z), (0.052, 0.20, 0.080)))
        s = np.minimum(s, leaf)
    bridle = np.minimum(np.abs((x + 0.95) * 0.86 - (z - 1.78) * 0.5) - 0.013, np.abs((x + 0.78) * 0.9 - (z - 2.0) * 0.45) - 0.013)
    return np.minimum(s, np.where((x < -0.7) & (z > 1.5), np.maximum(b - 0.012, bridle), 9.0))


def mane(p):
    """Clipped to a crest; the tail is docked and bound."""
    x, y, z = p.T
    crest = np.maximum(
        lock(p, [(-0.30, 0, 1.50), (-0.435, 0, 1.72), (-0.52, 0, 1.94), (-0.62, 0, 2.10), (-0.76, 0, 2.14)], [0.05, 0.085, 0.085, 0.075, 0.045]),
        np.abs(y) - 0.034,
    )
    crest = crest + 0.006 * np.sin(z * 70 - x * 50)
    tail = lock(p, [(0.72, 0, 1.36), (0.86, 0, 1.40), (0.93, 0, 1.30), (0.93, 0, 1.12), (0.89, 0, 1.00)], [0.050, 0.056, 0.064, 0.056, 0.012]) + 0.006 * np.sin(
        z * 60
    )
    tail = J(tail, B.ball(p, (0.925, 0, 1.24), (0.075, 0.070, 0.030)), 0.01)
    return np.minimum(crest, tail)


def bowing(p, s=1.0):
    """Points as a horse's head sees them that is drawn in to the breast."""
    at, to, a = np.array((-0.72, 0, 2.04)), np.array((-0.80, 0, 1.90)), -0.24
    q = (p - to.astype(np.float32)) / s
    x, z = q[:, 0] * math.cos(a) - q[:, 2] * math.sin(a), q[:, 0] * math.sin(a) + q[:, 2] * math.cos(a)
    return np.stack([x + at[0], q[:, 1], z + at[2]], 1).astype(np.float32)


CREST = [(-0.24, 0, 1.42), (-0.40, 0, 1.70), (-0.56, 0, 1.93), (-0.74, 0, 2.02), (-0.86, 0, 1.96)]


def proud_horse(p):
    """Barrel, croup and legs of a Ferghana horse, the neck bent like a bow, the head a real horse's size."""
    d = np.where(p[:, 2] < 1.50, horse_body(p), 9.0)
    flat_ = p * np.array((1, 1.50, 1), np.float32)
    n = B.chain(flat_, [(-0.36, 0, 1.24), (-0.52, 0, 1.50), (-0.66, 0, 1.74), (-0.78, 0, 1.86)], [0.315, 0.255, 0.195, 0.150], 0.12)
    d = J(d, n * 0.8, 0.10)
    return J(d, horse_head(bowing(p, 1.22)) * 1.22, 0.045)


def sancai_horse():
    """唐三彩: cream, amber and green lead glaze, splashed on and left to run; bare clay shows where it stopped above the hooves."""

    def glaze_(stops, sc=2.0, long=0.20, warp=0.5):
        m = Mat('sancai', rough=0.12, spec=0.5, coat=1.0, coatr=0.04)
        k = m.ramp(m.noise(sc, 7, 0.62, stretch=(1, 1, long), warp=warp), stops)
        k = m.mix(m.ramp(m.curve(), [(0.53, 0.0), (0.61, 0.8)]), k, (0.74, 0.58, 0.33))  # thin over every edge
        k = m.mix(m.ramp(m.curve(), [(0.41, 0.8), (0.48, 0.0)]), k, m.mix(1.0, k, (0.42, 0.36, 0.30), 'MULTIPLY'))
        m.set(base=k)
        m.bump(m.noise(sc * 2, 4, 0.6, stretch=(1, 1, long)), 0.12, 0.03)
        return m, k

    body, k = glaze_(
        [(0.36, (0.36, 0.125, 0.022)), (0.47, (0.52, 0.215, 0.042)), (0.53, (0.66, 0.36, 0.10)), (0.575, (0.80, 0.66, 0.41)), (0.66, (0.82, 0.70, 0.46))]
    )
    sep = body.nt.nodes.new('ShaderNodeSeparateXYZ')
    body.nt.links.new(body.coord('Object'), sep.inputs[0])
    edge = body.math('ADD', sep.outputs[2], body.math('MULTIPLY', body.noise(7, 4), 0.22))
    bare = body.ramp(edge, [(0.28, 1.0), (0.295, 0.0)])
    body.set(base=body.mix(bare, k, (0.62, 0.47, 0.31)), coat=body.math('SUBTRACT', 1.0, bare), rough=body.math('ADD', 0.12, body.math('MULTIPLY', bare, 0.6)))
    gear, _ = glaze_(
        [(0.36, (0.020, 0.120, 0.045)), (0.48, (0.065, 0.240, 0.085)), (0.56, (0.30, 0.38, 0.13)), (0.60, (0.74, 0.60, 0.33)), (0.66, (0.46, 0.18, 0.035))],
        3.4,
        0.22,
    )
    cream, _ = glaze_([(0.40, (0.78, 0.66, 0.42)), (0.58, (0.82, 0.72, 0.50)), (0.68, (0.50, 0.24, 0.06))], 3.0)

    def crest(p):
        d = np.maximum(lock(p, CREST, [0.05, 0.105, 0.110, 0.095, 0.045]), np.abs(p[:, 1]) - 0.042)
        d = d + 0.008 * np.sin((p[:, 2] * 0.8 - p[:, 0]) * 62)
        d = J(d, lock(p, [(-0.86, 0, 1.99), (-0.96, 0.0, 1.92), (-1.01, 0, 1.80)], [0.045, 0.040, 0.006]), 0.012)  # forelock
        tail = lock(
            p, [(0.72, 0, 1.36), (0.87, 0, 1.41), (0.95, 0, 1.31), (0.95, 0, 1.12), (0.90, 0, 0.98)], [0.052, 0.062, 0.072, 0.062, 0.012]
        ) + 0.006 * np.sin(p[:, 2] * 60)
        return np.minimum(d, J(tail, B.ball(p, (0.945, 0, 1.25), (0.082, 0.078, 0.034)), 0.01))

    def tack(p):
        x, y, z = p.T
        b = bowing(p, 1.22)
        h = horse_head(b) * 1.22
        low = horse_gear(np.stack([x, y, np.minimum(z, 1.56)], 1).astype(np.float32)) + 2.0 * np.clip(z - 1.60, 0, 1)
        low = np.where((x < -0.52) & (z > 1.30), 9.0, low)
        u, v = b[:, 0], b[:, 2]
        strap = np.minimum(np.abs((u + 0.95) * 0.86 - (v - 1.78) * 0.5) - 0.014, np.abs((u + 0.80) * 0.9 - (v - 2.0) * 0.45) - 0.014)
        strap = np.minimum(strap, np.maximum(np.abs((v - 1.86) + 0.9 * (u + 0.88) * -1.0) - 0.013, -9.0))
        return np.minimum(low, np.where(z > 1.35, np.maximum(h - 0.015, strap), 9.0))

    for f, m in ((proud_horse, body), (tack, gear), (crest, cream)):
        skin(f, (-1.34, -0.46, -0.04), (1.08, 0.46, 2.42), 0.0095, m)
    box((1.80, 0.80, 0.09), (0.04, 0, -0.04), plain((0.56, 0.44, 0.28), 0.75), 0.03)
    return dict(pitch=7, spin=20)
