import { clamp } from '../../../core/chance';
import { pay } from '../../../core/money';
import { Refusal, refuse } from '../../../core/refusal';
import { isRealWorld } from '../../../money/realworld';
import type { WorkshopState, WorkshopStone } from '../../fields';
import { RUVE_CONFIG } from '../config.table';
import { ensureCashBridge } from '../model';
import { stone, total } from '../stone';

/** From this value on, a stat counts as full. */
export const FULL_STAT = 99.999;

const STEP = 0.5;
/** Factor on the step while the stats are below this share of the stone's potential; a quarter after that. */
const STEPS = [
  [0.3, 1],
  [0.6, 0.75],
  [0.8, 0.45],
] as const;

/** Real-world economy: maximum number of steps in one `autofeed` run. */
const MAX_REAL_WORLD_AUTOFEED = 30;

/** Price of the next nourishing step. It grows with each until it has doubled. */
export const moneyCost = ({ cost, moneyFeeds }: WorkshopStone): number =>
  Math.ceil(cost * RUVE_CONFIG.warmCostRate * Math.min(2, 1 + 0.01 * moneyFeeds));

/** Points that the next nourishing step adds, if there is room for them. */
export function nourishStep(s: WorkshopStone): number {
  const rate = total(s) / s.potential;
  return STEP * (STEPS.find(([below]) => rate < below)?.[1] ?? 0.25);
}

/** Whether money can't nourish the stone any further. */
export const potentialFull = (s: WorkshopStone): boolean => total(s) >= s.potential - 0.001;

/** Nourishes one stat of the stone in hand. Returns the gain and the price. */
export function nourish(record: WorkshopState, axis: number): { gain: number; cost: number } {
  ensureCashBridge(record);
  if (!Number.isInteger(axis) || axis < 0 || axis >= RUVE_CONFIG.stats.length) refuse('请选择温养方向');
  const s = stone(record);
  if (s?.status !== 'raw') return refuse('请先选择一块未切原石');
  const before = s.stats[axis] ?? 0;
  if (potentialFull(s) || before >= FULL_STAT) refuse('此项已养足，请更换方向或切石');
  const cost = moneyCost(s);
  if (record.cash < cost) refuse('银两不足');

  const gain = clamp(nourishStep(s), 0, Math.min(100 - before, s.potential - total(s)));
  s.stats[axis] = before + gain;
  pay(record, cost);
  s.spent += cost;
  s.moneyFeeds++;
  return { gain, cost };
}

/** The stat to go on with: the preferred one, or the next that isn't full. */
export function pickFeedAxis({ stats }: Pick<WorkshopStone, 'stats'>, prefer: number): number {
  const order = stats.map((_, step) => (prefer + step) % stats.length);
  return order.find((axis) => (stats[axis] ?? 0) < FULL_STAT) ?? prefer;
}

export interface AutoFed {
  /** Number of nourishing steps, and their total price. */
  done: number;
  spent: number;
  /** Why it ended early. */
  err?: string;
  /** The stat nourished last. */
  axis: number;
  /** Number of steps that went to another stat than the preferred one. */
  switched: number;
}

/** Nourishes the stone in hand many times in a row. */
export function autofeed(record: WorkshopState, axis: number, times: number): AutoFed {
  const credits = record.autoCredits260 ?? 0;
  if (isRealWorld() && credits <= 0) refuse('请先观看激励视频获得快捷温养次数');
  const most = isRealWorld() ? Math.min(MAX_REAL_WORLD_AUTOFEED, times) : times;
  const prefer = RUVE_CONFIG.stats[axis] ? axis : 0;
  const run: AutoFed = { done: 0, spent: 0, axis: prefer, switched: 0 };
  try {
    while (run.done < most) {
      const s = stone(record);
      const next = s ? pickFeedAxis(s, prefer) : prefer;
      run.spent += nourish(record, next).cost;
      run.axis = next;
      run.done++;
      if (next !== prefer) run.switched++;
    }
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    run.err = error.message;
  }
  if (isRealWorld() && run.done > 0) record.autoCredits260 = credits - 1;
  return run;
}
