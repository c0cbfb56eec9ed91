"""钱币: cast, struck and printed."""

from paperwork import *
import dragons

BRASS, SILVER, COPPER = (
    dict(col=(0.72, 0.47, 0.19), dark=(0.07, 0.045, 0.02)),
    dict(col=(0.82, 0.80, 0.76), dark=(0.09, 0.085, 0.08)),
    dict(col=(0.60, 0.27, 0.12), dark=(0.07, 0.025, 0.012)),
)


def coin(kind, rough=0.34, tone=0.85):
    """Metal that has darkened where no thumb ever reached: it is told the relief."""

    def made(h):
        m = metal(kind['col'], rough, 0.0, dark=kind['dark'])
        deep = np.maximum(np.clip((nd.gaussian_filter(h, 5) - h) * 4.0, 0, 1), np.clip((nd.gaussian_filter(h, 18) - h) * 1.5, 0, 0.7))
        k = m.math('MULTIPLY', m.tex(deep.astype(np.float32), True), tone)
        m.set(base=m.mix(k, m.b.inputs['Base Color'].links[0].from_socket, kind['dark']))
        return m

    return made


def old_bronze(p=0.6):
    return bronze(p, (0.40, 0.22, 0.08))


def device(draw, n):
    """What a die cuts: everything stands clear of the field, broad forms swell, every line is a valley."""
    a, b = Canvas(n, n, 0.0), Canvas(n, n, 0.0)
    draw(a, 1.0, 1.0)
    draw(b, 1.0, 0.0)
    body = a.grey() > 0.45
    cut = body & (b.grey() < 0.5)
    far = nd.distance_transform_edt(body)
    near = nd.distance_transform_edt(body & ~cut)
    dome = lambda d, s: np.sin(np.clip(d / s, 0, 1) * math.pi / 2)
    h = 0.52 * dome(far, 6) + 0.26 * dome(far, 46) + 0.22 * dome(near, 12)
    return h * (1 - 0.60 * nd.gaussian_filter(cut.astype(np.float32), 1.0))


def cash(text, mat, R=1.0, face='kai', hole=0.115, size=0.215, rim=0.10, fine=520):
    """Cast coin with a square hole; text reads top, bottom, right, left."""
    n = 1000
    c = Canvas(n, n, 0.0)
    c.disc(n / 2, n / 2, n * 0.497, 1.0)
    q = n * hole
    c.rect(n / 2 - q, n / 2 - q, 2 * q, 2 * q, 0.0)
    mask = c.grey()
    c = Canvas(n, n, 0.0)
    c.disc(n / 2, n / 2, n * (0.505 - rim / 2), 1.0, 1, n * rim)
    c.frame(n / 2 - q, n / 2 - q, 2 * q, 2 * q, n * 0.065, 1.0)
    for ch, (x, y) in zip(text, ((0, -1), (0, 1), (1, 0), (-1, 0))):
        if ch != ' ':
            characters(c, ch, [(n / 2 + x * n * 0.275, n / 2 + y * n * 0.275)], n * size, 9, face)
    h = raised(c)
    return carve(mask, h, 2 * R, 0.08, 0.045, fine, 0.022, mat(h) if callable(mat) else mat)


def struck(draw, mat, R=1.0, beads=True, amp=0.065, thick=0.09, n=1200, model=None):
    """Machine-struck coin: raised rim, ring of beads; draw(canvas, fill, line) cuts the device.
    model: heights of a sitter, with the middle of its foot and its width in the drawing."""
    c = Canvas(n, n, 0.0)
    c.disc(n / 2, n / 2, n * 0.497, 1.0)
    mask = c.grey()
    c = Canvas(n, n, 0.0)
    c.disc(n / 2, n / 2, n * 0.484, 1.0, 1, n * 0.026)
    if beads:
        for i in range(110):
            a = i * 2 * math.pi / 110
            c.disc(n / 2 + n * 0.455 * math.cos(a), n / 2 + n * 0.455 * math.sin(a), n * 0.0085, 1.0)
    h = np.maximum(raised(c, 8), nd.gaussian_filter(device(draw, n), 0.8)).astype(np.float32)
    if model:
        m, x, y, w = model
        m = nd.zoom(m, w / m.shape[1], order=1)
        a, b = int(y - m.shape[0]), int(x - m.shape[1] / 2)
        part = h[a : a + m.shape[0], b : b + m.shape[1]]
        part[:] = np.maximum(part, nd.gaussian_filter(m, 1.3)[: part.shape[0], : part.shape[1]])
    return carve(mask, h, 2 * R, thick, amp, 900, 0.018, mat(h) if callable(mat) else mat)


