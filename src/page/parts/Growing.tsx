import type { VNode } from 'preact';
import { useEffect, useMemo, useReducer, useRef } from 'preact/hooks';

interface GrowingProps<Entry> {
  /** A new list at each drawing; the same one means that nothing changed. */
  list: readonly Entry[];
  /** How many new rows come up at once, and how many with each frame that follows. */
  first: number;
  step: number;
  /** Rows that stand there already are redrawn in their turn too, and stay as they are until then. */
  patient?: boolean;
  /** A row with a key: what stands there already keeps its row, wherever it goes. */
  children: (entry: Entry, place: number) => VNode;
}

/** A long list that answers the tap at once: its first rows come up now, the others frame by frame. */
export function Growing<Entry>({ list, first, step, patient, children }: GrowingProps<Entry>) {
  const [, grow] = useReducer((n: number) => n + 1, 0);
  const standing = useRef<ReadonlyMap<unknown, VNode>>(new Map());
  // Rows that were drawn for this list are not drawn again when more join them.
  const rows = useMemo((): VNode[] => [], [list]);
  let room = rows.length ? step : first;
  while (rows.length < list.length) {
    const row = children(list[rows.length] as Entry, rows.length);
    if ((patient || !standing.current.has(row.key)) && room-- <= 0) break;
    rows.push(row);
  }
  const shown = [...rows];
  for (let place = rows.length; patient && place < list.length; place++) {
    const row = standing.current.get(children(list[place] as Entry, place).key);
    if (row) shown.push(row);
  }
  const missing = list.length - rows.length;
  useEffect(() => {
    standing.current = new Map(shown.map((row) => [row.key, row]));
    if (!missing) return undefined;
    const frame = requestAnimationFrame(() => grow(undefined));
    return () => cancelAnimationFrame(frame);
  }, [rows, missing]);
  return <>{shown}</>;
}
