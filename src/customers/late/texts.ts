// What sellers say and tell: it comes while the title page shows.
import type { PersonaKey } from '../bargain/personas.table';
import type { Lines, Move, Voice } from '../bargain/voices';
import { GENERAL_VOICES } from './voices-general.table';
import { NEED_VOICES } from './voices-need.table';
import { PASSION_VOICES } from './voices-passion.table';
import { STREET_VOICES } from './voices-street.table';
import { TRADE_VOICES } from './voices-trade.table';

export { RUMOR_INTEL, RUMOR_KIND_GAP } from './clues.table';
export { CUST_STORY_BANK } from './stories.table';
export { CUSTOMER_STORIES_V183 } from './stories-past.table';
export { CUSTOMER_ARCH_LINES_V222, OWN_GREETINGS, OWN_RISES } from './voices-archetypes.table';
export { CUSTOMER_LINES_V220, PRICE_RISES, PRICE_STANDS, PRICE_YIELDS } from './voices-common.table';
export { GUEST_VOICES } from './voices-guests.table';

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
