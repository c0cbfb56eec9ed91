import { chance, clamp, pick } from '../core/chance';
import { dimStates } from '../items/condition';
import type { AppraisalSession } from './fields';

/** The era of a modern piece, and of every fake. */
const MODERN = '现代';

/** Stores what the player has read of a dimension. */
function note({ dims }: AppraisalSession, dim: string, playerState: string | null, rel: number): void {
  const entry = dims[dim];
  if (entry) Object.assign(entry, { playerState, seen: true, rel });
}

/** A random reading of a dimension: the true state with a chance of `rel`, else any other. */
function look({ dims }: AppraisalSession, dim: string, rel: number): string | null {
  const truth = dims[dim]?.trueState ?? null;
  if (chance(rel)) return truth;
  return pick(dimStates(dim).filter(({ id }) => id !== truth))?.id ?? null;
}

/** Reads a dimension other than the age. */
export function revealDim(session: AppraisalSession, dim: string, reliability: number): void {
  const rel = clamp(reliability, 0.4, 0.98);
  note(session, dim, look(session, dim, rel), rel);
}

/** Reads the age, which also sets the era that the player sees. */
export function revealEra(session: AppraisalSession, reliability: number): void {
  const { item } = session;
  const seen = look(session, '年代', reliability);
  note(session, '年代', seen, reliability);
  session.eraDetermined = seen === 'era_xinfang' ? MODERN : item.authentic ? item.trueEra : '清';
}

/** Stores an era that is known, with the matching state of the age. */
export function markEra(session: AppraisalSession, era: string, reliability: number): void {
  note(session, '年代', era === MODERN ? 'era_xinfang' : 'era_daodai', reliability);
  session.eraDetermined = era;
  session.item.eraDetermined = era;
}

/** Reads every dimension as the master appraiser does: completely and always correctly. */
export function revealAll(session: AppraisalSession): void {
  const { item, dims } = session;
  for (const dim in dims) if (dim !== '年代') note(session, dim, dims[dim]?.trueState ?? null, 1);
  markEra(session, (item.authentic && item.trueEra) || MODERN, 1);
}