def ring_text(c, s, r, size, f, a0=-math.pi / 2, step=None, inside=False, face='kai', n=1200):
    """Characters round the rim, upright at the top; inside: read along the foot."""
    st = step or size / r * 1.25
    for i, ch in enumerate(s):
        t = a0 + (i - (len(s) - 1) / 2) * st * (-1 if inside else 1)
        if ch != ' ':
            for lw in (0, size * 0.035) if face == 'kai' else (0,):
                c.glyph(ch, n / 2 + r * math.cos(t), n / 2 + r * math.sin(t), size, face, f, rot=t + (-math.pi / 2 if inside else math.pi / 2), lw=lw)


def wreath(c, x, y, r, f, l, a0=0.6, a1=5.7):
    """Two ears of rice bound at the foot."""
    for s in (-1, 1):
        for i in range(13):
            a = math.pi / 2 + s * (0.25 + i * 0.19)
            px, py = x + r * math.cos(a), y + r * math.sin(a)
            for d in (-0.6, 0, 0.6):
                o, _ = leafshape(px, py, a + s * (math.pi / 2) + d, r * 0.24, r * 0.040, 0)
                c.fill(o, f, 1, l, 3)
    for s in (-1, 1):
        c.brush([(x, y + r * 1.0), (x + s * r * 0.16, y + r * 1.08), (x + s * r * 0.22, y + r * 0.96)], r * 0.07, f)


def pair(a, b, mat, spin=8, model=None):
    """Both faces: one standing in front, the other behind it."""
    move(struck(a, mat, model=model), (-0.30, -0.14, 0), (math.radians(-10), math.radians(0), math.radians(6)))
    move(struck(b, mat, 0.94), (0.72, 0.34, 0), (math.radians(-12), 0, math.radians(-16)))
    return dict(pitch=12, spin=spin)


def fat_man():
    from sitters import general

    def front(c, f, l):
        ring_text(c, '中華民國三年'[::-1], 462, 96, f, step=0.25)

    def back(c, f, l):
        wreath(c, 600, 600, 400, f, l)
        for ch, y in (('壹', 450), ('圓', 720)):
            c.glyph(ch, 600, y, 230, 'kai', f, fit=True)
            c.glyph(ch, 600, y, 230, 'kai', f, fit=True, lw=10)

    return pair(front, back, coin(SILVER, 0.28), model=(general(), 600, 1120, 860))


def mint_dragon(c, f, l, coil='ring', s=1.0, flip=1):
    """He looks at whoever holds the coin; the clouds round him leave no empty silver."""
    at = lambda x, y: (600 + (x - 600) * s, 600 + (y - 600) * s)
    for x, y, r, k in (
        *((235, 330, 62, 1), (320, 225, 54, -1), (880, 225, 54, 1), (965, 340, 58, -1), (195, 520, 50, 1), (1005, 640, 54, -1), (215, 760, 58, 1)),
        *((960, 850, 58, -1), (330, 955, 56, 1), (850, 985, 50, -1), (600, 1010, 56, 1), (440, 760, 44, 1), (770, 770, 44, -1)),
    ):
        cloud(c, *at(x, y), r * s * 1.25, l, f, 6, k)
    dragons.great_dragon(c, *at(600, 610), 400 * s, dragons.colours(l, f), 6.5, coil, thick=0.27, head=0.86, flip=flip)


def guangxu():
    """The silver dollar of Canton: its characters in front, its dragon behind."""
    m = coin(SILVER, 0.24)

    def front(c, f, l):
        characters(c, '光緒元寶', [(600, 452), (600, 748), (752, 600), (448, 600)], 206, 9, col=f)
        c.disc(600, 600, 24, f)
        ring_text(c, '造省東廣', 385, 120, f, step=0.40)
        ring_text(c, '分二錢七平庫', 385, 112, f, math.pi / 2, 0.31, True)
        for x in (232, 968):
            star(c, x, 600, 34, f)

    def back(c, f, l):
        mint_dragon(c, f, l, 'ring', 0.80)
        ring_text(c, 'KWANG-TUNG PROVINCE', 478, 62, f, step=0.112, face='song')
        ring_text(c, '7 MACE AND 2 CANDAREENS', 478, 54, f, math.pi / 2, 0.096, True, face='song')

    move(struck(front, m), (-0.40, -0.70, 0), (math.radians(-24), 0, math.radians(3)))
    move(struck(back, m), (0.50, 0.26, 0.50), (math.radians(-24), 0, math.radians(-5)))
    w = wood()
    box((1.5, 0.42, 0.42), (0.50, 0.40, 0.21), w, 0.03)
    box((1.6, 0.50, 0.07), (0.50, 0.40, 0.455), w, 0.02)
    return dict(pitch=20, spin=-8)


