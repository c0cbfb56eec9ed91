"""Antiques, stones and tools: one row of table.py for each picture, rendered by Blender."""

import json
import os
import subprocess

HERE = os.path.dirname(os.path.abspath(__file__))
FOLDERS = {'gallery.piece': 'dianshi/gallery', 'rough.on_the_bench': 'dianshi/art'}


def rows():
    from table import ROWS

    late = sorted(
        ROWS.items(), key=lambda r: r[0].startswith(('art_guobao', 'art_relic', 'relic', 'stone', 'tool'))
    )  # nobody meets a national treasure in the first week
    return [{'out': f"public/{FOLDERS.get(row['make'], 'assets')}/{name}", 'row': row} for name, row in late]


def render(row, png):
    threads = os.environ.get('ART_THREADS', '1')
    p = subprocess.run(
        ['blender', '-b', '-t', threads, '--python-exit-code', '1', '-P', os.path.join(HERE, 'shoot.py'), '--', json.dumps(row, ensure_ascii=False), png]
    )
    if p.returncode:
        raise SystemExit(p.returncode)
