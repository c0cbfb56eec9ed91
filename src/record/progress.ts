import { attempt } from '../core/attempt';
import { registry } from '../core/registry';

/** What may have come of anything the player did, in the order in which it is looked at. */
const ORDER = ['goals', 'titles', 'story', 'endings', 'quests', 'milestones'] as const;

type Check = (typeof ORDER)[number];

/** How each of them is looked at. */
export const progress = registry<{ [key in Check]?: () => void }>({});

/** A treasure comes with a dialog, which must not come before what the action itself has to say. */
const DEFAULT_CHECKS = ORDER.filter((name) => name !== 'milestones');

/** Looks whether the player has reached something new: these things, or all that any action may bring. */
export function progressChecks(...names: Check[]): void {
  for (const name of ORDER) {
    const check = (names.length ? names : DEFAULT_CHECKS).includes(name) && progress[name];
    if (check) attempt(`进展检查 ${name}`, check);
  }
}
