import { attempt } from '../core/attempt';
import { afterFrame } from '../core/quiet';
import { doubaoBlockWeek } from '../duel/door';
import { inTheStreet } from '../economy/door';
import { weeklyCashForecast316 } from '../economy/weekly-costs';
import { draw } from '../page/draw';
import { feedbackModal } from '../page/feedback';
import { hideOverlay, isShown, showOverlay } from '../page/overlay';
import { viewChanged } from '../record/changed';
import { game, state } from '../record/state';
import { data as workroom } from '../restorer/record';
import { renderJail } from '../story/arrest';
import { ClosingStatement } from './ClosingStatement';
import { nextDay, refuseAfterEnding, refuseDuringVideo } from './settlement';

/** Shows what closing the week will cost, or why it can't be closed. Nothing is settled yet. */
export function closeShop(): void {
  if (refuseDuringVideo() || doubaoBlockWeek()) return;
  if (game().jail?.active) {
    renderJail();
    return;
  }
  if (refuseAfterEnding()) return;
  // Load the rescue that the new week offers a shop in crisis: without it, the shop would only come closer to its end.
  if (game().critical && !inTheStreet.there()) {
    inTheStreet(closeShop);
    return;
  }
  attempt('修复坊', workroom);
  showOverlay('closeOverlay', statement, goBack);
}

const goBack = (): void => hideOverlay('closeOverlay');

const statement = () => (
  <ClosingStatement forecast={weeklyCashForecast316()} onConfirm={confirmClosing} onBack={goBack} />
);

/** Renders the statement in advance, hidden, so that it opens as quickly the first time. */
export function prerenderClosing(): void {
  if (state && !isShown('closeOverlay')) draw('closeOverlay', statement());
}

function confirmClosing(): void {
  hideOverlay('closeOverlay');
  // Closing the week takes long: first show that the tap was received.
  const record = state;
  afterFrame(() => state === record && settle());
}

function settle(): void {
  const { day } = game();
  try {
    nextDay();
  } catch (error) {
    console.error('[打烊]', error);
    viewChanged();
    feedbackModal(
      '没能打烊',
      `账算到一半出了岔子，日子还停在第 ${day} 周。再打烊一次试试；还是不成，就退出游戏重新进来。`,
    );
  }
}
