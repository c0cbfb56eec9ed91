import { extendable } from '../core/extendable';

/** Lays out the week's goods in the back alley. */
export const genBlackGoods = extendable((): void => {});
