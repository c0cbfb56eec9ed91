"""How light lives in jade that lies open: it sinks in, is caught by cotton and haze, and comes back coloured by its way.

Every point of an open face looks down its own line of sight, from the polish to the dark wall behind."""

import numpy as np
from scipy import ndimage as nd
from jade import fog, grains

TOWARDS = np.array((0.0, -0.970, 0.242))  # the camera
LAMP = np.array((-0.70, -0.50, 0.51))
TORCH = np.array((-0.86, 0.06, 0.56))  # pressed to the rind on the left, where it lies on the bench
AIM = np.array((0.97, -0.10, -0.05))
WARM = np.array((1.0, 0.93, 0.80))
THREADS = np.array(((1.0, 0.0, 4.0), (0.2, 1.0, 1.0), (-0.2, 0.0, 26.0)))
BEND = 1 / 1.66

# colours of the stone: what its haze gives back, what is left of white light after one unit of the clear stone
TONES = {
    '晴水': ((0.40, 0.49, 0.41), (0.44, 0.60, 0.47)),
    '翠绿': ((0.36, 0.80, 0.38), (0.07, 0.56, 0.13)),
    '紫罗兰': ((0.80, 0.66, 0.92), (0.50, 0.28, 0.74)),
    '帝王绿': ((0.07, 0.58, 0.20), (0.012, 0.42, 0.08)),
    '飘蓝花': ((0.80, 0.93, 0.89), (0.46, 0.78, 0.72)),
    '琉璃金': ((1.00, 0.72, 0.22), (0.86, 0.42, 0.03)),
    '红翡': ((0.86, 0.30, 0.09), (0.62, 0.09, 0.012)),
    '墨翠': ((0.05, 0.15, 0.09), (0.002, 0.13, 0.030)),
    '金丝': ((0.84, 0.90, 0.74), (0.50, 0.78, 0.42)),
    '未定': ((0.80, 0.86, 0.76), (0.50, 0.66, 0.50)),  # pale: it can still become anything
}


def norm(v):
    return v / np.linalg.norm(v, axis=-1, keepdims=True)


def refract(d, n):
    """d into the stone through a skin with the normal n, both n x 3"""
    c = -(d * n).sum(-1, keepdims=True)
    return norm(BEND * d + (BEND * c - np.sqrt(np.maximum(0, 1 - BEND**2 * (1 - c * c)))) * n)


def ease(x, a, b):
    t = np.clip((x - a) / (b - a), 0, 1)
    return t * t * (3 - 2 * t)


class Volume:
    """A function of space, kept on a grid."""

    def __init__(self, f, lo, hi, step):
        self.lo, self.step = np.array(lo, np.float32), step
        n = np.ceil((np.array(hi) - lo) / step).astype(int) + 1
        p = np.stack(np.meshgrid(*[lo[i] + step * np.arange(n[i]) for i in range(3)], indexing='ij'), 3).reshape(-1, 3).astype(np.float32)
        self.v = f(p).astype(np.float32).reshape(n)

    def __call__(self, p):
        return nd.map_coordinates(self.v, ((p - self.lo) / self.step).T, order=1, mode='nearest')


