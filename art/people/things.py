"""Glasses, jewels and whatever a hand holds."""

from solids import *
from parts import ball, tubepart
from clothes import colof


def glasses(s):
    g = s.p["glasses"]
    if not g:
        return
    st = g.get("shape", "round")
    c = g.get("c", "#2a1a12")
    r = g.get("r", 0.018)
    kind = g.get("k", "plastic")
    ex = s.p["ex"] * s.p["fw"] ** 0.5 + 0.015
    a, b, q = {"round": (0.20, 0.195, 2.0), "square": (0.235, 0.185, 4.0), "big": (0.25, 0.23, 3.0), "half": (0.19, 0.12, 3.0)}[st]
    zc = -0.015 if st != "half" else -0.13
    t = np.linspace(0, 2 * np.pi, 49)[:-1]
    Y = lambda x: -0.80 + 0.42 * x * x + (0.0 if st != "half" else -0.03)
    for sd in (1, -1):
        u = a * np.sign(np.cos(t)) * np.abs(np.cos(t)) ** (2 / q)
        v = b * np.sign(np.sin(t)) * np.abs(np.sin(t)) ** (2 / q)
        if st == "big":
            v = np.where(v < 0, v * 1.05, v * 0.9)
            u = u * (1 - 0.12 * (v < 0) * np.abs(v / b))
        x = sd * (ex + u)
        P = np.stack([x, Y(x), zc + v], 1)
        tubepart(s, P, r, c, kind, True)
        C = np.vstack([P, [[sd * ex, Y(ex) - 0.012, zc]]])
        n = len(P)
        Q = np.stack([np.arange(0, n, 2), np.arange(1, n, 2), (np.arange(2, n + 2, 2)) % n, np.full(n // 2, n)], 1)
        s.parts.append(("lens", s.wor(C), Q.astype(np.int32), np.ones((n + 1, 3)), dict(kind="shade" if g.get("dark") else "lens")))
        xo = sd * (ex + a)
        tubepart(
            s,
            [
                (xo, Y(xo), zc + 0.06),
                (sd * 0.655 * s.p["fw"] ** 0.5, -0.42, zc + 0.07),
                (sd * 0.695 * s.p["fw"] ** 0.5, -0.05, zc + 0.06),
                (sd * 0.70 * s.p["fw"] ** 0.5, 0.12, zc + 0.02),
            ],
            r * 0.8,
            c,
            kind,
        )
    xi = ex - a
    tubepart(s, [(-xi, Y(xi), zc + 0.05), (0, Y(0) - 0.03, zc + 0.08), (xi, Y(xi), zc + 0.05)], r, c, kind)


def jewels(s):
    p = s.p
    fw = p["fw"] ** 0.5
    if p.get("ear"):
        for sd in (1, -1):
            if p.get("earring"):
                ball(s, (sd * (0.735 * fw), -0.02, -0.315), 0.050, p["earring"], "metal" if p["earring"] in ("#e0b040",) else "button", True)
    if p.get("pearls"):
        r = 0.42
        for a in np.linspace(-1.2, 1.2, 13):
            x = r * np.sin(a)
            z = -1.33 + 0.20 * (1 - np.cos(a))
            y = np.linspace(-1.2, 0.5, 500).astype(F)
            d = s.torso(np.full(500, x, F), y, np.full(500, z, F)) - 0.05
            i = np.argmax(d < 0)
            ball(s, (x, float(y[i]) - 0.03, z), 0.038, p["pearls"], "button")


def turned(x, z):
    return np.hypot(x, z)


# Things a hand can hold: grip (half the width between the fingers), shape and paint. The thing stands upright in the
# fist, which closes round the origin; the thumb side is up and the sitter's fingers show towards the viewer (-y).
def phone():
    def shape(x, y, z):
        aerial = cap(x, y, z, (0.06, 0.02, 0.45), (0.06, 0.02, 0.82), 0.022)
        return np.minimum(
            box(x, y, z, (0, 0, 0.10), (0.105, 0.075, 0.36), 0.03), np.minimum(aerial, box(x, y, z, (0, -0.075, 0.36), (0.065, 0.012, 0.045), 0.008))
        )

    def paint(C, x, y, z):
        C[(y < -0.07) & (np.abs(x) < 0.065) & (z > 0.315) & (z < 0.405)] = srgb("#8fae6a")
        keys = (np.abs(((x + 0.09) / 0.06) % 1 - 0.5) < 0.30) & (np.abs((z / 0.055) % 1 - 0.5) < 0.28)
        C[keys & (y < -0.06) & (np.abs(x) < 0.09) & (z > -0.02) & (z < 0.28)] = srgb("#b9b4a8")

    return 0.105, shape, "#23211f", paint, "plastic"


def flask():
    def shape(x, y, z):
        r = np.hypot(x, y)
        return np.minimum(np.maximum(r - 0.135, np.abs(z - 0.06) - 0.30) - 0.01, np.maximum(r - 0.125, np.abs(z - 0.43) - 0.065) - 0.012)

    def paint(C, x, y, z):
        C[z > 0.36] = srgb("#a8302a")
        C[(z < 0.36) & (z > 0.22)] = srgb("#d9b070")
        C[z < -0.10] = srgb("#3c3a12")

    return 0.135, shape, "#7a3c10", paint, "plastic"


def cup():
    def shape(x, y, z):
        return np.maximum(np.hypot(x, y) - 0.12 - 0.06 * np.clip(z + 0.1, 0, 1), np.abs(z - 0.08) - 0.17) - 0.015

    def paint(C, x, y, z):
        C[(np.abs(z - 0.19) < 0.012) | (np.abs(z - 0.02) < 0.008)] = srgb("#27458f")
        C[(z > 0.235) & (np.hypot(x, y) < 0.11)] = srgb("#6a3c14")

    return 0.12, shape, "#e8e4da", paint, "plastic"


def scroll():
    def shape(x, y, z):
        r = np.hypot(x, y)
        roll = np.maximum(r - 0.095 - 0.006 * np.abs(np.sin(np.arctan2(y, x) * 0.5)), np.abs(z - 0.14) - 0.46) - 0.008
        return np.minimum(roll, np.maximum(r - 0.045 - 0.02 * (np.abs(z - 0.14) > 0.53), np.abs(z - 0.14) - 0.58) - 0.012)

    def paint(C, x, y, z):
        q = np.abs(z - 0.14)
        C[q < 0.30] = srgb("#3f5f5c")
        C[np.abs(q - 0.30) < 0.015] = srgb("#c9a24a")
        C[q > 0.475] = srgb("#4a1c10")
        C[np.abs(z - 0.02) < 0.018] = srgb("#a8302a")

    return 0.10, shape, "#d8c49a", paint, "cloth"


def fan():
    def shape(x, y, z):
        a, r = np.arctan2(x, z + 0.15), np.hypot(x, z + 0.15)
        return np.maximum(np.maximum(np.abs(y + 0.012 * np.sin(a * 40)) - 0.012, r - 0.60), np.maximum(np.abs(a) - 0.80, 0.05 - r))

    def paint(C, x, y, z):
        a, r = np.arctan2(x, z + 0.15), np.hypot(x, z + 0.15)
        C[r < 0.28] = srgb("#7a4a24")
        C[(r > 0.32) & (np.abs(r - 0.46 + 0.035 * np.sin(a * 7)) < 0.024)] = srgb("#5a6a50")

    return 0.03, shape, "#e2cfa0", paint, "cloth"


def book():
    def shape(x, y, z):
        return box(x, y, z, (-0.10, 0.0, 0.22), (0.24, 0.045, 0.34), 0.015)

    def paint(C, x, y, z):
        C[(np.abs(x + 0.10) > 0.215) | (np.abs(z - 0.22) > 0.315)] = srgb("#e4dac0")
        C[(y < -0.035) & (np.abs(x + 0.14) < 0.06) & (z > 0.22) & (z < 0.48)] = srgb("#e8dcc0")
        C[(y < -0.035) & (np.abs(x + 0.14) < 0.03) & (z > 0.26) & (z < 0.44) & (np.sin(z * 90) > 0)] = srgb("#3a2a20")

    return 0.045, shape, "#2c4a6a", paint, "cloth"


def letter():
    def shape(x, y, z):
        return box(x, y, z, (-0.12, 0.0, 0.26), (0.33, 0.012, 0.22), 0.008)

    def paint(C, x, y, z):
        C[(x > 0.05) & (x < 0.15) & (z > 0.34) & (z < 0.45)] = srgb("#b03a2c")
        C[(np.abs(x + 0.20) < 0.13) & (np.abs(((z - 0.05) / 0.08) % 1 - 0.5) < 0.14) & (z > 0.16) & (z < 0.36)] = srgb("#4a4a5a")
        C[(np.abs(x + 0.12) > 0.30) | (np.abs(z - 0.26) > 0.19)] = srgb("#c85a4a")

    return 0.02, shape, "#ece4d0", paint, "cloth"


def lens():
    def shape(x, y, z):
        ring = np.hypot(np.hypot(x, z - 0.50) - 0.20, y) - 0.028
        return np.minimum(ring, cap(x, y, z, (0, 0, -0.25), (0, 0, 0.28), 0.045, 0.03))

    def paint(C, x, y, z):
        C[z > 0.24] = srgb("#c8a050")

    return 0.045, shape, "#3a1c10", paint, "plastic"


def camera():
    def shape(x, y, z):
        body = np.minimum(box(x, y, z, (-0.20, 0, 0.16), (0.34, 0.09, 0.20), 0.03), box(x, y, z, (-0.22, 0, 0.38), (0.12, 0.07, 0.06), 0.02))
        return np.minimum(body, np.maximum(np.hypot(x + 0.22, z - 0.15) - 0.14, np.abs(y + 0.12) - 0.12) - 0.01)

    def paint(C, x, y, z):
        C[(z > 0.28) & (y > -0.12)] = srgb("#b8b4a8")
        C[(y < -0.22) & (np.hypot(x + 0.22, z - 0.15) < 0.10)] = srgb("#3a4a6a")
        C[(y < -0.22) & (np.hypot(x + 0.25, z - 0.19) < 0.03)] = srgb("#dfe8f0")

    return 0.09, shape, "#1c1a18", paint, "plastic"


def flower():
    heads = [(0, 0.0, 0.52, 0.13), (-0.17, -0.02, 0.42, 0.11), (0.15, -0.03, 0.40, 0.11), (-0.03, -0.08, 0.33, 0.10)]

    def shape(x, y, z):
        d = cap(x, y, z, (0, 0, -0.3), (0, 0, 0.3), 0.03, 0.05)
        for cx, cy, cz, r in heads:
            a = np.arctan2(z - cz, x - cx)
            d = np.minimum(d, ell(x, y, z, (cx, cy, cz), (r, r * 0.8, r)) - 0.014 * np.sin(a * 5 + turned(x - cx, z - cz) * 50))
        return d

    def paint(C, x, y, z):
        for i, (cx, cy, cz, r) in enumerate(heads):
            near = np.sqrt((x - cx) ** 2 + (y - cy) ** 2 + (z - cz) ** 2) < r + 0.03
            C[near] = srgb(["#c8304a", "#f0d8d0", "#e8a83c", "#d86a80"][i])

    return 0.05, shape, "#4a6a34", paint, "cloth"


def brush():
    def shape(x, y, z):
        return np.minimum(cap(x, y, z, (0, 0, -0.3), (0, 0, 0.46), 0.030), cap(x, y, z, (0, 0, 0.46), (0, 0, 0.64), 0.045, 0.006))

    def paint(C, x, y, z):
        C[z > 0.43] = srgb("#d8c8a8")
        C[z > 0.54] = srgb("#1a1614")

    return 0.03, shape, "#b08a4a", paint, "cloth"


def fruit():
    def shape(x, y, z):
        return np.minimum(sph(x, y, z, (0, -0.03, 0.22), 0.19), cap(x, y, z, (0, -0.03, 0.38), (0.03, -0.03, 0.48), 0.014))

    def paint(C, x, y, z):
        C[z > 0.415] = srgb("#3a4a1c")

    return 0.10, shape, "#c8442a", paint, "plastic"


def pot():
    """a small blue and white jar"""

    def shape(x, y, z):
        r = np.hypot(x, y)
        wall = np.interp(z, [-0.16, -0.10, 0.06, 0.22, 0.33, 0.38, 0.46], [0.10, 0.13, 0.20, 0.21, 0.12, 0.09, 0.12]).astype(F)
        return np.maximum((r - wall) * 0.8, np.abs(z - 0.15) - 0.31) - 0.008

    def paint(C, x, y, z):
        a = np.arctan2(x, -y)
        vine = np.abs(z - 0.16 - 0.05 * np.sin(a * 5)) < 0.016
        leaf = np.hypot(((a * 5 / np.pi) % 1 - 0.5) * 0.13, z - 0.16) < 0.036
        C[vine | leaf | (np.abs(z - 0.30) < 0.010) | (np.abs(z - 0.02) < 0.010)] = srgb("#27458f")

    return 0.15, shape, "#e4e8e6", paint, "plastic"


def casket():
    def shape(x, y, z):
        return np.minimum(box(x, y, z, (-0.10, 0, 0.22), (0.30, 0.16, 0.17), 0.02), box(x, y, z, (-0.10, -0.16, 0.24), (0.035, 0.02, 0.05), 0.01))

    def paint(C, x, y, z):
        u, v = ((x + 5) / 0.085) % 1 - 0.5, ((z + 5) / 0.085) % 1 - 0.5
        C[np.abs(np.abs(u) + np.abs(v) - 0.42) < 0.07] *= 0.55  # brocade: a net of lozenges with a small flower in each
        C[np.hypot(u, v) < 0.15] = C[0] * 0.4 + srgb("#c8a050") * 0.6
        C[(np.abs(np.abs(x + 0.10) - 0.285) < 0.014) | (np.abs(np.abs(z - 0.22) - 0.155) < 0.014)] = srgb("#b08a3c")
        C[np.abs(z - 0.29) < 0.012] = srgb("#1a1410")
        C[(y < -0.165) & (np.abs(x + 0.10) < 0.045)] = srgb("#e8e0cc")

    return 0.14, shape, "#27406a", paint, "silk"


def abacus():
    def shape(x, y, z):
        edge = np.maximum(np.abs(box(x, 0 * y, z, (-0.12, 0, 0.24), (0.36, 1, 0.22), 0.02)) - 0.03, np.abs(y) - 0.04)
        bar = box(x, y, z, (-0.12, 0, 0.32), (0.34, 0.03, 0.014), 0.005)
        u = ((x + 5) / 0.11) % 1 - 0.5
        v = ((z + 5) / 0.068) % 1 - 0.5
        beads = np.sqrt((u * 0.11) ** 2 + (v * 0.068 * 1.4) ** 2 + (y * 1.1) ** 2) - 0.043
        gap = ((z > 0.16) & (z < 0.23)) | ((z > 0.38) & (z < 0.42)) | (np.abs(z - 0.24) > 0.19) | (np.abs(x + 0.12) > 0.33)
        return np.minimum(np.minimum(edge, bar), np.where(gap, np.maximum(beads, 0.02), beads))

    def paint(C, x, y, z):
        C[np.abs(box(x, 0 * y, z, (-0.12, 0, 0.24), (0.36, 1, 0.22), 0.02)) < 0.04] = srgb("#4a2412")

    return 0.04, shape, "#b8743c", paint, "plastic"


def radio():
    def shape(x, y, z):
        return np.minimum(box(x, y, z, (-0.08, 0, 0.20), (0.22, 0.08, 0.28), 0.03), cap(x, y, z, (0.10, 0.03, 0.46), (0.22, 0.03, 0.92), 0.012))

    def paint(C, x, y, z):
        C[(y < -0.06) & (z < 0.24) & (np.sin(x * 130) > 0.1) & (np.sin(z * 130) > 0.1)] = srgb("#2a2420")
        C[(y < -0.06) & (z > 0.30) & (z < 0.42) & (np.abs(x + 0.08) < 0.17)] = srgb("#e8dcb8")
        C[z > 0.50] = srgb("#c8ccd0")

    return 0.08, shape, "#a8342a", paint, "plastic"


def microphone():
    def shape(x, y, z):
        return np.minimum(cap(x, y, z, (0, 0, -0.25), (0, 0, 0.34), 0.045, 0.065), sph(x, y, z, (0, 0, 0.44), 0.105))

    def paint(C, x, y, z):
        C[z > 0.36] = srgb("#a8acb0")

    return 0.055, shape, "#1c1a1a", paint, "plastic"


def ball_of_leather():
    def shape(x, y, z):
        return sph(x, y, z, (-0.10, 0.05, 0.34), 0.36)

    def paint(C, x, y, z):
        x, y, z = x + 0.10, y - 0.05, z - 0.34
        C[(np.abs(x) < 0.012) | (np.abs(z) < 0.012) | (np.abs(np.hypot(x - 0.42, z) - 0.28) < 0.012) | (np.abs(np.hypot(x + 0.42, z) - 0.28) < 0.012)] = srgb(
            "#1c1410"
        )

    return 0.14, shape, "#c8642c", paint, "leather"


def chisel():
    def shape(x, y, z):
        return np.minimum(cap(x, y, z, (0, 0, -0.22), (0, 0, 0.20), 0.055), box(x, y, z, (0, 0, 0.40), (0.045, 0.014, 0.22), 0.006))

    def paint(C, x, y, z):
        C[z > 0.22] = srgb("#9aa0a6")

    return 0.055, shape, "#a8703c", paint, "plastic"


def watch():
    """a pocket watch on its chain"""

    def shape(x, y, z):
        case = np.maximum(np.hypot(x, z - 0.30) - 0.19, np.abs(y) - 0.035) - 0.012
        return np.minimum(case, np.hypot(np.hypot(x, z - 0.55) - 0.045, y) - 0.014)

    def paint(C, x, y, z):
        r = np.hypot(x, z - 0.30)
        C[(y < -0.03) & (r < 0.155)] = srgb("#f0ead8")
        hour = (np.abs((np.arctan2(x, z - 0.30) * 6 / np.pi) % 1 - 0.5) > 0.40) & (r > 0.115) & (r < 0.145)
        C[(y < -0.03) & (hour | ((np.abs(x) < 0.010) & (z > 0.30) & (z < 0.41)) | ((np.abs(z - 0.30) < 0.010) & (x > 0) & (x < 0.08)))] = srgb("#14100e")

    return 0.06, shape, "#d8a840", paint, "plastic"


def cigar():
    def shape(x, y, z):
        return cap(x, y, z, (0, 0, -0.05), (-0.08, -0.02, 0.56), 0.050)

    def paint(C, x, y, z):
        C[z > 0.52] = srgb("#f0805a")
        C[np.abs(z - 0.26) < 0.04] = srgb("#d8a83c")

    return 0.045, shape, "#7a4a24", paint, "cloth"


def jade():
    """a pierced disc"""

    def shape(x, y, z):
        r = np.hypot(x, z - 0.32)
        return np.maximum(np.abs(r - 0.15) - 0.09, np.abs(y) - 0.03) - 0.012

    def paint(C, x, y, z):
        C[:] = C * (1 + 0.35 * noise(x * 2, y, z * 2, 6.0))[:, None]

    return 0.05, shape, "#7fa884", paint, "plastic"


THINGS = dict(phone=phone, flask=flask, cup=cup, scroll=scroll, fan=fan, book=book, letter=letter, lens=lens, camera=camera, flower=flower)
THINGS.update(brush=brush, fruit=fruit, pot=pot, casket=casket, abacus=abacus, radio=radio, microphone=microphone, ball=ball_of_leather)


def cigarette():
    def shape(x, y, z):
        return cap(x, y, z, (0, 0, -0.05), (0, 0, 0.36), 0.022)

    def paint(C, x, y, z):
        C[z < 0.16] = srgb("#c88a4a")
        C[z > 0.345] = srgb("#f07a40")

    return 0.03, shape, "#f0ece4", paint, "cloth"


def seal():
    """a seal of soapstone with a lion on top"""

    def shape(x, y, z):
        lion = smin(ell(x, y, z, (0, 0, 0.46), (0.10, 0.08, 0.08)), sph(x, y, z, (-0.06, -0.02, 0.55), 0.062), 0.03)
        return smin(box(x, y, z, (0, 0, 0.16), (0.10, 0.10, 0.24), 0.02), lion, 0.02)

    def paint(C, x, y, z):
        C[:] = C * (1 + 0.25 * noise(x, y, z * 0.6, 5.0))[:, None]
        C[z < -0.05] = srgb("#b02a20")

    return 0.11, shape, "#d8a050", paint, "plastic"


def hoop():
    """an embroidery frame with a flower on it"""

    def shape(x, y, z):
        r = np.hypot(x + 0.10, z - 0.34)
        return np.minimum(np.hypot(r - 0.30, y) - 0.026, np.maximum(r - 0.30, np.abs(y) - 0.008))

    def paint(C, x, y, z):
        u, v = x + 0.10, z - 0.36
        r, a = np.hypot(u, v), np.arctan2(v, u)
        C[(np.abs(u + 0.02 + v * 0.3) < 0.012) & (v < 0)] = srgb("#5a7a4a")
        C[r < 0.12 * (0.6 + 0.4 * np.abs(np.cos(2.5 * a)))] = srgb("#c8486a")
        C[r < 0.03] = srgb("#e8c050")
        C[np.hypot(x + 0.10, z - 0.34) > 0.275] = srgb("#a8743c")

    return 0.04, shape, "#f0e8d8", paint, "cloth"


def gavel():
    def shape(x, y, z):
        return np.minimum(
            cap(x, y, z, (0, 0, -0.28), (0, 0, 0.40), 0.035),
            np.maximum(np.hypot(y, z - 0.46) - 0.115 - 0.02 * (np.abs(np.abs(x) - 0.17) < 0.03), np.abs(x) - 0.23) - 0.012,
        )

    def paint(C, x, y, z):
        C[np.abs(x) < 0.03] = np.where((z > 0.36)[np.abs(x) < 0.03][:, None], srgb("#c8a050"), C[np.abs(x) < 0.03])

    return 0.04, shape, "#6a341c", paint, "plastic"


def sword():
    """sheathed, held by the scabbard with the hilt up"""

    def shape(x, y, z):
        blade = box(x, y, z, (0, 0, 0.0), (0.055, 0.03, 0.46), 0.02)
        guard = box(x, y, z, (0, 0, 0.49), (0.12, 0.045, 0.025), 0.015)
        return np.minimum(np.minimum(blade, guard), np.minimum(cap(x, y, z, (0, 0, 0.50), (0, 0, 0.78), 0.035), sph(x, y, z, (0, 0, 0.82), 0.06)))

    def paint(C, x, y, z):
        C[(np.abs(z - 0.40) < 0.025) | (np.abs(z - 0.24) < 0.015) | (np.abs(z - 0.49) < 0.04) | (z > 0.765)] = srgb("#c8a050")
        C[(z > 0.53) & (z < 0.765) & (np.sin(z * 120 + x * 60) > 0)] = srgb("#8c2a20")

    return 0.055, shape, "#2a1614", paint, "plastic"


def mirror():
    """the back of a bronze mirror on a silk cord"""

    def shape(x, y, z):
        r = np.hypot(x, z - 0.36)
        rim = np.maximum(np.abs(r - 0.265) - 0.022, np.abs(y) - 0.045)
        return (
            np.minimum(np.minimum(rim, np.maximum(r - 0.27, np.abs(y) - 0.022)), sph(x, y, z, (0, -0.02, 0.36), 0.05))
            - 0.006
            + 0.010 * (np.abs(np.sin(r * 48)) < 0.3) * (y < 0)
        )

    def paint(C, x, y, z):
        r, a = np.hypot(x, z - 0.36), np.arctan2(z - 0.36, x)
        C[(r > 0.10) & (r < 0.17) & (np.sin(a * 8) > 0.2)] = srgb("#a8b48a")
        C[(r > 0.19) & (r < 0.235) & (np.sin(a * 26) > 0.1)] = srgb("#a8b48a")

    return 0.05, shape, "#5a7058", paint, "plastic"


def ink():
    """an ink stick with gilt characters"""

    def shape(x, y, z):
        return box(x, y, z, (0, 0, 0.20), (0.10, 0.05, 0.30), 0.025)

    def paint(C, x, y, z):
        edge = (np.abs(np.abs(x) - 0.075) < 0.008) | (np.abs(np.abs(z - 0.20) - 0.265) < 0.008)
        signs = (np.abs(x) < 0.045) & (np.abs(((z - 0.02) / 0.10) % 1 - 0.5) < 0.36) & (np.sin(x * 150) * np.sin(z * 170) > -0.1)
        C[(y < -0.04) & (edge | signs) & (z > 0.0)] = srgb("#d8b050")

    return 0.09, shape, "#1a1818", paint, "plastic"


def bottle():
    """a snuff bottle with a coral stopper"""

    def shape(x, y, z):
        body = ell(x, y, z, (0, 0, 0.24), (0.17, 0.10, 0.21))
        return smin(np.minimum(body, cap(x, y, z, (0, 0, 0.40), (0, 0, 0.48), 0.05)), sph(x, y, z, (0, 0, 0.53), 0.055), 0.01)

    def paint(C, x, y, z):
        C[(np.hypot(x + 0.02, z - 0.22) < 0.07) | (np.abs(np.hypot(x - 0.03, z - 0.28) - 0.10) < 0.012)] = srgb("#3a6a5a")
        C[z > 0.49] = srgb("#c8402c")

    return 0.09, shape, "#e8dcc0", paint, "plastic"


def stone():
    def shape(x, y, z):
        return ell(x, y, z, (0, 0, 0.22), (0.24, 0.18, 0.22)) - 0.05 * noise(x, y, z, 4.0)

    def paint(C, x, y, z):
        C[:] = C * (1 + 0.9 * np.sin(z * 26 + 3 * noise(x, y, z, 3.0)) * 0.4)[:, None]

    return 0.13, shape, "#a8583a", paint, "plastic"


def coin():
    """a bronze coin with its square hole, larger than life"""

    def shape(x, y, z):
        r, hole = np.hypot(x, z - 0.30), np.maximum(np.abs(x), np.abs(z - 0.30))
        relief = ((r > 0.175) | (hole < 0.075)) * 0.012
        return np.maximum(np.maximum(r - 0.21, 0.05 - hole), np.abs(y) - 0.022 - relief) - 0.006

    def paint(C, x, y, z):
        u, v = x, z - 0.30
        signs = (np.abs(np.hypot(u, v) - 0.125) < 0.035) & ((np.abs(u) < 0.035) | (np.abs(v) < 0.035)) & (np.sin(u * 190) * np.sin(v * 190) > -0.15)
        C[signs | (np.hypot(u, v) > 0.175)] = srgb("#d0a85a")

    return 0.05, shape, "#7a5a30", paint, "plastic"


def bell():
    """a small bronze bell with its studs"""

    def shape(x, y, z):
        wide = 0.15 + 0.10 * np.clip((0.46 - z) / 0.42, 0, 1)
        body = np.maximum(np.hypot(x / wide, y / (wide * 0.75)) * wide - wide, np.abs(z - 0.25) - 0.21) * 0.8
        return np.minimum(np.minimum(body, cap(x, y, z, (0, 0, 0.44), (0, 0, 0.64), 0.035)), np.hypot(np.hypot(x, z - 0.68) - 0.05, y) - 0.018)

    def paint(C, x, y, z):
        C[(np.abs((x / 0.07) % 1 - 0.5) < 0.24) & (np.abs((z / 0.07) % 1 - 0.5) < 0.24) & (z > 0.20) & (z < 0.43) & (np.abs(x) > 0.04)] = srgb("#9ab088")
        C[np.abs(z - 0.17) < 0.012] = srgb("#9ab088")

    return 0.13, shape, "#4f6a50", paint, "plastic"


def lamp():
    """a storm lantern, lit"""

    def shape(x, y, z):
        r = np.hypot(x, y)
        tank = np.maximum(r - 0.155, np.abs(z - 0.10) - 0.05) - 0.012
        glass = r - 0.115 - 0.030 * np.cos(np.clip((z - 0.31) * 9, -1.6, 1.6))
        glass = np.maximum(glass, np.abs(z - 0.31) - 0.16)
        cap_ = np.maximum(r - 0.12 + 0.35 * np.clip(z - 0.47, 0, 1), np.abs(z - 0.52) - 0.05) - 0.01
        frame = np.hypot(np.abs(np.abs(x) - 0.185 + 0.5 * np.clip(z - 0.42, 0, 1) ** 2), y) - 0.016
        frame = np.maximum(frame, np.abs(z - 0.32) - 0.24)
        return np.minimum(np.minimum(tank, glass), np.minimum(cap_, frame))

    def paint(C, x, y, z):
        lit = (np.hypot(x, y) < 0.152) & (np.abs(z - 0.31) < 0.15) & (np.abs(x) < 0.165)
        glow = np.clip(1 - np.hypot(x / 0.16, (z - 0.27) / 0.20), 0, 1)[:, None]
        C[lit] = (srgb("#f0a040") * (1 - glow) + np.array((1.6, 1.35, 0.8)) * glow)[lit]

    return 0.13, shape, "#6a2a20", paint, "plastic"


THINGS.update(lamp=lamp)
THINGS.update(sword=sword, mirror=mirror, ink=ink, bottle=bottle, stone=stone, coin=coin, bell=bell)
THINGS.update(chisel=chisel, watch=watch, cigar=cigar, jade=jade, cigarette=cigarette, seal=seal, hoop=hoop, gavel=gavel)
SLEEVES = dict(leather="leather", suit="wool", cardigan="knit", turtle="knit", qipao="silk", down="nylon", raincoat="nylon", coat="wool")


def prop(s):
    """a hand with something in it, in the lower corner"""
    p = s.p
    if not p.get("prop"):
        return
    grip, shape, colour, paint, surface = THINGS[p["prop"]]()
    side = p.get("side", 1)
    centre = (np.array(p.get("at", (side * 0.74, -0.92, -1.56))) @ s.T).astype(F)  # where it stands however the body turns
    lean = p.get("tip", 0.18)
    grow = 1.3

    def inside(x, y, z):
        x, y, z = x - centre[0], y - centre[1], z - centre[2]
        x, y = x * s.T[0, 0] + y * s.T[0, 1], x * s.T[1, 0] + y * s.T[1, 1]
        x, y, z = x * side / grow, y / grow, z / grow
        return x * np.cos(lean) - z * np.sin(lean), y, x * np.sin(lean) + z * np.cos(lean)

    w = grip + 0.035

    def hand(x, y, z):
        x, y, z = inside(x, y, z)
        d = ell(x, y, z, (0.05, 0.07, -0.01), (grip + 0.09, 0.10, 0.17))
        for i in range(4):
            h = 0.125 - 0.088 * i
            joints = [(w + 0.045, 0.02, h), (w + 0.02, -0.11, h), (0.03, -w - 0.035, h - 0.01), (-0.5 * w, -w - 0.02, h - 0.012)]
            d = smin(d, tube(x, y, z, joints, [0.052, 0.050, 0.047, 0.040], 0.03), 0.018)
        d = smin(d, tube(x, y, z, [(0.03, 0.10, 0.10), (-w, 0.02, 0.14), (-w * 0.9, -0.10, 0.19)], [0.06, 0.055, 0.045], 0.03), 0.03)
        return smin(d, cap(x, y, z, (0.06, 0.10, -0.05), (0.16, 0.16, -0.5), 0.095, 0.10), 0.06)

    def hand_colour(P):
        return np.clip(np.tile(srgb(p["skin"]), (len(P), 1)) * (1 + 0.04 * fbm(*P.T.astype(F), 7.0))[:, None], 0, 1)

    def cuff(x, y, z):
        arm = cap(*inside(x, y, z), (0.12, 0.13, -0.28), (0.34, 0.28, -1.2), 0.155, 0.24)
        return smax(arm, -cap(*inside(x, y, z), (0.06, 0.10, -0.05), (0.14, 0.15, -0.34), 0.115, 0.11), 0.03) - 0.012 * noise(x, y, z, 6.0)

    def thing_colour(P):
        C = np.tile(srgb(p.get("propc") or colour), (len(P), 1))
        paint(C, *inside(*P.T.astype(F)))
        return np.clip(C, 0, 1)

    s.add("hand", hand, centre - 0.95, centre + 0.95, 0.012, hand_colour, dict(kind="skin"))
    if p["cloth"] != "singlet":
        s.add(
            "cuff",
            cuff,
            centre - 1.3,
            centre + 1.0,
            0.02,
            colof(p.get("over") or p["cc"], 0.08),
            dict(kind=p.get("fabric") or SLEEVES.get(p["cloth"], "cloth")),
        )
    s.add("thing", lambda x, y, z: shape(*inside(x, y, z)) * grow, centre - 1.2, centre + 1.2, 0.012, thing_colour, dict(kind=surface))
