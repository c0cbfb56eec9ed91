"""Antiques, stones and tools: one row of table.py for each picture, rendered by Blender."""
import json
import os
import subprocess

HERE = os.path.dirname(os.path.abspath(__file__))


def rows():
    from table import ROWS
    return [{'out': f'public/assets/{name}', 'row': row} for name, row in ROWS.items()]


def render(row, png):
    threads = os.environ.get('ART_THREADS', '1')
    p = subprocess.run(['blender', '-b', '-t', threads, '--python-exit-code', '1', '-P', os.path.join(HERE, 'shoot.py'), '--', json.dumps(row, ensure_ascii=False), png])
    if p.returncode:
        raise SystemExit(p.returncode)
