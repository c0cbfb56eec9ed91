// Clues: every paid search adds some to the tomb's map. They are never lost, and don't affect the odds.
import { clamp } from '../../../core/chance';
import { save } from '../../../record/save';
import { isRecord } from '../../../record/shape';
import type { ClueEarner, ClueRecord, RogueRun, TombState } from '../../fields';
import { TOMB_RELICS } from '../../relics';
import { RG_RELICS, type RgRelicDef } from '../../relics.table';
import { TOMBS } from '../../tombs.table';
import { ROOMS } from '../rings/rooms.table';

/** Price of one relic, in clues. */
export const CLUE_TARGET = 60;
/** Maximum of the counter in older saves. */
const OLD_TARGET = 50;
const CLEAR_BONUS = 2;

const isTomb = (id: string): boolean => TOMBS.some((row) => row.id === id);

/** Returns the clue record. The counter of an older save is converted first. */
export function clueState(s: TombState): ClueRecord {
  if (!isRecord(s.clues) || s.clues.version !== 1) s.clues = convert(s);
  if (!isRecord(s.clues.byTomb)) s.clues.byTomb = {};
  return s.clues;
}

function convert(s: TombState): ClueRecord {
  const old = clamp(Math.floor(Number(s.pity)) || 0, 0, OLD_TARGET);
  const run = s.rg;
  const waits = !!run?.last && run.phase === 'ready';
  // The old counter has already guaranteed a relic for these signs, so it is used up and brings no clues.
  const awarded = waits && !!run.forcePity;
  if (run && !awarded) run.forcePity = false;
  if (run && old > 0 && waits && !awarded) {
    run.clueReceipts = { ...run.clueReceipts, [`room:${run.room}`]: true };
  }
  s.pity = 0;
  return {
    version: 1,
    byTomb: {},
    legacy: awarded ? 0 : Math.ceil((old * CLUE_TARGET) / OLD_TARGET),
    legacyOld: old,
    assigned: null,
  };
}

export const clueCount = (s: TombState, id: string): number =>
  Math.max(0, Math.floor(Number(clueState(s).byTomb[id])) || 0);

/** Adds clues to the tomb of a run, once for each `key`. Returns how many were added. */
export function addClue(
  s: TombState,
  run: ClueEarner | null | undefined,
  key: string,
  count: number,
): number {
  if (!run || !isTomb(run.tombId) || run.clueReceipts?.[key]) return 0;
  run.clueReceipts = { ...run.clueReceipts, [key]: true };
  clueState(s).byTomb[run.tombId] = clueCount(s, run.tombId) + count;
  run.cluesEarned = (run.cluesEarned || 0) + count;
  return count;
}

/** Assigns the clues of an older save to one tomb, for good. */
export function assignLegacyClues(s: TombState, id: string): boolean {
  const clues = clueState(s);
  if (!(clues.legacy > 0) || clues.assigned || !isTomb(id)) return false;
  clues.byTomb[id] = clueCount(s, id) + clues.legacy;
  clues.assigned = id;
  clues.legacy = 0;
  save();
  return true;
}

/** Relics still in a tomb. Those ever brought out don't count, even if sold since. */
export const cluePool = (s: TombState, id: string): RgRelicDef[] =>
  (RG_RELICS[id] ?? []).filter(
    ({ name }) => !s.rgRelics?.[name] && !(s.relics[id] && TOMB_RELICS[id]?.name === name),
  );

/**
 * Records that a relic has left its tomb. Once the tomb's own relic is out, or all of them are, the tomb is sealed for
 * the classic compass; expeditions can still enter.
 */
export function markRelic(s: TombState, id: string, name: string): void {
  s.rgRelics = { ...s.rgRelics, [name]: true };
  if (TOMB_RELICS[id]?.name === name || !cluePool(s, id).length) s.relics[id] = true;
}

/** Adds the bonus for completing all ten rooms with the lamp still burning. */
export function clueClearBonus(s: TombState, run: RogueRun): number {
  const { room, phase, lamp, lastResult } = run;
  const through = room === ROOMS && phase === 'settle' && lamp > 0 && !!lastResult && !lastResult.dead;
  return through ? addClue(s, run, 'clear', CLEAR_BONUS) : 0;
}

/** Whether the player is in camp: no run is under way. */
export const clueCamp = (s: TombState): boolean => (!s.rg || s.rg.over) && !s.run;

/** Whether the clue map has anything to show. If so, the panel opens regardless of reputation and cash. */
export const hasClueAccess = (s: TombState): boolean =>
  clueState(s).legacy > 0 || s.pending.length > 0 || TOMBS.some(({ id }) => clueCount(s, id) > 0);
