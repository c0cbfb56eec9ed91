"""Those who sat for posters, stamps, notes and coins."""

import functools
from deities import cap_of_hair, hairline, moustache
from figures import arm, folds, mirror, torso, turn
from lying import curl
from sight import *


@functools.lru_cache(None)
def likeness(kind, w=300):
    """Whoever sat still for the photographer, in grey. kind: 0 husband, 1 wife, 2 schoolboy in his cap, 3 grandfather, 4 grandmother."""
    her, old = kind in (1, 4), kind > 2
    H = lambda p: turn(p, (0, 0, 0), yaw=(0.16, -0.20, 0.05, -0.10, 0.12)[kind], s=0.94 if kind == 2 else 1.0)
    head = lambda p: J(
        visage(H(p), smile=0.2, awake=3, ears=0.7, full=1.15 if her or kind == 2 else 0.95, old=0),
        B.limb(p, (0, 0.02, -0.08), (0, 0.05, -0.26), 0.058, 0.066),
        0.02,
    )

    def hair(p):
        h = H(p)
        d = np.maximum(
            B.ball(h, (0.004, 0.020, 0.050), (0.140, 0.148, 0.144)),
            -(h[:, 2] - 0.104 + 0.022 * np.cos(h[:, 0] * 30 + 0.6) + 0.9 * np.clip(h[:, 1] + 0.085, 0, 0.3)),
        )
        if kind == 1:
            d = J(d, lock(mirror(h), [(0.118, 0.0, 0.06), (0.138, 0.01, -0.03), (0.118, 0.02, -0.11)], [0.036, 0.046, 0.030]), 0.02)
        if kind == 4:
            d = J(d, B.ball(h, (0, 0.10, 0.13), (0.06, 0.06, 0.05)), 0.02)
        if kind == 2:
            d = np.minimum(
                d, J(np.maximum(B.ball(h, (0, 0.02, 0.095), (0.165, 0.165, 0.085)), 0.085 - h[:, 2]), B.ball(h, (0, -0.13, 0.092), (0.10, 0.075, 0.011)), 0.008)
            )
        return d + 0.5 * (kind == 3)

    def coat(p):
        x, y, z = p.T
        w_ = 0.225 if her else 0.275
        d = J(
            B.limb(mirror(p), (0, 0.05, -0.33), (w_ - 0.05, 0.05, -0.40), 0.085, 0.10),
            np.maximum((np.hypot(x * (0.92 + 0.10 * (z + 0.5)), (y - 0.06) * 1.7) - w_) * 0.8, z + 0.40),
            0.10,
        )
        d = J(d, np.maximum(np.hypot(x, y - 0.04) - 0.086, np.abs(z + 0.235) - 0.045), 0.03)
        edge = np.abs(x - 0.30 * np.clip(-z - 0.26, 0, 0.3)) if her or old else np.abs(x)  # a gown closes at the side, a jacket in front
        return d - 0.008 * np.exp(-((edge / 0.010) ** 2)) * (y < 0)

    s = Sight([head, hair, coat], w, (-0.36, 0.36), (-1.30, 0.22))
    face_ = lambda p: eyes_open(
        H(p), (0.84, 0.84, 0.84), (0.12,) * 3, (0.52, 0.52, 0.52) if her else (0.66, 0.66, 0.66), thin=0.8 if her else 1.2, iris=(0.10,) * 3
    )
    t = s.colours([face_, (0.62,) * 3 if old else (0.10,) * 3, ((0.26,) * 3, (0.66,) * 3, (0.14,) * 3, (0.20,) * 3, (0.34,) * 3)[kind]])
    return s.cut(np.clip(t * (0.42 + 0.70 * s.light(0.35)[..., None]), 0, 1))


