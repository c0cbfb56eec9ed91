"""Prints a photographed jade piece (negative.py) in the colour and water of one stone."""

import numpy as np
from scipy import ndimage as nd
from PIL import Image
import darkroom

# colours of the stone: its body, the depth of the colour
TONES = {
    '晴水': ((0.70, 0.765, 0.71), (0.50, 0.60, 0.53)),
    '翠绿': ((0.26, 0.66, 0.30), (0.03, 0.36, 0.10)),
    '紫罗兰': ((0.74, 0.60, 0.84), (0.42, 0.26, 0.62)),
    '帝王绿': ((0.04, 0.52, 0.13), (0.004, 0.25, 0.04)),
    '飘蓝花': ((0.78, 0.88, 0.84), (0.05, 0.24, 0.26)),
    '琉璃金': ((0.95, 0.64, 0.16), (0.62, 0.28, 0.02)),
    '红翡': ((0.78, 0.24, 0.06), (0.40, 0.06, 0.012)),
    '墨翠': ((0.045, 0.15, 0.085), (0.008, 0.035, 0.020)),
}

WATER = (0.10, 0.50, 0.80, 1.0)  # bean stone, ice, glass, and the stone nobody believes
SETTING = (0, 1, 1, 2)  # hemp and plain wood; silk and rosewood; gold
OLDER = ('晴水', '翠绿', '紫罗兰', '帝王绿')
MIDDLE = (('晴水', '翠绿', '琉璃金'), ('晴水', '翠绿', '红翡', '紫罗兰'))
INDEX = ('晴水', '翠绿', '紫罗兰', '帝王绿', '飘蓝花', '琉璃金', '红翡', '墨翠')


def tone_of(craft, band, slot):
    if craft in ('vase', 'censer', 'necklace', 'seal', 'screen', 'vista'):
        return INDEX[slot] if band > 1 else MIDDLE[band][slot]
    return MIDDLE[1][slot] if craft in ('maitreya', 'qilin', 'dragon') else OLDER[slot]


def _hash(i, j, k, seed):
    n = (i * 374761393 + j * 668265263 + k * 1274126177 + seed * 1103515245) & 0x7FFFFFFF
    n = (n ^ (n >> 13)) * 1274126177 & 0x7FFFFFFF
    return ((n ^ (n >> 16)) & 0xFFFF) / 65535.0


def noise(p, seed=0):
    """Smooth noise 0..1 at points in space."""
    q = np.floor(p).astype(np.int64)
    f = p - q
    f = f * f * (3 - 2 * f)
    v = 0
    for a in (0, 1):
        for b in (0, 1):
            for c in (0, 1):
                w = np.abs(1 - a - f[:, 0]) * np.abs(1 - b - f[:, 1]) * np.abs(1 - c - f[:, 2])
                v = v + w * _hash(q[:, 0] + a, q[:, 1] + b, q[:, 2] + c, seed)
    return v


def fog(p, octaves=4, rough=0.55, seed=0):
    v = t = 0
    a = 1.0
    for i in range(octaves):
        v, t = v + a * noise(p * 2**i + 17.3 * i, seed + i), t + a
        a *= rough
    return 0.5 + (v / t - 0.5) * 1.7


def grains(p, seed=0):
    """Distance to the nearest of many scattered points: the crystals of a coarse stone."""
    q = np.floor(p).astype(np.int64)
    best = np.full(len(p), 9.0)
    tone = np.zeros(len(p))
    for a in (-1, 0, 1):
        for b in (-1, 0, 1):
            for c in (-1, 0, 1):
                i, j, k = q[:, 0] + a, q[:, 1] + b, q[:, 2] + c
                d = sum((n + _hash(i, j, k, seed + 7 * m) - p[:, m]) ** 2 for m, n in enumerate((i, j, k)))
                near = d < best
                best, tone = np.where(near, d, best), np.where(near, _hash(i, j, k, seed + 50), tone)
    return np.sqrt(best), tone


step = lambda x, a, b: np.clip((x - a) / (b - a), 0, 1) ** 2 * (3 - 2 * np.clip((x - a) / (b - a), 0, 1))
blend = lambda a, b, k: a * (1 - k[:, None]) + b * k[:, None]


