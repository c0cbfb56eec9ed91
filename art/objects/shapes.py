"""Geometry: everything is turned, swept, carved or grown from signed distances."""

import math
import bpy
import numpy as np
from curves import even, spline

FINE = 0.66  # share of the wanted mesh density that a 512 px picture can show


def _link(ob):
    bpy.context.scene.collection.objects.link(ob)
    return ob


def mesh(V, F, mat=None, uv=None, smooth=True, name='o'):
    """V: n x 3, F: m x 4 or m x 3, uv: n x 2 per vertex or (m, k, 2) per corner."""
    V, F = np.asarray(V, np.float32), np.asarray(F, np.int32)
    me = bpy.data.meshes.new(name)
    k = F.shape[1]
    me.vertices.add(len(V))
    me.vertices.foreach_set('co', V.ravel())
    me.loops.add(F.size)
    me.loops.foreach_set('vertex_index', F.ravel())
    me.polygons.add(len(F))
    me.polygons.foreach_set('loop_start', np.arange(0, F.size, k, dtype=np.int32))
    me.polygons.foreach_set('loop_total', np.full(len(F), k, np.int32))
    if uv is not None:
        uv = np.asarray(uv, np.float32)
        l = me.uv_layers.new()
        l.data.foreach_set('uv', (uv[F.ravel()] if uv.ndim == 2 else uv).ravel())
    me.update(calc_edges=True)
    me.validate()
    if smooth:
        me.polygons.foreach_set('use_smooth', np.ones(len(F), bool))
    ob = _link(bpy.data.objects.new(name, me))
    if mat:
        me.materials.append(mat.m)
    return ob


def sample(h, u, v):
    """Read height map h (first row on top, v = 1) at u, v with bilinear steps; u wraps."""
    H, W = h.shape
    x, y = (u % 1) * W - 0.5, np.clip((1 - v) * H - 0.5, 0, H - 1)
    x0, y0 = np.floor(x).astype(int), np.floor(y).astype(int)
    fx, fy = x - x0, y - y0
    y1 = np.minimum(y0 + 1, H - 1)
    g = lambda a, b: h[a, b % W]
    return (g(y0, x0) * (1 - fx) + g(y0, x0 + 1) * fx) * (1 - fy) + (g(y1, x0) * (1 - fx) + g(y1, x0 + 1) * fx) * fy


def grid(P, mat=None, uv=None, smooth=True, relief=None, amp=0.03, flip=False, wrap_normals=False):
    """P: U x V x 3 points as a surface. relief: height map 0..1 pushed out along the normals."""
    P = np.asarray(P, np.float64)
    U, V = P.shape[:2]
    if uv is None:
        u, v = np.meshgrid(np.linspace(0, 1, U), np.linspace(0, 1, V), indexing='ij')
        uv = np.stack([u, v], 2)
    if relief is not None:
        if wrap_normals:
            Q = np.concatenate([P[-2:-1], P, P[1:2]])
            du = np.gradient(Q, axis=0)[1:-1]
        else:
            du = np.gradient(P, axis=0)
        n = np.cross(du, np.gradient(P, axis=1))
        n /= np.linalg.norm(n, axis=2, keepdims=True) + 1e-9
        if flip:
            n = -n
        P = P + n * (sample(relief, uv[..., 0], uv[..., 1]) * amp)[..., None]
    i = np.arange(U * V).reshape(U, V)
    F = np.stack([i[:-1, :-1], i[1:, :-1], i[1:, 1:], i[:-1, 1:]], 2).reshape(-1, 4)
    if flip:
        F = F[:, ::-1]
    return mesh(P.reshape(-1, 3), F, mat, uv.reshape(-1, 2), smooth)


