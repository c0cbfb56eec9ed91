"""Antiques, stones and tools: one row of table.py for each picture, rendered by Blender."""

import fcntl
import hashlib
import json
import os
import subprocess

HERE = os.path.dirname(os.path.abspath(__file__))
NEGATIVES = os.path.join(HERE, '..', '..', '.cache', 'art', 'jade')
FOLDERS = {'gallery.piece': 'dianshi/gallery', 'rough.on_the_bench': 'dianshi/art'}
SMALL = {'gallery.piece': 36_000, 'rough.on_the_bench': 40_000}  # there are hundreds of them
PIECES = ('art_', 'relic_', 'db_heir_', 'gp_', 'tomb_item_')  # what can stand in a warehouse


def rows():
    from table import ROWS

    late = sorted(
        ROWS.items(), key=lambda r: r[0].startswith(('art_guobao', 'art_relic', 'relic', 'stone', 'tool'))
    )  # nobody meets a national treasure in the first week
    return [
        {'out': f"public/{FOLDERS.get(row['make'], 'assets')}/{name}", 'row': row, **({'bytes': SMALL[row['make']]} if row['make'] in SMALL else {})}
        for name, row in late
    ] + [{'out': f'public/assets/shape/{name}.webp', 'row': {'shape': row}, 'exact': True} for name, row in shapes(ROWS)]


def shapes(pictures):
    """Every piece once: a finished jade looks alike in all its colours."""
    for name, row in pictures.items():
        name = name[:-5]
        if row['make'] != 'gallery.piece':
            if name.startswith(PIECES):
                yield name, row
        elif row['slot'] == 0:
            yield name[:-2], row


def blender(script, *words):
    threads = os.environ.get('ART_THREADS', '1')
    p = subprocess.run(['blender', '-b', '-t', threads, '--python-exit-code', '1', '-P', os.path.join(HERE, script), '--', *words])
    if p.returncode:
        raise SystemExit(p.returncode)


def finished_jade(row, png):
    """One photograph for all colours of a piece; each print takes a second."""
    import jade

    craft, band, variant = row['craft'], row['band'], row['variant']
    scene = dict(craft=craft, worth=jade.SETTING[band], variant=variant)
    negative = os.path.join(NEGATIVES, hashlib.sha256(json.dumps(scene, sort_keys=True).encode()).hexdigest()[:20] + '.npz')
    os.makedirs(NEGATIVES, exist_ok=True)
    with open(negative + '.lock', 'w') as lock:
        fcntl.flock(lock, fcntl.LOCK_EX)
        if os.environ.get('ART_FRESH') and os.path.exists(negative):  # the modelling itself has changed
            os.remove(negative)
        if not os.path.exists(negative):
            blender('negative.py', json.dumps(scene), negative)
    jade.develop(negative, jade.tone_of(craft, band, row['slot']), jade.WATER[band], seed=band * 2 + variant).save(png)


def render(row, png):
    if 'shape' in row:
        return blender('shape.py', json.dumps(row['shape'], ensure_ascii=False), png)
    if row['make'] == 'gallery.piece':
        return finished_jade(row, png)
    blender('shoot.py', json.dumps(row, ensure_ascii=False), png)
