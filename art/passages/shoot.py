"""blender -b -P shoot.py -- ROW PICTURE.png: builds one scene by lamplight and takes its picture."""

import importlib
import json
import os
import sys
import warnings

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path[:0] = [HERE, os.path.join(HERE, '..', 'objects')]
warnings.filterwarnings('ignore')
import studio  # noqa: E402

row, png = sys.argv[sys.argv.index('--') + 1 :][:2]
row = json.loads(row)
module, name = row.pop('make').split('.')
if os.environ.get('ART_QUICK'):  # a fast look while modelling
    row.update(width=410, samples=8)
studio.reset()
getattr(importlib.import_module(module), name)(png, row.pop('width'), row.pop('samples'), **row)
