import { registry } from '../core/registry';

/**
 * What other rooms can do with the current item and its seller. Each room registers its actions when it starts; the
 * appraisal card shows buttons for those that exist.
 */
export interface ApprServices {
  /** Opens the bargain with the seller at the counter. */
  openNegoModal: () => void;
  /** Sends the seller away. */
  rejectCustomer: () => void;
  /** Opens the panel in which a partner can be asked to serve the week's visitors. */
  openShopMgrPanel: () => void;
  /** Called after the counter is redrawn: the next digit typed starts a new offer. */
  counterDrawn: () => void;
  /** Draws the share card of the item under inspection. */
  shareAntiqueCard: () => void;
}

export const apprServices = registry<Partial<ApprServices>>({});
