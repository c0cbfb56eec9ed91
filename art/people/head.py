"""The body under everything: head, face paint, neck and torso, as one Bust."""

import json
import os
from solids import *

DEF = dict(
    sex="m",
    age=40,
    fw=1.0,
    jw=1.0,
    jl=1.0,
    chin=1.0,
    cheek=1.0,
    fat=0.0,
    nose=1.0,
    nosew=1.0,
    nosel=1.0,
    lip=1.0,
    mouthw=1.0,
    eyew=1.0,
    eyeh=1.0,
    lidtop=1.0,
    tilt=0.06,
    ex=0.285,
    browt=1.0,
    browtilt=0.0,
    browh=0.0,
    ear=1.0,
    smile=0.3,
    open=0.0,
    asy=0.6,
    look=0.65,
    yaw=18,
    turn=0,
    pitch=0,
    roll=0,
    gaze=(0, 0),
    skin="#d9a27c",
    hairc="#1c1614",
    lipc=None,
    blush=0.35,
    shadow=0.0,
    stubble=0.0,
    wrinkle=None,
    bag=None,
    hair="short",
    hat=None,
    cloth="mao",
    cc="#3a4a5c",
    glasses=None,
    seed=1,
    shw=None,
)


def rot(yaw, pitch, roll):
    a, b, c = [np.radians(t) for t in (yaw, pitch, roll)]
    Rz = np.array([[np.cos(a), -np.sin(a), 0], [np.sin(a), np.cos(a), 0], [0, 0, 1]])
    Rx = np.array([[1, 0, 0], [0, np.cos(b), -np.sin(b)], [0, np.sin(b), np.cos(b)]])
    Ry = np.array([[np.cos(c), 0, np.sin(c)], [0, 1, 0], [-np.sin(c), 0, np.cos(c)]])
    return (Rz @ Rx @ Ry).astype(F)


PIV = np.array([0, 0.12, -0.75], F)


