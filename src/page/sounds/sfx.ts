import { attempt } from '../../core/attempt';
import { background, getCtx, wake } from './context';
import { CUES, coinDrop, jadeWin, stoneCut } from './cues.table';
import { readSwitch, writeSwitch } from './switches';
import type { Voice } from './voices';

const SFX_PREF = 'kexuan_sfx_pref';

let muted = !readSwitch(SFX_PREF, true);
let output: AudioNode | null = null;
let lastArrival = -1;
let holdUntil = 0;

/** The shared output: all sounds pass one limiter, so that overlapping cues don't clip. */
function outputOf(context: AudioContext): AudioNode {
  if (!output) {
    const limiter = context.createDynamicsCompressor();
    limiter.threshold.value = -16;
    limiter.knee.value = 24;
    limiter.ratio.value = 4;
    limiter.attack.value = 0.003;
    limiter.release.value = 0.18;
    limiter.connect(context.destination);
    const master = context.createGain();
    master.gain.value = 0.55;
    master.connect(limiter);
    output = master;
  }
  return output;
}

/** The AudioContext, resumed; null where it isn't supported. */
function resumeContext(): AudioContext | null {
  const context = getCtx();
  // `hold` may stay set if the event of coming back is missed: only a page that is hidden right now stays silent.
  if (!(background.hold && document.hidden)) wake(context);
  return context;
}

function play(voices: readonly Voice[], wanted: (t: number) => boolean = () => true): void {
  if (muted) return;
  attempt('音效', () => {
    const context = resumeContext();
    if (!context || !wanted(context.currentTime)) return;
    // Deferred until the tap is handled: scheduling a sound of many voices takes as long as drawing a dialog.
    setTimeout(attempt, 0, '音效', () => {
      const t = context.currentTime;
      for (const voice of voices) voice(context, outputOf(context), t);
    });
  });
}

const cue = (voices: readonly Voice[]) => () => play(voices);

/** Plays the arrival of a seller; of several at the same moment only the first. */
function customerIn(): void {
  if (performance.now() < holdUntil) return;
  play(CUES.customerIn, (t) => {
    if (lastArrival >= 0 && t - lastArrival < 0.12) return false;
    lastArrival = t;
    return true;
  });
}

/** All sound effects. A cue returns nothing and never throws. */
export const SFX = {
  setMuted(m: boolean): void {
    muted = m;
    writeSwitch(SFX_PREF, !m);
  },
  isMuted: (): boolean => muted,
  click: cue(CUES.click),
  buy: cue(CUES.buy),
  coin: cue(CUES.coin),
  success: cue(CUES.success),
  fail: cue(CUES.fail),
  reveal: cue(CUES.reveal),
  levelup: cue(CUES.levelup),
  jadeWin: (mat?: { kind?: number } | null, soft?: boolean): void => play(jadeWin(mat?.kind ?? 3, !!soft)),
  coinDrop: (vol?: number): void => play(coinDrop(vol || 0.16)),
  stonePick: cue(CUES.stonePick),
  stoneLight: cue(CUES.stoneLight),
  stoneWipe: cue(CUES.stoneWipe),
  stoneWindow: cue(CUES.stoneWindow),
  stoneCut: (big?: boolean): void => play(stoneCut(!!big)),
  seal: cue(CUES.seal),
  bell: cue(CUES.bell),
  customerIn,
  /** Mutes arrivals for `ms`, for when a whole week's sellers are handled at once. */
  holdIn(ms?: number): void {
    holdUntil = performance.now() + (ms || 1200);
  },
  clearHoldIn(): void {
    holdUntil = 0;
  },
  negotiate: cue(CUES.negotiate),
  deny: cue(CUES.deny),
  page: cue(CUES.page),
  close: cue(CUES.close),
  sell: cue(CUES.sell),
  gain: cue(CUES.gain),
  bid: cue(CUES.bid),
  achieve: cue(CUES.achieve),
  day: cue(CUES.day),
  forge: cue(CUES.forge),
  befriend: cue(CUES.befriend),
  leave: cue(CUES.leave),
  black: cue(CUES.black),
  fence: cue(CUES.fence),
  jackpot: cue(CUES.jackpot),
};
