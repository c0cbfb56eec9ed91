"""瓷器: thrown shapes, painted or glazed."""

from base import *
import creatures as cr
from drawing import put
from sitters import big_cat, old_master

SHAPES = {
    '梅瓶': [
        (0.50, 0),
        (0.54, 0.03),
        (0.56, 0.30),
        (0.70, 0.85),
        (0.93, 1.45),
        (1.06, 1.95),
        (1.00, 2.35),
        (0.72, 2.62),
        (0.37, 2.74),
        (0.29, 2.84),
        (0.30, 2.94),
        (0.40, 3.01),
    ],
    '玉壶春瓶': [
        (0.42, 0),
        (0.46, 0.03),
        (0.46, 0.10),
        (0.72, 0.36),
        (0.84, 0.74),
        (0.68, 1.16),
        (0.38, 1.56),
        (0.24, 1.95),
        (0.22, 2.20),
        (0.30, 2.44),
        (0.44, 2.55),
    ],
    '观音瓶': [
        (0.44, 0),
        (0.48, 0.03),
        (0.46, 0.30),
        (0.56, 0.9),
        (0.72, 1.4),
        (0.77, 1.74),
        (0.62, 2.02),
        (0.37, 2.18),
        (0.32, 2.34),
        (0.36, 2.50),
        (0.50, 2.60),
    ],
    '赏瓶': [
        (0.46, 0),
        (0.50, 0.04),
        (0.54, 0.14),
        (0.86, 0.48),
        (0.93, 0.86),
        (0.78, 1.20),
        (0.44, 1.42),
        (0.33, 1.60),
        (0.30, 2.05),
        (0.34, 2.42),
        (0.46, 2.58),
    ],
    '大罐': [
        (0.62, 0),
        (0.66, 0.03),
        (0.68, 0.20),
        (0.92, 0.62),
        (1.12, 1.10),
        (1.10, 1.48),
        (0.86, 1.76),
        (0.62, 1.84),
        (0.58, 1.90),
        (0.58, 2.04),
        (0.64, 2.08),
    ],
    '小罐': [(0.50, 0), (0.54, 0.04), (0.62, 0.18), (0.90, 0.56), (0.98, 0.92), (0.84, 1.24), (0.58, 1.38), (0.54, 1.44), (0.60, 1.52)],
    '水盂': [(0.40, 0), (0.43, 0.04), (0.62, 0.12), (0.86, 0.38), (0.88, 0.66), (0.70, 0.90), (0.46, 0.98), (0.44, 1.04)],
}
PAL = {
    '青花': ((0.05, 0.11, 0.38), (0.25, 0.38, 0.74), None, None),
    '黑花': ((0.055, 0.030, 0.022), (0.10, 0.058, 0.040), None, None),
    '粉彩': ((0.42, 0.20, 0.22), (0.93, 0.62, 0.66), (0.45, 0.66, 0.42), [(0.93, 0.62, 0.66), (0.96, 0.80, 0.45), (0.70, 0.62, 0.86)]),
}


def cobalt(t, spots=1.0, seed=3):
    """Cobalt gathers in darker spots."""
    n = fbm(*t.shape[:2], 60, 5, 0.6, seed)
    d = np.clip((t.max(2) - t.min(2)) * 2.2, 0, 1)
    return np.clip(t * (1 - (d * np.clip(n - 0.42, 0, 1) * spots)[..., None] * np.array((0.9, 0.8, 0.45))), 0, 1)


def glazed(deep, light, rough=0.12, crackle=0, noise=3.0):
    """One-colour glaze: pale where it runs thin over edges, deep where it pools in the cuts."""
    m = Mat('glaze', rough=rough, spec=0.55, coat=1.0, coatr=0.03)
    k = m.ramp(m.curve(), [(0.44, deep), (0.50, tuple(0.45 * a + 0.55 * b for a, b in zip(deep, light))), (0.56, light)])
    k = m.mix(1.0, k, m.ramp(m.noise(noise, 4), [(0.3, 0.86), (0.7, 1.08)]), 'MULTIPLY')
    if crackle:
        k = m.mix(
            m.math('MULTIPLY', m.math('SUBTRACT', 1.0, m.ramp(m.cells(crackle, jitter=0.08), [(0.0, 0.0), (0.02, 1.0)])), 0.4), k, tuple(x * 0.45 for x in deep)
        )
    m.set(base=k)
    m.bump(m.noise(3, 2), 0.05, 0.05)
    return m


def height(m):
    z = m.nt.nodes.new('ShaderNodeSeparateXYZ')
    m.nt.links.new(m.coord('Generated'), z.inputs[0])
    return z.outputs[2]


def pot(prof, mat, inside=None, thick=0.045, inner=None, relief=None, amp=0.02, seg=220, shape=None, n=None):
    """Wall, rounded lip and inside of anything open; inner: how many profile points the inside follows."""
    p = spline(prof, 14)
    k = inner if inner is not None else len(p) * 2 // 3
    q = p[k:][::-1] - np.array((thick, 0))
    lip = np.array([p[-1] + (-0.012, 0.014), p[-1] + (-thick * 0.75, 0.010)])
    lathe(p, mat, seg if relief is None else 900, n=n or (None if relief is None else 420), relief=relief, amp=amp, shape=shape)
    lathe(np.concatenate([p[-1:], lip, np.maximum(q, (0.01, 0))]), inside or mat, 160, shape=shape)
    return p


def bowl(outer, inner, mat, inside, relief_in=None, amp=0.02, shape=None, rim=None, seg=220):
    """outer: profile foot to rim; inner: rim to centre."""
    lathe(spline(outer, 14), mat, seg, shape=shape)
    lathe(spline(inner, 14), inside, seg if relief_in is None else 900, n=None if relief_in is None else 420, relief=relief_in, amp=amp, shape=shape)
    if rim:
        r, z = outer[-1]
        a = np.linspace(0, 2 * math.pi, 181)
        k = np.broadcast_to(shape(a, z) if shape else 1.0, a.shape)
        tube(np.stack([(r - 0.012) * k * np.cos(a), (r - 0.012) * k * np.sin(a), z + 0.006 + 0 * a], 1), 0.017, rim, caps=False, seg=10)


WAN = [(0.40, 0), (0.42, 0.12), (0.46, 0.15), (0.78, 0.30), (1.06, 0.62), (1.20, 1.0), (1.30, 1.20)]
WAN_IN = [(1.30, 1.20), (1.285, 1.215), (1.265, 1.20), (1.165, 1.0), (1.02, 0.64), (0.74, 0.34), (0.3, 0.22), (0.0005, 0.20)]


