/** How a week's market goes, in the reporter's words: 1 lively, -1 slack, 0 neither. */
export function forecastMarket(market = 1): -1 | 0 | 1 {
  if (market > 1.08) return 1;
  return market < 0.92 ? -1 : 0;
}
