"""The photographer: loads one built person into Blender and takes the picture.

    blender -b -P shoot.py -- FOLDER SIZE SAMPLES THREADS

FOLDER holds m.json and the meshes it names; negative.npz is written beside them for the painter.
"""
import array
import json
import os
import sys

import bpy
from mathutils import Vector

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
from negative import expose, keep  # noqa: E402

FOLDER, SIZE, SAMPLES, THREADS = sys.argv[sys.argv.index("--") + 1 :]

# what each kind of surface is made of: settings of the shader, then fine relief as (strength, scale, depth)
SURFACES = dict(
    skin=(dict(Roughness=0.48, Specular=0.35, Subsurface=0.12), (0.10, 28, 0.012)),
    eye=(dict(Roughness=0.30, Specular=0.12), None),
    hair=(dict(Roughness=0.48, Specular=0.36), None),
    cloth=(dict(Roughness=0.9, Specular=0.15, Sheen=0.5), (0.25, 65, 0.01)),
    wool=(dict(Roughness=0.95, Specular=0.1, Sheen=0.8), (0.5, 60, 0.02)),
    knit=(dict(Roughness=0.95, Specular=0.1, Sheen=0.7), (0.35, 80, 0.02)),
    leather=(dict(Roughness=0.36, Specular=0.5), (0.25, 45, 0.012)),
    silk=(dict(Roughness=0.52, Specular=0.28, Sheen=0.7), (0.25, 75, 0.01)),
    nylon=(dict(Roughness=0.42, Specular=0.45), (0.2, 12, 0.02)),
    fur=(dict(Roughness=1.0, Specular=0.05, Sheen=1.0), (0.9, 70, 0.04)),
    straw=(dict(Roughness=0.8, Specular=0.2), (0.5, 50, 0.02)),
    metal=(dict(Roughness=0.28, Metallic=1.0), None),
    plastic=(dict(Roughness=0.25, Specular=0.5), None),
    button=(dict(Roughness=0.3, Specular=0.5), None),
)
materials = {}


def node_tree(name):
    made = bpy.data.materials.new(name)
    made.use_nodes = True
    return made, made.node_tree, made.node_tree.nodes, made.node_tree.links


def lens_material():
    """a pane that shows what is behind it and only a weak gloss"""
    made, tree, nodes, links = node_tree("lens")
    nodes.remove(nodes["Principled BSDF"])
    clear, gloss = nodes.new("ShaderNodeBsdfTransparent"), nodes.new("ShaderNodeBsdfGlossy")
    clear.inputs[0].default_value = (0.93, 0.90, 0.85, 1)
    gloss.inputs["Roughness"].default_value = 0.03
    mix, edge = nodes.new("ShaderNodeMixShader"), nodes.new("ShaderNodeFresnel")
    edge.inputs[0].default_value = 1.18
    links.new(edge.outputs[0], mix.inputs[0])
    links.new(clear.outputs[0], mix.inputs[1])
    links.new(gloss.outputs[0], mix.inputs[2])
    links.new(mix.outputs[0], nodes["Material Output"].inputs[0])
    return made


def dark_lens_material():
    made, tree, nodes, links = node_tree("shade")
    body = nodes["Principled BSDF"]
    body.inputs["Base Color"].default_value = (0.012, 0.010, 0.009, 1)
    body.inputs["Roughness"].default_value = 0.12
    return made


