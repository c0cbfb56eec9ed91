import { pushLog } from '../record/journal';
import { isRecord } from '../record/shape';
import { game } from '../record/state';

/**
 * Ends the private auction without a sale. The piece was never away; the deposit is gone, the player is talked
 * about, and a friend of the trade who sat there for nothing remembers it.
 */
export function privUnsold(why: string): void {
  const record = game();
  const { privAuction, contacts } = record;
  const name = record.inv.find(({ id }) => id === privAuction.itemId)?.name;
  record.rep = Math.max(0, record.rep - 1);
  const friend = privAuction.comp ? contacts[privAuction.comp] : undefined;
  if (isRecord(friend) && friend.friend > 1) friend.friend--;
  Object.assign(privAuction, { active: false, itemId: null });
  pushLog('拍卖', `私密竞拍流拍${name ? `，「${name}」原样带回` : ''}。${why}保证金打了水漂。`);
}

/** A private auction that the player walked away from is over when its week is. */
export function privAuctionTidy(): void {
  const { privAuction, day } = game();
  if (privAuction.active && privAuction.lastDay !== day) privUnsold('买主等到散场，没等来那一槌。');
}
