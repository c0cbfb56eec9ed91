import { latePart } from '../page/late';

/** The lazy-loaded chunk of the jade stall; `main.ts` prefetches it. */
export const atJadeStall = latePart(() => import('./late/jade-part'));
