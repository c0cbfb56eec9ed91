import { attempt } from '../core/attempt';
import { fmtMoney } from '../core/money';
import { weekTrade } from '../economy/charges';
import {
  type CashForecast,
  pendingLive,
  unpaidBesides,
  type WeeklyCosts,
  weeklyBill,
} from '../economy/weekly-costs';
import { Button, Line, Panel, Total } from '../page/parts';
import { game } from '../record/state';
import { DueTonight } from '../story/DueTonight';
import { HammerWaits, LastCalls, NextStep, Warning } from './Outlook';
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
        <NextStep cash={cash} />
        <p class="tip">按当前费用及已知入账计算；新一周随机事件、巡展与托管交易如有额外收支，会另记账。</p>
        <HammerWaits />
        <LastCalls />
        <DueTonight cash={cash} />
        <Warning />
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
  // The rent leads the bill, whatever is taken before it.
  const bill = weeklyBill(costs).sort(([a], [b]) => Number(b === 'rent') - Number(a === 'rent'));
  return (
    <>
      <h4 class="ledger-head">
        固定开销<small>（结算支出）</small>
      </h4>
      {bill.map(([name, { icon, label, note, relief }]) => (
        <Line
          key={name}
          icon={icon}
          label={label}
          note={
            note && (
              <>
                {attempt(label, note)}
                {relief && <b class="bad">{attempt(label, relief)}</b>}
              </>
            )
          }
          value={out(costs[name])}
        />
      ))}
      <Line sum label="固定开销小计" value={out(costs.total)} tone="bad" />
    </>
  );
}

/** Why the purse alone doesn't tell what a week was worth: money lies in goods, is on its way, or was lent. */
const besidesThePurse = ({ lent, stock, invested }: ReturnType<typeof weekTrade>, pending: number): string =>
  [
    lent > 0 && '借来的不算',
    lent < 0 && '还掉的债不算',
    stock > 0 && '货还在',
    stock < 0 && '旧货的本钱算上',
    pending > 0 && '直播款算上',
    invested.length > 0 && `${invested.slice(0, 2).join('、')}${invested.length > 2 ? '等' : ''}不算`,
  ]
    .filter(Boolean)
    .join('，');

/** How much of what the purse gained or lost was borrowed, or paid back. */
const debtIn = ({ lent }: ReturnType<typeof weekTrade>): string =>
  lent ? `，含${lent > 0 ? '借款' : '还款'} ${fmtMoney(Math.abs(lent))}` : '';

/** So many kinds of spending are named. */
const NAMED = 4;

function WeekTrade() {
  const { dayCustomers } = game();
  const trade = weekTrade();
  const { flow, earned, income, buy, other, others, held, heldAt, overpaid } = trade;
  const pending = pendingLive();
  const real = earned + pending;
  const why = besidesThePurse(trade, pending);
  const note = why ? `单看手里的现钱${debtIn(trade)}` : undefined;
  const tone = (sum: number) => (sum < 0 ? 'bad' : 'good');
  return (
    <>
      <h4 class="ledger-head">本周经营</h4>
      <Line icon="cup" label="接待客人" value={`${dayCustomers} 位`} />
      {why && (
        <Line
          icon={real < 0 ? 'down' : 'up'}
          label={real < 0 ? '买卖亏了' : real ? '买卖赚了' : '买卖持平'}
          note={why}
          value={real < 0 ? out(-real) : gain(real)}
          tone={tone(real)}
        />
      )}
      <Line
        icon={why ? 'note' : flow < 0 ? 'down' : 'up'}
        label={flow < 0 ? '本周净亏' : '本周净赚'}
        note={note ?? (flow < 0 ? undefined : '固定开销另算')}
        value={flow < 0 ? out(-flow) : gain(flow)}
        tone={why ? undefined : tone(flow)}
      />
      {income > 0 && income !== flow && <Line icon="ingot" label="本周进账" value={gain(income)} />}
      {buy > 0 && <Line icon="crate" label="本周进货支出" note="收货/竞得支出的成本" value={out(buy)} />}
      {other > 0 && (
        <Line
          icon="note"
          label="本周其它支出"
          note={
            others.length
              ? others.slice(0, NAMED).join('/') + (others.length > NAMED ? '等' : '')
              : '铺面/库房/道具/人脉/广告等'
          }
          value={out(other)}
        />
      )}
      {pending > 0 && (
        <Line icon="live" label="直播待结算" note="次日（下周）到账" value={gain(pending)} tone="good" />
      )}
      {flow < 0 && (held > 0 || pending > 0) && <p class="tip">{whereItWent(held, heldAt, pending)}</p>}
      {overpaid * 4 > -flow && flow < 0 && (
        <p class="tip">收货多付了 {fmtMoney(overpaid)}：收进仿品，或是价给高了。看不准的，少押钱。</p>
      )}
    </>
  );
}

/** Money that became goods, or is still on its way, is not lost. */
function whereItWent(held: number, heldAt: string, pending: number): string {
  const coming = `${fmtMoney(pending)} 直播成交款要到下周才入账`;
  if (!held) return `还有 ${fmtMoney(pending)} 直播成交款，打烊就到账。`;
  const goods = `${fmtMoney(held)}采购库存（钱变成了货，还在${heldAt}里）`;
  return `本周净亏里含${goods}${pending > 0 ? `，另有 ${coming}` : ''}——并非凭空蒸发。`;
}

function Incomes({ forecast }: { forecast: CashForecast }) {
  const { live, hall, debtAdded } = forecast;
  const besides = unpaidBesides(forecast);
  return (
    <>
      {live > 0 && <Line icon="live" label="本次入账 · 直播待结算" value={gain(live)} tone="good" />}
      {hall > 0 && <Line icon="museum" label="本次入账 · 藏馆门票" value={gain(hall)} tone="good" />}
      {debtAdded > 0 && (
        <p class="bill-warning bad">
          现金不足以支付利息，差额 {fmtMoney(debtAdded)} 将转入欠款。
          {besides.length > 0 && `里头也有付不出的${besides.join('、')}。`}
        </p>
      )}
    </>
  );
}
