import { extendable } from '../core/extendable';
import type { Archetype } from './archetypes.table';

/** Puts the next visitor at the counter, or nobody when the week's visitors are spent. */
export const genCustomer = extendable((): void => {});

/** Draws the kind of an ordinary seller. */
export const pickArchetype = extendable((): Archetype | null => null);
