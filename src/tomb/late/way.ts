import { extendable } from '../../core/extendable';

/** Leaves the panel from whatever stands on it; a run waits as it is. */
export const leaveTomb = extendable((): void => {});
