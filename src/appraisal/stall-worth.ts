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

/** How far ten pieces stray from the usual condition, the poorest first. */
const TEN = [-1.64, -1.04, -0.67, -0.39, -0.13, 0.13, 0.39, 0.67, 1.04, 1.64];
/** Of twenty pieces one is in a poorer condition, and one in a better. */
const USUAL = 1.64;

/**
 * What a piece from a stall sells for over this counter if it is genuine, and how many of ten such bring more than they
 * cost. Who lays it out knows what it is worth and asks for a share of that; only its condition is open, and whether
 * it is one of his bargains.
 */
export function worthIfGenuine(type: ItemTemplate, stall: keyof typeof TERMS, price: number) {
  const {
    deal,
    price: [bargain, plain],
  } = TERMS[stall];
  const [least, most] = baseRangeFor(type);
  const mul = sellMulBase({ cat: type.cat });
  const { mean, spread } = likelyCondition(type.cat, initDims(), false);
  const sells = (share: number, strays: number) =>
    (price / share) * mul * (1 + conditionMod(mean + strays * spread));
  const odds = deal / bargain / (deal / bargain + (1 - deal) / plain);
  const isBargain = price / plain < least ? 1 : price / bargain > most ? 0 : odds;
  const winning = (share: number) => TEN.filter((strays) => sells(share, strays) > price).length;
  const round = (sum: number) => Number(sum.toPrecision(2));
  return {
    range: [
      round(sells(isBargain === 1 ? bargain : plain, -USUAL)),
      round(sells(isBargain > 0.5 ? bargain : plain, USUAL)),
    ] as Range,
    /** Now and then he doesn't know what he has: then it brings more than that. */
    mayBeMore: isBargain > 0 && isBargain <= 0.5,
    wins: isBargain * winning(bargain) + (1 - isBargain) * winning(plain),
  };
}

/** Who laid it out didn't know what he had. */
export const wasBargain = ({ marketKind, buy, trueValue }: Item): boolean =>
  !!marketKind && buy < trueValue * TERMS[marketKind].price[1] * 0.9;
