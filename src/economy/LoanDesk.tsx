import { fmtMoney } from '../core/money';
import { isRealWorld, rwG } from '../money/realworld';
import { Button, ButtonRow, Meter, Seal } from '../page/parts';
import { game } from '../record/state';
import { DEBT_COLLAPSE, debtCapOf, RW_LOAN, rwLoanCfg, weeklyInterest } from './loan-terms';
import { borrowMoney, repayDebt } from './loans';
import './loan-desk.css';

/** The loan desk: the current debt, how much can still be borrowed, and the amounts on offer. */
export function LoanDesk() {
  const { debt, rep, merit, cash } = game();
  const cap = debtCapOf();
  const room = Math.max(0, cap - debt);
  const { presets, repay } = rwLoanCfg();
  return (
    <section class="sheet loan-desk">
      <header>
        <h3>下江钱庄</h3>
        <Seal>借据</Seal>
      </header>
      <p class="owed">
        当前欠款：<b class={debt ? 'bad' : undefined}>{fmtMoney(debt)}</b>
        {debt > 0 && <span>　·　下周息约 {fmtMoney(weeklyInterest())}</span>}
      </p>
      <Meter percent={(debt / cap) * 100} down />
      <p>
        可借上限 <b>{fmtMoney(cap)}</b>
        {room ? `（还能借 ${fmtMoney(room)}）` : '（已借满）'}
      </p>
      {/* Hidden while `debtCapOf` is limited by `DEBT_COLLAPSE`: the formula doesn't apply then. */}
      {isRealWorld() && cap !== DEBT_COLLAPSE - 1 && (
        <p class="tip phrases">
          ＝ 底额 {fmtMoney(rwG('debtCap', 0))} ＋ 声望 {rep} × {RW_LOAN.perRep} ＋ 口碑 {merit} ×{' '}
          {RW_LOAN.perMerit}
          <br />
          —— 声望与口碑越高，钱庄越肯放债
        </p>
      )}
      <ButtonRow>
        {presets.map((amount) => (
          <Button key={amount} kind="brass" refuses={!room} onClick={() => borrowMoney(amount)}>
            借 {fmtMoney(amount)}
          </Button>
        ))}
      </ButtonRow>
      <Button
        kind={debt ? 'primary' : 'paper'}
        wide
        dear={debt > 0 && cash <= 0}
        refuses={!debt}
        onClick={() => repayDebt(repay)}
      >
        还 {fmtMoney(repay)}
      </Button>
      {!room && <p class="tip">已借至上限，钱庄不再放债。</p>}
    </section>
  );
}
