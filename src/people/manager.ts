import { extendable } from '../core/extendable';

/** What a partner can do as shop manager. */
export interface ShopMgrAbility {
  /** The dearest purchase. */
  cap: number;
  /** More visitors a week. */
  traffic: number;
  /** Multiplies the risk of buying a fake. */
  fakeBias?: number;
}

/** Whether a partner runs the shop at present. */
export const mgrActive = extendable((): boolean => false);

/** The abilities of a partner, or null for one who has none. */
export const mgrAbility = extendable((_partner: string | null): ShopMgrAbility | null => null);

/** The shop manager's name. */
export const mgrName = extendable((): string => '店长');
