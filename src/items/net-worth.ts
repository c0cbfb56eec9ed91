import { guard } from '../core/guard';
import { isRealWorld } from '../money/realworld';
import { WEALTH } from '../money/wealth.table';
import type { GameState } from '../record/state';
import { doubaoHeldValue } from './duel-stakes';
import type { Item } from './item';
import { repEff } from './standing';

type Held = Item | null | undefined;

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
export function offsiteHeldValue(save: GameState): number {
  return (
    guard('馆外藏品估值', () => {
      // The oldest saves keep consignments as one record with a list of items.
      const consigned: unknown = save.consign;
      const atAuction = Array.isArray(consigned)
        ? consigned.map((entry) => entry?.item)
        : (consigned as { items?: Item[] } | null)?.items;
      const places = [
        save.gallery?.items,
        atAuction,
        save.tour?.items,
        save.tourSetup?.items as Item[] | undefined,
        [save.pendingMilestone?.item],
      ];
      // An entry without an id is a damaged leftover.
      return total(places, (items) =>
        bookValue(
          (items ?? []).filter((item) => item?.id),
          save,
        ),
      );
    }) ?? 0
  );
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
  const workroom = save.fieldwork261 as Workroom | undefined;
  return Math.round(
    number(save.cash) -
      (save.realWorld ? Math.max(0, number(save.debt)) : 0) +
      doubaoHeldValue(save) +
      offsiteHeldValue(save) +
      bookValue(save.inv ?? [], save) +
      total(save.stones, (stone) => (stone.cut ? stone.value : Math.round(number(stone.cost) / 2))) +
      total(workroom?.workshop, (job) => permItemWorth(job.item, save)) +
      total(workroom?.contracts, (contract) => (contract.status === 'active' ? contract.deposit : 0)) +
      fixedAssetValue(save),
  );
}

/** The part of the restoration workshop that is worth money. */
interface Workroom {
  workshop?: { item?: Item }[];
  contracts?: { status?: string; deposit?: number }[];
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
