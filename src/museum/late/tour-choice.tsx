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
  /** Added to the tour's heat. */
  heat?: number;
  /** Applies the other effects and returns the result text. */
  tell: () => ComponentChildren;
}

export interface TourChoice {
  text: string;
  /** Makes the random draws. */
  take: () => Outcome;
}

/** Shows a tour event. The player has to choose an answer, and can do so only once. */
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
