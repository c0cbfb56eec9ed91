import { clamp } from '../../../core/chance';
import { DIMS, type Dimension } from '../../../items/dims.table';
import type { Tone } from '../../../items/item';
import { isRealWorld, RW_MONEY_TH } from '../../../money/realworld';
import { type DuelCard, hasTrait, unreadable } from '../casket/card';
import { TRAIT_MAP } from '../casket/traits.table';
import { shuffled, toSeed } from '../draw';
import type { DuelMatch } from '../match';
import { type DuelTheme, THEMES } from './themes.table';
import { type Twist, twistOf } from './twists';

/** A card's score under a theme, with its parts. */
export interface DuelScore {
  base: number;
  quality: number;
  theme: number;
  history: number;
  /** Sum of the traits' points; missing for a fake. */
  trait?: number;
  total: number;
}

/** 0 the player, 1 the opponent, -1 nobody. */
export type Winner = 0 | 1 | -1;

/** Why a showdown was decided, as shown to the player. `verdictOf` compares these texts. */
export const REASONS = {
  realWins: '真品压赝品',
  fakeLoses: '赝品败于真品',
  score: '开匣定胜负',
  lowScore: '反题局 · 低分者胜',
  value: '同分 · 估值高者胜',
  fakeValue: '双赝品 · 估值高者胜',
  disputed: '真伪两说 · 平局判负',
  draw: '两宝不分高下',
} as const;

/** The lowest base score of a rare card. */
export const XS_BASE_FLOOR = 14;

/** Theme points for each good dimension that the theme asks for. */
const THEME_POINTS_PER_DIM = 15;

const QUALITY = { good: 5, mid: 2, bad: 0 } as const;

/** Points for one dimension's tone. */
export const qualityOf = (tone: string | undefined): number => QUALITY[tone as keyof typeof QUALITY] ?? 0;

const times = (theme: DuelTheme | undefined): number => (theme?.double ? 2 : 1);

/** What one dimension of this tone adds to a genuine card's total. */
export const dimPoints = (dim: Dimension, tone: Tone, theme: DuelTheme | undefined): number =>
  qualityOf(tone) + (tone === 'good' && theme?.dims?.includes(dim) ? THEME_POINTS_PER_DIM * times(theme) : 0);

/** Converts a value to the scale of the regular economy, so that both economies score alike. */
const regularEconomyValue = (value: number): number =>
  isRealWorld() && value > RW_MONEY_TH ? (value * value) / RW_MONEY_TH : value;

function baseOf({ value, rare }: DuelCard): number {
  const base = clamp(4 + 4 * Math.log10(Math.max(1, regularEconomyValue(value)) / 1_000_000), 0, 20);
  return Math.round(rare ? Math.max(base, XS_BASE_FLOOR) : base);
}

function themePoints(card: DuelCard, theme: DuelTheme, noCat: boolean): number {
  if (theme.provenance) return (card.special ? 15 : 0) + (card.tour ? 10 : 0) + (card.endorsed ? 5 : 0);
  if (theme.dims) return THEME_POINTS_PER_DIM * theme.dims.filter((dim) => card.tones[dim] === 'good').length;
  const category = !noCat && theme.cats?.includes(card.cat) ? 20 : 0;
  const era = theme.era?.some((word) => card.era.includes(word)) ? (theme.eraMain ? 20 : 10) : 0;
  return category + era;
}

/** Scores a card under a theme; without one, there are no theme points. */
export function score(card: DuelCard, theme?: DuelTheme): DuelScore {
  if (!card.real) return { base: 0, quality: 0, theme: 0, history: 0, total: 0 };
  let history = (card.special ? 3 : 0) + (card.tour ? 4 : 0) + (card.endorsed ? 3 : 0);
  let trait = 0;
  let noCat = false;
  for (const id of card.traits) {
    const row = TRAIT_MAP.get(id);
    if (!row) continue;
    history += (row.hist ?? 0) + ((theme?.provenance && row.prov) || 0);
    trait += row.score ?? 0;
    noCat ||= row.flag === 'noCat';
  }
  const base = baseOf(card);
  let quality = 0;
  for (const dim of DIMS) quality += qualityOf(card.tones[dim]);
  const points = theme ? themePoints(card, theme, noCat) * times(theme) : 0;
  return { base, quality, theme: points, history, trait, total: base + quality + points + history + trait };
}

