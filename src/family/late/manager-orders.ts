import { fmtMoney } from '../../core/money';
import type { WealthEntry } from '../../money/wealth.table';
import { mgrAbility, mgrName } from '../../people/manager';
import { AFFECTION_FULL, affectionOf, mgrPartnerObj, partnersMet } from '../../people/partners';
import { settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { game } from '../../record/state';
import { mgrCapOf } from '../decision';
import { nobody, type ShopManager } from '../fields';

/** The partners who can manage the shop: those with full affection. */
export const mgrCandidates = (): WealthEntry[] =>
  partnersMet().filter(({ id }) => affectionOf(id) >= AFFECTION_FULL);

/** Limits from this amount on count as unlimited. */
const UNLIMITED = 1e15;

/** Display text for the highest asking price that a manager may decide on. */
export const capText = (cap: number): string => (cap >= UNLIMITED ? '不限' : fmtMoney(cap));

function tell(orders: Partial<ShopManager>): void {
  const record = game();
  record.shopMgr = { ...nobody(), ...record.shopMgr, ...orders };
  settled();
}

/** Makes a partner the shop manager, with the partner's own buying style at first. */
export function mgrSet(id: string): void {
  const ab = mgrAbility(id);
  pushLog(
    '看店',
    `请${mgrPartnerObj(id)?.name ?? ''}来店里看店（权限 ${ab ? capText(mgrCapOf(ab)) : '—'}）。`,
  );
  tell({ id, since: game().day || 0, paused: false, ...(ab && { style: ab.style }) });
}

/** Removes the manager, including settings and report. Sellers left to the player still come. */
export function mgrUnset(): void {
  pushLog('看店', `${mgrName()}不再看店了。`);
  tell(nobody());
}

const limit = (yuan: number): number | null => (yuan > 0 ? yuan : null);

export const mgrSetStyle = (style: string): void => tell({ style });
export const mgrSetMinPrice = (yuan: number): void => tell({ minPrice: limit(yuan) });
export const mgrToggleAutoSell = (): void => tell({ autoSell: !game().shopMgr.autoSell });
export const mgrSetAutoSellCap = (yuan: number): void => tell({ autoSellCap: limit(yuan) });
export const mgrToggleAutoSellGreen = (): void =>
  tell({ autoSellGreen: game().shopMgr.autoSellGreen === false });
export const mgrTogglePause = (): void => tell({ paused: !game().shopMgr.paused });

const UNITS = { 亿: 100_000_000, 万: 10_000 } as const;

/** Parses an amount as people type it: 3000万, ¥1,200,000元. 0 means no limit. */
export function mgrParseMoneyCn(text: string | null | undefined): { ok: boolean; v: number } {
  const bare = (text ?? '').replace(/[,，\s￥¥元]/g, '');
  const unit = UNITS[bare.slice(-1) as keyof typeof UNITS];
  const digits = unit ? bare.slice(0, -1) : bare;
  const n = /^([+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?)?$/i.test(digits) ? Number(digits) : Number.NaN;
  const v = Math.round(n * (unit ?? 1));
  return Number.isFinite(v) && n >= 0 ? { ok: true, v } : { ok: false, v: 0 };
}

/** Formats an amount for the input: in whole 亿 or 万 if possible, otherwise as plain digits. */
export function mgrCapToStr(yuan: number | null | undefined): string {
  if (!yuan || yuan <= 0) return '';
  for (const [unit, size] of Object.entries(UNITS)) {
    const n = Math.round(yuan / size);
    if (yuan >= size && Math.abs(yuan / size - n) < 1e-9) return `${n}${unit}`;
  }
  return String(yuan);
}
