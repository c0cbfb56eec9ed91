import { isRecord } from '../../record/shape';
import { itemDbByName } from './catalogue';
import { RELIC_CATS, type RelicRow, RG_RELIC_ALIAS, relicTables } from './relics.table';

const RARE = '稀世珍宝';

/**
 * Whether an item or template is a one-of-a-kind relic, by any field that marks one. Never by its name: ordinary items
 * have similar ones.
 */
export function isRelicDeep(thing: unknown): boolean {
  if (!isRecord(thing)) return false;
  const type = isRecord(thing.type) ? thing.type : {};
  const picture = thing.art || type.art;
  return !!(
    thing.relic ||
    thing.tombGrade === RARE ||
    thing.cat === RARE ||
    thing.xs ||
    thing.recovered ||
    type.xs ||
    type.relic ||
    type.tombGrade === RARE ||
    (Array.isArray(thing.tags) && thing.tags.includes(RARE)) ||
    (typeof thing.id === 'string' && thing.id.startsWith('relic-')) ||
    (typeof picture === 'string' && picture.includes('art_relic_'))
  );
}

/** Looks a relic up by name in all tables, and returns the first value found. */
function ask(name: string, answer: (row: RelicRow) => string | undefined): string | undefined {
  for (const table of Object.values(relicTables)) {
    for (const row of Object.values(table)) {
      const found = row.name === name && answer(row);
      if (found) return found;
    }
  }
  return undefined;
}

/** The category of a relic by its name, or an empty string. */
export function relicCatByName(name: string | undefined): string {
  if (!name) return '';
  const known = ask(name, (row) => row.catReal || row.cat) || itemDbByName(name)?.cat;
  const now = RG_RELIC_ALIAS[name];
  return known || (now && relicCatByName(now)) || RELIC_CATS[name] || '';
}

/** The picture path of a relic by its name, or an empty string. */
export function relicArtByName(name: string | undefined): string {
  if (!name) return '';
  return ask(name, (row) => row.img) || itemDbByName(name)?.art || '';
}
