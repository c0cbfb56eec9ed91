export {};

declare module '../record/state' {
  interface GameState {
    /** The stone workshop. */
    dsGoldV2?: OpenRecord;
  }
}

declare module '../items/item' {
  interface Item {
    /** Its essence went into a stone; what it was worth before. */
    dsDrained?: boolean;
    dsOriginalValue?: number;
    /** What a workshop piece is made of, for display; older pieces carry the labels alone. */
    jade?: { kindName?: string; origin?: string; colorName?: string };
    jadeTags?: string[];
  }
}
