"""What a collector parts with after three lost matches: the pride of his house, with the mark that the house left on it."""

from paperwork import *
import creatures as cr
import lying
from bronzes import tarnished
from ceramics import bowl, glazed, pot
from furniture import relief_board, zitan
from jewels import gold, inlaid, kingfisher
from lacquerware import golden, lid_flat, panel
from lying import lying_ox, two_badgers, xiezhi
from scrolls import handscroll
from study import inkstone, slate
from textiles import framed, stitched
from drawing import put
from sitters import silk_cat

B, J = Blob, Blob.join


LO, HI = (-1.45, -0.68, -0.04), (1.18, 0.68, 1.76)


def ox():
    """A bronze ox, flattened on one side, the mark of a pickaxe across its back."""

    skin(lambda p: np.maximum(lying_ox(p), -B.limb(p, (0.05, -0.32, 0.86), (0.40, 0.10, 0.80), 0.045, 0.030)), LO, HI, 0.0085, tarnished(0.55))
    return dict(pitch=13, spin=30)


def unicorn():
    """獬豸: one horn, and eyes for whoever lies; a weight that held a mat down."""
    m = bronze(0.35, (0.36, 0.23, 0.10))
    skin(xiezhi, LO, HI, 0.0085, m)
    lathe(
        [(0.001, -0.06), (1.22, -0.06), (1.24, -0.02), (1.20, 0.0), (0.001, 0.0)],
        m,
        120,
        shape=lambda a, z: 1 / np.sqrt(np.cos(a) ** 2 + (np.sin(a) * 1.7) ** 2),
    )
    return dict(pitch=14, spin=32)


def tiger():
    """A stone tiger from a barracks gate; thirty years of hands have polished its head."""
    from figures import stone_

    m = stone_()
    skin(lying.tiger, LO, HI, 0.0085, m)
    box((2.5, 1.16, 0.16), (-0.05, 0, -0.07), m, 0.03)
    return dict(pitch=12, spin=30)


def shadow_blue():
    """影青: six petals, and where the glaze gathers it is blue."""
    m = glazed((0.36, 0.56, 0.56), (0.80, 0.88, 0.86), 0.08)
    k = lambda a, z: 1 - 0.055 * np.abs(np.cos(a * 3)) ** 8 * np.clip((z - 0.2) * 1.4, 0, 1)
    o = [(0.34, 0.10), (0.38, 0.16), (0.70, 0.34), (0.98, 0.66), (1.12, 0.94), (1.20, 1.10)]
    i = [(1.20, 1.10), (1.185, 1.115), (1.165, 1.10), (1.08, 0.93), (0.94, 0.67), (0.66, 0.38), (0.3, 0.26), (0.01, 0.24)]
    bowl(o, i, m, m, shape=k, seg=360)
    lathe(spline([(0.001, 0), (0.62, 0.0), (0.66, 0.05), (0.36, 0.09), (0.34, 0.16)], 10), m, 160)
    return dict(pitch=30, spin=8)


def gold_watch():
    import clocks

    silver, clocks.metal = clocks.metal, lambda *a, **k: gold()
    try:
        return {**clocks.pocket_watch(), 'spin': -10}
    finally:
        clocks.metal = silver


def badgers():
    """Two badgers nose to tail round an empty middle; 双獾 sounds like "both glad"."""
    m = jade((0.80, 0.82, 0.72), (0.62, 0.60, 0.46), (0.46, 0.22, 0.08))
    move(skin(two_badgers, (-0.98, -0.28, -0.98), (0.98, 0.28, 0.98), 0.0075, m), (0, 0, 1.0))
    cord(0, 1.72, -0.05)
    return dict(pitch=7, spin=-16)


def snow_fishing():
    """No name on it, no seal, and eleven patches where seals have been."""
    h, w = 760, 1500
    art = aged(h, w, (0.74, 0.66, 0.50), 8, 0.6, 0.4)
    art = art * (0.10 + 0.90 * landscape(w, h, 14, False, 2))
    p = Canvas(w, h, 0.0)
    r = rng(4)
    for _ in range(11):
        p.rect(r.uniform(60, w - 130), r.uniform(30, h - 110), 62, 58, 1.0)
    k = nd.gaussian_filter(p.grey(), 1.5)[..., None] * 0.6
    return handscroll(np.clip(art * (1 - k) + k * np.array((0.70, 0.60, 0.42)), 0, 1), 0.95, 1.9, (0.20, 0.26, 0.34), spin=9, pitch=50)


