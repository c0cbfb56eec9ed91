declare module '../state/state' {
  interface GameState {
    /** Friendship with each contact, by contact id; 0 until they have met. */
    contacts: Record<string, { friend: number }>;
    /** Skill levels of appraising and forging, 1 to 10. */
    level: number;
    forge: number;
  }
}

export {};
