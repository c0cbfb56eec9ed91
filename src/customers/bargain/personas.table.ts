import { ARCHETYPES, type ArchetypeId, type ArchetypeTag, mapArchetypes } from '../archetypes.table';
import type { GuestTag } from '../arrive/titles.table';

/** How a seller bargains. */
export interface Persona {
  /** Turns allowed: the offers and the one condition move. */
  turns: number;
  patience: number;
  /** How well each condition move works, 0 to 1. */
  eff: { cash: number; evidence: number; rapport: number };
}

/**
 * Personas shared by several archetypes: `time` is in a hurry, `expert` yields to evidence, `emotion` cares what
 * becomes of the item, `face` about status, `trade` about turnover, `relation` about being liked.
 */
const GENERAL = {
  time: { turns: 3, patience: 68, eff: { cash: 1, evidence: 0.45, rapport: 0.3 } },
  expert: { turns: 4, patience: 84, eff: { cash: 0.35, evidence: 1, rapport: 0.55 } },
  emotion: { turns: 4, patience: 90, eff: { cash: 0.3, evidence: 0.6, rapport: 1 } },
  face: { turns: 4, patience: 76, eff: { cash: 0.45, evidence: 0.7, rapport: 1 } },
  trade: { turns: 4, patience: 78, eff: { cash: 1, evidence: 0.75, rapport: 0.35 } },
  relation: { turns: 5, patience: 96, eff: { cash: 0.5, evidence: 0.45, rapport: 1 } },
} as const satisfies Record<string, Persona>;

export type GeneralPersona = keyof typeof GENERAL;

type Rows = typeof ARCHETYPES;
/** The persona of an archetype that has its own; its key is the archetype's tag. */
type OwnPersona = {
  [Id in ArchetypeId]: Rows[Id]['persona'] extends GeneralPersona ? never : Rows[Id]['tag'];
}[ArchetypeId];

export type PersonaKey = GeneralPersona | OwnPersona;

/** The persona of each archetype and guest tag. */
export const CUSTOMER_PROFILE_MAP_V183 = {
  ...mapArchetypes(({ tag, persona }) => (typeof persona === 'string' ? persona : tag)),
  特殊客: 'relation',
  败家子: 'time',
  天价托: 'expert',
} as Record<ArchetypeTag | GuestTag, PersonaKey>;

export const CUSTOMER_PROFILES_V183 = {
  ...GENERAL,
  ...Object.fromEntries(
    Object.values(ARCHETYPES).flatMap(({ tag, persona }) =>
      typeof persona === 'string' ? [] : [[tag, persona]],
    ),
  ),
} as Record<PersonaKey, Persona>;
