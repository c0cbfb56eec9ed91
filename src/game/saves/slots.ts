import { clamp } from '../../core/chance';
import { now } from '../../core/clock';
import { storage } from '../../host/storage';
import { SAVE_KEY } from '../../record/save';
import { isRecord } from '../../record/shape';
import type { OpenRecord } from '../../record/state';

/** How many games can be kept side by side. */
export const SLOT_COUNT = 5;

export const SLOT_PREFIX = 'kexuan_lanqiao_save_slot_v1_';
export const BACKUP_PREFIX = 'kexuan_lanqiao_save_slot_backup_v1_';
/** The last save that could not be read, kept for manual recovery. */
export const BROKEN_KEY = `${SAVE_KEY}_broken`;
/** Holds a slot's text while it is being swapped with its backup. */
export const SWAP_PREFIX = 'kexuan_lanqiao_save_slot_swap_v1_';
export const ACTIVE_KEY = 'kexuan_lanqiao_active_slot_v1';
export const OWNER_KEY = 'kexuan_lanqiao_slot_owner_v1';

/** The game week up to which a slot's backup is protected; a leading star marks the backup of another game. */
export const BACKUP_PROTECTION_PREFIX = 'kexuan_lanqiao_backup_week_v1_';
const OTHER_GAME_MARK = '*';

const BACKUP_MIN_GAP = 300_000;

export const SLOTS = Array.from({ length: SLOT_COUNT }, (_, n) => n + 1);

/** Parses a slot number and clamps it to the existing slots; anything but a number is slot 1. */
export const slotNumber = (value: unknown): number =>
  clamp(Number.parseInt(String(value), 10) || 1, 1, SLOT_COUNT);

export const rawSlot = (i: number): string | null => storage.read(SLOT_PREFIX + slotNumber(i)) || null;
export const rawBackup = (i: number): string | null => storage.read(BACKUP_PREFIX + slotNumber(i)) || null;

/** The slot that the player chose last. */
export const activeSlot = (): number => slotNumber(storage.read(ACTIVE_KEY));

export const setActiveSlot = (i: number): void => storage.write(ACTIVE_KEY, String(slotNumber(i)));

/**
 * The slot that owns the game under the main key (`SAVE_KEY`), or 0 for none: only that slot may receive its copies.
 * Differs from the active slot after a download; 0 after the slot was deleted or restored from its backup.
 */
export function ownerSlot(): number {
  const owner = storage.read(OWNER_KEY) ?? '';
  // Saves from before there was an owner belong to the active slot.
  return /^[0-5]$/.test(owner) ? Number(owner) : activeSlot();
}

export const setOwnerSlot = (i: number): void => storage.write(OWNER_KEY, String(i));

/** Older versions wrapped a save in other objects, even several levels deep. */
const WRAPPERS = [SAVE_KEY, 'saveData', 'save', 'content', 'payload', 'data'];
const DEEPEST = 4;

/** Whether a record is a saved game, and not, say, an error response: {"error": …}. */
export const isGame = (record: OpenRecord): boolean => 'player' in record || 'inv' in record;

/** The save record inside a stored text, or null when there is none. */
function openSave(raw: unknown): OpenRecord | null {
  let value = raw;
  try {
    for (let level = 0; level < DEEPEST; level++) {
      if (typeof value === 'string') value = JSON.parse(value);
      if (!isRecord(value)) return null;
      const inner = wrapped(value);
      if (inner === undefined) return isGame(value) ? value : null;
      value = inner;
    }
  } catch {
    // Not JSON: no save.
  }
  return null;
}

function wrapped(record: OpenRecord): unknown {
  const inner = WRAPPERS.map((name) => record[name]).find(Boolean);
  if (typeof inner === 'string') return inner;
  if (record.player) return undefined;
  if (isRecord(inner)) return inner;
  const slots = Object(record.slots);
  const active = activeSlot();
  return [active, `slot_${active}`, 1, 0].map((name) => slots[name]).find(Boolean);
}

/** The JSON text of the bare save record inside a stored text, or null. */
export function unwrapSave(raw: unknown): string | null {
  const record = openSave(raw);
  return record && JSON.stringify(record);
}

export const validSave = (raw: unknown): boolean => openSave(raw) !== null;

export interface SlotSummary {
  player: string;
  shop: string;
  day: number;
  cash: number;
}

