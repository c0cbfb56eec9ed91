import type { DuelRun } from '../../fields';
import { canSeeScore, scoreTier, TIER_TONE } from '../casket/pieces';
import { type Side, sealed } from '../match';
import { CardPicture, Clues, TraitChips } from '../parts';
import { score, theme } from './score';
import { twistOf } from './twists';
import './fighters.css';

interface Props {
  r: DuelRun;
  /** Whether the opponent's card is open. */
  shown: boolean;
  /** The opponent keeps the player's item: a paper band lies over it. */
  taken?: boolean;
}

/** The two cards of a hand, side by side. */
export const Fighters = ({ r, shown, taken }: Props) => (
  <section class="d-fight">
    <Fighter r={r} side={0} shown={shown} taken={taken} />
    <Fighter r={r} side={1} shown={shown} />
    <span class="d-versus">{r.phase === 'bet' ? '斗' : '揭'}</span>
  </section>
);

function Fighter({ r, side, shown, taken }: Props & { side: Side }) {
  const card = sealed(r, side);
  const mine = side === 0;
  const open = mine || shown;
  const appraised = mine ? undefined : r.private[0];
  const real = open ? card.real : appraised?.real;
  const { hisPoints = 0 } = mine ? {} : twistOf(r.twist);
  const full = open ? score(card, theme(r)) : appraised?.full;
  const tier = full && scoreTier(full.total);
  const clues = mine ? r.public[0] : { ...r.public[1], ...r.private[0] };
  const [head, state] = mine
    ? ['我方呈宝', '已鉴明']
    : open
      ? ['对席呈宝', '已开匣']
      : ['对席暗匣', '未开匣'];
  return (
    <article class="d-fighter">
      <h3>
        {head}
        <small>{state}</small>
      </h3>
      {/* The key changes with each hand and when the card opens, which restarts the flip animation. */}
      <div
        key={`${r.hand}${open}`}
        class={open && (r.phase !== 'bet') === !mine ? 'd-turner d-turning' : 'd-turner'}
      >
        <i class="d-cast" />
        <div class="d-flip">
          {open ? (
            <span class="casket">
              <CardPicture card={card} />
            </span>
          ) : (
            <CasketSeal />
          )}
          {open && <CasketSeal back />}
        </div>
        {taken && <i class="d-band" />}
      </div>
      <div class="sheet d-plaque">
        <h4 class="cut">{open ? card.name : '藏锋不露'}</h4>
        <div class="d-marks">
          {open && <TraitChips card={card} />}
          {hisPoints > 0 && <i class="bad">狠货 +{hisPoints}</i>}
        </div>
        <div class="d-worth">
          {full ? (
            <>
              <span class={real ? 'chop good' : 'chop'}>{real ? '真品' : '赝品'}</span>
              {mine && !canSeeScore(r) && tier ? (
                <>
                  <b class={TIER_TONE[tier]}>{tier}</b>
                  {r.advisors.includes('shen') && <small>· 历{full.history}</small>}
                </>
              ) : (
                <>
                  <b class="d-points">{full.total + hisPoints}</b>
                  <small>分</small>
                </>
              )}
            </>
          ) : (
            <>
              <b>{card.cat}</b>
              <small>评值待察</small>
            </>
          )}
        </div>
      </div>
      <div class="d-clues">
        <h5>{mine ? '已亮证据' : '已获线索'}</h5>
        <ul class={appraised?.full && 'd-whole'}>
          <Clues clues={clues} />
        </ul>
      </div>
    </article>
  );
}

const CasketSeal = ({ back }: { back?: boolean }) => (
  <span class={back ? 'd-sealed d-back' : 'd-sealed'}>
    <b>封</b>
    {!back && <small>未启暗匣</small>}
  </span>
);
