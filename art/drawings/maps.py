"""Folded printed maps for the travelling exhibitions: land, water and roads, no borders.

Everything is told in degrees, east and north. `frame()` says where a map lies on its sheet: src/museum/late/route-maps.table.ts places the towns by it."""

import math
import os
import sys

import cairo
import numpy as np
from PIL import Image
from scipy.ndimage import distance_transform_edt, gaussian_filter, map_coordinates

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', 'objects'))

W, H = 740, 560
PAPER, HILL, SEA, RIVER, BROWN, SAND = (
    np.array(c, float) for c in ((240, 229, 201), (201, 166, 112), (176, 200, 192), (104, 140, 146), (84, 56, 36), (226, 190, 120))
)
INK = (0.33, 0.22, 0.14)

# box: west, east, north. ridges and rivers begin with a width. lakes, isles and sand: the middle and two radii.
# land: what rises from the sea; sea: what it takes from the land; where neither is given, all is land.
MAPS = dict(
    n1=dict(
        box=(118.6, 122.6, 32.3),
        ridges=[
            (0.22, [(118.6, 30.1), (119.2, 30.45), (119.7, 30.35)]),
            (0.16, [(118.6, 29.6), (119.6, 29.75), (120.4, 29.6), (121.2, 29.5)]),
            (0.10, [(119.0, 31.3), (119.5, 31.2)]),
        ],
        rivers=[
            (7, [(118.5, 31.9), (118.9, 32.2), (119.6, 32.22), (120.2, 31.98), (120.8, 31.93), (121.3, 31.68), (121.9, 31.4)]),
            (3, [(119.2, 29.7), (119.8, 30.0), (120.2, 30.22), (120.6, 30.38)]),
            (1.6, [(120.15, 30.3), (120.5, 30.75), (120.65, 31.3), (120.3, 31.6), (119.7, 32.2)]),
            (1.4, [(120.5, 31.1), (121.0, 31.15), (121.47, 31.25), (121.5, 31.4)]),
        ],
        lakes=[(120.15, 31.2, 0.33, 0.27), (120.75, 31.42, 0.06, 0.05), (120.95, 31.1, 0.07, 0.05), (119.85, 31.6, 0.09, 0.06)],
        sea=[
            [
                *((121.2, 31.78), (121.75, 31.55), (121.95, 31.2), (121.95, 30.88), (121.45, 30.75), (121.0, 30.55), (120.75, 30.38), (120.8, 30.28)),
                *((121.15, 30.35), (121.45, 30.2), (121.8, 29.95), (122.1, 29.8), (122.0, 29.4), (123, 29.2), (123, 32.8), (121.8, 32.6), (121.9, 32.0)),
                (121.6, 31.75),
            ]
        ],
        isles=[(121.6, 31.62, 0.30, 0.07), (122.1, 30.05, 0.12, 0.08), (122.2, 30.3, 0.05, 0.04)],
    ),
    n2=dict(
        box=(84.4, 111.6, 47.3),
        ridges=[
            (1.0, [(80, 42), (84, 43), (87.3, 43.3), (91, 43.2), (94.6, 42.9)]),
            (0.9, [(85, 49), (89, 47.6), (92, 46.4), (95, 45.4)]),
            (1.1, [(80, 36), (84, 36.2), (87, 37), (90, 38.2), (93, 39), (95, 39.1)]),
            (0.95, [(94.8, 39), (98, 39), (100.3, 38.1), (102.7, 37.2)]),
            (0.6, [(103.6, 34), (106.8, 33.8), (110, 33.9), (112.4, 34)]),
            (0.32, [(105.8, 38.2), (106.2, 39.3)]),
            (0.5, [(106, 41.1), (109, 41), (112.5, 41.2)]),
            (0.4, [(106.2, 36.6), (106.5, 35)]),
            (1.2, [(90, 33), (95, 34), (100, 34), (102, 33)]),
            (0.8, [(103, 32), (105, 31.5)]),
            (0.6, [(111.6, 36.5), (112, 38.5)]),
        ],
        rivers=[
            (
                3,
                [
                    *((99, 34.6), (100.5, 35.5), (102.5, 35.9), (103.8, 36.1), (104.7, 37.1), (105.8, 37.7), (106.5, 38.7), (106.9, 39.9), (107.6, 40.75)),
                    *((109.6, 40.6), (111, 40.2), (110.6, 38.5), (110.45, 36.6), (110.35, 34.75), (112, 34.9)),
                ],
            ),
            (1.8, [(104.6, 34.95), (107, 34.35), (109, 34.4), (110.3, 34.65)]),
            (2, [(80, 40.7), (84, 41.1), (87, 40.9), (88.4, 39.8)]),
            (1.6, [(100, 38.7), (99.5, 40), (100.4, 41.4), (101, 42.4)]),
            (1.6, [(84, 44), (85.5, 46.2), (88, 47.4)]),
        ],
        lakes=[(100.2, 36.9, 0.75, 0.38), (87.1, 41.95, 0.4, 0.22), (101, 42.35, 0.2, 0.14), (84.8, 45.9, 0.3, 0.15)],
        sand=[(83.6, 38.9, 4.4, 1.15), (87.6, 45.2, 2.2, 0.75), (102.6, 40.4, 1.9, 0.9), (104.3, 38.4, 0.8, 0.5), (108.3, 39.8, 1.1, 0.5), (92, 40.6, 1.6, 0.5)],
        wall=[(111.4, 39.6), (109.6, 38.3), (107.4, 37.6), (105.2, 37.4), (103.3, 38.2), (101, 38.9), (98.25, 39.75)],
    ),
    n3=dict(
        box=(112.7, 119.3, 41.45),
        ridges=[
            (0.34, [(113.5, 37), (113.8, 38.2), (114.4, 39.2), (115.3, 39.8), (115.8, 40.2)]),
            (0.32, [(115.3, 40.5), (116.5, 40.7), (117.6, 40.55), (119.2, 40.5)]),
            (0.4, [(113, 39.5), (113.9, 40.4), (115, 41)]),
            (0.3, [(117, 41.4), (119, 41.3)]),
        ],
        rivers=[
            (2, [(115.0, 40.4), (115.9, 40.0), (116.2, 39.8), (116.7, 39.4), (117.2, 39.1), (117.7, 38.98)]),
            (1.8, [(113.4, 38.3), (114.5, 38.3), (115.6, 38.4), (116.6, 38.75), (117.3, 39.05)]),
            (1.4, [(118.4, 41), (118.6, 40.1), (118.9, 39.4)]),
        ],
        lakes=[(115.95, 38.87, 0.15, 0.07), (116.95, 40.5, 0.14, 0.07)],
        sea=[
            [
                *((119.4, 39.45), (118.9, 39.15), (118.3, 39.02), (117.85, 39.2), (117.7, 38.95), (117.55, 38.6), (117.9, 38.3), (118.4, 38.1)),
                *((118.9, 37.85), (119.2, 37.6), (120, 37.4), (120, 39.6)),
            ]
        ],
        wall=[(119.3, 40.05), (118.3, 40.35), (117.2, 40.65), (116.5, 40.45), (116.0, 40.35), (115.3, 40.75), (114.2, 40.85), (113, 40.5)],
    ),
    g1=dict(
        box=(-8.6, 18.4, 55.3),
        ridges=[
            (0.9, [(6, 44.3), (7, 45.8), (9.5, 46.5), (12.5, 47), (15, 47.3)]),
            (0.4, [(8.8, 44.4), (11, 44.1), (13, 42.8), (14.5, 41.6)]),
            (0.5, [(-1.5, 43), (1, 42.7), (3, 42.4)]),
            (0.5, [(2.6, 45), (3.5, 45.2)]),
            (0.3, [(-3.4, 56), (-2.2, 54)]),
        ],
        rivers=[
            (2, [(4.8, 47.8), (3.2, 48.4), (2.35, 48.86), (1, 49.4), (0.2, 49.45)]),
            (1.6, [(-1.8, 51.7), (-0.1, 51.5), (0.7, 51.5)]),
            (2.2, [(9, 47.6), (7.6, 47.6), (8.2, 49.5), (6.9, 51), (5, 51.9), (4.1, 52)]),
            (1.8, [(6.2, 46.2), (4.85, 45.7), (4.8, 43.5)]),
            (1.8, [(4, 46), (2, 47.9), (0, 47.4), (-2, 47.25)]),
            (1.6, [(7.5, 45), (10, 45.1), (12.3, 45)]),
            (1.2, [(11.8, 43.6), (11.2, 43.8), (10.3, 43.7)]),
        ],
        lakes=[(6.5, 46.4, 0.35, 0.1), (9.3, 47.6, 0.25, 0.08)],
        land=[
            [
                *((-1.8, 43.4), (-1.2, 45), (-1.2, 46.2), (-2.5, 47.3), (-4.7, 47.9), (-4.7, 48.5), (-3, 48.8), (-1.6, 48.6), (-1.9, 49.7), (-1.2, 49.4)),
                *((0.1, 49.4), (1.5, 50.1), (1.6, 50.9), (3, 51.3), (4.2, 52), (4.8, 53), (6.8, 53.5), (8.3, 53.8), (8.6, 55), (8.2, 57), (20, 57), (20, 38)),
                *((18.4, 40.1), (16.9, 40.5), (17.9, 40.8), (16, 41.8), (14.2, 42.5), (13.5, 43.6), (12.3, 44.6), (12.4, 45.4), (13.7, 45.6), (13.6, 45)),
                *((15, 44), (17, 43), (19, 41.8), (19.4, 38), (16.5, 38.4), (15.7, 40), (14.3, 40.8), (12.3, 41.7), (11, 42.4), (10.3, 43.5), (10, 44)),
                *((8.8, 44.4), (7.5, 43.8), (6.2, 43.1), (4.5, 43.4), (3.1, 43.1), (3.2, 41.9), (0.8, 40.9), (-0.3, 39.4), (-10, 38), (-9, 43.2), (-4, 43.5)),
            ],
            [
                *((-5.6, 50.1), (-3.5, 50.3), (-2, 50.6), (0, 50.8), (1.4, 51.2), (0.7, 51.5), (1.7, 52.7), (0.2, 53), (-0.3, 54), (-1.5, 55), (-2.5, 56.4)),
                *((-6, 57), (-5, 55), (-3.2, 54.9), (-3, 53.8), (-4.5, 53.2), (-4.2, 52.3), (-5.2, 51.8), (-3, 51.4), (-4.3, 51.1)),
            ],
            [(8.6, 41.4), (9.4, 41.4), (9.4, 43), (8.7, 42.6)],
            [(8.3, 39), (9.6, 39.2), (9.7, 41), (8.3, 40.9)],
            [(-10, 51.6), (-6.3, 52.2), (-6, 53.4), (-5.6, 54.6), (-7.5, 55.3), (-10, 54)],
        ],
    ),
    g2=dict(
        box=(-127, -64, 55.5),
        ridges=[
            (2.2, [(-122, 52), (-115, 48), (-111, 44), (-106.5, 40), (-106, 36), (-105, 30)]),
            (1.2, [(-122, 49), (-121.5, 44), (-120, 39), (-118, 36), (-116, 32)]),
            (1.1, [(-84, 34.5), (-80.5, 38), (-77, 41), (-73, 44), (-69, 46)]),
            (1.2, [(-114, 42), (-112, 38), (-111, 34)]),
        ],
        rivers=[
            (3, [(-95, 47), (-91, 43), (-90.3, 38.8), (-89.5, 36), (-91, 32), (-89.5, 29.2)]),
            (2.2, [(-112, 46), (-104, 47.8), (-97, 42.8), (-94.5, 39), (-90.3, 38.8)]),
            (1.8, [(-80, 40.4), (-84.5, 39), (-89.1, 37)]),
            (1.6, [(-110, 42), (-110, 38), (-114, 36), (-114.6, 32)]),
        ],
        lakes=[(-87.2, 43.9, 1.0, 1.9), (-82.5, 44.8, 1.5, 1.2), (-88, 47.6, 3, 0.8), (-81, 42.2, 1.7, 0.45), (-77.8, 43.6, 1.4, 0.35), (-112.5, 41.2, 0.5, 0.5)],
        land=[
            [
                *((-125, 60), (-127.5, 51), (-123, 49), (-124.6, 48.3), (-124, 44), (-124.3, 40.3), (-122.4, 37.2), (-120.6, 34.6), (-118.3, 33.8)),
                *((-117, 32.3), (-115, 29), (-112, 25), (-109.5, 22.9), (-112, 28), (-114.7, 31.6), (-112, 29), (-109, 25.5), (-105, 20), (-97.5, 19)),
                *((-97.7, 24), (-97.2, 27.7), (-94.5, 29.5), (-91, 29.3), (-89.2, 29), (-88, 30.3), (-84.2, 30), (-82.8, 28.5), (-81.8, 26), (-80.4, 25.2)),
                *((-80.1, 27), (-81.4, 30.5), (-79, 33.2), (-75.6, 35.3), (-76, 37), (-74, 40), (-74, 40.6), (-70, 41.7), (-70.7, 43), (-67, 44.8)),
                *((-64, 44.5), (-60, 46), (-64, 47), (-66, 49), (-60, 50.3), (-55, 60)),
            ]
        ],
        sand=[(-115.5, 34.2, 1.6, 0.9), (-113, 32, 1.5, 0.7)],
    ),
    g3=dict(
        box=(92.2, 114.6, 16.3),
        title='南洋行程图',
        title_from=108.0,
        ridges=[
            (0.5, [(98.6, 16.5), (98.9, 13.5), (99.4, 11.5), (98.9, 9)]),
            (0.4, [(101, 6), (101.6, 4.5), (102, 3.2)]),
            (0.7, [(97, 4.6), (99, 1.8), (100.5, -0.4), (102, -2)]),
            (0.6, [(107.5, 16), (108.5, 14), (108.3, 12)]),
            (0.5, [(103, 11.8), (104, 11.2)]),
        ],
        rivers=[
            (2.2, [(99.7, 16.5), (100.2, 15), (100.5, 13.7), (100.6, 13.4)]),
            (2.8, [(105.5, 16.5), (105.9, 14), (105, 11.6), (106.3, 10.1)]),
            (1.3, [(102.3, 4.5), (102.4, 3.6), (103.4, 3.5)]),
        ],
        lakes=[(104, 12.8, 0.6, 0.22), (98.9, 2.6, 0.35, 0.18)],
        land=[
            [
                *((94, 17), (95, 16), (97.3, 16.6), (98, 14), (98.7, 11.5), (98.3, 8.6), (99.3, 7.1), (100.3, 6), (100.4, 4.8), (101.2, 3), (102.4, 2)),
                *((103.5, 1.25), (104.2, 1.4), (103.5, 2.8), (103.4, 4.5), (102.2, 6.2), (100.7, 7), (100, 9), (99.3, 10.5), (99.9, 12.7), (100.1, 13.4)),
                *((100.9, 13.4), (101, 12.6), (102.6, 12), (103.6, 10.6), (104.9, 10.2), (104.8, 8.6), (106.7, 10.1), (109.1, 11.6), (109.2, 13.6)),
                *((107.6, 16.6), (107, 18)),
            ],
            [(95.3, 5.6), (97.5, 5.2), (100.4, 2.7), (103, 0.3), (104, -1.5), (106, -4), (100, -2.5), (98.7, 1.7)],
        ],
        isles=[(103.82, 1.35, 0.16, 0.09), (104.4, 1.05, 0.15, 0.1), (92.8, 12.4, 0.12, 0.75), (93.8, 7.1, 0.14, 0.2)],
    ),
)


