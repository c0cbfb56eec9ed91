export {};

declare module '../state/state' {
  interface GameState {
    /** Restoration and commissions. */
    fieldwork261?: OpenRecord;
  }
}
