import { randInt } from '../../core/chance';
import { pay } from '../../core/money';
import { recordAcquired } from '../../items/acquire';
import { initDims } from '../../items/condition';
import type { Item } from '../../items/item';
import { itemSellPrice } from '../../items/price/sell-price';
import { recordOp } from '../../record/record-op';
import { game } from '../../record/state';
import { STARTER_SPECIAL } from '../arrive/starter.table';
import type { Customer } from '../customer';
import { type DealTier, FAKE_TIERS, GENUINE_TIERS } from './deal-tiers.table';

/** Grades a purchase. A fake is graded by its price alone. */
export function dealTierOf(price: number, sellEst: number, authentic: boolean): DealTier {
  const share = price / Math.max(sellEst, 1);
  const row = authentic
    ? GENUINE_TIERS.find(([upTo]) => share <= upTo)
    : FAKE_TIERS.find(([from]) => price >= from);
  return (row ?? (FAKE_TIERS[FAKE_TIERS.length - 1] as (typeof FAKE_TIERS)[number]))[1];
}

const copy = <T>(value: T): T => JSON.parse(JSON.stringify(value));

/** Turns the seller's item into the player's. The player's own readings stay, next to the true state now revealed. */
function ownedItem(seller: Customer, buy: number): Item {
  const { item, dims, clueUsed, eraDetermined, risky, specialId } = seller;
  const { id, type, authentic, era, trueEra, cond, tags, damage261, fixedSell, auctionCap } = item;
  const share = item.valueSettled ? 1 : cond;
  const worth = (value: number) => Math.round((value || 0) * share);
  return {
    id,
    name: type.name,
    cat: type.cat,
    authentic,
    trueValue: authentic ? worth(item.trueValue) : 0,
    genuineValue: worth(item.genuineValue ?? item.trueValue),
    fakeValue: authentic ? 0 : randInt(15, 45),
    econV2: true,
    valueSettled: true,
    era,
    trueEra,
    type,
    cond,
    buy,
    known: true,
    risky: !!risky,
    traits: [],
    dims: dims ? copy(dims) : initDims(),
    clueUsed: copy(clueUsed ?? {}) as Item['clueUsed'],
    verdict: null,
    eraDetermined: (eraDetermined as string | null) ?? null,
    soft: {},
    endorsed: null,
    tags: [...(tags ?? [])],
    ...(damage261 && { damage261: copy(damage261) }),
    ...(specialId === STARTER_SPECIAL.id && { fixedSell, auctionCap }),
  };
}

/**
 * Pays the seller and adds the item to the warehouse, with `marks` set by the buyer. Returns the item, its estimated
 * sale price and the grade of the deal.
 */
export function bookPurchase(customer: Customer, price: number, marks: Partial<Item> = {}) {
  const record = game();
  const { stats } = record;
  const item = { ...ownedItem(customer, price), ...marks };
  pay(record, price);
  record.inv.push(item);
  recordAcquired(record, item);
  recordOp('acquire', { cat: item.cat, authentic: item.authentic });
  if (item.risky) recordOp('black');

  stats.buys++;
  stats.deals++;
  if (item.authentic) stats.buysAuthentic++;
  else {
    stats.fakes++;
    stats.bloodLoss++;
  }
  const estimate = itemSellPrice(item).price;
  if (item.authentic && price < item.trueValue * 0.2) stats.bigLoot++;
  return { item, estimate, grade: dealTierOf(price, estimate, item.authentic) };
}
