/** A damage that the workshop can restore. */
export interface ItemDamage {
  /** What is broken, in words. */
  name: string;
  level?: string;
  levelName?: string;
  /** The values before the damage, and the share of them that it left. */
  originalTrue: number;
  originalGenuine: number;
  ratio: number;
  treated: boolean;
  advised: boolean;
}

declare module '../record/state' {
  interface GameState {
    /** Restoration and commissions. */
    fieldwork261?: OpenRecord;
  }
}

declare module '../items/item' {
  interface Item {
    damage261?: ItemDamage;
  }
}
