"""Hair and beards."""
from clothes import colof
from solids import *

MEN = [
    (-1.2, 0.58),
    (-0.64, 0.55),
    (-0.50, 0.42),
    (-0.42, 0.20),
    (-0.33, 0.00),
    (-0.27, -0.10),
    (-0.15, -0.10),
    (-0.08, 0.12),
    (0.12, 0.20),
    (0.25, 0.08),
    (0.29, -0.22),
    (0.42, -0.50),
    (1.4, -0.56),
    (1.4, 1.8),
    (-1.2, 1.8),
]
WOM = [
    (-1.2, 0.57),
    (-0.64, 0.54),
    (-0.50, 0.40),
    (-0.42, 0.18),
    (-0.34, 0.02),
    (-0.20, 0.02),
    (-0.08, 0.14),
    (0.12, 0.20),
    (0.25, 0.08),
    (0.29, -0.22),
    (0.42, -0.50),
    (1.4, -0.56),
    (1.4, 1.8),
    (-1.2, 1.8),
]


def strands(q, x, y, z, amp=1.0, f=1.0):
    n = noise(x, y, z, 2.2)
    return amp * (0.014 * np.sin(q * 21 * f + n * 2.5) + 0.009 * np.sin(q * 47 * f + n * 4) + 0.004 * np.sin(q * 95 * f + n * 6))


