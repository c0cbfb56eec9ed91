import { state } from '../../record/state';
import { GALLERY_SETS } from './gallery-sets.table';

/** What the completed gallery sets add to the sale price of a category. */
export const gallerySetBonus = (cat: string): number =>
  GALLERY_SETS.filter((set) => set.sellCat === cat && state?.gallerySets?.includes(set.id)).reduce(
    (sum, set) => sum + set.sellMul,
    0,
  );