def lathe(prof, mat=None, seg=160, n=None, relief=None, amp=0.02, shape=None, vspan=None, at=(0, 0, 0)):
    """Turn (r, z) points from foot to rim. shape(a, z) scales the radius; vspan=(z0, z1) maps v by height."""
    if relief is not None:
        seg, n = int(seg * FINE), n and int(n * FINE)
    p = even(prof, n) if n else np.asarray(prof, float)
    a = np.linspace(0, 2 * math.pi, seg + 1) - math.pi / 2 - math.pi  # seam at the back
    r, z = p[:, 0][None], p[:, 1][None]
    k = shape(a[:, None], z) if shape else 1.0
    P = np.stack(np.broadcast_arrays(r * k * np.cos(a[:, None]), r * k * np.sin(a[:, None]), z + 0 * a[:, None]), 2)
    s = np.concatenate([[0], np.cumsum(np.hypot(*np.diff(p, axis=0).T))])
    v = s / s[-1] if vspan is None else np.clip((p[:, 1] - vspan[0]) / (vspan[1] - vspan[0]), 0, 1)
    uv = np.stack(np.meshgrid(np.linspace(0, 1, seg + 1), v, indexing='ij'), 2)
    return grid(P + np.array(at), mat, uv, relief=relief, amp=amp, wrap_normals=True)


def tube(path, r, mat=None, seg=20, caps=True, section=None, up=(0, 0, 1), twist=0):
    """Sweep a circle (or section: k x 2) along a path; r is a number or one per point."""
    p = np.asarray(path, float)
    n = len(p)
    r = np.broadcast_to(np.asarray(r, float), (n,)) if np.ndim(r) < 2 else np.asarray(r)
    t = np.gradient(p, axis=0)
    t /= np.linalg.norm(t, axis=1, keepdims=True) + 1e-12
    N = np.empty_like(p)
    v = np.array(up, float)
    if abs(v @ t[0]) > 0.95:
        v = np.array([1.0, 0, 0])
    for i in range(n):  # parallel transport
        v = v - t[i] * (v @ t[i])
        v /= np.linalg.norm(v)
        N[i] = v
    B = np.cross(t, N)
    a = np.linspace(0, 2 * math.pi, seg + 1)
    c = np.stack([np.cos(a), np.sin(a)], 1) if section is None else np.concatenate([section, section[:1]])
    if caps:
        p = np.concatenate([p[:1], p, p[-1:]])
        r, N, B = np.concatenate([[0], r, [0]]), np.concatenate([N[:1], N, N[-1:]]), np.concatenate([B[:1], B, B[-1:]])
    P = p[None] + (c[:, 0][:, None, None] * N[None] + c[:, 1][:, None, None] * B[None]) * r[None, :, None]
    return grid(P, mat, flip=True)


def box(size, at=(0, 0, 0), mat=None, bevel=0.02, rot=(0, 0, 0), seg=3):
    """A bevelled box; at is its centre. UVs: front face gets 0..1."""
    x, y, z = (s / 2 for s in size)
    V = [(-x, -y, -z), (x, -y, -z), (x, y, -z), (-x, y, -z), (-x, -y, z), (x, -y, z), (x, y, z), (-x, y, z)]
    F = [(0, 3, 2, 1), (4, 5, 6, 7), (0, 1, 5, 4), (1, 2, 6, 5), (2, 3, 7, 6), (3, 0, 4, 7)]
    q = [[(0, 0), (1, 0), (1, 1), (0, 1)]] * 6
    o = mesh(V, F, mat, np.array(q), smooth=True)
    o.location, o.rotation_euler = at, rot
    if bevel:
        b = o.modifiers.new('b', 'BEVEL')
        b.width, b.segments, b.limit_method, b.harden_normals = min(bevel, min(size) * 0.49), seg, 'NONE', True
        o.data.use_auto_smooth = True
    return o


def prism(outline, depth, mat=None, bevel=0.02, at=(0, 0, 0), rot=(0, 0, 0), holes=(), seg=3):
    """Extrude a drawn outline (x, y) with holes; it lies in XY, depth goes up in z, edges rounded."""
    cu = bpy.data.curves.new('c', 'CURVE')
    cu.dimensions, cu.fill_mode = '2D', 'BOTH'
    for ring in [outline, *holes]:
        s = cu.splines.new('POLY')
        s.points.add(len(ring) - 1)
        for q, (a, b) in zip(s.points, ring):
            q.co = (a, b, 0, 1)
        s.use_cyclic_u = True
    cu.extrude, cu.bevel_depth, cu.bevel_resolution, cu.offset = max(depth / 2 - bevel, 0.0005), bevel, seg, -bevel
    o = _link(bpy.data.objects.new('c', cu))
    me = bpy.data.meshes.new_from_object(o.evaluated_get(bpy.context.evaluated_depsgraph_get()))
    bpy.data.objects.remove(o)
    for p in me.polygons:
        p.use_smooth = True
    me.use_auto_smooth, me.auto_smooth_angle = True, math.radians(40)
    ob = _link(bpy.data.objects.new('prism', me))
    me.materials.clear()
    if mat:
        me.materials.append(mat.m)
    ob.location, ob.rotation_euler = at, rot
    return ob


