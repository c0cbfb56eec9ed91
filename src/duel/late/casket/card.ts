import { DIMS, type Dimension } from '../../../items/dims.table';
import type { Item, Tone } from '../../../items/item';
import { hashSeed, rng, toSeed } from '../draw';
import { TRAITS } from './traits.table';

/** A card of a deck: a copy of those item fields that count in the duel. */
export interface DuelCard {
  id: string;
  name: string;
  cat: string;
  era: string;
  real: boolean;
  value: number;
  tones: Record<Dimension, Tone>;
  /** Id of each dimension's state, for its label; empty if there is none. */
  ids: Record<Dimension, string>;
  rare: boolean;
  /** A relic, a national treasure, or bought at the night auction. */
  special: boolean;
  tour: boolean;
  endorsed: boolean;
  art: string;
  traits: string[];
  perfect?: boolean;
}

/** Categories for national treasures, by characters in the name; the first match wins. */
const TREASURE_CATS: readonly (readonly [RegExp, string])[] = [
  [/[书序]/, '字画'],
  [/[玉璧]/, '玉器'],
  [/[玺印]/, '印章'],
  [/鼎|金人|辟邪/, '青铜'],
  [/[盏瓷]/, '瓷器'],
  [/[像幢]/, '造像'],
];

/** The category that an item counts as in the duel. */
export function category({ cat, name }: Pick<Item, 'cat' | 'name'>): string {
  if (cat !== '稀世珍宝') return cat || '杂项';
  return TREASURE_CATS.find(([words]) => words.test(name))?.[1] ?? '杂项';
}

/** Whether an item is a relic or a national treasure. */
export const rare = (item: Pick<Item, 'relic' | 'type'>): boolean => !!(item.relic || item.type?.xs);

export const hasTrait = (card: Pick<DuelCard, 'traits'> | undefined, id: string): boolean =>
  !!card?.traits?.includes(id);

/** Whether a dimension can't be read: the age (年代) of a card with the trait `doubtful`. */
export const unreadable = (card: DuelCard | undefined, dim: string): boolean =>
  dim === '年代' && hasTrait(card, 'doubtful');

export const lockedDims = (card: DuelCard | undefined): Dimension[] =>
  hasTrait(card, 'doubtful') ? ['年代'] : [];

/** The dimensions of a list that can be read on this card. */
export const dimsOpen = (card: DuelCard | undefined, list: readonly Dimension[]): Dimension[] =>
  list.filter((dim) => !unreadable(card, dim));

/** The readable dimensions among the preferred ones, or all readable ones if there are none. */
export function openPool(card: DuelCard | undefined, pref: readonly Dimension[]): Dimension[] {
  const open = dimsOpen(card, pref);
  return open.length ? open : dimsOpen(card, DIMS);
}

/** Draws a card's traits, seeded by its id: an item has the same traits in every match. */
export function traitsOf({ id, rare }: Pick<DuelCard, 'id' | 'rare'>): string[] {
  if (!id) return [];
  const holder = { seed: toSeed(hashSeed(`T${id}`)) };
  const x = rng(holder);
  const count = rare ? (x < 0.3 ? 2 : 1) : x < 0.05 ? 2 : x < 0.27 ? 1 : 0;
  const left = TRAITS.map((trait) => trait.id);
  return Array.from(
    { length: count },
    () => left.splice(Math.floor(rng(holder) * left.length), 1)[0] as string,
  );
}

/** The label of a tone. */
export const tone = (t: string | undefined): string =>
  t === 'good' ? '上品' : t === 'bad' ? '有瑕' : '平常';
