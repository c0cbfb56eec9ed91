import type { TreasureRow } from '../items/catalogue/one-of-a-kind';
import { RG_RELICS, type RgRelicDef } from './relics.table';

/** Tells what the other rooms know of a relic. */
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

/** The tombs' relics: each tomb's own under its id, and all of them under "rg:" and their names. */
export const TOMB_RELICS: Record<string, TreasureRow> = Object.fromEntries([...own, ...all]);
