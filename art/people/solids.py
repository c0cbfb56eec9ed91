"""Tiny SDF sculpting kit: numpy only.  Points are passed as 3 float32 arrays."""
import numpy as np

F = np.float32


def smin(a, b, k):
    h = np.maximum(k - np.abs(a - b), 0) / k
    return np.minimum(a, b) - h * h * k * F(0.25)


def smax(a, b, k):
    return -smin(-a, -b, k)


def ell(x, y, z, c, r):
    px, py, pz = (x - c[0]) / r[0], (y - c[1]) / r[1], (z - c[2]) / r[2]
    k0 = np.sqrt(px * px + py * py + pz * pz) + F(1e-6)
    qx, qy, qz = px / r[0], py / r[1], pz / r[2]
    k1 = np.sqrt(qx * qx + qy * qy + qz * qz) + F(1e-6)
    return k0 * (k0 - 1) / k1


def sph(x, y, z, c, r):
    return np.sqrt((x - c[0]) ** 2 + (y - c[1]) ** 2 + (z - c[2]) ** 2) - r


def cap(x, y, z, a, b, ra, rb=None):
    rb = ra if rb is None else rb
    a = np.array(a, F)
    b = np.array(b, F)
    ab = b - a
    L = float(ab @ ab) + 1e-9
    t = np.clip(((x - a[0]) * ab[0] + (y - a[1]) * ab[1] + (z - a[2]) * ab[2]) / L, 0, 1)
    return np.sqrt((x - a[0] - t * ab[0]) ** 2 + (y - a[1] - t * ab[1]) ** 2 + (z - a[2] - t * ab[2]) ** 2) - (ra + (rb - ra) * t)


def tube(x, y, z, pts, rads, k=0.0):
    d = None
    for i in range(len(pts) - 1):
        e = cap(x, y, z, pts[i], pts[i + 1], rads[i], rads[i + 1])
        d = e if d is None else (np.minimum(d, e) if k <= 0 else smin(d, e, k))
    return d


def box(x, y, z, c, h, r):
    qx, qy, qz = np.abs(x - c[0]) - h[0] + r, np.abs(y - c[1]) - h[1] + r, np.abs(z - c[2]) - h[2] + r
    return np.sqrt(np.maximum(qx, 0) ** 2 + np.maximum(qy, 0) ** 2 + np.maximum(qz, 0) ** 2) + np.minimum(np.maximum(np.maximum(qx, qy), qz), 0) - r


def poly(u, v, pts):
    """signed distance to a closed polygon in 2D (negative inside)"""
    P = np.array(pts, F)
    n = len(P)
    d = np.full(u.shape, 1e9, F)
    s = np.ones(u.shape, bool)
    for i in range(n):
        a = P[i]
        b = P[i - 1]
        e = b - a
        wu, wv = u - a[0], v - a[1]
        t = np.clip((wu * e[0] + wv * e[1]) / (float(e @ e) + 1e-12), 0, 1)
        d = np.minimum(d, (wu - e[0] * t) ** 2 + (wv - e[1] * t) ** 2)
        c1 = v >= a[1]
        c2 = v < b[1]
        c3 = e[0] * wv > e[1] * wu
        f = (c1 & c2 & c3) | (~c1 & ~c2 & ~c3)
        s ^= f
    return np.where(s, 1, -1).astype(F) * np.sqrt(d)


def spline(pts, n=8, closed=True):
    P = np.array(pts, float)
    out = []
    m = len(P)
    rng = range(m) if closed else range(m - 1)
    for i in rng:
        if closed:
            p0, p1, p2, p3 = P[i - 1], P[i], P[(i + 1) % m], P[(i + 2) % m]
        else:
            p0, p1, p2, p3 = P[max(i - 1, 0)], P[i], P[i + 1], P[min(i + 2, m - 1)]
        for s in range(n):
            t = s / n
            out.append(0.5 * (2 * p1 + (p2 - p0) * t + (2 * p0 - 5 * p1 + 4 * p2 - p3) * t * t + (3 * p1 - p0 - 3 * p2 + p3) * t**3))
    if not closed:
        out.append(P[-1])
    return np.array(out)


# ---- cheap value noise -------------------------------------------------
_rs = np.random.RandomState(7)
_T = _rs.rand(64, 64, 64).astype(F)


def noise(x, y, z, f=1.0):
    x, y, z = x * f + 100, y * f + 100, z * f + 100
    i, j, k = [np.floor(a).astype(np.int32) for a in (x, y, z)]
    u, v, w = x - i, y - j, z - k
    u, v, w = [a * a * (3 - 2 * a) for a in (u, v, w)]
    i &= 63
    j &= 63
    k &= 63
    i1, j1, k1 = (i + 1) & 63, (j + 1) & 63, (k + 1) & 63
    L = lambda a, b, t: a + (b - a) * t
    return (
        L(
            L(L(_T[i, j, k], _T[i1, j, k], u), L(_T[i, j1, k], _T[i1, j1, k], u), v),
            L(L(_T[i, j, k1], _T[i1, j, k1], u), L(_T[i, j1, k1], _T[i1, j1, k1], u), v),
            w,
        )
        * 2
        - 1
    )


