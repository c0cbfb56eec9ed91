// The duel draws from generators of its own, so that a match goes on after a restart as it would have gone.

/** Whatever carries the state of a generator: an open match, or a record made for one purpose. */
export interface Seeded {
  seed: number;
}

/** A seed as an unsigned 32-bit number; never 0, from which the generator would not move. */
export const toSeed = (number: number): number => number >>> 0 || 1;

/** The next draw from [0, 1). */
export function rng(holder: Seeded): number {
  let x = holder.seed;
  x ^= x << 13;
  x ^= x >>> 17;
  x ^= x << 5;
  holder.seed = x >>> 0;
  return holder.seed / 4_294_967_296;
}

/** One element of a list, by one draw. */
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

/** A text as a 32-bit number. */
export function hashSeed(text: string): number {
  let hash = 2_166_136_261;
  for (let i = 0; i < text.length; i++) hash = Math.imul(hash ^ text.charCodeAt(i), 16_777_619);
  return hash >>> 0;
}
