"""Clothes: every garment is the torso grown by its thickness and kept inside a cutting pattern."""
from solids import *
from parts import ball, tubepart

AX = np.array([0, -0.22, 1.0])
AX = AX / np.linalg.norm(AX)
O = np.array([0, 0.20, -1.22])


def neckframe(x, y, z):
    h = (y - O[1]) * AX[1] + (z - O[2]) * AX[2]
    yy = (y - O[1]) * AX[2] - (z - O[2]) * AX[1]
    return np.sqrt(x * x + (yy * 1.0) ** 2 + 1e-6), h, np.arctan2(x, -yy)


def flap(x, y, z, r0, h0, r1, h1, t, L, gap, lift=0.0):
    """conical sheet round the neck: from (r0,h0) towards (r1,h1); L(phi)=length, gap(s)=half front opening"""
    rho, h, ph = neckframe(x, y, z)
    h = h - lift * np.sin(np.clip(np.abs(ph), 0, 1.57)) ** 2
    e = np.array([r1 - r0, h1 - h0])
    e = e / np.linalg.norm(e)
    s_ = (rho - r0) * e[0] + (h - h0) * e[1]
    n = -(rho - r0) * e[1] + (h - h0) * e[0]
    d = smax(np.abs(n) - t, np.maximum(-s_, s_ - L(ph)), 0.025)
    g = np.where(np.abs(ph) < 1.5, gap(s_) - np.abs(x), -1.0)
    return smax(d, g.astype(F), 0.02)


def colof(base, var=0.10, f=3.0, pat=None):
    b = np.array(srgb(base))
    g_ = b.mean() * np.array([1.12, 1.0, 0.84], F)
    b = b * 0.80 + g_ * 0.20  # sun-bleached dyes

    def c(P):
        x, y, z = P.T.astype(F)
        n = fbm(x, y, z, f)
        C = np.tile(b, (len(P), 1)) * (1 + var * n)[:, None]
        if pat:
            C = pat(C, x, y, z)
        return np.clip(C, 0, 1)

    return c


def folds(x, y, z, a=0.02):
    ax = np.abs(x)
    u = ax - 0.78
    v = z + 1.62  # creases fan out from the arm-pit
    an = np.arctan2(v, u)
    r = np.hypot(u, v)
    n = noise(x, y, z, 1.7)
    fan = np.maximum(np.sin(an * 7 + n * 2.2 + np.sign(x)), 0) ** 1.5 * np.exp(-(((r - 0.34) / 0.22) ** 2)) * np.clip((r - 0.14) / 0.16, 0, 1)
    return a * (noise(x * 1.2 + y, y, z * 2.6 + ax * 1.5, 2.0) + 0.5 * noise(x * 2 + z, y, z * 3, 3.1) + 0.75 * fan)


LO = (-1.75, -1.2, -2.35)
HI = (1.75, 1.2, -0.55)


def hole(s, r=None):
    r = r or ((0.25 if s.f else 0.315) + 0.05 * s.p["fat"])
    b = s.wor([[0, 0.10, -0.55]])[0]
    return lambda x, y, z: cap(x, y, z, (0, 0.21, -1.35), tuple(b), r, r)


def shirt(s, col, t=0.03, collar=True, open_=0.0, kind="cloth", placket=True, stripes=None):
    hl = hole(s)
    r = (0.325 if s.f else 0.39) + 0.05 * s.p["fat"]

    def f(x, y, z):
        d = s.torso(x, y, z) - t - folds(x, y, z, 0.012)
        d = smax(d, -hl(x, y, z), 0.03)
        if placket:
            d = d - 0.012 * (np.abs(x) < 0.06) * (y < 0)
        if collar:
            d = np.minimum(
                d,
                flap(
                    x,
                    y,
                    z,
                    r + 0.02,
                    -0.18,
                    r - 0.03,
                    0.20,
                    0.020,
                    lambda p: 0.36 + 0 * p,
                    lambda q: 0.006 + open_ * np.clip(q - 0.16, 0, 1),
                ),
            )
            d = np.minimum(
                d,
                flap(
                    x,
                    y,
                    z,
                    r - 0.01,
                    0.19,
                    r + 0.17,
                    -0.07,
                    0.020,
                    lambda p: 0.22 + 0.13 * np.exp(-((p / 0.42) ** 2)),
                    lambda q: 0.015 + (0.55 + open_) * q,
                ),
            )
        return d

    s.add("shirt", f, LO, HI, 0.016, colof(col, 0.05, pat=stripes), dict(kind=kind))


