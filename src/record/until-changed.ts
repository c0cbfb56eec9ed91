import { perGame } from './state';

let changes = 0;

/** What was worked out from the record until now may no longer be true. */
export const invalidateCaches = (): void => {
  changes++;
};

/** Keeps what is worked out from the record, for all drawings until the record changes. */
export function untilChanged<Memory extends object>(fresh: () => Memory): () => Memory {
  const kept = perGame(() => ({ memory: fresh(), asOf: changes }));
  return () => {
    if (kept.asOf !== changes) Object.assign(kept, { memory: fresh(), asOf: changes });
    return kept.memory;
  };
}
