"""Living forms in the round: dragons with scales, birds with feathers, hands with fingers.

Heads, feet and hands are grown once at the origin, looking along -y, and then placed; bodies are swept with their scales on them."""

from base import *

B, J = Blob, Blob.join


def lock(p, pts, rs, k=0.008, fine=4):
    """A limb that bends smoothly: hair, horns, whiskers, tails."""
    q = spline(pts, fine)
    return B.chain(p, q, list(np.interp(np.linspace(0, 1, len(q)), np.linspace(0, 1, len(rs)), rs)), k)


def place(o, at, look=(0, -1, 0), up=(0, 0, 1), s=1.0, flip=False):
    """Put a thing that looks along -y with its crown up at `at`, looking along `look`."""
    from mathutils import Matrix

    f = -np.asarray(look, float) / np.linalg.norm(look)
    u = np.asarray(up, float) - f * (f @ np.asarray(up, float))
    u /= np.linalg.norm(u)
    r = np.cross(f, u) * (-1 if flip else 1)
    M = Matrix([[r[i] * s, f[i] * s, u[i] * s, at[i]] for i in range(3)] + [[0, 0, 0, 1]])
    o.matrix_world = M
    return o


def along(path, up=(0, 0, 1)):
    """Tangent, back and side of every point of a path; the back stays up as far as it can."""
    p = np.asarray(path, float)
    t = np.gradient(p, axis=0)
    t /= np.linalg.norm(t, axis=1, keepdims=True) + 1e-12
    N, v = np.empty_like(p), np.array(up, float)
    for i in range(len(p)):
        v = v - t[i] * (v @ t[i])
        v /= np.linalg.norm(v) + 1e-9
        N[i] = v
    return t, N, np.cross(t, N)


def serpent(path, r, mat, n=620, seg=84, scale=0.085, fin=0.55, up=(0, 0, 1), deep=0.10, around=None):
    """A scaled body from neck to tail: belly plates below, a crest of spines on the back. r: radii at equal steps."""
    p = even(spline(path, 24) if len(path) < 40 else path, n)
    t, N, S = along(p, up)
    s = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(p, axis=0), axis=1))])
    R = np.interp(np.linspace(0, 1, n), np.linspace(0, 1, len(r)), r)
    a = np.linspace(-math.pi, math.pi, seg + 1)
    A, U = np.meshgrid(a, np.cumsum(np.gradient(s) / (scale * R / max(r) + scale * 0.25)), indexing='ij')
    m = around or 14
    h = np.zeros_like(A)
    for k in (0, 1):  # two rows of scales, each covering the next one's root
        x, y = (U * 0.5 + 0.5 * k) % 1, (A / (2 * math.pi) * m + 0.5 * k) % 1 - 0.5
        inside = (y * 1.9) ** 2 + np.clip(x - 0.55, 0, 1) ** 2 * 5 < 0.92
        h = np.maximum(h, np.where(inside, 0.25 + 0.75 * np.clip(x, 0, 1), 0))
    belly = np.abs(A) > 2.35
    h = np.where(belly, 0.25 + 0.65 * ((U * 0.5) % 1), h)
    k = R[None] * (1 + deep * (h - 0.5))
    spine = 1 - np.abs((U * 0.5) % 1 - 0.45) / 0.5
    k = k + R[None] * fin * np.clip(spine, 0, 1) * np.exp(-((A / 0.11) ** 2))
    P = p[None] + k[..., None] * (np.cos(A)[..., None] * N[None] + np.sin(A)[..., None] * S[None])
    P[:, 0], P[:, -1] = p[0], p[-1]
    return grid(P, mat, flip=True)


