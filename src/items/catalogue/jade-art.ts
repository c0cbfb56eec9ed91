/** Picture path of a carved jade, by its `artKey`. */
export const jadeArt = (key: string): string => `dianshi/gallery/${key}.webp`;