def general():
    """The stout general in profile, facing left, for a silver dollar: heights only."""
    H = lambda p: turn(p, (0, 0, 0), yaw=-1.5708)

    def head(p):
        h = H(p)
        e = J(visage(h, smile=0, awake=2, ears=0.85, full=1.7), B.ball(h, (0, -0.045, -0.150), (0.085, 0.080, 0.045)), 0.02)
        e = B.cut(e, lock(mirror(h), [(0.022, -0.150, 0.012), (0.052, -0.152, 0.020), (0.085, -0.128, 0.008)], [0.003, 0.004, 0.002]), 0.004)
        e = J(J(e, B.ball(h, (0, -0.120, 0.050), (0.060, 0.030, 0.022)), 0.02), B.ball(h, (0, -0.168, -0.028), (0.020, 0.020, 0.018)), 0.012)
        e = J(e, B.limb(h, (0, 0.045, -0.06), (0, 0.060, -0.26), 0.092, 0.105), 0.03)
        e = J(e, B.ball(h, (0, 0.09, -0.12), (0.08, 0.05, 0.06)), 0.03)
        e = J(
            e,
            lock(mirror(h), [(0.004, -0.166, -0.047), (0.030, -0.160, -0.056), (0.066, -0.130, -0.074), (0.088, -0.098, -0.060)], [0.012, 0.018, 0.015, 0.003])
            + 0.0022 * np.sin(h[:, 1] * 220),
            0.006,
        )
        return J(e, hairline(h, B.ball(h, (0, 0.020, 0.040), (0.1335, 0.1465, 0.1495)), 0.080) - 0.0015 * np.sin(h[:, 1] * 190 + h[:, 2] * 60), 0.004)

    def coat(p):
        h = H(p)
        x, y, z = h.T
        d = J(B.ball(h, (0, 0.08, -0.43), (0.32, 0.27, 0.17)), np.maximum(np.hypot(x, y - 0.055) - 0.128, np.abs(z + 0.235) - 0.040), 0.015)
        d = J(d, np.maximum(B.ball(h, (0.22, 0.10, -0.335), (0.12, 0.10, 0.030)), -9.0), 0.008)
        k = B.ball(h, (0.26, 0.10, -0.395), (0.10, 0.13, 0.055)) + 0.006 * np.sin(y * 210)
        return J(d, k, 0.004)

    return Sight([head, coat], 760, (-0.34, 0.34), (-0.46, 0.22)).relief(0.165)


def liberty():
    """A seated woman with a crown of rays, her hand on a bundle of rods: heights only."""
    H = lambda p: turn(p, (-0.02, -0.03, 1.06), yaw=0.75, s=1.05)

    def body(p):
        t = torso(p, 0.86)
        d = J(t, lock(p, [(-0.06, 0, 0.14), (-0.34, -0.16, 0.20), (-0.36, -0.18, -0.18), (-0.36, -0.18, -0.52)], [0.17, 0.14, 0.12, 0.13]), 0.08)
        d = J(d, lock(p, [(0.08, 0, 0.12), (-0.22, -0.26, 0.18), (-0.20, -0.28, -0.20), (-0.18, -0.30, -0.54)], [0.17, 0.14, 0.12, 0.13]), 0.06)
        d = J(d, B.ball(p, (-0.16, -0.14, -0.30), (0.26, 0.14, 0.30)), 0.08) - folds(p, 14, 0.024)
        d = J(d, arm(p, [(-0.22, 0.02, 0.70), (-0.42, -0.10, 0.48), (-0.56, -0.12, 0.66)], (0.070, 0.056, 0.038)), 0.03)
        d = J(d, arm(p, [(0.22, 0.02, 0.70), (0.38, -0.06, 0.46), (0.48, -0.12, 0.20)], (0.070, 0.056, 0.038)), 0.03)
        h = H(p)
        e = (
            np.minimum(visage(h, smile=0, awake=1, ears=0.6), hairline(h, J(cap_of_hair(h, 0), B.ball(h, (0, 0.15, 0.02), (0.06, 0.06, 0.05)), 0.03), 0.085))
            * 1.05
        )
        d = J(J(d, B.limb(p, (0, 0.01, 0.76), (-0.01, 0, 0.94), 0.066, 0.06), 0.02), e, 0.012)
        for i in range(7):
            a = (i - 3) * 0.36
            d = np.minimum(
                d,
                lock(
                    p,
                    [(-0.02 + 0.17 * math.sin(a), -0.03, 1.08 + 0.17 * math.cos(a)), (-0.02 + 0.34 * math.sin(a), -0.03, 1.08 + 0.34 * math.cos(a))],
                    [0.020, 0.004],
                ),
            )
        return d

    def things(p):
        d = B.limb(p, (-0.57, -0.12, -0.58), (-0.57, -0.12, 1.02), 0.022)
        d = np.minimum(d, B.ball(p, (-0.57, -0.12, 1.05), (0.035, 0.03, 0.065)))
        d = np.minimum(d, B.brick(p, (0.06, 0.12, -0.26), (0.30, 0.20, 0.32), 0.02))
        d = np.minimum(d, B.brick(p, (0.02, 0, -0.62), (0.72, 0.30, 0.045), 0.01))
        for k in range(3):
            d = np.minimum(d, B.limb(p, (0.44 + 0.05 * k, -0.10, -0.56), (0.46 + 0.05 * k, -0.12, 0.22), 0.026))
        return d

    return Sight([body, things], 760, (-0.80, 0.80), (-0.70, 1.46), steps=80).relief(0.46)


