/**
 * The picture of a carved piece, by its key and the colour of its stone. The key ends with the colour that the picture
 * was painted in; where several colours share one, the path names the dye that turns it into this one.
 */
export const jadeArt = (key: string, color = 0): string =>
  `dianshi/gallery/${key}.webp${key.endsWith(`-${color}`) ? '' : `#${color}`}`;
