// @vitest-environment happy-dom
import { afterEach, expect, it, vi } from 'vitest';
import { modalMood } from './feel';
import { type Device, detectTier, makePerf, tierOfChip } from './perf';

afterEach(() => vi.unstubAllGlobals());

const strong: Device = { memory: 8, processors: 8, chip: tierOfChip('Adreno (TM) 740'), calm: false };

it.each<[string, Partial<Device>, string]>([
  ['nothing speaks against it', {}, 'high'],
  [
    'an old web view that says nothing',
    { memory: undefined, processors: undefined, chip: undefined },
    'high',
  ],
  ['little memory', { memory: 2 }, 'low'],
  ['some memory', { memory: 4 }, 'mid'],
  ['an old graphics chip', { chip: tierOfChip('Mali-T830') }, 'mid'],
  ['no graphics chip', { chip: tierOfChip('ANGLE (Google, SwiftShader)') }, 'low'],
  ['a player who wants calm', { calm: true }, 'low'],
])('sorts a device: %s', (_, device, tier) => {
  expect(detectTier({ ...strong, ...device })).toBe(tier);
});

it('lowers the effects step by step while frames are slow, and restores them at once', () => {
  const caps = (perf: ReturnType<typeof makePerf>, ...rates: (number | undefined)[]) => {
    for (const fps of rates) perf.adapt(fps);
    return [Math.round(1 / perf.s3dMinDt()), perf.particleCap()];
  };
  const high = makePerf('high', false);
  expect(caps(high, 30)).toEqual([45, 1200]);
  expect(caps(high, 30, 30)).toEqual([30, 720]);
  expect(caps(high, 50, 0, undefined)).toEqual([30, 720]);
  expect(caps(high, 60)).toEqual([60, 2000]);
  expect(caps(makePerf('mid', false), 30)).toEqual([30, 216]);
  expect(caps(makePerf('low', false), 10, 60)).toEqual([30, 160]);
});

it('never has more sparks alive than the device bears, and stops when the last is gone', async () => {
  vi.resetModules();
  vi.doMock('./perf', () => ({ PERF: makePerf('low', false) }));
  const frames: (() => void)[] = [];
  vi.stubGlobal('requestAnimationFrame', (step: () => void) => frames.push(step));
  vi.stubGlobal('setTimeout', (step: () => void) => step());
  const drawn = { now: 0 };
  const pen = new Proxy(
    {},
    {
      get: (_, name) => () => {
        if (name === 'save') drawn.now++;
        return { addColorStop() {} };
      },
      set: () => true,
    },
  );
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(pen as never);
  document.body.innerHTML = '<canvas id="fxCanvas"></canvas>';
  const { FX } = await import('./fx');
  const next = () => {
    drawn.now = 0;
    frames.shift()?.();
    return drawn.now;
  };
  FX.celebrate({ big: true });
  expect(frames).toHaveLength(0);
  FX.init();
  // The first frame measures the window.
  next();
  FX.burstAt(0, 0, 36.7);
  FX.burstAt(0, 0, -3);
  // First the result being celebrated is painted, then the canvas gets its size.
  expect([next(), next(), next()]).toEqual([0, 0, 36]);
  FX.burstAt(0, 0, 64);
  expect(next()).toBe(100);
  FX.celebrate({ big: true });
  expect(next()).toBe(160);
  FX.gold();
  expect(next()).toBe(160);
  for (let i = 0; i < 200; i++) next();
  expect(frames).toHaveLength(0);
});

it.each([
  ['✅ 保住了 ⚠', 'win'],
  ['🎉 大捡漏', 'win'],
  ['⚠️ 打眼', 'bad'],
  ['一刀垮了', 'bad'],
  ['🙂 公道', 'ok'],
  ['出货结果', undefined],
])('reads the mood of "%s"', (title, mood) => {
  expect(modalMood(title)).toBe(mood);
});
