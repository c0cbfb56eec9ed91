"""Under the ground: the compass plate, the lamp, the passages of the expeditions and what waits in them."""

import json
import os
import subprocess

HERE = os.path.dirname(os.path.abspath(__file__))
ASSETS = 'public/assets/tombs/'
ROOM = 'src/tomb/late/img/'
MET = 'daodong tafang shouquan jishui wubei tonghang duchong duanlong daoshi shop pick pact'.split()


def rows():
    return [
        {'out': ASSETS + 'luopan_bronze_159test.webp', 'row': {'make': 'plate.disc', 'width': 616, 'samples': 96}, 'bytes': 52_000},
        {'out': ROOM + 'lamp.webp', 'row': {'make': 'plate.lamp', 'width': 186, 'samples': 64}, 'bytes': 9_000},
        {'out': ROOM + 'ground.jpg', 'row': {'make': 'ways.ground', 'width': 820, 'samples': 64}, 'bytes': 16_000},
        *(
            {'out': f'{ROOM}fork{name}.jpg', 'row': {'make': 'ways.fork', 'width': 820, 'samples': 96, 'lamp': lamp}, 'bytes': 47_000}
            for name, lamp in (('', 0), ('-left', -1), ('-right', 1))
        ),
        *({'out': f'{ASSETS}met_{name}.jpg', 'row': {'make': f'met.{name}', 'width': 820, 'samples': 72}, 'bytes': 48_000} for name in MET),
    ]


def render(row, png):
    threads = os.environ.get('ART_THREADS', '1')
    command = ['blender', '-b', '-t', threads, '--python-exit-code', '1', '-P', os.path.join(HERE, 'shoot.py')]
    subprocess.run([*command, '--', json.dumps(row), png], check=True)
