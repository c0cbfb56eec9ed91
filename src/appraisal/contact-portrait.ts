import { CONTACTS } from '../people/contacts.table';
import { state } from '../record/state';

/** A contact's portrait, which depends on the friendship level; empty if there is none. */
export function contactPortrait(id: string): string {
  const contact = CONTACTS[id];
  const faces = contact?.gender === 'F' ? contact.portraits.slice(0, 2) : (contact?.portraits ?? []);
  const level = Math.max(1, state?.contacts?.[id]?.friend || 0);
  return faces[Math.min(level, faces.length) - 1] ?? '';
}
