import { random } from '../../core/chance';
import { now } from '../../core/clock';
import { PENDING_CONTINUE_KEY } from '../../head/entering';
import { isLocalStorageAvailable, shortStorage, storage } from '../../host/storage';
import { appConfirm } from '../../page/confirm';
import { state } from '../../record/state';
import { saveWarn } from './save-warnings';
import { ignoreWriteErrors } from './slots';

const PAGE_KEY = 'kexuan_lanqiao_page_v1';

let mine: string | null = null;
let playing = false;
let asked = false;
let enterAgain = (): void => {};

/** Makes this page the one that saves: any other open page notices it before its next save. */
export function claimPage(): void {
  ignoreWriteErrors(() => storage.write(PAGE_KEY, `${now()}-${random()}`));
  mine = storage.read(PAGE_KEY);
}

/** Called when a game is begun or continued here. Until then the page saves nothing: another may be playing. */
export function playHere(): void {
  claimPage();
  playing = true;
}

/** Resets this page as if it had only shown its title, after the stored game has replaced the one played here. */
export function markNotPlaying(): void {
  mine = null;
  playing = false;
  asked = false;
}

/** Whether the game in memory was played here, and is at least as new as what is stored. */
export const playedHere = (): boolean => playing && state !== null && !isOpenElsewhere();

/**
 * Whether the game was opened again since, in another window or after going back to an old page. The newest progress is
 * there: this page must not overwrite it.
 */
export function isOpenElsewhere(): boolean {
  const newest = storage.read(PAGE_KEY);
  return mine !== null && newest !== null && newest !== mine;
}

/** Whether this page may save; if another window has taken over, the player is told. */
export function maySave(): boolean {
  if (!playing) return false;
  if (!asked) return mayChangeSaves();
  if (!isOpenElsewhere()) return true;
  saveWarn('游戏已在另一个窗口打开，这里不再存档');
  return false;
}

/** Whether the player may change saves from this page; if not, offers to continue the game here. */
export function mayChangeSaves(): boolean {
  if (!isOpenElsewhere()) return true;
  asked = true;
  appConfirm('游戏已在另一个窗口打开，这里不再存档。\n改在这里接着玩吗？', reloadIntoGame);
  return false;
}

/** Reloads the page and enters the game under the main key directly. */
export function reloadIntoGame(): void {
  // Without a reload if the saves are in memory only, or if the page comes from a server and the device is offline.
  if (!isLocalStorageAvailable() || (!navigator.onLine && location.protocol !== 'file:')) {
    enterAgain();
    return;
  }
  shortStorage.write(PENDING_CONTINUE_KEY, '1');
  location.reload();
}

/** Sets the callback that enters the game under the main key without a reload. */
export const onEnterAgain = (enter: () => void): void => {
  enterAgain = enter;
};

// The development server reloads the page after every edit: an open game comes back, not the title page.
if (import.meta.env.DEV) {
  import.meta.hot?.on('vite:beforeFullReload', () => {
    if (document.querySelector('#app.started')) shortStorage.write(PENDING_CONTINUE_KEY, '1');
  });
}

/** Whether the page was reloaded to go straight into the game; true only once. */
export function takePendingContinue(): boolean {
  const wanted = shortStorage.read(PENDING_CONTINUE_KEY) !== null;
  if (wanted) shortStorage.remove(PENDING_CONTINUE_KEY);
  return wanted;
}
