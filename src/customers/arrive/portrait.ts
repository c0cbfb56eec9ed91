import { pickNoRepeat } from '../../record/no-repeat';
import { CUST_PORTRAIT_POOL, ELDERS_WORK, WORK_CLOTHES } from './identity.table';

export type Age = 'young' | 'grown';

interface Looks {
  age?: Age;
  /** His work, where he is named after it. */
  work?: string;
}

const GREY = /_(old_|collector|expert|framer|narrator|scholar)/;

/** Whether somebody in plain clothes looks it. Children have no trade. */
function looksIt(path: string, { age, work }: Looks): boolean {
  if (age) return /_(teen|young)_/.test(path) === (age === 'young');
  return !path.includes('_teen_') && (!work || !GREY.test(path) || ELDERS_WORK.includes(work));
}

/** Draws a seller's face that goes with what he is; the two drawn last for the same sex stay away. */
export function drawPortrait(sex: 'M' | 'F', looks: Looks = {}): string {
  const pool = CUST_PORTRAIT_POOL[sex];
  const { work = '' } = looks;
  const atWork = pool.filter((path) => WORK_CLOTHES[path]?.includes(work));
  const plain = pool.filter((path) => !WORK_CLOTHES[path] && looksIt(path, looks));
  return pickNoRepeat(atWork.length ? atWork : plain, `custPortrait183-${sex}`, 2, (path) => path) as string;
}
