import { WEALTH, type WealthEntry } from '../money/wealth.table';
import { state } from '../record/state';

/** The highest affection; a partner who has reached it can run the shop. */
export const AFFECTION_FULL = 100;

/** The partner with this id, or null. */
export const mgrPartnerObj = (id: string | null | undefined): WealthEntry | null =>
  WEALTH.loveM.find((partner) => partner.id === id) ??
  WEALTH.loveF.find((partner) => partner.id === id) ??
  null;

/** How much a partner likes the player, 0 to 100. */
export const affectionOf = (id: string): number => state?.wealth?.loveAff?.[id] || 0;

/** The partners whom the player has met, men first. */
export function partnersMet(): WealthEntry[] {
  const { loveM = [], loveF = [] } = state?.wealth ?? {};
  const met = new Set([...loveM, ...loveF]);
  return [...WEALTH.loveM, ...WEALTH.loveF].filter(({ id }) => met.has(id));
}

/** A partner's occupation; "other" if the partner's `tier` doesn't tell. */
export type PartnerKind = 'student' | 'office' | 'coach' | 'idol' | 'model' | 'star' | 'other';

/** The first match counts: a world-class idol is a star. */
const OCCUPATION_PATTERNS: readonly (readonly [RegExp, PartnerKind])[] = [
  [/巨星|世界级|明星|影帝|影后|爱豆/, 'star'],
  [/偶像/, 'idol'],
  [/模特/, 'model'],
  [/教练/, 'coach'],
  [/职场/, 'office'],
  [/大学生/, 'student'],
];

export const partnerWay = (partner: Pick<WealthEntry, 'tier'> | null | undefined): PartnerKind =>
  OCCUPATION_PATTERNS.find(([words]) => words.test(partner?.tier ?? ''))?.[1] ?? 'other';

type PartnerOrId = string | { id?: string } | null | undefined;

/** A partner's sex; 'F' for anybody unknown. */
export function partnerSex(partner: PartnerOrId): 'M' | 'F' {
  const id = (typeof partner === 'string' ? partner : partner?.id) ?? '';
  return id.startsWith('lm') || WEALTH.loveM.some((man) => man.id === id) ? 'M' : 'F';
}

/** Adapts a text written for a woman to this partner: for a man 她 becomes 他. */
export const sexFix = (text: string, partner: PartnerOrId): string =>
  (partner === 'M' || partner === 'F' ? partner : partnerSex(partner)) === 'M'
    ? text.replace(/她/g, '他')
    : text;
