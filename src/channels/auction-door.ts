import { latePart } from '../page/late';

type Markets = typeof import('./late/auction-part');

/** Lazy-loaded chunk with the auction house and bazaar screens, fetched in the background once the game is running. */
export const inMarkets = latePart(() => import('./late/auction-part'));

/** Runs `run` in the same chunk, for news that no tap has asked for: a tap made while it loads doesn't cancel it. */
export function runWhenMarketsLoaded(run: (markets: Markets) => void): void {
  const markets = inMarkets.there();
  if (markets) run(markets);
  else inMarkets.load().then(run, (error) => console.error('[拍卖行]', error));
}
