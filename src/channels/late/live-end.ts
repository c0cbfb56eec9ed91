import { chance, randInt } from '../../core/chance';
import { fmtPercent, fmtSigned } from '../../core/figures';
import { fmtMoney } from '../../core/money';
import type { Item } from '../../items/item';
import { removeItems } from '../../items/places';
import { addRep } from '../../items/price/reputation';
import { findInWarehouse } from '../../items/stock';
import { pushLog } from '../../record/journal';
import { game } from '../../record/state';
import { bookSale } from '../../warehouse/sale';
import { lr10 } from '../live-quote';
import { LIVE_CFG } from './live.table';
import { heatPremium, livePrice } from './live-price';
import type { LiveResult, LiveShow } from './live-show';

/** The chance that the platform detects a fake that was sold. */
const FAKE_DETECTION_CHANCE = 0.01;

const TITLES: Readonly<Record<LiveResult['type'], string>> = {
  sold: '🎉 成交',
  fake: '😶 流拍（小号拍下）',
  caught: '🚫 货被查扣',
  pass: '😶 流拍',
};

type Outcome = Pick<LiveResult, 'type' | 'note' | 'rows'> & Partial<LiveResult>;

/** A sum as a number, for bookkeeping; anything that isn't a finite number becomes 0. */
export const liveMoney261 = (sum: unknown): number => (Number.isFinite(Number(sum)) ? Number(sum) : 0);

/** Ends the show and books its result; a second call does nothing. */
export function settleShow(show: LiveShow): LiveResult | undefined {
  const { item } = show;
  if (show.phase !== 'bidding' || !item) return undefined;
  show.phase = 'result';
  const record = game();
  const labor = LIVE_CFG.shillLabor * Math.max(0, (record.live.shillMax || 0) - show.shillLeft);
  // Computed before anything is booked: if a step fails, neither the item nor the money has moved.
  const outcome = decide(show, item, labor);
  const result: LiveResult = {
    item,
    title: TITLES[outcome.type],
    finalBid: 0,
    fee: 0,
    net: 0,
    repDelta: 0,
    ...outcome,
    rows: [...(labor ? [['托儿劳务费', `-${fmtMoney(labor)}`] as const] : []), ...outcome.rows],
  };
  if (result.type === 'sold' || result.type === 'caught') removeFromShop(item);
  // The shill's pay is charged even if the cash falls below zero.
  record.cash -= labor;
  if (result.type === 'sold') bookSale(record, item, liveMoney261(result.net), 'live', liveMoney261(labor));
  if (result.repDelta) addRep(record, result.repDelta);
  count(result);
  pushLog('直播', `直播卖货：${item.name} → ${told(result)}`);
  show.result = result;
  show.phase = 'ended';
  return result;
}

/** Removes the item from the shop; if that fails, the warehouse stays as it was. */
function removeFromShop(item: Item): void {
  const record = game();
  const { inv } = record;
  try {
    removeItems(record, new Set([item.id]));
  } catch (error) {
    record.inv = inv;
    throw error;
  }
}

function decide(show: LiveShow, item: Item, labor: number): Outcome {
  if (show.leader === 'shill') return shillWinOutcome(show, labor);
  if (show.realHigh > 0) {
    if (!findInWarehouse(item.id)) {
      show.item = null;
      return {
        type: 'pass',
        note: '货已在直播中途被处置（仓库售出等），本场直播成交作废，未结算。',
        rows: [['结果', '货已不在仓库，成交作废']],
      };
    }
    const fake = !!item.forged || !item.authentic;
    return fake && chance(FAKE_DETECTION_CHANCE) ? seized() : sold(show, item, fake, labor);
  }
  const why = show.leader ? '无人出价。' : '无人出价：话术或起拍价没对上路。';
  return {
    type: 'pass',
    note: show.flagDoubt ? '无人出价：刚才的质疑动摇了买家。' : why,
    rows: [
      ['结果', '流拍，货退回仓库'],
      ['建议', '换件货 / 换话术 / 等更合适的观众'],
    ],
  };
}

