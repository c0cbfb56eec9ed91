import { fmtPercent } from '../core/figures';
import { earn, fmtMoney, pay } from '../core/money';
import { vibe } from '../page/effects/feel';
import { FX } from '../page/effects/fx';
import { feedbackModal } from '../page/feedback';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import { DEBT_RATE, debtCapOf } from './loan-terms';

function refuse(notice: string): void {
  SFX.deny();
  toast(notice);
}

/** Borrows this amount, or as much of it as the debt cap allows. */
export function borrowMoney(amt: number): void {
  const record = game();
  if (record.ending) return;
  if (!(amt > 0)) {
    refuse('数目不对，无法借取');
    return;
  }
  const room = debtCapOf() - record.debt;
  if (room <= 0) {
    refuse('已借至上限，钱庄不再放债');
    return;
  }
  const amount = Math.min(amt, room);
  earn(record, amount);
  record.debt += amount;
  record.stats.borrowed = 1;
  const [sum, owed] = [fmtMoney(amount), fmtMoney(record.debt)];
  const rate = fmtPercent(DEBT_RATE);
  pushLog('钱庄', `向下江钱庄借得 ${sum}，欠款合计 ${owed}（周息 ${rate}）。`);
  settled();
  SFX.coinDrop();
  FX.gold(20);
  vibe(25);
  feedbackModal(
    '💸 借得银两',
    <>
      向下江钱庄借得 <b>{sum}</b>，欠款合计 <b>{owed}</b>（周息 {rate}，利滚利，量力而行）。
    </>,
  );
}

/** Repays up to this amount, limited by the debt and the player's cash. */
export function repayDebt(amt: number): void {
  const record = game();
  if (record.debt <= 0) {
    toast('没有欠款');
    return;
  }
  if (!(amt > 0)) {
    refuse('数目不对，无法偿还');
    return;
  }
  const paid = pay(record, Math.min(amt, record.debt));
  if (paid <= 0) {
    toast('现金不足，还不起');
    return;
  }
  record.debt -= paid;
  const [sum, owed] = [fmtMoney(paid), fmtMoney(record.debt)];
  pushLog('钱庄', `偿还欠款 ${sum}，尚欠 ${owed}。`);
  settled();
  SFX.coin();
  vibe(15);
  feedbackModal(
    '💸 已还欠款',
    <>
      偿还欠款 <b>{sum}</b>，尚欠 <b>{owed}</b>。
    </>,
  );
}
