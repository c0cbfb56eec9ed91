/** The signboard on the picture of a shop level, in percent of the picture: its middle and its size. */
export interface Signboard {
  x: number;
  y: number;
  w: number;
  h: number;
  /** The lettering, and that of the gold signboard where it differs. */
  ink: string;
  goldInk?: string;
  /** How far the picture is moved to the right, so that the whole board shows. */
  shift?: number;
  /** The picture's width at a height of 130 px; 231 by default. */
  width?: number;
}

/** The shop's front at each level, the first being level 1. */
// biome-ignore format: one shop to a line
export const SHOP_FACE_PLAQUES: readonly Signboard[] = [
  { x: 46.7, y: 14.5, w: 36.7, h: 14.9, ink: '#5b2e10' },
  { x: 49.2, y: 22.7, w: 24.1, h: 13.3, ink: '#5b2e10' },
  { x: 49.5, y: 50.8, w: 28, h: 12.5, ink: '#55310b', goldInk: '#593308' },
  { x: 49.4, y: 29.3, w: 27.3, h: 14.3, ink: '#4d290b', goldInk: '#543008' },
  { x: 48.3, y: 17.2, w: 24.6, h: 20.3, ink: '#5a2815' },
  { x: 49.7, y: 40.4, w: 21.9, h: 12, ink: '#e9c37a', goldInk: '#f6d986' },
  { x: 26.9, y: 39.1, w: 29.3, h: 18.2, ink: '#5b3109', goldInk: '#553008', shift: 23.1, width: 390 },
  { x: 49.5, y: 31.2, w: 21, h: 13.3, ink: '#5a3208', goldInk: '#533008' },
  { x: 50, y: 35.5, w: 20.5, h: 10.5, ink: '#e9c77d', goldInk: '#f7dc90' },
];