def light(P, N, solid, bare, tone, water, seed=1, lo=(-1.3, -1.1, -0.1), hi=(1.3, 1.1, 1.5), steps=40):
    """The light that leaves open jade at the points P with normals N. solid: signed distance of the jade, its face included;
    bare: 1 where its surface lies open, 0 under the rind."""
    col, clear = (np.array(c) for c in TONES[tone])
    P, N = P.astype(np.float64), np.broadcast_to(N, P.shape)
    by = lambda *v: float(np.interp(water, [0, 0.42, 0.70, 0.85, 1.0], v))  # bean, glutinous, ice, high ice, glass
    sight = by(0.012, 0.065, 0.30, 0.70, 2.4)  # how far one sees into it
    drink = -np.log(clear) * by(0.6, 0.7, 0.9, 1.1, 1.2)
    cotton = by(0.0, 6.0, 16.0, 8.0, 2.0)
    body = Volume(solid, lo, hi, 0.022)
    if tone in ('帝王绿', '墨翠'):
        cotton *= 0.25
    even = dict(晴水=0.8, 红翡=0.65, 未定=0.5, 帝王绿=0.5, 墨翠=0.6).get(tone, 0.85)
    seed += sum(map(ord, tone)) % 97
    puff = Volume(lambda p: fog(p * 2.1 + 0.7 * fog(p * 1.5, 3, seed=seed + 4)[:, None], 4, 0.55, seed), lo, hi, 0.03)
    wisp = Volume(lambda p: fog(p * np.array((2.2, 2.2, 5.0)) + 1.5 * fog(p * 2.0, 3, seed=seed + 8)[:, None], 4, 0.6, seed + 2), lo, hi, 0.022)
    vein = None
    if tone == '飘蓝花':  # a blue flower drifts in clear water
        vein = Volume(
            lambda p: ease(fog(p * np.array((2.1, 2.1, 3.6)) + 1.5 * fog(p * 1.6, 3, seed=seed + 1)[:, None], 5, 0.6, seed + 3), 0.55, 0.74), lo, hi, 0.02
        )
        dye = np.array((9.0, 4.4, 3.6))
    elif tone == '金丝':  # green in parallel threads
        vein = lambda p: ease(fog((p + 0.05 * fog(p * 2, 2, seed=seed)[:, None]) @ THREADS, 3, 0.6, seed + 3), 0.52, 0.72)
        dye = np.array((16.0, 3.0, 14.0))
    down = refract(np.broadcast_to(-TOWARDS, P.shape), N)
    ray = refract(-LAMP[None], norm(N.mean(0))[None])[0]

    def lit(x, deep):
        """What reaches a point inside: the lamp through the open face, the light of the room, and what the haze hands on."""
        s = np.zeros(len(x))
        for _ in range(7):  # back towards the lamp, until the stone ends
            s = s + np.maximum(0.0, -body(x - ray * s[:, None])) + 0.006
        sun = bare(x - ray * s[:, None])[:, None] * np.exp(-s[:, None] * (drink * 0.8 + 0.22 / sight))
        room = np.exp(-deep * (drink * 0.8 + 0.16 / sight))
        v = x - TORCH
        r = np.linalg.norm(v, axis=1, keepdims=True)
        beam = 0.30 + 0.70 * np.clip(v @ AIM[:, None] / r, 0, 1) ** 3
        torch = beam * np.exp(-r * (drink * 0.9 + 0.40 / sight)) / (r * r + 0.05)
        return by(0.95, 0.92, 0.62, 0.52, 0.55) * sun + by(0.40, 0.38, 0.26, 0.20, 0.16) * room + by(0.10, 0.14, 0.30, 0.50, 0.95) * torch * WARM

    out, left = np.zeros_like(P), np.ones_like(P)
    t = 1.5 * np.linspace(0, 1, steps + 1) ** 1.9
    on = np.arange(len(P))
    length = np.full(len(P), 1.5)
    was = np.full(len(P), -1e-3)
    for a, b in zip(t, t[1:]):
        x = P[on] + down[on] * b
        d = body(x)
        gone = (d > 0) & (b > 0.02)
        cut = np.where(gone, was[on] / np.minimum(was[on] - d, -1e-6), 1.0)  # the wall stands somewhere on this step
        go = (b - a) * np.clip(cut, 0, 1)
        m = a + go / 2
        x = P[on] + down[on] * m[:, None]
        cloud = puff(x)
        w = cotton * ease(wisp(x), 0.58, 0.84) * ease(cloud, 0.42, 0.62)
        thick = (0.5 + ease(cloud, 0.30, 0.75)) / sight + w
        pale = 0.6 * (w / thick)[:, None]
        k = 1 - np.exp(-thick * go)[:, None]
        rich = (1 + even * (ease(cloud, 0.70, 0.34) - 0.55))[:, None]  # the colour gathers in clouds
        own = (col * (1 - pale) + (0.45 + 0.55 * col) * pale) ** rich
        way = drink * rich
        if vein is not None:
            v = vein(x)[:, None]
            own, way = own * np.exp(-dye * v * 0.22), way + dye * v
        out[on] += left[on] * k * own * lit(x, m[:, None])
        left[on] *= (1 - k) * np.exp(-way * go[:, None])
        length[on[gone]] = (a + go)[gone]
        was[on] = d
        on = on[~gone]
        if not len(on):
            break
    end = P + down * length[:, None]
    rust = ease(fog(end * 3.1, 4, 0.6, seed + 6), 0.35, 0.65)[:, None]
    out += left * (np.array((0.34, 0.27, 0.17)) * (1 - rust) + np.array((0.70, 0.66, 0.54)) * rust) * lit(end, length[:, None])
    if water > 0.75:  # a few points of cotton float in clear stone like snow
        g = np.random.default_rng(seed)
        for _ in range(14):
            c = np.array((g.uniform(-0.7, 0.75), g.uniform(-0.35, 0.15), g.uniform(0.25, 1.0)))
            v = c - P
            along = (v * down).sum(1)
            miss = np.linalg.norm(v - along[:, None] * down, axis=1)
            out += (
                (np.exp(-((miss / g.uniform(0.005, 0.010)) ** 2)) * (along > 0.02) * g.uniform(0.1, 0.45))[:, None]
                * lit(c[None], 0.2)
                * np.exp(-drink * np.clip(along, 0, 1)[:, None])
            )
    if tone == '晴水':  # water: dark where it is deep, light stands in its rim
        near = ease(-body(P + down * 0.3), 0.28, 0.04)[:, None]
        out *= 0.62 + 0.66 * near
    if water < 0.3:  # dry stone: crystals that the eye can count, a few of which flash
        d, t = grains(P * 15 + 0.4 * fog(P * 24, 2)[:, None], seed)
        out *= (0.72 + 0.46 * t * (1 - water))[:, None] * (1.04 - 0.34 * d)[:, None]
        out += (0.5 * ease(t, 0.965, 0.99) * ease(d, 0.5, 0.2))[:, None]
    return out
