"""The painter: takes the noise out of a render, then goes over it with a gouache brush."""
import json

import numpy as np
from negative import open_negative
from PIL import Image

F = np.float32


def store(picture, path):
    Image.fromarray((np.clip(picture, 0, 1) * 255 + 0.5).astype(np.uint8)).save(path)


def box(a, r):
    for ax in (0, 1):
        p = np.pad(a, [(r + 1, r) if i == ax else (0, 0) for i in range(a.ndim)], mode="edge").cumsum(ax, dtype=np.float64)
        n = a.shape[ax]
        a = (np.take(p, range(2 * r + 1, 2 * r + 1 + n), ax) - np.take(p, range(0, n), ax)) / (2 * r + 1)
    return a.astype(F)


def blur(a, r, k=3):
    for _ in range(k):
        a = box(a, r)
    return a


def denoise(I, A, N, R=6, sa=0.05, sn=0.18, sc=0.10):
    """cross non-local-means: weights from albedo, normal and patch colour"""
    H, W = I.shape[:2]
    P = lambda a: np.pad(a, ((R, R), (R, R), (0, 0)), mode="edge")
    G = box(I, 2)
    pi, pa, pn, pg = P(I), P(A), P(N), P(G)
    out = 0
    ws = 0
    for dy in range(-R, R + 1):
        for dx in range(-R, R + 1):
            if dx * dx + dy * dy > R * R + 1:
                continue
            s = (slice(R + dy, R + dy + H), slice(R + dx, R + dx + W))
            e = (
                ((pa[s] - A) ** 2).sum(2) / sa**2
                + ((pn[s] - N) ** 2).sum(2) / sn**2
                + ((pg[s] - G) ** 2).sum(2) / sc**2
                + (dx * dx + dy * dy) / (R * 0.6) ** 2 * 0.5
            )
            w = np.exp(-e)[..., None]
            out = out + w * pi[s]
            ws = ws + w
    return out / ws


def kuwahara(I, r, q=8):
    """8-sector Kuwahara: colour collects into brush dabs, edges stay"""
    H, W = I.shape[:2]
    P = np.pad(I, ((r, r), (r, r), (0, 0)), mode="edge").astype(F)
    M = [0] * q
    S = [0] * q
    Wt = [0] * q
    for dy in range(-r, r + 1):
        for dx in range(-r, r + 1):
            d = dx * dx + dy * dy
            if d > r * r + 1:
                continue
            p = P[r + dy : r + dy + H, r + dx : r + dx + W]
            p2 = p * p
            g = np.exp(-d / (r * r * 0.7))
            a = np.arctan2(dy, dx)
            for k in range(q):
                c = 1.0 if d == 0 else max(0, np.cos(a - k * 2 * np.pi / q)) ** 4
                if c < 0.02:
                    continue
                w = F(g * c)
                M[k] = M[k] + w * p
                S[k] = S[k] + w * p2
                Wt[k] += w
    out = 0
    ws = 0
    for k in range(q):
        m = M[k] / Wt[k]
        v = np.sqrt(np.maximum(S[k] / Wt[k] - m * m, 0)).sum(2, keepdims=True)
        w = 1 / (1 + (v * 60) ** 4)
        out = out + w * m
        ws = ws + w
    return out / ws


def samp(a, y, x):
    H, W = a.shape[:2]
    y = np.clip(y, 0, H - 1.001)
    x = np.clip(x, 0, W - 1.001)
    i = y.astype(int)
    j = x.astype(int)
    u = (y - i)[..., None]
    v = (x - j)[..., None]
    return a[i, j] * (1 - u) * (1 - v) + a[i + 1, j] * u * (1 - v) + a[i, j + 1] * (1 - u) * v + a[i + 1, j + 1] * u * v


def flow(I, s=3):
    """unit vectors along the form (smoothed structure tensor)"""
    L = I.mean(2)
    gy, gx = np.gradient(L)
    T = [blur((a * b)[..., None], s)[..., 0] for a, b in ((gx, gx), (gx, gy), (gy, gy))]
    th = 0.5 * np.arctan2(2 * T[1], T[0] - T[2]) + np.pi / 2
    return np.sin(th), np.cos(th)


