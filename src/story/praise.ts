import { randInt } from '../core/chance';
import type { Item } from '../items/item';
import { isShown } from '../page/overlay';
import { game } from '../record/state';
import { book, stage } from './book';

/** Minimum and maximum weeks until a visitor praises a jade, counted from when it was first seen on display. */
export const JADE_PRAISE_W_MIN = 2;
export const JADE_PRAISE_W_MAX = 3;

const SCENES = [
  'storyOverlay',
  'eventOverlay',
  'fbOverlay',
  'confirmOverlay',
  'negoModal',
  'endingOverlay',
] as const;

/** Whether an overlay is open that a visitor must not interrupt. */
export const jadeOverlayBusy = (): boolean => SCENES.some(isShown);

/** At the start of a week: lets an important visitor praise a jade that the player carved. Returns whether one came. */
export function checkJadePraise(): boolean {
  const { ending, gallery } = game();
  if (ending || !book) return false;
  // Must run for all items: the first call sets `praiseWeek`.
  const due = gallery.items.filter(jadePraiseDue);
  const first = due.sort((a, b) => (a.praiseWeek ?? 0) - (b.praiseWeek ?? 0))[0];
  if (!first || jadeOverlayBusy()) return false;
  stage.showJadePraise(first);
  return true;
}

/** Whether a visitor may praise this item now. The first call sets `praiseWeek`. */
export function jadePraiseDue(item: Item): boolean {
  if (!item.dsJewel || item.authentic === false || item.forged || item.praiseDone) return false;
  const { day } = game();
  item.praiseWeek ??= day + randInt(JADE_PRAISE_W_MIN, JADE_PRAISE_W_MAX);
  return day >= item.praiseWeek;
}
