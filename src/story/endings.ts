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

/** Ends the game if the condition of an ending holds. */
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
      // Don't interrupt a player who continues anyway. Regular games don't even mention the win.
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
 * Clears an ending that can't be shown, because it has no title or isn't in the tables: the game would be stuck. If its
 * cause remains, it will trigger again.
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

/** "继续游戏": continues after a win. Later wins don't interrupt again. */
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
