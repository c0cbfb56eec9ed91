import { useState } from 'preact/hooks';
import { attempt } from '../../core/attempt';
import { fmtMoney } from '../../core/money';
import { Button, ButtonRow, Icon } from '../../page/parts';
import { toast } from '../../page/toast';
import { saveFlushDeferred, saveNow } from '../../record/save';
import { state } from '../../record/state';
import { backToTitle, continueGame, showContinue, startGame } from '../lifecycle';
import { kxCloudDownload, kxCloudUpload } from './cloud';
import { swapInDatabase, whenNewestKnown, withNewestSaves } from './newest';
import { mayChangeSaves, playedHere } from './page-life';
import { isQuotaError, messageOf, unsaved } from './save-warnings';
import {
  activeSlot,
  hasBackup,
  occupiedSlots,
  ownerSlot,
  rawBackup,
  rawSlot,
  SLOT_COUNT,
  SLOTS,
  type SlotSummary,
  summary,
  summaryOf,
  validSave,
} from './slots';
import { flushSlotSync, saveRunningGame } from './slots-copy';
import { closeDialog, dialogShell } from './slots-dialog';
import { continueSlot } from './slots-enter';
import { clearSlot, openSlotForNewGame, swapBackup } from './slots-switch';

/** Whether a slot is occupied. The game in memory counts, too: it may have found no room in its slot. */
const isTaken = (i: number): boolean => rawSlot(i) !== null || (state !== null && i === ownerSlot());

/** Summary of the newest state of a slot's game. */
const newestOf = (i: number): SlotSummary | null =>
  i === ownerSlot() && playedHere() ? summaryOf(state) : summary(i);

/** Shows the five save slots, with buttons to continue, delete or restore one, and the cloud saves. */
export function showContinuePicker(): void {
  saveFlushDeferred();
  flushSlotSync();
  if (!occupiedSlots().length && playedHere()) {
    // Nothing of it could be saved, but it is still in memory.
    continueGame();
    return;
  }
  const occupied = SLOTS.filter(isTaken).length;
  if (!occupied && !hasBackup()) {
    toast('暂无可继续的存档，请点击「开始游戏」创建新角色');
    return;
  }
  dialogShell(
    '选择存档',
    `已保存 ${occupied} / ${SLOT_COUNT} 位`,
    <>
      {SLOTS.map((i) => (
        <SlotCard key={i} i={i} />
      ))}
      <p class="slots-foot phrases">
        共 <b>{SLOT_COUNT}</b> 个存档位 · 游戏内自动保存至当前档 · 满位需先删除
      </p>
      <ButtonRow>
        <Button onClick={kxCloudUpload}>☁️ 上传到云端</Button>
        <Button onClick={kxCloudDownload}>☁️ 从云端下载</Button>
      </ButtonRow>
    </>,
  );
}

function SlotCard({ i }: { i: number }) {
  const save = newestOf(i);
  const active = i === activeSlot();
  if (!isTaken(i)) {
    return (
      <div class="slot empty">
        <span class="slot-no">{i}</span>
        <span class="grow">
          <b>空档</b>
          <small>暂无进度</small>
        </span>
        <RestoreButton i={i} />
      </div>
    );
  }
  const enter = () => continueSlot(i);
  const facts = (
    <>
      <span class="slot-no">{i}</span>
      <span class="grow">
        <b class="cut">{save ? save.player : '存档已损坏'}</b>
        <small class="cut">{save ? `${save.shop} · 第${save.day}周` : '内容读不出来'}</small>
      </span>
      {save && <b class="slot-cash">{fmtMoney(save.cash)}</b>}
    </>
  );
  return (
    <div class={active ? 'slot sheet active' : 'slot sheet'}>
      {save ? (
        <button type="button" class="slot-main" onClick={enter}>
          {facts}
        </button>
      ) : (
        <div class="slot-main">{facts}</div>
      )}
      <ButtonRow>
        {save && (
          <Button kind={active ? 'primary' : 'paper'} onClick={enter}>
            读取存档
          </Button>
        )}
        <RestoreButton i={i} player={save?.player} />
        <Button onClick={() => deleteSlot(i)}>
          <Icon name="bin" size="small" />
          删除
        </Button>
      </ButtonRow>
    </div>
  );
}

