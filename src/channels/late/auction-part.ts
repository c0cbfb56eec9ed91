// What the door of the auction house and the bazaar opens on.

export { repairSpecialAppraisalItem } from '../bazaar-prices';
export { renderAuction } from './AuctionScreen';
export { showAuctionResults } from './auction-results';
export { prerenderMarket, renderMarket } from './BazaarScreen';
export { CHANNEL_BUTTON_ACTIONS } from './counters';
