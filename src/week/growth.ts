import { fmtMoney } from '../core/money';
import { cashHealth } from '../economy/cash-health';
import { game } from '../record/state';
import { GROWTH_STEPS } from './growth.table';

/** The next step with which the business grows and what it still waits for, with so much in the purse; or nothing. */
export function nextGrowth(cash = game().cash): string {
  const save = game();
  const step = GROWTH_STEPS.find(({ ahead }) => ahead(save));
  if (!step || cashHealth() === 'danger') return '';
  const rep = step.rep(save) - save.rep;
  const money = step.sum(save) - cash;
  const missing = [rep > 0 && `声望再长 ${rep} 点`, money > 0 && `再攒 ${fmtMoney(money)} `].filter(Boolean);
  return `${missing.join('，') || '现在'}就${step.deed(save)}`;
}
