import { ensureDimStruct } from '../items/condition';
import { state } from '../record/state';
import type { AppraisalSession } from './fields';

/** The current appraisal: the item under inspection in the warehouse, else the seller at the counter, else null. */
export function apprSession(): AppraisalSession | null {
  const session = state?.whAppr ?? state?.customer;
  if (!session?.item) return null;
  // Readings must be written to the item's own map, not to a copy from a loaded save.
  session.dims = ensureDimStruct(session.item);
  return session;
}
