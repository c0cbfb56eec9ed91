import { attempt } from '../core/attempt';
import { fmtMoney } from '../core/money';
import { weekFlow } from '../economy/charges';
import { type CashForecast, pendingLive, type WeeklyCosts, weeklyBill } from '../economy/weekly-costs';
import { Button, Line, Panel, Total } from '../page/parts';
import { game } from '../record/state';
import { DueTonight } from '../story/DueTonight';
import { AuctionWarning, CashWarning } from './Outlook';
import './closing-statement.css';

const out = (yuan: number): string => `-${fmtMoney(yuan)}`;
const gain = (yuan: number): string => `+${fmtMoney(yuan)}`;

interface Props {
  forecast: CashForecast;
  onConfirm: () => void;
  onBack: () => void;
}

/** The week's bill: what is charged at the closing, how the week went, and what will be left. */
export function ClosingStatement({ forecast, onConfirm, onBack }: Props) {
  const { day, shop } = game();
  const { costs, cash } = forecast;
  return (
    <Panel
      title="打烊结算"
      ledger
      closeId="closeBack"
      closeTitle="返回不结算"
      onClose={onBack}
      foot={
        <Button id="closeYes" kind="primary" big wide onClick={onConfirm}>
          确认打烊，进入下周
        </Button>
      }
    >
      <div id="closeBody">
        <header class="bill-head">
          <h3>第 {day} 周 · 打烊结算</h3>
          <p class="tip">固定开销与本周经营一览</p>
          <ShopSeal name={shop} />
        </header>
        <FixedCosts costs={costs} />
        <WeekTrade />
        <Incomes forecast={forecast} />
        <Total label="已知收支结算后现金" value={fmtMoney(cash)} tone={cash < 0 ? 'bad' : undefined} />
        <p class="tip">按当前费用及已知入账计算；新一周随机事件、巡展与托管交易如有额外收支，会另记账。</p>
        <AuctionWarning />
        <DueTonight cash={cash} />
        <CashWarning interest={costs.interest} />
      </div>
    </Panel>
  );
}

/** The shop's own seal: up to three characters in one column, more in two. */
function ShopSeal({ name }: { name: string }) {
  const letters = [...name];
  const rows = letters.length > 3 ? Math.ceil(letters.length / 2) : letters.length;
  return (
    <span class={rows > 3 ? 'shop-seal small' : 'shop-seal'} aria-hidden="true">
      <span>{letters.slice(0, rows).join('')}</span>
      {letters.length > rows && <span>{letters.slice(rows).join('')}</span>}
    </span>
  );
}

function FixedCosts({ costs }: { costs: WeeklyCosts }) {
  // The rent comes first, even if other costs are charged before it.
  const bill = weeklyBill(costs).sort(([a], [b]) => Number(b === 'rent') - Number(a === 'rent'));
  return (
    <>
      <h4 class="ledger-head">
        固定开销<small>（结算支出）</small>
      </h4>
      {bill.map(([name, { icon, label, note }]) => (
        <Line
          key={name}
          icon={icon}
          label={label}
          note={note && attempt(label, note)}
          value={out(costs[name])}
        />
      ))}
      <Line sum label="固定开销小计" value={out(costs.total)} tone="bad" />
    </>
  );
}

function WeekTrade() {
  const { dayCustomers, weekBook } = game();
  const flow = weekFlow();
  const buy = Math.max(0, Number(weekBook?.buy) || 0);
  const other = -flow - buy;
  const pending = pendingLive();
  return (
    <>
      <h4 class="ledger-head">本周经营</h4>
      <Line icon="cup" label="接待客人" value={`${dayCustomers} 位`} />
      {flow < 0 ? (
        <Line icon="down" label="本周净亏" value={out(-flow)} tone="bad" />
      ) : (
        <Line icon="up" label="本周净赚" value={gain(flow)} tone="good" />
      )}
      {buy > 0 && <Line icon="crate" label="本周进货支出" note="收货/竞得支出的成本" value={out(buy)} />}
      {other > 0 && (
        <Line icon="note" label="本周其它支出" note="铺面/库房/道具/人脉/广告等" value={out(other)} />
      )}
      {pending > 0 && (
        <Line icon="live" label="直播待结算" note="次日（下周）到账" value={gain(pending)} tone="good" />
      )}
      {flow < 0 && (buy > 0 || pending > 0) && <p class="tip">{explainLoss(buy, pending)}</p>}
    </>
  );
}

/** Explains which part of a loss is stock or pending income. */
function explainLoss(buy: number, pending: number): string {
  const parts = [
    buy > 0 && `${fmtMoney(buy)}采购库存（钱变成了货，还在仓库里）`,
    pending > 0 && `另有 ${fmtMoney(pending)} 直播成交款要到下周才入账`,
  ];
  return `本周净亏里含${parts.filter(Boolean).join('，')}——并非凭空蒸发。`;
}

const Incomes = ({ forecast: { live, hall, debtAdded } }: { forecast: CashForecast }) => (
  <>
    {live > 0 && <Line icon="live" label="本次入账 · 直播待结算" value={gain(live)} tone="good" />}
    {hall > 0 && <Line icon="museum" label="本次入账 · 藏馆门票" value={gain(hall)} tone="good" />}
    {debtAdded > 0 && (
      <p class="bill-warning bad">现金不足以支付利息，差额 {fmtMoney(debtAdded)} 将转入欠款。</p>
    )}
  </>
);