def banded(prof, kind, motif, line=None, wash=None, spots=0.5, width=2400, frieze=True):
    """Divide the wall by its own shape: foot panels, body, shoulder lappets, neck."""
    p = spline(prof, 14)
    s = np.concatenate([[0], np.cumsum(np.hypot(*np.diff(p, axis=0).T))])
    v, r = s / s[-1], p[:, 0]
    W = width
    H = int(np.clip(W * s[-1] / (2 * math.pi * r.max()), 500, 1500))
    l, w, leaf, fl = PAL[kind]
    line, wash = line or l, wash or w
    bg = (0.80, 0.74, 0.61) if kind == '黑花' else (0.91, 0.93, 0.92)
    c = Canvas(W, H, bg)
    iw = int(np.argmax(r))
    after = [i for i in range(iw, len(r)) if r[i] < 0.70 * r.max()]
    v1 = v[after[0]] if after else 0.93
    v0 = 0.27 if after else 0.08
    Y = lambda a: H * (1 - a)
    for a in (v0, v0 + 0.012, v1, v1 - 0.012, 0.985, 0.03):
        c.line([(0, Y(a)), (W, Y(a))], 4, line)
    if after and frieze:
        panels(c, Y(v0 - 0.012), H * (v0 - 0.045), 18, line, wash, lw=4)
        if 1 - v1 > 0.16:
            ruyi(c, Y(v1 + 0.10), H * 0.095, 12, line, wash, 4)
            panels(c, Y(0.975), H * (0.975 - v1 - 0.115), 12, line, wash, lw=4)
    motif(c, Y(v1 - 0.02), H * (v1 - v0 - 0.04), line, wash)
    t = c.array()
    return cobalt(t, spots) if kind == '青花' else t


def scroll(c, y, h, line, wash):
    n = max(4, 2 * round(c.w / h / 1.5))
    lotus_scroll(c, y + h / 2, h * 0.98, n, min(h * 0.27, c.w / n * 0.36), line, wash, lw=4)


# ------------------------------------------------------------------ painted
def scroll_bowl():
    c = Canvas(2400, 900, WHITE)
    line, wash = (0.07, 0.12, 0.34), (0.34, 0.45, 0.72)
    for y, w in ((845, 5), (862, 5), (42, 5), (58, 5)):
        c.line([(0, y), (2400, y)], w, line)
    lotus_scroll(c, 320, 500, 8, 118, line, wash, lw=5)
    panels(c, 640, 180, 26, line, wash, lw=4)
    t = cobalt(c.array(), 1.1)
    i = Canvas(2400, 700, WHITE)
    i.rect(0, 26, 2400, 6, line)
    i.rect(0, 90, 2400, 5, line)
    fret(i, 42, 36, 60, line, 4)
    i.rect(0, 470, 2400, 6, line)
    bowl(WAN, WAN_IN, porcelain(t, rough=0.14), porcelain(i.array(), rough=0.14))
    return dict(pitch=17)


def yuan_jar():
    line, wash = (0.03, 0.08, 0.33), (0.18, 0.30, 0.68)

    def peonies(c, y, h, l, w):
        W = c.w
        for i in range(-1, 7):
            x = (i + 0.5) * W / 6
            s = 1 if i % 2 else -1
            c.brush(
                [
                    (x - W / 12, y + h * 0.5),
                    (x - W / 24, y + h * (0.5 + 0.34 * s)),
                    (x, y + h * (0.5 + 0.42 * s)),
                    (x + W / 24, y + h * (0.5 + 0.34 * s)),
                    (x + W / 12, y + h * 0.5),
                ],
                14,
                l,
                1,
                (0.0005, 0.01),
            )
            for d in (-1, 1):  # leaves fill the hollow beyond the vine
                for a in (-0.5, 0.1, 0.7):
                    o, m = leafshape(x + W / 12 + d * 8, y + h * (0.5 - 0.16 * s), -s * 1.57 + d * (a + 0.3), h * 0.25, h * 0.05, d * 0.6)
                    c.fill(o, w, 1, l, 5)
            g = rng(i + 5)
            for k in range(13):
                a = k * 2 * math.pi / 13 + 0.2
                o, m = leafshape(
                    x + W * 0.056 * math.cos(a), y + h * 0.5 + h * 0.27 * math.sin(a), a + g.uniform(-0.3, 0.3), h * 0.23, h * 0.055, g.uniform(-0.9, 0.9)
                )
                c.fill(o, w, 1, l, 5)
                c.line(m[:11], 4, l)
            peony(c, x, y + h * 0.5, h * 0.29, l, (w, (0.80, 0.86, 0.93)), i + 5, 5)

    prof = SHAPES['大罐']
    pot(prof, porcelain(banded(prof, '青花', peonies, line, wash, 1.9), rough=0.16), porcelain(None, (0.72, 0.76, 0.74)))
    return dict(pitch=12)


def rose_vase():
    c = Canvas(2400, 1500, (0.94, 0.945, 0.92))
    br = (0.36, 0.26, 0.20)
    for k in range(2):
        x0 = 250 + k * 1200
        c.brush([(x0 - 60, 1330), (x0 + 90, 1060), (x0 + 260, 900), (x0 + 430, 640), (x0 + 600, 480), (x0 + 860, 400)], 40, br, 1, (0.02, 0.8))
        c.brush([(x0 + 260, 900), (x0 + 520, 900), (x0 + 760, 990)], 20, br, 1, (0.02, 0.9))
        c.brush([(x0 + 430, 640), (x0 + 330, 480), (x0 + 380, 300)], 18, br, 1, (0.02, 0.9))
        g = rng(k + 4)
        P = smooth([(x0 + 40, 1130), (x0 + 260, 900), (x0 + 430, 640), (x0 + 600, 480), (x0 + 860, 400)], 12)
        for _ in range(44):
            q = P[int(g.uniform(0, len(P) - 1))] + g.normal(0, 60, 2)
            o, m = leafshape(q[0], q[1], g.uniform(-3.1, 3.1), g.uniform(80, 130), 24, g.uniform(-0.6, 0.6))
            c.fill(o, [(0.42, 0.62, 0.38), (0.58, 0.72, 0.42), (0.30, 0.52, 0.44)][_ % 3], 1, (0.18, 0.34, 0.22), 2.5)
            c.line(m[:10], 2, (0.2, 0.36, 0.22), 0.6)
        for x, y, r, q in ((200, 960, 150, 0), (640, 930, 120, 1), (400, 370, 92, 2), (800, 400, 82, 0)):
            peony(
                c,
                x0 + x,
                y,
                r,
                (0.62, 0.26, 0.34),
                [((0.88, 0.30, 0.46), (0.99, 0.84, 0.86)), ((0.95, 0.66, 0.28), (0.99, 0.93, 0.74)), ((0.62, 0.40, 0.72), (0.94, 0.86, 0.97))][q],
                k * 7 + q,
                2.5,
            )
        cr.bird(c, x0 + 560, 560, 150, (0.22, 0.44, 0.66), (0.95, 0.66, 0.38), (0.12, 0.12, 0.16), 1, 3)
        cr.bird(c, x0 + 330, 700, 120, (0.62, 0.30, 0.30), (0.96, 0.84, 0.58), (0.12, 0.12, 0.16), -1, 3)
        for bx, by in ((x0 + 120, 520), (x0 + 780, 740)):
            for s in (-1, 1):
                c.fill(
                    smooth([(bx, by), (bx + s * 44, by - 52), (bx + s * 70, by - 16), (bx + s * 30, by + 10), (bx + s * 40, by + 46), (bx, by + 16)], 6, True),
                    (0.96, 0.74, 0.24),
                    1,
                    (0.5, 0.25, 0.1),
                    3,
                )
    for y, w in ((1462, 8), (1440, 4), (30, 14)):
        c.line([(0, y), (2400, y)], w, (0.72, 0.50, 0.18))
    prof = SHAPES['观音瓶']
    ruyi(c, 56, 90, 12, (0.55, 0.20, 0.28), (0.93, 0.62, 0.70), 4)
    pot(prof, porcelain(np.roll(c.array(), 480, 1)), porcelain(None, (0.80, 0.82, 0.79)))
    stand(0.50)
    return dict(pitch=8)