def button(s, x, z, off, col="#2a2420", r=0.035, kind="button"):
    y = np.linspace(-1.2, 0.3, 400).astype(F)
    d = s.torso(np.full(400, x, F), y, np.full(400, z, F)) - off
    i = np.argmax(d < 0)
    ball(s, (x, float(y[i]) - 0.004, z), r, col, kind, sq=(1, 0.45, 1))


def layer(s, name, region, t, col, kind, h=0.016, k=0.025, fold=0.026, extra=None, var=0.08, pat=None, add=None):
    """cloth sheet t above the torso, kept where region(x,z)<0 on the front; the back is always covered"""
    hl = hole(s)

    def f(x, y, z):
        d = s.torso(x, y, z) - t - folds(x, y, z, fold)
        if extra:
            d = d - extra(x, y, z)
        if kind in ("wool", "leather", "cloth"):
            d = d + 0.014 * np.exp(-(((np.abs(x) - s.sw * 0.80 - 0.05 * np.sin((z + 1.3) * 3)) / 0.016) ** 2)) * (y < 0.2)
        r = region(x, z)
        r = np.where(y > 0.25, np.minimum(r, 0.25 - y), r) if region is not None else r
        d = smax(d, r.astype(F), k)
        d = smax(d, -hl(x, y, z), 0.03)
        if add:
            d = np.minimum(d, add(x, y, z))
        return d

    s.add(name, f, LO, HI, h, colof(col, var, pat=pat), dict(kind=kind))


def vneck(apex, top=0.40, ztop=-0.95):
    return lambda x, z: -poly(np.abs(x), z, [(-0.5, apex), (0.0, apex), (top * 0.55, (apex + ztop) * 0.5 - 0.02), (top, ztop), (top, 0.5), (-0.5, 0.5)])


def pads(s, a):
    """how far padded shoulders stand out"""
    return lambda x, y, z: a * np.exp(-(((np.abs(x) - s.sw * 0.93) / 0.28) ** 2) - ((z + 1.42) / 0.26) ** 2)


def sym(P):
    return lambda x, z: poly(np.abs(x), z, P)


def print_of(kind, colour, colour2=None):
    """a woven or printed pattern as a function that repaints the cloth"""
    first, second = srgb(colour), srgb(colour2 or colour)

    def paint(C, x, y, z):
        if kind == "stripe":
            m = np.clip(np.cos(x * 60) * 3 - 1.2, 0, 1)
        elif kind == "hoops":
            m = np.clip(np.cos((z + 0.06 * x * x) * 34) * 5 + 0.5, 0, 1)
        elif kind == "check":
            a, b = np.cos(x * 26) > 0.25, np.cos(z * 26) > 0.25
            m = 0.45 * a + 0.45 * b
        elif kind == "dots":
            row = np.floor(z / 0.10)
            m = np.clip((0.028 - np.hypot((x / 0.10 + 0.5 * (row % 2)) % 1 - 0.5, (z / 0.10) % 1 - 0.5) * 0.10) / 0.008, 0, 1)
        elif kind == "waves":
            m = np.clip(np.sin(x * 14 + 5 * noise(x, y, z, 2.4) + 3 * np.sin(z * 6)) * 3, 0, 1)
        elif kind == "yoke":  # school tracksuit: light body, coloured shoulders with two piped lines
            edge = z + 1.66 + 0.16 * np.abs(x)
            m = np.clip(edge / 0.012, 0, 1)
            line = np.clip((0.022 - np.abs(edge + 0.07)) / 0.010, 0, 1)[:, None]
            C = C * (1 - line) + second * line
        elif kind == "sleeve":  # three stripes down the arm
            u = np.abs(x) - 0.86 - 0.10 * (z + 1.4)
            m = np.clip((np.cos(u * 60) * 2), 0, 1) * (np.abs(u) < 0.16)
        m = np.asarray(m, F)[:, None]
        return C * (1 - m) + first * m

    return paint


