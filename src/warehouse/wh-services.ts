import { attempt } from '../core/attempt';
import { fmtMoney } from '../core/money';
import { registry } from '../core/registry';
import type { ButtonChannel } from '../items/channels.table';
import type { Item } from '../items/item';

/**
 * What other rooms do with the things in the warehouse. Each adds what it has when it starts, and the
 * warehouse shows the buttons for it.
 */
export interface WarehouseServices {
  sellThrough: (channel: ButtonChannel, id: string) => void;
  /** How much more than the counter the auction house would pay. */
  auctionGain: (item: Item) => number;
  fulfillBounty: (bounty: string, id: string) => void;
}

export const warehouseServices = registry<Partial<WarehouseServices>>({});

/** From this share of the counter's price on, waiting for the auction is worth a word. */
const WORTH_WAITING = 0.1;

/** How much more the auction house would pay, where that is worth the wait; else 0. */
export function gainElsewhere(item: Item, price: number): number {
  const gain = attempt('送拍比价', () => warehouseServices.auctionGain?.(item)) ?? 0;
  return gain > price * WORTH_WAITING ? gain : 0;
}

/** Tells it to whoever is about to sell over the counter. */
export const gainText = (gain: number): string => `送拍约能多得 ${fmtMoney(gain)}，等三周`;
