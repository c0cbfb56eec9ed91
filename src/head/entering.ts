/** Set before a reload that goes straight on into the game. */
export const PENDING_CONTINUE_KEY = 'kexuan_lanqiao_pending_continue_v1';

/** On the way into a game the title page and the creation page take no tap. */
export const startEntering = (): void => document.documentElement.classList.add('entering');

export const isEntering = (): boolean => document.documentElement.classList.contains('entering');

/** The game is there, or it can't be entered. */
export const endEntering = (): void => document.documentElement.classList.remove('entering');

/** A page that was reloaded to go on into a game is on the way from its first moment. */
export function startEnteringIfPending(): void {
  try {
    if (sessionStorage.getItem(PENDING_CONTINUE_KEY)) startEntering();
  } catch {
    // Without that store no game is on its way.
  }
}
