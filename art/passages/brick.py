"""Tomb brickwork, and the one lamp that lights it."""

import math

import bpy
import numpy as np
import studio
from base import *
from mathutils import Vector
from PIL import Image
from studio import _link, _passes, area, denoise, develop

FIRE = (1, 0.58, 0.25)


def point(at, power, colour=FIRE, size=0.1):
    light = bpy.data.lights.new('flame', 'POINT')
    light.energy, light.color, light.shadow_soft_size = power, colour, size
    o = _link(bpy.data.objects.new('flame', light))
    o.location = at
    return o


def night(colour=(0.02, 0.016, 0.013)):
    w = bpy.data.worlds.new('night')
    bpy.context.scene.world = w
    w.use_nodes = True
    w.node_tree.nodes['Background'].inputs[0].default_value = (*colour, 1)


def camera(at, to, lens=40):
    c = bpy.data.cameras.new('camera')
    c.lens, c.sensor_width = lens, 36
    o = _link(bpy.data.objects.new('camera', c))
    o.location = at
    o.rotation_euler = (Vector(to) - Vector(at)).to_track_quat('-Z', 'Y').to_euler()
    bpy.context.scene.camera = o
    return o


def take(png, width, samples, window=(0, 0, 1, 1), exposure=1.0, alpha=False, vignette=0.2):
    bpy.context.scene.render.film_transparent = alpha
    passes, a = _passes(width, samples, window)
    light = denoise(*passes)
    if alpha:
        picture = np.dstack([develop(light / np.maximum(a, 0.02)[..., None], exposure, 0.0), np.clip(a, 0, 1)])
    else:
        picture = develop(light, exposure, vignette)
    Image.fromarray((picture * 255 + 0.5).astype(np.uint8)).save(png)


def bricks(light=(0.150, 0.130, 0.108), dark=(0.085, 0.074, 0.064), w=0.36, h=0.10, wet=0.0):
    m = Mat('brick', rough=0.86 - wet, spec=0.25)
    t = m.nt.nodes.new('ShaderNodeTexBrick')
    for name, value in {'Scale': 1, 'Brick Width': w, 'Row Height': h, 'Mortar Size': 0.0075, 'Mortar Smooth': 0.35}.items():
        t.inputs[name].default_value = value
    t.inputs['Color1'].default_value = (*light, 1)
    t.inputs['Color2'].default_value = (*dark, 1)
    t.inputs['Mortar'].default_value = (0.030, 0.026, 0.022, 1)
    m.nt.links.new(m.coord('UV'), t.inputs['Vector'])
    k = m.mix(0.55, t.outputs['Color'], m.ramp(m.noise(1.3, 7, 0.65), [(0.30, 0.30), (0.70, 0.78)]), 'OVERLAY')
    k = m.mix(m.ramp(m.noise(0.8, 7, 0.7), [(0.50, 0.0), (0.70, 0.65)]), k, (0.032, 0.040, 0.026))
    m.set(base=k)
    n = m.bump(t.outputs['Fac'], -0.8, 0.018)
    m.bump(m.noise(26, 6, 0.7), 0.55, 0.012, n)
    return m


def ashlar(tone=1.0, scale=1.0):
    m = Mat('ashlar', rough=0.80, spec=0.3)
    low, high = (tuple(tone * x for x in c) for c in ((0.075, 0.066, 0.054), (0.215, 0.190, 0.150)))
    k = m.ramp(m.noise(1.7 * scale, 8, 0.68), [(0.30, low), (0.70, high)])
    k = m.mix(m.ramp(m.curve(), [(0.50, 0.0), (0.58, 0.55)]), k, (0.33, 0.29, 0.23))
    k = m.mix(m.ramp(m.ao(0.16), [(0.25, 0.8), (0.85, 0.0)]), k, (0.022, 0.018, 0.014))
    m.set(base=k)
    m.bump(m.noise(22 * scale, 7, 0.74), 0.6, 0.02)
    return m


