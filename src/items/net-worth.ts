import { guard } from '../core/guard';
import { isRealWorld } from '../money/realworld';
import { WEALTH } from '../money/wealth.table';
import type { GameState } from '../record/state';
import { ownItems, type StoredItem } from './places';
import { repEff } from './standing';

type Held = StoredItem | null | undefined;

/** The book value of items: a genuine one by the market and the shop's name, any fake 20. */
function bookValue(items: readonly Held[], save: GameState): number {
  const market = isRealWorld() ? 1 : (save.market ?? 1);
  const fame = 1 + repEff(save) * 0.004;
  let sum = 0;
  for (const item of items) {
    if (item) sum += item.authentic ? Math.round(number(item.trueValue) * market * fame) : 20;
  }
  return sum;
}

/** The book value of one item. */
export const permItemWorth = (item: Held, save: GameState): number => bookValue([item], save);

/** The book value of what the player owns outside the warehouse; 0 when it can't be told. */
export const offsiteHeldValue = (save: GameState): number =>
  // An entry without an id is a damaged leftover.
  guard('馆外藏品估值', () =>
    bookValue(
      ownItems(save, 'offsite').filter(({ id }) => id),
      save,
    ),
  ) ?? 0;

/** The player's chips in an open duel, and the worth of what it keeps of his. */
export function doubaoHeldValue(save: GameState): number {
  const { run } = (save.doubao ?? {}) as { run?: { practice?: boolean; bank?: number[]; bets?: number[] } };
  const chips = run && !run.practice ? number(run.bank?.[0]) + number(run.bets?.[0]) : 0;
  const worth = ({ authentic, trueValue }: StoredItem) =>
    authentic ? Math.round(number(trueValue) * save.market * (1 + save.rep * 0.004)) : 20;
  return chips + total(ownItems(save, 'duel'), worth);
}

/** What the player's estates and cars cost; 0 when it can't be told. */
export function fixedAssetValue(save: GameState): number {
  const price = (rows: typeof WEALTH.estate, ids: readonly string[] | undefined) =>
    total(ids ?? [], (id) => rows.find((row) => row.id === id)?.price);
  return (
    guard(
      '房产车产估值',
      () => price(WEALTH.estate, save.wealth?.estate) + price(WEALTH.cars, save.wealth?.cars),
    ) ?? 0
  );
}

/** Cash and everything the player owns, wherever it is, in whole yuan. It must never ask a sale price. */
export function netWorth(save: GameState): number {
  const known = pass?.get(save);
  if (known !== undefined) return known;
  const worth = sumUp(save);
  pass?.set(save, worth);
  return worth;
}

function sumUp(save: GameState): number {
  const contracts = save.fieldwork261?.contracts as Contract[] | undefined;
  return Math.round(
    number(save.cash) -
      (save.realWorld ? Math.max(0, number(save.debt)) : 0) +
      doubaoHeldValue(save) +
      offsiteHeldValue(save) +
      bookValue(ownItems(save, 'stock'), save) +
      total(save.stones, (stone) => (stone.cut ? stone.value : Math.round(number(stone.cost) / 2))) +
      bookValue(ownItems(save, 'workroom'), save) +
      total(contracts, (contract) => (contract.status === 'active' ? contract.deposit : 0)) +
      fixedAssetValue(save),
  );
}

/** A collector's commission that the restoration workshop has taken. */
interface Contract {
  status?: string;
  deposit?: number;
}

let pass: Map<GameState, number> | null = null;

/**
 * Runs one drawing or one batch, in which net worth is worked out at most once and stays what it
 * was at first, whatever the batch does. It ends with `run`, so nothing is remembered beyond it.
 */
export function withOneNetWorth<T>(run: () => T): T {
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
