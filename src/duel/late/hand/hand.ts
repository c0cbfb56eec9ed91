import { type DuelCard, hasTrait } from '../casket/card';
import { drawn, rng, seedOf } from '../draw';
import {
  type DuelMatch,
  type DuelMemory,
  type DuelMove,
  freshThemes,
  type Pair,
  pay,
  sealed,
  spendIntel,
  visible,
} from '../match';
import { decide, npcEvidence, npcPick } from '../rivals/opponent';
import { OPPS, type PlayStyle } from '../rivals/opponents.table';
import { type DuelTable, TABLES } from '../stakes.table';
import { finishHand } from './finish-hand';
import { judge, theme } from './score';
import { drawTwist, twistOf } from './twists';

/** Base inspection windows of a side in a match. */
export const DB_INTEL = 3;
export const REBUY_TIMES = 1;
const HANDS = 5;

const tableOf = (r: DuelMatch): DuelTable => TABLES[r.table] as DuelTable;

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
  const { buy } = TABLES[table] as DuelTable;
  const r: DuelMatch = {
    version: 2,
    seed: seedOf(seed),
    table,
    opp,
    themes: [...themes],
    player,
    enemy,
    bank: [buy, buy],
    bets: [0, 0],
    fee: 0,
    hand: 0,
    stage: 0,
    used: [[], []],
    current: [-1, -1],
    phase: 'pick',
    raises: 0,
    intel: [DB_INTEL, DB_INTEL],
    intelUsed: [0, 0],
    intelBonus: [0, 0],
    sunUsed: false,
    history: [],
    memory: memory ?? { shown: 0, bluffs: 0, raises: 0, folds: 0 },
    public: [{}, {}],
    private: [{}, {}],
    publicId: [{}, {}],
    privateId: [{}, {}],
    evidence: false,
    signal: '六宝入匣，今夜只论眼力。',
    result: null,
    seized: [],
    rebuys: 0,
    allIn: false,
    rebought: false,
    stopped: false,
    twist: null,
    twistText: '',
    twistShort: '',
    maxRaises: 2,
    noTwist: !twists,
    lastTwist: 0,
    themeSwap: twists ? 1 : 0,
  };
  beginHand(r);
  return r;
}

function beginHand(r: DuelMatch): void {
  r.twist = null;
  r.twistText = '';
  r.twistShort = '';
  r.maxRaises = 2;
  if (r.hand >= HANDS) return;
  if (!r.noTwist) drawTwist(r);
  for (const side of [0, 1] as const) {
    const bonus = twistOf(r.twist).windows?.(r, side) ?? 0;
    r.intelBonus[side] = bonus;
    r.intel[side] = Math.max(0, DB_INTEL - r.intelUsed[side]) + bonus;
  }
}

/** Another theme for the hand that begins: once in a match, for one inspection window. */
export function swapTheme(r: DuelMatch): boolean {
  const fresh = freshThemes(r);
  if (r.phase !== 'pick' || r.themeSwap <= 0 || r.intel[0] <= 0 || !fresh.length) return false;
  const holder = { seed: seedOf(r.seed ^ 0x5f3a91 ^ Math.imul(r.hand, 0x9e3779b1)) };
  r.themes[r.hand] = drawn(fresh, holder);
  r.themeSwap = 0;
  return spendIntel(r, 0);
}

/** What this hand costs to begin. */
function anteOf(r: DuelMatch, cards: readonly DuelCard[]): number {
  const { ante } = tableOf(r);
  const { ante: times = 1 } = twistOf(r.twist);
  const poorer = Math.min(...r.bank);
  const tenths = cards.some((card) => hasTrait(card, 'repaired')) ? 8 : 10;
  const wanted = Math.max(1, Math.round((ante * times * tenths) / 10));
  if (wanted <= poorer) return wanted;
  if (times > 1) return Math.min(ante, poorer);
  return r.allIn ? poorer : 0;
}