def arch(w, spring, n=28):
    """Outline of an opening, from the left foot over the crown to the right foot."""
    r = w / 2
    return [(-r, 0)] + [(-r * math.cos(t), spring + r * 1.04 * math.sin(t)) for t in np.linspace(0, math.pi, n)] + [(r, 0)]


def tunnel(x, w, spring, near, far, m, bend=0.0):
    p = even(np.array(arch(w, spring, 60)), 90)
    s = np.concatenate([[0], np.cumsum(np.hypot(*np.diff(p, axis=0).T))])
    D = np.linspace(near, far, 40)
    P = np.array([[(x + a + bend * ((d - near) / (far - near)) ** 2, d, b) for d in D] for a, b in p])
    grid(P, m, np.stack(np.meshgrid(s, D, indexing='ij'), 2)[..., ::-1], smooth=True)


def facing(holes, wide, high, y, m):
    """A wall with arched holes (x, width, spring): a fine grid whose points are moved onto their outlines."""
    n = 460
    X, Z = np.meshgrid(np.linspace(-wide / 2, wide / 2, n), np.linspace(0, high, round(n * high / wide)), indexing='ij')
    keep = np.ones(X.shape, bool)
    for x, w, spring in holes:
        r, over, step = w / 2, Z > spring, wide / n
        away = np.where(over, np.hypot(X - x, (Z - spring) / 1.04), np.abs(X - x))
        inside, near = away < r, np.abs(away - r) < step * 1.1
        k = np.where(near, r / np.maximum(away, 1e-4), 1.0)
        X = np.where(near, x + (X - x) * k, X)
        Z = np.where(near & over, spring + (Z - spring) * k, Z)
        keep &= ~(inside & ~near)
    P = np.stack([X, np.full_like(X, y), Z], 2)
    i = np.arange(X.size).reshape(X.shape)
    corners = lambda a: np.stack([a[:-1, :-1], a[1:, :-1], a[1:, 1:], a[:-1, 1:]], 2)
    F = corners(i)[corners(keep).all(2)]
    uv, P = np.stack([X, Z], 2).reshape(-1, 2), P.reshape(-1, 3)
    used = np.unique(F)
    new = np.zeros(len(P), np.int64)
    new[used] = np.arange(len(used))
    mesh(P[used], new[F], m, uv[used], False)


def voussoirs(x, w, spring, y, m, n=15, t=0.17):
    r = w / 2
    for i in range(n):
        g = np.linspace(math.pi * i / n + 0.012, math.pi * (i + 1) / n - 0.012, 5)
        outline = [(x - q * math.cos(v), spring + q * 1.04 * math.sin(v)) for q, vs in ((r, g), (r + t, g[::-1])) for v in vs]
        prism(outline, 0.16, m, 0.012, (0, y + 0.02, 0), (math.pi / 2, 0, 0))


def paving(m, x=6.0, near=-6, far=3):
    X, Y = np.meshgrid(np.linspace(-x, x, 90), np.linspace(near, far, 90), indexing='ij')
    grid(np.stack([X, Y, 0 * X], 2), m, np.stack([X, Y], 2))


def chamber(lamp=(-1.7, -2.3, 1.75), power=120, opening=True):
    """A burial chamber with one way on, lit from where the visitor stands."""
    night()
    wall, cut = bricks(), ashlar(1.25)
    paving(bricks((0.10, 0.088, 0.074), (0.060, 0.053, 0.046), w=0.86, h=0.62, wet=0.42))
    facing([(0, 1.7, 1.05)] if opening else [], 11, 4.6, 2.5, wall)
    if opening:
        voussoirs(0, 1.7, 1.05, 2.5, cut)
        tunnel(0, 1.7, 1.05, 2.48, 4.0, wall)
        box((3, 0.2, 3), (0, 4.0, 1.2), wall, 0)
    point(lamp, power)
    area((1, -5, 5), 3, 60, (0.45, 0.60, 0.85), look=(0, 0, 1))
    camera((-0.45, -5.4, 2.7), (0, 0.10, 0.92), 54)
    return wall, cut


def shot(png, width, samples, exposure=3.0):
    take(png, width, samples, (0, 0.12, 1, 0.90), exposure, vignette=0.10)
