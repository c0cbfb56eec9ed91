import { fmtMoney } from '../../../core/money';
import { viewChanged } from '../../../record/changed';
import type { RingOdds, RogueRun, Three } from '../../fields';
import type { TombDef } from '../../tombs.table';
import { nextRoom } from '../between/nodes';
import { rerollLeft } from '../caps';
import { act, rgModal } from '../desk';
import { footer, head, type View } from '../frame';
import { rgShowResult } from '../map/reveal';
import { rgMapOpen } from '../pack/pack';
import { gauge, Sign, TONE } from '../parts';
import { stateOf } from '../record';
import { roomMod } from '../rows';
import { tombSfx } from '../sound';
import { ringName } from './bronze';
import { Compass } from './Compass';
import { calcBreakdown, deltaText, pc, relicOdds, roomOdds, roomTriple } from './figures';
import { GATE_TEXT } from './gates.table';
import { RINGS, TIER } from './rings.table';
import { ROOMS } from './rooms.table';
import { settleRoom } from './settle';
import { spinRoom } from './spin';
import { freeReroll } from './supplies';
import './view-room.css';

export const rgSpin = act(() => spinRoom());
export const rgSettle = act(() => settleRoom());
export const rgNextRoom = act(nextRoom);

export function rgFreeReroll(ring: 0 | 1 | 2): void {
  freeReroll(ring);
  viewChanged();
}

/** Whether the rings have stopped and wait for the player's decision. */
const isReady = ({ phase, spinning }: RogueRun): boolean => phase === 'ready' && !spinning;

interface CardOptions {
  ready: boolean;
  canReroll: boolean;
}

export const ringCards = (run: RogueRun, odds: Three<RingOdds>, { ready, canReroll }: CardOptions) => (
  <div class={ready ? 'rg-rings landed' : 'rg-rings'}>
    {odds.map(({ g, p, b, locked }, ring) => {
      const sign = run.spinning ? undefined : run.last?.[ring];
      return (
        <section key={ring} class={`on-paper ${sign ? TONE[sign.tier] : ''}`}>
          <small>{ringName(ring)}</small>
          <p>
            <b>{sign ? TIER[sign.tier].name : '候'}</b>
            {sign?.name ?? '静候落针'}
          </p>
          <div class="rg-gauge">
            {gauge(g, 'g')}
            {gauge(p, 'p')}
            {gauge(b, 'b')}
          </div>
          <div class="rg-points">
            <span>吉{g}</span>
            <span>平{p}</span>
            <span>凶{b}</span>
          </div>
          <button
            type="button"
            disabled={!canReroll || locked}
            onClick={() => rgFreeReroll(ring as 0 | 1 | 2)}
          >
            <span>
              <Sign name="again" />
              {locked ? '已锁吉' : '重转此盘'}
            </span>
          </button>
        </section>
      );
    })}
  </div>
);

/** The result of the room in two lines. */
export function resultCard({ lastResult }: RogueRun) {
  if (!lastResult) return null;
  const { dead, relic, item, dmg, heal } = lastResult;
  const [headline, tone] = dead
    ? ['灯火俱灭', 'cold']
    : relic
      ? ['镇墓重宝现世', 'warm']
      : [item ? '尘封古物出土' : '这一室，未见实物', item ? 'warm' : ''];
  return (
    <>
      <b class={tone}>{headline}</b>
      <p>
        灯火 −{dmg || 0}
        {heal ? ` / 回复 +${heal}` : ''}　·{' '}
        {relic?.name ?? item?.name ?? (dead ? '护住的古物还带得回' : '保住灯火，仍有来路')}
      </p>
      <button type="button" onClick={rgShowResult}>
        重看本室收获 ›
      </button>
    </>
  );
}

/** Text on the button in the centre of the compass. */
function boss(run: RogueRun): [label: string, note: string] {
  if (run.spinning) return ['观象', '静候落针'];
  if (isReady(run)) return ['定卦', '搜寻本室'];
  return run.phase === 'settle' ? ['已定', '尘埃落定'] : ['起盘', '点击转命'];
}

