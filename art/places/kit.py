"""Materials and building parts for views of places, inside Blender. x runs along the street, y away from it, z up."""

import math
import random

import bpy
from mathutils import Matrix, Vector

scene = None
MT = {}


def lin(h):
    h = h.lstrip("#")
    c = [int(h[i : i + 2], 16) / 255 for i in (0, 2, 4)]
    return tuple((x / 12.92 if x <= 0.04045 else ((x + 0.055) / 1.055) ** 2.4) for x in c) + (1,)


def mat(n, col="#888888", rough=0.7, spec=0.3, metal=0, emit=None, es=1.0, noise=None, brick=None, coat=0):
    if n in MT:
        return MT[n]
    m = bpy.data.materials.new(n)
    m.use_nodes = True
    nt = m.node_tree
    b = nt.nodes["Principled BSDF"]
    N = nt.nodes.new
    L = nt.links.new
    b.inputs["Base Color"].default_value = lin(col)
    b.inputs["Roughness"].default_value = rough
    b.inputs["Specular"].default_value = spec
    b.inputs["Metallic"].default_value = metal
    b.inputs["Clearcoat"].default_value = coat
    if emit:
        b.inputs["Emission"].default_value = lin(emit)
        b.inputs["Emission Strength"].default_value = es
    if noise:  # (scale,second colour,bump)
        tc = N("ShaderNodeTexCoord")
        t = N("ShaderNodeTexNoise")
        t.inputs["Scale"].default_value = noise[0]
        t.inputs["Detail"].default_value = 6
        t.inputs["Roughness"].default_value = 0.65
        mp = N("ShaderNodeMapping")
        mp.inputs["Scale"].default_value = noise[3] if len(noise) > 3 else (1, 1, 1)
        L(tc.outputs["Object"], mp.inputs[0])
        L(mp.outputs[0], t.inputs["Vector"])
        r = N("ShaderNodeValToRGB")
        r.color_ramp.elements[0].position = 0.35
        r.color_ramp.elements[1].position = 0.68
        r.color_ramp.elements[0].color = lin(noise[1])
        r.color_ramp.elements[1].color = lin(col)
        L(t.outputs["Fac"], r.inputs[0])
        L(r.outputs[0], b.inputs["Base Color"])
        if noise[2]:
            bp = N("ShaderNodeBump")
            bp.inputs["Strength"].default_value = noise[2]
            bp.inputs["Distance"].default_value = 0.02
            L(t.outputs["Fac"], bp.inputs["Height"])
            L(bp.outputs[0], b.inputs["Normal"])
    if brick:  # (axes map, width, height, mortar, col2, mortarcol)
        tc = N("ShaderNodeTexCoord")
        mp = N("ShaderNodeMapping")
        mp.inputs["Rotation"].default_value = brick[0]
        t = N("ShaderNodeTexBrick")
        L(tc.outputs["Object"], mp.inputs[0])
        L(mp.outputs[0], t.inputs["Vector"])
        t.inputs["Scale"].default_value = 1
        t.inputs["Brick Width"].default_value = brick[1]
        t.inputs["Row Height"].default_value = brick[2]
        t.inputs["Mortar Size"].default_value = brick[3]
        t.inputs["Mortar Smooth"].default_value = 0.3
        t.inputs["Bias"].default_value = 0
        t.inputs["Color1"].default_value = lin(col)
        t.inputs["Color2"].default_value = lin(brick[4])
        t.inputs["Mortar"].default_value = lin(brick[5])
        n = N("ShaderNodeTexNoise")
        n.inputs["Scale"].default_value = 3
        n.inputs["Detail"].default_value = 6
        L(tc.outputs["Object"], n.inputs["Vector"])
        mx = N("ShaderNodeMixRGB")
        mx.blend_type = "OVERLAY"
        mx.inputs[0].default_value = 0.6
        L(t.outputs["Color"], mx.inputs[1])
        L(n.outputs["Fac"], mx.inputs[2])
        L(mx.outputs[0], b.inputs["Base Color"])
        bp = N("ShaderNodeBump")
        bp.invert = True
        bp.inputs["Strength"].default_value = 0.7
        bp.inputs["Distance"].default_value = 0.02
        L(t.outputs["Fac"], bp.inputs["Height"])
        L(bp.outputs[0], b.inputs["Normal"])
        if rough < 0.5:
            rr = N("ShaderNodeMapRange")
            rr.inputs["From Min"].default_value = 0.40
            rr.inputs["From Max"].default_value = 0.62
            rr.inputs["To Min"].default_value = 0.12
            rr.inputs["To Max"].default_value = 0.62
            n2 = N("ShaderNodeTexNoise")
            n2.inputs["Scale"].default_value = 0.9
            n2.inputs["Detail"].default_value = 3
            L(tc.outputs["Object"], n2.inputs["Vector"])
            L(n2.outputs["Fac"], rr.inputs[0])
            L(rr.outputs[0], b.inputs["Roughness"])
    MT[n] = m
    return m


