import { checkDayAct } from '../../events/quotas';
import { findInWarehouse } from '../../items/stock';
import { toast } from '../../page/toast';
import { showConsignDialog } from './ConsignDialog';
import { consignRefusal } from './consign';

/** Opens the consignment form for an item of the warehouse, or tells why the auction house refuses it. */
export function consignItem(id: string): void {
  const item = findInWarehouse(id);
  if (!item) return;
  const refused = consignRefusal(item);
  if (refused) toast(refused);
  else if (checkDayAct('auction')) showConsignDialog(item);
}
