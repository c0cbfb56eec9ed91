import { idTime } from '../../core/ids';
import { fmtMoney } from '../../core/money';
import { checkDayAct, dayActUse } from '../../events/quotas';
import { itemUseRefusal } from '../../items/busy';
import type { Item } from '../../items/item';
import { otherPlaceNames, PLACES } from '../../items/places';
import { findInWarehouse, leaveWarehouse } from '../../items/stock';
import { feedbackModal } from '../../page/feedback';
import { hideOverlay } from '../../page/overlay';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { own } from '../../record/shape';
import { game, perGame } from '../../record/state';
import { venueOf, venueRate } from '../auction-quote';
import { MAX_CONSIGNED_LOTS, PREVIEW_WEEKS } from '../auction-terms';
import { AUCTION_VENUES } from '../auction-venues.table';

/** The order being filled in: its item, its venue, and the text of the reserve field. */
export const order = perGame((): { _csIt: Item | null; _csVenue: string; csReserve: string } => ({
  _csIt: null,
  _csVenue: 'fine',
  csReserve: '',
}));

/** Whether the auction house accepts an item: genuine ones, and forgeries that it hasn't exposed yet. */
const takes = ({ authentic, forged, auctionFlopped }: Item): boolean =>
  forged ? !auctionFlopped : authentic;

/** Why the auction house refuses an item of the warehouse; false if it doesn't. */
export function consignRefusal(item: Item): string | false {
  const { name, authentic, forged, auctionFlopped } = item;
  return (
    itemUseRefusal(item, '送拍', {
      tour: `「${name}」正在巡展/巡展筹备中，巡展结束前不可送拍。`,
      busy: `「${name}」正在其它处置渠道中（${otherPlaceNames(PLACES.auction)}），不可重复送拍。`,
    }) ||
    (!authentic && !forged && '赝品无处送拍——拍卖行只收真品；伪造品仅限夜场暗拍（有被识破之险）。') ||
    (!!forged && !!auctionFlopped && `「${name}」曾被当众识破流拍——夜场不敢再收这件东西。`) ||
    (game().consign.length >= MAX_CONSIGNED_LOTS && `拍卖委托已满（最多${MAX_CONSIGNED_LOTS}件）`)
  );
}

/** Closes the consignment form. */
export function closeConsign(): void {
  hideOverlay('consignOverlay');
  order._csIt = null;
}

/** Hands the item on the consignment form over to the auction house. */
export function confirmConsign(): void {
  const item = order._csIt;
  if (!item) return;
  const record = game();
  if (findInWarehouse(item.id) !== item || itemUseRefusal(item, '送拍') || !takes(item)) {
    toast('藏品状态已变化，请重新选择送拍物品');
    closeConsign();
    return;
  }
  const venue = own(AUCTION_VENUES, order._csVenue) ? order._csVenue : 'fine';
  const { name, repReq } = venueOf(venue);
  if (record.rep < repReq) {
    toast(`${name}需声望≥${repReq}`);
    return;
  }
  if (!checkDayAct('auction')) return;
  dayActUse('auction');
  const typed = Number.parseInt(order.csReserve, 10);
  const reserve = typed > 0 && Number.isSafeInteger(typed) ? typed : 0;
  leaveWarehouse(record, item);
  record.consign.push({
    item,
    daysLeft: PREVIEW_WEEKS,
    reserve,
    venue,
    buzz: 0,
    id: `cs${idTime()}`,
  });
  const rate = Math.round(venueRate(venueOf(venue)) * 100);
  const [what, floor] = [`「${item.name}」`, fmtMoney(reserve)];
  pushLog('拍卖', `将${what}委托${name}，保留价${floor}，${PREVIEW_WEEKS}周后开拍（佣金基准${rate}%）。`);
  closeConsign();
  settled();
  SFX.bid();
  feedbackModal(
    '🔨 已委托拍卖',
    `${what}已委托${name}，保留价 ${floor}，${PREVIEW_WEEKS}周预展后开拍结算（佣金基准 ${rate}%）。`,
  );
}
