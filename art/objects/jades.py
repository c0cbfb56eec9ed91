"""玉器: a drawn figure, a stone, a carver."""
from paperwork import *

STONES = {'白玉': dict(col=(.95, .90, .77), vein=(.84, .80, .64), skin=(.46, .17, .045), glow=1.6, cloud=1.2),
          '青白玉': dict(col=(.74, .78, .66), vein=(.52, .58, .46), skin=(.36, .15, .05), glow=1.4, cloud=1.3),
          '青玉': dict(col=(.52, .58, .44), vein=(.26, .33, .24), skin=(.30, .13, .05), cloud=1.3),
          '碧玉': dict(col=(.10, .26, .12), vein=(.025, .09, .045), glow=1.4, cloud=2.2),
          '黄绿': dict(col=(.60, .62, .28), vein=(.34, .38, .13), skin=(.34, .14, .04), glow=1.2, cloud=1.4),
          '鸡骨白': dict(col=(.80, .73, .56), vein=(.52, .42, .27), skin=(.34, .20, .09), glow=.7, cloud=1.7),
          '翡翠': dict(col=(.62, .76, .58), vein=(.02, .36, .10), glow=1.8, cloud=1.5),
          '阳绿': dict(col=(.16, .60, .24), vein=(.015, .30, .07), glow=2., cloud=1.2),
          '玛瑙': dict(col=(.80, .34, .12), vein=(.46, .06, .015), glow=1.8, cloud=1.6),
          '南红': dict(col=(.62, .055, .022), vein=(.34, .016, .010), glow=1.3, cloud=1.5)}


def jade_of(name, **kw):
    return jade(**{**STONES[name], **kw})


def beads(path, n, r, mats, knots=None, seg=32, squash=1.):
    """A string of beads along a path; mats is one material or a list used in turn."""
    first = {}
    for i, q in enumerate(even(path, n)):
        m = mats(i) if callable(mats) else mats[i % len(mats)] if isinstance(mats, list) else mats
        k = id(m)
        if k not in first:
            first[k] = o = lathe([(max(.0005, r * math.cos(a)), r * squash * math.sin(a)) for a in np.linspace(-1.57, 1.57, 18)], m, seg)
        else:
            o = again(first[k])
        move(o, tuple(q), (i * 1.3, i * .7, i))


def tassel(at, L=.5, col=(.42, .012, .012), r=.05):
    t = silk(None, col, 300)
    x, y, z = at
    lathe(spline([(.001, .02), (r * .6, .0), (r * .8, -.05), (r * .6, -.10), (r, -.16), (r * 1.25, -L), (.001, -L)], 8), t, 36, at=at)
    lathe([(r * .72, -.075), (r * .80, -.09), (r * .72, -.105)], metal((.95, .66, .28)), 30, at=at)


def loop(rx, ry, z, n=120, a0=0, cx=0, cy=0):
    return np.array([(cx + rx * math.cos(a), cy + ry * math.sin(a), z) for a in np.linspace(a0, a0 + 2 * math.pi, n)])


def gourd(c, f, l):
    c.fill(smooth([(500, 420), (640, 470), (680, 600), (610, 700), (740, 790), (800, 970), (700, 1150), (500, 1210), (300, 1150), (200, 970), (260, 790), (390, 700), (320, 600), (360, 470)], 8, True), f, 1, l, 9)
    c.brush([(500, 430), (480, 330), (560, 230), (660, 200)], 60, f, 1, (.02, .4))
    for x, y, a in ((480, 330, 2.7), (600, 260, .5), (520, 360, .9)):
        o, m = leafshape(x, y, a, 270, 74, .6); c.fill(o, f, 1, l, 9); c.line(m[:11], 8, l)
    c.line(spiral(330, 860, 70, 1.5, 0, 1), 9, l); bat(c, 520, 960, 150, l, f, 0, 9)
    c.disc(500, 120, 62, f); c.disc(500, 120, 24, 0.); c.rect(484, 170, 32, 190, f)


def pendant(figure, stone, W=1000, H=1300, w=1.5, amp=.05, dome=.15, hole=(0, 130), thick=.15, soft=40, cut=.55, spin=10, cord_=True):
    """Anything drawn with draw(canvas, fill, line), carved and hung on a red cord."""
    c = Canvas(W, H, 0.)
    figure(c, 1., 1.)
    carve(c.grey(), nd.gaussian_filter(chiselled(W, H, figure, soft, cut).astype(np.float32), 1.2), w, thick, amp, 640, .05, jade_of(stone) if isinstance(stone, str) else stone, dome=dome)
    if cord_:
        cord(hole[0] * w / W, w * (H - hole[1]) / W - .02, -.04)
    return dict(pitch=7, spin=spin)


def green_gourd():
    return pendant(gourd, jadeite('翠绿', .48))


