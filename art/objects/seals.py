"""印章: a stone, a knob, a text, and the red impression beside it."""
from jades import *


def lion(p, o=(0, 0, 0), s=1.):
    """Recumbent lion, head turned to the viewer; about .8 long."""
    p = (p - np.array(o, np.float32)) / s
    B, J = Blob, Blob.join
    d = J(B.ball(p, (.05, 0, .20), (.27, .17, .165)), B.ball(p, (-.14, -.01, .25), .165), .08)
    q = p.copy(); q[:, 1] = np.abs(q[:, 1])
    d = J(d, B.ball(q, (.20, .12, .15), (.13, .075, .14)), .05)
    d = J(d, B.limb(q, (.20, .17, .05), (.04, .19, .035), .045, .04), .03)
    d = J(d, B.limb(q, (-.18, .11, .16), (-.33, .13, .045), .06, .045), .04)
    d = J(d, B.ball(q, (-.35, .13, .038), (.06, .05, .038)), .02)
    h = (p - np.array((-.19, -.05, .48), np.float32)) / 1.18     # head, turned to the viewer
    a = 1.15
    h = np.stack([h[:, 0] * math.cos(a) + h[:, 1] * math.sin(a), -h[:, 0] * math.sin(a) + h[:, 1] * math.cos(a), h[:, 2]], 1)   # looks along -x
    k = h.copy(); k[:, 1] = np.abs(k[:, 1])
    e = J(B.ball(h, (0, 0, 0), (.135, .135, .13)), B.ball(h, (-.12, 0, -.035), (.075, .085, .06)), .04)
    e = J(e, B.ball(k, (-.10, .062, .055), (.04, .045, .025)), .02)          # brows
    e = J(e, B.ball(h, (-.19, 0, .0), (.028, .04, .024)), .012)              # nose
    e = np.maximum(e, -B.ball(h, (-.20, 0, -.055), (.055, .075, .013)))      # mouth
    e = J(e, B.ball(k, (-.128, .056, .022), .019), .004)                     # eyes
    e = J(e, B.ball(k, (.0, .12, .10), (.035, .03, .05)), .015)              # ears
    for r, z, n, R in ((.118, .085, 9, .030), (.135, .03, 11, .032), (.138, -.03, 12, .034), (.128, -.09, 11, .036), (.075, .125, 6, .030)):
        for i in range(n):                                                   # mane of curls
            t = -1.85 + 3.7 * i / (n - 1)
            e = J(e, B.ball(h, (r * math.cos(t) * .95 + .01, r * math.sin(t), z), R), .012)
    d = J(d, e * 1.18, .03)
    d = J(d, B.chain(p, [(.29, 0, .20), (.34, 0, .33), (.27, .0, .43), (.20, 0, .40)], [.05, .055, .05, .035], .03), .03)
    for i in range(5):
        d = J(d, B.ball(p, (-.02 + i * .065, 0, .37 - .012 * i * i * .4), .026), .012)        # spine
    return d * s


def impression(text, at, rz, white=False, size=.82, n=900):
    c = Canvas(n, n, (1, 1, 1)); seal(c, text, n / 2, n / 2, n * .70, (.80, .06, .03), white)
    t = aged(n, n, (.93, .88, .76), 3, .3, .1); k = fbm(n, n, 26, 4, .6, 8)
    ink = 1 - (1 - c.array()) * np.clip(1.5 - np.clip(k - .50, 0, 1) * 7, .25, 1)[..., None]
    P = np.array([[((u - .5) * size, (v - .5) * size, .012 + .05 * max(0, u + v - 1.62) ** 2) for v in np.linspace(0, 1, 20)] for u in np.linspace(0, 1, 20)]); move(grid(P, paper(t * ink, rough=.8)), (*at, 0), (0, 0, rz))


def paste_pot(at, col=(.70, .78, .80)):
    pot = porcelain(None, col)
    lathe(spline([(.20, 0), (.29, .04), (.31, .12), (.29, .17), (.26, .17), (.26, .11), (.1, .10), (.001, .10)], 8), pot, 80, at=(*at, 0)); lathe(spline([(.262, .12), (.2, .15), (.08, .165), (.001, .16)], 8), plain((.55, .03, .012), .5), 60, at=(*at, 0))


def blood(spots=.5, base=(.62, .56, .44), red=(.42, .010, .008), scale=1.6):
    """Cinnabar veins in pale stone."""
    m = Mat('blood', rough=.16, spec=.5, coat=.8, coatr=.06)
    k = m.ramp(m.noise(2, 6, .6), [(.35, tuple(x * .62 for x in base)), (.6, base)]); n = m.noise(scale, 8, .68, warp=1.6)
    m.set(base=m.mix(m.ramp(n, [(.62 - .24 * spots, 0.), (.67 - .20 * spots, 1.)]), k, m.ramp(m.noise(9, 5, .7), [(.3, tuple(x * .5 for x in red)), (.7, red)])))
    return m


