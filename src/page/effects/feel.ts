import { $ } from '../draw';

/** Vibrates the phone, where supported. */
export function vibe(ms: number): void {
  try {
    navigator.vibrate(ms);
  } catch {
    // Not supported.
  }
}

/** Shakes the whole stage once: something went badly wrong. */
export function shakeApp(): void {
  const stage = $('app');
  if (!stage) return;
  if (stage.classList.contains('shake')) {
    stage.classList.remove('shake');
    // Forces a reflow, so that the animation restarts.
    void stage.offsetWidth;
  }
  stage.classList.add('shake');
  setTimeout(() => stage.classList.remove('shake'), 650);
}

export type Mood = 'win' | 'bad' | 'ok';

/** The mood of a dialog, from the emoji in its title; undefined for a neutral one. */
export function modalMood(title: string): Mood | undefined {
  if (/[🎉✅🏅🏛🏠🏮🔪😀]/u.test(title)) return 'win';
  if (/[⚠💀😱💸垮]/u.test(title)) return 'bad';
  return title.includes('🙂') ? 'ok' : undefined;
}