def safety_ring():
    """平安扣: a plain ring, a few clouds of green, knotted cord."""
    n = 900
    c = Canvas(n, n, 0.); c.disc(n / 2, n / 2, n * .49, 1.); c.disc(n / 2, n / 2, n * .12, 0.)
    carve(c.grey(), np.zeros((n, n)), 1.6, .17, 0., 560, .06, jadeite('飘蓝花', .62, 1.1), dome=.16)
    red = silk(None, (.42, .012, .012), 400)
    for s in (-1, 1):
        tube(spline([(s * .03, -.22, .80), (s * .05, -.32, 1.0), (s * .07, -.22, 1.5), (s * .05, -.02, 1.72), (s * .02, 0, 1.86)], 10), .024, red, 12); tube(spline([(s * .03, .20, .80), (s * .04, .26, 1.2), (s * .03, .1, 1.66), (s * .02, 0, 1.84)], 10), .024, red, 12)
    for z, r in ((1.90, .062), (1.99, .052)): lathe([(.001, -r), (r * .9, -r * .6), (r, 0), (r * .9, r * .6), (.001, r)], red, 24, at=(0, 0, z))
    tube(spline([(0, 0, 2.02), (.14, 0, 2.26), (.10, 0, 2.52), (0, 0, 2.62), (-.10, 0, 2.52), (-.14, 0, 2.26), (0, 0, 2.02)], 10), .020, red, 12)
    return dict(pitch=7, spin=-16)


def bangle():
    m = jade_of('碧玉')
    o = tube([(math.cos(a), math.sin(a), 0) for a in np.linspace(0, 2 * math.pi, 241)], .155, m, 48, caps=False)
    move(o, (0, 0, 1.155), (math.radians(84), 0, 0))
    prism(smooth([(-.62, 0), (.62, 0), (.60, .10), (.36, .14), (.20, .22), (0, .16), (-.20, .22), (-.36, .14), (-.60, .10)], 6, True), .46, wood(), .03, (0, 0, -.06), (math.pi / 2, 0, 0))
    return dict(pitch=8, spin=-24)


def cabbage():
    """White stalks, green frilled leaves, a katydid on top: cut from one stone of two colours."""
    m = Mat('jadeite', rough=.16, spec=.5, coat=.9, coatr=.04)
    z = m.nt.nodes.new('ShaderNodeSeparateXYZ'); m.nt.links.new(m.coord('Object'), z.inputs[0])
    h = m.math('ADD', z.outputs[2], m.math('MULTIPLY', m.math('SUBTRACT', m.noise(2.2, 5, .6), .5), .8))
    k = m.ramp(m.math('MULTIPLY', h, .42), [(.30, (.86, .88, .78)), (.46, (.60, .76, .52)), (.58, (.12, .46, .16)), (.9, (.02, .24, .06))])
    m.set(base=k, emit=k, power=m.math('ADD', m.math('MULTIPLY', m.facing(.35), .25), .08))
    g = rng(3)
    for i in range(9):                                             # leaves, inner ones first
        a, lay = i * 2.4, i / 8
        R, L = .20 + .28 * lay, 2.15 - .45 * lay
        u, v = np.meshgrid(np.linspace(-1, 1, 90), np.linspace(0, 1, 110), indexing='ij')
        w = (.34 + .62 * np.sin(np.clip(v, 0, 1) ** 1.3 * 2.3)) * (.62 + .3 * lay)
        r = R * (.78 + .62 * np.sin(v * 2.4)) + .26 * lay * np.clip(v - .72, 0, 1) ** 1.4 * 4
        frill = np.clip(v - .48, 0, 1) * np.abs(u) ** 2 * .17 * np.sin(v * 42 + u * 9 + i) + .05 * np.clip(v - .8, 0, 1) * 5 * np.sin(u * 22 + i)
        t = a + u * w * .95 / np.maximum(r, .3) * .62
        rr = r + frill + .045 * (1 - np.abs(u)) ** 4 * (1 - v) + .012 * np.abs(np.sin(u * 12)) * (v > .1)
        P = np.stack([rr * np.cos(t), rr * np.sin(t) * .86, L * v * (1 - .10 * np.abs(u) ** 3)], 2)
        o = grid(P, m); s = o.modifiers.new('s', 'SOLIDIFY'); s.thickness = .05
    lathe(spline([(.001, 0), (.34, .0), (.42, .06), (.44, .20), (.3, .5)], 8), m, 60, shape=lambda a, z: 1 + .05 * np.sin(a * 5))
    bug = jade_of('阳绿')
    def f(p):
        d = Blob.chain(p, [(-.18, -.42, 2.02), (0, -.46, 2.08), (.15, -.44, 2.06)], [.045, .065, .05], .03)
        for s in (-1, 1): d = Blob.join(d, Blob.chain(p, [(-.04, -.46 + s * .05, 2.06), (-.16, -.46 + s * .12, 2.20), (-.28, -.44 + s * .12, 2.0)], [.025, .018, .012], .01), .01)
        return d
    skin(f, (-.4, -.7, 1.9), (.3, -.25, 2.3), .010, bug)
    for s in (-1, 1): tube(spline([(.18, -.45 + s * .02, 2.09), (.34, -.50 + s * .08, 2.22), (.46, -.46 + s * .14, 2.20)], 8), .007, bug, 6)
    w = wood()
    lathe(spline([(.50, -.20), (.66, -.18), (.60, -.08), (.50, 0), (.40, .10), (.02, .06)], 8), w, 120, shape=lambda a, z: 1 + .07 * np.sin(a * 6))
    return dict(pitch=8, spin=0)


