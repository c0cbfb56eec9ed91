// @vitest-environment happy-dom
import { describe, expect, it } from 'vitest';
import { fitTo, fitViewport } from './fit';

describe('the stage fits', () => {
  it.each([
    // what                            width height ratio short long    scale  stage zoom
    ['a small phone', 320, 568, 2, 320, 568, 0.673, 390, 0.738],
    ['a tall phone', 412, 915, 2.6, 412, 915, 1.056, 390, 0.974],
    ['a window lower than the least scale', 390, 250, 1, 0, 0, 0.296, 390, 0.918],
    ['a tablet upright', 800, 1280, 2, 800, 1280, 1.515, 528, 1.515],
    ['a tablet on its side', 1024, 768, 2, 768, 1024, 0.91, 720, 1],
    ['a phone that reports physical pixels', 1080, 2400, 3, 1080, 2400, 0.923, 390, 0.841],
    ['a tablet that looks like one', 1024, 1366, 2, 1024, 1366, 1.618, 633, 1.618],
    ['a page that has no size yet', 0, 0, 1, 0, 0, 1, 390, 0.918],
  ])('%s', (_what, width, height, ratio, short, long, scale, stage, zoom) => {
    const fit = fitTo({ width, height, ratio, short, long });
    expect(fit.scale).toBeCloseTo(scale, 2);
    expect(fit.stage).toBe(stage);
    expect(fit.panelZoom).toBeCloseTo(zoom, 2);
  });
});

it('the stage stays as it is while the player has magnified the page', () => {
  Object.assign(window, { visualViewport: { width: 195, height: 422, scale: 2 }, devicePixelRatio: 3 });
  fitViewport(true);
  expect(document.documentElement.style.getPropertyValue('--scale')).toBe('1');
});
