"""文房: the four treasures of the study and their company."""
from paperwork import *


def study_set():
    n, m_ = 1200, 860
    c = Canvas(n, m_, .80)
    c.fill(smooth([(84, 150), (150, 84), (600, 72), (1050, 84), (1116, 150), (1126, 430), (1116, 710), (1050, 776), (600, 788), (150, 776), (84, 710), (74, 430)], 8, True), .52)
    flat = nd.gaussian_filter(c.grey(), 6)
    yy, xx = np.mgrid[0:m_, 0:n]
    pool = np.clip(1 - ((xx - 300) / 165.) ** 2 - ((yy - 430) / 265.) ** 2, 0, 1) ** .45
    ring = np.exp(-((np.sqrt(((xx - 300) / 165.) ** 2 + ((yy - 430) / 265.) ** 2) - 1.08) / .055) ** 2)
    h = flat - .52 * pool + .10 * ring
    def draw(c, f, l):
        for x, y, s, k in ((560, 128, 120, 1), (330, 110, 130, 1), (120, 300, 110, 1), (110, 520, 110, 1), (150, 730, 130, 1), (380, 770, 126, 1), (590, 770, 100, 1)):
            cloud(c, x, y, s, l, f, 12, k)
    cl = chiselled(n, m_, draw, 26, .5)
    h = np.where((cl > 0) & (pool < .02), np.maximum(h, .56 + .44 * cl), h)
    h = nd.gaussian_filter(h, 1.2)
    slate = Mat('duan', rough=.42, spec=.45, coat=.15, coatr=.3)
    k = slate.ramp(slate.noise(2.5, 6, .6), [(.3, (.070, .040, .044)), (.7, (.150, .090, .088))])
    slate.set(base=k)
    slate.bump(slate.noise(40, 4, .7), .08, .006)
    stone(1.75, 1.25, .27, h, .19, slate, n=620)
    g = np.linspace(0, 2 * math.pi, 60)
    grid(np.array([[(-.4375 + r * .23 * math.cos(a), r * .37 * math.sin(a), .118) for r in (1, .5, .01)] for a in g]), Mat('wetink', rough=.02, base=(.002, .002, .003), spec=.8, coat=1.))
    c = Canvas(900, 230, (.022, .021, .023))
    c.frame(18, 18, 864, 194, 7, (.80, .58, .22))
    for i, ch in enumerate('龙香御墨'):
        c.glyph(ch, 190 + i * 170, 115, 150, 'kai', (.90, .66, .26))
    ink = Mat('inkstick', rough=.38, spec=.45); ink.set(base=ink.tex(c.array()))
    blk = plain((.012, .011, .013), .38)
    e = Vector((.40, .10, .275))
    box((.92, .235, .085), tuple(e), blk, .018, (0, 0, math.radians(24)))
    o = grid(np.array([[(x, y, 0) for y in (-.105, .105)] for x in (-.44, .44)]), ink); move(o, (e.x, e.y, e.z + .0435), (0, 0, math.radians(24)))
    a, b = np.array([-1.02, -.92, .075]), np.array([1.06, -.80, .045])
    d = (b - a) / np.linalg.norm(b - a)
    bam = plain((.50, .30, .11), .32, coat=.4)
    tube([a + d * .45, b], .042, bam, 24)
    tube([a + d * .39, a + d * .47], .048, plain((.02, .012, .01), .3), 24)
    tt = np.linspace(0, 1, 24)
    tube([a + d * (.40 * q) + np.array([0, 0, -.02 * (1 - q)]) for q in tt], .004 + .060 * np.sin(np.pi * np.clip(tt * .78, 0, 1)) ** .9, plain((.30, .16, .07), .7, sheen=.5), 24)
    tube([b, b + d * .04], .044, plain((.75, .68, .5), .3), 24)
    return dict(pitch=42, spin=12)


