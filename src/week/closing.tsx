import { guard } from '../core/guard';
import { weeklyCashForecast316 } from '../economy/weekly-costs';
import { renderAll } from '../game/frame/render';
import { registerEntry } from '../game/frame/screens';
import { FW261 } from '../items/fw261';
import { draw } from '../page/draw';
import { feedbackModal } from '../page/feedback';
import { hideOverlay, showOverlay } from '../page/overlay';
import { game } from '../record/state';
import { renderJail } from '../story/jail';
import { ClosingStatement } from './ClosingStatement';
import { heldUp, isOver, nextDay } from './settlement';

/** Puts the closing of the shop behind its button. */
export const bindClose = (): void => registerEntry('btnNextDay', closeShop);

/** Shows what closing the week will cost, or why it can't be closed. Nothing is settled yet. */
export function closeShop(): void {
  if (heldUp()) return;
  if (game().jail?.active) {
    renderJail();
    return;
  }
  if (isOver()) return;
  guard('修复坊账目', FW261.data);
  draw(
    'closeOverlay',
    <ClosingStatement
      forecast={weeklyCashForecast316()}
      onConfirm={closeWeek}
      onBack={() => hideOverlay('closeOverlay')}
    />,
  );
  showOverlay('closeOverlay');
}

function closeWeek(): void {
  hideOverlay('closeOverlay');
  const { day } = game();
  try {
    nextDay();
  } catch (error) {
    console.error('[打烊]', error);
    renderAll();
    feedbackModal(
      '没能打烊',
      `账算到一半出了岔子，日子还停在第 ${day} 周。再打烊一次试试；还是不成，就退出游戏重新进来。`,
    );
  }
}
