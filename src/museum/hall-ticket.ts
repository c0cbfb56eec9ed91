import { attempt } from '../core/attempt';
import type { Item } from '../items/item';
import { withCachedNetWorth } from '../items/price/net-worth';
import { itemSellPrice } from '../items/price/sell-price';
import { repEff } from '../items/price/standing';
import { isRealWorld } from '../money/realworld';
import { state } from '../record/state';
import { shopLvInfo } from '../shop/shop';

/** This week's ticket income of the private museum. */
export const calcHallTicket = (): number =>
  attempt('藏馆门票', () => {
    const shown = state?.gallery?.items?.filter(Boolean) ?? [];
    return Math.max(0, isRealWorld() ? rw257HallTicket(shown) : regularTicket(shown));
  }) ?? 0;

/** Regular economy: income follows the exhibits' value, reputation and merit. */
function regularTicket(shown: readonly Item[]): number {
  const worth = withCachedNetWorth(() => shown.reduce((sum, item) => sum + worthOf(item), 0));
  const fame = 1 + repEff() * 0.005;
  const regard = 1 + Math.min(state?.merit ?? 0, 50) * 0.01;
  return Math.floor(worth * 0.0005 * fame * regard);
}

const worthOf = (item: Item): number =>
  attempt('展品估价', () => itemSellPrice(item).price) ?? (item.trueValue || item.buy || 0);

/** Real-world economy: good pieces of many categories draw visitors, up to the shop's capacity. */
export function rw257HallTicket(shown: readonly Item[]): number {
  const pieces = new Map(shown.filter(({ authentic }) => authentic).map((item) => [item.id, item]));
  let draw = 0;
  for (const { trueValue } of pieces.values()) draw += Math.min(90, Math.sqrt(Math.max(0, trueValue)) / 5);
  const kinds = new Set([...pieces.values()].map(({ cat }) => cat || '杂项')).size;
  const places = 60 + shopLvInfo().lv * 45 + repEff() * 3;
  return Math.floor(Math.min(places, draw * (1 + 0.06 * Math.min(6, kinds))) * 0.65);
}
