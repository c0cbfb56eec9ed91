import { newId } from '../../core/ids';
import { fmtMoney, pay } from '../../core/money';
import { JADE_BASES, JADE_CRACKS } from '../../items/catalogue/jade-grades.table';
import { FX } from '../../page/effects/fx';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { progressChecks } from '../../record/progress';
import { game } from '../../record/state';
import type { GongpanLot, Stone } from '../fields';
import { jadeName } from '../tender';
import { scene } from './scene';

/** Public description of a lot. */
export function lotWords({ kind, color, base, crack, est }: GongpanLot): string {
  const ground = base ? (JADE_BASES[base]?.name ?? '') : '底子干净';
  const cracks = crack ? `，${JADE_CRACKS[crack]?.name ?? ''}` : '';
  return `开窗见「${jadeName(kind, color)}」玉肉，${ground}${cracks}。业内参考估价约 ${fmtMoney(est)}。`;
}

/** Places a bid, or replaces the earlier one. Nothing is paid yet. */
export function bidGongpan(id: string, typed: string): boolean {
  const record = game();
  const lot = record.gongpan.find((other) => other.id === id);
  if (!lot) return false;
  const amount = Number.parseInt(typed, 10);
  if (!(amount > 0)) toast('请输入出价');
  else if (amount > record.cash) toast('现金不足，出不起这口价');
  else {
    lot.yourBid = amount;
    SFX.bid();
    toast(`已投暗标 ${fmtMoney(amount)}`);
    settled();
    return true;
  }
  return false;
}

/** Places the typed bid for a lot. One that isn't accepted stays in its field. */
export function placeTypedBid(id: string): boolean {
  const sealed = bidGongpan(id, scene.typed[id] ?? '');
  if (sealed) delete scene.typed[id];
  return sealed;
}

/** Bids above this multiple of the lot's true value are rejected. */
const MAX_BID_FACTOR = 1.6;

/** Settles one bid, and returns whether the lot is won. */
function settle(lot: GongpanLot, bid: number): boolean {
  const record = game();
  const { name, trueValue, rivalBid } = lot;
  const lost = (text: string): false => {
    pushLog('公盘', text);
    return false;
  };
  // First whether the bid wins, then whether it can be paid.
  if (bid <= rivalBid) {
    return lost(`「${name}」暗标未中（你的${fmtMoney(bid)} 未超同行暗标${fmtMoney(rivalBid)}）。`);
  }
  if (bid > Math.round(MAX_BID_FACTOR * trueValue)) {
    return lost(
      `「${name}」暗标未中：你的${fmtMoney(bid)} 高出市价一大截，标商当你写错了数，把信封退了回来。`,
    );
  }
  if (bid > record.cash) return lost(`「${name}」暗标虽中，却付不起这口价，遗憾错失。`);
  pay(record, bid);
  record.stones.push(wonStone(lot, bid));
  const profit = fmtMoney(trueValue - bid);
  pushLog(
    '公盘',
    `暗标竞得「${name}」，出价${fmtMoney(bid)}，市价约${fmtMoney(trueValue)}（潜在利润${profit}）。`,
  );
  return true;
}

const wonStone = ({ kind, color, base, crack, trueValue }: GongpanLot, cost: number): Stone => ({
  id: newId('st'),
  cost,
  cut: true,
  grade: jadeName(kind, color),
  value: trueValue,
  origin: 'gongpan',
  originName: '翡翠公盘',
  tKind: kind,
  tColor: color,
  tBase: base,
  tCrack: crack,
  cMoss: 0,
  seen: {},
  wiped: true,
  lit: true,
  windowed: true,
  windowLocal: kind,
});

/** Settles the bids of all lots, one after the other, and closes the tender. */
export function openGongpanResult(): void {
  const record = game();
  if (!record.gongpan.length) return;
  const bids = record.gongpan.filter(({ yourBid }) => yourBid);
  const won = bids.filter((lot) => settle(lot, lot.yourBid as number)).length;
  const lost = bids.length - won;
  record.gongpan = [];
  progressChecks();
  settled();
  const parts = [won && `中标 ${won} 件`, lost && `未中 ${lost} 件`].filter(Boolean);
  toast(`公盘开标：${parts.join('，') || '本场未出手'}`);
  if (won) {
    SFX.success();
    FX.gold(26);
  }
}

/** Seals the prices that are still in their fields, then settles. One that isn't accepted keeps the tender open. */
export function settleTypedBids(): void {
  const written = game().gongpan.filter(({ id }) => scene.typed[id]);
  // "9,500" counts as 9: then the player sees what was sealed before anything is settled.
  const plain = written.every(({ id }) => /^\d+$/.test(scene.typed[id] ?? ''));
  if (written.every(({ id }) => placeTypedBid(id)) && plain) openGongpanResult();
}
