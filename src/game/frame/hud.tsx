import { fmtMoney } from '../../core/money';
import { cashHealth } from '../../economy/cash-health';
import { nextGoal } from '../../museum/goal';
import { $, draw } from '../../page/draw';
import { goTo } from '../../page/go-to';
import { toggleBGM, toggleSFX, updateBgmBtn, updateSfxBtn } from '../../page/sounds/buttons';
import { game, perGame } from '../../record/state';
import { shopLvInfo } from '../../shop/shop';
import type { StoryQuest } from '../../story/late/quests.table';
import { openQuests } from '../../story/quest-list';
import { updateQuestBadge } from './quest-badge';

const COUNT_UP_MS = 520;

/** The cash shown last, and the amount at which its count-up has ended; null before the first render. */
const cashShown = perGame((): { last: number | null; settled: number | null } => ({
  last: null,
  settled: null,
}));

/** Id of the count-up's pending animation frame, or 0. */
let counting = 0;

/** Redraws the status bar. */
export function renderHUD(): void {
  const save = game();
  const cash = Math.round(save.cash);
  const { weather } = save;
  const goal = nextGoal();
  draw(
    'hud',
    <>
      <div class="hud-1">
        <span id="hudDay">第{save.day}周</span>
        <span id="hudRep">声望 {save.rep}</span>
        <span id="hudLevel">鉴Lv.{save.level}</span>
        <span id="hudWeather">{weather ? weather.icon + weather.name : '—'}</span>
      </div>
      <div class="hud-2">
        <span id="hudWorth" class={`hud-cash ${cashHealth()}`} />
        <span id="hudShopLv" class="cut">
          {shopLvInfo().name}
        </span>
        <button type="button" id="hudGoal" class="cut" onClick={() => goTo('screen-goals')}>
          {goal && `目标：${goal}`}
        </button>
      </div>
      <div class="switches">
        <button type="button" id="sfxBtn" onClick={toggleSFX} />
        <button type="button" id="bgmBtn" onClick={toggleBGM} />
      </div>
      <div class="hud-3">
        <div id="hudTask" class="hud-task">
          当前任务：
          <Task debt={save.debt} quest={openQuests()[0]} />
        </div>
        <span id="hudFlow">
          客流 {save.dayCustomers}/{save.dayMax}
        </span>
      </div>
    </>,
  );
  if (cashShown.last !== null && cashShown.last !== cash) cashFlash(cash - cashShown.last);
  cashShown.last = cash;
  setCashDisplay(cash);
  updateBgmBtn();
  updateSfxBtn();
  updateQuestBadge();
}

function Task({ debt, quest }: { debt: number; quest?: StoryQuest }) {
  if (debt <= 0 && !quest) return <span>无</span>;
  return (
    <>
      {debt > 0 && <span>💸欠{fmtMoney(debt)}</span>}
      {debt > 0 && quest && '\u3000'}
      {quest && <QuestPart quest={quest} />}
    </>
  );
}

function QuestPart({ quest }: { quest: StoryQuest }) {
  const { story, cash, day } = game();
  const due = quest.deadline ? story.due[quest.id] : undefined;
  const left = due === undefined ? undefined : due - day;
  const tone = left !== undefined && left <= 3 ? 'urgent' : 'calm';
  const gap = Math.max(0, quest.amount - Math.max(0, Math.round(cash)));
  return (
    <>
      <b class={`title ${tone}`}>📖 {quest.title}</b>
      {quest.amount > 0 && (
        <span>
          {' 还差 '}
          <b class={gap ? 'lack' : 'paid'}>{fmtMoney(gap)}</b>
        </span>
      )}
      {left === undefined ? (
        <span> · 无期限</span>
      ) : (
        <span>
          {' · 剩 '}
          <b class={tone}>{left > 0 ? `${left}周` : '本周'}</b>
        </span>
      )}
    </>
  );
}

const drawCash = (yuan: number): void =>
  draw(
    'hudWorth',
    <>
      现金 <b>{fmtMoney(yuan)}</b>
    </>,
  );

/** Shows this amount of cash, counting up or down to it. */
export function setCashDisplay(target: number): void {
  if (!$('hudWorth')) return;
  const from = cashShown.settled;
  if (from === null) {
    cancelAnimationFrame(counting);
    counting = 0;
    cashShown.settled = target;
    drawCash(target);
    return;
  }
  if (!counting && target === from) {
    drawCash(target);
    return;
  }
  cancelAnimationFrame(counting);
  const start = performance.now();
  const step = () => {
    const done = Math.min(1, (performance.now() - start) / COUNT_UP_MS);
    drawCash(Math.round(from + (target - from) * (1 - (1 - done) ** 3)));
    counting = done < 1 ? requestAnimationFrame(step) : 0;
    if (done === 1) cashShown.settled = target;
  };
  counting = requestAnimationFrame(step);
}

/** Shows a change of the cash for a moment under the status bar. */
export function cashFlash(delta: number): void {
  const last = $('cashDelta');
  if (!last) return;
  // A new element for each change: this restarts the CSS animation without forcing a layout.
  const label = last.cloneNode() as HTMLElement;
  label.textContent = `${delta < 0 ? '-' : '+'}${fmtMoney(Math.abs(delta))}`;
  label.className = `cash-delta ${delta < 0 ? 'down' : 'up'} show`;
  last.replaceWith(label);
}