def painted(name, ground, paint, flowers=6):
    """porcelain with a lotus scroll between petals and cloud collar, drawn once and laid round the jar"""
    m = mat(name, ground, 0.15, 0.5, coat=0.6)
    nodes, links = m.node_tree.nodes, m.node_tree.links
    if nodes.get("scroll"):
        return m
    from materials import image
    from motifs import Canvas, fret, lotus_scroll, panels, ruyi

    rgb = lambda h: tuple(int(h.lstrip("#")[i : i + 2], 16) / 255 for i in (0, 2, 4))
    white, ink = rgb(ground), rgb(paint)
    wash = tuple(0.5 * a + 0.5 * b for a, b in zip(white, ink))
    c = Canvas(1600, 1000, white)
    ruyi(c, 150, 120, 10, ink, wash, 5)
    fret(c, 90, 44, 28, ink, 5)
    lotus_scroll(c, 500, 380, flowers, None, ink, wash, ink, None, 5)
    panels(c, 740, 170, 16, ink, wash, True, 5)
    for y in (80, 142, 290, 712, 725, 925):
        c.line([(0, y), (1600, y)], 6, ink)
    picture = nodes.new("ShaderNodeTexImage")
    picture.name, picture.image = "scroll", image(c.array())
    place, middle, split, turn, round_, join = (
        nodes.new(n)
        for n in ("ShaderNodeTexCoord", "ShaderNodeVectorMath", "ShaderNodeSeparateXYZ", "ShaderNodeMath", "ShaderNodeMath", "ShaderNodeCombineXYZ")
    )
    middle.operation, middle.inputs[1].default_value = "SUBTRACT", (0.5, 0.5, 0)
    turn.operation, round_.operation, round_.inputs[1].default_value = "ARCTAN2", "DIVIDE", 2 * math.pi
    links.new(place.outputs["Generated"], middle.inputs[0])
    links.new(middle.outputs[0], split.inputs[0])
    links.new(split.outputs["Y"], turn.inputs[0])
    links.new(split.outputs["X"], turn.inputs[1])
    links.new(turn.outputs[0], round_.inputs[0])
    links.new(round_.outputs[0], join.inputs[0])
    links.new(split.outputs["Z"], join.inputs[1])
    links.new(join.outputs[0], picture.inputs[0])
    links.new(picture.outputs[0], nodes["Principled BSDF"].inputs["Base Color"])
    return m


def paper_glow():
    """lamplight behind paper windows: brightest in the middle of a bay, clouded"""
    m = mat("glow", "#1a0d06", 0.9, 0.1, emit="#ffb45a", es=0.95)
    nodes, links = m.node_tree.nodes, m.node_tree.links
    if len(nodes) > 2:
        return m
    place, cloud, ramp = nodes.new("ShaderNodeTexCoord"), nodes.new("ShaderNodeTexNoise"), nodes.new("ShaderNodeValToRGB")
    cloud.inputs["Scale"].default_value = 1.6
    cloud.inputs["Detail"].default_value = 4
    steps = ramp.color_ramp.elements
    steps[0].position, steps[0].color = 0.28, lin("#a8521c")
    steps[1].position, steps[1].color = 0.72, lin("#ffc070")
    steps.new(0.5).color = lin("#e8923c")
    links.new(place.outputs["Object"], cloud.inputs["Vector"])
    links.new(cloud.outputs["Fac"], ramp.inputs[0])
    links.new(ramp.outputs[0], nodes["Principled BSDF"].inputs["Emission"])
    return m


