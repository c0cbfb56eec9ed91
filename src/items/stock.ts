import { type GameState, game } from '../record/state';
import type { Item } from './item';

export const findInWarehouse = (id: string): Item | undefined => game().inv.find((item) => item.id === id);

/** Removes an item from the warehouse and closes its inspection. */
export function leaveWarehouse(save: GameState, item: Item): void {
  save.inv = save.inv.filter((other) => other !== item);
  if (save.whAppr?.item.id === item.id) save.whAppr = null;
}
