"""Models looked at without a camera: signed distances become flat pictures, for stamps, coins, posters and paintings."""

from beasts import *

LIGHT = np.array((-0.50, -0.70, 0.52), np.float32) / np.linalg.norm((-0.50, -0.70, 0.52))


class Sight:
    """Straight on from -y. parts: distance functions; x, z: the frame; width in pixels."""

    def __init__(self, parts, w, x, z, y=(-1.2, 1.2), start=None, steps=60):
        self.w, self.h = w, round(w * (z[1] - z[0]) / (x[1] - x[0]))
        self.px = (x[1] - x[0]) / w
        X, Z = np.meshgrid(x[0] + (np.arange(self.w) + 0.5) * self.px, z[1] - (np.arange(self.h) + 0.5) * self.px)
        n = X.size
        P = np.stack([X.ravel(), np.full(n, y[0]), Z.ravel()], 1).astype(np.float32)
        live = np.ones(n, bool)
        if w > 150:  # a small look first tells where to start
            k = 5
            rough = Sight(parts, max(30, w // k), x, z, y)
            s = nd.minimum_filter(rough.depth, 3)
            i = np.clip((np.arange(self.h) * rough.h / self.h).astype(int), 0, rough.h - 1)
            j = np.clip((np.arange(self.w) * rough.w / self.w).astype(int), 0, rough.w - 1)
            s = s[i][:, j].ravel()
            live = s < 90
            P[live, 1] = s[live] - 2.5 * rough.px
            steps = 26
        every = lambda p: np.min([f(p) for f in parts], 0)
        go = np.flatnonzero(live)
        hit = np.zeros(n, bool)
        for _ in range(steps):
            if not len(go):
                break
            d = every(P[go])
            P[go, 1] += d * 0.88
            near = d < self.px * 0.30
            hit[go[near]] = True
            go = go[~near & (P[go, 1] < y[1])]
        i = np.flatnonzero(hit)
        D = np.stack([f(P[i]) for f in parts], 1)
        which = np.argmin(D, 1)
        N, e = np.zeros((len(i), 3), np.float32), max(self.px, 0.003)
        for a in range(3):
            q = P[i].copy()
            q[:, a] += e
            r = P[i].copy()
            r[:, a] -= e
            N[:, a] = every(q) - every(r)
        N /= np.linalg.norm(N, axis=1, keepdims=True) + 1e-9
        full = lambda v, empty: self._full(v, i, n, empty)
        self.depth, self.part = full(P[i, 1], 99.0), full(which, -1)
        self.place, self.normal = full(P[i], 0.0), full(N, 0.0)
        seen = self.part >= 0
        self.cover = nd.gaussian_filter((seen | nd.binary_closing(seen, iterations=2)).astype(np.float32), 0.6)

    def _full(self, v, i, n, empty):
        a = np.full((n, *v.shape[1:]), empty, np.float32)
        a[i] = v
        return a.reshape(self.h, self.w, *v.shape[1:])

    def light(self, soft=0.5):
        l = self.normal @ LIGHT
        return np.clip((l + soft) / (1 + soft), 0, 1)

    def colours(self, paints):
        """paints: a colour or a function of the points, one for each part."""
        t = np.zeros((self.h, self.w, 3), np.float32)
        for k, c in enumerate(paints):
            m = self.part == k
            t[m] = c(self.place[m]) if callable(c) else c
        return t

    def painted(self, paints, shade=(0.52, 0.40, 0.46), soft=0.6):
        """Soft colour, as on a poster: light is a little warm, shadow is tinted."""
        l = self.light(soft)[..., None]
        t = self.colours(paints) * (np.array(shade, np.float32) * (1 - l) + np.array((1.04, 1.02, 0.98), np.float32) * l)
        edge = np.clip(1 + self.normal[..., 1], 0, 1)[..., None] ** 3
        t = t * (1 - 0.35 * edge)
        gloss = np.clip(self.normal @ ((LIGHT + (0, -1, 0)) / np.linalg.norm(LIGHT + (0, -1, 0))), 0, 1)[..., None] ** 40
        return self.cut(np.clip(t + 0.12 * gloss, 0, 1))

    def cut(self, t):
        """With transparency; colours run a little under the edge."""
        m = self.part >= 0
        j = nd.distance_transform_edt(~m, return_distances=False, return_indices=True)
        return np.dstack([t[j[0], j[1]], self.cover])

    def lines(self, swell=1.5, seed=3, crease=0.20, width=1.0):
        """Contours and folds as a brush draws them: 0 paper, 1 ink; the stroke swells and thins."""
        d = np.where(self.part >= 0, self.depth, self.depth[self.part >= 0].max() + 0.25)
        jump = np.maximum(np.abs(np.diff(d, axis=0, append=d[-1:])), np.abs(np.diff(d, axis=1, append=d[:, -1:]))) > self.px * 7
        other = (self.part != np.roll(self.part, 1, 0)) | (self.part != np.roll(self.part, 1, 1))
        n = np.dstack([nd.gaussian_filter(self.normal[..., k], 1.5) for k in range(3)])
        bend = np.sqrt(np.sum((n - np.roll(n, 2, 0)) ** 2, 2) + np.sum((n - np.roll(n, 2, 1)) ** 2, 2))
        e = np.maximum((jump | other).astype(np.float32), np.clip((bend - crease) / crease, 0, 1) * (self.part >= 0) * 0.8)
        f = fbm(self.h, self.w, self.w / 6, 4, 0.5, seed)
        thin, thick = nd.gaussian_filter(e, 0.8 * width), nd.gaussian_filter(e, swell * 1.5 * width)
        k = np.clip((f - 0.40) * 5, 0, 1)
        return np.clip((thin * 1.5) * (1 - k) + (thick * 2.6) * k, 0, 1) * (0.75 + 0.4 * f)

    def relief(self, deep=0.62):
        """Heights 0..1 for a coin: the near half of the body, flattened."""
        h = np.zeros((self.h, self.w), np.float32)
        for k in range(int(self.part.max()) + 1):  # every part has its own depth, or the nearest would leave nothing to the face
            m = self.part == k
            if m.any():
                h[m] = 0.22 + 0.78 * np.clip(1 - (self.depth[m] - np.percentile(self.depth[m], 1)) / deep, 0, 1) ** 0.8
        cuts = nd.gaussian_filter(self.lines(1.0, crease=0.30, width=0.9) * nd.binary_erosion(self.part >= 0, iterations=4), 1.0)
        return h * (1 - 0.38 * np.clip(cuts, 0, 1))


# ------------------------------------------------------------------ a painter's face
def eyes_open(h, skin, brow=(0.10, 0.06, 0.05), lips=(0.70, 0.10, 0.11), blush=0.0, lash=1.0, thin=1.0, tilt=0.0, iris=(0.10, 0.05, 0.035), shadow=None):
    """Colour of every point of a face that visage(awake=2) modelled."""
    x, y, z = np.abs(h[:, 0]), h[:, 1], h[:, 2]
    t = np.tile(np.array(skin, np.float32), (len(h), 1))
    lay = lambda m, c: t.__setitem__(slice(None), t * (1 - np.clip(m, 0, 1)[:, None]) + np.array(c, np.float32) * np.clip(m, 0, 1)[:, None])
    front = y < 0
    soft = lambda d, s=0.0016: np.clip(0.5 - d / s, 0, 1)
    if blush:
        lay(blush * np.exp(-(((x - 0.066) / 0.030) ** 2 + ((z + 0.030) / 0.026) ** 2)) * front, (0.88, 0.30, 0.30))
    if shadow is not None:
        lay(0.85 * np.exp(-(((x - 0.062) / 0.036) ** 2 + ((z - 0.022) / 0.030) ** 2)) * front, shadow)
    zz = z - 0.006 - tilt * (x - 0.050)
    u = (x - 0.051) / 0.0275
    top, low = 0.0125 * (1 - u**2), -0.0085 * (1 - u**2)
    white = soft(np.maximum(np.maximum(zz - top, low - zz), np.abs(u) * 0.0275 - 0.0275)) * front
    lay(white, (0.94, 0.93, 0.90))
    r = np.hypot(x - 0.051, zz - 0.001)
    lay(soft(r - 0.0108) * white, iris)
    lay(soft(r - 0.0050) * white, (0.01, 0.01, 0.01))
    lay(soft(np.hypot(h[:, 0] - np.sign(h[:, 0]) * 0.051 + 0.0035, zz - 0.0055) - 0.0028) * white, (1, 1, 1))
    lay(soft(np.abs(zz - top - 0.0012) - 0.0021 * lash) * (np.abs(u) < 1.15) * front, brow)
    lay(0.5 * soft(np.abs(zz - low + 0.0004) - 0.0007) * (np.abs(u) < 0.95) * front, brow)
    v = (x - 0.056) / 0.040
    arch = 0.053 + 0.016 * (1 - v**2) + tilt * (x - 0.05) * 1.3
    lay(0.92 * soft(np.abs(z - arch) - 0.0046 * thin * np.clip(1.15 - np.abs(v + 0.15), 0, 1), 0.0022) * (np.abs(v) < 1) * front, brow)
    if lips is not None:
        w = x / 0.036
        up, dn = -0.062 - 0.006 * w**2 + 0.0035 * np.cos(np.clip(w, 0, 1) * 6.28), -0.0945 + 0.020 * w**2
        lay(0.92 * soft(np.maximum(np.maximum(z - up, dn - z), x - 0.037)) * front, lips)
        lay(0.6 * soft(np.abs(z + 0.0748 + 0.002 * w) - 0.0010) * (x < 0.039) * front, tuple(0.45 * a for a in lips))
    return t
