"""Faces painted flat, with an airbrush and a fine sable: posters, opera stamps, engraved busts.

Units: the eyes lie on y = 0, half a face is 0.6 wide, the chin is at 0.82; y grows downwards. He or she looks a little to the left."""

import math
import numpy as np
from scipy import ndimage as nd
from drawing import *


class Sheet:
    """Paint in layers: every shape has its own softness."""

    def __init__(self, w, h, x, y, s, tilt=0.0, ground=None):
        self.w, self.h, self.x, self.y, self.s, self.tilt = w, h, x, y, s, tilt
        self.t = np.zeros((h, w, 3), np.float32) + (0 if ground is None else np.array(ground, np.float32))
        self.a = np.full((h, w), 0.0 if ground is None else 1.0, np.float32)

    def mask(self, draw, soft=0.0, flat=False):
        c = Canvas(self.w, self.h, 0.0)
        with c.at(self.x, self.y, 0 if flat else self.tilt, self.s):
            draw(c)
        k = c.grey()
        return nd.gaussian_filter(k, soft * self.s) if soft else k

    def lay(self, k, col):
        k = np.clip(k, 0, 1)
        a = self.a + k * (1 - self.a)
        col = np.array(col, np.float32)
        self.t = np.where(a[..., None] > 1e-4, (self.t * (self.a * (1 - k))[..., None] + col * k[..., None]) / np.maximum(a, 1e-4)[..., None], self.t)
        self.a = a
        return k

    def shape(self, pts, col, a=1.0, soft=0.0, within=None, k=8, flat=False):
        m = self.mask(lambda c: c.fill(smooth(pts, k, True), 1.0), soft, flat) * a
        return self.lay(m if within is None else m * within, col)

    def spot(self, x, y, rx, ry, col, a=1.0, soft=0.0, within=None, rot=0.0):
        def draw(c):
            with c.at(x, y, rot, rx, ry):
                c.disc(0, 0, 1, 1.0)

        m = self.mask(draw, soft) * a
        return self.lay(m if within is None else m * within, col)

    def stroke(self, pts, w, col, a=1.0, taper=(0.15, 0.3), soft=0.0, within=None, flat=False):
        m = self.mask(lambda c: c.brush(pts, w, 1.0, 1, taper, 12), soft, flat) * a
        return self.lay(m if within is None else m * within, col)

    def rgba(self):
        return np.dstack([np.clip(self.t, 0, 1), self.a])


def eye(p, x, y, w, h, look, lid, iris, white=(0.95, 0.93, 0.90), slant=0.0, lash=1.0, crease=True, paint=None, far=False):
    """One eye: its white in the shadow of the lid, an iris half hidden, lashes that sweep outwards."""
    out = -1 if far else 1  # where its outer corner lies
    e = lambda a, b: (x + a * w, y + b * h - out * a * slant * w)
    top, low = [e(-1, 0.18), e(-0.55, -0.62), e(0.05, -0.98), e(0.62, -0.66), e(1, 0.10)], [e(0.55, 0.58), e(0, 0.82), e(-0.58, 0.62)]
    p.shape([*top, *low], white)
    k = p.mask(lambda c: c.fill(smooth([*top, *low], 8, True), 1.0))
    p.spot(x + look * w, y - 0.08 * h, h * 0.90, h * 0.95, iris, 1, 0.004, k)
    p.spot(x + look * w, y - 0.08 * h, h * 0.46, h * 0.50, (0.02, 0.015, 0.015), 1, 0.004, k)
    p.stroke([q for q in top], h * 0.95, (0.25, 0.16, 0.15), 0.45, (0.05, 0.05), 0.020, k)
    p.spot(x + look * w - 0.24 * h, y - 0.42 * h, h * 0.17, h * 0.17, (1, 1, 1), 0.95)
    corner = e(1.16 * out, -0.22 if out > 0 else -0.14)
    line = [*top, corner] if out > 0 else [corner, *top]
    p.stroke(line, h * 0.34 * lash, lid, 0.97, (0.25, 0.12) if out > 0 else (0.12, 0.25))
    p.stroke([e(-0.8, 0.45), e(0, 0.84), e(0.8, 0.45)], h * 0.08, lid, 0.45)
    if crease:
        p.stroke([e(-0.9, -0.45), e(-0.35, -1.22), e(0.35, -1.36), e(1.02, -0.70)], h * 0.10, lid, 0.50)


def face(p, skin, shade, lips, brow, iris=(0.16, 0.08, 0.05), rose=None, jaw=0.0, thin=1.0, lash=1.0, open_=1.0, slant=0.10, old=0.0, smile=0.3, eyes=1.0, look=-0.12, man=False, ear=True, brow_up=0.0, arch=1.0):
    """The whole face. jaw: how square; rose: the colour of the cheeks."""
    dark = tuple(a * b for a, b in zip(skin, shade))
    deep = tuple(a * b * b for a, b in zip(skin, shade))
    lite = tuple(min(1, 0.35 + 0.68 * a) for a in skin)
    if ear:
        p.shape([(0.53, -0.13), (0.62, -0.19), (0.69, -0.10), (0.66, 0.12), (0.60, 0.28), (0.54, 0.24)], skin)
        p.stroke([(0.58, -0.10), (0.645, -0.06), (0.62, 0.10), (0.585, 0.17)], 0.030, deep, 0.55, soft=0.008)
    q = 0.10 * jaw
    edge = [
        *((0.0, -0.80), (-0.34, -0.72), (-0.52, -0.42), (-0.525, -0.14), (-0.505, -0.02), (-0.535, 0.14), (-0.50 - q * 0.4, 0.34), (-0.42 - q, 0.54), (-0.28 - q, 0.74)),
        *((-0.10, 0.835), (0.06 + q * 0.6, 0.82), (0.24 + q, 0.70), (0.44 + q, 0.48), (0.555 + q * 0.3, 0.22), (0.575, -0.10), (0.56, -0.44), (0.34, -0.74)),
    ]
    p.shape(edge, skin)
    k = p.mask(lambda c: c.fill(smooth(edge, 8, True), 1.0))
    soft = lambda *a, **b: p.shape(*a, within=k, **b)
    # light from the upper left: the side turned away, temples, under cheekbone and lip
    soft([(0.60, -0.60), (0.42, -0.30), (0.40, 0.06), (0.34, 0.34), (0.16, 0.66), (-0.10, 0.84), (0.30, 0.92), (0.70, 0.50)], dark, a=0.62, soft=0.085)
    soft([(-0.56, 0.08), (-0.47, 0.30), (-0.34, 0.60), (-0.20, 0.78), (-0.50, 0.80)], dark, a=0.45, soft=0.055)
    p.spot(-0.12, -0.46, 0.30, 0.17, lite, 0.55, 0.10, k)
    p.spot(-0.36, 0.17, 0.11, 0.09, lite, 0.45, 0.06, k)
    if rose is not None:
        p.spot(-0.35, 0.24, 0.135, 0.12, rose, 0.60, 0.075, k)
        p.spot(0.27, 0.24, 0.175, 0.135, rose, 0.60, 0.085, k)
    m = -0.125  # the middle line of a head that is turned a little
    for x, w in ((-0.345, 0.13), (0.165, 0.17)):
        p.spot(x, -0.045, w * 1.15, 0.095, dark, 0.50 + 0.2 * old, 0.045, k)
    # nose
    p.stroke([(m + 0.015, -0.20), (m + 0.035, 0.02), (m + 0.05, 0.20)], 0.055, dark, 0.50, (0.4, 0.2), 0.022, k)
    p.stroke([(m - 0.045, -0.10), (m - 0.05, 0.10), (m - 0.065, 0.25)], 0.060, lite, 0.75, (0.4, 0.3), 0.018, k)
    p.spot(m - 0.060, 0.265, 0.050, 0.042, lite, 0.70, 0.020, k)
    p.spot(m + 0.01, 0.345, 0.125, 0.032, deep, 0.50, 0.020, k)
    for x, w in ((m - 0.075, 0.024), (m + 0.060, 0.030)):
        p.spot(x, 0.325, w, 0.014, (0.25, 0.10, 0.09), 0.70, 0.006, k)
    p.stroke([(m + 0.085, 0.235), (m + 0.122, 0.285), (m + 0.095, 0.335)], 0.020, deep, 0.60, soft=0.006, within=k)
    p.stroke([(m - 0.105, 0.255), (m - 0.125, 0.295), (m - 0.100, 0.33)], 0.014, deep, 0.45, soft=0.005, within=k)
    if old:
        for s, x in ((-1, m - 0.16), (1, m + 0.17)):
            p.stroke([(x, 0.28), (x + s * 0.085, 0.42), (x + s * 0.075, 0.54)], 0.020, deep, 0.55 * old, soft=0.010, within=k)
        for x in (-0.35, 0.17):
            p.stroke([(x - 0.10, 0.085), (x, 0.120), (x + 0.11, 0.085)], 0.014, deep, 0.45 * old, soft=0.007, within=k)
    # eyes and brows
    ink = tuple(0.6 * b for b in brow)
    eye(p, -0.345, 0.0, 0.108 * eyes, 0.052 * open_ * eyes, look, ink, iris, slant=slant, lash=lash, far=True)
    eye(p, 0.165, 0.0, 0.142 * eyes, 0.056 * open_ * eyes, look, ink, iris, slant=slant, lash=lash)
    b = -0.165 - brow_up
    w = 0.034 * thin
    p.stroke([(-0.205, b + 0.045), (-0.32, b + 0.045 - 0.085 * arch), (-0.42, b + 0.030 - 0.065 * arch), (-0.495, b + 0.030)], w, brow, 0.88, (0.35, 0.7), 0.004, k)
    p.stroke([(0.000, b + 0.045), (0.13, b + 0.045 - 0.090 * arch), (0.27, b + 0.030 - 0.085 * arch), (0.395, b + 0.030)], w * 1.1, brow, 0.88, (0.30, 0.7), 0.004)
    # mouth
    y, wd = 0.505, (0.155 if not man else 0.165)
    u = m + 0.005
    c0, c1 = (u - wd * 0.86, y - 0.020 * smile), (u + wd * 1.08, y - 0.024 * smile)
    mid = [c0, (u - wd * 0.40, y + 0.004), (u, y + 0.014), (u + wd * 0.5, y + 0.002), c1]
    lo = 0.070 if not man else 0.052
    p.shape([c0, (u - wd * 0.34, y - 0.048), (u - 0.008, y - 0.032), (u + wd * 0.30, y - 0.050), c1, (u + wd * 0.45, y + 0.012), (u, y + 0.020), (u - wd * 0.4, y + 0.012)], tuple(0.86 * a for a in lips), 0.96, 0.003)
    p.shape([c0, (u - wd * 0.40, y + 0.004), (u, y + 0.012), (u + wd * 0.5, y + 0.002), c1, (u + wd * 0.46, y + lo * 0.78), (u, y + lo), (u - wd * 0.42, y + lo * 0.78)], lips, 0.96, 0.003)
    p.spot(u - 0.03, y + lo * 0.55, wd * 0.30, lo * 0.16, lite, 0.45, 0.010)
    p.stroke(mid, 0.016, tuple(0.35 * a for a in lips), 0.85, (0.12, 0.12))
    for q in (c0, c1):
        p.spot(q[0], q[1], 0.016, 0.012, deep, 0.55, 0.010)
    p.spot(u + 0.01, y + lo + 0.040, wd * 0.55, 0.018, deep, 0.42, 0.018, k)
    p.spot(m - 0.02, 0.715, 0.11, 0.06, lite, 0.40, 0.04, k)
    return k


