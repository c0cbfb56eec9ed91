import { chance, clamp, rand, random } from '../../core/chance';
import type { Item } from '../../items/item';
import { dimModOf } from '../../items/price/modifiers';
import { itemSellPrice } from '../../items/price/sell-price';
import { custMechQuote, hasOnePrice } from '../bargain/mechanisms';
import type { Band } from '../bargain/prices';
import { rwQuote258 } from '../bargain/quote';
import type { CustomerPerson, MechMeta } from '../customer';
import { FAKE_ASK_CAP, FAKE_QUOTE_HI, FAKE_QUOTE_LO, FAKE_QUOTE_REF } from './odds.table';

/** What decides a walk-in's prices. */
export interface PriceCriteria {
  tag: string;
  person: CustomerPerson;
  /** If the item is a fake, the seller knows it. */
  scammer: boolean;
  /** The seller prices the item as genuine. */
  asReal: boolean;
  /** Ranges for ask / reserve, and for the reserve as a share of the value that the seller assumes. */
  markup: Band;
  reserve: Band;
}

/** An item with its prices. */
export interface Offer {
  item: Item;
  psych: number;
  ask: number;
  meta: MechMeta | null;
  /** A genuine item whose reserve is far below its value. */
  loophole: boolean;
}

/** Prices an item by its value and by the seller, never by the player's cash. */
export function priceGoods(
  item: Item,
  { tag, person, scammer, asReal, markup, reserve }: PriceCriteria,
): Offer {
  const { authentic, customerReference = 0, damage261 } = item;
  const genuine = Math.max(
    30,
    Math.round(customerReference * (1 + dimModOf(item)) * (damage261?.ratio ?? 1)),
  );
  // For a fake, `price` is its small value as decoration. For a genuine item it includes the cap on the player's
  // profit, which must not affect the seller, so the sale price is worked out here.
  const { price, mul, dimMod } = itemSellPrice(item);
  const sale = Math.max(1, authentic ? Math.round(item.trueValue * mul * (1 + dimMod)) : price);
  const reference = asReal ? genuine : sale;
  const swindle = scammer && !authentic;

  const luck = random();
  const big = luck < 0.02;
  const bargain = luck < 0.12;
  const direct = authentic && chance(0.07);
  const loyalty = 1 - Math.min(0.025, person.rapport * 0.004);

  let worth = reference * (big ? rand(0.22, 0.38) : bargain ? rand(0.45, 0.68) : rand(...reserve));
  if (swindle) worth = sale * rand(1, 1.5);
  else if (direct) worth = sale * rand(0.55, 0.7);
  let psych = Math.max(1, Math.round(worth * loyalty));
  let ask = Math.max(psych, Math.round(psych * (direct ? rand(1, 1.3) : rand(...markup))));
  const askAtMost = (most: number) => {
    ask = Math.min(ask, most);
    psych = Math.min(psych, ask);
  };

  if (swindle && genuine > psych) ask = Math.max(ask, Math.round(genuine * rand(0.5, 1)));
  if (!authentic) {
    const quality = clamp(sale / genuine / FAKE_QUOTE_REF, 0, 1);
    const likeReal = genuine * (FAKE_QUOTE_LO + FAKE_QUOTE_HI * quality);
    askAtMost(Math.max(30, Math.round(sale * FAKE_ASK_CAP), Math.round(likeReal)));
  }

  const quote = { item, reference, genuineReference: genuine, psych, ask, authentic, person };
  const own = custMechQuote(tag, quote);
  if (own) {
    psych = Math.max(1, own.psych ?? psych);
    ask = Math.max(psych, own.ask ?? ask);
  }
  askAtMost(Math.max(5000, Math.round(reference * FAKE_ASK_CAP)));

  const final = rwQuote258({ psych, ask, sale, authentic, bargain, big, tag, person });
  return {
    item,
    psych: final.psych,
    ask: hasOnePrice(tag) ? final.psych : final.ask,
    meta: own?.meta ?? null,
    loophole: authentic && bargain,
  };
}