def lingzhi(c, x, y, s, f, l, rot=0.):
    """One cap of the fungus of long life, curled in at both ends."""
    cap = smooth([(0, .34), (-.28, .46), (-.64, .50), (-.95, .26), (-1., -.12), (-.74, -.46), (-.34, -.62), (0, -.56), (.34, -.62), (.74, -.46), (1., -.12), (.95, .26), (.64, .50), (.28, .46)], 9, True)
    with c.at(x, y, rot, s):
        c.fill(cap, f, 1, l, 12 / s); c.line(cap[27:100] * (.74, .70), 10 / s, l)
        for k in (-1, 1): c.line(spiral(k * .52, .12, .25, 1.4, math.pi / 2, -k), 11 / s, l)


def hand_piece():
    """A river pebble that fits the palm; the carver kept its russet skin for the caps of the lingzhi."""
    W, H = 1360, 1000; w = 1.9
    def stems(c, f, l):
        for q, b in (([(560, 900), (700, 800), (660, 620), (520, 480)], 74), ([(690, 790), (860, 740), (960, 620)], 58), ([(640, 840), (470, 800), (360, 700)], 50)): c.brush(q, b, f, 1, (.05, .2))
        for x, y, a, n in ((760, 800, .25, 250), (560, 880, 3.3, 250)): o, q = leafshape(x, y, a, n, 46, -.5); c.fill(o, f, 1, l, 10); c.line(q[1:11], 8, l)
    def caps(c, f, l):
        lingzhi(c, 980, 540, 170, f, l, .22); lingzhi(c, 330, 650, 128, f, l, -.30); lingzhi(c, 560, 370, 258, f, l, -.10)
    def both(c, f, l): stems(c, f, l); caps(c, f, l)
    c = Canvas(W, H, 0.); c.fill(smooth([(20, 560), (60, 300), (260, 90), (600, 16), (980, 50), (1250, 230), (1342, 500), (1280, 770), (1020, 950), (640, 988), (260, 920), (80, 760)], 14, True), 1.); mask = c.grey()
    c = Canvas(W, H, 0.); caps(c, 1., 1.); c.fill(smooth([(900, -40), (1060, 120), (1150, 330), (1300, 420), (1420, 520), (1420, -40)], 9, True), 1.)
    m = jade_of('白玉', col=(.86, .80, .66), cloud=1.1, skin=None, glow=.7); russet = m.math('MULTIPLY', m.tex(nd.gaussian_filter(c.grey(), 9), True), m.ramp(m.noise(3.4, 6, .62), [(.28, .50), (.56, .95)]))
    base = m.b.inputs['Base Color'].links[0].from_socket; k = m.mix(russet, base, m.ramp(m.noise(5, 5), [(.3, (.34, .10, .022)), (.7, (.60, .25, .07))])); m.set(base=k, emit=k)
    o = carve(mask, nd.gaussian_filter(chiselled(W, H, both, 40, .50), 1.6), w, .92, .085, 700, .62, m, dome=.12, power=2.)
    move(o, (0, 0, .06), (math.radians(-14), 0, 0))
    lathe(spline([(.50, -.16), (.66, -.14), (.60, -.07), (.64, .0), (.60, .07), (.48, .09), (.40, .05), (.01, .03)], 8), wood(), 140, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .66) ** 2), at=(0, .08, 0))
    return dict(pitch=16, spin=-20)


def grain_disc():
    n = 1100
    c = Canvas(n, n, 0.); c.disc(n / 2, n / 2, n * .498, 1.); c.disc(n / 2, n / 2, n * .155, 0.); mask = c.grey()
    c = Canvas(n, n, .25); c.disc(n / 2, n / 2, n * .478, .0); c.disc(n / 2, n / 2, n * .185, .25)
    base = nd.gaussian_filter(c.grey(), 3)
    c = Canvas(n, n, 0.); s = n * .047
    for j in range(-14, 15):
        for i in range(-14, 15):
            x, y = n / 2 + (i + .5 * (j % 2)) * s, n / 2 + j * s * .866
            if n * .205 < math.hypot(x - n / 2, y - n / 2) < n * .458: c.disc(x, y, s * .40, 1.)
    o = carve(mask, np.maximum(base, emboss(c.grey() > .5, s * .4) * .9), 2.1, .13, .045, 620, .03, jade(skin=(.36, .13, .035)))
    move(o, (0, 0, .14))
    w = wood()
    prof = smooth([(-.72, 0), (-.70, .10), (-.50, .14), (-.42, .30), (-.25, .30), (0, .22), (.25, .30), (.42, .30), (.50, .14), (.70, .10), (.72, 0), (.4, .03), (0, .05), (-.4, .03)], 6, True)
    for y in (-.13, .13): prism(prof, .07, w, .015, (0, y + .0, .0), (math.pi / 2, 0, 0))
    box((1.25, .5, .07), (0, 0, .02), w, .02)
    return dict(pitch=9, spin=-16)


