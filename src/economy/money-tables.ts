import { extendable } from '../core/extendable';

/** Puts every money table of the game into the economy of the present record. */
export const rwApplyMoneyTables = extendable((): void => {});
