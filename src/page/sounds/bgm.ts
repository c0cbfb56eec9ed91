import { readSwitch } from './switches';

const THEME = 'assets/kexuan_main_theme_gufeng.mp3';
export const BGM_PREF = 'kexuan_bgm_pref';

/** Whether the player has left the music switched on. */
export const wantsMusic = (): boolean => readSwitch(BGM_PREF, false);

let theme: HTMLAudioElement | null = null;
/** The player wants music. */
let on = wantsMusic();
/** A tomb plays sounds of its own; whether the theme comes back after it. */
let held = false;
let resume = false;
/** It was sounding when the app went to the background. */
let pausedByBackground = false;

/** Gets the theme ready to sound, or answers null where the page can't play any. */
export function loadTheme(): HTMLAudioElement | null {
  try {
    if (!theme) {
      theme = new Audio(THEME);
      theme.loop = true;
      theme.preload = 'auto';
      theme.volume = 0.34;
    }
  } catch {
    // The next call tries again.
  }
  return theme;
}

function play(): void {
  (loadTheme()?.play() as Promise<void> | undefined)?.catch(() => {
    // What a bad net has lost never plays: the next tap fetches it anew.
    if (theme?.error) theme = null;
    // On a phone a finger that goes down isn't a touch yet: the tap that it becomes may play.
    document.addEventListener('click', playIfWanted, { once: true, capture: true });
  });
}

function playIfWanted(): void {
  if (on && !held) play();
}

function start(): boolean {
  on = !!loadTheme();
  resume = on && held;
  playIfWanted();
  return on;
}

function stop(): boolean {
  on = false;
  resume = false;
  theme?.pause();
  return false;
}

/** The background music. */
export const BGM = {
  /** Switches the music on; false where the page can't play any. During a hold it starts afterwards. */
  start,
  /** Switches the music off; answers false, the new state. */
  stop,
  /** Switches between the two; answers the new state. */
  toggle: (): boolean => (on ? stop() : start()),
  /** Whether the music is on: the player's wish, whatever he hears. */
  isPlaying: (): boolean => on && !held,
  /** Keeps the theme silent while the tombs play sounds of their own. */
  suspendForTomb(): void {
    if (held) return;
    resume = on;
    held = true;
    theme?.pause();
  },
  resumeFromTomb(): void {
    const again = resume && on;
    held = false;
    resume = false;
    if (again) play();
  },
  pauseForBg(): void {
    if (!theme || theme.paused) return;
    pausedByBackground = true;
    theme.pause();
  },
  resumeFromBg(): void {
    if (!pausedByBackground) return;
    pausedByBackground = false;
    playIfWanted();
  },
};
