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
    /** Videos seen to their end: those of a day by what they were for, and all. */
    adStats?: { date: string; counts: Record<string, number>; total: number };
    /** The day's turnover videos: how many, and the cash they brought. */
    turnoverDaily?: { date: string; n: number; got: number };
    gambleAdBonus?: WeeklyAdBonus;
    rerollAdBonus?: WeeklyAdBonus;
    /** The black stall's tip sheet: its week, and what it says. */
    blackBrief?: OpenRecord & { week: number | string; text?: string };
    /** A pawn loan of older saves, void as soon as it is seen. */
    loan?: OpenRecord | null;
  }
}