def slate(a, b, fleck=None, rough=.50):
    a, b = (tuple(.72 * x for x in c) for c in (a, b))
    m = Mat('slate', rough=rough, spec=.35, coat=.06, coatr=.3)
    k = m.ramp(m.noise(2.5, 6, .6), [(.3, a), (.7, b)])
    if fleck: k = m.mix(m.ramp(m.noise(60, 3, .7), [(.66, 0.), (.72, 1.)]), k, fleck)
    m.set(base=k); m.bump(m.noise(40, 4, .7), .08, .006)
    return m


def inkstone(shape, mat, draw=None, eyes=(), W=1200, H=860, w=1.75, pool=(300, 430, 165, 265), h=.27, amp=.19, box_=None, spin=12, pitch=42):
    """A slab with its grinding field, pool and carving."""
    c = Canvas(W, H, .80); c.fill(shape, .52); flat_ = nd.gaussian_filter(c.grey(), 6)
    yy, xx = np.mgrid[0:H, 0:W]; px, py, a, b = pool
    q = np.sqrt(((xx - px) / a) ** 2 + ((yy - py) / b) ** 2)
    p = np.clip(1 - q ** 2, 0, 1) ** 1.1                      # a shallow bed that slopes down to the water
    r = flat_ - .26 * p + .10 * np.exp(-((q - 1.08) / .055) ** 2)
    if draw:
        cl = chiselled(W, H, draw, 26, .5); r = np.where((cl > 0) & (p < .02), np.maximum(r, .74 + .26 * cl), r)
    o = stone(w, w * H / W, h, nd.gaussian_filter(r, 1.2), amp, mat, n=620)
    X = lambda x, y: ((x / W - .5) * w, (.5 - y / H) * w * H / W)
    g = np.linspace(0, 2 * math.pi, 60); cx, cy = X(px, py)
    wet = Mat('water', rough=.0, base=(.012, .010, .012), spec=.6, coat=1.)
    grid(np.array([[(cx + t * a * .80 / W * w * math.cos(k), cy + t * b * .80 / W * w * math.sin(k), h - amp + amp * .345) for t in (1, .5, .01)] for k in g]), wet)
    if eyes:                                                  # they lie in the stone, a soft ring within a ring
        t, k = Canvas(W, H, (.20, .19, .09)), Canvas(W, H, 0.)
        for x, y in eyes:
            k.disc(x, y, 24, 1.)
            for rr, col in ((24, (.24, .23, .11)), (17, (.42, .40, .20)), (11, (.26, .25, .12)), (4, (.05, .05, .03))): t.disc(x, y, rr, col)
        base = mat.b.inputs['Base Color'].links[0].from_socket
        mat.set(base=mat.mix(mat.tex(nd.gaussian_filter(k.grey(), 3) * .85, True), base, mat.tex(np.dstack([nd.gaussian_filter(t.array()[..., i], 1.5) for i in range(3)]))))
    if box_:
        d = w * H / W; wd = wood(axis=0); box((w + .14, d + .14, .16), (0, 0, .03), wd, .03)
        box((w + .14, d + .14, .10), (w * .72, d * .62, .30), wd, .04, (math.radians(10), math.radians(-24), .5))
    return dict(pitch=pitch, spin=spin)


def duan():
    """Old-pit Duan: liver-purple, seven stone eyes as stars round a moon."""
    sh = smooth([(600, 40), (900, 60), (1120, 190), (1160, 430), (1100, 680), (880, 800), (560, 826), (260, 790), (70, 640), (40, 400), (110, 170), (320, 60)], 9, True)
    def d(c, f, l):
        for x, y, s, k in ((1050, 170, 120, -1), (1075, 400, 112, -1), (1050, 640, 124, -1)): cloud(c, x, y, s, l, f, 12, k)
    return inkstone(smooth([(130, 420), (200, 200), (420, 130), (800, 170), (930, 400), (830, 660), (440, 730), (200, 650)], 8, True), slate((.075, .036, .045), (.165, .085, .095)), d, ((700, 330), (780, 420), (720, 520), (620, 590), (560, 300), (840, 560), (640, 440)), pool=(330, 430, 120, 200), spin=-14)