def hair(s):
    """prepare: region test (negative where hair grows) + hair solid; call before s.skin()"""
    p = s.p
    st = p["hair"]
    fw = p["fw"] ** 0.5
    s.hreg = None
    s._hairfn = None
    if st in (None, "bald"):
        return
    hatz = dict(
        cap=0.33,
        mao=0.33,
        fur=0.05,
        beanie=0.20,
        flat=0.33,
        scarf=-9,
        peak=0.34,
        helmet=0.34,
        miner=0.34,
        chef=0.34,
        nurse=0.60,
        turban=0.40,
        melon=0.42,
        straw=0.40,
        ball=0.34,
        hood=0.62,
    ).get(p["hat"], 9)
    age = p["age"]
    jit = lambda x, y, z: 0.018 * noise(x, y, z, 7.0)
    men = st in ("short", "part", "crew", "slick", "ring", "mid", "comb", "braidman")
    back = st in ("tail", "bun", "back", "braid", "knot", "topknot")
    long_ = st in ("bob", "bobc", "long", "perm", "curl", "wave")
    L = {"bob": -0.62, "bobc": -0.52, "long": -1.55, "perm": -0.98, "curl": -0.42, "wave": -1.0}.get(st, 0)
    fr = p.get("fringe")
    if fr:
        W = [
            (-0.50, 0.22),
            (-0.25, 0.28),
            (0, 0.29),
            (0.25, 0.28),
            (0.50, 0.22),
            (0.56, -0.1),
            (0.51, -0.5),
            (0.45, -1.0),
            (0.40, -2.2),
            (-0.40, -2.2),
            (-0.45, -1.0),
            (-0.51, -0.5),
            (-0.56, -0.1),
        ]
    else:
        W = [
            (-0.53, 0.28),
            (-0.40, 0.50),
            (-0.12, 0.66),
            (0.16, 0.72),
            (0.36, 0.56),
            (0.53, 0.28),
            (0.57, -0.1),
            (0.52, -0.5),
            (0.46, -1.0),
            (0.42, -2.2),
            (-0.42, -2.2),
            (-0.46, -1.0),
            (-0.52, -0.5),
            (-0.57, -0.1),
        ]
    W = spline(W, 3)

    def shell(x, y, z, t, top=0.0):
        d = ell(x, y, z, (0, 0.14, 0.30), (0.70 * fw + t, 0.83 + t, 0.76 + t + top))
        return smin(d, ell(x, y, z, (0, 0.25, -0.12), (0.60 * fw + t, 0.66 + t, 0.52)), 0.25)

    def region(x, y, z):
        ax = np.abs(x)
        if men:
            rec = 0.04 + 0.15 * np.clip((age - 30) / 40, 0, 1)
            zz = z - rec * np.exp(-(((ax - 0.36) / 0.16) ** 2)) + 0.04 * np.exp(-((x / 0.2) ** 2)) * (st != "mid") + jit(x, y, z)
            r = poly(y, zz, MEN)
            if st == "ring":
                r = smax(r, (z - 0.30 - 0.34 * np.clip((y - 0.1), -1, 1)), 0.07)
            return r
        if back:
            zz = z - 0.05 * np.exp(-(((ax - 0.40) / 0.14) ** 2)) + 0.07 * ax * ax + jit(x, y, z)
            return poly(y, zz, WOM)
        w = poly(x / fw, z, W)
        w = np.maximum(w, y + (0.10 if st != "long" else 0.02))
        return -w

    s.hreg = region if not fr else (lambda x, y, z: poly(y, z, WOM))

    def f(x, y, z):
        ax = np.abs(x)
        R = region(x, y, z)
        if men:
            t = {"crew": 0.035, "ring": 0.045, "short": 0.055, "comb": 0.05}.get(st, 0.065)
            top = {"part": 0.07, "slick": 0.05, "mid": 0.08, "short": 0.05, "crew": 0.04, "comb": 0.03}.get(st, 0)
            d = shell(x, y, z, t, top)
            q = x * 0.8 + y * 0.5
            am = 1.0
            if st == "crew":
                d = smax(d, (z - 1.15), 0.10)
                d = d - 0.010 * noise(x, y, z, 26.0)
                am = 0.25
            if st == "short":
                d = smin(d, ell(x, y, z, (0.05, -0.36, 0.78), (0.44, 0.34, 0.24)), 0.16)
                q = x * 0.9 + y * 0.25 + 0.2 * z
            if st in ("part", "comb"):
                d = smin(d, ell(x, y, z, (-0.08, -0.38, 0.74), (0.46, 0.34, 0.24)), 0.14)
                q = np.where(x < 0.36, y * 1.0 + 0.30 * x * x + z * 0.12, y * 0.9 + 0.3 * z)
                d = d + 0.030 * np.exp(-(((x - 0.36 - 0.06 * y) / 0.020) ** 2)) * (z > 0.4)
            if st == "slick":
                d = smin(d, ell(x, y, z, (0, -0.34, 0.80), (0.46, 0.36, 0.22)), 0.16)
                q = x * 1.05 + 0.10 * np.sin(y * 3)
            if st == "mid":
                d = smin(d, ell(ax, y, z, (0.27, -0.44, 0.66), (0.30, 0.26, 0.26)), 0.08)
                q = y * 0.9 + 0.5 * ax * ax + z * 0.2
                d = d + 0.045 * np.exp(-((x / 0.025) ** 2)) * (z > 0.4)
            if st == "ring":
                q = y * 0.9 + z * 0.6
                am = 0.5
            if st == "braidman":
                q = x * 1.05
                for sg in (-1, 1):
                    for i in range(8):
                        at = (sg * (0.66 + (0.035 if i % 2 else -0.035)), 0.02 - 0.40 * min(i / 3, 1), -0.34 - i * 0.15)
                        d = smin(d, ell(x, y, z, at, (0.10, 0.10, 0.11)), 0.025)
            s.fibre = q
            d = smax(d - strands(q, x, y, z, am * (0.5 if st == "short" else 1)), R, 0.05)
            if st == "mid":
                c = tube(
                    ax,
                    y,
                    z,
                    [(0.05, -0.66, 0.84), (0.24, -0.78, 0.68), (0.43, -0.74, 0.46), (0.58, -0.56, 0.24)],
                    [0.09, 0.12, 0.11, 0.03],
                    0.05,
                ) - strands(z * 0.7 + ax * 0.7, x, y, z, 0.8)
                d = smin(d, c, 0.06)
        elif long_:
            d = shell(x, y, z, 0.10, 0.05)
            if st in ("long", "wave"):
                lobe = smin(
                    cap(ax, y, z, (0.50 * fw, 0.18, 0.1), (0.62, 0.10, L + 0.2), 0.28, 0.22),
                    ell(x, y, z, (0, 0.42, L * 0.4), (0.62, 0.36, 0.6 - L * 0.4)),
                    0.2,
                )
            else:
                lobe = smin(
                    ell(ax, y, z, (0.48 * fw, 0.10, (L * 0.5)), (0.33, 0.48, abs(L) * 0.5 + 0.42)),
                    ell(x, y, z, (0, 0.40, L * 0.5), (0.62, 0.46, abs(L) * 0.5 + 0.40)),
                    0.2,
                )
            d = smin(d, lobe, 0.18)
            if st in ("bob", "bobc"):
                d = smax(d, L + 0.05 * np.cos(ax * 3) - z, 0.08)
            if st in ("perm", "curl"):
                d = smax(d + 0.07, R, 0.05)
                s.fibre = np.zeros_like(x)
                for c, r in s._curls:
                    m = np.abs(x - c[0]) < r + 0.06
                    m &= np.abs(y - c[1]) < r + 0.06
                    m &= np.abs(z - c[2]) < r + 0.06
                    i = np.flatnonzero(m)
                    if len(i):
                        e = np.sqrt((x[i] - c[0]) ** 2 + (y[i] - c[1]) ** 2 + (z[i] - c[2]) ** 2)
                        an = np.arctan2(z[i] - c[2], x[i] - c[0])
                        s.fibre[i] = np.where(e - r < d[i], an * 0.10 + e * 1.1, s.fibre[i])
                        e = e - r - 0.012 * np.sin(an * 2 + e * 75)
                        d[i] = smin(d[i], e, 0.045)
            else:
                if fr:
                    q = np.arctan2(x, -(y - 0.25)) * 0.75
                else:
                    q = np.arctan2(np.maximum(np.abs(x - 0.16), 0.50), -(y - 0.1)) * 0.80
                wv = 0
                if st == "wave":
                    wv = 0.045 * np.sin(z * 13 + ax * 3 + y * 2) * np.clip((0.35 - z) / 0.5, 0, 1)
                s.fibre = q + 0.25 * wv
                d = smax(d - strands(q, x, y, z, 1.1) - wv, R, 0.06)
                if not fr:
                    d = d + 0.035 * np.exp(-(((x - 0.16) / 0.020) ** 2)) * (z > 0.5) * (y < 0.5)
        else:
            d = shell(x, y, z, 0.05, 0.04)
            q = x * 1.1
            if st == "tail":
                q = np.arctan2(x, (y + 1.6) * 0.8) * 1.7
            if st in ("back", "knot", "braid", "topknot"):
                q = y * 0.55 - z * 0.85 + ax * 0.3
            s.fibre = np.where((y > 0.85) & (st == "tail"), x * 0.9 + y * 0.4, q)
            d = smax(d - strands(q, x, y, z, 0.8), R, 0.05)
            if st in ("back", "knot", "braid"):
                d = d + 0.028 * np.exp(-((x / 0.018) ** 2)) * (z > 0.5) * (y < 0.6)
            if st == "topknot":
                knot = ell(x, y, z, (0, 0.16, 1.17), (0.20, 0.20, 0.17)) - 0.010 * np.sin(np.arctan2(z - 1.17, x) * 3 + np.hypot(x, z - 1.17) * 50)
                d = smin(d, knot, 0.05)
            if st == "bun":
                e = np.sqrt(x**2 + (y - 0.50) ** 2 + (z - 1.10) ** 2)
                d = smin(d, ell(x, y, z, (0, 0.50, 1.10), (0.30, 0.28, 0.22)) - 0.012 * np.sin(np.arctan2(z - 1.1, x) * 3 + e * 40), 0.04)
            if st in ("back", "knot"):
                d = smin(d, ell(x, y, z, (0.0, 1.02, -0.02), (0.34, 0.24, 0.30)) - 0.012 * np.sin(np.hypot(x, z) * 45), 0.05)
            if st == "tail":
                d = smin(
                    d,
                    tube(
                        x,
                        y,
                        z,
                        [(0.0, 0.80, 0.72), (0.22, 1.08, 0.74), (0.50, 1.10, 0.36), (0.66, 0.95, -0.25), (0.62, 0.80, -0.85)],
                        [0.12, 0.20, 0.22, 0.18, 0.04],
                        0.08,
                    )
                    - strands(x * 0.9 + y * 0.4, x, y, z, 1.0),
                    0.04,
                )
            if st == "braid":
                for sg in (-1, 1):
                    for i in range(10):
                        zc = -0.40 - i * 0.150
                        yc = 0.10 - 0.44 * np.clip(i / 4, 0, 1)
                        xc = sg * (0.62 + 0.05 * np.sin(i * 0.7))
                        d = smin(
                            d,
                            ell(x, y, z, (xc + (0.04 if i % 2 else -0.04), yc, zc), (0.115, 0.11, 0.115)) - 0.006 * np.sin((x * (1 if i % 2 else -1) + z) * 70),
                            0.025,
                        )
            if fr:
                g = shell(x, y, z, 0.085, 0.05) - strands(np.arctan2(x, -(y - 0.25)) * 0.75, x, y, z, 1.1)
                cut = poly(
                    x / fw,
                    z + jit(x, y, z),
                    spline(
                        [
                            (-0.54, 0.14),
                            (-0.30, 0.27),
                            (0, 0.30),
                            (0.30, 0.27),
                            (0.54, 0.14),
                            (0.54, 0.50),
                            (0.30, 0.84),
                            (-0.30, 0.84),
                            (-0.54, 0.50),
                        ],
                        3,
                    ),
                )
                g = smax(g, np.maximum(cut, y + 0.22), 0.045)
                d = smin(d, g, 0.03)
        if hatz < 9:
            d = smax(d, z - hatz + 0.05 * y, 0.03)
        return d

    s._hairfn = f
    s._hairlo = -2.0 if st in ("long", "braid", "braidman") else -1.35
    if st in ("perm", "curl"):
        rs = np.random.RandomState(p["seed"])
        C = []
        N = 330 if st == "perm" else 230
        L = -0.98 if st == "perm" else -0.42
        for i in range(N):
            t = (i + 0.5) / N
            zc = 1.0 - t * (1.0 - L)
            an = i * 2.39996
            # radius of the hair volume at this height
            rr = np.sqrt(max(0.02, 1 - ((zc - 0.30) / 0.86) ** 2)) * 0.80 if zc > 0.25 else 0.80 + 0.05 * (st == "perm")
            if st == "perm" and zc < -0.5:
                rr = 0.84 - 0.12 * (-0.5 - zc)
            c = np.array([rr * 0.95 * np.sin(an), 0.14 - rr * 1.03 * np.cos(an), zc])
            if c[1] < -0.05 and abs(c[0]) < 0.60 and zc < 0.50 + 0.10 * np.cos(c[0] * 4):
                continue
            if c[1] < -0.30 and zc < 0.30:
                continue
            C.append((c + rs.randn(3) * 0.02, 0.115 + 0.03 * rs.rand()))
        s._curls = C


