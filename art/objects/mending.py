"""The mender's bench: twelve ways to save a thing, four ways to go about it, and the bronze compass."""

from ceramics import WAN, WAN_IN
from paperwork import *
from study import brush
from tools import laid, lens

PALE, DARKHAIR = (0.74, 0.66, 0.52), (0.16, 0.09, 0.05)
BAMBOO = (0.50, 0.33, 0.13)


def steel(rough=0.22):
    return metal((0.80, 0.80, 0.78), rough)


def pad(w=2.5, d=1.7, col=(0.055, 0.085, 0.075)):
    """The felt everything lies on."""
    m = Mat('felt', rough=0.95, spec=0.1, sheen=0.5)
    m.set(base=m.ramp(m.noise(60, 4, 0.8), [(0.3, tuple(x * 0.7 for x in col)), (0.7, tuple(x * 1.2 for x in col))]))
    box((w, d, 0.05), (0, 0, 0.025), m, 0.02)
    return 0.05


def glaze():
    m = Mat('blue glaze', rough=0.10, spec=0.55, coat=1.0, coatr=0.03)
    z = m.nt.nodes.new('ShaderNodeSeparateXYZ')
    m.nt.links.new(m.coord('Object'), z.inputs[0])
    h = z.outputs[2]
    lines = m.ramp(h, [(0.10, 0.0), (0.105, 1.0), (0.125, 1.0), (0.13, 0.0), (0.86, 0.0), (0.865, 1.0), (0.885, 1.0), (0.89, 0.0)])
    bloom = m.math(
        'MULTIPLY',
        m.ramp(m.noise(3.6, 4, 0.6, warp=2.4), [(0.545, 0.0), (0.565, 1.0), (0.60, 1.0), (0.62, 0.0)]),
        m.ramp(h, [(0.20, 0.0), (0.24, 1.0), (0.74, 1.0), (0.78, 0.0)]),
    )
    return m.set(base=m.mix(m.math('MAXIMUM', lines, bloom), (0.80, 0.84, 0.83), (0.035, 0.085, 0.32)))


def wobble(seed):
    k = rng(seed).uniform(-1, 1, 9)
    return lambda t: np.interp(t, np.linspace(0, 1, 9), k) * 0.13 * np.minimum(1, t * 3)


OUT = spline([(0.02, 0.02), (0.36, 0.0), (0.40, 0.10), (0.62, 0.22), (0.86, 0.48), (0.98, 0.78), (1.04, 0.94)], 9)


def edge(a, seed, r=0.0):
    """The line along which a bowl broke, from the foot to the rim."""
    t = np.linspace(0, 1, len(OUT))
    w = a + wobble(seed)(t)
    return np.stack([(OUT[:, 0] + r) * np.cos(w), (OUT[:, 0] + r) * np.sin(w), OUT[:, 1]], 1)


def sherds(cuts, mats, gap=0.0, thick=0.05, skip=(), at=(0, 0, 0)):
    """A bowl in pieces. cuts: angles; mats: one for each piece; gap: how far they have been moved apart."""
    t, made = np.linspace(0, 1, len(OUT)), []
    inner = OUT + np.array((-thick, thick * 0.5))
    inner[:, 0] = np.maximum(inner[:, 0], 0.005)
    body = plain((0.62, 0.57, 0.48), 0.9)
    for i, a in enumerate(cuts):
        if i in skip:
            continue
        b = cuts[(i + 1) % len(cuts)] + (2 * math.pi if i == len(cuts) - 1 else 0)
        wa, wb = a + wobble(i)(t), b + wobble((i + 1) % len(cuts))(t)
        q = np.linspace(0, 1, 44)[:, None]
        W = wa * (1 - q) + wb * q
        shell = lambda p: np.stack([p[:, 0] * np.cos(W), p[:, 0] * np.sin(W), np.broadcast_to(p[:, 1], W.shape)], 2)
        o, n = shell(OUT), shell(inner)
        mid = (a + b) / 2
        push = (at[0] + gap * math.cos(mid), at[1] + gap * math.sin(mid), at[2])
        made.append([grid(o, mats[i % len(mats)], flip=True), grid(n, mats[i % len(mats)]), grid(np.stack([o[:, -1], n[:, -1]], 1), mats[i % len(mats)])])
        made[-1] += [grid(np.stack([o[k], n[k]], 0), body) for k in (0, -1)]
        for x in made[-1]:
            x.location = push
    return made


