import { attempt } from '../../core/attempt';
import { isShown } from '../../page/overlay';
import { BGM } from '../../page/sounds/bgm';
import { updateBgmBtn } from '../../page/sounds/buttons';
import { wake } from '../../page/sounds/context';
import { audioHooks } from '../../page/sounds/life';
import { SFX } from '../../page/sounds/sfx';
import { changed } from '../../record/changed';
import { hardReset } from '../../record/reset';
import { CUES, SOFT } from './cues.table';
import { stateOf } from './record';
import type { TombCue } from './stage';

const AMBIENCE = 'assets/tomb_archive_ambient.mp3';

type ContextMaker = new () => AudioContext;

let context: AudioContext | null = null;
let bus: GainNode | null = null;

/** The way out for every sound of the tombs, on a clock of their own; null where the page has none. */
export function tombBus(): GainNode | null {
  if (bus) return bus;
  const page = window as { AudioContext?: ContextMaker; webkitAudioContext?: ContextMaker };
  const Maker = page.AudioContext ?? page.webkitAudioContext;
  if (!Maker) return null;
  context = new Maker();
  const limiter = context.createDynamicsCompressor();
  limiter.threshold.value = -12;
  limiter.knee.value = 20;
  limiter.ratio.value = 6;
  limiter.attack.value = 0.002;
  limiter.release.value = 0.15;
  limiter.connect(context.destination);
  bus = context.createGain();
  bus.gain.value = 0.85;
  bus.connect(limiter);
  return bus;
}

let heard = false;

/** A tap begins: whatever it does may sound. */
export const markTapSilent = (): void => {
  heard = false;
};

/** A tap is done: it never is without a sound. */
export const playTapIfSilent = (): void => {
  if (!heard) tombSfx('tap');
};

/** Plays a sound of the tombs, for who has left them on. */
export function tombSfx(cue: TombCue): void {
  heard = true;
  if (!stateOf()?.effects) return;
  // Once the tap is done: a sound of many voices takes as long to put together as a dialog.
  setTimeout(attempt, 0, '古墓音效', () => {
    const out = tombBus();
    if (!out || !context) return;
    wake(context);
    const t = context.currentTime;
    for (const voice of CUES[cue] ?? SOFT) voice(context, out, t);
  });
}

/** What a result sounds like in the shop above. */
export function sfx(kind: 'good' | 'bad'): void {
  if (stateOf()?.effects) SFX[kind === 'good' ? 'success' : 'fail']();
}

let ambience: HTMLAudioElement | null = null;
/** It was sounding when the app went to the background. */
let ambienceInterrupted = false;

const below = (): boolean => isShown('rgOverlay') || isShown('tombOverlay');

function ambientOn(): void {
  if (!stateOf()?.music) return;
  attempt('古墓环境声', () => {
    if (!ambience) {
      ambience = new Audio(AMBIENCE);
      ambience.loop = true;
      ambience.volume = 0.13;
    }
    if (ambience.paused) (ambience.play() as Promise<void> | undefined)?.catch(() => {});
  });
}

export const pauseRogueAudio = (): void => ambience?.pause();

/** Down there the shop's music is silent, and the place itself is heard. */
export function enterRogueAudio(): void {
  BGM.suspendForTomb();
  updateBgmBtn();
  if (!document.hidden) ambientOn();
}

export function leaveRogueAudio(): void {
  pauseRogueAudio();
  ambienceInterrupted = false;
  BGM.resumeFromTomb();
  updateBgmBtn();
}

// A game can end down there, and the next one begins above.
hardReset.extend((reset) => () => {
  if (below()) leaveRogueAudio();
  reset();
});

/** Switches what the place sounds like. */
export function setRogueMusic(on: boolean): void {
  const record = stateOf();
  if (!record) return;
  record.music = on;
  if (on && !document.hidden) ambientOn();
  else pauseRogueAudio();
  changed();
}

/** Switches the sounds of what is done. */
export function setTombEffects(on: boolean): void {
  const record = stateOf();
  if (!record) return;
  record.effects = on;
  changed();
  if (on) tombSfx('tap');
}

Object.assign(audioHooks, {
  tombSfxCtxPauseForBg: () => {
    if (context?.state === 'running') void context.suspend();
  },
  tombSfxCtxResumeFromBg: () => wake(context),
  tombAmbientPauseForBg: () => {
    if (!ambience || ambience.paused) return;
    ambienceInterrupted = true;
    ambience.pause();
  },
  tombAmbientResumeFromBg: () => {
    if (!ambienceInterrupted) return;
    ambienceInterrupted = false;
    if (below()) ambientOn();
  },
});
