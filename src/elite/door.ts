import { latePart } from '../page/late';

/** The back rooms of the auction house; they come while the player stands at his counter. */
export const inElite = latePart(() => import('./late/elite-part'));

/** Opens the private auction: its terms on the first visit, the table if it is running, else the way in. */
export const openPrivateAuction = (): void => inElite((part) => part.openPrivateAuction());

/** Opens the night auction: its terms on the first visit, the evening under way, or the departure. */
export const openNightAuction = (): void => inElite((part) => part.openNightAuction());