def stroke(I, vy, vx, n):
    """pull the colour along the flow: bristle marks"""
    H, W = I.shape[:2]
    Y, X = np.mgrid[0:H, 0:W].astype(F)
    out = I.copy()
    c = 1
    for sg in (1, -1):
        y, x = Y.copy(), X.copy()
        py, px = vy * sg, vx * sg
        for i in range(n):
            a, b = samp(np.stack([vy, vx], 2), y, x).transpose(2, 0, 1)
            f = np.sign(a * py + b * px) + 1e-6
            py, px = a * f, b * f
            y += py
            x += px
            out = out + samp(I, y, x)
            c += 1
    return out / c


def project(P, S):
    c = np.array([0, -9.6, 0.05])
    t = np.array([0, 0, -0.34])
    f = t - c
    f /= np.linalg.norm(f)
    r = np.cross(f, [0, 0, 1])
    r /= np.linalg.norm(r)
    u = np.cross(r, f)
    d = np.array(P) - c
    z = d @ f
    k = 102 / 36 * S
    return S / 2 + d @ r / z * k, S / 2 - d @ u / z * k


def paint(I, A, N, focus=None, r=None, seed=1, grain=0.021, ink=0.55):
    H, W = I.shape[:2]
    r = r or max(3, round(min(H, W) / 125))
    rs = np.random.RandomState(seed)
    n = blur(rs.randn(H, W, 1).astype(F), 1, 2)
    n /= n.std()
    J = I * (1 + 0.030 * n)  # pigment unevenness that the strokes will stretch
    K = kuwahara(J, r)
    vy, vx = flow(K, 4)
    K = stroke(K, vy, vx, r + 2)
    K = kuwahara(K, max(2, r - 2))
    if focus is not None:  # small brush round eyes and mouth
        Y, X = np.mgrid[0:H, 0:W]
        m = np.zeros((H, W, 1), F)
        px, py = project(focus, W)
        for i, (a, b) in enumerate(zip(px, py)):
            m = np.maximum(m, np.exp(-(((X - a) / (W * 0.062)) ** 4 + ((Y - b) / (W * (0.036 if i < 2 else 0.03))) ** 4))[..., None])
        K = K * (1 - 0.72 * m) + I * 0.72 * m
    else:
        m = 0
    e = np.abs(np.roll(N, 1, 0) - N).sum(2) + np.abs(np.roll(N, 1, 1) - N).sum(2)
    e = np.clip(blur(e[..., None], 1) * 1.5 - 0.25, 0, ink) * (1 - 0.7 * m)
    K = K * (1 - e) + np.array([0.10, 0.05, 0.03]) * e
    L = K.mean(2, keepdims=True)
    K = L + (K - L) * 1.06  # richer pigment
    K = K * (1 - 0.10 * (1 - L) ** 3) + np.array([0.045, 0.018, 0.006]) * (1 - L) ** 3  # warm blacks
    K = np.clip(K, 0, 1)
    K = K + (0.10 * K * (1 - K)) * (1.0 - 0.0)  # lift the middle
    g = blur(rs.randn(H, W, 1).astype(F), 1, 1)
    g /= g.std()
    return K + g * grain * (0.35 + L * 0.65)


def sitter(folder, ground):
    """the photographer's files in a folder -> the painted sitter before a ground, and how much of every pixel he covers"""
    raw, surface, direction = open_negative(folder)
    colour, cover = raw[..., :3], raw[..., 3:]
    clean = denoise(colour * cover, np.sqrt(surface), direction)
    clean = clean + ground * (1 - cover)
    with open(folder + "/m.json") as f:
        focus = json.load(f)["focus"]
    return paint(clean, surface, direction, focus, grain=0.012) * 0.62 + clean * 0.38, cover


def finish(folder, ground, out):
    store(sitter(folder, ground)[0], out)


def cut_out(folder, out):
    """the sitter alone, for scenes that have their own ground"""
    picture, cover = sitter(folder, np.array([0.10, 0.055, 0.03], np.float32))
    store(np.dstack([picture, cover]), out)


def brushed(folder, out):
    """a view without a sitter: finer brush, weaker lines"""
    raw, surface, direction = open_negative(folder)
    clean = denoise(raw[..., :3], np.sqrt(surface), direction, R=5, sa=0.07, sn=0.22, sc=0.08)
    store(paint(clean, surface, direction, r=3, grain=0.014, ink=0.30) * 0.55 + clean * 0.45, out)
