import { RUVE_CONFIG } from './config.table';

/** Cuts a name to `nameMax` characters, without splitting a surrogate pair. */
export const shorten = (text: string): string =>
  text.slice(0, RUVE_CONFIG.nameMax).replace(/[\uD800-\uDBFF]$/, '');

/** Trims a name, then shortens it. */
export const normalizeName = (text: string): string => shorten(text.trim());
