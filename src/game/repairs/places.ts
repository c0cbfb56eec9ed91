import type { Item } from '../../items/item';
import { isRecord } from '../../record/shape';
import type { GameState, OpenRecord } from '../../record/state';

/** An item as an older save may hold it: any field can be missing or its own invention. */
export type StoredItem = Partial<Item> & OpenRecord;

/** How far a repair reaches: what the player holds, what is set aside, what is listed, what lies on the table. */
const REACH = ['held', 'aside', 'listed', 'shown'] as const;

/**
 * The items of a save. Jade pieces of the workshop are left out: the player gave them their names,
 * and what the tables say of a name doesn't hold for them.
 */
export function itemsOf(save: GameState, reach: (typeof REACH)[number]): StoredItem[] {
  const duel = isRecord(save.doubao) ? save.doubao : {};
  const places: Record<(typeof REACH)[number], unknown[]> = {
    held: [
      save.inv,
      save.gallery?.items,
      save.consign,
      save.tour?.items,
      ...Object.values(isRecord(duel.held) ? duel.held : {}),
    ],
    aside: [isRecord(duel.run) && duel.run.originals, [save.pendingMilestone?.item]],
    listed: [save.live?.items],
    shown: [[save.customer, save.whAppr], save.custHold],
  };
  return REACH.slice(0, REACH.indexOf(reach) + 1)
    .flatMap((name) => places[name])
    .flatMap((list) => (Array.isArray(list) ? list : []))
    .map((entry) => (isRecord(entry?.item) ? entry.item : entry))
    .filter((item) => isRecord(item) && !item.dsJewel) as StoredItem[];
}
