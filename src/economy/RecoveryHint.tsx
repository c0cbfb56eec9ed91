import { fmtMoney } from '../core/money';
import { game } from '../record/state';
import { cashToRecover } from './weekly-costs';

/** Tells the owner of a shop in danger how much gets it out again, and how far he is from that. */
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