def mao(s, p, c, r):
    hl = hole(s)

    def f(x, y, z):
        d = s.torso(x, y, z) - 0.06 - folds(x, y, z, 0.030)
        d = smax(d, -hl(x, y, z), 0.03)
        d = d - 0.014 * np.clip((0.075 - np.abs(x - 0.02)) / 0.01, 0, 1) * (y < 0)  # placket
        ax = np.abs(x)
        fr = y < 0.1
        pk = poly(ax, z, [(0.30, -1.72), (0.72, -1.70), (0.74, -1.90), (0.52, -1.95), (0.31, -1.92)])  # pocket flap
        d = d - 0.026 * np.clip(-pk / 0.012 + 0.5, 0, 1) * fr
        pk = poly(ax, z, [(0.32, -1.8), (0.71, -1.8), (0.73, -2.5), (0.30, -2.5)])
        d = d - 0.014 * np.clip(-pk / 0.012 + 0.5, 0, 1) * fr
        d = np.minimum(d, flap(x, y, z, r + 0.03, -0.18, r - 0.02, 0.2, 0.024, lambda q: 0.36 + 0 * q, lambda q: 0.004 + 0 * q))
        return np.minimum(
            d,
            flap(
                x,
                y,
                z,
                r + 0.005,
                0.19,
                r + 0.20,
                -0.06,
                0.026,
                lambda q: 0.24 + 0.10 * np.exp(-(((np.abs(q) - 0.30) / 0.30) ** 2)),
                lambda q: 0.012 + 0.30 * q,
            ),
        )

    s.add("mao", f, LO, HI, 0.015, colof(c, 0.10), dict(kind="cloth"))
    for z in (-1.50, -1.78):
        button(s, 0.02, z, 0.085, "#20242a")
    for x in (-0.52, 0.52):
        button(s, x, -1.90, 0.10, "#20242a", 0.028)
    if p.get("pen"):
        for dx in (0, 0.07):
            tubepart(s, [(0.56 + dx, -0.60, -1.62), (0.56 + dx, -0.62, -1.80)], 0.020, "#c9a24a" if dx else "#8f959c", "metal", head=False)


def suit(s, p, c, r):
    shirt(s, p.get("shirt", "#e6e0d4"), stripes=p.get("stripes"))
    V = vneck(-2.30, 0.42)
    if p.get("tie"):
        T = sym([(-0.2, -1.30), (0.050, -1.26), (0.075, -1.42), (0.12, -2.5), (-0.2, -2.5)])

        def tp(C, x, y, z):
            m = (np.sin((x + z) * 38) > 0.55)[:, None]
            return np.where(m, srgb(p.get("tie2", "#c9a24a")), C)

        layer(
            s,
            "tie",
            lambda x, z: np.maximum(T(x, z), z + 1.16),
            0.060,
            p["tie"],
            "silk",
            0.012,
            0.02,
            0,
            pat=tp,
            add=lambda x, y, z: ell(x, y, z, (0, -0.285, -1.205), (0.095, 0.075, 0.095)),
        )
    layer(s, "jacket", lambda x, z: V(x, z), 0.085, c, p.get("fabric", "wool"), extra=pads(s, 0.10), pat=p.get("pat"))
    lap = sym([(0.0, -2.30), (0.24, -1.68), (0.36, -1.22), (0.62, -1.26), (0.57, -1.40), (0.70, -1.44), (0.62, -1.75), (0.30, -2.35)])
    layer(
        s,
        "lapel",
        lap,
        0.135,
        c,
        p.get("fabric", "wool"),
        0.015,
        0.03,
        0.01,
        extra=pads(s, 0.10),
        add=lambda x, y, z: np.where(
            np.abs(x) < 0.75,
            smax(flap(x, y, z, r + 0.02, 0.13, r + 0.22, -0.10, 0.032, lambda q: 0.30 + 0 * q, lambda q: 0 * q), -(y - 0.02), 0.03),
            1.0,
        ),
    )


