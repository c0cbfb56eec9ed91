import { hideOverlay } from '../page/overlay';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { save } from '../record/save';
import { own } from '../record/shape';
import { game } from '../record/state';
import { handleJailTrigger } from './arrest';
import { book, stage } from './book';

/** Looks whether the game has come to one of its ends. The first that holds is the one. */
export function checkEndings(): void {
  const record = game();
  if (record.ending || !book) return;
  record.maxRep = Math.max(record.maxRep, record.rep);
  const passed: string[] = [];
  for (const { id, type, title, cond, text } of book.ENDINGS) {
    if (record.completedEndings.includes(id) || !cond(record)) continue;
    if (id === 'jailed') {
      handleJailTrigger();
      return;
    }
    if (type === 'win' && (!record.realWorld || record.continueForever)) {
      // Whoever goes on anyway isn't interrupted; a regular game doesn't even mention it.
      record.completedEndings.push(id);
      if (record.realWorld) passed.push(title);
      continue;
    }
    record.ending = { id, type, title, text: text(record), day: record.day };
    save();
    stage.showEnding();
    return;
  }
  if (passed.length) announceReachedEndings(passed);
}

/**
 * A game stands still at an ending that can't be told: one without a title, or that no book knows. Then it goes on, and
 * what ended it will do so again.
 */
export function repairEnding(): void {
  const record = game();
  if (!record.ending || !book) return;
  const { id, title } = record.ending;
  const isKnown =
    book.ENDINGS.some((ending) => ending.id === id) ||
    own(book.STORY_FAIL_ENDINGS, String(id).replace('story_', ''));
  if (!isKnown || typeof title !== 'string' || !title) record.ending = null;
}

function announceReachedEndings(titles: string[]): void {
  const last = titles[titles.length - 1];
  const more = titles.length > 1 ? ` 等 ${titles.length} 个` : '';
  SFX.achieve();
  pushLog('结局', `又走通一条路：「${last}」${more && `${more}结局`}已记入结局册，按你先前的选择继续经营。`);
  toast(`🏆 达成结局「${last}」${more}，已记入 · 继续经营`);
  save();
}

/** "继续游戏": plays on after a win, and no later one interrupts again. */
export function continueAfterEnding(): void {
  const record = game();
  if (record.ending?.type !== 'win') return;
  const { id } = record.ending;
  if (!record.completedEndings.includes(id)) record.completedEndings.push(id);
  record.continueForever = true;
  record.ending = null;
  hideOverlay('endingOverlay');
  settled();
  progressChecks('titles');
  toast('已继续当前存档 · 此后达成新结局不再打断');
}
