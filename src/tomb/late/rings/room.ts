import { settled } from '../../../record/changed';
import type { RogueRun } from '../../fields';
import { slotOf } from '../between/curios';
import { rollRoomMod } from '../between/offers';
import { ROUTES } from '../between/routes.table';
import { runInPhase } from '../record';
import { curio, curioWithEffect, LAST_ROOM, roomMod, tomb } from '../rows';
import { stage } from '../stage';
import { buildProbs, triggered } from './odds';
import { ROOMS } from './rooms.table';

/** Enters the next room by one of the routes on offer. */
export function goRoom(routeId: string): void {
  const run = runInPhase('route');
  const route = ROUTES[routeId];
  if (!run || !route || (run.routeOffer && !run.routeOffer.includes(routeId))) return;
  stage.tombSfx('route');
  run.routeOffer = null;
  run.keepG = run.pendingKeepG ?? null;
  run.pendingKeepG = null;
  run.routeNow = routeId;
  run.routes.push(routeId);
  run.room++;
  run.propsThisRoom = 0;

  run.tempDeltas = triggered(run);
  run.tempLabel = run.echoNext ? (curioWithEffect(run, 'echo')?.name ?? '') : '';
  if (run.pressNext) run.tempLabel += ` ${curioWithEffect(run, 'press')?.name}`;
  run.echoNext = false;
  run.pressNext = false;

  run.modNow = run.room >= ROOMS ? LAST_ROOM.id : (run.nextMod ?? rollRoomMod(run));
  run.roomMods.push(run.modNow);
  run.twinInfo = null;
  enterEncounterEffects(run);
  for (const slot of run.items) {
    const row = curio(slot.id);
    if (row?.charges) slot.chargeLeft ??= slotOf(row).chargeLeft;
  }

  run.phase = 'table';
  run.probs = buildProbs(tomb(run.tombId), run);
  run.last = null;
  run.lastResult = null;
  run.spunOnCharge = false;
  const { name, enter = '三枚铜针依次落位，请等待天地人三盘停靠。' } = roomMod(run.modNow);
  run.notice = `第 ${run.room} 室 · 「${route.name}」· ${name}。${enter}`;
  // Drawn now, as the player sees the next room before choosing a route.
  if (run.room < ROOMS) run.nextMod = rollRoomMod({ ...run, room: run.room + 1 });
  settled();
}

/** Applies the effects of an encounter to the room being entered, and ends those of earlier ones. */
function enterEncounterEffects(run: RogueRun): void {
  run.lootMulNow = run.lootMulRun ?? 1;
  run.lootMulRun = 1;
  if (run.encApplied) run.encTempDeltas = [];
  run.encApplied = !!run.encTempDeltas?.length;
}
