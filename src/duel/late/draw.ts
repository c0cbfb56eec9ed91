// The duel has its own seeded random numbers, so that a match continues the same way after a restart.

/** Holds the generator's state: an open match, or an object made for one purpose. */
export interface Seeded {
  seed: number;
}

/** Converts a number to an unsigned 32-bit seed; never 0, because the generator would stay at 0. */
export const toSeed = (number: number): number => number >>> 0 || 1;

/** The next random number in [0, 1), by xorshift32. */
export function rng(holder: Seeded): number {
  let x = holder.seed;
  x ^= x << 13;
  x ^= x >>> 17;
  x ^= x << 5;
  holder.seed = x >>> 0;
  return holder.seed / 4_294_967_296;
}

/** A random element of a list; takes one draw. */
export const drawn = <T>(list: readonly T[], holder: Seeded): T =>
  list[Math.floor(rng(holder) * list.length)] as T;

/** A shuffled copy. */
export function shuffled<T>(list: readonly T[], holder: Seeded): T[] {
  const copy = [...list];
  for (let i = copy.length - 1; i > 0; i--) {
    const j = Math.floor(rng(holder) * (i + 1));
    [copy[i], copy[j]] = [copy[j] as T, copy[i] as T];
  }
  return copy;
}

/** 32-bit hash of a text (FNV-1a). */
export function hashSeed(text: string): number {
  let hash = 2_166_136_261;
  for (let i = 0; i < text.length; i++) hash = Math.imul(hash ^ text.charCodeAt(i), 16_777_619);
  return hash >>> 0;
}
