"""Where the aims hang: a silk pennant, a black tablet, and the coins on their cord."""

import coins
from base import *
from hall import spot
from studio import area


def pennant():
    dark, light = (0.034, 0.010, 0.005), (0.20, 0.058, 0.022)
    brass, gold, black = metal((0.86, 0.58, 0.24), 0.26, 0.5), gilt(wear=0.25), plain((0.008, 0.005, 0.004), 0.55)
    boards = lacquer((0.13, 0.012, 0.008), (0.05, 0.004, 0.003), 0.40)
    for i in range(-6, 7):
        box((0.395, 0.1, 5), (i * 0.40, 0.30, 1), boards, 0.006)
    wide, high, top, x0 = 2.36, 1.70, 1.93, -0.69
    n = 900
    t = np.zeros((n, int(n * wide / high), 3), np.float32) + np.array((0.44, 0.035, 0.04), np.float32)
    h, w, _ = t.shape
    y, x = np.mgrid[0:h, 0:w]
    edge = np.minimum(np.minimum(x, w - 1 - x), np.minimum(y, h - 1 - y)) * wide / w
    t[((edge > 0.035) & (edge < 0.075)) | ((edge > 0.09) & (edge < 0.10))] = (0.74, 0.56, 0.26)  # braid
    m = silk(t * (0.9 + 0.2 * fbm(h, w, 64, 4, 0.5, 2))[..., None], gloss=0.5)
    m.set(sheen=0.12, spec=0.2)
    sway = lambda x, z: (0.020 * np.sin(x * 5.2 + 0.6) + 0.014 * np.sin(x * 11 + z * 0.8)) * np.clip((high - z) / 1.2, 0.12, 1)
    slab(wide, high, m, bend=sway, at=(x0, 0.10, top - high), thick=0.012)
    tube([(x0 - 1.27, 0.06, top), (x0 + 1.27, 0.06, top)], 0.032, brass, 20)
    for s in (-1, 1):
        move(lathe([(0.001, 0), (0.035, 0.0), (0.058, 0.05), (0.035, 0.10), (0.001, 0.11)], brass, 40), (x0 + s * 1.26, 0.06, top), (0, s * math.pi / 2, 0))
    thread, r = silk(None, (0.62, 0.34, 0.08), 60), rng(2)
    for x in np.arange(-1.17, 1.18, 0.0235):
        y, (a, b) = float(sway(np.array(x), np.array(0.0))) + 0.10, r.normal(0, 0.006, 2)
        end = (x0 + x + a * 2 + b, y - 0.01, top - 1.845 + r.normal(0, 0.006))
        tube([(x0 + x, y - 0.01, top - 1.69), (x0 + x + a, y - 0.015, top - 1.76), end], np.array([0.011, 0.012, 0.013]), thread, 6)
    for s in (-1, 1):
        tube([(x0 + s * 1.05, 0.05, top), (x0 + s * 0.3, 0.16, 2.5)], 0.008, thread, 8)
    tx, tz, tw, th = 1.26, 1.13, 1.14, 1.48  # the tablet for the titles
    box((tw, 0.06, th), (tx, 0.13, tz), black, 0.01)
    for w, h, x, z in ((tw + 0.06, 0.07, 0, th / 2), (tw + 0.06, 0.07, 0, -th / 2), (0.07, th, -tw / 2, 0), (0.07, th, tw / 2, 0)):
        box((w, 0.10, h), (tx + x, 0.10, tz + z), gold, 0.018)
    for s in (-1, 1):
        tube([(tx + s * 0.4, 0.1, tz + th / 2), (tx, 0.16, 2.30)], 0.008, thread, 8)
    spot((-2.2, -5.5, 4.2), (-0.7, 0.1, 1.1), 760, 40, (1, 0.82, 0.58), 0.35)
    spot((1.2, -5, 5), (1.3, 0.1, 1.1), 260, 26, (1, 0.80, 0.54), 0.4)
    area((-3, -5, 3.5), 2.4, 26, (1, 0.88, 0.74), look=(0, 0, 1))
    area((1.7, -1.6, 4.2), 0.6, 18, (1, 0.8, 0.5), look=(1.3, 0.1, 1.6))
    return dict(across=(3.9, 2.12), middle=1.06, spp=40, mirrored=(0.03, 0.025, 0.02), gamma=1.06)


