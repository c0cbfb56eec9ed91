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
/** The last save that could not be read, kept for a look by hand. */
export const BROKEN_KEY = `${SAVE_KEY}_broken`;
/** Holds a slot's text while it changes places with its backup. */
export const SWAP_PREFIX = 'kexuan_lanqiao_save_slot_swap_v1_';
export const ACTIVE_KEY = 'kexuan_lanqiao_active_slot_v1';
export const OWNER_KEY = 'kexuan_lanqiao_slot_owner_v1';

/** The week in which a slot's game stands while its backup has to stay; a star before it says that this is another game's. */
export const BACKUP_PROTECTION_PREFIX = 'kexuan_lanqiao_backup_week_v1_';
const OTHER_GAME_MARK = '*';

const BACKUP_MIN_GAP = 300_000;

export const SLOTS = Array.from({ length: SLOT_COUNT }, (_, n) => n + 1);

/** The slot that a stored or passed number means; anything unclear is the first. */
export const slotNumber = (value: unknown): number =>
  clamp(Number.parseInt(String(value), 10) || 1, 1, SLOT_COUNT);

export const rawSlot = (i: number): string | null => storage.read(SLOT_PREFIX + slotNumber(i)) || null;
export const rawBackup = (i: number): string | null => storage.read(BACKUP_PREFIX + slotNumber(i)) || null;

/** The slot that the player chose last. */
export const activeSlot = (): number => slotNumber(storage.read(ACTIVE_KEY));

export const setActiveSlot = (i: number): void => storage.write(ACTIVE_KEY, String(slotNumber(i)));

/**
 * The slot that the game under the main key belongs to, or 0 for none. Only that slot may receive
 * its copies. It differs from the active slot after a download, and is nobody's after its slot was
 * deleted or put back to its backup.
 */
export function ownerSlot(): number {
  const owner = storage.read(OWNER_KEY) ?? '';
  // Saves from before there were owners belong to the active slot.
  return /^[0-5]$/.test(owner) ? Number(owner) : activeSlot();
}

export const setOwnerSlot = (i: number): void => storage.write(OWNER_KEY, String(i));

/** Older versions wrapped a save in other records, and those again. */
const WRAPPERS = [SAVE_KEY, 'saveData', 'save', 'content', 'payload', 'data'];
const DEEPEST = 4;

/** Whether a record holds a game: an answer such as {"error": …} is a record too. */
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
    // No JSON, no save.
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

/** What a save says of itself; null for none and for an unreadable one. */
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
 * What the slot's card says; null for an empty or unreadable slot. The game played last is newer under the main key: in a
 * full store its slot gets no copy.
 */
export const summary = (i: number): SlotSummary | null =>
  (i === ownerSlot() ? summaryOf(storage.read(SAVE_KEY)) : null) ?? summaryOf(rawSlot(i));

export const occupiedSlots = (): number[] => SLOTS.filter(rawSlot);

/** Whether there is anything to take back. A slot that was emptied by a reset still has its backup. */
export const hasBackup = (): boolean => SLOTS.some((i) => validSave(rawBackup(i)));

let lastBackupAt = Number.NEGATIVE_INFINITY;

const markOf = (i: number): string => storage.read(BACKUP_PROTECTION_PREFIX + i) ?? '';

/**
 * Whether a slot's backup must stay: the player chose it, by taking one back or by a download, or it is of another game,
 * and the slot's game hasn't moved on by a week since.
 */
export const isBackupProtected = (i: number, week = 0): boolean =>
  Number(markOf(i).replace(OTHER_GAME_MARK, '')) >= week;

/** Whether a slot's backup is of another game than the one that lies there. */
export const isBackupOfOtherGame = (i: number): boolean => markOf(i).startsWith(OTHER_GAME_MARK);

/** Lets a slot's backup stay until its game has moved on from this week. Without a backup there is nothing to stay. */
export const protectBackup = (i: number, week = 0, another = false): void =>
  ignoreWriteErrors(() =>
    rawBackup(i)
      ? storage.write(BACKUP_PROTECTION_PREFIX + i, `${another ? OTHER_GAME_MARK : ''}${week}`)
      : storage.remove(BACKUP_PROTECTION_PREFIX + i),
  );

/** Makes a text a slot's backup by the player's choice, beside the game that the slot holds from now on. */
export function writeProtectedBackup(i: number, raw: string, game: string, another: boolean): void {
  storage.write(BACKUP_PREFIX + i, raw);
  protectBackup(i, summaryOf(game)?.day, another);
}

/** Now and then what a slot holds becomes its backup, before the running game is copied over it. */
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

/** Writes a slot. A trusted text comes straight from the main key and is not looked at. Throws when the text is no save or doesn't fit. */
export function writeSlot(i: number, raw: string, trusted = false): void {
  if (!raw) throw new Error('存档数据为空');
  if (!trusted && !validSave(raw)) throw new Error('存档数据格式不合法');
  storage.write(SLOT_PREFIX + slotNumber(i), raw);
}

// A text that was cut off must not take the place of a good backup.
export const looksWhole = (raw: string): boolean => raw.startsWith('{') && raw.endsWith('}');

/** Runs a step of storage whose failure changes nothing for the player. */
export function ignoreWriteErrors(step: () => void): void {
  try {
    step();
  } catch {
    // Nothing is lost by it.
  }
}

/** Runs writes that belong together. When one is refused, every key gets its former text back and the error goes on. */
export function writeInTransaction(keys: readonly string[], writes: () => void): void {
  const before = keys.map((key) => ({ key, text: storage.read(key) }));
  try {
    writes();
  } catch (error) {
    // What shrinks goes first: so there is room for the rest, as there was before.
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
