import { $ } from '../../page/draw';

/** What the style sheet does while the stage has the class of this name. */
type Moment = 'week-begins' | 'last-guest-gone';

const MAX_ANIMATION_MS = 2000;
const LOOK_AGAIN = 150;

/** Lets a moment of the shop be seen: it holds still while a dialog lies over it. */
export function playMoment(name: Moment): void {
  const stage = $('app');
  if (!stage) return;
  stage.classList.add(name, 'held');
  const begin = () => {
    if (document.querySelector('.veil.show')) {
      setTimeout(begin, LOOK_AGAIN);
      return;
    }
    stage.classList.remove('held');
    setTimeout(() => stage.classList.remove(name), MAX_ANIMATION_MS);
  };
  begin();
}
