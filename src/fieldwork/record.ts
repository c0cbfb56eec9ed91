import { pushLog } from '../record/journal';
import { fill, isRecord, only } from '../record/shape';
import { game } from '../record/state';
import type { FieldworkState } from './fields';
import { note } from './journal';
import { money261 } from './money';
import { migrateFieldwork316 } from './old-contracts';

const fresh = (): FieldworkState => ({
  version: 1,
  workshop: [],
  lastTripWeek: 0,
  trip: null,
  boardWeek: 0,
  board: [],
  contracts: [],
  history: [],
  stats: {},
  contacts: {},
  collections: {},
  notice: '',
});

const hasPiece = (job: unknown): boolean => isRecord(job) && isRecord(job.item);

/** The record of workshop and commissions, made when it is missing and brought up to date when it is older. */
export function data(): FieldworkState {
  const save = game();
  if (!isRecord(save.fieldwork261)) save.fieldwork261 = fresh();
  const record = save.fieldwork261;
  fill(record, fresh());
  // An entry without its piece holds nothing that could come back.
  if (!record.workshop.every(hasPiece)) record.workshop = only(record.workshop, hasPiece);
  for (const list of ['board', 'contracts', 'history'] as const) {
    if (!record[list].every(isRecord)) Object.assign(record, { [list]: only(record[list], isRecord) });
  }
  migrateFieldwork316(record);
  return record;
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