class Stuff:
    """the materials of the street, made once for each scene"""

    def __init__(self):
        up = (math.pi / 2, 0, 0)
        self.lacquer = mat("lacquer", "#5a1c12", 0.38, 0.5, noise=(2.2, "#3a110b", 0.12, (3, 3, 0.5)), coat=0.2)
        self.dark = mat("darkwood", "#33190e", 0.5, 0.4, noise=(3, "#1d0e08", 0.2, (4, 4, 0.5)))
        self.wood = mat("wood", "#7a5230", 0.6, 0.3, noise=(3, "#5a3a20", 0.25, (5, 5, 0.6)))
        self.grey = mat("greywood", "#6a6256", 0.8, 0.2, noise=(4, "#4a443a", 0.3, (6, 6, 0.6)))
        self.green = mat("greenwood", "#2f4a3c", 0.5, 0.4, noise=(3, "#20352a", 0.15, (4, 4, 0.5)))
        self.gold = mat("gold", "#c9973f", 0.42, 0.5, 0.55)
        self.black = mat("board", "#160d0a", 0.28, 0.5, coat=0.5, noise=(1.5, "#0e0806", 0.03))
        self.pale = mat("paleboard", "#e0bc80", 0.55, 0.3, noise=(2.2, "#cca060", 0.08, (0.7, 3, 6)), emit="#d8a45c", es=0.32)
        self.gilt = mat("giltboard", "#e0b45c", 0.45, 0.4, noise=(1.4, "#cfa048", 0.05), emit="#dca648", es=0.38)
        self.brick = mat("brick", "#6a6a68", 0.9, 0.2, brick=(up, 0.26, 0.075, 0.008, "#54565a", "#8f8a80"))
        self.redbrick = mat("redbrick", "#8a4a34", 0.9, 0.2, brick=(up, 0.25, 0.075, 0.008, "#74402e", "#a09080"))
        self.slab = mat("slab", "#5d5a56", 0.3, 0.5, brick=((0, 0, 0), 0.95, 0.55, 0.012, "#4b4a4a", "#2c2a28"))
        self.earth = mat("earth", "#6a5a48", 0.95, 0.1, noise=(3, "#4a4034", 0.3))
        self.stone = mat("stone", "#8a857a", 0.85, 0.2, noise=(5, "#67635b", 0.4))
        self.marble = mat("marble", "#aaa498", 0.6, 0.4, noise=(4, "#868276", 0.15))
        self.plaster = mat("plaster", "#a89c88", 0.95, 0.1, noise=(2, "#8a7e6a", 0.2))
        self.tile = mat("tile", "#4a4e52", 0.75, 0.3, noise=(6, "#34383c", 0.3))
        self.glazed = mat("glazed", "#3a6a54", 0.30, 0.5, noise=(6, "#244a3a", 0.2), coat=0.5)
        self.amber = mat("amber", "#b8842c", 0.30, 0.5, noise=(6, "#8a5a1c", 0.2), coat=0.5)
        self.glow = paper_glow()
        self.red = mat("lantern", "#a81c14", 0.6, 0.3, emit="#ff2c10", es=1.15)
        self.bulb = mat("bulb", "#ffe0a0", 0.5, 0.3, emit="#ffcf80", es=14)
        self.inside = mat("inwall", "#8a5a30", 0.9, 0.1)
        self.canvas = mat("canvas", "#3f5f74", 0.95, 0.1, noise=(3, "#2f4a5c", 0.2))
        self.cloth = mat("cloth", "#7a2430", 0.95, 0.1, noise=(5, "#5a1822", 0.2))
        self.iron = mat("iron", "#15181a", 0.35, 0.5)
        self.chrome = mat("chrome", "#b0b0ac", 0.25, 0.5, 1)
        self.rubber = mat("rubber", "#0c0c0c", 0.8, 0.2)
        self.saddle = mat("saddle", "#3a2012", 0.5, 0.4)
        self.parcel = mat("parcel", "#3f5a86", 0.95, 0.1, noise=(10, "#2c4268", 0.3))
        self.bark = mat("bark", "#15100f", 0.95, 0.05)
        self.leaf = mat("leaf", "#3a4a28", 0.9, 0.1, noise=(6, "#26341a", 0.2))
        self.shadow = mat("sil", "#2a1208", 1, 0.0)
        self.glazes = [
            painted("porc", "#dfe2de", "#2c4a94"),
            mat("celadon", "#8fae94", 0.2, 0.5, coat=0.6),
            painted("bluew", "#24407c", "#c8d4e0", 5),
            mat("bronze", "#4f6a52", 0.5, 0.5, 0.5, noise=(9, "#6a4a2a", 0.3)),
            mat("oxblood", "#6a1610", 0.15, 0.5, coat=0.7, noise=(2.5, "#8a2a1a", 0)),
            painted("wucai", "#e4dcc8", "#a8342a", 7),
        ]


