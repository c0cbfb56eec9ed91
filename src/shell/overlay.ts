import { $ } from './draw';

/** Shows an overlay of the page; one that isn't there is skipped. */
export const showOverlay = (id: string): void => $(id)?.classList.add('show');

/** Hides an overlay of the page. */
export const hideOverlay = (id: string): void => $(id)?.classList.remove('show');

/** Whether an overlay is on show. */
export const isShown = (id: string): boolean => $(id)?.classList.contains('show') ?? false;
