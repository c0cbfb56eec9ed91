import type { ComponentChildren } from 'preact';
import { attempt } from '../../core/attempt';
import { feedbackModal } from '../../page/feedback';
import { Button } from '../../page/parts';
import { closeStory, showStory } from '../../page/story-modal';
import { settled } from '../../record/changed';
import { game } from '../../record/state';
import { TourProgress } from './TourZone';
import './tour-choice.css';

interface Outcome {
  /** What it does to the tour's heat. */
  heat?: number;
  /** Does the rest, and tells what came of it. */
  tell: () => ComponentChildren;
}

export interface TourChoice {
  text: string;
  /** Draws the luck. */
  take: () => Outcome;
}

/** Puts something that happened on a tour before the player. He must choose, and can do so once. */
export function showTourEvent(
  title: string,
  body: ComponentChildren,
  choices: readonly TourChoice[],
  failed: string,
): void {
  let open = true;
  const choose = ({ take }: TourChoice) => {
    if (!open) return;
    open = false;
    const { tour } = game();
    const outcome = attempt('巡展抉择', take);
    if (tour && outcome?.heat) tour.heat += outcome.heat;
    const told = outcome && attempt('巡展抉择', outcome.tell);
    closeStory();
    feedbackModal(title, <div class="phrases">{told ?? failed}</div>, '继续');
    settled();
  };
  showStory({
    title,
    view: <TourProgress />,
    body: <div class="tour-told">{body}</div>,
    answers: (
      <div class="tour-choice">
        {choices.map((choice) => (
          <Button key={choice.text} wide onClick={() => choose(choice)}>
            {choice.text}
          </Button>
        ))}
      </div>
    ),
  });
}
