// Money text for the duel, where sums are much larger than in the shop.

const WAN = 10_000;
const YI = 100_000_000;

const grouped = (n: number): string => {
  const [whole = '', rest] = String(n).split('.');
  return whole.replace(/\B(?=(\d{3})+$)/g, ',') + (rest ? `.${rest}` : '');
};

const sized = (n: number): string => {
  if (n >= YI) return `${grouped(Math.round(n / 1_000_000) / 100)}亿`;
  if (n >= WAN) return `${grouped(Math.round(n / 1000) / 10)}万`;
  return grouped(Math.round(n));
};

/** "200亿", "123.5万", "−5,000": a sum without its currency. */
export const money = (n: number): string => (n < 0 ? `−${sized(-n)}` : sized(n));

/** Like `money`, with a + in front of a gain. */
export const signed = (n: number): string => (n > 0 ? `+${money(n)}` : money(n));

const brief = (n: number): number => (n >= 100 ? Math.round(n) : Math.round(n * 10) / 10);

/** For narrow places: "123万", "5.6万". */
export function moneyShort(n: number): string {
  const sign = n < 0 ? '−' : '';
  const size = Math.abs(n);
  if (size >= YI) return `${sign}${brief(size / YI)}亿`;
  if (size >= WAN) return `${sign}${brief(size / WAN)}万`;
  return `${sign}${Math.round(size)}`;
}
