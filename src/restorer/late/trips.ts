import { fmtMoney, pay } from '../../core/money';
import { refuse } from '../../core/refusal';
import { customerSyncQuote258, rwQuote258 } from '../../customers/bargain/quote';
import { recordAcquired } from '../../items/acquire';
import { ITEM_DB } from '../../items/catalogue/catalogue.table';
import { isExclusiveItem } from '../../items/catalogue/exclusive';
import { dimStateObj, dimStates } from '../../items/condition';
import type { Item } from '../../items/item';
import { makeItem } from '../../items/make';
import { itemSellPrice } from '../../items/price/sell-price';
import { invFull } from '../../items/room';
import { rw257Mid } from '../../money/realworld';
import { game } from '../../record/state';
import { MAT_DAMAGE } from '../damage.table';
import { pick, rand, uid } from '../luck';
import { data, log, stat, statOf } from '../record';
import { closeTrip } from '../trip-end';
import { commit } from './commit';
import { guard } from './may-act';
import { CLAIMS, ROLES, routes, type TripRoute } from './trips.table';

/** One seller's piece on a trip. */
export interface TripOffer {
  id: string;
  /** Not the player's yet. */
  item: Item;
  role: string;
  ask: number;
  /** The lowest price that the seller would accept. */
  psych: number;
  bottom?: number;
  /** Rounds of haggling and close looks used. */
  turns: number;
  checks: number;
  observed: Record<string, { id: string; rel: number }>;
  resolved: boolean;
  bought?: boolean;
  /** A further clue was given for a video. */
  adClue: boolean;
  claim: string;
}

export interface BuyingTrip {
  id: string;
  week: number;
  route: string;
  name: string;
  fee: number;
  offers: TripOffer[];
  active: boolean;
  purchases: number;
  spent: number;
}

/** Cash that must be left after paying for the trip. */
const MIN_CASH_AFTER_FEE = 300;
const ROUNDS = 2;
const LOOKS = 2;
const ONE_PRICE = '守价客';

const PAPER = ['字画', '邮品'];

/** Why the player can't take this route now; empty if that's possible. */
export function routeLock(route: TripRoute | undefined): string {
  if (!route) return '请选择一条路线';
  const { rep, cash, day } = game();
  const { lastTripWeek, contacts } = data();
  const { trips = 0, contact: [from, purchases] = ['', 0] } = route;
  if (rep < route.rep) return `需声望 ${route.rep}`;
  if (statOf('trips') < trips) return `需先完成 ${trips} 次行程`;
  if ((contacts[from] ?? 0) < purchases) {
    const name = routes.find(({ id }) => id === from)?.name ?? from;
    return `需先在「${name}」收货 ${purchases} 次`;
  }
  if (lastTripWeek === day) return '本周已出行，下周再访';
  if (cash < route.fee + MIN_CASH_AFTER_FEE) return `盘缠之外需保留 ${MIN_CASH_AFTER_FEE} 元`;
  return invFull() ? '请先腾出仓库位置' : '';
}

/** Starts a trip. It is paid only once every seller has an offer. */
export function startTrip(id: string): BuyingTrip {
  guard();
  const route = routes.find((other) => other.id === id);
  const record = data();
  if (!route) return refuse('请选择一条路线');
  if (record.trip?.active) refuse('请先结束当前行程');
  const lock = routeLock(route);
  if (lock) refuse(lock);
  const save = game();
  const { name, fee } = route;
  const offers = Array.from({ length: route.n }, (_, i) => createOffer(route, i));
  const trip = {
    id: uid(),
    week: save.day,
    route: id,
    name,
    fee,
    offers,
    active: true,
    purchases: 0,
    spent: fee,
  };
  record.trip = trip;
  record.lastTripWeek = save.day;
  pay(save, fee);
  save.totalProfit -= fee;
  stat('travelSpend', fee);
  log('下乡', `${name}：盘缠 ${fmtMoney(fee)} 已付，本周不能重复出行。`);
  commit();
  return trip;
}

/** The entries that fit, or all if none does. */
const preferring = <T>(list: readonly T[], fits: (entry: T) => boolean): readonly T[] => {
  const fitting = list.filter(fits);
  return fitting.length ? fitting : list;
};

function createOffer(route: TripRoute, place: number): TripOffer {
  let pool: readonly (typeof ITEM_DB)[number][] = ITEM_DB.filter((template) => {
    const middle = rw257Mid(template);
    return !isExclusiveItem(template) && middle >= route.min && middle <= route.max;
  });
  if (place === 0) pool = preferring(pool, ({ cat }) => !!cat);
  if (place === 1) pool = preferring(pool, ({ cat }) => PAPER.includes(cat));
  if (!pool.length) return refuse('此路线暂时没有合适货源');

  const authentic = rand() > 0.23;
  const item = makeItem(pick(pool), { authentic });
  Object.assign(item, {
    id: uid(),
    trueEra: authentic ? item.era : '现代',
    valueSettled: true,
    provenance261: { route: route.id, place: route.name, week: game().day },
    source: `下乡寻货 · ${route.name}`,
  });
  if (item.cat && (place === 0 || rand() < 0.42)) hurt(item);

  // A fake is priced as if it were real.
  const genuine = { ...item, authentic: true, trueValue: item.genuineValue };
  const reference = itemSellPrice(genuine).price;
  const role = pick(ROLES);
  const { psych, ask } = rwQuote258({
    psych: Math.round(reference * (0.68 + rand() * 0.32)),
    ask: Math.round(reference * 1.18),
    sale: itemSellPrice(item).price,
    authentic,
    bargain: rand() < 0.45,
    big: false,
    tag: role,
    person: { deals: data().contacts[route.id] ?? 0 },
  });
  return {
    id: uid(),
    item,
    role,
    ask: role === ONE_PRICE ? psych : ask,
    psych,
    turns: 0,
    checks: 0,
    observed: {},
    resolved: false,
    adClue: false,
    claim: pick(CLAIMS),
  };
}

