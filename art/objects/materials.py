"""What things are made of: shader graphs in short form, and the materials of the trade."""

import bpy
import numpy as np


class Mat:
    """A Principled material with short names; sockets come back from the helpers and go into set()."""

    NAMES = dict(
        base='Base Color',
        rough='Roughness',
        metal='Metallic',
        spec='Specular',
        sss='Subsurface',
        radius='Subsurface Radius',
        ssscol='Subsurface Color',
        coat='Clearcoat',
        coatr='Clearcoat Roughness',
        sheen='Sheen',
        trans='Transmission',
        ior='IOR',
        emit='Emission',
        power='Emission Strength',
        alpha='Alpha',
        normal='Normal',
        aniso='Anisotropic',
        tint='Sheen Tint',
    )

    def __init__(self, name='m', **kw):
        self.m = bpy.data.materials.new(name)
        self.m.use_nodes = True
        self.nt = self.m.node_tree
        self.b = self.nt.nodes['Principled BSDF']
        self.set(**kw)

    def _in(self, sock, v):
        if isinstance(v, bpy.types.NodeSocket):
            self.nt.links.new(v, sock)
        elif isinstance(v, (tuple, list)) and len(v) == 3 and len(getattr(sock, 'default_value', (0,) * 3)) == 4:
            sock.default_value = (*v, 1)
        else:
            sock.default_value = v

    def set(self, **kw):
        for k, v in kw.items():
            self._in(self.b.inputs[self.NAMES[k]], v)
        return self

    def coord(self, kind='Object', scale=(1, 1, 1)):
        t = self.nt.nodes.new('ShaderNodeTexCoord')
        if tuple(scale) == (1, 1, 1):
            return t.outputs[kind]
        m = self.nt.nodes.new('ShaderNodeMapping')
        m.inputs['Scale'].default_value = scale
        self.nt.links.new(t.outputs[kind], m.inputs[0])
        return m.outputs[0]

    def noise(self, scale=5, detail=4, rough=0.55, coord='Object', stretch=(1, 1, 1), warp=0):
        n = self.nt.nodes.new('ShaderNodeTexNoise')
        n.inputs['Scale'].default_value, n.inputs['Detail'].default_value = scale, detail
        n.inputs['Roughness'].default_value, n.inputs['Distortion'].default_value = rough, warp
        self.nt.links.new(self.coord(coord, stretch), n.inputs['Vector'])
        return n.outputs['Fac']

    def cells(self, scale=5, feature='DISTANCE_TO_EDGE', coord='Object', stretch=(1, 1, 1), jitter=None):
        n = self.nt.nodes.new('ShaderNodeTexVoronoi')
        n.feature = feature
        n.inputs['Scale'].default_value = scale
        v = self.coord(coord, stretch)
        if jitter:
            nz = self.nt.nodes.new('ShaderNodeTexNoise')
            nz.inputs['Scale'].default_value = scale * 0.7
            self.nt.links.new(v, nz.inputs['Vector'])
            v = self.mix(jitter, v, nz.outputs['Color'])
        self.nt.links.new(v, n.inputs['Vector'])
        return n.outputs['Distance']

    def tex(self, img, data=False, interp='Cubic', coord=None):
        n = self.nt.nodes.new('ShaderNodeTexImage')
        n.image = image(img, data) if isinstance(img, np.ndarray) else img
        n.interpolation = interp
        if coord is not None:
            self.nt.links.new(coord, n.inputs[0])
        return n.outputs['Color']

    def ramp(self, fac, stops, ease=False):
        n = self.nt.nodes.new('ShaderNodeValToRGB')
        e = n.color_ramp.elements
        n.color_ramp.interpolation = 'EASE' if ease else 'LINEAR'
        while len(e) < len(stops):
            e.new(0.5)
        for el, (p, c) in zip(e, stops):
            el.position = p
            el.color = (*c, 1) if isinstance(c, (tuple, list)) else (c, c, c, 1)
        self.nt.links.new(fac, n.inputs[0])
        return n.outputs[0]

    def mix(self, fac, a, b, mode='MIX'):
        n = self.nt.nodes.new('ShaderNodeMixRGB')
        n.blend_type = mode
        for s, v in zip(n.inputs, (fac, a, b)):
            self._in(s, v)
        return n.outputs[0]

    def math(self, op, a, b=0.0):
        n = self.nt.nodes.new('ShaderNodeMath')
        n.operation = op
        self._in(n.inputs[0], a)
        self._in(n.inputs[1], b)
        return n.outputs[0]

    def curve(self):
        """Convexity of a dense mesh: about .5 when flat, higher on edges, lower in recesses."""
        return self.nt.nodes.new('ShaderNodeNewGeometry').outputs['Pointiness']

    def facing(self, blend=0.4):
        n = self.nt.nodes.new('ShaderNodeLayerWeight')
        n.inputs[0].default_value = blend
        return n.outputs['Facing']

    def ao(self, dist=0.1, samples=4):
        n = self.nt.nodes.new('ShaderNodeAmbientOcclusion')
        n.inputs['Distance'].default_value, n.samples = dist, samples
        return n.outputs['AO']

    def bump(self, height, strength=0.3, dist=0.02, normal=None):
        n = self.nt.nodes.new('ShaderNodeBump')
        n.inputs['Strength'].default_value, n.inputs['Distance'].default_value = strength, dist
        self.nt.links.new(height, n.inputs['Height'])
        if normal:
            self.nt.links.new(normal, n.inputs['Normal'])
        self.set(normal=n.outputs[0])
        return n.outputs[0]


