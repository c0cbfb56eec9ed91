import { expect, it } from 'vitest';
import { panelFit } from './fit';

it.each([
  // what                    width height  flat   zoom   high  wide  left
  ['the phone of most', 390, 844, false, 1, 844, 390, 0],
  ['a small phone', 360, 640, false, 0.923, 693, 390, 0],
  ['a long phone', 412, 915, false, 1.056, 866, 390, 0],
  ['a phone on its side', 844, 390, true, 0.975, 400, 866, 0],
  ['a tablet: in the middle', 800, 1280, false, 1.517, 844, 480, 36],
  ['a wide window: in the middle', 1280, 800, false, 0.948, 844, 480, 413],
])('the panel fits %s', (_, width, height, flat, zoom, high, wide, left) => {
  const fit = panelFit(width, height);
  expect(fit.flat).toBe(flat);
  expect(fit.zoom).toBeCloseTo(zoom, 2);
  expect([fit.high, fit.wide, fit.left].map(Math.round)).toEqual([high, wide, left]);
});
