// Creates the lots of the night auction.

import { chance, pick, rand } from '../../core/chance';
import { newId } from '../../core/ids';
import { ITEM_DB_NONXS } from '../../items/catalogue/catalogue';
import { ITEM_DB } from '../../items/catalogue/catalogue.table';
import { makeTreasure, tierRollValue } from '../../items/catalogue/one-of-a-kind';
import { relicCatByName } from '../../items/catalogue/relics';
import type { Item, ItemTemplate } from '../../items/item';
import { makeItem, revealItem } from '../../items/make';
import { NET_CAP_FLOOR, SINGLE_NET_CAP_NW } from '../../items/price/caps';
import { sellMulBase } from '../../items/price/modifiers';
import { netWorth, withCachedNetWorth } from '../../items/price/net-worth';
import { baseRangeFor, relicValueMul } from '../../items/price/range';
import { rwPriceBandOf } from '../../items/price/sell-price';
import { isRealWorld, rw257Price, rwG } from '../../money/realworld';
import { game } from '../../record/state';
import type { NightLot, NightRun } from '../fields';
import { npOnceOwned, npStillHoldsRelic, npUniqueRelicDefs, type RelicDef } from '../registry';
import { NIGHT_VENUES } from './night.table';
import { seatFee } from './night-car';
import { PRIV_BUYERS } from './private.table';

/** Range of a lot's value, as fractions of the player's net worth. */
const LOT_NET_WORTH_SHARE = [0.1, 0.25] as const;
/** If hardly any item is in that range, lots are drawn from this many of the nearest ones. */
const FALLBACK_POOL_SIZE = 10;
const HEADLINE_LOT_CHANCE = 0.6;
/** Fraction by which rivals lower their maximum bids for each of the player's stars after the first. */
export const BID_CUT_PER_STAR = 0.02;

/**
 * Average sale price as a fraction of the template's value, for a realistic estimate. In the regular economy condition
 * takes a third, and for very rich players the profit cap per sale takes more.
 */
function fetches(): number {
  if (isRealWorld()) return 1;
  return netWorth(game()) * SINGLE_NET_CAP_NW > NET_CAP_FLOOR ? 0.45 : 0.68;
}

interface Offer {
  template: ItemTemplate;
  middle: number;
}

/** Draws two templates in the player's price range. Each template's range is computed only once. */
function offers(shown: ReadonlySet<string>): Offer[] {
  const worth = netWorth(game());
  const [low, high] = [worth * LOT_NET_WORTH_SHARE[0], worth * LOT_NET_WORTH_SHARE[1]];
  const all = ITEM_DB_NONXS.filter(({ name }) => !shown.has(name)).map((template) => {
    const [from, to] = baseRangeFor(template);
    const middle = (from + to) / 2;
    return { template, middle, off: Math.max(low - middle, middle - high, 0) };
  });
  const fitting = all.filter(({ off }) => !off);
  const pool = fitting.length > 1 ? fitting : all.sort((a, b) => a.off - b.off).slice(0, FALLBACK_POOL_SIZE);
  const first = pick(pool);
  const second = pick(pool.filter((offer) => offer !== first));
  return [first, second].filter((offer) => !!offer);
}

/** Opening bid of a lot. */
export const openingBid = ({ ref, headline }: Pick<NightLot, 'ref' | 'headline'>): number =>
  Math.round(ref * (headline ? 0.5 : 0.4));

/** Creates a lot. A rival already holds the opening bid. */
function createLot(item: Item, ref: number, stars: number, headline: boolean): NightLot {
  const [low, high] = headline ? [0.6, 1] : [0.45, 0.8];
  const pomp = 1 - BID_CUT_PER_STAR * (stars - 1);
  const missing = pick(PRIV_BUYERS);
  const rivals = PRIV_BUYERS.filter((row) => row !== missing).map(({ id }) => ({
    id,
    cap: Math.round(ref * rand(low, high) * pomp),
  }));
  return {
    item,
    ref,
    bid: openingBid({ ref, headline }),
    lead: pick(rivals)?.id ?? '',
    rivals,
    ...(headline && { headline }),
  };
}

/** Creates the item for a relic that the player once owned. */
function relicOf({ key, name, era, value, img, sub }: RelicDef): Item {
  const rolled = tierRollValue(value);
  const worth = Math.round((key.startsWith('heir:') ? rolled : rw257Price(rolled)) * relicValueMul());
  return makeTreasure(
    { name, era, value, img, sub, cat: relicCatByName(name) || '杂项' },
    { id: newId('np'), tombGrade: '稀世珍宝', source: '传奇之夜', tags: ['稀世珍宝'] },
    () => worth,
  );
}

/** Value of a flawless item in the last hall: in the real-world economy three times its plain value, as in the shop. */
const headlineWorth = (item: Item): number => rwPriceBandOf(item)?.now ?? item.trueValue;

/** Draws the headline lot, if any: a national treasure or a relic once owned, with an affordable opening bid. */
function headline(stars: number): NightLot | undefined {
  const record = game();
  // The seat in the last hall isn't paid for yet.
  const purse = record.cash - seatFee(NIGHT_VENUES.length - 1);
  if (netWorth(record) < rwG('nightXs', 2_000_000_000) || !chance(HEADLINE_LOT_CHANCE)) return undefined;
  const national = ITEM_DB.filter(({ xs, name }) => xs && !npStillHoldsRelic(name)).map(
    (row) => () => revealItem(makeItem(row, { authentic: true })),
  );
  const relics = npUniqueRelicDefs()
    .filter((relic) => npOnceOwned(relic) && !npStillHoldsRelic(relic.name))
    .map((relic) => () => relicOf(relic));
  let left = [...national, ...relics];
  while (left.length) {
    const make = pick(left);
    left = left.filter((other) => other !== make);
    const item = make?.();
    if (!item) continue;
    const lot = createLot(item, headlineWorth(item), stars, true);
    if (lot.bid <= purse) return lot;
  }
  return undefined;
}

/** Creates the two lots of a hall. */
export const lotsOf = (venue: number, run: NightRun, shown: ReadonlySet<string>): NightLot[] =>
  withCachedNetWorth(() => {
    const genuine = NIGHT_VENUES[venue]?.genuine ?? 1;
    const lots = offers(shown).map(({ template, middle }) => {
      const item = makeItem(template, { authentic: chance(genuine) });
      const worth = middle * sellMulBase(item) * fetches();
      return createLot(item, Math.round(worth), run.stars, false);
    });
    const last = venue === NIGHT_VENUES.length - 1 && headline(run.stars);
    return last ? [...lots.slice(0, 1), last] : lots;
  });
