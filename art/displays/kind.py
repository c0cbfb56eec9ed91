"""Displays: the museum's cases, its wall of aims, the crates and toys of a tour; gavel, block, television and torch of the dealers."""

import json
import os
import subprocess

HERE = os.path.dirname(os.path.abspath(__file__))
MUSEUM, TRADE = 'src/museum/img/', 'src/channels/img/'


def rows():
    one = lambda out, make, size, limit, **more: {'out': out, 'row': {'make': make, 'size': size, **more}, 'bytes': limit}
    return [
        one(f'{MUSEUM}rank.jpg', 'hall.rank', [780, 528], 36_000),
        one(f'{MUSEUM}seat.jpg', 'hall.seat', [780, 784], 86_000),
        one(f'{MUSEUM}pennant.jpg', 'wall.pennant', [780, 424], 34_000),
        one(f'{MUSEUM}crate.jpg', 'travel.crate', [176, 176], 13_000),
        *(one(f'{MUSEUM}{toy}.webp', f'travel.{toy}', [186, 143], 5_600) for toy in ('truck', 'plane')),
        *(one(f'{MUSEUM}{file}.webp', 'wall.coin', [106, 106], 4_500, state=state) for file, state in (('coin', 'won'), ('coin-now', 'now'), ('coin-later', 'later'))),
        one(f'{MUSEUM}sky.jpg', 'flat.night', [740, 2400], 57_500),
        one(f'{MUSEUM}tablet.svg', 'flat.tablet', [84, 84], 1_000),
        one('src/page/look/img/flower.webp', 'wall.flower', [269, 380], 22_000),
        one('src/page/look/img/icon.png', 'flat.icon', [64, 64], 1_200),
        one('src/page/look/img/tick.svg', 'flat.tick', [24, 24], 1_000),
        one('src/family/late/img/card.webp', 'flat.album_card', [256, 256], 3_300),
        one('src/tomb/late/img/sheen.webp', 'flat.sheen', [616, 616], 30_000),
        one(f'{TRADE}gavel.webp', 'sale.gavel', [720, 300], 9_600),
        one(f'{TRADE}block.webp', 'sale.block', [600, 220], 11_000),
        one(f'{TRADE}tv.webp', 'sale.television', [780, 724], 25_000),
        one(f'{TRADE}torch.webp', 'sale.torch', [230, 700], 14_500),
        one(f'{TRADE}silk.jpg', 'sale.cloth', [512, 512], 5_800),
        *(one(f'{TRADE}alley-{light}.jpg', 'sale.alley', [780, 440], limit, lit=light == 'lit') for light, limit in (('dark', 17_500), ('lit', 39_500))),
    ]


def render(row, path):
    if row['make'].startswith('flat.'):
        import flat

        return getattr(flat, row['make'][5:])(path, *row['size'])
    threads = os.environ.get('ART_THREADS', '1')
    shoot = os.path.join(HERE, 'shoot.py')
    subprocess.run(['blender', '-b', '-t', threads, '--python-exit-code', '1', '-P', shoot, '--', json.dumps(row), path], check=True)
