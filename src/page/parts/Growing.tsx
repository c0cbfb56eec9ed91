import type { ComponentChild } from 'preact';
import { useEffect, useMemo, useState } from 'preact/hooks';

interface GrowingProps<Entry> {
  /** A new list at each drawing; the same one means that nothing changed. */
  list: readonly Entry[];
  /** How many rows stand there at once, and how many follow with each frame. */
  first: number;
  step: number;
  children: (entry: Entry, place: number) => ComponentChild;
}

/** A long list that answers the tap at once: its first rows come up now, the others frame by frame. */
export function Growing<Entry>({ list, first, step, children }: GrowingProps<Entry>) {
  const [count, setCount] = useState(first);
  useEffect(() => {
    if (count >= list.length) return undefined;
    const frame = requestAnimationFrame(() => setCount(count + step));
    return () => cancelAnimationFrame(frame);
  }, [count, list.length, step]);
  // Rows that stand there already are not drawn again when more join them.
  const rows = useMemo((): ComponentChild[] => [], [list]);
  for (let place = rows.length; place < Math.min(count, list.length); place++) {
    rows.push(children(list[place] as Entry, place));
  }
  return <>{[...rows]}</>;
}
