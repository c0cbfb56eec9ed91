import { isRecord } from '../record/shape';
import type { GameState } from '../record/state';
import type { Customer, CustomerPerson, TradeLogEntry } from './customer';

/** State of a week's rumour clue. */
export interface RumorIntel {
  week: number;
  id: string;
  kind: string;
  injected: boolean;
  resolved: boolean;
}

declare module '../record/state' {
  interface GameState {
    customer: Customer | null;
    /** Sellers who may come again, at most 48. */
    customerPeople?: CustomerPerson[];
    /** How the last 100 bargains ended. */
    customerTradeLog?: TradeLogEntry[];
    /** Number of walk-ins created as `scammer`. */
    scamTraps?: number;
    /** Set once loading has removed a seller who asked far more than the player could pay. */
    customerDroppedV219?: boolean;

    /** Special guests met in the current round, by id. */
    metSpecial: Record<string, boolean>;
    specialEncountered: boolean;
    specialRound?: number;
    specialRoundDay?: number;
    lastSpecialWeek?: number;
    /** The week of the last roll for a guest, and whether one came. */
    spRollWeek?: number;
    spRollHit?: boolean;

    /** The week's rumour on the street. */
    rumor: string;
    rumorIntel?: RumorIntel | null;
    rumorIntelUsed?: Record<string, boolean>;
    rumorIntelLast?: { kind?: string; week?: number };
  }
}

export const fresh = () => ({
  customer: null,
  metSpecial: {},
  specialEncountered: false,
  specialRoundDay: 0,
  spRollWeek: 0,
  spRollHit: false,
  rumor: '',
  rumorIntel: null,
  rumorIntelUsed: {},
  rumorIntelLast: {},
});

export function repair(save: GameState): void {
  if (!Array.isArray(save.customerTradeLog)) delete save.customerTradeLog;
  if (Object.keys(save.metSpecial).length) save.specialEncountered = true;
  if (!isRecord(save.rumorIntel)) save.rumorIntel = null;
}
