import { attempt } from '../core/attempt';
import { $ } from './draw';
import { hideOverlay, showOverlay } from './overlay';
import { Button } from './parts';

type Answer = (() => void) | undefined;

/** Shows a yes/no dialog, with custom button texts if given. Replaces an open one, whose callbacks never run. */
export function appConfirm(
  message: string,
  onYes?: () => void,
  onNo?: () => void,
  { yes = '确定', no = '取消' } = {},
): void {
  if (!$('confirmOverlay')) {
    const then = window.confirm(message) ? onYes : onNo;
    if (then) attempt('确认', then);
    return;
  }
  const answer = (then: Answer) => () => {
    hideOverlay('confirmOverlay');
    if (then) attempt('确认', then);
  };
  showOverlay('confirmOverlay', () => (
    <div class="panel sheet ask">
      <p id="confirmMsg" class="ask-text phrases">
        {message}
      </p>
      <div class="confirm-btns btn-row">
        <Button id="confirmNo" onClick={answer(onNo)}>
          {no}
        </Button>
        <Button id="confirmYes" kind="primary" onClick={answer(onYes)}>
          {yes}
        </Button>
      </div>
    </div>
  ));
}
