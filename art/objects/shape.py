"""blender -b -P shape.py -- ROW SHAPE.png: where a piece lies in its picture, and the shadow that a lamp above it throws.

The piece is white, down to its foot. Below it, after an empty line, follows the whole picture once more, small: the shadow, in black."""

import importlib, json, os, sys, time, warnings

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
warnings.filterwarnings('ignore')
import bpy
import numpy as np
from PIL import Image
from scipy.ndimage import gaussian_filter
import studio
from materials import Mat

SIDE, SHADOW = 256, 48

row, png = sys.argv[sys.argv.index('--') + 1 :][:2]
row = json.loads(row)


def model(make, view={}, light=None, **settings):
    module, name = make.split('.')
    if make == 'gallery.piece':
        import gallery, jade

        return gallery.model(Mat('jadeite'), settings['craft'], jade.SETTING[settings['band']], settings['variant'])
    return {**(getattr(importlib.import_module(module), name)(**settings) or {}), **view}


def sheer(material):
    """Silk gauze, a torn edge, a cut-out print: one sees through it, or through parts of it."""
    nodes = material.node_tree.nodes if material and material.use_nodes else ()
    return any(n.type == 'BSDF_PRINCIPLED' and (n.inputs['Alpha'].is_linked or n.inputs['Alpha'].default_value < 1) for n in nodes)


def clear(material):
    """Glass, rock crystal."""
    nodes = material.node_tree.nodes if material and material.use_nodes else ()
    return any(n.type == 'BSDF_PRINCIPLED' and n.inputs['Transmission'].default_value > 0.5 for n in nodes)


def flat(every):
    """One plain material for all that is solid: nothing but its outline is wanted. Each wall of a glass hides a little."""
    plain, wall = Mat('plain', rough=1.0, spec=0.0).m, Mat('wall', alpha=0.24).m
    for o in studio.pieces():
        if not o.data.materials:
            o.data.materials.append(plain)
        for i, m in enumerate(o.data.materials):
            if every or not sheer(m):
                o.data.materials[i] = wall if clear(m) and not every else plain


def seen(side, samples):
    """How much of what lies behind is hidden, pixel by pixel."""
    r = sc.render
    r.resolution_x = r.resolution_y = side
    r.filepath, sc.cycles.samples = png, samples
    bpy.ops.render.render(write_still=True)
    return np.asarray(Image.open(png))[..., 3] / 255


t0 = time.time()
sc = studio.reset()
view = model(**row)
studio.frame(**{k: v for k, v in view.items() if k in ('yaw', 'pitch', 'fill', 'lens', 'lift', 'spin')})
sc.camera.data.dof.use_dof = False
arms = [o for o in sc.objects if o.get('set') and o.parent]
for o in [o for o in sc.objects if o.get('set') and o not in arms]:
    bpy.data.objects.remove(o)
for o in arms:
    o.hide_render = True
t1 = time.time()

r, c = sc.render, sc.cycles
r.film_transparent = True
r.image_settings.file_format, r.image_settings.color_mode, r.image_settings.color_depth = 'PNG', 'RGBA', '8'
c.max_bounces, c.transparent_max_bounces, c.use_adaptive_sampling = 0, 12, False
thin = any(sheer(m) or clear(m) for o in studio.pieces() for m in o.data.materials)
flat(False)
piece = seen(SIDE, 96 if thin else 16)
if thin:  # in its picture the cloth shines through gauze and glass: enough of it stays that one sees them
    flat(True)
    whole = seen(SIDE, 16)
    piece = whole * gaussian_filter(np.clip(piece / np.maximum(whole, 0.05), 0, 1), 0.6) ** 0.4
own = piece > 0
if any(o.get('support') for o in studio.pieces()):
    for o in studio.pieces():
        o.is_holdout = bool(o.get('support'))
    own = seen(SIDE, 16) > piece / 2
    for o in studio.pieces():
        o.is_holdout = False

bpy.ops.mesh.primitive_plane_add(size=40, location=(0, 0, view.get('lift', 0.0) + 0.002))
bpy.context.object.is_shadow_catcher = True
studio.area((-0.5, -0.6, 5), 3.4, 500, (1, 1, 1), look=(0, 0, 0))
for o in studio.pieces():
    o.visible_camera = bool(o.is_shadow_catcher)
shadow = gaussian_filter(seen(SHADOW * 2, 96), 0.8).reshape(SHADOW, 2, SHADOW, 2).mean((1, 3))
y, x = np.mgrid[0 : 1 : SHADOW * 1j, 0 : 1 : SHADOW * 1j]
shadow *= np.clip(np.minimum.reduce([x, 1 - x, 1 - y]) / 0.12, 0, 1)  # it fades before the picture ends

foot = int(np.nonzero(piece.max(1) > 0.3)[0][-1]) + 1
if arms:  # somebody reaches in from outside the picture: he comes out of the dark
    for o in sc.objects:
        o.hide_render = o not in arms
    fade = np.clip(np.linspace(1, 0, SIDE) * 4, 0, 1)
    piece = np.maximum(piece, seen(SIDE, 16) * np.minimum(fade, fade[::-1]))
sheet = np.zeros((foot + 1 + SHADOW, SIDE, 4))
sheet[:foot, :, :3] = 255
sheet[:foot, :, 3] = np.round(np.round(piece[:foot] * 7) * 255 / 7)
sheet[:foot, :, 3] -= 2 * (~own[:foot] & (sheet[:foot, :, 3] > 0))  # no eye sees it, but outlines.py
sheet[foot + 1 :, :SHADOW, 3] = np.round(np.round(shadow * 12) * 255 / 12)
Image.fromarray(sheet.astype(np.uint8)).save(png)
print(f'build {t1 - t0:.1f} s, shape {time.time() - t1:.1f} s', flush=True)
