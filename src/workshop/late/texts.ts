/** A chance as the workshop writes it: the smaller, the more exactly. */
export const percent = (p: number): string => `${(p * 100).toFixed(p < 0.0001 ? 5 : p < 0.01 ? 4 : 3)}%`;

/** How a sign is lettered: smaller when it is longer than this. */
export const longTextClass = (text: string, most: number): string => (text.length > most ? 'long' : '');
