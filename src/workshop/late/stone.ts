import { isRealWorld } from '../../money/realworld';
import type { StoneStatus, WorkshopState, WorkshopStone } from '../fields';

/** The stone in hand, whatever has become of it. */
export const stone = (record: WorkshopState): WorkshopStone | undefined => stoneById(record, record.active);

export const stoneById = (record: WorkshopState, id: string | null): WorkshopStone | undefined =>
  record.stones.find((s) => s.id === id);

/** How far a stone has been nourished: its five stats together. */
export const total = ({ stats }: Pick<WorkshopStone, 'stats'>): number =>
  stats.reduce((sum, stat) => sum + stat, 0);

/** Single cuts that failed in a row. */
export const luckOf = ({ luck }: WorkshopState): number => luck || 0;

const SLOT_TAKING_STATUSES: readonly StoneStatus[] = ['raw', 'material', 'hidden'];

/** How many stones take a place in the player's hands. In the real world a failed one doesn't. */
export const heldCount = ({ stones }: WorkshopState): number =>
  stones.filter(
    ({ status }) => SLOT_TAKING_STATUSES.includes(status) || (status === 'failed' && !isRealWorld()),
  ).length;

/** What is still to be decided about: a stone page exists for it. */
export const HELD_ST: readonly StoneStatus[] = ['raw', 'material', 'failed', 'hidden'];

/** The stone that the stone page shows: the one in hand, else the first that waits. */
export function focusHeldStone(record: WorkshopState): WorkshopStone | null {
  const waits = (s: WorkshopStone | undefined): boolean => !!s && HELD_ST.includes(s.status);
  const inHand = stone(record);
  if (inHand && waits(inHand)) return inHand;
  const next = record.stones.find(waits) ?? null;
  record.active = next?.id ?? null;
  return next;
}
