"""Where things are sold: the gavel and its block, the television, the torch of the night market and the cloth it searches."""

import studio as S
from base import *
from mathutils import Vector
from studio import area


def lamps(key=1.0, rim=1.0):
    """The studio's own light, without its cloth."""
    S.studio(key, rim)
    for o in list(bpy.context.scene.objects):
        if o.get('set'):
            bpy.data.objects.remove(o)


def gavel():
    lamps()
    head, handle = wood((0.06, 0.014, 0.006), (0.30, 0.085, 0.03), gloss=0.22), wood((0.05, 0.012, 0.005), (0.24, 0.07, 0.025), gloss=0.25, axis=0)
    half = [(0.33, 0.44), (0.35, 0.50), (0.345, 0.585), (0.30, 0.62), (0.001, 0.62)]
    lathe(even([(r, -z) for r, z in half[::-1]] + [(0.30, -0.42), (0.30, -0.36), (0.325, -0.33), (0.325, 0.33), (0.30, 0.36), (0.30, 0.42)] + half, 220), head)
    lathe([(0.327, -0.16), (0.348, -0.15), (0.348, 0.15), (0.327, 0.16)], metal((0.95, 0.66, 0.28), 0.2))
    t = np.linspace(0, 1, 90)
    r = 0.085 + 0.03 * np.sin(t * math.pi) ** 2 + 0.05 * np.exp(-(((t - 0.93) / 0.07) ** 2)) - 0.02 * np.exp(-(((t - 0.80) / 0.04) ** 2))
    r[-6:] *= (0.97, 0.92, 0.84, 0.7, 0.5, 0.2)
    tube([(x, 0, 0) for x in np.linspace(0.25, 2.75, 90)], r, handle, 48)
    return dict(across=(3.6, 1.5), aside=1.13, tilt=6, cutout=True, spp=64, exposure=0.78, mirrored=(0.30, 0.26, 0.22))


def block():
    lamps()
    foot = [(0.001, 0), (1.05, 0), (1.12, 0.05), (1.12, 0.12), (1.04, 0.17), (1.0, 0.2), (0.98, 0.28), (0.94, 0.33), (0.001, 0.33)]
    lathe(even(foot, 160), wood((0.05, 0.012, 0.006), (0.24, 0.065, 0.024), gloss=0.22))
    lathe([(1.005, 0.185), (1.03, 0.19), (1.03, 0.225), (0.995, 0.23)], metal((0.95, 0.66, 0.28), 0.2))
    return dict(across=(2.5, 0.9167), middle=0.16, tilt=16, cutout=True, spp=64, exposure=0.78, mirrored=(0.30, 0.26, 0.22))


def rounded(x0, z0, x1, z1, r, n=10):
    turns = ((x1 - r, z1 - r, 0), (x0 + r, z1 - r, 90), (x0 + r, z0 + r, 180), (x1 - r, z0 + r, 270))
    return [(x + r * math.cos(math.radians(a + 90 * i / n)), z + r * math.sin(math.radians(a + 90 * i / n))) for x, z, a in turns for i in range(n + 1)]


def television():
    """Walnut, two knobs, rabbit ears; the page plays in its dark window."""
    lamps(0.9, 0.5)
    walnut, bezel = wood((0.10, 0.028, 0.010), (0.36, 0.13, 0.045), gloss=0.3, axis=0, scale=1.2), plain((0.022, 0.018, 0.016), 0.38)
    chrome, brass, black = metal((0.8, 0.78, 0.74), 0.16), metal((0.9, 0.64, 0.3), 0.25), plain((0.008, 0.006, 0.005), 0.6)
    up = (math.pi / 2, 0, 0)
    prism(rounded(-1.91, 0, 1.91, 2.98, 0.13), 0.5, walnut, 0.05, (0, 0, 0), up, holes=[rounded(-1.79, 0.46, 1.79, 2.87, 0.2)])
    prism(rounded(-1.80, 0.45, 1.80, 2.88, 0.2), 0.36, bezel, 0.03, (0, 0.02, 0), up, holes=[rounded(-1.71, 0.54, 1.71, 2.79, 0.24)])
    box((3.7, 0.1, 2.6), (0, 0.2, 1.66), plain((0.004, 0.005, 0.006), 0.06), 0.02)
    for i in range(17):
        box((0.03, 0.06, 0.2), (-1.70 + i * 0.072, -0.235, 0.235), black, 0.012)
    for x, r in ((1.62, 0.125), (1.28, 0.125), (0.99, 0.07)):
        knob = [(0.001, 0), (r, 0), (r, 0.03), (r * 0.86, 0.05), (r * 0.84, 0.13), (r * 0.7, 0.15), (0.001, 0.15)]
        move(lathe(knob, chrome if r > 0.1 else brass), (x, -0.24, 0.235), up)
    for x in (1.62, 1.28):
        box((0.022, 0.03, 0.11), (x, -0.39, 0.28), brass, 0.008)
    for s in (-1, 1):
        p = np.array([(s * (0.10 + 0.86 * t), 0.3, 2.96 + 0.62 * t) for t in np.linspace(0, 1, 24)])
        tube(p, np.where(np.linspace(0, 1, 24) < 0.5, 0.022, 0.014), chrome, 14)
        tube([p[-1] - (0, 0, 0.02), p[-1], p[-1] + (0, 0, 0.02)], 0.035, chrome)
    lathe([(0.001, 2.95), (0.2, 2.95), (0.18, 3.03), (0.001, 3.06)], bezel, at=(0, 0.3, 0))
    return dict(across=(3.9, 3.62), middle=1.80, cutout=True, spp=64, exposure=0.78, mirrored=(0.30, 0.26, 0.22))


