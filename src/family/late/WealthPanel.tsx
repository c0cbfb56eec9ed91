import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../core/money';
import { afterFrame } from '../../core/quiet';
import { loveCultivateCost259 } from '../../economy/price-presets';
import { fixedAssetValue, netWorth } from '../../items/price/net-worth';
import { charityTotal } from '../../money/charity';
import { WEALTH, type WealthEntry } from '../../money/wealth.table';
import { $, draw } from '../../page/draw';
import type { IconName } from '../../page/icons.table';
import { hideOverlay, isShown, showOverlay } from '../../page/overlay';
import { Button, ButtonRow, Growing, Panel, Picture, Seal } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { AFFECTION_FULL, affectionOf } from '../../people/partners';
import { changed } from '../../record/changed';
import { save } from '../../record/save';
import { game } from '../../record/state';
import { CHARITY_GRACE_WEEKS, charityIdleDays, charityWatchLine } from '../karma';
import { renderWealth } from './album';
import { cultivateLove, loveStage } from './love';
import { LOVE_STAGES } from './love.table';
import { appoint, openShopMgrPanel } from './MgrPanel';

import { type AssetCat, buyWealth, resaleOf, sellWealth, type WealthCat } from './wealth';
import { showWorthDetail } from './worth';
import './family.css';

const TABS: readonly (readonly [WealthCat, string])[] = [
  ['love', '💞 情感'],
  ['estate', '🏠 房产'],
  ['cars', '🚗 车产'],
  ['charity', '🤝 慈善'],
];

let wealthTab: WealthCat = 'love';

/** What was the player's when the album was last drawn: a picture that has come since develops before his eyes. */
let known: ReadonlySet<string> = new Set();

/** Everything that the player has, in the order of the wall: houses, cars, partners. */
const belongings = (): string[] => {
  const { estate, cars, loveM, loveF } = game().wealth;
  return [...estate, ...cars, ...loveM, ...loveF];
};

renderWealth.extend(() => () => {
  if (isShown('wealthModal')) drawAlbum();
});

function drawAlbum(): void {
  draw('wealthModal', <Album tab={wealthTab} />);
  known = new Set(belongings());
}

/** Opens the album on the page where it was closed. */
export function openWealthModal(): void {
  const overlay = $('wealthModal');
  if (!overlay) return;
  overlay.onclick = ({ target }) => {
    if (target === overlay) closeWealthModal();
  };
  known = new Set(belongings());
  // The cover answers the tap; the page follows with the next frame.
  draw('wealthModal', <Album tab={wealthTab} closed />);
  showOverlay('wealthModal');
  SFX.page();
  afterFrame(renderWealth);
}

export const closeWealthModal = (): void => hideOverlay('wealthModal');

/** Turns to another page. */
export function setWealthTab(tab: WealthCat): void {
  wealthTab = tab;
  drawAlbum();
  // A page begins at its head, however far the last one was read.
  const panel = $('wealthModal')?.querySelector('.panel');
  if (panel) panel.scrollTop = 0;
}

/** Says whom the player would like to meet; null asks him again. Whom he knows he goes on knowing. */
export function setOrientation(orientation: 'M' | 'F' | 'B' | null): void {
  game().wealth.orientation = orientation;
  drawAlbum();
  changed();
  save();
}

export const resetOrientation = (): void => setOrientation(null);

