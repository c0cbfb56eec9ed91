// Entry of the lazy-loaded chunk for the auction house and the bazaar (`../auction-door.ts`).

export { repairSpecialAppraisalItem } from '../bazaar-prices';
export { renderAuction } from './AuctionScreen';
export { showAuctionResults } from './auction-results';
export { prerenderMarket, renderMarket } from './BazaarScreen';
export { CHANNEL_BUTTON_ACTIONS } from './counters';
