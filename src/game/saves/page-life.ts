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

/** The saves are this page's from now on: another one that plays hears of it before it saves again. */
export function claimPage(): void {
  ignoreWriteErrors(() => storage.write(PAGE_KEY, `${now()}-${random()}`));
  mine = storage.read(PAGE_KEY);
}

/** A game is begun or continued here. A page that only shows its title saves nothing: another may be playing. */
export function playHere(): void {
  claimPage();
  playing = true;
}

/** What was played here has given way to what is stored: the page only shows its title, as if it were new. */
export function markNotPlaying(): void {
  mine = null;
  playing = false;
  asked = false;
}

/** Whether the game in memory was played here, and is at least as new as what is stored. */
export const playedHere = (): boolean => playing && state !== null && !isOpenElsewhere();

/**
 * Whether the game was opened again since, in another window or after going back to an old page.
 * That one has the newest progress, and nothing from here may be saved over it.
 */
export function isOpenElsewhere(): boolean {
  const newest = storage.read(PAGE_KEY);
  return mine !== null && newest !== null && newest !== mine;
}

/** Whether this page may save; if not, the player hears it. */
export function maySave(): boolean {
  if (!playing) return false;
  if (!asked) return mayChangeSaves();
  if (!isOpenElsewhere()) return true;
  saveWarn('游戏已在另一个窗口打开，这里不再存档');
  return false;
}

/** Whether what the player asks for may change the saves from here; if not, he can go on playing here. */
export function mayChangeSaves(): boolean {
  if (!isOpenElsewhere()) return true;
  asked = true;
  appConfirm('游戏已在另一个窗口打开，这里不再存档。\n改在这里接着玩吗？', reloadIntoGame);
  return false;
}

/** Reloads the page and goes straight on into the game under the main key. */
export function reloadIntoGame(): void {
  // What lies in memory alone wouldn't outlive the page, and a server's page doesn't come back without a net.
  if (!isLocalStorageAvailable() || (!navigator.onLine && location.protocol !== 'file:')) {
    enterAgain();
    return;
  }
  shortStorage.write(PENDING_CONTINUE_KEY, '1');
  location.reload();
}

/** Says how the game under the main key is entered without a reload. */
export const onEnterAgain = (enter: () => void): void => {
  enterAgain = enter;
};

/** Whether the page was reloaded to go straight into the game; true only once. */
export function takePendingContinue(): boolean {
  const wanted = shortStorage.read(PENDING_CONTINUE_KEY) !== null;
  if (wanted) shortStorage.remove(PENDING_CONTINUE_KEY);
  return wanted;
}
