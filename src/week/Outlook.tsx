import { fmtMoney } from '../core/money';
import { CRIT_GRACE, cashHealth } from '../economy/cash-health';
import { debtCapOf, rwLoanCfg, weeklyInterest } from '../economy/loan-terms';
import { steadyRent } from '../economy/running-costs';
import { WayOut } from '../economy/WayOut';
import { pendingLive, weeklyOperatingCosts316 } from '../economy/weekly-costs';
import { lastCalls } from '../fieldwork/week';
import { itemSellPrice } from '../items/price/sell-price';
import { game } from '../record/state';
import { nextGrowth } from './growth';

/** What the business can grow by next, and what that still waits for. */
export function NextStep({ cash }: { cash: number }) {
  const step = nextGrowth(cash);
  return step ? <p class="bill-next">{step}</p> : null;
}

/** Buyers still sit at the player's private auction: closing the week sends them home. */
export function HammerWaits() {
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

/** A collector still waits for what was promised. */
export const LastCalls = () => (
  <>
    {lastCalls().map(({ id, client, deposit }) => (
      <p key={id} class="bill-warning bad">
        {client}的委托这周截止。不交付就打烊，保证金 {fmtMoney(deposit)} 不退，声望 −1。
      </p>
    ))}
  </>
);

/** How the shop's purse stands, where that calls for a word. */
export function Warning() {
  const health = cashHealth();
  if (health === 'danger') {
    return (
      <>
        <p class="bill-warning bad">
          ⚠ 资金链告急！本局已进入"江湖救急"，打烊后可选「当铺急当 / 熟人救急 / 街头帮工 /
          钱庄救命贷」翻盘。若 {CRIT_GRACE} 周宽限内仍撑不住，铺面就要关张！
        </p>
        <p class="tip">
          <WayOut />
        </p>
      </>
    );
  }
  return health === 'warn' ? (
    <>
      <p class="bill-warning mid">资金偏紧，建议尽快出货回血或还债，别让欠款越滚越大。</p>
      <p class="tip">{whatHelps()}</p>
    </>
  ) : null;
}

/** A purse that holds so many weeks' charges is in no need, whatever is owed. */
const AT_EASE = 10;

/** The player hears how to get some cash together from what he has, even if that is nothing. */
function whatHelps(): string {
  const { inv, cash, debt } = game();
  const [coming, due] = [pendingLive(), weeklyOperatingCosts316().total];
  // What was borrowed earns more in goods than it costs.
  if (cash + coming > AT_EASE * Math.max(due, steadyRent())) {
    return coming > cash
      ? `直播的 ${fmtMoney(coming)} 打烊就到账，够周转。`
      : `偏紧说的是欠款多。手里的钱够周转，利息一周 ${fmtMoney(weeklyInterest())}。`;
  }
  const goods = inv.filter(({ known, locked }) => known && !locked);
  if (goods.length) {
    const worth = goods.reduce((sum, item) => sum + itemSellPrice(item).price, 0);
    return `仓里 ${goods.length} 件，今天出手约 ${fmtMoney(worth)}。`;
  }
  if (debt >= debtCapOf() / 2) return '仓里没货可出。留够一周开销和一件便宜货的本钱，余下的先还钱庄。';
  const { unit } = rwLoanCfg();
  const interest = fmtMoney(weeklyInterest(debt + unit));
  return `仓里没货可出。下周只收一件便宜的，当周卖掉；连这点本钱都没有，才去账房借 ${fmtMoney(unit)}，下周息约 ${interest}。`;
}
