import type { DuelCard } from './casket/card';
import { toSeed } from './draw';
import { finishHand } from './hand/finish-hand';
import { beginHand, DB_INTEL, initialHandState, PLAIN_HAND } from './hand/hand';
import { type DuelMatch, type DuelMemory, tableOf } from './match';

export const REBUY_TIMES = 1;
/** Hands of a match. */
export const HANDS_PER_MATCH = 5;

export interface DuelOpening {
  table: number;
  opp: number;
  themes: readonly number[];
  seed: number;
  player: DuelCard[];
  enemy: DuelCard[];
  twists: boolean;
  /** The match writes into it. */
  memory?: DuelMemory;
}

/** A new match, ready for its first card. */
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

/** What follows on the hand that has just been played: another one, the question of fresh chips, or the end. */
export function whatFollows(r: DuelMatch): 'pick' | 'stake' | EndReason {
  if (r.allIn) return 'allIn';
  if (r.hand >= HANDS_PER_MATCH - 1) return 'hand5';
  const { ante } = tableOf(r);
  const [mine, his] = r.bank;
  if (his < ante) return mine < ante ? 'bothBroke' : 'oppBroke';
  return mine < ante ? 'stake' : 'pick';
}

/** Goes on from a hand's result. */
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

/** What fresh chips cost. */
export const rebuyAmount = (r: DuelMatch): number => Math.round(tableOf(r).buy / 2);

/** What the house keeps of them: 5 %. */
export const rebuyHouseFee = (r: DuelMatch): number => Math.floor(rebuyAmount(r) / 20);

/** Whether the player may buy more chips; with his cash, whether he can. */
export const canRebuy = (r: DuelMatch, cash = Infinity): boolean =>
  !r.practice && r.rebuys < REBUY_TIMES && cash >= rebuyAmount(r);

/** Fresh chips for both sides, the player's less what the house keeps. The caller takes the amount from his cash. */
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

/** One last hand with what is left. */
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

/** The player leaves the table: an open hand is the opponent's. */
export function abandon(r: DuelMatch): void {
  finishHand(r, 1, false, '离席弃局');
  r.phase = 'finished';
  r.abandoned = true;
}