def jun_gourd():
    """钧窑: a bottle in the shape of a gourd; the sky-blue glaze runs thin on its lip, copper flushed purple where it liked."""
    m = Mat('jun', rough=0.13, spec=0.55, coat=1.0, coatr=0.04)
    z = height(m)
    k = m.ramp(m.noise(1.3, 5, 0.6, warp=0.8), [(0.34, (0.17, 0.31, 0.52)), (0.52, (0.31, 0.47, 0.66)), (0.70, (0.47, 0.61, 0.74))])
    milk = m.ramp(m.noise(9, 5, 0.7, stretch=(1, 1, 0.35), warp=0.6), [(0.50, 0.0), (0.72, 1.0)])  # it flowed in the kiln
    k = m.mix(m.math('MULTIPLY', milk, 0.40), k, (0.62, 0.72, 0.80))
    flush = m.ramp(m.noise(0.85, 4, 0.55, warp=1.1, stretch=(1, 1, 0.8)), [(0.50, 0.0), (0.60, 1.0)])
    k = m.mix(m.math('MULTIPLY', flush, 0.88), k, m.ramp(m.noise(6, 5, 0.7), [(0.35, (0.20, 0.035, 0.17)), (0.65, (0.44, 0.12, 0.30))]))
    k = m.mix(m.ramp(z, [(0.965, 0.0), (0.995, 1.0)]), k, (0.33, 0.26, 0.14))
    k = m.mix(m.ramp(z, [(0.022, 1.0), (0.040, 0.0)]), k, (0.085, 0.045, 0.025))
    m.set(base=k)
    m.bump(m.noise(3, 2), 0.06, 0.05)
    p = [(0.42, 0), (0.46, 0.03), (0.48, 0.09), (0.74, 0.28), (0.90, 0.66), (0.78, 1.08), (0.46, 1.36), (0.36, 1.50), (0.44, 1.64), (0.56, 1.86)]
    pot([*p, (0.47, 2.12), (0.25, 2.32), (0.18, 2.48), (0.185, 2.62), (0.22, 2.70)], m, inner=190)
    return dict(pitch=9)


def ru_washer():
    """汝窑: the blue of the sky where clouds part, matt as an egg; its crackle is finer and paler than a cicada's wing."""
    m = Mat('ru', rough=0.36, spec=0.42, coat=0.30, coatr=0.30)
    k = m.ramp(m.noise(1.3, 4), [(0.3, (0.335, 0.475, 0.490)), (0.7, (0.395, 0.535, 0.545))])
    k = m.mix(m.ramp(m.curve(), [(0.525, 0.0), (0.585, 1.0)]), k, (0.53, 0.50, 0.44))  # thin on the rim: a breath of pink
    k = m.mix(m.ramp(m.curve(), [(0.42, 0.6), (0.49, 0.0)]), k, (0.25, 0.39, 0.41))
    fine, wide = m.cells(10.5, jitter=0.05), m.cells(5.0, jitter=0.07)
    line = m.math(
        'MAXIMUM', m.math('MULTIPLY', m.ramp(fine, [(0.0, 1.0), (0.016, 0.0)]), 0.45), m.math('MULTIPLY', m.ramp(wide, [(0.0, 1.0), (0.012, 0.0)]), 0.62)
    )
    m.set(base=m.mix(line, k, (0.72, 0.70, 0.60)))
    m.bump(m.noise(3.0, 2), 0.05, 0.05)
    bowl(
        [(0.70, -0.05), (0.74, -0.05), (0.76, 0.00), (0.755, 0.05), (0.90, 0.09), (1.02, 0.20), (1.075, 0.38), (1.09, 0.52)],
        [(1.09, 0.52), (1.075, 0.537), (1.055, 0.52), (1.035, 0.36), (0.96, 0.20), (0.80, 0.125), (0.5, 0.110), (0.0005, 0.108)],
        m,
        m,
    )
    return dict(pitch=27)


def chicken_cup():
    c = Canvas(2400, 900, (0.945, 0.945, 0.915))
    c.c.translate(0, -300)
    c.c.scale(1.25, 1.25)
    ln = (0.16, 0.20, 0.52)
    red, yel, grn, brown = (0.82, 0.20, 0.14), (0.94, 0.78, 0.32), (0.36, 0.60, 0.40), (0.52, 0.30, 0.16)
    for k in range(2):
        x0 = k * 1200
        c.fill(smooth([(x0 + 20, 800), (x0 + 60, 420), (x0 + 130, 380), (x0 + 170, 520), (x0 + 220, 440), (x0 + 280, 800)], 8), (0.30, 0.44, 0.74), 1, ln, 6)
        for x, y, r in ((90, 300, 92), (250, 420, 66)):
            for a in range(6):
                o, m = leafshape(x0 + x + 50 * math.cos(a), y + 50 * math.sin(a), a * 1.05, 130, 26, 0.4)
                c.fill(o, grn, 1, ln, 4)
            peony(c, x0 + x, y, r, ln, (red, (0.96, 0.70, 0.58)), k, 4)
        cr.fowl(c, x0 + 640, 580, 268, ln, (red, yel, grn, (0.20, 0.30, 0.58), (0.86, 0.14, 0.10)), 1, lw=4)
        cr.fowl(c, x0 + 1010, 640, 205, ln, (yel, (0.92, 0.60, 0.28), brown, (0.40, 0.27, 0.24), (0.86, 0.14, 0.10)), -1, True, 4)
        for x, y, f in ((400, 712, 1), (800, 716, -1), (1100, 724, 1)):
            cr.chick(c, x0 + x, y, 62, yel, ln, f, 4)
        for x in (350, 480, 760, 850, 1130):
            for a in (-1.9, -1.5, -1.1):
                o, _ = leafshape(x0 + x, 830, a, 90, 10, 0.2)
                c.fill(o, grn, 1, ln, 3)
    c.c.identity_matrix()
    for y, w in ((700, 6), (36, 6), (50, 4)):
        c.line([(0, y), (2400, y)], w, ln)
    m = porcelain(np.roll(c.array(), 330, 1))
    bowl(
        [(0.62, 0), (0.64, 0.06), (0.70, 0.12), (0.94, 0.34), (1.08, 0.72), (1.18, 1.02)],
        [(1.18, 1.02), (1.16, 1.035), (1.14, 1.02), (1.04, 0.72), (0.90, 0.38), (0.6, 0.18), (0.0005, 0.15)],
        m,
        porcelain(None, (0.83, 0.83, 0.78)),
    )
    return dict(pitch=12)


