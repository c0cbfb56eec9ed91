import { pushLog } from '../record/journal';
import { game } from '../record/state';
import { type FieldworkState, fresh, repair } from './fields';
import { note } from './journal';
import { money261 } from './money';
import { migrateFieldwork316 } from './old-contracts';

/** Returns the state of the workshop and its commissions, created, repaired or migrated if necessary. */
export function data(): FieldworkState {
  const save = game();
  repair(save);
  save.fieldwork261 ??= fresh();
  migrateFieldwork316(save.fieldwork261);
  return save.fieldwork261;
}

/** A counter's value; 0 if it was never used. */
export const statOf = (counter: string): number => money261(game().fieldwork261?.stats?.[counter]);

export function stat(counter: string, amount = 1): void {
  data().stats[counter] = statOf(counter) + amount;
}

/** Logs a message in the workshop's journal and in the shop's. */
export function log(title: string, text: string): void {
  note(data(), title, text);
  pushLog(title, text);
}
