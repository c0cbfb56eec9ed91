// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

const PREF = 'kexuan_bgm_pref';

class FakePlayer {
  static all: FakePlayer[] = [];
  static refuses = false;
  paused = true;
  volume = 1;
  constructor() {
    FakePlayer.all.push(this);
  }
  addEventListener() {}
  play() {
    if (FakePlayer.refuses) return Promise.reject(new Error('no touch yet'));
    this.paused = false;
    return Promise.resolve();
  }
  pause() {
    this.paused = true;
  }
}

/** Starts the audio as after a page load; `sounding` returns how many players can be heard. */
async function load() {
  vi.resetModules();
  FakePlayer.all = [];
  const { BGM } = await import('./bgm');
  const { toggleBGM } = await import('./buttons');
  const life = await import('./life');
  life.startAudio();
  return { BGM, toggleBGM, ...life, sounding: () => FakePlayer.all.filter(({ paused }) => !paused).length };
}

const touch = () => document.body.dispatchEvent(new Event('pointerdown', { bubbles: true }));

beforeEach(() => {
  vi.stubGlobal('Audio', FakePlayer);
  document.body.innerHTML = '<button id="bgmBtn"></button>';
  localStorage.clear();
});
afterEach(() => vi.unstubAllGlobals());

it('waits for the first touch, and plays only for a player who wants music', async () => {
  const silent = await load();
  touch();
  expect(silent.sounding()).toBe(0);
  silent.toggleBGM();
  expect(silent.sounding()).toBe(1);
  expect(localStorage.getItem(PREF)).toBe('1');
  expect(document.getElementById('bgmBtn')?.className).toContain('on');

  const next = await load();
  expect(next.BGM.isPlaying()).toBe(true);
  expect(next.sounding()).toBe(0);
  touch();
  expect(next.sounding()).toBe(1);
  next.toggleBGM();
  expect(next.sounding()).toBe(0);
  expect(localStorage.getItem(PREF)).toBe('0');
});

it('plays with the tap where a finger that only goes down is refused', async () => {
  localStorage.setItem(PREF, '1');
  const { sounding } = await load();
  FakePlayer.refuses = true;
  touch();
  await Promise.resolve();
  FakePlayer.refuses = false;
  expect(sounding()).toBe(0);
  document.body.click();
  expect(sounding()).toBe(1);
});

it('is held while a tomb sounds, and comes back only if it is still wanted', async () => {
  localStorage.setItem(PREF, '1');
  const { BGM, sounding, _audioPauseForBg, _audioResumeFromBg } = await load();
  BGM.start();
  BGM.suspendForTomb();
  BGM.suspendForTomb();
  expect([sounding(), BGM.isPlaying()]).toEqual([0, false]);
  _audioPauseForBg();
  _audioResumeFromBg();
  expect(sounding()).toBe(0);
  BGM.resumeFromTomb();
  expect([sounding(), BGM.isPlaying()]).toEqual([1, true]);

  BGM.suspendForTomb();
  BGM.stop();
  BGM.resumeFromTomb();
  expect(sounding()).toBe(0);

  BGM.suspendForTomb();
  BGM.start();
  expect(sounding()).toBe(0);
  BGM.resumeFromTomb();
  expect(sounding()).toBe(1);
  expect(localStorage.getItem(PREF)).toBe('1');
});

it('pauses in the background and brings back only what was sounding, whatever a side game does', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { BGM, sounding, audioHooks, _audioPauseForBg, _audioResumeFromBg } = await load();
  _audioPauseForBg();
  _audioResumeFromBg();
  expect(sounding()).toBe(0);
  BGM.start();
  const asked: string[] = [];
  audioHooks.dbAudioPauseForBg = () => {
    throw new Error('坏了');
  };
  audioHooks.tombSfxCtxPauseForBg = () => asked.push('pause');
  _audioPauseForBg();
  _audioPauseForBg();
  expect([sounding(), asked.length]).toEqual([0, 2]);
  _audioResumeFromBg();
  expect(sounding()).toBe(1);
  log.mockRestore();
});
