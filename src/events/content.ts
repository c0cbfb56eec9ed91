// What can happen comes in two parts, so that it never holds up the title page.
import { rwDeepSums } from '../money/money-tables';
import { rwMoney } from '../money/realworld';
import { RANDOM_EVENTS } from './incidents';
import { RICH_EVENTS, RW_EVENTS, richTexts } from './rich-events';
import { SCAM_EVENTS_ALL } from './scams';
import { SPECIAL_CUSTOMERS } from './special-guests.table';
import { TRAFFIC_BOOM_EVENTS, TRAFFIC_EVENTS, TRAFFIC_RESCUE } from './traffic';

/** Fills a table once; whoever holds it has the rows from then on. */
function fill<Row>(table: Row[], rows: readonly Row[]): void {
  if (!table.length) table.push(...rows);
}

/** What a player can meet in his first weeks. The shop opens when it is there. */
export async function loadIncidents(): Promise<void> {
  if (RANDOM_EVENTS.length) return;
  const { INCIDENTS, SPECIAL_GUESTS } = await import('./late/incidents');
  fill(SPECIAL_CUSTOMERS, SPECIAL_GUESTS);
  fill(RANDOM_EVENTS, INCIDENTS);
}

/** What comes to a shop that has made its way. Until it is there, nothing of the kind is drawn. */
export async function loadStreet(): Promise<void> {
  if (SCAM_EVENTS_ALL.length) return;
  const late = await import('./late/street-life');
  fill(TRAFFIC_EVENTS, late.DRAINS);
  fill(TRAFFIC_BOOM_EVENTS, late.BOOMS);
  Object.assign(TRAFFIC_RESCUE, late.RESCUES);
  fill(RW_EVENTS, late.STREET);
  richTexts.tell = late.tellShowOff;
  fill(RICH_EVENTS, late.SHOW_OFF);
  fill(SCAM_EVENTS_ALL, late.SCAMS);
  rwDeepSums(late.SCAMS, ['cash', 'worth'], rwMoney);
}

/** Fetches it in the background. Each new week tries again if that failed. */
export const fetchStreet = (): void => void loadStreet().catch((error) => console.error('[街上的事]', error));
