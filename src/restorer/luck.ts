import { idTime } from '../core/ids';

const RANGE = 2 ** 32;

const device = (): number => crypto.getRandomValues(new Uint32Array(1))[0] as number;

let source = device;

/** Random number in [0, 1), from a source that only this room uses. */
export const rand = (): number => source() / RANGE;

/** Replaces the source of random numbers (for tests); without an argument, restores the device's own. */
export function setLuck(next?: () => number): void {
  source = next ? () => next() * RANGE : device;
}

export const pick = <T>(list: readonly T[]): T => list[Math.floor(rand() * list.length)] as T;

export const uid = (): string => `fw${idTime()}-${Math.floor(rand() * RANGE).toString(36)}`;
