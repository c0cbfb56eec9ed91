// The rules of the private auction. Its UI is in PrivateRoom.tsx.

import { exposureChance } from '../../channels/auction-terms';
import { chance, pick, rand, randInt } from '../../core/chance';
import { fmtMoney, pay } from '../../core/money';
import { itemInTour, itemUseRefusal } from '../../items/busy';
import { dimStateTone } from '../../items/condition';
import type { Item } from '../../items/item';
import { busyItemIds, otherPlaceNames, PLACES } from '../../items/places';
import { bandClamp } from '../../items/price/caps';
import { withCachedNetWorth } from '../../items/price/net-worth';
import { itemSellPrice } from '../../items/price/sell-price';
import { addFullRep } from '../../items/price/standing';
import { leaveWarehouse } from '../../items/stock';
import { isRealWorld } from '../../money/realworld';
import { CONTACTS } from '../../people/contacts.table';
import { affectionOf, mgrPartnerObj, partnersMet } from '../../people/partners';
import { settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { progressChecks } from '../../record/progress';
import { own } from '../../record/shape';
import { game } from '../../record/state';
import { bookSale } from '../../warehouse/sale';
import type { PrivBuyer } from '../fields';
import { closeUnsoldAuction } from '../private-end';
import { PRIV_BUYER_TASTE, PRIV_BUYERS } from './private.table';
import { PRIV_AUC_REQ_REP, PRIV_TERMS, privateEligible258 } from './private-terms';

/** Minimum affection of a partner, and friendship of a contact, for coming along. */
const MIN_COMPANION_AFFECTION = 50;
const MIN_COMPANION_FRIENDSHIP = 2;

export interface Companion {
  id: string;
  name: string;
  img: string;
}

/** The partners who would come along to an auction. */
export const partnersForTheEvening = (): Companion[] =>
  partnersMet().filter(({ id }) => affectionOf(id) >= MIN_COMPANION_AFFECTION);

/** Possible companions for the private auction: partners, then contacts. */
export function getPrivAuctionCompanions(): Companion[] {
  const { contacts } = game();
  const friends = Object.entries(CONTACTS).filter(
    ([id]) => (contacts[id]?.friend ?? 0) >= MIN_COMPANION_FRIENDSHIP,
  );
  return [
    ...partnersForTheEvening(),
    ...friends.map(([id, { name, portraits }]) => ({ id, name, img: portraits[0] ?? '' })),
  ];
}

export const companionName = (id: string | null): string =>
  mgrPartnerObj(id)?.name ?? (id && own(CONTACTS, id)?.name) ?? '';

const TONES = { good: 1, mid: 0.5, bad: 0 };

/** How well an item suits a buyer, 0 to 1: the true condition in the two dimensions that the buyer values. */
export function privTasteScore(b: string, it: Pick<Item, 'dims'>): number {
  const dims = own(PRIV_BUYER_TASTE, b)?.dims;
  if (!dims || !it.dims) return 0.5;
  const scores = dims.map((dim) => {
    const state = it.dims?.[dim]?.trueState;
    return state ? TONES[dimStateTone(dim, state)] : 0.5;
  });
  return scores.reduce((sum, score) => sum + score, 0) / scores.length;
}

/** Why the player can't enter; undefined if nothing prevents it. */
export function privateDoorRefusal(): string | undefined {
  const { rep, cash, day, privAuction } = game();
  const fee = PRIV_TERMS.PRIV_AUC_FEE;
  if (rep < PRIV_AUC_REQ_REP) {
    return `守门的没认出你。私密竞拍要声望 ${PRIV_AUC_REQ_REP}，你眼下 ${Math.floor(rep)}。`;
  }
  if (privAuction.lastDay === day) return '这周的场子已经散了，下周再来。';
  if (cash < fee) return `进门先交保证金 ${fmtMoney(fee)}，柜上只有 ${fmtMoney(cash)}。`;
  return undefined;
}

/** An item of sufficient value. `shut` means that it is locked or committed elsewhere. */
export interface OfferableItem {
  item: Item;
  price: number;
  shut: boolean;
}

/** Items that can be offered: appraised, genuine or forged, not on tour, and of sufficient value. The dearest first. */
export const offerableItems = (): OfferableItem[] =>
  withCachedNetWorth(() => {
    const record = game();
    const held = busyItemIds(record);
    return record.inv
      .filter((item) => item.known && (item.authentic || item.forged) && !itemInTour(item.id))
      .map((item) => ({
        item,
        price: itemSellPrice(item).price,
        shut: !!item.locked || held.has(item.id),
      }))
      .filter(({ price }) => price >= PRIV_TERMS.PRIV_AUC_MIN_VAL)
      .sort((a, b) => b.price - a.price);
  });

/** Why an item can't be offered; false if it can. */
export function privateRefusal(item: Item): string | false {
  const { name } = item;
  return (
    itemUseRefusal(item, '进入私密竞拍', {
      tour: `「${name}」正在巡展中，不可带入私密竞拍。`,
      busy: `「${name}」正在其它处置渠道中（${otherPlaceNames(PLACES.privateAuction)}），不可进入私密竞拍。`,
    }) ||
    (!privateEligible258(item) && `「${name}」眼下进不了私密竞拍`)
  );
}

/** A raise: the buyer's id and the new bid. */
export interface Raise {
  lead: string;
  bid: number;
}

/** Pays the deposit and starts the auction. Returns the first raises. */
export function startPrivateAuction(item: Item, comp: string | null): Raise[] {
  const record = game();
  const base = itemSellPrice(item).price;
  pay(record, PRIV_TERMS.PRIV_AUC_FEE);
  const seated = PRIV_BUYERS.map((row) => {
    const score = privTasteScore(row.id, item);
    return { row, score, draw: (0.25 + score) * rand(0.6, 1.4) };
  })
    .sort((a, b) => b.draw - a.draw)
    .slice(0, 3);
  const buyers = seated.map(({ row: { id, purse }, score }): PrivBuyer => {
    const carries = base * purse[isRealWorld() ? 1 : 0] * rand(0.8, 1.2);
    return { id, score, cap: Math.round(carries * (0.55 + 0.75 * score)), out: false };
  });
  Object.assign(record.privAuction, {
    lastDay: record.day,
    active: true,
    itemId: item.id,
    heat: 0,
    buyers,
    turn: 0,
    actsLeft: 3,
    bid: 0,
    lead: null,
    base,
    comp,
  });
  pushLog('拍卖', `带「${item.name}」进了私密竞拍，交保证金 ${fmtMoney(PRIV_TERMS.PRIV_AUC_FEE)}。`);
  const raises = runBidding();
  settled();
  return raises;
}

/** A buyer's maximum bid at the current heat. */
const reach = ({ cap }: PrivBuyer): number => cap * (1 + game().privAuction.heat / 100);

/** Lets the buyers outbid each other until nobody raises any more. Returns the raises. */
function runBidding(): Raise[] {
  const auction = game().privAuction;
  const step = Math.max(1, Math.round(auction.base * (isRealWorld() ? 0.1 : 0.2)));
  const raises: Raise[] = [];
  for (;;) {
    const bid = auction.lead ? auction.bid + step : auction.base;
    const next = pick(auction.buyers.filter((b) => !b.out && b.id !== auction.lead && reach(b) >= bid));
    if (!next) return raises;
    Object.assign(auction, { bid, lead: next.id, turn: auction.turn + 1 });
    raises.push({ lead: next.id, bid });
  }
}

/**
 * Uses one of the player's actions. Either the heat rises and the bidding may continue, or the leader leaves and the
 * next buyer leads, with no more than that buyer's maximum. It can happen that nobody is left.
 */
export function performAuctionAction(): { left?: string; raises: Raise[] } {
  const auction = game().privAuction;
  auction.actsLeft--;
  if (chance(auction.comp ? 0.75 : 0.65)) {
    auction.heat += randInt(10, 20);
    const raises = runBidding();
    settled();
    return { raises };
  }
  const left = auction.lead as string;
  for (const buyer of auction.buyers) if (buyer.id === left) buyer.out = true;
  const [next] = auction.buyers
    .filter((buyer) => !buyer.out && reach(buyer) >= auction.base)
    .sort((a, b) => reach(b) - reach(a));
  Object.assign(auction, {
    lead: next?.id ?? null,
    bid: next ? Math.min(auction.bid, Math.round(reach(next))) : 0,
  });
  settled();
  return { left, raises: next ? [{ lead: next.id, bid: auction.bid }] : [] };
}

/** Result of a private auction. */
export type PrivEnd =
  | { sold: true; bid: number; profit: number; title?: string; famous: boolean }
  | { sold: false; why: 'nobody' | 'exposed' | 'gone'; cooler?: boolean };

/** Ends the auction: sells the item to the leading buyer, if possible. */
export function finishPrivAuction(): PrivEnd {
  const record = game();
  const { active, itemId, bid: offered, lead, base } = record.privAuction;
  if (!active) return { sold: false, why: 'gone' };
  const item = record.inv.find(({ id }) => id === itemId);
  const why = !item ? 'gone' : !lead ? 'nobody' : item.forged && chance(exposureChance(item)) && 'exposed';
  if (why || !item) {
    const cooler = closeUnsoldAuction(why === 'exposed' ? '仿品当场叫人认了出来。' : '');
    settled();
    return { sold: false, why: why || 'gone', cooler };
  }

  const bid = bandClamp(offered, 'priv', base);
  const famous = bid >= base * 2;
  const { profit, titles } = bookSale(record, item, bid, 'priv', PRIV_TERMS.PRIV_AUC_FEE);
  if (famous) addFullRep(record, 1);
  leaveWarehouse(record, item);
  Object.assign(record.privAuction, { active: false, itemId: null });
  pushLog('拍卖', `私密竞拍落槌，「${item.name}」${fmtMoney(bid)} 成交，净赚 ${fmtMoney(profit)}。`);
  settled();
  progressChecks();
  return { sold: true, bid, profit, famous, title: titles[0] };
}