def engrave(rgba, ink, pale, pitch=6.0, cross=0.62):
    """One colour: lines that bend with the form and swell in the shadow, crossed where it is dark."""
    t, a = rgba[..., :3].mean(2), rgba[..., 3]
    t = np.clip(t, 0, 1)
    h, w = t.shape
    y, x = np.mgrid[0:h, 0:w]
    form = nd.gaussian_filter(t, 7) * pitch * 3.2
    saw = lambda v: np.abs((v / pitch) % 1 - 0.5) * 2
    tone = 1 - t
    k = np.clip((tone * 1.12 - 0.06 - saw(y * 0.94 + x * 0.34 + form)) * pitch * 0.55 + 0.5, 0, 1)
    k2 = np.clip(((tone - cross) * 2.4 - saw(y * 0.80 - x * 0.60 + form)) * pitch * 0.55 + 0.5, 0, 1)
    k = np.maximum(k, k2 * (tone > cross))
    fine = np.clip((nd.gaussian_filter(t, 2.5) - t) * 7 - 0.25, 0, 1)  # small dark things are drawn, not ruled
    k = np.maximum(k, np.maximum(fine, np.clip((tone - 0.86) * 8, 0, 1)))
    return np.dstack([mixc(np.ones((h, w, 3), np.float32) * np.array(pale, np.float32), ink, k), a])


def founder(w=760, h=900):
    """The founder of the republic, in grey: high forehead, hair brushed back, moustache, the collar that bears his name."""
    p = Sheet(w, h, w * 0.50, h * 0.40, w * 0.335)
    coat, dk = (0.60, 0.60, 0.60), (0.30, 0.30, 0.30)
    p.shape([(-0.30, 0.55), (0.42, 0.50), (0.46, 1.05), (-0.34, 1.05)], (0.66, 0.66, 0.66), flat=True)
    p.spot(0.12, 0.86, 0.34, 0.10, (0.30, 0.30, 0.30), 0.75, 0.05)
    body = [(-0.42, 1.02), (-0.95, 1.22), (-1.34, 1.50), (-1.55, 2.4), (1.65, 2.4), (1.48, 1.46), (1.04, 1.20), (0.50, 0.98)]
    k = p.shape(body, coat, flat=True)
    p.shape([(0.55, 1.0), (1.2, 1.3), (1.7, 2.5), (0.6, 2.5), (0.72, 1.6)], dk, 0.65, 0.10, k)
    p.shape([(-1.7, 1.5), (-1.25, 1.55), (-1.1, 2.5), (-1.8, 2.5)], dk, 0.6, 0.08, k)
    p.shape([(-0.40, 0.93), (-0.05, 1.06), (0.48, 0.90), (0.53, 1.06), (0.02, 1.26), (-0.45, 1.10)], (0.70, 0.70, 0.70))
    for q in ([(-0.40, 0.93), (-0.05, 1.06), (0.48, 0.90)], [(-0.45, 1.10), (0.00, 1.26), (0.53, 1.06)]):
        p.stroke(q, 0.022, (0.06, 0.06, 0.06), 0.9, (0.02, 0.02))
    p.shape([(-0.45, 1.10), (0.0, 1.26), (-0.10, 1.52), (-0.52, 1.30)], (0.68, 0.68, 0.68))
    p.shape([(0.53, 1.06), (0.0, 1.26), (0.16, 1.52), (0.62, 1.28)], (0.56, 0.56, 0.56))
    for q in ([(-0.45, 1.10), (-0.52, 1.30), (-0.10, 1.52), (0.0, 1.26)], [(0.53, 1.06), (0.62, 1.28), (0.16, 1.52), (0.0, 1.26)], [(0.01, 1.26), (0.02, 1.8), (0.03, 2.4)]):
        p.stroke(q, 0.018, (0.08, 0.08, 0.08), 0.85, (0.02, 0.02))
    for y in (1.60, 2.02):
        p.spot(0.02, y, 0.040, 0.040, (0.10, 0.10, 0.10))
    hair = (0.13, 0.13, 0.13)
    p.shape([(0.06, -0.98), (-0.36, -0.90), (-0.55, -0.62), (-0.535, -0.40), (0.0, -0.5), (0.50, -0.40), (0.62, 0.02), (0.68, -0.30), (0.60, -0.72), (0.36, -0.93)], hair)
    face(p, (0.90, 0.90, 0.90), (0.66, 0.66, 0.66), (0.68, 0.68, 0.68), (0.12, 0.12, 0.12), iris=(0.08, 0.08, 0.08), jaw=0.55, thin=1.55, lash=0.85, open_=0.95, slant=0.02, old=0.8, smile=0.0, man=True, arch=0.55)
    top = [(-0.535, -0.40), (-0.50, -0.60), (-0.34, -0.66), (-0.10, -0.715), (0.16, -0.70), (0.36, -0.60), (0.48, -0.42), (0.565, -0.16), (0.62, 0.02), (0.68, -0.34), (0.58, -0.76), (0.32, -0.98), (-0.04, -1.02), (-0.38, -0.92), (-0.56, -0.68)]
    k = p.shape(top, hair)
    g = np.random.default_rng(4)
    for i in range(60):  # brushed back
        x = g.uniform(-0.50, 0.50)
        y = -0.70 + 0.30 * x * x
        p.stroke([(x, y), (x * 1.05 + 0.05, y - 0.13), (x * 1.02 + 0.13, y - 0.27)], 0.010, (0.42, 0.42, 0.42), 0.35, within=k)
    m = -0.12
    p.shape([(m - 0.005, 0.378), (m - 0.09, 0.390), (m - 0.172, 0.440), (m - 0.160, 0.464), (m - 0.08, 0.452), (m, 0.440), (m + 0.09, 0.452), (m + 0.185, 0.466), (m + 0.205, 0.440), (m + 0.11, 0.390)], (0.05, 0.05, 0.05), 1.0, 0.003)
    p.stroke([(m, 0.385), (m, 0.44)], 0.014, (0.62, 0.62, 0.62), 0.6)
    return p.rgba()


