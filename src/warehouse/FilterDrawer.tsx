import { draw } from '../page/draw';
import { hideOverlay, isShown, showOverlay } from '../page/overlay';
import { Button } from '../page/parts';
import { viewChanged } from '../record/changed';
import { game, state } from '../record/state';
import {
  type FilterCounts,
  whCatIcon,
  whFilter,
  whFilterActive,
  whFilterCounts,
  whFilterMatch,
  whFilterSummary,
} from './wh-filter';
import { type AuthKey, type FlagKey, WH_FLT_AUTH, WH_FLT_FLAGS } from './wh-filter.table';
import { ROWS_PER_STEP, whView } from './wh-view';

const MASK = 'whFilterMask';

/** Counted once, when the drawer opens: changing the filter doesn't change the stock. */
let counts: FilterCounts;

/** Opens the filter drawer. */
export function openWhFilter(): void {
  counts = whFilterCounts();
  showOverlay(MASK, () => <FilterDrawer />, closeWhFilter);
}

/** Pre-renders the drawer while it is hidden, before it is first opened. */
export function prerenderFilter(): void {
  if (!state || isShown(MASK)) return;
  counts = whFilterCounts();
  draw(MASK, <FilterDrawer />);
}

/** Closes the drawer; the filter stays active. */
export const closeWhFilter = (): void => hideOverlay(MASK);

/** Redraws the list after a change of the filter, with the initial number of rows. */
function whFilterRepaint(): void {
  whView.whShowN = ROWS_PER_STEP;
  viewChanged();
}

/** Toggles a category; "*" clears all categories. */
export function whFltToggleCat(cat: string): void {
  if (cat === '*') whFilter.cats.clear();
  else toggle(whFilter.cats, cat);
  whFilterRepaint();
}

/** Sets the authenticity filter; "*" or the current value clears it. */
export function whFltSetAuth(key: AuthKey | '*'): void {
  whFilter.auth = key === '*' || key === whFilter.auth ? '' : key;
  whFilterRepaint();
}

export function whFltToggleFlag(key: FlagKey): void {
  toggle(whFilter.flags, key);
  whFilterRepaint();
}

/** Clears the whole filter. */
export function whFltClear(): void {
  whFilter.cats.clear();
  whFilter.auth = '';
  whFilter.flags.clear();
  whFilterRepaint();
}

function toggle<T>(set: Set<T>, value: T): void {
  if (!set.delete(value)) set.add(value);
}

function FilterDrawer() {
  const { inv } = game();
  const hits = whFilterActive() ? inv.filter(whFilterMatch).length : inv.length;
  const { cats, auth, flags } = whFilter;
  return (
    <div id="whFilterSheet" class="tray show">
      <div class="tray-head">
        <h2>🔎 筛选藏品</h2>
        <button type="button" onClick={whFltClear}>
          清除全部
        </button>
      </div>
      <div class="sheet pad">
        <p class="hits">
          命中 <b>{hits}</b> / 共 {inv.length} 件{whFilterActive() && `　·　${whFilterSummary()}`}
        </p>
        <h3>品类（可多选）</h3>
        <div class="chips">
          <FilterChip on={!cats.size} label="全部" onClick={() => whFltToggleCat('*')} />
          {counts.cats.map(([cat, count]) => (
            <FilterChip
              key={cat}
              on={cats.has(cat)}
              label={`${whCatIcon(cat)} ${cat}`}
              count={count}
              onClick={() => whFltToggleCat(cat)}
            />
          ))}
        </div>
        <h3>真伪 · 鉴定（单选）</h3>
        <div class="chips">
          <FilterChip on={!auth} label="全部" onClick={() => whFltSetAuth('*')} />
          {WH_FLT_AUTH.map(({ key, label, title }) => (
            <FilterChip
              key={key}
              on={auth === key}
              label={label}
              title={title}
              count={counts.auth[key]}
              onClick={() => whFltSetAuth(key)}
            />
          ))}
        </div>
        <h3>状态（可多选 · 需同时满足）</h3>
        <div class="chips">
          {WH_FLT_FLAGS.map(({ key, label, title }) => (
            <FilterChip
              key={key}
              on={flags.has(key)}
              label={label}
              title={title}
              count={counts.flags[key]}
              onClick={() => whFltToggleFlag(key)}
            />
          ))}
        </div>
      </div>
      <div class="panel-foot">
        <Button kind="primary" wide onClick={closeWhFilter}>
          完成
        </Button>
      </div>
    </div>
  );
}

interface ChipProps {
  on: boolean;
  label: string;
  /** Number of items it would show. At 0 the chip is dimmed, but still works. */
  count?: number;
  title?: string;
  onClick: () => void;
}

const FilterChip = ({ on, label, count, title, onClick }: ChipProps) => (
  <button
    type="button"
    class={`chip${on ? ' active' : ''}${count === 0 ? ' zero' : ''}`}
    aria-pressed={on}
    title={title}
    onClick={onClick}
  >
    {label}
    {count !== undefined && <small>{count}</small>}
  </button>
);
