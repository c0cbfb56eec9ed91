import type { VNode } from 'preact';
import { useEffect, useMemo, useReducer, useRef } from 'preact/hooks';

interface GrowingProps<Entry> {
  /** A new array after every change: the same array means that nothing changed. */
  list: readonly Entry[];
  /** Number of new rows drawn at once, and with each frame after that. */
  first: number;
  step: number;
  /** Renders a row, which needs a key: rows already shown keep their element when they move, and don't count as new. */
  children: (entry: Entry, place: number) => VNode;
}

let isPlayerWaiting = true;

/** Draws something in advance, that nobody waits for: its lists start with a single row. */
export function drawWithShortLists(draw: () => void): void {
  isPlayerWaiting = false;
  try {
    draw();
  } finally {
    isPlayerWaiting = true;
  }
}

/** A long list, rendered in steps to respond to the tap at once: the first rows now, the others frame by frame. */
export function Growing<Entry>({ list, first, step, children }: GrowingProps<Entry>) {
  // Rows already rendered are kept, so that they aren't rendered again when more are added.
  const rows = useMemo((): VNode[] => [], [list]);
  const standing = useGrowth(rows, () => list.length - rows.length);
  let room = rows.length ? step : isPlayerWaiting ? first : 1;
  while (rows.length < list.length) {
    const row = children(list[rows.length] as Entry, rows.length);
    if (!standing.has(row.key) && room-- <= 0) break;
    rows.push(row);
  }
  return <>{[...rows]}</>;
}

/**
 * Like `Growing`, for a list whose rows are all redrawn often. New rows come first; those already shown keep their old
 * content until their turn. A row that has to update sooner redraws itself.
 */
export function LazyRefreshList<Entry>({ list, first, step, children }: GrowingProps<Entry>) {
  const { rows, drawn } = useMemo(() => ({ rows: list.map(children), drawn: new Set<VNode>() }), [list]);
  const shown: VNode[] = [];
  const standing = useGrowth(shown, () => rows.length - drawn.size);
  const waiting = rows.filter((row) => !drawn.has(row));
  const fresh = waiting.filter(({ key }) => !standing.has(key));
  const old = waiting.filter(({ key }) => standing.has(key));
  for (const row of [...fresh, ...old].slice(0, drawn.size ? step : isPlayerWaiting ? first : 1))
    drawn.add(row);
  for (const row of rows) {
    const there = drawn.has(row) ? row : standing.get(row.key);
    if (there) shown.push(there);
  }
  return <>{shown}</>;
}

/** Redraws the list in each frame while rows are missing. Returns the rows shown so far, by key. */
function useGrowth(shown: readonly VNode[], missing: () => number): ReadonlyMap<unknown, VNode> {
  const [, grow] = useReducer((n: number) => n + 1, 0);
  const standing = useRef<ReadonlyMap<unknown, VNode>>(new Map());
  useEffect(() => {
    standing.current = new Map(shown.map((row) => [row.key, row]));
    if (!missing()) return undefined;
    const frame = requestAnimationFrame(() => grow(undefined));
    return () => cancelAnimationFrame(frame);
  });
  return standing.current;
}
