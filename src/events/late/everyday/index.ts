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
 * Everyday events of the real-world economy. No two tell the same story. The rules for a row:
 * - `title`: 3 to 6 characters. Saves store it: it must never change.
 * - `desc`: about 70 characters; starts in the middle of the action.
 * - `face`: the portrait of the person it is about; from `FOLK` for a recurring character.
 * - `label`: what the player does, without a hint of the result. With a `cost` it ends in " · ¥1,800", without one it
 *   contains no "¥". Costs are yuan of the 1990s and are never converted.
 * - `tier`: skip for little or no cost, mid for an ordinary one, big only for what makes the player known.
 * - `result`: about 60 characters: what it cost and who saw it. No praise, and no money or goods that the player would
 *   look for afterwards.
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
