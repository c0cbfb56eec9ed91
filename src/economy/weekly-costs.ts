import { attempt } from '../core/attempt';
import { calcHallTicket } from '../museum/hall-ticket';
import { game } from '../record/state';
import { DEBT_RATE, debtIntCapOf } from './loan-terms';
import { mgrWeeklyWage, shopRent, steadyRent, storageFee } from './running-costs';
import { rw257Overhead } from './upkeep';

/** One week's fixed charges. */
export interface WeeklyCosts {
  rent: number;
  /** Care of stock, houses and cars, in the real world only. */
  maintenance: number;
  storage: number;
  /** The shop manager's. */
  wage: number;
  /** On the debt. */
  interest: number;
  total: number;
}

/**
 * What a week costs: the one source of the closing statement, of the charges themselves and of every
 * advice on money. With `reserve` it is a plain week's, as if the first weeks without rent were over.
 */
export function weeklyOperatingCosts316({ reserve = false } = {}): WeeklyCosts {
  const rent = reserve ? steadyRent() : shopRent();
  const maintenance = rw257Overhead(reserve ? { ignoreGrace: true, rent } : {});
  const storage = storageFee();
  const wage = mgrWeeklyWage();
  const interest = weeklyInterest();
  return {
    rent,
    maintenance,
    storage,
    wage,
    interest,
    total: rent + maintenance + storage + wage + interest,
  };
}

/** A week’s interest on the present debt. */
export function weeklyInterest(): number {
  const { debt, debtRateRelief } = game();
  return debt > 0 ? Math.min(debtIntCapOf(), Math.round(debt * (debtRateRelief || DEBT_RATE))) : 0;
}

/** What the purse will hold once the week is closed, as far as that is known. */
export interface CashForecast {
  cash: number;
  /** Last week's live-stream sales and this week's museum tickets, paid in at the closing. */
  live: number;
  hall: number;
  /** Interest that can't be paid and goes on the debt. */
  debtAdded: number;
  costs: WeeklyCosts;
}

/** What the purse must hold when the week is closed, for a shop in danger to be out of it: a week's rent is left over. */
export function cashToRecover({ costs, live, hall } = weeklyCashForecast316()): number {
  return Math.max(0, costs.total + costs.rent - live - hall);
}

/** Live-stream sales that are paid in when the week is closed. */
export const pendingLive = (): number => Math.max(0, Number(game().live?.pendingNet) || 0);

/** Works the closing out in advance, by its own rules. */
export function weeklyCashForecast316(costs: WeeklyCosts = weeklyOperatingCosts316()): CashForecast {
  const { cash, debt } = game();
  const live = pendingLive();
  const hall = attempt('门票预估', calcHallTicket) ?? 0;
  const { rent, maintenance, storage, wage, interest } = costs;
  const left = cash + live + hall - rent - maintenance - storage - wage;
  const debtAdded = debt > 0 ? Math.max(0, interest - left) : 0;
  return { cash: debtAdded > 0 ? 0 : left - interest, live, hall, debtAdded, costs };
}
