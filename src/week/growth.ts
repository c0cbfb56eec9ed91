import { fmtMoney } from '../core/money';
import { cashHealth } from '../economy/cash-health';
import { steadyRent } from '../economy/running-costs';
import type { Item } from '../items/item';
import { repSaleMinProfit } from '../items/price/reputation';
import { game } from '../record/state';
import { GROWTH_STEPS } from './growth.table';

/** With less than so many weeks' rent in the purse nobody trades at ease, and an auction pays too late. */
const EASE = 5;

/** The next step with which the business grows and what it still waits for, with so much in the purse; or nothing. */
export function nextGrowth(cash = game().cash): string {
  const save = game();
  const step = GROWTH_STEPS.find(({ ahead }) => ahead(save));
  if (!step || cashHealth() === 'danger') return '';
  if (cash < EASE * steadyRent() && !step.eases) {
    return `手里的钱不多了，${save.inv.some(maySell) ? '先卖货再进货' : '先收一件便宜的，当周卖掉'}`;
  }
  const rep = step.rep(save) - save.rep;
  const sum = step.sum(save);
  const missing = [
    rep > 0 && `声望再长 ${rep} 点（真品入藏，或一件净赚 ${fmtMoney(repSaleMinProfit(save))}，就长）`,
    sum > Math.max(0, cash) && `手里攒到 ${fmtMoney(sum)} `,
  ].filter(Boolean);
  const kept = sum ? `，手里还留 ${fmtMoney(sum)}，` : '';
  const start = step.sells && !save.inv.some(maySell) ? `收进真品${kept}` : '现在';
  return `${missing.join('，') || start}就${step.deed(save)}`;
}

/** For all that the player knows, it is a piece for other buyers than those at the counter. */
const maySell = ({ known, authentic, locked }: Item): boolean => !locked && (authentic || !known);
