const word = new Uint32Array(1);

/** One draw from [0, 1), by the device's cryptographic source: what a stone holds can't be foretold. */
export const random = (): number => (crypto.getRandomValues(word)[0] ?? 0) / 2 ** 32;

/** Draws a place, each as likely as its weight says. The weights needn't come to 1. */
export function wpick(weights: readonly number[]): number {
  let left = random() * weights.reduce((sum, weight) => sum + weight, 0);
  const place = weights.findIndex((weight) => {
    left -= weight;
    return left < 0;
  });
  return place < 0 ? weights.length - 1 : place;
}

/** An id that no other stone, offer or piece has. */
export const uid = (): string => crypto.randomUUID();
