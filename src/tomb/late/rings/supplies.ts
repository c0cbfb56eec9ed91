// Using supplies, and rerolling a ring.

import { toast } from '../../../page/toast';
import { settled } from '../../../record/changed';
import type { Ring, RogueRun } from '../../fields';
import { lampMax, oilAmount, rerollLeft } from '../caps';
import { autoProtect, seal, sealed } from '../pack/protect';
import { runInPhase, stateOf } from '../record';
import { tomb } from '../rows';
import { stage } from '../stage';
import { buildProbs } from './odds';
import { RINGS, TIER } from './rings.table';
import { ROOMS } from './rooms.table';
import { sym, wheelTargets } from './signs';
import { rollByProbs } from './spin';
import { PROPS, type SupplyDef } from './supplies.table';

const PHASES_BETWEEN_SPINS: readonly RogueRun['phase'][] = ['route', 'shop', 'pick', 'pact', 'enc', 'settle'];

const isRing = (ring: unknown): ring is Ring => ring === 0 || ring === 1 || ring === 2;

/** Whether a ring may be rerolled: all rings rest, and its sign isn't fixed. Callers check the limit per room. */
const canRerollRing = (run: RogueRun, ring: Ring): boolean =>
  run.phase === 'ready' && !run.spinning && !!run.last && !run.forcePity && run.keepG !== ring;

/** Why a supply can't be used now: a message for the player, which may be empty, or null if it can. */
function supplyRefusal(run: RogueRun, { use, lamp, seals, oil }: SupplyDef, ring: Ring): string | null {
  const between = PHASES_BETWEEN_SPINS.includes(run.phase);
  if (use === 'before') {
    if (run.phase === 'table' && !run.last && !run.propsThisRoom) return null;
    return '本室起盘前才能使用，且每室只能主动改命一次。';
  }
  if (use === 'spin') {
    if (canRerollRing(run, ring) && !run.propsThisRoom) return null;
    return '仅落定后可改一盘；旧版已定吉盘和锁吉盘无需重转。';
  }
  if (lamp) {
    if (!between) return `先结算本室，再补充灯${oil ? '油' : '火'}。`;
    return run.lamp < lampMax(run) ? null : '灯火已满，无需消耗。';
  }
  if (seals) {
    if (!between) return '';
    return run.bag.every(sealed) ? '暂无可封送的古物。' : null;
  }
  const good = run.phase === 'settle' && run.last?.[ring]?.tier === 'G';
  if (good && !run.usedKeepG && run.room < ROOMS) return null;
  return '本室结算后选择一个吉，将它留到下一室；全局一次。';
}

/** Whether a supply in the bag can be used now, on at least one ring. */
export const canUse = (run: RogueRun, id: string): boolean => {
  const row = PROPS.find((one) => one.id === id);
  return (
    !!row &&
    !run.over &&
    run.lamp > 0 &&
    ([0, 1, 2] as const).some((ring) => supplyRefusal(run, row, ring) === null)
  );
};

/** Uses a supply from the bag; `ring` matters only to those that work on one ring. */
export function useProp(id: string, ring: number = 0): void {
  const run = stateOf()?.rg;
  if (!run || run.over || run.spinning || run.lamp <= 0 || !run.props.includes(id)) return;
  stage.tombSfx('prop');
  const row = PROPS.find((one) => one.id === id);
  if (!row || !isRing(ring)) return;
  const refusal = supplyRefusal(run, row, ring);
  if (refusal !== null) {
    if (refusal) toast(refusal);
    return;
  }
  run.props.splice(run.props.indexOf(id), 1);
  if (row.use === 'spin') {
    run.propsThisRoom++;
    rerollOne(run, ring);
    return;
  }
  apply(run, row, ring);
  run.notice = `已使用「${row.name}」。`;
  autoProtect(run);
  settled();
}

function apply(run: RogueRun, row: SupplyDef, ring: Ring): void {
  const { name, lamp, seals, delta } = row;
  if (delta) {
    run.propsThisRoom++;
    run.tempDeltas.push({ ring: row.ring ? ring : 'all', ...delta });
    run.tempLabel = name;
    run.probs = buildProbs(tomb(run.tombId), run);
  } else if (lamp) {
    run.lamp = Math.min(lampMax(run), run.lamp + (row.oil ? oilAmount(run) : lamp));
  } else if (seals) {
    const finds = seal(run, seals);
    if (seals === 1) toast(`「${finds[0].name}」已封送，不再占护匣。`);
    else toast(`已封送 ${finds.length} 件古物，不再占护匣。`);
  } else if (row.nail) {
    run.pendingKeepG = ring;
    run.usedKeepG = true;
    toast(`${RINGS[ring].title[0]}盘这个吉钉住了，下一室照旧是吉。`);
  }
}

/** Rerolls one ring for free, within the run's limits. */
export function freeReroll(ring: number): void {
  const run = runInPhase('ready');
  if (!run || !isRing(ring) || !canRerollRing(run, ring)) return;
  if (run.propsThisRoom || !rerollLeft(run)) {
    toast('本室已改命，或本局免费次数已用完。');
    return;
  }
  run.rerollUsed = (run.rerollUsed || 0) + 1;
  run.propsThisRoom++;
  rerollOne(run, ring);
}

/** Draws a new sign for one ring, with the odds of the spin. */
function rerollOne(run: RogueRun, ring: Ring): void {
  if (!run.last) return;
  stage.tombSfx('reroll');
  const old = run.last[ring].tier;
  const tier = rollByProbs((run.probs ?? buildProbs(tomb(run.tombId), run))[ring]);
  run.last[ring] = sym(RINGS[ring], tier);
  run.rot = wheelTargets(run);
  run.notice = `${RINGS[ring].title[0]}盘改命：${TIER[old].name} → ${TIER[tier].name}。本室改命已用。`;
  settled();
  stage.tombSfx('start');
}

/** Sets a curio that works on one ring to the next ring. Only before the spin; returns whether it was possible. */
export function rgGearRing(place: number): boolean {
  const run = runInPhase('route', 'table');
  if (!run || run.spinning) {
    toast('请在选路或起盘前调整。');
    return false;
  }
  const slot = run.items[place];
  if (!slot) return false;
  stage.tombSfx('choose');
  slot.pickRing = ((Number(slot.pickRing) + 1) % 3) as Ring;
  if (run.phase === 'table') run.probs = buildProbs(tomb(run.tombId), run);
  settled();
  return true;
}
