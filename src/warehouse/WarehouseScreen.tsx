import type { VNode } from 'preact';
import { ApprCard } from '../appraisal/ApprCard';
import { batchContactAppraise } from '../appraisal/batch-appraisal';
import type { AppraisalSession } from '../appraisal/fields';
import { closeAppr } from '../appraisal/inspection';
import type { Bounty } from '../commissions/fields';
import { fmtMoney } from '../core/money';
import { dayActLeft } from '../events/quotas';
import { itemImg } from '../items/catalogue/picture';
import type { Item } from '../items/item';
import { withOneNetWorth } from '../items/price/net-worth';
import { meritOf } from '../items/price/standing';
import { draw } from '../page/draw';
import { Button, Card, Casket, EmptyNote, Growing, Patient, Tool, Tools } from '../page/parts';
import { CONTACTS } from '../people/contacts.table';
import { game } from '../record/state';
import { invCap } from '../shop/shop';
import { batchPurgeFakes, destroyWhSel, displayWhSel, sellWhSel } from './batch';
import { DisplayStrip } from './DisplayStrip';
import { openWhFilter, whFltClear } from './FilterDrawer';
import { WarehouseRow } from './WarehouseRow';
import { whFilterActive, whFilterCondN, whFilterSummary } from './wh-filter';
import { priceAhead, type WarehouseList, whFakeCount, whSortedList } from './wh-list';
import {
  allTicked,
  enterWhMulti,
  exitWhMulti,
  lockWhSel,
  tickedItems,
  whSelCount,
  whSelToggleAll,
} from './wh-select';
import { ROWS, toggleBounty, toggleInvSort, toggleWhRareOnly, whShowMore, whView } from './wh-view';
import './warehouse.css';

/** The list as it was drawn last. */
let list: VNode | undefined;

/**
 * Draws the warehouse, or the item under inspection in its place. The list stays there unseen meanwhile, as it is: so
 * it is back at once, and where the player left it.
 */
export function renderWarehouse(): void {
  const { whAppr } = game();
  withOneNetWorth(() => {
    if (!whAppr) list = <Warehouse />;
    priceAhead();
    draw(
      'warehouseBody',
      <>
        <div hidden={!!whAppr}>{list}</div>
        {whAppr && <Inspection session={whAppr} />}
      </>,
    );
  });
}

function Warehouse() {
  const { inv, bounties } = game();
  return (
    <>
      <DisplayStrip />
      {bounties.length > 0 && <Bounties />}
      {inv.length ? <Stock /> : <EmptyNote>仓库暂无藏品，去街上收货吧。</EmptyNote>}
    </>
  );
}

/** What contacts look for. */
function Bounties() {
  const folded = whView.bountyCollapsed;
  return (
    <section class="sheet bounties">
      <button type="button" aria-expanded={!folded} onClick={toggleBounty}>
        📜 悬赏委托　口碑 {meritOf(game())}
        <span id="bountyToggle">{folded ? '▸' : '▾'}</span>
      </button>
      <div id="bountyPanel" hidden={folded}>
        {game().bounties.map(({ id, cId, cat, days }) => (
          <p key={id}>
            {CONTACTS[cId]?.icon} <b>{CONTACTS[cId]?.name}</b> 求一件真品「{cat}」
            <small>报酬面议　·　限 {days} 周内　·　在下方库存点「交付委托」</small>
          </p>
        ))}
      </div>
    </section>
  );
}

function Stock() {
  const list = whSortedList(whView.whShowN);
  const count = list.visible.length;
  // A list that shrank begins anew with as many rows as it has.
  whView.whShowN = Math.max(ROWS, Math.min(whView.whShowN, count));
  const auctionsOver = dayActLeft('auction') <= 0;
  return (
    <>
      <Summary list={list} />
      {whView.whMulti ? <MultiSelect visible={list.visible} /> : <StockTools />}
      {!count && <NothingFound />}
      <div class={whView.whMulti ? 'wh-rows ticking' : 'wh-rows'}>
        <Patient list={list.rows} first={5} step={2}>
          {(item) => (
            <WarehouseRow
              key={item.id}
              item={item}
              value={list.valOf(item)}
              bounty={bountyFor(item)}
              auctionsOver={auctionsOver}
            />
          )}
        </Patient>
      </div>
      {count > list.rows.length && (
        <Button kind="lacquer" wide onClick={whShowMore}>
          ▾ 展开剩余 {count - list.rows.length} 件（已显示 {list.rows.length}/{count}）
        </Button>
      )}
    </>
  );
}

/** The oldest commission that an item would fulfil. */
const bountyFor = (item: Item): Bounty | undefined =>
  item.known && item.authentic ? game().bounties.find(({ cat }) => cat === item.cat) : undefined;

function Summary({ list: { visible, valOf } }: { list: WarehouseList }) {
  const { inv } = game();
  const ticked = tickedItems();
  const shown = new Set(visible);
  const hidden = ticked.filter((item) => !shown.has(item)).length;
  return (
    <>
      <div class={`wh-sum${whView.whMulti ? ' stays' : ''}${hidden ? ' warns' : ''}`}>
        仓库共 {inv.length} 件 / 上限 {invCap()}
        {whView.whMulti && (
          <>
            {'　·　已选 '}
            <b>{whSelCount()}</b> 件
          </>
        )}
        {hidden > 0 && <em>{`　（${hidden} 件不在当前筛选内）`}</em>}
      </div>
      {whFilterActive() && (
        <div class="wh-sum filtered">
          <span class="filter-tag" title={`当前筛选：${whFilterSummary()}`}>
            <span class="cut">
              🔎 {whFilterSummary()} · {visible.length}/{inv.length}
            </span>
            <button type="button" title="清除筛选" onClick={whFltClear}>
              ✕
            </button>
          </span>
          <span>
            {'　筛出估值约 '}
            <b>{fmtMoney(visible.reduce((sum, item) => sum + valOf(item), 0))}</b>
          </span>
        </div>
      )}
    </>
  );
}

