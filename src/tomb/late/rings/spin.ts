import { random } from '../../../core/chance';
import { fmtMoney, pay } from '../../../core/money';
import { settled } from '../../../record/changed';
import { game } from '../../../record/state';
import type { RingOdds, RogueRun, Three } from '../../fields';
import { rerollLeft } from '../caps';
import { endRun, evacuate } from '../pack/end';
import { runInPhase, stateOf, WEEK_SPINS } from '../record';
import { curio, roomMod, tomb } from '../rows';
import { stage } from '../stage';
import { buildProbs } from './odds';
import { RINGS, type RingSymbol, type TierId } from './rings.table';
import { count, sym, tiersOf, wheelTargets } from './signs';

/** Draws whether a ring shows a good, plain or bad sign, by its odds. */
export function rollByProbs({ g, p }: RingOdds): TierId {
  const drawn = random() * 100;
  return drawn < g ? 'G' : drawn < g + p ? 'P' : 'B';
}

/** Draws a sign for each ring. */
const drawSigns = (probs: Three<RingOdds>): Three<RingSymbol> =>
  RINGS.map((ring, place) => sym(ring, rollByProbs(probs[place]))) as Three<RingSymbol>;

/** Rates signs: more good ones first, then fewer bad ones. */
const score = (tiers: Three<TierId>): number => 10 * count(tiers, 'G') - count(tiers, 'B');

/** Spins twice, in rooms that allow it, and keeps the better signs. */
function drawTwin(run: RogueRun, probs: Three<RingOdds>): Three<RingSymbol> {
  const first = drawSigns(probs);
  const second = drawSigns(probs);
  const [a, b] = [tiersOf(first), tiersOf(second)];
  const took = score(b) > score(a) ? 'b' : 'a';
  run.twinInfo = { a, b, took };
  return took === 'a' ? first : second;
}

/** Pays for a spin and draws the room's signs. The animation afterwards only shows them. */
export function spinRoom(): void {
  const s = stateOf();
  const run = runInPhase('table');
  if (!s || !run || run.spinning || run.last) return;
  const t = tomb(run.tombId);
  const save = game();
  if (s.todayTomb !== run.tombId) {
    evacuate();
    return;
  }
  if (s.todaySpins >= WEEK_SPINS) {
    endRun(run, '本周十次已用尽，墓门在身后合拢。');
    return;
  }
  if (save.cash < t.cost) {
    endRun(run, `囊中现金不足 ${fmtMoney(t.cost)}，只能撤离。`);
    return;
  }
  stage.tombSfx('start');
  const probs = buildProbs(t, run);
  const last = roomMod(run.modNow).twice ? drawTwin(run, probs) : drawSigns(probs);
  pay(save, t.cost);
  s.totalSpent += t.cost;
  s.todaySpins++;
  run.spent += t.cost;
  useCharges(run);
  Object.assign(run, { forcePity: false, probs, last, spinning: true, phase: 'ready' });
  // Shown when the rings have stopped, even if the app was closed meanwhile.
  const left = rerollLeft(run);
  const choice = left ? `可重转其中一盘（还剩 ${left} 次）。` : '免费重转已用尽，可用回魂砂。';
  run.notice = `三盘已定。${run.propsThisRoom ? '本室改命已用。' : choice}`;
  settled();
  stage.turnRings(run, () => land(run));
}

/** Uses up one charge of each curio that is limited to a number of spins. */
function useCharges(run: RogueRun): void {
  run.spunOnCharge = false;
  for (const slot of run.items) {
    if (!curio(slot.id)?.charges || !slot.chargeLeft) continue;
    slot.chargeLeft--;
    run.spunOnCharge = true;
  }
}

/** Ends the spin when the rings have stopped. */
function land(run: RogueRun): void {
  // The player may have left meanwhile; `resumeRun` then ends the spin.
  if (stateOf()?.rg !== run || !run.spinning) return;
  run.spinning = false;
  run.rot = wheelTargets(run);
  settled();
}
