import type { Item } from '../../items/item';
import { lineNoRepeat } from '../../record/no-repeat';
import { texts } from '../texts';
import { CUST_STORY_GENERIC, CUSTOMER_GENERIC_V183 } from './greetings.table';
import { CUST_TITLES } from './titles.table';

/** Archetypes that the two shills pose as. */
const POSES_AS: Readonly<Record<string, string>> = { 托儿: '普通客', 天价托: '行家客' };

/** The archetype that a seller appears to be. */
export const customerPublicTagV186 = (tag: string): string => POSES_AS[tag] ?? tag;

/** Subtitle for sellers of this archetype; empty if it has none. */
export const custTitleOf = (tag: string): string => (CUST_TITLES as Record<string, string>)[tag] ?? '';

/** Arrival texts of this archetype; undefined if it has none of its own. */
export const storiesOf = (tag: string): readonly string[] | undefined =>
  texts.CUST_STORY_BANK[customerPublicTagV186(tag)];

const originStoriesOf = (tag: string): readonly string[] =>
  texts.CUSTOMER_STORIES_V183[customerPublicTagV186(tag)] ?? [];

/** Placeholders for the item's name. %古% marks stories of long ago. */
const ITEM_PLACEHOLDER = /%[N古]%/g;

/** Replaces the placeholders with the item's name. */
export const insertItemName = (line: string, name: string): string =>
  line.replace(ITEM_PLACEHOLDER, () => name);

/** Picks a random arrival text for a seller. With `mustName`, the text names the item. */
export function genStory({ name, era }: Pick<Item, 'name' | 'era'>, tag: string, mustName = false): string {
  const own = storiesOf(tag);
  let pool = own ? [...own, ...originStoriesOf(tag)] : [...CUST_STORY_GENERIC, ...CUSTOMER_GENERIC_V183];
  if (/[五六七八九]十年代/.test(era)) pool = pool.filter((line) => !line.includes('%古%'));
  if (mustName) pool = pool.filter((line) => line.search(ITEM_PLACEHOLDER) >= 0);
  const key = `story183_${customerPublicTagV186(tag)}`;
  return insertItemName(lineNoRepeat(pool, key, Math.min(4, pool.length - 1)) ?? '', name);
}
