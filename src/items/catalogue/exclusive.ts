import type { Item, ItemTemplate } from '../item';

type Marks = { xs?: unknown; unique?: unknown; gupin?: unknown; cat?: unknown; tombGrade?: unknown };

/** A one-of-a-kind thing, item or template, which no random pool and no gift may hand out. */
export const isExclusiveItem = (thing: Marks | null | undefined): boolean =>
  !!thing && !!(thing.xs || thing.unique || thing.gupin || isUniqueTreasure(thing));

/** One of the unique treasures, of which there is one in the whole game. */
export const isUniqueTreasure = (thing: Marks | null | undefined): boolean =>
  !!thing && !!(thing.unique || thing.tombGrade === '绝世孤品' || thing.cat === '绝世孤品');

/** A rare treasure: selling or destroying it asks first. */
export const isRareItem = (
  item: (Pick<Item, 'relic' | 'tombGrade'> & { type?: Pick<ItemTemplate, 'xs'> }) | null | undefined,
): boolean => !!item && !!(item.relic || item.type?.xs || item.tombGrade === '稀世珍宝');
