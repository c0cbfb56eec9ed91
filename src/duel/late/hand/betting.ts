import { rng } from '../draw';
import { type DuelMatch, type DuelMove, pay, sealed, tableOf, visible } from '../match';
import { OPPS } from '../rivals/opponents.table';
import { decide, npcEvidence } from '../rivals/tactics';
import { finishHand } from './finish-hand';
import { OPPONENT_REMARKS } from './manners.table';
import { judge, theme } from './score';

/** The kinds of raise, each with its size in antes. */
const RAISES = { raise: 1, big: 2, max: Infinity };

export type Raise = keyof typeof RAISES;

/** The most that one side may have at stake in this hand. */
export const stakeCap = (r: DuelMatch): number => r.cap ?? tableOf(r).cap;

const higher = (r: DuelMatch): number => Math.max(...r.bets);

export const canRaise = (r: DuelMatch): boolean => r.raises < r.maxRaises && higher(r) < stakeCap(r);

/** A side's total stake after a raise. */
export const stakeAfterRaise = (r: DuelMatch, raise: Raise): number =>
  Math.min(stakeCap(r), higher(r) + RAISES[raise] * tableOf(r).ante);

/** Plays the player's move; returns false if it isn't allowed. */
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
  pay(r, 0, stakeAfterRaise(r, action));
  r.raises++;
  r.memory.raises++;
  r.myAct = { type: action, amount: r.bets[0], need: 0 };
  respond(r);
  return true;
}

const hisMove = (type: DuelMove['type'], amount: number, need = 0, then = ''): DuelMove => ({
  type,
  amount,
  need,
  then,
});

/** The opponent answers the player's move. */
function respond(r: DuelMatch): void {
  const { pick, big } = OPPS[r.opp] ?? (OPPS[0] as (typeof OPPS)[number]);
  const owe = Math.max(0, r.bets[0] - r.bets[1]);
  const move = answer(r, owe);
  if (move === 'fold') {
    r.signal = OPPONENT_REMARKS[pick][0];
    r.oppAct = hisMove('fold', 0);
    finishHand(r, 0, false, '对手弃局');
  } else if (move === 'raise') {
    pay(r, 1, stakeAfterRaise(r, rng(r) < big ? 'big' : 'raise'));
    r.raises++;
    r.signal = OPPONENT_REMARKS[pick][1];
    const need = Math.max(0, r.bets[1] - r.bets[0]);
    r.oppAct = hisMove('raise', r.bets[1], need, need ? `跟注要补 ${need}` : '你已领先，可不跟');
  } else {
    pay(r, 1, higher(r));
    r.signal = owe ? '对方跟注，仍未露出底牌。' : '对方观望。';
    r.oppAct = hisMove(move, r.bets[1]);
    advance(r);
  }
}

const answer = (r: DuelMatch, owe: number) =>
  decide(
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
      tell: Math.min(3, Math.max(0, owe / tableOf(r).ante - 1)),
    },
    rng(r),
  );

/** Goes on to the next stage, or to the showdown after the last one. */
function advance(r: DuelMatch): void {
  r.stage++;
  r.raises = 0;
  if (r.stage >= 3) {
    const { winner, reason } = judge(sealed(r, 0), sealed(r, 1), theme(r), r.twist);
    finishHand(r, winner, true, reason);
  } else if (r.stage === 1) npcEvidence(r);
  else r.signal = '最后一轮。强宝可以藏锋，弱宝也能做局。';
}