/** Label and action of the main button. */
function decision(run: RogueRun, cost: number): [label: string, action?: () => void] {
  if (run.spinning) return ['铜针落位中…'];
  if (isReady(run)) return ['确认卦象 · 搜寻本室', rgSettle];
  if (run.phase !== 'settle') return [`起盘 · ${fmtMoney(cost)}`, rgSpin];
  if (run.lastResult?.dead) return ['灯火已尽 · 查看归途', rgNextRoom];
  return [run.room >= ROOMS ? '走出镇门 · 查看收获' : '收好行囊 · 继续前行', rgNextRoom];
}

const say = (bold: string, text: string) => (
  <>
    <b>{bold}</b>
    <p>{text}</p>
  </>
);

function status(run: RogueRun, cost: number) {
  if (run.phase === 'settle') return resultCard(run);
  if (isReady(run)) return say(`改命机会 · 本局免费余 ${rerollLeft(run)} 次`, run.notice);
  if (run.spinning) return say('铜针寻位，勿惊灯火', '天盘、人盘、地盘将依次落定。');
  return say('指尖起盘，问路幽冥', `每室 ${fmtMoney(cost)}。符香要在起盘前用；落定后可选择重转一盘。`);
}

/** A room: the compass, the odds, and the result. */
export function viewTable(run: RogueRun, t: TombDef): View {
  const mod = roomMod(run.modNow);
  const odds = roomOdds(run);
  const ready = isReady(run);
  const canReroll = ready && !run.propsThisRoom && !run.forcePity && rerollLeft(run) > 0;
  const [label, action] = decision(run, t.cost);
  const [sign, note] = boss(run);
  return {
    name: 'table',
    head: head(run, t),
    scene: (
      <>
        <p class="rg-kind">
          <b>{mod.name}</b>
          {mod.last ? `${mod.tip} · ${GATE_TEXT[t.id]}` : mod.tip}
          <button type="button" onClick={rgMapOpen}>
            墓程 ›
          </button>
        </p>
        <Compass run={run}>
          <button
            type="button"
            id="rgStartCenter"
            aria-label={ready ? '确认卦象' : '起盘'}
            disabled={run.spinning || run.phase === 'settle'}
            onClick={ready ? rgSettle : rgSpin}
          >
            <b>{sign}</b>
            <small>{note}</small>
          </button>
        </Compass>
      </>
    ),
    body: (
      <>
        {ringCards(run, odds, { ready, canReroll })}
        <p class="rg-chance">
          本次三吉<b>{pc(roomTriple(odds, run))}</b>
          镇墓珍宝<b>{pc(relicOdds(odds, run))}</b>
          <button type="button" onClick={rgCalcOpen}>
            详解
          </button>
        </p>
        <div class="rg-say" aria-live="polite">
          {status(run, t.cost)}
        </div>
      </>
    ),
    foot: footer(run, label, action),
  };
}

const points = ({ g, p, b }: RingOdds): string => `吉 ${g} · 平 ${p} · 凶 ${b}`;

/** The steps that lead to this room's odds. */
export function viewCalc(run: RogueRun) {
  const [base, ...steps] = calcBreakdown(run);
  const nailed = run.keepG;
  const final = steps[steps.length - 1]?.after;
  return (
    <div id="rgCalc" class="rg-calc">
      <h3>
        本室推演<small>按顺序叠加，最终即三盘概率</small>
      </h3>
      {base && (
        <p>
          <span>起点 · {base.label}</span>
          <b>{points(base.after[0])}</b>
        </p>
      )}
      {steps.map(({ label, before, after }, place) => (
        <p key={place}>
          <span>＋ {label}</span>
          <b>{deltaText(before, after)}</b>
        </p>
      ))}
      {nailed != null && (
        <p>
          <span>＋ 桃木钉</span>
          <b>{ringName(nailed)} 锁定为吉</b>
        </p>
      )}
      {final && (
        <p class="sum">
          <span>＝ 本室最终</span>
          <b>
            {final.map(({ g, p, b }, ring) => (
              <i key={ring}>{`${ring ? '　' : ''}${RINGS[ring]?.title[0]} 吉${g}/平${p}/凶${b}`}</i>
            ))}
          </b>
        </p>
      )}
    </div>
  );
}

/** Opens the breakdown of the odds. */
export function rgCalcOpen(): void {
  tombSfx('open');
  rgModal(() => {
    const run = stateOf()?.rg;
    return { title: '卦理详解', body: run && viewCalc(run) };
  });
}

export const rgToggleCalc = rgCalcOpen;
