"""织绣: embroidered, woven, printed."""

from paperwork import *
import creatures as cr
import dragons
from drawing import put
from sitters import gold_lion


def stitched(t, ground, gloss=0.40, bump=0.75, dirs=0.55, freq=0.95):
    """A drawing turned into thread: raised where it differs from the ground, with the lie of the stitches."""
    H, W, _ = t.shape
    thread = np.abs(t - np.array(ground)).sum(2) > 0.12
    yy, xx = np.mgrid[0:H, 0:W]
    st = 0.5 + 0.5 * np.sin((xx + yy * dirs + 20 * fbm(H, W, 120, 3, 0.5, 4)) * freq)
    hgt = nd.gaussian_filter(emboss(thread, 8), 1) * (0.75 + 0.25 * st)
    t = t * np.where(thread, 0.78 + 0.28 * st, 0.9 + 0.15 * fbm(H, W, 300, 4, 0.5, 6))[..., None]
    return silk(np.clip(t, 0, 1), gloss=gloss, height=hgt, bump=bump)


def rod(w, z, mat=None, knobs=True, r=0.036):
    m = mat or wood(axis=0)
    tube([(-w / 2, 0.0, z), (w / 2, 0.0, z)], r, m, 24)
    if knobs:
        for s in (-1, 1):
            move(
                lathe(spline([(0.001, 0), (0.05, 0.01), (0.065, 0.05), (0.04, 0.09), (0.001, 0.10)], 8), metal(), 32),
                (s * (w / 2 - 0.01), 0, z),
                (0, s * math.pi / 2, 0),
            )


def hang(m, w, h, at=(0, 0, 0.1), fold=1.0, thick=0.02):
    return slab(
        w, h, m, n=260, thick=thick, bend=lambda x, z: fold * (0.055 * np.sin(x * 5.2 + 0.5) + 0.03 * np.sin(x * 11 + z * 1.5)) * (1.12 - 0.5 * z / h), at=at
    )


def framed(m, w, h, wood_=None, mat=(0.82, 0.74, 0.56), border=0.12, spin=-12, stand_=True, pitch=6):
    """Behind glass in a wooden frame on a small stand."""
    wd, wx = wood_ or wood(), wood(axis=0)
    z = 0.16
    slab(w + 2 * border, h + 2 * border, silk(None, mat, 200), n=4, thick=0.03, at=(0, 0, z))
    slab(w, h, m, n=90, thick=0.004, at=(0, -0.008, z + border))
    W, H = w + 2 * border, h + 2 * border
    for s in (-1, 1):
        box((0.10, 0.09, H + 0.18), (s * (W / 2 + 0.04), 0, z + H / 2), wd, 0.02)
        box((W + 0.18, 0.09, 0.10), (0, 0, z + H / 2 + s * (H / 2 + 0.04)), wx, 0.02)
    if stand_:
        for s in (-1, 1):
            prism(
                smooth([(-0.30, 0), (0.30, 0), (0.24, 0.08), (0.09, 0.12), (0.07, 0.40), (-0.07, 0.40), (-0.09, 0.12), (-0.24, 0.08)], 6, True),
                0.07,
                wd,
                0.015,
                (s * W * 0.32, 0, -0.02),
                (math.pi / 2, 0, math.pi / 2),
            )
        box((W * 0.64, 0.08, 0.06), (0, 0, 0.04), wx, 0.015)
    return dict(pitch=pitch, spin=spin)


def sea_border(c, W, H, hue=0):
    for i in range(26):
        f = ((0.13, 0.24, 0.50), (0.24, 0.44, 0.66), (0.52, 0.70, 0.78), (0.86, 0.84, 0.72))[i % 4]
        for s in (-1, 1):
            c.line([(W / 2 + s * (i * 30), H - 60), (W / 2 + s * (i * 30 + 180), H - 240)], 20, f)
    waves(c, H - 290, 110, 2, 12, (0.93, 0.88, 0.72), (0.16, 0.34, 0.56), 7)


SILKS = ((0.30, 0.52, 0.70), (0.86, 0.42, 0.38), (0.42, 0.62, 0.42), (0.95, 0.86, 0.70), (0.62, 0.46, 0.70))


def full_of_clouds(c, box_, free, size, line, seed=2, lw=5):
    """Five-coloured clouds over the whole ground; free: middles and radii of what stays clear."""
    x0, y0, x1, y1 = box_
    k, j, y = 0, 0, y0
    while y < y1:
        x = x0 + (size * 1.15 if j % 2 else 0)
        while x < x1:
            if all(math.hypot((x - a) / u, (y - b) / v) > 1 for a, b, u, v in free):
                cloud(c, x, y, size * (1.0, 0.86, 0.94)[k % 3], line, SILKS[k % 5], lw, 1 if k % 2 else -1)
                k += 1
            x += size * 2.3
        y += size * 1.02
        j += 1


def rock_in_the_sea(c, x, y, s, edge):
    """Three peaks that stand in the surf, each in bands of blue and green."""
    for dx, hgt, wide in ((-0.62, 0.62, 0.36), (0.62, 0.62, 0.36), (0, 1.0, 0.42)):
        for k, col in enumerate(((0.16, 0.30, 0.56), (0.30, 0.52, 0.66), (0.42, 0.62, 0.44), (0.92, 0.84, 0.62))):
            q = 1 - 0.22 * k
            c.fill(
                smooth([(x + s * (dx - wide * q), y), (x + s * (dx - wide * q * 0.62), y - s * hgt * 0.55 * q), (x + s * dx, y - s * hgt * q), (x + s * (dx + wide * q * 0.62), y - s * hgt * 0.55 * q), (x + s * (dx + wide * q), y)], 7),
                col,
                1,
                edge,
                s * 0.022,
            )