def frame(name):
    """West, north, and the pixels of a degree each way."""
    west, east, north = MAPS[name]['box']
    across = W / (east - west)
    middle = north - (east - west) * H / W * 0.5 * 0.8
    return west, north, across, across / math.cos(math.radians(middle))


def clouds(cell, octaves=5, gain=0.5, seed=0):
    """Soft noise with a spread of one."""
    r, out, amp, total = np.random.default_rng(seed), np.zeros((H, W)), 1.0, 0.0
    for i in range(octaves):
        n = gaussian_filter(r.normal(0, 1, (H, W)), max(cell / 2**i, 1.2), mode='wrap')
        out += amp * n / n.std()
        total += amp * amp
        amp *= gain
    return out / math.sqrt(total)


def over(a, colour, k):
    return a * (1 - k[..., None]) + colour * k[..., None]


class Sheet:
    """Draws masks in degrees."""

    def __init__(self, name):
        self.west, self.north, self.kx, self.ky = frame(name)

    def at(self, p):
        return (p[0] - self.west) * self.kx, (self.north - p[1]) * self.ky

    def mask(self, draw):
        s = cairo.ImageSurface(cairo.FORMAT_A8, W, H)
        c = cairo.Context(s)
        c.set_source_rgba(1, 1, 1, 1)
        c.set_line_join(cairo.LINE_JOIN_ROUND)
        c.set_line_cap(cairo.LINE_CAP_ROUND)
        draw(c)
        s.flush()
        return np.ndarray((H, s.get_stride()), np.uint8, s.get_data())[:, :W].astype(float) / 255

    def course(self, c, points, width):
        """A bent line through all points."""
        q = [self.at(p) for p in points]
        q = [q[0], *q, q[-1]]
        c.new_path()
        c.move_to(*q[1])
        for a, b, d, f in zip(q, q[1:], q[2:], q[3:]):
            c.curve_to(b[0] + (d[0] - a[0]) / 6, b[1] + (d[1] - a[1]) / 6, d[0] - (f[0] - b[0]) / 6, d[1] - (f[1] - b[1]) / 6, *d)
        c.set_line_width(width)
        c.stroke()

    def fields(self, rings):
        def draw(c):
            for ring in rings:
                c.new_path()
                for p in ring:
                    c.line_to(*self.at(p))
                c.close_path()
                c.fill()

        return self.mask(draw)

    def rounds(self, spots):
        def draw(c):
            for x, y, rx, ry in spots:
                c.save()
                c.translate(*self.at((x, y)))
                c.scale(rx * self.kx, ry * self.ky)
                c.new_path()
                c.arc(0, 0, 1, 0, 7)
                c.restore()
                c.fill()

        return self.mask(draw)


