import { extendable } from '../core/extendable';
import type { RumorIntel } from '../customers/fields';

/** A rumour that points at somebody or something of this week. */
export interface RumorClue {
  id: string;
  kind: 'person' | 'goods' | 'black' | 'trap';
  /** The rumour as it goes round. */
  text: string;
  /** The seller: his name, and the kind of seller as which he behaves. */
  who?: string;
  face?: string;
  /** What he looks like, at his age and in his trade: a customer's picture without its path. */
  portrait?: string;
  /** The object that it speaks of. One that is no row of the catalogue is made from what stands here. */
  item: string;
  cat?: string;
  art?: string;
  /** What it is worth if it is genuine, and the chance that it is. */
  vauth?: readonly [low: number, high: number];
  authPct?: number;
  /** The price as a share of the worth, from and to. */
  pm?: readonly [low: number, high: number];
  risky?: boolean;
  /** A batch: its price, which searching it costs once more, and what can be in it. */
  cost?: number;
  opens?: readonly { pct: number; name: string; cat: string; v: readonly [low: number, high: number] }[];
  /** A good of the back alley: its name, and how much likelier it is seized. */
  src?: string;
  riskAdd?: number;
  /** How it came true, told once it did: three paragraphs. */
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
