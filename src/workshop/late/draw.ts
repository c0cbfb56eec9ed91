const word = new Uint32Array(1);

/** Random number in [0, 1) from the device's cryptographic source, so that nobody can predict a stone. */
export const random = (): number => (crypto.getRandomValues(word)[0] ?? 0) / 2 ** 32;

/** Weighted random index. The weights needn't add up to 1. */
export function wpick(weights: readonly number[]): number {
  let left = random() * weights.reduce((sum, weight) => sum + weight, 0);
  const place = weights.findIndex((weight) => {
    left -= weight;
    return left < 0;
  });
  return place < 0 ? weights.length - 1 : place;
}

/** A unique id for a stone, an offer or a piece. */
export const uid = (): string => crypto.randomUUID();
