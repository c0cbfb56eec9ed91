import { registry } from '../core/registry';
import type { ButtonChannel } from '../items/channels.table';

/**
 * What other rooms can do with items in the warehouse. Each room registers its actions when it starts; the warehouse
 * shows buttons for those that exist.
 */
export interface WarehouseServices {
  sellThrough: (channel: ButtonChannel, id: string) => void;
  fulfillBounty: (bounty: string, id: string) => void;
}

export const warehouseServices = registry<Partial<WarehouseServices>>({});
