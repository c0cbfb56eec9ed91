import type { GameState } from '../../record/state';
import { itemsOfSave, type StoredItem } from '../places';
import { ALL_CATS } from './categories.table';
import { isRelicDeep, relicCatByName } from './relics';
import { relicTables } from './relics.table';

/** Ordinary items that used to share a relic's name, with their new names. */
const RENAMED: readonly (readonly [relic: string, ordinary: string])[] = [
  ['后母戊鼎', '商代饕餮纹方鼎'],
  ['越王勾践剑', '春秋青铜剑'],
  ['曾侯乙编钟', '战国青铜编钟'],
  ['清明上河图', '宋代市井长卷'],
  ['素纱襌衣', '素纱单衣'],
  ['昭陵六骏', '唐代石雕战马'],
];

/** Renames ordinary items that still have a relic's name. */
export function migrateDupItemNames(save: GameState): void {
  for (const item of itemsOfSave(save)) {
    const name = RENAMED.find(([relic]) => relic === item.name)?.[1];
    if (name && !isRelicDeep(item)) item.name = name;
  }
}

/** Gives relics that were renamed by mistake their own name back. */
export function migrateFixRenamedRelics(save: GameState): void {
  for (const item of itemsOfSave(save)) {
    const name = RENAMED.find(([, ordinary]) => ordinary === item.name)?.[0];
    if (!name || !isRelicDeep(item)) continue;
    item.name = name;
    if (item.type) item.type.name = name;
    setCategory(item, relicCatByName(name));
  }
}

/** Moves relics with an unknown category back into one of the sixteen. */
export function migrateRelicCats(save: GameState): void {
  for (const item of itemsOfSave(save)) {
    // The tombs' table takes precedence: some relics were saved with a category that is valid but wrong.
    const known = item.relic && item.name && relicTables.tombs[`rg:${item.name}`]?.cat;
    if (known) setCategory(item, known);
    else if (!(ALL_CATS as string[]).includes(item.cat ?? '')) setCategory(item, relicCatByName(item.name));
  }
}

function setCategory(item: StoredItem, cat: string): void {
  if (!cat) return;
  item.cat = cat;
  if (item.type) item.type.cat = cat;
}
