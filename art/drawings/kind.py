"""Drawings: the icons as files, and what the screens are made of: lacquer, wood, paper, printed forms, the word mark."""

import icons
import lettering
import maps
import materials
import noble
import prints
import workshop

LOOK = 'src/page/look/'

ICON_FILES = {  # file: the drawing of the game's own table that it shows
    'ic_shop.png': 'shop',
    'ic_wh.png': 'wh',
    'ic_manage.png': 'manage',
    'ic_auction.png': 'auction',
    'ic_gamble.png': 'gamble',
    'ic_more.png': 'more',
    'ic_study.webp': 'brush',
    'ic_doubao.png': 'duel',
    'ic_black.png': 'bazaar',
    'ic_show.png': 'show',
    'ic_contacts.png': 'contacts',
    'ic_goals.png': 'goals',
    'ic_codex.png': 'codex',
    'ic_log.png': 'log',
    'ic_manage_tool_161.webp': 'tool',
    'ic_manage_shop_161.webp': 'shelf',
    'ic_manage_fame_161.webp': 'lantern',
    'ic_manage_debt_161.webp': 'ingot',
    'ic_manage_live_161.webp': 'live',
    'ic_manage_tour_161.webp': 'tour',
    'ic_manage_rgTomb_161.webp': 'tomb',
    'family_icon.webp': 'family',
}
TILES = {'lacquer.jpg': 15_000, 'wood.jpg': 20_000, 'paper.jpg': 8_000, 'brass.jpg': 7_000, 'slate.jpg': 6_000, 'leaf.png': 16_000}


def rows():
    drawn = icons.read()
    one = lambda out, how, **more: {'out': out, 'row': {'how': how, **more}}
    return [
        *(one(f'public/assets/{file}', 'icon', drawing=drawn[name]) for file, name in ICON_FILES.items()),
        one('public/assets/gallery/entrance_badge.webp', 'badge', drawing=drawn['museum']),
        {**one('public/assets/noble/noble_bg.jpg', 'noble'), 'bytes': 110_000},
        *({**one(f'{LOOK}img/{name}', 'tile', name=name), 'bytes': limit} for name, limit in TILES.items()),
        *(one(f'{LOOK}img/{name}', 'print', name=name) for name in prints.ALL),
        *({**one(f'src/museum/img/map-{name}.jpg', 'map', name=name, **shown), 'bytes': 64_000} for name, shown in maps.MAPS.items()),
        *(one(f'src/workshop/late/img/glow-{side}.webp', 'torchlight', side=side) for side in ('left', 'right')),
        one(f'{LOOK}img/logo.svg', 'word mark'),
        one(f'{LOOK}counter-digits.woff2', 'digits'),
    ]


def render(row, path):
    how = row['how']
    if how == 'icon':
        icons.gilt(row['drawing'], path)
    elif how == 'badge':
        icons.badge(row['drawing'], path)
    elif how == 'noble':
        noble.ground(path)
    elif how == 'tile':
        materials.save(row['name'], path)
    elif how == 'print':
        open(path, 'w').write(prints.ALL[row['name']]())
    elif how == 'map':
        maps.save(row['name'], path)
    elif how == 'torchlight':
        workshop.glow(path, row['side'])
    elif how == 'word mark':
        lettering.word_mark(path)
    else:
        lettering.digits(path)
