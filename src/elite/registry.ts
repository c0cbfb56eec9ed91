// The registry of one-of-a-kind relics. It gathers what the rooms know of theirs, reads their records to tell
// which relics the player has had, and writes nothing. National and unique treasures have books of their own.

import { type RelicRow, relicTables } from '../items/catalogue/relics.table';
import { heldSameNameElsewhere } from '../items/places';
import { isRecord } from '../record/shape';
import { game } from '../record/state';

export interface RelicDef {
  /** Its row: a tomb's, "ms:" and a milestone's, or "heir:" and an opponent's id. */
  key: string;
  name: string;
  era: string;
  /** The most that it is worth, in the regular economy. */
  value: number;
  img: string;
  sub: string;
}

const RELIC_KEY_PREFIXES = [
  ['heirlooms', 'heir:'],
  ['tombs', ''],
  ['milestones', 'ms:'],
] as const;

const defOf = (
  key: string,
  { name, era = '传世', value = 0, img = '', sub, desc = '' }: RelicRow,
): RelicDef => ({
  key,
  name,
  era,
  value,
  img,
  sub: sub ?? desc,
});

/** Every relic that the night auction knows, without duplicate names. */
export function npUniqueRelicDefs(): RelicDef[] {
  const byName = new Map<string, RelicDef>();
  for (const [table, mark] of RELIC_KEY_PREFIXES) {
    for (const [id, row] of Object.entries(relicTables[table])) {
      if (row?.name && !byName.has(row.name)) byName.set(row.name, defOf(`${mark}${id}`, row));
    }
  }
  return [...byName.values()];
}

/** The tombs' record as the save has it. */
function tombRecord(): Record<string, unknown> {
  const { tomb } = game();
  return isRecord(tomb?.slot) ? tomb.slot : {};
}

/** A relic of this name is the player's, wherever it is: also staked, held for ransom, waiting for room or on its way out of a tomb. */
export function npStillHoldsRelic(name: string): boolean {
  const { pending, rg, run } = tombRecord();
  const bags = [pending, ...[rg, run].map((trip) => isRecord(trip) && trip.bag)];
  const waits = bags.some(
    (finds) => Array.isArray(finds) && finds.some((find) => isRecord(find) && find.name === name),
  );
  return waits || heldSameNameElsewhere(game(), { id: '', name });
}

const marked = (map: unknown, key: string): boolean => isRecord(map) && map[key] === true;

/** The player has had this relic once: its own room says so. */
export function npOnceOwned({ key, name }: RelicDef): boolean {
  const { doubao, milestoneRelics } = game();
  if (key.startsWith('heir:')) return marked(doubao?.heir, key.slice(5));
  if (key.startsWith('ms:')) return marked(milestoneRelics, key.slice(3));
  const { rgRelics, relics } = tombRecord();
  if (marked(rgRelics, name)) return true;
  return Object.entries(relicTables.tombs).some(([id, row]) => row.name === name && marked(relics, id));
}
