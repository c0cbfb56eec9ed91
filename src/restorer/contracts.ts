import { fmtMoney } from '../core/money';
import { addFullRep } from '../items/price/standing';
import { game } from '../record/state';
import type { Commission } from './fields';
import { money261 } from './money';
import { log, stat } from './record';

/** Marks a commission as failed: the player loses the deposit and one point of reputation. */
export function failContract(contract: Commission, why: string): void {
  const save = game();
  const deposit = money261(contract.deposit);
  contract.status = 'failed';
  save.totalProfit = money261(save.totalProfit) - deposit;
  addFullRep(save, -1);
  stat('defaults');
  log('委托违约', `${contract.client}：${why}，保证金 ${fmtMoney(deposit)} 不退，声望 -1。`);
}
