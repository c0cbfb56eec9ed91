import { itemsOf } from '../game/repairs/places';
import { game } from '../record/state';
import type { Item } from './item';
import { LIVE } from './live';

/** Another object of the same name is already the player's: of a relic there is only one. */
export const heldSameNameElsewhere = ({ id, name }: Item): boolean =>
  [...itemsOf(game(), 'held'), LIVE.session?.item].some((other) => other?.name === name && other.id !== id);
