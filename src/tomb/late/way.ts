/** How the papers on the panel leave it: the panel itself says what that means. */
export const way = { out: (): void => {} };
