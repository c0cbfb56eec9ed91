import { batchContactAppraise } from '../appraisal/batch-appraisal';
import type { Item } from '../items/item';
import { Tool, Tools } from '../page/parts';
import { game } from '../record/state';
import { batchPurgeFakes, destroyWhSel, displayWhSel, sellWhSel } from './batch';
import { openWhFilter } from './FilterDrawer';
import { whFilterActive, whFilterCondN } from './wh-filter';
import { whFakeCount } from './wh-list';
import { allTicked, enterWhMulti, exitWhMulti, lockWhSel, whSelToggleAll } from './wh-select';
import { toggleInvSort, toggleWhRareOnly, whView } from './wh-view';

const SORTS = ['sort', 'asc', 'desc'] as const;

/** Toolbar for the whole stock. */
export function StockTools() {
  const { batchSun, invSort = 0, whRareOnly } = game();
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
      <Tool
        icon="bin"
        alert={fakes > 0}
        count={fakes}
        title="一键销毁仓库里所有「已鉴定为假」的赝品与亲手伪造品（已锁定 / 巡展 / 委托 / 斗宝押出 / 直播上架中的会自动跳过）；未鉴定的货不动"
        onClick={batchPurgeFakes}
      >
        去伪
      </Tool>
      {whView.whMulti ? (
        <Tool icon="x" onClick={exitWhMulti}>
          退出
        </Tool>
      ) : (
        <Tool icon="pick" onClick={enterWhMulti}>
          多选
        </Tool>
      )}
    </Tools>
  );
}

/** Toolbar for the ticked items. It stays visible while the list scrolls. */
export function MultiSelect({ visible }: { visible: Item[] }) {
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
        <Tool icon="pick" onClick={whSelToggleAll}>
          {allTicked(visible) ? '取消全选' : filtered ? '全选筛选结果' : '全选'}
        </Tool>
        <Tool icon="lock" onClick={() => lockWhSel(true)}>
          锁定
        </Tool>
        <Tool icon="unlock" onClick={() => lockWhSel(false)}>
          解锁
        </Tool>
      </Tools>
      <Tools>
        <Tool icon="note" onClick={sellWhSel}>
          出货
        </Tool>
        <Tool icon="museum" onClick={displayWhSel}>
          入藏
        </Tool>
        <Tool icon="bin" onClick={destroyWhSel}>
          销毁
        </Tool>
        <Tool icon="ok" onClick={exitWhMulti}>
          完成
        </Tool>
      </Tools>
    </div>
  );
}
