import { extendable } from '../core/extendable';
import type { Item } from './item';

/** What the restoration workshop provides to other rooms; `game/rooms.ts` sets the implementations. */
export const FW261 = {
  /** Opens the workshop, on the bench or another tab. */
  open: extendable((_tab?: string): void => {}),
  canDamage: extendable((_item: Item): boolean => false),
  /** Damages an item, which lowers its value. Returns false if it can't be damaged, or already is. */
  applyDamage: extendable((_item: Item, _ratio?: number): boolean => false),
};
