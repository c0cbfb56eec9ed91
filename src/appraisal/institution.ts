import { pay } from '../core/money';
import type { Item } from '../items/item';
import { revealItem } from '../items/make';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { game } from '../record/state';
import { scanApprNodes } from './appr-view';
import { apprSession } from './session';

/** Price of an appraisal by an institution: a tenth of the purchase price, at least 50. */
export const institutionFee = ({ buy }: Pick<Item, 'buy'>): number =>
  Math.max(50, Math.round((Number(buy) || 0) * 0.1));

/** Has an institution appraise the item under inspection, which reveals everything. */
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