def link(o, m, sm=False):
    scene.collection.objects.link(o)
    o.data.materials.append(m)
    if sm:
        o.data.polygons.foreach_set("use_smooth", [True] * len(o.data.polygons))
    return o


def box(x0, x1, y0, y1, z0, z1, m, bev=0.012):
    v = [(x, y, z) for x in (x0, x1) for y in (y0, y1) for z in (z0, z1)]
    f = [(0, 1, 3, 2), (4, 6, 7, 5), (0, 4, 5, 1), (2, 3, 7, 6), (0, 2, 6, 4), (1, 5, 7, 3)]
    me = bpy.data.meshes.new("b")
    c = Vector(((x0 + x1) / 2, (y0 + y1) / 2, (z0 + z1) / 2))
    me.from_pydata([Vector(p) - c for p in v], [], f)
    o = link(bpy.data.objects.new("b", me), m)
    o.location = c
    if bev:
        b = o.modifiers.new("v", "BEVEL")
        b.width = bev
        b.segments = 2
    return o


def lathe(pr, loc, m, s=1, seg=40):
    P = []
    for i in range(len(pr) - 1):
        p0, p1, p2, p3 = pr[max(i - 1, 0)], pr[i], pr[i + 1], pr[min(i + 2, len(pr) - 1)]
        for k in range(6):
            t = k / 6
            P.append(
                tuple(
                    0.5 * ((2 * b) + (-a + c) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (-a + 3 * b - 3 * c + d) * t**3) for a, b, c, d in zip(p0, p1, p2, p3)
                )
            )
    P.append(pr[-1])
    n = len(P)
    v = [(r * s * math.cos(2 * math.pi * i / seg), r * s * math.sin(2 * math.pi * i / seg), z * s) for i in range(seg) for r, z in P]
    f = [(i * n + j, ((i + 1) % seg) * n + j, ((i + 1) % seg) * n + j + 1, i * n + j + 1) for i in range(seg) for j in range(n - 1)]
    me = bpy.data.meshes.new("l")
    me.from_pydata(v, [], f)
    o = link(bpy.data.objects.new("l", me), m, True)
    o.location = loc
    return o


def tube(pts, r, m, cyc=False):
    c = bpy.data.curves.new("c", "CURVE")
    c.dimensions = "3D"
    c.bevel_depth = r
    c.bevel_resolution = 3
    s = c.splines.new("POLY")
    s.points.add(len(pts) - 1)
    s.use_cyclic_u = cyc
    for q, p in zip(s.points, pts):
        q.co = (*p, 1)
    return link(bpy.data.objects.new("c", c), m)


def rod(a, b, r, m):
    return tube([a, b], r, m)


VASE = [(0.0, 0), (0.26, 0), (0.30, 0.25), (0.44, 0.7), (0.50, 1.0), (0.40, 1.25), (0.18, 1.40), (0.15, 1.55), (0.22, 1.68)]
JAR = [(0, 0), (0.3, 0), (0.46, 0.3), (0.5, 0.6), (0.38, 0.88), (0.3, 0.92), (0.32, 1.0), (0.1, 1.12), (0.05, 1.2), (0, 1.22)]
GOURD = [(0, 0), (0.26, 0), (0.44, 0.35), (0.36, 0.7), (0.17, 0.85), (0.27, 1.08), (0.22, 1.3), (0.09, 1.4), (0.08, 1.6), (0.12, 1.66)]
BOWL = [(0, 0), (0.18, 0), (0.2, 0.08), (0.42, 0.3), (0.5, 0.5), (0.46, 0.5), (0.3, 0.2), (0, 0.12)]
SHAPES = [VASE, JAR, GOURD, BOWL]


def lattice(x0, x1, z0, z1, y, m, t=0.013, step=0.105, rings=2):
    B = lambda a, b, c, d: box(a, b, y - 0.014, y + 0.014, c, d, m, 0.003)

    def ring(i):
        a, b, c, d = x0 + i * step, x1 - i * step, z0 + i * step, z1 - i * step
        if b - a < 0.06 or d - c < 0.06:
            return None
        B(a - t, b + t, c - t, c + t)
        B(a - t, b + t, d - t, d + t)
        B(a - t, a + t, c, d)
        B(b - t, b + t, c, d)
        return a, b, c, d

    last = None
    for i in range(rings + 1):
        r = ring(i)
        if not r:
            break
        if last:
            xm = (x0 + x1) / 2
            zm = (z0 + z1) / 2
            for x in (xm - (x1 - x0) * 0.22, xm + (x1 - x0) * 0.22):
                B(x - t, x + t, last[2], r[2])
                B(x - t, x + t, r[3], last[3])
            for z in (zm - (z1 - z0) * 0.25, zm, zm + (z1 - z0) * 0.25):
                B(last[0], r[0], z - t, z + t)
                B(r[1], last[1], z - t, z + t)
        last = r


