import { capFutureWeeks } from '../record/fields';
import type { GameState, OpenRecord } from '../record/state';
import type { ScamRun } from './scams';

/** A pending event: a row of its table. A save keeps its data, but not its functions. */
export interface EventDef extends OpenRecord {
  title: string;
}

export interface Apprentice {
  id: string;
  name: string;
  sex: 'm' | 'f';
  age: number;
  eye: number;
  hand: number;
  mouth: number;
  loy: number;
  exp: number;
  talent: number;
  nature: string;
  /** Where the apprentice came from, and who recommended him. */
  src: string;
  ref: string | null;
  joinedDay: number;
  post: string;
  taught: { forge: number };
  flags: Record<string, boolean>;
  /** The apprentice has left. */
  off?: boolean;
  graduated: unknown;
  handled: number;
}

export interface Apprentices {
  list: Apprentice[];
  cap: number;
  _seq: number;
  escorted: unknown;
  lastEventDay: number;
  feedDay: number;
  stayBonus: boolean;
  rival: unknown;
}

declare module '../record/state' {
  interface GameState {
    lastRandomEventDay: number;
    pendingEvent: EventDef | null;
    /** A special guest's story that is still to be shown. */
    pendingSpecialEvent: OpenRecord | null;

    /** The titles of scams that the player saw through; they don't come again. */
    scamMastered?: Record<string, boolean>;
    lastScamDay?: number;
    pendingScam?: ScamRun | null;
    scamClues?: string[];

    lastRichEventDay?: number;
    pendingRichEvent?: EventDef | null;
    /** A highlight, after which the next show-off event needs no interval. */
    pendingRichBeat?: string | null;

    lastTrafficEventDay?: number;
    pendingTrafficEvent?: EventDef | null;
    pendingTrafficKind?: 'boom' | 'drain' | null;
    /** The number of weekly visitors lost to traffic events, and the part of it in force this week. */
    custCapLoss?: number;
    custCapLossEff?: number;
    /** Extra visitors, and the last week they come. */
    trafficBoom?: { n: number; until: number };

    socialClues?: string[];
    /** Uses of each weekly quota in the week `day`. */
    dayActs: { day: number; c: Record<string, number> };
    /** Bars on the window: thieves take nothing. */
    safeGuard: boolean;
    /** A rented stall and an apprentice each bring one more visitor a week. */
    hasStall: boolean;
    hasApprentice: boolean;
    apprentice: Apprentices;
  }
}

export const fresh = () => ({
  lastRandomEventDay: 0,
  pendingEvent: null,
  pendingSpecialEvent: null,
  scamMastered: {},
  custCapLoss: 0,
  custCapLossEff: 0,
  trafficBoom: { n: 0, until: 0 },
  dayActs: { day: 0, c: {} },
  safeGuard: false,
  hasStall: false,
  hasApprentice: false,
  apprentice: {
    list: [],
    cap: 1,
    _seq: 0,
    escorted: null,
    lastEventDay: 0,
    feedDay: 0,
    stayBonus: false,
    rival: null,
  },
});

export function repair(save: GameState): void {
  for (const key of ['pendingEvent', 'pendingRichEvent', 'pendingTrafficEvent'] as const) {
    if (save[key] && typeof save[key].title !== 'string') save[key] = null;
  }
  if (save.pendingScam && typeof save.pendingScam.ev?.title !== 'string') save.pendingScam = null;
  capFutureWeeks(save.apprentice, save.day, 'lastEventDay', 'feedDay');
  repairApprentice(save);
}

/** Adds an apprentice to saves in which one was hired before apprentices had names. */
function repairApprentice(save: GameState): void {
  const { apprentice } = save;
  if (!save.hasApprentice || apprentice.list.some((one) => one && !one.off)) return;
  apprentice._seq++;
  const oldHand: Apprentice = {
    id: `a_legacy_${apprentice._seq}`,
    name: '旧伙计',
    sex: 'm',
    age: 22,
    eye: 30,
    hand: 40,
    mouth: 30,
    loy: 65,
    exp: 120,
    talent: 2,
    nature: '正',
    src: 'door',
    ref: null,
    joinedDay: 1,
    post: 'idle',
    taught: { forge: 0 },
    flags: {},
    off: false,
    graduated: null,
    handled: 0,
  };
  apprentice.list.push(oldHand);
}
