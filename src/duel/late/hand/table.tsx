import { DIMS } from '../../../items/dims.table';
import { Button, Icon, Photo, RichText } from '../../../page/parts';
import { SFX } from '../../../page/sounds/sfx';
import { changed } from '../../../record/changed';
import { game } from '../../../record/state';
import type { DuelRun } from '../../fields';
import { money } from '../../money';
import { run } from '../../record';
import { unreadable } from '../casket/card';
import { canSeeScore, scoreTier } from '../casket/pieces';
import { TRAIT_MAP } from '../casket/traits.table';
import { dismiss, notice, played, sheet, view } from '../desk';
import { sealed } from '../match';
import { closeDuel } from '../overlay-door';
import { Bolt, CardFace, Close, Lines, type Page, ScoreBars, ScoreLabel, ThemeStrip } from '../parts';
import { portrait } from '../rivals/advisors';
import { type DuelOpponent, OPPS, type PlayStyle } from '../rivals/opponents.table';
import { type DuelTable, TABLES } from '../stakes.table';
import { atEvidence, dimWord } from './counsel';
import { showEvidence, showIntel } from './evidence-notes';
import { Fighters } from './fighters';
import { abandon, act, canRebuy, commit, doAllIn, doRebuy, doStop, rebuyAmount, swapTheme } from './hand';
import { knownScore, score, theme } from './score';
import { twistOf } from './twists';
import './table.css';

const tableOf = (r: DuelRun): DuelTable => TABLES[r.table] as DuelTable;

/** A card's score as its owner can know it. */
const known = (r: DuelRun, place: number) => {
  const card = r.player[place] as DuelRun['player'][number];
  return { ...score(card, theme(r)), total: knownScore(card, theme(r), r.twist) };
};

/** The themes of a match as far as they are told by now. */
export const Themes = ({ r }: { r: DuelRun }) => (
  <ThemeStrip ids={r.themes} active={r.hand} reveal={Math.max(3, r.hand + 2)} />
);

export function TwistBanner({ r }: { r: DuelRun }) {
  const { title, text } = twistOf(r.twist);
  if (!text) return null;
  return (
    <aside class="d-news">
      <Bolt />
      <div>
        <strong>匣中惊变 · {title}</strong>
        <RichText text={text} />
      </div>
    </aside>
  );
}

const practising = (r: DuelRun): string => (r.practice ? '练习 · ' : '');

export function renderStake(r: DuelRun): Page {
  const { ante } = tableOf(r);
  const amount = rebuyAmount(r);
  const left = Math.max(0, r.bank[0]);
  const rest = Math.max(0, 5 - r.hand);
  return {
    name: 'stake',
    label: `${practising(r)}余筹不足`,
    body: (
      <>
        <Themes r={r} />
        <section class="sheet d-lesson">
          <h2>筹码见底</h2>
          <p>
            已打 {r.hand} 局，手上还剩 {money(left)}，下一局底注要 {money(ante)}
            ——照桌上的规矩，这点筹码上不了桌。
          </p>
          <p>本场还有 {rest} 局没打。你有三条路：</p>
        </section>
        <section class="sheet d-lesson">
          <p>
            <b>追加筹码</b> 再投 {money(amount)}（场子抽水 {money(Math.floor(amount / 20))}），把剩下 {rest}{' '}
            局打完。每场只此一次——对面见你补仓，下手会更狠。
          </p>
          <p>
            <b>最后一搏</b> 把余下的 {money(left)} 全押在这一局。赢了翻身下桌，输了也就这样了。
          </p>
          <p>
            <b>就此收手</b> 带上剩下的筹码离席，本场到此为止，已赢的照单结算。
          </p>
        </section>
        <p class="d-both">
          <span>现钱 {money(game().cash)}</span>
          <span>对家余筹 {money(r.bank[1])}</span>
        </p>
      </>
    ),
    foot: (
      <>
        <div class="btn-row">
          <Button kind="primary" big disabled={!canRebuy(r, game().cash)} onClick={rebuy}>
            追加筹码
          </Button>
          <Button kind="brass" big disabled={left === 0} onClick={allIn}>
            最后一搏
          </Button>
        </div>
        <div class="btn-row">
          <Button kind="lacquer" wide onClick={stopNow}>
            就此收手，离席
          </Button>
        </div>
      </>
    ),
  };
}

function rebuy(): void {
  const r = run();
  if (r?.phase !== 'stake') return;
  const save = game();
  if (!canRebuy(r, save.cash)) {
    notice('现钱不足，补不了仓');
    return;
  }
  const paid = doRebuy(r);
  if (!paid) return;
  save.cash -= paid.amount;
  played();
  changed();
  notice(`追加筹码 ${money(paid.amount)}（抽水 ${money(paid.water)}）· 对面也跟了`);
}

function allIn(): void {
  const r = run();
  if (!r || !doAllIn(r)) return;
  played();
  notice(`最后一搏：本局全押 ${money(r.bank[0])}`);
}

