import { clamp } from '../core/chance';

/** How far the player's own eye can be trusted at an appraisal level. */
export const selfApprRel = (level: number): number =>
  clamp(0.62 + (Math.max(1, level) - 1) * 0.035, 0.62, 0.935);
