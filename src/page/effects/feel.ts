import { $ } from '../draw';

/** A short buzz of the phone, where it can. */
export function vibe(ms: number): void {
  try {
    navigator.vibrate(ms);
  } catch {
    // No phone in hand.
  }
}

/** Shakes the whole stage once: something went badly wrong. */
export function shakeApp(): void {
  const stage = $('app');
  if (!stage) return;
  if (stage.classList.contains('shake')) {
    stage.classList.remove('shake');
    // Reading a size makes the page notice the removal, so that the shaking begins anew.
    void stage.offsetWidth;
  }
  stage.classList.add('shake');
  setTimeout(() => stage.classList.remove('shake'), 650);
}

export type Mood = 'win' | 'bad' | 'ok';

/** How a dialog with this title feels, if it feels like anything. */
export function modalMood(title: string): Mood | undefined {
  if (/[🎉✅🏅🏛🏠🏮🔪😀]/u.test(title)) return 'win';
  if (/[⚠💀😱💸垮]/u.test(title)) return 'bad';
  return title.includes('🙂') ? 'ok' : undefined;
}
