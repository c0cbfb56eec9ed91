"""The stone workshop: its bench, and the torchlight that sinks into a stone."""

import os
import sys

import numpy as np
from PIL import Image, ImageFilter

HERE = os.path.dirname(os.path.abspath(__file__))
ROOT = os.path.join(HERE, '..', '..')
sys.path.append(os.path.join(HERE, '..', 'objects'))


def glow(path, side):
    """What the torch lights up inside the stone of public/dianshi/art/: pale where it enters, green further in, then nothing."""
    from drawing import fbm

    stone = Image.open(os.path.join(ROOT, 'public/dianshi/art/rough-v3.webp')).convert('RGBA')
    a = np.asarray(stone, np.float32) / 255
    body = np.asarray(stone.split()[3].filter(ImageFilter.GaussianBlur(5)), np.float32) / 255
    inside = np.clip(body * 2 - 1, 0, 1)
    h, w = inside.shape
    y, x = np.mgrid[0:h, 0:w]
    cols, rows = np.where(inside.max(0) > 0.5)[0], np.where(inside.max(1) > 0.5)[0]
    at = cols[0] + 26 if side == 'left' else cols[-1] - 26
    mid = rows[0] + 0.56 * (rows[-1] - rows[0])
    far = np.hypot((x - at) / 300, (y - mid) / 250)
    cloud = fbm(h, w, 90, 6, 0.62, 3)
    grain = a[..., :3].mean(2)
    depth = np.clip(far * (1 + 0.55 * cloud), 0, 2)
    light = np.exp(-2.3 * depth) * (0.78 + 0.5 * fbm(h, w, 34, 5, 0.66, 8)) * (0.75 + 0.9 * grain)
    light *= np.clip((1.12 - depth) / 0.5, 0, 1)
    near = np.exp(-5.5 * depth)[..., None]
    tint = np.array((0.30, 0.86, 0.30)) * (1 - near) + np.array((1.0, 0.96, 0.52)) * near
    lit = np.clip(light[..., None] * tint * 1.75, 0, 1)
    alpha = np.clip(lit.max(2) * 1.15, 0, 1) * inside
    colour = lit / np.maximum(lit.max(2, keepdims=True), 0.02)
    Image.fromarray((np.dstack([colour, alpha]) * 255 + 0.5).astype(np.uint8)).resize((384, 384), Image.LANCZOS).save(path)