def dragon_head(mat, step=0.0068, open_=1.0, mane=True):
    """About .9 long, the neck joins at (0, .10, -.02) with radius .12."""

    def f(p):
        q = p.copy()
        q[:, 0] = np.abs(q[:, 0])
        d = B.ball(q, (0, 0.0, 0.02), (0.125, 0.17, 0.110))
        d = J(d, B.limb(q, (0, 0.0, 0.0), (0, 0.20, -0.05), 0.115, 0.12), 0.05)
        d = J(d, B.limb(q, (0, -0.10, 0.022), (0, -0.33, 0.012), 0.088, 0.066), 0.05)  # upper jaw
        d = J(d, B.ball(q, (0, -0.375, 0.042), (0.080, 0.052, 0.048)), 0.025)
        d = J(d, B.ball(q, (0.048, -0.390, 0.060), (0.030, 0.030, 0.028)), 0.012)
        d = B.cut(d, B.ball(q, (0.050, -0.418, 0.060), (0.012, 0.020, 0.011)), 0.008)
        d = J(d, B.chain(q, [(0, -0.13, 0.105), (0, -0.24, 0.080), (0, -0.34, 0.082)], [0.022, 0.018, 0.024], 0.01), 0.02)
        low = J(
            B.limb(q, (0, 0.0, -0.085), (0, -0.22, -0.115 - 0.05 * open_), 0.066, 0.046),
            B.ball(q, (0, -0.275, -0.115 - 0.058 * open_), (0.046, 0.040, 0.026)),
            0.02,
        )
        d = J(d, low, 0.018)
        d = B.cut(d, B.ball(q, (0, -0.24, -0.050 - 0.018 * open_), (0.060, 0.190, 0.020 + 0.020 * open_)), 0.010)
        for y in (-0.37, -0.335, -0.29, -0.245, -0.20):  # teeth
            b = 0.030 if y == -0.335 else 0.018
            d = J(d, B.limb(q, (0.050 if y < -0.3 else 0.060, y, -0.018), (0.048 if y < -0.3 else 0.056, y - 0.004, -0.030 - b * open_), 0.012, 0.003), 0.004)
        d = J(d, B.limb(q, (0.030, -0.270, -0.100 - 0.045 * open_), (0.032, -0.285, -0.045 - 0.03 * open_), 0.010, 0.003), 0.004)
        d = J(
            d, B.chain(q, [(0, -0.02, -0.085), (0, -0.16, -0.09 - 0.02 * open_), (0, -0.26, -0.07 - 0.02 * open_)], [0.03, 0.03, 0.012], 0.01), 0.006
        )  # tongue
        d = J(
            d, lock(q, [(0.020, -0.175, 0.090), (0.075, -0.165, 0.128), (0.135, -0.10, 0.118), (0.165, 0.0, 0.135)], [0.018, 0.034, 0.030, 0.010], 0.01), 0.014
        )  # brow
        d = J(d, B.ball(q, (0.083, -0.150, 0.072), (0.034, 0.036, 0.034)), 0.005)
        d = B.cut(d, B.ball(q, (0.097, -0.184, 0.074), (0.010, 0.012, 0.012)), 0.004)
        d = J(d, B.chain(q, [(0.115, -0.13, 0.005), (0.14, -0.06, 0.0), (0.13, 0.02, 0.02)], [0.018, 0.030, 0.026], 0.01), 0.016)
        d = J(d, B.chain(q, [(0.125, 0.035, 0.085), (0.205, 0.075, 0.125), (0.235, 0.145, 0.125)], [0.020, 0.034, 0.006], 0.01), 0.01)  # ear
        d = J(
            d,
            lock(
                q,
                [(0.060, 0.030, 0.115), (0.085, 0.140, 0.185), (0.080, 0.270, 0.205), (0.120, 0.380, 0.250), (0.110, 0.450, 0.300)],
                [0.032, 0.030, 0.024, 0.017, 0.006],
                0.02,
            ),
            0.014,
        )
        d = J(d, lock(q, [(0.082, 0.250, 0.205), (0.130, 0.300, 0.285), (0.125, 0.330, 0.345)], [0.020, 0.014, 0.005], 0.01), 0.01)  # horn and its branch
        w = lock(
            q,
            [(0.070, -0.385, 0.040), (0.150, -0.450, 0.020), (0.205, -0.400, 0.090), (0.240, -0.300, 0.070), (0.290, -0.260, 0.120)],
            [0.016, 0.015, 0.013, 0.010, 0.005],
            0.01,
        )
        d = J(d, w, 0.008)
        if mane:
            for i, (z, y, l) in enumerate(((0.05, 0.05, 0.26), (-0.02, 0.06, 0.30), (-0.08, 0.05, 0.28), (-0.13, 0.0, 0.22), (-0.15, -0.07, 0.16))):
                x0 = 0.115 - 0.012 * i
                d = J(
                    d,
                    lock(
                        q,
                        [
                            (x0, y - 0.02, z),
                            (x0 + 0.07, y + l * 0.42, z + 0.03 - 0.035 * i),
                            (x0 + 0.05, y + l * 0.75, z - 0.02 - 0.03 * i),
                            (x0 + 0.11, y + l, z + 0.03 - 0.02 * i),
                        ],
                        [0.030, 0.030, 0.020, 0.005],
                        0.01,
                    ),
                    0.008,
                )
        d = J(
            d,
            lock(q, [(0, -0.25, -0.14 - 0.055 * open_), (0, -0.24, -0.21 - 0.05 * open_), (0, -0.30, -0.29 - 0.05 * open_)], [0.022, 0.020, 0.004], 0.01),
            0.01,
        )
        return J(
            d,
            lock(
                q,
                [(0.028, -0.20, -0.13 - 0.05 * open_), (0.050, -0.17, -0.20 - 0.05 * open_), (0.035, -0.20, -0.27 - 0.05 * open_)],
                [0.020, 0.016, 0.004],
                0.01,
            ),
            0.01,
        )

    return skin(f, (-0.36, -0.50, -0.42), (0.36, 0.50, 0.40), step, mat)


