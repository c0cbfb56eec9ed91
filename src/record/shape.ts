import type { OpenRecord } from './state';

/** A plain key-value record: no list, and not null. */
export const isRecord = (value: unknown): value is OpenRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A table's own entry under a key that the player may have typed. */
export const own = <T>(table: Readonly<Record<string, T>>, key: string): T | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined;

/** Cuts a list that grows at its end down to its newest entries. What is spent goes before anything else. */
export function keepNewest(list: unknown, count: number, spent?: (entry: unknown) => boolean): void {
  if (!Array.isArray(list) || list.length <= count) return;
  if (spent) {
    let over = list.length - count;
    const kept = list.filter((entry) => !(over > 0 && spent(entry) && over--));
    list.splice(0, list.length, ...kept);
  }
  list.splice(0, list.length - count);
}

/** A story that the player has heard. */
export const isTold = (entry: unknown): boolean => isRecord(entry) && !!entry.fired;

/** The entries of a list that are what they should be; anything but a list has none. */
export const only = <T>(list: unknown, fits: (entry: unknown) => boolean): T[] =>
  Array.isArray(list) ? list.filter(fits) : [];

/**
 * Whether a value is of the same kind as a sample, and so is each field that the sample names. The entries of a list
 * are all like the sample's only one, or one by one like its several.
 */
export function isLike(value: unknown, sample: unknown): boolean {
  if (Array.isArray(sample)) {
    if (!Array.isArray(value)) return false;
    if (sample.length > 1) return sample.every((part, place) => isLike(value[place], part));
    return !sample.length || value.every((entry) => isLike(entry, sample[0]));
  }
  if (isRecord(sample)) {
    return isRecord(value) && Object.entries(sample).every(([field, part]) => isLike(value[field], part));
  }
  return typeof value === 'number'
    ? typeof sample === 'number' && Number.isFinite(value)
    : typeof value === typeof sample;
}

/** Takes the entries of a map away that aren't what they should be. */
export function dropUnlike(map: object, sample: unknown): void {
  const record = map as OpenRecord;
  for (const key of Object.keys(record)) if (!isLike(record[key], sample)) delete record[key];
}

/** Takes away what stands where a text belongs. Fields that aren't there stay away. */
export function dropNonTexts(target: object, fields: readonly string[]): void {
  const record = target as OpenRecord;
  for (const field of fields) if (record[field] && typeof record[field] !== 'string') delete record[field];
}

/** Every record and list that can be reached from a value, each once. */
export function objectsIn(root: object): Set<OpenRecord> {
  // The set is its own queue: what is added while it is walked is still visited.
  const found = new Set([root as OpenRecord]);
  for (const holder of found) {
    for (const field in holder) {
      const value = holder[field];
      if (typeof value === 'object' && value !== null) found.add(value as OpenRecord);
    }
  }
  return found;
}

/** Gives every field of a record that is missing or of another kind than the standard's the standard value. */
export function fill(target: object, standard: object): void {
  const record = target as OpenRecord;
  for (const [field, value] of Object.entries(standard)) record[field] = filled(record[field], value);
}

function filled(value: unknown, standard: unknown): unknown {
  if (standard === null) return value || null;
  if (typeof standard === 'number') return Number.isFinite(value) ? value : standard;
  if (typeof standard === 'boolean') return value === undefined ? standard : !!value;
  if (typeof standard === 'string') return (typeof value === 'string' && value) || standard;
  if (Array.isArray(standard)) return Array.isArray(value) ? value : standard;
  if (!isRecord(value)) return standard;
  fill(value, standard as object);
  return value;
}