def pawn_sign():
    """The one character that hung over the counter."""
    wd = wood((0.020, 0.008, 0.005), (0.085, 0.034, 0.018))

    def draw(c, w, h):
        c.disc(w / 2, h / 2, w * 0.45, 1.0, 1, w * 0.02)
        c.glyph('當', w / 2, h / 2, w * 0.62, 'kai', 1.0)

    relief_board(1.62, 1.62, wood((0.040, 0.014, 0.008), (0.20, 0.085, 0.040)), draw, amp=0.11, at=(0, 0, 0.12), thick=0.12)
    for s in (-1, 1):
        box((0.09, 0.17, 1.80), (s * 0.86, 0.02, 0.98), wd, 0.03)
        box((1.80, 0.17, 0.09), (0, 0.02, 0.98 + s * 0.86), wd, 0.03)
    ring(0.11, 0.022, metal((0.40, 0.34, 0.26), 0.5), (0, 0, 2.02), (math.pi / 2, 0, 0))
    return dict(pitch=7, spin=14)


def salt_fleet():
    """A famille-verte dish: the family's boats under sail, one behind the other."""
    n = 1400
    c = Canvas(n, n, (0.93, 0.94, 0.92))
    line = (0.10, 0.08, 0.10)
    for r, w, col in ((0.485, 34, (0.10, 0.40, 0.24)), (0.445, 8, (0.66, 0.10, 0.07)), (0.33, 8, (0.14, 0.20, 0.46))):
        c.disc(n / 2, n / 2, n * r, col, 1, w)
    for k in range(14):
        peony(c, n / 2 + n * 0.388 * math.cos(k * 0.4488), n / 2 + n * 0.388 * math.sin(k * 0.4488), 46, line, ((0.78, 0.16, 0.10), (0.95, 0.80, 0.36)), k, 2)
    for y in range(560, 1060, 42):
        x = math.sqrt(max(0, (n * 0.30) ** 2 - (y - n / 2) ** 2))
        c.line([(n / 2 - x + i * 2 * x / 60, y + 7 * math.sin(i * 0.9 + y)) for i in range(61)], 4, (0.10, 0.42, 0.30))
    for x, y, s in ((520, 560, 0.7), (860, 590, 0.8), (640, 720, 1.0), (900, 830, 1.15), (520, 900, 1.2)):
        with c.at(x, y, 0, s, s):
            c.fill(smooth([(-130, 0), (130, -12), (100, 46), (-90, 50)], 6, True), (0.62, 0.30, 0.10), 1, line, 5)
            c.fill([(-40, -10), (-30, -190), (70, -170), (80, -16)], (0.95, 0.80, 0.36), 1, line, 5)
            for j in range(4):
                c.line([(-38 + 2 * j, -50 - 38 * j), (76, -50 - 34 * j)], 4, (0.76, 0.14, 0.08))
    t = c.array()
    m = porcelain(None, (0.88, 0.90, 0.88))
    lathe([(0.60, 0), (0.62, 0.06), (0.80, 0.09), (1.22, 0.26), (1.34, 0.30)], m, 200)
    u = np.linspace(0, 1, 90)
    a = np.linspace(0, 2 * math.pi, 181)
    z = np.interp(u, [0, 0.62, 0.90, 1], [0.10, 0.13, 0.27, 0.315])
    P = np.array([[(1.34 * r * math.cos(k), 1.34 * r * math.sin(k), h) for r, h in zip(u, z)] for k in a])
    grid(P, porcelain(t), np.stack([0.5 + P[..., 0] / 2.72, 0.5 + P[..., 1] / 2.72], 2), flip=True)
    return dict(pitch=52, spin=0)


