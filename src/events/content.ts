// What can happen comes in parts, so that it never holds up the title page.
import { pendingDialogs } from '../page/pending';
import { RANDOM_EVENTS } from './incidents';
import { SPECIAL_CUSTOMERS } from './special-guests.table';

/** What a player can meet from his second week on. A shop that is older opens when it is there. */
export async function loadIncidents(): Promise<void> {
  const { INCIDENTS, SPECIAL_GUESTS } = await import('./late/incidents/incidents');
  if (RANDOM_EVENTS.length) return;
  SPECIAL_CUSTOMERS.push(...SPECIAL_GUESTS);
  RANDOM_EVENTS.push(...INCIDENTS);
}

/** What comes to a shop that has made its way. One after the other: the tables of all three at once hold the page up. */
const fetchStreetEvents = async () => ({
  ...(await import('./late/scams/scam-run')),
  ...(await import('./late/visitors/traffic')),
  ...(await import('./late/spending/spending')),
});

let street: Awaited<ReturnType<typeof fetchStreetEvents>> | undefined;

/** All of it. Until it is there nothing happens, and a saved event waits. */
export async function loadStreet(): Promise<void> {
  await loadIncidents();
  street ??= await fetchStreetEvents();
  pendingDialogs.register({
    pendingScam: street.showScamEvent,
    pendingTrafficEvent: street.showTrafficEvent,
    pendingRichEvent: street.showRichEvent,
  });
}

/** Fetches it in the background. Each new week tries again if that failed. */
export const preloadStreet = (): void =>
  void loadStreet().catch((error) => console.error('[街上的事]', error));

/** A deal that sounds too good, or a turn in the street's favour: at most one of them. */
export function maybeTriggerStreet(): void {
  street?.maybeTriggerScam();
  street?.maybeTriggerTrafficEvent();
}

/** A chance to spend, which comes beside whatever else the week brought. */
export const maybeTriggerSpending = (): void => street?.maybeTriggerRichEvent();
