import { extendable } from '../core/extendable';

// Each rolls for an event of its kind and offers it to the player when one comes.

/** An incident of the street: weekly, and after every purchase at the counter. */
export const maybeTriggerEvent = extendable((): void => {});

/** An investment scam. */
export const maybeTriggerScam = extendable((): void => {});

/** Something that drives visitors away from the street, or brings them. */
export const maybeTriggerTrafficEvent = extendable((): void => {});

/** A chance to show off with money. */
export const maybeTriggerRichEvent = extendable((): void => {});
