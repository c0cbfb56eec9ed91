/** Something extra earned with videos, good for one week. */
export interface WeeklyAdBonus {
  week: number;
  n: number;
}

declare module '../record/state' {
  interface GameState {
    /** Sponsor gifts this week and in all. */
    sponsorToday?: number;
    sponsorCount?: number;
    /** Gratitude medals of the device's day, that day, and medals in all. */
    gratitudeDay?: number;
    gratitudeDate?: string;
    gratitudeTotal?: number;
    /** The day's turnover videos: how many, and the cash they brought. */
    turnoverDaily?: { date: string; n: number; got: number };
    gambleAdBonus?: WeeklyAdBonus;
    rerollAdBonus?: WeeklyAdBonus;
    /** The black market's tip sheet of a week. */
    blackBrief?: OpenRecord & { week: number };
    /** A pawn loan of older saves, void as soon as it is seen. */
    loan?: OpenRecord | null;
  }
}