const SORTS = ['sort', 'asc', 'desc'] as const;

/** What the list is sorted by, and whether only the rare things are in it. */
function Views() {
  const { invSort = 0, whRareOnly } = game();
  return (
    <>
      <Tool
        icon={SORTS[invSort] ?? 'sort'}
        title="排序：默认＝同名归拢 · 价高在前（未鉴定靠前）｜↑ 价格低→高｜↓ 价格高→低"
        onClick={toggleInvSort}
      >
        价格
      </Tool>
      <Tool
        icon="gem"
        on={whRareOnly}
        title="只看稀世珍宝（含斗宝赢来的传家宝）——藏品多的时候，靠它一眼找到刚到手的那件"
        onClick={toggleWhRareOnly}
      >
        稀世{whRareOnly && ' ✓'}
      </Tool>
    </>
  );
}

function StockTools() {
  const { batchSun } = game();
  const fakes = whFakeCount();
  const sun =
    batchSun === false
      ? '孙掌眼已被你在人脉页关掉（可去他卡片上重开）'
      : '孙掌眼也会一并八维全鉴（每周限次 = 交情等级，用完即止）';
  return (
    <Tools>
      <Tool icon="tool" title={`请已结识的行家批量评估+题跋；${sun}`} onClick={batchContactAppraise}>
        一键评估
      </Tool>
      <Views />
      <Tool
        icon="bin"
        alert={fakes > 0}
        count={fakes}
        title="一键销毁仓库里所有「已鉴定为假」的赝品与亲手伪造品（已锁定 / 巡展 / 委托 / 斗宝押出 / 直播上架中的会自动跳过）；未鉴定的货不动"
        onClick={batchPurgeFakes}
      >
        去伪
      </Tool>
      <Tool icon="pick" onClick={enterWhMulti}>
        多选
      </Tool>
    </Tools>
  );
}

/** What can be done with the ticked items. It stays in view while the list scrolls. */
function MultiSelect({ visible }: { visible: Item[] }) {
  const filtered = whFilterActive();
  return (
    <div class="multi-select">
      <Tools>
        <Tool
          icon="filter"
          on={filtered}
          count={whFilterCondN()}
          title="按品类 / 真伪 / 状态筛选藏品 —— 筛完可直接「全选筛选结果」批量处理"
          onClick={openWhFilter}
        >
          筛选
        </Tool>
        <Views />
        <Tool icon="pick" onClick={whSelToggleAll}>
          {allTicked(visible) ? '取消全选' : filtered ? '全选筛选结果' : '全选'}
        </Tool>
        <Tool icon="x" onClick={exitWhMulti}>
          退出
        </Tool>
      </Tools>
      <Tools>
        <Tool icon="note" onClick={sellWhSel}>
          出货
        </Tool>
        <Tool icon="museum" onClick={displayWhSel}>
          入藏
        </Tool>
        <Tool icon="lock" onClick={() => lockWhSel(true)}>
          锁定
        </Tool>
        <Tool icon="unlock" onClick={() => lockWhSel(false)}>
          解锁
        </Tool>
        <Tool icon="hammer" onClick={destroyWhSel}>
          销毁
        </Tool>
      </Tools>
    </div>
  );
}

/** The warehouse holds things, but none that the player asked for. */
const NothingFound = () =>
  whFilterActive() ? (
    <EmptyNote icon="filter">
      没有符合当前筛选的藏品（当前条件：{whFilterSummary()}）。
      <Button kind="lacquer" onClick={whFltClear}>
        清除筛选
      </Button>
    </EmptyNote>
  ) : (
    <EmptyNote icon="gem">当前没有稀世珍宝。点上方「💎 稀世 ✓」可切回全部藏品。</EmptyNote>
  );

/** One item from near, with everything the player can learn about it: the item comes first, the rest a frame later. */
function Inspection({ session }: { session: AppraisalSession }) {
  const { item } = session;
  return (
    <Growing
      list={[
        <Card key="item" picture={<Casket src={itemImg(item)} alt={item.name} />}>
          <div class="inspected">
            <span class="count">{item.cat}</span>
            <h3>{item.name}</h3>
            <p>
              年代：{item.era}
              {item.risky && (
                <>
                  {'　·　'}
                  <span class="bad">来路不明</span>
                </>
              )}
              {`　·　收价 ${fmtMoney(Number(item.buy) || 0)}`}
            </p>
          </div>
        </Card>,
        <ApprCard
          key="learnt"
          session={session}
          context="warehouse"
          title="🔎 仓库掌眼"
          closeBtn={
            <Button kind="lacquer" onClick={closeAppr}>
              ✕ 关闭掌眼
            </Button>
          }
        />,
      ]}
      first={1}
      step={1}
    >
      {(part) => part}
    </Growing>
  );
}