def hairmesh(s):
    if s._hairfn is None:
        return
    p = s.p
    st = p["hair"]
    f = s._hairfn
    col = np.array(srgb(p["hairc"]))
    gray = p.get("gray", 0)

    def c(P):
        x, y, z = s.loc(*P.T.astype(F))
        n = noise(x, y, z, 3.0) + 0.6 * noise(x * 4, y * 4, z, 5.0)
        C = np.tile(col, (len(P), 1)) * (1 + 0.22 * n)[:, None]
        if gray:
            k = (
                np.clip(
                    gray * 1.35
                    - 0.20
                    + 0.30 * gray**0.5 * (noise(x * 3, y * 3, z * 0.35, 6.0) + 0.5 * noise(x * 6, y * 6, z * 0.5, 7.0))
                    + 0.35 * gray * np.clip((0.35 - z) / 0.4, 0, 1),
                    0,
                    1,
                )[:, None]
                * 0.92
            )
            C = C * (1 - k) + srgb("#b9b2a8") * k
        f(x, y, z)
        return np.column_stack([np.clip(C, 0, 1), s.fibre])

    lo = (-1.25, -1.3, s._hairlo)
    s.add(
        "hair",
        lambda x, y, z: f(*s.loc(x, y, z)),
        lo,
        (1.35, 1.55, 1.45),
        0.0135 if st not in ("perm", "curl") else 0.016,
        c,
        dict(kind="hair"),
    )


