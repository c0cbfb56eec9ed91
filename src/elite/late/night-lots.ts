// What comes under the hammer at the night auction.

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

/** What a lot may be worth against all that the player has. */
const LOT_NET_WORTH_SHARE = [0.1, 0.25] as const;
/** Where hardly anything is worth that much, the lots come from so many that are nearest. */
const FALLBACK_POOL_SIZE = 10;
const HEADLINE_LOT_CHANCE = 0.6;
/** How much less rivals pay for each star with which the player drives up. */
export const BID_CUT_PER_STAR = 0.02;

/**
 * What an average piece fetches of its template's value: in the regular economy condition takes a third, and for
 * the very rich the cap on the profit of one sale takes more. The catalogue's estimate knows both.
 */
function fetches(): number {
  if (isRealWorld()) return 1;
  return netWorth(game()) * SINGLE_NET_CAP_NW > NET_CAP_FLOOR ? 0.45 : 0.68;
}

interface Offer {
  template: ItemTemplate;
  middle: number;
}

/** Two templates for the player's purse. Each range is worked out once. */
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

/** At how much the bidding begins. */
export const openingBid = ({ ref, headline }: Pick<NightLot, 'ref' | 'headline'>): number =>
  Math.round(ref * (headline ? 0.5 : 0.4));

/** The lot as it comes up: somebody holds the opening bid. */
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

/** A relic that the player once had, on its way back to him. */
function relicOf({ key, name, era, value, img, sub }: RelicDef): Item {
  const rolled = tierRollValue(value);
  const worth = Math.round((key.startsWith('heir:') ? rolled : rw257Price(rolled)) * relicValueMul());
  return makeTreasure(
    { name, era, value, img, sub, cat: relicCatByName(name) || '杂项' },
    { id: newId('np'), tombGrade: '稀世珍宝', source: '传奇之夜', tags: ['稀世珍宝'] },
    () => worth,
  );
}

/** What a flawless piece is worth to the last hall: in the real world three times its plain value, as in the shop. */
const headlineWorth = (item: Item): number => rwPriceBandOf(item)?.now ?? item.trueValue;

/** The evening's last lot: a national treasure, or a relic that was once the player's, if he can pay the opening bid. */
function headline(stars: number): NightLot | undefined {
  const record = game();
  // The seat in the last hall is still to be paid.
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

/** The two lots of a hall. */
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
