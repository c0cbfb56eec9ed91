"""From light to a print."""

import numpy as np


def blur(a, s):
    from scipy.ndimage import gaussian_filter

    return np.stack([gaussian_filter(a[..., i], s) for i in range(a.shape[2])], 2)


def develop(c, exposure=1.0, vignette=0.30):
    """Linear light to a print: bloom, filmic curve, warm shadows, vignette."""
    h, w, _ = c.shape
    b = blur(np.clip(c - 1.2, 0, 4), w / 160) * 0.18
    c = (c + b) * exposure
    yy, xx = np.mgrid[-1 : 1 : h * 1j, -1 : 1 : w * 1j]
    c = c * (1 - vignette * np.clip((xx**2 + yy**2) - 0.35, 0, 2) ** 1.2)[..., None]
    l = (c @ np.array([0.2126, 0.7152, 0.0722]))[..., None]
    tm = lambda x: np.clip(x * (2.51 * x + 0.03) / (x * (2.43 * x + 0.59) + 0.14), 0, 1)
    x = c * 0.72
    perch = tm(x)
    keep = x * (tm(l * 0.72) / np.maximum(l * 0.72, 1e-5))
    y = np.clip(0.65 * perch + 0.35 * np.clip(keep, 0, 1), 0, 1)
    s = np.where(y <= 0.0031308, y * 12.92, 1.055 * np.maximum(y, 1e-6) ** (1 / 2.4) - 0.055)
    return np.clip(s, 0, 1)