def dragon_foot(mat, step=0.006, toes=4):
    """A bent leg at the origin (shoulder) whose claws grip at (0, -.30, -.28)."""

    def f(p):
        d = B.chain(p, [(0, 0, 0), (0, 0.12, -0.13), (0, -0.10, -0.23), (0, -0.17, -0.25)], [0.085, 0.062, 0.042, 0.045], 0.04)
        for i in range(toes):
            a = (i - (toes - 1) / 2) * 0.52 if i < 3 or toes < 4 else 2.6
            c, s = math.cos(a), math.sin(a)
            g = lambda r, z: (s * r, -0.17 - c * r, z)
            d = J(d, B.chain(p, [g(0.02, -0.25), g(0.09, -0.215), g(0.15, -0.26)], [0.030, 0.028, 0.022], 0.015), 0.012)
            d = J(d, B.chain(p, [g(0.15, -0.255), g(0.20, -0.27), g(0.215, -0.325)], [0.022, 0.015, 0.003], 0.006), 0.006)
        for k in range(3):  # hair at the elbow
            d = J(d, lock(p, [(0, 0.12, -0.13), (0, 0.22 + 0.03 * k, -0.11 + 0.04 * k), (0, 0.32, -0.03 + 0.09 * k)], [0.035, 0.022, 0.004], 0.01), 0.01)
        return d

    return skin(f, (-0.30, -0.45, -0.40), (0.30, 0.40, 0.22), step, mat)


def flame(path, r, mat, up=(0, 0, 1)):
    """A lick of hair or fire, flat and pointed."""
    p = spline(path, 10)
    t = np.linspace(0, 1, len(p))
    return tube(
        p,
        r * np.sin(np.clip(t * 0.94 + 0.06, 0, 1) ** 0.7 * math.pi) + 0.002,
        mat,
        section=np.array([(math.cos(a) * 0.45, math.sin(a)) for a in np.linspace(0, 6.283, 14, endpoint=False)]),
        up=up,
    )


def feather(L, w, mat, bend=0.10, rib=None, notch=0.0):
    """A feather from the origin along -z... along +x it is wide, its face looks along -y."""
    n, m = 36, 9
    t = np.linspace(0, 1, n)
    half = w / 2 * np.clip(np.sin(np.clip(t * 0.93 + 0.05, 0, 1) ** 0.75 * math.pi), 0.05, 1) ** 0.7
    u = np.linspace(-1, 1, m)
    x = half[:, None] * u[None]
    z = t[:, None] * L - np.abs(u)[None] * half[:, None] * 0.35
    y = -bend * L * np.sin(t * 1.4)[:, None] + 0.10 * w * (1 - np.abs(u))[None] * -1 + 0.010 * w * np.sin(t * 150)[:, None] * np.abs(u)[None]
    o = grid(np.stack([x, y, z], 2), mat)
    s = o.modifiers.new('s', 'SOLIDIFY')
    s.thickness = max(0.006, w * 0.05)
    return o


def copies(o, spots):
    """The same mesh at every (at, look, up, s); the first one moves."""
    out = []
    for i, (at, look, up, s) in enumerate(spots):
        q = o if i == 0 else again(o)
        out.append(place(q, at, look, up, s))
    return out


FINGERS = [(-0.036, 0.0), (-0.012, 0.010), (0.012, 0.006), (0.034, -0.006)]


