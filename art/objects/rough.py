"""Rough jade: whole, ground, with a window, cleared, and sawn in two. Cut-outs without a ground."""

from paperwork import *
import waters

RIND = dict(
    yellow=((0.17, 0.095, 0.038), (0.50, 0.33, 0.15)),
    black=((0.018, 0.019, 0.018), (0.085, 0.082, 0.070)),
    white=((0.36, 0.31, 0.23), (0.68, 0.62, 0.50)),
    red=((0.16, 0.045, 0.018), (0.46, 0.17, 0.065)),
    grey=((0.12, 0.115, 0.095), (0.36, 0.34, 0.28)),
    wax=((0.20, 0.068, 0.016), (0.50, 0.215, 0.045)),
)
FACE = np.array((0.36, -0.88, 0.30), np.float32)
FACE /= np.linalg.norm(FACE)
MID = np.array((0, 0, 0.62), np.float32)


def boulder(seed, size):
    """A river stone: a rounded block with a few worn flats and dents."""
    g = rng(seed)
    ph = g.uniform(0, 6, 12)
    flats = g.normal(size=(12, 3))
    flats /= np.linalg.norm(flats, axis=1)[:, None]
    reach = g.uniform(0.72, 0.95, 12)

    def f(p):
        q = p - MID
        x, y, z = q.T
        d = Blob.ball(q, (0, 0, 0), size)
        u = q / np.array(size, np.float32)
        for n, r in zip(flats.astype(np.float32), reach):
            w = (u @ n - r) * 0.62
            h = np.clip(0.5 + (w - d) / 0.11, 0, 1)
            d = d * (1 - h) + w * h + 0.055 * h * (1 - h)
        d = d + 0.030 * np.sin(x * 4 + y * 3 + ph[0]) * np.sin(z * 4.4 + ph[1])
        d = d + 0.016 * np.sin(x * 9 + 2 * np.sin(z * 4 + ph[5]) + ph[2]) * np.sin(y * 8 + ph[3]) * np.sin(z * 10 + 2 * np.sin(x * 3 + ph[6]) + ph[4])
        d = d + 0.006 * np.sin(x * 27 + ph[7]) * np.sin(y * 25 + ph[8]) * np.sin(z * 26 + ph[9])
        return np.maximum(d, -(z + 0.54))

    return f


