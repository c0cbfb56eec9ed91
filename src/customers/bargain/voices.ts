/** The three condition moves: ready money, what the appraisal found, goodwill. */
export type Move = 'cash' | 'evidence' | 'rapport';

/** The steps of a bargain: his greeting, a move, an offer refused mildly or in anger, a deal, his leaving. */
export type Phase = 'greeting' | Move | 'counter' | 'low' | 'accept' | 'leave';

/** What became of his price where it didn't simply fall: it stands, it has risen, it lies below what was offered. */
export type PriceReaction = 'stands' | 'rises' | 'yields';

export type Lines = readonly string[];

/**
 * What one character says. A line is spoken by men and women, young and old, on a first visit and a fifth,
 * about a stamp or a wardrobe: it names no age and no material, and never says 他, which a woman's lines
 * turn into 她. After a move and after an offer refused he has come down, and his words agree with that.
 */
export interface Voice extends Record<Phase, Lines> {
  /** More for the moves, which are heard most. */
  more: Record<Move, Lines>;
}

/**
 * What one kind of seller says and tells. In `enters` and `past` he stands with his object, %N%; he is 他
 * outside the quotes only, since a woman's story turns every 他 into her. The object may be a stamp or a
 * wardrobe, and its seller of any age. A story in which it has outlived somebody writes %古% for it, and is
 * told of nothing that was made after 1950.
 */
export interface SellerTexts {
  /** How he comes in. */
  enters?: Lines;
  /** Where the object came from, as he tells it. */
  past?: Lines;
  /** How he opens the bargain, if he shares his character with others. */
  greets?: Lines;
  /** What he says throughout it, if he has a character of his own. */
  voice?: Voice;
  /** What only he answers to an offer that he refuses: he has come down, and asks for more. */
  refuses?: Lines;
  /** Why he suddenly asks for more, if his way of selling brings his price up. */
  rises?: Lines;
}

/** What a named guest says, who speaks for himself alone; also when his price stands where it was. */
export type GuestVoice = Record<Phase | 'stands', Lines>;
