import type { ComponentChildren } from 'preact';
import { useState } from 'preact/hooks';
import { draw } from '../../page/draw';
import { Button, Growing, Heading, Icon, InTurn, Meter } from '../../page/parts';
import { game, perGame } from '../../record/state';
import { ACH, type Achievement } from '../achievements.table';
import { copyTianjiCode } from '../celebration';
import { GOALS, type Goal } from '../goals.table';
import { progressOf } from '../steps';
import { currentAchievements316, earnedCount } from '../titles';
import { uniqueCodeOf } from '../treasures';
import './goals.css';

const view = perGame(() => ({
  /** `goalsDone` when the player last saw the page. */
  seen: null as number | null,
}));

/** Draws the main-line goals and the titles. */
export function renderGoals(): void {
  const { goalsDone } = game();
  const fresh = view.seen !== null && view.seen < goalsDone;
  view.seen ??= goalsDone;
  draw(
    'goalsBody',
    <div class={fresh ? 'goals fresh' : 'goals'}>
      <InTurn first={2}>
        <Heading title="目标 · 成就" line="— 主线里程碑 · 江湖称号 —" banner="assets/bg_goals.png" />
        <Summary key={goalsDone} />
        <MainLine />
        <Titles />
        <History />
      </InTurn>
    </div>,
  );
}

const percent = (part: number, all: number): number => Math.round((part / all) * 100);

const celebrated = (): void => {
  view.seen = game().goalsDone;
};

/** The current goal on a pennant, and the number of earned titles. */
function Summary() {
  const save = game();
  const { goalsDone } = save;
  const goal = GOALS[goalsDone];
  const name = goal?.name ?? '博物馆已建成';
  const [got, all] = [earnedCount(save), currentAchievements316().length];
  return (
    <div class="goal-wall">
      <div class="goal-silk" onAnimationEnd={celebrated}>
        <small>当前主线目标</small>
        <h2 class={name.length > 4 ? 'long' : undefined}>{name}</h2>
        <p class="phrases">{goal?.desc ?? '你已通关，可继续自由经营、补全称号。'}</p>
        <Meter percent={percent(goalsDone, GOALS.length)} />
        <span>
          主线进度 {goalsDone} / {GOALS.length}
        </span>
      </div>
      <div class="title-tally">
        <small>称号收集</small>
        <b>{got}</b>
        <span>/ {all}</span>
        <Meter percent={percent(got, all)} />
      </div>
    </div>
  );
}

interface SectionProps {
  title: string;
  count?: string;
  children: ComponentChildren;
}

function Section({ title, count, children }: SectionProps) {
  const [open, setOpen] = useState(true);
  return (
    <section>
      <button
        type="button"
        class={open ? 'goal-fold' : 'goal-fold shut'}
        aria-expanded={open}
        onClick={() => setOpen(!open)}
      >
        <span>
          {title}
          {count && <small>{count}</small>}
        </span>
        <Icon name="chev" />
      </button>
      {open && children}
    </section>
  );
}

const STATES = { done: '已完成', now: '进行中', todo: '未开始' } as const;

function MainLine() {
  const { goalsDone } = game();
  return (
    <Section title="主线目标">
      <div class="goal-cord">
        {GOALS.map((goal, place) => (
          <Coin
            key={goal.name}
            goal={goal}
            place={place}
            is={place < goalsDone ? 'done' : place === goalsDone ? 'now' : 'todo'}
            last={place === goalsDone - 1}
          />
        ))}
      </div>
    </Section>
  );
}

interface CoinProps {
  goal: Goal;
  place: number;
  is: keyof typeof STATES;
  /** Whether this is the last goal reached. */
  last: boolean;
}