def hair_material():
    """the alpha of the vertex colour runs across the strands; fine noise along it makes single hairs"""
    made, tree, nodes, links = node_tree("hair")
    body = nodes["Principled BSDF"]
    for name, value in SURFACES["hair"][0].items():
        body.inputs[name].default_value = value
    colour = nodes.new("ShaderNodeVertexColor")
    colour.layer_name = "Col"
    place = nodes.new("ShaderNodeTexCoord")
    split, join = nodes.new("ShaderNodeSeparateXYZ"), nodes.new("ShaderNodeCombineXYZ")
    links.new(place.outputs["Object"], split.inputs[0])
    across = nodes.new("ShaderNodeMath")
    across.operation = "MULTIPLY"
    across.inputs[1].default_value = 62
    links.new(colour.outputs["Alpha"], across.inputs[0])
    links.new(across.outputs[0], join.inputs[0])
    links.new(split.outputs["Z"], join.inputs[1])
    links.new(split.outputs["Y"], join.inputs[2])
    hairs = nodes.new("ShaderNodeTexNoise")
    hairs.inputs["Scale"].default_value = 1
    hairs.inputs["Detail"].default_value = 2.5
    links.new(join.outputs[0], hairs.inputs["Vector"])
    shade = nodes.new("ShaderNodeMapRange")
    for name, value in {"From Min": 0.28, "From Max": 0.72, "To Min": 0.45, "To Max": 1.75}.items():
        shade.inputs[name].default_value = value
    links.new(hairs.outputs["Fac"], shade.inputs["Value"])
    mix = nodes.new("ShaderNodeMixRGB")
    mix.blend_type = "MULTIPLY"
    mix.inputs[0].default_value = 1
    links.new(colour.outputs["Color"], mix.inputs[1])
    links.new(shade.outputs[0], mix.inputs[2])
    links.new(mix.outputs[0], body.inputs["Base Color"])
    relief = nodes.new("ShaderNodeBump")
    relief.inputs["Strength"].default_value = 0.55
    relief.inputs["Distance"].default_value = 0.012
    links.new(hairs.outputs["Fac"], relief.inputs["Height"])
    links.new(relief.outputs["Normal"], body.inputs["Normal"])
    return made


def plain_material(kind):
    made, tree, nodes, links = node_tree(kind)
    body = nodes["Principled BSDF"]
    settings, relief = SURFACES[kind]
    for name, value in settings.items():
        body.inputs[name].default_value = value
    colour = nodes.new("ShaderNodeVertexColor")
    colour.layer_name = "Col"
    links.new(colour.outputs["Color"], body.inputs["Base Color"])
    if "Subsurface" in settings:
        body.inputs["Subsurface Radius"].default_value = (0.12, 0.045, 0.025)
        links.new(colour.outputs["Color"], body.inputs["Subsurface Color"])
    if relief:
        strength, scale, depth = relief
        place, noise, bump = nodes.new("ShaderNodeTexCoord"), nodes.new("ShaderNodeTexNoise"), nodes.new("ShaderNodeBump")
        noise.inputs["Scale"].default_value = scale
        noise.inputs["Detail"].default_value = 3
        bump.inputs["Strength"].default_value = strength
        bump.inputs["Distance"].default_value = depth
        links.new(place.outputs["Object"], noise.inputs["Vector"])
        links.new(noise.outputs["Fac"], bump.inputs["Height"])
        links.new(bump.outputs["Normal"], body.inputs["Normal"])
    return made


def material(kind):
    if kind not in materials:
        special = dict(lens=lens_material, shade=dark_lens_material, hair=hair_material)
        materials[kind] = special[kind]() if kind in special else plain_material(kind)
    return materials[kind]


def glint(part):
    """the small light in an eye"""
    bpy.ops.mesh.primitive_uv_sphere_add(radius=part["r"], location=part["pos"], segments=12, ring_count=8)
    dot = bpy.context.object
    made, tree, nodes, links = node_tree("glint")
    shine = nodes.new("ShaderNodeEmission")
    shine.inputs[1].default_value = 1.6
    links.new(shine.outputs[0], nodes["Material Output"].inputs[0])
    dot.data.materials.append(made)
    dot.visible_shadow = False


