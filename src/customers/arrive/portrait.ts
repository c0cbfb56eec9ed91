import { pickNoRepeat } from '../../record/no-repeat';
import { texts } from '../texts';
import { CUST_PORTRAIT_POOL } from './identity.table';

export type Age = 'young' | 'grown';

interface Looks {
  age?: Age;
  /** His work, where he is named after it. */
  work?: string;
}

/** For which work somebody is dressed. Who has none is given a face before the trades have come, in an old save. */
const dressedFor = (path: string): readonly string[] | undefined => texts?.WORK_CLOTHES[path];

const GREY = /_(old_|collector|expert|framer|narrator|scholar)/;

/** Whether somebody in plain clothes looks it. Children have no trade. */
function looksIt(path: string, { age, work }: Looks): boolean {
  if (age) return /_(teen|young)_/.test(path) === (age === 'young');
  return !path.includes('_teen_') && (!work || !GREY.test(path) || texts.ELDERS_WORK.includes(work));
}

/** Draws a seller's face that goes with what he is; the two drawn last for the same sex stay away. */
export function drawPortrait(sex: 'M' | 'F', looks: Looks = {}): string {
  const pool = CUST_PORTRAIT_POOL[sex];
  const { work = '' } = looks;
  const atWork = pool.filter((path) => dressedFor(path)?.includes(work));
  const plain = pool.filter((path) => !dressedFor(path) && looksIt(path, looks));
  return pickNoRepeat(atWork.length ? atWork : plain, `custPortrait183-${sex}`, 2, (path) => path) as string;
}
