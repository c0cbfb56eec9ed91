/** What the stone workshop calls its crafts and the grades of its stones; it puts the names here. */
export const jadeWords: { crafts: readonly { name: string }[]; grades: readonly string[] } = {
  crafts: [],
  grades: [],
};
