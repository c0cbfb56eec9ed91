import { latePart } from '../page/late';
import { isShown } from '../page/overlay';

/** The stone workshop; it comes while the player stands at his counter. */
export const inWorkshop = latePart(() => import('./late/workshop-part'));

/** Opens the stone workshop over the jade stall; an open one begins afresh. */
export const openDianShiChengJin = (): void => inWorkshop(({ RUVE226 }) => RUVE226.open());

/** Whether the player is at the workshop's bench. */
export const isWorkshopOpen = (): boolean => isShown('dsOverlay');

/** The game is left: the bench is put away, as when the player leaves it himself. */
export function closeWorkshop(): void {
  if (isWorkshopOpen()) inWorkshop.there()?.exit();
}