CUTS = [-2.45, -1.25, 0.35, 2.0]


def soft_brush(at=(0.95, -0.45), turn=0.5, z=0.10, wide=False):
    def f():
        if wide:
            box((0.50, 0.10, 0.045), (0, 0, 0), plain(BAMBOO, 0.5), 0.01)
            for k in np.linspace(-0.24, 0.24, 60):
                tube([(k, -0.04, 0), (k * 1.04, -0.30, -0.01 + 0.02 * math.sin(k * 90))], 0.010, plain(PALE, 0.9), 5)
            tube([(0, 0.04, 0), (0, 0.85, 0.02)], 0.040, plain(BAMBOO, 0.45), 16)
        else:
            brush((0, 0.95, 0), (0, 0.2, 0), 0.035, plain(BAMBOO, 0.45), plain(PALE, 0.9), L=0.34)

    laid(f, (*at, z), (0, 0, turn))


def small_pot(at, col, fill):
    p = spline([(0.001, 0), (0.17, 0), (0.22, 0.08), (0.20, 0.22), (0.21, 0.25)], 8)
    lathe(p, plain(col, 0.2, coat=0.8), 60, at=at)
    lathe([(0.205, 0.245), (0.185, 0.235), (0.185, 0.19)], plain(col, 0.2, coat=0.8), 60, at=at)
    lathe([(0.186, 0.20), (0.001, 0.205)], plain(fill, 0.25, coat=0.6), 40, at=at)


def stabilize():
    z = pad()
    g = glaze()
    g.set(rough=0.55)
    dust = g.ramp(g.noise(2.4, 7, 0.7), [(0.46, 0.0), (0.62, 0.85)])
    old = g.b.inputs['Base Color'].links[0].from_socket
    g.set(base=g.mix(dust, old, (0.30, 0.21, 0.12)), coat=0.2)
    sherds([0, 2.0, 4.0], [g], at=(-0.3, 0.1, z))
    soft_brush((0.92, -0.35), 0.45, z + 0.09, True)
    r = rng(3)
    for _ in range(60):
        box((0.03, 0.02, 0.012), (r.normal(0.55, 0.18), r.normal(-0.62, 0.05), z + 0.01), plain((0.26, 0.18, 0.10), 0.95), 0.002, (0, 0, r.uniform(0, 3)))
    return dict(pitch=26, spin=0)


def desalt():
    white, blue = enamel(None, (0.86, 0.87, 0.84)), enamel(None, (0.04, 0.09, 0.30))
    lathe(spline([(0.001, 0), (0.90, 0), (1.00, 0.08), (1.16, 0.46), (1.26, 0.50)], 10), white, 160)
    lathe(spline([(1.25, 0.505), (1.13, 0.45), (0.97, 0.10), (0.001, 0.04)], 10), white, 160)
    tube(np.stack([1.255 * np.cos(np.linspace(0, 2 * math.pi, 121)), 1.255 * np.sin(np.linspace(0, 2 * math.pi, 121)), np.full(121, 0.50)], 1), 0.020, blue)
    for s, x, y in ((0.30, -0.25, 0.15), (0.24, 0.42, -0.15), (0.22, -0.28, -0.45)):
        move(lathe([(0.001, 0.05), (s, 0.05), (s, -0.0), (0.001, 0)], bronze(0.9), 60), (x, y, 0.12), (0.1, 0.05, 0))
        box((s * 0.5, s * 0.5, 0.012), (x, y, 0.175), plain((0.02, 0.03, 0.025), 0.8), 0.002, (0.1, 0.05, 0.5))
    w = Mat('water', rough=0.02, spec=0.6, coat=1.0, base=(0.30, 0.46, 0.42), alpha=0.30)
    w.bump(w.noise(5, 2), 0.12, 0.03)
    lathe([(1.10, 0.33), (0.001, 0.335)], w, 120)
    return dict(pitch=36, spin=0)


def reglue():
    z = pad()
    sherds(CUTS, [glaze()], 0.15, at=(-0.25, 0.12, z))
    small_pot((1.0, -0.35, z), (0.20, 0.09, 0.035), (0.55, 0.30, 0.08))
    brush((1.35, -0.15, z + 0.55), (1.08, -0.32, z + 0.34), 0.022, plain(BAMBOO, 0.45), plain(DARKHAIR, 0.9), L=0.16)
    return dict(pitch=27, spin=0)