def leather(s, p, c, r):
    shirt(s, p.get("shirt", "#b9b2a2"), collar=p.get("scollar", True), stripes=p.get("stripes"))
    V = vneck(-2.2, 0.44)
    fabric = p.get("fabric", "leather")
    layer(s, "jacket", V, 0.09, c, fabric, fold=0.030, extra=pads(s, 0.06), pat=p.get("pat"))
    lap = sym([(0.0, -2.25), (0.26, -1.66), (0.38, -1.20), (0.72, -1.22), (0.80, -1.42), (0.66, -1.78), (0.28, -2.35)])
    layer(
        s,
        "lapel",
        lap,
        0.145,
        c,
        fabric,
        0.015,
        0.04,
        0.02,
        extra=pads(s, 0.06),
        add=lambda x, y, z: np.where(
            np.abs(x) < 0.8,
            smax(flap(x, y, z, r + 0.02, 0.16, r + 0.24, -0.10, 0.035, lambda q: 0.32 + 0 * q, lambda q: 0 * q), -(y - 0.02), 0.03),
            1.0,
        ),
    )
    if p.get("chain"):
        tubepart(
            s,
            [(x, -0.30 - 0.02 * np.cos(x * 4) - (0.16 - 0.9 * x * x) * 0.9, -1.42 + 2.2 * x * x) for x in np.linspace(-0.30, 0.30, 40)],
            0.020,
            "#e0b040",
            "metal",
            head=False,
        )


def cardigan(s, p, c, r):
    shirt(s, p.get("shirt", "#d9d4c6"))
    V = vneck(-2.05, 0.42)
    rib = lambda x, y, z: 0.010 * np.sin(x * 52) * (1 + 0.4 * np.sin(z * 70))
    layer(s, "cardigan", V, 0.085, c, "knit", 0.0125, extra=rib, pat=p.get("pat"))
    band = lambda x, z: np.abs(V(x, z) + 0.055) - 0.055
    B = lambda x, z: np.where(z < -2.02, np.abs(x) - 0.06, band(x, z))
    layer(s, "band", B, 0.115, p.get("cc2", c), "knit", 0.0125, extra=lambda x, y, z: 0.008 * np.sin((z + np.abs(x) * 0.5) * 60))


def vest(s, p, c, r):
    shirt(s, p.get("shirt", "#d9d4c6"), stripes=p.get("stripes"))
    V = vneck(-1.80, 0.42)
    arm = lambda x, z: np.abs(x) - s.sw * 0.78 - 0.10 * np.clip(-1.6 - z, 0, 1)
    layer(
        s,
        "vest",
        lambda x, z: np.maximum(V(x, z), arm(x, z)),
        0.085,
        c,
        "knit",
        0.0125,
        extra=lambda x, y, z: 0.013 * np.sin(x * 44 + 0.9 * np.sin(z * 16)),
        pat=p.get("pat"),
    )
    layer(
        s,
        "band",
        lambda x, z: np.abs(V(x, z) + 0.04) - 0.045,
        0.11,
        p.get("cc2", c),
        "knit",
        0.0125,
        extra=lambda x, y, z: 0.008 * np.sin((z + np.abs(x) * 0.5) * 60),
    )


