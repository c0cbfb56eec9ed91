import { chance, clamp, pick } from '../core/chance';
import { dimStateLabel, dimStates, dimStateTone } from '../items/condition';
import type { Dims, Item, Tone } from '../items/item';
import type { AppraisalSession } from './fields';

/** The era of a modern piece, and of every fake. */
const MODERN = '现代';

/**
 * Whether the age tells a fake from a genuine piece, or the other way round. Nothing else does: the other
 * dimensions are as good or bad in both.
 */
export function ageTells({ authentic, dims }: Pick<Item, 'authentic' | 'dims'>): boolean {
  const state = dims?.年代?.trueState;
  return !!state && dimStateTone('年代', state) === (authentic ? 'good' : 'bad');
}

/** What the player has read of the age: it speaks for a genuine piece, against it or neither; nothing yet. */
export function ageRead({ 年代: age }: Dims): Tone | null {
  return age?.seen && age.playerState ? dimStateTone('年代', age.playerState) : null;
}

/** By what a piece whose truth is known could have been told for what it is. */
export function proofOf(item: Pick<Item, 'authentic' | 'dims'>): string {
  const state = item.dims?.年代?.trueState;
  if (!state) return '八处说的是品相，不是真假。';
  const age = `「${dimStateLabel('年代', state)}」`;
  if (ageTells(item)) return `${item.authentic ? '凭据' : '破绽'}在年代${age}，其余七处只说品相。`;
  if (dimStateTone('年代', state) === 'mid') return `看着${age}，真的仿的都有这样的：光看年代分不出。`;
  return item.authentic ? `东西是老的，可看着像${age}，光看年代会认错。` : `仿得像${age}，光看年代会认错。`;
}

/** Notes what the player has read of a dimension. */
function note({ dims }: AppraisalSession, dim: string, playerState: string | null, rel: number): void {
  const entry = dims[dim];
  if (entry) Object.assign(entry, { playerState, seen: true, rel });
}

/** What is seen of a dimension: the truth as often as the reading can be trusted, else any other state. */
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

/** Reads the age, which also dates the item for the player. */
export function revealEra(session: AppraisalSession, reliability: number): void {
  const { item } = session;
  const seen = look(session, '年代', reliability);
  note(session, '年代', seen, reliability);
  session.eraDetermined = seen === 'era_xinfang' ? MODERN : item.authentic ? item.trueEra : '清';
}

/** Notes the era that somebody named, and the age that goes with it. */
export function markEra(session: AppraisalSession, era: string, reliability: number): void {
  note(session, '年代', era === MODERN ? 'era_xinfang' : 'era_daodai', reliability);
  session.eraDetermined = era;
  session.item.eraDetermined = era;
}

/** Reads every dimension as the master appraiser does: nothing escapes him, and he never errs. */
export function revealAll(session: AppraisalSession): void {
  const { item, dims } = session;
  for (const dim in dims) if (dim !== '年代') note(session, dim, dims[dim]?.trueState ?? null, 1);
  markEra(session, (item.authentic && item.trueEra) || MODERN, 1);
}
