import { fmtMoney, pay } from '../../core/money';
import { checkDayAct, dayActUse } from '../../events/quotas';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { game } from '../../record/state';
import type { Stone } from '../fields';
import { dropPicks3D, gambleState, genGamblePicks } from '../stall';

/** Buys a stone from the stall, and removes the other two. */
export function buyPick(id: string): Stone | undefined {
  const record = game();
  const stall = gambleState();
  const stone = stall.picks.find((pick) => pick.id === id);
  if (!stone) return undefined;
  if (record.stones.some(({ cut }) => !cut)) {
    toast('手上还有一块没切完');
    return undefined;
  }
  if (!checkDayAct('gamble')) return undefined;
  if (record.cash < stone.cost) {
    toast('现金不足，买不起这块');
    return undefined;
  }
  pay(record, stone.cost);
  SFX.buy();
  dayActUse('gamble');
  dropPicks3D();
  stall.picks = [];
  record.stones.push(stone);
  pushLog('赌石', `花${fmtMoney(stone.cost)}从「${stone.originName}」摊上抱回一块蒙头料，上手打灯细看。`);
  settled();
  toast('🪨 到手了，打灯看看水种');
  return stone;
}

/** Replaces the stones on the stall, once a week. */
export function regamble(): void {
  if (!checkDayAct('regamble')) return;
  dropPicks3D();
  genGamblePicks();
  dayActUse('regamble');
  settled();
}

/** Sets the stake of a cut: 1, 3 or 6. The stall has no button for it. */
export function setStake(n: number): void {
  game().gambleStake = n === 3 || n === 6 ? n : 1;
  settled();
}