def dragon_plaque():
    W, H = 900, 1300
    c = Canvas(W, H, 0.)
    out = smooth([(450, 6), (560, 60), (700, 56), (790, 90), (850, 200), (856, 500), (856, 1000), (840, 1210), (740, 1284), (450, 1294), (160, 1284), (60, 1210), (44, 1000), (44, 500), (50, 200), (110, 90), (200, 56), (340, 60)], 8, True)
    c.fill(out, 1.); c.disc(450, 92, 22, 0.); mask = c.grey()
    c = Canvas(W, H, 0.); c.line(out, 70, 1., closed=True)
    def draw(c, f, l):
        for x, y, s, k in ((205, 300, 112, 1), (690, 640, 100, -1), (215, 800, 96, 1), (250, 1130, 112, 1), (690, 1120, 104, -1), (690, 220, 84, 1)): cloud(c, x, y, s, l, f, 9, k)
        dragon(c, [(190, 960), (380, 1060), (620, 960), (620, 770), (380, 680), (270, 500), (420, 370), (610, 410)], 158, f, l, None, f, 10, 4)
    h = np.maximum(emboss(c.grey(), 16) * .75, chiselled(W, H, draw, 34, .42))
    carve(mask, nd.gaussian_filter(h, 1.2), 1.5, .16, .075, 620, .04, jade((.95, .90, .77), (.84, .80, .64), (.46, .17, .045), 1.7, 1.2, .16))
    top = 1.5 * (H - 92) / W
    cord(0, top - .03)
    lathe([(.001, -.055), (.045, -.03), (.055, 0), (.045, .03), (.001, .055)], jade((.2, .42, .25), (.1, .28, .16)), 32, at=(0, -.03, top + .22))
    return dict(pitch=7, spin=10)


def archers_ring():
    """A thumb ring with a hunting poem, standing in its little lacquered case."""
    c = Canvas(2400, 700, 0.)
    for k in range(5):
        for i, s in enumerate(('弓开如满月', '箭去似流星')): c.text(s, 300 + k * 480 - i * 140, 90, 100, 'kai', 1., down=True, step=104)
    for y in (40, 660): c.line([(0, y), (2400, y)], 14, 1.)
    m = jade_of('青白玉', cloud=1.8)
    t = m.tex(nd.gaussian_filter(c.grey(), 1), True); b = m.b.inputs['Base Color'].links[0].from_socket
    m.set(base=m.mix(m.math('MULTIPLY', t, .75), b, (.20, .13, .07)))
    R, H = .62, 1.10
    lathe(spline([(R * .80, 0), (R * .95, .01), (R, .06), (R, H - .06), (R * .95, H - .01), (R * .80, H)], 8), m, 900, n=360, relief=1 - nd.gaussian_filter(c.grey(), 2), amp=.018, at=(0, 0, .1))
    lathe([(R * .80, H), (R * .78, H * .9), (R * .78, .05), (R * .80, 0)], m, 120, at=(0, 0, .1))
    w = wood()
    lathe(spline([(.001, .0), (.80, 0), (.86, .04), (.82, .10), (.001, .10)], 6), w, 120); lathe(spline([(.40, .1), (.42, 1.1), (.30, 1.30), (.001, 1.34)], 8), plain((.30, .03, .02), .8, sheen=.6), 60)
    return dict(pitch=20)


def agate_bracelet():
    """Eighteen beads, no two alike: red, smoke, honey, white and banded."""
    ms = [jade(a, b, glow=1.5, cloud=3., rough=.1) for a, b in (((.72, .22, .07), (.36, .04, .015)), ((.80, .66, .48), (.44, .16, .06)), ((.34, .22, .16), (.10, .055, .04)), ((.86, .56, .20), (.55, .20, .04)), ((.62, .64, .60), (.22, .24, .24)))]
    beads(loop(1.0, .86, .21), 19, .170, lambda i: ms[(i * 3) % 5])
    tassel((.10, -1.16, .22), .01, r=.01)
    lathe([(.001, -.11), (.10, -.07), (.12, 0), (.10, .07), (.001, .11)], metal((.95, .66, .28)), 32, at=(.12, -1.10, .12))
    red = silk(None, (.42, .012, .012), 300)
    for k in (-.05, .05): tube(spline([(.12, -1.16, .08), (.16 + k, -1.36, .05), (.24 + k * 3, -1.62, .03)], 8), .05, red, 14)
    return dict(pitch=40, spin=12)


def red_beads():
    """A long string of southern red agate with turquoise and silver between, laid in two rounds."""
    m, t, s = jade_of('南红', rough=.12), plain((.05, .42, .40), .3, coat=.5), metal((.84, .82, .78), .25)
    q = np.linspace(0, 4 * math.pi, 300)
    k = 1 - .36 * q / q[-1]
    P = np.stack([1.06 * k * np.cos(q), .90 * k * np.sin(q), .12 + .02 * np.sin(q * 3) + 0 * q], 1)
    beads(P, 64, .092, lambda i: t if i % 16 == 8 else s if i % 16 in (7, 9) else m, squash=.92)
    lathe(spline([(.001, -.14), (.10, -.11), (.14, 0), (.10, .11), (.001, .14)], 8), m, 32, at=(0, -.08, .14)); move(lathe([(.001, 0), (.07, .02), (.001, .05)], s, 24), (0, -.26, .12))
    for i in range(7): a = -1.9 + i * .12; tube(spline([(0, -.26, .10), (.10 * math.cos(a), -.36, .05), (.24 * math.cos(a) * 1.5, -.50 + .02 * i, .02)], 6), .012, silk(None, (.42, .012, .012)), 8)
    return dict(pitch=46)


