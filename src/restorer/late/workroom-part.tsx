import './workroom.css';
import type { ComponentChildren } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';
import { fmtMoney } from '../../core/money';
import { afterFrame } from '../../core/quiet';
import { $ } from '../../page/draw';
import type { IconName } from '../../page/icons.table';
import { hideOverlay, showOverlay } from '../../page/overlay';
import { Icon, Over } from '../../page/parts';
import { viewChanged } from '../../record/changed';
import { game } from '../../record/state';
import { data } from '../record';
import { video } from '../video';
import { tick } from '../week';
import { contractView } from './ContractView';
import { desk, leave } from './desk';
import './interface';
import { journalView } from './JournalView';
import { on, type View } from './parts';
import { repairView } from './RepairView';
import { ui } from './ui';

const TABS: readonly (readonly [id: string, title: string, icon: IconName])[] = [
  ['repair', '古董修复', 'restore'],
  ['contracts', '藏家委托', 'contacts'],
  ['journal', '修复手记', 'log'],
];

const VIEWS: Readonly<Record<string, () => View>> = { contracts: contractView, journal: journalView };

/** Opens the workshop, and settles what is due there. */
export function open(tab = 'repair'): void {
  desk.tab = tab;
  desk.complaint = '';
  standing = '';
  Object.assign(ui, {
    detail: false,
    news: false,
    cancel: '',
    sheet: '',
    autoPlanFor316: '',
    repair: '',
    contract: '',
    delivery: '',
    page: 0,
  });
  data();
  tick();
  followKeyboard();
  // Closing the workshop leads back to the shop, wherever the player came from.
  hideOverlay('wealthModal');
  hideOverlay('questOverlay');
  showOverlay('fw261', page, leave);
}

/** The tab on screen. A new one is first drawn empty, to answer the tap quickly; its content follows a frame later. */
let standing = '';
const EMPTY: View = { line: '', main: null, footer: null };

function page() {
  const begun = standing === desk.tab;
  standing = desk.tab;
  if (!begun) afterFrame(viewChanged);
  return <Workroom view={begun ? (VIEWS[desk.tab] ?? repairView)() : EMPTY} />;
}

/** Key of the page's content; when it changes, the page scrolls to the top. */
const context = (): string =>
  `${desk.tab}:${desk.tab === 'contracts' ? ui.contract : desk.tab === 'journal' ? ui.page : ui.repair}`;

/** The scrolling area below the tabs. */
function Page({ about, children }: { about: string; children: ComponentChildren }) {
  const place = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    // Not before the next frame: a new page is at the top already, and scrolling now would force a second layout.
    const frame = requestAnimationFrame(() => place.current?.scrollTo(0, 0));
    return () => cancelAnimationFrame(frame);
  }, [about]);
  return (
    <main key={desk.tab} ref={place} class={`fw-page scrolls at-${desk.tab in VIEWS ? desk.tab : 'repair'}`}>
      {children}
    </main>
  );
}

function Workroom({ view: { line, main, footer, help, over } }: { view: View }) {
  const { day, cash, rep } = game();
  desk.helps = !!help;
  const notice = desk.complaint || (video.busy ? '正在等待激励视频……' : data().notice);
  const title = TABS.find(([id]) => id === desk.tab)?.[1] ?? '古董修复';
  return (
    <section class={video.busy ? 'fw busy' : 'fw'} role="dialog" aria-modal="true" aria-label="古董修复">
      <header class="fw-head signboard">
        <h1>{title}</h1>
        <button type="button" aria-label="玩法说明" onClick={on('detail')}>
          <Icon name="guide" />
        </button>
        <button type="button" onClick={on('close')}>
          返回店铺
        </button>
      </header>
      <p class="fw-purse">
        <span>
          第 {day} 周 · <b>{fmtMoney(cash)}</b> · 声望 {rep}
        </span>
        <span>{line}</span>
      </p>
      <nav class="fw-tabs">
        {TABS.map(([id, name, icon]) => (
          <button
            type="button"
            key={id}
            class={id === desk.tab ? 'on' : undefined}
            aria-pressed={id === desk.tab}
            onClick={on('tab', id)}
          >
            <Icon name={icon} />
            {name}
          </button>
        ))}
      </nav>
      <Page about={context()}>{main}</Page>
      {notice && (
        <button
          type="button"
          class={desk.complaint ? 'fw-notice error' : 'fw-notice'}
          title={notice}
          onClick={on('notice')}
        >
          <span role="status">{notice}</span>
        </button>
      )}
      <footer class="fw-foot">{footer}</footer>
      {over}
      {ui.detail && <Help text={ui.news ? notice : help} news={ui.news} />}
    </section>
  );
}

/** The rules of the page, or its latest message in full. */
const Help = ({ text, news }: { text?: string; news: boolean }) =>
  text ? (
    <Over label={news ? '最新进展' : '玩法说明'} close={on('detail')}>
      <section class="sheet fw-help">
        <h2>{news ? '最新进展' : '玩法说明'}</h2>
        <p>{text}</p>
        <button type="button" class="btn paper wide" onClick={on('detail')}>
          知道了
        </button>
      </section>
    </Over>
  ) : null;

let following = false;

/** Fits the overlay to the visual viewport, so that the on-screen keyboard doesn't cover it. */
function followKeyboard(): void {
  const view = window.visualViewport;
  const overlay = $('fw261');
  if (following || !view || !overlay) return;
  following = true;
  const follow = () =>
    Object.assign(overlay.style, { height: `${view.height}px`, top: `${view.offsetTop}px` });
  follow();
  view.addEventListener('resize', follow);
  view.addEventListener('scroll', follow);
}