def hand(mat, pose='open', step=0.0042, thumb=1):
    """Wrist at the origin, fingers towards +z, palm to -y; .26 long. A right hand seen from its palm has the thumb on the left (thumb=1)."""
    curl = {
        'open': (0.15, 0.12, 0.12, 0.15),
        'bless': (0.12, 0.10, 1.9, 2.0),
        'hold': (1.75, 1.8, 1.8, 1.75),
        'rest': (0.55, 0.60, 0.65, 0.70),
        'pinch': (1.35, 0.45, 0.30, 0.20),
        'point': (0.1, 1.9, 2.0, 2.0),
    }[pose]
    t = thumb

    def f(p):
        q = p.copy()
        q[:, 0] *= -t
        d = J(B.limb(q, (0, 0, -0.10), (0, 0, 0.0), 0.034, 0.030), B.ball(q, (0, 0.0, 0.058), (0.048, 0.021, 0.058)), 0.02)
        d = J(d, B.ball(q, (0.030, -0.012, 0.036), (0.020, 0.018, 0.034)), 0.012)
        for i, (x, dz) in enumerate(FINGERS):
            x = -x  # first finger next to the thumb
            a, pt, L = 0.0, np.array((x, 0, 0.098 + dz)), (0.046, 0.030, 0.022)
            pts, rs = [pt], [0.0135]
            spread = x * (1.2 if pose == 'open' else 0.3)
            for k, l in enumerate(L):
                a += curl[i] * (0.45 if k == 0 else 0.9) / 1.1
                pt = pt + np.array((spread * l / 0.05 * 0.6, -math.sin(a) * l, math.cos(a) * l))
                pts.append(pt)
                rs.append((0.0130, 0.0115, 0.0085)[k])
            d = J(d, B.chain(q, pts, rs, 0.004), 0.006)
        th = {
            'hold': [(0.030, -0.012, 0.030), (0.046, -0.040, 0.058), (0.020, -0.062, 0.080)],
            'pinch': [(0.030, -0.010, 0.030), (0.056, -0.036, 0.066), (0.044, -0.064, 0.094)],
        }.get(pose, [(0.032, -0.006, 0.028), (0.062, -0.020, 0.062), (0.074, -0.026, 0.100)])
        return J(d, B.chain(q, th, [0.017, 0.0150, 0.0100], 0.006), 0.010)

    return skin(f, (-0.11, -0.12, -0.13), (0.11, 0.06, 0.23), step, mat)


