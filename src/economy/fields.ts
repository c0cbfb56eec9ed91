import { clamp } from '../core/chance';
import type { Start } from '../record/fields';
import { fill, isRecord } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';
import { SHOP_LEVELS } from '../shop/shop-levels.table';

/** A market event, which affects the week's prices. */
export interface MarketEvent extends OpenRecord {
  name: string;
  desc: string;
  /** Its effects, each optional: factors on prices, jade and fakes, and a change of the visitor cap. */
  fx: Record<string, number>;
}

export interface Weather {
  name: string;
  icon: string;
  /** Change of the week's visitor cap. */
  cust: number;
  /** Change of a special guest's patience. */
  mood: number;
  desc: string;
}

declare module '../record/state' {
  interface GameState {
    /** Fixed when the game begins; absent in older saves. Read it through `isRealWorld`. */
    realWorld?: boolean;
    /** Cash in hand, below zero when the shop is in the red. */
    cash: number;
    /** The cash with which the week began. */
    dayStartCash: number;
    /** Debt to the lender. */
    debt: number;
    /** Weekly interest rate granted by an event; 0 for the default, `DEBT_RATE`. */
    debtRateRelief: number;

    /** Weeks in arrears since cash last covered the rent. */
    insolventDays: number;
    /** The shop is in danger, and the rescue dialog is offered. */
    critical: boolean;
    /** Weeks of grace left while the shop is in danger. */
    grace: number;
    rescueFriendUsed: number;
    /** Labour jobs done since the shop was last out of danger. */
    rescueLabor?: number;
    /** Week of the last odd job. */
    rwLaborDay?: number;
    /** Spent on goods this week. */
    weekBook?: { buy: number };

    /** This week's factor on prices, on jade payouts and on the share of fakes. */
    market: number;
    jadeMul: number;
    fakeMul: number;
    event: MarketEvent | null;
    /** The event that a contact forecasts; next week draws its own. */
    nextEvent?: MarketEvent | null;
    weather: Weather | null;

    /** Visitors served this week, and the week's cap of them. */
    dayCustomers: number;
    dayMax: number;
    /** The cap before losses to street traffic. */
    dayMaxBase?: number;

    shopLv: number;
    /** Level of each fitting: `storage`, `counter`, `sign` and others. */
    decor: Record<string, number>;
    /** Advertising tiers bought, and the visitors a week that they add. */
    adTier: number;
    adToday: number;
    guild: boolean;
    /** Level of the residence; 0 is none. */
    estate: number;
    /** Whether a collector is invited, and the week of the visit. */
    partyCollector: boolean;
    partyCollectorWeek?: number;
    partyLastWeek?: number;
    /** The open zone of the management screen, as the only key; empty if all are closed. */
    mgOpen?: Record<string, boolean>;
  }
}

export const fresh = ({ realWorld, cash }: Start) => ({
  realWorld,
  cash,
  dayStartCash: cash,
  debt: 0,
  debtRateRelief: 0,

  insolventDays: 0,
  critical: false,
  grace: 0,
  rescueFriendUsed: 0,
  rescueLabor: 0,

  market: 1,
  jadeMul: 1,
  fakeMul: 1,
  event: null,
  nextEvent: null,
  weather: null,

  dayCustomers: 0,
  dayMax: 4,

  shopLv: 1,
  decor: {},
  adTier: 0,
  adToday: 0,
  guild: false,
  estate: 0,
  partyCollector: false,
  partyCollectorWeek: 0,
  partyLastWeek: -1,
});

/** Upper limit for valid price factors; real ones are far lower. */
const MAX_PRICE_FACTOR = 10;

export function repair(save: GameState): void {
  for (const prices of ['market', 'jadeMul', 'fakeMul'] as const) {
    if (!(save[prices] > 0 && save[prices] < MAX_PRICE_FACTOR)) save[prices] = 1;
  }
  // Levels are table indexes, so they must be integers.
  save.shopLv = clamp(Math.floor(save.shopLv), 1, SHOP_LEVELS.length);
  save.adTier = Math.floor(save.adTier);
  save.estate = Math.floor(save.estate);
  for (const fitting of Object.keys(save.decor))
    save.decor[fitting] = Math.floor(Number(save.decor[fitting])) || 0;
  // An event without `fx` is a leftover.
  if (!isRecord(save.event?.fx) || typeof save.event.name !== 'string') save.event = null;
  if (typeof save.weather?.name === 'string') fill(save.weather, { icon: '', cust: 0, mood: 0 });
  else save.weather = null;
  fill(save, { dayStartCash: save.cash, dayMaxBase: save.dayMax });
  const booked = (save.partyCollectorWeek ?? 0) > 0 ? save.partyCollectorWeek : save.day + 1;
  save.partyCollectorWeek = save.partyCollector ? booked : 0;
  delete (save as { partyInviteId?: unknown }).partyInviteId;
}