/** The player seals a card, and the opponent his. False too when the hand can't be paid: that ends the match. */
export function commit(r: DuelMatch, index: number): boolean {
  const mine = r.player[index];
  if (r.phase !== 'pick' || !mine || r.used[0].includes(index)) return false;
  const his = npcPick(r);
  if (his < 0) return false;
  const ante = anteOf(r, [mine, r.enemy[his] as DuelCard]);
  if (ante <= 0) {
    r.phase = 'finished';
    return false;
  }
  r.current = [index, his];
  r.used[0].push(index);
  r.used[1].push(his);
  r.cap = Math.min(tableOf(r).cap, ...r.bank);
  r.bets = [ante, ante];
  r.bank = [r.bank[0] - ante, r.bank[1] - ante];
  r.stage = 0;
  r.raises = 0;
  r.public = [{}, {}];
  r.private = [{}, {}];
  r.publicId = [{}, {}];
  r.privateId = [{}, {}];
  r.evidence = false;
  r.archive = '';
  r.inspected = '';
  r.oppAct = null;
  r.myAct = null;
  for (const side of [0, 1] as const) {
    if (!hasTrait(sealed(r, side), 'excavated')) continue;
    r.intel[side]++;
    r.intelBonus[side]++;
  }
  twistOf(r.twist).seal?.(r);
  r.phase = 'bet';
  r.signal = '双方封匣。底注已入池，先手请。';
  return true;
}

const higher = (r: DuelMatch): number => Math.max(...r.bets);
const capOf = (r: DuelMatch): number => r.cap ?? tableOf(r).cap;
const canRaise = (r: DuelMatch): boolean => r.raises < r.maxRaises && higher(r) < capOf(r);

/** The player's move. */
export function act(r: DuelMatch, action: string): boolean {
  if (r.phase !== 'bet') return false;
  if (action === 'fold') {
    r.memory.folds++;
    r.myAct = { type: 'fold', amount: r.bets[0] };
    finishHand(r, 1, false, '你选择弃局');
    return true;
  }
  if (action === 'call') {
    const owes = r.bets[1] > r.bets[0];
    if (owes) pay(r, 0, r.bets[1]);
    r.myAct = { type: owes ? 'call' : 'check', amount: r.bets[0], need: 0 };
    if (owes) advance(r);
    else respond(r);
    return true;
  }
  if ((action !== 'raise' && action !== 'big' && action !== 'max') || !canRaise(r)) return false;
  const steps = { raise: 1, big: 2, max: Infinity }[action];
  pay(r, 0, Math.min(capOf(r), higher(r) + steps * tableOf(r).ante));
  r.raises++;
  r.memory.raises++;
  r.myAct = { type: action, amount: r.bets[0], need: 0 };
  respond(r);
  return true;
}

const WEIGHED: Pair<string> = [
  '对方权衡证据与跟注代价，收回了手。',
  '对方加注。可能在收钱，也可能在试你的底线。',
];

/** What is seen of the opponent when he folds, and when he raises. */
const MANNERS: Readonly<Record<PlayStyle, Pair<string>>> = {
  strong: [
    '「不跟了。」对面一把把匣子推回来，脸上有点挂不住。',
    '「敢不敢接？」对面把筹码直接拍到桌上，声音很响。',
  ],
  sniper: [
    '对面掂了掂手里的牌，收手了 —— 他眼里还有后面的局。',
    '对面缓缓加了一注 —— 不像在用钱，像在试你的底线。',
  ],
  gamble: ['对面盯着你看了三秒，忽然咧嘴一笑：「这局，赏你了。」', '对面忽然加了重注，笑得有点没道理。'],
  safe: ['对面摇头：「不值这个价。」低头重新数起了筹码。', '对面小心翼翼地加了一注，手一直按在牌上。'],
  sink: WEIGHED,
  reader: WEIGHED,
  mirror: WEIGHED,
};

const hisMove = (type: DuelMove['type'], amount: number, need = 0, then = ''): DuelMove => ({
  type,
  amount,
  need,
  then,
});

