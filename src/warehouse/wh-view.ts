import { renderScreens } from '../game/frame/render';
import { SFX } from '../page/sounds/sfx';
import { save } from '../record/save';
import { game } from '../record/state';

/** Rows that the list begins with, and that each tap on its last button adds. */
export const ROWS = 25;

/** How the player has left the warehouse screen. It lasts until the page closes. */
export const whView = {
  /** Rows drawn of the visible list. */
  whShowN: ROWS,
  /** The display strip shows its first row only. */
  galleryCollapsed: true,
  /** The commissions are folded. */
  bountyCollapsed: false,
  whMulti: false,
  /** Ids of ticked items, in the order of ticking. */
  whMultiSel: new Set<string>(),
};

const redraw = (): void => renderScreens('screen-wh');

/** The next of three orders: as written in the list's rule, cheapest first, dearest first. */
const nextOrder = (order: number | undefined): number => ((order ?? 0) + 1) % 3;

export function toggleInvSort(): void {
  game().invSort = nextOrder(game().invSort);
  save();
  redraw();
}

export function toggleWhRareOnly(): void {
  game().whRareOnly = !game().whRareOnly;
  save();
  redraw();
}

export function toggleGallerySort(): void {
  game().gallerySort = nextOrder(game().gallerySort);
  save();
  redraw();
}

export function toggleGalleryFold(): void {
  whView.galleryCollapsed = !whView.galleryCollapsed;
  redraw();
}

export function toggleBounty(): void {
  whView.bountyCollapsed = !whView.bountyCollapsed;
  redraw();
}

/** Draws the next rows of a long list. */
export function whShowMore(): void {
  whView.whShowN += ROWS;
  redraw();
  SFX.click();
}
