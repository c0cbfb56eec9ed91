"""python3 art/objects/outlines.py: the corners of every piece that can be hurt, for the restorer's bench of the game.

They are taken from the shapes that the models gave: `npm run art` first."""

import glob, os

import numpy as np
from PIL import Image
from scipy.ndimage import gaussian_filter, zoom

ROOT = os.path.join(os.path.dirname(os.path.abspath(__file__)), '../..')
TABLE = ROOT + '/src/restorer/late/outlines.table.ts'
SIDE, SHADOW = 256, 48  # as in shape.py
LINES = 85  # the grid on which the corners lie
FIRST = 40  # its first line's character: no quote, no space


def piece(path):
    """The whole picture's square, 1 where the piece is. What carries it is two shades less opaque than the piece can be."""
    shape = np.asarray(Image.open(path).convert('RGBA'))[: -SHADOW - 1, :, 3]
    shape = (shape > 96) & np.isin(shape, np.round(np.arange(8) * 255 / 7))
    return np.pad(shape, ((0, SIDE - len(shape)), (0, 0))).astype(float)


def loops(mask):
    """The closed lines between a mask and what is around it."""
    m, after = np.pad(mask, 1), {}
    for y, x in zip(*np.nonzero(m)):
        for there, a, b in (((y - 1, x), (0, 0), (1, 0)), ((y, x + 1), (1, 0), (1, 1)), ((y + 1, x), (1, 1), (0, 1)), ((y, x - 1), (0, 1), (0, 0))):
            if not m[there]:
                after.setdefault((x + a[0], y + a[1]), []).append((x + b[0], y + b[1]))
    while after:
        first = now = next(iter(after))
        line = []
        while not line or now != first:
            line.append(now)
            ways = after[now]
            now = ways.pop()
            if not ways:
                del after[line[-1]]
        yield np.array(line, float) - 1


def plain(line, slack):
    """The same line with as few corners as the slack allows."""
    a, b = line[0], line[-1]
    d = b - a
    long = np.hypot(*d)
    off = np.hypot(*(line - a).T) if long < 1e-9 else abs(d[0] * (line[:, 1] - a[1]) - d[1] * (line[:, 0] - a[0])) / long
    i = int(off.argmax())
    return np.array([a, b]) if off[i] <= slack else np.concatenate([plain(line[: i + 1], slack)[:-1], plain(line[i:], slack)])


def area(line):
    x, y = line.T
    return abs(np.dot(x, np.roll(y, 1)) - np.dot(y, np.roll(x, 1))) / 2


def outline(path):
    soft = gaussian_filter(zoom(piece(path), 2, order=1), 1.2) > 0.5
    side = len(soft)
    lines = sorted((line for line in loops(soft) if area(line) > 0.002 * side**2), key=area, reverse=True)[:10]
    for line in lines:
        half = len(line) // 2
        ends = plain(line[: half + 1], 0.0065 * side)[:-1], plain(np.concatenate([line[half:], line[:1]]), 0.0065 * side)[:-1]
        yield np.concatenate(ends) / side


def character(share):
    code = FIRST + int(round(min(1, max(0, share)) * LINES))
    return chr(code + (code >= 92))  # no backslash


def main():
    rows = []
    for path in sorted(glob.glob(ROOT + '/public/assets/shape/art_*.webp')):
        text = ' '.join(''.join(character(v) for point in line for v in point) for line in outline(path))
        rows.append(f"  {os.path.basename(path)[4:-5]}: '{text}',\n")
    with open(TABLE, 'w') as table:
        table.write('/**\n * Where the piece in each picture ends, and where one sees through it: its corners, two characters each.\n')
        table.write(' * `art/objects/outlines.py` finds them.\n */\n// biome-ignore format: one piece to a line\n')
        table.write('export const OUTLINES: Readonly<Record<string, string>> = {\n' + ''.join(rows) + '};\n')
    print(len(rows), 'outlines')


if __name__ == '__main__':
    main()
