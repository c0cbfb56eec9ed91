import { latePart } from '../page/late';

/** The museum's screens; they come while the player stands at his counter. */
export const inMuseum = latePart(() => import('./late/museum-part'));