def galloper():
    """A horse in full flight, looking left; only its lights and darks are wanted."""

    def body(p):
        q = p * np.array((1, 1.15, 1), np.float32)
        d = J(B.ball(q, (-0.40, 0, 0.10), (0.30, 0.24, 0.27)), B.ball(q, (0.46, 0, 0.12), (0.34, 0.25, 0.28)), 0.14)
        d = J(d, B.ball(q, (0.04, 0, 0.06), (0.44, 0.23, 0.22)), 0.10)
        d = J(d, lock(q, [(-0.50, 0, 0.22), (-0.78, 0, 0.50), (-0.98, 0, 0.74)], [0.22, 0.155, 0.110]), 0.08)
        h = lock(q, [(-0.98, 0, 0.78), (-1.14, 0, 0.72), (-1.34, 0, 0.56), (-1.43, 0, 0.47)], [0.110, 0.100, 0.070, 0.058])
        d = J(d, h, 0.04)
        k = mirror(np.stack([q[:, 1], q[:, 0], q[:, 2]], 1))
        k = np.stack([k[:, 1], k[:, 0], k[:, 2]], 1)
        d = J(d, lock(k, [(-0.94, 0.05, 0.86), (-0.92, 0.07, 0.95), (-0.94, 0.06, 1.02)], [0.032, 0.030, 0.004]), 0.01)
        d = J(d, B.ball(k, (-1.12, 0.085, 0.76), (0.034, 0.02, 0.026)), 0.006)
        d = B.cut(d, B.ball(k, (-1.42, 0.05, 0.50), (0.016, 0.02, 0.012)), 0.006)
        for P, r in (
            ([(-0.46, 0.12, -0.02), (-0.78, 0.13, -0.06), (-1.12, 0.13, 0.04), (-1.22, 0.13, -0.04)], [0.130, 0.085, 0.050, 0.046]),
            ([(-0.40, -0.12, -0.04), (-0.64, -0.13, -0.30), (-0.44, -0.13, -0.52), (-0.34, -0.13, -0.48)], [0.130, 0.080, 0.046, 0.044]),
            ([(0.56, 0.13, 0.02), (0.72, 0.14, -0.26), (1.04, 0.14, -0.34), (1.34, 0.14, -0.56), (1.42, 0.14, -0.52)], [0.190, 0.110, 0.064, 0.046, 0.050]),
            (
                [(0.50, -0.13, 0.00), (0.60, -0.14, -0.30), (0.96, -0.14, -0.50), (1.10, -0.14, -0.74), (1.18, -0.14, -0.72)],
                [0.190, 0.110, 0.062, 0.046, 0.050],
            ),
        ):
            d = J(d, lock(q, P, r), 0.05)
        return d * 0.87

    return Sight([body], 900, (-1.62, 1.62), (-0.90, 1.16))


def ink_horse(w, h, x, y, width, seed=4):
    """Wet on wet: shadows flood, lights are left as paper, mane and tail are two strokes of a dry brush. Returns ink to multiply."""
    s = galloper()
    l = s.light(0.25)
    n = fbm(s.h, s.w, 130, 6, 0.62, seed)
    m = (s.part >= 0).astype(np.float32)
    k = nd.gaussian_filter(1 - l, 3) + 0.55 * (n - 0.5)
    tone = np.interp(k, [0.12, 0.30, 0.42, 0.60, 0.80], [0.03, 0.20, 0.58, 0.86, 0.97]) * nd.gaussian_filter(m, 1.3)
    tone = np.maximum(tone, s.lines(2.2, seed, 0.35, 1.4) * 0.85 * nd.gaussian_filter(m, 2))
    c = Canvas(w, h, (1, 1, 1))
    put(c, np.dstack([np.ones_like(s.normal) * (0.07, 0.07, 0.08), tone]), x, y, width)
    u = width / 3.24
    at = lambda a, b: (x + a * u, y + (1.16 - b) * u)
    g = rng(seed)
    for i in range(46):
        t = g.random()
        a = np.array((-0.96 + 0.50 * t, 0.90 - 0.50 * t))
        L = g.uniform(0.30, 0.62)
        c.brush(
            [at(*a), at(a[0] + L * 0.45, a[1] + 0.12 + 0.10 * g.random()), at(a[0] + L, a[1] + g.uniform(-0.06, 0.16))],
            u * g.uniform(0.014, 0.050),
            (0.06, 0.06, 0.07),
            g.uniform(0.55, 0.95),
            (0.03, 0.95),
        )
    for i in range(60):
        L = g.uniform(0.6, 1.0)
        c.brush(
            [at(0.76, 0.26), at(0.98, 0.46 + 0.10 * g.random()), at(1.0 + L * 0.35, 0.40 + g.normal(0, 0.10)), at(0.86 + L, 0.24 + g.normal(0, 0.22))],
            u * g.uniform(0.014, 0.055),
            (0.06, 0.06, 0.07),
            g.uniform(0.5, 0.95),
            (0.03, 0.95),
        )
    for a, b in ((-1.24, -0.04), (-0.32, -0.49), (1.44, -0.52), (1.20, -0.73)):
        c.fill(smooth([at(a - 0.05, b + 0.03), at(a + 0.05, b + 0.03), at(a + 0.06, b - 0.06), at(a - 0.07, b - 0.06)], 5, True), (0.05, 0.05, 0.06), 0.95)
    return c.array()


