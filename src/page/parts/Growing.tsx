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

let isPlayerWaiting = true;

/** Draws something that nobody waits for: its lists begin with a single row. */
export function drawWithShortLists(draw: () => void): void {
  isPlayerWaiting = false;
  try {
    draw();
  } finally {
    isPlayerWaiting = true;
  }
}

/** A long list that answers the tap at once: its first rows come up now, the others frame by frame. */
export function Growing<Entry>({ list, first, step, children }: GrowingProps<Entry>) {
  // Rows that stand there already are not drawn again when more join them.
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
 * The same for a list of which every row is often redrawn. What is new comes first; what stands there already stays
 * as it is until its turn comes. A row that has to show something sooner redraws itself.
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

/** Draws the list again with each frame while something is missing. Answers what stands there by now. */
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
