import { toast } from '../page/toast';
import { game } from '../record/state';
import { inMuseum } from './door';
import { HALL_LEVEL } from './slots';

/** Opens the museum hall. */
export function openGalleryHall(): void {
  if ((game().shopLv || 1) < HALL_LEVEL) toast(`店小暂未设馆，升至 Lv${HALL_LEVEL} 即可入馆`);
  else inMuseum(({ openHall }) => openHall());
}
