/** Formats a ratio as a percentage: 0.125 is "13%", with one digit "12.5%". */
export function fmtPercent(share: number, digits = 0): string {
  const percent = share * 100;
  return `${digits ? percent.toFixed(digits) : Math.round(percent)}%`;
}

/** Formats a change with its sign, "+3" or "-3"; `text` formats the number. */
export const fmtSigned = (n: number, text: (n: number) => string = String): string =>
  n > 0 ? `+${text(n)}` : text(n);

/** The numbers from 0 to 10 as words for counting. */
export const NUMBER_WORDS = [...'零一两三四五六七八九十'] as readonly string[];