def visage(h, smile=0.3, laugh=0.0, old=0.0, awake=0.0, ears=1.0, full=1.0):
    """A face looking along -y, .32 high. awake 0: eyes cast down in thought, 2: left to the painter, 3: the mouth too; laugh: open mouth, raised cheeks, eyes like crescents."""
    k = h.copy()
    k[:, 0] = np.abs(k[:, 0])
    c, up = 1 + 0.06 * (full - 1), 0.012 * smile + 0.020 * laugh
    young = awake >= 2  # what the brush will add needs no ridge
    low = 0.0 if young or laugh else 1.0  # a face at rest is longer between brow and mouth
    e = J(B.ball(h, (0, 0.012, 0.035), (0.126, 0.145, 0.145)), B.ball(h, (0, -0.030, -0.058), (0.115 * c, 0.110, 0.112)), 0.05)
    e = J(e, B.ball(h, (0, -0.086, -0.134), (0.054, 0.042, 0.036)), 0.04)
    e = J(e, B.ball(k, (0.060, -0.088, -0.040 + 0.018 * laugh), (0.044 * c, 0.042, 0.040)), 0.028)
    if full > 1.2:
        e = J(e, B.ball(h, (0, -0.052, -0.142), (0.092, 0.070, 0.044)), 0.012)
    e = B.cut(e, B.ball(k, (0.050, -0.168 - 0.006 * (awake >= 2), 0.012), (0.036, 0.030, 0.022)), 0.022)
    e = (
        e
        if young
        else J(
            e,
            lock(
                k,
                [(0.010, -0.150, 0.004), (0.018, -0.150, 0.036), (0.052, -0.143, 0.060 + 0.010 * laugh), (0.098, -0.104, 0.036)],
                [0.0058, 0.0060, 0.0066, 0.0020],
            ),
            0.013,
        )
    )
    n = 0.78 if young else 1.0
    e = J(e, B.limb(h, (0, -0.130, 0.045), (0, -0.152 - 0.004 * n, -0.020 - 0.010 * low), 0.0115 * n, 0.0125 * n), 0.014)
    e = J(
        J(e, B.ball(h, (0, -0.160, -0.030 - 0.011 * low), ((0.0175 - 0.0020 * low) * n, 0.0165, (0.015 - 0.0015 * low) * n)), 0.010),
        B.ball(k, ((0.0175 - 0.0015 * low) * n, -0.146, -0.034 - 0.011 * low), ((0.0125 - 0.0015 * low) * n, 0.014, 0.0105 * n)),
        0.006,
    )
    e = J(e, B.ball(k, (0.050 + 0.002 * low, -0.126 + 0.002 * low, 0.009 - 0.002 * low), (0.031 + 0.005 * low, 0.020 + 0.002 * low, 0.019)), 0.005)
    if laugh:
        e = B.cut(e, lock(k, [(0.022, -0.150, 0.000), (0.050, -0.153, 0.013), (0.080, -0.134, 0.000)], [0.0035, 0.0045, 0.003]), 0.003)
    elif awake >= 2:
        pass
    elif awake:
        e = B.cut(e, lock(k, [(0.022, -0.146, 0.006), (0.050, -0.150, 0.0175), (0.084, -0.129, 0.006)], [0.0036, 0.0046, 0.0028]), 0.003)
        e = B.cut(e, lock(k, [(0.026, -0.147, 0.003), (0.050, -0.149, -0.004), (0.080, -0.131, 0.003)], [0.0022, 0.0030, 0.0020]), 0.003)
        e = B.cut(e, B.ball(k, (0.051, -0.149, 0.0085), (0.0085, 0.010, 0.0085)), 0.002)
    else:
        e = B.cut(e, lock(k, [(0.018, -0.145, 0.001), (0.050, -0.150, -0.0070), (0.088, -0.127, 0.003)], [0.0034, 0.0046, 0.0028]), 0.003)
    if not young:
        e = B.cut(e, lock(k, [(0.020, -0.146, 0.017), (0.050, -0.149, 0.0285), (0.084, -0.126, 0.015)], [0.0015, 0.0028, 0.0015]), 0.004)
    if laugh:
        e = B.cut(e, lock(k, [(0, -0.156, -0.087), (0.024, -0.150, -0.082), (0.046, -0.134, -0.064)], [0.0165, 0.0125, 0.003]), 0.005)
        e = J(e, B.ball(h, (0, -0.128, -0.074), (0.034, 0.014, 0.0085)), 0.002)
    z, b = -0.066 - 0.004 * laugh - 0.019 * low, 0.25 if awake == 3 else 0.7 if young else 1.0 - 0.2 * low
    e = J(
        e,
        lock(
            k,
            [(0, -0.1515, z), (0.013, -0.1535, z + 0.004), (0.030 - 0.003 * low, -0.144, z - 0.002 + up * 0.4), (0.042 - 0.005 * low, -0.130, z - 0.004 + up)],
            [0.0075 * b, 0.0082 * b, 0.006 * b, 0.002],
        ),
        0.005,
    )
    e = J(
        e,
        lock(
            k,
            [
                (0, -0.149, z - 0.0195 - 0.020 * laugh),
                (0.018, -0.146, z - 0.018 - 0.017 * laugh),
                (0.038 + 0.008 * laugh - 0.004 * low, -0.131, z - 0.006 + up),
            ],
            [0.0095 * b, 0.0085 * b, 0.002],
        ),
        0.005,
    )
    if not laugh:
        e = B.cut(
            e, lock(k, [(0, -0.162, z - 0.0085), (0.016, -0.1605, z - 0.0075), (0.044 - 0.004 * low, -0.136, z - 0.006 + up)], [0.0022, 0.0022, 0.0015]), 0.0025
        )
    if (smile or laugh) and not young:
        e = B.cut(
            e,
            lock(
                k,
                [(0.034, -0.146, -0.036 - 0.012 * low), (0.056, -0.136, -0.056 - 0.014 * low), (0.062, -0.118, -0.082 - 0.014 * low)],
                [0.002, 0.0028 + 0.0035 * laugh, 0.001],
            ),
            0.012,
        )
    if old:
        for j in range(3):
            e = B.cut(
                e,
                lock(
                    k,
                    [
                        (0, -0.132 + 0.012 * j, 0.084 + 0.018 * j),
                        (0.035, -0.126 + 0.012 * j, 0.088 + 0.018 * j),
                        (0.070, -0.100 + 0.010 * j, 0.080 + 0.018 * j),
                    ],
                    [0.0028 * old, 0.0028 * old, 0.001],
                ),
                0.005,
            )
        e = B.cut(e, lock(k, [(0.030, -0.140, -0.012), (0.052, -0.138, -0.018), (0.078, -0.120, -0.008)], [0.0015, 0.0025 * old, 0.0015]), 0.005)
    r = J(B.ball(k, (0.132, 0.010, 0.0), (0.015, 0.034, 0.042)), B.ball(k, (0.131, 0.004, -0.055 * ears), (0.014, 0.021, 0.055 * ears)), 0.015)
    r = B.cut(r, B.ball(k, (0.150, 0.002, 0.002), (0.014, 0.018, 0.026)), 0.006)
    return J(e, r, 0.010)


