// What the door of the auction house and the bazaar opens on.

export { repairSpecialAppraisalItem } from '../bazaar-prices';
export { renderAuction } from './AuctionScreen';
export { showAuctionResults } from './auction-results';
export { rehearseMarket, renderMarket } from './BazaarScreen';
export { COUNTERS } from './counters';
