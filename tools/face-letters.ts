/** The characters that a TrueType font has glyphs for, from its `cmap` table (format 4: up to U+FFFF). */
export function lettersOfFace(face: Buffer): Set<string> {
  const at = tableAt(face, 'cmap');
  const letters = new Set<string>();
  for (let i = 0; i < face.readUInt16BE(at + 2); i++) {
    const map = at + face.readUInt32BE(at + 4 + 8 * i + 4);
    if (face.readUInt16BE(map) === 4) readSegments(face, map, letters);
  }
  return letters;
}

function tableAt(face: Buffer, tag: string): number {
  for (let row = 12; row < 12 + 16 * face.readUInt16BE(4); row += 16) {
    if (face.toString('latin1', row, row + 4) === tag) return face.readUInt32BE(row + 8);
  }
  throw new Error(`no ${tag} in this face`);
}

/** Reads four parallel arrays: last code, first code, glyph offset, and where the glyph index is stored instead. */
function readSegments(face: Buffer, map: number, letters: Set<string>): void {
  const bytes = face.readUInt16BE(map + 6);
  for (let row = 0; row < bytes; row += 2) {
    const ends = map + 14 + row;
    const [last, first] = [face.readUInt16BE(ends), face.readUInt16BE(ends + bytes + 2)];
    const offset = face.readUInt16BE(ends + 2 * bytes + 2);
    const numbers = ends + 3 * bytes + 2;
    const skip = face.readUInt16BE(numbers);
    for (let code = first; code <= last && code < 0xffff; code++) {
      const glyph = skip ? face.readUInt16BE(numbers + skip + 2 * (code - first)) : (code + offset) & 0xffff;
      if (glyph) letters.add(String.fromCharCode(code));
    }
  }
}
