import { extendable } from '../core/extendable';
import { save } from '../record/save';
import { game } from '../record/state';
import { ENDINGS } from './endings.table';
import { showEnding } from './reopen';

/** Looks whether the game has come to one of its ends. */
export const checkEndings = extendable((): void => {
  const record = game();
  if (record.ending) return;
  record.maxRep = Math.max(record.maxRep, record.rep);
  const reached = ENDINGS.find(({ cond }) => cond(record));
  if (!reached) return;
  const { id, type, title, text } = reached;
  record.ending = { id, type, title, text: text(record), day: record.day };
  save();
  showEnding();
});
