import { rng } from '../draw';
import type { DuelMatch } from '../match';
import { TWIST_INFO, type TwistInfo } from './twist-info.table';
import { type DuelTwist, TWISTS, type TwistName } from './twists.table';

/** The number of a hand's twist, if it has one. */
export type Twist = number | null | undefined;

/** How often a hand brings a twist, by table. */
const TWIST_BY_TABLE = [0.25, 0.32, 0.38, 0.45];

const ROWS: ReadonlyMap<Twist, DuelTwist & TwistInfo> = new Map(
  Object.entries(TWISTS).map(([name, row]) => [row.number, { ...row, ...TWIST_INFO[name as TwistName] }]),
);

/** What a twist changes and how it is told; a hand without one changes nothing. */
export const twistOf = (twist: Twist): Partial<DuelTwist & TwistInfo> => ROWS.get(twist) ?? {};

/** Draws the twist of the hand that begins, if it has one. */
export function drawTwist(r: DuelMatch): void {
  if (rng(r) >= (TWIST_BY_TABLE[Math.min(3, r.table)] as number)) return;
  // Before the first twist all of them stand in the list, and the last one is out of reach.
  const others = [...ROWS.values()].filter(({ number }) => number !== r.lastTwist);
  const twist = others[Math.floor(rng(r) * (ROWS.size - 1))] as DuelTwist & TwistInfo;
  r.twist = twist.number;
  r.lastTwist = twist.number;
  r.twistShort = twist.short;
  r.twistText = twist.call;
  r.maxRaises = twist.raises ?? r.maxRaises;
  twist.begin?.(r);
}
