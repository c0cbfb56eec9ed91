import { extendable } from '../core/extendable';
import type { Item } from './item';

/** What the restoration workshop does for other rooms. */
export const FW261 = {
  /** Makes the workshop's record and repairs what an older version left in it. */
  data: extendable((): void => {}),
  /** Whether a video that the workshop asked for is playing. */
  isBusy: extendable((): boolean => false),
  /** The workshop's week: returns finished repairs and fails overdue commissions. */
  tick: extendable((): void => {}),
  /** Whether an object can be damaged, and the damage itself, which lowers its value; false when it got none. */
  canDamage: extendable((_item: Item): boolean => false),
  applyDamage: extendable((_item: Item): boolean => false),
};
