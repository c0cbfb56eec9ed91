export {};

declare module '../state/state' {
  interface GameState {
    /** The stone workshop. */
    dsGoldV2?: OpenRecord;
  }
}
