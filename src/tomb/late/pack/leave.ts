import { appConfirm } from '../../../page/confirm';
import { toast } from '../../../page/toast';
import { act } from '../desk';
import { stateOf } from '../record';
import { tombSfx } from '../sound';
import { canLeave, evacuate } from './end';

/** Asks whether the player wants to leave. If signs have to be settled first, says so instead. */
export function rgRequestExit(): void {
  const run = stateOf()?.rg;
  if (!run) return;
  tombSfx('tap');
  if (run.phase === 'ready' || !canLeave(run)) {
    toast(run.spinning ? '铜针还在走，等它落定。' : '盘已落定，先搜完这一室，才走得脱。');
    return;
  }
  if (run.lastResult?.dead) {
    leave();
    return;
  }
  const finds = run.bag.length ? `行囊里 ${run.bag.length} 件古物全部带走` : '行囊还空着';
  appConfirm(`现在原路出墓？${finds}，这一趟到此为止。`, leave, undefined, { yes: '出墓', no: '再走走' });
}

const leave = act(evacuate);
