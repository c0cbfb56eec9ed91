// What the door of the auction house and the bazaar opens on.
export { renderAuction } from './AuctionScreen';
export { renderMarket } from './BazaarScreen';
export { showConsignDialog } from './ConsignDialog';
