import { extendable } from '../core/extendable';
import { readSwitch } from './switches';

const THEME = 'assets/kexuan_main_theme_gufeng.mp3';
export const BGM_PREF = 'kexuan_bgm_pref';

/** A looping player of the theme that loads at once, or null where the page has none. */
export function themePlayer(volume: number): HTMLAudioElement | null {
  try {
    const player = new Audio(THEME);
    player.loop = true;
    player.preload = 'auto';
    player.volume = volume;
    return player;
  } catch {
    return null;
  }
}

/** Whether the player has left the music switched on. */
export const wantsMusic = (): boolean => readSwitch(BGM_PREF, false);

let player: HTMLAudioElement | null = null;
let audioReady = false;
let wantPlay = false;
let playing = false;

function makePlayer(): void {
  player = themePlayer(0.5);
  player?.addEventListener('canplay', () => {
    if (audioReady) return;
    audioReady = true;
    if (wantPlay) playNow();
  });
  player?.addEventListener('error', () => {
    audioReady = false;
    wantPlay = false;
  });
}

function playNow(): void {
  // Old web views answer a play request with nothing.
  const answer = player?.play() as Promise<void> | undefined;
  playing = !!player && !answer;
  answer?.then(
    () => {
      playing = wantPlay;
    },
    () => {
      playing = false;
    },
  );
}

/** Stops this first player of the theme, whoever has taken over the music since. */
export function stopFirstPlayer(): boolean {
  wantPlay = false;
  playing = false;
  player?.pause();
  return false;
}

function start(): boolean {
  if (!player) makePlayer();
  if (!player) return false;
  wantPlay = true;
  if (audioReady) playNow();
  return true;
}

/**
 * The background music, as every room calls it. The main theme (`main-theme.ts`) takes over
 * each operation when the game has started.
 */
export const BGM = {
  /** Switches the music on; false when this page can't play any. */
  start: extendable(start),
  /** Switches the music off; answers false, the new state. */
  stop: extendable(stopFirstPlayer),
  /** Switches between the two; answers the new state. */
  toggle: extendable((): boolean => (playing ? stopFirstPlayer() : start())),
  /** Whether the music is on. */
  isPlaying: extendable((): boolean => playing),
  pauseForBg: extendable((): void => player?.pause()),
  resumeFromBg: extendable((): void => {
    if (wantPlay && audioReady) playNow();
  }),
  /** Keeps the theme silent while the tombs play sounds of their own. */
  suspendForTomb: extendable((): void => {}),
  resumeFromTomb: extendable((): void => {}),
  /** Set once the main theme has taken over. */
  __kexuanSlotBridge: false,
};

makePlayer();
