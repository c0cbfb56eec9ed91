import { state } from '../record/state';

/** Number of items on display now. */
export const _galleryN = (): number => state?.gallery?.items?.length ?? 0;

/** Number of different items that were ever on display. */
export const _galleryEver = (): number => state?.galleryEver || 0;

/** The same for one category. */
export const _galleryCatEver = (cat: string): number => state?.galleryCatEver?.[cat] || 0;
