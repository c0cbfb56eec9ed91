import { LIVE } from '../channels/live';
import type { Item } from '../items/item';
import { itemsOf } from '../state/repairs/places';
import { game } from '../state/state';

/** Another object of the same name is already the player's: of a relic there is only one. */
export const heldSameNameElsewhere = ({ id, name }: Item): boolean =>
  [...itemsOf(game(), 'held'), LIVE.session?.item].some((other) => other?.name === name && other.id !== id);
