import { Button, Icon } from '../../../page/parts';
import type { DuelRun } from '../../fields';
import { money, signed } from '../../money';
import { whatFollows } from '../course';
import { sheet } from '../desk';
import { type DuelHandResult, sealed, tableOf } from '../match';
import { Coin, Lines, type Page, Themes } from '../parts';
import { type Outcome, ResultStage } from '../result-stage';
import { OPPS } from '../rivals/opponents.table';
import { YI } from '../stakes.table';
import { Fighters } from './fighters';
import { continueAfterHand } from './moves';
import { Compared, Verdict } from './verdict';
import './result.css';

/** Title and note for a hand's result. */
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

/** Label of the button that continues, and a warning if a side's chips don't cover the next ante. */
function ahead(r: DuelRun): { label: string; warning?: [string, string] } {
  const { ante } = tableOf(r);
  const [mine, his] = r.bank.map(money);
  switch (whatFollows(r)) {
    case 'pick':
      return { label: '下一局' };
    case 'stake':
      return {
        label: '处置余筹',
        warning: [
          '你的筹码不够下一局',
          `余筹 ${mine} < 底注 ${money(ante)}——下一局前可追加筹码、最后一搏，或就此收手结账。`,
        ],
      };
    case 'oppBroke':
    case 'bothBroke':
      return {
        label: '收官结账 · 对席见底',
        warning: [
          '对席筹码见底',
          `对席只剩 ${his}，已不够下一局底注 ${money(ante)}——你把他赢光了，本场就此收官，战果当场结清。`,
        ],
      };
    default:
      return { label: '收官结账' };
  }
}

/** Hands won in a row up to now. */
function streakOf({ history }: DuelRun): number {
  let wins = 0;
  for (let i = history.length - 1; history[i]?.winner === 0; i--) wins++;
  return wins;
}

/** Page with a hand's result. */
export function renderResult(r: DuelRun): Page {
  const z = r.result as DuelHandResult;
  const outcome = OUTCOMES[z.winner] as Outcome;
  const [title, note] = headline(r, z);
  const { label, warning } = ahead(r);
  const streak = streakOf(r);
  const taken = r.seized.find(({ hand }) => hand === r.hand);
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
        <Fighters r={r} shown={z.shown} taken={!!taken} />
        {taken && (
          <p class="d-taken">
            <b>「{taken.name}」</b>归{OPPS[r.opp]?.name}押着
          </p>
        )}
        {z.winner === 0 && !z.shown && <p class="d-taken">{z.signal}</p>}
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
        <Button kind="primary" big onClick={continueAfterHand}>
          <span class={label.length > 6 ? 'sign d-long' : 'sign'}>{label}</span>
        </Button>
      </div>
    ),
  };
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