/** A save's summary; null if there is none or it is unreadable. */
export function summaryOf(raw: unknown): SlotSummary | null {
  const save = openSave(raw);
  return (
    save && {
      player: String(save.player || '掌柜'),
      shop: String(save.shop || '古玩店'),
      day: Number(save.day) || 1,
      cash: Number(save.cash) || 0,
    }
  );
}

/**
 * The summary on a slot's card; null for an empty or unreadable slot. The game played last is read from the main key,
 * which is newer: when localStorage is full, its slot gets no copy.
 */
export const summary = (i: number): SlotSummary | null =>
  (i === ownerSlot() ? summaryOf(storage.read(SAVE_KEY)) : null) ?? summaryOf(rawSlot(i));

export const occupiedSlots = (): number[] => SLOTS.filter(rawSlot);

/** Whether any slot has a backup to restore. A slot that was emptied by a reset still has its own. */
export const hasBackup = (): boolean => SLOTS.some((i) => validSave(rawBackup(i)));

let lastBackupAt = Number.NEGATIVE_INFINITY;

const markOf = (i: number): string => storage.read(BACKUP_PROTECTION_PREFIX + i) ?? '';

/**
 * Whether a slot's backup is protected: the player chose it (by restoring a backup or by a download), or it is of
 * another game, and the slot's game hasn't advanced by a week since.
 */
export const isBackupProtected = (i: number, week = 0): boolean =>
  Number(markOf(i).replace(OTHER_GAME_MARK, '')) >= week;

/** Whether a slot's backup is of another game than the slot itself. */
export const isBackupOfOtherGame = (i: number): boolean => markOf(i).startsWith(OTHER_GAME_MARK);

/** Protects a slot's backup until the slot's game has passed this week. Without a backup, the mark is removed. */
export const protectBackup = (i: number, week = 0, another = false): void =>
  ignoreWriteErrors(() =>
    rawBackup(i)
      ? storage.write(BACKUP_PROTECTION_PREFIX + i, `${another ? OTHER_GAME_MARK : ''}${week}`)
      : storage.remove(BACKUP_PROTECTION_PREFIX + i),
  );

/** Stores a text as a slot's backup by the player's choice: protected while the slot's new `game` is in its week. */
export function writeProtectedBackup(i: number, raw: string, game: string, another: boolean): void {
  storage.write(BACKUP_PREFIX + i, raw);
  protectBackup(i, summaryOf(game)?.day, another);
}

/** Makes the slot's former text its backup, at most every five minutes, before the running game is copied over it. */
export function backUp(i: number, week: number, raw: string): void {
  const old = rawSlot(i);
  if (!old || old === raw || !looksWhole(old)) return;
  if (Math.abs(now() - lastBackupAt) <= BACKUP_MIN_GAP || isBackupProtected(i, week)) return;
  lastBackupAt = now();
  ignoreWriteErrors(() => {
    storage.write(BACKUP_PREFIX + i, old);
    storage.remove(BACKUP_PROTECTION_PREFIX + i);
  });
}

/** Writes a slot. Throws when the text doesn't fit or is no save; `trusted` text from the main key isn't checked. */
export function writeSlot(i: number, raw: string, trusted = false): void {
  if (!raw) throw new Error('存档数据为空');
  if (!trusted && !validSave(raw)) throw new Error('存档数据格式不合法');
  storage.write(SLOT_PREFIX + slotNumber(i), raw);
}

// Cheap check for a truncated text, which must not replace a good backup.
export const looksWhole = (raw: string): boolean => raw.startsWith('{') && raw.endsWith('}');

/** Runs a write to localStorage whose failure does no harm to the player. */
export function ignoreWriteErrors(step: () => void): void {
  try {
    step();
  } catch {
    // Ignored: nothing is lost.
  }
}

/** Runs several writes as a transaction: if one fails, restores the former text of every key and rethrows. */
export function writeInTransaction(keys: readonly string[], writes: () => void): void {
  const before = keys.map((key) => ({ key, text: storage.read(key) }));
  try {
    writes();
  } catch (error) {
    // Restores keys that shrink first, so that there is room for the rest.
    const growth = ({ key, text }: (typeof before)[number]) =>
      (text ?? '').length - (storage.read(key) ?? '').length;
    for (const { key, text } of before.sort((a, b) => growth(a) - growth(b))) {
      try {
        if (text === null) storage.remove(key);
        else storage.write(key, text);
      } catch {
        if (text) storage.lend(key, text);
      }
    }
    throw error;
  }
}