def openwork_dragon():
    """A chi dragon that winds through its own ring."""
    W, H = 1150, 1150
    def d(c, f, l):
        c.disc(575, 610, 330, f, 1, 74); c.disc(575, 610, 295, l, 1, 8); c.disc(575, 610, 365, l, 1, 8)
        p = smooth([(930, 300), (1040, 560), (900, 800), (640, 760), (420, 600), (240, 700), (220, 940), (460, 1060), (700, 1010)], 12)
        w = np.interp(np.linspace(0, 1, len(p)), [0, .15, .7, 1], [120, 150, 110, 26])
        dd = np.gradient(p, axis=0); n = np.stack([-dd[:, 1], dd[:, 0]], 1) / np.linalg.norm(dd, axis=1)[:, None]
        c.fill(np.concatenate([p + n * w[:, None] / 2, (p - n * w[:, None] / 2)[::-1]]), f, 1, l, 9); c.line(p[6:-4], 7, l)
        for i, (q, s) in enumerate((((1000, 640), 1), ((880, 820), -1), ((330, 630), 1), ((230, 860), -1))):
            c.line(smooth([q, (q[0] + s * 80, q[1] - 70), (q[0] + s * 130, q[1] - 20)], 8), 52, f); c.line(spiral(q[0] + s * 130, q[1] - 30, 34, 1.3), 9, l)
        c.brush([(930, 190), (1040, 90), (1110, 150), (1090, 260)], 60, f, 1, (.05, .6)); c.line(smooth([(950, 180), (1040, 105), (1100, 160)], 8), 7, l)
        c.fill(smooth([(1010, 330), (1000, 200), (900, 130), (790, 140), (700, 190), (620, 210), (590, 270), (640, 300), (720, 296), (700, 340), (760, 372), (860, 350), (930, 400)], 9, True), f, 1, l, 9)
        c.line(smooth([(600, 268), (690, 262), (780, 290)], 8), 10, l); c.fill(smooth([(790, 205), (850, 180), (900, 215), (845, 236)], 7, True), f, 1, l, 9); c.disc(846, 208, 10, l); c.disc(640, 236, 9, l)
        c.line(spiral(930, 290, 52, 1.5, 0, 1), 10, l)
    return pendant(d, '白玉', W, H, 1.9, .06, .05, (345, 100), .16, 34, .5, -10, False)


def cong():
    """Square outside, round within; three tiers of eyes at the corners."""
    m = jade_of('鸡骨白')
    n, H = 1600, 900
    c = Canvas(n, H, 0.)
    for t in range(3):
        y = 60 + t * 270
        for k in range(4):
            x = n / 8 + k * n / 4
            for q in (0, 34): c.rect(x - 165, y + q, 330, 18, 1.)
            c.rect(x - 40, y + 170, 80, 36, 1.)
            for s in (-1, 1):
                c.disc(x + s * 95, y + 115, 36, 1., 1, 9); c.disc(x + s * 95, y + 115, 13, 1.); c.line([(x + s * 40, y + 115), (x + s * 150, y + 115)], 6, 1.)
        c.rect(0, y + 228, n, 26, 0.)
    rel = nd.gaussian_filter(c.grey(), 1.5)
    z = np.linspace(0, 1, 420)
    a = np.linspace(0, 2 * math.pi, 641) + math.pi / 4 - math.pi
    k = 1 / np.maximum(np.abs(np.cos(a)), np.abs(np.sin(a)))
    t = np.clip(k - 1, 0, .36)
    tier_ = (np.abs(((z - .03) * 3.12) % 1 - .5) < .42) & (z > .05) & (z < .97)
    R = np.where(tier_[None], .70 * (1 + t[:, None] * .96), .70 * (1.04 + .0 * t[:, None]))
    R = nd.gaussian_filter(R, (0, 1.6))
    P = np.stack([R * np.cos(a)[:, None], R * np.sin(a)[:, None], np.broadcast_to(z * 1.45, R.shape)], 2)
    uv = np.stack(np.meshgrid(np.linspace(0, 1, len(a)), z, indexing='ij'), 2)
    grid(P, m, uv, relief=rel, amp=.02, wrap_normals=True)
    lathe([(.745, 1.45), (.74, 1.47), (.56, 1.47), (.53, 1.44), (.53, .02)], m, 160)
    return dict(pitch=25, spin=12)