def dragon_tail():
    """She stone: blue-black slate with gold stars, straight-sided, open foot, no carving."""
    return inkstone(smooth([(70, 70), (1130, 70), (1130, 730), (70, 730)], 2, True), slate((.022, .028, .038), (.055, .064, .080), (.62, .46, .18), .34), None, (), 1200, 800, 1.9, (210, 400, 110, 270), .36, .16, spin=20, pitch=36)


def tao_river():
    """Green Tao stone, cut as a lotus leaf with a frog's pond."""
    def d(c, f, l):
        for k in range(11):
            a = -2.6 + k * .52; o, m = leafshape(600 + 440 * math.cos(a), 430 + 300 * math.sin(a), a + 1.57, 250, 46, .5); c.fill(o, f, 1, l, 9); c.line(m[:11], 7, l)
        lotus(c, 1010, 230, 130, -.8, l, f, lw=9); c.fill(smooth([(930, 640), (1010, 590), (1080, 640), (1060, 710), (960, 715)], 7, True), f, 1, l, 8); c.disc(985, 612, 16, f, 1); c.disc(1045, 612, 16, f, 1)
    return inkstone(smooth([(150, 430), (240, 220), (480, 130), (760, 180), (880, 420), (780, 680), (480, 730), (240, 640)], 9, True), slate((.055, .115, .085), (.12, .215, .155)), d, pool=(330, 430, 130, 190), spin=16, box_=True, pitch=44)


def mi_fu():
    """紫金砚: worn smooth like a tile, open at the foot, a poem cut in its edge."""
    m = slate((.115, .045, .035), (.24, .11, .075), (.70, .50, .22), .38)
    W, H = 900, 1250
    out = smooth([(200, 60), (450, 40), (700, 60), (770, 420), (850, 1180), (800, 1215), (450, 1225), (100, 1215), (50, 1180), (130, 420)], 7, True)
    c = Canvas(W, H, 0.); c.fill(out, 1.); mask = c.grey(); yy = np.mgrid[0:H, 0:W][0] / H
    d = nd.distance_transform_edt(mask > .5); rim = np.clip(1 - np.abs(d - 24) / 26, 0, 1) ** .6; inner = np.clip((d - 46) / 30, 0, 1)
    h = 1. - inner * (.42 + .5 * np.clip((.42 - yy) / .34, 0, 1) ** .7)
    carve(mask, nd.gaussian_filter(h.astype(np.float32), 3), 1.36, .30, .20, 620, .05, m, at=(0, -.94, .26), rot=(math.radians(-84), 0, 0))
    P = np.array([[(r * .36 * math.cos(a), .62 + r * .20 * math.sin(a), .285 + .0) for r in (1, .5, .01)] for a in np.linspace(0, 6.283, 60)]); grid(P, Mat('ink', rough=.02, base=(.002, .002, .003), spec=.8, coat=1.))
    w = wood(); box((1.7, 2.1, .10), (0, .0, .0), w, .03)
    c = Canvas(900, 300, (.86, .76, .54)); c.text('紫金研帖', 450, 150, 170, 'running', INK, step=190)
    flat(.9, .30, c.array(), at=(1.05, -.95, .005), rot=(0, 0, .25))
    return dict(pitch=44, spin=-16)


def ink_face(w, h, draw, gold=(.90, .66, .26), base=(.020, .019, .022)):
    c = Canvas(w, h, base); draw(c, gold); m = Mat('inkstick', rough=.36, spec=.45); m.set(base=m.tex(c.array())); return m


