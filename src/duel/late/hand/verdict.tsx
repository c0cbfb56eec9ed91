import { $ } from '../../../page/draw';
import { ingotRain } from '../../../page/ingot-rain';
import { Button, Icon, Meter } from '../../../page/parts';
import { SFX } from '../../../page/sounds/sfx';
import type { DuelRun } from '../../fields';
import { money, signed } from '../../money';
import { run } from '../../record';
import { notice, played, sheet, view } from '../desk';
import { type DuelHandResult, sealed } from '../match';
import { Coin, Lines, type Page } from '../parts';
import { TABLES } from '../stakes.table';
import { Fighters } from './fighters';
import { next } from './hand';
import { REASONS } from './score';
import { Themes } from './table';
import './verdict.css';

const YI = 100_000_000;

export type Outcome = 'win' | 'loss' | 'tie';

interface StageProps {
  outcome: Outcome;
  title: string;
  net: number;
  kicker: string;
  note: string;
  /** Four characters. */
  seal: string;
}

/** What a hand or a match has brought, on a slip of its own. */
export const ResultStage = ({ outcome, title, net, kicker, note, seal }: StageProps) => (
  <section id="dbStage" class={`d-stage d-${outcome}`} data-net={net} data-outcome={outcome}>
    <p class="d-kicker">{kicker}</p>
    <h2>{title}</h2>
    {/* Its figures are counted up by hand: a redraw puts a new one in its place. */}
    <b
      key={`${kicker}${net}`}
      class={signed(net).length > 8 ? 'd-net d-long' : 'd-net'}
      role="img"
      aria-label={`净收益 ${signed(net)}`}
    >
      {signed(net)}
    </b>
    <p class="d-note">{note}</p>
    {outcome === 'win' && <i class="d-haul" />}
    <span class="d-yin">
      {seal.slice(0, 2)}
      <br />
      {seal.slice(2)}
    </span>
    <button type="button" class="d-skip" onClick={stopFeedback}>
      跳过动效 ›
    </button>
    {outcome === 'win' &&
      Array.from({ length: 14 }, (_, i) => (
        <i key={i} class="d-coin" style={{ left: `${6 + i * 6.7}%`, animationDelay: `${(i % 5) * 0.11}s` }} />
      ))}
    {outcome !== 'tie' && (
      <>
        <i class="d-leaf" />
        <i class="d-leaf" />
      </>
    )}
  </section>
);

let stop: (() => void) | null = null;

/** Ends what is being played: the final sum stands there at once. */
export const stopFeedback = (): void => stop?.();

/** Plays the result that is on the page: the sum counts up, coins fall, a cue sounds. */
export function playFeedback(): void {
  const stage = $('dbStage');
  const sum = stage?.querySelector('.d-net');
  if (!stage || !sum || window.matchMedia?.('(prefers-reduced-motion: reduce)').matches) return;
  const net = Number(stage.dataset.net);
  const began = performance.now();
  let frame = 0;
  const end = () => {
    stop = null;
    cancelAnimationFrame(frame);
    clearTimeout(timer);
    sum.textContent = signed(net);
    stage.classList.remove('d-entering');
  };
  const timer = setTimeout(end, 2300);
  stop = end;
  stage.classList.add('d-entering');
  const step = () => {
    if (!stage.isConnected) {
      end();
      return;
    }
    const p = Math.min(1, (performance.now() - began) / 700);
    sum.textContent = signed(p < 1 ? Math.round(net * (1 - (1 - p) ** 3)) : net);
    if (p < 1) frame = requestAnimationFrame(step);
  };
  frame = requestAnimationFrame(step);

  const { outcome } = stage.dataset;
  if (outcome === 'loss') SFX.fail();
  else if (outcome === 'tie') SFX.reveal();
  else if (net >= 100 * YI) SFX.levelup();
  else SFX.success();
  if (outcome !== 'win') return;
  if (net >= 200 * YI) ingotRain(8, true, true);
  else if (net >= 50 * YI) ingotRain(6, true);
  else if (net >= 10 * YI) ingotRain(4);
}

