import { attempt } from '../../core/attempt';
import { isRealWorld } from '../../money/realworld';
import { WEALTH } from '../../money/wealth.table';
import type { GameState } from '../../record/state';
import type { Item } from '../item';
import { type StoredItem, sumItemWorth } from '../places';
import { repEff } from './standing';

type Priced = Partial<Pick<Item, 'authentic' | 'trueValue'>>;

type Held = Priced | null | undefined;

/** Returns a function for the book value of items in this save: genuine ones by market and reputation, any fake 20. */
function bookValuer(save: GameState): (item: Priced) => number {
  const market = isRealWorld() ? 1 : (save.market ?? 1);
  const fame = 1 + repEff(save) * 0.004;
  return ({ authentic, trueValue }) => (authentic ? Math.round(number(trueValue) * market * fame) : 20);
}

/** The book value of one item. */
export const permItemWorth = (item: Held, save: GameState): number => (item ? bookValuer(save)(item) : 0);

/** The book value of the player's items outside the warehouse; 0 if it can't be computed. */
export const offsiteHeldValue = (save: GameState): number =>
  attempt('馆外藏品估值', () => {
    const book = bookValuer(save);
    // An entry without an id is a damaged leftover.
    return sumItemWorth(save, 'offsite', (item) => (item.id ? book(item) : 0));
  }) ?? 0;

/** The player's chips in an open duel, plus the value of the items it holds. */
export function doubaoHeldValue(save: GameState): number {
  const { run } = (save.doubao ?? {}) as { run?: { practice?: boolean; bank?: number[]; bets?: number[] } };
  const chips = run && !run.practice ? number(run.bank?.[0]) + number(run.bets?.[0]) : 0;
  // Uses the raw `save.rep`, in both economies.
  const worth = ({ authentic, trueValue }: StoredItem) =>
    authentic ? Math.round(number(trueValue) * save.market * (1 + save.rep * 0.004)) : 20;
  return chips + sumItemWorth(save, 'duel', worth);
}

/** The purchase price of the player's estates and cars; 0 if it can't be computed. */
export function fixedAssetValue(save: GameState): number {
  const price = (rows: typeof WEALTH.estate, ids: readonly string[] | undefined) =>
    total(ids ?? [], (id) => rows.find((row) => row.id === id)?.price);
  return (
    attempt(
      '房产车产估值',
      () => price(WEALTH.estate, save.wealth?.estate) + price(WEALTH.cars, save.wealth?.cars),
    ) ?? 0
  );
}

/** Cash and everything the player owns, wherever it is, in whole yuan. Must not call `itemSellPrice`, which uses it. */
export function netWorth(save: GameState): number {
  const known = pass?.get(save);
  if (known !== undefined) return known;
  const worth = computeNetWorth(save);
  pass?.set(save, worth);
  return worth;
}

/** Value of the rough stones; an uncut one counts half its cost. */
export const stonesValue = (save: GameState): number =>
  total(save.stones, (stone) => (stone.cut ? stone.value : Math.round(number(stone.cost) / 2)));

/** Value of the items being restored, plus deposits held by collectors. */
export function workroomValue(save: GameState): number {
  return (
    sumItemWorth(save, 'workroom', bookValuer(save)) +
    total(save.fieldwork261?.contracts, ({ status, deposit }) => (status === 'active' ? deposit : 0))
  );
}

function computeNetWorth(save: GameState): number {
  return Math.round(
    number(save.cash) -
      (save.realWorld ? Math.max(0, number(save.debt)) : 0) +
      doubaoHeldValue(save) +
      offsiteHeldValue(save) +
      sumItemWorth(save, 'stock', bookValuer(save)) +
      stonesValue(save) +
      workroomValue(save) +
      fixedAssetValue(save),
  );
}

let pass: Map<GameState, number> | null = null;

/**
 * Caches net worth while `run` draws a screen or handles a batch: it is computed at most once, and doesn't change
 * whatever the batch does. The cache ends with `run`.
 */
export function withCachedNetWorth<T>(run: () => T): T {
  if (pass) return run();
  pass = new Map();
  try {
    return run();
  } finally {
    pass = null;
  }
}

/** Invalid amounts count as 0, so that one damaged entry can't spoil the whole sum. */
const number = (value: unknown): number => (Number.isFinite(value) ? (value as number) : 0);

const total = <T>(list: readonly T[] | null | undefined, worth: (entry: T) => unknown): number =>
  (list ?? []).reduce((sum, entry) => sum + number(worth(entry)), 0);
