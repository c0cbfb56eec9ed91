import type { LiveAccount } from '../channels/fields';
import type { PrivAuctionState } from '../elite/fields';
import type { Apprentices } from '../events/fields';
import { CONTACTS } from '../people/contacts.table';
import type { Sect } from '../record/fields';
import type { GameState } from '../record/state';
import { freshStats } from '../record/stats.table';

/** The fields of a new game that its origin and the player decide. */
type Start = Pick<GameState, 'player' | 'shop' | 'bg' | 'realWorld' | 'cash' | 'rep' | 'level'>;

/** The whole record of a new game, before its first week is rolled. */
export function freshRecord(start: Start): GameState {
  return {
    ...start,
    day: 1,
    dayStartCash: start.cash,
    maxRep: 0,
    merit: 0,
    forge: 1,
    debt: 0,
    debtRateRelief: 0,
    totalProfit: 0,
    goalsDone: 0,
    stats: freshStats(),

    insolventDays: 0,
    critical: false,
    grace: 0,
    rescueFriendUsed: 0,
    rescueLabor: 0,

    market: 1,
    jadeMul: 1,
    fakeMul: 1,
    event: null,
    weather: null,
    rumor: '',

    customer: null,
    custHold: [],
    dayCustomers: 0,
    dayMax: 4,
    shopLv: 1,
    decor: {},
    adTier: 0,
    adToday: 0,
    guild: false,
    estate: 0,
    partyCollector: false,
    hasStall: false,
    hasApprentice: false,
    apprentice: freshApprentices(),
    metSpecial: {},
    specialEncountered: false,
    pendingSpecialEvent: null,

    inv: [],
    owned: {},
    ownedPerfect: {},
    seen: {},
    stones: [],
    gamble: { picks: [] },
    jadeStreak: 0,
    gongpan: [],
    blackGoods: [],
    consign: [],
    auctionLog: [],
    titles: [],
    log: [],
    lastShowDay: 0,
    showBuff: 0,
    showBan: 0,
    showTierSel: '',
    showNarr: '',
    live: freshLive(),
    privAuction: freshPrivAuction(),

    tools: { patina: 1 },
    toolCurveVersion: 1,
    contacts: Object.fromEntries(Object.keys(CONTACTS).map((id) => [id, { friend: 0 }])),
    whAppr: null,
    sunUses: 0,
    bounties: [],

    ach: {},
    tianji: { week: 0, got: {}, pity: 0 },
    gallery: { items: [], throneId: null },
    galleryEver: 0,
    galleryCatEver: {},
    galleryEverIds: [],
    gallerySets: [],
    tour: null,
    tourSetup: null,
    tourMap: {},
    tourStats: { national: 0, global: 0, bestHeat: 0 },
    pendingTourResult: null,
    milestoneRelics: {},

    story: freshStory(),
    storyFlags: {},
    storyCursor: {},
    followups: [],
    ending: null,
    completedEndings: [],
    continueForever: false,
    caught: 0,

    lastRandomEventDay: 0,
    pendingEvent: null,
    scamMastered: {},
    dayActs: { day: 0, c: {} },
    safeGuard: false,

    wealth: {
      orientation: null,
      loveM: [],
      loveF: [],
      estate: [],
      cars: [],
      charity: [],
      loveAff: {},
      loveAffEv: {},
    },
    shopMgr: {
      id: null,
      since: 0,
      style: '',
      minPrice: null,
      autoSell: false,
      autoSellCap: null,
      autoSellGreen: true,
      paused: false,
      lastReport: null,
    },
    lastCharityDay: 0,
    charityWatchFrom: 0,

    recent: {},
    relicAuthFlipDone: true,
    sect: freshSect(),
  };
}

export const freshStory = (): GameState['story'] => ({
  introShown: false,
  arcDone: false,
  resolved: {},
  done: {},
  avail: {},
  due: {},
  lastWarnDay: 0,
  cashPeak: 0,
});

export const freshApprentices = (): Apprentices => ({
  list: [],
  cap: 1,
  _seq: 0,
  escorted: null,
  lastEventDay: 0,
  feedDay: 0,
  stayBonus: false,
  rival: null,
});

export const freshLive = (): LiveAccount => ({
  hired: false,
  certified: false,
  shillMax: 0,
  trafficUsed: 0,
  trafficUsedWeek: 0,
  trafficArmed: false,
  stats: { sessions: 0, sold: 0, fake: 0, pass: 0, best: 0 },
  streakNoSale: 0,
  comebackTriggered: false,
});

export const freshPrivAuction = (): PrivAuctionState => ({
  lastDay: 0,
  active: false,
  itemId: null,
  heat: 0,
  buyers: [],
  turn: 0,
  actsLeft: 3,
});

export const freshSect = (): Sect => ({
  id: null,
  share: null,
  contrib: 0,
  rank: 0,
  joinedDay: 0,
  lastAssign: 0,
  pendingDay: 0,
  recheckDay: 10,
  legacy: false,
  taskId: null,
  taskDone: false,
});
