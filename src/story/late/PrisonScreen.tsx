import { fmtMoney } from '../../core/money';
import { canPlayVideos } from '../../page/ads';
import { showOverlay } from '../../page/overlay';
import { Button, Icon } from '../../page/parts';
import { game } from '../../record/state';
import { canBribe, cashAfterJail, cell, jailBribeAd, prisonNextWeek } from '../arrest';
import type { JailTerm } from '../fields';
import type { PrisonEvent } from './prison-events.table';
import './prison.css';

/** Shows the prison screen: the weeks served, this week's event and the buttons. */
export function drawJail(): void {
  const { jail } = game();
  if (!jail?.active) return;
  showOverlay('jailOverlay', () => <Cell term={jail} />);
}

function Cell({ term }: { term: JailTerm }) {
  const { day } = game();
  const { enterWeek, releaseWeek, weeks, events } = term;
  const total = Math.max(1, releaseWeek - enterWeek);
  return (
    <div class="panel scene prison" data-about={day}>
      <header>
        <h2>
          <Icon name="lock" size="inline" /> 牢狱之中
        </h2>
        <p>
          第 {day} 周 · 刑期 {weeks / 4} 个月（共 {total} 周）
        </p>
      </header>
      <div class="wall">
        <div class="moonlight">
          <Tally weeks={total} served={Math.max(0, day - enterWeek)} />
        </div>
        <p>
          还剩 <b>{Math.max(0, releaseWeek - day)}</b> 周刑期
        </p>
      </div>
      {cell.event && <News key={events.length} event={cell.event} />}
      <JailBribe term={term} />
      <Button id="jailNext" kind="primary" big wide onClick={prisonNextWeek}>
        <span>下一周</span>
      </Button>
    </div>
  );
}

/** SVG paths of the strokes of 正, in writing order. */
const STROKES = [
  'M8 12Q34 8 62 11',
  'M36 13Q34 50 37 90',
  'M38 48Q48 45 60 47',
  'M16 50Q14 70 17 90',
  'M3 92Q34 88 68 91',
];
const WIDTH = 84;

/** One tally stroke per week of the term. Weeks still to come are dotted. */
function Tally({ weeks, served }: { weeks: number; served: number }) {
  const signs = Math.ceil(weeks / STROKES.length);
  return (
    <svg viewBox={`0 0 ${Math.max(3, signs) * WIDTH} 104`} role="img" aria-label={`已服刑 ${served} 周`}>
      {Array.from({ length: weeks }, (_, week) => {
        const path = STROKES[week % STROKES.length];
        const mark = week >= served ? 'dots' : week === served - 1 ? 'cut fresh' : 'cut';
        const left = Math.floor(week / STROKES.length) * WIDTH + 7;
        return (
          <g key={week} class={mark} transform={`translate(${left} ${4 + (week % 2) * 2})`}>
            <path d={path} />
            {week < served && <path d={path} />}
          </g>
        );
      })}
    </svg>
  );
}

const News = ({ event: { t, text, rep } }: { event: PrisonEvent }) => (
  <section class="sheet prison-news">
    <h3>
      {t}
      <b class={rep > 0 ? 'good' : rep < 0 ? 'bad' : undefined}>
        {rep ? `声望 ${rep > 0 ? '+' : '−'}${Math.abs(rep)}` : '声望无变化'}
      </b>
    </h3>
    <p>{text}</p>
  </section>
);

/** The offer to bribe the author, on a sheet of manuscript paper. */
function JailBribe({ term }: { term: JailTerm }) {
  const { plain, bribed } = cashAfterJail(term);
  if (term.bribePaid) {
    return (
      <section class="manuscript">
        <h3>
          <Icon name="ok" size="inline" /> 已打点好关系
        </h3>
        <p>作者收了你的好处，笔下的牢饭给你写得体面些。</p>
        <p>
          出狱只扣一成现金 · 预计发还 <b class="good">{fmtMoney(bribed)}</b>
          <small>（原为发还三成 {fmtMoney(plain)}）</small>
        </p>
      </section>
    );
  }
  // The bribe is paid by watching a video.
  if (!canPlayVideos()) return null;
  return (
    <section class="manuscript">
      <h3>
        <Icon name="ingot" size="inline" /> 贿赂作者
      </h3>
      <p>塞点好处给写故事的人。他收下，你这结局就能改写。</p>
      <dl>
        <dt>不打点 · 出狱发还三成</dt>
        <dd>{fmtMoney(plain)}</dd>
        <dt>看完广告 · 只扣一成现金</dt>
        <dd class="good">{fmtMoney(bribed)}</dd>
      </dl>
      {canBribe(term) && (
        <div class="manuscript-foot">
          <b class="good">▲ 多拿 {fmtMoney(bribed - plain)}</b>
          <Button kind="brass" onClick={() => void jailBribeAd()}>
            💰 看广告 · 贿赂作者免重罚
          </Button>
        </div>
      )}
    </section>
  );
}
