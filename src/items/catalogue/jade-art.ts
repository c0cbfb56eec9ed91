/** The picture of a carved piece, by its key. */
export const jadeArt = (key: string): string => `dianshi/gallery/${key}.webp`;