def strider(p):
    """A big cat that walks to the left, without its head."""
    d = J(B.ball(p, (0.36, 0, 0.66), (0.36, 0.24, 0.25)), B.ball(p, (-0.26, 0, 0.74), (0.34, 0.26, 0.30)), 0.12)
    d = J(d, lock(p, [(-0.36, -0.04, 0.86), (-0.50, -0.20, 1.02)], [0.25, 0.18]), 0.06)
    for P, r in (
        ([(-0.36, -0.16, 0.60), (-0.62, -0.18, 0.44), (-0.82, -0.18, 0.26), (-0.92, -0.18, 0.24)], [0.165, 0.105, 0.085, 0.070]),
        ([(-0.24, 0.14, 0.58), (-0.20, 0.16, 0.32), (-0.26, 0.16, 0.09), (-0.36, 0.16, 0.07)], [0.155, 0.098, 0.080, 0.066]),
        ([(0.46, -0.14, 0.58), (0.66, -0.16, 0.40), (0.52, -0.16, 0.20), (0.54, -0.16, 0.08), (0.42, -0.16, 0.06)], [0.215, 0.125, 0.078, 0.080, 0.062]),
        ([(0.50, 0.14, 0.60), (0.86, 0.16, 0.44), (0.94, 0.16, 0.22), (1.06, 0.16, 0.12), (0.96, 0.16, 0.06)], [0.210, 0.115, 0.074, 0.076, 0.060]),
    ):
        d = J(d, lock(p, P, r), 0.04)
    return d


def gold_lion(ground, gold=(0.96, 0.74, 0.30)):
    """The badge of a second-rank officer: he strides over the rocks and looks back at us."""
    H = lambda p: turn(p, (-0.58, -0.34, 1.16), yaw=-0.30, s=1.52)

    head = lambda p: lion_face(H(p), 0, True, 1.0) * 1.52

    def hair(p):
        d = None
        for i in range(7):
            a = 0.2 + i * 0.22
            e = lock(
                p,
                [
                    (0.66, 0.02, 0.80),
                    (0.86 + 0.06 * math.cos(a), 0.0, 1.0 + 0.05 * i * 0.5),
                    (0.92 + 0.34 * math.cos(a), -0.02, 1.02 + 0.34 * math.sin(a)),
                    (0.86 + 0.46 * math.cos(a + 0.5), -0.02, 1.04 + 0.46 * math.sin(a + 0.5)),
                ],
                [0.055, 0.070, 0.060, 0.006],
            )
            d = e if d is None else J(d, e, 0.006)
        for x, z in ((-0.66, 0.30), (-0.20, 0.36), (0.62, 0.30), (1.0, 0.34)):
            d = J(d, lock(p, [(x, -0.24, z), (x + 0.12, -0.24, z + 0.05), (x + 0.20, -0.22, z + 0.16)], [0.045, 0.045, 0.004]), 0.006)
        return d

    s = Sight([strider, head, hair], 900, (-1.10, 1.50), (-0.04, 1.74))
    l = s.light(0.45)[..., None]

    def coat(p):  # thread laid in spirals over the joints, in waves between them
        x, z = p[:, 0], p[:, 2]
        k = np.maximum(curl(x, z, (-0.30, 0.70), 0.25, 1.0), curl(x, z, (0.47, 0.62), 0.26, 1.0))
        far = np.minimum(np.hypot(x + 0.30, z - 0.70) - 0.25, np.hypot(x - 0.47, z - 0.62) - 0.26)
        wave = np.clip(np.sin(z * 70 + 2.4 * np.sin(x * 13)) * 1.6 - 0.7, 0, 1) * np.clip(far * 30, 0, 1)
        return np.array(gold, np.float32) * (1 - 0.50 * np.maximum(np.clip(k, 0, 1), 0.8 * wave))[:, None] + np.array((0.10, 0.0, 0.0), np.float32)

    t = s.colours([coat, gold, (0.20, 0.46, 0.40)])
    u = fbm(s.h, s.w, 60, 4, 0.55, 3)[..., None]
    t = t * (0.46 + 0.66 * l) * (0.90 + 0.2 * u)
    return s.cut(mixc(t, tuple(0.7 * v for v in ground), s.lines(1.3, crease=0.30) * 0.95))


