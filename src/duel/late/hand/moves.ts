// The player's actions in a match. Each one saves, redraws, and tells the player the result.

import { pay } from '../../../core/money';
import { SFX } from '../../../page/sounds/sfx';
import { game } from '../../../record/state';
import type { DuelRun } from '../../fields';
import { money } from '../../money';
import { run } from '../../record';
import { abandon, canRebuy, doAllIn, doRebuy, doStop, next } from '../course';
import { notice, played, view } from '../desk';
import { act, type Raise } from './betting';
import { commit, swapTheme } from './hand';
import { theme } from './score';

export function changeTheme(): void {
  const r = run();
  if (!r) return;
  const old = theme(r).name;
  if (!swapTheme(r)) return;
  SFX.seal();
  played();
  notice(`改题：${old} → ${theme(r).name}（余 ${r.intel[0]} 个验宝窗口）`);
}

/** Plays a card in this hand. */
export function sealCard(r: DuelRun, place: number): void {
  if (r !== run()) return;
  SFX.seal();
  // `commit` also fails if the ante can't be paid. The match is then over, and has to be settled.
  if (commit(r, place) || r.phase === 'finished') played();
}

export function bet(action: 'fold' | 'call' | Raise): void {
  const r = run();
  if (!r) return;
  if (action === 'fold') SFX.fail();
  else SFX.bid();
  if (!act(r, action)) return;
  view.feedbackArmed = r.phase === 'result';
  played();
}

export function continueAfterHand(): void {
  const r = run();
  if (!r || !next(r)) return;
  const { endReason } = r;
  view.feedbackArmed = r.phase === 'finished';
  played();
  if (endReason === 'oppBroke') notice('对席筹码见底 · 本场提前收官');
  if (endReason === 'bothBroke') notice('双方筹码见底 · 本场提前收官');
}

/** Rebuys chips with the player's cash. */
export function buyChips(): void {
  const r = run();
  if (r?.phase !== 'stake') return;
  const save = game();
  if (!canRebuy(r, save.cash)) {
    notice('现钱不足，补不了仓');
    return;
  }
  const paid = doRebuy(r);
  if (!paid) return;
  pay(save, paid.amount);
  played();
  notice(`追加筹码 ${money(paid.amount)}（抽水 ${money(paid.water)}）· 对面也跟了`);
}

/** Stakes all remaining chips on one last hand. */
export function goAllIn(): void {
  const r = run();
  if (!r || !doAllIn(r)) return;
  played();
  notice(`最后一搏：本局全押 ${money(r.bank[0])}`);
}

/** Ends the match with the chips that are left. */
export function stopMatch(): void {
  const r = run();
  if (!r || !doStop(r)) return;
  view.feedbackArmed = true;
  played();
}

/** Ends the match early; an open hand is lost. */
export function abandonMatch(): void {
  const r = run();
  if (!r) return;
  abandon(r);
  view.feedbackArmed = true;
  played();
}
