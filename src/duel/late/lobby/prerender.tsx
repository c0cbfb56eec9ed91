// Prerenders the pages that follow the lobby, hidden and while the player is idle: the first time a page's characters
// are drawn, it takes twice as long as later.
import { attempt } from '../../../core/attempt';
import { whenInputPauses } from '../../../core/quiet';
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
import { createSampleMatch } from './trial';

/** Id of the hidden element for the pages. */
const PRERENDER_ELEMENT_ID = 'dbAhead';
/** Time for a page to render completely before the next one replaces it, in ms. */
const PRERENDER_PAUSE_MS = 400;

let asked = false;

function* pages(): Generator<Page> {
  yield casketPage(pickerList(ALL_CATS, []));
  yield casketPage(pickerList(ALL_CATS, autoPick().selected));
  yield renderCrew();
  const match = createSampleMatch(pickerList(ALL_CATS, autoPick().selected).chosen.map(cardOf));
  yield renderChoose(match);
  commit(match, 0);
  yield renderBattle(match);
  act(match, 'fold');
  yield renderResult(match);
}

/** Prerenders the pages of a match once; stops when the player begins a match or leaves. */
export function prerenderMatch(draw: (place: string, page: Page) => void): void {
  if (asked) return;
  asked = true;
  const place = document.createElement('div');
  place.id = PRERENDER_ELEMENT_ID;
  place.className = 'd-ahead';
  document.body.append(place);
  const ahead = pages();
  const next = (): void => {
    const step = isShown('dbOverlay') && !run() ? attempt('斗宝预演', () => ahead.next()) : undefined;
    if (!step || step.done) {
      place.remove();
      return;
    }
    draw(PRERENDER_ELEMENT_ID, step.value);
    whenInputPauses(next, PRERENDER_PAUSE_MS);
  };
  whenInputPauses(next, PRERENDER_PAUSE_MS);
}