def solid(part, scene):
    with open(part["file"], "rb") as f:
        head = array.array("i")
        head.fromfile(f, 2)
        points, faces = head
        co, corners, colours = array.array("f"), array.array("i"), array.array("f")
        co.fromfile(f, points * 3)
        corners.fromfile(f, faces * 4)
        colours.fromfile(f, points * 4)
    mesh = bpy.data.meshes.new(part["name"])
    mesh.vertices.add(points)
    mesh.vertices.foreach_set("co", co)
    mesh.loops.add(faces * 4)
    mesh.loops.foreach_set("vertex_index", corners)
    mesh.polygons.add(faces)
    mesh.polygons.foreach_set("loop_start", array.array("i", range(0, faces * 4, 4)))
    mesh.polygons.foreach_set("loop_total", array.array("i", [4]) * faces)
    mesh.polygons.foreach_set("use_smooth", [True] * faces)
    mesh.update(calc_edges=True)
    mesh.color_attributes.new("Col", "FLOAT_COLOR", "POINT").data.foreach_set("color", colours)
    mesh.materials.append(material(part["kind"]))
    scene.collection.objects.link(bpy.data.objects.new(part["name"], mesh))


def aim(thing, place, target):
    thing.location = place
    thing.rotation_euler = (Vector(target) - Vector(place)).to_track_quat("-Z", "Y").to_euler()


def lamp(scene, place, size, power, colour, mirrored=True):
    light = bpy.data.lights.new("lamp", "AREA")
    light.size, light.energy, light.color = size, power, colour
    thing = bpy.data.objects.new("lamp", light)
    scene.collection.objects.link(thing)
    aim(thing, place, (0, 0, -0.3))
    thing.visible_glossy = mirrored


def camera(scene):
    lens = bpy.data.cameras.new("camera")
    lens.lens = 102
    scene.camera = bpy.data.objects.new("camera", lens)
    scene.collection.objects.link(scene.camera)
    aim(scene.camera, (0, -9.6, 0.05), (0, 0, -0.34))


def settings(scene):
    scene.render.engine = "CYCLES"
    cycles = scene.cycles
    cycles.samples = int(SAMPLES)
    cycles.use_denoising = False
    cycles.use_adaptive_sampling, cycles.adaptive_threshold = True, 0.02
    cycles.max_bounces, cycles.diffuse_bounces, cycles.glossy_bounces, cycles.transmission_bounces = 5, 2, 2, 3
    cycles.sample_clamp_indirect = 2
    cycles.caustics_reflective = cycles.caustics_refractive = False
    scene.render.resolution_x = scene.render.resolution_y = int(SIZE)
    scene.render.threads_mode, scene.render.threads = "FIXED", int(THREADS)
    scene.render.film_transparent = True
    scene.view_settings.view_transform, scene.view_settings.look = "Filmic", "Medium High Contrast"
    scene.render.filepath = os.path.join(FOLDER, "raw.png")
    image = scene.render.image_settings
    image.file_format, image.color_depth, image.color_mode = "PNG", "16", "RGBA"


def main():
    bpy.ops.wm.read_factory_settings(use_empty=True)
    scene = bpy.context.scene
    settings(scene)
    with open(os.path.join(FOLDER, "m.json")) as f:
        for part in json.load(f)["parts"]:
            glint(part) if part["kind"] == "glint" else solid(part, scene)
    lamp(scene, (-3.4, -4.8, 2.5), 2.2, 410, (1, 0.93, 0.83))  # key
    lamp(scene, (4.2, -3.8, 0.3), 3, 34, (0.72, 0.87, 1), mirrored=False)  # fill
    lamp(scene, (0, -5, -2.2), 2.5, 20, (1, 0.80, 0.66), mirrored=False)  # bounce under the chin
    lamp(scene, (2.6, 2.4, 2.6), 1.6, 560, (1, 0.78, 0.5))  # rims
    lamp(scene, (-2.8, 2.2, 1.2), 1.2, 190, (1, 0.72, 0.5))
    scene.world = bpy.data.worlds.new("world")
    scene.world.use_nodes = True
    scene.world.node_tree.nodes["Background"].inputs[0].default_value = (0.05, 0.045, 0.04, 1)
    camera(scene)
    expose(scene, FOLDER)
    bpy.ops.render.render(write_still=True)
    keep(FOLDER)


main()
