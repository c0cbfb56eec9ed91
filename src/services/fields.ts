/** Extra uses earned with rewarded videos, valid for one week. */
export interface WeeklyAdBonus {
  week: number;
  n: number;
}

declare module '../record/state' {
  interface GameState {
    /** Sponsor gifts this week and in total. */
    sponsorToday?: number;
    sponsorCount?: number;
    /** Gratitude medals earned on `gratitudeDate` (by the device's clock), that date, and medals in total. */
    gratitudeDay?: number;
    gratitudeDate?: string;
    gratitudeTotal?: number;
    /** Rewarded videos watched to the end: those of one day by placement, and all. */
    adStats?: { date: string; counts: Record<string, number>; total: number };
    /** The day's turnover videos: their number, and the cash paid for them. */
    turnoverDaily?: { date: string; n: number; got: number };
    gambleAdBonus?: WeeklyAdBonus;
    rerollAdBonus?: WeeklyAdBonus;
    /** The news brief about the black market: its week and its text. */
    blackBrief?: OpenRecord & { week: number | string; text?: string };
    /** A pawn loan from older saves; voided by `migrateLegacyLoan`. */
    loan?: OpenRecord | null;
  }
}
