// Default values for items created without them: stall goods, finds, and items of old saves.

import { attempt } from '../core/attempt';
import { clamp, rand } from '../core/chance';
import { inventoryTemplate } from '../items/catalogue/catalogue';
import { DIMS } from '../items/dims.table';
import type { Item, ItemTemplate } from '../items/item';
import { sealItem } from '../items/make';
import { baseRangeFor, fakeBaseOf, fakeValueMul } from '../items/price/range';
import { isRecord } from '../record/shape';
import { state } from '../record/state';

type Priced = Partial<Pick<ItemTemplate, 'minV' | 'maxV' | 'xs' | 'fakeBase'>>;

const MIN_GENUINE_VALUE = 30;
const MIN_FAKE_VALUE = 25;

const number = (value: unknown): number => (Number.isFinite(Number(value)) ? Number(value) : 0);

/** Draws a value for a genuine item of this template; at least 80. */
export function marketBaseOf({ minV, maxV, xs }: Priced): number {
  const range = attempt('行情', () =>
    typeof minV === 'number' && typeof maxV === 'number' ? baseRangeFor({ minV, maxV, xs }) : undefined,
  );
  return Math.max(80, Math.round(rand(...(range ?? [minV ?? 300, maxV ?? 6000]))));
}

/** Returns a random value for a fake of this template in this condition; at least 25. */
export function marketFakeOf(type: Priced, cond: number): number {
  const value = attempt('赝品行情', () => rand(...fakeBaseOf(type)) * fakeValueMul(type) * cond);
  const [low, high] = type.fakeBase ?? [50, 400];
  return Math.max(MIN_FAKE_VALUE, Math.round(value || rand(low, high) * cond));
}

/**
 * Fills in an item's missing values and clamps the others to valid ranges. It runs on all the player's items whenever a
 * bazaar screen is drawn, so random values are only drawn where one is missing.
 */
export function repairPriceItem<T extends Item | null | undefined>(item: T): T {
  if (!isRecord(item)) return item;
  const one: Item = item;
  const template: Priced = isRecord(one.type) ? one.type : {};
  one.buy = Math.max(0, number(one.buy));
  one.cond = Number.isFinite(Number(one.cond ?? Number.NaN)) ? clamp(Number(one.cond), 0.1, 1.5) : 0.8;
  const genuine = number(one.genuineValue);
  if (one.authentic) {
    const worth = number(one.trueValue);
    const value = worth > 0 ? worth : (genuine > 0 ? genuine : marketBaseOf(template)) * one.cond;
    one.trueValue = Math.max(MIN_GENUINE_VALUE, Math.round(value));
    one.genuineValue = Math.max(one.trueValue, Math.round(genuine));
  } else {
    one.trueValue = 0;
    one.genuineValue = Math.max(
      MIN_GENUINE_VALUE,
      Math.round(genuine > 0 ? genuine : marketBaseOf(template)),
    );
    const known = Number.isFinite(Number(one.fakeValue ?? Number.NaN));
    const value = known ? Number(one.fakeValue) : defaultFakeValue(template, one);
    one.fakeValue = Math.max(MIN_FAKE_VALUE, Math.round(value));
  }
  if (!isSealed(one)) attempt('补全藏品', () => sealItem(one));
  return item;
}

/** Whether the item has all data for an appraisal. With a full warehouse this runs hundreds of times per redraw. */
function isSealed({ trueEra, clueUsed, tags, soft, dims }: Item): boolean {
  if (!trueEra || !clueUsed || !tags || !soft || !dims) return false;
  for (const dim of DIMS) if (!dims[dim]?.trueState) return false;
  return true;
}

/** The default value of a fake: the middle of `fakeBase`, or 5 % of `genuineValue` without one, times its condition. */
function defaultFakeValue({ fakeBase }: Priced, { genuineValue, cond }: Item): number {
  const middle = fakeBase ? ((fakeBase[0] ?? 50) + (fakeBase[1] ?? 400)) / 2 : genuineValue * 0.05;
  return Math.round(middle) * cond;
}

/** Repairs `state.market`, the week's market factor. Very old saves kept the bazaar's `marketStore` in this field. */
export function ensureMarketMultiplier(): number {
  if (!state) return 1;
  const market: unknown = state.market;
  if (isRecord(market) && !state.marketStore) Object.assign(state, { marketStore: market });
  state.market = typeof market !== 'object' && Number(market) > 0 && number(market) > 0 ? Number(market) : 1;
  return state.market;
}

/** Repairs the values of all items in the warehouse and the gallery, on the counter and under appraisal. */
export function repairPriceRuntime(): void {
  if (!state) return;
  ensureMarketMultiplier();
  for (const item of state.inv) repairPriceItem(item);
  repairPriceItem(state.customer?.item);
  repairPriceItem(state.whAppr?.item);
  for (const item of state.gallery.items) repairPriceItem(item);
}

/** Fills in what an item must have before it can be inspected. */
export function repairSpecialAppraisalItem(item: Item): Item {
  if (!isRecord(item.type)) item.type = inventoryTemplate();
  item.cat ||= item.type.cat || '杂项';
  if (!(item.genuineValue > 0)) {
    const value = [item.trueValue, item.buy].find((sum) => Number(sum) > 0) ?? marketBaseOf(item.type);
    item.genuineValue = Math.max(MIN_GENUINE_VALUE, Math.round(Number(value)));
  }
  if (item.authentic && !(item.trueValue > 0)) item.trueValue = item.genuineValue;
  if (!(Number(item.fakeValue) > 0)) {
    const value = Number(item.actualPrice) > 0 ? Number(item.actualPrice) : marketFakeOf(item.type, 1);
    item.fakeValue = Math.max(MIN_FAKE_VALUE, Math.round(value));
  }
  if (!(Number(item.actualPrice) > 0)) item.actualPrice = item.fakeValue;
  item.clueUsed ??= {};
  if (!Array.isArray(item.tags)) item.tags = [];
  attempt('补全藏品', () => sealItem(item));
  return item;
}