def slab(w, h, mat=None, relief=None, amp=0.03, n=400, mask=None, thick=0.02, bend=None, at=(0, 0, 0), rot=(0, 0, 0)):
    """A standing panel in XZ facing -Y, with relief; bend(x, z) -> y offset for cloth and paper."""
    n = int(n * FINE) if n > 100 else n
    nu, nv = max(2, int(n * min(1, w / h))), max(2, int(n * min(1, h / w)))
    x, z = np.meshgrid(np.linspace(-w / 2, w / 2, nu), np.linspace(0, h, nv), indexing='ij')
    P = np.stack([x, (bend(x, z) if bend else 0 * x), z], 2)
    o = grid(P, mat, relief=relief, amp=amp)
    if thick:
        s = o.modifiers.new('s', 'SOLIDIFY')
        s.thickness, s.offset = thick, -1
    o.location, o.rotation_euler = at, rot
    return o


def move(o, at=(0, 0, 0), rot=(0, 0, 0), scale=None):
    o.location, o.rotation_euler = at, rot
    if scale:
        o.scale = (scale,) * 3 if np.ndim(scale) == 0 else scale
    return o


# ------------------------------------------------------------------ soft modelling: signed distances, then a skin
class Blob:
    """Distance functions on (n, 3) arrays; join with smooth unions, then skin()."""

    @staticmethod
    def ball(p, c, r):
        r = np.asarray(r, np.float32)
        q = p - np.asarray(c, np.float32)
        if r.ndim == 0:
            return np.sqrt((q * q).sum(1)) - r
        k0 = np.sqrt(((q / r) ** 2).sum(1))
        k1 = np.sqrt(((q / (r * r)) ** 2).sum(1)) + 1e-6
        return k0 * (k0 - 1) / k1

    @staticmethod
    def limb(p, a, b, ra, rb=None):
        a, b = np.asarray(a, np.float32), np.asarray(b, np.float32)
        rb = ra if rb is None else rb
        d = b - a
        t = np.clip((p - a) @ d / (d @ d + 1e-9), 0, 1)
        q = p - a - t[:, None] * d
        return np.sqrt((q * q).sum(1)) - (ra + (rb - ra) * t)

    @staticmethod
    def chain(p, pts, rs, k=0.02):
        d = None
        for a, b, ra, rb in zip(pts, pts[1:], rs, rs[1:]):
            e = Blob.limb(p, a, b, ra, rb)
            d = e if d is None else Blob.join(d, e, k)
        return d

    @staticmethod
    def brick(p, c, half, r=0.02):
        q = np.abs(p - np.asarray(c, np.float32)) - (np.asarray(half, np.float32) - r)
        return np.sqrt((np.maximum(q, 0) ** 2).sum(1)) + np.minimum(q.max(1), 0) - r

    @staticmethod
    def join(a, b, k=0.05):
        h = np.clip(0.5 + 0.5 * (b - a) / k, 0, 1)
        return b + (a - b) * h - k * h * (1 - h)

    @staticmethod
    def cut(a, b, k=0.03):
        return -Blob.join(-a, b, k)


def charted(o, f):
    """UV for a grown mesh: f gives u and v for its points."""
    V, k = np.empty(len(o.data.vertices) * 3, np.float32), np.empty(len(o.data.loops), np.int32)
    o.data.vertices.foreach_get('co', V)
    o.data.loops.foreach_get('vertex_index', k)
    o.data.uv_layers.new().data.foreach_set('uv', f(V.reshape(-1, 3))[k].astype(np.float32).ravel())
    return o


