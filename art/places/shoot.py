"""Builds one place in Blender and takes its picture.

blender -b -P shoot.py -- FOLDER ROW SAMPLES THREADS      (ROW is JSON)
"""

import json
import math
import os
import sys

import bpy

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
import kit  # noqa: E402

for neighbour in ("people", "objects"):
    sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", neighbour))
import bench  # noqa: E402
import counter  # noqa: E402
import endings  # noqa: E402
import evening  # noqa: E402
import garage  # noqa: E402
import gatherings  # noqa: E402
import happenings  # noqa: E402
import homes  # noqa: E402
import memories  # noqa: E402
import parlour  # noqa: E402
import rooms  # noqa: E402
import shops  # noqa: E402
import title  # noqa: E402
import tombs  # noqa: E402
from negative import expose, keep  # noqa: E402

DUSK = ["#eda062", "#d08a68", "#9a6a78", "#56587e", "#2c3a5e", "#16233f"]
FOLDER, ROW, SAMPLES, THREADS = sys.argv[sys.argv.index("--") + 1 :]


def settings(scene, pixels):
    scene.render.engine = "CYCLES"
    cycles = scene.cycles
    cycles.samples, cycles.use_denoising = int(SAMPLES), False
    cycles.use_adaptive_sampling, cycles.adaptive_threshold = True, 0.02
    cycles.max_bounces, cycles.diffuse_bounces, cycles.glossy_bounces = 4, 2, 2
    cycles.sample_clamp_indirect, cycles.sample_clamp_direct = 1.5, 8
    cycles.caustics_reflective = False
    scene.render.resolution_x, scene.render.resolution_y = pixels
    scene.render.threads_mode, scene.render.threads = "FIXED", int(THREADS)
    scene.view_settings.view_transform, scene.view_settings.look = "Filmic", "Medium High Contrast"
    scene.render.filepath = os.path.join(FOLDER, "raw.png")
    image = scene.render.image_settings
    image.file_format, image.color_depth, image.color_mode = "PNG", "16", "RGB"


def sky(scene, colours, low=0.0, high=0.30, strength=0.55):
    """colours from the horizon upwards, between two heights of the line of sight"""
    scene.world = bpy.data.worlds.new("world")
    scene.world.use_nodes = True
    nodes, links = scene.world.node_tree.nodes, scene.world.node_tree.links
    where, split, ramp = nodes.new("ShaderNodeTexCoord"), nodes.new("ShaderNodeSeparateXYZ"), nodes.new("ShaderNodeValToRGB")
    links.new(where.outputs["Generated"], split.inputs[0])
    links.new(split.outputs["Z"], ramp.inputs[0])
    links.new(ramp.outputs[0], nodes["Background"].inputs[0])
    steps = ramp.color_ramp.elements
    steps[0].position, steps[0].color = low, kit.lin(colours[0])
    steps[1].position, steps[1].color = high, kit.lin(colours[-1])
    for i, colour in enumerate(colours[1:-1], 1):
        steps.new(low + (high - low) * i / (len(colours) - 1)).color = kit.lin(colour)
    nodes["Background"].inputs[1].default_value = strength


def camera(scene, place):
    """straight on; the lens is shifted instead of tilted, so that walls stay upright"""
    lens = bpy.data.cameras.new("camera")
    scene.camera = bpy.data.objects.new("camera", lens)
    scene.collection.objects.link(scene.camera)
    if hasattr(place, "above"):
        # looking straight down
        scene.camera.location = (0, place.above, place.distance)
        lens.sensor_fit, lens.lens = "HORIZONTAL", 36 * place.distance / place.width
        return
    scene.camera.location = (0, -place.distance, place.eye)
    scene.camera.rotation_euler = (math.radians(90), 0, 0)
    lens.sensor_fit = "HORIZONTAL"
    lens.lens = 36 * place.distance / place.width
    lens.shift_y = (place.height / 2 + place.low - place.eye) / place.width


def main():
    row = json.loads(ROW)
    bpy.ops.wm.read_factory_settings(use_empty=True)
    scene = kit.scene = bpy.context.scene
    makers = {
        "level": shops.build,
        "room": rooms.build,
        "page": title.build,
        "ending": endings.build,
        "parlour": parlour.build,
        "car": garage.build,
        "home": homes.build,
        "event": happenings.build,
        "gathering": gatherings.build,
        "counter": counter.build,
        "tomb": tombs.build,
        "evening": evening.build,
        "bench": bench.build,
        "memory": memories.build,
    }
    kind = next(k for k in makers if k in row)
    place, pixels = makers[kind](row[kind], kit.Stuff())
    if row.get("draft"):
        pixels = [round(p * row["draft"]) for p in pixels]
    settings(scene, pixels)
    sky(scene, *getattr(place, "sky", [DUSK]))
    camera(scene, place)
    expose(scene, FOLDER)
    bpy.ops.render.render(write_still=True)
    keep(FOLDER)


main()
