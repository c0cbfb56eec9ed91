"""Jade stones as the gambling stall sells them, and the grades that a cut can show. Cut-outs without a ground."""
from paperwork import *

RIND = dict(yellow=((.20, .125, .055), (.46, .32, .155)), black=((.030, .030, .028), (.105, .10, .088)), white=((.42, .38, .30), (.66, .61, .50)), red=((.22, .075, .030), (.44, .19, .085)), grey=((.16, .15, .125), (.36, .34, .28)))


def jade_inside(m, kind):
    """Colour and light of a polished face."""
    n = lambda s, w=.8, d=6: m.noise(s, d, .6, warp=w)
    mx = m.mix
    if kind == 'brick': return m.ramp(n(3), [(.3, (.30, .31, .27)), (.55, (.52, .53, .47)), (.7, (.40, .42, .37))]), .02
    if kind == 'bean': k = m.ramp(n(2.), [(.36, (.46, .55, .42)), (.54, (.26, .44, .25)), (.68, (.12, .32, .14))]); return mx(m.ramp(m.cells(13, 'F1', jitter=.2), [(.2, 0.), (.5, .55)]), k, (.62, .68, .56)), .07
    if kind == 'nuo': return m.ramp(n(1.4), [(.34, (.68, .73, .62)), (.52, (.48, .64, .46)), (.68, (.20, .48, .24))]), .06
    if kind == 'ice': return m.ramp(n(1.2), [(.34, (.62, .70, .58)), (.52, (.40, .58, .42)), (.66, (.13, .42, .21))]), .10
    if kind == 'glass': return m.ramp(n(1.0), [(.34, (.26, .56, .36)), (.50, (.10, .44, .22)), (.66, (.02, .30, .11))]), .15
    if kind == 'emperor': return m.ramp(n(1.1), [(.32, (.004, .24, .06)), (.52, (.012, .44, .11)), (.70, (.05, .62, .18))]), .16
    if kind == 'violet': return m.ramp(n(1.3), [(.34, (.62, .55, .70)), (.54, (.46, .32, .62)), (.70, (.30, .17, .50))]), .08
    k = m.ramp(m.noise(1.6, 5, .6, warp=.5, stretch=(.5, 1, 7)), [(.42, (.72, .76, .62)), (.50, (.22, .56, .22)), (.55, (.70, .74, .58)), (.62, (.10, .46, .15)), (.68, (.74, .76, .60))]); return k, .07        # goldthread: green in parallel threads


def stone_(open_=0., inside=None, rind='yellow', seed=1, tilt=0., patch=False, size=(.95, .70, .62)):
    """open_: how far the cut goes into the stone, 0 closed. patch: only the skin is ground away there."""
    g = rng(seed); ph = g.uniform(0, 6, 12)
    cut = np.array((math.sin(tilt) * .35, -.92, .38)); cut /= np.linalg.norm(cut); lim = .62 * (1 - open_)
    def f(p):
        q = p - np.array((0, 0, .60), np.float32); x, y, z = q.T; d = B.ball(q, (0, 0, 0), size)
        d = d + .085 * np.sin(x * 3.1 + ph[0]) * np.sin(z * 3.4 + ph[1]) + .050 * np.sin(x * 6 + y * 4 + ph[2]) * np.sin(z * 5 + ph[3]) + .016 * np.sin(x * 17 + ph[4]) * np.sin(y * 15 + ph[5]) * np.sin(z * 16 + ph[6])
        if open_: d = np.maximum(d, q @ cut.astype(np.float32) - lim)
        return np.maximum(d, -(z + .50))
    m = Mat('stone', rough=.7, spec=.35); a, b = RIND[rind]
    r = m.ramp(m.noise(2.2, 8, .68), [(.3, a), (.68, b)]); r = m.mix(m.ramp(m.noise(7, 6, .7), [(.56, 0.), (.66, .7)]), r, tuple(x * .5 for x in a)); r = m.mix(m.ramp(m.curve(), [(.50, 0.), (.60, .6)]), r, tuple(min(1, x * 1.35) for x in b))
    m.bump(m.noise(46, 6, .78), .65, .02)
    if inside:
        dot = m.nt.nodes.new('ShaderNodeVectorMath'); dot.operation = 'DOT_PRODUCT'; m.nt.links.new(m.coord('Object'), dot.inputs[0]); dot.inputs[1].default_value = tuple(cut); off = .60 * cut[2] + lim
        face = m.ramp(m.math('SUBTRACT', m.math('ADD', dot.outputs['Value'], .5), off - .012), [(.492, 0.), (.502, 1.)]); k, glow = jade_inside(m, inside)
        if patch: e = m.ramp(m.noise(3, 5, .6), [(.30, 1.), (.75, .35)]); face = m.math('MULTIPLY', face, e)
        m.set(base=m.mix(face, r, k), rough=m.math('SUBTRACT', .72, m.math('MULTIPLY', face, .40 if patch else .62)), emit=k, power=m.math('MULTIPLY', face, m.math('MULTIPLY', glow, m.ramp(m.noise(1.6, 4, .6), [(.3, .2), (.7, 1.6)]))), coat=m.math('MULTIPLY', face, .2 if patch else .9), coatr=.05)
        n = m.b.inputs['Normal'].links[0].from_node; m.nt.links.new(m.math('SUBTRACT', .65, m.math('MULTIPLY', face, .64)), n.inputs['Strength'])
    else: m.set(base=r)
    skin(f, (-1.2, -1.0, -.02), (1.2, 1.0, 1.45), .0125, m)
    return dict(pitch=14, spin=0)


B, J = Blob, Blob.join