class Bust:
    def __init__(s, **kw):
        p = dict(DEF)
        p.update(kw)
        s.p = p
        age = p["age"]
        s.f = p["sex"] == "f"
        if s.f:
            p["smile"] = p["smile"] * 1.1 + 0.18
            p["jl"] *= 0.945
            p["mouthw"] *= 1.06
            p["cheek"] *= 1.15  # shorter, rounder lower face
        s.w = p["wrinkle"] if p["wrinkle"] is not None else np.clip((age - 36) / 36, -0.28, 1)  # below 0: cheeks that have never worried
        s.bag = p["bag"] if p["bag"] is not None else np.clip((age - 35) / 40, 0, 1)
        s.R = rot(p["yaw"] - p["turn"], p["pitch"], p["roll"])
        s.T = rot(p["turn"], 0, 0)  # the whole person turns on the spot, so that shoulders are not always square
        s.sw = p["shw"] or (1.06 if s.f else 1.26)
        s.parts = []

    # ---------- transforms
    def loc(s, x, y, z):  # world -> head space
        X = np.stack([x, y, z], 1) - PIV
        L = X @ s.R
        L = L + PIV
        return [np.ascontiguousarray(L[:, i]) for i in range(3)]

    def wor(s, P):
        return (np.asarray(P, F) - PIV) @ s.R.T + PIV

    # ---------- eye geometry
    ER = 0.180

    def eyec(s, sd):
        return np.array([sd * s.p["ex"] * s.p["fw"] ** 0.5, -0.50, 0.0])

    def lids(s, x, z, sd):
        p = s.p
        u = sd * x - p["ex"] * p["fw"] ** 0.5
        v = z - (p["tilt"] + (0.05 if s.f else 0)) * u
        w = (0.188 if s.f else 0.176) * p["eyew"]
        t = np.clip(np.abs(u / w), 0, 1.6)
        sk = np.clip(u / w, -1, 1)
        droop = s.w * 0.022 * np.clip(sk, 0, 1)
        up = (0.084 if s.f else 0.072) * p["eyeh"] * p["lidtop"] * (1 - t**2.3) * (1 - 0.10 * sk) - droop
        lo = -(0.056 if s.f else 0.050) * p["eyeh"] * (1 - t**2.1) * (1 + 0.25 * sk) + p["smile"] * 0.012 * (1 - t**2)
        return u, v, up, lo, w

    # ---------- relief drawn from the front (height map)
    def relief(s, x, z):
        p = s.p
        ax = np.abs(x)
        mw = (0.200 if s.f else 0.222) * p["mouthw"] * (1 + 0.12 * p["smile"])
        zm = -0.515 * p["jl"] ** 0.5
        t = np.clip(ax / mw, 0, 1.3)
        zl = (
            zm + p["smile"] * 0.060 * t**2.0 - 0.012 * p["smile"] - 0.006 * np.cos(np.clip(x / mw, -1, 1) * np.pi * 2) + 0.008 * p["asy"] * x / mw
        )  # mouth line
        s.mw, s.zm = mw, zm
        lt = p["lip"] * (1 - 0.35 * s.w) * (1.04 if s.f else 1)
        e = np.clip(1 - t**2, 0, 1) ** 0.6
        op = 0.075 * p["open"] * np.clip(1 - t**2, 0, 1)
        s.op = op
        H = 0.040 * lt * e * np.exp(-(((z - zl - 0.034) / 0.030) ** 2))  # upper lip
        H += 0.058 * lt * np.clip(1 - (t * 1.15) ** 2, 0, 1) ** 0.6 * np.exp(-(((z - zl + 0.043 + op) / 0.034) ** 2))  # lower lip
        H -= (
            (0.032 if s.f else 0.050) * np.exp(-((np.maximum(np.abs(z - zl + op * 0.5) - op * 0.5, 0) / 0.011) ** 2)) * np.clip(1.06 - t**4, 0, 1)
        )  # mouth line
        H -= (0.012 if s.f else 0.030) * np.exp(-(((ax - mw * 1.05) / 0.035) ** 2) - ((z - zm - 0.05 * p["smile"]) / 0.035) ** 2)  # mouth corners
        H -= 0.018 * np.exp(-((x / 0.028) ** 2)) * np.exp(-(((z + 0.41) / 0.05) ** 2))  # philtrum
        H -= 0.020 * np.exp(-((ax / 0.14) ** 2) - ((z + 0.655) / 0.035) ** 2)  # under lip
        # nasolabial fold
        q = np.clip((-0.27 - z) / 0.27, 0, 1)
        xn = 0.165 + 0.13 * q**0.8 + 0.02 * p["smile"]
        fold = np.exp(-(((ax - xn) / 0.020) ** 2)) * np.clip((-z - 0.25) / 0.05, 0, 1) * np.clip((z + 0.56) / 0.08, 0, 1)
        H -= ((0.002 + 0.030 * s.w + 0.005 * p["smile"]) if s.f else (0.008 + 0.035 * s.w + 0.012 * p["smile"])) * fold
        H += ((0.012 if s.f else 0.018) + 0.02 * s.w + 0.03 * max(p["smile"], 0)) * np.exp(-(((ax - xn - 0.10) / 0.085) ** 2) - ((z + 0.33) / 0.11) ** 2)
        s.fold = fold
        # forehead lines
        if s.w > 0.15:
            for i, zz in enumerate((0.36, 0.455, 0.55)):
                zc = zz + 0.02 * np.cos(x * 7 + i) - 0.03 * ax
                H -= 0.016 * s.w * np.exp(-(((z - zc) / 0.012) ** 2)) * np.clip(1 - (ax / (0.40 - 0.05 * i)) ** 4, 0, 1)
            H -= 0.018 * s.w * np.exp(-(((ax - 0.045) / 0.012) ** 2) - ((z - 0.19) / 0.05) ** 2)  # frown
            for a in (-0.45, 0.0, 0.45):  # crow's feet
                u = ax - (0.285 + 0.185)
                v = z - a * u - 0.01
                H -= 0.009 * s.w * np.exp(-((v / 0.010) ** 2)) * np.clip(u / 0.02, 0, 1) * np.clip(1 - u / 0.12, 0, 1)
        return H

    def head(s, x, y, z, relief=True):
        p = s.p
        fw, jw, jl = p["fw"], p["jw"], p["jl"]
        fat = p["fat"]
        f = s.f
        ax = np.abs(x)
        d = ell(x, y, z, (0, 0.13, 0.29), (0.70 * fw**0.5, 0.83, 0.76))
        d = smin(d, ell(x, y, z, (0, -0.14, -0.22), (0.575 * fw, 0.57, 0.66)), 0.22)
        jz = -0.57 * jl
        d = smin(d, ell(x, y, z, (0, -0.23, jz), ((0.385 if f else 0.445) * jw * fw + 0.05 * fat, 0.43, 0.34)), 0.20)
        d = smin(d, sph(x, y, z, (0, -0.58, -0.79 * jl), 0.145 * p["chin"] * (1 if f else 1.12)), 0.22)
        d = smin(d, ell(ax, y, z, (0.37 * fw, -0.42, -0.15), (0.20, 0.19, 0.17)), 0.20 * p["cheek"])  # cheek bones
        if fat > 0:
            d = smin(d, ell(ax, y, z, (0.36 * fw, -0.33, -0.42), (0.22 + 0.05 * fat, 0.22, 0.25)), 0.2)
            d = smin(d, ell(x, y, z, (0, -0.25, -0.88 * jl), (0.34, 0.34, 0.16 + 0.08 * fat)), 0.18)
        d = smin(d, ell(x, y, z, (0, -0.53, -0.50), (0.27, 0.20, 0.22)), 0.18)  # muzzle
        bz = 0.165
        by = -0.60 if f else -0.625
        d = smin(d, cap(ax, y, z, (0.08, by + (0.03 if f else 0), bz), (0.36, by + (0.10 if f else 0.085), bz + 0.02), 0.062), 0.16)  # brow ridge
        d = smax(d, -ell(ax, y, z, (p["ex"] * fw**0.5, -0.80, 0.005), (0.20, 0.150 if f else 0.165, 0.105)), 0.14)  # socket
        # nose
        n, nw, nl = p["nose"] * (0.86 if s.f else 1), p["nosew"] * (0.84 if s.f else 1), p["nosel"] * (0.95 if s.f else 1)
        tz = -0.255 * nl
        d = smin(d, cap(x, y, z, (0, -0.615, 0.10), (0, -0.80 - 0.09 * (n - 1), tz + 0.05), 0.055, 0.070 * nw), 0.10)
        d = smin(d, sph(x, y, z, (0, -0.845 - 0.11 * (n - 1), tz), 0.092 * nw**0.7 * n**0.5), 0.07)
        d = smin(d, ell(ax, y, z, (0.098 * nw, -0.745, tz - 0.012), (0.058 * nw, 0.090, 0.056)), 0.045)
        d = smax(d, -ell(ax, y, z, (0.052 * nw, -0.82, tz - 0.085), (0.030 * nw, 0.05, 0.032)), 0.025)
        # eyes
        for sd in (1, -1):
            c = s.eyec(sd)
            d = smin(d, sph(x, y, z, c, s.ER + 0.024), 0.055)
        if relief:
            u, v, up, lo, w = s.lids(x, z, np.where(x >= 0, 1, -1))
            m = np.clip((-y - 0.25) / 0.2, 0, 1)
            H = s.relief(x, z)
            t = np.clip(np.abs(u / w), 0, 1.5)
            # double-lid crease and bag
            H -= (0.010 if s.f else 0.014) * np.exp(-(((v - up - 0.048) / 0.012) ** 2)) * np.clip(1.2 - t**2, 0, 1)
            H -= (0.004 + 0.022 * s.bag) * np.exp(-(((v - lo + 0.085 + 0.02 * s.bag) / 0.016) ** 2)) * np.clip(1.1 - t**2, 0, 1)
            H += 0.020 * s.bag * np.exp(-(((v - lo + 0.045) / 0.035) ** 2)) * np.clip(1.1 - t**2, 0, 1)
            d = d - H * m
            sl = np.maximum(v - up, lo - v)
            sl = np.maximum(sl, y + 0.52)
            d = smax(d, -sl, 0.018)
        # ears
        e = p["ear"] * (0.86 if f else 1)
        ex0 = (0.675 if f else 0.69) * fw**0.5
        q = ell(ax, y, z, (ex0 + 0.035, 0.10, -0.06), (0.062, 0.135 * e, 0.215 * e))
        q = smin(q, sph(ax, y, z, (ex0 + 0.0, 0.05, -0.24 * e), 0.062 * e), 0.06)
        q = smax(q, -ell(ax, y, z, (ex0 + 0.10, 0.065, -0.03), (0.060, 0.075 * e, 0.135 * e)), 0.04)
        d = smin(d, q, 0.05)
        return d

    def neck(s, x, y, z):
        r = 0.27 if s.f else 0.335
        r += 0.05 * s.p["fat"]
        b = s.wor([[0, 0.10, -0.55]])[0]
        return cap(x, y, z, (0, 0.22, -1.6), tuple(b), r * 1.08, r)

    def torso(s, x, y, z):
        w = s.sw
        ax = np.abs(x)
        z = z - 0.20
        d = ell(x, y, z, (0, 0.24, -2.45), (w * 0.92, 0.58, 1.02))
        d = smin(d, cap(ax, y, z, (0.0, 0.26, -1.36), (w * 0.74, 0.24, -1.66), 0.17, 0.26), 0.25)
        d = smin(d, cap(ax, y, z, (w * 0.80, 0.22, -1.72), (w * 1.0, 0.12, -2.9), 0.30, 0.31), 0.16)
        if s.f:
            d = smin(d, ell(ax, y, z, (0.36, -0.22, -2.42), (0.36, 0.30, 0.34)), 0.25)
        return d

    # ---------- painted skin
    def skincol(s, x, y, z):
        p = s.p
        ax = np.abs(x)
        base = srgb(p["skin"])
        C = np.tile(base, (len(x), 1))

        def mix(col, a):
            a = np.clip(a, 0, 1)[:, None]
            C[:] = C * (1 - a) + srgb(col) * a

        n = fbm(x, y, z, 5.0)
        C *= (1 + 0.03 * n)[:, None]
        fr = np.clip((-y - 0.2) / 0.2, 0, 1)
        G = lambda a, b, sa, sb: np.exp(-(((ax - a) / sa) ** 2) - ((z - b) / sb) ** 2) * fr
        red = "#c4583f" if not s.f else "#d0604f"
        mix(red, p["blush"] * G(0.36, -0.24, 0.17, 0.13))
        mix(red, 0.25 * G(0, -0.27, 0.11, 0.09))
        mix(red, 0.35 * np.exp(-(((ax - 0.73) / 0.07) ** 2)) * (np.abs(z + 0.06) < 0.3))
        mix("#8a5a48", 0.25 * G(p["ex"], 0.02, 0.20, 0.12))
        if p["stubble"] > 0:
            mix(
                "#56524e",
                p["stubble"]
                * fr
                * np.clip((ax - 0.02) / 0.1 + 0.8, 0, 1)
                * np.exp(-(np.clip((z + 0.42) / 0.07, 0, 9) ** 2))
                * np.clip(1.25 - ((ax) / 0.52) ** 2, 0, 1)
                * np.clip((0.95 - np.exp(-((ax / 0.24) ** 2) - ((z + 0.52) / 0.10) ** 2)), 0, 1),
            )
        s.relief(x, z)
        mix("#8a4630", ((0.04 if s.f else 0.15) + 0.3 * s.w) * s.fold * fr)
        if s.w > 0.3:
            sp = noise(x, y, z, 11.0)
            mix("#8d5f41", np.clip((sp - 0.55) * 4, 0, 1) * 0.45 * (s.w - 0.2) * np.clip((ax - 0.3) / 0.2, 0, 1))
        # lips
        mw, zm = s.mw, s.zm
        t = np.clip(ax / mw, 0, 1.3)
        zl = zm + p["smile"] * 0.060 * t**2.0 - 0.012 * p["smile"] - 0.006 * np.cos(np.clip(x / mw, -1, 1) * np.pi * 2) + 0.008 * p["asy"] * x / mw
        e = np.clip(1 - t**2, 0, 1) ** 0.6
        lt = p["lip"] * (1 - 0.35 * s.w) * (1.04 if s.f else 1)
        hi = zl + (0.062 * e - 0.012 * np.exp(-((x / 0.035) ** 2))) * lt
        lo = zl - s.op - 0.078 * np.clip(1 - (t * 1.08) ** 2, 0, 1) ** 0.6 * lt
        lipm = np.clip(np.minimum(hi - z, z - lo) / 0.010 + 0.5, 0, 1) * fr * (t < 1.05)
        lc = p["lipc"] or ("#b5483f" if s.f else "#a8624e")
        mix(lc, lipm * (0.92 if s.f else 0.60))
        if p["open"] > 0:
            mix("#3a1210", np.clip((s.op * 0.5 + 0.006 - np.abs(z - zl + s.op * 0.5)) / 0.008 + 0.5, 0, 1) * (t < 1.02) * fr)
            mix("#fff6e8", np.clip((s.op * 0.40 - np.abs(z - zl + s.op * 0.40)) / 0.010 + 0.6, 0, 1) * (t < 0.93) * fr)
        mix(
            "#4a1d18",
            np.exp(-(((z - zl) / 0.011) ** 2)) * np.clip(1.1 - t**6, 0, 1) * fr * ((0.55 if s.f else 0.8) - 0.25 * (p["open"] > 0)),
        )
        # eyes: lash line, shadow
        u, v, up, lo2, w = s.lids(x, z, np.where(x >= 0, 1, -1))
        t = np.abs(u / w)
        inz = y < -0.45
        if p["shadow"] > 0:
            mix("#7c5a78", p["shadow"] * np.exp(-(((v - up - 0.05) / 0.05) ** 2)) * np.clip(1.3 - t**2, 0, 1) * inz)
        lw = 0.026 if s.f else 0.018
        uw = u / w
        tap = np.clip((uw + 1.02) / 0.5, 0, 1) ** 0.7 * 0.75 + 0.25 * np.clip(uw + 0.3, 0, 1)  # thin at the nose, full outside
        end = 1.14 if s.f else 1.03
        vo = np.where(t < 1, v - up, v - (0.030 if s.f else 0.0) * np.clip(t - 1, 0, 1) * 4)
        wd = lw * tap * np.clip((end - t) / 0.16, 0, 1) * ((uw > 0) | (t < 0.99))
        mix("#1a100d", np.clip((wd - np.abs(vo - lw * 0.30)) / 0.007 + 0.5, 0, 1) * (wd > 0.002) * inz * 0.96)
        mix("#6a3c2c", np.clip((0.008 - np.abs(v - lo2 + 0.004)) / 0.010 + 0.5, 0, 1) * np.clip((0.92 - t) / 0.2, 0, 1) * inz * 0.5)
        if getattr(s, "hreg", None) is not None:  # brushed hair line: hair colour fades into the skin
            hr = s.hreg(x, y, z)
            aa = np.clip(0.55 - hr / 0.055, 0, 1) ** 1.3 * (0.8 if not s.p.get("thin") else 0.5) * np.clip(1 - np.abs(uw) * 0, 0, 1)
            a_ = aa[:, None]
            C[:] = C * (1 - a_) + np.array(srgb(s.p["hairc"])) * a_
        # brows
        bt = p["browt"] * (0.62 if s.f else 1.0)
        ub = u / 0.20
        zb = 0.205 + 0.012 * p["asy"] * np.sign(x) + p["browh"] + p["browtilt"] * ub * 0.08 + 0.030 * (1 - ((ub - 0.25) / 1.1) ** 2)
        th = 0.036 * bt * np.clip(1.15 - np.clip((ub - 0.1), 0, 2) ** 1.4 * 0.85, 0, 1) * np.clip((ub + 1.12) / 0.25, 0, 1)
        fib = 0.25 * np.sin((u * 2.2 + v * 1.2 + noise(x, y, z, 9.0) * 0.05) * 90)
        br = np.clip((th - np.abs(z - zb)) / 0.012 + 0.5 + fib * 0.6, 0, 1) * (th > 0.003) * (y < -0.3) * (ub > -1.15) * (ub < 1.05 + 0.2 * s.f)
        hc = np.array(srgb(p["hairc"]))
        hb = hc * 0.8 + 0.2 * srgb("#2a1c16")
        a = np.clip(br * 0.9, 0, 1)[:, None]
        C[:] = C * (1 - a) + hb * a
        return np.clip(C, 0, 1)

    # ---------- assembling
    def add(s, name, fn, lo, hi, h, col, mat):
        P, Q = mesh(fn, lo, hi, h)
        C = col(P) if callable(col) else np.tile(srgb(col), (len(P), 1))
        s.parts.append((name, P, Q, C, mat))

    def skin(s, h=0.0115):
        bare = s.p["cloth"] == "singlet"

        def fn(x, y, z):
            X = s.loc(x, y, z)
            a = s.head(*X)
            if s.p["hat"] not in (None, "band", "nurse", "hood"):
                a = smax(a, X[2] - 0.78, 0.05)  # nothing pokes through a cap
            b = s.neck(x, y, z)
            d = smin(a, b, 0.10)
            return smin(d, s.torso(x, y, z) + (0.0 if bare else 0.05), 0.07)

        def col(P):
            return s.skincol(*s.loc(*P.T.astype(F)))

        s.add("skin", fn, (-1.8, -1.15, -2.35) if bare else (-1.0, -1.15, -1.85), (1.8 if bare else 1.0, 1.2, 1.2), h, col, dict(kind="skin"))
        # eyes
        for sd in (1, -1):
            c = s.eyec(sd)
            n = 120
            th = np.linspace(0, np.pi, n // 2)
            ph = np.linspace(0, 2 * np.pi, n + 1)[:-1]
            T, PH = np.meshgrid(th, ph, indexing="ij")
            r = s.ER
            gx, gz = s.p["gaze"]
            cam = s.R.T @ s.T.T @ np.array([0, -1, 0.03])
            cam = cam / -cam[1]
            k_ = s.p["look"]
            g = np.array([gx + k_ * cam[0] - sd * 0.03, -1, gz + k_ * cam[2] - 0.01])
            g /= np.linalg.norm(g)
            ax1 = np.cross([0, 0, 1], g)
            ax1 /= np.linalg.norm(ax1)
            ax2 = np.cross(g, ax1)
            D = np.cos(T)[..., None] * g + np.sin(T)[..., None] * (np.cos(PH)[..., None] * ax1 + np.sin(PH)[..., None] * ax2)
            P = (c + D * r).reshape(-1, 3)
            idx = np.arange(len(P)).reshape(T.shape)
            a, b = idx[:-1], idx[1:]
            Q = np.stack([a, np.roll(a, -1, 1), np.roll(b, -1, 1), b], -1).reshape(-1, 4)
            rr = (np.sin(T) * r).ravel()
            fwd = np.cos(T).ravel() > 0
            C = np.tile(srgb("#e9e0d2"), (len(P), 1))
            ir = 0.104 if s.f else 0.094
            k = np.clip((ir - rr) / 0.008 + 0.5, 0, 1) * fwd
            C = C * (1 - k[:, None]) + srgb("#2a160d") * k[:, None]
            k = np.clip((ir * 0.80 - rr) / 0.02, 0, 1) * fwd * np.clip(-D[..., 2].ravel() * 6 + 0.3, 0, 1)
            C = C * (1 - k[:, None]) + srgb("#6b3a1c") * k[:, None]
            k = np.clip((ir * 0.45 - rr) / 0.008 + 0.5, 0, 1) * fwd
            C = C * (1 - k[:, None]) + srgb("#0b0605") * k[:, None]
            s.parts.append(("eye", s.wor(P), Q.astype(np.int32), C, dict(kind="eye")))
            hp = c + (g * r + ax2 * 0.045 * (1 if ax2[2] > 0 else -1) + np.array([-0.035, 0, 0])) * 1.0
            s.parts.append(("glint", s.wor([hp]), None, None, dict(kind="glint", r=0.017)))

    def write(s, d):
        os.makedirs(d, exist_ok=True)
        man = []
        for i, (n, P, Q, C, m) in enumerate(s.parts):
            if Q is None:
                man.append(dict(pos=[float(v) for v in np.ravel(P @ s.T.T)], **m))
                continue
            fn = f"{d}/{i:02d}.bin"
            save(fn, np.asarray(P, F) @ s.T.T, Q, C)
            man.append(dict(file=fn, name=n, **m))
        fp = s.wor([[-0.285, -0.68, 0], [0.285, -0.68, 0], [0, -0.80, s.zm]]) @ s.T.T
        with open(d + "/m.json", "w") as f:
            json.dump(dict(parts=man, focus=[[float(q) for q in r] for r in fp]), f)
