import { attempt } from '../core/attempt';
import { registry } from '../core/registry';

/** The checks for progress, in the order in which they run. */
const ORDER = ['goals', 'titles', 'story', 'endings', 'quests', 'milestones'] as const;

type Check = (typeof ORDER)[number];

/** The check functions, registered by higher rooms. */
export const progress = registry<{ [key in Check]?: () => void }>({});

/** A milestone treasure opens a dialog, which must not appear before the result of the action itself. */
const DEFAULT_CHECKS = ORDER.filter((name) => name !== 'milestones');

/** Checks whether the player has reached something new: the named checks, or all that any action may trigger. */
export function progressChecks(...names: Check[]): void {
  for (const name of ORDER) {
    const check = (names.length ? names : DEFAULT_CHECKS).includes(name) && progress[name];
    if (check) attempt(`进展检查 ${name}`, check);
  }
}
