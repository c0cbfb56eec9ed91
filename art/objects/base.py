"""What every recipe module starts with, and the small furniture that many pieces stand on."""

import contextlib
import math
import bpy
import cairo
import numpy as np
from mathutils import Vector
from scipy import ndimage as nd
from curves import even, spline
from drawing import *
from materials import *
from motifs import *
from shapes import *

rng = np.random.default_rng
WHITE = (0.905, 0.93, 0.925)
BOX_WOOD, PALE_WOOD = ((0.20, 0.10, 0.03), (0.50, 0.30, 0.11)), ((0.11, 0.045, 0.016), (0.42, 0.20, 0.075))


@contextlib.contextmanager
def support():
    """Whatever is made within only carries the piece: the restorer of the game finds no damage on it."""
    before = set(bpy.data.objects)
    yield
    for o in set(bpy.data.objects) - before:
        o['support'] = 1


@support()
def stand(r, h=0.2, at=(0, 0, 0), mat=None):
    """Turned rosewood stand; top at z = 0."""
    return lathe(
        spline(
            [
                (0.02, -h),
                (r * 0.98, -h),
                (r * 1.12, -h * 0.9),
                (r * 1.06, -h * 0.55),
                (r * 0.86, -h * 0.42),
                (r * 0.98, -h * 0.16),
                (r * 0.96, 0),
                (r * 0.75, 0),
                (0.02, -0.01),
            ],
            8,
        ),
        mat or wood(),
        at=at,
    )


@support()
def easel(w, h=0.062, d=0.34, at=(0, 0, 0), mat=None, props=True):
    """Low rosewood ledge that carries flat things; they lean 11 to 14 degrees."""
    m = mat or wood(axis=0)
    box((w, d, h * 0.55), (at[0], at[1] + 0.05, h * 0.28), m, 0.02)
    box((w * 0.96, 0.05, h * 1.25), (at[0], at[1] - d / 2 + 0.065, h * 0.62), m, 0.015)
    for s in (-1, 1) if props else ():
        prism([(0, 0), (0.30, 0), (0.22, 0.55), (0.16, 0.55)], 0.05, m, 0.01, (at[0] + s * w * 0.30, at[1] + 0.10, h * 0.4), (math.pi / 2, 0, math.pi / 2))


@support()
def plate_stand(w=0.9, mat=None):
    """Two brackets that hold a dish upright."""
    m = mat or wood()
    for s in (-1, 1):
        prism(
            smooth(
                [(-0.30, 0), (0.42, 0), (0.40, 0.08), (0.12, 0.12), (0.22, 0.62), (0.16, 0.64), (0.02, 0.16), (-0.16, 0.14), (-0.22, 0.26), (-0.30, 0.24)],
                6,
                True,
            ),
            0.07,
            m,
            0.015,
            (s * w * 0.47, 0.10, 0),
            (math.pi / 2, 0, math.pi / 2),
        )
    box((w, 0.06, 0.06), (0, 0.24, 0.08), m, 0.015)


def cord(x, z, y=-0.02, col=(0.42, 0.012, 0.012), beads=False):
    """A loop of red cord through a pendant's hole."""
    red = silk(None, col, 400)
    for s in (-1, 1):
        tube(
            spline(
                [
                    (x, y - 0.05, z),
                    (x + s * 0.02, y - 0.03, z + 0.10),
                    (x + s * 0.05, 0, z + 0.24),
                    (x + s * 0.09, 0, z + 0.40),
                    (x + s * 0.04, 0.01, z + 0.54),
                    (x, 0.01, z + 0.59),
                ],
                10,
            ),
            0.016,
            red,
            12,
        )


def again(o):
    """The same mesh once more."""
    n = o.copy()
    bpy.context.scene.collection.objects.link(n)
    return n


def ring(r, w, mat, at=(0, 0, 0), rot=(0, 0, 0), seg=96, thick=14):
    """A torus lying flat."""
    o = tube([(r * math.cos(a), r * math.sin(a), 0) for a in np.linspace(0, 2 * math.pi, seg + 1)], w, mat, thick, caps=False)
    return move(o, at, rot)


