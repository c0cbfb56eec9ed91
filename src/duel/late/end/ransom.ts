import { pay } from '../../../core/money';
import type { Item } from '../../../items/item';
import { pushLog } from '../../../record/journal';
import { game } from '../../../record/state';
import type { DuelHeldItem, DuelResult } from '../../fields';
import { money } from '../../money';
import { meta } from '../../record';
import { ransomStep } from '../hand/finish-hand';
import type { DuelSeizure } from '../match';
import { heldOf, oppName } from '../rivals/seating';

/** Weeks since a match. */
export const weeksSince = (day: number): number => Math.max(0, game().day - day);

/** The current ransom: after four weeks it rises by 8 % a week, by 80 % at most. */
export function ransomPrice({ ransom, day }: Pick<DuelHeldItem, 'ransom' | 'day'>): number {
  const over = Math.max(0, weeksSince(day) - 4);
  const step = ransomStep();
  return Math.max(0, Math.floor((ransom * (100 + Math.min(80, 8 * over))) / (100 * step)) * step);
}

/** Returns an item to the warehouse, unless it is already there or on display. */
export function returnToWarehouse(item: Item): void {
  const { inv, gallery } = game();
  if (![...inv, ...gallery.items].some(({ id }) => id === item.id)) inv.push(item);
}

/** Buys an item back. Returns false if the opponent doesn't have it, or a message if the cash is too low. */
export function ransomDo(oppId: string, itemId: string): boolean | string {
  const { held } = meta();
  const entry = heldOf(oppId).find(({ item }) => item.id === itemId);
  if (!entry) return false;
  const save = game();
  const price = ransomPrice(entry);
  if (save.cash < price) return `现钱不足，赎不回来（需 ${money(price)}）`;
  const rest = heldOf(oppId).filter((other) => other !== entry);
  if (rest.length) held[oppId] = rest;
  else delete held[oppId];
  pay(save, price);
  returnToWarehouse(entry.item);
  pushLog('斗宝', `赎回「${entry.item.name}」，付给${oppName(oppId, '对方')} ${money(price)}。`);
  return true;
}

/** What "全部赎回" buys back from an opponent, whichever match it was lost in: what the cash covers, the oldest first. */
export function ransomOffer(oppId: string): { ids: string[]; sum: number } {
  const ids: string[] = [];
  let sum = 0;
  for (const entry of heldOf(oppId)) {
    const price = ransomPrice(entry);
    if (sum + price > game().cash) continue;
    sum += price;
    ids.push(entry.item.id);
  }
  return { ids, sum };
}

/** Buys back as many items from an opponent as the cash allows, the oldest first. Returns their number. */
export const ransomAll = (oppId: string): number =>
  ransomOffer(oppId).ids.filter((id) => ransomDo(oppId, id) === true).length;

/** Items lost in a match that its opponent still has. */
export function pendingRansom({ practice, seized, oppId }: DuelResult): DuelSeizure[] {
  if (practice) return [];
  const kept = new Set(heldOf(oppId).map(({ item }) => item.id));
  return seized.filter(({ id }) => kept.has(id));
}
