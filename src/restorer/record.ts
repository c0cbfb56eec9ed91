import { pushLog } from '../record/journal';
import { game } from '../record/state';
import { type FieldworkState, fresh, repair } from './fields';
import { note } from './journal';
import { money261 } from './money';
import { migrateFieldwork316 } from './old-contracts';

/** The record of workshop and commissions, made when it is missing and brought up to date when it is older. */
export function data(): FieldworkState {
  const save = game();
  repair(save);
  save.fieldwork261 ??= fresh();
  migrateFieldwork316(save.fieldwork261);
  return save.fieldwork261;
}

/** A counter; one that never counted anything stands at 0. */
export const statOf = (counter: string): number => money261(game().fieldwork261?.stats?.[counter]);

export function stat(counter: string, amount = 1): void {
  data().stats[counter] = statOf(counter) + amount;
}

/** Tells the player what happened: here, and in the shop's journal. */
export function log(title: string, text: string): void {
  note(data(), title, text);
  pushLog(title, text);
}
