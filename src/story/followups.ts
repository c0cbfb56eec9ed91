import { chance, randInt } from '../core/chance';
import type { Item } from '../items/item';
import { isShown } from '../page/overlay';
import { own } from '../record/shape';
import { game } from '../record/state';
import { book, stage } from './book';
import type { FollowupEntry } from './fields';

/** The chance that a sold item gets an after-sale story. */
export const FOLLOWUP_RATE = 0.1;

/** Randomly schedules an after-sale story for a sold item, some weeks later. */
export function plantFollowup(
  { name, cat, era, forged }: Pick<Item, 'name' | 'cat' | 'era' | 'forged'>,
  kind: FollowupEntry['kind'],
): void {
  if (!cat || forged || !chance(FOLLOWUP_RATE)) return;
  const record = game();
  const { day } = record;
  record.followups ??= [];
  record.followups.push({
    name,
    cat: book && own(book.FOLLOWUP_STORIES, cat) ? cat : '通用',
    era: era || '',
    kind,
    plantWeek: day,
    fireWeek: day + 2 + randInt(0, 6),
    fired: false,
  });
}

/** At the start of a week: shows the due story that has waited longest, unless another story is open. */
export function checkFollowups(): void {
  const { ending, followups = [], day } = game();
  if (ending || isShown('storyOverlay')) return;
  const due = followups.filter(({ fired, fireWeek }) => !fired && fireWeek <= day);
  const next = due.sort((a, b) => a.fireWeek - b.fireWeek)[0];
  if (!next) return;
  next.fired = true;
  stage.showStoryFollowup(next);
}