/** A main-line goal, drawn as a coin on a cord. Goals not yet reached show their progress. */
function Coin({ goal: { name, desc, steps, hint }, place, is, last }: CoinProps) {
  const progress = is === 'done' ? [] : progressOf(steps, game());
  return (
    <div class={`goal-step ${is}${last ? ' last' : ''}`}>
      <i class="goal-coin" />
      <div class="sheet slip-row">
        <span class="mark-no">{is === 'done' ? <Icon name="ok" /> : is === 'now' ? '▶' : place + 1}</span>
        <div class="grow">
          <b>{name}</b>
          <p>{desc}</p>
          {is === 'todo' && <p class="so-far">{progress.map(({ text }) => text).join(' · ')}</p>}
          {is === 'now' && (
            <>
              {progress.map(({ text, percent }) => (
                <div key={text} class="goal-way">
                  <Meter percent={percent} />
                  <span>{text}</span>
                </div>
              ))}
              <p class="goal-hint">{hint}</p>
            </>
          )}
        </div>
        <em>{STATES[is]}</em>
      </div>
    </div>
  );
}

const RARITY = { common: '', rare: '稀有', legend: '传说' };

function Titles() {
  const save = game();
  const rows = currentAchievements316();
  return (
    <Section title="成就 · 称号" count={`（已解锁 ${earnedCount(save)} / ${rows.length}）`}>
      <div class="title-wall">
        <Growing list={rows} first={8} step={20}>
          {(row, place) =>
            row.tianji ? (
              <Omen key={row.id} row={row} place={place} earned={!!save.ach[row.id]} />
            ) : (
              <Tablet key={row.id} row={row} earned={!!save.ach[row.id]} />
            )
          }
        </Growing>
      </div>
    </Section>
  );
}

/** A title. Earned ones are golden; missing ones are pale and show the player's progress. */
function Tablet({ row, earned }: { row: Achievement; earned: boolean }) {
  const { name, desc, rare = 'common', steps } = row;
  const progress = earned ? [] : progressOf(steps, game());
  return (
    <div class={`title-tablet ${earned ? 'got' : 'lacking'} ${rare}`}>
      <Icon name={earned ? 'medal' : 'lock'} />
      {RARITY[rare] && <span class="rank-tag">{RARITY[rare]}</span>}
      <b class={name.length > 6 ? 'long' : undefined}>{name}</b>
      <p>{desc}</p>
      {progress.map(({ text, percent }) => (
        <div key={text} class="goal-way">
          <Meter percent={percent} />
          <span>{text}</span>
        </div>
      ))}
    </div>
  );
}

const HIDDEN_OMEN_TEXT = '天机未现——有些东西，要走到一定年岁、一定身家，才有人肯对你提起。';

/** An omen's title. All omens share one background picture; an earned one takes the full width and shows its code. */
function Omen({ row, place, earned }: { row: Achievement; place: number; earned: boolean }) {
  const code = earned ? uniqueCodeOf(row.uniqueName) : '';
  const sky = {
    backgroundPosition: `${earned ? 0 : (place % 2) * -190}px ${((place >> 1) * -130) % 1000}px`,
  };
  return (
    <div class={`title-tablet title-omen legend${earned ? ' got' : ''}`} style={sky}>
      <i class="omen-star">🌌</i>
      <span class="rank-tag">传说</span>
      <b>{earned ? row.name : '？？？'}</b>
      <p class="phrases">{earned ? row.desc : HIDDEN_OMEN_TEXT}</p>
      {code && (
        <div class="pass">
          <span class="pass-code">{code}</span>
          <Button onClick={() => copyTianjiCode(code)}>复制口令</Button>
        </div>
      )}
    </div>
  );
}

/** Titles from older versions, for players who earned them. */
function History() {
  const { ach } = game();
  const rows = ACH.filter(({ id, legacy316 }) => legacy316 && ach[id]);
  if (!rows.length) return null;
  return (
    <Section title="历史成就" count=" · 不计当前完成度">
      <div class="title-wall">
        {rows.map(({ id, name, desc }) => (
          <div key={id} class="title-tablet got common">
            <Icon name="medal" />
            <b>{name}</b>
            <p>{desc} · 历史荣誉保留</p>
          </div>
        ))}
      </div>
    </Section>
  );
}
