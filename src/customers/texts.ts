import { loadIncidents } from '../events/content';
import { openPart } from '../page/late';
import { state } from '../record/state';

type Texts = typeof import('./late/texts');

/** Lines and stories of the sellers, a lazy-loaded chunk. Loaded before the first seller comes in. */
export let texts: Texts;

const waiting: (() => void)[] = [];

/** Loads `texts` while the title page is shown, and for a running game also the incidents. */
export async function loadTexts(): Promise<void> {
  const [said] = await Promise.all([import('./late/texts'), state && loadIncidents()]);
  texts ??= said;
  for (const run of waiting.splice(0)) run();
}

/** Runs the callback once `texts` is loaded, or at once if it already is. */
export function whenTextsLoaded(run: () => void): void {
  if (texts) run();
  else waiting.push(run);
}

/** Enters the shop once `texts` is loaded. If loading fails, the player is told. */
export function openShop(enter: () => void): void {
  if (texts) enter();
  else openPart(loadTexts, enter);
}
