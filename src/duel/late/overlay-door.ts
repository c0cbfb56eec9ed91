/** How the pages leave the table: the overlay itself says what that means. */
export const way = { out: (): void => {} };

export const closeDuel = (): void => way.out();