def rind_of(kind, age=0, rubbed=None):
    """The skin. age 1 to 3: what care brings out, a moss band that winds round the stone, pine flowers, a wet and tight grain.
    rubbed: middle and width of a place where the sand was rubbed off, so that the band and the flowers stand out."""
    a, b = RIND[kind]
    wax = kind == 'wax'
    mean = lambda k: tuple(x * (1 - k) + y * k for x, y in zip(a, b))
    m = Mat('rind', spec=0.35, coatr=0.22 if wax else 0.35)
    k = m.ramp(m.noise(1.8, 8, 0.66, warp=0.4), [(0.30, a), (0.52, mean(0.5)), (0.70, b)])
    k = m.mix(m.ramp(m.noise(5, 6, 0.7), [(0.55, 0.0), (0.68, 0.35 if wax else 0.75)]), k, tuple(x * 0.45 for x in a))
    sand = m.noise(30, 3, 0.6)
    if not wax:
        k = m.mix(m.ramp(sand, [(0.58, 0.0), (0.68, 0.55)]), k, tuple(min(1, x * 1.5 + 0.02) for x in b))
    bare = 0.0
    if rubbed:  # the loose sand is gone: a pale, close skin with its salt grains
        (x, z), w = rubbed
        away = m.nt.nodes.new('ShaderNodeVectorMath')
        away.operation = 'DISTANCE'
        flat = m.nt.nodes.new('ShaderNodeVectorMath')
        flat.operation = 'MULTIPLY'
        flat.inputs[1].default_value = (0.80, 0, 1)
        m.nt.links.new(m.coord('Object'), flat.inputs[0])
        m.nt.links.new(flat.outputs[0], away.inputs[0])
        away.inputs[1].default_value = (x * 0.80, 0, z)
        edge = m.math('ADD', away.outputs['Value'], m.math('MULTIPLY', m.math('SUBTRACT', m.noise(3.2, 6, 0.65), 0.5), 0.55))
        bare = m.ramp(edge, [(w - 0.035, 1.0), (w + 0.035, 0.0)], True)
        pale = tuple(0.55 * x + 0.45 * y for x, y in zip(b, (0.62, 0.58, 0.44)))
        skin_ = m.ramp(m.noise(3, 6, 0.6), [(0.34, tuple(x * 0.62 for x in pale)), (0.62, pale)])
        skin_ = m.mix(m.ramp(m.noise(46, 2, 0.6), [(0.57, 0.0), (0.64, 0.8)]), skin_, (0.80, 0.77, 0.66))
        skin_ = m.mix(m.ramp(m.noise(38, 2, 0.6), [(0.36, 0.7), (0.42, 0.0)]), skin_, tuple(x * 0.5 for x in a))
        k = m.mix(bare, k, skin_)
    grown = age + (1.1 if rubbed else 0)
    if grown:
        clear = m.math('ADD', m.math('MULTIPLY', bare, 0.40), 0.60 + 0.13 * min(age, 3))
        # the band
        cut = m.nt.nodes.new('ShaderNodeVectorMath')
        cut.operation = 'DOT_PRODUCT'
        m.nt.links.new(m.coord('Object'), cut.inputs[0])
        cut.inputs[1].default_value = (0.42, 0.25, 0.87)
        way = m.math('ADD', m.math('SUBTRACT', cut.outputs['Value'], 0.10), m.math('MULTIPLY', m.noise(1.9, 5, 0.6), 0.42))
        w = 0.012 + 0.034 * grown
        band = m.ramp(way, [(0.70 - 1.7 * w, 0.0), (0.70 - 0.6 * w, 1.0), (0.70 + 0.6 * w, 1.0), (0.70 + 1.7 * w, 0.0)], True)
        band = m.math('MULTIPLY', band, m.ramp(m.noise(13, 5, 0.7), [(0.36, 0.30), (0.52, 1.0)]))
        moss = m.ramp(m.noise(20, 4, 0.7), [(0.36, (0.020, 0.050, 0.026)), (0.60, (0.070, 0.165, 0.060))])
        k = m.mix(m.math('MULTIPLY', band, clear), k, moss)
        # the flowers: small green tufts that gather beside it
        near = m.ramp(m.noise(2.1, 3, 0.55, warp=0.6), [(0.62 - 0.085 * grown, 0.0), (0.70 - 0.075 * grown, 1.0)], True)
        tuft = m.ramp(m.noise(11, 6, 0.72, warp=0.5, stretch=(0.7, 1, 1.5)), [(0.545, 0.0), (0.60, 1.0)])
        green = m.ramp(m.noise(34, 3, 0.6), [(0.40, (0.060, 0.150, 0.040)), (0.62, (0.20, 0.36, 0.12))])
        k = m.mix(m.math('MULTIPLY', m.math('MULTIPLY', near, tuft), clear), k, green)
    k = m.mix(m.ramp(m.curve(), [(0.50, 0.0), (0.58, 0.6)]), k, tuple(min(1, x * 1.3) for x in b))
    dull = (0.36 if wax else 0.76) - 0.13 * age
    m.set(base=k, rough=m.math('SUBTRACT', max(0.30, dull), m.math('MULTIPLY', bare, 0.18)), coat=(0.55 if wax else 0.0) + 0.16 * age)
    height = m.mix(0.5, m.noise(40, 6, 0.78), m.noise(9, 5, 0.6)) if wax else m.mix(bare, m.noise(40, 6, 0.78), (0.5,) * 3)
    m.bump(height, (0.28 if wax else 0.95) - 0.14 * age, 0.02)
    return m


