// What an expedition can hold and bear. All of it is worked out from the run, and nothing is written.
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

/** What the lamp's losses are multiplied by. */
export const lampMulOf = (run: RogueRun): number =>
  clamp(
    product([...crewOf(run), ...curiosOf(run)], ({ lampMul }) => lampMul),
    0.6,
    1,
  );

/** Places in protected boxes. */
export const escortCap = (run: RogueRun): number =>
  clamp(
    1 +
      sum([...crewOf(run), ...curiosOf(run), ...pactsOf(run)], ({ escort }) => escort) +
      (run.encEscort || 0),
    0,
    3,
  );

/** Places for supplies. */
export const propCap = (run: RogueRun): number =>
  clamp(2 + sum([...crewOf(run), ...pactsOf(run)], ({ propSlot }) => propSlot), 1, 4);

/** Holds what way, curios and signs make of the worth of finds within its bounds. */
export const clampBudget = (factor: number): number => clamp(factor, 0.4, 1.5);

/** What the worth of finds is multiplied by, whatever the signs. */
export const budgetMulOf = (run: RogueRun): number =>
  clampBudget((ROUTES[run.routeNow ?? '']?.budgetMul ?? 1) * product(curiosOf(run), (row) => row.budgetMul));

/** How often a ring may be turned again for nothing, in the whole run. */
export const rerollCap = (run: RogueRun): number => 2 + freeRerollTotal(run);
const freeRerollTotal = (run: RogueRun): number =>
  sum([...curiosOf(run), ...crewOf(run)], ({ freeReroll }) => freeReroll);
export const rerollLeft = (run: RogueRun): number => Math.max(0, rerollCap(run) - (run.rerollUsed || 0));

/** How much the lamp holds. */
export const lampMax = (run: RogueRun): number =>
  Math.max(20, 100 + sum(pactsOf(run), (row) => row.lampMax) + (run.encLampMax || 0));

/** What a can of lamp oil gives. */
export const oilAmount = (run: RogueRun): number =>
  pactsOf(run).find(({ oilNerf }) => oilNerf)?.oilNerf ?? OIL.lamp ?? 0;

/** Whether the run has this curio. */
export const hasItem = ({ items }: RogueRun, id: string): boolean => items.some((slot) => slot.id === id);
