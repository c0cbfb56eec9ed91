/** The cash that the status bar showed last; null makes the next drawing show no change. */
export const cashShown: { last: number | null } = { last: null };