def pig_dragon():
    """The curled creature of the north: snout, round eyes, a slit that almost closes the ring."""
    B, J = Blob, Blob.join
    def f(p):
        x, y, z = p.T
        a = np.linspace(-.95, 4.25, 26)
        P = [(.56 * math.cos(t + 1.57 - .25), 0, .86 + .56 * math.sin(t + 1.57 - .25)) for t in a]
        d = B.chain(p * np.array((1, .82, 1), np.float32), P, list(np.interp(np.linspace(0, 1, 26), [0, .1, .5, 1], [.25, .29, .27, .20])), .10)
        h = np.array((.02, 0, 1.50))
        q = p.copy(); q[:, 1] = np.abs(q[:, 1])
        d = J(d, B.ball(q, (-.12, .15, 1.72), (.14, .08, .16)), .05)                       # ears
        d = J(d, B.ball(q, (.28, .20, 1.46), (.13, .10, .12)), .03)                        # eyes
        d = np.maximum(d, -(np.abs(np.sqrt((q[:, 0] - .28) ** 2 + (q[:, 2] - 1.46) ** 2) - .10) - .014 + np.clip(.20 - q[:, 1], 0, 1)))
        for k in range(4):                                                                # wrinkles on the snout
            r = np.sqrt((x - .0) ** 2 + (z - .86) ** 2)
            t = np.arctan2(z - .86, x)
            d = d + .018 * np.exp(-((t - (.62 - .13 * k)) / .022) ** 2) * (r > .3)
        return d
    skin(f, (-1.0, -.45, -.05), (1.0, .45, 2.05), .012, jade_of('黄绿'))
    prism(smooth([(-.5, 0), (.5, 0), (.44, .08), (.25, .10), (.14, .16), (-.14, .16), (-.25, .10), (-.44, .08)], 6, True), .5, wood(), .02, (0, 0, -.06), (math.pi / 2, 0, 0))
    return dict(pitch=8, spin=10)


def sceptre():
    """如意: a cloud-shaped head on a curving stem, bats and peaches in low relief, silk tassels."""
    m = jade_of('白玉', skin=None)
    p = spline([(-1.35, 0, .42), (-.9, 0, .56), (-.4, 0, .56), (.1, 0, .40), (.6, 0, .34), (1.1, 0, .44), (1.42, 0, .58)], 16)
    t = np.linspace(0, 1, len(p))
    tube(p, np.interp(t, [0, .1, .5, .92, 1], [.12, .13, .115, .16, .13]), m, 4, section=np.array([(math.cos(a) * .62, math.sin(a) * 1.25) for a in np.linspace(0, 6.28, 28, endpoint=False)]), up=(0, 0, 1))
    W, H = 1100, 900
    def head(c, f, l):
        c.fill(smooth([(550, 60), (700, 90), (760, 200), (900, 190), (1030, 300), (1020, 500), (880, 590), (760, 560), (700, 700), (550, 830), (400, 700), (340, 560), (220, 590), (80, 500), (70, 300), (200, 190), (340, 200), (400, 90)], 9, True), f, 1, l, 8)
        shou(c, 550, 400, 170, l, 16)
        for s in (-1, 1): bat(c, 550 + s * 320, 390, 120, l, f, s * .5, 9)
    c = Canvas(W, H, 0.); head(c, 1., 1.)
    carve(c.grey(), nd.gaussian_filter(chiselled(W, H, head, 34, .6).astype(np.float32), 1.2), 1.05, .12, .05, 520, .05, m, dome=.09, at=(-1.32, -.44, .50), rot=(math.radians(-64), 0, math.radians(0)))
    def small_(c, f, l): c.fill(smooth([(300, 60), (480, 150), (540, 330), (440, 500), (300, 560), (160, 500), (60, 330), (120, 150)], 8, True), f, 1, l, 8); lotus(c, 300, 330, 130, -1.57, l, f, lw=8)
    for x, z in ((.02, .50),):
        c = Canvas(600, 620, 0.); small_(c, 1., 1.); carve(c.grey(), nd.gaussian_filter(chiselled(600, 620, small_, 30, .6).astype(np.float32), 1.2), .50, .08, .05, 360, .04, m, dome=.05, at=(x, -.24, z), rot=(math.radians(-70), 0, 0))
    for k in (0, 1): tassel((1.40 + .02 * k, -.10 - .07 * k, .48 - .02 * k), .46, (.62, .40, .06) if k else (.42, .012, .012), .055)
    w = wood()
    for x in (-.75, .85): prism(smooth([(-.26, 0), (.26, 0), (.20, .07), (.10, .10), (.12, .30), (.06, .34), (-.06, .34), (-.12, .30), (-.10, .10), (-.20, .07)], 6, True), .09, w, .015, (x, 0, -.02), (math.pi / 2, 0, math.pi / 2))
    box((1.9, .12, .07), (.05, 0, .0), w, .02)
    return dict(pitch=40, spin=-34)


