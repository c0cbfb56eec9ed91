import type { ComponentChildren } from 'preact';
import { fmtPercent } from '../core/figures';
import { fmtRange } from '../core/money';
import { DIMS } from '../items/dims.table';
import { Bar, Button, Toned } from '../page/parts';
import { apprServices } from './appr-services';
import { CounterActions } from './CounterActions';
import { DimRing } from './DimRing';
import { Experts, StrangerExperts } from './Experts';
import type { AppraisalSession } from './fields';
import { readDims } from './own-eye';
import { TagPanel } from './TagPanel';
import { DIM_LINE, lineTool } from './tools';
import './appr-card.css';

/** At the counter; in the warehouse with an item that the player knows, or doesn't yet. */
export type ApprMode = 'shop' | 'whKnown' | 'whUnknown';

interface Props {
  session: AppraisalSession;
  context: 'shop' | 'warehouse';
  title?: string;
  /** The host's own control in the head. */
  closeBtn?: ComponentChildren;
}

/** Everything that is known about an object, and every way to learn more. */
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
              <OwnJudgement session={session} />
              <CounterActions session={session} />
            </div>
          )}
          {mode === 'whKnown' && <Experts session={session} />}
          {mode === 'whUnknown' && <StrangerExperts item={item} />}
        </div>
      </section>
    </>
  );
}

/** What the player makes of the object himself. What he reads after that changes his judgement no more. */
function OwnJudgement({ session: { selfVerdict, dims } }: { session: AppraisalSession }) {
  if (!selfVerdict) return <p class="own-judgement">先点「鉴定」：真不真，值多少，看过了再开口。</p>;
  const { guessReal, rel, authTxt, estLow, estHigh, seenCount } = selfVerdict;
  const unread = DIMS.find((dim) => lineTool(DIM_LINE[dim]) && !dims[dim]?.seen);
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
        {unread
          ? `；点「${unread}」能补验，不改这回的估价`
          : readDims({ dims }).length > seenCount && '；后来验的，不改这回的估价'}
      </dt>
    </dl>
  );
}
