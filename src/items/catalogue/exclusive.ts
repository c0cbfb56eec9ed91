import type { Item, ItemTemplate } from '../item';

type Marks = { xs?: unknown; unique?: unknown; gupin?: unknown; cat?: unknown; tombGrade?: unknown };

/** Whether an item or template is one of a kind. Random pools and gifts must never hand one out. */
export const isExclusiveItem = (thing: Marks | null | undefined): boolean =>
  !!thing && !!(thing.xs || thing.unique || thing.gupin || isUniqueTreasure(thing));

/** Whether it is a unique treasure: each exists only once in the whole game. */
export const isUniqueTreasure = (thing: Marks | null | undefined): boolean =>
  !!thing && !!(thing.unique || thing.tombGrade === '绝世孤品' || thing.cat === '绝世孤品');

/** Whether an item is a rare treasure. Selling or destroying one asks for confirmation. */
export const isRareItem = (
  item: (Pick<Item, 'relic' | 'tombGrade'> & { type?: Pick<ItemTemplate, 'xs'> }) | null | undefined,
): boolean => !!item && !!(item.relic || item.type?.xs || item.tombGrade === '稀世珍宝');
