import { state } from '../record/state';

/** Items on display now. */
export const _galleryN = (): number => state?.gallery?.items?.length ?? 0;

/** Different items that ever were on display. */
export const _galleryEver = (): number => state?.galleryEver || 0;

/** Those of one category. */
export const _galleryCatEver = (cat: string): number => state?.galleryCatEver?.[cat] || 0;
