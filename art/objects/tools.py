"""The appraiser's tools, one for each thing that can be read. Cut-outs without a ground."""
from paperwork import *

LENS = dict(trans=.9, rough=.0, ior=1.12, base=(.90, .95, .97), spec=.6)


def lens(r, mat, at=(0, 0, 0), rot=(0, 0, 0)):
    move(lathe(spline([(r, 0), (r * .6, .035), (.001, .05)], 10), mat, 80), at, rot)


def laid(f, at, rot):
    """Build flat, then stand it up."""
    n0 = set(bpy.data.objects); f(); ps = [o for o in bpy.data.objects if o not in n0]
    e = bpy.data.objects.new('e', None); bpy.context.scene.collection.objects.link(e)
    for o in ps: o.parent = e
    e.location, e.rotation_euler = at, rot; bpy.context.view_layer.update()
    for o in ps: M = o.matrix_world.copy(); o.parent = None; o.matrix_world = M


def magnifier():
    """包浆: a brass magnifying glass with an ebony handle."""
    br, w = metal((.92, .66, .28), .2), wood((.03, .010, .006), (.16, .05, .025), axis=0)
    def f():
        ring(.70, .060, br, (0, 0, .08)); lens(.69, Mat('lens', rough=.03, spec=.6, coat=1., base=(.66, .76, .80), alpha=.42), (0, 0, .05)); tube([(.74, 0, .08), (1.0, 0, .08)], .045, br, 20); lathe_ = lathe(spline([(.06, 0), (.085, .06), (.07, .3), (.10, .75), (.085, .95), (.001, 1.0)], 10), w, 40); move(lathe_, (.98, 0, .08), (0, math.pi / 2, 0)); ring(.075, .018, br, (1.0, 0, .08), (0, math.pi / 2, 0))
    laid(f, (0, 0, 1.1), (math.radians(90), math.radians(45), 0)); return dict(pitch=4, spin=0)


def loupe():
    """款识: a folding loupe over a six-character mark."""
    ch = metal((.84, .84, .86), .16, .3); c = Canvas(900, 900, (.93, .94, .92)); c.disc(450, 450, 400, (.08, .15, .45), 1, 12); c.disc(450, 450, 372, (.08, .15, .45), 1, 6)
    for i, s in enumerate(('大清康', '熙年製')): c.text(s, 580 - i * 260, 130, 205, 'kai', (.08, .15, .45), down=True, step=215)
    def f():
        t = printed(c.array(), .12, .8); P = np.array([[(r * math.cos(a), r * math.sin(a), .0) for r in (.92, .5, .001)] for a in np.linspace(0, 6.2832, 100)]); grid(P, t, np.stack([.5 + P[..., 0] / 1.86, .5 + P[..., 1] / 1.86], 2)); lathe([(.92, -.10), (.97, -.02), (.92, .01)], porcelain(), 120); lathe([(.92, -.10), (.001, -.10)], porcelain(), 40)
        ring(.52, .065, ch, (.32, -.28, .40)); lens(.52, Mat('lens', rough=.03, spec=.6, coat=1., base=(.40, .52, .56), alpha=.30), (.32, -.28, .37)); prism(smooth([(-.16, 0), (.16, 0), (.26, -.55), (.20, -.95), (-.20, -.95), (-.26, -.55)], 6, True), .05, ch, .015, (.72, -.66, .40), (0, 0, .75)); move(lathe([(.06, .06), (.001, .065)], ch, 24), (.70, -.64, .42))
    laid(f, (0, 0, 1.0), (math.radians(64), 0, 0)); return dict(pitch=8, spin=0)


def torch():
    """料质: a strong torch and its cone of light."""
    b, ch = plain((.018, .018, .022), .35, coat=.4), metal((.80, .80, .82), .2, .3)
    def f():
        lathe(spline([(.001, 0), (.20, .0), (.22, .04), (.22, .30), (.205, .34), (.205, 1.32), (.22, 1.38), (.34, 1.62), (.36, 1.70), (.36, 1.86), (.33, 1.88)], 6), b, 120, shape=lambda a, z: 1 + .018 * np.sign(np.sin(a * 22)) * ((z > .42) & (z < 1.2))); lathe([(.33, 1.87), (.30, 1.80), (.001, 1.72)], Mat('lamp', emit=(1., .93, .76), power=5., base=(1, 1, 1)), 80); ring(.345, .026, ch, (0, 0, 1.87)); ring(.215, .014, ch, (0, 0, .33)); move(lathe([(.05, .03), (.001, .035)], plain((.55, .05, .02), .3), 24), (0, -.20, 1.05), (math.pi / 2, 0, 0)); tube(spline([(0, 0, 0), (.10, 0, -.16), (-.06, 0, -.34), (-.24, 0, -.16), (-.08, 0, -.02)], 10), .022, plain((.3, .03, .02), .7), 10)
    laid(f, (0, 0, 1.), (math.radians(14), math.radians(52), 0)); return dict(pitch=10, spin=0)