def beiyang():
    def front(c, f, l):
        c.disc(600, 600, 300, f, 1, 8)
        characters(c, '光緒元寶', [(600, 455), (600, 745), (740, 600), (460, 600)], 155, 8, col=f)
        ring_text(c, '造洋北', 400, 112, f, step=0.42)
        ring_text(c, '分二錢七平庫', 400, 96, f, math.pi / 2, 0.30, True)

    m = coin(dict(col=(0.66, 0.64, 0.64), dark=(0.05, 0.05, 0.06)), 0.30)
    move(struck(front, m), (0, 0.20, 0), (math.radians(-12), 0, math.radians(-4)))
    move(
        struck(lambda c, f, l: (mint_dragon(c, f, l, 'flying', 0.84, -1), ring_text(c, '34th YEAR OF KUANG HSU', 468, 60, f, step=0.105, face='song')), m, 0.92),
        (0.52, -2.0, 0.05),
        (math.radians(-90), 0, math.radians(-16)),
    )
    return dict(pitch=27, spin=6)


def great_qing_copper():
    def front(c, f, l):
        c.disc(600, 600, 330, f, 1, 8)
        characters(c, '大清銅幣', [(600, 440), (600, 760), (750, 600), (450, 600)], 175, 10, col=f)
        ring_text(c, '造年緒光', 420, 100, f, step=0.36)
        ring_text(c, '文十錢制當', 420, 92, f, math.pi / 2, 0.32, True)

    m = coin(COPPER, 0.38)
    move(struck(front, m), (-0.46, -0.10, 0), (math.radians(-11), 0, math.radians(8)))
    move(
        struck(lambda c, f, l: mint_dragon(c, f, l, 'ring', 0.98, -1), coin(dict(col=(0.42, 0.20, 0.10), dark=(0.05, 0.02, 0.012)), 0.42)),
        (0.74, 0.30, 0),
        (math.radians(-12), 0, math.radians(-14)),
    )
    move(struck(front, coin(dict(col=(0.34, 0.19, 0.10), dark=(0.03, 0.05, 0.035)), 0.45), 0.80), (0.50, -1.70, 0.05), (math.radians(-90), 0, math.radians(24)))
    return dict(pitch=20)


def piastre():
    """The seated figure with her crown of rays, from the other side of the border."""
    from sitters import liberty

    def seated(c, f, l):
        ring_text(c, 'REPUBLIQUE', 465, 70, f, -math.pi * 0.80, 0.14, face='song')
        ring_text(c, 'FRANCAISE', 465, 70, f, -math.pi * 0.20, 0.14, face='song')
        c.text('1907', 600, 1052, 70, 'song', f)

    def back(c, f, l):
        wreath(c, 600, 600, 390, f, l)
        c.text('PIASTRE', 600, 520, 96, 'song', f)
        c.text('DE COMMERCE', 600, 620, 58, 'song', f)
        c.text('27 GR.', 600, 720, 64, 'song', f)

    dull = coin(dict(col=(0.62, 0.60, 0.57), dark=(0.06, 0.055, 0.05)), 0.36)
    move(struck(seated, dull, model=(liberty(), 600, 995, 620)), (0.16, 0.10, 0), (math.radians(-10), 0, math.radians(-5)))
    move(struck(back, dull, 0.90), (-0.72, -1.62, 0.05), (math.radians(-90), 0, math.radians(16)))
    return dict(pitch=24, spin=-6)


