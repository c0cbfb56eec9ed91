import { rwSums } from '../money/money-tables';
import { rwMoney } from '../money/realworld';

/** Prices of the higher levels of appraisal and forging; those of lower levels are calculated. */
export const APPR_COST_STEPS: Record<number, number> = {
  5: 300_000,
  6: 3_000_000,
  7: 30_000_000,
  8: 200_000_000,
  9: 800_000_000,
  10: 2_000_000_000,
};
export const FORGE_COST_STEPS: Record<number, number> = {
  5: 500_000,
  6: 5_000_000,
  7: 40_000_000,
  8: 200_000_000,
  9: 600_000_000,
  10: 1_500_000_000,
};

rwSums(APPR_COST_STEPS, rwMoney);
rwSums(FORGE_COST_STEPS, rwMoney);