def waves_of_hair(p, k, lines, col, w=0.030, a=0.5):
    """Light that runs along combed hair."""
    for q in lines:
        p.stroke(q, w, col, a, (0.4, 0.4), 0.010, k)


def beauty(w, h, ground=None):
    """The girl on every calendar of the thirties: waved hair, a silk gown, white fox, an armful of peonies."""
    s = w * 0.232
    p = Sheet(w, h, w * 0.485, h * 0.250, s, -0.07)
    skin, shade, hair = (0.985, 0.870, 0.790), (0.90, 0.74, 0.70), (0.125, 0.080, 0.075)
    dress, deep = (0.20, 0.50, 0.52), (0.08, 0.26, 0.33)
    # hair behind the neck
    p.shape([(-0.60, -0.20), (-0.64, 0.32), (-0.40, 0.62), (0.30, 0.70), (0.72, 0.52), (0.80, 0.0), (0.66, -0.6), (-0.40, -0.7)], hair)
    p.shape([(-0.20, 0.50), (0.30, 0.45), (0.30, 1.05), (0.42, 1.32), (-0.36, 1.32), (-0.21, 1.02)], skin, flat=True)
    p.shape([(0.30, 0.5), (-0.20, 0.86), (0.02, 1.10), (0.33, 1.20)], tuple(a * b for a, b in zip(skin, shade)), 0.8, 0.05)
    arm = lambda q: p.shape(q, skin, flat=True)
    arm([(-1.02, 1.50), (-1.26, 1.9), (-1.36, 2.6), (-1.20, 3.3), (-0.60, 3.7), (-0.55, 3.45), (-0.94, 3.0), (-0.98, 2.4), (-0.80, 1.8)])
    arm([(1.06, 1.50), (1.30, 1.9), (1.40, 2.6), (1.24, 3.3), (0.60, 3.7), (0.56, 3.45), (0.96, 3.0), (1.00, 2.4), (0.82, 1.8)])
    for q in ([(-0.86, 1.9), (-0.96, 2.5), (-0.88, 3.1)], [(1.26, 1.9), (1.33, 2.6), (1.16, 3.3)]):
        p.stroke(q, 0.20, tuple(a * b for a, b in zip(skin, shade)), 0.7, (0.1, 0.1), 0.05, flat=True)
    gown = [
        *((-0.34, 1.16), (-0.62, 1.30), (-0.98, 1.42), (-1.12, 1.62), (-0.98, 1.86), (-0.80, 2.16), (-0.76, 2.50), (-0.62, 3.05), (-0.72, 3.7), (-0.98, 4.6), (-1.02, 6.2)),
        *((1.06, 6.2), (1.02, 4.6), (0.78, 3.7), (0.66, 3.05), (0.82, 2.50), (0.84, 2.16), (1.02, 1.86), (1.16, 1.62), (1.02, 1.42), (0.66, 1.30), (0.38, 1.16), (0, 1.22)),
    ]
    k = p.shape(gown, dress, flat=True)
    g = np.random.default_rng(3)
    c = Canvas(p.w, p.h, 0.0)  # blossoms printed on the silk
    with c.at(p.x, p.y, 0, p.s):
        for j in range(13):
            for i in range(-3, 4):
                x, y = (i + 0.5 * (j % 2)) * 0.42, 1.35 + j * 0.36
                for q in range(5):
                    t = q * 1.2566 + i + j
                    c.disc(x + 0.050 * math.cos(t), y + 0.050 * math.sin(t), 0.042, 1.0)
    p.lay(c.grey() * k * 0.92, (0.97, 0.86, 0.80))
    c = Canvas(p.w, p.h, 0.0)
    with c.at(p.x, p.y, 0, p.s):
        for j in range(13):
            for i in range(-3, 4):
                c.disc((i + 0.5 * (j % 2)) * 0.42, 1.35 + j * 0.36, 0.024, 1.0)
    p.lay(c.grey() * k, (0.90, 0.42, 0.36))
    for q, a in (
        ([(0.55, 1.3), (1.3, 1.5), (1.1, 3.0), (1.3, 6.4), (0.62, 6.4), (0.50, 3.2), (0.62, 2.2)], 0.62),
        ([(-0.9, 2.2), (-0.55, 2.5), (-0.45, 3.2), (-0.66, 4.0), (-1.2, 4.0)], 0.45),
        ([(-0.55, 2.52), (0.0, 2.66), (0.62, 2.50), (0.55, 2.84), (-0.48, 2.86)], 0.40),
    ):
        p.shape(q, deep, a, 0.10, k, flat=True)
    for x, y in ((-0.38, 2.06), (0.34, 2.06)):
        p.spot(x, y, 0.26, 0.24, (0.70, 0.88, 0.86), 0.42, 0.11, k)
    col = [(-0.29, 0.98), (0.02, 1.10), (0.36, 0.94), (0.42, 1.20), (0.02, 1.36), (-0.36, 1.20)]
    p.shape(col, dress)
    trim = (0.96, 0.86, 0.66)
    for q in ([(-0.29, 0.98), (0.02, 1.10), (0.36, 0.94)], [(-0.36, 1.20), (0.02, 1.36), (0.42, 1.20)], [(0.02, 1.34), (0.28, 1.52), (0.66, 1.66), (0.98, 1.92)]):
        p.stroke(q, 0.040, trim, 1, (0.01, 0.01))
    for x, y in ((0.03, 1.17), (0.30, 1.52), (0.62, 1.64)):
        p.spot(x, y, 0.035, 0.035, trim)
    face(p, skin, shade, (0.86, 0.13, 0.17), (0.20, 0.11, 0.09), (0.20, 0.10, 0.06), rose=(0.96, 0.52, 0.48), thin=0.62, lash=1.10, open_=0.95, slant=0.14, smile=1.0, look=-0.20, eyes=0.98, brow_up=0.012)
    # finger waves, parted at the side
    top = [
        *((-0.16, -0.60), (-0.34, -0.50), (-0.47, -0.34), (-0.545, -0.14), (-0.50, 0.02), (-0.56, 0.18), (-0.50, 0.34), (-0.60, 0.44), (-0.72, 0.30), (-0.68, 0.08)),
        *((-0.74, -0.12), (-0.68, -0.42), (-0.60, -0.72), (-0.34, -0.98), (0.02, -1.06), (0.40, -0.98), (0.66, -0.74), (0.80, -0.36), (0.78, 0.02), (0.84, 0.22)),
        *((0.76, 0.46), (0.60, 0.60), (0.50, 0.44), (0.58, 0.26), (0.50, 0.06), (0.54, -0.14), (0.42, -0.32), (0.26, -0.46), (0.02, -0.58)),
    ]
    k = p.shape(top, hair)
    lit = (0.62, 0.42, 0.34)
    for i in range(7):
        t = i / 6
        waves_of_hair(p, k, [[(-0.10 + 0.10 * t, -0.62 - 0.36 * t), (0.16 + 0.12 * t, -0.66 - 0.26 * t), (0.40 + 0.14 * t, -0.46 - 0.16 * t), (0.52 + 0.16 * t, -0.20 - 0.08 * t), (0.54 + 0.18 * t, 0.05), (0.60 + 0.14 * t, 0.25), (0.56 + 0.16 * t, 0.45)]], lit, 0.022, 0.40)
        waves_of_hair(p, k, [[(-0.20 - 0.04 * t, -0.62 - 0.34 * t), (-0.40 - 0.10 * t, -0.46 - 0.18 * t), (-0.54 - 0.10 * t, -0.18), (-0.53 - 0.12 * t, 0.06), (-0.58 - 0.08 * t, 0.22), (-0.55 - 0.10 * t, 0.38)]], lit, 0.020, 0.40)
    for q, r in (((0.30, -0.66), 0.16), ((0.62, -0.18), 0.14), ((-0.56, -0.36), 0.10), ((0.68, 0.28), 0.11)):
        p.spot(*q, r, r * 0.5, (0.80, 0.60, 0.50), 0.30, 0.05, k, -0.5)
    for x, y in ((-0.555, 0.52), (0.565, 0.68)):
        p.spot(x, y, 0.040, 0.062, (0.20, 0.62, 0.42))
        p.spot(x - 0.012, y - 0.02, 0.012, 0.020, (0.85, 1.0, 0.9), 0.9)
    p.shape([(0.46, -0.70), (0.58, -0.84), (0.70, -0.78), (0.74, -0.64), (0.62, -0.54), (0.50, -0.58)], (0.97, 0.62, 0.62), 1, 0.004)
    p.shape([(0.52, -0.68), (0.60, -0.76), (0.67, -0.70), (0.62, -0.61)], (0.99, 0.88, 0.84), 1, 0.010)
    # white fox over both elbows
    fur = p.mask(lambda c: (c.brush([(-1.02, 1.44), (-1.34, 1.80), (-1.44, 2.5), (-1.30, 3.1), (-0.8, 3.60), (0.0, 3.80), (0.8, 3.60), (1.34, 3.1), (1.48, 2.5), (1.38, 1.80), (1.06, 1.44)], 0.46, 1.0, 1, (0.06, 0.06))), flat=True)
    edge = nd.gaussian_filter(fur, 0.03 * s) + 0.45 * (fbm(p.h, p.w, 12, 3, 0.7, 5) - 0.5)
    f = np.clip((edge - 0.45) * 6, 0, 1)
    p.lay(np.clip((nd.gaussian_filter(np.roll(f, int(0.07 * s), 0), 0.05 * s)) * 0.5, 0, 1) * p.a, (0.10, 0.14, 0.18))
    tone = 0.80 + 0.26 * nd.gaussian_filter(fbm(p.h, p.w, 16, 4, 0.7, 8), 0.8)
    p.t = p.t * (1 - f[..., None]) + f[..., None] * np.stack([tone, tone * 0.975, tone * 0.93], 2)
    p.a = np.maximum(p.a, f)
    c = Canvas(p.w, p.h, 0.0)
    d = Canvas(p.w, p.h, 0.0)
    ys, xs = np.nonzero(f > 0.5)
    for n, i in enumerate(g.integers(0, len(xs), 5200)):  # hair by hair
        a = math.atan2(ys[i] - p.y - 2.4 * s, xs[i] - p.x) + g.normal(0, 0.7)
        (c if n % 3 else d).line([(xs[i], ys[i]), (xs[i] + 0.11 * s * math.cos(a), ys[i] + 0.11 * s * math.sin(a))], 1.3, 1.0, 0.8)
    p.lay(d.grey() * 0.55, (0.60, 0.57, 0.54))
    p.lay(c.grey() * 0.85, (0.99, 0.98, 0.95))
    return p.rgba()


