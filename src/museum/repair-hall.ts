import { removeItems } from '../items/places';
import { unique } from '../items/repair-stock';
import { isRecord } from '../record/shape';
import type { GameState } from '../record/state';

/** Removes duplicates on display, and warehouse copies of displayed items. */
export function repairDisplay(save: GameState): void {
  const { gallery } = save;
  if (!Number.isFinite(gallery.weekTicket)) delete gallery.weekTicket;
  gallery.items = unique(gallery.items.filter((item) => isRecord(item?.type)));
  const shown = new Set(gallery.items.map(({ id }) => id));
  save.inv = save.inv.filter((item) => !item.id || !shown.has(item.id));

  save.galleryEverIds = save.galleryEverIds.filter((id) => typeof id === 'string' || typeof id === 'number');
  if (save.galleryEver || !gallery.items.length) return;
  // Older saves lack these counters: start with what is on display.
  save.galleryEver = gallery.items.length;
  save.galleryCatEver = {};
  for (const { cat } of gallery.items) save.galleryCatEver[cat] = (save.galleryCatEver[cat] ?? 0) + 1;
  if (!save.galleryEverIds.length) save.galleryEverIds = gallery.items.map(({ id }) => id);
}

/** Removes touring exhibits from all other places, unless a finished tour has already returned them. */
export function repairTours(save: GameState): void {
  const { tour, pendingTourResult: finished } = save;
  const away = [...(tour?.items ?? []), ...(finished && !finished.itemsReturned ? finished.items : [])];
  const ids = new Set(away.map((item) => item?.id).filter(Boolean));
  removeItems(save, ids);
}

/** Clears the centrepiece if it isn't on display. */
export function repairThrone({ gallery }: GameState): void {
  if (!gallery.items.some(({ id }) => id === gallery.throneId)) gallery.throneId = null;
}
