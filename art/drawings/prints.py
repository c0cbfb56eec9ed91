"""Printed forms: rosettes, frames and grounds of wave lines as on licences and coupons; brocade; the deckle edge of a photograph."""
import math

RED, GREEN = '#a8412c', '#2f6b50'


def svg(w, h, body):
    return f'<svg xmlns="http://www.w3.org/2000/svg" width="{w}" height="{h}" viewBox="0 0 {w} {h}">{body}</svg>'


def path(points, closed=False):
    return 'M' + 'L'.join(f'{x:.1f} {y:.1f}' for x, y in points) + ('z' if closed else '')


def lines(colour, strength, width, body):
    return f'<g fill="none" stroke="{colour}" stroke-opacity="{strength}" stroke-width="{width}">{body}</g>'


def steps(a, b, n):
    return [a + (b - a) * i / (n - 1) for i in range(n)]


def rosette(colour, strength, leaves=12, curves=6, size=240):
    """Two rings of curves, drawn by a wheel that turns in a wheel."""
    c, body = size / 2, ''
    outer = lambda t, shift: .66 + .20 * math.sin(leaves * t + shift) + .12 * math.sin(2 * leaves * t - shift)
    inner = lambda t, shift: .30 + .13 * math.cos(leaves * t + shift)
    for ring, per_leaf in ((outer, 28), (inner, 20)):
        for j in range(curves):
            turns = [2 * math.pi * i / (leaves * per_leaf) for i in range(leaves * per_leaf + 1)]
            radii = [(c - 2) * ring(t, j * 2 * math.pi / curves) for t in turns]
            body += f'<path d="{path([(c + r * math.cos(t), c + r * math.sin(t)) for t, r in zip(turns, radii)], True)}"/>'
    return svg(size, size, lines(colour, strength, .55, body))


def waves():
    """The fine ground behind figures."""
    body = ''.join(f'<path d="{path([(x, k * 5 + 2.2 * math.sin(math.pi * x / 20 + k * math.pi / 4)) for x in steps(0, 40, 21)])}"/>' for k in range(8))
    return svg(40, 40, lines('#a06a3c', .17, .55, body))


def frame(colour):
    """A woven border, 20 wide, to be stretched round a sheet."""
    size, inner, outer = 120, 16, 3.5
    body = ''.join(f'<rect x="{x}" y="{x}" width="{size - 2 * x}" height="{size - 2 * x}"/>' for x in (1, outer, inner))
    middle, swing = (outer + inner) / 2, (inner - outer) / 2 - 1
    for k in range(4):
        for side in (1, -1):
            top = [(x, middle + side * swing * math.sin(math.pi * (x - 20) / 10 + k * .45)) for x in steps(20, 100, 81)]
            for edge in (top, [(x, size - y) for x, y in top], [(y, x) for x, y in top], [(size - y, x) for x, y in top]):
                body += f'<path d="{path(edge)}"/>'
    for x in (10, 110):
        for y in (10, 110):
            body += ''.join(f'<circle cx="{x}" cy="{y}" r="{r}"/>' for r in (2.4, 4.6, 6.6))
            for a in steps(0, 11 * math.pi / 6, 12):
                body += f'<path d="{path([(x + 2.4 * math.cos(a), y + 2.4 * math.sin(a)), (x + 6.6 * math.cos(a + .5), y + 6.6 * math.sin(a + .5))])}"/>'
    return svg(size, size, lines(colour, .9, .7, body))


def brocade():
    """A lattice of hexagons with a small blossom in each."""
    def blossom(x, y):
        petals = ''.join(f'<circle cx="{x + 3 * math.cos(a):.1f}" cy="{y + 3 * math.sin(a):.1f}" r="1.7"/>' for a in steps(0, 5 * math.pi / 3, 6))
        return f'{petals}<circle cx="{x}" cy="{y}" r="1.1" fill="#c9a050"/>'
    lattice = 'M14 0L28 8.1V24.25L14 32.35L0 24.25V8.1zM14 32.35V48.5'
    return svg(28, 48.5, f'<rect width="28" height="48.5" fill="#1f3557"/><path d="{lattice}" fill="none" stroke="#35517c" stroke-width="1"/>'
                         f'<g fill="#4a6a9a">{blossom(14, 16.2)}{blossom(0, 40.4)}{blossom(28, 40.4)}</g>')


def deckle(size=96, bites=16, depth=4.4):
    """The white border of a photograph, cut with a wavy blade."""
    step = size / bites
    edge = [(i * step + k * step / 8, depth * (1 - math.sin(math.pi * k / 8))) for i in range(bites) for k in range(8)]
    round_ = edge + [(size - y, x) for x, y in edge] + [(size - x, size - y) for x, y in edge] + [(y, size - x) for x, y in edge]
    return svg(size, size, f'<path d="{path(round_, True)}M12 12V84H84V12z" fill="#f8f2e4" fill-rule="evenodd"/>')


ALL = {
    'rosette.svg': lambda: rosette('#b5462f', .20),
    'rosette-green.svg': lambda: rosette(GREEN, .17),
    'frame.svg': lambda: frame(RED),
    'frame-green.svg': lambda: frame(GREEN),
    'waves.svg': waves,
    'brocade.svg': brocade,
    'deckle.svg': deckle,
}