def shelves(s, x0, x1, y, z0, z1, rows, count, size=1.0, wood=None):
    """a wall of wares in lamplight"""
    wood = wood or s.dark
    step = (z1 - z0) / rows
    for i in range(rows + 1):
        box(x0, x1, y - 0.2, y + 0.2, z0 + i * step - 0.018, z0 + i * step + 0.018, wood, 0.004)
    for i in range(count + 1):
        x = x0 + (x1 - x0) * i / count
        box(x - 0.018, x + 0.018, y - 0.2, y + 0.2, z0, z1, wood, 0.004)
    for row in range(rows):
        for i in range(count):
            shape = SHAPES[(i * 3 + row * 2) % 4]
            high = max(p[1] for p in shape)
            fit = min(step * 0.78 / high, (x1 - x0) / count * 0.72) * size * (1.0 if shape != BOWL else 0.62)
            lathe(shape, (x0 + (x1 - x0) * (i + 0.5) / count, y - 0.05, z0 + row * step + 0.018), s.glazes[(i + row * 2) % 6], fit)


def room(s, x0, x1, z0, z1, depth=2.3, power=190):
    """a lit room behind an opening, with its wall of wares"""
    box(x0 - 0.6, x1 + 0.6, depth, depth + 0.1, z0, z1 + 0.4, s.inside, 0)
    for x in (x0 - 0.7, x1 + 0.6):
        box(x, x + 0.1, 0.1, depth, z0, z1 + 0.4, s.inside, 0)
    box(x0 - 0.7, x1 + 0.7, 0.1, depth, z1 + 0.4, z1 + 0.5, s.inside, 0)
    box(x0 - 0.7, x1 + 0.7, 0.1, depth, z0 - 0.1, z0, s.dark, 0)
    shelves(s, x0 - 0.1, x1 + 0.1, depth - 0.25, z0 + 0.25, z1, 4, max(3, round((x1 - x0) / 0.5)))
    area(((x0 + x1) / 2, 0.75, z1 + 0.3), ((x0 + x1) / 2, depth, z0 + 0.9), x1 - x0, 0.7, power * (x1 - x0) / 1.8, (1, 0.72, 0.40), False)


def lit_window(s, x0, x1, z0, z1, frame, y=-0.06, figures=True, rings=2):
    """lattice before glowing paper, with the shadows of vases"""
    box(x0, x1, 0.06, 0.075, z0, z1, s.glow, 0)
    lattice(x0 + 0.03, x1 - 0.03, z0 + 0.03, z1 - 0.03, y, frame, rings=rings)
    for a, b, c, d in ((x0 - 0.03, x0 + 0.03, z0, z1), (x1 - 0.03, x1 + 0.03, z0, z1), (x0, x1, z0 - 0.03, z0 + 0.03), (x0, x1, z1 - 0.03, z1 + 0.03)):
        box(a, b, -0.10, 0.0, c, d, frame, 0.006)
    if figures:
        size = min((x1 - x0) * 0.8, (z1 - z0) * 0.28)
        lathe(random.choice([VASE, JAR, GOURD]), ((x0 + x1) / 2, 0.035, z0 + 0.03), s.shadow, size).scale = (1, 0.05, 1)


def column(s, x, y, z0, z1, r, m, drum=None):
    if drum:
        lathe([(0.0, 0), (r * 1.5, 0), (r * 1.85, 0.08), (r * 1.5, 0.17), (0, 0.17)], (x, y, z0), drum)
    lathe([(0, 0), (r, 0), (r * 0.95, z1 - z0), (0, z1 - z0)], (x, y, z0 + (0.16 if drum else 0)), m)