def dragon_panel():
    W = H = 1500
    navy, gold = (0.045, 0.055, 0.17), (0.90, 0.66, 0.24)
    c = Canvas(W, H, navy)
    cream = (0.95, 0.90, 0.76)
    full_of_clouds(c, (150, 190, 1400, 1200), [(750, 600, 330, 330)], 96, cream)
    for i in range(26):  # standing water, then rock and surf
        f = ((0.13, 0.24, 0.50), (0.24, 0.44, 0.66), (0.52, 0.70, 0.78), (0.86, 0.84, 0.72))[i % 4]
        for s in (-1, 1):
            c.line([(W / 2 + s * (i * 30), H - 60), (W / 2 + s * (i * 30 + 180), H - 240)], 20, f)
    waves(c, 1210, 110, 2, 12, (0.93, 0.88, 0.72), (0.16, 0.34, 0.56), 7)
    rock_in_the_sea(c, 750, 1390, 250, gold)
    dragons.great_dragon(
        c, 750, 610, 470, dragons.colours((0.30, 0.07, 0.03), gold, (0.97, 0.90, 0.66), (0.26, 0.50, 0.60), (0.97, 0.88, 0.62), (0.98, 0.96, 0.90), (0.80, 0.18, 0.12), (0.84, 0.34, 0.24)), 6, head=0.80
    )
    for k, col in ((26, gold), (62, (0.62, 0.10, 0.08)), (84, gold)):
        c.frame(k, k, W - 2 * k, H - 2 * k, 18, col)
    t = c.array()
    thread = np.abs(t - np.array(navy)).sum(2) > 0.12
    yy, xx = np.mgrid[0:H, 0:W]
    st = 0.5 + 0.5 * np.sin((xx + yy * 0.55 + 20 * fbm(H, W, 120, 3, 0.5, 4)) * 0.95)
    hgt = nd.gaussian_filter(emboss(thread, 8), 1) * (0.75 + 0.25 * st)
    t = t * np.where(thread, 0.78 + 0.28 * st, 0.9 + 0.15 * fbm(H, W, 300, 4, 0.5, 6))[..., None]
    m = silk(np.clip(t, 0, 1), gloss=0.40, height=hgt, bump=0.75)
    bend = lambda x, z: (0.055 * np.sin(x * 5.2 + 0.5) + 0.03 * np.sin(x * 11 + z * 1.5)) * (1.12 - z / 2.0)
    slab(1.9, 1.9, m, n=260, thick=0.02, bend=bend, at=(0, 0, 0.22))
    g = rng(1)
    fr = silk(None, (0.62, 0.38, 0.10), 100)
    for x in np.linspace(-0.94, 0.94, 62):
        y = float(bend(np.array(x), np.array(0.0)))
        tube([(x, y, 0.235), (x + g.normal(0, 0.006), y + 0.01, 0.13), (x + g.normal(0, 0.014), y + g.normal(0, 0.01), 0.03)], 0.0125, fr, 6)
    w = wood(axis=0)
    tube([(-1.08, 0.0, 2.13), (1.08, 0.0, 2.13)], 0.036, w, 24)
    for s in (-1, 1):
        move(
            lathe(spline([(0.001, 0), (0.05, 0.01), (0.065, 0.05), (0.04, 0.09), (0.001, 0.10)], 8), metal(), 32), (s * 1.07, 0, 2.13), (0, s * math.pi / 2, 0)
        )
    return dict(pitch=6, spin=9, lift=0.02)


def rank_badge(kind='crane'):
    """补子: a civil official's crane among clouds; or a military lion couched in gold thread."""
    W = H = 1400
    if kind == 'crane':
        g = (0.035, 0.040, 0.095)
        c = Canvas(W, H, g)
        for x, y, s, k, f in (
            (380, 190, 84, 1, (0.80, 0.42, 0.40)),
            (1210, 190, 70, -1, (0.50, 0.64, 0.36)),
            (190, 760, 96, 1, (0.30, 0.52, 0.66)),
            (1220, 770, 96, -1, (0.86, 0.70, 0.44)),
            (620, 150, 70, 1, (0.30, 0.52, 0.66)),
            (1010, 960, 84, -1, (0.80, 0.42, 0.40)),
            (330, 960, 84, 1, (0.86, 0.70, 0.44)),
        ):
            cloud(c, x, y, s, (0.95, 0.90, 0.76), f, 6, k)
        sea_border(c, W, H)
        c.fill(smooth([(500, 1300), (560, 1080), (700, 960), (820, 1080), (900, 1300)], 8), (0.26, 0.46, 0.42), 1, (0.92, 0.74, 0.36), 8)
        cr.great_crane(c, 690, 650, 470)
        c.disc(1000, 205, 62, (0.86, 0.16, 0.1))
        c.disc(1000, 205, 62, (0.95, 0.8, 0.4), 1, 8)
    else:
        g = (0.30, 0.022, 0.022)
        gold = (0.93, 0.70, 0.26)
        c = Canvas(W, H, g)
        for x, y, s, k in (
            (200, 240, 110, 1),
            (1200, 230, 110, -1),
            (190, 720, 104, 1),
            (1210, 700, 104, -1),
            (700, 170, 90, 1),
            (330, 470, 70, 1),
            (1060, 480, 70, -1),
        ):
            cloud(c, x, y, s, g, gold, 7, k)
        for x, y, s, k in ((480, 330, 64, -1), (920, 320, 64, 1), (180, 960, 72, 1), (1230, 950, 72, -1)):
            cloud(c, x, y, s, g, (0.30, 0.52, 0.46), 6, k)
        sea_border(c, W, H)
        c.fill(smooth([(330, 1300), (400, 1120), (560, 1060), (700, 1100), (860, 1050), (1010, 1110), (1080, 1300)], 8), (0.24, 0.44, 0.40), 1, gold, 8)
        put(c, gold_lion(g), 700, 330, 1130)
    gold = (0.90, 0.66, 0.24)
    for k, w, col in ((22, 16, gold), (54, 22, (0.24, 0.36, 0.52) if kind == 'crane' else (0.10, 0.22, 0.18)), (80, 14, gold)):
        c.frame(k, k, W - 2 * k, H - 2 * k, w, col)
    m = stitched(c.array(), g, 0.30 if kind != 'crane' else 0.4, 0.9)
    if kind != 'crane':
        m.set(metal=0.35)
    if kind == 'crane':
        slab(
            1.9, 1.9, m, n=200, thick=0.03, bend=lambda x, z: 0.014 * np.sin(x * 4) + 0.012 * np.sin(z * 5), at=(0, -0.08, 0.05), rot=(math.radians(-10), 0, 0)
        )
        easel(1.8)
        return dict(pitch=8, spin=12)
    slab(1.7, 1.7, m, n=200, thick=0.03, bend=lambda x, z: 0.010 * np.sin(x * 5), at=(-0.42, -0.16, 0.05), rot=(math.radians(-11), 0, 0))
    slab(1.7, 1.7, m, n=120, thick=0.03, bend=lambda x, z: 0.016 * np.sin(x * 3), at=(0.46, 0.10, 0.14), rot=(math.radians(-11), math.radians(6), 0))
    easel(2.2)
    return dict(pitch=9, spin=-14)


