import { chance, pick, rand, randInt } from '../core/chance';
import { now } from '../core/clock';
import { idTime } from '../core/ids';
import { fmtMoney, pay } from '../core/money';
import { afterFrame } from '../core/quiet';
import { recordAcquired } from '../items/acquire';
import { inventoryTemplate } from '../items/catalogue/catalogue';
import { initDims } from '../items/condition';
import type { Item } from '../items/item';
import { sealItem } from '../items/make';
import { invFull } from '../items/room';
import { isRealWorld } from '../money/realworld';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { changed, settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { save } from '../record/save';
import { isRecord } from '../record/shape';
import { game, state } from '../record/state';
import {
  ensureMarketMultiplier,
  marketBaseOf,
  marketFakeOf,
  repairPriceItem,
  repairPriceRuntime,
} from './bazaar-prices';
import type { MarketGood, MarketStore, Stall } from './fields';

/** The maximum number of items that can be bought at each stall in a week. */
export const STALL_MAX = 3;
const GOODS_PER_STALL = 6;

export const STALL_NAMES: Readonly<Record<Stall, string>> = { bazaar: '集市', black: '黑市' };

/** `deal`: the chance of a bargain. `price`: the price as a share of the value, for a bargain and otherwise. */
const STALL_PRICING = {
  bazaar: { deal: 0.18, price: [0.35, 0.72] },
  black: { deal: 0.42, price: [0.16, 0.48] },
} as const;
const FAKE_PRICE = [0.42, 0.86] as const;
const BLACK_GENUINE_CHANCE = 0.38;

/** The key of the current week, stored in `marketStore.day`. */
export const marketDayKey = (): string =>
  typeof state?.day === 'number' ? `day-${state.day}` : `real-${new Date(now()).toISOString().slice(0, 10)}`;

/** The share of genuine goods at the bazaar's stall. In the real-world economy it is lower in the first 50 weeks. */
export function bazaarTruthV323(): number {
  if (!isRealWorld()) return 0.68;
  const week = Number(state?.day) || 1;
  if (week <= 3) return 0.58;
  if (week <= 10) return 0.5;
  if (week <= 25) return 0.56;
  return week <= 50 ? 0.62 : 0.68;
}

/** Generates random goods for a stall. */
export function marketGoods(kind: Stall): MarketGood[] {
  const time = idTime();
  return Array.from({ length: GOODS_PER_STALL }, (_, place) => {
    const type = inventoryTemplate();
    const authentic = chance(kind === 'bazaar' ? bazaarTruthV323() : BLACK_GENUINE_CHANCE);
    const deal = chance(STALL_PRICING[kind].deal);
    const genuineValue = marketBaseOf(type);
    const cond = rand(0.62, 0.96);
    const fakeValue = marketFakeOf(type, cond);
    const share = (authentic ? STALL_PRICING[kind].price : FAKE_PRICE)[deal ? 0 : 1];
    return {
      id: `m-${kind}-${time}-${place}`,
      type: { ...type },
      authentic,
      trueValue: authentic ? genuineValue : 0,
      genuineValue,
      fakeValue,
      era: pick(type.era) ?? '不详',
      price: Math.max(50, Math.round((authentic ? genuineValue : fakeValue) * share)),
      cond,
      deal,
      kind,
    };
  });
}

/** Returns this week's stalls. The first call in a new week restocks them. */
export function marketState(): MarketStore {
  ensureMarketMultiplier();
  // Deferred to the next frame: the stalls show none of the player's own items.
  afterFrame(repairPriceRuntime);
  const record = game();
  const day = marketDayKey();
  const store: Partial<MarketStore> = isRecord(record.marketStore) ? record.marketStore : {};
  record.marketStore = store as MarketStore;
  const restock = store.day !== day;
  if (restock) Object.assign(store, { day, tab: 'home', bought: { bazaar: 0, black: 0 } });
  const { goods } = store;
  if (restock || !isStallIntact(goods?.bazaar) || !isStallIntact(goods?.black)) {
    store.goods = { bazaar: marketGoods('bazaar'), black: marketGoods('black') };
    // Saved at once, so that closing the game can't reroll the goods.
    save();
  }
  if (!isRecord(store.bought)) store.bought = { bazaar: 0, black: 0 };
  return record.marketStore;
}

/** Whether a stall's saved goods are intact: each has a template and a price. */
const isStallIntact = (stall: unknown): boolean =>
  Array.isArray(stall) && stall.every((good) => isRecord(good?.type) && Number.isFinite(good.price));

/** How many items can still be bought at a stall this week. */
export const stallLeft = ({ bought }: MarketStore, kind: Stall): number =>
  Math.max(0, STALL_MAX - (Number(bought[kind]) || 0));

/** Opens a stall, or goes back to the overview of both. */
export function marketTab(kind: MarketStore['tab']): void {
  marketState().tab = kind;
  changed();
}

/** Creates the item for a good that is bought. */
export function marketItem(good: MarketGood): Item {
  const { type, authentic, era, price, cond, kind } = good;
  const genuineValue = Math.max(1, good.genuineValue || good.trueValue || 0);
  const fakeValue = Math.max(25, good.fakeValue || marketFakeOf(type, 1));
  return sealItem<Item>({
    id: `market-${idTime()}-${randInt(0, 99_998)}`,
    name: type.name,
    cat: type.cat || '杂项',
    authentic,
    trueValue: authentic ? Math.max(1, good.trueValue || genuineValue) : 0,
    genuineValue,
    fakeValue,
    actualPrice: fakeValue,
    era,
    buy: price,
    known: false,
    type,
    cond,
    risky: kind === 'black',
    marketKind: kind,
    source: `市集·${STALL_NAMES[kind]}`,
    dims: initDims(),
    clueUsed: {},
    tags: [],
    traits: [],
  });
}

/** Buys a good; returns whether that worked. */
export function marketBuy(kind: Stall, id: string): boolean {
  const store = marketState();
  const good = store.goods[kind].find((one) => one.id === id);
  if (!good) return false;
  const record = game();
  const name = STALL_NAMES[kind];
  const refused =
    (!stallLeft(store, kind) && `本周${name}已买满 ${STALL_MAX} 件。`) ||
    (record.cash < good.price && '现金不足') ||
    (invFull() && '仓库满了，先出货腾地方。');
  if (refused) {
    toast(refused);
    return false;
  }
  // Create the item before paying: if that fails, neither money nor goods are lost.
  const item = repairPriceItem(marketItem(good));
  pay(record, good.price);
  record.inv.push(item);
  store.bought[kind] = (Number(store.bought[kind]) || 0) + 1;
  store.goods[kind] = store.goods[kind].filter((one) => one !== good);
  recordAcquired(record, item);
  const doubt = kind === 'black' ? '·来路不明' : '';
  pushLog('市场', `从${name}以${fmtMoney(good.price)}收下「${item.name}」（未鉴定${doubt}）。`);
  if (kind === 'black') SFX.black();
  else SFX.coin();
  settled();
  progressChecks();
  return true;
}