def local():
    z = pad()
    g, plaster = glaze(), plain((0.76, 0.73, 0.66), 0.85)
    sherds([-2.0, -1.25, 0.9, 2.6], [plaster, g, g, g], at=(-0.25, 0.12, z))

    def spatula():
        tube([(0, 0.75, 0), (0, 0.15, 0)], 0.045, wood(), 16)
        tube([(0, 0.16, 0), (0, -0.05, 0)], 0.016, steel(), 12)
        box((0.12, 0.34, 0.012), (0, -0.20, 0), steel(0.15), 0.004)

    laid(spatula, (1.08, -0.35, z + 0.06), (0, 0, 0.4))
    small_pot((0.95, 0.45, z), (0.80, 0.78, 0.70), (0.80, 0.77, 0.70))
    return dict(pitch=27, spin=0)


def mount():
    z = pad(2.6, 2.0, (0.16, 0.05, 0.035))
    flat(1.9, 1.5, np.full((4, 4, 3), (0.90, 0.87, 0.79)), paper(None, (0.82, 0.78, 0.68)), at=(-0.1, 0.08, z + 0.004))
    c = Canvas(1500, 1100, (0.80, 0.70, 0.50))
    c.text('花开见佛', 640, 480, 290, 'kai', (0.06, 0.05, 0.045))
    g = rng(5)
    hole = [
        np.stack([x + r * np.cos(np.linspace(0, 6.3, 24)) * g.uniform(0.7, 1.2, 24), y + r * np.sin(np.linspace(0, 6.3, 24)) * g.uniform(0.7, 1.2, 24)], 1)
        for x, y, r in ((1280, 250, 90), (1050, 900, 70), (300, 930, 50), (820, 140, 40))
    ]
    for q in hole:
        c.fill(q, (0.82, 0.78, 0.68))
    flat(1.5, 1.1, c.array(), at=(-0.1, 0.08, z + 0.009), rot=(0, 0, 0.03))
    soft_brush((0.86, -0.62), 0.35, z + 0.09, True)
    small_pot((-1.0, -0.72, z), (0.10, 0.16, 0.28), (0.88, 0.86, 0.78))
    return dict(pitch=46, spin=8)


def seams(mat, r=0.014, at=(0, 0, 0), lift=0.004):
    for i, a in enumerate(CUTS):
        tube(edge(a, i, lift) + np.array(at), r, mat, 10)


def rivet():
    z = pad()
    at = (-0.2, 0.1, z)
    sherds(CUTS, [glaze()], at=at)
    seams(plain((0.10, 0.07, 0.045), 0.8), 0.007, at)
    brass = metal((0.93, 0.70, 0.34), 0.25)
    for i, a in enumerate(CUTS):
        line = edge(a, i, 0.016)
        for k in range(26, len(line) - 3, 7):
            p = line[k]
            t = np.array((-p[1], p[0], 0)) / np.hypot(p[0], p[1])
            q = [p - t * 0.10, p - t * 0.05 + p * 0.004, p + t * 0.05 + p * 0.004, p + t * 0.10]
            tube(spline(np.array(q) + np.array(at), 5), np.interp(np.linspace(0, 1, 16), [0, 0.5, 1], [0.010, 0.024, 0.010]), brass, 10)

    def hammer():
        tube([(0, 0.7, 0), (0, -0.2, 0)], 0.035, wood(), 16)
        box((0.34, 0.10, 0.10), (0, -0.22, 0), steel(0.3), 0.02)

    laid(hammer, (1.10, -0.25, z + 0.06), (0, 0, 0.35))
    return dict(pitch=22, spin=0)


