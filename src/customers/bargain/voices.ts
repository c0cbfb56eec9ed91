/** The three condition moves: ready money, what the appraisal found, goodwill. */
export type Move = 'cash' | 'evidence' | 'rapport';

/** The steps of a bargain: his greeting, a move, an offer refused mildly or in anger, a deal, his leaving. */
export type Phase = 'greeting' | Move | 'counter' | 'low' | 'accept' | 'leave';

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

/** What a named guest says, who speaks for himself alone; also when his price stands where it was. */
export type GuestVoice = Record<Phase | 'stands', Lines>;
