"""What needs no lamp: the sky behind the omens, the gilt tablet of a title."""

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