def eagle(c, f, l):
    """He has landed on the cactus with a snake in his beak, wings still up; laurel and oak below."""
    S = 296
    T = lambda x, y: (600 + x * S, 612 + y * S)

    def feather(x, y, a, n, w, bend=0.0, lw=6):
        o, m = leafshape(*T(x, y), a, n * S, w * S, bend, 14)
        c.fill(o, f, 1, l, lw)
        c.line(m[1:12], 3.5, l)

    for i in range(7):  # tail
        a = math.pi / 2 + (i - 3) * 0.17 + 0.10
        feather(0.05, 0.28, a, 0.50 - 0.02 * abs(i - 3), 0.060)
    for k in (-1, 1):
        arm = smooth([(k * 0.10, -0.18), (k * 0.34, -0.42), (k * 0.62, -0.56), (k * 0.80, -0.50)], 10)
        n = len(arm)
        side = lambda a: a if k > 0 else math.pi - a
        for i in range(10):  # the hand
            t = i / 9
            q = arm[n - 1 - int(5 * t)]
            feather(*q, side(-1.05 + 1.95 * t), 0.62 - 0.16 * t, 0.062, 0.16 * k)
        for i in range(9):  # the arm
            t = i / 8
            q = arm[int((n - 5) * (1 - t))]
            feather(*q, side(0.98 + 0.42 * t), 0.48 - 0.10 * t, 0.062, 0.14 * k)
        for r, (m, ln, w) in enumerate(((13, 0.27, 0.050), (15, 0.16, 0.042))):  # coverts
            for i in range(m):
                t = i / (m - 1)
                q = arm[int((n - 1) * (1 - t))]
                feather(*q, side(-0.75 + 2.0 * t), ln, w, 0.10 * k, 5)
        c.line([T(*q) for q in arm], 26, l)
        c.line([T(*q) for q in arm], 15, f)
    pads = (
        *((0.06, 0.98, 0.17, 0.25, 0.0), (-0.17, 0.86, 0.13, 0.19, -0.55), (0.30, 0.86, 0.13, 0.19, 0.55), (-0.38, 0.76, 0.10, 0.15, -0.75)),
        *((0.50, 0.77, 0.10, 0.15, 0.75), (-0.20, 0.66, 0.085, 0.13, -0.05), (0.34, 0.67, 0.085, 0.13, 0.05)),
    )
    for x, y, rx, ry, a in pads:  # flat pads of prickly pear
        with c.at(*T(x, y), a):
            c.fill([(rx * S * math.cos(t) * (1 - 0.16 * math.sin(t)), ry * S * math.sin(t)) for t in np.linspace(0, 6.283, 40)], f, 1, l, 7)
            for i in range(-2, 3):
                for j in range(-3, 4):
                    p, q = (i + 0.5 * (j % 2)) * rx * S * 0.42, j * ry * S * 0.26
                    if math.hypot(p / rx, q / ry) < S * 0.78:
                        c.disc(p, q, 5, l)
            for j in (-1, 0, 1):
                c.disc(j * rx * S * 0.5, -ry * S * (1.02 - 0.12 * abs(j)), 11, f)
                c.disc(j * rx * S * 0.5, -ry * S * (1.02 - 0.12 * abs(j)), 11, l, 1, 4)
    for k in (-1, 1):  # thighs and claws
        c.fill([T(*q) for q in smooth([(0.02 + k * 0.04, 0.12), (0.02 + k * 0.20, 0.20), (0.03 + k * 0.17, 0.42), (0.03 + k * 0.09, 0.54), (0.02 + k * 0.03, 0.36)], 7, True)], f, 1, l, 6)
        for j in range(4):
            c.line([T(0.03 + k * (0.07 + 0.03 * j), 0.24 + 0.02 * j), T(0.03 + k * (0.08 + 0.015 * j), 0.42)], 4, l)
        x = 0.03 + k * 0.10
        c.line([T(x, 0.52), T(x, 0.62)], 24, l)
        c.line([T(x, 0.52), T(x, 0.62)], 15, f)
        for j in (-1, 0, 1):
            feather(x, 0.60, math.pi / 2 + j * 0.75, 0.15, 0.030, -0.5 * j, 5)
    body = smooth([(-0.10, -0.34), (0.10, -0.36), (0.20, -0.16), (0.21, 0.10), (0.10, 0.32), (-0.04, 0.34), (-0.16, 0.14), (-0.17, -0.10)], 9, True)
    c.fill([T(*q) for q in body], f, 1, l, 8)
    for j in range(9):
        for i in range(5):
            x, y = -0.12 + 0.068 * i + (0.034 if j % 2 else 0), -0.22 + 0.058 * j
            if abs(x - 0.02) < 0.17 - 0.05 * max(0, y):
                c.line([T(x + 0.034 * math.cos(a), y + 0.036 * math.sin(a)) for a in np.linspace(0.2, 2.94, 9)], 4.5, l)
    head = [(0.10, -0.34), (0.10, -0.52), (0.03, -0.645), (-0.09, -0.68), (-0.195, -0.64), (-0.235, -0.585), (-0.17, -0.545), (-0.10, -0.50), (-0.11, -0.34)]
    c.fill([T(*q) for q in smooth(head, 8, True)], f, 1, l, 8)
    for j in range(4):  # hackles
        for i in range(4):
            feather(-0.07 + 0.055 * i, -0.50 + 0.055 * j, math.pi / 2 + 0.12 * (i - 1.5), 0.085, 0.022, 0, 4)
    c.fill([T(*q) for q in smooth([(-0.185, -0.640), (-0.27, -0.640), (-0.345, -0.590), (-0.355, -0.500), (-0.315, -0.545), (-0.235, -0.555), (-0.17, -0.565)], 7, True)], f, 1, l, 7)
    c.line([T(-0.175, -0.585), T(-0.29, -0.590)], 5, l)
    c.disc(*T(-0.125, -0.612), 10, l)
    c.line([T(-0.19, -0.640), T(-0.06, -0.625)], 7, l)
    q = smooth([(-0.33, -0.535), (-0.44, -0.40), (-0.36, -0.26), (-0.22, -0.20), (-0.24, -0.04), (-0.40, 0.02), (-0.46, 0.18), (-0.34, 0.30), (-0.18, 0.30)], 12)
    c.line([T(*a) for a in q], 33, l)
    c.line([T(*a) for a in q], 21, f)
    for i in range(2, len(q) - 1, 2):
        d = q[i + 1] - q[i]
        d = np.array((-d[1], d[0])) / (np.linalg.norm(d) + 1e-9) * 0.028
        c.line([T(*(q[i] - d)), T(*(q[i] + d))], 3.5, l)
    q = smooth([(-0.31, -0.545), (-0.25, -0.46), (-0.30, -0.40), (-0.38, -0.44)], 8)
    c.line([T(*a) for a in q], 30, l)
    c.line([T(*a) for a in q], 18, f)
    for k in (-1, 1):  # oak and laurel
        for i in range(10):
            a = math.pi / 2 + k * (0.16 + i * 0.115)
            x, y = 600 + 412 * math.cos(a), 606 + 412 * math.sin(a)
            for d in (-0.55, 0.55):
                o, m = leafshape(x, y, a + k * math.pi / 2 + d, 66, 15, 0.2)
                c.fill(o, f, 1, l, 4)
    c.disc(600, 1018, 20, f)
    ring_text(c, 'REPUBLICA MEXICANA', 474, 68, f, step=0.116, face='song')