def big_ink():
    """One large old stick, a gilt dragon round its name, crackled with age, in an open case."""
    W, H = 700, 1700
    def f(c, gold, rel=False):
        c.frame(26, 26, W - 52, H - 52, 12, gold); c.frame(56, 56, W - 112, H - 112, 5, gold)
        dragon(c, [(200, 1500), (420, 1420), (520, 1220), (300, 1120), (180, 1340)], 86, gold, (.02, .02, .02) if not rel else 0., None, gold, 4, 5); waves(c, 1540, 80, 2, 8, gold, None, 6)
        for i, ch in enumerate('千秋光'): c.glyph(ch, W / 2, 260 + i * 250, 220, 'kai', gold); c.glyph(ch, W / 2, 260 + i * 250, 220, 'kai', gold, lw=7)
    m = ink_face(W, H, f); c = Canvas(W, H, 0.); f(c, 1., True); out = Canvas(W, H, 0.); out.fill(smooth([(60, 10), (350, 0), (640, 10), (695, 80), (695, 1620), (640, 1690), (350, 1700), (60, 1690), (5, 1620), (5, 80)], 5, True), 1.)
    carve(out.grey(), raised(c, 8), .98, .22, .03, 620, .05, m, at=(0, -.05, .14), rot=(math.radians(-9), 0, 0))
    red = silk(None, (.10, .14, .32), 300); w = wood(); box((1.3, .56, .10), (0, .04, .06), w, .02); box((1.12, .40, .08), (0, .02, .13), w, .02)
    return dict(pitch=9, spin=-16)


def ink_set():
    """Hu Kaiwen's set: eight little sticks of different outline in a brocade case."""
    c = Canvas(1400, 900, (.10, .16, .34))
    for i in range(24):
        for j in range(15): cloud(c, i * 62 + 31 * (j % 2), j * 62, 17, (.72, .56, .26), (.16, .24, .44), 2)
    br = silk(c.array()); ye = silk(None, (.66, .46, .14), 300)
    box((2.3, 1.5, .24), (0, 0, .12), br, .03); lid_ = box((2.14, 1.34, .05), (0, 0, .235), ye, .02)
    names, k = ('胡开文', '苍珮室', '五百斤油', '地球墨', '八宝奇珍', '大富贵', '龙门', '圭璧光'), 0
    for j in range(2):
        for i in range(4):
            W, H = 400, 1000
            def f(c, gold): c.frame(18, 18, W - 36, H - 36, 9, gold); c.text(names[k], W / 2, H / 2 - len(names[k]) * 95, 180, 'kai', gold, down=True, step=190)
            base = ((.020, .019, .022), (.34, .03, .02), (.020, .019, .022), (.05, .16, .12), (.02, .05, .16), (.020, .019, .022), (.42, .28, .06), (.020, .019, .022))[k]
            m = ink_face(W, H, f, base=base); x, y = -.78 + i * .52, .33 - j * .66
            outline = [smooth([(-.15, -.27), (.15, -.27), (.15, .27), (-.15, .27)], 1, True), [(.18 * math.cos(a), .27 * math.sin(a)) for a in np.linspace(0, 6.283, 40)[:-1]], smooth([(-.16, -.27), (.16, -.27), (.16, .14), (0, .28), (-.16, .14)], 1, True), smooth([(-.12, -.27), (.12, -.27), (.17, 0), (.12, .27), (-.12, .27), (-.17, 0)], 1, True)][(i + j) % 4]
            prism(outline, .08, plain(base, .35), .015, (x, y, .30)); flat(.26, .44, None, m, (x, y, .3415)) if (i + j) % 4 != 1 else flat(.20, .36, None, m, (x, y, .3415)); k += 1
    box((2.3, .08, 1.5), (0, .98, .80), br, .03, (math.radians(-22), 0, 0)); c = Canvas(500, 1100, (.93, .88, .74)); c.frame(20, 20, 460, 1060, 8, (.6, .1, .08)); c.text('胡开文墨', 250, 120, 200, 'kai', INK, down=True, step=215)
    o = slab(.36, .79, printed(c.array(), .7), n=3, thick=0); move(o, (0, .79, .45), (math.radians(-22), 0, 0))
    return dict(pitch=37, spin=-10)


def brush(p0, p1, r, stem, hair, cap=None, L=.42):
    """p0: end of the stem, p1: where the hair begins."""
    p0, p1 = np.array(p0, float), np.array(p1, float); d = (p1 - p0) / np.linalg.norm(p1 - p0)
    tube([p0, p1], r, stem, 20); tube([p1 - d * .02, p1 + d * .06], r * 1.16, cap or plain((.02, .014, .01), .3), 20); tube([p0 - d * .05, p0 + d * .01], r * 1.14, cap or plain((.02, .014, .01), .3), 20)
    q = np.linspace(0, 1, 22); tube([p1 + d * (.06 + L * k) for k in q], .003 + r * 1.25 * np.sin(np.pi * np.clip(.30 + q * .70, 0, 1)) ** .85, hair, 20)


