/** A goal of the main line. */
export interface Goal {
  name: string;
}

/** The main line's goals, in the order in which they are reached. */
export const GOALS: Goal[] = [];