function shillWinOutcome({ high, riskFlag }: LiveShow, labor: number): Outcome {
  const noted = riskFlag ? '平台已记录异常，声望-2。' : '托儿劳务费已结。';
  return {
    type: 'fake',
    finalBid: high,
    net: -labor,
    repDelta: riskFlag ? -2 : 0,
    note: `小号拍下了这件货——自买自卖没有成交，本场按流拍计，货退回仓库。${noted}`,
    rows: [['结果', '流拍（小号拍下，自买自卖）——货退回仓库']],
  };
}

function seized(): Outcome {
  const loss = randInt(1, 9);
  return {
    type: 'caught',
    repDelta: -loss,
    note: `平台抽检识破这是假货/仿品，货被当场罚没，分文未得，还掉了 ${loss} 点声望。`,
    rows: [
      ['结果', '货被罚没，未获分文'],
      ['声望', `-${loss}`],
    ],
  };
}

function sold({ realHigh, heat }: LiveShow, item: Item, fake: boolean, labor: number): Outcome {
  const { finalBid, fee, feeAmt, net } = livePrice(realHigh, heat, item);
  const share = heatPremium(heat);
  const premium = share > 0.001 && `热度加成 +${fmtPercent(share)}`;
  const repDelta = fake ? -randInt(1, 9) : 1;
  const capped = finalBid < realHigh;
  const note = [
    `成交！${fmtMoney(finalBid)} 落槌，净入 ${fmtMoney(net)}（本周打烊到账）。`,
    labor > 0 && `（劳务费 ${fmtMoney(labor)} 已从现银扣除）`,
    fake && `（假货/仿品出手，声望 ${repDelta}）`,
    premium && `（${premium}）`,
    capped && '（出价超出本渠道溢价上限，落槌已按上限结算）',
  ];
  const rows: LiveResult['rows'] = [['买家最高出价', `+${fmtMoney(realHigh)}`]];
  // The heat premium and the raise to the channel's minimum are listed separately.
  const heated = Math.max(realHigh, Math.min(finalBid, lr10(realHigh * (1 + share))));
  if (premium && heated > realHigh) rows.push([`🔥 ${premium}`, `+${fmtMoney(heated - realHigh)}`]);
  if (finalBid > heated) rows.push(['渠道保底，到手不低于直接出货', `+${fmtMoney(finalBid - heated)}`]);
  if (capped) {
    const why = `落槌按上限收（${fmtMoney(finalBid)}，出价 ${fmtMoney(realHigh)} 超出本渠道可兑现的溢价）`;
    rows.push(['⛰ 渠道溢价上限', why]);
  }
  rows.push(
    ['落槌价', `+${fmtMoney(finalBid)}`],
    [`平台费 ${fmtPercent(fee)}`, `-${fmtMoney(feeAmt)}`],
    ['净收入（本周打烊到账）', `+${fmtMoney(net)}`],
    ['声望', fmtSigned(repDelta)],
  );
  return { type: 'sold', finalBid, fee, net, repDelta, note: note.filter(Boolean).join(''), rows };
}

/** Shows without a sale in a row after which the next sale counts as a comeback. */
const COMEBACK_MIN_STREAK = 3;

function count({ type, finalBid }: LiveResult): void {
  const account = game().live;
  const { stats } = account;
  stats.sessions++;
  if (type === 'sold') {
    stats.sold++;
    stats.best = Math.max(stats.best, finalBid);
    if (account.streakNoSale >= COMEBACK_MIN_STREAK) account.comebackTriggered = true;
    account.streakNoSale = 0;
    return;
  }
  if (type === 'caught') stats.caught = (stats.caught || 0) + 1;
  else stats.pass++;
  if (type === 'fake') stats.fake++;
  account.streakNoSale++;
}

function told({ type, finalBid }: LiveResult): string {
  if (type === 'sold') return `成交 ${fmtMoney(finalBid)}`;
  if (type === 'fake') return '流拍（小号拍下刷单）';
  return type === 'caught' ? '假货被查罚没' : '流拍';
}