def proof_inkstone():
    """Three wrong characters and their corrections are cut into the rim."""

    def draw(c, f, l):
        for i, s in enumerate('魯魚亥豕'):
            c.glyph(s, 1040, 170 + i * 165, 120, 'kai', f)

    shape = smooth([(70, 90), (1130, 70), (1140, 780), (80, 800)], 3, True)
    return inkstone(shape, slate((0.060, 0.050, 0.050), (0.15, 0.11, 0.10)), draw, (), pool=(420, 430, 250, 270), spin=-12, pitch=44)


def plum_gavel():
    """An auctioneer's gavel out of an old table's leg; the plum blossom is a knot in the wood."""
    z = zitan(0)
    head = lathe(
        spline(
            [(0.001, -0.62), (0.34, -0.62), (0.40, -0.56), (0.40, -0.36), (0.33, -0.30), (0.33, 0.30), (0.40, 0.36), (0.40, 0.56), (0.34, 0.62), (0.001, 0.62)],
            6,
        ),
        z,
        120,
    )
    move(head, (-0.35, 0.05, 0.62), (math.pi / 2, 0, 0.5))
    tube(spline([(-0.30, 0.0, 0.62), (0.5, -0.22, 0.46), (1.25, -0.42, 0.24)], 12), np.linspace(0.10, 0.075, 25), z, 32)
    lathe(spline([(0.001, 0), (0.74, 0), (0.78, 0.06), (0.72, 0.16), (0.001, 0.18)], 8), z, 160, at=(-0.35, 0.05, 0.0))
    g = gold()
    for k in range(5):
        a = k * 1.2566
        lathe(spline([(0.001, 0.025), (0.05, 0.015), (0.07, 0)], 5), g, 24, at=(0.16 + 0.09 * math.cos(a), -0.52 + 0.09 * math.sin(a), 0.165))
    return dict(pitch=26, spin=-8)


def broken_axe():
    """鉞: a face cast into the blade, one tooth missing."""
    W, H = 1000, 1000
    c = Canvas(W, H, 0.0)
    taotie(c, W / 2, H * 0.42, W * 0.66, H * 0.34)
    m = tarnished(0.85)
    edge = [(-0.95, 0.16), (-0.70, 0.04), (-0.40, -0.01), (0.05, -0.03), (0.16, 0.10), (0.30, 0.02), (0.62, 0.03), (0.95, 0.16)]
    out = edge + [(0.66, 0.95), (0.60, 1.46), (0.30, 1.50), (0.30, 1.86), (-0.30, 1.86), (-0.30, 1.50), (-0.60, 1.46), (-0.66, 0.95)]
    prism(out, 0.13, m, 0.035, (0, 0.04, 0.10), (math.pi / 2, 0, 0))
    slab(0.98, 0.62, m, relief=nd.gaussian_filter(emboss(c.grey()[150:780] > 0.5, 9), 1), amp=0.05, n=420, thick=0.02, at=(0, -0.055, 0.70))
    easel(1.1)
    return dict(pitch=7, spin=16)


def pale_celadon():
    """粉青: the colour of a wet leaf; the nick in its lip is from the quay."""
    m = celadon((0.42, 0.56, 0.48), 0.0)
    prof = [(0.42, 0), (0.46, 0.06), (0.50, 0.12), (0.70, 0.44), (0.72, 0.78), (0.52, 1.10), (0.26, 1.34), (0.21, 1.62), (0.26, 1.86), (0.36, 1.98)]
    pot(prof, m, inner=90)
    for z in (1.40, 1.52):
        ring(0.235, 0.018, m, (0, 0, z))
    return dict(pitch=10, spin=12)


