import { pickNoRepeat } from '../../record/no-repeat';
import { CUST_PORTRAIT_POOL } from './identity.table';

export type Age = 'young' | 'grown';

const ageOf = (path: string): Age => (/_(teen|young)_/.test(path) ? 'young' : 'grown');

/** Draws a seller's face, on request of an age; the two drawn last for the same sex stay away. */
export const drawPortrait = (sex: 'M' | 'F', age?: Age): string =>
  pickNoRepeat(
    CUST_PORTRAIT_POOL[sex].filter((path) => !age || ageOf(path) === age),
    `custPortrait183-${sex}`,
    2,
    (path) => path,
  ) as string;
