"""The word mark and the digits of the desk calculator."""
import glob
import os

from fontTools.fontBuilder import FontBuilder
from fontTools.pens.boundsPen import BoundsPen
from fontTools.pens.recordingPen import DecomposingRecordingPen, RecordingPen
from fontTools.pens.svgPathPen import SVGPathPen
from fontTools.pens.ttGlyphPen import TTGlyphPen
from fontTools.ttLib import TTFont

SIGN_FACE = os.path.join(os.path.dirname(os.path.abspath(__file__)), '../../node_modules/@fontsource/ma-shan-zheng/files/*.woff2')


def contours(character):
    """The brush outlines of a character, from whichever file of the sign face holds it."""
    for font in map(TTFont, sorted(glob.glob(SIGN_FACE))):
        name = font.getBestCmap().get(ord(character))
        if name:
            pen = DecomposingRecordingPen(font.getGlyphSet())
            font.getGlyphSet()[name].draw(pen)
            found = [[]]
            for step in pen.value:
                found[-1].append(step)
                if step[0] in ('closePath', 'endPath'):
                    found.append([])
            return [c for c in found if c]
    raise SystemExit(f'The sign face has no {character}: npm install brings it.')


def replay(steps, pen):
    record = RecordingPen()
    record.value = steps
    record.replay(pen)
    return pen


def outline(character, left_of=None):
    """As a path; `left_of` keeps only the strokes that end before it."""
    keep = [c for c in contours(character) if left_of is None or replay(c, BoundsPen(None)).bounds[2] < left_of]
    pen = SVGPathPen(None, ntos=lambda v: str(round(v)))
    return replay([step for c in keep for step in c], pen).getCommands()


def word_mark(path):
    """The sign face lacks the second character: it is put together from the left of one and the right of another."""
    clip = '<clipPath id="k"><path d="M100 -200H900V430H690V622H338V430H100z"/></clipPath>'
    woman = f'<path transform="matrix(.98 0 0 1.04 -22 10)" d="{outline("娘", left_of=410)}"/>'
    ring = f'<g transform="matrix(.90 0 0 1.10 222 46)"><path clip-path="url(#k)" d="{outline("寰")}"/></g>'
    plain = lambda c: f'<path d="{outline(c)}"/>'
    parts = ''.join(f'<g transform="translate({i * 1010} 850) scale(1 -1)">{body}</g>' for i, body in enumerate((plain('琅'), woman + ring, plain('浮'), plain('世'))))
    layers = (('#5c3a10', ' transform="translate(8 26)"'), ('#fff0bd', ' transform="translate(-3 -9)"'), ('#e8c578', ''))
    gilt = ''.join(f'<g fill="{colour}"{moved}>{parts}</g>' for colour, moved in layers)
    open(path, 'w').write(f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="-20 -10 4080 1050">{clip}{gilt}</svg>')


def digits(path):
    """Seven bars, slanted a little; a type face of ten characters."""
    high, bar, gap, left, right = 900, 112, 12, 60, 500
    middle = high / 2

    def across(y):
        a, b = left + gap, right - gap
        return [(a + bar * .1, y), (a + bar * .6, y + bar / 2), (b - bar * .6, y + bar / 2), (b - bar * .1, y), (b - bar * .6, y - bar / 2), (a + bar * .6, y - bar / 2)]

    def upright(x, low, top):
        a, b = low + gap, top - gap
        return [(x, a), (x - bar / 2, a + bar * .5), (x - bar / 2, b - bar * .5), (x, b), (x + bar / 2, b - bar * .5), (x + bar / 2, a + bar * .5)]

    bars = {
        'a': across(high - bar / 2), 'g': across(middle), 'd': across(bar / 2),
        'f': upright(left + bar * .1, middle, high - bar / 2), 'b': upright(right - bar * .1, middle, high - bar / 2),
        'e': upright(left + bar * .1, bar / 2, middle), 'c': upright(right - bar * .1, bar / 2, middle),
    }
    glyphs, characters = {'.notdef': TTGlyphPen(None).glyph(), 'space': TTGlyphPen(None).glyph()}, {32: 'space'}
    for digit, lit in zip('0123456789', ('abcdef', 'bc', 'abged', 'abgcd', 'fgbc', 'afgcd', 'afgedc', 'abc', 'abcdefg', 'abcdfg')):
        pen = TTGlyphPen(None)
        for name in lit:
            corners = [(round(x + y * .09), round(y)) for x, y in bars[name]]
            if sum(a[0] * b[1] - b[0] * a[1] for a, b in zip(corners, corners[1:] + corners[:1])) > 0:
                corners.reverse()
            pen.moveTo(corners[0])
            for corner in corners[1:]:
                pen.lineTo(corner)
            pen.closePath()
        glyphs['d' + digit], characters[ord(digit)] = pen.glyph(), 'd' + digit
    font = FontBuilder(1000, isTTF=True)
    font.setupGlyphOrder(list(glyphs))
    font.setupCharacterMap(characters)
    font.setupGlyf(glyphs)
    edge = lambda g: min((x for x, _ in g.coordinates), default=0) if g.numberOfContours > 0 else 0
    font.setupHorizontalMetrics({name: (320 if name == 'space' else 640, edge(g)) for name, g in glyphs.items()})
    font.setupHorizontalHeader(ascent=950, descent=-50)
    font.setupNameTable({'familyName': 'Counter Digits', 'styleName': 'Regular'})
    font.setupOS2(sTypoAscender=950, sTypoDescender=-50, usWinAscent=950, usWinDescent=50)
    font.setupPost()
    font.font.flavor = 'woff2'
    font.save(path)
