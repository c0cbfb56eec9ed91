export {};

declare module '../state/state' {
  interface GameState {
    /** The treasure duel. */
    doubao?: OpenRecord;
  }
}
