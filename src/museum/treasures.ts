import { newId } from '../core/ids';
import { recordAcquired } from '../items/acquire';
import { makeTreasure } from '../items/catalogue/one-of-a-kind';
import type { Item } from '../items/item';
import { relicValueMul } from '../items/price/range';
import { invFull } from '../items/room';
import { isRealWorld, rw257Price } from '../money/realworld';
import { pushLog } from '../record/journal';
import { own } from '../record/shape';
import { game } from '../record/state';
import { GP_VALUE, UNIQUE_TREASURE_LIST } from './treasures.table';

const UNIQUE = '绝世孤品';

/** The redeem code of a unique treasure in the current economy, or an empty string. */
export const uniqueCodeOf = (name: string | undefined): string =>
  UNIQUE_TREASURE_LIST.find((row) => row.name === name)?.codes[isRealWorld() ? 1 : 0] ?? '';

/** Normalizes a typed code: upper case, without spaces and dashes. */
const normalizeCode = (raw: string): string => raw.replace(/[\s\-‐‑–—－]/g, '').toUpperCase();

/** Redeems a code: puts its treasure into the warehouse, or returns why it can't. */
export function redeem(raw: string): { item: Item } | { refusal: string } {
  const code = normalizeCode(raw);
  if (code.length !== 12) return { refusal: '兑换码应为 12 位' };
  const row = UNIQUE_TREASURE_LIST.find(({ name }) => uniqueCodeOf(name) === code);
  if (!row) return { refusal: '兑换码无效' };
  const save = game();
  save.redeemUsed ??= {};
  const used = own(save.redeemUsed, code);
  if (used) return { refusal: `此码已兑换过「${used}」` };
  if (invFull()) return { refusal: '仓库满了，先腾出一格再来，兑换码仍然有效' };

  const worth = Math.round(rw257Price(GP_VALUE) * relicValueMul());
  const marks = {
    id: newId(`gp-${row.key}-`),
    unique: true,
    redeemed: true,
    tombGrade: UNIQUE,
    source: '兑换码',
    tags: [UNIQUE, '兑换所得'],
  };
  const item = makeTreasure(row, marks, () => worth);
  save.inv.push(item);
  recordAcquired(save, item);
  save.redeemUsed[code] = row.name;
  pushLog('兑换', `凭兑换码请回绝世孤品「${row.name}」。`);
  return { item };
}
