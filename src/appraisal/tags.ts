import { isRecord } from '../record/shape';

/** A tag of an item as every screen reads it: a badge (`isStr`), or a verdict with what it does to the price. */
export type NormTag =
  | { isStr: true; kind: 'good'; name: string }
  | { isStr: false; kind: 'good' | 'bad'; name: string; label: string; mod: number };

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/** Reads one entry of an item's tags, whatever an old save left there. */
export function normApprTag(tag: unknown): NormTag {
  if (!isRecord(tag)) return { isStr: true, kind: 'good', name: textOf(tag) };
  const { kind, name, label, mod, displayOnly } = tag;
  return {
    isStr: false,
    kind: kind === 'bad' ? 'bad' : 'good',
    name: textOf(name),
    label: textOf(label),
    // What is in the value already adds nothing to the price.
    mod: Number.isFinite(mod) && !displayOnly ? (mod as number) : 0,
  };
}
