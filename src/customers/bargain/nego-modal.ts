import { hideOverlay, isShown } from '../../page/overlay';
import { SFX } from '../../page/sounds/sfx';
import { offer } from './offer-entry';

/** Whether the bargaining dialog is open. */
export const negoModalOpen = (): boolean => isShown('negoModal');

/** Closes the bargaining dialog. Clears the typed offer, so that it can't be made to the next seller. */
export function closeNegoModal(): void {
  if (!negoModalOpen()) return;
  offer.text = '';
  hideOverlay('negoModal');
  SFX.close();
}
