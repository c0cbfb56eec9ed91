export {};

declare module '../record/state' {
  interface GameState {
    /** The treasure duel. */
    doubao?: OpenRecord;
  }
}