def pipe():
    """Old man's pipe, laid slantwise: a stout mouthpiece of green serpentine, bamboo stem, brass bowl, tobacco pouch."""
    j, br, w = jade_of('翡翠', col=(.42, .55, .28), vein=(.20, .33, .13), cloud=2.), metal((.84, .58, .25), .25), wood((.05, .015, .006), (.30, .11, .04), axis=0)
    a, b = np.array((-.98, .98, .30)), np.array((1.0, -1.0, .17)); d = b - a; q = lambda t: a + d * t
    tube([q(.08), q(.58)], .068, w, 24)
    for t in (.20, .32, .44): tube([q(t - .007), q(t), q(t + .007)], (.074, .084, .074), w, 24)
    L = np.linspace(.56, 1., 90); tube([q(t) for t in L], np.interp(L, [.56, .58, .62, .80, .92, .955, .98, .995, 1.], [.110, .128, .134, .112, .084, .098, .104, .080, .045]), j, 48)
    tube([q(.535), q(.545), q(.575), q(.585)], (.118, .136, .136, .118), br, 40); tube([q(.07), q(.12)], .082, br, 32)
    tube(spline([q(.10), q(.03), q(-.01) + (0, 0, .02), q(-.03) + (0, 0, .15)], 8), np.linspace(.070, .082, 25), br, 24)
    lathe(spline([(.07, 0), (.13, .04), (.205, .15), (.215, .26), (.175, .27), (.14, .18), (.001, .14)], 8), br, 64, at=tuple(q(-.03) + (0, 0, .13)))
    c = Canvas(500, 600, (.05, .09, .24)); peony(c, 250, 330, 130, (.5, .2, .2), ((.85, .3, .35), (.97, .80, .78)), 1, 3)
    bag = smooth([(150, 20), (350, 20), (400, 150), (480, 360), (440, 540), (250, 590), (60, 540), (20, 360), (100, 150)], 10, True)
    c.line((bag - (250, 310)) * .84 + (250, 310), 9, (.80, .60, .25), closed=True); k = Canvas(500, 600, 0.); k.fill(bag, 1.)
    move(carve(k.grey(), np.zeros((600, 500)), .98, .16, 0, 260, .12, silk(c.array()), dome=.10), (-.40, -1.08, .10), (math.radians(-84), 0, .28))
    red = silk(None, (.50, .014, .012)); tube(spline([q(.42) + (0, -.03, -.06), q(.40) + (-.10, -.20, -.16), (-.42, .16, .10), (-.66, .02, .14)], 12), .020, red, 10)
    for s in (-.012, .012): tube([q(.42 + s - .010), q(.42 + s), q(.42 + s + .010)], (.070, .088, .070), red, 24)
    return dict(pitch=56, spin=0)


# ------------------------------------------------------------------ treasures
def jade_suit():
    """A prince's burial suit: small plates sewn with gold wire, the figure lying on its bier."""
    B, J = Blob, Blob.join
    def f(p):
        q = p.copy(); q[:, 0] = np.abs(q[:, 0])
        d = J(B.ball(p, (0, 1.22, .34), (.19, .25, .21)), B.brick(p, (0, .62, .28), (.36, .42, .22), .16), .06)
        d = J(d, B.ball(p, (0, 1.17, .53), (.045, .07, .06)), .05)
        d = J(d, B.chain(q, [(.40, .86, .28), (.54, .38, .27), (.56, -.08, .25)], [.13, .115, .085], .05), .05)
        d = J(d, B.ball(q, (.57, -.22, .25), (.075, .13, .075)), .04)
        d = J(d, B.chain(q, [(.18, .12, .27), (.21, -.52, .26), (.21, -1.14, .25)], [.19, .155, .115], .05), .06)
        return J(d, B.chain(q, [(.21, -1.20, .22), (.23, -1.24, .46)], [.10, .085], .05), .05)
    m = jade((.62, .66, .44), (.30, .36, .20), (.42, .24, .10), .9, 2.4)
    sep = m.nt.nodes.new('ShaderNodeSeparateXYZ'); m.nt.links.new(m.coord('Object'), sep.inputs[0])
    line = None
    for ax, k in ((0, 13.), (1, 9.5), (2, 11.)):
        t = m.math('PINGPONG', m.math('MULTIPLY', sep.outputs[ax], k), .5)
        t = m.ramp(t, [(.030, 1.), (.055, 0.)]); nrm = m.nt.nodes.new('ShaderNodeSeparateXYZ'); m.nt.links.new(m.nt.nodes.new('ShaderNodeNewGeometry').outputs['Normal'], nrm.inputs[0])
        t = m.math('MULTIPLY', t, m.ramp(m.math('ABSOLUTE', nrm.outputs[ax]), [(.70, 1.), (.82, 0.)]))
        line = t if line is None else m.math('MAXIMUM', line, t)
    b = m.b.inputs['Base Color'].links[0].from_socket
    m.set(base=m.mix(line, b, (.95, .62, .22)), metal=line)
    m.bump(m.math('SUBTRACT', 1., line), .6, .02)
    skin(f, (-.85, -1.45, .0), (.85, 1.6, .72), .0125, m)
    w = plain((.12, .012, .010), .4, coat=.4)
    box((1.5, 3.2, .12), (0, .05, .02), w, .03); box((.62, .34, .14), (0, 1.30, .13), bronze(.5), .04)
    return dict(pitch=54, spin=30)


