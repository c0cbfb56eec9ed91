import { latePart } from '../page/late';

/** The television show; it comes while the player stands at his counter. */
export const inStudio = latePart(() => import('./late/show-part'));