def crystal():
    """Rock crystal as the eye sees it: what lies behind, veils inside, edges full of light."""
    m = Mat('crystal', rough=.015, spec=.6, coat=1., coatr=.0, base=(.10, .10, .095)); v = m.ramp(m.noise(2.2, 7, .66, warp=1.4), [(.50, 0.), (.66, 1.)]); e = m.ramp(m.curve(), [(.50, 0.), (.56, 1.)])
    k = m.math('MAXIMUM', m.math('MULTIPLY', v, .50), m.math('MAXIMUM', e, m.math('MULTIPLY', m.facing(.5), .55))); m.set(alpha=m.math('ADD', .20, m.math('MULTIPLY', k, .70)), emit=(.86, .90, .90), power=m.math('MULTIPLY', k, .42)); return m


STONE = dict(田黄=lambda: jade((.78, .47, .13), (.52, .23, .05), (.40, .07, .02), 1.3, 1.6, .15),
             鸡血=lambda: blood(.55), 昌化=lambda: blood(.95, (.16, .14, .125), (.46, .012, .010), 1.2),
             灯光冻=lambda: jade((.74, .66, .34), (.58, .46, .17), None, 2.2, 1.1, .14), 芙蓉=lambda: jade((.86, .55, .50), (.78, .70, .62), (.62, .16, .12), 1.5, 1.2, .16),
             象牙=lambda: ivory(), 水晶=crystal, 犀角=lambda: horn(), 木化石=lambda: petrified(), 旧玉=lambda: jade((.66, .62, .46), (.38, .32, .20), (.26, .10, .04), .9, 1.8, .18), 白玉=lambda: jade_of('白玉', skin=(.50, .24, .08)))


def ivory():
    m = Mat('ivory', rough=.22, spec=.45, coat=.5, coatr=.1); m.set(base=m.ramp(m.noise(1.2, 6, .6, stretch=(7, 7, 1)), [(.3, (.60, .43, .22)), (.6, (.85, .75, .54))])); return m


def horn():
    m = Mat('horn', rough=.22, spec=.5, coat=.6, coatr=.08); k = m.ramp(m.noise(1.6, 7, .65, stretch=(7, 7, .6)), [(.32, (.040, .012, .005)), (.52, (.20, .070, .020)), (.70, (.46, .21, .065))]); m.set(base=k, emit=k, power=.06); return m


def petrified():
    m = Mat('fossil', rough=.28, spec=.45, coat=.5, coatr=.12); a = m.noise(1.5, 8, .7, stretch=(6, 6, .5), warp=.6); m.set(base=m.ramp(a, [(.30, (.09, .045, .025)), (.42, (.40, .22, .11)), (.50, (.16, .08, .045)), (.58, (.56, .40, .24)), (.68, (.30, .19, .12)), (.76, (.62, .52, .38))])); return m


