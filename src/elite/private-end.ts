import { fmtMoney } from '../core/money';
import { addFullRep } from '../items/price/standing';
import { feedbackModal } from '../page/feedback';
import { pushLog } from '../record/journal';
import { isRecord } from '../record/shape';
import { game } from '../record/state';

/**
 * Ends the private auction without a sale. The item never left the warehouse; the deposit is lost, the shop's
 * reputation drops, and a contact who came along becomes less of a friend. Returns whether one did.
 */
export function closeUnsoldAuction(why: string): boolean {
  const record = game();
  const { privAuction, contacts } = record;
  const name = record.inv.find(({ id }) => id === privAuction.itemId)?.name;
  addFullRep(record, -1);
  const friend = privAuction.comp ? contacts[privAuction.comp] : undefined;
  const cooler = isRecord(friend) && friend.friend > 1;
  if (cooler) friend.friend--;
  Object.assign(privAuction, { active: false, itemId: null });
  pushLog('拍卖', `私密竞拍流拍${name ? `，「${name}」原样带回` : ''}。${why}保证金打了水漂。`);
  return cooler;
}

/** Ends a private auction left open in an earlier week, and tells the player what was bid. */
export function privAuctionTidy(): void {
  const { privAuction, day, inv } = game();
  if (!privAuction.active || privAuction.lastDay === day) return;
  const { itemId, lead, bid } = privAuction;
  const item = inv.find(({ id }) => id === itemId);
  const cooler = closeUnsoldAuction('买主等到散场，没等来那一槌。');
  if (!item) return;
  const stood = lead ? `喊到 ${fmtMoney(bid)}，没等来你落槌` : '没人接价';
  feedbackModal(
    '🚫 私密竞拍散场',
    `「${item.name}」${stood}，买主都走了。东西还在库里，保证金不退，声望 -1${cooler ? '，陪你来的人交情浅了一分' : ''}。`,
  );
}
