// The odds of an expedition's rings, all computed from the run. Nothing here writes to it.
import { clamp } from '../../../core/chance';
import type { OddsDelta, Ring, RingOdds, RogueRun, Three } from '../../fields';
import type { TombDef } from '../../tombs.table';
import { ROUTES } from '../between/routes.table';
import { crewOf, curio, curioWithEffect, LAST_ROOM, PLAIN_ROOM, pactsOf, roomMod } from '../rows';
import { GATE_MOD } from './gates.table';
import { ROOMS } from './rooms.table';

/** What causes a change of the odds. */
export type OddsSource = 'crew' | 'item' | 'pact' | 'route' | 'gate' | 'temp' | 'mod' | 'enc' | 'revived';

export interface OddsStep {
  source: OddsSource;
  name: string;
  deltas: readonly OddsDelta[];
}

const three = <T>(make: (ring: Ring) => T): Three<T> => [make(0), make(1), make(2)];

/** Base odds of a tomb's rings. */
export function baseProbs({ g, p }: TombDef): Three<RingOdds> {
  const good = Math.round(g * 100);
  const plain = Math.round(p * 100);
  return three(() => ({ g: good, p: plain, b: 100 - good - plain }));
}

/** Moves points from one sign to another, on one ring or all; at most as many as there are. */
export function applyDelta(probs: Three<RingOdds>, { ring, from, to, n }: OddsDelta): void {
  for (const odds of ring === 'all' ? probs : [probs[Number(ring)]]) {
    const moved = odds ? Math.min(n, odds[from]) : 0;
    if (!(moved > 0)) continue;
    odds[from] -= moved;
    odds[to] += moved;
  }
}

/** Clamps a ring's odds, so that good and bad signs always stay possible. */
export function clampProbs({ g, b }: RingOdds): RingOdds {
  const good = clamp(Math.round(g), 5, 45);
  const bad = clamp(Math.round(b), 8, Math.min(60, 95 - good));
  return { g: good, p: 100 - good - bad, b: bad };
}

/** Returns everything that changes the current room's odds, in the order in which it applies. */
export function oddsSteps({ id }: TombDef, run: RogueRun): OddsStep[] {
  const steps: OddsStep[] = [];
  const add = (source: OddsSource, name: string, deltas: readonly OddsDelta[] | undefined) => {
    if (deltas?.length) steps.push({ source, name, deltas });
  };
  for (const { name, deltas } of crewOf(run)) add('crew', name, deltas);
  for (const { id, pickRing, chargeLeft } of run.items) {
    const row = curio(id);
    if (!row) continue;
    const works = row.charges ? Number(chargeLeft) > 0 : chargeLeft !== 0;
    const deltas = works ? (row.charges ?? row).deltas : undefined;
    add(
      'item',
      row.name,
      deltas?.map((delta) => (delta.ring === 'pick' ? { ...delta, ring: pickRing || 0 } : delta)),
    );
  }
  for (const { name, deltas } of pactsOf(run)) add('pact', name, deltas);
  const route = ROUTES[run.routeNow ?? ''];
  add('route', route?.name ?? '', route?.deltas);
  if (run.room >= ROOMS) add('gate', '镇门词条', GATE_MOD[id]);
  add('temp', run.tempLabel, run.tempDeltas);
  const { name, deltas } = roomMod(run.modNow);
  add('mod', name, deltas);
  add('enc', '上一室遭遇', run.encTempDeltas);
  const saver = run.revived && curioWithEffect(run, 'revive');
  if (saver) add('revived', saver.name, saver.scar);
  return steps;
}

/** Odds of the current room. */
export function buildProbs(t: TombDef, run: RogueRun): Three<RingOdds> {
  const probs = baseProbs(t);
  for (const { deltas } of oddsSteps(t, run)) for (const delta of deltas) applyDelta(probs, delta);
  return three((ring) =>
    run.keepG === ring ? { g: 100, p: 0, b: 0, locked: true } : clampProbs(probs[ring]),
  );
}

/** Changes of the odds that curios triggered in the last room bring to the next one. */
export const triggered = (run: RogueRun): OddsDelta[] => [
  ...((run.echoNext && curioWithEffect(run, 'echo')?.echo) || []),
  ...((run.pressNext && curioWithEffect(run, 'press')?.press) || []),
];

/** Odds that the next room would have by this route. */
export const routePreview = (t: TombDef, run: RogueRun, routeId: string): Three<RingOdds> =>
  buildProbs(t, {
    ...run,
    room: run.room + 1,
    modNow: run.room + 1 >= ROOMS ? LAST_ROOM.id : (run.nextMod ?? PLAIN_ROOM.id),
    routeNow: routeId,
    tempDeltas: triggered(run),
    encTempDeltas: run.encApplied ? [] : run.encTempDeltas,
    keepG: run.pendingKeepG ?? null,
  });
