import { randInt } from './chance';
import { now } from './clock';

let last = 0;

/** The time in milliseconds, moved on where it was given out before: what makes an id unique. */
export function idTime(): number {
  last = Math.max(now(), last + 1);
  return last;
}

/** A new id for an item, a stone, a lot or a commission: prefix, time and a random number in one. */
export const newId = (prefix: string): string => `${prefix}${idTime()}${randInt(0, 99_998)}`;
