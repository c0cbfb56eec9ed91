import { SFX } from '../page/sounds/sfx';
import { viewChanged } from '../record/changed';
import { saveView } from '../record/save';
import { game, perGame } from '../record/state';

/** Number of rows shown at first, and added by each tap on the button below the list. */
export const ROWS_PER_STEP = 25;

/** View state of the warehouse screen. */
export const whView = perGame(() => ({
  /** Number of rows shown. */
  whShowN: ROWS_PER_STEP,
  /** The display strip shows its first row only. */
  galleryCollapsed: true,
  /** The list of commissions is collapsed. */
  bountyCollapsed: false,
  whMulti: false,
  /** Ids of ticked items, in the order of ticking. */
  whMultiSel: new Set<string>(),
}));

/** The next of the three sort orders: default, cheapest first, most expensive first. */
const nextOrder = (order: number | undefined): number => ((order ?? 0) + 1) % 3;

/** Redraws and saves after a change of a view setting that is part of the save. */
function saveAndRedrawView(): void {
  saveView();
  viewChanged();
}

export function toggleInvSort(): void {
  game().invSort = nextOrder(game().invSort);
  saveAndRedrawView();
}

export function toggleWhRareOnly(): void {
  game().whRareOnly = !game().whRareOnly;
  saveAndRedrawView();
}

export function toggleGallerySort(): void {
  game().gallerySort = nextOrder(game().gallerySort);
  saveAndRedrawView();
}

export function toggleGalleryFold(): void {
  whView.galleryCollapsed = !whView.galleryCollapsed;
  viewChanged();
}

export function toggleBounty(): void {
  whView.bountyCollapsed = !whView.bountyCollapsed;
  viewChanged();
}

/** Shows the next rows of a long list. */
export function whShowMore(): void {
  whView.whShowN += ROWS_PER_STEP;
  viewChanged();
  SFX.click();
}
