import { clamp } from '../core/chance';
import { toast } from '../page/toast';
import { isRecord, own } from '../record/shape';
import { state } from '../record/state';
import type { WeeklyAdBonus } from '../services/fields';
import { DAY_LIMITS } from './quotas.table';

/** The number of uses this week, by action. The first call in a new week resets them. */
function counts(): Record<string, number> {
  if (!state) return {};
  const { dayActs, day } = state;
  if (!isRecord(dayActs) || !isRecord(dayActs.c) || dayActs.day !== day) state.dayActs = { day, c: {} };
  return state.dayActs.c;
}

/** The friendship with the black-market dealer (`ma`), 0 to 10. */
export const maFriendLv = (): number => clamp(Math.floor(Number(state?.contacts?.ma?.friend) || 0), 0, 10);

/** Extra uses from rewarded videos, valid in the week in which they were watched. */
const added = (bonus: WeeklyAdBonus | undefined): number =>
  bonus && bonus.week === state?.day && bonus.n > 0 ? bonus.n : 0;

/** How often an action can be done per week; Infinity without a quota. */
export function dayActMax(action: string): number {
  const max = own(DAY_LIMITS, action)?.max ?? Infinity;
  if (action === 'black') return max + maFriendLv();
  if (action === 'gamble') return max + added(state?.gambleAdBonus);
  if (action === 'regamble') return max + added(state?.rerollAdBonus);
  return max;
}

/** How often an action was done this week. */
export const dayActCount = (action: string): number => counts()[action] || 0;

/** How often an action can still be done this week. */
export const dayActLeft = (action: string): number => Math.max(0, dayActMax(action) - dayActCount(action));

/** Counts one use of an action. Call `checkDayAct` before it. */
export function dayActUse(action: string): void {
  counts()[action] = dayActCount(action) + 1;
}

/** Whether an action can still be done this week; if not, a toast says so. */
export function checkDayAct(action: string): boolean {
  if (dayActLeft(action) > 0) return true;
  toast(`本周「${own(DAY_LIMITS, action)?.label}」次数已用完（每周上限 ${dayActMax(action)} 次）`);
  return false;
}
