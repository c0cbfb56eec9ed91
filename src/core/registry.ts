/** An object to which higher rooms add what lower rooms need but can't import. */
export type Registry<T extends object> = T & { register(entries: Partial<T>): void };

/** Creates a registry with its initial entries. */
export function registry<T extends object>(entries: T): Registry<T> {
  const value = (more: Partial<T>): void => void Object.assign(entries, more);
  // Not enumerable: loops over the entries skip it.
  return Object.defineProperty(entries, 'register', { value }) as Registry<T>;
}
