/** Runs one step of a longer sequence; a failure is logged under its name and the sequence goes on. */
export function attempt<T>(name: string, step: () => T): T | undefined {
  try {
    return step();
  } catch (error) {
    console.error(`[${name}]`, error);
    return undefined;
  }
}
