import { DIMS, type Dimension } from '../../../items/dims.table';
import type { Item, Tone } from '../../../items/item';
import { hashSeed, rng, toSeed } from '../draw';
import { TRAITS } from './traits.table';

/** One card of a deck: a copy of what counts of a piece. */
export interface DuelCard {
  id: string;
  name: string;
  cat: string;
  era: string;
  real: boolean;
  value: number;
  tones: Record<Dimension, Tone>;
  /** The state of each dimension, for its wording; empty where there is none. */
  ids: Record<Dimension, string>;
  rare: boolean;
  /** It comes from a tomb, a night auction or the nation's treasures. */
  special: boolean;
  tour: boolean;
  endorsed: boolean;
  art: string;
  traits: string[];
  perfect?: boolean;
}

/** The category of a treasure is read from its name; the first row that fits holds. */
const TREASURE_CATS: readonly (readonly [RegExp, string])[] = [
  [/[书序]/, '字画'],
  [/[玉璧]/, '玉器'],
  [/[玺印]/, '印章'],
  [/鼎|金人|辟邪/, '青铜'],
  [/[盏瓷]/, '瓷器'],
  [/[像幢]/, '造像'],
];

/** The category under which a piece plays. */
export function category({ cat, name }: Pick<Item, 'cat' | 'name'>): string {
  if (cat !== '稀世珍宝') return cat || '杂项';
  return TREASURE_CATS.find(([words]) => words.test(name))?.[1] ?? '杂项';
}

/** A relic or a national treasure. */
export const rare = (item: Pick<Item, 'relic' | 'type'>): boolean => !!(item.relic || item.type?.xs);

export const hasTrait = (card: Pick<DuelCard, 'traits'> | undefined, id: string): boolean =>
  !!card?.traits?.includes(id);

/** Nobody can tell the age of a piece whose dating is in doubt. */
export const unreadable = (card: DuelCard | undefined, dim: string): boolean =>
  dim === '年代' && hasTrait(card, 'doubtful');

export const lockedDims = (card: DuelCard | undefined): Dimension[] =>
  hasTrait(card, 'doubtful') ? ['年代'] : [];

/** The dimensions of a list that can be read on this card. */
export const dimsOpen = (card: DuelCard | undefined, list: readonly Dimension[]): Dimension[] =>
  list.filter((dim) => !unreadable(card, dim));

/** The preferred dimensions that can be read, or else all that can. */
export function openPool(card: DuelCard | undefined, pref: readonly Dimension[]): Dimension[] {
  const open = dimsOpen(card, pref);
  return open.length ? open : dimsOpen(card, DIMS);
}

/** The traits of a card: the same piece has the same ones in every match. */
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

/** A tone in a collector's word. */
export const tone = (t: string | undefined): string =>
  t === 'good' ? '上品' : t === 'bad' ? '有瑕' : '平常';
