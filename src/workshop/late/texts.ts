/** Formats a probability as a percentage: the smaller, the more decimals. */
export const percent = (p: number): string => `${(p * 100).toFixed(p < 0.0001 ? 5 : p < 0.01 ? 4 : 3)}%`;

/** CSS class for a sign's text: smaller letters if it is longer than `most`. */
export const longTextClass = (text: string, most: number): string => (text.length > most ? 'long' : '');
