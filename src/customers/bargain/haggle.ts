import { chance, clamp, rand } from '../../core/chance';
import { fmtMoney } from '../../core/money';
import { addFullRep } from '../../items/price/standing';
import { invFull } from '../../items/room';
import { pushLog } from '../../record/journal';
import { game } from '../../record/state';
import type { Customer, NegoSession } from '../customer';
import { customerEvidenceV183 } from './evidence';
import { custMechAction, custMechEff, custMechRound, custMechSubmit, hasOnePrice } from './mechanisms';
import { CUSTOMER_PROFILES_V183 } from './personas.table';
import { reserveFloor, setReserveAndAsk, visiblePrice } from './prices';
import { customerSyncQuote258 } from './quote';
import { customerInitNegoV183 } from './session';
import { customerAnswer, customerLineV183 } from './speech';
import type { Move } from './voices';
import { tell } from './way';

/** Result of a condition move or an offer. `refused` means that it wasn't allowed and changed nothing. */
export type Outcome =
  | { end: 'refused'; why: string }
  /** The seller walks out. */
  | { end: 'left'; why: string }
  | { end: 'accepted'; fate: boolean }
  /** The seller stays and names a price; `before` is the price shown until now. */
  | { end: 'open'; before: number; extreme: boolean };

const refused = (why: string): Outcome => ({ end: 'refused', why });
const left = (why: string): Outcome => ({ end: 'left', why });

/** Whether a condition move is still possible; the last turn is reserved for an offer. */
export const canPlayConditionMove = (
  { arch }: Customer,
  { ended, turns, maxTurns, actionUsed }: NegoSession,
): boolean => !ended && turns < maxTurns - 1 && !actionUsed && !hasOnePrice(arch);

function moveRefusal(customer: Customer, session: NegoSession, move: Move): string | false {
  return (
    (hasOnePrice(customer.arch) && '这位客人明示一口价，可报价成交或送客') ||
    (!!session.actionUsed && '只能选一个条件 —— 您已经表过态了，接下来靠报价谈。') ||
    (session.turns >= session.maxTurns - 1 && '请把最后一次机会留给报价。') ||
    (move === 'evidence' && !customerEvidenceV183(customer).length && '先完成鉴定，找到具体问题再提出。')
  );
}

/** Plays the one condition move: it costs a turn and may lower the price. */
export function playConditionMove(customer: Customer, move: Move): Outcome | null {
  const session = customerInitNegoV183(customer);
  if (session.ended || customer.patience <= 0) return null;
  const refusal = moveRefusal(customer, session, move);
  if (refusal) return refused(refusal);

  session.actionUsed = move;
  session.actions[move] = true;
  session.turns++;
  const { psych } = customer;
  const before = visiblePrice(customer);
  const faults = customerEvidenceV183(customer);
  const own = custMechAction(customer, { move, askBefore: customer.ask, psych, faults });
  if (own?.bail) {
    tell(session, '揭穿', own.note);
    pushLog('识破', `你戳穿了这场局，${customer.name}灰溜溜地走了。（声望 +3）`);
    addFullRep(game(), 3);
    return left('他把东西一卷，头也不回地出了门。');
  }
  if (own?.askDelta) {
    customer.ask = Math.max(psych + 1, Math.round(customer.ask + own.askDelta));
    tell(session, '让利', own.note);
  }

  const { ask } = customer;
  customer.ask = Math.max(psych + 1, Math.min(ask, askAfterMove(customer, session, move)));
  customer.bottom = psych;
  session.trust = Math.min(90, session.trust + (move === 'rapport' ? 25 : 7));
  customer.patience = Math.max(1, customer.patience - 6);
  if (move === 'cash') session.maxTurns = Math.min(session.maxTurns, session.turns + 2);
  if (move === 'evidence') session.evidenceBoost = true;

  const said = moveLine(move, faults);
  const drop = Math.round(((ask - customer.ask) / ask) * 100);
  tell(session, '你', said);
  tell(
    session,
    '让利',
    `客人紧绷的肩膀终于松了下来，改口报出实价：要价  ${fmtMoney(ask)} → ${fmtMoney(customer.ask)}（一口气降了 ${drop}%）`,
  );
  lowerCounterOffer(customer, psych + (customer.ask - psych) * 0.45);
  customerSyncQuote258(customer);
  const answer = customerAnswer(customer, session, move, before);
  pushLog('议价', `${said} ${answer}`);
  return { end: 'open', before, extreme: false };
}

