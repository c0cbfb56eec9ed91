import type { ComponentChildren, VNode } from 'preact';
import { fmtMoney } from '../../core/money';
import { feedbackModal } from '../../page/feedback';
import { Picture } from '../../page/parts';
import { toast } from '../../page/toast';
import { mgrAbility } from '../../people/manager';
import type { ShopMgrAbility } from '../../people/managers.table';
import { mgrPartnerObj, partnerWay, sexFix } from '../../people/partners';
import { own } from '../../record/shape';
import { game } from '../../record/state';
import type { Bought, LeftToPlayer, Onlooker, Refused, ShopMgrReport, Sold } from '../report';
import { AbilityChips } from './AbilityChips';
import { mgrMoodLine } from './mood';
import { MGR_STYLE_NAME } from './styles.table';
import './manager.css';

/** Fallback for a manager without known abilities. */
const DEFAULT_MGR_ABILITY: ShopMgrAbility = { cap: 0, eye: 0.5, haggle: 0, style: 'balanced' };

export function mgrShowLastReport(): void {
  const { lastReport, id } = game().shopMgr;
  if (lastReport?.rep)
    mgrShowReport(
      lastReport.rep,
      mgrAbility(id) ?? DEFAULT_MGR_ABILITY,
      lastReport.name || '店长',
      lastReport.day,
    );
  else toast('还没有日报');
}

/** Shows a manager's weekly report. */
export function mgrShowReport(
  rep: ShopMgrReport,
  ab: ShopMgrAbility,
  pName: string,
  day = game().day,
): boolean {
  const { id } = game().shopMgr;
  feedbackModal(
    '🧧 看店日报',
    <Report rep={rep} ab={ab} name={pName} day={day} line={sexFix(mgrMoodLine(rep), id)} />,
    rep.held.length ? '知道了 · 去接待' : '知道了',
    undefined,
    false,
    'whole',
  );
  return true;
}

interface ReportProps {
  rep: ShopMgrReport;
  ab: ShopMgrAbility;
  name: string;
  day: number;
  line: string;
}

/** The report's paper, by the partner's occupation. */
const PAPERS: Readonly<Record<string, string>> = {
  student: 'exercise',
  office: 'carbon',
  coach: 'grid',
};

function Report({ rep, ab, name, day, line }: ReportProps) {
  const { id, style } = game().shopMgr;
  const partner = mgrPartnerObj(id);
  const paper = PAPERS[partnerWay(partner)] ?? 'letter';
  const way = own(MGR_STYLE_NAME, rep.style || style || ab.style) ?? MGR_STYLE_NAME.balanced;
  const [, speech = '', deed = line] = /^(「[^」]*」)(.*)$/.exec(line) ?? [];
  const rows = [...sections(rep, (text) => sexFix(text, id))];
  return (
    <div class={`mgr-week ${paper}`}>
      <header>
        <span class="mgr-clip">
          <Picture src={partner?.img} initial={partner?.img ? name : '🧧'} />
          <svg viewBox="0 0 20 46" fill="none" stroke-linecap="round" aria-hidden="true">
            <path d={CLIP} stroke="#6b6f74" stroke-width="2.6" />
            <path d={CLIP} stroke="#dfe3e6" stroke-width="1.2" />
          </svg>
        </span>
        <h3>第 {day} 周 · 看店日报</h3>
        <h2>
          {name}
          {partner?.tier && <small>（{partner.tier}）</small>}
        </h2>
        <AbilityChips ab={ab}>
          <span title="收购风格（可在看店设置里改）">
            <b>{way}</b>
          </span>
        </AbilityChips>
      </header>
      {speech && <Speech text={speech} />}
      <p class="mgr-deed">{deed}</p>
      <Tally rep={rep} />
      {rows.length ? rows : <p class="mgr-more">这一周风平浪静，没人上门。</p>}
      {rep.held.length > 0 && (
        <p class="mgr-more last">关掉日报他们就照常进门，鉴定 · 议价 · 送客全由你说了算。</p>
      )}
    </div>
  );
}

const CLIP = 'M5 14v20a5 5 0 0 0 10 0V9a7 7 0 0 0-12 0';

/** The manager's line, appearing letter by letter. */
const Speech = ({ text }: { text: string }) => (
  <p class="mgr-speech">
    {[...text].map((letter, n) => (
      <span key={n} style={{ animationDelay: `${250 + n * 34}ms` }}>
        {letter}
      </span>
    ))}
  </p>
);