def image(a, data=False):
    """numpy HxW, HxWx3 or x4 with values 0..1, first row on top, to a Blender image."""
    if a.ndim == 2:
        a = np.repeat(a[..., None], 3, 2)
    if a.shape[2] == 3:
        a = np.concatenate([a, np.ones_like(a[..., :1])], 2)
    h, w, _ = a.shape
    im = bpy.data.images.new('t', w, h, alpha=True, float_buffer=data)
    im.colorspace_settings.name = 'Non-Color' if data else 'sRGB'
    im.pixels.foreach_set(np.ascontiguousarray(a[::-1], np.float32).ravel())
    im.pack()
    return im


# ------------------------------------------------------------------ materials
def porcelain(paint=None, base=(0.80, 0.83, 0.81), rough=0.10, crazing=0):
    """Glaze over painted decoration. paint: sRGB texture."""
    m = Mat('porcelain', rough=rough, spec=0.55, coat=1.0, coatr=0.02)
    m.set(base=m.tex(paint) if paint is not None else base)
    m.bump(m.noise(3.2, 2), 0.05, 0.05)  # the slight unevenness of a thrown body
    return m


def celadon(col=(0.34, 0.46, 0.38), crackle=7.0):
    m = Mat('celadon', rough=0.16, spec=0.5, coat=0.9, coatr=0.04)
    big = m.cells(crackle * 0.60, jitter=0.06)
    small = m.cells(crackle * 1.7, jitter=0.08)
    thin = m.ramp(small, [(0.0, 0.0), (0.022, 1.0)])
    wide = m.ramp(big, [(0.004, 0.0), (0.017, 1.0)])
    body = m.ramp(m.noise(1.6, 3), [(0.3, tuple(c * 0.86 for c in col)), (0.75, tuple(min(1, c * 1.14) for c in col))])
    pool = m.ramp(m.curve(), [(0.42, 0.62), (0.52, 1.0), (0.60, 1.25)])  # glaze runs thin on edges, pools in hollows
    body = m.mix(1.0, body, pool, 'MULTIPLY')
    body = m.mix(m.math('MULTIPLY', m.math('SUBTRACT', 1.0, thin), 0.55), body, (0.28, 0.17, 0.07))
    body = m.mix(m.math('MULTIPLY', m.math('SUBTRACT', 1.0, wide), 0.85), body, (0.05, 0.035, 0.025))
    m.set(base=body)
    m.bump(m.noise(2.6, 2), 0.05, 0.05)
    return m