def legend(a, x0, title):
    """A printed strip beside the map: title in its cartouche, a compass rose, a scale."""
    from drawing import Canvas
    from motifs import cloud

    w = W - 16 - x0
    k = 3
    c = Canvas(w * k, (H - 32) * k, tuple(PAPER / 255 * 0.985))
    c.c.scale(k, k)
    h = H - 32
    c.rect(0, 0, 2, h, INK)
    c.rect(5, 0, 1, h, INK)
    mid = w / 2 + 3
    red = (0.66, 0.20, 0.13)
    top, size = 54, 32
    long = len(title) * size * 1.22
    c.frame(mid - 33, top - 16, 66, long + 34, 2.2, INK)
    c.frame(mid - 28, top - 11, 56, long + 24, 0.9, INK)
    for s in (-1, 1):
        for y in (top - 16, top + long + 18):
            cloud(c, mid + s * 33, y, 11, INK, tuple(PAPER / 255), 0.9, -s)
    c.text(title, mid, top, size, 'kai', INK, down=True, step=size * 1.22)
    y = 382
    for r, t in ((44, 1.6), (40, 0.7), (22, 0.7)):
        c.disc(mid, y, r, INK, 1, t)
    for i in range(32):
        q = i * math.pi / 16
        c.line([(mid + 40 * math.cos(q), y + 40 * math.sin(q)), (mid + 44 * math.cos(q), y + 44 * math.sin(q))], 0.8, INK)
    for size, turn in ((30, math.pi / 4), (52, 0)):
        for i in range(4):
            q = turn + i * math.pi / 2
            tip = (mid + size * math.cos(q), y + size * math.sin(q))
            for s in (-1, 1):
                side = (mid + 9 * math.cos(q + s * math.pi / 4), y + 9 * math.sin(q + s * math.pi / 4))
                c.fill([(mid, y), tip, side], INK if s > 0 else tuple(PAPER / 255), 1, INK, 0.7)
    c.glyph('北', mid, y - 64, 18, 'kai', red)
    y = 486
    for i in range(3):  # a hundred kilometres each
        c.rect(mid - 45 + i * 30, y, 30, 5, INK if i % 2 == 0 else tuple(PAPER / 255))
    c.frame(mid - 45, y, 90, 5, 0.9, INK)
    c.text('0', mid - 45, y - 10, 11, 'song', INK)
    c.text('300公里', mid + 36, y - 10, 11, 'song', INK)
    strip = Image.fromarray((c.array() * 255).astype(np.uint8)).resize((w, h), Image.LANCZOS)
    a[16 : H - 16, x0 : W - 16] = np.asarray(strip, float)


