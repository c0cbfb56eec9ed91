// The rewards of special guests' stories. One random draw per choice decides whether its rewards are doubled, unchanged
// or lost.
import { fmtSigned } from '../core/figures';
import { eventChoice, spDrawOf } from '../items/event-choice';
import { addMerit, addRep, MERIT_DONATE_MUSEUM, REP_DONATE_MUSEUM } from '../items/price/reputation';
import { addFullRep } from '../items/price/standing';
import { leaveWarehouse } from '../items/stock';
import { type GameState, game } from '../record/state';
import type { GuestContext } from './special-guests.table';

/** The factor on a guest's price bias and reward, from 1 down to 0.35: it falls with each full round of guests. */
export const spRoundDiscount = (): number => Math.max(0.35, 1 / (1 + 0.6 * (game().specialRound || 0)));

/** Changes reputation, multiplied by the random draw; returns the actual change. */
export function spRep(save: GameState, n: number): number {
  const { x } = spDrawOf();
  const before = save.rep;
  if (x) addRep(save, Math.sign(n) * Math.max(1, Math.round(Math.abs(n) * x)));
  const change = save.rep - before;
  eventChoice.SP_REP_DELTA = (eventChoice.SP_REP_DELTA ?? 0) + change;
  return change;
}

/** Replaces the reputation change in a result text with the actual one, and adds how the random draw turned out. */
export function spFixResultText(text: string): string {
  const { SP_REP_DELTA: change, SP_LAST_DRAW: drawn } = eventChoice;
  if (!text || change === null) return text;
  let loss = false;
  const told = text.replace(/声望\s*([+＋\-−])\s*\d+/, (_, sign: string) => {
    loss = '-−'.includes(sign);
    if (!change) return loss ? '声望未扣' : '声望未涨';
    return `声望${fmtSigned(change)}`;
  });
  // Adds the missing full stop, since another sentence may follow.
  const sofar = /[\d涨扣]$/.test(told) ? `${told}。` : told;
  if (drawn?.k === 'boom') {
    return `${sofar}${loss ? '偏偏有人把这事往外说，你的名声反倒受了些牵连。' : '这桩事在圈子里传得比预想还广，人人都高看你一眼。'}`;
  }
  if (drawn?.k === 'miss') {
    return `${sofar}${loss ? '好在这事最后没走漏出去，你也算没落下话柄。' : '只是这桩事没掀起什么水花，圈里没什么人提起。'}`;
  }
  return told;
}

const APPRECIATION_TAG = '奇遇升值';

/** Raises the value of the bought item, if it is genuine. `word` is what the guest calls it. */
export function spAppreciate({ item, sp: { word = '此物' } }: GuestContext, mul: number): string {
  if (!item?.authentic) return '东西虽非真品，却也因这段因缘添了几分谈资。';
  const { k, x } = spDrawOf();
  const grown = 1 + (mul - 1) * spRoundDiscount() * x;
  if (grown > 1.0000001) {
    item.trueValue = Math.round(item.trueValue * grown);
    item.genuineValue = Math.round(item.genuineValue * grown);
    item.tags ??= [];
    if (!item.tags.some((tag) => typeof tag === 'object' && tag.name === APPRECIATION_TAG)) {
      item.tags.push({
        by: '奇遇',
        name: APPRECIATION_TAG,
        kind: 'good',
        label: `${word}，价值提升 ${Math.round((grown - 1) * 100)}%`,
        mod: grown - 1,
        displayOnly: true,
        from: 'event',
      });
    }
  }
  if (k === 'boom') return `你请行家复看，${word}竟比预想的还要好——行里人争相问价，身价远超所料。`;
  if (k === 'miss') return `后来请人细看，${word}的路数终究不对，白欢喜一场，身价未见看涨。`;
  return `一番机缘，${word}身价倍增，日后出手更值钱。`;
}

/** Donates the bought item to the museum, if the player still has it. */
export function spDonateMuseum({ item }: GuestContext): string {
  if (!item) return '博物馆派人来接，你才想起东西已经转了手。来人白跑一趟，喝了杯茶就回去了。';
  if (item.locked) return `你盘算着捐出「${item.name}」，可它在库里锁得严实——先解锁再谈捐献吧。`;
  const save = game();
  leaveWarehouse(save, item);
  addFullRep(save, REP_DONATE_MUSEUM);
  addMerit(save, MERIT_DONATE_MUSEUM);
  return `你将藏品无偿捐入博物馆，载入馆藏名录。声望+${REP_DONATE_MUSEUM}、口碑+${MERIT_DONATE_MUSEUM}，街坊皆赞你高义。`;
}