/** Damages a piece; on trips, only with damages of paper or ceramics. */
function hurt(item: Item): void {
  const ratio = 0.48 + rand() * 0.18;
  const { trueValue, genuineValue } = item;
  item.damage261 = {
    name: pick(MAT_DAMAGE[PAPER.includes(item.cat) ? 'paper' : 'ceramic']),
    originalTrue: trueValue,
    originalGenuine: genuineValue,
    ratio,
    treated: false,
    advised: false,
  };
  item.trueValue = Math.round(trueValue * ratio);
  item.genuineValue = Math.round(genuineValue * ratio);
}

/** Returns the current trip and one of its open offers. */
export function encounter(id: string): { trip: BuyingTrip; offer: TripOffer } {
  const { trip } = data();
  if (!trip?.active) return refuse('行程已结束');
  const offer = trip.offers.find((other) => other.id === id);
  if (!offer || offer.resolved) return refuse('这件货已成交或离场');
  return { trip, offer };
}

/** Reads one dimension of a piece; the reading can be wrong. */
export function observe({ item, observed }: TripOffer, dim: string): string {
  const entry = item.dims?.[dim];
  if (!entry || observed[dim]) return refuse('这个维度已看过，或没有可查线索');
  const rel = Math.min(0.92, 0.6 + 0.025 * (game().level || 1));
  const others = dimStates(dim).filter(({ id }) => id !== entry.trueState);
  const shown = (rand() < rel && dimStateObj(dim, entry.trueState)) || pick(others);
  observed[dim] = { id: shown.id, rel };
  Object.assign(entry, { playerState: shown.id, seen: true, rel });
  return `${dim}：${shown.label}（现场判断有误差）`;
}

/** Looks closely at one dimension of a piece. Each piece allows `LOOKS` of them. */
export function inspect(id: string, dim: string): string {
  guard();
  const { offer } = encounter(id);
  if (offer.checks >= LOOKS) refuse('现场只允许两次细看；可以收手，也可以向熟人打听');
  const reading = observe(offer, dim);
  offer.checks++;
  data().notice = reading;
  commit();
  return reading;
}

/** Offers the seller a price. Returns the new asking price. */
export function negotiate(id: string, price: number): number {
  guard();
  const { offer } = encounter(id);
  if (!Number.isSafeInteger(price) || price < 1) refuse('请输入正整数报价');
  if (offer.role === ONE_PRICE) refuse('这位摊主明示一口价');
  if (offer.turns >= ROUNDS) refuse('已谈两轮，按当前要价成交或放弃');
  offer.turns++;
  const { psych, ask } = offer;
  if (price >= psych) offer.ask = Math.min(ask, price);
  else if (price < 0.65 * psych) {
    offer.psych = Math.round(psych * 1.04);
    offer.ask = Math.max(ask, offer.psych);
  } else offer.ask = Math.max(psych, Math.round(ask * 0.96));
  customerSyncQuote258(offer);
  data().notice = `卖家当前要价 ${fmtMoney(offer.ask)}；还可谈 ${ROUNDS - offer.turns} 轮。`;
  commit();
  return offer.ask;
}

/** Buys a piece at the asking price, and reveals whether it is genuine. */
export function buy(id: string): Item {
  guard();
  const { trip, offer } = encounter(id);
  const save = game();
  if (invFull()) refuse('仓库已满，不能收货');
  if (save.cash < offer.ask) refuse('收购资金不足');
  const { item, ask } = offer;
  const { name, authentic, damage261 } = item;
  pay(save, ask);
  Object.assign(item, { buy: ask, known: true, eraDetermined: item.trueEra });
  Object.assign(offer, { resolved: true, bought: true });
  trip.spent += ask;
  trip.purchases++;
  save.inv.push(item);
  recordAcquired(save, item);
  save.stats.buys++;
  save.stats.deals++;
  save.stats[authentic ? 'buysAuthentic' : 'fakes']++;

  const { contacts, collections } = data();
  contacts[trip.route] = (contacts[trip.route] ?? 0) + 1;
  const names = collections[trip.route] ?? [];
  if (authentic && !names.includes(name)) collections[trip.route] = [...names, name];
  stat('fieldBought');
  log(
    '乡间收货',
    `收进「${name}」，付 ${fmtMoney(ask)}。${authentic ? '入库验看是真品。' : '入库验看为现代仿品，收购判断失误。'}${
      damage261 ? `带有 ${damage261.name}，可到修复坊评估。` : ''
    }`,
  );
  commit();
  return item;
}

/** Declines a piece. */
export function skip(id: string): void {
  guard();
  encounter(id).offer.resolved = true;
  data().notice = '不勉强成交，继续看下一件。';
  commit();
}

/** Ends the trip. Returns whether there was one. */
export function endTrip(silent = false): boolean {
  if (!silent) guard();
  const ended = closeTrip();
  if (ended && !silent) commit();
  return ended;
}
