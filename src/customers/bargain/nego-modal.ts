import { hideOverlay, isShown } from '../../page/overlay';
import { SFX } from '../../page/sounds/sfx';
import { offer } from './offer-entry';

/** Whether the player is bargaining right now. */
export const negoModalOpen = (): boolean => isShown('negoModal');

/** Puts the bargain aside. What was typed is gone: no key may offer it to the next seller. */
export function closeNegoModal(): void {
  if (!negoModalOpen()) return;
  offer.text = '';
  hideOverlay('negoModal');
  SFX.close();
}
