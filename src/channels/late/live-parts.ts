import { useEffect, useReducer } from 'preact/hooks';

/** How many parts of a new page stand already: one at once, so that the tap is answered, then one with each frame. */
export function useParts(all: number): number {
  const [built, build] = useReducer((parts: number) => parts + 1, 1);
  useEffect(() => {
    if (built >= all) return undefined;
    const frame = requestAnimationFrame(() => build(undefined));
    return () => cancelAnimationFrame(frame);
  }, [built, all]);
  return built;
}
