import type { VNode } from 'preact';
import { useEffect } from 'preact/hooks';
import { fmtMoney } from '../../core/money';
import { afterFrame } from '../../core/quiet';
import { fixedAssetValue } from '../../items/price/net-worth';
import { charityTotal } from '../../money/charity';
import { $ } from '../../page/draw';
import { hideOverlay, isShown, showOverlay } from '../../page/overlay';
import { Panel } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { viewChanged } from '../../record/changed';
import { game } from '../../record/state';
import { CHARITY_GRACE_WEEKS, charityIdleDays, charityMinNetWorth } from '../karma';
import { PartnersPage } from './PartnersPage';
import { CharityPage, PossessionsPage } from './PossessionsPage';
import { markAlbumSeen, Wall } from './photographs';

import type { WealthCat } from './wealth';
import { showWorthDetail, wealthTotal } from './worth';
import './family.css';

const TABS: readonly (readonly [WealthCat, string])[] = [
  ['love', '💞 情感'],
  ['estate', '🏠 房产'],
  ['cars', '🚗 车产'],
  ['charity', '🤝 慈善'],
];

let wealthTab: WealthCat = 'love';

/** The rendered album. Not updated while a result dialog covers it, so that the player sees new pictures appear. */
let leaf: VNode;

const album = (): VNode => {
  if (!isShown('fbOverlay')) leaf = <Album tab={wealthTab} />;
  return leaf;
};

/** Opens the album on the tab last viewed. */
export function openWealthModal(): void {
  markAlbumSeen();
  // The cover is shown at once, the page one frame later.
  leaf = <Album tab={wealthTab} closed />;
  showOverlay('wealthModal', () => leaf, closeWealthModal);
  SFX.page();
  afterFrame(() => isShown('wealthModal') && showOverlay('wealthModal', album, closeWealthModal));
}

export const closeWealthModal = (): void => hideOverlay('wealthModal');

export function setWealthTab(tab: WealthCat): void {
  wealthTab = tab;
  viewChanged();
  // Each tab starts at the top, however far the last one was scrolled.
  const panel = $('wealthModal')?.querySelector('.panel');
  if (panel) panel.scrollTop = 0;
}

function Album({ tab, closed }: { tab: WealthCat; closed?: boolean }) {
  useEffect(markAlbumSeen);
  return (
    <Panel title="🏠 我的家族" onClose={closeWealthModal}>
      <div id="wealthBody">
        <Purse />
        <CharityRule />
        <nav class="fam-index">
          {TABS.map(([key, text]) => (
            <button
              type="button"
              key={key}
              class={key === tab ? 'on' : undefined}
              aria-pressed={key === tab}
              onClick={() => setWealthTab(key)}
            >
              {text}
            </button>
          ))}
        </nav>
        <div class="fam-album" key={tab}>
          {!closed && <Page tab={tab} />}
        </div>
      </div>
    </Panel>
  );
}

const Page = ({ tab }: { tab: WealthCat }) => (
  <>
    {tab === 'love' && <PartnersPage />}
    {(tab === 'estate' || tab === 'cars') && <PossessionsPage cat={tab} />}
    {tab === 'charity' && <CharityPage />}
    <Wall />
  </>
);

function Purse() {
  const record = game();
  return (
    <div class="fam-purse">
      <div>
        现金<b>{fmtMoney(record.cash)}</b>
      </div>
      <button type="button" onClick={showWorthDetail}>
        身家合计 ▸<b>{fmtMoney(wealthTotal())}</b>
      </button>
      <div>
        房产车产<b>{fmtMoney(fixedAssetValue(record))}</b>
      </div>
      <div>
        累计行善<b>{fmtMoney(charityTotal())}</b>
      </div>
    </div>
  );
}

/** The donation rule for rich players, and the player's current status. */
function CharityRule() {
  const line = fmtMoney(charityMinNetWorth());
  const state = wealthTotal() >= charityMinNetWorth() && charityStatus(line);
  return (
    <div class="fam-watch">
      <p>
        💡 身价达到 {line} 后，若连续 26 周（约半年）未行善，将每月被扣 1~9
        点声望；到「慈善」捐一笔即可解除，并重新计算半年。
      </p>
      {state && <p class={state.startsWith('⚠') ? 'warn' : undefined}>{state}</p>}
    </div>
  );
}

function charityStatus(line: string): string {
  const idle = charityIdleDays();
  const left = CHARITY_GRACE_WEEKS - idle;
  if (game().karmaPenaltyActive)
    return '⚠ 你已半年未行善，正被「富而不仁」惩罚——每月扣 1~9 点声望。去「慈善」捐一笔即可解除，并重新计算半年。';
  if (left <= 0) return `⚠ 你已身价达到 ${line} 且半年未行善，即将开始每月被扣声望。尽快到「慈善」捐一笔吧。`;
  if (left <= 10)
    return `⚠ 身价达到 ${line}，已 ${idle} 周未行善。再过 ${left} 周达半年，就要被按月扣声望了。`;
  return `🤝 身价达到 ${line} 后，每 ${CHARITY_GRACE_WEEKS} 周（约半年）至少行一次善，免得被按月扣声望（已 ${idle} 周未捐）。`;
}
