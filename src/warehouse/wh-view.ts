import { SFX } from '../page/sounds/sfx';
import { viewChanged } from '../record/changed';
import { saveView } from '../record/save';
import { game, perGame } from '../record/state';

/** Rows that the list begins with, and that each tap on its last button adds. */
export const ROWS_PER_STEP = 25;

/** How the player has left the warehouse screen. */
export const whView = perGame(() => ({
  /** Rows drawn of the visible list. */
  whShowN: ROWS_PER_STEP,
  /** The display strip shows its first row only. */
  galleryCollapsed: true,
  /** The commissions are folded. */
  bountyCollapsed: false,
  whMulti: false,
  /** Ids of ticked items, in the order of ticking. */
  whMultiSel: new Set<string>(),
}));

/** The next of three orders: as written in the list's rule, cheapest first, dearest first. */
const nextOrder = (order: number | undefined): number => ((order ?? 0) + 1) % 3;

/** Ends what changed only how he looks at his things, where the record remembers it. */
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

/** Draws the next rows of a long list. */
export function whShowMore(): void {
  whView.whShowN += ROWS_PER_STEP;
  viewChanged();
  SFX.click();
}