def concubine(w, h):
    """The drunken beauty of the opera: rose round her eyes, brows that fly, hair laid in crescents; she glances over her sleeve."""
    s = w * 0.40
    p = Sheet(w, h, w * 0.50, h * 0.47, s, 0.05)
    skin, hair = (0.990, 0.925, 0.885), (0.060, 0.045, 0.055)
    p.shape([(-0.20, 0.55), (0.30, 0.5), (0.28, 1.2), (-0.20, 1.2)], tuple(0.93 * a for a in skin), flat=True)
    p.shape([(-0.62, -0.6), (-0.60, 0.4), (-0.30, 0.74), (0.40, 0.74), (0.72, 0.4), (0.74, -0.6)], hair)
    face(p, skin, (0.94, 0.80, 0.80), (0.84, 0.06, 0.11), (0.05, 0.03, 0.04), (0.07, 0.04, 0.04), thin=1.05, lash=1.9, open_=0.90, slant=0.40, smile=0.9, look=-0.34, eyes=1.04, ear=False, arch=0.9, brow_up=0.035)
    k = p.mask(lambda c: c.fill(smooth([(-0.10, -0.30), (-0.52, -0.30), (-0.53, 0.2), (-0.30, 0.36), (-0.16, 0.10), (0.02, 0.10), (0.24, 0.42), (0.56, 0.24), (0.58, -0.30)], 8, True), 1.0), 0.03)
    rose = (0.95, 0.36, 0.42)
    e = p.mask(lambda c: (c.fill(smooth([(-0.48, -0.03), (-0.34, -0.05), (-0.23, 0.02), (-0.34, 0.05)], 6, True), 1.0), c.fill(smooth([(0.02, 0.02), (0.16, -0.05), (0.32, -0.04), (0.17, 0.06)], 6, True), 1.0)), 0.012)
    free = k * (1 - np.clip(e * 1.5, 0, 1))
    p.spot(-0.36, -0.07, 0.17, 0.10, rose, 0.80, 0.045, free, 0.25)
    p.spot(0.20, -0.07, 0.22, 0.11, rose, 0.80, 0.050, free, -0.25)
    p.spot(-0.40, 0.14, 0.13, 0.14, rose, 0.50, 0.065, free)
    p.spot(0.30, 0.14, 0.17, 0.16, rose, 0.50, 0.070, free)
    p.stroke([(-0.44, -0.035), (-0.52, -0.10), (-0.55, -0.17)], 0.026, hair, 0.95, (0.05, 0.8))  # the line of the eye flies up to the hair
    p.stroke([(0.29, -0.045), (0.42, -0.11), (0.50, -0.20)], 0.030, hair, 0.95, (0.05, 0.8))
    p.stroke([(-0.21, -0.165), (-0.32, -0.235), (-0.44, -0.255), (-0.54, -0.30)], 0.046, hair, 0.97, (0.5, 0.5))
    p.stroke([(0.00, -0.165), (0.14, -0.250), (0.32, -0.275), (0.48, -0.33)], 0.050, hair, 0.97, (0.5, 0.5))
    for x, r in ((-0.44, 0.13), (-0.26, 0.125), (-0.06, 0.12), (0.16, 0.13), (0.38, 0.14)):  # small crescents over the brow
        p.spot(x, -0.53 - 0.10 * math.cos(x * 2.4), r, 0.17, hair)
        p.stroke([(x - r * 0.6, -0.50), (x, -0.435), (x + r * 0.6, -0.50)], 0.012, (0.45, 0.42, 0.5), 0.6, soft=0.004)
    for q in (
        [(-0.66, -0.62), (-0.50, -0.50), (-0.505, -0.10), (-0.50, 0.18), (-0.42, 0.44), (-0.30, 0.62), (-0.42, 0.70), (-0.62, 0.50), (-0.70, 0.0)],
        [(0.78, -0.62), (0.52, -0.52), (0.535, -0.14), (0.50, 0.16), (0.42, 0.42), (0.26, 0.62), (0.42, 0.74), (0.68, 0.52), (0.80, 0.0)],
    ):
        k = p.shape(q, hair)
        x = np.mean([a for a, _ in q])
        p.stroke([(x - 0.02, -0.4), (x, 0.0), (x * 0.94, 0.35), (x * 0.80, 0.58)], 0.035, (0.40, 0.38, 0.48), 0.55, soft=0.010, within=k)
    return p.rgba()


