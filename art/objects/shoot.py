"""blender -b -P shoot.py -- ROW PICTURE.png: makes the piece that a table row describes.

row['make'] is "module.function"; 'view' and 'light' go to the camera and the lamps, the rest to the function,
which may return view settings of its own."""

import importlib, json, os, sys, time, warnings

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
warnings.filterwarnings('ignore')
import studio

row, png = sys.argv[sys.argv.index('--') + 1 :][:2]
row = json.loads(row)
module, name = row.pop('make').split('.')
view, light = row.pop('view', {}), row.pop('light', {})
t0 = time.time()
studio.reset()
studio.studio(**light)
own = getattr(importlib.import_module(module), name)(**row) or {}
print(f'build {time.time() - t0:.1f} s', flush=True)
quick = os.environ.get('ART_QUICK')  # a fast look while modelling
studio.shoot(png, **{**own, **view, **({'res': 256, 'spp': 4, 'size': 256} if quick else {})})