def cat_screen():
    """Suzhou embroidery: a tabby, every hair its own thread, and nothing else on the silk."""
    from airbrush import kitten

    g = (0.88, 0.86, 0.78)
    return framed(stitched(np.clip(kitten(1400, g), 0, 1), g, 0.42, 0.25), 1.62, 1.62, border=0.07, spin=12)


def round_fan():
    """缂丝: tapestry silk, magnolia and a pair of birds, jade hung from a long handle."""
    n = 1400
    g = (0.86, 0.80, 0.62)
    c = Canvas(n, n, g)
    c.brush([(1250, 1180), (960, 900), (760, 640), (540, 420), (260, 330)], 44, (0.34, 0.24, 0.17), 1, (0.02, 0.9))
    c.brush([(800, 700), (960, 520), (1120, 420)], 24, (0.34, 0.24, 0.17), 1, (0.02, 0.9))
    for x, y, r, a in ((470, 420, 150, -2.2), (1080, 420, 130, -1.2), (760, 560, 120, -0.6), (300, 320, 90, -2.8)):
        for k in (-1.0, 1.0, -0.55, 0.55, 0):
            o, m = leafshape(x, y, a + k, r * 1.25, r * 0.30, -0.3 * k)
            c.fill(o, (0.96, 0.93, 0.92), 1, (0.62, 0.36, 0.46), 4)
            c.fill(leafshape(x, y, a + k, r * 0.6, r * 0.14, 0)[0], (0.78, 0.46, 0.58), 0.7)
    for x, y, a in ((880, 820, 0.3), (980, 930, 2.2), (640, 540, 2.4), (1000, 560, 0.4)):
        o, m = leafshape(x, y, a, 180, 44, 0.4)
        c.fill(o, (0.34, 0.52, 0.36), 1, (0.16, 0.3, 0.2), 4)
    cr.bird(c, 700, 830, 150, (0.16, 0.40, 0.56), (0.92, 0.60, 0.34), lw=4)
    cr.bird(c, 480, 980, 130, (0.56, 0.24, 0.20), (0.94, 0.80, 0.52), flip=-1, lw=4)
    t = c.array()
    yy, xx = np.mgrid[0:n, 0:n]
    rr = np.hypot(xx - n / 2, yy - n / 2) / n * 2
    t = t * (0.90 + 0.10 * np.sin(yy * 1.1))[..., None]
    carve((rr < 0.99).astype(np.float32), np.zeros((n, n)), 1.62, 0.02, 0, 300, 0.01, silk(np.clip(t, 0, 1), gloss=0.5), at=(0, 0, 0.88))
    bl = plain((0.016, 0.010, 0.010), 0.25, coat=0.7)
    ring(0.815, 0.030, bl, (0, 0, 0.88 + 0.81), (math.pi / 2, 0, 0))
    iv = plain((0.82, 0.74, 0.56), 0.25, coat=0.5)
    lathe(spline([(0.001, -0.02), (0.05, 0), (0.036, 0.08), (0.042, 0.40), (0.036, 0.70), (0.050, 0.84), (0.030, 0.90)], 8), wood(), 32)
    lathe([(0.05, 0.78), (0.065, 0.82), (0.05, 0.90)], iv, 24)
    tube([(0, 0.02, 0.86), (0, 0.02, 2.48)], 0.016, bl, 12)
    tube(spline([(0, -0.03, 0.04), (0.12, -0.10, -0.06), (0.26, -0.14, 0.02), (0.30, -0.14, -0.20)], 8), 0.012, silk(None, (0.62, 0.40, 0.06)), 8)
    w = wood()
    lathe(
        spline([(0.001, -0.34), (0.42, -0.34), (0.46, -0.28), (0.30, -0.22), (0.12, -0.12), (0.085, 0.04), (0.055, 0.04), (0.05, -0.1), (0.001, -0.1)], 10),
        w,
        80,
    )
    return dict(pitch=6, spin=-16)


