import { fmtMoney } from '../core/money';
import { CRIT_GRACE, cashHealth } from '../economy/cash-health';
import { RecoveryHint } from '../economy/RecoveryHint';
import { game } from '../record/state';

/** Warning that the player's private auction is still running: closing the week ends it, and the buyers leave. */
export function AuctionWarning() {
  const { privAuction, inv } = game();
  const { active, itemId, lead, bid } = privAuction;
  const item = active && inv.find(({ id }) => id === itemId);
  if (!item) return null;
  return (
    <p class="bill-warning bad">
      私密竞拍还没落槌：「{item.name}」{lead && `已经喊到 ${fmtMoney(bid)}`}。一打烊，买主就散了。
    </p>
  );
}

/** Warning about low cash or unpaid interest, if there is a reason for one. */
export function CashWarning({ interest }: { interest: number }) {
  const { cash, debt } = game();
  const health = cashHealth();
  if (health === 'danger') {
    return (
      <>
        <p class="bill-warning bad">
          ⚠ 资金链告急！本局已进入"江湖救急"，打烊后可选「当铺急当 / 熟人救急 / 街头帮工 /
          钱庄救命贷」翻盘。若 {CRIT_GRACE} 周宽限内仍撑不住，铺面就要关张！
        </p>
        <p class="tip">
          <RecoveryHint />
        </p>
      </>
    );
  }
  if (debt > 0 && cash < interest) {
    return (
      <p class="bill-warning bad">
        ⚠ 现金（{fmtMoney(cash)}）不足以付清利息（{fmtMoney(interest)}），差额 {fmtMoney(interest - cash)}{' '}
        将滚入欠款，利滚利会越压越重！
      </p>
    );
  }
  return health === 'warn' ? (
    <p class="bill-warning mid">资金偏紧，建议尽快出货回血或还债，别让欠款越滚越大。</p>
  ) : null;
}
