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
    /** Sort order of the warehouse: 0 by name, 1 by price ascending, 2 by price descending. */
    invSort?: number;
    whRareOnly?: boolean;
    /** Names of items ever acquired, and of those ever acquired in perfect condition. */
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
