import { attempt } from '../../core/attempt';
import { fmtMoney } from '../../core/money';
import { PLACES, type StoredItem } from '../../items/places';
import {
  doubaoHeldValue,
  fixedAssetValue,
  netWorth,
  offsiteHeldValue,
  permItemWorth,
  stonesValue,
  workroomValue,
} from '../../items/price/net-worth';
import { isRealWorld } from '../../money/realworld';
import { feedbackModal } from '../../page/feedback';
import { Line, Total } from '../../page/parts';
import { game } from '../../record/state';

/** The items in one place outside the warehouse. */
export interface WorthPart {
  label: string;
  n: number;
  v: number;
  /** Name of the first item. */
  sample: string;
}

export interface WorthBreakdown {
  cash: number;
  debt: number;
  invCount: number;
  invSum: number;
  /** The most valuable items in the warehouse: name, book value, true value, genuine or not. */
  invTop: { name: string; w: number; tv: number; auth: boolean }[];
  offsite: number;
  offsiteParts: WorthPart[];
  offsitePartsSum: number;
  /** Items without an id, which aren't counted, and the value they would have added. */
  offsiteDirty: number;
  offsiteDirtyValue: number;
  stones: number;
  field: number;
  doubao: number;
  fixed: number;
  total: number;
}

const TOP = 6;

/** Places outside the warehouse: label, place, and the text for items without a name. */
const OFFSITE = [
  ['藏馆陈列', PLACES.display, '（无名）'],
  ['委托拍卖', PLACES.auction, '（无名）'],
  ['巡展在外', PLACES.tour, '（无名）'],
  ['策展台', PLACES.curatorsDesk, '（无名）'],
  ['里程碑待领', PLACES.milestone, '（奖品）'],
] as const;

/** The parts of the current net worth. If one can't be computed, it keeps the value reached so far. */
export function worthBreakdown(): WorthBreakdown {
  const save = game();
  const sum: WorthBreakdown = {
    cash: Math.round(save.cash) || 0,
    debt: isRealWorld() ? Math.max(0, Math.round(save.debt) || 0) : 0,
    invCount: save.inv.length,
    invSum: 0,
    invTop: [],
    offsite: offsiteHeldValue(save),
    offsiteParts: [],
    offsitePartsSum: 0,
    offsiteDirty: 0,
    offsiteDirtyValue: 0,
    stones: attempt('身价·原石', () => stonesValue(save)) ?? 0,
    field: attempt('身价·工坊', () => workroomValue(save)) ?? 0,
    doubao: attempt('身价·斗宝', () => doubaoHeldValue(save)) ?? 0,
    fixed: fixedAssetValue(save),
    total: netWorth(save),
  };
  attempt('身价·仓库', () => {
    for (const item of save.inv) {
      const w = permItemWorth(item, save);
      sum.invSum += w;
      sum.invTop.push({ name: item.name, w, tv: item.trueValue || 0, auth: !!item.authentic });
    }
  });
  sum.invTop = sum.invTop.sort((a, b) => b.w - a.w).slice(0, TOP);
  for (const [label, place, unnamed] of OFFSITE)
    attempt(`身价·${label}`, () => addPart(sum, label, place.items(save), unnamed));
  return sum;
}

function addPart(sum: WorthBreakdown, label: string, items: unknown, unnamed: string): void {
  const part: WorthPart = { label, n: 0, v: 0, sample: '' };
  for (const item of Array.isArray(items) ? (items as (StoredItem | null | undefined)[]) : []) {
    const worth = permItemWorth(item, game());
    if (item?.id) {
      part.sample ||= item.name || unnamed;
      part.n++;
      part.v += worth;
    } else {
      sum.offsiteDirty++;
      sum.offsiteDirtyValue += worth;
    }
  }
  if (part.n) sum.offsiteParts.push(part);
  sum.offsitePartsSum += part.v;
}

/** The player's net worth. */
export const wealthTotal = (): number => netWorth(game());

/** Display text for the current net worth and cash. */
export const netWorthText = (): string =>
  `当前身家合计 ${fmtMoney(wealthTotal())}（现金 ${fmtMoney(game().cash)}）`;

/** Shows what the player's net worth is made of. */
export const showWorthDetail = (): void =>
  feedbackModal('💰 身价构成', <WorthDetail {...worthBreakdown()} />, '知道了');

function WorthDetail(sum: WorthBreakdown) {
  const { offsite, offsiteParts, offsiteDirty } = sum;
  const lost = offsite - sum.offsitePartsSum;
  return (
    <div class="worth">
      <Line label="💵 现金" value={fmtMoney(sum.cash)} />
      {sum.debt > 0 && <Line label="📉 负债" value={fmtMoney(-sum.debt)} tone="bad" />}
      <Line label="📦 仓库库存" note={`${sum.invCount} 件`} value={fmtMoney(sum.invSum)} />
      {offsite !== 0 && !offsiteParts.length && (
        <Line label="🏛 藏馆/委托/巡展" note="来源未识别" value={fmtMoney(offsite)} />
      )}
      {offsite !== 0 && offsiteParts.length > 0 && (
        <>
          {offsiteParts.map(({ label, sample, n, v }) => (
            <Line
              key={label}
              label={
                <>
                  🏛 {label} <i class="dim">{sample}</i>
                </>
              }
              note={`${n} 件`}
              value={fmtMoney(v)}
            />
          ))}
          {Math.abs(lost) >= 1 && (
            <Line label="🏛 未归类（异常数据）" note={`${offsiteDirty} 个空对象`} value={fmtMoney(lost)} />
          )}
          {offsiteDirty > 0 && (
            <p class="tip mid">
              ⚠ 另有 {offsiteDirty} 个没有编号的残缺对象（原本会虚增 {fmtMoney(sum.offsiteDirtyValue)}
              ），已不再计入身价。
            </p>
          )}
        </>
      )}
      {sum.stones !== 0 && <Line label="🪨 原石玉料" value={fmtMoney(sum.stones)} />}
      {sum.field !== 0 && <Line label="🔨 田野工坊/押金" value={fmtMoney(sum.field)} />}
      {sum.doubao !== 0 && <Line label="🥊 斗宝持仓" value={fmtMoney(sum.doubao)} />}
      {sum.fixed !== 0 && <Line label="🏠 房产车产" value={fmtMoney(sum.fixed)} />}
      <Total label="身家合计" value={fmtMoney(sum.total)} />
      {sum.invTop.length > 0 && (
        <>
          <p class="tip worth-top">最贵的几件（账面真值 → 计入身价）：</p>
          {sum.invTop.map(({ name, w, tv, auth }, place) => (
            <p class="tip row" key={place}>
              <span class="grow cut">
                {auth ? '' : '（赝）'}
                {name}
              </span>
              {fmtMoney(tv)} → {fmtMoney(w)}
            </p>
          ))}
        </>
      )}
      <p class="tip worth-note">
        身价 = 现金 + 库存账面真值（真品）+ 房产车产 等。赝品只按 ¥20 计。
        <br />
        入库价低不代表身价低：捡漏买到的真品按真值入账。
      </p>
    </div>
  );
}