def jade(col=(0.46, 0.62, 0.33), vein=(0.11, 0.25, 0.11), skin=None, glow=1.0, cloud=1.6, rough=0.20):
    """Stone with light inside it. True subsurface light washed the carving out and cost twice the time, so:
    clouds and flecks, cuts that show a deeper colour, a little light of its own that grows towards the edges, wax polish."""
    m = Mat('jade', rough=rough, spec=0.5, coat=0.9, coatr=0.05)
    k = m.ramp(m.noise(cloud, 6, 0.6, warp=0.8), [(0.34, vein), (0.50, tuple(a * 0.45 + b * 0.55 for a, b in zip(vein, col))), (0.66, col)])
    fl = m.ramp(m.noise(cloud * 5, 3, 0.7, warp=1.5), [(0.58, 0.0), (0.74, 1.0)])  # cotton flecks
    k = m.mix(m.math('MULTIPLY', fl, 0.22), k, tuple(min(1, x * 1.2 + 0.08) for x in col))
    if skin:  # russet river skin in one part of the stone
        s = m.ramp(m.noise(1.3, 5, 0.6, warp=0.5), [(0.56, 0.0), (0.66, 1.0)])
        k = m.mix(m.math('MULTIPLY', s, 0.85), k, skin)
    hollow = m.ramp(m.ao(0.10), [(0.35, 1.0), (0.95, 0.0)])
    k = m.mix(m.math('MULTIPLY', hollow, 0.75), k, m.mix(1.0, k, tuple(x**1.7 * 0.5 + y * 0.5 for x, y in zip(col, vein)), 'MULTIPLY'))
    m.set(base=k, emit=k, power=m.math('MULTIPLY', m.math('ADD', m.math('MULTIPLY', m.facing(0.35), 0.16), 0.05), glow))
    return m


def bronze(patina=0.5, metal=(0.30, 0.17, 0.07), green=(0.10, 0.24, 0.17), height=None):
    """Dark old bronze; verdigris sits in recesses and in drifts, edges are rubbed."""
    m = Mat('bronze', spec=0.4)
    p = m.curve()
    rec = m.ramp(p, [(0.40, 1.0), (0.505, 0.0)])
    edge = m.ramp(p, [(0.515, 0.0), (0.58, 1.0)])
    drift = m.ramp(m.noise(2.3, 8, 0.65), [(0.60 - 0.25 * patina, 0.0), (0.72 - 0.18 * patina, 1.0)])
    fine = m.noise(26, 5, 0.7)
    g = m.math('MAXIMUM', m.math('MULTIPLY', drift, 0.85), m.math('MULTIPLY', rec, 0.8))
    if height is not None:
        low = m.ramp(m.tex(height, True), [(0.15, 0.95), (0.6, 0.0)])
        g = m.math('MAXIMUM', g, low)
    g = m.math('MULTIPLY', g, m.math('SUBTRACT', 1.0, m.math('MULTIPLY', edge, 0.9)))
    tone = m.ramp(m.noise(5, 5), [(0.3, tuple(x * 0.45 for x in metal)), (0.7, metal)])
    tone = m.mix(edge, tone, (0.46, 0.30, 0.15))
    verd = m.ramp(fine, [(0.3, tuple(x * 0.55 for x in green)), (0.5, green), (0.72, (0.30, 0.46, 0.36))])
    m.set(base=m.mix(g, tone, verd), metal=m.math('SUBTRACT', 1.0, m.math('MULTIPLY', g, 0.92)), rough=m.math('ADD', m.math('MULTIPLY', g, 0.40), 0.36))
    m.bump(fine, 0.35, 0.012)
    return m


def gilt(col=(0.98, 0.63, 0.25), wear=0.5, under=(0.10, 0.025, 0.012), rough=0.31):
    """Fire gilding, rubbed through to dark red lacquer in hollows."""
    m = Mat('gilt', spec=0.5)
    p = m.curve()
    rec = m.ramp(p, [(0.42, 1.0), (0.50, 0.0)])
    rub = m.ramp(m.noise(3.0, 9, 0.72), [(0.66 - 0.12 * wear, 0.0), (0.74 - 0.1 * wear, 1.0)])
    cav = m.ramp(m.ao(0.16), [(0.25, 1.0), (0.72, 0.0)])
    g = m.math('MAXIMUM', m.math('MAXIMUM', m.math('MULTIPLY', rec, 0.85), m.math('MULTIPLY', cav, 0.8)), m.math('MULTIPLY', rub, 0.7))
    tone = m.ramp(m.noise(6, 5), [(0.3, tuple(x * 0.72 for x in col)), (0.7, col)])
    m.set(base=m.mix(g, tone, under), metal=m.math('SUBTRACT', 1.0, m.math('MULTIPLY', g, 0.9)), rough=m.math('ADD', m.math('MULTIPLY', g, 0.2), rough))
    m.bump(m.noise(30, 4, 0.7), 0.12, 0.01)
    return m