def magpie_pin():
    """Kingfisher feathers laid into silver gilt: a magpie that has lost one plume of its tail."""
    g = metal((0.94, 0.76, 0.46), 0.24)
    tube(spline([(0, 0, 0.52), (0, 0, 1.0), (0.02, 0, 1.82)], 10), np.linspace(0.014, 0.034, 21), g, 12)
    lathe(spline([(0.001, -0.10), (0.36, -0.10), (0.40, -0.05), (0.20, 0), (0.10, 0.10), (0.001, 0.12)], 8), wood(), 60, at=(0, 0, 0.50))

    def bird(c, f, l):
        c.fill(smooth([(250, 300), (330, 230), (430, 250), (560, 360), (700, 450), (640, 560), (470, 560), (340, 470)], 8, True), f, 1, l, 10)
        for k in range(3):  # the fourth plume is gone
            o, m = leafshape(650, 480 + 26 * k, 0.10 + 0.16 * k, 500 - 60 * k, 92, 0.05)
            c.fill(o, f, 1, l, 10)
            c.line(m[1:12], 6, l)
        for k in range(4):
            o, m = leafshape(430, 340 + 34 * k, 0.75 - 0.10 * k, 300 - 26 * k, 84, 0.1)
            c.fill(o, f, 1, l, 8)
        c.fill([(262, 288), (150, 318), (268, 336)], f, 1, l, 8)
        c.disc(330, 296, 20, l)

    def branch(c, f, l):
        for k in range(5):
            o, m = leafshape(300, 300, k * 1.2566, 270, 120, 0.0)
            c.fill(o, f, 1, l, 10)
        c.disc(300, 300, 50, l)

    inlaid(bird, 1200, 800, 1.7, kingfisher(), at=(0.05, -0.05, 1.28), dome=0.05)
    red = plain((0.50, 0.02, 0.03), 0.08, coat=1.0)
    for x, z, s in ((-0.42, 0.98, 0.8), (0.40, 1.0, 1.0), (0.05, 0.86, 0.7)):
        inlaid(branch, 600, 600, 0.42 * s, kingfisher(), at=(x, -0.16, z), dome=0.05)
        lathe(spline([(0.001, -0.045), (0.045, 0), (0.001, 0.045)], 8), red, 20, at=(x, -0.25, z + 0.2 * s))
        tube(spline([(0, 0, 0.84), (x * 0.6, -0.06, z), (x, -0.12, z + 0.18 * s)], 8), 0.010, g, 8)
    return dict(pitch=6, spin=-10)


def arm_spiral():
    """Twelve rounds of gold ribbon; one of its seven stones is the first."""
    g = gold()
    t = np.linspace(0, 24 * math.pi, 1500)
    r = 0.56 + 0.014 * t / math.pi
    P = np.stack([-1.10 + 2.2 * t / t[-1], r * np.cos(t), 0.92 + r * np.sin(t)], 1)
    tube(P, 0.052, g, 14)
    cols = ((0.50, 0.02, 0.03), (0.03, 0.16, 0.46), (0.05, 0.34, 0.14), (0.42, 0.34, 0.20), (0.40, 0.05, 0.30), (0.62, 0.34, 0.04), (0.03, 0.30, 0.34))
    for i, c in enumerate(cols):
        x = -0.95 + 0.32 * i
        q = 0.56 + 0.014 * 24 * (x + 1.10) / 2.2
        o = lathe(spline([(0.001, 0.085), (0.07, 0.06), (0.10, 0)], 6), plain(c, 0.08, coat=1.0), 28)
        move(o, (x, -q * 0.72, 0.92 + q * 0.72), (math.radians(45), 0, 0))
    return dict(pitch=14, spin=-20)


def archive_book():
    """A ledger out of eight thousand sacks of waste paper: what the palace burned in one winter."""
    W, H = 900, 1200
    c = Canvas(W, H, (1, 1, 1))
    c.rect(90, 90, 200, 760, (0.96, 0.90, 0.74))
    c.text('内務府炭冊', 190, 160, 120, 'kai', (0.10, 0.08, 0.08), down=True, step=132)
    seal(c, '内府', 620, 930, 190)
    t = aged(H, W, (0.62, 0.46, 0.18), 5, 0.7, 0.6) * c.array()
    page = paper(None, (0.80, 0.70, 0.50))
    for i in range(3):
        box((1.30, 1.72, 0.13), (0.05 * i, 0.03 * i, 0.07 + 0.14 * i), page, 0.01, (0, 0, 0.05 - 0.07 * i))
    flat(1.32, 1.74, t, at=(0.10, 0.06, 0.424), rot=(0, 0, -0.09))
    s = silk(None, (0.72, 0.66, 0.52))
    for k in range(4):
        tube([(0.74 + 0.02 * k, -0.62 + 0.42 * k, 0.43), (0.62 + 0.02 * k, -0.63 + 0.42 * k, 0.435)], 0.012, s, 8)
    return dict(pitch=50, spin=12)


