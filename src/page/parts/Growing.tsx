import type { VNode } from 'preact';
import { useEffect, useMemo, useReducer, useRef } from 'preact/hooks';

interface GrowingProps<Entry> {
  /** A new list at each drawing; the same one means that nothing changed. */
  list: readonly Entry[];
  /** How many new rows come up at once, and how many with each frame that follows. */
  first: number;
  step: number;
  /** A row with a key: what stands there already keeps its row, wherever it goes, and doesn't count as new. */
  children: (entry: Entry, place: number) => VNode;
}

/** A long list that answers the tap at once: its first rows come up now, the others frame by frame. */
export function Growing<Entry>({ list, first, step, children }: GrowingProps<Entry>) {
  const [, grow] = useReducer((n: number) => n + 1, 0);
  const standing = useRef<ReadonlySet<unknown>>(new Set());
  // Rows that stand there already are not drawn again when more join them.
  const rows = useMemo((): VNode[] => [], [list]);
  let room = rows.length ? step : first;
  while (rows.length < list.length) {
    const row = children(list[rows.length] as Entry, rows.length);
    if (!standing.current.has(row.key) && room-- <= 0) break;
    rows.push(row);
  }
  const missing = list.length - rows.length;
  useEffect(() => {
    standing.current = new Set(rows.map(({ key }) => key));
    if (!missing) return undefined;
    const frame = requestAnimationFrame(() => grow(undefined));
    return () => cancelAnimationFrame(frame);
  }, [rows, missing]);
  return <>{[...rows]}</>;
}
