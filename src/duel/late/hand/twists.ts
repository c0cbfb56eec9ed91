import { rng } from '../draw';
import type { DuelMatch } from '../match';
import { TWIST_INFO, type TwistInfo } from './twist-info.table';
import { type DuelTwist, TWISTS, type TwistName } from './twists.table';

/** The number of a hand's twist, if it has one. */
export type Twist = number | null | undefined;

/** Probability that a hand has a twist, by table. */
const TWIST_BY_TABLE = [0.25, 0.32, 0.38, 0.45];

const ROWS: ReadonlyMap<Twist, DuelTwist & TwistInfo> = new Map(
  Object.entries(TWISTS).map(([name, row]) => [row.number, { ...row, ...TWIST_INFO[name as TwistName] }]),
);

/** Rules and texts of a twist; empty for a hand without one. */
export const twistOf = (twist: Twist): Partial<DuelTwist & TwistInfo> => ROWS.get(twist) ?? {};

/** Draws whether the new hand has a twist, and which. */
export function drawTwist(r: DuelMatch): void {
  if (rng(r) >= (TWIST_BY_TABLE[Math.min(3, r.table)] as number)) return;
  // Before the first twist the list still has all of them, and the last one can't be drawn.
  const others = [...ROWS.values()].filter(({ number }) => number !== r.lastTwist);
  const twist = others[Math.floor(rng(r) * (ROWS.size - 1))] as DuelTwist & TwistInfo;
  r.twist = twist.number;
  r.lastTwist = twist.number;
  r.twistShort = twist.short;
  r.twistText = twist.call;
  r.maxRaises = twist.raises ?? r.maxRaises;
  twist.begin?.(r);
}