def silk_cat(fur=((0.70, 0.62, 0.52), (0.27, 0.215, 0.175))):
    """A tabby with a white shirt, sitting as if the house were his; every hair is a stitch."""
    H = lambda p: turn(p, (0.01, -0.15, 0.985), yaw=0.22, roll=-0.07, bow=-0.05, s=1.06)

    def body(p):
        q = mirror(p)
        d = J(B.ball(p, (0, 0.08, 0.33), (0.285, 0.31, 0.33)), B.ball(p, (0, -0.03, 0.62), (0.195, 0.185, 0.28)), 0.12)
        d = J(d, B.ball(p, (0, -0.05, 0.82), (0.150, 0.150, 0.14)), 0.08)
        d = J(d, lock(q, [(0.095, -0.14, 0.58), (0.100, -0.24, 0.28), (0.085, -0.27, 0.06)], [0.100, 0.068, 0.058]), 0.04)
        d = J(d, B.ball(q, (0.085, -0.325, 0.045), (0.075, 0.10, 0.048)), 0.02)
        d = J(d, B.ball(q, (0.245, 0.02, 0.19), (0.145, 0.25, 0.19)), 0.05)
        d = J(d, B.ball(q, (0.235, -0.23, 0.045), (0.070, 0.13, 0.046)), 0.02)
        return J(
            d,
            lock(
                p, [(0.24, 0.24, 0.08), (0.50, 0.12, 0.06), (0.56, -0.16, 0.06), (0.36, -0.36, 0.055), (0.16, -0.40, 0.05)], [0.066, 0.062, 0.058, 0.052, 0.034]
            ),
            0.03,
        )

    def head(p):
        h = H(p)
        k = mirror(h)
        d = J(B.ball(h, (0, 0.01, 0.02), (0.182, 0.170, 0.160)), B.ball(k, (0.092, -0.050, -0.060), (0.098, 0.095, 0.078)), 0.05)
        d = J(d, J(B.ball(k, (0.034, -0.168, -0.062), (0.046, 0.044, 0.036)), B.ball(h, (0, -0.155, -0.100), (0.036, 0.034, 0.024)), 0.015), 0.03)
        d = J(d, B.limb(h, (0, -0.190, -0.030), (0, -0.120, 0.070), 0.021, 0.034), 0.03)
        e = lock(k, [(0.105, 0.01, 0.11), (0.150, 0.02, 0.185), (0.172, 0.03, 0.262)], [0.078, 0.052, 0.006])
        e = B.cut(e, lock(k, [(0.110, -0.060, 0.12), (0.150, -0.034, 0.185), (0.168, -0.010, 0.240)], [0.050, 0.034, 0.004]), 0.01)
        return J(d, e, 0.025) * 1.06

    s = Sight([body, head], 820, (-0.62, 0.74), (-0.02, 1.36))
    white, grey, dark = (np.array(v, np.float32) for v in ((0.975, 0.955, 0.915), *fur))
    over = lambda t, m, c: t * (1 - np.clip(m, 0, 1)[:, None]) + np.array(c, np.float32) * np.clip(m, 0, 1)[:, None]

    def coat(p):
        x, y, z = p.T
        band = np.sin(z * 54 + 9 * np.abs(x) + 1.6 * np.sin(x * 13 + z * 9) + 8 * y)
        broken = 0.55 + 0.45 * np.sin(x * 31 + 3 * np.sin(z * 14)) * np.sin(z * 12 + 2)
        t = over(np.tile(grey, (len(p), 1)), (band - 0.30) * 1.7 * broken, dark)
        shirt = 0.115 + 0.035 * np.sin(z * 17) - np.abs(x + 0.01)
        return over(t, np.maximum(shirt * 16 * (y < 0.02), (0.135 - z + 0.02 * np.sin(x * 40)) * 30 * (y < -0.1) * (np.abs(x) < 0.34)), white)

    def face_(p):
        h = H(p)
        x, y, z = np.abs(h[:, 0]), h[:, 1], h[:, 2]
        f = y < -0.02
        soft = lambda d, w=0.003: np.clip(0.5 - d / w, 0, 1)
        t = np.tile(grey, (len(p), 1))
        brow = np.sin(x * 92 + 0.6) * (z > 0.060 + 0.3 * x) * (x < 0.115)  # the M on a tabby's forehead
        cheek = np.sin((z + 0.75 * x) * 82) * (x > 0.125) * (z < 0.08)
        t = over(t, (np.maximum(brow, cheek) - 0.10) * 2.4, dark)
        t = over(t, (0.062 + 0.55 * np.clip(-z - 0.02, 0, 1) - x + 0.10 * np.clip(0.03 - z, -0.4, 0)) * 34 * f, white)
        u = (x - 0.079) * 0.97 + (z - 0.012) * 0.22
        v = (z - 0.012) * 0.97 - (x - 0.079) * 0.22
        eye = np.maximum(np.hypot(u, v + 0.016) - 0.0435, np.hypot(u, v - 0.020) - 0.0470)  # an almond, its outer corner raised
        t = over(t, soft(eye - 0.0085, 0.006) * f, (0.93, 0.90, 0.84))
        t = over(t, soft(eye - 0.0040) * f, (0.09, 0.065, 0.055))
        t = over(t, soft(eye) * f, (0.62, 0.66, 0.26))
        t = over(t, soft(eye) * np.clip((0.016 - v) * 30, 0, 0.75) * f, (0.86, 0.78, 0.38))
        t = over(t, soft(eye) * np.clip((v - 0.010) * 60, 0, 0.55) * f, (0.20, 0.24, 0.10))
        t = over(t, soft(np.hypot(u * 2.3, v * 0.95) - 0.0225) * soft(eye) * f, (0.02, 0.02, 0.02))
        t = over(t, soft(np.hypot(h[:, 0] - np.sign(h[:, 0]) * 0.079 + 0.011, z - 0.026) - 0.0062) * f, (1, 1, 1))
        t = over(t, soft(np.maximum(np.abs(z + 0.030) - 0.0115, x - 0.0185 - 0.9 * (z + 0.030))) * f, (0.80, 0.47, 0.43))
        t = over(t, soft(np.abs(np.hypot(x - 0.022, z + 0.058) - 0.0215) - 0.0016) * (z < -0.060) * (x < 0.043) * f, (0.42, 0.28, 0.24))
        t = over(t, soft(x - 0.0016) * (z < -0.040) * (z > -0.064) * f, (0.42, 0.28, 0.24))
        return over(t, np.clip((z - 0.13) * 12, 0, 0.75) * np.clip((0.030 - np.abs(x - 0.146)) * 60, 0, 1) * f, (0.86, 0.66, 0.58))

    t = s.colours([coat, face_]) * (0.66 + 0.40 * s.light(0.6)[..., None])
    hp = H(s.place.reshape(-1, 3)).reshape(s.place.shape)
    x, z = np.abs(hp[..., 0]), hp[..., 2]
    c = haired(s, t, (s.part == 1) & ((np.hypot((x - 0.079) / 1.2, z - 0.012) < 0.040) | (np.hypot(x / 1.1, z + 0.050) < 0.036)) & (hp[..., 1] < 0))
    for k in (-1, 1):
        for j in range(4):
            hx = s.w * 0.492 + k * 34
            hy = s.h * 0.322 + j * 7
            c.line(smooth([(hx, hy), (hx + k * 95, hy - 16 + j * 12), (hx + k * 185, hy - 8 + j * 27)], 7), 1.6, (0.99, 0.99, 0.98), 0.95)
    return lifted(c)