HAIR = [(.80, .74, .62), (.62, .50, .34), (.20, .11, .06), (.46, .30, .16)]


def hanging_brushes():
    """Six Huzhou brushes on their rack, tips down."""
    w = wood(axis=0); wz = wood()
    tube(spline([(-1.05, 0, 2.05), (-.9, 0, 2.16), (0, 0, 2.22), (.9, 0, 2.16), (1.05, 0, 2.05)], 10), .05, w, 16)
    for s in (-1, 1): lathe(spline([(.06, .08), (.05, .2), (.045, 1.2), (.06, 2.0), (.075, 2.1), (.04, 2.2), (.001, 2.24)], 8), wz, 30, at=(s * .92, 0, 0)); box((.16, .66, .09), (s * .92, 0, .05), wz, .03)
    box((1.8, .10, .08), (0, 0, .14), w, .02)
    for i in range(6):
        x, L, r = -.65 + i * .26, (1.25, 1.05, 1.15, .95, 1.1, 1.2)[i], (.050, .036, .044, .030, .040, .052)[i]
        z = 2.20 - .06 * abs(i - 2.5) * .4
        tube([(x, -.02, z), (x, -.05, z - .14)], .008, silk(None, (.42, .012, .012)), 8)
        brush((x, -.05, z - .18), (x, -.05, z - .18 - L), r, plain([(.56, .34, .12), (.68, .50, .24), (.12, .04, .02)][i % 3], .32, coat=.4), plain(HAIR[i % 4], .75, sheen=.5), plain((.80, .74, .58), .3) if i % 2 else None, .34)
    return dict(pitch=7, spin=-15)


def mottled_brushes():
    """A pair of brushes of Xiang-concubine bamboo: the spots are tears, the story says."""
    m = Mat('bamboo', rough=.28, spec=.45, coat=.5, coatr=.12); a = m.cells(7., 'F1', stretch=(.7, 1.2, 1.2), jitter=.25)
    m.set(base=m.ramp(a, [(.10, (.13, .035, .015)), (.20, (.42, .17, .06)), (.26, (.20, .06, .02)), (.36, (.66, .44, .19)), (.7, (.74, .54, .26))]))
    iv = plain((.82, .76, .60), .25, coat=.5)
    r = lathe(spline([(.001, 0), (.5, 0), (.5, .05)], 4), iv, 8); bpy.data.objects.remove(r)
    W, H = 900, 330; c = Canvas(W, H, 0.); c.fill(smooth([(30, 320), (60, 200), (170, 90), (260, 190), (350, 150), (450, 30), (550, 150), (640, 190), (730, 90), (840, 200), (870, 320)], 8, True), 1.)
    carve(c.grey(), np.zeros((H, W)), 1.0, .26, 0, 320, .08, porcelain(None, (.30, .42, .60)), at=(.75, 0, 0))
    brush((-1.2, .22, .05), (.80, .10, .26), .075, m, plain(HAIR[1], .75, sheen=.5), iv, .42); brush((-1.1, -.40, .05), (.78, -.12, .24), .064, m, plain(HAIR[2], .75, sheen=.5), iv, .36)
    return dict(pitch=38, spin=16)


