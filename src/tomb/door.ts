import { latePart } from '../page/late';

/** The tombs; they come while the player stands at his counter. */
export const inTombs = latePart(() => import('./late/tomb-part'));

const atClassicCompass = latePart(() => import('./late/classic/classic-part'));

/** Opens the expeditions. */
export const openExpedition = (): void => inTombs(({ rgOpen }) => rgOpen());

/** Opens the classic compass, which only the test mode shows. */
export const openCompass = (): void => atClassicCompass((part) => part.openCompass());
