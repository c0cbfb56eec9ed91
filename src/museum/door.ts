import { openPart } from '../page/late';

type Museum = typeof import('./late/museum');

let museum: Museum | undefined;

/** Fetches the museum's screens; they come while the player looks at the title page. */
export async function loadMuseum(): Promise<Museum> {
  museum ??= await import('./late/museum');
  return museum;
}

/** The museum's screens, when they have been fetched. */
export const museumThere = (): Museum | undefined => museum;

/** Does something in the museum: at once, or as soon as it has been fetched. */
export function inMuseum(run: (museum: Museum) => void): void {
  if (museum) run(museum);
  else openPart(loadMuseum, run);
}
