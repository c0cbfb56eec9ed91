// Clues: what every paid search adds to a tomb's map. They are never lost, and they don't change the compass.
import { clamp } from '../../../core/chance';
import { save } from '../../../record/save';
import { isRecord } from '../../../record/shape';
import type { ClueEarner, ClueRecord, RogueRun, TombState } from '../../fields';
import { TOMB_RELICS } from '../../relics';
import { RG_RELICS, type RgRelicDef } from '../../relics.table';
import { TOMBS } from '../../tombs.table';
import { ROOMS } from '../rings/rooms.table';

/** What one relic costs. */
export const CLUE_TARGET = 60;
/** The counter of older saves went up to this. */
const OLD_TARGET = 50;
const CLEAR_BONUS = 2;

const isTomb = (id: string): boolean => TOMBS.some((row) => row.id === id);

/** The clue record; the counter of an older save is turned into clues first. */
export function clueState(s: TombState): ClueRecord {
  if (!isRecord(s.clues) || s.clues.version !== 1) s.clues = convert(s);
  if (!isRecord(s.clues.byTomb)) s.clues.byTomb = {};
  return s.clues;
}

function convert(s: TombState): ClueRecord {
  const old = clamp(Math.floor(Number(s.pity)) || 0, 0, OLD_TARGET);
  const run = s.rg;
  const waits = !!run?.last && run.phase === 'ready';
  // The counter has paid for these signs already: they bring their relic, and it is spent.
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

/** The clues of a tomb. */
export const clueCount = (s: TombState, id: string): number =>
  Math.max(0, Math.floor(Number(clueState(s).byTomb[id])) || 0);

/** Credits clues to the tomb of a run, once for each key. Answers how many it got. */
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

/** Gives the progress of an older save to one tomb, for good. */
export function assignLegacyClues(s: TombState, id: string): boolean {
  const clues = clueState(s);
  if (!(clues.legacy > 0) || clues.assigned || !isTomb(id)) return false;
  clues.byTomb[id] = clueCount(s, id) + clues.legacy;
  clues.assigned = id;
  clues.legacy = 0;
  save();
  return true;
}

/** The relics that a tomb still has. What the compass has brought out is gone, even if it was sold since. */
export const cluePool = (s: TombState, id: string): RgRelicDef[] =>
  (RG_RELICS[id] ?? []).filter(
    ({ name }) => !s.rgRelics?.[name] && !(s.relics[id] && TOMB_RELICS[id]?.name === name),
  );

/** Notes that a relic has left its tomb. A tomb without its own relic, or without any, is sealed for the compass. */
export function markRelic(s: TombState, id: string, name: string): void {
  s.rgRelics = { ...s.rgRelics, [name]: true };
  if (TOMB_RELICS[id]?.name === name || !cluePool(s, id).length) s.relics[id] = true;
}

/** The bonus for whoever has walked all ten rooms and still has light. */
export function clueClearBonus(s: TombState, run: RogueRun): number {
  const { room, phase, lamp, lastResult } = run;
  const through = room === ROOMS && phase === 'settle' && lamp > 0 && !!lastResult && !lastResult.dead;
  return through ? addClue(s, run, 'clear', CLEAR_BONUS) : 0;
}

/** The player is in camp: no search is under way. */
export const clueCamp = (s: TombState): boolean => (!s.rg || s.rg.over) && !s.run;

/** There is something on the map, or something waits there: it can be looked at whatever the player owns. */
export const hasClueAccess = (s: TombState): boolean =>
  clueState(s).legacy > 0 || s.pending.length > 0 || TOMBS.some(({ id }) => clueCount(s, id) > 0);