def stone(L, tone, water, seed):
    """The light that leaves the stone, for every point that shows some of it."""
    on = L['alpha'] > 0.02
    # the outline takes its light from the nearest point that is all stone
    y, x = nd.distance_transform_edt(L['alpha'] < 0.97, return_distances=False, return_indices=True)
    y, x = y[on], x[on]
    a = L['alpha'][y, x][:, None]
    pick = lambda n: L[n][y, x] / a
    P, N, skin = pick('place'), pick('toward'), pick('skin') / 0.8
    thick, open_ = np.clip(pick('thick')[:, 0], 0, 1), np.clip(pick('open')[:, 0], 0, 1)
    deep = L['deep'][y, x]
    col, dark = (np.array(c) for c in TONES[tone])
    # clouds lie under the skin: look them up a little way in
    Q = P - N * 0.10 * water + seed * 3.7
    c = fog(Q * 1.15 + 0.5 * fog(Q * 0.9, 2, seed=5)[:, None], 4, 0.5, seed)
    if tone == '飘蓝花':
        v = fog(Q * np.array((1.1, 1.1, 2.0)) + 1.3 * fog(Q * 1.2, 3, seed=9)[:, None], 5, 0.55, seed + 3)
        k = blend(col, dark, step(v, 0.60, 0.82) * 0.95)
    else:
        k = blend(col, dark, 1 - step(c, 0.22, 0.80))
    wet = water**0.8
    cotton = step(fog(Q * 4.5 + fog(Q * 3, 2, seed=2)[:, None], 3, 0.6, seed + 9), 0.52, 0.86) * (1 - wet) ** 0.7
    k = blend(k, k * 0.45 + 0.42, 0.55 * cotton)
    if water < 0.3:  # a coarse stone: grains that the eye can count, rust and grey in its seams
        d, t = grains(P * 13 + 0.35 * noise(P * 30)[:, None], seed)
        k = k * (0.74 + 0.42 * t[:, None]) * (1.06 - 0.30 * d[:, None])
        grey = k.mean(1, keepdims=True)
        k = k * 0.72 + 0.28 * grey * np.array((1.04, 1.0, 0.90))
        seam = np.abs(fog(P * 1.7 + 4, 4, 0.6, seed + 21) - 0.5)
        k = blend(k, np.array((0.30, 0.20, 0.10)), (1 - step(seam, 0.004, 0.028)) * 0.55)
    best = step(water, 0.85, 1.0)  # the stone nobody believes: a deep heart, light that stands in its edges and floats over its curves
    if best:
        k = k ** (1.0 + 0.9 * best * np.clip(k.min(1, keepdims=True) * 2, 0, 1))  # even pale water has a colour once it is deep
    # a bright colour lets its light wander far, a dark one drinks it
    far, mid, near = deep[:, 0:1], deep[:, 1:2], deep[:, 2:3]
    t = np.clip(k, 0, 1) ** 0.5
    inner = np.where(t > 0.5, mid + (far - mid) * (2 * t - 1), near + (mid - near) * 2 * t)
    level = np.percentile(inner, 80, axis=0)
    inner = level * (inner / level) ** (1 + 1.1 * wet + 0.9 * best)  # clear stone gathers its light in the thin places and leaves the heart dark
    inner = inner / np.sqrt(1 + (inner / (level * 2.6)) ** 4) ** 0.5  # but a lip or a finger doesn't burn out
    fold = 1 - (1 - open_[:, None] ** 1.2) * (0.65 + 0.2 * wet)
    surface = skin * k * fold
    side = N[:, :1] * 0.55 + N[:, 1:2] * 0.5 - N[:, 2:] * 0.45  # away from the lamp
    if best:
        inner = inner * (0.55 + 4.6 * (1 - thick[:, None]) ** 1.4 * (0.30 + 0.70 * step(side, -0.6, 0.9)))
    through = inner * k ** (1 + 0.75 * wet + 0.65 * best) * (fold if water < 0.6 else fold**1.3)
    light = surface * (1 - 0.86 * wet) + through * (0.15 + 1.25 * wet)
    if 'lens' in L and water > 0.6:  # clear stone shows the lamps behind it, bent, and coloured by the way through
        lens = pick('lens').mean(1, keepdims=True)
        lens = lens / (1 + lens / (0.8 + 0.8 * best))
        way = 0.55 + 1.6 * thick[:, None]
        light = light * (1.0 - 0.30 * wet) + (2.3 + 0.9 * best) * wet * lens**1.25 * k ** (way * (1 + 0.25 * best)) * (0.35 + 0.65 * fold)
    if best:
        float_ = np.exp(-(((side + 0.10) / 0.20) ** 2)) * fold**2
        light = light + 0.55 * float_ * k**0.8
    return on, light


def layers(path):
    z = np.load(path)
    L = {k: z[k].astype(np.float32) for k in z.files if k != 'window'}
    h, w = L['alpha'].shape
    up = lambda a: np.stack([np.asarray(Image.fromarray(a[..., i]).resize((w, h), Image.BICUBIC)) for i in range(a.shape[2])], 2)
    inside = L['deep_alpha'][..., None]
    # spread the light beyond the outline before it is enlarged, so that no dark rim comes in
    s, t = L['deep'].copy(), inside.copy()
    fill = np.stack([nd.gaussian_filter(s[..., i], 3) for i in range(3)], 2) / np.maximum(nd.gaussian_filter(t[..., 0], 3), 1e-3)[..., None]
    L['deep'] = np.maximum(0, up(np.where(t > 0.98, s / np.maximum(t, 1e-3), fill)))
    grain = lambda a: nd.gaussian_filter(a, 1.6) / np.maximum(nd.gaussian_filter(L['alpha'], 1.6), 1e-3) * L['alpha']
    L['thick'] = np.stack([grain(L['thick'][..., i]) for i in range(3)], 2)
    L['window'] = z['window']
    return L


def develop(negative, tone, water, seed=1, size=512):
    L = layers(negative)
    on, light = stone(L, tone, water, seed)
    res = int(L['res'])
    x0, y0, x1, y1 = (round(float(w) * res) for w in L['window'])
    full = L['scene'].copy()
    part = full[res - y1 : res - y0, x0:x1]
    body = np.zeros_like(part)
    body[on] = light * L['alpha'][on][:, None]
    part += body
    if water > 0.6:  # what shines through falls on the cloth below
        best = water > 0.9
        spill = np.zeros_like(full)
        spill[res - y1 : res - y0, x0:x1] = body ** (1.5 if best else 1.0)
        low = np.linspace(0, 1, res, dtype=np.float32)[:, None, None] > 0.5 if best else 1.0
        spill = np.roll(darkroom.blur(spill * low, res / (18 if best else 22)), (res // (10 if best else 14), res // 40), (0, 1))
        away = np.ones(full.shape[:2], np.float32)
        away[res - y1 : res - y0, x0:x1] -= L['alpha']
        full += spill * away[..., None] * (0.34 if best else 0.16 * water)
    return Image.fromarray((darkroom.develop(full) * 255 + 0.5).astype(np.uint8)).resize((size, size), Image.LANCZOS)