def haired(s, t, bald, n=24000, shine=None, ground=(1, 1, 1)):
    """Hair by hair over what was seen; none where it is bald. shine: the colour of every sixth hair."""
    r = rng(5)
    c = Canvas(s.w, s.h, ground)
    put(c, s.cut(np.clip(t, 0, 1)), s.w / 2, 0, s.w)
    ys, xs = np.nonzero(s.part >= 0)
    for i in r.integers(0, len(xs), n):
        x, y = xs[i], ys[i]
        if bald[y, x]:
            continue
        v = s.normal[y, x]
        a = math.atan2(-v[2] + (0.9 if s.part[y, x] == 0 else 0.15), v[0] + 1e-4) + r.normal(0, 0.22)
        L = r.uniform(9, 22)
        k = np.clip(t[y, x] * r.uniform(0.84, 1.10), 0, 1) if shine is None or r.random() > 0.16 else np.array(shine) * r.uniform(0.5, 1.0)
        c.line([(x, y), (x + L * math.cos(a), y + L * math.sin(a))], 1.25, tuple(k), 0.75)
    return c


def lifted(c, ground=(1, 1, 1)):
    """What was painted on the ground, without the ground."""
    return np.dstack([c.array(), np.clip(nd.gaussian_filter((np.abs(c.array() - np.array(ground)).sum(2) > 0.02).astype(np.float32), 0.8) * 1.3, 0, 1)])


