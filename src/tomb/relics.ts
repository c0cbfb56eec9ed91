import type { TreasureRow } from '../items/catalogue/one-of-a-kind';
import { RG_RELICS, type RgRelicDef } from './relics.table';

/** Converts a relic's row to a `TreasureRow`, the form that other features use. */
export const tombRelic = ({ name, sub, era, value, art, cat }: RgRelicDef): TreasureRow => ({
  name,
  sub,
  value,
  era,
  img: `assets/${art}.webp`,
  cat: cat || '',
});

const own = Object.entries(RG_RELICS).map(([tomb, rows]) => [tomb, tombRelic(rows[1])]);
const all = Object.values(RG_RELICS).flatMap((rows) => rows.map((row) => [`rg:${row.name}`, tombRelic(row)]));

/** All tomb relics by "rg:" and their name; those that the classic compass can bring also by tomb id. */
export const TOMB_RELICS: Record<string, TreasureRow> = Object.fromEntries([...own, ...all]);
