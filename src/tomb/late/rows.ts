// Finds table rows by the ids stored in a run. A run from another version may contain unknown ids.
import type { RogueRun } from '../fields';
import { TOMBS, type TombDef } from '../tombs.table';
import { type CurioDef, ITEMS } from './between/curios.table';
import { PACTS, type PactDef } from './between/pacts.table';
import { CREW, type CrewDef } from './prepare/crew.table';
import { ROOM_MODS, type RoomModDef } from './rings/rooms.table';
import { PROPS } from './rings/supplies.table';

const rowsOf = <T extends { id: string }>(rows: readonly T[], ids: readonly string[]): T[] =>
  ids.flatMap((id) => rows.find((row) => row.id === id) ?? []);

/** The tomb with this id; defaults to the first. */
export const tomb = (id: string | null | undefined): TombDef =>
  TOMBS.find((row) => row.id === id) ?? TOMBS[0];

export const curio = (id: string): CurioDef | undefined => ITEMS.find((row) => row.id === id);
export const crewOf = ({ crew }: { crew: readonly string[] }): CrewDef[] => rowsOf(CREW, crew);
/** The run's curios in table order, so that their combined effect doesn't depend on when each was found. */
export const curiosOf = ({ items }: { items: readonly { id: string }[] }): CurioDef[] =>
  ITEMS.filter(({ id }) => items.some((slot) => slot.id === id));
export const pactsOf = ({ pacts }: { pacts: readonly string[] }): PactDef[] => rowsOf(PACTS, pacts);

/** The curio that had this effect. The run doesn't record which it was, and the player may have given it up since. */
export const curioWithEffect = (run: RogueRun, way: 'echo' | 'press' | 'revive'): CurioDef | undefined =>
  [...curiosOf(run), ...ITEMS].find((row) => row[way]);

/** Name and description of a curio. An unknown id is its own name. */
export const itemDef = (id: string): Pick<CurioDef, 'name' | 'desc'> & Partial<CurioDef> =>
  curio(id) ?? { id, name: id, desc: '' };

/** Name of a supply. */
export const PN = (id: string): string => PROPS.find((row) => row.id === id)?.name ?? id;

/** Short label for how a curio works: limited, triggered or permanent. */
export function kindLabel(one?: Partial<CurioDef>): string {
  if (one?.k === 'c') return `限次 ×${one.charges?.n ?? one.freeReroll ?? 2}`;
  return one?.k === 't' ? '触发' : '永久';
}

/** The kind of the first room, and the fallback for unknown ids. */
export const PLAIN_ROOM: RoomModDef = ROOM_MODS[0];

/** The kind of the last room. */
export const LAST_ROOM: RoomModDef = ROOM_MODS.find(({ last }) => last) ?? PLAIN_ROOM;

/** The kind of room with this id; defaults to the plain one. */
export const roomMod = (id: string | undefined): RoomModDef =>
  ROOM_MODS.find((row) => row.id === id) ?? PLAIN_ROOM;