def serene(h, lids=0.0, full=1.0, ears=1.0):
    """A sacred face, .32 high, looking along -y: full cheeks, a small mouth, lids lowered over long eyes. lids: how far they are open."""
    k = h.copy()
    k[:, 0] = np.abs(k[:, 0])
    e = J(B.ball(h, (0, 0.012, 0.035), (0.127, 0.145, 0.146)), B.ball(h, (0, -0.026, -0.052), (0.104 + 0.006 * full, 0.112, 0.112)), 0.05)
    e = J(e, B.ball(k, (0.052, -0.082, -0.050), (0.042, 0.040 + 0.004 * full, 0.046)), 0.035)  # cheeks
    e = J(e, B.ball(h, (0, -0.106, -0.130), (0.036, 0.030, 0.028)), 0.026)  # chin
    e = J(e, B.ball(h, (0, -0.046, -0.150), (0.076, 0.056, 0.036)), 0.016)  # and the fold beneath
    e = B.cut(e, B.ball(k, (0.050, -0.170, 0.016), (0.038, 0.028, 0.022)), 0.026)  # sockets
    e = J(
        e, lock(k, [(0.0095, -0.150, 0.018), (0.018, -0.151, 0.040), (0.054, -0.1475, 0.0575), (0.104, -0.107, 0.040)], [0.0036, 0.0036, 0.0034, 0.0010]), 0.013
    )
    e = J(e, B.limb(h, (0, -0.140, 0.040), (0, -0.1635, -0.034), 0.0090, 0.0125), 0.012)  # nose
    e = J(e, B.ball(h, (0, -0.1650, -0.0395), (0.0145, 0.0125, 0.0110)), 0.007)
    e = J(e, B.ball(k, (0.0165, -0.1495, -0.0420), (0.0110, 0.0120, 0.0090)), 0.005)
    e = J(e, B.ball(k, (0.053, -0.1205, 0.0090), (0.0425, 0.0245, 0.0200)), 0.009)  # the ball under its lid
    e = B.cut(e, lock(k, [(0.0185, -0.1475, 0.0215), (0.053, -0.1505, 0.0290), (0.094, -0.1220, 0.0160)], [0.0012, 0.0022, 0.0010]), 0.004)
    if lids:
        e = B.cut(
            e,
            lock(k, [(0.019, -0.1465, -0.0005), (0.052, -0.1530, 0.0030 + 0.004 * lids), (0.092, -0.1250, 0.0020)], [0.0020, 0.0034 + 0.003 * lids, 0.0014]),
            0.0025,
        )
    e = B.cut(
        e,
        lock(
            k, [(0.0170, -0.1460, -0.0010), (0.040, -0.1515, -0.0065), (0.064, -0.1470, -0.0050), (0.0945, -0.1220, 0.0020)], [0.0022, 0.0030, 0.0030, 0.0014]
        ),
        0.003,
    )
    z = -0.0800
    e = J(
        e, lock(k, [(0, -0.1515, z + 0.0055), (0.0100, -0.1530, z + 0.0085), (0.0320, -0.1350, z + 0.0040)], [0.0052, 0.0062, 0.0018]), 0.006
    )  # a small full mouth
    e = J(e, lock(k, [(0, -0.1505, z - 0.0080), (0.0100, -0.1485, z - 0.0070), (0.0260, -0.1375, z - 0.0010)], [0.0072, 0.0060, 0.0018]), 0.007)
    e = B.cut(e, lock(k, [(0, -0.1630, z - 0.0010), (0.0140, -0.1590, z + 0.0010), (0.0350, -0.1360, z + 0.0042)], [0.0017, 0.0017, 0.0012]), 0.002)
    e = B.cut(e, B.ball(k, (0.0385, -0.1430, z + 0.0050), 0.0050), 0.012)
    e = B.cut(e, B.limb(h, (0, -0.1660, -0.0545), (0, -0.1640, -0.0660), 0.0030, 0.0040), 0.006)
    r = J(
        B.ball(k, (0.131, 0.012, 0.002), (0.015, 0.034, 0.044)),
        lock(k, [(0.133, 0.002, -0.030), (0.131, 0.000, -0.075 * ears), (0.124, 0.004, -0.115 * ears)], [0.017, 0.016, 0.013]),
        0.012,
    )
    r = B.cut(r, lock(k, [(0.149, 0.004, 0.028), (0.152, -0.004, 0.006), (0.149, 0.006, -0.018)], [0.010, 0.013, 0.008]), 0.006)
    r = B.cut(r, lock(k, [(0.150, -0.004, -0.060 * ears), (0.146, 0.000, -0.100 * ears)], [0.006, 0.006]), 0.004)
    return J(e, r, 0.008)


def snail_curls(h, size=0.0315, deep=0.017, bun=0.060):
    """The hair of an awakened one: rows of small tight snails over skull and crown."""
    q = h - np.array((0, 0.014, 0.040), np.float32)
    el = np.arctan2(q[:, 2], np.hypot(q[:, 0], q[:, 1]))
    az = np.arctan2(q[:, 0], -q[:, 1])
    step = size / 0.14
    row = np.floor(el / step + 0.5)
    n = np.maximum(3, np.round(2 * math.pi * np.cos(row * step) / step * 0.98))
    u = (az / (2 * math.pi) * n + 0.5 * (row % 2) + 0.5) % 1 - 0.5
    v = el / step + 0.5 - row - 0.5
    r = np.hypot(u, v)
    bump = np.sqrt(np.clip(1 - (r / 0.56) ** 2, 0, 1))
    bump = bump - 0.16 * (0.5 + 0.5 * np.cos(np.arctan2(v, u) + r * 21)) * np.clip((0.50 - r) * 6, 0, 1)
    d = J(B.ball(h, (0, 0.014, 0.040), (0.133, 0.139, 0.136)), B.ball(h, (0, 0.018, 0.040 + 0.118), (0.078, 0.078, bun)), 0.03)
    d = (d - deep * bump) * 0.8
    side = np.abs(h[:, 0])
    line = 0.088 - 0.10 * np.clip(side - 0.03, 0, 1) ** 1.4 - 0.95 * np.clip(h[:, 1] + 0.080, 0, 0.22)
    return np.maximum(d, line - h[:, 2])


