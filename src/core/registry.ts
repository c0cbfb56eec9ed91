/** Where higher rooms put what the rooms below need of them, each thing under its name. */
export type Registry<T extends object> = T & { register(entries: Partial<T>): void };

/** Makes one out of what is there from the beginning. */
export function registry<T extends object>(entries: T): Registry<T> {
  const value = (more: Partial<T>): void => void Object.assign(entries, more);
  // Whoever walks the entries doesn't meet it.
  return Object.defineProperty(entries, 'register', { value }) as Registry<T>;
}
