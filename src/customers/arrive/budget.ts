import { attempt } from '../../core/attempt';
import { clamp } from '../../core/chance';
import { goodTierCapOf, goodTierOf } from '../../items/price/good-tiers';
import { valueMul } from '../../items/price/range';
import { REP_BONUS_CAP } from '../../items/price/standing';
import { isRealWorld } from '../../money/realworld';
import { state } from '../../record/state';
import { CUST_BUDGET_MUL_V200, CUSTOMER_CASH_ASK_RATIO, CUSTOMER_CASH_TRUE_RATIO } from './odds.table';

/** Limits by shop level for the value that reputation allows, in the real-world economy. */
const RW_LEVEL_CAPS = [3500, 10_000, 30_000, 70_000, 140_000, 250_000, 450_000, 700_000, 1_000_000];

/** Highest genuine value of the items offered at this reputation, before `valueMul`. */
export function repItemCap(reputation: number | undefined): number {
  const rep = clamp(reputation || 0, 0, REP_BONUS_CAP);
  const tierCap = attempt('货源档位', () => goodTierCapOf(goodTierOf())) ?? 0;
  if (!isRealWorld()) return Math.max(3500 + rep ** 2 * 28, tierCap);
  const lv = clamp(state?.shopLv || 1, 1, RW_LEVEL_CAPS.length);
  const earned = 1800 + rep ** 2 * 18 + (lv - 1) * 3500;
  return Math.max(Math.min(RW_LEVEL_CAPS[lv - 1] as number, earned), tierCap);
}

/** Highest ask of a seller of this archetype. */
export function customerTicketBudgetV200(tag: string): number {
  const standing = (CUST_BUDGET_MUL_V200 as Record<string, number>)[tag] || 1;
  return Math.max(2500, Math.round(Math.max(3500, repItemCap(state?.rep) * valueMul()) * standing));
}

/** The player's cash, or 0 if it is negative. */
const purse = (): number => Math.max(0, Number(state?.cash) || 0);

/** Highest value of a regular seller's genuine item. */
export const customerCashTrueCapV219 = (): number =>
  Math.max(3500, Math.round(purse() * CUSTOMER_CASH_TRUE_RATIO));

/** Highest ask of a regular seller. */
export const customerCashAskCapV219 = (): number =>
  Math.max(2500, Math.round(purse() * CUSTOMER_CASH_ASK_RATIO));
