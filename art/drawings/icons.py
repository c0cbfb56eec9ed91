"""The icons of the game's own table (src/page/icons.table.ts) as picture files."""
import os
import re

import cairo
from fontTools.pens.cairoPen import CairoPen
from fontTools.svgLib.path import parse_path

TABLE = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', '..', 'src', 'page', 'icons.table.ts')
GRID, LINE = 24, 1.7
GILT = ((0, '#fff0bd'), (.45, '#e8c578'), (1, '#b98433'))


def read():
    """Every drawing by its name, as {'line': path, 'solid': path}; either may be missing."""
    rows = re.findall(r"^  '?([\w-]+)'?: \{ (.+) \},$", open(TABLE, encoding='utf-8').read(), re.M)
    return {name: dict(re.findall(r"(line|solid): '([^']*)'", parts)) for name, parts in rows}


def colour(text):
    return tuple(int(text[i:i + 2], 16) / 255 for i in (1, 3, 5))


def gilding(top, bottom):
    g = cairo.LinearGradient(0, top, 0, bottom)
    for at, tone in GILT:
        g.add_color_stop_rgb(at, *colour(tone))
    return g


def draw(cr, drawing):
    """In the current colour, on a grid of 24."""
    cr.set_line_width(LINE)
    cr.set_line_cap(cairo.LINE_CAP_ROUND)
    cr.set_line_join(cairo.LINE_JOIN_ROUND)
    cr.set_fill_rule(cairo.FILL_RULE_EVEN_ODD)
    for part, finish in (('line', cr.stroke), ('solid', cr.fill)):
        if drawing.get(part):
            cr.new_path()
            parse_path(drawing[part], CairoPen(None, cr))
            finish()


def sheet(size):
    surface = cairo.ImageSurface(cairo.FORMAT_ARGB32, size, size)
    return surface, cairo.Context(surface)


def gilt(drawing, path, size=128):
    """Gold leaf with a thin dark foot, so that it stands on wood and on paper."""
    surface, cr = sheet(size)
    cr.scale(size / GRID, size / GRID)
    cr.save()
    cr.translate(.25, .45)
    cr.set_source_rgba(*colour('#3c1a10'), .85)
    draw(cr, drawing)
    cr.restore()
    cr.set_source(gilding(2, 22))
    draw(cr, drawing)
    surface.write_to_png(path)


def badge(drawing, path, size=192):
    """A lacquered tablet that hangs beside the door of the hall."""
    surface, cr = sheet(size)
    cr.scale(size / 48, size / 48)

    def board(inset, notch):
        """A board with its four corners cut in, as on old shop tablets."""
        a, b = inset, 48 - inset
        cr.new_path()
        for x, y, start in ((a, a, 90), (b, a, 180), (b, b, 270), (a, b, 0)):
            turn = 3.14159265 / 180
            cr.arc_negative(x, y, notch, start * turn, (start - 90) * turn)
        cr.close_path()

    board(2.6, 5)
    cr.set_source_rgba(0, 0, 0, .45)
    cr.translate(.4, .9)
    cr.fill()
    cr.translate(-.4, -.9)
    board(2.6, 5)
    cr.set_source(gilding(2, 46))
    cr.fill()
    board(4, 4.6)
    ground = cairo.LinearGradient(0, 4, 0, 44)
    ground.add_color_stop_rgb(0, *colour('#a62a1a'))
    ground.add_color_stop_rgb(1, *colour('#6e1a10'))
    cr.set_source(ground)
    cr.fill()
    board(6, 4.4)
    cr.set_line_width(.5)
    cr.set_source(gilding(5, 43))
    cr.stroke()
    cr.translate(8.6, 7.8)
    cr.scale(1.28, 1.28)
    cr.set_source_rgba(0, 0, 0, .4)
    cr.translate(.25, .5)
    draw(cr, drawing)
    cr.translate(-.25, -.5)
    cr.set_source(gilding(2, 22))
    draw(cr, drawing)
    surface.write_to_png(path)
