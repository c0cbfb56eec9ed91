import { attempt } from '../core/attempt';
import { save } from '../record/save';
import { game } from '../record/state';
import { failContract } from './contracts';
import type { Commission, FieldworkState } from './fields';
import { money261 } from './money';
import { retireLocal316 } from './old-contracts';
import { data } from './record';
import { finishRepair } from './returns';
import { closeTrip } from './trip-end';

const FINISHED_KEPT = 20;

/** Settles what is due: returns pieces from the restorers, and ends overdue commissions and buying trips. */
export function tick(): void {
  const { fieldwork261, day } = game();
  if (!fieldwork261) return;
  const record = data();
  const jobs = record.workshop.filter(({ due }) => money261(due) <= day);
  const overdue = record.contracts.filter((contract) => isOpen(contract) && money261(contract.due) < day);
  const travels = !!record.trip?.active && record.trip.week < day;
  if (travels) attempt('下乡行程', closeTrip);
  for (const job of jobs) {
    attempt('修复交还', () => finishRepair(job));
    // A piece that couldn't be returned stays with the restorer; the next `tick` tries again.
    if (game().inv.some(({ id }) => id === job.item.id)) {
      record.workshop = record.workshop.filter((other) => other !== job);
    }
  }
  for (const contract of overdue) attempt('委托到期', () => endOverdue(contract, record));
  const finished = record.contracts.filter((contract) => !isOpen(contract));
  record.contracts = [...record.contracts.filter(isOpen), ...finished.slice(-FINISHED_KEPT)];
  // This runs whenever the workshop is opened, and mostly nothing is due.
  if (travels || jobs.length || overdue.length) save();
}

/** Number of pieces that came back from restorers this week. */
export const countReturnedThisWeek = (): number =>
  game().inv.filter(({ restoration261 }) => restoration261?.week === game().day).length;

const isOpen = ({ status }: Commission): boolean => status === 'active';

function endOverdue(contract: Commission, record: FieldworkState): void {
  if (contract.kind === 'local' && contract.legacySource316) {
    retireLocal316(contract, record, '历史来源约到期，无损退回。');
  } else failContract(contract, '超过约定交付周');
}
