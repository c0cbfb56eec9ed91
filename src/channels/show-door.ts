import { latePart } from '../page/late';

/** The lazy-loaded chunk of the television show, fetched in the background once the game is running. */
export const inStudio = latePart(() => import('./late/show-part'));