def water_pot():
    """Blue-and-white: fishes and weed, a little coral-handled spoon."""
    import creatures as cr
    from ceramics import cobalt, SHAPES
    c = Canvas(2400, 900, WHITE); l, w = (.05, .12, .42), (.30, .42, .76)
    for k in range(5):
        x = k * 480 + 200; cr.goldfish(c, x + 40, 350 + 50 * (-1) ** k, 165, w, (.80, .86, .94), l, 1 if k % 2 else -1, .2 * (-1) ** k, 5, False)
        for q in range(3):
            c.brush([(x + 190 + q * 34, 820), (x + 210 + q * 30, 600), (x + 180 + q * 40, 380)], 12, l, .9)
            for j in range(6): o, _ = leafshape(x + 200 + q * 32, 780 - j * 66, -1.57 + (-1) ** j * .9, 64, 9, .3); c.fill(o, w, 1, l, 2)
    for y in (30, 46, 850, 866): c.line([(0, y), (2400, y)], 5, l)
    p = spline(SHAPES['水盂'], 14); lathe(p, porcelain(cobalt(c.array(), 1.)), 220); lathe([(.44, 1.04), (.40, 1.05), (.36, 1.0), (.44, .9), (.62, .7), (.5, .5), (.001, .45)], porcelain(None), 120); lathe([(.56, .62), (.001, .62)], Mat('water', rough=.02, base=(.05, .07, .08), spec=.8, coat=1.), 60)
    g = metal((.95, .66, .28)); tube(spline([(.10, 0, .66), (.26, -.08, 1.04), (.52, -.18, 1.40), (.70, -.24, 1.50)], 10), .022, g, 12); beads_ = plain((.62, .05, .025), .2, coat=.7); lathe(spline([(.001, -.06), (.06, 0), (.001, .07)], 8), beads_, 24, at=(.73, -.25, 1.52)); stand(.46, .16)
    return dict(pitch=19)


def papers():
    """Sheets tinted and sprinkled with gold, painted with clouds and dragons for the emperor's brush."""
    cols = [(.88, .52, .20), (.92, .84, .62), (.24, .44, .36), (.72, .12, .09), (.24, .32, .56)]
    def sheet(i, w=1300, h=800):
        b = cols[i % 5]; c = Canvas(w, h, b); g = rng(i)
        for _ in range(700): x, y, s = g.uniform(0, w), g.uniform(0, h), g.uniform(1.5, 8); c.fill([(x, y), (x + s, y + s * .3), (x + s * .6, y + s)], (.95, .76, .36))
        gold = (.94, .72, .32)
        if i % 2: dragon(c, [(w * .2, h * .66), (w * .38, h * .80), (w * .56, h * .60), (w * .46, h * .40), (w * .62, h * .26), (w * .78, h * .36)], h * .17, gold, b, None, gold, 3, 5)
        for x, y in ((.12, .2), (.88, .74), (.30, .26), (.72, .84), (.9, .2)): cloud(c, w * x, h * y, h * .09, b, gold, 3)
        c.frame(24, 24, w - 48, h - 48, 6, gold); return c.array()
    for i in range(4): card(sheet(i), 1.55, (-.5 + i * .34, .10 - .07 * i, .05 + .03 * (3 - i)), (math.radians(-12), math.radians(-9 + 6 * i), 0), .006, rough=.6)
    m = paper(sheet(4), rough=.6)
    for k, (x, a) in enumerate(((-.85, .2), (.72, -.25))):
        o = tube([(-.55, 0, 0), (.55, 0, 0)], .085, m if k else paper(sheet(1), rough=.6), 40); move(o, (x, -.50 - .1 * k, .09), (0, 0, a)); o = ring(.088, .012, silk(None, (.42, .012, .012)), (x, -.50 - .1 * k, .09), (0, math.pi / 2, a))
    easel(2.0)
    return dict(pitch=14, spin=8)


