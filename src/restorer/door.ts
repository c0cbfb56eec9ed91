import { latePart } from '../page/late';

/** The restoration workshop's pages; they come while the player stands at his counter. */
export const inWorkroom = latePart(() => import('./late/workroom-part'));

/** Opens the restoration workshop: its bench, or the page with this name. */
export const openFieldwork = (tab?: string): void => inWorkroom(({ open }) => open(tab));
