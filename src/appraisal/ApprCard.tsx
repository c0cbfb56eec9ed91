import type { ComponentChildren } from 'preact';
import { fmtPercent } from '../core/figures';
import { fmtRange } from '../core/money';
import { Bar, Button, Toned } from '../page/parts';
import { Experts, FullAppraisalButtons } from './AskExperts';
import { apprServices } from './appr-services';
import { CounterActions } from './CounterActions';
import { DimRing } from './DimRing';
import type { AppraisalSession, SelfVerdict } from './fields';
import { TagPanel } from './TagPanel';
import './appr-card.css';

/** At the counter, or in the warehouse with an item that is already appraised or not yet. */
export type ApprMode = 'shop' | 'whKnown' | 'whUnknown';

interface Props {
  session: AppraisalSession;
  context: 'shop' | 'warehouse';
  title?: string;
  /** The parent's own button in the header. */
  closeBtn?: ComponentChildren;
}

/** The appraisal card: everything known about an item, and every way to learn more. */
export function ApprCard({ session, context, title, closeBtn }: Props) {
  const { item } = session;
  const shop = context === 'shop';
  const mode: ApprMode = shop ? 'shop' : item.known ? 'whKnown' : 'whUnknown';
  const { shareAntiqueCard } = apprServices;
  return (
    <>
      {(title || closeBtn) && (
        <Bar title={title}>
          {!shop && shareAntiqueCard && (
            <Button kind="lacquer" onClick={shareAntiqueCard}>
              📤 图录
            </Button>
          )}
          {closeBtn}
        </Bar>
      )}
      <section class="appr">
        {mode === 'whKnown' && (
          <p class={`appr-verdict ${item.authentic ? 'good' : 'bad'}`}>
            {item.authentic ? '✅ 已鉴为真品' : '❌ 已鉴为赝品（新仿）'}
            {`　·　年代「${item.trueEra}」`}
          </p>
        )}
        <DimRing session={session} mode={mode} />
        <div class="appr-slip">
          <TagPanel tags={item.tags} />
          {mode === 'shop' && (
            <div class="appr-result">
              {session.selfVerdict && <OwnJudgement verdict={session.selfVerdict} />}
              <CounterActions session={session} />
            </div>
          )}
          {mode === 'whKnown' && <Experts session={session} />}
          {mode === 'whUnknown' && <FullAppraisalButtons item={item} />}
        </div>
      </section>
    </>
  );
}

/** The player's own judgement. */
function OwnJudgement({ verdict }: { verdict: SelfVerdict }) {
  const { guessReal, rel, authTxt, estLow, estHigh, seenCount } = verdict;
  return (
    <dl class="own-judgement phrases">
      <dt>自己鉴定</dt>
      <dd>
        眼力约 {fmtPercent(rel)}：<Toned tone={guessReal ? 'good' : 'bad'}>{authTxt}</Toned>
      </dd>
      <dt>预估价值</dt>
      <dd>
        <b>{fmtRange(estLow, estHigh)}</b>
      </dd>
      <dt>
        {seenCount
          ? `已验 ${seenCount}/8 维，信息越全估价越准`
          : '尚未用道具验过维度，估价纯凭眼力、偏差较大'}
      </dt>
    </dl>
  );
}
