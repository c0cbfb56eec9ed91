/** The three condition moves: paying cash at once, flaws found in the appraisal, goodwill. */
export type Move = 'cash' | 'evidence' | 'rapport';

/** Phases of a bargain: greeting, condition move, refused offer (`low` if it was insulting), deal, departure. */
export type Phase = 'greeting' | Move | 'counter' | 'low' | 'accept' | 'leave';

/** Replaces the phase if the price didn't just fall: unchanged, raised, or now at or below the refused offer. */
export type PriceReaction = 'stands' | 'rises' | 'yields';

export type Lines = readonly string[];

/**
 * Lines of one persona. They are used for men and women of any age, on any visit and for any item, so they name no age
 * and no material, and never contain 他, which would become 她 for a woman. After a move or a refused offer the price has
 * come down, and the line must agree with that.
 */
export interface Voice extends Record<Phase, Lines> {
  /** More lines for the condition moves, which are heard most. */
  more: Record<Move, Lines>;
}

/**
 * Texts of one archetype. In `enters` and `past`, %N% is the item, and 他 is the seller: it may only stand outside
 * quotes, since for a woman every 他 becomes 她. The item may be a stamp or a wardrobe, and the seller may be of any age.
 * Stories in which the item has outlived somebody use %古% instead of %N%; they are skipped for items made after 1950.
 */
export interface SellerTexts {
  /** How the seller comes in. */
  enters?: Lines;
  /** Where the item came from, as the seller tells it. */
  past?: Lines;
  /** Greetings in the bargain, for an archetype that shares its persona with others. */
  greets?: Lines;
  /** All lines in the bargain, for an archetype with its own persona. */
  voice?: Voice;
  /** Own answers to a refused offer: the price has come down, but the seller wants more than was offered. */
  refuses?: Lines;
  /** Reasons for a higher price, for an archetype whose `Way` can raise it. */
  rises?: Lines;
}

/** All lines of a special guest, including those for an unchanged price. */
export type GuestVoice = Record<Phase | 'stands', Lines>;