def skin(f, lo, hi, step=0.012, mat=None, block=8):
    """Surface nets over f(points) < 0; only blocks near the surface are evaluated finely."""
    step = step / FINE**0.6
    lo, hi = np.asarray(lo, np.float32), np.asarray(hi, np.float32)
    nb = np.ceil((hi - lo) / (step * block)).astype(int)
    n = nb * block
    g = [lo[i] + step * block * (np.arange(nb[i]) + 0.5) for i in range(3)]
    C = np.stack(np.meshgrid(*g, indexing='ij'), 3).reshape(-1, 3).astype(np.float32)
    d = f(C).reshape(nb)
    D = np.repeat(np.repeat(np.repeat(d, block, 0), block, 1), block, 2).astype(np.float32)
    act = np.argwhere(np.abs(d) < step * block * 1.9)
    o = np.stack(np.meshgrid(*[np.arange(block)] * 3, indexing='ij'), 3).reshape(-1, 3)
    for s in range(0, len(act), 4000):
        I = (act[s : s + 4000, None] * block + o[None]).reshape(-1, 3)
        D[I[:, 0], I[:, 1], I[:, 2]] = f((lo + (I + 0.5) * step).astype(np.float32))
    ins = D < 0
    cell = np.zeros(n - 1, np.uint8)
    for a in (0, 1):
        for b in (0, 1):
            for c in (0, 1):
                cell += ins[a : n[0] - 1 + a, b : n[1] - 1 + b, c : n[2] - 1 + c]
    on = (cell > 0) & (cell < 8)
    idx = np.full(on.shape, -1, np.int32)
    I = np.argwhere(on)
    idx[on] = np.arange(len(I))
    acc, cnt = np.zeros((len(I), 3), np.float32), np.zeros(len(I), np.float32)
    corners = [(a, b, c) for a in (0, 1) for b in (0, 1) for c in (0, 1)]
    val = {k: D[I[:, 0] + k[0], I[:, 1] + k[1], I[:, 2] + k[2]] for k in corners}
    for k in corners:
        for ax in range(3):
            if k[ax] == 0:
                m = list(k)
                m[ax] = 1
                m = tuple(m)
                va, vb = val[k], val[m]
                x = (va < 0) != (vb < 0)
                t = np.where(x, va / np.where(x, va - vb, 1), 0)
                q = np.tile(np.array(k, np.float32), (len(I), 1))
                q[:, ax] += t
                acc += q * x[:, None]
                cnt += x
    V = lo + (I + 0.5 + acc / cnt[:, None]) * step
    F = []
    for ax in range(3):
        u, w = [(1, 2), (2, 0), (0, 1)][ax]
        a = [slice(1, -1)] * 3
        a[ax] = slice(0, -1)
        b = list(a)
        b[ax] = slice(1, None)
        A, B = ins[tuple(a)], ins[tuple(b)]
        for x, rev in ((A & ~B, False), (~A & B, True)):
            e = np.argwhere(x)
            e[:, u] += 1
            e[:, w] += 1
            q = []
            for du, dw in ((1, 1), (0, 1), (0, 0), (1, 0)):
                c = e.copy()
                c[:, u] -= du
                c[:, w] -= dw
                q.append(idx[c[:, 0], c[:, 1], c[:, 2]])
            q = np.stack(q, 1)
            F.append(q[:, ::-1] if rev else q)
    F = np.concatenate(F)
    F = F[(F >= 0).all(1)]
    return mesh(V, F, mat)