def mist():
    """The pale layer between skin and jade."""
    m = Mat('mist', rough=0.3, spec=0.4, coat=0.5)
    return m.set(base=m.ramp(m.noise(9, 5, 0.7), [(0.35, (0.42, 0.40, 0.30)), (0.65, (0.66, 0.64, 0.53))]))


def dead():
    """What one pays for and does not want: grey, dry stone with rust in its cracks."""
    m = Mat('dead', rough=0.42, spec=0.4, coat=0.25)
    k = m.ramp(m.noise(2.6, 8, 0.66, warp=0.8), [(0.32, (0.15, 0.15, 0.135)), (0.52, (0.34, 0.34, 0.30)), (0.68, (0.50, 0.49, 0.43))])
    k = m.mix(m.ramp(m.noise(1.5, 7, 0.62, warp=1.2), [(0.485, 0.0), (0.50, 0.9), (0.515, 0.0)]), k, (0.12, 0.05, 0.02))
    m.set(base=k)
    m.bump(m.noise(20, 6, 0.7), 0.3, 0.01)
    return m


def veil(kind):
    """What can lie over a cut face and nothing else: cotton, dirt, a fine crack, a deep one."""
    m = Mat('veil', rough=0.5, spec=0.3)
    if kind == 'cotton':
        a = m.math('MULTIPLY', m.ramp(m.noise(2.4, 6, 0.68, warp=1.4), [(0.50, 0.0), (0.64, 0.80)]), m.ramp(m.noise(9, 4, 0.7), [(0.3, 0.5), (0.6, 1.0)]))
        return m.set(base=(0.78, 0.78, 0.72), alpha=a)
    if kind == 'dirt':
        a = m.math('MAXIMUM', m.ramp(m.noise(2.0, 7, 0.7, warp=1.0), [(0.53, 0.0), (0.66, 0.66)]), m.ramp(m.noise(15, 3, 0.6), [(0.64, 0.0), (0.70, 0.8)]))
        return m.set(base=m.ramp(m.noise(5), [(0.4, (0.085, 0.055, 0.025)), (0.6, (0.16, 0.13, 0.085))]), alpha=a)
    dot = m.nt.nodes.new('ShaderNodeVectorMath')
    dot.operation = 'DOT_PRODUCT'
    m.nt.links.new(m.coord('Object'), dot.inputs[0])
    dot.inputs[1].default_value = (0.80, 0, 0.60) if kind == 'crack' else (-0.45, 0, 0.89)
    bent = m.math('ADD', m.math('MULTIPLY', m.noise(2.2, 6, 0.62), 0.55), m.math('SUBTRACT', dot.outputs['Value'], 0.15 if kind == 'crack' else 0.38))
    w = 0.016 if kind == 'crack' else 0.006
    line = m.ramp(bent, [(0.5 - w, 0.0), (0.5 - w * 0.3, 1.0), (0.5 + w * 0.3, 1.0), (0.5 + w, 0.0)])
    part = m.ramp(m.noise(1.1, 2), [(0.44, 0.25), (0.52, 1.0)])
    return m.set(base=(0.045, 0.026, 0.014), alpha=m.math('MULTIPLY', line, part))


