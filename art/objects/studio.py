"""The studio: one cloth, one set of lights, one camera, one darkroom.

Model every piece about 2 units big, standing on z = 0 and facing -Y; shoot() scales, frames and renders it.
"""

import ctypes, math, os, shutil, subprocess, tempfile, time
import bpy
import numpy as np
from mathutils import Vector, Matrix
from PIL import Image
from darkroom import develop
from materials import Mat
from shapes import _link, grid

HERE = os.path.dirname(os.path.abspath(__file__))
CACHE = os.path.join(HERE, '../../.cache/art')
FILL = 0.78  # share of the frame that the object's longer side takes
RES, SPP, THREADS = 832, 16, int(os.environ.get('ART_THREADS', 4))


# ------------------------------------------------------------------ scene
def reset():
    bpy.ops.wm.read_factory_settings(use_empty=True)
    sc = bpy.context.scene
    r, c = sc.render, sc.cycles
    r.engine, c.device, c.samples = 'CYCLES', 'CPU', SPP
    c.use_denoising = False  # this Blender has no OIDN: see denoise()
    c.use_adaptive_sampling, c.adaptive_threshold, c.adaptive_min_samples = True, 0.05, 4
    c.max_bounces, c.diffuse_bounces, c.glossy_bounces, c.transmission_bounces = 5, 1, 3, 5
    c.caustics_reflective = c.caustics_refractive = False
    c.sample_clamp_indirect, c.blur_glossy = 3, 1
    r.threads_mode, r.threads = 'FIXED', THREADS
    r.use_persistent_data = False
    return sc


def area(loc, size, power, col, look=(0, 0, 0.9), size_y=None):
    l = bpy.data.lights.new('light', 'AREA')
    l.energy, l.size, l.color = power, size, col
    if size_y:
        l.shape, l.size_y = 'RECTANGLE', size_y
    o = _link(bpy.data.objects.new('light', l))
    o.location = loc
    o.rotation_euler = (Vector(look) - Vector(loc)).to_track_quat('-Z', 'Y').to_euler()
    return o


def studio(key=1.0, rim=1.0, back=1.0, cutout=False, paper=False):
    """Cloth sweep, soft key from the upper left, cool weak fill, warm rim, glow on the backdrop.
    cutout: the cloth throws its light but is not seen. paper: pale hemp paper in place of the cloth."""
    n = 40
    prof = [(-14, 0), (3.2, 0)] + [(3.2 + 3.4 * math.sin(a), 3.4 - 3.4 * math.cos(a)) for a in np.linspace(0.05, math.pi / 2, n)] + [(6.6, 16)]
    x = np.linspace(-16, 16, 3)
    P = np.array([[(u, y, z) for y, z in prof] for u in x])
    m = Mat('cloth', rough=0.92, spec=0.12, sheen=0.25)
    f = m.noise(2.2, 4, coord='Object')
    m.set(base=m.ramp(f, [(0.3, (0.060, 0.023, 0.013)), (0.7, (0.082, 0.032, 0.018))]))
    if paper:
        k = m.ramp(f, [(0.3, (0.40, 0.315, 0.205)), (0.7, (0.46, 0.37, 0.25))])
        hemp = m.noise(26, 3, 0.6, coord='Object', warp=2.5, stretch=(0.25, 1, 1))
        m.set(base=m.mix(m.ramp(hemp, [(0.62, 0.0), (0.70, 0.45)]), k, (0.30, 0.21, 0.12)), sheen=0)
    sweep = grid(P, m, smooth=True)
    sweep['set'] = 1
    if cutout:
        sweep.visible_camera, bpy.context.scene.render.film_transparent = False, True
    area((-4.6, -3.6, 4.2), 2.0, 440 * key, (1, 0.93, 0.83), size_y=4.4)
    area((4.8, -3.6, 2.4), 1.2, 75 * key, (0.80, 0.88, 1), size_y=4.0)
    area((3.1, 3.0, 3.2), 0.7, 230 * rim, (1, 0.86, 0.66), size_y=2.6)
    area((-3.4, 3.0, 2.6), 0.5, 130 * rim, (1, 0.9, 0.78), size_y=2.4)
    area((0, 2.6, 4.4), 1.2, 190 * back, (1, 0.74, 0.50), look=(0, 6.6, 1.2))
    area((0.6, 5.4, 4.6), 5.5, 120 * back, (1, 0.86, 0.72), look=(0, 0, 0.8), size_y=2.2)  # mirrored in every top: lacquer, dark wood, glaze
    w = bpy.data.worlds.new('w')
    bpy.context.scene.world = w
    w.use_nodes = True
    nt = w.node_tree
    bg = nt.nodes['Background']
    new = nt.nodes.new
    co, sep, rp, lp, mx = (
        new('ShaderNodeTexCoord'),
        new('ShaderNodeSeparateXYZ'),
        new('ShaderNodeValToRGB'),
        new('ShaderNodeLightPath'),
        new('ShaderNodeMixRGB'),
    )
    nt.links.new(co.outputs['Generated'], sep.inputs[0])
    nt.links.new(sep.outputs['Z'], rp.inputs[0])
    e = rp.color_ramp.elements  # what metal and glaze mirror: a dim room with a pale ceiling
    e[0].position, e[0].color = 0.0, (0.21, 0.175, 0.145, 1)
    e[1].position, e[1].color = 0.75, (0.62, 0.54, 0.46, 1)
    nt.links.new(lp.outputs['Is Glossy Ray'], mx.inputs[0])
    mx.inputs[1].default_value = (0.030, 0.024, 0.020, 1)
    nt.links.new(rp.outputs[0], mx.inputs[2])
    nt.links.new(mx.outputs[0], bg.inputs[0])


