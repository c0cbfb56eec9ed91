import { RUVE_CONFIG } from './config.table';

/** A name as long as the workshop writes it; a character that would be cut in two is left out. */
export const cutName = (text: string): string =>
  text
    .trim()
    .slice(0, RUVE_CONFIG.nameMax)
    .replace(/[\uD800-\uDBFF]$/, '');
