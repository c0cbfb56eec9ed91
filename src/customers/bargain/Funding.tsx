import { isSuspicious } from '../../appraisal/estimate';
import type { SelfVerdict } from '../../appraisal/fields';
import { ageRead } from '../../appraisal/readings';
import { fmtMoney, fmtRange } from '../../core/money';
import { storageCount, storageFee } from '../../economy/running-costs';
import { weeklyOperatingCosts316 } from '../../economy/weekly-costs';
import { Toned } from '../../page/parts';
import { game } from '../../record/state';
import type { Customer } from '../customer';
import { mayMove, warningOf } from './haggle';
import { besideTheEye, followsRumor, hasOnePrice, ownWordOf } from './mechanisms';
import { visiblePrice } from './prices';
import { stakesTooMuch, wayToRaise } from './purse';
import { customerInitNegoV183 } from './session';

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
        你的鉴定预估价
        {estimate ? <b>{fmtRange(estimate.estLow, estimate.estHigh)}</b> : <span>尚未自行鉴定</span>}
        {advice && <small>{advice}</small>}
      </section>
      {copies && <p class="nego-word">{besideTheEye(customer)}</p>}
    </>
  );
}

/** What to think of the price, beside what the player makes of the piece. */
function adviceOn(customer: Customer, { guessReal, estHigh, ifGenuine }: SelfVerdict) {
  const price = visiblePrice(customer);
  if (followsRumor(customer)) return <Toned tone="bad">{besideTheEye(customer)}</Toned>;
  if (!guessReal) {
    const told = besideTheEye(customer);
    return told && ifGenuine && `${told}真的能卖 ${fmtRange(ifGenuine.low, ifGenuine.high)}。`;
  }
  if (isSuspicious(customer, price)) return <Toned tone="bad">价低得出奇，先想想为什么。</Toned>;
  const age = ageRead(customer.dims);
  // Guests bring flawless copies as well as the real thing, and only the age tells them apart.
  if (customer.special && !customer.item.fixedSell) {
    if (age === 'bad') return <Toned tone="bad">年代看着新：贵客的货，这样的多半是仿的。</Toned>;
    if (!age) return <Toned tone="bad">年代没验：贵客的货也有仿的，就差在这一处。</Toned>;
  }
  const dear = price > estHigh;
  // Most sellers leave themselves room until somebody has put a condition to them; then they ask what it is worth.
  if (mayMove(customer, customerInitNegoV183(customer)))
    return dear ? '高过你的估价：先谈，再还价。' : '头一口价多半还能松：先谈，再还价。';
  if (dear) return '高过你的估价：还不下来就送客。';
  return age === 'bad'
    ? '年代看着新，十件里有一两件是仿的：别押大钱。'
    : '价在估价里头：他不再松口就能收，长远不亏。';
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
      {price <= game().cash && stakesTooMuch(customer) && (
        <>
          <br />
          这一件占去七成多本钱：看走一回眼，几个月缓不过来。
        </>
      )}
      <Missing customer={customer} worth={estimate?.estHigh ?? Infinity} />
      {storage > 0 && (
        <>
          <br />
          再收一件，每周<Toned tone="bad">多付仓储 {fmtMoney(storage)}</Toned>。
        </>
      )}
      {estimate && (
        <>
          <br />
          按你的鉴定，出货差额约 <Signed sum={estimate.estLow - price} />
          {estimate.estHigh !== estimate.estLow && (
            <>
              {' '}
              ～ <Signed sum={estimate.estHigh - price} />
            </>
          )}
          （未扣经营费用，判断可能有误）。
        </>
      )}
    </p>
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
function wayOut(way: ReturnType<typeof wayToRaise>, { special, item }: Customer): string {
  if (way === 'goods') return '先还价，不够去「仓库」出货，客人等着。';
  if (!special) return '本钱还薄，别借钱赌一件，先做小的。';
  if (!way) return '眼下凑不齐。好货送「拍卖」攒本钱，这样的贵客还会来。';
  return item.fixedSell
    ? '先还价，不够去「经营」账房借，客人等着。'
    : '账房借得着。可贵客的货也有假的，没看准别借。';
}

/** A sum in red ink when it is below zero. */
const Signed = ({ sum }: { sum: number }) => (
  <Toned tone={sum < 0 ? 'bad' : undefined}>{fmtMoney(sum)}</Toned>
);