def eagle_dollar():
    m = coin(dict(col=(0.66, 0.64, 0.62), dark=(0.055, 0.05, 0.05)), 0.33)
    for i, (x, y, r) in enumerate(
        ((0.04, 0, 0.3), (-0.03, 0.02, 1.4), (0.05, -0.02, 2.2), (0, 0.01, 0.1), (-0.02, 0.0, 4))
    ):  # a small pile, as it was counted out
        move(struck(lambda c, f, l: None, m, 0.94), (x + 0.94 * math.sin(r), y - 0.94 * math.cos(r) + 0.1, 0.055 + i * 0.10), (math.radians(-90), 0, r))
    move(struck(eagle, m), (0, -1.24, 0), (math.radians(-24), 0, 0))
    return dict(pitch=20, spin=-14)


def qianlong():
    m = coin(BRASS)
    move(cash('乾隆通宝'.replace('宝', '寶'), m), (0, -0.14, 0), (math.radians(-10), 0, math.radians(-8)))
    move(cash('乾隆通寶', old_bronze(0.3), 0.82), (0.60, -1.60, 0.05), (math.radians(-90), 0, math.radians(-30)))
    move(cash('乾隆通寶', m, 0.80), (-0.62, -1.76, 0.05), (math.radians(-90), 0, math.radians(20)))
    return dict(pitch=22)


def chongning():
    """Large coin, thin strong lines from the emperor's own hand."""
    move(cash('崇寧通寶', old_bronze(0.75), face='brush', hole=0.13, size=0.235, rim=0.055), (0, 0, 0), (math.radians(-8), 0, 0))
    easel(0.95, at=(0, 0.02, 0), props=False)
    return dict(pitch=9, spin=12)