def torch():
    """Ribbed tin, a red switch."""
    lamps()
    chrome, bulb = metal((0.86, 0.85, 0.82), 0.2), plain((1, 0.93, 0.7), 0.2, emit=(1, 0.85, 0.55), power=4)
    p = [(0.001, -2.0), (0.24, -2.0), (0.29, -1.95), (0.29, -1.85), (0.27, -1.8)]
    for i in range(22):
        z = -1.78 + i * 0.11
        p += [(0.27, z), (0.285, z + 0.03), (0.285, z + 0.07), (0.27, z + 0.1)]
    p += [(0.27, 0.66), (0.30, 0.7), (0.30, 0.78), (0.34, 0.86), (0.47, 1.08), (0.52, 1.14), (0.52, 1.30), (0.48, 1.33), (0.44, 1.30)]
    lathe(even(p, 900), chrome)
    lathe([(0.001, 1.27), (0.44, 1.27)], bulb)
    box((0.12, 0.08, 0.34), (0, -0.30, 0.15), plain((0.35, 0.02, 0.012), 0.25, coat=0.5), 0.03)
    return dict(across=(1.2157, 3.7), middle=-0.33, cutout=True, spp=64, exposure=0.78, mirrored=(0.30, 0.26, 0.22))


def cloth():
    """The brown silk of every object's picture, with nothing on it."""
    S.studio()
    return dict(across=(4.9, 4.9), middle=1.0, tilt=12, spp=36, exposure=0.5)


WARES = (  # what a man without a licence spreads at midnight: module.function, place on the cloth, height, turn
    ('ceramics.meiping', (-1.62, 0.62), 0.62, 15),
    ('bronzes.ding', (-0.55, 0.55), 0.58, -12),
    ('figures.earth_touching', (0.5, 0.72), 0.64, 6),
    ('relics.great_bell', (1.55, 0.55), 0.56, -20),
    ('lacquerware.cinnabar_box', (-1.95, -0.62), 0.40, 0),
    ('curios.teapot', (-0.95, -0.62), 0.42, 14),
    ('coins.three_cash', (0.02, -0.75), 0.34, 0),
    ('ceramics.scroll_bowl', (0.98, -0.6), 0.42, 0),
    ('jades.dragon_plaque', (1.95, -0.62), 0.36, -18),
)


def set_down(make, at, size, turn):
    import importlib

    module, name = make.split('.')
    sc = bpy.context.scene
    before = set(sc.objects)
    getattr(importlib.import_module(module), name)()
    new = [o for o in sc.objects if o not in before]
    bpy.context.view_layer.update()
    corners = np.array([tuple(o.matrix_world @ Vector(c)) for o in new if o.type == 'MESH' for c in o.bound_box])
    low, high = corners.min(0), corners.max(0)
    k = 2 * size / max(*(high - low)[:2], (high - low)[2] * 1.2)
    root = S._link(bpy.data.objects.new('ware', None))
    for o in new:
        if o.parent is None:
            o.parent = root
    root.scale, root.rotation_euler = (k, k, k), (0, 0, math.radians(turn))
    mid = (low + high) / 2 * k
    c, s = math.cos(math.radians(turn)), math.sin(math.radians(turn))
    root.location = (at[0] - c * mid[0] + s * mid[1], at[1] - s * mid[0] - c * mid[1], 0.045 - low[2] * k)


def alley(lit):
    """The ghost market: everything lies there by moonlight; where the torch goes, it has colours."""
    for ware in WARES:
        set_down(*ware)
    for m in bpy.data.materials:  # nothing glows by itself out here
        for n in m.node_tree.nodes if m.use_nodes else ():
            if n.type == 'BSDF_PRINCIPLED':
                power = n.inputs['Emission Strength']
                for link in list(power.links):
                    m.node_tree.links.remove(link)
                power.default_value = 0
    ground = Mat('ground', rough=0.95)
    ground.set(base=ground.ramp(ground.noise(3, 8), [(0.3, (0.018, 0.017, 0.018)), (0.7, (0.05, 0.047, 0.045))]))
    ground.bump(ground.noise(14, 6), 0.5, 0.03)
    grid(np.array([[(x, y, 0) for y in np.linspace(-6, 10, 3)] for x in np.linspace(-9, 9, 3)]), ground)
    sheet = Mat('sheet', rough=0.95, sheen=0.3)
    sheet.set(base=sheet.ramp(sheet.noise(2.5, 5), [(0.3, (0.035, 0.055, 0.10)), (0.7, (0.055, 0.085, 0.15))]))
    X, Y = np.meshgrid(np.linspace(-2.75, 2.75, 160), np.linspace(-1.38, 1.42, 90), indexing='ij')
    rim = np.clip((np.maximum(np.abs(X) / 2.75, np.abs((Y - 0.02) / 1.38)) - 0.93) / 0.07, 0, 1)
    Z = 0.06 + 0.018 * np.sin(X * 2.3 + Y * 1.1 + np.sin(Y * 3)) * np.sin(Y * 2.7 - X) + 0.03 * rim * np.sin(X * 5 + Y * 4) ** 2
    grid(np.stack([X, Y, Z * 0.5], 2), sheet)
    area((3.5, 4.5, 5), 2.5, 55, (0.55, 0.7, 1))
    if lit:
        area((-2.2, -5.2, 3.6), 0.8, 420, (1, 0.86, 0.62), look=(0, 0, 0.3))
    return dict(across=(4.9, 2.764), middle=0.30, tilt=31, spp=72, exposure=0.9 if lit else 2.0, mirrored=(0.005, 0.0075, 0.015) if lit else (0.010, 0.015, 0.030))
