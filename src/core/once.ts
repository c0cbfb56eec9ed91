/** Returns a getter that computes its value at the first call, so that loading a chunk doesn't block the page. */
export function once<T>(make: () => T): () => T {
  let made: { it: T } | undefined;
  return () => {
    made ??= { it: make() };
    return made.it;
  };
}
