"""What shines: the bronze plate on which the rings turn, and the lamp."""

import scipy.ndimage as nd
from brick import *

DIRECTIONS = '子癸丑艮寅甲卯乙辰巽巳丙午丁未坤申庚酉辛戌乾亥壬'


def lights_off():
    for o in list(bpy.context.scene.objects):
        if o.type == 'LIGHT':
            bpy.data.objects.remove(o)


def disc(png, width, samples):
    """Rim, band with the four-and-twenty directions, and the well in which the rings lie."""
    studio.studio(cutout=True)
    lights_off()
    N = 2400
    h = N / 2
    y, x = np.mgrid[0:N, 0:N]
    r = np.hypot(x - h + 0.5, y - h + 0.5) / h
    ridge = lambda at, w: np.exp(-(((r - at) / w) ** 4))
    H = 0.55 * np.clip((r - 0.765) / 0.02, 0, 1) + 0.45 * ridge(0.978, 0.022) + 0.30 * ridge(0.800, 0.010) + 0.18 * ridge(0.945, 0.007)
    g = Canvas(N, N, 0.0)
    for i, sign in enumerate(DIRECTIONS):
        a, R = i * math.pi / 12, 0.871 * h
        g.glyph(sign, h + R * math.sin(a), h - R * math.cos(a), 0.108 * h, 'kai', 1.0, fit=True, rot=a, lw=11)
        b = a + math.pi / 24
        g.line([(h + q * h * math.sin(b), h - q * h * math.cos(b)) for q in (0.822, 0.928)], 5, 1.0)
    gold = nd.gaussian_filter(emboss(g.grey() > 0.5, 9), 1.2)
    H = (H + 0.34 * gold + 0.10 * (fbm(N, N, 420, 6, 0.55, 4) - 0.5)).astype(np.float32)
    R, A = np.linspace(0, 1, 900), np.linspace(0, 2 * math.pi, 2200)
    X, Y = R[None] * np.sin(A)[:, None], R[None] * np.cos(A)[:, None]
    Z = nd.map_coordinates(H, [(1 - Y) * h - 0.5, (1 + X) * h - 0.5], order=1, mode='nearest') * 0.085 + 0.12
    m = Mat('plate', spec=0.5)
    low = m.ramp(m.tex(H / H.max(), True), [(0.0, 1.0), (0.50, 0.55), (0.70, 0.0)])
    drift, fine, inlay = m.ramp(m.noise(2.6, 8, 0.66), [(0.46, 0.0), (0.62, 1.0)]), m.noise(30, 5, 0.7), m.tex(gold, True)
    k = m.math('MAXIMUM', m.math('MULTIPLY', drift, 0.72), m.math('MULTIPLY', low, 0.5))
    k = m.math('MULTIPLY', k, m.math('SUBTRACT', 1.0, m.math('MULTIPLY', inlay, 0.95)))
    tone = m.mix(inlay, m.ramp(m.noise(6, 6), [(0.3, (0.20, 0.11, 0.045)), (0.7, (0.42, 0.25, 0.10))]), (1.0, 0.74, 0.36))
    verdigris = m.ramp(fine, [(0.3, (0.035, 0.10, 0.075)), (0.5, (0.07, 0.19, 0.14)), (0.74, (0.24, 0.42, 0.34))])
    m.set(base=m.mix(k, tone, verdigris), metal=m.math('SUBTRACT', 1.0, m.math('MULTIPLY', k, 0.9)), rough=m.math('ADD', m.math('MULTIPLY', k, 0.4), 0.33))
    m.bump(fine, 0.3, 0.008)
    grid(np.stack([X, Y, Z], 2), m, np.stack([X / 2 + 0.5, Y / 2 + 0.5], 2), flip=True)
    area((-3.2, 3.4, 2.6), 1.4, 210, (1, 0.80, 0.54), look=(0, 0, 0))
    area((3.6, -2.6, 3.2), 2.4, 34, (0.75, 0.85, 1), look=(0, 0, 0))
    area((-0.5, 3.6, 1.2), 0.8, 60, (1, 0.72, 0.42), look=(0, 0, 0))
    camera((0, 0, 12), (0, 0, 0), 36 * 12 / 2.02).rotation_euler = (0, 0, 0)
    take(png, width, samples, alpha=True, exposure=1.15)


def lamp(png, width, samples):
    studio.studio(cutout=True, key=0.55)
    outline = [(0.02, 0), (0.52, 0), (0.54, 0.05), (0.40, 0.11), (0.16, 0.20), (0.085, 0.36), (0.11, 0.46), (0.075, 0.58), (0.12, 0.76)]
    outline += [(0.40, 0.84), (0.62, 0.90), (0.66, 1.06), (0.62, 1.07), (0.57, 0.95), (0.30, 0.90), (0.02, 0.90)]
    lathe(spline(outline, 10), bronze(0.55))
    lathe([(0.0, 0.985), (0.585, 0.985)], Mat('oil', rough=0.06, spec=0.6, base=(0.10, 0.045, 0.012)), seg=60)
    wick = [(0.0, 0, 0.93), (0.12, -0.02, 0.99), (0.30, -0.06, 1.02), (0.50, -0.12, 1.10), (0.56, -0.13, 1.17)]
    tube(spline(wick, 8), 0.035, plain((0.10, 0.06, 0.03), 0.9))
    point((0.58, -0.13, 1.42), 26, (1, 0.60, 0.25), 0.08)
    studio.shoot(png, res=width, spp=samples, size=width, pitch=13, fill=0.86, exposure=1.28)
