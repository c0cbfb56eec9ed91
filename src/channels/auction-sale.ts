import { attempt } from '../core/attempt';
import { chance, rand } from '../core/chance';
import { fmtMoney, pay } from '../core/money';
import { AUC_CAT_FEE } from '../economy/weekly-costs';
import type { Item } from '../items/item';
import { bandClamp } from '../items/price/caps';
import { CRACKDOWN } from '../items/price/capture';
import { FX } from '../page/effects/fx';
import { caughtChance } from '../people/origins';
import { pushLog } from '../record/journal';
import { recordOp } from '../record/record-op';
import { keepNewest } from '../record/shape';
import { type GameState, game } from '../record/state';
import { addToCriminalRecord, bookSale } from '../warehouse/sale';
import { runWhenMarketsLoaded } from './auction-door';
import { auctionQuote258, venueOf } from './auction-quote';
import { AUC_BID_JITTER, exposureChance, PREVIEW_WEEKS, SENSATION_TEXT } from './auction-terms';
import type { Consignment } from './fields';

const YEARBOOK_SIZE = 2000;
/** The hammer price from which a sale is a sensation (`famous`). */
const SENSATION_MIN_HAMMER = 50_000;

/** The result of one lot. */
export type LotResult = { item: Item } & (
  | { end: 'sold'; hammer: number; commission: number; proceeds: number; net: number; famous: boolean }
  | { end: 'unsold'; hammer: number; reserve: number; fee: number; exposed?: true }
  | { end: 'seized' }
);

/** The weekly step of the auction house: counts the previews down and sells the lots that are due. */
export function resolveConsign(): void {
  const record = game();
  const results: LotResult[] = [];
  for (const lot of countDownLots(record)) {
    // Priced before the lot leaves `consign`: net worth caps the profit and must include the lot, as in the form.
    const bids = lot?.item && attempt('拍卖开槌', () => drawAuctionOutcome(record, lot));
    record.consign = record.consign.filter((other) => other !== lot);
    if (!lot?.item) continue;
    const result = sellLot(record, lot, bids);
    if (result) results.push(result);
  }
  if (!results.length) return;
  attempt('拍卖结算', () => runWhenMarketsLoaded(({ showAuctionResults }) => showAuctionResults(results)));
}

/** Counts every lot down and returns those that are due. The others may gain `buzz`. */
function countDownLots({ consign }: GameState): Consignment[] {
  const due: Consignment[] = [];
  for (const lot of consign) {
    if (lot?.item) lot.daysLeft = Number.isFinite(lot.daysLeft) ? lot.daysLeft - 1 : PREVIEW_WEEKS - 1;
    if (!lot?.item || lot.daysLeft <= 0) due.push(lot);
    else if (chance(0.15)) {
      lot.buzz = (Number(lot.buzz) || 0) + 0.05;
      pushLog('拍卖', `「${lot.item.name}」预展引来一位藏家垂青，关注度上升（+5% 预期）。`);
    }
  }
  return due;
}

/**
 * Sells one lot. Whatever can fail has run before (`drawAuctionOutcome`): a lot that can't be sold goes back to the
 * warehouse, and is not paid for.
 */
function sellLot(
  record: GameState,
  lot: Consignment,
  bids: ReturnType<typeof drawAuctionOutcome> | undefined,
): LotResult | undefined {
  const { item } = lot;
  const { name } = item;
  if (!item.authentic && !item.forged) {
    record.inv.push(item);
    pushLog('拍卖', `「${name}」退回仓库（非真品不予受理）。`);
    return undefined;
  }
  if (!bids) {
    record.inv.push(item);
    pushLog('拍卖', `「${name}」这回没能上拍，已退回仓库。`);
    return undefined;
  }
  if (bids.exposed) return expose(record, item);
  if (item.forged) {
    pushLog('拍卖', `「${name}」夜场开拍——行家们围着看了三圈，没看出破绽。以假乱真，一槌定音！`);
  }
  if (bids.seized) return seize(record, item);
  const reserve = Number(lot.reserve) || 0;
  return bids.hammer < reserve
    ? sendBack(record, item, bids.hammer, reserve)
    : settle(record, lot, bids.hammer, bids.commission, bids.ref);
}

function drawAuctionOutcome({ event }: GameState, { item, venue, buzz }: Consignment) {
  const exposed = !!item.forged && chance(exposureChance(item));
  const seized = !exposed && item.risky && chance(caughtChance(event?.name === CRACKDOWN ? 0.5 : 0.12));
  const { hammer, fee, ref } = auctionQuote258(item, venue, Number(buzz) || 0, rand(...AUC_BID_JITTER));
  if (!Number.isFinite(hammer) || !Number.isFinite(fee)) throw new Error(`「${item.name}」没有价钱`);
  return { exposed, seized, hammer, commission: fee, ref };
}

function expose(record: GameState, item: Item): LotResult {
  item.auctionFlopped = true;
  item.tags = Array.isArray(item.tags) ? item.tags : [];
  if (!item.tags.includes('流拍')) item.tags.push('流拍');
  record.inv.push(item);
  const fee = pay(record, AUC_CAT_FEE);
  pushLog(
    '拍卖',
    `「${item.name}」夜场上被行家当场识破是伪造品，惨遭流拍！「流拍」之名传遍全城，此物身价暴跌（图录费 ${fmtMoney(fee)}）。`,
  );
  return { item, end: 'unsold', hammer: 0, reserve: 0, fee, exposed: true };
}

function seize(record: GameState, item: Item): LotResult {
  addToCriminalRecord(record);
  pushLog(
    '拍卖',
    `「${item.name}」来路不明，拍卖行核验时露出马脚，当场查扣罚没（已被查 ${record.caught} 次）。`,
  );
  return { item, end: 'seized' };
}

function sendBack(record: GameState, item: Item, hammer: number, reserve: number): LotResult {
  record.inv.push(item);
  const fee = pay(record, AUC_CAT_FEE);
  pushLog(
    '拍卖',
    `「${item.name}」流拍——最高出价 ${fmtMoney(hammer)} 未达保留价 ${fmtMoney(reserve)}，已退回仓库（图录费 ${fmtMoney(fee)}）。`,
  );
  return { item, end: 'unsold', hammer, reserve, fee };
}

/** Pays for a lot. If `bandClamp` changes the proceeds, the reported hammer price changes with them. */
function settle(
  record: GameState,
  { item, venue }: Consignment,
  bid: number,
  commission: number,
  ref: number,
): LotResult {
  const proceeds = bandClamp(bid - commission, 'auction', ref);
  const hammer = proceeds + commission;
  const famous = hammer >= SENSATION_MIN_HAMMER;
  const { name, cat, authentic } = item;

  const { profit: net } = bookSale(record, item, proceeds, 'auction');
  record.auctionLog.push({ name, cat, hammer, commission, net, day: record.day, venue: venueOf(venue).name });
  keepNewest(record.auctionLog, YEARBOOK_SIZE);
  attempt('记一笔', () => recordOp('consign', { cat, authentic }));
  if (famous) attempt('撒金', () => FX.gold(30));
  pushLog(
    '拍卖',
    `「${name}」拍卖成交，落槌${fmtMoney(hammer)}，扣佣金后得${fmtMoney(proceeds)}（净${fmtMoney(net)}）。${famous ? SENSATION_TEXT : ''}`,
  );
  return { item, end: 'sold', hammer, commission, proceeds, net, famous };
}
