import { extendable } from '../core/extendable';
import { sealItem } from '../items/make';
import { findInWarehouse } from '../items/stock';
import { $ } from '../page/draw';
import { SFX } from '../page/sounds/sfx';
import { viewChanged } from '../record/changed';
import { game, perGame } from '../record/state';

/** Scroll position of the warehouse list when the inspection was opened. */
export const inspection = perGame(() => ({ whScrollTop: 0 }));

/** Scrolls the warehouse screen once the page is redrawn. */
function scrollWarehouse(top: number): void {
  requestAnimationFrame(() => {
    const screen = $('screen-wh');
    if (screen) screen.scrollTop = top;
  });
}

/** Opens the inspection of a warehouse item, in place of the list. */
export const openAppr = extendable((id: string): void => {
  const item = findInWarehouse(id);
  if (!item) return;
  inspection.whScrollTop = $('screen-wh')?.scrollTop ?? 0;
  const { dims = {}, clueUsed = {}, soft = {}, eraDetermined, endorsedBy } = sealItem(item);
  game().whAppr = {
    whAppr: true,
    item,
    dims,
    clueUsed,
    soft,
    verdict: item.verdict,
    eraDetermined,
    endorsed: endorsedBy,
    clues: [],
  };
  viewChanged();
  scrollWarehouse(0);
});

/** Closes the inspection and restores the list's scroll position. */
export function closeAppr(): void {
  game().whAppr = null;
  viewChanged();
  scrollWarehouse(inspection.whScrollTop);
  SFX.close();
}
