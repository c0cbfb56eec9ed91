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

/** Starts the game; after a change of slot it goes straight on into the shop. `first.ts` has waited for the markup. */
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
  // After the load, which writes its repairs back: from now on a page saves only what is played there.
  copySavesToSlot();
  if (entering) setTimeout(() => whenNewestKnown(enterChosenGame));
}

/** Brings the page to the title: interface, saves, consent. A step that fails doesn't stop the others. */
export function boot(): void {
  attempt('启动错误页', () => $('kxBootError')?.remove());
  attempt('bindUI 失败', bindUI);
  attempt('自动存档', () => {
    document.addEventListener('visibilitychange', autosaveOnHide);
    window.addEventListener('pagehide', autosaveOnHide);
    // After it, so that the last change is in the slot and in the app's files too.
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

/** Gives the title page, the creation page and the action bar what their buttons do. */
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

/** Whoever has begun a new game while they were looked up doesn't want them any more. */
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

/** Loads the newest copy that can be read, and says so. */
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
 * The database has brought something back, perhaps the slot that was played last: the title page offers it. A window in
 * which an older state was played goes back there; a game that was only just opened goes on with its newest state.
 */
function handleRestoredSaves(last?: number): void {
  // Whoever is about to begin a new game goes on with that.
  if (isCreating()) return;
  const opened = playedHere();
  cancelDeferredSave();
  setState(null);
  markNotPlaying();
  // What the player has chosen himself is what he goes on with.
  if (last && !opened && !isEntering()) setActiveSlot(last);
  prepareSlots();
  loadGame();
  if (isPlaying()) backToTitle();
  else showStart();
  if (opened && state) continueGame();
}

/** Goes on into the game that the player chose before the reload. */
function enterChosenGame(): void {
  if (state) {
    continueGame();
    return;
  }
  endEntering();
  if (storage.read(SAVE_KEY)) toast('该存档已损坏，无法读取');
}

/** Enters the game under the main key where a reload would lose everything. */
function enterAgain(): void {
  window.__kxSlotSwitching = false;
  markNotPlaying();
  closeDialog();
  backToTitle();
  prepareSlots();
  load();
  showContinue();
  // What another window has played last may lie in the database alone.
  startEntering();
  whenNewestKnown(enterChosenGame);
}

const warnOfTemporarySaves = (): void =>
  feedbackModal(
    '这里存不下进度',
    '浏览器不让本站存东西。照样可以玩，只是关掉页面，进度就没了。想留住它，请在浏览器设置里允许本站存储数据。',
  );

/** Errors that nobody caught are shown, but for a notice of the web view that means nothing. */
function reportErrors(): void {
  window.onerror = (message) => {
    const text = String(message ?? '');
    if (text.includes('ResizeObserver loop')) return true;
    attempt('错误提示', () => toast(`⚠️ 出错了：${text}`));
    return false;
  };
}
