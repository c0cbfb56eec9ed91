import { openPart } from '../page/late';

type Studio = typeof import('./late/show-part');

let studio: Studio | undefined;

/** Fetches the television show; it comes while the player looks at the title page. */
export async function loadStudio(): Promise<Studio> {
  studio ??= await import('./late/show-part');
  return studio;
}

/** Does something in the studio: at once, or as soon as it has been fetched. */
export function inStudio(run: (studio: Studio) => void): void {
  if (studio) run(studio);
  else openPart(loadStudio, run);
}
