import type { VNode } from 'preact';
import type { Bounty } from '../commissions/fields';
import { fmtMoney } from '../core/money';
import { econCfg, storageFee } from '../economy/running-costs';
import type { Item } from '../items/item';
import { meritOf } from '../items/price/standing';
import { draw } from '../page/draw';
import { Button, EmptyNote, LazyRefreshList } from '../page/parts';
import { CONTACTS } from '../people/contacts.table';
import { game } from '../record/state';
import { invCap } from '../shop/shop';
import { DisplayStrip } from './DisplayStrip';
import { whFltClear } from './FilterDrawer';
import { Inspection } from './Inspection';
import { MultiSelect, StockTools } from './StockTools';
import { WarehouseRow } from './WarehouseRow';
import { whFilterActive, whFilterSummary } from './wh-filter';
import { precomputePrices, type WarehouseList, whSortedList } from './wh-list';
import { tickedItems, whSelCount } from './wh-select';
import { ROWS_PER_STEP, toggleBounty, whShowMore, whView } from './wh-view';
import './warehouse.css';

/** The list as last rendered. */
let list: VNode | undefined;

/**
 * Draws the warehouse, or the item under inspection instead. The list stays in the DOM, hidden and unchanged, so that
 * it is back at once and at the same place.
 */
export function renderWarehouse(): void {
  const { whAppr } = game();
  if (!whAppr) list = <Warehouse />;
  precomputePrices();
  draw(
    'warehouseBody',
    <>
      <div hidden={!!whAppr}>{list}</div>
      {whAppr && <Inspection session={whAppr} />}
    </>,
  );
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

/** The commissions: items that contacts are looking for. */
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
  // If the list got shorter, the number of rows is reduced with it.
  whView.whShowN = Math.max(ROWS_PER_STEP, Math.min(whView.whShowN, count));
  return (
    <>
      <Summary list={list} />
      <StockTools />
      {whView.whMulti && <MultiSelect visible={list.visible} />}
      {!count && <NothingFound />}
      <div class={whView.whMulti ? 'wh-rows ticking' : 'wh-rows'}>
        <LazyRefreshList list={list.rows} first={5} step={2}>
          {(item) => (
            <WarehouseRow key={item.id} item={item} value={list.valOf(item)} bounty={bountyFor(item)} />
          )}
        </LazyRefreshList>
      </div>
      {count > list.rows.length && (
        <Button kind="lacquer" wide quick onClick={whShowMore}>
          ▾ 展开剩余 {count - list.rows.length} 件（已显示 {list.rows.length}/{count}）
        </Button>
      )}
    </>
  );
}

/** The oldest commission that this item would fulfil. */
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
        {'　'}
        {!whView.whMulti && <StorageTerms />}
        {whView.whMulti && (
          <>
            {'·　已选 '}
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

/** Storage costs: how many items are free, and the current weekly fee. */
function StorageTerms() {
  const fee = storageFee();
  const shown = game().gallery.items.length > 0;
  return (
    <small class={fee ? 'dear' : undefined}>
      {shown && '连陈列'}前 {econCfg().storageFree} 件免仓储{fee > 0 && `，眼下每周 ${fmtMoney(fee)}`}
    </small>
  );
}

/** Shown if the filter or the rare-only switch hides every item. */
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
