import type { VNode } from 'preact';
import { $ } from '../../page/draw';
import { hideOverlay, showOverlay } from '../../page/overlay';
import { Button, Growing, Icon } from '../../page/parts';
import { viewChanged } from '../../record/changed';
import { type Lesson, lessons } from './guide.table';
import './guide.css';

const NUMERALS = '壹贰叁肆伍陆柒捌玖';
const IDLE = 160;

let pages: VNode[] = [];
/** Index of the current lesson. */
let _guideIdx = 0;
/** Whether the pages are scrolling by script, not by the player's swipe. */
let sliding = false;
let idle: ReturnType<typeof setTimeout> | undefined;

/** Opens the tutorial at its first lesson. */
export function openGuide(): void {
  if (!$('guideModal')) return;
  pages = lessons().map(drawLesson);
  const left = _guideIdx;
  _guideIdx = 0;
  showOverlay('guideModal', () => <Primer />, closeGuide);
  // Scrolling back forces a layout, so only do it if the tutorial was left at another lesson.
  if (left) guideGo(0, true);
}

export const closeGuide = (): void => hideOverlay('guideModal');

const cards = (): HTMLElement[] => Array.from($('guideTrack')?.querySelectorAll<HTMLElement>('.gcard') ?? []);

/** Moves forward or back by `d` lessons. */
export const guideStep = (d: number): void => guideGo(_guideIdx + d);

/** Goes to the lesson at index `i`, clamped to the existing ones. */
export function guideGo(i: number, instant = false): void {
  const track = $('guideTrack');
  const all = cards();
  const index = Math.max(0, Math.min(all.length - 1, i));
  const card = all[index];
  if (!track || !card) return;
  _guideIdx = index;
  sliding = !instant;
  // The CSS scrolls smoothly, except on weak devices.
  track.classList.toggle('instant', instant);
  track.scrollLeft = card.offsetLeft;
  viewChanged();
}

/** Updates the current lesson while the player swipes: the one nearest to the middle. */
export function guideOnScroll(): void {
  const track = $('guideTrack');
  if (!track) return;
  clearTimeout(idle);
  idle = setTimeout(settle, IDLE);
  if (sliding) return;
  const middle = track.scrollLeft + track.clientWidth / 2;
  const away = cards().map((card) => Math.abs(card.offsetLeft + card.offsetWidth / 2 - middle));
  const nearest = away.indexOf(Math.min(...away));
  if (nearest < 0 || nearest === _guideIdx) return;
  _guideIdx = nearest;
  viewChanged();
}

/** Runs when scrolling has stopped. Old web views may stop between two lessons. */
function settle(): void {
  sliding = false;
  const track = $('guideTrack');
  const card = cards()[_guideIdx];
  if (track && card && Math.abs(track.scrollLeft - card.offsetLeft) > 1) guideGo(_guideIdx);
}

const onUserScroll = () => {
  sliding = false;
};

/** The tutorial's dialog: the lessons, with title and buttons for the current one. */
function Primer() {
  const last = pages.length - 1;
  return (
    <div class="panel guide-sheet">
      <div class="panel-head">
        <div>
          <h2>开店须知</h2>
          <span class="guide-line">— 新掌柜九课 · 左右滑动翻页 —</span>
        </div>
        <button type="button" class="panel-x" title="合上" onClick={closeGuide}>
          <Icon name="x" />
        </button>
      </div>
      <div id="guideTrack" onScroll={guideOnScroll} onTouchStart={onUserScroll} onWheel={onUserScroll}>
        <Growing list={pages} first={1} step={2}>
          {(page) => page}
        </Growing>
      </div>
      <div class="guide-foot">
        <p id="guideHint" hidden={_guideIdx > 0}>
          <i>‹</i>左右滑动 · 翻看九课<i>›</i>
        </p>
        <div class="guide-nav">
          <Button id="guidePrev" title="上一课" disabled={_guideIdx === 0} onClick={() => guideStep(-1)}>
            ‹
          </Button>
          <span id="guideDots">
            {pages.map((_, i) => (
              <i key={i} class={i === _guideIdx ? 'on' : undefined} />
            ))}
          </span>
          <span id="guideCnt">
            {_guideIdx + 1} / {pages.length}
          </span>
          <Button id="guideNext" title="下一课" disabled={_guideIdx === last} onClick={() => guideStep(1)}>
            ›
          </Button>
        </div>
        {_guideIdx === last && (
          <Button id="guideDone" kind="primary" big wide onClick={closeGuide}>
            记下了，开张！
          </Button>
        )}
      </div>
    </div>
  );
}

const drawLesson = ({ icon, title, rows }: Lesson, i: number) => (
  <section key={title} class="gcard">
    <header>
      <Icon name={icon} />
      <h3>{title}</h3>
      <b class="guide-no">{NUMERALS[i]}</b>
    </header>
    <dl>
      <Growing list={rows} first={2} step={2}>
        {({ key, tone, id, text }) => (
          <div key={key}>
            <dt class={tone}>{key}</dt>
            <dd id={id}>{text}</dd>
          </div>
        )}
      </Growing>
    </dl>
  </section>
);
