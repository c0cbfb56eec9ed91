/** Where its buttons lead that leave it. */
export const exits = { toWarehouse: (): void => {} };