def fair_head(w, h, tilt=-0.20):
    """A painter's lady: ivory face without a shadow, eyes cast down, hair like a cloud with a few pins."""
    s = w * 0.27
    p = Sheet(w, h, w * 0.50, h * 0.56, s, tilt)
    hair, ln = (0.11, 0.10, 0.11), (0.30, 0.20, 0.18)
    p.shape([(-0.62, -0.3), (-0.64, 0.25), (-0.40, 0.50), (0.40, 0.60), (0.74, 0.36), (0.76, -0.4), (0.2, -0.9)], hair)
    face(p, (0.975, 0.900, 0.815), (0.97, 0.92, 0.89), (0.78, 0.17, 0.13), (0.22, 0.17, 0.16), (0.12, 0.08, 0.07), rose=(0.96, 0.68, 0.58), thin=0.70, lash=0.80, open_=0.55, slant=0.16, smile=0.5, look=-0.22, eyes=0.92, arch=0.8, ear=False)
    top = [
        *((-0.10, -0.60), (-0.34, -0.50), (-0.50, -0.28), (-0.54, 0.0), (-0.47, 0.24), (-0.56, 0.34), (-0.70, 0.14), (-0.72, -0.28), (-0.60, -0.68), (-0.34, -0.92)),
        *((0.0, -0.98), (0.40, -0.92), (0.72, -0.62), (0.84, -0.14), (0.76, 0.30), (0.60, 0.48), (0.48, 0.30), (0.545, 0.0), (0.50, -0.26), (0.34, -0.48), (0.10, -0.58)),
    ]
    bun = [(0.02, -0.88), (-0.16, -1.14), (-0.08, -1.50), (0.20, -1.66), (0.50, -1.56), (0.58, -1.28), (0.42, -1.00), (0.24, -0.88)]
    k = np.maximum(p.shape(bun, hair), p.shape(top, hair))
    for i in range(9):
        t = i / 8
        waves_of_hair(p, k, [[(-0.05, -0.62 - 0.30 * t), (0.30 + 0.08 * t, -0.54 - 0.32 * t), (0.54 + 0.20 * t, -0.22 - 0.12 * t), (0.58 + 0.20 * t, 0.20)], [(-0.12, -0.62 - 0.28 * t), (-0.40 - 0.08 * t, -0.44 - 0.22 * t), (-0.54 - 0.14 * t, 0.0)], [(0.05 + 0.3 * t, -0.92), (-0.06 + 0.4 * t, -1.2), (0.16 + 0.2 * t, -1.52)]], (0.45, 0.42, 0.42), 0.012, 0.45)
    for x, y, r in ((-0.10, -0.93, 0.10), (0.44, -0.92, 0.085)):
        for i in range(5):
            p.spot(x + r * 0.7 * math.cos(i * 1.257), y + r * 0.7 * math.sin(i * 1.257), r * 0.55, r * 0.55, (0.86, 0.36, 0.30))
        p.spot(x, y, r * 0.35, r * 0.35, (0.97, 0.86, 0.56))
    p.stroke([(0.50, -1.30), (0.74, -1.42), (0.92, -1.40)], 0.030, (0.80, 0.62, 0.28))
    for j in range(5):
        p.spot(0.90, -1.33 + j * 0.075, 0.024, 0.028, (0.93, 0.90, 0.80))
    for q in ([(-0.50, -0.28), (-0.54, 0.0), (-0.535, 0.16), (-0.46, 0.44), (-0.28, 0.73), (-0.08, 0.83), (0.10, 0.80), (0.34, 0.58), (0.50, 0.30)],):
        p.stroke(q, 0.020, ln, 0.85, (0.1, 0.1))
    return p.rgba()


def lady_under_willows(c, x, y, u, robe=(0.72, 0.80, 0.76), skirt=(0.95, 0.90, 0.82), scarf=(0.86, 0.46, 0.36), ink=(0.20, 0.17, 0.16)):
    """She stands with a round fan, her weight on one hip: thin washes, then long unbroken lines. x, y: her face; u: half of it, times 0.6."""
    P = lambda *q: [(x + a * u, y + b * u) for a, b in q]

    def wash(pts, col, a=0.9, k=10):
        c.fill(smooth(P(*pts), k, True), col, a)

    def line(*pts, w=0.056, a=0.92, taper=(0.15, 0.5)):
        c.brush(P(*pts), w * u, ink, a, taper, 12)

    train = [(0.86, 3.5), (1.22, 5.2), (1.52, 7.2), (2.2, 9.2), (3.4, 10.2), (1.8, 10.35), (0.2, 10.2), (-1.3, 10.3), (-1.75, 10.0), (-1.42, 8.2), (-1.16, 6.2), (-0.74, 3.5)]
    wash(train, skirt)
    for i in range(9):  # the folds of the skirt
        t = i / 8
        line((-0.62 + 1.36 * t, 3.7), (-1.02 + 2.1 * t, 6.2), (-1.30 + 2.75 * t, 8.4), (-1.45 + 4.1 * t**1.3, 10.05 - 0.15 * abs(t - 0.5)), w=0.038, a=0.55, taper=(0.4, 0.3))
    line((-0.84, 3.9), (-1.18, 6.2), (-1.44, 8.2), (-1.76, 10.0), (-1.30, 10.28))
    line((0.98, 3.9), (1.52, 7.2), (2.2, 9.2), (3.4, 10.2), (1.9, 10.32))
    wash([(-0.26, 0.95), (-0.62, 1.36), (-0.90, 1.75), (-0.98, 2.6), (-0.80, 3.7), (0.86, 3.7), (1.06, 2.6), (1.02, 1.80), (0.74, 1.36), (0.36, 0.95)], robe)
    wash([(-0.20, 0.6), (-0.17, 1.1), (0.04, 1.9), (0.28, 1.1), (0.28, 0.6)], (0.985, 0.925, 0.845), 1)
    wash([(-0.78, 3.35), (0.84, 3.35), (0.88, 3.78), (-0.80, 3.78)], scarf, 0.85)
    wash([(0.16, 3.7), (0.42, 5.4), (0.26, 7.4), (0.02, 7.4), (0.16, 5.4), (-0.04, 3.7)], scarf, 0.80)
    # sleeves: hers fall from the wrist to the knee
    wash([(0.82, 1.48), (1.36, 2.0), (1.58, 3.0), (1.36, 3.9), (1.78, 5.4), (1.42, 6.7), (0.86, 6.4), (0.70, 4.6), (0.22, 3.6), (0.60, 3.1), (0.92, 2.6)], robe)
    wash([(-0.72, 1.48), (-1.16, 2.0), (-1.40, 2.9), (-1.30, 3.4), (-1.62, 4.9), (-1.28, 6.0), (-0.76, 5.7), (-0.56, 4.0), (-0.66, 3.1), (-0.80, 2.5)], robe)
    # the fan, its stem in hidden fingers
    c.line(P((-1.00, 3.25), (-1.28, 2.05)), 0.09 * u, (0.42, 0.28, 0.16))
    c.disc(*P((-1.46, 1.30))[0], 0.80 * u, (0.97, 0.95, 0.88), 0.96)
    c.disc(*P((-1.46, 1.30))[0], 0.80 * u, ink, 0.9, 0.05 * u)
    c.brush(P((-1.95, 1.75), (-1.55, 1.30), (-1.12, 0.98)), 0.07 * u, (0.36, 0.28, 0.22))
    for a, b in ((-1.72, 1.32), (-1.46, 1.02), (-1.24, 1.26)):
        for i in range(5):
            c.disc(*P((a + 0.09 * math.cos(i * 1.257), b + 0.09 * math.sin(i * 1.257)))[0], 0.075 * u, (0.88, 0.40, 0.36), 0.85)
    wash([(-0.66, 2.95), (-0.98, 2.98), (-1.16, 3.14), (-1.10, 3.30), (-0.92, 3.36), (-0.66, 3.28)], (0.985, 0.925, 0.845), 1)
    # long lines
    line((-0.22, 0.92), (-0.66, 1.36), (-1.14, 1.95), (-1.42, 2.9), (-1.28, 3.42), (-1.62, 4.9), (-1.28, 6.0), (-0.78, 5.72))
    line((0.30, 0.92), (0.78, 1.36), (1.36, 1.98), (1.60, 3.0), (1.36, 3.9), (1.80, 5.4), (1.42, 6.7), (0.88, 6.42))
    line((-0.78, 5.72), (-0.56, 4.2), (-0.66, 3.3), (-1.05, 3.38))
    line((0.88, 6.42), (0.70, 4.7), (0.24, 3.6), (0.62, 3.05), (0.96, 2.5))
    line((-0.20, 1.02), (-0.08, 1.6), (0.06, 2.1), (0.44, 3.3))
    line((0.28, 1.02), (0.16, 1.6), (0.02, 2.1), (-0.40, 3.3))
    for q in (((-1.30, 2.2), (-1.06, 2.9), (-1.16, 3.2)), ((-1.36, 3.5), (-1.10, 4.4), (-1.14, 5.6)), ((-1.12, 3.5), (-0.86, 4.4), (-0.96, 5.5)), ((1.42, 2.2), (1.16, 2.9), (0.80, 3.3)), ((1.36, 4.0), (1.24, 5.2), (1.20, 6.3)), ((1.06, 3.9), (0.98, 5.2), (1.02, 6.2)), ((0.66, 1.5), (0.76, 2.2), (0.70, 2.9)), ((-0.58, 1.5), (-0.60, 2.3), (-0.52, 3.1))):
        line(*q, w=0.040, a=0.7)
    # a scarf that the air carries
    for q in ([(0.82, 1.50), (1.9, 2.6), (2.15, 4.4), (2.0, 6.2), (2.7, 7.8), (2.5, 9.0)], [(-0.72, 1.60), (-1.72, 3.0), (-2.0, 4.8), (-1.9, 6.6), (-2.5, 8.0), (-2.35, 9.1)]):
        r = smooth(P(*q), 14)
        n = np.gradient(r, axis=0)
        n = np.stack([-n[:, 1], n[:, 0]], 1) / np.linalg.norm(n, axis=1)[:, None]
        wide = (0.16 + 0.08 * np.sin(np.linspace(0, 9, len(r))))[:, None] * u
        c.fill(np.concatenate([r + n * wide, (r - n * wide)[::-1]]), scarf, 0.62)
        c.line(r + n * wide, 0.030 * u, ink, 0.8)
        c.line(r - n * wide, 0.030 * u, ink, 0.8)


