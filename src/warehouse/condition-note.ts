import { fmtPercent, fmtSigned } from '../core/figures';

/** What its condition did to the price of a piece that was sold. */
export const conditionNote = (dimMod: number): string =>
  dimMod ? `（品相状态影响 ${fmtSigned(dimMod, fmtPercent)}）` : '';
