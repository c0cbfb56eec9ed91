import { rwSums } from '../money/money-tables';

/** Buy-in: the chips each side brings, by table. */
export const BUY_IN: [number, number, number, number] = [
  20_000_000_000, 60_000_000_000, 120_000_000_000, 400_000_000_000,
];

rwSums(BUY_IN, [60_000, 180_000, 500_000, 1_400_000]);
