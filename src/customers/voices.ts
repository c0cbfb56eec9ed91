/** The three condition moves: ready money, what the appraisal found, goodwill. */
export type Move = 'cash' | 'evidence' | 'rapport';

/** The steps of a bargain: his greeting, a move, an offer refused mildly or in anger, a deal, his leaving. */
export type Phase = 'greeting' | Move | 'counter' | 'low' | 'accept' | 'leave';

export type Lines = readonly string[];

/**
 * What one character says. A line is spoken by men and women, young and old, about any object: it names
 * no trade, no age and no material, and never says 他, which a woman's lines turn into 她.
 */
export interface Voice extends Record<Phase, Lines> {
  /** More for the moves, which are heard most. */
  more: Record<Move, Lines>;
}
