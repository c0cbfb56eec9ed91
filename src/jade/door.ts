import { latePart } from '../page/late';

/** The stall; it comes while the player stands at his counter. */
export const atJadeStall = latePart(() => import('./late/jade-part'));
