// Limits and multipliers of an expedition, all computed from the run. Nothing here writes to it.
import { clamp } from '../../core/chance';
import type { RogueRun } from '../fields';
import { ROUTES } from './between/routes.table';
import { OIL } from './rings/supplies.table';
import { crewOf, curiosOf, pactsOf } from './rows';

const sum = <T>(rows: readonly T[], value: (row: T) => number | undefined): number =>
  rows.reduce((all, row) => all + (value(row) ?? 0), 0);
const product = <T>(rows: readonly T[], value: (row: T) => number | undefined): number =>
  rows.reduce((all, row) => all * (value(row) ?? 1), 1);

export const MAX_CREW = 2;
export const MAX_CURIOS = 4;
export const MAX_PACTS = 2;

/** Multiplier of the lamp's damage. */
export const lampMulOf = (run: RogueRun): number =>
  clamp(
    product([...crewOf(run), ...curiosOf(run)], ({ lampMul }) => lampMul),
    0.6,
    1,
  );

/** Number of protected boxes. */
export const escortCap = (run: RogueRun): number =>
  clamp(
    1 +
      sum([...crewOf(run), ...curiosOf(run), ...pactsOf(run)], ({ escort }) => escort) +
      (run.encEscort || 0),
    0,
    3,
  );

/** Number of supplies that the run can carry. */
export const propCap = (run: RogueRun): number =>
  clamp(2 + sum([...crewOf(run), ...pactsOf(run)], ({ propSlot }) => propSlot), 1, 4);

/** Clamps the multiplier that route, curios and signs put on the worth of finds. */
export const clampBudget = (factor: number): number => clamp(factor, 0.4, 1.5);

/** Multiplier of the worth of finds, whatever the signs. */
export const budgetMulOf = (run: RogueRun): number =>
  clampBudget((ROUTES[run.routeNow ?? '']?.budgetMul ?? 1) * product(curiosOf(run), (row) => row.budgetMul));

/** Free rerolls of a ring in the whole run. */
export const rerollCap = (run: RogueRun): number => 2 + freeRerollTotal(run);
const freeRerollTotal = (run: RogueRun): number =>
  sum([...curiosOf(run), ...crewOf(run)], ({ freeReroll }) => freeReroll);
export const rerollLeft = (run: RogueRun): number => Math.max(0, rerollCap(run) - (run.rerollUsed || 0));

/** Capacity of the lamp. */
export const lampMax = (run: RogueRun): number =>
  Math.max(20, 100 + sum(pactsOf(run), (row) => row.lampMax) + (run.encLampMax || 0));

/** Lamp oil gained from one can. */
export const oilAmount = (run: RogueRun): number =>
  pactsOf(run).find(({ oilNerf }) => oilNerf)?.oilNerf ?? OIL.lamp ?? 0;

/** Whether the run has this curio. */
export const hasItem = ({ items }: RogueRun, id: string): boolean => items.some((slot) => slot.id === id);
