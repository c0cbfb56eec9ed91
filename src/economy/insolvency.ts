import { toast } from '../page/toast';
import { game } from '../record/state';
import { CRIT_GRACE, cashHealth } from './cash-health';

/**
 * Counts the weeks in arrears, and starts or ends the rescue: a shop in danger gets a few weeks of grace. If it only
 * recovers to `warn`, the weeks left over are kept for the next time, and not topped up.
 */
export function updateInsolvency(rent: number, arrears: boolean): void {
  const record = game();
  if (arrears || record.cash < 0) record.insolventDays++;
  else if (record.cash >= rent) record.insolventDays = 0;

  const health = cashHealth();
  if (health !== 'danger') {
    record.critical = false;
    record.rescueLabor = 0;
    if (health === 'good') record.grace = 0;
  } else if (record.critical) {
    record.grace = Math.max(0, record.grace - 1);
  } else {
    record.critical = true;
    if (!(record.grace > 0)) record.grace = CRIT_GRACE;
    toast(`⚠ 资金链告急！进入"江湖救急"，打烊后可翻盘，撑过 ${CRIT_GRACE} 周宽限才不致关张！`);
  }
}
