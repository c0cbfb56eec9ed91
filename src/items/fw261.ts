import { extendable } from '../core/extendable';
import type { Item } from './item';

/** What the restoration workshop does for other rooms. */
export const FW261 = {
  /** Whether an object can be damaged, and the damage itself, which lowers its value; false when it got none. */
  canDamage: extendable((_item: Item): boolean => false),
  applyDamage: extendable((_item: Item): boolean => false),
};
