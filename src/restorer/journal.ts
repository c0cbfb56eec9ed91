import { game } from '../record/state';
import type { FieldworkState } from './fields';

const MAX_JOURNAL_ENTRIES = 60;

/** Writes a message into the workshop's own journal, the newest first, and onto its notice line. */
export function note(record: FieldworkState, title: string, text: string): void {
  record.history = [{ week: game().day, title, text }, ...record.history].slice(0, MAX_JOURNAL_ENTRIES);
  record.notice = text;
}
