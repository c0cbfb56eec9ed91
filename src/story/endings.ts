import { save } from '../record/save';
import { game } from '../record/state';
import { showEnding } from './ending-screen';
import { ENDINGS } from './endings.table';

/** Looks whether the game has come to one of its ends. */
export function checkEndings(): void {
  const record = game();
  if (record.ending) return;
  record.maxRep = Math.max(record.maxRep, record.rep);
  const reached = ENDINGS.find(({ cond }) => cond(record));
  if (!reached) return;
  const { id, type, title, text } = reached;
  record.ending = { id, type, title, text: text(record), day: record.day };
  save();
  showEnding();
}
