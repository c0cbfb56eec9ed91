import { registry } from '../core/registry';
import { $ } from '../page/draw';

/** The rooms behind the auction house. */
export const backRooms = registry<{ openPrivateAuction?: () => void; openNightAuction?: () => void }>({});

/** The order form lies on a light panel, the back rooms are dark: who opens the overlay says which. */
export function consignPanelDark(on: boolean): void {
  const overlay = $('consignOverlay');
  if (on) overlay?.classList.add('back-room');
  else overlay?.classList.remove('back-room');
}
