import { chance, randInt } from '../core/chance';
import type { Item } from '../items/item';
import { isShown } from '../page/overlay';
import { own } from '../record/shape';
import { game } from '../record/state';
import { book, stage } from './book';
import type { FollowupEntry } from './fields';

/** How often something sold is heard of again. */
export const FOLLOWUP_RATE = 0.1;

/** May let the player hear some weeks later what became of an object that he has just sold. */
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

/** In a new week: tells the story that has waited longest, unless another scene is on show. */
export function checkFollowups(): void {
  const { ending, followups = [], day } = game();
  if (ending || isShown('storyOverlay')) return;
  const due = followups.filter(({ fired, fireWeek }) => !fired && fireWeek <= day);
  const next = due.sort((a, b) => a.fireWeek - b.fireWeek)[0];
  if (!next) return;
  next.fired = true;
  stage.showStoryFollowup(next);
}
