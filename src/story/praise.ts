import { randInt } from '../core/chance';
import type { Item } from '../items/item';
import { isShown } from '../page/overlay';
import { game } from '../record/state';
import { book, stage } from './book';

/** In how many weeks after it was first seen on display a jade gets its visitor, at least and at most. */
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

/** Whether something is on show that a visitor must not interrupt. */
export const jadeOverlayBusy = (): boolean => SCENES.some(isShown);

/** In a new week: lets someone of standing praise a jade of the player's own making. Answers whether he came. */
export function checkJadePraise(): boolean {
  const { ending, gallery } = game();
  if (ending || !book) return false;
  // All of them are asked: being seen sets their week.
  const due = gallery.items.filter(jadePraiseDue);
  const first = due.sort((a, b) => (a.praiseWeek ?? 0) - (b.praiseWeek ?? 0))[0];
  if (!first || jadeOverlayBusy()) return false;
  stage.showJadePraise(first);
  return true;
}

/** Whether a displayed object's visitor may come now. The first look sets the week. */
export function jadePraiseDue(item: Item): boolean {
  if (!item.dsJewel || item.authentic === false || item.forged || item.praiseDone) return false;
  const { day } = game();
  item.praiseWeek ??= day + randInt(JADE_PRAISE_W_MIN, JADE_PRAISE_W_MAX);
  return day >= item.praiseWeek;
}