def metal(col=(0.90, 0.62, 0.28), rough=0.25, dirt=0.6, brushed=0, dark=None):
    """Brass, silver, gold, steel; tarnish in the hollows."""
    m = Mat('metal', metal=1.0, rough=rough)
    d = m.ramp(m.curve(), [(0.40, dirt), (0.50, 0.0)])
    t = m.ramp(m.noise(4, 7, 0.65), [(0.3, 0.72), (0.7, 1.0)])
    k = m.mix(1.0, m.mix(0.0, col, col), t, 'MULTIPLY')
    m.set(base=m.mix(d, k, dark or tuple(x * 0.12 for x in col)), rough=m.math('ADD', m.math('MULTIPLY', m.noise(9, 6, 0.7), 0.22), rough - 0.09))
    if brushed:
        m.bump(m.noise(brushed, 2, stretch=(1, 0.02, 1)), 0.1, 0.004)
    else:
        m.bump(m.noise(22, 4, 0.7), 0.07, 0.01)
    return m


def lacquer(col=(0.50, 0.030, 0.016), low=(0.16, 0.008, 0.006), rough=0.26):
    """Carved cinnabar: bright ridges, dark ground between."""
    m = Mat('lacquer', rough=rough, spec=0.5, coat=0.5, coatr=0.12)
    k = m.ramp(m.curve(), [(0.43, low), (0.505, col), (0.60, tuple(min(1, x * 1.35 + 0.02) for x in col))])
    k = m.mix(m.ramp(m.ao(0.07), [(0.30, 1.0), (0.85, 0.0)]), k, low)
    m.set(base=m.mix(1.0, k, m.ramp(m.noise(3, 5), [(0.3, 0.78), (0.7, 1.0)]), 'MULTIPLY'))
    return m


def wood(dark=(0.030, 0.008, 0.004), light=(0.135, 0.040, 0.016), scale=1.0, axis=2, gloss=0.30):
    """Rosewood: long fibres, a few near-black streaks, waxed."""
    st = [9, 9, 9]
    st[axis] = 0.55
    m = Mat('wood', rough=gloss, spec=0.45, coat=0.35, coatr=0.2)
    g = m.noise(scale, 8, 0.65, stretch=tuple(st), warp=0.5)
    f = m.noise(scale * 7, 3, 0.6, stretch=tuple(st))
    k = m.ramp(g, [(0.30, dark), (0.47, tuple((a + b) / 2 for a, b in zip(dark, light))), (0.68, light)])
    k = m.mix(m.math('MULTIPLY', m.ramp(f, [(0.52, 0.0), (0.66, 1.0)]), 0.5), k, dark)
    m.set(base=k)
    m.bump(f, 0.08, 0.01)
    return m


def paper(tex=None, col=(0.78, 0.68, 0.50), rough=0.85, fibre=1.0):
    """tex holds ink and stains (sRGB); light passes a little."""
    m = Mat('paper', rough=rough, spec=0.2, sss=0.0)
    m.set(base=m.tex(tex) if tex is not None else col)
    m.bump(m.noise(60, 4, 0.7), 0.08 * fibre, 0.006)
    return m


def silk(tex=None, col=(0.30, 0.02, 0.03), weave=260, gloss=0.42, height=None, bump=0.5):
    m = Mat('silk', rough=gloss, spec=0.35, sheen=0.7, tint=0.6)
    m.set(base=m.tex(tex) if tex is not None else col)
    w = m.nt.nodes.new('ShaderNodeTexWave')
    w.inputs['Scale'].default_value = weave / 10
    m.nt.links.new(m.coord('UV'), w.inputs[0])
    n = m.bump(w.outputs['Fac'], 0.10, 0.004)
    if height is not None:
        m.bump(m.tex(height, True), bump, 0.02, n)
    return m


