import { latePart } from '../page/late';

/** Lazy-loaded chunk of the private and the night auction, fetched ahead while the player is in the shop. */
export const inElite = latePart(() => import('./late/elite-part'));

/** Opens the private auction: its terms on the first visit, a running auction, or the choice of an item. */
export const openPrivateAuction = (): void => inElite((part) => part.openPrivateAuction());

/** Opens the night auction: its terms on the first visit, the current evening, or the preparation for one. */
export const openNightAuction = (): void => inElite((part) => part.openNightAuction());
