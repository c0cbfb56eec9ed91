import type { SelfVerdict } from '../../appraisal/fields';
import { fmtMoney, fmtRange } from '../../core/money';
import { weeklyOperatingCosts316 } from '../../economy/weekly-costs';
import { Toned } from '../../page/parts';
import { game } from '../../record/state';
import type { Customer } from '../customer';
import { hasOnePrice } from './mechanisms';
import { visiblePrice } from './prices';

/** The player's own appraisal, if it contains a valid price range. */
function estimateOf({ selfVerdict }: Customer): SelfVerdict | null {
  const { estLow = NaN, estHigh = NaN } = selfVerdict ?? {};
  const names = estLow >= 0 && estHigh >= estLow && Number.isFinite(estHigh);
  return (names && selfVerdict) || null;
}

/** The sale price that the player expects. */
export function Estimate({ customer }: { customer: Customer }) {
  const estimate = estimateOf(customer);
  return (
    <section class="nego-estimate" aria-label="鉴定预估价">
      你的鉴定预估价
      {estimate ? <b>{fmtRange(estimate.estLow, estimate.estHigh)}</b> : <span>尚未自行鉴定</span>}
    </section>
  );
}

/** The cash left after buying at the current price, and the expected profit. */
export function PurchaseForecast(customer: Customer) {
  const price = visiblePrice(customer);
  const reserve = 4 * weeklyOperatingCosts316({ reserve: true }).total;
  const estimate = estimateOf(customer);
  return (
    <p class="tip">
      {hasOnePrice(customer.arch) && (
        <>
          这位卖家明示一口价，接受或放弃即可。
          <br />
        </>
      )}
      按当前要价收货后现银 <Signed sum={game().cash - price} /> · 四周经营预留参考 {fmtMoney(reserve)}
      （按当前规模常态费用，含仓储、养护、工资与利息）
      {estimate && (
        <>
          <br />
          按你的鉴定，出货差额约 <Signed sum={estimate.estLow - price} /> ～{' '}
          <Signed sum={estimate.estHigh - price} />
          （未扣经营费用，判断可能有误）。
        </>
      )}
    </p>
  );
}

/** An amount, in red if it is negative. */
const Signed = ({ sum }: { sum: number }) => (
  <Toned tone={sum < 0 ? 'bad' : undefined}>{fmtMoney(sum)}</Toned>
);
