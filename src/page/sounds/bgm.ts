import { readSwitch } from './switches';

const THEME = 'assets/kexuan_main_theme_gufeng.mp3';
export const BGM_PREF = 'kexuan_bgm_pref';

/** Whether the player has left the music switched on. */
export const wantsMusic = (): boolean => readSwitch(BGM_PREF, false);

let theme: HTMLAudioElement | null = null;
/** The player wants music. */
let on = wantsMusic();
/** `held`: a tomb plays its own sounds. `resume`: the theme goes on afterwards. */
let held = false;
let resume = false;
/** Whether the music was playing when the app went to the background. */
let pausedByBackground = false;

/** Returns the theme's audio element, created on the first call; null where audio isn't supported. */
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
    // After a network error the element never plays: the next tap loads it again.
    if (theme?.error) theme = null;
    // On phones `pointerdown` doesn't allow audio yet; the `click` that follows does.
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
  /** Switches the music on; returns false where audio isn't supported. In a tomb it starts only afterwards. */
  start,
  /** Switches the music off; returns false, the new state. */
  stop,
  /** Switches between the two; returns the new state. */
  toggle: (): boolean => (on ? stop() : start()),
  /** Whether the player has the music on, and no tomb suspends it. It may still be inaudible. */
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
