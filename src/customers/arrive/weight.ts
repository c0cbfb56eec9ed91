/** What decides who comes: the week, the reputation, and whom the player has befriended. */
export interface WeightContext {
  week: number;
  rep: number;
  knows: (contact: string) => boolean;
}

/** How often a kind of seller walks in, against the others; 0 while he doesn't come at all. */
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
