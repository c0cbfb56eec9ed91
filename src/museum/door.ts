import { latePart } from '../page/late';

/** The museum's screens, in a lazy-loaded chunk that is prefetched while the player is idle. */
export const inMuseum = latePart(() => import('./late/museum-part'));