/** The quality points of a card's age. */
export const eraCut = (card: DuelCard): number => qualityOf(card.tones.年代);

/** The theme points that a card gets for its age alone. */
export const eraThemeCut = (card: DuelCard, theme: DuelTheme | undefined): number =>
  theme?.dims?.includes('年代') && card.tones.年代 === 'good' ? THEME_POINTS_PER_DIM * times(theme) : 0;

/** The total as far as its owner knows it: an unreadable age is estimated, and a twist may round it. */
export function knownScore(card: DuelCard, theme?: DuelTheme, twist?: Twist): number {
  let { total } = score(card, theme);
  if (card.real && hasTrait(card, 'doubtful')) {
    total += 2 - eraCut(card) - eraThemeCut(card, theme);
    if (theme?.dims?.includes('年代')) total += 5 * times(theme);
  }
  const { scoreStep: step = 1 } = twistOf(twist);
  return Math.round(total / step) * step;
}

/** A score for display to the card's owner: its total comes from `knownScore`. */
export const ownScore = (r: DuelMatch, card: DuelCard): DuelScore => ({
  ...score(card, theme(r)),
  total: knownScore(card, theme(r), r.twist),
});

/** Whether the parts of a score have to stay hidden, because they tell more than the owner can know. */
export const shouldHideScoreParts = (r: DuelMatch, card: DuelCard): boolean =>
  !!twistOf(r.twist).scoreStep || unreadable(card, '年代');

export interface DuelVerdict {
  winner: Winner;
  reason: string;
}

/** Decides a showdown. `a` is the player's card, `b` the opponent's. */
export function judge(a: DuelCard, b: DuelCard, theme?: DuelTheme, twist?: Twist): DuelVerdict {
  if (a.real !== b.real)
    return a.real ? { winner: 0, reason: REASONS.realWins } : { winner: 1, reason: REASONS.fakeLoses };
  const { hisPoints = 0, lowWins = false } = twistOf(twist);
  const mine = score(a, theme).total;
  const his = score(b, theme).total + hisPoints;
  if (mine !== his)
    return { winner: mine > his !== lowWins ? 0 : 1, reason: lowWins ? REASONS.lowScore : REASONS.score };
  if (a.value !== b.value)
    return { winner: a.value > b.value ? 0 : 1, reason: a.real ? REASONS.value : REASONS.fakeValue };
  const doubt = hasTrait(a, 'disputed');
  if (doubt !== hasTrait(b, 'disputed')) return { winner: doubt ? 1 : 0, reason: REASONS.disputed };
  return { winner: -1, reason: REASONS.draw };
}

/** Order of magnitude of a value (log10), from 0 to 14; decides close choices. */
export const magnitude = (value: number): number => clamp(Math.log10(Math.max(1, value)), 0, 14);

/** How much the opponent values a card: any genuine one more than every fake. */
export function cardUtility(card: DuelCard, theme?: DuelTheme, twist?: Twist): number {
  if (!card.real) return magnitude(card.value) - 40;
  const known = knownScore(card, theme, twist);
  return 160 + (twistOf(twist).lowWins ? 120 - known : known);
}

/** A theme as it counts in a hand: a twist may double its points. */
export function ruleTheme(id: number, twist?: Twist): DuelTheme {
  const row = THEMES[id] as DuelTheme;
  return twistOf(twist).doubleTheme ? { ...row, double: true } : row;
}

/** The theme of the hand that is played. */
export const theme = (r: DuelMatch): DuelTheme => ruleTheme(r.themes[r.hand] as number, r.twist);

/** Ids of the five themes drawn with this seed. */
export const themes = (seed: number): number[] =>
  shuffled(
    THEMES.map((_, id) => id),
    { seed: toSeed(seed) },
  ).slice(0, 5);
