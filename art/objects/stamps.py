"""邮票 and 邮品."""

from paperwork import *


def one(art, w=1.5, args=None, pitch=None, spin=10):
    """A single stamp: art names a drawing of prints.py."""
    stamp_on_ledge(globals()['s_' + art](**(args or {})), w, pitch)
    return dict(pitch=9, spin=spin)


def sheet_of(ts, cols, gap=0, margin=0.16, base=(0.95, 0.92, 0.84), pitch=True, extra=None):
    """Several stamps on one sheet, perforated between."""
    ts = [bordered(t, 0.06) for t in ts]
    h, w, _ = ts[0].shape
    rows = -(-len(ts) // cols)
    m = int(w * margin)
    T = np.ones((rows * (h + gap) + 2 * m, cols * (w + gap) + 2 * m, 3), np.float32) * np.array(base, np.float32)
    for i, t in enumerate(ts):
        y, x = m + i // cols * (h + gap), m + i % cols * (w + gap)
        T[y : y + h, x : x + w] = t
    if pitch:
        c = Canvas(T.shape[1], T.shape[0], 0.0)
        p = w / 17
        for r in range(rows + 1):
            for i in range(int(cols * w / p) + 1):
                c.disc(m + i * p, m + r * h, p * 0.27, 1.0)
        for q in range(cols + 1):
            for i in range(int(rows * h / p) + 1):
                c.disc(m + q * w, m + i * p, p * 0.27, 1.0)
        T = mixc(T, (0.10, 0.045, 0.03), c.grey())
    return T


def block(art, args=None, cols=2, n=4, w=1.75):
    """Stamps still hanging together."""
    t = globals()['s_' + art](**(args or {}))
    T = sheet_of([small(t, 420)] * n, cols, margin=0.0)
    h, W, _ = T.shape
    k = perforate(h, W, 452 / 17)
    carve(k, np.zeros((h, W)), w, 0.014, 0, 760, 0.005, paper(T, rough=0.55), at=(0, -0.08, 0.05), rot=(math.radians(-11), 0, 0))
    easel(w * 0.92)
    return dict(pitch=9, spin=-9)


def on_card(ts, cols, title, w=2.2, width=300, base=(0.055, 0.05, 0.05), spin=8, gap=1.16):
    """A complete set on a black stock card with clear strips."""
    ts = [bordered(small(t, width)) for t in ts]
    h, w0, _ = ts[0].shape
    rows = -(-len(ts) // cols)
    H, W = int(rows * h * gap + h * 0.42), int(cols * w0 * gap + w0 * 0.3)
    T = np.ones((H, W, 3), np.float32) * np.array(base, np.float32)
    for i, t in enumerate(ts):
        paste(T, t, w0 * 0.15 + (w0 * gap) * (i % cols) + w0 * 0.08, h * 0.30 + h * gap * (i // cols), 0, w0 / 13)
    c = Canvas(W, H, 0.0)
    c.text(title, W / 2, h * 0.15, h * 0.13, 'kai', 1.0, step=h * 0.17)
    for r in range(rows):
        y = int(h * 0.30 + h * gap * r + h * 0.62)
        c.line([(0, y), (W, y)], 3, 0.5)
    T = mixc(T, (0.86, 0.74, 0.48), c.grey())
    card(T, w, (0, -0.08, 0.05), (math.radians(-12), 0, 0), rough=0.3, coat=0.5)
    easel(w * 0.9)
    return dict(pitch=10, spin=spin)


def goldfish_set():
    return on_card([s_goldfish(i) for i in range(12)], 4, '金鱼', 1.8, 300)


def huangshan_set():
    return on_card([s_huangshan(i) for i in range(12)], 4, '黄山风景', 2.2, 330, (0.20, 0.035, 0.03), -8)


def jubilee_set():
    return on_card([s_wanshou(i) for i in range(4)], 2, '万寿纪念', 1.65, 420, (0.10, 0.16, 0.11), -9, 1.10)


def three_dragons():
    """The first issue: green, red and yellow, wide margins, thin paper."""
    for i, (x, z, y, r, col, v, l) in enumerate(
        (
            (-0.60, 0.50, 0.06, -9, (0.20, 0.42, 0.24), '壹', '1'),
            (0.60, 0.50, 0.02, 9, (0.72, 0.20, 0.14), '叁', '3'),
            (0, 0.06, -0.16, 0, (0.84, 0.50, 0.08), '伍', '5'),
        )
    ):
        t = bordered(s_coiled(col=col, value=v, latin=l), 0.12, (0.93, 0.88, 0.76))
        h, w, _ = t.shape
        carve(
            perforate(h, w, w / 14),
            np.zeros((h, w)),
            1.16 if i == 2 else 0.98,
            0.010,
            0,
            620,
            0.004,
            paper(t * (0.9 + 0.16 * fbm(h, w, 300, 5, 0.55, i))[..., None], rough=0.7),
            at=(x, y, z),
            rot=(math.radians(-12), math.radians(r), 0),
        )
    easel(1.3)
    return dict(pitch=8, spin=0)


def souvenir(t, w, title, base, ink, spin=8, frame_=True):
    """A miniature sheet: one stamp in a wide printed margin."""
    s = bordered(t, 0.05)
    h, W, _ = s.shape
    H2, W2 = int(h * 1.5), int(W * 1.36)
    T = np.ones((H2, W2, 3), np.float32) * np.array(base, np.float32)
    c = Canvas(W2, H2, (1, 1, 1))
    if frame_:
        c.frame(W2 * 0.035, H2 * 0.035, W2 * 0.93, H2 * 0.93, W2 * 0.008, ink)
    c.text(title, W2 / 2, H2 * 0.085, H2 * 0.050, 'kai', ink, step=H2 * 0.066)
    c.text('中国人民邮政发行', W2 / 2, H2 * 0.935, H2 * 0.028, 'song', ink, step=H2 * 0.036)
    T = T * c.array()
    y, x = int((H2 - h) * 0.52), (W2 - W) // 2
    T[y : y + h, x : x + W] = s
    c = Canvas(W2, H2, 0.0)
    p = W / 26
    for i in range(27):
        c.disc(x + i * p, y, p * 0.25, 1.0)
        c.disc(x + i * p, y + h, p * 0.25, 1.0)
    for i in range(int(h / p) + 1):
        c.disc(x, y + i * p, p * 0.25, 1.0)
        c.disc(x + W, y + i * p, p * 0.25, 1.0)
    T = mixc(T, tuple(a * 0.35 for a in base), c.grey())
    card(T, w, (0, -0.08, 0.05), (math.radians(-11), 0, 0), rough=0.5)
    easel(w * 0.9)
    return dict(pitch=9, spin=spin)


def opera_sheet():
    return souvenir(s_opera(), 1.6, '梅兰芳舞台艺术', (0.95, 0.93, 0.86), (0.20, 0.36, 0.32), 9)


def horses_sheet():
    a = np.concatenate([s_horse(0), s_horse(3)], 1)
    c = Canvas(a.shape[1], 60, (0.93, 0.90, 0.80))
    return souvenir(a, 2.15, '奔马', (0.93, 0.86, 0.68), (0.50, 0.30, 0.10), -9)


def wall_sheet():
    t = wall_of_stone(None, 1200, 820, (0.86, 0.90, 0.86), (0.22, 0.40, 0.30), (0.78, 0.66, 0.46), (0.30, 0.22, 0.16))
    c = Canvas(1200, 820, (1, 1, 1))
    c.text('中国人民邮政', 210, 50, 44, 'song', (0.12, 0.12, 0.12), step=48)
    c.text('2元', 1110, 60, 66, 'song', (0.66, 0.10, 0.06))
    return souvenir(np.clip(t * c.array(), 0, 1), 2.0, '万里长城', (0.94, 0.93, 0.88), (0.24, 0.30, 0.22), 8)


def used_heap():
    """Soaked off and dried: postmarked commemoratives strewn on the cloth."""
    g = rng(5)
    for i in range(11):
        t = s_memorial(i) if i % 3 != 2 else small(s_memorial(i + 3), 720)
        t = bordered(cancelled(t, ('北京', '上海', '天津', '汉口')[i % 4], f'195{i % 9}.{i % 9 + 1}.8', i))
        h, w, _ = t.shape
        a = i * 2.4
        r = 0.17 + 0.28 * math.sqrt(i)
        k = perforate(h, w, w / 15)
        carve(
            k,
            np.zeros((h, w)),
            0.74,
            0.008,
            0,
            330,
            0.004,
            paper(t * (0.88 + 0.16 * fbm(h, w, 200, 4, 0.5, i))[..., None], rough=0.7),
            at=(r * math.cos(a), r * math.sin(a) * 0.72 - 0.28, 0.022 + 0.012 * (11 - i)),
            rot=(math.radians(-90 + g.uniform(-3, 5)), 0, g.uniform(-0.6, 0.6)),
        )
    return dict(pitch=52)


def treasure_stamp():
    """One small red stamp on black velvet in an open case."""
    velvet = plain((0.010, 0.009, 0.014), 0.95, sheen=0.6)
    w = wood()
    for s in (-1, 1):
        box((0.10, 1.62, 0.26), (s * 0.76, 0, 0.13), w, 0.02)
        box((1.62, 0.10, 0.26), (0, s * 0.76, 0.13), w, 0.02)
    box((1.5, 1.5, 0.10), (0, 0, 0.05), velvet, 0.02)
    t = bordered(s_revenue('', small=True))
    h, k, _ = t.shape
    move(
        carve(perforate(h, k, k / 14), np.zeros((h, k)), 0.92, 0.012, 0, 620, 0.004, paper(t, rough=0.55)),
        (0, -0.60, 0.125),
        (math.radians(-84), 0, math.radians(0)),
    )
    for s in (-1, 1):
        for q in (-1, 1):
            move(lathe([(0.001, 0.02), (0.022, 0.015), (0.03, 0)], metal(), 16), (s * 0.62, q * 0.62, 0.10))
    lid = plain((0.30, 0.04, 0.05), 0.4, sheen=0.6)
    box((1.62, 0.10, 1.5), (0, 0.84, 0.92), w, 0.02, (math.radians(-14), 0, 0))
    box((1.42, 0.03, 1.3), (0, 0.765, 0.92), lid, 0.02, (math.radians(-14), 0, 0))
    c = Canvas(900, 400, (0.30, 0.04, 0.05))
    c.text('红印花', 450, 130, 150, 'brush', (0.92, 0.72, 0.34), step=190)
    c.text('小字当壹元', 450, 300, 90, 'kai', (0.92, 0.72, 0.34), step=120)
    m = printed(c.array(), 0.5)
    move(slab(1.0, 0.444, m, n=4, thick=0), (0, 0.690, 0.72), (math.radians(-14), 0, 0))
    return dict(pitch=38, spin=-8)


# ------------------------------------------------------------------ 邮品
def registered_cover():
    ink = (0.08, 0.10, 0.28)

    def letter(seed, addr, name, stamps):
        @after(
            lambda c: postmark(c, 1405, 400, 130, '上海南京路', '1991.8.16', rot=-0.25, a=0.85),
            lambda c: postmark(c, 1130, 250, 118, '上海南京路', '1991.8.16', rot=0.2, a=0.6),
        )
        def d(c):
            for i in range(6):
                c.frame(90 + i * 84, 80, 66, 82, 5, (0.78, 0.12, 0.08))
                c.text(('200031', '100042')[seed % 2][i], 123 + i * 84, 122, 70, 'running', (0.10, 0.12, 0.30))
            c.text(addr, 700, 500, 104, 'running', ink, step=98)
            c.text(name, 800, 680, 160, 'running', ink, step=180)
            c.line([(180, 572), (1300, 572)], 3, (0.5, 0.45, 0.4))
            c.line([(180, 780), (1300, 780)], 3, (0.5, 0.45, 0.4))
            c.text('上海市春风纸品厂寄' if seed % 2 else '苏州市春水绣品厂', 1330, 900, 62, 'song', (0.74, 0.10, 0.07), step=74)
            c.frame(180, 820, 330, 130, 8, (0.72, 0.10, 0.08))
            c.text('挂号', 345, 885, 96, 'song', (0.72, 0.10, 0.08), step=120)
            return stamps

        return d

    envelope(3, (0.88, 0.80, 0.62), letter(3, '北京西城区大街十二号', '陈明远收', [(s_dragon(), 1440, 60, 240), (s_huangshan(1), 1090, 90, 300)]))
    envelope(6, (0.66, 0.52, 0.34), letter(6, '上海静安路三十五弄', '林雪收', [(s_huangshan(3), 1380, 60, 300)]), at=(0.12, 0.03, 0.17), roll=-5)
    easel(1.9)
    return dict(pitch=10, spin=-10)


def republic_cover():
    """Upright envelope with the red name panel, Sun stamps and a river-port mark."""
    red, ink = (0.74, 0.10, 0.07), (0.06, 0.06, 0.09)

    @after(
        lambda c: postmark(c, 240, 250, 120, '上海', '廿六年三月', rot=-0.3, a=0.9), lambda c: postmark(c, 760, 1500, 115, '漢口', '廿六年四月', rot=0.3, a=0.6)
    )
    def d(c):
        c.frame(330, 180, 340, 1440, 14, red)
        c.rect(344, 194, 312, 250, red, 0.16)
        c.text('沈静之先生台启', 500, 420, 170, 'running', ink, down=True, step=160)
        c.text('湖北汉口江汉路义成里七号', 830, 160, 100, 'running', ink, down=True, step=100)
        c.text('上海四马路文古斋缄', 170, 700, 92, 'running', ink, down=True, step=96)
        return [(s_sun(), 90, 90, 200), (s_sun(col=(0.16, 0.36, 0.28), value='2'), 90, 390, 200)]

    envelope(4, (0.85, 0.74, 0.54), d, 1000, 1800, 1.22, lean=-11)

    def back(c):
        c.line([(0, 0), (900, 620), (1800, 0)], 5, (0.6, 0.5, 0.36))
        c.disc(900, 600, 70, red)
        c.glyph('封', 900, 600, 90, 'kai', (0.95, 0.8, 0.6))

    envelope(8, (0.74, 0.60, 0.40), back, 1000, 1800, 1.22, (0.34, 0.06, 0.10), -11, 7)
    easel(1.5)
    return dict(pitch=9, spin=-11)


def prestamped():
    """Commemorative envelope with the stamp printed on it."""

    def d(c):
        c.rect(0, 0, 1800, 1100, (1, 1, 1))
        for i in range(6):
            c.frame(80 + i * 84, 80, 66, 82, 5, (0.84, 0.16, 0.10))
        c.text('国际和平年', 470, 900, 66, 'song', (0.12, 0.34, 0.56), step=84)
        c.text('中国人民邮政美术邮资信封', 470, 980, 40, 'song', (0.3, 0.3, 0.3), step=46)
        for k, (x, y, s) in enumerate(((330, 470, 190), (610, 620, 150), (560, 340, 110))):
            cr.crane(c, x, y, s, (0.12, 0.34, 0.56), (0.97, 0.98, 1), 1, 4)
        rays(c, 470, 760, 60, 210, 18, (0.95, 0.66, 0.30), math.pi, 2 * math.pi)
        waves(c, 760, 60, 2, 9, (0.12, 0.34, 0.56), (0.9, 0.95, 1), 3)
        for y in (560, 700, 840):
            c.line([(960, y), (1700, y)], 3, (0.5, 0.5, 0.5))
        t = s_dragon()
        c.frame(1440, 70, 290, 380, 6, (0.12, 0.34, 0.56))
        c.rect(1446, 76, 278, 368, (0.86, 0.92, 0.97))
        star(c, 1585, 210, 90, (0.85, 0.16, 0.10))
        c.text('8分', 1585, 350, 80, 'song', (0.12, 0.34, 0.56))
        c.text('中国人民邮政', 1585, 415, 38, 'song', (0.12, 0.34, 0.56), step=44)

    envelope(5, (0.94, 0.93, 0.90), d, 1800, 1040, 2.1)

    def e(c):
        c.text('庆祝教师节', 470, 900, 66, 'song', (0.70, 0.14, 0.10), step=84)
        peony(c, 470, 480, 230, (0.5, 0.1, 0.15), ((0.90, 0.30, 0.40), (0.99, 0.86, 0.86)), 3, 4)
        c.frame(1440, 70, 290, 380, 6, (0.70, 0.14, 0.10))
        c.rect(1446, 76, 278, 368, (0.97, 0.88, 0.84))
        c.text('8分', 1585, 350, 80, 'song', (0.70, 0.14, 0.10))
        c.disc(1585, 200, 90, (0.3, 0.5, 0.3))

    envelope(9, (0.95, 0.90, 0.82), e, 1800, 1040, 2.1, (0.10, 0.04, 0.26), -13, -4)
    easel(1.9)
    return dict(pitch=11, spin=10)


def dragon_cover():
    """The first year of the customs post: three large dragons, red chops, a ring of ink."""
    red, ink = (0.70, 0.12, 0.09), (0.05, 0.05, 0.08)

    @after(
        lambda c: (
            c.disc(1010, 330, 115, (0.10, 0.12, 0.30), 0.8, 9),
            c.text('CUSTOMS', 1010, 300, 44, 'hei', (0.10, 0.12, 0.30), 0.85),
            c.text('OCT 3 78', 1010, 360, 44, 'hei', (0.10, 0.12, 0.30), 0.85),
        ),
        lambda c: seal(c, '北京', 330, 300, 150, (0.10, 0.12, 0.34), False),
        lambda c: seal(c, '牛庄', 1490, 300, 140, (0.10, 0.12, 0.34), False),
    )
    def d(c):
        c.text('Messrs. Harden & Co.', 760, 640, 120, 'song', ink, sx=0.86)
        c.text('Shanghai', 980, 800, 130, 'song', ink, sx=0.9)
        c.text('via Chefoo', 330, 900, 70, 'song', ink)
        c.line([(650, 860), (1300, 850)], 4, ink)
        seal(c, '大吉', 1620, 880, 130, red)
        return [(s_coiled(col=(0.84, 0.50, 0.08), value='伍', latin='5'), 560 + i * 290, 70, 250) for i in range(3)]

    envelope(11, (0.84, 0.74, 0.56), d, 1800, 1040, 2.15)
    easel(1.95)
    return dict(pitch=10, spin=-8)


def album_page(items, cols, rows, title, seed, width, pitch=13, base=(0.10, 0.09, 0.09), paperpage=False, jitter=0):
    """A page of strips with stamps tucked in."""
    W, H = 1000, 1360
    t = (
        page(W, H, seed=seed, title=title)
        if paperpage
        else np.ones((H, W, 3), np.float32) * np.array(base, np.float32) * (0.9 + 0.2 * fbm(H, W, 300, 4, 0.5, seed))[..., None]
    )
    g = rng(seed)
    top, hh = (H * 0.13, H * 0.82) if paperpage else (H * 0.05, H * 0.92)
    for i, s in enumerate(items[: cols * rows]):
        s = bordered(small(s, width))
        x, y = W * 0.05 + (W * 0.90) * (i % cols + 0.5) / cols - s.shape[1] / 2, top + hh * (i // cols + 0.5) / rows - s.shape[0] / 2
        paste(t, s, x + g.normal(0, 5), y + g.normal(0, 4), g.uniform(-jitter, jitter) if jitter else 0, s.shape[1] / pitch if pitch else None)
    if not paperpage:
        for r in range(rows):
            y = int(top + hh * (r + 0.80) / rows)
            t[y : y + 4] = t[y : y + 4] * 0.5 + 0.35
            t[y : int(top + hh * (r + 1) / rows)] = t[y : int(top + hh * (r + 1) / rows)] * 0.9 + 0.05
    return t


def slogan_album():
    a = [s_slogan(i) for i in range(12)]
    return album(album_page(a[:9] + [s_allred()], 2, 5, '', 1, 390), album_page(a[3:] + a[:2], 2, 5, '', 2, 390), (0.62, 0.05, 0.035))


def zodiac_album():
    z = [s_zodiac(ch, i) for i, ch in enumerate('鼠牛虎兔龙蛇马羊猴鸡狗猪')]
    return album(album_page(z[:6], 2, 3, '生肖邮票', 3, 290, paperpage=True), album_page(z[6:], 2, 3, '八十年代', 4, 290, paperpage=True), (0.12, 0.22, 0.14))


def postcard(img, w, at, rot, border=(0.95, 0.93, 0.86), rough=0.45, frame_=0.035):
    return card(bordered(img, frame_, border), w, at, rot, 0.012, rough=rough, coat=0.2)


def sepia(t, ink=(0.20, 0.12, 0.07), pale=(0.90, 0.82, 0.66)):
    g = t.mean(2)[..., None] if t.ndim == 3 else t[..., None]
    return np.array(ink) + (np.array(pale) - np.array(ink)) * np.clip(g, 0, 1)


def old_postcard():
    c = Canvas(1300, 840, (1, 1, 1))
    c.text('景風灘外海上', 1060, 800, 44, 'kai', (0.45, 0.12, 0.08), step=52)
    c.text('THE BUND, SHANGHAI', 300, 802, 36, 'song', (0.45, 0.12, 0.08))
    from snapshots import bund

    a = np.clip(sepia(bund()) * c.array(), 0, 1)
    b = aged(840, 1300, (0.88, 0.78, 0.60), 4, 1.0, 0.4)
    c = Canvas(1300, 840, (1, 1, 1))
    c.text('片信明', 650, 70, 56, 'kai', (0.5, 0.12, 0.08), step=120)
    c.line([(650, 130), (650, 790)], 4, (0.4, 0.2, 0.14))
    c.text('见字如面沪上已入秋', 560, 150, 62, 'running', (0.08, 0.08, 0.2), down=True, step=66)
    c.text('一切平安勿念', 460, 150, 62, 'running', (0.08, 0.08, 0.2), down=True, step=66)
    c.text('北平琉璃厂宝文堂', 1090, 200, 70, 'running', (0.08, 0.08, 0.2), down=True, step=68)
    c.text('顾砚秋先生收', 940, 260, 78, 'running', (0.08, 0.08, 0.2), down=True, step=80)
    b = b * c.array()
    s = bordered(small(s_sun(), 150))
    paste(b, s, 1110, 30, 0, s.shape[1] / 11)
    c = Canvas(1300, 840, (1, 1, 1))
    postmark(c, 1090, 180, 90, '上海', '廿四年九月', a=0.85)
    postcard(np.clip(b * c.array(), 0, 1), 1.7, (0.26, 0.05, 0.32), (math.radians(-11), math.radians(7), 0), (0.88, 0.78, 0.60), 0.8, 0.01)
    postcard(a, 1.9, (-0.10, -0.10, 0.05), (math.radians(-14), 0, 0), (0.90, 0.83, 0.68), 0.7)
    easel(1.9)
    return dict(pitch=10, spin=-8)


def scenic_cards():
    """A folder of colour views, as every tourist brought them home."""

    from snapshots import city_gate, great_wall, karst, lake

    for i, (f, x, z, r, y) in enumerate(
        ((great_wall(), 0.80, 0.44, 12, 0.10), (lake(), -0.80, 0.48, -13, 0.08), (city_gate(), 0.02, 0.98, 2, 0.10), (karst(), 0.0, 0.05, 0, -0.12))
    ):
        postcard(f, 1.62, (x, y, z), (math.radians(-13), math.radians(r), 0), (0.97, 0.96, 0.93), 0.35)
    easel(1.7)
    return dict(pitch=11, spin=-6)
