import { latePart } from '../page/late';

/** The restoration workshop's pages: a lazy-loaded chunk, preloaded between taps once the player is in the shop. */
export const inWorkroom = latePart(() => import('./late/workroom-part'));

/** Opens the restoration workshop on this tab, by default on repairs. */
export const openFieldwork = (tab?: string): void => inWorkroom(({ open }) => open(tab));
