"""What a photograph leaves behind: colour, cover, surface and direction of every pixel, in one file."""
import os

import numpy as np


def keep(folder):
    """inside Blender: puts the three pictures of a render into negative.npz"""
    import bpy

    layers = {}
    for layer, name in (("colour", "raw.png"), ("surface", "alb0001.png"), ("direction", "nrm0001.png")):
        path = os.path.join(folder, name)
        image = bpy.data.images.load(path)
        image.colorspace_settings.name, image.alpha_mode = "Non-Color", "CHANNEL_PACKED"
        width, height = image.size
        pixels = np.empty(width * height * 4, np.float32)
        image.pixels.foreach_get(pixels)
        pixels = pixels.reshape(height, width, 4)[::-1]
        layers[layer] = np.round(np.clip(pixels if layer == "colour" else pixels[..., :3], 0, 1) * 65535).astype(np.uint16)
        os.remove(path)
    np.savez_compressed(os.path.join(folder, "negative.npz"), **layers)


def open_negative(folder):
    """colour with its cover, surface, direction, all from 0 to 1"""
    with np.load(os.path.join(folder, "negative.npz")) as layers:
        return [layers[name].astype(np.float32) / 65535 for name in ("colour", "surface", "direction")]
