import { extendable } from '../core/extendable';

/** A shower of gold ingots over the page, with a golden flash if wanted. */
export const ingotRain = extendable((_count: number, _flash?: boolean, _slow?: boolean): void => {});

export const clearIngotRain = extendable((): void => {});
