"""What needs no lamp: the sky behind the omens, the gilt tablet of a title."""

import cairo
import numpy as np
from PIL import Image
from scipy.ndimage import gaussian_filter


def night(path, w, h):
    r = np.random.default_rng(7)
    soft = lambda s: gaussian_filter(r.normal(0, 1, (h, w)), s, mode='wrap') * s
    n = soft(120) + 0.5 * soft(50) + 0.3 * soft(20) + 0.15 * soft(7)
    n = (n - n.min()) / (n.max() - n.min())
    y, x = np.mgrid[0:h, 0:w]
    river = np.exp(-((((x - w * 0.5) * 0.92 - (y - h * 0.5) * 0.28) / 190) ** 2))
    sky = np.array((11, 17, 33.0)) + ((0.25 + 0.75 * n) * river)[..., None] * np.array((46, 54, 74))
    stars = np.zeros((h, w))
    for _ in range(1500):
        a, b = r.integers(2, w - 2), r.integers(2, h - 2)
        if r.random() < 0.35 + 0.65 * river[b, a]:
            stars[b, a] = r.random() ** 5 * 6 + 0.25
    sky = sky + (gaussian_filter(stars, 0.7) * 560)[..., None] * np.array((0.9, 0.95, 1.05))
    sky = sky + (gaussian_filter(np.where(stars > 3, stars, 0), 3.2) * 1700)[..., None] * np.array((0.7, 0.8, 1.0))
    Image.fromarray(np.clip(sky, 0, 255).astype('uint8')).save(path)


def tablet(path, w, h):
    """The frame of an earned title, to be stretched round its name."""
    gold = '<linearGradient id="a" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#f7dc98"/><stop offset=".5" stop-color="#c9973f"/><stop offset="1" stop-color="#8a5f20"/></linearGradient>'
    line = lambda colour, width, d: f'<path fill="none" stroke="{colour}" stroke-width="{width}" d="{d}"/>'
    nails = ''.join(f'M{x} {y}l1.3 1.3-1.3 1.3-1.3-1.3z' for x in (5.5, 36.5) for y in (4.2, 35.2))
    open(path, 'w').write(
        f'<svg xmlns="http://www.w3.org/2000/svg" width="{w}" height="{h}" viewBox="0 0 42 42"><defs>{gold}</defs>'
        '<path fill="#2a1408" d="M0 0h42v42H0zM14 14v14h14V14z" fill-rule="evenodd"/><path fill="url(#a)" fill-rule="evenodd" d="M1 1h40v40H1zM11 11v20h20V11z"/>'
        f'{line("#6b4515", 1, "M4.5 4.5h33v33h-33z")}{line("#fff0c4", 0.7, "M2.3 39V2.3H39")}{line("#3a2008", 1, "M11.5 11.5h19v19h-19z")}'
        f'<path fill="#fff0c4" d="{nails}"/></svg>'
    )


def sheen(path, w, h):
    """The light on an expedition's compass: it stands still while the three rings turn under it. Between the rings lie grooves."""
    r = np.random.default_rng(5)
    y, x = (np.mgrid[0:h, 0:w] + 0.5 - h / 2) * 616 / h
    far, turn = np.hypot(x, y), np.arctan2(y, x)
    toward = lambda at, wide: np.exp(-((np.angle(np.exp(1j * (turn - at))) / wide) ** 2))
    brushed = gaussian_filter(r.normal(0, 1, 700), 1.6) * 3 + gaussian_filter(r.normal(0, 1, 700), 7) * 3
    light = (0.34 * toward(-2.4, 0.50) + 0.17 * toward(0.72, 0.42) + 0.035) * np.clip(1 + 0.28 * np.interp(far, np.arange(700), brushed), 0.3, 1.8)
    lit, dark = np.zeros((h, w)), np.zeros((h, w))
    soft = lambda a, b, s=1.2: np.clip((far - a) / s + 0.5, 0, 1) * np.clip((b - far) / s + 0.5, 0, 1)
    for a, b in ((64, 103.5), (111, 162), (170, 225)):
        ring = soft(a, b)
        lit = np.maximum(lit, ring * light * np.clip((b - far) / 9, 0.25, 1))
        lit = np.maximum(lit, soft(b - 2.2, b) * (0.50 * toward(-2.35, 0.9) + 0.03))
        dark = np.maximum(dark, ring * np.clip(1 - (b - far) / 8, 0, 1) * 0.42 * toward(0.8, 0.9))
    lean = 0.55 + 0.14 * toward(-2.4, 1.1)
    for a, b in ((103.5, 111), (162, 170), (225, 237)):
        dark = np.maximum(dark, soft(a, b) * lean)
    dark = np.maximum(dark, np.maximum(soft(-9, 64), soft(237, 243)) * 0.34)
    alpha = np.maximum(lit, dark)
    colour = np.where((lit > dark)[..., None], (252, 222, 164), (6, 3, 1))
    alpha = np.round(alpha * 255 / 6) * 6  # fine steps nobody sees cost half of the file
    Image.fromarray(np.dstack([colour, alpha]).astype('uint8'), 'RGBA').save(path)


def album_card(path, w, h):
    """Black card with the warmth of age; its edges meet on all sides."""
    r = np.random.default_rng(2)
    soft = lambda s: (lambda n: n / n.std())(gaussian_filter(r.normal(0, 1, (h, w)), s, mode='wrap'))
    tone = (0.7 * soft(30) + 0.5 * soft(6) + 0.5 * soft(0.7))[..., None]
    Image.fromarray(np.clip(np.array((29.5, 20.4, 14.3)) + tone * (2.6, 1.9, 1.6), 0, 255).astype('uint8')).save(path)


def icon(path, w, h):
    """A jar on vermilion: how the game shows itself among others."""
    sheet = cairo.ImageSurface(cairo.FORMAT_RGB24, w, h)
    pen = cairo.Context(sheet)
    pen.scale(w / 32, h / 32)
    pen.set_source_rgb(0.749, 0.184, 0.114)
    pen.paint()
    pen.set_source_rgb(1, 0.945, 0.847)
    pen.set_line_width(1.5)
    pen.rectangle(3, 3, 26, 26)
    pen.stroke()
    for corner in ((12, 6), (20, 6), (19, 8)):
        pen.line_to(*corner)
    pen.curve_to(19, 11, 25, 13, 25, 19)
    pen.curve_to(25, 23, 22, 26, 19, 26)
    pen.line_to(13, 26)
    pen.curve_to(10, 26, 7, 23, 7, 19)
    pen.curve_to(7, 13, 13, 11, 13, 8)
    pen.fill()
    sheet.write_to_png(path)


def tick(path, w, h):
    line = '<path d="M4 12.6l5.4 5.4L20 6.6" fill="none" stroke="#fff1d8" stroke-width="3.4" stroke-linecap="round" stroke-linejoin="round"/>'
    open(path, 'w').write(f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w} {h}">{line}</svg>\n')
