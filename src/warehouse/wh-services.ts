import { registry } from '../core/registry';
import type { ButtonChannel } from '../items/channels.table';

/**
 * What other rooms do with the things in the warehouse. Each adds what it has when it starts, and the
 * warehouse shows the buttons for it.
 */
export interface WarehouseServices {
  sellThrough: (channel: ButtonChannel, id: string) => void;
  fulfillBounty: (bounty: string, id: string) => void;
}

export const warehouseServices = registry<Partial<WarehouseServices>>({});
