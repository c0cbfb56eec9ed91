"""Rough jade: whole, ground, with a window, cleared, and sawn in two. Cut-outs without a ground."""

from paperwork import *
from materials import jadeite

RIND = dict(
    yellow=((0.17, 0.095, 0.038), (0.50, 0.33, 0.15)),
    black=((0.018, 0.019, 0.018), (0.085, 0.082, 0.070)),
    white=((0.36, 0.31, 0.23), (0.68, 0.62, 0.50)),
    red=((0.16, 0.045, 0.018), (0.46, 0.17, 0.065)),
    grey=((0.12, 0.115, 0.095), (0.36, 0.34, 0.28)),
    wax=((0.30, 0.17, 0.06), (0.62, 0.44, 0.20)),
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


def rind_of(kind, age=0):
    """The skin: sand on weathered stone. age 1 to 3: what care brings out, moss bands and a wet, tight grain."""
    a, b = RIND[kind]
    m = Mat('rind', rough=0.74 - 0.12 * age, spec=0.35, coat=0.10 * age, coatr=0.35)
    k = m.ramp(m.noise(1.8, 8, 0.66, warp=0.4), [(0.30, a), (0.52, tuple((x + y) / 2 for x, y in zip(a, b))), (0.70, b)])
    k = m.mix(m.ramp(m.noise(5, 6, 0.7), [(0.55, 0.0), (0.68, 0.75)]), k, tuple(x * 0.45 for x in a))
    k = m.mix(m.ramp(m.noise(30, 3, 0.6), [(0.58, 0.0), (0.68, 0.55)]), k, tuple(min(1, x * 1.5 + 0.02) for x in b))
    if age:
        band = m.ramp(
            m.noise(1.5, 5, 0.62, warp=0.9, stretch=(0.6, 1, 2.6)), [(0.51 - 0.01 * age, 0.0), (0.545, 1.0), (0.555, 1.0), (0.58 + 0.015 * age, 0.0)], True
        )
        k = m.mix(
            m.math('MULTIPLY', m.math('MULTIPLY', band, m.ramp(m.noise(14, 5, 0.7), [(0.38, 0.15), (0.60, 1.0)])), 0.35 + 0.17 * age),
            k,
            (0.030, 0.11 + 0.025 * age, 0.045),
        )
    k = m.mix(m.ramp(m.curve(), [(0.50, 0.0), (0.58, 0.6)]), k, tuple(min(1, x * 1.3) for x in b))
    m.set(base=k)
    m.bump(m.noise(40, 6, 0.78), 0.75 - 0.12 * age, 0.02)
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


def inside(tone, water):
    if tone in ('cotton', 'dirt', 'hair', 'crack'):
        return veil(tone)
    return dead() if tone == 'dead' else jadeite(tone, water, 1.5, lit=min(0.45, 0.20 / (0.05 + 1.95 * water)))


def stone_(rind='yellow', seed=1, size=(0.98, 0.72, 0.66), age=0, show=None, tone='翠绿', water=0.6, rubble=False):
    """show: None whole, 'wipe' a patch ground thin, 'window' a polished window, 'clear' nearly without skin, 'cut' sawn in two."""
    whole = boulder(seed, size)
    g = rng(seed + 50)
    ph = g.uniform(0, 6, 6)
    far = lambda p, at: (p - MID) @ FACE - at
    step, lo, hi = 0.0125, (-1.25, -1.05, -0.02), (1.25, 1.05, 1.5)
    ragged = lambda p: 0.012 * np.sin(p[:, 0] * 11 + ph[0]) * np.sin(p[:, 2] * 12 + ph[1]) + 0.012 * np.sin(p[:, 0] * 5 + ph[2]) * np.sin(p[:, 2] * 6 + ph[3])
    skin_ = rind_of(rind, age)
    if show == 'burst':  # the skin has fallen in and lets the jade look out
        c = MID + np.array((0.10, 0, 0.06), np.float32)
        hole = lambda p: (
            np.hypot((p - c)[:, 0] * 0.72, (p - c)[:, 2]) - 0.44 + 7 * ragged(p) + 0.05 * np.sin(np.arctan2((p - c)[:, 2], (p - c)[:, 0]) * 7 + ph[4])
        )
        front = lambda p: p[:, 1] + 0.1
        skin(lambda p: np.maximum(whole(p), -np.maximum(np.maximum(hole(p), front(p)), -(whole(p) + 0.10))), lo, hi, step, skin_)
        skin(lambda p: whole(p) + 0.085, lo, hi, step, inside(tone, water))
    elif show is None:
        skin(whole, lo, hi, step, skin_)
    elif show == 'cut':
        at = size[1] * 0.18
        skin(lambda p: np.maximum(whole(p), far(p, at)), lo, hi, step, skin_)
        skin(lambda p: np.maximum(whole(p) + 0.040 + ragged(p), np.abs(far(p, at - 0.05)) - 0.055), lo, hi, step, mist())
        skin(lambda p: np.maximum(whole(p) + 0.078 + 1.6 * ragged(p), np.abs(far(p, at - 0.05)) - 0.060), lo, hi, step, inside(tone, water))
    elif show == 'clear':  # a polished pebble; the skin holds on at the foot and behind
        left = lambda p: 0.30 - (p[:, 2] * 0.9 + 0.45 * np.sin(p[:, 0] * 2.2 + ph[0]) * 0.6 + 0.12 * np.sin(p[:, 0] * 9 + ph[1]) + 0.5 * (-p[:, 1]) * 0.4)
        skin(lambda p: whole(p) + 0.03, lo, hi, step, inside(tone, water))
        skin(lambda p: np.maximum(whole(p), -left(p)), lo, hi, step, skin_)
    else:
        c = MID + np.array((0.12, 0, 0.05), np.float32)
        r = 0.44 if show == 'wipe' else 0.34
        at = size[1] * (0.80 if show == 'wipe' else 0.70)
        d = lambda p: np.hypot((p - c)[:, 0] * 0.8, (p - c)[:, 2]) - r + 3 * ragged(p)
        if show == 'wipe':  # a thin place in the skin, with the green behind it
            skin(lambda p: np.maximum(whole(p), -np.maximum(d(p), -(whole(p) + 0.05 * np.clip(-d(p) / 0.12, 0, 1)))), lo, hi, step, skin_)
            skin(lambda p: whole(p) + 0.034, lo, hi, step, inside(tone, water))
        else:
            skin(lambda p: np.maximum(whole(p), far(p, at)), lo, hi, step, skin_)
            skin(lambda p: np.maximum(whole(p) + 0.045 + ragged(p), np.abs(far(p, at - 0.05)) - 0.054), lo, hi, step, mist())
            skin(lambda p: np.maximum(whole(p) + 0.080 + ragged(p), np.abs(far(p, at - 0.05)) - 0.058), lo, hi, step, inside(tone, water))
    if tone == 'dead' and rubble:
        for i in range(7):
            r = g.uniform(0.05, 0.13)
            at = np.array((g.uniform(-0.75, 0.80), -0.42 - g.uniform(0, 0.22), r * 0.75), np.float32)
            chip = boulder(seed + i, (1, 0.8, 0.7))
            skin(lambda p: chip((p - at) / r + MID) * r, at - 1.3 * r, at + 1.3 * r, r / 14, skin_ if i % 3 else dead())
    return dict(pitch=14, spin=0)


def on_the_bench(tone='翠绿', **kw):
    """The workshop's stone, always the same one, cut out to lie on its bench: only what care and saw have done to it changes."""
    view = stone_(seed=3, tone=tone, **kw)
    if tone in ('cotton', 'dirt', 'hair', 'crack'):
        for o in bpy.data.objects:
            if o.type == 'MESH' and o.data.materials[0].name in ('rind', 'mist'):
                o.visible_camera = False
    return view
