import type { OpenRecord } from './state';

/** Whether a value is a plain object: no array, and not null. */
export const isRecord = (value: unknown): value is OpenRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A table's own entry under a key, which the player may have typed: inherited properties don't count. */
export const own = <T>(table: Readonly<Record<string, T>>, key: string): T | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined;

/** Trims a list to its last `count` entries. Those that are `spent` are removed first. */
export function keepNewest(list: unknown, count: number, spent?: (entry: unknown) => boolean): void {
  if (!Array.isArray(list) || list.length <= count) return;
  if (spent) {
    let over = list.length - count;
    const kept = list.filter((entry) => !(over > 0 && spent(entry) && over--));
    list.splice(0, list.length, ...kept);
  }
  list.splice(0, list.length - count);
}

/** Whether a story of `followups` has been told to the player. */
export const isTold = (entry: unknown): boolean => isRecord(entry) && !!entry.fired;

/** The entries of a list that pass a check; none if the value is no list. */
export const only = <T>(list: unknown, fits: (entry: unknown) => boolean): T[] =>
  Array.isArray(list) ? list.filter(fits) : [];

/**
 * Whether a value has the same type as a sample, and so has each field of the sample. If the sample is a list with one
 * entry, all entries must be like that; if it has several, they are compared one by one.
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

/** Deletes the entries of a map that are not like a sample. */
export function dropUnlike(map: object, sample: unknown): void {
  const record = map as OpenRecord;
  for (const key of Object.keys(record)) if (!isLike(record[key], sample)) delete record[key];
}

/** Deletes fields that should hold a text but don't. Missing fields stay missing. */
export function dropNonTexts(target: object, fields: readonly string[]): void {
  const record = target as OpenRecord;
  for (const field of fields) if (record[field] && typeof record[field] !== 'string') delete record[field];
}

/** All objects and arrays that can be reached from a value, each once. */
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

/** Replaces every field that is missing or of the wrong type by its default, including nested ones. */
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
