"""The room, the balance and the last level.  Everything works on circular time, so loops stay seamless."""
import numpy as np
from scipy import fft as sfft
from scipy.ndimage import minimum_filter1d, uniform_filter1d
from scipy.signal import butter, sosfilt
from instruments import SR, ring_convolve


def small_room(src, size=(5.6, 4.3, 2.9), ears=((2.55, 1.0, 1.3), (3.05, 1.0, 1.3)), rt=.55, wet=.36, seed=3):
    """Stereo response of a shop with wooden shelves: image sources to the fourth order, then a short diffuse tail."""
    r = np.random.default_rng(seed)
    n = int(1.1 * SR)
    sos = butter(1, 4200, fs=SR, output='sos')
    out = []
    d0 = min(np.linalg.norm(np.subtract(src, e)) for e in ears)
    jit = r.normal(0, .10, (9, 9, 9, 3))
    for side, ear in enumerate(ears):
        layers = np.zeros((5, n))
        for i in range(-2, 3):
            for j in range(-2, 3):
                for k in range(-1, 2):
                    o = abs(i) + abs(j) + abs(k)
                    if o > 4:
                        continue
                    p = [(s if q % 2 == 0 else z - s) + q * z for s, z, q in zip(src, size, (i, j, k))]
                    if o:
                        p = np.add(p, jit[i + 4, j + 4, k + 4])
                    v = np.subtract(p, ear)
                    d = np.linalg.norm(v)
                    # each ear hears its own side a little better
                    face = 1 + .45 * (v[0] / d) * (1 if side else -1)
                    t = (d - d0) / 343 * SR if o else 0          # direct sound together: no comb on a phone's one speaker
                    a = face * (d0 / d) * .72 ** o * (wet if o else 1)
                    q = int(t)
                    if q + 1 < n:
                        layers[o, q] += a * (1 - t + q)
                        layers[o, q + 1] += a * (t - q)
        x = layers[0]
        for o in range(1, 5):
            y = layers[o]
            for _ in range(o):
                y = sosfilt(sos, y)
            x = x + y
        t = np.arange(n) / SR
        tail = np.zeros(n)
        for lo, hi, T in ((150, 500, rt * 1.1), (500, 1600, rt), (1600, 5000, rt * .65)):
            tail += sosfilt(butter(2, [lo, hi], 'band', fs=SR, output='sos'), r.normal(size=n)) * 10 ** (-3 * t / T)
        tail *= np.clip((t - .012) / .02, 0, 1)
        x = x + tail * wet * .75 / np.sqrt(np.sum(tail ** 2))
        out.append(x)
    return out


def cave(rt=5.2, predelay=.04, seed=9):
    """A long dark vault: noise that loses its upper tones first."""
    r = np.random.default_rng(seed)
    n = int(rt * 1.3 * SR)
    t = np.arange(n) / SR
    out = []
    for _ in range(2):
        x = np.zeros(n)
        for lo, hi, T, g in ((60, 250, rt * .9, .7), (250, 700, rt, 1.0), (700, 1600, rt * .75, 1.0), (1600, 5000, rt * .42, .8)):
            y = sosfilt(butter(2, [lo, hi], 'band', fs=SR, output='sos'), r.normal(size=n))
            x += g * y / np.sqrt(np.mean(y ** 2)) * 10 ** (-3 * t / T)
        x *= np.clip((t - predelay) / .12, 0, 1)
        x /= np.sqrt(np.sum(x ** 2))
        for d, g in ((.057, .30), (.093, .24), (.151, .20), (.236, .13), (.390, .07)):     # the nearest walls answer one by one
            x[int((d + .004 * r.normal()) * SR)] += g * r.uniform(.7, 1.2)
        out.append(x)
    return out


def kweight(x):
    """K-weighting of BS.1770 by its magnitude."""
    n = len(x)
    f = np.maximum(sfft.rfftfreq(n, 1 / SR), 1)
    hp = (f / 38.1) ** 2 / np.sqrt((1 - (f / 38.1) ** 2) ** 2 + (f / 38.1 / .5) ** 2)
    sh = 10 ** (4 / 20 / (1 + (1500 / f) ** 3.2))
    return sfft.irfft(sfft.rfft(x, workers=3) * hp * sh, n, workers=3)


def loudness(chans):
    """Gated loudness in LUFS of one or two channels."""
    b = int(.4 * SR)
    p = 0
    for c in chans:
        y = kweight(c)
        m = len(y) // (b // 4) * (b // 4)
        q = (y[:m] ** 2).reshape(-1, b // 4).mean(1)
        p = p + (q + np.roll(q, -1) + np.roll(q, -2) + np.roll(q, -3)) / 4
    lu = -.691 + 10 * np.log10(p + 1e-12)
    k = lu > -70
    if not k.any():
        return -99.0
    g = -.691 + 10 * np.log10(p[k].mean()) - 10
    k &= lu > g
    return -.691 + 10 * np.log10(p[k].mean())


def tilt(x, bands):
    """Gentle zero-phase equaliser: bands = (Hz, dB, octaves)."""
    n = len(x)
    o = np.log2(np.maximum(sfft.rfftfreq(n, 1 / SR), 1))
    db = sum(g * np.exp(-((o - np.log2(c)) / w) ** 2) for c, g, w in bands)
    return sfft.irfft(sfft.rfft(x, workers=3) * 10 ** (db / 20), n, workers=3)


def finish(st, lufs, ceiling=-2.6):
    """Level to lufs; the few peaks above the ceiling are lowered over some milliseconds, not cut."""
    c = 10 ** (ceiling / 20)
    for _ in range(3):
        g = 10 ** ((lufs + .45 - loudness(st)) / 20)       # .45: this meter against ffmpeg's ebur128
        st = [x * g for x in st]
        pk = np.maximum(np.abs(st[0]), np.abs(st[1]))
        need = np.minimum(1, c / np.maximum(pk, 1e-9))
        w = int(.006 * SR)
        env = uniform_filter1d(uniform_filter1d(minimum_filter1d(need, 2 * w + 1, mode='wrap'), w, mode='wrap'), w, mode='wrap')
        st = [x * env for x in st]
    return st, float(20 * np.log10(env.min())), float((need < 1).mean())


def breath(n, back, out=.7):
    """Players rest for some 20 ms where a file begins again: the piece dies away before that and comes back before its first note."""
    g = np.ones(n)
    k = int(out * SR)
    g[-k:] = np.cos(np.linspace(0, np.pi / 2, k)) ** 2
    k = round(back * SR)
    g[:k] = np.sin(np.linspace(0, np.pi / 2, k)) ** 2
    return g
