import { Button } from '../../../page/parts';
import type { DuelRun } from '../../fields';
import { money } from '../../money';
import { dismiss, sheet } from '../desk';
import { closeDuel } from '../overlay-door';
import { Lines } from '../parts';
import { giveUp } from './moves';

/** What it means to end the match now. */
function endingNow({ practice, bets: [stake] }: DuelRun): string {
  const kept = '打完的局照常结算，剩余筹码和没被押走的藏品归还。';
  return [
    stake ? `现在结束，桌上这局算弃，赔掉已投入的 ${money(stake)}；${kept}` : `现在结束，${kept}`,
    practice ? '' : '提前离席不算赢下整场：押在他手里的夺不回来，传家宝也不记这一胜。',
  ].join('\n');
}

/** Leaving for a while, or for good? */
export function askLeave(r: DuelRun): void {
  sheet(
    '暂离，还是收官？',
    <Lines text={`暂离会保存完整对局，之后从「更多 → 斗宝」继续。\n${endingNow(r)}`} />,
    <>
      <Button kind="primary" big wide onClick={closeDuel}>
        暂离并保存
      </Button>
      <div class="btn-row">
        <button type="button" class="btn d-danger" onClick={giveUp}>
          现在结束本场
        </button>
        <Button onClick={dismiss}>继续对局</Button>
      </div>
    </>,
  );
}