def lion_face(p, horns=0, curls_=True, open_=1.0):
    """A guardian's head, .5 high: broad muzzle, bulging eyes, a mane of tight curls."""
    q = p.copy()
    q[:, 0] = np.abs(q[:, 0])
    d = J(B.ball(q, (0, 0.02, 0.02), (0.155, 0.150, 0.140)), B.ball(q, (0, -0.130, -0.020), (0.112, 0.100, 0.066)), 0.05)
    d = J(d, B.ball(q, (0.062, -0.185, -0.012), (0.058, 0.050, 0.046)), 0.015)
    d = J(d, B.ball(q, (0, -0.225, 0.030), (0.052, 0.034, 0.030)), 0.012)
    d = B.cut(d, B.ball(q, (0.026, -0.258, 0.022), (0.013, 0.016, 0.010)), 0.005)
    d = J(d, B.limb(q, (0, -0.20, 0.040), (0, -0.11, 0.095), 0.030, 0.034), 0.015)
    d = J(
        d,
        J(B.ball(q, (0, -0.120, -0.115 - 0.02 * open_), (0.088, 0.098, 0.032)), B.ball(q, (0, -0.195, -0.120 - 0.025 * open_), (0.044, 0.030, 0.030)), 0.02),
        0.02,
    )
    d = B.cut(d, B.ball(q, (0, -0.200, -0.078), (0.088, 0.100, 0.016 + 0.014 * open_)), 0.010)
    d = J(d, B.limb(q, (0.066, -0.222, -0.045), (0.064, -0.226, -0.092), 0.015, 0.003), 0.004)
    for x in (0.018, 0.044):
        d = J(d, B.limb(q, (x, -0.232, -0.046), (x, -0.234, -0.066), 0.012, 0.006), 0.003)
    d = J(d, lock(q, [(0.018, -0.155, 0.098), (0.068, -0.165, 0.122), (0.125, -0.110, 0.108), (0.160, -0.05, 0.130)], [0.020, 0.034, 0.030, 0.010]), 0.012)
    d = J(d, B.ball(q, (0.070, -0.142, 0.068), (0.034, 0.032, 0.032)), 0.004)
    d = B.cut(d, B.ball(q, (0.078, -0.178, 0.066), (0.010, 0.010, 0.010)), 0.004)
    d = J(d, lock(q, [(0.125, 0.0, 0.10), (0.185, 0.01, 0.15), (0.190, 0.02, 0.20)], [0.034, 0.030, 0.006]), 0.01)
    if curls_:
        for r, z, n, R in ((0.140, 0.115, 4, 0.040), (0.172, 0.045, 4, 0.044), (0.178, -0.035, 4, 0.046), (0.165, -0.115, 4, 0.046), (0.120, -0.175, 3, 0.042)):
            for i in range(n):
                t = 0.25 + i * (2.9 / n)
                c = np.array((r * math.sin(t * 0.9 + 0.62), 0.02 - r * math.cos(t * 0.9 + 0.62) * 0.95, z))
                e = B.ball(q, tuple(c), R)
                s = np.hypot(np.hypot(q[:, 0] - c[0] * 1.18, q[:, 1] - c[1] * 1.18), q[:, 2] - c[2])
                d = J(d, e - 0.004 * np.sin(s * 330), 0.006)
    for i in range(horns):
        x = 0 if horns == 1 else 0.055
        d = J(
            d,
            lock(q, [(x, -0.06, 0.14), (x * 1.4, 0.04, 0.22), (x * 1.6, 0.20, 0.25), (x * 1.8, 0.28, 0.31)], [0.034, 0.032, 0.022, 0.004])
            + 0.003 * np.sin(q[:, 1] * 130),
            0.012,
        )
    for x, l in ((0.0, 0.15), (0.045, 0.12), (0.085, 0.10)):
        d = J(d, lock(q, [(x, -0.15, -0.145), (x * 1.1, -0.17, -0.145 - l * 0.6), (x * 1.2, -0.13, -0.150 - l)], [0.026, 0.022, 0.003]), 0.008)
    return d