function Tally({ rep }: { rep: ShopMgrReport }) {
  const { held, bought, rejected, spent, estProfit, fee, autoSell, autoSellRareKept, autoSellGreenKept } =
    rep;
  const served = bought + rejected;
  const counts: [string, number | undefined, boolean?, boolean?][] = [
    ['接待', served + held.length],
    ['代劳', served],
    ['收货', bought],
    ['婉拒', rejected],
    ['交还', held.length, true],
    ['售出', autoSell, false, true],
    ['💎 稀世留存', autoSellRareKept, true, true],
    ['🟢 全绿留存', autoSellGreenKept, true, true],
  ];
  const won = estProfit >= 0;
  return (
    <>
      <div class="mgr-tally">
        {counts.map(
          ([label, n = 0, hot, optional]) =>
            (n > 0 || !optional) && (
              <span key={label} class={hot && n > 0 ? 'hot' : undefined}>
                {label} <b>{n}</b>
              </span>
            ),
        )}
      </div>
      <div class="mgr-money">
        <span>
          支出 <b>{fmtMoney(spent)}</b>
        </span>
        <span class={won ? 'result good' : 'result bad'}>
          盈亏{' '}
          <b>
            {won ? '+' : '−'}
            {fmtMoney(Math.abs(estProfit))}
          </b>
        </span>
        {fee > 0 && (
          <span class="fee">
            费用 <b>−{fmtMoney(fee)}</b>
          </span>
        )}
      </div>
    </>
  );
}

type Cls = 'good' | 'bad' | 'back' | '';

const gainText = (profit: number): string => `${profit >= 0 ? '赚' : '亏'} ${fmtMoney(Math.abs(profit))}`;
const whoBrought = ({ name, arch }: { name: string; arch?: string }): string =>
  `${name}（${arch || '客人'}）`;

/** The report's sections: items sold, bought and refused, and sellers left to the player. */
function* sections(rep: ShopMgrReport, told: (text: string) => string): Generator<VNode> {
  const { entries, held, autoSellItems = [], autoSellKept = 0 } = rep;
  const of = <T,>(action: string) => entries.filter((entry) => entry.action === action) as T[];
  const bought = of<Bought>('buy');
  const all = [
    mgrSec('📦 自动售出', 'good', autoSellItems, ({ name, price, profit }: Sold) => {
      const left = autoSellKept ? `（另有 ${autoSellKept} 件超上限留置）` : '';
      return mgrRow(
        name,
        fmtMoney(price),
        gainText(profit),
        profit >= 0 ? 'up sum' : 'down sum',
        `${name} · 委托自动出货${left}`,
      );
    }),
    mgrSec(
      '✅ 收到真品',
      'good',
      bought.filter(({ real }) => real),
      (entry) => boughtRow(entry, entry.tierCls),
    ),
    mgrSec(
      '⚠ 打眼',
      'bad',
      bought.filter(({ real }) => !real),
      (entry) => boughtRow(entry, 'down'),
    ),
    mgrSec('↩️ 婉拒', '', of<Refused>('reject'), (entry) => {
      const { item, ask = 0, real, thinksReal } = entry;
      const note = told(entry.note);
      const missed = real && !thinksReal;
      return mgrRow(
        <>
          {item}
          {note && <i> · {note}</i>}
        </>,
        fmtMoney(ask),
        missed ? '漏真品' : '推掉',
        missed ? 'down' : '',
        `${item} · ${whoBrought(entry)}· 要价 ${fmtMoney(ask)}${note ? ` · ${note}` : ''}`,
      );
    }),
    mgrSec('👀 只看不买的围观者', '', of<Onlooker>('window').slice(0, 1), () =>
      mgrRow('围观的看客', `${rep.window} 位`, '未成交', '', ''),
    ),
    mgrSec('🫱 没敢做主 · 交还给你', 'back', held, (entry: LeftToPlayer) =>
      mgrRow(entry.item, fmtMoney(entry.ask), '待你掌眼', 'yours', `${entry.item} · ${whoBrought(entry)}`),
    ),
  ];
  for (const section of all) if (section) yield section;
  if (rep.repLoss) {
    yield (
      <h4 class="bad" key="gossip">
        📰 小报八卦 <b>声望 −1</b>
      </h4>
    );
  }
}

/** A fake is always shown as a loss, however little it cost. */
const boughtRow = (entry: Bought, cls: string) =>
  mgrRow(
    entry.item,
    `${fmtMoney(entry.price)}→${fmtMoney(entry.sellEst)}`,
    entry.sealText,
    cls,
    `${entry.item} · ${whoBrought(entry)}· ${entry.real ? gainText(entry.profit) : `亏 ${fmtMoney(-entry.profit)}`}`,
  );

/** One section of the report: its first `cap` rows, and the number of further ones. */
export function mgrSec<T>(
  title: string,
  cls: Cls,
  list: readonly T[],
  render: (entry: T) => ComponentChildren,
  cap = 6,
): VNode | null {
  if (!list.length) return null;
  return (
    <section key={title} class={cls || undefined}>
      <h4>
        {title} <b>{list.length}</b>
      </h4>
      {list.slice(0, cap).map(render)}
      {list.length > cap && <p class="mgr-more">…还有 {list.length - cap} 件</p>}
    </section>
  );
}

/** One row: the item, the amount and the result. */
export const mgrRow = (left: ComponentChildren, mid: string, badge: string, cls: string, tip: string) => (
  <p class="mgr-row" title={tip}>
    <span class="cut">{left}</span>
    <b>{mid}</b>
    <em class={cls || undefined}>{badge}</em>
  </p>
);
