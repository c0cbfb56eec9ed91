import { Button } from '../../../page/parts';
import type { DuelRun } from '../../fields';
import { money } from '../../money';
import { dismiss, sheet } from '../desk';
import { closeDoubao } from '../exit';
import { Lines } from '../parts';
import { abandonMatch } from './moves';

/** Asks whether to pause the match or to end it. */
export function askLeave(r: DuelRun): void {
  const kept = r.seized.length ? '没被押走的藏品' : '原物';
  sheet(
    '暂离，还是收官？',
    <Lines
      text={`暂离会保存完整对局，之后从「更多 → 斗宝」继续。\n现在结束将弃掉当前正在下注的一局，已完成局照常结算，剩余筹码和${kept}归还。\n当前局最多损失已投入的 ${money(r.bets[0])}。`}
    />,
    <>
      <Button kind="primary" big wide onClick={closeDoubao}>
        暂离并保存
      </Button>
      <div class="btn-row">
        <button type="button" class="btn d-danger" onClick={abandonMatch}>
          现在结束本场
        </button>
        <Button onClick={dismiss}>继续对局</Button>
      </div>
    </>,
  );
}
