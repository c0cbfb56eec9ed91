"""Hats."""
from solids import *
from parts import ball
from clothes import colof


def hat(s):
    p = s.p
    k = p["hat"]
    fw = p["fw"] ** 0.5
    if not k:
        return
    c = p.get("hatc", "#3c4652")
    W = 0.70 * fw + 0.075

    def f(x, y, z):
        zt = z + 0.10 * y  # brim plane leans forward
        if k in ("mao", "cap"):
            crown = smin(ell(x, y, z, (0, 0.10, 0.82), (W + 0.10, 0.98, 0.36)), ell(x, y, z, (0, 0.12, 0.46), (W + 0.015, 0.90, 0.34)), 0.12)
            crown = smax(crown, 0.33 - zt, 0.04)
            band = np.maximum(np.abs(ell(x, y, z, (0, 0.12, 0.46), (W + 0.03, 0.915, 0.60))) - 0.02, np.abs(zt - 0.40) - 0.075)
            d = np.minimum(crown, band - 0.01)
            r = np.sqrt((x / 1.0) ** 2 + ((y + 0.42) / 1.05) ** 2)
            v = np.maximum(np.abs(z - 0.40 - 0.34 * (y + 0.80) + 0.30 * x * x) - 0.020, r - 0.78)
            v = np.maximum(v, y + 0.52)
            return smin(d, smax(v, -1 + 0 * v, 0.02), 0.03)
        if k == "flat":
            d = ell(x, y + 0.12 * z, z, (0, 0.05, 0.62), (W + 0.11, 0.99, 0.45))
            d = smin(d, ell(x, y, z, (0, -0.46, 0.56), (0.60, 0.48, 0.19)), 0.16)
            d = smax(d, 0.34 - zt, 0.05)
            d = d - 0.016 * np.sin(np.arctan2(x, y - 0.1) * 4) * np.clip((z - 0.6) * 3, 0, 1)
            r = np.sqrt(x**2 + ((y + 0.50) / 1.0) ** 2)
            v = np.maximum(np.abs(z - 0.36 - 0.34 * (y + 0.82) + 0.28 * x * x) - 0.022, r - 0.74)
            v = np.maximum(v, y + 0.55)
            return smin(d, v, 0.03)
        if k == "beanie":
            d = ell(x, y, z, (0, 0.13, 0.34), (W + 0.03, 0.93, 0.90))
            d = smax(d, 0.34 - zt, 0.03)
            a = np.arctan2(x, y - 0.1)
            d = d - 0.014 * np.sin(a * 34)
            b = np.maximum(np.abs(ell(x, y, z, (0, 0.13, 0.34), (W + 0.05, 0.95, 0.90))) - 0.05, np.abs(zt - 0.44) - 0.13)
            return smin(d, b - 0.02 - 0.014 * np.sin(a * 34), 0.02)
        if k == "fur":
            d = ell(x, y, z, (0, 0.12, 0.62), (W + 0.10, 0.96, 0.62))
            return smax(d, 0.30 - zt, 0.04)
        if k == "peak":  # service cap: band, wide flat crown, black visor
            band = smax(np.abs(ell(x, y, z, (0, 0.12, 0.46), (W + 0.02, 0.915, 0.60))) - 0.03, np.abs(zt - 0.46) - 0.11, 0.02)
            d = smin(band, ell(x, y, z + 0.10 * y, (0, 0.04, 0.74), (W + 0.26, 1.16, 0.20)), 0.05)
            v = np.maximum(np.abs(z - 0.36 - 0.50 * (y + 0.80) + 0.40 * x * x) - 0.020, np.hypot(x, (y + 0.46) / 0.95) - 0.72)
            return smin(d, np.maximum(v, y + 0.55), 0.015)
        if k in ("helmet", "miner"):
            d = smax(ell(x, y, z, (0, 0.10, 0.42), (W + 0.09, 0.99, 0.80)), 0.36 - zt, 0.03)
            d = d - 0.03 * np.exp(-((x / 0.05) ** 2)) - 0.02 * np.exp(-(((np.abs(x) - 0.26) / 0.04) ** 2))
            rim = np.hypot(x / (W + 0.20), (y + 0.02) / 1.16) - 1
            return smin(d, np.maximum(np.abs(zt - 0.37 - 0.10 * (y + 0.6)) - 0.022, rim), 0.03)
        if k == "turban":
            d = smax(ell(x, y, z, (0, 0.12, 0.62), (W + 0.16, 1.06, 0.50)), 0.34 - zt, 0.08)
            return d - 0.030 * np.abs(np.sin((z * 1.0 + 0.42 * np.abs(x) + 0.12 * y) * 15)) ** 0.7
        if k == "melon":  # skullcap of six sections with a knob
            d = smax(ell(x, y, z, (0, 0.13, 0.34), (W + 0.02, 0.93, 0.84)), 0.44 - zt, 0.03)
            d = d + 0.012 * np.exp(-((np.sin(np.arctan2(x, y - 0.13) * 3) / 0.10) ** 2))
            return smin(d, sph(x, y, z, (0, 0.13, 1.20), 0.07), 0.02)
        if k == "chef":
            band = smax(np.abs(ell(x, y, z, (0, 0.12, 0.46), (W + 0.03, 0.925, 0.75))) - 0.03, np.abs(zt - 0.52) - 0.17, 0.02)
            puff = ell(x, y, z, (0, 0.10, 0.90), (W + 0.16, 1.06, 0.30)) - 0.030 * np.sin(np.arctan2(x, y - 0.1) * 13)
            return smin(band, puff, 0.04)
        if k == "straw":
            rho = np.hypot(x, y - 0.05)
            crown = smax(np.abs(ell(x, y, z, (0, 0.10, 0.44), (W + 0.06, 0.95, 0.64))) - 0.03, 0.38 - zt, 0.02)
            brim = np.maximum(np.abs(z - 0.47 + 0.20 * (rho - 0.8) - 0.05 * np.cos(3 * np.arctan2(x, y))) - 0.022, np.maximum(rho - 1.24, 0.70 - rho))
            return smin(crown, brim, 0.05) - 0.008 * np.sin(rho * 75 + 0 * z)
        if k == "ball":
            d = smax(ell(x, y, z, (0, 0.12, 0.36), (W + 0.03, 0.94, 0.80)), 0.36 - zt, 0.03)
            d = d + 0.010 * np.exp(-((np.sin(np.arctan2(x, y - 0.12) * 3) / 0.06) ** 2))
            v = np.maximum(np.abs(z - 0.38 - 0.26 * (y + 0.85) + 0.36 * x * x) - 0.020, np.hypot(x / 0.62, (y + 0.62) / 0.62) - 1)
            return smin(d, np.maximum(v, y + 0.55), 0.02)
        if k == "band":
            return smax(
                np.abs(ell(x, y, z, (0, 0.14, 0.30), (0.70 * fw + 0.12, 0.96, 0.90))) - 0.035, np.maximum(np.abs(y + 0.16 - 0.20 * z) - 0.045, -0.1 - z), 0.02
            )
        if k == "nurse":  # a round white cap with a turned-up edge
            low = 0.47 - (z * 0.95 - y * 0.10)
            d = smax(smax(ell(x, y, z, (0, 0.14, 0.32), (0.70 * fw + 0.12, 0.96, 0.93)), low, 0.03), z - 1.10, 0.14)
            edge = smax(np.abs(ell(x, y, z, (0, 0.14, 0.32), (0.70 * fw + 0.15, 0.99, 0.98))) - 0.02, np.maximum(low, -0.19 - low), 0.02)
            return np.minimum(d, edge)
        if k == "hood":
            d = smin(ell(x, y, z, (0, 0.12, 0.30), (W + 0.12, 1.02, 0.92)), ell(x, y, z, (0, 0.20, -0.45), (0.80, 0.78, 0.72)), 0.25)
            face = spline(
                [(-0.62, 0.1), (-0.46, 0.56), (0, 0.70), (0.46, 0.56), (0.62, 0.1), (0.56, -0.45), (0.30, -0.90), (0, -1.0), (-0.30, -0.90), (-0.56, -0.45)], 4
            )
            return smax(d, -np.maximum(poly(x / fw, z, face), y - 0.05), 0.06) - 0.015 * noise(x, y, z, 3.0)
        if k == "scarf":
            d = ell(x, y, z, (0, 0.14, 0.28), (W + 0.05, 0.93, 0.90))
            d = smin(d, ell(x, y, z, (0, 0.15, -0.35), (0.68, 0.72, 0.62)), 0.25)
            w = np.maximum(
                poly(
                    x / fw,
                    z,
                    spline(
                        [
                            (-0.52, 0.1),
                            (-0.36, 0.46),
                            (0, 0.56),
                            (0.36, 0.46),
                            (0.52, 0.1),
                            (0.46, -0.45),
                            (0.22, -0.86),
                            (0, -0.95),
                            (-0.22, -0.86),
                            (-0.46, -0.45),
                        ],
                        4,
                    ),
                ),
                y + 0.12,
            )
            d = smax(d, -w, 0.05)
            d = d - 0.022 * np.sin((np.arctan2(np.abs(x), z + 1.1)) * 26)
            return smin(d, ell(x, y, z, (0, -0.52, -1.06), (0.15, 0.12, 0.12)), 0.05)

    def paint(C, x, y, z):
        if k == "peak":
            C = np.where(((z + 0.10 * y) < 0.57)[:, None], srgb(p.get("band", "#2a2c24")), C)
            return np.where(((y < -0.84) & (z < 0.50))[:, None], srgb("#0f0e0d"), C)
        if k == "straw":
            return np.where((np.abs(z + 0.10 * y - 0.46) < 0.07)[:, None] & (np.hypot(x, y - 0.05) < 1.0)[:, None], srgb(p.get("band", "#7a2a24")), C)
        return C

    s.add(
        "hat",
        lambda x, y, z: f(*s.loc(x, y, z)),
        (-1.4, -1.75, -1.3),
        (1.4, 1.4, 1.6),
        0.0145,
        colof(c, 0.10, pat=lambda C, x, y, z: paint(C, *s.loc(x, y, z))),
        dict(kind=p.get("hatk") or dict(helmet="plastic", miner="plastic", straw="straw", hood="nylon", band="plastic", beanie="knit").get(k, "cloth")),
    )
    if k == "fur":

        def g(x, y, z):
            zt = z + 0.08 * y
            ax = np.abs(x)
            e = ell(x, y, z, (0, 0.12, 0.60), (W + 0.10, 0.96, 0.80))
            d = smax(np.abs(e) - 0.06, smax(np.abs(zt - 0.54) - 0.22, y + 0.35, 0.06), 0.08)  # turned-up front
            e2 = ell(x, y, z, (0, 0.13, 0.10), (W + 0.03, 0.95, 1.25))
            sd = smax(
                np.abs(e2) - 0.085,
                smax(
                    poly(
                        y,
                        z,
                        spline([(-0.42, 0.74), (0.42, 0.84), (0.50, 0.20), (0.34, -0.42), (0.06, -0.60), (-0.20, -0.44), (-0.34, 0.05)], 3),
                    ),
                    0.3 - ax,
                    0.05,
                ),
                0.08,
            )  # ear flaps down
            return smin(d, sd, 0.06) - 0.030 * fbm(x, y, z, 12.0, 2)

        s.add(
            "fur",
            lambda x, y, z: g(*s.loc(x, y, z)),
            (-1.4, -1.5, -0.8),
            (1.4, 1.4, 1.7),
            0.0145,
            colof(p.get("furc", "#5a3a22"), 0.4, 13.0),
            dict(kind="fur"),
        )
    if k == "peak":
        ball(s, (0, -1.02, 0.66), 0.075, p.get("badge", "#d8a83c"), "metal", True, (1, 0.4, 1.1))
        ball(s, (0, -1.045, 0.66), 0.035, "#b3231c", "button", True, (1, 0.4, 1))
    if k == "miner":
        ball(s, (0, -0.94, 0.70), 0.13, "#4a4a4c", "metal", True, (1, 0.7, 1))
        ball(s, (0, -1.00, 0.70), 0.10, "#fff2c0", "button", True, (1, 0.6, 1))
    if p.get("star"):
        ball(s, (0, -0.92, 0.62), 0.07, "#b3231c", "button", True, (1, 0.35, 1))