def note_plate():
    """The copper plate of a bank's notes, read in a mirror; four characters hide in the waves."""
    W, H = 900, 1400
    c = Canvas(W, H, 0.0)
    c.rect(40, 40, W - 80, H - 80, 1.0)
    c.rect(66, 66, W - 132, H - 132, 0.0)
    for y in range(100, 300, 26):
        c.line([(90 + i * 9, y + 9 * math.sin(i * 0.5 + y)) for i in range(81)], 6, 1.0)
    for y in range(1110, 1300, 26):
        c.line([(90 + i * 9, y + 9 * math.sin(i * 0.5 + y)) for i in range(81)], 6, 1.0)
    c.text('憑票取銀', W / 2, 400, 150, 'kai', 1.0, down=True, step=165)
    for x in (170, W - 170):
        c.text('日升昌記', x, 420, 84, 'song', 1.0, down=True, step=150)
    r = nd.gaussian_filter(c.grey()[:, ::-1].copy(), 1.2)
    m = metal((0.66, 0.34, 0.17), 0.34, 0.8, dark=(0.06, 0.035, 0.02))
    slab(1.24, 1.92, m, relief=r, amp=0.045, n=640, thick=0.10, at=(0, 0, 0.08))
    easel(1.0)
    return dict(pitch=8, spin=-16)


def small_sphere():
    """The sky in six rings, no larger than a hand; every one of them turns."""
    m = metal((0.78, 0.56, 0.26), 0.26, 0.8, dark=(0.08, 0.05, 0.02))
    z = 1.22
    for r, w, rot in (
        (0.88, 0.040, (math.pi / 2, 0, 0.2)),
        (0.84, 0.034, (0, 0, 0)),
        (0.76, 0.030, (math.pi / 2, 0, 1.4)),
        (0.70, 0.030, (0.7, 0.2, 0)),
        (0.60, 0.026, (1.1, 0.5, 0.4)),
        (0.50, 0.024, (1.5, 0.9, 0.8)),
    ):
        ring(r, w, m, (0, 0, z), rot)
    tube([(-0.36, -0.30, z - 0.24), (0.36, 0.30, z + 0.24)], 0.045, m, 24)
    lathe(spline([(0.001, 0), (0.72, 0), (0.76, 0.05), (0.60, 0.10), (0.14, 0.16), (0.09, 0.24), (0.14, 0.32), (0.001, 0.34)], 8), m, 120)
    for k in range(4):
        a = k * 1.5708 + 0.5
        tube(
            spline(
                [(0.40 * math.cos(a), 0.40 * math.sin(a), 0.10), (0.86 * math.cos(a), 0.86 * math.sin(a), 0.52), (0.86 * math.cos(a), 0.86 * math.sin(a), z)],
                10,
            ),
            0.034,
            m,
            14,
        )
    return dict(pitch=12, spin=10)


def worn_guanyin():
    """Bronze; hands have taken the gold and the face away."""
    from figures import arm, folds, lotus_legs, throne, torso, turn

    m = bronze(0.25, (0.40, 0.25, 0.11))

    def f(p):
        d = J(torso(p, 0.92) - 0.014 - folds(p, 11, 0.010), lotus_legs(p) - folds(p, 11, 0.010, (0, 0.42)), 0.06)
        for s in (-1, 1):
            d = J(d, arm(p, [(s * 0.24, 0.03, 0.68), (s * 0.38, -0.02, 0.42), (s * 0.06, -0.30, 0.24)]), 0.04)
        h = turn(p, (0, -0.02, 1.05), s=1.28)
        return J(d, J(B.ball(h, (0, 0, 0.02), (0.130, 0.14, 0.165)), B.ball(h, (0, 0.03, 0.20), (0.075, 0.075, 0.070)), 0.03) * 1.28, 0.03)

    move(skin(f, (-0.66, -0.52, -0.06), (0.66, 0.40, 1.56), 0.0078, m), (0, 0, 0.44))
    throne(m)
    return dict(pitch=7, spin=10)


