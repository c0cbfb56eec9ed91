import { pay } from '../core/money';
import type { Item } from '../items/item';
import { revealItem } from '../items/make';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { game } from '../record/state';
import { scanApprNodes } from './appr-view';
import { apprSession } from './session';

/** What an institution asks for its certificate: a tenth of the price paid, and at least 50. */
export const institutionFee = ({ buy }: Pick<Item, 'buy'>): number =>
  Math.max(50, Math.round((Number(buy) || 0) * 0.1));

/** Sends the item under inspection to an institution, which finds out everything. */
export function appraiseInstitution(): void {
  const session = apprSession();
  if (!session?.whAppr || session.item.known) return;
  const fee = institutionFee(session.item);
  if (game().cash < fee) {
    toast('现金不足，付不起机构鉴定费');
    return;
  }
  pay(game(), fee);
  revealItem(session.item);
  settled();
  scanApprNodes();
}
