import { registry } from '../core/registry';

/**
 * What other rooms do with the object being appraised, and with its seller. Each adds what it has when it
 * starts, and the appraisal card shows the buttons for it.
 */
export interface ApprServices {
  /** Opens the bargain with the seller at the counter. */
  openNegoModal: () => void;
  /** Sends him away. */
  rejectCustomer: () => void;
  /** Lets a partner serve the week's visitors. */
  openShopMgrPanel: () => void;
  /** The counter was drawn: the next digit typed begins a new offer. */
  counterDrawn: () => void;
  /** Draws the share card of the item under inspection. */
  shareAntiqueCard: () => void;
}

export const apprServices = registry<Partial<ApprServices>>({});