def wuzhu():
    """A string of small coins on a hemp cord."""
    m, g = old_bronze(0.95), rng(3)
    P = spline([(-1.05, 0.10, 0.20), (-0.55, -0.22, 0.20), (0.05, -0.18, 0.20), (0.55, 0.14, 0.20), (1.0, 0.02, 0.20)], 20)
    E = even(P, 19)
    d = np.gradient(E, axis=0)
    first = cash('  五銖', m, 0.30, 'song', 0.17, 0.24, 0.07, fine=150)
    first.data.transform(__import__('mathutils').Matrix.Translation((0, 0, -0.30)))
    for i, (p, t) in enumerate(zip(E, d)):
        o = again(first) if i else first
        a = math.atan2(t[1], t[0])
        tilt = g.uniform(-0.16, 0.16)
        move(o, (p[0], p[1], 0.30), (math.radians(-20 + 6 * math.sin(i)), 0, a + math.pi / 2 + tilt))
    c = plain((0.34, 0.22, 0.10), 0.9)
    tube(np.concatenate([[(-1.45, 0.25, 0.03), (-1.25, 0.2, 0.12)], P + (0, 0, 0.10), [(1.2, -0.08, 0.14), (1.42, -0.16, 0.03)]]), 0.030, c, 10)
    for i, (x, y, r) in enumerate(((0.25, -0.78, 0.4), (-0.38, -0.86, 1.2))):
        move(again(first), (x, y, 0.05 + 0.03 * i), (math.radians(-90), 0, r), 1.15)
    return dict(pitch=32, spin=-6)


def knife(ring_, text, inlay=False):
    """Knife money of Qi, or Wang Mang's short knife with gold in its characters."""
    W, H = 760, 1500

    def out(c, f):
        if ring_ == 'qi':
            c.disc(250, 1340, 118, f)
            c.fill(
                smooth(
                    [
                        (330, 20),
                        (470, 110),
                        (600, 250),
                        (620, 420),
                        (520, 560),
                        (430, 700),
                        (385, 880),
                        (345, 1060),
                        (300, 1250),
                        (200, 1250),
                        (215, 1060),
                        (230, 860),
                        (232, 640),
                        (212, 440),
                        (180, 240),
                        (240, 90),
                    ],
                    9,
                    True,
                ),
                f,
            )
            c.disc(250, 1340, 62, 0.0)
        else:
            c.disc(380, 270, 250, f)
            c.fill([(250, 460), (510, 460), (520, 1380), (500, 1440), (300, 1440), (270, 1390)], f)
            c.rect(318, 208, 124, 124, 0.0)

    c = Canvas(W, H, 0.0)
    out(c, 1.0)
    mask = c.grey()
    r = Canvas(W, H, 0.0)
    out(r, 1.0)
    d = nd.distance_transform_edt(r.grey() > 0.5)
    rim = np.clip(1 - np.abs(d - 15) / 13, 0, 1) ** 0.5
    c = Canvas(W, H, 0.0)
    if ring_ == 'qi':
        for i, ch in enumerate('齊法化'):
            characters(c, ch, [(395 - i * 30, 330 + i * 190)], 165, 9, 'song')
        for k in (-16, 16):
            c.line([(262 + k, 900), (238 + k, 1230)], 8, 1.0)
    else:
        characters(c, '一刀', [(380, 115), (380, 400)], 125, 6, 'song')
        characters(c, '平五千', [(390, 640), (390, 900), (390, 1180)], 185, 9, 'song')
    t = c.grey()
    h = np.maximum(rim, emboss(t > 0.5, 9))
    m = old_bronze(0.95 if ring_ == 'qi' else 0.8)
    if inlay:
        k = t.copy()
        k[480:] = 0
        n = m.tex(k, True)
        b = m.b.inputs['Base Color'].links[0].from_socket
        m.set(base=m.mix(n, b, (0.95, 0.62, 0.20)))
        h = np.where(k > 0.4, 0.25, h)
    return carve(mask, nd.gaussian_filter(h.astype(np.float32), 1.0), 1.0 if ring_ == 'qi' else 0.92, 0.07, 0.04, 700, 0.02, m)


def qi_knife():
    move(knife('qi', ''), (-0.26, -0.05, 0.05), (math.radians(-9), math.radians(-8), 0))
    move(knife('qi', ''), (0.36, 0.04, 0.08), (math.radians(-9), math.radians(9), 0))
    easel(1.3, props=False)
    return dict(pitch=8, spin=-6)