def roof(s, x0, x1, y, z, length, tile, slope=27, lift=0.0, step=0.20, rafters=True):
    """rows of round tiles from the eave at (y, z) upwards; lift raises the two corners"""
    a = math.radians(slope)
    middle, half = (x0 + x1) / 2, (x1 - x0) / 2

    def at(x, t, up=0.0):
        rise = lift * (abs(x - middle) / half) ** 5 * max(0.0, 1 - t / (length * 0.8))
        return (x, y + t * math.cos(a) - up * math.sin(a), z + t * math.sin(a) + up * math.cos(a) + rise)

    count = round((x1 - x0) / step)
    columns = [x0 + (x1 - x0) * i / count for i in range(count + 1)]
    sheet = bpy.data.meshes.new("roof")
    rows = 5
    points = [at(x, length * k / (rows - 1)) for x in columns for k in range(rows)]
    faces = [(i * rows + k, (i + 1) * rows + k, (i + 1) * rows + k + 1, i * rows + k + 1) for i in range(count) for k in range(rows - 1)]
    sheet.from_pydata(points, [], faces)
    link(bpy.data.objects.new("roof", sheet), tile)
    for x in columns:
        tube([at(x, -0.03 + k * length / 12, 0.02 + 0.012 * (k % 2)) for k in range(13)], step * 0.30, tile)
        ex, ey, ez = at(x, -0.045, 0.02)
        end = lathe([(0, 0), (step * 0.28, 0), (step * 0.33, 0.008), (step * 0.33, 0.03), (0, 0.03)], (ex, ey, ez), tile, 1, 20)
        end.rotation_euler = (math.radians(90), 0, 0)
        if x < x1 - step / 2:
            dx, dy, dz = at(x + step / 2, -0.045, 0.02)
            box(dx - step * 0.27, dx + step * 0.27, dy - 0.006, dy + 0.012, dz - 0.115, dz - 0.01, tile, 0.03)
        if rafters:
            rx, ry, rz = at(x, 0.10, -0.10)
            box(rx - 0.035, rx + 0.035, ry, ry + 1.05, rz - 0.04, rz + 0.03, s.dark, 0.006)
    top = [at(x, length) for x in columns]
    tube([(px, py, pz + 0.10) for px, py, pz in top], 0.13, tile)
    return top[0][1], top[0][2]


def frieze(s, x0, x1, y, z0, z1, panels, wood, inner):
    """beam with a row of small painted panels"""
    box(x0, x1, y + 0.02, y + 0.24, z0, z1, wood)
    step = (x1 - x0) / panels
    for i in range(panels):
        x = x0 + (i + 0.5) * step
        box(x - step * 0.43, x + step * 0.43, y - 0.005, y + 0.03, z0 + 0.04, z1 - 0.04, inner, 0.01)
        box(x - step * 0.30, x + step * 0.30, y - 0.02, y, (z0 + z1) / 2 - 0.015, (z0 + z1) / 2 + 0.015, s.gold, 0.006)


def lantern(s, x, y, z, size=1.0, top=None, power=26):
    R = 0.27 * size
    outline = [(0, -0.24), (0.12, -0.24), (0.22, -0.17), (0.27, 0), (0.22, 0.17), (0.12, 0.24), (0, 0.24)]
    lathe([(r * size, h * size) for r, h in outline], (x, y, z), s.red)
    for k in range(12):
        a = 2 * math.pi * k / 12
        arc = [-1.35 + 2.7 * j / 10 for j in range(11)]
        rib = [
            (x + math.cos(a) * (R * math.cos(t) ** 0.75 + 0.004), y + math.sin(a) * (R * math.cos(t) ** 0.75 + 0.004), z + 0.235 * size * math.sin(t))
            for t in arc
        ]
        tube(rib, 0.006 * size, s.gold)
    for q in (-1, 1):
        lathe([(0, 0), (0.125 * size, 0), (0.125 * size, 0.05 * size), (0, 0.05 * size)], (x, y, z + q * 0.25 * size - 0.025 * size), s.gold)
    if top:
        rod((x, y, z + 0.27 * size), (x, y, top), 0.008, s.iron)
    tassel = mat("tassel", "#b03a1c", 0.8)
    for k in range(7):
        a = 2 * math.pi * k / 7
        rod(
            (x + 0.03 * math.cos(a), y + 0.03 * math.sin(a), z - 0.27 * size),
            (x + 0.04 * math.cos(a), y + 0.04 * math.sin(a), z - 0.56 * size),
            0.010 * size,
            tassel,
        )
    point((x, y - 0.42, z), power * size, (1, 0.34, 0.13), 0.28)


def lamp(s, x, y, z, top, power=40):
    """a bare bulb on its wire"""
    lathe([(0, -0.06), (0.04, -0.05), (0.055, 0), (0.03, 0.05), (0.02, 0.09), (0, 0.09)], (x, y, z), s.bulb)
    rod((x, y, z + 0.08), (x, y, top), 0.006, s.iron)
    point((x, y - 0.05, z - 0.12), power, (1, 0.74, 0.42), 0.06)


