"""Small meshes that are made directly: tubes and balls."""
import numpy as np
from solids import srgb


def sweep(pts, r, n=10, closed=False):
    """round tube mesh along a polyline"""
    P = np.array(pts, float)
    m = len(P)
    T = np.roll(P, -1, 0) - np.roll(P, 1, 0) if closed else np.gradient(P, axis=0)
    T /= np.linalg.norm(T, axis=1)[:, None] + 1e-9
    u = np.cross(T, [0.13, 0.2, 1.0])
    u /= np.linalg.norm(u, axis=1)[:, None] + 1e-9
    v = np.cross(T, u)
    a = np.linspace(0, 2 * np.pi, n, endpoint=False)
    r = np.broadcast_to(r, (m,))
    V = P[:, None] + r[:, None, None] * (np.cos(a)[None, :, None] * u[:, None] + np.sin(a)[None, :, None] * v[:, None])
    I = np.arange(m * n).reshape(m, n)
    J = np.roll(I, -1, 0) if closed else I[1:]
    I = I if closed else I[:-1]
    Q = np.stack([I, np.roll(I, -1, 1), np.roll(J, -1, 1), J], -1).reshape(-1, 4)
    return V.reshape(-1, 3), Q.astype(np.int32)


def tubepart(s, pts, r, col, kind, closed=False, head=True, name="tube"):
    P, Q = sweep(pts, r, closed=closed)
    P = s.wor(P) if head else P
    s.parts.append((name, P, Q, np.tile(srgb(col), (len(P), 1)), dict(kind=kind)))


def ball(s, c, r, col, kind, head=False, sq=(1, 1, 1)):
    t = np.linspace(0, np.pi, 14)
    n = 24
    ph = np.linspace(0, 2 * np.pi, n, endpoint=False)
    V = np.stack([np.sin(t)[:, None] * np.cos(ph), np.sin(t)[:, None] * np.sin(ph), np.repeat(np.cos(t)[:, None], n, 1)], -1) * r * np.array(sq) + np.array(c)
    I = np.arange(14 * n).reshape(14, n)
    a, b = I[:-1], I[1:]
    Q = np.stack([a, b, np.roll(b, -1, 1), np.roll(a, -1, 1)], -1).reshape(-1, 4)
    P = V.reshape(-1, 3)
    P = s.wor(P) if head else P
    s.parts.append(("ball", P, Q.astype(np.int32), np.tile(srgb(col), (len(P), 1)), dict(kind=kind)))
