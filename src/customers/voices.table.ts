import type { PersonaKey } from './personas.table';
import { GENERAL_VOICES } from './voices-general.table';
import { NEED_VOICES } from './voices-need.table';
import { PASSION_VOICES } from './voices-passion.table';
import { STREET_VOICES } from './voices-street.table';
import { TRADE_VOICES } from './voices-trade.table';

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

export const CUSTOMER_DIALOGUE_V183: Record<PersonaKey, Voice> = {
  ...GENERAL_VOICES,
  ...NEED_VOICES,
  ...TRADE_VOICES,
  ...PASSION_VOICES,
  ...STREET_VOICES,
};

export const CUSTOMER_ACTION_LINES_V192 = Object.fromEntries(
  Object.entries(CUSTOMER_DIALOGUE_V183).map(([persona, voice]) => [persona, voice.more]),
) as Record<PersonaKey, Record<Move, Lines>>;
