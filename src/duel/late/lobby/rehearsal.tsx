// Who looks at the lobby will choose pieces next, then play. Each page of that is drawn unseen while his hands rest:
// the first drawing of its letters takes twice as long as any later one.
import { attempt } from '../../../core/attempt';
import { whenQuiet } from '../../../core/quiet';
import { isShown } from '../../../page/overlay';
import { run } from '../../record';
import { casketPage, renderCrew } from '../casket/casket';
import { ALL_CATS, autoPick, cardOf, pickerList } from '../casket/picker';
import { renderBattle } from '../hand/battle';
import { act } from '../hand/betting';
import { renderChoose } from '../hand/choose';
import { commit } from '../hand/hand';
import { renderResult } from '../hand/result';
import type { Page } from '../parts';
import { trialMatch } from './trial';

/** Where the pages are drawn. */
const PLACE = 'dbAhead';
/** So long a page may take to come up whole before the next one replaces it. */
const REST = 400;

let asked = false;

function* pages(): Generator<Page> {
  yield casketPage(pickerList(ALL_CATS, []));
  yield casketPage(pickerList(ALL_CATS, autoPick().selected));
  yield renderCrew();
  const match = trialMatch(pickerList(ALL_CATS, autoPick().selected).chosen.map(cardOf));
  yield renderChoose(match);
  commit(match, 0);
  yield renderBattle(match);
  act(match, 'fold');
  yield renderResult(match);
}

/** Goes through a match's pages once, until the player begins one himself or leaves. */
export function rehearseMatch(draw: (place: string, page: Page) => void): void {
  if (asked) return;
  asked = true;
  const place = document.createElement('div');
  place.id = PLACE;
  place.className = 'd-ahead';
  document.body.append(place);
  const ahead = pages();
  const next = (): void => {
    const step = isShown('dbOverlay') && !run() ? attempt('斗宝预演', () => ahead.next()) : undefined;
    if (!step || step.done) {
      place.remove();
      return;
    }
    draw(PLACE, step.value);
    whenQuiet(next, REST);
  };
  whenQuiet(next, REST);
}
