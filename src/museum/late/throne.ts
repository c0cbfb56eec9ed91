import type { Item } from '../../items/item';
import { changed } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { game } from '../../record/state';
import { displayItem } from '../display';
import { maxDisplaySlots } from '../slots';

/** The shop level that unlocks the centrepiece's seat. */
export const THRONE_LEVEL = 5;

/** The hall's centrepiece: the chosen item, or else the latest one once the hall is full. */
export function galleryThroneItem(): Item | null {
  const { gallery, shopLv = 1 } = game();
  if (shopLv < THRONE_LEVEL) return null;
  const { items, throneId } = gallery;
  const titled = throneId && items.find(({ id }) => id === throneId);
  return titled || (items.length >= maxDisplaySlots() && items[items.length - 1]) || null;
}

/** Makes an item the centrepiece. A warehouse item is put on display first, if there is a free slot. */
export function setGalleryThrone(id: string): void {
  const { gallery } = game();
  const shown = () => gallery.items.find((item) => item.id === id);
  if (!shown()) displayItem(id);
  const item = shown();
  if (!item) return;
  gallery.throneId = id;
  pushLog('藏馆', `晋「${item.name}」为镇馆之宝，陈列首席。`);
  changed();
}
