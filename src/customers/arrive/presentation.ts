import type { Item } from '../../items/item';
import { lineNoRepeat } from '../../record/no-repeat';
import { texts } from '../texts';
import { CUST_STORY_GENERIC, CUSTOMER_GENERIC_V183 } from './greetings.table';
import { CUST_TITLES } from './titles.table';

/** Whom the two shills pass for. */
const POSES_AS: Readonly<Record<string, string>> = { 托儿: '普通客', 天价托: '行家客' };

/** The kind as which a seller presents himself. */
export const customerPublicTagV186 = (tag: string): string => POSES_AS[tag] ?? tag;

/** The line under the name of a seller of this kind; empty for a kind without one. */
export const custTitleOf = (tag: string): string => (CUST_TITLES as Record<string, string>)[tag] ?? '';

/** How sellers of this kind come in; undefined for one without stories of its own. */
export const storiesOf = (tag: string): readonly string[] | undefined =>
  texts.CUST_STORY_BANK[customerPublicTagV186(tag)];

const originStoriesOf = (tag: string): readonly string[] =>
  texts.CUSTOMER_STORIES_V183[customerPublicTagV186(tag)] ?? [];

/** The object's place in a line; the second kind stands in tales of long ago. */
const ITEM_PLACEHOLDER = /%[N古]%/g;

/** The line with the object's name in its place. */
export const insertItemName = (line: string, name: string): string =>
  line.replace(ITEM_PLACEHOLDER, () => name);

/** What is told of a seller as he comes in with his object; on request a line that names it. */
export function genStory({ name, era }: Pick<Item, 'name' | 'era'>, tag: string, mustName = false): string {
  const own = storiesOf(tag);
  let pool = own ? [...own, ...originStoriesOf(tag)] : [...CUST_STORY_GENERIC, ...CUSTOMER_GENERIC_V183];
  if (/[五六七八九]十年代/.test(era)) pool = pool.filter((line) => !line.includes('%古%'));
  if (mustName) pool = pool.filter((line) => line.search(ITEM_PLACEHOLDER) >= 0);
  const key = `story183_${customerPublicTagV186(tag)}`;
  return insertItemName(lineNoRepeat(pool, key, Math.min(4, pool.length - 1)) ?? '', name);
}
