import { game } from '../record/state';
import { invCap } from '../shop/shop';

/** Whether the warehouse is full. Items being restored still take up space. */
export function invFull(): boolean {
  const { inv, fieldwork261 } = game();
  const inWorkshop = fieldwork261?.workshop;
  return inv.length + (Array.isArray(inWorkshop) ? inWorkshop.length : 0) >= invCap();
}
