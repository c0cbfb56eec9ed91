/** Money text: "¥1,234", "¥123万", "¥1.25亿"; the minus sign stands in front of "¥". */
export function fmtMoney(amount: number): string {
  const sign = amount < 0 ? '-¥' : '¥';
  const yuan = Math.abs(Math.round(amount));
  if (yuan >= 100_000_000) return `${sign}${hundredths(yuan, 100_000_000)}亿`;
  if (yuan >= 1_000_000) return `${sign}${Math.round(yuan / 10_000)}万`;
  return `${sign}${String(yuan).replace(/\B(?=(\d{3})+$)/g, ',')}`;
}

/** Formats a range of money; one amount if both read the same. */
export function fmtRange(low: number, high: number): string {
  const [from, until] = [fmtMoney(low), fmtMoney(high)];
  return from === until ? from : `${from} – ${until}`;
}

/** yuan / unit with two decimals, rounded half up. */
function hundredths(yuan: number, unit: number): string {
  const n = Math.round(yuan / (unit / 100));
  return `${Math.floor(n / 100)}.${String(n % 100).padStart(2, '0')}`;
}

interface Purse {
  cash: number;
}

/** Adds income to the cash. An amount that is not finite is ignored. */
export function earn(purse: Purse, amount: number): void {
  if (Number.isFinite(amount)) purse.cash += amount;
}

/**
 * Deducts a cost, fine or fee from the cash: at most what is there, and nothing if the cash is zero or negative.
 * Returns the amount that was deducted.
 */
export function pay(purse: Purse, amount: number): number {
  if (!Number.isFinite(amount) || amount <= 0 || purse.cash <= 0) return 0;
  const taken = Math.min(purse.cash, amount);
  purse.cash -= taken;
  return taken;
}
