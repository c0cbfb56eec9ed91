import { registry } from '../core/registry';
import { $ } from '../page/draw';

/** Opens the private and the night auction; registered by `game/rooms.ts`. */
export const backRooms = registry<{ openPrivateAuction?: () => void; openNightAuction?: () => void }>({});

/** Sets the consignment overlay to dark (back rooms) or light (order form). Call it before opening the overlay. */
export function consignPanelDark(on: boolean): void {
  const overlay = $('consignOverlay');
  if (on) overlay?.classList.add('back-room');
  else overlay?.classList.remove('back-room');
}
