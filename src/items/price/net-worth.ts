import { attempt } from '../../core/attempt';
import { isRealWorld } from '../../money/realworld';
import { WEALTH } from '../../money/wealth.table';
import type { GameState } from '../../record/state';
import type { Item } from '../item';
import { type StoredItem, sumItemWorth } from '../places';
import { repEff } from './standing';

type Priced = Partial<Pick<Item, 'authentic' | 'trueValue'>>;

type Held = Priced | null | undefined;

/** Books items as this save does: a genuine one by the market and the shop's name, any fake at 20. */
function bookValuer(save: GameState): (item: Priced) => number {
  const market = isRealWorld() ? 1 : (save.market ?? 1);
  const fame = 1 + repEff(save) * 0.004;
  return ({ authentic, trueValue }) => (authentic ? Math.round(number(trueValue) * market * fame) : 20);
}

/** The book value of one item. */
export const permItemWorth = (item: Held, save: GameState): number => (item ? bookValuer(save)(item) : 0);

/** The book value of what the player owns outside the warehouse; 0 when it can't be told. */
export const offsiteHeldValue = (save: GameState): number =>
  attempt('馆外藏品估值', () => {
    const book = bookValuer(save);
    // An entry without an id is a damaged leftover.
    return sumItemWorth(save, 'offsite', (item) => (item.id ? book(item) : 0));
  }) ?? 0;

/** The player's chips in an open duel, and the worth of what it keeps of his. */
export function doubaoHeldValue(save: GameState): number {
  const { run } = (save.doubao ?? {}) as { run?: { practice?: boolean; bank?: number[]; bets?: number[] } };
  const chips = run && !run.practice ? number(run.bank?.[0]) + number(run.bets?.[0]) : 0;
  // By the raw reputation, in either economy.
  const worth = ({ authentic, trueValue }: StoredItem) =>
    authentic ? Math.round(number(trueValue) * save.market * (1 + save.rep * 0.004)) : 20;
  return chips + sumItemWorth(save, 'duel', worth);
}

/** What the player's estates and cars cost; 0 when it can't be told. */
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

/** Cash and everything the player owns, wherever it is, in whole yuan. It must never ask a sale price. */
export function netWorth(save: GameState): number {
  const known = pass?.get(save);
  if (known !== undefined) return known;
  const worth = computeNetWorth(save);
  pass?.set(save, worth);
  return worth;
}

/** What the stones in hand are worth; one that isn't cut counts half of what it cost. */
export const stonesValue = (save: GameState): number =>
  total(save.stones, (stone) => (stone.cut ? stone.value : Math.round(number(stone.cost) / 2)));

/** What is being restored, and the deposits that lie with collectors. */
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
 * Runs one drawing or one batch, in which net worth is worked out at most once and stays what it
 * was at first, whatever the batch does. It ends with `run`, so nothing is remembered beyond it.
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

/** A damaged amount counts as nothing, so that one bad entry can't spoil the whole sum. */
const number = (value: unknown): number => (Number.isFinite(value) ? (value as number) : 0);

const total = <T>(list: readonly T[] | null | undefined, worth: (entry: T) => unknown): number =>
  (list ?? []).reduce((sum, entry) => sum + number(worth(entry)), 0);