/** Button that restores a slot's backup. Shows its week, and its player if it is another game's. */
function RestoreButton({ i, player }: { i: number; player?: string }) {
  const [asking, setAsking] = useState(false);
  const backup = summaryOf(rawBackup(i));
  if (!backup) return null;
  const another = player !== backup.player;
  const restore = () => {
    setAsking(true);
    whenNewestKnown(() => setAsking(false));
    withNewestSaves(() => kxSlotRestoreBackup(i));
  };
  return (
    <Button disabled={asking} onClick={restore}>
      <span class="slot-back">
        恢复备份
        <small>
          {another && <span class="cut">{backup.player}</span>}
          <span>
            {another ? ' · ' : '回到'}第{backup.day}周
          </span>
        </small>
      </span>
    </Button>
  );
}

/** Asks before a slot is emptied. */
export function deleteSlot(i: number): void {
  if (!isTaken(i)) return;
  const save = newestOf(i);
  dialogShell(
    '确认删除存档',
    '此操作不可恢复。',
    <>
      <p class="slots-ask phrases">
        <b>删除档 {i}？</b>
        {save
          ? `角色「${save.player}」在第 ${save.day} 周的进度将被永久清空，且无法恢复。`
          : '这份读不出来的存档连同它的备份将被永久清空，且无法恢复。'}
      </p>
      <ButtonRow>
        <Button onClick={showContinuePicker}>返回列表</Button>
        <Button kind="primary" onClick={() => kxSlotConfirmDelete(i)}>
          确认删除
        </Button>
      </ButtonRow>
    </>,
    false,
  );
}

/** Deletes a slot. If it held the game being played, that ends. */
export function kxSlotConfirmDelete(i: number): void {
  if (!mayChangeSaves()) return;
  attempt('档位', flushSlotSync);
  if (clearSlot(i)) backToTitle();
  else showContinue();
  // A save that found no room before may fit now.
  if (unsaved()) saveNow();
  showContinuePicker();
}

/** Restores a slot's backup; the slot's former content becomes the backup. */
export function kxSlotRestoreBackup(i: number): void {
  if (!validSave(rawBackup(i))) {
    toast('没有可用备份');
    return;
  }
  // Saved first: it becomes the backup, and the player may want it back.
  if (!(ownerSlot() === i ? saveRunningGame() : mayChangeSaves())) return;
  const restored = () => {
    toast(`已恢复档位 ${i} 的上一份备份`);
    showContinuePicker();
  };
  try {
    if (swapBackup(i)) backToTitle();
  } catch (error) {
    if (!isQuotaError(error) || !swapInDatabase(i, restored)) toast(`恢复备份失败：${messageOf(error)}`);
    return;
  }
  restored();
}

/** The title page's "开始游戏": a new game gets an empty slot of its own. */
export function startNewGameWithSlot(): void {
  const free = emptySlot();
  if (free) startGame(() => openSlot(free));
}

/**
 * Whether the new game can begin. Its slot may be taken by now, by a restored game or by another window, or no longer
 * be assigned to it: then it gets another one.
 */
export function isRoomForNewGame(): boolean {
  const own = ownerSlot();
  if (own && !state && !rawSlot(own)) return true;
  const free = emptySlot();
  return !!free && openSlot(free);
}

/** The first empty slot, if possible one without a backup. If there is none, the player is told. */
function emptySlot(): number | undefined {
  const empty = SLOTS.filter((i) => !isTaken(i));
  const free = empty.find((i) => !rawBackup(i)) ?? empty[0];
  if (!free) {
    toast(`存档已满（${SLOT_COUNT}/${SLOT_COUNT}），请先在「继续游戏」里删除一个存档`);
    showContinuePicker();
  }
  return free;
}

function openSlot(i: number): boolean {
  if (!saveRunningGame()) return false;
  try {
    openSlotForNewGame(i);
    closeDialog();
    return true;
  } catch (error) {
    toast(`存档写入失败：${messageOf(error)}`);
    return false;
  }
}
