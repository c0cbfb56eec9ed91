// Top-level states: title page, creation page, the running game, and the error card for a game that can't be shown.

import { endLiveShow } from '../channels/live-door';
import { attempt } from '../core/attempt';
import { fmtMoney } from '../core/money';
import { afterFrame } from '../core/quiet';
import { openShop } from '../customers/texts';
import { endEntering, startEntering } from '../head/entering';
import { requestPersistentStorage } from '../host/storage';
import { dropCelebrations } from '../museum/celebration';
import { appConfirm } from '../page/confirm';
import { $ } from '../page/draw';
import { dropResults } from '../page/feedback';
import { cancelOpenPart } from '../page/late';
import { dropOverlays, hideOverlay } from '../page/overlay';
import { OVERLAYS } from '../page/overlays.table';
import { Button } from '../page/parts';
import { showPending } from '../page/pending';
import { progressChecks } from '../record/progress';
import { hardReset } from '../record/reset';
import { saveNow } from '../record/save';
import { state } from '../record/state';
import { renderTitleBar } from '../services/taptap';
import { stage } from '../story/book';
import { openStory } from '../story/door';
import { repairEnding } from '../story/endings';
import { showStoryOpening } from '../story/opening';
import { showStoryNotice } from '../story/quests';
import { closeWorkshop } from '../workshop/door';
import { showCreate } from './entrance';
import { renderAll, replaceContent } from './frame/render';
import { activateScreen, dropScreens, showScreen } from './frame/screens';
import { newGame } from './new-game';
import { copyGameToWorker } from './saves/newest';
import { playHere } from './saves/page-life';
import { messageOf, saveWarn } from './saves/save-warnings';
import { hasBackup, occupiedSlots, SLOT_COUNT } from './saves/slots';
import { flushSlotSync } from './saves/slots-copy';
import { keepBrokenText, removeGame } from './saves/slots-switch';

/** Shows the title page. */
export function showStart(): void {
  activateScreen('screen-title');
  attempt('平台登录栏', renderTitleBar);
  showContinue();
}

/** Offers "继续游戏" when there is a game to go on with: the one in memory, or any in the slots or their backups. */
export function showContinue(): void {
  const button = $('btnContinue');
  const summary = $('contSummary');
  if (!button || !summary) return;
  const games = occupiedSlots().length;
  button.hidden = !state && !games && !hasBackup();
  // Whoever has a game mostly wants to continue it, so the button for a new one is less prominent then.
  $('btnStart')?.classList.toggle('primary', button.hidden);
  $('btnStart')?.classList.toggle('lacquer', !button.hidden);
  summary.textContent = state
    ? `第 ${state.day} 周 · 现金 ${fmtMoney(state.cash)} · 声望 ${state.rep} · 鉴定 Lv.${state.level}`
    : games
      ? `已保存 ${games} / ${SLOT_COUNT} 位`
      : '留有备份';
}

const NEW_GAME_QUESTION =
  '新局另用一个空档位。眼下这一局留在自己的档位里，随时能从「继续游戏」接着玩。\n确定要开新局吗？';

/** Opens the creation page for a new game; `ready` prepares a slot for it and may refuse. */
export function startGame(ready: () => boolean): void {
  const go = () => {
    if (!ready()) return;
    clearGameScreens();
    showCreate();
  };
  if (state) appConfirm(NEW_GAME_QUESTION, go);
  else go();
}

const typed = (id: string): string => ($(id) as HTMLInputElement | null)?.value.trim() ?? '';

/** Starts the new game with what was entered on the creation page. */
export const _doStartGame = (bg: string): void => enterWhenReady(() => begin(bg));

/** Enters the shop once the lazy-loaded texts of the customers and the story are there. */
function enterWhenReady(enter: () => void): void {
  startEntering();
  openShop(() => openStory(enter));
}

function begin(bg: string): void {
  try {
    clearGameScreens();
    playHere();
    newGame(bg, typed('startName') || '掌柜', typed('startShop') || '聚宝斋');
    flushSlotSync();
    requestPersistentStorage();
    enterShop();
    showStoryOpening();
  } catch (error) {
    console.error('开新局渲染失败，转入恢复模式：', error);
    attempt('恢复模式', () => showRecovery(error));
  }
}

/** Continues the game in memory and opens the first dialog that is pending in it, or an opening chapter cut short. */
export const continueGame = (): void => enterWhenReady(enterContinuedGame);

function enterContinuedGame(): void {
  try {
    playHere();
    repairEnding();
    progressChecks('quests');
    enterShop();
    // Saves the customer who came while the game was loaded: the next load must not draw another one.
    afterFrame(() => saveNow());
    if (state?.ending) stage.showEnding();
    else if (state?.day === 1 && !state.story.introShown) showStoryOpening();
    else if (!showPending('pendingEvent')) showStoryNotice();
  } catch (error) {
    console.error('进入游戏渲染失败，转入恢复模式：', error);
    attempt('恢复模式', () => showRecovery(error));
  }
}

function enterShop(): void {
  endEntering();
  $('app')?.classList.add('started');
  renderAll();
  showScreen('screen-shop');
  copyGameToWorker();
}

/** Saves and goes back to the title page; the game stays in memory. */
export function exitToTitle(): void {
  saveNow();
  switchToTitle();
}

/** Deletes the game being played and goes back to the title page. */
export function resetGame(): void {
  removeGame();
  backToTitle();
}

/** Returns to the title page after the game in memory was discarded. */
export function backToTitle(): void {
  clearGameScreens();
  switchToTitle();
}

function switchToTitle(): void {
  cancelOpenPart();
  closeWorkshop();
  endLiveShow();
  dropCelebrations();
  $('app')?.classList.remove('started');
  for (const [id] of OVERLAYS) hideOverlay(id);
  showStart();
}

/** Removes the former game's screens, overlays and queued messages, which must not appear in the next one. */
function clearGameScreens(): void {
  endLiveShow();
  dropScreens();
  dropOverlays();
  dropResults();
  dropCelebrations();
}

/** Shows an error card in place of a game that can't be shown. */
export function showRecovery(error: unknown): void {
  endEntering();
  activateScreen('screen-shop');
  const place = $('shopBody');
  if (!place) return;
  replaceContent(
    place,
    <section class="sheet broken">
      <h2>⚠️ 存档读取异常</h2>
      <p>旧版本存档与当前版本不兼容，已无法继续。点下面的按钮清空存档重新开局即可（本局进度会丢失）。</p>
      <p class="dim">技术信息：{messageOf(error)}</p>
      <Button kind="primary" wide onClick={resetBroken}>
        清空存档，重新开局
      </Button>
    </section>,
  );
  $('app')?.classList.add('started');
}

/** Deletes a game that can't be shown; its text is kept under `BROKEN_KEY` for manual recovery. */
function resetBroken(): void {
  try {
    keepBrokenText();
  } catch (error) {
    saveWarn(`存档写入失败：${messageOf(error)}`);
    return;
  }
  hardReset();
}

/** Saves when the page is hidden, shown again or left; not while switching slots. */
export function autosaveOnHide(): void {
  if (state && !window.__kxSlotSwitching) saveNow();
}
