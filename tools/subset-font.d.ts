declare module 'subset-font' {
  /** Cuts a type face down to the letters of a text. */
  export default function subsetFont(
    font: Buffer,
    letters: string | undefined,
    options?: { targetFormat?: 'woff' | 'woff2' | 'truetype'; keepAllGlyphs?: boolean },
  ): Promise<Buffer>;
}