def inpaint():
    z = pad()
    g = glaze()
    at = (-0.3, 0.15, z)
    sherds([-2.0, -1.25, 0.9, 2.6], [plain((0.70, 0.76, 0.76), 0.3, coat=0.5), g, g, g], at=at)
    lathe(
        spline([(0.001, 0.02), (0.46, 0.02), (0.50, 0.06), (0.47, 0.065), (0.43, 0.04), (0.001, 0.04)], 6),
        enamel(None, (0.88, 0.88, 0.85)),
        100,
        at=(0.98, -0.42, z),
    )
    for i, k in enumerate(((0.03, 0.08, 0.34), (0.20, 0.34, 0.55), (0.62, 0.12, 0.06), (0.78, 0.56, 0.12), (0.12, 0.28, 0.16))):
        a = i * 1.256
        lathe(
            spline([(0.10, 0), (0.07, 0.03), (0.001, 0.035)], 6),
            plain(k, 0.25, coat=0.7),
            30,
            at=(0.98 + 0.26 * math.cos(a), -0.42 + 0.26 * math.sin(a), z + 0.04),
        )
    brush((1.25, 0.55, z + 0.10), (0.72, -0.10, z + 0.12), 0.018, plain((0.35, 0.04, 0.03), 0.3), plain(DARKHAIR, 0.9), L=0.14)
    return dict(pitch=30, spin=0)


def glass_on_arm(at, z):
    br = metal((0.92, 0.66, 0.28), 0.2)
    lathe(spline([(0.001, 0.10), (0.10, 0.10), (0.26, 0.05), (0.28, 0)], 8), br, 60, at=(at[0], at[1], z))
    tube(
        spline([(at[0], at[1], z + 0.05), (at[0], at[1], z + 1.0), (at[0] - 0.25, at[1] - 0.1, z + 1.35), (at[0] - 0.62, at[1] - 0.25, z + 1.30)], 14),
        0.026,
        br,
        14,
    )

    def f():
        ring(0.42, 0.036, br)
        lens(0.41, Mat('lens', rough=0.03, spec=0.6, coat=1.0, base=(0.70, 0.80, 0.84), alpha=0.25))

    laid(f, (at[0] - 0.98, at[1] - 0.38, z + 1.20), (math.radians(52), 0, -0.2))


def deep():
    z = pad()
    sherds(CUTS, [glaze()], at=(-0.25, 0.0, z))
    seams(plain((0.10, 0.07, 0.045), 0.8), 0.005, (-0.25, 0.0, z))
    glass_on_arm((0.95, 0.45), z)
    for i, (x, turn) in enumerate(((0.80, 0.25), (1.0, 0.30), (1.18, 0.22))):
        laid(
            lambda: (tube([(0, 0.42, 0), (0, 0, 0)], 0.020, steel(0.3), 12), tube([(0, 0, 0), (0, -0.22, 0)], [0.014, 0.003], steel(0.1), 10)),
            (x, -0.52, z + 0.03),
            (0, 0, turn),
        )
    return dict(pitch=20, spin=0)


def rebind():
    z = pad(2.5, 1.8, (0.16, 0.05, 0.035))
    closed_book(1.15, 1.5, 0.15, (0.05, 0.12, 0.26), at=(-0.3, 0.02, z), rot=0.12)
    c, s = math.cos(0.12), math.sin(0.12)
    to = lambda x, y, h: (-0.3 + x * c - y * s, 0.02 + x * s + y * c, z + h)
    th = plain((0.86, 0.82, 0.70), 0.8)
    tube([to(0.46, -0.72, 0.165), to(0.46, 0.40, 0.165)], 0.009, th, 8)
    for y in (-0.70, -0.35, 0.02, 0.40):
        tube([to(0.46, y, 0.165), to(0.585, y, 0.165), to(0.585, y, 0.0)], 0.009, th, 8)
    c2 = Canvas(260, 760, (0.88, 0.82, 0.66))
    for i, sign in enumerate('山家清供'):
        c2.text(sign, 130, 110 + i * 180, 150, 'kai', (0.06, 0.05, 0.05))
    flat(0.24, 0.70, c2.array(), at=to(-0.36, 0.30, 0.168), rot=(0, 0, 0.12))
    loose = spline(
        [to(0.46, 0.40, 0.165), to(0.70, 0.62, 0.05), to(1.05, 0.35, 0.012), to(0.95, -0.10, 0.012), to(1.20, -0.30, 0.02), to(1.05, -0.50, 0.02)], 14
    )
    tube(loose, 0.009, th, 8)
    tube([loose[-1], loose[-1] + np.array((-0.22, -0.20, 0.0))], [0.012, 0.003], steel(0.1), 10)
    for h in (0.0, 0.26):
        lathe([(0.001, h + 0.04), (0.17, h + 0.04), (0.17, h), (0.001, h)], wood(), 40, at=(1.08, 0.62, z))
    lathe([(0.12, 0.04), (0.125, 0.15), (0.12, 0.26)], Mat('reel', rough=0.8).set(base=(0.84, 0.80, 0.68)), 40, at=(1.08, 0.62, z))
    return dict(pitch=44, spin=4)


