import { openPart } from '../page/late';

type Elite = typeof import('./late/elite-part');

const inElite = (run: (elite: Elite) => void): void => openPart(() => import('./late/elite-part'), run);

/** Opens the private auction: its terms on the first visit, the table if it is running, else the way in. */
export const openPrivateAuction = (): void => inElite((part) => part.openPrivateAuction());

/** Opens the night auction: its terms on the first visit, the evening under way, or the departure. */
export const openNightAuction = (): void => inElite((part) => part.openNightAuction());
