import { attempt } from '../core/attempt';
import { clamp } from '../core/chance';
import { isRealWorld } from '../money/realworld';
import { mgrActive } from '../people/manager';
import { bgPerks } from '../people/origins';
import { state } from '../record/state';
import { shopLvInfo } from '../shop/shop';
import { ECON_NORMAL, ECON_RW, type EconomyConfig, MGR_WAGE_TIERS } from './running-costs.table';

/** Number of rent-free weeks at the start of a game. */
export const NEWBIE_DAYS = 3;

/** Running costs in the current economy. */
export const econCfg = (): EconomyConfig => (isRealWorld() ? ECON_RW : ECON_NORMAL);

/** Weekly rent at a shop level (by default the current one), without discounts. */
export const shopBaseRent = (lv = shopLvInfo().lv): number => econCfg().rentByLv[lv - 1] as number;

/** Weekly rent including the player's discount, once the rent-free weeks are over. */
export const regularRent = (lv?: number): number => Math.round(shopBaseRent(lv) * (bgPerks().rentMul ?? 1));

/** The rent of this week. */
export const shopRent = (): number => ((state?.day ?? 0) <= NEWBIE_DAYS ? 0 : regularRent());

/** How many items are stored: those in the warehouse and those on display. */
export const storageCount = (): number => (state?.inv?.length ?? 0) + (state?.gallery?.items?.length ?? 0);

/** Weekly storage fee per item beyond the free ones, at a shop level (by default the current one). */
export function storageUnit(lv = shopLvInfo().lv): number {
  const { storageUnit, storageLvStep } = econCfg();
  return Math.round(storageUnit * (1 + (lv - 1) * storageLvStep));
}

/** The week's fee for all that is stored. */
export const storageFee = (): number => Math.max(0, storageCount() - econCfg().storageFree) * storageUnit();

/** Weekly wage of a partner as shop manager. */
function mgrWage(id: string): number {
  const rank = clamp(Number(/^l[fm](\d+)$/.exec(id)?.[1] ?? 1), 1, MGR_WAGE_TIERS.length);
  return (MGR_WAGE_TIERS[rank - 1] as number) * (isRealWorld() ? 1 : 10);
}

/** The present shop manager's weekly wage; 0 while nobody manages the shop. */
export function mgrWeeklyWage(): number {
  const id = state?.shopMgr?.id;
  return id && attempt('店长工钱', mgrActive) ? mgrWage(id) : 0;
}
