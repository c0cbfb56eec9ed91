import { attempt } from '../core/attempt';
import { endEntering, isEntering, startEntering } from '../head/entering';
import { getConsent } from '../host/consent';
import { isLocalStorageAvailable, kxStoreFlush, storage } from '../host/storage';
import { appConfirm } from '../page/confirm';
import { $ } from '../page/draw';
import { feedbackModal } from '../page/feedback';
import { toast } from '../page/toast';
import { hardReset } from '../record/reset';
import { cancelDeferredSave, onLeaving, SAVE_KEY } from '../record/save';
import { setState, state } from '../record/state';
import { initSdk } from '../services/taptap';
import { runWaitingTap, setGameHandlers } from './entrance';
import { registerEntry } from './frame/screens';
import {
  _doStartGame,
  autosaveOnHide,
  backToTitle,
  continueGame,
  exitToTitle,
  resetGame,
  showContinue,
  showRecovery,
  showStart,
} from './lifecycle';
import { load } from './load';
import { ensurePrivacyConsent } from './policy-question';
import { connectSaveDatabase, whenNewestKnown, withNewestSaves } from './saves/newest';
import { markNotPlaying, onEnterAgain, playedHere, takePendingContinue } from './saves/page-life';
import { warnOfFailedSaves } from './saves/save-warnings';
import { occupiedSlots, setActiveSlot } from './saves/slots';
import { copySavesToSlot, flushSlotSync, makeRoomForSaves } from './saves/slots-copy';
import { closeDialog } from './saves/slots-dialog';
import { isRoomForNewGame, showContinuePicker, startNewGameWithSlot } from './saves/slots-picker';
import { prepareSlots, recoverSave } from './saves/slots-start';

/** Starts the game; after a change of slots it enters the shop directly. `first.ts` has waited for the DOM. */
export function startUp(): void {
  reportErrors();
  warnOfFailedSaves();
  hardReset.extend(() => resetGame);
  onEnterAgain(enterAgain);
  const entering = takePendingContinue();
  if (!entering) endEntering();
  prepareSlots();
  makeRoomForSaves();
  connectSaveDatabase(handleRestoredSaves);
  boot();
  // After `boot`, which writes the repaired save back: from here on, a page saves only a game played in it.
  copySavesToSlot();
  if (entering) setTimeout(() => whenNewestKnown(enterChosenGame));
}

/** Sets up the title page: buttons, saves, consent. A step that fails doesn't stop the others. */
export function boot(): void {
  attempt('启动错误页', () => $('kxBootError')?.remove());
  attempt('bindUI 失败', bindUI);
  attempt('自动存档', () => {
    document.addEventListener('visibilitychange', autosaveOnHide);
    window.addEventListener('pagehide', autosaveOnHide);
    // After the autosave, so that the last change also reaches the slot and the phone app's files.
    onLeaving(flushSlotSync);
    onLeaving(kxStoreFlush);
  });
  try {
    loadGame();
    ensurePrivacyConsent(() => {
      if (getConsent() === 'granted') attempt('平台启动', initSdk);
      if (!isCreating() && !isPlaying()) showStart();
      runWaitingTap();
      if (!isLocalStorageAvailable()) warnOfTemporarySaves();
    });
  } catch (error) {
    console.error('启动失败，进入恢复模式：', error);
    attempt('恢复模式', () => showRecovery(error));
  }
  window.__KX_READY__ = true;
  attempt('启动完成', () => window.dispatchEvent(new Event('kx:ready')));
}

/** Connects the buttons of the title page, the creation page and the action bar. */
export function bindUI(): void {
  setGameHandlers({
    startNew: startNewGameWithSlot,
    goOn: showSaves,
    begin: (bg) => withNewestSaves(() => isCreating() && isRoomForNewGame() && _doStartGame(bg)),
    back: showStart,
  });
  registerEntry('btnLoad', showSaves);
  registerEntry('btnExit', () => appConfirm('确定退出到开始游戏页面？当前进度已自动保存。', exitToTitle));
}

/** Shows the saves once the newest are known, unless the player has opened the creation page meanwhile. */
const showSaves = (): void => withNewestSaves(() => isCreating() || showContinuePicker());

const isCreating = (): boolean => !!$('screen-create')?.classList.contains('active');

const isPlaying = (): boolean => !!$('app')?.classList.contains('started');

/** Loads the game that was played last. */
function loadGame(): void {
  if (window.KxStoreStat?.sealed) {
    appConfirm('手机里的存档这次没能读出来。为了不覆盖它们，重新启动之前不会存档。\n现在重新启动吗？', () =>
      location.reload(),
    );
  }
  const there = storage.read(SAVE_KEY) !== null;
  if (!load()) whenNewestKnown(() => state || isCreating() || recover(there));
}

/** Loads the newest readable copy, and tells the player. */
function recover(there: boolean): void {
  const found = recoverSave(load);
  showContinue();
  if (found && there) {
    feedbackModal('进度找回来了', `上次的存档读不出来，已换回第 ${state?.day} 周的自动备份。`);
  } else if (there) {
    const others = occupiedSlots().length ? '请到「继续游戏」看看别的存档和备份。' : '';
    feedbackModal('存档读不出来', `上次的进度已经损坏，原文还留在手机里。${others}`);
  }
}

/**
 * Called when the database has restored newer saves; `last` is the slot that was played last, if it is one of them. The
 * title page then offers it. A page with an outdated game returns to its title; a game that was only just opened
 * continues from its newest state.
 */
function handleRestoredSaves(last?: number): void {
  // The player is creating a new game: don't interrupt.
  if (isCreating()) return;
  const opened = playedHere();
  cancelDeferredSave();
  setState(null);
  markNotPlaying();
  // A slot that the player has chosen stays active.
  if (last && !opened && !isEntering()) setActiveSlot(last);
  prepareSlots();
  loadGame();
  if (isPlaying()) backToTitle();
  else showStart();
  if (opened && state) continueGame();
}

/** Enters the game that the player chose before the reload. */
function enterChosenGame(): void {
  if (state) {
    continueGame();
    return;
  }
  endEntering();
  if (storage.read(SAVE_KEY)) toast('该存档已损坏，无法读取');
}

/** Enters the game under the main key without reloading the page; `reloadIntoGame` decides when. */
function enterAgain(): void {
  window.__kxSlotSwitching = false;
  markNotPlaying();
  closeDialog();
  backToTitle();
  prepareSlots();
  load();
  showContinue();
  // The newest progress of another window may be in the database only.
  startEntering();
  whenNewestKnown(enterChosenGame);
}

const warnOfTemporarySaves = (): void =>
  feedbackModal(
    '这里存不下进度',
    '浏览器不让本站存东西。照样可以玩，只是关掉页面，进度就没了。想留住它，请在浏览器设置里允许本站存储数据。',
  );

/** Shows uncaught errors, except for a harmless message about ResizeObserver. */
function reportErrors(): void {
  window.onerror = (message) => {
    const text = String(message ?? '');
    if (text.includes('ResizeObserver loop')) return true;
    attempt('错误提示', () => toast(`⚠️ 出错了：${text}`));
    return false;
  };
}
