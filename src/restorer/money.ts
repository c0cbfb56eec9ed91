import { attempt } from '../core/attempt';
import { valueMul } from '../items/price/range';
import { isRealWorld } from '../money/realworld';

/** Factor on this room's real-world amounts: in the regular economy they grow with the player's fortune. */
export function fwScale(): number {
  if (isRealWorld()) return 1;
  const growth = attempt('修复坊倍率', valueMul) ?? 1;
  return Number.isFinite(growth) && growth > 1 ? Math.min(100, growth) : 1;
}

/** Converts an amount to a number; anything invalid becomes 0. */
export function money261(value: unknown): number {
  const amount = typeof value === 'object' ? 0 : Number(value);
  return Number.isFinite(amount) ? amount : 0;
}
