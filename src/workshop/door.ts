import { latePart } from '../page/late';
import { isShown } from '../page/overlay';

/** The stone workshop: a lazy-loaded chunk, preloaded between taps once the player is in the shop. */
export const inWorkshop = latePart(() => import('./late/workshop-part'));

/** Opens the stone workshop over the jade stall; resets it if it is open already. */
export const openDianShiChengJin = (): void => inWorkshop(({ RUVE226 }) => RUVE226.open());

/** Whether the player is at the workshop's bench. */
export const isWorkshopOpen = (): boolean => isShown('dsOverlay');

/** Closes the workshop when the player leaves the game, as its exit button does. */
export function closeWorkshop(): void {
  if (isWorkshopOpen()) inWorkshop.there()?.exit();
}
