import type { SelfVerdict } from '../../appraisal/fields';
import { fmtMoney, fmtRange } from '../../core/money';
import { storageCount, storageFee } from '../../economy/running-costs';
import { weeklyOperatingCosts316 } from '../../economy/weekly-costs';
import { Toned } from '../../page/parts';
import { game } from '../../record/state';
import type { Customer } from '../customer';
import { searchAwaiting } from '../deal/rumor-payoff';
import { adviceOn, besideTheEye } from './advice';
import { warningOf } from './haggle';
import { hasOnePrice, ownWordOf } from './mechanisms';
import { visiblePrice } from './prices';
import { loanToBuy, wayToRaise } from './purse';

/** The player's judgement of the object, once it names a range to sell it for. */
function estimateOf({ selfVerdict }: Customer): SelfVerdict | null {
  const { estLow = NaN, estHigh = NaN } = selfVerdict ?? {};
  const names = estLow >= 0 && estHigh >= estLow && Number.isFinite(estHigh);
  return (names && selfVerdict) || null;
}

/** What the player expects the object to sell for, and what that tells him of the price. */
export function Estimate({ customer }: { customer: Customer }) {
  const estimate = estimateOf(customer);
  // Where most goods of such a seller are copies, a genuine piece's price is nothing to go by.
  const copies = estimate && ownWordOf(customer.arch)?.copies;
  const advice = estimate && !copies && adviceOn(customer, estimate);
  return (
    <>
      <section class="nego-estimate" aria-label="鉴定预估价">
        你的鉴定预估价{estimate?.guessReal === false && '（当仿品）'}
        {estimate ? <b>{fmtRange(estimate.estLow, estimate.estHigh)}</b> : <span>尚未自行鉴定</span>}
        {advice && (
          <small>
            <Toned tone={advice.bad ? 'bad' : undefined}>{advice.text}</Toned>
          </small>
        )}
      </section>
      {copies && <p class="nego-word">{besideTheEye(customer)?.text}</p>}
    </>
  );
}

/** What the purchase would leave in the purse, and what it should bring. */
export function Funding(customer: Customer) {
  const price = visiblePrice(customer);
  const reserve = 4 * weeklyOperatingCosts316({ reserve: true }).total;
  const estimate = estimateOf(customer);
  const warning = warningOf(customer);
  const storage = storageFee(storageCount() + 1) - storageFee();
  return (
    <p class="tip">
      {warning && (
        <>
          <Toned tone="bad">{warning}</Toned>
          <br />
        </>
      )}
      {hasOnePrice(customer.arch) && (
        <>
          这位卖家明示一口价，接受或放弃即可。
          <br />
        </>
      )}
      按当前要价收货后现银 <Signed sum={game().cash - price} /> · 四周经营预留参考 {fmtMoney(reserve)}
      （按当前规模常态费用，含仓储、养护、工资与利息）
      {storage > 0 && (
        <>
          再收一件，每周<Toned tone="bad">多付仓储 {fmtMoney(storage)}</Toned>。
        </>
      )}
      <Missing customer={customer} worth={estimate?.estHigh ?? Infinity} />
      {estimate && (
        <>
          <br />
          <Margin customer={customer} estimate={estimate} price={price} />
          （未扣经营费用，判断可能有误）。
        </>
      )}
    </p>
  );
}

interface MarginProps {
  customer: Customer;
  estimate: SelfVerdict;
  price: number;
}

/** What a sale would leave above the price; both ways where the piece may well be genuine though it doesn't seem so. */
function Margin({ customer, estimate, price }: MarginProps) {
  const { guessReal, estLow, estHigh, ifGenuine } = estimate;
  const asSeen = <Spread low={estLow - price} high={estHigh - price} />;
  if (searchAwaiting(customer)) return <>单算外头这件，出货差额约 {asSeen}</>;
  if (guessReal) return <>按你的鉴定，出货差额约 {asSeen}</>;
  if (!ifGenuine || besideTheEye(customer)?.bad) return <>当仿品算，出货差额约 {asSeen}</>;
  return (
    <>
      出货差额约：真的 <Spread low={ifGenuine.low - price} high={ifGenuine.high - price} />
      ，仿的 <Signed sum={estHigh - price} />
    </>
  );
}

interface MissingProps {
  customer: Customer;
  /** What the object may sell for. */
  worth: number;
}

/** What the purse lacks for the price, and where it could come from. */
function Missing({ customer, worth }: MissingProps) {
  const price = visiblePrice(customer);
  const missing = price - game().cash;
  // Nobody is sent for money for a piece that he takes to be worth less.
  if (missing <= 0 || worth <= price || customer.heavyGuest) return null;
  return (
    <>
      <br />
      还差 {fmtMoney(missing)}：{wayOut(wayToRaise(missing), customer)}
    </>
  );
}

/** Nobody borrows for what an unknown seller says of his piece; what is agreed for the first one is safe. */
function wayOut(way: ReturnType<typeof wayToRaise>, customer: Customer): string {
  const { special, item } = customer;
  if (way === 'goods') return '先还价，不够去「仓库」出货，客人等着。';
  if (!special && !loanToBuy(visiblePrice(customer))) return '借了也得全押在这一件上：先做小的。';
  if (!special) return '先还价，不够去「经营」账房借，客人等着。';
  if (!way) return '眼下凑不齐。好货送「拍卖」攒本钱，这样的贵客还会来。';
  return item.fixedSell
    ? '先还价，不够去「经营」账房借，客人等着。'
    : '账房借得着。可贵客的货也有假的，没看准别借。';
}

const Spread = ({ low, high }: { low: number; high: number }) => (
  <>
    <Signed sum={low} />
    {high !== low && (
      <>
        {' '}
        ～ <Signed sum={high} />
      </>
    )}
  </>
);

/** A sum in red ink when it is below zero. */
const Signed = ({ sum }: { sum: number }) => (
  <Toned tone={sum < 0 ? 'bad' : undefined}>{fmtMoney(sum)}</Toned>
);
