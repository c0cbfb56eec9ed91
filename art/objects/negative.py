"""blender -b -P negative.py -- SCENE FILE.npz: photographs a jade piece once, before it has a colour.

What the stone mirrors, the light on its skin, the light that wanders through it, how deep a fold lies and where in the stone
every point is: enough for jade.py to print the same piece in any colour."""

import json, os, sys, warnings

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
warnings.filterwarnings('ignore')
import bpy
import numpy as np
import studio
from materials import Mat

quick = os.environ.get('ART_QUICK')
RES = 256 if quick else 640
SPP = 4 if quick else 12
scene, file = sys.argv[sys.argv.index('--') + 1 :][:2]
row = json.loads(scene)
polish = (0.30, 0.10, 0.04)[row['worth']]

studio.reset()
studio.studio()
jade = Mat('jadeite')
import gallery

view = gallery.model(jade, **row)
l, r, b, t = studio.frame(**view)
window = [max(0, l - 0.06), max(0, b - 0.09), min(1, r + 0.13), min(1, t + 0.05)]
scene, layer = bpy.context.scene, bpy.context.view_layer


sums = []


def aov(name, kind, socket):
    a = layer.aovs.add()
    a.name, a.type = name, kind
    n = jade.nt.nodes.new('ShaderNodeOutputAOV')
    n.name = name
    jade.nt.links.new(socket, n.inputs[0 if kind == 'COLOR' else 1])
    sums.append(n)


def lamps():
    return [o.data for o in bpy.data.objects if o.type == 'LIGHT']


out = {}
# what stands around it, and what its polish mirrors
jade.set(base=(0, 0, 0), rough=polish, spec=0.5, coat=1.0 - polish, coatr=max(0.015, polish * 0.3))
out['scene'], _ = studio.expose(RES, SPP + 4, (l, r, b, t), False)

# the stone alone, white: light on its skin, places, folds
for o in bpy.data.objects:
    if o.type == 'MESH':
        if o.get('set'):
            o.visible_camera = False
        elif o.data.materials[0] is not jade.m:
            o.is_holdout = True
scene.render.film_transparent = True
jade.set(base=(0.8, 0.8, 0.8), rough=1.0, spec=0.0, coat=0.0)
place = jade.nt.nodes.new('ShaderNodeNewGeometry')
aov('place', 'COLOR', place.outputs['Position'])
aov('toward', 'COLOR', place.outputs['Normal'])
inner = jade.nt.nodes.new('ShaderNodeAmbientOcclusion')
inner.inside, inner.samples = True, 3
inner.inputs['Distance'].default_value = 0.36
aov('thick', 'VALUE', inner.outputs['AO'])
aov('open', 'VALUE', jade.ao(0.10, 3))


def alone(res, spp, extra=()):
    passes, alpha, *more = studio._passes(res, spp, window, extra)
    return studio.denoise(*passes), alpha, *more


out['skin'], out['alpha'], more = alone(RES, SPP, ('place', 'toward', 'thick', 'open'))
out.update(more)

# light inside the stone: red goes far, green less, blue stays near the skin; the lamps are white for it
for n in sums:
    jade.nt.nodes.remove(n)
for lamp in lamps():
    lamp.color = (1, 1, 1)
jade.set(sss=1.0, ssscol=(0.97, 0.97, 0.97), base=(0.97, 0.97, 0.97), radius=(0.55, 0.22, 0.08))
out['deep'], out['deep_alpha'] = alone(RES // 2, SPP * 2)
if row['worth']:  # clear stone is a lens too
    for o in bpy.data.objects:
        if o.type == 'MESH' and o.data.materials[0] is not jade.m:
            o.is_holdout = o.visible_camera = False
    bend = jade.nt.nodes.new('ShaderNodeBsdfRefraction')
    bend.inputs['IOR'].default_value, bend.inputs['Roughness'].default_value = 1.42, 0.08
    jade.nt.links.new(bend.outputs[0], jade.nt.nodes['Material Output'].inputs['Surface'])
    out['lens'], _ = alone(RES, SPP)
new = f'{file}.{os.getpid()}.npz'
np.savez(new, window=window, res=RES, **{k: v.astype(np.float16) for k, v in out.items()})
os.replace(new, file)
