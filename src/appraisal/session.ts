import { ensureDimStruct } from '../items/condition';
import { state } from '../record/state';
import type { AppraisalSession } from './fields';

/** What is being appraised: the item under inspection in the warehouse, else the seller's, else nothing. */
export function apprSession(): AppraisalSession | null {
  const session = state?.whAppr ?? state?.customer;
  if (!session?.item) return null;
  // After a load it is a copy, and readings belong on the item.
  session.dims = ensureDimStruct(session.item);
  return session;
}
