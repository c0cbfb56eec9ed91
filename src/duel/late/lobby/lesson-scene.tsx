import type { VNode } from 'preact';
import { Casket } from '../../../page/parts';
import type { DuelRun } from '../../fields';
import type { DuelCard } from '../casket/card';
import { renderBattle } from '../hand/battle';
import { act } from '../hand/betting';
import { Fighters } from '../hand/fighters';
import { commit } from '../hand/hand';
import { ownScore, theme } from '../hand/score';
import { reveal, sealed } from '../match';
import { CardFace, ScoreLabel, Themes } from '../parts';
import { createSampleMatch } from './trial';
import type { TutScene } from './tutorial.table';

/** Six cards; with `words`, each has its label for the theme, and the best come first. */
function Pieces({ r, words }: { r: DuelRun; words?: boolean }) {
  const points = (card: DuelCard) => ownScore(r, card).total;
  const cards = words ? [...r.player].sort((one, other) => points(other) - points(one)) : r.player;
  return (
    <section class="d-grid d-six">
      {cards.map((card) => (
        <CardFace
          key={card.id}
          card={card}
          score={words && <ScoreLabel match={r} score={ownScore(r, card)} />}
          onClick={() => {}}
        />
      ))}
    </section>
  );
}

const ThemeHint = ({ r }: { r: DuelRun }) => (
  <section class="sheet d-ask">
    <h2>{theme(r).name}</h2>
    <p>{theme(r).hint}</p>
  </section>
);

/** A sample match in which both sides have played a card. */
function sealedMatch(): DuelRun {
  const r = createSampleMatch();
  commit(r, 0);
  return r;
}

/** The same, played until the hand is over. */
function playedMatch(): DuelRun {
  const r = sealedMatch();
  while (r.phase === 'bet' && act(r, 'call'));
  return r;
}

const SCENES: Readonly<Record<TutScene, () => VNode>> = {
  casket: () => <Pieces r={createSampleMatch()} />,
  theme() {
    const r = createSampleMatch();
    return (
      <>
        <Themes r={r} />
        <ThemeHint r={r} />
      </>
    );
  },
  words() {
    const r = createSampleMatch();
    return (
      <>
        <ThemeHint r={r} />
        <Pieces r={r} words />
      </>
    );
  },
  rail: () => <div class="d-rail">{renderBattle(sealedMatch()).foot}</div>,
  clues() {
    const r = sealedMatch();
    for (const dim of theme(r).dims ?? (['做工', '包浆'] as const)) reveal(r, 1, dim);
    return <Fighters r={r} shown={false} />;
  },
  open: () => <Fighters r={playedMatch()} shown />,
  held() {
    const r = playedMatch();
    return (
      <div class="d-held-scene">
        <Casket src={sealed(r, 0).art} />
        <i class="d-band" />
      </div>
    );
  },
};

/** Shows the part of the UI that a tutorial step explains. It can't be used. */
export const LessonScene = ({ scene }: { scene: TutScene }) => (
  <div class="d-scene" inert>
    {SCENES[scene]()}
  </div>
);
