import type { RichEvent } from '../../rich-events';
import { COLLEAGUES } from './colleagues.table';
import { CUSTOMERS } from './customers.table';
import { FAMILY } from './family.table';
import { FESTIVALS } from './festivals.table';
import { HOUSE } from './house.table';
import { LANDLORD } from './landlord.table';
import { MONEY } from './money.table';
import { NEIGHBOURS } from './neighbours.table';
import { NEW_TIMES } from './new-times.table';
import { OFFICIALS } from './officials.table';

/**
 * Everyday matters of the street; nobody's story is told twice.
 * - `title`: 3 to 6 characters. Saves know the event by it: it never changes.
 * - `desc`: about 70 characters, begins in the middle.
 * - `face`: whom it is about, from `FOLK` when he comes again.
 * - `label`: what the player does; foretells nothing. With a `cost` it ends in " · ¥1,800", without one no "¥" stands
 *   in it. Costs are yuan of the 1990s and stay as they are in every economy.
 * - `tier`: skip for little or nothing, mid for an ordinary outlay, big only for what makes a name.
 * - `result`: about 60 characters: what it cost and who saw it. It praises nobody, and names no money or goods that
 *   the player would look for afterwards.
 */
export const RW_EVENTS: readonly RichEvent[] = [
  ...LANDLORD,
  ...NEIGHBOURS,
  ...HOUSE,
  ...CUSTOMERS,
  ...OFFICIALS,
  ...COLLEAGUES,
  ...FESTIVALS,
  ...FAMILY,
  ...MONEY,
  ...NEW_TIMES,
];
