import { allGreen } from '../items/condition';
import type { Item } from '../items/item';
import { busyItemIds } from '../items/places';
import { own } from '../record/shape';
import { perGame, state } from '../record/state';
import { type AuthClass, whAuthOf, whIsBusy } from './wh-class';
import { type AuthKey, type FlagKey, WH_CAT_ICON, WH_FLT_AUTH, WH_FLT_FLAGS } from './wh-filter.table';

/** The current filter of the warehouse. */
export const whFilter = perGame(() => ({
  cats: new Set<string>(),
  auth: '' as AuthKey | '',
  flags: new Set<FlagKey>(),
}));

export const whCatIcon = (cat: string): string => own(WH_CAT_ICON, cat) ?? '📦';

/** Number of active conditions. */
export const whFilterCondN = (): number => whFilter.cats.size + (whFilter.auth ? 1 : 0) + whFilter.flags.size;

export const whFilterActive = (): boolean => whFilterCondN() > 0;

const holds: Record<FlagKey, (item: Item) => boolean> = {
  locked: (item) => !!item.locked,
  busy: whIsBusy,
  g8: allGreen,
};

/** Whether an item meets all active conditions. */
export function whFilterMatch(item: Item | null | undefined): boolean {
  if (!item) return false;
  const { cats, auth, flags } = whFilter;
  if (cats.size && !cats.has(item.cat)) return false;
  if (auth === 'risky' ? !item.risky : auth && whAuthOf(item) !== auth) return false;
  return [...flags].every((flag) => holds[flag](item));
}

/** A chip's label without its icon. */
const wordsOf = (rows: readonly { key: string; label: string }[], key: string): string =>
  rows.find((row) => row.key === key)?.label.replace(/^\S+ /, '') ?? '';

/** A short description of the filter: "瓷器 · 已确假 · 已锁定+八维全绿". */
export function whFilterSummary(): string {
  const { cats, auth, flags } = whFilter;
  return [
    cats.size > 1 ? `品类×${cats.size}` : [...cats].join(''),
    wordsOf(WH_FLT_AUTH, auth),
    [...flags].map((flag) => wordsOf(WH_FLT_FLAGS, flag)).join('+'),
  ]
    .filter(Boolean)
    .join(' · ');
}

export interface FilterCounts {
  /** Categories in stock, those with the most items first. */
  cats: [cat: string, count: number][];
  auth: Record<AuthClass | 'risky', number>;
  flags: Record<FlagKey, number>;
}

/** How many items of the whole warehouse each chip of the filter would show. */
export function whFilterCounts(): FilterCounts {
  const cats = new Map<string, number>();
  const auth = { unappraised: 0, real: 0, fake: 0, forged: 0, risky: 0 };
  const flags = { locked: 0, busy: 0, g8: 0 };
  const held = state && busyItemIds(state);
  for (const item of state?.inv ?? []) {
    if (!item) continue;
    cats.set(item.cat, (cats.get(item.cat) ?? 0) + 1);
    auth[whAuthOf(item)]++;
    if (item.risky) auth.risky++;
    for (const { key } of WH_FLT_FLAGS) {
      if (key === 'busy' ? held?.has(item.id) : holds[key](item)) flags[key]++;
    }
  }
  const fullestFirst = [...cats].sort(([a, n], [b, m]) => m - n || (a < b ? -1 : 1));
  return { cats: fullestFirst, auth, flags };
}
