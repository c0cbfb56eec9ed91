export {};

declare module '../record/state' {
  interface GameState {
    /** Tomb raiding; its data is under `slot`. */
    tomb?: OpenRecord;
  }
}
