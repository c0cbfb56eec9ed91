import { isRealWorld } from '../../money/realworld';
import type { StoneStatus, WorkshopState, WorkshopStone } from '../fields';

/** The stone in hand, whatever its status. */
export const stone = (record: WorkshopState): WorkshopStone | undefined => stoneById(record, record.active);

export const stoneById = (record: WorkshopState, id: string | null): WorkshopStone | undefined =>
  record.stones.find((s) => s.id === id);

/** Sum of a stone's five stats. */
export const total = ({ stats }: Pick<WorkshopStone, 'stats'>): number =>
  stats.reduce((sum, stat) => sum + stat, 0);

/** Number of failed cuts in a row; trial cuts don't count. */
export const luckOf = ({ luck }: WorkshopState): number => luck || 0;

const SLOT_TAKING_STATUSES: readonly StoneStatus[] = ['raw', 'material', 'hidden'];

/** Number of stones that count towards `maxHeldStones`; failed ones don't in the real-world economy. */
export const heldCount = ({ stones }: WorkshopState): number =>
  stones.filter(
    ({ status }) => SLOT_TAKING_STATUSES.includes(status) || (status === 'failed' && !isRealWorld()),
  ).length;

/** Statuses in which the player can still do something with a stone, on its page. */
export const HELD_ST: readonly StoneStatus[] = ['raw', 'material', 'failed', 'hidden'];

/** Returns the stone for the stone page, and puts it in hand: the present one, else the first in `HELD_ST`. */
export function focusHeldStone(record: WorkshopState): WorkshopStone | null {
  const waits = (s: WorkshopStone | undefined): boolean => !!s && HELD_ST.includes(s.status);
  const inHand = stone(record);
  if (inHand && waits(inHand)) return inHand;
  const next = record.stones.find(waits) ?? null;
  record.active = next?.id ?? null;
  return next;
}
