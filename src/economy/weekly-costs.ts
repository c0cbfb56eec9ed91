import { attempt } from '../core/attempt';
import { calcHallTicket } from '../museum/hall-ticket';
import { game } from '../record/state';
import { type ChargeName, WEEKLY_CHARGES, type WeeklyCharge } from './weekly-charges.table';

const CHARGES = Object.entries(WEEKLY_CHARGES) as [ChargeName, WeeklyCharge][];

/** What each charge asks for in one week, and all together. */
export type WeeklyCosts = Record<ChargeName | 'total', number>;

/**
 * What a week costs: the one source of the closing statement, of the charges themselves and of the reserve that the
 * bargain names. With `reserve` it is a plain week's, as if the first weeks without rent were over.
 */
export function weeklyOperatingCosts316({ reserve = false } = {}): WeeklyCosts {
  const costs = CHARGES.map(([name, { sum }]) => [name, sum(reserve)] as const);
  const total = costs.reduce((all, [, sum]) => all + sum, 0);
  return { ...(Object.fromEntries(costs) as Record<ChargeName, number>), total };
}

/** The charges that stand on the week's bill, in the order in which they are taken. */
export const weeklyBill = (costs: WeeklyCosts): [ChargeName, WeeklyCharge][] =>
  CHARGES.filter(([name, { due }]) => (due ? due() : costs[name] > 0));

/** What the purse will hold once the week is closed, as far as that is known. */
export interface CashForecast {
  cash: number;
  /** This week's live-stream sales and museum tickets, paid in at the closing. */
  live: number;
  hall: number;
  /** Interest that can't be paid and goes on the debt. */
  debtAdded: number;
  costs: WeeklyCosts;
}

/** What the auction house takes for the catalogue when a lot isn't sold. */
export const AUC_CAT_FEE = 200;

/** What tonight's auction costs if nothing sells. Every sum that is called enough for tonight covers it. */
export const feesIfUnsold = (): number =>
  AUC_CAT_FEE * game().consign.filter((lot) => lot?.daysLeft <= 1).length;

/**
 * What the purse must hold when the week is closed, for a shop in danger to be out of it: a week's rent is left over.
 * Below zero where tonight's incomes are more than that.
 */
export function cashToRecover({ costs, live, hall } = weeklyCashForecast316()): number {
  return costs.total + costs.rent + feesIfUnsold() - live - hall;
}

/** Live-stream sales that are paid in when the week is closed. */
export const pendingLive = (): number => Math.max(0, Number(game().live?.pendingNet) || 0);

/** Works the closing out in advance, by its own rules. */
export function weeklyCashForecast316(costs: WeeklyCosts = weeklyOperatingCosts316()): CashForecast {
  const { cash, debt } = game();
  const live = pendingLive();
  const hall = attempt('门票预估', calcHallTicket) ?? 0;
  const left = cash + live + hall - costs.total;
  const debtAdded = debt > 0 ? Math.max(0, -left) : 0;
  return { cash: left + debtAdded, live, hall, debtAdded, costs };
}
