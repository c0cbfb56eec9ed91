import { perGame } from './state';

let changes = 0;

/** Invalidates everything that `untilChanged` has cached. */
export const invalidateCaches = (): void => {
  changes++;
};

/** Caches what is derived from the record until the record changes. */
export function untilChanged<Memory extends object>(fresh: () => Memory): () => Memory {
  const kept = perGame(() => ({ memory: fresh(), asOf: changes }));
  return () => {
    if (kept.asOf !== changes) Object.assign(kept, { memory: fresh(), asOf: changes });
    return kept.memory;
  };
}
