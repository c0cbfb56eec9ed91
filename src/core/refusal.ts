/** Error that tells the player why something can't be done. Thrown before anything has changed. */
export class Refusal extends Error {}

export function refuse(why: string): never {
  throw new Refusal(why);
}
