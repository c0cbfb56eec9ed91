// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { phoneApp } from '../../test/phone-app';
import { setConsent } from '../host/consent';
import { storage } from '../host/storage';
import { play } from '../items/items.fixture';
import { SAVE_KEY } from '../record/save';
import { setState, state } from '../record/state';
import { RUVE_ADAPTER } from './ads';

type Phone = ReturnType<typeof phoneApp>;

const ask = (placement = 'sponsor') => RUVE_ADAPTER.showRewardedAd({ placement });
let phone: Phone;

beforeEach(() => {
  vi.useFakeTimers();
  vi.setSystemTime(new Date('1996-03-01T10:00'));
  const bridges: Parameters<typeof phoneApp>[0] = {};
  phone = phoneApp(bridges, sessionStorage);
  window.AndroidBridge = bridges.AndroidBridge;
  // Makes the fake phone app call the page's handler.
  Object.defineProperty(bridges, 'onGameReward260', { get: () => window.onGameReward260 });
  setConsent('granted');
  play();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  window.AndroidBridge = undefined;
});

it('refuses without a request to the phone, and says why', async () => {
  phone.silent.push('video');
  const first = ask();
  setConsent('declined');
  expect(await ask()).toEqual({ completed: false, reason: 'already-playing' });
  await vi.advanceTimersByTimeAsync(180_000);
  await first;
  window.AndroidBridge = undefined;
  expect(await ask()).toMatchObject({ reason: 'consent-required' });
  setConsent('granted');
  expect(await ask()).toMatchObject({ reason: 'no-ad-sdk' });
  expect(phone.calls.filter((call) => call.startsWith('show'))).toHaveLength(1);
});

it('counts a video, and stores its medal in one write with the reward', async () => {
  const owner = play({ gratitudeDate: '1996-02-29', gratitudeDay: 4, gratitudeTotal: 9 });
  const answer = ask('jail');
  await vi.advanceTimersByTimeAsync(20);
  expect(await answer).toMatchObject({ completed: true, owner, placement: 'jail' });
  // The caller has paid the reward by now.
  expect(storage.read(SAVE_KEY)).toBeNull();
  await vi.advanceTimersByTimeAsync(1);
  expect(JSON.parse(storage.read(SAVE_KEY) ?? '')).toMatchObject({
    gratitudeDate: '1996-03-01',
    gratitudeDay: 1,
    gratitudeTotal: 10,
    adStats: { date: '1996-03-01', counts: { jail: 1 }, total: 1 },
  });
});

it('pays nothing for a video that failed, came too late or belongs to another game', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const cases: [reason: string, ready: () => void, meanwhile?: () => void][] = [
    ['ad-load-fail', () => (phone.video = 'ad-load-fail')],
    ['bridge-error', () => phone.broken.push('showRewardAdFor')],
    ['ad-timeout', () => phone.silent.push('video')],
    ['save-changed', () => {}, () => void play()],
    ['save-changed', () => {}, () => setState(null)],
  ];
  for (const [reason, ready, meanwhile] of cases) {
    const owner = play();
    Object.assign(phone, { video: '', broken: [], silent: [] });
    ready();
    const answer = ask();
    meanwhile?.();
    await vi.advanceTimersByTimeAsync(180_000);
    expect(await answer).toEqual({ completed: false, reason });
    expect([owner.gratitudeTotal, state?.gratitudeTotal]).toEqual([undefined, undefined]);
  }
});

it('listens to no answer but the one it waits for', async () => {
  phone.silent.push('video');
  const late = ask();
  const [, old = ''] = phone.calls[0]?.split(' ') ?? [];
  await vi.advanceTimersByTimeAsync(180_000);
  expect(await late).toMatchObject({ reason: 'ad-timeout' });
  expect(phone.calls.at(-1)).toBe(`cancelRewardAdFor ${old}`);
  const next = ask();
  window.onGameReward260?.(old, true);
  const [, id = ''] = phone.calls.at(-1)?.split(' ') ?? [];
  window.onGameReward260?.(id, false, '');
  window.onGameReward260?.(id, true);
  expect(await next).toEqual({ completed: false, reason: 'ad-cancelled' });
  expect(state?.gratitudeTotal).toBeUndefined();
});