@functools.lru_cache(None)
def gold_monkey(ground):
    """Black as ink, every hair edged with gold, and a face like a peach: it looks straight at whoever will own it."""
    H = lambda p: turn(p, (0, -0.12, 0.98), bow=0.05, s=1.0)

    def body(p):
        q = mirror(p)
        d = J(B.ball(p, (0, 0.04, 0.32), (0.235, 0.25, 0.31)), B.ball(p, (0, 0.0, 0.62), (0.195, 0.19, 0.22)), 0.10)
        d = J(d, lock(q, [(0.15, -0.02, 0.72), (0.33, -0.10, 0.52), (0.29, -0.30, 0.33)], [0.090, 0.074, 0.056]), 0.03)
        return J(d, lock(q, [(0.12, 0.0, 0.14), (0.33, -0.20, 0.34), (0.25, -0.30, 0.06)], [0.13, 0.105, 0.062]), 0.04)

    def tail(p):
        return lock(
            p, [(0.20, 0.20, 0.08), (0.56, 0.16, 0.07), (0.68, 0.14, 0.34), (0.55, 0.14, 0.56), (0.62, 0.14, 0.74)], [0.050, 0.050, 0.048, 0.046, 0.040]
        )

    def head(p):
        h = H(p)
        k = mirror(h)
        d = J(B.ball(h, (0, 0.02, 0.03), (0.205, 0.185, 0.195)), B.ball(h, (0, -0.10, -0.09), (0.115, 0.105, 0.085)), 0.06)
        d = J(d, B.ball(k, (0.070, -0.135, 0.050), (0.070, 0.040, 0.036)), 0.03)
        return J(d, B.ball(k, (0.205, 0.0, 0.02), (0.050, 0.030, 0.062)), 0.015)

    def hands(p):
        q = mirror(p)
        d = np.minimum(B.ball(q, (0.285, -0.345, 0.300), (0.058, 0.036, 0.050)), B.ball(q, (0.235, -0.375, 0.040), (0.066, 0.085, 0.036)))
        for j in range(4):
            d = J(d, B.limb(q, (0.250 + 0.024 * j, -0.370, 0.290), (0.240 + 0.028 * j, -0.385, 0.225), 0.014, 0.011), 0.004)
            d = J(d, B.limb(q, (0.200 + 0.024 * j, -0.430, 0.035), (0.195 + 0.027 * j, -0.475, 0.022), 0.014, 0.011), 0.004)
        return d

    s = Sight([body, head, hands, tail], 760, (-0.62, 0.80), (-0.03, 1.26))
    ink, gold, deep = (np.array(v, np.float32) for v in ((0.045, 0.035, 0.035), (0.95, 0.74, 0.34), (0.62, 0.30, 0.09)))
    over = lambda t, m, c: t * (1 - np.clip(m, 0, 1)[:, None]) + np.array(c, np.float32) * np.clip(m, 0, 1)[:, None]

    def face_(p):
        h = H(p)
        x, y, z = np.abs(h[:, 0]), h[:, 1], h[:, 2]
        f = y < -0.02
        soft = lambda d, w=0.004: np.clip(0.5 - d / w, 0, 1)
        mask = np.minimum(np.hypot(x - 0.066, (z - 0.050) * 1.05) - 0.082, np.hypot(x * 0.92, (z + 0.082) * 1.05) - 0.104)  # a peach: two brows and a muzzle
        t = over(np.tile(ink, (len(p), 1)), soft(mask - 0.012, 0.02) * f, deep)
        t = over(t, soft(mask, 0.016) * f, gold)
        ear = np.hypot((x - 0.212) / 0.75, z - 0.018)
        t = over(t, soft(ear - 0.040, 0.012), deep)
        t = over(t, soft(ear - 0.026, 0.012), gold)
        e = np.hypot((x - 0.070) / 1.10, z - 0.034)
        t = over(t, soft(e - 0.0420) * f, deep)
        t = over(t, soft(e - 0.0370) * f, (0.98, 0.93, 0.78))
        t = over(t, soft(np.hypot(x - 0.068, z - 0.034) - 0.0275) * f, (0.30, 0.13, 0.05))
        t = over(t, soft(np.hypot(x - 0.068, z - 0.034) - 0.0185) * f, (0.02, 0.015, 0.015))
        t = over(t, soft(np.hypot(h[:, 0] - np.sign(h[:, 0]) * 0.068 + 0.010, z - 0.046) - 0.0080) * f, (1, 1, 1))
        t = over(t, soft(np.hypot((x - 0.017) / 1.5, z + 0.052) - 0.0075) * f, (0.20, 0.08, 0.04))
        smile = np.abs(z + 0.118 - 4.2 * x**2) - 0.0028
        t = over(t, soft(smile) * (x < 0.072) * f, (0.34, 0.11, 0.05))
        return over(t, 0.35 * np.exp(-(((x - 0.085) / 0.030) ** 2 + ((z + 0.060) / 0.026) ** 2)) * f, (0.90, 0.34, 0.16))

    t = s.colours([ink, face_, gold * 0.86, ink])
    l = s.light(0.5)[..., None]
    t = t * (0.70 + 0.42 * l) + 0.045 * l * (t < 0.1)
    hp = H(s.place.reshape(-1, 3)).reshape(s.place.shape)
    x, z = np.abs(hp[..., 0]), hp[..., 2]
    mask = np.minimum(np.hypot(x - 0.066, (z - 0.050) * 1.05) - 0.082, np.hypot(x * 0.92, (z + 0.082) * 1.05) - 0.104)
    return lifted(haired(s, t, ((s.part == 1) & (hp[..., 1] < 0) & (mask < 0.004)) | (s.part == 2), 30000, (0.92, 0.66, 0.26), ground), ground)


