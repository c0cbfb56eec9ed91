"""What a photograph leaves behind: colour, cover, surface and direction of every pixel, in one file."""
import os

import numpy as np


def expose(scene, folder):
    """inside Blender, before the render: has surface and direction of every pixel written beside the picture"""
    layer = scene.view_layers[0]
    layer.use_pass_normal = layer.use_pass_diffuse_color = True
    scene.use_nodes = True
    nodes, links = scene.node_tree.nodes, scene.node_tree.links
    source = next(n for n in nodes if n.type == "R_LAYERS")
    out = nodes.new("CompositorNodeOutputFile")
    out.base_path = os.path.abspath(folder)
    out.format.file_format, out.format.color_depth, out.format.color_mode = "PNG", "16", "RGB"
    out.format.color_management = "OVERRIDE"
    out.format.view_settings.view_transform = "Raw"
    out.file_slots.clear()
    out.file_slots.new("alb")
    out.file_slots.new("nrm")
    half, up = nodes.new("CompositorNodeMixRGB"), nodes.new("CompositorNodeMixRGB")
    half.blend_type, up.blend_type = "MULTIPLY", "ADD"
    for step in (half, up):
        step.inputs[0].default_value = 1
        step.inputs[2].default_value = (0.5, 0.5, 0.5, 1)
    links.new(source.outputs["Normal"], half.inputs[1])
    links.new(half.outputs[0], up.inputs[1])
    links.new(up.outputs[0], out.inputs["nrm"])
    links.new(source.outputs["DiffCol"], out.inputs["alb"])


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