def chain(path, n, r, w, mat):
    """Oval links along a path, every other one turned."""
    for i, q in enumerate(even(path, n)):
        a = np.linspace(0, 2 * math.pi, 25)
        c, s = (1, 0) if i % 2 else (0.25, 0.97)
        tube([(q[0] + r * math.cos(t) * c, q[1] + r * math.cos(t) * s, q[2] + r * math.sin(t) * 1.25) for t in a], w, mat, 10, caps=False)


def flat(x, y, img, mat=None, at=(0, 0, 0), rot=(0, 0, 0), rough=0.7):
    """A printed sheet lying on the ground."""
    o = grid(np.array([[(a, b, 0) for b in (-y / 2, y / 2)] for a in (-x / 2, x / 2)]), mat or paper(img, rough=rough))
    return move(o, at, rot)


def printed(img, rough=0.5, coat=0.0, bump=0.0):
    """Any drawn front: dials, labels, lids."""
    m = Mat('print', rough=rough, spec=0.45, coat=coat, coatr=0.1)
    t = m.tex(img)
    m.set(base=t)
    if bump:
        m.bump(t, bump, 0.02)
    return m


def characters(c, s, places, size, lw=8, face='kai', col=1.0):
    """Raised characters for height maps, a little fattened."""
    for ch, (x, y) in zip(s, places):
        for w in (0, lw):
            c.glyph(ch, x, y, size, face, col, fit=ch not in '一二', lw=w)


def raised(c, soft=10, blur=1.0):
    """A drawn canvas as relief."""
    return nd.gaussian_filter(emboss(c.grey() > 0.5, soft), blur)


def reflector(w, h, at, rot, power):
    """A pale sheet of light that only mirrors see."""
    m = Mat('strip', rough=1.0, base=(0, 0, 0), emit=(1.0, 0.97, 0.93), power=power)
    o = grid(np.array([[(a, 0, b) for b in (-h / 2, h / 2)] for a in (-w / 2, w / 2)]), m)
    o['set'] = 1
    o.visible_camera = o.visible_diffuse = o.visible_shadow = False
    return move(o, at, rot)


def glass_light():
    """Glass is seen by what it mirrors: pale strips to its left and right, and lamps that it doesn't catch itself."""
    for o in bpy.context.scene.objects:
        if o.type == 'LIGHT':
            o.visible_glossy = o.visible_transmission = False
    for x, y, w, h, z, power in (
        (-2.9, 1.5, 0.70, 3.6, 1.5, 4.4),
        (2.7, 1.9, 0.50, 3.4, 1.5, 3.6),
        (-3.4, -2.6, 1.3, 2.6, 2.2, 1.7),
        (0.4, 3.0, 2.6, 0.25, 3.3, 1.6),
    ):
        reflector(w, h, (x, y, z), (0, 0, math.atan2(y, x) + math.pi / 2), power)


def lay_down(lean=90, turn=0.0, only=None):
    """Everything that stands falls on its back; turn: degrees on the cloth afterwards."""
    from mathutils import Matrix
    from studio import pieces

    bpy.context.view_layer.update()
    M = Matrix.Rotation(math.radians(turn), 4, 'Z') @ Matrix.Rotation(math.radians(-lean), 4, 'X')
    for o in only or pieces():
        o.matrix_world = M @ o.matrix_world


def beads(path, n, r, mats, knots=None, seg=32, squash=1.0):
    """A string of beads along a path; mats is one material or a list used in turn."""
    first = {}
    for i, q in enumerate(even(path, n)):
        m = mats(i) if callable(mats) else mats[i % len(mats)] if isinstance(mats, list) else mats
        k = id(m)
        if k not in first:
            first[k] = o = lathe([(max(0.0005, r * math.cos(a)), r * squash * math.sin(a)) for a in np.linspace(-1.57, 1.57, 18)], m, seg)
        else:
            o = again(first[k])
        move(o, tuple(q), (i * 1.3, i * 0.7, i))
