import { loadIncidents } from '../events/content';
import { openPart } from '../page/late';
import { state } from '../record/state';

type Texts = typeof import('./late/texts');

/** What sellers say and tell. It is there before the first of them comes in. */
export let texts: Texts;

const waiting: (() => void)[] = [];

/** Fetches it, and for a game that goes on what can happen there; the title page shows meanwhile. */
export async function loadTexts(): Promise<void> {
  const [said] = await Promise.all([import('./late/texts'), state && loadIncidents()]);
  texts ??= said;
  for (const run of waiting.splice(0)) run();
}

/** Does this as soon as sellers have their words, whenever that is. */
export function whenTextsLoaded(run: () => void): void {
  if (texts) run();
  else waiting.push(run);
}

/** Answers a tap that leads into the shop. Where the sellers' words can't be fetched, the player is told. */
export function openShop(enter: () => void): void {
  if (texts) enter();
  else openPart(loadTexts, enter);
}