/** What the hand is called, and a line about it. */
function headline(r: DuelRun, z: DuelHandResult): [title: string, note: string] {
  if (z.winner === 0) {
    if (!z.shown && !sealed(r, 0).real) return ['瞒天过海', '一件赝品，一场胆识。对席收手，你收下这一局。'];
    const note = z.shown ? '开匣见真章，宝力定胜负。' : '藏锋未露，对席已退。';
    if (z.net >= 100 * YI) return ['百亿入袋', note];
    return [z.shown ? '宝压全场' : '不战而胜', note];
  }
  if (z.winner === 1)
    return z.shown
      ? ['一局失手', '匣已开，胜负已定。这一局记入账本。']
      : ['收锋止损', '止步于此，余筹仍在。'];
  return ['平分秋色', '两席不分高下，本局投入各自退回。'];
}

const OUTCOMES: Readonly<Record<string, Outcome>> = { 0: 'win', 1: 'loss', [-1]: 'tie' };
const SEALS = { win: '胜券在握', loss: '此局暂负', tie: '各归其主' };

/** What comes after this hand. */
function ahead(r: DuelRun): { label: string; warning?: [string, string] } {
  const { ante } = TABLES[r.table] ?? TABLES[0];
  if (r.hand >= 4 || r.allIn) return { label: '收官结账' };
  const [mine, his] = r.bank;
  if (his < ante)
    return {
      label: '收官结账 · 对席见底',
      warning: [
        '对席筹码见底',
        `对席只剩 ${money(his)}，已不够下一局底注 ${money(ante)}——你把他赢光了，本场就此收官，战果当场结清。`,
      ],
    };
  if (mine < ante)
    return {
      label: '处置余筹',
      warning: [
        '你的筹码不够下一局',
        `余筹 ${money(mine)} < 底注 ${money(ante)}——下一局前可追加筹码、最后一搏，或就此收手结账。`,
      ],
    };
  return { label: '下一局' };
}

/** Hands won in a row up to now. */
function streakOf({ history }: DuelRun): number {
  let wins = 0;
  for (let i = history.length - 1; history[i]?.winner === 0; i--) wins++;
  return wins;
}

export function renderResult(r: DuelRun): Page {
  const z = r.result as DuelHandResult;
  const outcome = OUTCOMES[z.winner] as Outcome;
  const [title, note] = headline(r, z);
  const { label, warning } = ahead(r);
  const streak = streakOf(r);
  return {
    name: 'result',
    label: `第 ${r.hand + 1} 局落定`,
    body: (
      <>
        <Themes r={r} />
        <ResultStage
          outcome={outcome}
          title={title}
          net={z.net}
          kicker={`${r.practice ? '练习筹码' : '本局净收益'} · ${z.theme}`}
          note={note}
          seal={SEALS[outcome]}
        />
        {streak >= 2 && (
          <p class="d-streak">
            <b>{streak}连胜</b>
            {streak >= 4 ? '气势如虹，对席已怯' : '手感正热，继续压'}
          </p>
        )}
        {warning && (
          <aside class="d-news">
            <Coin />
            <div>
              <strong>{warning[0]}</strong>
              {warning[1]}
            </div>
          </aside>
        )}
        <Fighters r={r} shown={z.shown} />
        {z.shown && (
          <section class="sheet d-find">
            <Compared z={z} />
            <Verdict z={z} />
          </section>
        )}
        <p class="d-reason">
          {z.winner === 0 ? <Coin /> : <Icon name="scroll" size="small" />}
          <b>{z.reason}</b>
          <span>本局礼金 {money(z.fee)}</span>
        </p>
        {!z.shown && <p class="d-rest">对席未开匣，真实强弱仍是秘密。公开证据已记入复盘。</p>}
        <p class="d-rest">有效投入各 {money(z.matched)} · 未跟进部分已退回</p>
      </>
    ),
    foot: (
      <div class="btn-row">
        <Button kind="lacquer" big onClick={() => review(z)}>
          查看复盘
        </Button>
        <Button kind="primary" big onClick={advance}>
          <span class={label.length > 6 ? 'sign d-long' : 'sign'}>{label}</span>
        </Button>
      </div>
    ),
  };
}

function advance(): void {
  const r = run();
  if (!r || !next(r)) return;
  const { endReason } = r;
  view.feedbackArmed = r.phase === 'finished';
  played();
  if (endReason === 'oppBroke') notice('对席筹码见底 · 本场提前收官');
  if (endReason === 'bothBroke') notice('双方筹码见底 · 本场提前收官');
}

