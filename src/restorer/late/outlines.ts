import { OUTLINES } from './outlines.table';

type Point = readonly [x: number, y: number];
export type Outline = readonly (readonly Point[])[];

/** Number of grid steps across a picture, and the code of the character for the first grid line. */
const LINES = 85;
const FIRST = 40;

const place = (text: string, at: number, size: number): number => {
  const code = text.charCodeAt(at);
  // The encoding skips the backslash.
  return ((code - FIRST - (code > 92 ? 1 : 0)) / LINES) * size;
};

const read = (text: string, size: number): Outline =>
  text
    .split(' ')
    .map((part) =>
      Array.from(
        { length: part.length / 2 },
        (_, i): Point => [place(part, 2 * i, size), place(part, 2 * i + 1, size)],
      ),
    );

/** Outline of the piece in a picture; undefined for pictures without one. */
export function outlineOf(picture: string, size: number): Outline | undefined {
  const name = /art_(\w+)\.webp$/.exec(picture)?.[1];
  const text = name && OUTLINES[name];
  return text ? read(text, size) : undefined;
}
