import { attempt } from '../core/attempt';
import { chance, clamp, rand } from '../core/chance';
import { ARCHETYPES, type Archetype } from '../customers/archetypes.table';
import type { Customer } from '../customers/customer';
import type { Item } from '../items/item';
import { netWorth, withCachedNetWorth } from '../items/price/net-worth';
import { itemSellPrice } from '../items/price/sell-price';
import { invFull } from '../items/room';
import type { MgrStyle, ShopMgrAbility } from '../people/managers.table';
import { own } from '../record/shape';
import { game } from '../record/state';
import { isModernEra } from './modern-era';

/** The highest price a manager pays, as a share of the manager's estimate, by style. */
export const MGR_STYLE_LIMIT: Readonly<Record<MgrStyle, number>> = { safe: 0.6, balanced: 0.85, brave: 1 };

/** Types of sellers for whom a `softHeart` manager pays more. */
const MGR_SOFT_ARCH: readonly string[] = Object.values<Archetype>(ARCHETYPES)
  .filter(({ needy }) => needy)
  .map(({ tag }) => tag);

/** Prices up to this share of the estimate are a great bargain. */
const GREAT_BARGAIN_RATIO = 0.32;

export interface MgrDecision {
  /** Buy, refuse, or leave the seller to the player. */
  action: 'buy' | 'reject' | 'hold';
  price: number;
  thinksReal: boolean;
  /** The estimated sale price; 0 if the manager decided without an estimate. */
  est: number;
  note: string;
}

/** The highest asking price that the manager may decide on. */
export const mgrCapOf = (ab: ShopMgrAbility | null): number =>
  ab ? Math.round(ab.cap * (ab.capMul ?? 1)) : 0;

/** The buying style: the player's choice, or else the manager's own. */
export const mgrStyleOf = (ab: ShopMgrAbility | null): string =>
  game().shopMgr.style || ab?.style || 'balanced';

/** Decides on a seller, without changing anything. `idx` is the number of sellers already served this week. */
export const mgrDecide = (seller: Customer, ab: ShopMgrAbility, idx: number): MgrDecision =>
  withCachedNetWorth(() => decide(seller, ab, idx));

function decide({ ask = 0, psych, arch, item }: Customer, ab: ShopMgrAbility, idx: number): MgrDecision {
  const record = game();
  const refuse = (note: string, thinksReal = true, est = 0, price = 0): MgrDecision => ({
    action: 'reject',
    price,
    thinksReal,
    est,
    note,
  });

  const least = record.shopMgr.minPrice ?? 0;
  if (least > 0 && ask < least) return refuse('你交代过，这么小的生意就不必收了');
  if (ask > mgrCapOf(ab)) return { action: 'hold', price: 0, thinksReal: true, est: 0, note: '' };
  if (invFull()) return refuse('库里实在塞不下了', false);
  if (!takesForGenuine(item, ab)) return refuse('我看着像仿的，没敢收', false);

  const est = estimate(item, ab);
  if (ab.minEstNw && est < netWorth(record) * ab.minEstNw) return refuse('这点小东西，她看不上眼', true, est);
  if (ab.minCond && (item.cond ?? 1) < ab.minCond) return refuse('品相不入眼，她摇了摇头', true, est);
  if (ab.eraPref === 'old' && isModernEra(item.era)) return refuse('近现代的物件，她提不起兴致', true, est);

  const limit = own(MGR_STYLE_LIMIT, mgrStyleOf(ab)) ?? MGR_STYLE_LIMIT.balanced;
  const most = Math.min(Math.round(ask * (ab.askMod ?? 1)), Math.round(est * limit));
  const floor = Math.max(1, Math.round(psych || ask));
  if (most < floor) return refuse('他要得太狠了，我没敢应', true, est);
  const push = clamp(ab.haggle - (ab.hagglePenalty ?? 0), 0, 1);
  const bargained = Math.round(floor + (most - floor) * (1 - push));
  const price = Math.max(floor, Math.round(bargained * generosity(ab, arch, idx)));

  if (price > record.cash) return refuse('柜上的现钱不够，我没敢应', true, est, price);
  const sure = ab.lootSniffer && price <= est * GREAT_BARGAIN_RATIO;
  if (!sure && ab.rejectBias && chance(ab.rejectBias)) return refuse('我再想想……还是算了', true, est, price);
  return { action: 'buy', price, thinksReal: true, est, note: '' };
}

/** Whether the manager takes the item for genuine: right with chance `eye`; `fakeGuard` halves the missed fakes. */
function takesForGenuine({ authentic }: Item, { eye, fakeGuard }: ShopMgrAbility): boolean {
  const right = chance(clamp(eye, 0.05, 0.99));
  const genuine = right ? authentic : !authentic;
  return genuine && !(fakeGuard && !authentic && chance(0.5));
}

/** Estimates the sale price as if the item were genuine and undamaged. The better the `eye`, the smaller the error. */
function estimate(item: Item, { eye }: ShopMgrAbility): number {
  const { type, customerReference, trueValue, genuineValue, authentic, cond } = item;
  const reference = customerReference ?? Math.max(trueValue || 0, genuineValue || 0);
  const genuine = {
    ...item,
    cat: type?.cat || item.cat || '',
    buy: 0,
    authentic: true,
    forged: false,
    trueValue: reference,
  };
  const sells =
    attempt('店长估价', () => itemSellPrice(genuine).price) ??
    (authentic ? trueValue : genuineValue || trueValue) * (cond ?? 1);
  return Math.max(1, sells) * (1 + rand(-1, 1) * (0.15 + (1 - eye) * 0.6));
}

/** Factor on the price paid, from the manager's traits and the type of seller. */
function generosity(ab: ShopMgrAbility, arch: string, idx: number): number {
  const soft = ab.softHeart && MGR_SOFT_ARCH.includes(arch) ? 1 + ab.softHeart : 1;
  const early = ab.firstN && idx < ab.firstN ? (ab.firstNPriceMod ?? 1) : 1;
  return (ab.priceMod ?? 1) * soft * early;
}
