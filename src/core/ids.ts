import { randInt } from './chance';
import { now } from './clock';

let last = 0;

/** Returns a unique timestamp for an id: the time in ms, increased if it was returned before. */
export function idTime(): number {
  last = Math.max(now(), last + 1);
  return last;
}

/** A new id for an item, a stone, a lot or a commission: prefix, time and a random number in one. */
export const newId = (prefix: string): string => `${prefix}${idTime()}${randInt(0, 99_998)}`;