def lute_player(c, x, y, u):
    """She sits with the pipa upright in her lap, one hand on its frets, one at the strings. x, y: her face; u: half of it, times 0.6."""
    from drawing import put

    P = lambda *q: [(x + a * u, y + b * u) for a, b in q]
    ink, flesh, robe, deep, white = (0.28, 0.12, 0.12), (0.985, 0.915, 0.840), (0.86, 0.27, 0.27), (0.62, 0.10, 0.16), (0.98, 0.95, 0.88)
    shape = lambda pts, col, k=10, w=0.045: c.fill(smooth(P(*pts), k, True), col, 1, ink, w * u)
    line = lambda *pts, w=0.050, col=ink, a=0.85: c.brush(P(*pts), w * u, col, a, (0.15, 0.4), 12)
    shape(
        [
            (-0.40, 0.95),
            (-1.00, 1.30),
            (-1.45, 1.85),
            (-1.70, 3.10),
            (-2.10, 4.6),
            (-2.6, 6.2),
            (2.8, 6.2),
            (2.2, 4.6),
            (1.75, 3.10),
            (1.45, 1.85),
            (1.05, 1.30),
            (0.46, 0.95),
        ],
        robe,
    )
    shape([(-0.24, 0.55), (-0.22, 1.02), (0.06, 1.85), (0.34, 1.02), (0.34, 0.55)], flesh, 8)
    for s in (-1, 1):
        q = [(0.05 + s * 0.30, 0.92), (0.05 + s * 0.20, 1.40), (0.05 - s * 0.10, 2.05)]
        c.brush(P(*q), 0.24 * u, white, 1, (0.02, 0.05))
        line(*q, w=0.04)
    # the pipa leans over her shoulder
    with c.at(x + 0.05 * u, y + 3.35 * u, 0.42, u):
        dark, wood_, bone = (0.30, 0.13, 0.07), (0.86, 0.64, 0.35), (0.99, 0.95, 0.84)
        pear = smooth(
            [
                (0, -2.35),
                (0.17, -2.0),
                (0.26, -1.45),
                (0.62, -0.70),
                (0.94, 0.10),
                (0.86, 0.74),
                (0.45, 1.06),
                (0, 1.12),
                (-0.45, 1.06),
                (-0.86, 0.74),
                (-0.94, 0.10),
                (-0.62, -0.70),
                (-0.26, -1.45),
                (-0.17, -2.0),
            ],
            10,
            True,
        )
        c.fill(pear, dark)
        c.fill(pear * (0.90, 0.93), wood_)
        c.line([(0, -2.2), (0, -3.50)], 0.30, dark)
        c.brush([(0, -3.40), (-0.04, -3.72), (-0.26, -3.88)], 0.40, dark, 1, (0.02, 0.1))
        for i in range(4):
            c.line([(-0.42, -2.72 - 0.20 * i), (0.42, -2.72 - 0.20 * i)] if i % 2 else [(-0.42, -2.72 - 0.20 * i), (0, -2.72 - 0.20 * i)], 0.085, bone)
        for i in range(9):
            c.line([(-0.12 - 0.012 * i, -2.05 + 0.22 * i), (0.12 + 0.012 * i, -2.05 + 0.22 * i)], 0.065, bone)
        c.line([(-0.32, 0.66), (0.32, 0.66)], 0.15, dark)
        for i in range(4):
            c.line([((i - 1.5) * 0.06, -3.3), ((i - 1.5) * 0.13, 0.66)], 0.022, bone, 0.95)
        for s in (-1, 1):
            c.brush([(s * 0.46, -0.20), (s * 0.58, 0.02), (s * 0.46, 0.24)], 0.07, dark)
    # sleeves and hands
    shape([(1.00, 1.32), (1.70, 1.85), (2.30, 2.70), (2.45, 3.70), (2.05, 4.10), (1.66, 3.30), (1.50, 2.72), (1.30, 2.45), (1.10, 2.0)], robe)
    shape([(1.22, 2.30), (1.50, 2.78), (1.78, 2.56), (1.58, 2.05)], white, 6)
    shape([(-1.00, 1.32), (-1.75, 1.95), (-2.25, 3.10), (-2.12, 4.15), (-1.45, 4.45), (-0.92, 4.10), (-1.10, 3.40), (-1.20, 2.70)], robe)
    shape([(-1.05, 3.42), (-0.88, 4.12), (-0.62, 4.02), (-0.74, 3.40)], white, 6)
    for i in range(4):  # fingers
        for q in (
            ((1.42, 2.32), (1.20 - 0.02 * i, 1.72 + 0.14 * i), (0.72 - 0.05 * i, 1.60 + 0.16 * i)),
            ((-0.75, 3.72), (-0.42 + 0.03 * i, 3.44 + 0.16 * i), (-0.08 + 0.02 * i, 3.52 + 0.17 * i)),
        ):
            c.brush(P(*q), 0.20 * u, ink, 1, (0.05, 0.5))
            c.brush(P(*q), 0.15 * u, flesh, 1, (0.05, 0.5))
    for q in (
        ((-1.30, 1.75), (-1.55, 2.7), (-1.45, 3.9)),
        ((-1.75, 2.2), (-1.95, 3.2), (-1.75, 4.2)),
        ((1.45, 1.95), (2.0, 2.8), (2.1, 3.7)),
        ((-0.9, 1.6), (-1.0, 2.2), (-0.8, 2.7)),
    ):
        line(*q, w=0.07, col=deep)
    for a, b in (
        (-1.55, 2.45),
        (-1.78, 3.45),
        (-1.30, 3.90),
        (-0.98, 2.05),
        (-0.45, 2.25),
        (1.95, 2.55),
        (2.12, 3.40),
        (1.30, 3.55),
        (1.45, 1.80),
        (0.98, 4.30),
        (0.0, 4.85),
        (-1.1, 4.95),
        (1.7, 4.9),
    ):
        for i in range(5):  # gold blossoms on the silk
            c.disc(*P((a + 0.085 * math.cos(i * 1.257), b + 0.085 * math.sin(i * 1.257)))[0], 0.058 * u, (0.97, 0.78, 0.42))
    put(c, fair_head(700, 775, -0.16), x, y - 0.56 * 775 * u / (700 * 0.27), u / 0.27)


