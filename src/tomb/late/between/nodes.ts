// The events between two rooms (curio, pact, trader, encounter), followed by the choice of a route.

import { settled } from '../../../record/changed';
import { game } from '../../../record/state';
import type { CurioSlot, NodeKind, RogueRun } from '../../fields';
import { lampMax, MAX_CURIOS, MAX_PACTS } from '../caps';
import { endRun, finishRun } from '../pack/end';
import { autoProtect } from '../pack/protect';
import { priceUnitOf } from '../prepare/start';
import { runInPhase, stateOf, WEEK_SPINS } from '../record';
import { ROOMS } from '../rings/rooms.table';
import { roomMod } from '../rows';
import { drawEncounter, drawPact, drawPick, drawShop, pickTwoRoutes } from './offers';

/** The rooms after which each event comes, in the order of the events. */
const EVENT_ROOMS: readonly (readonly [NodeKind, readonly number[]])[] = [
  ['pick', [2, 4, 6, 8]],
  ['pact', [3, 7]],
  ['shop', [2, 5, 8]],
  ['enc', [4, 6, 9]],
];

/** Returns the events that follow a searched room. */
export function buildNodeQ({ room, modNow }: Pick<RogueRun, 'room' | 'modNow'>): NodeKind[] {
  const queue = EVENT_ROOMS.filter(([, rooms]) => rooms.includes(room)).map(([kind]) => kind);
  const { behind } = roomMod(modNow);
  if (behind && !queue.includes(behind)) queue.push(behind);
  return queue;
}

/** Continues from a searched room: ends the run, or opens the first event before the next room. */
export function nextRoom(): void {
  const run = runInPhase('settle');
  const s = stateOf();
  if (!run || !s) return;
  if (run.lastResult?.dead) {
    endRun(run, '灯火耗尽。护匣与已护送之物带回，其余遗落墓中。');
    return;
  }
  const weekOver = run.startDay !== undefined && run.startDay !== game().day;
  if (run.room >= ROOMS || s.todaySpins >= WEEK_SPINS || weekOver) {
    finishRun(run);
    return;
  }
  run.nodeQ = buildNodeQ(run);
  advanceNode(run);
}

/** Opens each kind of event. Returns false if there is nothing to offer. */
const EVENT_OPENERS: Readonly<Record<NodeKind, (run: RogueRun) => boolean>> = {
  pick: (run) => {
    run.pickOpts = drawPick(run);
    return run.pickOpts.length > 0;
  },
  pact: (run) => {
    run.pactOffer = run.pacts.length < MAX_PACTS ? drawPact(run) : null;
    return !!run.pactOffer;
  },
  shop: (run) => {
    run.shop = drawShop(run, priceUnitOf(run));
    run.shopSeen[`r${run.room}`] = 1;
    return true;
  },
  enc: (run) => {
    run.encOffer = drawEncounter(run) ?? null;
    if (run.encOffer) run.encSeen.push(run.encOffer.id);
    return !!run.encOffer;
  },
};

/** Opens the next event, or the choice of a route if none is left. */
export function advanceNode(run: RogueRun): void {
  let next = run.nodeQ.shift();
  while (next && !EVENT_OPENERS[next]?.(run)) next = run.nodeQ.shift();
  run.phase = next ?? 'route';
  if (!next) run.routeOffer = pickTwoRoutes();
  settled();
}

/** Fits the protected boxes and the lamp to the run's current limits. */
export function trim(run: RogueRun): void {
  autoProtect(run);
  run.lamp = Math.min(run.lamp, lampMax(run));
}

/** Continues after a curio or pact was taken or declined. */
export function afterPickOrPact(run: RogueRun): void {
  run.pickOpts = null;
  trim(run);
  advanceNode(run);
}

/**
 * Adds a curio to the run. If all slots are full, returns false and lets the player choose which one to give up; the
 * run continues at `back` afterwards.
 */
export function gainCurio(run: RogueRun, slot: CurioSlot, back: RogueRun['returnPhase']): boolean {
  if (run.items.length < MAX_CURIOS) {
    run.items.push(slot);
    return true;
  }
  Object.assign(run, { replaceWith: slot, waitReplace: true, replaceMode: true, returnPhase: back });
  run.phase = 'pick';
  return false;
}

/** Clears the curio that waits for a slot. */
export const clearWaitingCurio = (run: RogueRun): void =>
  void Object.assign(run, { replaceWith: null, waitReplace: false, replaceMode: false });

/** Returns to where the curio came from, after a replacement was made or declined. */
export function finishReplace(run: RogueRun): void {
  const back = run.returnPhase;
  clearWaitingCurio(run);
  run.returnPhase = '';
  if (back !== 'shop' && back !== 'enc') {
    afterPickOrPact(run);
    return;
  }
  trim(run);
  run.phase = back;
  settled();
}