def gu_embroidery():
    """Half needle, half brush: a pheasant pair on a rock, ink outlines under pale silk."""
    W, H = 1000, 1700
    g = (0.80, 0.70, 0.50)
    c = Canvas(W, H, g)
    c.fill(
        smooth([(80, 1640), (110, 1340), (240, 1180), (330, 1010), (450, 1060), (480, 1240), (640, 1330), (700, 1640)], 9),
        (0.50, 0.53, 0.50),
        1,
        (0.2, 0.2, 0.2),
        5,
    )
    for k in range(9):
        c.brush([(150 + k * 50, 1600), (170 + k * 46, 1420), (210 + k * 34, 1250 + 10 * k)], 9, (0.25, 0.28, 0.28), 0.7)
    c.brush([(620, 1640), (700, 1260), (600, 900), (700, 560), (620, 250)], 40, (0.33, 0.25, 0.18), 1, (0.02, 0.9))
    c.brush([(640, 960), (400, 800), (230, 760)], 20, (0.33, 0.25, 0.18), 1, (0.02, 0.9))
    c.brush([(690, 620), (860, 480), (930, 360)], 18, (0.33, 0.25, 0.18), 1, (0.02, 0.9))
    r = rng(6)
    for _ in range(60):
        y = r.uniform(240, 1000)
        o, m = leafshape(640 + r.normal(0, 150), y, r.uniform(-3, 3), r.uniform(70, 110), 20, r.uniform(-0.5, 0.5))
        c.fill(o, [(0.40, 0.50, 0.34), (0.52, 0.58, 0.38), (0.28, 0.42, 0.36)][_ % 3], 1, (0.2, 0.28, 0.2), 2)
    for x, y, q in ((330, 760, 74), (620, 420, 90), (830, 470, 66), (740, 800, 70), (560, 240, 56)):
        peony(c, x, y, q, (0.56, 0.28, 0.30), ((0.86, 0.52, 0.50), (0.97, 0.90, 0.84)), q, 2)
    cr.bird(c, 360, 950, 200, (0.24, 0.36, 0.46), (0.80, 0.46, 0.26), (0.12, 0.1, 0.1), 1, 4, 2.2)
    cr.bird(c, 640, 1210, 150, (0.50, 0.40, 0.28), (0.86, 0.74, 0.52), (0.12, 0.1, 0.1), -1, 4, 1.3)
    c.text('露香园绣', 110, 120, 70, 'running', INK, down=True, step=78)
    seal(c, '吉祥', 110, 480, 66, (0.74, 0.12, 0.08), True)
    art = stitched(c.array(), g, 0.45, 0.4)
    w, h = 1.14, 1.94
    slab(1.46, 2.58, silk(None, (0.28, 0.34, 0.30), 200), n=120, thick=0.01, bend=lambda x, z: 0.02 * np.sin(z * 2.1 + 0.4), at=(0, 0, 0.10))
    slab(w, h, art, n=120, thick=0.004, bend=lambda x, z: 0.02 * np.sin((z + 0.30) * 2.1 + 0.4), at=(0, -0.012, 0.40))
    rod(1.50, 2.70, knobs=False, r=0.028)
    rod(1.56, 0.09, r=0.055)
    for s in (-1, 1):
        tube(spline([(s * 0.36, 0.0, 2.72), (s * 0.18, 0.0, 2.86), (0, 0.0, 2.96)], 8), 0.010, silk(None, (0.5, 0.36, 0.15)), 8)
    return dict(pitch=5, spin=9, lift=0.05)


def cloud_brocade():
    """A bolt of Nanjing brocade, gold lotus and coloured clouds, one end unrolled."""
    W, H = 1600, 1800
    g = (0.42, 0.025, 0.030)
    c = Canvas(W, H, g)
    gold = (0.95, 0.74, 0.34)
    cols = [(0.20, 0.46, 0.56), (0.92, 0.82, 0.70), (0.46, 0.62, 0.34), (0.90, 0.52, 0.46), (0.34, 0.34, 0.60)]
    for j in range(7):
        for i in range(5):
            x, y = (i + 0.5 * (j % 2)) * 400, j * 290 + 130
            lotus(c, x, y, 96, -1.57, gold, cols[(i + j) % 5], lw=9)
            for s in (-1, 1):
                cloud(c, x + s * 190, y + 20, 56, gold, cols[(i + j + 2) % 5], 7, s)
                c.line(spiral(x + s * 120, y + 110, 46, 1.4, 0, s), 11, gold)
    t = c.array()
    m = silk(t, gloss=0.34, height=nd.gaussian_filter((np.abs(t - np.array(g)).sum(2) > 0.12).astype(np.float32), 2), bump=0.5)
    k = (np.abs(t - np.array(gold)).sum(2) < 0.2).astype(np.float32)
    m.set(metal=m.math('MULTIPLY', m.tex(k, True), 0.7))
    u = np.linspace(-0.95, 0.95, 60)
    a = np.linspace(0, 1, 240)

    def pt(t):  # flat on the ground, then over and around the roll
        if t < 0.52:
            q = t / 0.52
            return (-1.5 + 1.5 * q, 0.03 + 0.05 * math.sin(q * 9) * (1 - q) + 0.02)
        b = (t - 0.52) / 0.48 * 5.4 - math.pi / 2
        return (0.0 + 0.40 * math.cos(b), 0.43 + 0.40 * math.sin(b))

    P = np.array([[(x, pt(t)[0], pt(t)[1] + 0.012 * math.sin(x * 7 + t * 9) * (t < 0.5)) for t in a] for x in u])
    uv = np.array([[(x / 1.9 + 0.5, t) for t in a] for x in u])
    o = grid(P, m, uv)
    s = o.modifiers.new('s', 'SOLIDIFY')
    s.thickness = 0.015
    c = Canvas(600, 600, (0.82, 0.60, 0.30))
    c.line(spiral(300, 300, 290, 9, 0, 1, 0.08, 400), 12, g)
    for s in (-1, 1):
        P = np.array([[(s * 0.952, r * math.cos(b), 0.43 + r * math.sin(b)) for r in (0.395, 0.2, 0.01)] for b in np.linspace(0, 6.283, 60)])
        grid(P, paper(c.array()), np.stack([0.5 + P[..., 1] / 0.8, 0.5 + (P[..., 2] - 0.43) / 0.8], 2), flip=s < 0)
    return dict(pitch=30, spin=-24)