function Album({ tab, closed }: { tab: WealthCat; closed?: boolean }) {
  return (
    <Panel title="🏠 我的家族" onClose={closeWealthModal}>
      <div id="wealthBody">
        <Purse />
        <Watch />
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
    {tab === 'love' && <LovePage />}
    {(tab === 'estate' || tab === 'cars') && <AssetPage cat={tab} />}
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
        身家合计 ▸<b>{fmtMoney(netWorth(record))}</b>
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

/** What the street expects of the rich, and how the player stands with it. */
function Watch() {
  const line = fmtMoney(charityWatchLine());
  const state = netWorth(game()) >= charityWatchLine() && watchState(line);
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

function watchState(line: string): string {
  const idle = charityIdleDays();
  const left = CHARITY_GRACE_WEEKS - idle;
  if (game().karmaPenaltyActive)
    return '⚠ 你已半年未行善，正被「富而不仁」惩罚——每月扣 1~9 点声望。去「慈善」捐一笔即可解除，并重新计算半年。';
  if (left <= 0) return `⚠ 你已身价达到 ${line} 且半年未行善，即将开始每月被扣声望。尽快到「慈善」捐一笔吧。`;
  if (left <= 10)
    return `⚠ 身价达到 ${line}，已 ${idle} 周未行善。再过 ${left} 周达半年，就要被按月扣声望了。`;
  return `🤝 身价达到 ${line} 后，每 ${CHARITY_GRACE_WEEKS} 周（约半年）至少行一次善，免得被按月扣声望（已 ${idle} 周未捐）。`;
}

/** A photograph on the album's black card, held by its corners. */
const Print = ({ row, icon, fresh }: { row: Pick<WealthEntry, 'img'>; icon: IconName; fresh?: boolean }) => (
  <span class={fresh ? 'fam-print fresh' : 'fam-print'}>
    <Picture src={row.img} icon={icon} small />
    <i />
  </span>
);

interface NegativeProps {
  row: WealthEntry;
  icon: IconName;
  /** When it can be seen. */
  lock: string;
  action: string;
  onClick: () => void;
}

/** What isn't the player's yet is still on the film. */
const Negative = ({ row, icon, lock, action, onClick }: NegativeProps) => (
  <article class="fam-neg">
    <div class="fam-strip">
      <Picture src={row.img} icon={icon} small />
      <em>🔒 {lock}</em>
    </div>
    <Name row={row} />
    <p>{row.desc}</p>
    <div class="row">
      <b class="grow">{fmtMoney(row.price)}</b>
      <Button disabled={game().cash < row.price} onClick={onClick}>
        {action}
      </Button>
    </div>
  </article>
);

const Name = ({ row, children }: { row: WealthEntry; children?: ComponentChildren }) => (
  <h3>
    {row.name}
    {row.tier && <small>{row.tier}</small>}
    {children}
  </h3>
);

const ORIENTATIONS = [
  ['M', '喜欢男性', 'm'],
  ['F', '喜欢女性', 'f'],
  ['B', '男女通吃', 'both'],
] as const;

function LovePage() {
  const { orientation, loveM, loveF } = game().wealth;
  if (!orientation) return <OrientationPage />;
  const rows = [...(orientation === 'F' ? [] : WEALTH.loveM), ...(orientation === 'M' ? [] : WEALTH.loveF)];
  const met = new Set([...loveM, ...loveF]);
  return (
    <>
      <Growing list={rows.filter(({ id }) => met.has(id))} first={1} step={1}>
        {(row) => <Partner key={row.id} row={row} />}
      </Growing>
      <div class="fam-film">
        <Growing list={rows.filter(({ id }) => !met.has(id))} first={1} step={2}>
          {(row) => (
            <Negative
              key={row.id}
              row={row}
              icon="family"
              lock="结识后可见"
              action="结识"
              onClick={() => buyWealth('love', row.id)}
            />
          )}
        </Growing>
      </div>
      <button type="button" class="fam-again" onClick={resetOrientation}>
        ↺ 重新选择取向
      </button>
    </>
  );
}

const OrientationPage = () => (
  <section class="fam-orient">
    <h3>选择你的情感取向</h3>
    <p>仅影响「情感」中可结识的伴侣类型与图片；随时可在情感页重置，已结识的伴侣与好感度会保留。</p>
    <div>
      {ORIENTATIONS.map(([key, text, picture]) => (
        <button type="button" key={key} onClick={() => setOrientation(key)}>
          <Print row={{ img: `assets/wealth/orient_${picture}.jpg` }} icon="family" />
          <b>{text}</b>
        </button>
      ))}
    </div>
  </section>
);

function Partner({ row }: { row: WealthEntry }) {
  const { cash, shopMgr } = game();
  const { id, desc } = row;
  const full = affectionOf(id) >= AFFECTION_FULL;
  const cost = loveCultivateCost259(row);
  return (
    <section class="fam-love">
      <Print row={row} icon="family" fresh={!known.has(id)} />
      <div class="grow">
        <Name row={row} />
        <p>{desc}</p>
        <LoveAffBar id={id} />
        <ButtonRow>
          {full ? (
            <Button kind="lacquer" disabled>
              已达挚爱
            </Button>
          ) : (
            <Button kind="brass" disabled={cash < cost} onClick={() => cultivateLove(id)}>
              培养感情 · {fmtMoney(cost)}
            </Button>
          )}
          {full &&
            (shopMgr.id === id ? (
              <Button onClick={openShopMgrPanel}>★ 现任店长 · 管理</Button>
            ) : (
              <Button kind="primary" onClick={() => appoint(id)}>
                设为店长
              </Button>
            ))}
        </ButtonRow>
      </div>
    </section>
  );
}

/** Affection as a red thread: a knot for every stage, and a bow at the end. */
export function LoveAffBar({ id }: { id: string }) {
  const aff = affectionOf(id);
  return (
    <div class="fam-aff">
      <p>
        好感度<b>{loveStage(aff).name}</b>
        <em>{aff}</em>
      </p>
      <div class="fam-thread">
        <i style={{ width: `${aff}%` }} />
        {LOVE_STAGES.map(({ min }) => (
          <u key={min} class={aff >= min ? 'on' : undefined} style={{ left: `${min}%` }} />
        ))}
        {aff >= AFFECTION_FULL && (
          <svg viewBox="0 0 38 38" aria-hidden="true">
            <path d={BOW} stroke="#7d1408" stroke-width="4.4" />
            <path d={BOW} stroke="#e2472c" stroke-width="2.8" />
            <rect x="15.5" y="14.5" width="7" height="7.5" rx="2.4" fill="#f0674a" stroke="#7d1408" />
          </svg>
        )}
      </div>
    </div>
  );
}

const BOW = 'M19 18C9 6 3 11 5 17s9 5 14 1c5 4 12 5 14-1S29 6 19 18zM18 20c-2 6-5 9-7 13M20 20c2 6 5 9 7 13';

const ICONS = { estate: 'shop', cars: 'tour', charity: 'gift' } as const;

const countOf = (ids: readonly string[], id: string): number => ids.filter((other) => other === id).length;

function AssetPage({ cat }: { cat: AssetCat }) {
  const { cash, wealth } = game();
  const owned = WEALTH[cat].filter(({ id }) => wealth[cat].includes(id));
  return (
    <>
      {owned.map((row) => {
        const n = countOf(wealth[cat], row.id);
        const back = fmtMoney(resaleOf(row));
        return (
          <section class="fam-have" key={row.id}>
            <Print row={row} icon={ICONS[cat]} fresh={!known.has(row.id)} />
            <Name row={row}>
              <Seal tone="good">{n > 1 ? `持有 ×${n}` : '持有'}</Seal>
            </Name>
            <p>{row.desc}</p>
            <div class="row">
              <b class="grow">{fmtMoney(row.price)}</b>
              <Button kind="lacquer" onClick={() => sellWealth(cat, row.id)}>
                卖出 {back}
              </Button>
              <Button disabled={cash < row.price} onClick={() => buyWealth(cat, row.id)}>
                购买
              </Button>
            </div>
            <small>二手转手只作价 3 折（{back}）</small>
          </section>
        );
      })}
      <div class="fam-film">
        <Growing list={WEALTH[cat].filter((row) => !owned.includes(row))} first={1} step={2}>
          {(row) => (
            <Negative
              key={row.id}
              row={row}
              icon={ICONS[cat]}
              lock="购买后可见"
              action="购买"
              onClick={() => buyWealth(cat, row.id)}
            />
          )}
        </Growing>
      </div>
    </>
  );
}

function CharityPage() {
  const { cash, wealth } = game();
  return (
    <Growing list={[...WEALTH.charity]} first={2} step={2}>
      {(row) => {
        const n = countOf(wealth.charity, row.id);
        return (
          <section class="fam-love cause" key={row.id}>
            <Print row={row} icon={ICONS.charity} />
            <div class="grow">
              <Name row={row}>{n > 0 && <Seal>{n > 1 ? `已捐 ×${n}` : '已捐'}</Seal>}</Name>
              <p>{row.desc}</p>
              <div class="row">
                <b class="grow">{fmtMoney(row.price)}</b>
                <Button disabled={cash < row.price} onClick={() => buyWealth('charity', row.id)}>
                  {n ? '再捐一次' : '捐助'}
                </Button>
              </div>
              <small>
                {n ? '声望只在首次捐助时加，再捐纯是行善积德（可反复捐）' : `首次捐助加声望 +${row.rep}`}
              </small>
            </div>
          </section>
        );
      }}
    </Growing>
  );
}

const ROWS = new Map(
  Object.entries(WEALTH).flatMap(([cat, rows]) =>
    rows.map(
      (row) => [row.id, { img: row.img, icon: cat in ICONS ? ICONS[cat as AssetCat] : 'family' }] as const,
    ),
  ),
);

/** Everything that is the player's, side by side. */
function Wall() {
  const pictures = belongings().flatMap((id) => ROWS.get(id) ?? []);
  if (!pictures.length) return null;
  return (
    <section class="fam-wall">
      <h3>
        🖼 我的资产墙 <small>{pictures.length}</small>
      </h3>
      <div>
        <Growing list={pictures} first={1} step={12}>
          {({ img, icon }, place) => <Picture key={place} src={img} icon={icon} small />}
        </Growing>
      </div>
    </section>
  );
}
