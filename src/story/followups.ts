import { extendable } from '../core/extendable';
import type { Item } from '../items/item';

/** May plant a story that comes back to the shop weeks after this sale. */
export const plantFollowup = extendable((_item: Item, _kind: 'sell'): void => {});