def point(place, power, colour, size):
    light = bpy.data.lights.new("p", "POINT")
    light.energy, light.color, light.shadow_soft_size = power, colour, size
    o = bpy.data.objects.new("p", light)
    o.location = place
    scene.collection.objects.link(o)
    o.visible_glossy = False


def area(place, target, sx, sy, power, colour, mirrored=True):
    light = bpy.data.lights.new("a", "AREA")
    light.shape, light.size, light.size_y, light.energy, light.color = "RECTANGLE", sx, sy, power, colour
    o = bpy.data.objects.new("a", light)
    o.location = place
    o.rotation_euler = (Vector(target) - Vector(place)).to_track_quat("-Z", "Y").to_euler()
    scene.collection.objects.link(o)
    o.visible_glossy = mirrored


def table(s, x, y, w, d, h, wood=None):
    wood = wood or s.dark
    box(x - w / 2, x + w / 2, y - d / 2, y + d / 2, h - 0.05, h, wood)
    for a in (-1, 1):
        for b in (-1, 1):
            cx, cy = x + a * (w / 2 - 0.05), y + b * (d / 2 - 0.05)
            box(cx - 0.025, cx + 0.025, cy - 0.025, cy + 0.025, 0, h - 0.05, wood, 0.006)
    box(x - w / 2 + 0.04, x + w / 2 - 0.04, y - d / 2 + 0.03, y - d / 2 + 0.05, h - 0.14, h - 0.05, wood, 0.004)


def wares(s, x0, x1, y, z, count, size=0.24):
    for i in range(count):
        shape = random.choice(SHAPES)
        x = x0 + (x1 - x0) * (i + 0.5) / count
        lathe(shape, (x, y + random.uniform(-0.10, 0.10), z), random.choice(s.glazes), size * random.uniform(0.75, 1.1) * (0.7 if shape == BOWL else 1))


def tree(s, place, lean=(-0.10, 0, 1), length=3.3, r=0.085, forks=4):
    def branch(p, d, length, r, k):
        q, way, points = Vector(p), Vector(d), [p]
        for i in range(5):
            way = (way + Vector((random.uniform(-0.22, 0.22), random.uniform(-0.1, 0.1), random.uniform(-0.10, 0.18)))).normalized()
            q = q + way * length / 5
            points.append(tuple(q))
            if k > 0 and i > 0 and random.random() < 0.80:
                a = random.choice((-1, 1)) * random.uniform(0.5, 1.0)
                turned = (way.x * math.cos(a) - way.z * math.sin(a), way.y, way.x * math.sin(a) + way.z * math.cos(a))
                branch(tuple(q), turned, length * 0.66, r * 0.55, k - 1)
        wood = tube(points, r, s.bark)
        wood.data.bevel_resolution = 1
        for i, p in enumerate(wood.data.splines[0].points):
            p.radius = 1 - 0.12 * i

    branch(place, lean, length, r, forks)


def wires(s, y, z, count=3):
    for k in range(count):
        tube([(x, y, z - 0.16 * k + 0.020 * (x - 1) ** 2 + 0.05 * x) for x in [-9 + 0.75 * i for i in range(25)]], 0.010, s.iron)


def aerial(s, x, y, z):
    rod((x, y, z), (x, y, z + 1.15), 0.016, s.iron)
    rod((x - 0.45, y, z + 1.05), (x + 0.45, y, z + 1.12), 0.011, s.iron)
    for k in range(7):
        at, half = x - 0.42 + k * 0.14, 0.26 - 0.022 * k
        rod((at, y, z + 1.055 + k * 0.011 - half), (at, y, z + 1.055 + k * 0.011 + half), 0.007, s.iron)


