/** Where a finished piece is looked at when it isn't in the hall. */
export const ways = { toWarehouse: (): void => {} };
