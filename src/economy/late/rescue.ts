import { chance } from '../../core/chance';
import { fmtPercent } from '../../core/figures';
import { earn, fmtMoney } from '../../core/money';
import { itemBusyElsewhere, itemUseRefusal } from '../../items/busy';
import type { Item } from '../../items/item';
import { addRep } from '../../items/price/reputation';
import { findInWarehouse, leaveWarehouse } from '../../items/stock';
import { isRealWorld } from '../../money/realworld';
import { hideOverlay } from '../../page/overlay';
import { toast } from '../../page/toast';
import { settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { type GameState, game } from '../../record/state';
import { DEBT_RATE, debtCapOf, rwLoanCfg } from '../loan-terms';
import { RW_LABOR_JOBS } from './rescue.table';

const FRIEND_LOAN = 800;
const NIGHT_MARKET_CLUE = '夜市人来人往，有人提起巷子深处有户人家要出手老物件';

/** Closes the rescue dialog: by its own button, and after every option taken. */
export function closeRescue(): void {
  hideOverlay('rescueOverlay');
  settled();
}

/** Credits an option's money, logs it, and closes the dialog. */
function finishRescue(record: GameState, amount: number, log: string, notice: string): void {
  earn(record, amount);
  pushLog('江湖救急', log);
  toast(notice);
  closeRescue();
}

/** The pawnbroker pays half of the item's true value. */
export const pawnPrice = ({ trueValue }: Item): number => Math.round(trueValue * 0.5);

/** The pawnbroker only takes genuine items. */
const wanted = ({ authentic, trueValue }: Item): boolean => authentic && trueValue > 0;

const PAWN_ROWS = 6;

/** The most valuable items in the warehouse that can be pawned. */
export function pawnable({ inv }: GameState): Item[] {
  const free: Item[] = [];
  for (const item of inv.filter(wanted).sort((a, b) => b.trueValue - a.trueValue)) {
    if (free.length === PAWN_ROWS) break;
    if (!itemBusyElsewhere(item.id)) free.push(item);
  }
  return free;
}

/** Pawns an item of the warehouse. */
export function pawnItem(id: string): void {
  const record = game();
  const item = findInWarehouse(id);
  if (!item || !wanted(item)) return;
  const refusal = itemUseRefusal(item, '典当');
  if (refusal) {
    toast(refusal);
    return;
  }
  const get = pawnPrice(item);
  leaveWarehouse(record, item);
  finishRescue(
    record,
    get,
    `当掉「${item.name}」换得 ${fmtMoney(get)}（当铺杀价，仅值真价一半）。`,
    `当掉「${item.name}」 +${fmtMoney(get)}`,
  );
}

/** Whether a contact is close enough to lend money. */
export const hasFriend = ({ contacts }: GameState): boolean =>
  Object.values(contacts).some(({ friend }) => friend >= 1);

/** A friend lends without interest, once in a game. */
export function friendRescue(): void {
  const record = game();
  if (record.rescueFriendUsed >= 1 || !hasFriend(record)) {
    toast('暂无可用的熟人救急');
    return;
  }
  record.rescueFriendUsed++;
  finishRescue(record, FRIEND_LOAN, '熟人拆借 ¥800 应急（免息垫付，记得人情）。', '熟人借来 ¥800');
}

/** Pay for a labour job. It falls with each job until the shop is out of danger. */
export const laborPay = ({ rescueLabor = 0 }: GameState): number => Math.max(160, 460 - 90 * rescueLabor);

export function laborWork(): void {
  const record = game();
  if (isRealWorld()) {
    if (record.rwLaborDay === record.day) {
      toast('本周帮工已结算，下周再来');
      return;
    }
    record.rwLaborDay = record.day;
  }
  const gain = laborPay(record);
  record.rescueLabor = (record.rescueLabor ?? 0) + 1;
  finishRescue(
    record,
    gain,
    `出门跑腿帮工，当周结得 ${fmtMoney(gain)}（不挑本钱，但工钱随次数递减）。`,
    `帮工挣得 +${fmtMoney(gain)}`,
  );
}

/** Does an odd job of the real-world economy, by its index in `RW_LABOR_JOBS`. */
export function rwLaborWork(i: number): void {
  const record = game();
  const job = RW_LABOR_JOBS[i];
  if (!isRealWorld() || !job) return;
  if (record.rwLaborDay === record.day) {
    toast('本周的活已经做完了，歇一天');
    return;
  }
  if (record.day < (job.minDay ?? 0)) {
    toast('这条路子还没听说');
    return;
  }
  record.rwLaborDay = record.day;
  earn(record, job.pay);
  if (job.rep) addRep(record, job.rep);
  const thanks = job.rep ? '，普查队的人记你个好人' : '';
  const heard = job.clue && hearClue(record) ? ' 还顺带听来一句巷子深处的风声。' : '';
  pushLog('老街零活', `${job.name}，结得 ${fmtMoney(job.pay)}${thanks}。${heard}`);
  toast(`${job.name} +${fmtMoney(job.pay)}`);
  closeRescue();
}

/** Adds a clue from the night market, by chance and only once. Returns whether it did. */
function hearClue(record: GameState): boolean {
  if (!chance(0.35) || record.socialClues?.includes(NIGHT_MARKET_CLUE)) return false;
  record.socialClues = [...(record.socialClues ?? []), NIGHT_MARKET_CLUE];
  return true;
}

/** Takes an emergency loan, as far as the debt cap allows. */
export function emergencyLoan(): void {
  const record = game();
  const { min, unit } = rwLoanCfg();
  const room = debtCapOf() - record.debt;
  if (room < min) {
    toast('欠款已到上限，钱庄不肯再借');
    return;
  }
  const amount = Math.min(unit, room);
  record.debt += amount;
  const rate = fmtPercent(record.debtRateRelief || DEBT_RATE);
  finishRescue(
    record,
    amount,
    `向钱庄借 ${fmtMoney(amount)} 应急（计入欠款，按周息 ${rate} 计）。`,
    `钱庄借来 +${fmtMoney(amount)}`,
  );
}