def save(name, path):
    m, s = MAPS[name], Sheet(name)
    y, x = np.mgrid[0:H, 0:W]
    height = np.zeros((H, W))
    for width, line in m['ridges']:
        far = distance_transform_edt(s.mask(lambda c: s.course(c, line, 2)) < 0.5) / (width * s.kx * 0.62)
        height = np.maximum(height, np.exp(-((far * (1 + 0.30 * np.clip(clouds(30, 3, 0.5, int(width * 90)), -2, 2))) ** 2)))
    crests = np.clip(1 - np.abs(clouds(20, 5, 0.58, 11)) * 0.52, 0, 1)
    z = height * (0.45 + 0.75 * crests) * 26 + clouds(60, 5, 0.5, 2) * 0.5
    dy, dx = np.gradient(gaussian_filter(z, 0.9))
    shade = (-dx - dy) * 0.62

    land = s.fields(m['land']) if 'land' in m else np.ones((H, W))
    land = land * (1 - s.fields(m.get('sea', ())))
    land = np.maximum(land, s.rounds(m.get('isles', ())))
    land = np.clip(land - s.rounds(m['lakes']) * (land > 0.5), 0, 1)
    torn = [y + 5 * clouds(22, 4, 0.6, 21), x + 5 * clouds(22, 4, 0.6, 22)]  # no coast is drawn with a ruler
    land = gaussian_filter(map_coordinates(gaussian_filter(land, 2.2), torn, order=1, mode='nearest'), 0.3)
    land = np.clip((land - 0.5) * 3.2 + 0.5, 0, 1)

    a = over(np.ones((H, W, 3)) * PAPER, HILL, np.clip(height * 1.1, 0, 1) * 0.75)
    a = a * (1 - np.clip(shade, -0.55, 0.75) * 0.55)[..., None]
    rough = clouds(26, 5, 0.6, 5)
    for lon, lat, rx, ry in m.get('sand', ()):
        px, py = s.at((lon, lat))
        far = ((x - px) / (rx * s.kx)) ** 2 + ((y - py) / (ry * s.ky)) ** 2 + 0.25 * rough
        k = np.clip(1.15 - far, 0, 1) * (1 - np.clip(height * 2, 0, 1))
        dots = ((x + (y // 7 % 2) * 4) % 8 < 2) & (y % 7 < 2) & (k > 0.25)
        a = over(a, SAND, 0.28 * k) * np.where(dots, 0.72, 1)[..., None]
    far = distance_transform_edt(land > 0.5)
    sea = np.ones((H, W, 3)) * SEA
    for k, strong in ((3, 0.26), (7, 0.20), (12, 0.15), (18, 0.10)):  # water lines along the shore
        sea *= (1 - strong * np.exp(-(((far - k) / 0.9) ** 2)))[..., None]
    sea *= (1 - 0.05 * np.clip(far / 60, 0, 1))[..., None]
    a = over(sea, a, land) * (1 - 0.45 * np.clip(1 - np.abs(land - 0.5) * 2, 0, 1))[..., None]
    a = over(a, RIVER, 0.85 * land * s.mask(lambda c: [s.course(c, line, width * 1.25) for width, line in m['rivers']]))
    if 'wall' in m:

        def battlements(c):
            s.course(c, m['wall'], 2)
            c.set_dash([4, 5])
            c.set_line_cap(cairo.LINE_CAP_BUTT)
            s.course(c, m['wall'], 7)

        a = over(a, np.array((96, 62, 36.0)), 0.72 * s.mask(battlements))

    west, east, north = m['box']
    step = 5 if east - west > 15 else 2 if east - west > 8 else 1
    for lon in np.arange(math.ceil(west / step) * step, east, step):
        a[:, int((lon - west) * s.kx)] *= 0.90
    for lat in np.arange(math.floor(north / step) * step, north - H / s.ky, -step):
        a[int((north - lat) * s.ky)] *= 0.90
    a = a * 0.95 + PAPER * 0.05
    if 'title' in m:
        legend(a, int(s.at((m['title_from'], 0))[0]), m['title'])
    side = np.minimum(x, W - 1 - x)
    edge = np.minimum(side, np.minimum(y, H - 1 - y))
    a = np.where((edge < 16)[..., None], PAPER * 0.98, a)
    ticks = (np.where(edge == side, y, x) // 30 % 2 == 0) & (edge >= 9) & (edge < 14)
    a = np.where((ticks | (edge == 8) | (edge == 14) | (edge == 15))[..., None], BROWN, a)

    folds = np.ones((H, W))
    for u, turn, wide in ((x - W / 3, 1, 130), (x - 2 * W / 3, -1, 130), (y - H / 2, 1, 140)):
        folds *= 1 - 0.10 * np.exp(-((u / 2.2) ** 2)) + 0.05 * np.exp(-(((u - 5) / 4) ** 2))
        folds *= 1 + 0.036 * turn * np.tanh(u / 55) * np.exp(-((u / wide) ** 2))
    a *= (folds * (1 + 0.018 * clouds(90, 4, 0.6, 8) + 0.012 * np.random.default_rng(1).normal(0, 1, (H, W))))[..., None]
    Image.fromarray(np.clip(a, 0, 255).astype('uint8')).save(path)