def bicycle(s, bx, by):
    r = 0.33

    def P(a, b, c=0.0):
        return (bx + a, by + c, b)

    for hub in (0, 1.08):
        ring = [2 * math.pi * i / 48 for i in range(48)]
        tube([P(hub + r * math.cos(a), r + r * math.sin(a)) for a in ring], 0.020, s.rubber, True)
        tube([P(hub + (r - 0.03) * math.cos(a), r + (r - 0.03) * math.sin(a)) for a in ring], 0.010, s.chrome, True)
        for i in range(18):
            a = 2 * math.pi * i / 18
            rod(P(hub, r, 0.02 * (-1) ** i), P(hub + (r - 0.03) * math.cos(a + 0.15), r + (r - 0.03) * math.sin(a + 0.15)), 0.0022, s.chrome)
    frame = (
        [P(0, r), P(0.44, 0.30)],
        [P(0.44, 0.30), P(0.30, 0.80)],
        [P(0, r), P(0.32, 0.74)],
        [P(0.30, 0.77), P(0.86, 0.80)],
        [P(0.44, 0.30), P(0.88, 0.70)],
        [P(1.08, r), P(0.98, 0.52), P(0.86, 0.82), P(0.83, 0.96)],
    )
    for part in frame:
        tube(part, 0.016, s.iron)
    bar = [P(0.68, 0.99, -0.27), P(0.78, 1.00, -0.22), P(0.84, 0.97, -0.06), P(0.84, 0.97, 0.06), P(0.78, 1.0, 0.22), P(0.68, 0.99, 0.27)]
    tube(bar, 0.012, s.chrome)
    box(bx + 0.15, bx + 0.42, by - 0.075, by + 0.075, 0.86, 0.92, s.saddle, 0.03)
    rod(P(0.30, 0.78), P(0.285, 0.87), 0.012, s.chrome)
    box(bx - 0.28, bx + 0.20, by - 0.09, by + 0.09, 0.71, 0.73, s.iron, 0.004)
    box(bx - 0.24, bx + 0.14, by - 0.13, by + 0.13, 0.735, 0.94, s.parcel, 0.05)


def lion(s, x, y, z, size, face):
    """a seated stone guardian on its block: one paw on a ball, head turned to the door"""
    box(x - 0.34 * size, x + 0.34 * size, y - 0.42 * size, y + 0.42 * size, z, z + 0.55 * size, s.marble, 0.03)
    if "lion" not in MT:
        import numpy as np
        from beasts import B, J, lion_face, lock
        from figures import turn
        from shapes import skin

        def body(p):
            q = p.copy()
            q[:, 0] = np.abs(q[:, 0])
            d = J(B.ball(p, (0, 0.10, 0.22), (0.24, 0.27, 0.23)), B.ball(p, (0, -0.04, 0.44), (0.205, 0.20, 0.25)), 0.08)
            d = J(d, B.ball(q, (0.20, 0.02, 0.14), (0.11, 0.22, 0.15)), 0.03)
            d = J(d, lock(q, [(0.13, -0.13, 0.46), (0.155, -0.22, 0.24), (0.15, -0.25, 0.05)], [0.10, 0.072, 0.070]), 0.03)
            d = J(d, B.ball(q, (0.15, -0.30, 0.045), (0.085, 0.11, 0.048)), 0.015)
            d = J(d, B.ball(p, (0.17, -0.34, 0.09), 0.092), 0.01)
            d = J(d, lock(p, [(0, 0.34, 0.16), (0.02, 0.42, 0.40), (0, 0.34, 0.58)], [0.06, 0.09, 0.02]), 0.03)
            head = lion_face(turn(p, (0, -0.10, 0.80), yaw=0.18, s=1.18)) * 1.18
            return np.maximum(J(d, head, 0.03), -p[:, 2])

        MT["lion"] = skin(body, (-0.50, -0.60, -0.02), (0.50, 0.60, 1.30), 0.014)
        MT["lion"].data.materials.append(s.marble)
        scene.collection.objects.unlink(MT["lion"])
    beast = MT["lion"].copy()
    scene.collection.objects.link(beast)
    beast.location = (x, y, z + 0.55 * size)
    beast.scale = (size * 0.86 * (1 if face >= 0 else -1), size * 0.86, size * 0.86)


def signboard(s, x, y, z, w, h, board, edge, thick=0.1, lean=4):
    """an empty signboard that fills exactly w by h, frame included"""
    parts = [box(-w / 2, w / 2, -0.01, 0.05, -h / 2, h / 2, board, 0.01)]
    for a, b, c, d in (
        (-w / 2, w / 2, h / 2 - thick, h / 2),
        (-w / 2, w / 2, -h / 2, -h / 2 + thick),
        (-w / 2, -w / 2 + thick, -h / 2, h / 2),
        (w / 2 - thick, w / 2, -h / 2, h / 2),
    ):
        parts.append(box(a, b, -0.06, 0.04, c, d, edge, min(0.018, thick / 4)))
    where = Matrix.Translation((x, y, z)) @ Matrix.Rotation(math.radians(-lean), 4, "X")
    for part in parts:
        part.matrix_world = where @ Matrix.Translation(part.location)
