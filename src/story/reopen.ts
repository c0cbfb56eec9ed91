import { extendable } from '../core/extendable';

// Scenes that a saved game may still be waiting for; its record says which.

/** Shows the ending that was reached. */
export const showEnding = extendable((): void => {});

/** Shows what came of a quest that settled itself. */
export const showStoryAutoOk = extendable((): void => {});

/** Shows the warning about a quest that runs out. */
export const showStoryWarn = extendable((): void => {});
