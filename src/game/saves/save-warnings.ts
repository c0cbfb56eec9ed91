import { now } from '../../core/clock';
import { page } from '../../host/app';
import { storage } from '../../host/storage';
import { toast } from '../../page/toast';
import { BACKUP_PREFIX, occupiedSlots, ownerSlot } from './slots';

const TOAST_GAP = 8000;
const FILE_GAP = 20_000;

export interface Footprint {
  /** The game's keys, in KB at two bytes a character. */
  kb: number;
  keys: number;
  backups: number;
  /** The whole store, with other keys. */
  totalMB: number;
  /** The saves are in the phone app's files, which have no quota. */
  fileMode?: true;
  fileKB?: number;
}

const oneDecimal = (n: number): number => Math.round(n * 10) / 10;

/** The size of the saves. */
export function storageFootprint(): Footprint {
  const { kxStoreFootprint, KxStoreStat } = page();
  if (kxStoreFootprint && KxStoreStat?.using === 'file') {
    try {
      const { kb, keys, backups, fileKB } = kxStoreFootprint();
      return { kb, keys, backups, fileKB, fileMode: true, totalMB: oneDecimal(fileKB / 1024) };
    } catch {
      // Counted below instead.
    }
  }
  const sizes = storedKeys().map((key) => ({ key, chars: key.length + (storage.read(key) ?? '').length }));
  const games = sizes.filter(({ key }) => key.startsWith('kexuan'));
  const bytes = (list: typeof sizes) => list.reduce((sum, { chars }) => sum + chars * 2, 0);
  return {
    kb: Math.round(bytes(games) / 1024),
    keys: games.length,
    backups: games.filter(({ key }) => key.startsWith(BACKUP_PREFIX)).length,
    totalMB: oneDecimal(bytes(sizes) / 1024 / 1024),
  };
}

function storedKeys(): string[] {
  try {
    return storage.keys();
  } catch {
    return [];
  }
}

export const sizeInMB = (size: Footprint): string => (size.kb / 1024).toFixed(1);

let toastAt = Number.NEGATIVE_INFINITY;
let fileAt = Number.NEGATIVE_INFINITY;

/** Tells the player about a save that is in danger; a second warning right after goes to the console alone. */
export function saveWarn(message: string): void {
  console.error('[存档]', message);
  if (Math.abs(now() - toastAt) < TOAST_GAP) return;
  toastAt = now();
  toast(`⚠️ ${message}`);
}

export const messageOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));

/** Whether a write was refused because the store is full; web views name that error in two ways. */
export function isQuotaError(error: unknown): boolean {
  const { name, message } = Object(error) as Partial<Error>;
  return (
    name === 'QuotaExceededError' ||
    name === 'NS_ERROR_DOM_QUOTA_REACHED' ||
    /quota|exceed/i.test(String(message))
  );
}

/** Warns that a save failed: with the advice `tidy` if the storage is full, else with the message of `other`. */
export function warnOfFailedWrite(error: unknown, tidy: string, other: (size: Footprint) => string): void {
  const size = storageFootprint();
  // Without another save to delete, only a smaller game finds room.
  const advice = occupiedSlots().some((i) => i !== ownerSlot()) ? tidy : '请先出掉一些藏品再玩。';
  if (!isQuotaError(error)) saveWarn(other(size));
  else if (size.fileMode) {
    saveWarn(
      `存档写入失败：手机存储写入出错（存档 ${sizeInMB(size)} MB）。请检查手机剩余存储空间。${advice}`,
    );
  } else {
    saveWarn(
      `存档写入失败：浏览器存储已满（存档占 ${sizeInMB(size)} MB · 总共 ${size.totalMB.toFixed(1)} MB / 浏览器配额约 10 MB）。${advice}`,
    );
  }
}

let lastFailed = false;

/** Whether the last save failed: the newest progress is in memory alone. */
export const unsaved = (): boolean => lastFailed;

/** From now on, warns the player when saving fails. */
export function warnOfFailedSaves(): void {
  window.__kxSaveOK = () => {
    lastFailed = false;
  };
  window.__kxSaveFail = (error) => {
    lastFailed = true;
    warnOfFailedWrite(
      error,
      '请回标题页「继续游戏」删掉不用的档位后再玩。',
      (size) => `存档写入失败：${messageOf(error)}（存档占 ${sizeInMB(size)} MB）`,
    );
  };
  window.__kxStoreFlushWarn = (count) => {
    if (Math.abs(now() - fileAt) < FILE_GAP) return;
    fileAt = now();
    saveWarn(
      `存档写入失败（累计 ${count || 0} 次）：手机存储空间可能已满，请清理后重试。进度仍留在内存里，别急着重启游戏。`,
    );
  };
}