def agate_rhyton():
    """Banded agate cut as a bull's head that ends a drinking horn: two clear horns, wide eyes, gold on its muzzle."""
    from beasts import J, lock
    B = Blob; g = gilt(wear=0., rough=.2)
    P = spline([(1.10, 0, 1.72), (.78, 0, 1.22), (.40, 0, .84), (-.06, 0, .68), (-.46, 0, .62), (-.84, 0, .50), (-1.10, 0, .42)], 12)
    R = np.interp(np.linspace(0, 1, len(P)), [0, .25, .48, .62, .74, .90, 1], [.47, .38, .31, .30, .27, .185, .165])
    def head(p):
        q = p.copy(); q[:, 1] = np.abs(q[:, 1])
        d = B.chain(p, [tuple(a) for a in P[::3]], list(R[::3]), .10)
        n = P[0] - P[3]; n = n / np.linalg.norm(n); d = np.maximum(d, (p - (P[0] - n * .05).astype(np.float32)) @ n.astype(np.float32))
        hollow = B.chain(p, [tuple(P[0] + n * .2)] + [tuple(a) for a in P[:20:4]], [.40, .40, .33, .26, .18, .10], .05); d = B.cut(d, hollow, .02)
        d = J(d, B.ball(q, (-.50, .15, .82), (.17, .11, .075)), .05)                                  # brow
        d = J(d, B.ball(q, (-.54, .232, .735), (.072, .045, .060)), .008)                             # eye
        d = B.cut(d, np.maximum(np.abs(B.ball(q, (-.54, .26, .735), (.108, .06, .085))) - .006, .20 - q[:, 1]), .004)
        d = B.cut(d, B.ball(q, (-.55, .285, .735), (.020, .018, .020)), .003)
        d = J(d, lock(q, [(-.30, .20, .84), (-.22, .38, .90), (-.14, .50, .88)], [.060, .075, .010]), .02)       # ear
        d = B.cut(d, lock(q, [(-.29, .25, .90), (-.21, .38, .96), (-.15, .47, .93)], [.020, .032, .005]), .01)
        h = lock(q, [(-.36, .12, .88), (-.46, .26, 1.08), (-.46, .38, 1.32), (-.34, .38, 1.54), (-.22, .30, 1.66)], [.095, .088, .070, .046, .006]); d = J(d, h + .006 * np.sin(p[:, 2] * 52) * np.clip(1.3 - p[:, 2], 0, 1), .03)
        d = B.cut(d, lock(q, [(-1.02, .10, .34), (-.86, .165, .38), (-.72, .20, .42)], [.012, .012, .004]), .008)
        return d
    m = Mat('banded', rough=.11, spec=.5, coat=1., coatr=.02)
    o = skin(head, (-1.40, -.62, .20), (1.60, .62, 2.05), .0115, m)
    V = np.empty(len(o.data.vertices) * 3, np.float32); o.data.vertices.foreach_get('co', V); V = V.reshape(-1, 3)
    s = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(P, axis=0), axis=1))]); u = np.zeros(len(V))                                  # bands follow the horn, not the room
    for i in range(0, len(V), 20000): D = np.linalg.norm(V[i:i + 20000, None] - P[None], axis=2); w = np.exp(-(D - D.min(1, keepdims=True)) / .10); u[i:i + 20000] = (w * s[None]).sum(1) / w.sum(1)
    uv = np.stack([u / s[-1], np.arctan2(V[:, 1], V[:, 2] - .8) / 6.283 + .5], 1); l = o.data.uv_layers.new(); k = np.empty(len(o.data.loops), np.int32); o.data.loops.foreach_get('vertex_index', k); l.data.foreach_set('uv', uv[k].astype(np.float32).ravel())
    W, H = 2048, 256; x, y = np.meshgrid(np.linspace(0, 1, W), np.linspace(0, 1, H)); n_ = fbm(H, W, 260, 5, .55, 3)
    t = x * 13 + 2.2 * (n_ - .5) + .35 * np.sin(y * 6.283); calm = np.clip((.62 - x) * 5, .34, 1); b = .40 + calm * (.34 * np.sin(t * 6.283 / 2.0) + .16 * np.sin(t * 6.283 * .8 + 1) + .05 * np.sin(t * 25))
    stops = np.array([0, .22, .40, .52, .62, .78, 1.]); cols = np.array([(.16, .035, .015), (.46, .11, .035), (.66, .25, .08), (.92, .78, .58), (.70, .34, .13), (.40, .10, .035), (.90, .74, .54)]); b = np.clip(b, 0, 1)
    tex = np.stack([np.interp(b, stops, cols[:, i]) for i in range(3)], 2); c_ = m.tex(np.clip(tex, 0, 1) ** (1 / 1.6)); m.set(base=c_, emit=c_, power=m.math('ADD', .05, m.math('MULTIPLY', m.facing(.35), .20)))
    skin(lambda p: np.maximum(np.maximum(B.chain(p, [tuple(a) for a in P[::3]], list(R[::3]), .10) - .014, p[:, 0] + .95 + .10 * np.abs(np.sin(np.arctan2(p[:, 1], p[:, 2] - .42) * 3))), -B.ball(np.stack([p[:, 0], np.abs(p[:, 1]), p[:, 2]], 1), (-1.275, .062, .47), .020)), (-1.42, -.30, .18), (-.80, .30, .75), .009, g)
    lathe(spline([(.001, 0), (.030, .01), (.034, .05), (.001, .07)], 6), g, 20, at=(-1.30, 0, .42))
    for k in (-1, 1): move(lathe([(max(.001, .040 * math.cos(a)), .040 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 16)], plain((.010, .006, .005), .05, coat=1.), 24), (-.555, k * .248, .738))
    w = wood((.02, .008, .005), (.12, .04, .02), axis=0); prism(smooth([(-.95, 0), (.75, 0), (.70, .10), (.52, .22), (.40, .46), (.26, .40), (-.20, .24), (-.50, .28), (-.62, .20), (-.86, .10)], 8, True), .34, w, .03, (0, 0, -.04), (math.pi / 2, 0, 0)); box((1.9, .72, .08), (-.08, 0, -.06), w, .03)
    return dict(pitch=11, spin=38)
