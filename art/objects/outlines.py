"""python3 art/objects/outlines.py: where the piece in each picture ends, for the restorer's bench and the back rooms of the game.

Every piece lies on the same cloth. What differs from the cloth around it, in colour or in light, is the piece; a
shadow is only a little darker."""

import glob, os

import numpy as np
from PIL import Image, ImageDraw
from scipy.ndimage import binary_closing, binary_dilation, binary_fill_holes, binary_opening, gaussian_filter, gaussian_filter1d, label, zoom
from scipy.spatial import ConvexHull

ROOT = os.path.join(os.path.dirname(os.path.abspath(__file__)), '../..')
TABLE = ROOT + '/src/restorer/late/outlines.table.ts'
SIDE = 256
LINES = 85  # the grid on which the corners lie
FIRST = 40  # its first line's character: no quote, no space
CLEAR = 2  # grid lines between a piece and the edge of its picture
BORDER = 11  # pixels at each side that show nothing but cloth

Y, X = np.mgrid[-1 : 1 : SIDE * 1j, -1 : 1 : SIDE * 1j]
BENT = np.stack([X**0, X, Y, X * Y, X**2, Y**2, X**2 * Y, Y**3, X**2 * Y**2, Y**4, X**4], -1).reshape(-1, 11)


def fitted(values, known, terms=11):
    """The surface that runs smoothly through the pixels known to be cloth."""
    w = np.linalg.lstsq(BENT[known.ravel(), :terms], values.ravel()[known.ravel()], rcond=None)[0]
    smooth = (BENT[:, :terms] @ w).reshape(SIDE, SIDE)
    # The cloth is folded behind the piece: that line runs from edge to edge, and both edges show where.
    left, right = (np.median((values - smooth)[:, part], 1) for part in (np.s_[2:BORDER], np.s_[-BORDER:-2]))
    left, right = (gaussian_filter1d(v, 1.5) - gaussian_filter1d(v, 16) for v in (left, right))
    return smooth + left[:, None] * (1 - X) / 2 + right[:, None] * (1 + X) / 2


def parts(mask, least):
    """The mask without its crumbs and without the picture's dark corners."""
    names, n = label(mask)
    size = np.bincount(names.ravel())
    size[0] = 0
    edge = np.unique(np.concatenate([names[0], names[-1], names[:, 0], names[:, -1]]))
    size[edge[size[edge] < 0.3 * size.max()]] = 0
    return np.isin(names, np.nonzero(size > max(least, 0.03 * size.max()))[0])


def cut_strips(mask):
    """What is thin and runs into the edge of the picture is cloth."""
    edge = np.maximum(np.abs(X), np.abs(Y)) > 1 - 2 * (CLEAR + 1) / LINES
    if not (mask & edge).any():
        return mask
    thick = binary_dilation(binary_opening(mask, iterations=11), iterations=14)
    names, _ = label(mask & ~thick)
    return mask & ~np.isin(names, np.setdiff1d(names[edge], 0)) & ~edge


def whole(mask):
    """A box, a sheet, a disc: what nearly fills its hull has no bays, only reflections of the cloth."""
    y, x = np.nonzero(mask)
    if len(x) < 9:
        return mask
    points = np.stack([x, y], 1)
    hull = Image.new('1', (SIDE, SIDE))
    ImageDraw.Draw(hull).polygon([tuple(map(int, points[i])) for i in ConvexHull(points).vertices], fill=1, outline=1)
    hull = np.asarray(hull)
    return mask | hull if binary_fill_holes(mask).sum() > 0.93 * hull.sum() and label(mask)[1] == 1 and binary_fill_holes(mask).sum() == mask.sum() else mask


def silhouette(path):
    im = gaussian_filter(np.asarray(Image.open(path).convert('RGB').resize((SIDE, SIDE), Image.LANCZOS)) / 255, (0.9, 0.9, 0))
    log = np.log(im.clip(0.01) + 0.02)
    light = log.mean(2)
    colour = log - light[..., None]
    far = np.maximum(np.abs(X), np.abs(Y))
    cloth = far > 0.82
    for turn in range(7):
        other = np.sqrt(sum((colour[..., k] - fitted(colour[..., k], cloth, 6)) ** 2 for k in range(3)))
        lighter = light - fitted(light, cloth)
        piece = (other > 0.13) | (lighter > 0.22) | (lighter < -1.0)
        known = ~binary_dilation(piece, iterations=4) & (far > (0.8, 0.65, 0)[min(turn, 2)])
        cloth = known if known.sum() > 900 else far > 0.82
    # Right beneath a piece its shadow is as dark as a dark piece would be: it ends where its colours end.
    sure = parts(binary_opening((other > 0.13) | (lighter > 0.22), iterations=2), 40)
    rows, columns = np.nonzero(sure.any(1))[0], np.nonzero(sure.any(0))[0]
    if sure.sum() > 0.02 * SIDE**2:
        piece[rows[-1] + 3 :] = piece[:, columns[-1] + 4 :] = piece[:, : max(0, columns[0] - 3)] = False
    mask = binary_opening(binary_closing(np.pad(piece, 5), iterations=4)[5:-5, 5:-5], iterations=1)
    mask = parts(mask, 70)
    gaps, n = label(binary_fill_holes(mask) & ~mask)
    for k in range(1, n + 1):  # a dark or plain spot of the piece, not a hole in it
        gap = gaps == k
        if gap.sum() < 0.004 * SIDE**2 or other[gap].mean() > 0.06 or abs(lighter[gap].mean()) > 0.35:
            mask |= gap
    return whole(parts(cut_strips(mask), 70))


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
    soft = gaussian_filter(zoom(silhouette(path).astype(float), 2, order=1), 2.2) > 0.5
    side = len(soft)
    lines = sorted((line for line in loops(soft) if area(line) > 0.0035 * side**2), key=area, reverse=True)[:6]
    for line in lines:
        half = len(line) // 2
        ends = plain(line[: half + 1], 0.0065 * side)[:-1], plain(np.concatenate([line[half:], line[:1]]), 0.0065 * side)[:-1]
        line = np.concatenate(ends) / side
        if min(line.min(), 1 - line.max()) * LINES > CLEAR:
            yield line


def character(share):
    code = FIRST + int(round(min(1, max(0, share)) * LINES))
    return chr(code + (code >= 92))  # no backslash


def main():
    rows = []
    finished = glob.glob(ROOT + '/public/dianshi/gallery/*-0.webp')  # a jade has the same outline in every colour
    for path in sorted(glob.glob(ROOT + '/public/assets/art_*.webp')) + sorted(finished):
        name = os.path.basename(path)[4:-5] if path not in finished else repr(os.path.basename(path)[:-7])
        text = ' '.join(''.join(character(v) for point in line for v in point) for line in outline(path))
        if text:
            rows.append(f"  {name}: '{text}',\n")
        else:
            print(f'{name}: no outline comes clear of the edge')
    with open(TABLE, 'w') as table:
        table.write('/**\n * Where the piece in each picture ends, and where one sees through it: its corners, two characters each.\n')
        table.write(' * `art/objects/outlines.py` finds them.\n */\n// biome-ignore format: one piece to a line\n')
        table.write('export const OUTLINES: Readonly<Record<string, string>> = {\n' + ''.join(rows) + '};\n')
    print(len(rows), 'outlines')


if __name__ == '__main__':
    main()
