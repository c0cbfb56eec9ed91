import { openPart } from '../page/late';

type Tombs = typeof import('./late/tomb-part');

/** Fetches the tombs; they come while the player stands at his counter. */
export const loadTombs = (): Promise<Tombs> => import('./late/tomb-part');

/** Opens the expeditions. */
export const openExpedition = (): void => openPart(loadTombs, ({ rgOpen }) => rgOpen());

/** Opens the classic compass, which only the test mode shows. */
export const openCompass = (): void =>
  openPart(
    () => import('./late/classic/classic-overlay'),
    (part) => part.openCompass(),
  );
