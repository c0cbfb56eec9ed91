import { fmtMoney } from '../../core/money';
import { netWorth } from '../../items/price/net-worth';
import { showOverlay } from '../../page/overlay';
import { Button, Picture } from '../../page/parts';
import { hardReset } from '../../record/reset';
import { game } from '../../record/state';
import { amnestyRelease } from '../arrest';
import { continueAfterEnding } from '../endings';
import type { EndingRecord } from '../fields';
import { bgQuestList } from '../quest-list';
import './ending.css';

const PICTURES = { win: 'assets/end_win.webp', lose: 'assets/end_lose.webp' };
const SIGNS = { win: '🏆', lose: '💀' };

/** Shows the game's ending. The shop's signboard is unveiled after a win, and hangs askew after a loss. */
export function showEnding(): void {
  const { ending } = game();
  if (ending) showOverlay('endingOverlay', () => <Ending ending={ending} />);
}

function Ending({ ending }: { ending: EndingRecord }) {
  const record = game();
  const { day, rep, debt } = record;
  const { type = 'lose', title = '', text } = ending;
  return (
    <div key={ending.id} class={`panel scene end ${type}`}>
      <div class="scene-picture">
        <Picture src={PICTURES[type]} icon="shop" />
      </div>
      <div class="plaque">
        <i class="nail" />
        <i class="nail loose" />
        <h2 class={title.length > 5 ? 'long' : undefined}>
          <small>{SIGNS[type]} </small>
          {title}
        </h2>
        <i class="end-silk" />
      </div>
      <section class="scene-paper end-paper">
        <div class="scene-text">
          <p>{text}</p>
          <Unpaid ending={ending} />
        </div>
        <div class="end-sum">
          <Figure label="第" value={`${day} 周`} />
          <Figure label="净资产" value={fmtMoney(netWorth(record))} />
          <Figure label="声望" value={rep} />
          <Figure label="欠款" value={fmtMoney(debt)} />
        </div>
        <div id="endingBtns">
          <EndingButtons ending={ending} />
        </div>
      </section>
    </div>
  );
}

/** Names the failed quest that ended the game, with its sum and due week, which the ending's text leaves out. */
function Unpaid({ ending: { id } }: { ending: EndingRecord }) {
  const quest = bgQuestList().find((one) => id === `story_${one.id}`);
  if (!quest) return null;
  return (
    <p class="tip">
      「{quest.title}」第 {game().story.due[quest.id]} 周到期，{fmtMoney(quest.amount)} 没有凑齐。
    </p>
  );
}

const Figure = ({ label, value }: { label: string; value: string | number }) => (
  <span>
    {label}
    <b>{value}</b>
  </span>
);

/** The buttons: always a new game, continuing after a win, an amnesty after the final sentence. */
function EndingButtons({ ending: { id, type } }: { ending: EndingRecord }) {
  if (id === 'jailed') {
    return (
      <>
        <Button kind="primary" big wide onClick={amnestyRelease}>
          <span>
            刑满释放<small>（留 300 现金 · 仓库存货查抄 · 入藏与家产保留）</small>
          </span>
        </Button>
        <Button wide onClick={hardReset}>
          重新开局
        </Button>
      </>
    );
  }
  return (
    <>
      <Button kind="primary" big wide onClick={hardReset}>
        <span>重新开局</span>
      </Button>
      {type === 'win' && (
        <>
          <Button wide onClick={continueAfterEnding}>
            继续游戏
          </Button>
          <p class="tip">
            选「继续游戏」后：本结局不再复发，日后达成新结局也<b>不再打断</b>，一律默认继续经营。
          </p>
        </>
      )}
    </>
  );
}
