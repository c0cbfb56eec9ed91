import { attempt } from '../core/attempt';
import { calcHallTicket } from '../museum/hall-ticket';
import { game } from '../record/state';
import { type ChargeName, WEEKLY_CHARGES, type WeeklyCharge } from './weekly-charges.table';

const CHARGES = Object.entries(WEEKLY_CHARGES) as [ChargeName, WeeklyCharge][];

/** Each charge's amount for one week, and the total. */
export type WeeklyCosts = Record<ChargeName | 'total', number>;

/**
 * Calculates a week's costs: the single source for the closing statement, the charges themselves and the reserve shown
 * while bargaining. With `reserve`, for a normal week, as if the rent-free ones were over.
 */
export function weeklyOperatingCosts316({ reserve = false } = {}): WeeklyCosts {
  const costs = CHARGES.map(([name, { sum }]) => [name, sum(reserve)] as const);
  const total = costs.reduce((all, [, sum]) => all + sum, 0);
  return { ...(Object.fromEntries(costs) as Record<ChargeName, number>), total };
}

/** The charges on the week's bill, in the order in which they are deducted. */
export const weeklyBill = (costs: WeeklyCosts): [ChargeName, WeeklyCharge][] =>
  CHARGES.filter(([name, { due }]) => (due ? due() : costs[name] > 0));

/** Forecast of the cash after the week is closed, as far as that is known. */
export interface CashForecast {
  cash: number;
  /** This week's live-stream sales and museum tickets, paid in at the closing. */
  live: number;
  hall: number;
  /** Shortfall that is added to the debt. */
  debtAdded: number;
  costs: WeeklyCosts;
}

/** The auction house's catalogue fee for a lot that isn't sold. */
export const AUC_CAT_FEE = 200;

/** Fees of tonight's auction if nothing sells. Every amount that is called enough for tonight must cover them. */
export const feesIfUnsold = (): number =>
  AUC_CAT_FEE * game().consign.filter((lot) => lot?.daysLeft <= 1).length;

/**
 * Cash with which a shop in danger must close the week to be out of it: a week's rent has to be left over. Below zero
 * if tonight's income is more than that.
 */
export function cashToRecover({ costs, live, hall } = weeklyCashForecast316()): number {
  return costs.total + costs.rent + feesIfUnsold() - live - hall;
}

/** Live-stream sales that are paid in when the week is closed. */
export const pendingLive = (): number => Math.max(0, Number(game().live?.pendingNet) || 0);

/** Forecasts the closing of the week, by its own rules. */
export function weeklyCashForecast316(costs: WeeklyCosts = weeklyOperatingCosts316()): CashForecast {
  const { cash, debt } = game();
  const live = pendingLive();
  const hall = attempt('门票预估', calcHallTicket) ?? 0;
  const left = cash + live + hall - costs.total;
  const debtAdded = debt > 0 ? Math.max(0, -left) : 0;
  return { cash: left + debtAdded, live, hall, debtAdded, costs };
}
