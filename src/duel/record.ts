import { pushLog } from '../record/journal';
import { type GameState, game, state } from '../record/state';
import { type DuelRun, type DuelState, fresh } from './fields';

/** The duel's state in the current game; created, or completed with missing fields, if necessary. */
export function meta(): DuelState {
  const save = game();
  save.doubao ??= fresh();
  const record = save.doubao as DuelState;
  record.memory ??= {};
  record.held ??= {};
  record.beat ??= {};
  record.heir ??= {};
  record.seenTut ??= false;
  return record;
}

const recordOf = (save: GameState | null): Partial<DuelState> => save?.doubao ?? {};

/** The open match, if there is one. */
export const run = (save: GameState | null = state): DuelRun | null => recordOf(save).run ?? null;

/** Whether this week's only formal match has been started. */
export const playedThisWeek = (): boolean => meta().lastDay === game().day;

/** Number of items that opponents keep. */
export const heldTotal = (save: GameState | null = state): number =>
  Object.values(recordOf(save).held ?? {}).reduce((sum, list) => sum + list.length, 0);

/** Removes items from the warehouse that an opponent keeps as well. Returns how many. */
export function doubaoSyncHeld(): number {
  if (!heldTotal()) return 0;
  const save = game();
  const kept = new Set(
    Object.values(meta().held)
      .flat()
      .map((entry) => entry.item?.id),
  );
  const left = save.inv.filter((item) => !kept.has(item.id));
  const moved = save.inv.length - left.length;
  if (moved) {
    save.inv = left;
    pushLog('斗宝', `校正押品记录：${moved} 件押在对家手里的藏品已从仓库移出（赎回或赢回后归还）。`);
  }
  return moved;
}
