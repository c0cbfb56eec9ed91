import { genCustomer } from '../../customers/arrival';
import { computeDayMax } from '../../economy/week';
import { game } from '../../record/state';

/** Something draws more people to the shop. When this week's were all gone, the next one comes in. */
export function drawMoreVisitors(): void {
  computeDayMax();
  const { customer, dayCustomers, dayMax } = game();
  if (!customer && dayCustomers < dayMax) genCustomer();
}
