let source: () => number = Math.random;

/** A random number from [0, 1). The stone workshop, the restorer and the duel have sources of their own. */
export const random = (): number => source();

/** Replaces the random source, to make tests deterministic; without an argument, restores `Math.random`. */
export function setRandom(next?: () => number): void {
  source = next ?? Math.random;
}

/** A uniform real number in [a, b). */
export const rand = (a: number, b: number): number => a + random() * (b - a);

/** A uniform whole number from a to b, both included. */
export const randInt = (a: number, b: number): number => Math.floor(rand(a, b + 1));

/** A random element, or undefined from an empty list. */
export function pick<T>(list: readonly [T, ...T[]]): T;
export function pick<T>(list: readonly T[]): T | undefined;
export function pick<T>(list: readonly T[]): T | undefined {
  return list[Math.floor(random() * list.length)];
}

/**
 * Weighted random choice; undefined if no element has a positive weight. `draw`, from [0, 1), may come from another
 * random source.
 */
export function pickWeighted<T>(
  list: readonly T[],
  weightOf: (element: T) => number,
  draw = random(),
): T | undefined {
  let left = draw * list.reduce((sum, element) => sum + weightOf(element), 0);
  let drawn: T | undefined;
  for (const element of list) {
    const weight = weightOf(element);
    if (weight <= 0) continue;
    drawn = element;
    left -= weight;
    if (left <= 0) break;
  }
  return drawn;
}

/** True with probability p. */
export const chance = (p: number): boolean => random() < p;

/** Clamps v between a and b; a wins if a > b. */
export const clamp = (v: number, a: number, b: number): number => Math.max(a, Math.min(b, v));
