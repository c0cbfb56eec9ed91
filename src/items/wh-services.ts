import type { ComponentChildren } from 'preact';
import type { AppraisalSession } from '../appraisal/fields';

/**
 * What other rooms do with the things in the warehouse. Each adds what it has when it starts, and the
 * warehouse shows the buttons for it.
 */
export interface WarehouseServices {
  /** Starts the inspection of an item. */
  openAppr: (id: string) => void;
  /** Draws the readings of the item under inspection. */
  apprCard: (
    session: AppraisalSession,
    options: { context: 'warehouse'; title: string; sub: string; closeBtn: ComponentChildren },
  ) => ComponentChildren;
  /** Lets befriended experts look at everything at once. */
  batchContactAppraise: () => void;
  fenceItem: (id: string) => void;
  consignItem: (id: string) => void;
  displayItem: (id: string) => void;
  undisplayItem: (id: string) => void;
  forgeItem: (id: string) => void;
  fulfillBounty: (bounty: string, id: string) => void;
}

export const warehouseServices: Partial<WarehouseServices> = {};

/** Adds services to the warehouse. */
export const offerToWarehouse = (services: Partial<WarehouseServices>): void =>
  void Object.assign(warehouseServices, services);
