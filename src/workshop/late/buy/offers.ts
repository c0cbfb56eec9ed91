import { now } from '../../../core/clock';
import { fmtMoney, pay } from '../../../core/money';
import { refuse } from '../../../core/refusal';
import { dayActLeft, dayActUse } from '../../../events/quotas';
import type { StoneTier } from '../../../items/catalogue/rough-stones.table';
import { isRealWorld } from '../../../money/realworld';
import {
  plainStone,
  type StoneStatus,
  type WorkshopOffer,
  type WorkshopState,
  type WorkshopStone,
} from '../../fields';
import { RUVE_CONFIG } from '../config.table';
import { random, uid, wpick } from '../draw';
import { ensureCashBridge, venueFail } from '../model';
import { heldCount } from '../stone';
import { SOURCE_DATA } from './source.table';

/** The three stones of a batch: factor on the venue's price, and their rind. */
const SLOTS = [
  { mul: 1, look: '黄砂皮' },
  { mul: 1.25, look: '乌砂皮' },
  { mul: 1.6, look: '细砂皮' },
] as const;

/** Weights of the grades at the cheapest venue, and what the most expensive one adds. */
const GRADE_WEIGHTS = [
  [58, -24],
  [27, -4],
  [10, 10],
  [4, 10],
  [0.9, 6],
  [0.095, 1.5],
  [0.05, 1],
  [0.01, 0.3],
] as const;

/** Range within which the chance to fail varies between a venue's stones. */
const FAIL_CHANCE_SPREAD = 0.08;

const { venues } = RUVE_CONFIG;

/** Index of a venue, the cheapest first; -1 if there is none with this key. */
export const venueAt = (key: string): number => venues.findIndex((venue) => venue.key === key);

const originOf = (key: string) => SOURCE_DATA.STONE_ORIGINS.find((origin) => origin.key === key);

/** Generates a random stone of a venue. */
export function rollStone(key: string, price: number, visual: number): WorkshopStone {
  const height = venueAt(key) / (venues.length - 1);
  const grade = wpick(GRADE_WEIGHTS.map(([low, more]) => low + more * height));
  return {
    ...plainStone(),
    id: uid(),
    venue: key,
    origin: originOf(key)?.name ?? '',
    grade,
    potential: RUVE_CONFIG.potential[grade] ?? 0,
    baseFail: venueFail(key, (random() - 0.5) * FAIL_CHANCE_SPREAD),
    cost: price,
    spent: price,
    visual,
    createdAt: now(),
  };
}

/** Returns a venue's stones on sale, or rolls three if there is no batch. A sold-out batch stays until `restock`. */
export function offers(record: WorkshopState, key: string): (WorkshopOffer | null)[] {
  const there = record.offers[key];
  if (Array.isArray(there)) return there;
  const base = venues[venueAt(key)]?.base;
  if (!base) return refuse('未知场口');
  const batch = SLOTS.map(({ mul, look }, visual): WorkshopOffer => {
    const id = uid();
    const price = Math.round(base * mul);
    return { id, price, look, visual, stone: rollStone(key, price, visual) };
  });
  record.offers[key] = batch;
  return batch;
}

/** Cash that the player must have to enter a venue. */
export function cashGate(key: string): number {
  const place = venueAt(key);
  if (place < 0 || (place === 0 && RUVE_CONFIG.cashGateSkipCheapest)) return 0;
  return Math.round((venues[place]?.base ?? 0) * RUVE_CONFIG.cashGateFactor);
}

export interface VenueGate {
  ok: boolean;
  /** Cash needed to enter. */
  need?: number;
  /** Why the player isn't let in. */
  reason?: string;
}

/** Whether the player may buy at a venue. */
export function gate(record: WorkshopState, key: string): VenueGate {
  const origin = originOf(key);
  if (!origin || venueAt(key) < 0) return { ok: false, reason: '未知场口' };
  const need = cashGate(key);
  if (record.rep < origin.minRep) {
    return { ok: false, need, reason: `声望需 ${origin.minRep}，尚未开放这个场口` };
  }
  if (need > 0 && record.cash < need) {
    const short = fmtMoney(need - record.cash);
    return { ok: false, need, reason: `进场需银两 ${fmtMoney(need)}，还差 ${short}` };
  }
  return { ok: true, need };
}

/** Returns the tier with this key, by default the first one (`rough`). */
export const tierOf = (key?: string): StoneTier =>
  SOURCE_DATA.STONE_TIERS.find((tier) => tier.key === key) ?? (SOURCE_DATA.STONE_TIERS[0] as StoneTier);

/** Price of a stone on sale in this tier. */
export const tierPrice = ({ price }: WorkshopOffer, { costMul }: StoneTier): number =>
  Math.round(price * costMul);

/** Buys one of the three stones of a venue. */
export function buy(record: WorkshopState, key: string, index: number, tierKey?: string): WorkshopStone {
  if (isRealWorld() && dayActLeft('gamble') <= 0) refuse('本周购石机会已用完（两种赌石玩法合计三次）');
  ensureCashBridge(record);
  const entry = gate(record, key);
  if (!entry.ok) refuse(entry.reason ?? '');
  const most = RUVE_CONFIG.maxHeldStones;
  if (heldCount(record) >= most) {
    refuse(`手上同时最多持 ${most} 块原石，先卖出或处理掉一块再寻新石`);
  }
  const tier = tierOf(tierKey);
  if (record.rep < tier.minRep) refuse(`${tier.name}需声望 ${tier.minRep}，尚未开放`);
  const slots = offers(record, key);
  const offer = slots[index];
  if (!offer) return refuse('这块原石已售出');
  const price = tierPrice(offer, tier);
  if (record.cash < price) refuse('银两不足');

  const bought = offer.stone;
  promise(record, bought);
  Object.assign(bought, {
    basePrice: offer.price,
    cost: price,
    spent: price,
    tier: tier.key,
    reveal: SOURCE_DATA.STONE_TIERS.indexOf(tier),
  });
  if (isRealWorld()) dayActUse('gamble');
  pay(record, price);
  record.stones.push(bought);
  dropFinished(record);
  Object.assign(record, { active: bought.id, venue: key, onboarding: false });
  slots[index] = null;
  return bought;
}

/** Pity counter: makes this stone top grade if it is the `pityXuanqiong`th in a row that isn't. */
function promise(record: WorkshopState, bought: WorkshopStone): void {
  const top = RUVE_CONFIG.grades.length - 1;
  const count = (record.pityXQ ?? 0) + 1;
  if (bought.grade !== top && count >= RUVE_CONFIG.pityXuanqiong) {
    Object.assign(bought, { grade: top, potential: RUVE_CONFIG.potential[top] });
  }
  record.pityXQ = bought.grade === top ? 0 : count;
}

const FINISHED: readonly StoneStatus[] = ['sold', 'crafted', 'lost'];
const FINISHED_KEPT = 200;

/** Keeps only the newest finished stones, so that the save doesn't keep growing. */
function dropFinished(record: WorkshopState): void {
  const finished = record.stones.filter(({ status }) => FINISHED.includes(status));
  const old = new Set(finished.slice(0, -FINISHED_KEPT));
  if (old.size) record.stones = record.stones.filter((s) => !old.has(s));
}
