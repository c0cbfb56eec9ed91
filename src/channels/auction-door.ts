import { latePart } from '../page/late';

type Markets = typeof import('./late/auction-part');

/** The screens of the auction house and of the bazaar; they come while the player stands at his counter. */
export const inMarkets = latePart(() => import('./late/auction-part'));

/** The same for news that comes by itself: no tap takes its place while the screens are being fetched. */
export function runWhenMarketsLoaded(run: (markets: Markets) => void): void {
  const markets = inMarkets.there();
  if (markets) run(markets);
  else inMarkets.load().then(run, (error) => console.error('[拍卖行]', error));
}
