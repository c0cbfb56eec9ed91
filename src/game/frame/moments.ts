import { $ } from '../../page/draw';

/** CSS classes of the stage that play an animation. */
type Moment = 'week-begins' | 'last-guest-gone';

const MAX_ANIMATION_MS = 2000;
const LOOK_AGAIN = 150;

/** Plays an animation of the shop, paused as long as a dialog covers it. */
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
