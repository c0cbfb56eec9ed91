// Sellers' lines and stories, and the rumour clues. Lazy-loaded while the title page is shown.
import type { ArchetypeTag } from '../archetypes.table';
import type { PersonaKey } from '../bargain/personas.table';
import type { Lines, Move, SellerTexts, Voice } from '../bargain/voices';
import { BELIEVERS } from './sellers/believers.table';
import { COLLECTORS } from './sellers/collectors.table';
import { DEALERS } from './sellers/dealers.table';
import { MAKERS } from './sellers/makers.table';
import { IN_NEED } from './sellers/need.table';
import { NEIGHBOURS } from './sellers/neighbours.table';
import { PASSERS } from './sellers/passers.table';
import { TALKERS } from './sellers/talkers.table';
import { GENERAL_VOICES } from './voices-general.table';

export { RUMOR_INTEL, RUMOR_KIND_GAP } from './clues.table';
export { PROFESSIONS } from './trades.table';
export { CUSTOMER_LINES_V220 } from './voices-common.table';
export { GUEST_VOICES } from './voices-guests.table';

/** An archetype with its own persona must also have its own `voice`. */
type TextsOf<Tag> = Tag extends PersonaKey ? SellerTexts & { voice: Voice } : SellerTexts;

const SELLERS: { [Tag in ArchetypeTag]: TextsOf<Tag> } = {
  ...NEIGHBOURS,
  ...IN_NEED,
  ...MAKERS,
  ...DEALERS,
  ...COLLECTORS,
  ...BELIEVERS,
  ...TALKERS,
  ...PASSERS,
};

/** All texts of one kind, by archetype. */
const textsBySeller = <Kind extends keyof SellerTexts>(
  kind: Kind,
): Partial<Record<string, NonNullable<SellerTexts[Kind]>>> =>
  Object.fromEntries(
    Object.entries<SellerTexts>(SELLERS).flatMap(([tag, { [kind]: text }]) => (text ? [[tag, text]] : [])),
  );

export const CUST_STORY_BANK = textsBySeller('enters');
export const CUSTOMER_STORIES_V183 = textsBySeller('past');
export const CUSTOMER_ARCH_LINES_V222 = textsBySeller('refuses');
export const OWN_GREETINGS = textsBySeller('greets');
export const PRICE_RISE_LINES = textsBySeller('rises');

export const CUSTOMER_DIALOGUE_V183 = { ...GENERAL_VOICES, ...textsBySeller('voice') } as Record<
  PersonaKey,
  Voice
>;

export const CUSTOMER_ACTION_LINES_V192 = Object.fromEntries(
  Object.entries(CUSTOMER_DIALOGUE_V183).map(([persona, voice]) => [persona, voice.more]),
) as Record<PersonaKey, Record<Move, Lines>>;
