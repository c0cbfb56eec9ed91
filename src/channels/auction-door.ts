import { openPart } from '../page/late';

type Markets = typeof import('./late/auction-part');

let markets: Markets | undefined;

/** Fetches the screens of the auction house and of the bazaar; they come while the player looks at the title page. */
export async function loadMarkets(): Promise<Markets> {
  markets ??= await import('./late/auction-part');
  return markets;
}

/** They, when they have been fetched. */
export const marketsThere = (): Markets | undefined => markets;

/** Does something there: at once, or as soon as they have been fetched. */
export function inMarkets(run: (markets: Markets) => void): void {
  if (markets) run(markets);
  else openPart(loadMarkets, run);
}

/** The same for news that comes by itself: no tap takes its place while the screens are being fetched. */
export function tellFromMarkets(run: (markets: Markets) => void): void {
  if (markets) run(markets);
  else loadMarkets().then(run, (error) => console.error('[拍卖行]', error));
}
