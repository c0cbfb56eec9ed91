"""Flat things made solid: stamps on a ledge, sheets in a fan, envelopes, albums."""

from base import *
from prints import *


def stamp_on_ledge(t, w=1.55, pitch=None, ledge=True, z=0.05, thick=0.016, lean=-11, at=(0, -0.08), ink=0.93):
    """One perforated stamp or sheet, leaning on a rosewood ledge."""
    t = bordered(t)
    h, W, _ = t.shape
    k = perforate(h, W, pitch or W / 19.5) if pitch != 0 else np.ones((h, W), np.float32)
    t = t * (ink + 0.12 * fbm(h, W, 300, 5, 0.55, 3))[..., None]
    if pitch == 0:
        k[:2] = k[-2:] = 0
        k[:, :2] = k[:, -2:] = 0
    carve(k, np.zeros((h, W)), w, thick, 0, 760, 0.006, paper(np.clip(t, 0, 1), rough=0.55), at=(*at, z), rot=(math.radians(lean), 0, 0))
    if ledge:
        easel(max(0.8, w * 0.94))


def card(t, w, at=(0, 0, 0), rot=(0, 0, 0), thick=0.014, bend=None, rough=0.75, coat=0.0):
    """A standing sheet with a picture on it."""
    m = paper(np.clip(t, 0, 1), rough=rough)
    if coat:
        m.set(coat=coat, coatr=0.1)
    return slab(
        w, w * t.shape[0] / t.shape[1], m, n=70, thick=thick, bend=bend or (lambda x, z: 0.010 * np.sin(x * 2.4 + 1) + 0.008 * np.cos(z * 4)), at=at, rot=rot
    )


def album(left, right, cover=(0.20, 0.03, 0.025), w=1.05, h=1.42, thick=0.15, gloss=0.6):
    """An open album lying on the cloth; left and right are its pages."""
    t = np.linspace(0, 1, 60)
    arch = thick * (0.62 + 0.75 * np.sin(np.pi * np.clip(t, 0, 1) ** 0.62) * 0.55 * (1 - t) + 0.30 * (1 - t) ** 1.5 * 0) * np.clip(t / 0.05, 0, 1) ** 0.5
    for s, img in ((-1, left), (1, right)):
        x = s * w * t
        y = np.linspace(-h / 2, h / 2, 12)
        P = np.array([[(a, b, c + 0.03) for b in y] for a, c in zip(x, arch)])
        uv = np.array([[((q if s > 0 else 1 - q), (b + h / 2) / h) for b in y] for q in t])
        m = paper(np.clip(img, 0, 1), rough=gloss)
        grid(P, m, uv, flip=s < 0)
        edge = plain((0.62, 0.54, 0.40), 0.8)
        for b in (-h / 2, h / 2):  # the pages' cut edges
            grid(np.array([[(a, b, z) for z in (0.02, c + 0.03)] for a, c in zip(x, arch)]), edge)
        grid(np.array([[(s * w, b, z) for z in (0.02, arch[-1] + 0.03)] for b in y]), edge)
    cv = plain(cover, 0.45, coat=0.2)
    for s in (-1, 1):
        box((w + 0.06, h + 0.10, 0.03), (s * (w + 0.05) / 2, 0, 0.012), cv, 0.008)
    return dict(pitch=46, spin=-9)


def closed_book(w, d, h, cover, title=None, at=(0, 0, 0), rot=0, spine=None, edge=(0.70, 0.60, 0.42)):
    """Lying book: boards, page block, a label."""
    o = []
    c = plain(cover, 0.6)
    o.append(box((w * 0.97, d * 0.97, h * 0.8), (at[0] + w * 0.01, at[1], at[2] + h / 2), plain(edge, 0.85), 0.004, (0, 0, rot)))
    for z in (h * 0.05, h * 0.95):
        o.append(box((w, d, h * 0.10), (at[0], at[1], at[2] + z), c, 0.006, (0, 0, rot)))
    if title is not None:
        th = d * 0.62
        o.append(
            flat(
                th * title.shape[1] / title.shape[0],
                th,
                title,
                at=(at[0] - w * 0.30 * math.cos(rot), at[1] - w * 0.30 * math.sin(rot), at[2] + h + 0.003),
                rot=(0, 0, rot),
            )
        )
    return o


def envelope(seed, base, draw, W=1800, H=1020, w=2.1, at=(0, -0.09, 0.05), lean=-13, roll=0):
    """Old paper with whatever draw(canvas) and the returned stamps put on it."""
    t = aged(H, W, base, seed, 1.2, 0.35)
    c = Canvas(W, H, (1, 1, 1))
    stamps = draw(c) or []
    t = t * c.array()
    for s, x, y, width in stamps:
        s = bordered(small(s, width))
        t = paste(t, s, x, y, 0, s.shape[1] / 11)
    c = Canvas(W, H, (1, 1, 1))
    for f in getattr(draw, 'after', []):
        f(c)
    bend = lambda x, z: 0.018 * np.sin(x * 2.4 + 1) + 0.014 * np.cos(z * 4)
    return slab(
        w, w * H / W, paper(np.clip(t * c.array(), 0, 1), rough=0.8), n=90, thick=0.014, bend=bend, at=at, rot=(math.radians(lean), math.radians(roll), 0)
    )


def after(*f):
    """Things that go over the stamps: postmarks."""

    def w(d):
        d.after = f
        return d

    return w


def page(w=1000, h=1360, base=(0.93, 0.89, 0.78), seed=1, title='', ink=(0.25, 0.16, 0.10)):
    t = aged(h, w, base, seed, 0.4, 0.15)
    c = Canvas(w, h, (1, 1, 1))
    if title:
        c.text(title, w / 2, h * 0.06, h * 0.040, 'kai', ink, step=h * 0.05)
        c.line([(w * 0.25, h * 0.09), (w * 0.75, h * 0.09)], 3, ink)
    return t * c.array()
