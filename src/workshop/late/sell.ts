import { earn } from '../../core/money';
import { refuse } from '../../core/refusal';
import type { WorkshopState, WorkshopStone } from '../fields';
import { RUVE_CONFIG } from './config.table';
import { ensureCashBridge } from './model';
import { stone, total } from './stone';

/** What a dealer pays for an uncut stone: the better it was nourished, the more. */
export const roughPrice = (s: WorkshopStone): number =>
  Math.round(s.cost * (0.55 + (0.45 * total(s)) / s.potential));

/** What a dealer pays for a `hidden` stone as it is. */
export const remnantPrice = ({ cost }: WorkshopStone): number =>
  Math.round(cost * RUVE_CONFIG.stoneJade.resaleFloor);

/** Price of a stone as it is; undefined if it can't be sold. */
export function salePrice(s: WorkshopStone): number | undefined {
  if (s.status === 'hidden') return remnantPrice(s);
  return s.status === 'raw' ? roughPrice(s) : s.status === 'material' ? s.material?.value : undefined;
}

/** Sells the stone in hand, and returns the price. */
export function sell(record: WorkshopState): number {
  ensureCashBridge(record);
  const s = stone(record);
  if (!s) return refuse('当前没有选中原石');
  const price = salePrice(s);
  if (price === undefined) return refuse('当前不可出售');
  earn(record, price);
  s.status = 'sold';
  record.active = null;
  return price;
}
