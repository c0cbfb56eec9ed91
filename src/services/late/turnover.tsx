import { today } from '../../core/clock';
import { fmtMoney } from '../../core/money';
import { isRealWorld } from '../../money/realworld';
import { playVideoForReward } from '../../page/ads';
import { hideOverlay, showOverlay } from '../../page/overlay';
import { Button, Line, Panel, Total } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { progressChecks } from '../../record/progress';
import { game, state } from '../../record/state';

/** The cash for the first, second and further videos of a day, by economy. */
const DAILY_VIDEO_CASH = { regular: [5000, 10_000, 15_000, 20_000], real: [200, 400, 600, 800] };

/** The cash for the next video today; undefined when the daily limit is reached. */
function nextVideoCash(): number | undefined {
  const { turnoverDaily } = game();
  const step = turnoverDaily?.date === today() ? turnoverDaily.n || 0 : 0;
  return DAILY_VIDEO_CASH[isRealWorld() ? 'real' : 'regular'][step];
}

const showDailyLimit = () => toast('今日周转已到上限，明天再来');

/** Plays a rewarded video for the day's next amount. */
export async function turnoverClaim(): Promise<void> {
  if (!state) toast('请先进入游戏');
  else if (!nextVideoCash()) showDailyLimit();
  else await playVideoForReward('turnover', pay);
}

function pay(): void {
  const amount = nextVideoCash();
  if (!amount) {
    showDailyLimit();
    return;
  }
  const record = game();
  const date = today();
  const last = record.turnoverDaily?.date === date ? record.turnoverDaily : { n: 0, got: 0 };
  record.turnoverDaily = { date, n: last.n + 1, got: last.got + amount };
  record.cash += amount;
  pushLog('周转', `📺 看广告 · 到账 ${fmtMoney(amount)}（今日累计 ${fmtMoney(record.turnoverDaily.got)}）`);
  settled();
  SFX.coin();
  tell(amount, record.turnoverDaily.got);
  progressChecks();
}

function tell(amount: number, got: number): void {
  const next = nextVideoCash();
  const close = () => hideOverlay('kxTurnOverlay');
  const page = () => (
    <Panel
      title="周转到账"
      foot={
        <Button kind="primary" wide onClick={close}>
          收下
        </Button>
      }
    >
      <Total label="这一笔" value={fmtMoney(amount)} tone="good" />
      <Line icon="note" label="今天一共" value={fmtMoney(got)} />
      <Line icon="up" label="下一笔" value={next ? fmtMoney(next) : '明天再来'} />
    </Panel>
  );
  showOverlay('kxTurnOverlay', page, close);
}

/** Voids the pawn loan of an older save. */
export function migrateLegacyLoan(): void {
  if (!state?.loan?.amount) return;
  state.loan = null;
  pushLog('周转', 'ℹ️ 旧版典当借款已作废：周转广告改为阶梯到账（首档 ¥5,000，每日封顶 ¥50,000）');
  settled();
}