def calliper():
    """做工: a steel calliper round a jade bead."""
    st = metal((.80, .81, .83), .22, .3); c = Canvas(2000, 240, (.78, .79, .80))
    for i in range(100): c.line([(20 + i * 20, 236), (20 + i * 20, 150 if i % 10 == 0 else 185 if i % 5 == 0 else 205)], 4, (.08, .08, .09)); c.text(str(i // 10), 28 + i * 20, 96, 76, 'hei', (.08, .08, .09)) if i % 10 == 0 else None
    def f():
        box((2.5, .28, .07), (.15, 0, .05), st, .01); flat(2.3, .276, None, printed(c.array(), .3), (.25, 0, .0865))
        for x, k in ((-1.0, 1), (-.16, -1)): prism(smooth([(0, .38), (k * .24, .34), (k * .24, -.14), (k * .18, -.42), (0, -.92)], 2, True)[::k], .075, st, .01, (x, 0, .05))
        box((.62, .40, .12), (.12, .0, .05), st, .02); box((.34, .10, .13), (.12, -.19, .05), metal((.9, .64, .3)), .02); move(lathe([(.10, .12), (.09, .14), (.001, .14)], metal((.9, .64, .3)), 30, shape=lambda a, z: 1 + .05 * np.sign(np.sin(a * 12))), (.42, -.22, .03))
        j = jade((.30, .62, .32), (.04, .32, .10), glow=1.6); lathe([(max(.001, .40 * math.cos(a)), .05 + .40 * math.sin(a)) for a in np.linspace(-1.57, 1.57, 30)], j, 60, at=(-.58, -.52, 0))
    laid(f, (0, 0, 1.), (math.radians(78), math.radians(18), 0)); return dict(pitch=6, spin=0)


def violet_lamp():
    """老化: an ultraviolet lamp, its tube alight."""
    b = plain((.030, .030, .036), .35, coat=.4); uv = Mat('uv', emit=(.42, .10, 1.), power=9., base=(.1, .02, .3))
    def f():
        box((2.2, .62, .34), (0, 0, .0), b, .10, seg=5); box((1.72, .40, .06), (-.10, 0, .17), metal((.6, .6, .65), .1), .02); tube([(-.86, 0, .235), (.66, 0, .235)], .075, uv, 24)
        for x in (-.92, .72): box((.14, .26, .16), (x, 0, .22), b, .02)
        box((.14, .20, .05), (.96, .0, .18), plain((.55, .04, .02), .3), .02); tube(spline([(1.1, 0, 0), (1.35, .0, -.02), (1.5, .2, -.1), (1.42, .5, -.14)], 8), .035, b, 12); c = Canvas(600, 120, (.030, .030, .036)); c.text('紫外 365', 300, 60, 84, 'hei', (.85, .85, .88)); flat(.62, .124, c.array(), at=(-.2, -.255, .172))
    laid(f, (0, 0, 1.), (math.radians(58), math.radians(24), 0)); return dict(pitch=8, spin=0)


def volume(title, col, art, band=(.93, .76, .36)):
    """A thick illustrated book, standing half open to the light."""
    W, H = 1000, 1400; c = Canvas(W, H, col); c.frame(46, 46, W - 92, H - 92, 10, band); art(c, W, H); c.text(title, W / 2, 240, 170, 'kai', band, step=196)
    w, h, d = 1.34, 1.876, .34; pg = plain((.80, .73, .58), .8); cov = plain(col, .45, coat=.3)
    box((w * .97, d * .86, h * .96), (0, 0, h / 2), pg, .01); slab(w, h, printed(c.array(), .4, .5), n=4, thick=.035, at=(0, -d / 2, 0)); box((w, .035, h), (0, d / 2, h / 2), cov, .008); box((.045, d + .05, h), (-w / 2, 0, h / 2), cov, .015)
    tube(spline([(.25, -.05, .02), (.27, -.06, -.10), (.22, -.10, -.24)], 6), .022, silk(None, (.55, .03, .02)), 8); return dict(pitch=12, spin=28)


def handbook():
    """形制: the museum's catalogue of shapes."""
    def a(c, W, H):
        g = (.93, .76, .36)
        for x, y, s in ((300, 900, 200), (700, 900, 200)):
            P = smooth([(.30, 1), (.34, .6), (.62, .1), (.52, -.4), (.22, -.7), (.20, -.95), (.30, -1.05)], 10); c.line(np.concatenate([[(x + a_ * s, y + b * s) for a_, b in P], [(x - a_ * s, y + b * s) for a_, b in P[::-1]]]), 12, g, closed=True); c.line([(x, y - 280), (x, y + 260)], 4, g, .6); c.line([(x - 190, y + 250), (x + 190, y + 250)], 4, g, .6)
    return volume('器物图录', (.06, .12, .26), a)


def motif_book():
    """纹饰: the pattern book, a dragon on its cover."""
    def a(c, W, H):
        g = (.95, .80, .42); dragon(c, [(240, 1060), (430, 1180), (700, 1060), (700, 880), (430, 800), (350, 620), (520, 500), (690, 540)], 124, g, (.30, .03, .02), None, g, 5, 5)
        for x, y, s in ((230, 520, 1), (800, 720, -1), (220, 830, 1), (790, 1220, -1)): cloud(c, x, y, 80, (.30, .03, .02), g, 5, s)
    return volume('纹饰图典', (.42, .035, .025), a)


def dating_set():
    """年代: a grey instrument of the nineties with a needle, a green trace and a probe."""
    b = plain((.46, .45, .40), .4, coat=.2); dk = plain((.05, .05, .055), .4); c = Canvas(1500, 900, (.60, .59, .53))
    c.rect(70, 80, 760, 560, (.012, .07, .045)); [c.line([(70, 80 + k * 70), (830, 80 + k * 70)], 2, (.05, .25, .15)) for k in range(9)]; [c.line([(70 + k * 76, 80), (70 + k * 76, 640)], 2, (.05, .25, .15)) for k in range(11)]
    x = np.linspace(80, 820, 300); c.line(np.stack([x, 560 - 380 * np.exp(-((x - 380) / 60) ** 2) - 200 * np.exp(-((x - 620) / 40) ** 2) - 10 * np.sin(x * .2)], 1), 9, (.35, 1., .5)); c.text('年代测定仪', 450, 740, 96, 'hei', (.10, .10, .12), step=120)
    c.rect(900, 80, 520, 330, (.95, .93, .84)); [c.line([(1160 + r * math.cos(a), 390 + r * math.sin(a)) for r in (230, 262)], 5, (.1, .1, .1)) for a in np.linspace(-2.6, -.54, 21)]; c.line([(1160, 390), (1290, 190)], 9, (.75, .08, .05))
    for i, s in enumerate(('宋', '元', '明', '清')): a = -2.5 + i * .62; c.text(s, 1160 + 196 * math.cos(a), 390 + 196 * math.sin(a), 52, 'kai', (.1, .1, .1))
    scr = printed(c.array(), .3, .3); tx = scr.b.inputs['Base Color'].links[0].from_socket; scr.set(emit=tx, power=.18)
    box((2.3, 1.3, 1.42), (0, .2, .74), b, .06, seg=4); slab(2.16, 1.296, scr, n=4, thick=.01, at=(0, -.456, .09))
    for x, z, r in ((.52, .36, .12), (.86, .36, .12), (.52, .62, .07), (.70, .62, .07), (.88, .62, .07)): o = lathe([(r, 0), (r * .9, .11), (.001, .12)], dk, 40, shape=lambda a, z: 1 + .03 * np.sign(np.sin(a * 14))); move(o, (x, -.47, z), (math.pi / 2, 0, 0))
    tube(spline([(-.7, .1, 1.45), (-.7, .1, 1.64), (0, .1, 1.70), (.7, .1, 1.64), (.7, .1, 1.45)], 10), .045, dk, 14); tube(spline([(1.1, -.46, .25), (1.3, -.70, .14), (1.05, -.95, .05), (.5, -.92, .06)], 12), .028, dk, 10); tube([(.5, -.92, .06), (-.1, -.95, .10)], .06, metal((.8, .8, .82), .2), 20)
    return dict(pitch=13, spin=-20)


def ingot():
    """A boat of gold, for the rain of good fortune."""
    g = metal((1., .70, .24), .18, .4)
    u, v = np.meshgrid(np.linspace(0, 2 * math.pi, 161), np.linspace(0, 1, 60), indexing='ij')
    r = np.interp(v, [0, .30, .62, .80, .88, 1.], [.02, .46, .72, .92, .90, .60]); z = np.interp(v, [0, .30, .62, .80, .88, 1.], [0, .0, .34, .62, .66, .46])
    lift = np.abs(np.cos(u)) ** 2.6 * np.clip((v - .35) / .45, 0, 1)
    grid(nd.gaussian_filter(np.stack([r * np.cos(u) * (1 + .32 * lift), r * np.sin(u) * .66, z + .30 * lift], 2), (0, 1.2, 0)), g)
    lathe(spline([(.001, .86), (.26, .80), (.44, .62), (.48, .40)], 12), g, 90, shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) / .78) ** 2))
    return dict(pitch=17, spin=18, size=176)
