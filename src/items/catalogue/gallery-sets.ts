import { state } from '../../record/state';
import { GALLERY_SETS } from './gallery-sets.table';

/** The price bonus of a category from completed gallery sets. */
export const gallerySetBonus = (cat: string): number =>
  GALLERY_SETS.filter((set) => set.sellCat === cat && state?.gallerySets?.includes(set.id)).reduce(
    (sum, set) => sum + set.sellMul,
    0,
  );