def plain(col=(0.1, 0.1, 0.1), rough=0.4, **kw):
    m = Mat('plain', rough=rough, **kw)
    m.set(base=m.mix(1.0, col, m.ramp(m.noise(5, 5), [(0.3, 0.85), (0.7, 1.0)]), 'MULTIPLY'))
    m.bump(m.noise(30, 3), 0.03, 0.01)
    return m


def enamel(tex=None, col=(0.82, 0.81, 0.76)):
    m = Mat('enamel', rough=0.14, spec=0.55, coat=0.8, coatr=0.05)
    m.set(base=m.tex(tex) if tex is not None else col)
    m.bump(m.noise(4, 3), 0.06, 0.04)
    return m


def glass(col=(1, 1, 1), rough=0.0):
    return Mat('glass', trans=1.0, rough=rough, ior=1.45, base=col)


def clear_stone(col=(1.0, 1.0, 1.0), ior=1.54, depth=0.0):
    """Rock crystal: it bends what lies behind it, and its shadow is bright. depth: how much colour a unit of it holds."""
    m = Mat('crystal', trans=1.0, rough=0.0, ior=ior, spec=0.5, base=col)
    new, link = m.nt.nodes.new, m.nt.links.new
    path, clear, both = new('ShaderNodeLightPath'), new('ShaderNodeBsdfTransparent'), new('ShaderNodeMixShader')
    clear.inputs[0].default_value = (*(0.86 * c for c in col), 1)
    link(path.outputs['Is Shadow Ray'], both.inputs[0])
    link(m.b.outputs[0], both.inputs[1])
    link(clear.outputs[0], both.inputs[2])
    out = m.nt.nodes['Material Output']
    link(both.outputs[0], out.inputs['Surface'])
    if depth:
        v = new('ShaderNodeVolumeAbsorption')
        v.inputs['Color'].default_value, v.inputs['Density'].default_value = (*col, 1), depth
        link(v.outputs[0], out.inputs['Volume'])
    c = bpy.context.scene.cycles
    c.max_bounces, c.transmission_bounces, c.transparent_max_bounces = 14, 12, 12
    return m


# colours of jadeite: body, depth of the colour, wisps
TONES = {
    '晴水': ((0.66, 0.80, 0.74), (0.34, 0.58, 0.50)),
    '翠绿': ((0.24, 0.58, 0.30), (0.035, 0.33, 0.11)),
    '紫罗兰': ((0.74, 0.64, 0.82), (0.44, 0.28, 0.60)),
    '帝王绿': ((0.05, 0.50, 0.14), (0.005, 0.22, 0.04)),
    '飘蓝花': ((0.80, 0.86, 0.82), (0.06, 0.26, 0.24)),
    '琉璃金': ((0.88, 0.62, 0.20), (0.60, 0.28, 0.03)),
    '红翡': ((0.66, 0.22, 0.07), (0.36, 0.07, 0.015)),
    '墨翠': ((0.035, 0.10, 0.060), (0.008, 0.03, 0.018)),
    '金丝': ((0.74, 0.78, 0.62), (0.10, 0.42, 0.12)),
}


