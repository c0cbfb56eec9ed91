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

/** Returns the output node for all sounds of the tombs, in an AudioContext of its own; null without Web Audio. */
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

/** Called when a tap starts: it counts as silent until it plays a sound. */
export const markTapSilent = (): void => {
  heard = false;
};

/** Called when a tap ends: plays the default sound if the tap hasn't played any. */
export const playTapIfSilent = (): void => {
  if (!heard) tombSfx('tap');
};

/** Plays a sound effect, if they are switched on. */
export function tombSfx(cue: TombCue): void {
  heard = true;
  if (!stateOf()?.effects) return;
  // After the tap's event handler: preparing a sound of many voices takes as long as drawing a dialog.
  setTimeout(attempt, 0, '古墓音效', () => {
    const out = tombBus();
    if (!out || !context) return;
    wake(context);
    const t = context.currentTime;
    for (const voice of CUES[cue] ?? SOFT) voice(context, out, t);
  });
}

/** Plays the shop's sound for a good or bad result. */
export function sfx(kind: 'good' | 'bad'): void {
  if (stateOf()?.effects) SFX[kind === 'good' ? 'success' : 'fail']();
}

let ambience: HTMLAudioElement | null = null;
/** Whether the ambience was playing when the app went to the background. */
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

/** Pauses the shop's music and plays the tombs' ambience. */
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

// A reset can happen inside the tombs; the next game starts in the shop, with its music.
hardReset.extend((reset) => () => {
  if (below()) leaveRogueAudio();
  reset();
});

/** Switches the ambience on or off. */
export function setRogueMusic(on: boolean): void {
  const record = stateOf();
  if (!record) return;
  record.music = on;
  if (on && !document.hidden) ambientOn();
  else pauseRogueAudio();
  changed();
}

/** Switches the sound effects on or off. */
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
