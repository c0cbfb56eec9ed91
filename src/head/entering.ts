/** Set before a reload that goes straight on into the game. */
export const PENDING_CONTINUE_KEY = 'kexuan_lanqiao_pending_continue_v1';

/** On the way into a game the title page offers nothing to tap. */
export function markEntering(): void {
  try {
    if (sessionStorage.getItem(PENDING_CONTINUE_KEY)) document.documentElement.classList.add('entering');
  } catch {
    // Without that store no game is on its way.
  }
}

/** The game is there, or it can't be entered: the title page takes taps again. */
export const endEntering = (): void => document.documentElement.classList.remove('entering');
