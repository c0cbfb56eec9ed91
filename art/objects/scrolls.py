"""字画: scrolls, fans, albums, rubbings, letters, books."""

from paperwork import *
import creatures as cr


def mounted(
    art, silk_=(0.40, 0.46, 0.40), pattern=(0.45, 0.52, 0.45), w=1.34, title=None, spin=-7, frame_=(0.78, 0.66, 0.42), top=170, narrow=False, ends=True
):
    """A hanging scroll: painting on silk mounting, rod above, roller below."""
    h0, w0, _ = art.shape
    W = 1000
    aw = 880 if not narrow else 820
    ah = int(h0 * aw / w0)
    H = ah + top + 130
    art = small(art, aw)[:ah]
    ah = art.shape[0]
    c = Canvas(W, H, silk_)
    for j in range(H // 60 + 1):
        for i in range(17):
            cloud(c, i * 62 + 31 * (j % 2), j * 60 + 30, 17, pattern, tuple(0.5 * a + 0.5 * b for a, b in zip(silk_, pattern)), 1.6)
    e = tuple(x * 0.62 for x in silk_)
    c.rect(0, 0, W, 40, e)
    c.rect(0, H - 44, W, 44, e)
    for x in (330, 670):
        c.rect(x - 16, 0, 32, top - 10, (0.72, 0.62, 0.42))
    t = c.array() * (0.9 + 0.2 * fbm(H, W, 200, 4, 0.5, 9))[..., None]
    x0 = (W - aw) // 2
    t[top - 10 : top + ah + 10, x0 - 10 : x0 + aw + 10] = frame_
    t[top : top + ah, x0 : x0 + aw] = art
    m = paper(np.clip(t, 0, 1), rough=0.7)
    hh = w * H / W
    slab(
        w,
        hh,
        m,
        n=240,
        thick=0.008,
        bend=lambda x, z: 0.030 * np.sin(z * 2.1 + 0.4) + 0.012 * np.cos(x * 5) - 0.10 * np.clip(0.35 - z, 0, 1) ** 2,
        at=(0, 0, 0.09),
    )
    wd = wood(axis=0)
    box((w + 0.06, 0.05, 0.055), (0, 0.02, hh + 0.10), wd, 0.012)
    tube([(x, -0.01, 0.08) for x in np.linspace(-w / 2 - 0.01, w / 2 + 0.01, 12)], 0.062, plain(tuple(x * 0.7 for x in silk_), 0.6), 32)
    iv = plain((0.78, 0.70, 0.52), 0.3, coat=0.5) if not ends else wd
    for s in (-1, 1):
        move(
            lathe(spline([(0.001, 0), (0.055, 0.0), (0.060, 0.05), (0.085, 0.09), (0.085, 0.13), (0.05, 0.15), (0.001, 0.152)], 8), iv, 40),
            (s * (w / 2 + 0.01), -0.01, 0.08),
            (0, s * math.pi / 2, 0),
        )
        tube(spline([(s * 0.36, 0.02, hh + 0.12), (s * 0.18, 0.02, hh + 0.24), (0, 0.02, hh + 0.34)], 8), 0.010, silk(None, (0.5, 0.36, 0.15)), 8)
    return dict(pitch=5, spin=spin, lift=0.05)


def inscribed(art, lines, seals_=(), ink=(0.07, 0.07, 0.08)):
    """lines: text, x, y, size, face."""
    h, w, _ = art.shape
    c = Canvas(w, h, (1, 1, 1))
    for s, x, y, z, f in lines:
        c.text(s, w * x, h * y, w * z, f, ink, down=True, step=w * z * 1.08)
    for s, x, y, z, wh in seals_:
        seal(c, s, w * x, h * y, w * z, (0.78, 0.12, 0.08), wh)
    return np.clip(art * c.array(), 0, 1)


def tinted_landscape():
    """The sign of the category: an autumn landscape in light colour."""
    from landscapes import autumn

    w, h = 820, 1240
    art = aged(h, w, (0.96, 0.89, 0.74), 4, 0.4, 0.25) * autumn(w, h)
    return mounted(
        inscribed(
            art,
            [('溪山清远', 0.145, 0.055, 0.090, 'running'), ('丙子年秋月写', 0.066, 0.075, 0.042, 'running')],
            [('文石', 0.14, 0.37, 0.08, True), ('吉祥', 0.915, 0.935, 0.09, False)],
        )
    )


def republic_landscape():
    """A local master's mountain in light colour, on paper a little foxed."""
    from landscapes import one_peak

    w, h = 820, 1250
    art = aged(h, w, (0.98, 0.94, 0.84), 12, 0.5, 0.2) * one_peak(w, h)
    return mounted(
        inscribed(art, [('溪山独秀', 0.90, 0.035, 0.078, 'running'), ('民国廿一年冬', 0.81, 0.04, 0.045, 'running')], [('石田', 0.90, 0.32, 0.075, False)]),
        (0.36, 0.30, 0.24),
        (0.40, 0.34, 0.27),
        spin=10,
    )


def couplet_script():
    """A strip of strong running script on gold-flecked red paper."""
    w, h = 520, 1760
    art = aged(h, w, (0.93, 0.86, 0.70), 7, 0.8, 0.3)
    return mounted(
        inscribed(
            art,
            [('厚德載物', 0.5, 0.07, 0.70, 'brush'), ('甲申年春', 0.13, 0.60, 0.085, 'running'), ('宋文石书', 0.13, 0.78, 0.085, 'running')],
            [('文石', 0.13, 0.935, 0.13, True), ('吉祥', 0.88, 0.07, 0.13, False)],
        ),
        (0.30, 0.10, 0.08),
        (0.36, 0.14, 0.10),
        1.10,
        spin=-12,
        narrow=True,
        top=240,
    )


def wild_cursive():
    """A couplet in grass script, wide as the wind."""
    w, h = 900, 1500
    art = aged(h, w, (0.92, 0.89, 0.80), 9, 0.3, 0.2)
    L = [(s, 0.78 - 0.30 * i, 0.045, 0.205, 'grass') for i, s in enumerate(('醉里挥毫云满纸', '醒来对月酒盈杯'))]
    return mounted(
        inscribed(art, L + [('右任', 0.17, 0.66, 0.10, 'running')], [('長樂', 0.17, 0.84, 0.095, True)]),
        (0.22, 0.27, 0.34),
        (0.27, 0.33, 0.40),
        spin=12,
        ends=False,
    )


def shrimps():
    """Shrimps in clear ink on white paper; the water is what was left out."""
    w, h = 820, 1380
    a = np.ones((h, w, 3)) * np.array((0.94, 0.92, 0.86))
    a *= (0.96 + 0.07 * fbm(h, w, 300, 5, 0.6, 3))[..., None]
    c = Canvas(w, h, (1, 1, 1))
    for i, (x, y, s, r, f, k) in enumerate(((330, 330, 400, 0.30, 1, 1.0), (500, 640, 430, -0.12, -1, 1.1), (300, 880, 400, -0.38, 1, 0.9), (540, 1120, 420, 0.26, -1, 1.0))):
        cr.shrimp(c, x, y, s, rot=r, flip=f, curl=k, seed=i)
    t = c.array()
    t = 0.55 * t + 0.45 * np.dstack([nd.gaussian_filter(t[..., k], 2.2) for k in range(3)])  # raw paper drinks
    return mounted(
        inscribed(
            np.clip(a * t, 0, 1),
            [('借山老人九十岁', 0.925, 0.04, 0.055, 'running'), ('画于京华', 0.860, 0.05, 0.050, 'running')],
            [('石', 0.925, 0.355, 0.065, True), ('大吉', 0.08, 0.95, 0.08, False)],
        ),
        (0.62, 0.58, 0.48),
        (0.68, 0.64, 0.54),
        spin=9,
    )


def splashed():
    """Blue and green poured over wet ink, and a mountain found in it."""
    from landscapes import poured

    w, h = 820, 1250
    art = aged(h, w, (0.96, 0.93, 0.86), 5, 0.1, 0.1) * poured(w, h)
    return mounted(
        inscribed(art, [('大千居士', 0.93, 0.035, 0.066, 'running'), ('写于环荜庵', 0.86, 0.04, 0.044, 'running')], [('大千', 0.93, 0.28, 0.08, False)]),
        (0.48, 0.40, 0.26),
        (0.54, 0.46, 0.31),
        spin=-10,
        ends=False,
    )


def galloping():
    """A horse in full flight, mane and tail of dry brush, grass under it."""
    w, h = 820, 1180
    t = aged(h, w, (0.93, 0.90, 0.80), 5, 0.3, 0.15)
    c = Canvas(w, h, (1, 1, 1))
    from sitters import ink_horse

    t = t * ink_horse(w, h, 418, 400, 740)
    g = rng(4)
    for _ in range(60):
        x, y = g.uniform(40, 780), g.uniform(930, 1120)
        c.brush([(x, y), (x + g.uniform(10, 40), y - g.uniform(20, 60)), (x + g.uniform(50, 90), y - g.uniform(30, 70))], 5, (0.2, 0.22, 0.2), 0.7)
    return mounted(
        inscribed(
            np.clip(t * c.array(), 0, 1),
            [('哀鸣思战斗', 0.12, 0.05, 0.078, 'running'), ('悲鸿写于桂林', 0.045, 0.07, 0.044, 'running')],
            [('永昌', 0.92, 0.93, 0.075, True)],
        ),
        (0.20, 0.30, 0.36),
        (0.25, 0.36, 0.42),
        spin=-14,
    )


def court_lady():
    """A lady under willows, hair like smoke, robe of few lines."""
    from airbrush import fair_head, lady_under_willows
    from drawing import put

    w, h = 800, 1400
    t = aged(h, w, (0.90, 0.83, 0.68), 15, 0.5, 0.25)
    a = Canvas(w, h, (1, 1, 1))
    g = rng(5)
    a.brush([(800, 1180), (716, 860), (742, 520), (650, 210), (690, -20)], 66, (0.46, 0.43, 0.40), 0.55, (0.01, 0.2))
    for i in range(7):
        a.brush([(770 - 6 * i, 1100), (712 - 3 * i, 860), (735 - 5 * i, 520), (650 + 4 * i, 230)], 5, (0.22, 0.20, 0.20), 0.5)
    for _ in range(30):  # loose willow, wet and pale
        x, L = g.uniform(300, 810), g.uniform(220, 760)
        y = g.uniform(-60, 60)
        q = smooth([(x, y), (x - 14, y + L * 0.4), (x - g.uniform(0, 46), y + L)], 14)
        a.line(q, 1.8, (0.36, 0.42, 0.34), 0.65)
        for p in q[4::2]:
            o, _ = leafshape(p[0], p[1], 1.45 + g.normal(0, 0.38), 24, 3.4)
            a.fill(o, (0.42, 0.52, 0.38), 0.55)
    for _ in range(16):
        x = g.uniform(0, 800)
        a.brush([(x, 1390), (x + 10, 1350), (x + g.uniform(-10, 40), 1310)], 4, (0.40, 0.46, 0.36), 0.6)
    t = t * a.array()
    a = Canvas(w, h, (1, 1, 1))
    lady_under_willows(a, 365, 420, 82)
    put(a, fair_head(560, 620), 365, 420 - 0.56 * 620 * 82 / (560 * 0.27), 82 / 0.27)
    return mounted(
        inscribed(
            np.clip(t * a.array(), 0, 1),
            [('湘君', 0.10, 0.04, 0.085, 'running'), ('抱石金刚坡下', 0.052, 0.18, 0.042, 'running')],
            [('長樂', 0.10, 0.21, 0.065, True)],
        ),
        (0.46, 0.32, 0.28),
        (0.52, 0.38, 0.33),
        spin=11,
    )


def folding_fan():
    """Old bamboo ribs, plum blossom and a verse."""
    W, H = 2800, 820
    t = aged(H, W, (0.93, 0.87, 0.72), 8, 0.5, 0.12)
    c = Canvas(W, H, (1, 1, 1))
    g = rng(4)
    c.brush([(2800, 640), (2560, 560), (2300, 600), (2060, 470), (1800, 500), (1560, 380), (1380, 300)], 50, (0.16, 0.13, 0.12), 0.95, (0.01, 0.9))
    for b in (
        [(2500, 575), (2400, 400), (2240, 260), (2160, 110)],
        [(2130, 500), (1980, 330), (1900, 150)],
        [(1850, 495), (1700, 640), (1500, 690)],
        [(2320, 600), (2220, 700), (2060, 740)],
    ):
        c.brush(b, 20, (0.18, 0.15, 0.14), 0.9, (0.02, 0.9))
        for _ in range(15):
            q = smooth(b, 10)[int(g.uniform(4, len(b) * 10 - 12))] + g.normal(0, 20, 2)
            r = g.uniform(24, 40)
            for i in range(5):
                a = i * 1.257 + g.uniform(0, 0.5)
                c.disc(q[0] + r * 0.62 * math.cos(a), q[1] + r * 0.62 * math.sin(a), r * 0.50, (0.82, 0.16, 0.18), 0.62)
            c.disc(q[0], q[1], r * 0.16, (0.95, 0.8, 0.3))
    for i, s in enumerate(('疏影横斜', '水清浅暗', '香浮动月', '黄昏')):
        c.text(s, 1130 - i * 200, 60, 170, 'running', INK, down=True, step=178)
    c.text('乙亥冬', 330, 110, 84, 'running', INK, down=True, step=90)
    seal(c, '大吉', 330, 480, 120, (0.75, 0.10, 0.07), True)
    t = t * c.array()
    N, a0, a1 = 15, math.radians(168), math.radians(12)
    th = np.linspace(a0, a1, N * 16 + 1)
    r = np.linspace(0.86, 1.78, 24)
    zig = 0.038 * (2 * np.abs((np.linspace(0, N, N * 16 + 1) % 1) * 2 - 1) - 1)
    grid(np.stack([r[None] * np.cos(th)[:, None], zig[:, None] * (r / 1.8)[None], r[None] * np.sin(th)[:, None]], 2), paper(t, rough=0.8), smooth=False)
    bam = plain((0.42, 0.22, 0.075), 0.35, coat=0.3)
    gw = wood(light=(0.20, 0.07, 0.03))
    for i in range(N + 1):
        a = a0 + (a1 - a0) * i / N
        g0 = i in (0, N)
        L = 1.82 if g0 else 0.95
        o = box((0.085 if g0 else 0.062, 0.03 if g0 else 0.012, L + 0.14), (0, 0, 0), gw if g0 else bam, 0.008)
        m = (L - 0.14) / 2
        move(o, (m * math.cos(a), -0.03 * (i == N) + 0.03 * (i == 0) + 0.0012 * i, m * math.sin(a)), (0, math.pi / 2 - a, 0))
    move(lathe([(0.001, -0.06), (0.036, -0.06), (0.042, -0.04), (0.042, 0.04), (0.036, 0.06), (0.001, 0.06)], metal(), 24), (0, 0, 0), (math.pi / 2, 0, 0))
    prism(
        smooth([(-0.42, -0.24), (-0.40, -0.15), (-0.22, -0.11), (-0.12, 0.03), (0, -0.03), (0.12, 0.03), (0.22, -0.11), (0.40, -0.15), (0.42, -0.24)], 8),
        0.16,
        wood(),
        0.02,
        (0, -0.06, 0),
        (math.pi / 2, 0, 0),
    )
    return dict(pitch=8)


def rubbing():
    """An album of rubbings: white characters in black, opened between wooden boards."""

    def p(s, seed):
        W, H = 1000, 1360
        c = Canvas(W, H, 0.0)
        c.rect(90, 80, W - 180, H - 160, 1.0)
        k = c.grey()
        t = Canvas(W, H, 0.0)
        for i in range(3):
            for j in range(4):
                t.glyph(s[(i * 4 + j) % len(s)], W - 240 - i * 260, 260 + j * 280, 230, 'kai', 1.0, fit=True)
        n = fbm(H, W, 30, 5, 0.7, seed)
        ink = k * np.clip(1.2 - np.clip(n - 0.55, 0, 1) * 6, 0.25, 1) * (1 - np.clip(t.grey() * 1.2, 0, 1) * np.clip(1.5 - np.clip(n - 0.5, 0, 1) * 4, 0.3, 1))
        a = page(W, H, (0.86, 0.80, 0.66), seed)
        a = mixc(a, (0.045, 0.042, 0.045), ink)
        c = Canvas(W, H, (1, 1, 1))
        seal(c, '永寶', 130, H - 130, 90, (0.76, 0.10, 0.07), seed % 2 == 0)
        return a * c.array()

    album(p('天朗氣清惠風和暢仰觀宇宙', 4), p('永和九年歲在癸丑暮春之初', 3), (0.12, 0.045, 0.02))
    w = wood(axis=0)
    box((1.1, 1.5, 0.045), (-0.60, 0.02, 0.0), w, 0.01)
    box((1.1, 1.5, 0.045), (0.60, 0.02, 0.0), w, 0.01)
    return dict(pitch=46, spin=11)


def letters():
    """Notes between friends on red-lined paper, envelope and paperweight."""

    def sheet(seed, cols, red=True):
        w, h = 900, 1240
        t = aged(h, w, [(0.90, 0.84, 0.70), (0.86, 0.80, 0.68), (0.92, 0.85, 0.74)][seed % 3], seed, 1.0, 0.3)
        c = Canvas(w, h, (1, 1, 1))
        r = (0.78, 0.26, 0.20) if seed % 2 else (0.30, 0.46, 0.40)
        c.frame(60, 60, w - 120, h - 120, 5, r)
        for i in range(1, 8):
            c.line([(60 + i * 97.5, 60), (60 + i * 97.5, h - 60)], 3, r)
        for i, s in enumerate(cols):
            c.text(s, w - 60 - 97.5 * (i + 0.5), 90 + 40 * (i % 3), 84, 'running', INK, down=True, step=80)
        seal(c, '文石', 150, h - 170, 80, (0.76, 0.10, 0.07), True)
        return np.clip(t * c.array(), 0, 1)

    A = [
        sheet(3, ('砚秋吾兄左右', '前日承惠佳墨', '试之果然沉黑如漆', '近得残帖半册', '字口尚清愿与兄', '灯下共读', '弟文石顿首')),
        sheet(4, ('久未通问', '想起居安善', '沪上连日阴雨', '唯煮茶校书而已', '托带宣纸二刀', '乞哂收')),
        sheet(5, ('手教敬悉', '石印已刻就', '边款草草', '不足观也')),
    ]
    for i, (x, y, r) in enumerate(((-0.70, 0.20, 0.22), (0.62, 0.24, -0.16), (0.0, -0.16, 0.04))):
        o = flat(1.05, 1.45, A[i], at=(x, y, 0.006 + 0.010 * i), rot=(0, 0, r))
    w, h = 420, 900
    t = aged(h, w, (0.80, 0.66, 0.44), 9, 1, 0.4)
    c = Canvas(w, h, (1, 1, 1))
    c.frame(130, 60, 160, 780, 9, (0.74, 0.1, 0.07))
    c.text('顾先生台启', 210, 190, 110, 'running', INK, down=True, step=112)
    flat(0.55, 1.18, np.clip(t * c.array(), 0, 1), at=(1.16, -0.42, 0.036), rot=(0, 0, 0.42))
    box((0.95, 0.13, 0.10), (-0.62, -0.78, 0.07), wood(axis=0), 0.02, (0, 0, 0.12))
    box((0.5, 0.05, 0.03), (-0.62, -0.78, 0.13), metal(), 0.01, (0, 0, 0.12))
    return dict(pitch=56, spin=-6)


def handscroll(art, h=1.0, w=1.9, silk_=(0.46, 0.34, 0.18), jade_=True, spin=-8, pitch=50, torn=None, rolls=(0.17, 0.13)):
    """A long scroll, opened in the middle, rolled at both ends; torn: what is left of it, when its beginning is lost."""
    m = paper(np.clip(art, 0, 1), rough=0.7)
    if torn is not None:
        m.set(alpha=m.tex(torn, True))
    x = np.linspace(-w / 2, w / 2, 200)
    z = 0.02 + 0.03 * np.exp(-(((np.abs(x) - w / 2) / 0.10) ** 2)) + 0.008 * np.sin(x * 5)
    P = np.array([[(a, b, c) for b in np.linspace(-h / 2, h / 2, 20)] for a, c in zip(x, z)])
    grid(P, m)
    back = silk(None, silk_, 200)
    side = plain((0.80, 0.72, 0.54), 0.8)
    rod_ = wood(axis=1)
    for s, r in ((-1, rolls[0]), (1, rolls[1]))[: 1 if torn is not None else 2]:
        t = np.linspace(0, 2 * math.pi, 60)
        cx = s * (w / 2 + r * 0.6)
        P = np.array([[(cx + r * math.cos(a), b, r + 0.01 + r * math.sin(a)) for b in np.linspace(-h / 2 - 0.02, h / 2 + 0.02, 6)] for a in t])
        o = grid(P, back)
        for q in (-1, 1):
            c = Canvas(300, 300, (0.82, 0.74, 0.56))
            c.line(spiral(150, 150, 146, 8, 0, 1, 0.1, 300), 6, (0.5, 0.38, 0.22))
            P = np.array([[(cx + r * k * math.cos(a), q * (h / 2 + 0.021), r + 0.01 + r * k * math.sin(a)) for k in (1, 0.5, 0.01)] for a in t])
            grid(P, paper(c.array()), np.stack([0.5 + (P[..., 0] - cx) / (2.1 * r), 0.5 + (P[..., 2] - r - 0.01) / (2.1 * r)], 2))
            move(
                lathe(
                    spline([(0.05, 0), (0.055, 0.08), (0.075, 0.11), (0.07, 0.15), (0.001, 0.16)], 8),
                    porcelain(None, (0.80, 0.76, 0.64)) if jade_ else rod_,
                    32,
                ),
                (cx, q * (h / 2 + 0.02), r + 0.01),
                (-q * math.pi / 2, 0, 0),
            )
    return dict(pitch=pitch, spin=spin)


def from_near(art, silk_, spin):
    """A handscroll opened by an arm's length and looked into."""
    return {**handscroll(np.clip(art, 0, 1), 1.30, 1.56, silk_, spin=spin, pitch=64, rolls=(0.11, 0.09)), 'fill': 0.88}


def market_scroll():
    """A river town on its busiest day: the rainbow bridge full of people, a boat that takes down its mast just in time."""
    from landscapes import river_town

    w, h = 1440, 1200
    return from_near(aged(h, w, (0.96, 0.89, 0.74), 21, 0.4, 0.15) * river_town(w, h), (0.46, 0.34, 0.18), -8)


def river_mountains():
    """Dry brush, hemp strokes, mist, two fishermen; the fire has eaten into its edge."""
    from landscapes import long_river

    w, h = 1440, 1200
    c = Canvas(w, h, (1, 1, 1))
    seal(c, '永昌大吉', 1350, 120, 104, (0.74, 0.12, 0.08))
    seal(c, '文石', 1350, 240, 80, (0.74, 0.12, 0.08), True)
    t = aged(h, w, (0.90, 0.81, 0.63), 31, 0.8, 0.35) * long_river(w, h) * c.array()
    y, x = np.mgrid[0:h, 0:w]
    edge = y / h + 0.05 - 0.16 * np.exp(-(((x - 784) / 330) ** 2)) * (0.6 + 0.8 * fbm(h, w, 120, 5, 0.6, 8))
    t = mixc(t, (0.30, 0.16, 0.07), np.clip(1 - edge / 0.035, 0, 1))
    return from_near(mixc(t, (0.07, 0.035, 0.02), np.clip(-edge * 60, 0, 1)), (0.30, 0.30, 0.26), 8)


def blue_green():
    """千里江山: azurite on the crowns, malachite on the flanks, gold at the foot of every hill; between them water, villages and a bridge."""
    from landscapes import GOLD, thousand_miles

    w, h = 1440, 1200
    return from_near(thousand_miles(w, h) * aged(h, w, GOLD, 41, 0.4, 0.25) / np.array(GOLD), (0.16, 0.26, 0.36), -9)


def song_album():
    """Round album leaves on silk: a bird on a lichee branch, butterflies over chrysanthemums."""

    def leaf(k):
        W, H = 1000, 1360
        t = page(W, H, (0.82, 0.74, 0.58), 11 + k)
        n = 820
        c = Canvas(n, n, (0.66, 0.50, 0.30))
        g = rng(k + 2)
        c.brush([(820, 640), (600, 520), (420, 500), (200, 330)], 26, (0.25, 0.17, 0.12), 1, (0.02, 0.9))
        for _ in range(24):
            o, m = leafshape(g.uniform(160, 700), g.uniform(330, 640), g.uniform(-3, 3), g.uniform(90, 140), 22, g.uniform(-0.4, 0.5))
            c.fill(o, [(0.26, 0.36, 0.22), (0.38, 0.44, 0.26)][_ % 2], 1, (0.14, 0.18, 0.1), 2)
            c.line(m[:11], 2, (0.16, 0.2, 0.12))
        if k == 0:
            for x, y in ((300, 560), (350, 610), (270, 630), (520, 640), (570, 690), (640, 430)):
                c.disc(x, y, 38, (0.66, 0.20, 0.14))
                c.disc(x, y, 38, (0.36, 0.08, 0.06), 1, 3)
                [c.disc(x + q * 12 - 18, y + (q * 17) % 30 - 14, 3, (0.4, 0.1, 0.08)) for q in range(4)]
            cr.bird(c, 470, 400, 130, (0.26, 0.33, 0.36), (0.90, 0.86, 0.74), (0.1, 0.08, 0.07), 1, 3, 1.2)
        else:
            for x, y, r in ((330, 560, 84), (560, 480, 96), (450, 690, 66)):
                for a in range(22):
                    o, _ = leafshape(x, y, a * 0.2856, r, r * 0.11, 0.3)
                    c.fill(o, (0.93, 0.86, 0.70), 1, (0.5, 0.36, 0.2), 2)
                c.disc(x, y, r * 0.2, (0.80, 0.56, 0.2))
            for x, y in ((640, 250), (250, 240)):
                for s in (-1, 1):
                    c.fill(
                        smooth([(x, y), (x + s * 50, y - 60), (x + s * 86, y - 16), (x + s * 40, y + 10), (x + s * 46, y + 50), (x, y + 16)], 6, True),
                        (0.92, 0.80, 0.52),
                        1,
                        (0.2, 0.12, 0.08),
                        3,
                    )
        a = c.array() * (0.86 + 0.2 * fbm(n, n, 200, 5, 0.6, k))[..., None]
        yy, xx = np.mgrid[-1 : 1 : n * 1j, -1 : 1 : n * 1j]
        m = (np.hypot(xx, yy) < 0.99)[..., None]
        t[240 : 240 + n, 90 : 90 + n] = np.where(m, a, t[240 : 240 + n, 90 : 90 + n])
        c = Canvas(W, H, (1, 1, 1))
        seal(c, '永寶', 850, 1170, 90, (0.74, 0.12, 0.08))
        return t * c.array()

    album(leaf(0), leaf(1), (0.10, 0.14, 0.26))
    return dict(pitch=48, spin=8)


def sutra():
    """Yellow paper of a Tang copyist, seventeen characters to the column, the beginning torn away."""
    w, h = 1560, 1200
    t = aged(h, w, (0.84, 0.69, 0.42), 33, 1.2, 0.5)
    c = Canvas(w, h, (1, 1, 1))
    txt = '如是我闻一时佛在舍卫国祇树给孤独园与大比丘众千二百五十人俱尔时世尊食时著衣持钵入舍卫大城乞食于其城中次第乞已还至本处饭食讫收衣钵洗足已敷座而坐时长老须菩提在大众中即从座起偏袒右肩右膝著地合掌恭敬而白佛言希有世尊如来善护念诸菩萨善付嘱诸菩萨'
    for i in range(18):
        x = w - 70 - i * 84
        c.line([(x - 42, 66), (x - 42, h - 66)], 2.5, (0.5, 0.32, 0.14), 0.7)
        for j in range(17):
            c.glyph(txt[(i * 17 + j) % len(txt)], x, 104 + j * 62, 60, 'kai', (0.06, 0.045, 0.045))
    for y in (64, h - 64):
        c.line([(0, y), (w, y)], 2.5, (0.5, 0.32, 0.14), 0.7)
    t = t * c.array()
    e = fbm(h, w, 90, 5, 0.6, 3)
    yy, xx = np.mgrid[0:h, 0:w]
    d = (w - xx) - 330 * e + 40 - 90 * np.sin(yy / h * 2.6)
    for x, y, r in ((1130, 130, 24), (700, 1090, 30), (980, 820, 17), (380, 90, 20)):
        d = np.minimum(d, np.hypot(yy - y, xx - x) * (0.5 + e) - r)
    t = mixc(t, (0.42, 0.25, 0.10), np.clip(1 - d / 26, 0, 1) * 0.7)
    return handscroll(t, 1.34, 1.74, (0.30, 0.16, 0.07), False, 22, 62, np.clip(d / 3, 0, 1).astype(np.float32))


def silk_fragment():
    """A piece of Chu silk, mounted flat: a lady in profile with joined hands, a phoenix and a dragon that lead her on."""
    W, H = 1100, 1400
    brown = (0.545, 0.385, 0.235)
    ln, pale = (0.115, 0.070, 0.050), (0.74, 0.57, 0.38)
    c = Canvas(W, H, brown)
    L = lambda pts, w=5, a=0.92, t=(0.15, 0.4): c.brush(pts, w, ln, a, t, 12)
    x, y, u = 650, 610, 62  # her ear, and half a face
    P = lambda *q: [(x + a * u, y + b * u) for a, b in q]
    robe = P((-0.3, 1.5), (-0.9, 2.2), (-1.1, 3.4), (-0.8, 4.8), (-1.0, 7.0), (-2.0, 9.0), (-3.4, 10.2), (-1.6, 10.0), (0.6, 9.9), (2.4, 10.3), (4.2, 10.1), (2.6, 8.6), (1.5, 6.6), (1.2, 4.8), (1.3, 3.0), (0.9, 1.9), (0.4, 1.4))
    c.fill(smooth(robe, 10, True), pale, 0.75)
    for i in range(15):  # cloud pattern of the robe
        a, b = -0.6 + 1.5 * (i % 3) / 2 + 0.2 * math.sin(i), 4.9 + i * 0.34
        c.line(spiral(*P((a + (b - 5) * 0.13, b))[0], 15, 1.3, i, 1 if i % 2 else -1), 3, ln, 0.7)
    sleeve = P((0.5, 2.0), (-0.6, 2.2), (-1.9, 2.0), (-2.9, 1.5), (-3.1, 1.8), (-2.3, 2.6), (-2.2, 3.9), (-1.2, 4.4), (0.0, 4.2), (0.9, 3.2))
    c.fill(smooth(sleeve, 10, True), pale, 0.95)
    L(P((0.5, 1.95), (-0.6, 2.2), (-1.9, 2.0), (-2.95, 1.48)), 6)
    L(P((-3.05, 1.85), (-2.35, 2.6), (-2.2, 3.9), (-1.2, 4.42), (0.0, 4.2), (0.95, 3.2)), 6)
    for k in (0, 0.22):
        L(P((-2.62 + k, 1.75 + k), (-2.12 + k, 2.6), (-2.0 + k, 3.75)), 3.5, 0.8)
    L(P((-0.80, 4.6), (-1.0, 7.0), (-2.0, 9.0), (-3.4, 10.2), (-1.6, 10.0)), 6)
    L(P((1.20, 4.4), (1.5, 6.6), (2.6, 8.6), (4.2, 10.1), (2.4, 10.3)), 6)
    L(P((0.85, 1.85), (1.3, 3.0), (1.2, 4.8)), 6)
    for q in (((0.1, 5.0), (0.2, 7.4), (-0.4, 9.8)), ((0.7, 5.0), (1.0, 7.4), (1.2, 9.9)), ((-0.4, 5.0), (-0.5, 7.2), (-1.6, 9.5))):
        L(P(*q), 3.5, 0.6)
    c.fill(P((-1.02, 4.30), (1.26, 4.30), (1.26, 4.92), (-1.0, 4.92)), ln, 0.85)
    L(P((-3.0, 1.62), (-3.45, 1.30), (-3.75, 1.02)), 9, 0.8, (0.05, 0.6))  # fingertips together
    prof = P((0.42, 1.35), (0.10, 1.02), (-0.42, 0.92), (-0.66, 0.76), (-0.62, 0.60), (-0.74, 0.50), (-0.68, 0.36), (-0.92, 0.22), (-0.70, -0.04), (-0.74, -0.36), (-0.50, -0.72), (0.0, -0.80), (0.5, 0.2), (0.62, 1.2))
    c.fill(smooth(prof, 5, True), (0.80, 0.64, 0.45), 1)
    L(prof[:11], 4, 0.95, (0.1, 0.1))
    c.fill(smooth(P((-0.66, -0.44), (-0.52, -0.78), (-0.10, -0.98), (0.50, -0.90), (0.98, -0.44), (1.62, 0.10), (1.98, 0.76), (1.66, 0.86), (1.20, 0.52), (0.66, 0.62), (0.42, 0.22), (0.30, -0.20), (-0.20, -0.46)), 8, True), ln, 0.95)
    L(P((-0.64, -0.04), (-0.40, -0.10), (-0.18, -0.02)), 5, 0.95, (0.2, 0.5))
    L(P((-0.70, -0.24), (-0.42, -0.34), (-0.14, -0.26)), 6, 0.9, (0.3, 0.5))
    L(P((-0.64, 0.56), (-0.46, 0.58)), 6, 0.9, (0.1, 0.3))
    for i in range(7):  # the phoenix: legs astride, neck stretched, tail like smoke
        L([(520, 330), (640 + 14 * i, 300 - 16 * i), (770 + 10 * i, 220 - 8 * i), (860 - 4 * i, 110 + 26 * i)], 5, 0.9, (0.05, 0.4))
    body = smooth([(380, 400), (400, 320), (470, 280), (560, 290), (590, 340), (520, 400), (440, 430)], 9, True)
    c.fill(body, pale, 0.95)
    L([tuple(q) for q in body[::9]] + [tuple(body[0])], 5)
    for j in range(4):
        for i in range(4):
            c.line([(430 + 34 * i + 13 * math.cos(a), 320 + 22 * j + 12 * math.sin(a)) for a in np.linspace(0.2, 2.9, 7)], 2.6, ln, 0.8)
    L([(400, 350), (330, 300), (350, 220), (300, 170)], 22, 0.95, (0.02, 0.2))
    L([(300, 172), (262, 176), (232, 200)], 14, 0.95, (0.05, 0.7))
    c.disc(296, 172, 4, pale)
    for q in ([(306, 160), (330, 120), (370, 110)], [(312, 164), (350, 140), (390, 146)]):
        L(q, 5, 0.9)
    for q in ([(450, 420), (400, 500), (330, 560), (290, 560)], [(510, 405), (560, 490), (540, 580), (500, 600)]):
        L(q, 9, 0.95, (0.05, 0.2))
        for a in (-0.6, 0, 0.6):
            L([q[-1], (q[-1][0] - 36 * math.cos(a), q[-1][1] + 30 * math.sin(a) + 8)], 5, 0.95, (0.05, 0.6))
    d = smooth([(170, 840), (250, 740), (170, 640), (110, 520), (190, 430), (150, 330), (190, 250)], 14)  # the dragon, thin as a wisp
    n = np.gradient(d, axis=0)
    n = np.stack([-n[:, 1], n[:, 0]], 1) / np.linalg.norm(n, axis=1)[:, None]
    ww = (20 * np.interp(np.linspace(0, 1, len(d)), [0, 0.3, 0.8, 1], [0.1, 1, 0.9, 0.8]))[:, None]
    c.fill(np.concatenate([d + n * ww, (d - n * ww)[::-1]]), pale, 0.95, ln, 4)
    for i in range(6, len(d) - 4, 4):
        c.line([d[i] + n[i] * ww[i], d[i + 3] - n[i] * ww[i]], 2.6, ln, 0.85)
    L([(180, 262), (196, 226), (240, 214), (258, 234)], 15, 0.95, (0.05, 0.5))
    for q in ([(190, 224), (176, 186), (200, 160)], [(212, 218), (214, 184), (246, 170)], [(128, 560), (70, 590), (60, 640)], [(232, 700), (290, 706), (310, 660)]):
        L(q, 7, 0.9, (0.05, 0.5))
    t = c.array() * (0.76 + 0.46 * fbm(H, W, 260, 6, 0.62, 51))[..., None]
    yy, xx = np.mgrid[0:H, 0:W]
    t = t * (0.93 + 0.07 * np.sin(xx * 1.3) * np.sin(yy * 1.3))[..., None]
    t = mixc(t, (0.36, 0.23, 0.13), np.clip((fbm(H, W, 130, 5, 0.6, 7) - 0.60) * 5, 0, 0.5))
    e = fbm(H, W, 120, 7, 0.66, 9)
    edge = np.minimum.reduce([xx - 30, W - 30 - xx, yy - 30, H - 30 - yy]) / 60.0 + (e - 0.5) * 2.2 - 0.12
    hole = np.minimum.reduce([np.hypot(xx - a, (yy - b) * k) / r + (e - 0.5) * 2.6 for a, b, r, k in ((930, 560, 46, 1.6), (300, 1130, 58, 0.7), (870, 1270, 40, 1.2))]) - 1.0
    m = nd.binary_opening(np.minimum(edge, hole) > 0, iterations=2)
    lab, _ = nd.label(m)
    m = (lab == np.argmax(np.bincount(lab.ravel())[1:]) + 1).astype(np.float32)
    m = nd.gaussian_filter(m, 0.9)
    back = np.ones((H, W, 3), np.float32) * np.array((0.83, 0.76, 0.62), np.float32) * (0.95 + 0.08 * fbm(H, W, 200, 4, 0.5, 3))[..., None]
    back = back * (1 - 0.20 * nd.gaussian_filter(m, 4))[..., None]
    card(back * (1 - m[..., None]) + t * m[..., None], 1.66, (0, -0.08, 0.05), (math.radians(-10), 0, 0), 0.035, rough=0.85)
    easel(1.5)
    return dict(pitch=8, spin=-11)


def printed_book():
    """Thread-bound volumes in their blue cloth case, one lying open."""

    def p(seed, pic):
        W, H = 1000, 1360
        t = page(W, H, (0.86, 0.78, 0.60), seed)
        c = Canvas(W, H, (1, 1, 1))
        ln = (0.10, 0.08, 0.08)
        c.frame(110, 150, W - 220, H - 260, 8, ln)
        c.frame(126, 166, W - 252, H - 292, 3, ln)
        if pic:
            palace(c, 520, 880, 200, ln, (0.97, 0.95, 0.9), (0.75, 0.72, 0.68), 4)
            [cr.lady(c, 330 + 190 * k, 1180, 120, (0.97, 0.95, 0.9), (0.95, 0.92, 0.86), ln, 1 if k % 2 else -1, 4, (0.8, 0.78, 0.7), False) for k in range(3)]
            [cloud(c, 260 + 240 * k, 330 + 60 * (k % 2), 70, ln, (0.97, 0.95, 0.9), 4) for k in range(3)]
        else:
            for i in range(9):
                x = W - 170 - i * 83
                c.line([(x - 42, 166), (x - 42, H - 126)], 2, ln)
                c.text('话说天下大势分久必合合久必分周末七国分争并入于秦'[i : i + 17], x, 176, 60, 'song', ln, down=True, step=61)
        return t * c.array()

    album(p(3, False), p(4, True), (0.08, 0.13, 0.26), 0.88, 1.20, 0.10)
    L = Canvas(200, 620, (0.93, 0.88, 0.74))
    L.frame(10, 10, 180, 600, 5, INK)
    L.text('绣像三国', 100, 50, 120, 'kai', INK, down=True, step=130)
    for i in range(4):
        closed_book(1.5, 0.96, 0.10, (0.07, 0.12, 0.24), None, (0.10, 1.10, 0.0 + i * 0.11), 0.04 * (-1) ** i, edge=(0.80, 0.72, 0.54))
    o = flat(0.17, 0.56, L.array(), at=(-0.44, 1.10, 0.442), rot=(0, 0, 1.53))
    [box((0.012, 0.03, 0.105), (0.10 - 0.72, 1.10 - 0.36 + 0.24 * k, 0.385), plain((0.85, 0.8, 0.7), 0.8), 0.002) for k in range(4)]
    return dict(pitch=42, spin=-13)


def physicians_book():
    """A country doctor's own recipes: herbs drawn in the margin, corners curled by a thumb."""

    def p(seed, herb):
        W, H = 1000, 1360
        t = aged(H, W, (0.78, 0.64, 0.42), seed, 3.0, 0.9)
        c = Canvas(W, H, (1, 1, 1))
        ink = (0.10, 0.09, 0.10)
        r = (0.70, 0.14, 0.08)
        if herb:
            c.brush([(640, 1180), (600, 860), (660, 560), (600, 300)], 18, (0.30, 0.36, 0.22), 0.9)
            g = rng(4)
            for k in range(18):
                y = 340 + k * 44
                s = 1 if k % 2 else -1
                o, m = leafshape(625, y, -0.6 if s > 0 else math.pi + 0.6, 210 - k * 4, 34, 0.4 * s)
                c.fill(o, (0.42, 0.50, 0.30), 0.85, (0.2, 0.26, 0.14), 3)
                c.line(m[:11], 2, (0.2, 0.26, 0.14))
            for a in range(5):
                c.brush([(640, 1160), (600 + a * 30 - 60, 1230), (560 + a * 60 - 60, 1310)], 12, (0.45, 0.30, 0.16), 0.9)
            c.text('当归', 240, 150, 120, 'running', ink, down=True, step=126)
            c.text('性温味甘辛', 130, 170, 62, 'running', ink, down=True, step=66)
        else:
            for i, s in enumerate(('治咳嗽方', '杏仁三钱', '桔梗二钱半', '甘草一钱', '水三碗煎一碗', '饭后温服', '忌生冷', '此方验过多人')):
                c.text(s, W - 130 - i * 106, 110 + 50 * (i % 2), 92, 'running', ink if i else r, down=True, step=94)
                c.disc(W - 130 - i * 106, 100 + 50 * (i % 2), 12, r, 0.8, 4)
            c.disc(300, 1080, 130, (0.45, 0.28, 0.12), 0.35, 12)
        return np.clip(t * c.array(), 0, 1)

    album(p(6, False), p(7, True), (0.30, 0.20, 0.10), 0.92, 1.24, 0.09)
    m = metal((0.82, 0.58, 0.26), 0.28)
    tube([(-0.55, -0.92, 0.05), (0.65, -1.02, 0.05)], 0.020, plain((0.80, 0.72, 0.52), 0.3), 10)
    lathe(spline([(0.001, -0.02), (0.16, 0), (0.20, 0.03), (0.19, 0.035), (0.001, 0.0)], 8), m, 40, at=(0.80, -1.02, 0.04))
    lathe(spline([(0.001, 0), (0.06, 0), (0.075, 0.06), (0.05, 0.13), (0.001, 0.13)], 8), m, 24, at=(-0.10, -0.96, 0.0))
    return dict(pitch=45, spin=13)


def new_year_print():
    """Yangliuqing: a fat child with a carp and a lotus, colours that keep the winter out."""
    w, h = 1300, 860
    c = Canvas(w, h, (0.96, 0.91, 0.78))
    ln, sk = (0.14, 0.08, 0.08), (0.99, 0.86, 0.74)
    for x, s in ((170, 1), (1130, -1)):
        for k in range(3):
            o, m = leafshape(x, 830, -1.57 + (k - 1) * 0.34 * s, 620 - 90 * k, 22, 0.1)
            c.fill(o, (0.20, 0.46, 0.32), 1, ln, 3)
        for k in range(9):
            o, _ = leafshape(x + 30 * s, 250, -1.57 + (k - 4) * 0.36, 150, 34, 0.2)
            c.fill(o, (0.95, 0.52, 0.60), 1, ln, 3)
    with c.at(650, 560, 0, 300):
        L = 0.012
        c.fill(
            smooth(
                [
                    (-1.15, 0.20),
                    (-0.85, -0.10),
                    (-0.2, -0.14),
                    (0.45, 0.0),
                    (0.85, 0.22),
                    (1.25, 0.02),
                    (1.22, 0.42),
                    (1.30, 0.72),
                    (0.85, 0.50),
                    (0.3, 0.72),
                    (-0.4, 0.74),
                    (-0.95, 0.55),
                ],
                9,
                True,
            ),
            (0.90, 0.26, 0.14),
            1,
            ln,
            L,
        )
        for j in range(4):
            for i in range(9):
                c.c.new_path()
                c.c.arc(-0.62 + i * 0.15 + 0.07 * (j % 2), 0.08 + j * 0.15, 0.09, -1.4, 1.4)
                c.col((0.99, 0.82, 0.4))
                c.c.set_line_width(0.02)
                c.c.stroke()
        c.disc(-0.92, 0.18, 0.07, (0.99, 0.95, 0.85))
        c.disc(-0.92, 0.18, 0.035, ln)
        c.line(smooth([(-0.74, -0.06), (-0.66, 0.22), (-0.74, 0.52)], 6), 0.02, ln)
        for s in (-1, 1):
            c.fill(smooth([(s * 0.30, -0.2), (s * 0.62, -0.02), (s * 0.78, 0.26), (s * 0.50, 0.38), (s * 0.28, 0.12)], 8, True), sk, 1, ln, L)
            c.fill(smooth([(s * 0.26, -0.50), (s * 0.60, -0.34), (s * 0.62, -0.05), (s * 0.40, 0.02), (s * 0.24, -0.18)], 8, True), sk, 1, ln, L)
        c.fill(
            smooth([(-0.40, -0.55), (0.40, -0.55), (0.46, -0.10), (0.20, 0.14), (0, 0.20), (-0.20, 0.14), (-0.46, -0.10)], 8, True),
            (0.16, 0.42, 0.36),
            1,
            ln,
            L,
        )
        peony(c, 0, -0.20, 0.17, ln, ((0.93, 0.4, 0.4), (0.99, 0.86, 0.7)), 2, L)
        c.fill(
            smooth(
                [(0, -1.32), (0.34, -1.24), (0.47, -0.98), (0.42, -0.70), (0.2, -0.52), (-0.2, -0.52), (-0.42, -0.70), (-0.47, -0.98), (-0.34, -1.24)], 9, True
            ),
            sk,
            1,
            ln,
            L,
        )
        for s in (-1, 1):
            c.disc(s * 0.30, -1.30, 0.14, ln)
            c.line([(s * 0.22, -1.22), (s * 0.38, -1.22)], 0.05, (0.85, 0.15, 0.1))
            c.disc(s * 0.28, -0.78, 0.10, (0.95, 0.45, 0.42), 0.6)
            c.brush([(s * 0.08, -1.02), (s * 0.18, -1.07), (s * 0.30, -1.02)], 0.035, ln)
            c.fill(smooth([(s * 0.08, -0.92), (s * 0.18, -0.97), (s * 0.28, -0.91), (s * 0.18, -0.88)], 5, True), ln)
        c.disc(0, -1.12, 0.035, (0.85, 0.15, 0.1))
        c.fill(smooth([(-0.09, -0.69), (0, -0.72), (0.09, -0.69), (0, -0.62)], 5, True), (0.82, 0.12, 0.12))
        c.line(smooth([(-0.03, -0.84), (0, -0.80), (0.03, -0.84)], 4), 0.012, ln)
    c.text('餘有年連', 650, 70, 100, 'brush', (0.78, 0.10, 0.07), step=150)
    c.frame(14, 14, w - 28, h - 28, 10, (0.78, 0.10, 0.07))
    t = c.array() * aged(h, w, (0.99, 0.96, 0.90), 6, 0.8, 0.4)
    card(
        np.clip(t, 0, 1), 2.1, (0, -0.08, 0.05), (math.radians(-12), 0, 0), 0.008, lambda x, z: 0.022 * np.sin(x * 2.6 + 1) + 0.012 * np.cos(z * 5), rough=0.85
    )
    easel(1.9)
    return dict(pitch=9, spin=9)