function stopNow(): void {
  const r = run();
  if (!r || !doStop(r)) return;
  view.feedbackArmed = true;
  played();
}

function chooseNote(r: DuelRun): string {
  if (canSeeScore(r)) return '品类专家已随行，评值一目了然。';
  if (r.advisors.includes('expert')) return `${twistOf(r.twist).title}，品类专家也报不出分，只能断档位。`;
  return '未带品类专家，只能凭眼力断档位——点藏品看品相明细。';
}

export function renderChoose(r: DuelRun): Page {
  const { name, hint } = theme(r);
  return {
    name: 'choose',
    label: `${practising(r)}第 ${r.hand + 1} 局`,
    body: (
      <>
        <Themes r={r} />
        <TwistBanner r={r} />
        <section class="sheet d-ask">
          <h2>{name}</h2>
          <p>{hint}</p>
        </section>
        {r.themeSwap > 0 && (
          <div class="d-swap">
            <span>
              {r.intel[0] > 0
                ? `本场还有 1 次改题机会：换掉本局题眼，消耗 1 个验宝窗口（余 ${r.intel[0]} 个）`
                : '改题要消耗验宝窗口，你已经用光了'}
            </span>
            <Button kind="lacquer" disabled={r.intel[0] <= 0} onClick={swap}>
              {r.intel[0] > 0 ? '换本局题眼' : '换题眼'}
            </Button>
          </div>
        )}
        <p class="d-both">
          <span>挑一件暗置 · 对手同时封匣</span>
          <b>余筹 {money(r.bank[0])}</b>
        </p>
        <section class="d-grid d-six">
          {r.player.map((card, place) => (
            <CardFace
              key={card.id}
              card={card}
              used={r.used[0].includes(place)}
              score={<ScoreLabel match={r} score={known(r, place)} />}
              onClick={() => choose(r, place)}
            />
          ))}
        </section>
      </>
    ),
    foot: (
      <>
        <p class="d-state">{chooseNote(r)}出宝后本场不可再用。</p>
        <div class="btn-row">
          <Button kind="lacquer" wide onClick={() => leave(r)}>
            暂离 / 提前收官
          </Button>
        </div>
      </>
    ),
  };
}

function swap(): void {
  const r = run();
  if (!r) return;
  const old = theme(r).name;
  if (!swapTheme(r)) return;
  SFX.seal();
  played();
  notice(`改题：${old} → ${theme(r).name}（余 ${r.intel[0]} 个验宝窗口）`);
}

function choose(r: DuelRun, place: number): void {
  const card = r.player[place];
  if (r.phase !== 'pick' || !card || r.used[0].includes(place)) return;
  const veiled = !!twistOf(r.twist).scoreStep || unreadable(card, '年代');
  sheet(
    card.name,
    <>
      <p>
        {card.cat} · {card.era} · {card.real ? '已鉴真品' : '已鉴赝品'}
      </p>
      {veiled ? (
        <p class="d-word">
          <ScoreLabel match={r} score={known(r, place)} />
        </p>
      ) : (
        <ScoreBars score={score(card, theme(r))} />
      )}
      <p>
        {theme(r).hint}
        <br />
        本场只能出一次。{card.real ? '品相真实，是否亮出由你决定。' : '赝品必须骗退对手；摊牌时输给真品。'}
      </p>
    </>,
    <div class="btn-row">
      <Button big onClick={dismiss}>
        再想想
      </Button>
      <Button kind="primary" big onClick={() => put(r, place)}>
        封匣出宝
      </Button>
    </div>,
  );
}

function put(r: DuelRun, place: number): void {
  if (r !== run()) return;
  SFX.seal();
  // Refused with the match at its end: the table can't be paid any more.
  if (commit(r, place) || r.phase === 'finished') played();
}

/** How the opponents play, in a word and in a line. */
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