def beard(s):
    p = s.p
    b = p.get("beard")
    m = p.get("moust")
    if not (b or m):
        return
    s.relief(np.zeros(1, F), np.zeros(1, F))
    zm = s.zm
    jl = p["jl"]
    col = p.get("beardc", p["hairc"])

    def f(x, y, z):
        x, y, z = s.loc(x, y, z)
        ax = np.abs(x)
        d = np.full(x.shape, 1.0, F)
        if m:
            d = np.minimum(
                d,
                tube(
                    ax,
                    y,
                    z,
                    [(0.015, -0.825, zm + 0.085), (0.11, -0.80, zm + 0.065), (0.21, -0.735, zm + 0.0), (0.25, -0.69, zm - 0.07 * m)],
                    [0.028, 0.036, 0.028, 0.010],
                    0.03,
                )
                - strands(z * 0.8 + ax * 0.9, x, y, z, 0.35, 1.6),
            )
        if b:
            d = smin(
                d,
                tube(
                    x,
                    y,
                    z,
                    [
                        (0, -0.70, zm - 0.17),
                        (0, -0.76, -0.86 * jl),
                        (0.0, -0.78, -0.95 * jl - 0.10 * b),
                        (0.01, -0.76, -0.98 * jl - 0.34 * b),
                    ],
                    [0.07, 0.125, 0.10, 0.015],
                    0.06,
                )
                - strands(x * 1.1, x, y, z, 0.9, 1.3),
                0.03,
            )
        return d

    s.add("beard", f, (-1, -1.5, -1.6), (1, 0.3, 0), 0.0115, colof(col, 0.2, 8.0), dict(kind="hair"))
