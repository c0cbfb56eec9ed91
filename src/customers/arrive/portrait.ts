import { pickNoRepeat } from '../../record/no-repeat';
import { CUST_PORTRAIT_POOL } from './identity.table';

/** Draws a seller's face; the two drawn last for the same sex stay away. */
export const drawPortrait = (sex: 'M' | 'F'): string =>
  pickNoRepeat(CUST_PORTRAIT_POOL[sex], `custPortrait183-${sex}`, 2, (path) => path) as string;