def lion_head(mat, step=0.0075, horns=0, curls_=True, open_=1.0):
    return skin(lambda p: lion_face(p, horns, curls_, open_), (-0.30, -0.34, -0.36), (0.30, 0.36, 0.38), step, mat)


def ram_head(mat, step=0.0075):
    """A ram looking along -y, .5 long; the horns curl once round the ears."""

    def f(p):
        q = p.copy()
        q[:, 0] = np.abs(q[:, 0])
        d = J(B.ball(q, (0, 0.04, 0.02), (0.125, 0.16, 0.125)), B.limb(q, (0, -0.04, 0.0), (0, -0.27, -0.075), 0.105, 0.062), 0.05)
        d = J(d, B.ball(q, (0, -0.305, -0.085), (0.064, 0.044, 0.044)), 0.02)
        d = B.cut(d, lock(q, [(0.018, -0.345, -0.066), (0.042, -0.330, -0.062)], [0.006, 0.005], 0.003), 0.004)
        d = B.cut(d, lock(q, [(0, -0.350, -0.100), (0.040, -0.315, -0.105), (0.066, -0.25, -0.095)], [0.004, 0.004, 0.002]), 0.004)
        d = J(d, lock(q, [(0.060, -0.13, 0.075), (0.105, -0.085, 0.080), (0.130, -0.02, 0.060)], [0.016, 0.020, 0.010]), 0.010)
        d = J(d, B.ball(q, (0.100, -0.100, 0.040), (0.024, 0.030, 0.024)), 0.004)
        d = B.cut(d, B.ball(q, (0.125, -0.108, 0.040), (0.008, 0.010, 0.008)), 0.003)
        d = J(d, lock(q, [(0.12, 0.06, 0.0), (0.21, 0.03, -0.03), (0.27, -0.04, -0.05)], [0.030, 0.036, 0.004]), 0.008)
        t = np.linspace(0, 1, 26)
        a = 1.9 - t * 7.0
        R = 0.185 * (1 - 0.48 * t)
        P = np.stack([0.085 + 0.165 * t, 0.07 - R * np.cos(a) - 0.02, 0.05 + R * np.sin(a)], 1)
        h = B.chain(q, [tuple(x) for x in P], list(np.interp(t, [0, 0.1, 0.6, 1], [0.055, 0.066, 0.048, 0.010])), 0.008)
        u = np.arctan2(q[:, 2] - 0.05, -(q[:, 1] - 0.05))
        return J(d, h + 0.0045 * np.sin(u * 26), 0.010)

    return skin(f, (-0.34, -0.40, -0.26), (0.34, 0.40, 0.34), step, mat)


def draped(p, h=1.35, w=0.24, hem=0.30, n=13, bow=0.020):
    """A standing gown from the waist to the ground: long folds below, bows of cloth between the knees."""
    x, y, z = p.T
    t = np.clip(z / h, 0, 1)
    r = hem * (1 - t) ** 1.6 + w * (1 - (1 - t) ** 1.6)
    a = np.arctan2(x, -y)
    low = np.clip(1 - t * 1.25, 0, 1)
    long = (0.5 + 0.5 * np.cos(n * a + 0.9 * np.sin(a * 3) + 2.2 * np.sin(z * 2.2))) ** 1.8 * 0.050 * low**0.7
    swag = (0.5 + 0.5 * np.sin(34 * (z - 1.3 * x**2 / (w + 0.1)) + 1.2 * np.sin(x * 6))) ** 2 * bow * np.clip((t - 0.25) * 4, 0, 1) * (y < 0)
    d = np.hypot(x, y * 1.28) - r - long - swag
    return np.maximum(np.maximum(d * 0.72, -z), z - h)


def make_up(h, what):
    """What a painter adds to a carved face, as thin solids of their own colour: 'line' for eyes and brows, 'lips'."""
    k = h.copy()
    k[:, 0] = np.abs(k[:, 0])
    if what == 'lips':
        return J(
            lock(k, [(0, -0.1535, -0.0665), (0.014, -0.1550, -0.063), (0.038, -0.134, -0.067)], [0.0075, 0.0080, 0.002]),
            lock(k, [(0, -0.1510, -0.085), (0.014, -0.149, -0.083), (0.032, -0.136, -0.073)], [0.0085, 0.0070, 0.002]),
            0.003,
        )
    d = lock(k, [(0.018, -0.1475, 0.004), (0.050, -0.1520, -0.0035), (0.090, -0.126, 0.008)], [0.0030, 0.0046, 0.0020], 0.002)
    return np.minimum(d, lock(k, [(0.016, -0.1560, 0.042), (0.052, -0.1520, 0.066), (0.100, -0.108, 0.042)], [0.0030, 0.0044, 0.0015], 0.002))