def kitten(n=1200, ground=(0.88, 0.86, 0.78)):
    """A tabby in silk: colours first, then sixty thousand threads that lie as fur lies, then light in his eyes."""
    g = np.random.default_rng(7)
    s = n * 0.205
    X, Y = n * 0.50, n * 0.435
    p = Sheet(n, n, X, Y, s)
    fur, dark, warm, white = (0.66, 0.54, 0.42), (0.20, 0.155, 0.13), (0.80, 0.62, 0.44), (0.975, 0.955, 0.92)
    body = [(-0.85, 0.60), (-1.20, 1.30), (-1.42, 2.10), (-1.46, 3.2), (1.46, 3.2), (1.42, 2.10), (1.20, 1.30), (0.85, 0.60)]
    b_ = p.shape(body, fur, 1, 0.03)
    for i in range(7):  # bands on the flanks
        y = 1.25 + 0.26 * i
        for k in (-1, 1):
            p.stroke([(k * 1.5, y + 0.12), (k * 1.1, y), (k * 0.62, y + 0.14)], 0.13, dark, 0.80, (0.05, 0.8), 0.03, b_)
    p.shape([(-0.50, 0.72), (-0.62, 1.5), (-0.44, 2.3), (0.0, 2.75), (0.44, 2.3), (0.62, 1.5), (0.50, 0.72)], white, 1, 0.09)
    for k in (-1, 1):
        p.shape([(k * 0.30, -0.72), (k * 0.62, -1.52), (k * 0.74, -1.58), (k * 0.98, -0.98), (k * 1.04, -0.20), (k * 0.5, -0.3)], fur, 1, 0.012)
        p.shape([(k * 0.48, -0.78), (k * 0.66, -1.34), (k * 0.72, -1.38), (k * 0.88, -0.94), (k * 0.88, -0.54)], (0.90, 0.68, 0.60), 0.95, 0.035)
    head = [(0.0, -0.99), (-0.52, -0.86), (-0.92, -0.46), (-1.06, 0.06), (-1.02, 0.42), (-0.72, 0.74), (-0.34, 0.90), (0.0, 0.94), (0.34, 0.90), (0.72, 0.74), (1.02, 0.42), (1.06, 0.06), (0.92, -0.46), (0.52, -0.84)]
    k_ = p.shape(head, fur, 1, 0.02)
    p.shape([(-0.9, 0.2), (-0.4, 0.5), (0.4, 0.5), (0.9, 0.2), (0.7, 0.95), (-0.7, 0.95)], warm, 0.45, 0.10, k_)
    for x, w in ((-0.32, 0.075), (-0.11, 0.085), (0.11, 0.085), (0.32, 0.075)):  # the M on his brow
        p.stroke([(x * 0.9, -0.30), (x * 1.15, -0.52), (x * 1.5, -0.92)], w, dark, 0.90, (0.25, 0.1), 0.018, k_)
    for m in (-1, 1):
        p.stroke([(m * 0.12, -0.36), (m * 0.22, -0.46), (m * 0.33, -0.34)], 0.060, dark, 0.8, (0.2, 0.2), 0.015, k_)
        for i in range(3):
            p.stroke([(m * 0.60, 0.02 + 0.15 * i), (m * 0.86, 0.03 + 0.19 * i), (m * 1.12, -0.02 + 0.24 * i)], 0.070, dark, 0.82, (0.3, 0.1), 0.018, k_)
        p.spot(m * 0.41, -0.02, 0.30, 0.255, white, 0.65, 0.05, k_)
        p.spot(m * 0.195, 0.455, 0.285, 0.215, white, 1, 0.045, k_)
    p.shape([(-0.10, -0.22), (0.10, -0.22), (0.15, 0.20), (-0.15, 0.20)], warm, 0.85, 0.05, k_)
    p.spot(0, 0.74, 0.32, 0.20, white, 1, 0.05, k_)
    p.spot(0, 0.99, 0.62, 0.10, (0.50, 0.42, 0.36), 0.50, 0.07, None)
    tone, cover = p.t, p.a
    c = Canvas(n, n, ground)
    ys, xs = np.nonzero(cover > 0.35)
    pick = g.integers(0, len(xs), 64000)
    u, v = (xs[pick] - X) / s, (ys[pick] - Y) / s
    on_face = (np.hypot(u / 1.08, v / 0.98) < 1.0) & (v < 0.95)
    ears = (v < -0.62) & (np.abs(u) > 0.28) & ~on_face
    a = np.where(on_face, np.arctan2(v - 0.10 + np.where(v < -0.1, -0.25, 0.10), u), np.where(ears, np.arctan2(-1.0, np.sign(u) * 0.35), math.pi / 2 + 0.35 * np.clip(u, -1.5, 1.5) * -1))
    a = a + g.normal(0, 0.17, len(a))
    far = np.where(on_face, np.hypot(u, v), 3 + v)
    L = np.where(on_face, 9 + 17 * np.hypot(u, v), np.where(ears, 20, 40)) * n / 1200 * g.uniform(0.7, 1.25, len(a))
    light = np.clip(1.02 - 0.16 * u - 0.07 * v, 0.72, 1.15)
    for i in range(0, len(pick), 2):  # the ground is covered first
        c.disc(xs[pick[i]], ys[pick[i]], 5 * n / 1200, tuple(np.clip(tone[ys[pick[i]], xs[pick[i]]] * light[i] * 0.9, 0, 1)))
    for i in np.argsort(-far):
        x, y = xs[pick[i]], ys[pick[i]]
        col = np.clip(tone[y, x] * light[i] * g.uniform(0.86, 1.14), 0, 1)
        c.line([(x, y), (x + L[i] * math.cos(a[i]), y + L[i] * math.sin(a[i]))], 1.7 * n / 1200, tuple(col), 0.86)
    e = Sheet(n, n, X, Y, s, ground=ground)
    e.t = c.array().astype(np.float32)
    for m in (-1, 1):  # eyes like wet amber
        q = [(m * 0.175, 0.085), (m * 0.27, -0.075), (m * 0.42, -0.150), (m * 0.575, -0.085), (m * 0.645, -0.035), (m * 0.57, 0.095), (m * 0.42, 0.150), (m * 0.27, 0.125)]
        q = [(x, y * 1.22) for x, y in q]
        big = [((x - m * 0.41) * 1.14 + m * 0.41, y * 1.18) for x, y in q]
        e.shape(big, (0.10, 0.07, 0.06), 1, 0.008)
        k = e.shape(q, (0.62, 0.66, 0.26))
        e.spot(m * 0.41, 0.09, 0.19, 0.11, (0.93, 0.86, 0.42), 0.90, 0.035, k)
        e.spot(m * 0.41, -0.12, 0.25, 0.07, (0.12, 0.14, 0.06), 0.75, 0.030, k)
        e.spot(m * 0.405, 0.0, 0.098, 0.150, (0.02, 0.02, 0.02), 1, 0.005, k)
        e.spot(m * 0.405 - 0.060, -0.055, 0.040, 0.040, (1, 1, 1), 1, 0.004)
        e.spot(m * 0.405 + 0.060, 0.065, 0.020, 0.020, (1, 1, 1), 0.7, 0.004)
    e.shape([(-0.105, 0.235), (0.0, 0.215), (0.105, 0.235), (0.055, 0.315), (0.0, 0.345), (-0.055, 0.315)], (0.88, 0.54, 0.50), 1, 0.004)
    e.spot(-0.02, 0.25, 0.045, 0.014, (1, 0.86, 0.82), 0.8, 0.008)
    for m in (-1, 1):
        e.stroke([(0, 0.335), (m * 0.01, 0.42), (m * 0.10, 0.475), (m * 0.20, 0.445)], 0.020, (0.30, 0.18, 0.15), 0.85, (0.05, 0.5))
        for j in range(5):
            e.stroke([(m * 0.22, 0.38 + 0.035 * j), (m * 0.80, 0.30 + 0.07 * j), (m * 1.40, 0.36 + 0.13 * j)], 0.010, (1, 1, 0.99), 0.95, (0.02, 0.8))
    return e.t


def ribbon(c, pts, width, front, back, ink, lw=3, turns=3.0, phase=0.0):
    """A long scarf in the air: it turns over as it flows and shows its other colour."""
    q = smooth(pts, 22)
    n = len(q)
    d = np.gradient(q, axis=0)
    nn = np.stack([-d[:, 1], d[:, 0]], 1) / (np.linalg.norm(d, axis=1)[:, None] + 1e-9)
    t = np.linspace(0, 1, n)
    v = np.cos(t * math.pi * turns + phase)
    end = np.interp(t, [0, 0.06, 0.90, 1], [0.35, 1, 1, 0.06])
    w = ((0.42 + 0.58 * np.abs(v)) * width / 2 * end)[:, None]
    a, b = q + nn * w, q - nn * w
    for i in range(n - 1):
        c.fill([a[i], a[i + 1], b[i + 1], b[i]], front if v[i] > 0 else back, 1, front if v[i] > 0 else back, 1.2)
    for f in (0.34, -0.30):
        c.line(q + nn * w * f, lw * 0.5, ink, 0.55)
    for i in np.nonzero(np.diff(np.sign(v)))[0]:  # where it turns over
        c.brush([a[max(0, i - 7)], q[i], b[min(n - 1, i + 7)]], lw * 1.6, ink, 0.9, (0.1, 0.3), 6)
    c.line(a, lw, ink, 0.9)
    c.line(b, lw, ink, 0.9)