/** What the opponent has just done. */
function Flash({ r }: { r: DuelRun }) {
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

export function renderBattle(r: DuelRun): Page {
  const { name, ante } = tableOf(r);
  const [mine, his] = r.bets;
  const owe = Math.max(0, his - mine);
  const top = Math.max(mine, his);
  const cap = r.cap ?? tableOf(r).cap;
  const open = r.raises < r.maxRaises && top < cap;
  const to = (steps: number): string => money(Math.min(cap, top + steps * ante));
  return {
    name: 'bet',
    label: r.practice ? '无损练习 · 练习筹码' : `正式暗局 · ${name}`,
    body: (
      <>
        <Opponent r={r} />
        <Themes r={r} />
        <TwistBanner r={r} />
        <section class="d-pot">
          <div>
            我方入池<b>{money(mine)}</b>
            <small>余 {money(r.bank[0])}</small>
          </div>
          <div class="d-heap">
            <i />
            <div>
              桌上底池<b>{money(mine + his)}</b>
              <small>单人上限 {money(cap)}</small>
            </div>
          </div>
          <div class="d-his">
            对席入池<b>{money(his)}</b>
            <small>余 {money(r.bank[1])}</small>
          </div>
        </section>
        <Fighters r={r} shown={false} />
        <Flash r={r} />
        <p class="d-signal">
          <Icon name="scroll" size="small" />
          {r.signal}
        </p>
      </>
    ),
    foot: (
      <>
        <div class="btn-row d-look">
          <Button kind="lacquer" disabled={!atEvidence(r)} onClick={showEvidence}>
            <Icon name="eye" />
            亮证 / 验宝<em>{r.intel[0]}</em>
            {r.advisors.map((id) => (
              <img key={id} src={portrait(id)} alt="" />
            ))}
          </Button>
          <Button kind="lacquer" onClick={showIntel}>
            题眼线索
          </Button>
          <Button kind="lacquer" onClick={() => ownCard(r)}>
            我的藏品
          </Button>
        </div>
        <div class="btn-row d-raise">
          <Button kind="brass" disabled={!open} onClick={() => move('raise')}>
            加注<small>至 {to(1)}</small>
          </Button>
          <Button kind="brass" disabled={!open} onClick={() => move('big')}>
            大注<small>至 {to(2)}</small>
          </Button>
          <Button kind="brass" disabled={!open} onClick={() => askMax(r, cap)}>
            封顶<small>至 {money(cap)}</small>
          </Button>
        </div>
        <div class="btn-row d-decide">
          <button type="button" class="btn d-danger" onClick={() => move('fold')}>
            弃局<small>止损 {money(mine)}</small>
          </button>
          <Button kind="primary" big onClick={() => move('call')}>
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
          <button type="button" onClick={() => leave(r)}>
            暂离 / 收官
            <Icon name="chev" />
          </button>
        </div>
      </>
    ),
  };
}

function move(action: 'fold' | 'call' | 'raise' | 'big' | 'max'): void {
  const r = run();
  if (!r) return;
  if (action === 'fold') SFX.fail();
  else SFX.bid();
  if (!act(r, action)) return;
  view.feedbackArmed = r.phase === 'result';
  played();
}

function askMax(r: DuelRun, cap: number): void {
  sheet(
    '这一注，封顶',
    <Lines
      text={`本局累计投入将达到 ${money(cap)}。\n需要再投入 ${money(cap - r.bets[0])}。\n未被对方跟进的部分会退回。`}
    />,
    <div class="btn-row">
      <Button big onClick={dismiss}>
        再想想
      </Button>
      <Button kind="primary" big onClick={() => move('max')}>
        确认封顶
      </Button>
    </div>,
  );
}

function leave(r: DuelRun): void {
  sheet(
    '暂离，还是收官？',
    <Lines
      text={`暂离会保存完整对局，之后从「更多 → 斗宝」继续。\n现在结束将弃掉当前正在下注的一局，已完成局照常结算，剩余筹码和原物归还。\n当前局最多损失已投入的 ${money(r.bets[0])}。`}
    />,
    <>
      <Button kind="primary" big wide onClick={closeDuel}>
        暂离并保存
      </Button>
      <div class="btn-row">
        <button type="button" class="btn d-danger" onClick={end}>
          现在结束本场
        </button>
        <Button onClick={dismiss}>继续对局</Button>
      </div>
    </>,
  );
}

function end(): void {
  const r = run();
  if (!r) return;
  abandon(r);
  view.feedbackArmed = true;
  played();
}

function ownCard(r: DuelRun): void {
  const card = sealed(r, 0);
  const full = score(card, theme(r));
  const blurred = unreadable(card, '年代');
  const value = known(r, r.current[0]);
  const told = canSeeScore(r)
    ? `本局 ${value.total} 分${blurred ? '（年代存疑，含估计）' : ''}`
    : `本局评值：${scoreTier(full.total)}${
        r.advisors.includes('expert')
          ? `（${twistOf(r.twist).title}，只断档位）`
          : '（带品类专家可点破确切分数）'
      }`;
  sheet(
    card.name,
    <>
      {twistOf(r.twist).scoreStep || blurred ? (
        <p class="d-word">
          <ScoreLabel match={r} score={value} />
        </p>
      ) : (
        <ScoreBars score={full} />
      )}
      <ul class="d-dims">
        {DIMS.map((dim) => (
          <li key={dim}>
            {dim}
            <b class={unreadable(card, dim) ? 'mid' : card.tones[dim]}>
              {unreadable(card, dim) ? '存疑' : dimWord(dim, card.ids[dim], card.tones[dim])}
            </b>
          </li>
        ))}
      </ul>
      <p>
        {card.real ? '已鉴真品' : '已鉴赝品：必须骗退对手才能赢'} · {told}
      </p>
      {card.traits.length ? (
        card.traits.map((id) => (
          <p key={id} class="d-fine">
            {TRAIT_MAP.get(id)?.name}：{TRAIT_MAP.get(id)?.desc}
          </p>
        ))
      ) : (
        <p class="d-fine">这件没有特质词条。</p>
      )}
    </>,
    <Close />,
  );
}
