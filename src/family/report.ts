import type { DealTier } from '../customers/deal/deal-tiers.table';

interface Seen {
  /** The seller's name. */
  name: string;
  arch: string;
  /** The name of the item. */
  item: string;
}

export interface Bought extends Seen, Pick<DealTier, 'tierCls' | 'sealText'> {
  action: 'buy';
  real: boolean;
  price: number;
  sellEst: number;
  profit: number;
}

export interface Refused extends Seen {
  action: 'reject';
  real: boolean;
  thinksReal: boolean;
  ask: number;
  /** The manager's reason. */
  note: string;
}

export interface Onlooker extends Omit<Seen, 'arch'> {
  action: 'window';
}

export interface LeftToPlayer extends Seen {
  ask: number;
}

export interface Sold {
  name: string;
  price: number;
  profit: number;
}

/** What a manager did in one week. Stored in saves. */
export interface ShopMgrReport {
  /** Sellers the manager dealt with, in order, and those left to the player. */
  entries: (Bought | Refused | Onlooker)[];
  held: LeftToPlayer[];
  bought: number;
  rejected: number;
  spent: number;
  /** Estimated sale prices of the purchases, minus their cost. */
  estProfit: number;
  fakes: number;
  absent: boolean;
  half: boolean;
  fee: number;
  repLoss: number;
  /** Number of sellers who only looked around. */
  window: number;
  style: string;
  /** Items sold automatically, and those kept as too expensive, too rare or flawless. Only set if selling was on. */
  autoSell?: number;
  autoSellKept?: number;
  autoSellRareKept?: number;
  autoSellGreenKept?: number;
  autoSellItems?: Sold[];
}
