import { extendable } from '../core/extendable';

/** Shows the prison while a term runs, else hides it. */
export const renderJail = extendable((): void => {});
