import { latePart } from '../page/late';

/** Lazy-loaded chunk of the tombs, fetched ahead while the player is in the shop. */
export const inTombs = latePart(() => import('./late/tomb-part'));

const atClassicCompass = latePart(() => import('./late/classic/classic-part'));

/** Opens the expeditions. */
export const openExpedition = (): void => inTombs(({ rgOpen }) => rgOpen());

/** Opens the classic compass, which only test mode offers. */
export const openCompass = (): void => atClassicCompass((part) => part.openCompass());