function respond(r: DuelMatch): void {
  const { pick, big } = OPPS[r.opp] ?? (OPPS[0] as (typeof OPPS)[number]);
  const { ante } = tableOf(r);
  const owe = Math.max(0, r.bets[0] - r.bets[1]);
  const move = decide(
    sealed(r, 1),
    visible(r, 1),
    {
      opp: r.opp,
      table: r.table,
      theme: r.themes[r.hand] as number,
      twist: r.twist,
      owe,
      pot: r.bets[0] + r.bets[1],
      raises: r.raises,
      canRaise: canRaise(r),
      memory: r.memory,
      inspected: r.inspected,
      tell: Math.min(3, Math.max(0, owe / ante - 1)),
    },
    rng(r),
  );
  if (move === 'fold') {
    r.signal = MANNERS[pick][0];
    r.oppAct = hisMove('fold', 0);
    finishHand(r, 0, false, '对手弃局');
  } else if (move === 'raise') {
    const steps = rng(r) < big ? 2 : 1;
    pay(r, 1, Math.min(capOf(r), higher(r) + steps * ante));
    r.raises++;
    r.signal = MANNERS[pick][1];
    const need = Math.max(0, r.bets[1] - r.bets[0]);
    r.oppAct = hisMove('raise', r.bets[1], need, need ? `跟注要补 ${need}` : '你已领先，可不跟');
  } else {
    pay(r, 1, higher(r));
    r.signal = owe ? '对方跟注，仍未露出底牌。' : '对方观望。';
    r.oppAct = hisMove(move, r.bets[1]);
    advance(r);
  }
}

function advance(r: DuelMatch): void {
  r.stage++;
  r.raises = 0;
  if (r.stage >= 3) {
    const { winner, reason } = judge(sealed(r, 0), sealed(r, 1), theme(r), r.twist);
    finishHand(r, winner, true, reason);
  } else if (r.stage === 1) npcEvidence(r);
  else r.signal = '最后一轮。强宝可以藏锋，弱宝也能做局。';
}

/** From a hand's result to the next hand, to the question of fresh chips, or to the end. */
export function next(r: DuelMatch): boolean {
  if (r.phase !== 'result') return false;
  r.hand++;
  r.result = null;
  const { ante } = tableOf(r);
  const broke = r.bank.map((chips) => chips < ante);
  if (r.allIn) r.endReason = 'allIn';
  else if (r.hand >= HANDS) r.endReason = 'hand5';
  else if (broke[1]) r.endReason = broke[0] ? 'bothBroke' : 'oppBroke';
  if (r.endReason) r.phase = 'finished';
  else if (broke[0]) r.phase = 'stake';
  else pickAgain(r);
  return true;
}

function pickAgain(r: DuelMatch): void {
  r.phase = 'pick';
  beginHand(r);
}

/** What fresh chips cost. */
export const rebuyAmount = (r: DuelMatch): number => Math.round(tableOf(r).buy / 2);

/** Whether the player may buy more chips; with his cash, whether he can. */
export const canRebuy = (r: DuelMatch, cash = Infinity): boolean =>
  !r.practice && r.rebuys < REBUY_TIMES && cash >= rebuyAmount(r);

/** Fresh chips for both sides; the player's cost him 5 %. The caller takes the amount from his cash. */
export function doRebuy(r: DuelMatch): { amount: number; water: number } | null {
  if (r.phase !== 'stake') return null;
  const amount = rebuyAmount(r);
  const water = Math.floor(amount / 20);
  r.bank = [r.bank[0] + amount - water, r.bank[1] + amount];
  r.rebuys++;
  r.fee += water;
  r.rebought = true;
  pickAgain(r);
  return { amount, water };
}

/** One last hand with what is left. */
export function doAllIn(r: DuelMatch): boolean {
  if (r.phase !== 'stake') return false;
  r.allIn = true;
  pickAgain(r);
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