def carve(mask, relief, w, thick=0.12, amp=0.05, n=560, edge=0.035, mat=None, back=False, dome=0.0, power=2.6, at=(0, 0, 0), rot=(0, 0, 0)):
    """A flat carved thing of any drawn outline with holes, standing in XZ and facing -Y; UV is the drawing.
    mask, relief: images of one size, w: width in units. back: the same relief behind. dome: swells to the middle.
    Two height fields meet at the outline; the grid points next to it are moved onto it."""
    from scipy import ndimage as nd

    n = int(n * FINE)
    mask, relief = np.pad(mask, 8), np.pad(np.asarray(relief, np.float32), 8, mode='edge')
    H, W = mask.shape
    px = w / (W - 16)
    m = nd.gaussian_filter(mask.astype(np.float32), 1) > 0.5
    d2 = nd.gaussian_filter((nd.distance_transform_edt(~m) - nd.distance_transform_edt(m)).astype(np.float32), 1.3)
    h, w2 = H * px, W * px
    st = max(h, w2) / n
    x, z = np.meshgrid(np.arange(-w2 / 2, w2 / 2, st), np.arange(0, h, st), indexing='ij')
    rd = lambda a, x, z: nd.map_coordinates(a, [(h - z) / px - 0.5, (x + w2 / 2) / px - 0.5], order=1, mode='nearest')
    D = rd(d2, x, z) * px
    gz, gx = np.gradient(d2)
    swell = nd.gaussian_filter(np.sqrt(np.clip(-d2 * px / (w * 0.42), 0, 1)), W / 28)  # no ridge on the middle line
    ins = D < 0
    snap = D > -0.25 * st
    for _ in range(2):
        e = rd(d2, x, z) * px
        a, b = rd(gx, x, z), -rd(gz, x, z)
        k = np.where(snap & (np.abs(e) < 2.5 * st), e / np.maximum(a * a + b * b, 0.3), 0)
        x, z = x - k * a, z - k * b
    t = np.where(snap, 0, np.clip(-D / edge, 0, 1))
    T = thick / 2 * (1 - (1 - t) ** power) ** (1 / power)
    r = (rd(relief, x, z) * amp + dome * rd(swell, x, z)) * np.clip(t * 1.3, 0, 1)
    yf, yb = -(T + r), T + (r if back else 0)
    U, V = x.shape
    i = np.arange(U * V).reshape(U, V)
    j = np.where(snap, i, i + U * V)
    q = lambda a: np.stack([a[:-1, :-1], a[1:, :-1], a[1:, 1:], a[:-1, 1:]], 2)
    keep = q(ins & ~snap).any(2)
    F = np.concatenate([q(i)[keep], q(j)[keep][:, ::-1]])
    P = np.concatenate([np.stack([x, y, z - 8 * px], 2).reshape(-1, 3) for y in (yf, yb)])
    uv = np.stack([P[:, 0] / w + 0.5, P[:, 2] / (h - 16 * px)], 1)
    used = np.unique(F)
    new = np.zeros(len(P), np.int64)
    new[used] = np.arange(len(used))
    return move(mesh(P[used], new[F], mat, uv[used]), at, rot)


def stone(w, d, h, relief, amp, mat=None, n=420, corner=0.06):
    """A block lying on the ground whose top is carved by a height map (0 deep .. 1 high)."""
    n = int(n * FINE)
    nu, nv = int(n * min(1, w / d)), int(n * min(1, d / w))
    u, v = np.meshgrid(np.linspace(0, 1, nu), np.linspace(0, 1, nv), indexing='ij')
    x, y = (u - 0.5) * w, (v - 0.5) * d
    qx, qy = np.abs(x) - w / 2 + corner, np.abs(y) - d / 2 + corner
    o = np.hypot(np.maximum(qx, 0), np.maximum(qy, 0))  # round the corners of the plan
    k = np.where(o > corner, corner / np.maximum(o, 1e-6), 1)
    x = np.where((qx > 0) & (qy > 0), np.sign(x) * (w / 2 - corner + qx * k), x)
    y = np.where((qx > 0) & (qy > 0), np.sign(y) * (d / 2 - corner + qy * k), y)
    z = h - amp + amp * sample(np.asarray(relief, np.float32), np.clip(u, 0, 0.9999), v)
    e = np.minimum(np.minimum(u, 1 - u) * w, np.minimum(v, 1 - v) * d)
    z = z - 0.02 * np.clip(1 - e / 0.02, 0, 1) ** 2
    P = np.stack([x, y, z], 2)
    P = np.pad(P, ((1, 1), (1, 1), (0, 0)), mode='edge')
    for s in (np.s_[0], np.s_[-1], np.s_[:, 0], np.s_[:, -1]):
        P[s][..., 2] = 0
    uv = np.pad(np.stack([u, v], 2), ((1, 1), (1, 1), (0, 0)), mode='edge')
    return grid(P, mat, uv)


def to_polar(a, n=1400, m=500, r0=0.0, r1=1.0):
    """Flat round picture to lathe coordinates: u = angle, v from r0 (top row: r1)."""
    from scipy import ndimage as nd

    H, W = a.shape[:2]
    th = (np.arange(n) + 0.5) / n * 2 * math.pi - math.pi / 2 - math.pi
    r = np.linspace(r1, r0, m)
    y, x = H / 2 - r[:, None] * np.sin(th)[None] * H / 2, W / 2 + r[:, None] * np.cos(th)[None] * W / 2
    f = lambda c: nd.map_coordinates(c, [y, x], order=1, mode='nearest')
    return f(a) if a.ndim == 2 else np.stack([f(a[..., i]) for i in range(3)], 2)
