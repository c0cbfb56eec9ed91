import { idTime } from '../core/ids';

const RANGE = 2 ** 32;

const device = (): number => crypto.getRandomValues(new Uint32Array(1))[0] as number;

let source = device;

/** One draw from [0, 1): restorers and country roads have a luck of their own. */
export const rand = (): number => source() / RANGE;

/** Puts another source of draws from [0, 1) in place (tests fix the luck with it); without one, the device's own. */
export function setLuck(next?: () => number): void {
  source = next ? () => next() * RANGE : device;
}

export const pick = <T>(list: readonly T[]): T => list[Math.floor(rand() * list.length)] as T;

/** An id that nothing else has. */
export const uid = (): string => `fw${idTime()}-${Math.floor(rand() * RANGE).toString(36)}`;