function review(z: DuelHandResult): void {
  const line = (who: string, side: 0 | 1): string =>
    `${who}：${z.names[side]}，${z.scores[side]}分（估值 ${money(z.values[side] ?? 0)}）`;
  const cards = z.shown ? `${line('你', 0)}\n${line('对手', 1)}` : '对方没有开匣，真实强弱继续保密。';
  sheet(
    '本局复盘',
    <Lines
      text={`${z.theme} · ${z.reason}\n${cards}\n\n${z.signal}\n\n实际净收益 ${signed(z.net)}；服务费 ${money(z.fee)}。`}
    />,
  );
}

function Compared({ z }: { z: DuelHandResult }) {
  const [mine, his] = z.scores;
  if (mine === null || his === null) return null;
  const row = (name: string, points: number, lead: boolean) => (
    <div class={lead ? 'd-bar d-lead' : 'd-bar'}>
      {name}
      <Meter percent={points} />
      <b>{points}</b>
    </div>
  );
  return (
    <div>
      <h3>
        开匣评值<small>（赝品记 0 分 · 同分比估值）</small>
      </h3>
      {row('我方', mine, mine >= his)}
      {row('对席', his, his > mine)}
    </div>
  );
}

/** What decided a showdown: the row that counts, a word for it, and the sentence. */
export function verdictOf({ winner, reason, scores, values }: DuelHandResult) {
  const [a, b] = scores;
  const [va, vb] = values.map((value) => (value === null ? '—' : money(value)));
  const won = winner === 0;
  if (winner < 0)
    return {
      head: '两宝不分高下',
      text: '真伪、评值、估值三项全都相同——本局各归其主，投入原数退回。',
    };
  const who = won ? '你赢了' : '对席赢了';
  if (reason === REASONS.realWins || reason === REASONS.fakeLoses)
    return {
      key: '真伪',
      head: `${who} · 真伪定高下`,
      text: `赝品摊牌记 0 分，真伪优先于分数——${won ? '对席那件是赝品。' : '你那件是赝品。'}`,
    };
  if (reason === REASONS.lowScore)
    return {
      key: '评值',
      head: `${who} · 反题比低分`,
      text: `反题局，分低者胜：${won ? `我方 ${a} 分低于对席 ${b} 分` : `对席 ${b} 分低于我方 ${a} 分`}。`,
    };
  if (reason === REASONS.disputed)
    return {
      head: `${who} · 真伪两说`,
      text: `真伪、评值、估值全都相同。${won ? '对席' : '你'}那件是「真伪两说」，平局判负。`,
    };
  if (reason === REASONS.value || reason === REASONS.fakeValue)
    return {
      key: '估值',
      head: `${who} · 同分比估值`,
      text: `分数打平（${a} : ${b}），改比估值：${won ? `我方 ${va} 高于对席 ${vb}` : `对席 ${vb} 高于我方 ${va}`}。`,
    };
  return {
    key: '评值',
    head: `${who} · 分数定高下`,
    text: `分数定高下：${won ? `我方 ${a} 分高于对席 ${b} 分` : `对席 ${b} 分高于我方 ${a} 分`}。`,
  };
}

function Verdict({ z }: { z: DuelHandResult }) {
  const { key, head, text } = verdictOf(z);
  const rows = [
    ['真伪', ...z.real.map((real) => (real ? '真品' : '赝品'))],
    ['评值', ...z.scores.map((points) => points ?? '—')],
    ['估值', ...z.values.map((value) => (value === null ? '—' : money(value)))],
  ] as const;
  const tone = (side: number) => (z.winner < 0 ? undefined : z.winner === side ? 'good' : 'bad');
  return (
    <div class="d-why">
      <h3>
        <Icon name="scroll" size="small" />
        判定依据 · {head}
      </h3>
      <table>
        <tbody>
          {rows.map(([name, mine, his]) => (
            <tr key={name} class={name === key ? 'd-key' : undefined}>
              <td class={tone(0)}>{mine}</td>
              <th scope="row">{name}</th>
              <td class={tone(1)}>{his}</td>
            </tr>
          ))}
        </tbody>
      </table>
      <p class="phrases">{text}</p>
    </div>
  );
}