def ten_thousand():
    """上圆下方: a cash coin standing on a square coffer."""
    W, H = 900, 1300
    c = Canvas(W, H, 0.0)
    c.disc(450, 450, 440, 1.0)
    c.rect(170, 760, 560, 530, 1.0)
    c.rect(350, 350, 200, 200, 0.0)
    mask = c.grey()
    r = Canvas(W, H, 0.0)
    r.disc(450, 450, 405, 1.0, 1, 46)
    r.frame(328, 328, 244, 244, 30, 1.0)
    r.frame(200, 860, 500, 400, 30, 1.0)
    r.rect(225, 700, 450, 150, 0.0)
    characters(r, '國寶金匱', [(450, 190), (450, 700), (700, 450), (200, 450)], 190, 8, 'song')
    for x in (330, 570):
        r.line([(x, 880), (x, 1245)], 14, 1.0)
    characters(r, '直萬', [(450, 970), (450, 1160)], 165, 8, 'song')
    m = old_bronze(0.85)
    move(carve(mask, raised(r, 9), 1.5, 0.11, 0.05, 700, 0.025, m), (0, -0.05, 0.16), (math.radians(-8), 0, 0))
    w = wood()
    box((1.3, 0.6, 0.08), (0, 0.02, 0.04), w, 0.02)
    box((1.1, 0.34, 0.12), (0, 0.02, 0.12), w, 0.02)
    return dict(pitch=8, spin=13)


def three_cash():
    """The sign of the whole category."""
    move(cash('康熙通寶', coin(BRASS)), (0.16, -0.12, 0.0), (math.radians(-9), 0, math.radians(7)))
    move(cash('嘉慶通寶', old_bronze(), 0.92), (-0.62, 0.34, 0.0), (math.radians(-16), 0, math.radians(-20)))
    move(cash('道光通寶', coin(BRASS), 0.74), (-0.62, -1.72, 0.045), (math.radians(-90), 0, math.radians(-14)))
    return dict(pitch=20)


# ------------------------------------------------------------------ banknotes
def note(bank, value, picture, col, second, w=1600, h=800, serial='ⅢⅡⅠ 5208137', seed=1):
    """Face of a note: guilloche ground, vignette at one side, the value large."""
    pale = mixed(col, (0.93, 0.88, 0.74), 0.86)
    c = Canvas(w, h, pale)
    for i in range(9):
        lathework(c, 0, h * i / 9, w, h / 9 * 1.6, mixed(second, pale, 0.35), 2, 0.5)
    c.frame(w * 0.02, h * 0.035, w * 0.96, h * 0.93, h * 0.018, col)
    c.frame(w * 0.035, h * 0.065, w * 0.93, h * 0.87, h * 0.006, col)
    for x, y in ((0.085, 0.17), (0.915, 0.17), (0.085, 0.83), (0.915, 0.83)):
        guilloche(c, w * x, h * y, h * 0.10, col, 10, 3)
        c.text(value[1], w * x, h * y, h * 0.062, 'song', col)
    c.text(bank, w * 0.60, h * 0.17, h * 0.115, 'kai', col, step=h * 0.145)
    guilloche(c, w * 0.66, h * 0.52, h * 0.26, mixed(second, pale, 0.2), 24, 3, 0.25)
    for i, ch in enumerate(value[0]):
        x = w * 0.66 + (i - (len(value[0]) - 1) / 2) * h * 0.25
        c.glyph(ch, x, h * 0.52, h * 0.23, 'kai', mixed(col, (0, 0, 0), 0.3))
        c.glyph(ch, x, h * 0.52, h * 0.23, 'kai', mixed(col, (0, 0, 0), 0.3), lw=4)
    c.text(serial, w * 0.60, h * 0.80, h * 0.060, 'hei', (0.70, 0.10, 0.07))
    seal(c, '文石', w * 0.80, h * 0.80, h * 0.10, (0.74, 0.10, 0.07), True)
    t = c.array()
    p = small(picture, w * 0.30)
    y, x = int(h * 0.5 - p.shape[0] / 2), int(w * 0.145)
    e = Canvas(p.shape[1], p.shape[0], 0.0)
    e.disc(0, 0, 1, 0.0)
    yy, xx = np.mgrid[-1 : 1 : p.shape[0] * 1j, -1 : 1 : p.shape[1] * 1j]
    k = np.clip((1 - (np.abs(xx) ** 3 + np.abs(yy) ** 3)) * 6, 0, 1)[..., None]
    g = p.mean(2)[..., None]
    t[y : y + p.shape[0], x : x + p.shape[1]] = t[y : y + p.shape[0], x : x + p.shape[1]] * (1 - k) + k * (np.array(col) * (1 - g) + np.array(pale) * g)
    return np.clip(t * (0.86 + 0.22 * fbm(h, w, 400, 5, 0.6, seed))[..., None], 0, 1)