def uncut_stone():
    """Rough jade with one wiped spot, as large as a fingernail."""
    from rough import stone_

    stone_('black', 31, show='wipe', tone='帝王绿', water=0.9)
    return dict(pitch=14, spin=-12)


def last_beads():
    import jewels

    out = jewels.court_beads('pearl')
    return {**out, 'pitch': 48, 'spin': 26}


def kiln_tests():
    """Forty-eight shards that tell what the fire did, each in its own bed."""
    wd = wood()
    box((2.2, 1.7, 0.24), (0, 0, 0.10), wd, 0.03)
    r = rng(12)
    cols = (
        (0.40, 0.56, 0.48),
        (0.62, 0.74, 0.72),
        (0.22, 0.42, 0.56),
        (0.50, 0.12, 0.10),
        (0.10, 0.06, 0.05),
        (0.80, 0.82, 0.76),
        (0.46, 0.40, 0.22),
        (0.44, 0.26, 0.46),
    )
    for i in range(8):
        for j in range(6):
            c = np.clip(np.array(cols[(i + 3 * j) % 8]) * r.uniform(0.7, 1.25), 0, 1)
            n = r.integers(5, 8)
            a = np.sort(r.uniform(0, 6.28, n))
            q = [
                (0.105 * r.uniform(0.8, 1.15) * math.cos(t), 0.105 * r.uniform(0.8, 1.15) * math.sin(t)) for t in np.linspace(0, 6.28, n, endpoint=False) + a[0]
            ]
            prism(q, 0.05, porcelain(None, tuple(c)), 0.012, (-0.94 + 0.268 * i, -0.67 + 0.268 * j, 0.24), (0, 0, r.uniform(0, 6)))
    for s in (-1, 1):
        box((2.28, 0.06, 0.32), (0, s * 0.85, 0.14), wd, 0.015)
        box((0.06, 1.7, 0.32), (s * 1.11, 0, 0.14), wd, 0.015)
    box((2.28, 0.07, 1.2), (0, 1.02, 0.74), wd, 0.02, (math.radians(-14), 0, 0))
    return dict(pitch=42, spin=12)


def rusted_knife():
    """Silver wire in a black sheath; the blade has not come out of it for nine hundred years."""
    W, H = 2200, 420
    c = Canvas(W, H, 0.0)
    for i in range(10):
        s = 1 if i % 2 else -1
        c.line(spiral(180 + i * 205, H / 2 + s * 30, 105, 1.7, 0, s), 15, 1.0)
    for y in (26, H - 26):
        c.line([(0, y), (W, y)], 12, 1.0)
    iron = Mat('iron', rough=0.5)
    a = iron.tex(c.grey(), True)
    rust = iron.ramp(iron.noise(6, 6), [(0.35, (0.035, 0.030, 0.030)), (0.62, (0.10, 0.045, 0.022))])
    iron.set(base=iron.mix(a, rust, (0.86, 0.85, 0.80)), metal=iron.math('MAXIMUM', a, 0.35))
    t = np.linspace(0, 1, 160)
    u = np.linspace(0, 2 * math.pi, 60)
    w = np.interp(t, [0, 0.03, 0.80, 0.95, 1], [0.15, 0.17, 0.15, 0.10, 0.01])
    y = 0.16 * (t - 0.3) ** 2
    P = np.array([[(-0.62 + 1.9 * k, b + q * math.cos(v), 0.26 + 0.42 * q * math.sin(v)) for k, q, b in zip(t, w, y)] for v in u])
    grid(P, iron, np.array([[(k, v / (2 * math.pi) * 2 % 1) for k in t] for v in u]))
    g = metal((0.80, 0.78, 0.74), 0.3)
    tube(spline([(-0.62, 0.014, 0.26), (-0.95, 0.03, 0.26), (-1.32, 0.10, 0.26)], 10), 0.105, wood(), 28)
    for x in (-0.66, -1.30):
        ring(0.125, 0.030, g, (x, 0.02 if x > -1 else 0.10, 0.26), (0, math.pi / 2, 0))
    for x in (-0.2, 0.5):
        ring(0.17, 0.028, g, (x, 0.01, 0.26), (0, math.pi / 2, 0))
    wd = wood()
    for x in (-0.9, 0.8):
        box((0.10, 0.5, 0.18), (x, 0.03, 0.06), wd, 0.03)
    return dict(pitch=34, spin=-14)


