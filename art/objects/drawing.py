"""Drawing: a cairo canvas with brush strokes and type, height maps, seal script, old paper."""

import functools, math
import cairo
import numpy as np
from scipy import ndimage as nd
from fontTools.ttLib import TTFont
from fontTools.pens.basePen import BasePen
import fonts
from curves import spline as smooth


@functools.lru_cache(None)
def font(name):
    path, index = fonts.find(name)
    f = TTFont(path, fontNumber=index, lazy=True)
    return f, f.getGlyphSet(), f.getBestCmap(), f['head'].unitsPerEm


class CairoPen(BasePen):
    def __init__(self, gs, c):
        super().__init__(gs)
        self.c = c

    def _moveTo(self, p):
        self.c.move_to(*p)

    def _lineTo(self, p):
        self.c.line_to(*p)

    def _curveToOne(self, a, b, c):
        self.c.curve_to(*a, *b, *c)

    def _closePath(self):
        self.c.close_path()


class Canvas:
    def __init__(self, w, h, bg=(1, 1, 1)):
        self.w, self.h = w, h
        self.s = cairo.ImageSurface(cairo.FORMAT_RGB24, w, h)
        self.c = cairo.Context(self.s)
        self.c.set_line_cap(cairo.LINE_CAP_ROUND)
        self.c.set_line_join(cairo.LINE_JOIN_ROUND)
        self.c.set_source_rgb(*self.rgb(bg))
        self.c.paint()

    @staticmethod
    def rgb(c):
        return (c,) * 3 if np.ndim(c) == 0 else c

    def col(self, c, a=1.0):
        self.c.set_source_rgba(*self.rgb(c), a)

    def path(self, pts, closed=False):
        self.c.new_path()
        for p in pts:
            self.c.line_to(p[0], p[1])
        if closed:
            self.c.close_path()
        return self

    def fill(self, pts, col, a=1.0, line=None, lw=2):
        self.path(pts, True)
        self.col(col, a)
        if line is None:
            self.c.fill()
        else:
            self.c.fill_preserve()
            self.col(line)
            self.c.set_line_width(lw)
            self.c.stroke()

    def line(self, pts, lw, col, a=1.0, closed=False):
        self.path(pts, closed)
        self.col(col, a)
        self.c.set_line_width(lw)
        self.c.stroke()

    def rect(self, x, y, w, h, col, a=1.0):
        self.col(col, a)
        self.c.rectangle(x, y, w, h)
        self.c.fill()

    def frame(self, x, y, w, h, lw, col, a=1.0):
        self.col(col, a)
        self.c.set_line_width(lw)
        self.c.rectangle(x, y, w, h)
        self.c.stroke()

    def disc(self, x, y, r, col, a=1.0, lw=0):
        self.c.new_path()
        self.c.arc(x, y, r, 0, 7)
        self.col(col, a)
        if lw:
            self.c.set_line_width(lw)
            self.c.stroke()
        else:
            self.c.fill()

    def brush(self, pts, w0, col, a=1.0, taper=(0.15, 0.5), k=10):
        """A stroke that swells and thins like a brush."""
        p = smooth(pts, k)
        t = np.linspace(0, 1, len(p))
        w = w0 * np.clip(np.minimum(t / max(taper[0], 1e-3), (1 - t) / max(taper[1], 1e-3)), 0.06, 1) ** 0.7
        d = np.gradient(p, axis=0)
        n = np.stack([-d[:, 1], d[:, 0]], 1) / (np.linalg.norm(d, axis=1)[:, None] + 1e-9)
        self.fill(np.concatenate([p + n * w[:, None] / 2, (p - n * w[:, None] / 2)[::-1]]), col, a)

    def glyph(self, ch, x, y, size, face='kai', col=0.0, a=1.0, sx=1.0, fit=False, rot=0, lw=0):
        """Centre one character at x, y; fit stretches it to a size x size*sx cell."""
        f, gs, cm, em = font(face)
        if ord(ch) not in cm:
            f, gs, cm, em = font('kai')
        self.c.save()
        self.c.translate(x, y)
        self.c.rotate(rot)
        self.c.new_path()
        self.c.save()
        self.c.scale(1, -1)
        gs[cm[ord(ch)]].draw(CairoPen(gs, self.c))
        x0, y0, x1, y1 = self.c.path_extents()
        self.c.restore()
        path = self.c.copy_path()
        self.c.new_path()
        if fit:
            self.c.scale(size * sx / max(x1 - x0, 1), size / max(y1 - y0, 1))
            self.c.translate(-(x0 + x1) / 2, (y0 + y1) / 2)
        else:
            k = size / em
            self.c.scale(k * sx, k)
            self.c.translate(-gs[cm[ord(ch)]].width / 2, em * 0.38)
        self.c.append_path(path)
        self.col(col, a)
        if lw:
            self.c.set_line_width(lw * em / size)
            self.c.stroke()
        else:
            self.c.fill()
        self.c.restore()

    def text(self, s, x, y, size, face='kai', col=0.0, a=1.0, step=None, down=False, sx=1.0):
        """Centred row, or a column from y downwards."""
        if down:
            st = step or size * 1.08
            for i, ch in enumerate(s):
                self.glyph(ch, x, y + (i + 0.5) * st, size, face, col, a, sx)
            return
        f, gs, cm, em = font(face)
        w = [step or (gs[cm[ord(ch)]].width * size / em * sx if ord(ch) in cm else size) for ch in s]
        x -= sum(w) / 2
        for ch, d in zip(s, w):
            if ch != ' ':
                self.glyph(ch, x + d / 2, y, size, face, col, a, sx)
            x += d

    def array(self):
        self.s.flush()
        a = np.ndarray((self.h, self.s.get_stride() // 4, 4), np.uint8, self.s.get_data())
        return a[:, : self.w, 2::-1].astype(np.float32) / 255

    def grey(self):
        return self.array()[..., 0]

    def at(self, x, y, rot=0, sx=1, sy=None):
        """with canvas.at(...): draw in moved coordinates."""
        c = self.c

        class T:
            def __enter__(s):
                c.save()
                c.translate(x, y)
                c.rotate(rot)
                c.scale(sx, sx if sy is None else sy)

            def __exit__(s, *a):
                c.restore()

        return T()


def put(c, rgba, x, y, width, flip=1):
    """Paint an image onto a canvas, centred at x, top at y."""
    h, w = rgba.shape[:2]
    a = np.clip(rgba[..., 3:], 0, 1)
    b = np.ascontiguousarray((np.dstack([np.clip(rgba[..., 2::-1], 0, 1) * a, a]) * 255 + 0.5).astype(np.uint8))
    s = cairo.ImageSurface.create_for_data(memoryview(bytearray(b.tobytes())), cairo.FORMAT_ARGB32, w, h, w * 4)
    k = width / w
    c.c.save()
    c.c.translate(x - flip * width / 2, y)
    c.c.scale(k * flip, k)
    c.c.set_source_surface(s, 0, 0)
    c.c.get_source().set_filter(cairo.FILTER_BEST)
    c.c.paint()
    c.c.restore()


# ------------------------------------------------------------------ height maps
def emboss(mask, soft=10, power=0.5):
    """A drawn mask becomes rounded relief: height rises over soft pixels from every outline."""
    d = nd.distance_transform_edt(mask > 0.5)
    h = np.clip(d / soft, 0, 1)
    return (np.sin(h * math.pi / 2) ** (power * 2)).astype(np.float32)


def chiselled(w, h, draw, soft=26, cut=0.35, line=2.0):
    """draw(canvas, fill, line) is called twice: once for the rounded body, once for the fine cuts in it."""
    a = Canvas(w, h, 0.0)
    draw(a, 1.0, 1.0)
    sil = a.grey() > 0.45
    b = Canvas(w, h, 0.0)
    draw(b, 1.0, 0.0)
    cuts = nd.gaussian_filter((sil & (b.grey() < 0.5)).astype(np.float32), line)
    return emboss(sil, soft, 0.5) * (1 - cut * np.clip(cuts * 1.3, 0, 1))


def fbm(h, w, cell=64, octaves=5, gain=0.5, seed=0, wrap=True):
    r, out, amp, tot = np.random.default_rng(seed), np.zeros((h, w), np.float32), 1.0, 0.0
    for o in range(octaves):
        c = max(2, cell / 2**o)
        n = r.random((max(2, int(h / c)), max(2, int(w / c)))).astype(np.float32)
        k = np.pad(n, 2, mode='wrap')
        z = nd.zoom(k, ((h / n.shape[0]), (w / n.shape[1])), order=3 if o < 4 else 1)
        oy, ox = int(2 * h / n.shape[0]), int(2 * w / n.shape[1])
        out += z[oy : oy + h, ox : ox + w] * amp
        tot += amp
        amp *= gain
    return out / tot


def mixc(a, b, t):
    return a * (1 - t[..., None]) + np.asarray(b, np.float32) * t[..., None]
