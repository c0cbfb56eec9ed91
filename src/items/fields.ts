import type { Start } from '../record/fields';
import type { Item } from './item';

declare module '../record/state' {
  interface GameState {
    /** Reputation, 0 to 200. */
    rep: number;
    /** Merit, 0 to 100; read it through `meritOf`. */
    merit: number;
    /** The warehouse. */
    inv: Item[];
    /** Warehouse order: 0 by name, 1 price rising, 2 price falling. */
    invSort?: number;
    whRareOnly?: boolean;
    /** Names of which an item was ever acquired, and of which one in perfect condition was. */
    owned: Record<string, boolean>;
    ownedPerfect: Record<string, boolean>;
    /** Sales that earned reputation or merit this week, and the week they were counted in. */
    repSaleCount?: number;
    repSaleWeekNo?: number;
    meritSaleCount?: number;
    meritSaleWeekNo?: number;
  }
}

export const fresh = ({ rep }: Start) => ({ rep, merit: 0, inv: [], owned: {}, ownedPerfect: {} });