def apsara(c, x, y, u):
    """飞天: she flies as one swims, legs trailing, one hand full of flowers, on scarves longer than herself. x, y: her face; u: its half."""
    from drawing import put

    P = lambda *q: [(x + a * u, y + b * u) for a, b in q]
    ink, flesh = (0.26, 0.12, 0.09), (0.93, 0.80, 0.66)
    green, blue, red, ochre, white = (0.22, 0.53, 0.43), (0.14, 0.34, 0.60), (0.66, 0.24, 0.15), (0.85, 0.62, 0.32), (0.94, 0.90, 0.80)
    lw = 0.045 * u
    band = lambda pts, w, f, b, t=3.0, ph=0.0: ribbon(c, P(*pts), w * u, f, b, ink, lw, t, ph)
    shape = lambda pts, col, k=10: c.fill(smooth(P(*pts), k, True), col, 1, ink, lw)
    line = lambda pts, w=0.05, a=0.85: c.brush(P(*pts), w * u, ink, a, (0.15, 0.4), 12)
    # behind her
    band([(0.5, 1.6), (1.6, -0.2), (0.9, -2.4), (-1.4, -3.1), (-4.0, -2.3), (-6.2, -3.2), (-8.6, -2.5), (-10.2, -3.3)], 0.95, green, blue, 5.0)
    band([(-1.6, 2.6), (-3.6, 4.3), (-6.2, 4.0), (-8.4, 5.2), (-10.4, 4.5)], 0.85, blue, green, 4.0, 0.6)
    c.disc(*P((0.10, -0.30))[0], 1.62 * u, green, 0.9)  # her halo
    c.disc(*P((0.10, -0.30))[0], 1.62 * u, ink, 0.9, lw)
    c.disc(*P((0.10, -0.30))[0], 1.38 * u, white, 0.9, lw * 1.6)
    # legs: the far one bent, skirts blown together
    shape([(-2.0, 1.5), (-3.8, 0.55), (-5.6, 0.35), (-7.4, -0.35), (-8.9, -0.10), (-8.2, 0.55), (-9.2, 1.05), (-7.9, 1.30), (-8.6, 2.05), (-7.0, 2.10), (-7.3, 2.9), (-5.4, 2.75), (-3.6, 3.35), (-2.0, 3.30), (-1.0, 2.7)], red)
    for i in range(11):
        t = i / 10
        line([(-1.7, 1.75 + 1.3 * t), (-3.8, 0.75 + 2.3 * t), (-5.8, 0.65 + 1.95 * t), (-7.7 + 0.6 * abs(t - 0.4), 0.05 + 2.3 * t)], 0.045, 0.65)
    shape([(-8.3, 0.22), (-9.2, 0.22), (-9.8, 0.02), (-10.5, -0.30), (-10.45, -0.14), (-9.95, 0.34), (-9.2, 0.58), (-8.3, 0.66)], flesh, 6)
    shape([(-7.7, 1.52), (-8.6, 1.70), (-9.2, 1.62), (-9.95, 1.46), (-9.92, 1.62), (-9.35, 2.00), (-8.6, 2.08), (-7.7, 1.96)], flesh, 6)
    band([(-1.3, 2.1), (-3.2, 1.6), (-5.2, 1.9), (-7.2, 1.1), (-9.0, 1.6)], 0.42, ochre, white, 4.0)
    # body
    shape([(-0.30, 0.85), (-1.02, 1.15), (-1.60, 1.75), (-2.20, 2.20), (-2.05, 3.15), (-1.10, 3.05), (-0.20, 2.60), (0.55, 2.05), (0.88, 1.45), (0.46, 1.02), (0.18, 0.80)], flesh)
    line([(-0.55, 1.75), (-0.10, 2.00), (0.35, 1.80)], 0.045, 0.6)
    c.disc(*P((-0.98, 2.32))[0], 0.05 * u, ink, 0.8)
    c.fill(smooth(P((-0.30, 0.30), (-0.36, 1.0), (0.16, 1.28), (0.52, 0.98), (0.42, 0.30)), 6, True), flesh)
    shape([(-1.62, 1.55), (-2.35, 1.95), (-2.25, 3.30), (-1.25, 3.20), (-0.92, 2.85), (-1.45, 2.45)], green)
    for i in range(5):
        line([(-1.75 - 0.1 * i, 1.80 + 0.05 * i), (-1.70, 2.4 + 0.1 * i), (-1.2 - 0.2 * i, 2.95 + 0.06 * i)], 0.04, 0.6)
    shape([(-0.95, 1.20), (-1.22, 1.52), (-0.20, 2.32), (0.62, 1.84), (0.78, 1.50), (0.05, 1.72)], blue, 8)  # a band across her breast
    # arms: one stretched out with a dish of flowers, one lets them fall behind
    shape([(0.40, 1.10), (1.10, 1.42), (1.95, 1.20), (2.70, 0.62), (2.92, 0.78), (2.30, 1.52), (1.20, 1.95), (0.52, 1.66)], flesh)
    shape([(-0.86, 1.18), (-1.72, 0.82), (-2.30, 0.02), (-2.62, -0.62), (-2.36, -0.72), (-1.92, -0.10), (-1.30, 0.50), (-0.50, 0.92)], flesh)
    for q in ([(2.78, 0.68), (3.10, 0.38), (3.36, 0.34)], [(2.84, 0.74), (3.20, 0.56), (3.44, 0.56)], [(2.80, 0.62), (2.96, 0.30), (3.10, 0.12)]):
        c.brush(P(*q), 0.19 * u, ink, 1, (0.05, 0.5))
        c.brush(P(*q), 0.12 * u, flesh, 1, (0.05, 0.5))
    for q in ([(-2.48, -0.66), (-2.72, -0.95), (-2.66, -1.20)], [(-2.52, -0.66), (-2.90, -0.86), (-3.04, -1.06)], [(-2.46, -0.66), (-2.42, -1.00), (-2.32, -1.20)]):
        c.brush(P(*q), 0.19 * u, ink, 1, (0.05, 0.5))
        c.brush(P(*q), 0.12 * u, flesh, 1, (0.05, 0.5))
    shape([(2.72, 0.20), (3.92, 0.20), (3.62, 0.52), (3.00, 0.52)], ochre, 4)
    for i, (a, b) in enumerate(((2.92, 0.02), (3.32, -0.12), (3.72, 0.02), (3.12, -0.30), (3.54, -0.32))):
        for j in range(6):
            c.disc(*P((a + 0.13 * math.cos(j * 1.047), b + 0.13 * math.sin(j * 1.047)))[0], 0.105 * u, (white, (0.90, 0.55, 0.45))[i % 2])
        c.disc(*P((a, b))[0], 0.07 * u, ochre)
    for (a, b), r in (((1.55, 1.52), 0.30), ((2.42, 1.02), 0.20), ((-1.62, 0.46), 0.24), ((-2.28, -0.32), 0.18)):  # bracelets
        c.disc(*P((a, b))[0], r * u * 0.42, ochre)
        c.disc(*P((a, b))[0], r * u * 0.42, ink, 1, lw * 0.7)
    for k in range(17):  # a necklace
        t = k / 16
        c.disc(*P((-0.62 + 1.08 * t, 1.06 + 0.52 * math.sin(math.pi * t) - 0.06 * t))[0], (0.075 if k % 4 else 0.12) * u, ochre if k % 4 else green)
    head = fair_head(560, 620, -0.28)
    put(c, head, x, y - 0.56 * 620 * u / (560 * 0.27), u / 0.27)
    # before her
    band([(0.8, 1.35), (2.2, 2.5), (3.8, 2.0), (4.7, 0.2), (4.0, -1.9), (2.2, -3.2), (0.2, -4.3)], 0.80, blue, green, 4.0, 0.4)
    band([(-1.7, 0.55), (-3.1, -0.4), (-4.9, -0.9), (-6.4, -1.6), (-8.4, -1.1), (-10.0, -1.7)], 0.70, ochre, red, 4.0)
    band([(-1.2, 2.9), (0.4, 4.0), (2.4, 3.7), (3.9, 4.4)], 0.62, green, blue, 3.0)
