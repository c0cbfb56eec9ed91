/** The reporter's forecast for a week's market: 1 rising, -1 falling, 0 steady. */
export function forecastMarket(market = 1): -1 | 0 | 1 {
  if (market > 1.08) return 1;
  return market < 0.92 ? -1 : 0;
}
