"""The museum hall: ranks of cases along a red carpet, and the dragon seat at its end. Seen from 24 degrees above; a rank repeats without a seam."""

from base import *
from studio import _link, area

TILT = 24
DEPTH = 2.64 / math.sin(math.radians(TILT))  # one rank of the page, on the floor
LEAN = math.cos(math.radians(TILT))


def picture(rgb, bump, rough=0.3, spec=0.4, coat=0.0, amp=0.01):
    """Colours and heights that go on for ever."""
    m = Mat('floor', rough=rough, spec=spec, coat=coat, coatr=0.15)

    def tex(a):
        n = m.nt.nodes.new('ShaderNodeTexImage')
        n.image, n.extension = image(a.astype(np.float32), True), 'REPEAT'
        m.nt.links.new(m.coord('UV'), n.inputs[0])
        return n.outputs[0]

    m.set(base=tex(rgb))
    m.bump(tex(bump), 0.5, amp)
    return m


def bricks():
    """Polished and grey-brown, one rank deep and a page wide."""
    n, across, along = 1024, 6, 10
    y, x = np.mgrid[0:n, 0:n] / n
    tone = np.random.default_rng(4).uniform(0.72, 1.15, (along, across))[np.floor(y * along).astype(int), np.floor(x * across).astype(int)]
    edge = lambda v, k, size: np.abs((v * k + 0.5) % 1 - 0.5) / k * size
    joint = np.clip(np.minimum(edge(x, across, 3.9), edge(y, along, DEPTH)) / 0.014, 0, 1)
    colour = np.array((0.120, 0.078, 0.052)) * (tone * (0.55 + 0.9 * fbm(n, n, 128, 6, 0.55, 3)))[..., None]
    return picture(colour * (0.25 + 0.75 * joint)[..., None], joint * 0.6 + fbm(n, n, 32, 4, 0.5, 9) * 0.12, 0.20, 0.5, 0.25, 0.012)


def carpet_wool():
    """Red wool with gilt bands and a fret along each edge."""
    w, h = 256, 1024
    red, gold = (0.135, 0.010, 0.008), (0.34, 0.19, 0.055)
    k = np.zeros((h, w, 3), np.float32) + np.array(red, np.float32)
    u = (np.arange(w) + 0.5) / w
    edge = np.minimum(u, 1 - u)
    k[:, ((edge > 0.055) & (edge < 0.085)) | ((edge > 0.20) & (edge < 0.215))] = gold
    for side in (np.arange(w), np.arange(w)[::-1]):
        for top in range(0, h, 32):
            for a, b, c, d in ((0, 18, 0, 4), (0, 4, 0, 24), (0, 18, 22, 26), (14, 18, 8, 26), (7, 18, 8, 12)):
                k[top + c : top + d, side[int(0.115 * w) + np.arange(a, b)]] = gold
    return picture(k * (0.75 + 0.5 * fbm(h, w, 16, 4, 0.6, 5))[..., None], fbm(h, w, 8, 3, 0.6, 8), 0.95, 0.1)


def floor(x0, x1, y0, y1, z, mat, wide, deep):
    P = np.array([[[x, y, z] for y in (y0, y1)] for x in (x0, x1)], float)
    return grid(P, mat, np.array([[[x / wide, y / deep] for y in (y0, y1)] for x in (x0, x1)], float), smooth=False)


def spot(loc, look, power, degrees, colour=(1, 0.78, 0.50), size=0.16):
    l = bpy.data.lights.new('spot', 'SPOT')
    l.energy, l.color, l.spot_size, l.spot_blend, l.shadow_soft_size = power, colour, math.radians(degrees), 0.85, size
    o = _link(bpy.data.objects.new('spot', l))
    o.location = loc
    o.rotation_euler = (Vector(look) - Vector(loc)).to_track_quat('-Z', 'Y').to_euler()


def fittings():
    dark, light = (0.034, 0.010, 0.005), (0.20, 0.058, 0.022)
    return dict(
        wood=wood(dark, light, 0.8, 0, 0.26),
        post=wood(dark, light, 0.8, 2, 0.26),
        brass=metal((0.86, 0.58, 0.24), 0.26, 0.5),
        gilt=gilt(wear=0.25),
        dark=plain((0.012, 0.006, 0.004), 0.6),
    )


def case(f, x, y, w, face, plinth, d, seat=False, lift=0.0):
    """A lined case on its plinth; its face stays dark for what the page puts there."""
    frame = f['gilt'] if seat else f['post']
    foot = plinth / LEAN
    top = foot + face / LEAN
    put = lambda size, at, mat, bevel: box(size, (at[0], at[1], at[2] + lift), mat, bevel)
    put((w + 0.10, d + 0.12, 0.07 / LEAN), (x, y + d / 2, 0.035 / LEAN), f['wood'], 0.018)
    put((w + 0.02, d, foot - 0.05), (x, y + d / 2, (foot - 0.05) / 2 + 0.02), f['wood'], 0.012)
    put((w + 0.08, d + 0.08, 0.055), (x, y + d / 2, foot - 0.02), f['gilt'] if seat else f['wood'], 0.016)
    r = 0.085 if seat else 0.055
    for s in (-1, 1):
        put((r, 0.07, face / LEAN - 0.02), (x + s * (w / 2 - r / 2), y + 0.035, foot + face / LEAN / 2), frame, 0.014)
    put((w - 0.02, d - 0.04, 0.05), (x, y + d / 2, top - 0.025), frame, 0.014)
    put((w - 0.2, d - 0.22, 0.02), (x, y + d / 2 + 0.02, top + 0.005), f['wood'], 0.004)
    put((w - 0.06, d - 0.10, face / LEAN - 0.05), (x, y + d / 2 + 0.03, foot + face / LEAN / 2 + 0.01), f['dark'], 0)
    if not seat:  # a reading lamp over the front edge
        tube([(x - 0.30, y - 0.10, top + 0.055), (x + 0.30, y - 0.10, top + 0.055)], 0.036, f['brass'], 16)
        tube([(x, y - 0.10, top + 0.055), (x, y - 0.02, top + 0.10), (x, y + 0.10, top + 0.02)], 0.014, f['brass'], 10)


