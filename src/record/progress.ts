import { guard } from '../core/guard';

/** What may have come of anything the player did, in the order in which it is looked at. */
const ORDER = ['goals', 'titles', 'story', 'endings', 'quests', 'milestones'] as const;

type Check = (typeof ORDER)[number];

const checks: { [key in Check]?: () => void } = {};

/** Says how one of them is looked at. */
export const registerCheck = (name: Check, check: () => void): void =>
  void Object.assign(checks, { [name]: check });

/** Looks whether the player has reached something new: any of these things, or all there are. */
export function progressChecks(...names: Check[]): void {
  for (const name of ORDER) {
    const check = (!names.length || names.includes(name)) && checks[name];
    if (check) guard(`进展检查 ${name}`, check);
  }
}
