import { extendable } from '../core/extendable';
import { sealItem } from '../items/make';
import { findInWarehouse } from '../items/stock';
import { $ } from '../page/draw';
import { SFX } from '../page/sounds/sfx';
import { viewChanged } from '../record/changed';
import { game, perGame } from '../record/state';

/** Where the warehouse list stood when an inspection opened. */
export const inspection = perGame(() => ({ whScrollTop: 0 }));

/** Once the page is drawn, it stands there. */
function scrollWarehouse(top: number): void {
  requestAnimationFrame(() => {
    const screen = $('screen-wh');
    if (screen) screen.scrollTop = top;
  });
}

/** Opens the inspection of an item of the warehouse, in place of the list. */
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

/** Ends the inspection of an item of the warehouse and goes back to its place in the list. */
export function closeAppr(): void {
  game().whAppr = null;
  viewChanged();
  scrollWarehouse(inspection.whScrollTop);
  SFX.close();
}
