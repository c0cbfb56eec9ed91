import { type GameState, game } from '../record/state';
import type { Item } from './item';

/** The item of the warehouse with this id. */
export const findInWarehouse = (id: string): Item | undefined => game().inv.find((item) => item.id === id);

/** The item leaves the warehouse; an inspection of it closes. */
export function leaveWarehouse(save: GameState, item: Item): void {
  save.inv = save.inv.filter((other) => other !== item);
  if (save.whAppr?.item.id === item.id) save.whAppr = null;
}
