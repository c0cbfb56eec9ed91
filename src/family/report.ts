import type { DealTier } from '../customers/deal/deal-tiers.table';

interface Seen {
  /** The seller. */
  name: string;
  arch: string;
  /** What he brought. */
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
  /** Her reason. */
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

/** What a manager did in one week. It stands in saves. */
export interface ShopMgrReport {
  /** The sellers she dealt with, in their order, and those whom she left to the player. */
  entries: (Bought | Refused | Onlooker)[];
  held: LeftToPlayer[];
  bought: number;
  rejected: number;
  spent: number;
  /** What the purchases should bring, less what they cost. */
  estProfit: number;
  fakes: number;
  absent: boolean;
  half: boolean;
  fee: number;
  repLoss: number;
  /** Sellers who only looked. */
  window: number;
  style: string;
  /** What she sold for the player, and what she left: too dear, too rare, too fine. Only when she was told to sell. */
  autoSell?: number;
  autoSellKept?: number;
  autoSellRareKept?: number;
  autoSellGreenKept?: number;
  autoSellItems?: Sold[];
}