def fbm(x, y, z, f=1.0, o=3):
    s = 0
    a = 1.0
    for _ in range(o):
        s = s + a * noise(x, y, z, f)
        f *= 2.03
        a *= 0.5
    return s


# ---- meshing: sparse surface nets -------------------------------------
def mesh(fn, lo, hi, h, B=8, margin=1.7):
    lo = np.array(lo, F)
    n = np.ceil((np.array(hi) - lo) / h / B).astype(int)
    bc = [lo[a] + (np.arange(n[a]) + 0.5) * B * h for a in range(3)]
    X, Y, Z = np.meshgrid(*bc, indexing="ij")
    d = fn(X.ravel().astype(F), Y.ravel().astype(F), Z.ravel().astype(F)).reshape(n)
    near = np.abs(d) < margin * B * h * 0.87 + 0.02
    D = np.repeat(np.repeat(np.repeat(np.where(d < 0, -1, 1).astype(F), B, 0), B, 1), B, 2)
    bi = np.argwhere(near)
    o = np.stack(np.meshgrid(*[np.arange(B)] * 3, indexing="ij"), -1).reshape(-1, 3)
    for s in range(0, len(bi), 1500):
        I = (bi[s : s + 1500, None, :] * B + o[None]).reshape(-1, 3)
        p = (lo + I * h).astype(F)
        D[I[:, 0], I[:, 1], I[:, 2]] = fn(p[:, 0], p[:, 1], p[:, 2])
    S = D < 0
    c = np.zeros(np.array(D.shape) - 1, np.uint8)
    for i in (0, 1):
        for j in (0, 1):
            for k in (0, 1):
                c += S[i : i + c.shape[0], j : j + c.shape[1], k : k + c.shape[2]]
    act = np.argwhere((c > 0) & (c < 8))
    vid = np.full(c.shape, -1, np.int32)
    vid[act[:, 0], act[:, 1], act[:, 2]] = np.arange(len(act))
    pos = np.zeros((len(act), 3))
    cnt = np.zeros(len(act))
    C = [(i, j, k) for i in (0, 1) for j in (0, 1) for k in (0, 1)]
    V = {q: D[act[:, 0] + q[0], act[:, 1] + q[1], act[:, 2] + q[2]] for q in C}
    for q in C:
        for ax in range(3):
            if q[ax] == 0:
                r = list(q)
                r[ax] = 1
                r = tuple(r)
                a, b = V[q], V[r]
                m = (a < 0) != (b < 0)
                t = np.where(m, a / np.where(m, a - b, 1), 0)
                p = np.tile(np.array(q, float), (len(act), 1))
                p[:, ax] = t
                pos += p * m[:, None]
                cnt += m
    P = lo + (act + pos / cnt[:, None]) * h
    quads = []
    for ax in range(3):
        sl = [slice(1, -1)] * 3
        s2 = [slice(1, -1)] * 3
        sl[ax] = slice(0, -1)
        s2[ax] = slice(1, None)
        a, b = S[tuple(sl)], S[tuple(s2)]
        e = np.argwhere(a != b)
        e1 = e.copy()
        for q in range(3):
            if q != ax:
                e1[:, q] += 1
        u, v = [(1, 2), (2, 0), (0, 1)][ax]
        flip = a[e[:, 0], e[:, 1], e[:, 2]]

        def cell(du, dv):
            t = e1.copy()
            t[:, u] -= du
            t[:, v] -= dv
            return vid[t[:, 0], t[:, 1], t[:, 2]]

        q = np.stack([cell(1, 1), cell(0, 1), cell(0, 0), cell(1, 0)], 1)
        q[~flip] = q[~flip][:, ::-1]
        quads.append(q)
    Q = np.concatenate(quads)
    Q = Q[(Q >= 0).all(1)]
    P = P.astype(F)
    for _ in range(2):  # pull vertices onto the true surface
        x, y, z = P.T.copy()
        e = F(h * 0.5)
        d = fn(x, y, z)
        g = np.stack([fn(x + e, y, z) - fn(x - e, y, z), fn(x, y + e, z) - fn(x, y - e, z), fn(x, y, z + e) - fn(x, y, z - e)], 1) / (2 * e)
        st = d / np.maximum((g * g).sum(1), 0.15)
        P = P - (np.clip(st, -0.5 * h, 0.5 * h)[:, None] * g).astype(F)
    return P, Q.astype(np.int32)


def srgb(hexs):
    if isinstance(hexs, str):
        hexs = hexs.lstrip("#")
        hexs = [int(hexs[i : i + 2], 16) / 255 for i in (0, 2, 4)]
    c = np.array(hexs, float)
    return np.where(c <= 0.04045, c / 12.92, ((c + 0.055) / 1.055) ** 2.4).astype(F)


def save(path, P, Q, C):
    """binary: nverts,nquads,int32; verts f32; quads i32; colours f32 rgba (linear)"""
    n = len(P)
    C4 = np.ones((n, 4), F)
    C4[:, : C.shape[-1]] = C
    with open(path, "wb") as f:
        f.write(np.array([n, len(Q)], np.int32).tobytes())
        f.write(P.astype(F).tobytes())
        f.write(Q.astype(np.int32).tobytes())
        f.write(C4.tobytes())
