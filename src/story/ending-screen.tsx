import { fmtMoney } from '../core/money';
import { netWorth } from '../items/net-worth';
import { draw } from '../page/draw';
import { showOverlay } from '../page/overlay';
import { Button, Picture } from '../page/parts';
import { hardReset } from '../record/reset';
import { game } from '../record/state';
import '../page/story-modal.css';

const PICTURES = { win: 'assets/end_win.webp', lose: 'assets/end_lose.webp' };

/** Shows the ending that the game came to. */
export function showEnding(): void {
  const record = game();
  const { ending, day, rep, debt } = record;
  if (!ending) return;
  const won = ending.type === 'win';
  draw(
    'endingOverlay',
    <div class="panel story">
      <div class="story-band">
        <Picture src={PICTURES[won ? 'win' : 'lose']} icon="shop" />
      </div>
      <div class="story-head">
        <h2>
          {won ? '🏆' : '💀'} {ending.title}
        </h2>
      </div>
      <div class="story-body">
        <p>{ending.text}</p>
      </div>
      <div id="endingBtns" class="panel-foot">
        <p class="tip phrases ending-sum">
          第 {day} 周 · 净资产 {fmtMoney(netWorth(record))} · 声望 {rep} · 欠款 {fmtMoney(debt)}
        </p>
        <Button kind="primary" big wide onClick={hardReset}>
          重新开局
        </Button>
      </div>
    </div>,
  );
  showOverlay('endingOverlay');
}