def coin(state):
    """An aim as a coin: reached, the one of the moment, or still under the patina of later."""
    mat = dict(
        won=lambda: metal((0.86, 0.56, 0.22), 0.30, 0.75, dark=(0.10, 0.045, 0.015)),
        now=lambda: metal((1.0, 0.70, 0.26), 0.20, 0.55, dark=(0.20, 0.07, 0.015)),
        later=lambda: bronze(0.95),
    )[state]()
    coins.cash('聚寶通寶', mat)
    area((-3.2, -4.2, 4.6), 2.2, 420, (1, 0.93, 0.83), look=(0, 0, 1))
    area((3.2, -3, 1), 2, 60, (1, 0.86, 0.66), look=(0, 0, 1))
    area((-1, -2.5, 5), 1.2, 160, (1, 0.9, 0.75), look=(0, 0, 1.6))
    return dict(across=(2.12, 2.12), middle=1.0, mirrored=(0.35, 0.30, 0.245), cutout=True, spp=96)


def flower():
    """The silk honour flower that goes with a great find: pleated rings, two ribbons."""
    red = silk(None, (0.55, 0.030, 0.016), 260, gloss=0.42)
    deep = silk(None, (0.46, 0.022, 0.012), 260, gloss=0.42)
    r = rng(4)
    for k, (inner, outer, pleats, lift) in enumerate(((0.25, 1.33, 21, 0.0), (0.22, 1.14, 19, 0.15), (0.20, 0.92, 16, 0.30), (0.16, 0.70, 13, 0.44), (0.10, 0.50, 11, 0.56), (0.05, 0.32, 8, 0.66), (0.02, 0.16, 6, 0.74))):
        a, t = np.linspace(0, 2 * math.pi, pleats * 14 + 1), np.linspace(0, 1, 22)
        ph = r.uniform(0, 6)
        A, T = np.meshgrid(a, t, indexing='ij')
        zig = np.sin(A * pleats + ph + 0.5 * np.sin(A * 3 + k))
        R = inner + (outer - inner) * T * (1 + 0.035 * np.sin(A * 5 + ph) + 0.05 * np.sign(zig) * np.abs(zig) ** 0.6 * T)
        Y = -lift - 0.34 * T**2 * outer + zig * (0.02 + 0.17 * T**1.5 * outer) + 0.10 * np.sin(A * 4 + ph) * T
        grid(np.stack([R * np.cos(A), Y, 2.55 + R * np.sin(A)], 2), red if k % 2 == 0 else deep)
    for s in (-1, 1):
        z = np.linspace(0, 1, 40)
        P = np.array([[(s * (0.42 + 0.16 * q) + u * 0.21, 0.22 + 0.035 * math.sin(q * 7 + s) + 0.05 * u * u, 1.55 - 1.52 * q - (0.07 * (1 - abs(u)) * -1 if q == 1 else 0)) for u in np.linspace(-1, 1, 15)] for q in z])
        grid(P, red)
    area((-3.4, -4.4, 5.2), 2.0, 560, (1, 0.94, 0.86), look=(0, 0, 2.2))
    area((3.6, -3.4, 1.4), 2.2, 90, (1, 0.84, 0.72), look=(0, 0, 2))
    area((0, 2.6, 4.6), 1.2, 120, (1, 0.8, 0.6), look=(0, 0, 2.4))
    return dict(across=(2.83, 4.0), middle=1.98, mirrored=(0.22, 0.15, 0.12), cutout=True, spp=64)
