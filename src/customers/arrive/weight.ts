/** What the weights depend on: the week, the reputation, and the player's friends among the contacts. */
export interface WeightContext {
  week: number;
  rep: number;
  knows: (contact: string) => boolean;
}

/** Weight of an archetype in the random draw; 0 excludes it. */
export type Weight = (now: WeightContext) => number;

export const never: Weight = () => 0;

export const always =
  (weight: number): Weight =>
  () =>
    weight;

export const fromWeek =
  (week: number, weight: number): Weight =>
  (now) =>
    now.week >= week ? weight : 0;

export const fromRep =
  (rep: number, weight: number): Weight =>
  (now) =>
    now.rep >= rep ? weight : 0;