def fan_of_notes(ts, w=1.9, step=13, lean=-12):
    n = len(ts)
    for i, t in enumerate(ts):
        k = i - (n - 1) / 2
        a = math.radians(k * step)
        card(t, w, (k * 0.22, 0.10 - 0.07 * i, 0.06 + abs(k) * 0.05 + 0.14 * (n - 1 - i)), (math.radians(lean), a, 0), 0.006, rough=0.85)
    easel(1.7)
    return dict(pitch=10, spin=0)


def first_series():
    pic = lambda f: np.clip(f, 0, 1)
    c = Canvas(700, 600, (0.9, 0.9, 0.9))
    cr.horse(c, 330, 330, 210, (0.2, 0.2, 0.2), 1, 1, brushy=False, line=(0.8, 0.8, 0.8))
    cr.horse(c, 520, 470, 130, (0.35, 0.35, 0.35), 1, -1, brushy=False, line=(0.8, 0.8, 0.8))
    horses = c.array()
    ship = np.repeat(bund_view()[..., None], 3, 2)
    return fan_of_notes(
        [
            note('行銀民人國中', ('圓佰伍', '500'), s_memorial(1, 700, 600), (0.34, 0.16, 0.12), (0.70, 0.56, 0.30), seed=1),
            note('行銀民人國中', ('圓仟壹', '1000'), s_memorial(0, 700, 600), (0.12, 0.22, 0.36), (0.50, 0.62, 0.60), seed=2),
            note('行銀民人國中', ('圓萬壹', '10000'), horses, (0.30, 0.10, 0.16), (0.72, 0.50, 0.34), serial='ⅠⅡⅢ 0071946', seed=3),
        ]
    )


def bund_view():
    from snapshots import bund

    return bund(700, 600)


def customs_gold():
    """Upright notes of the great inflation, a bundle with its paper band."""

    def upright(value, col, seed):
        w, h = 760, 1640
        pale = mixed(col, (0.92, 0.88, 0.78), 0.88)
        c = Canvas(w, h, pale)
        for i in range(14):
            lathework(c, 0, h * i / 14, w, h / 14 * 1.5, mixed(col, pale, 0.55), 2, 0.5)
        c.frame(w * 0.05, h * 0.025, w * 0.90, h * 0.95, w * 0.03, col)
        c.text('行銀央中', w / 2, h * 0.075, w * 0.125, 'kai', col, step=w * 0.17)
        guilloche(c, w / 2, h * 0.30, w * 0.36, col, 26, 3, 0.2)
        c.disc(w / 2, h * 0.30, w * 0.26, pale)
        gentleman(c, w / 2, h * 0.335, w * 0.17, mixed(col, (0, 0, 0), 0.3), pale, 3)
        c.text('關金' + value, w / 2, h * 0.50, w * 0.165, 'kai', mixed(col, (0, 0, 0), 0.3), down=True, step=w * 0.172)
        c.text('印年六十三國民華中', w / 2, h * 0.94, w * 0.056, 'kai', col, step=w * 0.07)
        c.text('AB 409188', w * 0.5, h * 0.475, w * 0.060, 'hei', (0.7, 0.1, 0.08))
        return np.clip(c.array() * (0.84 + 0.24 * fbm(h, w, 400, 5, 0.6, seed))[..., None], 0, 1)

    for i, (v, col, x, r) in enumerate(
        (('伍仟圓', (0.42, 0.24, 0.12), 0.62, 16), ('貳仟圓', (0.16, 0.34, 0.28), -0.60, -15), ('壹萬圓', (0.18, 0.24, 0.42), 0, 1))
    ):
        card(upright(v, col, i), 1.0, (x, 0.08 - 0.08 * i, 0.06 + (0.10 if i < 2 else 0)), (math.radians(-11), math.radians(r), 0), 0.006, rough=0.85)
    easel(1.7)
    return dict(pitch=9, spin=-5)
