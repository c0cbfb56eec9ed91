// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

/** Counts what a cue puts on the context, and lets a test set the context's clock and state. */
class FakeContext {
  static last: FakeContext;
  currentTime = 0;
  sampleRate = 100;
  state = 'running';
  destination = {};
  pitches: number[] = [];
  noises = 0;
  constructor() {
    FakeContext.last = this;
  }
  private node() {
    const param = { setValueAtTime() {}, linearRampToValueAtTime() {}, exponentialRampToValueAtTime() {} };
    const nothing = () => {};
    return {
      connect: nothing,
      start: nothing,
      stop: nothing,
      gain: { ...param },
      Q: {},
      threshold: {},
      knee: {},
      ratio: {},
      attack: {},
      release: {},
      frequency: { ...param, setValueAtTime: (hertz: number) => this.pitches.push(Math.round(hertz)) },
    };
  }
  createGain = () => this.node();
  createDynamicsCompressor = () => this.node();
  createOscillator = () => this.node();
  createBiquadFilter = () => this.node();
  createBufferSource = () => {
    this.noises++;
    return this.node();
  };
  createBuffer = (_: number, length: number) => ({ getChannelData: () => new Float32Array(length) });
  resume = async () => {
    this.state = 'running';
  };
}

/** The AudioContext once every cue has been played. */
function heard(): FakeContext {
  vi.advanceTimersByTime(0);
  return FakeContext.last;
}

const load = async () => ({
  ...(await import('./sfx')),
  ...(await import('./context')),
});

beforeEach(() => {
  vi.useFakeTimers();
  vi.resetModules();
  vi.stubGlobal('AudioContext', FakeContext);
  localStorage.clear();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('sounds at first, remembers being switched off, and is then silent', async () => {
  const { SFX } = await load();
  expect(SFX.isMuted()).toBe(false);
  SFX.coin();
  expect(heard().pitches).toHaveLength(3);
  SFX.setMuted(true);
  SFX.coin();
  SFX.customerIn();
  expect(heard().pitches).toHaveLength(3);
  vi.resetModules();
  expect((await load()).SFX.isMuted()).toBe(true);
});

it('lets one of many arrivals sound, and none while a whole week of sellers is handled', async () => {
  const { SFX } = await load();
  const arrive = (t: number) => {
    if (FakeContext.last) FakeContext.last.currentTime = t;
    SFX.customerIn();
    return heard().noises;
  };
  for (let i = 0; i < 8; i++) SFX.customerIn();
  expect(heard().noises).toBe(1);
  expect(arrive(0.1)).toBe(1);
  expect(arrive(0.2)).toBe(2);
  SFX.holdIn();
  expect(arrive(5)).toBe(2);
  SFX.clearHoldIn();
  expect(arrive(6)).toBe(3);
  SFX.holdIn(300);
  vi.advanceTimersByTime(301);
  expect(arrive(7)).toBe(4);
});

it('lets only the two best kinds of jade glint', async () => {
  const { SFX } = await load();
  SFX.jadeWin();
  expect(heard().pitches).not.toContain(3520);
  SFX.jadeWin({ kind: 5 }, true);
  expect(heard().pitches).toContain(3520);
  expect(heard().pitches).not.toContain(12_558);
  SFX.jadeWin({ kind: 6 });
  expect(heard().pitches).toContain(12_558);
});

it.each([
  ['the background, also when the return was never told', 'suspended'],
  ['a phone call on an iPhone', 'interrupted'],
])('wakes the context on a page in view after %s', async (_, state) => {
  const { SFX, background, getCtx } = await load();
  getCtx();
  FakeContext.last.state = state;
  background.hold = true;
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  SFX.click();
  expect(heard().state).toBe(state);
  hidden.mockReturnValue(false);
  SFX.click();
  expect(heard().state).toBe('running');
});

it('makes no sound and no trouble without a synthesis context', async () => {
  vi.stubGlobal('AudioContext', undefined);
  const trouble = vi.spyOn(console, 'error');
  const { SFX } = await load();
  for (const cue of Object.values(SFX)) (cue as () => void)();
  vi.advanceTimersByTime(0);
  expect(trouble).not.toHaveBeenCalled();
  trouble.mockRestore();
});
