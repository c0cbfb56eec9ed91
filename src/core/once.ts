/** Works something out when it is first asked for: a long table would hold the page up while its part arrives. */
export function once<T>(make: () => T): () => T {
  let made: { it: T } | undefined;
  return () => {
    made ??= { it: make() };
    return made.it;
  };
}
