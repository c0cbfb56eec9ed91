let source: () => number = Math.random;

/** One draw from [0, 1). Every draw in the game comes from here. */
export const random = (): number => source();

/** Puts another source in place (tests fix the luck with it); without one, the device's own. */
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
 * A random element, each as likely as its weight says; undefined when none weighs anything. A room with a luck of its own
 * brings the draw.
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

/** v held between a and b; a wins when they cross. */
export const clamp = (v: number, a: number, b: number): number => Math.max(a, Math.min(b, v));
