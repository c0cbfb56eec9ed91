"""What every recipe module starts with, and the small furniture that many pieces stand on."""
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
WHITE = (.905, .93, .925)
BOX_WOOD, PALE_WOOD = ((.20, .10, .03), (.50, .30, .11)), ((.11, .045, .016), (.42, .20, .075))


def stand(r, h=.2, at=(0, 0, 0), mat=None):
    """Turned rosewood stand; top at z = 0."""
    return lathe(spline([(.02, -h), (r * .98, -h), (r * 1.12, -h * .9), (r * 1.06, -h * .55), (r * .86, -h * .42), (r * .98, -h * .16), (r * .96, 0), (r * .75, 0), (.02, -.01)], 8),
                 mat or wood(), at=at)


def easel(w, h=.062, d=.34, at=(0, 0, 0), mat=None, props=True):
    """Low rosewood ledge that carries flat things; they lean 11 to 14 degrees."""
    m = mat or wood(axis=0)
    box((w, d, h * .55), (at[0], at[1] + .05, h * .28), m, .02)
    box((w * .96, .05, h * 1.25), (at[0], at[1] - d / 2 + .065, h * .62), m, .015)
    for s in (-1, 1) if props else ():
        prism([(0, 0), (.30, 0), (.22, .55), (.16, .55)], .05, m, .01, (at[0] + s * w * .30, at[1] + .10, h * .4), (math.pi / 2, 0, math.pi / 2))


def plate_stand(w=.9, mat=None):
    """Two brackets that hold a dish upright."""
    m = mat or wood()
    for s in (-1, 1):
        prism(smooth([(-.30, 0), (.42, 0), (.40, .08), (.12, .12), (.22, .62), (.16, .64), (.02, .16), (-.16, .14), (-.22, .26), (-.30, .24)], 6, True), .07, m, .015, (s * w * .47, .10, 0), (math.pi / 2, 0, math.pi / 2))
    box((w, .06, .06), (0, .24, .08), m, .015)


def cord(x, z, y=-.02, col=(.42, .012, .012), beads=False):
    """A loop of red cord through a pendant's hole."""
    red = silk(None, col, 400)
    for s in (-1, 1):
        tube(spline([(x, y - .05, z), (x + s * .02, y - .03, z + .10), (x + s * .05, 0, z + .24), (x + s * .09, 0, z + .40), (x + s * .04, .01, z + .54), (x, .01, z + .59)], 10), .016, red, 12)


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
        c, s = (1, 0) if i % 2 else (.25, .97)
        tube([(q[0] + r * math.cos(t) * c, q[1] + r * math.cos(t) * s, q[2] + r * math.sin(t) * 1.25) for t in a], w, mat, 10, caps=False)


def flat(x, y, img, mat=None, at=(0, 0, 0), rot=(0, 0, 0), rough=.7):
    """A printed sheet lying on the ground."""
    o = grid(np.array([[(a, b, 0) for b in (-y / 2, y / 2)] for a in (-x / 2, x / 2)]), mat or paper(img, rough=rough))
    return move(o, at, rot)


def printed(img, rough=.5, coat=0., bump=0.):
    """Any drawn front: dials, labels, lids."""
    m = Mat('print', rough=rough, spec=.45, coat=coat, coatr=.1)
    t = m.tex(img)
    m.set(base=t)
    if bump:
        m.bump(t, bump, .02)
    return m


def characters(c, s, places, size, lw=8, face='kai', col=1.):
    """Raised characters for height maps, a little fattened."""
    for ch, (x, y) in zip(s, places):
        for w in (0, lw):
            c.glyph(ch, x, y, size, face, col, fit=ch not in '一二', lw=w)


def raised(c, soft=10, blur=1.):
    """A drawn canvas as relief."""
    return nd.gaussian_filter(emboss(c.grey() > .5, soft), blur)
