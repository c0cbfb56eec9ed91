import { extendable } from '../core/extendable';
import type { RumorIntel } from '../customers/fields';

/** A rumour that points at somebody or something of this week. */
export interface RumorClue {
  id: string;
  kind: 'person' | 'goods' | 'black' | 'trap';
  /** The rumour as it goes round. */
  text: string;
  /** The object that it speaks of. */
  item: string;
  /** How it came true, told once it did. */
  payoff?: string;
  /** Reputation for seeing through a swindler. */
  repGain?: number;
}

/** Draws the week's clue rumour, which may take the place of the plain one in `rumor`. */
export const genRumorIntel = extendable((): void => {});

/** The clue with this id, or null. */
export const rumorEntry = extendable((_id: string | undefined): RumorClue | null => null);

/** Brings the seller of whom the week's clue speaks to the counter; false when there is nobody like him. */
export const genRumorCustomer = extendable((_intel: RumorIntel): boolean => false);

/** Searches the rest of a batch that was bought on a rumour; answers what came of it, in words. */
export const rumorGoodsReward = extendable((_clue: RumorClue): string => '');
