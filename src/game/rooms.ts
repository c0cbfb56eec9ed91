import { fulfillBounty } from '../commissions/commissions';
import { comeWithMore } from '../customers/arrival';
import { drawMoreVisitors } from '../economy/week';
import { showSpecialEvent } from '../events/special';
import { registerPending } from '../page/pending';
import { registerCheck } from '../record/progress';
import { checkEndings } from '../story/endings';
import { offerToWarehouse } from '../warehouse/wh-services';

/** Lets each room do what those below it ask for without knowing it. */
export function connectRooms(): void {
  offerToWarehouse({ fulfillBounty });
  drawMoreVisitors.extend(comeWithMore);
  registerPending('pendingSpecialEvent', showSpecialEvent);
  registerCheck('endings', checkEndings);
}