def qipao(s, p, c, r):
    hl = hole(s)
    rr = r - 0.01
    silk = p["cloth"] != "padded"

    def f(x, y, z):
        d = s.torso(x, y, z) - (0.035 if silk else 0.085) - folds(x, y, z, 0.008 if silk else 0.02)
        d = smax(d, -hl(x, y, z), 0.03)
        if p["cloth"] == "padded":
            d = d - 0.030 * np.abs(np.sin(z * 9 + 0.3 * np.sin(x * 3))) ** 0.7 * (1 - 0.5 * (z > -1.35))
        return np.minimum(
            d,
            flap(
                x,
                y,
                z,
                rr + 0.05,
                -0.18,
                rr - 0.05,
                0.26,
                0.026,
                lambda q: 0.43 - 0.05 * np.exp(-((q / 0.35) ** 2)),
                lambda q: 0.003 + 0.12 * np.clip(q - 0.30, 0, 1),
            ),
        )

    def flower(C, x, y, z):
        if p["cloth"] == "gown" or (not silk and not p.get("pat2")):
            return C
        bl, le = srgb(p.get("cc2", "#e0b9a0")), srgb(p.get("leaf", "#7f9a6a"))
        rs = np.random.RandomState(p["seed"] + 5)
        g = 0.40 if silk else 0.24  # scattered blossoms on a jittered lattice, leaves beside them
        for i in range(-7, 8):
            for j in range(-11, -1):
                cx = (i + 0.5 * (j % 2) + rs.uniform(-0.18, 0.18)) * g
                cz = (j + rs.uniform(-0.18, 0.18)) * g * 0.85
                R = g * rs.uniform(0.26, 0.36)
                ro = rs.rand() * 6.3
                big = rs.rand() < 0.6
                q = np.flatnonzero((np.abs(x - cx) < g * 0.62) & (np.abs(z - cz) < g * 0.62) & (y < 0.35))
                if not len(q):
                    continue
                u, v = x[q] - cx, z[q] - cz
                r = np.hypot(u, v)
                a_ = np.arctan2(v, u) + ro
                for la in (1.2, 2.6):  # two leaves
                    lu = u * np.cos(la + ro) + v * np.sin(la + ro) - R * 1.25
                    lv = -u * np.sin(la + ro) + v * np.cos(la + ro)
                    m = np.clip((1 - (lu / (R * 0.55)) ** 2 - (lv / (R * 0.20)) ** 2) * 3, 0, 1)[:, None] * 0.75
                    C[q] = C[q] * (1 - m) + le * m
                pr = R * (0.62 + 0.38 * np.sqrt(np.abs(np.cos(2.5 * a_))))
                k = 1.0 if big else 0.55
                m = np.clip((pr - r) / 0.012, 0, 1)[:, None] * k
                C[q] = C[q] * (1 - m) + bl * (1 - 0.25 * np.clip(1 - r / R, 0, 1))[:, None] * m
                m = np.clip((R * 0.24 - r) / 0.010, 0, 1)[:, None] * k
                C[q] = C[q] * (1 - m) + srgb("#a8702c") * m
        return C

    s.add("gown", f, LO, HI, 0.0125, colof(c, 0.07, pat=flower), dict(kind="silk" if silk else "cloth"))
    # piping from the collar over the chest to the right arm-pit, with knotted buttons
    pts = spline([(0, -1.19), (0.06, -1.34), (0.26, -1.42), (0.50, -1.56), (0.66, -1.84), (0.70, -2.2)], 8, False)
    ys = np.linspace(-1.2, 0.4, 500).astype(F)
    P = []
    for a, b in pts:
        d = s.torso(np.full(500, a, F), ys, np.full(500, b, F)) - (0.045 if silk else 0.115)
        i = np.argmax(d < 0)
        P.append((a, float(ys[i]), b))
    tubepart(s, P, 0.020, p.get("trim", "#c9a24a"), "silk", head=False)
    for i in (3, 20, 33):
        if i < len(P):
            a = np.array(P[i])
            ball(s, a + [0, -0.03, 0], 0.036, p.get("trim", "#c9a24a"), "silk")
            t = np.array([0.11, 0.0, 0.05])
            tubepart(s, [a - t + [0, 0.02, 0], a + [0, -0.014, 0], a + t + [0, 0.03, 0]], 0.020, p.get("trim", "#c9a24a"), "silk", head=False)


def coat(s, p, c, r):
    """army greatcoat with pile collar"""
    shirt(s, p.get("shirt", "#5b5f52"), collar=False)
    V = vneck(-1.72, 0.40)
    layer(s, "coat", V, 0.13, c, "wool", fold=0.035, extra=pads(s, 0.05))
    for z in (-1.86,):
        for x in (-0.20, 0.20):
            button(s, x, z, 0.15, "#b08a3c", 0.045, "metal")

    def f(x, y, z):
        d = flap(
            x,
            y,
            z,
            r + 0.04,
            0.20,
            r + 0.36,
            -0.10,
            0.085,
            lambda q: 0.40 + 0.20 * np.exp(-(((np.abs(q) - 0.30) / 0.40) ** 2)),
            lambda q: 0.03 + 0.40 * q,
            0.20,
        )
        return d - 0.030 * fbm(x, y, z, 13.0, 2)

    s.add("furcol", f, LO, HI, 0.015, colof(p.get("cc2", "#5a3a24"), 0.35, 14.0), dict(kind="fur"))


