"""Jade stones as the gambling stall sells them, and the grades that a cut can show. Cut-outs without a ground."""

from paperwork import *

RIND = dict(
    yellow=((0.20, 0.125, 0.055), (0.46, 0.32, 0.155)),
    black=((0.030, 0.030, 0.028), (0.105, 0.10, 0.088)),
    white=((0.42, 0.38, 0.30), (0.66, 0.61, 0.50)),
    red=((0.22, 0.075, 0.030), (0.44, 0.19, 0.085)),
    grey=((0.16, 0.15, 0.125), (0.36, 0.34, 0.28)),
)


def jade_inside(m, kind):
    """Colour and light of a polished face."""
    n = lambda s, w=0.8, d=6: m.noise(s, d, 0.6, warp=w)
    mx = m.mix
    if kind == 'brick':
        return m.ramp(n(3), [(0.3, (0.30, 0.31, 0.27)), (0.55, (0.52, 0.53, 0.47)), (0.7, (0.40, 0.42, 0.37))]), 0.02
    if kind == 'bean':
        k = m.ramp(n(2.0), [(0.36, (0.46, 0.55, 0.42)), (0.54, (0.26, 0.44, 0.25)), (0.68, (0.12, 0.32, 0.14))])
        return mx(m.ramp(m.cells(13, 'F1', jitter=0.2), [(0.2, 0.0), (0.5, 0.55)]), k, (0.62, 0.68, 0.56)), 0.07
    if kind == 'nuo':
        return m.ramp(n(1.4), [(0.34, (0.68, 0.73, 0.62)), (0.52, (0.48, 0.64, 0.46)), (0.68, (0.20, 0.48, 0.24))]), 0.06
    if kind == 'ice':
        return m.ramp(n(1.2), [(0.34, (0.62, 0.70, 0.58)), (0.52, (0.40, 0.58, 0.42)), (0.66, (0.13, 0.42, 0.21))]), 0.10
    if kind == 'glass':
        return m.ramp(n(1.0), [(0.34, (0.26, 0.56, 0.36)), (0.50, (0.10, 0.44, 0.22)), (0.66, (0.02, 0.30, 0.11))]), 0.15
    if kind == 'emperor':
        return m.ramp(n(1.1), [(0.32, (0.004, 0.24, 0.06)), (0.52, (0.012, 0.44, 0.11)), (0.70, (0.05, 0.62, 0.18))]), 0.16
    if kind == 'violet':
        return m.ramp(n(1.3), [(0.34, (0.62, 0.55, 0.70)), (0.54, (0.46, 0.32, 0.62)), (0.70, (0.30, 0.17, 0.50))]), 0.08
    k = m.ramp(
        m.noise(1.6, 5, 0.6, warp=0.5, stretch=(0.5, 1, 7)),
        [(0.42, (0.72, 0.76, 0.62)), (0.50, (0.22, 0.56, 0.22)), (0.55, (0.70, 0.74, 0.58)), (0.62, (0.10, 0.46, 0.15)), (0.68, (0.74, 0.76, 0.60))],
    )
    return k, 0.07  # goldthread: green in parallel threads


def stone_(open_=0.0, inside=None, rind='yellow', seed=1, tilt=0.0, patch=False, size=(0.95, 0.70, 0.62)):
    """open_: how far the cut goes into the stone, 0 closed. patch: only the skin is ground away there."""
    g = rng(seed)
    ph = g.uniform(0, 6, 12)
    cut = np.array((math.sin(tilt) * 0.35, -0.92, 0.38))
    cut /= np.linalg.norm(cut)
    lim = 0.62 * (1 - open_)

    def f(p):
        q = p - np.array((0, 0, 0.60), np.float32)
        x, y, z = q.T
        d = B.ball(q, (0, 0, 0), size)
        d = (
            d
            + 0.085 * np.sin(x * 3.1 + ph[0]) * np.sin(z * 3.4 + ph[1])
            + 0.050 * np.sin(x * 6 + y * 4 + ph[2]) * np.sin(z * 5 + ph[3])
            + 0.016 * np.sin(x * 17 + ph[4]) * np.sin(y * 15 + ph[5]) * np.sin(z * 16 + ph[6])
        )
        if open_:
            d = np.maximum(d, q @ cut.astype(np.float32) - lim)
        return np.maximum(d, -(z + 0.50))

    m = Mat('stone', rough=0.7, spec=0.35)
    a, b = RIND[rind]
    r = m.ramp(m.noise(2.2, 8, 0.68), [(0.3, a), (0.68, b)])
    r = m.mix(m.ramp(m.noise(7, 6, 0.7), [(0.56, 0.0), (0.66, 0.7)]), r, tuple(x * 0.5 for x in a))
    r = m.mix(m.ramp(m.curve(), [(0.50, 0.0), (0.60, 0.6)]), r, tuple(min(1, x * 1.35) for x in b))
    m.bump(m.noise(46, 6, 0.78), 0.65, 0.02)
    if inside:
        dot = m.nt.nodes.new('ShaderNodeVectorMath')
        dot.operation = 'DOT_PRODUCT'
        m.nt.links.new(m.coord('Object'), dot.inputs[0])
        dot.inputs[1].default_value = tuple(cut)
        off = 0.60 * cut[2] + lim
        face = m.ramp(m.math('SUBTRACT', m.math('ADD', dot.outputs['Value'], 0.5), off - 0.012), [(0.492, 0.0), (0.502, 1.0)])
        k, glow = jade_inside(m, inside)
        if patch:
            e = m.ramp(m.noise(3, 5, 0.6), [(0.30, 1.0), (0.75, 0.35)])
            face = m.math('MULTIPLY', face, e)
        m.set(
            base=m.mix(face, r, k),
            rough=m.math('SUBTRACT', 0.72, m.math('MULTIPLY', face, 0.40 if patch else 0.62)),
            emit=k,
            power=m.math('MULTIPLY', face, m.math('MULTIPLY', glow, m.ramp(m.noise(1.6, 4, 0.6), [(0.3, 0.2), (0.7, 1.6)]))),
            coat=m.math('MULTIPLY', face, 0.2 if patch else 0.9),
            coatr=0.05,
        )
        n = m.b.inputs['Normal'].links[0].from_node
        m.nt.links.new(m.math('SUBTRACT', 0.65, m.math('MULTIPLY', face, 0.64)), n.inputs['Strength'])
    else:
        m.set(base=r)
    skin(f, (-1.2, -1.0, -0.02), (1.2, 1.0, 1.45), 0.0125, m)
    return dict(pitch=14, spin=0)


B, J = Blob, Blob.join
