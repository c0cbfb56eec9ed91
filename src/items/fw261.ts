import { extendable } from '../core/extendable';
import type { Item } from './item';

/** What the restoration workshop does for other rooms; its further rules join them as they are fetched. */
export const FW261 = {
  /** Opens its pages, on the bench or on another one. */
  open: extendable((_tab?: string): void => {}),
  /** Whether an object can be damaged, and the damage itself, which lowers its value; false when it got none. */
  canDamage: extendable((_item: Item): boolean => false),
  applyDamage: extendable((_item: Item, _ratio?: number): boolean => false),
};
