// The relics that exist only once: those of duels, tombs and milestones. Reads the save to tell which ones the player
// has owned, and writes nothing. National and unique treasures are recorded elsewhere.

import { type RelicRow, relicTables } from '../items/catalogue/relics.table';
import { heldSameNameElsewhere } from '../items/places';
import { isRecord } from '../record/shape';
import { game } from '../record/state';

export interface RelicDef {
  /** A tomb relic's key, "ms:" and a milestone's id, or "heir:" and a duel opponent's id. */
  key: string;
  name: string;
  era: string;
  /** Maximum worth, in the regular economy. */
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

/** All relics known to the night auction, without duplicate names. */
export function npUniqueRelicDefs(): RelicDef[] {
  const byName = new Map<string, RelicDef>();
  for (const [table, mark] of RELIC_KEY_PREFIXES) {
    for (const [id, row] of Object.entries(relicTables[table])) {
      if (row?.name && !byName.has(row.name)) byName.set(row.name, defOf(`${mark}${id}`, row));
    }
  }
  return [...byName.values()];
}

/** The tombs' saved state. */
function tombRecord(): Record<string, unknown> {
  const { tomb } = game();
  return isRecord(tomb?.slot) ? tomb.slot : {};
}

/**
 * Whether the player has a relic of this name, also if it is staked, held for ransom, waiting for room in the
 * warehouse, or in the bag of a tomb run.
 */
export function npStillHoldsRelic(name: string): boolean {
  const { pending, rg, run } = tombRecord();
  const bags = [pending, ...[rg, run].map((trip) => isRecord(trip) && trip.bag)];
  const waits = bags.some(
    (finds) => Array.isArray(finds) && finds.some((find) => isRecord(find) && find.name === name),
  );
  return waits || heldSameNameElsewhere(game(), { id: '', name });
}

const marked = (map: unknown, key: string): boolean => isRecord(map) && map[key] === true;

/** Whether the player has ever owned this relic, according to the saved state of duels, milestones or tombs. */
export function npOnceOwned({ key, name }: RelicDef): boolean {
  const { doubao, milestoneRelics } = game();
  if (key.startsWith('heir:')) return marked(doubao?.heir, key.slice(5));
  if (key.startsWith('ms:')) return marked(milestoneRelics, key.slice(3));
  const { rgRelics, relics } = tombRecord();
  if (marked(rgRelics, name)) return true;
  return Object.entries(relicTables.tombs).some(([id, row]) => row.name === name && marked(relics, id));
}