def reline():
    z = pad(2.6, 1.9, (0.16, 0.05, 0.035))
    c = Canvas(1500, 900, (0.78, 0.69, 0.50))
    g = rng(8)
    for k in range(4):
        x = np.linspace(0, 1500, 60)
        y = 300 + 110 * k + 120 * np.sin(x / 170 + k * 2.1) * np.cos(x / 410 + k) - 60
        c.fill(np.concatenate([np.stack([x, y], 1), [(1500, 900), (0, 900)]]), tuple(np.array((0.70, 0.63, 0.47)) * (1 - 0.14 * k)))
        c.line(np.stack([x, y], 1), 5, (0.16, 0.14, 0.11))
    flat(2.0, 1.36, np.full((4, 4, 3), 0.5), silk(None, (0.16, 0.26, 0.28)), at=(-0.08, 0.08, z + 0.004))
    flat(1.5, 0.9, c.array(), at=(-0.08, 0.08, z + 0.009))
    for x in (-1.12, 0.96):
        tube([(x, -0.70, z + 0.08), (x, 0.86, z + 0.08)], 0.075, silk(None, (0.16, 0.26, 0.28)), 24)
        for y, s in ((-0.70, -1), (0.86, 1)):
            tube([(x, y, z + 0.08), (x, y + s * 0.10, z + 0.08)], 0.055, wood(), 20)
    box((1.5, 0.09, 0.02), (-0.1, -0.66, z + 0.02), plain((0.56, 0.40, 0.17), 0.5), 0.004, (0, 0, 0.06))
    laid(
        lambda: (tube([(0, 0.4, 0), (0, 0, 0)], 0.036, wood(), 14), box((0.14, 0.20, 0.012), (0, -0.09, 0), steel(0.12), 0.003)),
        (0.60, -0.52, z + 0.05),
        (0, 0, 0.7),
    )
    return dict(pitch=48, spin=6)


def reconstruct():
    z = pad()
    g, fill = glaze(), plain((0.66, 0.44, 0.28), 0.8)
    sherds([-2.5, -1.9, -0.9, 0.1, 1.6, 2.9], [g, fill, g, fill, g, g], at=(-0.25, 0.15, z), skip=(2,))
    laid(lambda: sherds([-2.5, -1.9, -0.9, 0.1, 1.6, 2.9], [g], skip=(0, 1, 3, 4, 5)), (0.22, 0.05, z + 0.36), (math.radians(62), 0, 0))
    for y in (-0.9, -0.5):
        laid(
            lambda: (
                tube([(0, 0.5, 0), (0, 0, 0)], 0.024, plain(BAMBOO, 0.5), 12),
                tube(spline([(0, 0, 0), (0.03, -0.10, 0.02), (0, -0.18, 0)], 6), 0.010, steel(), 8),
            ),
            (-1.02 + (y + 0.9) * 0.4, -0.40, z + 0.04),
            (0, 0, 0.3 + y),
        )
    return dict(pitch=24, spin=0)


def master():
    stand(0.46, 0.22, (0, 0, 0.22))
    at = (0, 0, 0.22)
    sherds(CUTS, [glaze()], at=at)
    seams(metal((1.0, 0.72, 0.28), 0.18), 0.017, at)
    t = np.linspace(0, 2 * math.pi, 121)
    tube(np.stack([1.015 * np.cos(t), 1.015 * np.sin(t), np.full(121, 0.94 + 0.22)], 1), 0.014, metal((1.0, 0.72, 0.28), 0.18), 10)
    return dict(pitch=14, spin=0)


def safe():
    z = pad(2.2, 1.5)
    soft_brush((-0.35, -0.30), 0.5, z + 0.08, True)
    soft_brush((0.35, -0.30), 0.35, z + 0.06)
    w = plain((0.90, 0.90, 0.87), 0.95)
    for x, y, r in ((0.72, 0.30, 0.20), (0.88, 0.08, 0.15), (0.58, 0.08, 0.13)):
        skin(
            lambda p: np.linalg.norm(p, axis=1) - r + 0.03 * np.sin(p[:, 0] * 22) * np.sin(p[:, 1] * 20) * np.sin(p[:, 2] * 24 + 1),
            (-r - 0.05,) * 3,
            (r + 0.05,) * 3,
            0.02,
            w,
        ).location = (x, y, z + r * 0.85)
    return dict(pitch=38, spin=0)


