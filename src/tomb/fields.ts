export {};

declare module '../state/state' {
  interface GameState {
    /** Tomb raiding; its data is under `slot`. */
    tomb?: OpenRecord;
  }
}
