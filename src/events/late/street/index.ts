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

/** Everyday matters of the street. One that is still unwritten doesn't happen. */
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
].filter(({ desc }) => desc);
