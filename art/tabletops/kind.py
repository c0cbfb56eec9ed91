"""Tabletops: the cloths of the duel and of the jade stall, and what lies on them."""

import json
import os
import subprocess

HERE = os.path.dirname(os.path.abspath(__file__))
DUEL, STALL = 'src/duel/late/img/', 'src/jade/late/img/'


def rows():
    solid = lambda out, make, size, limit, **light: {'out': out, 'row': {'make': f'tabletop.{make}', 'size': size, 'light': light}, 'bytes': limit}
    flat = lambda out, how, limit: {'out': out, 'row': {'flat': how}, 'bytes': limit}
    return [
        flat(f'{DUEL}baize.jpg', 'baize', 5_000),
        flat(f'{DUEL}rays.svg', 'rays', 1_000),
        flat(f'{STALL}cloth.jpg', 'sackcloth', 74_000),
        solid(f'{DUEL}chips.webp', 'chips', [340, 196], 18_500, cutout=True, key=1.2, rim=1.3),
        solid(f'{DUEL}lamp.webp', 'lamp', [544, 394], 22_000, cutout=True, key=1.1, rim=1.4),
        solid(f'{DUEL}sealed.jpg', 'sealed', [420, 420], 13_000, key=1.25, rim=1.5),
        solid(f'{STALL}torch.webp', 'torch', [180, 460], 9_000, cutout=True, key=1.7, rim=2.0),
    ]


def render(row, path):
    if 'flat' in row:
        import flat

        return getattr(flat, row['flat'])(path)
    from PIL import Image

    w, h = row['size']
    scene = {k: v for k, v in row.items() if k != 'size'}
    scene['view'] = {'size': 2 * max(w, h)}
    shoot = os.path.join(HERE, '..', 'objects', 'shoot.py')
    threads = os.environ.get('ART_THREADS', '1')
    subprocess.run(['blender', '-b', '-t', threads, '--python-exit-code', '1', '-P', shoot, '--', json.dumps(scene), path], check=True)
    im = Image.open(path)
    if im.mode == 'RGBA':  # the thing fills its frame
        box = im.getchannel('A').point(lambda a: 255 * (a > 8)).getbbox()
        im = im.crop(box)
        k = min(w / im.width, h / im.height)
        im = im.resize((round(im.width * k), round(im.height * k)), Image.LANCZOS)
        whole = Image.new('RGBA', (w, h))
        whole.paste(im, ((w - im.width) // 2, h - im.height if row['make'] != 'tabletop.lamp' else 0))
        im = whole
    im.resize((w, h), Image.LANCZOS).save(path)