def down(s, p, c, r):
    """quilted down coat with high collar"""

    def q(x, y, z):
        if p["cloth"] == "raincoat":
            return -0.045 * np.exp(-((x / 0.03) ** 2))
        ax = np.abs(x)
        u = np.where(ax < 0.75, z, z * 0.6 - ax * 0.8)
        return 0.085 * np.abs(np.sin(u * 11.5)) ** 0.55 - 0.045 * np.exp(-((x / 0.03) ** 2))

    hl = hole(s)

    def f(x, y, z):
        d = s.torso(x, y, z) - 0.09 - q(x, y, z) - folds(x, y, z, 0.03)
        d = smax(d, -hl(x, y, z), 0.03)
        rho, h, ph = neckframe(x, y, z)
        col = (
            flap(x, y, z, r + 0.07, -0.06, r + 0.10, 0.30, 0.065, lambda q: 0.36 + 0 * q, lambda q: 0.02 + 0.25 * np.clip(q - 0.1, 0, 1))
            - 0.020 * np.abs(np.sin(h * 17)) ** 0.6
        )
        return smin(d, col, 0.03)

    s.add("down", f, LO, HI, 0.015, colof(c, 0.06), dict(kind="nylon"))
    tubepart(s, [(0, -0.30 - 0.16 * t, -1.28 - 0.9 * t) for t in np.linspace(0, 1, 12)], 0.018, "#d8c9a0", "metal", head=False)


def turtle(s, p, c, r):
    def f(x, y, z):
        hl_ = hole(s)(x, y, z)
        d = s.torso(x, y, z) - 0.05 - folds(x, y, z, 0.015) - 0.009 * np.sin(x * 48)
        return smin(
            d,
            flap(x, y, z, r + 0.06, -0.18, r - 0.05, 0.28, 0.06, lambda q: 0.44 + 0 * q, lambda q: -1 + 0 * q) - 0.008 * np.sin(np.arctan2(x, -y) * 34),
            0.05,
        )

    s.add("turtle", f, LO, HI, 0.0125, colof(c, 0.07), dict(kind="knit"))
    if p.get("over"):
        V = vneck(-2.25, 0.50)
        layer(s, "jacket", V, 0.115, p["over"], "wool", extra=pads(s, 0.10))
        lap = sym([(0.0, -2.25), (0.28, -1.66), (0.44, -1.16), (0.70, -1.20), (0.64, -1.36), (0.78, -1.40), (0.66, -1.75), (0.30, -2.35)])
        layer(s, "lapel", lap, 0.165, p["over"], "wool", 0.015, 0.03, 0.01, extra=pads(s, 0.10))


def blouse(s, p, c, r):
    """a shirt worn without a jacket, perhaps with a tie"""
    shirt(s, c, 0.045, stripes=p.get("pat"))
    if p.get("tie"):
        T = sym([(-0.2, -1.30), (0.050, -1.26), (0.075, -1.42), (0.12, -2.5), (-0.2, -2.5)])
        knot = lambda x, y, z: ell(x, y, z, (0, -0.285, -1.205), (0.095, 0.075, 0.095))
        layer(s, "tie", lambda x, z: np.maximum(T(x, z), z + 1.16), 0.075, p["tie"], "silk", 0.012, 0.02, 0, add=knot)
    else:
        for z in (-1.52, -1.80):
            button(s, 0.0, z, 0.06, p.get("buttons", "#e8e2d4"), 0.026)


def tee(s, p, c, r):
    """a pullover or T-shirt with a ribbed round neck"""
    hl = hole(s, r + 0.05)
    thick = p.get("thick", 0.04)

    def f(x, y, z):
        d = s.torso(x, y, z) - thick - folds(x, y, z, 0.02)
        if thick > 0.06:
            d = d - 0.010 * np.sin(x * 46)
        d = smax(d, -hl(x, y, z), 0.02)
        return smin(d, flap(x, y, z, r + 0.13, -0.12, r + 0.05, 0.045, 0.024, lambda q: 0.18 + 0 * q, lambda q: -1 + 0 * q), 0.02)

    s.add("tee", f, LO, HI, 0.014, colof(c, 0.06, pat=p.get("pat")), dict(kind="knit" if thick > 0.06 else "cloth"))


def singlet(s, p, c, r):
    """a sleeveless vest on bare shoulders"""
    V = sym([(-0.2, -1.62), (0.18, -1.58), (0.30, -1.42), (0.36, -0.9), (0.62, -0.9), (0.66, -1.44), (0.80, -1.95), (0.86, -2.6), (-0.2, -2.6)])
    layer(s, "singlet", V, 0.045, c, "cloth", fold=0.014, pat=p.get("pat"))


