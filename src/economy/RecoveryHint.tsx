import { fmtMoney } from '../core/money';
import { game } from '../record/state';
import { cashToRecover } from './weekly-costs';

/** Tells how much cash gets the shop out of danger, and how much of it is missing. */
export function RecoveryHint() {
  const need = cashToRecover();
  const missing = need - game().cash;
  return (
    <>
      打烊时手里有 <b>{fmtMoney(Math.max(0, need))}</b>，交清开销还余一周店租，这关就算过了。
      {missing > 0 ? (
        <>
          眼下还差 <b class="bad">{fmtMoney(missing)}</b>。
        </>
      ) : (
        '眼下够了。'
      )}
    </>
  );
}
