/** Why something can't be done, in words for the player. Nothing has changed when it is thrown. */
export class Refusal extends Error {}

export function refuse(why: string): never {
  throw new Refusal(why);
}
