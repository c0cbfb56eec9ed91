// The rules of the night auction: an evening over four halls.

import { chance, pick } from '../../core/chance';
import { fmtMoney, pay } from '../../core/money';
import { recordAcquired } from '../../items/acquire';
import { itemDbByName } from '../../items/catalogue/catalogue';
import { netWorth } from '../../items/price/net-worth';
import { invFull } from '../../items/room';
import { rwG } from '../../money/realworld';
import { CONTACTS } from '../../people/contacts.table';
import { AFFECTION_FULL, mgrPartnerObj, sexFix } from '../../people/partners';
import { changed, settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { progressChecks } from '../../record/progress';
import { fill, isRecord } from '../../record/shape';
import { game } from '../../record/state';
import type { NightAuctionState, NightLot, NightRun } from '../fields';
import { NIGHT_VENUES, NP_KITS, WHISPERS } from './night.table';
import { accessibleHallCount, type NightCar, seatFee, starsOf } from './night-car';
import { lotsOf } from './night-lots';
import { findPrivBuyer } from './private.table';

/** Minimum net worth for an invitation. */
const MIN_NIGHT_NET_WORTH = 10_000_000;
const RAISE_RATIO = 0.05;

/** Returns the night auction's saved state, created on first use. Drops an evening from another week. */
export function getNightState(): NightAuctionState {
  const record = game();
  if (!isRecord(record.np)) record.np = {} as NightAuctionState;
  const { np } = record;
  fill(np, {
    meta: { xsGot: {}, nights: 0, seen: false },
    last: { car: null, comp: null, kits: [] },
    week: 0,
    run: null,
  });
  if (np.run && (np.run.week !== record.day || !isValidNightRun(np.run))) np.run = null;
  return np;
}

const isValidNightRun = ({ lots, shown, won }: NightRun): boolean =>
  [lots, shown, won].every(Array.isArray) &&
  lots.every((lot) => isRecord(lot) && isRecord(lot.item) && Array.isArray(lot.rivals) && lot.ref > 0);

/** The current evening, or null. */
export const tonight = (): NightRun | null => getNightState().run;

/** Why the player can't start an evening; undefined if nothing prevents it. */
export function nightDoorRefusal(): string | undefined {
  const record = game();
  const least = rwG('nightEnter', MIN_NIGHT_NET_WORTH);
  if (netWorth(record) < least)
    return `帖子只发给身家 ${fmtMoney(least)} 往上的。先把铺子做大，帖子自己会来。`;
  return getNightState().week === record.day ? '这周的夜拍散了。下周天黑再来。' : undefined;
}

export const kitsCost = (kits: readonly string[]): number =>
  NP_KITS.reduce((sum, { id, price }) => sum + (kits.includes(id) ? price : 0), 0);

/** Starts the evening and pays for the kits, which need a car. Returns false if the cash doesn't suffice. */
export function npDepart(car: NightCar | undefined, comp: string | null, wished: readonly string[]): boolean {
  const record = game();
  const np = getNightState();
  const kits = car ? [...wished] : [];
  const cost = kitsCost(kits);
  if (cost > record.cash) return false;
  pay(record, cost);
  np.last = { car: car?.id ?? null, comp, kits };
  np.run = {
    week: record.day,
    venue: 0,
    lots: [],
    at: 0,
    stars: starsOf(car?.price ?? 0, kits.length),
    seat: accessibleHallCount(car?.price ?? 0),
    car: car?.id ?? null,
    lent: !!car?.lent,
    comp,
    kits,
    asked: false,
    read: 0,
    won: [],
    crowned: false,
    spent: cost,
    shown: [],
  };
  settled();
  return true;
}

/** Why the player can't pay for a seat in the next hall. */
export function seatRefusal({ venue }: NightRun): string | undefined {
  const fee = seatFee(venue);
  return fee > game().cash ? `座席费 ${fmtMoney(fee)}，现金不够` : undefined;
}

/** Pays for a seat in the next hall. From the first seat on, this week's evening counts as used. */
export function npTakeSeat(run: NightRun): boolean {
  const record = game();
  if (run.lots.length || run.seat <= run.venue || seatRefusal(run)) return false;
  const fee = seatFee(run.venue);
  const lots = lotsOf(run.venue, run, new Set(run.shown));
  pay(record, fee);
  if (!run.venue) {
    const np = getNightState();
    np.week = record.day;
    np.meta.nights++;
  }
  run.spent += fee;
  run.shown.push(...lots.map(({ item }) => item.name));
  Object.assign(run, { lots, at: 0 });
  settled();
  return true;
}

export const currentLot = (run: NightRun): NightLot | undefined => run.lots[run.at];

/** Amount of one raise, the same for everybody. */
export const raiseAmount = ({ ref }: NightLot): number => Math.max(1, Math.round(ref * RAISE_RATIO));

/** Rivals who would still answer the player's next bid. */
export const remainingRivals = (lot: NightLot) =>
  lot.rivals.filter(({ cap }) => cap >= lot.bid + 2 * raiseAmount(lot));

/** Why the player can't raise. */
export function raiseRefusal(lot: NightLot): string | undefined {
  if (invFull()) return '仓库满了，拍下来也没处搁';
  const next = lot.bid + raiseAmount(lot);
  return next > game().cash ? `现金不够 ${fmtMoney(next)}` : undefined;
}

/** Raises the bid. Either a rival answers at once, or the player wins the lot. */
export function npRaise(run: NightRun): 'answered' | 'won' | undefined {
  const lot = currentLot(run);
  if (!lot || lot.end || raiseRefusal(lot)) return undefined;
  const rival = pick(remainingRivals(lot));
  lot.bid += raiseAmount(lot);
  if (rival) {
    lot.bid += raiseAmount(lot);
    lot.lead = rival.id;
    changed();
    return 'answered';
  }
  lot.lead = 'me';
  win(run, lot);
  return 'won';
}

function win(run: NightRun, lot: NightLot): void {
  const record = game();
  const { item, bid, headline } = lot;
  lot.end = 'won';
  pay(record, bid);
  item.buy = bid;
  item.fromNight = true;
  record.inv.push(item);
  recordAcquired(record, item);
  record.stats.buys++;
  record.stats[item.authentic ? 'buysAuthentic' : 'fakes']++;
  if (headline && itemDbByName(item.name)?.xs) getNightState().meta.xsGot[item.name] = true;
  run.won.push(item.name);
  run.spent += bid;
  if (headline) run.crowned = true;
  pushLog('拍卖', `${NIGHT_VENUES[run.venue]?.name}举牌，${fmtMoney(bid)} 拍下「${item.name}」。`);
  maybeRaiseContactFriendship(run);
  pleaseCompanion(run);
  settled();
  progressChecks();
}

/** Affection that a won lot brings, and a won headline lot. */
const WON_LOT_AFFECTION = { lot: 5, headline: 15 };

/** Raises the companion's affection at once, however the player leaves: once per evening, more for the headline lot. */
function pleaseCompanion(run: NightRun): void {
  const { loveAff } = game().wealth;
  const partner = mgrPartnerObj(run.comp);
  if (!partner || !run.won.length) return;
  const before = loveAff[partner.id] || 0;
  const [felt, all] = [run.affection ?? 0, WON_LOT_AFFECTION[run.crowned ? 'headline' : 'lot']];
  const more = Math.max(0, Math.min(all - felt, AFFECTION_FULL - before));
  loveAff[partner.id] = before + more;
  run.affection = felt + more;
}

/** Possibly raises the friendship with the contact who helped tonight. */
function maybeRaiseContactFriendship({ read, lent }: NightRun): void {
  const id = read ? 'qin' : lent ? 'machejun' : '';
  const [aide, bond] = [CONTACTS[id], game().contacts[id]];
  if (!aide || !bond || !chance(0.15) || bond.friend >= aide.maxFriend) return;
  bond.friend++;
  pushLog('人脉', `槌一落，${aide.name}跟你碰了一杯，交情深了一分。`);
}

/** Stops bidding; the lot goes to the rival in the lead. */
export function concedeLot(run: NightRun): void {
  const lot = currentLot(run);
  if (!lot || lot.end) return;
  lot.end = 'lost';
  settled();
}

/** Continues with the next lot, or at the next hall's door. */
export function npNext(run: NightRun): void {
  if (!currentLot(run)?.end) return;
  if (run.at + 1 < run.lots.length) run.at++;
  else Object.assign(run, { venue: run.venue + 1, lots: [], at: 0 });
  changed();
}

/** Number of lots that the lawyer will still check tonight. */
export const lawyerChecksLeft = ({ read }: NightRun): number =>
  Math.max(0, Math.min(3, game().contacts.qin?.friend ?? 0) - read);

/** Has the lawyer check whether a lot is genuine. */
export function askLawyer(run: NightRun): void {
  const lot = currentLot(run);
  if (!lot || lot.told || lot.headline || lawyerChecksLeft(run) < 1) return;
  run.read++;
  lot.told = true;
  settled();
}

/** Returns the companion's hint whether the strongest rival will answer the next bid. Once per evening. */
export function askCompanion(run: NightRun): string {
  const lot = currentLot(run);
  if (!lot || run.asked || !run.comp) return '';
  run.asked = true;
  const [strongest] = [...lot.rivals].sort((a, b) => b.cap - a.cap);
  const name = findPrivBuyer(strongest?.id)?.name ?? '';
  const line = pick(WHISPERS[remainingRivals(lot).length ? 'follows' : 'stops']);
  settled();
  return sexFix(line, run.comp).replace('{name}', name);
}

/** Result of an evening. */
export interface NightEnd {
  won: string[];
  spent: number;
  /** The companion's name, and the affection gained. */
  comp?: string;
  affection: number;
}

/** Ends the evening and returns its result. */
export function npGoHome(run: NightRun): NightEnd {
  const { won, spent, comp, affection = 0 } = run;
  getNightState().run = null;
  settled();
  return { won, spent, comp: mgrPartnerObj(comp)?.name, affection };
}
