import { Button, Icon, Photo } from '../../../page/parts';
import type { DuelRun } from '../../fields';
import { money } from '../../money';
import { dismiss, sheet } from '../desk';
import { tableOf } from '../match';
import { Lines, type Page, Themes } from '../parts';
import { portrait } from '../rivals/advisors';
import { type DuelOpponent, OPPS, type PlayStyle } from '../rivals/opponents.table';
import { canRaise, type Raise, stakeAfterRaise, stakeCap } from './betting';
import { canTakeEvidence } from './evidence';
import { showClues, showEvidence } from './evidence-notes';
import { Fighters } from './fighters';
import { askLeave } from './leave';
import { bet } from './moves';
import { showOwnCard } from './own-card';
import { theme } from './score';
import { TwistBanner } from './twist-banner';
import './battle.css';

/** Each play style: a label and a short description. */
const PICK_LABEL: Readonly<Record<PlayStyle, readonly [string, string]>> = {
  strong: ['抢题', '优先争眼前，有优势就主动施压'],
  sniper: ['老练', '算五局总账，客场局不硬拼'],
  gamble: ['赌性', '敢赌，牌路难猜'],
  safe: ['稳健', '重证据、控损失，有把握再加码'],
  sink: ['蓄势', '贴题才争，兼顾后局，不白送开场'],
  reader: ['读牌', '结合公开战绩、证据与下注判断'],
  mirror: ['应变', '参考已亮品类，贴题与留宝之间取舍'],
};

const STAGES = ['封匣试探', '亮证交锋', '压轴决断'];

function Opponent({ r }: { r: DuelRun }) {
  const { name, avatar, pick } = OPPS[r.opp] as DuelOpponent;
  const [way, about] = PICK_LABEL[pick];
  return (
    <section class="d-rival">
      <Photo src={avatar} name={name} />
      <div class="grow">
        <h2>
          <small>对席藏家</small>
          {name}
        </h2>
        <p>
          {theme(r).name} · 第{r.hand + 1}/5局
        </p>
        <p class="d-way">
          风格 · <b>{way}</b>（{about}）
        </p>
      </div>
      <div class="d-round">
        {STAGES[r.stage] ?? '开匣'}
        <span>
          {r.twistShort && <em>{r.twistShort}</em>}
          {STAGES.map((stage, place) => (
            <i key={stage} class={place <= r.stage ? 'd-on' : undefined} />
          ))}
        </span>
      </div>
    </section>
  );
}

function OpponentMove({ r }: { r: DuelRun }) {
  const move = r.oppAct;
  if (!move) return null;
  const need = Math.max(0, r.bets[1] - r.bets[0]);
  const [head, text] =
    {
      raise: ['对席加注', `抬到 ${money(move.amount)}${need ? ` · 你要补 ${money(need)} 才跟得上` : ''}`],
      call: ['对席跟注', `已补齐 ${money(move.amount)} · 底牌仍未露`],
      check: ['对席观望', '把决定权交还给你'],
    }[move.type as string] ?? [];
  return head ? (
    <div key={`${r.hand}:${r.stage}:${move.type}:${move.amount}`} class="d-flash">
      <b>{head}</b>
      <span>{text}</span>
    </div>
  ) : null;
}

/** The pot, and the remaining chips of both sides. */
function Pot({ r }: { r: DuelRun }) {
  const [mine, his] = r.bets;
  return (
    <section class="d-pot">
      <div>
        我方入池<b>{money(mine)}</b>
        <small>余 {money(r.bank[0])}</small>
      </div>
      <div class="d-heap">
        <i />
        <div>
          桌上底池<b>{money(mine + his)}</b>
          <small>单人上限 {money(stakeCap(r))}</small>
        </div>
      </div>
      <div class="d-his">
        对席入池<b>{money(his)}</b>
        <small>余 {money(r.bank[1])}</small>
      </div>
    </section>
  );
}

const EvidenceButtons = ({ r }: { r: DuelRun }) => (
  <div class="btn-row d-look">
    <Button kind="lacquer" disabled={!canTakeEvidence(r)} onClick={showEvidence}>
      <Icon name="eye" />
      亮证 / 验宝<em>{r.intel[0]}</em>
      {r.advisors.map((id) => (
        <img key={id} src={portrait(id)} alt="" />
      ))}
    </Button>
    <Button kind="lacquer" onClick={showClues}>
      题眼线索
    </Button>
    <Button kind="lacquer" onClick={() => showOwnCard(r)}>
      我的藏品
    </Button>
  </div>
);

function Raises({ r }: { r: DuelRun }) {
  const raise = (way: Raise, name: string, onClick: () => void) => (
    <Button kind="brass" disabled={!canRaise(r)} onClick={onClick}>
      {name}
      <small>至 {money(stakeAfterRaise(r, way))}</small>
    </Button>
  );
  return (
    <div class="btn-row d-raise">
      {raise('raise', '加注', () => bet('raise'))}
      {raise('big', '大注', () => bet('big'))}
      {raise('max', '封顶', () => askMax(r))}
    </div>
  );
}

function Decision({ r }: { r: DuelRun }) {
  const owe = Math.max(0, r.bets[1] - r.bets[0]);
  return (
    <>
      <div class="btn-row d-decide">
        <button type="button" class="btn d-danger" onClick={() => bet('fold')}>
          弃局<small>止损 {money(r.bets[0])}</small>
        </button>
        <Button kind="primary" big onClick={() => bet('call')}>
          <span class="sign">{owe ? '跟注' : '观望'}</span>
          <small>{owe ? `补齐 ${money(owe)}` : '静观其变'}</small>
        </Button>
      </div>
      <div class="d-tail">
        <span>
          {owe ? (
            <>
              当前需跟 <b>{money(owe)}</b>
            </>
          ) : (
            `本轮加注 ${r.raises}/${r.maxRaises}`
          )}
        </span>
        <button type="button" onClick={() => askLeave(r)}>
          暂离 / 收官
          <Icon name="chev" />
        </button>
      </div>
    </>
  );
}

/** The betting page. */
export const renderBattle = (r: DuelRun): Page => ({
  name: 'bet',
  label: r.practice ? '无损练习 · 练习筹码' : `正式暗局 · ${tableOf(r).name}`,
  body: (
    <>
      <Opponent r={r} />
      <Themes r={r} />
      <TwistBanner r={r} />
      <Pot r={r} />
      <Fighters r={r} shown={false} />
      <OpponentMove r={r} />
      <p class="d-signal">
        <Icon name="scroll" size="small" />
        {r.signal}
      </p>
    </>
  ),
  foot: (
    <>
      <EvidenceButtons r={r} />
      <Raises r={r} />
      <Decision r={r} />
    </>
  ),
});

function askMax(r: DuelRun): void {
  const most = stakeAfterRaise(r, 'max');
  sheet(
    '这一注，封顶',
    <Lines
      text={`本局累计投入将达到 ${money(most)}。\n需要再投入 ${money(most - r.bets[0])}。\n未被对方跟进的部分会退回。`}
    />,
    <div class="btn-row">
      <Button big onClick={dismiss}>
        再想想
      </Button>
      <Button kind="primary" big onClick={() => bet('max')}>
        确认封顶
      </Button>
    </div>,
  );
}