def tracksuit(s, p, c, r):
    """zipped jacket with a folded collar"""
    hl = hole(s)

    def f(x, y, z):
        d = s.torso(x, y, z) - 0.075 - folds(x, y, z, 0.034)
        d = smax(d, -hl(x, y, z), 0.03) + 0.03 * np.exp(-((x / 0.018) ** 2)) * (y < 0)
        d = np.minimum(d, flap(x, y, z, r + 0.05, -0.18, r + 0.02, 0.16, 0.03, lambda q: 0.34 + 0 * q, lambda q: 0.02 + 0.25 * np.clip(q - 0.1, 0, 1)))
        return np.minimum(d, flap(x, y, z, r + 0.03, 0.15, r + 0.19, -0.05, 0.03, lambda q: 0.22 + 0 * q, lambda q: 0.05 + 0.5 * q))

    s.add("tracksuit", f, LO, HI, 0.015, colof(c, 0.05, pat=p.get("pat")), dict(kind="cloth"))
    tubepart(s, [(0, -0.30 - 0.14 * t, -1.28 - 0.9 * t) for t in np.linspace(0, 1, 12)], 0.014, "#c8c4b4", "metal", head=False)


def apron(s, p):
    bib = sym([(-0.2, -1.62), (0.40, -1.60), (0.46, -1.80), (0.70, -2.02), (0.90, -2.6), (-0.2, -2.6)])
    strap = sym([(0.34, -1.64), (0.43, -1.62), (0.50, -1.10), (0.40, -1.10)])
    layer(s, "apron", lambda x, z: np.minimum(bib(x, z), strap(x, z)), p.get("apron_at", 0.13), p["apron"], "cloth", 0.014, fold=0.012, pat=p.get("apronpat"))


def shoulder_boards(s, p):
    """what a uniform carries: boards on the shoulders and badges on the collar"""
    for side in (-1, 1):
        for k in np.linspace(0, 1, 5):
            x, z = side * (0.62 + 0.34 * k), -1.20 - 0.13 * k
            y = 0.16
            ball(s, (x, y, z + 0.13), 0.085, p["boards"], "cloth", sq=(1.1, 1.2, 0.42))
        button(s, side * 0.30, -1.46, 0.15, "#d8b050", 0.035, "metal")


def shawl(s, p, c, r):
    k = p["cloth"]

    def f(x, y, z):
        d = flap(
            x,
            y,
            z,
            r + (0.17 if k == "down" else 0.12),
            -0.06,
            r + (0.15 if k == "down" else 0.08),
            0.20,
            0.100,
            lambda q: 0.24 + 0 * q,
            lambda q: -1 + 0 * q,
            0.14,
        ) - 0.022 * np.sin(np.arctan2(x, -y) * 9 + z * 22)
        e = s.torso(x, y, z) - (0.24 if k == "down" else 0.17) - 0.02 * np.sin(x * 40 + z * 3)
        e = smax(e, poly(x, z, [(-0.34, -1.20), (-0.06, -1.20), (-0.10, -2.4), (-0.42, -2.4)]), 0.04)
        e = np.maximum(e, y)
        return smin(d, e, 0.05)

    s.add("scarf", f, LO, HI, 0.015, colof(p["scarf"], 0.12), dict(kind="knit"))


GARMENTS = dict(
    mao=mao,
    work=mao,
    suit=suit,
    leather=leather,
    cardigan=cardigan,
    vest=vest,
    qipao=qipao,
    padded=qipao,
    gown=qipao,
    coat=coat,
    down=down,
    turtle=turtle,
    raincoat=down,
    blouse=blouse,
    tee=tee,
    singlet=singlet,
    tracksuit=tracksuit,
)


def clothes(s):
    p = s.p
    collar = (0.325 if s.f else 0.39) + 0.05 * p["fat"]
    p["pat"] = print_of(*p["print"]) if p.get("print") else None
    GARMENTS[p["cloth"]](s, p, p["cc"], collar)
    if p.get("apron"):
        apron(s, p)
    if p.get("boards"):
        shoulder_boards(s, p)
    if p.get("scarf"):
        shawl(s, p, p["cc"], collar)