def rank():
    f = fittings()
    floor(-6, 6, -3 * DEPTH, 3 * DEPTH, 0, bricks(), 3.9, DEPTH)
    floor(-0.31, 0.31, -3 * DEPTH, 3 * DEPTH, 0.012, carpet_wool(), 0.62, DEPTH / 2)
    for k in (-1, 0, 1, 2):
        y = k * DEPTH
        for s in (-1, 1):
            x = s * 1.10
            case(f, x, y, 1.50, 1.50, 0.54, 0.46)
            spot((x - 0.2, y - 2.3, 5.2), (x, y - 0.25, 0.25), 620, 30)
            spot((x, y - 0.1, 5.6), (x, y + 0.1, 1), 150, 32)
        area((0, y - 3.2, 4.2), 3.4, 62, (1, 0.86, 0.70), look=(0, y, 0))
    return dict(across=(3.9, 2.64), middle=-0.36 + 2.64 / 2, tilt=TILT, spp=72)


def seat():
    """Steps, a gilt case, and on both sides of it a dragon on red lacquer."""
    f, wall, edge = fittings(), 1.9, -0.92
    floor(-6, 6, edge, wall + 0.3, 0, bricks(), 3.9, DEPTH)
    floor(-0.31, 0.31, edge, 0, 0.012, carpet_wool(), 0.62, DEPTH / 2)
    box((12, 0.06, 0.10), (0, edge + 0.03, -0.052), f['wood'], 0.01)
    box((12, 0.05, 0.03), (0, edge + 0.01, -0.012), f['brass'], 0.008)
    box((0.62, 0.02, 0.12), (0, edge - 0.008, -0.045), plain((0.135, 0.010, 0.008), 0.95), 0.004)
    box((9, 0.1, 7), (0, wall + 0.30, 3.5), lacquer((0.20, 0.014, 0.009), (0.06, 0.004, 0.003), 0.36), 0)
    box((9, 0.16, 0.5), (0, wall + 0.22, 0.25), f['wood'], 0.02)
    box((9, 0.17, 0.03), (0, wall + 0.215, 0.51), f['gilt'], 0.006)

    def panel(c, fill, line):
        for x, y, s, k in ((80, 250, 58, 1), (372, 450, 54, -1), (74, 640, 54, 1), (384, 820, 58, -1), (70, 880, 40, 1), (386, 1060, 44, -1)):
            cloud(c, x, y, s, line, fill, 7, k)
        body = [(320, 1040), (200, 1076), (100, 985), (170, 865), (320, 775), (345, 640), (205, 555), (110, 445), (190, 325), (320, 262), (335, 165), (235, 110)]
        dragon(c, body, 98, fill, line, None, fill, 8, 4)

    relief = chiselled(450, 1130, panel, 24, 0.5)
    for s in (-1, 1):
        a = relief if s < 0 else relief[:, ::-1]
        carve((a > 0.05).astype(np.float32), a, 0.80, 0.03, 0.075, 700, 0.012, f['gilt'], at=(s * 1.46, wall + 0.20, 0.74))
        for x0, x1, z0, z1 in ((-0.44, 0.44, 0.68, 0.71), (-0.44, 0.44, 2.80, 2.83), (-0.44, -0.41, 0.68, 2.83), (0.41, 0.44, 0.68, 2.83)):
            box((x1 - x0, 0.05, z1 - z0), (s * 1.46 + (x0 + x1) / 2, wall + 0.22, (z0 + z1) / 2), f['gilt'], 0.008)
        spot((s * 1.1, -1.2, 6.2), (s * 1.46, wall + 0.2, 1.7), 1700, 30)
        spot((s * 1.5, -0.6, 5), (s * 1.3, 0, 0), 160, 50)
    box((2.9, 1.6, 0.15), (0, 0.80, 0.075), f['wood'], 0.02)
    box((2.5, 1.3, 0.15), (0, 0.90, 0.225), f['wood'], 0.02)
    box((2.92, 0.03, 0.03), (0, -0.005, 0.135), f['gilt'], 0.006)
    box((2.52, 0.03, 0.03), (0, 0.245, 0.285), f['gilt'], 0.006)
    case(f, 0, 0.58, 2.02, 2.00, 0.56, 0.56, True, 0.30)
    spot((-0.6, -3.4, 5.6), (0, 0.5, 0.7), 1700, 34)
    spot((0, 0.2, 6.6), (0, 0.9, 2), 260, 40)
    area((0, -3.4, 4.6), 3.4, 120, (1, 0.86, 0.70), look=(0, 0.5, 1))
    low = edge * math.sin(math.radians(TILT)) - 0.10 * LEAN
    return dict(across=(3.9, 3.92), middle=low + 3.92 / 2, tilt=TILT, spp=64)
