/** A share as the player reads it: 0.125 is "13%", with one digit "12.5%". */
export function fmtPercent(share: number, digits = 0): string {
  const percent = share * 100;
  return `${digits ? percent.toFixed(digits) : Math.round(percent)}%`;
}

/** A change with its sign, "+3" or "-3"; `text` writes the number, where it isn't written as it is. */
export const fmtSigned = (n: number, text: (n: number) => string = String): string =>
  n > 0 ? `+${text(n)}` : text(n);

/** How a few things are counted in words: 0 to 10. */
export const NUMBER_WORDS = [...'零一两三四五六七八九十'] as readonly string[];
