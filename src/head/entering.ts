/** Key in sessionStorage, set before a reload that enters the game directly. */
export const PENDING_CONTINUE_KEY = 'kexuan_lanqiao_pending_continue_v1';

/** Disables taps on the title page and the creation page while a game is being entered. */
export const startEntering = (): void => document.documentElement.classList.add('entering');

export const isEntering = (): boolean => document.documentElement.classList.contains('entering');

/** Called when the game is entered, or can't be. */
export const endEntering = (): void => document.documentElement.classList.remove('entering');

/** Disables these taps from the start on a page that was reloaded to enter a game. */
export function startEnteringIfPending(): void {
  try {
    if (sessionStorage.getItem(PENDING_CONTINUE_KEY)) startEntering();
  } catch {
    // Without sessionStorage, no game is being entered.
  }
}
