"""Tiles of lacquer, wood, paper, brass and slate. Their edges meet on all sides."""
import math

import numpy as np
from PIL import Image, ImageDraw, ImageFilter

PAPER = 320


def rgb(text):
    return np.array([int(text[i:i + 2], 16) for i in (1, 3, 5)], float)


def grain(rs, h, w, along_y, along_x, soft):
    """Endless noise: the larger a factor, the smoother it runs in that direction; the larger `soft`, the larger its clouds."""
    spectrum = np.fft.fft2(rs.randn(h, w))
    ky, kx = np.fft.fftfreq(h)[:, None] * h, np.fft.fftfreq(w)[None, :] * w
    r = np.sqrt((ky * along_y) ** 2 + (kx * along_x) ** 2)
    r[0, 0] = 1
    g = np.real(np.fft.ifft2(spectrum / r ** soft))
    return ((g - g.mean()) / g.std())[..., None]


def board(rs, dark, light, long, short, depth, cloud):
    """Wood under a coat: long grain and short grain between two colours, lit unevenly."""
    a = np.clip(.5 + depth[0] * grain(rs, 512, 512, *long) + depth[1] * grain(rs, 512, 512, *short), 0, 1)
    return (rgb(dark) * (1 - a) + rgb(light) * a) * (1 + cloud * grain(rs, 512, 512, 1, 1, 1.9))


def lacquer(rs):
    return board(rs, '#180d08', '#3a1e12', (.10, 2.2, 1.5), (.05, 1, 1.05), (.16, .10), .10)


def wood(rs):
    return board(rs, '#3c1a10', '#6b3219', (2.2, .08, 1.5), (1, .05, 1.05), (.15, .12), .07)


def brass(rs):
    return rgb('#c79a52') * (1 + .035 * grain(rs, 128, 512, .02, 1.6, 1.15) + .03 * grain(rs, 128, 512, 1, 1, 1.8))


def slate(rs):
    return rgb('#22352d') * (1 + .10 * grain(rs, 256, 256, 1.4, .5, 1.5) + .025 * grain(rs, 256, 256, 1, 1, .5))


def paper(rs):
    """Rice paper: clouds in the pulp and the odd long fibre."""
    n = PAPER
    sheet = rgb('#f3ead6') + grain(rs, n, n, 1, 1, 1.5) * (2.1, 2.6, 3.6) + grain(rs, n, n, 1, 1, .3) * 1.1
    fibres = Image.new('L', (n * 3, n * 3), 0)
    pen = ImageDraw.Draw(fibres)
    for _ in range(150):
        (x, y), turn, bend = rs.rand(2) * n, rs.rand() * 2 * math.pi, rs.randn() * .05
        points = [(x, y)]
        for _ in range(rs.randint(14, 46)):
            turn += bend + rs.randn() * .06
            x, y = x + math.cos(turn) * 1.2, y + math.sin(turn) * 1.2
            points.append((x, y))
        tone = int(rs.choice([26, 40, 60]))
        for dx in (0, n, 2 * n):
            for dy in (0, n, 2 * n):
                pen.line([(a + dx, b + dy) for a, b in points], fill=tone, width=1)
    soft = fibres.filter(ImageFilter.GaussianBlur(.55)).crop((n, n, 2 * n, 2 * n))
    side = np.where(grain(rs, n, n, 1, 1, 1.2) > 0, 1, -1)
    return sheet + np.asarray(soft, float)[..., None] / 255 * side * (26, 28, 34)


def leaf(rs):
    """Flakes of gold leaf, to be strewn over paper."""
    n = PAPER * 2
    flakes = Image.new('RGBA', (n, n))
    pen = ImageDraw.Draw(flakes)
    for _ in range(80):
        (x, y), size, corners = rs.rand(2) * n, abs(rs.randn()) * 2.6 + 1, rs.randint(4, 7)
        shape = []
        for k in range(corners):
            angle, r = 2 * math.pi * k / corners + rs.rand() * .9, size * (.5 + rs.rand() * .9)
            shape.append((r * math.cos(angle), r * math.sin(angle)))
        tone = (*(int(c) for c in rgb(rs.choice(['#d2a64e', '#c4923a', '#e2bf6c', '#b98433']))), int(150 + rs.rand() * 90))
        for dx in (-n, 0, n):
            for dy in (-n, 0, n):
                pen.polygon([(x + a + dx, y + b + dy) for a, b in shape], fill=tone)
    return flakes.resize((PAPER, PAPER), Image.LANCZOS)


MAKERS = {'lacquer.jpg': lacquer, 'wood.jpg': wood, 'brass.jpg': brass, 'slate.jpg': slate, 'paper.jpg': paper, 'leaf.png': leaf}


def save(name, path):
    tile = MAKERS[name](np.random.RandomState(7))
    if not isinstance(tile, Image.Image):
        tile = Image.fromarray(np.clip(tile, 0, 255).astype('uint8'))
    tile.save(path)
