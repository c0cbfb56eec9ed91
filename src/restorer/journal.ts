import { game } from '../record/state';
import type { FieldworkState } from './fields';

const MAX_JOURNAL_ENTRIES = 60;

/** Adds a message to the workshop's own journal, newest first, and shows it as the page's notice. */
export function note(record: FieldworkState, title: string, text: string): void {
  record.history = [{ week: game().day, title, text }, ...record.history].slice(0, MAX_JOURNAL_ENTRIES);
  record.notice = text;
}
