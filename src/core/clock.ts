let read: () => number = () => Date.now();

/** The device's time in milliseconds. Every clock in the game reads it here. */
export const now = (): number => read();

/** Replaces the clock, to fix the time in tests; without an argument, restores the device's own. */
export function setClock(clock?: () => number): void {
  read = clock ?? (() => Date.now());
}

/** The device's local date as "2026-01-31", the key of everything that is counted by day. */
export function today(): string {
  const date = new Date(now());
  const two = (n: number) => String(n).padStart(2, '0');
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
}