def pieces():
    return [o for o in bpy.context.scene.objects if o.type == 'MESH' and not o.get('set')]


def frame(yaw=0, pitch=12, fill=FILL, lens=90, fstop=11, lift=0.0, spin=0.0):
    """Turn the object by spin, scale it to one size, then set the camera so that it fills the frame."""
    root = bpy.data.objects.new('root', None)
    _link(root)
    obs = pieces()
    bpy.context.view_layer.update()
    dg = bpy.context.evaluated_depsgraph_get()
    pts = []
    for o in obs:
        e = o.evaluated_get(dg)
        me = e.to_mesh()
        v = np.empty(len(me.vertices) * 3, np.float32)
        me.vertices.foreach_get('co', v)
        v = v.reshape(-1, 3)
        v = v[:: max(1, len(v) // 6000)]
        M = np.array(o.matrix_world)
        pts.append(v @ M[:3, :3].T + M[:3, 3])
        e.to_mesh_clear()
        o.parent = root
    P = np.concatenate(pts)
    a = math.radians(spin)
    Rz = np.array([[math.cos(a), -math.sin(a), 0], [math.sin(a), math.cos(a), 0], [0, 0, 1]])
    P = P @ Rz.T
    lo, hi = P.min(0), P.max(0)
    t, p = math.radians(yaw), math.radians(pitch)
    back = np.array([math.sin(t) * math.cos(p), -math.cos(t) * math.cos(p), math.sin(p)])  # towards the camera
    right = np.array([math.cos(t), math.sin(t), 0.0])
    up = np.cross(back, right)
    ext = lambda d: np.ptp(P @ d)
    s = 2.1 / max(ext(right), ext(up))
    lift += 0.004  # a sheet of paper must not sink into the cloth
    c = np.array([(lo[0] + hi[0]) / 2, (lo[1] + hi[1]) / 2, lo[2]])
    P = (P - c) * s
    root.rotation_euler = (0, 0, a)
    root.scale = (s, s, s)
    root.location = tuple(-c * s + np.array([0, 0, lift]))
    P[:, 2] += lift
    # camera
    cam = bpy.data.cameras.new('cam')
    cam.lens, cam.sensor_width = lens, 36
    k = lens / 36  # image width per unit of x / depth
    mid = (P.min(0) + P.max(0)) / 2
    D = 2.1 * k / fill
    for _ in range(12):
        Q = P - mid
        z = D - Q @ back
        u, v = Q @ right / z * k, Q @ up / z * k
        mid = mid + right * (u.max() + u.min()) / 2 * D / k + up * (v.max() + v.min()) / 2 * D / k
        D *= max(np.ptp(u), np.ptp(v)) / fill
    loc = mid + back * D
    o = _link(bpy.data.objects.new('cam', cam))
    R = Matrix((right, up, back)).transposed()
    o.matrix_world = Matrix.Translation(loc) @ R.to_4x4()
    near = float(np.percentile(P @ back, 88))
    cam.dof.use_dof, cam.dof.aperture_fstop = True, fstop / 10
    cam.dof.focus_distance = D - (near - mid @ back)
    bpy.context.scene.camera = o
    Q = P - mid
    u, v = Q @ right / (D - Q @ back) * k + 0.5, Q @ up / (D - Q @ back) * k + 0.5
    return u.min(), u.max(), v.min(), v.max()  # where the object lies in the picture


# ------------------------------------------------------------------ render, denoise, print
def _passes(res, spp, window=(0, 0, 1, 1), extra=()):
    """Two half renders with albedo and normals; window: left, bottom, right, top of the part that is needed; extra: more passes by name."""
    sc = bpy.context.scene
    x0, y0, x1, y1 = (round(w * res) for w in window)
    sc.render.use_border, sc.render.use_crop_to_border = True, False
    sc.render.border_min_x, sc.render.border_min_y, sc.render.border_max_x, sc.render.border_max_y = (w / res for w in (x0, y0, x1, y1))
    sc.render.resolution_x = sc.render.resolution_y = res
    sc.cycles.samples = spp
    vl = bpy.context.view_layer
    vl.cycles.denoising_store_passes = True
    sc.use_nodes = True
    nt = sc.node_tree
    nt.nodes.clear()
    rl = nt.nodes.new('CompositorNodeRLayers')
    fo = nt.nodes.new('CompositorNodeOutputFile')
    tmp = tempfile.mkdtemp() + '/'
    fo.base_path = tmp
    fo.format.file_format, fo.format.color_depth, fo.format.exr_codec = 'OPEN_EXR', '32', 'NONE'
    names = ['Image', 'Denoising Albedo', 'Denoising Normal', *extra]
    fo.file_slots.clear()
    for n in names:
        fo.file_slots.new(n.replace(' ', ''))
        nt.links.new(rl.outputs[n], fo.inputs[-1])

    def read(n):
        f = tmp + n.replace(' ', '') + '%04d.exr' % sc.frame_current
        im = bpy.data.images.load(f)
        im.colorspace_settings.name = 'Non-Color'
        a = np.empty(res * res * 4, np.float32)
        im.pixels.foreach_get(a)
        bpy.data.images.remove(im)
        os.remove(f)
        a = a.reshape(res, res, 4)[y0:y1, x0:x1][::-1]
        if n == 'Image':
            alpha.append(a[..., 3].copy())
        return np.ascontiguousarray(a[..., :3])

    half, alpha = [], []
    sc.cycles.samples, sc.render.use_persistent_data = max(4, spp // 2), True
    for seed in (0, 1):
        sc.cycles.seed = seed
        bpy.ops.render.render()
        half.append(read('Image'))
    r = half, read(names[1]), read(names[2])
    more = {n: read(n) for n in extra}
    shutil.rmtree(tmp)
    return (r, np.mean(alpha, 0), more) if extra else (r, np.mean(alpha, 0))


def denoise(half, a, n, R=6, k2=2.0, ka=60.0, kn=14.0):
    from scipy.ndimage import uniform_filter

    so, src = CACHE + '/denoise.so', HERE + '/denoise.c'
    os.makedirs(CACHE, exist_ok=True)
    if not os.path.exists(so) or os.path.getmtime(so) < os.path.getmtime(src):  # built once per machine
        new = f'{so}.{os.getpid()}'
        subprocess.run(['gcc', '-O3', '-march=native', '-ffast-math', '-fopenmp', '-shared', '-fPIC', src, '-o', new, '-lm'], check=True)
        os.replace(new, so)
    lib = ctypes.CDLL(so)
    e = 0.06
    A, B = (np.minimum(h, 12) / (a + e) for h in half)
    c = np.ascontiguousarray((A + B) / 2)
    v = (A - B) ** 2 / 4
    v = np.ascontiguousarray(np.stack([uniform_filter(v[..., i], 5) for i in range(3)], 2))
    out = np.empty_like(c)
    p = lambda x: x.ctypes.data_as(ctypes.POINTER(ctypes.c_float))
    f = ctypes.c_float
    h, w, _ = c.shape
    lib.nlm(p(c), p(v), p(a), p(n), p(out), w, h, R, f(k2), f(ka), f(kn), THREADS)
    return out * (a + e)


def expose(res, spp, around, cutout):
    """The object at full size; the empty cloth around it is soft and needs only a sixteenth of the pixels."""
    l, r, b, t = around
    win = [max(0, l - 0.06), max(0, b - 0.09), min(1, r + 0.13), min(1, t + 0.05)]  # shadows fall to the right and forward
    passes, alpha = _passes(res, spp, win)
    light = denoise(*passes)
    x0, y0, x1, y1 = (round(w * res) for w in win)
    if cutout:
        full, k = np.zeros((res, res, 3), np.float32), np.zeros((res, res), np.float32)
        full[res - y1 : res - y0, x0:x1], k[res - y1 : res - y0, x0:x1] = light, alpha
        return full, k
    small = res // 4
    plate = np.clip(denoise(*_passes(small, spp)[0]), 0, 4)
    from scipy.ndimage import zoom

    full = np.stack([zoom(plate[..., i], res / small, order=1, grid_mode=True, mode='nearest') for i in range(3)], 2).astype(np.float32)
    h, w = light.shape[:2]
    y, x = np.mgrid[0:h, 0:w]
    edge = np.minimum.reduce([np.where(x0 > 0, x, 99), np.where(x1 < res, w - 1 - x, 99), np.where(y1 < res, y, 99), np.where(y0 > 0, h - 1 - y, 99)])
    k = np.clip(edge / 16, 0, 1)[..., None]
    part = full[res - y1 : res - y0, x0:x1]
    full[res - y1 : res - y0, x0:x1] = part * (1 - k) + light * k
    return full, None


def shoot(png, res=None, spp=None, exposure=1.0, size=512, **view):
    t0 = time.time()
    around = frame(**view)
    t1 = time.time()
    cutout = bpy.context.scene.render.film_transparent
    light, alpha = expose(res or RES, spp or SPP, around, cutout)
    t2 = time.time()
    if cutout:
        im = np.dstack([develop(light / np.maximum(alpha, 0.02)[..., None], exposure, 0.0), np.clip(alpha, 0, 1)])
    else:
        im = develop(light, exposure)
    Image.fromarray((im * 255 + 0.5).astype(np.uint8)).resize((size, size), Image.LANCZOS).save(png)
    print(f'frame {t1 - t0:.1f} s, render {t2 - t1:.1f} s, print {time.time() - t2:.1f} s', flush=True)