def two_cats():
    """One needle, two cats: the other side of the yellow one is black."""
    W = 1200
    g = (0.90, 0.87, 0.78)
    c = Canvas(W, W, g)
    put(c, silk_cat(((0.90, 0.66, 0.34), (0.70, 0.38, 0.13))), 560, 70, 1060)
    cr.bird(c, 1010, 250, 130, (0.16, 0.40, 0.56), (0.92, 0.60, 0.34), flip=-1, lw=4)
    for x, y in ((130, 1010), (1070, 940), (190, 190)):
        peony(c, x, y, 84, (0.5, 0.2, 0.3), ((0.94, 0.62, 0.30), (0.99, 0.92, 0.80)), x, 2)
    return framed(stitched(c.array(), g, 0.42, 0.35), 1.5, 1.5, spin=-16)


def factory_box():
    """Canton lacquer for the foreign houses: flags on the quay, and the hats painted the wrong way round."""
    W, H = 1500, 1000

    def draw(c):
        c.rect(40, 40, W - 80, H - 80, 1.0)
        c.rect(54, 54, W - 108, H - 108, 0.0)
        for i in range(7):
            x = 130 + i * 180
            c.rect(x, 330, 150, 250, 1.0)
            c.rect(x + 8, 338, 134, 234, 0.0)
            for k in range(3):
                c.rect(x + 22 + k * 40, 380, 24, 70, 1.0)
                c.rect(x + 22 + k * 40, 480, 24, 70, 1.0)
            c.fill([(x - 6, 330), (x + 75, 270), (x + 156, 330)], 1.0)
            c.line([(x + 75, 270), (x + 75, 130)], 5, 1.0)
            c.fill([(x + 78, 132), (x + 150, 146), (x + 78, 186)], 1.0)
        for y in range(640, 920, 34):
            c.line([(80 + i * 22, y + 9 * math.sin(i * 0.7 + y)) for i in range(62)], 5, 1.0)
        for x, y in ((360, 740), (960, 800)):
            c.fill(smooth([(x - 120, y), (x + 120, y - 10), (x + 90, y + 40), (x - 90, y + 44)], 5, True), 1.0)
            c.fill([(x - 20, y - 6), (x - 14, y - 130), (x + 70, y - 110), (x + 74, y - 8)], 1.0)

    m = golden(draw, W, H)
    side = golden(lambda c: [c.line(spiral(90 + i * 150, 150, 70, 1.6, 0, 1 if i % 2 else -1), 11, 1.0) for i in range(10)], 1500, 300)
    box((2.1, 1.4, 0.62), (0, 0, 0.36), plain((0.012, 0.008, 0.008), 0.15, coat=1.0), 0.04)
    panel(2.0, 0.5, side, (0, -0.704, 0.11))
    lid_flat(2.06, 1.36, m, 0.674)
    for s in (-1, 1):
        for q in (-1, 1):
            lathe(spline([(0.001, -0.02), (0.12, 0), (0.09, 0.08), (0.001, 0.09)], 6), gold(), 24, at=(s * 0.9, q * 0.56, 0.0))
    return dict(pitch=42, spin=-14)


def blank_book():
    """Twelve slips of white jade, bored and polished, and not a word on them."""
    m = jade((0.80, 0.82, 0.74), (0.66, 0.64, 0.52), None, 1.1, 1.2)
    g = gold()
    for i in range(12):
        x = -1.21 + 0.22 * i
        box((0.195, 1.62, 0.075), (x, 0, 0.07 + 0.006 * math.sin(i * 2.1)), m, 0.018, (0, 0.03 * math.sin(i), 0))
    for y in (-0.62, 0.62):
        tube(spline([(-1.36, y, 0.10), *[(-1.10 + 0.22 * i, y, 0.115) for i in range(11)], (1.40, y - 0.05, 0.05), (1.52, y - 0.3, 0.03)], 4), 0.017, g, 8)
    return dict(pitch=48, spin=-16)
