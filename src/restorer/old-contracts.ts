// Migrates commissions of older versions. Those that require a piece from a buying trip, which the game no longer
// offers, end without penalty.
import { earn, fmtMoney } from '../core/money';
import type { Item } from '../items/item';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import type { Commission, FieldworkState } from './fields';
import { note } from './journal';
import { fwScale, money261 } from './money';

/** The terms on which the university buys old books and papers, in real-world prices. */
export const PAPER_TERMS = { name: '旧纸本文献', min: 8000, budget: 120_000, deposit: 2400 };

/** Genuine pieces from buying trips that are in the warehouse, on display, on tour or being restored. */
export function ownedLocalItems316({ workshop }: FieldworkState): Item[] {
  const { inv, gallery, tour, pendingTourResult } = game();
  const places = [
    inv,
    gallery?.items,
    tour?.items,
    pendingTourResult?.items,
    workshop.map(({ item }) => item),
  ];
  return places
    .flatMap((items) => items ?? [])
    .filter((item) => item?.provenance261 && item.authentic && !item.forged && !item.risky);
}

/** Ends a commission for a piece from a buying trip: returns the deposit, and costs no reputation. */
export function retireLocal316(contract: Commission, record: FieldworkState, why: string): boolean {
  if (contract.status !== 'active') return false;
  const save = game();
  const deposit = money261(contract.deposit);
  save.cash = money261(save.cash);
  earn(save, deposit);
  Object.assign(contract, {
    status: 'retired',
    retired316: true,
    returnedDeposit316: deposit,
    retiredWeek316: save.day,
  });
  const text = `${contract.client}的历史来源委托已撤回，退还保证金 ${fmtMoney(deposit)}，不扣声望。${why}`;
  note(record, '历史委托调整', text);
  pushLog('委托调整', text);
  return true;
}

/** Migrates the commissions of an older save; most of it runs only once. */
export function migrateFieldwork316(record: FieldworkState): void {
  if (record.board.some(({ kind }) => kind === 'local')) {
    record.board = record.board.filter(({ kind }) => kind !== 'local');
  }
  if (record.rules316) return;
  record.rules316 = 1;
  const scale = fwScale();
  const { name, min, budget, deposit } = PAPER_TERMS;
  for (const offer of record.board) {
    if (offer.kind !== 'classics' || offer.accepted) continue;
    Object.assign(offer, {
      name,
      min: Math.round(min * scale),
      budget: Math.round(budget * scale),
      deposit: Math.round(deposit * scale),
    });
  }
  const local = record.contracts.filter(({ kind, status }) => kind === 'local' && status === 'active');
  const nothingToGive = local.length > 0 && !ownedLocalItems316(record).length;
  for (const contract of local) {
    contract.legacySource316 = true;
    if (nothingToGive) retireLocal316(contract, record, '当前下乡来源路线已暂停。');
  }
}