def in_cobalt(s, tones, marks=None, white=(0.90, 0.92, 0.93), wash=(0.20, 0.32, 0.70), deep=(0.03, 0.07, 0.30)):
    """Painted under the glaze: washes in two or three depths, contours that swell. tones: how blue each part is."""
    t = np.ones_like(s.normal) * np.array(white, np.float32)
    a = np.clip((1 - s.light(0.5)) * 0.85 - 0.10, 0, 0.6)
    for k, v in enumerate(tones):
        a = np.where(s.part == k, np.clip(a + v * (0.75 + 0.5 * fbm(s.h, s.w, 50, 4, 0.6, 2)), 0, 1), a)
    t = mixc(t, wash, a)
    if marks is not None:
        t = mixc(t, deep, marks(s.place) * (s.part == 0) * 0.85)
    return s.cut(mixc(t, deep, s.lines(1.6, crease=0.24)))


def big_cat(spots=False):
    """A tiger, or the leopard that pulls beside him."""
    H = lambda p: turn(p, (-0.56, -0.34, 1.08), yaw=-0.55, s=1.05)

    def head(p):
        return lion_face(H(p), 0, False, 0.7) * 1.05

    def tail(p):
        return lock(p, [(0.66, 0.02, 0.78), (0.96, 0, 0.92), (1.04, 0, 1.26), (0.86, 0, 1.46), (0.72, 0, 1.38)], [0.055, 0.055, 0.050, 0.045, 0.020])

    def marks(p):
        x, z = p[..., 0], p[..., 2]
        if spots:
            r = np.hypot((x * 6.5 + 0.5 * np.floor(z * 6.5)) % 1 - 0.5, (z * 6.5) % 1 - 0.5)
            return np.clip(0.5 - (np.abs(r - 0.22) - 0.075) * 30, 0, 1)
        return np.clip((np.sin(x * 30 + 3 * np.sin(z * 7)) - 0.45) * 5, 0, 1)

    return in_cobalt(Sight([strider, head, tail], 520, (-1.16, 1.16), (-0.04, 1.58)), (0.0, 0.0, 0.25), marks)


def old_master():
    """He leans back in his cart, sleeves wide, and has already foreseen the end."""
    H = lambda p: turn(p, (0, -0.04, 1.06), yaw=-0.75, bow=0.05, s=1.26)

    def robe(p):
        q = mirror(p)
        d = J(torso(p, 1.02), B.ball(p, (0, -0.06, 0.10), (0.56, 0.40, 0.16)), 0.12) - 0.02
        d = J(d, lock(q, [(0.24, 0.03, 0.70), (0.46, -0.08, 0.46), (0.30, -0.34, 0.36)], [0.12, 0.14, 0.13]), 0.05)
        return J(d, lock(q, [(0.40, -0.24, 0.36), (0.52, -0.22, 0.16), (0.50, -0.18, 0.02)], [0.12, 0.13, 0.04]), 0.05) - folds(p, 13, 0.024)

    def flesh(p):
        return J(visage(H(p), smile=0.4, awake=1, old=0.8, ears=1.0) * 1.26, B.limb(p, (0, 0, 0.76), (0, -0.02, 0.94), 0.085, 0.08), 0.02)

    def hair(p):
        from deities import long_beard

        h = H(p)
        cap = J(hairline(h, B.ball(h, (0, 0.02, 0.055), (0.146, 0.152, 0.146)), 0.085), B.ball(h, (0, 0.06, 0.20), (0.085, 0.070, 0.060)), 0.03)
        return np.minimum(np.minimum(cap, long_beard(h, 0.30, 0.045)), moustache(h, 0.10)) * 1.26

    return in_cobalt(Sight([robe, flesh, hair], 460, (-0.72, 0.72), (-0.02, 1.50)), (0.34, 0.0, 0.80))