def landscape_cylinder():
    """Hat stand of late Qing and Republic: pale landscape in thin wash, pierced cloud windows."""
    W, H = 2400, 1350
    a = landscape(W // 2, H, 22, True, 0)
    a = np.concatenate([a[:, W // 4 :], a, a[:, : W // 4]], 1)
    tint = fbm(H, W, 500, 3, 0.5, 8)
    col = mixc(np.ones((H, W, 3)) * np.array((0.72, 0.42, 0.30)), (0.30, 0.52, 0.56), np.clip(tint * 2.4 - 0.7, 0, 1))
    ink = np.clip(1 - a.mean(2), 0, 1)
    ink = np.clip(ink * 1.7, 0, 1)
    t = np.array((0.93, 0.935, 0.91)) * (1 - ink[..., None] * (1 - col * 0.62))
    c = Canvas(W, H, (1, 1, 1))
    c.text('光绪乙未秋月', W / 2 + 360, 100, 56, 'running', (0.12, 0.1, 0.1), down=True, step=60)
    c.text('仿大痴老人笔法', W / 2 + 290, 100, 56, 'running', (0.12, 0.1, 0.1), down=True, step=60)
    seal(c, '文石', W / 2 + 290, 560, 52, (0.76, 0.14, 0.10), True)
    for y in (22, H - 22):
        c.line([(0, y), (W, y)], 18, (0.66, 0.30, 0.20))
    t = t * c.array()
    prof = [(0.53, 0), (0.55, 0.02), (0.55, 0.30), (0.55, 1.2), (0.55, 2.16), (0.54, 2.19)]
    m = porcelain(np.clip(t, 0, 1))
    pot(prof, m, porcelain(None, (0.80, 0.82, 0.79)), inner=30)
    dark = plain((0.02, 0.018, 0.016), 0.8)
    for a in (-62, 62, 180):  # the air holes that give the piece its ears
        a = math.radians(a - 90)
        for z in (1.66,):
            hole = smooth([(0, 0.13), (0.10, 0.07), (0.10, -0.07), (0, -0.13), (-0.10, -0.07), (-0.10, 0.07)], 6, True)
            prism(hole, 0.03, dark, 0.004, (0.545 * math.cos(a), 0.545 * math.sin(a), z), (math.pi / 2, 0, a + math.pi / 2))
    return dict(pitch=11)


def free_peony(c, x, y, r, ink, bare, g, turn_=0.0):
    """Painted with a full brush in a few breaths, then every petal's veins scratched through the black."""
    for lay, (n, R, L, w) in enumerate(((9, 0.36, 0.66, 0.44), (7, 0.18, 0.52, 0.36), (5, 0.04, 0.36, 0.26))):
        for i in range(n):
            a = turn_ + (i + 0.5 * lay) * 2 * math.pi / n + g.normal(0, 0.06)
            L_ = L * r * g.uniform(0.92, 1.10)
            u, v = np.array((math.cos(a), math.sin(a))), np.array((-math.sin(a), math.cos(a)))
            o = np.array((x, y)) + u * R * r
            q = [(0, -0.16), (0.45, -0.50), (0.86, -0.44), (1.0, -0.16), (0.90, 0.0), (1.0, 0.18), (0.86, 0.46), (0.45, 0.50), (0, 0.16)]
            P = smooth([o + u * L_ * s + v * w * r * t * g.uniform(0.94, 1.06) for s, t in q], 8, True)
            c.fill(P, ink, 1, bare, 0.030 * r)
            for k in (-0.26, -0.09, 0.09, 0.26):
                c.line(
                    smooth([o + u * L_ * 0.22 + v * w * r * k * 0.4, o + u * L_ * 0.55 + v * w * r * k, o + u * L_ * 0.86 + v * w * r * k * 1.15], 6),
                    0.013 * r,
                    bare,
                )
    for i in range(9):
        a = i * 0.698
        c.disc(x + 0.10 * r * math.cos(a), y + 0.10 * r * math.sin(a), 0.022 * r, bare)


def free_leaf(c, x, y, a, L, ink, bare, g):
    """Three lobes, each one stroke that presses down and lifts away."""
    for b, k in ((-0.62, 0.74), (0.62, 0.74), (0.0, 1.0)):
        o, m = leafshape(x, y, a + b, L * k, L * 0.155, g.uniform(-0.25, 0.25))
        c.fill(o, ink)
        c.line(m[1:11], L * 0.018, bare)
        for j in (4, 6, 8):
            for s in (-1, 1):
                t = a + b + s * 0.75
                c.line([m[j], (m[j][0] + L * 0.085 * math.cos(t), m[j][1] + L * 0.085 * math.sin(t))], L * 0.012, bare)


def cizhou_jar():
    """磁州窑: iron black on white slip; a peony scroll runs freely round the whole body."""
    W, H = 3600, 1500
    g = rng(6)
    ink, bare = (0.085, 0.050, 0.036), (0.86, 0.80, 0.67)
    c = Canvas(W, H, bare)
    mid = 0.47 * H
    wave = lambda x: mid + 0.115 * H * math.sin(x / W * 6 * math.pi)
    t = np.linspace(-60, W + 60, 500)
    for off, w in ((0, 25), (15, 11)):
        c.line([(x, wave(x) + off) for x in t], w, ink)
    for i in range(-1, 7):  # leaves fill the bay that each flower leaves open
        x = (i + 0.5) * W / 6
        s = -1 if i % 2 == 0 else 1
        y = wave(x) - 0.045 * H * (1 if i % 2 == 0 else -1)
        for dx, dy, b, L in ((-215, 205, -0.62, 235), (215, 205, 0.62, 235), (0, 225, 0.0, 265)):
            a = s * (math.pi / 2) + b * -s
            free_leaf(c, x + dx, y + s * dy, a, L, ink, bare, g)
            c.line(smooth([(x + dx * 0.3, y + s * dy * 0.4), (x + dx * 0.8, y + s * dy * 0.8), (x + dx, y + s * dy)], 6), 16, ink)
    for i in range(-1, 7):
        x = (i + 0.5) * W / 6
        up = 1 if i % 2 else -1
        free_peony(c, x, wave(x) + up * 0.045 * H, 268, ink, bare, g, 0.3 * i)
    for y, w in ((0.125, 20), (0.150, 8), (0.815, 8), (0.840, 22)):
        c.line([(0, y * H), (W, y * H)], w, ink)
    c.rect(0, 0, W, 0.085 * H, ink)
    c.rect(0, 0.955 * H, W, 0.05 * H, (0.42, 0.31, 0.21))
    t = c.array()
    n, f2 = fbm(H, W, 160, 5, 0.6, 4), fbm(H, W, 26, 3, 0.6, 9)
    black = np.clip((0.55 - t.mean(2)) * 3, 0, 1)
    t = t * (0.90 + 0.18 * n)[..., None]
    t = mixc(t, (0.27, 0.135, 0.070), black * np.clip((f2 + n - 1.02) * 3.4, 0, 0.62))  # iron burns rust-brown where it is thin
    m = porcelain(np.clip(nd.gaussian_filter(t, (1, 1, 0)), 0, 1), rough=0.22)
    prof = [(0.50, 0), (0.54, 0.04), (0.60, 0.16), (0.88, 0.58), (1.00, 0.98), (0.92, 1.30), (0.66, 1.50), (0.52, 1.55), (0.51, 1.62), (0.58, 1.70)]
    pot(prof, m, plain((0.045, 0.026, 0.018), 0.2, coat=0.8))
    return dict(pitch=12)


def hares_fur():
    m = Mat('fur', rough=0.12, spec=0.55, coat=1.0, coatr=0.03)
    k = m.ramp(m.noise(1, 4, 0.7, coord='UV', stretch=(110, 3.5, 1)), [(0.40, (0.008, 0.006, 0.006)), (0.56, (0.16, 0.055, 0.016)), (0.70, (0.44, 0.24, 0.09))])
    k = m.mix(m.ramp(height(m), [(0.10, 1.0), (0.22, 0.0)]), k, (0.008, 0.006, 0.006))
    m.set(base=k)
    m.bump(m.noise(3, 2), 0.05, 0.05)
    clay = plain((0.045, 0.030, 0.024), 0.8)
    bowl(
        [(0.30, 0.10), (0.34, 0.12), (0.66, 0.36), (0.96, 0.70), (1.04, 0.86), (1.09, 0.98)],
        [(1.09, 0.98), (1.075, 0.995), (1.055, 0.98), (1.0, 0.84), (0.90, 0.68), (0.6, 0.38), (0.25, 0.22), (0.0005, 0.20)],
        m,
        m,
        rim=metal((0.62, 0.52, 0.36), 0.35),
    )
    lathe([(0.001, 0), (0.29, 0), (0.31, 0.02), (0.32, 0.12), (0.30, 0.13)], clay, 100)
    return dict(pitch=26)


# ------------------------------------------------------------------ carved under the glaze
def incised(draw, n=1400, seed=0):
    """A flat drawing for the inside of a bowl, as height map in turned coordinates (rim below)."""
    c = Canvas(n, n, 0.0)
    draw(c, n / 2, n / 2, n / 2)
    return to_polar(nd.gaussian_filter(c.grey(), 1.6), 2400, 700, 1.0, 0.01)


def lotus_wreath(c, x, y, r):
    """A scroll that goes all round the wall; a single flower on the floor."""
    t = np.linspace(0, 2 * math.pi, 400)
    R = r * (0.66 + 0.085 * np.cos(7 * t))
    c.line(np.stack([x + R * np.cos(t), y + R * np.sin(t)], 1), r * 0.016, 1.0)
    for i in range(14):
        a = i * math.pi / 7 + 0.11
        q = r * (0.66 + 0.085 * math.cos(7 * a))
        for s in (-1, 1):
            o, m = leafshape(x + q * math.cos(a), y + q * math.sin(a), a + (0 if s > 0 else math.pi) + s * 0.7, r * 0.17, r * 0.038, s * 1.1)
            c.fill(o, 0.55, 1, 1.0, r * 0.008)
            c.line(m[:10], r * 0.005, 1.0)
    for i in range(7):
        a = (i + 0.5) * 2 * math.pi / 7
        lotus(c, x + r * 0.67 * math.cos(a), y + r * 0.67 * math.sin(a), r * 0.135, a + math.pi, 1.0, 0.62, lw=r * 0.008)
    for q in (0.93, 0.40):
        c.disc(x, y, r * q, 1.0, 1, r * 0.010)
    lotus(c, x, y + r * 0.06, r * 0.22, -math.pi / 2, 1.0, 0.6, lw=r * 0.010)


def peony_scroll(c, x, y, r):
    for k in range(3):
        a = k * 2 * math.pi / 3 - math.pi / 2
        for i in range(7):
            b = a + 1.05 + (i - 3) * 0.17
            o, m = leafshape(x + r * 0.52 * math.cos(b), y + r * 0.52 * math.sin(b), b + (-1) ** i * 1.1, r * 0.26, r * 0.055, 0.6)
            c.fill(o, 0.55, 1, 1.0, r * 0.012)
            c.line(m[:10], r * 0.008, 1.0)
        peony(c, x + r * 0.54 * math.cos(a), y + r * 0.54 * math.sin(a), r * 0.27, 1.0, ((0.35,) * 3, (0.7,) * 3), k, r * 0.012)
    peony(c, x, y, r * 0.20, 1.0, ((0.35,) * 3, (0.7,) * 3), 9, r * 0.012)
    c.disc(x, y, r * 0.93, 1.0, 1, r * 0.015)


def longquan_bowl():
    """Lotus petals cut into the outside, thick green glaze."""
    W, H = 2400, 800
    c = Canvas(W, H, 0.0)
    for lay in (0, 1):
        for i in range(19):
            x = (i + 0.5 * lay) * W / 18
            q = smooth([(-0.50, 1.02), (-0.50, 0.50), (-0.36, 0.18), (0, 0.02), (0.36, 0.18), (0.50, 0.50), (0.50, 1.02)], 8)
            P = [(x + a * W / 18 * 0.98, H * (0.06 + b * 0.94 + 0.12 * (1 - lay))) for a, b in q]
            c.fill(P, 0.45 + 0.35 * lay, 1, 0.0, 12)
            c.line([(x, H * 0.30), (x, H * 0.95)], 12, 1.0)
    m = glazed((0.13, 0.26, 0.17), (0.36, 0.50, 0.37))
    out = spline([(0.36, 0), (0.38, 0.10), (0.42, 0.13), (0.80, 0.34), (1.08, 0.70), (1.24, 1.10)], 14)
    lathe(out, m, 900, n=420, relief=nd.gaussian_filter(c.grey(), 3), amp=0.045)
    lathe(spline([(1.24, 1.10), (1.225, 1.118), (1.205, 1.10), (1.04, 0.70), (0.76, 0.38), (0.3, 0.22), (0.0005, 0.20)], 12), m, 220)
    return dict(pitch=10)


def knife_lotus(c, x, y, r):
    """One stem winds round the wall; flowers and leaves cut with a few long strokes of a slanting knife."""
    a = np.linspace(0, 2 * math.pi, 500)
    R = r * (0.665 + 0.10 * np.sin(4 * a))
    c.line(np.stack([x + R * np.cos(a), y + R * np.sin(a)], 1), r * 0.013, 1.0)
    for i in range(8):
        b = (i + 0.5) * math.pi / 4
        q = r * (0.665 + 0.10 * math.sin(4 * b))
        out = 1 if math.sin(4 * b) < 0 else -1
        X, Y = x + (q + out * r * 0.035) * math.cos(b), y + (q + out * r * 0.035) * math.sin(b)
        u = b if out > 0 else b + math.pi
        if i % 2:
            for k in range(-3, 4):  # a flower from the side
                o, m = leafshape(X, Y, u + k * 0.42, r * (0.235 - 0.014 * abs(k)), r * 0.048, -0.22 * k)
                c.fill(o, 0.0, 1, 1.0, r * 0.009)
                c.line(m[2:9], r * 0.004, 0.55)
        else:
            o = [
                (X + r * 0.195 * math.cos(t) * (1 + 0.10 * math.sin(5 * t)), Y + r * 0.150 * math.sin(t) * (1 + 0.10 * math.sin(5 * t)))
                for t in np.linspace(0, 6.283, 60)
            ]
            c.fill(o, 0.0, 1, 1.0, r * 0.009)
            for t in np.linspace(0, 6.283, 14)[:-1]:
                c.line([(X + r * 0.03 * math.cos(t), Y + r * 0.025 * math.sin(t)), (X + r * 0.165 * math.cos(t), Y + r * 0.125 * math.sin(t))], r * 0.0045, 0.6)
    for i in range(16):
        b = i * math.pi / 8 + 0.18
        q = r * (0.665 + 0.10 * math.sin(4 * b))
        for s in (-1, 1):
            p = smooth(
                [
                    (x + q * math.cos(b), y + q * math.sin(b)),
                    (x + (q + s * r * 0.07) * math.cos(b + 0.05), y + (q + s * r * 0.07) * math.sin(b + 0.05)),
                    (x + (q + s * r * 0.085) * math.cos(b + 0.13), y + (q + s * r * 0.085) * math.sin(b + 0.13)),
                ],
                8,
            )
            c.line(p, r * 0.007, 1.0)
    for q in (0.925, 0.905, 0.405):
        c.disc(x, y, r * q, 1.0, 1, r * 0.006)
    for k in range(12):  # the floor holds one flower seen from above
        o, m = leafshape(x, y, k * math.pi / 6, r * 0.33, r * 0.062, 0.18)
        c.fill(o, 0.0, 1, 1.0, r * 0.009)
    for k in range(8):
        o, m = leafshape(x, y, k * math.pi / 4 + 0.2, r * 0.20, r * 0.050, 0.18)
        c.fill(o, 0.0, 1, 1.0, r * 0.008)
    c.disc(x, y, r * 0.06, 1.0)


def ding_bowl():
    """定窑: ivory white, thrown thin; the knife went in at a slant, and the glaze stands deeper on one side of every line."""
    n = 2000
    c = Canvas(n, n, 0.0)
    knife_lotus(c, n / 2, n / 2, n / 2)
    L = nd.gaussian_filter(c.grey(), 1.0)
    slant = np.zeros_like(L)
    for k in range(15):  # steep on one side, running out on the other
        slant = np.maximum(slant, np.roll(L, (k, k // 2), (0, 1)) * (1 - k / 15) ** 1.2)
    P = to_polar(nd.gaussian_filter(slant, 1.0), 3000, 1000, 1.0, 0.01)
    m = Mat('ding', rough=0.15, spec=0.5, coat=0.9, coatr=0.05)
    k = m.ramp(m.noise(2.2, 4), [(0.3, (0.70, 0.645, 0.515)), (0.7, (0.775, 0.725, 0.60))])
    inside = Mat('ding', rough=0.15, spec=0.5, coat=0.9, coatr=0.05)
    k2 = inside.ramp(inside.noise(2.2, 4), [(0.3, (0.70, 0.645, 0.515)), (0.7, (0.775, 0.725, 0.60))])
    inside.set(base=inside.mix(inside.math('MULTIPLY', inside.tex(P.astype(np.float32), True), 0.80), k2, (0.41, 0.325, 0.195)))
    m.set(base=k)
    bowl(
        [(0.24, 0), (0.26, 0.08), (0.32, 0.10), (0.86, 0.34), (1.32, 0.74)],
        [(1.32, 0.74), (1.31, 0.75), (1.295, 0.74), (0.85, 0.37), (0.36, 0.15), (0.0005, 0.125)],
        m,
        inside,
        (1 - P).astype(np.float32),
        0.022,
        rim=metal((0.62, 0.36, 0.17), 0.34),
    )
    return dict(pitch=38)


def yaozhou_bowl():
    m = glazed((0.075, 0.105, 0.035), (0.30, 0.33, 0.16), 0.13)
    bowl(
        [(0.30, 0), (0.32, 0.12), (0.38, 0.15), (0.86, 0.46), (1.14, 0.84), (1.26, 1.02)],
        [(1.26, 1.02), (1.25, 1.035), (1.23, 1.02), (1.10, 0.84), (0.82, 0.50), (0.32, 0.22), (0.0005, 0.20)],
        m,
        m,
        incised(peony_scroll),
        0.034,
    )
    return dict(pitch=34)


def ge_dish():
    """Six-lobed dish; black cracks and gold threads, iron rim."""
    m = celadon((0.50, 0.47, 0.37), 5.2)
    k = lambda a, z: 1 - 0.070 * np.abs(np.cos(a * 3)) ** 10 * np.clip((z - 0.05) * 4, 0, 1)
    o = [(0.62, 0), (0.64, 0.07), (0.72, 0.09), (1.02, 0.20), (1.22, 0.38), (1.36, 0.42)]
    i = [(1.36, 0.42), (1.355, 0.435), (1.34, 0.43), (1.20, 0.40), (0.98, 0.23), (0.70, 0.14), (0.0005, 0.13)]
    bowl(o, i, m, m, shape=k, rim=plain((0.10, 0.060, 0.035), 0.35), seg=360)
    return dict(pitch=40, spin=10)


def oxblood_vase():
    m = Mat('oxblood', rough=0.12, spec=0.55, coat=1.0, coatr=0.03)
    k = m.ramp(
        height(m),
        [(0.0, (0.13, 0.003, 0.003)), (0.55, (0.33, 0.008, 0.006)), (0.88, (0.46, 0.03, 0.018)), (0.965, (0.50, 0.20, 0.12)), (1.0, (0.72, 0.66, 0.54))],
    )
    k = m.mix(m.math('MULTIPLY', m.ramp(m.noise(6, 5, 0.6, stretch=(1, 1, 0.25)), [(0.5, 0.0), (0.75, 1.0)]), 0.4), k, (0.12, 0.002, 0.002))
    m.set(base=k)
    m.bump(m.noise(3, 2), 0.05, 0.05)
    pot(SHAPES['赏瓶'], m, porcelain(None, (0.72, 0.74, 0.68)))
    stand(0.52)
    return dict(pitch=8)


def porcelain_plaque():
    """A landscape in enamels on a white plaque, framed to stand on a table."""
    from landscapes import maple_shore

    W, H = 1000, 1360
    c = Canvas(W, H, (0.97, 0.98, 0.98))
    c.text('枫江泊舟', 150, 70, 62, 'running', (0.10, 0.10, 0.12), down=True, step=68)
    c.text('珠山客次', 80, 80, 36, 'running', (0.10, 0.10, 0.12), down=True, step=42)
    seal(c, '文石', 150, 380, 54, (0.78, 0.14, 0.10), True)
    t = maple_shore(W, H) * c.array()
    w = wood()
    glaze = Mat('plaque', rough=0.04, spec=0.55, coat=1.0, coatr=0.0)  # fired flat
    glaze.set(base=glaze.tex(t))
    slab(1.30, 1.768, glaze, n=40, thick=0.04, at=(0, 0, 0.22))
    for s in (-1, 1):
        box((0.14, 0.10, 2.06), (s * 0.71, -0.01, 1.11), w, 0.025)
        box((0.02, 0.03, 1.80), (s * 0.645, -0.055, 1.11), metal(), 0.006)
    wx = wood(axis=0)
    for z in (0.15, 2.07):
        box((1.56, 0.10, 0.15), (0, -0.01, z), wx, 0.025)
    box((1.02, 0.42, 0.09), (0, 0, 0.0), wx, 0.03)
    for s in (-1, 1):
        prism(
            smooth([(-0.26, 0), (0.26, 0), (0.20, 0.08), (0.08, 0.12), (0.06, 0.34), (-0.06, 0.34), (-0.08, 0.12), (-0.20, 0.08)], 6, True),
            0.07,
            w,
            0.015,
            (s * 0.46, 0, 0.03),
            (math.pi / 2, 0, math.pi / 2),
        )
    m = Mat('window', rough=1.0, base=(0, 0, 0), emit=(1.0, 0.98, 0.95), power=8.0)
    for x, z in ((-0.30, 0.42), (0.30, 0.42), (-0.30, -0.42), (0.30, -0.42)):  # its four panes are mirrored in the glaze
        o = grid(np.array([[(x + a, 0, z + b) for b in (-0.38, 0.38)] for a in (-0.26, 0.26)]), m)
        o['set'] = 1
        o.visible_camera = o.visible_diffuse = o.visible_shadow = False
        move(o, (-2.1, -4.55, 1.55), (0, -0.12, -0.42))
    return dict(pitch=6, spin=-12, fstop=90)  # what it mirrors lies far behind it


def tea_set():
    """New blue-and-white for the new state: lotus sprigs, gold rims, pot, cups and saucer."""
    gold, line, wash = metal((0.95, 0.66, 0.28), 0.25), (0.08, 0.16, 0.50), (0.36, 0.50, 0.82)

    def sprig(w, h, n):
        c = Canvas(w, h, (0.95, 0.96, 0.95))
        for i in range(n):
            x = (i + 0.5) * w / n
            for s in (-1, 1):
                c.line(spiral(x + s * h * 0.42, h * 0.60, h * 0.16, 1.2, 0, s), 7, line)
                for a in (0.3, 1.2, 2.2):
                    o, m = leafshape(x + s * h * 0.30, h * 0.60, a * s - (math.pi if s < 0 else 0), h * 0.26, h * 0.05, 0.6 * s)
                    c.fill(o, wash, 1, line, 4)
            lotus(c, x, h * 0.58, h * 0.23, -math.pi / 2, line, (0.86, 0.34, 0.30), lw=5)
        c.line([(0, h * 0.93), (w, h * 0.93)], 6, line)
        c.line([(0, h * 0.10), (w, h * 0.10)], 6, line)
        return porcelain(c.array())

    body = sprig(2400, 900, 6)
    plainw = porcelain(None, (0.84, 0.86, 0.84))
    lathe(spline([(0.40, 0), (0.44, 0.03), (0.48, 0.08), (0.72, 0.36), (0.76, 0.70), (0.62, 1.0), (0.42, 1.12)], 14), body, 200, at=(-0.30, 0.25, 0))
    lathe(
        spline([(0.43, 1.11), (0.44, 1.15), (0.36, 1.22), (0.14, 1.30), (0.06, 1.31), (0.06, 1.36), (0.11, 1.42), (0.08, 1.49), (0.001, 1.51)], 12),
        plainw,
        120,
        at=(-0.30, 0.25, 0),
    )
    ring(0.435, 0.012, gold, (-0.30, 0.25, 1.135))
    tube(
        spline([(-0.92, 0.25, 0.42), (-1.16, 0.25, 0.52), (-1.28, 0.25, 0.80), (-1.46, 0.25, 1.06)], 12),
        np.interp(np.linspace(0, 1, 37), [0, 0.3, 1], [0.17, 0.10, 0.055]),
        plainw,
        32,
        caps=False,
    )
    tube(spline([(0.33, 0.25, 0.92), (0.62, 0.25, 1.04), (0.80, 0.25, 0.78), (0.66, 0.25, 0.46), (0.40, 0.25, 0.38)], 12), 0.045, plainw, 24)
    cup = sprig(1800, 700, 4)
    for x, y in ((0.86, -0.42), (0.10, -0.86)):
        lathe(spline([(0.001, 0.02), (0.20, 0.0), (0.36, 0.05), (0.46, 0.10)], 10), plainw, 100, at=(x, y, 0))
        ring(0.455, 0.010, gold, (x, y, 0.10))
        lathe(spline([(0.15, 0.05), (0.17, 0.08), (0.27, 0.20), (0.30, 0.40), (0.33, 0.50)], 10), cup, 120, at=(x, y, 0))
        ring(0.325, 0.010, gold, (x, y, 0.50))
        lathe(spline([(0.32, 0.50), (0.285, 0.40), (0.25, 0.22), (0.001, 0.12)], 10), plainw, 80, at=(x, y, 0))
        lathe([(0.285, 0.42), (0.001, 0.42)], plain((0.16, 0.06, 0.015), 0.05), 60, at=(x, y, 0))
        tube(spline([(x + 0.29, y, 0.42), (x + 0.44, y, 0.42), (x + 0.44, y, 0.26), (x + 0.25, y, 0.20)], 10), 0.022, plainw, 16)
    return dict(pitch=24)


# ------------------------------------------------------------------ treasures
def guiguzi_jar():
    line, wash = (0.03, 0.07, 0.30), (0.20, 0.32, 0.70)
    pale = (0.82, 0.87, 0.94)

    def pine(c, x, y, s, l, w):
        c.brush([(x, y), (x + s * 0.16, y - s * 0.5), (x - s * 0.06, y - s * 1.0)], s * 0.15, l, 1, (0.02, 0.7))
        for k in range(7):
            q = (x + s * (0.30 * (-1) ** k * (1 - k * 0.08)), y - s * (0.48 + 0.09 * k))
            c.line([(x + s * 0.04, q[1] + s * 0.06), q], s * 0.04, l)
            for a in range(11):
                t = math.pi + a * math.pi / 10
                c.line([q, (q[0] + s * 0.17 * math.cos(t), q[1] + s * 0.13 * math.sin(t))], s * 0.018, l)
            c.disc(*q, s * 0.05, w)

    tiger, leopard, master = big_cat(), big_cat(True), old_master()

    def scene(c, y, h, l, w):
        W = c.w
        for k in (0, 1):
            X = lambda a: W * (0.24 + 0.5 * k) + a * h
            Y = lambda b: y + h * b
            for x, r, t in ((-1.30, 0.26, 0.52), (-0.95, 0.16, 0.74), (1.20, 0.24, 0.56), (1.46, 0.18, 0.70)):
                c.fill(
                    smooth(
                        [
                            (X(x - r), Y(1)),
                            (X(x - r * 0.8), Y(t + 0.14)),
                            (X(x - r * 0.2), Y(t)),
                            (X(x + r * 0.3), Y(t + 0.10)),
                            (X(x + r * 0.9), Y(t + 0.26)),
                            (X(x + r), Y(1)),
                        ],
                        8,
                    ),
                    w,
                    1,
                    l,
                    5,
                )
                for q in range(3):
                    c.line(
                        smooth(
                            [(X(x - r * 0.5 + r * 0.4 * q), Y(1)), (X(x - r * 0.4 + r * 0.36 * q), Y(t + 0.30)), (X(x - r * 0.2 + r * 0.2 * q), Y(t + 0.12))], 6
                        ),
                        4,
                        l,
                    )
            pine(c, X(-1.16), Y(0.66), h * 0.50, l, w)
            pine(c, X(1.28), Y(0.64), h * 0.52, l, w)
            c.line(smooth([(X(-1.5), Y(0.95)), (X(-0.4), Y(0.97)), (X(0.5), Y(0.94)), (X(1.6), Y(0.97))], 8), 5, l)
            for x in np.linspace(-0.9, 1.1, 12):
                [c.fill(leafshape(X(x), Y(0.97), -1.57 + a * 0.45, h * 0.07, h * 0.009, 0.2)[0], l) for a in (-1, 0, 1)]
            put(c, leopard, X(-0.66), Y(0.44), h * 0.66)
            put(c, tiger, X(-0.50), Y(0.52), h * 0.66)
            c.disc(X(0.22), Y(0.78), h * 0.165, l, 1, 9)
            c.disc(X(0.22), Y(0.78), h * 0.125, l, 1, 4)
            for a in range(10):
                c.line([(X(0.22), Y(0.78)), (X(0.22) + h * 0.16 * math.cos(a * 0.628), Y(0.78) + h * 0.16 * math.sin(a * 0.628))], 4, l)
            c.fill([(X(-0.24), Y(0.70)), (X(0.56), Y(0.70)), (X(0.60), Y(0.62)), (X(-0.20), Y(0.62))], w, 1, l, 5)
            put(c, master, X(0.19), Y(0.13), h * 0.50)
            cr.horse(c, X(0.90), Y(0.64), h * 0.24, pale, 1, -1, l, 1, l, 4, False)  # a general rides after him for help
            with c.at(X(0.92), Y(0.55), 0, h * 0.15):
                L = 4 / (h * 0.15)
                c.fill(smooth([(-0.6, 0.35), (-0.46, -0.6), (0, -0.9), (0.46, -0.6), (0.7, 0.35)], 7, True), w, 1, l, L)
                c.disc(0, -1.15, 0.30, (0.93, 0.95, 0.97))
                c.disc(0, -1.15, 0.30, l, 1, L)
                c.fill([(-0.38, -1.25), (-0.1, -1.75), (0.1, -1.75), (0.40, -1.25)], l)
                c.line([(0.3, -0.4), (1.3, -1.9)], L * 1.6, l)
                c.fill([(1.3, -1.9), (1.9, -1.8), (1.4, -1.3)], w, 1, l, L)
            for x, b in ((-0.50, 0.16), (0.75, 0.12), (-0.02, 0.02 + 0.08)):
                cloud(c, X(x), Y(b), h * 0.085, l, w, 4)

    prof = [
        (0.66, 0),
        (0.70, 0.03),
        (0.72, 0.18),
        (0.94, 0.56),
        (1.18, 1.02),
        (1.20, 1.36),
        (1.0, 1.66),
        (0.74, 1.76),
        (0.70, 1.82),
        (0.70, 1.98),
        (0.74, 2.02),
    ]
    t = np.roll(banded(prof, '青花', scene, line, wash, 1.7, 3000), 800, 1)
    pot(prof, porcelain(t, rough=0.13), porcelain(None, (0.72, 0.76, 0.74)))
    return dict(pitch=9)


def oil_spot_bowl():
    """Stars in a night sky: dark spots in blue and violet halos."""
    n, W, H = 210, 2400, 800
    g = rng(12)
    t = np.ones((H, W, 3), np.float32) * np.array((0.012, 0.012, 0.030))
    yy, xx = np.mgrid[0:H, 0:W]
    for _ in range(n):
        x, y, r = g.uniform(0, W), H * g.uniform(0.0, 0.97), g.uniform(10, 34)
        d = np.hypot((xx[max(0, int(y - 90)) : int(y + 90)] - x + W / 2) % W - W / 2, (yy[max(0, int(y - 90)) : int(y + 90)] - y) * 1.1) / r
        sl = np.s_[max(0, int(y - 90)) : int(y + 90)]
        hue = np.array([(0.10, 0.32, 0.95), (0.30, 0.16, 0.80), (0.06, 0.55, 0.80), (0.55, 0.40, 0.85)][_ % 4])
        halo = np.exp(-(((d - 1.35) / 0.42) ** 2))
        t[sl] += halo[..., None] * hue * 0.42
        t[sl] = np.where(d[..., None] < 0.95, np.array((0.03, 0.03, 0.05)), t[sl])
    t = np.clip(t + fbm(H, W, 300, 4, 0.5, 3)[..., None] * np.array((0.03, 0.05, 0.20)), 0, 1)
    m = porcelain(t, rough=0.08)
    blk = porcelain(None, (0.006, 0.006, 0.012), rough=0.1)
    bowl(
        [(0.28, 0.10), (0.34, 0.12), (0.70, 0.36), (1.00, 0.72), (1.09, 0.90), (1.15, 1.02)],
        [(1.15, 1.02), (1.135, 1.035), (1.11, 1.02), (1.05, 0.88), (0.94, 0.70), (0.6, 0.36), (0.25, 0.20), (0.0005, 0.18)],
        blk,
        m,
    )
    lathe([(0.001, 0), (0.27, 0), (0.29, 0.02), (0.31, 0.12), (0.29, 0.13)], plain((0.05, 0.03, 0.022), 0.8), 100)
    return dict(pitch=40)


def meiping():
    """The sign of the whole category."""

    def f(c, y, h, l, w):
        scroll(c, y, h, l, w)

    prof = SHAPES['梅瓶']
    pot(prof, porcelain(banded(prof, '青花', f, spots=1.4)), porcelain(None, (0.80, 0.82, 0.79)), inner=120)
    stand(0.56, 0.24)
    return dict(pitch=9)
