"""邮票 and 邮品."""
from paperwork import *


def one(art, w=1.5, args=None, pitch=None, spin=10):
    """A single stamp: art names a drawing of prints.py."""
    stamp_on_ledge(globals()['s_' + art](**(args or {})), w, pitch)
    return dict(pitch=9, spin=spin)


def sheet_of(ts, cols, gap=0, margin=.16, base=(.95, .92, .84), pitch=True, extra=None):
    """Several stamps on one sheet, perforated between."""
    ts = [bordered(t, .06) for t in ts]
    h, w, _ = ts[0].shape
    rows = -(-len(ts) // cols)
    m = int(w * margin)
    T = np.ones((rows * (h + gap) + 2 * m, cols * (w + gap) + 2 * m, 3), np.float32) * np.array(base, np.float32)
    for i, t in enumerate(ts):
        y, x = m + i // cols * (h + gap), m + i % cols * (w + gap)
        T[y:y + h, x:x + w] = t
    if pitch:
        c = Canvas(T.shape[1], T.shape[0], 0.)
        p = w / 17
        for r in range(rows + 1):
            for i in range(int(cols * w / p) + 1):
                c.disc(m + i * p, m + r * h, p * .27, 1.)
        for q in range(cols + 1):
            for i in range(int(rows * h / p) + 1):
                c.disc(m + q * w, m + i * p, p * .27, 1.)
        T = mixc(T, (.10, .045, .03), c.grey())
    return T


def block(art, args=None, cols=2, n=4, w=1.75):
    """Stamps still hanging together."""
    t = globals()['s_' + art](**(args or {}))
    T = sheet_of([small(t, 420)] * n, cols, margin=.0)
    h, W, _ = T.shape
    k = perforate(h, W, 452 / 17)
    carve(k, np.zeros((h, W)), w, .014, 0, 760, .005, paper(T, rough=.55), at=(0, -.08, .05), rot=(math.radians(-11), 0, 0))
    easel(w * .92)
    return dict(pitch=9, spin=-9)


def on_card(ts, cols, title, w=2.2, width=300, base=(.055, .05, .05), spin=8, gap=1.16):
    """A complete set on a black stock card with clear strips."""
    ts = [bordered(small(t, width)) for t in ts]
    h, w0, _ = ts[0].shape
    rows = -(-len(ts) // cols)
    H, W = int(rows * h * gap + h * .42), int(cols * w0 * gap + w0 * .3)
    T = np.ones((H, W, 3), np.float32) * np.array(base, np.float32)
    for i, t in enumerate(ts):
        paste(T, t, w0 * .15 + (w0 * gap) * (i % cols) + w0 * .08, h * .30 + h * gap * (i // cols), 0, w0 / 13)
    c = Canvas(W, H, 0.)
    c.text(title, W / 2, h * .15, h * .13, 'kai', 1., step=h * .17)
    for r in range(rows):
        y = int(h * .30 + h * gap * r + h * .62)
        c.line([(0, y), (W, y)], 3, .5)
    T = mixc(T, (.86, .74, .48), c.grey())
    card(T, w, (0, -.08, .05), (math.radians(-12), 0, 0), rough=.3, coat=.5)
    easel(w * .9)
    return dict(pitch=10, spin=spin)


def goldfish_set():
    return on_card([s_goldfish(i) for i in range(12)], 4, '金鱼', 1.8, 300)


def huangshan_set():
    return on_card([s_huangshan(i) for i in range(12)], 4, '黄山风景', 2.2, 330, (.20, .035, .03), -8)


def jubilee_set():
    return on_card([s_wanshou(i) for i in range(4)], 2, '万寿纪念', 1.65, 420, (.10, .16, .11), -9, 1.10)


def three_dragons():
    """The first issue: green, red and yellow, wide margins, thin paper."""
    for i, (x, z, y, r, col, v, l) in enumerate(((-.62, .055, -.02, -5, (.20, .42, .24), '壹', '1 CANDARIN'), (.62, .055, -.02, 5, (.72, .20, .14), '叁', '3 CANDARINS'), (0, .06, -.12, 0, (.84, .50, .08), '伍', '5 CANDARINS'))):
        t = bordered(s_coiled(col=col, value=v, latin=l), .12, (.93, .88, .76))
        h, w, _ = t.shape
        carve(perforate(h, w, w / 14), np.zeros((h, w)), .98 if i == 2 else .84, .010, 0, 620, .004, paper(t * (.9 + .16 * fbm(h, w, 300, 5, .55, i))[..., None], rough=.7), at=(x, y, z), rot=(math.radians(-12), math.radians(r), 0))
    easel(2.0)
    return dict(pitch=11, spin=0)


def souvenir(t, w, title, base, ink, spin=8, frame_=True):
    """A miniature sheet: one stamp in a wide printed margin."""
    s = bordered(t, .05)
    h, W, _ = s.shape
    H2, W2 = int(h * 1.5), int(W * 1.36)
    T = np.ones((H2, W2, 3), np.float32) * np.array(base, np.float32)
    c = Canvas(W2, H2, (1, 1, 1))
    if frame_:
        c.frame(W2 * .035, H2 * .035, W2 * .93, H2 * .93, W2 * .008, ink)
    c.text(title, W2 / 2, H2 * .085, H2 * .050, 'kai', ink, step=H2 * .066); c.text('中国人民邮政发行', W2 / 2, H2 * .935, H2 * .028, 'song', ink, step=H2 * .036)
    T = T * c.array()
    y, x = int((H2 - h) * .52), (W2 - W) // 2
    T[y:y + h, x:x + W] = s
    c = Canvas(W2, H2, 0.)
    p = W / 26
    for i in range(27):
        c.disc(x + i * p, y, p * .25, 1.); c.disc(x + i * p, y + h, p * .25, 1.)
    for i in range(int(h / p) + 1):
        c.disc(x, y + i * p, p * .25, 1.); c.disc(x + W, y + i * p, p * .25, 1.)
    T = mixc(T, tuple(a * .35 for a in base), c.grey())
    card(T, w, (0, -.08, .05), (math.radians(-11), 0, 0), rough=.5)
    easel(w * .9)
    return dict(pitch=9, spin=spin)


def opera_sheet():
    return souvenir(s_opera(), 1.6, '梅兰芳舞台艺术', (.95, .93, .86), (.20, .36, .32), 9)


def horses_sheet():
    a = np.concatenate([s_horse(0), s_horse(3)], 1)
    c = Canvas(a.shape[1], 60, (.93, .90, .80))
    return souvenir(a, 2.15, '奔马', (.93, .86, .68), (.50, .30, .10), -9)


def wall_sheet():
    t = wall_of_stone(None, 1200, 820, (.86, .90, .86), (.22, .40, .30), (.78, .66, .46), (.30, .22, .16))
    c = Canvas(1200, 820, (1, 1, 1)); c.text('中国人民邮政', 210, 50, 44, 'song', (.12, .12, .12), step=48); c.text('2元', 1110, 60, 66, 'song', (.66, .10, .06))
    return souvenir(np.clip(t * c.array(), 0, 1), 2.0, '万里长城', (.94, .93, .88), (.24, .30, .22), 8)


def used_heap():
    """Soaked off and dried: postmarked commemoratives strewn on the cloth."""
    g = rng(5)
    for i in range(11):
        t = s_memorial(i) if i % 3 != 2 else small(s_memorial(i + 3), 720)
        t = bordered(cancelled(t, ('北京', '上海', '天津', '汉口')[i % 4], f'195{i % 9}.{i % 9 + 1}.8', i))
        h, w, _ = t.shape
        a = i * 2.4
        r = .17 + .28 * math.sqrt(i)
        k = perforate(h, w, w / 15)
        carve(k, np.zeros((h, w)), .74, .008, 0, 330, .004, paper(t * (.88 + .16 * fbm(h, w, 200, 4, .5, i))[..., None], rough=.7), at=(r * math.cos(a), r * math.sin(a) * .72 - .28, .022 + .012 * (11 - i)), rot=(math.radians(-90 + g.uniform(-3, 5)), 0, g.uniform(-.6, .6)))
    return dict(pitch=52)


def treasure_stamp():
    """One small red stamp on black velvet in an open case."""
    velvet = plain((.010, .009, .014), .95, sheen=.6)
    w = wood()
    for s in (-1, 1):
        box((.10, 1.62, .26), (s * .76, 0, .13), w, .02); box((1.62, .10, .26), (0, s * .76, .13), w, .02)
    box((1.5, 1.5, .10), (0, 0, .05), velvet, .02)
    t = bordered(s_revenue('', small=True))
    h, k, _ = t.shape
    move(carve(perforate(h, k, k / 14), np.zeros((h, k)), .92, .012, 0, 620, .004, paper(t, rough=.55)), (0, -.60, .125), (math.radians(-84), 0, math.radians(0)))
    for s in (-1, 1):
        for q in (-1, 1):
            move(lathe([(.001, .02), (.022, .015), (.03, 0)], metal(), 16), (s * .62, q * .62, .10))
    lid = plain((.30, .04, .05), .4, sheen=.6)
    box((1.62, .10, 1.5), (0, .84, .92), w, .02, (math.radians(-14), 0, 0)); box((1.42, .03, 1.3), (0, .765, .92), lid, .02, (math.radians(-14), 0, 0))
    c = Canvas(900, 400, (.30, .04, .05)); c.text('红印花', 450, 130, 150, 'brush', (.92, .72, .34), step=190); c.text('小字当壹元', 450, 300, 90, 'kai', (.92, .72, .34), step=120)
    m = printed(c.array(), .5); move(slab(1.0, .444, m, n=4, thick=0), (0, .690, .72), (math.radians(-14), 0, 0))
    return dict(pitch=38, spin=-8)


# ------------------------------------------------------------------ 邮品
def registered_cover():
    ink = (.08, .10, .28)
    def letter(seed, addr, name, stamps):
        @after(lambda c: postmark(c, 1405, 400, 130, '上海南京路', '1991.8.16', rot=-.25, a=.85), lambda c: postmark(c, 1130, 250, 118, '上海南京路', '1991.8.16', rot=.2, a=.6))
        def d(c):
            for i in range(6):
                c.frame(90 + i * 84, 80, 66, 82, 5, (.78, .12, .08)); c.text(('200031', '100042')[seed % 2][i], 123 + i * 84, 122, 70, 'running', (.10, .12, .30))
            c.text(addr, 700, 500, 104, 'running', ink, step=98); c.text(name, 800, 680, 160, 'running', ink, step=180)
            c.line([(180, 572), (1300, 572)], 3, (.5, .45, .4)); c.line([(180, 780), (1300, 780)], 3, (.5, .45, .4))
            c.text('上海市春风纸品厂寄' if seed % 2 else '苏州市春水绣品厂', 1330, 900, 62, 'song', (.74, .10, .07), step=74)
            c.frame(180, 820, 330, 130, 8, (.72, .10, .08)); c.text('挂号', 345, 885, 96, 'song', (.72, .10, .08), step=120)
            return stamps
        return d
    envelope(3, (.88, .80, .62), letter(3, '北京西城区大街十二号', '陈明远收', [(s_dragon(), 1440, 60, 240), (s_huangshan(1), 1090, 90, 300)]))
    envelope(6, (.66, .52, .34), letter(6, '上海静安路三十五弄', '林雪收', [(s_huangshan(3), 1380, 60, 300)]), at=(.12, .03, .17), roll=-5)
    easel(1.9)
    return dict(pitch=10, spin=-10)


def republic_cover():
    """Upright envelope with the red name panel, Sun stamps and a river-port mark."""
    red, ink = (.74, .10, .07), (.06, .06, .09)
    @after(lambda c: postmark(c, 240, 250, 120, '上海', '廿六年三月', rot=-.3, a=.9), lambda c: postmark(c, 760, 1500, 115, '漢口', '廿六年四月', rot=.3, a=.6))
    def d(c):
        c.frame(330, 180, 340, 1440, 14, red); c.rect(344, 194, 312, 250, red, .16)
        c.text('沈静之先生台启', 500, 420, 170, 'running', ink, down=True, step=160)
        c.text('湖北汉口江汉路义成里七号', 830, 160, 100, 'running', ink, down=True, step=100)
        c.text('上海四马路文古斋缄', 170, 700, 92, 'running', ink, down=True, step=96)
        return [(s_sun(), 90, 90, 200), (s_sun(col=(.16, .36, .28), value='2'), 90, 390, 200)]
    envelope(4, (.85, .74, .54), d, 1000, 1800, 1.22, lean=-11)
    def back(c):
        c.line([(0, 0), (900, 620), (1800, 0)], 5, (.6, .5, .36)); c.disc(900, 600, 70, red); c.glyph('封', 900, 600, 90, 'kai', (.95, .8, .6))
    envelope(8, (.74, .60, .40), back, 1000, 1800, 1.22, (.34, .06, .10), -11, 7)
    easel(1.5)
    return dict(pitch=9, spin=-11)


def prestamped():
    """Commemorative envelope with the stamp printed on it."""
    def d(c):
        c.rect(0, 0, 1800, 1100, (1, 1, 1))
        for i in range(6):
            c.frame(80 + i * 84, 80, 66, 82, 5, (.84, .16, .10))
        c.text('国际和平年', 470, 900, 66, 'song', (.12, .34, .56), step=84); c.text('中国人民邮政美术邮资信封', 470, 980, 40, 'song', (.3, .3, .3), step=46)
        for k, (x, y, s) in enumerate(((330, 470, 190), (610, 620, 150), (560, 340, 110))):
            cr.crane(c, x, y, s, (.12, .34, .56), (.97, .98, 1), 1, 4)
        rays(c, 470, 760, 60, 210, 18, (.95, .66, .30), math.pi, 2 * math.pi); waves(c, 760, 60, 2, 9, (.12, .34, .56), (.9, .95, 1), 3)
        for y in (560, 700, 840):
            c.line([(960, y), (1700, y)], 3, (.5, .5, .5))
        t = s_dragon()
        c.frame(1440, 70, 290, 380, 6, (.12, .34, .56)); c.rect(1446, 76, 278, 368, (.86, .92, .97)); star(c, 1585, 210, 90, (.85, .16, .10)); c.text('8分', 1585, 350, 80, 'song', (.12, .34, .56)); c.text('中国人民邮政', 1585, 415, 38, 'song', (.12, .34, .56), step=44)
    envelope(5, (.94, .93, .90), d, 1800, 1040, 2.1)
    def e(c):
        c.text('庆祝教师节', 470, 900, 66, 'song', (.70, .14, .10), step=84)
        peony(c, 470, 480, 230, (.5, .1, .15), ((.90, .30, .40), (.99, .86, .86)), 3, 4)
        c.frame(1440, 70, 290, 380, 6, (.70, .14, .10)); c.rect(1446, 76, 278, 368, (.97, .88, .84)); c.text('8分', 1585, 350, 80, 'song', (.70, .14, .10)); c.disc(1585, 200, 90, (.3, .5, .3))
    envelope(9, (.95, .90, .82), e, 1800, 1040, 2.1, (.10, .04, .26), -13, -4)
    easel(1.9)
    return dict(pitch=11, spin=10)


def dragon_cover():
    """The first year of the customs post: three large dragons, red chops, a ring of ink."""
    red, ink = (.70, .12, .09), (.05, .05, .08)
    @after(lambda c: (c.disc(1010, 330, 115, (.10, .12, .30), .8, 9), c.text('CUSTOMS', 1010, 300, 44, 'hei', (.10, .12, .30), .85), c.text('OCT 3 78', 1010, 360, 44, 'hei', (.10, .12, .30), .85)),
           lambda c: seal(c, '北京', 330, 300, 150, (.10, .12, .34), False), lambda c: seal(c, '牛庄', 1490, 300, 140, (.10, .12, .34), False))
    def d(c):
        c.text('Messrs. Harden & Co.', 760, 640, 120, 'song', ink, sx=.86); c.text('Shanghai', 980, 800, 130, 'song', ink, sx=.9)
        c.text('via Chefoo', 330, 900, 70, 'song', ink); c.line([(650, 860), (1300, 850)], 4, ink)
        seal(c, '大吉', 1620, 880, 130, red)
        return [(s_coiled(col=(.84, .50, .08), value='伍', latin='5 CANDARINS'), 560 + i * 290, 70, 250) for i in range(3)]
    envelope(11, (.84, .74, .56), d, 1800, 1040, 2.15)
    easel(1.95)
    return dict(pitch=10, spin=-8)


def album_page(items, cols, rows, title, seed, width, pitch=13, base=(.10, .09, .09), paperpage=False, jitter=0):
    """A page of strips with stamps tucked in."""
    W, H = 1000, 1360
    t = page(W, H, seed=seed, title=title) if paperpage else np.ones((H, W, 3), np.float32) * np.array(base, np.float32) * (.9 + .2 * fbm(H, W, 300, 4, .5, seed))[..., None]
    g = rng(seed)
    top, hh = (H * .13, H * .82) if paperpage else (H * .05, H * .92)
    for i, s in enumerate(items[:cols * rows]):
        s = bordered(small(s, width))
        x, y = W * .05 + (W * .90) * (i % cols + .5) / cols - s.shape[1] / 2, top + hh * (i // cols + .5) / rows - s.shape[0] / 2
        paste(t, s, x + g.normal(0, 5), y + g.normal(0, 4), g.uniform(-jitter, jitter) if jitter else 0, s.shape[1] / pitch if pitch else None)
    if not paperpage:
        for r in range(rows):
            y = int(top + hh * (r + .80) / rows)
            t[y:y + 4] = t[y:y + 4] * .5 + .35
            t[y:int(top + hh * (r + 1) / rows)] = t[y:int(top + hh * (r + 1) / rows)] * .9 + .05
    return t


def slogan_album():
    a = [s_slogan(i) for i in range(12)]
    return album(album_page(a[:9] + [s_allred()], 2, 5, '', 1, 390), album_page(a[3:] + a[:2], 2, 5, '', 2, 390), (.62, .05, .035))


def zodiac_album():
    z = [s_zodiac(ch, i) for i, ch in enumerate('鼠牛虎兔龙蛇马羊猴鸡狗猪')]
    return album(album_page(z[:6], 2, 3, '生肖邮票', 3, 290, paperpage=True), album_page(z[6:], 2, 3, '八十年代', 4, 290, paperpage=True), (.12, .22, .14))


def postcard(img, w, at, rot, border=(.95, .93, .86), rough=.45, frame_=.035):
    return card(bordered(img, frame_, border), w, at, rot, .012, rough=rough, coat=.2)


def sepia(t, ink=(.20, .12, .07), pale=(.90, .82, .66)):
    g = t.mean(2)[..., None] if t.ndim == 3 else t[..., None]
    return np.array(ink) + (np.array(pale) - np.array(ink)) * np.clip(g, 0, 1)


def bund(w=1300, h=840):
    """Waterfront of the thirties: clock tower, domes, sampans."""
    c = Canvas(w, h, .84)
    for i in range(40):
        c.rect(0, h * i / 40 * .7, w, h * .02, .74 + .004 * i)
    x = 0
    for i, (bw, bh, kind) in enumerate(((.10, .22, 0), (.14, .30, 1), (.09, .44, 2), (.12, .26, 0), (.13, .36, 3), (.10, .24, 0), (.15, .32, 1), (.10, .28, 0), (.10, .20, 0))):
        X, Y = x * w, h * .66
        g = .40 + .10 * (i % 3)
        c.rect(X, Y - bh * h, bw * w - 4, bh * h, g)
        for r in range(int(bh * 22)):
            for q in range(int(bw * 55)):
                c.rect(X + 10 + q * 20, Y - bh * h + 14 + r * 27, 9, 16, g - .22)
        if kind == 1:
            c.c.new_path(); c.c.arc(X + bw * w / 2, Y - bh * h, bw * w * .28, math.pi, 0); c.col(g - .05); c.c.fill(); c.rect(X + bw * w / 2 - 3, Y - bh * h - bw * w * .40, 6, 40, g)
        if kind == 2:
            c.rect(X + bw * w * .25, Y - bh * h - 70, bw * w * .5, 76, g); c.disc(X + bw * w / 2, Y - bh * h - 34, 20, .9); c.fill([(X + bw * w * .25, Y - bh * h - 70), (X + bw * w / 2, Y - bh * h - 130), (X + bw * w * .75, Y - bh * h - 70)], g - .1)
        if kind == 3:
            c.fill([(X, Y - bh * h), (X + bw * w / 2, Y - bh * h - 110), (X + bw * w - 4, Y - bh * h)], .30)
        x += bw - .004
    c.rect(0, h * .66, w, h * .05, .58); c.rect(0, h * .70, w, h * .30, .62)
    g = rng(2)
    for _ in range(70):
        a, b = g.uniform(0, w), g.uniform(h * .72, h); c.line([(a, b), (a + g.uniform(20, 90), b)], 3, .74 if _ % 2 else .48)
    for X, Y, s in ((.22, .88, 1.), (.62, .82, .7), (.80, .94, 1.2)):
        c.fill(smooth([(w * X - 90 * s, h * Y - 14 * s), (w * X - 50 * s, h * Y + 14 * s), (w * X + 50 * s, h * Y + 14 * s), (w * X + 100 * s, h * Y - 20 * s), (w * X, h * Y - 2 * s)], 6, True), .16)
        c.fill([(w * X, h * Y - 10 * s), (w * X + 8, h * Y - 190 * s), (w * X + 86 * s, h * Y - 150 * s), (w * X + 70 * s, h * Y - 26 * s)], .30, 1, .15, 3)
    return c.grey()


def old_postcard():
    c = Canvas(1300, 840, (1, 1, 1))
    c.text('上海外滩风景', 1060, 800, 44, 'kai', (.45, .12, .08), step=52); c.text('THE BUND, SHANGHAI', 300, 802, 36, 'song', (.45, .12, .08))
    a = np.clip(sepia(bund()) * c.array(), 0, 1)
    b = aged(840, 1300, (.88, .78, .60), 4, 1., .4)
    c = Canvas(1300, 840, (1, 1, 1))
    c.text('明信片', 650, 70, 56, 'kai', (.5, .12, .08), step=120); c.line([(650, 130), (650, 790)], 4, (.4, .2, .14))
    c.text('见字如面沪上已入秋', 560, 150, 62, 'running', (.08, .08, .2), down=True, step=66); c.text('一切平安勿念', 460, 150, 62, 'running', (.08, .08, .2), down=True, step=66)
    c.text('北平琉璃厂宝文堂', 1090, 200, 70, 'running', (.08, .08, .2), down=True, step=68); c.text('顾砚秋先生收', 940, 260, 78, 'running', (.08, .08, .2), down=True, step=80)
    b = b * c.array()
    s = bordered(small(s_sun(), 150)); paste(b, s, 1110, 30, 0, s.shape[1] / 11)
    c = Canvas(1300, 840, (1, 1, 1)); postmark(c, 1090, 180, 90, '上海', '廿四年九月', a=.85)
    postcard(np.clip(b * c.array(), 0, 1), 1.7, (.26, .05, .32), (math.radians(-11), math.radians(7), 0), (.88, .78, .60), .8, .01)
    postcard(a, 1.9, (-.10, -.10, .05), (math.radians(-14), 0, 0), (.90, .83, .68), .7)
    easel(1.9)
    return dict(pitch=10, spin=-8)


def scenic_cards():
    """A folder of colour views, as every tourist brought them home."""
    def karst(w=1000, h=700):
        c = Canvas(w, h, (.62, .78, .86)); g = rng(7)
        for lay, col in enumerate(((.56, .70, .76), (.36, .56, .58), (.18, .42, .34))):
            for i in range(6):
                x, s = w * g.uniform(0, 1), h * g.uniform(.22, .45) * (1 - .1 * lay)
                c.fill(smooth([(x - s * .42, h * .62), (x - s * .34, h * .62 - s * .6), (x - s * .10, h * .62 - s * 1.0), (x + s * .12, h * .62 - s * .96), (x + s * .34, h * .62 - s * .55), (x + s * .42, h * .62)], 8, True), col)
        c.rect(0, h * .62, w, h * .38, (.38, .62, .66))
        for _ in range(40):
            x, y = g.uniform(0, w), g.uniform(h * .64, h); c.line([(x, y), (x + 70, y)], 4, (.55, .76, .78) if _ % 2 else (.24, .48, .50))
        c.fill(smooth([(w * .40, h * .84), (w * .52, h * .87), (w * .66, h * .835), (w * .52, h * .855)], 6, True), (.45, .28, .12)); c.rect(w * .53, h * .76, 16, 60, (.12, .14, .2)); c.fill([(w * .53 - 20, h * .77), (w * .538, h * .735), (w * .53 + 40, h * .77)], (.85, .72, .42))
        return c.array()
    def lake(w=1000, h=700):
        c = Canvas(w, h, (.95, .76, .52))
        c.disc(w * .72, h * .30, 54, (.98, .93, .74))
        c.fill(smooth([(0, h * .56), (w * .2, h * .44), (w * .45, h * .54), (w * .7, h * .42), (w, h * .55), (w, h * .62), (0, h * .62)], 8, True), (.62, .42, .42)); c.rect(0, h * .60, w, h * .4, (.80, .56, .42))
        for i in range(5):
            s = 1 - i * .14; c.rect(w * .30 - 44 * s, h * (.56 - i * .075), 88 * s, h * .07, (.40, .20, .16)); c.fill([(w * .30 - 66 * s, h * (.565 - i * .075)), (w * .30, h * (.52 - i * .075)), (w * .30 + 66 * s, h * (.565 - i * .075))], (.28, .14, .12))
        for x in (.62, .72, .82, .92):
            c.brush([(w * x, 0), (w * x + 14, h * .15), (w * x - 10, h * .34)], 7, (.26, .32, .18), .85)
        return c.array()
    def tower(w=1000, h=700):
        c = Canvas(w, h, (.46, .66, .88)); c.rect(0, h * .78, w, h * .3, (.78, .74, .66))
        for x, y in ((.2, .2), (.7, .14)):
            for k in range(5):
                c.disc(w * (x + .04 * k), h * (y + .012 * (k % 2)), 36, (.95, .97, .99))
        palace(c, w * .5, h * .80, w * .36, (.30, .08, .05), (.72, .16, .10), (.90, .66, .20), 3); return c.array()
    def wallv():
        return np.clip(wall_of_stone(None, 1000, 700, (.62, .78, .92), (.18, .40, .20), (.80, .68, .48), (.30, .22, .16)), 0, 1)
    for i, (f, x, z, r, y) in enumerate(((wallv(), .66, .34, 15, .12), (lake(), -.62, .32, -14, .08), (tower(), .20, .42, 4, .03), (karst(), -.04, .05, 0, -.12))):
        postcard(f, 1.55, (x, y, z), (math.radians(-13), math.radians(r), 0), (.97, .96, .93), .35)
    easel(1.7)
    return dict(pitch=11, spin=-6)