function moveLine(move: Move, faults: readonly string[]): string {
  if (move === 'cash') return '你提出当场点清钱货，尽快交割。';
  if (move === 'evidence') return `你提出已观察到的${faults.join('、')}问题。`;
  return '你听完来历，再谈这笔生意如何做得舒心。';
}

/** The asking price after the move; close to the reserve if the random roll succeeds. */
function askAfterMove(customer: Customer, { profile, trust }: NegoSession, move: Move): number {
  const { ask, psych, scammer } = customer;
  const fit =
    scammer && move === 'evidence'
      ? 1
      : (custMechEff(customer, move) ?? CUSTOMER_PROFILES_V183[profile].eff[move]);
  if (chance(clamp(fit ** 2 * 0.88 + (trust - 50) * 0.003, 0.02, 0.9))) {
    return Math.round(psych * rand(1.03, 1.25));
  }
  const k = 0.85 - 0.6 * fit;
  return Math.round(psych + Math.max(0, ask - psych) * rand(k, k + 0.12));
}

/** Lowers the counter-offer to `price`, clamped between reserve and ask. Never raises it. */
function lowerCounterOffer(customer: Customer, price: number): void {
  const next = clamp(Math.round(price), customer.psych, customer.ask);
  customer.counter = customer.counter ? Math.min(customer.counter, next) : next;
}

function offerRefusal({ ended, turns, maxTurns }: NegoSession, price: number): string | false {
  return (
    ((ended || turns >= maxTurns) && '本次商谈已经结束。') ||
    (!(Number.isSafeInteger(price) && price >= 1) && '请输入有效的整数报价。') ||
    (price > game().cash && '现银不足，请先留足成交款。') ||
    (invFull() && '仓库满了，请先腾出地方。')
  );
}

/** Makes the seller an offer. If it is accepted, the caller still has to book the purchase. */
export function submitOffer(customer: Customer, price: number, direct: boolean): Outcome {
  const session = customerInitNegoV183(customer);
  const refusal = offerRefusal(session, price);
  if (refusal) return refused(refusal);

  const before = visiblePrice(customer);
  session.turns++;
  customer.round++;
  tell(session, '你', `${direct ? '你同意按这个价格交割：' : '你报价：'}${fmtMoney(price)}`);

  const own = custMechSubmit(customer, price, session);
  if (own?.note) tell(session, '让利', own.note);
  if (own?.leave && price < before) return left(own.leave);
  if (own?.psych !== undefined && price < before) {
    const psych = Math.max(reserveFloor(customer.psych), own.psych);
    setReserveAndAsk(customer, psych, customer.ask);
  }
  if (price >= before || price >= customer.psych) {
    customerLineV183(customer, session, 'accept');
    return { end: 'accepted', fate: !!own?.fate };
  }
  return refuse(customer, session, price, before);
}

/** Handles an offer that is too low: the seller loses patience, then names a new price or leaves. */
function refuse(customer: Customer, session: NegoSession, price: number, before: number): Outcome {
  const { ask } = customer;
  const severity = clamp((ask - price) / Math.max(1, ask), 0, 1);
  const repeat = price <= session.bestOffer;
  const extreme = price < ask * 0.45;
  const wear = extreme ? 30 : Math.round(10 + 36 * severity + (repeat ? 15 : 0));
  session.bestOffer = Math.max(session.bestOffer, price);
  customer.patience = Math.max(0, customer.patience - wear);
  session.trust = Math.max(0, session.trust - (extreme ? 20 : repeat ? 10 : 3));
  if (session.turns >= session.maxTurns) return left('约好的商谈机会已经用完。');
  if (customer.patience <= 0) return left('重复或过低的报价耗尽了耐心。');

  const progress = session.turns / session.maxTurns;
  const stubborn = clamp(0.4 - 0.3 * progress - (session.trust - 50) * 0.004, 0.06, 0.58);
  const { psych } = customer;
  lowerCounterOffer(customer, psych + (ask - psych) * stubborn * (session.evidenceBoost ? 0.85 : 1));
  custMechRound(customer, session);
  customerSyncQuote258(customer);
  if (customer.patience <= 0) return left('他收起东西，表示这次商谈到此为止。');

  const answer = customerAnswer(customer, session, extreme ? 'low' : 'counter', before, price);
  pushLog('议价', `${answer} 回价 ${fmtMoney(visiblePrice(customer))}`);
  return { end: 'open', before, extreme };
}
