import { attempt } from '../core/attempt';
import { valueMul } from '../items/price/range';
import { isRealWorld } from '../money/realworld';

/** Amounts of the tables here are those of the real world; in the other economy they grow with the player's fortune. */
export function fwScale(): number {
  if (isRealWorld()) return 1;
  const growth = attempt('修复坊倍率', valueMul) ?? 1;
  return Number.isFinite(growth) && growth > 1 ? Math.min(100, growth) : 1;
}

/** An amount as a number: whatever isn't one counts as nothing. */
export function money261(value: unknown): number {
  const amount = typeof value === 'object' ? 0 : Number(value);
  return Number.isFinite(amount) ? amount : 0;
}