def seal_piece(material, text, knob='lion', w=.36, h=.42, white=False, pot=(.70, .78, .80), spin=-14, pitch=24, flip=1):
    """A squared stone with its carved top, its impression, and a pot of paste."""
    m = STONE[material](); B, J = Blob, Blob.join
    if knob == 'none':
        if material == '水晶': box((2 * w, 2 * w, 2 * h), (-.34 * flip, .16, h), m, .035, (0, 0, .12), 4)
        else: move(skin(lambda p: B.brick(p, (0, 0, h), (w, w * .96, h), .035), (-w - .1, -w - .1, -.04), (w + .1, w + .1, 2 * h + .08), .0105, m), (-.34 * flip, .16, 0), (0, 0, .12))
    else:
        top = 2 * h
        def f(p):
            d = B.brick(p, (0, 0, h), (w, w * .93, h), .03); q = p.copy(); q[:, 1] = np.abs(q[:, 1])
            if knob == 'lion': return J(d, lion(p, (.03, .0, top - .02), w / .36), .02)
            if knob == 'tile':                                     # a plain arched bridge
                a = np.maximum(B.ball(p * np.array((1, .80, 1), np.float32), (0, 0, top + .0), .27), top - .03 - p[:, 2]); return B.cut(J(d, a, .03), np.hypot(p[:, 0], p[:, 2] - top - .125) - .062, .014)
            if knob == 'hills':                                    # low relief landscape wrapped over the upper half
                z = np.clip((p[:, 2] - h * .9) * 3, 0, 1); r = .5 + .5 * np.sin(p[:, 0] * 10 + 3 * np.sin(p[:, 2] * 7) + p[:, 1] * 8); s = .5 + .5 * np.sin(p[:, 2] * 16 + 3 * np.sin(p[:, 0] * 6) + 2 * np.sin(p[:, 1] * 7))
                return J(d, B.ball(p, (.03, 0, top - .04), (w * .94, w * .85, .26)), .06) + .034 * z * r * s
            if knob == 'dragon':                                   # a hornless dragon coiled on the top
                a = np.linspace(0, 5.4, 20); P = [(.24 * math.cos(t) * (1 - .05 * t), .22 * math.sin(t) * (1 - .05 * t), top + .06 + .02 * t) for t in a]; e = B.chain(p, P, list(np.linspace(.05, .10, 20)), .03)
                e = J(e, B.ball(p, (P[-1][0] + .10, P[-1][1] + .03, P[-1][2] + .08), (.15, .11, .09)), .04); e = J(e, B.ball(q, (P[-1][0] + .17, abs(P[-1][1]) * 0 + .07, P[-1][2] + .16), .030), .01)
                for t in (.8, 2.2, 3.8): e = J(e, B.chain(p, [(.24 * math.cos(t), .22 * math.sin(t), top + .08), (.34 * math.cos(t + .3), .32 * math.sin(t + .3), top + .05)], [.05, .04], .02), .02)
                return J(J(d, e, .02), B.ball(p, (0, 0, top), (w * .9, w * .84, .06)), .03) + .006 * np.abs(np.sin(p[:, 0] * 40)) * np.abs(np.sin(p[:, 1] * 40)) * (p[:, 2] > top + .05)
            if knob == 'gourd': return J(J(d, B.ball(p, (0, 0, top + .12), (.20, .18, .17)), .04), J(B.ball(p, (0, 0, top + .36), .125), B.chain(p, [(0, 0, top + .46), (.05, 0, top + .56), (.13, 0, top + .58)], [.03, .025, .02], .02), .03), .05)
            return d                                              # oval and natural tops
        move(skin(f, (-.48 * w / .36, -.44 * w / .36, -.04), (.48 * w / .36, .44 * w / .36, 2 * h + .78), .0080, m), (-.34 * flip, .16, 0), (0, 0, .12 * flip))
    impression(text, (.30 * flip, -.60), -.10 * flip, white)
    if pot: paste_pot((.50 * flip, .36), pot)
    return dict(pitch=pitch, spin=spin)


def chicken_blood():
    """A pair of tall square stones, flawless cut, as they were given to a wedding."""
    m = STONE['鸡血']()
    for x, y, r in ((-.52, .10, .12), (.10, .32, -.1)): box((.46, .46, 1.42), (x, y, .71), m, .02, (0, 0, r), 4)
    impression('吉祥', (.60, -.52), -.16, False, .74)
    return dict(pitch=18, spin=-10)


def ancient_seals():
    """战国古玺: three small bronzes, tall-stemmed, no two the same size."""
    from bronzes import tarnished
    m = tarnished(.85)
    for x, y, s, k in ((-.52, .12, 1., 0), (.40, .36, .74, 1), (.08, -.62, .60, 2)):
        o = [box((.62 * s, .62 * s, .18 * s), (x, y, .09 * s), m, .02, (0, 0, .2 * k))]
        lathe(spline([(.30 * s, .17 * s), (.22 * s, .30 * s), (.10 * s, .46 * s), (.09 * s, .60 * s), (.13 * s, .66 * s)], 10), m, 60, at=(x, y, 0)); ring(.13 * s, .045 * s, m, (x, y, .78 * s), (math.pi / 2, 0, .2 * k + .3))
    c = Canvas(800, 800, (1, 1, 1)); c.disc(400, 400, 270, (.76, .07, .04)); c.glyph('王', 400, 400, 300, 'song', (.93, .88, .76), fit=True)
    t = aged(800, 800, (.90, .84, .68), 5, .3, .2); move(grid(np.array([[((u - .5) * .74, (v - .5) * .74, .012) for v in (0, 1)] for u in (0, 1)]), paper(t * c.array(), rough=.8)), (.72, -.34, 0), (0, 0, -.2))
    return dict(pitch=31, spin=8)


def empress_seal():
    """White jade, a coiled chi-tiger on top, clouds cut into all four sides."""
    v = seal_piece('白玉', '皇后之玺'.replace('玺', '璽'), 'dragon', .44, .17, True, None, -20, 27)
    return v
