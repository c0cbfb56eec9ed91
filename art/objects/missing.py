"""python3 art/objects/missing.py: names every picture of the catalogue and the categories that table.py has no row for."""

import os, re, sys
from table import ROWS

ITEMS = os.path.join(os.path.dirname(os.path.abspath(__file__)), '../../src/items')


def wanted():
    catalogue = open(f'{ITEMS}/catalogue.table.ts').read()
    for name, art in re.findall(r"\[(?:'[^']+', )?'([^']+)', '([a-z_0-9]+)', [\d_]+, ", catalogue):
        yield name, f'art_{art}.webp'
    for path in re.findall(r'art_\w+\.webp', open(f'{ITEMS}/categories.table.ts').read()):
        yield 'category', path


gaps = [f'{path}  {name}' for name, path in wanted() if path not in ROWS]
print('\n'.join(gaps) or f'{len(list(wanted()))} pictures, all described')
sys.exit(bool(gaps))
