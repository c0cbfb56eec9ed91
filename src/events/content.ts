// Loads the event tables as separate chunks, so that they never delay the title page.
import { pendingDialogs } from '../page/pending';
import { RANDOM_EVENTS } from './incidents';
import { SPECIAL_CUSTOMERS } from './special-guests.table';

/** Loads the incidents, which occur from the second week on. A saved game waits for them before its shop opens. */
export async function loadIncidents(): Promise<void> {
  const { INCIDENTS, SPECIAL_GUESTS } = await import('./late/incidents/incidents');
  if (RANDOM_EVENTS.length) return;
  SPECIAL_CUSTOMERS.push(...SPECIAL_GUESTS);
  RANDOM_EVENTS.push(...INCIDENTS);
}

/** Loads the events of an established shop. One chunk after the other: evaluating all three at once blocks the page. */
const fetchStreetEvents = async () => ({
  ...(await import('./late/scams/scam-run')),
  ...(await import('./late/visitors/traffic')),
  ...(await import('./late/spending/spending')),
});

let street: Awaited<ReturnType<typeof fetchStreetEvents>> | undefined;

/** Loads all event tables. No event occurs before its table is loaded, and a saved one waits for it. */
export async function loadStreet(): Promise<void> {
  await loadIncidents();
  street ??= await fetchStreetEvents();
  pendingDialogs.register({
    pendingScam: street.showScamEvent,
    pendingTrafficEvent: street.showTrafficEvent,
    pendingRichEvent: street.showRichEvent,
  });
}

/** Loads all event tables in the background. Each new week tries again if that failed. */
export const preloadStreet = (): void =>
  void loadStreet().catch((error) => console.error('[街上的事]', error));

/** May trigger a scam or a traffic event, at most one of them. */
export function maybeTriggerStreet(): void {
  street?.maybeTriggerScam();
  street?.maybeTriggerTrafficEvent();
}

/** May trigger a spending event, unless an incident, a scam or a traffic event is pending. */
export const maybeTriggerSpending = (): void => street?.maybeTriggerRichEvent();
