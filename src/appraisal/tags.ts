import { isRecord } from '../record/shape';

/** A normalized tag of an item: a badge (`isStr`), or a verdict with its effect on the price (`mod`). */
export type NormTag =
  | { isStr: true; kind: 'good'; name: string }
  | { isStr: false; kind: 'good' | 'bad'; name: string; label: string; mod: number };

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/** Normalizes one entry of an item's tags, which may be of any type in old saves. */
export function normApprTag(tag: unknown): NormTag {
  if (!isRecord(tag)) return { isStr: true, kind: 'good', name: textOf(tag) };
  const { kind, name, label, mod, displayOnly } = tag;
  return {
    isStr: false,
    kind: kind === 'bad' ? 'bad' : 'good',
    name: textOf(name),
    label: textOf(label),
    // A tag with `displayOnly` is already part of the item's value.
    mod: Number.isFinite(mod) && !displayOnly ? (mod as number) : 0,
  };
}
