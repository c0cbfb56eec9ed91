import { openPart } from '../page/late';
import { isShown } from '../page/overlay';

type Workshop = typeof import('./late/workshop-part');

let workshop: Workshop | undefined;

/** Fetches the workshop; it comes while the player stands at the jade stall. */
export async function loadWorkshop(): Promise<Workshop> {
  workshop ??= await import('./late/workshop-part');
  return workshop;
}

/** Opens the stone workshop over the jade stall; an open one begins afresh. */
export function openDianShiChengJin(): void {
  if (workshop) workshop.RUVE226.open();
  else openPart(loadWorkshop, ({ RUVE226 }) => RUVE226.open());
}

/** Whether the player is at the workshop's bench. */
export const atTheBench = (): boolean => isShown('dsOverlay');
