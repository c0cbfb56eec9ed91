import { DIMS } from '../../../items/dims.table';
import type { DuelRun } from '../../fields';
import { type DuelCard, unreadable } from '../casket/card';
import { canSeeScore, scoreTier } from '../casket/pieces';
import { TRAIT_MAP } from '../casket/traits.table';
import { sheet } from '../desk';
import { sealed } from '../match';
import { Close, ScoreBars, ScoreLabel } from '../parts';
import { dimWord } from './counsel';
import { ownScore, score, shouldHideScoreParts, theme } from './score';
import { twistOf } from './twists';
import './own-card.css';

/** Score of one of the player's cards: its parts as bars, or one label where the parts have to stay hidden. */
export const OwnScore = ({ r, card }: { r: DuelRun; card: DuelCard }) =>
  shouldHideScoreParts(r, card) ? (
    <p class="d-word">
      <ScoreLabel match={r} score={ownScore(r, card)} />
    </p>
  ) : (
    <ScoreBars score={score(card, theme(r))} />
  );

/** A card's traits and their effects. */
export const TraitNotes = ({ card: { traits } }: { card: DuelCard }) => (
  <>
    {traits.map((id) => (
      <p key={id} class="d-fine">
        {TRAIT_MAP.get(id)?.name}：{TRAIT_MAP.get(id)?.desc}
      </p>
    ))}
  </>
);

/** The score as text: the number, or its tier and why there is no number. */
function scoreLine(r: DuelRun, card: DuelCard): string {
  if (canSeeScore(r)) {
    const guessed = unreadable(card, '年代') ? '（年代存疑，含估计）' : '';
    return `本局 ${ownScore(r, card).total} 分${guessed}`;
  }
  const why = r.advisors.includes('expert')
    ? `${twistOf(r.twist).title}，只断档位`
    : '带品类专家可点破确切分数';
  return `本局评值：${scoreTier(score(card, theme(r)).total)}（${why}）`;
}

/** Dialog with the details of the card that the player has played. */
export function showOwnCard(r: DuelRun): void {
  const card = sealed(r, 0);
  sheet(
    card.name,
    <>
      <OwnScore r={r} card={card} />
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
        {card.real ? '已鉴真品' : '已鉴赝品：必须骗退对手才能赢'} · {scoreLine(r, card)}
      </p>
      {card.traits.length ? <TraitNotes card={card} /> : <p class="d-fine">这件没有特质词条。</p>}
    </>,
    <Close />,
  );
}
