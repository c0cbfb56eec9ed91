import { guard } from '../core/guard';
import { $, draw } from './draw';
import { hideOverlay, showOverlay } from './overlay';
import { Button } from './parts';

type Answer = (() => void) | undefined;

/** Asks a yes-or-no question. A question that is still open is dropped. */
export function appConfirm(message: string, onYes?: () => void, onNo?: () => void): void {
  if (!$('confirmOverlay')) {
    if (window.confirm(message) && onYes) guard('确认', onYes);
    return;
  }
  const answer = (then: Answer) => () => {
    hideOverlay('confirmOverlay');
    if (then) guard('确认', then);
  };
  draw(
    'confirmOverlay',
    <div class="panel sheet ask">
      <p id="confirmMsg" class="ask-text phrases">
        {message}
      </p>
      <div class="confirm-btns btn-row">
        <Button id="confirmNo" onClick={answer(onNo)}>
          取消
        </Button>
        <Button id="confirmYes" kind="primary" onClick={answer(onYes)}>
          确定
        </Button>
      </div>
    </div>,
  );
  showOverlay('confirmOverlay');
}
