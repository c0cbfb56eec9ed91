import { own } from '../../record/shape';
import type { Item } from '../item';
import { ART_DEAD_SET } from './art-files.table';
import { CAT_ART } from './categories.table';
import { isRareItem } from './exclusive';
import { relicArtByName } from './relics';

/** The picture path of an item, or an empty string. Lists show it small. */
export function itemImg(item: Item | null | undefined): string {
  if (!item) return '';
  const there = [item.type?.art, item.art].find((path) => path && !ART_DEAD_SET.has(path));
  return (
    there ||
    (isRareItem(item) && relicArtByName(item.name)) ||
    own(CAT_ART, item.type?.cat) ||
    own(CAT_ART, item.cat) ||
    ''
  );
}

/** Path of the image with the item's outline in its picture. All colours of a finished jade share one. */
export const outlinePath = (picture: string): string =>
  `assets/shape/${/([^/]+?)(?:-\d)?\.webp$/.exec(picture)?.[1]}.webp`;
