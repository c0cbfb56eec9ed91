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
  /** In which hall the auction house would pay more than the counter, and how much. */
  auctionGain: (item: Item) => { venue: string; gain: number } | undefined;
  fulfillBounty: (bounty: string, id: string) => void;
}

export const warehouseServices = registry<Partial<WarehouseServices>>({});

/** From this share of the counter's price on, a gain is worth money that lies still for three weeks. */
const WORTH_WAITING = 0.2;

/** What the auction house would pay more, where that is worth the wait. `text` tells whoever is about to sell. */
export function gainElsewhere(
  item: Item,
  price: number,
): { venue: string; gain: number; text: string } | undefined {
  const offer = attempt('送拍比价', () => warehouseServices.auctionGain?.(item));
  if (!offer || offer.gain < price * WORTH_WAITING) return undefined;
  const { venue, gain } = offer;
  return { venue, gain, text: `${venue}送拍约能多得 ${fmtMoney(gain)}，等三周` };
}
