import { attempt } from '../core/attempt';
import { callNextVisitor, customerDropUnaffordableV219 } from '../customers/arrive/stored';
import { whenTextsLoaded } from '../customers/texts';
import { storage } from '../host/storage';
import { migrateArtExt } from '../items/catalogue/repair-pictures';
import { rwApplyMoneyTables } from '../money/money-tables';
import { tourApplyReturn } from '../museum/tour-return';
import { pushLog } from '../record/journal';
import { SAVE_KEY, saveNow } from '../record/save';
import { isRecord } from '../record/shape';
import { type GameState, setState, state } from '../record/state';
import { data as workroom } from '../restorer/record';
import { pruneDsCollection } from '../workshop/collection';
import { migrate } from './migrate';
import { BROKEN_KEY, isGame } from './saves/slots';

/**
 * Makes the stored save the game being played: reads it, repairs it and writes it back. Returns
 * false when there is none or it can't be read; then there is no game, and the stored text stays.
 */
export function load(): boolean {
  try {
    const text = storage.read(SAVE_KEY);
    if (!text) return false;
    const record: unknown = JSON.parse(text);
    if (!isRecord(record)) {
      console.warn('存档格式不合法，放弃读取');
      return false;
    }
    if (!isGame(record)) throw new Error('没有存档内容');
    enter(record as unknown as GameState);
    return true;
  } catch (error) {
    console.error('读档失败，将按新局处理：', error);
    // A half-repaired record must never be written over the good text.
    setState(null);
    attempt('保留损坏存档', copyBrokenText);
    return false;
  }
}

function enter(record: GameState): void {
  // First, because the steps below read the record as the game being played.
  setState(record);
  rwApplyMoneyTables();
  migrate(record);
  migrateArtExt(record);
  attempt('玉作藏品', () => pruneDsCollection(record));
  attempt('巡展待结算回仓失败', () => bringExhibitsHome(record));
  if (record.fieldwork261) attempt('修复坊', workroom);
  // A customer who replaces a removed one needs the lazy-loaded texts.
  whenTextsLoaded(() => {
    if (state !== record) return;
    attempt('超预算客人', customerDropUnaffordableV219);
    attempt('下一位客人', callNextVisitor);
  });
  saveNow();
}

function bringExhibitsHome({ pendingTourResult: tour }: GameState): void {
  const count = tourApplyReturn(tour);
  if (count) {
    pushLog('巡展', `「${tour?.route}」已收官：${count} 件参展藏品自动回仓（含首次【巡展焦点】镀金 +10%）。`);
  }
}

function copyBrokenText(): void {
  const text = storage.read(SAVE_KEY);
  if (text) storage.write(BROKEN_KEY, text);
}
