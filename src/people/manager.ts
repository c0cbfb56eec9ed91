import { own } from '../record/shape';
import { state } from '../record/state';
import { SHOP_MGR_ABILITIES, type ShopMgrAbility } from './managers.table';
import { AFFECTION_FULL, affectionOf, mgrPartnerObj } from './partners';

/** Whether a partner runs the shop at present. */
export function mgrActive(): boolean {
  const id = state?.shopMgr?.id;
  if (!state || !id || state.shopMgr.paused || state.ending || state.jail?.active) return false;
  return affectionOf(id) >= AFFECTION_FULL && !!mgrAbility(id);
}

/** The abilities of a partner, or null for one who has none. */
export const mgrAbility = (partner: string | null | undefined): ShopMgrAbility | null =>
  (partner && own(SHOP_MGR_ABILITIES, partner)) || null;

export const mgrName = (): string => mgrPartnerObj(state?.shopMgr?.id)?.name ?? '店长';