def opened(jade, face, bare, tone, water, seed, step, flat=True):
    """Jade that lies open: all of it that is behind the face, both signed distances. bare: where its surface sees the lamp.
    flat: the face is a plane that looks along FACE."""
    solid = lambda p: np.maximum(jade(p), face(p))
    lo, hi = (-1.25, -1.05, -0.02), (1.25, 1.05, 1.5)
    if tone in ('cotton', 'dirt', 'hair', 'crack', 'dead'):
        return skin(solid, lo, hi, step, dead() if tone == 'dead' else veil(tone))
    m = Mat('water', rough=0.30 - 0.26 * water, spec=0.5, base=(0, 0, 0), coat=0.0)
    o = skin(solid, lo, hi, step if flat else 0.008, m)
    V = np.empty(len(o.data.vertices) * 3, np.float32)
    o.data.vertices.foreach_get('co', V)
    V = V.reshape(-1, 3)
    if flat:  # a picture of what one sees in it, laid on the face
        e = np.cross(FACE, (0, 0, 1))
        e /= -np.linalg.norm(e)
        f = np.cross(e, FACE) * -1
        f *= np.sign(f[2])
        top = float(((V - MID) @ FACE).max())
        uv = np.stack([(V - MID) @ e, (V - MID) @ f], 1)
        a, b = uv.min(0) - 0.01, uv.max(0) + 0.01
        W, H = (int(x * 330) for x in b - a)
        u, v = np.meshgrid(np.linspace(a[0], b[0], W), np.linspace(b[1], a[1], H))
        P = (MID + FACE * top + u.reshape(-1, 1) * e + v.reshape(-1, 1) * f).astype(np.float32)
        on = jade(P) < 0.03
        L = np.zeros((H * W, 3))
        L[on] = waters.light(P[on], FACE, solid, bare, tone, water, seed)
        t = o.data.uv_layers.new()
        i = np.empty(len(o.data.loops), np.int32)
        o.data.loops.foreach_get('vertex_index', i)
        t.data.foreach_set('uv', ((uv - a) / (b - a))[i].ravel().astype(np.float32))
        return m.set(emit=m.tex(L.reshape(H, W, 3), True), power=1.0)
    N = np.empty_like(V).ravel()
    o.data.vertices.foreach_get('normal', N)
    N = N.reshape(-1, 3)
    L = np.zeros_like(V, np.float64)
    on = N @ waters.TOWARDS > -0.1
    L[on] = waters.light(V[on], N[on], solid, bare, tone, water, seed)
    c = o.data.color_attributes.new('light', 'FLOAT_COLOR', 'POINT')
    c.data.foreach_set('color', np.concatenate([L, np.ones((len(L), 1))], 1).astype(np.float32).ravel())
    n = m.nt.nodes.new('ShaderNodeAttribute')
    n.attribute_name = 'light'
    return m.set(emit=n.outputs['Color'], power=1.0)


