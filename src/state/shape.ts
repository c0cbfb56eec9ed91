import type { OpenRecord } from './state';

/** A plain key-value record: no list and not empty. */
export const isRecord = (value: unknown): value is OpenRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Cuts a list that grows at its end down to its newest entries. */
export function keepNewest(list: unknown, count: number): void {
  if (Array.isArray(list)) list.splice(0, list.length - count);
}
