"""blender -b -P shoot.py -- ROW PICTURE.png: everything here is looked at without perspective, a hundredth of a unit a pixel of the page.

The function of a row models the thing and returns what the camera needs: across (width and height in units), middle (the height it looks at),
tilt (degrees it looks down), and how the print is made."""

import importlib
import json
import math
import os
import sys
import warnings

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path[:0] = [HERE, os.path.join(HERE, '..', 'objects')]
warnings.filterwarnings('ignore')
import bpy  # noqa: E402
import numpy as np  # noqa: E402
import studio as S  # noqa: E402
from darkroom import blur  # noqa: E402
from mathutils import Matrix, Vector  # noqa: E402
from PIL import Image  # noqa: E402


def room(colour):
    """What metal and lacquer mirror where nothing stands."""
    w = bpy.data.worlds.new('w')
    bpy.context.scene.world = w
    w.use_nodes = True
    w.node_tree.nodes['Background'].inputs[0].default_value = (*colour, 1)


def developed(c, exposure):
    h, w, _ = c.shape
    c = (c + blur(np.clip(c - 0.8, 0, 4), max(w, h) / 60) * 0.4) * exposure
    y = np.clip(c * (2.51 * c + 0.03) / (c * (2.43 * c + 0.59) + 0.14), 0, 1)
    return np.where(y <= 0.0031308, y * 12.92, 1.055 * np.maximum(y, 1e-6) ** (1 / 2.4) - 0.055)


def photograph(png, size, across, middle=0.0, tilt=0.0, back=None, spp=48, exposure=1.0, mirrored=(0.020, 0.016, 0.016), cutout=False, aside=0.0, gamma=1.0):
    sc = bpy.context.scene
    sc.render.film_transparent = cutout
    room(mirrored)
    if os.environ.get('ART_QUICK'):
        spp = 8
    t = math.radians(tilt)
    away, right, up = Vector((0, -math.cos(t), math.sin(t))), Vector((1, 0, 0)), Vector((0, math.sin(t), math.cos(t)))
    if back == 'above':
        away, up = Vector((0, 0, 1)), Vector((0, 1, 0))
    cam = bpy.data.cameras.new('cam')
    cam.type, cam.ortho_scale = 'ORTHO', max(across)
    sc.camera = S._link(bpy.data.objects.new('cam', cam))
    sc.camera.matrix_world = Matrix.Translation(up * middle + right * aside + away * 30) @ Matrix((right, up, away)).transposed().to_4x4()
    res = max(size)
    w, h = (a / max(across) for a in across)
    passes, alpha = S._passes(res, spp, ((1 - w) / 2, (1 - h) / 2, (1 + w) / 2, (1 + h) / 2))
    light = S.denoise(*passes)
    if cutout:
        light = light / np.maximum(alpha, 0.02)[..., None]
    y = np.clip(developed(light, exposure), 0, 1) ** gamma
    if cutout:
        y = np.dstack([y, np.clip(alpha, 0, 1)])
    Image.fromarray((y * 255 + 0.5).astype(np.uint8)).resize(tuple(size), Image.LANCZOS).save(png)


def main():
    row, png = sys.argv[sys.argv.index('--') + 1 :][:2]
    row = json.loads(row)
    module, name = row.pop('make').split('.')
    size = row.pop('size')
    S.reset()
    photograph(png, size, **getattr(importlib.import_module(module), name)(**row))


main()