def stone_(rind='yellow', seed=1, size=(0.98, 0.72, 0.66), age=0, show=None, tone='翠绿', water=0.6, rubble=False):
    """show: None whole, 'wipe' the sand rubbed off one place, 'window' a polished window, 'clear' nearly without skin, 'cut' sawn in two."""
    whole = boulder(seed, size)
    g = rng(seed + 50)
    ph = g.uniform(0, 6, 6)
    far = lambda p, at: (p - MID) @ FACE - at
    step, lo, hi = 0.0125, (-1.25, -1.05, -0.02), (1.25, 1.05, 1.5)
    ragged = lambda p: 0.012 * np.sin(p[:, 0] * 11 + ph[0]) * np.sin(p[:, 2] * 12 + ph[1]) + 0.012 * np.sin(p[:, 0] * 5 + ph[2]) * np.sin(p[:, 2] * 6 + ph[3])
    skin_ = rind_of(rind, age, ((0.14, 0.68), 0.46) if show == 'wipe' else None)
    if show == 'burst':  # the skin has fallen in and lets the jade look out
        c = MID + np.array((0.10, 0, 0.06), np.float32)
        hole = lambda p: (
            np.hypot((p - c)[:, 0] * 0.72, (p - c)[:, 2]) - 0.44 + 7 * ragged(p) + 0.05 * np.sin(np.arctan2((p - c)[:, 2], (p - c)[:, 0]) * 7 + ph[4])
        )
        front = lambda p: p[:, 1] + 0.1
        skin(lambda p: np.maximum(whole(p), -np.maximum(np.maximum(hole(p), front(p)), -(whole(p) + 0.10))), lo, hi, step, skin_)
        sees = lambda p: waters.ease(-hole(p), -0.02, 0.10) * (p[:, 1] < 0)
        opened(lambda p: whole(p) + 0.085, lambda p: hole(p) - 0.25, sees, tone, water, seed, step, False)
    elif show is None:
        skin(whole, lo, hi, step, skin_)
    elif show == 'cut':
        at = size[1] * 0.18
        skin(lambda p: np.maximum(whole(p), far(p, at)), lo, hi, step, skin_)
        skin(lambda p: np.maximum(whole(p) + 0.040 + ragged(p), np.abs(far(p, at - 0.05)) - 0.055), lo, hi, step, mist())
        jade, face = lambda p: whole(p) + 0.078 + 1.6 * ragged(p), lambda p: far(p, at + 0.010)
        opened(jade, face, lambda p: waters.ease(far(p, at), -0.03, 0) * waters.ease(-jade(p), -0.02, 0.05), tone, water, seed, step)
    elif show == 'clear':  # a polished pebble; the skin holds on at the foot and behind
        left = lambda p: 0.30 - (p[:, 2] * 0.9 + 0.45 * np.sin(p[:, 0] * 2.2 + ph[0]) * 0.6 + 0.12 * np.sin(p[:, 0] * 9 + ph[1]) + 0.5 * (-p[:, 1]) * 0.4)
        opened(lambda p: whole(p) + 0.03, lambda p: whole(p) + 0.03, lambda p: waters.ease(-left(p), -0.04, 0.06), tone, water, seed, step, False)
        skin(lambda p: np.maximum(whole(p), -left(p)), lo, hi, step, skin_)
    elif show == 'wipe':  # the sand is rubbed off one place
        skin(
            lambda p: whole(p) + 0.010 * waters.ease(0.46 - np.hypot((p[:, 0] - 0.14) * 0.8, p[:, 2] - 0.68) + 3 * ragged(p), 0, 0.03) * (p[:, 1] < 0),
            lo,
            hi,
            step,
            skin_,
        )
    else:
        at = size[1] * 0.70
        skin(lambda p: np.maximum(whole(p), far(p, at)), lo, hi, step, skin_)
        skin(lambda p: np.maximum(whole(p) + 0.045 + ragged(p), np.abs(far(p, at - 0.05)) - 0.054), lo, hi, step, mist())
        jade, face = lambda p: whole(p) + 0.080 + ragged(p), lambda p: far(p, at + 0.008)
        opened(jade, face, lambda p: waters.ease(far(p, at), -0.03, 0) * waters.ease(-jade(p), -0.02, 0.05), tone, water, seed, step)
    if tone == 'dead' and rubble:
        for i in range(7):
            r = g.uniform(0.05, 0.13)
            at = np.array((g.uniform(-0.75, 0.80), -0.42 - g.uniform(0, 0.22), r * 0.75), np.float32)
            chip = boulder(seed + i, (1, 0.8, 0.7))
            skin(lambda p: chip((p - at) / r + MID) * r, at - 1.3 * r, at + 1.3 * r, r / 14, skin_ if i % 3 else dead())
    for o in bpy.data.objects:  # the fill light stands where a sawn face would mirror it
        if o.type == 'LIGHT' and o.location.x > 4:
            o.visible_glossy = show in (None, 'clear', 'burst')
    return dict(pitch=14, spin=0)


def on_the_bench(tone='翠绿', **kw):
    """The workshop's stone, always the same one, cut out to lie on its bench: only what care and saw have done to it changes."""
    view = stone_(seed=3, tone=tone, **kw)
    if tone in ('cotton', 'dirt', 'hair', 'crack'):
        for o in bpy.data.objects:
            if o.type == 'MESH' and o.data.materials[0].name in ('rind', 'mist'):
                o.visible_camera = False
    return view