def seed_stitch():
    """打籽绣: thousands of tiny knots; a pair of round mirror covers with tassels."""
    for x, y, ry, bg, k in ((-0.52, -0.10, 5, (0.74, 0.13, 0.12), 0), (0.56, 0.12, -7, (0.10, 0.20, 0.38), 1)):
        n = 1000
        c = Canvas(n, n, bg)
        if k:
            cr.goldfish(c, 500, 470, 220, (0.93, 0.55, 0.25), (0.98, 0.86, 0.66), (0.5, 0.2, 0.1), 1, 0.3, 5)
            lotus(c, 300, 760, 120, -1.57, (0.5, 0.2, 0.3), (0.95, 0.66, 0.70), lw=5)
            [c.fill(leafshape(660 + q * 60, 800, -1.2 + q * 0.5, 160, 36, 0.3)[0], (0.36, 0.60, 0.42)) for q in range(3)]
        else:
            for a in range(8):
                o, m = leafshape(500 + 150 * math.cos(a * 0.785), 480 + 150 * math.sin(a * 0.785), a * 0.785, 210, 44, 0.4)
                c.fill(o, (0.34, 0.56, 0.40), 1, (0.9, 0.8, 0.5), 4)
            peony(c, 500, 480, 220, (0.62, 0.2, 0.3), ((0.93, 0.45, 0.55), (0.99, 0.90, 0.86)), 3, 5)
            for s in (-1, 1):
                bat(c, 500 + s * 300, 800, 100, (0.9, 0.8, 0.5), (0.28, 0.42, 0.62), 0, 4)
        c.disc(500, 500, 470, (0.92, 0.72, 0.30), 1, 22)
        c.disc(500, 500, 430, (0.16, 0.16, 0.2), 1, 10)
        t = c.array()
        thread = np.abs(t - np.array(bg)).sum(2) > 0.12
        yy, xx = np.mgrid[0:n, 0:n]
        s = 13
        kn = np.clip(1 - np.hypot((xx + (yy // s % 2) * s / 2) % s - s / 2, yy % s - s / 2) / (s * 0.52), 0, 1) ** 0.5
        m = silk(np.clip(t * np.where(thread, 0.62 + 0.5 * kn, 1.0)[..., None], 0, 1), gloss=0.5, height=(kn * thread).astype(np.float32), bump=1.0)
        rr = np.hypot(xx - n / 2, yy - n / 2) / n * 2
        carve(
            (rr < 0.985).astype(np.float32),
            np.zeros((n, n)),
            1.36,
            0.09,
            0,
            300,
            0.05,
            m,
            dome=0.03,
            at=(x, y, 0.30 + 0.06 * k),
            rot=(math.radians(-9), math.radians(ry), 0),
        )
        red = silk(None, (0.62, 0.40, 0.06) if k else (0.42, 0.012, 0.012), 300)
        tube(spline([(x, y - 0.04, 0.32), (x + 0.03, y - 0.10, 0.16), (x + 0.10, y - 0.14, 0.08)], 8), 0.03, red, 12)
        lathe(spline([(0.05, 0.16), (0.075, 0.05), (0.09, 0), (0.001, 0)], 6), red, 24, at=(x + 0.10, y - 0.16, -0.02))
    easel(1.5, h=0.16)
    return dict(pitch=8, spin=4)


def gauze():
    """纳纱: counted stitches on open gauze, light falls through the ground; in a bamboo hoop frame."""
    W, H = 78, 102
    g = (0.36, 0.50, 0.48)
    t = np.tile(np.array(g, np.float32), (H, W, 1))
    bloom, leaf = (
        ('..a.a..', '.aabaa.', 'abbcbba', '.bccb..', 'abbcbba', '.aabaa.', '..a.a..'),
        ('...d...', '..ded..', '.de.ed.', 'de...ed', '.de.ed.', '..ded..', '...d...'),
    )
    tones = [
        dict(a=(0.86, 0.40, 0.46), b=(0.95, 0.66, 0.66), c=(0.98, 0.88, 0.52)),
        dict(a=(0.88, 0.60, 0.26), b=(0.96, 0.80, 0.46), c=(0.80, 0.24, 0.22)),
        dict(a=(0.60, 0.40, 0.66), b=(0.82, 0.66, 0.84), c=(0.98, 0.88, 0.52)),
        dict(a=(0.90, 0.84, 0.76), b=(0.98, 0.95, 0.90), c=(0.86, 0.46, 0.40)),
    ]
    for j in range(-1, H // 7 + 1):  # counted: a flower, a trellis, a flower, down to the last thread
        for i in range(-1, W // 8 + 1):
            m = bloom if (i + j) % 2 else leaf
            k = tones[(i + 2 * j) // 2 % 4]
            for y, row in enumerate(m):
                for x, ch in enumerate(row):
                    X, Y = i * 8 + x + 1, j * 7 + y
                    if ch != '.' and 0 <= X < W and 0 <= Y < H:
                        t[Y, X] = k.get(ch, (0.16, 0.34, 0.30) if ch == 'd' else (0.30, 0.56, 0.44))
    for q in range(3):
        t[[q, -1 - q]] = t[:, [q, -1 - q]] = ((0.80, 0.60, 0.26), (0.14, 0.20, 0.34), (0.80, 0.60, 0.26))[q]
    T = np.repeat(np.repeat(t, 22, 0), 22, 1)
    yy, xx = np.mgrid[0 : H * 22, 0 : W * 22]
    g = np.abs(T - np.array((0.36, 0.50, 0.48))).sum(2) < 0.1
    grid_ = (xx % 22 < 5) | (yy % 22 < 5)
    st = 0.5 + 0.5 * np.sin((xx + yy) * 0.57)
    T = np.where(g[..., None], np.where(grid_[..., None], (0.40, 0.54, 0.52), (0.085, 0.105, 0.10)), T * (0.74 + 0.34 * st[..., None]))
    m = silk(np.clip(T, 0, 1), gloss=0.5, height=np.where(g, grid_ * 0.3, 0.6 + 0.4 * st).astype(np.float32), bump=0.5)
    return framed(m, 1.30, 1.69, wood(BOX_WOOD[0], BOX_WOOD[1]), (0.30, 0.06, 0.05), 0.08, -16)


def hair_script():
    """发绣: a Buddhist verse embroidered with the donor's own hair, black on ivory silk, folding screen."""
    wd, wx = wood(), wood(axis=0)
    for i, (s, x, y, a) in enumerate((('空即是色', -0.98, 0.10, 0.34), ('色即是空', 0, -0.06, -0.0), ('觀自在', 0.98, 0.10, -0.34))):
        W, H = 620, 1600
        g = (0.90, 0.85, 0.72)
        c = Canvas(W, H, g)
        k = (306, 330, 400)[i]
        c.text(s, W / 2, 110, k * 0.95, 'running', (0.06, 0.045, 0.04), down=True, step=k)
        if i == 0:
            seal(c, '吉祥', W / 2, 1465, 110, (0.72, 0.10, 0.07))
        m = stitched(c.array(), g, 0.40, 0.5, 1.4, 1.3)
        n0 = set(bpy.data.objects)
        slab(0.80, 2.06, m, n=60, thick=0.01, at=(0, 0, 0.26))
        for q in (-1, 1):
            box((0.07, 0.07, 2.40), (q * 0.435, 0, 1.20), wd, 0.012)
            box((0.90, 0.07, 0.08), (0, 0, 1.29 + q * 1.06), wx, 0.012)
        prism(
            smooth([(-0.38, 0.2), (0.38, 0.2), (0.38, 0.02), (0.3, 0.10), (0, 0.13), (-0.3, 0.10), (-0.38, 0.02)], 6, True),
            0.04,
            wd,
            0.006,
            (0, 0, 0.02),
            (math.pi / 2, 0, 0),
        )
        e = bpy.data.objects.new('e', None)
        bpy.context.scene.collection.objects.link(e)
        ps = [o for o in bpy.data.objects if o not in n0 and o is not e]
        for o in ps:
            o.parent = e
        e.location, e.rotation_euler = (x * 0.92, y, 0), (0, 0, a)
        bpy.context.view_layer.update()
        for o in ps:
            M = o.matrix_world.copy()
            o.parent = None
            o.matrix_world = M
    return dict(pitch=8, spin=4)


def blue_calico():
    """Farmhouse cloth, white flowers left out of the indigo: bolts folded soft and laid in a pile, the print running on over every fold."""
    n = 1500
    g, w = (0.035, 0.075, 0.235), (0.85, 0.87, 0.87)
    c = Canvas(n, n, g)
    dots = lambda x, y, r, k, s: [c.disc(x + r * math.cos(q * 6.2832 / k), y + r * math.sin(q * 6.2832 / k), s, w) for q in range(k)]
    for j in range(6):  # the paste is cut into small pieces: no line may be longer than a finger
        for i in range(6):
            x, y = (i + 0.5 * (j % 2)) * 250, j * 250 + 125
            for ox in (0, n):
                a = x + ox - (n if x > n / 2 else 0)
                if (i + j) % 2:
                    for k in range(8):
                        q = k * 0.785
                        c.fill(leafshape(a + 26 * math.cos(q), y + 26 * math.sin(q), q, 62, 17, 0)[0], w)
                    c.disc(a, y, 15, w)
                    dots(a, y, 108, 14, 6.5)
                else:
                    for s in (-1, 1):  # a butterfly
                        c.fill(smooth([(a + s * 6, y), (a + s * 44, y - 56), (a + s * 84, y - 40), (a + s * 66, y - 4)], 6, True), w)
                        c.fill(smooth([(a + s * 6, y + 8), (a + s * 56, y + 8), (a + s * 58, y + 46), (a + s * 26, y + 52)], 6, True), w)
                        c.disc(a + s * 52, y - 30, 8, g)
                        c.line(smooth([(a + s * 4, y - 24), (a + s * 16, y - 58), (a + s * 34, y - 74)], 5), 5, w)
                    c.fill(leafshape(a, y - 30, math.pi / 2, 88, 7, 0)[0], w)
                    for q in range(3):
                        c.disc(a, y + 76 + 15 * q, 5.5, w)
    t = c.array() * (0.84 + 0.26 * fbm(n, n, 60, 5, 0.6, 4))[..., None]
    yy, xx = np.mgrid[0:n, 0:n]
    t = t * (0.90 + 0.10 * np.sin(xx * 1.25) * np.sin(yy * 1.25))[..., None]
    t = mixc(t, g, np.clip(fbm(n, n, 10, 2, 0.5, 9) - 0.64, 0, 1) * 3)
    m = silk(np.clip(t, 0, 1), gloss=0.92, bump=0.25)
    plain_ = silk(None, (0.030, 0.055, 0.16), gloss=0.95)
    r = rng(3)

    def bolt(z, wide, deep, high, off):
        """One long strip, folded back and forth; the folds are round at both ends."""
        layers = 4
        s = high / layers
        path = []
        for k in range(layers):
            d = 1 if k % 2 == 0 else -1
            y = z + s * (k + 0.5)
            path += [(d * a * wide / 2, y + 0.006 * math.sin(a * 7 + k)) for a in np.linspace(-1, 1, 34)]
            if k < layers - 1:
                path += [(d * (wide / 2 + s * 0.55 * math.sin(a)), y + s / 2 - s / 2 * math.cos(a)) for a in np.linspace(0.25, math.pi - 0.25, 10)]
        q = np.array(path)
        length = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(q, axis=0), axis=1))])
        e = np.linspace(-deep / 2, deep / 2, 36)
        loose = r.normal(0, 0.010, 8)
        for side, thick in ((1, s * 0.47), (-1, s * 0.47)):  # upper and lower face of the cloth
            d = np.gradient(q, axis=0)
            nn = np.stack([-d[:, 1], d[:, 0]], 1) / (np.linalg.norm(d, axis=1)[:, None] + 1e-9)
            o = q + nn * thick * side
            P = np.array([[(x + loose[int(4 + 3 * b / deep)] * 0.5, b + 0.008 * math.sin(x * 5 + z * 9), h + 0.010 * math.sin(b * 6 + x * 3 + z * 20) * (abs(x) < wide / 2)) for b in e] for x, h in o])
            uv = np.array([[((l * 0.42 + off) % 1000, b / 2.4 + 0.5 + off * 0.37) for b in e] for l in length])
            grid(P, m, uv, flip=side > 0)
        for b, f in ((-deep / 2, False), (deep / 2, True)):  # cut edges, layer on layer
            edge = np.array([[(x, b + 0.008 * math.sin(x * 5 + z * 9), h + v) for v in np.linspace(-s * 0.47, s * 0.47, 4)] for x, h in q])
            uv = np.array([[((l * 0.42 + off), 0.02 * v) for v in range(4)] for l in length])
            grid(edge, plain_, uv, flip=f)

    for i, (h, turn, wide) in enumerate(((0.30, 0.03, 1.86), (0.27, -0.06, 1.80), (0.25, 0.07, 1.74))):
        before = set(bpy.data.objects)
        bolt(0.0 if i == 0 else (0.31, 0.59)[i - 1], wide, 1.30 - 0.03 * i, h, i * 0.31)
        for o in set(bpy.data.objects) - before:
            o.rotation_euler = (0, 0, turn)
    return dict(pitch=30, spin=-64)


def robe_silk():
    """Uncut silk for a dragon robe: a front-facing dragon over mountains and sea on imperial yellow."""
    W, H = 1500, 2000
    g = (0.80, 0.55, 0.10)
    c = Canvas(W, H, g)
    ln = (0.10, 0.14, 0.36)
    full_of_clouds(c, (60, 110, W, 1640), [(750, 800, 430, 430)], 104, (0.98, 0.95, 0.86))
    dragons.great_dragon(
        c, 750, 820, 610, dragons.colours((0.05, 0.07, 0.25), (0.22, 0.37, 0.66), (0.95, 0.88, 0.68), (0.28, 0.55, 0.44), (0.97, 0.90, 0.70), (0.98, 0.96, 0.92), (0.82, 0.18, 0.13), (0.86, 0.36, 0.26)), 7, head=0.80
    )
    for i in range(34):
        f = ((0.13, 0.24, 0.50), (0.24, 0.44, 0.66), (0.52, 0.70, 0.78), (0.93, 0.90, 0.80), (0.80, 0.34, 0.28))[i % 5]
        for s in (-1, 1):
            c.line([(W / 2 + s * (i * 30), H), (W / 2 + s * (i * 30 + 200), H - 250)], 20, f)
    waves(c, 1640, 140, 2, 11, (0.97, 0.93, 0.82), (0.16, 0.34, 0.56), 8)
    rock_in_the_sea(c, 750, 1860, 270, (0.95, 0.84, 0.50))
    t = c.array()
    t = t * (0.92 + 0.08 * np.sin(np.arange(H) * 1.3))[:, None, None]
    hang(silk(t, gloss=0.38), 1.72, 2.29, (0, 0, 0.08), 1.25)
    rod(2.0, 2.39)
    return dict(pitch=6, spin=-12)


def sheer(col=(0.80, 0.66, 0.46), thin=0.20):
    """Silk gauze: what lies behind it is seen; only where it turns away or folds does it grow thick."""
    m = Mat('gauze', rough=0.55, spec=0.25, sheen=0.7)
    w = m.nt.nodes.new('ShaderNodeTexWave')
    w.inputs['Scale'].default_value = 60
    m.nt.links.new(m.coord('UV'), w.inputs[0])
    m.set(base=col, emit=col, power=0.035)
    edge = m.ramp(m.facing(0.5), [(0.20, 0.0), (0.92, 1.0)])
    m.set(alpha=m.math('ADD', m.math('ADD', thin, m.math('MULTIPLY', edge, 0.50)), m.math('MULTIPLY', w.outputs['Fac'], 0.05)))
    return m


def hanging_gown(m, edge, low=0.12):
    """Spread on a bar, its sleeves falling from the shoulders; two thin layers, a broad band from the neck to the hip."""
    wd = wood(axis=0)
    tube([(-0.86, 0.0, 2.03), (-0.20, 0, 2.08), (0.20, 0, 2.08), (0.86, 0.0, 2.03)], 0.026, wd, 16)
    tube(spline([(0, 0, 2.09), (0, 0, 2.22), (0.07, 0, 2.28), (0.12, 0, 2.20)], 8), 0.014, metal(), 12)

    def ripple(x, z, k):  # folds deepen towards the hem
        fall = np.clip((2.0 - z) / 1.9, 0, 1)
        return 0.015 + (0.085 * math.sin(x * 8.5 + k * 1.7 + 0.5 * z) + 0.035 * math.sin(x * 19 + k + z)) * fall

    def sheet(left, right, mat, y, k, n=90, rows=70):
        """Between two edges, each a path downwards."""
        a, b = (even(spline([(x, 0, z) for x, z in q], 14), rows)[:, [0, 2]] if len(q) > 2 else np.linspace(*np.array(q, float), rows) for q in (left, right))
        P = np.array([[(x, y + ripple(x, z, k), z) for x, z in zip(np.linspace(p[0], q[0], n), np.linspace(p[1], q[1], n))] for p, q in zip(a, b)])
        uv = np.array([[(i / n, j / rows) for i in range(n)] for j in range(rows)])
        grid(P, mat, uv)

    body = lambda s: [(s * 0.12, 2.05), (s * 0.36, 1.40), (s * 0.52, 0.8), (s * 0.70, low)]
    sheet(body(-1), body(1), m, 0.10, 0)
    sheet(body(-1), [(0.02, 2.02), (0.10, 1.5), (0.34, 0.9), (0.42, low)], m, -0.06, 1)
    sheet([(0.0, 2.02), (0.0, 1.7), (0.10, 0.9), (0.16, low)], body(1), m, -0.02, 2)
    for s in (-1, 1):
        for y, k in ((0.07, 3), (-0.02, 4)):
            sheet([(s * 0.12, 2.06), (s * 0.86, 2.04), (s * 1.10, 1.52), (s * 1.22, 0.92)], [(s * 0.36, 1.45), (s * 0.60, 1.42), (s * 0.78, 1.20), (s * 0.80, 0.86)], m, y, k, 50, 60)
        sheet([(s * 1.20, 1.02), (s * 1.225, 0.90)], [(s * 0.795, 0.96), (s * 0.80, 0.84)], edge, -0.045, 4, 50, 6)
        sheet([(s * 1.20, 1.02), (s * 1.225, 0.90)], [(s * 0.795, 0.96), (s * 0.80, 0.84)], edge, 0.05, 3, 50, 6)
    for p, y in (([(-0.15, 2.05), (-0.06, 1.74), (0.12, 1.32), (0.36, 0.86)], -0.115), ([(0.15, 2.05), (0.06, 1.74), (-0.08, 1.42), (-0.20, 1.16)], -0.085)):
        q = spline([(a, 0, b) for a, b in p], 12)
        grid(np.array([[(x + d, y + ripple(x, z, 1), z) for x, _, z in q] for d in (-0.052, 0, 0.052)]), edge)
    sheet([(-0.70, low + 0.09), (-0.72, low - 0.03)], [(0.70, low + 0.09), (0.72, low - 0.03)], edge, 0.105, 0, 90, 6)
    sheet([(-0.70, low + 0.09), (-0.72, low - 0.03)], [(0.415, low + 0.09), (0.42, low - 0.03)], edge, -0.066, 1, 70, 6)


def gauze_gown():
    """素纱单衣: a gown that weighs less than an ounce, hung up like smoke."""
    hanging_gown(sheer((0.80, 0.68, 0.48), 0.14), silk(None, (0.26, 0.10, 0.05), 200))
    w2 = wood()
    tube([(0, 0.16, 0.03), (0, 0.16, 2.02), (0, 0.02, 2.08)], 0.028, w2, 16)
    lathe(spline([(0.001, 0.06), (0.10, 0.06), (0.30, 0.035), (0.34, 0.0), (0.001, 0.0)], 8), w2, 64, at=(0, 0.16, 0))
    return dict(pitch=5, spin=-8)


def gauze_over_hand():
    """素纱襌衣: the keeper holds a hand behind it, and every finger can be counted."""
    from beasts import hand, place

    hanging_gown(sheer((0.93, 0.80, 0.58), 0.045), silk(None, (0.36, 0.055, 0.035), 200), 0.10)
    flesh = plain((0.86, 0.60, 0.44), 0.5)
    flesh.set(emit=(0.90, 0.56, 0.38), power=0.12)
    wrist, way = np.array((0.26, 0.30, 0.58)), np.array((-0.80, -0.05, 0.60))
    way /= np.linalg.norm(way)
    palm = place(hand(flesh, 'open', 0.0030, -1), tuple(wrist), (0.05, -1, 0.05), tuple(way), 1.62)
    cuff = wrist - way * 0.40
    tube([tuple(wrist - way * 0.12), tuple(wrist - way * 0.45)], np.array([0.052, 0.070]), flesh, 24)
    tube([tuple(wrist - way * 0.34), tuple(cuff)], np.array([0.092, 0.094]), plain((0.90, 0.89, 0.86), 0.7), 28)
    sleeve = tube(spline([tuple(cuff), (0.86, 0.36, 0.30), (1.5, 0.5, 0.24), (4.5, 0.9, 0.42)], 12), 0.105, plain((0.035, 0.045, 0.085), 0.85, sheen=0.4), 28)
    bpy.context.view_layer.update()
    sleeve['set'], sleeve.parent = 1, palm  # it reaches in from outside the picture, which is framed without it
    sleeve.matrix_parent_inverse = palm.matrix_world.inverted()
    return dict(pitch=4, spin=-4)


def five_stars():
    """护臂: the arm guard that promises "五星出东方利中国", with its white ties."""
    W, H = 1700, 1150
    g = (0.05, 0.13, 0.30)
    c = Canvas(W, H, g)
    r = [(0.86, 0.84, 0.74), (0.80, 0.20, 0.13), (0.90, 0.68, 0.22), (0.24, 0.52, 0.34)]
    for k in range(5):
        x = 180 + k * 340
        c.line(smooth([(x - 170, 330 + 120 * (k % 2)), (x, 520 - 160 * (k % 2)), (x + 170, 450 - 120 * (k % 2))], 10), 44, r[3])
        c.line(spiral(x, 760, 110, 1.6, k, 1 if k % 2 else -1), 36, r[2 if k % 2 else 1])
        if k % 2:
            cr.crane(c, x, 420, 96, r[1], r[0], 1, 5)
        else:
            c.fill(
                smooth(
                    [(x - 100, 330), (x - 20, 270), (x + 90, 300), (x + 110, 400), (x + 70, 440), (x + 40, 380), (x - 50, 380), (x - 70, 450), (x - 110, 430)],
                    7,
                    True,
                ),
                r[2],
                1,
                r[1],
                6,
            )
            [c.line([(x - 50 + q * 36, 300), (x - 40 + q * 36, 360)], 11, r[1]) for q in range(4)]
        c.disc(x + 150, 900, 38, r[k % 4])
        c.disc(x - 90, 950, 26, r[(k + 1) % 4])
    for i, ch in enumerate('五星出東方利中國'):
        c.glyph(ch, 125 + i * 207, 620, 150, 'song', r[0], fit=True)
    for i in range(3):
        c.rect(0, 180 + i * 0, W, 0, r[0])
    t = c.array()
    q = 6
    t = t[::q, ::q].repeat(q, 0).repeat(q, 1)[:H, :W]
    t = t * (0.78 + 0.22 * np.sin(np.arange(W) * 2.1))[None, :, None] * (0.84 + 0.24 * fbm(H, W, 260, 5, 0.6, 5))[..., None]
    m = silk(np.clip(t, 0, 1), gloss=0.6, bump=0.3)
    wh = silk(None, (0.74, 0.68, 0.54), gloss=0.8)
    slab(1.86, 1.26, m, n=160, thick=0.035, bend=lambda x, z: 0.16 * x * x + 0.012 * np.sin(x * 9), at=(0, -0.10, 0.16), rot=(math.radians(-14), 0, 0))
    for z in (0.165, 1.36):
        slab(1.90, 0.06, wh, n=120, thick=0.045, bend=lambda x, z_: 0.16 * x * x, at=(0, -0.115 + (z - 0.165) * 0.25, z), rot=(math.radians(-14), 0, 0))
    for s in (-1, 1):
        for k in range(3):
            z = 0.40 + k * 0.36
            tube(
                spline(
                    [(s * 0.90, 0.10 + 0.08 * k, z), (s * 1.10, 0.0, z - 0.06), (s * (1.22 + 0.05 * k), -0.04, z - 0.30), (s * (1.16 + 0.09 * k), -0.10, 0.04)],
                    10,
                ),
                1.0 + 0 * np.arange(31),
                wh,
                section=np.array([(0.034, 0.006), (-0.034, 0.006), (-0.034, -0.006), (0.034, -0.006)]),
            )
    easel(1.7, h=0.12)
    return dict(pitch=13, spin=-8)
