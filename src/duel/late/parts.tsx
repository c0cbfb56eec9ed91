import type { ComponentChildren, VNode } from 'preact';
import { CAT_ART } from '../../items/catalogue/categories.table';
import { DIMS, type Dimension } from '../../items/dims.table';
import { Button, Icon, Meter } from '../../page/parts';
import type { DuelRun } from '../fields';
import { moneyShort } from '../money';
import type { DuelCard } from './casket/card';
import { canSeeScore, scoreTier, TIER_TONE } from './casket/pieces';
import { TRAIT_MAP } from './casket/traits.table';
import { dismiss } from './desk';
import { dimWord } from './hand/counsel';
import type { DuelScore } from './hand/score';
import { THEMES } from './hand/themes.table';
import type { ReadingIds, Readings } from './match';
import { fitPicture, PLACEHOLDER, showFallbackPicture } from './picture-fit';
import './parts.css';

/** A page of the duel: a line for the header, the content, and the buttons below it. */
export interface Page {
  name: string;
  label: string;
  /** A fragment of several parts. */
  body: VNode<{ children: ComponentChildren[] }>;
  foot: ComponentChildren;
}

export const Coin = () => (
  <svg class="icon small" viewBox="0 0 24 24" aria-hidden="true">
    <path class="line" d="M3.4 12a8.6 8.6 0 1 0 17.2 0a8.6 8.6 0 1 0 -17.2 0z" />
    <path class="solid" d="M9.2 9.2h5.6v5.6H9.2z" />
  </svg>
);

interface StripProps {
  ids: readonly number[];
  /** The hand in play, from 0. */
  active?: number;
  /** How many themes are known. */
  reveal?: number;
}

/** The five hands of a match and their themes. */
export const ThemeStrip = ({ ids, active = -1, reveal = 5 }: StripProps) => (
  <ol class="d-strip d-themes">
    {ids.map((id, place) => (
      <li
        key={place}
        class={
          place === active ? 'd-now' : place < active ? 'd-done' : place >= reveal ? 'd-lock' : undefined
        }
        aria-current={place === active ? 'step' : undefined}
      >
        <small>第{place + 1}局</small>
        {place < reveal ? THEMES[id]?.name : '待揭'}
      </li>
    ))}
  </ol>
);

/** The themes of a match, as far as they are revealed. */
export const Themes = ({ r }: { r: DuelRun }) => (
  <ThemeStrip ids={r.themes} active={r.hand} reveal={Math.max(3, r.hand + 2)} />
);

/** Prefix for the headline of a practice match. */
export const practicePrefix = (r: DuelRun): string => (r.practice ? '练习 · ' : '');

/** A card's traits as labels. */
export const TraitChips = ({ card }: { card: Pick<DuelCard, 'traits'> }) => (
  <>
    {card.traits.map((id) => {
      const trait = TRAIT_MAP.get(id);
      return (
        trait && (
          <i key={id} class={trait.tone} title={`${trait.name}：${trait.desc}`}>
            {trait.name}
          </i>
        )
      );
    })}
  </>
);

/** Score of one of the player's cards: the number if the player can know it, else its tier. */
export function ScoreLabel({ match, score }: { match: DuelRun; score: DuelScore }) {
  if (canSeeScore(match)) return <span class="d-tier">{score.total}分</span>;
  const tier = scoreTier(score.total);
  return (
    <span class={`d-tier ${TIER_TONE[tier]}`}>
      {tier}
      {match.advisors.includes('shen') && ` · 历${score.history}`}
    </span>
  );
}

interface FaceProps {
  card: DuelCard;
  onClick: (event: MouseEvent) => void;
  selected?: boolean;
  used?: boolean;
  /** Shown instead of the value. */
  score?: ComponentChildren;
}

/** An item shown as a card. */
export const CardFace = ({ card, onClick, selected, used, score }: FaceProps) => (
  <button
    type="button"
    class={selected ? 'sheet d-card d-on' : 'sheet d-card'}
    aria-pressed={!!selected}
    disabled={used}
    onClick={onClick}
  >
    <CardPicture card={card}>
      <small>{card.cat}</small>
      {(used || selected || card.rare) && <em>{used ? '已出' : selected ? '已选' : '稀世'}</em>}
      {card.tour && (
        <q title="巡展过的藏品 · 永久升值 +10%">
          <Icon name="medal" />
          巡展
        </q>
      )}
    </CardPicture>
    <b>
      {card.perfect && <Icon name="star" />}
      <span class="cut">{card.name}</span>
    </b>
    <span class="d-traits">
      <TraitChips card={card} />
    </span>
    <span class="d-price">
      <i class={card.real ? undefined : 'd-fake'}>{card.real ? '真' : '仿'}</i>
      {score ?? moneyShort(card.value)}
    </span>
  </button>
);

/** A card's image, as an <img> and as the background: some old web views load an <img> but don't paint it. */
export function CardPicture({ card, children }: { card: DuelCard; children?: ComponentChildren }) {
  const art = card.art || PLACEHOLDER;
  return (
    <span class="d-pic">
      <span
        key={art.slice(0, 200)}
        class="db-frame"
        style={{ backgroundImage: `url(${JSON.stringify(art)})` }}
      >
        <img
          src={art}
          alt=""
          decoding="async"
          onLoad={(event) => fitPicture(event.currentTarget)}
          onError={(event) =>
            showFallbackPicture(event.currentTarget, CAT_ART[card.cat as keyof typeof CAT_ART])
          }
        />
        <span class="db-none">藏品图暂缺</span>
      </span>
      {children}
    </span>
  );
}

const BARS = [
  ['底子', 'base', 20],
  ['品相', 'quality', 40],
  ['题眼', 'theme', 30],
  ['履历', 'history', 10],
] as const;

/** The parts of a score as bars. */
export const ScoreBars = ({ score }: { score: DuelScore }) => (
  <div>
    {BARS.map(([name, part, most]) => (
      <div key={part} class="d-bar">
        {name}
        <Meter percent={(100 * score[part]) / most} />
        <b>
          {score[part]}/{most}
        </b>
      </div>
    ))}
  </div>
);

/** The known dimensions of a card as a list. */
export function Clues({ clues }: { clues: Readings }) {
  const known = Object.entries(clues).filter(([dim]) => DIMS.includes(dim as never));
  if (!known.length) return <li>尚未披露</li>;
  return (
    <>
      {known.map(([dim, tone]) => (
        <li key={dim} class={`d-clue ${tone === 'unknown' ? 'mid' : tone}`}>
          {dim}·{dimWord(dim, '', tone)}
        </li>
      ))}
    </>
  );
}

/** The known dimensions of a card in one line of text. */
export const clueText = (clues: Readings, ids: ReadingIds = {}): string =>
  Object.entries(clues)
    .filter(([dim]) => DIMS.includes(dim as never))
    .map(([dim, tone]) => `${dim}·${dimWord(dim, ids[dim as Dimension], tone)}`)
    .join(' / ');

/** Button that only closes the dialog. */
export const Close = ({ children = '知道了', plain }: { children?: string; plain?: boolean }) => (
  <Button kind={plain ? 'paper' : 'primary'} big wide onClick={dismiss}>
    {children}
  </Button>
);

/** A text of several lines; an empty one begins a paragraph. */
export const Lines = ({ text }: { text: string }) => (
  <>
    {text.split('\n\n').map((part) => (
      <p key={part}>{part.split('\n').flatMap((line, i) => (i ? [<br key={line} />, line] : [line]))}</p>
    ))}
  </>
);
