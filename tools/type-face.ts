import type { Contour } from './outline.ts';

const EM = 1000;
const DESCENT = 130;
/** Size of the grid that the icons are drawn on. */
const GRID = 24;

export interface Glyph {
  characters: readonly number[];
  contours: Contour[];
}

/** Writes numbers one after another: each with its size in bytes. */
const bytes = (...numbers: [size: 1 | 2 | 3 | 4, value: number][]): Buffer => {
  const out = Buffer.alloc(numbers.reduce((sum, [size]) => sum + size, 0));
  let at = 0;
  for (const [size, value] of numbers) {
    out.writeUIntBE(value < 0 ? value + 2 ** (8 * size) : value, at, size);
    at += size;
  }
  return out;
};
const shorts = (...values: number[]): Buffer => bytes(...values.map((value): [2, number] => [2, value]));

const padded = (table: Buffer): Buffer => Buffer.concat([table, Buffer.alloc(-table.length & 3)]);

/**
 * Builds a TrueType font of these glyphs. Each also works with U+FE0F behind its character, which asks for an emoji.
 */
export function writeFace(family: string, glyphs: readonly Glyph[]): Buffer {
  const shapes = [Buffer.alloc(0), ...glyphs.map(({ contours }) => padded(shapeOf(contours)))];
  const starts = [0];
  for (const shape of shapes) starts.push((starts.at(-1) as number) + shape.length);
  const characters = glyphs
    .flatMap((glyph, i) => glyph.characters.map((code): [number, number] => [code, i + 1]))
    .sort(([a], [b]) => a - b);
  const points = Math.max(...glyphs.map(({ contours }) => contours.flat().length * 2));
  const parts = Math.max(...glyphs.map(({ contours }) => contours.length));
  const count = shapes.length;

  return writeTables({
    'OS/2': osTable(characters.map(([code]) => code)),
    cmap: characterMap(characters),
    glyf: Buffer.concat(shapes),
    head: Buffer.concat([
      bytes([4, 0x10000], [4, 0x10000], [4, 0], [4, 0x5f0f3cf5]),
      shorts(1, EM, 0, 0, 0, 0, 0, 0, 0, 0, 0, -DESCENT, EM, EM - DESCENT, 0, 8, 2, 1, 0),
    ]),
    hhea: Buffer.concat([
      bytes([4, 0x10000]),
      shorts(EM - DESCENT, -DESCENT, 0, EM, 0, 0, EM, 1, 0, 0, 0, 0, 0, 0, 0, count),
    ]),
    hmtx: shorts(...shapes.flatMap((shape) => [EM, shape.length ? shape.readInt16BE(2) : 0])),
    loca: bytes(...starts.map((start): [4, number] => [4, start])),
    maxp: Buffer.concat([bytes([4, 0x10000]), shorts(count, points, parts, 0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0)]),
    name: nameTable(family),
    post: Buffer.concat([bytes([4, 0x30000], [4, 0]), shorts(-100, 50), Buffer.alloc(20)]),
  });
}

/** Encodes the outline of one glyph. Every point is written in full: the compression comes later. */
function shapeOf(contours: Contour[]): Buffer {
  const scale = EM / GRID;
  const points = contours.map((contour) =>
    contour.flatMap(({ to, control }) => [...(control ? [{ at: control, on: 0 }] : []), { at: to, on: 1 }]),
  );
  const all = points.flat().map(({ at: [x, y], on }) => ({
    x: Math.round(x * scale),
    y: Math.round((GRID - y) * scale) - DESCENT,
    on,
  }));
  const xs = all.map(({ x }) => x);
  const ys = all.map(({ y }) => y);
  const steps = (values: number[]) => values.map((value, i) => value - (values[i - 1] ?? 0));
  let end = -1;
  const ends = points.map((contour) => {
    end += contour.length;
    return end;
  });
  return Buffer.concat([
    shorts(contours.length, Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys), ...ends, 0),
    Buffer.from(all.map(({ on }) => on)),
    shorts(...steps(xs), ...steps(ys)),
  ]);
}

const EMOJI_SELECTOR = 0xfe0f;

/** The `cmap` table: all characters in order with their glyphs, alone and followed by U+FE0F. */
function characterMap(characters: [code: number, glyph: number][]): Buffer {
  const groups = bytes(
    ...characters.flatMap(([c, g]): [4, number][] => [
      [4, c],
      [4, c],
      [4, g],
    ]),
  );
  const full = Buffer.concat([
    shorts(12, 0),
    bytes([4, 16 + groups.length], [4, 0], [4, characters.length]),
    groups,
  ]);
  const pairs = bytes(
    ...characters.flatMap(([c, g]): [2 | 3, number][] => [
      [3, c],
      [2, g],
    ]),
  );
  const followed = Buffer.concat([
    bytes([2, 14], [4, 10 + 11 + 4 + pairs.length], [4, 1], [3, EMOJI_SELECTOR], [4, 0], [4, 21]),
    bytes([4, characters.length]),
    pairs,
  ]);
  return Buffer.concat([
    shorts(0, 2, 0, 5),
    bytes([4, 20]),
    shorts(3, 10),
    bytes([4, 20 + followed.length]),
    followed,
    full,
  ]);
}

function osTable(codes: number[]): Buffer {
  const short = (code: number) => Math.min(code, 0xffff);
  return Buffer.concat([
    shorts(4, EM, 400, 5, 0, 650, 700, 0, 140, 650, 700, 0, 480, 50, 300, 0),
    Buffer.alloc(10 + 16),
    Buffer.from('OURS'),
    shorts(0x40, short(Math.min(...codes)), short(Math.max(...codes))),
    shorts(EM - DESCENT, -DESCENT, 0, EM - DESCENT, DESCENT),
    Buffer.alloc(8),
    shorts(500, 700, 0, 32, 1),
  ]);
}

function nameTable(family: string): Buffer {
  const names = [family, 'Regular', family, family, '1.0', family.replaceAll(' ', '')];
  const texts = names.map((name) => Buffer.from(name, 'utf16le').swap16());
  let at = 0;
  const rows = texts.map((text, i) => {
    const row = shorts(3, 1, 0x409, i + 1, text.length, at);
    at += text.length;
    return row;
  });
  return Buffer.concat([shorts(0, names.length, 6 + 12 * names.length), ...rows, ...texts]);
}

const checksum = (data: Buffer): number => {
  let sum = 0;
  for (let i = 0; i < data.length; i += 4) sum = (sum + data.readUInt32BE(i)) >>> 0;
  return sum;
};

function writeTables(tables: Record<string, Buffer>): Buffer {
  const entries = Object.entries(tables);
  const power = 2 ** Math.floor(Math.log2(entries.length));
  let at = 12 + 16 * entries.length;
  const directory = entries.map(([tag, table]) => {
    const row = Buffer.concat([
      Buffer.from(tag),
      bytes([4, checksum(padded(table))], [4, at], [4, table.length]),
    ]);
    at += padded(table).length;
    return row;
  });
  return Buffer.concat([
    bytes([4, 0x10000]),
    shorts(entries.length, power * 16, Math.log2(power), (entries.length - power) * 16),
    ...directory,
    ...entries.map(([, table]) => padded(table)),
  ]);
}
