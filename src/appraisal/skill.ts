import { clamp } from '../core/chance';
import { DIMS } from '../items/dims.table';
import { bgPerks } from '../people/origins';
import { game } from '../record/state';
import type { AppraisalSession } from './fields';

/** Reliability of the player's own judgement at an appraisal level. */
export const selfApprRel = (level: number): number =>
  clamp(0.62 + (Math.max(1, level) - 1) * 0.035, 0.62, 0.935);

/** Reliability for one item: a little higher with every dimension read, and in categories the player was trained in. */
export function customerSelfRelV183(
  { dims, item }: Pick<AppraisalSession, 'dims' | 'item'>,
  level: number,
): number {
  const seen = DIMS.filter((dim) => dims[dim]?.seen).length;
  const trained = bgPerks().trainedIn?.includes(item.cat) ? 1 : 0;
  return Math.min(0.97, selfApprRel(level + trained) + 0.004 * seen);
}

/** Reliability of clues that the player finds without tools. Only displayed: no appraisal uses it. */
export const clueReliability = (): number => clamp(0.5 + 0.05 * game().level, 0.5, 1);
