import { RUVE_CONFIG } from './config.table';

/** As much of a name as the workshop writes; a character that would be cut in two is left out. */
export const shorten = (text: string): string =>
  text.slice(0, RUVE_CONFIG.nameMax).replace(/[\uD800-\uDBFF]$/, '');

/** A name without the space around it. */
export const normalizeName = (text: string): string => shorten(text.trim());
