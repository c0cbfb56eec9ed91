import { initDims } from '../items/condition';
import type { Item, ItemTemplate } from '../items/item';
import { conditionMod, sellMulBase } from '../items/price/modifiers';
import { baseRangeFor, type Range } from '../items/price/range';
import { likelyCondition } from './likely-condition';

/** How often a price is a bargain, and the price as a share of the value: of a bargain, and otherwise. */
export const TERMS = {
  bazaar: { deal: 0.18, price: [0.35, 0.72] },
  black: { deal: 0.42, price: [0.16, 0.48] },
} as const;

/** Of ten pieces one is in a poorer condition, and one in a better. */
const USUAL = 1.28;

/**
 * What a piece from a stall sells for over this counter if it is genuine. Who lays it out knows what it is worth and asks
 * for a share of that; only its condition is open.
 */
export function worthIfGenuine(type: ItemTemplate, stall: keyof typeof TERMS, price: number): Range {
  const [bargain, plain] = TERMS[stall].price;
  const [least] = baseRangeFor(type);
  const value = price / (price / plain < least ? bargain : plain);
  const { mean, spread } = likelyCondition(type.cat, initDims(), false);
  const sells = (condition: number) =>
    Number((value * sellMulBase({ cat: type.cat }) * (1 + conditionMod(condition))).toPrecision(2));
  return [sells(mean - USUAL * spread), sells(mean + USUAL * spread)];
}

/** Who laid it out didn't know what he had. */
export const wasBargain = ({ marketKind, buy, trueValue }: Item): boolean =>
  !!marketKind && buy < trueValue * TERMS[marketKind].price[1] * 0.9;