def jadeite(tone='翠绿', water=0.6, cloud=1.3, lit=0.0):
    """Jade from bean (water 0) to glass (1): the wetter the stone, the more light comes out again on the side away from the
    lamp and where it is thin, the deeper its clouds lie, the sharper its polish. lit: light that stands in a cut face."""
    col, deep = TONES[tone]
    w = water
    m = Mat('jadeite', rough=0.26 - 0.18 * w, spec=0.5, coat=0.7 + 0.3 * w, coatr=0.10 - 0.085 * w)
    new, link = m.nt.nodes.new, m.nt.links.new
    geo = new('ShaderNodeNewGeometry')

    def vec(op, a, b):
        n = new('ShaderNodeVectorMath')
        n.operation = op
        for s, v in zip(n.inputs, (a, b)):
            m._in(s, v) if isinstance(v, bpy.types.NodeSocket) else setattr(s, 'default_value', v)
        return n

    # clouds that lie inside the stone: looked up behind the surface, along the line of sight
    sink = new('ShaderNodeVectorMath')
    sink.operation = 'SCALE'
    link(geo.outputs['Incoming'], sink.inputs[0])
    sink.inputs['Scale'].default_value = -0.30 * w
    place = vec('ADD', vec('ADD', m.coord('Object'), (7.3, 2.1, 4.7)).outputs[0], sink.outputs[0]).outputs[0]

    def fog(scale, detail, rough, warp):
        n = new('ShaderNodeTexNoise')
        n.inputs['Scale'].default_value, n.inputs['Detail'].default_value, n.inputs['Roughness'].default_value, n.inputs['Distortion'].default_value = (
            scale,
            detail,
            rough,
            warp,
        )
        link(place, n.inputs['Vector'])
        return n.outputs['Fac']

    if tone == '飘蓝花':
        k = m.ramp(fog(cloud * 1.3, 6, 0.6, 1.6), [(0.46, col), (0.56, tuple(a * 0.5 + b * 0.5 for a, b in zip(col, deep))), (0.64, deep)])
    elif tone == '金丝':  # green in parallel threads
        k = m.ramp(m.noise(2.2, 5, 0.62, warp=0.4, stretch=(0.5, 1, 6)), [(0.42, col), (0.475, deep), (0.50, col), (0.56, deep), (0.60, col), (0.66, deep)])
    else:
        k = m.ramp(fog(cloud, 5, 0.55, 0.9), [(0.32, deep), (0.50, tuple(a * 0.5 + b * 0.5 for a, b in zip(col, deep))), (0.70, col)])
    cotton = m.ramp(fog(cloud * 4, 3, 0.7, 1.5), [(0.56, 0.0), (0.76, 1.0)])
    k = m.mix(m.math('MULTIPLY', cotton, 0.30 * (1 - w)), k, tuple(min(1, x * 0.6 + 0.36) for x in col))
    if w < 0.4:  # grains that the eye can count
        g = m.cells(16, 'F1')
        k = m.mix(1.0, k, m.ramp(g, [(0.1, 1.12), (0.75, 0.74)]), 'MULTIPLY')
    # where the light comes out again
    away = vec('DOT_PRODUCT', geo.outputs['Normal'], (0.548, 0.604, -0.576)).outputs['Value']
    away = m.ramp(m.math('ADD', m.math('MULTIPLY', away, 0.5), 0.5), [(0.10, 0.02), (0.34, 0.10), (0.56, 0.45), (0.84, 1.0)], True)
    ao = new('ShaderNodeAmbientOcclusion')
    ao.inside, ao.samples = True, 6
    ao.inputs['Distance'].default_value = 0.36
    thin = m.math('POWER', m.math('SUBTRACT', 1.0, ao.outputs['AO']), 2.0)
    light = m.math('ADD', m.math('MULTIPLY', away, 1.0), m.math('MULTIPLY', thin, 0.22))
    if lit:
        light = m.math('ADD', light, m.ramp(fog(0.9, 2, 0.5, 0.4), [(0.34, lit * 0.12), (0.66, lit)], True))

    def deeper(c, g):
        n = new('ShaderNodeGamma')
        link(c, n.inputs[0])
        n.inputs[1].default_value = g
        return n.outputs[0]

    rich = deeper(k, 1.45 if lit else 1.7)  # light that went through is deeper coloured
    hollow = m.ramp(m.ao(0.10), [(0.35, 1.0), (0.95, 0.0)])
    body = m.mix(m.math('MULTIPLY', hollow, 0.7), k, m.mix(1.0, k, tuple(0.35 + 0.3 * x for x in deep), 'MULTIPLY'))
    m.set(
        base=m.mix(1.0, deeper(body, 1 + 0.7 * w), (1 - 0.78 * w,) * 3, 'MULTIPLY'),
        emit=rich,
        power=m.math('MULTIPLY', m.math('SUBTRACT', 1.0, m.math('MULTIPLY', hollow, 0.88)), m.math('MULTIPLY', light, 0.05 + 1.95 * w)),
    )
    return m
