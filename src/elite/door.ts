import { openPart } from '../page/late';

type Elite = typeof import('./late/elite-part');

/** Fetches the back rooms of the auction house; they come while the player stands at his counter. */
export const loadElite = (): Promise<Elite> => import('./late/elite-part');

const inElite = (run: (elite: Elite) => void): void => openPart(loadElite, run);

/** Opens the private auction: its terms on the first visit, the table if it is running, else the way in. */
export const openPrivateAuction = (): void => inElite((part) => part.openPrivateAuction());

/** Opens the night auction: its terms on the first visit, the evening under way, or the departure. */
export const openNightAuction = (): void => inElite((part) => part.openNightAuction());
