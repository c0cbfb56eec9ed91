import type { DuelCard } from './casket/card';
import { toSeed } from './draw';
import { finishHand } from './hand/finish-hand';
import { beginHand, DB_INTEL, initialHandState, PLAIN_HAND } from './hand/hand';
import { type DuelMatch, type DuelMemory, tableOf } from './match';

export const REBUY_TIMES = 1;
export const HANDS_PER_MATCH = 5;

export interface DuelOpening {
  table: number;
  opp: number;
  themes: readonly number[];
  seed: number;
  player: DuelCard[];
  enemy: DuelCard[];
  twists: boolean;
  /** What the opponent remembers of the player; the match changes this object. */
  memory?: DuelMemory;
}

/** Creates a match and prepares its first hand. */
export function create({ table, opp, themes, seed, player, enemy, twists, memory }: DuelOpening): DuelMatch {
  const { buy } = tableOf({ table });
  const r: DuelMatch = {
    version: 2,
    seed: toSeed(seed),
    table,
    opp,
    themes: [...themes],
    player,
    enemy,
    bank: [buy, buy],
    bets: [0, 0],
    fee: 0,
    hand: 0,
    used: [[], []],
    current: [-1, -1],
    phase: 'pick',
    ...initialHandState(),
    intel: [DB_INTEL, DB_INTEL],
    intelUsed: [0, 0],
    intelBonus: [0, 0],
    sunUsed: false,
    history: [],
    memory: memory ?? { shown: 0, bluffs: 0, raises: 0, folds: 0 },
    signal: '六宝入匣，今夜只论眼力。',
    result: null,
    seized: [],
    rebuys: 0,
    allIn: false,
    rebought: false,
    stopped: false,
    ...PLAIN_HAND,
    noTwist: !twists,
    lastTwist: 0,
    themeSwap: twists ? 1 : 0,
  };
  beginHand(r);
  return r;
}

type EndReason = NonNullable<DuelMatch['endReason']>;

/** What comes after the current hand: the next one, the choice whether to rebuy, or why the match ends. */
export function whatFollows(r: DuelMatch): 'pick' | 'stake' | EndReason {
  if (r.allIn) return 'allIn';
  if (r.hand >= HANDS_PER_MATCH - 1) return 'hand5';
  const { ante } = tableOf(r);
  const [mine, his] = r.bank;
  if (his < ante) return mine < ante ? 'bothBroke' : 'oppBroke';
  return mine < ante ? 'stake' : 'pick';
}

/** Continues from a hand's result; false in any other phase. */
export function next(r: DuelMatch): boolean {
  if (r.phase !== 'result') return false;
  const then = whatFollows(r);
  r.hand++;
  r.result = null;
  if (then === 'pick') startNextHand(r);
  else if (then === 'stake') r.phase = 'stake';
  else {
    r.endReason = then;
    r.phase = 'finished';
  }
  return true;
}

function startNextHand(r: DuelMatch): void {
  r.phase = 'pick';
  beginHand(r);
}

/** Price of a rebuy: half the buy-in. */
export const rebuyAmount = (r: DuelMatch): number => Math.round(tableOf(r).buy / 2);

/** The house's share of a rebuy: 5 %. */
export const rebuyHouseFee = (r: DuelMatch): number => Math.floor(rebuyAmount(r) / 20);

/** Whether the player may rebuy and, if `cash` is given, can afford it. */
export const canRebuy = (r: DuelMatch, cash = Infinity): boolean =>
  !r.practice && r.rebuys < REBUY_TIMES && cash >= rebuyAmount(r);

/** Rebuys for both sides, less the house's share for the player. The caller deducts `amount` from the cash. */
export function doRebuy(r: DuelMatch): { amount: number; water: number } | null {
  if (r.phase !== 'stake') return null;
  const amount = rebuyAmount(r);
  const water = rebuyHouseFee(r);
  r.bank = [r.bank[0] + amount - water, r.bank[1] + amount];
  r.rebuys++;
  r.fee += water;
  r.rebought = true;
  startNextHand(r);
  return { amount, water };
}

/** Goes all in: one last hand with the remaining chips. */
export function doAllIn(r: DuelMatch): boolean {
  if (r.phase !== 'stake') return false;
  r.allIn = true;
  startNextHand(r);
  return true;
}

export function doStop(r: DuelMatch): boolean {
  if (r.phase !== 'stake') return false;
  r.phase = 'finished';
  r.stopped = true;
  return true;
}

/** Ends the match early; an open hand goes to the opponent. */
export function abandon(r: DuelMatch): void {
  finishHand(r, 1, false, '离席弃局');
  r.phase = 'finished';
  r.abandoned = true;
}