def ivory_peaks():
    """Five peaks of ivory, yellowed, with a crab and reeds carved at their foot."""
    m = Mat('ivory', rough=.24, spec=.45, coat=.5, coatr=.1); k = m.ramp(m.noise(1.2, 6, .6, stretch=(1, 1, 7)), [(.3, (.62, .44, .22)), (.6, (.84, .74, .52))])
    m.set(base=m.mix(m.ramp(m.curve(), [(.42, 1.), (.51, 0.)]), k, (.30, .15, .06)))
    W, H = 1500, 800; out = smooth([(30, 780), (60, 560), (180, 420), (270, 540), (350, 480), (450, 230), (560, 420), (640, 400), (750, 40), (860, 400), (940, 420), (1050, 230), (1150, 480), (1230, 540), (1320, 420), (1440, 560), (1470, 780)], 8, True)
    def d(c, f, l):
        c.fill(out, f)
        for x, y in ((180, 430), (450, 250), (750, 70), (1050, 250), (1320, 430)):
            for q in (-2, -1, 0, 1, 2): c.line(smooth([(x + q * 12, y + 30 + abs(q) * 50), (x + q * 34, y + 170 + 20 * abs(q)), (x + q * 48, y + 280)], 7), 8, l)
        waves(c, 660, 120, 2, 13, l, f, 7)
    c = Canvas(W, H, 0.); c.fill(out, 1.); carve(c.grey(), nd.gaussian_filter(chiselled(W, H, d, 40, .7), 1.2), 2.0, .26, .08, 620, .08, m, back=True, dome=.06)
    prism(smooth([(-1.02, 0), (1.02, 0), (.98, .07), (.8, .10), (-.8, .10), (-.98, .07)], 5, True), .62, wood(axis=0), .02, (0, 0, -.08), (math.pi / 2, 0, 0))
    brush((-1.2, -.32, .36), (.75, .30, .50), .036, plain((.10, .03, .015), .3, coat=.4), plain(HAIR[1], .75, sheen=.5))
    return dict(pitch=13, spin=14)


def weiqi():
    """Yunnan stones, black ones green against the light, two woven bowls, a game half played."""
    n = 1300; c = Canvas(n, n, (.80, .58, .28))
    for i in range(19): q = n * (.06 + .88 * i / 18); c.line([(n * .06, q), (n * .94, q)], 3, (.1, .06, .03)); c.line([(q, n * .06), (q, n * .94)], 3, (.1, .06, .03))
    for i in (3, 9, 15):
        for j in (3, 9, 15): c.disc(n * (.06 + .88 * i / 18), n * (.06 + .88 * j / 18), 9, (.1, .06, .03))
    t = c.array() * (.84 + .26 * nd.zoom(fbm(60, 1300, 30, 4, .6, 3), (n / 60, 1), order=1)[:n, :n])[..., None]
    box((2.2, 2.2, .20), (0, 0, .10), wood((.22, .11, .035), (.60, .36, .14), axis=0), .02); flat(2.18, 2.18, np.clip(t, 0, 1), at=(0, 0, .202), rough=.4)
    wt, bk = porcelain(None, (.82, .82, .70), rough=.15), Mat('yunzi', rough=.12, spec=.5, coat=.7, base=(.006, .012, .010))
    f = {}; g = rng(12); used = set(); s = 2.18 * .88 / 18
    moves = [(3, 3), (15, 3), (3, 15), (15, 15), (2, 5), (5, 2), (13, 2), (16, 5), (9, 3), (3, 9), (15, 9), (9, 15), (4, 13), (13, 16), (10, 9), (9, 9), (10, 10), (9, 10), (8, 9), (10, 8), (11, 10), (8, 10), (11, 11), (9, 11), (5, 14), (2, 13), (14, 13), (16, 13), (6, 4), (12, 5), (6, 15), (12, 12), (5, 9), (7, 7), (12, 8), (13, 9)]
    for i, (x, y) in enumerate(moves):
        m = (bk, wt)[i % 2]; k = i % 2
        o = again(f[k]) if k in f else lathe(spline([(.001, 0), (.038, .004), (.054, .016), (.040, .030), (.001, .036)], 8), m, 28); f.setdefault(k, o); move(o, ((x - 9) * s, (9 - y) * s, .203))
    w = wood((.09, .03, .01), (.34, .15, .05))
    for x, y, k in ((1.52, -.75, 0), (1.42, .35, 1)):
        lathe(spline([(.001, 0), (.24, 0), (.34, .10), (.36, .24), (.28, .36), (.25, .36), (.30, .22), (.001, .20)], 10), w, 80, at=(x, y, 0))
        for q in range(16): a, r = q * 2.4, .05 * math.sqrt(q); o = again(f[k]); move(o, (x + r * math.cos(a), y + r * math.sin(a), .25 + .012 * (q % 3)), (g.uniform(-.4, .4), g.uniform(-.4, .4), 0))
    return dict(pitch=40, spin=12)
