import { chance, pick, randInt, random } from '../../core/chance';
import { LIVE_NICK_CORE, LIVE_NICK_PRE, LIVE_NICK_SUF } from './live-words.table';

/** Returns a shuffled copy of a list. */
export function liveShuffle<T>(list: readonly T[]): T[] {
  const mixed = [...list];
  for (let last = mixed.length - 1; last > 0; last--) {
    const other = Math.floor(random() * (last + 1));
    [mixed[last], mixed[other]] = [mixed[other] as T, mixed[last] as T];
  }
  return mixed;
}

const NAMES = 420;
const ATTEMPTS = 40_000;

function drawNames(): string[] {
  const names = new Set<string>();
  for (let attempt = 0; attempt < ATTEMPTS && names.size < NAMES; attempt++) {
    const tail = chance(0.5) ? pick(LIVE_NICK_SUF) : '';
    const number = chance(0.4) ? randInt(10, 998) : '';
    names.add(`${pick(LIVE_NICK_PRE)}${pick(LIVE_NICK_CORE)}${tail}${number}`);
  }
  return [...names];
}

/** The viewers' names, drawn once per page load. */
export const LIVE_NICKS: readonly string[] = drawNames();