def standard():
    z = pad(2.4, 1.5, (0.20, 0.10, 0.045))
    box((2.2, 0.16, 0.02), (0, -0.18, z + 0.07), plain((0.26, 0.12, 0.05), 0.6), 0.006)
    tips = (
        lambda: box((0.13, 0.26, 0.012), (0, 0.62, 0), steel(0.12), 0.004),
        lambda: tube([(0, 0.48, 0), (0, 0.74, 0)], [0.02, 0.003], steel(0.12), 10),
        lambda: tube([(0, 0.5 + 0.3 * k, 0) for k in np.linspace(0, 1, 12)], 0.004 + 0.045 * np.sin(np.pi * np.linspace(0.35, 1, 12)), plain(PALE, 0.9), 14),
        lambda: tube(spline([(0, 0.48, 0), (0, 0.62, 0), (0.08, 0.70, 0)], 8), 0.013, steel(0.12), 10),
        lambda: box((0.05, 0.30, 0.02), (0, 0.60, 0), steel(0.12), 0.006),
        lambda: tube(
            [(0, 0.5 + 0.2 * k, 0) for k in np.linspace(0, 1, 12)], 0.003 + 0.026 * np.sin(np.pi * np.linspace(0.35, 1, 12)), plain(DARKHAIR, 0.9), 14
        ),
    )
    for i, tip in enumerate(tips):
        laid(
            lambda: (
                tube([(0, -0.55, 0), (0, 0.46, 0)], 0.036, wood() if i % 2 else plain(BAMBOO, 0.45), 16),
                tube([(0, 0.42, 0), (0, 0.52, 0)], 0.042, metal((0.92, 0.66, 0.28), 0.2), 16),
                tip(),
            ),
            (-0.90 + i * 0.36, -0.06, z + 0.045),
            (0, 0, 0),
        )
    return dict(pitch=48, spin=-10)


def fine():
    z = pad(2.2, 1.6)
    laid(lambda: sherds([-1.25, 0.35, 2.0, 3.8], [glaze()], skip=(1, 2, 3)), (-1.0, 0.50, z + 0.24), (math.radians(50), 0, 0))
    glass_on_arm((0.78, 0.42), z)
    brush((0.92, -0.62, z + 0.04), (0.30, -0.42, z + 0.04), 0.018, plain((0.35, 0.04, 0.03), 0.3), plain(DARKHAIR, 0.9), L=0.12)
    return dict(pitch=22, spin=0)


def thorough():
    z = pad(2.4, 1.5)
    g = glaze()
    lathe(OUT, g, 200, at=(-0.35, 0.05, z))
    lathe((OUT + np.array((-0.05, 0.025)))[::-1] * np.array((1, 1)), g, 200, at=(-0.35, 0.05, z))
    t = np.linspace(0, 2 * math.pi, 121)
    tube(np.stack([-0.35 + 1.015 * np.cos(t), 0.05 + 1.015 * np.sin(t), np.full(121, 0.95 + z)], 1), 0.026, g, 10)

    def wheel():
        lathe([(0.001, 0.12), (0.30, 0.12), (0.33, 0.06), (0.30, 0), (0.001, 0)], plain((0.86, 0.82, 0.72), 0.95), 80)
        lathe([(0.001, 0.15), (0.07, 0.14), (0.07, -0.03), (0.001, -0.04)], steel(), 30)

    laid(wheel, (1.10, -0.10, z + 0.33), (math.radians(90), 0, 0.5))
    skin(
        lambda p: np.abs(p[:, 2] - 0.03 * np.sin(p[:, 0] * 14) * np.cos(p[:, 1] * 11) - 0.04) + np.maximum(np.abs(p[:, :2]).max(1) - 0.30, 0) - 0.018,
        (-0.4, -0.4, -0.05),
        (0.4, 0.4, 0.14),
        0.012,
        silk(None, (0.62, 0.40, 0.10)),
    ).location = (0.85, -0.55, z + 0.02)
    return dict(pitch=20, spin=0)


def bare_cloth():
    """The cloth alone, as it lies under every piece: where something broke off, one sees it."""
    box((1.6, 1.6, 2.0), (0, 0, 1.0)).hide_render = True
