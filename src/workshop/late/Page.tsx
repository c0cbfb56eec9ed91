import { useLayoutEffect, useRef } from 'preact/hooks';
import { fmtMoney } from '../../core/money';
import { Button, Over } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { openRankModal } from '../../services/door';
import { pickView } from './buy/PickPage';
import { finishedView } from './carve/FinishedPage';
import { BigWin, CutFx } from './cut/effects';
import { cancel, type DeskSheet, desk, tap } from './desk';
import { exit } from './exit';
import { model } from './model';
import { help } from './rules';
import { stoneView } from './StonePage';
import { focusHeldStone, stone } from './stone';
import { longTextClass } from './texts';
import type { View } from './view';

function viewNow(): View {
  const record = model();
  if (desk.pane === 'finished' && desk.finished) return finishedView(desk.finished);
  const s = desk.pane === 'stone' ? focusHeldStone(record) : null;
  return s ? stoneView(record, s) : pickView(record);
}

/** Keeps a page's scroll position, also through a cutting scene; another stone or status starts at the top. */
function useScrollRestoration(): { current: HTMLElement | null } {
  const middle = useRef<HTMLElement>(null);
  const left = useRef({ page: '', top: 0 });
  const s = stone(model());
  const page = [desk.pane, s?.id, s?.status].join('|');
  const crowded = !!desk.scene;
  useLayoutEffect(() => {
    const { current } = middle;
    if (!current) return;
    const { top } = left.current;
    const same = left.current.page === page;
    const first = !left.current.page;
    left.current = { page, top: crowded && same ? current.scrollTop : 0 };
    // The first page is at the top already; setting `scrollTop` would force a layout.
    if (!first) current.scrollTop = same && !crowded ? top : 0;
  }, [page, crowded]);
  return middle;
}

export function Workshop() {
  const { main, foot, note } = viewNow();
  const { sheet, scene, busy, win } = desk;
  const middle = useScrollRestoration();
  return (
    <>
      <header class="ds-top signboard lintel">
        <h1>点石成金</h1>
        <small>以藏养玉 · 一刀成器</small>
        <button type="button" onClick={tap(exit)}>
          返回赌石
        </button>
      </header>
      <div class="ds-cash">
        <span>
          资金<b>{fmtMoney(model().cash)}</b>
        </span>
        <button type="button" onClick={tap(showRanks)}>
          💎 玉器榜
        </button>
        <button type="button" onClick={tap(help)}>
          玩法说明
        </button>
      </div>
      <main class="ds-main scrolls" ref={middle}>
        {main}
      </main>
      <footer class="ds-foot">
        <div class="buttons">{foot}</div>
        <p>{note}</p>
      </footer>
      {sheet && <SheetOver key={sheet.title} sheet={sheet} />}
      {busy && scene && <CutFx />}
      {win && <BigWin win={win} />}
    </>
  );
}

function showRanks(): void {
  SFX.click();
  openRankModal('jade');
}

const closeSheet = (): void => {
  if (!desk.busy) cancel();
};

/** The open sheet, over the bench. */
const SheetOver = ({ sheet: { title, body, buttons } }: { sheet: DeskSheet }) => (
  <Over label={title} close={closeSheet} kind={desk.scene ? 'ds-veil clear' : 'ds-veil'}>
    <section class="said">
      <h2 class={`signboard ${longTextClass(title, 9)}`}>{title}</h2>
      <div class="said-paper on-paper scrolls">{body}</div>
      <div class="said-foot on-paper">
        {buttons ?? (
          <Button kind="primary" onClick={cancel}>
            知道了
          </Button>
        )}
      </div>
    </section>
  </Over>
);
